"""The comics at the end of the fifth chapter. In every picture there is a frog."""
from comics_scenery import *
from town_library import frog
from town_mist import mesh
from town_night import footprint
from town_wash import bubbles, suds


def tear(s, x, y, k=1., a=0):
    s.path(turn('M0 -11C5 -3 7 1 7 4C7 9 3 11 0 11C-3 11 -7 9 -7 4C-7 1 -5 -3 0 -11Z', a, x, y, k), s.lin(x - 6 * k, y - 8 * k, x + 6 * k, y + 8 * k, (0, '#ffffff'), (.5, '#a8e8ff'), (1, '#4ab0f0')), stroke='#14506f', stroke_width=2)


def soap(s, x, y, k=1.):
    s.g(transform=f'translate({x} {y}) scale({k})')
    s.path(rr(-34, -22, 68, 36, 13), s.lin(-30, -22, 30, 16, (0, '#ffe0ee'), (.45, '#ff9cc4'), (1, '#d8588c')), stroke='#6a1a4c', stroke_width=6, paint_order='stroke')
    s.path(rr(-24, -15, 48, 20, 8), '#ffc4dc', stroke='#c04c80', stroke_width=2)
    s.path(turn(roundpoly(star(8, 4), 2), 0, 0, -5), '#ff7aac')
    s.path('M-26 -14C-24 -18 -20 -19 -14 -19', stroke='#ffffff', stroke_width=4, stroke_linecap='round')
    s.end()


