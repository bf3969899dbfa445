"""A greenhouse under a glass bell, a honey house of plaited straw, the walkers' grove with knees, and what polite thieves leave behind."""
from town_main import *
from wardrobe import CLOTH

HONEY = ('#7a3408', '#d0700c', '#ffac1e', '#ffd860', '#fffbd2')
STRAW = ('#6a3d12', '#b5741f', '#e4a83c', '#fad674', '#fff3b8')
SALAD = ('#1c5a2c', '#349a3c', '#84d84a', '#d6f67c', '#fbffd0')
BARK = ('#3c1c14', '#744428', '#a86c3c', '#d8a060', '#f6d49a')
TIN = ('#123f4c', '#1f7480', '#35a69c', '#84e0c0', '#e4fff0')
GLASS = '#1d5a60'
E_ = .583  # how flat a circle lies on the ground


def rod(s, d, ramp=WOOD, w=4):
    """A pole, bar, branch or string in its own dark line."""
    s.path(d, stroke=ramp[0], stroke_width=w + 2.6, stroke_linecap='round')
    s.path(d, stroke=ramp[2], stroke_width=w, stroke_linecap='round')
    if w > 2.4:
        s.path(d, stroke=ramp[4], stroke_width=w * .3, stroke_linecap='round', transform='translate(-.6 -.6)', opacity=.8)


def disc(s, x, y, q, z0, z1, ramp, lw=1.8, top=True, bulge=0):
    """Round slab on the ground at x, y: q = radius in px, from height z0 to z1; bulge rounds its side."""
    L, D, B, H, G = ramp
    side = lambda m: f'C{n(x + m * (q + bulge))} {n(y - z0 - (z1 - z0) * .2)} {n(x + m * (q + bulge))} {n(y - z0 - (z1 - z0) * .8)} {n(x + m * q)} {n(y - z1)}'
    s.path(f'M{n(x - q)} {n(y - z0)}{side(-1)}A{n(q)} {n(q * E_)} 0 0 1 {n(x + q)} {n(y - z1)}C{n(x + q + bulge)} {n(y - z0 - (z1 - z0) * .8)} {n(x + q + bulge)} {n(y - z0 - (z1 - z0) * .2)} {n(x + q)} {n(y - z0)}A{n(q)} {n(q * E_)} 0 0 1 {n(x - q)} {n(y - z0)}Z',
           s.lin(x - q, 0, x + q, 0, (0, B), (.24, H), (.58, B), (1, D)), stroke=L, stroke_width=lw)
    if top:
        s.ell(x, y - z1, q, q * E_, s.lin(x - q, y - z1 - q * E_, x + q, y - z1 + q * E_, (0, G), (1, B)), stroke=L, stroke_width=lw)


# ---- what grows here
def leaf(x, y, a, length, w, seed=0, frill=.09, N=15):
    """Outline of a crisp salad leaf that grows from x, y towards a degrees."""
    r = random.Random(seed)
    c, si = math.cos(math.radians(a)), math.sin(math.radians(a))
    pts = []
    for i in range(N + 1):
        t = math.radians(-158 + 316 * i / N)
        k = 1 + (frill if i % 2 else -frill) + r.uniform(-.025, .025)
        u, v = length * (.53 + .5 * math.cos(t) * k), w * math.sin(t) * k
        pts.append((x + u * c - v * si, y + u * si + v * c))
    m = lambda p, q: ((p[0] + q[0]) / 2, (p[1] + q[1]) / 2)
    d = f'M{n(x)} {n(y)}L{pt(m(pts[0], pts[1]))}'
    for i in range(1, N):
        d += f'Q{pt(pts[i])} {pt(m(pts[i], pts[i + 1]))}'
    return d + 'Z'


def lettuce(s, x, y, k=1., lw=1.8):
    """A head of lettuce, 62 wide and 50 high, sitting on x, y."""
    L, D, B, H, G = SALAD

    def grow(a, length, w, seed, tone, dx=0, dy=0):
        a0 = math.radians(a)
        d = leaf(dx, dy, a, length, w, seed)
        q = {'back': ((0, B), (.5, mix(B, D, .55)), (1, D)), 'side': ((0, H), (.45, B), (1, mix(D, B, .25))), 'front': ((0, G), (.4, H), (.8, B), (1, mix(B, D, .5)))}[tone]
        s.path(d, s.rad(dx + length * .3 * math.cos(a0) - 4, dy + length * .3 * math.sin(a0) - 4, length * .9, *q), stroke=L, stroke_width=lw)
        tip = lambda t, o=0: (dx + length * t * math.cos(a0) - o * math.sin(a0), dy + length * t * math.sin(a0) + o * math.cos(a0))
        v = f'M{pt(tip(.12))}L{pt(tip(.8))}' + ''.join(f'M{pt(tip(t))}L{pt(tip(t + .2, o * w))}' for t, o in ((.3, .5), (.3, -.5), (.52, .45), (.52, -.45)))
        s.path(v, stroke=G if tone != 'back' else H, stroke_width=1.5, stroke_linecap='round', opacity=.8 if tone != 'back' else .5)

    def draw():
        for a, q, w, i in ((-122, 46, 17, 1), (-58, 46, 17, 2), (-90, 50, 19, 3)):
            grow(a, q, w, i, 'back', 0, -5)
        for a, q, w, i in ((-164, 36, 14, 4), (-16, 36, 14, 5), (-142, 40, 15, 6), (-38, 40, 15, 7)):
            grow(a, q, w, i, 'side', 0, -5)
        thing(s, 'M0 -41C14 -42 21 -30 19 -18C17 -6 8 -1 0 -1C-8 -1 -17 -6 -19 -18C-21 -30 -14 -42 0 -41Z', (L, B, H, '#f4ffb8', '#ffffff'), (-19, -40, 38, 40), lw / 2, 2)
        grow(-112, 33, 14, 8, 'front', -5, 1)
        grow(-62, 30, 14, 9, 'front', 7, 1)
        grow(-174, 28, 9, 10, 'front', -1, 0)
        grow(-6, 28, 9, 11, 'front', 1, 0)
    s.part(('lettuce', lw), draw, x, y, k)


