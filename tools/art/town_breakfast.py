"""Lyra's hut, the breakfast house, and what stands in the tall grass round them."""
from town_main import *
from town_statue import foot, shine_star

# the roofs of this district: Lyra's hat, faded and brushed, and pancakes
ROOF['hat'] = ('#16245c', '#2747a6', '#3f74e0', '#86bcff', '#e4f6ff')
ROOF['oldhat'] = ('#27305c', '#46598e', '#6a83b4', '#9db4d4', '#dbe6f0')
ROOF['pancake'] = ('#6e3410', '#c4701c', '#efa63c', '#ffd479', '#fff4c4')
HAY = ('#6a3d12', '#c07f20', '#ecb440', '#ffdc78', '#fff8c8')
ENAMEL = ('#14306f', '#1c55b4', '#3a92ee', '#9adcff', '#f0fdff')
PAPER = ('#7a5a6a', '#e0cdb8', '#fff8e8')


def letter(s, x, y, a=0, k=1, seal='#f0304a'):
    """An envelope lying or leaning, its middle at x, y."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({n(a)}) scale({n(k)})')
    s.path('M-8 -5.5H8V5.5H-8Z', s.lin(-8, -5, 8, 6, (0, '#ffffff'), (1, PAPER[1])), stroke=PAPER[0], stroke_width=1.5)
    s.path('M-7.4 -5L0 1.4L7.4 -5', 'none', stroke=PAPER[0], stroke_width=1.2)
    s.ell(0, 1.2, 1.9, 1.9, seal)
    s.end()


# ---- the crystal statue, 3 x 3: a father, and on his shoulders a child in a hat too large, who points up


# ---- the cloud that it wore: a coat of puffs, each lit by itself; it hangs in front of the statue, at the same anchor


# ---- Lyra's hut, 3 x 3: it wears the same hat as he does
def hat_roof(s, x, y, q, rise, lean, ramp, seed=4, band=None, stars=0, patch=False):
    """Round roof in the shape of a hat on a ring of radius q around x, y; lean = where the tip goes (dx, dy)."""
    e = .583
    c = ROOF[ramp]
    A0, A1, A2, A3 = (x, y), (x - 3, y - rise * .62), (x + lean[0] * .1, y - rise * 1.1), (x + lean[0], y - rise + lean[1])

    def axis(t):
        t, k = max(0, t), 1 - max(0, t)
        p = [k ** 3 * A0[i] + 3 * k * k * t * A1[i] + 3 * k * t * t * A2[i] + t ** 3 * A3[i] for i in (0, 1)]
        d = [3 * k * k * (A1[i] - A0[i]) + 6 * k * t * (A2[i] - A1[i]) + 3 * t * t * (A3[i] - A2[i]) for i in (0, 1)]
        l = math.hypot(*d)
        return p, (d[0] / l, d[1] / l)

    def S(u, t):
        t = t ** 1.3 if t > 0 else t
        (px, py), (tx, ty) = axis(t)
        a = math.pi * (1 - u)
        w = q * (.7 * (1 - max(0, t)) ** 1.05 + .3 * max(0, 1 - max(0, t) / .2) ** 1.6 + .02) if t >= 0 else q * (1 - t * .1)
        f = e * w * math.sin(a)
        return px - ty * w * math.cos(a) - tx * f, py + tx * w * math.cos(a) - ty * f - (t * rise * .12 if t < 0 else 0)
    s.ell(x, y, q, q * e, s.lin(x - q, 0, x + q, 0, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=2.6)
    edge = [S(k / 16, -.1) for k in range(17)] + [S(1, k / 16) for k in range(17)] + [S(0, 1 - k / 16) for k in range(17)]
    s.g(clip_path=s.clip(poly(*edge)))
    s.path(poly(*edge), c[3])
    at = len(s.body)
    s.shingles(S, c, 11, 13, seed, 1, .8)
    s.body[at] = s.body[at].replace(f'stroke="{c[0]}"', 'stroke="none"')  # the hat has its own outline
    s.end()
    s.path(poly(*edge), 'none', stroke=c[0], stroke_width=2.8)
    shade = [S(.62 + .38 * k / 4, 0) for k in range(5)] + [S(1, k / 10) for k in range(1, 11)] + [S(.74, 1 - k / 8) for k in range(1, 8)]
    s.path(poly(*shade), c[0], fill_opacity=.26)
    if patch:
        for u0, u1, t0, t1, col in ((.2, .44, .27, .45, '#b48ae8'), (.56, .8, .45, .62, '#e8a06a')):
            d = poly(S(u0, t0), S(u1, t0 - .02), S(u1 - .02, t1), S(u0 + .02, t1 - .01))
            s.path(d, mix(col, '#6a83b4', .3), stroke='#27305c', stroke_width=1.8)
            s.path(d, 'none', stroke='#fff4d8', stroke_width=1.3, stroke_dasharray='3 2.6')
    if band:
        lo, hi = [S(k / 10, .2) for k in range(11)], [S(1 - k / 10, .29) for k in range(11)]
        s.path(poly(*lo, *hi), s.lin(x - q * .6, 0, x + q * .6, 0, *band), stroke='#7d3c0a', stroke_width=2)
        s.path('M' + 'L'.join(pt(S(.08 + k / 12, .275)) for k in range(7)), 'none', stroke='#fffbd2', stroke_width=1.4, stroke_linecap='round', opacity=.9)
    for i, (u, t, r) in enumerate(((.3, .42, 6.4), (.62, .56, 5.2), (.68, .34, 4.6), (.36, .66, 4), (.2, .1, 4.4), (.56, .09, 5), (.86, .11, 4))[:stars]):
        p = S(u, t)
        shine_star(s, *p, r, -90 + (12, -14, 8, -6, 10, -8, 4)[i], lw=1.1)
    return S


def moon(s, x, y, r, a=0, fill='#ffd04a', line='#7d3c0a', lw=1.8):
    s.path(turn(f'M{n(r * .5)} {n(-r * .86)}A{r} {r} 0 1 0 {n(r * .5)} {n(r * .86)}A{n(r * .82)} {n(r * .82)} 0 1 1 {n(r * .5)} {n(-r * .86)}Z', a, x, y), fill, stroke=line, stroke_width=lw)


def ladder(s, x0, y0, x1, y1, w=6, rungs=9, c=WOOD):
    l = math.hypot(x1 - x0, y1 - y0)
    nx, ny = -(y1 - y0) / l * w, (x1 - x0) / l * w
    steps = ''.join(f'M{n(x0 + (x1 - x0) * k + nx)} {n(y0 + (y1 - y0) * k + ny)}L{n(x0 + (x1 - x0) * k - nx)} {n(y0 + (y1 - y0) * k - ny)}' for k in ((i + .6) / rungs for i in range(rungs)))
    rails = ''.join(f'M{n(x0 + m * nx)} {n(y0 + m * ny)}L{n(x1 + m * nx)} {n(y1 + m * ny)}' for m in (-1, 1))
    for d, w0, w1, col in ((steps, 5, 2.4, c[4]), (rails, 5.8, 3.2, c[3])):
        s.path(d, 'none', stroke=c[0], stroke_width=w0, stroke_linecap='round')
        s.path(d, 'none', stroke=col, stroke_width=w1, stroke_linecap='round')


def lyra_hut(level):
    s = House(3, 250 if level == 1 else 356, False, .5, 64)
    x, y = P(1.5, 1.5)
    R, e, h = 49, .583, 66
    old = level == 1
    s.layer('shadow')
    s.ell(x + 10, y + 2, 76, 41, s.rad(x + 10, y + 2, 76, (0, '#23204a', .45), (.7, '#23204a', .32), (1, '#23204a', 0), sy=.54))
    if not old:
        s.layer('ladder')  # it leans against nothing but the sky
        ladder(s, x + 40, y - 70, x + 60, y - 252, 7, 14)
        moon(s, x + 66, y - 270, 17, 24, s.rad(x + 60, y - 276, 26, (0, '#ffffff'), (.4, '#fff0b0'), (1, '#ffc23a')))
        s.ell(x + 62, y - 270, 36, 36, s.rad(x + 62, y - 270, 36, (.2, '#fff3b0', .5), (1, '#ffe27a', 0)))
    s.layer('walls')
    wall = dict(L=('#efe4d2', '#d2bba4'), R=('#b89a92', '#92757c'), line=PL['line']) if old else PL
    s.path(f'M{x - R - 3} {n(y)}L{x - R + 3} {n(y - h)}H{x + R - 3}L{x + R + 3} {n(y)}A{R + 3} {n(R * e + 2)} 0 0 1 {x - R - 3} {n(y)}Z',
           s.lin(x - R, 0, x + R, 0, (0, mix(*wall['L'], .4)), (.3, wall['L'][0]), (.62, wall['L'][1]), (1, wall['R'][1])), stroke=wall['line'], stroke_width=2)
    s.path(f'M{x - R - 5} {n(y)}V{n(y - 10)}A{R + 5} {n(R * e + 3)} 0 0 0 {x + R + 5} {n(y - 10)}V{n(y)}A{R + 5} {n(R * e + 3)} 0 0 1 {x - R - 5} {n(y)}Z',
           s.lin(x - R, 0, x + R, 0, (0, ST['L'][0]), (.5, ST['L'][1]), (1, ST['R'][1])), stroke=ST['line'], stroke_width=1.8)
    joints = ''
    for i in range(1, 12):
        a = math.radians(i * 15)
        joints += f'M{n(x + (R + 5) * math.cos(a))} {n(y + (R * e + 3) * math.sin(a) - 1)}v-8'
    s.path(joints, 'none', stroke=ST['line'], stroke_width=1.4, opacity=.55)
    for a in (168, 118, 62, 14):
        wx, wy = x + R * math.cos(math.radians(a)), y + R * e * math.sin(math.radians(a))
        s.path(f'M{n(wx)} {n(wy - 11)}V{n(wy - h)}', 'none', stroke=WOOD[0], stroke_width=6.4)
        s.path(f'M{n(wx)} {n(wy - 11)}V{n(wy - h)}', 'none', stroke=WOOD[2] if a > 60 else WOOD[1], stroke_width=4)
    s.path(f'M{x - R + 2} {n(y - h + 18)}A{R} {n(R * e)} 0 0 0 {x + R - 2} {n(y - h + 18)}V{n(y - h - 4)}H{x - R + 2}Z', '#4a1f3a', fill_opacity=.34)
    # two windows: behind one shutter somebody looks out
    s.layer('windows')
    wx, wy = x - 37, y + 3
    s.g(transform=f'matrix(1 .42 0 1 {n(wx)} {n(wy)})')
    s.window(0, -13, 11, 18, 'L', flowers=not old, dark=old)
    if old:
        s.path('M-6 -13V-25.5A5.5 5.5 0 0 1 -1 -31V-13Z', '#7d92b8', stroke='#27305c', stroke_width=1.5)
        s.dots([(1.8, -22), (5, -22)], 1.3, '#fff3a0')
    s.end()
    wx, wy = x + 30, y + 11
    s.g(transform=f'matrix(1 -.4 0 1 {n(wx)} {n(wy)})')
    s.window(0, -14, 15, 22, 'R', shut=ROOF['oldhat'] if old else ROOF['hat'], flowers=not old, dark=old)
    if old:
        s.boards(0, -14, 13, 18)
    s.end()
    # door with knocker, slot and two good steps to sit on
    s.layer('door')
    s.g(transform=f'translate({x - 5} {n(y + 25)})')
    s.path('M-21 1C-20 -5 20 -5 21 1L23 8C12 16 -12 16 -23 8Z', s.lin(-20, 0, 22, 8, (0, '#f0f1fb'), (1, ST['L'][1])), stroke=ST['line'], stroke_width=1.8)
    s.path('M-22 5C-10 11 10 11 22 5', 'none', stroke=ST['line'], stroke_width=1.4, opacity=.7)
    s.door(0, 1, 24, 43, 'L', ROOF['violet'])
    moon(s, -1, -27, 4.8, 0, lw=1.5)
    s.path('M-5 -14H5V-10H-5Z', '#2a1030', stroke='#ffc53a', stroke_width=1.6)
    if old:
        letter(s, 9, 5, -14, .8)
        letter(s, -13, 8, 18, .8, '#2583f0')
    s.end()
    s.layer('hat')
    if old:
        hat_roof(s, x, y - h + 2, 70, 112, (60, 44), 'oldhat', 4, ((0, '#cdb894'), (.5, '#a88c62'), (1, '#75583c')), patch=True)
    else:
        S = hat_roof(s, x, y - h + 2, 70, 142, (-46, 30), 'hat', 4, GOLD, 7)
        p = S(.5, 1)
        shine_star(s, p[0] - 4, p[1] + 8, 9.4, -100, glow=24)
    if old:
        # the telescope has its cap on, the hook for the night is empty
        s.layer('telescope')
        s.path(f'M{x - 74} {y + 6}L{x - 66} {y - 22}L{x - 56} {y + 10}M{x - 66} {y - 22}V{y + 14}', 'none', stroke=WOOD[0], stroke_width=5, stroke_linecap='round')
        s.path(f'M{x - 74} {y + 6}L{x - 66} {y - 22}L{x - 56} {y + 10}M{x - 66} {y - 22}V{y + 14}', 'none', stroke=WOOD[3], stroke_width=2.4, stroke_linecap='round')
        s.path(turn('M-15 -5H14V5H-15Z', 28, x - 67, y - 26), s.lin(x - 70, y - 32, x - 66, y - 18, (0, '#f0dca0'), (.5, '#c89a4a'), (1, '#8a5a2c')), stroke='#6b2f0c', stroke_width=2)
        s.path(turn('M-24 -7C-25 -2 -25 2 -24 7L-13 7V-7Z', 28, x - 67, y - 26), s.lin(x - 90, y - 44, x - 82, y - 28, (0, '#ff8a7a'), (1, '#b82a48')), stroke='#6b0f2b', stroke_width=2)
        s.path(turn('M-20 -7V7M-16.6 -7V7', 28, x - 67, y - 26), 'none', stroke='#ffe0d0', stroke_width=1.6)
    else:
        s.layer('telescope')
        s.path(f'M{x - 78} {y + 8}L{x - 68} {y - 24}L{x - 58} {y + 12}M{x - 68} {y - 24}V{y + 16}', 'none', stroke=WOOD[0], stroke_width=5.4, stroke_linecap='round')
        s.path(f'M{x - 78} {y + 8}L{x - 68} {y - 24}L{x - 58} {y + 12}M{x - 68} {y - 24}V{y + 16}', 'none', stroke=WOOD[4], stroke_width=2.6, stroke_linecap='round')
        s.path(turn('M-20 -5H12L12 5H-20Z', 46, x - 68, y - 28), s.lin(x - 76, y - 32, x - 62, y - 22, *GOLD), stroke='#6b2f0c', stroke_width=2.2)
        s.path(turn('M-31 -7.6H-18V7.6H-31Z', 46, x - 68, y - 28), s.lin(x - 92, y - 50, x - 78, y - 40, *GOLD), stroke='#6b2f0c', stroke_width=2.2)
        s.ell(*(float(v) for v in turn('M-31 0', 46, x - 68, y - 28)[1:].split()), 3.6, 7.6, '#c8f4ff', stroke='#14306f', stroke_width=2, transform=f'rotate(46 {n(x - 68 - 31 * .695)} {n(y - 28 - 31 * .72)})')
    s.layer('yard')
    if old:
        for a, b, k in ((.3, 2.2, 1.2), (.1, 1.1, 1.3), (1.7, .1, 1.2), (2.4, .3, 1.2), (.9, .04, 1)):
            s.tuft(*P(a, b), k)
        s.bush(*P(2.3, .2), .8)
        ladder(s, *P(1.35, .12), *P(2.6, .3), 5, 8, ('#3a2422', '#6a4a3c', '#94705a', '#b8967a', '#d8bca0'))
    else:
        s.bush(*P(2.45, .2), .9, '#ffffff')
        s.bush(*P(1.75, .06), .66, '#b98cff')
        s.bush(*P(.1, 1.2), .66, '#ffd84a')
        s.tuft(*P(.9, .04))
        for i, (a, b, c) in enumerate(((0, 0, '#f0304a'), (2, -5, '#2583f0'), (-1, -10, '#46c245'), (1, -15, '#f0304a'))):
            px, py = P(1.3, .1)
            letter(s, px + 4 + a, py - 4 + b, (4, -6, 3, -9)[i], 1, c)
    s.save(f'town/lyra_hut_{level}.svg')


# ---- the breakfast house, 3 x 3: a roof of pancakes with syrup and butter, and the pot that is always full
def pot(s, x, y, k=1):
    """A great enamel coffee pot standing on x, y."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    s.layer('pot')
    s.path('M21 -40C40 -46 44 -20 24 -14', 'none', stroke=ENAMEL[0], stroke_width=11, stroke_linecap='round')
    s.path('M21 -40C40 -46 44 -20 24 -14', 'none', stroke=ENAMEL[1], stroke_width=6.4, stroke_linecap='round')
    s.path('M-20 -14C-34 -18 -32 -34 -46 -44L-36 -50C-26 -44 -26 -34 -18 -32Z', s.lin(-44, -48, -20, -14, (0, ENAMEL[3]), (.5, ENAMEL[2]), (1, ENAMEL[1])), stroke=ENAMEL[0], stroke_width=2.6)
    s.path('M-46.6 -43.6L-35.6 -50.4', 'none', stroke='#ffffff', stroke_width=3.4, stroke_linecap='round')
    body = 'M-26 -3C-27 -22 -20 -38 -18 -52H18C20 -38 27 -22 26 -3C18 6 -18 6 -26 -3Z'
    s.path(body, s.lin(-26, 0, 26, 0, (0, ENAMEL[3]), (.3, ENAMEL[2]), (1, ENAMEL[1])), stroke=ENAMEL[0], stroke_width=2.8)
    s.dots([(-14, -12), (-4, -20), (8, -10), (17, -18), (-12, -30), (2, -34), (13, -32), (-1, -6), (-19, -3)], 1.7, '#e8f8ff')
    s.path('M-26 -3C-18 6 18 6 26 -3', 'none', stroke='#ffffff', stroke_width=3.6)
    s.path('M-19.6 -17C-19 -29 -15 -38 -14 -47', 'none', stroke='#ffffff', stroke_width=3.4, stroke_linecap='round', opacity=.9)
    s.path('M-19 -52C-18 -64 18 -64 19 -52C12 -47 -12 -47 -19 -52Z', s.rad(-7, -60, 28, (0, ENAMEL[4]), (.35, ENAMEL[3]), (.7, ENAMEL[2]), (1, ENAMEL[1])), stroke=ENAMEL[0], stroke_width=2.6)
    s.path('M-19 -52C-12 -47 12 -47 19 -52', 'none', stroke='#ffffff', stroke_width=3)
    s.ell(0, -64, 5, 5, s.rad(-2, -66, 7, *GOLD), stroke='#6b2f0c', stroke_width=2)
    s.close()
    s.end()


