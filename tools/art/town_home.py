"""The player's own house in its four stages: berry roof, white walls and a lantern on top that no other building has."""
from town_main import *

ROOF['berry'] = ('#4d0f38', '#93205c', '#cf3779', '#f57fa6', '#ffdbe2')
ROOF['oldberry'] = ('#36203a', '#5f4058', '#86627a', '#aa8a9c', '#d8c2cc')
ROOF['lagoon'] = ('#0f4058', '#17758f', '#2bb0bd', '#86e6d6', '#e2fff2')
WHITE = dict(L=('#ffffff', '#fbe3c6'), R=('#e6bfaa', '#c0949a'), line='#6b3a2c')
STAR = ((0, '#fffbd2'), (.45, '#ffc22e'), (1, '#e0800f'))


def glow(s, x, y, r, k=.85, sy=1, c=('#fff3a8', '#ffd45c', '#ffc23a')):
    s.ell(x, y, r, r * sy, s.rad(x, y, r, (0, c[0], k), (.45, c[1], k * .42), (1, c[2], 0), sy=sy))


def gold_star(s, x, y, r, a=0, lw=1.6):
    s.path(turn(roundpoly(star(r, r * .52), r * .24), a, x, y), s.rad(x - r * .3, y - r * .4, r * 1.5, *STAR), stroke='#7d3c0a', stroke_width=lw * 2, paint_order='stroke')


def fence(s, a, b, h=17, ruin=False, seed=2):
    """White pickets from cell a to cell b."""
    r = random.Random(seed)
    L = math.hypot(b[0] - a[0], b[1] - a[1])
    N = max(2, round(L / .2))
    at = lambda t: P(a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t)
    lit = abs(b[1] - a[1]) > abs(b[0] - a[0])
    c = ('#c9bcb4', '#93848e') if ruin else (('#ffffff', '#ecd9d2') if lit else ('#f4e2e2', '#cdb2bc'))
    for z in (5, 12):
        p, q = at(0), at(1)
        d = f'M{n(p[0])} {n(p[1] - z)}L{n(q[0])} {n(q[1] - z)}'
        s.path(d, 'none', stroke='#5b3a5a', stroke_width=4.2)
        s.path(d, 'none', stroke=c[1], stroke_width=2.2)
    d = ''
    for i in range(N + 1):
        if ruin and r.random() < .3:
            continue
        x, y = at(i / N)
        k = h - (r.uniform(0, 6) if ruin else 0)
        d += f'M{n(x - 2.3)} {n(y + 1)}V{n(y - k + 2)}L{n(x)} {n(y - k - 1.6)}L{n(x + 2.3)} {n(y - k + 2)}V{n(y + 1)}Z'
    s.path(d, c[0], stroke='#5b3a5a', stroke_width=1.3)


def posy(s, x, y, colours, k=1, seed=1):
    """A clump of flowers: leaves, stalks, round blossoms."""
    r = random.Random(seed)
    s.path(f'M{n(x - 9 * k)} {n(y + 1)}C{n(x - 13 * k)} {n(y - 9 * k)} {n(x - 3 * k)} {n(y - 13 * k)} {n(x)} {n(y - 9 * k)}C{n(x + 4 * k)} {n(y - 13 * k)} {n(x + 13 * k)} {n(y - 8 * k)} {n(x + 9 * k)} {n(y + 1)}Q{n(x)} {n(y + 4)} {n(x - 9 * k)} {n(y + 1)}Z', s.lin(x, y - 12 * k, x, y + 3, (0, '#7fd052'), (1, '#2f8f45')), stroke='#17502f', stroke_width=1.4)
    pts = [(x + u * k, y + v * k + r.uniform(-1, 1)) for u, v in ((-7, -7), (0, -12), (7, -8), (-3, -4), (4, -3))]
    for i, p in enumerate(pts):
        s.dots([p], 2.5 * k, colours[i % len(colours)], '#5a1a4a', .9)
        s.dots([(p[0] - .3, p[1] - .3)], .9 * k, '#fff3b0')


