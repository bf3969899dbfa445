"""By the misty lake: the fisher's hut under its boat, the goldfish pool, the lighthouse and its beam, reeds, nets, a jetty, and a wet star."""
from town_main import *
from town_swamp import ROCK, blob, boulder, lily, reeds

TAR = ('#3f1f14', '#7a4a2c', '#a9713f', '#d49c5e', '#f6d49a')      # bare planks
CORAL = ('#5f1626', '#b4343c', '#ee5c48', '#ff987a', '#ffe0bc')
CREAM = ('#6b3a2c', '#dcae86', '#fbe6c2', '#fffaec', '#ffffff')
SEA = ('#173a56', '#2c6f92', '#4aa6c0', '#8edcdc', '#e2fff6')
SAND = ('#6a4526', '#b98a56', '#e2bd84', '#f8e2b0', '#fffbe4')
SHELL = ('#7a2450', '#d0608c', '#ff9cb8', '#ffd6dc', '#fff8f4')
LEAF = ('#17502f', '#1f7a46', '#4db648', '#a4e25c', '#f0ffb4')
GOLD_STAR = '#ffc93c'
CARP = ('#7a2408', '#d8501a', '#ff8f2a', '#ffd05c', '#fffbd2')
GLASS = ('#14424c', '#1f8a84', '#4fd0b4', '#bff8de', '#ffffff')
BOARDS = dict(L=('#e9f7f0', '#b4d6d4'), R=('#8fb2c4', '#6a8cac'), line='#2b4468')


def rope(s, d, w=2, c='#f0d8a0'):
    s.path(d, stroke='#6b3a1c', stroke_width=w + 1.8, stroke_linecap='round')
    s.path(d, stroke=c, stroke_width=w, stroke_linecap='round')


def pole(s, x0, y0, x1, y1, w=4, c=WOOD[3]):
    d = f'M{n(x0)} {n(y0)}L{n(x1)} {n(y1)}'
    s.path(d, stroke=WOOD[0], stroke_width=w + 2.6, stroke_linecap='round')
    s.path(d, stroke=c, stroke_width=w, stroke_linecap='round')


def ball(s, x, y, r, ramp, lw=1.5):
    """A glass float, a gold knob, a buoy."""
    L, D, B, H, G = ramp
    s.ell(x, y, r, r, s.rad(x - r * .35, y - r * .4, r * 1.5, (0, G), (.3, H), (.6, B), (1, D)), stroke=L, stroke_width=lw)


