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
