"""What the lessons in sewing leave behind in the town: a pincushion to sit on, a thimble full of flowers, and a patch for which there was no hole."""
from town_main import *
from town_academy import cord
from town_sewing import SILVER, THREAD
from wardrobe import CLOTH


def lesson(name, w, top, foot=22):
    s = Iso(-w // 2, -top, w, top + foot)
    s.layer(name)
    return s


def pin(s, x, y, a, c):
    s.g(transform=f'translate({x} {y}) rotate({a})')
    s.path('M0 3V-15', stroke='#3c447e', stroke_width=3)
    s.path('M-.4 2V-14', stroke='#dfe6ff', stroke_width=1.2)
    s.ell(0, -17, 4.4, 4.4, s.rad(-1.4, -18.6, 5.4, (0, '#ffffff'), (.4, c), (1, mix(c, '#3a1850', .3))), stroke=mix(c, '#2a1040', .7), stroke_width=1.6)
    s.end()


def pincushion():
    s = lesson('pincushion', 88, 66)
    s.ell(5, 3, 40, 17, '#23204a', opacity=.3)
    red = CLOTH['red']
    body = 'M0 -36C24 -38 38 -26 37 -10C36 6 20 13 0 13C-20 13 -36 6 -37 -10C-38 -26 -24 -38 0 -36Z'
    thing(s, body, red, (-38, -38, 76, 52), 2.4)
    s.g(clip_path=s.clip(body))
    for x in (-26, -13, 13, 26):
        s.path(f'M0 -35C{x * 1.5} -24 {x * 1.5} -4 {x * .8} 14', stroke=red[0], stroke_width=2.4, opacity=.7)
        s.path(f'M0 -35C{x * 1.5} -24 {x * 1.5} -4 {x * .8} 14', stroke=red[4], stroke_width=1.1, opacity=.5, transform='translate(-2 0)')
    s.path('M0 -36V14', stroke=red[0], stroke_width=2.2, opacity=.6)
    s.end()
    s.path('M-26 -22C-22 -30 -13 -32 -7 -32', stroke='#fff', stroke_width=3.4, stroke_linecap='round', opacity=.7)
    leaf = 'M0 -34C-6 -42 -16 -40 -20 -33C-12 -33 -9 -29 -3 -29C-4 -24 -1 -21 1 -18C4 -22 5 -26 5 -29C11 -28 15 -31 21 -30C18 -39 8 -42 0 -34Z'
    s.path(leaf, s.lin(-16, -42, 12, -20, (0, '#a8f06a'), (.5, '#4cb83c'), (1, '#1d7a3c')), stroke='#124a28', stroke_width=2.2)
    for p in ((-27, -15, -38, '#ffd23c'), (-20, -27, -24, '#7cd0ff'), (18, -29, 22, '#ffffff'), (29, -17, 40, '#ff9cd0')):
        pin(s, *p)
    # Here somebody has sat down
    s.g(transform='translate(7 -3) rotate(-18)')
    for a in (0, 78):
        s.path(turn(rr(-13, -4.4, 26, 8.8, 4.4), a), s.lin(-12, -4, 12, 5, (0, '#fff0d8'), (1, '#f0c08c')), stroke='#9c5a34', stroke_width=1.8)
    s.path('M-3 -2.4H3V2.4H-3Z', '#fff8ec', stroke='#d89c6c', stroke_width=1)
    s.end()
    cord(s, 'M34 6C44 4 40 14 30 14C22 14 22 20 30 19', THREAD, 2.4)
    s.save('town/pincushion.svg')


def blossom(s, x, y, r, c, heart='#ffd23c'):
    for i in range(5):
        a = math.radians(i * 72 - 90)
        s.ell(x + r * .8 * math.cos(a), y + r * .75 * math.sin(a), r * .66, r * .62, s.rad(x - r * .4, y - r * .5, r * 2, (0, mix(c, '#ffffff', .6)), (.6, c), (1, mix(c, '#5a2a70', .3))), stroke=mix(c, '#3a1850', .65), stroke_width=1.4)
    s.ell(x, y, r * .5, r * .48, heart, stroke='#8a4a10', stroke_width=1.3)


def thimblepot():
    s = lesson('thimblepot', 84, 104)
    s.ell(5, 3, 31, 14, '#23204a', opacity=.3)
    for x, y, b in ((-16, -72, -7), (0, -84, 0), (17, -74, 7), (-25, -58, -11), (26, -58, 11)):
        s.path(f'M{b} -38C{b} -50 {x} -56 {x} {y}', stroke='#124a28', stroke_width=4.4, stroke_linecap='round')
        s.path(f'M{b} -38C{b} -50 {x} -56 {x} {y}', stroke='#4cb83c', stroke_width=2.2, stroke_linecap='round')
    for x, y, a in ((-14, -48, -50), (13, -50, 48), (-4, -56, -16), (22, -44, 70), (-23, -43, -74)):
        s.path(turn('M0 3C-7 -3 -6 -13 0 -18C6 -13 7 -3 0 3Z', a, x, y), s.lin(x - 7, y - 12, x + 7, y + 4, (0, '#a8f06a'), (1, '#2a9444')), stroke='#124a28', stroke_width=1.7)
    for p in ((-25, -60, 6.4, '#ffffff'), (26, -60, 6.4, '#ffd23c', '#f0701c'), (-16, -74, 7.6, '#c79bff'), (17, -76, 7.6, '#ff7ab0'), (0, -87, 8.4, '#ffffff')):
        blossom(s, *p)
    pot = 'M-29 -40C-24 -32 24 -32 29 -40C28 -22 24 -2 16 5C8 10 -8 10 -16 5C-24 -2 -28 -22 -29 -40Z'
    thing(s, pot, SILVER, (-29, -40, 58, 50), 2.4)
    s.g(clip_path=s.clip(pot))
    pits = [(m * 8 + (i % 2) * 4, -25 + i * 7.4) for i in range(5) for m in range(-4, 5)]
    s.dots(pits, 2.1, '#6a78b8')
    s.dots([(x + .7, y + 1) for x, y in pits], .9, '#ffffff')
    s.end()
    s.path('M-31 -43C-18 -33 18 -33 31 -43L30 -35C17 -26 -17 -26 -30 -35Z', s.lin(-30, 0, 30, 0, *GOLD), stroke='#6b2f0c', stroke_width=2.2)
    s.path('M0 -14C-8 -21 -2 -28 1 -22C5 -28 11 -20 3 -14L1 -11.6Z', '#ff5a78', stroke='#6b0f2b', stroke_width=2)
    s.path('M-22 -26C-21 -14 -18 -6 -13 0', stroke='#fff', stroke_width=3.4, stroke_linecap='round', opacity=.85)
    s.tuft(28, 8, .8)
    s.save('town/thimblepot.svg')


def patch():
    s = Iso(-86, -104, 172, 134)
    s.layer('patch')
    s.shadow(.12, .12, 1.88, 1.88, .22)
    rose = CLOTH['rose']
    edge = [P(.1, .1), P(1.02, .04), P(1.9, .12), P(1.96, 1), P(1.88, 1.9), P(1, 1.96), P(.12, 1.88), P(.04, 1)]
    cloth = roundpoly(edge, 7)
    s.path(cloth, s.lin(-60, -90, 60, 10, (0, rose[4]), (.3, rose[3]), (.75, rose[2]), (1, rose[1])), stroke=rose[0], stroke_width=2.6)
    s.g(clip_path=s.clip(cloth))
    s.path(''.join(f'M{pt(P(u, -.1))}L{pt(P(u, 2.1))}M{pt(P(-.1, u))}L{pt(P(2.1, u))}' for u in (.5, 1, 1.5)), stroke='#ffffff', stroke_width=7, opacity=.34)
    s.dots([P(.25 + i * .5, .25 + j * .5) for i in range(4) for j in range(4)], 3, '#fff6fa')
    s.end()
    hem = roundpoly([P(1 + (u - 1) * .9, 1 + (v - 1) * .9) for u, v in ((.1, .1), (1.9, .1), (1.9, 1.9), (.1, 1.9))], 6)
    s.path(hem, stroke='#fff6fa', stroke_width=2, stroke_dasharray='6 4')
    s.layer('basket')
    x, y = P(1.3, 1.42)
    s.ell(x + 4, y + 2, 25, 10, '#5a1440', opacity=.3)
    s.path(f'M{n(x - 19)} {n(y - 16)}C{n(x - 20)} {n(y - 44)} {n(x + 20)} {n(y - 44)} {n(x + 19)} {n(y - 16)}', stroke=WOOD[0], stroke_width=6.6)
    s.path(f'M{n(x - 19)} {n(y - 16)}C{n(x - 20)} {n(y - 44)} {n(x + 20)} {n(y - 44)} {n(x + 19)} {n(y - 16)}', stroke=WOOD[3], stroke_width=3.4)
    for a, b, q in ((-9, -22, -16), (5, -25, 12)):
        s.path(turn(rr(-5, -15, 10, 25, 5), q, x + a, y + b), s.lin(x + a - 5, 0, x + a + 6, 0, (0, '#ffe09a'), (.5, '#f0a848'), (1, '#b8642c')), stroke='#6a2c10', stroke_width=2)
        s.path(turn('M-3 -9L3 -6M-3 -3L3 0', q, x + a, y + b), stroke='#fff0c8', stroke_width=1.6, stroke_linecap='round')
    tub = f'M{n(x - 23)} {n(y - 19)}C{n(x - 10)} {n(y - 12)} {n(x + 10)} {n(y - 12)} {n(x + 23)} {n(y - 19)}L{n(x + 18)} {n(y + 1)}C{n(x + 9)} {n(y + 7)} {n(x - 9)} {n(y + 7)} {n(x - 18)} {n(y + 1)}Z'
    thing(s, tub, WOOD, (x - 23, y - 19, 46, 26), 2)
    s.g(clip_path=s.clip(tub))
    s.path(''.join(f'M{n(x - 24 + i * 6)} {n(y - 20)}l8 28M{n(x - 20 + i * 6)} {n(y - 20)}l-8 28' for i in range(9)), stroke=WOOD[0], stroke_width=1.2, opacity=.6)
    s.end()
    s.layer('cake')
    x, y = P(.72, .66)
    s.ell(x, y, 25, 11, s.lin(x - 24, y - 8, x + 24, y + 8, (0, '#ffffff'), (1, '#c8d0f0')), stroke='#3c447e', stroke_width=2)
    side = f'M{n(x - 18)} {n(y - 17)}V{n(y - 2)}C{n(x - 16)} {n(y + 7)} {n(x + 16)} {n(y + 7)} {n(x + 18)} {n(y - 2)}V{n(y - 17)}Z'
    s.path(side, s.lin(x - 18, 0, x + 18, 0, (0, '#fff0c8'), (.5, '#f8c884'), (1, '#c8803c')), stroke='#6a2c10', stroke_width=2.2)
    s.path(f'M{n(x - 18)} {n(y - 9)}C{n(x - 14)} {n(y - 2)} {n(x + 14)} {n(y - 2)} {n(x + 18)} {n(y - 9)}', stroke='#d0486c', stroke_width=3.4)
    s.path(f'M{n(x - 19)} {n(y - 18)}C{n(x - 18)} {n(y - 28)} {n(x + 18)} {n(y - 28)} {n(x + 19)} {n(y - 18)}C{n(x + 19)} {n(y - 10)} {n(x + 13)} {n(y - 9)} {n(x + 11)} {n(y - 13)}C{n(x + 8)} {n(y - 5)} {n(x + 2)} {n(y - 7)} {n(x)} {n(y - 11)}C{n(x - 3)} {n(y - 5)} {n(x - 9)} {n(y - 7)} {n(x - 10)} {n(y - 12)}C{n(x - 14)} {n(y - 8)} {n(x - 19)} {n(y - 11)} {n(x - 19)} {n(y - 18)}Z', s.lin(x - 18, y - 28, x + 18, y - 8, (0, '#ffffff'), (1, '#ffd8e8')), stroke='#9c4a70', stroke_width=2)
    # A buttonhole in icing
    s.ell(x, y - 20, 10, 4.6, '#fff0a8', stroke='#b8763c', stroke_width=1.8)
    s.path(f'M{n(x - 3)} {n(y - 21.6)}L{n(x + 3)} {n(y - 18.4)}M{n(x + 3)} {n(y - 21.6)}L{n(x - 3)} {n(y - 18.4)}', stroke='#d0486c', stroke_width=1.8, stroke_linecap='round')
    s.save('town/patch.svg')


if __name__ == '__main__':
    pincushion()
    thimblepot()
    patch()