def star_child(s, x, y, r, mood='happy', tilt=0, scarf=True, glow=True):
    """The fallen star: plump, golden, with a cold. mood: happy, sneeze, asleep."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({tilt}) scale({round(r / 40, 3)})')
    if glow:
        s.ell(0, 0, 76, 76, s.rad(0, 0, 76, (.3, '#fff3a0', .85), (.6, '#ffd75c', .3), (1, '#ffb71f', 0)))
    d = roundpoly(star(45, 25, -90), 19)
    s.solid(d, 'gold', (-40, -40, 80, 76), line=2.4, rim=6, drop=False)
    s.path('M-9 -25C-6 -33 -2 -35 2 -34C4 -33 1 -30 -1 -28C-4 -25 -6 -21 -9 -21C-11 -21 -10 -23 -9 -25Z', '#fff', opacity=.9)
    for m in (-1, 1):
        s.ell(16 * m, 6, 6, 3.8, '#ff6a4a', opacity=.55)
        if mood == 'happy':
            s.ell(10 * m, -3, 5, 6.4, '#4a1a1c')
            s.ell(10 * m - 1.6, -5.4, 2, 2.4, '#fff')
            s.ell(10 * m + 1.6, 0, 1, 1.1, '#fff')
        elif mood == 'asleep':
            s.path(f'M{10 * m - 5} -2Q{10 * m} 3 {10 * m + 5} -2', stroke='#4a1a1c', stroke_width=2.4, stroke_linecap='round')
        else:
            s.path(f'M{15 * m} -7L{6 * m} -2.6L{15 * m} 1.6', stroke='#4a1a1c', stroke_width=2.8, stroke_linecap='round')
    if mood == 'sneeze':
        s.path('M-6 11C-6 5 6 5 6 11C6 18 -6 18 -6 11Z', '#7d1c34', stroke='#4a1a1c', stroke_width=1.8)
    else:
        s.path('M-5 9Q0 14 5 9', stroke='#4a1a1c', stroke_width=2.2, stroke_linecap='round')
    s.ell(0, 4.6, 3.6, 3, '#ff5a5a', stroke='#a90f3c', stroke_width=1.1)
    s.ell(-1, 3.6, 1, .8, '#fff')
    if scarf:
        sc = ('#14306f', '#1c50a8', '#3c8ae4', '#8cd0ff', '#e2faff')
        s.path('M12 20C20 22 24 30 22 42L12 43C12 34 10 28 6 25Z', s.lin(6, 20, 22, 42, (0, sc[3]), (.5, sc[2]), (1, sc[1])), stroke=sc[0], stroke_width=2)
        s.path('M11 36L22 35M12 40.4L22 39.6', stroke='#fff', stroke_width=2)
        s.path('M-22 17C-10 25 10 25 22 17L20 26C9 33 -9 33 -20 26Z', s.lin(-20, 16, 20, 32, (0, sc[3]), (.5, sc[2]), (1, sc[1])), stroke=sc[0], stroke_width=2)
        s.path('M-11 21.4L-10 29.6M0 23.2V31.4M11 21.4L10 29.6', stroke='#fff', stroke_width=2.2, opacity=.85)
    s.end()


# ---- fisher's hut, 3 x 3: a turned-over boat for a roof
def hull(s, x0, x1, y0, y1, z, rise, ramp, band, rows=6):
    """A boat lying upside down along x, its stern to the lower left. Returns at(u, v): u from stern to bow, v from rim to keel."""
    L, D, B, H, G = ramp
    m, half = (y0 + y1) / 2, (y1 - y0) / 2

    def at(u, v, far=False):
        a, k = max(0, (u - .36) / .64), max(0, (u - .5) / .5)
        w, h = half * (1 - a ** 2.6), rise * (1 + .05 * math.cos(u * 3) - .5 * k ** 2.6)
        c, q = max(0, math.cos(v * math.pi / 2)) ** .7, math.sin(v * math.pi / 2) ** .92
        return P(x0 + u * (x1 - x0) + .1 * k * q, m + (w * c if far else -w * c), z + h * q)
    us = [i / 20 for i in range(21)]
    a, b = at(0, .5), at(1, .5)
    for far, thick in ((True, 5), (True, 1.1), (False, 0)):
        for i in range(rows):
            v0, v1 = i / rows, (i + 1) / rows
            up, lo = [at(u, v1, far) for u in us], [at(u, v0, far) for u in reversed(us)]
            k = i / (rows - 1)
            c = band if i == 1 else ramp
            light, dark = mix(c[2], c[3], .15 + .75 * k), mix(c[1], c[2], .1 + .7 * k)
            if far:
                light, dark = mix(c[3], c[4], .35), c[3]
            s.path(poly(*up, *lo), s.lin(a[0], a[1], b[0], b[1] + 30, (0, light), (.45, mix(light, dark, .5)), (1, dark)), stroke=L, stroke_width=thick or (1.3 if i else 3.4))
            if not far:
                s.path('M' + 'L'.join(pt((x, y - 2)) for x, y in lo), stroke=c[4], stroke_width=1.2, opacity=.5)
    return at


def keel(s, at, ramp):
    us = [i / 28 for i in range(29)]
    d = 'M' + 'L'.join(pt((x, y - 1)) for x, y in [at(u * .97, 1) for u in us])
    s.path(d, stroke=ramp[0], stroke_width=9, stroke_linecap='round')
    s.path(d, stroke=ramp[2], stroke_width=5.8, stroke_linecap='round')
    s.path(d, stroke=ramp[4], stroke_width=1.6, stroke_linecap='round', transform='translate(-1 -1.4)')
    x, y = at(.97, 1)
    ball(s, x, y, 6, R['gold'], 1.8)


def porthole(s, x, y, r, side='L', lit=True):
    s.g(transform=f"matrix(1 {'.583' if side == 'L' else '-.583'} 0 1 {n(x)} {n(y)})")
    s.ell(0, 0, r + 3, r + 3, '#ffc73a' if side == 'L' else '#d8902c', stroke='#6b2f0c', stroke_width=1.6)
    s.ell(0, 0, r, r, s.lin(-r, -r, r, r, *(((0, '#fff2b0'), (.5, '#ffc04a'), (1, '#f4803a')) if lit else ((0, '#7ac4dc'), (1, '#2b5a86')))), stroke='#6b2f0c', stroke_width=1.4)
    s.path(f'M0 {-r}V{r}M{-r} 0H{r}', stroke='#8a4a1c', stroke_width=1.5)
    s.path(f'M{n(-r * .6)} {n(-r * .15)}Q{n(-r * .5)} {n(-r * .6)} {n(-r * .15)} {n(-r * .62)}', stroke='#fff', stroke_width=1.8, stroke_linecap='round')
    s.dots([((r + 1.5) * math.cos(a * math.pi / 3), (r + 1.5) * math.sin(a * math.pi / 3)) for a in range(6)], .8, '#8a4a1c')
    s.end()


def mesh(s, d, step=7, c='#f6e6bc', lw=1.1, line='#5a4a3a'):
    """A net in the outline d: diamonds, drawn across its box."""
    v = [float(q) for q in re.findall(r'-?\d+\.?\d*', d)]
    x0, x1, y0, y1 = min(v[::2]), max(v[::2]), min(v[1::2]), max(v[1::2])
    s.g(clip_path=s.clip(d))
    g, h = '', y1 - y0
    i = x0 - h
    while i < x1 + h:
        g += f'M{n(i)} {n(y0)}l{n(h)} {n(h)}M{n(i + h)} {n(y0)}l{n(-h)} {n(h)}'
        i += step
    s.path(g, stroke=line, stroke_width=lw + 1.1, opacity=.55)
    s.path(g, stroke=c, stroke_width=lw)
    s.end()


def fish(s, x, y, k=1, a=0, ramp=None):
    """A small fish, hanging or lying."""
    r = ramp or ('#28305a', '#56739a', '#8fc0d8', '#d8f4fc', '#ffffff')
    d = turn('M-10 0C-6 -6 4 -6 9 -1L15 -5V5L9 1C4 6 -6 6 -10 0Z', a, x, y, k)
    s.path(d, s.lin(x - 6, y - 6, x + 6, y + 6, (0, r[3]), (.5, r[2]), (1, r[1])), stroke=r[0], stroke_width=1.5)
    p = turn('M-6 -1h0', a, x, y, k)
    s.path(p, stroke=r[0], stroke_width=2.2, stroke_linecap='round')


def fisher_hut(level):
    s = Iso(-118, (-214, -292)[level - 1], 244, (250, 328)[level - 1])
    x0, y0, x1, y1 = .62, .56, 2.42, 2.44
    L, W, H, dk = x1 - x0, 36 * (y1 - y0), 50, 9
    s.layer('shadow')
    s.shadow(.3, .3, 2.6, 2.6)
    s.layer('deck')
    deck = dict(L=(WOOD[3], WOOD[2]), R=(WOOD[2], WOOD[1]), line=WOOD[0])
    for a, b in ((.3, .3), (.3, 1.4), (.3, 2.5), (1.4, .3), (2.5, .3)):
        p = P(a, b)
        pole(s, p[0], p[1] + 1, p[0], p[1] - dk, 6, WOOD[2])
    s.box(.24, .24, 2.64, 2.64, dk - 5, dk, deck, top='#e2ac6a')
    s.path(''.join(f'M{pt(P(.24 + .2 * i, .24, dk))}L{pt(P(.24 + .2 * i, 2.64, dk))}' for i in range(1, 12)), stroke='#9c6232', stroke_width=1.1)
    s.layer('walls')
    for side in 'LR':
        s.wall(side, x0, y0, x1, y1, dk, dk + H, BOARDS)
    for side in 'LR':
        s.flat(side, x0, y0, dk)
        m = -W if side == 'L' else 36 * L
        s.path(''.join(f'M0 {-h}H{n(m)}' for h in range(7, H, 7)), stroke='#4a7896', stroke_width=1, opacity=.6)
        s.path(''.join(f'M0 {1 - h}H{n(m)}' for h in range(7, H, 7)), stroke='#ffffff', stroke_width=.9, opacity=.6)
        s.beam(f'M{2 if side == "R" else -2} 0V-{H}M{n(m + (2 if side == "L" else -2))} 0V-{H}', side)
        s.end()
    s.flat('R', x0, y0, dk)
    s.window(17, -16, 12, 18, 'R', shut=ROOF['red'] if level > 1 else None, flowers=level > 1)
    d = 'M34 -40C40 -33 54 -33 61 -40L60 -17C55 -9 48 -14 45 -8C41 -14 36 -10 34 -18Z'
    s.path(d, '#33566e', opacity=.28)
    mesh(s, d, 6.4)
    rope(s, 'M33 -41C40 -33 54 -33 62 -41', 1.6)
    s.dots([(36, -37.6), (43, -35), (51, -35), (58, -37.6)], 2.6, '#ff7a4a', '#6a2408', 1)
    s.end()
    s.layer('door')
    s.flat('L', x0, y0, dk)
    s.door(-W / 2, 0, 20, 36, 'L', ROOF['teal'] if level == 1 else ROOF['blue'])
    s.window(12 - W, -15, 9, 15, 'L', flowers=level > 1)
    if level > 1:  # a lifebelt
        s.ell(-13, -22, 8, 8, 'none', stroke=CORAL[0], stroke_width=8)
        s.ell(-13, -22, 8, 8, 'none', stroke='#fff8ec', stroke_width=5.4)
        s.ell(-13, -22, 8, 8, 'none', stroke='#ee5c48', stroke_width=5.4, stroke_dasharray='6.3 6.3')
    else:
        s.window(-12, -15, 9, 15, 'L', flowers=False)
    s.end()
    s.layer('eaves')
    s.eave('R', x0, y0, L, H + dk - 2, 20)
    s.eave('L', x0, y0, y1 - y0, H + dk - 2, 16)
    s.layer('roof')
    ramp, band = (TAR, SEA) if level == 1 else (CORAL, CREAM)
    z, rise = dk + H - 4, 68
    hx0, hx1, hy0, hy1 = .36, 2.92, .3, 2.7
    at = hull(s, hx0, hx1, hy0, hy1, z, rise, ramp, band)
    if level == 1:  # a patch of tin and one new plank
        q = [at(u, v) for u, v in ((.4, .5), (.55, .5), (.55, .72), (.4, .72))]
        s.path(poly(*q), '#9fc4cc', stroke='#2b4468', stroke_width=1.5)
        s.dots([(x + (-2.4 if i in (1, 2) else 2.4), y + (-2 if i < 2 else 3)) for i, (x, y) in enumerate(q)], .9, '#2b4468')
    else:
        porthole(s, *at(.24, .5), 7.4, 'R')
        porthole(s, *at(.5, .5), 7.4, 'R')
    s.layer('chimney')
    p = at(.66, .86)
    d = f'M{n(p[0])} {n(p[1] + 2)}V{n(p[1] - 22)}L{n(p[0] + 3)} {n(p[1] - 34)}'
    s.path(d, stroke='#1d2148', stroke_width=13)
    s.path(d, stroke='#5c69a8', stroke_width=9)
    s.path(d, stroke='#b4c0ec', stroke_width=2.2, transform='translate(-2.4 0)')
    s.path(f'M{n(p[0] - 7)} {n(p[1] - 35)}L{n(p[0] + 3)} {n(p[1] - 46)}L{n(p[0] + 14)} {n(p[1] - 36)}Z', '#7d8ac4', stroke='#1d2148', stroke_width=2)
    s.layer('stern')
    vs = [i / 10 for i in range(11)]
    rim = [at(0, v) for v in vs] + [at(0, 1 - v, True) for v in vs[1:]]
    c = CREAM if level > 1 else ('#3f1f14', '#b98a56', '#e6c08a', '#fbe6be', '#ffffff')
    d = poly(*rim)
    s.path(d, s.lin(-70, -150, -20, -60, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=ramp[0], stroke_width=2.6)
    s.g(clip_path=s.clip(d))
    s.flat('L', hx0, hy0, z)
    s.path(''.join(f'M4 {-h}H-92' for h in range(11, 74, 11)), stroke=c[0], stroke_width=1.1, opacity=.5)
    s.end()
    s.path(d, stroke=ramp[0], stroke_width=13)
    s.path(d, stroke=mix(ramp[2], ramp[3], .5), stroke_width=10)
    s.path(d, stroke=ramp[4], stroke_width=2, opacity=.7, transform='translate(1.4 2)')
    s.end()
    mx, my = P(hx0, (hy0 + hy1) / 2, z)
    porthole(s, mx, my - 35, 11)
    if level > 1:   # a gold fish over the window
        s.g(transform=f'matrix(1 .583 0 1 {n(mx)} {n(my - 12)})')
        fish(s, -3, -1, 1.15, 0, CARP)
        s.end()
    else:
        s.g(transform=f'matrix(1 .583 0 1 {n(mx)} {n(my - 12)})')
        rope(s, 'M-22 -2Q0 8 22 -2', 1.6)
        s.dots([(-15, 1), (-5, 3), (5, 3), (15, 1)], 2.4, '#ff7a4a', '#6a2408', 1)
        s.end()
    keel(s, at, WOOD if level == 1 else R['gold'])
    if level > 1:
        s.layer('mast')
        x, y = at(.4, 1)
        pole(s, x, y, x, y - 74, 4.6, WOOD[4])
        rope(s, f'M{n(x)} {n(y - 66)}L{n(at(.02, 1)[0])} {n(at(.02, 1)[1] - 4)}M{n(x)} {n(y - 66)}L{n(at(.9, 1)[0])} {n(at(.9, 1)[1])}', 1.1)
        s.path(f'M{n(x - 13)} {n(y - 44)}L{n(x - 10)} {n(y - 26)}C{n(x - 4)} {n(y - 22)} {n(x + 4)} {n(y - 22)} {n(x + 10)} {n(y - 26)}L{n(x + 13)} {n(y - 44)}Z', s.lin(x - 12, 0, x + 12, 0, (0, WOOD[4]), (.5, WOOD[3]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=2)
        s.path(f'M{n(x - 11.6)} {n(y - 34)}C{n(x - 4)} {n(y - 30)} {n(x + 4)} {n(y - 30)} {n(x + 11.6)} {n(y - 34)}', stroke='#ffc73a', stroke_width=2.6)
        s.ell(x, y - 44, 13, 4.6, WOOD[1], stroke=WOOD[0], stroke_width=1.8)
        pole(s, x, y - 45, x, y - 74, 4.6, WOOD[4])
        s.finial(x, y - 74, RED_FLAG)
    s.layer('step')
    s.path(poly(P(.24, 1.16, 4), P(.24, 1.84, 4), P(0, 1.84, 0), P(0, 1.16, 0)), WOOD[4], stroke=WOOD[0], stroke_width=1.6)
    s.path(f'M{pt(P(.12, 1.16, 2))}L{pt(P(.12, 1.84, 2))}', stroke=WOOD[0], stroke_width=1.1)
    s.layer('yard')
    # rods and an oar beside the door, fish on a line, a barrel
    x, y = P(.44, 2.3, dk)
    pole(s, x - 4, y, x - 12, y - 62, 2.2, WOOD[4])
    s.path(f'M{n(x - 12)} {n(y - 62)}Q{n(x - 30)} {n(y - 62)} {n(x - 28)} {n(y - 34)}', stroke='#3b3a68', stroke_width=1)
    ball(s, x - 28, y - 33, 2.8, CORAL, 1.1)
    s.barrel(*P(.42, .42, dk), .95)
    fish(s, *(lambda p: (p[0] - 3, p[1] - 19))(P(.42, .42, dk)), .72, -70)
    fish(s, *(lambda p: (p[0] + 3, p[1] - 18))(P(.42, .42, dk)), .72, -112, CARP if level > 1 else None)
    p, q = P(1.55, .34, dk), P(2.5, .34, dk)
    for a in (p, q):
        pole(s, a[0], a[1], a[0], a[1] - 32, 3)
    rope(s, f'M{n(p[0])} {n(p[1] - 31)}Q{n((p[0] + q[0]) / 2)} {n((p[1] + q[1]) / 2 - 25)} {n(q[0])} {n(q[1] - 31)}', 1.2)
    for i in (.25, .5, .75):
        fish(s, p[0] + (q[0] - p[0]) * i, p[1] + (q[1] - p[1]) * i - 17, .8, 90)
    reeds(s, *P(.02, 2.84), .52, 3, 4)
    reeds(s, *P(2.84, .06), .48, 2, 7)
    if level > 1:
        s.bush(*P(.02, .7), .62, '#ff7a9c')
        ball(s, *(lambda p: (p[0], p[1] - 6))(P(.9, .08)), 6, GLASS)
        ball(s, *(lambda p: (p[0], p[1] - 5))(P(1.12, .02)), 4.6, CORAL)
    s.tuft(*P(.02, .04), .9)
    s.tuft(*P(1.7, .06), .9)
    s.save(f'town/fisher_hut_{level}.svg')


# ---- lighthouse, 3 x 3: dark on the first level, the star's home on the second
def lighthouse(level, lit=True):
    """Its second level also comes unlit, for as long as nobody is at home upstairs. The game turns the rays."""
    tall = level > 1
    s = Iso(-122, (-298, -392)[level - 1], 260, (334, 428)[level - 1])
    x, y = P(1.5, 1.5)
    e = .5
    s.layer('shadow')
    s.ell(x + 10, y + 6, 84, 44, s.rad(x + 10, y + 6, 84, (0, '#23204a', .45), (.7, '#23204a', .32), (1, '#23204a', 0), sy=.52))
    s.path(f'M{n(x + 20)} {n(y - 14)}L{n(x + 118)} {n(y - 52)}L{n(x + 126)} {n(y - 34)}L{n(x + 40)} {n(y + 18)}Z', s.lin(x + 30, 0, x + 124, 0, (0, '#23204a', .32), (1, '#23204a', 0)))
    s.layer('rocks')
    for i, (a, b, w, h) in enumerate(((-50, -14, 22, 26), (46, -18, 24, 24), (0, -30, 40, 30), (-62, 4, 18, 18), (60, 2, 19, 20))):
        boulder(s, x + a, y + b, w, h, ROCK, i)
    foot = 16
    r0 = 42
    s.path(f'M{x - r0 - 8} {n(y)}V{n(y - foot)}H{x + r0 + 8}V{n(y)}A{r0 + 8} {n((r0 + 8) * e)} 0 0 1 {x - r0 - 8} {n(y)}Z', s.lin(x - r0, 0, x + r0, 0, (0, ST['L'][1]), (.3, ST['L'][0]), (.6, ST['L'][1]), (1, ST['R'][1])), stroke=ST['line'], stroke_width=2)
    s.path(f'M{x - r0 - 8} {n(y - 8)}A{r0 + 8} {n((r0 + 8) * e)} 0 0 0 {x + r0 + 8} {n(y - 8)}M{x - 30} {n(y + 12)}v8M{x - 2} {n(y + 17)}v8M{x + 26} {n(y + 13)}v8M{x - 16} {n(y + 7)}v9M{x + 14} {n(y + 8)}v9', stroke=ST['line'], stroke_width=1.3, opacity=.6)
    s.ell(x, y - foot, r0 + 8, (r0 + 8) * e, '#d9dbec', stroke=ST['line'], stroke_width=2)
    bands, h = (6, 23) if not tall else (7, 25)
    if tall and lit:
        s.layer('light')
        ly = y - foot - bands * h - 26
        s.ell(x, ly, 100, 92, s.rad(x, ly, 100, (.1, '#fffbd2', .95), (.4, '#ffe27a', .55), (1, '#ffb71f', 0), sy=.92))
    s.layer('tower')
    rad = lambda t: 20 + 17 * (1 - t) ** 1.5        # a slim waist
    z0 = foot
    for i in range(bands):
        pts = [(i + k / 4) / bands for k in range(5)]
        zz = lambda t: z0 + t * bands * h
        a, b = rad(pts[0]), rad(pts[-1])
        c = CORAL if i % 2 == 0 else CREAM
        left = 'L'.join(pt((x - rad(t), y - zz(t))) for t in pts)
        right = 'L'.join(pt((x + rad(t), y - zz(t))) for t in reversed(pts))
        d = f'M{left}A{n(b)} {n(b * e)} 0 0 0 {n(x + b)} {n(y - zz(pts[-1]))}L{right}A{n(a)} {n(a * e)} 0 0 1 {n(x - a)} {n(y - zz(pts[0]))}Z'
        s.path(d, s.lin(x - 34, 0, x + 34, 0, (0, mix(c[2], c[3], .4)), (.26, c[3]), (.55, c[2]), (1, mix(c[1], '#6a4a8c', .25))), stroke=CORAL[0], stroke_width=1.9)
    top = z0 + bands * h
    s.path('M' + 'L'.join(pt((x - rad(t / 8) + 4, y - z0 - t / 8 * (top - z0) + (9 if t < 8 else 4))) for t in range(9)), stroke='#fff', stroke_width=2.4, stroke_linecap='round', opacity=.7)
    if not tall:
        s.crack(x + 13, y - 118, .8)
        s.crack(x - 20, y - 62, .7)
    for i, (a, b) in enumerate(((-6, 3.1), (7, 4.6)) + (((-5, 6.1),) if tall else ())):
        s.window(x + a, y - z0 - b * h + 12 + 14, 9, 16, 'L' if a < 0 else 'R', flowers=tall and i < 2, dark=not tall and i == 1)
    s.layer('gallery')
    q, gz = 36 if tall else 28, top
    s.path(f'M{n(x - 20)} {n(y - gz + 16)}A20 {n(20 * e)} 0 0 0 {n(x + 20)} {n(y - gz + 16)}L{n(x + q)} {n(y - gz)}H{n(x - q)}Z', s.lin(x - q, 0, x + q, 0, (0, SEA[3]), (.4, SEA[2]), (1, SEA[1])), stroke=SEA[0], stroke_width=1.9)
    s.path(f'M{x - q} {n(y - gz)}V{n(y - gz - 5)}H{x + q}V{n(y - gz)}A{q} {n(q * e)} 0 0 1 {x - q} {n(y - gz)}Z', s.lin(x - q, 0, x + q, 0, (0, '#ffffff'), (.5, '#d5def8'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=1.8)
    s.ell(x, y - gz - 5, q, q * e, '#e8eefc', stroke='#3c447e', stroke_width=1.6)
    s.layer('lantern')
    lr, lh = (18, 44) if not tall else (27, 64)
    gy = y - gz - 5
    body = f'M{x - lr} {n(gy)}V{n(gy - lh)}H{x + lr}V{n(gy)}A{lr} {n(lr * e)} 0 0 1 {x - lr} {n(gy)}Z'
    s.path(body, s.rad(x, gy - lh / 2, lh * .8, (0, '#ffffff'), (.55, '#fff6c4'), (1, '#ffd468')) if tall and lit else s.lin(x - lr, 0, x + lr, 0, (0, '#9fc8e4'), (.4, '#5a86b8'), (1, '#2f4a86')), stroke='#3c447e', stroke_width=2)
    if tall and lit:
        star_child(s, x, gy - 19, 20, 'happy', -4, True, False)
    s.path(''.join(f'M{n(x + a * lr)} {n(gy - lh)}V{n(gy + lr * e * math.sqrt(1 - a * a))}' for a in ((-.92, .92) if tall else (-.62, 0, .62))), stroke='#3c447e', stroke_width=2.2)
    s.path(f'M{n(x - lr + 4)} {n(gy - lh + 8)}V{n(gy - 8)}', stroke='#fff', stroke_width=2.4, stroke_linecap='round', opacity=.75)
    if not tall:
        s.path(f'M{n(x + 2)} {n(gy - 25)}l9 -6M{n(x + 3)} {n(gy - 18)}l9 -6', stroke='#fff', stroke_width=1.6, stroke_linecap='round', opacity=.5)
    # railing before the lantern
    rail = [(x + (q - 2) * math.cos(a), gy + (q - 2) * e * math.sin(a)) for a in (math.pi * i / 8 for i in range(9))]
    s.path(''.join(f'M{n(a)} {n(b)}v-12' for a, b in rail), stroke='#3c447e', stroke_width=3.6, stroke_linecap='round')
    s.path(''.join(f'M{n(a)} {n(b)}v-12' for a, b in rail), stroke='#f4f7ff', stroke_width=1.8, stroke_linecap='round')
    d = 'M' + 'L'.join(pt((a, b - 12)) for a, b in rail)
    s.path(d, stroke='#6b2f0c', stroke_width=4.4, stroke_linecap='round')
    s.path(d, stroke='#ffc73a', stroke_width=2.2, stroke_linecap='round')
    s.layer('cap')
    c = ROOF['teal' if not tall else 'violet']
    cr, ch, cz = lr + 8, 34 if not tall else 44, gy - lh + 3

    def S(u, t):
        a, w = math.pi * (1 - u), cr * (1 - max(0, t)) ** .8 if t >= 0 else cr * (1 - t * .12)
        return x + w * math.cos(a), cz - t * ch + e * w * math.sin(a)
    s.shingles(S, c, 4, 8, 5, 1, .7)
    if tall:
        d = 'M' + 'L'.join(pt((a, b + 1)) for a, b in (S(i / 10, 0) for i in range(11)))
        s.path(d, stroke='#6b2f0c', stroke_width=5, stroke_linecap='round')
        s.path(d, stroke='#ffc73a', stroke_width=2.6, stroke_linecap='round')
    s.finial(x, cz - ch - 1, FLAG if tall else None)
    s.layer('door')
    s.g(transform=f'translate({n(x - 11)} {n(y - 0)})')
    s.path('M-17 -39L0 -53L17 -39L13 -34H-13Z', ROOF['teal' if not tall else 'violet'][2], stroke=ROOF['teal' if not tall else 'violet'][0], stroke_width=2)
    s.door(0, 2, 19, 36, 'L', ROOF['blue'])
    s.path('M-15 3C-6 7 6 7 15 3L19 10C8 15 -8 15 -19 10Z', ST['L'][0], stroke=ST['line'], stroke_width=1.5)
    s.path('M-19 10C-8 15 8 15 19 10L23 17C9 23 -9 23 -23 17Z', ST['L'][1], stroke=ST['line'], stroke_width=1.5)
    s.end()
    if tall:    # signal flags from the gallery to the ground
        s.layer('flags')
        p, q2 = (x + q, gy - 8), P(2.72, .4)
        pole(s, q2[0], q2[1], q2[0], q2[1] - 26, 3)
        q2 = (q2[0], q2[1] - 25)
        at = lambda t: (p[0] + (q2[0] - p[0]) * t, p[1] + (q2[1] - p[1]) * t + 26 * math.sin(math.pi * t))
        rope(s, 'M' + 'L'.join(pt(at(i / 12)) for i in range(13)), 1)
        for i in range(7):
            (ax, ay), (bx, by) = at((i + .6) / 8), at((i + 1.25) / 8)
            f = (CORAL, SEA, R['gold'], LEAF)[i % 4]
            s.path(f'M{n(ax)} {n(ay)}L{n(bx)} {n(by)}L{n((ax + bx) / 2 - 9)} {n((ay + by) / 2 + 7)}Z', f[2], stroke=f[0], stroke_width=1.4)
    s.layer('shore')
    for i, (a, b, w, h) in enumerate(((-74, 24, 13, 13), (-48, 34, 17, 17), (34, 36, 18, 17), (62, 26, 13, 13), (52, 40, 9, 9), (-30, 41, 9, 8))):
        boulder(s, x + a, y + b, w, h, ROCK, 9 + i)
    reeds(s, x - 84, y + 18, .6, 3, 3)
    reeds(s, x + 84, y + 16, .5, 2, 5)
    if tall:
        s.bush(x - 62, y + 37, .62, '#ff7a9c')
        s.bush(x + 70, y + 36, .6, '#ffffff')
    else:
        ball(s, x + 44, y + 36, 6, CORAL)
    s.tuft(*P(.1, .08))
    s.save(f"town/lighthouse_{level}{'' if lit or not tall else '_unlit'}.svg")


# ---- goldfish pool, 3 x 3: a shell as a back, a ring of stones, and who lives in it
def goldfish(s, x, y, k):
    """As on his portrait: upright, crowned and offended; x, y = where he leaves the water."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    f = lambda d, r, a, b, w, h, lw=2: s.path(d, s.lin(a, b, a + w * .7, b + h, (0, r[3]), (.45, r[2]), (1, r[1])), stroke=r[0], stroke_width=lw)
    f('M-9 -56C-12 -68 -4 -76 3 -78C10 -72 13 -66 10 -56Z', CARP, -10, -78, 20, 22)
    for m in (-1, 1):
        f(f'M{19 * m} -24C{30 * m} -34 {39 * m} -28 {38 * m} -20C{34 * m} -17 {35 * m} -12 {31 * m} -9C{26 * m} -8 {22 * m} -11 {18 * m} -14Z', CARP, -38, -34, 76, 24)
    s.solid('M0 -61C16 -61 25 -48 25 -32C25 -16 22 -6 18 3H-18C-22 -6 -25 -16 -25 -32C-25 -48 -16 -61 0 -61Z', CARP, (-25, -61, 50, 64), line=2, rim=4, drop=False)
    s.path('M-14 -9q3.5 4 7 0M-3.5 -9q3.5 4 7 0M7 -9q3.5 4 7 0M-9 -3q3.5 4 7 0M2 -3q3.5 4 7 0', stroke='#c8501a', stroke_width=1.6, stroke_linecap='round')
    for m in (-1, 1):
        s.ell(11 * m, -37, 7.4, 8.4, '#fffdf8', stroke='#7a2408', stroke_width=1.4)
        s.ell(11 * m - .8, -36, 4.9, 6.2, '#2f6fd0')
        s.ell(11 * m - .8, -36.4, 2.8, 3.8, '#1d1024')
        s.ell(11 * m - 2.6, -39, 1.9, 2.2, '#fff')
        s.path(f'M{n(11 * m - 8.4)} -39C{n(11 * m - 8)} -48.4 {n(11 * m + 8)} -48.4 {n(11 * m + 8.4)} -39Z', '#ff9c38', stroke='#7a2408', stroke_width=1.6)
        s.path(f'M{6 * m} -21C{12 * m} -23 {17 * m} -19 {18 * m} -13', stroke='#7a2408', stroke_width=2, stroke_linecap='round')
    s.path('M-5.6 -21.6C-3 -26 3 -26 5.6 -21.6C3 -17 -3 -17 -5.6 -21.6Z', '#ff7a5a', stroke='#7a2408', stroke_width=1.6)
    s.path('M-13 -57L-16 -73L-7 -66L0 -77L7 -66L16 -73L13 -57C6 -53 -6 -53 -13 -57Z', s.lin(-14, -76, 12, -54, *GOLD), stroke='#7d3c0a', stroke_width=2)
    s.dots([(-16, -74), (0, -78), (16, -74)], 2.6, '#ffe86b', '#7d3c0a', 1.2)
    s.end()


