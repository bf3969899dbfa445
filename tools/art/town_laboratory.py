"""The laboratory, whose roof may fly."""
from town_main import *

RED = ('#6b0f2b', '#a90f3c', '#f0304a', '#ff8a5e', '#ffdcb0')
SMOKE = {'rose': ('#8a3c84', '#d88cc8', '#f6bce4', '#ffe2f4', '#ffffff'), 'mint': ('#2c6c80', '#7cc8c4', '#b4ecd8', '#e4fff0', '#ffffff'), 'white': ('#5a5490', '#b4b4dc', '#e4e4f8', '#ffffff', '#ffffff')}
E = .583


def ball(s, x, y, r, ramp, lw=1.8):
    L, D, B, H, G = ramp
    s.ell(x, y, r, r, s.rad(x - r * .34, y - r * .4, r * 1.6, (0, G), (.3, H), (.62, B), (1, D)), stroke=L, stroke_width=lw)


def rod(s, d, ramp, w):
    """Pipe, cord or stick: light in the middle, dark at the edge."""
    s.path(d, stroke=ramp[0], stroke_width=w + 3, stroke_linecap='round')
    s.path(d, stroke=ramp[2], stroke_width=w, stroke_linecap='round')
    if w > 2:
        s.path(d, stroke=ramp[3], stroke_width=w * .36, stroke_linecap='round', transform=f'translate({n(-w * .14)} {n(-w * .16)})')


def puffs(s, pts, tone='white'):
    """A cloud of smoke from round puffs (x, y, r), outlined together."""
    L, D, B, H, G = SMOKE[tone]
    for x, y, r in pts:
        s.ell(x, y, r + 1.7, r + 1.7, L)
    for x, y, r in pts:
        s.ell(x, y, r, r, s.rad(x - r * .35, y - r * .45, r * 1.5, (0, G), (.4, H), (.75, B), (1, D)))
    s.path(''.join(f'M{n(x - r * .1)} {n(y + r * .42)}q{n(r * .4)} {n(r * .16)} {n(r * .62)} {n(-r * .3)}' for x, y, r in pts if r > 6), stroke=D, stroke_width=1.4, stroke_linecap='round')


def slab(s, x, y, q, z0, z1, ramp, lw=1.8, top=None):
    """Round slab: x, y = middle of the foot of the whole thing, q = radius in px."""
    L, D, B, H, G = ramp
    s.path(f'M{n(x - q)} {n(y - z0)}V{n(y - z1)}H{n(x + q)}V{n(y - z0)}A{n(q)} {n(q * E)} 0 0 1 {n(x - q)} {n(y - z0)}Z', s.lin(x - q, 0, x + q, 0, (0, B), (.26, H), (.6, B), (1, D)), stroke=L, stroke_width=lw)
    s.ell(x, y - z1, q, q * E, top or s.lin(x - q, y - z1 - q * E, x + q, y - z1 + q * E, (0, G), (1, B)), stroke=L, stroke_width=lw)


def coil(s, x, y, r, h, turns, w=5., ramp=STEEL):
    """A standing spring; x, y = middle of its foot."""
    p = h / turns
    for i in range(turns):
        b = y - i * p
        d = f'M{n(x + r)} {n(b - p / 2)}A{n(r)} {n(r * .46)} 0 0 0 {n(x - r)} {n(b - p)}'
        s.path(d, stroke=ramp[0], stroke_width=w + 2.6, stroke_linecap='round')
        s.path(d, stroke=ramp[1], stroke_width=w, stroke_linecap='round')
    for i in range(turns + 1):
        b = y - i * p
        d = f'M{n(x - r)} {n(b)}A{n(r)} {n(r * .46)} 0 0 0 {n(x + r)} {n(b - p / 2)}'
        s.path(d, stroke=ramp[0], stroke_width=w + 2.6, stroke_linecap='round')
        s.path(d, stroke=s.lin(x - r, 0, x + r, 0, (0, ramp[2]), (.3, ramp[4]), (.6, ramp[2]), (1, ramp[1])), stroke_width=w, stroke_linecap='round')


