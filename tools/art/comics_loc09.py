"""The comics at the end of the tenth chapter. In every picture there is a frog."""
from comics_scenery import *
from town_breakfast import letter, moon, shine_star
from town_greenhouse import slice_
from town_library import frog


def daylight():
    """Four hundred people come out from under the night, and blink."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#7cccfa'), (.5, '#c8f0ff'), (1, '#fff0b8'), low=260)
    glow(s, 46, 40, 260, 1, c=('#fffdf0', '#ffe88a', '#ffe88a'))
    rays(s, 46, 40, 460, 18, '#ffffff', .75)
    s.ell(46, 40, 30, 30, s.rad(38, 32, 44, (0, '#ffffff'), (.45, '#fff4a8'), (1, '#ffc23e')), stroke='#e88a1c', stroke_width=3.4)
    s.layer('far')
    grass(s, 'M-8 232C60 214 200 220 372 226V378H-8Z', ((0, '#b4e468'), (1, '#5cae4c')), '#4f9c40', top=220)
    s.picture('town/tall_grass_2', 20, 250, 1.2)
    s.layer('inside')
    hole = 'M84 372C88 250 112 150 196 118C270 96 330 120 372 150V380H84Z'
    s.path(hole, s.lin(90, 130, 370, 330, (0, '#5a3f9c'), (.4, '#2c1c64'), (1, '#140c38')))
    r = random.Random(8)
    for i, (x, y) in enumerate(((210, 146), (250, 138), (292, 144), (334, 156), (190, 172), (232, 168), (274, 170), (316, 178), (352, 186), (172, 200))):
        kind = i % 4
        for m in (-1, 1):
            if kind == 1:
                s.path(f'M{x + 6 * m - 4} {y}q4 4 8 0', stroke='#ffe9a8', stroke_width=2.2, stroke_linecap='round')
            else:
                s.ell(x + 6 * m, y, 4.2, 4.8 if kind else 2.2, '#fff6d0')
                s.ell(x + 6 * m - 1.4, y, 1.9, 2.4 if kind else 1.6, '#1a1040')
    s.layer('folk')
    s.figure('Grum', 316, 355.92, .48, arms=(), over=((-1, (-86, -38), (-74, 8)), (1, (96, -88), (30, -134))), tilt=-6, eyes='tight', look=(-.6, 0), mouth='O')
    s.figure('Mara', 256, 350, .5, arms=(), over=((-1, (-104, -128), (-18, -206)), (1, (86, -38), (72, 8))), tilt=-5, eyes=('tight', 'open'), look=(-.9, -.3), mouth='smile')
    s.figure('Tolle', 186, 364.12, .53, arms=(), over=((-1, (-110, -128), (-26, -210)), (1, (86, -38), (74, 8))), tilt=-7, eyes=('open', 'tight'), look=(-.9, -.4), mouth='O')
    s.layer('night')     # the last fold, held up like a blanket
    d = 'M380 -10V166C330 112 262 92 200 116C128 144 104 250 100 380H66C62 250 58 140 110 72C136 38 160 14 172 -10Z'
    starry(s, d, 90, 0, 380, 330, 5, 60)
    s.path('M380 166C330 112 262 92 200 116C128 144 104 250 100 380', stroke='#120c3a', stroke_width=13)
    s.path('M380 166C330 112 262 92 200 116C128 144 104 250 100 380', stroke='#b49af0', stroke_width=8)
    s.path('M380 166C330 112 262 92 200 116C128 144 104 250 100 380', stroke='#fff0d0', stroke_width=1.8, stroke_dasharray='7 6')
    s.layer('toast')     # the smallest has seen something better than the sun
    s.figure('Pim', 124, 369.52, .38, arms=(), over=((-1, (-96, -38), (-104, -84)), (1, (86, -38), (74, 8))), tilt=-6, eyes='open', look=(-1, .2), mouth='grin')
    K = SKIN['fair']
    C = CLOTH['teal']
    s.path('M-14 330C6 318 16 310 30 304', stroke=C[0], stroke_width=27, stroke_linecap='round')
    s.path('M-14 330C6 318 16 310 30 304', stroke=C[2], stroke_width=21, stroke_linecap='round')
    s.path('M-14 325C6 313 16 305 28 299', stroke=C[3], stroke_width=5, stroke_linecap='round', opacity=.8)
    s.ell(44, 300, 11, 10.6, s.rad(41, 296, 16, (0, K[3]), (.6, K[2]), (1, K[1])), stroke=K[0], stroke_width=2.6)
    s.ell(58, 292, 33, 9, s.lin(30, 284, 90, 300, (0, '#ffffff'), (1, '#c8d4f4')), stroke='#3c447e', stroke_width=2.6)
    for i in range(3):
        slice_(s, 38 + i * 11, 290 - i, 25, 30, 5, i == 2, .12)
    s.path('M52 246c-5 -8 4 -10 -1 -19M66 244c-5 -8 4 -10 -1 -19', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.85)
    frog(s, 36, 366, 1.1, False)
    s.layer('frame')
    dusk(s, 120, 190, 290, .31, '#3a1a6c', .5)
    s.save('comics/loc09_1.svg')


def refund():
    """The Warlock would like to return this."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#7a78d0'), (.5, '#f0a8b0'), (1, '#ffe0a8'), low=260)
    cloud(s, 60, 60, .8, '#ffe0dc', .6)
    cloud(s, 150, 26, .5, '#ffe0dc', .5)
    s.layer('far')
    grass(s, 'M-8 214C60 196 130 204 200 200C270 196 320 200 372 196V378H-8Z', ((0, '#b4dc78'), (1, '#6cb050')), '#4f9040', top=194)
    s.picture('town/tree_blossom', 26, 226, .62)
    s.picture('town/moonflower', 86, 236, .66)
    blades(s, 3, 230, 350, 24)
    s.layer('hut')
    wall = 'M206 306C200 230 202 170 210 120H384V330C330 330 260 326 206 306Z'
    s.path(wall, s.lin(200, 0, 372, 0, (0, '#fff4d8'), (.5, '#f3d3a0'), (1, '#c89a8a')), stroke='#6b3a2c', stroke_width=3)
    s.path('M206 292C260 314 330 318 384 318V346C330 346 260 338 204 314Z', s.lin(200, 290, 372, 340, (0, '#dcdcf0'), (1, '#8c8fb6')), stroke='#3b3a68', stroke_width=3)
    s.path('M236 300V326M270 310V334M344 316V344', stroke='#3b3a68', stroke_width=2.4, opacity=.7)
    # door, a hand's breadth open
    s.path('M240 308V186C240 146 336 146 336 186V322C300 322 266 318 240 308Z', s.lin(236, 150, 340, 320, (0, '#e4e2f4'), (1, '#9a9cc4')), stroke='#3b3a68', stroke_width=3.4)
    s.path('M250 308V190C250 160 326 160 326 190V318C296 318 272 314 250 308Z', '#1c1038', stroke='#3b3a68', stroke_width=2.6)
    s.g(clip_path=s.clip('M250 308V190C250 160 326 160 326 190V318C296 318 272 314 250 308Z'))
    glow(s, 262, 240, 60, .7, c=('#fffdf0', '#ffb86a', '#ffb86a'))
    s.figure('Lyra', 282, 388, .5, legs=False, tilt=-4, hat=False, eyes='open', look=(-1, .3), brow='sad', mouth='flat')
    V = ROOF['violet']
    s.path('M276 330L270 178C284 158 326 156 330 190V330Z', s.lin(270, 160, 330, 320, (0, V[3]), (.4, V[2]), (1, V[1])), stroke=V[0], stroke_width=3.4)
    s.path('M290 170L293 330M308 164V330', stroke=V[0], stroke_width=2.6, opacity=.7)
    s.path('M274 214L330 214M275 290L330 292', stroke='#39427a', stroke_width=7)
    s.path('M274 213L330 213M275 289L330 291', stroke='#97a5dc', stroke_width=3)
    moon(s, 304, 186, 11, 0)
    s.ell(282, 252, 5.4, 5.4, s.lin(277, 247, 287, 257, *GOLD), stroke='#6b2f0c', stroke_width=2.4)
    s.path('M290 238H320V248H290Z', '#2a1a4c', stroke='#ffb71f', stroke_width=2.6)
    s.end()
    s.layer('roof')
    B = ROOF['blue']
    brim = 'M178 132C200 96 250 60 300 44L384 20V128C320 156 236 160 178 132Z'
    s.path(brim, s.lin(190, 40, 330, 150, (0, B[3]), (.4, B[2]), (1, B[1])), stroke=B[0], stroke_width=4)
    s.g(clip_path=s.clip(brim))
    for j in range(5):
        y = 148 - j * 24
        s.path(f'M{170 + j * 12} {y - 14}' + 'q11 13 22 1' * 10, stroke=B[0], stroke_width=3, opacity=.7)
        s.path(f'M{170 + j * 12} {y - 17}' + 'q11 13 22 1' * 10, stroke=B[3], stroke_width=2, opacity=.8)
    s.end()
    for x, y, q in ((250, 110, 9), (322, 96, 11), (290, 66, 7)):
        shine_star(s, x, y, q, -84, lw=1.6)
    s.path('M204 142C260 162 330 158 372 140', stroke='#4a1f3a', stroke_width=9, opacity=.22)
    s.layer('step')
    s.path('M214 332C260 320 330 322 352 334V354C320 366 250 366 214 352Z', s.lin(214, 320, 352, 360, (0, '#e4e2f4'), (1, '#8c8fb6')), stroke='#3b3a68', stroke_width=3)
    s.path('M214 334C250 346 320 346 352 334', stroke='#ffffff', stroke_width=2.6, opacity=.8)
    s.picture('town/vururezo_sits', 306, 346, 1.12)
    s.layer('warlock')
    def night(s):
        s.g(transform='translate(16 -138)')
        for i in range(5):
            y = 34 - i * 21
            d = f'M{-74 + i * 2} {y}C{-84 + i * 2} {y - 22} {-70 + i} {y - 24} {-56} {y - 23}H60C{80 - i * 2} {y - 24} {82 - i * 2} {y - 2} {66 - i} {y}Z'
            s.path(d, s.lin(-70, y - 22, 70, y, (0, ('#4a3cb0', '#5a48c0')[i % 2]), (.5, '#2a2080'), (1, '#191450')), stroke='#0e0a38', stroke_width=4)
            s.path(f'M-62 {y - 6}H58', stroke='#b8acff', stroke_width=2.4, stroke_dasharray='7 6', opacity=.8)
            s.path(''.join(sparkle(x + i * 9 % 17, y - 13, q) for x, q in ((-50, 5), (-14, 4), (22, 6), (48, 4))), '#fff3a0')
        for w, c in ((17, '#6b0f2b'), (10.6, '#f0405a')):
            s.path('M-6 36V-74', stroke=c, stroke_width=w)
        s.path('M-6 -74C-34 -104 -50 -86 -40 -76C-34 -70 -16 -72 -6 -74C4 -72 22 -70 28 -76C38 -86 22 -104 -6 -74Z', s.lin(-40, -96, 30, -70, (0, '#ff8a8a'), (1, '#c02048')), stroke='#6b0f2b', stroke_width=4)
        s.path('M-6 34L-8 54', stroke='#e8c48c', stroke_width=3.4)
        s.path('M-28 52L14 48L18 98L-24 102Z', s.lin(-28, 52, 16, 100, (0, '#ffffff'), (1, '#ffe8c8')), stroke='#8a5a6a', stroke_width=3.4)
        s.path('M-19 64l24 -2M-18 75l26 -2M-17 86l16 -1', stroke='#7a6ac0', stroke_width=3.4, stroke_linecap='round')
        s.end()
    s.figure('Warlock', 110, 360.56, .64, arms=(), over=((-1, (-104, -8), (-46, 8)), (1, (104, -6), (58, 12))), tilt=3, things=night, eyes='open', look=(1, .1), brow='sad', mouth='calm')
    s.picture('town/tall_grass_1', 24, 376, 1.3)
    frog(s, 198, 366, 1.05, False)
    s.layer('frame')
    dusk(s, 200, 200, 290, .34, '#3a1a6c', .5)
    s.save('comics/loc09_2.svg')


