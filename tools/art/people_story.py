"""The people of the chapters to come as small figures, each with a walk of his own, and everybody at work.

Vururezo, Plum, Lyra, Cog, Opal, Owl, Thorne, Kit and the Water Master get all frames that the others have. At work there are eight
frames a side: in the first two somebody gets ready, the other six repeat (after the last frame comes number 2).
"""
from people_walkers import *

WORK = 8
WOOD, IRON = ('#4a2414', '#7c4322', '#a9642f', '#d08f4a', '#f3c582'), ('#28305a', '#56639a', '#9fadd8', '#e8eefc', '#ffffff')
DRAGON = ('#123f4c', '#1a7a80', '#35b4a0', '#8eecc8', '#e4fff0')
STONE = ('#3b3a68', '#8c8fb6', '#c3c5de', '#eceefa', '#ffffff')
CREAM = ('#7a4526', '#e0b684', '#fff0d0', '#fffbee', '#ffffff')
sin, cos, pi = math.sin, math.cos, math.pi

# How somebody walks: length of a step, height of the knees, how deep he sinks, how high he hops; degrees: roll to the sides, lean forward, nod
STEADY = dict(stride=1., knee=1., sink=1.2, hop=0., roll=0., lean=0., nod=0., swing=1.)


def stick(s, x0, y0, x1, y1, ramp=WOOD, w=2.2, edge=2.4):
    d = f'M{n(x0)} {n(y0)}L{n(x1)} {n(y1)}'
    s.path(d, stroke=ramp[0], stroke_width=w + edge, stroke_linecap='round')
    s.path(d, stroke=ramp[3], stroke_width=w, stroke_linecap='round')


def puff(s, x, y, r, c='#ffffff', op=.8):
    s.path(''.join(f'M{n(x + r * a)} {n(y + r * b)}h0' for a, b in ((-.7, .2), (0, -.3), (.7, .1))), stroke=c, stroke_width=r * 1.6, stroke_linecap='round', opacity=op)


