"""Grass, the 47 road joins, trees, bush, lantern, fence."""
from iso import *
# cell coordinates, centre = 0,0
C = lambda u, v: (36 * (u - v), -21 * (u + v))
# ---------- grass

def grass(name, seed, base='#8fce52', c1='#a6de63', c2='#7cc04a', fl=0):
    r = random.Random(seed)
    s = Svg(-37, -22, 74, 44)
    s.layer('grass')
    d = 'M0 -21.6L36.8 0L0 21.6L-36.8 0Z'
    s.path(d, base)
    c = c1 if seed % 2 else c2
    s.ell(0, 0, 30, 17, s.rad(0, 0, 30, (0, c, 0.5), (1, c, 0), sy=0.57))
    bl = ''
    for _ in range(4):
        u, v = (r.uniform(-0.36, 0.36), r.uniform(-0.36, 0.36))
        x, y = C(u, v)
        bl += f'M{n(x - 2.6)} {n(y - 2)}L{n(x - 0.8)} {n(y)}L{n(x)} {n(y - 3.4)}L{n(x + 0.9)} {n(y)}L{n(x + 2.8)} {n(y - 2.2)}'
    s.path(bl, 'none', stroke='#6cb444', stroke_width=1.1, stroke_linecap='round', stroke_linejoin='round', opacity=0.8)
    if fl:
        ps = [C(r.uniform(-0.33, 0.33), r.uniform(-0.33, 0.33)) for _ in range(3)]
        s.dots(ps, 1.7, fl, '#4d8f34', 0.5)
        s.dots(ps, 0.7, '#ffd23c')
    s.save('town/' + name)
grass('ground_grass_a.svg', 1)
grass('ground_grass_b.svg', 2)
grass('ground_grass_c.svg', 5, fl='#ffffff')
# ---------- roads: all 47 joins
W = 0.37
RO = 0.2
RI = 0.11
SB = ((8, (1, 0)), (4, (0, -1)), (2, (-1, 0)), (1, (0, 1)))
# corner bit, direction, x side, y side
CB = ((8, (1, 1), 8, 1), (4, (1, -1), 8, 4), (2, (-1, -1), 2, 4), (1, (-1, 1), 2, 1))

def joined(side, corner, E=0.512):
    """Area and rim of a ground that goes on to the joined sides and corners."""
    fill = ''
    edge = ''
    for b, (sx, sy), xs, ys in CB:
        X, Y, D = (bool(side & xs), bool(side & ys), bool(corner & b))
        p = lambda u, v: pt(C(sx * u, sy * v))
        # points from the x axis (v=0) to the y axis (u=0)
        if X and Y and D:
            f = [('L', p(E, 0)), ('L', p(E, E)), ('L', p(0, E))]
            e = ''
        elif X and Y:
            f = [('L', p(E, 0)), ('L', p(E, W)), ('L', p(W + RI, W)), ('Q', p(W, W) + ' ' + p(W, W + RI)), ('L', p(W, E)),
                ('L', p(0, E))]
            e = f'M{p(E, W)}L{p(W + RI, W)}Q{p(W, W)} {p(W, W + RI)}L{p(W, E)}'
        elif X:
            f = [('L', p(E, 0)), ('L', p(E, W)), ('L', p(0, W))]
            e = f'M{p(E, W)}L{p(0, W)}'
        elif Y:
            f = [('L', p(W, 0)), ('L', p(W, E)), ('L', p(0, E))]
            e = f'M{p(W, 0)}L{p(W, E)}'
        else:
            f = [('L', p(W, 0)), ('L', p(W, W - RO)), ('Q', p(W, W) + ' ' + p(W - RO, W)), ('L', p(0, W))]
            e = f'M{p(W, 0)}L{p(W, W - RO)}Q{p(W, W)} {p(W - RO, W)}L{p(0, W)}'
        fill += 'M0 0' + ''.join((a + b for a, b in f)) + 'Z'
        edge += e
    return fill, edge

