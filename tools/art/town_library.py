"""A library under an open book, the post office with its giant letter box, and things made of paper and ink."""
from town_main import *

INK = ('#181848', '#2c3186', '#4a58c0', '#8c9cf0', '#e2e8ff')
TOMES = dict(red=('#5c1026', '#a5243c', '#e04a4a', '#ff9478', '#ffdcc0'), teal=ROOF['teal'], violet=ROOF['violet'], blue=ROOF['blue'], ink=INK,
             gold=('#6b2f0c', '#c8701a', '#f4a92c', '#ffd76a', '#fff6c0'), green=('#12502f', '#1f7a46', '#4cb04c', '#a2e06a', '#f0ffc0'))
PAPER = dict(L=('#fff8e2', '#f0d8ac'), R=('#e8caa8', '#c79c88'), line='#7a4a34')
GILT = ((0, '#fff6b8'), (.5, '#ffc22e'), (1, '#d8780c'))
WAX = ('#6b0f2b', '#b0163c', '#f0304a', '#ff8a6e', '#ffdcc0')


# ---- books
def tome(s, x0, y0, x1, y1, z0, z1, ramp, spine='L', lw=1.3):
    """A thick book that lies or stands on x0..x1, y0..y1; its back looks to the side `spine`, pages to the other ('' = pages on both)."""
    L, D, B, H, G = TOMES[ramp]
    for side in 'LR':
        a, b = (P(x0, y1), P(x0, y0)) if side == 'L' else (P(x0, y0), P(x1, y0))
        at = lambda t, z: (a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t - z)
        face = lambda p, q, t=0, u=1: poly(at(t, p), at(u, p), at(u, q), at(t, q))
        s.path(face(z0, z1), mix(B, H, .35) if side == 'L' else mix(B, D, .65), stroke=L, stroke_width=lw)
        if side == spine:
            if z1 - z0 > abs(b[0] - a[0]) * .9:      # standing: bands across
                s.path(''.join(f'M{pt(at(.08, z0 + (z1 - z0) * k))}L{pt(at(.92, z0 + (z1 - z0) * k))}' for k in (.2, .8)), 'none', stroke='#ffd45a' if side == 'L' else '#d99a34', stroke_width=1.6)
            else:
                s.path(''.join(f'M{pt(at(k, z0 + 1))}L{pt(at(k, z1 - 1))}' for k in (.16, .84)), 'none', stroke='#ffd45a' if side == 'L' else '#d99a34', stroke_width=1.9)
                s.path(f'M{pt(at(.36, (z0 + z1) / 2))}L{pt(at(.64, (z0 + z1) / 2))}', 'none', stroke='#ffe69a' if side == 'L' else '#d99a34', stroke_width=1.7, stroke_linecap='round')
        else:
            h = min(2.4, (z1 - z0) * .22)
            t = .05 if side == 'L' else 0
            s.path(face(z0 + h, z1 - h, t, 1 - t), mix(*PAPER[side], .35), stroke=L, stroke_width=.7)
            s.path(f'M{pt(at(.08, z0 + (z1 - z0) * .42))}L{pt(at(.94, z0 + (z1 - z0) * .42))}M{pt(at(.08, z0 + (z1 - z0) * .62))}L{pt(at(.94, z0 + (z1 - z0) * .62))}', 'none', stroke='#b98a68', stroke_width=.8, opacity=.8)
    top = poly(P(x0, y0, z1), P(x1, y0, z1), P(x1, y1, z1), P(x0, y1, z1))
    s.path(top, mix(H, G, .12), stroke=L, stroke_width=lw)
    if spine == 'L' and z1 - z0 < 30:
        s.path(f'M{pt(P(x0, y1 - .06, z1 - 2))}L{pt(P(x0, y0 + .06, z1 - 2))}', 'none', stroke=G, stroke_width=1, opacity=.7)


def flybook(s, x, y, k=1, a=0, ramp='red', flap=8, lw=1.6):
    """A book on its way home: the covers are its wings, the bookmark its tail."""
    L, D, B, H, G = TOMES[ramp]
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k:g})')
    s.path('M-1 10C-4 18 3 21 0 30L4 27L7 31C9 22 3 18 3 10Z', WAX[2], stroke=WAX[0], stroke_width=lw * .8)
    f = flap
    for m in (-1, 1):
        c = f'M0 -13C{9 * m} {n(-22 - f * .2)} {20 * m} {n(-19 - f * .7)} {33 * m} {n(-13 - f)}L{35 * m} {n(13 - f)}C{21 * m} {n(8 - f * .6)} {10 * m} {n(6 - f * .1)} 0 14Z'
        s.path(c, s.lin(-34, -20, 34, 14, (0, H), (.5, B), (1, D)), stroke=L, stroke_width=lw * 2, paint_order='stroke')
        p = f'M0 -14C{9 * m} {n(-23 - f * .2)} {19 * m} {n(-20 - f * .7)} {30 * m} {n(-15 - f)}L{31 * m} {n(8.4 - f)}C{19 * m} {n(3.4 - f * .6)} {10 * m} {n(1.4 - f * .1)} 0 10Z'
        s.path(p, s.lin(0, 0, 31 * m, -f, (0, '#e4bf94'), (.22, '#fffaea'), (1, '#fff1d0' if m < 0 else '#f2d8b0')), stroke=PAPER['line'], stroke_width=lw * .7)
        s.path(''.join(f'M{6 * m} {n(-13 + i * 5.6 - f * .15)}C{12 * m} {n(-17 + i * 5.6 - f * .3)} {19 * m} {n(-14.6 + i * 5.6 - f * .65)} {26 * m} {n(-11 + i * 5.4 - f * .9)}' for i in range(4)), 'none', stroke='#a98668', stroke_width=1.3, stroke_linecap='round', opacity=.75)
    s.path('M0 -13.4V10', 'none', stroke='#9c6a4a', stroke_width=1.4)
    s.end()


# ---- animals
def frog(s, x, y, k=1, book=True, lw=1.7):
    """The frog that has read its book for two years, with somebody's glasses."""
    G = ('#12502f', '#2b9148', '#62cc4e', '#b4f06c', '#f4ffc8')
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k:g})')
    s.ell(2, 0, 19, 5, '#23204a', opacity=.3)
    for m in (-1, 1):
        s.path(f'M{8 * m} -1C{10 * m} -12 {21 * m} -13 {20 * m} -3C{23 * m} 0 {20 * m} 2 {16 * m} 1.6Z', s.lin(-20, -12, 20, 2, (0, G[3]), (.5, G[2]), (1, G[1])), stroke=G[0], stroke_width=lw)
    s.path('M-12 0C-16 -12 -11 -22 0 -22C11 -22 16 -12 12 0C7 3 -7 3 -12 0Z', s.rad(-4, -16, 24, (0, G[3]), (.5, G[2]), (1, G[1])), stroke=G[0], stroke_width=lw)
    s.path('M-7 1C-9 -9 -6 -15 0 -15C6 -15 9 -9 7 1C4 2.4 -4 2.4 -7 1Z', '#f8ffd4')
    head = 'M-19 -25C-19 -31 -16 -34 -15 -38C-13 -45 -4 -45 -2 -38H2C4 -45 13 -45 15 -38C16 -34 19 -31 19 -25C19 -17 10 -13 0 -13C-10 -13 -19 -17 -19 -25Z'
    s.path(head, s.rad(-7, -34, 32, (0, G[3]), (.45, G[2]), (1, G[1])), stroke=G[0], stroke_width=lw * 2, paint_order='stroke')
    s.path('M-14 -24C-8 -16.6 8 -16.6 14 -24', 'none', stroke=G[0], stroke_width=1.7, stroke_linecap='round')
    for m in (-1, 1):
        s.ell(13.4 * m, -23, 2.8, 1.8, '#ff9a78', opacity=.75)
        s.ell(8.4 * m, -34, 7.4, 7.4, s.rad(8.4 * m - 2, -36, 9, (0, '#ffffff'), (1, '#dcf2ff')), stroke='#6b2f0c', stroke_width=3)
        s.ell(8.4 * m, -34, 7.4, 7.4, 'none', stroke='#ffc53a', stroke_width=1.5)
        s.ell(7.4 * m, -33, 3.4, 4.2, '#1d2430')
        s.ell(7.4 * m - 1.3, -34.8, 1.4, 1.5, '#fff')
    s.path('M-1.6 -34.6Q0 -36.4 1.6 -34.6', 'none', stroke='#6b2f0c', stroke_width=2)
    s.dots([(-2, -27.4), (2, -27.4)], .7, G[0])
    if book:
        for m in (-1, 1):
            s.path(f'M0 -2L{15 * m} -6V-17C{9 * m} -17.6 {4 * m} -15.4 0 -13Z', s.lin(-15, -17, 15, -2, (0, TOMES['red'][3]), (.5, TOMES['red'][2]), (1, TOMES['red'][1])), stroke=TOMES['red'][0], stroke_width=lw)
            s.path(f'M{2 * m} -14.4C{6 * m} -17 {10 * m} -18.4 {14 * m} -18.2', 'none', stroke='#fff6de', stroke_width=1.8, stroke_linecap='round')
            s.ell(14 * m, -8.4, 3, 2.6, G[3] if m < 0 else G[2], stroke=G[0], stroke_width=lw * .7)
        s.path(sparkle(-7.4, -10, 3.4), '#ffd45a')
    s.end()