def goldfish_pool():
    s = Iso(-118, -172, 244, 208)
    x, y = P(1.5, 1.5)
    s.layer('shadow')
    s.ell(x + 8, y + 6, 96, 52, s.rad(x + 8, y + 6, 96, (0, '#23204a', .42), (.75, '#23204a', .32), (1, '#23204a', 0), sy=.54))
    s.layer('shell')
    sx, sy, N, rr_ = x, y - 16, 9, 84
    tip = lambda a, q=rr_: (sx + q * math.cos(a) * .92, sy - q * math.sin(a))
    a0, a1 = math.radians(18), math.radians(162)
    at = [a0 + (a1 - a0) * i / N for i in range(N + 1)]
    d = f'M{n(sx + 24)} {n(sy + 10)}L{pt(tip(at[0], 74))}'
    for a, b in zip(at, at[1:]):
        m, edge = (a + b) / 2, 76 + 14 * math.sin((a + b) / 2)
        d += f'Q{pt(tip(m, edge + 15))} {pt(tip(b, 70 + 13 * math.sin(b)))}'
    d += f'L{n(sx - 24)} {n(sy + 10)}Z'

    def ribs():
        for i, (a, b) in enumerate(zip(at, at[1:])):
            p, q, m = tip(a, 120), tip(b, 120), tip((a + b) / 2, 100)
            s.path(f'M{n(sx)} {n(sy + 6)}L{pt(p)}L{pt(q)}Z', s.rad(sx, sy, 100, (0, SHELL[1]), (.45, SHELL[2]), (.8, SHELL[3]), (1, SHELL[4])), opacity=1 if i % 2 else .0)
        s.path(''.join(f'M{n(sx)} {n(sy + 4)}L{pt(tip(a, 110))}' for a in at[1:-1]), stroke='#c0507c', stroke_width=2, opacity=.75)
        s.path(''.join(f'M{pt(tip((a + b) / 2, 40))}L{pt(tip((a + b) / 2, 76))}' for a, b in zip(at[5:], at[6:])), stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.75)
        for q in (38, 62):
            s.path('M' + 'L'.join(pt(tip(a0 + (a1 - a0) * i / 20, q)) for i in range(21)), stroke='#d0608c', stroke_width=2.2, opacity=.35)
    s.solid(d, SHELL, (sx - 80, sy - 92, 160, 100), line=2.6, rim=6, drop=False, extra=ribs, fill=s.rad(sx - 20, sy - 50, 110, (0, '#fff2ee'), (.5, '#ffc4d0'), (1, '#e27aa0')))
    s.layer('stones')
    ring = [(a, x + 76 * math.cos(a), y + 40 * math.sin(a)) for a in (2 * math.pi * i / 20 for i in range(20))]
    back, front = [q for q in ring if q[2] < y + 2], [q for q in ring if q[2] >= y + 2]
    for i, (a, px, py) in enumerate(sorted(back, key=lambda q: q[2])):
        boulder(s, px, py + 5, 14, 15, (ROCK, SAND)[i % 3 == 0], i)
    s.layer('water')
    s.ell(x, y + 1, 68, 35, s.rad(x - 14, y - 8, 78, (0, '#b4fff4'), (.4, '#4cd4e4'), (1, '#1f7cc0'), sy=.55), stroke='#14506f', stroke_width=2)
    s.dots([(x - 30, y + 16), (x + 20, y + 22), (x + 36, y + 10), (x - 8, y + 26), (x - 46, y + 4)], 2.6, '#ffd04a', '#a8641c', .9)
    s.path(f'M{n(x - 52)} {n(y - 4)}q7 -4 14 0M{n(x + 26)} {n(y - 12)}q7 -4 14 0M{n(x - 18)} {n(y + 22)}q8 4 16 0M{n(x + 38)} {n(y + 2)}q6 3 12 0', stroke='#fff', stroke_width=2, stroke_linecap='round', opacity=.85)
    # water runs out of the shell on both sides of its owner
    for m in (-1, 1):
        f = f'M{n(x + 25 * m)} {n(y - 38)}C{n(x + 33 * m)} {n(y - 34)} {n(x + 36 * m)} {n(y - 24)} {n(x + 36 * m)} {n(y - 13)}'
        s.path(f, stroke='#2f9ad8', stroke_width=10, stroke_linecap='round')
        s.path(f, stroke='#8fe6ff', stroke_width=7.4, stroke_linecap='round')
        s.path(f, stroke='#ffffff', stroke_width=2.6, stroke_linecap='round')
        s.ell(x + 36 * m, y - 11, 11, 4.4, '#ffffff', opacity=.9)
    s.layer('goldfish')
    s.ell(x, y + 7, 30, 11, '#1f6cb0', opacity=.45)
    goldfish(s, x, y + 6, .98)
    s.path(f'M{n(x - 27)} {n(y + 5)}C{n(x - 18)} {n(y + 13)} {n(x + 18)} {n(y + 13)} {n(x + 27)} {n(y + 5)}C{n(x + 22)} {n(y + 18)} {n(x - 22)} {n(y + 18)} {n(x - 27)} {n(y + 5)}Z', '#4cc8e4')
    s.path(f'M{n(x - 28)} {n(y + 5)}C{n(x - 18)} {n(y + 13)} {n(x + 18)} {n(y + 13)} {n(x + 28)} {n(y + 5)}M{n(x - 34)} {n(y + 12)}C{n(x - 20)} {n(y + 22)} {n(x + 20)} {n(y + 22)} {n(x + 34)} {n(y + 12)}', stroke='#ffffff', stroke_width=2.2, stroke_linecap='round', opacity=.9)
    s.layer('lilies')
    lily(s, x - 46, y + 14, 13, '#ffb0cc')
    lily(s, x + 45, y + 16, 12, '#fff0f6')
    lily(s, x + 54, y - 2, 8)
    s.layer('rim')
    for i, (a, px, py) in enumerate(sorted(front, key=lambda q: q[2])):
        boulder(s, px, py + 8, 14, 16, (ROCK, SAND)[i % 3 == 1], 20 + i)
    reeds(s, x - 86, y + 8, .62, 3, 2)
    reeds(s, x + 86, y + 4, .54, 2, 6)
    s.bush(x - 58, y + 42, .56, '#ff7a9c')
    s.bush(x + 64, y + 38, .56, '#ffd84a')
    s.path(''.join(sparkle(x + a, y + b, r) for a, b, r in ((-60, -92, 5), (56, -100, 6), (2, -122, 4))), '#fff', stroke='#ff9cb8', stroke_width=.9)
    s.save('town/goldfish_pool.svg')


