"""Decorations that can only be won: a lantern for feasts, and a wish that came true."""
from town_deco import *

IRON = ('#1d2148', '#39427a', '#5c69a8', '#97a5dc', '#dfe7ff')
ROSE = ('#6b0f2b', '#c81e52', '#ff5a7e', '#ffb0a8', '#fff0dc')
HONEY = ('#7d3c0a', '#e07a10', '#ffb92e', '#ffe88a', '#fffbd8')


def paper_lamp(s, x, y, ramp):
    """A round lamp of paper that glows from within; x, y = where it hangs."""
    s.ell(x, y + 15, 23, 22, s.rad(x, y + 15, 23, (0, ramp[3], .7), (.5, ramp[2], .3), (1, ramp[2], 0)))
    s.path(f'M{x} {y - 4}V{y + 3}', 'none', stroke=IRON[0], stroke_width=2.2)
    s.path(f'M{x} {y + 26}V{y + 36}', 'none', stroke=ramp[0], stroke_width=5, stroke_linecap='round')
    s.path(f'M{x} {y + 26}V{y + 36}', 'none', stroke=ramp[2], stroke_width=2.6, stroke_linecap='round')
    body = f'M{x - 6} {y + 3}H{x + 6}C{x + 18} {y + 7} {x + 18} {y + 23} {x + 6} {y + 27}H{x - 6}C{x - 18} {y + 23} {x - 18} {y + 7} {x - 6} {y + 3}Z'
    s.path(body, s.rad(x - 2, y + 13, 18, (0, '#fffef0'), (.35, ramp[3]), (1, ramp[2])), stroke=ramp[0], stroke_width=2.2, stroke_linejoin='round')
    s.path(f'M{x - 3} {y + 4}C{x - 9} {y + 10} {x - 9} {y + 20} {x - 3} {y + 26}M{x + 3} {y + 4}C{x + 9} {y + 10} {x + 9} {y + 20} {x + 3} {y + 26}', 'none', stroke=ramp[1], stroke_width=1.4, opacity=.8)
    s.path(f'M{x - 6} {y + 3}H{x + 6}M{x - 6} {y + 27}H{x + 6}', 'none', stroke=IRON[0], stroke_width=4, stroke_linecap='round')
    s.path(f'M{x - 5} {y + 3}H{x + 5}M{x - 5} {y + 27}H{x + 5}', 'none', stroke='#ffc84e', stroke_width=1.8, stroke_linecap='round')


def bow(s, x, y, ramp):
    s.path(f'M{x - 2} {y + 2}L{x - 9} {y + 15}L{x - 3} {y + 13}L{x} {y + 3}L{x + 4} {y + 13}L{x + 10} {y + 14}L{x + 3} {y + 1}Z', ramp[1], stroke=ramp[0], stroke_width=1.6, stroke_linejoin='round')
    s.path(f'M{x} {y}C{x - 5} {y - 9} {x - 16} {y - 8} {x - 14} {y + 1}C{x - 12} {y + 7} {x - 5} {y + 5} {x} {y}C{x + 5} {y + 5} {x + 12} {y + 7} {x + 14} {y + 1}C{x + 16} {y - 8} {x + 5} {y - 9} {x} {y}Z',
           s.lin(x - 10, y - 8, x + 10, y + 6, (0, ramp[3]), (1, ramp[2])), stroke=ramp[0], stroke_width=1.8, stroke_linejoin='round')
    s.ell(x, y, 3.4, 3.2, ramp[3], stroke=ramp[0], stroke_width=1.5)


@deco('deco_lantern_feast', 96, 122)
def _(s):
    ground_shade(s, 17, 6)
    s.path('M-9 0C-9 -5 -5 -6 -4 -10L-2.8 -104H2.8L4 -10C5 -6 9 -5 9 0C6 4 -6 4 -9 0Z', s.lin(-7, 0, 7, 0, (0, IRON[3]), (.4, IRON[2]), (1, IRON[1])), stroke=IRON[0], stroke_width=2)
    for y in range(-92, -18, 15):
        s.path(f'M-3.6 {y + 7}L3.6 {y}V{y + 5}L-3.6 {y + 12}Z', ROSE[2], stroke=ROSE[0], stroke_width=1.2)
    for k in (-1, 1):
        arm = f'M0 -88C{8 * k} -104 {26 * k} -104 {27 * k} -88'
        s.path(arm, 'none', stroke=IRON[0], stroke_width=5.6, stroke_linecap='round')
        s.path(arm, 'none', stroke=IRON[3], stroke_width=2.2, stroke_linecap='round')
    paper_lamp(s, -27, -84, ROSE)
    paper_lamp(s, 27, -84, HONEY)
    s.path(roundpoly(star(11, 5.2, cy=-108), 2), s.rad(-3, -112, 14, (0, '#fffbd2'), (.5, '#ffd23c'), (1, '#f08a12')), stroke='#7d3c0a', stroke_width=2)
    bow(s, 0, -84, ROSE)


