"""The comics at the end of the eleventh chapter. In every picture there is a frog."""
from comics_scenery import *
from town_breakfast import moon
from town_library import frog
from town_wishes import bulb, note, sleeper


def leaves_above(s, seed=3, low=74):
    """The wishing tree's lowest boughs, with wishes on strings."""
    r = random.Random(seed)
    s.layer('leaves')
    balls = [(x, low - 46 + 12 * math.sin(x / 40), 40) for x in range(-10, 390, 46)] + [(x, low - 80, 44) for x in range(10, 390, 50)]
    foliage(s, balls, ('#1f6f8c', '#36aca0', '#8fe8b8', '#e0fff0'), '#14406a')
    for i in range(26):
        x, y = r.uniform(0, 364), r.uniform(0, low - 18)
        s.dots([(x + 4 * math.cos(a), y + 4 * math.sin(a)) for a in (j * 1.257 for j in range(5))], 2.8, '#ffe4f0', '#8a3a78', .9)
        s.ell(x, y, 2, 2, '#ffc83c')


def strings(s, pts):
    for i, (x, y, l) in enumerate(pts):
        s.path(f'M{x} {y}v{l}', stroke='#5a3a52', stroke_width=2)
        if i % 4 == 2:
            bulb(s, x, y + l + 9, 9, (('#fffbd2', '#ffb71f', '#7d3c0a'), ('#ffe0ea', '#ff6a94', '#7a1a48'), ('#e0f8ff', '#4ab4f4', '#14407c'))[i % 3])
        else:
            note(s, x, y + l, i * 3 + 1, (i * 37) % 19 - 9, 1.7)


def palm(s, x, y, k, skin, m=1, a=0):
    """A hand that stands like a wall."""
    s.g(transform=f'translate({x} {y}) rotate({a}) scale({k * m} {k})')
    s.path('M-12 16C-18 2 -16 -14 -13 -26C-11 -33 -4 -32 -4 -25C-3 -36 5 -37 5 -27C6 -35 14 -33 13 -24C16 -29 22 -25 20 -18C18 -4 18 8 12 18C4 22 -6 22 -12 16Z', s.rad(-4, -14, 40, (0, skin[3]), (.6, skin[2]), (1, skin[1])), stroke=skin[0], stroke_width=3.4)
    s.path('M-4 -24V-8M5 -26V-8M13 -22V-7', stroke=skin[0], stroke_width=2.2, stroke_linecap='round')
    s.end()


def quill(s, x, y, a, c):
    s.g(transform=f'translate({x} {y}) rotate({a})')
    s.path('M0 0L3 -14C-8 -24 -4 -46 14 -56C18 -40 16 -22 5 -13Z', s.lin(-6, -50, 14, -10, (0, CLOTH[c][4]), (.5, CLOTH[c][3]), (1, CLOTH[c][2])), stroke=CLOTH[c][0], stroke_width=2.4)
    s.path('M0 0C4 -18 8 -34 13 -50', stroke=CLOTH[c][0], stroke_width=1.8)
    s.end()