def letters():
    """All of Poppy's letters, read until they were thin. And soup."""
    s = Scene()
    s.layer('room')
    s.path('M-4 -4H368V374H-4Z', s.lin(0, 0, 0, 320, (0, '#2c2a6c'), (.6, '#5a4490'), (1, '#8a5a80')))
    for x in range(10, 372, 44):
        s.path(f'M{x} -4V300', stroke='#1d1c54', stroke_width=2.6, opacity=.5)
    glow(s, 182, 210, 230, .95, c=('#fffdf0', '#ffb45a', '#ffb45a'))
    # window: the stars' empty hooks; a line with letters, like washing
    s.path(rr(26, 46, 70, 92, 30), s.lin(0, 46, 0, 138, (0, '#8ad0f4'), (1, '#ffe0b0')), stroke='#4a2414', stroke_width=6)
    s.path('M61 46V138M26 96H96', stroke='#4a2414', stroke_width=5)
    s.path('M61 46V138M26 96H96', stroke='#c08048', stroke_width=2)
    s.layer('line')
    s.path('M-6 24Q120 66 372 16', stroke='#e8c48c', stroke_width=2.6)
    for x, y, a, c in ((118, 66, 5, '#fff6dc'), (160, 68, -4, '#ffe4ec'), (204, 66, 3, '#e4f4ff'), (250, 60, -5, '#fff6dc'), (294, 52, 4, '#f0ffdc'), (338, 42, -4, '#ffe4ec')):
        paper(s, x, y, 30, a, .84, 3, c)
        s.path(f'M{x} {y - 24}v12', stroke='#6b2f0c', stroke_width=6, stroke_linecap='round')
        s.path(f'M{x} {y - 24}v12', stroke='#ffc84e', stroke_width=3, stroke_linecap='round')
    s.layer('piles')
    r = random.Random(4)
    for x, top in ((34, 176), (76, 232), (290, 214), (334, 150)):
        y = 330
        while y > top:
            letter(s, x + r.uniform(-5, 5), y, r.uniform(-5, 5), 2.7, r.choice(('#f0304a', '#4a94f0', '#46c245', '#ffb71f')))
            y -= 10
        letter(s, x, y - 3, r.uniform(-12, 12), 2.7)
    s.layer('lyra')
    K = SKIN['dark']

    def reads(s):
        letter(s, 34, -186, 24, 2.5, '#ffb71f')      # one has stayed in his beard
        s.path('M-52 -262C-60 -250 -59 -242 -53 -242C-47 -242 -46 -250 -52 -262Z', '#b8ecff', stroke='#2458a8', stroke_width=2.4)

    def holds(s):
        paper(s, -76, -186, 66, -9, 1.5, 4, '#fff0d0')
        s.path('M-92 -166c-10 -10 -20 4 0 14c20 -10 10 -24 0 -14Z', '#f0304a', stroke='#8a1a38', stroke_width=2)
        s.ell(-112, -152, 12, 9, s.rad(-116, -156, 17, (0, K[3]), (.6, K[2]), (1, K[1])), stroke=K[0], stroke_width=3)
        s.path('M92 -146L70 -212', stroke='#28305a', stroke_width=10, stroke_linecap='round')
        s.path('M92 -146L70 -212', stroke='#e8eefc', stroke_width=5, stroke_linecap='round')
        s.ell(66, -224, 12, 16, s.lin(54, -240, 78, -210, (0, '#ffffff'), (1, '#9fadd8')), stroke='#28305a', stroke_width=4, transform='rotate(-20 66 -224)')
        s.path('M60 -226q6 5 13 0', stroke='#ffb04a', stroke_width=6, stroke_linecap='round')
        s.ell(88, -160, 13, 12, s.rad(84, -165, 18, (0, K[3]), (.6, K[2]), (1, K[1])), stroke=K[0], stroke_width=3)
    s.figure('Lyra', 186, 427.6, .78, arms=((1, (116, 0), (90, -34)),), over=((-1, (-116, 0), (-112, -30)),), legs=False, tilt=-4, things=reads, front=holds, eyes='open', look=(-.7, .9), brow='sad', mouth='smile')
    s.layer('table')
    s.path('M-10 324Q182 312 374 324V380H-10Z', s.lin(0, 318, 0, 370, (0, '#e8a868'), (.3, '#b87040'), (1, '#6c3a24')), stroke='#4a2010', stroke_width=3.4)
    s.path('M-10 326Q182 314 374 326', stroke='#ffdca0', stroke_width=2.6, opacity=.8)
    s.path('M20 346q60 -8 120 -2M220 350q60 -8 130 2', stroke='#6c3a20', stroke_width=2.4, stroke_linecap='round', opacity=.6)
    s.ell(196, 360, 46, 7, '#3a1a20', opacity=.4)
    s.path('M148 326C152 352 172 360 194 360C216 360 236 352 240 326Z', s.lin(148, 326, 240, 360, (0, '#ffffff'), (.4, '#b48af0'), (1, '#5a30a0')), stroke='#2a1050', stroke_width=3.4)
    s.ell(194, 326, 46, 11, '#f8f0ff', stroke='#2a1050', stroke_width=3)
    s.ell(194, 327, 37, 7.6, s.lin(160, 320, 230, 334, (0, '#ffd05a'), (1, '#f08a2c')), stroke='#8a3a10', stroke_width=1.8)
    s.path(roundpoly(star(8, 4, -90, 5, 182, 326), 2), '#fff6c0', stroke='#a8641c', stroke_width=1.6)
    s.dots([(204, 329), (214, 325), (168, 328)], 2.6, '#7cc84a', '#17502f', .8)
    s.path('M176 312c-8 -11 7 -15 -1 -28M214 312c-8 -11 7 -15 -1 -28', stroke='#fff', stroke_width=4, stroke_linecap='round', opacity=.7)
    letter(s, 84, 344, -12, 2.7, '#4a94f0')
    letter(s, 290, 348, 9, 2.7, '#46c245')
    # a candle in a cup
    glow(s, 328, 296, 60, .95, c=('#fffdf0', '#ffd87a', '#ffd87a'))
    s.path('M318 344V312H338V344Z', s.lin(318, 0, 338, 0, (0, '#ffffff'), (1, '#f0d0b0')), stroke='#6b3a2c', stroke_width=2.8)
    s.path('M328 282C338 296 336 308 328 308C320 308 318 296 328 282Z', s.lin(0, 282, 0, 308, (0, '#fffbd2'), (1, '#ff9a3c')), stroke='#a8501c', stroke_width=2)
    frog(s, 76, 226, .95, False)
    s.layer('frame')
    dusk(s, 184, 220, 290, .53, '#14103c', .5)
    s.save('comics/loc09_3.svg')


