"""The great wash by the lake: the wash house, the watermill, Cog's workshop, and what belongs to soap. Suds, bubbles and washing are drawn by the functions at the top."""
from town_main import *
from town_mist import deco

ROOF['sky'] = ('#1c4377', '#3f86c4', '#74bdea', '#b8e6ff', '#f4feff')
ROOF['copper'] = ('#5a2012', '#a8481f', '#de7a35', '#ffb56a', '#ffe6bc')
BOARDS = dict(L=('#e8b06a', '#bd7a3e'), R=('#a0622f', '#7c4322'), line=WOOD[0])
NIGHT = ('#180e30', '#2a1a52', '#4f3a8e', '#9479dd', '#dccbff')
IRON = ('#28305a', '#56639a', '#9fadd8', '#e8eefc', '#ffffff')
WATER = ((0, '#c8fbff'), (.45, '#55c8f2'), (1, '#2377c8'))
SUDS = '#4a72ba'


# ---- soap and washing
def ball(x, y, r):
    return f'M{n(x - r)} {n(y)}a{n(r)} {n(r)} 0 1 1 {n(2 * r)} 0a{n(r)} {n(r)} 0 1 1 {n(-2 * r)} 0Z'


def suds(s, balls, lw=2):
    """A heap of foam; balls = (x, y, radius), the nearest last."""
    def one():
        s.ell(0, 0, 10, 10, s.rad(-4, -5, 17, (0, '#ffffff'), (.5, '#f2f9ff'), (.78, '#c6defa'), (1, '#8fb6ea')))
        s.path('M-6.4 -2C-6 -5.6 -3.6 -7.2 -.6 -7.4', 'none', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round')
        s.path('M3.6 7.2C6 6 7.4 4 7.6 1.6', 'none', stroke='#8fb2e6', stroke_width=1.2, stroke_linecap='round', opacity=.8)
    s.path(''.join(ball(*b) for b in balls), SUDS, stroke=SUDS, stroke_width=2 * lw)
    for x, y, r in balls:
        s.part('suds', one, x, y, round(r / 10, 2))


def bubbles(s, *at):
    """Soap bubbles in the air: (x, y, radius)."""
    def one():
        s.ell(0, 0, 10, 10, s.rad(2, 2, 13, (0, '#ffffff', .12), (.55, '#bfe9ff', .4), (.85, '#ffb8ec', .75), (1, '#8fd2ff', .95)), stroke='#4f7fc8', stroke_width=1.7)
        s.path('M-6 -1C-6 -4.4 -3.6 -6.4 -.4 -6.6', 'none', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round')
        s.ell(4.4, 4.6, 1.3, 1.3, '#ffffff', opacity=.9)
    for x, y, r in at:
        s.part('bubble', one, x, y, round(r / 10, 2))


def stars(s, *at, line='#7d3c0a'):
    """Small gold stars: (x, y, radius)."""
    s.path(''.join(turn(roundpoly(star(r, r * .5), r * .2), 8, x, y) for x, y, r in at), '#ffdc5a', stroke=line, stroke_width=1.1)


def cloth(s, a, b, drop, ramp, starry=False, stripes=None):
    """A piece of washing between the points a and b of a line, pinned at both ends."""
    (x, y), (u, v) = a, b
    w = u - x
    d = f'M{n(x)} {n(y)}Q{n(x + w / 2)} {n((y + v) / 2 + 2.4)} {n(u)} {n(v)}C{n(u + 1.4)} {n(v + drop * .4)} {n(u - 1.4)} {n(v + drop * .7)} {n(u + .6)} {n(v + drop)}' \
        f'Q{n(x + w * .75)} {n(v + drop + 3.4)} {n(x + w / 2)} {n((y + v) / 2 + drop)}T{n(x)} {n(y + drop)}C{n(x - 1.4)} {n(y + drop * .7)} {n(x + 1.4)} {n(y + drop * .4)} {n(x)} {n(y)}Z'
    s.path(d, s.lin(x, y, x + w, y + drop, (0, ramp[3]), (.4, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=1.6)
    if stripes:
        s.path(''.join(f'M{n(x + .6)} {n(y + drop * k)}Q{n(x + w / 2)} {n((y + v) / 2 + drop * k + 2.2)} {n(u - .4)} {n(v + drop * k)}' for k in (.3, .55, .8)), 'none', stroke=stripes, stroke_width=drop * .11)
    if starry:
        stars(s, (x + w * .3, y + drop * .34 + (v - y) * .3, w * .15), (x + w * .7, y + drop * .62 + (v - y) * .7, w * .19), (x + w * .27, y + drop * .78 + (v - y) * .3, w * .1), line=ramp[0])
    s.path(f'M{n(x + w * .2)} {n(y + 4 + (v - y) * .2)}V{n(y + drop - 3)}', 'none', stroke=ramp[4], stroke_width=1.2, stroke_linecap='round', opacity=.6)
    for px, py in (a, b):
        s.path(f'M{n(px)} {n(py - 2.6)}v5.4', 'none', stroke=WOOD[0], stroke_width=3.6, stroke_linecap='round')
        s.path(f'M{n(px)} {n(py - 2.6)}v5', 'none', stroke=WOOD[4], stroke_width=1.7, stroke_linecap='round')


LINEN = ('#5a6aa4', '#b4c4ee', '#f0f5ff', '#ffffff', '#ffffff')


def stick(s, a, b, w=4, c=WOOD[3], line=WOOD[0]):
    """A round timber from point to point."""
    d = f'M{pt(a)}L{pt(b)}'
    s.path(d, 'none', stroke=line, stroke_width=w + 2.6, stroke_linecap='round')
    s.path(d, 'none', stroke=c, stroke_width=w, stroke_linecap='round')


def lid(s, x0, y0, x1, y1, z, fill, **a):
    s.path(poly(P(x0, y0, z), P(x1, y0, z), P(x1, y1, z), P(x0, y1, z)), fill, **a)


# ---- the wash house: a long stone basin before an open hall
def wash_house(level):
    s = House(3, 236 if level == 1 else 278, False, .42, 66)
    x0, y0, x1, y1, H = .82, .4, 2.62, 2.6, s.H
    back = 1.34
    roof = ('sky', 'blue')[level - 1]
    stone = (ST, MARBLE)[level - 1]
    s.layer('shadow')
    s.shadow(.2, y0, x1, y1)
    s.layer('walls')
    s.box(.62, y0 - .04, back, y1, 0, 5, ST, '#c4c7e0')
    s.wall('L', back, y0, x1, y1, 0, H)
    s.wall('R', back, y0, x1, y1, 0, H)
    s.flat('L', back, y0)
    for a in (-14, -40, -66):
        s.window(a, -25, 12, 20, 'L', flowers=False)
    s.path(f'M0 -{H}H{n(-36 * (y1 - y0))}V-10H0Z', s.lin(0, -H, 0, -10, (0, '#4a1f3a', .66), (1, '#4a1f3a', 0)))
    s.end()
    s.flat('R', back, y0)
    s.path('M-.6 -1V-9H46V-1Z', mix(ST['R'][0], '#ffffff', .1), stroke=ST['line'], stroke_width=1.4)
    s.beam(f'M2 -9V-{H}M44 -9V-{H}', 'R')
    s.door(23, 0, 21, 42, 'R', (ROOF['teal'], ROOF['red'])[level - 1])
    s.end()
    s.eave('R', back, y0, x1 - back, H - 4, 16)
    s.layer('posts')
    f = x0 + .03
    for y in (y1 - .03, (y0 + y1) / 2, y0 + .03):
        x, t = P(f, y, 4)
        top = P(f, y, H)[1]
        s.path(f'M{n(x)} {n(t)}V{n(top)}', 'none', stroke=WOOD[0], stroke_width=8.4)
        s.path(f'M{n(x)} {n(t)}V{n(top)}', 'none', stroke=WOOD[3], stroke_width=5.2)
        s.path(f'M{n(x - 1.6)} {n(t)}V{n(top)}', 'none', stroke=WOOD[4], stroke_width=1.4, opacity=.8)
    m = (y0 + y1) / 2
    for p, q in ((y1, m), (m, y0)):
        arch = f'M{pt(P(f, p - .08, H - 24))}Q{pt(P(f, p - .14, H - 7))} {pt(P(f, (p + q) / 2, H - 6))}Q{pt(P(f, q + .14, H - 7))} {pt(P(f, q + .08, H - 24))}'
        s.path(arch, 'none', stroke=WOOD[0], stroke_width=6.4)
        s.path(arch, 'none', stroke=WOOD[3], stroke_width=3.6)
    stick(s, P(x0, y0, H - 1), P(back, y0, H - 1), 4.4, WOOD[2])
    s.layer('basin')
    a, b, c, d = .16, .36, .76, 2.66
    s.box(a, b, c, d, 0, 19, stone)
    s.flat('L', a, b)
    s.path(''.join(f'M{n(-x)} {y}h{w}' for x, y, w in ((20, -6, 12), (44, -12, 10), (70, -5, 12), (80, -13, 8))), 'none', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.6)
    s.end()
    lid(s, a + .09, b + .09, c - .07, d - .09, 18, s.lin(-80, -50, 10, 4, *WATER), stroke=stone['line'], stroke_width=1.5)
    s.path(''.join(f'M{pt(P(u, v, 18))}q5 -2.6 10 0' for u, v in ((.4, .66), (.52, 1.32), (.36, 1.5))), 'none', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round', opacity=.9)
    at = lambda u, v, r, z=20: (*P(u, v, z), r)
    suds(s, [at(.62, 2.5, 7), at(.66, 2.2, 8.6), at(.6, 1.92, 7.4), at(.4, 2.42, 8), at(.36, 2.12, 9), at(.24, 2.3, 6.4), at(.3, 1.86, 6)] + ([at(.62, 1.2, 6), at(.66, .96, 7.4), at(.6, .74, 6)] if level > 1 else []))
    suds(s, [at(.12, 2.36, 6, 12), at(.08, 2.24, 5, 4), at(.02, 2.4, 6.4, 2), at(.0, 2.16, 4.6, 2)], 1.8)
    Q = lambda y, z=19: P(a, y, z)
    cloth(s, Q(1.66), Q(1.18), 17, NIGHT, starry=True)
    cloth(s, Q(1.02), Q(.62), 14, LINEN, stripes='#ff7a8a')
    s.layer('roof')

    def gable_wall():
        s.flat('R', x0, y0)
        w = 36 * (x1 - x0)
        m = w / 2
        s.beam(f'M0 -{H}H{n(w)}', 'R', 5)
        s.ell(m, -H - 21, 10.6, 11, s.rad(m - 3, -H - 25, 17, (0, '#ffffff'), (.4, '#bfeaff'), (1, '#4a9ade')), stroke=WOOD[0], stroke_width=6)
        s.ell(m, -H - 21, 10.6, 11, 'none', stroke=WOOD[4], stroke_width=3)
        s.path(f'M{n(m)} -{H + 31}v20M{n(m - 10)} -{H + 21}h20', 'none', stroke=WOOD[4], stroke_width=1.8)
        s.end()
    s.gable(x0, y0, x1, y1, H, 66, 'y', .2, roof, 7, 10, deco=gable_wall)
    hgt = s.main['hgt']
    e = 1.12
    s.chimney(2.08, e, .34, 26, BRICK)
    T = max(hgt(e), hgt(e + .34)) + 32
    x, y = P(e + .17, 2.25, T)
    s.path(f'M{n(x - 8)} {n(y + 2)}V{n(y - 7)}C{n(x - 8)} {n(y - 14)} {n(x + 8)} {n(y - 14)} {n(x + 8)} {n(y - 7)}V{n(y + 2)}Q{n(x)} {n(y + 7)} {n(x - 8)} {n(y + 2)}Z', s.lin(x - 8, 0, x + 8, 0, (0, ROOF['copper'][4]), (.4, ROOF['copper'][2]), (1, ROOF['copper'][1])), stroke=ROOF['copper'][0], stroke_width=1.8)
    s.layer('steam')
    suds(s, [(x + 3, y - 15, 7), (x - 5, y - 21, 6), (x + 6, y - 27, 9), (x - 3, y - 32, 6)], 1.5)
    if level > 1:
        s.layer('loft')
        a, b, c, d, top = 1.24, .72, 2.2, 1.8, 176
        z = hgt(a)
        s.path(poly(P(a, d, z), P(a, b, z), P(a, b, top), P(a, d, top)), s.lin(0, P(a, b, top)[1], 0, P(a, b, z)[1], (0, '#8a5658'), (1, '#d69a70')), stroke=WOOD[0], stroke_width=1.6)
        ridge, far = P((x0 + x1) / 2, b, H + 66), P(c, b)[0]
        far = far, ridge[1] + (far - ridge[0]) * .583  # behind the ridge nothing is seen of the roof
        s.path(poly(P(a, b, z), ridge, far, P(c, b, top), P(a, b, top)), s.lin(0, P(a, b, top)[1], 0, P(a, b, z)[1], (0, '#5a3448'), (1, '#a8685a')), stroke=WOOD[0], stroke_width=1.6)
        for u, v in ((a, d), (a, b)):
            stick(s, P(u, v, z + 1), P(u, v, top), 3.8)
        stick(s, far, P(c, b, top), 3.8, WOOD[2])
        stick(s, P(a, d, z + 2), P(a, b, z + 2), 3.4)
        Q = lambda y: P(a - .05, y, top - 15)
        cloth(s, Q(d - .06), Q(d - .5), 31, LINEN, stripes='#5cc4ff')
        cloth(s, Q(d - .56), Q(d - 1.02), 35, NIGHT, starry=True)
        Q = lambda x: P(x, b - .05, top - 15)
        cloth(s, Q(a + .12), Q(a + .44), 18, ('#7a1232', '#d0406a', '#ff8aa4', '#ffc4d0', '#fff0f2'))
        cloth(s, Q(a + .5), Q(a + .84), 20, LINEN)
        s.hip(a, b, c, d, top, 32, .16, (0, .14), 'red', 4, 6)
        s.finial(s.apex[0], s.apex[1] + 1, FLAG)
    s.layer('sign')
    x, y = P(x0, y0, 0)

    def tub():
        s.path('M-7 -2H7L5 7H-5Z', s.lin(-6, 0, 6, 0, (0, '#f3c582'), (1, '#a9642f')), stroke='#6b2f0c', stroke_width=1.5)
        s.dots([(-4, -4), (1, -5.4), (5, -3.4)], 2.5, '#ffffff', SUDS, .9)
    shield(s, x + 16, y - 41, tub, 11)
    s.layer('yard')
    bubbles(s, (-92, -92, 5), (-104, -74, 3.6), (-70, -106, 3.4))
    s.bush(*P(2.6, .08), .74, '#ffffff')
    s.barrel(*P(1.14, .1), .86)
    s.tuft(*P(.0, 1.5), .9)
    s.tuft(*P(1.6, .06), .8)
    s.save(f'town/washhouse_{level}.svg')


# ---- the watermill: the windmill's neighbour, with a wheel for sails
def wheel(s, x, y, z, r, w, paint, stream=None, turned=0):
    """A mill-wheel beside a left wall; x, y, z = its near hub, r and w = radius and width in cells, turned = how far it has come round."""
    at = lambda a, q, o=0: P(x + o, y - r * q * math.cos(a), z + 41.3 * r * q * math.sin(a))
    rx, ry = 36 * r, 41.3 * r
    ring = lambda q: f'M{n(-rx * q)} 0A{n(rx * q)} {n(ry * q)} 0 1 1 {n(rx * q)} 0A{n(rx * q)} {n(ry * q)} 0 1 1 {n(-rx * q)} 0Z'

    def rim(o, c, lit):
        s.flat('L', x + o, y, z)
        s.path(ring(1) + ring(.78), s.lin(-rx, -ry, rx * .6, ry, (0, c[4] if lit else c[2]), (.45, c[3] if lit else c[1]), (1, c[2] if lit else c[1])), fill_rule='evenodd', stroke=c[0], stroke_width=2)
        s.end()
    rim(w, WOOD, False)
    N = 12
    angle = lambda i: 2 * math.pi * (i + .4) / N - turned
    for i in sorted(range(N), key=lambda i: -math.sin(angle(i))):
        a = angle(i)
        q = [at(a, .84), at(a, 1.15), at(a, 1.15, w), at(a, .84, w)]
        up = math.cos(a) < 0
        c = paint[i % len(paint)]
        s.path(poly(*q), c[3] if up else c[2], stroke=c[0], stroke_width=1.6)
    if stream:
        stream(at)
    rim(0, WOOD, True)
    for i in range(N):
        a = angle(i)
        c = paint[i % len(paint)]
        stick(s, at(a, .86), at(a, 1.13), 4.4, c[3], c[0])
    s.flat('L', x, y, z)
    d = ''.join(f'M0 0L{n(rx * .8 * math.cos(a))} {n(ry * .8 * math.sin(a))}' for a in (math.pi * i / 3 + .2 + turned for i in range(6)))
    s.path(d, 'none', stroke=WOOD[0], stroke_width=6.6)
    s.path(d, 'none', stroke=WOOD[3], stroke_width=3.6)
    s.ell(0, 0, 8.4, 9.2, s.rad(-2.6, -3, 12, *GOLD), stroke='#6b2f0c', stroke_width=2)
    s.ell(0, 0, 2.8, 3, '#8a4a10')
    s.end()


HEART = 'M0 9C-14 0 -12 -11 -5.6 -11C-2 -11 0 -8 0 -6C0 -8 2 -11 5.6 -11C12 -11 14 0 0 9Z'


WHEEL_FRAMES = 8  # in which it comes round by a sixth, and looks as before


def wheel_place(level):
    """Where the hub is, radius and width in cells, and how high the water comes in."""
    r = (1.0, 1.08)[level - 1]
    z = 41.3 * r + 6
    return .5, 1.62, z, r, .4, z + 41.3 * r * 1.16 + 4


def draw_wheel(s, level, frame=0):
    """The part of the watermill that moves: the wheel, the water that falls on it, and the foam below."""
    x, y, z, r, w, top = wheel_place(level)
    flow = frame / WHEEL_FRAMES
    s.layer('wheel')

    def stream(at):
        run = [at(math.radians(k), 1.2, w * .55) for k in range(84, -47, -10)]
        d = f'M{pt((run[0][0] - 6, run[0][1] - 1))}' + ''.join(f'L{pt(q)}' for q in run)
        for q, c in ((15, '#2a6fb8'), (11.6, '#6fd0f8'), (4, '#e6fbff')):
            s.path(d, 'none', stroke=c, stroke_width=q, stroke_linecap='round')
        s.path(d, 'none', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round', stroke_dasharray='9 7', stroke_dashoffset=n(-32 * flow), transform='translate(3.4 1)')
    paint = ((WOOD,), (WOOD, ('#6b0f2b', '#b02840', '#e04a54', '#f0505c', '#fff')))[level - 1]
    wheel(s, x, y, z, r, w, paint, stream, math.pi / 3 * flow)
    s.layer('trough')
    s.box(x + .04, y + .02, x + w, 2.86, top - 2, top + 8, BOARDS, s.lin(-90, -170, -30, -130, *WATER))
    stick(s, P(x - .02, 2.66, 6), P(x - .02, 2.66, top + 3), 4.8)
    px, py = P(x, y, 7)
    s.layer('foam')
    heave = lambda i: 1.6 * math.sin(math.tau * (flow + i / 7))
    suds(s, [(px + u, py + v + heave(i), q) for i, (u, v, q) in enumerate(((30, 7, 8), (20, 3, 7), (-22, -8, 5), (-12, -3, 7), (8, 4, 7.4), (-2, 1, 6), (22, 11, 6.4)))], 1.8)


def mill_wheel(level, frame):
    s = Iso(-108, -196, 132, 214)
    draw_wheel(s, level, frame)
    s.save(f'town/millwheel_{level}_{frame}.svg')


def foam_heap(name, balls, hat=None):
    """Foam that goes for a walk, and somebody under it."""
    s = Iso(-64, -64, 128, 128)
    s.layer(name)
    if hat:
        skin = ('#7a3a1c', '#d8925a', '#f4b87c', '#ffd9a8')
        s.path('M-21 14C-24 -22 24 -22 21 14Z', s.rad(-6, -8, 36, (0, skin[3]), (.5, skin[2]), (1, skin[1])), stroke=skin[0], stroke_width=3)
        for m in (-8, 8):
            s.ell(m, 0, 3.8, 5.4, '#2a1420')
            s.ell(m - 1.2, -1.8, 1.4, 1.7, '#fff')
        s.path(turn('M-13 0C-14 -4 -8 -4 -7 -3C-8 -10 -6 -13 0 -13C6 -13 8 -10 7 -3C8 -4 14 -4 13 0C9 4 -9 4 -13 0Z', -8, 0, -11, 2.6), s.lin(-26, -44, 20, -8, (0, hat[3]), (.5, hat[2]), (1, hat[1])), stroke=hat[0], stroke_width=3.2)
        s.path(turn('M-7 -3.6Q0 -1 7 -3.6', -8, 0, -11, 2.6), 'none', stroke='#fff2c0', stroke_width=6)
    suds(s, balls, 2.6)
    s.save(f'town/{name}.svg')


def watermill(level, has_wheel):
    """In the town its wheel is a picture of its own; windows and comics show it whole."""
    s = House(3, 236 if level == 1 else 268, False, .5, 50)
    x, y = P(2.12, 1.42)
    mat = (PL, MARBLE)[level - 1]
    h = (100, 122)[level - 1]
    R, r = 42, 29
    s.layer('shadow')
    s.shadow(1.3, .7, 2.9, 2.2)
    s.layer('race')
    s.box(.2, .3, 1.12, 2.86, 0, 8, ST)
    lid(s, .29, .39, 1.03, 2.77, 7, s.lin(-90, -60, 30, 10, *WATER), stroke=ST['line'], stroke_width=1.5)
    s.path(''.join(f'M{pt(P(u, v, 7))}q5 -2.6 10 0' for u, v in ((.5, .6), (.7, .9), (.42, 2.5), (.8, 2.62))), 'none', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round', opacity=.9)
    s.layer('tower')
    side = s.lin(x - R, 0, x + R, 0, (0, mix(mat['L'][1], mat['L'][0], .5)), (.28, mat['L'][0]), (.6, mat['L'][1]), (1, mat['R'][1]))
    s.path(f'M{n(x - R)} {n(y)}C{n(x - R + 4)} {n(y - h * .4)} {n(x - r)} {n(y - h * .7)} {n(x - r)} {n(y - h)}H{n(x + r)}C{n(x + r)} {n(y - h * .7)} {n(x + R - 4)} {n(y - h * .4)} {n(x + R)} {n(y)}A{R} {n(R * .583)} 0 0 1 {n(x - R)} {n(y)}Z', side, stroke=mat['line'], stroke_width=2)
    s.path(f'M{n(x - R - 1.5)} {n(y)}L{n(x - R + .8)} {n(y - 15)}A{R} {n(R * .583)} 0 0 0 {n(x + R - .8)} {n(y - 15)}L{n(x + R + 1.5)} {n(y)}A{R + 1.5} {n(R * .59)} 0 0 1 {n(x - R - 1.5)} {n(y)}Z',
           s.lin(x - R, 0, x + R, 0, (0, ST['L'][0]), (.5, ST['L'][1]), (1, ST['R'][1])), stroke=ST['line'], stroke_width=1.6)
    s.path(''.join(f'M{n(x + a)} {n(y + b)}h7' for a, b in ((26, 3), (30, -6), (-8, 17), (2, 10))), 'none', stroke='#e4e6f6', stroke_width=3, stroke_linecap='round', opacity=.6)
    s.path(f'M{n(x - r)} {n(y - h + 18)}A{r} 16 0 0 0 {n(x + r)} {n(y - h + 18)}V{n(y - h)}H{n(x - r)}Z', '#4a1f3a', opacity=.3)
    s.g(transform=f'translate({n(x + 17)} {n(y + 20)})')
    s.door(0, 0, 20, 37, 'L', (ROOF['teal'], ROOF['red'])[level - 1])
    s.end()
    s.window(x + 13, y - (45, 62)[level - 1], 12, 18, 'R')
    if level > 1:
        s.layer('gallery')
        for w, c in ((10, WOOD[0]), (6, WOOD[3])):
            s.path(f'M{n(x - 35)} {n(y - 66)}A35 19 0 0 0 {n(x + 35)} {n(y - 66)}', 'none', stroke=c, stroke_width=w)
    s.layer('cap')
    cap = ('straw', 'red')[level - 1]
    q = r + 10

    def S(u, t):
        a, w = math.pi * (1 - u), q * (1 - max(0, t)) ** .62 if t >= 0 else q * (1 - t * .14)
        return x + w * math.cos(a), y - h + 7 - t * (50, 58)[level - 1] + .583 * w * math.sin(a)
    (s.thatch(S, ROOF[cap], 3, 12) if level == 1 else s.shingles(S, ROOF[cap], 6, 9, 5, 1, .7))
    tx, ty = S(.5, 1)
    s.layer('heart')
    s.path(f'M{n(tx)} {n(ty + 3)}v-14', 'none', stroke='#6b2f0c', stroke_width=4.4, stroke_linecap='round')
    s.path(f'M{n(tx)} {n(ty + 3)}v-14', 'none', stroke='#ffc84e', stroke_width=2, stroke_linecap='round')
    k = (.72, .86)[level - 1]
    s.path(turn(HEART, -6, tx, ty - 15, k), s.rad(tx - 4, ty - 20, 16, (0, '#ffb09a'), (.45, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=4, paint_order='stroke')
    s.path(turn('M-7.4 -5C-7.4 -7.4 -6.4 -8.4 -4.6 -8.4', -6, tx, ty - 15, k), 'none', stroke='#fff', stroke_width=2, stroke_linecap='round')
    s.layer('flume')
    wx, wy, wz, wr, ww, z = wheel_place(level)
    stick(s, P(wx + ww, 2.72, 4), P(wx + ww, 2.72, z), 4.4, WOOD[2])
    if has_wheel:
        draw_wheel(s, level)
    s.layer('yard')
    s.sack(*P(1.62, .2), 1.06)
    s.sack(*P(1.36, .12), .86)
    s.bush(*P(2.72, .42), .76, '#ff7a9c')
    s.bush(*P(.02, 2.86), .56, '#ffd84a')
    s.tuft(*P(.06, 1.2), .9)
    s.tuft(*P(2.1, .1), .9)
    s.save(f'town/{"portrait_" if has_wheel else ""}watermill_{level}.svg')


# ---- Cog's workshop: a barrel roof of copper, a foam machine without an off
def gear(r, teeth=10, deep=.2, x=0, y=0, a0=0):
    pts = []
    for i in range(teeth):
        for f, q in ((-.3, 1 - deep), (-.2, 1), (.2, 1), (.3, 1 - deep)):
            a = 2 * math.pi * (i + f) / teeth + a0
            pts.append((x + r * q * math.cos(a), y + r * q * math.sin(a)))
    return poly(*pts)


def cog(s, x, y, r, teeth=10, a0=0., hub=None):
    """A brass cogwheel with a rim, spokes and a hub."""
    s.path(gear(r, teeth, .2, x, y, a0), s.lin(x - r * .7, y - r * .8, x + r * .6, y + r * .8, *GOLD), stroke='#6b2f0c', stroke_width=2)
    s.ell(x, y, r * .56, r * .56, hub or '#7a3c12', stroke='#6b2f0c', stroke_width=1.6)
    if not hub:
        d = ''.join(f'M{n(x)} {n(y)}L{n(x + r * .6 * math.cos(a))} {n(y + r * .6 * math.sin(a))}' for a in (a0 + i * math.pi / 2 for i in range(4)))
        s.path(d, 'none', stroke='#ffc23a', stroke_width=r * .18)
        s.ell(x, y, r * .2, r * .2, '#fff2a0', stroke='#6b2f0c', stroke_width=1.4)
    s.path(f'M{n(x - r * .68)} {n(y - r * .1)}A{n(r * .7)} {n(r * .7)} 0 0 1 {n(x - r * .1)} {n(y - r * .69)}', 'none', stroke='#fffbd2', stroke_width=1.8, stroke_linecap='round', opacity=.9)


def horn(s, x, y, k=1, lean=0):
    """The machine's brass horn, foam bursting from it; x, y = where its pipe leaves the roof."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({lean}) scale({k})')
    brass = s.lin(-16, 0, 14, 0, (0, '#fff6b8'), (.4, '#ffc02c'), (1, '#b4560c'))
    s.path('M-9 6V-4H9V6Q0 11 -9 6Z', s.lin(-9, 0, 9, 0, (0, ROOF['copper'][4]), (.5, ROOF['copper'][2]), (1, ROOF['copper'][1])), stroke=ROOF['copper'][0], stroke_width=2)
    suds(s, [(-34, -58, 8), (6, -64, 9), (-24, -66, 10), (-8, -70, 12)], 2)
    s.path('M-6 -3C-6 -18 -9 -26 -14 -34C-18 -41 -26 -45 -34 -47C-22 -66 2 -72 18 -62C11 -54 7 -44 6.4 -32C6 -20 6 -12 6 -3Z', brass, stroke='#6b2f0c', stroke_width=2.4)
    s.path('M-6 -13Q0 -10 6 -13M-9 -25Q-1 -20 6.4 -24', 'none', stroke='#a2520a', stroke_width=2)
    s.path('M-34 -47C-26 -64 4 -74 18 -62C14 -52 -20 -40 -34 -47Z', '#7a3c12', stroke='#6b2f0c', stroke_width=2.2)
    s.path('M-2.6 -7C-2.4 -20 -4 -30 -9 -38', 'none', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.85)
    suds(s, [(8, -62, 7), (-24, -54, 8), (-30, -46, 6), (-12, -60, 10), (-2, -56, 6), (-37, -39, 5)], 2)
    s.end()


def workshop(level):
    s = House(3, 236 if level == 1 else 262, False, .42, 52)
    x0, y0, x1, y1, H, W = s.x0, s.y0, s.x1, s.y1, s.H, s.W
    s.stand(foot=9)
    s.on('R', lambda at: (s.beam(f'M2 -9V-{H}M{n(W - 2)} -9V-{H}M{n(W / 2)} -9V-{H}', 'R'), s.window(20, -18, 13, 19, 'R', flowers=False), s.window(58, -18, 13, 19, 'R', flowers=False)))
    s.eaves()
    s.layer('roof')

    def front():
        s.flat('L', x0, y0)
        m = -W / 2
        s.beam(f'M{n(-W)} -{H}H0', w=5)
        cog(s, m, -H - 24, 20, 12, .2, s.lin(m - 10, -H - 36, m + 10, -H - 12, (0, '#fff6b0'), (.5, '#ffb648'), (1, '#ee7c3a')))
        s.path(f'M{n(m)} -{H + 37}v24M{n(m - 12)} -{H + 25}h24', 'none', stroke='#6b2f0c', stroke_width=2)
        s.end()
    S = s.gable(x0, y0, x1, y1, H, 62, 'x', .14, 'copper' if level == 1 else 'teal', 6, 8, .62, 1, seed=4, deco=front)
    # riveted patches
    for u, t, c in ((.2, .3, ROOF['teal']), (.74, .14, ROOF['sky'])) if level == 1 else ((.24, .24, ROOF['copper']),):
        q = [S(u, t), S(u + .17, t), S(u + .17, t + .2), S(u, t + .2)]
        s.path(poly(*q), s.lin(q[3][0], q[3][1], q[1][0], q[1][1], (0, c[3]), (1, c[1])), stroke=c[0], stroke_width=1.8)
        s.dots([S(u + .03, t + .03), S(u + .14, t + .03), S(u + .14, t + .17), S(u + .03, t + .17)], 1.1, '#ffe8a0', c[0], .6)
    s.layer('machine')
    p = S(.42, .72)
    horn(s, p[0], p[1] + 4, (1, 1.1)[level - 1], -4)
    suds(s, [(*S(u, t), r) for u, t, r in ((.52, .96, 7), (.6, .98, 8), (.56, .84, 9), (.65, .86, 7), (.6, .7, 8), (.68, .7, 6), (.64, .56, 7), (.6, .46, 4.6), (.69, .46, 5))], 1.8)
    s.layer('door')

    def left(at):
        s.beam(f'M-2 -9V-{H}M{n(2 - W)} -9V-{H}')
        s.door(-W / 2 + 4, 0, 24, 40, 'L', ROOF['blue'] if level == 1 else ROOF['red'])
        s.window(13 - W, -20, 11, 18, 'L', flowers=False)
        s.window(-12, -20, 10, 18, 'L', flowers=False)
    s.on('L', left)
    if level > 1:
        s.layer('boiler')
        s.tower(2.42, .58, .44, 92, 46, 'copper', 7, dict(L=('#ffe8b8', '#f0a04a'), R=('#d07a34', '#8c3f1c'), line='#5a2012'), 5, 7, FLAG)
        x, y = P(2.42, .58)
        for z in (24, 66):
            s.path(f'M{n(x - 22)} {n(y - z)}A22 13 0 0 0 {n(x + 22)} {n(y - z)}', 'none', stroke='#6b2f0c', stroke_width=5.4)
            s.path(f'M{n(x - 22)} {n(y - z)}A22 13 0 0 0 {n(x + 22)} {n(y - z)}', 'none', stroke='#ffd25a', stroke_width=2.8)
        s.ell(x - 4, y - 33, 9, 10, s.rad(x - 7, y - 37, 14, (0, '#ffffff'), (.4, '#aee8ff'), (1, '#2f86d0')), stroke='#6b2f0c', stroke_width=2.4)
        cog(s, *P(x0 - .06, (y0 + y1) / 2, H + 74), 11, 8)
    s.layer('foam')
    a = P(.3, 2.3)
    suds(s, [(a[0] - 12, a[1] - 8, 9), (a[0] + 9, a[1] - 6, 8), (a[0] - 2, a[1] - 14, 11), (a[0] - 17, a[1] + 1, 7), (a[0] + 16, a[1] + 4, 6.4), (a[0] - 4, a[1], 9), (a[0] + 7, a[1] + 5, 7)])
    # somebody's hat on top of it
    s.path(turn('M-13 0C-14 -4 -8 -4 -7 -3C-8 -10 -6 -13 0 -13C6 -13 8 -10 7 -3C8 -4 14 -4 13 0C9 4 -9 4 -13 0Z', -9, a[0] - 3, a[1] - 22), s.lin(a[0] - 12, a[1] - 34, a[0] + 8, a[1] - 18, (0, '#ff9a8a'), (.5, '#e04050'), (1, '#9c1f48')), stroke='#5c1030', stroke_width=1.8)
    s.path(turn('M-7 -3.6Q0 -1 7 -3.6', -9, a[0] - 3, a[1] - 22), 'none', stroke='#ffd04a', stroke_width=2.6)
    s.layer('button')
    steel = dict(L=(IRON[3], IRON[2]), R=(IRON[1], mix(IRON[1], IRON[0], .4)), line=IRON[0])
    s.box(1.28, -.02, 1.68, .28, 0, 15, steel, '#ffcb3e')
    x, y = P(1.48, .13, 15)
    s.ell(x, y, 8.6, 5, '#8a1030', stroke='#6b0f2b', stroke_width=1.6)
    s.path(f'M{n(x - 7.6)} {n(y - .6)}C{n(x - 8)} {n(y - 10)} {n(x + 8)} {n(y - 10)} {n(x + 7.6)} {n(y - .6)}Q{n(x)} {n(y + 5)} {n(x - 7.6)} {n(y - .6)}Z', s.rad(x - 3, y - 6, 13, (0, '#ffb09a'), (.45, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=1.8)
    s.path(f'M{n(x - 4)} {n(y - 3)}Q{n(x - 3.4)} {n(y - 5.6)} {n(x - .4)} {n(y - 6)}', 'none', stroke='#fff', stroke_width=2, stroke_linecap='round')
    s.layer('yard')
    bubbles(s, (-58, -176, 5), (30, -196, 4.4), (-84, -140, 3.8))
    s.barrel(*P(2.42, .06), .9) if level == 1 else s.bush(*P(1.95, .04), .6, '#ffd84a')
    cog(s, *P(.86, .06, 6), 8.4, 8, .3)
    s.tuft(*P(.04, .5), .9)
    s.tuft(*P(2.0, .04), .8)
    s.save(f'town/cogworkshop_{level}.svg')


# ---- decorations: one cell each


def washline(s):
    """Between two posts: a stocking with four toes, a piece of the night, a towel."""
    s.ell(5, 3, 42, 9, s.rad(5, 3, 42, (0, '#23204a', .32), (.7, '#23204a', .22), (1, '#23204a', 0), sy=.22))
    a, b = (-37, 5), (37, -7)
    for (x, y), c in ((b, WOOD[2]), (a, WOOD[3])):
        stick(s, (x, y), (x, y - 72), 5.4, c)
        s.path(f'M{x - 1.6} {y - 2}V{y - 70}', 'none', stroke=WOOD[4], stroke_width=1.4, opacity=.8)
        stick(s, (x - 8, y - 62), (x + 8, y - 64.6), 4, c)
        s.ell(x, y - 75, 4, 4, s.rad(x - 1.2, y - 76.4, 5, *GOLD), stroke='#6b2f0c', stroke_width=1.5)
        s.tuft(x + 3, y + 3, .8)
    L = lambda k: (a[0] + (b[0] - a[0]) * k, a[1] - 62 + (b[1] - a[1]) * k + 7 * math.sin(math.pi * k))
    d = f'M{pt(L(0))}' + ''.join(f'L{pt(L(k / 10))}' for k in range(1, 11))
    s.path(d, 'none', stroke='#5a3a2a', stroke_width=3.4)
    s.path(d, 'none', stroke='#fff0cc', stroke_width=1.6)
    # the stocking: four round toes
    x, y = L(.1)
    c = ('#123f4c', '#1f7a80', '#35b4a0', '#8eecc8', '#e4fff0')
    sock = f'M{n(x)} {n(y)}Q{n(x + 6)} {n(y + 2)} {n(x + 13)} {n(y + 1)}C{n(x + 13)} {n(y + 12)} {n(x + 13)} {n(y + 18)} {n(x + 14)} {n(y + 24)}' \
           f'C{n(x + 14)} {n(y + 33)} {n(x + 8)} {n(y + 36)} {n(x + 2)} {n(y + 36)}Q{n(x - 1)} {n(y + 41)} {n(x - 4.6)} {n(y + 37.4)}Q{n(x - 9)} {n(y + 40)} {n(x - 10)} {n(y + 35)}Q{n(x - 15)} {n(y + 34)} {n(x - 12)} {n(y + 29.6)}Q{n(x - 14)} {n(y + 25)} {n(x - 8)} {n(y + 24.6)}C{n(x - 4)} {n(y + 24)} {n(x)} {n(y + 23)} {n(x)} {n(y + 18)}Z'
    s.path(sock, s.lin(x - 10, y, x + 14, y + 36, (0, c[3]), (.4, c[2]), (1, c[1])), stroke=c[0], stroke_width=1.9)
    s.path(f'M{n(x + .6)} {n(y + 7)}Q{n(x + 6)} {n(y + 9)} {n(x + 12.6)} {n(y + 8)}M{n(x + .6)} {n(y + 14)}Q{n(x + 6)} {n(y + 16)} {n(x + 12.8)} {n(y + 15)}', 'none', stroke='#fff6d8', stroke_width=3)
    for q in ((x + 1, y), (x + 12, y + 1)):
        s.path(f'M{n(q[0])} {n(q[1] - 3)}v6', 'none', stroke=WOOD[0], stroke_width=3.8, stroke_linecap='round')
        s.path(f'M{n(q[0])} {n(q[1] - 3)}v5.4', 'none', stroke=WOOD[4], stroke_width=1.8, stroke_linecap='round')
    cloth(s, L(.36), L(.66), 37, NIGHT, starry=True)
    cloth(s, L(.72), L(.93), 27, LINEN, stripes='#ff7a8a')


def tub(s):
    """A wash tub, its board, a piece of soap that has been signed for."""
    s.ell(5, 2, 32, 12, '#23204a', opacity=.28)
    s.g(transform='rotate(9 16 -30)')
    s.path('M4 -62Q15 -67 26 -62V-16H4Z', s.lin(4, -60, 26, -20, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.2)
    s.path('M8 -54H22V-18H8Z', s.lin(8, -54, 22, -20, (0, IRON[4]), (.5, IRON[3]), (1, IRON[2])), stroke=IRON[0], stroke_width=1.6)
    s.path(''.join(f'M9 {y}Q15 {y + 3} 21 {y}' for y in (-49, -43.4, -37.8, -32.2, -26.6)), 'none', stroke=IRON[1], stroke_width=2)
    s.end()
    d = 'M-29 -27L-23 1C-16 9 16 9 23 1L29 -27Z'
    s.path(d, s.lin(-27, 0, 27, 0, (0, '#f6cc8a'), (.35, '#d08f4a'), (1, '#7c4322')), stroke=WOOD[0], stroke_width=2.4)
    s.path('M-18 -20L-14 5M-7 -18L-5.4 7M5 -18L4.6 7M17 -20L13.6 5', 'none', stroke=WOOD[1], stroke_width=1.6)
    for y, w in ((-17, 26.6), (-4, 23.8)):
        s.path(f'M{-w} {y}Q0 {y + 13} {w} {y}', 'none', stroke=IRON[0], stroke_width=5.4)
        s.path(f'M{-w} {y - .4}Q0 {y + 12.6} {w} {y - .4}', 'none', stroke=IRON[2], stroke_width=2.8)
    s.path('M-24 -16.4Q-18 -13 -12 -11.6', 'none', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round')
    s.ell(0, -27, 29, 9.6, '#f3c582', stroke=WOOD[0], stroke_width=2.2)
    s.ell(0, -26.6, 24.6, 7, '#55c8f2', stroke=WOOD[0], stroke_width=1.4)
    suds(s, [(13, -31, 7), (-4, -34, 8), (-16, -31, 8), (4, -29, 8), (-8, -27, 8), (15, -26, 6), (-22, -25, 6), (-25, -17, 4.6)], 1.9)
    s.path('M-18 -41L-3 -46L4 -41L2 -34L-13 -30L-19 -35Z', s.lin(-16, -44, 2, -30, (0, '#ffe4f0'), (.5, '#ff9cc4'), (1, '#d8588e')), stroke='#7a1a4c', stroke_width=2)
    s.path('M-19 -35L-18 -41M-13 -30L-12 -36L4 -41M-12 -36L-18 -41', 'none', stroke='#7a1a4c', stroke_width=1.2, opacity=.55)
    bubbles(s, (-27, -52, 4.6), (-12, -60, 3.4), (31, -44, 3.6))


def flowers_toe(s):
    """A flowerbed in the shape of a footprint with four toes."""
    f = lambda x, y: (x * .94 - y * .12, y * .6 + x * .1)
    pad = [(-22, 8), (-18, -8), (-4, -12), (8, -12), (20, -6), (24, 10), (14, 27), (0, 32), (-14, 26)]
    pts = [f(*p) for p in pad]
    d = 'M' + pt(((pts[-1][0] + pts[0][0]) / 2, (pts[-1][1] + pts[0][1]) / 2))
    for i, p in enumerate(pts):
        q = pts[(i + 1) % len(pts)]
        d += f'Q{pt(p)} {pt(((p[0] + q[0]) / 2, (p[1] + q[1]) / 2))}'
    toes = [(*f(x, y), r) for x, y, r in ((-27, -12, 8.2), (-11, -27, 9), (9, -28, 9), (26, -14, 8.2))]
    o = lambda k: ''.join(f'M{n(x - r - k)} {n(y)}a{n(r + k)} {n((r + k) * .66)} 0 1 1 {n(2 * (r + k))} 0a{n(r + k)} {n((r + k) * .66)} 0 1 1 {n(-2 * (r + k))} 0Z' for x, y, r in toes)
    s.g(transform='translate(0 -2)')
    s.path(d + 'Z' + o(0), '#3b3a68', stroke='#3b3a68', stroke_width=7.6)
    s.path(d + 'Z' + o(0), '#d6d9ee', stroke='#d6d9ee', stroke_width=4.2, stroke_dasharray='7 1')
    s.path(d + 'Z' + o(0), '#7c4a2c', stroke='#4a2414', stroke_width=1.4)

    def patch(pts, colours):
        for i, (x, y) in enumerate(sorted(pts, key=lambda p: p[1])):
            s.path(f'M{n(x - 6.4)} {n(y + 2)}C{n(x - 9)} {n(y - 7)} {n(x + 9)} {n(y - 7)} {n(x + 6.4)} {n(y + 2)}Z', '#46a344', stroke='#1d5330', stroke_width=1.1)
            for u, v, j in ((-3.6, -3.4, 0), (3.6, -4, 1), (-.4, -.4, 2)):
                line, c = colours[(i + j) % len(colours)]
                petals = [(x + u + 1.9 * math.cos(q), y + v + 1.5 * math.sin(q)) for q in (0, 1.26, 2.51, 3.77, 5.03)]
                s.dots(petals, 1.5, c, line, .9)
                s.dots([(x + u, y + v)], 1, '#ffe27a')
    patch([(x, y + 1) for x, y, r in toes], (('#7a1a4c', '#ff6aa6'), ('#7a1a4c', '#ffc0da')))
    patch([f(*p) for p in ((-13, -1), (1, -4), (14, -1), (-14, 11), (0, 9), (14, 11), (-7, 21), (7, 21))], (('#35126e', '#a070ff'), ('#14406f', '#6ad8f4'), ('#35126e', '#e4d4ff')))
    s.end()


def starbowl(s):
    """A marble bowl of lake water in which stars are bathing at noon. One leans over the rim."""
    s.ell(6, 4, 34, 14, '#23204a', opacity=.3)
    s.ell(0, -58, 50, 50, s.rad(0, -58, 50, (0, '#fff2a0', .75), (.5, '#ffd76a', .34), (1, '#ffd24a', 0)))
    M = ('#46508a', '#98a6d8', '#d5def8', '#ffffff')
    side = s.lin(-36, 0, 36, 0, (0, '#ffffff'), (.38, '#dfe6fb'), (1, '#7f8cc4'))
    s.path('M-22 4C-20 -4 -9 -6 -8 -16C-8 -22 8 -22 8 -16C9 -6 20 -4 22 4C14 12 -14 12 -22 4Z', side, stroke=M[0], stroke_width=2.3)
    s.path('M-15 4C-8 8 8 8 15 4', 'none', stroke='#ffc53a', stroke_width=2.6, stroke_linecap='round')
    s.path('M-39 -44C-36 -22 -18 -14 0 -14C18 -14 36 -22 39 -44Z', side, stroke=M[0], stroke_width=2.4)
    s.path('M-32 -33C-22 -24 -10 -27 -2 -23C8 -19 20 -30 33 -33', 'none', stroke='#5cb4ee', stroke_width=3.4, stroke_linecap='round')
    s.path('M-33 -36C-30 -28 -25 -23 -18 -20', 'none', stroke='#ffffff', stroke_width=2.4, stroke_linecap='round')
    s.ell(0, -44, 39, 13.4, '#f7f9ff', stroke=M[0], stroke_width=2.3)
    s.ell(0, -43.4, 33, 10, s.rad(-4, -42, 34, (0, '#7a7cf4'), (.5, '#4346b8'), (1, '#241c66'), sy=.36), stroke=M[0], stroke_width=1.7)
    s.path('M-25 -43q5 -2.4 10 0M10 -39q5 -2.4 10 0M-8 -37q4 -2 8 0', 'none', stroke='#c8d4ff', stroke_width=1.7, stroke_linecap='round')
    gold = lambda x, y, r: s.rad(x - r * .3, y - r * .4, r * 1.5, (0, '#fffde0'), (.45, '#ffd43c'), (1, '#ee8a14'))

    def one(x, y, r, a, face=False):
        s.path(turn(roundpoly(star(r, r * .56, -90), r * .3), a, x, y), gold(x, y, r), stroke='#7d3c0a', stroke_width=4, paint_order='stroke')
        if face:
            for m in (-1, 1):
                s.ell(x + m * r * .25, y - r * .02, r * .09, r * .14, '#4a1a1c')
                s.ell(x + m * r * .42, y + r * .2, r * .12, r * .08, '#ff7f78', opacity=.8)
            s.path(f'M{n(x - r * .14)} {n(y + r * .2)}Q{n(x)} {n(y + r * .38)} {n(x + r * .14)} {n(y + r * .2)}', 'none', stroke='#4a1a1c', stroke_width=1.5, stroke_linecap='round')
    one(17, -51, 9, 14)
    one(-22, -48, 7.4, -16)
    one(-3, -55, 17, -7, True)
    # the water closes over their feet
    s.path('M-31 -42C-26 -46 -20 -40 -14 -43C-8 -46 -4 -40 3 -43C9 -46 14 -41 20 -44C25 -46 29 -43 32 -42C28 -32 -28 -32 -31 -42Z', s.lin(0, -46, 0, -33, (0, '#8f94ff', .9), (1, '#3c3cac', .95)))
    s.path('M-31 -42C-26 -46 -20 -40 -14 -43C-8 -46 -4 -40 3 -43C9 -46 14 -41 20 -44C25 -46 29 -43 32 -42', 'none', stroke='#d8deff', stroke_width=1.8, stroke_linecap='round')
    stars(s, (-30, -82, 4.6), (27, -80, 5.4), (2, -96, 4), (38, -62, 3.4))
    s.path(''.join(sparkle(*p) for p in ((-40, -62, 4.6), (14, -90, 5), (-14, -88, 3.6))), '#ffffff', stroke='#e8a01c', stroke_width=.8)
    bubbles(s, (31, -54, 3.8))


def lakestar(s):
    """A star that swims in the lake; the great wash leaves a dozen of them there."""
    s.ell(0, -4, 27, 20, s.rad(0, -4, 27, (0, '#fff6b0', .9), (.4, '#ffd95e', .42), (1, '#ffc93a', 0), sy=.74))
    s.ell(0, 4, 18, 6, 'none', stroke='#fff8d0', stroke_width=1.8, opacity=.85)
    s.path(turn(roundpoly(star(11, 6.2, -90), 3.2), -8, 0, -4), s.rad(-3, -8, 17, (0, '#fffee8'), (.45, '#ffd83e'), (1, '#f0921a')), stroke='#8a4410', stroke_width=3.6, paint_order='stroke')
    s.path('M-9 4C-5 .6 -3 3.6 0 2C3 .4 6 3.6 9 3.4C7 8 -7 8 -9 4Z', '#4fb4e4')
    s.path('M-9 4C-5 .6 -3 3.6 0 2C3 .4 6 3.6 9 3.4', 'none', stroke='#e6fbff', stroke_width=1.5, stroke_linecap='round')


if __name__ == '__main__':
    for level in (1, 2):
        wash_house(level)
        watermill(level, True)
        watermill(level, False)
        for frame in range(WHEEL_FRAMES):
            mill_wheel(level, frame)
        workshop(level)
    foam_heap('foam_a', [(-24, -16, 20), (6, -26, 24), (30, -10, 18), (-40, 8, 18), (-14, 8, 24), (20, 12, 24), (42, 14, 15), (-28, 28, 17), (2, 30, 20), (30, 32, 15)])
    foam_heap('foam_b', [(-8, -30, 18), (16, -20, 20), (-30, -8, 21), (36, 2, 19), (2, 0, 25), (-42, 18, 15), (-20, 22, 21), (12, 26, 22), (38, 26, 15)])
    for colour, hat in dict(gold=('#6b2f0c', '#b85a10', '#f4a92c', '#ffe27a'), red=('#5c1030', '#9c1f48', '#e04050', '#ff9a8a'), green=('#12502f', '#1f7a46', '#4cb04c', '#a2e06a')).items():
        foam_heap(f'foam_hat_{colour}', [(-36, 14, 17), (36, 12, 18), (-20, 24, 18), (20, 25, 17), (0, 28, 17), (-40, 34, 14), (-8, 40, 14), (34, 36, 15), (12, 42, 14)], hat)
    deco('washline', 104, 88, 18, washline)
    deco('washtub', 80, 74, 18, tub)
    deco('flowerbed_toe', 84, 34, 28, flowers_toe)
    deco('starbowl', 108, 112, 20, starbowl)
    deco('lakestar', 60, 30, 20, lakestar)