def road(side, corner):
    s = Svg(-37, -22, 74, 44)
    fill, edge = joined(side, corner)
    s.layer('road')
    s.path(fill, '#dcb478', stroke='#dcb478', stroke_width=0.5)
    s.layer('stones')
    r = random.Random(7)
    st = []
    inside = lambda u, v: abs(u) < W - 0.06 and abs(v) < W - 0.06 or any((side & b and u * dx + v * dy > 0 and (abs(u * dy + v * dx) < W - 0.06) for b,
        (dx, dy) in SB)) or any((corner & b and u * sx > 0 and (v * sy > 0) for b, (sx, sy), _, _ in CB))
    dk = lt = ''
    for i in range(-3, 4):
        for j in range(-3, 4):
            u = i * 0.145 + r.uniform(-0.02, 0.02) + (0.07 if j % 2 else 0)
            v = j * 0.145 + r.uniform(-0.02, 0.02)
            k = r.uniform(0.8, 1.15)
            if not inside(u, v) or max(abs(u), abs(v)) > 0.435:
                continue
            x, y = C(u, v)
            a, b = (4.3 * k, 2.7 * k)
            d = f'M{n(x - a)} {n(y)}Q{n(x - a)} {n(y - b)} {n(x)} {n(y - b)}Q{n(x + a)} {n(y - b)} {n(x + a)} {n(y)}Q{n(x + a)} {n(y + b)} {n(x)} {n(y + b)}Q{n(x - a)} {n(y + b)} {n(x - a)} {n(y)}Z'
            if r.random() < 0.5:
                dk += d
            else:
                lt += d
    for d, c in ((dk, '#e9cb98'), (lt, '#f4dfb4')):
        if d:
            s.path(d, c, stroke='#b98850', stroke_width=0.9)
    if edge:
        s.layer('kerb')
    if edge:
        s.path(edge, 'none', stroke='#4f8a36', stroke_width=6.4, stroke_linecap='butt', opacity=0.55)
        s.path(edge, 'none', stroke='#7c5a48', stroke_width=4.8)
        s.path(edge, 'none', stroke='#d6cfd8', stroke_width=3, stroke_dasharray='6.4 .9')
        s.path(edge, 'none', stroke='#ffffff', stroke_width=0.9, opacity=0.7, transform='translate(-.3 -.8)')
    s.save(f'town/r_{side:04b}' + (f'_{corner:04b}' if corner else '') + '.svg')

def water(side, corner):
    """A pond: sandy shore, light shallows, a few glints."""
    s = Svg(-37, -22, 74, 44)
    fill, edge = joined(side, corner)
    s.layer('water')
    s.path(fill, '#3fa9dc', stroke='#3fa9dc', stroke_width=0.5)
    r = random.Random(side * 16 + corner)
    if corner == 15:
        lt = dk = ''
        for _ in range(2):
            x, y = C(r.uniform(-0.3, 0.3), r.uniform(-0.3, 0.3))
            lt += f'M{n(x - 7)} {n(y)}q3.5 -2.4 7 0q3.5 2.4 7 0'
            x, y = C(r.uniform(-0.3, 0.3), r.uniform(-0.3, 0.3))
            dk += f'M{n(x - 6)} {n(y)}q3 2 6 0q3 -2 6 0'
        s.path(dk, 'none', stroke='#2f8ac6', stroke_width=1.6, stroke_linecap='round', opacity=0.7)
        s.path(lt, 'none', stroke='#b6f0ff', stroke_width=1.5, stroke_linecap='round', opacity=0.8)
    if edge:
        s.layer('shore')
        beyond = joined(side, corner, 0.9)[1]  # so that a wide line ends at the cell's edge, and not across it
        s.g(clip_path=s.clip(fill))
        s.path(beyond, 'none', stroke='#7fd6f0', stroke_width=17, opacity=0.6)
        s.path(beyond, 'none', stroke='#e6fbff', stroke_width=9, opacity=0.9)
        s.end()
        s.path(edge, 'none', stroke='#4f8a36', stroke_width=6.8, opacity=0.55)
        shore = joined(side, corner, 0.55)[1]  # over the neighbour's shallows, which end aslant
        s.path(shore, 'none', stroke='#8a6238', stroke_width=5.2)
        s.path(shore, 'none', stroke='#ecd296', stroke_width=3.2)
        s.path(shore, 'none', stroke='#fff3c8', stroke_width=0.9, opacity=0.8, transform='translate(-.3 -.8)')
    s.save(f'town/water_{side:04b}' + (f'_{corner:04b}' if corner else '') + '.svg')
