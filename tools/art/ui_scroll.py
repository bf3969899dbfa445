"""What is read: an unrolled scroll with golden knobs (240 x 220, margins 60 sideways, 56 above and below), and the sign of a list."""
from artkit import *


def roll(s, y):
    for x in (9, 231):
        s.ell(x, y + 2, 9, 13, SHADOW, opacity=.3)
        s.ell(x, y, 8.6, 12.4, s.lin(0, y - 12, 0, y + 12, *GOLD), stroke='#6b2f0c', stroke_width=2.2)
        s.ell(x - 2, y - 4, 2, 3, '#fffbd2')
    s.path(rr(14, y - 17, 212, 38, 14), SHADOW, opacity=.28)
    s.path(rr(14, y - 20, 212, 38, 14), '#6b3a1c')
    s.path(rr(16.6, y - 17.4, 206.8, 32.8, 11.6), s.lin(0, y - 18, 0, y + 16, (0, '#fffaf0'), (.3, '#fbe9c4'), (.72, '#e6c48c'), (1, '#c08a4c')))
    s.path(f'M28 {y - 11.6}H212', 'none', stroke='#fff', stroke_width=3.2, stroke_linecap='round', opacity=.9)
    # The paper's edge winds inwards at both ends.
    for x, way in ((23, 1), (217, -1)):
        s.path(f'M{x} {y - 9}C{x + 7 * way} {y - 7} {x + 7 * way} {y + 7} {x} {y + 8}', 'none', stroke='#a9713c', stroke_width=2.2, stroke_linecap='round')


s = Svg(0, 0, 240, 220)
s.layer('scroll')
s.path('M28 32H212V192H28Z', SHADOW, opacity=.26, transform='translate(0 5)')
s.path('M26 30H214V190H26Z', '#8a5a2c')
s.path('M28.4 30H211.6V190H28.4Z', s.lin(28, 0, 212, 0, (0, '#ecd3a0'), (.1, '#fbeccb'), (.5, '#fff8e8'), (.9, '#fbeccb'), (1, '#e8cc96')))
s.path('M28.4 38H211.6V54H28.4Z', s.lin(0, 38, 0, 54, (0, '#a9713c', .42), (1, '#a9713c', 0)))
s.path('M28.4 168H211.6V180H28.4Z', s.lin(0, 168, 0, 180, (0, '#a9713c', 0), (1, '#a9713c', .3)))
roll(s, 24)
roll(s, 194)
s.save('ui/ui_scroll.svg')

# ---- a list with its first lines done, 64 x 64
s = Svg(-32, -32, 64, 64)
s.layer('icon')
s.g(transform='rotate(-6)')
s.path(rr(-19, -23, 40, 50, 6), SHADOW, opacity=.3, transform='translate(1 3)')
s.path(rr(-20, -24, 40, 50, 6), '#6b3a1c')
s.path(rr(-17.4, -21.4, 34.8, 44.8, 4), s.lin(0, -21, 0, 24, (0, '#fffdf4'), (1, '#f4dcae')))
for y, width in ((-8, 12), (3, 12), (14, 8)):
    s.path(f'M1 {y}h{width}', 'none', stroke='#b08250', stroke_width=3.4, stroke_linecap='round')
for y in (-8, 3):
    s.path(f'M-12.6 {y}l3 3.6l5 -7.4', 'none', stroke='#12502f', stroke_width=5.4, stroke_linecap='round', stroke_linejoin='round')
    s.path(f'M-12.6 {y}l3 3.6l5 -7.4', 'none', stroke='#5fd04a', stroke_width=2.8, stroke_linecap='round', stroke_linejoin='round')
s.path(rr(-12, 11, 6, 6, 1.6), '#fffaf0', stroke='#8a5a2c', stroke_width=1.6)
s.path(rr(-9, -29, 18, 10, 4), s.lin(0, -29, 0, -19, *GOLD), stroke='#6b2f0c', stroke_width=2.2)
s.ell(0, -27, 3.4, 3.4, '#fff2a0', stroke='#6b2f0c', stroke_width=1.6)
s.end()
s.save('ui/icon_list.svg')
