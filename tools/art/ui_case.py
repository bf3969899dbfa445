"""The case that closes over the screen between town and board: lid and tray, 360 x 360, cut at 110 from the sides and the rim, 40 from the far edge."""
from artkit import *

WOOD_LINE = '#4a2012'


def half(name, rim):
    """rim: the y of the edge where the halves meet, 360 for the lid and 0 for the tray."""
    s = Svg(0, 0, 360, 360)
    band = (lambda a, b: (rim - b, rim - a)) if rim else (lambda a, b: (a, b))
    s.layer('velvet')
    top, foot = ('#4a1f86', '#7a3ab0') if rim else ('#6a31a2', '#35126e')
    s.path('M0 0H360V360H0Z', s.lin(0, 0, 0, 360, (0, top), (1, foot)))
    s.layer('frame')
    a, b = band(0, 46)
    for x in (0, 330):
        s.path(f'M{x} 0h30v360h-30Z', s.lin(x, 0, x + 30, 0, (0, '#e8ab5e'), (.5, '#c9803c'), (1, '#8a4a20')))
        inner = 30 if x == 0 else 330
        s.path(f'M{inner} 0V360', stroke=WOOD_LINE, stroke_width=4)
    s.path(f'M0 {a}H360V{b}H0Z', s.lin(0, a, 0, b, (0, '#f0b868'), (.5, '#c9803c'), (1, '#8a4a20')))
    edge = a if rim else b
    s.path(f'M0 {edge}H360', stroke=WOOD_LINE, stroke_width=4)
    s.path(f'M0 {a + 7}H360', stroke='#ffdf9c', stroke_width=3, opacity=.7)
    s.path(f'M0 {rim}H360', stroke=WOOD_LINE, stroke_width=7)
    line = edge - 12 if rim else edge + 12
    far = -20 if rim else 380
    s.path(f'M44 {far}V{line}H316V{far}', stroke=WOOD_LINE, stroke_width=8, stroke_linejoin='round')
    s.path(f'M44 {far}V{line}H316V{far}', stroke=s.lin(0, 0, 360, 360, *GOLD), stroke_width=4.4, stroke_linejoin='round')
    s.layer('fittings')
    for m in (0, 1):
        x = lambda v: 360 - v if m else v
        y = lambda v: rim - v if rim else v
        d = f'M{x(0)} {y(0)}H{x(96)}Q{x(92)} {y(34)} {x(58)} {y(38)}Q{x(40)} {y(42)} {x(38)} {y(60)}Q{x(34)} {y(94)} {x(0)} {y(98)}Z'
        s.path(d, s.lin(x(0) - 50, y(0) - 50, x(0) + 50, y(0) + 50, *GOLD), stroke='#7d3c0a', stroke_width=4)
        s.dots([(x(22), y(22)), (x(66), y(18)), (x(18), y(68))], 5, '#fff0b0', '#7d3c0a', 2)
    s.save(f'ui/{name}.svg')


half('case_lid', 360)
half('case_tray', 0)
