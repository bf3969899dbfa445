"""Light, dust and pieces that fly. What the game tints is white; pieces of a material have its colours."""
from artkit import *

LIGHT = '#ffffff'


def sheet(name, size, draw, w=None):
    """A picture with its anchor in the middle, size x size units (or w wide)."""
    w = w or size
    s = Svg(-w / 2, -size / 2, w, size)
    s.layer(name)
    draw(s)
    s.save(f'effects/{name}.svg')


def ball(*stops):
    """Soft disc: stops = (offset, opacity)."""
    def draw(s):
        r = s.vb[2] / 2
        s.ell(0, 0, r, r, s.rad(0, 0, r, *((o, LIGHT, a) for o, a in stops)))
    return draw


# ---- light
sheet('glow', 128, ball((0, 1), (.25, .62), (.55, .2), (1, 0)))
sheet('glow_core', 64, ball((0, 1), (.4, .95), (.7, .35), (1, 0)))
sheet('halo', 128, ball((0, 0), (.5, 0), (.72, .8), (.84, .35), (1, 0)))
sheet('ring', 128, ball((0, 0), (.78, 0), (.86, .5), (.9, 1), (.94, .9), (1, 0)))


def flash(s):
    r = 64
    d = ''
    rnd = random.Random(2)
    for i in range(16):
        a, w = i * math.pi / 8 + rnd.uniform(-.08, .08), rnd.uniform(.05, .12)
        q = r * (1 if i % 2 == 0 else rnd.uniform(.55, .8))
        d += f'M0 0L{n(q * math.cos(a - w * .3))} {n(q * math.sin(a - w * .3))}L{n(q * math.cos(a + w * .3))} {n(q * math.sin(a + w * .3))}Z'
        d += f'M{n(14 * math.cos(a - .2))} {n(14 * math.sin(a - .2))}L{n(q * .9 * math.cos(a))} {n(q * .9 * math.sin(a))}L{n(14 * math.cos(a + .2))} {n(14 * math.sin(a + .2))}Z'
    s.path(d, s.rad(0, 0, r, (0, LIGHT, 1), (.4, LIGHT, .8), (1, LIGHT, 0)))
    s.ell(0, 0, 30, 30, s.rad(0, 0, 30, (0, LIGHT, 1), (.4, LIGHT, .8), (1, LIGHT, 0)))


sheet('flash', 128, flash)
sheet('drop', 28, lambda s: s.path('M0 -11C5 -3 7 1 7 4C7 9 3 11 0 11C-3 11 -7 9 -7 4C-7 1 -5 -3 0 -11Z', s.lin(-6, -8, 6, 8, (0, '#ffffff'), (.5, '#a8e8ff'), (1, '#4ab0f0')), stroke='#14506f', stroke_width=2), 18)


def ray(s):
    """Points right, brightest a little behind its head."""
    s.path('M-64 0C-20 -7 30 -8 58 -4C64 -2 64 2 58 4C30 8 -20 7 -64 0Z', s.lin(-64, 0, 64, 0, (0, LIGHT, 0), (.7, LIGHT, .8), (.92, LIGHT, 1), (1, LIGHT, .6)))


def beam(s):
    """Runs across the board, pointed at both ends; stretches in length."""
    s.path('M-64 0C-54 -11 -44 -14 -30 -14H30C44 -14 54 -11 64 0C54 11 44 14 30 14H-30C-44 14 -54 11 -64 0Z', s.lin(0, -14, 0, 14, (0, LIGHT, 0), (.36, LIGHT, .5), (.47, LIGHT, 1), (.53, LIGHT, 1), (.64, LIGHT, .5), (1, LIGHT, 0)))


def sun_rays(s):
    """Turns slowly behind a prize."""
    d = ''
    for i in range(12):
        a = i * math.pi / 6
        d += f'M0 0L{n(160 * math.cos(a - .13))} {n(160 * math.sin(a - .13))}L{n(160 * math.cos(a + .13))} {n(160 * math.sin(a + .13))}Z'
    s.path(d, s.rad(0, 0, 160, (0, LIGHT, .9), (.5, LIGHT, .45), (1, LIGHT, 0)))


sheet('ray', 16, ray, 128)
sheet('beam', 28, beam, 128)
sheet('sun_rays', 320, sun_rays)


def bolt():
    """Strikes from its anchor to the right, as far as the board is wide."""
    s = Svg(0, -40, 960, 80)
    s.layer('bolt')
    rnd = random.Random(5)
    x, points = 0, [(0, 0)]
    while x < 930:
        x += rnd.uniform(26, 52)
        points.append((x, (-1) ** len(points) * rnd.uniform(7, 21)))
    points.append((960, 0))
    d = 'M' + 'L'.join(f'{n(x)} {n(y)}' for x, y in points)
    for width, colour, opacity in ((34, '#a66bff', .28), (19, '#7a3cf0', .85), (11, '#ffd84a', 1), (5, '#fffdf0', 1)):
        s.path(d, 'none', stroke=colour, stroke_width=width, opacity=opacity, stroke_linecap='round')
    for i in range(3, len(points) - 2, 4):
        x, y = points[i]
        side = math.copysign(1, y)
        s.path(f'M{n(x)} {n(y)}L{n(x + 14)} {n(y + side * 9)}L{n(x + 32)} {n(y + side * 11)}', 'none', stroke='#ffe98a', stroke_width=4, stroke_linecap='round')
    s.save('effects/bolt.svg')


