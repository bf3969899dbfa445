"""The waterfall behind the hills, and the bridge over its pond."""
from town_main import *

TURF = ('#17502f', '#2c8446', '#58b045', '#9fdc5c', '#ecffb4')
STONE = ('#3b3a68', '#6c6e9c', '#a3a6c8', '#d8daf0', '#ffffff')


def smooth(ps):
    """Closed path through the middles of the sides, rounded at the points."""
    m = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(ps, ps[1:] + ps[:1])]
    return f'M{pt(m[-1])}' + ''.join(f'Q{pt(p)} {pt(q)}' for p, q in zip(ps, m)) + 'Z'


def swag(pts, drop=7, lip=0):
    """Line of hanging scallops from point to point."""
    d = f'M{pt(pts[0])}'
    for a, b in zip(pts, pts[1:]):
        d += f'C{n(a[0] + (b[0] - a[0]) * .08)} {n(a[1] + drop + (b[1] - a[1]) * .1)} {n(b[0] - (b[0] - a[0]) * .08)} {n(b[1] + drop - (b[1] - a[1]) * .1)} {pt(b)}'
    return d


def flowers(s, pts, c, r=2.6):
    s.dots(pts, r, c, '#5a1a4a', .8)
    s.dots([(x - .4, y - .4) for x, y in pts], r * .36, '#fff3b0')


def little_tree(s, x, y, k, cols=('#b8457f', '#f283b0', '#ffc4d8', '#fff2f6'), line='#6b1f4f'):
    """The town's tree in small: trunk, five clouds of leaves, each lit by itself."""
    D, B, H, G = cols
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    s.ell(6, 1, 30, 8, '#17402f', opacity=.35)
    s.path('M-8 -44C-7 -20 -9 -8 -18 2C-10 1 -7 3 -4 6C0 2 3 2 9 5C9 1 12 0 17 0C9 -7 7 -20 9 -44Z', s.lin(-12, 0, 13, 0, (0, '#c98a52'), (.45, '#925630'), (1, '#5c3220')), stroke='#42200f', stroke_width=3)
    balls = ((22, -54, 23), (-25, -56, 24), (14, -82, 25), (-16, -84, 26), (-1, -66, 28))
    puff = lambda x, y, r: smooth([(x + (r * 1.16 if i % 2 else r * .94) * math.cos(i * math.pi / 8), y + (r * 1.1 if i % 2 else r * .86) * math.sin(i * math.pi / 8)) for i in range(16)])
    s.path(''.join(puff(*b) for b in balls), line, stroke=line, stroke_width=6)
    for bx, by, r in balls:
        s.path(puff(bx, by, r), s.rad(bx - r * .4, by - r * .55, r * 1.75, (0, H), (.4, B), (1, D)))
    s.path('M-34 -66q4 -6 10 -4M-26 -94q4 -6 11 -4M4 -94q4 -6 11 -4M-12 -76q4 -6 11 -4', stroke=G, stroke_width=2.6, stroke_linecap='round')
    s.path('M-28 -44q5 5 12 0M14 -42q6 4 12 -2M6 -58q5 5 12 0M22 -74q5 4 10 -1', stroke=mix(D, line, .4), stroke_width=2.6, stroke_linecap='round')
    s.end()


def pole(s, a, b, w=3.4, c=None):
    d = f'M{pt(a)}L{pt(b)}'
    s.path(d, stroke=WOOD[0], stroke_width=w + 2.6, stroke_linecap='round')
    s.path(d, stroke=c or WOOD[3], stroke_width=w, stroke_linecap='round')


# ---- the bridge over the pond, 7 x 1: the architect shows the half that he is proud of. The other half holds, too
def lamp_post(s, p, h=40):
    pole(s, p, (p[0], p[1] - h), 2.8, '#5c69a8')
    s.ell(p[0], p[1] - h - 7, 15, 15, s.rad(p[0], p[1] - h - 7, 15, (0, '#ffeb9a', .8), (1, '#ffc94a', 0)))
    s.path(f'M{n(p[0] - 4)} {n(p[1] - h)}L{n(p[0] - 6)} {n(p[1] - h - 12)}H{n(p[0] + 6)}L{n(p[0] + 4)} {n(p[1] - h)}Z', '#ffe27a', stroke='#1d2148', stroke_width=1.8)
    s.path(f'M{n(p[0] - 8)} {n(p[1] - h - 12)}L{n(p[0])} {n(p[1] - h - 20)}L{n(p[0] + 8)} {n(p[1] - h - 12)}Z', '#5c69a8', stroke='#1d2148', stroke_width=1.8)


