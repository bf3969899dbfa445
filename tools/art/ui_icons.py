"""Coloured icons, 64 x 64: boosters, level targets, prizes, sections of the game. `_off` is the same thing without its colour."""
from emblems import *

STAR = ('#7d3c0a', '#d4700c', '#ffb71f', '#ffe86b', '#fffbd2')
SAND = ('#8a5220', '#d0883c', '#f2c46c', '#ffe9a0', '#fffbe0')
PAPER = ('#6b3a1c', '#dba868', '#f8e3b6', '#fffaf0', '#ffffff')
DUST = ('#3b1a6e', '#6a2cc0', '#c85cf0', '#ffb0f4', '#ffe8ff')
FIRE = ('#7a1420', '#d8320e', '#ff7d1a', '#ffcf3d', '#fff8c4')


PRIZE = dict(heart_infinite='heart_infinite_icon', boost_lightnings='Bonus_001', boost_star='Bonus_002', boost_blast_star='Bonus_003')  # as rewards name them


def icon(name, off=False):
    """Draw the decorated function as an icon; off = also its colourless twin."""
    def draw(f):
        for faded in (False, True) if off else (False,):
            s = Svg(*ICON)
            s.layer('icon')
            f(s)
            if faded:
                s.fade()
            prize = [f'Prizes/{PRIZE[name]}.svg'] if name in PRIZE and not faded else []
            s.save(f'ui/icon_{name}{"_off" if faded else ""}.svg', *prize)
        return f
    return draw


def small_star(s, x, y, r, line=2.2):
    d = roundpoly(star(r, r * .52, -90, 5, x, y), r * .28)
    s.solid(d, STAR, (x - r, y - r, 2 * r, 2 * r), rim=r * .16, line=line, drop=False)


def bolt(s, x, y, k, a=0):
    d = turn('M4 -25L-13 3H-2L-8 25L14 -6H2L10 -25Z', a, x, y, k)
    s.path(d, SHADOW, stroke=SHADOW, stroke_width=5, opacity=.26, transform='translate(1 3)')
    s.path(d, s.lin(x - 10 * k, y - 20 * k, x + 8 * k, y + 22 * k, (0, '#ffffff'), (.35, '#fff3a0'), (1, '#ffa81e')), stroke='#4a1f86', stroke_width=5.2, paint_order='stroke')


# ---- boosters
@icon('swap')
def _(s):
    s.g(transform='translate(-9 -5) scale(.5)')
    s.solid(drop, 'blue', (-27, -34, 54, 66), line=4)
    shine(s, 'M-21 8C-22 -4 -11 -11 -4 -19C-4 -9 -14 -4 -14 8C-14 15 -20 15 -21 8Z')
    s.end()
    s.g(transform='translate(11 8) scale(.5)')
    s.solid(apple, 'red', (-31, -20, 62, 52), line=4)
    s.path(blade, '#8fe05a', stroke=R['green'][0], stroke_width=4)
    shine(s, 'M-25 3C-26 -8 -19 -14 -12 -14C-7 -14 -8 -9 -12 -7C-17 -4 -18 2 -18.5 8C-19 13 -24 11 -25 3Z')
    s.end()
    for a in (0, 180):
        arc, tip = turn('M-2 -23C10 -24 18 -17 19 -7', a), turn('M11 -9L27 -9L19 3Z', a)
        s.path(arc + tip, 'none', stroke='#7d3c0a', stroke_width=8.4, stroke_linecap='round')
        s.path(arc, 'none', stroke='#ffd04a', stroke_width=4, stroke_linecap='round')
        s.path(tip, '#ffd04a')


@icon('boost_lightnings', off=True)
def _(s):
    s.ell(0, 0, 29, 29, s.rad(0, 0, 29, (.3, '#ffe98a', .9), (1, '#ffb71f', 0)))
    bolt(s, -8, 0, .98, 14)
    bolt(s, 10, 1, .98, 14)


