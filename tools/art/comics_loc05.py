"""The comics at the end of the sixth chapter. In every picture there is a frog."""
from comics_scenery import *
from town_library import frog
from town_sewing import THREAD, cord, needle, owl
from town_sphere import moon_pot


def founder():
    """Who can sew? Thorne teaches it. He doesn't do it."""
    s = Scene()
    s.layer('school')
    s.path('M0 0H364V370H0Z', s.lin(0, 0, 0, 370, (0, '#f0a0b4'), (.6, '#c8648c'), (1, '#7a3468')))
    s.path(''.join(f'M{x} 0V300' for x in range(20, 364, 40)), stroke='#ffd0d8', stroke_width=9, opacity=.25)
    s.path('M-10 292H374V380H-10Z', s.lin(0, 292, 0, 370, (0, '#d08f4a'), (1, '#7c4322')), stroke=WOOD[0], stroke_width=3)
    s.path('M-10 318H374M-10 344H374', stroke=WOOD[0], stroke_width=2, opacity=.5)
    # the blackboard: how easy it is
    s.path(rr(26, 40, 232, 150, 8), s.lin(26, 40, 258, 190, (0, '#3c6a70'), (1, '#1c2a44')), stroke=WOOD[0], stroke_width=17, paint_order='stroke')
    s.path(rr(26, 40, 232, 150, 8), stroke=WOOD[3], stroke_width=8)
    s.path('M46 84C60 58 76 110 92 84S124 58 138 84', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.9)
    s.path('M46 132H138', stroke='#ffffff', stroke_width=3, stroke_dasharray='12 8', stroke_linecap='round', opacity=.9)
    s.path('M150 84h14m-5 -5l6 5l-6 5M150 132h14m-5 -5l6 5l-6 5', stroke='#ffd24a', stroke_width=3, stroke_linecap='round')
    s.path(turn(roundpoly(star(16, 8), 4), 0, 44, 166), stroke='#ff9cc4', stroke_width=2.6)
    s.path('M20 196H264V204H20Z', WOOD[4], stroke=WOOD[0], stroke_width=2.4)
    s.path('M60 194h18M90 194h10', stroke='#ffffff', stroke_width=5, stroke_linecap='round')
    glow(s, 320, 60, 120, k=.7)
    s.layer('thorne')
    thread = THREAD
    # what he holds behind his back, and what it has done already
    cord(s, 'M304 176C352 160 366 210 334 224C296 240 300 290 334 282C364 274 352 330 318 326C280 322 270 352 300 360', thread, 4.8)
    s.path(turn('M-5 0L-8.6 -184C-10 -204 10 -204 8.6 -184L5 0Z', 30, 206, 348), '#c8d4f4', stroke='#3c447e', stroke_width=6, paint_order='stroke')
    s.path(turn('M5 0L8.6 -184C9 -192 6 -198 0 -199L-1 0Z', 30, 206, 348), '#8290c8', opacity=.7)
    s.path(turn('M-4.6 -60V-182', 30, 206, 348), stroke='#ffffff', stroke_width=3.4, stroke_linecap='round')
    s.path(turn('M0 -176V-190', 30, 206, 348), stroke='#2a2a5c', stroke_width=5, stroke_linecap='round')
    h = s.figure('Thorne', 158, 404, .88, tilt=7, eyes='open', look=(-1, -.5), brow='up', mouth='calm', behind=((1, (138, 0), (34, 34)),), arms=((-1, (-104, -40), (-92, -104), 'open', -14),))
    # plasters on the hand that he shows
    (x, y, q, a, m), = h
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({q * m:g} {q:g})')
    for u, v, w in ((-14.6, -23, -22), (-5.4, -27, -8), (14.4, -21, 22)):
        s.path(turn('M-6.4 -4.4H6.4V4.4H-6.4Z', w, u, v), '#ffe4c8', stroke='#a8603a', stroke_width=2)
        s.path(turn('M-2.4 -4V4M2.4 -4V4', w, u, v), stroke='#e08a6c', stroke_width=1.4)
    s.end()
    # his own work: a patch where there was no hole
    s.path('M84 306L138 298L146 346L94 354Z', s.lin(84, 300, 146, 354, (0, '#ffd0e0'), (1, '#ec78ac')), stroke='#6a1a4c', stroke_width=2.8)
    s.dots([(102, 316), (124, 312), (112, 330), (132, 330), (104, 343)], 3.4, '#ffffff')
    st = 'M90 314l-13 -3M91 328l-11 5M94 344l-12 -1M102 304l-4 -11M122 301l3 -11M139 306l12 -6M141 322l13 2M143 338l11 6M108 352l-3 10M130 349l5 10'
    s.path(st, stroke=thread[0], stroke_width=5.8, stroke_linecap='round')
    s.path(st, stroke=thread[3], stroke_width=3, stroke_linecap='round')
    cord(s, 'M300 360C262 372 226 346 196 356C176 362 164 352 152 343', thread, 4.8)
    owl(s, 316, 140, 1.75)
    s.path('M284 150H350', stroke=WOOD[0], stroke_width=12, stroke_linecap='round')
    s.path('M284 150H350', stroke=WOOD[3], stroke_width=6.6, stroke_linecap='round')
    frog(s, 42, 362, 1.3, False)
    dusk(s, 180, 180, 300, .5, '#3a1440', .6)
    s.save('comics/loc05_1.svg')