def bridge():
    s = Iso(-52, -222, 322, 258)
    K, Y0, Y1 = 7, .1, .9
    hump = lambda x: 3 + 17 * math.sin(math.pi * x / K)
    Q = lambda x, y, z=0: P(x, y, z + hump(x))
    xs = [i * K / 28 for i in range(29)]
    s.layer('shadow')
    s.path('M' + 'L'.join(pt(P(x, -.22)) for x in xs) + 'L' + 'L'.join(pt(P(x, .5)) for x in xs[::-1]) + 'Z', '#173a6c', opacity=.3)

    def rail(y, near):
        # marble balusters, gold balls; then whatever was left in the yard
        top = 'M' + 'L'.join(pt(Q(x, y, 17)) for x in xs if x <= 3.5)
        for x in [.12 + i * .34 for i in range(11)]:
            a = Q(x, y)
            s.path(f'M{pt(a)}v-16', stroke=MARBLE['line'], stroke_width=6, stroke_linecap='round')
            s.path(f'M{pt(a)}v-16', stroke='#ffffff' if near else '#d4dcf6', stroke_width=3.2, stroke_linecap='round')
        s.path(top, stroke=MARBLE['line'], stroke_width=7.4, stroke_linecap='round')
        s.path(top, stroke='#eef2ff', stroke_width=4.4, stroke_linecap='round')
        s.path(top, stroke='#ffc53a', stroke_width=1.4, transform='translate(0 2)')
        for i, x in enumerate((3.9, 4.62, 5.4, 6.1, 6.9)):
            a = Q(x, y)
            pole(s, a, (a[0] + (-2, 3, -1, 2, 0)[i], a[1] - (22, 18, 24, 17, 22)[i]), 3.2, (WOOD[3], WOOD[2], '#b8a07c', WOOD[3], WOOD[2])[i])
        rope = f'M{pt(Q(3.5, y, 16))}' + ''.join(f'Q{pt(Q((u + v) / 2, y, 5))} {pt(Q(v, y, 15))}' for u, v in ((3.5, 3.9), (3.9, 4.62), (4.62, 5.4), (5.4, 6.1), (6.1, 6.9)))
        s.path(rope, stroke='#6b3a1c', stroke_width=4.2, stroke_linecap='round')
        s.path(rope, stroke='#f0d49a', stroke_width=2.2, stroke_linecap='round')
    s.layer('far')
    rail(Y1, False)
    s.layer('deck')
    s.path('M' + 'L'.join(pt(Q(x, Y0)) for x in xs) + 'L' + 'L'.join(pt(Q(x, Y1)) for x in xs[::-1]) + 'Z', WOOD[1], stroke=WOOD[0], stroke_width=2.2)
    r = random.Random(5)
    for i in range(26):
        a, b = i * K / 26 + .02, (i + 1) * K / 26 - .02
        fine = b < 3.6
        j = 0 if fine else r.uniform(-.09, .09)
        k = 0 if fine else r.uniform(-.05, .07)
        if i == 19:
            continue
        c = ('#f4dfb4', '#e9cb98')[i % 2] if fine else r.choice((WOOD[3], WOOD[4], '#c4ac84', WOOD[2]))
        s.path(poly(Q(a, Y0 - k), Q(b, Y0 - k + j * .4), Q(b + j * .5, Y1 + k), Q(a + j * .5, Y1 + k)), c, stroke='#8a5a34' if fine else WOOD[0], stroke_width=1.2)
    s.path(f'M{pt(Q(5.05, .3))}L{pt(Q(5.55, .66))}', stroke=WOOD[0], stroke_width=7.4)
    s.path(f'M{pt(Q(5.05, .3))}L{pt(Q(5.55, .66))}', stroke='#e8b870', stroke_width=5)
    s.layer('side')
    wall = 'M' + 'L'.join(pt(Q(x, Y0)) for x in xs if x <= 3.5) + 'L' + 'L'.join(pt(P(x, Y0, -1)) for x in xs[::-1] if x <= 3.5) + 'Z'
    s.path(wall, s.lin(0, -30, 90, 20, (0, MARBLE['L'][0]), (.5, MARBLE['L'][1]), (1, MARBLE['R'][0])), stroke=MARBLE['line'], stroke_width=1.9)
    for c, w in ((1.3, .52), (2.62, .52)):
        arch = [P(c + w * math.cos(a), Y0, max(0, hump(c) - 6) * math.sin(a)) for a in (math.pi * i / 10 for i in range(11))]
        s.path(poly(*arch), s.lin(0, arch[5][1], 0, arch[0][1], (0, '#173a6c'), (1, '#2f86c6')), stroke=MARBLE['line'], stroke_width=1.8)
        s.path('M' + 'L'.join(pt(q) for q in arch), stroke='#ffc53a', stroke_width=1.3, transform='translate(0 -2.6)')
    beam = 'M' + 'L'.join(pt(Q(x, Y0, -2)) for x in xs if x >= 3.5)
    for x in (4.2, 5.2, 6.25):
        a = Q(x, Y0, -3)
        pole(s, a, (a[0] + 1, P(x, Y0, -4)[1]), 5, WOOD[2])
    s.path(beam, stroke=WOOD[0], stroke_width=8)
    s.path(beam, stroke=WOOD[3], stroke_width=4.6)
    s.layer('near')
    rail(Y0, True)
    a = Q(3.5, Y0)
    for x in (.05, 3.5):
        a = Q(x, Y0)
        s.path(f'M{n(a[0] - 5)} {n(a[1] + 2)}V{n(a[1] - 24)}H{n(a[0] + 5)}V{n(a[1] + 2)}Z', s.lin(a[0] - 5, 0, a[0] + 5, 0, (0, '#ffffff'), (1, '#98a6d8')), stroke=MARBLE['line'], stroke_width=1.8)
        s.finial(a[0], a[1] - 28)
    lamp_post(s, Q(6.95, Y0), 34)
    x, y = Q(1.9, Y0, 17)
    s.path(f'M{n(x - 16)} {n(y + 5)}C{n(x - 12)} {n(y - 5)} {n(x + 12)} {n(y - 18)} {n(x + 16)} {n(y - 12)}C{n(x + 16)} {n(y - 2)} {n(x - 8)} {n(y + 14)} {n(x - 16)} {n(y + 5)}Z', '#4da53e', stroke='#1d5330', stroke_width=1.6)
    flowers(s, [(x - 10, y + 2), (x - 2, y - 3), (x + 6, y - 8), (x + 12, y - 11)], '#ff7a9c', 3)
    s.save('town/pond_bridge.svg')


