"""The comics at the end of the first chapter."""
from comics_scenery import *


# ---- 1. You came back to a town that had forgotten how to dance: your own hand, your lantern, Poppy on the road
def home():
    s = Scene()
    s.layer('sky')
    s.path('M0 0H364V230H0Z', s.lin(0, 0, 0, 200, (0, '#5a4c8c'), (.5, '#9a86b4'), (1, '#e0c4c4')))
    for x, y, k, c in ((60, 40, .9, '#7a6aa4'), (250, 62, 1.1, '#b09cc0'), (330, 26, .7, '#7466a0'), (130, 92, .7, '#c4b0c8')):
        cloud(s, x, y, k, c, .7)
    s.path('M0 150C60 120 120 138 190 122C250 108 320 128 364 116V260H0Z', s.lin(0, 110, 0, 200, (0, '#9a94b0'), (1, '#8a9a98')))
    for name, x, y, k in (('hush/town_hall_0', 66, 156, .42), ('hush/house_cottage_d_1', 10, 166, .46), ('hush/house_cottage_1', 138, 160, .4), ('hush/tree_pine', 176, 160, .42), ('hush/tree_pine', 346, 152, .6), ('hush/tree_leaf', 318, 160, .56)):
        s.picture(f'town/{name}', x, y, k)
    s.layer('hill')
    s.path('M0 172C70 152 140 170 210 160C270 152 330 166 364 160V370H0Z', s.lin(0, 160, 0, 370, (0, '#a8b494'), (.5, '#8f9f86'), (1, '#5f7070')), stroke='#56685c', stroke_width=2)
    # the road to the door
    d = 'M120 370C126 318 190 300 204 276C212 262 196 254 196 244L218 236C226 250 244 256 238 276C232 306 246 330 276 370Z'
    s.path(d, '#6a5a6a', stroke='#6a5a6a', stroke_width=7)
    s.path(d, s.lin(0, 240, 0, 370, (0, '#cbb4a0'), (1, '#b49a88')), stroke='#e0d6d8', stroke_width=3)
    r = random.Random(3)
    for y, a, b in ((362, 132, 262), (346, 138, 252), (330, 148, 240), (316, 162, 232), (302, 178, 230), (288, 194, 230), (274, 204, 232), (261, 206, 228)):
        x = a + r.uniform(4, 9)
        while x < b:
            w = (y - 230) / 8
            s.ell(x, y, w * .62, w * .34, '#e2cfb8', stroke='#a08a7c', stroke_width=1)
            x += w * 1.7
    tufts(s, ((30, 300, 1.3), (90, 262, 1), (330, 330, 1.5), (300, 290, 1.1), (64, 338, 1.5), (20, 230, .9)), '#7c9470', '#45604c')
    s.picture('town/player_house_0', 262, 258, 1.0)
    s.picture('town/hush/deco_lantern', 130, 272, 1.05)
    s.picture('town/hush/bush_flower', 336, 300, 1.2)
    # your light on everything near it
    s.layer('light')
    s.ell(196, 300, 190, 120, s.rad(196, 300, 190, (0, '#ffe9a0', .78), (.4, '#ffcf6a', .4), (1, '#ffb84a', 0), sy=.63))
    s.layer('poppy')
    s.figure('Poppy', 216, 342, .35, tilt=-4, eyes='wide', look=(-1, .1), brow='up', mouth='grin', arms=((1, (72, -40), (64, 4)), (-1, (-106, -66), (-96, -132), 'open', -10)))
    s.layer('hand')
    glow(s, 96, 268, 120, .9)
    # glove and sleeve
    B = ROOF['berry']
    s.path('M-20 330C10 300 36 262 62 236L92 256C76 290 50 340 30 390H-20Z', s.lin(0, 270, 60, 340, (0, '#6a83d8'), (.5, '#3f56a8'), (1, '#25306c')), stroke='#141a44', stroke_width=4)
    s.path('M8 322C28 298 46 276 62 258', 'none', stroke='#a8bcff', stroke_width=3, stroke_linecap='round', opacity=.7)
    s.path('M50 236C58 226 70 222 80 230L100 248C104 258 96 268 88 270Z', s.lin(56, 226, 96, 268, (0, '#ffffff'), (1, '#e4c8d4')), stroke='#5a2a4a', stroke_width=3.4)
    # lantern
    s.path('M76 238C76 206 116 206 116 238', 'none', stroke='#1d2148', stroke_width=6)
    s.path('M76 238C76 206 116 206 116 238', 'none', stroke='#97a5dc', stroke_width=2.4)
    s.path('M72 244H120L126 304H66Z', s.rad(94, 276, 42, (0, '#ffffff'), (.35, '#fff0a0'), (.75, '#ffc23e'), (1, '#f08a2a')), stroke='#1d2148', stroke_width=4)
    s.path('M96 252C108 268 112 280 96 292C80 280 86 268 96 252Z', '#ffffff', opacity=.95)
    s.path('M88 245L84 303M104 245L108 303', 'none', stroke='#1d2148', stroke_width=2.6)
    for d in ('M66 244C72 226 120 226 126 244Q96 252 66 244Z', 'M60 304H132L128 316H64Z'):
        s.path(d, s.lin(62, 230, 130, 316, (0, '#97a5dc'), (.5, '#5c69a8'), (1, '#39427a')), stroke='#1d2148', stroke_width=3.4)
    s.path('M74 238Q84 233 98 233', 'none', stroke='#eef2ff', stroke_width=2.4, stroke_linecap='round')
    s.path('M64 232C58 216 66 202 82 198C98 192 116 198 116 212C118 228 106 244 92 248C80 250 68 244 64 232Z', s.rad(82, 208, 44, (0, B[3]), (.5, B[2]), (1, B[1])), stroke=B[0], stroke_width=3.6)
    s.path('M92 198C98 206 99 214 96 222M104 199C110 207 111 214 108 222', 'none', stroke=B[0], stroke_width=2.4, stroke_linecap='round')
    s.path('M70 222C76 212 92 212 100 220C106 228 96 234 84 232', B[2], stroke=B[0], stroke_width=3, stroke_linecap='round')
    s.path('M72 212Q76 204 84 203', 'none', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.85)
    s.layer('front')
    (s.path('M0 0H364V370H0Z', s.rad(190, 230, 300, (0, '#2a1a5c', 0), (.6, '#2a1a5c', 0), (1, '#22134e', .5))))
    s.save('comics/loc00_1.svg')


