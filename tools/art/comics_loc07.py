"""The comics at the end of the eighth chapter. In every picture there is a frog."""
from comics_scenery import *
from mossling import FUR, creature
from town_clocks import rooster, ten_past_ten
from town_dragon import ROCK, TURF, bow, eagle, flowers, form, head, terrace, tube, wreath
from town_laboratory import flask, puffs
from town_library import frog


def jumping(s, name, x, y, k, up, a, who, cap, cloth_='blue'):
    """A house whose roof has left it for a moment, and who was asleep in there."""
    s.layer('house')
    s.picture('town/' + name, x, y, k, only=('shadow', 'walls', 'door', 'garden'))
    s.g(transform=f'translate({x} {y}) scale({k})')
    s.path('M-77.8 -98L0 -52.6L77.8 -98L0 -143.4Z', s.lin(0, -143, 0, -52, (0, '#7a4a5c'), (1, '#ffc86a')), stroke='#6b3a2c', stroke_width=3)
    s.path('M-70 -98L0 -139L70 -98', stroke='#4a1f3a', stroke_width=5, opacity=.5)
    s.g(clip_path=s.clip('M-90 -105L-78 -98L0 -52.6L78 -98L90 -105V-420H-90Z'))
    s.figure(who, 0, 57.2, .56, arms=(), over=((-1, (-86, -116), (-78, -188)), (1, (86, -116), (78, -188))), legs=False, body=dict(hat=('night', cap, 'white')), eyes='wide', brow='up', mouth='yell')
    s.end()
    s.end()
    s.picture('town/' + name, x, y - up, k, a=a, only=('roof',))
    for m in (-1, 1):
        s.path(f'M{x + m * 84 * k} {y - 96 * k - up * .2}v{-up * .5}M{x + m * 96 * k} {y - 102 * k - up * .1}v{-up * .36}', stroke='#fffbe0', stroke_width=3.4, stroke_linecap='round')