@deco('wish_star', 84, 106)
def _(s):
    """A fallen star that somebody has put on a post, in a scarf; a wish hangs from it on a slip of paper."""
    ground_shade(s, 18, 7)
    s.path('M0 3V-46', 'none', stroke=WOOD[0], stroke_width=10, stroke_linecap='round')
    s.path('M0 3V-46', 'none', stroke=WOOD[3], stroke_width=5.8, stroke_linecap='round')
    s.path('M-2 -4v-12M2 -20v-12', 'none', stroke=WOOD[1], stroke_width=1.4, stroke_linecap='round')
    s.tuft(-9, 4, .9)
    blossoms(s, [(8, 0), (13, 3), (-13, 1)], '#ff8ab8', 3.4)
    s.ell(0, -68, 40, 38, s.rad(0, -68, 40, (0, '#fff3a0', .8), (.5, '#ffe27a', .35), (1, '#ffe27a', 0)))
    s.solid(roundpoly(star(31, 16, cy=-68), 9), HONEY, (-30, -98, 60, 58), drop=False, line=2.6, rim=5,
            over=lambda: s.path('M-17 -74C-13 -82 -7 -86 -3 -90', 'none', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.85))
    s.path('M-9 -70q3 -4 6 0M4 -70q3 -4 6 0', 'none', stroke='#6b2f0c', stroke_width=2.2, stroke_linecap='round')
    s.path('M-4 -62Q.5 -57.5 5 -62', 'none', stroke='#6b2f0c', stroke_width=2, stroke_linecap='round')
    s.dots([(-12, -63.5), (13, -63.5)], 2.8, '#ff9a6a')
    s.path('M-17 -54C-8 -47 9 -47 18 -54L20 -47C10 -39 -9 -39 -19 -47Z', s.lin(0, -54, 0, -40, (0, '#8fd0ff'), (1, '#2f78d8')), stroke='#14306f', stroke_width=2, stroke_linejoin='round')
    s.path('M12 -45L17 -24L25 -27L19 -47Z', s.lin(12, -45, 22, -24, (0, '#7cc4ff'), (1, '#2f78d8')), stroke='#14306f', stroke_width=2, stroke_linejoin='round')
    s.path('M15 -32L22.6 -34.6M13.6 -38L20.8 -40.6', 'none', stroke='#fff6c0', stroke_width=2.2)
    s.path('M-12 -43L-14 -34', 'none', stroke='#7a1232', stroke_width=1.6)
    s.path('M-21 -34L-9 -32L-11 -16L-23 -18Z', '#fff8e6', stroke='#6b3a1c', stroke_width=1.8, stroke_linejoin='round')
    s.path('M-18 -28.6l6 1M-18.6 -24.6l6 1', 'none', stroke='#c89a70', stroke_width=1.4, stroke_linecap='round')
    s.path('M-17 -20.4c-1.6 -2.2 1.4 -3 1.6 -1c.8 -1.8 3.4 -.4 1.4 1.4l-2.2 1.4Z', '#f0304a')


# ---- what the finds of the second chapter leave behind where they were found
STRAW = ('#6a3d12', '#b5741f', '#dfa63a', '#f8d26c', '#fff3b8')
STONE = ('#3b3a68', '#6c6e9c', '#a9accd', '#dcdef0', '#ffffff')