# ---- 2. The Warlock came for an empty town and stayed for the soup
def soup():
    s = Scene()
    s.layer('sky')
    s.path('M0 0H364V240H0Z', s.lin(0, 0, 0, 220, (0, '#5aa8e8'), (.5, '#a8dcf4'), (1, '#fff0cc')))
    for x, y, k in ((50, 44, .8), (318, 34, .9), (210, 16, .5)):
        cloud(s, x, y, k, '#ffffff', .85)
    s.path('M0 170C80 148 150 160 210 150C270 142 320 156 364 148V300H0Z', s.lin(0, 150, 0, 240, (0, '#b4ea72'), (1, '#7cc04a')), stroke='#4f8f3c', stroke_width=2)
    s.path('M0 222C90 204 280 204 364 222V370H0Z', s.lin(0, 206, 0, 300, (0, '#ecd2a4'), (1, '#d8b078')), stroke='#8a6a5a', stroke_width=2)
    r = random.Random(5)
    for y in range(214, 262, 7):
        for x in range(-10 + y % 14, 376, 17):
            s.ell(x + r.uniform(-2, 2), y + 2, 6.4, 2.6, '#f6e2ba', stroke='#c29a68', stroke_width=.9)
    for name, x, y, k in (('tree_leaf', 22, 196, .9), ('tree_blossom', 344, 198, .95), ('house_cottage_b_2', 40, 212, .62), ('house_cottage_c_1', 318, 214, .6), ('town_hall_2', 182, 236, .83)):
        s.picture(f'town/{name}', x, y, k)
    s.layer('lights')
    string_of_lights(s, ((-6, 96), (110, 82), (254, 82), (370, 96)), 13)
    s.layer('guests')
    s.figure('Rosa', 304, 399, .52, legs=False, tilt=-7, eyes='happy', mouth='grin', arms=((-1, (-70, -30), (-60, 10)),), over=((1, (104, -56), (44, -128)),))
    s.figure('Bram', 60, 407, .54, legs=False, tilt=6, eyes='shut', brow='up', arms=((-1, (-70, -30), (-60, 10)), (1, (70, -30), (60, 10))))
    spoon = s.figure('Warlock', 180, 430, .68, legs=False, tilt=3, eyes='happy', brow='up', mouth='smile', arms=((-1, (-70, -30), (-50, 10)),), over=((1, (112, -24), (64, -72), 'fist', -20),))[1]
    x, y = spoon[:2]
    s.path(f'M{n(x + 8)} {n(y + 6)}L{n(x - 20)} {n(y - 22)}', stroke='#28305a', stroke_width=6, stroke_linecap='round')
    s.path(f'M{n(x + 8)} {n(y + 6)}L{n(x - 20)} {n(y - 22)}', stroke='#e8eefc', stroke_width=2.8, stroke_linecap='round')
    s.ell(x - 25, y - 27, 6, 8.4, s.lin(x - 30, y - 34, x - 18, y - 20, (0, '#ffffff'), (1, '#9fadd8')), stroke='#28305a', stroke_width=2.2, transform=f'rotate(-46 {n(x - 25)} {n(y - 27)})')
    fists(s, 'Warlock', spoon)
    s.layer('table')
    s.path('M-10 298Q182 286 374 298V380H-10Z', s.lin(0, 292, 0, 370, (0, '#ffffff'), (.3, '#fff0ea'), (1, '#f0c8c4')), stroke='#7a2a44', stroke_width=3)
    for x in range(6, 364, 44):
        s.path(f'M{x} 293L{x + (x - 182) * .1:.0f} 372', 'none', stroke='#f0566e', stroke_width=9, opacity=.8)
    s.path('M-10 322Q182 312 374 322M-10 352Q182 344 374 352', 'none', stroke='#f0566e', stroke_width=8, opacity=.42)
    s.path('M-10 299Q182 287 374 299', 'none', stroke='#ffffff', stroke_width=2.4, opacity=.9)
    # the pot
    s.ell(284, 330, 42, 8, '#5a2040', opacity=.25)
    s.path('M246 292C242 320 252 334 284 334C316 334 326 320 322 292Z', s.lin(246, 292, 322, 330, (0, '#ffb080'), (.4, '#e06a3c'), (1, '#98341c')), stroke='#4d160c', stroke_width=3)
    s.ell(284, 292, 38, 10, '#ffd9a0', stroke='#4d160c', stroke_width=2.8)
    s.ell(284, 293, 32, 7.4, s.lin(252, 288, 316, 298, (0, '#ffc04a'), (1, '#f0862c')), stroke='#8a3a10', stroke_width=1.6)
    s.dots([(272, 292), (290, 295), (300, 291)], 2.8, '#7cc84a', '#17502f', .8)
    s.path('M292 292L316 256', 'none', stroke=WOOD[0], stroke_width=7, stroke_linecap='round')
    s.path('M292 292L316 256', 'none', stroke=WOOD[4], stroke_width=3.4, stroke_linecap='round')
    # bowls
    for x, y, k in ((180, 322, 1.3), (62, 322, 1)):
        s.g(transform=f'translate({x} {y}) scale({k})')
        s.ell(2, 15, 26, 5, '#5a2040', opacity=.25)
        s.path('M-27 -4C-24 12 -12 16 0 16C12 16 24 12 27 -4Z', s.lin(-26, 0, 26, 12, (0, '#ffffff'), (.4, '#8fd0f4'), (1, '#2f7ac0')), stroke='#14306f', stroke_width=2.6)
        s.ell(0, -4, 27, 7.4, '#f4fbff', stroke='#14306f', stroke_width=2.4)
        s.ell(0, -3.4, 21.4, 5, s.lin(-20, -6, 20, 0, (0, '#ffd05a'), (1, '#f08a2c')), stroke='#8a3a10', stroke_width=1.2)
        s.dots([(-9, -4), (3, -2), (11, -4.6)], 2, '#7cc84a', '#17502f', .7)
        s.end()
    # bread
    for x, y, a in ((118, 334, -8), (104, 346, 6)):
        s.path(turn('M-22 0C-22 -12 22 -12 22 0C22 9 -22 9 -22 0Z', a, x, y), s.rad(x - 6, y - 6, 26, (0, '#ffe0a0'), (.5, '#e09a44'), (1, '#9c5220')), stroke='#6b2f0c', stroke_width=2.5)
        s.path(turn('M-11 -5l5 8M-1 -6l5 8M9 -5l4 7', a, x, y), 'none', stroke='#fff0c8', stroke_width=2.6, stroke_linecap='round')
    # steam, which can't help it
    for x, y, k in ((180, 296, 1), (62, 300, .7)):
        s.path(turn('M-10 0C-18 -10 -4 -14 -10 -26M10 0C2 -10 16 -14 10 -26', 0, x, y, k), 'none', stroke='#ffffff', stroke_width=3.4 * k, stroke_linecap='round', opacity=.8)
    s.layer('heart')
    d = 'M0 9C-14 0 -13 -12 -5 -12C-2 -12 0 -10 0 -7C0 -10 2 -12 5 -12C13 -12 14 0 0 9Z'
    for x, y, k, a in ((240, 186, 1.1, 14), (126, 196, .72, -14)):
        s.path(turn(d, a, x, y, k), s.rad(x - 4, y - 8, 18, (0, '#ffb09a'), (.45, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=4, paint_order='stroke')
        s.path(turn('M-8 -5C-8 -8 -7 -9 -5 -9', a, x, y, k), 'none', stroke='#ffffff', stroke_width=2, stroke_linecap='round')
    s.save('comics/loc00_2.svg')


# ---- 3. And the fountain heard music again
def dancer(s, who, x, y, k, m):
    """m: to which side somebody leans."""
    s.figure(who, x, y, k, lean=7 * m, tilt=-6 * m, step=.7, eyes='happy', mouth='grin', arms=(), over=((-1, (-104, -70), (-84, -140 - 16 * m), 'open', -12), (1, (104, -70), (84, -140 + 16 * m), 'open', 12)))


def dance():
    s = Scene()
    s.layer('sky')
    s.path('M0 0H364V220H0Z', s.lin(0, 0, 0, 190, (0, '#7a4cae'), (.45, '#f07a94'), (.8, '#ffbe7a'), (1, '#ffe6a8')))
    for x, y, k, c in ((46, 60, .9, '#ffb0a8'), (322, 48, 1, '#ffa0a8'), (110, 22, .6, '#a468b8'), (270, 100, .6, '#ffdca8')):
        cloud(s, x, y, k, c, .75)
    s.path('M0 160C80 142 150 152 210 144C280 136 330 150 364 144V260H0Z', s.lin(0, 140, 0, 200, (0, '#b4d468'), (1, '#7cb04a')), stroke='#4f7f3c', stroke_width=2)
    for name, x, y, k in (('tree_blossom', 6, 190, .8), ('town_hall_2', 86, 190, .5), ('player_house_2', 300, 190, .56), ('house_cottage_d_2', 196, 172, .42), ('tree_leaf', 238, 176, .5), ('tree_blossom', 362, 196, .8)):
        s.picture(f'town/{name}', x, y, k)
    s.layer('plaza')
    s.path('M-10 198C90 178 274 178 374 198V380H-10Z', s.lin(0, 186, 0, 370, (0, '#f4dcae'), (.5, '#e6c08a'), (1, '#c88e66')), stroke='#8a6a5a', stroke_width=2.4)
    for q in range(5):
        rx = 78 + q * 38
        N_ = 22 + q * 7
        for i in range(N_):
            a = 2 * math.pi * (i + .5 * (q % 2)) / N_
            x, y = 182 + rx * math.cos(a), 268 + rx * .5 * math.sin(a)
            if y > 196 and -14 < x < 378:
                s.ell(x, y, 8.4 + q * .4, 4.4 + q * .3, '#fbe8c2', stroke='#b98a60', stroke_width=1)
    s.ell(182, 262, 150, 74, s.rad(182, 262, 150, (0, '#fff6c0', .8), (.6, '#ffe08a', .34), (1, '#ffd76a', 0), sy=.49))
    s.layer('lights')
    string_of_lights(s, ((-8, 70), (90, 108)), 12) or string_of_lights(s, ((272, 108), (372, 70)), 12)
    for x in (90, 274):
        s.picture('town/deco_lantern', x, 214, 1.1)
    # behind the fountain, then the fountain, then the rest of the ring
    s.layer('behind')
    dancer(s, 'Hops', 78, 250, .24, 1)
    dancer(s, 'Dany', 290, 250, .24, -1)
    s.picture('town/deco_statue', 182, 320, .98)
    s.layer('water')
    x, y = 182, 252
    for m in (-1, 1):
        for w, h in ((44, 44), (28, 62)):
            d = f'M{x + 12 * m} {y - 6}C{x + 16 * m} {y - h} {x + w * m} {y - h} {x + (w + 6) * m} {y + 14}'
            s.path(d, 'none', stroke='#5cc4ff', stroke_width=6, stroke_linecap='round', opacity=.85)
            s.path(d, 'none', stroke='#ffffff', stroke_width=2.4, stroke_linecap='round')
    s.path(''.join(sparkle(*p) for p in ((120, 196, 5), (244, 190, 6), (140, 110, 5), (224, 96, 6), (182, 66, 4), (108, 226, 4), (262, 226, 4.4))), '#ffffff', stroke='#ffb71f', stroke_width=.8)
    s.layer('before')
    dancer(s, 'Poppy', 36, 314, .29, -1)
    dancer(s, 'Bram', 328, 314, .29, 1)
    dancer(s, 'Warlock', 98, 362, .31, 1)
    dancer(s, 'Rosa', 268, 363, .31, -1)
    s.layer('music')
    for x, y, k, a, c in ((52, 150, 1.2, -8, '#ffd24a'), (118, 60, 1, 10, '#ff7ab0'), (252, 50, 1.15, -6, '#7ae0f4'), (318, 138, 1.2, 8, '#ffd24a'), (22, 176, .9, 12, '#ff7ab0'), (346, 182, .9, -10, '#a6ec58')):
        for w, q in ((8.4, '#4a1a5c'), (3.6, c)):
            s.path(turn('M-4 10V-12L12 -16V6', a, x, y, k), 'none', stroke=q, stroke_width=w * .72, stroke_linecap='round')
        for u, v in ((-8, 10), (8, 6)):
            p = turn(f'M{u} {v}h0', a, x, y, k)
            s.path(p.split('L')[0] + 'h0', 'none', stroke='#4a1a5c', stroke_width=14 * k, stroke_linecap='round')
            s.path(p.split('L')[0] + 'h0', 'none', stroke=c, stroke_width=9.6 * k, stroke_linecap='round')
    r = random.Random(7)
    for i in range(26):
        x, y = r.uniform(0, 364), r.uniform(90, 360)
        s.path(turn('M-4 0Q0 -4 5 0Q0 3.4 -4 0Z', r.uniform(0, 180), x, y), r.choice(('#ff9cc4', '#ffe0ee', '#ffd75a')), stroke='#8a2a54', stroke_width=1)
    s.save('comics/loc00_3.svg')


home()
soup()
dance()
