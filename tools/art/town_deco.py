"""Small things for the town: flowers, stones, benches, stalls, a fountain, and what the map draws itself: arrows, cell marks, birds."""
from town_main import *

PUMPKIN = ('#7a2c0a', '#d05a0e', '#ff8f1f', '#ffc85c', '#fff0b0')
CLAY = ('#5c2414', '#a84a24', '#e07c3c', '#ffb878', '#ffe8c4')


def deco(name, w, top, foot=22, turned=None):
    """Draw the decorated function as a thing that stands on (0, 0); under a second name also turned the other way."""
    def run(f):
        if turned:
            s = Iso(-w / 2, -top, w, top + foot)
            s.layer(turned)
            s.g(transform='scale(-1 1)')
            f(s)
            s.end()
            s.save(f'town/{turned}.svg')
        s = Iso(-w / 2, -top, w, top + foot)
        s.layer(name)
        f(s)
        s.save(f'town/{name}.svg')
        return f
    return run


def ground_shade(s, rx, ry=None, x=4):
    s.ell(x, 2, rx, ry or rx * .45, '#23204a', opacity=.28)


def blossoms(s, pts, colour, r=4.2):
    s.dots(pts, r, colour, '#5a1a4a', 1)
    s.dots([(x - .5, y - .5) for x, y in pts], r * .36, '#fff3b0')


for name, colours in dict(red=('#ff4a5e', '#ffd0d8'), yellow=('#ffd23c', '#fff6c0'), blue=('#5a9cff', '#e0f0ff'), violet=('#b06cff', '#f0dcff')).items():
    @deco(f'flowerbed_{name}', 76, 34, 26)
    def _(s):
        s.g(transform='translate(0 .4) scale(.74)')  # people walk past it on its own cell's edge
        s.path(poly((0, 21), (34, 1.2), (0, -18.6), (-34, 1.2)), '#7c4a2c', stroke='#4a2414', stroke_width=2.4)
        s.path('M-34 1.2L0 21L34 1.2', 'none', stroke='#3b3a68', stroke_width=6)
        s.path('M-34 .4L0 20.2L34 .4', 'none', stroke='#d6d9ee', stroke_width=3.4, stroke_dasharray='7 1')
        r = random.Random(7)
        pts = [((x - y) * 11, 2 - (x + y) * 6.4) for x in (-1, 0, 1) for y in (-1, 0, 1)]
        pts.sort(key=lambda p: p[1])
        for i, (x, y) in enumerate(pts):
            s.path(f'M{n(x - 7)} {n(y + 1)}C{n(x - 9)} {n(y - 8)} {n(x + 9)} {n(y - 8)} {n(x + 7)} {n(y + 1)}Z', '#46a344', stroke='#1d5330', stroke_width=1)
            blossoms(s, [(x + r.uniform(-1.5, 1.5), y - 7)], colours[i % 2], 4.8)
        s.end()


@deco('flowerpot', 48, 52)
def _(s):
    ground_shade(s, 15)
    s.solid('M-14 -20H14L10 2C6 6 -6 6 -10 2Z', CLAY, (-14, -20, 28, 25), drop=False, line=2, rim=3)
    s.solid('M-16 -25H16V-18H-16Z', CLAY, (-16, -25, 32, 7), drop=False, line=2, rim=2)
    s.bush(0, -24, 1)
    blossoms(s, [(-9, -34), (0, -39), (9, -34), (4, -29), (-4, -29)], '#ff7ab0')


