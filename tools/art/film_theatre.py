"""The puppet theatre in which the game's films are played: stage, curtain, painted backdrops, and the heads of who watches."""
from artkit import *

WOOD = ('#4a2414', '#7c4322', '#a9642f', '#d08f4a', '#f3c582')


def folds(s, x0, x1, y0, y1, count, colours, foot=0):
    """Hanging cloth: each fold light on its left, dark on its right."""
    w = (x1 - x0) / count
    for i in range(count):
        x = x0 + i * w
        d = f'M{n(x)} {y0}H{n(x + w + .6)}V{n(y1)}C{n(x + w * .7)} {n(y1 + foot)} {n(x + w * .3)} {n(y1 + foot)} {n(x)} {n(y1)}Z'
        s.path(d, s.lin(x, 0, x + w, 0, *zip((0, .3, .75, 1), colours)))


PLUM = ('#8a1f5c', '#d0407e', '#8a1f5c', '#4a0f3c')

# ---- the stage, seen from its middle; the opening is 860 x 430, from -430 -240
s = Svg(-540, -345, 1080, 700)
s.layer('sides')
for m in (1, -1):
    s.g(transform=f'scale({m} 1)')
    s.path(rr(-528, -250, 100, 560, 16), '#1b1136', opacity=.4, transform='translate(6 10)')
    s.path(rr(-528, -250, 100, 560, 16), s.lin(-528, 0, -428, 0, (0, WOOD[3]), (.4, WOOD[2]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=5)
    s.path(rr(-512, -232, 68, 500, 12), s.lin(-512, 0, -444, 0, (0, '#5a1f6a'), (1, '#35126e')), stroke='#ffc53a', stroke_width=3.4)
    for y in (-170, -60, 50, 160):
        s.path(roundpoly(star(19, 9.4, -90, 5, -478, y), 5), s.lin(-490, y - 18, -466, y + 18, *GOLD), stroke='#7d3c0a', stroke_width=2.6)
    # a curtain that is always held back
    d = 'M-432 -250H-330C-334 -150 -372 -60 -420 -16C-408 40 -398 120 -396 200H-432Z'
    s.path(d, s.lin(-432, 0, -340, 0, (0, '#6a1650'), (.3, '#c43a78'), (.55, '#7c1a58'), (.8, '#d0407e'), (1, '#6a1650')), stroke='#3c0a32', stroke_width=4)
    s.path('M-410 -240C-408 -150 -412 -70 -424 -24M-384 -240C-384 -160 -398 -84 -422 -30M-358 -240C-360 -170 -386 -96 -420 -30', 'none', stroke='#3c0a32', stroke_width=3, opacity=.5)
    s.path('M-434 -30C-424 -22 -414 -18 -404 -18', 'none', stroke='#7d3c0a', stroke_width=15, stroke_linecap='round')
    s.path('M-434 -30C-424 -22 -414 -18 -404 -18', 'none', stroke='#ffc53a', stroke_width=9, stroke_linecap='round')
    s.end()
s.layer('ledge')
ledge = 'M-520 186C-300 178 300 178 520 186L532 326C300 342 -300 342 -532 326Z'
s.path(ledge, '#1b1136', opacity=.4, transform='translate(0 12)')
s.path(ledge, s.lin(0, 180, 0, 330, (0, WOOD[4]), (.12, WOOD[3]), (.5, WOOD[2]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=6)
panel = 'M-486 212C-280 205 280 205 486 212L494 302C280 315 -280 315 -494 302Z'
s.path(panel, s.lin(0, 210, 0, 310, (0, '#7a3ab0'), (1, '#35126e')), stroke='#ffc53a', stroke_width=4)
for i in range(-5, 6):
    x = i * 84
    s.path(roundpoly(star(22 if i % 2 == 0 else 14, 11 if i % 2 == 0 else 7, -90, 5, x, 260 + abs(i) * .4), 5), s.lin(x - 14, 240, x + 14, 280, *GOLD), stroke='#7d3c0a', stroke_width=2.6)
s.layer('lights')
for i in range(-4, 5):
    x, y = i * 96, 186 + i * i * .2
    s.ell(x, y - 10, 46, 30, s.rad(x, y - 10, 46, (0, '#fff6c0', .9), (.4, '#ffe27a', .35), (1, '#ffe27a', 0), sy=.65))
    s.path(f'M{x - 21} {y + 4}C{x - 23} {n(y - 15)} {x - 10} {n(y - 22)} {x} {n(y - 22)}C{x + 10} {n(y - 22)} {x + 23} {n(y - 15)} {x + 21} {y + 4}Z', s.lin(x - 18, y - 20, x + 18, y, *GOLD), stroke='#7d3c0a', stroke_width=3)
    s.path(''.join(f'M{x} {n(y + 1)}L{x + q} {n(y - 15 + abs(q) * .35)}' for q in (-12, -5, 5, 12)), 'none', stroke='#cf6c08', stroke_width=2)
s.layer('top')
s.path('M-532 -246C-520 -322 -300 -338 0 -338C300 -338 520 -322 532 -246Z', s.lin(0, -338, 0, -246, (0, WOOD[4]), (.2, WOOD[3]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=6)
s.path('M-470 -262C-440 -306 -280 -316 0 -316C280 -316 440 -306 470 -262Z', s.lin(0, -316, 0, -262, (0, '#7a3ab0'), (1, '#35126e')), stroke='#ffc53a', stroke_width=4)
parts = 7
for i in range(parts):
    x0, x1 = -440 + i * 880 / parts, -440 + (i + 1) * 880 / parts
    m = (x0 + x1) / 2
    d = f'M{n(x0)} -252H{n(x1)}V-222C{n(x1 - 14)} -178 {n(x0 + 14)} -178 {n(x0)} -222Z'
    s.path(d, s.lin(x0, 0, x1, 0, *zip((0, .35, .7, 1), PLUM)), stroke='#3c0a32', stroke_width=3.4)
    s.path(f'M{n(x0 + 18)} -246C{n(x0 + 26)} -224 {n(m - 12)} -208 {n(m)} -204M{n(x1 - 18)} -246C{n(x1 - 26)} -224 {n(m + 12)} -208 {n(m)} -204', 'none', stroke='#3c0a32', stroke_width=2.4, opacity=.5)
    fringe = ''.join(f'M{n(x0 + (x1 - x0) * t)} {n(-222 + 44 * (1 - (2 * t - 1) ** 2) * .78)}v11' for t in (.04, .14, .24, .34, .44, .54, .64, .74, .84, .94))
    s.path(fringe, 'none', stroke='#7d3c0a', stroke_width=8, stroke_linecap='round')
    s.path(fringe, 'none', stroke='#ffc53a', stroke_width=4.6, stroke_linecap='round')
s.solid(roundpoly(star(44, 21, -90, 5, 0, -300), 9), 'gold', (-44, -344, 88, 88), line=3, drop=False)
s.save('film/stage.svg')

# ---- one half of the curtain that opens and closes
s = Svg(0, 0, 450, 450)
s.layer('cloth')
folds(s, 0, 450, 0, 430, 9, PLUM, foot=12)
s.path('M0 404H450', 'none', stroke='#ffc53a', stroke_width=12)
s.path('M0 404H450', 'none', stroke='#fff0a8', stroke_width=3, stroke_dasharray='3 11', stroke_linecap='round')
s.save('film/curtain.svg')


# ---- backdrops: painted on cloth, hung by rings
def backdrop(name, top, low, hill, hill2, sun, night):
    s = Svg(-450, -250, 900, 460)
    s.layer('sky')
    s.path('M-450 -250H450V210H-450Z', s.lin(0, -250, 0, 120, (0, top), (1, low)))
    r = random.Random(len(name))
    brush = ''.join(f'M{n(r.uniform(-460, 300))} {n(r.uniform(-240, 60))}h{n(r.uniform(60, 200))}' for _ in range(40))
    s.path(brush, 'none', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.07)
    if night:
        for _ in range(26):
            x, y, q = r.uniform(-430, 430), r.uniform(-230, 20), r.uniform(4, 9)
            s.path(roundpoly(star(q, q * .5, r.uniform(0, 72), 5, x, y), 1.5), '#fff0b0')
    s.path('M250 -250V-170', 'none', stroke='#5a3a2c', stroke_width=2.4)
    s.ell(250, -128, 46, 46, sun, stroke='#7d3c0a' if not night else '#5a5a8c', stroke_width=3)
    if not night:
        s.path(''.join(f'M{n(250 + 54 * math.cos(a))} {n(-128 + 54 * math.sin(a))}L{n(250 + 72 * math.cos(a))} {n(-128 + 72 * math.sin(a))}' for a in (i * math.pi / 6 for i in range(12))), 'none', stroke='#ffb71f', stroke_width=8, stroke_linecap='round')
    for x, y, k in ((-300, -150, 1), (-60, -190, .8), (90, -120, .7)):
        s.path(f'M{x} -250V{y - 20}', 'none', stroke='#5a3a2c', stroke_width=2.2)
        s.path(turn('M-60 16C-70 -6 -44 -16 -34 -8C-28 -34 14 -36 22 -10C38 -20 64 -8 58 16Z', 0, x, y, k), '#ffffff' if not night else '#8f86d0', stroke='#8f9ad6' if not night else '#4f3a8e', stroke_width=3)
    s.layer('hills')
    s.path('M-450 210V70C-330 10 -240 20 -140 60C-40 98 60 40 160 30C270 18 380 50 450 90V210Z', hill[0], stroke=hill[1], stroke_width=4)
    s.path('M-450 210V130C-300 96 -160 120 -20 132C140 146 300 104 450 126V210Z', hill2[0], stroke=hill2[1], stroke_width=4)
    tufts = ''.join(f'M{n(x)} {n(y)}q-3 -10 -8 -13M{n(x)} {n(y)}q1 -12 3 -16M{n(x)} {n(y)}q4 -9 9 -11' for x, y in ((r.uniform(-430, 430), r.uniform(150, 200)) for _ in range(34)))
    s.path(tufts, 'none', stroke=hill2[1], stroke_width=3, stroke_linecap='round', opacity=.7)
    s.save(f'film/backdrop_{name}.svg')


backdrop('day', '#6cc4f4', '#e6f8ff', ('#8fd07a', '#4f9a52'), ('#a6de63', '#5aa646'), '#ffd23c', False)
backdrop('night', '#2a2a72', '#8a6cc4', ('#4a5aa8', '#2c3a80'), ('#3f7f88', '#235a68'), '#fff0c0', True)

# ---- heads of who sits before the stage, from behind
s = Svg(-667, -170, 1334, 170)
s.layer('heads')
DARK, EDGE = '#2c1f5e', '#8468c8'
heads = ''
for x, kind, k in ((-560, 'hat', 1.1), (-400, 'bun', 1), (-250, 'ears', 1.05), (-90, 'scarf', .95), (70, 'tall', 1), (230, 'small', .8), (370, 'horns', 1.1), (530, 'bun', 1.05)):
    d = 'M-70 40C-66 -6 -40 -14 -30 -18C-44 -34 -46 -86 0 -88C46 -86 44 -34 30 -18C40 -14 66 -6 70 40Z'
    d += dict(hat='M-66 -58C-40 -74 40 -74 66 -58C50 -48 -50 -48 -66 -58ZM-34 -62C-30 -96 -14 -122 16 -140C10 -116 34 -92 34 -62Z', bun='M-18 -84A20 20 0 1 1 18 -84Z', ears='M-40 -60L-50 -136L-8 -82ZM8 -82L50 -136L40 -60Z',
              scarf='M-46 -40C-52 -96 52 -96 46 -40ZM40 -50L74 -34L44 -20Z', tall='M-30 -80L-26 -138H26L30 -80ZM-50 -76H50V-66H-50Z', small='', horns='M-34 -70C-58 -90 -56 -122 -44 -136C-42 -112 -26 -98 -12 -86ZM12 -86C26 -98 42 -112 44 -136C56 -122 58 -90 34 -70Z')[kind]
    heads += turn(d, 0, x, -8, k)
s.path(heads, DARK, stroke=EDGE, stroke_width=5, paint_order='stroke')
s.path('M-667 -18H667V0H-667Z', DARK)
s.save('film/audience.svg')

# ---- what the puppets need
s = Svg(-60, 0, 120, 200)
s.layer('sleeve')
d = 'M-44 200V40C-48 14 -30 0 0 0C30 0 48 14 44 40V200Z'
s.path(d, s.lin(-46, 0, 46, 0, (0, '#d8d0ea'), (.3, '#ffffff'), (.7, '#e4dcf4'), (1, '#a99cc8')), stroke='#3a2a5a', stroke_width=4)
s.path('M-16 30V200M14 24V200', 'none', stroke='#7a6aa0', stroke_width=3, opacity=.45)
s.save('film/sleeve.svg')

s = Svg(-80, -80, 160, 160)
s.layer('pinwheel')
for i, ramp in enumerate(('red', 'gold', 'green', 'blue')):
    L, D, B, G, _ = R[ramp]
    s.path(turn('M0 0L0 -72C26 -70 52 -50 56 -26C40 -20 16 -10 0 0Z', i * 90), B, stroke=L, stroke_width=4)
    s.path(turn('M0 0L0 -72C10 -50 8 -24 0 0Z', i * 90), G, stroke=L, stroke_width=2.4)
s.solid(circle(10), 'gold', (-10, -10, 20, 20), line=3, drop=False)
s.save('film/pinwheel.svg')