class Figure(Walker):
    """A walker with a gait, more hair and hats, and something in his hands."""
    def __init__(s, skin, hair, cloth, second, outfit, style, hat, beard, glasses=None, carries=None, plain=False, **gait):
        more = style if style in ('bob', 'pony', 'knot', 'tufts') else None
        super().__init__(skin, hair, cloth, second, 'robe' if outfit == 'gown' else outfit, 'short' if more else style, hat, None if beard == 'long' else beard, glasses)
        s.vb = (-38, -68, 78, 78)
        s.more, s.gown, s.long, s.carries, s.gait = more, outfit == 'gown', beard == 'long', carries, {**STEADY, **gait}
        s.plain, s.at = plain, 0.  # plain: as people_walkers.py draws him

    def figure(s, at=None, back=False, talk=0., straight=False, work=None, frame=0):
        """at: where in a pair of steps, in radians; work(s, part, phase, back): what he does, frame: how far he is."""
        q, m = s.gait, -1 if back else 1
        step, lift = (0., 0.) if at is None else (sin(at) * q['stride'], cos(at))
        s.at = at or 0.
        hop = 0 if at is None else q['hop'] * abs(cos(at)) ** 1.5
        bob = (abs(step) - .5) * q['sink'] if at is not None else 0
        doing = work or s.carries
        phase = s.at if not work else (max(frame, 2) - 2) / (WORK - 2) * 2 * pi
        ready = 1 if not work or frame > 1 else (.45, .8)[frame]
        ask = lambda part: doing(s, part, phase, back) if doing else None
        far, near = ask('hands') or (None, None)
        if talk and near and not far:
            far = (-15, -22 - 9 * talk)
        if work:  # from hanging arms to the first move
            rest = (-9, -17), (8, -17)
            far, near = (h and tuple(a + (b - a) * ready for a, b in zip(r0, h)) for r0, h in zip(rest, (far, near)))

        def things(part):
            if not doing:
                return
            if work:
                s.g(transform=f'translate({n(4 if back else 0)} {n((-7 if back else 0))}) scale({n(ready * m)} {n(ready)})')
            ask(part)
            if work:
                s.end()

        s.g(transform='scale(.86)')
        s.layer('shadow')
        k = 1 - hop * .05
        s.ell(1, 1, 13 * k, 5 * k, s.rad(1, 1, 13 * k, (0, '#23204a', .45), (.6, '#23204a', .3), (1, '#23204a', 0), sy=.4))
        lean = (-q['lean'] if not back else q['lean'] * .6) + q['roll'] * (sin(s.at) if at is not None else 0)
        if work:
            lean = -4 * m * ready
        if hop:
            s.g(transform=f'translate(0 {n(-hop)})')
        if doing:
            s.layer('behind')
            things('behind')
            if back and work:
                things('held')
        s.layer('legs')
        if s.outfit != 'robe':
            s.leg(-2, -step, True, lift, back)
            s.leg(3, step, False, lift, back)
        elif s.gown:
            for x, k, a in ((-4, -step, -lift), (4, step, lift)):
                s.shoe(x - 4 * k * (1 if not back else -1), 1.4 - max(0, a if at is not None else 0) * 1.6, back, k < 0)
        s.close()
        s.g(transform=f'translate(0 {n(bob)}) rotate({n(lean)} 0 -8)')
        s.layer('clothes')
        s.arm(-7, -step * q['swing'], True, far and (far[0] * m, far[1] - (4 if back else 0)))
        s.trunk(step, back)
        if s.gown:
            s.collar(back)
        if doing and not (back and work):
            things('held')

        def hand():
            s.layer('arm')
            s.arm(7.5, step * q['swing'], False, near and (near[0] * m, near[1] - (4 if back else 0)), talk if not near or not work else 0)
            if not (back and work):
                things('over')
            s.close()

        top = not back and (ask('top') or talk and s.more == 'pony')  # the hand passes before the head
        if not top:
            hand()
        s.layer('head')
        s.g(transform=f'rotate({n(q["nod"] * cos(2 * s.at) if at is not None else 0)} 0 -32)')
        s.head(back, straight, talk or work and ask('mouth') or 0)
        s.end()
        s.close()
        if top:
            hand()
        s.end()
        if hop:
            s.end()
        s.end()

    # ---- limbs
    def leg(s, x, k, far, lift, back):
        toe = .55 if back else -1
        up = max(0, lift * (-1 if far else 1)) * 2.4 * s.gait['knee']
        fx, fy = x - 4.6 * k, -1 + 2.2 * k - up
        kx = fx + (0 if back else 1) + toe * up * .5
        trousers = s.outfit == 'coat'
        inner = s.second[1 if far else 2] if trousers else s.skin[1 if far else 2]
        d = f'M{n(x)} -15Q{n(x + toe * up * .9)} {n(-11 - up * .3)} {n(kx)} {n(fy - 4)}'
        s.path(d, stroke=s.second[0] if trousers else s.skin[0], stroke_width=7.4, stroke_linecap='round')
        s.path(d, stroke=inner, stroke_width=4.4, stroke_linecap='round')
        s.shoe(fx + toe * up * .5, fy, back, far)

    def arm(s, x, k, far, hand=None, talk=0.):
        if hand:
            hx, hy = hand
            d = f'M{n(x)} -29Q{n((x + hx) / 2 + (3 if hx < x else -1))} {n(max(-29, hy) + 5)} {n(hx)} {n(hy)}'
        elif talk:
            hx, hy = x + 10.5, -23 - 6 * talk
            d = f'M{n(x)} -29Q{n(x + 5)} -19 {n(hx)} {n(hy + 1)}'
        else:
            hx, hy = x - 5 * k + (-1.5 if far else 1.5), -16.6 - abs(k) * 1.2
            d = f'M{n(x)} -29L{n(hx)} {n(hy - 3.4)}'
        s.path(d, stroke=s.sleeves[0], stroke_width=8, stroke_linecap='round')
        s.path(d, stroke=s.sleeves[1 if far else 2], stroke_width=5.2, stroke_linecap='round')
        s.ell(hx, hy, 2.7, 2.7, s.skin[1 if far else 2], stroke=s.skin[0], stroke_width=1.3)

    # ---- clothes and heads of the busts
    def collar(s, back):
        d = s.second
        if back:
            s.fill('M-9 -32C-7 -24 -3 -20 0 -19C3 -20 7 -24 9 -32Z', d, -9, -32, 18, 13, 1.3)
            return
        s.path('M-8.6 -31.6L-3.6 -17.6L6 -31.6', stroke=d[0], stroke_width=6, stroke_linecap='round')
        s.path('M-8.6 -31.6L-3.6 -17.6L6 -31.6', stroke=d[2], stroke_width=3.4, stroke_linecap='round')
        s.dots([(-9, -9), (2, -12), (8, -6), (-3, -5.4)], 1, '#ffd04a')

    def behind_head(s, back):
        h, sway = s.hair, 2.4 * sin(s.at)
        if s.more == 'bob':
            s.fill('M0 -56C-18 -56 -19 -31 -11 -27.4C-3 -25.4 7 -25.6 12.4 -27.6C19.6 -31 18.6 -56 0 -56Z', h, -15, -50, 30, 24)
        elif s.more == 'pony':
            m = -1 if back else 1
            if s.hat:  # below its brim
                s.g(transform=f'translate({-3 * m} 9)')
            s.fill(f'M{8 * m} -56C{20 * m} -62 {26 * m} -52 {n(22 * m + sway)} -42C{n(19 * m + sway)} -34 {n(25 * m + sway * 1.6)} -32 {n(24 * m + sway * 2)} -25C{n(15 * m + sway)} -26 {n(12 * m + sway)} -35 {14 * m} -43Z', h, 8 if m > 0 else -26, -58, 17, 33)
            if s.hat:
                s.end()
        elif s.more == 'knot':
            s.fill('M-4 -55C-10 -62 -5 -70 2 -70C10 -70 13 -62 7 -55Z', h, -7, -70, 18, 16)
            s.path('M-2 -64C0 -67 3 -67.6 5 -66.6', stroke=h[4], stroke_width=1.6, stroke_linecap='round')

    def head(s, back, straight, talk):
        h, sway = s.hair, 2.4 * sin(s.at)
        s.behind_head(back)
        if s.more == 'bob' and back:
            s.nape()
            return
        if s.plain or s.style != 'short' or s.more == 'bob':
            super().head(back, straight, talk)
        else:  # short hair leaves jaw and ear free
            k = s.skin
            if back:
                s.fill('M-13 -45C-15 -34 -9 -30 0 -30C9 -30 15 -35 13.6 -45C13 -57 -12 -57 -13 -45Z', h, -13, -55, 26, 25)
            else:
                s.fill('M-3 -31.4C7 -30.6 13 -34.4 13.2 -42V-50H-3Z', (k[0], k[1], k[1], k[2]), -3, -50, 16, 19)
                s.fill('M2 -55C12 -56 15.4 -49 14 -41C13.6 -38 12.6 -36 11 -35C8.6 -38 7.6 -42 7 -46Z', h, 2, -55, 13, 20, 1.5)
                s.face(straight, talk)
                s.spectacles(straight)
            if s.hat:
                getattr(s, 'hat_' + s.hat[0])(CLOTH[s.hat[1]], CLOTH[s.hat[2]], back)
        if s.more == 'tufts':
            for x, y, r in ((13.4, -44, 4.4), (14.4, -38, 3.8)) + (((-13, -44, 3.6), (-13.4, -39, 3)) if back or straight else ()):
                spot(s, x, y, r, h, 1.4)
        if s.plain:
            return
        if back:
            s.nape()
            return
        x0 = 3 if straight else 0
        if s.long:
            w = sway * .8
            s.fill(f'M{n(x0 - 12.4)} -39C{n(x0 - 15)} -28 {n(x0 - 9)} -20 {n(x0 - 6 + w)} -11C{n(x0 + 3)} -17 {n(x0 + 10)} -29 {n(x0 + 8.6)} -39.6C{n(x0 + 4)} -35 {n(x0 - 7)} -35 {n(x0 - 12.4)} -39Z', h, -13, -39, 22, 26, 1.5)
            s.path(f'M{n(x0 - 6)} -30L{n(x0 - 5 + w * .6)} -19M{n(x0 + 1)} -30L{n(x0 - 1 + w * .5)} -22', stroke=h[1], stroke_width=1.3, stroke_linecap='round')
            s.fill(f'M{n(x0 - 4.4)} -37C{n(x0 - 8)} -38.6 {n(x0 - 12)} -36 {n(x0 - 13)} -32.6C{n(x0 - 8)} -32 {n(x0 - 6)} -33 {n(x0 - 4.4)} -34.6C{n(x0 - 2)} -33 {n(x0 + 2)} -32 {n(x0 + 6)} -33.4C{n(x0 + 4)} -36.4 {n(x0 - 1)} -38.6 {n(x0 - 4.4)} -37Z', h, -12, -38, 16, 5, 1.2)
            if talk:
                s.ell(x0 - 4.4, -32.4, 1.8, .8 + talk, '#7d1c34', stroke='#5a1a34', stroke_width=.9)

    def face(s, straight, talk):
        h, k, x0 = s.hair, s.skin, 3 if straight else 0
        super().face(straight, talk)
        if s.plain:
            return
        if s.beard == 'moustache':  # twirled, as on his bust
            s.fill(f'M{n(x0 - 4.4)} -37.6C{n(x0 - 9)} -40 {n(x0 - 12)} -36 {n(x0 - 16.4)} -37.6C{n(x0 - 16)} -32 {n(x0 - 9)} -31 {n(x0 - 4.4)} -34.6C{n(x0)} -31 {n(x0 + 7)} -32 {n(x0 + 7.6)} -37.6C{n(x0 + 4)} -36 {n(x0)} -40 {n(x0 - 4.4)} -37.6Z', h, -15, -39, 22, 7, 1.3)
            if talk:
                s.ell(x0 - 4.4, -32.6, 1.9, .8 + talk, '#7d1c34', stroke='#5a1a34', stroke_width=1)
        if s.style == 'short' and s.more in (None, 'tufts', 'knot', 'pony'):
            s.fill(f'M{n(x0 + 5.4)} -40C{n(x0 + 7)} -44.6 {n(x0 + 12)} -43.6 {n(x0 + 11.6)} -39.4C{n(x0 + 11.4)} -35.6 {n(x0 + 8)} -34.4 {n(x0 + 6)} -36.4Z', (k[0], k[1], k[2], k[2]), x0 + 5, -44, 7, 9, 1.3)
        if s.more == 'bob':  # a straight fringe and a lock down to the chin
            s.fill(f'M-13.6 -42.6C-16 -57 -6 -58.4 1 -58.4C12 -58.4 17 -50 15 -29.6C13 -26.6 {n(x0 + 8)} -26.8 {n(x0 + 7.6)} -30.6C{n(x0 + 9.4)} -36 {n(x0 + 9)} -41 {n(x0 + 7.6)} -44.6C{n(x0 + 4)} -43 {n(x0 + 1)} -43.4 {n(x0 - 1)} -45C{n(x0 - 4)} -43.2 {n(x0 - 7)} -43.6 {n(x0 - 8.6)} -45C-11 -43.4 -12 -43 -13.6 -42.6Z', h, -14, -58, 28, 28, 1.6)
            s.path('M-9.6 -48C-8 -53 -3 -55 2 -55M11 -47C12.6 -42 12.6 -37 12 -33', stroke=h[4], stroke_width=1.5, stroke_linecap='round', opacity=.85)
            return
        if s.style != 'bald' and not (s.hat and s.hat[0] in ('wizard', 'brim', 'square', 'goggles')):
            s.path('M-9 -49.6C-6 -52.6 -2 -54.4 2 -54.6M2 -50C6 -48.6 9 -45.6 10.6 -42' if s.more != 'bob' else 'M-9 -49.6C-6 -52.6 -2 -54.4 2 -54.6M9 -50C13 -45 14 -38 13 -32', stroke=h[4], stroke_width=1.4, stroke_linecap='round', opacity=.8)

    def nape(s):
        """Short hair from behind: ears, and the light on the crown."""
        k = s.skin
        if s.more != 'bob' and s.style == 'short':
            for x in (-13.4, 13.8):
                s.ell(x, -40, 2.4, 3.4, k[1], stroke=k[0], stroke_width=1.3)
        if not s.hat or s.hat[0] == 'goggles':
            s.path('M-9 -46C-7 -50 -3 -52 2 -52M-8 -40C-7 -43 -5 -45 -2 -46', stroke=s.hair[4], stroke_width=1.4, stroke_linecap='round', opacity=.7)

    def hat_square(s, c, d, back):
        s.fill('M-13 -46C-14 -52 -12 -57 -10 -58H11C13 -56 14 -52 13.4 -46C6 -50 -6 -50 -13 -46Z', c, -13, -58, 26, 12)
        s.fill('M-1 -68L21 -59.6L2 -51.6L-21 -59Z', c, -20, -68, 40, 16)
        w = 2 * sin(s.at)
        m = 1 if not back else -1
        for col, k in (('#7d3c0a', 3), ('#ffd04a', 1.6)):
            s.path(f'M0 -59.6L{-14 * m} -58.4L{n(-15 * m + w)} -50', stroke=col, stroke_width=k, stroke_linecap='round')
        s.path(f'M{n(-16.6 * m + w)} -50.6h{3.4 * m}l{.8 * m} 5.6h{-5 * m}Z', '#ffc93a', stroke='#7d3c0a', stroke_width=1.2)

    def hat_wizard(s, c, d, back):
        w = 2 * sin(s.at)
        s.g(transform='translate(0 -1.8)')
        s.fill(f'M-11 -49C-9 -58 -6 -66 {n(2 + w * .3)} -73C{n(8 + w)} -76 {n(15 + w)} -74 {n(18 + w * 1.5)} -67C{n(13 + w)} -70 {n(9 + w)} -68 9 -63C10 -58 11 -54 12 -48C5 -46 -5 -46 -11 -49Z', c, -11, -74, 26, 26)
        s.path('M-10.6 -51.4C-5 -48.4 5 -48.4 11.6 -51', stroke=d[2], stroke_width=3)
        s.fill('M-19.4 -47.4C-18 -52.4 -11 -51.4 -9 -49.8C-4 -47 5 -47 11 -49.4C14 -51.4 20 -51.4 19.8 -47C17 -41.6 -16 -41.6 -19.4 -47.4Z', c, -18, -52, 38, 9)
        if not back:
            s.path(roundpoly(star(4, 1.9, -90, 5, -1, -58.6), .6), '#ffd04a', stroke='#7d3c0a', stroke_width=1)
        s.end()