def alarm():
    """The alarm clock wakes three valleys. The hill sleeps on."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#ff8f86'), (.35, '#ffc08a'), (1, '#fff0c0'), low=230)
    rays(s, 196, 66, 420, 16, '#fff8d0', .7)
    cloud(s, 300, 60, .6, '#ffe4d0', .7)
    s.layer('far')
    grass(s, 'M-8 158C60 138 130 150 200 144C270 138 320 150 372 142V378H-8Z', ((0, '#a8d878'), (1, '#6cb04c')), '#4f8f3c', top=140)
    s.picture('town/dragon_hill_1', 72, 168, .42)
    for x, y, q in ((16, 96, 7), (28, 76, 10), (48, 50, 14)):
        s.path(f'M{x - q * .5} {y - q * .5}H{x + q * .5}L{x - q * .5} {y + q * .5}H{x + q * .5}', stroke='#5a3a8c', stroke_width=q * .52, stroke_linecap='round')
        s.path(f'M{x - q * .5} {y - q * .5}H{x + q * .5}L{x - q * .5} {y + q * .5}H{x + q * .5}', stroke='#ffffff', stroke_width=q * .24, stroke_linecap='round')
    s.layer('town')
    grass(s, 'M-8 214C80 196 280 196 372 214V378H-8Z', ((0, '#9cd860'), (1, '#5aa848')), '#3f8a3c', top=200)
    s.picture('town/clock_house_1', 206, 250, .84)
    ten_past_ten(s, 206, 250, .84, 1)
    for cx, cy, m in ((172, 54, -1), (226, 74, 1)):
        for q in (40, 54, 68):
            a = math.radians(24)
            s.path(f'M{n(cx + m * q * math.cos(a))} {n(cy - q * math.sin(a))}A{q} {q} 0 0 {1 if m > 0 else 0} {n(cx + m * q * math.cos(a))} {n(cy + q * math.sin(a))}', stroke='#fffbe0', stroke_width=4, stroke_linecap='round', opacity=.9)
    blades(s, 2, 240, 366, 30)
    jumping(s, 'house_cottage_2', 68, 330, .62, 62, -10, 'Hops', 'red')
    jumping(s, 'house_cottage_3', 296, 334, .62, 58, 9, 'Rosa', 'violet')
    s.layer('tick')
    def wool(s):
        for m in (-1, 1):
            for a, b in ((0, 0), (7 * m, -9), (9 * m, 7)):
                s.ell(64 * m + a, -288 + b, 11, 11, '#ffffff', stroke='#8a88b4', stroke_width=2.4)
    s.figure('Tick', 182, 365.6, .4, arms=(), over=((-1, (-100, -28), (-66, -8)), (1, (100, -28), (64, -6))), front=wool, eyes='happy', brow='up', mouth='grin')
    sparks(s, (130, 210, 6), (262, 190, 6), (120, 30, 5), (280, 120, 5))
    frog(s, 122, 366, .95, False)
    s.layer('frame')
    dusk(s, 182, 185, 290, .31, '#6a1a4c', .5)
    s.save('comics/loc07_1.svg')


def snooze():
    """A tail knows where the button is."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#7a6ad0'), (.5, '#f0a0b4'), (1, '#ffe0a8'), low=250)
    cloud(s, 60, 40, .7, '#ffd8dc', .6)
    cloud(s, 150, 132, .5, '#ffe4d8', .7)
    s.layer('far')
    grass(s, 'M-8 216C60 196 130 206 200 200C270 190 320 200 372 196V378H-8Z', ((0, '#a4d870'), (1, '#6cb04c')), '#4f8f3c', top=190)
    for x, y, k, t in ((16, 226, .6, 'tree_leaf'), (52, 216, .5, 'tree_pine')):
        s.picture('town/' + t, x, y, k)
    s.layer('hill')
    T = TURF
    form(s, 'M150 330C150 250 176 190 214 150C250 116 310 104 380 112V350H150Z', T, (150, 104, 230, 240), 2.6, 5, lambda: terrace(s, (bow(170, 196, 380, 150, 20, 8), bow(160, 236, 380, 196, 18, 8)), T))
    s.picture('town/tree_blossom', 330, 130, .5)
    s.g(transform='translate(278 206) rotate(-4) scale(.84)')
    head(s, False)
    wreath(s, True)
    s.end()
    s.layer('front')
    grass(s, 'M-8 292C60 276 130 282 200 290C260 296 320 290 372 284V378H-8Z', ((0, '#9cd860'), (1, '#4f9c44')), '#3f8a3c', top=280)
    blades(s, 4, 300, 366, 22)
    s.picture('town/clock_house_1', 108, 326, .94)
    ten_past_ten(s, 108, 326, .94, 1)
    s.layer('tail')
    bx, by = 107, 101
    tail = tube([(420, 190, 74), (392, 108, 72), (368, 52, 66), (318, 16, 58), (246, 8, 48), (182, 16, 40), (138, 34, 31), (114, 62, 25), (bx, by - 15, 20), (bx - 2, by - 6, 4)])
    form(s, tail, ROCK, (100, -20, 290, 130), 2.8, 5, lambda: s.path('M380 96C352 60 312 40 250 34C196 36 150 60 122 88', stroke=ROCK[3], stroke_width=12, opacity=.8))
    for x, y, a, k in ((348, 16, 36, 1.9), (296, -2, 12, 1.8), (238, -8, -6, 1.6), (184, 4, -22, 1.3), (146, 28, -40, 1)):
        s.path(turn('M-17 1C-16 -10 -6 -13 2 -12C12 -12 18 -5 18 2Q12 8 6 2Q0 9 -6 3Q-12 8 -17 1Z', a, x, y + 4, k), s.lin(x - 24, y - 16, x + 24, y + 12, (0, T[3]), (1, T[1])), stroke=T[0], stroke_width=2)
    flowers(s, [(300, 0), (330, 12), (240, 0), (190, 8)], '#ffffff', 3)
    s.path(''.join(f'M{n(bx + 20 * math.cos(a))} {n(by + 20 * math.sin(a))}L{n(bx + 34 * math.cos(a))} {n(by + 34 * math.sin(a))}' for a in (2.7, 3.3, 3.9, .1, .6)), stroke='#ffffff', stroke_width=4, stroke_linecap='round')
    s.layer('people')
    s.figure('Tick', 214, 367.6, .4, arms=(), over=((-1, (-92, -58), (-50, -120)), (1, (92, -58), (50, -120))), eyes='wide', look=(-.7, -1), brow='sad', mouth='O')
    dragon(s, 310, 358, .64)
    frog(s, 34, 364, 1.15, False)
    s.layer('frame')
    dusk(s, 182, 185, 290, .34, '#3a1a5c', .5)
    s.save('comics/loc07_2.svg')