def one_soap():
    """Otto gives away the town's only bar of soap."""
    s = Scene()
    s.layer('store')
    s.path('M0 0H364V370H0Z', s.lin(0, 0, 0, 370, (0, '#c88a50'), (1, '#7c4a34')))
    for x in range(0, 364, 46):
        s.path(f'M{x} 0V370', stroke='#5c2c1c', stroke_width=2.6, opacity=.5)
        s.path(f'M{x + 3} 0V370', stroke='#ffd8a0', stroke_width=1.6, opacity=.35)
    glow(s, 60, 60, 190, k=.8)
    r = random.Random(3)
    for y in (84, 176, 268):
        s.path(f'M-10 {y}H374V{y + 13}H-10Z', s.lin(0, y, 0, y + 13, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.8)
        x = 4
        while x < 364:
            w, h = r.uniform(24, 38), r.uniform(30, 56)
            if y == 84 and 34 < x + w and x < 118:   # its place, and nothing else in it
                x = 122
                continue
            c = r.choice((CLOTH['red'], CLOTH['teal'], CLOTH['gold'], CLOTH['violet'], CLOTH['green'], CLOTH['brown']))
            if r.random() < .45:
                s.path(f'M{n(x + 3)} {y}V{n(y - h + 9)}C{n(x + 3)} {n(y - h)} {n(x + w - 3)} {n(y - h)} {n(x + w - 3)} {n(y - h + 9)}V{y}Z', s.lin(x, 0, x + w, 0, (0, c[3]), (.4, c[2]), (1, c[1])), stroke=c[0], stroke_width=2.4)
                s.path(rr(x + 5, y - h - 3, w - 10, 9, 3), '#f3c582', stroke=WOOD[0], stroke_width=2)
            else:
                s.path(rr(x, y - h * .72, w, h * .72, 3), s.lin(x, y - h, x + w, y, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2.4)
                s.path(f'M{n(x + w / 2)} {n(y - h * .72)}V{y}M{n(x)} {n(y - h * .36)}H{n(x + w)}', stroke=c[2], stroke_width=4)
            x += w + 5
    s.path(rr(42, 66, 70, 18, 8), s.lin(42, 66, 112, 84, (0, '#d84a70'), (1, '#8a1c48')), stroke='#4a0a2c', stroke_width=2.6)
    s.path('M60 67C62 76 92 76 94 67', stroke='#5c0f34', stroke_width=4, opacity=.7)
    for a in (-50, -16, 16, 50):
        q = math.radians(a - 90)
        s.path(f'M{n(77 + 26 * math.cos(q))} {n(66 + 26 * math.sin(q))}L{n(77 + 40 * math.cos(q))} {n(66 + 40 * math.sin(q))}', stroke='#fff3b0', stroke_width=3.4, stroke_linecap='round', opacity=.8)
    s.path('M0 0H364V370H0Z', '#3a1c4c', opacity=.2)
    s.layer('two')
    h = s.figure('Poppy', 84, 470, .8, legs=False, tilt=7, eyes='open', look=(.9, -.3), brow='sad', mouth='calm', arms=((1, (70, -10), (44, -28)),))
    o = s.figure('Otto', 256, 486, .98, legs=False, tilt=-7, eyes='open', look=(-.5, .9), brow='sad', mouth='cry', arms=((-1, (-104, -66), (-80, -36)), (1, (96, 10), (-2, -22))))
    # he weeps in streams
    for x, d in ((226, 'M222 204C216 232 214 252 218 290'), (264, 'M270 200C280 226 284 256 280 300')):
        s.path(d, stroke='#14506f', stroke_width=13, stroke_linecap='round', opacity=.8)
        s.path(d, stroke='#7cd4fa', stroke_width=9, stroke_linecap='round')
        s.path(d, stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', transform='translate(-2 0)', opacity=.9)
    for q in ((206, 316, .9, 10), (296, 318, 1, -10), (312, 236, .8, -30), (196, 236, .8, 30), (328, 286, .7, -20)):
        tear(s, *q)
    # the soap on its cushion
    glow(s, 176, 300, 90, .9, c=('#ffffff', '#ffd0e8', '#ffb0d8'))
    s.path('M120 316C112 302 126 300 140 304C164 310 190 310 214 304C228 300 240 302 232 316C240 334 228 338 212 334C190 328 162 328 140 334C124 338 112 334 120 316Z', s.lin(120, 300, 230, 338, (0, '#8a7cf0'), (.5, '#4c3cb0'), (1, '#281c70')), stroke='#140b38', stroke_width=3.4)
    s.dots([(118, 304), (234, 304), (118, 334), (234, 334)], 5, '#ffd24a', '#6b2f0c', 1.6)
    soap(s, 176, 300, 1.08)
    fists(s, 'Poppy', *h)
    fists(s, 'Otto', *o)
    bubbles(s, (146, 262, 8), (214, 256, 6), (178, 246, 10), (132, 232, 5))
    sparks(s, (142, 286, 6), (212, 284, 6), (194, 268, 4))
    # somebody has thought of an umbrella
    frog(s, 324, 366, 1.3, False)
    s.path('M338 352V300', stroke='#4a2414', stroke_width=4, stroke_linecap='round')
    s.path('M300 308C302 276 372 276 376 308Q366 300 357 308Q348 300 338 308Q329 300 319 308Q310 300 300 308Z', s.lin(300, 282, 374, 310, (0, '#ffe07a'), (.5, '#f0a02a'), (1, '#b5601a')), stroke='#6b2f0c', stroke_width=2.8)
    dusk(s, 190, 210, 300, .5, '#2a1030')
    s.save('comics/loc04_1.svg')


def foam():
    """Off comes with the next version."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#3f97e4'), (.7, '#b4e4fa'), (1, '#ffffff'))
    rays(s, 40, 30, 360, 14, o=.4)
    glow(s, 40, 30, 80, k=1)
    for x, y, k in ((300, 44, .8), (150, 28, .5)):
        cloud(s, x, y, k)
    s.picture('town/town_hall_2', 186, 236, .88)
    s.picture('town/house_cottage_3', 20, 230, .66)
    s.picture('town/house_cottage_2', 340, 236, .66)

    def heap(s, y0, rows, seed, q=17, step=25):
        r = random.Random(seed)
        b = []
        for i in range(rows):
            x = -6 + r.uniform(-8, 8)
            while x < 376:
                b.append((x, y0 + i * 17 + 7 * math.sin(x / 37 + seed) + r.uniform(-5, 5), r.uniform(q - 4, q + 5)))
                x += r.uniform(step - 7, step + 6)
        suds(s, sorted(b, key=lambda v: v[1]), 1.9)
    s.layer('heads')
    def look(who, x, eye, k, **m):
        s.figure(who, x, eye + 287.7 * k, k, legs=False, arms=(), **m)
    heap(s, 178, 4, 1, 15)
    look('Rosa', 60, 200, .5, eyes='open', look=(1, 0), brow='up')
    look('Finn', 178, 196, .5, eyes='wide', look=(.8, .4))
    look('Hops', 296, 204, .5, eyes='open', look=(-1, 0), brow='up')
    heap(s, 222, 3, 2, 16)
    look('Bram', 110, 258, .62, eyes='wide', look=(.6, -.2), brow='up', tilt=-5)
    look('Warlock', 246, 262, .64, eyes='half', look=(-.8, 0), tilt=5)
    heap(s, 284, 3, 3, 18, 27)
    look('Poppy', 44, 328, .66, eyes='happy', tilt=6)
    look('Cog', 322, 334, .66, eyes='open', look=(-.7, .5), brow='sad', tilt=-6)
    heap(s, 354, 2, 4, 19, 28)
    # the lever that came off
    s.path('M268 342L240 292', stroke='#28305a', stroke_width=12, stroke_linecap='round')
    s.path('M268 342L240 292', stroke='#c8d4f4', stroke_width=6.6, stroke_linecap='round')
    s.ell(236, 285, 14, 14, s.rad(231, 279, 22, (0, '#ffc0a8'), (.4, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=3)
    s.path('M227 282C228 277 231 275 235 274', stroke='#fff', stroke_width=3, stroke_linecap='round')
    fists(s, 'Cog', (266, 336, 1.0, -20, 1))
    suds(s, [(244, 360, 16), (268, 362, 18), (292, 364, 16), (220, 366, 15)], 1.9)
    # a frog has the best of it
    frog(s, 172, 346, 1.3, False)
    s.ell(172, 318, 42, 42, s.rad(180, 326, 54, (0, '#ffffff', .06), (.5, '#bfe9ff', .2), (.78, '#ffb8ec', .5), (1, '#8fd2ff', .8)), stroke='#4f7fc8', stroke_width=2.4)
    s.path('M142 310C144 296 154 286 168 284', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.95)
    s.ell(194, 340, 5, 4, '#ffffff', opacity=.9)
    suds(s, [(66, 168, 11), (76, 176, 9), (236, 172, 12), (250, 174, 10)], 1.7)
    bubbles(s, (30, 120, 10), (110, 130, 7), (262, 110, 11), (330, 130, 8), (300, 84, 6), (212, 140, 7), (140, 70, 8))
    sparks(s, (24, 270, 5), (200, 232, 6), (330, 262, 5), (110, 300, 5))
    dusk(s, 180, 190, 330, .26, '#3a4ca8', .7)
    s.save('comics/loc04_2.svg')


def fishing():
    """The lake is full of stars at noon."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#3f97e4'), (.75, '#c0ecfc'), (1, '#fff4d0'), low=170)
    s.ell(40, 42, 28, 28, s.rad(32, 32, 44, (0, '#ffffff'), (.4, '#fff2a0'), (1, '#ffc23a')), stroke='#f0a02a', stroke_width=2.4)
    rays(s, 40, 42, 300, 16, o=.5, r0=.12)
    for x, y, k in ((316, 40, .8), (130, 30, .5)):
        cloud(s, x, y, k)
    s.path('M0 140C80 122 150 132 220 124C290 118 330 126 364 122V200H0Z', s.lin(0, 120, 0, 180, (0, '#b4ea72'), (1, '#6cba4c')), stroke='#3c8a4c', stroke_width=2)
    s.picture('town/washhouse_1', 58, 150, .5)
    s.picture('town/portrait_watermill_1', 264, 152, .42)
    s.picture('town/tree_leaf', 170, 146, .5)
    s.picture('town/tree_blossom', 132, 144, .5)
    s.layer('lake')
    s.path('M0 152C90 144 270 144 364 152V370H0Z', s.lin(0, 150, 0, 370, (0, '#7ce0f6'), (.2, '#3f8fe6'), (.5, '#4448c4'), (1, '#22155c')))
    quilt(s, 'M-20 228C40 214 90 232 150 222C220 212 290 232 384 220V400H-20Z', (-40, 214, 450, 170), 6, 3, 20, hem=False, lw=.5)
    s.path('M-20 228C40 214 90 232 150 222C220 212 290 232 384 220', stroke='#c8aef8', stroke_width=5)
    s.path('M0 216C90 206 270 208 364 214V370H0Z', s.lin(0, 216, 0, 370, (0, '#4a7ce8', .5), (1, '#2a1c80', .25)))
    r = random.Random(5)
    for i in range(16):
        x, y = r.uniform(0, 340), r.uniform(160, 366)
        w = (y - 100) * .13
        s.path(f'M{n(x)} {n(y)}q{n(w / 2)} {n(-w * .2)} {n(w)} 0q{n(w / 2)} {n(w * .2)} {n(w)} 0', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.7)
    for x, y, q, a in ((30, 184, 7, 8), (330, 186, 7, -8), (126, 176, 5, 0), (240, 176, 5, 8)):
        smiling_star(s, x, y, q, a, False)
    # the jetty
    s.path('M22 262V318M122 262V322M240 262V322M342 262V318', stroke='#2c140c', stroke_width=17, stroke_linecap='round')
    s.path('M22 262V318M122 262V322M240 262V322M342 262V318', stroke=WOOD[2], stroke_width=11, stroke_linecap='round')
    for i in range(11):
        x = -12 + i * 36
        s.path(f'M{x + 8} 246H{x + 43}L{x + 35} 272H{x}Z', s.lin(0, 246, 0, 272, (0, WOOD[4]), (1, WOOD[3])), stroke=WOOD[0], stroke_width=2.4)
    s.path('M-12 272H384V284H-12Z', WOOD[1], stroke=WOOD[0], stroke_width=2.4)
    s.layer('children')
    d = s.figure('Dany', 70, 268, .5, tilt=5, eyes='open', look=(.4, 1), mouth='grin', arms=((-1, (-70, -10), (10, -6)), (1, (84, -20), (56, -22))))
    g = s.figure('Girl', 182, 266, .5, tilt=-3, eyes='happy', mouth='grin', arms=((-1, (-92, -60), (-72, -124), 'open', -8), (1, (92, -70), (76, -150))))
    b = s.figure('Boy', 296, 268, .5, lean=9, tilt=-8, eyes='wide', look=(0, 1), brow='up', mouth='O', arms=((-1, (-74, -30), (-44, -8)), (1, (40, -10), (-16, -10))))
    # rod and line; the star is looking up to see who it is
    s.path('M80 200L138 178', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M80 200L138 178', stroke=WOOD[4], stroke_width=3, stroke_linecap='round')
    fists(s, 'Dany', *d)
    s.path('M138 178C128 220 122 260 116 308', stroke='#ffffff', stroke_width=1.7)
    # a net full of light
    s.path('M221 134L232 72', stroke=WOOD[0], stroke_width=7.4, stroke_linecap='round')
    s.path('M221 134L232 72', stroke=WOOD[3], stroke_width=3.8, stroke_linecap='round')
    fists(s, 'Girl', g[1])
    smiling_star(s, 234, 52, 25, 8)
    net = 'M204 56C206 92 222 106 236 106C252 106 264 90 264 56C250 66 218 66 204 56Z'
    s.path(net, '#ffffff', fill_opacity=.2)
    mesh(s, net, 8, '#ffffff', 1.4, '#4a5a8a')
    s.path('M204 56C218 66 250 66 264 56', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M204 56C218 66 250 66 264 56', stroke=WOOD[4], stroke_width=3, stroke_linecap='round')
    for q in ((224, 118, .42), (246, 120, .5), (236, 134, .4)):
        tear(s, *q)
    # the boy's rod is the stronger side
    s.path('M282 196C262 214 256 244 262 288', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M282 196C262 214 256 244 262 288', stroke=WOOD[4], stroke_width=3, stroke_linecap='round')
    fists(s, 'Boy', *b)
    s.path('M262 288L258 318', stroke='#ffffff', stroke_width=1.7)
    s.layer('water')
    for q in ((116, 326, 25, -8), (256, 336, 27, 10), (188, 338, 17, -6, True, True), (40, 344, 18, 8), (330, 334, 16, -12, True, True)):
        x, y, r = q[:3]
        glow(s, x, y, r * 2.8, k=.75)
        line = f'M{n(x - r * 1.6)} {n(y + r * .5)}C{n(x - r * .7)} {n(y + r * .86)} {n(x + r * .7)} {n(y + r * .86)} {n(x + r * 1.6)} {n(y + r * .5)}'
        s.g(clip_path=s.clip(line + f'V{n(y - r * 2)}H{n(x - r * 1.6)}Z'))
        smiling_star(s, *q[:4], True, len(q) > 5 and q[5], False)
        s.end()
        s.path(line, stroke='#fff3b0', stroke_width=2.4, stroke_linecap='round')
        s.path(f'M{n(x - r)} {n(y + r * 1.02)}Q{n(x)} {n(y + r * 1.3)} {n(x + r)} {n(y + r * 1.02)}', stroke='#fff3b0', stroke_width=2, stroke_linecap='round', opacity=.6)
    frog(s, 152, 270, .78, False)
    sparks(s, (60, 306, 5), (214, 306, 5), (300, 310, 5), (150, 352, 4), (196, 36, 5), (272, 30, 5), (276, 84, 4), (20, 316, 4))
    bubbles(s, (20, 214, 7), (146, 120, 6), (344, 210, 8), (128, 90, 5), (338, 110, 6))
    dusk(s, 182, 170, 320, .34, '#22145c', .68)
    s.save('comics/loc04_3.svg')


def drying():
    """Dry on something tall: the night drips from a white tower."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#5a9cec'), (.6, '#c0e4fa'), (1, '#fff0cc'))
    rays(s, 182, 90, 360, 18, o=.5)
    for x, y, k in ((40, 50, .7), (326, 40, .8)):
        cloud(s, x, y, k)
    s.path('M0 232C70 212 120 222 182 212C250 204 310 222 364 214V300H0Z', s.lin(0, 210, 0, 260, (0, '#9cd8a0'), (1, '#6cba5c')))
    grass(s, 'M0 286C60 262 120 250 182 250C250 250 310 266 364 288V370H0Z', ((0, '#c0f070'), (.5, '#7ccc4c'), (1, '#3f9a4a')), pts=((30, 312, 1), (330, 316, 1), (110, 300, 1)))
    s.picture('town/house_cottage_3', 30, 256, .5)
    s.picture('town/town_hall_2', 330, 250, .42)
    s.layer('night')
    d = 'M22 66Q52 80 84 62Q114 74 146 54H218Q250 74 280 62Q312 80 342 66C352 110 336 160 346 214C328 226 316 202 298 214C280 226 268 204 250 216C232 226 220 206 202 216C184 226 172 206 154 216C136 226 124 204 106 216C88 226 76 202 58 214C44 224 34 208 18 214C28 160 12 110 22 66Z'
    quilt(s, d, (14, 54, 336, 164), 8, 4, 0)
    s.g(clip_path=s.clip(d))
    for a in (50, 112, 250, 306):
        s.path(f'M{a} 50C{a + 14} 110 {a - 10} 160 {a + 6} 226H{a + 22}C{a + 8} 160 {a + 26} 110 {a + 10} 50Z', '#140b38', opacity=.25)
        s.path(f'M{a - 4} 70C{a + 9} 116 {a - 13} 160 {a + 1} 216', stroke='#d8c8ff', stroke_width=2.2, opacity=.6)
    s.end()
    for q in ((58, 92, 11, -8, True), (316, 90, 11, 8, True), (38, 176, 9, 6, True, True), (328, 178, 9, -6, True, True), (120, 182, 11, 8, True, True), (228, 186, 9, -8, True), (130, 84, 6, 0, False), (230, 84, 6, 0, False)):
        smiling_star(s, *q)
    footprint(s, 82, 142, .9, 1)
    hole = 'M238 136a34 34 0 1 1 68 0a34 34 0 1 1 -68 0Z'
    s.path(hole, s.lin(0, 102, 0, 170, (0, '#8fd0f8'), (1, '#dcf4ff')), stroke='#d8b25c', stroke_width=4)
    s.path(hole, stroke='#ffe9a8', stroke_width=8, stroke_dasharray='2.4 6', opacity=.9)
    for m in (-1, 1):
        X = lambda v: n(182 + m * (v - 182))
        s.path(f'M{X(182)} 47L{X(-14)} 66', stroke='#5a3a2c', stroke_width=4.4)
        s.path(f'M{X(182)} 47L{X(-14)} 66', stroke='#f4dca8', stroke_width=2)
        for x, y in ((22, 64), (84, 58), (140, 53)):
            s.path(f'M{X(x)} {y - 9}v19', stroke=WOOD[0], stroke_width=8.4, stroke_linecap='round')
            s.path(f'M{X(x)} {y - 9}v18', stroke=WOOD[4], stroke_width=4.2, stroke_linecap='round')
    r = random.Random(6)
    for x in (34, 62, 92, 122, 244, 272, 302, 332):
        for y in (232, 260):
            tear(s, x + r.uniform(-5, 5), y + r.uniform(-10, 12), r.uniform(.45, .75))
    s.picture('town/wonder_tower_1', 182, 326, .78)

    def umbrella(s, x, y, k, c, a=0):
        s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
        s.path('M0 0V70', stroke='#4a2414', stroke_width=5, stroke_linecap='round')
        s.path('M-52 2C-48 -44 48 -44 52 2Q40 -10 26 2Q13 -10 0 2Q-13 -10 -26 2Q-40 -10 -52 2Z', s.lin(-50, -30, 50, 2, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=3.4)
        s.path('M-26 2C-24 -14 -14 -26 0 -33C14 -26 24 -14 26 2', stroke=c[0], stroke_width=2, opacity=.6)
        s.path('M-38 -12C-34 -22 -24 -28 -14 -30', stroke='#ffffff', stroke_width=3.6, stroke_linecap='round', opacity=.8)
        s.end()
    s.layer('people')
    s.figure('Plum', 62, 388, .56, tilt=-8, eyes='wide', look=(.8, -1), brow='up', mouth='O', arms=((-1, (-70, -30), (-36, 6)), (1, (74, -30), (40, 6))))
    # he hasn't drawn it yet: the plan is blank but for a line
    s.path('M28 306C44 300 80 300 98 306L94 352C78 346 46 346 32 352Z', s.lin(28, 300, 98, 352, (0, '#8cc4ff'), (1, '#3c74d8')), stroke='#14245c', stroke_width=3)
    s.path('M48 338H78M63 338V328', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round')
    fists(s, 'Plum', (32, 328, .72, 0, 1), (94, 328, .72, 0, -1))
    s.figure('Otto', 302, 392, .56, tilt=4, eyes='open', look=(0, -1), brow='one', mouth='o', arms=((-1, (-80, -30), (-46, 14)), (1, (80, -30), (46, 14))))
    s.path('M272 320H334L328 362H278Z', s.lin(272, 0, 334, 0, (0, '#e8eefc'), (.4, '#9fadd8'), (1, '#56639a')), stroke='#28305a', stroke_width=3)
    s.ell(303, 320, 31, 7.6, s.lin(272, 314, 334, 326, (0, '#8f74e0'), (1, '#33206e')), stroke='#28305a', stroke_width=3)
    smiling_star(s, 305, 314, 11, 6)
    fists(s, 'Otto', (272, 340, .74, 0, 1), (334, 340, .74, 0, -1))
    frog(s, 176, 366, 1.3, False)
    umbrella(s, 196, 300, .86, CLOTH['gold'], 8)
    for q in ((176, 262, .6), (214, 252, .7), (234, 300, .5), (150, 296, .5)):
        tear(s, *q)
    sparks(s, (60, 26, 5), (300, 30, 5), (286, 296, 5), (226, 30, 4))
    dusk(s, 182, 180, 330, .34, '#22145c', .66)
    s.save('comics/loc04_4.svg')


one_soap()
foam()
fishing()
drying()