@deco('pony_bed', 92, 66, 26)
def _(s):
    """A bed of straw for a wooden pony, with a biscuit for the night."""
    ground_shade(s, 36, 14)
    s.path('M-34 -6V-34L-22 -40V-12ZM34 -6V-34L22 -40V-12Z', WOOD[2], stroke=WOOD[0], stroke_width=2.2, stroke_linejoin='round')
    s.path('M-22 -40L0 -52L22 -40V-16H-22Z', s.lin(0, -52, 0, -16, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.4, stroke_linejoin='round')
    s.path('M-11 -46V-18M0 -51V-18M11 -46V-18', 'none', stroke=WOOD[1], stroke_width=1.5)
    s.path('M0 -34c-5 -7 -13 0 0 8c13 -8 5 -15 0 -8Z', '#f0304a', stroke='#6b0f2b', stroke_width=1.6)
    s.path('M-33 -10C-34 -24 -14 -27 0 -26C14 -27 34 -24 33 -10C28 2 -28 2 -33 -10Z', s.rad(-8, -22, 44, (0, STRAW[3]), (.6, STRAW[2]), (1, STRAW[1])), stroke=STRAW[0], stroke_width=2.2)
    s.path('M-26 -16l8 5M-14 -22l5 8M4 -23l-3 8M16 -21l-6 7M25 -15l-9 4M-20 -7l9 0M10 -8l10 1', 'none', stroke=STRAW[4], stroke_width=1.8, stroke_linecap='round')
    s.path('M-8 -24C4 -30 24 -26 28 -14L17 -4C12 -12 -2 -16 -12 -12Z', s.lin(-8, -26, 22, -6, (0, '#8fd0ff'), (1, '#2f78d8')), stroke='#14306f', stroke_width=2, stroke_linejoin='round')
    s.path('M-2 -26L-5 -14M10 -26L4 -12M20 -22L12 -8', 'none', stroke='#ffffff', stroke_width=2, opacity=.8)
    s.path('M-34 -12L-30 4H30L34 -12C26 -4 -26 -4 -34 -12Z', s.lin(0, -12, 0, 4, (0, WOOD[3]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.4, stroke_linejoin='round')
    s.ell(-6, 10, 14, 6, '#ffffff', stroke='#3c447e', stroke_width=1.8)
    s.ell(-6, 8.6, 7.6, 4.4, '#f0b46c', stroke='#7c4322', stroke_width=1.6)
    s.dots([(-9, 8), (-5, 7), (-3, 10)], 1, '#5c2414')


@deco('barrel_shade', 96, 104, 26)
def _(s):
    """Barrels under a striped parasol, now that the roof is back on its carousel."""
    ground_shade(s, 36, 14)
    s.barrel(-19, -6, 1.15)
    s.barrel(20, -4, 1.15)
    s.path('M1 2V-84', 'none', stroke=WOOD[0], stroke_width=6.6, stroke_linecap='round')
    s.path('M1 2V-84', 'none', stroke=WOOD[4], stroke_width=3.2, stroke_linecap='round')
    s.barrel(0, 6, 1.2)
    top = 'M1 -96C-20 -94 -40 -78 -44 -58C-38 -52 -33 -52 -27 -57C-21 -50 -15 -50 -9 -55C-3 -49 5 -49 11 -55C17 -50 23 -50 29 -57C35 -52 40 -52 46 -58C42 -78 22 -94 1 -96Z'
    s.path(top, '#fff6e8', stroke='#7a1232', stroke_width=4.6, stroke_linejoin='round', paint_order='stroke')
    s.g(clip_path=s.clip(top))
    for a, b in ((-44, -27), (-9, 11), (29, 46)):
        s.path(f'M1 -97L{a} -50H{b}Z', '#f0485e')
    s.path('M1 -96C22 -94 42 -78 46 -58V-48H10C16 -70 10 -88 1 -96Z', '#3a1636', opacity=.16)
    s.path('M-6 -90C-22 -84 -32 -74 -36 -64', 'none', stroke='#ffffff', stroke_width=4, stroke_linecap='round', opacity=.7)
    s.end()
    s.ell(1, -97, 3.8, 3.8, '#ffd23c', stroke='#7d3c0a', stroke_width=1.8)


@deco('mouse_house', 84, 84, 24)
def _(s):
    """The mice have moved out of the telescope, and taken their furniture along."""
    ground_shade(s, 29, 11)
    s.solid('M-23 -4C-27 -26 -22 -38 0 -38C22 -38 27 -26 23 -4C14 4 -14 4 -23 -4Z', ('#7d4a0c', '#d8921e', '#ffc848', '#ffe894', '#fffbe0'), (-25, -38, 50, 40), drop=False, line=2.4, rim=4)
    s.dots([(-15, -27), (14, -10), (17, -25)], 3.4, '#e09a24', '#a8650f', 1.2)
    s.path('M-31 -30C-24 -58 -10 -72 2 -76C12 -68 26 -54 31 -30C14 -38 -14 -38 -31 -30Z', s.lin(-20, -70, 20, -32, (0, '#ff8a6a'), (.6, '#e0433f'), (1, '#a92c3a')), stroke='#5c1a26', stroke_width=2.6, stroke_linejoin='round')
    s.path('M-20 -46C-8 -51 10 -51 21 -45M-12 -60C-4 -63 8 -63 15 -58', 'none', stroke='#8c2430', stroke_width=1.8)
    s.path('M-17 -50C-12 -60 -7 -66 -2 -70', 'none', stroke='#ffe0c8', stroke_width=2.4, stroke_linecap='round', opacity=.8)
    s.path('M-8 1V-13C-8 -22 8 -22 8 -13V1Z', WOOD[2], stroke=WOOD[0], stroke_width=2.2)
    s.ell(4, -8, 1.6, 1.6, '#ffd23c')
    s.ell(-16, -17, 4.6, 4.8, '#ffe27a', stroke=WOOD[0], stroke_width=1.8)
    s.ell(0, -52, 7.4, 7.4, '#3a1c2a', stroke='#ffe0b0', stroke_width=2.6)
    s.path('M-5 -50C-6 -55 -2 -57 0 -56C2 -57 6 -55 5 -50C4 -46 -4 -46 -5 -50Z', '#b8b2c8', stroke='#4a4468', stroke_width=1.2)
    s.dots([(-4.2, -55), (4.2, -55)], 2.6, '#e8a8b8', '#4a4468', 1)
    s.dots([(-1.8, -51.4), (1.8, -51.4)], .9, '#241a3c')
    s.path('M24 6V-8M33 4V-10M21 -6H36M25 -2L34 -3', 'none', stroke=WOOD[0], stroke_width=3.4, stroke_linecap='round')
    s.path('M24 6V-8M33 4V-10M21 -6H36', 'none', stroke=WOOD[3], stroke_width=1.4, stroke_linecap='round')
    s.tuft(-27, 3, .8)


@deco('cake_stump', 84, 66, 26)
def _(s):
    """A table for somebody who may be at home after all."""
    ground_shade(s, 31, 12)
    s.path('M-24 -16L-28 6C-14 14 14 14 28 6L24 -16Z', s.lin(-26, 0, 26, 0, (0, WOOD[3]), (.5, WOOD[2]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=2.4, stroke_linejoin='round')
    s.path('M-16 -8l-2 14M-4 -6v16M9 -6l1 15M19 -9l3 13', 'none', stroke=WOOD[0], stroke_width=1.4, opacity=.6)
    s.ell(0, -16, 25, 10, WOOD[4], stroke=WOOD[0], stroke_width=2.2)
    s.ell(0, -16, 17, 6.4, 'none', stroke=WOOD[3], stroke_width=1.6)
    s.ell(-3, -18, 18, 7, '#ffffff', stroke='#3c447e', stroke_width=1.8)
    s.path('M-17 -22V-36C-17 -43 11 -43 11 -36V-22C11 -15 -17 -15 -17 -22Z', s.lin(-17, 0, 11, 0, (0, '#f8d0a0'), (1, '#c8854e')), stroke='#6b2f0c', stroke_width=2.2)
    s.path('M-17 -29C-10 -25 4 -25 11 -29', 'none', stroke='#fff6e8', stroke_width=3)
    s.path('M-18 -36C-18 -45 12 -45 12 -36C12 -31 8 -28 6 -33C3 -27 -2 -28 -4 -32C-7 -26 -12 -28 -13 -32C-16 -29 -18 -31 -18 -36Z', '#fff8f0', stroke='#8c5a6a', stroke_width=1.8, stroke_linejoin='round')
    s.dots([(-11, -41), (-3, -44), (5, -41)], 3.4, '#f0304a', '#6b0f2b', 1.4)
    s.dots([(-12, -42.2), (-4, -45.2), (4, -42.2)], .9, '#ffffff')
    s.path('M15 -22V-30H24V-22C24 -17 15 -17 15 -22Z', '#8fd0ff', stroke='#14306f', stroke_width=1.8)
    s.path('M24 -28c6 -1 6 6 0 6', 'none', stroke='#14306f', stroke_width=1.8)
    s.path('M18 -34c-2 -3 2 -4 0 -8', 'none', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round', opacity=.9)
    blossoms(s, [(-26, 4), (-31, 1), (27, 7)], '#ff8ab8', 3.6)


@deco('sea_bowl', 96, 60, 28)
def _(s):
    """A bit of sea for a fountain that is homesick."""
    ground_shade(s, 37, 15)
    s.path('M-34 -18L-24 6C-12 14 12 14 24 6L34 -18Z', s.lin(-30, 0, 30, 0, (0, STONE[3]), (.5, STONE[2]), (1, STONE[1])), stroke=STONE[0], stroke_width=2.4, stroke_linejoin='round')
    s.path('M-26 -4C-12 4 12 4 26 -4', 'none', stroke=STONE[1], stroke_width=1.8)
    s.ell(0, -19, 36, 14, STONE[3], stroke=STONE[0], stroke_width=2.4)
    s.ell(0, -18.6, 29.6, 10.4, s.rad(-8, -22, 34, (0, '#c8fbff'), (.45, '#4cc4f0'), (1, '#2377c8')), stroke='#1b4c92', stroke_width=1.8)
    s.path('M-22 -17q4 -3 8 0t8 0M4 -13q4 -3 8 0t8 0M-4 -24q4 -3 8 0', 'none', stroke='#eafcff', stroke_width=1.8, stroke_linecap='round')
    s.path('M4 -23L10 -15H22L27 -23L18 -20Z', '#fff8e6', stroke='#6b3a1c', stroke_width=1.8, stroke_linejoin='round')
    s.path('M15 -22V-40L25 -24ZM14 -24L8 -26L14 -37Z', '#ffffff', stroke='#6b3a1c', stroke_width=1.8, stroke_linejoin='round')
    s.path('M-25 -26C-31 -38 -20 -48 -12 -44C-2 -42 -2 -28 -10 -22C-16 -18 -23 -20 -25 -26Z', s.rad(-18, -38, 20, (0, '#fff0e8'), (.5, '#ff9cb8'), (1, '#d85c8c')), stroke='#7a2450', stroke_width=2.2)
    s.path('M-12 -22C-17 -28 -21 -35 -20 -44M-12 -22C-14 -30 -15 -38 -12 -44M-12 -22C-10 -30 -8 -36 -5 -38', 'none', stroke='#b83c70', stroke_width=1.5)
    s.dots([(-31, 9), (29, 10), (-24, 13)], 2.8, '#ffd8c0', '#8c4a3c', 1.2)


@deco('thread_reel', 84, 84, 24)
def _(s):
    """Four miles of silver thread, wound up slowly."""
    ground_shade(s, 29, 11)
    for k in (-1, 1):
        leg = f'M{22 * k} 4L{18 * k} -34M{12 * k} 6L{18 * k} -34'
        s.path(leg, 'none', stroke=WOOD[0], stroke_width=7, stroke_linecap='round')
        s.path(leg, 'none', stroke=WOOD[3], stroke_width=3.6, stroke_linecap='round')
    s.path('M-26 -36H28', 'none', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M-26 -36H28', 'none', stroke=WOOD[3], stroke_width=3, stroke_linecap='round')
    s.ell(0, -36, 31, 31, s.rad(0, -36, 31, (0, '#f4f8ff', .75), (.6, '#c8d8ff', .3), (1, '#c8d8ff', 0)))
    s.ell(13, -36, 7, 25, WOOD[2], stroke=WOOD[0], stroke_width=2.4)
    body = 'M-11 -55C-4 -59 6 -59 13 -55C17 -42 17 -30 13 -17C6 -13 -4 -13 -11 -17C-15 -30 -15 -42 -11 -55Z'
    s.path(body, s.lin(0, -58, 0, -14, (0, '#ffffff'), (.35, '#dfe6ff'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=2.2)
    s.path(''.join(f'M{n(-12.6 + abs(y + 36) * .06)} {y}C-4 {y + 3} 8 {y + 3} {n(14.6 - abs(y + 36) * .06)} {y}' for y in range(-53, -17, 5)), 'none', stroke='#7482c4', stroke_width=1.3)
    s.ell(-11, -36, 7, 25, WOOD[4], stroke=WOOD[0], stroke_width=2.4)
    s.ell(-11, -36, 2.4, 5, '#ffc84e', stroke=WOOD[0], stroke_width=1.4)
    s.path('M10 -15C16 -2 28 -8 32 2C34 9 24 12 18 8', 'none', stroke='#3c447e', stroke_width=3.4, stroke_linecap='round')
    s.path('M10 -15C16 -2 28 -8 32 2C34 9 24 12 18 8', 'none', stroke='#eef2ff', stroke_width=1.7, stroke_linecap='round')
    for x, y, r in ((4, -48, 5), (24, -58, 4), (-26, -56, 3.4)):
        s.path(sparkle(x, y, r), '#ffffff')