# ---- the laboratory, 3 x 3: a soup pot of a house, with a lid on a spring, because it may go off
def fizz_hole(s, x, y, k=1.):
    """Where Fizz left the room without the door: curls, both arms up, coat-tails."""
    q = lambda d: turn(d, 0, x, y, k)
    shapes = [q(circle(r, a, b)) for a, b, r in ((0, -30, 7), (-7.6, -29, 4.4), (7.6, -29, 4.4), (-6, -35.4, 4.6), (6, -35.4, 4.6), (0, -38, 4.4))]
    shapes.append(q('M-5 -22H5L10.6 -5H-10.6Z'))
    limbs = q('M-4.4 -19L-13 -21.6L-16.4 -31M4.4 -19L13 -21.6L16.4 -31M-5 -6L-8.4 5M5 -6L8.4 5')
    light = s.lin(x, y - 40 * k, x, y + 6 * k, (0, '#2c1038'), (.45, '#6c2040'), (1, '#ff9a3c'))
    for c, w in (('#4a1420', 7), ('#ffc8a4', 4.4)):
        for d in shapes:
            s.path(d, c, stroke=c, stroke_width=w)
        s.path(limbs, stroke=c, stroke_width=4.8 * k + w, stroke_linecap='round')
    for d in shapes:
        s.path(d, light)
    s.path(limbs, stroke=light, stroke_width=4.8 * k, stroke_linecap='round')


def flask(s, x, y, r, liquid=('#7a1a6c', '#c83c9c', '#ff7ac4', '#ffc4e8', '#ffffff'), neck=1.):
    """A round flask, half full, with a star in it that isn't ready yet; x, y = middle of the ball."""
    L = '#2c3a7c'
    w, h = r * .36, r * (1.3 + .55 * neck)
    body = f'M{n(x - w)} {n(y - h)}V{n(y - r * .93)}A{n(r)} {n(r)} 0 1 0 {n(x + w)} {n(y - r * .93)}V{n(y - h)}Z'
    s.ell(x, y, r * 1.5, r * 1.5, s.rad(x, y, r * 1.5, (.5, liquid[2], .5), (1, liquid[2], 0)))
    s.path(body, s.lin(x - r, 0, x + r, 0, (0, '#e8faff'), (.4, '#ffffff'), (1, '#a8c8f0')), stroke=L, stroke_width=4.2, paint_order='stroke')
    s.g(clip_path=s.clip(body))
    s.path(f'M{n(x - r)} {n(y - r * .22)}Q{n(x - r * .5)} {n(y - r * .42)} {n(x)} {n(y - r * .22)}T{n(x + r)} {n(y - r * .22)}V{n(y + r * 1.1)}H{n(x - r)}Z', s.rad(x - r * .3, y, r * 1.5, (0, liquid[3]), (.4, liquid[2]), (1, liquid[1])), stroke=liquid[0], stroke_width=1.6)
    s.end()
    s.path(roundpoly(star(r * .44, r * .21, -80, 5, x + r * .06, y + r * .34), r * .1), '#ffe86b', stroke='#7d3c0a', stroke_width=max(2, r * .13), paint_order='stroke')
    s.dots([(x - r * .46, y + r * .12), (x + r * .52, y + r * .02), (x - r * .1, y - r * .5), (x + r * .14, y - r * .82)], r * .08, '#ffffff')
    s.path(f'M{n(x - r * .74)} {n(y + r * .06)}C{n(x - r * .76)} {n(y - r * .36)} {n(x - r * .52)} {n(y - r * .66)} {n(x - r * .26)} {n(y - r * .76)}', stroke='#fff', stroke_width=r * .16, stroke_linecap='round', opacity=.95)
    s.path(f'M{n(x - w - r * .1)} {n(y - h)}H{n(x + w + r * .1)}', stroke=L, stroke_width=5.6, stroke_linecap='round')
    s.path(f'M{n(x - w - r * .1)} {n(y - h)}H{n(x + w + r * .1)}', stroke='#f4fcff', stroke_width=2.8, stroke_linecap='round')
    return y - h


