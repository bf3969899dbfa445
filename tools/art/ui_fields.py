"""The levels of the fair, of the wishes and of the lanterns, as their windows show them: a stall, a basket, a lantern. Grey until the level is won."""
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


def basket(i):
    """Poppy's picnic: the same basket, and each time something better in it."""
    def draw(s):
        s.ell(3, 41, 44, 6, '#23204a', opacity=.26)
        for w, c in ((9, WOOD[0]), (5, WOOD[3]), (1.6, WOOD[4])):
            s.path('M-36 6C-36 -52 36 -52 36 6', 'none', stroke=c, stroke_width=w)
        if i == 0:
            s.path(turn('M-9 18C-12 -8 -9 -26 0 -28C9 -26 12 -8 9 18Z', 24, 12, -2), s.rad(4, -20, 42, (0, '#ffe6a8'), (.5, '#e09a44'), (1, '#9c5220')), stroke='#6b2f0c', stroke_width=2.6)
            s.path(turn('M-6 -14L5 -10M-7 -5L6 -1M-7 4L6 8', 24, 12, -2), 'none', stroke='#fff0c8', stroke_width=2.8, stroke_linecap='round')
            s.path('M-22 10V-12C-22 -17 -18 -18 -18 -22V-32H-10V-22C-10 -18 -6 -17 -6 -12V10Z', s.lin(-22, 0, -6, 0, (0, '#c8f7b0'), (.4, '#58c060'), (1, '#1f7a46')), stroke='#12502f', stroke_width=2.4)
            s.path('M-20 -10H-8V-1H-20Z', '#fff8e6')
        elif i == 1:
            for x, y in ((-10, -10), (13, -12), (-23, 0), (2, 0), (25, -1)):
                s.ell(x, y, 11, 10.6, s.rad(x - 3, y - 4, 16, (0, '#ffb09a'), (.4, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=2.4)
                s.path(f'M{x} {y - 9}q0 -4 3 -6', 'none', stroke='#4a2414', stroke_width=2.4, stroke_linecap='round')
                s.path(f'M{x - 6} {y - 3}q1 -4 4 -5', 'none', stroke='#fff', stroke_width=2, stroke_linecap='round')
        elif i == 2:
            s.path('M-25 8V-12Q0 -20 25 -12V8Z', s.lin(-25, 0, 25, 0, (0, '#ffe9c0'), (.5, '#f2b870'), (1, '#c47a3c')), stroke='#6b2f0c', stroke_width=2.4)
            s.path('M-27 -12C-24 -24 24 -24 27 -12C28 -4 22 -4 20 -9C17 0 11 0 9 -8C6 2 -1 2 -3 -8C-6 -1 -12 -1 -14 -9C-18 -2 -28 -3 -27 -12Z', s.lin(0, -22, 0, 0, (0, '#ffffff'), (1, '#ffb4cc')), stroke='#8a2a54', stroke_width=2.3)
            s.dots([(-14, -18), (0, -21), (14, -18)], 4.4, '#f0304a', '#6b0f2b', 1.4)
        else:
            posy(s, -16, 2, ('#ff7ab0', '#ffffff'), 1.5, 3)
            posy(s, 17, 2, ('#b48cff', '#ffe0f0'), 1.5, 4)
            glow(s, 0, -14, 30, .9)
            gold_star(s, 0, -14, 18, -6, 1.8)
            for m in (-5, 5):
                s.ell(m, -14, 1.7, 2.6, '#4a1a1c')
            s.path('M-3 -9.4Q0 -6.4 3 -9.4', 'none', stroke='#4a1a1c', stroke_width=1.7, stroke_linecap='round')
        d = 'M-42 4H42L33 36Q0 45 -33 36Z'
        s.path(d, s.lin(-40, 0, 38, 40, (0, '#f8d090'), (.4, '#d8964c'), (1, '#8c5026')), stroke=WOOD[0], stroke_width=2.8)
        s.g(clip_path=s.clip(d))
        for r_ in range(4):
            for k in range(-5, 6):
                x = k * 9 + (r_ % 2) * 4.5
                s.path(f'M{n(x - 3.6)} {n(12 + r_ * 8)}q3.6 -3.4 7.2 0', 'none', stroke='#6e3a1a', stroke_width=2.2, stroke_linecap='round')
        s.end()
        # the cloth hangs over the rim
        s.path('M-45 0Q0 6 45 0L43 9L26 13L17 24L6 12L-8 13L-18 25L-28 13L-43 9Z', s.lin(-40, 0, 40, 20, (0, '#ffffff'), (1, '#ffd8d8')), stroke='#8a2a44', stroke_width=2.4)
        s.path('M-36 5L-34 10M-27 6L-24 13M-17 7V22M-8 7V12M3 7L6 11M14 6L17 20M25 5V12M35 4L34 10', 'none', stroke='#f0506a', stroke_width=3)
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
    basket(i)
for i in range(4):
    paper_lantern(i)
