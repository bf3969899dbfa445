"""Small things in the grass: in each district of the town others, flat enough to walk over."""
from artkit import *

LEAF = ('#2f7a3a', '#58ac42', '#96dc58', '#d8f88c')
STONE = ('#565a86', '#8c90b8', '#bcc0dc', '#eef0fc')
DRAW = {}


def small(f):
    DRAW[f.__name__] = f
    return f


def blades(s, at, ramp=LEAF, w=1.9):
    """Blades of grass from x, y to a tip that is so far away."""
    foot = ''.join(f'M{n(x)} {n(y)}Q{n(x + u * .1)} {n(y + v * .3)} {n(x + u * .3)} {n(y + v * .55)}' for x, y, u, v in at)
    d = ''.join(f'M{n(x)} {n(y)}Q{n(x + u * .2)} {n(y + v * .6)} {n(x + u)} {n(y + v)}' for x, y, u, v in at)
    s.path(d, stroke=ramp[0], stroke_width=w + 1.3, stroke_linecap='round')
    s.path(d, stroke=ramp[2], stroke_width=w * .8, stroke_linecap='round')
    s.path(foot, stroke=ramp[1], stroke_width=w, stroke_linecap='round')


def blossom(s, x, y, petals, r=2.1, heart='#ffd23e', N=5, line='#5a6a4a'):
    pts = [(x + r * 1.15 * math.cos(a), y + r * .9 * math.sin(a)) for a in (i * 2 * math.pi / N - 1.3 for i in range(N))]
    s.dots(pts, r * .78, petals, line, .6)
    s.dots([(x, y)], r * .55, heart)