# ---- the swamp, 3 x 3, and the fog that drifts over it


def beam():
    """The lighthouse's ray: turn it round its left end, which sits in the lantern."""
    s = Svg(0, -90, 520, 180)
    s.layer('beam')
    for w, o in ((1, .34), (.7, .4), (.4, .45)):
        s.path(f'M0 -9L520 {n(-84 * w)}V{n(84 * w)}L0 9Z', s.lin(0, 0, 515, 0, (0, '#fffbd2', o), (.5, '#fff3b0', o * .8), (1, '#fff0a0', 0)))
    s.save('town/lighthouse_beam.svg')


# ---- decorations
def deco(name, w, top, foot, draw):
    s = Iso(-w / 2, -top, w, top + foot)
    s.layer(name)
    draw(s)
    s.save(f'town/{name}.svg')


def reed_clump(s):
    """1 x 1: cattails in their own puddle, and a dragonfly."""
    s.path(blob(0, 2, 33, 16.5, 2, 10), '#8a7a4a', stroke='#5a4a30', stroke_width=1.6)
    s.path(blob(0, 2, 27, 12.5, 2, 10), s.lin(-24, -8, 24, 14, (0, '#a4f0e0'), (.5, '#4cb8cc'), (1, '#2c7cb4')), stroke='#1c4254', stroke_width=1.6)
    s.path('M-21 4q5 -3 10 0M8 9q5 -3 10 0', stroke='#fff', stroke_width=1.7, stroke_linecap='round', opacity=.85)
    reeds(s, 0, 0, 1, 5, 5)
    lily(s, 15, 8, 7, '#ffb0cc')
    s.g(transform='translate(23 -58) rotate(-24)')
    for a, b in ((-4, -32), (-4, 24), (3, -24), (3, 32)):
        s.path(turn('M0 0C-4 -6 -3 -16 0 -18C3 -16 4 -6 0 0Z', b if b > 0 else b, a * .4, -1) if b < 0 else turn('M0 0C-4 6 -3 16 0 18C3 16 4 6 0 0Z', -b, a * .4, 1), '#d8f8ff', fill_opacity=.85, stroke='#2c6f92', stroke_width=1.2)
    s.path('M-15 0H6', stroke='#14306f', stroke_width=5, stroke_linecap='round')
    s.path('M-15 0H6', stroke='#3c9cf0', stroke_width=2.8, stroke_linecap='round')
    s.ell(8, 0, 3.4, 3.4, '#5cc4ff', stroke='#14306f', stroke_width=1.4)
    s.end()