# ---- Vururezo: his legs are short, so he flutters
class LittleDragon(Figure):
    def __init__(s):
        super().__init__('green', 'teal', 'teal', 'gold', 'coat', 'short', None, None)

    def wing(s, x, y, a, k, m, far=False):
        c = CLOTH['violet']
        d = 'M0 0C2 -10 9 -19 20 -21C19.4 -17 20.6 -14 22.6 -11C18 -11 16.4 -8.6 16.6 -5C12.4 -5.6 10.4 -3 9.6 .6C6 -.4 3 .6 0 4Z'
        if m < 0:
            d = re.sub(r'-?\d*\.?\d+', lambda v, i=[0]: (i.__setitem__(0, i[0] + 1), n(-float(v.group()) if i[0] % 2 else float(v.group())))[1], d)
        p = turn(d, a * m, x, y, k)
        s.path(p, s.lin(x - 4, y - 22, x + 12 * m, y + 4, (0, c[2 if far else 3]), (.5, c[1 if far else 2]), (1, c[1])), stroke=c[0], stroke_width=1.7)
        rib = turn(f'M{2 * m} -2L{16 * m} -13M{2 * m} -1L{12.6 * m} -6', a * m, x, y, k)
        s.path(rib, stroke=c[0], stroke_width=1.1, stroke_linecap='round', opacity=.6)

    def foot(s, x, y, far, m=1):
        at = lambda u, v: f'{n(x + u * m)} {n(y + v)}'
        s.fill(f'M{at(4, -6)}C{at(5.4, 0)} {at(4, 1.6)} {at(-1, 1.6)}C{at(-6, 1.8)} {at(-6.4, -3)} {at(-3, -4.4)}Z', DRAGON if not far else (DRAGON[0], DRAGON[1], DRAGON[1], DRAGON[2]), x - 5, y - 6, 10, 8, 1.5)
        if m > 0:
            s.dots([(x - 4.8, y - .8), (x - 2.9, y + .7), (x - .7, y + 1.2), (x + 1.5, y + 1)], .8, '#fffbd2')

    def figure(s, at=None, back=False, talk=0., straight=False, work=None, frame=0):
        D, m = DRAGON, -1 if back else 1
        fly = at is not None
        s.at = at or (max(frame, 2) - 2) / (WORK - 2) * 2 * pi * bool(work)
        up = 5 + 3.4 * sin(s.at) if fly else 0
        beat = (0, 28, 56)[round(s.at / (2 * pi) * WALK - .04) % 3] if fly else (20 + 14 * talk if talk else 26)
        k = 1 - up * .035
        x0 = 2.4 if straight else 0
        s.g(transform='scale(.86)')
        s.layer('shadow')
        s.ell(1, 1, 14 * k, 5.2 * k, s.rad(1, 1, 14 * k, (0, '#23204a', .45), (.6, '#23204a', .3), (1, '#23204a', 0), sy=.4))
        s.close()
        s.g(transform=f'translate(0 {n(-up)}) rotate({n((-5 if not back else 4) * fly + 2.5 * sin(s.at * 2) * fly)} 0 -16)')
        if work and back:
            s.layer('toast')
            s.g(transform='translate(0 -5) scale(-1 1)')
            s.toast(frame)
            if frame > 1:
                s.flame(frame)
            s.end()
        s.layer('tail')
        w = 3 * cos(s.at)
        if not back:
            s.fill(f'M5 -11C13 -8 19 {n(-7 + w)} 22 {n(-13 + w)}C{n(24)} {n(-18 + w)} 21 {n(-20 + w)} 20 {n(-23 + w)}C26 {n(-22 + w)} 30 {n(-17 + w)} 28 {n(-11 + w)}C25 {n(-1 + w)} 12 1 3 -2Z', D, 4, -22, 24, 22, 1.7)
            s.fill(f'M20 {n(-22 + w)}C16 {n(-25 + w)} 17 {n(-30 + w)} 20 {n(-32 + w)}C21 {n(-29 + w)} 25 {n(-29 + w)} 27 {n(-27 + w)}C27 {n(-23 + w)} 24 {n(-21 + w)} 20 {n(-22 + w)}Z', GOLDEN, 16, -32, 12, 11, 1.4)
            s.layer('wings')
            if straight:
                s.wing(-7, -20, beat, .95, -1, True)
            else:
                s.wing(-5, -21, beat - 8, .82, -1, True)
            s.wing(8, -20, beat, 1.08, 1)
        s.layer('body')
        dangle = 1.6 if fly else 0
        s.foot(-5 + x0 * .4 + dangle, -1 + dangle + .8 * cos(s.at) * fly, True, m)
        s.foot(5 + dangle, .4 + dangle - .8 * cos(s.at) * fly, False, m)
        if not back:
            s.path('M-7 -21L%s' % ('-13 -14' if not work else '-14 -18'), stroke=D[0], stroke_width=6.6, stroke_linecap='round')
            s.path('M-7 -21L%s' % ('-13 -14' if not work else '-14 -18'), stroke=D[1], stroke_width=3.8, stroke_linecap='round')
        s.fill('M-8 -25C-14 -15 -13 -4 -7 -2C-2 -.4 5 -.4 9 -2C15 -5 14 -16 9 -25Z', D, -13, -25, 27, 24, 1.8)
        if not back:
            b = x0 * 1.1
            s.fill(f'M{n(-8 + b)} -22C{n(-12.6 + b)} -13 {n(-10 + b)} -5 {n(-6 + b)} -3C{n(-1 + b)} -2 {n(3 + b)} -4 {n(3.6 + b)} -10C{n(4 + b)} -16 {n(2 + b)} -20 {n(0 + b)} -22Z', CLOTH['gold'], -11, -22, 15, 19, 1.3)
            s.path(f'M{n(-10 + b)} -12.4Q{n(-4 + b)} -10.4 {n(3.4 + b)} -12.6M{n(-8.6 + b)} -7.4Q{n(-3 + b)} -5.6 {n(2.4 + b)} -7.6', stroke='#b5601a', stroke_width=1.2, stroke_linecap='round')
        s.close()
        if work and not back:
            s.layer('toast')
            s.toast(frame)
            s.close()
        if not back:
            s.layer('arm')
            hx, hy = (-1, -24 - 6 * talk) if talk else (0, -17) if not work else (-8, -17)
            d = f'M9 -21Q10 -14 {n(hx)} {n(hy)}'
            s.path(d, stroke=D[0], stroke_width=6.8, stroke_linecap='round')
            s.path(d, stroke=D[2], stroke_width=4, stroke_linecap='round')
            s.dots([(hx - 2.2, hy + a) for a in (-1.2, 1)] if not talk else [(hx + a, hy - 2.2) for a in (-1, 1.2)], .8, '#fffbd2', D[0], .4)
            s.close()
        if back:
            s.layer('back')
            for x, y, r in ((1.6, -20, 2.4), (1.2, -14.4, 2.2), (.4, -9.4, 2)):
                s.fill(f'M{n(x - r)} {n(y + 1.6)}L{n(x + .4)} {n(y - r * 1.6)}L{n(x + r + .4)} {n(y + 1.6)}Z', CLOTH['violet'], x - r, y - 4, 5, 6, 1.1)
            s.fill(f'M7 -10C4 -5 -4 {n(-3 + w * .4)} -11 {n(-5 + w)}C-16 {n(-6.6 + w)} -17 {n(-10 + w)} -17.4 {n(-12 + w)}C-22.4 {n(-9 + w)} -23 {n(-1 + w)} -16 {n(2 + w)}C-8 {n(5 + w * .6)} 6 2.4 9 -3C10.4 -6 9.6 -9 7 -10Z', D, -22, -10, 30, 14, 1.7)
            s.fill(f'M-18 {n(-11 + w)}C-14 {n(-13 + w)} -15 {n(-18 + w)} -18 {n(-20 + w)}C-20 {n(-17.4 + w)} -23 {n(-18 + w)} -25 {n(-16 + w)}C-25 {n(-12 + w)} -22 {n(-9.6 + w)} -18 {n(-11 + w)}Z', GOLDEN, -25, -20, 10, 10, 1.4)
            s.wing(-5, -20, beat, 1.05, -1)
            s.wing(7, -21, beat, .98, 1)
            s.close()
        s.layer('head')
        s.g(transform=f'translate({n(-1 if not back else 1)} 1) rotate({n(2 * cos(s.at * 2) * fly - 3 * talk)} 0 -26)')
        s.skull(back, x0, talk, 'blow' if work and frame > 1 else 'breath' if work and frame == 1 else None)
        s.end()
        s.close()
        if work and not back and frame > 1:
            s.layer('flame')
            s.flame(frame)
            s.close()
        s.end()
        s.end()

    def skull(s, back, x0, talk, puffed=None):
        D, G, V = DRAGON, CLOTH['gold'], CLOTH['violet']
        # horns and ears
        s.fill('M-12 -46C-15 -53 -16 -59 -14.6 -64C-9 -61 -5 -55 -4 -50Z', G, -15, -63, 11, 16, 1.6)
        s.fill('M5 -50C7 -57 11 -62 16.6 -64C17.6 -58 16 -51 12 -45Z', G, 5, -64, 12, 18, 1.6)
        s.fill('M12 -39C18 -45 24 -45 27 -42C25 -36 20 -31 12 -32Z', D, 12, -44, 15, 12, 1.6)
        s.fill('M-13 -39C-18 -44.6 -22 -44 -25 -41C-23 -35 -19 -31 -13 -32Z', (D[0], D[1], D[1], D[2]), -24, -44, 12, 12, 1.6)
        s.path('M0 -52C16 -52 18 -42 17 -36C16 -25 9 -21.6 0 -21.6C-10 -21.6 -16.6 -26 -17 -36C-17.4 -44 -14 -52 0 -52Z', s.rad(-7, -44, 27, (0, D[3]), (.45, D[2]), (1, D[1])), stroke=D[0], stroke_width=1.9)
        if back:
            for x, y, r in ((1.4, -50, 3.2), (2, -41, 2.8), (1.8, -33, 2.4)):
                s.fill(f'M{n(x - r)} {n(y + 2)}L{n(x + .6)} {n(y - r * 1.9)}L{n(x + r + .6)} {n(y + 2)}Z', V, x - r, y - 6, 7, 8, 1.2)
            return
        s.fill(f'M{n(x0 - 5.6)} -50.6C{n(x0 - 7)} -56 {n(x0 - 4)} -60 {n(x0 - 1.6)} -61.4C{n(x0 + .6)} -58 {n(x0 + 1.6)} -54 {n(x0 + .4)} -50.6Z', V, -7, -61, 8, 11, 1.4)
        s.path('M-12.6 -42C-11.6 -46 -8 -48.6 -3 -49', stroke=D[4], stroke_width=1.8, stroke_linecap='round', opacity=.85)
        c = x0 - 4
        s.ell(c, -28, 9.6, 6, s.lin(c, -34, c, -22, (0, '#d8ffe8'), (1, '#8adfc0')))
        for x in (-7.4, 7.4):
            e = c + x
            s.ell(e, -37, 4.9, 5.8, '#fffdf0', stroke=D[0], stroke_width=1.3)
            s.ell(e - .5 + (x0 and .5), -36.6, 3.6, 4.7, '#c8761c')
            s.ell(e - .5 + (x0 and .5), -36.8, 2.6, 3.8, '#2a1420')
            s.ell(e - 1.7, -38.6, 1.5, 1.6, '#fff')
        for x in (-12, 11.6):
            s.ell(c + x, -29.6, 2.6, 1.6, '#ff8a7a', opacity=.65)
        s.dots([(c - 2.4, -30.4), (c + 2.4, -30.4)], .8, D[0])
        if puffed == 'blow':
            s.ell(c - 2, -26, 1.9, 1.9, '#7d1c34', stroke=D[0], stroke_width=1.1)
        elif talk:
            s.path(f'M{n(c - 4.4)} -27.4Q{n(c)} -26 {n(c + 4.4)} -27.4C{n(c + 4)} {n(-25.4 + 2.4 * talk)} {n(c - 4)} {n(-25.4 + 2.4 * talk)} {n(c - 4.4)} -27.4Z', '#7d1c34', stroke=D[0], stroke_width=1.2)
            s.path(f'M{n(c - 2.8)} -26.8l1 2l1.2 -1.6ZM{n(c + 2.8)} -26.8l-1 2l-1.2 -1.6Z', '#fff')
        else:
            s.path(f'M{n(c - 5)} -27.2Q{n(c)} -23.6 {n(c + 5)} -27.2', stroke=D[0], stroke_width=1.5, stroke_linecap='round')
            s.path(f'M{n(c - 3)} -26l.6 2.6l1.5 -1.9ZM{n(c + 3)} -26l-.6 2.6l-1.5 -1.9Z', '#fff', stroke=D[0], stroke_width=.6)

    def toast(s, frame):
        k = (.6, .9)[frame] if frame < 2 else 1
        x = -12 - 17 * k
        stick(s, -6, -15, x + 4, -23, WOOD, 1.5, 2)
        s.fill(f'M{n(x - 6)} -17V-26C{n(x - 10)} -34 {n(x + 9)} -34 {n(x + 6)} -26V-17Z', ('#5c2c1c', '#a3602a', '#e0a050', '#ffd998'), x - 6, -31, 12, 13, 1.5)
        s.path(f'M{n(x - 2)} -21V-26M{n(x + 1.6)} -21V-26', stroke='#a3602a', stroke_width=1.4, stroke_linecap='round')
        for i in range(2) if frame > 1 else ():
            t = ((frame - 2) / 6 + i / 2) % 1
            s.ell(x - 2 + 4 * i + 1.6 * sin(t * 6), -32 - 9 * t, 1.6 + t, 1.6 + t, '#ffffff', opacity=.7 * (1 - t))

    def flame(s, frame):
        f = (0, 2.4, .8, 3, 1.2, 2)[frame - 2]
        for c, k in (('#e0481a', 1), ('#ff9a2a', .74), ('#fff3a0', .42)):
            L = (11 + f) * k
            s.path(f'M-8 -24.6C{n(-8 - L * .4)} {n(-24.6 - 4.6 * k)} {n(-8 - L * .8)} {n(-24.6 - 3 * k)} {n(-8 - L)} {n(-25 + f * .3)}C{n(-8 - L * .7)} {n(-24 + 2 * k)} {n(-8 - L * .3)} {n(-24.2 + 3 * k)} -8 -24.6Z', c)


