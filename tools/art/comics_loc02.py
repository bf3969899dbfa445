"""The comics at the end of the third chapter. In every picture there is a frog."""
from comics_scenery import *
from town_library import TOMES, envelope, flybook, frog, pigeon


def receipt():
    """The Warlock has found a receipt, printed too small for wizards."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#3c2a7c'), (.5, '#8a64b0'), (.85, '#f0a8a0'), (1, '#ffd8a0'))
    for x, y, k, c in ((40, 120, .8, '#c890c0'), (330, 134, .8, '#d89cbc')):
        cloud(s, x, y, k, c, .7)
    s.path('M0 226C70 200 140 214 200 204C270 194 320 206 364 198V370H0Z', s.lin(0, 200, 0, 300, (0, '#86a860'), (1, '#4c7c58')), stroke='#3c6048', stroke_width=2)
    s.picture('town/house_cottage_2', 42, 262, .8)
    s.picture('town/tree_pine', 338, 244, .9)
    for x, y, k, m in ((60, 6, .62, False), (230, -8, .7, True), (352, 12, .62, False)):
        s.picture('town/darkness_a', x, y, k, m)
    s.layer('warlock')
    glow(s, 262, 196, 120, k=.75)
    s.figure('Warlock', 176, 502, 1.1, arms=((-1, (-88, -44), (-128, -16)), (1, (124, -46), (88, -104), 'pinch', -12)), legs=False, tilt=4, eyes=('wide', 'tight'), look=(.9, .5), brow='one', mouth='o')

    s.layer('frog')
    frog(s, 312, 384, 2.5, False, 1.3)
    s.layer('lens')
    # the receipt: long words, no room
    r = 'M0 0C8 -3 18 3 27 0L29 40C24 38 22 43 17 41C13 39 10 43 6 41C4 40 2 42 0 41Z'
    s.path(turn(r, 8, 274, 160, 1.2), s.lin(256, 156, 296, 206, (0, '#ffffff'), (1, '#ffe4b0')), stroke='#7a4a34', stroke_width=5, paint_order='stroke')
    s.path(''.join(turn(f'M4 {y}H{x}', 8, 274, 160, 1.2) for y, x in ((6, 23), (10, 20), (14, 24), (18, 17), (22, 23), (26, 21), (30, 15))), stroke='#8a6a9c', stroke_width=1.5, stroke_dasharray='2.6 1')
    s.path(turn('M17 35l2.4 -4l2.4 4l-4.4 -2.6h4Z', 8, 274, 160, 1.2), '#f0304a')
    # the lens and what is behind it
    x, y, R = 152, 186, 52
    s.path(f'M{x - 36} {y + 38}L{x - 84} {y + 96}', stroke='#4a2414', stroke_width=21, stroke_linecap='round')
    s.path(f'M{x - 36} {y + 38}L{x - 84} {y + 96}', stroke='#c8813c', stroke_width=13, stroke_linecap='round')
    s.path(f'M{x - 40} {y + 38}L{x - 84} {y + 90}', stroke='#ffd79a', stroke_width=3.4, stroke_linecap='round')
    lens = circle(R, x, y)
    s.skin = SKIN['fair']
    s.path(lens, s.rad(x - 10, y - 14, 80, (0, s.skin[3]), (.6, s.skin[2]), (1, s.skin[1])))
    s.g(clip_path=s.clip(lens))
    s.look_eye(x + 2, y + 4, IRIS['violet'], 3.1, 1, False, (.55, .1), 0)
    s.path(f'M{x - 44} {y - 36}C{x - 24} {y - 58} {x + 22} {y - 58} {x + 44} {y - 38}', stroke='#241a40', stroke_width=13, stroke_linecap='round')
    s.path(f'M{x - 60} {y + 60}L{x + 4} {y - 60}H{x - 16}L{x - 80} {y + 60}Z', '#ffffff', opacity=.2)
    s.end()
    s.path(lens, stroke='#6b2f0c', stroke_width=13)
    s.path(lens, stroke=s.lin(x - R, y - R, x + R, y + R, (0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08')), stroke_width=7.4)
    s.path(f'M{x - 42} {y - 20}C{x - 36} {y - 34} {x - 26} {y - 42} {x - 12} {y - 45}', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.9)
    c = CLOTH['night']
    d = f'M20 350L{x - 90} {y + 104}'
    s.path(d, stroke=c[0], stroke_width=44, stroke_linecap='round')
    s.path(d, stroke=c[2], stroke_width=36, stroke_linecap='round')
    s.path(d, stroke=c[3], stroke_width=9, stroke_linecap='round', transform='translate(-7 -9)', opacity=.7)
    s.hand(x - 73, y + 82, 'fist', 36, 1, 1.5)
    sparks(s, (322, 140, 7), (250, 136, 5), (322, 214, 5), (338, 178, 4))
    dusk(s, 210, 190, 290, .5)
    s.save('comics/loc02_1.svg')


def books():
    """All overdue books fly home. Sage conducts; Dany ducks."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#3f8fe0'), (.6, '#a8dcf8'), (1, '#fff0cc'))
    rays(s, 226, 120, 330, 16, o=.5)
    for x, y, k in ((44, 60, .8), (330, 46, .7), (180, 26, .5)):
        cloud(s, x, y, k)
    s.path('M0 190C70 170 140 184 210 174C280 164 320 176 364 170V300H0Z', s.lin(0, 170, 0, 240, (0, '#9cd8a0'), (1, '#6cba5c')))
    grass(s, 'M0 226C90 206 270 202 364 220V370H0Z', ((0, '#b4ea6a'), (.5, '#7ccc4c'), (1, '#3f9a4a')), pts=((30, 250, 1), (150, 316, 1.2), (330, 264, 1), (200, 356, 1.3)))
    s.path('M150 370C160 330 176 306 196 290L222 300C216 320 226 344 232 370Z', s.lin(0, 290, 0, 370, (0, '#f4dcae'), (1, '#d8a870')), stroke='#8a6a5a', stroke_width=2.4)
    s.picture('town/tree_leaf', 18, 226, .8)
    s.picture('town/tree_blossom', 346, 228, .9)
    s.picture('town/library_2', 204, 296, .98)
    s.layer('books')
    glow(s, 192, 262, 44, k=.6)
    r = random.Random(4)
    # one long line out of the far sky, round the roof and in at the door
    way = [(-6, 92, .62, 10), (22, 122, .7, 14), (24, 34, .5, 12), (60, 26, .48, -4), (94, 40, .5, 10), (126, 66, .5, 24), (280, 26, .46, -16), (318, 44, .54, -24), (344, 84, .62, -34), ]
    for i, (x, y, k, a) in enumerate(way):
        flybook(s, x, y, k, a, ('red', 'gold', 'teal', 'violet', 'blue', 'green')[i % 6], (8, 2, 12)[i % 3], 1.5)
    s.layer('people')
    s.figure('Sage', 84, 384, .64, body=dict(glasses=None), arms=((1, (104, -70), (104, -128), 'point', 16), (-1, (-96, -50), (-84, -112), 'open', -14)), tilt=5, eyes='happy', mouth='grin')
    s.figure('Dany', 294, 400, .62, lean=6, tilt=-8, eyes='wide', look=(-.2, -1), brow='up', mouth='grin', arms=(), over=((-1, (-110, -120), (-58, -196), 'fist', 30), (1, (110, -120), (58, -196), 'fist', -30)))
    flybook(s, 304, 140, 1.5, -8, 'red', 12, 1.5)
    s.path('M352 120q10 -2 18 2M354 134q8 0 14 4', stroke='#ffffff', stroke_width=3, stroke_linecap='round')
    flybook(s, 84, 116, 1.3, -6, 'teal', 8, 1.5)
    for q in ((158, 244, .62, 24, 'violet', 2), (186, 262, .42, 10, 'gold', 10)):
        flybook(s, *q, 1.6)
    # and what somebody has looked for everywhere
    s.g(transform='translate(214 64) rotate(-8) scale(.62) translate(0 165)')
    for w, c in ((8, '#6b2f0c'), (4, '#ffc53a')):
        s.path('M-41 -170C-48 -196 -66 -204 -76 -188M41 -170C48 -196 66 -204 76 -188', stroke=c, stroke_width=w, stroke_linecap='round')
    for x in (-23, 23):
        s.ell(x, -165, 18, 18, '#e8f8ff', opacity=.7)
    s.glasses()
    s.end()
    sparks(s, (146, 176, 6), (160, 110, 5), (250, 152, 5), (182, 236, 5), (106, 100, 4), (346, 220, 5), (6, 176, 5), (236, 60, 5))
    dusk(s, 190, 200, 320, .36, at=.66)
    s.save('comics/loc02_2.svg')