def wild_reeds(s):
    """1 x 1: nobody has planted them."""
    s.ell(2, 3, 26, 9, '#23204a', opacity=.24)
    reeds(s, -8, 0, .82, 4, 11)
    reeds(s, 11, 5, .6, 3, 4)
    s.tuft(-20, 6, .8)


def jetty(s):
    """2 x 1, along x: planks on piles over the water, and a lantern for whoever comes home late."""
    z, far = 13, (-.42, 1.42)
    for a, b in ((1.3, .3), (1.3, -.3), (.4, .3), (.4, -.3)):
        p = P(a, b)
        s.ell(p[0], p[1] + 1, 9, 4, '#ffffff', opacity=.5)
        pole(s, p[0], p[1], p[0], p[1] - z - 2, 5, WOOD[2])
    s.box(far[0], -.34, far[1], .34, z - 4, z, dict(L=(WOOD[3], WOOD[2]), R=(WOOD[2], WOOD[1]), line=WOOD[0]), top='#e0ae70', lw=1.7)
    s.path(''.join(f'M{pt(P(far[0] + (far[1] - far[0]) * i / 10, -.34, z))}L{pt(P(far[0] + (far[1] - far[0]) * i / 10, .34, z))}' for i in range(1, 10)), stroke='#9c6232', stroke_width=1.3)
    p = P(1.3, -.28)
    pole(s, p[0], p[1] - z, p[0], p[1] - 58, 4.4, WOOD[3])
    lx, ly = p[0], p[1] - 64
    s.ell(lx, ly, 24, 24, s.rad(lx, ly, 24, (0, '#fff3a0', .85), (.5, '#ffd04a', .35), (1, '#ffb71f', 0)))
    s.path(f'M{n(lx - 6)} {n(ly - 6)}H{n(lx + 6)}L{n(lx + 5)} {n(ly + 7)}H{n(lx - 5)}Z', s.rad(lx, ly, 10, (0, '#fffef0'), (.5, '#ffe27a'), (1, '#f4962c')), stroke='#3a2740', stroke_width=1.8)
    s.path(f'M{n(lx - 8)} {n(ly - 6)}L{n(lx)} {n(ly - 13)}L{n(lx + 8)} {n(ly - 6)}Z', '#5c69a8', stroke='#1d2148', stroke_width=1.7)
    s.basket(*P(.2, .1, z), .6)