def from_behind(s, x, y, k):
    """Old Bram, his hat in his hand, looking up and pointing as he did then."""
    s.g(transform=f'translate({x} {y}) scale({k})')

    def fill(d, c, x, y, w, h, lw=3):
        s.path(d, s.lin(x, y, x + w * .8, y + h, (0, c[3]), (.42, c[2]), (1, c[1])), stroke=c[0], stroke_width=lw)
    s.ell(34, 2, 104, 22, s.rad(34, 2, 104, (0, '#23204a', .5), (.6, '#23204a', .3), (1, '#23204a', 0), sy=.21))
    for x, k in ((30, 1), (-26, 0)):
        fill(f'M{x - 17} -62H{x + 17}L{x + 14} -14H{x - 14}Z', CLOTH['night'], x - 17, -60, 34, 50)
        fill(f'M{x - 17} -22C{x - 20} -8 {x - 20} -2 {x - 16} 3H{x + 30}C{x + 34} -8 {x + 26} -15 {x + 15} -17L{x + 14} -24Z', ('#42200f', '#6c3a20', '#a0643a', '#d09a64'), x - 18, -24, 50, 28)
    # the arm that points, as it did then
    fill('M24 -196C38 -208 52 -216 62 -228C70 -244 76 -262 82 -280L110 -270C106 -246 98 -222 86 -204C74 -186 56 -170 38 -158Z', CLOTH['red'], 24, -280, 84, 120)
    fill('M79 -284L114 -272L109 -256L75 -268Z', ('#6b2f0c', '#cf6c08', '#ffb71f', '#ffe86b'), 75, -284, 38, 28, 2.6)
    fill('M84 -284C80 -296 86 -308 98 -311C112 -314 122 -304 120 -291C119 -284 116 -279 112 -275Z', SKIN['fair'], 84, -312, 38, 38)
    fill('M94 -306C92 -322 96 -338 102 -350C106 -356 114 -353 113 -346C110 -332 110 -320 111 -308Z', SKIN['fair'], 92, -354, 22, 46)
    s.path('M113 -303C118 -300 119 -296 118 -292M104 -300C108 -298 112 -298 115 -300M102 -292C106 -290 111 -290 114 -292', stroke=SKIN['fair'][0], stroke_width=2.2, stroke_linecap='round')
    fill('M-30 -204C-56 -190 -66 -150 -70 -104C-73 -82 -78 -62 -84 -44C-46 -28 44 -28 76 -46C70 -66 66 -88 62 -110C60 -150 54 -186 34 -204C14 -212 -12 -212 -30 -204Z', CLOTH['red'], -80, -204, 150, 172)
    s.path('M-2 -92C-4 -70 -8 -52 -12 -34M-68 -104C-34 -90 34 -90 62 -106', stroke=CLOTH['red'][0], stroke_width=3, stroke_linecap='round')
    s.path('M-70 -108C-34 -94 34 -94 62 -110L63 -98C34 -82 -36 -82 -71 -96Z', s.lin(-70, 0, 62, 0, (0, '#f8586a'), (1, '#8a1038')), stroke=CLOTH['red'][0], stroke_width=2.6)
    s.path('M34 -204C54 -186 60 -150 62 -110C66 -88 70 -66 76 -46C62 -40 46 -36 28 -34C40 -70 42 -150 20 -200Z', '#4a0a34', opacity=.3)
    s.path('M-46 -98C-50 -78 -56 -58 -60 -42M36 -92C38 -72 42 -54 46 -42M-2 -186C2 -160 2 -130 0 -108', stroke=CLOTH['red'][0], stroke_width=2.4, stroke_linecap='round', opacity=.55)
    s.path('M-76 -50C-40 -36 38 -36 68 -50', stroke='#ffc53a', stroke_width=3.4, stroke_linecap='round')
    for x in (-14, 12):
        s.ell(x, -91, 5.4, 5.4, s.rad(x - 2, -93, 8, *GOLD), stroke='#7d3c0a', stroke_width=2)
    s.path('M-50 -178C-58 -158 -61 -136 -62 -118', stroke='#ffd0c0', stroke_width=4, stroke_linecap='round', opacity=.85)
    # collar
    fill('M-36 -200C-34 -216 34 -218 40 -200C30 -184 -24 -182 -36 -200Z', CLOTH['red'], -36, -216, 76, 30)
    # head, thrown back
    s.g(transform='translate(8 -246) rotate(-26)')
    # beard towards the sky
    fill('M-4 22C8 34 26 30 42 22C56 30 62 52 50 72C40 88 14 84 2 68C-10 54 -12 34 -4 22Z', HAIR['grey'], -8, 22, 66, 60)
    s.path('M12 42C14 54 20 64 28 70M28 40C32 50 38 58 44 62', stroke=HAIR['grey'][1], stroke_width=2.6, stroke_linecap='round')
    d = 'M-46 -4C-48 -38 -16 -54 10 -50C32 -46 42 -32 42 -14C46 -6 44 2 44 8C42 26 20 36 -6 36C-32 36 -44 20 -46 -4Z'
    s.path(d, s.rad(-14, -32, 92, (0, SKIN['fair'][3]), (.5, SKIN['fair'][2]), (1, SKIN['fair'][1])), stroke=SKIN['fair'][0], stroke_width=3)
    s.path('M-30 -34C-22 -44 -8 -47 4 -46', stroke='#ffffff', stroke_width=4.4, stroke_linecap='round', opacity=.9)
    s.ell(24, 10, 13, 8, '#ff7f78', opacity=.55)
    # eye and a tear that he hasn't noticed
    s.ell(26, -10, 9.4, 11.6, '#ffffff', stroke='#4a1a1c', stroke_width=2)
    s.ell(29.4, -12, 6.4, 8.4, s.lin(0, -18, 0, -4, (0, '#1a2c66'), (.55, '#2f6fd0'), (1, '#9fdcff')))
    s.ell(30.6, -13, 3.3, 4.6, '#1d1024')
    s.ell(27.6, -16.4, 2.6, 3, '#ffffff')
    s.path('M16 -14C18 -24 31 -26 36 -17', stroke='#4a1a1c', stroke_width=3.4, stroke_linecap='round')
    s.path('M13 -1C6 7 8 15 14 15C20 15 20 7 13 -1Z', s.lin(8, 0, 19, 15, (0, '#ffffff'), (1, '#7cc8ff')), stroke='#2f6fd0', stroke_width=1.8)
    fill('M4 -24C6 -36 20 -46 35 -43C38 -41 37 -37 33 -36C24 -36 16 -32 10 -24C7 -21 4 -21 4 -24Z', HAIR['grey'], 4, -44, 34, 22, 2.4)
    # ear, the hair that is left
    s.path('M-8 -4C-18 -8 -24 4 -19 14C-15 21 -6 20 -4 13Z', SKIN['fair'][1], stroke=SKIN['fair'][0], stroke_width=2.6)
    s.path('M-9 2C-15 2 -16 9 -12 12', stroke=SKIN['fair'][0], stroke_width=2, stroke_linecap='round')
    for x, y, r in ((-46, -10, 15), (-48, 10, 16), (-26, 30, 16), (-40, 27, 17), (-28, -10, 12), (-30, 8, 15), (-10, 30, 13)):
        s.ell(x, y, r, r * .95, s.rad(x - r * .4, y - r * .5, r * 1.7, (0, HAIR['grey'][3]), (.5, HAIR['grey'][2]), (1, HAIR['grey'][1])), stroke=HAIR['grey'][0], stroke_width=2.6)
    s.path('M-54 -14q4 -7 10 -7M-57 6q3 -7 9 -8M-38 4q3 -6 8 -7M-48 24q3 -6 8 -7', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.85)
    # nose and moustache
    fill('M44 14C34 6 14 10 0 26C10 34 28 34 38 26C44 32 56 30 62 20C56 22 52 14 44 14Z', HAIR['grey'], 0, 8, 60, 24, 2.8)
    s.ell(47, 2, 14, 12, s.rad(42, -3, 20, (0, '#ffe3cc'), (.5, '#ffb795'), (1, '#e07a62')), stroke=SKIN['fair'][0], stroke_width=2.6)
    s.ell(42, -3, 4, 3, '#ffffff', opacity=.8)
    s.end()
    # the near arm holds the hat: the very same
    s.g(transform='translate(-72 -84) rotate(14)')
    fill('M-32 -6C-34 18 -38 36 -32 50C-16 58 -8 48 0 50C10 50 18 58 34 48C38 34 34 16 32 -6Z', CLOTH['night'], -36, -6, 72, 58)
    s.path('M-33 2C-12 12 12 12 33 2L34 18C12 28 -12 28 -35 18Z', s.lin(-34, 0, 34, 0, *GOLD), stroke='#7d3c0a', stroke_width=2.8)
    fill('M-66 -8C-64 -22 -34 -20 0 -20C34 -20 64 -22 66 -8C64 8 34 10 0 10C-34 10 -64 8 -66 -8Z', CLOTH['night'], -66, -20, 132, 28)
    s.ell(0, -7, 34, 8.6, '#1a1040', stroke=CLOTH['night'][0], stroke_width=2.4)
    s.path('M-58 -10C-52 -15 -40 -16 -30 -16', stroke='#ccc0f8', stroke_width=3.4, stroke_linecap='round')
    s.end()
    fill('M-34 -196C-58 -190 -70 -164 -74 -138L-78 -112C-72 -104 -54 -102 -48 -108C-44 -128 -38 -144 -24 -156C-18 -172 -22 -190 -34 -196Z', CLOTH['red'], -76, -196, 56, 92)
    fill('M-80 -116C-72 -108 -54 -106 -46 -112L-48 -98C-56 -94 -72 -95 -81 -101Z', ('#6b2f0c', '#cf6c08', '#ffb71f', '#ffe86b'), -80, -116, 34, 22, 2.6)
    fill('M-78 -100C-70 -95 -58 -95 -51 -98C-46 -90 -48 -80 -56 -77C-66 -74 -78 -78 -80 -86C-81 -92 -80 -97 -78 -100Z', SKIN['fair'], -80, -100, 34, 24)
    s.path('M-70 -84V-77M-62 -84V-76', stroke=SKIN['fair'][0], stroke_width=2, stroke_linecap='round')
    s.path('M-54 -180C-62 -168 -66 -152 -69 -138', stroke='#ffd0c0', stroke_width=4, stroke_linecap='round', opacity=.85)
    s.end()