def exhibit():
    """Fizz has become a creature. A real one. Nobody touch him."""
    s = Scene()
    s.layer('room')
    s.path('M-4 -4H368V374H-4Z', s.lin(0, 0, 0, 300, (0, '#4a2f78'), (1, '#a05a7c')))
    r = random.Random(3)
    for j in range(11):
        for i in range(-1, 8):
            s.path(rr(i * 56 + (j % 2) * 28 - 10, j * 26 - 6, 50, 20, 6), ('#c87a8c', '#b0607c', '#d88a90')[r.randrange(3)], opacity=.34)
    glow(s, 186, 150, 210, .95, c=('#fffdf0', '#ffd0a0', '#ffd0a0'))
    rays(s, 186, 150, 300, 18, '#fff0c0', .5)
    s.path('M-8 286H372V378H-8Z', s.lin(0, 286, 0, 370, (0, '#b87448'), (1, '#6a3a34')), stroke='#4a2014', stroke_width=3)
    s.path('M-8 310H372M-8 338H372M60 286L40 312M180 286V310M300 286L320 312M110 310L90 340M250 310L266 340', stroke='#5a2c1c', stroke_width=2.4, opacity=.7)
    # he, an hour ago
    s.layer('portrait')
    s.g(transform='rotate(-6 58 96)')
    s.path(rr(10, 34, 94, 118, 8), s.lin(10, 34, 104, 152, *GOLD), stroke='#6b2f0c', stroke_width=3.6)
    s.path(rr(20, 44, 74, 98, 4), s.lin(0, 44, 0, 142, (0, '#6ac8c0'), (1, '#2a7a8c')), stroke='#6b2f0c', stroke_width=2.6)
    s.g(clip_path=s.clip(rr(20, 44, 74, 98, 4)))
    s.picture('Characters/Scientist', 57, 146, .36)
    s.end()
    s.end()
    s.layer('shelf')
    s.path('M270 122H372V132H270Z', '#c08048', stroke='#4a2014', stroke_width=3)
    flask(s, 296, 106, 15)
    flask(s, 334, 103, 18, ('#123f4c', '#1a7a80', '#4cd0b0', '#b0f4d0', '#ffffff'))
    s.layer('smoke')
    puffs(s, [(28, 280, 22), (60, 292, 17), (330, 284, 24), (300, 294, 16), (352, 262, 18)], 'rose')
    s.layer('fizz')
    creature(s, 190, 164, .54)
    s.layer('rope')      # a creature belongs behind a rope
    s.path('M44 296Q182 372 322 296', stroke='#5c0f2b', stroke_width=15, stroke_linecap='round')
    s.path('M44 296Q182 372 322 296', stroke='#d83450', stroke_width=9.6, stroke_linecap='round')
    s.path('M52 298Q182 366 314 298', stroke='#ff9a8a', stroke_width=2.6, stroke_linecap='round', stroke_dasharray='10 7')
    for x in (44, 322):
        s.ell(x + 3, 364, 24, 6, '#2a1030', opacity=.4)
        s.ell(x, 360, 20, 6, s.lin(x - 20, 0, x + 20, 0, *GOLD), stroke='#6b2f0c', stroke_width=3)
        s.path(f'M{x} 358V290', stroke='#6b2f0c', stroke_width=12, stroke_linecap='round')
        s.path(f'M{x} 358V290', stroke='#ffb71f', stroke_width=6.6, stroke_linecap='round')
        s.path(f'M{x - 1.4} 356V292', stroke='#fff2a0', stroke_width=2.2, stroke_linecap='round')
        s.ell(x, 282, 10, 10, s.rad(x - 3, 278, 15, (0, '#fffbd2'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke='#6b2f0c', stroke_width=3)
    for x, y, a, k in ((118, 40, 20, .7), (258, 60, -30, .8), (120, 190, 70, .6), (270, 200, 120, .6), (170, 20, -10, .5)):
        s.path(turn('M-14 4C-10 -8 2 -14 16 -10C10 -6 10 -4 14 0C6 0 4 2 6 8C-2 4 -8 4 -14 4Z', a, x, y, k), FUR[3], stroke=FUR[0], stroke_width=2)
    sparks(s, (124, 92, 8), (262, 112, 7), (236, 26, 6), (100, 230, 6))
    frog(s, 96, 366, 1.1, False)
    s.layer('frame')
    dusk(s, 182, 185, 290, .5, '#22103c', .5)
    s.save('comics/loc07_3.svg')


def wet_letter():
    """A wet letter: somebody is trying to be sad. All noise stops."""
    s = Scene()
    s.layer('sky')
    sky(s, (0, '#3c4a94'), (.5, '#7a80c4'), (1, '#d8b4cc'), low=260)
    for x, y, k in ((40, 96, .7), (214, 30, .6)):
        cloud(s, x, y, k, '#a8a8dc', .45)
    glow(s, 320, 60, 200, .5, c=('#fffdf0', '#8a70d8', '#8a70d8'))
    for x, y, k, q in ((372, 14, 1.2, 'b'), (330, 70, .9, 'a'), (392, 110, 1.1, 'a')):
        s.picture('town/darkness_' + q, x, y, k)
    # the way that a letter took from there, not all of it in the air
    s.path('M286 66C240 20 190 100 146 60C108 28 70 70 60 128', stroke='#ffffff', stroke_width=3, stroke_dasharray='2 9', stroke_linecap='round', opacity=.75)
    s.layer('far')
    grass(s, 'M-8 186C60 168 130 178 200 172C270 164 320 174 372 168V378H-8Z', ((0, '#7ca08c'), (1, '#4f7c74')), '#3c6464', top=170)
    t = ('#8a90e0', .5)
    for x, y, k, q in ((20, 206, .62, 'tree_leaf'), (346, 208, .66, 'tree_pine'), (300, 196, .5, 'tree_leaf')):
        s.picture('town/' + q, x, y, k, tone=t)
    s.picture('town/clock_house_1', 92, 214, .5, tone=t)
    ten_past_ten(s, 92, 214, .5, 1)
    grass(s, 'M-8 236C80 220 280 220 372 236V378H-8Z', ((0, '#74a878'), (1, '#3c6c68')), '#2f5c58', top=230)
    s.layer('people')
    def lids(s):
        for m in (-1, 1):
            s.g(transform=f'translate({96 * m} -206) scale({1 if m < 0 else .94} 1)')
            s.ell(0, 0, 44, 47, s.rad(-14, -18, 76, (0, '#ffe4c0'), (.4, '#e8925c'), (1, '#98441c')), stroke='#4d160c', stroke_width=4.4)
            s.ell(0, 0, 33, 35, 'none', stroke='#a8502a', stroke_width=3)
            s.ell(0, 0, 9, 9, s.lin(-8, -8, 8, 8, *GOLD), stroke='#6b2f0c', stroke_width=3)
            s.path('M-30 -14C-26 -28 -16 -35 -6 -36', stroke='#fff', stroke_width=4.4, stroke_linecap='round', opacity=.85)
            s.end()
    s.figure('Dany', 74, 342.16, .54, arms=(), over=((-1, (-92, -10), (-96, -46)), (1, (92, -10), (96, -46))), things=lids, eyes='open', look=(1, .1), brow='sad', mouth='o')
    s.figure('Otto', 300, 354.24, .56, arms=(), over=((-1, (-92, -8), (-36, 16)), (1, (96, 2), (52, 42))), eyes='open', look=(-1, .1), brow='sad')
    s.g(transform='translate(296 330) scale(.86)')
    rooster(s, 0, 0, 1.1)
    s.end()
    # a finger on the beak
    K = SKIN['fair']
    s.ell(271, 286, 8.4, 8, s.rad(268, 283, 12, (0, K[3]), (.6, K[2]), (1, K[1])), stroke=K[0], stroke_width=2)
    s.layer('poppy')
    def wet(s):
        s.g(transform='translate(2 -146) rotate(-4) scale(1.16)')
        d = 'M-58 -40C-40 -46 40 -46 58 -40C60 -10 58 20 60 40C50 52 44 42 34 46C24 58 14 44 2 48C-10 60 -20 44 -32 46C-42 54 -52 44 -60 40C-58 10 -60 -20 -58 -40Z'
        s.path(d, s.lin(-50, -40, 50, 50, (0, '#fffdf0'), (.6, '#ffeec4'), (1, '#b8d4f0')), stroke='#6b4a5c', stroke_width=4)
        s.g(clip_path=s.clip(d))
        s.path('M-46 -28q8 -6 16 0t16 0t16 0t16 0t14 0M-46 -14q8 -6 16 0t16 0', stroke='#3c50b0', stroke_width=4, stroke_linecap='round')
        for x, y, r in ((-34, 10, 15), (-20, 32, 12), (42, 36, 12), (50, -8, 11)):
            s.ell(x, y, r, r * .8, s.rad(x, y, r, (0, '#3c50b0', .8), (.7, '#5a78d0', .5), (1, '#7ca0e8', 0), sy=.8))
        s.path(roundpoly(star(24, 13, -84, 5, 14, 12), 7), '#fff6d8', stroke='#3c50b0', stroke_width=3.6)     # whoever wrote it can draw
        s.path('M6 9v1M20 8v1', stroke='#3c50b0', stroke_width=4.4, stroke_linecap='round')
        s.path('M8 20Q14 13 20 19', stroke='#3c50b0', stroke_width=3, stroke_linecap='round')
        s.path('M4 14q-3 7 0 8q3 -1 0 -8Z', '#6aa8f0')
        s.end()
        s.path('M-32 52C-39 64 -36 72 -31 72C-26 72 -25 64 -32 52ZM14 56C7 70 10 78 15 78C20 78 21 70 14 56ZM46 50C40 61 42 67 47 67C52 67 52 61 46 50Z', '#8fd4ff', stroke='#2458a8', stroke_width=2.4)
        s.end()
    s.figure('Poppy', 182, 448.8, .84, arms=(), over=((-1, (-108, 2), (-62, -24)), (1, (108, 2), (62, -24))), legs=False, things=wet, eyes='open', look=(0, 1), brow='sad', mouth='worry')
    s.layer('eagle')
    s.ell(52, 352, 56, 10, '#8fc8f0', stroke='#4a7ab8', stroke_width=2)
    s.g(transform='translate(54 346) rotate(-8)')
    eagle(s, 0, 0, 1.9, 1)
    s.end()
    s.path('M26 296C21 305 23 311 27 311C31 311 32 305 26 296ZM88 300C83 309 85 315 89 315C93 315 94 309 88 300ZM70 282C66 289 68 294 71 294C74 294 75 289 70 282Z', '#b8e4ff', stroke='#2458a8', stroke_width=1.8)
    frog(s, 340, 366, 1.1, False)
    s.layer('frame')
    dusk(s, 182, 210, 290, .56, '#1a1c54', .5)
    s.save('comics/loc07_4.svg')


alarm()
snooze()
exhibit()
wet_letter()