def rowing_boat(s, x0, x1, cy, wide, ramp=CREAM, band=SEA, things=None):
    """A boat along x, its bow to the lower left."""
    half = wide / 2

    def rim(u, far):
        e = abs(2 * u - 1) if u < .5 else abs(2 * u - 1) * .86
        w = half * (1 - e ** 3.2)
        return P(x0 + u * (x1 - x0), cy + (w if far else -w), 15 + 10 * abs(2 * u - 1) ** 2.2)

    def foot(u):
        e = abs(2 * u - 1)
        return P(x0 + .1 + u * (x1 - x0 - .2), cy - half * .5 * (1 - e ** 2.4), 0)
    us = [i / 16 for i in range(17)]
    near, far, low = [rim(u, False) for u in us], [rim(u, True) for u in us], [foot(u) for u in us]
    out = poly(*near, *reversed(low))
    a, b = near[0], near[-1]
    s.path(out, s.lin(a[0], a[1], b[0], b[1] + 12, (0, ramp[3]), (.35, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=2.4)
    belt = [((p[0] * .66 + q[0] * .34), (p[1] * .66 + q[1] * .34)) for p, q in zip(near, low)]
    belt2 = [((p[0] * .3 + q[0] * .7), (p[1] * .3 + q[1] * .7)) for p, q in zip(near, low)]
    s.path(poly(*belt, *reversed(belt2)), s.lin(a[0], 0, b[0], 0, (0, band[3]), (.4, band[2]), (1, band[1])), stroke=band[0], stroke_width=1.2)
    inside = poly(*near, *reversed(far))
    s.path(inside, s.lin(a[0], 0, b[0], 0, (0, WOOD[1]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2)
    s.g(clip_path=s.clip(inside))
    s.path(poly(*[(p[0], p[1] + 9) for p in far], *reversed([(p[0], p[1] + 14) for p in near])), '#d49c5e')
    s.path(''.join('M' + 'L'.join(pt((p[0], p[1] + h)) for p in far) for h in (4.5, 9)), stroke=WOOD[0], stroke_width=1.2, opacity=.7)
    s.end()
    for u in (.3, .68):
        p, q = rim(u, False), rim(u, True)
        r, t_ = rim(u + .1, True), rim(u + .1, False)
        s.path(poly(*[(v[0], v[1] + 3.4) for v in (p, q, r, t_)]), WOOD[4], stroke=WOOD[0], stroke_width=1.6)
    if things:
        things(rim)
    s.path(inside, stroke=ramp[0], stroke_width=6)
    s.path(inside, stroke=mix(band[2], band[3], .4), stroke_width=3.4)
    s.path('M' + 'L'.join(pt((p[0], p[1] - 1)) for p in near[:12]), stroke=band[4], stroke_width=1.2, opacity=.8)


def boot(s, x, y, k=1, lit=True):
    """Dany's left boot. Somebody has slept in it, and it still glows."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    if lit:
        s.ell(1, -18, 26, 26, s.rad(1, -18, 26, (0, '#fff3a0', .95), (.5, '#ffd04a', .4), (1, '#ffb71f', 0)))
    b = ('#3c1410', '#7c3426', '#b85a38', '#ea9a5c', '#ffdca0')
    s.path('M-7 -17C-8 -9 -8 -4 -12 -1C-17 1 -18 6 -16 9H8C10 2 8 -8 9 -17Z', s.lin(-14, -16, 9, 9, (0, b[3]), (.5, b[2]), (1, b[1])), stroke=b[0], stroke_width=1.9)
    s.path('M-17 8H9V11.4H-17Z', '#4a2414', stroke=b[0], stroke_width=1.2)
    s.path('M-8 -9L-1 -7M-8 -4L-1 -2M-10 0L-4 2', stroke='#ffe8b0', stroke_width=1.7, stroke_linecap='round')
    s.ell(1, -17, 8.6, 3.8, s.rad(1, -17, 9, (0, '#fffef0'), (1, '#ffc73a')) if lit else '#3a1c14', stroke=b[0], stroke_width=1.8)
    s.end()


def jetty_boat(s):
    """2 x 2: the boat at its jetty, in its own water; the boot is the lantern."""
    x, y = P(1, 1)
    s.path(blob(x, y + 3, 72, 40, 6, 12, .05), '#8a7a4a', stroke='#5a4a30', stroke_width=2)
    s.path(blob(x, y + 2, 65, 34.5, 6, 12, .05), s.rad(x - 14, y - 10, 74, (0, '#b4fff0'), (.45, '#4cc4d8'), (1, '#2374b8'), sy=.56), stroke='#14506f', stroke_width=1.8)
    s.path(f'M{n(x - 52)} {n(y + 10)}q6 -4 12 0M{n(x + 36)} {n(y + 10)}q6 -4 12 0M{n(x - 6)} {n(y + 29)}q6 -4 12 0', stroke='#fff', stroke_width=1.8, stroke_linecap='round', opacity=.85)
    reeds(s, x + 34, y - 24, .62, 3, 3)
    z = 15
    for a, b in ((.35, 1.82), (1.75, 1.82), (1.75, 1.4)):
        p = P(a, b)
        pole(s, p[0], p[1], p[0], p[1] - z - 5, 4.6, WOOD[2])
    s.box(.2, 1.36, 1.86, 1.84, z - 4, z, dict(L=(WOOD[3], WOOD[2]), R=(WOOD[2], WOOD[1]), line=WOOD[0]), top='#e8b878', lw=1.6)
    s.path(''.join(f'M{pt(P(.2 + .166 * i, 1.36, z))}L{pt(P(.2 + .166 * i, 1.84, z))}' for i in range(1, 10)), stroke='#9c6232', stroke_width=1.3)
    p = P(.34, 1.38)
    pole(s, p[0], p[1], p[0], p[1] - 58, 5, WOOD[3])
    pole(s, p[0], p[1] - 56, p[0] + 17, p[1] - 60, 3, WOOD[3])
    rope(s, f'M{n(p[0] + 16)} {n(p[1] - 60)}v13', 1.2)
    boot(s, p[0] + 18, p[1] - 29, .86)
    rope(s, f'M{n(p[0])} {n(p[1] - 20)}Q{n(p[0] + 2)} {n(p[1] + 2)} {n(P(.14, .72, 24)[0])} {n(P(.14, .72, 24)[1])}', 1.4)
    s.ell(x + 8, y + 16, 44, 12, '#1c5a94', opacity=.4, transform=f'rotate(-24 {n(x + 8)} {n(y + 16)})')

    def load(rim):
        p = rim(.84, True)
        s.basket(p[0] - 6, p[1] + 14, .72)
        a, b = rim(.2, False), rim(.78, True)
        pole(s, a[0] - 12, a[1] + 6, b[0] + 4, b[1] - 6, 2.6, WOOD[4])
        s.path(turn('M-12 -4C-4 -6 4 -4 6 0C4 4 -4 6 -12 4Z', 150, a[0] - 15, a[1] + 7.5), WOOD[4], stroke=WOOD[0], stroke_width=1.6)
    rowing_boat(s, .1, 1.92, .74, .72, CREAM, CORAL, load)
    lily(s, x + 4, y + 30, 8, '#ffb0cc')
    s.tuft(x - 60, y + 22)


def nets(s):
    """1 x 1: nets hung up to dry. One hole has the shape of a star, and nobody mends it."""
    s.ell(5, 3, 46, 15, '#23204a', opacity=.26)
    s.g(transform='matrix(1 .42 0 1 0 0)')
    for x in (-40, 40):
        pole(s, x, 2, x, -72, 5, WOOD[3])
        pole(s, x, -70, x - 7, -82, 4, WOOD[3])
        pole(s, x, -70, x + 7, -82, 4, WOOD[3])
    d = 'M-40 -72C-24 -62 24 -62 40 -72C44 -48 42 -26 36 -14C26 -4 18 -18 8 -8C-2 2 -14 -16 -24 -8C-32 -4 -42 -18 -40 -72Z'
    s.path(d, '#2c6f92', opacity=.38)
    hole = roundpoly(star(19, 10, -90, 5, 1, -38), 6)
    mesh(s, d, 8, '#fff0c4', 1.5, '#3a3a5a')
    s.path(d, stroke='#3a3a5a', stroke_width=3.2)
    s.path(d, stroke='#f0d8a0', stroke_width=1.5)
    s.path(hole, s.rad(1, -39, 20, (0, '#fffbd2'), (.6, '#ffe27a'), (1, '#ffc02e')), stroke='#7d3c0a', stroke_width=5, paint_order='stroke')
    s.path('M-6 -43Q-4 -47 0 -49', stroke='#fff', stroke_width=2.2, stroke_linecap='round')
    rope(s, 'M-42 -73C-24 -62 24 -62 42 -73', 2.2)
    for i, x in enumerate((-30, -15, 0, 15, 30)):
        ball(s, x, -66.5 + x * x * -.0044 + 1, 4.8, (CORAL, CREAM)[i % 2])
    s.end()
    s.basket(-22, 8, .9)
    fish(s, -25, -8, .8, -60)
    ball(s, 20, 14, 8.4, GLASS)
    ball(s, 33, 17, 6.4, SEA)
    s.path('M12 14Q20 5 28 14M20 5.6V22', stroke='#f0d8a0', stroke_width=1.3)
    s.tuft(-40, 0)
    s.tuft(4, 14, .8)


def ship(name, hull, sail):
    """A little ship that has found the way; its bow points to the right."""
    s = Svg(-44, -84, 88, 104)
    s.layer('ship')
    s.ell(0, 6, 38, 8, '#14506f', opacity=.35)
    s.path('M-42 6q6 -4 12 0M30 7q6 -4 12 0M-22 12q8 -4 16 0', stroke='#fff', stroke_width=1.8, stroke_linecap='round', opacity=.85)
    pole(s, -2, -4, -2, -72, 3.4, WOOD[3])
    s.path('M-5 -66C-22 -50 -32 -32 -33 -14C-24 -10 -14 -10 -5 -12Z', s.lin(-33, -60, -5, -10, (0, sail[4]), (.5, sail[3]), (1, sail[2])), stroke=sail[0], stroke_width=2)
    s.path('M1 -62C14 -50 24 -34 29 -16C20 -11 10 -11 1 -13Z', s.lin(0, -60, 28, -12, (0, sail[4]), (1, sail[2])), stroke=sail[0], stroke_width=2)
    s.path(roundpoly(star(7.6, 4, -90, 5, -17, -28), 2), GOLD_STAR, stroke='#7d3c0a', stroke_width=1.5)
    s.path('M-2 -72L12 -77L-2 -81Z', hull[2], stroke=hull[0], stroke_width=1.5)
    s.path('M-34 -9C-22 -5 20 -5 38 -13C35 0 26 9 12 10H-14C-26 9 -32 0 -34 -9Z', s.lin(-34, -10, 36, 10, (0, hull[3]), (.45, hull[2]), (1, hull[1])), stroke=hull[0], stroke_width=2.2)
    s.path('M-31 -3C-18 1 18 1 35 -6', stroke=hull[4], stroke_width=2, stroke_linecap='round', opacity=.9)
    s.save(f'town/{name}.svg')


def note(i, d, heads):
    """What is hummed in the mist."""
    s = Svg(-18, -20, 36, 40)
    s.layer('note')
    for w, c in ((6.4, '#4a3a8c'), (3, '#ffffff')):
        s.path(d, stroke=c, stroke_width=w, stroke_linecap='round')
        for x, y in heads:
            s.ell(x, y, 5 + w / 4, 3.8 + w / 4, c, transform=f'rotate(-20 {x} {y})')
    s.save(f'town/note_{i}.svg')


def wet_star(mood):
    s = Svg(-48, -48, 96, 96)
    s.layer('star')
    star_child(s, 0, 0, 28, mood)
    s.save(f'town/wet_star_{mood}.svg')


if __name__ == '__main__':
    for level in (1, 2):
        fisher_hut(level)
        lighthouse(level)
    lighthouse(2, lit=False)
    goldfish_pool()
    beam()
    deco('reed_clump', 84, 96, 24, reed_clump)
    deco('reeds_wild', 76, 82, 20, wild_reeds)
    deco('jetty', 150, 120, 30, jetty)
    deco('jetty_boat', 172, 140, 30, jetty_boat)
    deco('fishing_nets', 116, 112, 32, nets)
    ship('ship_coral', CORAL, CREAM)
    ship('ship_teal', SEA, CREAM)
    note(0, 'M4 8V-12C8 -10 11 -8 11 -3', [(-1, 9)])
    note(1, 'M-6 8V-10L9 -13V5', [(-11, 9), (4, 6)])
    for mood in ('happy', 'sneeze'):
        wet_star(mood)