bolt()

# ---- sparks and dust
sheet('spark', 32, lambda s: (s.ell(0, 0, 10, 10, s.rad(0, 0, 10, (0, LIGHT, .6), (1, LIGHT, 0))), s.path(sparkle(0, 0, 15), LIGHT)))
sheet('star', 32, lambda s: s.path(roundpoly(star(14.6, 7.4, -90, 5, 0, 1), 4), LIGHT))
sheet('dot', 16, ball((0, 1), (.5, 1), (.75, .6), (1, 0)))


def puff(s):
    for x, y, r, a in ((-9, 5, 21, .75), (10, 6, 20, .7), (0, -6, 24, .8)):
        s.ell(x, y, r, r, s.rad(x, y, r, (0, LIGHT, a), (.5, LIGHT, a * .5), (1, LIGHT, 0)))


sheet('dust', 64, puff)


def swirl(s):
    """Arms of a whirl that pulls things in."""
    d = ''
    for i in range(3):
        a0 = i * 2 * math.pi / 3
        arm = [(58 * (1 - t / 14) ** 1.1, a0 + t * .24) for t in range(14)]
        out = [(q * math.cos(a), q * math.sin(a)) for q, a in arm]
        back = [((q * .8) * math.cos(a + .1), (q * .8) * math.sin(a + .1)) for q, a in reversed(arm)]
        d += 'M' + 'L'.join(f'{n(x)} {n(y)}' for x, y in out + back) + 'Z'
    s.path(d, s.rad(0, 0, 60, (0, LIGHT, 1), (.5, LIGHT, .75), (1, LIGHT, .1)))


sheet('swirl', 128, swirl)


def flame(s):
    s.path('M0 -28C10 -16 16 -8 14 8C12 20 6 27 0 27C-6 27 -12 20 -14 8C-15 0 -7 -6 0 -28Z', s.lin(0, -28, 0, 27, (0, '#ff5a1e', .3), (.4, '#ff8a1e'), (1, '#ffd84a')))
    s.path('M0 -6C5 2 8 6 7 13C6 20 -6 20 -7 13C-8 8 -3 4 0 -6Z', '#fffbd0')


sheet('flame', 64, flame)

# ---- pieces of what breaks, three of each kind
SHARDS = ('M-12 -7L8 -10L13 2L1 10L-11 6Z', 'M-9 -11L4 -8L11 5L-2 11L-10 2Z', 'M-13 -2L-3 -10L12 -4L8 7L-7 8Z')
for kind, ramp in dict(stone=('#2f2a52', '#575386', '#8d8cba', '#c6c9ea', '#f4f6ff'), brick=('#4a2a3a', '#7d5060', '#b98a84', '#e6c2ae', '#fff0dc'),
                       basalt=('#1f1a44', '#3c3474', '#6156a4', '#9a90dc', '#dcd6ff'), ice=('#2b6fb5', '#5ab0ec', '#a8e2ff', '#e8fbff', '#ffffff'),
                       gold=R['gold'], glass=('#3c5a9c', '#7fb0e6', '#cfeaff', '#f4fcff', '#ffffff')).items():
    for i, d in enumerate(SHARDS, 1):
        sheet(f'piece_{kind}_{i}', 32, lambda s: (s.solid(d, ramp, (-13, -11, 26, 22), drop=False, line=1.9, rim=2.4),
                                                  s.path('M-7 -4L2 -6', 'none', stroke='#fff', stroke_width=2, stroke_linecap='round', opacity=.8)))