def tomato(s, x, y, r=5):
    s.ell(x, y, r, r * .92, s.rad(x - r * .3, y - r * .4, r * 1.4, (0, '#ffb08a'), (.35, '#f43e44'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=1.3)
    s.path(f'M{n(x - r * .5)} {n(y - r * .8)}l{n(r * .5)} {n(r * .35)}l{n(r * .5)} {n(-r * .35)}', stroke='#178046', stroke_width=1.7, stroke_linecap='round')


def vine(s, x, y, h, seed=1):
    """Tomatoes up a stick."""
    r = random.Random(seed)
    rod(s, f'M{n(x)} {n(y)}V{n(y - h)}', WOOD, 2)
    for i in range(int(h / 11)):
        m = 1 if i % 2 else -1
        s.path(leaf(x, y - 5 - i * 11, -90 + 58 * m, 17, 6.6, i + seed, .1, 9), s.lin(x - 12, 0, x + 12, 0, (0, '#8fdc58'), (1, '#2f9a48')), stroke='#17502f', stroke_width=1.2)
    for i in range(int(h / 20)):
        tomato(s, x + (7, -6, 6, -7)[i % 4] + r.uniform(-1, 1), y - 10 - i * 19, 5)


def sunflower(s, x, y, r=17, face=True):
    """It's awake. Most flowers are."""
    for a0, k, c in ((0, 1.06, '#f0920c'), (11, 1, '#ffca2e')):
        s.path(''.join(turn(f'M0 0C{n(-r * .3)} {n(-r * .6)} {n(-r * .24)} {n(-r * .94)} 0 {n(-r * 1.1)}C{n(r * .24)} {n(-r * .94)} {n(r * .3)} {n(-r * .6)} 0 0Z', i * 27.7 + a0, x, y, k) for i in range(13)), c, stroke='#7d3c0a', stroke_width=1.3)
    s.ell(x, y, r * .62, r * .6, s.rad(x - r * .2, y - r * .25, r * .9, (0, '#c8803c'), (.6, '#8a4a20'), (1, '#5c2c14')), stroke='#4a1f0c', stroke_width=1.4)
    if face:
        k = r / 17
        s.dots([(x - 3.8 * k, y - 1.6 * k), (x + 3.8 * k, y - 1.6 * k)], 1.6 * k, '#1d0c14')
        s.dots([(x - 4.3 * k, y - 2.2 * k), (x + 3.3 * k, y - 2.2 * k)], .6 * k, '#ffffff')
        s.path(f'M{n(x - 3.6 * k)} {n(y + 2.8 * k)}Q{n(x)} {n(y + 6.6 * k)} {n(x + 3.6 * k)} {n(y + 2.8 * k)}', stroke='#ffe0a0', stroke_width=1.6 * k, stroke_linecap='round')


def watering_can(s, x, y, k=1.):
    def draw():
        s.ell(3, 0, 17, 6, '#23204a', opacity=.28)
        rod(s, 'M9 -18C22 -24 22 -4 10 -5', TIN, 3)
        rod(s, 'M-10 -7L-24 -20', TIN, 3.6)
        s.path('M-30 -19L-20 -27L-18 -22L-26 -15Z', TIN[3], stroke=TIN[0], stroke_width=1.7)
        thing(s, 'M-11 -20H11L13 -1C6 4 -6 4 -13 -1Z', TIN, (-13, -20, 26, 22), 1.1, 2.4)
        s.ell(0, -20, 11, 4, '#1a5560', stroke=TIN[0], stroke_width=1.6)
        rod(s, 'M-9 -21C-8 -33 8 -33 9 -21', TIN, 2.4)
        s.path('M-12.6 -8H12.8', stroke='#ffd84a', stroke_width=2)
    s.part('can', draw, x, y, k)


def bee(s, x, y, k=1., flip=1, line='#3c1c10', flap=0):
    """Small, round and pleased with herself."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k * flip} {k})')
    for a, o in ((-12 - flap, .95), (22 + flap, .8)):
        s.ell(2.5, -9, 4, 7.4, '#e6f8ff', fill_opacity=o, stroke='#5a86b8', stroke_width=1.1, transform=f'rotate({a} 1 -3)')
    s.path('M9 1L14 2.4L9.6 4Z', line)
    d = 'M-9 0C-9 -7 -3 -7.6 2 -7C9 -6.4 12 -2 11 2C10 7 4 7.4 -1 7C-7 6.6 -9 4 -9 0Z'
    s.path(d, s.rad(-3, -4, 16, (0, '#fff0a0'), (.45, '#ffc22e'), (1, '#e0800c')), stroke=line, stroke_width=3.2, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path('M2.4 -9Q4.4 0 1.6 9M7.4 -8Q9.4 0 6.6 8', stroke='#4a2414', stroke_width=2.8)
    s.end()
    s.dots([(-5.6, -1.2), (-1.6, -1.4)], 1.1, '#1d0c14')
    s.path('M-5.4 2Q-3.8 3.8 -2 1.8', stroke='#8a3410', stroke_width=1.1, stroke_linecap='round')
    s.path('M-5 -6.4Q-7 -10 -9 -9.6M-2 -6.6Q-2.6 -10.4 -4.4 -11', stroke=line, stroke_width=1.1, stroke_linecap='round')
    s.end()


# ---- the greenhouse, 3 x 3: a glass bell over a salad that has grown a little; level 2 has more bells, and a flower that wears the knob
def bell_width(R_, h, z):
    t = min(1, max(0, z / h))
    return R_ * (1 - t ** 2.7) ** .5 * (1 + .05 * math.exp(-t * 9))


def bell(s, x, y, R_, h, frame, inside, panes=(.36, .7), ribs=(18, 54, 90, 126, 162), knob=True, lw=2.3):
    """Glass bell with its foot at x, y; inside() paints what grows in it."""
    at = lambda a, z: (x + bell_width(R_, h, z) * math.cos(math.radians(a)), y - z + E_ * bell_width(R_, h, z) * math.sin(math.radians(a)))
    # outline: the rim of all the rings
    def edge(z):
        w = bell_width(R_, h, z)
        e = .5
        dw = (bell_width(R_, h, min(h, z + e)) - bell_width(R_, h, max(0, z - e))) / (min(h, z + e) - max(0, z - e))
        si = max(-1, min(1, dw * E_))          # where the glass turns away from the eye
        return w * math.sqrt(1 - si * si), y - z + E_ * w * si
    zs = [h * (1 - (1 - i / 22) ** 2) for i in range(23)]
    half = [edge(z) for z in zs if bell_width(R_, h, z) > .5]
    up = [(x - w, v) for w, v in half]
    down = [(x + w, v) for w, v in reversed(half)]
    d = 'M' + 'L'.join(pt(p) for p in up + down) + f'A{n(R_ * 1.05)} {n(R_ * E_ * 1.05)} 0 1 1 {pt(up[0])}Z'
    top = min(v for _, v in half)
    s.path(d, s.lin(x - R_ * .7, top, x + R_ * .7, y, (0, '#f2fff4'), (.45, '#b8f0d8'), (1, '#5cb8a8')), stroke=GLASS, stroke_width=lw * 2, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path(''.join('M' + 'L'.join(pt(at(a, h * i / 8)) for i in range(9)) for a in (216, 252, 288, 324)), stroke='#7cc8b8', stroke_width=2)
    inside()
    # the glass before it
    s.path(d, s.lin(x - R_, 0, x + R_, 0, (0, '#ffffff', .36), (.3, '#e8fff8', .1), (.62, '#7fd8d0', .1), (1, '#1f7480', .46)))
    for a, b, z0, z1, o in ((128, 160, .4, .68, .62), (128, 160, .08, .33, .34), (92, 124, .74, .9, .5), (56, 88, .08, .33, .16)):
        q = [at(a, h * z0), at(b, h * z0), at(b, h * z1), at(a + (b - a) * .25, h * z1)]
        s.path(poly(*q), '#ffffff', fill_opacity=o, stroke='#ffffff', stroke_width=2, stroke_opacity=o)
    s.end()
    bars = ''.join('M' + 'L'.join(pt(at(a, h * i / 12)) for i in range(13)) for a in ribs)
    for t in panes:     # as far round as the eye can see
        o = math.degrees(math.asin(min(1, E_ * (bell_width(R_, h, h * t - 1) - bell_width(R_, h, h * t + 1)) / 2)))
        bars += 'M' + 'L'.join(pt(at(-o + (180 + 2 * o) * i / 14, h * t)) for i in range(15))
    s.path(bars, stroke=frame[0], stroke_width=4.4 if R_ > 40 else 3.4, stroke_linecap='round')
    s.path(bars, stroke=frame[3], stroke_width=2 if R_ > 40 else 1.4, stroke_linecap='round')
    if knob:
        k = max(.6, R_ / 66)
        ky = top + 2
        s.path(f'M{n(x - 13 * k)} {n(ky + 5 * k)}C{n(x - 8 * k)} {n(ky - 4 * k)} {n(x + 8 * k)} {n(ky - 4 * k)} {n(x + 13 * k)} {n(ky + 5 * k)}C{n(x + 7 * k)} {n(ky + 9 * k)} {n(x - 7 * k)} {n(ky + 9 * k)} {n(x - 13 * k)} {n(ky + 5 * k)}Z', s.lin(x - 12, 0, x + 12, 0, *GOLD), stroke='#6b2f0c', stroke_width=1.8)
        glass_knob(s, x, ky - 9 * k, 10 * k)
    return top


def glass_knob(s, x, y, r):
    s.ell(x, y, r, r, s.rad(x - r * .3, y - r * .4, r * 1.5, (0, '#ffffff'), (.4, '#b4f4e0'), (1, '#2f9c98')), stroke=GLASS, stroke_width=2)
    s.path(f'M{n(x - r * .6)} {n(y - r * .05)}A{n(r * .62)} {n(r * .62)} 0 0 1 {n(x - r * .1)} {n(y - r * .62)}', stroke='#ffffff', stroke_width=r * .24, stroke_linecap='round')


BRICKS = ('#5c1a26', '#b4554c', '#dc7c5c', '#ffb088', '#ffdcb8')
IRON = ('#2a6460', '#8cc8b8', '#d8f4e8', '#ffffff', '#ffffff')
GILT = ('#7d3c0a', '#d88a14', '#ffc22e', '#fff0a0', '#fffbd2')


def brick_ring(s, x, y, q, h, frame, seed=1):
    disc(s, x, y, q, 0, h, BRICKS, top=False)
    d = ''
    for i, z in enumerate(range(6, int(h) - 1, 6)):
        d += f'M{n(x - q)} {n(y - z)}A{n(q)} {n(q * E_)} 0 0 0 {n(x + q)} {n(y - z)}'
        for a in range(8 + i % 2 * 9, 180, 18):
            u, v = x + q * math.cos(math.radians(a)), y + q * E_ * math.sin(math.radians(a))
            d += f'M{n(u)} {n(v - z)}v6'
    s.path(d, stroke=BRICKS[0], stroke_width=1, opacity=.55)
    disc(s, x, y, q + 3, h, h + 5, frame)


def greenhouse(level):
    grand = level == 2
    s = Iso(-122, -(208 if grand else 192), 250, 244 if grand else 228)
    x, y = P(1.5, 1.5)
    frame = GILT if grand else IRON
    R_, foot, h = (61, 18, 72) if grand else (65, 18, 82)  # low: the honey house stands behind it
    s.layer('shadow')
    round_shadow(s, x, y, R_ + 3)
    if grand:
        for cx, cy in ((2.62, .62), (.62, 2.62)):
            round_shadow(s, *P(cx, cy), 25)
        s.layer('bell2')
        small_bell(s, *P(.62, 2.62), frame, 'tomato')
    s.layer('foot')
    brick_ring(s, x, y, R_ + 1, foot, frame)
    s.layer('bell')
    Y = y - foot - 5

    def inside():
        s.ell(x, Y, R_ * .98, R_ * E_ * .98, s.lin(0, Y - 30, 0, Y + 30, (0, '#6c4428'), (1, '#3c2418')))
        vine(s, x - 40, Y - 2, 50, 1)
        vine(s, x + 40, Y - 2, 54, 4)
        if grand:
            rod(s, f'M{x + 2} {Y - 10}C{x - 4} {Y - 36} {x + 6} {Y - 60} {x} {Y - 92}', ('#17502f', '#2f9a48', '#5cbb45', '#a6ec58', '#e6ffc0'), 6)
            for a, b, m in ((x + 2, Y - 46, 1), (x - 2, Y - 54, -1)):
                s.path(leaf(a, b, -90 + 62 * m, 32, 10, 3, .04), s.lin(x - 30, 0, x + 30, 0, (0, '#a6ec58'), (1, '#2f9a48')), stroke='#17502f', stroke_width=1.6)
        else:
            sunflower(s, x + 3, Y - 62, 12)
            rod(s, f'M{x + 3} {Y - 50}V{Y - 30}', ('#17502f', '#2f9a48', '#5cbb45', '#a6ec58', '#e6ffc0'), 3)
        lettuce(s, x, Y + 22, 1.2)
    top = bell(s, x, Y, R_ - 1, h, frame, inside, knob=not grand)
    s.layer('door')
    px, py = x - (R_ + 3) * .707, y + (R_ + 3) * .707 * E_
    s.path(poly((px - 15, py - 8), (px + 15, py + 9), (px + 4, py + 16), (px - 26, py - 1)), ST['L'][0], stroke=ST['line'], stroke_width=1.5)
    s.g(transform=f'matrix(1 .583 0 1 {n(px)} {n(py)})')
    s.path('M-15 0V-44H15V0Z', s.lin(-15, -40, 15, 0, (0, '#e8fff4'), (1, '#8fd0bc')), stroke=frame[0], stroke_width=2)
    s.door(0, 0, 20, 40, 'L', ROOF['red'] if grand else ROOF['teal'])
    hood = 'M-24 -35C-17 -39 -6 -50 0 -64C6 -50 17 -39 24 -35C20 -32 16 -36 12 -35C8 -39 4 -37 0 -40C-4 -37 -8 -39 -12 -35C-16 -36 -20 -32 -24 -35Z'
    s.path(hood, s.lin(-20, -60, 20, -36, (0, SALAD[3]), (.5, SALAD[2]), (1, SALAD[1])), stroke=SALAD[0], stroke_width=2)
    s.path('M0 -60V-43M0 -50L-12 -40M0 -50L12 -40', stroke=SALAD[4], stroke_width=1.4, stroke_linecap='round', opacity=.8)
    s.end()
    if grand:
        s.layer('flower')
        # the glass lid has become a hat
        s.path(f'M{x - 19} {n(top + 7)}C{x - 12} {n(top - 1)} {x + 12} {n(top - 1)} {x + 19} {n(top + 7)}C{x + 10} {n(top + 14)} {x - 10} {n(top + 14)} {x - 19} {n(top + 7)}Z', s.lin(x - 18, 0, x + 18, 0, *GOLD), stroke='#6b2f0c', stroke_width=2)
        s.ell(x, top + 5.6, 12, 4, '#2c5a38', stroke='#6b2f0c', stroke_width=1.4)
        rod(s, f'M{x} {n(top + 6)}C{x - 3} {n(top - 4)} {x + 2} {n(top - 8)} {x - 1} {n(top - 17)}', ('#17502f', '#2f9a48', '#5cbb45', '#a6ec58', '#e6ffc0'), 6)
        for m in (-1, 1):
            s.path(leaf(x, top - 2, -90 + 66 * m, 24, 7.6, 5, .04), s.lin(x - 24, 0, x + 24, 0, (0, '#c0f26c'), (1, '#2f9a48')), stroke='#17502f', stroke_width=1.7)
        sunflower(s, x - 1, top - 28, 17)
        s.g(transform=f'translate({n(x + 4)} {n(top - 43)}) rotate(14) scale(.66)')
        s.path('M-17 3C-15 -14 15 -14 17 3C9 8 -9 8 -17 3Z', s.lin(-17, -8, 17, 4, (0, '#ffffff'), (.5, '#b4f4e0'), (1, '#3fa8a0')), stroke=GLASS, stroke_width=2.2)
        s.path('M-18 3C-9 8.6 9 8.6 18 3', stroke='#6b2f0c', stroke_width=5, stroke_linecap='round')
        s.path('M-18 2.6C-9 8.2 9 8.2 18 2.6', stroke='#ffd04a', stroke_width=2.6, stroke_linecap='round')
        glass_knob(s, 0, -15, 6)
        s.end()
        s.layer('bell3')
        small_bell(s, *P(2.62, .62), frame, 'pumpkin')
    s.layer('yard')
    watering_can(s, *P(1.9, .14), .95)
    for a, b in ((26, 7), (-15, 14), (6, 19)):
        lettuce(s, a, b, .46, 2.8)
    if not grand:
        s.basket(*P(2.5, .3), 1)
        s.bush(*P(.12, 2.6), .8, '#ffd84a')
    s.tuft(*P(1.1, .1), .9)
    s.save(f'town/greenhouse_{level}.svg')


def small_bell(s, x, y, frame, what):
    brick_ring(s, x, y, 24, 9, frame)

    def inside():
        s.ell(x, y - 14, 22, 13, '#5c3820')
        if what == 'tomato':
            vine(s, x - 1, y - 10, 44, 2)
        else:
            for a, b, r in ((-8, -14, 9), (8, -15, 8), (0, -8, 11)):
                s.ell(x + a, y + b - 3, r, r * .8, s.rad(x + a - 3, y + b - 7, r * 1.5, (0, '#ffd87c'), (.45, '#ff8f1f'), (1, '#c04c0c')), stroke='#7a2c0a', stroke_width=1.5)
                s.path(f'M{x + a} {n(y + b - 3 - r * .7)}v{n(r * 1.3)}', stroke='#c04c0c', stroke_width=1.2)
                s.path(f'M{x + a} {n(y + b - 3 - r * .7)}q0 -4 3 -5', stroke='#17502f', stroke_width=2.6, stroke_linecap='round')
    bell(s, x, y - 14, 23, 48, frame, inside, (.5,), (30, 90, 150), lw=1.9)


# ---- the honey house, 3 x 3: a beehive for people; level 2 has rooms for guests and the great honey spoon
def skep(s, x, y, R_, rows, step, shape):
    """A dome of plaited straw; shape(t) = width from 1 to 0. Returns the place of its tip."""
    z = 0
    for i in range(rows):
        w = R_ * shape(i / rows)
        disc(s, x, y, w, z, z + step, STRAW, 2, False, 5)
        s.path(f'M{n(x - w)} {n(y - z - 1)}A{n(w)} {n(w * E_)} 0 0 0 {n(x + w)} {n(y - z - 1)}', stroke='#7c4410', stroke_width=3.4, opacity=.3)
        N = max(5, int(w / 4.4))
        s.path(f'M{n(x - w * .93)} {n(y - z - step * .62 + w * E_ * .3)}A{n(w)} {n(w * E_)} 0 0 0 {n(x - w * .2)} {n(y - z - step * .66 + w * E_ * .97)}', stroke='#fffbe0', stroke_width=2, stroke_linecap='round', opacity=.6)
        d = ''
        for j in range(N):
            a = math.pi * (j + .5 + i % 2 * .5) / (N + .5)
            px, py = x + (w + 2.4) * math.cos(a), y + w * E_ * math.sin(a) - z
            d += f'M{n(px + 1.6)} {n(py - 2.4)}L{n(px - 2)} {n(py - step + 2.4)}'
        s.path(d, stroke='#a2641c', stroke_width=1.8, stroke_linecap='round')
        z += step * .96
    return x, y - z


def hexes(x, y, r):
    return roundpoly([(x + r * math.cos(math.radians(60 * i + 30)), y + r * math.sin(math.radians(60 * i + 30))) for i in range(6)], 1.4)


def comb_window(s, x, y, r, skew=0):
    """A window of one cell, as bees like it."""
    s.g(transform=f'matrix(1 {skew} 0 1 {n(x)} {n(y)})')
    s.path(hexes(0, 0, r + 3), WOOD[2], stroke=WOOD[0], stroke_width=2)
    s.path(hexes(0, 0, r), s.lin(-r * .4, -r, r * .4, r, (0, '#fffbd2'), (.4, '#ffd76a'), (1, '#f4803a')), stroke=WOOD[0], stroke_width=1.4)
    s.path(f'M0 {n(-r)}V{n(r)}M{n(-r * .87)} 0H{n(r * .87)}', stroke='#fff0c8', stroke_width=1.7)
    s.end()


def honey_cap(s, x, y, w, h, runs):
    """Honey that has run over the top of a dome whose tip is x, y."""
    N = len(runs)
    L, D, B, H, G = HONEY
    pts = [(x - w + 2 * w * i / (N - 1), y + h * .62 + E_ * w * .5 * math.sin(math.pi * i / (N - 1))) for i in range(N)]
    d = f'M{pt(pts[0])}C{n(x - w * .98)} {n(y + h * .1)} {n(x - w * .5)} {n(y - h * .1)} {n(x)} {n(y - h * .1)}C{n(x + w * .5)} {n(y - h * .1)} {n(x + w * .98)} {n(y + h * .1)} {pt(pts[-1])}'
    for i in range(N - 1, 0, -1):
        (a, b), (c, e) = pts[i], pts[i - 1]
        m, l = (a + c) / 2, runs[i]
        k = (a - c) * .42
        d += f'C{n(a)} {n(b + 4)} {n(m + k)} {n((b + e) / 2 + 2)} {n(m + k)} {n((b + e) / 2 + l - k)}A{n(k)} {n(k)} 0 0 1 {n(m - k)} {n((b + e) / 2 + l - k)}C{n(m - k)} {n((b + e) / 2 + 2)} {n(c)} {n(e + 4)} {pt((c, e))}'
    d += 'Z'
    s.path(d, '#5a2408', opacity=.3, transform='translate(1 3.4)')
    s.path(d, s.lin(x - w, y, x + w * .9, y + h * 1.6, (0, '#fff0a0'), (.3, H), (.62, B), (1, D)), stroke=L, stroke_width=2.2)
    s.path(f'M{n(x - w * .78)} {n(y + h * .5)}C{n(x - w * .7)} {n(y + h * .22)} {n(x - w * .44)} {n(y + h * .06)} {n(x - w * .16)} {n(y + h * .03)}', stroke='#ffffff', stroke_width=3.4, stroke_linecap='round', opacity=.95)
    for i in range(1, N):
        m = (pts[i][0] + pts[i - 1][0]) / 2
        if runs[i] > 12:
            s.path(f'M{n(m - 2.4)} {n((pts[i][1] + pts[i - 1][1]) / 2 + runs[i] * .2)}v{n(runs[i] * .46)}', stroke='#fff6c0', stroke_width=1.8, stroke_linecap='round', opacity=.9)


def dipper(s, x, y, k=1., a=16):
    """The spoon that honey can't fall off."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k})')
    rod(s, 'M0 4V-34', WOOD, 5)
    for i, w in enumerate((8, 12, 14, 14, 12, 8)):
        z = -34 - i * 6.2
        s.path(rr(-w, z - 6, 2 * w, 6.6, 3), s.lin(-w, 0, w, 0, (0, WOOD[4]), (.4, WOOD[3]), (1, WOOD[1])), stroke=WOOD[0], stroke_width=1.7)
    L, D, B, H, G = HONEY
    d = 'M-14.6 -60C-17 -76 -6 -83 0 -83C8 -83 17 -76 14.6 -60C13.6 -55 9.6 -56 9 -60C7 -64 4 -62 4 -56V-44C4 -38 -3 -38 -3 -44V-55C-4 -61 -7 -61 -8 -57C-9 -52 -14 -54 -14.6 -60Z'
    s.path(d, s.lin(-12, -82, 12, -44, (0, '#fff0a0'), (.4, B), (1, D)), stroke=L, stroke_width=2)
    s.path('M-9 -62C-9 -70 -6 -74 -1 -75', stroke='#ffffff', stroke_width=2.8, stroke_linecap='round')
    s.end()


def honey_house(level):
    grand = level == 2
    s = Iso(-122, -(280 if grand else 244), 250, 316 if grand else 280)
    x, y = P(1.5, 1.5)
    R_ = 61
    s.layer('shadow')
    round_shadow(s, x, y, R_ + 5)
    shape = lambda t: (1 - (t * 1.04) ** 2.5) ** .62 * (.95 + .05 * math.sin(min(1, t * 3) * math.pi / 2))
    if grand:
        s.layer('turret')
        ax, ay = P(.66, 2.56)
        round_shadow(s, ax, ay, 24)
        disc(s, ax, ay, 26, 0, 8, ('#3b3a68', '#7c7ea8', '#b4b6d4', '#e0e2f2', '#ffffff'))
        tx, ty = skep(s, ax, ay - 8, 23, 7, 10.5, shape)
        honey_cap(s, tx, ty - 4, 17, 20, (0, 6, 14, 5))
        comb_window(s, ax - 2, ay - 24, 7, .1)
        s.finial(tx, ty - 5, FLAG)
    s.layer('foot')
    disc(s, x, y, R_ + 5, 0, 9, ('#3b3a68', '#7c7ea8', '#b4b6d4', '#e0e2f2', '#ffffff'))
    s.path(''.join(f'M{n(x + (R_ + 5) * math.cos(a))} {n(y + (R_ + 5) * E_ * math.sin(a) - 8)}v6' for a in (i * math.pi / 13 for i in range(1, 13))), stroke='#3b3a68', stroke_width=1.1, opacity=.6)
    s.layer('hive')
    rows, step = (10, 15) if grand else (8, 15)
    tx, ty = skep(s, x, y - 9, R_, rows, step, shape)
    s.layer('honey')
    honey_cap(s, tx, ty - 9, 41 if grand else 43, 38, (0, 10, 30, 12, 40, 16, 8) if grand else (0, 8, 24, 10, 30, 9))
    dipper(s, tx + 3, ty + 2, 1.06 if grand else .8, 17)
    # a round window for the light, little doors for the bees
    s.layer('windows')
    c = math.radians(45)
    ex, ey = x + R_ * math.cos(c), y + R_ * E_ * math.sin(c)
    comb_window(s, ex, ey - 42, 11, -.5)
    comb_window(s, x + 4, y + R_ * E_ - 48, 10, -.04)
    if grand:
        comb_window(s, x - 30, y + 26 - 84, 9, .32)
        comb_window(s, x + 28, y + 26 - 88, 9, -.32)
    s.layer('door')
    px, py = x - (R_ + 6) * .707, y + (R_ + 6) * .707 * E_
    s.path(poly((px - 15, py - 8), (px + 15, py + 9), (px + 4, py + 16), (px - 26, py - 1)), ST['L'][0], stroke=ST['line'], stroke_width=1.5)
    s.g(transform=f'matrix(1 .583 0 1 {n(px)} {n(py)})')
    s.door(0, 0, 22, 42, 'L', ROOF['blue'] if grand else ROOF['violet'])
    s.path('M-18 -38C-18 -58 18 -58 18 -38', stroke=STRAW[0], stroke_width=11, stroke_linecap='round')
    s.path('M-18 -38C-18 -58 18 -58 18 -38', stroke=STRAW[3], stroke_width=7, stroke_linecap='round')
    s.path('M-18 -38C-18 -58 18 -58 18 -38', stroke='#b5741f', stroke_width=7, stroke_dasharray='1.6 5.4')
    s.end()
    if grand:
        s.layer('annexe')
        ax, ay = P(2.5, .5)
        round_shadow(s, ax, ay, 22)
        disc(s, ax, ay, 25, 0, 7, ('#3b3a68', '#7c7ea8', '#b4b6d4', '#e0e2f2', '#ffffff'))
        ux, uy = skep(s, ax, ay - 7, 22, 5, 10.5, shape)
        honey_cap(s, ux, uy - 4, 16, 18, (0, 5, 13, 4))
        comb_window(s, ax, ay - 14, 7, -.06)
        s.finial(ux, uy - 5)
    s.layer('yard')
    for a, b, k in ((1.45, .08, 1), (1.8, .02, .82)):
        honey_jar(s, *P(a, b), k)
    s.bush(*P(.12, 2.5 if not grand else 1.98), .72, '#ffffff')
    s.bush(*P(.26, .5), .7, '#ff7a9c')
    if not grand:
        s.bush(*P(2.5, .2), .84, '#b06cff')
    s.tuft(*P(.04, .04), .9)
    s.layer('bees')
    for u, v, k, f in ((-82, -150, 1, -1), (76, -148, 1.05, 1), (-34, -222, .9, -1), (14, -26, .8, 1)) if grand else ((-64, -128, 1, -1), (60, -112, 1.05, 1), (-34, -172, .9, -1), (14, -26, .8, 1)):
        bee(s, u, v, k, f)
    s.save(f'town/honey_house_{level}.svg')


def honey_jar(s, x, y, k=1.):
    def draw():
        s.ell(2, 0, 10, 4, '#23204a', opacity=.28)
        thing(s, 'M-8 -15C-11 -11 -11 -3 -8 0C-4 3 4 3 8 0C11 -3 11 -11 8 -15Z', HONEY, (-10, -15, 20, 17), 1, 2)
        s.path('M-9 -15H9L8 -20H-8Z', '#ff6a78', stroke='#6b0f2b', stroke_width=1.5)
        s.path('M-5 -10H5V-4H-5Z', '#fff8e6', stroke='#7d3c0a', stroke_width=1)
    s.part('jar', draw, x, y, k)


# ---- the walkers' grove, 3 x 3: three trees that have sat down. One still wears its night-cap


def boot(s, x, y, m, ramp, k=1.):
    """A root that has put something on."""
    d = turn(f'M{-6 * m} -13H{7 * m}C{8 * m} -6 {6 * m} -4 {6 * m} 0C{6 * m} 4 {-10 * m} 5 {-17 * m} 3C{-22 * m} 0 {-16 * m} -7 {-9 * m} -6C{-6 * m} -7 {-6 * m} -10 {-6 * m} -13Z', 0, x, y, k)
    thing(s, d, ramp, (x - 17 * k, y - 13 * k, 34 * k, 18 * k), 1.1, 2.4)
    s.path(f'M{n(x - 8 * m * k)} {n(y - 13 * k)}H{n(x + 9 * m * k)}', stroke='#5c3a2c', stroke_width=5.6 * k, stroke_linecap='round')
    s.path(f'M{n(x - 8 * m * k)} {n(y - 13 * k)}H{n(x + 9 * m * k)}', stroke='#fff6e4', stroke_width=3.2 * k, stroke_linecap='round')


def leg(s, d, w):
    s.path(d, stroke=BARK[0], stroke_width=w + 4.4, stroke_linecap='round')
    s.path(d, stroke=BARK[2], stroke_width=w, stroke_linecap='round')
    s.path(d, stroke=BARK[3], stroke_width=w * .36, stroke_linecap='round', transform='translate(-1.6 -1.8)')


def trunk(s, x, y, w, h, flare=1.25):
    d = f'M{n(x - w * flare)} {n(y)}C{n(x - w)} {n(y - h * .2)} {n(x - w * .9)} {n(y - h * .6)} {n(x - w * 1.08)} {n(y - h)}H{n(x + w * 1.08)}C{n(x + w * .9)} {n(y - h * .6)} {n(x + w)} {n(y - h * .2)} {n(x + w * flare)} {n(y)}C{n(x + w * .6)} {n(y + w * .36)} {n(x - w * .6)} {n(y + w * .36)} {n(x - w * flare)} {n(y)}Z'
    thing(s, d, BARK, (x - w * flare, y - h, w * flare * 2, h + 8), 1.2, 4)
    s.path(f'M{n(x - w * .74)} {n(y - h * .9)}C{n(x - w * .6)} {n(y - h * .6)} {n(x - w * .7)} {n(y - h * .3)} {n(x - w * .9)} {n(y - h * .12)}M{n(x + w * .72)} {n(y - h * .92)}C{n(x + w * .58)} {n(y - h * .6)} {n(x + w * .7)} {n(y - h * .4)} {n(x + w * .84)} {n(y - h * .2)}', stroke=BARK[1], stroke_width=2.4, stroke_linecap='round')
    s.path(f'M{n(x - w * 1.06)} {n(y - h)}H{n(x + w * 1.06)}V{n(y - h + 9)}C{n(x + w * .4)} {n(y - h + 18)} {n(x - w * .4)} {n(y - h + 18)} {n(x - w * 1.06)} {n(y - h + 9)}Z', '#2c1a2c', opacity=.34)


def lid_eye(s, x, y, r, shut=.3):
    """A round window that looks like an eye that is nearly awake."""
    s.ell(x, y, r + 5, r + 5, s.rad(x, y, r + 6, (.5, '#ffe86b', .55), (1, '#ffe86b', 0)))
    s.ell(x, y, r, r, s.rad(x - r * .3, y - r * .2, r * 1.6, (0, '#fffbd2'), (.55, '#ffd766'), (1, '#f0902a')), stroke=BARK[0], stroke_width=3.4)
    s.path(f'M{n(x)} {n(y - r)}V{n(y + r)}M{n(x - r)} {n(y + 1)}H{n(x + r)}', stroke=BARK[0], stroke_width=1.7)
    if shut:
        z = y - r + 2 * r * shut
        w = math.sqrt(r * r - (z - y) ** 2)
        s.path(f'M{n(x - w)} {n(z)}A{n(r)} {n(r)} 0 0 1 {n(x + w)} {n(z)}Q{n(x)} {n(z + 2.4)} {n(x - w)} {n(z)}Z' if shut <= .5 else f'M{n(x - w)} {n(z)}A{n(r)} {n(r)} 0 1 1 {n(x + w)} {n(z)}Q{n(x)} {n(z + 3)} {n(x - w)} {n(z)}Z',
               s.lin(x - r, y - r, x + r, z, (0, BARK[3]), (1, BARK[2])), stroke=BARK[0], stroke_width=2)


def nightcap(s, x, y, k=1., c=('red', 'white')):
    """Striped, with a bobble, for somebody large."""
    a, b = CLOTH[c[0]], CLOTH[c[1]]
    t = lambda d: turn(d, 0, x, y, k)
    d = t('M-33 2C-32 -26 -18 -48 6 -54C30 -60 52 -48 60 -28C64 -18 62 -8 60 -2C54 -10 48 -22 38 -24C32 -24 33 -10 33 2C16 12 -16 12 -33 2Z')
    s.path(d, a[2], stroke=a[0], stroke_width=4.8, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path(t('M-40 -12C-14 0 14 0 40 -12M-34 -31C-12 -20 14 -20 36 -32M-14 -50C2 -40 22 -36 34 -52M42 -58C38 -46 42 -36 50 -22M58 -46C52 -38 54 -26 66 -16'), stroke='#fff6ec', stroke_width=8 * k)
    s.path(d, s.lin(x - 34 * k, y - 50 * k, x + 56 * k, y, (0, '#ffffff', .5), (.3, '#ffffff', 0), (.5, a[0], 0), (1, a[0], .5)))
    s.end()
    s.path(t('M-35 3C-17 13 17 13 35 3'), stroke=a[0], stroke_width=14 * k, stroke_linecap='round')
    s.path(t('M-35 2.6C-17 12.6 17 12.6 35 2.6'), stroke='#fff6ec', stroke_width=9.4 * k, stroke_linecap='round')
    s.path(t('M-35 5C-17 15 17 15 35 5'), stroke='#d8b8c8', stroke_width=2.4 * k, stroke_linecap='round', opacity=.8)
    thing(s, leafcloud(x + 60 * k, y + 3 * k, 8.4 * k, 2, 1), b, (x + 50 * k, y - 6 * k, 20 * k, 20 * k), 1.2, 0)


def lantern_leaf(s, x, y):
    """A toadstool that gives light."""
    s.ell(x, y - 15, 18, 18, s.rad(x, y - 15, 18, (.2, '#ffe86b', .7), (1, '#ffe86b', 0)))
    s.path(f'M{x - 3.4} {y}L{x - 2.4} {y - 13}H{x + 2.4}L{x + 3.4} {y}Z', '#fff3d0', stroke='#6b3a1c', stroke_width=1.6)
    s.path(f'M{x - 10} {y - 11}C{x - 10} {y - 24} {x + 10} {y - 24} {x + 10} {y - 11}C{x + 5} {y - 8} {x - 5} {y - 8} {x - 10} {y - 11}Z', s.rad(x - 3, y - 19, 15, (0, '#fffbd2'), (.5, '#ffc93a'), (1, '#f0802a')), stroke='#7d3c0a', stroke_width=1.8)


def grove():
    s = Iso(-124, -264, 252, 296)
    leafy = dict(oak=('#22704f', '#43a95a', '#93d968', '#e6ffc0'), ash=('#1c6c64', '#38a888', '#86e0a8', '#e0ffe0'), elm=('#5a8a1c', '#9cc838', '#dcf070', '#fffbd0'))
    s.layer('shadow')
    s.ell(10, -42, 104, 46, s.rad(10, -42, 104, (0, '#23204a', .4), (.7, '#23204a', .3), (1, '#23204a', 0), sy=.44))
    def sit(x, y, k, c, w=9):
        """Two legs with knees, as trees have them."""
        for m in (-1, 1):
            leg(s, f'M{n(x + 11 * m * k)} {n(y - 5 * k)}C{n(x + 19 * m * k)} {n(y - 17 * k)} {n(x + 30 * m * k)} {n(y - 13 * k)} {n(x + 28 * m * k)} {n(y + 2 * k)}V{n(y + 9 * k)}', w)
            q = w * .86
            s.ell(x + 11 * m * k, y - 5 * k, q, q, s.rad(x + 11 * m * k, y - 5 * k, q, (.62, BARK[2]), (1, BARK[2], 0)))
            boot(s, x + 28 * m * k, y + 20 * k, 1, CLOTH[c], .84 * k)
            s.path(f'M{n(x + 20 * m * k - 3)} {n(y - 8 * k)}q{n(3.5 * k)} {n(-3 * k)} {n(7 * k)} 0', stroke=BARK[0], stroke_width=1.6, stroke_linecap='round')

    # Ash, slim and not quite awake
    s.layer('ash')
    x, y = -66, -62
    trunk(s, x, y, 17, 96)
    sit(x, y, 1, 'blue')
    for m in (-1, 1):
        lid_eye(s, x + 7.6 * m, y - 52, 5.8, .56)
    s.path(f'M{x - 5} {y - 36}q5 4 10 0', stroke=BARK[0], stroke_width=2.4, stroke_linecap='round')
    s.dots([(x, y - 43)], 2.6, BARK[3], BARK[0], 1.2)
    foliage(s, ((x + 15, y - 92, 20), (x - 17, y - 94, 21), (x + 11, y - 118, 21), (x - 12, y - 122, 22), (x + 1, y - 148, 19), (x, y - 106, 22)), leafy['ash'])
    # Elm, the smallest, wide awake
    s.layer('elm')
    x, y = 66, -60
    trunk(s, x, y, 16, 74)
    sit(x, y, 1, 'gold')
    for m in (-1, 1):
        lid_eye(s, x + 7.4 * m, y - 40, 5.8, 0)
    s.path(f'M{x - 5} {y - 25}C{x - 3} {y - 17} {x + 3} {y - 17} {x + 5} {y - 25}Z', '#7d1c34', stroke=BARK[0], stroke_width=2)
    s.dots([(x, y - 31)], 2.6, BARK[3], BARK[0], 1.2)
    foliage(s, ((x + 18, y - 76, 19), (x - 17, y - 78, 19), (x + 11, y - 98, 20), (x - 10, y - 102, 19), (x, y - 86, 21)), leafy['elm'])
    # Oak in the middle, with the front door
    s.layer('oak')
    x, y = 0, -33
    trunk(s, x, y, 36, 122, 1.1)
    sit(x, y - 3, 1.62, 'red', 15)
    s.layer('face')
    for m in (-1, 1):
        lid_eye(s, x + 16 * m, y - 79, 11, .26)
        s.path(f'M{x + 7 * m} {y - 97}Q{x + 17 * m} {y - 103} {x + 27 * m} {y - 94}', stroke='#17502f', stroke_width=7.6, stroke_linecap='round')
        s.path(f'M{x + 7 * m} {y - 97}Q{x + 17 * m} {y - 103} {x + 27 * m} {y - 94}', stroke='#6cc84a', stroke_width=4, stroke_linecap='round')
    s.layer('door')
    s.g(transform=f'translate({x} {y + 10})')
    s.door(0, 0, 25, 42, 'L', ROOF['violet'])
    s.path('M-21 1C-14 -5 14 -5 21 1C16 10 -16 10 -21 1Z', ST['L'][0], stroke=ST['line'], stroke_width=1.6)
    s.end()
    s.layer('moustache')
    for m in (-1, 1):
        s.path(f'M0 {y - 51}C{8 * m} {y - 61} {21 * m} {y - 59} {28 * m} {y - 49}C{32 * m} {y - 43} {38 * m} {y - 44} {42 * m} {y - 50}C{42 * m} {y - 34} {30 * m} {y - 30} {20 * m} {y - 34}C{11 * m} {y - 35} {4 * m} {y - 39} 0 {y - 43}Z', s.lin(-30, y - 59, 34, y - 31, (0, '#d4f47c'), (.5, '#6cc84a'), (1, '#22704f')), stroke='#17502f', stroke_width=2)
        s.path(f'M{12 * m} {y - 50}q{7 * m} 1 {12 * m} 7M{9 * m} {y - 44}q{7 * m} 2 {12 * m} 5', stroke='#1f7a46', stroke_width=1.5, stroke_linecap='round')
    thing(s, f'M-8 {y - 58}C-10 {y - 70} 10 {y - 70} 9 {y - 58}C8 {y - 48} -7 {y - 48} -8 {y - 58}Z', (BARK[0], BARK[2], BARK[3], '#f4cc90', '#fff0c8'), (-9, y - 68, 18, 18), 1, 2)
    s.layer('crown')
    foliage(s, ((42, y - 119, 24), (-44, y - 121, 25), (15, y - 122, 21), (-16, y - 123, 21), (29, y - 146, 28), (-29, y - 148, 29), (0, y - 136, 30)), leafy['oak'])
    s.layer('cap')
    nightcap(s, -3, y - 166, .92)
    s.layer('yard')
    lantern_leaf(s, 76, -14)
    lantern_leaf(s, -80, -16)
    s.tuft(-14, 8)
    s.tuft(88, -12, .9)
    s.save('town/walker_grove.svg')


# ---- small things


# ---- three who hope not to be noticed
OAK, ASH, ELM = ('#22704f', '#43a95a', '#93d968', '#e6ffc0'), ('#1c6c64', '#38a888', '#86e0a8', '#e0ffe0'), ('#5a8a1c', '#9cc838', '#dcf070', '#fffbd0')


def treefolk(s, x, y, k, seed=0, cols=None, mood='shut', a=0, feet=1, hold=None):
    """A tree on tiptoe, with a face that hopes not to be one."""
    L = BARK
    s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
    for m in (-1, 1):
        s.path(f'M{16 * m} -30L{20 * m + 6 * feet} -8', stroke=L[0], stroke_width=20, stroke_linecap='round')
        s.path(f'M{16 * m} -30L{20 * m + 6 * feet} -8', stroke=L[2], stroke_width=14, stroke_linecap='round')
        s.path(f'M{20 * m + 6 * feet - 11} 2C{20 * m + 6 * feet - 14} -10 {20 * m + 6 * feet + 10} -12 {20 * m + 6 * feet + 20} 2Z', s.lin(0, -10, 0, 2, (0, L[3]), (1, L[1])), stroke=L[0], stroke_width=3)
    thing(s, 'M-30 -24C-24 -60 -26 -96 -34 -126H34C26 -96 24 -60 30 -24C14 -16 -14 -16 -30 -24Z', L, (-34, -126, 68, 106), 2.6, 4)
    s.path('M-18 -40C-14 -60 -16 -70 -18 -80M18 -34C14 -50 16 -60 20 -70', stroke=L[1], stroke_width=3, stroke_linecap='round')
    for m in (-1, 1):
        if mood == 'shut':
            s.path(f'M{11 * m - 7} -92q7 6 14 0', stroke=L[0], stroke_width=3.6, stroke_linecap='round')
        else:
            s.ell(11 * m, -92, 8, 9, '#fffdf0', stroke=L[0], stroke_width=2.6)
            s.ell(11 * m + 3, -90, 4, 5, '#2a1420')
            s.ell(11 * m + 1.6, -92, 1.6, 1.8, '#fff')
    s.path('M-5 -84C-5 -76 5 -76 5 -84', L[3], stroke=L[0], stroke_width=2.4)
    s.path('M-9 -68Q0 -61 9 -68', stroke=L[0], stroke_width=3.2, stroke_linecap='round')
    if hold:
        hold(s)
    foliage(s, ((36, -146, 32), (-38, -146, 33), (0, -138, 30), (24, -182, 36), (-24, -184, 37), (0, -164, 38)), cols or OAK)
    s.end()


def flying_bee(i):
    s = Svg(-16, -22, 34, 34)
    s.layer('bee')
    bee(s, 0, 0, flap=i * 34)
    s.save(f'town/bee_{i}.svg')


def disguise(name, cols, seed):
    """What a wanderer hides in while he is on his way to a bed of lettuce; the game moves it."""
    s = Svg(-38, -92, 76, 98)
    s.layer(name)
    treefolk(s, 0, 2, .4, seed, cols, 'open')
    s.save(f'town/disguise_{name}.svg')


def breakfast():
    """Laid for twelve, or for three who haven't eaten for a year. It stands along x, three cells long."""
    s = Iso(-46, -132, 172, 162)
    s.layer('table')
    a0, a1, b0, b1, z = .02, 2.98, .12, .88, 25
    s.shadow(a0, b0, a1, b1, .3)
    for a, b in ((a0 + .1, b1 - .1), (a1 - .1, b1 - .1), (a1 - .1, b0 + .1), (a0 + .1, b0 + .1)):
        s.path(f'M{pt(P(a, b))}L{pt(P(a, b, z))}', stroke=WOOD[0], stroke_width=7, stroke_linecap='round')
        s.path(f'M{pt(P(a, b))}L{pt(P(a, b, z))}', stroke=WOOD[2], stroke_width=3.6, stroke_linecap='round')
    cloth = (('L', (P(a0, b1), P(a0, b0)), '#fffaf0', '#f2485a'), ('R', (P(a0, b0), P(a1, b0)), '#ead0d8', '#c83c5c'))
    for side, ((x0, y0), (x1, y1)), light, red in cloth:
        n_ = 2 if side == 'L' else 7
        at = lambda t: (x0 + (x1 - x0) * t, y0 + (y1 - y0) * t)
        d = f'M{n(x0)} {n(y0 - z)}L{n(x1)} {n(y1 - z)}L{n(x1)} {n(y1 - 10)}'
        for i in range(n_, 0, -1):
            (u, v), (p, q) = at((i - .5) / n_), at((i - 1) / n_)
            d += f'Q{n(u)} {n(v - 3)} {n(p)} {n(q - 10)}'
        s.path(d + 'Z', light, stroke='#7a1a38', stroke_width=1.6)
        s.g(clip_path=s.clip(d + 'Z'))
        for i in range(n_ * 2):
            (u, v) = at((i + .5) / n_ / 2)
            if i % 2:
                s.path(f'M{n(u)} {n(v - z - 2)}V{n(v)}', stroke=red, stroke_width=6.4, opacity=.85)
        s.path(f'M{n(x0)} {n(y0 - 17)}L{n(x1)} {n(y1 - 17)}', stroke=red, stroke_width=3.6, opacity=.6)
        s.end()
    top = poly(P(a0, b0, z), P(a1, b0, z), P(a1, b1, z), P(a0, b1, z))
    s.path(top, '#fffaf0', stroke='#7a1a38', stroke_width=1.8)
    s.g(clip_path=s.clip(top))
    for i in range(7):
        a = a0 + (a1 - a0) * (i + .5) / 7
        s.path(f'M{pt(P(a, b0, z))}L{pt(P(a, b1, z))}', stroke='#f2485a', stroke_width=9, opacity=.5)
    for b in (.32, .68):
        s.path(f'M{pt(P(a0, b, z))}L{pt(P(a1, b, z))}', stroke='#f2485a', stroke_width=5, opacity=.5)
    s.end()
    for a, b in ((.45, .7), (1.5, .7), (2.55, .7), (.5, .24), (2.1, .24)):     # plates
        x, y = P(a, b, z)
        s.ell(x, y, 9, 5.2, '#ffffff', stroke='#3c447e', stroke_width=1.4)
        s.ell(x, y, 5.4, 3, 'none', stroke='#6c9cf0', stroke_width=1.2)
    x, y = P(2.5, .4, z)
    for i in range(6):
        s.ell(x, y - 3 - i * 4.4, 11 - i * .4, 5.8, s.lin(x - 11, 0, x + 11, 0, (0, '#ffd488'), (1, '#c8782c')), stroke='#6b2f0c', stroke_width=1.4)
    s.path(f'M{n(x - 8)} {n(y - 26)}C{n(x - 4)} {n(y - 30)} {n(x + 5)} {n(y - 29)} {n(x + 9)} {n(y - 25)}C{n(x + 8)} {n(y - 14)} {n(x + 4)} {n(y - 20)} {n(x + 1)} {n(y - 20)}C{n(x - 3)} {n(y - 12)} {n(x - 7)} {n(y - 18)} {n(x - 8)} {n(y - 26)}Z', HONEY[2], stroke=HONEY[0], stroke_width=1.3)
    lettuce(s, *P(1.46, .36, z), .44, 1.8)
    honey_jar(s, *P(.95, .34, z), .72)
    for a, b, c in ((.8, .62, '#f0304a'), (1.95, .6, '#2f8fe0'), (.26, .4, '#8c54d4')):
        x, y = P(a, b, z)
        s.path(f'M{n(x + 3.6)} {n(y - 6)}c4 -1 4 5 -1 4.6', stroke='#2a1420', stroke_width=3)
        s.path(f'M{n(x - 4)} {n(y - 8)}H{n(x + 4)}L{n(x + 3)} {n(y)}H{n(x - 3)}Z', c, stroke='#2a1420', stroke_width=1.4)
        s.path(f'M{n(x)} {n(y - 11)}q-2.4 -3 0 -5.4', stroke='#ffffff', stroke_width=1.8, stroke_linecap='round', opacity=.8)
    s.save('town/breakfast.svg')


def note(s, x, y, a=0, k=1.):
    """'Thank you.' In a very neat hand."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k})')
    s.path('M-12 -16H9L13 -12V11H-12Z', s.lin(-12, -16, 12, 12, (0, '#ffffff'), (1, '#f0dcb8')), stroke='#7a5230', stroke_width=1.9)
    s.path('M9 -16V-12H13', stroke='#7a5230', stroke_width=1.4)
    s.path('M-8 -10q2 -3 4 0t4 0M-8 -5q2 -3 4 0t4 0t4 0M-8 0q2 -3 4 0t4 0', stroke='#5a4a9c', stroke_width=1.6, stroke_linecap='round')
    s.path('M6 8.6C1 5 4 0 6 3C8 0 11.4 5 6 8.6Z', '#f0304a', stroke='#6b0f2b', stroke_width=.9)
    s.end()


@standing('lettuce', 88, 66, 22)
def lettuce_deco(s):
    """One more than was there yesterday, and a note."""
    s.path('M-38 5C-36 -4 -20 -8 0 -8C20 -8 37 -4 39 5C40 12 24 17 14 16C6 20 -10 19 -16 16C-28 17 -40 12 -38 5Z', s.lin(-20, -8, 20, 18, (0, '#b4784a'), (1, '#6c4024')), stroke='#4a2414', stroke_width=2.4)
    s.dots([(-29, 8), (-12, 15), (10, 14), (32, 7)], 1.7, '#d8a06c')
    lettuce(s, -1, 7, 1.1)
    rod(s, 'M24 16L27 -6', WOOD, 2.2)
    note(s, 27, -12, 7, .92)


@standing('saltcellar', 80, 96, 22)
def saltcellar(s):
    """As much as they like. She is only a little furious."""
    s.ell(5, 3, 32, 12, '#23204a', opacity=.3)
    disc(s, 0, 2, 27, 0, 13, WOOD)
    s.ell(0, -11, 18, 10, 'none', stroke=WOOD[2], stroke_width=1.4)
    s.ell(0, -11, 10, 5.6, 'none', stroke=WOOD[2], stroke_width=1.4)
    s.path('M-20 -10C-12 -18 8 -17 17 -11C20 -7 10 -4 2 -5C-6 -3 -18 -4 -20 -10Z', '#ffffff', stroke='#8f9ad6', stroke_width=1.4)
    s.g(transform='translate(0 -14) rotate(-5)')
    body = 'M-13 -44C-13 -34 -22 -24 -21 -10C-20 2 -12 4 0 4C12 4 20 2 21 -10C22 -24 13 -34 13 -44Z'
    thing(s, body, ('#2c4488', '#a8bcec', '#eef4ff', '#ffffff', '#ffffff'), (-21, -44, 42, 48), 1.3, 3)
    s.g(clip_path=s.clip(body))
    s.path('M-26 -4C-12 4 12 4 26 -4M-24 -33C-10 -27 10 -27 24 -33', stroke='#2f66d0', stroke_width=3)
    s.path(leaf(0, -6, -90, 17, 6, 2, .12, 9) + leaf(0, -6, -152, 14, 4.6, 3, .12, 9) + leaf(0, -6, -28, 14, 4.6, 4, .12, 9), '#3c78e0', stroke='#1c3c98', stroke_width=1)
    s.end()
    s.path('M-15 -22C-16 -16 -17 -12 -16 -7', stroke='#ffffff', stroke_width=3, stroke_linecap='round')
    thing(s, 'M-16 -42C-18 -56 -9 -64 0 -64C9 -64 18 -56 16 -42C9 -38 -9 -38 -16 -42Z', ('#3c447e', '#8290c8', '#c8d4f4', '#ffffff', '#ffffff'), (-16, -64, 32, 24), 1.3, 3)
    s.dots([(-6, -56), (0, -58.4), (6, -56), (-3, -52), (3, -52)], 1.5, '#28305a')
    rod(s, 'M-16 -42C-9 -38 9 -38 16 -42', GILT, 2.6)
    s.end()
    s.dots([(-27, 6), (-22, 10), (26, 8), (-31, 1), (20, 12)], 1.4, '#ffffff', '#8f9ad6', .7)
    note(s, 23, -2, 10, .84)


@standing('scarecrow', 112, 116, 16, .82)
def scarecrow(s):
    """Takes off his hat to everybody. The crows stayed because of it."""
    s.ell(6, 3, 26, 9, '#23204a', opacity=.3)
    rod(s, 'M0 3V-50', WOOD, 5.4)
    rod(s, 'M-40 -68L30 -72', WOOD, 4.6)
    c = CLOTH['blue']
    # the arm with the hat
    for d, w in (('M18 -70C32 -72 38 -82 39 -96', 13), ('M-16 -69L-38 -67', 13)):
        s.path(d, stroke=c[0], stroke_width=w + 4, stroke_linecap='round')
        s.path(d, stroke=c[2], stroke_width=w, stroke_linecap='round')
        s.path(d, stroke=c[3], stroke_width=w * .3, stroke_linecap='round', transform='translate(-2 -2.6)')
    for x, y, a in ((40, -101, -80), (-45, -67, 180)):
        s.path(''.join(turn(f'M0 {q}L11 {q * 2.4}', a, x, y) for q in (-3, -1, 1, 3)), stroke=STRAW[0], stroke_width=4.6, stroke_linecap='round')
        s.path(''.join(turn(f'M0 {q}L11 {q * 2.4}', a, x, y) for q in (-3, -1, 1, 3)), stroke=STRAW[3], stroke_width=2.4, stroke_linecap='round')
    coat = 'M-17 -78C-22 -58 -22 -40 -25 -22L-16 -25L-9 -19L0 -24L9 -18L16 -24L25 -20C22 -40 22 -58 17 -78Z'
    thing(s, coat, c, (-24, -78, 48, 60), 1.3, 3)
    s.path('M-12 -50H-2V-40H-12Z', '#ffd24a', stroke='#7d3c0a', stroke_width=1.5, stroke_dasharray='2.4 1.6')
    s.path('M7 -36L17 -38L18 -28L9 -27Z', '#ff7a8c', stroke='#6b0f2b', stroke_width=1.5, stroke_dasharray='2.4 1.6')
    s.path('M0 -76V-25', stroke=c[0], stroke_width=1.6, stroke_linecap='round')
    s.dots([(4, -66), (4, -55), (4, -44)], 2, '#ffd04a', '#6b2f0c', .9)
    rod(s, 'M-19 -33C-8 -29 8 -29 20 -33', STRAW, 2.6)
    # head
    s.path(''.join(turn('M0 -12L0 -26', a, 0, -94) for a in range(-64, 65, 16)), stroke=STRAW[0], stroke_width=5.4, stroke_linecap='round')
    s.path(''.join(turn('M0 -12L0 -26', a, 0, -94) for a in range(-64, 65, 16)), stroke=STRAW[3], stroke_width=3, stroke_linecap='round')
    thing(s, 'M0 -112C13 -112 20 -104 19 -93C18 -82 10 -76 0 -76C-10 -76 -18 -82 -19 -93C-20 -104 -13 -112 0 -112Z', ('#5a3320', '#c89058', '#f0cc94', '#fff0cc', '#ffffff'), (-19, -112, 38, 36), 1.3, 3)
    for m in (-1, 1):
        s.ell(-2 + 8.6 * m, -98, 3, 3.6, '#3a1c14')
        s.dots([(-2.9 + 8.6 * m, -99.2)], 1, '#ffffff')
        s.ell(-2 + 12 * m, -89.6, 4.2, 3, '#ff7a68', opacity=.75)
        s.path(f'M{n(-5.4 + 8.6 * m)} -104.4q3.4 -2.6 6.8 -.4', stroke='#a8642c', stroke_width=1.8, stroke_linecap='round')
    s.path('M-10.6 -87.6C-7 -78.4 4 -78.4 7 -87.6C2 -85.4 -6 -85.4 -10.6 -87.6Z', '#8c2438', stroke='#5c1a20', stroke_width=1.6)
    s.path('M-5 -81.8C-3 -83.8 1.6 -83.8 3 -82', stroke='#ff8f86', stroke_width=2, stroke_linecap='round')
    s.path('M-2 -103C1 -103 1.4 -99 4 -97C9 -93.6 6 -87 -2 -87C-10 -87 -13 -93.6 -8 -97C-5.4 -99 -5 -103 -2 -103Z', s.rad(-4, -96, 12, (0, '#ffc46a'), (.5, '#ff9a2c'), (1, '#d8601c')), stroke='#7a2c0a', stroke_width=1.5)
    s.ell(-5, -94.4, 2.2, 1.5, '#ffffff', opacity=.8)
    thing(s, 'M-14 -80C-6 -74 6 -74 14 -80L16 -72C6 -65 -6 -65 -16 -72Z', CLOTH['red'], (-16, -80, 32, 14), 1.1, 2)
    # the hat in his hand
    s.g(transform='translate(42 -112) rotate(24)')
    thing(s, 'M-12 0C-13 -10 -9 -19 0 -18C9 -19 13 -10 12 0Z', CLOTH['brown'], (-12, -18, 24, 18), 1.2, 2.4)
    s.path('M-12 -3H12', stroke='#f0304a', stroke_width=4)
    thing(s, 'M-21 1C-20 -4 20 -4 21 1C14 7 -14 7 -21 1Z', CLOTH['brown'], (-21, -4, 42, 10), 1.2, 2)
    s.end()
    crow(s, -34, -73, .9)


def crow(s, x, y, k=1.):
    """Has come to be scared, and been asked to sit down."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    N = ('#180e30', '#2a1a52', '#4f3a8e', '#9479dd', '#dccbff')
    s.path('M9 -6L22 1L11 4Z', N[1], stroke=N[0], stroke_width=2)
    s.path('M-3 0V5M3 0V5', stroke='#d8781c', stroke_width=2, stroke_linecap='round')
    thing(s, 'M-2 -26C7 -27 10 -20 9 -14C14 -8 13 1 3 2C-7 3 -12 -3 -11 -10C-12 -19 -9 -26 -2 -26Z', N, (-12, -26, 25, 28), 1.2, 2.4)
    s.path('M2 -11C10 -12 13 -5 12 -1C6 0 1 -4 2 -11Z', N[1], stroke=N[0], stroke_width=1.3)
    s.path('M-10 -19L-20 -15L-10 -13Z', '#ffb71f', stroke='#7d3c0a', stroke_width=1.5)
    s.ell(-4.4, -18.6, 3.4, 3.8, '#ffffff', stroke=N[0], stroke_width=1)
    s.dots([(-5, -18.2)], 1.7, '#1d1024')
    s.dots([(-5.6, -19)], .6, '#ffffff')
    s.path('M-10 -12C-5 -9 3 -9 8 -13L8 -9C4 -6 1 -5.4 -2 -5.4L-5 1L-7.6 -5.6C-10 -6.4 -11 -9 -10 -12Z', '#ff5a6e', stroke='#6b0f2b', stroke_width=1.4)
    s.dots([(-6, -8.4), (-1, -8), (4, -9)], .9, '#ffffff')
    s.end()


@standing('starlamp', 94, 114, 16, .84)
def starlamp(s):
    """A star that has been said good night to, by name."""
    s.ell(5, 3, 21, 8, '#23204a', opacity=.3)
    s.ell(-12, -62, 42, 42, s.rad(-12, -62, 42, (.1, '#fff3a0', .85), (.55, '#ffcf5a', .34), (1, '#ffc94a', 0)))
    s.path('M-9 3C-5 -2 -3 -6 -3 -12H9C9 -6 12 -2 17 3C8 8 -2 8 -9 3Z', s.lin(-8, 0, 14, 0, (0, BARK[3]), (1, BARK[1])), stroke=BARK[0], stroke_width=2)
    rod(s, 'M4 0C6 -40 16 -70 14 -96C12 -120 -12 -122 -13 -102', BARK, 6.4)
    for a, b, q in ((9, -40, -20), (15, -74, -50), (8, -112, -110)):
        s.path(leaf(a, b, q, 17, 5.4, 1, .02, 9), s.lin(a - 5, b - 10, a + 16, b, (0, '#c0f26c'), (1, '#2f9a48')), stroke='#17502f', stroke_width=1.5)
    # hammock of a leaf
    rod(s, 'M-13 -102L-41 -64M-13 -102L15 -64', ('#6a3d12', '#b5741f', '#f0c870', '#ffe8a0', '#ffffff'), 1.6)
    s.g(transform='translate(-13 -70) rotate(-6) scale(1.12)')
    gold = ('#7d3c0a', '#f0920c', '#ffcf3a', '#fff09a', '#ffffff')
    c = CLOTH['violet']
    thing(s, roundpoly(star(25, 13.6), 7), gold, (-24, -25, 48, 46), 1.3, 3)
    s.path('M-10.4 -4.4q3.4 3.4 6.8 0M3.6 -4.4q3.4 3.4 6.8 0', stroke='#7a3408', stroke_width=2, stroke_linecap='round')
    s.ell(-10.6, 1, 3.4, 2.3, '#ff7a5a', opacity=.75)
    s.ell(10.6, 1, 3.4, 2.3, '#ff7a5a', opacity=.75)
    s.ell(0, 2.2, 2.2, 2.5, '#a83418')
    # its night-cap
    s.path('M-8.6 -14C-6 -27 3 -33 12 -29C19 -26 20 -19 19 -14C15 -19 11 -20 8.6 -14C4 -11 -4 -11 -8.6 -14Z', s.lin(-8, -30, 18, -12, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=1.9)
    s.path('M-9 -13.6C-4 -10 4 -10 9 -13.6', stroke=c[0], stroke_width=6, stroke_linecap='round')
    s.path('M-9 -14C-4 -10.4 4 -10.4 9 -14', stroke='#ffffff', stroke_width=3.4, stroke_linecap='round')
    s.dots([(19, -12)], 3, '#ffffff', c[0], 1.2)
    s.end()
    bed = 'M-42 -63C-32 -55 -22 -58 -13 -55C-4 -58 6 -55 16 -63C18 -46 4 -34 -13 -34C-30 -34 -44 -46 -42 -63Z'
    s.path(bed, s.lin(-38, -60, 10, -36, (0, '#d8f880'), (.45, '#6cc84a'), (1, '#1f7a46')), stroke='#17502f', stroke_width=2.4)
    s.path('M-13 -54V-35M-13 -48L-29 -54M-13 -48L3 -54M-13 -41L-26 -45M-13 -41L0 -45', stroke='#efffb0', stroke_width=1.5, stroke_linecap='round', opacity=.8)
    s.path(sparkle(-42, -92, 5) + sparkle(30, -44, 4), '#fffbd2', stroke='#e0a040', stroke_width=.8)


# ---- the toast stall, 2 x 2: its roof is a toast rack, and full
TOAST = ('#6b2f0c', '#b8681c', '#e8a04a', '#ffd894', '#fff4d0')


def slice_(s, x, y, w, h, depth=7, butter=False, m=.583):
    """A slice of toast standing on an edge that falls to the right."""
    k = w / 2
    d = f'M{n(-k * .86)} 0V{n(-h * .56)}C{n(-k * 1.22)} {n(-h * .62)} {n(-k * 1.2)} {n(-h)} {n(-k * .62)} {n(-h)}C{n(-k * .3)} {n(-h * 1.05)} {n(k * .3)} {n(-h * 1.05)} {n(k * .62)} {n(-h)}C{n(k * 1.2)} {n(-h)} {n(k * 1.22)} {n(-h * .62)} {n(k * .86)} {n(-h * .56)}V0Z'
    L, D, B, H, G = TOAST
    for i in range(int(depth), 0, -1):
        s.g(transform=f'matrix(1 {m} 0 1 {n(x + i)} {n(y - i * .583)})')
        s.path(d, D if i < depth else mix(D, L, .3), stroke=L if i == int(depth) else D, stroke_width=3.4 if i == int(depth) else 2, paint_order='stroke')
        s.end()
    s.g(transform=f'matrix(1 {m} 0 1 {n(x)} {n(y)})')
    s.path(d, D, stroke=L, stroke_width=4, paint_order='stroke')
    s.g(transform=f'translate(0 {n(-h * .05)}) scale(.86 .89)')
    s.path(d, s.rad(-k * .3, -h * .7, h * 1.1, (0, G), (.4, H), (1, B)))
    s.end()
    s.dots([(-k * .5, -h * .3), (k * .4, -h * .2), (k * .56, -h * .74), (-k * .2, -h * .16), (-k * .62, -h * .78)], 1.1, '#d08a3c')
    if butter:
        s.path(f'M{n(-k * .5)} {n(-h * .72)}C{n(-k * .3)} {n(-h * .86)} {n(k * .4)} {n(-h * .84)} {n(k * .54)} {n(-h * .66)}C{n(k * .6)} {n(-h * .4)} {n(k * .4)} {n(-h * .44)} {n(k * .34)} {n(-h * .3)}C{n(k * .28)} {n(-h * .16)} {n(k * .06)} {n(-h * .2)} {n(k * .04)} {n(-h * .36)}C0 {n(-h * .46)} {n(-k * .56)} {n(-h * .4)} {n(-k * .5)} {n(-h * .72)}Z', '#ffe45a', stroke='#d8921c', stroke_width=1.5)
        s.path(f'M{n(-k * .24)} {n(-h * .72)}L{n(k * .12)} {n(-h * .78)}L{n(k * .3)} {n(-h * .62)}L{n(-k * .06)} {n(-h * .55)}Z', '#fffbd0', stroke='#d8921c', stroke_width=1.5)
    s.end()


def stall_toast():
    s = Iso(-86, -182, 180, 214)
    s.layer('stall')
    s.shadow(.35, .35, 1.65, 1.65, .4)
    for a, b in ((1.6, 1.6), (.4, 1.6), (1.6, .4)):
        rod(s, f'M{pt(P(a, b))}L{pt(P(a, b, 82))}', WOOD, 3.4)
    s.box(.45, .45, 1.6, 1.6, 0, 24, dict(L=(WOOD[4], WOOD[2]), R=(WOOD[2], WOOD[1]), line=WOOD[0]), top='#fff0d8')
    for side in 'LR':       # a checked cloth over the counter
        s.flat(side, .45, .45)
        g = -1 if side == 'L' else 1
        w = 36 * 1.15
        d = f'M0 -24H{n(g * w)}V-12' + ''.join(f'Q{n(g * (w - (i + .5) * w / 5))} -5 {n(g * (w - (i + 1) * w / 5))} -12' for i in range(5)) + 'Z'
        s.path(d, '#fffaf0' if side == 'L' else '#e0c8d0', stroke='#7a1a38', stroke_width=1.4)
        s.g(clip_path=s.clip(d))
        s.path(''.join(f'M{n(g * i * w / 5 + g * 4)} -26V0' for i in range(5)) + f'M0 -18H{n(g * w)}', stroke='#f2485a' if side == 'L' else '#b8345a', stroke_width=4, opacity=.85)
        s.end()
        s.end()
    s.layer('goods')
    x, y = -21, -44
    for i in range(4):
        s.ell(x, y - 2 - i * 4.6, 13 - i * .5, 7, s.lin(x - 12, 0, x + 12, 0, (0, '#ffd488'), (1, '#c8782c')), stroke='#6b2f0c', stroke_width=1.5)
    s.path(f'M{n(x - 9)} {n(y - 18)}C{n(x - 4)} {n(y - 22)} {n(x + 6)} {n(y - 21)} {n(x + 10)} {n(y - 17)}C{n(x + 8)} {n(y - 8)} {n(x + 3)} {n(y - 14)} {n(x)} {n(y - 13)}C{n(x - 4)} {n(y - 6)} {n(x - 8)} {n(y - 12)} {n(x - 9)} {n(y - 18)}Z', HONEY[2], stroke=HONEY[0], stroke_width=1.3)
    honey_jar(s, 31, -46, .82)
    honey_jar(s, 15, -37, .9)
    rod(s, f'M{pt(P(.4, .4))}L{pt(P(.4, .4, 82))}', WOOD, 3.4)
    s.layer('rack')
    z = 80
    silver = ('#3c447e', '#8290c8', '#c8d4f4', '#ffffff', '#ffffff')
    s.path(poly(P(.2, .2, z), P(1.8, .2, z), P(1.8, .2, z - 7), P(.2, .2, z - 7)), '#8290c8', stroke=silver[0], stroke_width=2)
    s.path(poly(P(.2, .2, z), P(.2, 1.8, z), P(.2, 1.8, z - 7), P(.2, .2, z - 7)), '#dfe6ff', stroke=silver[0], stroke_width=2)
    s.path(poly(P(.2, .2, z), P(1.8, .2, z), P(1.8, 1.8, z), P(.2, 1.8, z)), s.lin(-50, 0, 50, 0, (0, '#ffffff'), (1, '#a8b4e4')), stroke=silver[0], stroke_width=2)
    for i, a in enumerate((1.5, 1.1, .7, .3)):
        x, y = P(a, 1, z)
        slice_(s, x, y, 46, 48, 7, i == 3)
        if i < 3:
            u, v = P(a - .16, 1, z)
            s.g(transform=f'matrix(1 .583 0 1 {n(u)} {n(v)})')
            rod(s, 'M-24 0V-20C-24 -32 24 -32 24 -20V0', silver, 2.2)
            s.end()
    s.save('town/stall_toast.svg')


if __name__ == '__main__':
    for level in (1, 2):
        greenhouse(level)
        honey_house(level)
    for i in range(2):
        flying_bee(i)
    for seed, (name, cols) in enumerate((('ash', ASH), ('oak', OAK), ('elm', ELM))):
        disguise(name, cols, seed)
    for draw in (grove, breakfast, lettuce_deco, saltcellar, scarecrow, starlamp, stall_toast):
        draw()