# ---- what they carry: draws the part of the picture that is asked for, and tells where the hands are (the far one, the near one)
def plan(s, part, t, back):
    if part == 'hands':
        return None, (3, -20)
    if part == 'held':
        x = 1 if not back else -1
        d = f'M{-12 * x} -25L{13 * x} -17'
        s.path(d, stroke='#14306f', stroke_width=8, stroke_linecap='round')
        s.path(d, stroke='#e2f2ff', stroke_width=5.2, stroke_linecap='round')
        s.path(f'M{-12 * x} -25h0', stroke='#2583f0', stroke_width=3.4, stroke_linecap='round')
        s.path(f'M{-5 * x} -25.4l-1.4 5.4M{7 * x} -21.6l-1.4 5.4', stroke='#f0304a', stroke_width=1.6)


def staff(s, part, t, back):
    """His last star: he never hung it up."""
    y = 1.6 * sin(t)
    if part == 'hands':
        return (-17, -19 + y), None
    if part == 'behind':
        x = -20 if not back else 20
        stick(s, x, 2 + y, x, -28 + y, WOOD, 2.4)
        s.ell(x, -35 + y, 12, 12, s.rad(x, -35 + y, 12, (0, '#fff6b0', .85), (1, '#ffd76a', 0)))
        s.path(roundpoly(star(7.4, 3.7, -90, 5, x, -35 + y), 1), s.rad(x - 1, -37 + y, 9, (0, '#fffbd2'), (.6, '#ffd23c'), (1, '#f4a020')), stroke='#7d3c0a', stroke_width=1.6)


def spanner(s, part, t, back):
    """And on his back a small boiler, which does the steaming for him."""
    m = 1 if not back else 0
    if part == 'behind' and not back or part == 'held' and back:
        x = 13 * m
        s.fill(f'M{x - 7} -33C{x - 8} -36 {x + 8} -36 {x + 7} -33V-17C{x + 7} -14 {x - 7} -14 {x - 7} -17Z', CLOTH['orange'], x - 7, -35, 14, 20, 1.6)
        s.path(f'M{x - 7} -21H{x + 7}M{x - 7} -30H{x + 7}', stroke='#ffd766', stroke_width=1.7)
        stick(s, x + 4, -35, x + 4, -42, IRON, 2)
        spot(s, x - 1, -25.6, 3.2, R['moon'], 1.2)
        q = (t / (2 * pi) * 2) % 1
        puff(s, x + 5 + 3 * q, -46 - 8 * q, 2.4 + 2 * q, '#ffffff', .85 - .5 * q)


def gemcase(s, part, t, back):
    x = 10 if back else 10 - 2.4 * sin(t)
    if part == 'hands':
        return None, (x, -17) if not back else (-10, -13)
    if part == 'held':
        s.path(f'M{n(x - 3)} -12C{n(x - 3)} -18 {n(x + 3)} -18 {n(x + 3)} -12', stroke='#7d3c0a', stroke_width=1.8)
        s.fill(f'M{n(x - 7)} -12H{n(x + 7)}V-4C{n(x + 4)} -2.6 {n(x - 4)} -2.6 {n(x - 7)} -4Z', CLOTH['violet'], x - 7, -12, 14, 9, 1.5)
        s.path(f'M{n(x)} -10.6l3 2.6l-3 3.4l-3 -3.4Z', '#7cf0ff', stroke='#14306f', stroke_width=1)


def book(s, part, t, back):
    if part == 'hands':
        return ((-15, -21), (-5, -20)) if not back else ((-10, -18), (-13, -17))
    if part == 'behind' and back:
        s.fill('M6 -28L18 -31L20 -20L8 -16Z', CLOTH['red'], 6, -31, 14, 14, 1.6)
        s.path('M8 -29.4L16.6 -31.6', stroke='#fffaf0', stroke_width=1.8, stroke_linecap='round')
    if part == 'over' and not back:
        s.fill('M-21 -28L-10 -25L-1 -28.4L0 -18L-10 -14.4L-21 -18Z', CLOTH['red'], -21, -28, 21, 14, 1.6)
        s.path('M-19.4 -28.8C-16 -29.4 -12 -28.4 -10 -26C-8 -28.4 -5 -29.6 -2.4 -29L-1.8 -19.6C-5 -20 -8 -18.6 -10 -16.4C-12 -18.6 -16 -19.6 -19.4 -19Z', '#fffaf0', stroke='#7a4526', stroke_width=1.1)
        s.path('M-10 -26V-16.4M-17 -25.4l4.4 1M-17 -22.4l4.4 1M-7.6 -24.6l3.6 -1M-7.6 -21.6l3.6 -1', stroke='#b98a6a', stroke_width=.9)


def behind(s, part, t, back):
    """Hands on the back, chin up."""
    if part == 'hands':
        return ((-9, -18), (11, -17)) if not back else ((-4, -15), (3, -15))


def spade(s, part, t, back):
    a = 1.4 * sin(t)
    if part == 'hands':
        return None, (2, -25 + a * .4) if not back else (-4, -25)
    if part == 'behind' and not back or part == 'held' and back:
        m = 1 if not back else -1
        if back:
            s.fill('M-9 -31C-11 -26 -11 -18 -9 -14C-4 -12 4 -12 8 -14C10 -19 10 -27 8 -31Z', CLOTH['gold'], -10, -31, 20, 18, 1.6)
            s.path('M-9.6 -24C-4 -22 4 -22 9 -24', stroke='#6b2f0c', stroke_width=1.6)
        stick(s, -3 * m, -22, 19 * m, -44 + a, WOOD, 2.2)
        s.path(turn('M-4.6 1C-6 -6 -4 -12 0 -15C4 -12 6 -6 4.6 1Z', 45 * m, 19 * m, -44 + a), s.lin(14 * m, -54, 28 * m, -42, (0, IRON[3]), (1, IRON[1])), stroke=IRON[0], stroke_width=1.6)