@icon('boost_star', off=True)
def _(s):
    rim = roundpoly(star(29, 18, -90, 5, 0, 2), 7)
    s.path(rim, SHADOW, opacity=.26, transform='translate(1 3)')
    s.path(rim, s.lin(-20, -24, 20, 26, (0, '#ffb8ff'), (.5, '#c25cf4'), (1, '#6a2cc4')), stroke='#3f1480', stroke_width=4, paint_order='stroke')
    small_star(s, 0, 2, 21)
    s.path(sparkle(22, -19, 5), '#fff', stroke='#d65cf0', stroke_width=1)


@icon('boost_blast_star', off=True)
def _(s):
    pts = []
    for i in range(16):
        r, a = (29, 18)[i % 2], math.radians(-90 + i * 22.5)
        pts.append((r * math.cos(a), r * math.sin(a)))
    s.solid(roundpoly(pts, 4), FIRE, (-29, -29, 58, 58), fill=s.rad(0, 0, 29, (.3, '#fff3a0'), (.65, '#ff9a1e'), (1, '#e0380e')), rim=3, line=2.4)
    small_star(s, 0, 0, 16)


# ---- level targets that have no piece of their own
@icon('target_sand')
def _(s):
    d = 'M-28 22C-26 10 -16 8 -11 -2C-7 -12 -4 -18 2 -18C8 -18 9 -8 14 -1C19 7 27 10 28 22C28 26 -28 26 -28 22Z'
    s.solid(d, SAND, (-28, -18, 56, 44), extra=lambda: s.path('M-20 14C-10 8 -2 18 8 12C14 9 20 13 27 16M-10 2C-4 -3 2 5 10 0', 'none', stroke='#c88a3a', stroke_width=2.4, stroke_linecap='round'), rim=4,
            over=lambda: shine(s, 'M-10 0C-7 -8 -4 -14 0 -15C2 -14 -2 -9 -5 1C-6 4 -11 4 -10 0Z'))


@icon('target_pearl')
def _(s):
    s.solid(circle(23), ('#6a5a9c', '#b8a6dc', '#f2ecff', '#ffffff', '#ffffff'), (-23, -23, 46, 46), rim=5,
            extra=lambda: s.ell(6, 12, 17, 9, '#ffc4ec', opacity=.5),
            over=lambda: (shine(s, 'M-17 -4C-16 -12 -10 -17 -2 -18C2 -18 1 -14 -2 -13C-8 -11 -11 -8 -12 -3C-13 1 -17.4 0 -17 -4Z'), s.ell(-12, 6, 2.2, 2.6, '#fff', opacity=.8)))


@icon('gift')
def _(s):
    s.solid('M-23 -4H23V21C23 25 21 27 17 27H-17C-21 27 -23 25 -23 21Z', ('#4a0f4c', '#a02a8c', '#e85cb4', '#ffa8d8', '#ffe8f6'), (-23, -4, 46, 31), rim=4, line=2.4)
    s.solid('M-26 -13H26C28 -13 28 -11 28 -9V-3C28 -1 28 0 26 0H-26C-28 0 -28 -1 -28 -3V-9C-28 -11 -28 -13 -26 -13Z', ('#4a0f4c', '#b0369a', '#f070c2', '#ffb8e0', '#ffeef8'), (-28, -13, 56, 13), rim=3, line=2.4, drop=False)
    s.path('M-5 -13H5V27H-5Z', s.lin(-5, 0, 5, 0, (0, '#a8f0ff'), (.5, '#4aa8ff'), (1, '#2458c8')), stroke='#14306f', stroke_width=2)
    for m in (-1, 1):
        d = f'M0 -13C{-6 * m} -26 {-20 * m} -31 {-22 * m} -22C{-23 * m} -15 {-10 * m} -12 0 -13Z'
        s.path(d, s.lin(-20, -28, 20, -12, (0, '#b8f4ff'), (.5, '#4aa8ff'), (1, '#2458c8')), stroke='#14306f', stroke_width=2.8)


