"""The comics at the end of the ninth chapter. In every picture there is a frog."""
from comics_scenery import *
from town_breakfast import pancakes, shine_star
from town_greenhouse import ASH, BARK, ELM, OAK, bee, honey_jar, leaf, lettuce, rod, slice_, treefolk
from town_library import frog


def salad(s, x, y, k, lw=1.8):
    s.ell(x + 3 * k, y, 34 * k, 8 * k, '#163c3c', opacity=.35)
    lettuce(s, x, y, k, lw)


def ambush():
    """Fern lies in wait behind a lettuce. Behind her a tree leaves with the next one."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#2f3a8c'), (.5, '#7a6ac0'), (1, '#f0b0b8'), low=210)
    for x, y, k in ((70, 60, .8), (300, 44, .7), (190, 100, .6)):
        cloud(s, x, y, k, '#c8a8dc', .4)
    t = ('#8a90e0', .45)
    s.layer('far')
    grass(s, 'M-8 156C60 138 130 150 200 142C270 134 320 146 372 140V378H-8Z', ((0, '#6ca88c'), (1, '#4f8c74')), '#3c6c64', top=136)
    for x, y, k, q in ((14, 176, .62, 'tree_leaf'), (60, 160, .44, 'tree_pine'), (350, 166, .56, 'tree_apple')):
        s.picture('town/' + q, x, y, k, tone=t)
    s.picture('town/greenhouse_1', 96, 206, .62, tone=('#a8a0e8', .35))
    glow(s, 96, 160, 60, .5, c=('#fffdf0', '#ffe08a', '#ffe08a'))
    grass(s, 'M-8 206C80 190 280 186 372 200V378H-8Z', ((0, '#6cb068'), (1, '#2f6c58')), '#2f5c50', top=190)
    # beds: a row where somebody has been, with a note for each
    s.layer('beds')
    for y, h in ((236, 20), (286, 26)):
        s.path(f'M-8 {y}C80 {y - 10} 280 {y - 10} 372 {y}V{y + h}C280 {y + h - 8} 80 {y + h - 8} -8 {y + h}Z', s.lin(0, y - 8, 0, y + h, (0, '#8a5a48'), (1, '#4a2c34')), stroke='#2f1a28', stroke_width=2.6)
    for x in (14, 50):
        salad(s, x, 246, .66)
    for x, y, a in ((180, 239, -7), (218, 239, 6)):
        s.ell(x, y + 4, 15, 5, '#2f1a28', opacity=.7)
        s.path(f'M{x} {y + 4}V{y - 12}', stroke='#4a2414', stroke_width=3.4)
        paper(s, x, y - 20, 22, a, .62, 2)
        s.path(f'M{x} {y - 13}c-3 -3 -6 1 0 4c6 -3 3 -7 0 -4Z', '#f0304a')
    s.layer('thief')

    def armful(s):
        for m in (-1, 1):
            d = f'M{30 * m} -66Q{54 * m} -54 {34 * m} -36'
            s.path(d, stroke=BARK[0], stroke_width=14, stroke_linecap='round')
            s.path(d, stroke=BARK[2], stroke_width=8.6, stroke_linecap='round')
        lettuce(s, 4, -20, .86, 2)
    s.ell(288, 234, 44, 8, '#163c3c', opacity=.4)
    treefolk(s, 286, 232, .96, 0, OAK, 'open', 7, 1, armful)
    s.path('M232 214q-9 3 -16 0M236 200q-9 2 -14 -2M338 226q8 4 14 2', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.8)
    s.layer('fern')
    def leaves(s):
        for a, q in ((-30, -130), (0, -94), (30, -52)):
            s.path(leaf(a * .8, -338, q, 56, 17, int(q), .05, 11), s.lin(a - 20, -390, a + 20, -330, (0, '#e0f890'), (.5, '#8cd048'), (1, '#3c9444')), stroke='#17502f', stroke_width=3.4)
    s.figure('Fern', 108, 438.8, .74, legs=False, tilt=-4, front=leaves, eyes='open', look=(-1, .2), brow='cross', mouth='flat')
    s.layer('front')
    for x, y, k in ((0, 372, 1.4), (232, 368, 1.5), (318, 374, 1.7)):
        salad(s, x, y, k)
    salad(s, 110, 388, 2.3, 2)
    K = SKIN['brown']
    for x, y in ((52, 312), (166, 312)):
        s.path(f'M{x - 14} {y + 8}C{x - 16} {y - 12} {x + 16} {y - 12} {x + 14} {y + 8}C{x + 8} {y + 14} {x + 5} {y + 12} {x + 4} {y + 7}C{x + 3} {y + 14} {x - 4} {y + 14} {x - 5} {y + 7}C{x - 6} {y + 13} {x - 12} {y + 13} {x - 14} {y + 8}Z', s.rad(x - 5, y - 5, 22, (0, K[3]), (.55, K[2]), (1, K[1])), stroke=K[0], stroke_width=2.6)
    frog(s, 316, 324, 1, False)
    s.layer('frame')
    dusk(s, 190, 190, 290, .5, '#141a4c', .5)
    s.save('comics/loc08_1.svg')


def watch():
    """The night watch. Somebody tucks it in."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#232a70'), (.6, '#4f4a9c'), (1, '#8a70b8'), low=230)
    for x, y, k in ((320, 50, .8), (230, 26, .5)):
        cloud(s, x, y, k, '#8a84cc', .4)
    s.layer('far')
    t = ('#6a70d0', .6)
    grass(s, 'M-8 176C60 160 130 168 200 160C270 152 320 164 372 158V378H-8Z', ((0, '#4f8088'), (1, '#2f5c70')), '#2c4c64', top=150)
    for x, y, k, q in ((318, 188, .72, 'tree_leaf'), (356, 196, .8, 'tree_pine'), (262, 172, .5, 'tree_pine')):
        s.picture('town/' + q, x, y, k, tone=t)
    grass(s, 'M-8 216C80 200 280 198 372 210V378H-8Z', ((0, '#4f9070'), (1, '#234c5c')), '#234c54', top=200)
    glow(s, 312, 214, 180, .85, c=('#fffdf0', '#ffc870', '#ffc870'))
    blades(s, 5, 230, 366, 22, '#2f6c5c', '#a8d890')
    s.layer('lamp')
    s.picture('town/starlamp', 330, 262, 1.12)
    # the tree behind them: a very careful branch
    s.layer('tree')
    L = BARK
    s.g(transform='translate(24 0)')
    s.ell(50, 296, 90, 16, '#10243c', opacity=.5)
    thing(s, 'M-50 306C-14 290 4 230 -10 60H72C58 150 62 240 112 298C96 306 84 300 74 298C70 312 52 314 44 300C34 314 14 314 8 302C-8 314 -36 314 -50 306Z', L, (-12, 60, 104, 240), 3, 6)
    s.path('M20 110C26 150 20 200 30 250M48 230C44 250 50 270 58 284M12 190C10 220 16 250 10 280', stroke=L[1], stroke_width=3.4, stroke_linecap='round')
    s.ell(46, 124, 11, 12, '#fffdf0', stroke=L[0], stroke_width=3)
    s.ell(49, 128, 6, 7, '#2a1420')
    s.ell(47, 125, 2.2, 2.4, '#fff')
    s.path('M34 117Q46 106 58 117', L[2], stroke=L[0], stroke_width=3.4)
    s.ell(20, 124, 9, 11, '#fffdf0', stroke=L[0], stroke_width=3)
    s.ell(23, 128, 5, 6.6, '#2a1420')
    s.ell(21, 125, 2, 2.2, '#fff')
    s.path('M10 117Q20 107 30 117', L[2], stroke=L[0], stroke_width=3.4)
    s.path('M32 134C30 148 46 150 46 138', L[3], stroke=L[0], stroke_width=3)
    s.path('M22 162Q36 174 52 160', stroke=L[0], stroke_width=3.8, stroke_linecap='round')
    s.path('M10 148h.1M62 146h.1', stroke='#e88a5a', stroke_width=14, stroke_linecap='round', opacity=.5)
    foliage(s, ((-10, 66, 46), (40, 80, 34), (78, 62, 40), (10, 20, 54), (64, 14, 56), (120, 24, 40), (100, -14, 50)), [mix(c, '#3c50a0', .25) for c in OAK])
    s.end()
    for d in ('M92 186C150 150 212 170 222 236',):
        s.path(d, stroke=L[0], stroke_width=21, stroke_linecap='round')
        s.path(d, stroke=L[2], stroke_width=14.6, stroke_linecap='round')
        s.path(d, stroke=L[3], stroke_width=4, stroke_linecap='round', transform='translate(-1 -4)')
    # the guard
    s.layer('guard')
    s.figure('Dany', 168, 448, .6, legs=False, lean=-3, tilt=9, body=dict(hat=('night', 'red', 'white')), eyes='shut', mouth='o')
    s.g(transform='translate(278 344) rotate(5)')
    dragon(s, 0, 0, .98, 'asleep')
    s.end()
    s.layer('quilt')
    leafs = []
    r = random.Random(6)
    for j in range(5):
        for i in range(12):
            x = 84 + i * 22 + (j % 2) * 11 + r.uniform(-4, 4)
            y = 318 + j * 18 + 10 * ((x - 200) / 110) ** 2 + r.uniform(-3, 3)
            leafs.append((x, y, 90 + r.uniform(-34, 34), 30 + r.uniform(-3, 5), r.randrange(4)))
    s.path('M84 334C130 304 270 304 324 338C350 356 356 372 350 384H66C62 360 66 340 84 322Z', '#1f5040', stroke='#143c34', stroke_width=3)
    for x, y, a, l, c in leafs:
        q = (('#d8f080', '#7cc048', '#2f8444'), ('#a8e0a0', '#43a95a', '#1f6c50'), ('#ffe08a', '#e8a03c', '#a8582c'), ('#c0ec90', '#5cb050', '#22704f'))[c]
        s.path(leaf(x, y - 10, a, l, 11, c, .04, 9), s.lin(x - 10, y - 14, x + 10, y + 18, (0, q[0]), (.5, q[1]), (1, q[2])), stroke='#143c34', stroke_width=2)
        m = math.radians(a)
        s.path(f'M{n(x)} {n(y - 8)}L{n(x + l * .7 * math.cos(m))} {n(y - 10 + l * .7 * math.sin(m))}', stroke='#143c34', stroke_width=1.2, opacity=.5)
    # twigs for fingers, and the last leaf
    s.layer('hand')
    for d in ('M222 232C228 244 230 256 228 270', 'M222 234C236 240 242 252 244 264', 'M222 234C218 246 214 256 212 268'):
        s.path(d, stroke=L[0], stroke_width=10, stroke_linecap='round')
        s.path(d, stroke=L[2], stroke_width=5.4, stroke_linecap='round')
    s.path(leaf(230, 256, 84, 58, 19, 3, .04, 11), s.lin(212, 256, 248, 312, (0, '#f0ffa8'), (.5, '#9cd850'), (1, '#3c9444')), stroke='#143c34', stroke_width=2.6)
    s.path('M231 262L235 304', stroke='#143c34', stroke_width=1.6, opacity=.6)
    s.layer('dreams')
    for x, y, q in ((280, 212, 5), (274, 192, 8), (264, 164, 11)):
        s.ell(x, y, q, q, '#ffffff', opacity=.5)
    s.ell(252, 112, 44, 33, s.lin(212, 84, 292, 142, (0, '#ffffff'), (1, '#d0c8f4')), stroke='#6a60a8', stroke_width=2.6)
    salad(s, 252, 134, .84)
    frog(s, 40, 352, 1.15, False)
    s.layer('frame')
    dusk(s, 200, 230, 290, .56, '#10143c', .5)
    s.save('comics/loc08_2.svg')


