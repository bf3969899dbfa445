"""The comics at the end of the fourth chapter. In every picture there is a frog."""
from comics_scenery import *
from town_library import frog
from town_mist import CORAL, CREAM, goldfish, star_child


def boat(s, x, y, k, who):
    """Finn's boat, from the side; who() sits in it. Its middle lies at x, y."""
    A, B = CREAM, CORAL
    s.g(transform=f'translate({x} {y}) scale({k}) translate(-366 -560)')
    s.path('M26 484C190 470 560 474 704 470C640 560 200 590 26 484Z', s.lin(26, 470, 700, 560, (0, '#5c3018'), (1, '#8f5a30')), stroke=A[0], stroke_width=8)
    who()
    d = 'M26 484C200 590 640 560 704 470C706 560 664 640 590 668C470 690 250 690 158 664C86 630 40 570 26 484Z'
    s.path(d, s.lin(60, 520, 700, 640, (0, A[1]), (.35, A[2]), (.85, A[3]), (1, '#ffe9b0')), stroke=A[0], stroke_width=14, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path('M20 520C200 630 640 600 712 500L712 548C640 646 200 676 30 570Z', s.lin(60, 520, 700, 600, (0, B[1]), (.5, B[2]), (1, B[3])), stroke=B[0], stroke_width=5)
    s.end()
    for w, c in ((30, WOOD[0]), (19, WOOD[3])):
        s.path('M26 484C200 590 640 560 704 470', stroke=c, stroke_width=w, stroke_linecap='round')
    s.path('M60 498C220 574 620 548 698 470', stroke='#ffe8b8', stroke_width=5, stroke_linecap='round', opacity=.85)
    s.end()


def reeds_far(s, base, col, k=1., x0=0, x1=364, seed=3):
    r = random.Random(seed)
    d = h = ''
    for x in range(int(x0), int(x1), 13):
        x += r.uniform(-4, 4)
        q, l = r.uniform(26, 46) * k, r.uniform(-5, 5)
        d += f'M{n(x)} {base + 4}Q{n(x)} {n(base - q * .5)} {n(x + l)} {n(base - q)}'
        h += f'M{n(x + l)} {n(base - q)}v{n(7 * k)}'
    s.path(d, stroke=col, stroke_width=1.7 * k, stroke_linecap='round', opacity=.85)
    s.path(h, stroke=col, stroke_width=4.4 * k, stroke_linecap='round')


def hem():
    """The dark has a loose seam. Pull, everybody!"""
    s = Scene()
    s.layer('curtain')
    sky(s, (0, '#ffe9a8'), (.5, '#fff8dc'), (1, '#ffdca0'))
    rays(s, 300, 170, 330, 18, '#ffffff', .9, .07)
    glow(s, 300, 170, 150, k=1)
    s.path('M150 236H374V380H150Z', s.lin(0, 236, 0, 330, (0, '#f8f4e0'), (.2, '#a8dcdc'), (1, '#4a9cb8')))
    reeds_far(s, 240, '#8cb07c', 1.2, 190, 370)
    reeds_far(s, 256, '#5c8a4c', 1.6, 204, 374, 5)
    for x, y, w in ((250, 272, 40), (312, 286, 50), (270, 300, 34)):
        s.path(f'M{x} {y}q{w / 4} -4 {w / 2} 0q{w / 4} 4 {w / 2} 0', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.9)
    s.path('M296 226C300 238 340 238 346 226Z M312 226C312 214 330 214 330 226ZM313 213H329L326 206H316ZM328 222L352 206L353 220', '#7c6a5c', stroke='#7c6a5c', stroke_width=1.6)     # somebody is there already
    # the night as a curtain, drawn aside; all folds run to the hands
    d = 'M-20 -20H384V18C352 40 330 60 306 100C284 140 268 190 252 232L226 262C170 300 60 322 -20 322Z'
    s.path(d, s.lin(0, 0, 250, 250, (0, '#3a2488'), (.5, '#5b3fb4'), (1, '#8464d8')), stroke='#1c1048', stroke_width=7, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    for i, (a, b) in enumerate(((-60, 60), (-10, 90), (40, 70), (90, 40), (140, 20), (186, 10), (230, 0), (274, -8), (318, -14))):
        s.path(f'M{a} -20C{a + 20} 90 {150 + i * 8} 190 240 248L248 240C{166 + i * 10} 170 {a + 56} 80 {a + 26} -20Z', '#1c1048', opacity=.34)
        s.path(f'M{a + 32} -20C{a + 60} 80 {170 + i * 9} 170 246 240', stroke='#c8b4ff', stroke_width=2.4, opacity=.6)
    curls(s, ((40, 62, 1.1, 8), (124, 44, 1, -10), (78, 130, .9, 12), (206, 70, .9, 0), (268, 48, .8, 10), (16, 176, .9, -8)))
    s.end()
    e = 'M384 18C352 40 330 60 306 100C284 140 268 190 252 232'
    for w, c, dash in ((14, '#1c1048', ''), (10, '#c8aef8', ''), (6, '#5b3fb4', '')):
        s.path(e, stroke=c, stroke_width=w)
    s.path(e, stroke='#ffd98a', stroke_width=1.8, stroke_dasharray='6 4')
    s.path('M-20 306C80 304 180 286 240 268C300 262 340 286 374 300V400H-20Z', s.lin(0, 270, 0, 370, (0, '#9ccc5c'), (.5, '#5c9c50'), (1, '#2c6050')), stroke='#1f4a38', stroke_width=2.6)
    glow(s, 300, 300, 120, k=.6, sy=.4)
    s.layer('people')
    pull = ((-1, (10, -30), (64, -34)), (1, (70, -30), (96, -38)))
    hands = []
    for who, x, y, k, m in (('Bram', 100, 342, .56, dict(lean=-15, tilt=-6, eyes='tight', brow='cross', mouth='cry')), ('Rosa', 158, 350, .56, dict(lean=-13, tilt=4, eyes='happy', mouth='grin')), ('Poppy', 214, 360, .6, dict(lean=-13, tilt=-3, eyes='open', look=(1, -.3), mouth='grin'))):
        hands.append((who, s.figure(who, x, y, k, arms=pull, **m)))
    # the corner of the night, twisted to a rope
    pts = [(44, 318), (56, 282)] + [q[:2] for _, h in hands for q in h] + [(252, 236)]
    e = f'M{pt(pts[0])}' + ''.join(f'Q{pt(u)} {pt(((u[0] + v[0]) / 2, (u[1] + v[1]) / 2))}' for u, v in zip(pts[1:], pts[2:])) + f'L{pt(pts[-1])}'
    for w, c in ((25, '#1c1048'), (19, '#6a4cc4'), (7, '#9a7cf0')):
        s.path(e, stroke=c, stroke_width=w, stroke_linecap='round')
    for who, h in hands:
        fists(s, who, *h)
    s.g(transform='rotate(-16 40 356)')
    frog(s, 38, 360, 1.25, False)
    s.end()
    s.path('M58 326l9 -5M62 338l11 -2M14 322l-8 -6M10 336l-9 -2', stroke='#fffbd2', stroke_width=2.6, stroke_linecap='round')
    sparks(s, (286, 130, 6), (320, 96, 5), (264, 206, 5), (344, 206, 6), (330, 260, 4), (300, 230, 4))
    s.ell(330, 200, 200, 200, s.rad(330, 200, 200, (0, '#ffe08a', .2), (1, '#ffca5a', 0)))
    dusk(s, 290, 210, 390, .46, at=.5)
    s.save('comics/loc03_1.svg')


def monday():
    """Behind the curtain sits Finn, and fishes. Dark? He took it for a Monday."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#20144e'), (.6, '#43307e'), (1, '#5c4a9c'))
    g = 'M232 -20C310 10 344 90 336 216H118C112 90 156 10 232 -20Z'
    s.path(g, s.lin(0, 0, 0, 216, (0, '#ffe08a'), (.6, '#fff6cc'), (1, '#ffd79a')))
    s.g(clip_path=s.clip(g))
    rays(s, 232, 110, 240, 18, '#ffffff', .9, .07)
    s.path('M90 150C160 128 290 126 380 148V230H90Z', '#b4dc7c')
    s.end()
    s.picture('town/town_hall_2', 262, 152, .4)
    s.layer('heads')
    for who, x, y, k, m in (('Dany', 190, 320, .46, dict(eyes='wide', mouth='O', tilt=8)), ('Poppy', 232, 300, .46, dict(eyes='wide', brow='up', mouth='o', tilt=-3)), ('Bram', 276, 318, .46, dict(eyes='wide', brow='up', mouth='O')), ('Rosa', 316, 330, .44, dict(eyes='wide', brow='up', mouth='o', tilt=-9))):
        s.figure(who, x, y, k, legs=False, **m)
    s.layer('lake')
    # two halves of the curtain
    for m in (-1, 1):
        X = lambda v: n(230 + m * v)
        d = f'M{X(-6)} -20C{X(60)} 6 {X(104)} 90 {X(94)} 216L{X(110)} 250H{X(260)}V-20Z'
        s.path(d, s.lin(230 + m * 60, 0, 230 + m * 200, 100, (0, '#7b5cd8'), (.5, '#43307e'), (1, '#20144e')), stroke='#140b38', stroke_width=6, paint_order='stroke')
        s.g(clip_path=s.clip(d))
        for a in (30, 64, 98, 132, 166):
            s.path(f'M{X(a)} -20C{X(a + 50)} 40 {X(a + 66)} 130 {X(a + 46)} 250L{X(a + 60)} 250C{X(a + 80)} 120 {X(a + 70)} 40 {X(a + 24)} -20Z', '#140b38', opacity=.4)
        s.end()
        e = f'M{X(-6)} -20C{X(60)} 6 {X(104)} 90 {X(94)} 216'
        s.path(e, stroke='#d8c4ff', stroke_width=8)
        s.path(e, stroke='#5b3fb4', stroke_width=5)
        s.path(e, stroke='#ffd98a', stroke_width=1.6, stroke_dasharray='6 4')
    s.path('M-10 214C90 204 274 204 374 214V380H-10Z', s.lin(0, 206, 0, 370, (0, '#c8a8d0'), (.16, '#5c5cac'), (1, '#1c1a58')))
    s.path('M140 212H320L364 380H90Z', s.lin(0, 212, 0, 360, (0, '#ffe9a0', .9), (1, '#ffc86a', .1)))
    r = random.Random(2)
    for i in range(16):
        x, y = r.uniform(0, 340), r.uniform(226, 366)
        w = (y - 190) * .2
        s.path(f'M{n(x)} {n(y)}q{n(w / 2)} {n(-w * .2)} {n(w)} 0q{n(w / 2)} {n(w * .2)} {n(w)} 0', stroke='#d8d4ff', stroke_width=2, stroke_linecap='round', opacity=.6)
    s.ell(132, 356, 140, 14, '#140b38', opacity=.5)

    def finn():
        s.g(transform='translate(300 740) scale(2.22)')
        s.figure('Finn', 0, 0, .74, legs=False, tilt=-4, eyes='half', look=(.4, .6), arms=((-1, (-70, -10), (22, -50)), (1, (96, -30), (66, -62))))
        s.end()
    boat(s, 134, 326, .4, finn)
    # rod, line, float; a cup of tea
    s.path('M132 274L286 206', stroke=WOOD[0], stroke_width=8, stroke_linecap='round')
    s.path('M132 274L286 206', stroke=WOOD[3], stroke_width=4.4, stroke_linecap='round')
    s.path('M286 206C292 240 286 280 272 304', stroke='#ffffff', stroke_width=1.6)
    fists(s, 'Finn', (132, 274, .84, -20, 1), (152, 265, .84, -20, 1))
    s.ell(272, 316, 20, 5, 'none', stroke='#ffffff', stroke_width=2, opacity=.8)
    s.path('M264 314C264 300 280 300 280 314Z', '#f0304a', stroke='#5c0f2b', stroke_width=2.4)
    s.path('M264 314H280C279 321 265 321 264 314Z', '#ffffff', stroke='#5c0f2b', stroke_width=2)
    goldfish(s, 326, 360, .84)
    s.path('M298 358q15 7 28 5q16 2 28 -5M290 368q20 6 38 5q20 0 34 -7', stroke='#e8f4ff', stroke_width=2.6, stroke_linecap='round', opacity=.9)
    frog(s, 42, 290, .9, False)
    s.path('M60 278h16c0 14 -16 14 -16 0ZM76 280c6 -1 6 7 -1 7', '#ffffff', stroke='#14306f', stroke_width=2.2)
    s.path('M65 272c-3 -5 3 -7 0 -12M72 272c-3 -5 3 -7 0 -12', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.85)
    dusk(s, 180, 190, 290, .55, '#120a36', .5)
    s.save('comics/loc03_2.svg')


def sneeze():
    """There's a star in his net. It has a cold."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#2a1a5e'), (.4, '#6a56ac'), (.8, '#d8b8dc'), (1, '#fff0dc'))
    glow(s, 246, 190, 220, k=.9)
    reeds_far(s, 226, '#9c8ac8', 1.5)
    s.path('M0 220C90 214 270 214 364 220V370H0Z', s.lin(0, 216, 0, 340, (0, '#f0e4ec'), (.16, '#a4ccdc'), (1, '#2c5c94')))
    for i in range(7):
        y = 236 + i * 12
        w = 80 - i * 5
        s.path(f'M{250 - w} {y}Q250 {y + 5} {250 + w} {y}Q250 {y - 4} {250 - w} {y}Z', '#ffe9a0', opacity=.6 - i * .06)
    reeds_far(s, 240, '#4c6c5c', 2.2, 300, 374, 8)
    s.picture('town/darkness_a', 60, -14, .72)
    s.picture('town/darkness_a', 300, -22, .8, True)
    s.picture('town/mist_a', 120, 240, .9)
    s.layer('star')
    s.path('M-10 306H374V380H-10Z', WOOD[0])
    for i in range(8):
        x = -14 + i * 50
        s.path(f'M{x} 306H{x + 49}L{x + 49 + (x - 160) * .14:.0f} 380H{x + (x - 182) * .14:.0f}Z', s.lin(0, 306, 0, 370, (0, WOOD[4]), (.2, WOOD[3]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=2.6)
    s.path('M-10 306H374', stroke='#ffe8b8', stroke_width=3, opacity=.8)
    s.ell(256, 340, 70, 12, '#2a1430', opacity=.4)
    # the star sits in his bucket
    star_child(s, 256, 196, 82, 'sneeze', 9, True, True)
    s.path('M188 262C192 246 320 246 324 262L312 342C300 352 212 352 200 342Z', s.lin(188, 0, 324, 0, (0, '#a9b8e8'), (.25, '#e8eefc'), (.6, '#9fadd8'), (1, '#56639a')), stroke='#28305a', stroke_width=3.6)
    s.path('M188 262C200 274 312 274 324 262', stroke='#28305a', stroke_width=9, stroke_linecap='round')
    s.path('M188 262C200 274 312 274 324 262', stroke='#e8eefc', stroke_width=4.6, stroke_linecap='round')
    s.path('M198 308C220 318 292 318 316 308', stroke='#56639a', stroke_width=3)
    s.path('M214 262C212 280 220 288 214 304M226 264C226 276 232 282 228 294', stroke='#17502f', stroke_width=7, stroke_linecap='round')
    s.path('M214 262C212 280 220 288 214 304M226 264C226 276 232 282 228 294', stroke='#7cc84a', stroke_width=3.6, stroke_linecap='round')
    frog(s, 330, 348, 1.25, False)
    s.layer('finn')
    h = s.figure('Finn', 78, 436, .82, lean=-4, tilt=-7, hat=False, eyes='open', look=(1, .1), brow='sad', legs=False, arms=((-1, (-70, -36), (-60, 20)), (1, (78, -40), (82, -74), 'fist', 10)))
    # his hat leaves
    s.g(transform='translate(62 60) rotate(-22) scale(.74) translate(0 240)')
    s.hat('brim', 'gold', 'blue')
    s.end()
    s.path('M58 100C60 106 61 110 61 116M78 96C81 102 82 108 82 114M38 106C39 112 39 116 38 120', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.9)
    # the handkerchief
    s.g(transform='translate(146 246) rotate(-10) scale(.62)')
    d = 'M2 -2C34 -22 62 -4 98 -22C108 18 92 50 106 92C76 84 54 112 18 100C10 68 -8 44 2 -2Z'
    s.path(d, s.lin(0, -20, 100, 96, (0, '#e4dcf4'), (.45, '#ffffff'), (1, '#fff0c8')), stroke='#4c4a7c', stroke_width=9, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path(d, stroke='#e8465a', stroke_width=24)
    s.dots([(34, 18), (62, 10), (80, 24), (32, 46), (58, 38), (80, 54), (42, 74), (68, 70)], 5, '#f0708a')
    s.end()
    s.end()
    fists(s, 'Finn', h[1])
    # hatchoo
    for a, l in ((188, 96), (174, 80), (202, 84)):
        q = math.radians(a)
        s.path(f'M{n(236 + 30 * math.cos(q))} {n(218 - 30 * math.sin(q))}L{n(236 + l * math.cos(q))} {n(218 - l * math.sin(q))}', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.85)
    r = random.Random(6)
    at = [(236 - l * math.cos(a), 214 - l * math.sin(a), r.uniform(3, 8)) for a, l in ((r.uniform(-.35, .62), r.uniform(60, 190)) for _ in range(26))]
    sparks(s, *at, c='#fffbd2', line='#e8960f')
    dusk(s, 210, 210, 300, .5)
    s.save('comics/loc03_3.svg')


def light():
    """It wanted to live upstairs. Now ships find home."""
    s = Scene()

    def ship(s, x, y, k, c, m=1):
        s.g(transform=f'translate({x} {y}) scale({k * m} {k})')
        s.path('M0 -6V-62', stroke=WOOD[0], stroke_width=5)
        s.path('M3 -60C28 -54 34 -30 30 -14H3Z', s.lin(0, -60, 30, -14, (0, '#ffffff'), (1, '#f0c8b8')), stroke='#5b3a5a', stroke_width=2.8)
        s.path('M-3 -50C-20 -42 -24 -26 -22 -14H-3Z', c[3], stroke=c[0], stroke_width=2.8)
        s.path('M0 -62L16 -67L0 -72Z', '#f0304a', stroke='#5c0f2b', stroke_width=2)
        s.path('M-34 -10H36C34 2 26 9 18 9H-16C-26 9 -32 2 -34 -10Z', s.lin(-34, -10, 30, 9, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=3)
        s.ell(-14, -17, 6, 6.4, '#ffd2ae', stroke='#8c3d30', stroke_width=2)
        s.path('M-21 -20C-20 -28 -8 -28 -7 -20Z', '#3c74d8', stroke='#14245c', stroke_width=2)
        s.path('M-20 -12L-28 -26', stroke='#14245c', stroke_width=5, stroke_linecap='round')
        s.end()
    s.layer('sea')
    sky(s, (0, '#2c1c66'), (.45, '#6a4ca8'), (.8, '#e08cb0'), (1, '#ffc89c'), low=230)
    r = random.Random(9)
    for x, y, k, c in ((60, 150, .9, '#c87cb4'), (320, 166, .9, '#d88cb4')):
        cloud(s, x, y, k, c, .6)
    s.path('M0 214H364V370H0Z', s.lin(0, 214, 0, 350, (0, '#e8a4b8'), (.2, '#7c7cc4'), (1, '#1f2f78')))
    for i in range(16):
        x, y = r.uniform(-10, 340), r.uniform(224, 330)
        w = (y - 190) * .2
        s.path(f'M{n(x)} {n(y)}q{n(w / 2)} {n(-w * .2)} {n(w)} 0q{n(w / 2)} {n(w * .2)} {n(w)} 0', stroke='#ffe8f0', stroke_width=2, stroke_linecap='round', opacity=.6)
    L = (214, 94)
    for d in (f'M{L[0]} {L[1]}L-30 120V262Z', f'M{L[0]} {L[1]}L400 60V190Z'):
        s.path(d, s.rad(*L, 260, (0, '#fffbd2', .95), (.4, '#ffe48a', .6), (1, '#ffd76a', .18)))
    ship(s, 42, 226, .95, CLOTH['red'])
    ship(s, 126, 214, .6, CLOTH['teal'])
    ship(s, 318, 216, .74, CLOTH['violet'], -1)
    s.picture('town/lighthouse_2', 214, 338, .94)
    s.layer('front')
    smiling_star(s, 214, 99, 23, 0)
    s.path('M-10 330C40 306 120 322 180 336C250 350 320 334 374 322V380H-10Z', s.lin(0, 316, 0, 370, (0, '#8cc45c'), (1, '#2f6f50')), stroke='#1f4a38', stroke_width=2.6)
    dragon(s, 92, 362, .98, arm=1, back=True)
    # his second blanket
    s.path('M64 308C57 320 53 338 56 355C76 365 112 365 128 355C131 336 128 320 121 308C106 316 80 316 64 308Z', s.lin(44, 290, 126, 350, (0, '#ffb4d0'), (.5, '#ec78ac'), (1, '#b03c7c')), stroke='#6a1a4c', stroke_width=3)
    s.path('M59 326C80 335 108 335 126 326M56 342C78 351 110 351 128 342', stroke='#fff0f6', stroke_width=5, opacity=.85)
    s.figure('Finn', 312, 406, .48, tilt=5, eyes='happy', mouth='smile', arms=((-1, (-110, -110), (-92, -170), 'open', -12), (1, (72, -40), (60, 10))))
    frog(s, 166, 366, .95, False)
    sparks(s, (170, 56, 7), (258, 60, 6), (158, 110, 5), (268, 116, 5))
    s.ell(214, 94, 120, 120, s.rad(214, 94, 120, (0, '#fff3b0', .4), (1, '#ffd76a', 0)))
    dusk(s, 190, 170, 310, .5, '#140b3c', .55)
    s.save('comics/loc03_4.svg')


hem()
monday()
sneeze()
light()
