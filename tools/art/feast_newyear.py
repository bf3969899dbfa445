"""The New Year event: sleigh, festive trees, garlands, lantern, decorations to win, snowmen, window and button.

The snowmen share one anchor and one outline of body and arms, so the won one covers the sulking one that the window shows below it.
"""
from iso import *
from town_winter import BULBS, SNOW, dress

FIR = ('#0f3d42', '#165a58', '#2a8a6c', '#7fd4a4', '#d6ffe4')
PLUM = ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff')
ICE = ('#2f5fa8', '#6aa8e8', '#a8dcfa', '#e2f8ff', '#ffffff')
GINGER = ('#5a2410', '#9a4a1c', '#cf7a34', '#eda45c', '#ffdca0')
DROP = '#23204a'


def bulbs(s, pts, r=2.4, first=0, halo=True):
    """Coloured lamps, one path a colour."""
    for i, c in enumerate(BULBS):
        q = [p for k, p in enumerate(pts) if (k + first) % 5 == i]
        if not q:
            continue
        if halo:
            s.path(''.join(f'M{n(x)} {n(y)}h0' for x, y in q), 'none', stroke=c, stroke_width=r * 4.6, stroke_linecap='round', opacity=.3)
        s.dots(q, r, c, '#3a1a4a', .8)
    s.dots([(x - r * .3, y - r * .35) for x, y in pts], r * .34, '#fffef0')


def gift(s, x, y, w, h, ramp, band):
    """A parcel; x, y = its lowest corner, w = half its width."""
    L, D, B, H, G = ramp
    e = w * .583
    s.path(poly((x, y), (x - w, y - e), (x - w, y - e - h), (x, y - h)), s.lin(x - w, 0, x, 0, (0, H), (1, B)), stroke=L, stroke_width=1.8)
    s.path(poly((x, y), (x + w, y - e), (x + w, y - e - h), (x, y - h)), s.lin(x, 0, x + w, 0, (0, B), (1, D)), stroke=L, stroke_width=1.8)
    s.path(poly((x, y - h), (x + w, y - e - h), (x, y - 2 * e - h), (x - w, y - e - h)), mix(H, G, .35), stroke=L, stroke_width=1.8)
    L2, D2, B2, H2, G2 = band
    q = w * .2
    s.path(f'M{n(x - w / 2 - q)} {n(y - e / 2 - q * .583)}v{n(-h)}L{n(x + w / 2 - q)} {n(y - 1.5 * e - h - q * .583)}l{n(2 * q)} {n(2 * q * .583)}L{n(x - w / 2 + q)} {n(y - e / 2 + q * .583 - h)}v{n(h)}Z', B2, stroke=L2, stroke_width=1.1)
    s.path(f'M{n(x + w / 2 + q)} {n(y - e / 2 - q * .583)}v{n(-h)}L{n(x - w / 2 + q)} {n(y - 1.5 * e - h - q * .583)}l{n(-2 * q)} {n(2 * q * .583)}L{n(x + w / 2 - q)} {n(y - e / 2 + q * .583 - h)}v{n(h)}Z', B2, stroke=L2, stroke_width=1.1)
    bow(s, x, y - e - h, w * .05, band)


def bow(s, x, y, k, ramp):
    L, D, B, H, G = ramp
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k:.2f})')
    s.path('M0 0C-6 10 -10 14 -14 16L-4 15L0 4L5 15L14 15C9 12 6 8 0 0Z', D, stroke=L, stroke_width=2)
    for m in (-1, 1):
        s.path(f'M0 0C{4 * m} -12 {18 * m} -15 {19 * m} -5C{19 * m} 5 {8 * m} 6 0 0Z', s.lin(-16, -12, 16, 6, (0, H), (.5, B), (1, D)), stroke=L, stroke_width=2.2)
    s.ell(0, -1, 4, 4.2, H, stroke=L, stroke_width=2)
    s.end()


def bauble(s, x, y, r, ramp):
    L, D, B, H, G = ramp
    s.path(f'M{n(x - r * .3)} {n(y - r * .9)}v{n(-r * .4)}h{n(r * .6)}v{n(r * .4)}Z', '#ffd24a', stroke='#7d3c0a', stroke_width=1)
    s.ell(x, y, r, r, s.rad(x - r * .35, y - r * .45, r * 1.5, (0, G), (.25, H), (.6, B), (1, D)), stroke=L, stroke_width=1.5)
    s.ell(x - r * .35, y - r * .42, r * .26, r * .2, '#ffffff', opacity=.9)


def holly(s, x, y, k=1):
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    for a in (200, 340):
        s.path(turn('M0 0Q4 -7 8 -5Q11 -10 16 -6Q20 -8 24 0Q20 8 16 6Q11 10 8 5Q4 7 0 0Z', a), s.lin(-20, -14, 20, 8, (0, '#7fd47a'), (1, '#1f7a46')), stroke='#12502f', stroke_width=1.8)
        s.path(turn('M3 0H20', a), 'none', stroke='#12502f', stroke_width=1.2)
    s.dots([(-4.4, -1), (4.4, -1), (0, 5)], 4, '#f0304a', '#6b0f2b', 1.3)
    s.dots([(-5.6, -2.4), (3.2, -2.4), (-1.2, 3.6)], 1.1, '#ffd0d8')
    s.end()


def star5(s, x, y, r, glow=True):
    if glow:
        s.ell(x, y, r * 2.6, r * 2.6, s.rad(x, y, r * 2.6, (0, '#ffeb9a', .8), (.45, '#ffc94a', .3), (1, '#ffc94a', 0)))
    s.path(roundpoly(star(r, r * .5, cx=x, cy=y), r * .26), s.rad(x - r * .3, y - r * .35, r * 1.5, (0, '#fffbd2'), (.4, '#ffd76a'), (1, '#ffb13d')), stroke='#a2520a', stroke_width=2.2)
    s.path(f'M{n(x - r * .34)} {n(y - r * .1)}L{n(x - r * .1)} {n(y - r * .56)}', 'none', stroke='#fffef0', stroke_width=r * .14, stroke_linecap='round')


def heap(s, x, y, rx, ry, seed=1):
    """A low bank of snow on the ground."""
    r = random.Random(seed)
    N = 12
    q = [(x + rx * math.cos(2 * math.pi * i / N) * r.uniform(.92, 1.06), y + ry * math.sin(2 * math.pi * i / N) * r.uniform(.92, 1.06)) for i in range(N)]
    m = lambda a, b: ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2)
    d = 'M' + pt(m(q[-1], q[0])) + ''.join(f'Q{pt(q[i])} {pt(m(q[i], q[(i + 1) % N]))}' for i in range(N)) + 'Z'
    s.path(d, s.lin(x, y - ry, x + rx * .4, y + ry, (0, '#ffffff'), (1, '#c3d0f4')), stroke='#a4b2e2', stroke_width=1.4)


# ---------------------------------------------------------------- trees

def tier(s, x, y, w, h, lobes, top=False):
    """One skirt of a fir with snow on its shoulders."""
    N = lobes
    d = f'M{n(x)} {n(y - h)}C{n(x + w * .16)} {n(y - h * .5)} {n(x + w * .56)} {n(y - h * .24)} {n(x + w)} {n(y - 3)}'
    for i in range(N):
        a, b = 1 - 2 * i / N, 1 - 2 * (i + 1) / N
        f = lambda u: y - 3 + 9 * (1 - u * u) * w / 40
        d += f'Q{n(x + w * (a + b) / 2)} {n(f((a + b) / 2) + 8)} {n(x + w * b)} {n(f(b))}'
    d += f'C{n(x - w * .56)} {n(y - h * .24)} {n(x - w * .16)} {n(y - h * .5)} {n(x)} {n(y - h)}Z'
    L, D, B, H, G = FIR
    s.path(d, s.lin(x - w * .7, y - h * .7, x + w * .8, y, (0, H), (.45, B), (1, D)), stroke=L, stroke_width=2.2)
    r = random.Random(int(w))
    s.path(''.join(f'M{n(x + w * u)} {n(y - h * v)}q{n(w * .05)} 5 {n(w * .13)} 1' for u, v in ((-.5, .12), (-.2, .04), (.14, .08), (.42, .1), (-.3, .3), (.1, .34), (.28, .28))), 'none', stroke=L, stroke_width=1.7, stroke_linecap='round', opacity=.75)
    # snow on both shoulders
    for m in (-1, 1):
        c = f'M{n(x + m * w * .22)} {n(y - h * .56)}C{n(x + m * w * .4)} {n(y - h * .38)} {n(x + m * w * .7)} {n(y - h * .17)} {n(x + m * w * 1.02)} {n(y - 4)}'
        c += f'Q{n(x + m * w * .9)} {n(y + 4)} {n(x + m * w * .78)} {n(y - 4 - h * .04)}Q{n(x + m * w * .68)} {n(y + 2)} {n(x + m * w * .56)} {n(y - h * .16)}Q{n(x + m * w * .44)} {n(y - h * .06)} {n(x + m * w * .36)} {n(y - h * .3)}Q{n(x + m * w * .26)} {n(y - h * .24)} {n(x + m * w * .22)} {n(y - h * .56)}Z'
        s.path(c, '#ffffff' if m < 0 else '#dfe8fd', stroke=SNOW['line'], stroke_width=1.2)


def swag(s, x, y, w, sag, N, first, r=2.5):
    """A string of lamps across a skirt."""
    f = lambda u: (x + w * u, y + sag * (1 - u * u))
    s.path('M' + 'L'.join(pt(f(-1 + 2 * k / 12)) for k in range(13)), 'none', stroke='#123a3c', stroke_width=1.4, opacity=.8)
    bulbs(s, [f(-1 + 2 * (k + .5) / N) for k in range(N)], r, first)