def secrets():
    """One wish each. Nobody may see it. Everybody looks."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#8ad4f0'), (.5, '#e0f4e4'), (1, '#ffe8b4'), low=250)
    glow(s, 300, 120, 200, .9, c=('#fffdf0', '#fff0a8', '#fff0a8'))
    s.layer('far')
    grass(s, 'M-8 198C60 180 130 190 200 184C270 178 320 188 372 182V378H-8Z', ((0, '#b4e07c'), (1, '#74b854')), '#5aa048', top=180)
    for x, y, k in ((24, 214, .6), (330, 210, .62), (90, 202, .46), (280, 200, .44)):
        s.picture('town/tree_apple', x, y, k)
    s.layer('trunk')
    L = ('#3c1c2c', '#6a3c40', '#a4663c', '#e0a468', '#ffe4b0')
    thing(s, 'M130 300C160 250 158 150 120 40H246C208 150 206 250 236 300Z', L, (120, 40, 126, 260), 3.4, 7)
    s.path('M150 100C156 124 154 140 152 152M214 96C210 120 212 136 214 150M160 214C162 232 160 246 156 262M206 212C204 232 206 246 210 262', stroke=L[1], stroke_width=3.4, stroke_linecap='round')
    s.path('M183 196C142 166 148 120 172 122C180 123 183 130 183 136C183 130 186 123 194 122C218 120 224 166 183 196Z', '#4a2030', stroke=L[0], stroke_width=4)
    sleeper(s, 183, 150, 17, -90, None, True)     # it peeps, too
    leaves_above(s, 3, 66)
    strings(s, ((30, 52, 34), (72, 60, 52), (112, 56, 26), (262, 58, 30), (300, 60, 56), (340, 54, 34)))
    s.layer('writers')
    row = (('Otto', 42, .5, (1, .5), 8, 'brown'), ('Poppy', 142, .5, (-1, .5), -6, 'teal'), ('Bram', 222, .52, (1, .5), 7, 'red'), ('Rosa', 322, .5, (-1, .5), -7, 'rose'))
    for who, x, k, look, tilt, c in row:
        m = 1 if look[0] > 0 else -1
        s.figure(who, x, 396 + 20 * k, k, arms=(), over=((-1, (-100, -18), (-60, -38)), (1, (100, -18), (60, -38))), legs=False, tilt=tilt, eyes='open', look=look, brow='up' if who in ('Bram', 'Rosa') else 0, mouth=('smirk', 'flat')[who in ('Poppy',)])
    s.layer('table')
    s.path('M-10 314Q182 304 374 314V380H-10Z', s.lin(0, 308, 0, 370, (0, '#f0b878'), (.3, '#c08048'), (1, '#7a4428')), stroke='#4a2010', stroke_width=3.4)
    s.path('M-10 316Q182 306 374 316', stroke='#ffe4b0', stroke_width=2.6, opacity=.9)
    s.path('M10 352q70 -8 140 -2M210 356q70 -8 150 2', stroke='#6c3a20', stroke_width=2.4, stroke_linecap='round', opacity=.5)
    for i, (who, x, k, look, tilt, c) in enumerate(row):
        m = 1 if look[0] > 0 else -1
        sk = SKIN[WHO[who]['skin']]
        paper(s, x - 3 * m, 334, 36, 4 * m, .8, 2, ('#fff6dc', '#ffe4ec', '#e4f4ff', '#f0ffdc')[i])
        quill(s, x - 10 * m, 330, 8 * -m, ('blue', 'rose', 'gold', 'violet')[i])
        s.ell(x - 13 * m, 324, 9, 8.4, s.rad(x - 16 * m, 321, 13, (0, sk[3]), (.6, sk[2]), (1, sk[1])), stroke=sk[0], stroke_width=2.2)
        palm(s, x + 25 * m, 334, .8, sk, m, -7 * m)
    frog(s, 183, 364, 1, False)
    s.layer('frame')
    dusk(s, 182, 185, 290, .28, '#4a1a5c', .5)
    s.save('comics/loc10_1.svg')


def taller():
    """The frog wished to be taller."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#6cc0f4'), (.5, '#c8ecf4'), (1, '#fff0c0'), low=270)
    glow(s, 182, 90, 230, 1, c=('#fffdf0', '#fff6c0', '#fff6c0'))
    rays(s, 182, 100, 380, 20, '#ffffff', .6)
    cloud(s, 50, 50, .8)
    cloud(s, 320, 36, .7)
    s.layer('far')
    grass(s, 'M-8 236C60 216 130 226 200 220C270 214 320 224 372 218V378H-8Z', ((0, '#b4e07c'), (1, '#5cae4c')), '#4f9c40', top=214)
    for x, y, k in ((18, 254, .8), (348, 252, .84), (70, 240, .56), (300, 238, .54)):
        s.picture('town/tree_apple', x, y, k)
    blades(s, 4, 250, 366, 22)
    # how tall one was yesterday, and today
    s.layer('measure')
    s.path('M286 366V26H312V366Z', s.lin(286, 0, 312, 0, (0, '#fff0c0'), (.5, '#f0c060'), (1, '#c07a28')), stroke='#6b2f0c', stroke_width=3.4)
    s.path(''.join(f'M286 {y}h{14 if i % 2 == 0 else 8}' for i, y in enumerate(range(60, 360, 15))), stroke='#6b2f0c', stroke_width=2.6)
    s.path('M128 44H322L328 34H128Z', s.lin(128, 34, 328, 44, (0, '#ff9a8a'), (1, '#c02048')), stroke='#6b0f2b', stroke_width=3)
    s.layer('dany')
    s.figure('Dany', 168, 468.8, .84, arms=(), over=((-1, (-104, 2), (-98, -38)), (1, (104, 2), (98, -38))), legs=False, eyes='open', look=(.1, -1), brow='up', mouth='grin')
    s.layer('frog')
    frog(s, 168, 142, 3.04, False, 1.1)
    sparks(s, (112, 70, 7), (226, 100, 6), (118, 118, 5))
    # the fish who gave its last wish away
    s.layer('fish')
    s.ell(60, 362, 50, 8, '#163c3c', opacity=.4)
    bowl = 'M26 284C6 298 4 336 30 356C44 364 76 364 90 356C116 336 114 298 94 284Z'
    s.path(bowl, s.lin(10, 284, 110, 360, (0, '#f0fcff'), (.3, '#a8e4fc'), (1, '#4aa8e0')), stroke='#14407c', stroke_width=3.4)
    s.g(clip_path=s.clip(bowl))
    s.path('M0 296H120V284H0Z', '#e8faff', opacity=.7)
    s.picture('Characters/Fish', 60, 396, .42)
    s.end()
    s.path(bowl, '#8fd8ff', opacity=.08)
    s.path('M18 306C14 320 18 336 26 344', stroke='#fff', stroke_width=5, stroke_linecap='round', opacity=.85)
    s.ell(60, 284, 35, 7, 'none', stroke='#14407c', stroke_width=5)
    s.ell(60, 284, 35, 7, 'none', stroke='#e8faff', stroke_width=2.4)
    s.path('M72 268C92 220 92 170 128 126', stroke='#ffe27a', stroke_width=3, stroke_dasharray='1 11', stroke_linecap='round')
    sparks(s, (76, 262, 5), (88, 216, 6), (100, 164, 5), c='#fff6b0')
    s.layer('frame')
    dusk(s, 182, 185, 290, .25, '#1a4a6c', .5)
    s.save('comics/loc10_2.svg')