def cloth(s, y0, y1, a='#f0566e'):
    """A table with its cloth, from y0 down."""
    s.path(f'M-10 {y0 + 6}Q182 {y0 - 6} 374 {y0 + 6}V{y1 + 10}H-10Z', s.lin(0, y0, 0, y1, (0, '#ffffff'), (.3, '#fff0ea'), (1, '#f0c8c4')), stroke='#7a2a44', stroke_width=3)
    for x in range(6, 364, 44):
        s.path(f'M{x} {y0 + 1}L{x + (x - 182) * .1:.0f} {y1 + 2}', stroke=a, stroke_width=9, opacity=.75)
    s.path(f'M-10 {y0 + 30}Q182 {y0 + 20} 374 {y0 + 30}M-10 {y0 + 60}Q182 {y0 + 52} 374 {y0 + 60}', stroke=a, stroke_width=8, opacity=.4)


def treetop(s, x, y, k, cols, a=0):
    """A tree's hat, held by its twig."""
    s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
    rod(s, 'M0 8V-34M0 -14L-16 -32M0 -18L15 -34', BARK, 8)
    foliage(s, ((32, -44, 27), (-33, -44, 28), (0, -36, 25), (20, -72, 29), (-19, -75, 30), (0, -57, 31)), cols)
    s.end()