def festive_tree():
    """The small one, for one cell."""
    s = Iso(-48, -158, 98, 176)
    s.layer('pot')
    s.ell(6, 3, 32, 11, s.rad(6, 3, 32, (0, DROP, .42), (.6, DROP, .3), (1, DROP, 0), sy=.34))
    s.solid('M-13 -16H13L10 4C6 8 -6 8 -10 4Z', 'red', (-13, -16, 26, 22), drop=False, line=2, rim=3)
    s.path('M-12 -9C-4 -6 4 -6 12 -9', 'none', stroke='#ffd24a', stroke_width=3)
    s.layer('skirts')
    for y, w, h, k in ((-14, 38, 46, 6), (-44, 31, 44, 5), (-73, 23, 40, 4)):
        tier(s, 0, y, w, h, k)
        swag(s, 0, y - 12, w * .7, 6, 5 if w > 30 else 3, k)
    tier(s, 0, -99, 14, 34, 3)
    bauble(s, -15, -19, 4.6, R['red'])
    bauble(s, 12, -48, 4.2, R['gold'])
    bauble(s, -10, -76, 3.6, R['blue'])
    s.layer('star')
    star5(s, 0, -134, 11)
    s.save('newyear/festive_tree.svg')


def great_tree():
    """The tree of the square, 3 x 3."""
    s = Iso(-118, -352, 244, 388)
    x, y = P(1.5, 1.5)
    s.layer('ground')
    s.ell(x + 12, y + 6, 104, 46, s.rad(x + 12, y + 6, 104, (0, DROP, .4), (.6, DROP, .28), (1, DROP, 0), sy=.44))
    heap(s, x, y + 2, 84, 40, 4)
    s.layer('tub')
    side = s.lin(x - 34, 0, x + 34, 0, (0, WOOD[4]), (.4, WOOD[3]), (1, WOOD[1]))
    s.path(f'M{x - 36} {y - 30}L{x - 31} {y + 2}A31 16 0 0 0 {x + 31} {y + 2}L{x + 36} {y - 30}Z', side, stroke=WOOD[0], stroke_width=2.4)
    s.path(f'M{x - 34} {y - 20}A34 17 0 0 0 {x + 34} {y - 20}M{x - 32} {y - 4}A32 16 0 0 0 {x + 32} {y - 4}', 'none', stroke='#7d3c0a', stroke_width=5.4)
    s.path(f'M{x - 34} {y - 20.4}A34 17 0 0 0 {x + 34} {y - 20.4}M{x - 32} {y - 4.4}A32 16 0 0 0 {x + 32} {y - 4.4}', 'none', stroke='#ffc84e', stroke_width=3)
    s.layer('skirts')
    r = random.Random(5)
    for i, (dy, w, h, k) in enumerate(((-24, 92, 92, 10), (-76, 76, 82, 9), (-122, 60, 72, 7), (-163, 44, 60, 5), (-198, 28, 50, 4))):
        tier(s, x, y + dy, w, h, k)
        if i < 4:
            swag(s, x, y + dy - 25 + i * 3, w * .66, 11 - i * 1.5, 9 - 2 * i if i else 10, i * 2, 3.1)
        for u, ramp in zip((-.62, -.2, .26, .66)[:4 - (i > 1) - (i > 3)], [(R['red'], R['gold'], R['blue'], PLUM)[(j + i) % 4] for j in range(4)]):
            bauble(s, x + w * u, y + dy - 4 + 7 * (1 - u * u) * w / 60, 6.6 - i * .7, ramp)
    s.layer('star')
    star5(s, x, y - 254, 20)
    s.layer('gifts')
    gift(s, x - 58, y + 14, 17, 20, R['blue'], R['gold'])
    gift(s, x + 60, y + 12, 15, 24, PLUM, R['gold'])
    gift(s, x - 27, y + 26, 14, 15, R['gold'], R['red'])
    gift(s, x + 28, y + 29, 18, 18, R['red'], R['green'])
    s.save('newyear/festive_tree_great.svg')


# ---------------------------------------------------------------- street: lantern, garlands, flakes, light on the snow

def lantern():
    """The street lantern in its festive dress: snow on its hat, a wreath with a bow."""
    s = Iso(-30, -112, 62, 124)
    IR = ('#1d2148', '#39427a', '#5c69a8', '#97a5dc', '#dfe7ff')
    s.layer('post')
    s.ell(4, 1, 17, 6, DROP, opacity=.3)
    heap(s, 0, 2, 15, 6, 3)
    s.path('M-9 0C-9 -5 -5 -6 -4 -10L-2.6 -60H2.6L4 -10C5 -6 9 -5 9 0C6 4 -6 4 -9 0Z', s.lin(-7, 0, 7, 0, (0, IR[3]), (.4, IR[2]), (1, IR[1])), stroke=IR[0], stroke_width=2)
    stripe = ''.join(f'M-3.6 {y}L3.6 {y - 6}' for y in range(-14, -54, -9))
    s.path(stripe, 'none', stroke='#f0304a', stroke_width=3.2)
    s.layer('lamp')
    s.ell(0, -76, 27, 27, s.rad(0, -76, 27, (0, '#ffeb9a', .85), (.5, '#ffc94a', .38), (1, '#ffc94a', 0)))
    s.path('M-9 -62L-12 -85H12L9 -62Z', s.rad(-1, -73, 16, (0, '#fffef0'), (.4, '#ffe27a'), (1, '#f4962c')), stroke=IR[0], stroke_width=2.2)
    s.path('M-3.4 -62L-4.4 -85M3.4 -62L4.4 -85', 'none', stroke=IR[0], stroke_width=1.3)
    s.path('M-9 -62H9L6 -57H-6ZM-15 -84C-9 -87 -5 -92 -3 -97H3C5 -92 9 -87 15 -84C15 -81 -15 -81 -15 -84Z', s.lin(-12, 0, 12, 0, (0, IR[3]), (.5, IR[2]), (1, IR[1])), stroke=IR[0], stroke_width=2)
    s.path('M-15.4 -85C-10 -91 -6 -101 0 -103C6 -101 10 -91 15.4 -85Q12 -80 9 -86Q5 -80 1 -86.4Q-3 -79 -7 -86Q-12 -80 -15.4 -85Z', '#ffffff', stroke=SNOW['line'], stroke_width=1.3)
    s.layer('wreath')
    s.path(circle(8, 0, -46), 'none', stroke='#12502f', stroke_width=7.6)
    s.path(circle(8, 0, -46), 'none', stroke='#46a34a', stroke_width=5)
    s.path(circle(8, 0, -46), 'none', stroke='#a6ec58', stroke_width=2, stroke_dasharray='2 3.4')
    s.dots([(-7, -50), (7.4, -49), (-6, -41)], 1.9, '#f0304a', '#6b0f2b', .8)
    bow(s, 0, -38, .42, R['red'])
    s.save('newyear/lantern_festive.svg')


def garlands():
    """Between two lanterns three cells apart, along x (to the upper right) or y (to the upper left); anchor = foot of the lower lantern."""
    for ax, m in (('x', 1), ('y', -1)):
        s = Svg(-10 if m > 0 else -118, -150, 128, 112)
        s.layer('garland')
        f = lambda u: (108 * u * m, -57 - 63 * u + 96 * u * (1 - u) * .62)
        line = 'M' + 'L'.join(pt(f(k / 14)) for k in range(15))
        s.path(line, 'none', stroke='#12403c', stroke_width=6, stroke_linecap='round')
        s.path(line, 'none', stroke='#2f8a5c', stroke_width=3.6, stroke_linecap='round')
        s.path(line, 'none', stroke='#ffffff', stroke_width=1.6, stroke_dasharray='5 4', transform='translate(0 -1.6)', opacity=.95)
        bulbs(s, [(a, b + 3.6) for a, b in (f((k + .6) / 11) for k in range(11))], 3, 0 if m > 0 else 2)
        s.save(f'newyear/garland_{ax}.svg')


def flakes():
    """For the falling snow: two crystals and two soft dots."""
    for i, (N, r) in enumerate(((6, 11), (6, 9))):
        s = Svg(-14, -14, 28, 28)
        s.layer('flake')
        d = ''
        for k in range(N):
            a = math.radians(k * 60)
            c, q = math.cos(a), math.sin(a)
            d += f'M0 0L{n(r * c)} {n(r * q)}'
            for t, l in ((.5, .34), (.78, .22)) if i == 0 else ((.62, .42),):
                for z in (-1, 1):
                    b = a + z * .9
                    d += f'M{n(r * t * c)} {n(r * t * q)}l{n(r * l * math.cos(b))} {n(r * l * math.sin(b))}'
        s.path(d, 'none', stroke='#7c9ce0', stroke_width=3.6, stroke_linecap='round', opacity=.5)
        s.path(d, 'none', stroke='#ffffff', stroke_width=1.9, stroke_linecap='round')
        s.save(f'newyear/flake_{"ab"[i]}.svg')
    for name, r in (('c', 5), ('d', 8)):
        s = Svg(-10, -10, 20, 20)
        s.layer('flake')
        s.ell(0, 0, r, r, s.rad(0, 0, r, (0, '#ffffff'), (.45, '#ffffff', .9), (1, '#ffffff', 0)))
        s.save(f'newyear/flake_{name}.svg')


# ---------------------------------------------------------------- the sleigh b_Christmas_Sleigh, 3 x 3

