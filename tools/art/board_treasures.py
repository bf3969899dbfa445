"""Things to collect: weight, crystal balls, flowers, pearls, chest, stars, the jar of sand."""
from emblems import *


# ---- weight: a round shop weight with a ring
s = Svg(*BOARD)
s.layer('ring')
ring = 'M-9 -15C-16 -21 -14 -32 0 -32C14 -32 16 -21 9 -15'
s.path(ring, 'none', stroke=SHADOW, stroke_width=12, opacity=.26, transform='translate(1 3)')
s.path(ring, 'none', stroke=STEEL[0], stroke_width=12.4)
s.path(ring, 'none', stroke=s.lin(-14, -30, 14, -16, (0, '#ffffff'), (.45, '#a9b6de'), (1, '#56639a')), stroke_width=7)
s.layer('weight')
d = 'M-13 -16H13C17 -16 19 -13 20 -9L29 25C30 30 27 33 22 33H-22C-27 33 -30 30 -29 25L-20 -9C-19 -13 -17 -16 -13 -16Z'


def band():
    s.path('M-36 17H36V27H-36Z', s.lin(-28, 0, 28, 0, (0, '#ffe98a'), (.4, '#ffb71f'), (1, '#c8620a')))
    s.path('M-36 17H36M-36 27H36', 'none', stroke='#7d3c0a', stroke_width=1.8)


s.solid(d, STEEL, (-29, -16, 58, 49), extra=band,
        over=lambda: s.path('M-15 -8C-13 -12 -9 -12 -9 -9L-16 12C-18 16 -22 15 -21 11Z', '#fff', opacity=.85))
s.path(turn(roundpoly(star(9, 4.6, -90), 2.6), 0, 1, 3), s.lin(0, -6, 0, 12, (0, '#fff2a0'), (1, '#ffab1e')), stroke='#7d3c0a', stroke_width=4.2, paint_order='stroke')
s.save('board/weight.svg')


# ---- crystal ball: empty, or filled with one of the colours
def ball(colour=None):
    s = Svg(*BOARD)
    s.layer('stand')
    stand = 'M-19 19H19L25 31C26 34 24 35 21 35H-21C-24 35 -26 34 -25 31Z'
    s.solid(stand, 'gold', (-26, 19, 52, 16), rim=3)
    s.layer('ball')
    d = 'M0 -34A28 28 0 1 1 0 22A28 28 0 1 1 0 -34Z'
    L, D, B, H, G = R[RAMP[colour]] if colour else ('#3c5a9c', '#7fb0e6', '#bfe2fa', '#eefaff', '#ffffff')
    if colour:
        fill = s.rad(-6, -14, 42, (0, mix(H, '#ffffff', .45)), (.45, B), (1, D))

        def mist():
            s.path('M-30 2C-20 -8 -12 6 -2 0C8 -6 16 4 30 -6V24H-30Z', D, opacity=.55)
            s.path('M-30 10C-18 2 -8 14 4 8C14 3 20 12 30 6V24H-30Z', L, opacity=.4)
    else:
        fill = s.rad(-6, -14, 42, (0, '#ffffff', .5), (.55, '#d4efff', .5), (1, '#7fb0e6', .85))

        def mist():
            s.path('M-22 6C-14 -2 -6 8 2 3C10 -2 15 5 23 0', 'none', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.5)

    s.solid(d, (L, D, B, H, G), (-28, -34, 56, 56), drop=False, fill=fill, extra=mist, rim=4.4)
    if colour:
        emblem(s, colour, 1, -4, .42, 3)
    s.path('M-22 -7C-22 -19 -13 -28 -3 -29C1 -29 0 -25 -4 -24C-12 -22 -17 -15 -17.5 -6C-18 -2 -22 -3 -22 -7Z', '#fff', opacity=.92)
    s.ell(-17.6, 4.4, 2.4, 3, '#fff', opacity=.8)
    s.save(f'board/crystal_ball_{colour or "empty"}.svg')


ball()
for colour in RAMP:
    ball(colour)


# ---- flower: petals grow one by one round a heart that carries the chip's sign
PETAL = 'M0 -6C-12 -10 -18 -20 -12 -27C-8 -31 -3 -31 0 -35C3 -31 8 -31 12 -27C18 -20 12 -10 0 -6Z'


