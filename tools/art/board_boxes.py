"""Boxes that open: painted ones, which only feel their own colour, tins that count as a charm, and what flies when one of them breaks."""
from emblems import *


# ---- tins that count as a charm of their colour: a plump jar, its sign as large as it goes
JAR = 'M-27 -9C-32 -2 -32 22 -26 29C-22 34 22 34 26 29C32 22 32 -2 27 -9Z'
LID = 'M-30 -9C-33 -10 -33 -17 -29 -18C-24 -26 -12 -29 0 -29C12 -29 24 -26 29 -18C33 -17 33 -10 30 -9C18 -4 -18 -4 -30 -9Z'


def tin(colour):
    ramp = R[RAMP[colour]]
    L, D, B, H, G = ramp
    s = Svg(*BOARD)
    s.layer('jar')
    s.path(JAR + LID, SHADOW, stroke=SHADOW, stroke_width=5.2, opacity=.26, transform='translate(1 3)')
    s.solid(JAR, ramp, (-31, -9, 62, 42), drop=False,
            over=lambda: (s.path('M-32 -10C-16 1 16 1 32 -10V-2C16 6 -16 6 -32 -2Z', L, opacity=.4),
                          s.path('M-26.6 3C-27.4 10 -27 17 -24.6 22C-22.6 25.4 -19.4 23.6 -20.8 20.4C-22.6 15 -22.8 9 -22 3.6C-21.6 .4 -26 -.4 -26.6 3Z', '#fff', opacity=.85)))
    s.layer('sign')
    sign(s, colour, 2, 14.6, .46, 5)
    s.layer('lid')
    cream = ('#7a3a2c', '#e0a884', '#ffe9c8', '#fffaf0', '#ffffff')
    s.solid(circle(5.4, 0, -30), 'gold', (-5.4, -35.4, 10.8, 10.8), drop=False, line=2.2, rim=2.4)

    def stripes():
        for x in (-22, 0, 22):
            s.path(f'M{x * .5 - 3.4} -30L{x - 5.4} -2H{x + 5.4}L{x * .5 + 3.4} -30Z', s.lin(-20, -20, 24, -6, (0, H), (.5, B), (1, D)))

    s.solid(LID, cream, (-32, -29, 64, 23), drop=False, extra=stripes, rim=3.4)
    s.path('M-30 -9.4C-18 -4.6 18 -4.6 30 -9.4', 'none', stroke='#7d3c0a', stroke_width=5)
    s.path('M-30 -9.4C-18 -4.6 18 -4.6 30 -9.4', 'none', stroke=s.lin(-30, 0, 30, 0, *GOLD), stroke_width=2.4, stroke_linecap='round')
    s.save(f'board/secrets_box_{colour}.svg')


# ---- painted boxes: lacquer, gold bands, and the sign burnt into the boards. Three stages like the plain box
CRATE = 'M-31 -33H31C33 -33 34 -32 34 -30V30C34 32 33 33 31 33H-31C-33 33 -34 32 -34 30V-30C-34 -32 -33 -33 -31 -33Z'


