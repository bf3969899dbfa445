"""What lies under or between the pieces: rugs, sand, water and lilies, the foxes' path, chains, fences, portals, mouths and baskets at the edges."""
from artkit import *

IRON = ((0, '#f2f5ff'), (.45, '#a3b0da'), (1, '#56639a'))
FULL = 'M-38 -38H38V38H-38Z'


def tile(r, e=0):
    """Square with round corners, e inside the cell's edge."""
    a = 38 - e
    k = r * .45
    return (f'M{-a + r} {-a}H{a - r}C{a - k} {-a} {a} {-a + k} {a} {-a + r}V{a - r}C{a} {a - k} {a - k} {a} {a - r} {a}'
            f'H{-a + r}C{-a + k} {a} {-a} {a - k} {-a} {a - r}V{-a + r}C{-a} {-a + k} {-a + k} {-a} {-a + r} {-a}Z')


# ---- rugs: pale and plain where a charm lies on them; in a pile each lower one shows its edge
def carpet(level):
    s = Svg(*BOARD)
    s.layer('tassels')
    tassel = 'M-2 28H2C2 31 4 33 4.2 37H-4.2C-4 33 -2 31 -2 28Z'
    s.path(''.join(turn(tassel, a, x) for a in (0, 180) for x in range(-30, 31, 12)), '#ffe8b8', stroke='#8f4268', stroke_width=1.4)
    s.layer('rug')
    body = rr(-35, -30.5, 70, 61, 7)
    for i in range(level - 1, 0, -1):
        s.path(body, ('#4fb0b4', '#f0b040')[i - 1], stroke='#6e2a5e', stroke_width=1.2, transform=f'translate(0 {n(3.5 * i)})')
    s.path(body, s.lin(0, -30, 0, 30, (0, '#d8709f'), (1, '#ad4a84')), stroke='#6e2a5e', stroke_width=2.4)
    s.path(rr(-29, -24.5, 58, 49, 4), '#e8cbdc', stroke='#fff3dc', stroke_width=1.6)
    s.path('M0 -18L20 0L0 18L-20 0Z', '#d6a8c5')
    s.save(f'board/carpet_{level}.svg')


for level in (1, 2, 3):
    carpet(level)


# ---- sand covers a cell and what stands in it; the spreading kind boils in the middle
def sand(spreads):
    s = Svg(*BOARD)
    s.layer('sand')
    s.path(FULL, s.rad(0, 0, 54, (0, '#f8d88e'), (.45, '#f4cc7a'), (.8, '#eebf6c'), (1, '#e8b660')))
    r = random.Random(4)
    s.path('M-38 -20C-24 -30 -12 -14 2 -22C16 -30 26 -18 38 -20M-38 6C-26 -2 -14 12 0 4C14 -4 26 10 38 6M-38 29C-22 22 -12 36 4 28C18 21 28 32 38 29', 'none', stroke='#c88a3a', stroke_width=2.6, stroke_linecap='butt', opacity=.6)
    s.path('M-38 -22C-24 -32 -12 -16 2 -24C16 -32 26 -20 38 -22M-38 4C-26 -4 -14 10 0 2C14 -6 26 8 38 4M-38 27C-22 20 -12 34 4 26C18 19 28 30 38 27', 'none', stroke='#fff2c0', stroke_width=2, opacity=.85)
    s.dots([(r.uniform(-34, 34), r.uniform(-34, 34)) for _ in range(16)], 1.2, '#b87a34')
    s.dots([(r.uniform(-34, 34), r.uniform(-34, 34)) for _ in range(10)], 1.2, '#fffbe0')
    if spreads:
        s.layer('swirl')
        s.ell(0, 1, 21, 19, '#8a5220', opacity=.9)
        s.ell(0, 0, 19, 17, s.rad(0, 0, 20, (0, '#7a3a14'), (.6, '#c8803a'), (1, '#eebf6a')))
        s.path('M0 0C5 -6 12 0 8 6C3 13 -9 11 -12 3C-14 -7 -4 -14 6 -12', 'none', stroke='#fff0b8', stroke_width=3.4, stroke_linecap='round')
    s.save(f'board/sand{"_spreading" if spreads else ""}.svg')


