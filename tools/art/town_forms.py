"""What decorations can become: broken ones, and better forms of whole ones; the stump of an old tower."""
from town_main import *

STONE = ('#3c447e', '#8f9ad6', '#dfe6ff', '#ffffff', '#ffffff')
MOSSY = ('#34335a', '#6f7296', '#a2a6bf', '#cfd2de', '#f2f3f8')
CLAY = ('#5c2414', '#a84a24', '#e07c3c', '#ffb878', '#ffe8c4')
OLD_CLAY = ('#42241f', '#7c4a3c', '#ab7763', '#cfa48f', '#ecd4c6')
OLD_WOOD = ('#3a2a2c', '#5f4a44', '#86705f', '#a8947c', '#cbbba0')
IRON = ('#1d2148', '#39427a', '#5c69a8', '#97a5dc', '#dfe7ff')
RUST = ('#32202e', '#5b3c48', '#84605c', '#ab8a78', '#d6c0a8')
STRAW = ROOF['straw']


def thing(name, w, top, foot=22):
    """Draw the decorated function as a thing of one cell that stands on (0, 0)."""
    def run(f):
        s = Iso(-w / 2, -top, w, top + foot)
        s.layer(name)
        f(s)
        s.save(f'town/{name}.svg')
        return f
    return run


def shade(s, rx, x=4, y=2):
    s.ell(x, y, rx, rx * .45, '#23204a', opacity=.28)


def rose(s, x, y, r, c=('#8a1444', '#f0406e', '#ffb0c6')):
    s.ell(x, y, r, r * .92, c[1], stroke=c[0], stroke_width=1.1)
    s.path(f'M{n(x - r * .5)} {n(y - r * .1)}q{n(r * .5)} {n(-r * .7)} {n(r)} 0M{n(x - r * .25)} {n(y + r * .2)}q{n(r * .3)} {n(-r * .4)} {n(r * .6)} 0', 'none', stroke=c[2], stroke_width=1.2, stroke_linecap='round')


def moss(s, *pts):
    for x, y, k in pts:
        s.path(f'M{n(x - 6 * k)} {n(y)}C{n(x - 5 * k)} {n(y - 4 * k)} {n(x + 4 * k)} {n(y - 4 * k)} {n(x + 6 * k)} {n(y)}C{n(x + 3 * k)} {n(y + 2.6 * k)} {n(x - 4 * k)} {n(y + 2.6 * k)} {n(x - 6 * k)} {n(y)}Z', '#6fae4c', stroke='#2f5f34', stroke_width=1)


# ---- a hare of stone, whole and without its ears
def plinth(s, c):
    side = s.lin(-20, 0, 20, 0, (0, c[3]), (.5, c[2]), (1, c[1]))
    s.path('M-21 -8V-1A21 10.6 0 0 0 21 -1V-8Z', side, stroke=c[0], stroke_width=2)
    s.ell(0, -8, 21, 10.6, c[3], stroke=c[0], stroke_width=2)
    s.path('M-15 -22V-10A15 7.6 0 0 0 15 -10V-22Z', side, stroke=c[0], stroke_width=2)
    s.ell(0, -22, 17, 8.6, c[3], stroke=c[0], stroke_width=2)


def hare(s, c, ears):
    plinth(s, c)
    k = dict(drop=False, line=2, rim=3)
    if ears:
        s.solid('M-9 -60C-16 -74 -15 -92 -9 -94C-2 -94 -1 -74 -2 -60Z', c, (-15, -94, 14, 36), **k)
        s.solid('M9 -60C15 -72 19 -88 14 -92C7 -95 1 -76 2 -60Z', c, (1, -94, 18, 36), **k)
        s.path('M-8.4 -66C-11 -76 -11 -85 -8.6 -88M9 -66C13 -76 14 -84 12.4 -87', 'none', stroke='#ffb8c8', stroke_width=3, stroke_linecap='round')
    s.solid('M-13 -22C-18 -34 -13 -48 0 -48C13 -48 18 -34 13 -22C8 -17 -8 -17 -13 -22Z', c, (-17, -48, 34, 30), **k)
    s.solid('M-12 -55C-12 -66 12 -66 12 -55C13 -46 7 -42 0 -42C-7 -42 -13 -46 -12 -55Z', c, (-13, -64, 26, 22), **k)
    s.path('M-12 -21C-15 -25 -10 -29 -6 -26C-3 -23 -6 -19 -9 -19ZM12 -21C15 -25 10 -29 6 -26C3 -23 6 -19 9 -19Z', c[3], stroke=c[0], stroke_width=1.6)
    s.path('M-6.6 -55q2 -2.4 4 0M2.6 -55q2 -2.4 4 0', 'none', stroke=c[0], stroke_width=1.9, stroke_linecap='round')
    s.path('M-1.6 -51H1.6L0 -49ZM0 -49V-47.4M-3.4 -46.6Q-1.4 -45 0 -47Q1.4 -45 3.4 -46.6', c[0], stroke=c[0], stroke_width=1)