def waterball(s, part, t, back):
    y = 2 * sin(2 * t)
    if part == 'hands':
        return (-14, -23), None
    if part == 'behind':
        x = -17 if not back else 17
        s.path(f'M{x} {n(-42 + y)}C{x + 5} {n(-36 + y)} {x + 7} {n(-33 + y)} {x + 6} {n(-30 + y)}C{x + 4} {n(-25.4 + y)} {x - 4} {n(-25.4 + y)} {x - 6} {n(-30 + y)}C{x - 7} {n(-33 + y)} {x - 5} {n(-36 + y)} {x} {n(-42 + y)}Z',
               s.rad(x - 2, -34 + y, 10, (0, '#e2faff'), (.5, '#5cc4ff'), (1, '#1746ad')), stroke='#14306f', stroke_width=1.5)
        s.ell(x - 2.2, -32 + y, 1.3, 2, '#fff', opacity=.9)
        # small waves run along her hem
        d = 'M-17 3' + ''.join(f'q3 {n(-5 * (1 if (i + round(t / pi * 3)) % 2 else .3))} 6.4 0' for i in range(5)) + 'C10 7 -12 7 -17 3Z'
        s.path(d, '#5cc4ff', stroke='#1746ad', stroke_width=1.3)


#    name            skin     hair      cloth     second   outfit   hair style  hat                         beard        glasses  carries    walk
STORY = dict(
    Architect=      (('tan',  'grey',   'blue',   'white',  'coat',  'short',  None,                        None,        'round', plan),      dict(stride=1.35, sink=1.8, swing=1.2)),
    Astrologer=     (('dark', 'white',  'blue',   'violet', 'gown',  'long',   ('wizard', 'blue', 'gold'),  'long',      None,    staff),     dict(stride=.6, lean=7, sink=1.2, nod=1.4)),
    Inventor=       (('fair', 'ginger', 'teal',   'brown',  'apron', 'short',  ('goggles', 'brown', 'gold'), 'moustache', None,   spanner),   dict(stride=1.2, lean=9, sink=2.2, swing=1.5, knee=1.6)),
    Jeweler=        (('fair', 'blond',  'rose',   'white',  'coat',  'bob',    None,                        None,        'fine',  gemcase),   dict(stride=.75, roll=4, lean=-3, sink=1)),
    Professor=      (('fair', 'pink',   'violet', 'white',  'gown',  'knot',   None,                        None,        'round', book),      dict(stride=.6, roll=2, nod=2.4, sink=.8)),
    Rector=         (('dark', 'grey',   'night',  'red',    'gown',  'tufts',  ('square', 'night', 'gold'), 'moustache', None,    behind),    dict(stride=.9, lean=-6, sink=1.8, roll=1.5)),
    TreasureHunter= (('tan',  'brown',  'brown',  'white',  'coat',  'pony',   ('brim', 'brown', 'red'),    None,        None,    spade),     dict(stride=1.1, hop=5.5, knee=2.2, swing=1.4, roll=2)),
    WaterMaster=    (('tan',  'teal',   'teal',   'white',  'gown',  'pony',   None,                        None,        None,    waterball), dict(stride=.7, roll=6, sink=3)),
)


# ---- at work. He faces left, the thing that he works at stands at x = -24 or so
def fist(s, x, y, back):
    """The far hand once more, over what it holds."""
    if not back:
        s.ell(x, y, 2.7, 2.7, s.skin[1], stroke=s.skin[0], stroke_width=1.3)


def foot_shade(s, x, w):
    s.ell(x, 1, w, w * .34, '#23204a', opacity=.28)


def sparks(s, at, r=3, c='#fff3a0'):
    s.path(''.join(sparkle(x, y, r) for x, y in at), c, stroke='#cf6c08', stroke_width=.7)


def table(s, x0=-35, x1=-11, top=-14, ramp=WOOD):
    foot_shade(s, (x0 + x1) / 2, 13)
    for x in (x0 + 3, x1 - 3):
        stick(s, x, top + 3, x, 1, ramp, 2.4)
    s.fill(f'M{x0 + 2} {top - 4}H{x1 - 1}L{x1 + 1} {top + 1}V{top + 4}H{x0}V{top + 1}Z', ramp, x0, top - 4, x1 - x0, 8, 1.5)
    s.path(f'M{x0} {top + 1}H{x1 + 1}', stroke=ramp[0], stroke_width=1)


def sweep(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-13 + 2.4 * a, -17), (-4 + 1.6 * a, -23)
    if part == 'held':
        x = -21 + 6 * a
        for i, q in enumerate((.2, .7)):
            puff(s, -30 - 6 * ((t / 6.28 + q) % 1), -2 - 7 * ((t / 6.28 + q) % 1), 2.6, '#fff3d0', .85 * (1 - (t / 6.28 + q) % 1))
        stick(s, 1 + a, -30, x, -7, WOOD, 2)
        s.fill(turn('M-3 -5H3L7 6C3 7.6 -3 7.6 -7 6Z', 24 - 16 * a, x - .6, -4), CLOTH['gold'], x - 7, -9, 14, 12, 1.5)
        s.path(turn('M-3.4 -2.4H3.6', 24 - 16 * a, x - .6, -4), stroke='#f0304a', stroke_width=1.8)
        fist(s, -13 + 2.4 * a, -17, back)


def knead(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-27 + 3 * a, -23), (-11 + 3 * a, -20)
    if part == 'held':
        table(s, -38, -10, -13)
        s.fill(f'M{n(-35 + a)} -14C{n(-37 + a)} {n(-22 + 1.4 * a)} {n(-15 + a)} {n(-22 - 1.4 * a)} {n(-13 + a)} -14C-18 -11.6 -29 -11.6 {n(-35 + a)} -14Z', ('#8a5a3a', '#ecc89a', '#fff6dc', '#ffffff'), -35, -22, 22, 9, 1.5)
        x = -19 + 3 * a
        for w, c, q in ((4, WOOD[0], 9), (1.8, WOOD[3], 9), (9.4, WOOD[0], 5), (6.4, '#e8a45a', 5)):
            s.path(f'M{n(x - q)} {n(-21.4 - q * .16)}L{n(x + q)} {n(-21.4 + q * .16)}', stroke=c, stroke_width=w, stroke_linecap='round')
        s.path(f'M{n(x - 5)} -24L{n(x + 4)} -22.6', stroke='#ffdca0', stroke_width=1.4, stroke_linecap='round')
        puff(s, -24 + 7 * a, -28 - 2 * abs(a), 1.8, '#ffffff', .75 * abs(a))
        fist(s, -27 + 3 * a, -23, back)


def speech(s, part, t, back):
    a = sin(t)
    if part == 'mouth':
        return .3 + .7 * abs(a)
    if part == 'hands':
        return (-16, -27), (15 + a, -29 - 9 * a)
    if part == 'held':
        s.fill(f'M-23 -30H-9V-8C-9 -2 {n(-14 + a)} 1 -20 .6C-27 0 -30 3 -34 .6C-33 -4 -26 -3 -23 -7Z', CREAM, -33, -30, 24, 32, 1.5)
        s.path('M-20.4 -23H-12M-20.4 -19H-13.4M-20.4 -15H-12M-20.4 -11H-15', stroke='#b98a6a', stroke_width=1.2, stroke_linecap='round')
        stick(s, -24.6, -30.4, -7.4, -30.4, GOLDEN, 2)
        fist(s, -16, -28, back)


def stir(s, part, t, back):
    a, b = sin(t), cos(t)
    if part == 'hands':
        return (-17 + 3 * b, -27 + a), (-8 + 2.6 * b, -31 + a)
    if part == 'held':
        foot_shade(s, -24, 13)
        for i, x in enumerate((-33, -24, -15)):
            h = 9 + 3 * sin(t * 2 + i * 2)
            s.path(f'M{x - 3} 2C{x - 4} {n(-h * .5)} {x} {n(-h * .6)} {x} {n(-h)}C{x + 3} {n(-h * .5)} {x + 4} 0 {x + 3} 2Z', '#ffb02a', stroke='#c8401a', stroke_width=1.2)
        s.g(transform='translate(0 -4)')
        s.fill('M-35 -15C-38 -4 -33 -1 -24 -1C-15 -1 -10 -4 -13 -15Z', CLOTH['night'], -36, -15, 24, 14, 1.7)
        s.ell(-24, -15.4, 12, 4, s.lin(-34, -16, -14, -14, (0, '#d4ff7a'), (1, '#4fae3a')), stroke=CLOTH['night'][0], stroke_width=2)
        stick(s, -8 + 2.6 * b, -31 + a, -24 + 6 * b, -15 + 1.4 * a, WOOD, 2)
        for i in range(3):
            q = (t / (2 * pi) + i / 3) % 1
            s.ell(-28 + 4.6 * i + 2 * sin(6 * q + i), -18 - 17 * q, 1.5 + 1.7 * q, 1.5 + 1.7 * q, '#c8ff9a', stroke='#3c9a3a', stroke_width=.9, opacity=round(1 - q * .8, 2))
        s.end()
        fist(s, -17 + 3 * b, -27 + a, back)