sand(False)
sand(True)

# ---- water, and the lily pad that carries a piece
s = Svg(*BOARD)
s.layer('water')
s.path(FULL, s.lin(-38, -38, 38, 38, (0, '#6fc4ea'), (1, '#4f9edb')))
s.path('M-38 -19C-28 -25 -18 -13 -8 -19C2 -25 12 -13 22 -19C29 -23 34 -21 38 -19M-38 19C-28 13 -18 25 -8 19C2 13 12 25 22 19C29 15 34 17 38 19', 'none', stroke='#d4f6ff', stroke_width=2.4, opacity=.7)
s.path('M-38 1C-28 -5 -18 7 -8 1C2 -5 12 7 22 1C29 -3 34 -1 38 1', 'none', stroke='#2f7cc4', stroke_width=2.2, opacity=.5)
s.save('board/water.svg')

s = Svg(*BOARD)
s.layer('pad')
pad = 'M7 -34C24 -31 35 -17 35 1C35 20 19 34 0 34C-20 34 -35 20 -35 1C-35 -18 -21 -33 -3 -34L2 -15Z'


def veins():
    s.path('M2 0L-30 -10M2 0L-27 18M2 0L-6 36M2 0L20 30M2 0L36 8M2 0L26 -22M2 0L-16 -28', 'none', stroke='#0f5a66', stroke_width=2, opacity=.6)
    s.path('M0 -2L-30 -13M1 -2L-7 34M3 -1L34 5', 'none', stroke='#e4ffb0', stroke_width=1.1, opacity=.6)


s.solid(pad, ('#0c3f4c', '#14646e', '#2f968f', '#7fd0b0', '#e0fff0'), (-35, -34, 70, 68), extra=veins, rim=4)
s.layer('blossom')
for x, y, k in ((25, -24, 1),):
    for a in (-60, 60, -28, 28, 0):
        s.path(turn('M0 0C-5 -5 -4 -11 0 -14C4 -11 5 -5 0 0Z', a, x, y + 5, k), s.lin(x, y - 9, x, y + 5, (0, '#ffffff'), (1, '#ff9ac4')), stroke='#8a2a5c', stroke_width=1.6)
s.save('board/lily.svg')

# ---- the path that foxes walk
s = Svg(*BOARD)
s.layer('path')
s.path(FULL, s.lin(-38, -38, 38, 38, (0, '#96cbbc'), (1, '#74aea6')))
for x, y, a in ((-15, 14, 24), (16, -13, 24)):
    p = 'M0 -2C4 -2 9 5 6 9C4 11 2 9 0 9C-2 9 -4 11 -6 9C-9 5 -4 -2 0 -2Z'
    s.path(turn(p, a, x, y, 1.1), '#4f8c88', opacity=.6)
    toes = [turn(f'M{tx} {ty}h0', a, x, y, 1.1) for tx, ty in ((-8.4, -2), (-3.2, -7), (3.2, -7), (8.4, -2))]
    s.path(''.join(toes), 'none', stroke='#4f8c88', stroke_width=5.4, stroke_linecap='round', opacity=.6)
s.save('board/fox_carpet.svg')