# ---- lives, moves, time
HEART = 'M0 25C-6 20 -26 8 -26 -9C-26 -22 -9 -27 0 -14C9 -27 26 -22 26 -9C26 8 6 20 0 25Z'


@icon('heart_broken')
def _(s):
    s.solid(HEART, ('#43264f', '#6f4a80', '#a98abc', '#dcc8ea', '#ffffff'), (-26, -23, 52, 48), rim=4, over=lambda: shine(s, 'M-21 -7C-21 -16 -14 -20 -9 -18C-5 -16 -8 -12 -12 -11C-16 -10 -15 -3 -17 0C-19 2 -22 -2 -21 -7Z'))
    s.path('M2 -18L-6 -6L5 1L-4 10L2 26', 'none', stroke='#2a1238', stroke_width=5)
    s.path('M2 -18L-6 -6L5 1L-4 10L2 26', 'none', stroke='#fff6e4', stroke_width=1.6)


@icon('heart_infinite')
def _(s):
    s.solid(HEART, 'red', (-26, -23, 52, 48), rim=4)
    d = 'M0 0C-5 -8 -15 -8 -15 0C-15 8 -5 8 0 0C5 -8 15 -8 15 0C15 8 5 8 0 0Z'
    s.path(d, 'none', stroke='#6b0f2b', stroke_width=9)
    s.path(d, 'none', stroke='#fff8ec', stroke_width=4.6)


@icon('clock')
def _(s):
    s.solid(circle(25), 'gold', (-25, -25, 50, 50), rim=4)
    s.ell(0, 0, 18.4, 18.4, s.rad(-5, -6, 28, (0, '#ffffff'), (1, '#d4ddfa')), stroke='#7d3c0a', stroke_width=2.2)
    s.dots([(13.4 * math.cos(i * math.pi / 2), 13.4 * math.sin(i * math.pi / 2)) for i in range(4)], 1.6, '#7a86c0')
    s.path('M0 0V-10.6M0 0L8 4.6', 'none', stroke='#2a1a4a', stroke_width=4, stroke_linecap='round')
    s.ell(0, 0, 2.6, 2.6, '#e2345f')


@icon('moves')
def _(s):
    for x, y, a in ((-11, 8, -12), (11, -6, 12)):
        s.g(transform=f'translate({x} {y}) rotate({a})')
        s.solid('M-8 4C-11 -6 -9 -17 0 -17C9 -17 11 -6 8 4Z', 'blue', (-10, -17, 20, 21), line=2.2, rim=3)
        s.solid('M-7 8H7C8 15 5 18 0 18C-5 18 -8 15 -7 8Z', 'blue', (-7, 8, 14, 10), line=2.2, rim=2.4)
        s.end()


# ---- riches
@icon('coins')
def _(s):
    for x, y in ((-12, 18), (-12, 10), (-12, 2), (12, 18), (12, 10), (0, 22), (0, 14)):
        s.ell(x, y, 15, 8, '#7d3c0a')
        s.ell(x, y, 12.8, 6, s.lin(x - 12, 0, x + 12, 0, (0, '#fff2a0'), (.4, '#ffb71f'), (1, '#cf6c08')))
        s.ell(x, y - 1.4, 8.6, 3.4, 'none', stroke='#a2520a', stroke_width=1.4)
    s.g(transform='translate(6 -10) rotate(12)')
    s.solid(circle(15), 'gold', (-15, -15, 30, 30), rim=3, line=2.4)
    s.path(turn(crown, 0, 0, -1, .24), '#fff0a0', stroke='#a2520a', stroke_width=1.8)
    s.end()