def count(s, part, t, back):
    a = sin(2 * t)
    if part == 'hands':
        return (-15, -20), (-7 + 1.6 * sin(t), -25 + a)
    if part == 'held':
        foot_shade(s, -28, 10)
        for x, y, k in ((-28, 0, 15), (-27, -15, 12)):
            s.fill(f'M{n(x - k / 2)} {y}V{n(y - k + 2)}H{n(x + k / 2)}V{y}Z', WOOD, x - k / 2, y - k, k, k, 1.6)
            s.path(f'M{n(x - k / 2)} {n(y - k / 2 + 1)}H{n(x + k / 2)}M{n(x - k / 2 + 2)} {n(y - 1)}L{n(x + k / 2 - 2)} {n(y - k / 2 + 2)}', stroke=WOOD[0], stroke_width=1.1)
        spot(s, -30, -29 - 5 * max(0, sin(t)), 3.2, R['red'], 1.3)
        spot(s, -24, -29 - 5 * max(0, -sin(t)), 3.2, R['green'], 1.3)
        s.fill('M-21 -25L-8 -22L-9 -14L-22 -17Z', CLOTH['red'], -22, -25, 14, 11, 1.4)
        s.path('M-20 -25.6L-9 -23L-10 -16L-20.6 -18.4Z', '#fffaf0', stroke='#7a4526', stroke_width=1)
        s.path('M-18 -23.4l6 1.4M-18.4 -21l6 1.4', stroke='#b98a6a', stroke_width=1)
        x, y = -9 + 1.6 * sin(t), -25 + a
        s.path(f'M{n(x - 2.6)} {n(y + 4)}C{n(x)} {n(y - 2)} {n(x + 4)} {n(y - 8)} {n(x + 8)} {n(y - 9)}C{n(x + 8)} {n(y - 4)} {n(x + 3)} {n(y)} {n(x - 2.6)} {n(y + 4)}Z', '#ffffff', stroke='#4c4a7c', stroke_width=1.1)
        fist(s, -18, -16, back)


def swing(t):
    """Hammer: slowly up (1), quickly down (0)."""
    return (1, .9, .4, 0, .12, .6)[round(t / (2 * pi) * 6) % 6]


def hammer(s, part, t, back):
    u = swing(t)
    hand = (-10 + 25 * u, -21 - 17 * u * u)
    if part == 'top':
        return True
    if part == 'hands':
        return (-15, -17), hand
    if part == 'held':
        table(s, -37, -13, -11)
        s.path(f'M-24 -16V{n(-19 - 2 * u)}M-25.6 {n(-19.4 - 2 * u)}h3.2', stroke=IRON[0], stroke_width=1.8, stroke_linecap='round')
        if u == 0:
            sparks(s, ((-30, -24), (-22, -28), (-33, -17)), 3.4)
    if part == ('held' if back else 'over'):
        a = -84 + 104 * u
        x, y = hand
        d = f'M0 3V-13'
        s.path(turn(d, a, x, y), stroke=WOOD[0], stroke_width=4.2, stroke_linecap='round')
        s.path(turn(d, a, x, y), stroke=WOOD[3], stroke_width=2, stroke_linecap='round')
        s.path(turn('M-5.6 -17H4.6L6 -15.4V-12L4.6 -10.6H-5.6Z', a, x, y), IRON[2], stroke=IRON[0], stroke_width=1.5)
        if not back:
            s.ell(x, y, 2.7, 2.7, s.skin[2], stroke=s.skin[0], stroke_width=1.3)


def sieve(s, part, t, back):
    a = sin(2 * t)
    if part == 'hands':
        return (-22 + 2.4 * a, -24), (-8 + 2.4 * a, -23)
    if part == 'held':
        foot_shade(s, -19, 10)
        s.fill('M-28 -9C-31 -3 -30 1 -26 1H-12C-8 1 -7 -3 -10 -9C-14 -11 -24 -11 -28 -9Z', CLOTH['brown'], -30, -10, 22, 12, 1.6)
        s.path(f'M-28 -9C-24 {n(-15 - abs(a))} -14 {n(-15 - abs(a))} -10 -9C-14 -7.6 -24 -7.6 -28 -9Z', '#ffffff', stroke='#8a86b8', stroke_width=1.3)
        s.path(''.join(f'M{x} {n(-21 + (i * 2.3 + t * 2) % 4)}V-11' for i, x in enumerate((-24, -20.6, -17.4, -14))), stroke='#ffffff', stroke_width=1.7, stroke_dasharray='3 2', opacity=.95)
        x = -19 + 2.4 * a
        s.fill(f'M{n(x - 9)} -27H{n(x + 10)}V-22C{n(x + 6)} -20.4 {n(x - 5)} -20.4 {n(x - 9)} -22Z', WOOD, x - 9, -27, 19, 6, 1.5)
        s.ell(x + .5, -27, 9.6, 2.4, '#fffaf0', stroke=WOOD[0], stroke_width=1.4)
        fist(s, -26 + 2.4 * a, -24, back)


def pour(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-14, -23 + a), (-4, -25 + a)
    if part == 'held':
        foot_shade(s, -31, 9)
        for i, (x, h, c) in enumerate(((-36, 9, 'red'), (-25, 8, 'blue'), (-31, 12, 'gold'))):
            w, h = 1.2 * sin(t + i), h + a * .8
            s.path(f'M{x} 1Q{x} {n(-h / 2)} {n(x + w)} {n(-h)}', stroke='#12502f', stroke_width=3.2, stroke_linecap='round')
            s.path(f'M{x} 1Q{x} {n(-h / 2)} {n(x + w)} {n(-h)}M{x} 0l-3 -3.4M{x} 0l3 -3.4', stroke='#46c245', stroke_width=1.7, stroke_linecap='round')
            petals = ''.join(f'M{n(x + w + 2.5 * cos(q * 1.257))} {n(-h + 2.5 * sin(q * 1.257))}h0' for q in range(5))
            s.path(petals, stroke=R[c][0], stroke_width=5, stroke_linecap='round')
            s.path(petals, stroke=(R[c][2], R[c][3])[c == 'gold'], stroke_width=3.2, stroke_linecap='round')
            s.ell(x + w, -h, 1.4, 1.4, '#fffbd2')
        s.g(transform=f'translate(-13 {n(-20 + a)}) rotate(-16)')
        s.path('M-4 -6C-3 -13 8 -13 8 -3', stroke='#6b2f0c', stroke_width=4)
        s.path('M-4 -6C-3 -13 8 -13 8 -3', stroke='#ffb71f', stroke_width=1.8)
        s.fill('M-5 0L-14 -7L-16 -10.6L-19 -5L-6 6Z', GOLDEN, -19, -11, 14, 16, 1.5)
        s.fill('M-7 -7H7L8 7C4 8.6 -4 8.6 -8 7Z', GOLDEN, -8, -7, 16, 15, 1.6)
        s.end()
        s.path(''.join(f'M{n(-31 - 2.6 * i + 1.4 * q)} {n(-21 + 8 * q)}l-.4 2' for i in range(3) for q in ((t / 6.28 + i * .37) % 1,)), stroke='#ffffff', stroke_width=3, stroke_linecap='round')
        s.path(''.join(f'M{n(-31 - 2.6 * i + 1.4 * q)} {n(-21 + 8 * q)}l-.4 2' for i in range(3) for q in ((t / 6.28 + i * .37) % 1,)), stroke='#2583f0', stroke_width=1.8, stroke_linecap='round')


def chisel(s, part, t, back):
    u = swing(t)
    hand = (-6 + 20 * u, -26 - 11 * u * u)
    if part == 'top':
        return True
    if part == 'hands':
        return (-16, -23), hand
    if part == 'held':
        foot_shade(s, -29, 10)
        s.fill('M-38 1V-11H-20V1Z', STONE, -38, -11, 18, 12, 1.6)
        s.fill('M-36 -11C-37 -16 -34 -18 -33 -19C-39 -23 -38 -34 -30 -34C-22 -34 -20 -28 -22 -24C-21 -21 -22 -20 -24 -19C-22 -17 -20 -15 -21 -11Z', STONE, -37, -34, 17, 23, 1.6)
        s.path('M-32 -27h0M-26.4 -27h0', stroke=STONE[0], stroke_width=2.2, stroke_linecap='round')
        s.path('M-31.4 -22.6Q-29 -21 -27 -22.6M-29.6 -26L-30 -24.4', stroke=STONE[0], stroke_width=1.2, stroke_linecap='round')
        stick(s, -12, -24.6, -21, -23, IRON, 1.6, 2)
        if u < .2:
            s.path('M-22 -31l2.6 -1.4l1 2.4ZM-19 -18l2.4 .6l-1 2.2ZM-26 -37l2 -1.6l1.6 2Z' if u == 0 else 'M-19 -34l2.6 -1.4l1 2.4ZM-17 -12l2.4 .6l-1 2.2ZM-26 -41l2 -1.6l1.6 2Z', STONE[3], stroke=STONE[0], stroke_width=1)
        fist(s, -15.4, -23.6, back)
    if part == ('held' if back else 'over'):
        x, y = hand
        a = -84 + 104 * u
        s.path(turn('M0 3V-7', a, x, y), stroke=WOOD[0], stroke_width=4.2, stroke_linecap='round')
        s.path(turn('M0 3V-7', a, x, y), stroke=WOOD[3], stroke_width=2, stroke_linecap='round')
        s.path(turn('M-4.4 -14H4.4L3.6 -6H-3.6Z', a, x, y), WOOD[2], stroke=WOOD[0], stroke_width=1.5)
        if not back:
            s.ell(x, y, 2.7, 2.7, s.skin[2], stroke=s.skin[0], stroke_width=1.3)


