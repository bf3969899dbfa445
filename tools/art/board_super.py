"""The seven pieces that blow up part of the board. Sparks are gems with bolts, fires burn: the wider the blast, the bigger the piece."""
from artkit import *

FIRE = ('#7a1420', '#d8320e', '#ff7d1a', '#ffcf3d', '#fff8c4')
VIOLET = ('#35126e', '#5a22b4', '#9446ee', '#d49aff', '#fbe6ff')
AZURE = ('#14306f', '#1c50c4', '#2f9bff', '#9be6ff', '#f0fdff')
GOLD = R['gold']


def glow(s, r, warm=True):
    c = ('#fffbd0', '#ffc53a', '#ff8a1e') if warm else ('#f6f0ff', '#c79aff', '#8a5cff')
    s.ell(0, 0, r, r, s.rad(0, 0, r, (.3, c[0], .95), (.62, c[1], .55), (1, c[2], 0)))


def flames(count, r0, r1, sway, a0=0):
    """A ring of tongues of fire: r0 = valleys, r1 = tips, sway = how far each tip leans, in steps."""
    at = lambda a, r: f'{n(r * math.cos(a))} {n(r * math.sin(a))}'
    step = 2 * math.pi / count
    d = ''
    for i in range(count):
        a = math.radians(a0) + i * step
        tip = r1 * (1 if i % 2 == 0 else .9)
        d += ('' if i else 'M' + at(a, r0)) + f'Q{at(a + step * .22, tip * .96)} {at(a + step * (.5 + sway), tip)}'
        d += f'Q{at(a + step * (.62 + sway * .5), r0 * 1.1)} {at(a + step, r0)}'
    return d + 'Z'


def sparks(s, pts, line='#ff9a1e'):
    s.layer('sparkle')
    s.path(''.join(sparkle(*p) for p in pts), '#fff', stroke=line, stroke_width=1)


def upright(d):
    """A lying shape, standing. Light is painted afterwards, so it stays in its corner."""
    return turn(d, 90)


BOLT = 'M-36 0L-24 -12L-23 -5L-9 -6L-7 1L7 -13L8 -5L23 -5L24 -12L36 0L24 12L23 5L9 6L7 -1L-7 13L-8 5L-23 5L-24 12Z'


def bolt(s, d, upright_):
    s.layer('bolt')
    s.path(d, SHADOW, stroke=SHADOW, stroke_width=6.4, opacity=.26, transform='translate(1 3)')
    s.path(d, stroke='#4a1f86', stroke_width=6.8)
    fill = s.lin(-12, 0, 12, 0, (0, '#fff'), (.45, '#fff8b8'), (1, '#ffb41e')) if upright_ else s.lin(0, -12, 0, 12, (0, '#fff'), (.45, '#fff8b8'), (1, '#ffb41e'))
    s.path(d, fill, stroke='#fffdf0', stroke_width=1.4)


def small_lightning():
    """A charged gem that strikes to all four sides, whichever way its four lay."""
    arm = turn('M0 -35.6L-10.4 -25L-4 -24.4L-8.6 -11.6L-2.4 -12L-3.6 0H3.6L8.4 -17L2.2 -16.6L4.4 -24.4L10.4 -25Z', 0, 0, 0, .95)
    ring = 27.6
    s = Svg(*BOARD)
    s.layer('glow')
    s.ell(0, 0, 38, 38, s.rad(0, 0, 38, (.3, '#fffbd0', 1), (.66, '#ffcf5a', .6), (1, '#d68aff', 0)))
    s.layer('gem')
    s.solid(circle(ring), 'gold', (-ring, -ring, 2 * ring, 2 * ring), rim=4)
    gem = ring - 5
    s.solid(circle(gem), VIOLET, (-gem, -gem, 2 * gem, 2 * gem), drop=False, line=2, rim=4)
    s.layer('bolts')
    arms = ''.join(turn(arm, a) for a in (0, 90, 180, 270))
    s.path(arms, SHADOW, stroke=SHADOW, stroke_width=6, opacity=.3, transform='translate(1 3)')
    s.path(arms, '#3f1480', stroke='#3f1480', stroke_width=6.4)
    s.path(arms, s.lin(-14, -30, 14, 32, (0, '#ffffff'), (.4, '#fff6a8'), (1, '#ffb01c')), stroke='#fffdf0', stroke_width=1.4)
    s.ell(0, 0, 12, 12, s.rad(0, 0, 12, (0, '#ffffff'), (.45, '#ffffff', .95), (1, '#fff6b0', 0)))
    s.layer('sparkle')
    s.path(sparkle(-25.5, -25.5, 5) + sparkle(25.5, 25.5, 5), '#fff', stroke='#ff9a1e', stroke_width=1)
    s.save('board/super_small_lightning.svg')


def big_lightning(name, stands):
    """A long crystal with arrow heads of gold, a bolt from end to end."""
    s = Svg(*BOARD)
    put = upright if stands else (lambda d: d)
    box = lambda w, h: (-h / 2, -w / 2, h, w) if stands else (-w / 2, -h / 2, w, h)
    s.layer('glow')
    s.ell(0, 0, 38, 38, s.rad(0, 0, 38, (.3, '#f0fdff', .95), (.62, '#7fd0ff', .55), (1, '#4a9cff', 0)))
    s.layer('arrows')
    for m in (1, -1):
        s.solid(put(f'M{14 * m} -25C{20 * m} -27 {33 * m} -10 {34 * m} 0C{33 * m} 10 {20 * m} 27 {14 * m} 25Z'), 'gold', box(68, 50), rim=3)
    s.layer('crystal')
    d = put('M-12 -21H12C18 -15 20 -7 20 0C20 7 18 15 12 21H-12C-18 15 -20 7 -20 0C-20 -7 -18 -15 -12 -21Z')
    facets = lambda: s.path(put('M-21 -4L-9 -21H1L-13 21H-20ZM7 -21H12L1 21H-4Z'), '#fff', opacity=.3)
    s.solid(d, AZURE, box(40, 42), drop=False, extra=facets, rim=4)
    b = 'M-37 0L-27 -9L-26 -4L-9 -5L-6 2L7 -13L8 -4.4L26 -4L27 -9L37 0L27 9L26 4L9 5L6 -2L-7 13L-8 4.4L-26 4L-27 9Z'
    bolt(s, put(turn(b, 0, 0, 0, .9)), stands)
    s.save(f'board/super_big_lightning_{name}.svg')


