"""Signs on buttons: cream with a plum line, so they stand on any colour."""
from artkit import *

LINE, FILL = '#2a1a4a', '#fff8ec'


def glyph(name, fill='', stroke='', width=6, dots=(), fold=''):
    """fill = closed shapes, stroke = lines `width` thick, dots = x, y, radius, fold = dark lines on top."""
    s = Svg(*ICON)
    s.layer('glyph')
    if fill:
        s.path(fill, LINE, stroke=LINE, stroke_width=6.4)
    if stroke:
        s.path(stroke, 'none', stroke=LINE, stroke_width=width + 6.4, stroke_linecap='round')
    for x, y, r in dots:
        s.ell(x, y, r + 3.2, r + 3.2, LINE)
    if fill:
        s.path(fill, s.lin(0, -20, 0, 20, (0, '#ffffff'), (1, '#ffe9c4')))
    if stroke:
        s.path(stroke, 'none', stroke=FILL, stroke_width=width, stroke_linecap='round')
    for x, y, r in dots:
        s.ell(x, y, r, r, FILL)
    if fold:
        s.path(fold, 'none', stroke=LINE, stroke_width=3, stroke_linecap='round')
    s.save(f'ui/glyph_{name}.svg')


def arc(r, a0, a1, cx=0, cy=0):
    p = lambda a: f'{n(cx + r * math.cos(math.radians(a)))} {n(cy + r * math.sin(math.radians(a)))}'
    return f'M{p(a0)}A{r} {r} 0 {int(a1 - a0 > 180)} 1 {p(a1)}'


def head(r, a, k=9):
    """Arrow head at the end of an arc that runs clockwise."""
    t = math.radians(a)
    x, y, dx, dy = r * math.cos(t), r * math.sin(t), -math.sin(t), math.cos(t)
    return f'M{n(x + dx * k * 1.2)} {n(y + dy * k * 1.2)}L{n(x + math.cos(t) * k)} {n(y + math.sin(t) * k)}L{n(x - math.cos(t) * k)} {n(y - math.sin(t) * k)}Z'


SPEAKER = 'M-22 -7H-13L-2 -17V17L-13 7H-22Z'
NOTE = 'M-8 14A7 5.6 0 1 1 -9 9V-17L17 -21V10A7 5.6 0 1 1 12 5V-11L-4 -8V14Z'
LOCK = 'M-17 -3H17V21H-17Z'

glyph('play', 'M-12 -19L20 0L-12 19Z')
glyph('rotate', head(16, 0) + head(16, 180), arc(16, -112, 0) + arc(16, 68, 180))
glyph('check', '', 'M-17 1L-5 14L18 -13', 8)
glyph('cross', '', 'M-14 -14L14 14M14 -14L-14 14', 8)
glyph('left', 'M14 -20L-16 0L14 20L7 0Z')
glyph('right', 'M-14 -20L16 0L-14 20L-7 0Z')
glyph('up', 'M-20 14L0 -16L20 14L0 7Z')
glyph('down', 'M-20 -14L0 16L20 -14L0 -7Z')
glyph('sound', SPEAKER, 'M6 -8C10 -4 10 4 6 8M13 -15C21 -7 21 7 13 15', 4.6)
glyph('music', NOTE)
glyph('vibration', 'M-9 -19H9V19H-9Z', 'M-17 -10V10M17 -10V10M-24 -4V4M24 -4V4', 4.4)
glyph('info', '', 'M0 -1V16M-5 16H5M-5 -1H0', 6.6, [(0, -14, 4.6)])
glyph('question', '', 'M-9 -9C-9 -21 10 -21 10 -9C10 -1 0 -1 0 7', 7, [(0, 18, 4.4)])
glyph('lock', LOCK, 'M-9 -4V-11C-9 -22 9 -22 9 -11V-4', 5.6)
glyph('search', '', 'M17 17L8 8' + arc(13, 45, 44.9 + 359, -3, -3), 6.4)
glyph('friends', 'M-24 18C-24 4 -2 4 -2 18ZM2 18C2 4 24 4 24 18Z', '', 6, [(-13, -7, 7), (13, -7, 7)])
glyph('mail', 'M-23 -14H23V15H-23Z', fold='M-22 -13L0 4L22 -13M-22 14L-8 1M22 14L8 1')