def brew(s, part, t, back):
    i = round(t / (2 * pi) * 6) % 6
    a = (1, -1)[i % 2] * (i < 5)
    if part == 'mouth':
        return 1 if i == 5 else 0
    if part == 'hands':
        return (-17 + 1.2 * a, -23), (-4, -22) if i < 5 else (-2, -33)
    if part == 'held':
        c = ('#5cc4ff', '#8ee05a', '#ffe04a', '#ff9a3a', '#ff5a6a', '#c88cff')[i]
        s.g(transform=f'translate({n(-19 + 1.2 * a)} -25) rotate({6 * a})')
        s.path('M-2.6 -11H2.6V-4L8 5C9 8 7 9 5 9H-5C-7 9 -9 8 -8 5L-2.6 -4Z', '#eefaff', stroke='#28305a', stroke_width=1.6)
        s.path('M-4.6 0H4.6L7 5C7.6 7 6.6 8 5 8H-5C-6.6 8 -7.6 7 -7 5Z', c)
        s.dots([(-2, 5), (2.4, 3), (0, -2 - i)], 1, '#fff')
        s.end()
        if i == 5:
            s.path(roundpoly(star(13, 6, -80, 8, -20, -42), 1), '#ffe86b', stroke='#d8501a', stroke_width=1.6)
            s.path(roundpoly(star(7, 3.4, -60, 8, -20, -42), .6), '#ffffff')
        else:
            puff(s, -19 + a, -39 - 2 * i, 1.6 + .5 * i, c, .85)
        fist(s, -14, -21, back)


def wind(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-15, -24), (-8 - 1 * a, -13 + 2.4 * cos(t))
    if part == 'held':
        foot_shade(s, -25, 11)
        j = .8 * sin(3 * t)
        for x in (-31, -19):
            stick(s, x, -3, x + (x + 25) * .3, 1, GOLDEN, 2)
        for x in (-31, -19):
            spot(s, x + j, -25.6, 3.8, GOLDEN, 1.4)
        spot(s, -25, -13, 11.6, R['red'], 1.8)
        s.ell(-25, -13, 8, 8, '#fffaf0', stroke='#6b0f2b', stroke_width=1.2)
        for q, L in ((t, 6), (t / 3 + 2, 4)):
            s.path(f'M-25 -13L{n(-25 + L * sin(q))} {n(-13 - L * cos(q))}', stroke='#2a1a4a', stroke_width=1.7, stroke_linecap='round')
        s.path(f'M-13 -13h4M-8 {n(-13 - 3.6 * cos(t))}V{n(-13 + 3.6 * cos(t))}', stroke='#7d3c0a', stroke_width=3.6, stroke_linecap='round')
        s.path(f'M-13 -13h4M-8 {n(-13 - 3.6 * cos(t))}V{n(-13 + 3.6 * cos(t))}', stroke='#ffd04a', stroke_width=1.6, stroke_linecap='round')
        fist(s, -17, -24.6, back)


def smoke_bees(s, part, t, back):
    a = max(0, sin(2 * t))
    if part == 'hands':
        return None, (-7, -21)
    if part == 'held':
        foot_shade(s, -27, 11)
        s.fill('M-37 0C-39 -13 -34 -23 -27 -23C-20 -23 -15 -13 -17 0Z', CLOTH['gold'], -38, -23, 22, 23, 1.7)
        s.path('M-37.4 -5H-16.6M-37 -11H-17M-34.4 -17H-19.6', stroke='#b5601a', stroke_width=1.4)
        s.ell(-27, -3.6, 3, 3.4, '#4a2414', stroke='#6b2f0c', stroke_width=1.2)
        for i in range(3):
            q = t + i * 2.1
            x, y = -27 + 11 * cos(q), -25 + 5.4 * sin(q) - 3 * i
            s.ell(x + .6, y - 2, 1.5, 1.9, '#ffffff', opacity=.9)
            s.ell(x, y, 2.7, 2, '#ffc82e', stroke='#4a2414', stroke_width=1.1)
            s.path(f'M{n(x)} {n(y - 1.6)}v3.2', stroke='#4a2414', stroke_width=1.1)
        s.fill('M-14 -25L-8 -26V-16H-14Z', IRON, -14, -26, 7, 10, 1.4)
        s.fill('M-14 -25C-15 -29 -18 -30 -20 -30L-19 -26Z', IRON, -20, -30, 7, 5, 1.2)
        puff(s, -23 - 3 * a, -32 - 2 * a, 1.6 + 1.4 * a, '#ffffff', .8)


def dust(s, part, t, back):
    a = sin(2 * t)
    if part == 'hands':
        return (-15, -17), (-8 + 2.4 * a, -28)
    if part == 'held':
        foot_shade(s, -26, 11)
        y = 1
        for i, (c, w) in enumerate((('red', 20), ('green', 17), ('blue', 19), ('gold', 15))):
            y -= 5.4
            x = -26 - w / 2 + (i % 2) * 1.4
            s.fill(f'M{n(x)} {n(y)}H{n(x + w)}V{n(y + 5)}H{n(x)}Z', CLOTH[c], x, y, w, 5, 1.4)
            s.path(f'M{n(x + w - 2.4)} {n(y + 2.6)}H{n(x + 4)}', stroke='#fffaf0', stroke_width=1.5)
        x = -21 + 5 * a
        stick(s, -7 + 2.4 * a, -29, x, -26.6, WOOD, 1.6, 2)
        for i in range(5):
            spot(s, x - 2 + 3.4 * cos(i * 1.3), -25.6 + 3 * sin(i * 1.3), 2.8, CLOTH['rose'], 1)
        puff(s, -32 - 2 * a, -29 - 3 * abs(a), 2, '#fff3d0', .75)
        fist(s, -16, -18, back)


