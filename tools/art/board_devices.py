"""Machines on the board: cannon, clocks, converter, lamp, the gift of four cells, chips that give moves."""
from emblems import *

BRASS = ('#6b2f0c', '#b8600f', '#eb9e2a', '#ffe07a', '#fffbd2')


# ---- cannons: a fat enamel barrel end with the sign, on two wheels; the muzzle in front of it takes the number
def cannon_body(colour, way, a):
    ramp = R[RAMP[colour]]
    L, D, B, H, G = ramp
    dx, dy = {0: (0, 1), 90: (-1, 0), 180: (0, -1), 270: (1, 0)}[a]
    x, y = dx * 10, dy * 10
    s = Svg(*BOARD)
    s.layer('wheels')
    for m in (-1, 1):
        w = turn(rr(26.4 * m - 7, -5, 14, 33, 6), a)
        s.path(w, SHADOW, stroke=SHADOW, stroke_width=5, opacity=.26, transform='translate(1 3)')
        s.path(w, s.lin(-30, -30, 30, 30, (0, '#f3c582'), (.5, '#b9733a'), (1, '#7c4322')), stroke='#4a2414', stroke_width=4.8, paint_order='stroke')
        for z in (3, 11.5, 20):
            s.path(turn(f'M{26.4 * m - 6} {z}H{26.4 * m + 6}', a), 'none', stroke='#4a2414', stroke_width=1.8)
    s.layer('drum')
    s.solid(circle(22, x, y), ramp, (x - 22, y - 22, 44, 44), rim=5,
            over=lambda: s.path(f'M{x - 18.6} {y + 1}C{x - 18.6} {y - 9} {x - 12} {y - 16.4} {x - 4} {y - 18}C{x - .6} {y - 18.4} {x - .8} {y - 14.6} {x - 4} {y - 13.8}C{x - 10} {y - 12} {x - 13.6} {y - 7} {x - 14} {y + 1.4}C{x - 14.2} {y + 5} {x - 18.6} {y + 4.6} {x - 18.6} {y + 1}Z', '#fff', opacity=.85))
    s.layer('sign')
    sign(s, colour, x + .6 + dx * 2, y + 1 + dy * 2.4, .4, 4.6)
    s.save(f'board/gun_body_{way}_{colour}.svg')


def cannon_muzzle(way, a):
    lying = a % 180 == 90
    across = lambda w, st: s.lin(0, -w, 0, w, *st) if lying else s.lin(-w, 0, w, 0, *st)
    s = Svg(*BOARD)
    s.layer('muzzle')
    tube = turn('M-17 0C-17 -10 -15 -20 -14 -29H14C15 -20 17 -10 17 0Z', a)
    s.path(tube, SHADOW, stroke=SHADOW, stroke_width=5.2, opacity=.26, transform='translate(1 3)')
    s.path(tube, across(16, ((0, '#dfe7ff'), (.3, '#8f9dd2'), (1, '#46528e'))), stroke=STEEL[0], stroke_width=5.2, paint_order='stroke')
    band = turn('M-18.6 -33.4C-18.6 -35.6 18.6 -35.6 18.6 -33.4V-29C18.6 -26.6 -18.6 -26.6 -18.6 -29Z', a)
    s.path(band, across(19, GOLD), stroke='#7d3c0a', stroke_width=2.6)
    s.path(turn('M-13 -34.4C-8 -31.8 8 -31.8 13 -34.4Z', a), '#1b1136')
    s.save(f'board/gun_barrel_{way}.svg')


for way, a in dict(up=0, right=90, down=180, left=270).items():
    cannon_muzzle(way, a)
    for colour in RAMP:
        cannon_body(colour, way, a)