# ---- a chain ties two neighbours together; the picture lies across their common edge and is turned by the game
def chain(level):
    s = Svg(-60, -22, 120, 44)
    s.layer('chain')

    # As many rows as the chain takes hits.
    rows, size = {1: ((0,), .86), 2: ((-8, 8), .86), 3: ((-13, 0, 13), .74)}[level]

    def link(x, y, flat):
        s.g(transform=f'translate({n(x)} {n(y)}) scale({n(size)})')
        if flat:
            d = 'M-10 0C-10 -8 10 -8 10 0C10 8 -10 8 -10 0Z'
            s.path(d, 'none', stroke='#1f2550', stroke_width=8.4)
            s.path(d, 'none', stroke=s.lin(0, -7, 0, 7, *IRON), stroke_width=4.2)
            s.path('M-7 -5.6C-3 -6.8 3 -6.8 7 -5.6', 'none', stroke='#fff', stroke_width=1.3, stroke_linecap='round')
        else:
            s.path('M-6.5 0H6.5', 'none', stroke='#1f2550', stroke_width=9, stroke_linecap='round')
            s.path('M-6.5 0H6.5', 'none', stroke=s.lin(0, -3, 0, 3, (0, '#e3e9ff'), (1, '#5e6ca3')), stroke_width=4.8, stroke_linecap='round')
        s.end()

    for y in rows:
        s.path(f'M-48 {y}H48', 'none', stroke=SHADOW, stroke_width=12, stroke_linecap='round', opacity=.28, transform='translate(1 3)')
    for y in rows:
        xs = [-45 + i * 11.25 for i in range(9)]
        for i, x in enumerate(xs):
            if i % 2 == 0:
                link(x, y, True)
        for i, x in enumerate(xs):
            if i % 2:
                link(x, y, False)
    s.layer('seal')
    q = 'M0 -14A14 14 0 1 1 0 14A14 14 0 1 1 0 -14Z'
    if level == 3:
        s.path('M0 -19.5A19.5 19.5 0 1 1 0 19.5A19.5 19.5 0 1 1 0 -19.5Z', s.lin(-14, -14, 14, 14, *IRON), stroke='#1f2550', stroke_width=2.4)
        s.dots([(-16.4, 0), (16.4, 0), (0, -16.4), (0, 16.4)], 1.7, '#fff', '#28305a', .7)
    s.solid(q, 'gold', (-14, -14, 28, 28), drop=level < 3, rim=3, line=2.2)
    s.path('M0 -6.4A3.6 3.6 0 0 1 2.2 .2L3.4 7H-3.4L-2.2 .2A3.6 3.6 0 0 1 0 -6.4Z', '#5c2a08')
    if level == 1:
        s.path('M6 -13L2 -8L8 -4L5 1', 'none', stroke='#5c2a08', stroke_width=2.2, stroke_linecap='round')
    s.save(f'board/chain_{level}.svg')


for level in (1, 2, 3):
    chain(level)


# ---- fences stand on the edge between two cells of a row; between two rows the game lays them down
def fence(solid):
    s = Svg(-10, -40, 20, 80)
    s.layer('fence')
    d = 'M-3.6 -36H3.6C5 -36 5.6 -35 5.6 -33V33C5.6 35 5 36 3.6 36H-3.6C-5 36 -5.6 35 -5.6 33V-33C-5.6 -35 -5 -36 -3.6 -36Z'
    s.path(d, SHADOW, stroke=SHADOW, stroke_width=4.4, opacity=.3, transform='translate(1 2)')
    if solid:
        s.path(d, s.lin(-5, 0, 5, 0, *IRON), stroke='#28305a', stroke_width=4.4, paint_order='stroke')
        s.path('M-5.6 -18H5.6M-5.6 0H5.6M-5.6 18H5.6', 'none', stroke='#28305a', stroke_width=2)
        s.dots([(0, -27), (0, -9), (0, 9), (0, 27)], 1.8, '#ffffff', '#28305a', .8)
    else:
        s.path(d, s.lin(-5, 0, 5, 0, (0, '#ffd89a'), (.5, '#d08f4a'), (1, '#8a4a20')), stroke='#4a2414', stroke_width=4.4, paint_order='stroke')
        s.path('M-1.6 -33V-8M1.8 -20V12M-1.2 2V32', 'none', stroke='#7c4322', stroke_width=1.3, stroke_linecap='round')
        for y in (-19, 19):
            s.path(f'M-7 {y - 3.6}H7V{y + 3.6}H-7Z', s.lin(-6, 0, 6, 0, (0, '#c4f070'), (.5, '#46b245'), (1, '#137040')), stroke='#12502f', stroke_width=1.8)
    s.save(f'board/fence{"_iron" if solid else ""}.svg')


fence(False)
fence(True)
s = Svg(-11, -11, 22, 22)
s.layer('post')
s.solid('M0 -8L8 0L0 8L-8 0Z', 'gold', (-8, -8, 16, 16), line=2, rim=2.4)
s.save('board/fence_post.svg')