for side in range(16):
    av = [b for b, _, xs, ys in CB if side & xs and side & ys]
    for m in range(1 << len(av)):
        road(side, sum((b for i, b in enumerate(av) if m >> i & 1)))
        water(side, sum((b for i, b in enumerate(av) if m >> i & 1)))
# ---------- trees

def leafball(s, x, y, r, c, seed=0):
    """Cloud of leaves: lobed outline, light from the upper left."""
    k = random.Random(seed)
    N = 9
    P_ = []
    for i in range(N):
        a = 2 * math.pi * i / N + 0.2 * seed
        rr = r * (1 + k.uniform(-0.07, 0.07))
        P_.append((x + rr * math.cos(a), y + rr * 0.9 * math.sin(a)))
    d = 'M' + pt(P_[0])
    for i in range(N):
        p, q = (P_[i], P_[(i + 1) % N])
        mx, my = ((p[0] + q[0]) / 2, (p[1] + q[1]) / 2)
        ex, ey = (mx - x, my - y)
        l = math.hypot(ex, ey)
        d += f'Q{n(mx + ex / l * r * 0.42)} {n(my + ey / l * r * 0.42)} {pt(q)}'
    return d + 'Z'

def tree(name, cols, fruit=None, line='#17502f', k=1):
    s = Iso(-58, -132, 120, 148)
    D, B, H, G = cols
    s.layer('trunk')
    s.ell(8, 2, 40, 12, s.rad(8, 2, 40, (0, '#23204a', 0.42), (0.6, '#23204a', 0.3), (1, '#23204a', 0), sy=0.3))
    s.path('M-8 -44C-7 -20 -9 -8 -18 2C-10 1 -7 3 -4 6C0 2 3 2 9 5C9 1 12 0 17 0C9 -7 7 -20 9 -44Z',
        s.lin(-12, 0, 13, 0, (0, '#c98a52'), (0.45, '#925630'), (1, '#5c3220')), stroke='#42200f', stroke_width=2.2)
    s.path('M-3 -34C-3 -20 -4 -10 -8 -3M3 -30C3 -20 4 -12 6 -6', 'none', stroke='#5c3220', stroke_width=1.6,
        stroke_linecap='round')
    s.path('M-10 -44C-4 -34 6 -34 12 -44Z', '#2c1a2c', opacity=0.45)
    s.layer('leaves')
    balls = ((24, -56, 24, 0), (-27, -58, 25, 1), (2, -50, 25, 2), (16, -84, 27, 3), (-17, -88, 28, 4), (-2, -70, 30, 5))
    for x, y, r, i in balls:
        s.path(leafball(s, x, y, r, None, i), 'none', stroke=line, stroke_width=5)
    for x, y, r, i in balls:
        d = leafball(s, x, y, r, None, i)
        s.path(d, s.rad(x - r * 0.4, y - r * 0.55, r * 1.75, (0, H), (0.4, B), (1, D)), stroke=mix(D, line, 0.35),
            stroke_width=1.1)
    # leaf clumps: light commas upper left, dark ones lower right
    lt = ''.join((f'M{n(x)} {n(y)}q3 -5 8 -3.4' for x,
        y in ((-38, -70), (-31, -96), (-20, -104), (2, -100), (-16, -82), (-28, -62), (8, -82), (-4, -88), (14, -62))))
    dk = ''.join((f'M{n(x)} {n(y)}q5 4 10 -1' for x,
        y in ((-30, -46), (-8, -40), (12, -38), (26, -48), (30, -66), (18, -72), (-6, -56), (8, -54), (28, -84), (-22, -72))))
    s.path(dk, 'none', stroke=mix(D, line, 0.5), stroke_width=1.9, stroke_linecap='round')
    s.path(lt, 'none', stroke=G, stroke_width=1.8, stroke_linecap='round', opacity=0.8)
    if fruit:
        s.layer('fruit')
    if fruit:
        for x, y in ((-30, -78), (-10, -98), (14, -92), (28, -62), (2, -68), (-20, -50), (12, -46)):
            s.ell(x, y, 4.6, 4.6, s.rad(x - 1.5, y - 1.8, 6.4, (0, fruit[3]), (0.45, fruit[2]), (1, fruit[1])), stroke=fruit[0],
                stroke_width=1.3)
            s.ell(x - 1.5, y - 1.7, 1.2, 1.2, '#fff', opacity=0.85)
    s.save('town/' + name)
