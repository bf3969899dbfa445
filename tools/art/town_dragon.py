"""The hill that snores: the dragon hill asleep and awake, the camp, the eagle loft, the wide front door, cairn, sock and pillow.

The dragon is drawn from one set of parts. Asleep everything is dressed as landscape: hide as mossy rock, scales as terraces
of grass, spines as standing stones, lashes and blush as grass and clover. Awake the same parts show their own colours.
"""
from town_main import *
from town_waterfall import STONE, TURF, flowers, little_tree, pole, smooth, swag

# line, deep, base, light, glow
HIDE = ('#123f4c', '#1a7a80', '#35b4a0', '#8eecc8', '#e4fff0')        # the same as her grandson's
ROCK = ('#1d4a4c', '#3d7c7a', '#68a996', '#a3d6b2', '#e2fadb')        # the same hide after a thousand years of sleep
HORN = ('#6b3a0c', '#c07818', '#f2b634', '#ffe27a', '#fffbd2')
HORN_OLD = ('#57402c', '#94724a', '#c8a472', '#ecd2a0', '#fff4d4')
SAIL = ('#331c56', '#5b3a94', '#8f62cc', '#c49cf0', '#f4e2ff')
BELLY = ('#7a4410', '#d08a2c', '#ffcb62', '#ffe9a4', '#fffbe0')


# ---- helpers
def form(s, d, ramp, box, line=2.2, rim=3.4, extra=None, k=1):
    """A solid without blur: outline, body lit from the upper left, soft shade and bounce at the lower right, rim light."""
    L, D, B, H, G = ramp
    x, y, w, h = box
    s.path(d, s.rad(x + w * .32, y + h * .2, max(w, h) * .86, (0, H), (.42, B), (1, D)), stroke=L, stroke_width=line * 2, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    if extra:
        extra()
    shade = s.lin(x + w * .25, y + h * .2, x + w * .85, y + h * .95, (.4, L, 0), (1, L, .26 * k))
    for q in (5.4, 3, 1.4):
        s.path(d, stroke=shade, stroke_width=rim * q)
    light = s.lin(x, y, x + w, y + h, (0, G, .8), (.42, G, 0), (.8, H, 0), (1, H, .6))
    s.path(d, stroke=light, stroke_width=rim * 1.5)
    s.end()


def spline(pts, steps=6):
    """Points of a smooth line through pts; a third number (width) is led along."""
    out = []
    for i in range(len(pts) - 1):
        p0, p1, p2, p3 = (pts[max(0, min(len(pts) - 1, i + j))] for j in (-1, 0, 1, 2))
        for k in range(steps):
            t = k / steps
            out.append(tuple(.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t ** 3) for a, b, c, d in zip(p0, p1, p2, p3)))
    return out + [tuple(pts[-1])]


def tube(pts, steps=5):
    """Closed path round a line of (x, y, width): tails, horns, necks."""
    c = spline(pts, steps)
    up, lo = [], []
    for i, (x, y, w) in enumerate(c):
        a, b = c[max(0, i - 1)], c[min(len(c) - 1, i + 1)]
        dx, dy = b[0] - a[0], b[1] - a[1]
        l = math.hypot(dx, dy) or 1
        up.append((x - dy / l * w / 2, y + dx / l * w / 2))
        lo.append((x + dy / l * w / 2, y - dx / l * w / 2))
    return smooth(up + lo[::-1])


# ---- the dragon's head; the middle of the face is the origin, 1 unit = 1 px in the town
def horn(s, m, ramp):
    """A horn that curls like a ram's; m = side."""
    pts = [(34 * m, -50, 24), (50 * m, -70, 22), (74 * m, -72, 19), (88 * m, -54, 16), (84 * m, -36, 12), (70 * m, -34, 8), (66 * m, -44, 4)]
    d = tube(pts)
    def rings():
        c = spline(pts, 4)
        for i in range(3, len(c) - 3, 2):
            (x, y, w), (a, b, _) = c[i], c[i + 1]
            l = math.hypot(a - x, b - y) or 1
            u, v = -(b - y) / l * w * .6, (a - x) / l * w * .6
            s.path(f'M{n(x + u)} {n(y + v)}Q{n(x + (a - x) / l * 5)} {n(y + (b - y) / l * 5)} {n(x - u)} {n(y - v)}', stroke=ramp[1], stroke_width=2)
    form(s, d, ramp, (min(34 * m, 92 * m), -84, 58, 56), 2, 2.6, rings)


def lids(s, x, y, m, hide, k=1.):
    """A closed eye: the lid's fold, a lid full of good dreams, long lashes."""
    s.path(f'M{n(x - 19 * k)} {n(y - 3 * k)}C{n(x - 15 * k)} {n(y - 19 * k)} {n(x + 15 * k)} {n(y - 19 * k)} {n(x + 19 * k)} {n(y - 3 * k)}C{n(x + 12 * k)} {n(y + 9 * k)} {n(x - 12 * k)} {n(y + 9 * k)} {n(x - 19 * k)} {n(y - 3 * k)}Z',
           s.rad(x - 6 * k, y - 12 * k, 28 * k, (0, hide[4]), (.4, hide[3]), (1, hide[2])), stroke=hide[1], stroke_width=1.8)
    s.path(f'M{n(x - 20 * k)} {n(y - 3 * k)}C{n(x - 12 * k)} {n(y + 10 * k)} {n(x + 12 * k)} {n(y + 10 * k)} {n(x + 20 * k)} {n(y - 3 * k)}', stroke=hide[0], stroke_width=3.6 * k, stroke_linecap='round')
    d = ''
    for a, l in ((-17, 7), (-9, 9), (0, 9.5), (9, 9), (17, 7)):
        px, py = x + a * k, y + (6.4 - (a / 17) ** 2 * 7.4) * k
        d += f'M{n(px)} {n(py)}q{n(a * .1 * k)} {n(l * .6 * k)} {n((a * .36 + m * 1.5) * k)} {n(l * k)}'
    s.path(d, stroke=hide[0], stroke_width=2.6 * k, stroke_linecap='round')


def open_eye(s, x, y, m, hide, k=1., look=0, lid=.0):
    """The kindest eye in the game: large, golden, half smiling; lid = how far it still hangs down (0 to 1)."""
    X, Y = lambda v: n(x + v * k * -m), lambda v: n(y + v * k)   # v > 0 is outside
    s.ell(x, y, 24 * k, 22 * k, s.rad(x, y, 24 * k, (.6, hide[1] if hide is HIDE else TURF[1], .55), (1, hide[1] if hide is HIDE else TURF[1], 0)))
    top = -17 + 20 * lid
    ball = f'M{X(-18)} {Y(5)}C{X(-17)} {Y(top)} {X(14)} {Y(top - 3)} {X(19)} {Y(3)}C{X(13)} {Y(14)} {X(-11)} {Y(15)} {X(-18)} {Y(5)}Z'
    s.path(ball, '#fffdf4', stroke=hide[0], stroke_width=2.4 * k)
    s.g(clip_path=s.clip(ball))
    s.ell(x + (m + look) * k, y - .5 * k, 14 * k, 15 * k, s.rad(x + m * k, y + 7 * k, 22 * k, (0, '#fff2a0'), (.35, '#ffc83a'), (.75, '#c8741a'), (1, '#6a360c')), stroke='#5c2c0c', stroke_width=1.6 * k)
    s.ell(x + (m + look) * k, y - 1.5 * k, 7 * k, 8.4 * k, '#2a1024')
    s.path(f'M{n(x - 22 * k)} {n(y - 20 * k)}H{n(x + 22 * k)}V{Y(top * .45)}C{n(x + 8 * k)} {Y(top * .78)} {n(x - 8 * k)} {Y(top * .78)} {n(x - 22 * k)} {Y(top * .45 + 1)}Z', '#5a2a5a', opacity=.22)
    s.end()
    s.ell(x + (look - 5) * k, y - 6 * k, 4.8 * k, 5.2 * k, '#fff')
    s.ell(x + (look + 6) * k, y + 5 * k, 2.6 * k, 2.6 * k, '#fff', opacity=.95)
    # upper lid: heavy with sleep and good humour, three lashes outside
    up = f'M{X(-19)} {Y(5)}C{X(-17)} {Y(top)} {X(14)} {Y(top - 3)} {X(20)} {Y(3)}'
    s.path(up + f'C{X(17)} {Y(-19)} {X(-15)} {Y(-18)} {X(-19)} {Y(5)}Z', s.rad(x - 6 * k, y - 14 * k, 24 * k, (0, hide[4]), (.5, hide[3]), (1, hide[2])), stroke=hide[1], stroke_width=1.6 * k)
    s.path(up, stroke=hide[0], stroke_width=3.8 * k, stroke_linecap='round')
    s.path(f'M{X(19)} {Y(2)}q{n(-4 * m * k)} {n(-1 * k)} {n(-7 * m * k)} {n(-5 * k)}M{X(16.5)} {Y(-3 + 8 * lid)}q{n(-3 * m * k)} {n(-2 * k)} {n(-5 * m * k)} {n(-6 * k)}M{X(12)} {Y(-7 + 12 * lid)}q{n(-1 * m * k)} {n(-3 * k)} {n(-3 * m * k)} {n(-6 * k)}', stroke=hide[0], stroke_width=2.6 * k, stroke_linecap='round')
    # the lower lid smiles along
    s.path(f'M{X(-13)} {Y(15.5)}Q{X(2)} {Y(20)} {X(17)} {Y(11)}', stroke=hide[1], stroke_width=2 * k, stroke_linecap='round')