# ---- portals: a whirl in the floor of one cell, another under the ceiling of the second
def portal(name, y, c):
    s = Svg(*BOARD)
    s.layer('glow')
    s.ell(0, y, 38, 15, s.rad(0, y, 38, (.5, c[1], .8), (1, c[1], 0), sy=.4))
    s.layer('whirl')
    s.ell(0, y, 32, 9, c[4])
    s.ell(0, y, 29.6, 7, s.lin(-28, y, 28, y, (0, c[0]), (.5, c[1]), (1, c[2])))
    s.ell(0, y + .6, 22, 4.6, s.lin(0, y - 4, 0, y + 5, (0, c[4]), (1, c[3])))
    s.path(f'M-17 {y + 1}C-10 {y - 3.6} 6 {y - 3} 12 {y}M17 {y + .6}C10 {y + 4.6} -4 {y + 4} -9 {y + 1.6}', 'none', stroke=c[0], stroke_width=1.9, stroke_linecap='round')
    s.path(sparkle(-26, y - 6 if y > 0 else y + 8, 3.4) + sparkle(24, y - 8 if y > 0 else y + 10, 4) + sparkle(2, y - 10 if y > 0 else y + 11, 2.6), '#fff', stroke=c[2], stroke_width=.8)
    s.save(f'board/portal_{name}.svg')


portal('entry', 28, ('#ffe6ff', '#d86cff', '#8a3ae4', '#6a22b8', '#2f1066'))
portal('exit', -28, ('#e6fffa', '#4ae8d4', '#1a98c4', '#14709c', '#0c2f5c'))

# ---- a mouth of gold clouds from which new pieces fall, at the upper edge of its cell
s = Svg(-38, -58, 76, 30)
s.layer('mouth')
s.path('M-27 -44H27L22 -35H-22Z', s.lin(0, -46, 0, -35, (0, '#1b1136'), (1, '#4a3690')), stroke='#4a2012', stroke_width=2.4)
for x, y, r in ((-25, -45, 8), (25, -45, 8), (-13, -49, 8.6), (13, -49, 8.6), (0, -50, 9)):
    s.ell(x, y, r, r * .82, s.rad(x - 3, y - 3, 12, (0, '#ffffff'), (.5, '#ffeab0'), (1, '#f5b43a')), stroke='#7d3c0a', stroke_width=2)
s.path('M-22 -44C-10 -39 10 -39 22 -44', 'none', stroke='#fff6c8', stroke_width=2.4, stroke_linecap='round')
s.save('board/generator.svg')


# ---- where weights leave the board below and balloons above
def catcher(top):
    s = Svg(-38, -64, 76, 30) if top else Svg(-38, 34, 76, 30)
    m = -1 if top else 1
    s.layer('tray')
    d = f'M-31 {40 * m}H31L25 {57 * m}C24 {59 * m} 22 {60 * m} 20 {60 * m}H-20C-22 {60 * m} -24 {59 * m} -25 {57 * m}Z'
    s.solid(d, 'blue' if top else 'green', (-31, -60 if top else 40, 62, 20), rim=3, line=2.4)
    a = f'M-9 {44 * m}H9L0 {56 * m}Z'
    s.path(a, '#fff8dc', stroke='#14306f' if top else '#12502f', stroke_width=4.4, paint_order='stroke')
    s.save(f'board/catcher_{"top" if top else "bottom"}.svg')


catcher(True)
catcher(False)

# ---- marks over a cell: the chosen piece, the reach of a blast
s = Svg(-44, -44, 88, 88)
s.layer('frame')
for w, c, o in ((11, '#ffe27a', .35), (7.4, '#7d3c0a', 1), (4.6, '#ffc93a', 1), (1.8, '#fffbe0', 1)):
    s.path(tile(12, 0), 'none', stroke=c, stroke_width=w, opacity=o)
s.save('board/select_frame.svg')
s = Svg(*BOARD)
s.layer('mark')
s.path(tile(9, 1), s.rad(0, 0, 46, (0, '#fff6b0', .1), (.6, '#ffcf3d', .38), (1, '#ff7d1a', .8)), stroke='#fff3a0', stroke_width=2.4)
s.save('board/blast_mark.svg')
