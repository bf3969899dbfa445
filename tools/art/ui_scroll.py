"""An unrolled scroll to read from: paper between two rolls with golden knobs (240 x 220, margins 60 sideways, 56 above and below)."""
from artkit import *

GOLD = ((0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08'))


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