class Home(House):
    """The player's house: a lantern on the roof, lit whenever somebody is home."""

    def __init__(s, level):
        super().__init__(4, (254, 268, 268, 296)[level], level == 0, .55, (54, 54, 58, 68)[level])
        s.x0, s.x1, s.y0, s.y1 = .86, 3.5, .62, 3.42
        s.wl, s.wr = 36 * (s.y1 - s.y0), 36 * (s.x1 - s.x0)
        s.level = level
        s.paint = OLD_PL if s.ruin else WHITE

    def wing(s, a, b, w, wall, rise, ramp, over=.17, rows=5, cnt=4):
        """A gabled front that leans against the main roof; a = its middle along the wall, b = its front plane."""
        R_, half, inv, Q = ROOF[ramp], w / 2, s.main['inv'], s.main['Q']
        m = s.paint
        k0 = (over / (half + over)) ** 1.25
        prof = lambda t: rise * (max(0, t) ** 1.25 - k0) / (1 - k0)
        s.path(poly(Q(a - half, b, 0), Q(a - half, b, wall), Q(a - half, max(inv(wall), s.x0 + .02), wall), Q(a - half, s.x0 + .02, 0)), s.lin(0, Q(a, b, wall)[1], 0, Q(a, b, 0)[1], (0, m['R'][0]), (1, m['R'][1])), stroke=m['line'], stroke_width=1.5)
        f = [Q(a - half, b, 0), Q(a - half, b, wall), Q(a, b, wall + rise), Q(a + half, b, wall), Q(a + half, b, 0)]
        s.path(poly(*f), s.lin(0, f[2][1], 0, f[0][1], (0, m['L'][0]), (1, m['L'][1])), stroke=m['line'], stroke_width=1.6)

        def S(u, t):
            h, b0 = wall + prof(t), b - .13
            return Q(a - half - over + t * (half + over), b0 + u * (max(inv(h), b0 + .02) - b0), h)
        far = lambda t: Q(a + half + over - t * (half + over), b - .13, wall + prof(t))
        up = [S(0, i / 6) for i in range(7)] + [far(1 - i / 6) for i in range(1, 7)]
        return S, R_, up, rows, cnt

    def wing_roof(s, W):
        S, R_, up, rows, cnt = W
        s.path(poly(*[(x, y + 5) for x, y in up], *[(x, y + 13) for x, y in reversed(up)]), '#4a1f3a', fill_opacity=.26)
        s.shingles(S, R_, rows, cnt, 4, 0, .6)
        lo = [(x, y + 6.4) for x, y in reversed(up)]
        trim = WOOD if s.level < 2 else ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffd75a', '#fffbd2') if s.level > 2 else WOOD
        s.path(poly(*up, *lo), trim[3], stroke=trim[0], stroke_width=1.6)
        s.path('M' + 'L'.join(pt((x, y + 1.4)) for x, y in up), 'none', stroke=trim[4], stroke_width=1.1, opacity=.85)
        r0, r1 = S(0, 1), S(1, 1)
        for w, c in ((6.6, R_[0]), (4, R_[2])):
            s.path(f'M{pt(r0)}L{pt(r1)}', 'none', stroke=c, stroke_width=w, stroke_linecap='round')

    def light(s, cx, cy, r, top, glass=24, cap=28):
        """The lantern: a round storey out of the ridge, glass all round, a pointed cap."""
        m, hgt, mid = s.paint, s.main['hgt'], (s.x0 + s.x1) / 2
        x, y = P(cx, cy)
        R, e = r * 50.9, .583
        surf = lambda q: hgt(min(q, 2 * mid - q))
        foot = []
        for i in range(13):
            a = math.radians(135 + 15 * i)
            qx = cx + r * math.cos(a)
            p = P(qx, cy + r * math.sin(a), surf(qx) - 2)
            if qx > mid:  # the ridge hides what is behind it
                p = p[0], min(p[1], P(mid, mid - p[0] / 36, hgt(mid))[1] + 2)
            foot.append(p)
        wall = s.lin(x - R, 0, x + R, 0, (0, mix(m['L'][1], m['L'][0], .5)), (.3, m['L'][0]), (.62, m['L'][1]), (1, m['R'][1]))
        s.path('M' + 'L'.join(pt(p) for p in foot) + f'V{n(y - top)}A{n(R)} {n(R * e)} 0 0 1 {n(x - R)} {n(y - top)}Z', wall, stroke=m['line'], stroke_width=1.7)
        ring = lambda z0, z1, q, c, l, w=1.6: s.path(f'M{n(x - q)} {n(y - z0)}V{n(y - z1)}A{n(q)} {n(q * e)} 0 0 0 {n(x + q)} {n(y - z1)}V{n(y - z0)}A{n(q)} {n(q * e)} 0 0 1 {n(x - q)} {n(y - z0)}Z', c, stroke=l, stroke_width=w)
        old = s.ruin
        brass = s.lin(x - R - 5, 0, x + R + 5, 0, *(((0, '#b8a8a0'), (.5, '#8a7680'), (1, '#5c4a60')) if old else ((0, '#fff2a0'), (.4, '#ffb71f'), (1, '#b8560c'))))
        bl = '#36203a' if old else '#6b2f0c'
        # gallery
        s.ell(x, y - top, R + 6, (R + 6) * e, brass, stroke=bl, stroke_width=1.6)
        ring(top - 5, top, R + 6, brass, bl)
        g = R - 2.5
        if not old:
            glow(s, x, y - top - glass / 2, R * 3.1, .95)
        ring(top + 1, top + glass, g, s.lin(x - g, y - top - glass, x + g, y - top, *(((0, '#4c4a78'), (1, '#231b44')) if old else ((0, '#fffef0'), (.45, '#ffe788'), (1, '#ff9f38')))), bl, 1.9)
        if not old:
            s.ell(x, y - top - glass * .3, g * .34, glass * .34, '#ffffff', opacity=.9)
        bars = ''.join(f'M{n(x + k * g)} {n(y - top + g * e * math.sqrt(1 - k * k) - 1)}v{-glass + 1}' for k in (-.62, 0, .62))
        s.path(bars, 'none', stroke=bl, stroke_width=1.7)
        # cap
        q = R + 5
        c = ROOF['slate' if old else 'lagoon']

        def S(u, t):
            a, w = math.pi * (1 - u), q * (1 - max(0, t)) ** 1.15 if t >= 0 else q * (1 - t * .12)
            return x + w * math.cos(a), y - top - glass + 4 - t * cap + e * w * math.sin(a)
        s.shingles(S, c, 4, 6, 5, 1, .8)
        p = S(.5, 1)
        s.finial(p[0], p[1] + 2, None if old else (('#0f4058', '#17758f', '#2bb0bd') if s.level == 1 else ('#4d0f38', '#93205c', '#f0488c')))
        if old:
            s.path(f'M{n(x - g * .4)} {n(y - top - glass + 8)}l5 6l-5 4l6 7', 'none', stroke='#c4c2dc', stroke_width=1.3)

    def bay(s, a0, a1, h0, h1, d=.3):
        """A bay window on the right wall, from a0 to a1 cells along it."""
        y = s.y0
        A, B = s.x0 + a0, s.x0 + a1
        m = s.paint
        s.path(poly(P(A, y - d, h0), P(B, y - d, h0), P(B + .1, y, h0 - 9), P(A + .1, y, h0 - 9)), ST['R'][1], stroke=ST['line'], stroke_width=1.4)
        s.wall('L', A, y - d, B, y, h0, h1, m, 1.5)
        s.wall('R', A, y - d, B, y, h0, h1, m, 1.5)
        s.flat('R', A, y - d)
        w = 36 * (B - A)
        for i in range(3):
            k = w / 3
            s.window(k * (i + .5), -h0 - 5, k - 6.4, h1 - h0 - 9, 'R', flowers=False)
        s.end()
        s.flat('L', A, y - d)
        s.window(-18 * d - .5, -h0 - 5, 4.6, h1 - h0 - 9, 'L', flowers=False)
        s.end()
        c = ROOF['lagoon']

        def S(u, t):
            return P(A - .08 + u * (B - A + .16), y - d - .1 + t * (d + .1), h1 - 2 + max(0, t) ** 1.2 * 20)
        s.path(poly(P(A - .08, y - d - .1, h1 - 2), P(A - .08, y, h1 - 2), P(A - .08, y, h1 + 18)), c[3], stroke=c[0], stroke_width=1.5)
        s.shingles(S, c, 3, 5, 3, 0)
        p, q = P(A - .06, y - d, h0 - 1), P(B, y - d, h0 - 1)
        for i in range(5):
            t = (i + .5) / 5
            posy(s, p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t + 3, ('#ffffff', '#ffd23c', '#ff7ab0'), .52, i)