WOOD = ('#4a2414', '#7c4322', '#b9733a', '#e0a45c', '#f9d49a')
for i, (d, grain) in enumerate((('M-15 -4L12 -6L15 -1L9 1L14 5L-13 5L-9 1Z', 'M-7 0L6 -.6'), ('M-12 -5L-4 -7L13 -2L10 4L-3 3L-14 6Z', 'M-7 0L6 -.6'), ('M-8 -8L9 -5L7 0L12 7L-6 8L-3 2Z', 'M-1 1L4 .8')), 1):
    sheet(f'piece_wood_{i}', 36, lambda s: (s.path(d, s.lin(-12, -8, 12, 8, (0, WOOD[4]), (.5, WOOD[3]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=3.8, paint_order='stroke'),
                                            s.path(grain, 'none', stroke=WOOD[1], stroke_width=1.4, stroke_linecap='round')))
sheet('piece_link', 36, lambda s: (s.path('M-4 8C-15 6 -14 -8 0 -8C8 -8 12 -5 12 0', 'none', stroke='#1f2550', stroke_width=9),
                                   s.path('M-4 8C-15 6 -14 -8 0 -8C8 -8 12 -5 12 0', 'none', stroke='#a3b0da', stroke_width=4.8),
                                   s.path('M-9 -3C-7 -6 -3 -7.6 1 -7.6', 'none', stroke='#fff', stroke_width=1.5, stroke_linecap='round')))
sheet('piece_rag', 36, lambda s: s.path('M-13 -8C-6 -12 2 -5 9 -9L13 6C6 10 -2 3 -10 8Z', s.lin(-12, -9, 12, 8, (0, '#f2c0de'), (1, '#b05c9c')), stroke='#6e2a5e', stroke_width=2.2))
sheet('grain', 12, lambda s: s.ell(0, 0, 4, 3.6, s.rad(-1, -1, 5, (0, '#fff6c8'), (1, '#dc9c46')), stroke='#8a5220', stroke_width=1.2))
sheet('leaf', 32, lambda s: (s.path('M-13 8C-13 -6 0 -13 14 -11C13 3 2 12 -13 8Z', s.lin(-10, -10, 10, 10, (0, '#c4f76e'), (1, '#229044')), stroke='#12502f', stroke_width=3.8, paint_order='stroke'),
                             s.path('M-11 7C-3 3 4 -3 10 -8', 'none', stroke='#12703c', stroke_width=1.5, stroke_linecap='round')))
sheet('petal', 28, lambda s: s.path('M0 12C-12 4 -10 -9 0 -12C10 -9 12 4 0 12Z', s.lin(-8, -10, 8, 12, (0, '#ffffff'), (1, '#d9d3e6'))))
sheet('feather', 40, lambda s: (s.path('M-16 13C-17 0 -4 -14 17 -15C16 -2 4 12 -10 11Z', s.lin(-12, -12, 12, 12, (0, '#ffffff'), (1, '#c3cff4')), stroke='#3c447e', stroke_width=3.6, paint_order='stroke'),
                                s.path('M-16 15C-6 6 4 -3 13 -11M-4 4L-3 9M3 -2L6 3', 'none', stroke='#8f9ad6', stroke_width=1.6, stroke_linecap='round')))
sheet('bubble', 40, lambda s: (s.ell(0, 0, 17, 17, s.rad(-3, -4, 19, (0, LIGHT, .1), (.7, '#c8f2ff', .3), (1, '#8fdcff', .85)), stroke=LIGHT, stroke_width=1.6),
                               s.path('M-11 -3C-10 -9 -5 -12 0 -12', 'none', stroke=LIGHT, stroke_width=3, stroke_linecap='round')))
sheet('confetti', 20, lambda s: s.path('M-7 -4C-2 -7 2 -1 7 -4V4C2 7 -2 1 -7 4Z', s.lin(0, -6, 0, 6, (0, '#ffffff'), (1, '#d0cadc'))))

# ---- the great hammer that falls on a cell (its anchor is where it strikes)
s = Svg(-50, -120, 190, 130)
s.g(transform='translate(6 -2) rotate(-14)')
s.layer('handle')
h = 'M20 -48L122 -52C129 -52 129 -34 122 -34L20 -38Z'
s.path(h, s.lin(0, -52, 0, -34, (0, '#ffd89a'), (.5, '#d08f4a'), (1, '#8a4a20')), stroke='#4a2410', stroke_width=5.6, paint_order='stroke')
s.path('M92 -50.6V-35.4M102 -51V-35', 'none', stroke='#e23450', stroke_width=5)
s.layer('head')
d = 'M-21 -92H21C27 -92 29 -89 28 -84L23 -46L28 -8C29 -3 27 0 21 0H-21C-27 0 -29 -3 -28 -8L-23 -46L-28 -84C-29 -89 -27 -92 -21 -92Z'
s.solid(d, ('#28305a', '#56639a', '#9fadd8', '#e8eefc', '#ffffff'), (-28, -92, 56, 92), rim=6, drop=False, line=3,
        over=lambda: s.path('M-17 -78L-14 -50C-13 -45 -6 -46 -7 -51L-9 -78C-10 -84 -18 -84 -17 -78Z', '#fff', opacity=.85))
for y in (-76, -16):
    s.path(f'M-29 {y - 5.5}H29V{y + 5.5}H-29Z', s.lin(-28, 0, 28, 0, (0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.8)
s.path(turn(roundpoly(star(12.5, 6.4, -90), 3), 0, 0, -45), '#ffd04a', stroke='#7d3c0a', stroke_width=5, paint_order='stroke')
s.close()
s.end()
s.save('effects/hammer.svg')
