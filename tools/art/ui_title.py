"""The title's picture, 1334 x 834: a night like a patchwork quilt that balloons lift off the town, and the morning below it.

The quilt is a picture of its own, so that it can rise; houses and people are set in front of the land by the title's template.
"""
from artkit import *
from board_scene import hills

W, H = 1334, 834
BESIDE = 120                         # sky and land go on so far at both sides, for wide windows
CX, CY, RX, RY = 667, 640, 520, 352  # the quilt's hem: an arch over the town
TIES = 5                             # its parts hang between the balloons that hold it
NIGHT = ('#251f5c', '#2f2870', '#3b3288', '#4a3d9e', '#2b4390', '#3558a6', '#5f48a4', '#26356f', '#6d4f9c')
BALLOONS = dict(red='red', blue='blue', green='green', gold='gold')


# ---- the land in the morning
def sky():
    s = Svg(-BESIDE, 0, W + 2 * BESIDE, H)
    s.layer('sky')
    s.path(f'M{-BESIDE} 0H{W + BESIDE}V{H}H{-BESIDE}Z', s.rad(CX, 560, 640, (0, '#fffdea'), (.22, '#fff0b4'), (.5, '#ffd08a'), (.78, '#f79a86'), (1, '#b8649c')))
    for x, y, k, a in ((352, 420, 1, .8), (980, 392, 1.2, .75), (780, 330, .8, .6), (540, 352, .7, .6)):
        s.path(f'M{n(x - 90 * k)} {n(y + 20 * k)}C{n(x - 96 * k)} {n(y - 8 * k)} {n(x - 56 * k)} {n(y - 14 * k)} {n(x - 46 * k)} {n(y - 6 * k)}C{n(x - 36 * k)} {n(y - 40 * k)} {n(x + 18 * k)} {n(y - 42 * k)} {n(x + 28 * k)} {n(y - 12 * k)}C{n(x + 48 * k)} {n(y - 24 * k)} {n(x + 92 * k)} {n(y - 10 * k)} {n(x + 90 * k)} {n(y + 20 * k)}Z',
            s.lin(0, y - 30 * k, 0, y + 20 * k, (0, '#ffffff', a), (1, '#ffe6c0', a * .3)))
    s.save('title/sky.svg')


def land():
    s = Svg(-BESIDE, 0, W + 2 * BESIDE, H)
    s.layer('hills')
    s.path(hills(500, 22, 6, 4, W, H, BESIDE), s.lin(0, 470, 0, 620, (0, '#c9a6d0'), (1, '#a3b8c8')))
    s.path(hills(545, 20, 7, 11, W, H, BESIDE), s.lin(0, 520, 0, 680, (0, '#9cc79a'), (1, '#6fb37c')))
    s.layer('town')
    hill = f'M{-20 - BESIDE} {H}V668L-20 640C150 600 300 590 420 540C520 496 590 478 667 476C744 478 814 496 914 540C1034 590 1184 600 1354 640L{1354 + BESIDE} 668V{H}Z'
    s.path(hill, s.lin(0, 476, 0, H, (0, '#c4ec78'), (.35, '#8fd054'), (1, '#4fa046')))
    s.path('M420 540C520 496 590 478 667 476C744 478 814 496 914 540', 'none', stroke='#f0ffb0', stroke_width=4, stroke_linecap='round', opacity=.8)
    r = random.Random(7)
    for x, y, rx in ((480, 640, 170), (880, 650, 180), (667, 760, 260), (230, 730, 200), (1110, 740, 210)):
        s.ell(x, y, rx, rx * .2, s.rad(x, y, rx, (0, '#d8f68c', .55), (1, '#d8f68c', 0), sy=.2))
    road = f'M560 {H}C600 770 560 742 520 716C478 688 520 664 600 654C690 642 770 640 772 616C774 596 690 590 664 574C650 564 650 552 654 540H684C682 552 690 560 712 566C770 580 850 592 846 622C842 654 740 664 668 674C600 684 590 694 640 716C716 750 790 780 800 {H}Z'
    s.path(road, '#7a5a3a', opacity=.35, transform='translate(0 5)')
    s.path(road, s.lin(0, 540, 0, H, (0, '#fff0c8'), (.5, '#ecc88c'), (1, '#d2a468')), stroke='#b98a58', stroke_width=3)
    cobbles = ''
    for _ in range(900):
        x, y = r.uniform(500, 860), r.uniform(560, H)
        k = .4 + (y - 540) / 400
        cobbles += f'M{n(x)} {n(y)}h{n(7 * k)}'
    s.g(clip_path=s.clip(road))
    s.path(cobbles, 'none', stroke='#fff6dc', stroke_width=4, stroke_linecap='round', opacity=.55)
    s.end()
    tufts = ''.join(f'M{n(x)} {n(y)}q-2 -8 -6 -11M{n(x)} {n(y)}q0 -9 2 -14M{n(x)} {n(y)}q3 -7 7 -9' for x, y in ((r.uniform(0, W), r.uniform(640, H)) for _ in range(90)))
    s.path(tufts, 'none', stroke='#3f8f3e', stroke_width=2.2, stroke_linecap='round', opacity=.6)
    for c in ('#ffffff', '#ff9ac4', '#ffe14a'):
        s.dots([(r.uniform(0, W), r.uniform(650, H)) for _ in range(36)], 2.6, c)
    s.save('title/land.svg')


