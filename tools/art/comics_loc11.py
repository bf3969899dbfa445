"""The comics at the end of the twelfth chapter. In every picture there is a frog."""
from comics_scenery import *
from town_breakfast import pancakes
from town_dragon import HIDE, form, head, scales, wreath
from town_greenhouse import slice_
from town_library import frog
from town_wishes import PEG, goldstar, peg, sleeper


def moon_button(s, x, y, r):
    """The moon, sewn on."""
    glow(s, x, y, r * 3.6, .8, c=('#fffdf0', '#ffd9a8', '#ffd9a8'))
    k = r / 70
    s.path(f'M{n(x - 104 * k)} {y}H{n(x + 104 * k)}', stroke='#ffe0a0', stroke_width=n(44 * k), stroke_linecap='round')
    s.path(f'M{n(x - 104 * k)} {y}H{n(x + 104 * k)}', stroke='#0e0a38', stroke_width=n(22 * k), stroke_linecap='round')
    s.path(''.join(f'M{n(x + m * (78 + i * 13) * k)} {n(y - 21 * k)}v{n(11 * k)}M{n(x + m * (78 + i * 13) * k)} {n(y + 10 * k)}v{n(11 * k)}' for m in (-1, 1) for i in range(4)), stroke='#b8763c', stroke_width=n(4 * k))
    s.ell(x, y, r, r, s.rad(x - r * .3, y - r * .35, r * 1.5, (0, '#ffffff'), (.45, '#ffeebc'), (1, '#e8b46c')), stroke='#8a5a2c', stroke_width=3)
    s.ell(x, y, r * .77, r * .77, s.rad(x - r * .2, y - r * .25, r * 1.2, (0, '#fffef4'), (.5, '#fff0c0'), (1, '#f0bc78')), stroke='#d89c50', stroke_width=2.4)
    q = r * .2
    s.path(f'M{n(x - q)} {n(y - q)}L{n(x + q)} {n(y + q)}M{n(x + q)} {n(y - q)}L{n(x - q)} {n(y + q)}', stroke='#6a2a5c', stroke_width=n(r * .13), stroke_linecap='round')
    s.path(f'M{n(x - q)} {n(y - q)}L{n(x + q)} {n(y + q)}M{n(x + q)} {n(y - q)}L{n(x - q)} {n(y + q)}', stroke='#e86a9c', stroke_width=n(r * .075), stroke_linecap='round')


def nightsky(s, seed=2, h=H, low='#f08aa8'):
    s.layer('sky')
    sky(s, (0, '#191450'), (.4, '#2a2280'), (.75, '#5240a8'), (1, low), low=h)
    r = random.Random(seed)
    s.dots([(r.uniform(0, W), r.uniform(0, h * .9)) for _ in range(90)], .9, '#d8d0ff')
    s.path(''.join(sparkle(r.uniform(0, W), r.uniform(0, h * .7), r.uniform(2.4, 4.6)) for _ in range(16)), '#fff3c0')
    d = ''.join(f'M{x} -6C{x + 7} {h * .3:.0f} {x - 6} {h * .6:.0f} {x + 5} {h}' for x in range(36, 364, 82)) + ''.join(f'M-6 {y}Q180 {y - 14} 370 {y + 4}' for y in range(70, int(h), 84))
    s.path(d, stroke='#b8acff', stroke_width=1.8, stroke_dasharray='7 6', opacity=.36)