def guests():
    """Three trees, hats in hand. Poppy has laid for twelve."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#7cc4f0'), (.5, '#d0ecf0'), (1, '#ffe4b0'), low=220)
    glow(s, 60, 40, 230, 1, c=('#fffdf0', '#fff0a8', '#fff0a8'))
    rays(s, 60, 40, 420, 18, '#ffffff', .5)
    cloud(s, 290, 44, .8)
    s.layer('far')
    grass(s, 'M-8 160C60 140 130 152 200 146C270 138 320 152 372 144V378H-8Z', ((0, '#a0dc90'), (1, '#7cc46c')), '#5aa85c', top=140)
    for x, y, k, q in ((20, 178, .66, 'tree_leaf'), (346, 174, .7, 'tree_apple'), (300, 166, .5, 'tree_leaf')):
        s.picture('town/' + q, x, y, k)
    s.picture('town/honey_house_1', 186, 190, .5)
    grass(s, 'M-8 206C80 192 280 190 372 202V378H-8Z', ((0, '#b4e468'), (1, '#5cae4c')), '#4f9c40', top=195)
    blades(s, 7, 215, 300, 22)
    s.layer('guests')
    def guest(who, x, y, k, C, tk, mouth, eyes, tilt):
        def hat_(s):
            treetop(s, -2, -112, tk, C, 4)
        s.figure(who, x, y + 4 * k, k, arms=(), over=((-1, (-94, 2), (-34, 14)), (1, (94, 2), (34, 14))), lean=4, tilt=tilt, things=hat_, eyes=eyes, look=(.9, .6), mouth=mouth)
    guest('Ash', 52, 318, .52, ASH, .96, 'calm', 'happy', 9)
    guest('Elm', 206, 312, .48, ELM, .92, 'smile', 'open', 9)
    guest('Oak', 130, 334, .6, OAK, 1.04, None, 'open', 9)
    s.layer('poppy')
    s.figure('Poppy', 302, 404.4, .62, arms=(), over=((-1, (-92, -12), (-66, -38)), (1, (106, -6), (34, -34))), legs=False, tilt=-5, eyes='open', look=(-1, -.4), brow='up', mouth='grin')
    s.layer('table')
    cloth(s, 318, 370)
    plate_ = lambda x, y, r: (s.ell(x + 3, y + 3, r, r * .34, '#5a1a38', opacity=.22), s.ell(x, y, r, r * .34, s.lin(x - r, y - 8, x + r, y + 8, (0, '#ffffff'), (1, '#c8d4f4')), stroke='#3c447e', stroke_width=2.4), s.ell(x, y, r * .62, r * .2, '#fff', stroke='#7cb4ff', stroke_width=2))
    for x, y in ((40, 334), (112, 330), (182, 330)):
        plate_(x, y, 27)
    s.g(transform='translate(254 344) scale(2.05)')
    pancakes(s, 0, 0, 7, 13)
    s.end()
    s.picture('town/saltcellar', 326, 360, .62)
    for x, c in ((76, 'red'), (150, 'blue')):
        D = CLOTH[c]
        s.path(f'M{x + 10} 342c12 -3 11 13 -1 12', stroke=D[0], stroke_width=6)
        s.path(f'M{x - 13} 336H{x + 13}C{x + 13} 352 {x + 8} 358 {x} 358C{x - 8} 358 {x - 13} 352 {x - 13} 336Z', s.lin(x - 13, 336, x + 13, 358, (0, D[3]), (.5, D[2]), (1, D[1])), stroke=D[0], stroke_width=2.6)
        s.ell(x, 336, 13, 4, '#8a4a24', stroke=D[0], stroke_width=2.2)
        s.path(f'M{x - 4} 328c-4 -6 3 -8 -1 -15M{x + 4} 328c-4 -6 3 -8 -1 -15', stroke='#fff', stroke_width=2.8, stroke_linecap='round', opacity=.8)
    for x, y, a in ((100, 120, 30), (240, 90, -40), (30, 110, 100), (180, 70, 10)):
        s.path(leaf(x, y, a, 17, 5.4, 2, .03, 9), s.lin(x - 10, y - 10, x + 10, y + 10, (0, '#d8f880'), (1, '#43a95a')), stroke='#17502f', stroke_width=1.8)
    frog(s, 22, 366, .9, False)
    s.layer('frame')
    dusk(s, 120, 120, 380, .28, '#5a1a50', .6)
    s.save('comics/loc08_3.svg')


def basket(s, x, y, k, load, legs='brown', step=1, a=0, cloth_=None):
    """A basket that has legs."""
    W_ = ('#4a2414', '#8a4e22', '#c88444', '#f0b870', '#ffe4b0')
    s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
    s.ell(4, 1, 34, 7, '#23204a', opacity=.35)
    skin = CLOTH[legs]
    for m in (-1, 1):
        fx = 11 * m + 7 * step * m
        s.path(f'M{10 * m} -34L{n(fx)} -9', stroke=skin[0], stroke_width=14, stroke_linecap='round')
        s.path(f'M{10 * m} -34L{n(fx)} -9', stroke=skin[2 if m > 0 else 1], stroke_width=9, stroke_linecap='round')
        s.path(f'M{n(fx - 8)} 1C{n(fx - 10)} -11 {n(fx + 4)} -13 {n(fx + 15)} 1Z', '#8a4a2c', stroke='#3c1c10', stroke_width=2.6)
    load(s)
    d = 'M-46 -92H46C44 -60 36 -36 28 -30C14 -24 -14 -24 -28 -30C-36 -36 -44 -60 -46 -92Z'
    s.path(d, s.lin(-40, -90, 40, -30, (0, W_[3]), (.5, W_[2]), (1, W_[1])), stroke=W_[0], stroke_width=6, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    for j in range(5):
        for i in range(9):
            if (i + j) % 2:
                s.path(f'M{-54 + i * 13} {-84 + j * 13}q6 -5 13 0', stroke=W_[0], stroke_width=2.4, stroke_linecap='round', opacity=.75)
                s.path(f'M{-54 + i * 13} {-87 + j * 13}q6 -5 13 0', stroke=W_[4], stroke_width=2, stroke_linecap='round', opacity=.7)
    s.end()
    s.path('M-48 -92C-20 -86 20 -86 48 -92', stroke=W_[0], stroke_width=14, stroke_linecap='round')
    s.path('M-48 -92C-20 -86 20 -86 48 -92', stroke=W_[3], stroke_width=8.4, stroke_linecap='round', stroke_dasharray='9 4')
    for m in (-1, 1):     # whoever carries it holds on
        s.ell(47 * m, -66, 7, 8, SKIN['fair' if legs != 'brown' else 'brown'][2], stroke=SKIN['brown'][0], stroke_width=2.4)
    s.end()


def toast(s):
    for i in range(4):
        slice_(s, -24 + i * 13, -76 - i * 2, 30, 40, 6, i == 3, .12)


def rolls(s):
    for x, y, a in ((-26, -96, -14), (24, -98, 12), (0, -104, 0), (-12, -114, -6), (14, -116, 8)):
        s.path(turn('M-20 4C-22 -14 22 -14 20 4C18 12 -18 12 -20 4Z', a, x, y), s.rad(x - 6, y - 8, 26, (0, '#ffe4a8'), (.5, '#e4a04a'), (1, '#a05a20')), stroke='#6b2f0c', stroke_width=2.8)
        s.path(turn('M-9 -6l4 7M0 -7l4 7M9 -6l3 6', a, x, y), stroke='#fff4d0', stroke_width=2.6, stroke_linecap='round')


def cakes(s):
    s.g(transform='translate(0 -78) scale(2.5)')
    pancakes(s, 0, 0, 7, 12.4)
    s.end()


def greens(s):
    lettuce(s, -16, -78, .8)
    lettuce(s, 20, -80, .76)


def jars(s):
    for x, y in ((-24, -84), (2, -88), (27, -84)):
        honey_jar(s, x, y, 1.7)


def breakfast():
    """Breakfast for four hundred sets out, on its own feet."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#8fd0f4'), (.5, '#e0f0e0'), (1, '#ffe0a0'), low=240)
    glow(s, 20, 30, 240, 1, c=('#fffdf0', '#fff0a8', '#fff0a8'))
    rays(s, 20, 30, 380, 20, '#ffffff', .5)
    s.layer('far')
    grass(s, 'M-8 170C60 150 130 160 200 150C270 140 320 130 372 120V378H-8Z', ((0, '#b0e08c'), (1, '#84c868')), '#5aa850', top=130)
    s.picture('town/tree_leaf', 20, 184, .6)
    s.picture('town/tree_blossom', 62, 178, .5)
    s.layer('dark')     # the last fold of the night, like a wall
    s.ell(352, 120, 190, 190, s.rad(352, 120, 190, (0, '#2a1a5c', .8), (.6, '#5a3f9c', .4), (1, '#8a6ac8', 0)))
    for i, (x, y, k, q) in enumerate(((300, 20, 1.3, 'a'), (360, 60, 1.5, 'b'), (290, 84, 1.1, 'b'), (346, 130, 1.4, 'a'), (300, 150, .9, 'a'))):
        s.picture('town/darkness_' + q, x, y, k)
    s.layer('meadow')
    grass(s, 'M-8 226C90 212 220 206 372 176V378H-8Z', ((0, '#b4e468'), (1, '#5cae4c')), '#4f9c40', top=190)
    s.path('M-8 356C90 352 130 318 210 306C300 292 250 246 292 224C312 212 330 200 344 190L366 196C350 214 336 226 322 240C300 264 344 312 240 336C170 352 130 384 60 384H-8Z', s.lin(0, 190, 0, 370, (0, '#f4dcae'), (1, '#d8a870')), stroke='#a87a50', stroke_width=2.6)
    blades(s, 8, 226, 366, 30)
    # from far to near
    s.layer('line')
    def lead(s):
        s.g(transform='translate(84 -230) scale(2)')
        rod(s, 'M0 60L4 -30')
        shine_star(s, 6, -36, 17, -84, glow=50, lw=2.2)
        s.end()
    s.figure('Elm', 314, 237.04, .26, arms=(), over=((-1, (-78, -38), (-72, 8)), (1, (92, -28), (74, -84))), things=lead, look=(-.5, 0), mouth='smile')
    for x, y, k, f, c, a, st in ((276, 250, .42, jars, 'violet', 3, 1), (268, 282, .54, greens, 'red', -3, -.6), (264, 318, .68, rolls, 'blue', 3, 1)):
        basket(s, x, y, k, f, c, st, a)
    basket(s, 186, 342, .84, cakes, 'night', -.8, -3)
    basket(s, 96, 360, 1.0, toast, 'teal', 1, 3)
    # the smallest basket of all
    s.layer('last')
    basket(s, 30, 334, .36, rolls, 'brown', 0)
    frog(s, 30, 364, 1.3, False)
    for x, y, k in ((140, 236, 1.1), (216, 214, .9), (72, 232, 1)):
        bee(s, x, y, k)
    s.layer('frame')
    dusk(s, 130, 130, 380, .31, '#3a1a5c', .6)
    s.save('comics/loc08_4.svg')


ambush()
watch()
guests()
breakfast()