# ---- clocks: a ring round the element it makes; quarters light up
SIDE = dict(top_right=0, bottom_right=90, bottom_left=180, top_left=270)
for kind, ramp, face, tick in (('white', 'moon', ('#ffffff', '#cfd8f6'), '#3c447e'), ('black', 'night', ('#5d469e', '#2a1a52'), '#dccbff')):
    s = Svg(*BOARD)
    s.layer('bells')
    for m in (-1, 1):
        s.solid(turn(f'M{16 * m - 9} -22C{16 * m - 9} -36 {16 * m + 9} -36 {16 * m + 9} -22Z', 24 * m, 2 * m, 1), 'gold', (16 * m - 10, -36, 20, 14), line=2.4, rim=2.6)
    s.layer('ring')
    s.solid(circle(33.5), ramp, (-33.5, -33.5, 67, 67), rim=4)
    s.layer('face')
    s.ell(0, 0, 23, 23, s.rad(-7, -8, 36, (0, face[0]), (1, face[1])), stroke=R[ramp][0], stroke_width=2.4)
    for i in range(12):
        x, y = math.sin(i * math.pi / 6), -math.cos(i * math.pi / 6)
        s.path(f'M{n(x * 26.4)} {n(y * 26.4)}L{n(x * 30)} {n(y * 30)}', 'none', stroke=tick, stroke_width=3 if i % 3 == 0 else 1.8, stroke_linecap='round')
    s.save(f'board/clock_{kind}.svg')
    for side, a in SIDE.items():
        s = Svg(*BOARD)
        s.layer('quarter')
        d = turn('M2 -31.4A31.4 31.4 0 0 1 31.4 -2L25 -2A25 25 0 0 0 2 -25Z', a)
        lit = ('#fffbd2', '#ffc93a', '#f07a1a') if kind == 'white' else ('#f0fdff', '#7ad8ff', '#3a7cf0')
        s.path(d, s.lin(-24, -24, 24, 24, (0, lit[0]), (.5, lit[1]), (1, lit[2])), stroke='#7d3c0a' if kind == 'white' else '#14306f', stroke_width=2.4)
        s.path(turn('M4 -29.4A29.4 29.4 0 0 1 20 -21.6', a), 'none', stroke='#fff', stroke_width=1.6, stroke_linecap='round', opacity=.85)
        s.save(f'board/clock_{kind}_{side}.svg')

# Iron clamps over a clock that only blasts can move.
s = Svg(*BOARD)
s.layer('clamps')
for a in (45, 135, 225, 315):
    s.path(turn('M-8 -37.5C-3 -38.5 3 -38.5 8 -37.5L6.4 -22.6C2 -23.6 -2 -23.6 -6.4 -22.6Z', a), s.lin(-30, -30, 30, 30, (0, STEEL[3]), (.5, STEEL[2]), (1, STEEL[1])), stroke=STEEL[0], stroke_width=2.4)
    x, y = 30.6 * math.sin(math.radians(a)), -30.6 * math.cos(math.radians(a))
    s.dots([(x, y)], 2.2, '#fff', STEEL[0], 1)
s.save('board/clock_strong.svg')

# ---- three cups that want to be filled; their stand says what they give: paw prints
TEAL = ('#123f4c', '#1b6f7a', '#35b0a4', '#8ae6c4', '#e4fff0')
GLASS = ('#34508f', '#7fb0e6', '#cfeaff', '#f4fcff', '#ffffff')
CUPS = ((-22.4, -15), (0, -27), (22.4, -15))
BOWL = 'M-10 0C-10.6 10 -7.4 17.6 0 17.6C7.4 17.6 10.6 10 10 0Z'