def sleigh():
    s = Iso(-124, -218, 252, 254)
    x0, y0, y1 = .42, .82, 2.12
    X, Y = P(x0, y0)
    ox, oy = -36 * (y1 - y0), -21 * (y1 - y0)
    W = lambda a, z, t=0: (X + a + ox * t, Y - .583 * a - z + oy * t)  # a along the sleigh, z up, t from the near to the far side
    s.layer('ground')
    s.ell(8, -34, 118, 52, s.rad(8, -34, 118, (0, DROP, .4), (.65, DROP, .26), (1, DROP, 0), sy=.44))
    heap(s, 0, -36, 108, 47, 8)
    s.path(f'M{pt(W(-26, 0))}L{pt(W(104, 0))}M{pt(W(-26, 0, 1))}L{pt(W(104, 0, 1))}', 'none', stroke='#9fb0e6', stroke_width=7, stroke_linecap='round')

    def runner(y):
        s.flat('R', x0, y)
        for d in ('M18 -1V-14', 'M76 -1V-14'):
            s.path(d, 'none', stroke='#7d3c0a', stroke_width=7)
            s.path(d, 'none', stroke='#ffb71f', stroke_width=3.8)
        d = 'M-10 -33C-3 -36 0 -27 -6 -24C-14 -21 -25 -28 -26 -17C-26 -6 -14 -1 0 -1H92C101 -1 106 -5 107 -11'
        s.path(d, 'none', stroke='#7d3c0a', stroke_width=8.4, stroke_linecap='round')
        s.path(d, 'none', stroke='#ffb71f', stroke_width=5, stroke_linecap='round')
        s.path(d, 'none', stroke='#fff3b0', stroke_width=1.5, stroke_linecap='round', transform='translate(-.6 -1.2)')
        s.end()
    panel = 'M16 -9C0 -14 -9 -36 -10 -58C-10 -68 3 -69 5 -59C8 -46 24 -43 42 -43C58 -43 64 -52 69 -65C74 -79 88 -87 102 -83C97 -64 99 -36 90 -20C85 -11 78 -9 68 -9Z'
    s.layer('far')
    runner(y1)
    s.flat('R', x0, y1)
    s.path(panel, s.lin(0, -70, 0, -15, (0, '#a90f3c'), (1, '#6b0f2b')), stroke='#4a0a22', stroke_width=2.4)
    s.end()
    s.layer('seat')
    s.path(poly(W(6, 36), W(66, 36), W(66, 36, 1), W(6, 36, 1)), '#5a1030')
    s.path(poly(W(62, 40), W(74, 66), W(100, 79), W(100, 79, 1), W(74, 66, 1), W(62, 40, 1)), s.lin(0, Y - 140, 0, Y - 60, (0, PLUM[3]), (1, PLUM[1])), stroke=PLUM[0], stroke_width=2.2)
    s.layer('load')
    # a sack that is too full, and parcels
    a, b = W(64, 44, .6)
    s.solid(f'M{n(a - 30)} {n(b + 8)}C{n(a - 47)} {n(b - 10)} {n(a - 38)} {n(b - 36)} {n(a - 20)} {n(b - 46)}C{n(a - 24)} {n(b - 56)} {n(a - 27)} {n(b - 60)} {n(a - 24)} {n(b - 64)}Q{n(a - 12)} {n(b - 58)} {n(a)} {n(b - 65)}Q{n(a + 12)} {n(b - 58)} {n(a + 25)} {n(b - 64)}C{n(a + 27)} {n(b - 58)} {n(a + 23)} {n(b - 55)} {n(a + 20)} {n(b - 46)}C{n(a + 40)} {n(b - 34)} {n(a + 47)} {n(b - 10)} {n(a + 30)} {n(b + 8)}Z',
            ('#3a1c4a', '#6a3a7c', '#9a5cae', '#c894d4', '#f4d8f8'), (a - 42, b - 64, 84, 72), drop=False, line=2.4, rim=4,
            extra=lambda: s.path(f'M{n(a - 14)} {n(b - 44)}Q{n(a - 24)} {n(b - 24)} {n(a - 22)} {n(b + 6)}M{n(a - 2)} {n(b - 44)}Q{n(a - 6)} {n(b - 30)} {n(a - 4)} {n(b - 16)}M{n(a + 13)} {n(b - 44)}Q{n(a + 30)} {n(b - 28)} {n(a + 32)} {n(b - 4)}', 'none', stroke='#5c2f70', stroke_width=2.2, stroke_linecap='round'))
    s.path(f'M{n(a - 21)} {n(b - 47)}Q{n(a)} {n(b - 40)} {n(a + 21)} {n(b - 47)}', 'none', stroke='#7d3c0a', stroke_width=6.4, stroke_linecap='round')
    s.path(f'M{n(a - 21)} {n(b - 47)}Q{n(a)} {n(b - 40)} {n(a + 21)} {n(b - 47)}', 'none', stroke='#ffc84e', stroke_width=3.4, stroke_linecap='round')
    s.path(roundpoly(star(12, 6, cx=a + 8, cy=b - 20), 2), '#ffd24a', stroke='#7d3c0a', stroke_width=1.8)
    gift(s, a - 10, b - 60, 11, 14, R['green'], R['gold'])
    s.path(f'M{n(a + 9)} {n(b - 62)}V{n(b - 84)}C{n(a + 9)} {n(b - 97)} {n(a + 26)} {n(b - 97)} {n(a + 26)} {n(b - 86)}', 'none', stroke='#6b0f2b', stroke_width=8.4, stroke_linecap='round')
    s.path(f'M{n(a + 9)} {n(b - 62)}V{n(b - 84)}C{n(a + 9)} {n(b - 97)} {n(a + 26)} {n(b - 97)} {n(a + 26)} {n(b - 86)}', 'none', stroke='#ffffff', stroke_width=5.4, stroke_linecap='round')
    s.path(f'M{n(a + 9)} {n(b - 62)}V{n(b - 84)}C{n(a + 9)} {n(b - 97)} {n(a + 26)} {n(b - 97)} {n(a + 26)} {n(b - 86)}', 'none', stroke='#f0304a', stroke_width=5.4, stroke_dasharray='5 6')
    p = W(22, 34, .78)
    gift(s, p[0], p[1], 15, 22, R['blue'], R['gold'])
    p = W(36, 32, .3)
    gift(s, p[0], p[1], 15, 18, R['gold'], R['red'])
    p = W(12, 32, .36)
    gift(s, p[0], p[1], 12, 15, R['green'], R['red'])
    s.layer('front')
    up = [(16, 9), (6, 15), (-2, 27), (-7, 42), (-10, 58), (-8, 64)]
    s.path(poly(*[W(*q) for q in up], *[W(*q, 1) for q in up[::-1]]), s.lin(X + ox, Y + oy - 50, X, Y, (0, '#ff8a5e'), (.4, '#f0304a'), (1, '#c01a40')), stroke='#6b0f2b', stroke_width=2.4)
    s.path('M' + 'L'.join(pt(W(*q, .16)) for q in up) + 'M' + 'L'.join(pt(W(*q, .84)) for q in up), 'none', stroke='#ffc84e', stroke_width=2.6)
    c = W(-4, 38, .5)
    s.ell(c[0], c[1], 11, 12, '#7d3c0a')
    star5(s, c[0], c[1], 13, False)
    e = [W(-8, 64), W(-8, 64, 1)]
    s.path(f'M{pt(e[0])}L{pt(e[1])}', 'none', stroke='#7d3c0a', stroke_width=8.4, stroke_linecap='round')
    s.path(f'M{pt(e[0])}L{pt(e[1])}', 'none', stroke='#ffc84e', stroke_width=5, stroke_linecap='round')
    s.path(f'M{pt(e[0])}L{pt(e[1])}', 'none', stroke='#fff6c8', stroke_width=1.5, stroke_linecap='round', transform='translate(-.5 -1.3)')
    s.layer('near')
    runner(y0)
    s.flat('R', x0, y0)
    s.path(panel, s.lin(0, -80, 20, -12, (0, '#ff7a5a'), (.35, '#ee2c48'), (1, '#a40f3a')), stroke='#6b0f2b', stroke_width=2.8)
    inner = 'M20 -15C6 -20 -2 -38 -4 -54M8 -49C18 -38 30 -37 44 -37C62 -37 70 -48 75 -61C79 -72 86 -77 95 -77C91 -60 92 -38 85 -24C82 -17 77 -15 68 -15H20'
    s.path(inner, 'none', stroke='#7d3c0a', stroke_width=4.4, stroke_linecap='round')
    s.path(inner, 'none', stroke='#ffc84e', stroke_width=2.4, stroke_linecap='round')
    s.path(roundpoly(star(9, 4.4, cx=78, cy=-40), 2), '#ffe27a', stroke='#7d3c0a', stroke_width=1.6)
    s.path('M26 -22C32 -27 38 -17 45 -22S58 -27 64 -21', 'none', stroke='#ffe27a', stroke_width=2, stroke_linecap='round')
    # snow and a string of bells along the rim
    s.path('M68 -65C73 -80 88 -89 103 -84C101 -78 98 -79 95 -82C92 -75 88 -79 85 -79C82 -73 78 -75 76 -70C74 -65 70 -65 68 -65Z', '#ffffff', stroke=SNOW['line'], stroke_width=1.3)
    s.path('M8 -50Q22 -30 42 -41Q58 -34 68 -60', 'none', stroke='#12502f', stroke_width=6.4, stroke_linecap='round')
    s.path('M8 -50Q22 -30 42 -41Q58 -34 68 -60', 'none', stroke='#46a34a', stroke_width=3.8, stroke_linecap='round')
    bulbs(s, [(12, -42), (21, -36), (31, -35.5), (52, -37.5), (61, -45)], 2.7)
    bow(s, 42, -41, .62, R['gold'])
    s.end()
    s.save('newyear/b_Christmas_Sleigh.svg')


# ---------------------------------------------------------------- snowmen: the levels of the event

COAL = '#2a1f4a'
CARROT = ('#8a2c0a', '#d8560e', '#ff8a1f', '#ffb95c', '#ffe8b0')


