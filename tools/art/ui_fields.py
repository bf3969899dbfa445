"""The levels of the fair, of the wishes and of the lanterns, as their windows show them: a stall, stars, a lantern. Grey until it is the level's turn."""
from town_night import PEGS, peg
from town_pumpkins import *


def field(name, draw):
    s = Svg(-63, -48, 126, 96)
    s.layer(name)
    draw(s)
    s.save(f'ui/field_{name}.svg')
    s.fade()
    s.save(f'ui/field_{name}_off.svg')


def jar(s, x, y, c, k=1):
    s.g(transform=f'translate({x} {y}) scale({k})')
    s.path('M-7 0C-9 -3 -9 -12 -6 -14H6C9 -12 9 -3 7 0Q0 2 -7 0Z', s.lin(-7, -12, 7, 0, (0, mix(c, '#ffffff', .5)), (.4, c), (1, mix(c, '#3a1030', .4))), stroke=mix(c, '#2a1030', .65), stroke_width=2)
    s.path('M-8 -13Q0 -10 8 -13L6 -19Q0 -21 -6 -19Z', '#fff2d0', stroke='#8a3a4c', stroke_width=1.7)
    s.path('M-4 -8H4V-3H-4Z', '#fffaf0')
    s.end()


def fair(i):
    """A stall from the front: its cloth and its goods."""
    c = (('#ff8a2c', '#7a2c0a'), ('#8e5ce0', '#331c56'), ('#f0405a', '#6b0f2b'), ('#e0a032', '#6a3d12'), ('#35b0a6', '#123f4c'), ('#ff6aa6', '#6b1040'))[i]

    def draw(s):
        s.ell(2, 40, 52, 6, '#23204a', opacity=.26)
        s.path('M-44 -20H44V20H-44Z', s.lin(0, -20, 0, 16, (0, '#5a3050'), (1, '#a86a54')))
        for x in (-46, 46):
            s.path(f'M{x} -20V40', 'none', stroke=WOOD[0], stroke_width=8.4, stroke_linecap='round')
            s.path(f'M{x} -20V40', 'none', stroke=WOOD[3], stroke_width=4.4, stroke_linecap='round')
        y = 15
        if i == 0:
            for x, k in ((-27, 1.5), (26, 1.36), (0, 1.9)):
                pumpkin(s, x, y - 1, k)
        elif i == 1:
            pts = [(x, y - 4) for x in range(-33, 34, 11)] + [(x, y - 13) for x in range(-27, 28, 11)] + [(x, y - 21) for x in (-11, 0, 11)]
            for x, v in pts:
                s.ell(x, v, 6.4, 7, s.rad(x - 2, v - 3, 10, (0, '#e4c8ff'), (.35, '#8a54d8'), (1, '#44218a')), stroke='#281050', stroke_width=1.7)
            s.path('M5 -15Q14 -20 18 -12Q10 -8 5 -15Z', '#7cc84a', stroke='#17502f', stroke_width=1.5)
        elif i == 2:
            for x, k, q in ((-31, 1.1, '#f0304a'), (-11, 1.25, '#ff9a1f'), (11, 1.25, '#b03ce0'), (31, 1.1, '#e02a6a')):
                jar(s, x, y, q, k)
        elif i == 3:
            for x, v in ((-26, y - 6), (26, y - 6), (0, y - 5), (-13, y - 15), (14, y - 15)):
                s.ell(x, v, 15, 8, s.rad(x - 5, v - 5, 18, (0, '#ffe0a0'), (.5, '#e09a44'), (1, '#9c5220')), stroke='#6b2f0c', stroke_width=1.9)
                s.path(f'M{x - 7} {v - 3}l3 5M{x - 1} {v - 4}l3 5M{x + 5} {v - 3}l3 5', 'none', stroke='#fff0c8', stroke_width=2, stroke_linecap='round')
        elif i == 4:
            for x, k in ((-28, 1.1), (28, 1.1), (0, 1.34)):
                jar(s, x, y, '#ffb71f', k)
            s.dots([(16, -8), (-17, -6)], 2.8, '#ffd04a', '#3a2030', 1.2)
            s.dots([(17, -11.4), (-16, -9.4)], 1.9, '#ffffff', '#8a9ac8', .7)
        else:
            for x, q in ((-29, ('#ff5a6e', '#fff')), (0, ('#ffd23c', '#fff')), (29, ('#b48cff', '#ffd8ec'))):
                s.path(f'M{x - 8} {y - 9}H{x + 8}L{x + 5} {y}H{x - 5}Z', '#e07c3c', stroke='#5c2414', stroke_width=1.8)
                posy(s, x, y - 8, q, 1.2, x + 40)
        s.path('M-50 13H50V39H-50Z', s.lin(0, 13, 0, 39, (0, WOOD[4]), (.4, WOOD[3]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=2.8)
        s.path('M-25 16V37M0 16V37M25 16V37', 'none', stroke=WOOD[1], stroke_width=2)
        s.path('M-54 11H54V17H-54Z', WOOD[4], stroke=WOOD[0], stroke_width=2.4)
        for k in range(8):
            a, b = -56 + 14 * k, -42 + 14 * k
            q = c[0] if k % 2 == 0 else '#fff8ec'
            s.path(f'M{n(a * .82)} -44H{n(b * .82)}L{b} -17Q{b} -8 {n((a + b) / 2)} -8Q{a} -8 {a} -17Z', s.lin(0, -44, 0, -8, (0, mix(q, '#ffffff', .3)), (.6, q), (1, mix(q, '#5a2050', .25))), stroke=c[1], stroke_width=2.2)
        s.path('M-44 -41H40', 'none', stroke='#ffffff', stroke_width=2, stroke_linecap='round', opacity=.7)
    field(f'fair_{i + 1}', draw)


def wishes(i):
    """Stars hang on a line, each with a wish on its label: one more at each level."""
    hung = (((0, 3, 27),), ((-28, 4, 22), (28, -1, 22)), ((-40, -3, 17), (0, 9, 18.5), (40, -3, 17)), ((-43, -5, 14.5), (-14, 9, 14.5), (15, -4, 14.5), (43, 8, 14.5)))[i]

    def draw(s):
        for c, w in (('#4a2a3c', 6), ('#f0cc90', 3)):
            s.path('M-60 -38Q0 -26 60 -38', 'none', stroke=c, stroke_width=w, stroke_linecap='round')
        for k, (x, y, r) in enumerate(hung):
            line = -32 - 6 * (x / 60) ** 2
            s.path(f'M{x} {n(line + 4)}V{n(y - r * .8)}', 'none', stroke='#e8dcff', stroke_width=2)
            glow(s, x, y, r * 1.35, .8)
            s.path(turn(roundpoly(star(r, r * .54), r * .3), (-6, 5, -4, 7)[k], x, y), s.rad(x - r * .3, y - r * .4, r * 1.6, (0, '#ffffff'), (.45, '#fff0a8'), (1, '#ffbe4a')), stroke='#a8682c', stroke_width=5, paint_order='stroke')
            s.g(transform=f'translate({x} {n(y + r * .6)}) rotate({(8, -7, 6, -8)[k]}) scale({n(.7 + r / 45)})')
            s.path('M0 0L7 5V18H-7V5Z', '#fff6e0', stroke='#8a5a6a', stroke_width=2.2)
            s.path('M-3 9H3M-3 13.5H2', 'none', stroke='#b89aa4', stroke_width=2)
            s.end()
            peg(s, x, line + 8, .36, (4, -3, 3, -4)[k], PEGS[(i + k) % 5])
    field(f'wish_{i + 1}', draw)


def paper_lantern(i):
    """A lantern of paper on its string, each of another shape."""
    light, body, line = (('#fffbd0', '#ffb13d', '#7a3408'), ('#ffe6ee', '#f2558a', '#6b1040'), ('#eafff4', '#35b08a', '#0f4a42'), ('#f0e8ff', '#8e6ce8', '#33206e'))[i]
    shape = ('M-24 0C-24 -28 24 -28 24 0C24 28 -24 28 -24 0Z', 'M-18 -24H18L24 0L18 24H-18L-24 0Z', 'M0 -28C30 -16 26 20 12 26H-12C-26 20 -30 -16 0 -28Z', 'M0 -30L9 -10L30 -8L14 7L19 28L0 17L-19 28L-14 7L-30 -8L-9 -10Z')[i]

    def draw(s):
        s.path('M-58 -34Q0 -22 58 -34', 'none', stroke='#4a2a3c', stroke_width=3)
        s.path('M0 -28V-20', 'none', stroke='#4a2a3c', stroke_width=3)
        s.g(transform='translate(0 6)')
        glow(s, 0, 0, 46, .8)
        s.path(shape, s.rad(-4, 0, 34, (0, light), (.45, mix(light, body, .5)), (1, body)), stroke=line, stroke_width=2.8, stroke_linejoin='round')
        if i < 3:
            s.path('M-11 -24Q-17 0 -11 24M0 -26V26M11 -24Q17 0 11 24', 'none', stroke=line, stroke_width=1.5, opacity=.45)
            s.path('M-13 -26H13V-20H-13ZM-13 20H13V26H-13Z', '#ffd24a', stroke='#7d3c0a', stroke_width=2.2)
        s.path(f'M0 {26 if i < 3 else 18}V40M-4.4 38L0 28L4.4 38', 'none', stroke='#f0405a', stroke_width=2.4, stroke_linecap='round')
        s.end()
    field(f'lanterns_{i + 1}', draw)


for i in range(6):
    fair(i)
for i in range(4):
    wishes(i)
for i in range(4):
    paper_lantern(i)