def petal(s, colour, a):
    L, D, B, H, G = R[RAMP[colour]]
    d = turn(PETAL, a)
    c, si = math.cos(math.radians(a)), math.sin(math.radians(a))
    x, y = 20 * si, -20 * c
    s.solid(d, R[RAMP[colour]], (x - 16, y - 16, 32, 32), rim=3.4, line=2.4, drop=False, fill=s.rad(x * .95 - 5, y * .95 - 6, 25, (0, H), (.45, B), (1, D)))
    s.path(turn('M0 -12C-.6 -16 -.6 -20 0 -23M-4.4 -14C-6.4 -17 -7 -19 -7.4 -21M4.4 -14C6.4 -17 7 -19 7.4 -21', a), 'none', stroke=D if colour != 'white' else '#8f9ad6', stroke_width=1.7, stroke_linecap='round', opacity=.8)


def folded_petal(s, colour, a):
    """As it lies there until it opens."""
    _, D, B, H, _ = R[RAMP[colour]]
    x, y = 14 * math.sin(math.radians(a)), -14 * math.cos(math.radians(a))
    s.solid(turn(PETAL, a, k=.67), R[RAMP[colour]], (x - 11, y - 11, 22, 22), rim=2.6, line=2.2, drop=False, fill=s.rad(x - 4, y - 4, 17, (0, H), (.45, B), (1, D)))


def heart(s, colour=None):
    d = 'M0 -12A12 12 0 1 1 0 12A12 12 0 1 1 0 -12Z'
    s.solid(d, ('#7d3c0a', '#dc8a1a', '#ffd04a', '#fff0a0', '#fffbe0'), (-12, -12, 24, 24), drop=False, line=2.4, rim=3)
    if colour:
        emblem(s, colour, 0, 0, .24, 2.4)


def leaves_below(s):
    for a in (45, 135, 225, 315):
        d = turn('M0 -4C-8 -10 -8 -22 0 -31C8 -22 8 -10 0 -4Z', a)
        s.path(d, SHADOW, stroke=SHADOW, stroke_width=4.4, opacity=.26, transform='translate(1 3)')
        x, y = 18 * math.sin(math.radians(a)), -18 * math.cos(math.radians(a))
        s.path(d, s.lin(x - 9, y - 9, x + 9, y + 9, (0, '#b4ea5c'), (.5, '#46b245'), (1, '#137040')), stroke=R['green'][0], stroke_width=4.4, paint_order='stroke')
        s.path(turn('M0 -10V-25', a), 'none', stroke='#12703c', stroke_width=1.5, stroke_linecap='round', opacity=.7)


SIDES = dict(top=0, right=90, bottom=180, left=270)
for colour in RAMP:
    for side, a in SIDES.items():
        s = Svg(*BOARD)
        s.layer('petal')
        petal(s, colour, a)
        heart(s, colour)  # over every petal, whichever opened last
        s.save(f'board/flower_{colour}_{side}.svg')
    s = Svg(*BOARD)
    s.layer('leaves')
    leaves_below(s)
    s.layer('petals')
    for a in SIDES.values():
        folded_petal(s, colour, a)
    s.layer('heart')
    heart(s, colour)
    s.save(f'board/flower_{colour}_centre.svg')
    s = Svg(*BOARD)
    s.layer('petals')
    leaves_below(s)
    for a in SIDES.values():
        petal(s, colour, a)
    s.layer('heart')
    heart(s, colour)
    s.save(f'board/flower_{colour}.svg')

# What a level with flowers asks for: one in bloom, of no colour in particular.
s = Svg(*BOARD)
s.layer('petals')
leaves_below(s)
for colour, a in zip(('red', 'yellow', 'blue', 'black'), SIDES.values()):
    petal(s, colour, a)
s.layer('heart')
heart(s)
s.save('board/flower_mixed.svg')

