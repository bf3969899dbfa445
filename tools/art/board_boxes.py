"""Boxes that open. Their parts are light grey: the game gives each its colour, so one drawing serves seven boxes.

From back to front. Box: around, up, front, slot, latch_small, stage_big, stage_small, latch_big, rivet, first_blink, second_blink
(boards and brace cover the crack, the hole takes its place). Secrets box: body_stroke, body, cap_stroke, cap, cap_spot, cap_picture.
"""
from artkit import *

LINE, DEEP, BASE = '#453d55', '#a49eb6', '#dcd8e6'


def part(name, draw):
    s = Svg(*BOARD)
    s.layer(name)
    draw(s)
    s.save(f'board/{name}.svg')


def plank(s, x0, y0, x1, y1, tone=0):
    """A board with a lit upper edge and two lines of grain."""
    a, b = (('#ffffff', '#c4bfd0'), ('#eeebf4', '#b5b0c4'))[tone]
    s.path(f'M{x0} {y0}H{x1}V{y1}H{x0}Z', s.lin(x0, y0, x1, y1, (0, a), (1, b)), stroke=LINE, stroke_width=2.2)
    s.path(f'M{x0 + 2} {y0 + 2.2}H{x1 - 2}', 'none', stroke='#fff', stroke_width=1.6, opacity=.8)
    if x1 - x0 > 30:
        s.path(f'M{x0 + 8} {y0 + 8}C{x0 + 16} {y0 + 6} {x0 + 24} {y0 + 11} {x1 - 6} {y0 + 7.6}M{x0 + 14} {y0 + 15}C{x0 + 20} {y0 + 13.4} {x0 + 26} {y0 + 17} {x1 - 10} {y0 + 14.6}',
               'none', stroke=DEEP, stroke_width=1.4, stroke_linecap='round')


def around(s):
    d = 'M-31 -33H31C33 -33 34 -32 34 -30V30C34 32 33 33 31 33H-31C-33 33 -34 32 -34 30V-30C-34 -32 -33 -33 -31 -33Z'
    s.path(d, SHADOW, stroke=SHADOW, stroke_width=5.2, opacity=.26, transform='translate(1 3)')
    s.path(d, BASE, stroke=LINE, stroke_width=5.2, paint_order='stroke')
    for x in (-34, 21):
        s.path(f'M{x} -33H{x + 13}V33H{x}Z', s.lin(x, -33, x + 13, 33, (0, '#ffffff'), (.5, '#d9d5e2'), (1, '#a7a1b8')), stroke=LINE, stroke_width=2.2)


def up(s):
    plank(s, -21, -33, 21, -11)


def front(s):
    plank(s, -21, -11, 21, 11, 1)
    plank(s, -21, 11, 21, 33)


def slot(s):
    d = 'M-15 -22L-6 -13L-10 -6L2 2L-3 9L8 20'
    s.path(d, 'none', stroke='#2c2438', stroke_width=3.6, stroke_linecap='round')
    s.path('M-6 -13L4 -16M2 2L13 -2M-3 9L-12 13', 'none', stroke='#2c2438', stroke_width=2.4, stroke_linecap='round')
    s.path(d, 'none', stroke='#fff', stroke_width=1, opacity=.85, transform='translate(1.8 -1)')


def latch_small(s):
    d = 'M-20 -14L-9 -11L-12 -17L1 -12L8 -18L11 -11L20 -13V14L12 10L6 17L0 11L-9 16L-12 10L-20 13Z'
    s.path(d, s.lin(0, -16, 0, 16, (0, '#1f0d12'), (1, '#4a2214')), stroke='#2c1018', stroke_width=2)
    s.path('M-19 13L-12 9.6L-9 15.4L0 10.4L6 16.4L12 9.4L19 13', 'none', stroke='#ffd9a0', stroke_width=1.4, opacity=.6, transform='translate(0 2.4)')


def stage_big(s):
    for i, y in enumerate((-33, -11, 11)):
        plank(s, -21, y, 21, y + 22, i % 2)


def stage_small(s):
    s.path('M-21 18L12 -33H21V-20L-12 33H-21Z', s.lin(-20, -20, 20, 20, (0, '#ffffff'), (.5, '#dcd8e6'), (1, '#a7a1b8')), stroke=LINE, stroke_width=2.4)
    s.path('M-19 18.8L13 -31', 'none', stroke='#fff', stroke_width=1.6)


