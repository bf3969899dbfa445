"""Machines on the board: cannon, clocks, converter, lamp, the gift of four cells, chips that give moves."""
from emblems import *

STEEL = ('#28305a', '#56639a', '#9fadd8', '#e8eefc', '#ffffff')
GREY = ('#4c4562', '#aaa4bc', '#e8e5f0', '#ffffff', '#ffffff')  # coloured by the game
BRASS = ('#6b2f0c', '#b8600f', '#eb9e2a', '#ffe07a', '#fffbd2')


def circle(r, x=0, y=0):
    return f'M{x} {y - r}A{r} {r} 0 1 1 {x} {y + r}A{r} {r} 0 1 1 {x} {y - r}Z'


# ---- cannon: for each direction a grey drum with room for its number, and the barrel behind it
for name, a in dict(up=0, right=90, down=180, left=270).items():
    dx, dy = {0: (0, 1), 90: (-1, 0), 180: (0, -1), 270: (1, 0)}[a]
    x, y = dx * 10, dy * 10
    s = Svg(*BOARD)
    s.layer('drum')
    s.solid(circle(22.5, x, y), GREY, (x - 22.5, y - 22.5, 45, 45), rim=4.4)
    s.ell(x, y, 15, 15, s.rad(x - 5, y - 6, 26, (0, '#8f88a2'), (1, '#c4bfd2')), stroke='#4c4562', stroke_width=2)
    s.path(f'M{x - 18} {y - 4}C{x - 17} {y - 10} {x - 12} {y - 16} {x - 6} {y - 18}', 'none', stroke='#fff', stroke_width=2.8, stroke_linecap='round', opacity=.9)
    s.save(f'board/gun_body_{name}.svg')
    s = Svg(*BOARD)
    s.layer('barrel')
    lying = a % 180 == 90
    steel = ((0, '#f4f7ff'), (.4, '#a9b6de'), (1, '#56639a'))
    tube = turn('M-17 12C-17 0 -14 -10 -12 -26H12C14 -10 17 0 17 12Z', a)
    s.path(tube, SHADOW, stroke=SHADOW, stroke_width=5.2, opacity=.26, transform='translate(1 3)')
    s.path(tube, s.lin(0, -14, 0, 14, *steel) if lying else s.lin(-14, 0, 14, 0, *steel), stroke=STEEL[0], stroke_width=5.2, paint_order='stroke')
    for z, h in ((-17, 6), (-34, 10)):
        w = 14.4 if z == -17 else 17
        band = turn(f'M{-w} {z}H{w}V{z + h}H{-w}Z', a)
        s.path(band, s.lin(0, -w, 0, w, (0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08')) if lying else s.lin(-w, 0, w, 0, (0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.4)
    s.path(turn('M-11 -33.6H11C9 -28 -9 -28 -11 -33.6Z', a), '#1b1136')
    s.save(f'board/gun_barrel_{name}.svg')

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

# ---- converter: a brass cauldron stand with three cups; the spheres that fill them are drawn over it
CUPS = ((0, -17), (-18, 11), (18, 11))
s = Svg(*BOARD)
s.layer('stand')
d = 'M0 -34C10 -34 16 -28 16 -20C16 -15 15 -11 18 -7C27 -6 34 1 34 11C34 21 27 29 18 29C10 29 6 25 0 25C-6 25 -10 29 -18 29C-27 29 -34 21 -34 11C-34 1 -27 -6 -18 -7C-15 -11 -16 -15 -16 -20C-16 -28 -10 -34 0 -34Z'
s.solid(d, BRASS, (-34, -34, 68, 63), rim=4)
s.layer('cups')
for x, y in CUPS:
    s.ell(x, y, 11.6, 11.6, s.lin(x, y - 12, x, y + 12, (0, '#2a1a4a'), (1, '#6a4a9c')), stroke=BRASS[0], stroke_width=2.4)
    s.path(f'M{x - 7} {y + 7}C{x - 3} {y + 10.6} {x + 3} {y + 10.6} {x + 7} {y + 7}', 'none', stroke='#b494e4', stroke_width=1.8, stroke_linecap='round', opacity=.8)
s.ell(0, 2.4, 4.4, 4.4, s.rad(-1, 1, 6, (0, '#ffd0d0'), (.5, '#e8323c'), (1, '#8a1030')), stroke=BRASS[0], stroke_width=1.8)
s.save('board/converter.svg')
for i, (x, y) in enumerate(CUPS, 1):
    s = Svg(*BOARD)
    s.layer('glow')
    s.ell(x, y, 17, 17, s.rad(x, y, 17, (.4, '#d0fff0', .9), (1, '#4af0c0', 0)))
    s.layer('sphere')
    s.solid(circle(9.6, x, y), ('#0f5a5a', '#129a8c', '#3ee6b8', '#b4ffe4', '#ffffff'), (x - 9.6, y - 9.6, 19.2, 19.2), drop=False, line=2, rim=2.6, over=lambda: s.ell(x - 3.4, y - 4, 2.8, 2, '#fff', opacity=.95))
    s.save(f'board/converter_sphere_{i}.svg')


# ---- lamp in four grades: dark, ember, flame, blazing
def lamp(grade):
    s = Svg(*BOARD)
    if grade:
        s.layer('glow')
        r = (0, 26, 34, 38)[grade]
        s.ell(0, 4, r, r, s.rad(0, 4, r, (0, '#fff3a0', .95), (.5, '#ffcf4a', .5), (1, '#ffb41e', 0)))
        if grade == 3:
            for i in range(10):
                x, y = math.cos(i * math.pi / 5 + .3), math.sin(i * math.pi / 5 + .3)
                s.path(f'M{n(x * 29)} {n(y * 29)}L{n(x * 34)} {n(y * 34)}', 'none', stroke='#fffbd0', stroke_width=3, stroke_linecap='round', opacity=.9)
    s.layer('glass')
    s.path('M-9 -25C-9 -37 9 -37 9 -25', 'none', stroke=BRASS[0], stroke_width=7.6)
    s.path('M-9 -25C-9 -37 9 -37 9 -25', 'none', stroke='#ffc84e', stroke_width=3)
    dark = s.lin(-18, -12, 18, 20, (0, '#c7e4f7'), (.5, '#6f8fc4'), (1, '#3b4a86'))
    dim = s.rad(0, 12, 26, (0, '#ffd98a'), (.4, '#c88a6a'), (1, '#5c5490'))
    lit = s.rad(0, 6, 26, (0, '#fffef0'), (.35, '#ffe98a'), (.7, '#ffb83a'), (1, '#e07a1c'))
    blaze = s.rad(0, 4, 26, (0, '#ffffff'), (.5, '#fff6b0'), (1, '#ffc03a'))
    s.path('M-17 -13H17L21 20H-21Z', (dark, dim, lit, blaze)[grade], stroke=BRASS[0], stroke_width=5, paint_order='stroke')
    if grade == 0:
        s.path('M0 15V6', 'none', stroke='#2b2f5c', stroke_width=2.4, stroke_linecap='round')
    else:
        k = (0, .55, 1, 1.22)[grade]
        s.path(turn('M0 -22C7 -15 9 -9 8 -5C7 1 -7 1 -8 -5C-9 -10 -3 -12 0 -22Z', 0, 0, 15, k), s.lin(0, 15 - 22 * k, 0, 15, (0, '#ff8a1e'), (1, '#ffd84a')))
        s.path(turn('M0 -12C3 -8 4 -6 3.6 -4C3 -1 -3 -1 -3.6 -4C-4 -6 -1 -8 0 -12Z', 0, 0, 15, k), '#fffbe0')
    s.path('M-14 -9L-16.5 14L-11.5 14L-9.6 -9Z', '#fff', opacity=.65)
    for x0, x1 in ((-6.5, -8), (6.5, 8)):
        s.path(f'M{x0} -13L{x1} 20', 'none', stroke=BRASS[0], stroke_width=3.6)
        s.path(f'M{x0} -13L{x1} 20', 'none', stroke='#f5b440', stroke_width=1.5)
    s.layer('brass')
    s.solid('M-12 -26H12C13 -21 17 -17 24 -14C25 -12 24 -10 22 -10H-22C-24 -10 -25 -12 -24 -14C-17 -17 -13 -21 -12 -26Z', BRASS, (-24, -26, 48, 16), drop=False, rim=3, line=2.4)
    s.solid('M-23 18H23C25 18 26 20 26 22L27 29C27 31 26 32 24 32H-24C-26 32 -27 31 -27 29L-26 22C-26 20 -25 18 -23 18Z', BRASS, (-27, 18, 54, 14), drop=False, rim=3, line=2.4)
    for i, x in enumerate((-14, 0, 14)):  # one ruby lights up for each grade
        on = i < grade
        s.ell(x, 25, 3.8, 3.8, s.rad(x - 1, 24, 5, (0, '#fff0d0'), (.5, '#ff5a3c'), (1, '#c01838')) if on else '#6a3a34', stroke=BRASS[0], stroke_width=1.8)
    s.save(f'board/lamp_{grade}.svg')


for grade in range(4):
    lamp(grade)

# ---- gift of four cells: a five-lobed casket, a gem on each lobe, a star that opens last
def lobes(r, swell):
    """Five soft lobes, the first one up."""
    pts = []
    for i in range(40):
        a = math.radians(i * 9 - 90)
        q = r + swell * math.cos(5 * (a + math.pi / 2))
        pts.append((q * math.cos(a), q * math.sin(a)))
    mid = [((x + u) / 2, (y + v) / 2) for (x, y), (u, v) in zip(pts, pts[1:] + pts[:1])]
    return f'M{n(mid[-1][0])} {n(mid[-1][1])}' + ''.join(f'Q{n(x)} {n(y)} {n(u)} {n(v)}' for (x, y), (u, v) in zip(pts, mid)) + 'Z'


SILK = ('#4a0f4c', '#a02a8c', '#e85cb4', '#ffa8d8', '#ffe8f6')
s = Svg(-76, -76, 152, 152)
s.layer('shadow')
s.path(lobes(63, 7), SHADOW, opacity=.34, transform='translate(3 7)')
s.save('board/gift_shadow.svg')
s = Svg(-76, -76, 152, 152)
s.layer('casket')
s.solid(lobes(62, 7), SILK, (-68, -68, 136, 136), rim=7, drop=False, line=3)
s.path(lobes(53, 7), 'none', stroke='#7d3c0a', stroke_width=7)
s.path(lobes(53, 7), 'none', stroke=s.lin(-50, -50, 50, 50, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke_width=3.6)
s.path('M-46 -42C-40 -50 -32 -55 -24 -57', 'none', stroke='#fff', stroke_width=5, stroke_linecap='round', opacity=.85)
s.layer('ribbon')
s.g(clip_path=s.clip(lobes(62, 7)))
for i in range(5):
    d = turn('M-4 0L-7 -70H7L4 0Z', i * 72 + 36)
    s.path(d, s.lin(-40, -40, 40, 40, (0, '#a8f0ff'), (.5, '#4aa8ff'), (1, '#2458c8')), stroke='#14306f', stroke_width=2.4)
s.end()
s.layer('bow')
for i in range(5):
    d = turn('M0 0C-12 -8 -13 -22 0 -25C13 -22 12 -8 0 0Z', i * 72 + 36)
    s.path(d, s.lin(-22, -22, 22, 22, (0, '#b8f4ff'), (.5, '#4aa8ff'), (1, '#2458c8')), stroke='#14306f', stroke_width=2.6)
    s.path(turn('M0 -6V-17', i * 72 + 36), 'none', stroke='#1c50c4', stroke_width=2, stroke_linecap='round')
s.layer('sockets')
for i in range(5):
    a = math.radians(-90 + i * 72)
    x, y = 39 * math.cos(a), 39 * math.sin(a)
    s.ell(x, y, 17.5, 17.5, '#7d3c0a')
    s.ell(x, y, 16, 16, s.lin(x - 10, y - 14, x + 10, y + 14, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')))
    s.ell(x, y, 12.4, 12.4, s.lin(x, y - 12, x, y + 12, (0, '#4a0f4c'), (1, '#8c2a7c')), stroke='#7d3c0a', stroke_width=1.8)
s.save('board/gift.svg')
s = Svg(-30, -30, 60, 60)
s.layer('core')
s.ell(0, 0, 30, 30, s.rad(0, 0, 30, (.4, '#fff6b0', .9), (1, '#ffb71f', 0)))
s.solid(roundpoly(star(22, 12, -90, 5, 0, 1), 6), ('#7d3c0a', '#e8840c', '#ffc22a', '#ffef86', '#fffde0'), (-21, -21, 42, 42), rim=4, drop=False)
s.save('board/gift_core.svg')
for name, draw in dict(
        item=lambda s: s.solid(circle(12.6), GREY, (-12.6, -12.6, 25.2, 25.2), drop=False, line=2, rim=3.4, over=lambda: s.path('M-9 -2.4C-8 -6.6 -5 -9.4 -1 -9.8C1.4 -9.8 1 -7.6 -1 -7.2C-4 -6.6 -5.6 -5 -6.4 -1.8C-7 0 -9.4 -.6 -9 -2.4Z', '#fff', opacity=.95)),
        item_rune=lambda s: s.path('M0 -7.4L5.4 0L0 7.4L-5.4 0ZM0 -3L2.2 0L0 3L-2.2 0Z', '#ffffff', fill_rule='evenodd'),
        item_filter=lambda s: s.ell(0, 0, 18, 18, s.rad(0, 0, 18, (.3, '#ffffff', .55), (.85, '#ffffff', .28), (1, '#ffffff', 0))),
        item_rune_filter=lambda s: s.path('M0 -9L7 0L0 9L-7 0Z', 'none', stroke='#ffffff', stroke_width=2.4, opacity=.8)).items():
    s = Svg(-20, -20, 40, 40)
    s.layer(name)
    draw(s)
    s.save(f'board/gift_{name}.svg')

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
