"""The comics at the end of the seventh chapter. In every picture there is a frog."""
from comics_scenery import *
from town_dragon import HORN, ROCK, TURF, eagle, flowers, open_eye
from town_library import frog


def bridge():
    """Plum's bridge ended in the dark. One only saw the half that he is proud of."""
    s = Scene()
    VX, VY = 316, 96
    s.layer('sky')
    sky(s, (0, '#ffb45a'), (.55, '#ffe9a0'), (1, '#fffbe4'), low=190)
    glow(s, VX, VY, 230, k=1)
    rays(s, VX, VY, 420, 24, '#ffffff', .85, .06)
    s.ell(VX, VY, 30, 30, '#fffdf0')
    for x, h, w in ((196, 56, 44), (246, 84, 50), (344, 70, 54)):
        s.path(f'M{x - w} 172L{x - w * .5} {172 - h * .7}L{x - w * .1} {172 - h}L{x + w * .4} {172 - h * .6}L{x + w} 172Z', s.lin(x - w, 100, x + w, 172, (0, '#f4d0a8'), (1, '#d09c90')), stroke='#c08c80', stroke_width=2)
    s.path('M0 172C120 164 260 166 364 170V370H0Z', s.lin(0, 166, 0, 370, (0, '#fff0c0'), (.2, '#8ccce0'), (.8, '#2c5c9c')))
    r = random.Random(3)
    for i in range(22):
        x, y = r.uniform(0, 340), r.uniform(182, 330)
        w = (y - 130) * .2
        s.path(f'M{n(x)} {n(y)}q{n(w / 2)} {n(-w * .2)} {n(w)} 0q{n(w / 2)} {n(w * .2)} {n(w)} 0', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.7)
    s.path('M250 174H364L330 250H190Z', s.lin(0, 174, 0, 250, (0, '#fff6cc', .9), (1, '#ffe08a', 0)))
    s.picture('town/pond_bridge', 64, 290, 1.16)
    for x, y, k, m in ((36, 130, .86, False), (70, 20, 1.0, True), (210, -26, .8, False), (-6, 210, .6, True)):
        s.picture('town/darkness_a', x, y, k, m)
    s.layer('people')
    eagle(s, 232, 84, 1.0, -1, False, True)
    s.path('M-10 342C60 316 130 322 190 330C250 338 310 320 374 306V380H-10Z', s.lin(0, 310, 0, 370, (0, '#c4ec70'), (.4, '#7cc44c'), (1, '#2f7a48')), stroke='#1d5a38', stroke_width=3)
    s.figure('Plum', 236, 402, .52, tilt=-8, eyes='shut', brow='up', mouth='bliss', arms=((1, (84, -30), (34, -46)), (-1, (-104, -70), (-116, -124), 'open', -30)))
    s.figure('Bram', 314, 406, .52, tilt=6, eyes='wide', look=(-.8, -.9), brow='up', mouth='O', arms=((-1, (-80, -20), (-62, 16)), (1, (70, -30), (60, 20))))
    frog(s, 62, 362, 1.3, False)
    s.ell(VX, VY, 250, 250, s.rad(VX, VY, 250, (0, '#fff3b0', .34), (1, '#ffd76a', 0)))
    sparks(s, (170, 120, 6), (262, 52, 5), (286, 150, 5), (150, 190, 5), (344, 150, 5), (120, 230, 4))
    dusk(s, 250, 180, 320, .5, '#22134e', .55)
    s.save('comics/loc06_1.svg')


def snore(s, x, y, k=1., a=-8):
    """Zzz, big enough to knit."""
    for i, (u, v, q) in enumerate(((0, 0, .62), (24, -30, .86), (58, -66, 1.2))):
        d = turn('M-13 -14H13L-13 14H13', a + i * 5, x + u * k, y + v * k, q * k)
        s.path(d, stroke='#33206e', stroke_width=13 * q * k, stroke_linecap='round')
        s.path(d, stroke='#ffffff', stroke_width=7.4 * q * k, stroke_linecap='round')