# ---- the quilt
def at(t, f, straight=0):
    """A point of the quilt: t from 0 (left) to 1 (right) along the arch, f = how far out, 1 at the hem; straight = below the arch's feet."""
    sag = .115 * abs(math.sin(math.pi * TIES * t)) ** .8 * max(0, 1.9 - f) / .9
    f -= sag
    a = math.pi * (1 - t)
    return CX + RX * f * math.cos(a), CY - RY * f * math.sin(a) + straight


def along(t0, t1, f, steps=14):
    return [at(t0 + (t1 - t0) * i / steps, f) for i in range(steps + 1)]


def line(points, start='M'):
    return start + 'L'.join(f'{n(x)} {n(y)}' for x, y in points)


def patch_of(t0, t1, f0, f1):
    return line(along(t0, t1, f0)) + line(along(t1, t0, f1), 'L') + 'Z'


def pattern(s, kind, x, y, k, turn_, colour):
    """What is printed or sewn on a patch."""
    if kind == 'dots':
        s.dots([(x + i * 15 * k + (j % 2) * 7 * k, y + j * 13 * k) for i in range(-3, 4) for j in range(-3, 4)], 2.3 * k, colour)
    elif kind == 'stripes':
        s.path(''.join(f'M{n(x + i * 13 * k - 40 * k)} {n(y - 60 * k)}l{n(80 * k)} {n(120 * k)}' for i in range(-6, 7)), 'none', stroke=colour, stroke_width=3.4 * k)
    elif kind == 'star':
        s.path(roundpoly(star(25 * k, 12 * k, -90 + turn_, 5, x, y), 5 * k), '#ffd45a', stroke='#fff3b8', stroke_width=2.2, stroke_dasharray='6 4')
    elif kind == 'moon':
        s.path(turn('M8 -22A23 23 0 1 0 8 22A18 18 0 1 1 8 -22Z', turn_, x, y, k), '#cfd8ff', stroke='#ffffff', stroke_width=2, stroke_dasharray='5 4')
    elif kind == 'flower':
        for i in range(5):
            a = math.radians(turn_ + 72 * i)
            s.ell(x + 12 * k * math.cos(a), y + 12 * k * math.sin(a), 8 * k, 8 * k, colour)
        s.ell(x, y, 6 * k, 6 * k, '#ffd45a')
    elif kind == 'heart':
        s.path(turn('M0 18C-24 0 -20 -18 -8 -18C-3 -18 0 -14 0 -10C0 -14 3 -18 8 -18C20 -18 24 0 0 18Z', turn_, x, y, k), '#e2558e', stroke='#ffc2dc', stroke_width=2, stroke_dasharray='5 4')