def pebble(s, x, y, w, ramp=STONE):
    d = f'M{n(x - w)} {n(y)}C{n(x - w)} {n(y - w * .8)} {n(x - w * .3)} {n(y - w)} {n(x + w * .2)} {n(y - w * .9)}C{n(x + w * .9)} {n(y - w * .8)} {n(x + w * 1.1)} {n(y - w * .1)} {n(x + w * .9)} {n(y + w * .2)}C{n(x + w * .3)} {n(y + w * .45)} {n(x - w * .8)} {n(y + w * .4)} {n(x - w)} {n(y)}Z'
    s.ell(x + 1, y + w * .25, w * 1.15, w * .45, '#2f5a34', opacity=.28)
    s.path(d, s.lin(x - w, y - w, x + w, y + w * .3, (0, ramp[3]), (.5, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=1.1)


def puddle(s, w, h, c=('#b4ecfa', '#62bce0')):
    s.ell(0, 1, w + 2.4, h + 1.8, '#6a9a48', opacity=.6)
    s.ell(0, 0, w, h, s.lin(0, -h, 0, h, (0, c[1]), (1, c[0])), stroke='#4a7a5c', stroke_width=1.1)
    s.path(f'M{n(-w * .5)} {n(-h * .15)}q{n(w * .2)} -1.4 {n(w * .4)} 0t{n(w * .4)} 0', stroke='#ffffff', stroke_width=1.2, stroke_linecap='round', opacity=.85)


# ---- the square, and wherever nothing else grows
@small
def daisies(s):
    blades(s, ((-9, 4, -2, -6), (8, 5, 2, -7), (1, 2, 0, -6)))
    for x, y in ((-10, -3), (9, -3), (1, -6), (-2, 4)):
        blossom(s, x, y, '#ffffff', 1.9)


# ---- the lily lake: everything wants to be a vegetable here
@small
def clover(s):
    for x, y, k in ((-11, 0, 1), (-3, 4, 1.15), (5, -2, 1.05), (12, 3, .9), (-4, -5, .85)):
        pts = [(x + 2.1 * k * math.cos(a), y + 1.7 * k * math.sin(a)) for a in (-1.57, .52, 2.62)]
        s.dots(pts, 1.75 * k, '#6cc24a', LEAF[0], .8)
        s.dots([(u - .5, v - .5) for u, v in pts], .6 * k, '#c0f07c')
    blossom(s, 10, -5, '#ffc4dc', 1.6, '#f27ca8')


@small
def seedlings(s):
    d = 'M-17 2C-15 -5 -4 -7 6 -7C15 -7 20 -3 17 2C14 7 2 8 -6 7C-13 7 -18 6 -17 2Z'
    s.path(d, s.lin(0, -7, 0, 8, (0, '#a87850'), (1, '#835536')), stroke='#5a7a34', stroke_width=1.6)
    for x, y in ((-10, 1), (0, -1), (10, -1), (-4, 5), (7, 4)):
        s.path(f'M{x} {y}C{x - 5} {y - 1} {x - 5} {y - 6} {x - 4} {y - 6}C{x - 1} {y - 6} {x} {y - 3} {x} {y}C{x} {y - 3} {x + 1} {y - 6} {x + 4} {y - 6}C{x + 5} {y - 6} {x + 5} {y - 1} {x} {y}Z', '#a4e45c', stroke=LEAF[0], stroke_width=1.1)


# ---- behind the bakery: warm walls once stood here
@small
def bricks(s):
    for x, y, a in ((-7, 2, -14), (6, -2, 18), (9, 5, -6)):
        s.ell(x + 1, y + 2.4, 7, 2.6, '#2f5a34', opacity=.28)
        s.path(turn('M-6 -2L3 -4L7 -1L-2 1.4Z', a, x, y), '#f0a078', stroke='#7c3c30', stroke_width=1.1)
        s.path(turn('M-6 -2L-2 1.4V4.4L-6 1Z', a, x, y), '#d4714e', stroke='#7c3c30', stroke_width=1.1)
        s.path(turn('M-2 1.4L7 -1V2L-2 4.4Z', a, x, y), '#b4543e', stroke='#7c3c30', stroke_width=1.1)


@small
def marigolds(s):
    blades(s, ((-7, 5, -2, -8), (0, 4, 0, -9), (8, 5, 3, -7)))
    for x, y in ((-9, -3), (0, -6), (11, -2)):
        blossom(s, x, y, '#ffab3c', 2.1, '#c8601c', 7, '#8a4a1c')


# ---- by the lake
@small
def forgetmenots(s):
    blades(s, ((-8, 4, -3, -6), (7, 5, 3, -6), (0, 4, 1, -7)))
    for x, y in ((-11, -2), (-6, -5), (-1, 0), (4, -5), (9, -1), (1, 5)):
        blossom(s, x, y, '#7cb8ff', 1.6, '#fff0a0', line='#3c6aa8')


@small
def wetstones(s):
    puddle(s, 15, 6)
    pebble(s, -13, 4, 3.6, ('#3c5a86', '#6c90bc', '#a4c8e0', '#f0fcff'))
    pebble(s, 12, -2, 2.8, ('#3c5a86', '#6c90bc', '#a4c8e0', '#f0fcff'))


# ---- the rise: one comes here to look up
@small
def starflowers(s):
    blades(s, ((-7, 5, -2, -7), (7, 5, 3, -7)))
    for x, y, r in ((-9, -2, 4.4), (2, -4, 4.8), (11, 1, 3.8), (-1, 5, 3.6)):
        s.path(turn(roundpoly(star(r, r * .46), .8), x * 3, x, y), '#ffe463', stroke='#a8741c', stroke_width=1)
        s.dots([(x, y)], .8, '#fffbe0')


@small
def steppingstone(s):
    s.ell(1, 2, 17, 7.6, '#2f5a34', opacity=.28)
    s.path('M-16 0C-15 -6 -5 -8 4 -7.4C13 -7 18 -3 16 2C13 7 2 8 -6 7C-13 6 -17 4 -16 0Z', s.lin(-14, -7, 14, 7, (0, STONE[3]), (.5, STONE[2]), (1, STONE[1])), stroke=STONE[0], stroke_width=1.3)
    s.path('M-6 -4L-2 0L-5 4M6 -5L7 -2', stroke=STONE[1], stroke_width=1.2, stroke_linecap='round')


# ---- the pond with the crystals
@small
def splinters(s):
    for x, y, h, a in ((-8, 4, 9, -14), (0, 5, 12, 4), (8, 5, 8, 20)):
        s.ell(x + 1, y, 4, 1.6, '#2f5a34', opacity=.28)
        s.path(turn(f'M-2.6 0L-3 {-h * .6}L0 {-h}L3 {-h * .55}L2.6 0Z', a, x, y), s.lin(x - 3, 0, x + 3, 0, (0, '#ecd0ff'), (.5, '#b47cf0'), (1, '#8048cc')), stroke='#48207c', stroke_width=1.1)


@small
def bellflowers(s):
    blades(s, ((-7, 5, -2, -9), (1, 5, 0, -11), (8, 5, 3, -9)))
    for x, y in ((-9, -3), (1, -5), (11, -3)):
        s.path(f'M{x - 3} {y + 3.4}C{x - 2.6} {y - 1.6} {x + 2.6} {y - 1.6} {x + 3} {y + 3.4}L{x + 1} {y + 2.4}L{x} {y + 4}L{x - 1} {y + 2.4}Z', '#b48cf4', stroke='#4a2c8c', stroke_width=1.1)


# ---- round the observatory: pumpkins get everywhere, and so do Fizz's screws
@small
def tendril(s):
    d = 'M-16 4C-10 -4 -4 6 2 0C7 -5 11 0 15 -4'
    s.path(d, stroke=LEAF[0], stroke_width=3.2, stroke_linecap='round')
    s.path(d, stroke=LEAF[2], stroke_width=1.6, stroke_linecap='round')
    for x, y, a in ((-10, -2, -30), (5, -1, 10), (11, -2, 160)):
        s.path(turn('M0 0C-4 -2 -4 -7 0 -8C4 -7 4 -2 0 0Z', a, x, y), '#7cc850', stroke=LEAF[0], stroke_width=1.1)
    s.ell(-2, 2.4, 5, 4.2, s.rad(-4, 0, 8, (0, '#ffd07c'), (.5, '#ff9a34'), (1, '#d8641c')), stroke='#7c3410', stroke_width=1.2)
    s.path('M-2 -1.6C-3.6 0 -3.6 4 -2 6.2M-2 -1.6V-4', stroke='#7c3410', stroke_width=1, stroke_linecap='round')


@small
def lostcog(s):
    s.ell(1, 3, 10, 4.6, '#2f5a34', opacity=.28)
    teeth = ''.join(f'M0 0L{n(9.4 * math.cos(a))} {n(5.8 * math.sin(a))}' for a in (i * math.pi / 4 + .2 for i in range(8)))
    for dy, c in ((2, '#a8642c'), (0, '#f0b44c')):
        s.path(teeth, stroke='#6b3a14', stroke_width=5.4, transform=f'translate(0 {dy})')
        s.ell(0, dy, 7, 4.4, c, stroke='#6b3a14', stroke_width=2.4)
        s.path(teeth, stroke=c, stroke_width=3, transform=f'translate(0 {dy})')
        s.ell(0, dy, 7, 4.4, c)
    s.path('M-5 -1.4Q-3 -3.4 1 -3.4', stroke='#fff0b0', stroke_width=1.3, stroke_linecap='round')
    s.ell(0, 0, 2.4, 1.5, '#6aa848', stroke='#6b3a14', stroke_width=1.1)


# ---- the old orchard
@small
def windfall(s):
    for x, y, c in ((-7, 1, ('#ffb09a', '#f04048', '#b01838')), (6, 3, ('#fff0a0', '#f0c83c', '#c07818'))):
        s.ell(x + 1, y + 3, 4.6, 1.8, '#2f5a34', opacity=.3)
        s.ell(x, y, 4.2, 3.9, s.rad(x - 1.6, y - 1.8, 6, (0, c[0]), (.5, c[1]), (1, c[2])), stroke='#5c1a24', stroke_width=1.2)
        s.path(f'M{x} {y - 3.4}q.4 -2 2 -2.6', stroke='#5a3418', stroke_width=1.3, stroke_linecap='round')
    s.path('M-1 -4C2 -8 7 -7 8 -4C5 -2 1 -2 -1 -4Z', '#7cc850', stroke=LEAF[0], stroke_width=1.1)


@small
def petals(s):
    r = random.Random(5)
    for i in range(9):
        x, y = r.uniform(-16, 16), r.uniform(-7, 7)
        s.path(turn('M-3 0C-1.6 -2.4 2 -2.4 3.2 0C2 2 -1.6 2 -3 0Z', r.uniform(0, 180), x, y), ('#ffd4e4', '#ffb0cc', '#ffffff')[i % 3], stroke='#b8688c', stroke_width=.9)


# ---- the wood
@small
def toadstools(s):
    for x, y, k in ((-5, 4, 1.1), (6, 5, .8)):
        s.ell(x + 1, y, 4 * k, 1.6 * k, '#2f5a34', opacity=.3)
        s.path(f'M{n(x - 1.8 * k)} {y}V{n(y - 6 * k)}H{n(x + 1.8 * k)}V{y}Z', '#fff2dc', stroke='#7a4a34', stroke_width=1.1)
        s.path(f'M{n(x - 5.6 * k)} {n(y - 5 * k)}C{n(x - 5 * k)} {n(y - 13 * k)} {n(x + 5 * k)} {n(y - 13 * k)} {n(x + 5.6 * k)} {n(y - 5 * k)}C{n(x + 2 * k)} {n(y - 3.8 * k)} {n(x - 2 * k)} {n(y - 3.8 * k)} {n(x - 5.6 * k)} {n(y - 5 * k)}Z', '#f05a50', stroke='#7a1a2c', stroke_width=1.2)
        s.dots([(x - 2 * k, y - 7.4 * k), (x + 2.4 * k, y - 6.6 * k), (x + .6 * k, y - 9.4 * k)], .9 * k, '#fff6ea')
    blades(s, ((12, 5, 3, -6), (-12, 4, -3, -6)))


@small
def fern(s):
    for a, k in ((-52, .9), (0, 1.1), (52, .9)):
        s.path(turn('M0 0V-13', a, 0, 5, k), stroke='#1f6438', stroke_width=2.6, stroke_linecap='round')
        s.path(''.join(turn(f'M0 {-3 - i * 3}L{m * (5 - i)} {-5 - i * 3}', a, 0, 5, k) for i in range(4) for m in (-1, 1)), stroke='#1f6438', stroke_width=2.8, stroke_linecap='round')
        s.path(turn('M0 0V-13', a, 0, 5, k) + ''.join(turn(f'M0 {-3 - i * 3}L{m * (5 - i)} {-5 - i * 3}', a, 0, 5, k) for i in range(4) for m in (-1, 1)), stroke='#58b45c', stroke_width=1.3, stroke_linecap='round')


# ---- the misty shore
@small
def marsh(s):
    puddle(s, 16, 6.4, ('#a8e0e0', '#4aa4bc'))
    blades(s, ((-12, 1, -3, -11), (-9, 3, 0, -13), (-6, 4, 3, -10), (13, 3, 3, -9), (10, 4, 0, -11)), ('#2c5a34', '#5c9a3c', '#a4cc4c', '#e0f08c'))
    s.ell(3, 2, 4.4, 2, '#7cc850', stroke='#2c5a34', stroke_width=1)


@small
def bulrush(s):
    blades(s, ((-7, 6, -6, -12), (-3, 6, -1, -15), (3, 6, 2, -14), (7, 6, 7, -10)), ('#2c5a34', '#5c9a3c', '#a4cc4c', '#e0f08c'))
    for x, y in ((-4.4, -9), (4.6, -8)):
        s.path(f'M{x} {y}v4.6', stroke='#3f1a10', stroke_width=4.4, stroke_linecap='round')
        s.path(f'M{x} {y}v4.6', stroke='#a8603a', stroke_width=2.4, stroke_linecap='round')


@small
def shells(s):
    pebble(s, -9, 2, 3.2)
    pebble(s, -2, 5, 2.4)
    s.path('M2 3C1 -4 6 -7 9 -7C13 -7 16 -3 15 3C11 5 6 5 2 3Z', '#ffd0c4', stroke='#9c4c5c', stroke_width=1.2)
    s.path('M8 4L5 -4M8.4 4L9 -6M9 4L13 -4', stroke='#e08c94', stroke_width=1.1, stroke_linecap='round')


# ---- the hills
@small
def scree(s):
    for x, y, w in ((-11, 1, 4.4), (-2, 5, 3), (3, -3, 5.4), (12, 3, 3.4)):
        pebble(s, x, y, w, ('#5a4a66', '#9c8ca0', '#ccc0c8', '#fbf4ee'))
    blades(s, ((8, 6, 1, -5), (-6, 6, -1, -5)))


@small
def edelweiss(s):
    blades(s, ((-6, 5, -2, -7), (6, 5, 2, -7)))
    for x, y, k in ((-7, -2, 1), (6, -3, 1.15)):
        s.path(''.join(turn('M0 0C-2 -2.4 -1.4 -5 0 -6C1.4 -5 2 -2.4 0 0Z', i * 60, x, y, k) for i in range(6)), '#ffffff', stroke='#74789c', stroke_width=1)
        s.dots([(x - 1, y), (x + 1, y - .4), (x, y + 1)], 1, '#f0d050')


@small
def feather(s):
    s.ell(1, 3, 12, 2.6, '#2f5a34', opacity=.26)
    s.path('M-13 4C-8 -4 4 -9 14 -6C11 -1 2 5 -8 4Z', s.lin(-10, -6, 12, 4, (0, '#a4704c'), (.7, '#7c4c34'), (1, '#fff6ea')), stroke='#42241c', stroke_width=1.2)
    s.path('M-15 5C-8 2 2 -2 11 -5', stroke='#fff0dc', stroke_width=1.1, stroke_linecap='round')


# ---- the Far Meadows
SUNNY = ('#4c7a24', '#86b03c', '#c4dc58', '#f6f8a4')


@small
def longgrass(s):
    blades(s, ((-8, 6, -8, -9), (-5, 7, -4, -15), (-2, 7, 2, -12), (1, 7, -1, -18), (4, 7, 5, -15), (7, 6, 9, -8)), SUNNY, 2.1)


@small
def poppies(s):
    blades(s, ((-8, 6, -2, -10), (0, 6, 1, -12), (8, 6, 3, -9)), SUNNY)
    for x, y in ((-10, -4), (1, -7), (11, -3)):
        s.ell(x, y, 4, 3.2, s.rad(x - 1, y - 1, 6, (0, '#ff9a7c'), (.6, '#f04838'), (1, '#b82030')), stroke='#7a1a24', stroke_width=1.1)
        s.dots([(x, y + .4)], 1.1, '#3a1a2c')


@small
def ears(s):
    blades(s, ((-8, 6, -3, -10), (0, 6, 0, -11), (8, 6, 4, -9)), SUNNY)
    for x, y, a in ((-11, -5, -16), (0, -7, 0), (12, -4, 22)):
        s.path(turn('M0 4C-3.4 1 -2.6 -5 0 -7C2.6 -5 3.4 1 0 4Z', a, x, y), '#ffd25c', stroke='#8f5c1c', stroke_width=1.1)
        s.path(turn('M-1.6 -1L0 1L1.6 -1M-1.2 -4L0 -2.4L1.2 -4', a, x, y), stroke='#b87c24', stroke_width=.9, stroke_linecap='round')


# ---- on the water
def pad(s, x, y, r, a=0):
    s.path(f'M{n(x - r)} {n(y + 2)}A{n(r)} {n(r * .5)} 0 0 0 {n(x + r)} {n(y + 2)}', stroke='#1c6ea4', stroke_width=2.4, stroke_linecap='round', opacity=.5)
    s.path(turn(f'M0 0L{n(r)} {n(-r * .16)}A{n(r)} {n(r * .52)} 0 1 1 {n(r * .72)} {n(-r * .38)}Z', a, x, y), s.lin(x - r, y - r * .5, x + r, y + r * .5, (0, '#b8ec68'), (.5, '#62c04c'), (1, '#2f8a4c')), stroke='#17502f', stroke_width=1.2)


@small
def lilies(s):
    pad(s, -9, 1, 7.4)
    pad(s, 8, 4, 6)
    pad(s, 6, -5, 4.4)
    for d in (-64, 64, -34, 34, 0):
        s.path(turn('M0 0C-3 -2.6 -2.2 -6.6 0 -8C2.2 -6.6 3 -2.6 0 0Z', d, -9, 0), '#ffc4dc', stroke='#9c3c6c', stroke_width=1)
    s.dots([(-9, -2)], 1.3, '#ffd84a')


@small
def lilypads(s):
    pad(s, -7, -2, 5.4)
    pad(s, 6, 2, 6.6)


@small
def paperboat(s):
    """Somebody has folded a bill."""
    s.ell(0, 5, 14, 3.4, '#1c6ea4', opacity=.4)
    s.path('M-13 -1L0 1L13 -1L8 6H-8Z', s.lin(-12, 0, 12, 6, (0, '#ffffff'), (1, '#d4dcf4')), stroke='#5a6aa8', stroke_width=1.3)
    s.path('M-8 0L0 -12L8 0L0 1Z', s.lin(-6, -10, 8, 0, (0, '#ffffff'), (.5, '#f4f6ff'), (1, '#c8d2f0')), stroke='#5a6aa8', stroke_width=1.3)
    s.path('M0 -11V0.6', stroke='#aab6e0', stroke_width=1.1)
    s.path('M-16 6q4 -2.4 8 0M9 7q4 -2.4 8 0', stroke='#ffffff', stroke_width=1.4, stroke_linecap='round', opacity=.8)


@small
def mossstones(s):
    for x, y, w in ((-7, 2, 5.6), (5, 4, 4)):
        s.ell(x, y + 1.6, w * 1.5, w * .5, '#e0faff', opacity=.75)
        pebble(s, x, y, w)
        s.path(f'M{n(x - w * .8)} {n(y - w * .3)}C{n(x - w * .6)} {n(y - w)} {n(x + w * .4)} {n(y - w * 1.1)} {n(x + w * .7)} {n(y - w * .5)}Q{n(x + w * .3)} {n(y - w * .1)} {n(x)} {n(y - w * .4)}Q{n(x - w * .4)} {n(y)} {n(x - w * .8)} {n(y - w * .3)}Z', '#74c04c', stroke='#2f6a38', stroke_width=1)


if __name__ == '__main__':
    for name, draw in DRAW.items():
        s = Svg(-20, -16, 40, 26)
        s.layer(name)
        draw(s)
        s.save(f'town/ground/{name}.svg')