def pigeon(s, x, y, k=1, m=1, letter=False, c=('#3c447e', '#9aa8dc', '#dfe6ff', '#ffffff')):
    """Sits and looks to the left (m = 1) or to the right."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k * m:g} {k:g})')
    s.path('M-3 -1V3M2 -1V3', 'none', stroke='#c8501a', stroke_width=1.6, stroke_linecap='round')
    s.path('M-8 -14C-9 -20 -1 -21 0 -15C3 -12 8 -9 17 -9C14 -4 9 -3 7 -1C3 1.6 -5 1 -7 -4C-8.4 -8 -7 -11 -8 -14Z', s.lin(-8, -20, 10, 2, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=1.6)
    s.path('M-2 -9C2 -11 8 -8 13 -7C9 -3 1 -2 -2 -9Z', c[1], stroke=c[0], stroke_width=1.1)
    s.ell(-4.6, -15.6, 1.2, 1.4, '#2a1430')
    s.path('M-8 -15.4L-12 -13.4L-7.6 -12.8Z', '#ffb71f', stroke='#7d3c0a', stroke_width=1)
    if letter:
        s.path('M-20 -17H-10V-9.6H-20Z', '#fffaf0', stroke='#7a4a34', stroke_width=1.2)
        s.path('M-20 -17L-15 -12.6L-10 -17', 'none', stroke='#7a4a34', stroke_width=1)
        s.dots([(-15, -12.4)], 1.1, WAX[2])
    s.end()


def envelope(s, x, y, w, h, a=0, lw=1.4):
    s.path(turn(f'M{n(-w / 2)} {n(-h / 2)}H{n(w / 2)}V{n(h / 2)}H{n(-w / 2)}Z', a, x, y), s.lin(x - w / 2, y - h / 2, x + w / 2, y + h / 2, (0, '#ffffff'), (1, '#f0d8b4')), stroke='#7a4a34', stroke_width=lw)
    s.path(turn(f'M{n(-w / 2)} {n(-h / 2)}L0 {n(h * .12)}L{n(w / 2)} {n(-h / 2)}', a, x, y), 'none', stroke='#7a4a34', stroke_width=lw * .8)
    p = turn('M0 0h0', a, x, y + h * .1)
    s.path(p, 'none', stroke=WAX[0], stroke_width=h * .34 + 1.4, stroke_linecap='round')
    s.path(p, 'none', stroke=WAX[2], stroke_width=h * .34, stroke_linecap='round')


# ---- walls
def bricks(s, side, W, h, z=10, seed=1):
    """Single bricks that show on a wall of W px, lighter and darker than the rest; inside flat()."""
    r = random.Random(seed)
    d = dict(lt='', dk='')
    for i in range(int((h - z) / 6)):
        x = r.uniform(0, 8)
        while x < W - 8:
            w = r.uniform(7, 9)
            if r.random() < .42:
                d[r.choice(('lt', 'dk'))] += f'M{n((-x - w) if side == "L" else x)} {n(-z - i * 6 - 4)}h{n(w - 1.6)}'
            x += w + 1
    s.path(d['lt'], 'none', stroke='#ffc49a' if side == 'L' else '#d0706a', stroke_width=3.6, opacity=.75)
    s.path(d['dk'], 'none', stroke='#b04a40' if side == 'L' else '#74303e', stroke_width=3.6, opacity=.5)


def shelves(s, x, y, w, h, side, rows=2, seed=1, full=True):
    """A tall arched window with shelves behind the glass, full or empty; x, y = centre of the sill."""
    d = f'M{n(x - w / 2)} {y}V{n(y - h + w / 2)}A{n(w / 2)} {n(w / 2)} 0 0 1 {n(x + w / 2)} {n(y - h + w / 2)}V{y}Z'
    frame = '#fff0c8' if side == 'L' else '#e8c09a'
    s.path(d, 'none', stroke='#3b3a68', stroke_width=8.4)
    s.path(d, 'none', stroke='#d6d8ec' if side == 'L' else '#a6a8cc', stroke_width=6, stroke_dasharray='5.4 1')
    s.path(d, s.lin(x, y - h, x, y, (0, '#fff0a0'), (.5, '#ffbe48'), (1, '#f4883a')), stroke=frame, stroke_width=3.4, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    r = random.Random(seed)
    step = (h - w * .3) / rows
    row = {}
    for i in range(rows if full else 0):
        z = y - 1 - i * step
        q = x - w / 2 + .6
        while q < x + w / 2 - 1:
            b = r.uniform(2.6, 4)
            t = step * r.uniform(.5, .74)
            c = r.choice(list(TOMES))
            if r.random() > .12:
                row[c] = row.get(c, '') + f'M{n(q)} {n(z)}v{n(-t)}h{n(b)}v{n(t)}Z'
            q += b + .3
    for c, d in row.items():
        s.path(d, TOMES[c][2], stroke=TOMES[c][0], stroke_width=.7)
    s.path(''.join(f'M{n(x - w / 2)} {n(y - .6 - i * step)}H{n(x + w / 2)}' for i in range(rows)), 'none', stroke=WOOD[0], stroke_width=2.2 if full else 4.4)
    if not full:
        s.path(''.join(f'M{n(x - w / 2)} {n(y - 1 - i * step)}H{n(x + w / 2)}' for i in range(1, rows)), 'none', stroke=WOOD[3], stroke_width=1.8)
    s.end()
    s.path(f'M{n(x)} {n(y)}V{n(y - h)}', 'none', stroke=frame, stroke_width=1.6)
    s.path(f'M{n(x - w / 2 - 4)} {y + 1}H{n(x + w / 2 + 4)}', 'none', stroke=WOOD[0], stroke_width=5, stroke_linecap='round')
    s.path(f'M{n(x - w / 2 - 4)} {n(y + .6)}H{n(x + w / 2 + 4)}', 'none', stroke=WOOD[3], stroke_width=2.6, stroke_linecap='round')


# ---- library
def book_roof(s, x0, y0, x1, y1, z, rise, ramp, over=.27, T=9, gable=None, curve=1.16, sag=3):
    """An open book, face down: covers for slopes, its back for a ridge, pages under the eaves. Returns the lit slope S(u, t)."""
    L, D, B, H, G = ramp
    half, m, ov = (x1 - x0) / 2, (x0 + x1) / 2, over * .9
    tw = over / (half + over)
    k0 = tw ** curve
    prof = lambda t: rise * (max(t, 0) ** curve - k0) / (1 - k0)

    def S(u, t, far=False, lift=0, inset=0):
        a = y0 - ov + inset + u * (y1 - y0 + 2 * (ov - inset))
        b = x0 - over + t * (half + over)
        return P(2 * m - b if far else b, a, z + prof(t) - sag * math.sin(math.pi * u) * max(0, t) + lift)
    ts = [i / 10 for i in range(11)]
    # far cover
    s.path(poly(*[S(0, t, True) for t in ts], *[S(1, t, True) for t in reversed(ts)]), mix(D, L, .5), stroke=L, stroke_width=2.6)
    # gable wall
    g = [(x0 + i * half / 6, y0) for i in range(7)]
    hz = lambda x: z + prof((x - x0 + over) / (half + over))
    wall = [P(x, y0, hz(x)) for x, _ in g] + [P(2 * m - x, y0, hz(x)) for x, _ in reversed(g)]
    c = BRICK['R']
    s.path(poly(*wall), s.lin(0, wall[6][1], 0, wall[0][1], (0, mix(c[0], c[1], .8)), (.7, c[0])), stroke=BRICK['line'], stroke_width=1.4)
    if gable:
        gable()
    s.path(poly(*wall, *[(x, y + T + 10) for x, y in reversed(wall)]), '#4a1f3a', opacity=.32)
    # pages under the lit eave
    e = [S(u / 8, .04, False, 0, .05) for u in range(9)]
    s.path(poly(*e, *[(x, y + T) for x, y in reversed(e)]), s.lin(0, e[0][1], 0, e[0][1] + T, (0, PAPER['L'][1]), (.4, PAPER['L'][0]), (1, PAPER['L'][1])), stroke=PAPER['line'], stroke_width=1.5)
    for k in (.4, .68):
        s.path('M' + 'L'.join(pt((x, y + T * k)) for x, y in e), 'none', stroke='#b98a68', stroke_width=.9, opacity=.8)
    # cover
    cover = [S(u / 8, 0) for u in range(9)] + [S(1, t) for t in ts] + [S(1 - u / 8, 1) for u in range(9)] + [S(0, t) for t in reversed(ts)]
    a, b = S(.5, 1), S(.5, 0)
    s.path(poly(*cover), s.lin(a[0], a[1], b[0], b[1], (0, mix(H, G, .2)), (.45, mix(B, H, .3)), (1, mix(D, B, .6))), stroke=L, stroke_width=2.8)
    s.path('M' + 'L'.join(pt((x + .6, y - 1.8)) for x, y in cover[1:8]), 'none', stroke=G, stroke_width=1.4, stroke_linecap='round', opacity=.7)
    s.path('M' + 'L'.join(pt(S(.015, t, False, 0)) for t in ts[1:]), 'none', stroke=H, stroke_width=1.4, opacity=.8)
    # gilt frame and corners
    fr = lambda i, j: [S(i + (1 - 2 * i) * u / 8, j) for u in range(9)] + [S(1 - i, j + (.86 - 2 * j + .03) * t) for t in ts] + [S(1 - i - (1 - 2 * i) * u / 8, .89 - j) for u in range(9)] + [S(i, .89 - j - (.89 - 2 * j) * t) for t in ts]
    for w, c in ((3.8, L), (2, '#ffcf4a')):
        s.path(poly(*fr(.085, .11)), 'none', stroke=c, stroke_width=w)
    s.path(poly(*fr(.14, .18)), 'none', stroke='#ffd45a', stroke_width=1, opacity=.7)
    for u0, u1 in ((0, .2), (1, .8)):
        q = [S(u0, 0), S(u1, 0), S((u0 * 2 + u1) / 3, .1), S(u0, .27)]
        s.path(f'M{pt(q[0])}L{pt(q[1])}Q{pt(S(u0 + (u1 - u0) * .42, .13))} {pt(q[3])}Z', s.lin(q[3][0] - 4, q[3][1], q[1][0], q[1][1] + 4, *GILT), stroke='#6b2f0c', stroke_width=1.8)
        s.dots([S(u0 + (u1 - u0) * .3, .07)], 1.5, '#fff6b8', '#6b2f0c', .8)
    # edge of pages and cover along the gable
    near = [S(0, t) for t in ts]
    far = [S(0, t, True) for t in reversed(ts)][1:]
    up = [(x + .6, y + 2.6) for x, y in near + far]
    lo = [(x, y + T + 1.6) for x, y in reversed(up)]
    s.path(poly(*up, *lo), s.lin(up[0][0], 0, up[-1][0], 0, (0, '#fff2d0'), (.5, '#f6dcb2'), (1, '#dcb494')), stroke=PAPER['line'], stroke_width=1.6)
    for k in (.34, .6, .84):
        s.path('M' + 'L'.join(pt((x, y + (T + 1.6) * k)) for x, y in up[1:-1]), 'none', stroke='#b08062', stroke_width=.9, opacity=.85)
    for w, c in ((6.4, L), (3.4, mix(B, H, .35))):
        s.path('M' + 'L'.join(pt(p) for p in near + far), 'none', stroke=c, stroke_width=w, stroke_linecap='round')
    # the back of the book
    rd = [S(u / 8, 1, False, 1) for u in range(9)]
    for w, c, dx in ((14, L, 0), (10.4, D, 0), (8, B, -.6), (2.4, H, -2.4)):
        s.path('M' + 'L'.join(pt((x + dx, y + dx * .8)) for x, y in rd), 'none', stroke=c, stroke_width=w, stroke_linecap='round')
    for u in (.08, .3, .7, .92):
        x, y = S(u, 1, False, 1)
        for w, c in ((6, '#6b2f0c'), (3.4, '#ffc93a')):
            s.path(f'M{n(x - 3.4)} {n(y + 5)}Q{n(x - 2.6)} {n(y - 2)} {n(x + 3)} {n(y - 5)}', 'none', stroke=c, stroke_width=w, stroke_linecap='round')
    hgt = lambda b: z + prof((b - x0 + over) / (half + over))
    inv = lambda h: x0 - over + max(0, (h - z) / rise * (1 - k0) + k0) ** (1 / curve) * (half + over)
    s.main = dict(axis='y', Q=lambda a, b, h: P(b, a, h), hgt=hgt, inv=inv, lit=True)
    return S


def on_cover(S, pts, u=.5, t=.5, ku=95, kt=66):
    """Points drawn upright, laid onto a slope."""
    return [S(u - x / ku, t - y / kt) for x, y in pts]


def library(level, reader=True, name=None):
    s = House(3, (0, 236, 290)[level], False, .46, 66)
    s.stand(BRICK)
    W, H = s.W, s.H
    s.on('L', lambda at: bricks(s, 'L', W, H, 11, 3))
    s.on('R', lambda at: bricks(s, 'R', W, H, 11, 5))
    s.layer('roof')

    def gable():
        s.flat('R', s.x0, s.y0)
        bricks(s, 'R', W - 24, H + 40, H, 8)
        # quoins of cut stone
        for x in (3.4, W - 3.4):
            s.path(''.join(f'M{n(x)} {-14 - i * 12}v-6' for i in range(4)), 'none', stroke='#54415f', stroke_width=9)
            s.path(''.join(f'M{n(x)} {-14 - i * 12}v-6' for i in range(4)), 'none', stroke='#b4b2d4', stroke_width=6.6)
        shelves(s, W / 2 if level == 1 else W / 2 - 11, -16, 32 if level == 1 else 26, 74 if level == 1 else 66, 'R', 3, 4, full=level > 1)
        s.end()
    if level == 1:
        s.box(1.86, 1.86, 2.2, 2.2, 90, 154, BRICK)
        s.box(1.8, 1.8, 2.26, 2.26, 154, 161, BRICK)
        s.path(poly(P(1.9, 1.9, 161), P(2.16, 1.9, 161), P(2.16, 2.16, 161), P(1.9, 2.16, 161)), '#2a2148')
    ramp = (None, TOMES['teal'], TOMES['teal'])[level]
    S = book_roof(s, s.x0, s.y0, s.x1, s.y1, H, 78, ramp, gable=gable)
    # medallion: a star that stands on its head
    ring = on_cover(S, [(20 * math.cos(i * math.pi / 24), 18 * math.sin(i * math.pi / 24)) for i in range(48)], .5, .47)
    s.path(poly(*ring), ramp[1], stroke='#6b2f0c', stroke_width=5, paint_order='stroke')
    s.path(poly(*ring), 'none', stroke='#ffcf4a', stroke_width=2.4)
    x, y = S(.5, .47)
    s.path(roundpoly(on_cover(S, star(16, 7.4, 90), .5, .47), 2), s.lin(x - 12, y - 14, x + 10, y + 12, *GILT), stroke='#6b2f0c', stroke_width=1.6)
    s.layer('front')
    s.flat('L', s.x0, s.y0)
    for x in (-3.4, 3.4 - W):
        s.path(''.join(f'M{n(x)} {-14 - i * 12}v-6' for i in range(3)), 'none', stroke='#54415f', stroke_width=9)
        s.path(''.join(f'M{n(x)} {-14 - i * 12}v-6' for i in range(3)), 'none', stroke='#dcdef0', stroke_width=6.6)
    s.door(-W / 2, 0, 21, 38, 'L', TOMES['gold'] if level == 1 else ROOF['red'])
    s.window(15.6 - W, -17, 10, 18, 'L', flowers=level > 1)
    s.end()
    m = s.y0 + s.L / 2
    s.path(poly(P(s.x0 - .05, m - .4), P(s.x0 - .05, m + .4), P(s.x0 - .34, m + .4), P(s.x0 - .34, m - .4)), ST['L'][0], stroke=ST['line'], stroke_width=1.4)
    # bookmark
    s.layer('bookmark')
    a = S(0, .62)
    x, y = a[0] + 1, a[1] + 12
    s.path(f'M{n(x - 4)} {n(y - 2)}C{n(x - 7)} {n(y + 12)} {n(x + 1)} {n(y + 18)} {n(x - 3)} {n(y + 36)}L{n(x + 2)} {n(y + 31)}L{n(x + 7)} {n(y + 34)}C{n(x + 9)} {n(y + 18)} {n(x + 2)} {n(y + 12)} {n(x + 5)} {n(y - 5)}Z', s.lin(x - 5, 0, x + 8, 0, (0, WAX[3]), (.5, WAX[2]), (1, WAX[1])), stroke=WAX[0], stroke_width=1.7)
    if level == 2:
        # a tower of books, with a reading room on top
        s.layer('tower')
        r = random.Random(11)
        z, cx, cy = 0, 2.56, .44
        s.ell(P(cx, cy)[0] + 6, P(cx, cy)[1] + 2, 36, 18, '#23204a', opacity=.3)
        for i, (c, h) in enumerate((('ink', 18), ('red', 15), ('gold', 13), ('violet', 16), ('green', 12), ('red', 14), ('blue', 16), ('gold', 12), ('violet', 13))):
            k = .425 - i * .009
            dx, dy = r.uniform(-.05, .05), r.uniform(-.04, .04)
            tome(s, cx - k + dx, cy - k + dy, cx + k + dx, cy + k + dy, z, z + h, c, 'LR'[i % 2], 1.6)
            z += h
        s.g(transform=f'translate(0 {n(-z)})')
        s.tower(cx, cy, .3, 38, 54, 'red', 7, PL, 6, 7, RED_FLAG)
        x, y = P(cx, cy)
        s.window(x - 6, y - 4, 8, 16, 'L', flowers=False)
        s.window(x + 6, y - 4, 8, 16, 'R', flowers=False)
        s.end()
        s.layer('ladder')
        a, b = P(1.98, -.08), P(2.08, .4, 128)
        for o in (-5.4, 5.4):
            stem(s, f'M{n(a[0] + o)} {n(a[1] + o * .5)}L{n(b[0] + o)} {n(b[1] + o * .5)}', 2.6)
        rungs = ''.join(f'M{n(a[0] + (b[0] - a[0]) * i / 13 - 4.4)} {n(a[1] + (b[1] - a[1]) * i / 13 - 2.2)}l8.8 4.4' for i in range(1, 13))
        for w, c in ((3.6, WOOD[0]), (1.8, WOOD[4])):
            s.path(rungs, 'none', stroke=c, stroke_width=w, stroke_linecap='round')
        s.layer('books')
        for u, c, k, a, f in ((.86, 'red', .42, -22, 10), (.5, 'gold', .42, -30, 2)):
            x, y = S(u, 1)
            flybook(s, x - 1, y - 12, k, a, c, f, 2.4)
    s.layer('sign')
    x, y = P(s.x0, s.y0)

    def glasses():
        for q in (-4.6, 4.6):
            s.ell(q, 0, 3.7, 3.9, '#c8f0ff', stroke='#6b2f0c', stroke_width=2.4)
            s.ell(q, 0, 3.7, 3.9, 'none', stroke='#ffc53a', stroke_width=1)
    shield(s, x - 5, y - 30, glasses, 12)
    s.layer('yard')
    for x, y, k, c in ((.1, 2.5, .85, '#ff7a9c'), (1.5, .08, .6, '#ffd84a'), (2.75, .02, .7, '#ffffff'))[::1 if level == 1 else 2]:
        s.bush(*P(x, y), k, c)
    s.tuft(*P(.9, .1))
    s.tuft(*P(.04, 2.15))
    if level == 2 and reader:
        s.layer('frog')
        frog(s, *P(.74, -.12), .7, True, 2)
    s.save(name or f'town/library_{level}.svg')


# ---- post office: a letter box as large as a house
def drum(s, x, y, R, z0, z1, ramp, lw=2):
    """An upright cylinder round x, y."""
    L, D, B, H, G = ramp
    e = .583
    s.path(f'M{n(x - R)} {n(y - z0)}V{n(y - z1)}A{n(R)} {n(R * e)} 0 0 1 {n(x + R)} {n(y - z1)}V{n(y - z0)}A{n(R)} {n(R * e)} 0 0 1 {n(x - R)} {n(y - z0)}Z',
           s.lin(x - R, 0, x + R, 0, (0, mix(B, H, .35)), (.24, mix(H, B, .25)), (.58, B), (1, mix(D, L, .12))), stroke=L, stroke_width=lw)


def hoop(s, x, y, R, z, w=3.4):
    for c, q in (('#6b2f0c', w + 2.4), ('#ffc93a', w)):
        s.path(f'M{n(x - R)} {n(y - z)}A{n(R)} {n(R * .583)} 0 0 0 {n(x + R)} {n(y - z)}', 'none', stroke=c, stroke_width=q, stroke_linecap='round')
    s.path(f'M{n(x - R * .86)} {n(y - z + R * .26)}A{n(R)} {n(R * .583)} 0 0 0 {n(x - R * .2)} {n(y - z + R * .55)}', 'none', stroke='#fff6c0', stroke_width=w * .4, stroke_linecap='round')


def parcel(s, x, y, w=16, h=12, c=0):
    c = (('#f0c484', '#d89a58', '#a86a38', '#ffe2b0'), ('#ffe9c4', '#eec48c', '#c08a58', '#fff6e0'))[c]
    d = w * .29
    s.path(f'M{n(x - w / 2)} {n(y - d)}L{n(x)} {n(y)}V{n(y - h)}L{n(x - w / 2)} {n(y - d - h)}Z', s.lin(0, y - h, 0, y, (0, c[0]), (1, c[1])), stroke=WOOD[0], stroke_width=1.3)
    s.path(f'M{n(x + w / 2)} {n(y - d)}L{n(x)} {n(y)}V{n(y - h)}L{n(x + w / 2)} {n(y - d - h)}Z', c[2], stroke=WOOD[0], stroke_width=1.3)
    s.path(f'M{n(x)} {n(y - h)}L{n(x - w / 2)} {n(y - h - d)}L{n(x)} {n(y - h - 2 * d)}L{n(x + w / 2)} {n(y - h - d)}Z', c[3], stroke=WOOD[0], stroke_width=1.3)
    s.path(f'M{n(x - w / 4)} {n(y - d / 2)}v{n(-h)}l{n(w / 2)} {n(-d)}M{n(x + w / 4)} {n(y - d / 2)}v{n(-h)}l{n(-w / 2)} {n(-d)}', 'none', stroke='#d8304a', stroke_width=1.5)


def post_office(level):
    """The box stands on the right, clear of the library's tower, which is the neighbour.

    Level 2 belongs to the end of the story: the night on its dome, a star that turns with the wind, and a box for wishes."""
    s = House(3, (222, 262)[level - 1], False, .46, 46)
    s.layer('shadow')
    x0, y0, x1, y1 = .5, 1.0, 2.55, 2.68
    s.shadow(x0, y0, x1, y1)
    H = 56
    s.layer('walls')
    for side in 'LR':
        s.wall(side, x0, y0, x1, y1, 0, H, PL)
    s.plinth(x0, y0, x1, y1, 10, 4, ST)
    W, D = 36 * (x1 - x0), 36 * (y1 - y0)
    s.flat('R', x0, y0)
    s.beam(f'M2 -10V-{H}', 'R')
    s.window(15, -18, 11, 18, 'R')
    s.end()
    s.eave('R', x0, y0, x1 - x0, H - 4, 16)
    s.layer('roof')

    def front():
        s.flat('L', x0, y0)
        m = -D / 2
        s.beam(f'M{n(-D)} -{H}H0M{n(m - 20)} -{H}L{n(m)} -{H + 28}L{n(m + 20)} -{H}', w=3.8)
        # the horn that says: the post is here
        y = -H - 11
        m -= 5
        for c, w in (('#6b2f0c', 5.2), ('#ffc93a', 2.6)):
            s.path(f'M{n(m + 7)} {n(y - 5)}C{n(m + 2)} {n(y - 2)} {n(m - 6)} {n(y - 8)} {n(m - 6)} {n(y - 1)}C{n(m - 6)} {n(y + 6)} {n(m + 5)} {n(y + 6)} {n(m + 5)} {n(y)}C{n(m + 4)} {n(y - 4)} {n(m - 4)} {n(y - 3)} {n(m - 9)} {n(y + 5)}', 'none', stroke=c, stroke_width=w, stroke_linecap='round')
        s.end()
    ROOF['honey'] = ('#6a3410', '#c8731c', '#f2a834', '#ffd66a', '#fff6c4')
    s.gable(x0, y0, x1, y1, H, 66, 'x', over=.22, ramp='honey', rows=7, cnt=9, deco=front, mat=PL)
    s.dormer(1.02, 1.36, .78, 14, 19, 'honey')
    s.layer('door')
    s.flat('L', x0, y0)
    s.beam(f'M-2 -10V-{H}M{n(2 - D)} -10V-{H}')
    s.door(-D / 2 - 7, 0, 20, 39, 'L', ROOF['blue'])
    s.window(-12.6, -19, 10, 18, 'L')
    s.end()
    m = y0 + (D / 2 + 7) / 36
    s.path(poly(P(x0 - .05, m - .38), P(x0 - .05, m + .38), P(x0 - .34, m + .38), P(x0 - .34, m - .38)), ST['L'][0], stroke=ST['line'], stroke_width=1.4)
    s.layer('box')
    x, y = P(1.86, .72)
    R, top = 33, (106, 136)[level - 1]
    s.ell(x + 9, y + 4, R + 8, (R + 8) * .56, '#23204a', opacity=.28)
    drum(s, x, y, R + 3, 0, 12, ('#181848', '#2c3186', '#4350b0', '#8090e4', '#fff'))
    drum(s, x, y, R, 12, top, WAX, 2.2)
    s.path(f'M{n(x - R + 5)} {n(y - top + 26)}V{n(y - 12)}', 'none', stroke='#ffb4a0', stroke_width=3.2, stroke_linecap='round', opacity=.75)
    s.path(f'M{n(x - R)} {n(y - top + 12)}A{R} {n(R * .583)} 0 0 0 {n(x + R)} {n(y - top + 12)}V{n(y - top)}H{n(x - R)}Z', '#4a0f33', opacity=.34)
    hoop(s, x, y, R, 13)
    if level == 2:      # one storey more, for the wishes
        hoop(s, x, y, R, 92, 3)
        for a in (-46, -8, 30):
            px, py = x + R * math.sin(math.radians(a)), y + R * .583 * math.cos(math.radians(a)) - 110
            w = math.cos(math.radians(a))
            d = 'M' + 'L'.join(f'{n(px + u * (.35 + .65 * w))} {n(py + v)}' for u, v in star(9.6, 4.8)) + 'Z'
            s.path(d, s.rad(px, py, 10, (0, '#fffef0'), (.5, '#ffe27a'), (1, '#f79a2c')), stroke='#6b2f0c', stroke_width=3.6, paint_order='stroke')
    s.layer('slot')
    at = lambda a, z: (x + R * math.sin(math.radians(a)), y + R * .583 * math.cos(math.radians(a)) - z)
    arc = lambda a, b, z: [at(a + (b - a) * i / 8, z) for i in range(9)]
    mouth = poly(*arc(-58, 30, 79), *reversed(arc(-58, 30, 68)))
    s.path(mouth, '#2a1030', stroke='#6b2f0c', stroke_width=9, paint_order='stroke')
    s.path(mouth, '#2a1030', stroke='#ffc93a', stroke_width=5.4, paint_order='stroke')
    p = at(-16, 70)
    s.g(clip_path=s.clip(f'M{n(p[0] - 40)} {n(p[1] - 2)}h80v60h-80Z'))
    envelope(s, p[0], p[1] + 3, 29, 25, 8, 1.6)
    s.end()
    # when it is emptied
    q = [at(a, z) for a in (-40, -24, -8, 8, 24) for z in (44,)] + [at(a, z) for a in (24, 8, -8, -24, -40) for z in (20,)]
    s.path(poly(*q), '#fff6e0', stroke='#6b2f0c', stroke_width=2)
    for z in (38, 32, 26):
        s.path('M' + 'L'.join(pt(at(a, z)) for a in ((-32, -16, 0, 16) if z != 26 else (-32, -16, -4))), 'none', stroke='#8a5a8c', stroke_width=1.9, stroke_linecap='round')
    s.layer('cap')
    q = R + 6
    cap = (WAX, INK)[level - 1]
    drum(s, x, y, q, top - 5, top + 4, cap, 2.2)
    dome = f'M{n(x - q)} {n(y - top - 4)}C{n(x - q + 2)} {n(y - top - 42)} {n(x + q - 2)} {n(y - top - 42)} {n(x + q)} {n(y - top - 4)}A{q} {n(q * .583)} 0 0 1 {n(x - q)} {n(y - top - 4)}Z'
    s.path(dome, s.rad(x - 16, y - top - 22, 68, (0, cap[4]), (.16, cap[3]), (.5, cap[2]), (1, cap[1])), stroke=cap[0], stroke_width=2.6)
    if level == 2:
        for a, b, k in ((-20, -6, 5), (4, 2, 6.4), (24, -8, 4.6), (8, -20, 4.4), (-6, -14, 3)):
            s.path(turn(roundpoly(star(k, k * .46), .8), a * .4, x + a, y - top + b), '#ffe27a')
    s.path(f'M{n(x - 29)} {n(y - top - 12)}C{n(x - 26)} {n(y - top - 21)} {n(x - 19)} {n(y - top - 27)} {n(x - 10)} {n(y - top - 29)}', 'none', stroke='#fff', stroke_width=4, stroke_linecap='round', opacity=.8)
    hoop(s, x, y, q, top + 1, 3)
    # a letter with wings turns with the wind
    fx, fy = x, y - top - 34
    s.path(f'M{n(fx)} {n(fy + 4)}V{n(fy - 18)}', 'none', stroke='#6b2f0c', stroke_width=4.4, stroke_linecap='round')
    s.path(f'M{n(fx)} {n(fy + 4)}V{n(fy - 18)}', 'none', stroke='#ffc84e', stroke_width=2, stroke_linecap='round')
    s.ell(fx, fy, 4.4, 4, s.rad(fx - 1.2, fy - 1.4, 5, *GILT), stroke='#6b2f0c', stroke_width=1.4)
    for m in (-1, 1):
        s.path(turn(f'M{7 * m} -22C{8 * m} -34 {18 * m} -43 {33 * m} -43C{33 * m} -38 {31 * m} -35 {27 * m} -34C{28 * m} -30 {25 * m} -28 {21 * m} -28C{21 * m} -24 {17 * m} -22 {12 * m} -22C{10 * m} -18 {8 * m} -18 {7 * m} -20Z', 0, fx, fy),
               s.lin(fx - 28, fy - 42, fx + 28, fy - 18, (0, '#ffffff'), (.6, '#e4eaff'), (1, '#9aa8dc')), stroke='#3c447e', stroke_width=1.8)
        s.path(turn(f'M{12 * m} -27C{15 * m} -33 {20 * m} -36 {26 * m} -38', 0, fx, fy), 'none', stroke='#9aa8dc', stroke_width=1.5, stroke_linecap='round')
    if level == 1:
        envelope(s, fx, fy - 24, 22, 15, 0, 1.6)
    else:
        s.ell(fx, fy - 24, 26, 26, s.rad(fx, fy - 24, 26, (0, '#fff6b0', .9), (1, '#ffb71f', 0)))
        s.path(roundpoly(star(14, 7, -90, 5, fx, fy - 24), 3), s.rad(fx - 3, fy - 28, 17, (0, '#fffff0'), (.4, '#ffe27a'), (1, '#f79a1c')), stroke='#7d3c0a', stroke_width=4.4, paint_order='stroke')
    s.layer('pigeons')
    pigeon(s, *P(1.15, 1.84, 123), .95, 1, True)
    pigeon(s, x + 30, y - top - 21, .8, -1)
    s.layer('yard')
    parcel(s, *P(1.02, .3), 20, 13)
    parcel(s, *P(.7, .42), 16, 10, 1)
    parcel(s, P(1.0, .32)[0], P(1.0, .32)[1] - 14, 15, 9)
    a, b = P(.14, 1.08)
    for i, e in ((-4, -24), (4, 18), (0, -4)):
        envelope(s, a + i, b - 18 - (i == 0) * 2, 11, 8, e, 1.1)
    s.sack(a, b, 1)
    for a, b, k, c in ((.12, 2.75, .75, '#ff7a9c'), (2.75, .1, .6, '#ffd84a')):
        s.bush(*P(a, b), k, c)
    if level == 1:
        s.tuft(*P(.12, .5))
    else:
        s.layer('wishes')
        x, y = P(.16, .26)
        s.ell(x + 4, y, 14, 5.6, '#23204a', opacity=.3)
        stem(s, f'M{n(x)} {n(y)}V{n(y - 12)}', 4.4)
        s.path(f'M{n(x - 14)} {n(y - 10)}V{n(y - 31)}C{n(x - 14)} {n(y - 46)} {n(x + 14)} {n(y - 46)} {n(x + 14)} {n(y - 31)}V{n(y - 10)}Z', s.lin(x - 12, y - 40, x + 14, y - 8, (0, INK[3]), (.5, INK[2]), (1, INK[1])), stroke=INK[0], stroke_width=2.2)
        s.ell(x, y - 24, 15, 15, s.rad(x, y - 24, 15, (0, '#fff6b0', .9), (1, '#ffb71f', 0)))
        s.path(roundpoly(star(9.6, 4.8, -90, 5, x, y - 24), 1.6), s.rad(x - 2, y - 26, 11, (0, '#fffff0'), (.5, '#ffe27a'), (1, '#f79a1c')), stroke='#6b2f0c', stroke_width=1.8)
        s.path(f'M{n(x - 10)} {n(y - 32)}C{n(x - 9)} {n(y - 37)} {n(x - 5)} {n(y - 39)} {n(x - 2)} {n(y - 39.6)}', 'none', stroke='#fff', stroke_width=2, stroke_linecap='round', opacity=.85)
    s.save('town/post_office.svg' if level == 1 else f'town/post_office_{level}.svg')


# ---- decorations: as in town_deco, they stand on (0, 0)
def deco(name, w, top, foot=22, k=.84):
    def run(f):
        def draw():
            s = Iso(-round(w * k / 2), -round(top * k), round(w * k), round((top + foot) * k))
            s.layer(name)
            s.g(transform=f'scale({k})')
            f(s)
            s.end()
            s.save(f'town/{name}.svg')
        DECO.append(draw)
        return f
    return run


DECO = []


def stem(s, d, w=3.6, ramp=WOOD):
    s.path(d, 'none', stroke=ramp[0], stroke_width=w + 4, stroke_linecap='round')
    s.path(d, 'none', stroke=ramp[2], stroke_width=w, stroke_linecap='round')
    s.path(d, 'none', stroke=ramp[4], stroke_width=w * .34, stroke_linecap='round', transform='translate(-.9 -.5)', opacity=.8)


@deco('paperlamp', 76, 112)
def paperlamp(s):
    """The baked receipt as a lantern: warmth brings out what the lemon has written."""
    s.ell(14, 2, 15, 6, '#23204a', opacity=.28)
    s.ell(-8, -54, 36, 36, s.rad(-8, -54, 36, (0, '#fff0a0', .9), (.5, '#ffc94a', .4), (1, '#ffc94a', 0)))
    stem(s, 'M14 2C10 -30 18 -62 12 -86C8 -102 -8 -104 -8 -90V-84')
    s.tuft(8, 4)
    s.tuft(20, 5, .8)
    body = 'M-15 -77C-33 -72 -35 -38 -16 -31H0C19 -38 17 -72 -1 -77Z'
    s.path(body, s.rad(-11, -54, 30, (0, '#fffef0'), (.45, '#ffe79a'), (.85, '#f8a83c'), (1, '#d9772a')), stroke='#7d3c0a', stroke_width=4.6, paint_order='stroke')
    s.g(clip_path=s.clip(body))
    s.path('M-36 -67Q-8 -60 20 -67M-36 -41Q-8 -34 20 -41', 'none', stroke='#c8681c', stroke_width=1.5, opacity=.7)
    s.path('M-28 -56Q-22 -54 -19 -54M3 -54Q8 -55 13 -56M-27 -49Q-22 -47.4 -18 -47.2M2 -47.2Q8 -48 12 -49.4', 'none', stroke='#a2520a', stroke_width=1.9, stroke_linecap='round', opacity=.85)
    s.path(turn(roundpoly(star(9.4, 4.4, -90), 1.6), 0, -8, -51), '#b5600c')
    s.end()
    s.path('M-27 -64C-25 -69 -22 -72 -18 -73.6', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.9)
    for y, w in ((-79, 10), (-30, 10)):
        s.path(rr(-8 - w, y - 2.6, 2 * w, 5.6, 2.4), s.lin(-18, 0, 2, 0, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=1.9)
    s.path('M-8 -27V-22', 'none', stroke=WOOD[0], stroke_width=1.8)
    lemon = 'M-8 -22C-2 -22 1 -17 0 -12C-1 -8 -5 -7 -8 -4C-11 -7 -15 -8 -16 -12C-17 -17 -14 -22 -8 -22Z'
    s.path(lemon, s.rad(-11, -17, 13, (0, '#fffbb0'), (.5, '#ffe03a'), (1, '#e0a010')), stroke='#7d5a0a', stroke_width=1.9)
    s.path('M-8 -22C-3 -28 3 -26 5 -22C1 -19 -4 -19 -8 -22Z', '#5cbb45', stroke='#17502f', stroke_width=1.5)


@deco('inkwell', 92, 112, 24)
def inkwell(s):
    """As tall as a child, and never quite clean."""
    s.path('M-38 4C-40 -4 -30 -8 -20 -7C-8 -12 22 -12 30 -5C42 -4 44 6 34 9C30 17 14 13 6 15C-4 20 -14 14 -20 13C-32 14 -38 10 -38 4Z', '#1d1c54', stroke='#12123c', stroke_width=1.6)
    s.path('M-31 3C-28 -1 -24 -2 -20 -2M26 9C31 8 34 6 35 3', 'none', stroke='#8c9cf0', stroke_width=2, stroke_linecap='round', opacity=.85)
    s.dots([(-41, 13), (42, -6)], 2.6, '#1d1c54')
    s.path(sparkle(20, 10, 3) + sparkle(-14, 10.4, 2.4), '#ffe98a')
    # quill
    feather = 'M6 -40C4 -62 10 -92 38 -108C44 -90 42 -76 36 -70L40 -69C38 -58 32 -52 26 -50L30 -48C24 -42 14 -38 6 -40Z'
    s.path(feather, s.lin(6, -100, 40, -40, (0, '#ffffff'), (.5, '#fff0dc'), (1, '#f0a8b8')), stroke='#7a2c4c', stroke_width=4.6, paint_order='stroke')
    s.path('M37 -105C41 -92 40 -80 35 -71L39 -69C37 -62 33 -56 28 -52C32 -66 35 -84 37 -105Z', '#ff7a9c', opacity=.75)
    s.path('M4 -42C9 -62 18 -84 36 -104', 'none', stroke='#7a2c4c', stroke_width=2.2, stroke_linecap='round')
    s.path('M13 -60L10 -70M17 -70L16 -82M22 -80L22 -92M17 -54L26 -56M22 -66L33 -70M28 -78L38 -84', 'none', stroke='#c88aa0', stroke_width=1.4, stroke_linecap='round')
    glass = 'M-15 -33C-26 -29 -31 -18 -29 -6C-28 3 -22 7 0 7C22 7 28 3 29 -6C31 -18 26 -29 15 -33Z'
    s.solid(glass, INK, (-30, -33, 60, 40), drop=False, line=2.4, rim=4, extra=lambda: (
        s.path('M-32 -20C-16 -13 16 -13 32 -20V-40H-32Z', '#bcd0ff', opacity=.5),
        s.path('M-32 -20C-16 -13 16 -13 32 -20', 'none', stroke='#dfe8ff', stroke_width=1.6, opacity=.8)))
    s.path('M-13 -13H13L11 3C4 4.6 -4 4.6 -11 3Z', '#fff4d8', stroke='#7a4a34', stroke_width=1.7)
    s.path('M0 -10C6 -3 5 1 0 1C-5 1 -6 -3 0 -10Z', '#2c3186')
    s.path('M-23 -20C-25 -14 -25 -8 -23 -3', 'none', stroke='#fff', stroke_width=3.2, stroke_linecap='round', opacity=.9)
    s.path('M-15 -43V-33A15 5 0 0 0 15 -33V-43Z', s.lin(-15, 0, 15, 0, *GILT), stroke='#6b2f0c', stroke_width=2)
    s.ell(0, -43, 15, 5.4, '#ffe78a', stroke='#6b2f0c', stroke_width=2)
    s.ell(0, -42.6, 9.6, 3, '#1d1c54')
    s.path('M3 -41.6C4 -47 6 -54 8.4 -60', 'none', stroke='#7a2c4c', stroke_width=5, stroke_linecap='round')
    s.path('M3 -41.6C4 -47 6 -54 8.4 -60', 'none', stroke='#fff4e0', stroke_width=2.4, stroke_linecap='round')
    s.path('M8 -38.6C12 -37 11 -28 9.4 -25C7.4 -28 7 -33 8 -38.6Z', '#2c3186')


def cat(s, x, y, k=1, c=('#6a2a10', '#c8621c', '#f29a3c', '#ffca78', '#fff0cc')):
    """Asleep, nose under its tail."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k:g})')
    s.path('M-17 0C-22 -10 -14 -20 0 -20C14 -20 22 -11 18 -1C13 4 -12 4 -17 0Z', s.rad(-5, -16, 30, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=4, paint_order='stroke')
    s.path('M4 -19.4Q7 -15 5 -12M10 -17.6Q13 -13 11.4 -10M15 -13.6Q17 -10 15.6 -7.4', 'none', stroke=c[1], stroke_width=2.4, stroke_linecap='round')
    s.path('M18 -4C20 4 8 7 -2 5C-6 4 -6 0 -2 .2C6 1 12 0 13 -4Z', c[2], stroke=c[0], stroke_width=1.7)
    s.path('M-2 5C-6 4 -6 0 -2 .2L1 .5Q-1 3 1 5.3Z', '#fff6e4')
    head = 'M-21 -6C-21 -10 -21 -14 -20 -18L-14 -14.6C-12 -15.4 -8 -15.4 -6 -14.6L0 -18C1 -14 1 -10 1 -6C0 1 -20 1 -21 -6Z'
    s.path(head, s.rad(-13, -12, 17, (0, c[3]), (.6, c[2]), (1, c[1])), stroke=c[0], stroke_width=1.8)
    s.path('M-15 -3.6C-13 -6 -7 -6 -5 -3.6C-6 0 -14 0 -15 -3.6Z', '#fff6e4')
    s.path('M-17 -7.4Q-15 -5.4 -12.6 -7M-7.4 -7Q-5 -5.4 -3 -7.4', 'none', stroke='#3a1810', stroke_width=1.5, stroke_linecap='round')
    s.path('M-11.4 -5.2h2.8l-1.4 1.7Z', '#e0506a', stroke='#6a2a10', stroke_width=.7)
    s.path('M-12 -14.6V-11.6M-10 -14.8V-11M-8 -14.6V-11.6', 'none', stroke=c[1], stroke_width=1.4, stroke_linecap='round')
    s.end()


def bench_books(name, swap):
    """Two piles, one large volume to sit on, and a shelf to lean against; along y it faces the light, along x (swap) the shade."""
    s = Iso(-52, -76, 104, 102)
    s.layer('bench')
    s.g(transform='scale(.9)')
    go = lambda a, b, c, d, *r: tome(s, b, a, d, c, *r) if swap else tome(s, a, b, c, d, *r)
    q = [(-.02, -.22), (.86, -.22), (.9, 1.2), (0, 1.2)]
    s.path(poly(*(P(b + .06, a, 0) if swap else P(a + .06, b, 0) for a, b in q)), '#23204a', fill_opacity=.3, stroke='#23204a', stroke_width=5, stroke_opacity=.12)
    front = 'R' if swap else 'L'
    for b in (.86, -.16):
        go(.12, b, .74, b + .32, 0, 6, 'violet' if b > 0 else 'green', front)
        go(.08, b + .02, .72, b + .34, 6, 12, 'gold' if b > 0 else 'ink', front)
    r = random.Random(5)
    row, b = [], 1.2
    while b > -.12:
        w = r.uniform(.13, .2)
        row.append((b - w, b))
        b -= w
    colours = ('red', 'gold', 'teal', 'violet', 'red', 'blue', 'green', 'gold', 'ink')
    for i, (b0, b1) in enumerate(row):
        go(.66, b0, .92, b1, 12, 12 + (38, 33, 41, 35, 30, 39, 34, 40, 33)[i % 9], colours[i % 9], front, 1.2)
    go(.0, -.26, .68, 1.24, 12, 20, 'red', front, 1.7)
    c = P(.5, .34, 20) if swap else P(.34, .5, 20)
    cat(s, c[0] + 3, c[1] + 3, .88)
    s.end()
    s.save(f'town/{name}.svg')


@deco('lantern_star', 72, 124)
def lantern_star(s):
    """The stars are on the other side: this one hangs head down from the moon."""
    IR = ('#181848', '#2c3186', '#4a58c0', '#8c9cf0', '#e2e8ff')
    s.ell(15, 2, 16, 6, '#23204a', opacity=.3)
    s.ell(-8, -66, 34, 34, s.rad(-8, -66, 34, (0, '#fff3a0', .9), (.5, '#ffd24a', .4), (1, '#ffc94a', 0)))
    s.path('M3 2C4 -4 8 -6 9.4 -12L10.6 -84H15.4L16.6 -12C18 -6 22 -4 23 2C19 7 7 7 3 2Z', s.lin(5, 0, 22, 0, (0, IR[3]), (.45, IR[2]), (1, IR[1])), stroke=IR[0], stroke_width=2.2)
    for y in (-14, -78):
        s.path(f'M8 {y}H18', 'none', stroke='#6b2f0c', stroke_width=5.6, stroke_linecap='round')
        s.path(f'M8 {y}H18', 'none', stroke='#ffc84e', stroke_width=3, stroke_linecap='round')
    # the moon as a hook
    moon = 'M18 -86C24 -104 10 -121 -8 -119C-20 -117 -25 -108 -24 -98C-18 -108 -6 -110 1 -103C7 -97 8 -90 8 -84Z'
    s.path(moon, s.lin(-22, -118, 18, -84, (0, '#ffffff'), (.5, '#dfe6ff'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=4.4, paint_order='stroke')
    s.path('M-16 -111C-10 -115 -2 -115 4 -111', 'none', stroke='#fff', stroke_width=2.4, stroke_linecap='round')
    s.path('M-8 -107V-72', 'none', stroke='#6b2f0c', stroke_width=3.4)
    s.path('M-8 -107V-72', 'none', stroke='#ffc84e', stroke_width=1.5)
    d = roundpoly(star(24, 12.4, 90, 5, -8, -64), 6)
    s.path(d, s.rad(-12, -68, 28, (0, '#fffff4'), (.35, '#ffee90'), (.7, '#ffc02e'), (1, '#f08a1c')), stroke='#7d3c0a', stroke_width=5, paint_order='stroke')
    s.path('M-8 -64L-8 -41M-8 -64L-29 -57M-8 -64L13 -57M-8 -64L-22 -83M-8 -64L6 -83', 'none', stroke='#c8700c', stroke_width=1.3, opacity=.6)
    s.path('M-21 -77L-16 -73M-26 -59L-21 -63', 'none', stroke='#fff', stroke_width=3, stroke_linecap='round')
    # asleep
    s.path('M-15 -64q2.4 2.4 4.8 0M-5.8 -64q2.4 2.4 4.8 0M-9.8 -58.4q1.8 1.8 3.6 0', 'none', stroke='#8a3c0a', stroke_width=1.8, stroke_linecap='round')
    s.tuft(4, 5, .9)


@deco('bookbox', 84, 104)
def bookbox(s):
    """Take one, bring one: a cupboard on a post, under the smallest open book."""
    s.ell(5, 3, 17, 7, '#23204a', opacity=.28)
    stem(s, 'M0 2V-32', 6)
    s.path('M-11 -30L0 -18L11 -30', 'none', stroke=WOOD[0], stroke_width=6)
    s.path('M-11 -30L0 -18L11 -30', 'none', stroke=WOOD[3], stroke_width=2.8)
    s.path('M18 -34L25 -39V-74L18 -70Z', TOMES['blue'][1], stroke=TOMES['blue'][0], stroke_width=1.8)
    s.path(rr(-22, -71, 41, 39, 3), s.lin(-20, -70, 18, -32, (0, TOMES['blue'][3]), (.5, TOMES['blue'][2]), (1, TOMES['blue'][1])), stroke=TOMES['blue'][0], stroke_width=2.2)
    s.path('M-22 -67L-1 -87L19 -67Z', TOMES['blue'][2], stroke=TOMES['blue'][0], stroke_width=1.6)
    pane = 'M-17 -37V-66H14V-37Z'
    s.path(pane, s.lin(0, -68, 0, -36, (0, '#ffe28a'), (1, '#f08a3a')), stroke='#fff0c8', stroke_width=3, paint_order='stroke')
    x = -16.4
    for w, h, c in ((5, 22, 'red'), (4, 18, 'gold'), (6, 24, 'green'), (4, 20, 'violet')):
        c = TOMES[c]
        s.path(f'M{n(x)} -37V{-37 - h}H{n(x + w)}V-37Z', s.lin(x, 0, x + w, 0, (0, c[3]), (1, c[1])), stroke=c[0], stroke_width=1.1)
        s.path(f'M{n(x + 1)} {-37 - h + 5}H{n(x + w - 1)}', 'none', stroke='#ffd45a', stroke_width=1.4)
        x += w + .3
    c = TOMES['teal']
    s.path('M4 -37L9 -58L14 -56.6L10.4 -37Z', c[2], stroke=c[0], stroke_width=1.2)
    s.path('M-15 -48L-6 -64', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.55)
    s.path('M-25 -32H22', 'none', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M-25 -32.4H22', 'none', stroke=WOOD[3], stroke_width=3.4, stroke_linecap='round')
    # roof
    c = TOMES['red']
    s.path('M-1 -91L9 -96L35 -74L27 -67Z', c[1], stroke=c[0], stroke_width=2)
    s.path('M-27 -66L-1 -86L25 -66L23 -61L-1 -79L-25 -61Z', s.lin(-26, 0, 26, 0, (0, '#fffaf0'), (1, '#eccaa0')), stroke=PAPER['line'], stroke_width=1.6)
    s.path('M-25 -63.6L-1 -82.6L23 -63.6', 'none', stroke='#b08062', stroke_width=1)
    d = 'M-32 -67L-5 -90Q-1 -93.6 3 -90L30 -67'
    s.path(d, 'none', stroke=c[0], stroke_width=8.4, stroke_linecap='round')
    s.path(d, 'none', stroke=c[2], stroke_width=4.8, stroke_linecap='round')
    s.path('M-31 -68.4L-5 -91', 'none', stroke=c[4], stroke_width=1.6, stroke_linecap='round')
    s.path('M12 -79C16 -76 11 -70 14 -62L17 -65L20.4 -62C19 -70 21 -75 17 -80Z', '#ffc93a', stroke='#7d3c0a', stroke_width=1.4)
    s.path('M14 -50h0', 'none', stroke='#6b2f0c', stroke_width=5, stroke_linecap='round')
    s.path('M14 -50h0', 'none', stroke='#ffd45a', stroke_width=2.8, stroke_linecap='round')
    s.tuft(-8, 5, .9)


def bookbird(i, ramp):
    """A flying book in three positions of its wings, for the homecoming."""
    s = Svg(-44, -48, 88, 84)
    s.layer('book')
    flybook(s, 0, 0, 1, 0, ramp, (18, 6, -8)[i])
    s.save(f'town/bookbird_{ramp}_{i}.svg')


if __name__ == '__main__':
    library(1)
    library(2)
    post_office(1)
    post_office(2)
    for draw in DECO:
        draw()
    bench_books('bench_books', False)
    bench_books('bench_books_turned', True)
    for colour in ('red', 'gold', 'teal', 'violet'):
        for i in range(3):
            bookbird(i, colour)