def painted_box(colour, stage):
    """Without a colour it stands for all of them, with a dab of each."""
    L, D, B, H, G = R[RAMP[colour]] if colour else ('#4a3358', '#a08cae', '#d8cbdc', '#f2eaf2', '#ffffff')
    if colour == 'white':
        D, B, H = '#9aa6de', '#d6defc', '#f6f8ff'
    s = Svg(*BOARD)
    s.layer('crate')

    def boards():
        for i, y in enumerate((-33, -11, 11)):
            a, b = (mix(H, B, .35), mix(B, D, .25)) if i != 1 else (mix(H, B, .6), mix(B, D, .4))
            s.path(f'M-34 {y}H34V{y + 22}H-34Z', s.lin(-30, y, 30, y + 22, (0, a), (1, b)))
            s.path(f'M-34 {y + 1.6}H34', 'none', stroke=G, stroke_width=1.8, opacity=.75)
            s.path(f'M-20 {y + 16}C-8 {y + 14} 4 {y + 18} 20 {y + 15}', 'none', stroke=D, stroke_width=1.6, opacity=.7, stroke_linecap='round')
        s.path('M-34 -11H34M-34 11H34', 'none', stroke=L, stroke_width=2.4)

    s.solid(CRATE, (L, D, B, H, G), (-34, -33, 68, 66), extra=boards, rim=4, fill=B)
    s.layer('posts')
    for x in (-34, 25):
        fill = s.lin(x, -33, x + 11, 33, (0, '#fff6b8'), (.35, '#ffc63a'), (1, '#c96c0c')) if stage == 3 else s.lin(x, -33, x + 11, 33, (0, mix(G, H, .5)), (.4, H), (1, mix(B, D, .5)))
        s.path(f'M{x} -33H{x + 9}V33H{x}Z', fill, stroke='#7d3c0a' if stage == 3 else L, stroke_width=2.2)
    if stage == 1:
        s.layer('hole')
        hole = 'M-22 -32H22V-13L15 -18L9 -11L1 -19L-6 -13L-12 -21L-22 -18Z'
        foot = 'M-22 32H22V22L14 26L8 19L-2 25L-9 18L-15 24L-22 15Z'
        for d in (hole, foot):
            s.path(d, s.lin(0, -32, 0, 32, (0, '#1f0d12'), (1, '#4a2214')), stroke=L, stroke_width=2.2)
        for x in (-28.5, 28.5):
            for y in (-26, 26):
                s.ell(x, y, 2.2, 2.2, L)
    else:
        s.layer('bands')
        for y in (-33, 22):
            s.path(f'M-35.5 {y}H35.5V{y + 11}H-35.5Z', s.lin(-34, y, 30, y + 11, (0, '#fff6b8'), (.35, '#ffc63a'), (.8, '#e08a14'), (1, '#b55e0a')), stroke='#7d3c0a', stroke_width=2.4)
            s.path(f'M-33 {y + 2.4}H33', 'none', stroke='#fff', stroke_width=1.5, opacity=.8)
            for x in (-28, 28):
                s.ell(x, y + 5.8, 2.8, 2.8, s.rad(x - 1, y + 5, 4, (0, '#fff'), (1, '#ffd76a')), stroke='#7d3c0a', stroke_width=1.4)
    if stage == 2:
        s.layer('cracks')
        gaps = 'M25 -22V-3L19 -8L17 -2L10 -9L5 -14L8 -22ZM-25 22V5L-19 9L-16 3L-9 10L-4 15L-8 22Z'
        s.path(gaps, s.lin(0, -22, 0, 22, (0, '#1f0d12'), (1, '#4a2214')), stroke=L, stroke_width=2.4)
        d = 'M-24 -16L-17 -12L-19 -5M24 16L17 12L19 5'
        s.path(d, 'none', stroke=mix(L, '#000000', .35), stroke_width=3.4, stroke_linecap='round')
        s.path(d, 'none', stroke=G, stroke_width=1, opacity=.85, transform='translate(1.8 -1)')
    s.layer('sign')
    s.ell(0, 1.8, 20.6, 20.6, SHADOW, opacity=.34)
    s.solid(circle(18.6), (L, D, B, H, G), (-18.6, -18.6, 37.2, 37.2), drop=False, line=2.4, rim=3.4)
    if colour:
        sign(s, colour, .4, 0, .45, 4.6)
    else:
        for dab, x, y in (('red', -6.4, -6), ('gold', 6.4, -6), ('blue', -6.4, 6.4), ('green', 6.4, 6.4)):
            s.ell(x, y, 5, 5, R[dab][2], stroke=R[dab][0], stroke_width=1.8)
    s.layer('light')
    s.path('M-30.6 -18V6', 'none', stroke='#fff', stroke_width=2.6, opacity=.8, stroke_linecap='round')
    s.ell(-30.6, 12, 1.4, 1.6, '#fff', opacity=.75)
    s.save(f'board/box_{colour}_{stage}.svg' if colour else 'board/box_painted.svg')