def look(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return None, (-10 + 2 * a, -24)
    if part == 'held':
        foot_shade(s, -27, 9)
        s.fill('M-35 1L-32 -10H-22L-19 1Z', STONE, -35, -10, 16, 11, 1.6)
        s.fill('M-36 -13H-18V-9H-36Z', STONE, -36, -13, 18, 4, 1.4)
        s.fill('M-27 -14C-34 -14 -36 -20 -31 -24C-30 -27 -24 -27 -23 -24C-18 -20 -20 -14 -27 -14Z', CLOTH['rose'], -34, -26, 14, 12, 1.5)
        s.path('M-27 -15V-25M-29 -15L-32 -22M-25 -15L-22 -22', stroke='#b03c7c', stroke_width=1.1)
        x = -22 + 4 * a
        stick(s, -9 + 2 * a, -23, x + 4, -24, GOLDEN, 2)
        s.ell(x - 2, -25, 7, 7, '#d8f4ff', fill_opacity=.45, stroke='#6b2f0c', stroke_width=3.6)
        s.ell(x - 2, -25, 7, 7, 'none', stroke='#ffc53a', stroke_width=1.8)
        s.path(f'M{n(x - 6)} -27q1 -3 4 -3', stroke='#fff', stroke_width=1.5, stroke_linecap='round')


def polish(s, part, t, back):
    a, b = sin(t), cos(t)
    if part == 'hands':
        return (-17, -12), (-12 + 2.6 * b, -19 + 3 * a)
    if part == 'held':
        table(s, -37, -13, -8)
        s.path('M-31 -12L-35 -21L-29 -33L-22 -35L-17 -22L-20 -12Z', s.lin(-34, -34, -18, -12, (0, '#f3ffc0'), (.4, '#56d84a'), (1, '#12703a')), stroke='#12502f', stroke_width=1.7)
        s.path('M-35 -21L-28 -23L-17 -22M-28 -23L-29 -33M-28 -23L-26 -12', stroke='#12502f', stroke_width=.9, opacity=.7)
        x, y = -18 + 3 * b, -20 + 3.6 * a
        s.fill(f'M{n(x - 5)} {n(y - 4)}L{n(x + 4)} {n(y - 5)}L{n(x + 6)} {n(y + 4)}L{n(x - 1)} {n(y + 7)}L{n(x - 6)} {n(y + 3)}Z', CLOTH['white'], x - 5, y - 5, 11, 12, 1.2)
        k = round(t / (2 * pi) * 6) % 3
        sparks(s, [((-33, -34), (-21, -38), (-36.4, -25))[k]], 4.4, '#ffffff')


def draw(s, part, t, back):
    i = round(t / (2 * pi) * 6) % 6
    a = sin(2 * t)
    if part == 'hands':
        return (-14, -16), (-9 + 2 * a, -20 - a)
    if part == 'held':
        foot_shade(s, -26, 12)
        for x0, x1 in ((-33, -36), (-15, -12), (-24, -24)):
            stick(s, x0, -12, x1, 1, WOOD, 2)
        s.fill('M-38 -12L-32 -27L-8 -23L-11 -8Z', WOOD, -38, -27, 30, 19, 1.6)
        s.path('M-35 -13L-30.4 -24.6L-11 -21.4L-13.6 -10Z', '#3c74d8', stroke='#14306f', stroke_width=1)
        lines = ('M-28 -13.6L-25.6 -19.4', 'L-22 -22', 'L-18 -18', 'L-19.4 -12.6', 'ZM-24.6 -13.2l1 -3l2.6 .4l-.8 3')
        s.path(''.join(lines[:min(i + 2, 5)]), stroke='#ffffff', stroke_width=1.3)
        stick(s, -7 + 2 * a, -26 - a, -15 + 3 * a, -16, GOLDEN, 1.5, 1.8)
        fist(s, -13, -10, back)


def gaze(s, part, t, back):
    a = 2.4 * sin(t)
    if part == 'hands':
        return (-15, -25), (-6, -29)
    if part == 'held':
        foot_shade(s, -24, 9)
        for x in (-32, -24, -16):
            stick(s, -23, -28, x, 1, WOOD, 1.8)
        s.g(transform=f'translate(-22 -32) rotate({n(32 + a)}) scale(.9)')
        for x0, x1, h, c in ((-2, 13, 3, GOLDEN), (-13, 2, 4.2, R['blue']), (-19, -12, 5.4, GOLDEN)):
            s.fill(f'M{x0} {-h}H{x1}V{h}H{x0}Z', c, x0, -h, x1 - x0, 2 * h, 1.5)
        s.end()
        k = (1, 1.3, 1.6, 1.3, 1, .7)[round(t / (2 * pi) * 6) % 6]
        s.path(sparkle(-34, -42, 4.4 * k), '#fffbd2', stroke='#cf8a08', stroke_width=.8)
        fist(s, -15, -27, back)


def mend(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-15, -23), (-11 - 1.6 * a, -16 + 3 * a)
    if part == 'held':
        foot_shade(s, -26, 11)
        pts = []
        for i in range(10):
            q = i * 2 * pi / 10 + t / 10 * 1.0
            for o, r in ((-.2, 10), (-.12, 13.4), (.12, 13.4), (.2, 10)):
                pts.append((-26 + r * cos(q + o), -13 + r * sin(q + o)))
        s.path('M' + 'L'.join(f'{n(x)} {n(y)}' for x, y in pts) + 'Z', s.rad(-30, -18, 24, (0, '#fffbd2'), (.4, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=1.7)
        s.ell(-26, -13, 4, 4, '#8a3a14', stroke='#7d3c0a', stroke_width=1.4)
        s.g(transform=f'translate({n(-12 - 1.6 * a)} {n(-16 + 3 * a)}) rotate({n(-62 + 16 * a)})')
        s.path('M0 4V-9', stroke=IRON[0], stroke_width=4.8, stroke_linecap='round')
        s.path('M0 4V-9', stroke=IRON[3], stroke_width=2.4, stroke_linecap='round')
        s.path('M-5 -16C-6 -10 -3 -8 0 -8C3 -8 6 -10 5 -16L1.8 -13.4H-1.8Z', IRON[2], stroke=IRON[0], stroke_width=1.5)
        s.end()
        if a < -.4:
            sparks(s, ((-22, -28), (-33, -27), (-15, -26)), 3.2)
        fist(s, -17, -24, back)


def admire(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-19, -31 + a), (-8, -25)
    if part == 'held':
        y = -39 + a
        s.ell(-20, y, 11, 11, s.rad(-20, y, 11, (0, '#c8faff', .8), (1, '#7cf0ff', 0)))
        w = 6.4 * (.6 + .4 * abs(cos(t)))
        s.path(f'M{n(-20 - w)} {n(y - 2)}L{n(-20 - w * .5)} {n(y - 6)}H{n(-20 + w * .5)}L{n(-20 + w)} {n(y - 2)}L-20 {n(y + 7)}Z', s.lin(-26, y - 6, -14, y + 6, (0, '#ffffff'), (.4, '#7cf0ff'), (1, '#2583f0')), stroke='#14306f', stroke_width=1.5)
        s.path(f'M{n(-20 - w)} {n(y - 2)}H{n(-20 + w)}M{n(-20 - w * .3)} {n(y - 2)}L-20 {n(y + 7)}L{n(-20 + w * .3)} {n(y - 2)}', stroke='#14306f', stroke_width=.8)
        k = round(t / (2 * pi) * 6) % 3
        sparks(s, [((-30, -46), (-12, -49), (-31, -35))[k]], 4, '#ffffff')
        fist(s, -19, -30 + a, back)


def teach(s, part, t, back):
    a = sin(t)
    if part == 'mouth':
        return .3 + .5 * abs(a)
    if part == 'hands':
        return None, (-7, -25 - 2 * a)
    if part == 'held':
        foot_shade(s, -27, 11)
        for x0, x1 in ((-36, -39), (-18, -15)):
            stick(s, x0, -20, x1, 1, WOOD, 2)
        s.fill('M-39.6 -41H-13V-14H-39.6Z', WOOD, -39.6, -41, 26.6, 27, 1.6)
        s.path('M-37 -38.4H-15.6V-16.6H-37Z', '#1f6a4c', stroke='#12402f', stroke_width=1)
        s.path('M-28 -35C-35 -33 -35 -23 -28 -21C-32 -25 -32 -31 -28 -35Z', '#fffbe0')
        s.path('M-22 -33h0M-20 -25h0M-24 -20h0M-35.6 -21h0', stroke='#fffbe0', stroke_width=2, stroke_linecap='round')
        stick(s, -5, -24 - 2 * a, -24 + 2 * a, -29 - 4 * a, CLOTH['red'], 1.3, 1.8)


def ring(s, part, t, back):
    a = sin(t)
    if part == 'mouth':
        return .8 * abs(a)
    if part == 'hands':
        return (-15, -33 + abs(a)), None
    if part == 'held':
        s.g(transform=f'translate(-16 {n(-33 + abs(a))}) rotate({n(24 * a)})')
        stick(s, 0, 2, 0, 7, WOOD, 2.2)
        s.fill('M-3 7C-6 9 -6 15 -9 19H9C6 15 6 9 3 7Z', GOLDEN, -9, 7, 18, 12, 1.6)
        spot(s, -5 * a, 20.6, 2.4, GOLDEN, 1.2)
        s.end()
        s.path('M-34 -24Q-37 -19 -34 -13M-38 -26Q-42 -19 -38 -11', stroke='#fffbd2', stroke_width=1.7, stroke_linecap='round', opacity=round(max(.1, a), 2))
        fist(s, -16, -32 + abs(a), back)


def dig(s, part, t, back):
    i = round(t / (2 * pi) * 6) % 6
    u = (0, 0, .4, .9, 1, .4)[i]
    if part == 'hands':
        return (-15 - 2 * u, -15 - 8 * u), (-5, -24 - 4 * u)
    if part == 'held':
        s.fill('M-40 2C-38 -4 -33 -8 -28 -6C-22 -8 -14 -3 -13 2C-20 5 -34 5 -40 2Z', WOOD, -40, -7, 27, 11, 1.6)
        s.ell(-24, 1, 7.4, 2.8, '#3a1c10')
        sparks(s, [(-25, -.6)], 2.6 + (i % 3), '#ffe86b')
        x, y = -22 - 7 * u, -1 - 15 * u
        stick(s, -2, -29 - 3 * u, x + 3, y - 5, WOOD, 2)
        s.path(turn('M-4.4 -6H4.4C5 0 3 5 0 8C-3 5 -5 0 -4.4 -6Z', 38 + 30 * u, x, y), s.lin(x - 5, y - 6, x + 5, y + 6, (0, IRON[3]), (1, IRON[1])), stroke=IRON[0], stroke_width=1.5)
        if i in (4, 5):
            s.dots([(-33, -27), (-37, -22), (-29, -31)] if i == 4 else [(-38, -24), (-39, -16), (-35, -30)], 1.7, WOOD[2], WOOD[0], .6)
        fist(s, -15 - 2 * u, -15 - 8 * u, back)


def fountain(s, part, t, back):
    a = sin(t)
    if part == 'hands':
        return (-15, -29 - 4 * a), (-6, -31 - 4 * a)
    if part == 'held':
        h = 30 + 6 * a
        s.ell(-27, 1, 12, 4, '#5cc4ff', stroke='#1746ad', stroke_width=1.5)
        s.path(f'M-31 1C-28 {n(-h * .4)} -31 {n(-h * .8)} -34 {n(-h)}C-30 {n(-h - 5)} -24 {n(-h - 5)} -20 {n(-h)}C-23 {n(-h * .8)} -26 {n(-h * .4)} -23 1Z', s.lin(-33, 0, -20, 0, (0, '#e2faff'), (.4, '#7cd4ff'), (1, '#2583f0')), stroke='#1746ad', stroke_width=1.5)
        s.path(f'M-34 {n(-h)}C-40 {n(-h + 2)} -40 {n(-h + 9)} -38 {n(-h + 12)}M-20 {n(-h)}C-15 {n(-h + 2)} -14 {n(-h + 9)} -16 {n(-h + 12)}', stroke='#1746ad', stroke_width=4, stroke_linecap='round')
        s.path(f'M-34 {n(-h)}C-40 {n(-h + 2)} -40 {n(-h + 9)} -38 {n(-h + 12)}M-20 {n(-h)}C-15 {n(-h + 2)} -14 {n(-h + 9)} -16 {n(-h + 12)}', stroke='#a8e4ff', stroke_width=2, stroke_linecap='round')
        q = (t / 6.28) % 1
        s.dots([(-38, -h + 16 + 10 * q), (-16, -h + 18 + 8 * q), (-27, -h - 8 - 3 * a)], 1.5, '#e2faff', '#1746ad', .6)


#    the best known first
JOBS = dict(GirlAssistant=sweep, MarketManager=knead, Councillor=speech, Warlock=stir, WarehouseKeeper=count, DanyTheHelper=hammer, Miller=sieve, Gardener=pour, Scientist=brew, Watchmaker=wind,
            Beekeeper=smoke_bees, Sculptor=chisel, Librarian=dust, Collector=look, EmeraldMaster=polish,
            Architect=draw, Astrologer=gaze, Inventor=mend, Jeweler=admire, Professor=teach, Rector=ring, TreasureHunter=dig, WaterMaster=fountain)


def frames(name, make):
    """The seventeen pictures of somebody who walks and talks."""
    def save(frame, **how):
        s = make()
        s.figure(**how)
        s.save(f'people/{name}_{frame}.svg')

    for i in range(WALK):
        at = (i / WALK + .04) * 2 * pi
        save(f'walk_front_{i}', at=at)
        save(f'walk_back_{i}', at=at, back=True)
    for i in range(TALK):
        save(f'tap_{i}', talk=(.35, .8, 1, .7)[i])
    save('idle_0', straight=True)


def work_frames(name, make, job):
    for i in range(WORK):
        for side in ('front', 'back'):
            s = make()
            s.figure(work=job, frame=i, back=side == 'back')
            s.save(f'people/{name}_work_{side}_{i}.svg')


if __name__ == '__main__':
    frames('Vururezo', LittleDragon)
    work_frames('Vururezo', LittleDragon, True)
    for name, (looks, gait) in STORY.items():
        frames(name, lambda: Figure(*looks, **gait))
    for name, job in JOBS.items():
        work_frames(name, lambda: Figure(*STORY[name][0]) if name in STORY else Figure(*PEOPLE[name], plain=True), job)