# ---- the waterfall, 3 x 3: it falls to the lower left, into the pond; the way in is behind it
def crag(s, x0, y0, x1, y1, h, seed=1, z0=0, grass=True):
    """A rock with a lit and a shaded face, and turf that hangs over its edge."""
    r = random.Random(seed)
    j = lambda k=5: r.uniform(-k, k)
    i = .1
    f, l, b = P(x0, y0, z0), P(x0, y1, z0), P(x1, y0, z0)
    F, Lt, B, K = P(x0 + i, y0 + i, h), P(x0 + i, y1 - i, h + j()), P(x1 - i, y0 + i, h + j()), P(x1 - i, y1 - i, h)
    m1, m2, m3 = (l[0] + j(3), (l[1] + Lt[1]) / 2), (f[0] + j(5), (f[1] + F[1]) / 2), (b[0] + j(3), (b[1] + B[1]) / 2)
    for a, m, A, c, C, d in ((l, m1, Lt, f, F, 0), (f, m2, F, b, B, 1)):
        n2 = m2 if not d else m3
        col = ('#e6e2f2', '#b0aed0', '#8c8ab4') if not d else ('#9c98c4', '#7c79aa', '#5c5a8c')
        s.path(poly(a, m, A, C, n2, c), s.lin(A[0], min(A[1], C[1]), c[0], max(a[1], c[1]), *zip((0, .5, 1), col)), stroke=ST['line'], stroke_width=2.2)
        w = (c[0] - a[0], c[1] - a[1])
        at = lambda u, v: (a[0] + w[0] * u + (A[0] - a[0]) * v, a[1] + w[1] * u + ((A[1] - a[1]) * (1 - u) + (C[1] - c[1]) * u) * v)
        s.path(''.join(f'M{pt(at(u, v))}L{pt(at(u + .16, v - .1))}L{pt(at(u + .2, v - .22))}' for u, v in ((.12, .8), (.5, .6), (.3, .36), (.66, .88))), stroke=ST['line'], stroke_width=1.6, opacity=.45, stroke_linecap='round')
        s.path(''.join(f'M{pt(at(u, v + .03))}L{pt(at(u + .16, v - .07))}' for u, v in ((.12, .8), (.5, .6), (.3, .36))), stroke='#ffffff', stroke_width=1.5, opacity=.6 if not d else .25, stroke_linecap='round')
    s.path(poly(F, Lt, K, B), STONE[2], stroke=ST['line'], stroke_width=2.2)
    if grass:
        e = lambda p, q, N: [(p[0] + (q[0] - p[0]) * k / N, p[1] + (q[1] - p[1]) * k / N) for k in range(N + 1)]
        N1, N2 = max(2, round((y1 - y0) * 3)), max(2, round((x1 - x0) * 3))
        d = swag(e(Lt, F, N1) + e(F, B, N2)[1:], 9) + f'L{pt(K)}Z'
        s.path(d, s.lin(Lt[0], K[1], B[0], F[1], (0, TURF[3]), (.5, TURF[2]), (1, TURF[1])), stroke=TURF[0], stroke_width=2)
        s.path(swag(e(Lt, F, N1), 9), stroke=TURF[4], stroke_width=1.4, opacity=.7, transform='translate(.6 -2.4)')