small_lightning()
for stands in (False, True):
    big_lightning('v' if stands else 'h', stands)

# ---- ring of fire: a wreath of flames round a dark gem
s = Svg(*BOARD)
s.layer('glow')
glow(s, 38)
s.layer('fire')
d = flames(9, 23, 33.5, .28)
s.solid(d, FIRE, (-33, -33, 66, 66), fill=s.rad(-3, -4, 36, (.5, '#fff3a0'), (.68, '#ffb72a'), (1, '#f0480e')), rim=3)
s.layer('gem')
hole = 'M0 -17.5A17.5 17.5 0 1 1 0 17.5A17.5 17.5 0 1 1 0 -17.5Z'
s.solid(hole, VIOLET, (-17.5, -17.5, 35, 35), drop=False, rim=3.6,
        over=lambda: (s.path('M-12.5 -4C-12 -11 -6 -14.5 0 -14C4 -14 3 -10.6 0 -10.4C-5 -10 -8 -7 -9 -3C-9.6 -.4 -12.8 -1 -12.5 -4Z', '#fff', opacity=.9),
                      s.ell(-9.5, 4.6, 1.9, 2.3, '#fff', opacity=.7)))
s.path(turn(flames(5, 4.4, 9.6, .2, -90), 0), s.rad(-1, -1, 9, (0, '#fffbd2'), (1, '#ffb01f')), stroke='#ffdf80', stroke_width=.8)
sparks(s, ((-29, 27, 3.6), (29, -28, 4)))
s.save('board/super_fire_ring.svg')

# ---- spark of fire: a burning star
s = Svg(*BOARD)
s.layer('glow')
glow(s, 38)
s.layer('star')
pts = []
for i in range(16):
    r = (35, 17, 27, 17)[i % 4]
    a = math.radians(-90 + i * 22.5)
    pts.append((r * math.cos(a), r * math.sin(a)))
s.solid(roundpoly(pts, 4), FIRE, (-34, -34, 68, 68), fill=s.rad(-3, -4, 36, (0, '#fffbd2'), (.36, '#ffd83f'), (.66, '#ff8a1a'), (1, '#d8320e')), rim=3)
core = roundpoly(star(17, 9, -90, 4), 3)
s.path(core, s.rad(-2, -3, 17, (0, '#ffffff'), (.6, '#fffbd2'), (1, '#ffe27a')))
s.path('M-13 -11C-9 -14 -6 -16 -3 -21M-21 -3L-27 -1', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.85)
sparks(s, ((-29, -27, 4.4), (28, 28, 4.4), (29, -26, 3), (-28, 27, 3)))
s.save('board/super_fire_spark.svg')

# ---- sphere of fire: the heaviest piece, a burning ball in a gold cage
s = Svg(*BOARD)
s.layer('glow')
glow(s, 38)
s.g(transform='translate(0 1.4) scale(.92)')
s.layer('fire')
flame = 'M-30 10C-34 -4 -29 -13 -25 -20C-23 -15 -21 -13 -18 -13C-18 -23 -12 -31 -3 -36C-4 -29 -1 -25 4 -22C8 -24 10 -28 10 -32C18 -27 21 -20 21 -13C24 -14 25 -17 26 -20C31 -12 34 -2 30 11C26 24 14 32 0 32C-14 32 -26 24 -30 10Z'
s.solid(flame, FIRE, (-33, -36, 66, 68), fill=s.lin(0, -36, 0, 20, (0, '#f0480e'), (.5, '#ff9d1f'), (1, '#ffe05a')), rim=3)
s.layer('ball')
ball = 'M0 -14A22 22 0 1 1 0 30A22 22 0 1 1 0 -14Z'


def lava():
    s.path('M-22 4C-14 0 -10 8 -4 6C2 4 2 -6 8 -8M-14 26C-10 18 -2 20 2 14C6 8 14 12 22 6M2 14C4 20 10 22 12 30', 'none', stroke='#ffb52a', stroke_width=4.6, stroke_linecap='round')
    s.path('M-22 4C-14 0 -10 8 -4 6C2 4 2 -6 8 -8M-14 26C-10 18 -2 20 2 14C6 8 14 12 22 6M2 14C4 20 10 22 12 30', 'none', stroke='#fff6b0', stroke_width=1.8, stroke_linecap='round')


s.solid(ball, ('#5c0f1c', '#8a1420', '#d8321c', '#ff8a3a', '#ffe6a0'), (-22, -14, 44, 44), drop=False, extra=lava, rim=4,
        over=lambda: (s.path('M-17 3C-16 -5 -9 -10 -2 -10C2 -10 2 -6 -2 -6C-8 -5 -12 -1 -13 4C-14 7 -17.6 7 -17 3Z', '#fff', opacity=.9), s.ell(-14, 13, 2, 2.6, '#fff', opacity=.7)))
s.close()
s.end()
sparks(s, ((-30, -30, 3.6), (30, -29, 4)))
s.save('board/super_sphere_of_fire.svg')
