"""Pumpkins on their own earth, between leaves and vines."""
from town_home import *


def pumpkin(s, x, y, k=1, sq=1.):
    s.g(transform=f'translate({n(x)} {n(y)}) scale({round(k, 2)} {round(k * sq, 2)})')

    def one():
        s.ell(1, .6, 10, 3.2, '#3a1c14', opacity=.4)
        d = 'M0 -12C4 -14.6 10.6 -12 10.6 -5.4C10.6 .6 5.6 2.4 0 1.4C-5.6 2.4 -10.6 .6 -10.6 -5.4C-10.6 -12 -4 -14.6 0 -12Z'
        s.path(d, s.rad(-3.6, -9, 17, (0, '#ffd06a'), (.4, '#ff9422'), (1, '#cf5a0c')), stroke='#7a2c0a', stroke_width=1.7)
        s.path('M-1.4 -12C-4.6 -8 -4.6 -2 -1.4 1.4M1.4 -12C4.6 -8 4.6 -2 1.4 1.4M-6.6 -11.6C-9 -7 -8.4 -2 -6 1M6.6 -11.6C9 -7 8.4 -2 6 1', 'none', stroke='#b8480c', stroke_width=1)
        s.path('M-7.6 -7.6Q-6.8 -10.2 -4.4 -11', 'none', stroke='#fff6d0', stroke_width=1.5, stroke_linecap='round')
        s.path('M0 -12C-.6 -15 .6 -16.6 3 -17', 'none', stroke='#2c4a1c', stroke_width=3.6, stroke_linecap='round')
        s.path('M0 -12.4C-.6 -15 .6 -16.6 3 -17', 'none', stroke='#84b84a', stroke_width=1.7, stroke_linecap='round')
    s.part('pumpkin', one)
    s.end()


def leaf(s, x, y, k=1, m=1):
    def one():
        s.path('M0 0C-9 1 -12 -5 -9 -8C-10 -12 -4 -14 -1 -11C2 -15 9 -12 8 -8C12 -5 8 1 0 0Z', s.rad(-3, -9, 15, (0, '#b4e066'), (.5, '#62b446'), (1, '#2c8040')), stroke='#17502f', stroke_width=1.4)
        s.path('M0 -1L-1 -9M-1 -4L-6 -6.4M-.4 -4L5 -6.4', 'none', stroke='#d4f09a', stroke_width=1, stroke_linecap='round', opacity=.8)
    s.g(transform=f'translate({n(x)} {n(y)}) scale({round(k * m, 2)} {round(k, 2)})')
    s.part('leaf', one)
    s.end()


def earth(s, a, rows=3, cut=.9):
    """A dug bed of a x a cells around (0, 0), its ridges running along x."""
    q = a * cut / 2
    C = lambda u, v, z=0: (36 * (u - v), -21 * (u + v) - z)
    d = roundpoly([C(-q, -q), C(q, -q), C(q, q), C(-q, q)], 7)
    s.path(d, '#2f1a14', opacity=.28, transform='translate(1 3)')
    s.path(d, s.lin(-20, -16, 20, 18, (0, '#a06a3e'), (1, '#77482a')), stroke='#4a2414', stroke_width=2.2)
    for i in range(rows):
        v = q * (1.66 * (i + .5) / rows - .83)
        a0, b0 = C(-q * .84, v), C(q * .84, v)
        s.path(f'M{pt(a0)}L{pt(b0)}', 'none', stroke='#5f3620', stroke_width=5.6, stroke_linecap='round', transform='translate(0 1.6)')
        s.path(f'M{pt(a0)}L{pt(b0)}', 'none', stroke='#b57e4c', stroke_width=3.4, stroke_linecap='round')
    return C


def vine(s, pts):
    d = f'M{pt(pts[0])}' + ''.join(f'Q{pt(a)} {pt(b)}' for a, b in zip(pts[1::2], pts[2::2]))
    s.path(d, 'none', stroke='#17502f', stroke_width=3.4, stroke_linecap='round')
    s.path(d, 'none', stroke='#6fc04a', stroke_width=1.7, stroke_linecap='round')