tree('tree_apple.svg', ('#1d7a45', '#4db648', '#a4e25c', '#f0ffb4'), R['red'])
tree('tree_leaf.svg', ('#22704f', '#43a95a', '#93d968', '#e6ffc0'))
tree('tree_blossom.svg', ('#b8457f', '#f283b0', '#ffc4d8', '#fff2f6'), line='#6b1f4f')

# others of the same kinds: a tall one, and one with a forked trunk under a wide roof
TALL = ((17, -46, 19), (-18, -48, 20), (0, -42, 20), (20, -72, 20), (-20, -75, 21), (0, -66, 23), (11, -98, 19), (-10, -101, 20), (1, -88, 21))
WIDE = ((36, -66, 18), (-34, -69, 18), (20, -58, 19), (-18, -59, 19), (28, -86, 20), (-24, -90, 21), (0, -72, 23), (4, -103, 22), (-3, -90, 22))
STRAIGHT = 'M-6 -40C-5 -18 -7 -7 -15 2C-8 1 -5 3 -3 6C0 2 3 2 8 5C8 1 10 0 14 0C8 -6 6 -18 7 -40Z'
FORKED = 'M-24 -62C-18 -48 -8 -40 -8 -28C-8 -14 -9 -6 -17 2C-10 1 -6 3 -4 6C0 2 3 2 9 5C9 1 12 0 16 0C9 -7 8 -16 9 -28C10 -40 18 -48 25 -62L16 -64C12 -54 5 -48 0 -44C-4 -48 -11 -54 -15 -64Z'


def grown(name, balls, trunk, cols, fruit=None, line='#17502f'):
    s = Iso(-58, -132, 120, 148)
    D, B, H, G = cols
    s.layer('trunk')
    s.ell(8, 2, 38, 12, s.rad(8, 2, 38, (0, '#23204a', .42), (.6, '#23204a', .3), (1, '#23204a', 0), sy=.3))
    s.path(trunk, s.lin(-12, 0, 13, 0, (0, '#c98a52'), (.45, '#925630'), (1, '#5c3220')), stroke='#42200f', stroke_width=2.2)
    s.path('M-2 -32C-2 -20 -4 -10 -7 -3M3 -28C3 -19 4 -12 6 -6', stroke='#5c3220', stroke_width=1.6, stroke_linecap='round')
    s.layer('leaves')
    clouds = [leafball(s, x, y, r, None, i) for i, (x, y, r) in enumerate(balls)]
    for d in clouds:
        s.path(d, stroke=line, stroke_width=5)
    for d, (x, y, r) in zip(clouds, balls):
        s.path(d, s.rad(x - r * .4, y - r * .55, r * 1.75, (0, H), (.4, B), (1, D)), stroke=mix(D, line, .35), stroke_width=1.1)
    k = random.Random(name)
    near = lambda q: k.uniform(-q, q)
    s.path(''.join(f'M{n(x + r * u + near(2))} {n(y + r * v + near(2))}q5 4 10 -1' for x, y, r in balls for u, v in ((-.1, .55), (.25, .1))), stroke=mix(D, line, .5), stroke_width=1.9, stroke_linecap='round')
    s.path(''.join(f'M{n(x - r * .55 + near(2))} {n(y - r * .3 + near(2))}q3 -5 8 -3.4' for x, y, r in balls), stroke=G, stroke_width=1.8, stroke_linecap='round', opacity=.8)
    if fruit:
        s.layer('fruit')
        for x, y, r in balls[:7]:
            x, y = x + near(r * .4), y + near(r * .4)
            s.ell(x, y, 4.6, 4.6, s.rad(x - 1.5, y - 1.8, 6.4, (0, fruit[3]), (.45, fruit[2]), (1, fruit[1])), stroke=fruit[0], stroke_width=1.3)
            s.ell(x - 1.5, y - 1.7, 1.2, 1.2, '#fff', opacity=.85)
    s.save(f'town/{name}.svg')


