"""The small figures of the town's people: 2.5 heads high, seen from the front (to the lower left) and the back (to the upper right).

The mirror pictures serve the other two directions. Each has six frames of walking a side, four of talking, and one of standing.
"""
from iso import *
from wardrobe import *

WALK, TALK = 6, 4
GOLDEN = R['gold']
CURLS = ((-12, -50, 5), (-7, -55.6, 5.4), (.6, -58, 5.6), (8.4, -55.6, 5.6), (13.4, -49.6, 5.4), (15, -42.4, 5), (12.6, -35.8, 4.4), (-14, -43.6, 4.2))


def spot(s, x, y, r, ramp, lw=1.3):
    s.ell(x, y, r, r, s.rad(x - r * .35, y - r * .4, r * 1.6, (0, ramp[3]), (.5, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=lw)


class Walker(Svg):
    shoes = '#42200f', '#8a4a2c', '#b5683c'

    def __init__(s, skin, hair, cloth, second, outfit, style, hat, beard, glasses=None):
        super().__init__(-24, -62, 48, 70)
        s.skin, s.hair, s.cloth, s.second = SKIN[skin], HAIR[hair], CLOTH[cloth], CLOTH[second]
        s.outfit, s.style, s.hat, s.beard, s.glasses = outfit, style, hat, beard, glasses
        s.sleeves = s.second if outfit == 'bodice' else s.cloth

    def fill(s, d, ramp, x, y, w, h, lw=1.7, **a):
        s.path(d, s.lin(x, y, x + w * .7, y + h, (0, ramp[3]), (.45, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=lw, **a)

    def figure(s, step=0., lift=0., back=False, talk=0., straight=False):
        """step: -1 to 1, how far the legs are apart; lift: how high the front foot is; talk: how high the hand is raised."""
        s.g(transform='scale(.86)')
        bob = -abs(step) * 1.2 + .6
        s.layer('shadow')
        s.ell(1, 1, 13, 5, s.rad(1, 1, 13, (0, '#23204a', .45), (.6, '#23204a', .3), (1, '#23204a', 0), sy=.4))

        def leg(x, k, far):
            fx, fy = x - 4.6 * k, -1 + 2.2 * k - max(0, lift * (-1 if far else 1)) * 2.4
            trousers = s.outfit == 'coat'
            inner = s.second[1 if far else 2] if trousers else s.skin[1 if far else 2]
            d = f'M{n(x)} -15L{n(fx if back else fx + 1)} {n(fy - 4)}'
            s.path(d, stroke=s.second[0] if trousers else s.skin[0], stroke_width=7.4, stroke_linecap='round')
            s.path(d, stroke=inner, stroke_width=4.4, stroke_linecap='round')
            s.shoe(fx, fy, back, far)

        def arm(x, k, far, raised=0.):
            hx, hy = x - 5 * k + (-1.5 if far else 1.5), -18 - abs(k) * 1.2 + bob
            if raised:
                hx, hy = x + 10.5, -22 - 6 * raised + bob
            d = f'M{n(x)} {n(-29 + bob)}L{n(hx)} {n(hy - 2)}' if not raised else f'M{n(x)} {n(-29 + bob)}Q{n(x + 5)} {n(-19 + bob)} {n(hx)} {n(hy)}'
            s.path(d, stroke=s.sleeves[0], stroke_width=8, stroke_linecap='round')
            s.path(d, stroke=s.sleeves[1 if far else 2], stroke_width=5.2, stroke_linecap='round')
            s.ell(hx, hy + (1.4 if not raised else -1), 2.7, 2.7, s.skin[1 if far else 2], stroke=s.skin[0], stroke_width=1.3)

        s.layer('legs')
        arm(-7, -step, True)
        if s.outfit != 'robe':
            leg(-2, -step, True)
            leg(3, step, False)
        s.layer('clothes')
        s.g(transform=f'translate(0 {n(bob)})')
        s.trunk(step, back)
        s.end()
        s.layer('arm')
        arm(7.5, step, False, talk)
        s.layer('head')
        s.g(transform=f'translate(0 {n(bob)})')
        s.head(back, straight, talk)
        s.end()
        s.close()
        s.end()

    def shoe(s, fx, fy, back, far):
        d = (f'M{n(fx - 3.3)} {n(fy - 7)}H{n(fx + 3.3)}L{n(fx + 3.7)} {n(fy)}Q{n(fx)} {n(fy + 2)} {n(fx - 3.7)} {n(fy)}Z' if back else
             f'M{n(fx - 5.4)} {n(fy)}C{n(fx - 5.6)} {n(fy - 3.4)} {n(fx - 1.6)} {n(fy - 4)} {n(fx - 1.6)} {n(fy - 7)}H{n(fx + 3.8)}V{n(fy)}Q{n(fx)} {n(fy + 2)} {n(fx - 5.4)} {n(fy)}Z')
        s.path(d, s.shoes[1 if far else 2], stroke=s.shoes[0], stroke_width=1.5)

    def trunk(s, step, back):
        c, d = s.cloth, s.second
        if s.outfit == 'robe':
            sway = 2.4 * step
            s.fill(f'M-8.4 -32C-11 -24 -14 -10 {n(-14.6 - sway)} -1C-8 2.4 8 2.4 {n(14 - sway)} -1C13 -12 10 -25 8.4 -32Z', c, -14, -32, 28, 32)
            s.path(f'M{n(-14 - sway)} -4C-8 -1 8 -1 {n(13.6 - sway)} -4', stroke=d[2], stroke_width=2.2)
        elif s.outfit == 'coat':
            s.fill('M-8.6 -32C-11 -24 -12.6 -16 -12.4 -10C-7 -7 7 -7 12 -10C12 -17 10.6 -25 8.6 -32Z', c, -12, -32, 24, 24)
            if not back:
                s.fill('M-6.6 -32C-7.4 -24 -7 -16 -6.4 -9C-4 -8.4 -2 -8.2 0 -8.2C.6 -16 .6 -25 -.6 -32Z', d, -7, -32, 8, 24, 1.2)
            s.path('M-12.4 -17C-6 -14.4 6 -14.4 12 -17', stroke=c[0], stroke_width=2)
        else:
            s.fill('M-8 -32C-10 -24 -14 -16 -15 -11C-8 -7 8 -7 14 -11C13 -17 9 -25 8 -32Z', c, -14, -32, 28, 24)
            if s.outfit in ('apron', 'bodice'):
                if back:
                    s.path('M-11.6 -22C-5 -19.6 5 -19.6 11 -22M0 -21L-4 -14M0 -21L3.4 -13', stroke=d[2], stroke_width=2, stroke_linecap='round')
                else:
                    s.fill('M-7 -27C-9 -21 -11.6 -16 -12.4 -11.4C-8 -9.6 -2 -9.2 1 -9.6C1 -16 0 -22 -1 -27Z', d, -12, -27, 13, 17, 1.3)
        s.path('M-9 -32C-5 -28 5 -28 9 -32', stroke=d[3], stroke_width=3, stroke_linecap='round')

    def head(s, back, straight, talk):
        h = s.hair
        if s.style == 'long':
            s.fill('M-12 -50C-15 -40 -12 -28 -9 -24C0 -21 8 -22 12 -25C15 -32 15 -42 13 -50Z', h, -14, -50, 28, 28)
        if s.style == 'bun':
            s.fill(circle(5.4, 9, -57.4), h, 4, -63, 10, 10, 1.5)
        if s.style == 'curls':
            for x, y, r in CURLS:
                spot(s, x if not back else -x, y, r, h, 1.5)
        s.fill('M-12 -46C-14 -36 -10 -31 -2 -30.4C7 -30 13 -36 13 -46Z', h, -12, -46, 25, 14)
        if back or s.style == 'curls':
            s.fill('M-13 -45C-15 -34 -9 -30 0 -30C9 -30 15 -35 13.6 -45C13 -57 -12 -57 -13 -45Z', h, -13, -55, 26, 25)
        if back and s.style == 'curls':
            for y, row in ((-36, (-7.6, 0, 7.6)), (-41, (-10.6, -3.7, 3.7, 10.6)), (-46, (-7.4, 0, 7.4))):
                for x in row:
                    spot(s, x, y, 5.4, h, 1.2)
        if not back:
            s.face(straight, talk)
            s.spectacles(straight)
        if s.style == 'braid':
            x = 11 if not back else -9
            for y, r in ((-36, 3.4), (-31, 3), (-26.4, 2.6)):
                s.ell(x, y, r, r + .2, s.rad(x - 1, y - 1, 4.4, (0, h[3]), (1, h[1])), stroke=h[0], stroke_width=1.3)
            s.ell(x, -23.4, 1.8, 1.5, '#f2485a', stroke='#7a1a38', stroke_width=1.1)
        if s.hat:
            getattr(s, 'hat_' + s.hat[0])(CLOTH[s.hat[1]], CLOTH[s.hat[2]], back)

    def face(s, straight, talk):
        h, k = s.hair, s.skin
        x0 = 3 if straight else 0
        s.path(f'M{n(x0 - 12.6)} -45C{n(x0 - 13.4)} -37 -10 -32.4 {n(x0 - 4)} -31.6C3 -31.4 8.6 -36 {n(9 + x0)} -45C8 -52 -11 -52 {n(x0 - 12.6)} -45Z',
               s.rad(-6, -43, 17, (0, k[3]), (.6, k[2]), (1, k[1])), stroke=k[0], stroke_width=1.7)
        for x in (-8.8, .8):
            s.ell(x + x0, -40.6, 1.9, 2.7, '#2a1420')
            s.ell(x + x0 - .6, -41.6, .8, .9, '#fff')
        for x in (-10, 4):
            s.ell(x + x0, -36.8, 2.2, 1.3, '#ff7f78', opacity=.6)
        if s.beard == 'goatee':
            s.fill(f'M{n(x0 - 7)} -34C{n(x0 - 6)} -28 {n(x0 - 3)} -27 {n(x0 - 1)} -34Z', h, -7, -34, 6, 7, 1.1)
        if s.beard == 'full':
            s.fill(f'M{n(x0 - 12)} -38C{n(x0 - 13)} -28 {n(x0 - 7)} -23 {n(x0 - 3)} -23C{n(x0 + 4)} -23 {n(x0 + 9)} -30 {n(x0 + 8.6)} -39C{n(x0 + 4)} -35 {n(x0 - 7)} -35 {n(x0 - 12)} -38Z', h, -12, -39, 22, 16, 1.4)
        if s.beard in ('full', 'moustache', 'goatee'):
            s.fill(f'M{n(x0 - 4.4)} -37C{n(x0 - 8)} -38 {n(x0 - 11)} -36 {n(x0 - 11.6)} -33.6C{n(x0 - 8)} -33 {n(x0 - 6)} -33.6 {n(x0 - 4.4)} -35C{n(x0 - 2)} -33.6 {n(x0 + 1)} -33 {n(x0 + 4)} -33.8C{n(x0 + 3)} -36.4 {n(x0 - 1)} -38 {n(x0 - 4.4)} -37Z', h, -12, -38, 16, 5, 1.1)
        if talk:
            s.ell(x0 - 4.4, -34.6, 2, 1 + 1.2 * talk, '#7d1c34', stroke='#7a2430', stroke_width=1)
        elif not s.beard:
            s.path(f'M{n(x0 - 6.6)} -35.6Q{n(x0 - 4.4)} -33.6 {n(x0 - 2)} -35.4', stroke='#8f2436', stroke_width=1.3, stroke_linecap='round')
        if s.style not in ('bald', 'curls'):
            s.fill('M-13 -44C-10 -46 -6 -50 -3 -52C2 -48 6 -45 8 -38C10 -38 13 -42 13 -47C12 -58 -12 -59 -13 -44Z', h, -12, -56, 24, 16, 1.6)

    def spectacles(s, straight):
        fine = s.glasses == 'fine'
        for x in (-8.8, .8) if s.glasses else ():
            d = circle(4 if fine else 4.3, round(x + 3 * straight, 1), -40.4)
            s.path(d, '#ffffff' if fine else 'none', fill_opacity=.2, stroke='#b8621a' if fine else '#6b2f0c', stroke_width=1.2 if fine else 2.7)
            if not fine:
                s.path(d, stroke='#ffc53a', stroke_width=1.4)

    # ---- hats: cloth, band
    def hat_scarf(s, c, d, back):
        s.fill('M9 -50C16 -51 18 -46 22 -47C21 -43 18 -42 16 -42C19 -40 19 -37 18 -34C14 -36 10 -40 9 -44Z', c, 9, -50, 13, 16, 1.5)
        low = -40 if back else -46
        s.fill(f'M-14 {low}C-15 -58 -6 -62 1 -61.4C10 -61 15 -54 13.6 {low + 1}C9 {low - 5} 2 {low - 7} -3 {low - 6.6}C-8 {low - 6} -11 {low - 4} -14 {low}Z', c, -14, -61, 28, 18, 1.8)
        s.dots([(-8, -54), (-1, -58), (6, -56), (10, -50), (2, -54.4)], 1, '#fff8e0')

    def hat_brim(s, c, d, back):
        s.fill('M-10 -51C-11 -60 -8 -66 -1 -66C7 -66 11 -60 11 -50C4 -47 -5 -47 -10 -51Z', c, -10, -66, 21, 18)
        s.path('M-10.4 -52.4C-5 -49 5 -49 11 -52', stroke=d[2], stroke_width=2.8)
        s.fill('M-19 -48C-18 -53 -11 -52 -9 -50.4C-4 -47.6 5 -47.6 11 -50C14 -52 20 -52 19.6 -47.6C17 -42 -16 -42 -19 -48Z', c, -18, -52, 38, 9)

    def hat_cap(s, c, d, back):
        s.fill('M-13 -47C-16 -58 -8 -64 1 -63C11 -63 16 -56 13.6 -46C6 -51 -6 -52 -13 -47Z', c, -14, -63, 28, 16)
        s.path('M-13 -47.6C-6 -52 6 -51.4 13.4 -46.8', stroke=d[2], stroke_width=2.6, stroke_linecap='round')

    def hat_hood(s, c, d, back):
        s.fill('M-15 -40C-18 -56 -8 -64 2 -64C13 -64 19 -54 16 -38C15 -33 12 -30 9 -29.4C13 -40 11 -51 -1 -52.4C-9 -52 -13 -47 -15 -40Z' if not back else
               'M-14 -34C-18 -54 -8 -64 1 -64C12 -64 18 -52 15 -34C11 -28 -9 -28 -14 -34Z', c, -16, -64, 34, 34)

    def hat_pointed(s, c, d, back):
        s.fill('M-12 -48C-9 -58 -2 -68 12 -72C9 -64 13 -56 12 -47C6 -51 -6 -52 -12 -48Z', c, -12, -72, 25, 26)
        s.path('M-13 -47.6C-6 -52 6 -51.4 13 -46.8', stroke=d[3], stroke_width=4, stroke_linecap='round')

    def hat_top(s, c, d, back):
        s.fill('M-10.4 -50C-10.6 -58 -13 -64 -12 -69C-7 -71 8 -71 13 -69C14 -64 11.4 -58 11.4 -50C4 -47 -5 -47 -10.4 -50Z', c, -12, -70, 25, 22)
        s.path('M-10.8 -53C-5 -50 5 -50 11.6 -52.8', stroke=d[2], stroke_width=4)
        s.fill('M-17 -48C-16.6 -53 -11 -52 -9 -50.4C-4 -47.6 5 -47.6 11 -50C13.6 -52 18 -52 17.8 -47.6C15 -42.4 -14 -42.4 -17 -48Z', c, -17, -52, 35, 9)
        if not back:
            spot(s, 5, -54, 2.6, GOLDEN, 1.2)

    def hat_goggles(s, c, d, back):
        s.path('M-13.4 -49C-6 -54 6 -54 13.4 -48', stroke=c[0], stroke_width=5.4, stroke_linecap='round')
        s.path('M-13.4 -49C-6 -54 6 -54 13.4 -48', stroke=c[2], stroke_width=3, stroke_linecap='round')
        for x, y in ((-8, -52.4), (3, -53)) if not back else ():
            spot(s, x, y, 5, GOLDEN, 1.6)
            spot(s, x, y, 2.9, R['blue'], 1.1)
            s.ell(x - 1, y - 1.1, .9, .8, '#fff')

    def hat_wreath(s, c, d, back):
        for i, x in enumerate((-11, -6, 0, 6, 11)):
            s.ell(x, -52 - 3.4 * math.cos(x / 8), 3, 3, (c, d)[i % 2][2], stroke=c[0], stroke_width=1.2)


#    name             skin     hair      cloth     second    outfit   hair style  hat                          beard    glasses
PEOPLE = dict(
    GirlAssistant=   ('fair',  'ginger', 'teal',   'white',  'bodice', 'braid',   ('scarf', 'teal', 'teal'),   None),
    Councillor=      ('fair',  'grey',   'red',    'night',  'coat',  'short',    ('brim', 'night', 'gold'),   'full'),
    MarketManager=   ('brown', 'black',  'rose',   'white',  'apron', 'bun',      ('scarf', 'orange', 'gold'), None),
    WarehouseKeeper= ('fair',  'brown',  'blue',   'brown',  'coat',  'short',    ('cap', 'brown', 'red'),     'full'),
    Miller=          ('tan',   'white',  'white',  'brown',  'coat',  'short',    ('cap', 'white', 'white'),   'moustache'),
    Scientist=       ('fair',  'white',  'white',  'teal',   'coat',  'curls',    ('goggles', 'brown', 'gold'), 'moustache'),
    EmeraldMaster=   ('tan',   'black',  'green',  'gold',   'coat',  'short',    None,                        'goatee'),
    DanyTheHelper=   ('brown', 'black',  'orange', 'brown',  'coat',  'short',    None,                        None),
    Warlock=         ('fair',  'black',  'night',  'violet', 'robe',  'long',     ('hood', 'night', 'violet'), 'goatee'),
    Gardener=        ('brown', 'black',  'green',  'brown',  'apron', 'long',     ('wreath', 'green', 'rose'), None),
    Collector=       ('dark',  'white',  'violet', 'gold',   'coat',  'short',    ('brim', 'violet', 'gold'),  'goatee', 'round'),
    Watchmaker=      ('fair',  'white',  'violet', 'gold',   'coat',  'bald',     ('top', 'blue', 'red'),      'full',  'round'),
    Beekeeper=       ('tan',   'blond',  'gold',   'white',  'apron', 'short',    ('brim', 'gold', 'orange'),  None),
    Sculptor=        ('fair',  'brown',  'white',  'gold',   'coat',  'short',    ('cap', 'red', 'red'),       'moustache'),
    Librarian=       ('tan',   'grey',   'violet', 'white',  'robe',  'bun',      None,                        None),
    Fisher=          ('tan',   'white',  'gold',   'blue',   'coat',  'short',    ('brim', 'gold', 'blue'),    'full'),
)

if __name__ == '__main__':
    for name, looks in PEOPLE.items():
        def save(frame, **how):
            s = Walker(*looks)
            s.figure(**how)
            s.save(f'people/{name}_{frame}.svg')

        for i in range(WALK):
            at = (i / WALK + .04) * 2 * math.pi
            save(f'walk_front_{i}', step=math.sin(at), lift=math.cos(at))
            save(f'walk_back_{i}', step=math.sin(at), lift=math.cos(at), back=True)
        for i in range(TALK):
            save(f'tap_{i}', talk=(.35, .8, 1, .7)[i])
        save('idle_0', straight=True)