# ---- what flies when a box breaks: short boards, splinters, nails, a bit of band. The boards are pale: the game gives them the box's colour
def pieces():
    INK, PALE = '#453d55', ((0, '#ffffff'), (.5, '#e4e0ec'), (1, '#aaa4bc'))

    def piece(name, w, h, draw):
        s = Svg(-w / 2, -h / 2, w, h)
        s.layer(name)
        draw(s)
        s.save(f'effects/{name}.svg')

    def board(d, grain, nail):
        def draw(s):
            s.path(d, s.lin(-14, -8, 14, 9, *PALE), stroke=INK, stroke_width=4, paint_order='stroke')
            s.path(grain, 'none', stroke='#9a94ac', stroke_width=1.5, stroke_linecap='round')
            s.path('M-11 -4.4H4', 'none', stroke='#fff', stroke_width=1.8, stroke_linecap='round')
            s.dots([nail], 1.4, '#ffffff', INK, .9)
        return draw

    piece('box_board_1', 40, 24, board('M-17 -7H12L17 -3L11 -1L16 3L10 7H-17Z', 'M-9 2.4C-3 1 3 4 8 2.6', (-13, 0)))
    piece('box_board_2', 40, 24, board('M-12 -7H16V7H-9L-16 4L-10 1L-17 -3Z', 'M-5 2.6C0 1.2 4 4 9 2.4', (12.4, 0)))
    piece('box_board_3', 40, 24, board('M-15 -5L-8 -7.4L13 -6L16 -1L11 1L14 7L-10 6.4L-13 2Z', 'M-7 2C-2 .6 3 3.4 8 2', (-8.6, -1)))
    for i, d in enumerate(('M-13 -1L-4 -3.4L13 -.6L5 2.6L-6 2.4Z', 'M-12 1.6L-2 -3L12 -2L3 .6L7 2.8L-5 3.2Z'), 1):
        piece(f'box_splinter_{i}', 32, 12, lambda s: (s.path(d, s.lin(-12, -3, 12, 3, *PALE), stroke=INK, stroke_width=3, paint_order='stroke'),
                                                      s.path('M-6 -.6H4', 'none', stroke='#fff', stroke_width=1.2, stroke_linecap='round')))
    piece('box_nail', 28, 16, lambda s: (s.path('M-7 -1.6H8L12 0L8 1.6H-7Z', s.lin(0, -2, 0, 2, (0, '#f4f7ff'), (1, '#7f8cbc')), stroke=STEEL[0], stroke_width=3, paint_order='stroke'),
                                         s.path('M-10.4 -5H-7.4V5H-10.4Z', s.lin(0, -5, 0, 5, (0, '#ffffff'), (1, '#8b98cc')), stroke=STEEL[0], stroke_width=3, paint_order='stroke')))
    piece('box_band', 36, 24, lambda s: (s.path('M-15 -2C-8 -7 2 -8 14 -3L12 5C2 0 -6 1 -12 6Z', s.lin(-12, -7, 12, 6, *PALE), stroke=INK, stroke_width=3.6, paint_order='stroke'),
                                         s.dots([(-8.6, .6), (8.6, -.8)], 1.5, '#ffffff', INK, .9)))
    # out of a tin fly its lid and sweets
    piece('tin_lid', 48, 32, lambda s: (s.solid('M-20 6C-21 -5 -11 -11 0 -11C11 -11 21 -5 20 6C10 10 -10 10 -20 6Z', (INK, '#aaa4bc', '#e4e0ec', '#ffffff', '#ffffff'), (-20, -11, 40, 19), drop=False, line=2, rim=3),
                                        s.dots([(0, -11.4)], 2.6, '#ffd04a', '#7d3c0a', 1.3)))
    piece('sweet', 36, 24, lambda s: (s.path('M-6 0L-15 -7.6L-13 0L-15 7.6ZM6 0L15 -7.6L13 0L15 7.6Z', s.lin(-14, -7, 14, 7, *PALE), stroke=INK, stroke_width=3.4, paint_order='stroke'),
                                      s.solid(circle(7.6), (INK, '#aaa4bc', '#f0edf5', '#ffffff', '#ffffff'), (-7.6, -7.6, 15.2, 15.2), drop=False, line=1.8, rim=2.4),
                                      s.path('M-4.6 -1.4C-4 -3.6 -2.6 -4.8 -.6 -5', 'none', stroke='#fff', stroke_width=2, stroke_linecap='round')))


pieces()

for colour in RAMP:
    tin(colour)
    for stage in (1, 2, 3):
        painted_box(colour, stage)
painted_box(None, 1)
