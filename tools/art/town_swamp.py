"""The swamp and the mist over it."""
from town_main import *

ROCK = ('#34335a', '#6c6e9c', '#a3a6c8', '#d8daf0', '#ffffff')
REED = ('#2c4a1c', '#5c8a2c', '#94bc3c', '#cfe468', '#fbffc4')


def boulder(s, x, y, w, h, ramp=ROCK, seed=0):
    """A round stone, lit from the upper left; x, y = middle of its foot."""
    r = random.Random(seed)
    k = lambda v: n(v * r.uniform(.93, 1.07))
    d = f'M{n(x - w)} {n(y - h * .2)}C{n(x - w * 1.02)} {n(y - h * .8)} {n(x - w * .5)} {n(y - h * r.uniform(.98, 1.1))} {n(x - w * .05)} {n(y - h)}C{n(x + w * .55)} {n(y - h * r.uniform(.96, 1.08))} {n(x + w * 1.04)} {n(y - h * .6)} {n(x + w)} {n(y - h * .15)}C{n(x + w * .8)} {n(y + h * .26)} {n(x - w * .8)} {n(y + h * .26)} {n(x - w)} {n(y - h * .2)}Z'
    s.path(d, s.rad(x - w * .35, y - h * .8, w * 1.7, (0, ramp[3]), (.45, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=1.8)
    s.path(f'M{n(x - w * .62)} {n(y - h * .5)}Q{n(x - w * .45)} {n(y - h * .82)} {n(x - w * .08)} {n(y - h * .82)}', stroke=ramp[4], stroke_width=1.7, stroke_linecap='round', opacity=.85)


def cattail(s, x, y, h, lean=0., head=True):
    """One reed: stem, blade and brown head."""
    tx, ty = x + lean * h, y - h
    d = f'M{n(x)} {n(y)}Q{n(x + lean * h * .2)} {n(y - h * .55)} {n(tx)} {n(ty)}'
    s.path(d, stroke=REED[0], stroke_width=4, stroke_linecap='round')
    s.path(d, stroke=REED[2], stroke_width=2, stroke_linecap='round')
    if head:
        a = math.degrees(math.atan(lean * 1.2))
        s.path(turn('M0 -9V9', a, tx, ty + 4), stroke='#3f1a10', stroke_width=9.4, stroke_linecap='round')
        s.path(turn('M0 -9V9', a, tx, ty + 4), stroke='#8f4a24', stroke_width=6.4, stroke_linecap='round')
        s.path(turn('M-1.4 -9V5', a, tx, ty + 4), stroke='#e0965a', stroke_width=1.8, stroke_linecap='round')
        s.path(turn('M0 -14V-19', a, tx, ty + 4), stroke=REED[0], stroke_width=2, stroke_linecap='round')


def blade(s, x, y, h, lean, w=4.4, c=None):
    """A long leaf that bends over."""
    tx, ty = x + lean * h, y - h
    d = f'M{n(x - w / 2)} {n(y)}Q{n(x + lean * h * .1 - w / 2)} {n(y - h * .7)} {n(tx)} {n(ty)}Q{n(x + lean * h * .34 + w / 2)} {n(y - h * .55)} {n(x + w / 2)} {n(y)}Z'
    s.path(d, c or s.lin(x - w, y - h, x + w, y, (0, REED[3]), (.5, REED[2]), (1, REED[1])), stroke=REED[0], stroke_width=1.5)


def reeds(s, x, y, k=1., n_=3, seed=1, heads=True):
    """A clump: blades behind, cattails, blades before."""
    r = random.Random(seed)
    for i in range(n_ + 1):
        blade(s, x + (i - n_ / 2) * 5 * k, y - 1, r.uniform(34, 50) * k, r.uniform(-.5, .5), 4.6 * k)
    for i in range(n_):
        cattail(s, x + (i - (n_ - 1) / 2) * 7 * k, y, (62, 50, 70, 44, 58)[i % 5] * k, (i - (n_ - 1) / 2) * .12 + r.uniform(-.05, .05), heads)
    for i in range(n_ + 1):
        blade(s, x + (i - n_ / 2) * 6.4 * k, y + 1.5, r.uniform(18, 30) * k, (i - n_ / 2) * .3 + r.uniform(-.1, .1), 5 * k)


def lily(s, x, y, r, flower=None):
    d = f'M{n(x)} {n(y)}L{n(x + r * .95)} {n(y - r * .2)}A{n(r)} {n(r * .55)} 0 1 1 {n(x + r * .7)} {n(y - r * .4)}Z'
    s.path(d, '#0f3f4c', opacity=.35, transform='translate(0 2)')
    s.path(d, s.lin(x - r, y - r * .5, x + r, y + r * .5, (0, '#b5ea62'), (.5, '#5cbb45'), (1, '#2a8a4c')), stroke='#17502f', stroke_width=1.4)
    if flower:
        for a in (-60, 60, -30, 30, 0):
            s.path(turn(f'M0 0C{-r * .24} {-r * .3} {-r * .14} {-r * .62} 0 {-r * .76}C{r * .14} {-r * .62} {r * .24} {-r * .3} 0 0Z', a, x - r * .25, y - r * .08), flower, stroke='#8a2450', stroke_width=1.1)
        s.ell(x - r * .25, y - r * .14, r * .13, r * .1, '#ffd23c')


# ---- the swamp, 3 x 3, and the fog that drifts over it
def blob(x, y, rx, ry, seed, N=14, wob=.09):
    """A smooth, uneven ring."""
    r = random.Random(seed)
    p = []
    for i in range(N):
        a, q = 2 * math.pi * i / N, 1 + r.uniform(-wob, wob)
        p.append((x + rx * q * math.cos(a), y + ry * q * math.sin(a)))
    mid = lambda a, b: ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2)
    return 'M' + pt(mid(p[-1], p[0])) + ''.join(f'Q{pt(p[i])} {pt(mid(p[i], p[(i + 1) % N]))}' for i in range(N)) + 'Z'


def frog(s, x, y, k=1):
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    F = ('#17502f', '#1f8a46', '#5cc845', '#b8f06a', '#f3ffc0')
    g = s.lin(-10, -14, 10, 4, (0, F[3]), (.5, F[2]), (1, F[1]))
    for m in (-1, 1):
        s.path(f'M{6 * m} 1C{12 * m} -8 {17 * m} -3 {13 * m} 3Z', g, stroke=F[0], stroke_width=1.5)
    s.path('M-10 2C-13 -8 -8 -14 0 -14C8 -14 13 -8 10 2C6 5 -6 5 -10 2Z', g, stroke=F[0], stroke_width=1.7)
    for m in (-1, 1):
        s.ell(5.6 * m, -14, 4.2, 4.2, F[3], stroke=F[0], stroke_width=1.5)
        s.ell(5.6 * m - .6, -13.6, 2, 2.6, '#1d1024')
        s.ell(5.6 * m - 1.4, -14.8, .9, .9, '#fff')
    s.path('M-6 -5Q0 -1 6 -5', stroke=F[0], stroke_width=1.7, stroke_linecap='round')
    s.end()


def willow(s, x, y):
    """A crooked tree that leans over the water; a lantern hangs in it."""
    s.path(f'M{n(x - 13)} {n(y + 3)}C{n(x - 5)} {n(y - 10)} {n(x - 12)} {n(y - 34)} {n(x + 4)} {n(y - 62)}L{n(x + 20)} {n(y - 58)}C{n(x + 6)} {n(y - 36)} {n(x + 8)} {n(y - 12)} {n(x + 18)} {n(y + 2)}C{n(x + 10)} {n(y)} {n(x + 7)} {n(y + 2)} {n(x + 4)} {n(y + 6)}C{n(x)} {n(y + 1)} {n(x - 6)} {n(y + 2)} {n(x - 13)} {n(y + 3)}Z',
           s.lin(x - 12, 0, x + 14, 0, (0, '#b88a62'), (.45, '#8a5a40'), (1, '#4f3040')), stroke='#3a1c20', stroke_width=2.2)
    s.path(f'M{n(x - 2)} {n(y - 6)}C{n(x + 1)} {n(y - 20)} {n(x - 2)} {n(y - 32)} {n(x + 6)} {n(y - 48)}M{n(x + 7)} {n(y - 4)}C{n(x + 2)} {n(y - 18)} {n(x + 4)} {n(y - 28)} {n(x + 9)} {n(y - 40)}', stroke='#5c3440', stroke_width=1.6, stroke_linecap='round')
    cx, cy = x + 14, y - 78
    r = random.Random(4)
    W = ('#2a5434', '#3f8244', '#7cb848', '#c8ea74', '#fbffcc')

    def curtain(x0, x1, n_, lo, hi, y0, base, light):
        for i in range(n_):
            px, py = x0 + (x1 - x0) * (i + .5) / n_, y0 + r.uniform(-3, 3)
            h, a = r.uniform(lo, hi), (px - cx) / 50
            d = f'M{n(px - 6)} {n(py)}C{n(px - 7 + 6 * a)} {n(py + h * .5)} {n(px - 5 + 7 * a)} {n(py + h * .9)} {n(px + 6 * a)} {n(py + h)}C{n(px + 6 + 7 * a)} {n(py + h * .85)} {n(px + 7 + 6 * a)} {n(py + h * .5)} {n(px + 6)} {n(py)}Z'
            s.path(d, s.lin(px, py, px, py + h, (0, light), (1, base)), stroke=W[0], stroke_width=1.8)
            s.path(f'M{n(px - 1)} {n(py + h * .25)}Q{n(px - 1 + 4 * a)} {n(py + h * .5)} {n(px - .5 + 6 * a)} {n(py + h * .72)}', stroke=W[3], stroke_width=1.4, stroke_linecap='round', opacity=.75)
    curtain(cx - 46, cx + 48, 9, 46, 62, cy - 2, W[1], W[2])
    lx, ly = cx - 22, cy + 46
    s.path(f'M{n(lx)} {n(cy + 4)}V{n(ly - 12)}', stroke='#3a2740', stroke_width=1.8)
    s.ell(lx, ly, 26, 26, s.rad(lx, ly, 26, (0, '#fff3a0', .9), (.5, '#ffd04a', .4), (1, '#ffb71f', 0)))
    s.path(f'M{n(lx - 6)} {n(ly - 7)}H{n(lx + 6)}L{n(lx + 5)} {n(ly + 8)}H{n(lx - 5)}Z', s.rad(lx, ly, 10, (0, '#fffef0'), (.5, '#ffe27a'), (1, '#f4962c')), stroke='#3a2740', stroke_width=1.9)
    s.path(f'M{n(lx - 8)} {n(ly - 7)}L{n(lx)} {n(ly - 14)}L{n(lx + 8)} {n(ly - 7)}ZM{n(lx - 6)} {n(ly + 8)}H{n(lx + 6)}', '#5c69a8', stroke='#1d2148', stroke_width=1.8)
    balls = ((-34, 0, 23), (36, 2, 22), (-16, -18, 25), (20, -18, 25), (2, -2, 25))

    def cloud(px, py, q, seed):
        k, p = random.Random(seed), []
        for i in range(9):
            a = 2 * math.pi * i / 9 + .2 * seed
            u = q * (1 + k.uniform(-.06, .06))
            p.append((px + u * math.cos(a), py + u * .84 * math.sin(a)))
        d = 'M' + pt(p[0])
        for a, b in zip(p, p[1:] + p[:1]):
            mx, my = (a[0] + b[0]) / 2 - px, (a[1] + b[1]) / 2 - py
            l = math.hypot(mx, my)
            d += f'Q{n(px + mx + mx / l * q * .42)} {n(py + my + my / l * q * .42)} {pt(b)}'
        return d + 'Z'
    for i, (a, b, q) in enumerate(balls):
        s.path(cloud(cx + a, cy + b, q, i), stroke=W[0], stroke_width=5)
    for i, (a, b, q) in enumerate(balls):
        s.path(cloud(cx + a, cy + b, q, i), s.rad(cx + a - q * .4, cy + b - q * .5, q * 1.8, (0, W[4]), (.2, W[3]), (.55, W[2]), (1, W[1])), stroke=mix(W[0], W[1], .5), stroke_width=1.2)
    curtain(cx - 50, cx - 22, 3, 26, 36, cy + 8, W[2], W[3])
    curtain(cx + 18, cx + 52, 4, 28, 40, cy + 8, W[1], W[2])
    s.path(''.join(f'M{n(cx + a)} {n(cy + b)}q4 5 9 .5' for a, b in ((-40, -2), (-22, -6), (-4, 6), (14, 4), (24, -10), (-24, -22), (2, -18), (20, -26), (38, -4))), stroke=W[1], stroke_width=1.8, stroke_linecap='round')
    s.path(''.join(f'M{n(cx + a)} {n(cy + b)}q3 -5 8 -3.4' for a, b in ((-48, -6), (-32, -30), (8, -34), (-10, -12))), stroke=W[4], stroke_width=2, stroke_linecap='round', opacity=.9)


def swamp():
    s = Iso(-126, -214, 252, 250)
    x, y = P(1.5, 1.5)
    s.layer('bank')
    s.path(blob(x, y + 3, 107, 58, 3), '#4f6a34', stroke='#2f4a2c', stroke_width=2.4)
    s.path(blob(x, y + 1, 99, 52, 3), '#8a7a4a', stroke='#5a4a30', stroke_width=1.6)
    s.layer('water')
    w = blob(x, y + 2, 91, 46, 3)
    s.path(w, s.rad(x - 20, y - 14, 104, (0, '#9ce8d0'), (.35, '#4cb4b0'), (.75, '#2a7890'), (1, '#235a80'), sy=.56), stroke='#1c4254', stroke_width=2)
    s.path(f'M{n(x - 66)} {n(y - 6)}q8 -5 17 0M{n(x - 8)} {n(y - 20)}q8 -5 17 0M{n(x + 24)} {n(y + 14)}q9 -5 18 0M{n(x - 34)} {n(y + 26)}q8 -5 16 0M{n(x + 44)} {n(y - 12)}q7 -4 14 0', stroke='#e2fff6', stroke_width=2, stroke_linecap='round', opacity=.8)
    for a, b, q in ((8, 4, 4), (15, -2, 2.6), (3, -6, 2), (-60, 14, 3), (-54, 9, 2)):
        s.ell(x + a, y + b, q, q, '#ffffff', fill_opacity=.35, stroke='#e2fff6', stroke_width=1.3)
    s.layer('behind')
    reeds(s, x - 78, y - 22, .78, 4, 11)
    reeds(s, x - 34, y - 42, .7, 3, 12)
    willow(s, x + 38, y - 36)
    reeds(s, x + 88, y - 8, .62, 3, 14)
    s.layer('stump')
    a, b = x - 44, y - 6
    s.ell(a, b + 3, 21, 7, '#1c4254', opacity=.4)
    s.path(f'M{n(a - 17)} {n(b + 2)}C{n(a - 12)} {n(b - 8)} {n(a - 13)} {n(b - 16)} {n(a - 13)} {n(b - 22)}H{n(a + 12)}C{n(a + 12)} {n(b - 14)} {n(a + 12)} {n(b - 6)} {n(a + 18)} {n(b + 2)}C{n(a + 8)} {n(b + 7)} {n(a - 8)} {n(b + 7)} {n(a - 17)} {n(b + 2)}Z', s.lin(a - 14, 0, a + 15, 0, (0, '#c09468'), (.5, '#8e5c3c'), (1, '#54303a')), stroke='#3a1c20', stroke_width=2)
    s.ell(a - .5, b - 22, 12.6, 5.4, '#f0cf9a', stroke='#3a1c20', stroke_width=1.8)
    s.ell(a - .5, b - 22, 7, 2.8, 'none', stroke='#b98a56', stroke_width=1.3)
    for px, py, k in ((a + 14, b - 8, 1), (a + 17, b - 1, .75)):
        s.path(f'M{n(px - 2 * k)} {n(py + 6 * k)}V{n(py)}H{n(px + 2 * k)}V{n(py + 6 * k)}Z', '#fff3dc', stroke='#6b3a2c', stroke_width=1.2)
        s.path(f'M{n(px - 7 * k)} {n(py + 1)}C{n(px - 6 * k)} {n(py - 8 * k)} {n(px + 6 * k)} {n(py - 8 * k)} {n(px + 7 * k)} {n(py + 1)}Z', '#f0506a', stroke='#6b0f2b', stroke_width=1.4)
        s.dots([(px - 2.4 * k, py - 2), (px + 2.4 * k, py - 3)], .9, '#fff')
    s.layer('lilies')
    lily(s, x - 20, y + 17, 21)
    lily(s, x + 62, y + 12, 13, '#ffb0cc')
    lily(s, x + 26, y - 4, 10)
    lily(s, x + 8, y + 34, 11, '#fff0f6')
    frog(s, x - 20, y + 16, .95)
    s.layer('shore')
    for i, (a, b, w_, h) in enumerate(((-92, 22, 12, 11), (70, 42, 15, 13), (86, 32, 9, 8), (-26, 54, 11, 9))):
        boulder(s, x + a, y + b, w_, h, ROCK, 30 + i)
    reeds(s, x - 70, y + 46, .6, 3, 8)
    reeds(s, x + 40, y + 54, .52, 3, 9)
    s.tuft(x + 8, y + 58)
    s.save('town/swamp.svg')


def mist(name, streaks):
    """A bank of fog: soft streaks that run out at both ends."""
    s = Svg(-170, -56, 340, 112)
    s.layer('mist')
    for x, y, w, h, o in streaks:
        s.ell(x, y, w / 2, h / 2, s.rad(x, y, w / 2, (0, '#ffffff', o), (.5, '#f4f2ff', o * .72), (.8, '#e6e8ff', o * .26), (1, '#e0e4ff', 0), sy=round(h / w, 3)))
    s.save(f'town/{name}.svg')


if __name__ == '__main__':
    swamp()
    mist('mist_a', ((0, 6, 330, 92, .5), (-40, -8, 230, 38, .6), (44, 10, 230, 34, .65), (-50, 24, 200, 28, .5)))
    mist('mist_b', ((0, 4, 320, 80, .45), (36, -10, 220, 36, .6), (-36, 12, 240, 34, .6)))