@thing('statue_stone', 60, 102)
def _(s):
    shade(s, 24)
    hare(s, STONE, True)
    s.path(roundpoly(star(9, 4.6, -90, 5, 0, -34), 2.4), s.rad(-3, -37, 13, (0, '#fffbd2'), (.45, '#ffc22e'), (1, '#d4700c')), stroke='#7d3c0a', stroke_width=1.8)
    s.path('M-9 -37C-12 -34 -9 -30 -5 -32M9 -37C12 -34 9 -30 5 -32', 'none', stroke=STONE[0], stroke_width=2, stroke_linecap='round')


@thing('statue_stone_broken', 76, 74)
def _(s):
    shade(s, 26)
    hare(s, MOSSY, False)
    # where the ears were
    s.path('M-10.4 -60C-10 -64 -7 -65 -3 -64L-2.4 -61.4C-5 -60 -8 -59.4 -10.4 -60ZM10.4 -60C10 -64 7 -65 3 -64L2.4 -61.4C5 -60 8 -59.4 10.4 -60Z', '#5a5b7c', stroke=MOSSY[0], stroke_width=1.6)
    s.crack(-4, -42, .62)
    s.crack(10, -14, .4)
    s.path('M16 7C22 -3 35 -7 37 -2C38 4 26 11 18 11Z', MOSSY[2], stroke=MOSSY[0], stroke_width=1.7)
    s.path('M-36 2C-31 -6 -17 -9 -15 -4C-14 2 -28 9 -35 8Z', MOSSY[3], stroke=MOSSY[0], stroke_width=1.7)
    moss(s, (-10, -22, .9), (12, -8, .8), (4, -47, .6))
    s.tuft(-20, 8, .9)
    s.tuft(17, 12, .8)


# ---- lanterns: broken, and with three lights
def post(s, c, d):
    s.path(d, 'none', stroke=c[0], stroke_width=8.4, stroke_linecap='round')
    s.path(d, 'none', stroke=s.lin(-7, 0, 7, 0, (0, c[3]), (1, c[1])), stroke_width=4.8, stroke_linecap='round')