def head(s, awake, eyes=None, lid=0., looks=(0, 0), size=1.08):
    """eyes: one letter for the left and the right eye: o open, - closed; looks: how far each looks to the right. Asleep the face is a grassy knoll over a boulder."""
    hide, gold = (HIDE, HORN) if awake else (ROCK, HORN_OLD)
    eyes = eyes or ('oo' if awake else '--')
    for m in (-1, 1):
        # ears like fins, a little tired
        form(s, f'M{56 * m} -26C{76 * m} -30 {98 * m} -20 {106 * m} -2C{96 * m} 0 {94 * m} 6 {86 * m} 12C{78 * m} 10 {70 * m} 14 {58 * m} 10Z', hide if awake else TURF, (min(56 * m, 106 * m), -28, 50, 42), 2, 2.6,
             lambda: s.path(f'M{62 * m} -12L{98 * m} -4M{62 * m} -4L{84 * m} 8', stroke=(hide if awake else TURF)[1], stroke_width=2.2, stroke_linecap='round'))
    skull = 'M0 -66C36 -66 64 -46 66 -14C76 0 78 22 62 36C44 52 22 54 0 54C-22 54 -44 52 -62 36C-78 22 -76 0 -66 -14C-64 -46 -36 -66 0 -66Z'

    def face():
        for m in (-1, 1):
            if awake:
                s.ell(56 * m, 13, 17, 12, s.rad(56 * m, 13, 17, (0, '#ff9c8c', .95), (.5, '#ff9c8c', .7), (1, '#ff9c8c', 0), sy=.7))
        s.ell(0, 30, 52, 28, s.rad(-12, 14, 64, (0, hide[4]), (.5, mix(hide[3], hide[4], .35)), (1, hide[2])))
        if awake:
            s.path(''.join(f'M{x - 6} {y}q6 7 12 0' for x, y in ((-8, -34), (8, -34), (0, -26), (-50, 8), (50, 8), (-58, -4), (58, -4))), stroke=hide[1], stroke_width=1.8, stroke_linecap='round', opacity=.8)
        else:
            # turf down to the cheeks: only the muzzle is bare stone
            hem = [(-80, 26), (-66, 24), (-54, 16), (-43, 8), (-30, 4), (-16, 1), (0, 3), (16, 1), (30, 4), (43, 8), (54, 16), (66, 24), (80, 26)]
            d = swag(hem, 8) + 'V-70H-80Z'
            s.path(d, s.rad(-22, -48, 110, (0, TURF[3]), (.5, TURF[2]), (1, TURF[1])), stroke=TURF[0], stroke_width=1.8)
            s.path(swag(hem, 8), stroke=TURF[4], stroke_width=1.2, opacity=.6, transform='translate(0 -2)')
    form(s, skull, hide, (-72, -66, 144, 120), 2.4, 4, face)
    for m in (-1, 1):
        horn(s, m, gold)
    # nostrils: two caves; the smile has seen a lot and forgiven all of it
    s.path('M-22 17C-20 9 -10 10 -10 17C-12 22 -20 22 -22 17ZM22 17C20 9 10 10 10 17C12 22 20 22 22 17Z', mix(hide[0], '#2a1030', .3))
    mouth = hide[0] if awake else mix(hide[0], hide[1], .4)
    s.path('M-42 28C-36 33 -32 34 -27 33C-14 43 14 43 27 33C32 34 36 33 42 28', stroke=mouth, stroke_width=3.2 if awake else 2.6, stroke_linecap='round')
    s.path('M-46 24q1 5 5 6M46 24q-1 5 -5 6M-8 47q8 3 16 0', stroke=mouth, stroke_width=2, stroke_linecap='round', opacity=.7)
    for m, kind, look in zip((-1, 1), eyes, looks):
        open_eye(s, 32 * m, -12, -m, hide, size, look, lid) if kind == 'o' else lids(s, 32 * m, -12, -m, hide if awake else TURF, 1)
        if awake:
            # laughter lines, and an eyebrow as white as a cloud
            s.path(f'M{58 * m} -17q{5 * m} -2 {8 * m} -6M{59 * m} -10q{5 * m} 0 {9 * m} -2', stroke=hide[1], stroke_width=1.8, stroke_linecap='round')
            y = -39
            s.path(f'M{14 * m} {y + 4}C{18 * m} {y - 8} {38 * m} {y - 12} {52 * m} {y + 5}C{49 * m} {y + 4} {47 * m} {y + 5} {46 * m} {y + 7}C{42 * m} {y + 3} {38 * m} {y + 2} {35 * m} {y + 4}C{30 * m} {y + 1} {24 * m} {y + 2} {14 * m} {y + 4}Z',
                   s.lin(14 * m, y - 8, 40 * m, y + 8, (0, '#ffffff'), (1, '#dceeee')), stroke='#4c7a84', stroke_width=1.8)
        else:
            flowers(s, [(50 * m, 10), (58 * m, 8), (55 * m, 15), (63 * m, 14)], '#ff9ab8', 2.5)


def wreath(s, wild=True):
    """Grass between the horns: asleep a tuft of meadow, awake a wreath of flowers."""
    ps = [(-46, -52), (-34, -50), (-22, -53), (-10, -50), (2, -53), (14, -50), (26, -53), (38, -50), (47, -52)]
    d = swag(ps, 10 if wild else 7) + 'C44 -66 26 -78 10 -76C6 -84 -8 -84 -12 -77C-30 -78 -44 -66 -46 -52Z'
    form(s, d, TURF, (-46, -82, 92, 40), 1.8, 2.4, lambda: s.path('M-34 -62q6 5 12 0M-12 -66q6 5 12 0M12 -64q6 5 12 0M-22 -72q5 4 10 0M4 -74q5 4 10 0', stroke=TURF[1], stroke_width=2, stroke_linecap='round'))
    if wild:
        flowers(s, [(-28, -64), (-4, -60), (20, -68)], '#ffffff')
        flowers(s, [(-14, -72), (32, -58)], '#ffd84a')
    else:
        for i, (x, y) in enumerate(((-40, -57), (-26, -64), (-11, -68), (5, -69), (20, -66), (34, -60))):
            flowers(s, [(x, y)], ('#ff7a9c', '#ffffff', '#ffd84a')[i % 3], 5)


# ---- the hill, 5 x 5
def plate(s, x, y, h, a, awake):
    """A plate of her back: asleep a standing stone with moss at its shoulder, awake a sail."""
    w = h * (.66 if awake else .78)
    if awake:
        d = f'M{-w * .56} {h * .3}C{-w * .7} {-h * .2} {-w * .46} {-h * .7} {w * .14} {-h}C{w * .3} {-h * .7} {w * .5} {-h * .5} {w * .44} {-h * .34}C{w * .7} {-h * .2} {w * .6} {h * .1} {w * .56} {h * .3}Z'
    else:
        d = f'M{-w * .5} {h * .3}L{-w * .56} {-h * .36}C{-w * .5} {-h * .66} {-w * .34} {-h * .9} {-w * .06} {-h * .94}C{w * .2} {-h} {w * .36} {-h * .72} {w * .5} {-h * .4}L{w * .56} {h * .3}Z'
    box = (x - w / 2 - 6, y - h, w + 12, h * 1.2)
    form(s, turn(d, a, x, y), SAIL if awake else STONE, box, 2.1, 2.4, lambda: s.path(turn(f'M{w * .1} {-h * .8}C{-w * .06} {-h * .4} {-w * .06} {-h * .1} 0 {h * .2}M{w * .36} {-h * .3}C{w * .24} {-h * .1} {w * .24} 0 {w * .26} {h * .2}' if awake else f'M{w * .16} {-h * .6}L{w * .04} {-h * .34}L{w * .2} {-h * .1}M{-w * .3} {-h * .3}L{-w * .18} {-h * .06}', a, x, y), stroke=(SAIL if awake else STONE)[1], stroke_width=2, stroke_linecap='round'))
    if not awake:
        s.path(turn(f'M{-w * .56} {-h * .36}C{-w * .5} {-h * .66} {-w * .34} {-h * .9} {-w * .06} {-h * .94}C{w * .04} {-h * .96} {w * .1} {-h * .9} {w * .16} {-h * .86}C{w * .1} {-h * .7} {-w * .02} {-h * .78} {-w * .08} {-h * .62}C{-w * .2} {-h * .66} {-w * .26} {-h * .52} {-w * .3} {-h * .42}C{-w * .42} {-h * .46} {-w * .46} {-h * .36} {-w * .56} {-h * .36}Z', a, x, y), s.lin(x - w / 2, y - h, x + w / 2, y, (0, TURF[2]), (1, TURF[1])), stroke=TURF[0], stroke_width=1.4)


def paw(s, x, y, awake, m=1, k=1):
    """A front paw flat on the ground, four round toes; asleep four mossy boulders."""
    hide = HIDE if awake else ROCK
    s.g(transform=f'translate({x} {y}) scale({k * m} {k})')
    form(s, 'M-30 4C-36 -6 -28 -18 -12 -20C6 -24 30 -18 32 -4C35 6 27 11 17 9C13 14 4 15 1 11C-3 15 -12 14 -15 10C-21 13 -28 10 -30 4Z', hide, (-34, -22, 68, 36), 2.1, 2.6,
         lambda: s.path('M-15 10C-17 5 -16 1 -13 -2M1 11C-1 5 0 0 3 -3M17 9C15 4 16 0 19 -3', stroke=hide[0], stroke_width=2.2, stroke_linecap='round'))
    if awake:
        for a, b in ((-23, 8), (-7, 13), (9, 13), (24, 8)):
            s.path(f'M{a - 3.5} {b - 3}q3.5 -4 7 0l-3.5 6z', HORN[3], stroke=HORN[0], stroke_width=1.5)
    else:
        s.path('M-29 -8C-26 -20 -6 -24 8 -21C20 -19 28 -14 31 -8Q24 -2 18 -9Q10 -2 4 -10Q-4 -3 -11 -10Q-20 -2 -29 -8Z', s.lin(-20, -20, 20, 0, (0, TURF[3]), (1, TURF[1])), stroke=TURF[0], stroke_width=1.5)
    s.end()