def latch_big(s):
    for y in (-33, 22):
        s.path(f'M-35.5 {y}H35.5V{y + 11}H-35.5Z', s.lin(-34, y, 30, y + 11, (0, '#ffffff'), (.3, '#c9cede'), (.75, '#8a90ac'), (1, '#6c7292')), stroke='#383c58', stroke_width=2.4)
        s.path(f'M-33 {y + 2.4}H33', 'none', stroke='#fff', stroke_width=1.5, opacity=.8)


def rivet(s):
    for x in (-27.5, 27.5):
        for y in (-27.3, 27.7):
            s.ell(x, y, 2.8, 2.8, s.rad(x - 1, y - 1, 4, (0, '#fff'), (1, '#a9b4d8')), stroke='#28305a', stroke_width=1.4)


def first_blink(s):
    s.path('M-31 -18V6', 'none', stroke='#fff', stroke_width=2.4, opacity=.75, stroke_linecap='round')
    s.ell(-31, 12, 1.3, 1.5, '#fff', opacity=.7)


def second_blink(s):
    s.path('M31.6 -8V17', 'none', stroke='#fff', stroke_width=1.6, opacity=.5, stroke_linecap='round')


for draw in (around, up, front, slot, latch_small, stage_big, stage_small, latch_big, rivet, first_blink, second_blink):
    part('box_' + draw.__name__, draw)

# ---- secrets box: a plump bonbon tin with a lid
BODY = 'M-28 -3C-29 8 -27 20 -24 28C-22 33 22 33 24 28C27 20 29 8 28 -3Z'
CAP = 'M-33 -6C-34 -12 -31 -15 -27 -16C-24 -28 -12 -33 0 -33C12 -33 24 -28 27 -16C31 -15 34 -12 33 -6C32 2 -32 2 -33 -6Z'


def stroke(d):
    def draw(s):
        s.path(d, SHADOW, stroke=SHADOW, stroke_width=5.2, opacity=.26, transform='translate(1 3)')
        s.path(d, '#fff', stroke='#fff', stroke_width=5.2)
    return draw


def body(s):
    s.path(BODY, s.lin(-28, 0, 28, 14, (0, '#e9e6f0'), (.25, '#ffffff'), (.6, '#d8d4e2'), (1, '#958fa8')))
    s.g(clip_path=s.clip(BODY))
    s.path('M-30 -6C-10 6 10 6 30 -6V2C10 12 -10 12 -30 2Z', '#5b5370', opacity=.35)
    for x in (-17, 0, 17):
        s.path(f'M{x} 2C{x * 1.02} 12 {x} 22 {x * .86} 34', 'none', stroke='#8d87a0', stroke_width=1.8, opacity=.7)
    s.path('M-23 4C-23 12 -22 19 -20 25', 'none', stroke='#fff', stroke_width=3, stroke_linecap='round')
    s.end()


def cap(s):
    s.path(CAP, s.rad(-11, -24, 46, (0, '#ffffff'), (.45, '#e6e3ee'), (1, '#9a94ac')))
    s.path('M-31 -9C-20 -3 20 -3 31 -9', 'none', stroke='#6d6782', stroke_width=1.8, opacity=.7)
    s.path('M-22 -17C-20 -24 -13 -28 -6 -29C-2 -29 -3 -26 -7 -25C-13 -23 -16 -20 -18 -16C-19 -13 -23 -13 -22 -17Z', '#fff', opacity=.95)


def cap_spot(s):
    s.ell(0, 3, 15, 14, s.rad(-5, -2, 22, (0, '#ffffff'), (.6, '#f0eef6'), (1, '#b5afc6')), stroke='#ffffff', stroke_width=1.6)


def cap_picture(s):
    s.path(turn(roundpoly(star(10.6, 5, -90), 3), 0, 0, 3.6), '#ffffff')


part('secrets_box_body_stroke', stroke(BODY))
part('secrets_box_body', body)
part('secrets_box_cap_stroke', stroke(CAP))
part('secrets_box_cap', cap)
part('secrets_box_cap_spot', cap_spot)
part('secrets_box_cap_picture', cap_picture)