def lamp(s, x, y, c, k=1, lit=True):
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    if lit:
        s.ell(0, 9, 21, 21, s.rad(0, 9, 21, (0, '#ffeb9a', .75), (.5, '#ffc94a', .35), (1, '#ffc94a', 0)))
    s.path('M-7 22L-9.6 2H9.6L7 22Z', s.rad(-1, 12, 14, (0, '#fffef0'), (.4, '#ffe27a'), (1, '#f4962c')) if lit else '#4c476e', stroke=c[0], stroke_width=2.2)
    s.path('M-2.6 20L-3.4 2M2.6 20L3.4 2', 'none', stroke=c[0], stroke_width=1.2)
    s.path('M-8 22H8L5.4 26.4H-5.4ZM-12.4 3C-7 0 -4.6 -4 -3 -8.4H3C4.6 -4 7 0 12.4 3C12 5.4 -12 5.4 -12.4 3Z', s.lin(-12, 0, 12, 0, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=2)
    s.ell(0, -10, 2.6, 2.6, '#ffc84e' if lit else RUST[3], stroke='#6b2f0c', stroke_width=1.2)
    s.end()


@thing('lantern_broken', 72, 92)
def _(s):
    shade(s, 17)
    s.path('M-10 1C-9 -6 9 -6 10 1C6 6 -6 6 -10 1Z', RUST[2], stroke=RUST[0], stroke_width=2)
    post(s, RUST, 'M0 0C-2 -24 -3 -40 4 -56')
    s.g(transform='rotate(24 4 -56)')
    lamp(s, 4, -82, RUST, 1, False)
    s.path('M-4 -76l4 7l-3 5l6 6M10 -78l-4 5l4 6', 'none', stroke='#b8b4d8', stroke_width=1.4)
    s.end()
    s.path('M-24 4l7 -5l4 6ZM19 7l5 -6l5 5l-5 3Z', '#a8a4d0', stroke='#4c476e', stroke_width=1.3)
    s.tuft(-11, 6, 1)
    s.tuft(9, 8, .8)


@thing('lantern_crown', 92, 128)
def _(s):
    shade(s, 22)
    s.path('M-13 1C-12 -8 12 -8 13 1C8 8 -8 8 -13 1Z', s.lin(-12, 0, 12, 0, (0, IRON[3]), (1, IRON[1])), stroke=IRON[0], stroke_width=2)
    post(s, IRON, 'M0 -2V-84')
    for m in (-1, 1):
        d = f'M0 -58C{10 * m} -46 {28 * m} -48 {28 * m} -64'
        s.path(d, 'none', stroke=IRON[0], stroke_width=6.4, stroke_linecap='round')
        s.path(d, 'none', stroke=IRON[2], stroke_width=3.2, stroke_linecap='round')
        s.path(f'M{5 * m} -52C{12 * m} -38 {20 * m} -42 {16 * m} -50', 'none', stroke='#ffc84e', stroke_width=2.4, stroke_linecap='round')
        lamp(s, 28 * m, -89, IRON, .86)
    lamp(s, 0, -110, IRON, 1.08)
    s.path('M-5 -12H5M-4 -44H4', 'none', stroke=IRON[0], stroke_width=4.8, stroke_linecap='round')
    s.path('M-5 -12H5M-4 -44H4', 'none', stroke='#ffc84e', stroke_width=2.5, stroke_linecap='round')
    s.bush(-12, 6, .62, '#ff7ab0')
    s.bush(13, 7, .58, '#ff7ab0')


# ---- benches: broken, and under an arch of roses
def bench_legs(s, c, four=True):
    for x, y in ((-19, 2), (-7, 7), (26, -19), (13, -26))[:4 if four else 3]:
        s.path(f'M{x} {y}v-13', 'none', stroke=c, stroke_width=4.4, stroke_linecap='round')


@thing('bench_broken', 88, 56, 24)
def _(s):
    shade(s, 34, 4, 0)
    bench_legs(s, RUST[0], False)
    for x, y in ((-21, -4), (17, -26)):
        s.path(f'M{x} {y}v-24', 'none', stroke=RUST[0], stroke_width=4.4, stroke_linecap='round')
    s.path('M-24 -17L2 -32V-26L-24 -11Z', OLD_WOOD[3], stroke=OLD_WOOD[0], stroke_width=2)
    s.path('M6 -31L22 -50L26 -46L11 -27Z', OLD_WOOD[2], stroke=OLD_WOOD[0], stroke_width=2)
    s.path('M-26 -4L-4 -16L0 -10L8 -14L12 -6L-12 4Z', s.lin(-20, -20, 20, 4, (0, OLD_WOOD[4]), (1, OLD_WOOD[2])), stroke=OLD_WOOD[0], stroke_width=2.2)
    s.path('M20 -22L33 -21L20 -10L16 -14Z', OLD_WOOD[2], stroke=OLD_WOOD[0], stroke_width=2)
    s.path('M-19 0L5 -13', 'none', stroke=OLD_WOOD[0], stroke_width=1.6)
    s.path('M8 10L34 -2L36 3L11 15Z', OLD_WOOD[3], stroke=OLD_WOOD[0], stroke_width=2)
    moss(s, (-12, -5, .8), (24, -17, .6))
    s.tuft(-24, 8, 1)
    s.tuft(2, 14, .9)
    s.tuft(35, -8, .8)


@thing('bench_arbour', 104, 118, 24)
def _(s):
    shade(s, 40, 6, 0)
    white = ('#8a7c9c', '#c9bcd8', '#f2ecfa', '#ffffff', '#ffffff')
    # the far side of the arch
    for x0, y0, x1, y1 in ((-14, -22, 31, -47),):
        d = f'M{x0} {y0}V{y0 - 46}C{x0} {y0 - 78} {x1} {y1 - 74} {x1} {y1 - 42}V{y1}'
        s.path(d, 'none', stroke=white[0], stroke_width=7)
        s.path(d, 'none', stroke=white[1], stroke_width=3.8)
    for z in (-30, -40, -50):
        s.path(f'M-14 {z - 6}L31 {z - 31}', 'none', stroke=white[0], stroke_width=4)
        s.path(f'M-14 {z - 6}L31 {z - 31}', 'none', stroke=white[2], stroke_width=2)
    bench_legs(s, '#28305a')
    for y, c in ((-17, WOOD[3]), (-25, WOOD[4])):
        s.path(f'M-24 {y}L20 {y - 25}V{y - 19}L-24 {y + 6}Z', c, stroke=WOOD[0], stroke_width=2)
    s.path('M-26 -4L18 -29L32 -21L-12 4Z', s.lin(-20, -20, 20, 4, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.2)
    s.path('M-19 0L25 -25', 'none', stroke=WOOD[0], stroke_width=1.6)
    for x, y, c in ((-14, -14, '#ff7ab0'), (16, -31, '#ffd23c')):
        s.path(f'M{x - 7} {y}l7 -6l8 3l-6 7Z', c, stroke='#7a1a38', stroke_width=1.5)
    d = 'M-32 0V-50C-32 -86 20 -110 40 -78C42 -70 42 -60 42 -40'
    s.path('M-32 2V-52C-32 -84 13 -108 13 -76V-24', 'none', stroke=white[0], stroke_width=7.6, stroke_linecap='round')
    s.path('M-32 2V-52C-32 -84 13 -108 13 -76V-24', 'none', stroke=white[3], stroke_width=4.2, stroke_linecap='round')
    leaves = [(-33, -8), (-31, -24), (-33, -40), (-31, -56), (-25, -70), (-15, -81), (-3, -88), (8, -84), (14, -72), (15, -56), (12, -42), (24, -84), (31, -74), (33, -60), (-9, -74), (20, -92)]
    for i, (x, y) in enumerate(leaves):
        s.ell(x, y, 8.4, 7, ('#46a344', '#5cbb45', '#37913f')[i % 3], stroke='#1d5330', stroke_width=1.3)
    for i, (x, y) in enumerate(leaves):
        rose(s, x + (3, -3, 1)[i % 3], y - 2, (4.6, 3.8)[i % 2], (('#8a1444', '#f0406e', '#ffb0c6'), ('#a0486a', '#ff9cc0', '#ffe4ee'))[i % 3 == 1])


# ---- vases and pots
@thing('flowervase_broken', 66, 62)
def _(s):
    shade(s, 18)
    c = MOSSY
    s.path('M-12 4H12L8 -4H-8Z', s.lin(-10, 0, 10, 0, (0, c[3]), (1, c[1])), stroke=c[0], stroke_width=2)
    s.solid('M-8 -4C-22 -16 -20 -30 -17 -36L-9 -30L-3 -37L3 -26L10 -31L17 -22C18 -14 14 -9 8 -4Z', c, (-20, -38, 38, 36), drop=False, line=2, rim=3)
    s.crack(-3, -26, .7)
    s.path('M-9 -32C-11 -44 -18 -46 -20 -52M-3 -34C-2 -46 2 -50 1 -57M-7 -33C-7 -42 -10 -50 -8 -54', 'none', stroke='#7c6440', stroke_width=2, stroke_linecap='round')
    s.dots([(-20, -52), (1, -57), (-8, -54)], 2.8, '#a8845a', '#5c4426', 1)
    s.path('M18 7L21 -3L30 1L27 9Z', c[3], stroke=c[0], stroke_width=1.7)
    s.path('M-29 8L-25 0L-18 4L-21 10Z', c[2], stroke=c[0], stroke_width=1.7)
    moss(s, (-12, -12, .7), (9, -6, .6))
    s.tuft(14, 12, .8)


def pot(s, x, y, w, h, c):
    s.solid(f'M{x - w} {y - h}H{x + w}L{n(x + w * .72)} {y}C{n(x + w * .4)} {y + 4} {n(x - w * .4)} {y + 4} {n(x - w * .72)} {y}Z', c, (x - w, y - h, 2 * w, h + 3), drop=False, line=2, rim=3)
    s.solid(f'M{x - w - 2} {y - h - 5}H{x + w + 2}V{y - h + 2}H{x - w - 2}Z', c, (x - w - 2, y - h - 5, 2 * w + 4, 7), drop=False, line=2, rim=2)


@thing('flowerpot_tower', 64, 108)
def _(s):
    shade(s, 22)
    blue = ('#14306f', '#1746ad', '#4a8fe8', '#9ad4ff', '#e2faff')
    for x, y, w, h, c, fl, k in ((0, 2, 20, 22, CLAY, '#ff7ab0', 1.34), (1, -30, 14, 17, blue, '#ffd23c', 1.02), (-1, -56, 9.5, 13, CLAY, '#ffffff', .78)):
        pot(s, x, y, w, h, c)
        top = y - h - 4
        s.bush(x - 9 * k, top, k * .62)
        s.bush(x + 9 * k, top, k * .62)
        s.bush(x, top - 3 * k, k * .74)
        s.dots([(x + a * k, top + b * k) for a, b in ((-14, -3), (-8, -9), (0, -13), (8, -9), (14, -3), (4, -5), (-4, -5))], 3.4 * k, fl, '#8a1f4a', 1)
        s.dots([(x + a * k - .4, top + b * k - .4) for a, b in ((-14, -3), (-8, -9), (0, -13), (8, -9), (14, -3), (4, -5), (-4, -5))], 1.2 * k, '#fff3b0' if fl != '#ffd23c' else '#ff9a1f')


# ---- wells: the roof has fallen in
@thing('well_broken', 100, 92, 28)
def _(s):
    s.ell(6, 4, 32, 15, '#23204a', opacity=.3)
    c = OLD_ST
    s.path('M-27 -16L-20 -19L-12 -14L0 -18V15L-8 14.4A27 15 0 0 1 -27 0Z', s.lin(-27, 0, 27, 0, (0, c['L'][0]), (.5, c['L'][1]), (1, c['R'][1])), stroke=c['line'], stroke_width=2)
    s.path('M0 -16L10 -10L18 -14L27 -12V0A27 15 0 0 1 0 15Z', s.lin(-27, 0, 27, 0, (0, c['L'][0]), (.5, c['L'][1]), (1, c['R'][1])), stroke=c['line'], stroke_width=2)
    s.path('M-25 -6A27 15 0 0 0 25 -4M-14 -4V9M6 -1V13M18 -6V6', 'none', stroke=c['line'], stroke_width=1.4, opacity=.6)
    s.path('M-26 -16A26 13 0 0 1 26 -12L18 -14L10 -10L0 -17L-12 -14L-20 -19Z', '#231a3c', stroke=c['line'], stroke_width=1.8)
    for d in ('M-23 -16V-56', 'M23 -14L19 -38'):
        s.path(d, 'none', stroke=OLD_WOOD[0], stroke_width=7.2, stroke_linecap='round')
        s.path(d, 'none', stroke=OLD_WOOD[3], stroke_width=3.8, stroke_linecap='round')
    r = ROOF['old']
    s.path('M-41 -50C-30 -58 -22 -70 -17 -80C-8 -72 2 -62 12 -46C0 -36 -26 -40 -41 -50Z', s.lin(-30, -74, 8, -44, (0, r[3]), (.5, r[2]), (1, r[1])), stroke=r[0], stroke_width=2.4)
    s.path('M-32 -54Q-26 -50 -21 -56Q-15 -50 -9 -54Q-4 -48 2 -50M-24 -66Q-18 -61 -13 -67Q-8 -60 -3 -62', 'none', stroke=r[0], stroke_width=1.5)
    s.path('M-12 -58l8 -3l5 8l-8 4Z', '#231a3c', stroke=r[0], stroke_width=1.4)
    s.path('M28 10L40 -6L46 2L36 14Z', r[2], stroke=r[0], stroke_width=1.8)
    for x, y, q in ((-34, 12, 6), (20, 17, 5), (-22, 18, 4)):
        s.rubble(x, y, q)
    moss(s, (-18, 2, 1), (12, 8, .8))
    s.tuft(-36, 4, 1)
    s.tuft(33, 18, 1)


# ---- a house for bees
@thing('beehive_house', 76, 92)
def _(s):
    shade(s, 27)
    for x in (-17, 17):
        s.path(f'M{x} 3V-12', 'none', stroke=WOOD[0], stroke_width=6, stroke_linecap='round')
    s.solid('M-25 -10V-44H25V-10Z', ('#5c3a0e', '#c47a1e', '#f2b23c', '#ffdc78', '#fff6cc'), (-25, -44, 50, 34), drop=False, line=2.2, rim=3.4,
            extra=lambda: s.path('M-26 -27H26', 'none', stroke='#a2681c', stroke_width=2.4))
    for x, y in ((-13, -35), (0, -35), (13, -35), (-6.5, -18), (6.5, -18)):
        s.path(roundpoly([(x + 5.4 * math.cos(math.radians(a)), y + 5.4 * math.sin(math.radians(a))) for a in range(0, 360, 60)], 1), '#4a2410', stroke='#8a4c12', stroke_width=1.5)
    s.path('M-34 -42L0 -76L34 -42L27 -38L0 -64L-27 -38Z', s.lin(-30, -70, 30, -40, (0, ROOF['teal'][3]), (.5, ROOF['teal'][2]), (1, ROOF['teal'][1])), stroke=ROOF['teal'][0], stroke_width=2.4)
    s.path('M-25 -42L0 -66L25 -42Z', '#ffdc78', stroke='#5c3a0e', stroke_width=2)
    s.path('M0 -58C-4 -63 -10 -58 -6 -53L0 -47L6 -53C10 -58 4 -63 0 -58Z', '#f0406e', stroke='#8a1444', stroke_width=1.5)
    for x, y, m in ((-30, -26, 1), (31, -54, -1), (20, -2, 1), (-19, -64, -1)):
        s.ell(x - 2 * m, y - 3.6, 3, 2.2, '#ffffff', opacity=.85)
        s.ell(x, y, 4, 2.9, '#ffd23c', stroke='#3a2030', stroke_width=1.3)
        s.path(f'M{x - 1} {y - 2.6}v5.2M{x + 1.6} {y - 2.3}v4.6', 'none', stroke='#3a2030', stroke_width=1.2)
    s.bush(-24, 7, .66, '#b06cff')
    s.bush(25, 7, .62, '#b06cff')


# ---- the heart pond, 3 x 3
def heart(k, x=0, y=0):
    c = [(0, 47), (-26, 30), (-84, 10), (-84, -20), (-84, -50), (-26, -56), (0, -26), (26, -56), (84, -50), (84, -20), (84, 10), (26, 30), (0, 47)]
    q = [f'{n(x + a * k)} {n(y + b * k)}' for a, b in c]
    return f'M{q[0]}C{" ".join(q[1:4])}C{" ".join(q[4:7])}C{" ".join(q[7:10])}C{" ".join(q[10:13])}Z'


def heart_pond():
    s = Iso(-118, -172, 244, 206)
    s.layer('basin')
    x, y = P(1.5, 1.5)
    rim = ('#7a2a56', '#d86a98', '#ffb6cc', '#ffe6ee')
    s.path(heart(1.06, x + 7, y + 10), '#23204a', opacity=.26)
    s.path(heart(1.04, x, y + 7), s.lin(x - 80, 0, x + 80, 0, (0, rim[2]), (.4, rim[1]), (1, '#a8487c')), stroke=rim[0], stroke_width=2.4)
    s.path(heart(1.04, x, y - 5), s.lin(x - 60, y - 50, x + 60, y + 40, (0, rim[3]), (.6, rim[2]), (1, rim[1])), stroke=rim[0], stroke_width=2.4)
    s.path(heart(.86, x, y - 4), s.lin(x - 50, y - 40, x + 50, y + 30, (0, '#b8f4ff'), (.5, '#4cc4f0'), (1, '#2f7fd8')), stroke=rim[0], stroke_width=2)
    s.path(heart(.66, x, y - 4), 'none', stroke='#e8fbff', stroke_width=2.2, opacity=.7)
    s.layer('lilies')
    for a, b, k, c in ((-46, -12, 1, '#ffffff'), (44, 0, .9, '#ff9cc8'), (-12, 18, .7, '#ffffff')):
        s.ell(x + a, y + b, 13 * k, 6.6 * k, '#46b04c', stroke='#17602f', stroke_width=1.5)
        s.path(f'M{n(x + a)} {n(y + b)}l{n(11 * k)} {n(-3 * k)}', 'none', stroke='#17602f', stroke_width=1.4)
        for q in (-1, 0, 1):
            s.path(f'M{n(x + a)} {n(y + b)}C{n(x + a + (q * 7 - 4) * k)} {n(y + b - 7 * k)} {n(x + a + (q * 7 - 1) * k)} {n(y + b - 12 * k)} {n(x + a + q * 6 * k)} {n(y + b - 13 * k)}C{n(x + a + (q * 7 + 4) * k)} {n(y + b - 8 * k)} {n(x + a + 2 * k)} {n(y + b - 2 * k)} {n(x + a)} {n(y + b)}Z', c, stroke='#a03868', stroke_width=1.2)
    s.layer('heart')
    side = s.lin(x - 12, 0, x + 12, 0, (0, '#ffffff'), (.4, '#d5def8'), (1, '#7f8cc4'))
    s.ell(x, y - 14, 21, 10, '#f4f7ff', stroke='#3c447e', stroke_width=2)
    s.path(f'M{x - 8} {y - 14}C{x - 4} {y - 30} {x - 6} {y - 40} {x - 4} {y - 52}H{x + 4}C{x + 6} {y - 40} {x + 4} {y - 30} {x + 8} {y - 14}Z', side, stroke='#3c447e', stroke_width=2)
    for m in (-1, 1):
        for w, h, t in ((44, 34, 6), (26, 46, 4.6)):
            d = f'M{x + 5 * m} {y - 66}C{n(x + 12 * m)} {n(y - 66 - h * .6)} {n(x + w * m)} {n(y - 56 - h * .5)} {n(x + w * m)} {n(y - 12)}'
            s.path(d, 'none', stroke='#7ad0ff', stroke_width=t, stroke_linecap='round', opacity=.9)
            s.path(d, 'none', stroke='#ffffff', stroke_width=t * .4, stroke_linecap='round')
    h = f'M{x} {y - 52}C{x - 12} {y - 64} {x - 25} {y - 72} {x - 24} {y - 85}C{x - 23} {y - 99} {x - 6} {y - 101} {x} {y - 88}C{x + 6} {y - 101} {x + 23} {y - 99} {x + 24} {y - 85}C{x + 25} {y - 72} {x + 12} {y - 64} {x} {y - 52}Z'
    s.ell(x, y - 78, 42, 42, s.rad(x, y - 78, 42, (.3, '#ffc0d8', .7), (1, '#ff7ab0', 0)))
    s.solid(h, ('#7a0f3c', '#c41c58', '#ff4a80', '#ff9ab8', '#ffe6ee'), (x - 25, y - 100, 50, 48), drop=False, line=2.4, rim=4)
    s.path(f'M{x - 17} {y - 84}C{x - 17} {y - 91} {x - 12} {y - 94} {x - 8} {y - 93}', 'none', stroke='#fff', stroke_width=3.4, stroke_linecap='round')
    s.path(''.join(sparkle(x + a, y + b, r) for a, b, r in ((-36, -112, 5), (38, -104, 6), (4, -122, 5))), '#fff', stroke='#ff7ab0', stroke_width=.9)
    s.layer('roses')
    for a, b, k in ((.1, 1.6, .72), (1.6, .1, .72), (2.9, 1.1, .6), (1.1, 2.9, .6)):
        p = P(a, b)
        s.bush(*p, k)
        for u, v in ((-9, -9), (0, -13), (9, -8), (2, -4)):
            rose(s, p[0] + u * k, p[1] + v * k, 4 * k)
    s.save('town/heart_pond.svg')


# ---- the stump of a tower that nobody remembers, 3 x 3
def tower_ruins():
    s = House(3, 176, True, .5, 40)
    x, y = P(1.5, 1.5)
    s.layer('shadow')
    s.shadow(.5, .5, 2.5, 2.5)
    s.layer('base')
    s.box(.5, .5, 2.5, 2.5, 0, 14, OLD_ST)
    s.box(.72, .72, 2.28, 2.28, 14, 22, OLD_ST)
    s.layer('stump')
    r, e, z = 38, .583, 22
    top = [(-38, 52), (-30, 66), (-23, 60), (-15, 78), (-6, 70), (2, 56), (9, 62), (16, 44), (25, 50), (32, 34), (38, 38)]
    old = dict(L=('#dcdcea', '#a6a8c4'), R=('#8e90b2', '#6c6e94'))
    # the far wall first, seen through the open top
    back = f'M{n(x - r)} {n(y - z)}L' + 'L'.join(f'{n(x + a)} {n(y - z - h * .74 - 13)}' for a, h in top) + f'L{n(x + r)} {n(y - z)}Z'
    s.path(back, s.lin(x - r, 0, x + r, 0, (0, '#4b4c70'), (1, '#74769a')), stroke='#34335a', stroke_width=1.8)
    side = s.lin(x - r, 0, x + r, 0, (0, old['L'][0]), (.35, old['L'][0]), (.65, old['L'][1]), (1, old['R'][1]))
    front = [(a, h * .66 + 5 - 8 * math.sqrt(max(0, 1 - (a / r) ** 2))) for a, h in top]
    s.path(f'M{n(x - r)} {n(y - z)}L' + 'L'.join(f'{n(x + a)} {n(y - z - h)}' for a, h in front) + f'L{n(x + r)} {n(y - z)}A{r} {n(r * e)} 0 0 1 {n(x - r)} {n(y - z)}Z', side, stroke='#34335a', stroke_width=2)
    for a, b, w in ((-26, 14, 14), (-6, 24, 16), (14, 12, 14), (-16, 2, 15), (6, -2, 15), (25, 2, 10)):
        s.path(f'M{n(x + a)} {n(y - z - b)}h{w}M{n(x + a)} {n(y - z - b)}v8', 'none', stroke='#5a5b7c', stroke_width=1.4, opacity=.7)
    s.window(x - 18, y - z - 2, 9, 19, 'L', flowers=False, dark=True)
    s.crack(x + 12, y - z - 24, .9)
    s.layer('rubble')
    teal = ROOF['teal']
    for a, b, k in ((.1, 1.1, 1), (1.2, .05, .9), (2.5, .15, .8)):
        p = P(a, b)
        s.path(f'M{n(p[0] - 10 * k)} {n(p[1])}l{n(7 * k)} {n(-9 * k)}l{n(12 * k)} {n(3 * k)}l{n(-5 * k)} {n(9 * k)}Z', mix(teal[2], '#8a8a9c', .45), stroke=teal[0], stroke_width=1.8)
        s.path(f'M{n(p[0] - 4 * k)} {n(p[1] - 2 * k)}q{n(4 * k)} {n(3 * k)} {n(8 * k)} 0', 'none', stroke=teal[0], stroke_width=1.3)
    for a, b, q in ((.3, .3, 9), (.0, 2.1, 8), (1.9, -.05, 8), (.5, .0, 6), (.05, .7, 6), (2.9, .6, 7)):
        s.rubble(*P(a, b), q)
    s.layer('ivy')
    for a, b in ((-31, 4), (-27, 16), (-31, 28), (-22, 34), (-25, 44), (-14, 46), (30, 6), (32, 16), (26, 22)):
        s.ell(x + a, y - z - b + 10, 7.4, 6, ('#4c9a44', '#6ab850')[(a + b) % 2], stroke='#1d5330', stroke_width=1.3)
    s.dots([(x - 28, y - z - 8), (x - 20, y - z - 27), (x + 29, y - z - 6)], 2.2, '#fff0b8', '#8a6a2a', .8)
    for a, b in ((.3, 2.7), (2.7, .3), (.0, 1.5), (1.5, -.15)):
        s.tuft(*P(a, b), 1.3)
    s.save('town/wonder_tower_ruins.svg')


heart_pond()
tower_ruins()