def sock_foot(s, x, y, k=1, awake=True):
    """Her hind foot, in the other sock. Asleep it is what makes one look a second time."""
    s.g(transform=f'translate({x} {y}) scale({k})')
    d = 'M24 -34C34 -26 38 -10 34 2C28 12 4 14 -14 12C-32 12 -38 0 -32 -10C-26 -18 -10 -16 0 -20C6 -24 12 -36 24 -34Z'
    yarn = YARN if awake else tuple(mix(c, '#8a8a70', .3) for c in YARN)
    form(s, d, yarn, (-36, -36, 74, 50), 2.1, 2.8, lambda: (s.path('M-22 -20C-30 -8 -28 4 -22 16M-4 -24C-12 -8 -10 4 -4 18M6 -32C10 -16 18 -4 40 -2M16 -40C20 -24 28 -16 46 -14', stroke=YARN2 if awake else '#e4dcbc', stroke_width=6.4), s.path('M-40 -14C-30 -16 -26 -6 -30 14', stroke='#ffd04a' if awake else '#dcc064', stroke_width=9)))
    s.path('M6 0l9 -3l3 8l-9 3z', '#5ac0b0', stroke='#123f4c', stroke_width=1.5)
    s.path('M4 3l3 -1M16 -1l4 -1M8 -5l1 3M13 9l-1 -3', stroke='#fff6e4', stroke_width=1.5, stroke_linecap='round')
    if not awake:
        s.path('M0 -20C8 -36 28 -42 37 -24C42 -10 40 4 37 8Q34 -2 29 -4Q26 -14 18 -13Q14 -22 7 -18Q4 -22 0 -20Z', s.lin(0, -40, 36, 4, (0, TURF[3]), (1, TURF[1])), stroke=TURF[0], stroke_width=1.8)
    s.end()


YARN = ('#6b0f2b', '#b02444', '#ee5a5e', '#ff9c84', '#ffe4cc')
YARN2 = '#fff0d8'


def steam(s, x, y, k=1, a=1):
    """A warm breath that curls."""
    s.g(transform=f'translate({x} {y}) scale({k * a} {k})')
    d = 'M0 0C-10 2 -18 -4 -16 -12C-26 -14 -26 -28 -14 -28C-14 -38 0 -40 4 -32C12 -34 16 -24 10 -18C16 -10 8 -2 0 0Z'
    s.path(d, s.rad(-8, -26, 30, (0, '#ffffff', .95), (1, '#dff2ff', .62)), stroke='#8fb8d8', stroke_width=1.6, stroke_opacity=.8)
    s.path('M-8 -12C-14 -18 -4 -26 0 -18C2 -13 -4 -12 -4 -16', stroke='#8fb8d8', stroke_width=1.8, stroke_linecap='round', stroke_opacity=.8)
    s.end()


def terrace(s, rows, c, w=2, drop=6):
    """Edges of turf that lie over one another like scales: dark below, light above."""
    d = ''.join(swag(r, drop) for r in rows)
    s.path(d, stroke=c[0], stroke_width=w * 2.2, opacity=.2, transform='translate(0 2.4)')
    s.path(d, stroke=c[1], stroke_width=w, stroke_linecap='round')
    s.path(d, stroke=c[4], stroke_width=1.3, opacity=.65, transform='translate(0 -1.9)')


def bow(x0, y0, x1, y1, sag, N):
    """N steps from one point to another along a hanging line."""
    return [(x0 + (x1 - x0) * i / N, y0 + (y1 - y0) * i / N + sag * 4 * (i / N) * (1 - i / N)) for i in range(N + 1)]


def scales(s, pts, c, k=1):
    s.path(''.join(f'M{n(x - 6 * k)} {n(y)}q{n(6 * k)} {n(7 * k)} {n(12 * k)} 0' for x, y in pts), stroke=c[1], stroke_width=2, stroke_linecap='round')