def above():
    """On top of the dark, where nobody below can see them, are stars."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#1c1450'), (.45, '#4a3696'), (.8, '#b070c0'), (1, '#ffb8a8'), low=190)
    for x, w, h in ((30, 26, 190), (84, 16, 150), (188, 40, 200), (290, 18, 160), (338, 30, 190)):      # their light goes up, where nobody looks
        s.path(f'M{x - w * .3:g} 212L{x - w} {212 - h}H{x + w}L{x + w * .3:g} 212Z', s.lin(0, 212 - h, 0, 212, (0, '#ffe9a0', 0), (1, '#ffe9a0', .38)))
    glow(s, 182, 190, 260, k=.7, sy=.5)
    # the dark from above: soft hills of quilt, out to the edge of the world
    quilt(s, 'M-10 176C30 160 66 172 100 166C140 158 170 170 210 162C250 154 290 168 374 158V240H-10Z', (-10, 150, 390, 90), 12, 3, 0, hem=False, lw=2)
    quilt(s, 'M-20 214C30 188 90 206 140 198C190 188 260 204 384 190V400H-20Z', (-60, 176, 500, 210), 7, 4, 0, hem=False, lw=2)
    s.path('M-20 214C30 188 90 206 140 198C190 188 260 204 384 190', stroke='#e4d4ff', stroke_width=3, opacity=.8)
    for x, y, q, a, z in ((30, 170, 6, 8, 0), (74, 168, 5, -8, 0), (120, 164, 6, 5, 0), (250, 160, 6, -6, 0), (300, 164, 5, 10, 0), (346, 160, 6, 0, 0)):
        smiling_star(s, x, y, q, a, False)
    for q in ((28, 216, 15, -10, True, True), (338, 206, 16, 10, True, False), (84, 200, 10, 12, True, True), (290, 198, 10, -8, True, True)):
        smiling_star(s, *q)
    s.layer('hole')
    for w, c in ((17, '#180e30'), (12, '#c8aef8'), (7, '#5b3fb4')):
        s.ell(182, 258, 150, 44, '#140b30', stroke=c, stroke_width=w)
    s.ell(182, 258, 150, 44, 'none', stroke='#ffd98a', stroke_width=1.8, stroke_dasharray='6 4')
    for x in (166, 206):     # the ladder ends here
        s.path(f'M{x} 300V170', stroke=WOOD[0], stroke_width=14, stroke_linecap='round')
        s.path(f'M{x} 300V170', stroke=WOOD[3], stroke_width=8, stroke_linecap='round')
    for y in (190, 226, 262):
        s.path(f'M166 {y}H206', stroke=WOOD[0], stroke_width=12)
        s.path(f'M166 {y}H206', stroke=WOOD[4], stroke_width=6.4)
    s.figure('Warlock', 110, 428, .72, arms=(), legs=False, tilt=7, eyes='wide', look=(.6, .3), brow='up', mouth='O')
    s.picture('Characters/Vururezo', 253, 346, .64)
    s.layer('rim')
    e = 'M32 258C32 282 98 302 182 302C266 302 332 282 332 258'
    quilt(s, 'M-20 258H32C32 282 98 302 182 302C266 302 332 282 332 258H384V400H-20Z', (-60, 258, 480, 124), 7, 3, 0, hem=False, lw=.1)
    for w, c in ((17, '#180e30'), (12, '#c8aef8'), (7, '#5b3fb4')):
        s.path(e, stroke=c, stroke_width=w)
    s.path(e, stroke='#ffd98a', stroke_width=1.8, stroke_dasharray='6 4')
    curls(s, ((70, 320, 1, 0), (136, 350, 1.1, 10), (236, 348, 1, -8), (300, 318, .9, 0)))
    fists(s, 'Warlock', (72, 290, 1.0, -10, 1), (150, 302, 1.0, 6, -1))
    H = ROOF['teal']
    for x in (220, 292):
        for a in (-11, -3.6, 3.6, 11):
            s.ell(x + a, 290 + (3 if abs(a) > 6 else 0), 5, 6.4, H[3], stroke=H[0], stroke_width=2.6)
        s.ell(x, 296, 14, 9.4, s.rad(x - 4, 292, 19, (0, H[3]), (.6, H[2]), (1, H[1])), stroke=H[0], stroke_width=2.6)
    for q in ((184, 336, 26, -6), (30, 344, 20, 10, True, True), (336, 342, 21, -10), (98, 346, 14, 12, True), (270, 352, 13, -12, True, True), (14, 292, 13, -8), (350, 288, 13, 8, True, True)):
        smiling_star(s, *q)
    for x, y in ((112, 236), (258, 232)):    # their light on two faces
        s.ell(x, y, 84, 84, s.rad(x, y, 84, (0, '#ffd75c', .34), (.5, '#ffc84a', .2), (1, '#ffb73a', 0)))
    flybook(s, 204, 66, 1.25, -12, 'red', 10, 1.5)
    s.path('M248 50q12 -4 22 -2M252 64q10 -2 18 2', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.8)
    frog(s, 186, 176, .8, False)
    sparks(s, (58, 312, 5), (314, 312, 5), (226, 322, 4), (140, 322, 4), (30, 236, 4), (340, 232, 4))
    s.save('comics/loc02_3.svg')


def letter():
    """Poppy posts a letter to L., wherever the night is."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#5a48a4'), (.4, '#c884bc'), (.8, '#ffc49a'), (1, '#ffeab0'))
    for x, y, k, c in ((60, 110, .8, '#ffc8c0'), (210, 80, .6, '#e8a4c4')):
        cloud(s, x, y, k, c, .7)
    s.path('M0 196C80 176 150 190 220 180C290 170 330 182 364 176V300H0Z', s.lin(0, 176, 0, 240, (0, '#a4cc74'), (1, '#78b058')))
    grass(s, 'M0 240C90 220 270 218 364 232V370H0Z', ((0, '#b4dc68'), (.5, '#78bc50'), (1, '#3c8a4c')), pts=((30, 270, 1), (60, 350, 1.3), (340, 280, 1)))
    s.path('M-10 330C80 300 280 296 374 318V380H-10Z', s.lin(0, 300, 0, 370, (0, '#f4dcae'), (1, '#cf9c6c')), stroke='#8a6a5a', stroke_width=2.4)
    r = random.Random(5)
    for y in (322, 338, 354, 368):
        for x in range(-10 + y % 17, 376, 25):
            s.ell(x + r.uniform(-3, 3), y + abs(x - 182) * .04, 10, 5, '#fbe8c2', stroke='#b98a60', stroke_width=1)
    s.picture('town/post_office', 84, 296, .98)
    s.picture('town/darkness_a', 330, -6, .8)
    s.picture('town/darkness_a', 160, -32, .8, True)
    s.layer('box')
    x = 286
    s.ell(x + 8, 352, 62, 12, '#2a1840', opacity=.35)
    R = ('#5c0f2b', '#a5163c', '#ec3a50', '#ff8a78', '#ffe0d0')
    s.path(rr(x - 50, 322, 100, 32, 9), s.lin(x - 50, 0, x + 50, 0, (0, '#5c69c8'), (.3, '#3c4aa8'), (1, '#1c2464')), stroke='#12163c', stroke_width=3.4)
    s.path(f'M{x - 44} 326V178C{x - 44} 118 {x + 44} 118 {x + 44} 178V326Z', s.lin(x - 44, 0, x + 44, 0, (0, R[3]), (.25, R[2]), (1, R[1])), stroke=R[0], stroke_width=3.6)
    s.path(f'M{x - 50} 186C{x - 50} 176 {x + 50} 176 {x + 50} 186V196C{x + 50} 206 {x - 50} 206 {x - 50} 196Z', s.lin(x - 50, 0, x + 50, 0, (0, '#fff2a0'), (.4, '#ffb71f'), (1, '#cf6c08')), stroke='#6b2f0c', stroke_width=3)
    s.path(f'M{x - 32} 166C{x - 30} 150 {x - 18} 142 {x - 6} 140', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.85)
    s.path(rr(x - 35, 216, 70, 20, 6), '#2a0c24', stroke='#6b2f0c', stroke_width=6)
    s.path(rr(x - 35, 216, 70, 20, 6), 'none', stroke='#ffc53a', stroke_width=2.8)
    s.path(turn(roundpoly(star(20, 10.4), 5), 0, x, 280), s.rad(x - 6, 272, 30, (0, '#fffbd2'), (.45, '#ffc22e'), (1, '#e0800f')), stroke='#7d3c0a', stroke_width=4.4, paint_order='stroke')
    pigeon(s, x + 4, 133, 1.75, 1, False)
    s.path(f'M{x - 20} 97C{x - 18} 88 {x + 6} 88 {x + 8} 98L{x - 22} 101Z', '#3c4aa8', stroke='#12163c', stroke_width=2.2)
    s.layer('poppy')
    # on tiptoe, on three good books
    for i, (x, c, w) in enumerate(((176, 'red', 86), (180, 'teal', 78), (174, 'gold', 72))):
        q = TOMES[c]
        y = 346 - i * 14
        s.path(rr(x - w / 2, y - 14, w, 14, 4), s.lin(0, y - 14, 0, y, (0, q[3]), (1, q[1])), stroke=q[0], stroke_width=2.6)
        s.path(f'M{x - w / 2 + 8} {y - 4}H{x + w / 2}V{y - 10}H{x - w / 2 + 8}Z', '#fff6dc', stroke=q[0], stroke_width=1.2)
    h = s.figure('Poppy', 172, 306, .68, lean=5, tilt=-3, eyes='open', look=(1, -.1), mouth='smile', arms=((-1, (-90, -60), (-84, -8), 'open', 190), (1, (84, -50), (72, -2), 'fist', 10)))
    # the address: a piece of night
    s.g(transform='translate(258 214) rotate(-7)')
    s.path('M-34 -22H30V20H-34Z', s.lin(-34, -22, 30, 20, (0, '#ffffff'), (1, '#ffe8c4')), stroke='#7a4a34', stroke_width=3)
    s.path('M-24 10C-32 8 -30 -4 -22 -3C-20 -14 -2 -14 0 -5C8 -8 13 2 6 9Z', '#5b3fb4', stroke='#241450', stroke_width=2)
    s.path('M-18 4C-18 -3 -9 -3 -9 2', stroke='#c8aef8', stroke_width=1.8, stroke_linecap='round')
    s.path(turn(roundpoly(star(7.4, 3.8), 1.8), 6, -2, -4), '#ffd24a', stroke='#7d3c0a', stroke_width=1.4)
    s.path('M14 -18H26V-5H14Z', '#ff8a78', stroke='#7a4a34', stroke_width=1.4, stroke_dasharray='2 1.2')
    s.end()
    fists(s, 'Poppy', h[1])
    sparks(s, (322, 206, 6), (248, 180, 5), (304, 248, 4), (214, 180, 4))
    frog(s, 74, 362, 1.25, False)
    envelope(s, 76, 348, 28, 18, -6, 1.6)
    dusk(s, 210, 210, 320, .42)
    s.save('comics/loc02_4.svg')


receipt()
books()
above()
letter()