@icon('dust_pile')
def _(s):
    d = 'M-28 21C-26 10 -15 10 -11 1C-7 -9 -3 -14 2 -14C8 -13 8 -4 13 2C18 9 27 10 28 21C28 26 -28 26 -28 21Z'
    s.solid(d, DUST, (-28, -14, 56, 40), rim=4)
    s.path(sparkle(-12, 13, 5) + sparkle(8, 8, 7) + sparkle(18, 18, 3.6) + sparkle(-2, -20, 6) + sparkle(19, -12, 5) + sparkle(-19, -6, 4), '#fff7ff', stroke='#c85cf0', stroke_width=.8)


@icon('dust_jar')
def _(s):
    def dust():
        s.path('M-26 -4C-16 -10 -8 -1 2 -5C10 -8 18 -3 26 -7V28H-26Z', s.lin(-10, -6, 12, 26, (0, '#ffb0f4'), (.4, '#d65cf0'), (1, '#6a2cc0')))
        s.path('M-26 -4C-16 -10 -8 -1 2 -5C10 -8 18 -3 26 -7', 'none', stroke='#ffe2ff', stroke_width=2.2)
        s.path(sparkle(-9, 9, 4.4) + sparkle(8, 5, 6) + sparkle(14, 17, 3.6) + sparkle(-2, 19, 4), '#fff7ff')
    s.solid('M-15 -17H15C23 -14 25 -8 25 -1V19C25 25 22 27 16 27H-16C-22 27 -25 25 -25 19V-1C-25 -8 -23 -14 -15 -17Z',
            ('#3b1a6e', '#6a4cc0', '#a9b4f0', '#e2f0ff', '#ffffff'), (-25, -17, 50, 44), rim=4, extra=dust,
            over=lambda: s.path('M-20 13V-1C-20 -7 -17 -10 -12 -11C-14 -6 -15 -3 -15 2V13C-15 17 -20 17 -20 13Z', '#fff', opacity=.85))
    s.solid(rr(-16, -27, 32, 10, 3.4), OAK, (-16, -27, 32, 10), rim=2.4, line=2.4, drop=False)


@icon('dust_barrel')
def _(s):
    s.solid('M-22 -8C-20 -16 -12 -15 -8 -21C-4 -27 4 -28 8 -21C12 -15 20 -16 22 -8Z', DUST, (-22, -27, 44, 20), rim=3)
    s.path(sparkle(-8, -14, 4) + sparkle(4, -19, 5) + sparkle(13, -12, 3.4) + sparkle(-20, -22, 4.4) + sparkle(21, -23, 5), '#fff7ff', stroke='#c85cf0', stroke_width=.8)

    def staves():
        s.path('M-13 -10C-17 2 -17 16 -13 28M-4.4 -10C-6 2 -6 16 -4.4 28M4.4 -10C6 2 6 16 4.4 28M13 -10C17 2 17 16 13 28', 'none', stroke='#7c4322', stroke_width=1.8)
        for y in (-2, 19):
            s.path(f'M-30 {y}C-14 {y + 4} 14 {y + 4} 30 {y}', 'none', stroke='#7d3c0a', stroke_width=7.6)
            s.path(f'M-30 {y}C-14 {y + 4} 14 {y + 4} 30 {y}', 'none', stroke=s.lin(-24, 0, 24, 0, *GOLD), stroke_width=4.2)
    s.solid('M-22 -9C-10 -6 10 -6 22 -9C28 2 28 16 22 25C10 29 -10 29 -22 25C-28 16 -28 2 -22 -9Z', OAK, (-27, -9, 54, 37), rim=4, extra=staves,
            over=lambda: shine(s, 'M-21 10C-22 5 -20 1 -18 0C-16 1 -17 5 -17 9C-17 13 -20 14 -21 10Z'))