# ---- a shell with a heap of pearls
def fan(cx, cy, rx, ry, a0, a1, lobes, swell=1.1):
    """The scalloped edge of a shell, from angle a0 to a1; and its valleys, where the ribs end."""
    at = lambda a, k=1.: (cx + rx * k * math.cos(math.radians(a)), cy + ry * k * math.sin(math.radians(a)))
    step = (a1 - a0) / lobes
    valleys = [at(a0 + i * step, .96) for i in range(lobes + 1)]
    d = f'M{n(valleys[0][0])} {n(valleys[0][1])}'
    for i in range(lobes):
        p, q = at(a0 + (i + .18) * step, swell), at(a0 + (i + .82) * step, swell)
        d += f'C{n(p[0])} {n(p[1])} {n(q[0])} {n(q[1])} {n(valleys[i + 1][0])} {n(valleys[i + 1][1])}'
    return d, valleys


def shell():
    PINK = ('#7a1f5c', '#c23c8c', '#ff86b8', '#ffc2d4', '#fff2f0')
    s = Svg(*BOARD)
    s.layer('lid')
    edge, valleys = fan(0, 9, 31.4, 39.6, 188, 352, 7)
    lid = edge + 'L10 14H-10Z'
    s.solid(lid, PINK, (-34, -34, 68, 46), rim=4)
    inner, valleys = fan(0, 10, 26, 33.6, 188, 352, 7)
    nacre = inner + 'L8 14H-8Z'
    s.path(nacre, s.lin(-20, -26, 22, 12, (0, '#8a7cf0'), (.45, '#4a58c8'), (1, '#3a2a86')), stroke='#7a1f5c', stroke_width=2)
    s.path(''.join(f'M{n(x * .3)} 10L{n(x * .94)} {n(10 + (y - 10) * .94)}' for x, y in valleys[1:-1]), 'none', stroke='#9cc8ff', stroke_width=1.8, opacity=.55, stroke_linecap='round')
    s.layer('bowl')
    edge, valleys = fan(0, 8, 32.6, 24, 180, 0, 7, 1.08)
    bowl = edge + 'C27 -1 -27 -1 -31.3 8Z'
    s.solid(bowl, PINK, (-34, 2, 68, 32), rim=4, drop=False,
            extra=lambda: s.path(''.join(f'M{n(x * .62)} 14L{n(x)} {n(y)}' for x, y in valleys[1:-1]), 'none', stroke='#c23c8c', stroke_width=2.2, stroke_linecap='round'),
            over=lambda: s.path('M-27.6 17C-26 22 -23 25 -19.4 27C-16.6 28.2 -16 25.4 -18.4 23.6C-21 21.6 -22.8 19.4 -24 16.4C-25 14 -28.4 14.4 -27.6 17Z', '#fff', opacity=.85))
    s.ell(0, 7.6, 28, 6.6, s.lin(0, 1, 0, 14, (0, '#3a2a86'), (1, '#7a70e0')), stroke='#7a1f5c', stroke_width=2.2)
    s.path('M-25 11C-14 14.4 14 14.4 25 11', 'none', stroke='#c8dcff', stroke_width=1.8, stroke_linecap='round', opacity=.8)
    s.save('board/pearl_bank.svg')
    s = Svg(-12, -12, 24, 24)
    s.layer('pearl')
    s.solid(circle(8.6), ('#57408c', '#b69ce0', '#f6e6ff', '#ffffff', '#ffffff'), (-8.6, -8.6, 17.2, 17.2), line=2, rim=2.6, drop=False,
            fill=s.rad(-3, -3.4, 14, (0, '#ffffff'), (.45, '#fff0f6'), (.75, '#d9c4f2'), (1, '#a58ad6')),
            over=lambda: (s.ell(-3, -3.6, 2.7, 2.1, '#fff'), s.ell(2.8, 4, 3.4, 1.6, '#ffd6e6', opacity=.9)))
    s.save('board/pearl.svg')


shell()