def pumpkins():
    s = Iso(-30, -40, 60, 62)
    s.layer('pumpkin1')
    earth(s, .84, 3, .92)
    vine(s, [(-20, 0), (-10, -12), (2, -6), (12, 2), (20, -2)])
    leaf(s, -4, -8, .9)
    leaf(s, 17, -1, .8, -1)
    pumpkin(s, 6, -4, .72)
    leaf(s, -17, 2, .9)
    pumpkin(s, -7, 5, .92)
    leaf(s, 7, 9, .86, -1)
    s.save('town/pumpkin1.svg')
    s = Iso(-38, -48, 76, 70)
    s.layer('pumpkin2')
    earth(s, 1, 3, .94)
    vine(s, [(-26, 2), (-14, -14), (0, -8), (12, 0), (26, -2)])
    leaf(s, 2, -10, .95)
    pumpkin(s, -9, -5, .74)
    pumpkin(s, 20, 0, .8)
    leaf(s, -22, 3, .95)
    leaf(s, 10, -1, .9, -1)
    pumpkin(s, 4, 8, 1.12, .96)
    leaf(s, -8, 12, .86)
    s.save('town/pumpkin2.svg')
    # the whole patch, 3 x 3, with its fence, and Gerald
    s = Iso(-118, -150, 244, 186)
    s.layer('patch')
    s.g(transform='translate(0 -42)')
    C = earth(s, 2.9, 7, .94)
    s.end()
    s.layer('back')
    fence(s, (.06, 2.94), (2.94, 2.94), 16)
    fence(s, (2.94, 2.94), (2.94, .06), 16)
    s.layer('vines')
    r = random.Random(11)
    for v in (2.55, 2.0, 1.45, .95, .45):
        pts = [P(.3, v)]
        for i in range(5):
            a = P(.3 + .48 * (i + .5), v + (.14, -.14)[i % 2])
            pts += [a, P(.3 + .48 * (i + 1), v)]
        vine(s, pts)
    things = []
    for i, v in enumerate((2.6, 2.1, 1.55, 1.0, .5)):
        for j in range(5):
            u = .42 + .53 * j + r.uniform(-.08, .08)
            vv = v + r.uniform(-.08, .08)
            if math.hypot(u - 1.3, vv - 1.15) < .46:
                continue
            things.append((u + vv, u, vv, (i * 2 + j) % 5 in (0, 2, 3)))
    things.append((2.4, 1.3, 1.15, None))
    for _, u, v, kind in sorted(things, reverse=True):
        x, y = P(u, v)
        if kind is None:
            leaf(s, x - 17, y - 2, 1.1)
            pumpkin(s, x, y, 1.9, .94)
            p = x + 1, y - 8
            s.path(f'M{n(x + 15)} {n(y + 3)}v-17', 'none', stroke=WOOD[0], stroke_width=3.6)
            s.path(f'M{n(x + 7)} {n(y - 19)}h17v9h-17Z', WOOD[4], stroke=WOOD[0], stroke_width=1.7)
            gold_star(s, x + 15.5, y - 14.4, 3.4, lw=.9)
        elif kind:
            leaf(s, x - 9, y + 1, .8, r.choice((-1, 1)))
            pumpkin(s, x, y, r.uniform(.78, 1.08), r.uniform(.9, 1))
        else:
            leaf(s, x, y + 1, r.uniform(.9, 1.1), r.choice((-1, 1)))
            if r.random() < .5:
                s.dots([(x + 5, y - 8)], 2.8, '#ffc83a', '#a2520a', .9)
    s.layer('fence')
    fence(s, (.06, 2.94), (.06, 1.9), 16)
    fence(s, (.06, 1.15), (.06, .06), 16)
    fence(s, (.06, .06), (2.94, .06), 16)
    s.save('town/pumpkin_bed.svg')


if __name__ == '__main__':
    pumpkins()