@icon('bag')
def _(s):
    d = 'M-10 -14C-24 -4 -28 10 -25 20C-23 27 23 27 25 20C28 10 24 -4 10 -14Z'
    s.solid(d, ('#5a2410', '#a4541e', '#dc8a3c', '#ffc47a', '#ffecc4'), (-27, -14, 54, 40), rim=4)
    s.path('M-12 -13C-18 -26 -10 -29 0 -24C10 -29 18 -26 12 -13Z', s.lin(-12, -26, 12, -12, (0, '#ffc47a'), (1, '#b4622a')), stroke='#5a2410', stroke_width=2.8)
    s.path('M-13 -12C-5 -8 5 -8 13 -12', 'none', stroke='#5a2410', stroke_width=7, stroke_linecap='round')
    s.path('M-13 -12C-5 -8 5 -8 13 -12', 'none', stroke='#e2345f', stroke_width=3.6, stroke_linecap='round')
    s.solid(circle(9.4, 0, 9), 'gold', (-9.4, -.4, 18.8, 18.8), line=2, rim=2.4, drop=False)


@icon('purse')
def _(s):
    d = 'M-19 -7C-29 2 -31 23 -17 27H17C31 23 29 2 19 -7Z'
    s.solid(d, ('#123f4c', '#1f7480', '#35a69c', '#74d8b4', '#dcffd8'), (-28, -7, 56, 34), rim=4, line=2.4,
            extra=lambda: s.path('M-9 -8C-13 6 -12 18 -8 28M9 -8C13 6 12 18 8 28', 'none', stroke='#1f7480', stroke_width=2.2),
            over=lambda: shine(s, 'M-23 10C-24 4 -20 -1 -16 -3C-13 -3 -14 0 -16 3C-18 6 -18 9 -18 12C-18 16 -22 15 -23 10Z'))
    frame = 'M-21 -5C-20 -21 20 -21 21 -5'
    s.path(frame, 'none', stroke='#7d3c0a', stroke_width=10.4, stroke_linecap='round')
    s.path(frame, 'none', stroke=s.lin(-20, -18, 20, -4, (0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08')), stroke_width=5.4, stroke_linecap='round')
    for x in (-5.4, 5.4):
        s.solid(circle(5.4, x, -21), 'gold', (x - 5.4, -26.4, 10.8, 10.8), line=2, rim=2, drop=False)


@icon('prestige')
def _(s):
    """The town's badge, so that nobody takes its fame for the stars of won levels."""
    s.solid(circle(26.6), 'gold', (-26.6, -26.6, 53.2, 53.2), line=2.2, rim=2.6)
    s.ell(0, 0, 22.4, 22.4, s.rad(-6, -8, 38, (0, '#9be0ff'), (.45, '#3c93ee'), (1, '#1b4bb0')), stroke='#14306f', stroke_width=2)
    small_star(s, 0, 1.4, 19.4, 2)
    shine(s, turn('M-18 -4C-12 -6 -8 -6 -6 -10L-1 -20C-4 -8 -8 -2 -17 0Z', 0, 0, .6, .64))


@icon('trophy')
def _(s):
    for m in (-1, 1):
        s.path(f'M{14 * m} -17C{30 * m} -20 {28 * m} 2 {10 * m} 4', 'none', stroke='#7d3c0a', stroke_width=9)
        s.path(f'M{14 * m} -17C{30 * m} -20 {28 * m} 2 {10 * m} 4', 'none', stroke='#ffb71f', stroke_width=4)
    s.solid('M-17 -26H17C18 -8 14 7 4 10V17H12C14 17 15 26 13 26H-13C-15 26 -14 17 -12 17H-4V10C-14 7 -18 -8 -17 -26Z', 'gold', (-18, -26, 36, 52), rim=4)
    s.path(roundpoly(star(8, 4, -90, 5, 0, -11), 2), '#fff8d0', stroke='#a2520a', stroke_width=1.6)


@icon('calendar')
def _(s):
    s.solid('M-23 -19H23C25 -19 26 -18 26 -16V21C26 24 24 26 21 26H-21C-24 26 -26 24 -26 21V-16C-26 -18 -25 -19 -23 -19Z', PAPER, (-26, -19, 52, 45), rim=4)
    s.path('M-25 -18H25V-5H-25Z', s.lin(0, -18, 0, -5, (0, '#ff7a84'), (1, '#c42450')), stroke='#5c0f34', stroke_width=2.4)
    for x in (-13, 13):
        s.path(f'M{x} -25V-14', 'none', stroke='#28305a', stroke_width=7.4, stroke_linecap='round')
        s.path(f'M{x} -25V-14', 'none', stroke='#c9d4f6', stroke_width=3.4, stroke_linecap='round')
    small_star(s, 0, 11, 12, 2)


@icon('book')
def _(s):
    s.solid('M-22 -25H17C21 -25 23 -23 23 -19V17H-22Z', ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff'), (-22, -25, 45, 42), rim=4)
    s.path('M-23.2 14C-23.2 10 -20 9 -16 9H24.2V25H-16C-20.4 25 -23.2 22 -23.2 18Z', s.lin(0, 9, 0, 25, (0, '#fffaf0'), (1, '#dba868')), stroke='#331c56', stroke_width=2.8)
    s.path('M-14 14H22.6M-14 19H22.6', 'none', stroke='#c4925a', stroke_width=1.5)
    small_star(s, 1, -8, 11, 2)


@icon('puzzle')
def _(s):
    d = 'M-22 -14H-8C-12 -22 -7 -27 -1 -27C5 -27 10 -22 6 -14H20V0C28 -4 31 1 31 6C31 12 27 16 20 12V26H-22V12C-15 16 -10 12 -10 6C-10 1 -14 -4 -22 0Z'
    s.solid(turn(d, 0, -2, 1, .92), 'green', (-23, -24, 50, 50), rim=4)


@icon('crate')
def _(s):
    s.solid('M-25 -22H25V24H-25Z', ('#4a2410', '#8a4a20', '#c97f3a', '#f0b868', '#ffe3a8'), (-25, -22, 50, 46), rim=4,
            extra=lambda: s.path('M-26 -7H26M-26 9H26', 'none', stroke='#5a2c12', stroke_width=2.2))
    s.path('M-25 24L16 -22H25V-12L-16 24Z', s.lin(-20, -20, 20, 20, (0, '#f7c67c'), (1, '#a35c27')), stroke='#4a2410', stroke_width=2.2)


@icon('tree')
def _(s):
    s.path('M-4 10H4L6 27H-6Z', '#a9642f', stroke='#4a2414', stroke_width=2.8)
    s.solid('M0 -27C9 -27 14 -21 14 -15C22 -14 26 -7 24 0C23 9 14 14 6 12C2 16 -4 16 -7 12C-16 14 -24 8 -24 0C-25 -8 -20 -14 -14 -15C-14 -22 -8 -27 0 -27Z', 'green', (-24, -27, 48, 42), rim=4)
    s.dots([(-10, -3), (6, -11), (11, 4), (-2, 6)], 3, '#ff4a5e', '#6b0f2b', 1)


@icon('brush')
def _(s):
    s.g(transform='rotate(38) scale(.94)')
    s.path('M-4.6 -2L-3.4 -28C-3 -31 3 -31 3.4 -28L4.6 -2Z', s.lin(-4, 0, 4, 0, (0, '#f7c67c'), (1, '#8a4a20')), stroke='#4a2410', stroke_width=2.8)
    s.path('M-7 -4H7V7H-7Z', s.lin(-7, 0, 7, 0, (0, '#f4f7ff'), (.4, '#a9b6de'), (1, '#56639a')), stroke=STEEL[0], stroke_width=2.6)
    s.solid('M-9 7H9C13 16 7 22 0 32C-7 22 -13 16 -9 7Z', 'red', (-11, 7, 22, 25), rim=3, line=2.4)
    s.end()


@icon('tools')
def _(s):
    s.g(transform='translate(0 1) scale(.92)')
    for m in (1, -1):
        s.path(f'M{18 * m} 22L{-13 * m} -13', 'none', stroke='#4a2410', stroke_width=10, stroke_linecap='round')
        s.path(f'M{18 * m} 22L{-13 * m} -13', 'none', stroke='#d08f4a', stroke_width=5, stroke_linecap='round')
    s.solid(turn('M-13 -8H13V5H-13Z', -42, -15, -16), STEEL, (-29, -30, 28, 28), rim=3, line=2.4, drop=False)
    s.solid(turn('M-10 4C-10 -12 10 -12 10 4L0 12Z', 42, 15, -15), STEEL, (3, -28, 26, 26), rim=3, line=2.4, drop=False)
    s.end()


@icon('video')
def _(s):
    s.solid('M-25 -8H25V20C25 23 23 25 20 25H-20C-23 25 -25 23 -25 20Z', 'blue', (-25, -8, 50, 33), rim=4)
    s.path('M-26 -10L22 -22L24 -13L-24 -1Z', '#2a1a4a', stroke='#14306f', stroke_width=2.8)
    s.path('M-19 -12L-13 -4M-8 -15L-2 -7M3 -18L9 -10M14 -20L20 -13', 'none', stroke='#fff8ec', stroke_width=4.4)
    s.path('M-6 1L11 9.5L-6 18Z', '#fff8ec', stroke='#14306f', stroke_width=4, paint_order='stroke')


@icon('postcard')
def _(s):
    d = turn('M-26 -18H26V18H-26Z', -7)
    s.path(d, SHADOW, stroke=SHADOW, stroke_width=5, opacity=.26, transform='translate(1 3)')
    s.path(d, '#fffdf4', stroke='#6b3a1c', stroke_width=5.2, paint_order='stroke')
    s.path(turn('M-22 -14H22V14H-22Z', -7), s.lin(0, -14, 0, 14, (0, '#4a3d9e'), (.5, '#ff9a86'), (1, '#ffe08a')))
    s.path(turn('M-22 14C-14 2 -4 0 4 4C12 8 18 4 22 6V14Z', -7), '#58b84a')
    s.path(turn('M-9 3V-4L-4 -9L1 -4V3Z', -7), '#fff4d8', stroke='#5c1a26', stroke_width=1.6)
    s.path(turn('M-12 -4L-4 -12L4 -4Z', -7), '#e8425a', stroke='#5c1a26', stroke_width=1.6)
    s.solid(turn('M0 9C-12 0 -10 -9 -4 -9C-1.5 -9 0 -7 0 -5C0 -7 1.5 -9 4 -9C10 -9 12 0 0 9Z', 8, 17, 11, 1.15), 'red', (5, 0, 24, 24), line=2.2, rim=2, drop=False)


@icon('potion_green')
def _(s):
    s.solid('M-6 -17H6V-8C17 -4 24 4 24 12C24 22 14 28 0 28C-14 28 -24 22 -24 12C-24 4 -17 -4 -6 -8Z', ('#12502f', '#3a9a6a', '#a8eac0', '#eafff0', '#ffffff'), (-24, -17, 48, 45), rim=4,
            extra=lambda: s.path('M-30 6C-20 0 -10 11 0 6C10 1 20 9 30 4V34H-30Z', s.lin(-10, 4, 12, 30, (0, '#e4ff9a'), (.4, '#6cd84a'), (1, '#178046'))),
            over=lambda: shine(s, 'M-18 11C-18 4 -12 0 -7 -3C-8 3 -13 5 -13.5 12C-14 16 -18 15 -18 11Z'))
    s.path('M-5.5 -19L-6.5 -28H6.5L5.5 -19Z', s.lin(-6, 0, 6, 0, (0, '#f0bc78'), (1, '#a0642c')), stroke='#5a2f18', stroke_width=2.4)


@icon('lamp_idea')
def _(s):
    s.ell(0, -4, 29, 27, s.rad(0, -4, 29, (.3, '#fff3a0', .9), (1, '#ffb71f', 0)))
    s.solid('M0 -25C14 -25 21 -15 19 -4C18 4 10 8 9 15H-9C-10 8 -18 4 -19 -4C-21 -15 -14 -25 0 -25Z', STAR, (-20, -25, 40, 40), rim=4, over=lambda: shine(s, 'M-13 -7C-13 -14 -8 -19 -2 -20C1 -19 -2 -16 -5 -14C-8 -12 -8 -8 -9 -5C-10 -2 -13.6 -4 -13 -7Z'))
    s.path('M-9 16H9V24C6 28 -6 28 -9 24Z', '#a9b6de', stroke=STEEL[0], stroke_width=2.6)


@icon('key')
def _(s):
    s.g(transform='rotate(-40) scale(.95)')
    d = 'M-4 -5V26H4V21H12V14H4V10H10V4H4V-5Z'
    s.solid(d, 'gold', (-4, -5, 16, 31), rim=3, line=2.4)
    s.path(circle(13, 0, -14) + circle(5, 0, -14), '#ffb71f', stroke='#7d3c0a', stroke_width=5, paint_order='stroke', fill_rule='evenodd')
    s.path('M-8 -17C-7 -21 -3 -23 1 -23.4', 'none', stroke='#fffbd2', stroke_width=2.6, stroke_linecap='round')
    s.end()


# ---- events of the town
@icon('event_fair')
def _(s):
    """A pumpkin with an apple beside it."""
    s.g(transform='translate(.8 2.6) scale(.9)')
    s.path('M-6 -18C-8 -26 -4 -29 4 -30', 'none', stroke='#12502f', stroke_width=9, stroke_linecap='round')
    s.path('M-6 -18C-8 -26 -4 -29 4 -30', 'none', stroke='#5cbb45', stroke_width=4.6, stroke_linecap='round')
    s.solid('M-5 -17C5 -23 25 -18 25 2C25 19 11 25 -5 22C-19 25 -30 17 -30 2C-30 -16 -15 -23 -5 -17Z', ('#7a2c0a', '#d05a0e', '#ff8f1f', '#ffc85c', '#fff0b0'), (-30, -22, 56, 47), line=4,
            extra=lambda: s.path('M-5 -17C-13 -6 -13 12 -5 22M-5 -17C3 -6 3 12 -5 22M-17 -19C-27 -8 -24 14 -16 22M9 -18C20 -8 17 14 8 22', 'none', stroke='#c04c0c', stroke_width=2.4))
    s.g(transform='translate(17 15) scale(.42)')
    s.solid(apple, 'red', (-31, -20, 62, 52), line=6)
    s.path(blade, '#8fe05a', stroke=R['green'][0], stroke_width=5)
    s.end()
    s.end()


@icon('event_lanterns')
def _(s):
    """A paper lantern that glows, with a small one behind it."""
    def lantern(x, y, k, ramp):
        s.g(transform=f'translate({x} {y}) scale({k})')
        s.path('M0 -30V-22M0 21V30', 'none', stroke='#7d3c0a', stroke_width=3.4, stroke_linecap='round')
        s.path('M-3 25H3L5 33H-5Z', '#ffb71f', stroke='#7d3c0a', stroke_width=2.6)
        s.solid('M-8 -20C-29 -17 -29 16 -8 19H8C29 16 29 -17 8 -20Z', ramp, (-25, -20, 50, 39), rim=4,
                extra=lambda: s.path('M-5 -20C-13 -10 -13 10 -5 19M5 -20C13 -10 13 10 5 19', 'none', stroke=ramp[1], stroke_width=2.2),
                over=lambda: s.ell(0, 1, 17, 15, s.rad(0, 1, 17, (0, '#fffbd2', .85), (1, '#ffe27a', 0))))
        s.path('M-9 -24H9V-18H-9ZM-9 17H9V22H-9Z', '#ffb71f', stroke='#7d3c0a', stroke_width=2.6)
        s.end()
    lantern(15, -8, .58, R['blue'])
    lantern(-5, 0, .86, R['red'])