grown('tree_leaf_tall', TALL, STRAIGHT, ('#22704f', '#43a95a', '#93d968', '#e6ffc0'))
grown('tree_leaf_wide', WIDE, FORKED, ('#22704f', '#43a95a', '#93d968', '#e6ffc0'))
grown('tree_apple_wide', WIDE, FORKED, ('#1d7a45', '#4db648', '#a4e25c', '#f0ffb4'), R['red'])
grown('tree_blossom_wide', WIDE, FORKED, ('#b8457f', '#f283b0', '#ffc4d8', '#fff2f6'), line='#6b1f4f')


def pine(name, tiers):
    s = Iso(-44, -136, 94, 150)
    s.layer('trunk')
    s.ell(8, 2, 32, 10, s.rad(8, 2, 32, (0, '#23204a', 0.42), (0.6, '#23204a', 0.3), (1, '#23204a', 0), sy=0.3))
    s.path('M-6 -20C-5 -8 -8 0 -13 3C-6 3 -3 6 0 7C4 4 8 4 13 3C7 -1 6 -8 7 -20Z',
        s.lin(-8, 0, 9, 0, (0, '#b8794a'), (1, '#5c3220')), stroke='#42200f', stroke_width=2)
    s.layer('leaves')
    for y, w, h in tiers:
        d = f'M0 {y - h}C{n(w * 0.16)} {n(y - h * 0.5)} {n(w * 0.55)} {n(y - h * 0.2)} {w} {y - 2}Q{n(w * 0.86)} {y + 6} {n(w * 0.62)} {y + 1}Q{n(w * 0.48)} {y + 9} {n(w * 0.24)} {y + 4}Q0 {y + 12} {n(-w * 0.24)} {y + 4}Q{n(-w * 0.48)} {y + 9} {n(-w * 0.62)} {y + 1}Q{n(-w * 0.86)} {y + 6} {-w} {y - 2}C{n(-w * 0.55)} {n(y - h * 0.2)} {n(-w * 0.16)} {n(y - h * 0.5)} 0 {y - h}Z'
        s.path(d, s.lin(-w * 0.7, y - h * 0.7, w * 0.8, y, (0, '#7fd48a'), (0.45, '#2f9a6c'), (1, '#165a58')), stroke='#0f3d42',
            stroke_width=2.2)
        s.path(f'M{n(-w * 0.62)} {y - 4}Q{n(-w * 0.3)} {n(y - h * 0.24)} {n(-w * 0.12)} {n(y - h * 0.56)}', 'none',
            stroke='#d6ffd0', stroke_width=2, stroke_linecap='round', opacity=0.8)
        s.path(f'M{n(-w * 0.2)} {y - 2}q5 4 9 -1' + (f'M{n(w * 0.3)} {y - 5}q4 3 8 -1' if w > 15 else ''), 'none', stroke='#0f4a4c', stroke_width=1.7,
            stroke_linecap='round')
    s.save(f'town/{name}.svg')
pine('tree_pine', ((-14, 37, 44), (-42, 31, 42), (-70, 24, 38), (-95, 16, 36)))
pine('tree_pine_slim', ((-12, 29, 38), (-34, 26, 36), (-56, 22, 34), (-78, 18, 32), (-99, 13, 32)))
pine('tree_pine_young', ((-12, 34, 42), (-38, 27, 38), (-63, 18, 36)))
s = Iso(-20, -26, 42, 34)
s.layer('bush')
s.bush(0, 0, 1, '#ff7a9c')
s.save('town/bush_flower.svg')
# ---------- street lantern