def pancakes(s, x, y, count=4, r=11):
    for i in range(count):
        yy = y - i * 4
        s.path(f'M{n(x - r)} {n(yy - 3)}A{r} {n(r * .5)} 0 0 1 {n(x + r)} {n(yy - 3)}V{n(yy)}A{r} {n(r * .5)} 0 0 1 {n(x - r)} {n(yy)}Z', s.lin(x - r, 0, x + r, 0, (0, '#ffe09a'), (.5, '#e8a04a'), (1, '#b86a24')), stroke='#6e3410', stroke_width=1.3)
    yy = y - count * 4 + 1
    s.ell(x, yy, r - .4, r * .5, '#f8cc7c', stroke='#6e3410', stroke_width=1.2)
    s.path(f'M{n(x - r * .7)} {n(yy)}C{n(x - 3)} {n(yy - 5)} {n(x + r * .6)} {n(yy - 4)} {n(x + r * .7)} {n(yy + 1)}V{n(yy + 7)}q-2 3 -3 -1V{n(yy + 3)}C{n(x)} {n(yy + 5)} {n(x - 2)} {n(yy + 4)} {n(x - 3)} {n(yy + 8)}q-2 2 -3 -1Z', '#a8480c', fill_opacity=.92)
    s.path(f'M{n(x - 3.4)} {n(yy - 1)}l3.4 -2.4l4 1.6l-3.4 2.6z', '#fff3a0', stroke='#b5741f', stroke_width=1)


