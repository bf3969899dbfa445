"""The academy of sewing: a house with a doctor’s hat."""
from town_main import *

ROOF['ribbon'] = ('#5c1040', '#b42c66', '#f0588a', '#ff9ab4', '#ffe4e0')
SLATE = ('#1c2a44', '#2c4a58', '#3c6a70')


def cord(s, d, ramp=THREAD, w=2.4):
    """Thread, ribbon or rope: a light line in its own dark one."""
    s.path(d, stroke=ramp[0], stroke_width=w + 2.2, stroke_linecap='round')
    s.path(d, stroke=ramp[2], stroke_width=w, stroke_linecap='round')
    if w > 2:
        s.path(d, stroke=ramp[3], stroke_width=w * .34, stroke_linecap='round', transform='translate(-.4 -.6)', opacity=.9)


def button(s, x, y, r, ramp, holes='#2a1a4a', lw=1.6):
    """A round button with four holes and a raised rim."""
    L, D, B, H, G = ramp
    s.ell(x, y, r, r, s.lin(x - r, y - r, x + r, y + r, (0, G), (.4, H), (1, D)), stroke=L, stroke_width=lw)
    s.ell(x, y, r * .74, r * .74, s.rad(x - r * .3, y - r * .3, r * 1.4, (0, H), (.5, B), (1, D)), stroke=L, stroke_width=lw * .6)
    q = r * .25
    s.dots([(x - q, y - q), (x + q, y - q), (x - q, y + q), (x + q, y + q)], r * .13, holes)


def disc(s, x, y, q, z0, z1, ramp, lw=1.8, top=True):
    """Round slab: x, y = middle of the foot of the whole thing, q = radius in px."""
    L, D, B, H, G = ramp
    e = .583
    s.path(f'M{n(x - q)} {n(y - z0)}V{n(y - z1)}H{n(x + q)}V{n(y - z0)}A{n(q)} {n(q * e)} 0 0 1 {n(x - q)} {n(y - z0)}Z', s.lin(x - q, 0, x + q, 0, (0, B), (.26, H), (.6, B), (1, D)), stroke=L, stroke_width=lw)
    if top:
        s.ell(x, y - z1, q, q * e, s.lin(x - q, y - z1 - q * e, x + q, y - z1 + q * e, (0, G), (1, B)), stroke=L, stroke_width=lw)