def quilt():
    top, left = -300, -120
    s = Svg(left, top, W - 2 * left, 1000 - top)
    r = random.Random(21)
    rings = (1.07, 1.27, 1.52, 1.84, 2.25, 2.78, 3.45)
    columns = 15
    legs = 3

    s.layer('patches')
    before = {}
    kinds = ['dots', 'stripes', 'star', 'moon', 'flower', 'heart', 'dots', 'star']
    def cloth(key, d, middle, k):
        near = {before.get((key[0] - 1, key[1])), before.get((key[0], key[1] - 1))}
        c = before[key] = r.choice([q for q in NIGHT if q not in near])
        s.path(d, c)
        if r.random() < .62:
            s.g(clip_path=s.clip(d))
            pattern(s, r.choice(kinds), *middle, k, r.uniform(-20, 20), mix(c, '#b8a8f4', .42))
            s.end()

    for j, (f0, f1) in enumerate(zip(rings, rings[1:])):
        for i in range(columns):
            t0, t1 = i / columns, (i + 1) / columns
            cloth((i, j), patch_of(t0, t1, f0, f1), at((t0 + t1) / 2, (f0 + f1) / 2), .7 + .3 * f0)
        for side in (0, 1):
            (x0, _), (x1, _) = at(side, f0), at(side, f1)
            for leg in range(legs):
                y = CY + leg * 120
                cloth((-1 - leg if side == 0 else columns + leg, j), f'M{n(x0)} {y}H{n(x1)}V{y + 121}H{n(x0)}Z', ((x0 + x1) / 2, y + 60), .9)

    s.layer('folds')
    for i in range(TIES * 2):
        t0, t1 = i / TIES / 2, (i + 1) / TIES / 2
        (x0, y0), (x1, y1) = at(t0, 1.3), at(t1, 1.3)
        dark, light = (.34, .0) if i % 2 == 0 else (.0, .34)
        s.path(patch_of(t0, t1, 1.07, 3.45), s.lin(x0, y0, x1, y1, (0, '#120c34', dark), (.5, '#8f83e0', .13), (1, '#120c34', light)))

    s.layer('seams')
    seams = ''.join(line(along(0, 1, f, 90)) for f in rings[1:-1]) + ''.join(line([at(i / columns, f) for f in rings]) for i in range(columns + 1))
    for side in (0, 1):
        seams += ''.join(f'M{n(at(side, f)[0])} {CY}V1000' for f in rings) + ''.join(f'M{n(at(side, rings[0])[0])} {CY + leg * 120}H{n(at(side, rings[-1])[0])}' for leg in range(1, legs + 1))
    s.path(seams, 'none', stroke='#17113f', stroke_width=4.4, opacity=.8)
    s.path(seams, 'none', stroke='#a99cf0', stroke_width=1.8, stroke_dasharray='9 7', opacity=.85, transform='translate(-4.5 -4.5)')

    # the moon is a button
    s.layer('moon')
    x, y, q = 128, 196, 60
    s.ell(x, y, 190, 190, s.rad(x, y, 190, (0, '#fff6cc', .85), (.3, '#ffe9a8', .5), (.6, '#c8a8ff', .18), (1, '#c8a8ff', 0)))
    s.ell(x + 3, y + 7, q + 4, q + 4, '#17113f', opacity=.5)
    s.ell(x, y, q, q, s.rad(x - 20, y - 24, 92, (0, '#fffef6'), (.55, '#ffedb8'), (1, '#e8b878')), stroke='#8a5a3a', stroke_width=4)
    s.ell(x, y, q - 13, q - 13, s.rad(x + 12, y + 16, 70, (0, '#fffbe6'), (1, '#f4cf8e')), stroke='#d9a566', stroke_width=3)
    holes = [(x + dx, y + dy) for dx in (-14, 14) for dy in (-14, 14)]
    s.dots(holes, 7.4, '#5a3a6e')
    s.path(f'M{x - 14} {y - 14}L{x + 14} {y + 14}M{x + 14} {y - 14}L{x - 14} {y + 14}', 'none', stroke='#4a2f78', stroke_width=8, stroke_linecap='round')
    s.path(f'M{x - 14} {y - 14}L{x + 14} {y + 14}M{x + 14} {y - 14}L{x - 14} {y + 14}', 'none', stroke='#b49ae8', stroke_width=4.6, stroke_linecap='round')

    s.layer('hem')
    inner, outer = along(0, 1, 1, 150), along(0, 1, 1.07, 150)
    legs_in, legs_out = (at(0, 1)[0], at(1, 1)[0]), (at(0, 1.07)[0], at(1, 1.07)[0])
    band = f'M{n(legs_in[0])} 1000' + line(inner, 'L') + f'L{n(legs_in[1])} 1000L{n(legs_out[1])} 1000' + line(outer[::-1], 'L') + f'L{n(legs_out[0])} 1000Z'

    # a fringe hangs from it
    tassels = ''
    points = [(legs_in[0], y) for y in range(980, CY, -15)] + along(0, 1, 1, 105) + [(legs_in[1], y) for y in range(CY, 990, 15)]
    for x, y in points:
        tassels += f'M{n(x)} {n(y)}v{n(r.uniform(15, 19))}'
    s.path(tassels, 'none', stroke='#6b2f0c', stroke_width=8.4, stroke_linecap='round')
    s.path(tassels, 'none', stroke='#ffc53a', stroke_width=5, stroke_linecap='round')
    s.path(tassels, 'none', stroke='#fff0a8', stroke_width=1.6, stroke_linecap='round', transform='translate(-1.2 0)')
    s.path(band, s.lin(0, 280, 0, 760, (0, '#b8326e'), (1, '#7a1f62')), stroke='#4a0f3c', stroke_width=4)
    middle = ''.join((f'M{n(legs_in[0] - 18)} 1000V{CY}', line(along(0, 1, 1.035, 120), 'M'), f'M{n(legs_in[1] + 18)} {CY}V1000'))
    s.path(middle, 'none', stroke='#ffd45a', stroke_width=3.4, stroke_dasharray='2 13', stroke_linecap='round')
    s.path(line(inner), 'none', stroke='#ffdf8a', stroke_width=3, opacity=.9)
    s.save('title/quilt.svg')