def ball(s, x, y, rx, ry, cold=0):
    d = f'M{x - rx} {y}A{rx} {ry} 0 1 1 {x + rx} {y}A{rx} {ry} 0 1 1 {x - rx} {y}Z'
    c = lambda q: mix(q, '#8a78d8', cold)
    s.path(d, s.rad(x - rx * .35, y - ry * .5, rx * 1.75, (0, '#ffffff'), (.42, c('#eef2ff')), (.75, c('#c3cef6')), (1, c('#8794d8'))), stroke='#3c447e', stroke_width=6, paint_order='stroke')
    s.path(f'M{n(x - rx * .2)} {n(y + ry * .9)}C{n(x + rx * .5)} {n(y + ry * .95)} {n(x + rx * .93)} {n(y + ry * .5)} {n(x + rx * .93)} {n(y - ry * .08)}', 'none', stroke='#ffffff', stroke_width=3.4, stroke_linecap='round', opacity=.6)
    s.path(f'M{n(x - rx * .82)} {n(y - ry * .12)}C{n(x - rx * .8)} {n(y - ry * .5)} {n(x - rx * .58)} {n(y - ry * .76)} {n(x - rx * .3)} {n(y - ry * .86)}C{n(x - rx * .5)} {n(y - ry * .62)} {n(x - rx * .68)} {n(y - ry * .4)} {n(x - rx * .82)} {n(y - ry * .12)}Z', '#ffffff')


def twig(s, d, tips):
    for w, c in ((8.6, WOOD[0]), (5, WOOD[2]), (1.6, WOOD[4])):
        s.path(d + (tips if w > 2 else ''), 'none', stroke=c, stroke_width=w, stroke_linecap='round')


def mitten(s, x, y, a, ramp):
    L, D, B, H, G = ramp
    s.g(transform=f'translate({x} {y}) rotate({a})')
    s.path('M-9 4C-14 -8 -11 -22 0 -23C11 -22 13 -10 10 4Z', s.lin(-10, -20, 12, 4, (0, H), (.5, B), (1, D)), stroke=L, stroke_width=2.6)
    s.path('M9 -4C17 -12 22 -6 17 2C14 6 10 6 9 4Z', B, stroke=L, stroke_width=2.4)
    s.path('M-11 3H11V10H-11Z', '#ffffff', stroke=L, stroke_width=2.4)
    s.end()


def scarf(s, ramp, torn=False):
    L, D, B, H, G = ramp
    end = 'M-30 -80C-36 -66 -38 -52 -40 -38L-33 -41L-29 -35L-24 -40L-19 -34L-14 -74Z' if torn else 'M-30 -80C-36 -66 -38 -52 -39 -38L-18 -35C-17 -50 -15 -62 -10 -74Z'
    s.path(end, s.lin(-40, 0, -10, 0, (0, B), (1, D)), stroke=L, stroke_width=2.8)
    s.path('M-36.6 -60L-14 -56M-38.4 -48L-16 -45', 'none', stroke=G if not torn else H, stroke_width=4)
    d = 'M-42 -99C-22 -86 22 -86 42 -99C50 -92 49 -82 41 -77C20 -65 -20 -65 -41 -77C-49 -82 -50 -92 -42 -99Z'
    s.path(d, s.lin(0, -99, 0, -66, (0, H), (.5, B), (1, D)), stroke=L, stroke_width=2.8)
    s.g(clip_path=s.clip(d))
    s.path('M-30 -98L-34 -66M-10 -94L-11 -62M12 -94L13 -62M32 -98L36 -66', 'none', stroke=G if not torn else H, stroke_width=5, opacity=.9)
    s.end()


def plate(s, c):
    """Where the game writes the level's number."""
    s.ell(6, -43, 24, 22, c[0], stroke=c[1], stroke_width=2.2)
    s.path('M-13 -48C-10 -59 0 -63 9 -62', 'none', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.9)


def nose(s, d='M-6 -122C2 -126 18 -121 27 -112C17 -108 2 -108 -5 -111C-10 -113 -10 -120 -6 -122Z', marks='M3 -123q-2 3 0 5M11 -120q-2 3 -1 5M7 -109q1 -3 0 -4'):
    s.path(d, s.lin(0, -132, 4, -110, (0, CARROT[3]), (.5, CARROT[2]), (1, CARROT[1])), stroke=CARROT[0], stroke_width=2.6)
    s.path(marks, 'none', stroke=CARROT[0], stroke_width=1.8, stroke_linecap='round', opacity=.7)