def sheep(s, x, y, k=1, m=1, asleep=False):
    """A sheep, small enough to make a hill of anything that it stands on."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k * m} {k})')
    s.ell(2, 1, 12, 3.6, '#17402f', opacity=.35)
    if not asleep:
        s.path('M-5 -4V1M-1 -4V2M5 -4V1', stroke='#4a2a3c', stroke_width=2.6, stroke_linecap='round')
    s.path('M-9 -4C-14 -6 -13 -13 -8 -13C-7 -18 0 -19 2 -16C7 -19 13 -15 11 -11C15 -8 12 -2 7 -3C4 0 -6 0 -9 -4Z', s.rad(-3, -13, 18, (0, '#ffffff'), (.55, '#f4f0fa'), (1, '#b4b0d4')), stroke='#4c4a7c', stroke_width=1.8)
    s.path('M-4 -9q2 2 4 0M3 -10q2 2 4 0M0 -5q2 2 4 0', stroke='#b4b0d4', stroke_width=1.3, stroke_linecap='round')
    s.path('M-9 -13C-14 -14 -17 -9 -15 -5C-12 -3 -9 -5 -9 -8Z', '#6a4a5c', stroke='#33182c', stroke_width=1.6)
    s.path('M-10 -13l4 2', stroke='#33182c', stroke_width=2.6, stroke_linecap='round')
    s.path('M-14 -9q1 1.4 2.4 .6', stroke='#fff', stroke_width=1.2, stroke_linecap='round') if asleep else s.ell(-12.8, -9, .9, 1, '#fff')
    s.end()


def wing(s, m, x, y, k, a=0):
    """A wing stretched after a long sleep; x, y = the shoulder."""
    s.g(transform=f'translate({x} {y}) rotate({a}) scale({k * m} {k})')
    form(s, 'M0 0C8 -34 24 -64 50 -92C58 -100 66 -100 70 -94C92 -84 112 -62 120 -34C106 -38 98 -34 92 -22C80 -28 70 -24 64 -10C52 -16 42 -10 36 4C24 6 8 8 0 0Z', SAIL, (0, -100, 120, 104), 2.4, 4,
         lambda: s.path('M60 -94C64 -70 74 -44 92 -22M58 -92C56 -62 58 -36 64 -10M54 -90C42 -60 36 -28 36 4', stroke=SAIL[1], stroke_width=3, stroke_linecap='round'))
    form(s, tube([(-6, 4, 20), (14, -34, 15), (38, -74, 12), (62, -96, 10), (66, -108, 3)]), HIDE, (-10, -108, 76, 112), 2.2, 2.6)
    s.end()


def nose(s):
    """What can be seen of her before anybody has raked the hill: a boulder with two warm caves among wild flowers."""
    form(s, 'M-84 -50C-84 -74 -60 -84 -34 -84C-6 -84 18 -74 18 -50C18 -30 -6 -20 -34 -20C-62 -20 -84 -30 -84 -50Z', ROCK, (-84, -84, 102, 64), 2.2, 3.4)
    s.path('M-58 -45C-56 -55 -43 -54 -43 -45C-45 -38 -56 -38 -58 -45ZM-11 -47C-13 -57 -25 -55 -25 -47C-23 -40 -13 -40 -11 -47Z', mix(ROCK[0], '#2a1030', .3))


def thicket(s):
    """Bushes that have grown over her in a thousand years, the far ones first."""
    r = random.Random(12)
    places = [(x, -88 - abs(x) * .1 + y + r.uniform(-4, 4), r.uniform(1.5, 2)) for y, step in ((0, 27), (20, 29), (40, 31)) for x in range(-150 + y, 160 - y, step) if not (-78 < x < 12 and y < 40)]
    places += [(-108, -28, 1.7), (-84, -12, 1.1), (12, -6, 1.2), (36, -14, 1.9), (66, -24, 1.8), (100, -40, 1.6), (134, -56, 1.4), (-142, -50, 1.5)]
    colours = ('#ff9ab8', None, '#ffffff', '#ffd84a', None, '#c48cff')
    for i, (x, y, k) in enumerate(sorted(places, key=lambda place: place[1])):
        s.bush(x, y, k, colours[i % len(colours)])


def opening_eye():
    """Five more minutes: her left eye as it opens, half, to be laid over the closed one."""
    for step, lid in enumerate((.95, .82, .7, .6, .5), 1):
        s = Iso(-97, -103, 62, 58)
        s.layer('eye')
        s.g(transform='translate(-34 -64) rotate(-3)')
        s.g(clip_path=s.clip('M-61 -12C-61 -32 -48 -39 -32 -39C-16 -39 -4 -31 -4 -12C-4 5 -16 15 -32 15C-48 15 -61 6 -61 -12Z'))
        head(s, False, 'o-', lid, (-2, -2))
        s.end()
        s.end()
        s.save(f'town/dragon_hill_eye_{step}.svg')


def closing_eyes():
    """Both eyes of the one who is awake, each picture a little more closed, to be laid over the open ones."""
    for step, (eyes, lid) in enumerate((('oo', .2), ('oo', .4), ('oo', .6), ('oo', .78), ('oo', .95), ('--', 0)), 1):
        s = Iso(-106, -192, 144, 70)
        s.layer('eyes')
        s.g(transform='translate(-34 -146) rotate(-3) scale(1.06)')
        s.g(clip_path=s.clip('M-64 -10C-64 -36 -48 -40 -30 -38H30C48 -40 64 -36 64 -10C64 8 48 14 30 13H-30C-48 14 -64 8 -64 -10Z'))
        head(s, True, eyes, lid)
        s.end()
        s.end()
        s.save(f'town/dragon_eyes_{step}.svg')


def snore():
    """A letter of what she says in her sleep."""
    s = Iso(-15, -15, 30, 30)
    s.layer('letter')
    d = 'M-8 -9L8 -10L9 -5L-2 5L9 4L9 9L-9 10L-9 5L2 -5L-8 -4Z'
    s.path(d, '#ffffff', stroke='#3f5fa8', stroke_width=5, paint_order='stroke')
    s.path(d, s.lin(0, -10, 0, 10, (0, '#ffffff'), (1, '#cfe4ff')))
    s.save('town/snore.svg')


def hind(s, awake, hide):
    """Tail, haunch, and the foot in its sock."""
    s.layer('tail')
    tail = tube([(112, -128, 20), (150, -122, 30), (163, -98, 32), (146, -76, 32), (110, -56, 29), (74, -36, 23), (44, -20, 16), (26, -12, 10)])

    def under():
        s.path('M176 -76C150 -54 100 -22 50 -2', stroke=BELLY[2] if awake else ROCK[3], stroke_width=10, opacity=.85)
        scales(s, ((150, -94), (132, -80), (112, -70), (92, -56), (72, -46)), hide)
    form(s, tail, hide, (20, -128, 160, 126), 2.2, 3.4, under)
    if not awake:
        for x, y, a in ((146, -92, 0), (108, -70, -28), (66, -44, -30)):
            s.path(turn('M-17 1C-16 -10 -6 -13 2 -12C12 -12 18 -5 18 2Q12 8 6 2Q0 9 -6 3Q-12 8 -17 1Z', a, x, y), s.lin(x - 14, y - 10, x + 14, y + 4, (0, TURF[3]), (1, TURF[1])), stroke=TURF[0], stroke_width=1.6)

    s.layer('haunch')
    form(s, 'M48 -70C40 -104 64 -146 104 -150C146 -152 170 -124 164 -94C160 -70 128 -52 98 -50C72 -48 54 -54 48 -70Z', hide, (44, -150, 124, 104), 2.3, 4)
    form(s, swag([(49, -92), (64, -82), (82, -76), (102, -76), (122, -80), (142, -90), (163, -104)], 9) + 'C158 -136 136 -152 104 -150C72 -148 50 -120 49 -92Z', TURF, (48, -150, 120, 72), 2, 3.4,
         lambda: terrace(s, (bow(58, -118, 156, -124, 10, 5),), TURF))

    s.layer('foot')
    sock_foot(s, 82, -50, .84, awake)


def dragon_hill(awake, hidden=False):
    """hidden: overgrown, so that only the map of a treasure hunter knows where she is."""
    s = Iso(-194, -300, 404, 336) if not awake else Iso(-194, -330, 404, 366)
    hide = HIDE if awake else ROCK
    s.layer('shadow')
    s.ell(18, -80, 176, 92, s.rad(18, -80, 176, (0, '#23204a', .46), (.84, '#23204a', .36), (1, '#23204a', 0), sy=.53))

    if awake:
        s.layer('wings')
        wing(s, -1, -88, -176, .86, 3)
        wing(s, 1, 98, -192, .86, -3)
    s.layer('spines')
    plates = ((-134, -150, 26, -46), (-110, -176, 34, -34), (-74, -200, 42, -24), (-30, -222, 50, -14), (22, -235, 56, 0), (74, -222, 48, 14), (116, -194, 40, 28), (146, -160, 32, 44))
    if not awake:  # stones lean as they like, and one has fallen
        plates = ((-122, -166, 30, -26), (-74, -202, 46, -10), (-44, -217, 28, -22), (18, -236, 50, 3), (104, -204, 40, 12), (143, -170, 34, 30))
    for x, y, h, a in plates:
        plate(s, x, y, h, a, awake)

    s.layer('back')
    top = 'C172 -136 158 -164 132 -190C102 -218 62 -236 22 -236C-14 -236 -44 -220 -72 -198C-94 -184 -122 -172 -140 -142C-154 -124 -166 -108 -164 -92Z'
    form(s, 'M-164 -92C-150 -58 -70 -14 -4 -12C62 -14 150 -58 168 -92' + top, hide, (-166, -236, 336, 244), 2.4, 5, lambda: scales(s, ((-146, -72), (-130, -60), (-120, -72), (-134, -82)), hide))

    # the meadow that has grown over her like a blanket; its terraces are her scales
    hem = [(-163, -98), (-148, -86), (-128, -78), (-104, -74), (-78, -72), (-50, -76), (-20, -78), (10, -78), (40, -80), (70, -84), (98, -88), (124, -92), (148, -96), (169, -104)]

    def meadow():
        s.ell(-20, -190, 110, 50, s.rad(-20, -190, 110, (0, '#d6f580', .75), (1, '#d6f580', 0), sy=.45))
        terrace(s, (bow(-156, -122, 172, -134, 16, 13), bow(-140, -148, 160, -164, 14, 11), bow(-104, -178, 138, -188, 12, 9), bow(-52, -206, 98, -210, 9, 6)), TURF)
    form(s, swag(hem, 12) + top.replace('-164 -92Z', '-163 -98Z'), TURF, (-168, -236, 338, 160), 2.2, 4.4, meadow)

    if not hidden:
        hind(s, awake, hide)

    s.layer('meadow')
    little_tree(s, 78 if awake else 30, -184, .62)
    little_tree(s, 122 if awake else 78, -162 if awake else -168, .46, ('#1d7a45', '#4db648', '#a4e25c', '#f0ffb4'), '#17502f')
    white = [(112, -134), (-134, -128), (-146, -112), (92, -122)]
    if awake:
        sheep(s, 138, -128, .95, -1)
    else:
        sheep(s, -42, -176, 1)
        sheep(s, -74, -156, .9, -1)
        sheep(s, 124, -138, .95)
        white += [(-60, -180), (-14, -204), (0, -212), (-20, -150), (10, -142)]
    flowers(s, white, '#ffffff')
    flowers(s, [(124, -116), (-126, -138), (60, -150), (74, -102)], '#ffd84a')
    s.layer('head')
    if hidden:
        nose(s)
        thicket(s)
        steam(s, -60, -34, .6)
        steam(s, -4, -36, .5, -1)
        s.save('town/dragon_hill_0.svg')
        return
    if awake:
        form(s, 'M-92 -40C-100 -90 -84 -130 -52 -150H-10C22 -130 36 -84 26 -34C10 -4 -70 -8 -92 -40Z', HIDE, (-96, -150, 126, 140), 2.4, 4, lambda: scales(s, ((-84, -60), (-78, -74), (-86, -84), (16, -60), (12, -76)), HIDE))
        form(s, 'M-64 -26C-72 -70 -62 -108 -32 -118C-2 -108 8 -70 0 -26C-14 -14 -50 -14 -64 -26Z', BELLY, (-68, -118, 72, 100), 1.9, 3, lambda: s.path('M-72 -36C-50 -26 -14 -26 8 -36M-74 -56C-50 -46 -14 -46 10 -56M-70 -76C-50 -66 -14 -66 6 -76', stroke=BELLY[1], stroke_width=2.6))
        paw(s, -74, -28, True, 1, .96)
        paw(s, 10, -14, True, -1, .96)
        s.g(transform='translate(-34 -146) rotate(-3) scale(1.06)')
    else:
        paw(s, 36, -16, False, -1, .8)
        paw(s, -104, -44, False, 1, .66)
        s.g(transform='translate(-34 -64) rotate(-3)')
    head(s, awake)
    wreath(s, not awake)
    s.end()

    s.layer('yard')
    s.tuft(-150, -66, 1.1)
    s.tuft(154, -58, 1.1)
    if not awake:
        s.bush(-136, -56, .62, '#ffffff')
        s.tuft(-66, -14)
        steam(s, -84, -4, .52)
        steam(s, -106, -16, .36)
    s.save(f'town/dragon_hill_{awake + 1}.svg')


# ---- the camp of the treasure hunter, 3 x 3
CANVAS = ('#6b3a1c', '#d0a068', '#f6dca4', '#fff4d4', '#ffffff')


def camp():
    s = Iso(-118, -176, 244, 212)
    s.layer('shadow')
    s.shadow(.75, .7, 2.7, 2.5, .5)
    x0, x1, y0, y1, h = .86, 2.8, .62, 2.66, 84
    m = (y0 + y1) / 2
    s.path(poly(P(x0 - .3, y0 - .25), P(x1, y0 - .25), P(x1, y1 + .1), P(x0 - .3, y1 + .1)), '#b98850', opacity=.45)
    s.layer('inside')
    A, B, T = P(x0, y0), P(x0, y1), P(x0, m, h)
    T2 = P(x1, m, h - 4)
    s.path(poly(A, B, T), s.lin(T[0], T[1], A[0], A[1], (0, '#5a2440'), (.55, '#c8642c'), (1, '#ffcf5c')), stroke=CANVAS[0], stroke_width=2)
    s.layer('canvas')
    C, D = P(x1, y0), P(x1, y1)
    mid = lambda p, q, t, sag=0: (p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t + sag)
    # the near slope: seven strips of cloth that hang a little
    S = lambda u, t: (lambda a, b: mid(a, b, t, 7 * math.sin(math.pi * t) * (.4 + .6 * math.sin(math.pi * u))))(mid(A, C, u), mid(T, T2, u, 5 * math.sin(math.pi * u)))
    N = 7
    for i in range(N):
        u, v = i / N, (i + 1) / N
        c = ('#f2e2bc', '#e0624a')[i % 2] if i != 4 else '#f2e2bc'
        d = 'M' + 'L'.join(pt(S(u, k / 6)) for k in range(7)) + 'L' + 'L'.join(pt(S(v, 1 - k / 6)) for k in range(7))
        lo = mid(S(u, 0), S(v, 0), .5, 9)
        s.path(d + f'Q{pt(lo)} {pt(S(u, 0))}Z', s.lin(T[0], T[1], A[0], A[1], (0, mix(c, '#ffffff', .18)), (.5, mix(c, '#8a3a6a', .12)), (1, mix(c, '#5a2a5a', .36))), stroke=CANVAS[0], stroke_width=1.5)
    p = S(.64, .44)
    s.path(turn('M-11 -9L10 -11L12 9L-9 11Z', -24, *p), '#4ab0a0', stroke='#123f4c', stroke_width=1.8)
    s.path(turn('M-14 -4h6M-13 4h6M8 -5h6M9 4h6M-4 -13v6M5 -14v6M-3 8v6M6 7v6', -24, *p), stroke='#fff4d4', stroke_width=1.6, stroke_linecap='round')
    rim = 'M' + 'L'.join(pt(S(k / 8, 1)) for k in range(9))
    s.path(rim, stroke=CANVAS[0], stroke_width=6.4, stroke_linecap='round')
    s.path(rim, stroke='#ffe9b8', stroke_width=3, stroke_linecap='round')
    # the front: two flaps, one tied back
    for end, k, c in ((A, .50, '#fff2cc'), (B, .62, '#fff8e2')):
        low = mid(A, B, .5 + (-.5 + k * .34 if end is A else .5 - k * .34))
        q = mid(T, low, .56, 0)
        q = (q[0] + (7 if end is A else -7), q[1])
        s.path(f'M{pt(T)}L{pt(end)}L{pt(low)}Q{pt(q)} {pt(T)}Z', s.lin(T[0], T[1], end[0], end[1], (0, c), (1, '#e2b884' if end is B else '#c88e70')), stroke=CANVAS[0], stroke_width=1.9)
        s.path(f'M{pt(mid(T, end, .12))}L{pt(mid(end, low, .42))}', stroke=CANVAS[1], stroke_width=1.6, stroke_linecap='round')
    s.layer('poles')
    pole(s, P(x0 - .03, m + .02, 0 + 2), (T[0], T[1] - 16), 3.4)
    pole(s, (T[0] - 9, T[1] + 3), (T[0] + 9, T[1] - 13), 2.6)
    for a, b in ((T, P(x0 - .62, m)), (T2, P(x1 + .2, y0 - .1))):
        s.path(f'M{pt(a)}L{pt(b)}', stroke='#fff0cc', stroke_width=1.6)
    s.path(f'M{n(T[0] + 1)} {n(T[1] - 17)}C{n(T[0] + 8)} {n(T[1] - 24)} {n(T[0] + 16)} {n(T[1] - 12)} {n(T[0] + 27)} {n(T[1] - 17)}L{n(T[0] + 20)} {n(T[1] - 9)}L{n(T[0] + 26)} {n(T[1] - 2)}C{n(T[0] + 16)} {n(T[1] + 1)} {n(T[0] + 8)} {n(T[1] - 8)} {n(T[0] + 1)} {n(T[1] - 2)}Z', '#4aa4f4', stroke='#14306f', stroke_width=1.8)
    # somebody is at home: two boots look out
    s.layer('feet')
    for x, y, a in ((-27, -21, 12), (-42, -28, -14)):
        s.g(transform=f'translate({x} {y}) rotate({a})')
        form(s, 'M-6 0C-8 -5 -6 -8 -6.6 -12C-9 -22 9 -22 6.6 -12C6 -8 8 -5 6 0C4 3 -4 3 -6 0Z', ('#3c1c10', '#7c4322', '#b8743c', '#e8ac6c', '#ffe4b8'), (-8, -20, 16, 23), 1.8, 1.8)
        s.path('M-5 -5.4H5M-3.4 -15h6.8M-3.4 -11.6h6.8', stroke='#5c3018', stroke_width=1.6, stroke_linecap='round')
        s.end()
    s.layer('fire')
    x, y = P(.62, .3)
    y += 1
    s.ell(x, y - 2, 24, 12, s.rad(x, y - 2, 24, (.2, '#ffb13d', .6), (1, '#ffb13d', 0), sy=.5))
    for i in range(9):
        a = i * 2 * math.pi / 9 + .2
        s.ell(x + 13 * math.cos(a), y + 6.6 * math.sin(a), 4.2, 3.2, '#c9cbe0' if math.cos(a) < .3 else '#8c8fb6', stroke=ST['line'], stroke_width=1.3)
    s.path(f'M{n(x - 8)} {n(y + 1)}L{n(x + 8)} {n(y - 4)}M{n(x - 7)} {n(y - 4)}L{n(x + 8)} {n(y + 1)}', stroke=WOOD[0], stroke_width=5.4, stroke_linecap='round')
    s.path(f'M{n(x - 8)} {n(y)}C{n(x - 10)} {n(y - 10)} {n(x - 3)} {n(y - 12)} {n(x - 3)} {n(y - 20)}C{n(x + 4)} {n(y - 16)} {n(x + 10)} {n(y - 8)} {n(x + 7)} {n(y)}Z', s.lin(x, y - 20, x, y, (0, '#ff7a2a'), (.6, '#ffc23a'), (1, '#fff6b0')), stroke='#a83410', stroke_width=1.6)
    pole(s, (x - 17, y + 1), (x + 2, y - 38), 2.4)
    pole(s, (x + 17, y + 1), (x - 2, y - 38), 2.4, WOOD[2])
    s.path(f'M{n(x)} {n(y - 36)}V{n(y - 26)}', stroke='#3b3a68', stroke_width=1.8)
    form(s, f'M{n(x - 9)} {n(y - 26)}H{n(x + 9)}C{n(x + 12)} {n(y - 14)} {n(x + 6)} {n(y - 11)} {n(x)} {n(y - 11)}C{n(x - 6)} {n(y - 11)} {n(x - 12)} {n(y - 14)} {n(x - 9)} {n(y - 26)}Z', ('#28305a', '#44508a', '#7480b4', '#b4c0e8', '#ffffff'), (x - 11, y - 26, 22, 15), 1.7, 2)
    s.ell(x, y - 26, 9, 3.2, '#ffb44a', stroke='#28305a', stroke_width=1.6)
    s.layer('things')
    # a chest, and the map with its X
    x, y = P(1.9, .2)
    s.ell(x + 2, y + 2, 18, 7, '#23204a', opacity=.28)
    form(s, f'M{n(x - 14)} {n(y - 5)}L{n(x - 2)} {n(y + 3)}L{n(x + 14)} {n(y - 6)}V{n(y - 17)}L{n(x + 2)} {n(y - 25)}L{n(x - 14)} {n(y - 16)}Z', WOOD, (x - 14, y - 25, 28, 28), 1.8, 2)
    s.path(f'M{n(x - 14)} {n(y - 15)}L{n(x - 2)} {n(y - 7)}L{n(x + 14)} {n(y - 16)}M{n(x - 2)} {n(y - 7)}V{n(y + 2)}', stroke='#ffc53a', stroke_width=2.6)
    s.ell(x - 2, y - 5, 2.6, 3, '#fff2a0', stroke='#7d3c0a', stroke_width=1.4)
    x, y = P(.1, 2.42)
    pole(s, (x - 9, y + 3), (x - 5, y - 32), 2.4)
    pole(s, (x + 9, y - 1), (x + 5, y - 34), 2.4, WOOD[2])
    s.path(f'M{n(x - 17)} {n(y - 37)}Q{n(x - 6)} {n(y - 31)} {n(x + 2)} {n(y - 38)}T{n(x + 18)} {n(y - 37)}L{n(x + 16)} {n(y - 12)}Q{n(x + 6)} {n(y - 16)} {n(x)} {n(y - 10)}T{n(x - 16)} {n(y - 10)}Z', s.lin(x - 16, y - 36, x + 16, y - 10, (0, '#fff6dc'), (1, '#e8b878')), stroke='#6b3a1c', stroke_width=1.9)
    s.path(f'M{n(x - 11)} {n(y - 17)}q4 -9 9 -6t8 -7', stroke='#a8643c', stroke_width=1.8, stroke_dasharray='3 2.4', stroke_linecap='round')
    s.path(f'M{n(x + 5)} {n(y - 33)}l7 7M{n(x + 12)} {n(y - 33)}l-7 7', stroke='#e0304a', stroke_width=2.8, stroke_linecap='round')
    x, y = P(2.6, .12)
    pole(s, (x, y - 2), (x + 5, y - 34), 2.6)
    s.path(f'M{n(x - 5)} {n(y - 10)}L{n(x + 6)} {n(y - 8)}C{n(x + 6)} {n(y)} {n(x + 1)} {n(y + 4)} {n(x - 2)} {n(y + 4)}C{n(x - 6)} {n(y)} {n(x - 6)} {n(y - 6)} {n(x - 5)} {n(y - 10)}Z', '#a8b4dc', stroke='#28305a', stroke_width=1.7)
    s.ell(x, y + 4, 9, 3.4, '#a8703c', stroke='#6b3a1c', stroke_width=1.4)
    s.tuft(*P(.1, 1.3))
    s.tuft(*P(1.3, .06))
    s.save('town/kit_camp_1.svg')


# ---- the eagle loft, 3 x 3: a post office with a nest on its roof
def eagle(s, x, y, k=1, m=1, letter=False, wings=False):
    """An eagle that sits and looks to the lower left."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k * m} {k})')
    B = ('#3a1c14', '#7a4424', '#b0703c', '#e0a868', '#ffe2b0')
    if wings:
        for q in (-1, 1):
            form(s, f'M{5 * q} -18C{18 * q} -34 {32 * q} -40 {42 * q} -38C{42 * q} -32 {40 * q} -28 {36 * q} -25C{37 * q} -20 {34 * q} -17 {29 * q} -15C{28 * q} -10 {22 * q} -8 {7 * q} -8Z', B, (-42, -40, 84, 34), 1.9, 2.4,
                 lambda: s.path(f'M{12 * q} -18L{36 * q} -26M{12 * q} -13L{29 * q} -16', stroke=B[1], stroke_width=1.8))
    s.path('M-5 0v4M4 0v4', stroke='#7d3c0a', stroke_width=4, stroke_linecap='round')
    s.path('M-5 0v4M4 0v4', stroke='#ffb71f', stroke_width=1.8, stroke_linecap='round')
    form(s, 'M-9 -24C-14 -14 -12 -2 -4 2C4 4 12 0 13 -10C14 -18 10 -24 6 -28Z', B, (-13, -28, 26, 31), 1.9, 2.4, lambda: s.path('M-7 -13q2.6 3 5 0M-3 -7q2.6 3 5 0M-8 -5q2.6 3 5 0', stroke=B[1], stroke_width=1.5, stroke_linecap='round'))
    form(s, 'M3 -22C13 -20 18 -6 13 8C8 4 0 -4 0 -12Z', B, (0, -22, 16, 30), 1.7, 2, lambda: s.path('M6 -14C10 -8 11 -2 12 4', stroke=B[1], stroke_width=1.6))
    form(s, 'M-11 -22C-15 -28 -14 -40 -3 -41C8 -42 12 -32 10 -22Q7 -17 4 -21Q1 -16 -2 -20Q-6 -16 -11 -22Z', ('#4c3a5c', '#b8b0d0', '#f4f0fa', '#ffffff', '#ffffff'), (-14, -41, 25, 24), 1.9, 2)
    s.path('M-12 -33C-20 -34 -22 -29 -20 -24C-17 -26 -14 -26 -10 -27Z', s.lin(-20, -34, -10, -24, (0, '#ffe06a'), (1, '#f09a1a')), stroke='#7d3c0a', stroke_width=1.7)
    s.ell(-5.4, -32, 2.2, 2.7, '#2a1030')
    s.ell(-6.2, -33, .9, 1, '#fff')
    s.path('M-10 -37L-2 -35.4', stroke='#4c3a5c', stroke_width=2, stroke_linecap='round')
    if letter:
        s.g(transform='translate(-19 -20) rotate(14)')
        herring(s, 0, 0, .62)
        s.end()
    s.end()