# ---- the academy, 3 x 3: a scholar's cap for a roof; level 2 gets a turret that is a reel of thread under a thimble
def cap(s, z, h=.94):
    """The square cap over the middle of the plot; z = where it sits."""
    c = 1.5
    L, D, B, H, G = '#1a1040', '#33246e', '#5a46a8', '#8f78dc', '#dccbff'
    s.layer('cap')
    a, b = c - .54, c + .54
    s.path(poly(P(a, b, z), P(a, a, z), P(b, a, z), P(b, a, z + 18), P(a, a, z + 18), P(a, b, z + 18)), s.lin(-39, 0, 39, 0, (0, B), (.48, mix(B, D, .4)), (.52, D), (1, L)), stroke=L, stroke_width=2)
    band = f'M{pt(P(a, b, z + 3.5))}L{pt(P(a, a, z + 3.5))}L{pt(P(b, a, z + 3.5))}'
    s.path(band, stroke='#6b2f0c', stroke_width=5.4)
    s.path(band, stroke='#ffc73a', stroke_width=2.8)
    z += 17
    q = [P(c - h, c - h, z), P(c + h, c - h, z), P(c + h, c + h, z), P(c - h, c + h, z)]  # front, right, back, left

    def board(k=1., dy=0.):
        m = P(c, c, z)
        p = [(m[0] + (x - m[0]) * k, m[1] + (y - m[1]) * k + dy) for x, y in q]
        d = 'M' + pt(p[0])
        for i in range(4):
            u, v = p[i], p[(i + 1) % 4]
            d += f'Q{n((u[0] + v[0]) / 2 * .97 + m[0] * .03)} {n((u[1] + v[1]) / 2 * .94 + (m[1] + dy) * .06)} {pt(v)}'
        return d + 'Z'
    f, r, _, l = q
    s.path(f'M{pt(l)}L{pt((l[0] + .6, l[1] + 6))}Q{n((l[0] + f[0]) / 2 - 1)} {n((l[1] + f[1]) / 2 + 4)} {pt((f[0], f[1] + 7))}Q{n((r[0] + f[0]) / 2 + 1)} {n((r[1] + f[1]) / 2 + 4)} {pt((r[0] - .6, r[1] + 6))}L{pt(r)}L{pt(q[2])}Z',
           s.lin(l[0], 0, r[0], 0, (0, mix(B, D, .5)), (.5, D), (.52, mix(D, L, .4)), (1, L)), stroke=L, stroke_width=5, paint_order='stroke')
    s.path(board(), s.lin(q[3][0] + 20, q[2][1], q[1][0] - 20, q[0][1], (0, H), (.45, B), (1, mix(B, D, .55))), stroke=L, stroke_width=1.6)
    s.path(f'M{pt((q[3][0] + 3, q[3][1] + .6))}L{pt((q[2][0], q[2][1] + 2))}', stroke=G, stroke_width=1.5, stroke_linecap='round', opacity=.75)
    s.path(board(.84), stroke='#e8dcff', stroke_width=1.7, stroke_dasharray='5 4', stroke_linecap='round', opacity=.85)
    x, y = P(c, c, z)
    e = P(c - h - .01, c + .16, z)
    lace = f'M{n(x)} {n(y)}Q{n((x + e[0]) / 2 + 2)} {n((y + e[1]) / 2 - 5)} {pt(e)}Q{n(e[0] - 3)} {n(e[1] + 12)} {n(e[0] - .6)} {n(e[1] + 27)}'
    cord(s, lace, BRASS, 2.8)
    tx, ty = e[0] - .6, e[1] + 25
    s.path(f'M{n(tx - 3)} {n(ty)}H{n(tx + 3)}C{n(tx + 6)} {n(ty + 9)} {n(tx + 7)} {n(ty + 15)} {n(tx + 6.4)} {n(ty + 21)}Q{n(tx)} {n(ty + 24)} {n(tx - 6.4)} {n(ty + 21)}C{n(tx - 7)} {n(ty + 15)} {n(tx - 6)} {n(ty + 9)} {n(tx - 3)} {n(ty)}Z',
           s.lin(tx - 6, 0, tx + 6, 0, (0, '#ffe86b'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke='#6b2f0c', stroke_width=1.8)
    s.path(f'M{n(tx - 2.4)} {n(ty + 9)}L{n(tx - 3.4)} {n(ty + 19)}M{n(tx + 1.6)} {n(ty + 9)}L{n(tx + 2.4)} {n(ty + 19)}', stroke='#a8560c', stroke_width=1.1, stroke_linecap='round')
    s.ell(tx, ty, 4, 3.4, s.rad(tx - 1, ty - 1, 5, (0, '#fffbd2'), (.5, '#ffc22e'), (1, '#c8620a')), stroke='#6b2f0c', stroke_width=1.4)
    return x, y


def reel(s, cx, cy, r, h, hat=42):
    """A round turret that is a reel of thread, with a thimble for a roof."""
    x, y = P(cx, cy)
    R_ = r * 50.9
    e = .583
    disc(s, x, y, R_ + 4, 0, 11, OAK, top=True)
    body = f'M{n(x - R_)} {n(y - 11)}V{n(y - h)}H{n(x + R_)}V{n(y - 11)}A{n(R_)} {n(R_ * e)} 0 0 1 {n(x - R_)} {n(y - 11)}Z'
    s.path(body, s.lin(x - R_, 0, x + R_, 0, (0, THREAD[2]), (.26, THREAD[3]), (.58, THREAD[2]), (1, THREAD[1])), stroke=THREAD[0], stroke_width=1.8)
    s.g(clip_path=s.clip(body))
    rows = ''.join(f'M{n(x - R_)} {n(y - z)}A{n(R_)} {n(R_ * e)} 0 0 0 {n(x + R_)} {n(y - z - 3)}' for z in range(8, int(h) + 18, 5))
    s.path(rows, stroke=THREAD[0], stroke_width=1.3, opacity=.55)
    s.path(rows, stroke=THREAD[4], stroke_width=.9, opacity=.5, transform='translate(0 -1.7)')
    s.path(f'M{n(x - R_)} {n(y - h + 4)}A{n(R_)} {n(R_ * e)} 0 0 0 {n(x + R_)} {n(y - h + 4)}', stroke='#3c0a2c', stroke_width=11, opacity=.34)
    s.end()
    s.window(x - 3, y - h * .5 + 7, 12, 21, 'L', flowers=False)
    disc(s, x, y, R_ + 5, h, h + 9, OAK)
    # the thimble
    q, b = R_ + .5, y - h - 9
    hood = f'M{n(x - q)} {n(b)}C{n(x - q + 1)} {n(b - hat * .6)} {n(x - q * .86)} {n(b - hat * 1.12)} {n(x)} {n(b - hat * 1.12)}C{n(x + q * .86)} {n(b - hat * 1.12)} {n(x + q - 1)} {n(b - hat * .6)} {n(x + q)} {n(b)}A{n(q)} {n(q * e)} 0 0 1 {n(x - q)} {n(b)}Z'
    s.path(hood, s.lin(x - q, 0, x + q, 0, (0, SILVER[2]), (.28, '#ffffff'), (.6, SILVER[2]), (1, SILVER[1])), stroke=SILVER[0], stroke_width=2.4)
    s.g(clip_path=s.clip(hood))
    pits = []
    for i, z in enumerate(range(8, int(hat), 7)):
        w = q * math.sqrt(max(0, 1 - (z / hat / 1.12) ** 3.2))
        pits += [(x + w * math.sin(a), b - z + w * e * math.cos(a) * .9) for a in ((j + i % 2 * .5) * .46 for j in range(-3, 4)) if abs(a) < 1.45]
    s.dots(pits, 1.5, '#7280bc')
    s.dots([(a + .5, c + .7) for a, c in pits], .7, '#ffffff')
    s.end()
    ring = f'M{n(x - q - .6)} {n(b - 2)}A{n(q + .6)} {n((q + .6) * e)} 0 0 0 {n(x + q + .6)} {n(b - 2)}'
    s.path(ring, stroke='#6b2f0c', stroke_width=6.4, stroke_linecap='round')
    s.path(ring, stroke='#ffc73a', stroke_width=3.4, stroke_linecap='round')
    s.path(f'M{n(x - q * .62)} {n(b - 4)}C{n(x - q * .66)} {n(b - hat * .6)} {n(x - q * .5)} {n(b - hat * .9)} {n(x - q * .24)} {n(b - hat * .98)}', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.9)
    return x, b - hat * 1.12


def needle(s, x, y, h, lean=0, w=7):
    """A standing needle, eye up."""
    t = lambda d: turn(d, lean, x, y)
    d = f'M{-w * .28} 0L{-w * .5} {-h + 12}C{-w * .6} {-h - 3} {w * .6} {-h - 3} {w * .5} {-h + 12}L{w * .28} 0Z'
    s.path(t(d), s.lin(x - w, 0, x + w, 0, (0, '#ffffff'), (.5, SILVER[2]), (1, SILVER[1])), stroke=SILVER[0], stroke_width=3.4, paint_order='stroke')
    s.path(t(f'M0 {-h + 5}V{-h + 14}'), stroke='#2a2a5c', stroke_width=2.6, stroke_linecap='round')
    return [float(v) for v in t(f'M0 {-h + 9}')[1:].split()]


def academy(level):
    grand = level == 2
    s = House(3, 250 if grand else 230, False, .42, 64)
    wall = MARBLE if grand else PL
    roof = 'ribbon'
    s.stand(wall, 10)

    def right(at):
        s.beam(f'M2 -10V-{s.H}M{n(s.W - 2)} -10V-{s.H}', 'R')
        s.path('M18 -44H52V-19H18Z', s.lin(18, -44, 52, -19, (0, SLATE[2]), (1, SLATE[0])), stroke=WOOD[0], stroke_width=6.4)
        s.path('M18 -44H52V-19H18Z', stroke=WOOD[2], stroke_width=3.6)
        s.path('M23 -26C27 -34 31 -22 35 -30S43 -38 47 -40', stroke='#f4f8ff', stroke_width=1.6, stroke_linecap='round', stroke_dasharray='3.4 2.4')
        s.ell(26, -38, 4, 4, 'none', stroke='#ffd0dc', stroke_width=1.4)
        s.dots([(24.8, -38), (27.2, -38)], .6, '#ffd0dc')
        s.path('M15 -16.6H55', stroke=WOOD[0], stroke_width=4, stroke_linecap='round')
        s.path('M15 -17H55', stroke=WOOD[3], stroke_width=2, stroke_linecap='round')
        s.dots([(24, -19), (44, -19)], 1.3, '#ffffff')
        s.opening(66.5, -18, 10, 20, 'R')
    s.on('R', right)

    def left(at):
        m = -s.W / 2
        s.beam(f'M-2 -10V-{s.H}M{n(-s.W + 2)} -10V-{s.H}')
        s.gate(m, 22, 42, 'L', ROOF['teal'])
        s.opening(-12, -20, 10, 20)
        s.opening(12 - s.W, -20, 10, 20)
    s.on('L', left)
    m = s.y0 + s.L / 2
    s.path(poly(P(s.x0 - .05, m - .42), P(s.x0 - .05, m + .42), P(s.x0 - .34, m + .42), P(s.x0 - .34, m - .42)), s.st['L'][0], stroke=s.st['line'], stroke_width=1.4)
    s.eaves()
    s.layer('roof')
    s.hip(s.x0, s.y0, s.x1, s.y1, s.H, 66, .26, (0, 0), roof, 7, 10)
    # the tower grows out of the middle of the roof, so low that the hat hides nobody who sleeps behind it
    s.layer('tower')
    a, b = 1.02, 1.98
    z, T = s.main['hgt'](a) - 1, 126 if grand else 120
    s.box(a, a, b, b, z, T, wall)
    for side in 'LR':
        s.flat(side, a, a, z)
        g = -1 if side == 'L' else 1
        s.beam(f'M{2 * g} 0V{n(z - T)}M{n(g * (36 * (b - a) - 2))} 0V{n(z - T)}', side, 3.4)
        s.end()
        s.eave(side, a, a, b - a, T, 9)
    s.layer('dormer')
    s.dormer(1.58, .7, .92, 20, 21, roof, mat=wall)
    x, y = s.main['Q'](1.58, .7, s.main['hgt'](.7))
    s.g(transform=f'matrix(1 .583 0 1 {n(x)} {n(y)})')
    button(s, 0, -13.4, 10, BRASS, '#4a2410', 1.8)
    s.end()
    x, y = cap(s, T, .98 if grand else .92)
    if grand:
        s.layer('needle')
        ex, ey = needle(s, x, y + 2, 46, 8, 8)
        s.ell(x, y + 1, 8, 4.6, s.rad(x - 2, y - 1, 9, *GOLD), stroke='#6b2f0c', stroke_width=1.8)
        # the thread runs from the reel through the needle's eye and off in the wind
        s.layer('thread')
        tx, ty = P(2.5, .52, 102)
        cord(s, f'M{n(ex)} {n(ey)}C{n(ex + 40)} {n(ey - 14)} {n(ex + 62)} {n(ey + 30)} {n(tx - 12)} {n(ty)}', THREAD, 2)
        cord(s, f'M{n(ex)} {n(ey)}C{n(ex - 12)} {n(ey - 18)} {n(ex - 26)} {n(ey - 12)} {n(ex - 24)} {n(ey - 2)}C{n(ex - 22)} {n(ey + 8)} {n(ex - 12)} {n(ey + 4)} {n(ex - 18)} {n(ey - 6)}C{n(ex - 26)} {n(ey - 18)} {n(ex - 40)} {n(ey - 10)} {n(ex - 46)} {n(ey - 2)}', THREAD, 2)
        reel(s, 2.5, .52, .42, 94)
    else:
        button(s, x, y - 1.4, 5, BRASS, '#8a4a10', 1.6)
    s.layer('yard')
    s.bush(*P(.08, 2.42), .8, '#ff7a9c')
    s.bush(*P(.1, .6), .62, '#ffffff')
    if grand:
        s.bush(*P(1.6, .08), .62, '#ffd84a')
    else:
        s.bush(*P(2.36, .1), .8, '#ffd84a')
        s.tuft(*P(1.5, .12))
    s.tuft(*P(.04, .04), .9)
    s.save(f'town/academy_{level}.svg')


# ---- Opal's house, 3 x 3: a jewel case with a rounded lid, and the largest ring in town on top
def opal(s, x, y, r):
    """A cut stone, seen from the side, in all colours of an opal."""
    L = '#3a2a7c'
    t = lambda d: turn(d, 0, x, y, r / 20)
    out = 'M-12 -15H12L20 -5L0 17L-20 -5Z'
    s.path(t(out), s.lin(x - r, y - r, x + r, y + r * .7, (0, '#fff0fa'), (.28, '#ffb4dc'), (.52, '#9c8cf8'), (.76, '#5cd8e8'), (1, '#38a8b8')), stroke=L, stroke_width=4.4, paint_order='stroke')
    s.path(t('M-12 -15L-7 -5L0 17L-20 -5Z'), '#ffffff', opacity=.36)
    s.path(t('M-12 -15H12L7 -5H-7Z'), '#ffffff', opacity=.62)
    s.path(t('M12 -15L20 -5L0 17L7 -5Z'), '#4a3ac0', opacity=.26)
    s.path(t('M-20 -5H20M-7 -5L0 17L7 -5M-12 -15L-7 -5M12 -15L7 -5'), stroke=L, stroke_width=1, opacity=.6)
    s.path(t('M-14 -7L-10.4 -12.4'), stroke='#fff', stroke_width=2.2, stroke_linecap='round')


def ring(s, x, y, r):
    """A standing finger ring; x, y = its foot."""
    cy = y - r
    s.ell(x, cy - r - 8, r * 1.5, r * 1.5, s.rad(x, cy - r - 8, r * 1.5, (0, '#ffe8fa', .8), (.5, '#ffd0f4', .3), (1, '#ffd0f4', 0)))
    s.ell(x + 2.4, cy, r * .9, r, 'none', stroke='#6b2f0c', stroke_width=10.6)
    s.ell(x + 2.4, cy, r * .9, r, 'none', stroke='#c8680c', stroke_width=6.4)
    s.ell(x, cy, r * .9, r, 'none', stroke='#6b2f0c', stroke_width=9.4)
    s.ell(x, cy, r * .9, r, 'none', stroke=s.lin(x - r, cy - r, x + r, cy + r, (0, '#fffbd2'), (.3, '#ffe070'), (.6, '#ffb71f'), (1, '#d87a10')), stroke_width=5.6)
    s.path(f'M{n(x - 11)} {n(cy - r - 3)}L{n(x - 7)} {n(cy - r + 6)}H{n(x + 7)}L{n(x + 11)} {n(cy - r - 3)}Z', s.lin(x - 10, 0, x + 10, 0, *GOLD), stroke='#6b2f0c', stroke_width=2)
    opal(s, x, cy - r - 13, r * .98)


if __name__ == '__main__':
    for level in (1, 2):
        academy(level)