def lantern():
    s = Iso(-26, -104, 54, 114)
    s.layer('lantern')
    IR = ('#1d2148', '#39427a', '#5c69a8', '#97a5dc', '#dfe7ff')
    s.ell(4, 1, 17, 6, '#23204a', opacity=0.3)
    s.ell(1, -80, 24, 24, s.rad(1, -80, 24, (0, '#ffeb9a', 0.75), (0.5, '#ffc94a', 0.35), (1, '#ffc94a', 0)))
    s.path('M-9 0C-9 -5 -5 -6 -4 -10L-2.6 -60H2.6L4 -10C5 -6 9 -5 9 0C6 4 -6 4 -9 0Z',
        s.lin(-7, 0, 7, 0, (0, IR[3]), (0.4, IR[2]), (1, IR[1])), stroke=IR[0], stroke_width=2)
    s.path('M-5 -14H5M-4 -54H4', 'none', stroke=IR[0], stroke_width=4.6, stroke_linecap='round')
    s.path('M-5 -14H5M-4 -54H4', 'none', stroke='#ffc84e', stroke_width=2.4, stroke_linecap='round')
    s.path('M-8 -62L-11 -84H11L8 -62Z', s.rad(-1, -72, 15, (0, '#fffef0'), (0.4, '#ffe27a'), (1, '#f4962c')), stroke=IR[0],
        stroke_width=2.2)
    s.path('M-3 -62L-4 -84M3 -62L4 -84', 'none', stroke=IR[0], stroke_width=1.3)
    s.path('M-7.4 -66L-9 -80', 'none', stroke='#fff', stroke_width=1.6, stroke_linecap='round', opacity=0.9)
    s.path('M-9 -62H9L6 -57H-6ZM-14 -83C-8 -86 -5 -91 -3 -96H3C5 -91 8 -86 14 -83C14 -80 -14 -80 -14 -83Z',
        s.lin(-12, 0, 12, 0, (0, IR[3]), (0.5, IR[2]), (1, IR[1])), stroke=IR[0], stroke_width=2)
    s.ell(0, -98, 2.8, 2.8, '#ffc84e', stroke='#6b2f0c', stroke_width=1.2)
    s.save('town/deco_lantern.svg')
lantern()
# ---------- picket fence, one cell along x (/) or along y (\\)

def fence(ax):
    s = Iso(-24, -42, 48, 60)
    s.layer('fence')
    Q = (lambda a, z, o=0: (36 * a, -21 * a - z)) if ax == 'x' else lambda a, z, o=0: (-36 * a, -21 * a - z)
    w = lambda a: ('#fffaf0', '#e6d3cf') if ax == 'y' else ('#f0dfe0', '#c9aeb8')
    a, b = (Q(-0.5, 0), Q(0.5, 0))
    s.path(f'M{n(a[0])} {n(a[1])}L{n(b[0])} {n(b[1])}L{n(b[0] + 6)} {n(b[1] + 4)}L{n(a[0] + 6)} {n(a[1] + 4)}Z', '#23204a',
        fill_opacity=0.22)
    for z in (8, 19):
        d = f'M{pt(Q(-0.5, z))}L{pt(Q(0.5, z))}'
        s.path(d, 'none', stroke='#5b3a5a', stroke_width=5)
        s.path(d, 'none', stroke=w(0)[1], stroke_width=2.8)
    for i in range(4):
        t = 0.375 - i * 0.25
        x, y = Q(t, 0)
        sl = -0.583 * (1 if ax == 'x' else -1)
        d = f'M{n(x - 3.6)} {n(y - 3.6 * sl + 1.5)}V{n(y - 21)}Q{n(x - 3.4)} {n(y - 26)} {n(x)} {n(y - 29)}Q{n(x + 3.4)} {n(y - 26)} {n(x + 3.6)} {n(y - 21)}V{n(y + 3.6 * sl + 1.5)}Z'
        s.path(d, s.lin(x - 4, 0, x + 4, 0, (0, w(0)[0]), (1, w(0)[1])), stroke='#5b3a5a', stroke_width=1.6)
    s.save(f'town/deco_fence_{ax}.svg')
fence('x')
fence('y')