def herring(s, x, y, k=1):
    """The only letter that an eagle will carry."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    form(s, 'M-20 0C-14 -10 4 -11 13 -2L23 -9C21 -3 21 3 23 9L13 2C4 11 -14 10 -20 0Z', ('#1f3a6c', '#5c86c0', '#a4c8ec', '#e4f4ff', '#ffffff'), (-20, -10, 43, 20), 1.9, 2.2)
    s.path('M-9 -6Q-5 0 -9 6', stroke='#1f3a6c', stroke_width=1.6)
    s.ell(-14, -2, 1.6, 1.8, '#14203c')
    s.path('M-3 -4H6V4H-3Z', '#f0425a', stroke='#fff6ec', stroke_width=1.6)
    s.end()


def nest(s, x, y, k=1):
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    s.path('M-34 -8C-36 8 -18 15 0 15C18 15 36 8 34 -8Z', s.lin(-30, -8, 30, 12, (0, '#e0a860'), (.5, '#b0723a'), (1, '#6c3c22')), stroke='#42200f', stroke_width=2.2)
    s.ell(0, -8, 34, 12, '#6c3c22', stroke='#42200f', stroke_width=2)
    s.ell(0, -6, 27, 8.4, '#f4d084')
    r = random.Random(4)
    for c, w in (('#5c3018', 2), ('#f0c078', 1.8)):
        d = ''
        for _ in range(17):
            a = r.uniform(.1, .9)
            px, py = -34 + 68 * a, -4 + 15 * math.sin(math.pi * a) * r.uniform(.1, .95)
            d += f'M{n(px - 6)} {n(py + r.uniform(-3, 3))}L{n(px + 6)} {n(py + r.uniform(-3, 3))}'
        s.path(d, stroke=c, stroke_width=w, stroke_linecap='round')
    s.path('M-33 -4L-43 -9M31 -2L42 -6M-26 6L-36 10M27 7L36 13', stroke='#42200f', stroke_width=3, stroke_linecap='round')
    s.end()


def eagle_loft(level):
    top = (284, 330)[level - 1]
    s = Iso(-118, -top, 244, top + 36)
    x, y = P(1.5, 1.5)
    s.layer('shadow')
    s.shadow(.7, .7, 2.3, 2.3)
    s.layer('rock')
    form(s, f'M{n(x - 66)} {n(y + 4)}C{n(x - 72)} {n(y - 14)} {n(x - 52)} {n(y - 26)} {n(x - 38)} {n(y - 24)}H{n(x + 40)}C{n(x + 58)} {n(y - 26)} {n(x + 74)} {n(y - 10)} {n(x + 66)} {n(y + 6)}C{n(x + 54)} {n(y + 26)} {n(x + 26)} {n(y + 38)} {n(x)} {n(y + 38)}C{n(x - 26)} {n(y + 38)} {n(x - 56)} {n(y + 26)} {n(x - 66)} {n(y + 4)}Z', STONE, (x - 70, y - 26, 140, 64), 2.2, 3.4,
         lambda: s.path(f'M{n(x - 50)} {n(y + 12)}l14 -8l12 6M{n(x + 20)} {n(y + 28)}l10 -10l14 2M{n(x - 18)} {n(y + 32)}l6 -8', stroke=STONE[1], stroke_width=2.2, stroke_linecap='round'))
    mat = PL if level == 1 else MARBLE
    h, R, r2, e = (112, 150)[level - 1], 38, 30, .583
    s.layer('tower')
    side = s.lin(x - R, 0, x + R, 0, (0, mix(mat['L'][1], mat['L'][0], .5)), (.28, mat['L'][0]), (.6, mat['L'][1]), (1, mat['R'][1]))
    s.path(f'M{n(x - R)} {n(y)}L{n(x - r2)} {n(y - h)}H{n(x + r2)}L{n(x + R)} {n(y)}A{R} {n(R * e)} 0 0 1 {n(x - R)} {n(y)}Z', side, stroke=mat['line'], stroke_width=2)
    st = ''.join(f'M{n(x + a)} {n(y + b)}h{w}' for a, b, w in ((-30, -22, 9), (-24, -16, 7), (12, -10, 10), (20, -40, 8), (-28, -58, 8), (16, -66, 9), (-22, -88, 7), (4, 10, 9)))
    s.path(st, stroke=mix(mat['R'][1], mat['L'][1], .4), stroke_width=4.4, stroke_linecap='round', opacity=.6)
    for a, b, w, hh in ((-16, -h * .36, 10, 17), (13, -h * .58, 10, 17)) + (((-14, -h * .74, 10, 17),) if level > 1 else ()):
        s.window(x + a, y + b + 10, w, hh, 'L' if a < 0 else 'R', flowers=False)
    s.layer('door')
    s.g(transform=f'translate({n(x - 6)} {n(y + 22)})')
    s.door(0, 0, 19, 34, 'L', ROOF['blue'])
    s.path('M-14 0C-6 5 6 5 14 0L17 5C8 11 -8 11 -17 5Z', ST['L'][0], stroke=ST['line'], stroke_width=1.5)
    s.end()
    shield(s, x + 22, y - 16, lambda: herring(s, -.5, 0, .44), 11)
    # the sorting room: an open storey with pigeonholes, rather large ones
    s.layer('loft')
    z = y - h

    def deck(z, q, c=WOOD):
        s.path(f'M{n(x - q)} {n(z)}V{n(z + 7)}A{n(q)} {n(q * e)} 0 0 0 {n(x + q)} {n(z + 7)}V{n(z)}Z', s.lin(x - q, 0, x + q, 0, (0, c[4]), (.4, c[3]), (1, c[1])), stroke=c[0], stroke_width=2)
        s.ell(x, z, q, q * e, s.lin(x - q, z - 10, x + q, z + 12, (0, c[4]), (1, c[2])), stroke=c[0], stroke_width=1.8)
    s.path(f'M{n(x - r2)} {n(z + 12)}A{n(r2)} {n(r2 * e)} 0 0 0 {n(x + r2)} {n(z + 12)}L{n(x + r2)} {n(z + 26)}A{n(r2)} {n(r2 * e)} 0 0 1 {n(x - r2)} {n(z + 26)}Z', '#4a1f3a', opacity=.3)
    for a in (-.86, -.4, .1, .58, .94):
        px, py = x + r2 * a, z + 8 + r2 * e * math.sqrt(1 - a * a)
        s.path(f'M{n(px)} {n(py + 12)}L{n(px + a * 11)} {n(py - 2)}', stroke=WOOD[0], stroke_width=5.4, stroke_linecap='round')
        s.path(f'M{n(px)} {n(py + 12)}L{n(px + a * 11)} {n(py - 2)}', stroke=WOOD[3], stroke_width=2.6, stroke_linecap='round')
    deck(z, 46)
    cabin = 44
    wall = dict(L=(WOOD[4], WOOD[3]), R=(WOOD[2], WOOD[1]))
    s.path(f'M{n(x - 29)} {n(z)}V{n(z - cabin)}H{n(x + 29)}V{n(z)}A29 {n(29 * e)} 0 0 1 {n(x - 29)} {n(z)}Z', s.lin(x - 29, 0, x + 29, 0, (0, WOOD[4]), (.4, WOOD[3]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=2)
    for a, w in ((-.62, 7.5), (0, 9.5), (.62, 7.5)):
        px, py = x + 29 * a, z - 15 + 29 * e * math.sqrt(1 - a * a)
        s.ell(px, py, w, 10, '#3a1c28', stroke=WOOD[0], stroke_width=3.6)
        s.ell(px, py, w, 10, 'none', stroke='#ffd87a', stroke_width=1.6)
    if level > 1:
        s.g(clip_path=s.clip(f'M{n(x - 9)} {n(z - 10)}h18v22h-18z'))
        eagle(s, x + 4, z + 25, .78)
        s.end()
    else:
        s.path(f'M{n(x - 6)} {n(z + 8)}l9 -3l3 7l-9 3z', '#fff6e4', stroke='#6b3a1c', stroke_width=1.4)
    s.layer('roof')
    q, cone = 42, 46 if level == 1 else 54
    zz = z - cabin + 2

    def S(u, t):
        a, w = math.pi * (1 - u), (q * (1 - max(0, t) * .5) ** 1.5 if t >= 0 else q * (1 - t * .12))
        return x + w * math.cos(a), zz + 6 - t * (cone * .62) + e * w * math.sin(a)
    (s.thatch if level == 1 else s.shingles)(S, ROOF['straw' if level == 1 else 'blue'], *((2, 13) if level == 1 else (4, 11)), 5, 1)
    top = zz + 6 - cone * .62
    s.layer('nest')
    nest(s, x, top + 2, .84 if level == 1 else .92)
    if level == 1:
        eagle(s, x + 3, top - 4, 1, letter=True)
    else:
        eagle(s, x + 2, top - 4, 1.08, wings=True, letter=True)
        s.path(f'M{n(x + 16)} {n(top - 6)}a4.6 6 0 1 1 9 0z', '#f4f0fa', stroke='#6b5a8c', stroke_width=1.6)
    # a perch with tomorrow's letters hung up to dry
    s.layer('letters')
    a, b = P(2.72, .5), P(1.62, -.02)
    pole(s, a, (a[0], a[1] - 46), 3)
    pole(s, b, (b[0], b[1] - 46), 3)
    s.path(f'M{n(a[0])} {n(a[1] - 43)}Q{n((a[0] + b[0]) / 2)} {n((a[1] + b[1]) / 2 - 34)} {n(b[0])} {n(b[1] - 43)}', stroke='#fff0cc', stroke_width=2)
    for t, c in ((.22, 0), (.5, 1), (.78, 0)):
        px, py = b[0] + (a[0] - b[0]) * t, b[1] + (a[1] - b[1]) * t - 41 + 18 * t * (1 - t)
        s.g(transform=f'translate({n(px)} {n(py + 13)}) rotate(-84)')
        herring(s, 0, 0, .62)
        s.end()
    if level == 1:
        s.sack(*P(.2, 2.3), .9)
    else:
        s.layer('perch')
        a = P(.3, 2.5)
        pole(s, a, (a[0], a[1] - 44), 3.4)
        pole(s, (a[0] - 13, a[1] - 42), (a[0] + 13, a[1] - 42), 3)
        eagle(s, a[0], a[1] - 48, .8, -1)
        s.sack(*P(.12, 2.1), .9)
        s.bush(*P(2.5, .02), .6, '#ff7a9c')
    s.bush(*P(.16, .56), .6, '#ffd84a')
    s.tuft(*P(1.2, .06))
    s.save(f'town/eagle_loft_{level}.svg')


# ---- the bridge over the pond, 7 x 1: the architect shows the half that he is proud of. The other half holds, too


# ---- the waterfall, 3 x 3: it falls to the lower left, into the pond; the way in is behind it


# ---- the little dragon's stump with a wider front door, just in case
BARK = ('#3c1c14', '#6c3f28', '#a0673c', '#d2995c', '#f6d49a')
LEAF = ('#17502f', '#22704f', '#43a95a', '#93d968', '#e6ffc0')


def wide_door():
    s = Iso(-118, -214, 236, 230)
    s.layer('shadow')
    s.ell(14, -32, 100, 43, s.rad(14, -32, 100, (0, '#23204a', .42), (.7, '#23204a', .3), (1, '#23204a', 0), sy=.43))
    s.layer('stump')
    form(s, 'M-92 -26C-76 -32 -66 -46 -64 -66C-62 -92 -60 -110 -62 -130H60C58 -110 60 -90 64 -68C68 -48 80 -38 96 -32C86 -18 68 -18 56 -22C50 -8 32 -4 22 -12C8 -2 -14 -2 -24 -12C-36 -4 -54 -8 -60 -20C-70 -14 -86 -16 -92 -26Z', BARK, (-92, -130, 188, 126), 2.6, 4.6,
         lambda: s.path('M-54 -126C-52 -100 -56 -60 -72 -36M52 -126C50 -96 56 -60 74 -36M-44 -130C-42 -120 -44 -112 -46 -106M44 -128C46 -118 44 -110 46 -104', stroke=BARK[1], stroke_width=3.4, stroke_linecap='round'))
    s.layer('door')
    arch = 'M-50 -14V-62C-50 -96 -24 -110 0 -110C24 -110 50 -96 50 -62V-14C30 -2 -30 -2 -50 -14Z'
    s.path(arch, stroke=ST['line'], stroke_width=17)
    s.path(arch, stroke='#c9cbe0', stroke_width=12.6, stroke_dasharray='13 1.6')
    s.path(arch, stroke='#ffffff', stroke_width=2, stroke_dasharray='9 5.6', opacity=.6, transform='translate(-2 -3)')
    v = ROOF['violet']
    s.path(arch, s.lin(-40, -110, 40, -4, (0, v[3]), (.5, v[2]), (1, v[1])), stroke=v[0], stroke_width=2.4)
    s.g(clip_path=s.clip(arch))
    s.path('M-38 -120V0M-25 -120V0M-12 -120V0M12 -120V0M25 -120V0M38 -120V0', stroke=v[0], stroke_width=1.7, opacity=.7)
    s.path('M0 -120V4', stroke=v[0], stroke_width=4)
    for y in (-84, -30):
        s.path(f'M-52 {y}H-16M52 {y}H16', stroke='#6b2f0c', stroke_width=7.4, stroke_linecap='round')
        s.path(f'M-52 {y}H-16M52 {y}H16', stroke='#ffc53a', stroke_width=4, stroke_linecap='round')
    s.end()
    for m in (-1, 1):
        s.ell(8 * m, -54, 5.4, 6.6, 'none', stroke='#6b2f0c', stroke_width=5)
        s.ell(8 * m, -54, 5.4, 6.6, 'none', stroke='#ffd766', stroke_width=2.4)
        s.ell(8 * m, -61, 2.8, 2.8, '#ffe98a', stroke='#6b2f0c', stroke_width=1.5)
    # his own door is still there, in hers
    s.path('M14 -6V-26A10 10 0 0 1 34 -27V-9C28 -7 20 -6 14 -6Z', s.lin(14, -36, 34, -6, (0, '#74d8b4'), (.5, '#35a69c'), (1, '#1f7480')), stroke='#123f4c', stroke_width=2.4)
    s.path('M24 -36V-7', stroke='#123f4c', stroke_width=1.5)
    s.ell(30, -20, 1.8, 1.8, '#ffd84a', stroke='#5a2a0c', stroke_width=1)
    form(s, 'M-60 -8C-50 -18 50 -18 60 -8C50 8 -50 8 -60 -8Z', STONE, (-60, -16, 120, 20), 2, 2.4)
    s.path('M-36 -8C-28 -13 28 -13 36 -8C28 1 -28 1 -36 -8Z', '#f0425a', stroke='#6b0f2b', stroke_width=1.8)
    s.path('M-27 -8C-20 -10.6 20 -10.6 27 -8', stroke='#ffd766', stroke_width=1.8, stroke_linecap='round')
    s.layer('roof')
    foliage(s, ((-80, -136, 24), (80, -138, 25), (-58, -123, 21), (58, -123, 21), (-56, -160, 27), (56, -162, 27), (-28, -146, 24), (30, -146, 24), (0, -174, 27), (0, -150, 25)), LEAF[1:])
    s.layer('window')
    s.ell(0, -154, 25, 25, s.rad(0, -154, 25, (.4, '#ffe86b', .7), (1, '#ffe86b', 0)))
    s.ell(0, -154, 12.4, 13, s.rad(-4, -158, 18, (0, '#fffbd2'), (.6, '#ffd766'), (1, '#f0a02a')), stroke=BARK[0], stroke_width=5)
    s.path('M0 -167V-141M-12 -154H12', stroke=BARK[0], stroke_width=2.4)
    flowers(s, [(-40, -180), (-62, -160), (46, -180), (76, -150), (-84, -136)], '#ff9ab8', 3.6)
    s.layer('mushrooms')
    cap = ('#5c0f2b', '#a82444', '#e8485c', '#ff8c84', '#ffe0d0')
    for x, y, k in ((-82, -16, 1), (-68, -8, .7), (80, -16, .9)):
        s.g(transform=f'translate({x} {y}) scale({k})')
        form(s, 'M-5 0C-4 -8 -4 -12 -3 -16H4C4 -12 5 -8 6 0C3 3 -3 3 -5 0Z', ('#6b3a1c', '#dba868', '#f8e3b6', '#fffaf0', '#ffffff'), (-5, -16, 11, 18), 1.8, 2)
        form(s, 'M-15 -12C-15 -26 15 -26 16 -12C8 -8 -8 -8 -15 -12Z', cap, (-15, -24, 31, 16), 2, 2.4)
        s.dots([(-6, -17), (2, -20), (9, -15)], 2, '#fff6e4')
        s.end()
    s.layer('lantern')
    for m in (-1, 1):
        s.path(f'M{64 * m} -108C{80 * m} -108 {84 * m} -102 {84 * m} -94', stroke=BARK[0], stroke_width=4, stroke_linecap='round')
        s.ell(84 * m, -82, 20, 20, s.rad(84 * m, -82, 20, (.3, '#ffe86b', .75), (1, '#ffe86b', 0)))
        s.path(f'M{84 * m - 7} -90h14l-3 17h-8z', s.rad(84 * m, -82, 12, (0, '#fffbd2'), (1, '#f0a02a')), stroke='#6b2f0c', stroke_width=2)
        s.path(f'M{84 * m - 9} -90l9 -8l9 8z', '#3a3474', stroke='#140b30', stroke_width=1.8)
    s.tuft(88, -8, 1.2)
    s.tuft(-100, -12)
    s.save('town/root_house_2.svg')


# ---- small things
def small(name, w, top, foot=22, k=1):
    def run(f):
        s = Iso(-w / 2, -top, w, top + foot)
        s.layer(name)
        s.g(transform=f'scale({k})')
        f(s)
        s.end()
        s.save(f'town/{name}.svg')
    return run


def cairn(s):
    """Warm stones; the baker has noticed and left a loaf on top."""
    s.ell(4, 2, 27, 11, '#23204a', opacity=.28)
    s.ell(0, -8, 34, 20, s.rad(0, -8, 34, (0, '#ffb13d', .75), (1, '#ffb13d', 0), sy=.6))
    warm = ('#4a3050', '#8c6a84', '#c8a4a8', '#f0d8c8', '#fff6e4')
    stones = ((0, 4, 25, 15, 0), (3, -13, 20, 12.5, -4), (-2, -28, 15.5, 10.5, 5), (2, -41, 11.5, 8.5, -6))
    for i, (x, y, a, b, t) in enumerate(stones):
        d = turn(f'M{-a} 0C{-a - 1} {-b * .9} {-a * .5} {-b} {a * .1} {-b}C{a * .8} {-b} {a + 1} {-b * .5} {a} {b * .1}C{a * .9} {b * .7} {a * .4} {b * .6} 0 {b * .6}C{-a * .5} {b * .62} {-a * .9} {b * .6} {-a} 0Z', t, x, y)
        form(s, d, warm if i % 2 == 0 else STONE, (x - a, y - b, 2 * a, 1.6 * b), 2.2, 2.8)
        if i:
            s.path(f'M{n(x - a * .7)} {n(y + b * .66)}Q{n(x)} {n(y + b * .95)} {n(x + a * .7)} {n(y + b * .6)}', stroke='#ff9a3a', stroke_width=2.4, stroke_linecap='round')
            s.path(f'M{n(x - a * .5)} {n(y + b * .72)}Q{n(x)} {n(y + b * .9)} {n(x + a * .5)} {n(y + b * .68)}', stroke='#fff0a0', stroke_width=1.1, stroke_linecap='round')
    form(s, 'M-13 -50C-16 -62 -6 -66 3 -66C13 -66 20 -60 17 -50C10 -46 -6 -46 -13 -50Z', ('#6b2f0c', '#b8601c', '#eda04a', '#ffd690', '#fff4d0'), (-14, -66, 32, 18), 2, 2.6, lambda: s.path('M-5 -62q2 4 1 8M3 -64q2 4 1 8M11 -62q2 4 1 7', stroke='#fff0c4', stroke_width=2.4, stroke_linecap='round'))
    for x, k in ((-4, 0), (7, 5)):
        s.path(f'M{x} {-70 - k}q-5 -5 0 -9t0 -9', stroke='#ffffff', stroke_width=2.8, stroke_linecap='round', opacity=.8)
    s.tuft(-22, 9)
    s.tuft(24, 8, .9)
    flowers(s, [(-28, 6), (29, 4)], '#ff9ab8')


def great_sock(s):
    """The other sock: darned, and almost as tall as a house is wide."""
    s.ell(4, 2, 36, 11, '#23204a', opacity=.26)
    for x in (-40, 40):
        pole(s, (x, 4 if x < 0 else -2), (x, -112), 5)
        pole(s, (x - 6, -108), (x + 6, -118), 3.4)
    s.path('M-40 -108Q0 -98 40 -108', stroke='#6b3a1c', stroke_width=4.4)
    s.path('M-40 -108Q0 -98 40 -108', stroke='#fff0cc', stroke_width=2.2)
    d = 'M-18 -102C-8 -99 8 -99 20 -102C22 -84 20 -66 20 -52C20 -40 22 -32 16 -22C8 -8 -14 -2 -28 -6C-40 -10 -38 -28 -28 -32C-18 -36 -16 -42 -16 -54C-16 -70 -19 -86 -18 -102Z'

    def knit():
        s.path('M-24 -80Q2 -74 26 -80M-22 -60Q2 -54 26 -60M-22 -42Q4 -34 26 -38M-12 -26Q0 -22 4 2M-24 -34Q-16 -26 -16 0', stroke=YARN2, stroke_width=8)
        s.path('M22 -44C10 -40 4 -28 10 -14L26 -10V-44Z', '#ffca3c', stroke='#b8641c', stroke_width=1.6)
        s.path('M-44 -34C-28 -32 -24 -16 -32 0L-48 -2Z', '#ffca3c', stroke='#b8641c', stroke_width=1.6)
        s.path(''.join(f'M{x} {y}l2.6 3l2.6 -3' for y in range(-96, -8, 9) for x in range(-34, 24, 8)), stroke='#6b0f2b', stroke_width=1, opacity=.28)
    form(s, d, YARN, (-38, -102, 60, 98), 2.4, 4, knit)
    form(s, 'M-21 -108C-8 -104 8 -104 23 -108L23 -92C8 -88 -8 -88 -21 -92Z', ('#6b0f2b', '#d8a488', '#fff0d8', '#ffffff', '#ffffff'), (-21, -108, 44, 20), 2, 2.4, lambda: s.path(''.join(f'M{x} -108v18' for x in range(-16, 24, 6)), stroke='#d8a488', stroke_width=1.6))
    s.path('M-9 -72L7 -75L9 -60L-7 -57Z', '#4ab8a8', stroke='#123f4c', stroke_width=1.9)
    s.path('M-13 -68l6 -1M-11 -62l6 -1M4 -71l7 -1M6 -64l6 -1M-4 -78l1 7M3 -79l1 7M-3 -61l1 7M4 -62l1 7', stroke='#fff6e4', stroke_width=1.8, stroke_linecap='round')
    for x in (-15, 16):
        s.path(f'M{x - 3} -114h6v15h-6z', WOOD[4], stroke=WOOD[0], stroke_width=1.6)
    s.path('M16 -8C26 -2 30 2 24 8C18 12 10 8 14 4', stroke='#ee5a5e', stroke_width=2, stroke_linecap='round')


def great_pillow(s):
    """For the whole street to sit on, on tiptoe. One of the sheep has understood."""
    s.ell(4, 5, 38, 14, '#23204a', opacity=.3)
    P_ = ('#331c56', '#6a48a8', '#a47ae0', '#d8bcff', '#fbf0ff')
    d = 'M-38 -2C-34 -12 -36 -20 -32 -24C-18 -30 14 -34 30 -28C36 -24 34 -14 40 -4C42 2 38 8 32 8C14 16 -14 18 -30 10C-38 10 -42 4 -38 -2Z'

    def quilt():
        s.path('M-32 -24C-14 -12 20 6 32 8M30 -28C16 -14 -14 4 -30 10M-6 -32C8 -22 30 -12 40 -8M-36 -10C-20 -2 -6 8 4 16', stroke=P_[1], stroke_width=2)
        s.path(''.join(turn(roundpoly(star(4.6, 2.2, -90), 1), 0, x, y) for x, y in ((-20, -8), (-4, 7), (20, -16), (26, -1), (-2, -22))), '#ffe27a', stroke='#7d3c0a', stroke_width=1.2)
    form(s, d, P_, (-40, -32, 82, 48), 2.4, 4, quilt)
    s.path(d, stroke='#ffc53a', stroke_width=2, stroke_dasharray='4 3.4', stroke_linecap='round')
    for x, y, a in ((-38, 6, 30), (38, 5, -30), (32, -27, 200), (-33, -24, 150)):
        s.path(turn('M-2 0L-4 9H4L2 0Z', a, x, y), '#ffc53a', stroke='#7d3c0a', stroke_width=1.6)
        s.ell(x, y, 2.8, 2.8, '#ffe27a', stroke='#7d3c0a', stroke_width=1.5)
    s.ell(2, -15, 21, 8, '#5b3a94', opacity=.5)
    sheep(s, 2, -13, 1.5, 1, True)
    s.path('M-23 -30C-23 -41 -12 -46 -4 -39C4 -38 9 -31 13 -25C5 -26 -1 -30 -6 -32C-12 -34 -18 -33 -23 -30Z', s.lin(-20, -44, 14, -24, (0, '#9fdcff'), (.5, '#4a94f0'), (1, '#2458b8')), stroke='#14306f', stroke_width=1.8)
    s.path('M-14 -43L-14 -32M-4 -40L-3 -31', stroke='#fff6ec', stroke_width=2.6)
    s.ell(14, -24, 3.4, 3.4, '#ffe27a', stroke='#7d3c0a', stroke_width=1.5)


# ---- her grandson, small enough to stand before one eye; drawn at twice the size of the town's people


if __name__ == '__main__':
    for awake in (0, 1):
        dragon_hill(awake)
    dragon_hill(False, hidden=True)
    opening_eye()
    closing_eyes()
    snore()
    camp()
    for level in (1, 2):
        eagle_loft(level)
    wide_door()
    small('cairn', 66, 82, 18, .82)(cairn)
    small('great_sock', 108, 126)(great_sock)
    small('great_pillow', 96, 56)(great_pillow)