@deco('flowervase', 56, 76)
def _(s):
    ground_shade(s, 17)
    s.path('M-12 4H12L8 -4H-8Z', s.lin(-10, 0, 10, 0, (0, '#ffffff'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=2)
    s.solid('M-8 -4C-22 -16 -20 -34 -16 -40H16C20 -34 22 -16 8 -4Z', 'moon', (-20, -40, 40, 36), drop=False, line=2, rim=4)
    s.path('M-17 -24C-8 -18 8 -18 17 -24', 'none', stroke='#ffb71f', stroke_width=3.4)
    s.bush(0, -38, 1.25)
    blossoms(s, [(-12, -50), (-2, -57), (9, -52), (13, -45), (0, -47), (-8, -43)], '#ff4a5e', 4.6)


def pumpkin(s, x, y, k=1):
    s.g(transform=f'translate({x} {y}) scale({k})')
    s.solid('M0 -22C8 -27 22 -22 22 -9C22 2 12 6 0 4C-12 6 -22 2 -22 -9C-22 -22 -8 -27 0 -22Z', PUMPKIN, (-22, -25, 44, 30), drop=False, line=2.2, rim=3.4,
            extra=lambda: s.path('M0 -22C-6 -14 -6 -4 0 4M0 -22C6 -14 6 -4 0 4M-10 -24C-18 -14 -16 -2 -9 6M10 -24C18 -14 16 -2 9 6', 'none', stroke='#c04c0c', stroke_width=1.7))
    s.path('M-1 -21C-2 -26 0 -30 5 -31', 'none', stroke='#12502f', stroke_width=6, stroke_linecap='round')
    s.path('M-1 -21C-2 -26 0 -30 5 -31', 'none', stroke='#5cbb45', stroke_width=3, stroke_linecap='round')
    s.end()


@deco('harvest_cart', 120, 96, 30)
def _(s):
    """A hand cart with pumpkins and apples, a flag on its handle."""
    ground_shade(s, 46, 17)
    s.path('M34 -14L54 -34', 'none', stroke=WOOD[0], stroke_width=7, stroke_linecap='round')
    s.path('M34 -14L54 -34', 'none', stroke=WOOD[3], stroke_width=3.6, stroke_linecap='round')
    s.path('M-30 -30V-82', 'none', stroke=WOOD[0], stroke_width=5, stroke_linecap='round')
    s.path('M-30 -30V-82', 'none', stroke=WOOD[4], stroke_width=2.4, stroke_linecap='round')
    s.path('M-29 -82C-18 -90 -8 -74 6 -80L-1 -70L5 -60C-8 -55 -18 -70 -29 -62Z', '#ff5a6e', stroke='#7a1232', stroke_width=2.2, stroke_linejoin='round')
    pumpkin(s, -15, -32, .86)
    pumpkin(s, 17, -30, 1.02)
    s.dots([(-2, -34), (3, -42), (-5, -43), (35, -30), (-33, -31)], 5.6, '#f0304a', '#6b0f2b', 1.5)
    s.dots([(-4, -36), (1, -44), (-7, -45), (33, -32), (-35, -33)], 1.6, '#ffd0d8')
    s.path('M-42 -30H42L35 -6H-35Z', s.lin(0, -30, 0, -6, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.6, stroke_linejoin='round')
    s.path('M-39 -22H39M-37 -14H37M-22 -30L-19 -6M22 -30L19 -6', 'none', stroke=WOOD[1], stroke_width=2)
    s.path('M-41 -29H41', 'none', stroke='#ffe8c4', stroke_width=1.6, opacity=.8)
    s.ell(-6, 2, 15, 15, WOOD[1], stroke=WOOD[0], stroke_width=2.6)
    s.ell(-6, 2, 10.4, 10.4, WOOD[4], stroke=WOOD[0], stroke_width=1.4)
    s.path('M-16 2H4M-6 -8V12M-13 -5L1 9M1 -5L-13 9', 'none', stroke=WOOD[1], stroke_width=2.6)
    s.ell(-6, 2, 3.4, 3.4, '#ffb71f', stroke=WOOD[0], stroke_width=1.4)


for i, d in enumerate(('M-22 4C-26 -10 -16 -22 -4 -22C10 -24 22 -14 22 0C22 8 -14 10 -22 4Z', 'M-16 4C-20 -14 -12 -34 0 -34C12 -34 18 -12 16 2C10 8 -10 8 -16 4Z', 'M-30 4C-32 -6 -22 -14 -12 -12C-6 -24 12 -24 16 -12C26 -14 32 -4 28 4C20 10 -22 10 -30 4Z'), 1):
    @deco(f'stone{i}', 72, 42)
    def _(s):
        ground_shade(s, 27 if i == 3 else 20)
        s.solid(d, ('#34335a', '#6c6e9c', '#a3a6c8', '#d8daf0', '#ffffff'), (-30 if i == 3 else -22, -34 if i == 2 else -22, 60 if i == 3 else 44, 40 if i == 2 else 30), drop=False, line=2.2, rim=4)
        s.path('M-10 5C-6 -1 2 0 6 5Z', '#5cbb45', stroke='#17502f', stroke_width=1.4)
        s.tuft(16, 7, .9)


@deco('bench', 84, 74, 24, turned='bench_turned')
def _(s):
    """Seat and back of slats between two curled irons; it looks to the lower right."""
    ground_shade(s, 34, 13)
    at = lambda t, d, h: (-27 + 42 * t + 15 * d, 8 - 24 * t + 8.6 * d - h)

    def iron(t):
        d = f'M{pt(at(t, 0, 0))}L{pt(at(t, -.06, 41))}M{pt(at(t, 1, 0))}V{n(at(t, 1, 14)[1])}M{pt(at(t, .02, 25))}C{pt(at(t, .5, 27))} {pt(at(t, 1.2, 27))} {pt(at(t, 1.16, 21))}C{pt(at(t, 1.1, 17))} {pt(at(t, .86, 18))} {pt(at(t, .9, 22))}'
        s.path(d, stroke='#28305a', stroke_width=5, stroke_linecap='round')
        s.path(d, stroke='#7d8ac8', stroke_width=1.9, stroke_linecap='round')

    def slat(p, q, up, thick, c):
        (ax, ay), (bx, by), (ux, uy) = p, q, up
        d = roundpoly([(ax, ay), (ax + ux, ay + uy), (bx + ux, by + uy), (bx, by)], 2)
        s.path(d, WOOD[1], stroke=WOOD[0], stroke_width=1.8, transform=f'translate(0 {thick})')
        s.path(d, s.lin(ax, ay, bx, by, (0, WOOD[4]), (.6, c), (1, WOOD[3])), stroke=WOOD[0], stroke_width=1.8)
    iron(1)
    for h in (19, 27, 35):
        slat(at(-.05, -.04, h), at(1.05, -.04, h), (0, -6), .8, WOOD[3])
    for d in (.06, .38, .7):
        slat(at(-.05, d, 14), at(1.05, d, 14), (15 * .28, 8.6 * .28), 2.4, WOOD[3])
    iron(0)


@deco('signpost', 72, 88)
def _(s):
    ground_shade(s, 12)
    s.path('M0 3V-72', 'none', stroke=WOOD[0], stroke_width=9, stroke_linecap='round')
    s.path('M0 3V-72', 'none', stroke=WOOD[3], stroke_width=5.4, stroke_linecap='round')
    s.path('M-1.4 0V-72', 'none', stroke=WOOD[4], stroke_width=1.5, stroke_linecap='round')
    s.ell(0, -77, 4.6, 4.6, s.rad(-1.6, -79, 7, (0, '#fffbd2'), (.5, '#ffc53a'), (1, '#cf6c08')), stroke='#6b2f0c', stroke_width=1.9)
    for y, m, c in ((-62, 1, ROOF['teal']), (-41, -1, ROOF['red'])):
        d = f'M{-17 * m} {y - 8}L{19 * m} {y - 9}L{30 * m} {y}L{19 * m} {y + 9}L{-17 * m} {y + 8}Z'
        s.path(d, c[1], stroke=c[0], stroke_width=2.2, transform='translate(0 1.8)')
        s.path(d, s.lin(0, y - 9, 0, y + 9, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=2.2)
        s.path(f'M{-13 * m} {y - 5}L{17 * m} {y - 5.8}', 'none', stroke=c[4], stroke_width=1.6, stroke_linecap='round', opacity=.8)
        s.path(f'M{-3 * m} {y + 1}H{15 * m}M{10 * m} {y - 3}L{15 * m} {y + 1}L{10 * m} {y + 5}', 'none', stroke='#fffdf0', stroke_width=2.4, stroke_linecap='round')
        s.dots([(-12 * m, y + 1)], 1.5, '#fff3b0', c[0], .7)
    s.tuft(-8, 5)
    s.tuft(9, 7, .8)


@deco('mailbox', 56, 74)
def _(s):
    ground_shade(s, 12)
    s.path('M0 3V-34', 'none', stroke=WOOD[0], stroke_width=9, stroke_linecap='round')
    s.path('M0 3V-34', 'none', stroke=WOOD[3], stroke_width=5.2, stroke_linecap='round')
    s.path('M-9 -29L0 -20L9 -29', 'none', stroke=WOOD[0], stroke_width=5.6)
    s.path('M-9 -29L0 -20L9 -29', 'none', stroke=WOOD[2], stroke_width=2.6)
    C = ('#6b0f2b', '#a90f3c', '#f0304a', '#ff8a5e', '#ffdcb0')
    # a loaf of tin: its side, then the door, a little open
    s.path('M-19 -31V-47C-19 -62 -5 -64 1 -64L14 -60C22 -57 22 -51 22 -46V-33L4 -28Z', s.lin(-18, -62, 22, -30, (0, C[3]), (.45, C[2]), (1, C[1])), stroke=C[0], stroke_width=2.4)
    s.path('M-21 -29V-46C-21 -60 5 -60 5 -46V-27C-3 -25 -14 -26 -21 -29Z', s.lin(-20, -56, 4, -28, (0, '#ff9a7c'), (.4, C[2]), (1, '#c0183c')), stroke=C[0], stroke_width=2.4)
    s.path('M-16 -49C-14 -54 -8 -55 -4 -54', 'none', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.85)
    s.path('M-15 -42L0 -41V-37L-15 -38Z', '#4a0a24', stroke=C[0], stroke_width=1.6)
    s.path('M-11 -49L-2 -50L-1 -40L-11 -41Z', '#fffaf0', stroke='#7a4a34', stroke_width=1.5)
    s.path('M-8 -46.6L-4 -47', 'none', stroke='#f0304a', stroke_width=2.2)
    s.path(turn(roundpoly(star(4, 2.1, -90), .8), 0, -8, -32.4), '#ffd84a', stroke='#7d3c0a', stroke_width=1.2)
    s.path('M15 -48V-68', 'none', stroke='#7d3c0a', stroke_width=3.6, stroke_linecap='round')
    s.path('M15 -70L25 -67L15 -62Z', '#ffd04a', stroke='#7d3c0a', stroke_width=1.9)
    s.bush(-9, 7, .46, '#ffffff')
    s.tuft(9, 6, .8)


@deco('beehive', 56, 58)
def _(s):
    ground_shade(s, 19)
    s.solid('M-19 2C-24 -10 -20 -18 -17 -22C-17 -34 -9 -44 0 -46C9 -44 17 -34 17 -22C20 -18 24 -10 19 2C12 8 -12 8 -19 2Z', ROOF['straw'], (-22, -46, 44, 52), drop=False, line=2.2, rim=4,
            extra=lambda: s.path('M-24 -9C-10 -3 10 -3 24 -9M-20 -22C-8 -17 8 -17 20 -22M-14 -34C-6 -30 6 -30 14 -34', 'none', stroke='#a2681c', stroke_width=2.2))
    s.ell(-3, -6, 5.4, 5.4, '#3a2010', stroke='#6a3d12', stroke_width=1.8)
    s.dots([(20, -34), (-24, -26), (12, -48)], 2, '#ffd04a', '#3a2030', 1)


def stall(name, colours, goods):
    """A market stall of 2 x 2 cells."""
    s = Iso(-86, -170, 180, 202)
    s.layer('stall')
    s.shadow(.35, .35, 1.65, 1.65, .4)
    for a, b in ((1.6, 1.6), (.4, 1.6), (1.6, .4)):
        s.path(f'M{pt(P(a, b))}L{pt(P(a, b, 78))}', 'none', stroke=WOOD[0], stroke_width=6)
        s.path(f'M{pt(P(a, b))}L{pt(P(a, b, 78))}', 'none', stroke=WOOD[3], stroke_width=3)
    s.box(.45, .45, 1.6, 1.6, 0, 22, dict(L=(WOOD[4], WOOD[2]), R=(WOOD[2], WOOD[1]), line=WOOD[0]), top=WOOD[3])
    r = random.Random(3)
    for a in (1.35, 1.0, .7):
        for b in (1.35, 1.0, .7):
            x, y = P(a, b, 24)
            c = goods[int(a * 7 + b * 3) % len(goods)]
            s.ell(x, y - 2, 7, 6.4, s.rad(x - 2, y - 5, 9, (0, '#ffffff'), (.3, c), (1, mix(c, '#3a1030', .45))), stroke=mix(c, '#2a1030', .65), stroke_width=1.4)
    s.path(f'M{pt(P(.4, .4))}L{pt(P(.4, .4, 78))}', 'none', stroke=WOOD[0], stroke_width=6)
    s.path(f'M{pt(P(.4, .4))}L{pt(P(.4, .4, 78))}', 'none', stroke=WOOD[4], stroke_width=3)
    s.layer('roof')
    N = 6
    for side in 'RL':
        for i in range(N):
            a, b = .2 + i * 1.6 / N, .2 + (i + 1) * 1.6 / N
            Q = (lambda u, z: P(u, .2, z)) if side == 'R' else (lambda u, z: P(.2, u, z))
            top = P(1, 1, 112)
            c = mix(colours[i % 2], '#5a2050', .22 if side == 'R' else 0)
            p, q = Q(a, 74), Q(b, 74)
            m = ((p[0] + q[0]) / 2, (p[1] + q[1]) / 2 + 15)
            s.path(f'M{pt(top)}L{pt(p)}L{pt((p[0], p[1] + 7))}Q{pt(m)} {pt((q[0], q[1] + 7))}L{pt(q)}Z', c, stroke='#5a1a38', stroke_width=1.6)
    s.finial(*P(1, 1, 112), FLAG)
    s.save(f'town/{name}.svg')


stall('stall_fruit', ('#ff5a6e', '#fff8ec'), ('#f0304a', '#ff9a1f', '#7ac943'))
stall('stall_cloth', ('#4aa4f4', '#fff8ec'), ('#b06cff', '#ff7ab0', '#4ad0c4'))


# ---- fountain, 3 x 3
s = Iso(-118, -170, 244, 206)
s.layer('basin')
x, y = P(1.5, 1.5)
MARBLE = '#3c447e'
s.ell(x + 8, y + 6, 92, 50, s.rad(x + 8, y + 6, 92, (0, '#23204a', .4), (.8, '#23204a', .28), (1, '#23204a', 0), sy=.55))
side = s.lin(x - 74, 0, x + 74, 0, (0, '#ffffff'), (.35, '#dde4fa'), (1, '#7f8cc4'))
s.path(f'M{x - 82} {y}V{y + 6}A82 47 0 0 0 {x + 82} {y + 6}V{y}Z', side, stroke=MARBLE, stroke_width=2.2)
s.ell(x, y, 82, 47, '#eef2ff', stroke=MARBLE, stroke_width=2)
s.path(f'M{x - 74} {y - 16}V{y - 3}A74 42 0 0 0 {x + 74} {y - 3}V{y - 16}Z', side, stroke=MARBLE, stroke_width=2.4)
for a in range(20, 180, 20):     # blocks, and a gold star on every second one
    px, py = x + 74 * math.cos(math.radians(a)), y + 42 * math.sin(math.radians(a))
    s.path(f'M{n(px)} {n(py - 14)}v9', 'none', stroke='#8f9bcc', stroke_width=1.5)
    if a in (50, 90, 130) or a % 40 == 20:
        qx, qy = x + 74 * math.cos(math.radians(a + 10)), y + 42 * math.sin(math.radians(a + 10))
        s.path(turn(roundpoly(star(4.4, 2.2, -90), .8), 0, qx, qy - 9), '#ffc93c', stroke='#7d3c0a', stroke_width=1.2)
s.ell(x, y - 16, 74, 42, s.lin(x - 60, y - 50, x + 60, y + 20, (0, '#ffffff'), (1, '#d0d9f4')), stroke=MARBLE, stroke_width=2.4)
s.ell(x, y - 15, 62, 33.6, s.rad(x - 6, y - 20, 70, (0, '#c8fbff'), (.4, '#4cc4f0'), (1, '#2377c8'), sy=.54), stroke=MARBLE, stroke_width=2)
s.path(f'M{x - 58} {y - 22}A62 33.6 0 0 1 {x + 58} {y - 22}', 'none', stroke='#174a8c', stroke_width=4, opacity=.3)
s.path(f'M{x - 44} {y - 8}q7 -4 14 0M{x + 26} {y - 4}q7 -4 14 0M{x - 12} {y + 8}q8 -4 16 0M{x - 36} {y - 28}q6 -3 11 0M{x + 30} {y - 26}q6 -3 11 0', 'none', stroke='#e0faff', stroke_width=2, stroke_linecap='round', opacity=.85)
for px, py, r, c in ((-38, -1, 9, '#ffb0cc'), (40, -14, 7.4, None), (19, 8, 8, '#ffffff')):
    s.path(f'M{x + px} {y + py}L{n(x + px + r * .95)} {n(y + py - r * .2)}A{r} {n(r * .55)} 0 1 1 {n(x + px + r * .7)} {n(y + py - r * .4)}Z', s.lin(x + px - r, y + py, x + px + r, y + py, (0, '#a6ec58'), (1, '#2f9a4c')), stroke='#17502f', stroke_width=1.4)
    if c:
        s.path(''.join(turn('M0 0C-3 -3 -2 -7 0 -8C2 -7 3 -3 0 0Z', q, x + px - 2, y + py) for q in (-58, 58, -28, 28, 0)), c, stroke='#8a2450', stroke_width=1.1)
s.layer('bowl')
s.ell(x, y - 14, 17, 8, '#e8eeff', stroke=MARBLE, stroke_width=2)
s.path(f'M{x - 10} {y - 15}C{x - 5} {y - 26} {x - 12} {y - 34} {x - 6} {y - 42}C{x - 3} {y - 46} {x - 5} {y - 52} {x - 6} {y - 58}H{x + 6}C{x + 5} {y - 52} {x + 3} {y - 46} {x + 6} {y - 42}C{x + 12} {y - 34} {x + 5} {y - 26} {x + 10} {y - 15}Z', side, stroke=MARBLE, stroke_width=2.2)
s.path(f'M{x - 6} {y - 43}Q{x} {y - 40} {x + 6} {y - 43}', 'none', stroke='#ffc93c', stroke_width=3)
s.path(f'M{x - 36} {y - 64}C{x - 31} {y - 42} {x + 31} {y - 42} {x + 36} {y - 64}Z', side, stroke=MARBLE, stroke_width=2.2)
s.path(f'M{x - 27} {y - 52}Q{x - 18} {y - 58} {x - 9} {y - 49}Q{x} {y - 58} {x + 9} {y - 49}Q{x + 18} {y - 58} {x + 27} {y - 52}', 'none', stroke='#aab6e0', stroke_width=1.8, stroke_linecap='round')
s.ell(x, y - 64, 36, 13.6, '#f8faff', stroke=MARBLE, stroke_width=2)
s.ell(x, y - 63.4, 28.6, 9.4, s.lin(x - 26, y - 70, x + 26, y - 56, (0, '#8fe6ff'), (1, '#2f86e0')), stroke=MARBLE, stroke_width=1.6)
s.ell(x, y - 70, 5, 6, s.rad(x - 2, y - 73, 8, (0, '#fffbd2'), (.5, '#ffc53a'), (1, '#cf6c08')), stroke='#6b2f0c', stroke_width=1.8)
s.layer('water')
for m in (-1, 1):
    for w, h in ((30, 46), (17, 56)):
        d = f'M{x} {y - 74}C{x + 6 * m} {y - 70 - h} {x + w * m} {y - 64 - h} {n(x + (w + 3) * m)} {y - 64}'
        s.path(d, 'none', stroke='#7ad0ff', stroke_width=5.6, stroke_linecap='round', opacity=.85)
        s.path(d, 'none', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round')
    for a, b, w in ((35, 49, 6.4), (20, 27, 5)):
        top, low = y - 62 + (35 - a) * .5, y - 13 + (35 - a) * .9
        d = f'M{x + a * m} {n(top)}C{x + (a + 8) * m} {n(top + 8)} {x + b * m} {n(top + 26)} {x + b * m} {n(low)}'
        s.path(d, 'none', stroke='#7ad0ff', stroke_width=w, stroke_linecap='round', opacity=.85)
        s.path(d, 'none', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round')
        s.path(f'M{n(x + b * m - 8)} {n(low + 1)}q4 -5 8 -1q4 -4 8 1', 'none', stroke='#ffffff', stroke_width=3, stroke_linecap='round')
s.path(''.join(sparkle(x + a, y + b, r) for a, b, r in ((-20, -124, 5), (24, -116, 4), (2, -136, 4))), '#fff', stroke='#5cc4ff', stroke_width=.8)
s.save('town/deco_fountain.svg')

# ---- marks that the map tints: a cell, and the arrows that move a building
s = Svg(-37, -22, 74, 44)
s.layer('cell')
s.path('M0 -20L34 0L0 20L-34 0Z', '#ffffff', fill_opacity=.55, stroke='#ffffff', stroke_width=2.4)
s.save('town/cell_mark.svg')
for name, a in dict(right=-30, left=150, up=-150, down=30).items():
    s = Svg(-40, -32, 80, 64)
    s.layer('arrow')
    d = turn('M-22 -8H4V-20L28 0L4 20V8H-22Z', a)
    s.path(d, '#8a8a9c', stroke='#8a8a9c', stroke_width=5, transform='translate(0 4)')
    s.path(d, '#ffffff', stroke='#ffffff', stroke_width=3)
    s.save(f'town/arrow_{name}.svg')

# ---- birds over the town in three positions of the wings
for i, (up, out) in enumerate(((-26, 40), (-4, 48), (16, 40))):
    s = Svg(-56, -36, 112, 72)
    s.layer('eagle')
    for m in (-1, 1):
        w = f'M{4 * m} -4C{18 * m} {up * .5 - 12} {30 * m} {up - 4} {out * m} {up}C{(out - 4) * m} {up + 8} {(out - 10) * m} {up + 8} {(out - 14) * m} {up * .7 + 12}C{24 * m} {up * .5 + 14} {16 * m} 10 {4 * m} 8Z'
        s.path(w, s.lin(-30, -20, 30, 16, (0, '#c88a50'), (1, '#7a4424')), stroke='#3a1c14', stroke_width=2.6)
    s.path('M-18 12C-10 2 6 -8 18 -8C24 -8 26 -4 30 -2C26 2 22 4 18 4C8 10 -4 12 -14 18Z', '#9c5c30', stroke='#3a1c14', stroke_width=2.6)
    s.path('M14 -8C22 -10 26 -4 30 -2C26 2 20 3 15 2Z', '#fff6e4', stroke='#3a1c14', stroke_width=2)
    s.ell(21, -4.4, 1.4, 1.4, '#2a1030')
    s.path('M27 -4L34 -1L27 1Z', '#ffb71f', stroke='#7d3c0a', stroke_width=1.4)
    s.save(f'town/eagle_{i}.svg')