def lid(s, x, y, r, h, lean, knob):
    """A pot's lid in the air; x, y = middle of its rim."""
    L, D, B, H, G = COPPER
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({lean})')
    e = r * .5
    s.ell(0, 5, r, e, '#4a1420', stroke=L, stroke_width=3)
    d = f'M{n(-r)} 0C{n(-r * .96)} {n(-h * .72)} {n(-r * .56)} {n(-h * 1.1)} 0 {n(-h * 1.1)}C{n(r * .56)} {n(-h * 1.1)} {n(r * .96)} {n(-h * .72)} {n(r)} 0A{n(r)} {n(e)} 0 0 1 {n(-r)} 0Z'
    s.path(d, s.rad(-r * .36, -h * .62, r * 1.7, (0, G), (.16, H), (.5, B), (.84, D), (1, L)), stroke=L, stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    ring = f'M{n(-r * .76)} {n(-h * .58)}A{n(r * .78)} {n(e * .62)} 0 0 0 {n(r * .76)} {n(-h * .58)}'
    s.path(ring, stroke=D, stroke_width=2, opacity=.8)
    s.path(ring, stroke=G, stroke_width=1.2, opacity=.7, transform='translate(0 2)')
    px, py = r * .42, -h * .22
    s.path(f'M{n(px - 10)} {n(py - 8)}L{n(px + 9)} {n(py - 12)}L{n(px + 13)} {n(py + 6)}L{n(px - 6)} {n(py + 11)}Z', s.lin(px - 10, py - 10, px + 12, py + 10, (0, STEEL[3]), (1, STEEL[1])), stroke=STEEL[0], stroke_width=1.7)
    s.dots([(px - 7, py - 5.4), (px + 6.4, py - 8.4), (px + 9.4, py + 3.6), (px - 3.6, py + 7.4)], 1.2, STEEL[0])
    s.end()
    rim = f'M{n(-r)} 0A{n(r)} {n(e)} 0 0 0 {n(r)} 0'
    s.path(rim, stroke=L, stroke_width=9.4, stroke_linecap='round')
    s.path(rim, stroke=s.lin(-r, 0, r, 0, (0, H), (.3, G), (.6, B), (1, D)), stroke_width=5.4, stroke_linecap='round')
    s.path(f'M{n(-r * .74)} {n(-h * .3)}C{n(-r * .66)} {n(-h * .66)} {n(-r * .44)} {n(-h * .86)} {n(-r * .2)} {n(-h * .94)}', stroke='#fff', stroke_width=3.4, stroke_linecap='round', opacity=.9)
    rod(s, f'M0 {n(-h * 1.08)}V{n(-h * 1.08 - 6)}', BRASS, 5)
    if knob == 'star':
        y = -h * 1.08 - 17
        s.ell(0, y, 26, 26, s.rad(0, y, 26, (.2, '#fff6b0', .9), (1, '#ffd766', 0)))
        s.path(roundpoly(star(15, 7.4, -90, 5, 0, y), 4), s.rad(-4, y - 5, 20, (0, '#fffbd2'), (.45, '#ffc22e'), (1, '#d4700c')), stroke='#7d3c0a', stroke_width=4.4, paint_order='stroke')
        s.path(f'M-8 {n(y - 3)}L-3.4 {n(y - 4)}L-1 {n(y - 9)}', stroke='#fff', stroke_width=2, stroke_linecap='round')
    else:
        ball(s, 0, -h * 1.08 - 10, 7, RED, 2)
    s.end()


def laboratory(level):
    grand = level == 2
    s = House(3, 306 if grand else 256, False, .48, 55)
    s.stand(BRICK)

    def stones(side):
        """White corner stones and a few bricks."""
        g = -1 if side == 'L' else 1
        lit = ('#f4f0ff', '#c9c8e4') if side == 'L' else ('#b9b8dc', '#9290c0')
        for a in (0, s.W):
            for i, z in enumerate((10, 19, 28, 37, 46)):
                w = (10, 6.4)[i % 2]
                x0 = g * a if (a == 0) == (g == 1) else g * a - w
                s.path(f'M{n(x0)} {-z}h{n(w)}v-8.4h{n(-w)}Z', lit[0], stroke='#5c3a5a', stroke_width=1.2)
        r = random.Random(4 if side == 'L' else 9)
        d = ''.join(f'M{n(g * r.uniform(14, s.W - 20))} {-z}h{n(g * 7)}' for z in (14, 20, 26, 32, 38, 44) for _ in range(2))
        s.path(d, stroke='#8a3b46' if side == 'L' else '#6c2c3c', stroke_width=3, stroke_linecap='round', opacity=.45)

    def right(at):
        stones('R')
        a = 30 if grand else 38
        fizz_hole(s, a, -14, .9)
        s.path(f'M{a + 20} -42l4 5-3 4 5 5M{a - 19} -20l-4 4 3 4', stroke='#4a1420', stroke_width=1.8, stroke_linecap='round')
    s.on('R', right)

    def left(at):
        stones('L')
        s.gate(-s.W / 2, 21, 39, 'L', ROOF['violet'])
        s.opening(-15, -18, 10, 17)
        s.opening(15 - s.W, -18, 10, 17)
    s.on('L', left)
    m = s.y0 + s.L / 2
    s.path(poly(P(s.x0 - .05, m - .4), P(s.x0 - .05, m + .4), P(s.x0 - .33, m + .4), P(s.x0 - .33, m - .4)), s.st['L'][0], stroke=s.st['line'], stroke_width=1.4)
    s.layer('terrace')
    e = .13
    s.box(s.x0 - e, s.y0 - e, s.x1 + e, s.y1 + e, s.H, s.H + 7, s.st)
    x, y = P(1.5, 1.5)
    z = s.H + 7
    a, b = s.x0 - e, s.x1 + e
    s.path(''.join(f'M{pt(P(a + (b - a) * i / 5, a, z))}L{pt(P(a + (b - a) * i / 5, b, z))}M{pt(P(a, a + (b - a) * i / 5, z))}L{pt(P(b, a + (b - a) * i / 5, z))}' for i in range(1, 5)), stroke=s.st['line'], stroke_width=1, opacity=.35)
    soot = star(64, 46, 8, 11)
    s.path(roundpoly([(x + u, y - z + v * E) for u, v in soot], 6), s.rad(x, y - z, 64, (.5, '#2a1a48', .6), (1, '#2a1a48', .12), sy=E))
    # a pipe at the back
    s.layer('pipe')
    px, py = P(1.0, 2.36, z)
    pipe = f'M{n(px)} {n(py)}V{n(py - 40)}C{n(px)} {n(py - 52)} {n(px - 14)} {n(py - 50)} {n(px - 14)} {n(py - 62)}V{n(py - 74)}'
    puffs(s, [(px - 15, py - 94, 8), (px - 26, py - 104, 10), (px - 14, py - 112, 12), (px - 30, py - 124, 8)], 'mint')
    rod(s, pipe, COPPER, 10)
    s.path(f'M{n(px - 23)} {n(py - 76)}H{n(px - 5)}', stroke=COPPER[0], stroke_width=9, stroke_linecap='round')
    s.path(f'M{n(px - 23)} {n(py - 76.4)}H{n(px - 5)}', stroke=COPPER[3], stroke_width=5, stroke_linecap='round')
    s.layer('pot')
    r = 43
    rail = lambda side, u: P(a + .06 + u * (b - a - .12), a + .06, z) if side == 'R' else P(a + .06, a + .06 + u * (b - a - .12), z)
    h = 42 if grand else 24
    L, D, B, H, G = COPPER
    s.ell(x + 4, y - z + 3, r + 5, (r + 5) * E, '#23204a', opacity=.3)
    s.path(f'M{x - r} {n(y - z - h)}C{x - r - 5} {n(y - z - h * .5)} {x - r - 3} {n(y - z)} {x - r + 6} {n(y - z + 4)}A{r - 5} {n((r - 5) * E)} 0 0 0 {x + r - 6} {n(y - z + 4)}C{x + r + 3} {n(y - z)} {x + r + 5} {n(y - z - h * .5)} {x + r} {n(y - z - h)}Z',
           s.lin(x - r, 0, x + r, 0, (0, B), (.22, H), (.55, B), (.85, D), (1, mix(D, L, .4))), stroke=L, stroke_width=2.4)
    s.ell(x, y - z - h, r, r * E, s.rad(x, y - z - h + 6, r, (0, '#fff6b0'), (.4, '#ffb648'), (.8, '#c8402c'), (1, '#5c1424'), sy=E), stroke=L, stroke_width=2.4)
    for a in ((-.62, -.2, .3, .72) if grand else ()):
        wx, wy = x + r * a, y - z - 8 + r * E * math.sqrt(1 - a * a)
        s.ell(wx, wy - 12, 7.4 * math.sqrt(1 - a * a * .6), 8, s.rad(wx - 2, wy - 15, 11, (0, '#fffbd2'), (.5, '#ffd76a'), (1, '#f4803a')), stroke=BRASS[0], stroke_width=5.4, paint_order='stroke')
        s.ell(wx, wy - 12, 7.4 * math.sqrt(1 - a * a * .6) + .8, 8.8, 'none', stroke=BRASS[3], stroke_width=1.8)
    lift = 34 if grand else 30
    s.layer('smoke')
    top = y - z - h - lift
    puffs(s, [(x + 40, top + 16, 9), (x + 52, top + 6, 12), (x + 60, top - 12, 10), (x + 48, top - 10, 8)], 'rose')
    s.layer('spring')
    coil(s, x, y - z - h + 6, 20, lift - 2, 3, 5)
    rim = f'M{x - r} {n(y - z - h)}A{r} {n(r * E)} 0 0 0 {x + r} {n(y - z - h)}'
    s.path(rim, stroke=L, stroke_width=9, stroke_linecap='round')
    s.path(rim, stroke=s.lin(x - r, 0, x + r, 0, (0, H), (.3, G), (.6, B), (1, D)), stroke_width=5, stroke_linecap='round')
    if not grand:
        s.dots([(x + r * a, y - z - 10 + r * E * math.sqrt(1 - a * a)) for a in (-.8, -.45, 0, .45, .8)], 1.6, G, L, .8)
    s.layer('lid')
    puffs(s, [(x - 36, top + 17, 7), (x - 46, top + 10, 9)], 'rose')
    lid(s, x + 2, top, r + 3, 34 if grand else 30, -9, 'star' if grand else 'ball')
    s.path(f'M{n(x - r - 9)} {n(top - 18)}l-8 -5M{n(x - r - 4)} {n(top - 29)}l-6 -8M{n(x + r + 3)} {n(top - 36)}l7 -7', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.9)
    s.layer('rail')
    for side in 'LR':
        for up in (11, 6):
            s.path(f'M{n(rail(side, 0)[0])} {n(rail(side, 0)[1] - up)}L{n(rail(side, 1)[0])} {n(rail(side, 1)[1] - up)}', stroke=BRASS[0], stroke_width=3.4)
            s.path(f'M{n(rail(side, 0)[0])} {n(rail(side, 0)[1] - up)}L{n(rail(side, 1)[0])} {n(rail(side, 1)[1] - up)}', stroke=BRASS[3] if side == 'L' else BRASS[2], stroke_width=1.5)
        for u in (.25, .5, .75, 1):
            u, v = rail(side, u)
            s.path(f'M{n(u)} {n(v)}V{n(v - 12)}', stroke=BRASS[0], stroke_width=4.4, stroke_linecap='round')
            s.path(f'M{n(u)} {n(v)}V{n(v - 12)}', stroke=BRASS[2], stroke_width=1.9, stroke_linecap='round')
    u, v = rail('L', 0)
    s.path(f'M{n(u)} {n(v)}V{n(v - 13)}', stroke=BRASS[0], stroke_width=5.4, stroke_linecap='round')
    s.path(f'M{n(u)} {n(v)}V{n(v - 13)}', stroke=BRASS[2], stroke_width=2.6, stroke_linecap='round')
    ball(s, u, v - 15, 4.4, BRASS, 1.5)
    if grand:
        s.layer('flask')
        fx, fy = P(2.46, .5)
        slab(s, fx, fy, 22, 0, 9, (ST['line'], ST['R'][1], ST['L'][1], ST['L'][0], '#ffffff'))
        slab(s, fx, fy, 17, 9, 40, ('#5c1a26', '#8a3b46', '#c9654e', '#f0a27a', '#ffd2ae'))
        slab(s, fx, fy, 21, 40, 46, BRASS)
        up = flask(s, fx, fy - 69, 24)
        rod(s, f'M{n(fx)} {n(up - 1)}C{n(fx + 2)} {n(up - 20)} {n(fx - 22)} {n(up - 22)} {n(x + r - 4)} {n(y - z - h + 18)}', BRASS, 4)
        s.window(fx - 4, fy - 13, 9, 15, 'L', flowers=False)
    s.layer('yard')
    s.bush(*P(.08, 2.46), .8, '#c8a0ff')
    if not grand:
        fx, fy = P(2.62, .1)
        s.ell(fx + 3, fy + 1, 18, 7, '#23204a', opacity=.3)
        s.path(f'M{n(fx - 12)} {n(fy + 1)}L{n(fx - 7)} {n(fy - 16)}M{n(fx + 12)} {n(fy + 1)}L{n(fx + 7)} {n(fy - 16)}', stroke=STEEL[0], stroke_width=4.4, stroke_linecap='round')
        s.path(f'M{n(fx)} {n(fy + 2)}C{n(fx - 8)} {n(fy - 2)} {n(fx - 4)} {n(fy - 8)} {n(fx)} {n(fy - 14)}C{n(fx + 4)} {n(fy - 8)} {n(fx + 8)} {n(fy - 2)} {n(fx)} {n(fy + 2)}Z', s.lin(0, fy - 14, 0, fy + 2, (0, '#7cd0ff'), (1, '#fffbd2')), stroke='#14306f', stroke_width=1.6)
        flask(s, fx, fy - 29, 15, neck=.8)
    s.bush(*P(1.5, .06), .56, '#ffd84a')
    s.tuft(*P(.04, .04), .9)
    s.save(f'town/laboratory_{level}.svg')


if __name__ == '__main__':
    for level in (1, 2):
        laboratory(level)
