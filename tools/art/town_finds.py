"""Things that the player finds, and the three wonders of the town that are put together from them."""
from town_deco import *

PAPER = ('#6b3a1c', '#dba868', '#f8e3b6', '#fffaf0', '#ffffff')
GLASS = ('#14306f', '#2c7cd0', '#7cd0ff', '#d4f6ff', '#ffffff')
SHELL = ('#7a2450', '#d85c8c', '#ff9cb8', '#ffd4dc', '#fff6f2')


# ---- the telescope
@found('star_lens')
def star_lens(s):
    s.solid(circle(25), BRASS, (-25, -25, 50, 50), rim=4)
    s.solid(circle(17), GLASS, (-17, -17, 34, 34), rim=3, line=2, drop=False, over=lambda: shine(s, 'M-12 -3C-12 -9 -7 -13 -2 -13C1 -13 1 -10 -1 -9C-5 -8 -8 -5 -8.4 -1C-9 2 -12 1 -12 -3Z'))
    s.path(sparkle(8, 7, 5), '#fff')
    s.dots([(21 * math.cos(i * math.pi / 4), 21 * math.sin(i * math.pi / 4)) for i in range(8)], 1.4, '#8a5210')


@found('star_tube')
def star_tube(s):
    s.g(transform='rotate(-38)')
    s.solid('M-28 -7H4V7H-28Z', BRASS, (-28, -7, 32, 14), rim=3, line=2.4)
    s.solid('M2 -10H24V10H2Z', ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff'), (2, -10, 22, 20), rim=3, line=2.4, drop=False)
    for x, r in ((-28, 9), (2, 12), (23, 12)):
        s.solid(rr(x - 3, -r, 6, 2 * r, 2), BRASS, (x - 3, -r, 6, 2 * r), rim=2, line=2, drop=False)
    s.path('M-22 -4H-2M8 -6H18', 'none', stroke='#fff', stroke_width=2.2, stroke_linecap='round', opacity=.8)
    s.end()


@found('star_chart')
def star_chart(s):
    s.g(transform='scale(.86)')
    s.solid('M-20 -22H20V22H-20Z', ('#180e30', '#243a8c', '#3a62c4', '#7ca8f4', '#dceaff'), (-20, -22, 40, 44), rim=3, line=2.4)
    stars = [(-12, 8), (-6, -4), (3, -9), (12, -3), (8, 9)]
    s.path('M' + 'L'.join(f'{x} {y}' for x, y in stars) + 'Z', 'none', stroke='#a8ccff', stroke_width=1.6, stroke_dasharray='3 2')
    s.path(''.join(sparkle(x, y, 4.6) for x, y in stars), '#fff3a0')
    for y in (-23, 23):
        s.solid(rr(-25, y - 4, 50, 8, 4), PAPER, (-25, y - 4, 50, 8), rim=2, line=2.2, drop=False)
    s.end()


# ---- the carousel
@found('round_horse')
def round_horse(s):
    s.g(transform='scale(.86)')
    s.path('M0 -29V29', 'none', stroke='#6b3a0c', stroke_width=7, stroke_linecap='round')
    s.path('M0 -29V29', 'none', stroke='#ffd85c', stroke_width=3.4, stroke_linecap='round')
    s.solid('M-22 6C-22 -4 -10 -8 2 -7C4 -14 7 -21 13 -24L15 -20C21 -17 25 -11 25 -7C23 -3 18 -5 15 -6C15 2 14 7 11 10L14 22H8L5 12H-9L-14 23H-20L-16 10C-20 12 -24 18 -27 19C-27 12 -25 8 -22 6Z',
            ('#6a5a9c', '#c4b4e4', '#fff6f0', '#ffffff', '#ffffff'), (-27, -24, 52, 47), rim=3, line=2.4)
    s.path('M2 -7C3 -15 6 -21 12 -24C8 -15 9 -10 6 -3Z', '#ff7ab0', stroke='#8a2450', stroke_width=1.6)
    s.path('M-10 -6C-6 -1 2 -1 6 -4L4 6C0 9 -7 9 -10 6Z', '#e2345f', stroke='#6b0f2b', stroke_width=1.8)
    s.ell(16, -14, 1.7, 2.1, '#2a1a4a')
    s.dots([(-5, 3), (0, 4)], 1.3, '#ffe86b')
    s.end()


@found('round_key')
def round_key(s):
    s.g(transform='scale(.86)')
    s.path('M-20 -12A11 11 0 1 1 -1 -3L0 0L1 -3A11 11 0 1 1 20 -12', 'none')
    for m in (-1, 1):
        s.solid(circle(12, 12 * m, -14) + circle(5, 12 * m, -14), BRASS, (12 * m - 12, -26, 24, 24), rim=3, line=2.2)
        s.ell(12 * m, -14, 5, 5, '#3a2a6c', stroke='#6b3a0c', stroke_width=2)
    s.solid(rr(-5, -10, 10, 38, 3), BRASS, (-5, -10, 10, 38), rim=2.4, line=2.2)
    s.solid(rr(3, 12, 12, 6, 2) + rr(3, 21, 9, 6, 2), BRASS, (3, 12, 12, 15), rim=2, line=2, drop=False)
    s.end()


@found('round_top')
def round_top(s):
    d = 'M0 -24C10 -14 22 -8 29 2C24 12 -24 12 -29 2C-22 -8 -10 -14 0 -24Z'
    s.solid(d, 'red', (-29, -24, 58, 36), rim=3, extra=lambda: (
        s.path('M0 -24C-8 -14 -18 -6 -20 10H-8C-8 -4 -4 -14 0 -24C4 -14 8 -4 8 10H20C18 -6 8 -14 0 -24Z', '#fff6e4')))
    for i, x in enumerate((-24, -12, 0, 12, 24)):
        s.path(f'M{x - 6} 5A6 7 0 0 0 {x + 6} 5Z', '#ffd23c' if i % 2 else '#4aa8ff', stroke='#4a2414', stroke_width=1.8)
    s.path('M0 -24V-30', 'none', stroke='#6b3a0c', stroke_width=3)
    s.path('M0 -31L10 -28L0 -25Z', '#ffb71f', stroke='#6b3a0c', stroke_width=1.8)
    s.path('M0 12V28M-18 10V22M18 10V22', 'none', stroke='#b8781c', stroke_width=4, stroke_linecap='round')


# ---- the moon harp
@found('moon_shell')
def moon_shell(s):
    s.solid('M0 25C-10 22 -28 8 -27 -6C-24 -14 -18 -18 -13 -16C-10 -24 -4 -27 0 -24C4 -27 10 -24 13 -16C18 -18 24 -14 27 -6C28 8 10 22 0 25Z', SHELL, (-27, -26, 54, 51), rim=4,
            extra=lambda: s.path('M0 24L-19 -8M0 24L-10 -15M0 24V-22M0 24L10 -15M0 24L19 -8', 'none', stroke='#d85c8c', stroke_width=2.6, opacity=.75))
    s.solid(rr(-8, 18, 16, 9, 4), SHELL, (-8, 18, 16, 9), rim=2, line=2.2, drop=False)


@found('moon_thread')
def moon_thread(s):
    for y in (-20, 20):
        s.solid(rr(-18, y - 5, 36, 10, 4), OAK, (-18, y - 5, 36, 10), rim=2.4, line=2.4)
    s.solid('M-14 -15H14C17 -5 17 5 14 15H-14C-17 5 -17 -5 -14 -15Z', STEEL, (-16, -15, 32, 30), rim=3, line=2.2, drop=False,
            extra=lambda: s.path(''.join(f'M-18 {y}L18 {y + 5}' for y in range(-18, 15, 5)), 'none', stroke='#7c8cc4', stroke_width=1.6))
    s.path('M14 8C26 6 20 22 29 20', 'none', stroke='#3c447e', stroke_width=4.4, stroke_linecap='round')
    s.path('M14 8C26 6 20 22 29 20', 'none', stroke='#eef2ff', stroke_width=2, stroke_linecap='round')


@found('moon_stone')
def moon_stone(s):
    s.ell(0, 0, 30, 30, s.rad(0, 0, 30, (.5, '#bcd0ff', .6), (1, '#bcd0ff', 0)))
    s.solid('M7 -25A25 25 0 1 0 24 12A20 20 0 1 1 7 -25Z', 'moon', (-25, -25, 49, 50), rim=4, over=lambda: shine(s, 'M-19 -4C-18 -12 -13 -17 -7 -19C-12 -12 -14 -4 -14 4C-16 6 -19.4 1 -19 -4Z'))
    s.path(sparkle(13, -9, 6) + sparkle(20, 3, 3.6), '#fff3a0', stroke='#cf9408', stroke_width=.8)


# ---- where the Collector kept them all
@found('suitcase')
def suitcase(s):
    s.solid('M-22 -26H22L27 0H-27Z', ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff'), (-27, -26, 54, 26), rim=3, line=2.6,
            extra=lambda: s.path('M-14 -26L-17 0M0 -26V0M14 -26L17 0', 'none', stroke='#331c56', stroke_width=1.6, opacity=.6))
    s.solid('M-29 0H29L26 24H-26Z', OAK, (-29, 0, 58, 24), rim=3, line=2.6, drop=False,
            extra=lambda: s.path('M-16 0V24M16 0V24', 'none', stroke=OAK[1], stroke_width=5))
    s.path('M-8 8C-8 15 8 15 8 8', 'none', stroke=OAK[0], stroke_width=5, stroke_linecap='round')
    for x in (-16, 16):
        s.solid(rr(x - 4, -1, 8, 9, 2), BRASS, (x - 4, -1, 8, 9), rim=1.6, line=1.8, drop=False)


# ---- what they become
@deco('telescope', 96, 118, 26)
def _(s):
    ground_shade(s, 30)
    for x, y in ((-24, 2), (22, 4), (2, 14)):
        s.path(f'M0 -44L{x} {y}', 'none', stroke=OAK[0], stroke_width=8, stroke_linecap='round')
        s.path(f'M0 -44L{x} {y}', 'none', stroke=OAK[2], stroke_width=4.4, stroke_linecap='round')
    s.g(transform='translate(0 -56) rotate(-36)')
    s.solid('M-40 -7H-4V7H-40Z', BRASS, (-40, -7, 36, 14), rim=3, line=2.4, drop=False)
    s.solid('M-6 -11H32V11H-6Z', ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff'), (-6, -11, 38, 22), rim=4, line=2.4, drop=False)
    s.path(sparkle(8, -1, 5) + sparkle(20, 3, 3.4), '#ffe86b')
    for x, r in ((-40, 9), (-5, 13), (32, 14)):
        s.solid(rr(x - 3.5, -r, 7, 2 * r, 2.4), BRASS, (x - 3.5, -r, 7, 2 * r), rim=2, line=2.2, drop=False)
    s.end()
    s.solid(circle(8, 0, -48), BRASS, (-8, -56, 16, 16), rim=2, line=2.2, drop=False)


@deco('carousel', 190, 220, 16)
def _(s):
    s.g(transform='translate(0 -42)')      # the anchor is at the front of its cells, not in their middle
    s.ell(6, 16, 84, 40, '#23204a', opacity=.28)
    s.solid('M-78 0V14A78 37 0 0 0 78 14V0Z', ('#5c1a26', '#a53a38', '#d9603f', '#f7955a', '#ffdca0'), (-78, 0, 156, 52), rim=3, line=2.6, drop=False)
    s.ell(0, 0, 78, 37, s.lin(0, -37, 0, 37, (0, '#f3c582'), (1, '#fff0cc')), stroke='#5c1a26', stroke_width=2.6)
    s.dots([(78 * math.cos(a) * .99, 8 + 37 * math.sin(a)) for a in (i * math.pi / 9 for i in range(1, 9))], 3, '#ffe86b', '#7d3c0a')
    s.solid('M-15 -104H15V6C10 12 -10 12 -15 6Z', ('#123f4c', '#1f7480', '#35a69c', '#74d8b4', '#dcffd8'), (-15, -104, 30, 116), rim=3, line=2.4, drop=False)
    horse = 'M-22 6C-22 -4 -10 -8 2 -7C4 -14 7 -21 13 -24L15 -20C21 -17 25 -11 25 -7C23 -3 18 -5 15 -6C15 2 14 7 11 10L14 22H8L5 12H-9L-14 23H-20L-16 10C-20 12 -24 18 -27 19C-27 12 -25 8 -22 6Z'
    for x, y, k, saddle in ((-52, -40, .8, '#4aa8ff'), (50, -44, .8, '#ffb71f'), (2, -18, 1, '#e2345f')):
        s.path(f'M{x} -108V{y + 36}', 'none', stroke='#6b3a0c', stroke_width=6, stroke_linecap='round')
        s.path(f'M{x} -108V{y + 36}', 'none', stroke='#ffd85c', stroke_width=2.8, stroke_linecap='round')
        s.g(transform=f'translate({x} {y}) scale({k})')
        s.solid(horse, ('#6a5a9c', '#c4b4e4', '#fff6f0', '#ffffff', '#ffffff'), (-27, -24, 52, 47), rim=3, line=2.4, drop=False)
        s.path('M2 -7C3 -15 6 -21 12 -24C8 -15 9 -10 6 -3Z', '#ff7ab0', stroke='#8a2450', stroke_width=1.6)
        s.path('M-10 -6C-6 -1 2 -1 6 -4L4 6C0 9 -7 9 -10 6Z', saddle, stroke='#4a2414', stroke_width=1.8)
        s.ell(16, -14, 1.7, 2.1, '#2a1a4a')
        s.end()
    roof = 'M0 -164C22 -136 60 -122 86 -100C70 -74 -70 -74 -86 -100C-60 -122 -22 -136 0 -164Z'
    s.solid(roof, 'red', (-86, -164, 172, 88), rim=4, line=2.8, drop=False, extra=lambda: s.path(
        'M0 -164C-16 -136 -46 -118 -66 -86L-40 -80C-30 -112 -12 -140 0 -164C-2 -140 -12 -110 -14 -77H14C12 -110 2 -140 0 -164C12 -140 30 -112 40 -80L66 -86C46 -118 16 -136 0 -164Z', '#fff6e4'))
    for i in range(9):
        a = math.pi * (i + .5) / 9
        x, y = -84 * math.cos(a), -100 + 21 * math.sin(a)
        s.path(f'M{n(x - 10)} {n(y - 3)}Q{n(x)} {n(y + 17)} {n(x + 10)} {n(y - 3)}Z', '#ffd23c' if i % 2 else '#4aa8ff', stroke='#4a2414', stroke_width=2)
    s.solid(circle(7, 0, -167), 'gold', (-7, -174, 14, 14), rim=2, line=2.2, drop=False)
    s.end()


@deco('moon_harp', 104, 132, 26)
def _(s):
    ground_shade(s, 30)
    s.solid('M-30 -4C-30 -14 30 -14 30 -4V4C30 16 -30 16 -30 4Z', ('#3b3a68', '#8c8fb6', '#c9cbe0', '#eef0fc', '#ffffff'), (-30, -14, 60, 28), rim=3, line=2.4, drop=False)
    for i in range(7):
        x = -15 + i * 6
        s.path(f'M{x} {-106 + i * 4}V{-12 - i * 4}', 'none', stroke='#f4f8ff', stroke_width=1.8)
    s.solid('M-22 -8C-30 -40 -32 -78 -24 -104C-18 -122 2 -122 14 -108C22 -98 30 -100 36 -108C38 -92 28 -84 18 -88C4 -94 -6 -108 -12 -98C-18 -74 -16 -36 -8 -10Z', 'moon', (-32, -120, 70, 112), rim=4, line=2.6, drop=False)
    s.solid('M-12 -10C4 -22 20 -50 26 -88L34 -86C32 -50 16 -16 -2 -4Z', ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff'), (-12, -88, 46, 84), rim=3, line=2.4, drop=False)
    s.solid('M0 8C-6 6 -16 -1 -15 -8C-13 -12 -10 -13 -7 -12C-5 -16 -2 -17 0 -16C2 -17 5 -16 7 -12C10 -13 13 -12 15 -8C16 -1 6 6 0 8Z', SHELL, (-15, -17, 30, 25), rim=2.4, line=2, drop=False)
    s.path(sparkle(-24, -118, 6) + sparkle(40, -112, 5) + sparkle(4, -60, 4), '#fff3a0', stroke='#cf9408', stroke_width=.8)


if __name__ == '__main__':
    for draw in (star_lens, star_tube, star_chart, round_horse, round_key, round_top, moon_shell, moon_thread, moon_stone, suitcase):
        draw()