# where the water goes: from the upper rock to the lip, and from there to the foot; the two sides of each
LIP = P(.66, 2.0, 90), P(.66, 1.22, 90)
FOOT = P(.2, 2.16, 2), P(.2, 1.12, 2)
SPRING = P(1.5, 2.0, 122)


def waterfall():
    s = Iso(-122, -284, 246, 322)
    s.layer('shadow')
    s.shadow(.3, .3, 2.8, 2.8)
    s.layer('rock')
    crag(s, 1.5, 1.3, 2.9, 2.95, 122, 3)
    crag(s, .5, 1.95, 1.7, 2.95, 90, 5)
    crag(s, .62, .5, 2.5, 1.95, 86, 8)
    crag(s, 1.9, .34, 2.86, 1.3, 50, 9)
    s.layer('cave')
    # a warm light behind the water: somebody's back door
    p = P(.62, 1.0)
    s.flat('L', .62, 1.06)
    s.path('M-15 0V-26C-15 -44 13 -46 13 -24V0Z', s.lin(0, -40, 0, 0, (0, '#2a1430'), (.6, '#8a3a2c'), (1, '#ffb13d')), stroke=ST['line'], stroke_width=2.6)
    s.end()
    s.layer('water')
    (b, a), (d, c), st = LIP, FOOT, SPRING
    # the brook comes down from the upper rock
    s.path(f'M{pt((st[0] - 10, st[1] + 6))}C{n(st[0] - 14)} {n(st[1] + 20)} {n(b[0] + 14)} {n(b[1] - 22)} {pt(b)}L{pt(a)}C{n(a[0] + 10)} {n(a[1] - 14)} {n(st[0] + 10)} {n(st[1] + 30)} {pt((st[0] + 12, st[1] + 12))}Z', s.lin(st[0], st[1], a[0], a[1], (0, '#e8fbff'), (1, '#6cc8f4')), stroke='#2a6cb0', stroke_width=2)
    fall = f'M{pt(b)}C{n(b[0] - 16)} {n(b[1] + 10)} {n(d[0] + 2)} {n(d[1] - 60)} {pt(d)}L{pt(c)}C{n(c[0] + 2)} {n(c[1] - 60)} {n(a[0] - 10)} {n(a[1] + 12)} {pt(a)}Z'
    s.path(fall, s.lin(b[0], b[1], c[0], c[1], (0, '#c8f4ff'), (.35, '#6cc8f4'), (1, '#3fa0e4')), stroke='#2a6cb0', stroke_width=2.2)
    s.g(clip_path=s.clip(fall))
    for k, w, col, o in ((.1, 5, '#ffffff', .95), (.27, 3, '#2f86d0', .5), (.42, 6, '#ffffff', .8), (.6, 3.4, '#e0faff', .9), (.74, 3, '#2f86d0', .5), (.88, 5, '#ffffff', .75)):
        u = (b[0] + (a[0] - b[0]) * k, b[1] + (a[1] - b[1]) * k)
        v = (d[0] + (c[0] - d[0]) * k, d[1] + (c[1] - d[1]) * k)
        s.path(f'M{pt(u)}C{n(u[0] - 13)} {n(u[1] + 12)} {n(v[0] + 2)} {n(v[1] - 60)} {pt(v)}', stroke=col, stroke_width=w, opacity=o, stroke_linecap='round')
    s.end()
    s.layer('front')
    crag(s, .3, .22, 1.3, .86, 34, 11)
    crag(s, .26, 2.3, .8, 2.86, 42, 14)
    s.layer('foam')
    m = ((c[0] + d[0]) / 2, (c[1] + d[1]) / 2)
    s.ell(m[0] - 2, m[1] + 6, 42, 19, s.rad(m[0], m[1] + 6, 42, (0, '#ffffff', .85), (.6, '#dff6ff', .55), (1, '#bdeaff', 0), sy=.46))
    for px, py, q in ((d[0] - 2, d[1] + 1, 9), (d[0] + 12, d[1] + 9, 10), (m[0] + 2, m[1] + 5, 11), (c[0] - 8, c[1] - 1, 10), (c[0] + 3, c[1] + 2, 8)):
        s.ell(px, py, q, q * .72, s.rad(px - 3, py - 4, q * 1.5, (0, '#ffffff'), (1, '#bfe6fb')), stroke='#6ab0dc', stroke_width=1.5)
    s.path(''.join(sparkle(*q) for q in ((-84, -58, 4.4), (-22, -66, 4), (-62, -104, 3.6))), '#fff')
    s.layer('green')
    little_tree(s, *P(2.3, 2.2, 122), .6, ('#1d7a45', '#4db648', '#a4e25c', '#f0ffb4'), '#17502f')
    s.bush(*P(1.5, .9, 86), .7, '#ff7a9c')
    s.bush(*P(2.5, .8, 50), .6, '#ffffff')
    s.tuft(*P(.9, 2.6, 90), 1)
    s.bush(*P(1.62, .14), .7, '#ffd84a')
    s.rubble(*P(2.2, .1), 7)
    s.tuft(*P(2.6, .04))
    s.save('town/waterfall.svg')