def breakfast_house():
    s = House(3, 290, False, .42, 56)
    w = s.W
    s.stand()

    def left(at):
        s.beam(f'M-2 -10V-{s.H}M{n(2 - w)} -10V-{s.H}')
        s.gate(-w / 2 - 4, 21, 41, 'L', ROOF['teal'])
        s.opening(-14, -20, 11, 18)
        s.opening(13 - w, -20, 10, 18)
    s.on('L', left)
    s.eaves()
    s.layer('roof')

    def gable_wall():
        """The first sun over the serving hatch."""
        s.flat('R', s.x0, s.y0)
        m = w / 2
        s.beam(f'M2 -10V-{s.H}M{n(w - 2)} -10V-{s.H}M0 -{s.H}H{n(w)}', 'R')
        sun = s.H + 7
        rays = ''.join(f'M{n(m + 14.5 * math.cos(a))} {n(-sun - 14.5 * math.sin(a))}L{n(m + k * math.cos(a))} {n(-sun - k * math.sin(a))}' for a, k in ((math.radians(14 + 19 * i), (21, 23, 26, 29, 31, 29, 26, 23, 21)[i]) for i in range(9)))
        s.path(rays, 'none', stroke='#7d3c0a', stroke_width=6, stroke_linecap='round')
        s.path(rays, 'none', stroke='#ffc22e', stroke_width=3.2, stroke_linecap='round')
        s.path(f'M{n(m - 12)} {n(-sun + 2)}A12 12.6 0 0 1 {n(m + 12)} {n(-sun + 2)}Z', s.rad(m - 2, -sun - 2, 14, (0, '#fffbd2'), (.5, '#ffdf66'), (1, '#ff9a2c')), stroke='#7d3c0a', stroke_width=2.4)
        s.path(f'M{n(m)} {n(-sun + 2)}V{n(-sun - 10)}M{n(m)} {n(-sun + 2)}L{n(m - 8)} {n(-sun - 6)}M{n(m)} {n(-sun + 2)}L{n(m + 8)} {n(-sun - 6)}', 'none', stroke='#a2520a', stroke_width=1.4)
        d = f'M11 -17V-44H{n(w - 11)}V-17Z'
        s.path(d, 'none', stroke=WOOD[0], stroke_width=7)
        s.path(d, s.lin(12, -44, w - 12, -16, (0, '#fff0a8'), (.55, '#ffc152'), (1, '#ee7c3a')), stroke='#d9a06c', stroke_width=4, paint_order='stroke')
        for a, h in ((19, 13), (31, 9), (45, 14), (58, 10)):  # cups and cans on the shelf
            s.path(f'M{a} -17v-{h}h7v{h}z', ('#f2485a', '#fff8ec', '#3a92ee', '#46c245')[h % 4], stroke='#6b2f0c', stroke_width=1.2)
        s.end()
    S = s.gable(s.x0, s.y0, s.x1, s.y1, s.H, 76, 'y', ramp='pancake', rows=6, cnt=7, deco=gable_wall, seed=6)
    # syrup from the ridge, a pat of butter that begins to slide
    s.layer('syrup')
    runs = ((.05, .62), (.15, .44), (.25, .66), (.36, .3), (.47, .56), (.57, .72), (.67, .38), (.78, .6), (.88, .48), (.96, .68))
    cap = poly(*[S(k / 10, 1.0) for k in range(11)], *[S(1 - k / 20, .8 - .035 * math.cos(k * math.pi / 1.02)) for k in range(21)])
    drips = [f'M{pt(S(u, .86))}L{pt(S(u, (t + .86) / 2))}L{pt(S(u, t))}' for u, t in runs]
    s.path(cap, '#4e1a0c', stroke='#4e1a0c', stroke_width=4.4)
    s.path(''.join(drips[::2]), 'none', stroke='#4e1a0c', stroke_width=11.4, stroke_linecap='round')
    s.path(''.join(drips[1::2]), 'none', stroke='#4e1a0c', stroke_width=13.4, stroke_linecap='round')
    a, b = S(.5, 1), S(.5, .3)
    amber = s.lin(a[0], a[1], b[0], b[1], (0, '#f08a2a'), (.45, '#c4580f'), (1, '#95380a'))
    s.path(cap, amber)
    s.path(''.join(drips[::2]), 'none', stroke=amber, stroke_width=7, stroke_linecap='round')
    s.path(''.join(drips[1::2]), 'none', stroke=amber, stroke_width=9, stroke_linecap='round')
    s.path(''.join(f'M{pt(S(u - .012, t + .16))}L{pt(S(u - .012, t + .04))}' for u, t in runs) + 'M' + 'L'.join(pt(S(.05 + .1 * k, .93)) for k in range(10)), 'none', stroke='#ffd9a0', stroke_width=2.2, stroke_linecap='round', opacity=.9)
    x, y = S(.3, .8)
    s.path(f'M{n(x - 17)} {n(y + 1)}L{n(x - 1)} {n(y - 9)}L{n(x + 16)} {n(y + 1)}L{n(x)} {n(y + 12)}Z', '#fff6b4', stroke='#9a5f14', stroke_width=2)
    s.path(f'M{n(x - 17)} {n(y + 1)}L{n(x)} {n(y + 12)}V{n(y + 19)}L{n(x - 17)} {n(y + 8)}Z', '#ffe27a', stroke='#9a5f14', stroke_width=1.8)
    s.path(f'M{n(x + 16)} {n(y + 1)}L{n(x)} {n(y + 12)}V{n(y + 19)}L{n(x + 16)} {n(y + 8)}Z', '#f0b83c', stroke='#9a5f14', stroke_width=1.8)
    s.path(f'M{n(x - 9)} {n(y)}L{n(x - 1)} {n(y - 5)}', 'none', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round')
    s.close()
    # the pot stands where others have a chimney
    s.layer('chimney')
    s.chimney(1.5, .97, .52, 5, BRICK)
    s.close()
    px, py = P(1.23, 1.76, s.main['hgt'](1.49) + 11)
    pot(s, px, py + 9, .96)
    s.layer('steam')
    for d in (f'M{n(px - 40)} {n(py - 42)}c-10 -8 4 -14 -4 -24c-6 -8 2 -14 6 -18', f'M{n(px - 30)} {n(py - 48)}c-6 -6 6 -10 2 -18'):
        s.path(d, 'none', stroke='#ffffff', stroke_width=6, stroke_linecap='round', opacity=.75)
        s.path(d, 'none', stroke='#ffffff', stroke_width=3, stroke_linecap='round')
    s.layer('awning')
    s.awning('R', s.x0 + .16, s.y0, 1.84, 52, 43, .34, 8, ('#ffe860', '#ffffff'))
    # the table, as long as the house allows
    s.layer('table')
    a, b = .5, 2.62
    s.path(poly(P(a, .02), P(b, .02), P(b + .1, -.22), P(a + .1, -.22)), '#23204a', fill_opacity=.26)
    for q in (a + .1, (a + b) / 2, b - .1):
        for v in (.2, -.04):
            s.path(f'M{pt(P(q, v))}L{pt(P(q, v, 13))}', 'none', stroke=WOOD[0], stroke_width=4.4)
    top = [P(a, -.08, 14), P(b, -.08, 14), P(b, .24, 14), P(a, .24, 14)]
    hem = ''.join(f'Q{pt(((a0[0] + b0[0]) / 2, (a0[1] + b0[1]) / 2 + 11))} {pt((b0[0], b0[1] + 6))}' for a0, b0 in (
        (tuple(top[1][j] + (top[0][j] - top[1][j]) * i / 7 for j in (0, 1)), tuple(top[1][j] + (top[0][j] - top[1][j]) * (i + 1) / 7 for j in (0, 1))) for i in range(7)))
    s.path(f'M{pt(top[0])}L{pt(top[1])}L{pt((top[1][0], top[1][1] + 6))}{hem}Z', '#e86a78', stroke='#7a1a38', stroke_width=1.5)
    s.path(poly(top[0], top[3], (top[3][0], top[3][1] + 6), (top[0][0], top[0][1] + 6)), '#ff9aa0', stroke='#7a1a38', stroke_width=1.5)
    s.path(poly(*top), '#fff6ec', stroke='#7a1a38', stroke_width=1.6)
    x, y = P(.86, .08, 15)
    pancakes(s, x, y, 5, 10)
    for q, c in ((1.28, '#f2485a'), (1.5, '#3a92ee'), (2.42, '#46c245')):
        x, y = P(q, .08, 15)
        s.path(f'M{n(x - 4)} {n(y - 8)}H{n(x + 4)}L{n(x + 3)} {n(y)}H{n(x - 3)}Z', c, stroke='#4a1a30', stroke_width=1.4)
        s.ell(x, y - 8, 4, 1.9, '#fffaf0', stroke='#4a1a30', stroke_width=1.1)
    x, y = P(1.96, .08, 15)
    pancakes(s, x, y, 3, 9)
    s.layer('yard')
    s.tuft(*P(.06, 1.2))
    s.bush(*P(.08, 2.5), .85, '#ffd84a')
    s.bush(*P(.12, .78), .6, '#ff7a9c')
    s.barrel(*P(.1, 2.12), .85)
    s.save('town/breakfast_house.svg')


# ---- decorations, one cell
def thing(name, w, top, foot=24):
    s = Iso(-w / 2, -top, w, top + foot)
    s.layer(name)
    return s


def moonflower():
    """Opens when the sun goes, and is still asleep."""
    s = thing('moonflower', 74, 80)
    s.close()
    s.g(transform='scale(.86)')
    s.layer('moonflower')
    LEAF = ('#123f4c', '#1f6a6c', '#3a9c86', '#8fdcae', '#e6ffe0')
    PET = ('#4a4a9c', '#a9a4ec', '#e4e2ff', '#ffffff', '#ffffff')
    s.ell(4, 2, 26, 11, '#23204a', opacity=.28)
    s.ell(-3, -56, 38, 38, s.rad(-3, -56, 38, (.3, '#f4f0ff', .75), (1, '#cfc6ff', 0)))
    for d in ('M0 2C-3 -14 2 -30 -3 -48', 'M3 2C8 -8 18 -12 21 -28', 'M-3 2C-10 -6 -20 -8 -24 -18'):
        s.path(d, 'none', stroke=LEAF[0], stroke_width=7, stroke_linecap='round')
        s.path(d, 'none', stroke=LEAF[2], stroke_width=3.8, stroke_linecap='round')
    for m, d in ((-1, 'M-1 3C-12 -8 -28 -6 -33 3C-24 11 -9 11 -1 3Z'), (1, 'M1 3C10 -10 27 -9 33 1C25 10 9 11 1 3Z'), (0, 'M-9 6C-7 -5 6 -6 11 5C6 11 -5 12 -9 6Z')):
        s.path(d, s.lin(-20, -8, 16, 12, (0, LEAF[3]), (.5, LEAF[2]), (1, LEAF[1])), stroke=LEAF[0], stroke_width=2.1)
    s.path('M-28 2C-20 0 -12 1 -5 4M28 1C20 -1 12 1 6 4', 'none', stroke=LEAF[0], stroke_width=1.3, stroke_linecap='round', opacity=.7)
    # buds
    for x, y, a, k in ((21, -30, 24, 1), (-24, -20, -32, .82)):
        for d, c in (('M0 4C-9 0 -9 -13 0 -21C9 -13 9 0 0 4Z', PET[1]), ('M0 4C-8 1 -7 -10 -3 -17C0 -10 1 -3 0 4Z', PET[3])):
            s.path(turn(d, a, x, y, k), c, stroke=PET[0], stroke_width=1.8)
        s.path(turn('M-6 3C-4 -3 4 -3 6 3C3 7 -3 7 -6 3Z', a, x, y, k), LEAF[2], stroke=LEAF[0], stroke_width=1.6)
    # the full flower
    x, y = -3, -57
    petals = [turn('M0 0C-11 -8 -11 -22 0 -28C11 -22 11 -8 0 0Z', i * 45 + 8, x, y) for i in range(8)]
    s.path(''.join(petals), PET[0], stroke=PET[0], stroke_width=4.4)
    for i in (4, 5, 3, 6, 2, 7, 1, 0):
        a = math.radians(i * 45 + 8)
        s.path(petals[i], s.lin(x - 20, y - 24, x + 20, y + 24, (0, PET[3]), (.5, PET[2]), (1, PET[1])), stroke='#8f88dc', stroke_width=1.2)
    s.ell(x, y, 14, 14, s.rad(x - 4, y - 5, 21, (0, '#fffdf0'), (.5, '#fff0a8'), (1, '#f4b83c')), stroke='#8a5a2c', stroke_width=2)
    s.path(f'M{x - 8.4} {y - 1.6}q3 3.2 6 0M{x + 2.4} {y - 1.6}q3 3.2 6 0M{x - 2.6} {y + 5}q2.6 2.4 5.2 0', 'none', stroke='#6a3d12', stroke_width=1.8, stroke_linecap='round')
    s.dots([(x - 8.6, y + 3.6), (x + 8.6, y + 3.6)], 1.8, '#ff9a7a')
    s.path(sparkle(27, -70, 4.6) + sparkle(-35, -44, 3.8), '#ffffff')
    s.close()
    s.end()
    s.save('town/moonflower.svg')


def haystack():
    """Somebody of the four hundred has found a bed again."""
    s = thing('haystack', 112, 106, 28)
    s.ell(7, 3, 46, 17, '#23204a', opacity=.28)
    s.path('M2 -60L10 -98', 'none', stroke=WOOD[0], stroke_width=7, stroke_linecap='round')
    s.path('M2 -60L10 -98', 'none', stroke=WOOD[3], stroke_width=3.6, stroke_linecap='round')
    d = 'M-42 5C-50 -2 -47 -10 -43 -14C-46 -24 -40 -31 -35 -33C-36 -44 -27 -51 -20 -52C-18 -64 -8 -72 2 -73C13 -73 21 -64 23 -54C32 -51 38 -43 36 -34C43 -30 47 -22 44 -13C50 -8 50 1 43 6C26 15 -24 15 -42 5Z'
    s.path(d, s.rad(-16, -48, 82, (0, HAY[3]), (.45, HAY[2]), (1, HAY[1])), stroke=HAY[0], stroke_width=5, paint_order='stroke')
    r = random.Random(5)
    dk = lt = ''
    s.g(clip_path=s.clip(d))
    for _ in range(96):
        a, q = r.uniform(-1, 1), r.uniform(0, 1)
        x, y = a * (18 + 26 * q), -70 + q * 78 + abs(a) * 5 - 3
        e = f'M{n(x)} {n(y)}l{n(a * 5 + r.uniform(-2, 2))} {n(r.uniform(7, 12))}'
        if r.random() < .5 - .2 * a:
            lt += e
        else:
            dk += e
    s.path(dk, 'none', stroke=HAY[1], stroke_width=1.8, stroke_linecap='round')
    s.path(lt, 'none', stroke=HAY[4], stroke_width=1.6, stroke_linecap='round', opacity=.85)
    for y, w in ((-47, 30), (-27, 44), (-6, 52)):
        s.path(f'M{-w} {y - 7}Q{n(-w * .75)} {y + 3} {n(-w * .5)} {y}T0 {y + 2}T{n(w * .5)} {y}T{w} {y - 7}', 'none', stroke=HAY[0], stroke_width=3.4, opacity=.36)
    s.end()
    s.path('M-48 2l-7 4M-44 -16l-7 -1M46 -12l7 -3M48 5l6 3M-22 -54l-5 -5M25 -56l5 -5', 'none', stroke=HAY[0], stroke_width=3.6, stroke_linecap='round')
    s.path('M-48 2l-7 4M-44 -16l-7 -1M46 -12l7 -3M48 5l6 3M-22 -54l-5 -5M25 -56l5 -5', 'none', stroke=HAY[3], stroke_width=1.6, stroke_linecap='round')
    # two bare soles
    for x, y, a, k in ((-16, 0, -14, 1.25), (9, 2, 10, 1.25)):
        s.path(turn('M-6 3C-9 -2 -8 -10 -5 -14C-1 -17 5 -16 7 -12C9 -6 8 1 6 3C3 5 -3 5 -6 3Z', a, x, y, k), s.lin(x - 6, y - 12, x + 8, y + 8, (0, '#ffe9d2'), (.5, '#ffd2ae'), (1, '#f0a07e')), stroke='#8c3d30', stroke_width=1.9)
        s.dots([tuple(float(v) for v in turn(f'M{p} {q}', a, x, y, k)[1:].split()) for p, q in ((-6, -14.4), (-1.8, -17.4), (2.4, -17.4), (6.4, -15))], 2.5, '#ffd2ae', '#8c3d30', .9)
        s.path(turn('M-3 3C-1 5 3 5 4 2M-3 -8C0 -10 4 -9 5 -7', a, x, y, k), 'none', stroke='#f0a07e', stroke_width=1.8, stroke_linecap='round')
    s.path('M-26 4C-18 -4 -10 0 -6 3C0 -2 8 -1 14 4C20 0 26 2 28 8C14 16 -18 16 -26 4Z', s.lin(0, 0, 0, 14, (0, HAY[3]), (1, HAY[2])), stroke=HAY[0], stroke_width=2)
    s.path('M-16 6l3 5M-4 6l1 6M8 6l-1 6M18 7l-2 4', 'none', stroke=HAY[1], stroke_width=1.6, stroke_linecap='round')
    s.tuft(45, 9)
    s.save('town/haystack.svg')


def well_star():
    """A star fell in and has found that it likes to float."""
    s = thing('well_star', 104, 118, 32)
    W = ('#35244f', '#5b4a86', '#8a7cc0', '#c4b8ea', '#f4eeff')
    s.ell(6, 5, 42, 19, '#23204a', opacity=.3)
    s.path('M-34 -24V1A34 18 0 0 0 34 1V-24Z', s.lin(-34, 0, 34, 0, (0, W[4]), (.3, W[3]), (.65, W[2]), (1, W[1])), stroke=W[0], stroke_width=2.4)
    s.path('M-34 -11A34 18 0 0 0 34 -11M-22 -10V2M-6 -5V7M12 -6V6M26 -12V0M-29 2V9M-14 7V17M4 8V18M20 5V14', 'none', stroke=W[0], stroke_width=1.5, opacity=.55)
    s.ell(0, -24, 34, 18, s.lin(-24, -36, 24, -10, (0, '#ffffff'), (1, W[3])), stroke=W[0], stroke_width=2.4)
    inner = 'M-25 -24A25 12.6 0 1 1 25 -24A25 12.6 0 1 1 -25 -24Z'
    s.path(inner, s.rad(0, -22, 27, (0, '#fff6b0'), (.4, '#ffd45a'), (.8, '#4aa0ec'), (1, '#2458b8'), sy=.6), stroke=W[0], stroke_width=2)
    # light climbs out of it
    s.path('M-23 -25L-37 -92H37L23 -25C12 -15 -12 -15 -23 -25Z', s.lin(0, -22, 0, -84, (0, '#fff3a0', .6), (.5, '#ffe27a', .16), (1, '#ffe27a', 0)))
    # the arch with its crank
    for w, c in ((8.4, WOOD[0]), (5, WOOD[3])):
        s.path('M-30 -28C-32 -92 32 -92 30 -28', 'none', stroke=c, stroke_width=w, stroke_linecap='round')
    s.path('M-27 -42C-25 -66 -14 -74 -2 -75', 'none', stroke=WOOD[4], stroke_width=1.8, stroke_linecap='round')
    s.path('M0 -74V-58', 'none', stroke='#7a5a3a', stroke_width=3.4)
    s.path('M0 -74V-58', 'none', stroke='#f0dcae', stroke_width=1.6)
    # the star, arms on the rim
    x, y = 0, -36
    s.ell(x, y, 32, 32, s.rad(x, y, 32, (.25, '#fff6b0', .8), (1, '#ffd24a', 0)))
    d = roundpoly(star(22, 12, -96, 5, x, y), 8)
    s.g(clip_path=s.clip('M-60 -110H60V-24C34 -10 -34 -10 -60 -24Z'))
    s.path(d, s.rad(x - 7, y - 9, 34, (0, '#fffbd2'), (.45, '#ffcf3e'), (1, '#ee8418')), stroke='#7d3c0a', stroke_width=5, paint_order='stroke')
    s.path('M-13 -41C-10 -45 -6 -49 -4 -53', 'none', stroke='#ffffff', stroke_width=2.8, stroke_linecap='round', opacity=.95)
    s.end()
    for a in (-6.6, 5.4):
        s.ell(a, -36, 2.6, 3.4, '#5a2a0c')
        s.ell(a - .8, -37.4, 1, 1.3, '#ffffff')
    s.dots([(-11.6, -31), (10.4, -31)], 2.2, '#ff8a5e')
    s.path('M-3.6 -31.6Q-.6 -28 2.4 -31.6', 'none', stroke='#8a3a0c', stroke_width=1.9, stroke_linecap='round')
    # water in front of it, and the near rim
    s.path('M-24 -22C-14 -27 -8 -20 0 -24C8 -27 14 -20 24 -22C20 -8 -20 -8 -24 -22Z', s.lin(0, -24, 0, -11, (0, '#bff0ff'), (.4, '#5cc4ff'), (1, '#2f7fd8')), stroke='#2458b8', stroke_width=1.3)
    s.path('M-17 -19q5 -3 9 0M6 -16q5 -3 9 0', 'none', stroke='#ffffff', stroke_width=1.7, stroke_linecap='round')
    s.path(sparkle(-42, -74, 5) + sparkle(40, -94, 4.4) + sparkle(44, -50, 3.6), '#ffffff')
    s.bush(-36, 11, .62, '#ffffff')
    s.tuft(33, 13)
    s.save('town/well_star.svg')


def mailbox_full():
    """Sixty years of answers not given, and all of Poppy's letters."""
    s = thing('mailbox_full', 104, 110, 26)
    B = ROOF['hat']
    s.ell(4, 3, 26, 11, '#23204a', opacity=.28)
    s.path('M2 4L-2 -34', 'none', stroke=WOOD[0], stroke_width=10, stroke_linecap='round')
    s.path('M2 4L-2 -34', 'none', stroke=WOOD[3], stroke_width=6, stroke_linecap='round')
    s.path('M12 -30L3 -18', 'none', stroke=WOOD[0], stroke_width=6, stroke_linecap='round')
    s.path('M12 -30L3 -18', 'none', stroke=WOOD[2], stroke_width=3, stroke_linecap='round')
    s.g(transform='rotate(-5 0 -40)')
    # the lid stands open; letters come out of the top
    s.path(turn('M-27 0C-27 -26 27 -26 27 0C14 7 -14 7 -27 0Z', -30, -3, -74), s.lin(-30, -96, 16, -66, (0, B[3]), (.5, B[2]), (1, B[1])), stroke=B[0], stroke_width=2.8)
    s.path(turn('M-27 0C-14 -7 14 -7 27 0C14 8 -14 8 -27 0Z', -30, -3, -74), '#1c2450', stroke=B[0], stroke_width=2)
    s.path(turn('M-21 -9C-17 -16 -8 -18 0 -18', -30, -3, -74), 'none', stroke='#e4f6ff', stroke_width=2.6, stroke_linecap='round')
    for x, y, a, c in ((-12, -68, -34, '#2583f0'), (13, -68, 26, '#46c245'), (-3, -73, -10, '#f0304a'), (7, -64, 8, '#a45cf4'), (-9, -61, -16, '#ffb71f'), (17, -59, 40, '#f0304a')):
        letter(s, x, y, a, 1.18, c)
    body = 'M-25 -57C-12 -53 12 -53 25 -57C29 -46 28 -36 24 -28C12 -23 -12 -23 -24 -28C-28 -36 -29 -46 -25 -57Z'
    s.path(body, s.rad(-9, -50, 46, (0, B[3]), (.45, B[2]), (1, B[1])), stroke=B[0], stroke_width=2.8)
    s.path('M-25 -56C-12 -52 12 -52 25 -56', 'none', stroke='#7d3c0a', stroke_width=6)
    s.path('M-25 -56C-12 -52 12 -52 25 -56', 'none', stroke='#ffc53a', stroke_width=3.2)
    s.path('M-22 -47C-23 -42 -22 -37 -20 -34', 'none', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.85)
    moon(s, 0, -38, 8, 0, lw=2)
    shine_star(s, 7, -40, 4.6, -80, lw=1.2)
    s.end()
    for x, y, a, c in ((-24, 5, -18, '#f0304a'), (24, 4, 14, '#ffb71f'), (-11, 9, 8, '#46c245'), (14, 11, -10, '#2583f0'), (-20, -2, 26, '#a45cf4'), (2, 6, -24, '#f0304a')):
        letter(s, x, y, a, 1.12, c)
    # one is on its way
    letter(s, 35, -70, 24, 1, '#f0304a')
    s.path('M28 -58q-5 4 -4 9M36 -58q-2 5 0 9', 'none', stroke='#ffffff', stroke_width=2, stroke_linecap='round', opacity=.9)
    s.save('town/mailbox_full.svg')


def tall_grass(name, seed, flower):
    """What the district is made of. Stands anywhere a bush may."""
    s = thing(name, 76, 58, 18)
    s.ell(4, 1, 27, 9, '#23204a', opacity=.24)
    r = random.Random(seed)
    for row, (y, c, top) in enumerate(((-3, ('#4ea446', '#2a7a3a'), 42), (1, ('#78c64c', '#2f863c'), 33), (4, ('#b6e86a', '#4a9c40'), 23))):
        blades = ''
        ears = []
        for i in range(9 - row):
            x = -24 + 48 * (i + .5) / (9 - row) + r.uniform(-2, 2)
            h, l = top * r.uniform(.78, 1.06), x * .34 + r.uniform(-4, 4)
            blades += f'M{n(x - 3)} {y}C{n(x - 2.4)} {n(y - h * .5)} {n(x + l * .5 - 1)} {n(y - h * .8)} {n(x + l)} {n(y - h)}C{n(x + l * .5 + 2)} {n(y - h * .7)} {n(x + 3)} {n(y - h * .4)} {n(x + 3)} {y}Z'
            if row < 2 and i % 3 == seed % 3:
                ears.append((x + l, y - h))
        s.path(blades, c[0], stroke=c[1], stroke_width=1.5)
        for x, y0 in ears:
            if flower:
                s.ell(x, y0, 4, 3.8, flower, stroke='#5a1a4a', stroke_width=1.3)
                s.ell(x - .6, y0 - .4, 1.5, 1.4, '#fff3b0')
            else:
                s.path(turn('M0 4C-4 0 -4 -8 0 -13C4 -8 4 0 0 4Z', x * .9, x, y0), s.lin(x - 3, y0 - 8, x + 3, y0, (0, HAY[4]), (1, HAY[2])), stroke=HAY[0], stroke_width=1.4)
    s.save(f'town/{name}.svg')


# ---- Vururezo, who sits down on the step: small enough for the town, drawn to be looked at larger
def vururezo():
    s = Iso(-36, -60, 72, 68)
    s.g(transform='scale(.74)')
    G, V, O = ('#0f4a52', '#1f8a84', '#3cc0a4', '#9cf0cc', '#e8fff4'), ('#2a1050', '#4a2384', '#8a50cc', '#c094f0', '#ecd8ff'), ('#7a2c0a', '#d8740c', '#ffac38', '#ffdc86', '#fff6d0')

    def fill(d, c, x, y, w, h, lw=2):
        s.path(d, s.rad(x + w * .34, y + h * .26, max(w, h) * .85, (0, c[3]), (.45, c[2]), (1, c[1])), stroke=c[0], stroke_width=lw)
    s.layer('shadow')
    s.ell(4, 0, 27, 9, '#23204a', opacity=.3)
    s.layer('back')
    fill('M14 -6C26 -2 36 -6 37 -15C38 -19 34 -21 33 -17C31 -11 22 -12 16 -14Z', G, 14, -20, 24, 18)
    fill('M33 -17L30 -26L38 -23L43 -27L41 -16Z', V, 30, -27, 14, 12, 1.8)
    for m in (-1, 1):
        fill(f'M{10 * m} -26C{18 * m} -36 {28 * m} -42 {38 * m} -42C{38 * m} -36 {36 * m} -32 {37 * m} -27C{32 * m} -27 {30 * m} -25 {29 * m} -21C{24 * m} -22 {20 * m} -20 {18 * m} -16L{10 * m} -16Z', V, -38 if m < 0 else 10, -42, 28, 26)
        s.path(f'M{12 * m} -24C{20 * m} -32 {28 * m} -38 {37 * m} -41M{14 * m} -22C{22 * m} -27 {30 * m} -28 {36 * m} -28', 'none', stroke=V[0], stroke_width=1.2, opacity=.6)
    s.layer('body')
    fill('M-12 -31C-18 -22 -20 -10 -16 -3C-9 2 9 2 16 -3C20 -10 18 -22 12 -31Z', G, -18, -31, 36, 33)
    fill('M-7 -28C-11 -20 -12 -9 -9 -3C-4 -1 4 -1 9 -3C12 -9 11 -20 7 -28Z', O, -12, -28, 24, 26, 1.6)
    s.path('M-10 -17Q0 -13 10 -17M-10.6 -10Q0 -6 10.6 -10', 'none', stroke=O[1], stroke_width=1.5)
    for m in (-1, 1):
        fill(f'M{9 * m} -4C{9 * m} -10 {20 * m} -10 {21 * m} -3C{22 * m} 3 {9 * m} 3 {9 * m} -4Z', G, 9 if m > 0 else -22, -9, 13, 11)
        s.path(f'M{11.2 * m} -.2v1.2M{13.9 * m} .4v1.4M{16.6 * m} .4v1.4M{19.2 * m} -.4v1.2', 'none', stroke=O[3], stroke_width=1.8, stroke_linecap='round')
        fill(f'M{13 * m} -26C{19 * m} -22 {18 * m} -14 {11 * m} -13C{7 * m} -13 {6 * m} -17 {9 * m} -18C{11 * m} -19 {11 * m} -22 {10 * m} -24Z', G, 7 if m > 0 else -18, -26, 11, 13, 1.7)
    s.layer('head')
    s.g(transform='rotate(-5 0 -34)')
    for m in (-1, 1):
        fill(f'M{9 * m} -60C{10 * m} -68 {15 * m} -73 {20 * m} -75C{22 * m} -68 {21 * m} -60 {17 * m} -55Z', O, 9 if m > 0 else -21, -75, 12, 20, 1.9)
        fill(f'M{20 * m} -48C{26 * m} -54 {33 * m} -53 {35 * m} -50C{34 * m} -43 {28 * m} -39 {21 * m} -40Z', G, 20 if m > 0 else -35, -54, 15, 15, 1.9)
    fill('M-4 -62C-5 -68 -2 -73 0 -75C3 -72 5 -68 4 -62Z', V, -5, -75, 10, 13, 1.8)
    fill('M-25 -46C-26 -58 -14 -65 0 -65C14 -65 26 -58 25 -46C25 -33 13 -27 0 -27C-13 -27 -25 -33 -25 -46Z', G, -25, -65, 50, 38, 2.2)
    s.path('M-17 -56C-13 -60 -7 -62 -2 -62', 'none', stroke='#ffffff', stroke_width=2.4, stroke_linecap='round', opacity=.85)
    s.path('M-13 -36C-12 -43 -6 -43 0 -42C6 -43 12 -43 13 -36C12 -29 -12 -29 -13 -36Z', G[3], stroke=G[1], stroke_width=1.2)
    for x in (-11.4, 11.4):
        s.ell(x, -48, 5.8, 7, '#ffffff', stroke='#0f3a42', stroke_width=1.4)
        s.ell(x - .6, -49.4, 4.2, 5, s.lin(0, -54, 0, -44, (0, '#6a3408'), (1, '#ffb42e')))
        s.ell(x - .6, -49.8, 2.3, 3, '#23101c')
        s.ell(x - 2, -52, 1.7, 1.8, '#ffffff')
        s.ell(x * 1.6, -39.4, 3.2, 2, '#ff8a8a', opacity=.65)
    s.dots([(-3, -39.4), (3, -39.4)], .9, G[0])
    s.path('M-7 -35.4Q0 -30.6 7 -35.4', 'none', stroke=G[0], stroke_width=1.7, stroke_linecap='round')
    s.path('M-4.4 -33.8l1.2 2.4l1.4 -1.6M2 -33l1.2 1.6l1.4 -2.4', '#ffffff', stroke=G[0], stroke_width=.7)
    s.end()
    # the tiny star looks out of his pocket
    s.layer('star')
    shine_star(s, 0, -16, 5.6, -84, glow=13, lw=1.1)
    s.close()
    s.end()
    s.save('town/vururezo_sits.svg')


if __name__ == '__main__':
    lyra_hut(1)
    lyra_hut(2)
    breakfast_house()
    moonflower()
    haystack()
    well_star()
    mailbox_full()
    vururezo()
    tall_grass('tall_grass_1', 4, None)
    tall_grass('tall_grass_2', 5, '#ffffff')
    tall_grass('tall_grass_3', 9, '#b98cff')