def cups():
    s = Svg(*BOARD)
    s.layer('stand')
    for x, y in CUPS:
        s.path(f'M{x} {y + 16}V14', 'none', stroke='#7d3c0a', stroke_width=9.4)
        s.path(f'M{x} {y + 16}V14', 'none', stroke=s.lin(x - 3, 0, x + 3, 0, *GOLD), stroke_width=4.8)
    d = 'M-29 8C-33 8 -35 10 -34.6 14L-32 28C-31 32 -29 33.4 -25 33.4H25C29 33.4 31 32 32 28L34.6 14C35 10 33 8 29 8Z'
    s.solid(d, TEAL, (-34, 8, 68, 25), rim=4, over=lambda: s.path('M-29 13.4C-29 18 -28 22 -26.6 25', 'none', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.8))
    s.path('M-31 8.6H31', 'none', stroke='#7d3c0a', stroke_width=7, stroke_linecap='round')
    s.path('M-31 8.6H31', 'none', stroke=s.lin(-30, 0, 30, 0, *GOLD), stroke_width=3.4, stroke_linecap='round')
    s.layer('paw')
    print_ = ''.join(turn(p, 0, 0, 22.4, .33) for p in (SOLE, *(oval(*t) for t in TOES)))
    s.path(print_, 'none', stroke=TEAL[0], stroke_width=4.4)
    s.path(print_, s.lin(0, 12, 0, 32, (0, '#fffdf0'), (1, '#ffe2a0')))
    s.layer('cups')
    for x, y in CUPS:
        d = turn(BOWL, 0, x, y)
        s.path(d, SHADOW, stroke=SHADOW, stroke_width=4, opacity=.26, transform='translate(1 3)')
        s.path(d, s.lin(x - 9, y, x + 9, y + 16, (0, '#f6fdff'), (.5, '#b9dcf8'), (1, '#86b0e4')), stroke=GLASS[0], stroke_width=4.6, paint_order='stroke')
        s.ell(x, y, 10, 3.6, s.lin(x, y - 3, x, y + 3, (0, '#4a68ac'), (1, '#9cc4ee')), stroke='#7d3c0a', stroke_width=4.4)
        s.ell(x, y, 10, 3.6, 'none', stroke=s.lin(x - 10, y, x + 10, y, *GOLD), stroke_width=2)
        s.path(f'M{n(x - 6)} {n(y + 6)}C{n(x - 5.8)} {n(y + 9)} {n(x - 5)} {n(y + 11)} {n(x - 3.6)} {n(y + 12.6)}', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round')
    s.save('board/converter.svg')
    for i, (x, y) in enumerate(CUPS, 1):
        s = Svg(*BOARD)
        s.layer('glow')
        s.ell(x, y + 6, 17, 19, s.rad(x, y + 6, 19, (.4, '#fff0a0', .85), (1, '#ff9a2a', 0)))
        s.layer('drink')
        d = turn(BOWL, 0, x, y)
        s.path(d, s.lin(x - 8, y, x + 8, y + 17, (0, '#ffe46a'), (.5, '#ff9626'), (1, '#e0481a')), stroke='#8a2a10', stroke_width=4.6, paint_order='stroke')
        s.ell(x, y, 10, 3.6, s.lin(x, y - 3, x, y + 3, (0, '#fff8c0'), (1, '#ffc23a')), stroke='#7d3c0a', stroke_width=4.4)
        s.ell(x, y, 10, 3.6, 'none', stroke=s.lin(x - 10, y, x + 10, y, *GOLD), stroke_width=2)
        s.path(f'M{n(x - 6)} {n(y + 6)}C{n(x - 5.8)} {n(y + 9)} {n(x - 5)} {n(y + 11)} {n(x - 3.6)} {n(y + 12.6)}', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round')
        s.dots([(x + 3, y + 7), (x + .6, y + 12)], 1.3, '#fff6c0')
        s.path(sparkle(x + 4, y - 6, 4.4), '#fff', stroke='#ff9a1e', stroke_width=1)
        s.save(f'board/converter_sphere_{i}.svg')


cups()


# ---- lamp in four grades: dark, ember, flame, blazing. It is of iron, and turns to gold when it burns: among golden crowns a dark one shall be seen
IRON = ('#171a30', '#39415f', '#5b6688', '#8f9cbd', '#d3dcf2')


def lamp(s, grade):
    metal, thin = (BRASS, '#f5b440') if grade > 1 else (IRON, '#8490b4')
    if grade:
        s.layer('glow')
        r = (0, 26, 34, 38)[grade]
        s.ell(0, 4, r, r, s.rad(0, 4, r, (0, '#fff3a0', .95), (.5, '#ffcf4a', .5), (1, '#ffb41e', 0)))
        if grade == 3:
            for i in range(10):
                x, y = math.cos(i * math.pi / 5 + .3), math.sin(i * math.pi / 5 + .3)
                s.path(f'M{n(x * 29)} {n(y * 29)}L{n(x * 34)} {n(y * 34)}', 'none', stroke='#fffbd0', stroke_width=3, stroke_linecap='round', opacity=.9)
    s.layer('glass')
    s.path('M-9 -25C-9 -37 9 -37 9 -25', 'none', stroke=metal[0], stroke_width=7.6)
    s.path('M-9 -25C-9 -37 9 -37 9 -25', 'none', stroke=thin, stroke_width=3)
    dark = s.lin(-18, -12, 18, 20, (0, '#d4f0ff'), (.5, '#7fa6dc'), (1, '#40589c'))
    dim = s.rad(0, 12, 26, (0, '#ffd98a'), (.4, '#c88a6a'), (1, '#5c5490'))
    lit = s.rad(0, 6, 26, (0, '#fffef0'), (.35, '#ffe98a'), (.7, '#ffb83a'), (1, '#e07a1c'))
    blaze = s.rad(0, 4, 26, (0, '#ffffff'), (.5, '#fff6b0'), (1, '#ffc03a'))
    s.path('M-17 -13H17L21 20H-21Z', (dark, dim, lit, blaze)[grade], stroke=metal[0], stroke_width=5, paint_order='stroke')
    if grade == 0:
        s.path('M0 15V6', 'none', stroke='#2b2f5c', stroke_width=2.4, stroke_linecap='round')
    else:
        k = (0, .55, 1, 1.22)[grade]
        s.path(turn('M0 -22C7 -15 9 -9 8 -5C7 1 -7 1 -8 -5C-9 -10 -3 -12 0 -22Z', 0, 0, 15, k), s.lin(0, 15 - 22 * k, 0, 15, (0, '#ff8a1e'), (1, '#ffd84a')))
        s.path(turn('M0 -12C3 -8 4 -6 3.6 -4C3 -1 -3 -1 -3.6 -4C-4 -6 -1 -8 0 -12Z', 0, 0, 15, k), '#fffbe0')
    s.path('M-14 -9L-16.5 14L-11.5 14L-9.6 -9Z', '#fff', opacity=.65)
    for x0, x1 in ((-6.5, -8), (6.5, 8)):
        s.path(f'M{x0} -13L{x1} 20', 'none', stroke=metal[0], stroke_width=3.6)
        s.path(f'M{x0} -13L{x1} 20', 'none', stroke=thin, stroke_width=1.5)
    s.layer('metal')
    s.solid('M-12 -26H12C13 -21 17 -17 24 -14C25 -12 24 -10 22 -10H-22C-24 -10 -25 -12 -24 -14C-17 -17 -13 -21 -12 -26Z', metal, (-24, -26, 48, 16), drop=False, rim=3, line=2.4)
    s.solid('M-23 18H23C25 18 26 20 26 22L27 29C27 31 26 32 24 32H-24C-26 32 -27 31 -27 29L-26 22C-26 20 -25 18 -23 18Z', metal, (-27, 18, 54, 14), drop=False, rim=3, line=2.4)
    for i, x in enumerate((-14, 0, 14)):  # one ruby lights up for each grade
        on = i < grade
        s.ell(x, 25, 3.8, 3.8, s.rad(x - 1, 24, 5, (0, '#fff0d0'), (.5, '#ff5a3c'), (1, '#c01838')) if on else '#23263f', stroke=metal[0], stroke_width=1.8)


for grade in range(4):
    s = Svg(*BOARD)
    lamp(s, grade)
    s.save(f'board/lamp_{grade}.svg')

# What a level with lamps asks for: a star, and where it comes from.
s = Svg(*BOARD)
s.g(transform='translate(-9 3) scale(.9)')
lamp(s, 0)
s.end()
s.layer('star')
s.g(transform='translate(18 -15)')
s.solid(roundpoly(star(19, 12, -90, 8), 3), ('#8a3a0a', '#f08a1a', '#ffc63a', '#fff0a0', '#fffde0'), (-19, -19, 38, 38), rim=2.6, line=2.4)
s.ell(0, 0, 8.8, 8.8, s.rad(-3, -3, 13, (0, '#ffffff'), (.6, '#fff6b8'), (1, '#ffd04a')), stroke='#e8840c', stroke_width=1.4)
s.end()
s.save('board/lamp_star.svg')

# ---- the gift over four cells: a silk casket of five petals, a ribbon between each two, a gem with its charm's sign on each
def petals(r, swell):
    """Five soft lobes, the first one up."""
    pts = []
    for i in range(60):
        a = math.radians(i * 6 - 90)
        q = r + swell * math.cos(5 * (a + math.pi / 2))
        pts.append((q * math.cos(a), q * math.sin(a)))
    mid = [((x + u) / 2, (y + v) / 2) for (x, y), (u, v) in zip(pts, pts[1:] + pts[:1])]
    return f'M{n(mid[-1][0])} {n(mid[-1][1])}' + ''.join(f'Q{n(x)} {n(y)} {n(u)} {n(v)}' for (x, y), (u, v) in zip(pts, mid)) + 'Z'


def gift():
    SILK = ('#5a0f4a', '#a8248a', '#f060b0', '#ffa6d4', '#ffe8f4')
    SKY = ((0, '#d4faff'), (.45, '#58b8ff'), (1, '#2458c8'))
    casket = petals(60, 8.4)
    s = Svg(-76, -76, 152, 152)
    s.layer('shadow')
    s.path(casket, SHADOW, opacity=.34, transform='translate(3 7)')
    s.save('board/gift_shadow.svg')
    s = Svg(-76, -76, 152, 152)
    s.layer('casket')

    def ribbons():
        for i in range(5):
            a = i * 72 + 36
            s.path(turn('M-5 0L-8 -70H8L5 0Z', a), s.lin(-40, -40, 40, 40, *SKY), stroke='#14306f', stroke_width=2.6)
            s.path(turn('M-3.4 -20L-4.6 -60', a), 'none', stroke='#fff', stroke_width=1.8, stroke_linecap='round', opacity=.65)

    s.solid(casket, SILK, (-66, -68, 132, 132), rim=8, drop=False, line=3, extra=ribbons,
            over=lambda: s.path('M-19 -57C-13 -64 -5 -66 3 -65C7 -64.4 6 -60.6 2 -60.6C-5 -60.6 -10 -58 -14 -53.6C-17 -50.6 -21.6 -54 -19 -57Z', '#fff', opacity=.9))
    s.path(petals(53.6, 8.4), 'none', stroke='#7d3c0a', stroke_width=6)
    s.path(petals(53.6, 8.4), 'none', stroke=s.lin(-50, -50, 50, 50, *GOLD), stroke_width=3)
    s.layer('bow')
    for i in range(5):
        a = i * 72 + 36
        s.path(turn('M0 0C-15 -9 -15 -27 0 -30C15 -27 15 -9 0 0Z', a), s.lin(-26, -26, 26, 26, *SKY), stroke='#14306f', stroke_width=2.8)
        s.path(turn('M-6.4 -17C-6.6 -21 -4.6 -24 -1.6 -25.4', a), 'none', stroke='#fff', stroke_width=2.2, stroke_linecap='round', opacity=.8)
    s.layer('sockets')
    for i in range(5):
        a = math.radians(-90 + i * 72)
        x, y = 39 * math.cos(a), 39 * math.sin(a)
        s.ell(x + 1, y + 2.4, 17.6, 17.6, '#5a0f4a', opacity=.45)
        s.ell(x, y, 17.6, 17.6, '#7d3c0a')
        s.ell(x, y, 15.4, 15.4, s.lin(x - 10, y - 14, x + 10, y + 14, *GOLD))
        s.ell(x, y, 12.6, 12.6, s.lin(x, y - 12, x, y + 12, (0, '#4a0f4c'), (1, '#8c2a7c')), stroke='#7d3c0a', stroke_width=1.8)
        s.path(f'M{n(x - 4.4)} {n(y)}L{n(x - 1)} {n(y + 3.6)}L{n(x + 5)} {n(y - 3.6)}', 'none', stroke='#e08ad0', stroke_width=2.6, stroke_linecap='round')  # a gem that has gone leaves a tick
    s.save('board/gift.svg')
    s = Svg(-30, -30, 60, 60)
    s.layer('core')
    s.ell(0, 0, 24, 24, s.rad(0, 0, 24, (.5, '#fff6b0', .8), (1, '#ffb71f', 0)))
    s.solid(roundpoly(star(21, 11.8, -90, 5, 0, 1), 6), ('#7d3c0a', '#e8840c', '#ffc22a', '#ffef86', '#fffde0'), (-20, -20, 40, 40), rim=4, drop=False,
            over=lambda: (s.path('M-12 -3.6C-8 -4.4 -5.4 -5 -4 -8L-1 -13.6C-2 -5 -5.6 -1 -11.4 -.4C-13.4 -.4 -14 -3 -12 -3.6Z', '#fff', opacity=.9), s.ell(-7.6, 6.4, 1.6, 1.8, '#fff', opacity=.8)))
    s.save('board/gift_core.svg')
    for colour in RAMP:
        s = Svg(-20, -20, 40, 40)
        s.layer('gem')
        s.solid(circle(13.4), R[RAMP[colour]], (-13.4, -13.4, 26.8, 26.8), drop=False, line=2, rim=3.4,
                over=lambda: s.path('M-10.4 -2C-9.6 -6.6 -6.4 -10 -2 -10.8C.4 -11 .4 -8.8 -1.6 -8.4C-5 -7.4 -7 -5 -7.8 -1.6C-8.4 .6 -10.8 .2 -10.4 -2Z', '#fff', opacity=.9))
        sign(s, colour, .4, .6, .275, 3.4)
        s.save(f'board/gift_item_{colour}.svg')


gift()

# ---- chips that give moves: a winged hourglass plate with the chip's sign; the number stands on its ribbon
for colour in RAMP:
    L, D, B, H, G = R[RAMP[colour]]
    s = Svg(*BOARD)
    s.layer('wings')
    for m in (-1, 1):
        w = f'M{14 * m} 6C{20 * m} -2 {22 * m} -16 {35 * m} -20C{37 * m} -12 {34 * m} -8 {34 * m} -6C{36 * m} -2 {33 * m} 3 {31 * m} 4C{32 * m} 9 {27 * m} 13 {14 * m} 14Z'
        s.path(w, s.lin(-30, -20, 30, 14, (0, '#ffffff'), (1, '#c3cff4')), stroke='#3c447e', stroke_width=4.4, paint_order='stroke')
        s.path(f'M{18 * m} 4C{24 * m} 0 {28 * m} -5 {33 * m} -7M{18 * m} 9C{24 * m} 8 {28 * m} 6 {31 * m} 4', 'none', stroke='#8f9ad6', stroke_width=1.8, stroke_linecap='round')
    s.layer('medal')
    s.solid(circle(24, 0, -6), 'gold', (-24, -30, 48, 48), rim=3.4)
    s.solid(circle(18.6, 0, -6), R[RAMP[colour]], (-18.6, -24.6, 37.2, 37.2), drop=False, line=2, rim=3.4)
    emblem(s, colour, 0, -9, .34, 3)
    s.layer('ribbon')
    r = 'M-25 10C-10 15 10 15 25 10L27 29C10 34 -10 34 -27 29Z'
    s.solid(r, ('#5c0f34', '#a3134a', '#e2345f', '#ff7a84', '#ffd0c8'), (-27, 10, 54, 23), drop=False, line=2.4, rim=3)
    s.save(f'board/chip_moves_{colour}.svg')