PEGS = (PEG, ('#35126e', '#6a2cc4', '#a45cf4', '#dcb0ff', '#fff'), ('#14306f', '#1c50c4', '#2f9bff', '#9be6ff', '#fff'), ('#6b0f2b', '#a90f3c', '#f0405a', '#ff9a8a', '#fff'), ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b', '#fff'))


def heave():
    """The whole town on one rope, and up it goes."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#ff9a8a'), (.5, '#ffc48a'), (1, '#ffeab8'), low=300)
    glow(s, 40, 250, 200, .9, c=('#fffdf0', '#fff0b0', '#fff0b0'))
    s.layer('cloth')
    d = 'M384 -10V120C330 150 300 106 250 128C200 150 172 112 124 128C80 142 50 104 -14 112V-10Z'
    starry(s, d, 0, -10, 300, 130, 4, 80, '#191450', '#6a4cc0')
    s.path('M372 112C326 140 298 98 250 118C200 140 172 102 124 118C80 132 50 94 -14 102', stroke='#b8acff', stroke_width=2.4, stroke_dasharray='7 6', opacity=.8)
    for x, y, q in ((48, 52, 12), (112, 46, 10), (180, 28, 13), (246, 30, 9)):
        glow(s, x, y, q * 3.2, .8, c=('#fffdf0', '#ffe08a', '#ffe08a'))
        goldstar(s, x, y, q, -84, 3)
    s.layer('hill')
    grass(s, 'M-8 286C50 268 104 240 152 200C196 164 232 142 276 136C314 132 344 134 372 132V378H-8Z', ((0, '#a8d468'), (1, '#4f9450')), '#3f7c48', top=130)
    s.picture('town/tree_blossom', 352, 156, .5)
    blades(s, 6, 250, 366, 16)
    s.ell(318, 252, 30, 7, '#1c3a3c', opacity=.35)
    s.picture('town/wonder_tower_1', 318, 252, .66)
    px, py = 292, 74
    grass(s, 'M-8 338C80 322 170 322 240 306C290 294 330 282 372 280V378H-8Z', ((0, '#84c05c'), (1, '#3c7c48')), '#3f7c48', top=280)
    blades(s, 8, 318, 366, 14)
    # one rope for all
    s.layer('town')
    at = lambda x: py + (px - x) * .78
    people = (('Otto', 256, .25), ('Rosa', 224, .28), ('Warlock', 190, .32), ('Bram', 152, .36), ('Poppy', 112, .41))
    a = math.radians(-15)
    pulling = []
    for i, (who, rx, k) in enumerate(people):
        u, v = 84 * k, -176 * k          # where the hands are, before leaning
        x, y = rx - (u * math.cos(a) - v * math.sin(a)), at(rx) - (u * math.sin(a) + v * math.cos(a))
        hands = s.figure(who, x, y + 4 * k, k, arms=(), over=((-1, (-16, -2), (30, -22)), (1, (66, -26), (90, -42))), lean=-15, tilt=(4, -3, 5, -4, 3)[i], step=.7, eyes=('tight', 'happy', 'tight', 'open', 'tight')[i], look=(.6, -.7), brow='angry' if i % 2 == 0 else 'up', mouth=('grin', 'yell', 'yell', 'grin', 'yell')[i])
        pulling.append((who, hands))
    s.layer('rope')
    rope = f'M{px} {py}L96 {n(at(96))}C84 {n(at(96) + 12)} 66 250 62 290'
    for w, c, q in ((7.4, '#4a2a3c', {}), (4.4, '#f0cc90', {}), (1.5, '#fff6d8', dict(stroke_dasharray='3 5'))):
        s.path(f'M{px} {py}C{px + 9} {py + 2} {px + 10} {py - 30} {px + 4} -10', stroke=c, stroke_width=w, **q)
        s.path(rope, stroke=c, stroke_width=w, stroke_linecap='round', **q)
    for who, hands in pulling:
        fists(s, who, *hands)
    s.path(f'M{px} {py}L{px + 24} {py - 10}', stroke='#4a2414', stroke_width=9, stroke_linecap='round')
    s.path(f'M{px} {py}L{px + 24} {py - 10}', stroke=WOOD[3], stroke_width=4.6, stroke_linecap='round')
    s.ell(px, py, 12, 12, s.lin(px - 12, py - 12, px + 12, py + 12, *GOLD), stroke='#6b2f0c', stroke_width=3.4)
    s.ell(px, py, 4, 4, '#6b2f0c')
    s.layer('last')      # every little helps
    dragon(s, 40, 352, .66, arm=1)
    frog(s, 108, 364, 1.55, False)
    s.path('M70 314C90 330 92 334 100 334', stroke='#4a2a3c', stroke_width=6, stroke_linecap='round')
    s.path('M70 314C90 330 92 334 100 334', stroke='#f0cc90', stroke_width=3.4, stroke_linecap='round')
    s.layer('frame')
    dusk(s, 180, 200, 290, .31, '#3a1a5c', .5)
    s.save('comics/loc11_1.svg')


def tag(s, x, y, a, k, sign, lines=0):
    """A name tag; the name is a little picture."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k})')
    s.path('M0 0L12 7', stroke='#ffe9c0', stroke_width=2.4)
    s.path('M8 8L20 -4H62V26H20Z', s.lin(8, -4, 62, 26, (0, '#ffffff'), (1, '#ffe4c0')), stroke='#8a5a6a', stroke_width=3)
    s.ell(17, 9, 2.8, 2.8, '#8a5a6a')
    s.g(transform='translate(40 11)')
    sign(s)
    s.end()
    s.end()


def names():
    """The night, and each star has a name. One is asleep already."""
    s = Scene()
    nightsky(s, 5, 370, '#c07ac0')
    s.layer('folds')
    for x in (30, 130, 250, 330):
        s.path(f'M{x} -8C{x + 20} 120 {x - 20} 240 {x + 10} 380H{x + 40}C{x + 10} 240 {x + 50} 120 {x + 24} -8Z', '#0d0938', opacity=.2)
    s.layer('rope')
    d = 'M-10 22Q60 52 130 26Q210 56 280 24Q330 40 374 16'
    s.path(d, stroke='#4a2a3c', stroke_width=8)
    s.path(d, stroke='#f0cc90', stroke_width=4.8)
    s.path(d, stroke='#fff6d8', stroke_width=1.6, stroke_dasharray='3 5')
    heart = lambda s: s.path('M0 11C-16 1 -13 -11 -5 -10C-2 -10 0 -7 0 -5C0 -7 2 -10 5 -10C13 -11 16 1 0 11Z', '#f0304a', stroke='#8a1a38', stroke_width=2)
    fish = lambda s: (s.path('M-13 0C-6 -10 6 -9 10 0L17 -7V7L10 0C6 9 -6 10 -13 0Z', '#ffb04a', stroke='#8a3a10', stroke_width=2), s.ell(-6, -2, 1.8, 1.8, '#2a1030'))
    spoon = lambda s: (s.path('M-4 1L14 7', stroke='#56639a', stroke_width=4, stroke_linecap='round'), s.ell(-8, -2, 7, 5.6, '#dfe6ff', stroke='#56639a', stroke_width=2.2))
    cup = lambda s: (s.path('M9 -4c9 -1 8 9 0 9', stroke='#2444a0', stroke_width=2.6), s.path('M-10 -7H9C9 4 6 9 0 9C-7 9 -10 4 -10 -7Z', '#7cb4ff', stroke='#14245c', stroke_width=2))
    flower = lambda s: (s.dots([(7 * math.cos(a), 7 * math.sin(a)) for a in (i * 1.257 for i in range(5))], 4.4, '#ff9ab8', '#8a1a5c', 1), s.ell(0, 0, 4, 4, '#ffc83c'))
    stars = ((66, 112, 27, 'violet', 0, heart, 2), (286, 104, 28, None, 1, fish, 4), (176, 92, 22, None, 1, cup, 0), (284, 226, 25, 'red', 0, spoon, 1))
    for i, (x, y, q, cap, awake, sign, c) in enumerate(stars):
        s.layer(f'star{i}')
        s.path(f'M{x} {y - q}V{y - q - 24}', stroke='#e8dcff', stroke_width=2.6)
        sleeper(s, x, y, q, -90 + (-6, 5, 3, -4)[i], cap, bool(awake))
        peg(s, x, y - q + 1, .5, (-4, 5, 3, -5)[i], PEGS[c])
        tag(s, x + q * .62, y + q * .74, (22, 14, 26, 16)[i], .8, sign)
    # the last one gets its name, and a good night
    s.layer('lyra')
    s.figure('Lyra', 112, 419.2, .56, arms=((-1, (-90, -38), (-70, -8)), (1, (104, -28), (120, -102))), legs=False, lean=4, tilt=6, eyes='happy', look=(1, -.3), brow='up', mouth='smile')
    s.layer('small')
    sleeper(s, 214, 262, 25, -84, 'teal', False)
    tag(s, 206, 282, 60, .8, flower)
    for x, y, q in ((240, 238, 5), (240, 220, 7), (234, 196, 9)):
        e = f'M{x - q * .5} {y - q * .5}H{x + q * .5}L{x - q * .5} {y + q * .5}H{x + q * .5}'
        s.path(e, stroke='#2a1a5c', stroke_width=q * .56, stroke_linecap='round')
        s.path(e, stroke='#ffffff', stroke_width=q * .26, stroke_linecap='round')
    s.layer('tower')      # the top of the tower of wonders
    s.path('M-10 334H374V380H-10Z', s.lin(0, 334, 0, 372, (0, '#a8a4dc'), (1, '#5a5898')), stroke='#2c2a5c', stroke_width=3.4)
    for j in range(2):
        for i in range(-1, 7):
            s.path(rr(i * 62 + j * 31 + 4, 342 + j * 17, 54, 13, 4), '#d8d4fa', opacity=.26)
    s.path('M-10 328H374V340H-10Z', s.lin(0, 328, 0, 340, (0, '#f0ecff'), (1, '#a8a4dc')), stroke='#2c2a5c', stroke_width=3.2)
    # his cup, and the constellation that it has left on the chart
    s.path('M226 330L244 316H336L350 330Z', s.lin(0, 316, 0, 330, (0, '#fff6dc'), (1, '#e8c8a0')), stroke='#6b4a5c', stroke_width=2.8)
    s.ell(318, 323, 13, 3.8, 'none', stroke='#a8683c', stroke_width=2.8)
    s.path('M256 325L266 320L280 324L292 320', stroke='#5a4ac0', stroke_width=1.6)
    s.dots([(256, 325), (266, 320), (280, 324), (292, 320)], 1.9, '#5a4ac0')
    s.path('M36 306c-14 -3 -13 15 1 14', stroke='#14245c', stroke_width=7)
    s.path('M36 306c-14 -3 -13 15 1 14', stroke='#7cb4ff', stroke_width=3)
    s.path('M34 298H62C62 318 58 328 48 328C38 328 34 318 34 298Z', s.lin(34, 298, 62, 328, (0, '#b8dcff'), (.5, '#3c74d8'), (1, '#2444a0')), stroke='#14245c', stroke_width=3)
    s.ell(48, 298, 14, 4.4, '#7a4424', stroke='#14245c', stroke_width=2.4)
    s.path('M44 288c-5 -7 4 -9 -1 -18M53 288c-5 -7 4 -9 -1 -18', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.7)
    frog(s, 15, 331, .85, False)
    s.layer('frame')
    dusk(s, 190, 180, 290, .5, '#0c0a34', .5)
    s.save('comics/loc11_2.svg')


def morning():
    """The hill opens both eyes. Has she missed breakfast?"""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#5a5ac8'), (.35, '#e88ab4'), (.65, '#ffc08a'), (1, '#fff0b8'), low=250)
    glow(s, 182, 150, 300, .95, c=('#fffdf0', '#fff0b0', '#fff0b0'))
    rays(s, 182, 150, 420, 22, '#ffffff', .5)
    cloud(s, 50, 66, .6, '#ffe0dc', .7)
    cloud(s, 330, 60, .6, '#ffe0dc', .7)
    s.layer('star')
    glow(s, 182, 26, 60, 1, c=('#fffdf0', '#fff6c0', '#fff6c0'))
    goldstar(s, 182, 24, 12, -88, 3.4)
    s.layer('her')
    form(s, 'M-20 384C0 280 60 230 120 226H244C304 230 364 280 384 384Z', HIDE, (-20, 226, 404, 160), 3, 6, lambda: scales(s, [(x, y) for y in (300, 326, 352) for x in range(-6 + y % 14, 372, 26)], HIDE))
    s.g(transform='translate(182 208) scale(1.74)')
    head(s, True, looks=(5.4, -5.4), size=1.2)     # at the tip of her nose
    wreath(s, False)
    s.end()
    s.layer('him')
    dragon(s, 182, 246, .66, arm=1, back=True)
    s.layer('breakfast')
    grass(s, 'M-8 338C80 322 284 322 372 338V378H-8Z', ((0, '#a8e060'), (1, '#4f9c44')), '#3f8a3c', top=325)
    blades(s, 3, 340, 366, 14)
    s.figure('Rosa', 48, 367.2, .3, arms=(), over=((-1, (-92, -88), (-60, -188)), (1, (92, -88), (60, -188))), tilt=5, look=(.8, -1), brow='up', mouth='grin')
    s.g(transform='translate(48 262) scale(1.3)')
    s.ell(0, 2, 20, 5, '#ffffff', stroke='#3c447e', stroke_width=2)
    pancakes(s, 0, 0, 9, 14)
    s.end()
    s.figure('Poppy', 318, 367.2, .3, arms=(), over=((-1, (-92, -98), (-40, -208)), (1, (92, -98), (40, -208))), tilt=-5, look=(-.8, -1), brow='up', mouth='grin')
    s.g(transform='translate(318 250)')
    slice_(s, -26, 0, 30, 34, 6, False, .12)
    slice_(s, -10, 0, 30, 34, 6, True, .12)
    s.end()
    sparks(s, (96, 120, 7), (270, 116, 7), (140, 60, 5), (226, 64, 5))
    frog(s, 182, 366, 1.05, False)
    s.layer('frame')
    dusk(s, 182, 190, 290, .31, '#5a1a5c', .5)
    s.save('comics/loc11_3.svg')


def first_wish():
    """The first wish falls into the new box at the post office."""
    s = Scene()
    nightsky(s, 9, 270, '#b070b8')
    tone = ('#9a98f0', .5)
    s.layer('far')
    grass(s, 'M-8 236C60 216 130 226 200 220C270 214 320 224 372 218V378H-8Z', ((0, '#3f6f8c'), (1, '#2c4c7c')), '#1c2f5c', top=214)
    s.picture('town/tree_pine', 20, 250, .66, tone=tone)
    s.picture('town/tree_leaf', 64, 244, .54, tone=tone)
    grass(s, 'M-8 276C80 262 280 258 372 270V378H-8Z', ((0, '#4a8a84'), (1, '#234668')), '#1c2f5c', top=262)
    s.layer('post')
    s.picture('town/post_office_2', 262, 296, .94, tone=('#b8b0f4', .45))
    for x, y in ((216, 222), (198, 238)):
        glow(s, x, y, 26, .7, c=('#fffdf0', '#ffc45a', '#ffc45a'))
    blades(s, 7, 290, 366, 20, '#1f5068', '#8ad0b8')
    # the trail of a wish
    s.layer('trail')
    trail = 'M372 -10C300 20 200 60 166 168'
    for w, o in ((30, .16), (18, .26), (8, .5)):
        s.path(trail, stroke=s.lin(340, 0, 166, 168, (0, '#fff0a0', 0), (1, '#fff6c8', 1)), stroke_width=w, stroke_linecap='round', opacity=o)
    sparks(s, (300, 30, 5), (250, 44, 7), (214, 92, 5), (196, 78, 4), (180, 130, 6), (150, 132, 4), c='#fffbe0')
    s.layer('box')
    bx, by = 160, 352
    s.ell(bx + 8, by, 56, 11, '#101c48', opacity=.6)
    s.path(f'M{bx - 8} {by}V{by - 60}H{bx + 8}V{by}Z', s.lin(bx - 8, 0, bx + 8, 0, (0, WOOD[4]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=3)
    N_ = ('#120c3a', '#2a2080', '#4a3cc0', '#8a7af0', '#e0d8ff')
    body = f'M{bx - 46} {by - 54}V{by - 118}C{bx - 46} {by - 132} {bx + 46} {by - 132} {bx + 46} {by - 118}V{by - 54}C{bx + 20} {by - 46} {bx - 20} {by - 46} {bx - 46} {by - 54}Z'
    s.path(body, s.lin(bx - 46, by - 130, bx + 46, by - 50, (0, N_[3]), (.4, N_[2]), (1, N_[1])), stroke=N_[0], stroke_width=6.4, paint_order='stroke')
    s.ell(bx, by - 122, 44, 11, '#0e0a38', stroke='#ffb71f', stroke_width=5)
    s.ell(bx, by - 122, 32, 7, '#ffe9a0', opacity=.6)
    s.path(f'M{bx - 46} {by - 66}C{bx - 20} {by - 58} {bx + 20} {by - 58} {bx + 46} {by - 66}', stroke='#7d3c0a', stroke_width=8)
    s.path(f'M{bx - 46} {by - 66}C{bx - 20} {by - 58} {bx + 20} {by - 58} {bx + 46} {by - 66}', stroke='#ffc84e', stroke_width=4)
    goldstar(s, bx, by - 88, 17, -90, 4)
    s.path(f'M{bx - 38} {by - 74}V{by - 108}', stroke='#fff', stroke_width=4, stroke_linecap='round', opacity=.7)
    # the lid, thrown open
    s.path(f'M{bx + 40} {by - 124}C{bx + 58} {by - 148} {bx + 84} {by - 146} {bx + 88} {by - 124}C{bx + 78} {by - 112} {bx + 56} {by - 112} {bx + 40} {by - 124}Z', s.lin(bx + 40, by - 148, bx + 88, by - 112, (0, N_[3]), (.5, N_[2]), (1, N_[1])), stroke=N_[0], stroke_width=3.4)
    s.layer('wish')
    glow(s, bx + 2, 196, 62, 1, c=('#fffdf0', '#fff0a0', '#fff0a0'))
    s.g(transform=f'translate({bx + 2} 198) rotate(-14)')
    s.path('M-26 -17H26V17H-26Z', s.lin(-26, -17, 26, 17, (0, '#ffffff'), (1, '#ffe8b8')), stroke='#8a5a3c', stroke_width=3)
    s.path('M-25 -16L0 5L25 -16', stroke='#8a5a3c', stroke_width=2.4)
    s.end()
    sleeper(s, bx + 3, 200, 12, -96, None, True)
    s.layer('people')
    s.figure('Poppy', 62, 368, .5, arms=(), over=((-1, (-96, -18), (-20, -64)), (1, (96, -18), (22, -66))), tilt=6, eyes='open', look=(1, -.5), brow='up', mouth='grin')
    dragon(s, 244, 364, .72, 'wonder', mirror=True)
    s.picture('people/Creature_tap_2', 312, 362, 1.9)
    frog(s, 112, 366, .95, False)
    s.layer('frame')
    dusk(s, 170, 210, 290, .46, '#0c0a34', .5)
    moon_button(s, 58, 62, 30)
    s.save('comics/loc11_4.svg')


heave()
names()
morning()
first_wish()