def snoring():
    """The X on Kit's map snores. Treasure does that."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#4f9ce4'), (.6, '#c0e8f8'), (1, '#fff0c0'))
    glow(s, 60, 60, 150, k=.8)
    for x, y, k in ((50, 66, .8), (150, 28, .6)):
        cloud(s, x, y, k)
    s.path('M0 170C80 150 160 160 220 152C290 146 330 156 364 150V300H0Z', s.lin(0, 150, 0, 220, (0, '#9cd8a0'), (1, '#6cba5c')))
    grass(s, 'M0 236C90 214 270 212 364 226V370H0Z', ((0, '#b4ea6a'), (.5, '#7ccc4c'), (1, '#3f9a4a')), pts=((330, 330, 1.3), (296, 352, 1.4), (20, 262, 1)))
    s.picture('town/dragon_hill_0', 214, 262, .84)
    s.picture('town/cairn', 336, 318, 1.2)
    for x, y, k in ((150, 276, 1.5), (196, 288, 1.7), (250, 290, 1.5), (290, 278, 1.4)):
        s.picture('town/bush_flower', x, y, k)
    s.layer('kit')
    snore(s, 266, 112, 1.0)
    h = s.figure('Kit', 104, 440, .86, legs=False, tilt=6, eyes='open', look=(.6, 1), brow='one', mouth='worry', arms=((-1, (-92, -10), (-40, 2)), (1, (100, -10), (74, -4))))
    # the map, right way up for us
    s.g(transform='translate(126 312) rotate(-4)')
    d = 'M-74 -44L-62 -48L-40 -44L-12 -49L16 -44L44 -49L70 -44L74 -20L70 4L75 28L70 48L40 44L12 50L-16 44L-44 49L-72 44L-76 18L-71 -6Z'
    s.path(d, s.lin(-74, -46, 70, 48, (0, '#fff6d0'), (.5, '#f4d494'), (1, '#c88c50')), stroke='#5c2c14', stroke_width=3.6)
    s.path('M-26 -46L-23 46M24 -46L27 45', stroke='#a8703c', stroke_width=2, opacity=.7)
    s.path('M-58 30C-50 8 -36 26 -24 10S-2 -12 8 4', stroke='#8a3a1c', stroke_width=3.6, stroke_dasharray='7 6', stroke_linecap='round')
    s.path('M-6 22C-4 -6 18 -28 38 -24C56 -20 64 0 64 22Z', '#8fc85a', stroke='#2c7a44', stroke_width=2.6)
    s.path('M20 -6L40 14M40 -6L20 14', stroke='#5c0f2b', stroke_width=10, stroke_linecap='round')
    s.path('M20 -6L40 14M40 -6L20 14', stroke='#f0304a', stroke_width=5.6, stroke_linecap='round')
    s.path(turn('M-4 -4H4L-4 4H4', 0, 50, -28, .8) + turn('M-4 -4H4L-4 4H4', 0, 60, -37, 1), stroke='#33206e', stroke_width=2.6, stroke_linecap='round')
    s.path('M-58 -34L-50 -20L-42 -34ZM-46 -30L-38 -16L-30 -30Z', '#4fa03c', stroke='#17502f', stroke_width=1.8)
    s.end()
    fists(s, 'Kit', (54, 318, 1.0, 0, 1), (198, 308, 1.0, 0, -1))
    frog(s, 256, 362, 1.2, False)
    dusk(s, 182, 190, 320, .36, '#22134e', .66)
    s.save('comics/loc06_2.svg')


def eye_():
    """Grandma? The hill turns over. One eye opens, half."""
    s = Scene()
    EX, EY, K = 214, 150, 6.2
    s.layer('face')
    s.path('M0 0H364V370H0Z', s.rad(120, 40, 420, (0, TURF[3]), (.45, TURF[2]), (1, TURF[1])))
    for y, q in ((18, 30), (318, 34)):
        d = 'M-20 ' + str(y) + ''.join(f'q{q / 2:g} 16 {q:g} 0' for _ in range(14))
        s.path(d, stroke=TURF[1], stroke_width=4, opacity=.8)
        s.path(d, stroke=TURF[4], stroke_width=2, opacity=.6, transform='translate(0 -4)')
    r = random.Random(7)
    s.path(''.join(f'M{n(x)} {n(y)}q-2 -8 -6 -12M{n(x + 2)} {n(y)}q1 -9 3 -14M{n(x + 4)} {n(y)}q4 -7 9 -10' for x, y in ((r.uniform(0, 364), r.choice((r.uniform(10, 46), r.uniform(250, 320)))) for _ in range(34))), stroke=TURF[1], stroke_width=2.2, stroke_linecap='round', opacity=.75)
    s.layer('eye')
    lines = len(s.body)
    open_eye(s, EX, EY, 1, ROCK, K, -3, .66)
    del s.body[-2]      # lashes for so large an eye are drawn anew
    s.path('M92 168C74 166 58 156 50 140M104 153C86 146 74 132 68 114M124 142C110 132 102 116 100 96', stroke=ROCK[0], stroke_width=19, stroke_linecap='round')
    s.body[lines:] = [re.sub(r'stroke-width="([^"]+)"', lambda m: f'stroke-width="{n(float(m.group(1)) * .46)}"', line) for line in s.body[lines:]]
    s.layer('small')
    flowers(s, [(24, 60), (36, 48), (44, 62), (332, 290), (346, 276), (350, 294)], '#ff9ab8', 6)
    flowers(s, [(330, 34), (120, 22), (20, 250)], '#ffffff', 5)
    # he is in there already
    s.g(opacity='.8')
    dragon(s, EX - 2, EY + 50, .43, 'wonder')
    s.end()
    glow(s, EX, EY + 10, 190, k=.34)
    s.path('M-10 330C60 300 150 306 214 318C280 328 320 322 374 312V380H-10Z', s.lin(0, 306, 0, 370, (0, '#c4f070'), (.4, '#7ccc4c'), (1, '#2f7a48')), stroke='#1d5a38', stroke_width=3)
    s.ell(98, 350, 64, 13, '#1d4a3c', opacity=.4)
    dragon(s, 100, 346, 1.14, arm=1, back=True)
    r = random.Random(11)
    for i in range(16):
        x, y = r.uniform(8, 356), r.uniform(14, 330)
        c = r.choice((TURF, ('#8a2450', '#d85c8c', '#ff9cb8', '#ffd4dc', '#fff6f2'), HORN))
        s.path(turn('M-8 0C-5 -6 4 -6 9 0C4 5 -5 5 -8 0Z', r.uniform(0, 360), x, y, r.uniform(.8, 1.3)), c[3], stroke=c[0], stroke_width=1.6)
    frog(s, 292, 354, 1.2, False)
    sparks(s, (120, 120, 6), (316, 210, 6), (150, 220, 5), (300, 80, 5), (176, 250, 4))
    dusk(s, 200, 190, 280, .55, '#1c2a4e', .55)
    s.save('comics/loc06_3.svg')


def hush():
    """Until the morning star the whole town has to be quiet."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#5c4cac'), (.5, '#d088bc'), (1, '#ffcc98'), low=210)
    for x, y, k, c in ((60, 60, .8, '#c490c8'), (320, 90, .8, '#f0b0b8')):
        cloud(s, x, y, k, c, .7)
    s.path('M0 190C80 172 280 172 364 186V300H0Z', s.lin(0, 176, 0, 230, (0, '#a4cc74'), (1, '#6cac58')))
    grass(s, 'M0 246C90 226 270 226 364 242V370H0Z', ((0, '#a4d864'), (.5, '#6cb84c'), (1, '#2f7a4c')))
    s.picture('town/dragon_hill_1', 204, 236, .96)
    s.layer('people')
    snore(s, 44, 104, .8)
    # fingers on lips: all but one look at you
    shh = ((1, (112, -28), (22, -74), 'point', 0, 1),)
    low = ((-1, (-70, -30), (-50, 20)),)
    row = (('Bram', 40, 392, .48, dict(tilt=6, eyes='half', brow='one', mouth='o')), ('Warlock', 326, 394, .48, dict(tilt=-6, eyes='open', brow='cross', mouth='o')), ('Rosa', 112, 404, .46, dict(tilt=4, eyes='open', brow='up', mouth='o')),
           ('Dany', 256, 404, .46, dict(tilt=-4, eyes='open', brow='up', mouth='o')), ('Poppy', 184, 414, .48, dict(tilt=0, eyes='open', brow='up', mouth='o')))
    for who, x, y, k, m in row:
        s.figure(who, x, y, k, legs=False, arms=low, over=shh, **m)
    # one blanket for all
    d = 'M-20 342C40 326 110 338 184 336C260 334 320 328 384 342V400H-20Z'
    s.path(d, s.lin(0, 330, 0, 370, (0, '#ffe0a0'), (.4, '#f4a05c'), (1, '#b4503c')), stroke='#5c1c14', stroke_width=3.4)
    s.g(clip_path=s.clip(d))
    s.path(''.join(f'M{x} 320L{n(x + (x - 182) * .12)} 380' for x in range(-10, 390, 34)), stroke='#e0485c', stroke_width=8, opacity=.75)
    s.path('M-20 358C60 348 300 348 384 358', stroke='#e0485c', stroke_width=7, opacity=.6)
    s.end()
    s.path('M-20 342C40 326 110 338 184 336C260 334 320 328 384 342', stroke='#fff6d8', stroke_width=3, opacity=.9)
    frog(s, 292, 366, 1.0, False)
    G = ('#12502f', '#2b9148', '#62cc4e', '#b4f06c')
    s.path('M306 354C310 348 304 344 294 344', stroke=G[0], stroke_width=7, stroke_linecap='round')
    s.path('M306 354C310 348 304 344 294 344', stroke=G[2], stroke_width=3.6, stroke_linecap='round')
    dusk(s, 184, 200, 310, .45, '#22134e', .6)
    s.save('comics/loc06_4.svg')


bridge()
snoring()
eye_()
hush()