def evening():
    """A strip of evening, on trial. For one minute nobody says a word."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#58b4f4'), (.5, '#b8e8fa'), (1, '#fff0c8'), low=250)
    glow(s, 30, 30, 170, 1, c=('#fffdf0', '#fff0a8', '#fff0a8'))
    cloud(s, 60, 92, .6)
    cloud(s, 334, 40, .7)
    s.layer('land')
    grass(s, 'M-8 214C60 196 130 206 200 200C270 194 320 204 372 198V378H-8Z', ((0, '#b4e07c'), (1, '#6cb858')), '#5aa048', top=196)
    # where the strip passes it is evening
    s.layer('dusk')
    s.path('M150 206C230 192 320 198 372 196V380H250C200 320 160 262 150 206Z', s.lin(160, 200, 330, 370, (0, '#5a8a8c'), (.4, '#3f7078'), (1, '#2a5068')))
    s.layer('strip')
    d = 'M150 128C190 96 214 150 262 120C304 96 330 120 384 92V206C330 222 300 190 250 208C212 220 190 176 158 176C146 166 142 142 150 128Z'
    starry(s, d, 150, 100, 372, 210, 9, 44, '#1d1658', '#7a52cc')
    s.path('M160 134C196 108 220 160 266 130C306 106 332 130 376 104M166 168C196 170 216 208 250 198C300 182 332 212 376 196', stroke='#b8acff', stroke_width=2.2, stroke_dasharray='7 6', opacity=.8)
    moon(s, 318, 152, 15, -10)
    s.layer('ropes')
    s.path('M119 100C134 100 144 112 152 128M112 120C124 132 140 152 158 172', stroke='#4a2414', stroke_width=4.4)
    s.path('M119 100C134 100 144 112 152 128M112 120C124 132 140 152 158 172', stroke='#f0cc90', stroke_width=2.2)
    s.picture('town/flying_ship_up', 82, 186, .52)
    s.layer('town')
    shade = ('#7a80e8', .68)
    s.picture('town/tree_leaf', 14, 246, .6)
    s.picture('town/house_cottage_b_2', 64, 268, .56)
    s.picture('town/tree_blossom', 132, 250, .5)
    for x, y, k, q in ((352, 236, .6, 'tree_pine'), (210, 234, .46, 'tree_apple')):
        s.picture('town/' + q, x, y, k, tone=shade)
    for x, y, k, q in ((296, 262, .58, 'house_cottage_2'), (212, 274, .48, 'house_cottage_c_1')):
        s.picture('town/' + q, x, y, k, tone=shade)
        for a, b in ((-44, -46), (-20, -32), (26, -34), (52, -50)):
            glow(s, x + a * k, y + b * k, 17, .8, c=('#fffdf0', '#ffc45a', '#ffc45a'))
    s.picture('town/deco_lantern', 342, 300, .8, tone=shade)
    glow(s, 342, 240, 44, .95, c=('#fffdf0', '#ffd87a', '#ffd87a'))
    s.layer('people')
    # half of them in the day, half in the evening, all with their heads back
    s.figure('Hops', 42, 351.2, .3, tilt=5, look=(.8, -1), brow='up', mouth='smile')
    s.figure('Poppy', 106, 365.4, .35, arms=(), over=((-1, (-78, -38), (-72, 8)), (1, (84, 2), (20, -38))), tilt=7, eyes='open', look=(.7, -1), brow='up', mouth='o')
    dragon(s, 168, 362, .4, 'wonder')
    s.figure('Warlock', 248, 365.4, .35, look=(0, -1), brow='up', mouth='calm')
    s.figure('Lyra', 322, 357.32, .33, arms=(), over=((-1, (-84, 2), (-8, -38)), (1, (84, 2), (8, -36))), tilt=-4, eyes='happy', look=(-.3, -1), mouth='smile')
    s.layer('shade')
    s.path('M190 254C240 230 320 226 376 226V380H226C204 340 192 300 190 254Z', s.lin(180, 0, 250, 0, (0, '#2a2a8c', 0), (1, '#2a2a8c', .3)))
    frog(s, 24, 366, .85, False)
    s.layer('frame')
    dusk(s, 130, 130, 380, .28, '#2a1a6c', .6)
    s.save('comics/loc10_3.svg')


def small_print():
    """Poppy has read the Warlock's note. He has found a very interesting cloud."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#5a5ac0'), (.45, '#e88aac'), (.8, '#ffc08a'), (1, '#ffe4a8'), low=270)
    glow(s, 300, 210, 190, .9, c=('#fffdf0', '#ffe0a0', '#ffe0a0'))
    s.layer('far')
    grass(s, 'M-8 236C60 216 130 226 200 220C270 214 320 224 372 218V378H-8Z', ((0, '#9cc474'), (1, '#4f8c60')), '#3f7c50', top=214)
    for x, y, k in ((340, 246, .66), (22, 246, .6)):
        s.picture('town/tree_apple', x, y, k, tone=('#e0a0d0', .3))
    s.picture('town/wish_tree_2', 246, 252, .7, tone=('#e8b0e0', .25))
    blades(s, 4, 250, 366, 24)
    s.layer('cloud')
    s.picture('town/statue_puff_0', 62, 100, 1.44)
    s.layer('warlock')
    def glass(s):
        s.path('M-66 -244L-74 -300', stroke=WOOD[0], stroke_width=13, stroke_linecap='round')
        s.path('M-66 -244L-74 -300', stroke=WOOD[3], stroke_width=7, stroke_linecap='round')
        s.ell(-80, -342, 40, 40, '#d8f4ff', opacity=.5)
        s.ell(-80, -342, 40, 40, 'none', stroke='#6b2f0c', stroke_width=14)
        s.ell(-80, -342, 40, 40, 'none', stroke=s.lin(-110, -370, -50, -310, *GOLD), stroke_width=8)
        s.path('M-104 -352C-100 -366 -90 -372 -80 -372', stroke='#fff', stroke_width=5, stroke_linecap='round')
    s.figure('Warlock', 122, 368.56, .64, arms=(), over=((-1, (-112, -38), (-64, -114)),), behind=((1, (104, -8), (52, -8)),), tilt=-8, things=glass, eyes='open', look=(-.8, -1), brow='up', mouth='whistle')
    for x, y, k in ((40, 236, .7), (22, 214, .9)):      # he whistles, as one does
        s.path(turn('M-4 10V-12L12 -16V6', -10, x, y, k), stroke='#4a1a5c', stroke_width=6 * k, stroke_linecap='round')
        s.path(turn('M-4 10V-12L12 -16V6', -10, x, y, k), stroke='#ffd24a', stroke_width=2.8 * k, stroke_linecap='round')
        for u, v in ((-8, 10), (8, 6)):
            q = turn(f'M{u} {v}l.1 0', -10, x, y, k)
            s.path(q, stroke='#4a1a5c', stroke_width=14 * k, stroke_linecap='round')
            s.path(q, stroke='#ffd24a', stroke_width=9.6 * k, stroke_linecap='round')
    s.layer('poppy')
    K = SKIN['fair']

    def tiny(s):
        glow(s, -32, -196, 66, .95, c=('#fffdf0', '#ffe9a0', '#ffe9a0'))
        s.path('M-56 -222L-14 -226L-11 -178L-53 -174Z', s.lin(-56, -226, -10, -176, (0, '#ffffff'), (1, '#ffeecc')), stroke='#8a5a6a', stroke_width=3.4)
        s.path('M-34 -224L-32 -176M-55 -206L-12 -210M-54 -190L-11 -194', stroke='#d8b0b0', stroke_width=2)
        s.path('M-41 -189V-209L-25 -212V-192', stroke='#5a30a0', stroke_width=5, stroke_linecap='round')     # loud, please
        s.path('M-44 -188l.1 0M-28 -191l.1 0', stroke='#5a30a0', stroke_width=11, stroke_linecap='round')
        s.path('M-50 -262C-58 -250 -57 -242 -50 -242C-43 -242 -42 -250 -50 -262Z', '#b8ecff', stroke='#2458a8', stroke_width=2.6)
        for x, y in ((-60, -188), (-6, -192)):
            s.ell(x, y, 11, 10, s.rad(x - 4, y - 4, 16, (0, K[3]), (.6, K[2]), (1, K[1])), stroke=K[0], stroke_width=3)
    s.figure('Poppy', 272, 366.64, .66, arms=(), over=((-1, (-112, -8), (-72, -64)), (1, (100, -8), (8, -64))), tilt=-6, front=tiny, eyes='open', look=(-.7, .9), brow='sad', mouth='smile')
    frog(s, 196, 366, 1.15, False)
    s.layer('frame')
    dusk(s, 190, 200, 290, .37, '#3a1a5c', .5)
    s.save('comics/loc10_4.svg')


secrets()
taller()
evening()
small_print()