# ---- chest: arched lid, gold bands, a lock
TEAK = ('#4a2410', '#8a4420', '#c8703a', '#f0a868', '#ffe0b0')
s = Svg(*BOARD)
s.layer('base')
base = 'M-31 -2H31V25C31 30 29 32 25 32H-25C-29 32 -31 30 -31 25Z'
s.solid(base, TEAK, (-31, -2, 62, 34), extra=lambda: s.path('M-34 15H34', 'none', stroke='#6b3014', stroke_width=2.2), rim=3.4)
s.layer('lid')
lid = 'M-33 1C-35 -18 -27 -31 -17 -31H17C27 -31 35 -18 33 1Z'
s.solid(lid, TEAK, (-34, -31, 68, 32), extra=lambda: s.path('M-36 -15C-20 -19 20 -19 36 -15', 'none', stroke='#6b3014', stroke_width=2.2), drop=False, rim=4,
        over=lambda: s.path('M-24 -11C-23 -19 -19 -25 -14 -26C-11 -26 -11 -23 -14 -21C-18 -18 -20 -14 -20.4 -10C-21 -7 -24.4 -8 -24 -11Z', '#fff', opacity=.65))
s.layer('gold')
for x in (-22, 22):
    b = f'M{x - 5} 32V2C{x - 5 * 1.1} -14 {x * .78 - 5} -26 {x * .7 - 4} -32H{x * .7 + 5}C{x * .78 + 5} -26 {x + 5} -14 {x + 5} 2V32Z'
    s.path(b, s.lin(x - 5, 0, x + 5, 0, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.2)
s.path('M-34.5 -3.4H34.5V4.4H-34.5Z', s.lin(0, -3, 0, 5, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.2)
lock = 'M-9 -8H9C11 -8 11 -6 11 -4V8C11 14 6 17 0 18C-6 17 -11 14 -11 8V-4C-11 -6 -11 -8 -9 -8Z'
s.solid(lock, 'gold', (-11, -8, 22, 26), drop=False, line=2.2, rim=3)
s.path('M0 -1A3.4 3.4 0 0 1 2 5L3 11H-3L-2 5A3.4 3.4 0 0 1 0 -1Z', '#5c2a08')
s.save('board/chest.svg')

# ---- stars: the great bonus star with its violet ring, its little messenger, and the light star that sits on an element
STAR = ('#7d3c0a', '#e8840c', '#ffc22a', '#ffef86', '#fffde0')
s = Svg(*BOARD)
s.layer('halo')
s.ell(0, 0, 38, 38, s.rad(0, 0, 38, (.4, '#fff3b0', .95), (.7, '#ff9af0', .45), (1, '#b45cff', 0)))
s.layer('ring')
rim = roundpoly(star(35.5, 22, -90, 5, 0, 2), 9)
s.path(rim, SHADOW, stroke=SHADOW, stroke_width=3, opacity=.26, transform='translate(1 3)')
s.path(rim, s.lin(-24, -28, 24, 30, (0, '#ffb8ff'), (.5, '#c25cf4'), (1, '#6a2cc4')), stroke='#3f1480', stroke_width=4, paint_order='stroke')
s.layer('star')
d = roundpoly(star(28, 14.6, -90, 5, 0, 2), 7)
s.solid(d, STAR, (-27, -26, 54, 52), drop=False, rim=4, line=2.2,
        over=lambda: (s.path('M-17 -4C-11 -6 -7 -6 -5 -10L-1 -18C-3 -7 -8 -1 -16 0Z', '#fff', opacity=.9), s.ell(-11, 9, 2.3, 2.5, '#fff', opacity=.75)))
s.layer('sparkle')
s.path(sparkle(27, -25, 4.4) + sparkle(-29, 25, 3.6), '#fff', stroke='#d65cf0', stroke_width=1)
s.save('board/bonus_star.svg')

s = Svg(-20, -20, 40, 40)
s.layer('star')
s.ell(0, 0, 20, 20, s.rad(0, 0, 20, (.35, '#fff6b0', .95), (1, '#ffb71f', 0)))
s.solid(roundpoly(star(13.5, 7, -90, 5, 0, 1), 4), STAR, (-13, -13, 26, 26), drop=False, rim=2.4, line=2)
s.save('board/small_star.svg')

s = Svg(-20, -20, 40, 40)
s.layer('sun')
rays = roundpoly(star(18, 11, -90, 8), 3)
s.solid(rays, ('#8a3a0a', '#f08a1a', '#ffc63a', '#fff0a0', '#fffde0'), (-18, -18, 36, 36), drop=True, rim=2.4, line=1.9)
s.ell(0, 0, 8.4, 8.4, s.rad(-3, -3, 13, (0, '#ffffff'), (.6, '#fff6b8'), (1, '#ffd04a')), stroke='#e8840c', stroke_width=1.4)
s.save('board/light_star.svg')

# ---- jar of sand: tilts and pours until it is empty
CLAY = ('#5c2414', '#a84a24', '#e07c3c', '#ffb878', '#ffe8c4')
s = Svg(*BOARD)
s.layer('heap')
s.path('M-36 34C-32 22 -18 18 -6 21C8 15 28 20 36 34Z', s.lin(0, 18, 0, 34, (0, '#ffe9a0'), (1, '#dc9c46')), stroke='#8a5220', stroke_width=2.6)
s.layer('jar')
jar = 'M-12 -25C-13 -19 -27 -13 -27 4C-27 18 -17 27 0 27C17 27 27 18 27 4C27 -13 13 -19 12 -25Z'


def bands():
    s.path('M-30 -3H30V6H-30Z', '#ffe0a0')
    s.path('M-30 -3H30M-30 6H30', 'none', stroke='#8a3a1c', stroke_width=1.8)
    s.path('M-26 4.4L-20 -1L-14 4.4L-8 -1L-2 4.4L4 -1L10 4.4L16 -1L22 4.4L28 -1', 'none', stroke='#d8582c', stroke_width=2.4)


s.solid(jar, CLAY, (-27, -25, 54, 52), extra=bands, rim=4,
        over=lambda: s.path('M-20 -6C-19 -12 -14 -16 -11 -18C-8 -18 -9 -15 -12 -12C-15 -9 -16 -7 -16.4 -4C-17 -1 -20.6 -3 -20 -6Z', '#fff', opacity=.8))
s.path('M-11 -27C-8 -35 8 -35 11 -27Z', s.lin(0, -34, 0, -26, (0, '#fff0b4'), (1, '#eab45a')), stroke='#8a5220', stroke_width=2.6)
lip = 'M-16 -29H16C19 -29 19 -22 16 -22H-16C-19 -22 -19 -29 -16 -29Z'
s.solid(lip, CLAY, (-18, -29, 36, 7), drop=False, line=2.2, rim=2)
s.save('board/sand_bank.svg')

# ---- balloon: striped, with a basket, so that nobody takes it for an apple
SILK = ('#4a0f4c', '#b02a8c', '#f262b8', '#ffb0dc', '#fff0f8')
s = Svg(*BOARD)
s.layer('basket')
s.path('M-12 12L-8 22M12 12L8 22', 'none', stroke='#4a2414', stroke_width=2.6)
s.solid('M-10 21H10L8 32C7 34 -7 34 -8 32Z', ('#4a2414', '#8a4a20', '#c97f3a', '#f0b868', '#ffe3a8'), (-10, 21, 20, 13), line=2.2, rim=2.4)
s.layer('balloon')


def stripes():
    s.path('M-9 -36C-20 -20 -16 4 -7 16H7C16 4 20 -20 9 -36Z', '#fff6e4')
    s.path('M-2.4 -36C-5 -20 -4 4 -2 16H2C4 4 5 -20 2.4 -36Z', '#ffc23a')
    s.path('M-9 -36C-20 -20 -16 4 -7 16M9 -36C20 -20 16 4 7 16M-2.4 -36C-5 -20 -4 4 -2 16M2.4 -36C5 -20 4 4 2 16', 'none', stroke='#8a2a6c', stroke_width=1.7)


s.solid('M0 -34C17 -34 28 -23 28 -9C28 3 18 9 11 15H-11C-18 9 -28 3 -28 -9C-28 -23 -17 -34 0 -34Z', SILK, (-28, -34, 56, 49), extra=stripes, rim=4.4,
        over=lambda: s.path('M-22 -10C-22 -19 -17 -25 -11 -27C-8 -28 -8 -25 -11 -23C-15 -20 -17 -15 -17.6 -9C-18 -5 -22 -6 -22 -10Z', '#fff', opacity=.85))
s.save('board/balloon.svg')
