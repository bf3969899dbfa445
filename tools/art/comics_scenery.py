"""What the painted pictures of the comics share: skies and ground, light, and the night as a quilt."""
from comics_page import *
from comics_dragon import dragon
from comics_people import *

INK = '#22134e'


class Scene(Page, Cast):
    """A picture in which people act."""


def sky(s, *stops, low=240):
    s.path(f'M0 0H{W}V{H}H0Z', s.lin(0, 0, 0, low, *stops))


def grass(s, d, stops, line='#2c7a44', pts=(), dark='#4fa03c', top=180):
    s.path(d, s.lin(0, top, 0, 370, *stops), stroke=line, stroke_width=2.2)
    if pts:
        tufts(s, pts, dark, line)


def blades(s, seed, y0, y1, N=26, dark='#4fa03c', light='#d4f486'):
    """Blades of grass all over a meadow, the larger the nearer."""
    r = random.Random(seed)
    d = ['', '']
    for _ in range(N):
        y = r.uniform(y0, y1)
        k, x = .5 + (y - y0) / (y1 - y0 + 1) * .6, r.uniform(0, W)
        d[r.random() < .5] += f'M{n(x - 5 * k)} {n(y - 6 * k)}L{n(x - 1.4 * k)} {n(y)}L{n(x)} {n(y - 9 * k)}L{n(x + 1.8 * k)} {n(y)}L{n(x + 6 * k)} {n(y - 5.4 * k)}'
    for q, c in zip(d, (light, dark)):
        s.path(q, stroke=c, stroke_width=1.9, stroke_linecap='round', opacity=.7)


def sparks(s, *at, c='#ffffff', line='#ffc23a'):
    s.path(''.join(sparkle(*p) for p in at), c, stroke=line, stroke_width=.9)


def rays(s, x, y, R, N=14, c='#fff6c0', o=.4, w=.06, a0=.1, r0=.1):
    d = ''.join(f'M{x} {y}L{n(x + R * math.cos(a - w))} {n(y + R * math.sin(a - w))}L{n(x + R * math.cos(a + w))} {n(y + R * math.sin(a + w))}Z' for a in (i * 2 * math.pi / N + a0 for i in range(N)))
    s.path(d, s.rad(x, y, R, (r0, c, o), (1, c, 0)))


def dusk(s, x=182, y=190, r=300, o=.5, c=INK, at=.55):
    """The corners darker, so that one looks where it matters."""
    s.path(f'M0 0H{W}V{H}H0Z', s.rad(x, y, r, (at, c, 0), (1, c, o)))


def curls(s, pts, c='#b79af0', w=2.2, o=.75):
    """The curls that every cloud of the dark has."""
    s.path(''.join(turn('M-14 4C-14 -8 4 -10 5 0C5 6 -4 7 -4 1', a, x, y, k) for x, y, k, a in pts), stroke=c, stroke_width=w, stroke_linecap='round', opacity=o)