# ---- what moves in it: light that runs down, glints, and two kinds of spray that take turns
def piece(p, q, r, u, t0, t1):
    """A part of the curve from p to u."""
    at = lambda t: tuple((1 - t) ** 3 * p[i] + 3 * (1 - t) ** 2 * t * q[i] + 3 * (1 - t) * t * t * r[i] + t ** 3 * u[i] for i in (0, 1))
    a, m, b = at(t0), at((t0 + t1) / 2), at(t1)
    return f'M{pt(a)}Q{n(2 * m[0] - (a[0] + b[0]) / 2)} {n(2 * m[1] - (a[1] + b[1]) / 2)} {pt(b)}'


def between(ends, k):
    return tuple(a + (b - a) * k for a, b in zip(*ends))


def running():
    new = lambda: Iso(-92, -188, 92, 206)
    s = new()
    s.layer('streaks')
    # a rock stands before the left half of the foot
    for k, starts, w in ((.16, (.16,), 3.2), (.32, (.3,), 2.4), (.48, (.12, .44), 3.4), (.64, (.28, .66), 2.4), (.78, (.2, .54), 3)):
        u, v = between(LIP, k), between(FOOT, k)
        s.path(''.join(piece(u, (u[0] - 13, u[1] + 12), (v[0] + 2, v[1] - 60), v, t, t + .15) for t in starts), stroke='#ffffff', stroke_width=w, stroke_linecap='round', opacity=.9)
    s.save('town/fall_streaks.svg')

    s = new()
    s.layer('streaks')
    for k, starts in ((.3, (.3, .66)), (.52, (.2, .54)), (.72, (.36, .7))):
        u, v = (SPRING[0] - 10 + 22 * k, SPRING[1] + 9), between(LIP, k)
        s.path(''.join(piece(u, (u[0] - 2, u[1] + 16), (v[0] + 12, v[1] - 18), v, t, t + .16) for t in starts), stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.85)
    s.save('town/fall_brook.svg')

    s = new()
    s.layer('glints')
    s.path(''.join(sparkle(*q) for q in ((-37, -113, 5), (-57, -66, 4.4), (-22, -150, 4), (-44, -38, 3.8))), '#fff')
    s.save('town/fall_glints.svg')

    left, right = FOOT
    for name, drops in (('a', ((-6, -8, 2.6), (10, -12, 2), (24, -4, 2.8), (36, -12, 2.2))), ('b', ((0, -14, 2.2), (16, -6, 2.8), (30, -15, 2), (42, -5, 2.4)))):
        s = new()
        s.layer('drops')
        for x, y, r in drops:
            s.ell(left[0] + x, (left[1] + right[1]) / 2 + y, r, r, '#ffffff')
        s.save(f'town/fall_spray_{name}.svg')


if __name__ == '__main__':
    bridge()
    waterfall()
    running()