def snowman(state):
    s = Svg(-100, -246, 200, 260)
    s.layer('ground')
    s.ell(4, -1, 72, 13, s.rad(4, -1, 72, (0, '#2a2468', .42), (.6, '#2a2468', .28), (1, '#2a2468', 0), sy=.18))
    bad, won, sulks = (state == name for name in ('wicked', 'won', 'sulking'))
    s.layer('arms')
    if bad:
        twig(s, 'M-46 -66C-64 -76 -72 -92 -74 -112', 'M-74 -110L-88 -122M-74 -112L-75 -130M-73 -108L-60 -122')
        twig(s, 'M46 -66C62 -74 72 -88 74 -104', 'M74 -102L64 -114')
        ball(s, 80, -122, 17, 16, .12)
        s.path('M62 -108L70 -110M66 -100L78 -104', 'none', stroke=WOOD[0], stroke_width=5.4, stroke_linecap='round')
    else:
        m = R['red'] if won else R['blue']
        for k in (-1, 1):
            twig(s, f'M{46 * k} -64C{58 * k} -70 {66 * k} -78 {71 * k} -90', '')
        mitten(s, -74, -92, -24, m)
        s.g(transform='scale(-1 1)')
        mitten(s, -74, -92, -24, m)
        s.end()
    s.layer('body')
    ball(s, 0, -48, 58, 49, .16 if bad else 0)
    if won:  # the prize on its ribbon
        pass
    else:
        plate(s, ('#d8ccff', '#6a4ab8') if bad else ('#dbe6ff', '#93a4e0'))
    s.layer('head')
    ball(s, 0, -131, 48, 46, .2 if bad else 0)
    s.layer('scarf')
    s.g(transform='translate(0 6)')
    scarf(s, PLUM if bad else R['red'] if won else R['blue'], bad)
    s.end()
    s.layer('face')
    if bad:
        s.path('M-42 -146C-24 -134 24 -134 42 -146C46 -138 47 -130 46 -124C20 -132 -20 -132 -46 -124C-47 -130 -46 -138 -42 -146Z', '#5a3fa0', opacity=.3)
        for k in (-1, 1):  # narrow eyes, lit from inside
            d = f'M{10 * k} -124C{14 * k} -136 {28 * k} -142 {35 * k} -139C{37 * k} -130 {30 * k} -120 {21 * k} -120C{16 * k} -120 {12 * k} -121 {10 * k} -124Z'
            s.path(d, s.lin(0, -140, 0, -120, (0, '#ff9a2a'), (.6, '#ffe24a'), (1, '#fffbb0')), stroke='#2a1040', stroke_width=3)
            s.ell(20 * k + 1, -128, 3.2, 5, '#2a1040')
            s.ell(20 * k - .2, -130, 1.2, 1.4, '#ffffff')
            b = f'M{6 * k} -130C{14 * k} -140 {26 * k} -149 {40 * k} -151'
            s.path(b, 'none', stroke='#2a1040', stroke_width=9, stroke_linecap='round')
            s.path(b, 'none', stroke='#6a4a8a', stroke_width=3, stroke_linecap='round', transform='translate(-.6 -1.2)')
        m = 'M-31 -107C-14 -102 14 -101 33 -110C33 -95 18 -85 0 -85C-16 -85 -29 -94 -31 -107Z'
        s.path(m, '#3a1040', stroke='#2a1040', stroke_width=3)
        s.g(clip_path=s.clip(m))
        s.path('M-34 -110L-24 -97L-17 -106L-9 -95L-1 -105L8 -95L16 -106L24 -97L36 -113Z', '#ffffff', stroke='#8a78c8', stroke_width=1.4)
        s.path('M-18 -84L-10 -93L-3 -85L5 -94L12 -85L20 -93L26 -84Z', '#e4e0ff', stroke='#8a78c8', stroke_width=1.2)
        s.end()
        s.path('M-34 -111Q-31 -110 -30 -106M36 -115Q33 -113 33 -109', 'none', stroke='#2a1040', stroke_width=3, stroke_linecap='round')
        nose(s, 'M-6 -122C2 -127 10 -122 16 -124C21 -126 25 -123 29 -118C22 -117 20 -112 14 -111C7 -109 0 -108 -5 -111C-10 -113 -10 -120 -6 -122Z', 'M2 -122q-2 3 0 5M10 -121q-2 3 -1 5')
    else:
        for k in (-1, 1):
            s.ell(31 * k, -112, 8.5, 5.4, '#ff8aa8', opacity=.55)
            if sulks:
                s.path(f'M{9 * k} -139L{31 * k} -147', stroke=COAL, stroke_width=6, stroke_linecap='round')
            if won:
                s.path(f'M{20 * k - 9} -125C{20 * k - 5} -137 {20 * k + 5} -137 {20 * k + 9} -125', 'none', stroke=COAL, stroke_width=5, stroke_linecap='round')
            else:
                s.ell(20 * k, -130, 8, 10.4, s.rad(20 * k, -126, 11, (0, '#5a4a9a'), (.7, COAL)), stroke=COAL, stroke_width=2)
                s.ell(20 * k - 2.6, -134, 3, 3.5, '#ffffff')
                s.ell(20 * k + 2.8, -126, 1.7, 1.8, '#ffffff', opacity=.9)
        if won:
            m = 'M-20 -104C-8 -101 10 -101 22 -105C23 -92 12 -85 1 -85C-11 -85 -19 -92 -20 -104Z'
            s.path(m, '#6a1438', stroke=COAL, stroke_width=3)
            s.g(clip_path=s.clip(m))
            s.ell(3, -85, 14, 9, '#ff6a86')
            s.path('M-24 -106C-8 -102 10 -102 26 -107V-101C10 -96 -8 -96 -24 -100Z', '#ffffff')
            s.end()
        elif sulks:
            s.path('M-15 -93C-8 -101 10 -101 17 -94', 'none', stroke=COAL, stroke_width=4, stroke_linecap='round')
        else:
            s.path('M-17 -102C-8 -92 9 -92 19 -102', 'none', stroke=COAL, stroke_width=3.6, stroke_linecap='round')
            s.path('M-20 -105Q-17 -104 -16 -100M22 -105Q19 -104 18 -100', 'none', stroke=COAL, stroke_width=2.8, stroke_linecap='round')
        nose(s)
    s.layer('hat')
    if bad:  # a dented bucket
        s.g(transform='translate(-3 -14) rotate(-11 0 -158)')
        I = ('#28305a', '#56639a', '#9fadd8', '#e8eefc', '#ffffff')
        d = 'M-42 -154L-29 -205C-20 -211 22 -211 30 -204L33 -190L27 -184L36 -176L42 -154C24 -143 -24 -143 -42 -154Z'
        s.path(d, s.lin(-40, 0, 42, 0, (0, I[3]), (.35, I[2]), (1, I[1])), stroke=I[0], stroke_width=3)
        s.path('M-38 -170C-20 -161 20 -161 39 -169M-32 -194C-18 -188 14 -188 29 -193', 'none', stroke=I[0], stroke_width=2.2, opacity=.7)
        s.path('M-47 -155C-26 -142 26 -142 47 -155C48 -149 46 -146 42 -144C20 -134 -20 -134 -42 -144C-46 -146 -48 -149 -47 -155Z', I[2], stroke=I[0], stroke_width=2.8)
        s.path('M-12 -186L-2 -178L-6 -170L4 -166', 'none', stroke=I[0], stroke_width=2.6, stroke_linecap='round')
        s.path('M-31 -203C-20 -217 20 -218 31 -203Q24 -195 16 -203Q8 -194 0 -203Q-9 -193 -17 -202Q-25 -196 -31 -203Z', '#ffffff', stroke=SNOW['line'], stroke_width=2)
        s.path(''.join(f'M{x - 3} -140Q{x - 1} -134 {x} {-140 + k}Q{x + 1} -134 {x + 3} -140Z' for x, k in ((-22, 13), (-12, 8), (24, 12))), '#dff2ff', stroke='#6a8ad0', stroke_width=1.4)
        s.end()
    elif won:  # a tall red hat with holly
        s.g(transform='translate(0 -13) rotate(6 0 -158)')
        L, D, B, H, G = R['red']
        s.path('M-34 -158C-30 -176 -37 -198 -40 -212C-18 -221 18 -221 40 -212C37 -198 30 -176 34 -158Z', s.lin(-38, 0, 38, 0, (0, H), (.3, B), (1, D)), stroke=L, stroke_width=3)
        s.ell(0, -213, 39.5, 7.4, mix(B, H, .4), stroke=L, stroke_width=2.6)
        s.path('M-34.5 -170C-16 -162 16 -162 34.5 -170L34 -158C16 -150 -16 -150 -34 -158Z', '#ffc84e', stroke='#7d3c0a', stroke_width=2.4)
        s.path('M-56 -159C-30 -144 30 -144 56 -159C60 -152 56 -148 50 -146C24 -136 -24 -136 -50 -146C-56 -148 -60 -152 -56 -159Z', s.lin(-50, 0, 50, 0, (0, H), (.4, B), (1, D)), stroke=L, stroke_width=3)
        s.path('M-28 -206C-27 -194 -25 -184 -26 -176', 'none', stroke='#ffffff', stroke_width=4, stroke_linecap='round', opacity=.6)
        holly(s, 22, -166, .92)
        s.end()
    else:  # a knitted cap
        L, D, B, H, G = R['blue']
        s.g(transform='translate(0 -13)')
        s.ell(2, -190, 12, 11, s.rad(-2, -194, 16, (0, '#ffffff'), (1, '#b4c4f2')), stroke='#3c447e', stroke_width=2.6)
        s.path('M-40 -152C-44 -182 -20 -188 0 -188C20 -188 44 -182 40 -152Z', s.rad(-14, -180, 62, (0, H), (.45, B), (1, D)), stroke=L, stroke_width=3)
        s.path('M-22 -184C-28 -174 -29 -164 -28 -154M0 -187V-154M22 -184C28 -174 29 -164 28 -154', 'none', stroke=D, stroke_width=2.6, opacity=.8)
        s.path('M-47 -156C-26 -143 26 -143 47 -156C50 -147 49 -141 45 -138C24 -127 -24 -127 -45 -138C-49 -141 -50 -147 -47 -156Z', s.lin(0, -156, 0, -128, (0, '#ffffff'), (1, '#c8d6f8')), stroke='#3c447e', stroke_width=2.8)
        s.path('M-34 -148L-33 -136M-20 -144V-131M-6 -142V-129M8 -142V-129M22 -144L21 -131M35 -148L34 -136', 'none', stroke='#9fb0e6', stroke_width=2, stroke_linecap='round')
        s.end()
    if won:
        s.layer('medal')
        s.path('M-10 -70L4 -48M22 -70L8 -48', 'none', stroke='#12501f', stroke_width=10)
        s.path('M-10 -70L4 -48M22 -70L8 -48', 'none', stroke='#46c245', stroke_width=6)
        s.ell(6, -38, 22, 22, s.rad(0, -46, 34, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=3)
        s.ell(6, -38, 16.4, 16.4, 'none', stroke='#fff0a0', stroke_width=1.8)
        s.path(roundpoly(star(13, 6.4, cx=6, cy=-38), 3), '#fffdf0', stroke='#a2520a', stroke_width=2)
        s.path(sparkle(-62, -150, 9) + sparkle(66, -164, 7) + sparkle(-52, -196, 6), '#ffe27a', stroke='#c8620a', stroke_width=1.6)
    s.save(f'newyear/snowman_{state}.svg')


# ---------------------------------------------------------------- decorations that can be won

def snow_globe():
    """2 x 2. The town's own cottage sits in it."""
    s = Iso(-86, -178, 180, 212)
    x, y = P(1, 1)
    s.layer('ground')
    s.ell(x + 8, y + 6, 66, 30, s.rad(x + 8, y + 6, 66, (0, DROP, .42), (.6, DROP, .28), (1, DROP, 0), sy=.46))
    s.layer('foot')
    side = s.lin(x - 50, 0, x + 50, 0, (0, WOOD[4]), (.35, WOOD[3]), (1, WOOD[1]))
    s.path(f'M{x - 52} {y - 4}V{y + 4}A52 26 0 0 0 {x + 52} {y + 4}V{y - 4}Z', side, stroke=WOOD[0], stroke_width=2.4)
    s.path(f'M{x - 44} {y - 26}L{x - 52} {y - 4}A52 26 0 0 0 {x + 52} {y - 4}L{x + 44} {y - 26}Z', side, stroke=WOOD[0], stroke_width=2.4)
    s.path(f'M{x - 51} {y - 1}A51 25.5 0 0 0 {x + 51} {y - 1}', 'none', stroke='#7d3c0a', stroke_width=5.6)
    s.path(f'M{x - 51} {y - 1.4}A51 25.5 0 0 0 {x + 51} {y - 1.4}', 'none', stroke='#ffc84e', stroke_width=3.2)
    for k in (-.62, -.22, .22, .62):
        star5(s, x + 47 * k, y + 11 - 12 * k * k, 6.4, False)
    s.layer('inside')
    cy = y - 70
    r = 57
    ball_ = circle(r, x, cy)
    s.path(ball_, s.rad(x - 10, cy - 10, 72, (0, '#d6f2ff'), (.55, '#8ac8f6'), (1, '#4a7fd0')), stroke='#2f5fa8', stroke_width=3)
    s.g(clip_path=s.clip(ball_))
    s.path(f'M{x - 60} {cy + 22}C{x - 36} {cy + 8} {x - 14} {cy + 20} {x + 4} {cy + 14}C{x + 26} {cy + 8} {x + 44} {cy + 18} {x + 60} {cy + 12}V{cy + 62}H{x - 60}Z', s.lin(0, cy + 8, 0, cy + 56, (0, '#ffffff'), (1, '#b4c8f4')), stroke='#8fa4dc', stroke_width=1.6)
    for a, k in ((-36, .62), (36, .74)):
        s.g(transform=f'translate({x + a} {cy + 26}) scale({k})')
        for q, w, h in ((-6, 20, 26), (-22, 16, 24), (-37, 11, 22)):
            tier(s, 0, q, w, h, 3)
        s.end()
    # the cottage
    s.g(transform=f'translate({x - 1} {cy + 37}) scale(.92)')
    s.path('M-20 -12L0 0V-22L-10 -44L-20 -34Z', s.lin(0, -40, 0, 0, (0, '#fff4d8'), (1, '#f3d3a0')), stroke='#6b3a2c', stroke_width=1.8)
    s.path('M0 0L26 -15V-36L0 -22Z', '#cf9c84', stroke='#6b3a2c', stroke_width=1.8)
    s.path('M-11 -46L3 -19L31 -35L17 -62Z', s.lin(0, -60, 10, -20, (0, '#ffffff'), (.55, '#dfe8fd'), (.58, '#d9603f'), (1, '#a53a38')), stroke='#5c1a26', stroke_width=2)
    s.path('M-11 -47L-24 -31M-11 -47L3 -20', 'none', stroke='#ffffff', stroke_width=4, stroke_linecap='round')
    s.path('M-11 -7V-18A4 4 0 0 1 -4 -15V-3Z', '#4a7fd0', stroke='#1c2a5e', stroke_width=1.5)
    s.path('M8 -10V-19L17 -24V-15Z', '#ffd76a', stroke='#fff0c8', stroke_width=2.2, paint_order='stroke')
    s.path('M14 -52V-64L20 -67V-57Z', '#8c8fb6', stroke='#3b3a68', stroke_width=1.6)
    s.end()
    rnd = random.Random(3)
    s.dots([(x + rnd.uniform(-50, 50), cy + rnd.uniform(-52, 34)) for _ in range(30)], 1.7, '#ffffff')
    s.end()
    s.layer('glass')
    s.path(ball_, s.rad(x - 18, cy - 22, 78, (0, '#ffffff', 0), (.72, '#ffffff', 0), (1, '#2a4aa8', .42)))
    s.path(f'M{x - 44} {cy - 8}C{x - 44} {cy - 28} {x - 30} {cy - 44} {x - 10} {cy - 47}C{x - 24} {cy - 36} {x - 34} {cy - 22} {x - 36} {cy - 4}C{x - 38} {cy + 2} {x - 43} {cy} {x - 44} {cy - 8}Z', '#ffffff', opacity=.85)
    s.ell(x - 38, cy + 13, 3.6, 5, '#ffffff', opacity=.7)
    s.path(f'M{x + 22} {cy + 46}C{x + 38} {cy + 36} {x + 47} {cy + 22} {x + 49} {cy + 6}', 'none', stroke='#ffffff', stroke_width=3.4, stroke_linecap='round', opacity=.6)
    s.path(f'M{x - 44} {y - 27}A44 20 0 0 0 {x + 44} {y - 27}', 'none', stroke='#7d3c0a', stroke_width=7.4, stroke_linecap='round')
    s.path(f'M{x - 44} {y - 27.4}A44 20 0 0 0 {x + 44} {y - 27.4}', 'none', stroke='#ffc84e', stroke_width=4.4, stroke_linecap='round')
    holly(s, x, y - 8, .8)
    s.save('newyear/d_snowGlobe.svg')


ROOF['ginger'] = ('#5a2410', '#a4521c', '#d8843a', '#f0ac62', '#ffdca0')


def gingerbread():
    """2 x 2. Its icing is drawn here, not laid by winter.py."""
    s = Iso(-86, -176, 180, 208)
    G_ = dict(L=('#eeb06a', '#d08a42'), R=('#c07a3c', '#9a5a2a'), line='#5a2410')
    ice = '#fffaf4'
    x0, y0, x1, y1 = .38, .38, 1.62, 1.62
    s.layer('shadow')
    s.shadow(x0, y0, x1, y1, .4)
    heap(s, *P(1, 1), 74, 36, 6)
    s.layer('walls')
    s.wall('L', x0, y0, x1, y1, 0, 44, G_)
    s.wall('R', x0, y0, x1, y1, 0, 44, G_)

    def icing(d, w=3.2):
        s.path(d, 'none', stroke='#c88a6a', stroke_width=w + 1.8, stroke_linecap='round')
        s.path(d, 'none', stroke=ice, stroke_width=w, stroke_linecap='round')
    s.flat('R', x0, y0)
    for a in (12, 33):
        s.path(f'M{a - 6} -17V-33H{a + 6}V-17Z', s.lin(0, -33, 0, -17, (0, '#ffd76a'), (1, '#ffb13d')), stroke=ice, stroke_width=3, paint_order='stroke')
        s.path(f'M{a} -17V-33M{a - 6} -25H{a + 6}', 'none', stroke=ice, stroke_width=1.8)
    icing('M1 -3q3.6 -5 7.2 0t7.2 0t7.2 0t7.2 0t7.2 0t6.6 0', 2.6)
    s.dots([(22.5, -12), (4, -12), (41, -12)], 2.8, '#ff5a6a', '#6b0f2b', .9)
    s.end()
    s.flat('L', x0, y0)
    s.path('M-31 0V-22A8.5 8.5 0 0 1 -14 -22V0Z', '#7c3a1c', stroke='#5a2410', stroke_width=2)
    icing('M-33 -1V-22A10.5 10.5 0 0 1 -12 -22V-1', 3)
    s.dots([(-18, -12)], 1.8, '#ffd24a', '#7d3c0a', .8)
    s.dots([(-7, -10), (-38, -10)], 2.8, '#5ff09a', '#12502f', .9)
    icing('M-2 -40q-3.6 5 -7 0t-7 0t-7 0t-7 0t-7 0t-6 0', 2.4)
    s.end()
    s.layer('roof')

    def heart():
        s.flat('L', x0, y0)
        s.path('M-22 -52C-32 -60 -29 -68 -22 -64C-15 -68 -12 -60 -22 -52Z', '#f0304a', stroke=ice, stroke_width=4, paint_order='stroke')
        s.end()
    s.gable(x0, y0, x1, y1, 44, 56, 'x', .2, 'ginger', 5, 6, trim=('#5a2410', '#a4521c', '#fff4ec', '#fffaf4', '#f3c582'), mat=G_, deco=heart)
    s.layer('sweets')
    a, b = s.apex, None
    for k in range(5):
        u = k / 4
        p = (a[0] + (36 * (x1 - x0)) * u, a[1] - 21 * (x1 - x0) * u - 5)
        bauble_ = BULBS[k]
        s.ell(p[0], p[1], 5.2, 5, s.rad(p[0] - 1.6, p[1] - 2, 8, (0, '#ffffff'), (.35, bauble_), (1, mix(bauble_, '#3a1040', .3))), stroke='#5a1a3a', stroke_width=1.5)
    for q, hgt in ((P(.3, 1.86), 42), (P(1.86, .3), 42)):
        d = f'M{n(q[0])} {n(q[1])}V{n(q[1] - hgt)}c0 -13 -15 -13 -15 -2'
        s.path(d, 'none', stroke='#6b0f2b', stroke_width=9.4, stroke_linecap='round')
        s.path(d, 'none', stroke='#ffffff', stroke_width=6.2, stroke_linecap='round')
        s.path(d, 'none', stroke='#f0304a', stroke_width=6.2, stroke_dasharray='5.4 6.4')
    write('newyear/d_gingerHouse.svg', dress(s.text(), 'ginger'))


def cocoa():
    """2 x 2. A cup as high as a house, always warm."""
    s = Iso(-92, -216, 190, 250)
    x, y = P(1, 1)
    s.layer('ground')
    s.ell(x + 10, y + 6, 74, 32, s.rad(x + 10, y + 6, 74, (0, DROP, .42), (.6, DROP, .28), (1, DROP, 0), sy=.44))
    s.ell(x, y + 2, 68, 33, s.lin(x - 60, 0, x + 60, 0, (0, '#ffffff'), (.5, '#dfe6ff'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=2.4)
    s.ell(x, y - 2, 66, 31, '#f6f8ff', stroke='#3c447e', stroke_width=1.8)
    s.ell(x, y - 1, 47, 21, '#c3cef2')
    s.layer('handle')
    d = f'M{x + 46} {y - 66}C{x + 84} {y - 74} {x + 82} {y - 24} {x + 38} {y - 20}'
    for w, c in ((19, '#6b0f2b'), (13.6, '#d01c3e'), (4, '#ff8a5e')):
        s.path(d, 'none', stroke=c, stroke_width=w, stroke_linecap='round', **(dict(transform='translate(-1 -2.4)') if w == 4 else {}))
    s.layer('cup')
    cup = f'M{x - 54} {y - 84}C{x - 54} {y - 40} {x - 48} {y - 16} {x - 34} {y - 4}A36 15 0 0 0 {x + 34} {y - 4}C{x + 48} {y - 16} {x + 54} {y - 40} {x + 54} {y - 84}Z'
    s.path(cup, s.lin(x - 54, 0, x + 54, 0, (0, '#ff8a6a'), (.3, '#f0304a'), (1, '#9a0f3a')), stroke='#6b0f2b', stroke_width=2.8)
    s.g(clip_path=s.clip(cup))
    z = lambda k, a: 'M' + 'L'.join(f'{n(x - 60 + i * 10)} {n(y - k + (a if i % 2 else 0) + 12 - .0034 * (i * 10 - 60) ** 2)}' for i in range(13))
    for k in (62, 26):
        s.path(z(k, 7), 'none', stroke='#fff6e8', stroke_width=4)
    for i in range(-2, 3):
        c = (x + i * 21, y - 33 - abs(i) * abs(i) * 1.4)
        s.path(''.join(f'M{n(c[0] - 8 * math.cos(a))} {n(c[1] - 8 * math.sin(a))}L{n(c[0] + 8 * math.cos(a))} {n(c[1] + 8 * math.sin(a))}' for a in (0, 1.047, 2.094)), 'none', stroke='#fff6e8', stroke_width=3, stroke_linecap='round')
    s.end()
    s.path(f'M{x - 46} {y - 70}C{x - 46} {y - 48} {x - 42} {y - 30} {x - 36} {y - 20}', 'none', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.7)
    s.layer('cocoa')
    s.ell(x, y - 85, 55, 25, '#fff0dc', stroke='#6b0f2b', stroke_width=2.6)
    s.ell(x, y - 83, 47, 20, s.lin(x - 40, y - 100, x + 40, y - 66, (0, '#a4603a'), (1, '#5a2814')), stroke='#4a1c10', stroke_width=1.8)
    s.path(f'M{x - 36} {y - 80}q14 -8 26 -1t30 -4', 'none', stroke='#e0a878', stroke_width=3, stroke_linecap='round', opacity=.8)
    for a, b, k, c in ((-22, -92, 0, '#ffffff'), (20, -95, 8, '#ffd0de'), (0, -80, -6, '#ffffff'), (28, -81, 14, '#ffffff'), (-4, -101, 3, '#ffd0de')):
        s.g(transform=f'translate({x + a} {y + b}) rotate({k})')
        s.path('M-11 4V-9A11 5 0 0 1 11 -9V4A11 5 0 0 1 -11 4Z', s.lin(-11, 0, 11, 0, (0, '#ffffff'), (1, mix(c, '#c89ac0', .4))), stroke='#8a5a7a', stroke_width=2)
        s.ell(0, -9, 11, 5, c, stroke='#8a5a7a', stroke_width=1.6)
        s.end()
    s.layer('steam')
    for a, k in ((-18, 1), (8, 1.25), (30, .8)):
        d = turn('M0 0C-14 -14 12 -22 0 -38C-8 -48 6 -54 4 -62', 0, x + a, y - 108, k)
        s.path(d, 'none', stroke='#ffffff', stroke_width=8 * k, stroke_linecap='round', opacity=.35)
        s.path(d, 'none', stroke='#ffffff', stroke_width=3.4 * k, stroke_linecap='round', opacity=.75)
    s.save('newyear/d_cocoaCup.svg')


def button():
    """The event's button: icon_event_newyear beside icon_event_fair, and round as the map's bubble needs it."""
    s = Svg(-32, -32, 64, 64)
    s.layer('icon')
    s.g(transform='translate(0 -.6) scale(.93)')
    s.path(circle(21, 0, 3), SHADOW, opacity=.26)
    for w, c in ((13.6, '#12502f'), (9, '#2f9a4c')):
        s.path(circle(20.5, 0, 1), 'none', stroke=c, stroke_width=w)
    s.path(''.join(f'M{n(20.5 * math.cos(a) - 3 * math.cos(a - .5))} {n(1 + 20.5 * math.sin(a) - 3 * math.sin(a - .5))}l{n(5 * math.cos(a - .5))} {n(5 * math.sin(a - .5))}' for a in [i * math.tau / 18 for i in range(18)]), 'none', stroke='#a6ec58', stroke_width=2, stroke_linecap='round')
    s.ell(0, 3, 16, 14.6, s.rad(-5, -3, 26, (0, '#ffffff'), (.5, '#e6ecff'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=4.6, paint_order='stroke')
    s.dots([(-6, 1), (6, 1)], 2.5, COAL)
    s.dots([(-6.8, .1), (5.2, .1)], .9, '#ffffff')
    s.path('M-7 9.4Q0 16 8 9.4', 'none', stroke=COAL, stroke_width=2, stroke_linecap='round')
    s.path('M-2 4C1 2.6 6 4.4 9 7.2C6 8.4 1 8.4 -2 7.4Z', CARROT[2], stroke=CARROT[0], stroke_width=1.6)
    s.dots([(-10.4, 7.4), (10.8, 10)], 1.7, '#ffa0b4')
    s.g(transform='rotate(-8 0 -8)')
    L, D, B, H, G = R['red']
    s.path('M-11 -9L-12.6 -26C-5 -29.4 5 -29.4 12.6 -26L11 -9Z', s.lin(-12, 0, 12, 0, (0, H), (.35, B), (1, D)), stroke=L, stroke_width=2.4)
    s.path('M-11 -14.6C-4 -12 4 -12 11 -14.6V-9C4 -6.6 -4 -6.6 -11 -9Z', '#ffc84e', stroke='#7d3c0a', stroke_width=1.5)
    s.path('M-18 -10C-9 -4.6 9 -4.6 18 -10C19 -6 17 -4.6 15 -4C6 -.6 -6 -.6 -15 -4C-17 -4.6 -19 -6 -18 -10Z', B, stroke=L, stroke_width=2.2)
    s.end()
    s.dots([(-19, 10), (-20, -6), (19, -8), (20.4, 6)], 2.6, '#f0304a', '#6b0f2b', 1)
    bow(s, 0, 21.5, .62, R['gold'])
    s.end()
    s.save('ui/icon_event_newyear.svg')


# ---------------------------------------------------------------- the event's window

WIN = (1140, 650)


def fir(s, x, y, k, dark=0):
    """A plain fir for the distance."""
    a, b, c = (mix(q, '#3a3a98', dark) for q in ('#3f9a8a', '#1f5a6a', '#ffffff'))
    for q, w, h in ((0, 34, 46), (-28, 27, 42), (-54, 19, 38)):
        d = f'M{n(x)} {n(y + (q - h) * k)}L{n(x + w * k)} {n(y + q * k)}Q{n(x + w * .5 * k)} {n(y + (q + 8) * k)} {n(x)} {n(y + (q + 3) * k)}Q{n(x - w * .5 * k)} {n(y + (q + 8) * k)} {n(x - w * k)} {n(y + q * k)}Z'
        s.path(d, s.lin(x - w * k, 0, x + w * k, 0, (0, a), (1, b)), stroke=mix('#123a52', '#3a3a98', dark), stroke_width=1.8)
        s.path(f'M{n(x)} {n(y + (q - h) * k)}L{n(x - w * .96 * k)} {n(y + (q - 1) * k)}Q{n(x - w * .62 * k)} {n(y + q * k)} {n(x - w * .5 * k)} {n(y + (q - h * .3) * k)}Q{n(x - w * .2 * k)} {n(y + (q - h * .22) * k)} {n(x)} {n(y + (q - h) * k)}Z', c)


def hut(s, x, y, k, roof_):
    """A house far away, its windows lit."""
    s.g(transform=f'translate({x} {y}) scale({k})')
    s.path('M-20 0V-22L-8 -42L4 -22V0Z', '#b8a0d0', stroke='#3a2a6a', stroke_width=1.8)
    s.path('M4 0V-22H34V0Z', '#8a78b8', stroke='#3a2a6a', stroke_width=1.8)
    s.path('M-8 -44L6 -20H38L25 -44Z', roof_, stroke='#3a2a6a', stroke_width=1.8)
    s.path('M-24 -20L-8 -46H25L34 -30Q28 -24 23 -31Q17 -24 11 -31Q5 -26 1 -33L-8 -42L-21 -18Z', '#f4f7ff', stroke='#8f9ce0', stroke_width=1.4)
    s.path('M-12 -4V-15H-4V-4ZM10 -6V-15H17V-6ZM23 -6V-15H30V-6Z', '#ffd76a', stroke='#ffb13d', stroke_width=1.4)
    s.path('M-8 -10m-18 0a18 14 0 1 0 36 0a18 14 0 1 0 -36 0M20 -10m-18 0a18 14 0 1 0 36 0a18 14 0 1 0 -36 0', '#ffc94a', opacity=.16)
    s.end()


def window_back():
    """Winter night, the stand for the decoration in the middle and the orbit of the prizes (centre 570, 232; half axes 330 and 84); snowmen stand at y = 600."""
    w, h = WIN
    s = Svg(0, 0, w, h)
    s.g(clip_path=s.clip(rr(26, 26, w - 52, h - 52, 30)))
    s.layer('sky')
    s.path(rr(26, 26, w - 52, h - 52, 30), s.lin(0, 26, 0, 430, (0, '#1c1458'), (.45, '#3a36a4'), (.8, '#7f78e0'), (1, '#c8a8f0')))
    for d, c in (('M-20 180C180 40 330 190 560 96S900 10 1180 150V210C920 90 780 140 590 170S240 170 -20 290Z', '#5ff0c8'), ('M-20 110C220 10 380 120 620 50S960 40 1180 70V110C900 80 760 90 640 110S260 120 -20 190Z', '#8ac8ff')):
        s.path(d, s.lin(0, 20, 0, 260, (0, c, 0), (.5, c, .26), (1, c, 0)))
    r = random.Random(11)
    s.dots([(r.uniform(40, w - 40), r.uniform(44, 250)) for _ in range(70)], 1.2, '#e8e4ff')
    s.path(''.join(sparkle(r.uniform(50, w - 50), r.uniform(60, 230), r.uniform(4, 8)) for _ in range(16)), '#fff6d0')
    s.layer('hills')
    s.path('M0 330C120 270 220 262 330 300C430 250 560 262 660 296C780 240 900 250 980 288C1040 268 1100 270 1140 290V460H0Z', s.lin(0, 250, 0, 400, (0, '#aab4f4'), (1, '#7f8ce0')), stroke='#5a5fc0', stroke_width=2)
    for x, y, k, c in ((190, 300, .8, '#c04a5a'), (252, 312, .95, '#4a6fd0'), (322, 318, .8, '#8159c0'), (820, 296, .8, '#35a69c'), (884, 306, 1, '#c04a5a'), (955, 312, .82, '#dfa63a')):
        hut(s, x, y, k, c)
    for x, y, k, q in ((120, 318, .8, .45), (152, 326, .6, .5), (382, 326, .7, .45), (408, 330, .52, .5), (760, 318, .75, .45), (732, 326, .55, .5), (1010, 318, .8, .4), (1042, 326, 1, .35)):
        fir(s, x, y, k, q)
    s.path('M0 372C160 318 300 344 420 352C520 330 640 332 740 352C860 332 1010 330 1140 366V650H0Z', s.lin(0, 330, 0, 640, (0, '#f4f6ff'), (.35, '#d0dafc'), (1, '#8f9ff0')), stroke='#8a96e0', stroke_width=2.4)
    for x, y, k in ((62, 420, 1.9), (122, 398, 1.3), (1082, 420, 1.9), (1020, 396, 1.3)):
        s.ell(x + 8, y + 3, 36 * k, 8 * k, '#4a4ab8', opacity=.26)
        fir(s, x, y, k, .04)
        bulbs(s, [(x + a * k, y + b * k) for a, b in ((-20, -6), (-2, -2), (17, -6), (-13, -34), (6, -32), (0, -60))], 1.7 * k, int(x) % 5)
    s.path('M40 470Q200 436 380 462M760 458Q930 430 1100 468M300 500Q420 488 500 496M640 496Q760 484 860 500', 'none', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.7)
    s.layer('stand')
    cx, cy = 570, 330
    s.ell(cx, 210, 300, 220, s.rad(cx, 210, 300, (0, '#fffdf0', .95), (.3, '#ffe0f4', .6), (.65, '#e0b0ff', .22), (1, '#c8a0ff', 0), sy=.73))
    ray = ''.join(f'M{cx} 236L{n(cx + 420 * math.cos(a - .07))} {n(236 + 420 * math.sin(a - .07))}L{n(cx + 420 * math.cos(a + .07))} {n(236 + 420 * math.sin(a + .07))}Z' for a in [i * math.tau / 16 for i in range(16)])
    s.path(ray, s.rad(cx, 236, 330, (0, '#ffffff', .4), (.6, '#f4d8ff', .2), (1, '#e0c0ff', 0)))
    s.ell(cx + 6, cy + 34, 166, 34, '#3a3aa8', opacity=.26)
    for dy, rx, ry, hh in ((22, 150, 37, 20), (0, 118, 30, 20)):
        s.path(f'M{cx - rx} {cy + dy}V{cy + dy + hh}A{rx} {ry} 0 0 0 {cx + rx} {cy + dy + hh}V{cy + dy}Z', s.lin(cx - rx, 0, cx + rx, 0, (0, ICE[3]), (.3, '#ffffff'), (.6, ICE[2]), (1, ICE[1])), stroke=ICE[0], stroke_width=2.8)
        s.path(''.join(f'M{n(cx + rx * math.cos(a))} {n(cy + dy + 5 + ry * math.sin(a))}v{hh - 7}' for a in [math.pi * (k + .5) / 9 for k in range(9)]), 'none', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.75)
        s.ell(cx, cy + dy, rx, ry, s.rad(cx - 20, cy + dy - 8, rx * 1.2, (0, '#ffffff'), (1, '#bfe0fb'), sy=.28), stroke=ICE[0], stroke_width=2.6)
        s.ell(cx, cy + dy, rx - 7, ry - 4, 'none', stroke='#ffc84e', stroke_width=3)
    s.layer('orbit')
    q = [(570 + 330 * math.cos(a), 232 + 84 * math.sin(a)) for a in [i * math.tau / 90 for i in range(90)]]
    s.dots([p for i, p in enumerate(q) if i % 3], 1.7, '#ffe9a8')
    s.path(''.join(sparkle(*p, 5 + i % 2 * 2) for i, p in enumerate(q[::3])), '#fffdf0', stroke='#ffc84e', stroke_width=.9)
    s.close()
    s.end()
    s.save('newyear/newyear_window_back.svg')


def bell(s, x, y, a, k=1):
    s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
    s.ell(0, 31, 6, 6, '#ffc84e', stroke='#7d3c0a', stroke_width=2.4)
    s.path('M0 -2C14 -2 16 12 18 20C19 25 24 27 24 31C12 36 -12 36 -24 31C-24 27 -19 25 -18 20C-16 12 -14 -2 0 -2Z', s.lin(-20, 0, 22, 20, (0, '#fff2a0'), (.4, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.8)
    s.path('M-20 25C-8 29 8 29 20 25', 'none', stroke='#a2520a', stroke_width=2.4)
    s.path('M-10 20C-10 10 -7 4 -2 3', 'none', stroke='#fffdf0', stroke_width=3.4, stroke_linecap='round')
    s.end()


def window_frame():
    """Lies over the back; the middle is open. Stretches no further than its own size."""
    w, h = WIN
    s = Svg(-40, -50, w + 80, h + 90)
    s.layer('frame')
    ring = lambda a, b, ra, rb: rr(a, a, w - 2 * a, h - 2 * a, ra) + rr(b, b, w - 2 * b, h - 2 * b, rb)
    s.path(ring(4, 34, 44, 22), SHADOW, opacity=.3, fill_rule='evenodd', transform='translate(0 9)')
    s.path(ring(2, 34, 46, 22), s.lin(0, 0, 0, h, (0, WOOD[4]), (.12, WOOD[3]), (.8, '#b8702f'), (1, WOOD[1])), stroke=WOOD[0], stroke_width=3.4, fill_rule='evenodd')
    s.path(rr(9, 9, w - 18, h - 18, 40), 'none', stroke='#ffe0a0', stroke_width=2, opacity=.7)
    e = rr(27, 27, w - 54, h - 54, 27)
    for k, c, q in ((16, '#6b0f2b', {}), (11, '#ffffff', {}), (11, '#ee2c48', dict(stroke_dasharray='17 17')), (2.4, '#ffffff', dict(transform='translate(-1 -2.6)', opacity=.55))):
        s.path(e, 'none', stroke=c, stroke_width=k, **q)
    s.layer('feet')
    r = random.Random(6)
    for x, m in ((6, 1), (w - 6, -1)):  # snow in the lower corners
        s.path(f'M{x - 22 * m} {h + 8}C{x - 26 * m} {h - 60} {x + 20 * m} {h - 84} {x + 44 * m} {h - 52}C{x + 66 * m} {h - 62} {x + 96 * m} {h - 44} {x + 104 * m} {h - 22}C{x + 140 * m} {h - 26} {x + 160 * m} {h - 4} {x + 156 * m} {h + 8}C{x + 110 * m} {h + 20} {x + 10 * m} {h + 20} {x - 22 * m} {h + 8}Z', s.lin(0, h - 70, 0, h + 16, (0, '#ffffff'), (1, '#b9c8f6')), stroke=SNOW['line'], stroke_width=2.6)
        s.path(f'M{x + 4 * m} {h - 40}Q{x + 16 * m} {h - 52} {x + 30 * m} {h - 44}M{x + 60 * m} {h - 30}Q{x + 74 * m} {h - 38} {x + 86 * m} {h - 28}', 'none', stroke='#b9c8f6', stroke_width=3.6, stroke_linecap='round')
        holly(s, x + 30 * m, h - 8, 1.5)
    s.layer('icicles')
    d = ''
    x = 70
    while x < w - 70:
        k = r.uniform(12, 36)
        b = r.uniform(4, 7)
        d += f'M{n(x - b)} 33Q{n(x - b * .4)} {n(33 + k * .5)} {n(x)} {n(33 + k)}Q{n(x + b * .4)} {n(33 + k * .5)} {n(x + b)} 33Z'
        x += r.uniform(13, 34)
    s.path(d, s.lin(0, 33, 0, 66, (0, '#ffffff'), (1, '#9fd4fb')), stroke='#5f94dc', stroke_width=1.6)
    s.layer('snow')
    top, low, x = 'M14 16', [], 14
    while x < w - 30:
        st = min(r.uniform(60, 120), w - 14 - x)
        top += f'C{n(x + st * .2)} {n(-14 - r.uniform(0, 14))} {n(x + st * .8)} {n(-14 - r.uniform(0, 14))} {n(x + st)} {n(-6 if x + st < w - 30 else 16)}'
        x += st
    back, x = '', w - 14
    while x > 30:
        st = min(r.uniform(34, 66), x - 14)
        back += f'C{n(x - st * .1)} {n(r.uniform(30, 44))} {n(x - st * .9)} {n(r.uniform(30, 44))} {n(x - st)} {n(19 if x - st > 30 else 16)}'
        x -= st
    s.path(top + back + 'Z', s.lin(0, -20, 0, 38, (0, '#ffffff'), (.6, '#f0f4ff'), (1, '#b9c8f6')), stroke=SNOW['line'], stroke_width=2.8)
    s.layer('garland')
    K = 6
    for side in (0, 1):
        for i in range(3):
            a = 62 + i * 108 if not side else w - 62 - i * 108
            b = a + (108 if not side else -108)
            f = lambda u: (a + (b - a) * u, 14 + 92 * u * (1 - u))
            line = 'M' + 'L'.join(pt(f(k / 10)) for k in range(11))
            for q, c in ((19, '#0f4a34'), (14, '#1f7a46'), (6, '#46b24a')):
                s.path(line, 'none', stroke=c, stroke_width=q, stroke_linecap='round')
            s.path(''.join(f'M{n(f(k / 14)[0] - 5)} {n(f(k / 14)[1] + 6)}l4 -7M{n(f(k / 14)[0] + 1)} {n(f(k / 14)[1] - 7)}l5 5' for k in range(1, 14)), 'none', stroke='#a6ec58', stroke_width=2, stroke_linecap='round', opacity=.9)
            bulbs(s, [f((k + .5) / 5) for k in range(5)], 4.2, i)
            bauble(s, f(.5)[0], f(.5)[1] + 24, 12, (R['red'], R['gold'], R['blue'])[i])
        for i in (1, 2):
            x = 62 + i * 108 if not side else w - 62 - i * 108
            bow(s, x, 13, 1.15, R['red'])
    for x, m in ((44, 1), (w - 44, -1)):
        bell(s, x - 15 * m, 22, 16 * m, 1.25)
        bell(s, x + 17 * m, 24, -14 * m, 1.25)
        holly(s, x, 16, 1.7)
    s.save('newyear/newyear_window_frame.svg')


def prize():
    """The glass ball in which a prize circles: its back, and the glass that lies over the icon."""
    for part in ('back', 'glass'):
        s = Svg(-54, -68, 108, 128)
        s.layer(part)
        if part == 'back':
            s.path('M-9 -42V-54H9V-42Z', s.lin(-9, 0, 9, 0, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.4)
            s.path('M-5 -54C-8 -66 8 -66 5 -54', 'none', stroke='#7d3c0a', stroke_width=3.4)
            s.ell(0, 2, 44, 44, s.rad(-12, -12, 62, (0, '#ffffff', .95), (.45, '#cfe6ff', .85), (1, '#6a8af0', .9)), stroke='#2f4fa8', stroke_width=3)
            s.path('M-38 20C-24 12 -8 20 4 16C18 12 30 18 38 16C32 36 16 44 0 44C-16 44 -30 36 -38 20Z', '#ffffff', opacity=.9)
        else:
            s.path('M-34 -2C-34 -20 -22 -34 -6 -36C-18 -28 -26 -16 -27 0C-28 5 -34 5 -34 -2Z', '#ffffff', opacity=.9)
            s.ell(-29, 13, 3, 4, '#ffffff', opacity=.8)
            s.path('M18 36C30 30 37 20 39 8', 'none', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.75)
        s.save(f'newyear/newyear_prize_{part}.svg')


def main():
    festive_tree()
    great_tree()
    lantern()
    garlands()
    flakes()
    sleigh()
    for state in ('waiting', 'sulking', 'wicked', 'won'):
        snowman(state)
    snow_globe()
    gingerbread()
    cocoa()
    button()
    window_back()
    window_frame()
    prize()


if __name__ == '__main__':
    main()