def quilt(s, d, box, nx=5, ny=4, slant=0, line='#180e30', patches=('#9a7cf0', '#2f2690', '#6f9af0', '#4a2a9c', '#b07cf0', '#2a3aa8'), hem=True, lw=3):
    """The night: patches, stitches and a hem."""
    x, y, w, h = box
    s.path(d, s.lin(x, y, x + w * .3, y + h, (0, '#7b5cd8'), (.5, '#4c33a4'), (1, '#2a1868')), stroke=line, stroke_width=lw * 2, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    at = lambda i, j: (x + w * i / nx + slant * j / ny, y + h * j / ny)
    for i in range(nx):
        for j in range(ny):
            s.path(poly(at(i, j), at(i + 1, j), at(i + 1, j + 1), at(i, j + 1)), patches[(i * 2 + j * 3) % 6], fill_opacity=.36)
    seams = ''.join(f'M{pt(at(i, 0))}L{pt(at(i, ny))}' for i in range(1, nx)) + ''.join(f'M{pt(at(0, j))}L{pt(at(nx, j))}' for j in range(1, ny))
    s.path(seams, stroke=line, stroke_width=3, opacity=.3)
    s.path(seams, stroke='#d0b8ff', stroke_width=1.7, stroke_dasharray='6 5', opacity=.85)
    if hem:
        s.path(d, stroke='#c8aef8', stroke_width=11)
        s.path(d, stroke='#5b3fb4', stroke_width=7)
        s.path(d, stroke='#ffd98a', stroke_width=1.5, stroke_dasharray='6 4')
    s.end()


def smiling_star(s, x, y, r, a=0, face=True, asleep=False, light=True):
    """A star as in the lake of chapter 5."""
    if light:
        glow(s, x, y, r * 2.6, k=.7)
    s.path(turn(roundpoly(star(r, r * .56), r * .3), a, x, y), s.rad(x - r * .3, y - r * .4, r * 1.5, (0, '#fffee8'), (.45, '#ffd83e'), (1, '#f0921a')), stroke='#8a4410', stroke_width=max(2.4, r * .2), paint_order='stroke')
    s.path(turn(f'M{n(-r * .42)} {n(-r * .2)}L{n(-r * .16)} {n(-r * .28)}L{n(-r * .05)} {n(-r * .56)}', a, x, y), stroke='#ffffff', stroke_width=r * .1, stroke_linecap='round')
    if not face:
        return
    for m in (-1, 1):
        if asleep:
            s.path(f'M{n(x + m * r * .26 - r * .1)} {n(y)}q{n(r * .1)} {n(r * .1)} {n(r * .2)} 0', stroke='#5a1f14', stroke_width=r * .08, stroke_linecap='round')
        else:
            s.ell(x + m * r * .25, y - r * .02, r * .1, r * .15, '#4a1a1c')
            s.ell(x + m * r * .25 - r * .03, y - r * .07, r * .04, r * .05, '#fff')
        s.ell(x + m * r * .44, y + r * .17, r * .12, r * .08, '#ff7f78', opacity=.85)
    s.path(f'M{n(x - r * .12)} {n(y + r * .2)}q{n(r * .12)} {n(r * .14)} {n(r * .24)} 0', stroke='#5a1f14', stroke_width=r * .08, stroke_linecap='round')


def fists(s, who, *at, kind='fist'):
    """Hands once more, over what they hold: (x, y, size, angle, mirror)."""
    s.skin = SKIN[WHO[who]['skin']]
    for x, y, k, a, m in at:
        s.hand(x, y, kind, a, m, k)


def starry(s, d, x0, y0, x1, y1, seed=1, N=40, a='#1d1658', b='#6a4cc0', line='#120c3a', lw=3.4, folds=True):
    """A piece of the night: cloth with seams and stars."""
    r = random.Random(seed)
    s.path(d, s.lin(x0, y0, x1, y1, (0, a), (.6, mix(a, b, .5)), (1, b)), stroke=line, stroke_width=lw * 2, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    w, h = abs(x1 - x0) + 60, abs(y1 - y0) + 60
    X, Y = min(x0, x1) - 30, min(y0, y1) - 30
    if folds:
        for i in range(int(w / 46) + 1):
            x = X + i * 46 + r.uniform(-8, 8)
            s.path(f'M{n(x)} {n(Y)}C{n(x + 12)} {n(Y + h * .3)} {n(x - 12)} {n(Y + h * .6)} {n(x + 6)} {n(Y + h)}L{n(x + 20)} {n(Y + h)}C{n(x + 6)} {n(Y + h * .6)} {n(x + 26)} {n(Y + h * .3)} {n(x + 8)} {n(Y)}Z', '#0d0938', opacity=.26)
    s.dots([(X + r.random() * w, Y + r.random() * h) for _ in range(N)], .9, '#e0d8ff')
    s.path(''.join(sparkle(X + r.random() * w, Y + r.random() * h, r.uniform(2.4, 5)) for _ in range(N // 4)), '#fff3b0')
    s.end()


def paper(s, x, y, w=30, a=0, k=1., lines=3, c='#fffaf0'):
    """A sheet with writing on it."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({n(a)}) scale({k})')
    s.path(f'M{-w / 2} -20L{w / 2} -22L{w / 2 + 1} 18L{-w / 2 + 1} 20Z', s.lin(-w / 2, -20, w / 2, 20, (0, '#ffffff'), (1, c)), stroke='#8a5a6a', stroke_width=2.4)
    for i in range(lines):
        s.path(f'M{-w / 2 + 5} {-11 + i * 9}q{w / 8} -3 {w / 4} 0t{w / 4} 0t{w / 6} 0', stroke='#7a6ac0', stroke_width=2.2, stroke_linecap='round')
    s.end()
