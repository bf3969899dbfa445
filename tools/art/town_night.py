"""The night as a quilt that the town washes, dries and hangs up, with its buttonhole; the moon, which is the button; and a star on its peg."""
from town_main import *
from town_wash import bubbles, suds
from town_wishes import PEG, peg

W, H = 1334, 390
HOLE = 150
PEGS = (PEG, ('#35126e', '#6a2cc4', '#a45cf4', '#dcb0ff', '#fff'), ('#14306f', '#1c50c4', '#2f9bff', '#9be6ff', '#fff'), ('#6b0f2b', '#a90f3c', '#f0405a', '#ff9a8a', '#fff'), ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b', '#fff'))
HEM = [(-40, 46), (66, 26), (216, 32), (372, 22), (520, 30), (667, 20), (814, 30), (962, 22), (1118, 32), (1268, 26), (1374, 46)]
SPOON = [(210, 108), (252, 92), (290, 108), (276, 146), (232, 148), (340, 132), (392, 158), (446, 176)]


def moon(s, x, y, r):
    """The button itself, sewn on crosswise."""
    s.ell(x, y, r, r, s.rad(x - r * .3, y - r * .35, r * 1.5, (0, '#ffffff'), (.45, '#ffeebc'), (1, '#e8b46c')), stroke='#8a5a2c', stroke_width=3)
    s.ell(x, y, r * .77, r * .77, s.rad(x - r * .2, y - r * .25, r * 1.2, (0, '#fffef4'), (.5, '#fff0c0'), (1, '#f0bc78')), stroke='#d89c50', stroke_width=2.4)
    for a, b, q in ((-.43, -.37, .11), (.46, .31, .09), (.4, -.46, .07), (-.49, .26, .07)):
        s.ell(x + a * r, y + b * r, q * r, q * r * .9, '#eec07c', opacity=.55)
    q = r * .2
    for a, b in ((-q, -q), (q, -q), (-q, q), (q, q)):
        s.ell(x + a, y + b, r * .1, r * .1, '#4a2a5c', stroke='#b8763c', stroke_width=2.4)
    cross = f'M{n(x - q)} {n(y - q)}L{n(x + q)} {n(y + q)}M{n(x + q)} {n(y - q)}L{n(x - q)} {n(y + q)}'
    s.path(cross, stroke='#6a2a5c', stroke_width=n(r * .12), stroke_linecap='round')
    s.path(cross, stroke='#e86a9c', stroke_width=n(r * .07), stroke_linecap='round')
    s.path(f'M{n(x - r * .7)} {n(y - r * .28)}C{n(x - r * .66)} {n(y - r * .6)} {n(x - r * .4)} {n(y - r * .8)} {n(x - r * .1)} {n(y - r * .84)}', stroke='#fff', stroke_width=n(r * .085), stroke_linecap='round', opacity=.9)


def line(drop, up=0):
    return f'M{HEM[0][0]} {HEM[0][1] - up}' + ''.join(f'Q{(a + c) / 2:.0f} {max(b, e) + drop - up} {c} {e - up}' for (a, b), (c, e) in zip(HEM, HEM[1:]))


def footprint(s, x, y, k, flat):
    """Whoever left it has four toes. It's the one spot that stays in; (x, y) = its middle, flat = its height on the ground."""
    s.g(transform=f'translate({x} {y}) scale({k} {n(k * flat)})')
    sole = 'M-27 8C-29 -9 -13 -13 0 -13C13 -13 29 -9 27 8C25 24 13 31 0 31C-13 31 -25 24 -27 8Z'
    toes = ''.join(f'M{a - r} {b}a{r} {r * 1.15:.1f} 0 1 1 {2 * r} 0a{r} {r * 1.15:.1f} 0 1 1 {-2 * r} 0Z' for a, b, r in ((-31, -17, 8), (-12, -30, 9), (11, -30, 9), (31, -17, 8)))
    s.dots([(-40, 8), (38, 16), (-34, 26), (42, -4), (22, -42), (-24, -44)], 2.6, '#8f5a36', '#3a1c34', 1.2)
    s.path(sole + toes, s.rad(-6, -10, 52, (0, '#b98250'), (.6, '#8f5a36'), (1, '#6a3e2a')), stroke='#3a1c34', stroke_width=4, paint_order='stroke')
    s.path('M-19 4C-18 -5 -8 -7 1 -7M-35 -20Q-32 -24 -28 -22M-16 -35Q-12 -38 -8 -35M7 -35Q11 -38 15 -35M27 -22Q31 -24 34 -21', stroke='#e2b07c', stroke_width=2.6, stroke_linecap='round', opacity=.8)
    s.end()


def quilt():
    s = Svg(-W / 2, -18, W, H + 18)
    r = random.Random(12)
    s.g(transform=f'translate({-W / 2} 0)')
    s.layer('cloth')
    low = f'{W + 40} 352' + ''.join(f'Q{x - 37} {392 if i % 2 else 372} {x - 74} {356 + 6 * math.sin(i * 1.7):.0f}' for i, x in enumerate(range(W + 40, -40, -74)))
    cloth = f'{line(34)}L{low}Z'
    s.path(cloth, '#0d0a2c', opacity=.35, transform='translate(0 -5)')
    s.path(cloth, s.lin(0, 20, 0, 380, (0, '#191450'), (.34, '#2a2280'), (.7, '#4a38a4'), (1, '#6a4cc0')), stroke='#120c3a', stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(cloth))
    for x, y in HEM[1:-1]:  # folds that hang from the pegs
        for o, w, c, op in ((-46, 34, '#0d0938', .3), (34, 40, '#0d0938', .26), (-4, 16, '#a89cff', .13)):
            x1 = x + o * 1.5 + (x - 667) * .06
            s.path(f'M{x + o * .1:.0f} {y}C{x + o * .9:.0f} {y + 70} {x1 - o * .8:.0f} {y + 190} {x1:.0f} 400L{x1 + w * 1.1:.0f} 400C{x1 + w - o * .6:.0f} {y + 200} {x + o * .9 + w:.0f} {y + 80} {x + o * .1 + 6:.0f} {y}Z', c, opacity=op)
    for i in range(22):  # the milky way
        t = i / 21
        x, y = 90 + t * 1180, 310 - 230 * t + 46 * math.sin(t * 5.2)
        q = 66 + 18 * math.sin(i * 1.7)
        s.ell(x, y, q * 1.5, q, s.rad(x, y, q * 1.5, (0, '#b9a4ff', .17), (.5, '#8f8cff', .08), (1, '#8f8cff', 0), sy=.67))
    dust = [(90 + t * 1180 + r.gauss(0, 40), 310 - 230 * t + 46 * math.sin(t * 5.2) + r.gauss(0, 30)) for t in (r.random() for _ in range(240))]
    s.dots(dust[:160], .8, '#d8d0ff')
    s.dots(dust[160:], 1.2, '#ffffff')
    s.dots([(r.uniform(0, W), r.uniform(60, 350)) for _ in range(120)], .9, '#c8c4ff')
    seams = ''
    for i in range(1, 9):
        x = i * 148 + 2
        seams += f'M{x} 40C{x + r.uniform(-9, 9):.0f} 140 {x + r.uniform(-9, 9):.0f} 250 {x + (x - 667) * .05:.0f} 390'
    for y in (128, 222, 306):
        seams += f'M-20 {y + 8}Q330 {y - 22} 667 {y + 2}T{W + 20} {y + 4}'
    s.path(seams, stroke='#0e0a38', stroke_width=3, opacity=.32, transform='translate(1.4 1.4)')
    s.path(seams, stroke='#b8acff', stroke_width=1.8, stroke_dasharray='8 7', opacity=.45)
    edge = 'M637 34C645 90 641 230 633 400'  # its two halves
    s.path(edge, stroke='#0b0830', stroke_width=9, opacity=.35, transform='translate(5 0)')
    s.path(edge, stroke='#8f80f0', stroke_width=3, opacity=.75)
    s.path(edge, stroke='#ded6ff', stroke_width=1.7, stroke_dasharray='7 6', opacity=.8, transform='translate(-9 0)')
    s.end()
    s.path(f'M{low}', stroke='#c8b4ff', stroke_width=2.4, stroke_dasharray='9 7', opacity=.8, transform='translate(0 -11)')
    s.layer('signs')  # the Great Spoon and the coffee ring
    s.path('M' + 'L'.join(f'{x} {y}' for x, y in SPOON[:5]) + f'ZM{SPOON[2][0]} {SPOON[2][1]}L' + 'L'.join(f'{x} {y}' for x, y in SPOON[5:]), stroke='#ffe9a8', stroke_width=1.8, stroke_dasharray='6 5', opacity=.6)
    s.ell(1008, 138, 52, 40, 'none', stroke='#c88a5c', stroke_width=7, opacity=.4)
    s.ell(1008, 138, 52, 40, 'none', stroke='#ffe0a8', stroke_width=1.6, stroke_dasharray='6 5', opacity=.6)
    s.layer('spot')
    s.g(opacity=.72)
    footprint(s, 724, 240, .9, 1)
    s.end()
    s.layer('buttonhole')
    x = 667
    hole = f'M{x - 122} {HOLE}C{x - 122} {HOLE - 13} {x - 96} {HOLE - 13} {x - 70} {HOLE - 11}H{x + 70}C{x + 96} {HOLE - 13} {x + 122} {HOLE - 13} {x + 122} {HOLE}C{x + 122} {HOLE + 13} {x + 96} {HOLE + 13} {x + 70} {HOLE + 11}H{x - 70}C{x - 96} {HOLE + 13} {x - 122} {HOLE + 13} {x - 122} {HOLE}Z'
    s.path(hole, '#0e0a38', stroke='#d8b25c', stroke_width=7)
    s.path(''.join(f'M{x + i * 9} {HOLE - 16}v8M{x + i * 9} {HOLE + 8}v8' for i in range(-11, 12)), stroke='#ffe9a8', stroke_width=3, stroke_linecap='round')
    s.layer('line')  # the rope and its pegs
    s.path(line(20, 9), stroke='#4a2a3c', stroke_width=7)
    s.path(line(20, 9), stroke='#f0cc90', stroke_width=4)
    s.path(line(20, 10), stroke='#fff6d8', stroke_width=1.4, stroke_dasharray='3 5')
    for i, (x, y) in enumerate(HEM[1:-1]):
        s.ell(x, y + 4, 40, 40, s.rad(x, y + 4, 40, (0, PEGS[i % 5][3], .7), (1, PEGS[i % 5][2], 0)))
        peg(s, x, y + 26, .8, (-3, 2, 4, -2)[i % 4], PEGS[i % 5])
    s.end()
    s.save('town/night_quilt.svg')


def button():
    s = Svg(-76, -76, 152, 152)
    s.layer('moon')
    moon(s, 0, 0, 70)
    s.save('town/night_moon.svg')


def hung_star():
    s = Svg(-22, -48, 50, 74)
    s.layer('star')
    s.path('M0 -14V-26', stroke='#e8dcff', stroke_width=1.8)
    peg(s, 0, -21, .36, 4)
    d = roundpoly(star(15, 8.1, -90, 5), 4.5)
    s.path(d, s.rad(-4.5, -6, 24, (0, '#ffffff'), (.45, '#fff0a8'), (1, '#ffbe4a')), stroke='#a8682c', stroke_width=3.4, paint_order='stroke')
    s.g(transform='translate(10 7) rotate(24)')  # its name
    s.path('M0 0L4 5', stroke='#ffe9c0', stroke_width=1.4)
    s.path('M2 4L7 2H18V11H7Z', '#fff6e0', stroke='#8a5a6a', stroke_width=1.4)
    s.end()
    s.save('town/night_star.svg')


def soaking_night():
    """The night in the lake, spread out, full of soap and with mud on it; (0, 0) is its middle. The game lets the waves go through it."""
    s = Svg(-216, -134, 432, 268)
    r = random.Random(8)
    at = lambda u, v: (36 * (u - v), -21 * (u + v))
    long, wide = 3.25, 2.35
    edge = [at(long - .1 * math.sin(i * 1.9), wide * (1 - i / 6)) for i in range(13)] + [at(long * (1 - i / 8), -wide + .1 * math.sin(i * 2.1)) for i in range(1, 17)] \
        + [at(-long + .1 * math.sin(i * 2.3), -wide * (1 - i / 6)) for i in range(1, 13)] + [at(-long * (1 - i / 8), wide - .1 * math.sin(i * 1.7)) for i in range(1, 16)]
    hx, hy = at(2, -.8)
    hole = f'M{n(hx - 36)} {n(hy)}a36 21 0 1 1 72 0a36 21 0 1 1 -72 0Z'
    d = roundpoly(edge, 5) + hole
    s.layer('cloth')
    s.path(d, '#0e2a66', opacity=.4, fill_rule='evenodd', transform='translate(3 8)')
    s.path(d, s.lin(-120, -110, 90, 120, (0, '#6a4cc8'), (.5, '#43319e'), (1, '#241a70')), fill_rule='evenodd', stroke='#120c3a', stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(roundpoly(edge, 5)), opacity=.9)
    seams = ''.join(f'M{pt(at(u, -wide))}L{pt(at(u, wide))}' for u in (-2.4, -1.6, -.8, 0, .8, 1.6, 2.4)) + ''.join(f'M{pt(at(-long, v))}L{pt(at(long, v))}' for v in (-1.6, -.8, 0, .8, 1.6))
    s.path(seams, stroke='#c4b4ff', stroke_width=1.6, stroke_dasharray='6 5', opacity=.55)
    s.dots([at(r.uniform(-long, long), r.uniform(-wide, wide)) for _ in range(70)], .9, '#e8e0ff')
    for u in (-2.7, -1.2, .5, 2.9):  # water stands in its folds
        s.path(f'M{pt(at(u, -wide))}Q{pt(at(u + .5, -.6))} {pt(at(u - .1, wide))}', stroke='#8fd8ff', stroke_width=7, stroke_linecap='round', opacity=.28)
        s.path(f'M{pt(at(u + .14, -wide + .4))}Q{pt(at(u + .6, -.6))} {pt(at(u + .04, wide - .5))}', stroke='#e2faff', stroke_width=2, stroke_linecap='round', opacity=.6)
    s.end()
    s.path(hole, stroke='#d8b25c', stroke_width=3)
    s.path(''.join(f'M{hx + 39 * math.cos(a):.1f} {hy + 23 * math.sin(a):.1f}L{hx + 45 * math.cos(a):.1f} {hy + 27 * math.sin(a):.1f}' for a in [math.tau * i / 22 for i in range(22)]), stroke='#ffe9a8', stroke_width=2, stroke_linecap='round')
    s.layer('spot')
    footprint(s, *at(-.75, .1), 1.75, .62)
    s.layer('stars')
    for u, v, q in ((-2.3, -1.5, 9), (-2.6, 1.5, 11), (-.4, 1.8, 8), (1.1, 1.3, 10), (2.6, 1.5, 8), (-.2, -1.8, 9)):
        x, y = at(u, v)
        s.ell(x, y, q * 2.1, q * 1.4, s.rad(x, y, q * 2.1, (0, '#ffe890', .6), (1, '#ffc83c', 0), sy=.67))
        s.path(roundpoly([(x + a, y + b * .7) for a, b in star(q, q * .56, -90)], q * .25), s.rad(x - q * .3, y - q * .4, q * 1.5, (0, '#fffee8'), (.45, '#ffd83e'), (1, '#f0921a')), stroke='#7d3c0a', stroke_width=2.2, paint_order='stroke')
    s.layer('soap')
    for u, v in ((-3.2, 2.2), (-3.1, -2.1), (3.1, -2.2), (3, 2.2), (.9, -2.35), (-1.3, -2.3), (-3.25, .2), (.4, 2.3)):
        x, y = at(u, v)
        suds(s, [(x - 9, y - 3, 7), (x + 9, y - 2, 8), (x, y - 6, 9), (x - 2, y + 3, 7)], 1.8)
    bubbles(s, (-150, -38, 5), (-36, 84, 6), (128, 46, 4.4), (60, -92, 5), (-78, 58, 4))
    s.save('town/night_soaking.svg')


def suds_on_the_spot():
    """The foam on the night in the lake, under which nobody has found the mud yet; (0, 0) is the middle of the night."""
    s = Svg(-216, -134, 432, 268)
    r = random.Random(5)
    s.layer('soap')
    heap = []
    for y in range(-32, 41, 12):
        half = 70 * math.sqrt(1 - ((y - 4) / 50) ** 2)
        count = round(half / 9)
        heap += [(round(-30 - half + 2 * half * i / (count - 1) + r.uniform(-4, 4)), round(y + r.uniform(-3, 3)), r.choice((9, 12, 15, 18))) for i in range(count)]
    suds(s, heap, 1.8)
    bubbles(s, (-74, -58, 6), (18, -60, 4.4), (66, 10, 5), (-122, 24, 4))
    s.save('town/night_suds.svg')


def wet_night():
    """The night on a yard across a tower's top, heavy with water, and with a hole as neat as a buttonhole; (0, 0) is the middle of the yard. The game lets the cloth below it sway."""
    s = Svg(-150, -66, 300, 262)
    r = random.Random(5)
    s.layer('ropes')
    for m in (-1, 1):
        for colour, width in (('#4a2a3c', 5), ('#f0cc90', 2.6)):
            s.path(f'M0 -62L{m * 136} -2', stroke=colour, stroke_width=width, stroke_linecap='round')
    s.layer('cloth')
    top = 'M-132 8' + ''.join(f'Q{x + 22} {17 if i % 2 else 19} {x + 44} 8' for i, x in enumerate(range(-132, 132, 44)))
    hem = 'L138 176' + ''.join(f'Q{x - 15} {194 if i % 2 else 187} {x - 30.6:.1f} {174 + i * 5 % 7}' for i, x in enumerate([138 - 30.6 * k for k in range(9)]))
    cx, cy, size = 86, 98, 40
    hole = f'M{cx - size} {cy}a{size} {size} 0 1 0 {2 * size} 0a{size} {size} 0 1 0 {-2 * size} 0Z'
    d = f'{top}{hem}Z{hole}'
    s.path(d, s.lin(0, 8, 0, 190, (0, '#5a3fb8'), (.45, '#3a2a96'), (1, '#1c1660')), stroke='#120c3a', stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    patches = ('#6a4cc8', '#3a3aa8', '#7a48b8', '#2f2a88')
    for i in range(7):
        for j in range(4):
            if (i * 3 + j * 5) % 4 < 3:
                s.path(f'M{-140 + i * 40} {4 + j * 47}h40v47h-40Z', patches[(i * 3 + j * 5) % 4], opacity=.5)
    s.path(''.join(f'M{x} 0V200' for x in range(-100, 140, 40)) + ''.join(f'M-140 {y}H140' for y in (51, 98, 145)), stroke='#c4b4ff', stroke_width=1.6, stroke_dasharray='6 5', opacity=.6)
    for i in range(9):  # the milky way
        x, y = -120 + i * 30, 150 - i * 14 + 10 * math.sin(i)
        s.ell(x, y, 44, 26, s.rad(x, y, 44, (0, '#c8b4ff', .26), (1, '#8f8cff', 0), sy=.6))
    s.dots([(r.uniform(-132, 132), r.uniform(20, 176)) for _ in range(60)], .9, '#e8e0ff')
    for x in (-88, -44, 0, 44, 88):  # folds, as heavy as a winter
        s.path(f'M{x - 4} 8C{x - 14} 70 {x + 8} 130 {x - 6} 196H{x + 14}C{x + 22} 130 {x + 2} 70 {x + 6} 8Z', '#0d0938', opacity=.3)
        s.path(f'M{x + 12} 18C{x + 8} 80 {x + 26} 130 {x + 17} 182', stroke='#d8ccff', stroke_width=2.4, stroke_linecap='round', opacity=.5)
    s.path('M-140 196V150Q0 168 140 150V196Z', s.lin(0, 150, 0, 190, (0, '#5cc4ff', 0), (1, '#5cc4ff', .38)))
    s.end()
    s.path('M' + hem[1:], stroke='#c8b4ff', stroke_width=2, stroke_dasharray='7 5', opacity=.9, transform='translate(0 -7)')
    footprint(s, -84, 104, .95, 1)
    s.path(hole, s.lin(0, cy - size, 0, cy + size, (0, '#8fd0f8'), (1, '#dcf4ff')), opacity=.9)  # the daylight behind it
    s.path(hole, stroke='#d8b25c', stroke_width=3.4)
    stitches = [(math.cos(math.tau * i / 26), math.sin(math.tau * i / 26)) for i in range(26)]
    s.path(''.join(f'M{cx + 42 * x:.1f} {cy + 42 * y:.1f}L{cx + 48 * x:.1f} {cy + 48 * y:.1f}' for x, y in stitches), stroke='#ffe9a8', stroke_width=2.2, stroke_linecap='round')
    s.layer('stars')
    for x, y, q, a in ((-106, 42, 10, -8), (-40, 136, 9, 10), (-110, 160, 7, 4), (-40, 44, 8, 0), (46, 36, 7, 12), (122, 158, 9, -6), (60, 160, 8, 6), (124, 36, 7, 0)):
        s.ell(x, y, q * 2.1, q * 2.1, s.rad(x, y, q * 2.1, (0, '#ffe890', .6), (1, '#ffc83c', 0)))
        s.path(turn(roundpoly(star(q, q * .56, -90), q * .3), a, x, y), s.rad(x - q * .3, y - q * .4, q * 1.5, (0, '#fffee8'), (.45, '#ffd83e'), (1, '#f0921a')), stroke='#7d3c0a', stroke_width=2.6, paint_order='stroke')
    s.layer('yard')
    for colour, width, y in (('#4a2414', 12, 0), ('#a9642f', 8.4, 0), ('#f3c582', 2.6, -2.2)):
        s.path(f'M-140 {y}H140', stroke=colour, stroke_width=width, stroke_linecap='round')
    for m in (-1, 1):
        s.ell(m * 142, 0, 7, 7, s.rad(m * 142 - 2, -2, 9, *((0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08'))), stroke='#6b2f0c', stroke_width=2)
    for i, x in enumerate(range(-132, 133, 44)):
        peg(s, x, 8, .42, (-3, 2, 4, -2)[i % 4], PEGS[i % 5])
    s.save('town/night_wet.svg')


if __name__ == '__main__':
    soaking_night()
    suds_on_the_spot()
    wet_night()
    quilt()
    button()
    hung_star()