def child():
    """The child on the statue's shoulders is Bram. He remembers how one looks up."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#4a9cf0'), (.5, '#a8e0ff'), (1, '#ffe8bc'), low=280)
    glow(s, 176, 20, 250, 1, c=('#fffdf0', '#fff6cc', '#fff6cc'))
    rays(s, 176, 10, 400, 18, '#ffffff', .6, a0=.2)
    s.picture('town/statue_puff_0', 40, 70, 1.2)
    s.picture('town/statue_puff_1', 350, 120, 1.4)
    s.layer('far')
    grass(s, 'M-8 236C60 214 130 226 200 218C270 210 320 222 372 214V378H-8Z', ((0, '#b8e8a4'), (1, '#8fd070')), '#5aa88a', top=210)
    s.picture('town/lyra_hut_2', 36, 252, .4)
    s.picture('town/tree_blossom', 346, 250, .56)
    grass(s, 'M-8 268C80 252 280 250 372 264V378H-8Z', ((0, '#b4e468'), (1, '#4f9c44')), '#3f8a3c', top=255)
    blades(s, 5, 275, 366, 26)
    s.layer('statue')
    s.picture('town/mystery_statue', 258, 328, .96)
    s.layer('bram')
    from_behind(s, 102, 352, .62)
    dragon(s, 188, 362, .46, arm=1)
    s.layer('star')
    shine_star(s, 186, 34, 10, -84, glow=50, lw=1.8)
    sparks(s, (212, 22, 5), (160, 58, 4), (226, 60, 4))
    s.picture('town/tall_grass_3', 18, 374, 1.1)
    s.picture('town/tall_grass_1', 346, 376, 1.1)
    frog(s, 248, 368, 1, False)
    s.layer('frame')
    dusk(s, 180, 180, 290, .31, '#3a2a7c', .5)
    s.save('comics/loc09_4.svg')


daylight()
refund()
letters()
child()