def banner(s, x, y, h=96):
    """The house's own colours on a pole in the garden."""
    s.ell(x + 3, y + 1, 10, 4, '#23204a', opacity=.28)
    for w, c in ((5.4, WOOD[0]), (2.8, WOOD[4])):
        s.path(f'M{n(x)} {n(y)}V{n(y - h)}', 'none', stroke=c, stroke_width=w, stroke_linecap='round')
        s.path(f'M{n(x - 3)} {n(y - h + 7)}H{n(x + 24)}', 'none', stroke=c, stroke_width=w * .86, stroke_linecap='round')
    c = ROOF['lagoon']
    d = f'M{n(x + 3)} {n(y - h + 8)}H{n(x + 23)}V{n(y - h + 48)}L{n(x + 13)} {n(y - h + 40)}L{n(x + 3)} {n(y - h + 50)}Z'
    s.path(d, s.lin(x + 3, y - h, x + 23, y - h + 44, (0, c[3]), (.4, c[2]), (1, c[1])), stroke=c[0], stroke_width=2)
    s.path(f'M{n(x + 5.6)} {n(y - h + 11)}V{n(y - h + 44)}', 'none', stroke='#ffe27a', stroke_width=1.4)
    gold_star(s, x + 13.6, y - h + 24, 7.4)
    s.ell(x, y - h - 2, 3.6, 3.6, s.rad(x - 1, y - h - 3, 5, *STAR), stroke='#6b2f0c', stroke_width=1.3)