def balloon(name, ramp):
    s = Svg(-40, -52, 80, 150)
    s.layer('string')
    s.path('M0 44C8 60 -8 76 0 96', 'none', stroke='#5a3a2c', stroke_width=3.4, stroke_linecap='round')
    s.path('M0 44C8 60 -8 76 0 96', 'none', stroke='#ffe9b8', stroke_width=1.5, stroke_linecap='round')
    s.layer('balloon')
    L, D, B, G, _ = R[ramp]
    s.path('M-6 46L0 38L6 46Z', D, stroke=L, stroke_width=3)
    s.solid('M0 -46C24 -46 34 -28 34 -10C34 14 14 32 0 40C-14 32 -34 14 -34 -10C-34 -28 -24 -46 0 -46Z', ramp, (-34, -46, 68, 86), drop=False,
        over=lambda: shine(s, 'M-22 -16C-22 -28 -14 -36 -6 -38C-14 -32 -17 -22 -17 -12C-18 -8 -22 -10 -22 -16Z'))
    s.save(f'title/balloon_{name}.svg')


# ---- flowers and leaves in front of everything
def border():
    s = Svg(0, -150, W, 150)
    r = random.Random(5)
    for layer, top, lobe, dark, lit in (('back', 62, (46, 74), '#2f7d46', '#5fb052'), ('front', 34, (36, 62), '#46a049', '#8fd257')):
        s.layer(layer)
        mass = caps = edges = ''
        x = -30.
        while x < W + 40:
            q = r.uniform(*lobe)
            edge = abs(x - W / 2) / (W / 2)
            y = -top * (.25 + 1.1 * edge ** 2) + r.uniform(-6, 6)
            mass += f'M{n(x - q)} 4V{n(y)}a{n(q)} {n(q)} 0 0 1 {n(2 * q)} 0V4Z'
            edges += f'M{n(x - q * .94)} {n(y - q * .3)}A{n(q)} {n(q)} 0 0 1 {n(x + q * .94)} {n(y - q * .3)}'
            caps += ''.join(f'M{n(x + a * q)} {n(y + b * q)}q{n(q * .14)} {n(-q * .18)} {n(q * .34)} {n(-q * .12)}' for a, b in ((-.6, -.4), (-.15, -.66), (.2, -.24), (-.5, .02)))
            x += q * 1.2
        s.path(mass, s.lin(0, -150, 0, 0, (0, lit), (1, dark)))
        s.path(edges, 'none', stroke='#1d5a3a', stroke_width=3, stroke_linecap='round')
        s.path(caps, 'none', stroke='#e6ffb0', stroke_width=3.4, stroke_linecap='round', opacity=.6)
    s.layer('flowers')
    for _ in range(58):
        x = r.uniform(0, W)
        edge = abs(x - W / 2) / (W / 2)
        if edge < .3:
            continue
        y = -r.uniform(4, 16 + 74 * edge ** 2)
        petals, k = r.choice(('#ff8fc0', '#ffffff', '#ffd94a', '#c9a4ff')), r.uniform(.8, 1.3)
        ring = [(x + 6 * k * math.cos(math.radians(72 * i)), y + 6 * k * math.sin(math.radians(72 * i))) for i in range(5)]
        s.dots(ring, 4.4 * k, petals, line='#6b2350', lw=1.4)
        s.dots([(x, y)], 3.4 * k, '#ffb71f' if petals != '#ffd94a' else '#e2365c')
    s.save('title/border.svg')


sky()
land()
quilt()
for colour, ramp in BALLOONS.items():
    balloon(colour, ramp)
border()


# ---- the age from which on the game is meant to be played
s = Svg(-38, -44, 76, 88)
s.layer('shield')
d = 'M-30 -36C-14 -30 14 -30 30 -36C34 -10 32 20 0 38C-32 20 -34 -10 -30 -36Z'
s.solid(d, 'gold', (-33, -36, 66, 74), line=3, drop=True)
inner = turn(d, 0, 0, 0, .78)
s.path(inner, s.lin(0, -28, 0, 30, (0, '#5cc4ff'), (1, '#1746ad')), stroke='#14306f', stroke_width=2.4)
six = 'M1 -19C-9 -15 -17 -5 -17 4A9.5 9.5 0 1 0 2 4A9.5 9.5 0 1 0 -17 4M9 -1H25M17 -9V7'
s.path(six, 'none', stroke='#14306f', stroke_width=10, stroke_linecap='round')
s.path(six, 'none', stroke='#ffffff', stroke_width=5.6, stroke_linecap='round')
s.save('title/age.svg')