def hole():
    """Round, neat, large as a pond, in the middle of the night."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#5a48a4'), (.5, '#c07cbc'), (1, '#ffc8a8'), low=170)
    for x, y, k, c in ((60, 50, .9, '#b88cc8'), (290, 40, 1, '#c898cc'), (190, 22, .5, '#a87cc0')):
        cloud(s, x, y, k, c, .7)
    s.path('M0 130C80 112 150 124 220 114C290 108 330 118 364 112V240H0Z', s.lin(0, 112, 0, 170, (0, '#a4c474'), (1, '#6c9c58')), stroke='#3c7c4c', stroke_width=2)
    s.picture('town/academy_1', 44, 140, .52)
    s.picture('town/tree_blossom', 330, 138, .7)
    s.picture('town/town_hall_2', 244, 132, .4)
    s.layer('people')
    chin = lambda k=1: ((-1, (-100 * k, 30), (-42, -92), 'fist', -20), (1, (100 * k, 30), (42, -92), 'fist', 20))
    row = (('Rosa', 40, 352, .56, dict(tilt=9, eyes='half', look=(.7, .9), brow='sad', mouth='flat')), ('Fizz', 330, 352, .56, dict(tilt=-9, eyes='open', look=(-.8, .8), brow='one')),
           ('Sage', 108, 326, .56, dict(tilt=-4, eyes='open', look=(.4, 1), brow='up', mouth='worry')), ('Bram', 262, 326, .56, dict(tilt=5, eyes='open', look=(-.5, 1), brow='sad')),
           ('Poppy', 186, 320, .58, dict(tilt=0, eyes='open', look=(0, 1), brow='sad', mouth='worry')))
    for who, x, y, k, m in row:
        s.figure(who, x, y, k, legs=False, arms=(), over=chin(), **m)
    s.layer('night')
    d = 'M-20 276C20 262 60 250 182 246C304 250 344 262 384 276V400H-20Z'
    ring = 'M182 270C262 270 312 290 312 316C312 344 262 362 182 362C102 362 52 344 52 316C52 290 102 270 182 270Z'
    quilt(s, d, (-40, 240, 446, 150), 8, 4, 0, hem=False, lw=2.6)
    s.path('M-20 276C20 262 60 250 182 246C304 250 344 262 384 276', stroke='#d8c8ff', stroke_width=4)
    s.path(ring, s.lin(0, 270, 0, 362, (0, '#3f8a44'), (.3, '#8fd45a'), (1, '#c4f07a')), stroke='#180e30', stroke_width=17, paint_order='stroke')
    s.path(ring, stroke='#c8aef8', stroke_width=11)
    s.path(ring, stroke='#5b3fb4', stroke_width=7)
    s.path(ring, stroke='#ffd98a', stroke_width=1.9, stroke_dasharray='7 5')
    s.g(clip_path=s.clip(ring))
    s.path('M52 300C70 268 294 268 312 300C290 284 240 278 182 278C124 278 74 284 52 300Z', '#180e30', opacity=.45)
    s.path(''.join(turn('M-5 0Q-5 -4 -7 -6Q-3 -5 -2 -2Q-1 -7 .5 -9Q1.5 -5 1.6 -2Q3 -5 7 -6Q4.6 -4 5 0Z', 0, x, y, k) for x, y, k in ((100, 322, 1.1), (262, 318, 1.1), (130, 344, 1.3), (240, 346, 1.2), (210, 300, .8))), '#4fa03c', stroke='#1d7a3a', stroke_width=1)
    s.dots([(90, 334), (280, 330), (150, 300)], 3, '#ffffff', '#5a2450', 1)
    s.end()
    frog(s, 184, 346, 1.45, False)
    s.path('M222 296c0 -7 10 -7 10 -1c0 4 -5 4 -5 9M227 310h.1', stroke='#2a1a5c', stroke_width=6.4, stroke_linecap='round')
    s.path('M222 296c0 -7 10 -7 10 -1c0 4 -5 4 -5 9M227 310h.1', stroke='#fff3b0', stroke_width=3.2, stroke_linecap='round')
    for q in ((24, 318, 12, -8, True, True), (340, 316, 12, 8, True, True), (38, 354, 9, 8, True), (326, 356, 9, -8, True)):
        smiling_star(s, *q)
    dusk(s, 184, 250, 290, .5, '#1c1048', .6)
    s.save('comics/loc05_2.svg')


SH = '#6d4f9e'


def shadow(s, who, x, y, k, lean=0):
    """What a shadow does while its owner stands still."""
    limb = lambda d, w=17: s.path(d, stroke=SH, stroke_width=w, stroke_linecap='round')
    foot = lambda x, y, a: s.ell(x, y, 17, 9.5, SH, transform=f'rotate({a} {x} {y})')
    body = lambda d: s.path(d, SH, stroke=SH, stroke_width=5)
    s.g(transform=f'translate({x} {y}) rotate({lean}) scale({k})')
    if who == 'Bram':       # a jig, with belly and hat
        s.ell(0, -172, 30, 29, SH)
        body('M-56 -190C-30 -202 30 -214 58 -206C60 -198 34 -190 30 -188L24 -232C8 -240 -22 -234 -28 -226L-26 -184C-40 -180 -54 -182 -56 -190Z')
        body('M-28 -200L28 -208L26 -178H-26Z')
        body('M-27 -170C-30 -136 -12 -122 0 -114C12 -122 30 -136 27 -170Z')
        body('M-26 -140C-50 -112 -46 -70 -22 -58H24C48 -70 50 -112 26 -140Z')
        limb('M-28 -130C-62 -126 -72 -96 -40 -84', 15)
        limb('M28 -130C62 -140 74 -170 66 -196', 15)
        s.ell(66, -202, 10, 10, SH)
        limb('M-14 -60C-20 -40 -10 -22 -14 -4')
        foot(-22, -2, 0)
        limb('M14 -60C40 -62 62 -58 66 -34')
        foot(76, -30, 30)
    elif who == 'Dany':     # on his hands
        limb('M-16 -74C-44 -66 -50 -34 -46 -6', 15)
        limb('M16 -74C44 -66 50 -34 46 -6', 15)
        s.ell(-50, -1, 15, 8, SH)
        s.ell(50, -1, 15, 8, SH)
        s.ell(0, -42, 27, 26, SH)
        body('M-19 -24C-22 -10 -12 -12 -9 -3C-4 -12 2 -12 5 -2C8 -12 20 -10 19 -24Z')
        body('M-21 -70C-24 -94 -19 -122 -17 -138H17C19 -122 24 -94 21 -70Z')
        limb('M-9 -134C-18 -160 -46 -164 -54 -194')
        limb('M9 -134C20 -160 14 -182 34 -206')
        foot(-62, -200, -30)
        foot(44, -212, -20)
    else:                   # the Warlock's robe whirls
        body('M-34 -166C-42 -206 -20 -224 4 -236C14 -226 42 -206 34 -166C32 -152 20 -144 0 -144C-20 -144 -32 -152 -34 -166Z')
        body('M-20 -146H20C24 -110 52 -90 84 -78C70 -56 40 -66 20 -56C0 -46 -26 -60 -60 -44C-72 -62 -32 -86 -20 -146Z')
        body('M16 -140C44 -150 66 -146 88 -166L96 -140C74 -122 44 -116 20 -118Z')
        body('M-16 -140C-44 -146 -60 -170 -80 -176L-92 -150C-70 -134 -44 -118 -20 -118Z')
        s.ell(95, -160, 10, 10, SH)
        s.ell(-90, -170, 10, 10, SH)
        limb('M-8 -54C-16 -36 -30 -30 -28 -8')
        foot(-36, -4, 0)
        limb('M14 -58C34 -46 40 -28 60 -22')
        foot(68, -18, -30)
    s.end()


def dance():
    """Fizz has built a moon to practise on. The shadows like it."""
    s = Scene()
    s.layer('sheet')
    sky(s, (0, '#2c2158'), (.5, '#6a4a98'), (1, '#c884a8'))
    s.path('M0 250C90 232 270 232 364 246V370H0Z', s.lin(0, 240, 0, 370, (0, '#7cac64'), (.5, '#3c7058'), (1, '#234a4c')), stroke='#1f4a44', stroke_width=2.4)
    # a bed sheet between two ribbon poles
    d = 'M24 26Q50 38 76 28Q102 38 130 28Q156 38 182 28Q208 38 234 28Q262 38 288 28Q314 38 340 26C346 90 336 150 342 222C300 230 240 216 182 224C124 232 64 218 22 224C28 150 18 90 24 26Z'
    s.path(d, s.rad(60, 200, 330, (0, '#fffdf0'), (.45, '#fff0cc'), (.8, '#f4cfc4'), (1, '#c09cc8')), stroke='#6a3f6c', stroke_width=6, paint_order='stroke')
    s.path('M24 214C64 210 124 222 182 214C240 208 300 220 340 212', stroke='#d0486c', stroke_width=2.6, stroke_dasharray='9 6', stroke_linecap='round')
    s.g(clip_path=s.clip(d))
    for who, x, k, a in (('Dany', 92, .8, 5), ('Bram', 194, .78, -3), ('Warlock', 282, .7, 4)):
        shadow(s, who, x, 206, k, a)
    s.end()
    s.path('M10 22Q182 34 354 22', stroke='#5a3a2c', stroke_width=4.4)
    s.path('M10 21.6Q182 33.6 354 21.6', stroke='#f4dca8', stroke_width=2)
    for x in (76, 130, 182, 234, 288):
        s.path(f'M{x} 20v17', stroke=WOOD[0], stroke_width=8, stroke_linecap='round')
        s.path(f'M{x} 20v16', stroke=WOOD[4], stroke_width=4, stroke_linecap='round')
    for x in (12, 352):
        s.path(f'M{x} 10V262', stroke='#3c447e', stroke_width=14, stroke_linecap='round')
        s.path(f'M{x} 10V262', stroke='#ffffff', stroke_width=9, stroke_linecap='round')
        s.path(''.join(f'M{x - 4} {y}L{x + 4} {y - 8}' for y in range(26, 262, 22)), stroke='#e43a58', stroke_width=7)
    s.layer('people')
    still = ((-1, (-64, -40), (-60, 8)), (1, (64, -40), (60, 8)))
    s.figure('Dany', 146, 362, .38, tilt=0, eyes='open', look=(-.9, -.8), brow='up', mouth='o', arms=still)
    s.figure('Bram', 226, 366, .4, tilt=0, eyes='open', look=(.9, -.8), brow='one', mouth='calm', arms=still)
    s.figure('Warlock', 310, 364, .4, tilt=0, eyes='wide', look=(-.6, -.8), brow='up', mouth='o', arms=still)
    glow(s, 48, 300, 150, k=.85)
    moon_pot(s, 48, 368, 1.12)
    frog(s, 268, 366, .66, False)
    s.path('M0 0H364V370H0Z', s.rad(60, 280, 400, (.3, '#2a1a5c', 0), (1, '#1a0e40', .45)))
    sparks(s, (20, 240, 6), (92, 252, 5), (104, 330, 4), (10, 330, 4))
    s.save('comics/loc05_3.svg')


def stop():
    """That's no hole. It's a buttonhole."""
    s = Scene()
    s.layer('back')
    sky(s, (0, '#ffd98a'), (.5, '#ff9c8c'), (1, '#c05c9c'), low=300)
    rays(s, 160, 110, 420, 22, '#fff6d0', .75, .07)
    quilt(s, 'M-20 236C60 222 120 232 182 228C250 222 310 234 384 226V400H-20Z', (-50, 222, 460, 170), 7, 4, 0, hem=False, lw=2.6)
    s.path('M-20 236C60 222 120 232 182 228C250 222 310 234 384 226', stroke='#d8c8ff', stroke_width=4)
    s.layer('people')
    up = lambda m: (m, (92 * m, -60), (78 * m, -128))
    row = (('Sage', 66, 396, .52, -1, dict(tilt=9, eyes='wide', look=(.6, -1), brow='up', mouth='o')), ('Bram', 142, 388, .5, 0, dict(tilt=4, eyes='wide', look=(.5, -1), brow='up', mouth='o')),
           ('Poppy', 224, 388, .52, 0, dict(tilt=-3, eyes='wide', look=(-.5, -1), brow='up', mouth='o')), ('Warlock', 298, 398, .53, 1, dict(tilt=-8, eyes='wide', look=(-.7, -1), brow='up', mouth='o')))
    for who, x, y, k, m, mood in sorted(row, key=lambda q: abs(q[4])):
        h = s.figure(who, x, y, k, legs=False, arms=(up(m),) if m else (), **mood)
        if m:
            X, Y = h[0][:2]
            e = needle(s, X - 10 * m, Y + 22, 66, 20 * m, 7)
            cord(s, f'M{n(e[0])} {n(e[1])}c{-8 * m} -12 {-17 * m} -2 {-14 * m} 8c{2 * m} 8 {6 * m} 10 {2 * m} 18', THREAD, 2.8)
            fists(s, who, *h)
    s.layer('patch')
    quilt(s, 'M-20 296C60 284 120 280 182 280C250 280 310 286 384 296V400H-20Z', (-50, 276, 460, 120), 7, 3, 0, hem=False, lw=2.6)
    s.path('M-20 296C60 284 120 280 182 280C250 280 310 286 384 296', stroke='#d8c8ff', stroke_width=4)
    x, y = 182, 330
    s.ell(x, y, 122, 33, '#ffefb0', stroke='#180e30', stroke_width=16)
    s.ell(x, y, 122, 33, s.lin(0, y - 33, 0, y + 33, (0, '#ffd98a'), (1, '#fffbe0')), stroke='#c8aef8', stroke_width=10)
    s.ell(x, y, 122, 33, 'none', stroke='#5b3fb4', stroke_width=6)
    s.ell(x, y, 122, 33, 'none', stroke='#ffd98a', stroke_width=1.9, stroke_dasharray='7 5')
    sc = 'M' + 'L'.join(pt((x + (100 + 4 * math.cos(i * 1.571)) * math.cos(i * math.pi / 36), y + 1 + (24 + 1.6 * math.cos(i * 1.571)) * math.sin(i * math.pi / 36))) for i in range(72)) + 'Z'
    s.path(sc, s.lin(84, 308, 280, 352, (0, '#ff9cc4'), (.5, '#ec5c98'), (1, '#a82c6c')), stroke='#5c1040', stroke_width=3.2)
    s.ell(x, y + 1, 86, 17, 'none', stroke='#ffe0ee', stroke_width=2, stroke_dasharray='7 5')
    s.dots([(136, 330), (160, 324), (184, 331), (208, 325), (230, 332), (160, 338), (206, 339)], 3.4, '#ffe0ee')
    # the rest of the forty
    cols = (CLOTH['gold'], THREAD, CLOTH['teal'], CLOTH['green'])
    for i in range(9):
        px = 106 + i * 19
        lean = (px - 182) * .34
        e = needle(s, px, 310 - 9 * math.cos((i - 4) / 3.4), 38, lean, 4.6)
        cord(s, f'M{n(e[0])} {n(e[1])}c{-9 if i < 4 else 9} -6 {-12 if i < 4 else 12} 8 {-8 if i < 4 else 8} 17', cols[i % 4], 2.2)
    frog(s, 338, 364, .95, False)
    smiling_star(s, 26, 346, 13, -8)
    s.layer('opal')
    # Opal, without touching the ground
    s.path('M374 22C330 18 316 22 300 24M384 132C350 136 330 132 312 128M350 150C330 152 322 150 312 148', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.9)
    s.figure('Opal', 366, 82, .66, lean=-93, tilt=62, legs=True, eyes='wide', look=(-.3, 1), brow='cross', mouth='O', arms=((1, (64, -150), (46, -214), 'open', 0), (-1, (-84, -120), (-92, -176), 'open', -20)))
    sparks(s, (40, 40, 7), (30, 130, 5), (250, 30, 5), (70, 90, 4))
    dusk(s, 184, 190, 310, .5, '#3a1050', .62)
    s.save('comics/loc05_4.svg')


founder()
hole()
dance()
stop()