def player_house(level):
    s = Home(level)
    x0, x1, y0, y1, H = s.x0, s.x1, s.y0, s.y1, s.H
    ruin, roof = s.ruin, ('oldberry', 'berry', 'berry', 'berry')[level]
    rise = (66, 66, 68, 68)[level]
    s.layer('shadow')
    s.shadow(x0, y0, x1, y1)
    s.layer('walls')
    for side in 'LR':
        s.wall(side, x0, y0, x1, y1, 0, H, s.paint)
    s.plinth(x0, y0, x1, y1, 10, 4, s.st)
    if level > 1:  # back garden shows at the left end
        s.layer('back')
        fence(s, (.1, 3.9), (.8, 3.9))
    s.layer('side')
    s.flat('R', x0, y0)
    s.beam(f'M2 -10V-{H}M{n(s.wr - 2)} -10V-{H}', 'R')
    if level < 2:
        for a in (24, 71):
            s.opening(a, -18, 14, 21, 'R', ROOF['lagoon'] if level else None, level > 0)
        s.beam(f'M{n(s.wr / 2)} -10V-{H}', 'R')
        if ruin:
            s.crack(40, -46, .9)
    else:
        s.opening(14, -18, 11, 21, 'R', None, True)
    s.end()
    s.flat('L', x0, y0)
    for a in (13, s.wl - 13)[:1 if level == 3 else 2]:
        s.opening(-a, -18, 10, 20, 'L', None, level > 0)
    s.end()
    s.eave('L', x0, y0, y1 - y0, H - 3, 18)
    s.layer('roof')

    def gable_wall():
        s.flat('R', x0, y0)
        m = s.wr / 2 + 7  # in the middle of what the roof leaves free
        s.beam(f'M0 -{H}H{n(s.wr)}M{n(m)} -{H}V-{H + 56}M{n(m - 30)} -{H}L{n(m)} -{H + 34}L{n(m + 30)} -{H}', 'R', 3.8)
        s.opening(m, -H - 13, 16, 23, 'R', flowers=level > 1)
        s.end()
    S = s.gable(x0, y0, x1, y1, H, rise, 'y', ramp=roof, rows=8, cnt=11, deco=gable_wall, mat=s.paint, sag=3 if level else 9)
    if level > 1:  # a golden row of shingles
        for t in ((.26,), (.26, .53))[level - 2]:
            d = 'M' + ''.join(f'{pt(S(u / 22, t))}{"Q" + pt(S((u + .5) / 22, t - .07)) + " " if u < 22 else ""}' for u in range(23))
            s.path(d, 'none', stroke='#6b2f0c', stroke_width=5)
            s.path(d, 'none', stroke='#ffc83a', stroke_width=2.8)
    if ruin:
        s.hole(S, .6, .34, .82, .74, roof, 3)
        s.hole(S, .05, .14, .2, .42, roof, 6)
    else:
        s.chimney(*((2.95, 1.5) if level < 3 else (2.5, 1.6)), .34, 14, ST if level < 2 else BRICK)
        if level > 2:
            s.dormer(.98, 1.12, .62, 13, 17, 'lagoon', mat=WHITE)
    s.layer('lantern')
    s.light((x0 + x1) / 2, 1.22, (.34, .34, .37, .42)[level], H + rise + (8, 8, 12, 30)[level], (20, 22, 24, 27)[level], (20, 24, 27, 30)[level])
    if level == 3:
        s.layer('turret')
        s.tower(1.0, 3.3, .36, 108, 58, 'lagoon', 6, WHITE, 6, 7, ('#4d0f38', '#93205c', '#f0488c'))
        x, y = P(1.0, 3.3)
        s.window(x - 3, y - 70, 10, 18, 'L')
        s.window(x - 3, y - 26, 9, 17, 'L')
    s.layer('front')
    b, w = .44, 1.42
    wall = (50, 54, 60, 70)[level]
    W = s.wing(2, b, w, wall, (38, 42, 44, 46)[level], roof)
    s.flat('L', b, 2 - w / 2)
    ww = 36 * w
    s.beam(f'M-2 -4V-{wall}M{n(2 - ww)} -4V-{wall}M0 -{wall}H{n(-ww)}', w=4)
    if level == 3:  # a balcony under the round window
        s.window(-ww / 2, -wall - 3, 13, 20, 'L', flowers=True)
    elif ruin:
        s.ell(-ww / 2, -wall - 12, 7, 7, '#2a2148', stroke=WOOD[0], stroke_width=3)
    else:
        s.ell(-ww / 2, -wall - 14, 8.4, 8.4, '#6b2f0c')
        gold_star(s, -ww / 2, -wall - 14, 6.4 if level < 2 else 7, lw=1.1)
    s.gate(-ww / 2, 23, 42, 'L', (WOOD, ROOF['lagoon'], ROOF['lagoon'], ROOF['lagoon'])[level])
    if not ruin:
        lamp(s, -ww / 2 + 19, -33)
        if level > 1:
            lamp(s, -ww / 2 - 19, -33)
    s.end()
    s.wing_roof(W)
    if ruin:  # the front has lost a board; ivy holds the rest
        p = P(b, 2 - w / 2, wall)
        s.path(f'M{n(p[0] + 2)} {n(p[1] + 4)}l13 26', 'none', stroke='#3a2018', stroke_width=6.4)
        s.path(f'M{n(p[0] + 2)} {n(p[1] + 4)}l13 26', 'none', stroke='#a07a5c', stroke_width=4)
    if level > 1:
        s.layer('bay')
        s.bay(1.0, 2.2, 13, (44, 48)[level - 2])
    s.layer('step')
    for k in range(1 + (level > 1)):
        s.path(poly(P(b - .02 - k * .14, 1.62 - k * .08, 3 - k * 3), P(b - .02 - k * .14, 2.38 + k * .08, 3 - k * 3), P(b - .22 - k * .16, 2.38 + k * .08, 3 - k * 3), P(b - .22 - k * .16, 1.62 - k * .08, 3 - k * 3)), s.st['L'][0], stroke=s.st['line'], stroke_width=1.4)
    s.layer('garden')
    if ruin:
        for x, y, r in ((2.2, .2, 7), (2.5, .3, 5), (.3, 3.2, 6), (3.3, .1, 5)):
            s.rubble(*P(x, y), r)
        fence(s, (.12, 1.2), (.12, .12), ruin=True)
        fence(s, (.12, .12), (1.7, .12), ruin=True, seed=7)
        for x, y, k in ((2.9, .1, 1.2), (.05, 3.0, 1.2), (1.3, .3, 1), (.3, .7, 1.3), (.2, 3.7, 1)):
            s.tuft(*P(x, y), k)
        # the traveller's lantern on the step: the only light
        x, y = P(.18, 1.42)
        glow(s, x, y - 7, 30, 1)
        s.path(f'M{n(x - 4)} {n(y - 12)}C{n(x - 4)} {n(y - 19)} {n(x + 4)} {n(y - 19)} {n(x + 4)} {n(y - 12)}', 'none', stroke='#3a2740', stroke_width=1.8)
        s.path(f'M{n(x - 4.6)} {n(y - 11)}H{n(x + 4.6)}L{n(x + 5.4)} {n(y)}H{n(x - 5.4)}Z', s.rad(x, y - 5, 8, (0, '#ffffff'), (.5, '#ffe27a'), (1, '#f4962c')), stroke='#3a2740', stroke_width=2)
    elif level == 1:
        posy(s, *P(.55, 3.2), ('#ff7ab0', '#ffffff'), 1, 2)
        posy(s, *P(.6, .9), ('#ffd23c', '#ffffff'), .9, 3)
        posy(s, *P(2.2, .3), ('#ff7ab0', '#ffd23c'), .9, 4)
        s.barrel(*P(3.05, .3), .9)
        s.tuft(*P(1.4, .3), .9)
    else:
        cols = (('#ff7ab0', '#ffffff'), ('#ffd23c', '#ffffff'), ('#b48cff', '#ffe0f0'), ('#ff5a6e', '#ffd0d8'))
        for i, (x, y) in enumerate(((.55, 3.55), (.5, 3.05), (.5, 1.02), (.62, .5), (1.1, .36), (3.0, .36), (3.4, .36))):
            posy(s, *P(x, y), cols[i % 4], 1.02, i)
        if level == 3:
            s.bush(*P(3.66, .5), .8, '#ffffff')
            for i, x in enumerate((1.6, 2.1, 2.55)):
                posy(s, *P(x, .26), cols[(i + 2) % 4], .9, i + 9)
        fence(s, (.1, 3.9), (.1, 2.62))
        fence(s, (.1, 1.38), (.1, .1))
        fence(s, (.1, .1), (3.85, .1))
        banner(s, *P(.1, .1), 92 if level == 2 else 104)
        if level == 3:  # an arch of roses over the gate
            a, c = P(.1, 2.56), P(.1, 1.44)
            d = f'M{pt(a)}V{n(a[1] - 34)}C{n(a[0])} {n(a[1] - 62)} {n(c[0])} {n(c[1] - 62)} {n(c[0])} {n(c[1] - 34)}V{n(c[1])}'
            for ww, q in ((8, '#17502f'), (5, '#4da53e')):
                s.path(d, 'none', stroke=q, stroke_width=ww, stroke_linecap='round')
            pts = [(a[0], a[1] - 8 - 9 * i) for i in range(4)] + [(c[0], c[1] - 8 - 9 * i) for i in range(4)]
            for i in range(1, 8):
                t = i / 8
                f = lambda p, q, r, u: p * (1 - t) ** 3 + 3 * q * t * (1 - t) ** 2 + 3 * r * t * t * (1 - t) + u * t ** 3
                pts.append((f(a[0], a[0], c[0], c[0]), f(a[1] - 34, a[1] - 62, c[1] - 62, c[1] - 34)))
            s.dots(pts[::2], 3.6, '#ff5c8c', '#7a1240', 1)
            s.dots(pts[1::2], 3.2, '#ffd8e4', '#7a1240', 1)
    s.save(f'town/player_house_{level}.svg')


if __name__ == '__main__':
    for level in range(4):
        player_house(level)
