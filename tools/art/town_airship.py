"""The airship with its balloon of bed sheets, its berth, and the corner of the night that it tows."""
from town_main import *

ROPE = ('#6a3f1c', '#b07a3c', '#e2b870', '#f8dda0', '#fff6d8')
GLOW = ((0, '#fffbd2', .95), (.35, '#ffd76a', .55), (1, '#ffb03c', 0))
E = .583


def cord(s, d, w=2.6, c=ROPE):
    s.path(d, stroke=c[0], stroke_width=w + 2.2, stroke_linecap='round')
    s.path(d, stroke=c[2], stroke_width=w, stroke_linecap='round')
    if w > 2:
        s.path(d, stroke=c[4], stroke_width=w * .4, stroke_dasharray='2 3')


def pole(s, d, w=4, c=WOOD):
    s.path(d, stroke=c[0], stroke_width=w + 3, stroke_linecap='round')
    s.path(d, stroke=c[3], stroke_width=w, stroke_linecap='round')
    s.path(d, stroke=c[4], stroke_width=w * .3, stroke_linecap='round', transform='translate(-.8 -.3)')


def drum(s, x, y, r, z0, z1, ramp, lw=1.8, top=None):
    """A round body from height z0 to z1 round the ground point x, y."""
    e = r * E
    s.path(f'M{n(x - r)} {n(y - z1)}A{n(r)} {n(e)} 0 0 0 {n(x + r)} {n(y - z1)}V{n(y - z0)}A{n(r)} {n(e)} 0 0 1 {n(x - r)} {n(y - z0)}Z',
           s.lin(x - r, 0, x + r, 0, (0, ramp[2]), (.26, ramp[3]), (.6, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=lw)
    if top:
        s.ell(x, y - z1, r, e, top, stroke=ramp[0], stroke_width=lw)


def bulb(s, x, y, r=7, c=('#fffbd2', '#ffb71f', '#7d3c0a')):
    """A little paper lantern with its light."""
    s.ell(x, y, r * 2.7, r * 2.7, s.rad(x, y, r * 2.7, *((o, q, f * .8) for o, q, f in GLOW)))
    s.ell(x, y, r, r * 1.08, s.rad(x - r * .3, y - r * .3, r * 1.5, (0, '#fffef0'), (.45, c[0]), (1, c[1])), stroke=c[2], stroke_width=1.5)
    s.path(f'M{n(x - r * .5)} {n(y - r)}H{n(x + r * .5)}M{n(x - r * .5)} {n(y + r)}H{n(x + r * .5)}', stroke=c[2], stroke_width=2.2, stroke_linecap='round')
    s.path(f'M{n(x - r * .36)} {n(y - r * .8)}Q{n(x - r * .8)} {n(y)} {n(x - r * .36)} {n(y + r * .8)}M{n(x + r * .36)} {n(y - r * .8)}Q{n(x + r * .8)} {n(y)} {n(x + r * .36)} {n(y + r * .8)}', stroke=c[2], stroke_width=.8, opacity=.5)


# ---- the airship, 4 x 4: forty bed sheets, a boat, barrels in case it is a boat after all, and the foam machine
SHEETS = (('#fff2dc', None, ''), ('#58b4ff', '#f2faff', 'stripe'), ('#ff7c9c', '#fff2f4', 'dot'), ('#ffd84e', None, ''), ('#6fd8a8', '#f0fff0', 'stripe'), ('#b48af4', '#f8f0ff', 'dot'), ('#ff9e5c', None, ''))


def hull_of(q):
    q = sorted(set((round(a, 1), round(b, 1)) for a, b in q))

    def half(p):
        h = []
        for c in p:
            while len(h) > 1 and (h[-1][0] - h[-2][0]) * (c[1] - h[-2][1]) - (h[-1][1] - h[-2][1]) * (c[0] - h[-2][0]) <= 0:
                h.pop()
            h.append(c)
        return h[:-1]
    return half(q) + half(q[::-1])


def smooth(q, every=1):
    """Closed curve through points."""
    q = q[::every]
    d = 'M' + pt(q[0])
    N = len(q)
    for i in range(N):
        p0, p1, p2, p3 = q[i - 1], q[i], q[(i + 1) % N], q[(i + 2) % N]
        d += f'C{n(p1[0] + (p2[0] - p0[0]) / 6)} {n(p1[1] + (p2[1] - p0[1]) / 6)} {n(p2[0] - (p3[0] - p1[0]) / 6)} {n(p2[1] - (p3[1] - p1[1]) / 6)} {pt(p2)}'
    return d + 'Z'


def run_through(q):
    """Open curve through points."""
    d = 'M' + pt(q[0])
    for i in range(len(q) - 1):
        p0, p1, p2, p3 = q[max(i - 1, 0)], q[i], q[i + 1], q[min(i + 2, len(q) - 1)]
        d += f'C{n(p1[0] + (p2[0] - p0[0]) / 6)} {n(p1[1] + (p2[1] - p0[1]) / 6)} {n(p2[0] - (p3[0] - p1[0]) / 6)} {n(p2[1] - (p3[1] - p1[1]) / 6)} {pt(p2)}'
    return d


def landing(s, cx, cy):
    """A round of planks with a painted target."""
    s.layer('shadow')
    s.ell(cx + 10, cy + 8, 118, 56, s.rad(cx + 10, cy + 8, 118, (0, '#23204a', .42), (.6, '#23204a', .3), (1, '#23204a', 0), sy=.47))
    s.layer('landing')  # a round of planks with a painted target
    drum(s, cx, cy, 92, 0, 7, WOOD, 2, s.lin(cx - 90, cy - 40, cx + 90, cy + 40, (0, WOOD[4]), (1, WOOD[3])))
    s.ell(cx, cy - 7, 92, 92 * E, 'none', stroke=WOOD[0], stroke_width=2)
    s.path(''.join(f'M{n(cx + w)} {n(cy - 7 - E * math.sqrt(92 ** 2 - w * w))}V{n(cy - 7 + E * math.sqrt(92 ** 2 - w * w))}' for w in range(-80, 90, 16)), stroke=WOOD[1], stroke_width=1.4, opacity=.7)
    s.ell(cx, cy - 7, 66, 66 * E, 'none', stroke='#f0304a', stroke_width=8, opacity=.85)
    s.ell(cx, cy - 7, 36, 36 * E, 'none', stroke='#fff6e8', stroke_width=8, opacity=.9)


def yard(s, cx, cy):
    s.sack(cx + 92, cy + 22, .9)
    s.barrel(cx + 78, cy + 32, .9)
    s.bush(cx - 104, cy + 18, .8, '#ff7a9c')
    s.bush(cx + 116, cy + 6, .7, '#ffd84a')
    s.tuft(cx - 30, cy + 60)


def posts(cx, cy):
    """Where the ship is moored."""
    return (cx - 66, cy + 34), (cx + 62, cy + 36)


def post(s, x, y):
    pole(s, f'M{x} {y}V{y - 16}', 6)
    s.path(f'M{x - 5} {y - 12}h10', stroke=ROPE[0], stroke_width=5)
    s.path(f'M{x - 5} {y - 12}h10', stroke=ROPE[3], stroke_width=2.8)


def berth():
    """What stays on the ground while the ship flies."""
    s = Iso(-164, -352, 336, 392)
    cx, cy = P(2, 2)
    landing(s, cx, cy)
    s.layer('posts')
    for x, y in posts(cx, cy):
        post(s, x, y)
    yard(s, cx, cy)
    s.save('town/flying_ship_berth.svg')


def night_corner():
    """A strip of the quilt that is the night, from its hem at the ship to its frayed end. It has no outline at the ends, as the game lays it in waves."""
    W, H = 360, 92
    s = Iso(0, -H / 2, W, H)
    s.layer('night')
    cloths = ('#4a2f9c', '#2f2a84', '#5f48c0', '#3a3aa0', '#6a3aa8', '#28206c')
    s.path(f'M0 {-H / 2 + 3}H{W}V{H / 2 - 3}H0Z', '#2a1c6a')
    w = 40
    for i in range(W // w):
        for j in (0, 1):
            y = -H / 2 + 5 + j * (H / 2 - 5)
            s.path(f'M{i * w} {n(y)}h{w}v{n(H / 2 - 5)}h-{w}Z', cloths[(i * 2 + j * 3) % 6])
    s.path(f'M0 {-H / 2 + 5}H{W}V{H / 2 - 5}H0Z', s.lin(0, -H / 2, 0, H / 2, (0, '#c8b4ff', .42), (.3, '#c8b4ff', 0), (.7, '#140a3c', 0), (1, '#140a3c', .5)))
    s.path(''.join(f'M{i} {-H / 2 + 6}V{H / 2 - 6}' for i in range(w, W, w)) + f'M0 0H{W}', stroke='#b8a4f4', stroke_width=1.5, stroke_dasharray='5 4', opacity=.75)
    for y in (-H / 2 + 4, H / 2 - 4):
        s.path(f'M0 {n(y)}H{W}', stroke='#14104a', stroke_width=7)
        s.path(f'M0 {n(y)}H{W}', stroke='#9c84e8', stroke_width=4)
        s.path(f'M0 {n(y)}H{W}', stroke='#ffe6a0', stroke_width=1.3, stroke_dasharray='6 5')
    for x, y, r, a in ((34, -18, 9, -8), (78, 16, 7, 10), (118, -14, 6, 4), (158, 12, 10, -6), (204, -18, 7, 12), (246, 14, 8, -10), (288, -12, 9, 6), (330, 16, 6, 0)):
        s.ell(x, y, r * 2.2, r * 2.2, s.rad(x, y, r * 2.2, *GLOW))
        s.path(turn(roundpoly(star(r, r * .56, -90), r * .3), a, x, y), s.rad(x - r * .3, y - r * .4, r * 1.5, (0, '#fffee8'), (.45, '#ffd83e'), (1, '#f0921a')), stroke='#7d3c0a', stroke_width=2.4, paint_order='stroke')
    s.path(''.join(sparkle(x, y, 4) for x, y in ((56, 28), (100, -30), (140, 30), (182, -28), (226, 32), (268, -32), (312, 30))), '#fff3c0')
    s.save('town/night_corner.svg')


def airship(flying=False):
    s = Iso(-164, -352, 336, 392)
    cx, cy = P(2, 2)
    k2 = math.sqrt(2)

    def V(z0):
        """Screen place of a (along the ship, bow negative), b (across, near side negative), c (up), all in true px, round the height z0."""
        return lambda a, b, c: (cx + (a - b) / k2, cy - z0 - E * (a + b) / k2 - .812 * c)

    if not flying:
        landing(s, cx, cy)

    H = V(56)  # the boat
    L, W = 92, 34
    ts = [i / 12 for i in range(-12, 13)]
    wid = lambda t: W * max(0, 1 - abs(t) ** (1.9 if t < 0 else 3)) ** (.8 if t < 0 else .6)
    brim = lambda t: 16 + 12 * t * t + (6 * (-t) ** 3 if t < 0 else 0)
    keel = lambda t: -24 + (46 * (-t) ** 2.8 if t < 0 else 26 * t ** 3.4)
    near = [H(L * t, -wid(t), brim(t)) for t in ts]
    far = [H(L * t, wid(t), brim(t)) for t in ts]

    def side(t, v):
        a = v * math.pi / 2
        return H(L * t, -wid(t) * math.cos(a) ** .7 if v < 1 else 0, brim(t) - (brim(t) - keel(t)) * math.sin(a))
    E2 = V(172)  # the balloon of sheets
    A, B = 128, 62

    def rad_(t):
        return B * max(0, 1 - abs(t) ** 2.5) ** .5 * (1 - .1 * t)

    def env(t, f, k=1):
        r = rad_(t) * k
        return E2(A * t, r * math.cos(f), r * math.sin(f))

    s.layer('ropes')  # those on the far side
    for t in (-.62, -.2, .2, .62):
        p, q = env(t, .35), H(L * t, wid(t), brim(t))
        s.path(f'M{pt(p)}L{pt(q)}', stroke=ROPE[0], stroke_width=3)
        s.path(f'M{pt(p)}L{pt(q)}', stroke=ROPE[2], stroke_width=1.3)

    s.layer('propeller')  # at the stern
    ex, ey = H(L + 10, 0, 6)
    s.path(f'M{pt(H(L - 8, 0, 6))}L{n(ex)} {n(ey)}', stroke=BRASS[0], stroke_width=8, stroke_linecap='round')
    s.path(f'M{pt(H(L - 8, 0, 6))}L{n(ex)} {n(ey)}', stroke=BRASS[2], stroke_width=4.6, stroke_linecap='round')
    for i in range(3):
        d = turn('M0 0C-9 -8 -10 -26 -2 -33C8 -32 10 -12 0 0Z', 20 + i * 120, ex, ey)
        s.path(d, s.lin(ex - 20, ey - 20, ex + 20, ey + 20, (0, '#ffc0a0'), (.5, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=2)
    s.ell(ex, ey, 5, 5, BRASS[3], stroke=BRASS[0], stroke_width=1.8)

    s.layer('boat')
    body = hull_of([side(t, v / 6) for t in ts for v in range(7)] + far + near)
    bd = 'M' + 'L'.join(pt(p) for p in body) + 'Z'
    x0, y0 = near[0]
    s.path(bd, s.lin(cx - 60, cy - 70, cx + 60, cy - 30, (0, '#e8a860'), (.35, '#c27a3c'), (1, '#7c4322')), stroke=WOOD[0], stroke_width=4.6, paint_order='stroke')
    s.g(clip_path=s.clip(bd))
    for v, c, w in ((.2, '#7a1232', 0), (.38, WOOD[0], 1.3), (.56, WOOD[0], 1.3), (.74, WOOD[0], 1.3)):
        d = run_through([side(t, v) for t in ts])
        if not w:  # a painted band under the rail
            s.path(d, stroke='#14306f', stroke_width=12)
            s.path(d, stroke=s.lin(cx - 70, 0, cx + 60, 0, (0, '#6fc4ff'), (.5, '#2f86e8'), (1, '#1c4fae')), stroke_width=9)
            s.path(run_through([side(t, v - .05) for t in ts[1:-1]]), stroke='#d8f2ff', stroke_width=1.4, opacity=.7)
        else:
            s.path(d, stroke=c, stroke_width=w, opacity=.75)
            s.path(d, stroke=WOOD[4], stroke_width=.9, opacity=.5, transform='translate(0 1.6)')
    s.end()
    deck = smooth(near + far[::-1][1:-1])
    s.path(deck, s.lin(cx - 50, cy - 90, cx + 50, cy - 130, (0, '#8a5230'), (1, '#5c3220')), stroke=WOOD[0], stroke_width=2)
    s.g(clip_path=s.clip(deck))
    inner = [H(L * t * .94, -wid(t) * .86, brim(t) - 13) for t in ts] + [H(L * t * .94, wid(t) * .86, brim(t) - 13) for t in reversed(ts)]
    s.path('M' + 'L'.join(pt(p) for p in inner) + 'Z', '#e0a868', stroke=WOOD[0], stroke_width=1.6)
    for t in ts[2:-2:2]:
        s.path(f'M{pt(H(L * t, -wid(t), brim(t) - 13))}L{pt(H(L * t, wid(t), brim(t) - 13))}', stroke=WOOD[1], stroke_width=1.2, opacity=.7)
    s.end()
    s.layer('cargo')
    s.barrel(*H(-14, 16, 4), .76)
    s.barrel(*H(60, 2, 5), .74)
    s.sack(*H(-52, 6, 5), .8)
    s.basket(*H(-26, -8, 2), .74)
    # the foam machine: a brass kettle with a horn
    fx, fy = H(24, 0, 2)
    s.solid(f'M{n(fx - 15)} {n(fy)}C{n(fx - 21)} {n(fy - 12)} {n(fx - 16)} {n(fy - 28)} {n(fx)} {n(fy - 28)}C{n(fx + 16)} {n(fy - 28)} {n(fx + 21)} {n(fy - 12)} {n(fx + 15)} {n(fy)}C{n(fx + 8)} {n(fy + 4)} {n(fx - 8)} {n(fy + 4)} {n(fx - 15)} {n(fy)}Z', BRASS, (fx - 18, fy - 28, 36, 31), drop=False, line=2, rim=3)
    s.ell(fx + 4, fy - 12, 6, 6, '#fffdf0', stroke=BRASS[0], stroke_width=1.8)
    s.path(f'M{n(fx + 4)} {n(fy - 12)}l3 -3', stroke='#f0304a', stroke_width=1.8, stroke_linecap='round')
    horn = f'M{n(fx + 10)} {n(fy - 22)}C{n(fx + 20)} {n(fy - 36)} {n(fx + 30)} {n(fy - 26)} {n(fx + 40)} {n(fy - 28)}'
    s.layer('rail')
    rail = run_through(near)
    for w, c in ((7.6, WOOD[0]), (4.6, WOOD[3]), (1.4, '#ffe8c4')):
        s.path(rail, stroke=c, stroke_width=w, stroke_linecap='round', **({'transform': 'translate(0 -1)'} if w < 2 else {}))
    s.path(run_through(far), stroke=WOOD[0], stroke_width=5)
    s.path(run_through(far), stroke=WOOD[4], stroke_width=2.6)
    s.layer('barrels')  # floats along the side
    for t in (-.5, -.12, .26, .62):
        bx, by = side(t, .62)
        s.g(transform=f'translate({n(bx - 3)} {n(by + 4)}) rotate(-30)')
        s.path('M-13 -7C-5 -10 5 -10 13 -7C16 -4 16 4 13 7C5 10 -5 10 -13 7C-16 4 -16 -4 -13 -7Z', s.lin(0, -9, 0, 9, (0, '#ffd8a0'), (.4, '#c88444'), (1, '#6e3c20')), stroke=WOOD[0], stroke_width=2)
        s.path('M-7 -8.6C-5 -3 -5 3 -7 8.6M7 -8.6C9 -3 9 3 7 8.6', stroke='#3b3a68', stroke_width=3.2)
        s.path('M-7.6 -8C-5.6 -3 -5.6 3 -7.6 8M6.4 -8C8.4 -3 8.4 3 6.4 8', stroke='#b9c0e4', stroke_width=1.1)
        s.ell(-13.6, 0, 3, 6.8, '#f3c582', stroke=WOOD[0], stroke_width=1.5)
        s.end()
    s.layer('figurehead')  # a wooden duck's head would be too much: a lantern on the bow
    qx, qy = near[0]
    pole(s, f'M{n(qx + 4)} {n(qy + 2)}L{n(qx - 14)} {n(qy - 10)}', 4)
    bulb(s, qx - 16, qy - 1, 7)

    s.layer('ropes2')  # the near ones, with a net over the sheets
    for t in (-.66, -.33, 0, .33, .66):
        p, q = env(t, math.pi * 1.06), H(L * t, -wid(t), brim(t))
        s.path(f'M{pt(p)}L{pt(q)}', stroke=ROPE[0], stroke_width=3.4)
        s.path(f'M{pt(p)}L{pt(q)}', stroke=ROPE[3], stroke_width=1.5)
    s.layer('fin')
    for f, c in ((math.pi / 2, '#ff9cb4'), (math.pi * 1.12, '#6fbcf8')):
        g = lambda t, r: E2(A * t, r * math.cos(f), r * math.sin(f))
        s.path(smooth([g(.56, 46), g(.78, 62), g(1.04, 70), g(1.08, 46), g(.96, 10)]), c, stroke='#5a2a5a', stroke_width=2.4)
        s.path(f'M{pt(g(.74, 50))}L{pt(g(1.03, 60))}M{pt(g(.8, 36))}L{pt(g(1.04, 44))}', stroke='#5a2a5a', stroke_width=1.4, stroke_dasharray='4 3', opacity=.7)
    s.layer('sheets')
    N, M = 9, 14
    tt = [-1, -.9, -.66, -.38, -.1, .18, .46, .72, .92, 1]
    allp = [env(t / 20, 2 * math.pi * j / 40) for t in range(-20, 21) for j in range(40)]
    out = smooth(hull_of(allp), 1) if len(hull_of(allp)) < 40 else smooth(hull_of(allp), 2)
    s.path(out, '#f4e4d8', stroke='#5a2a5a', stroke_width=5.4, paint_order='stroke')
    s.g(clip_path=s.clip(out))
    seams = ''
    r = random.Random(4)
    for i in range(N):
        for j in range(M):
            f0, f1 = 2 * math.pi * j / M, 2 * math.pi * (j + 1) / M
            q = [env(tt[i], f0), env((tt[i] + tt[i + 1]) / 2, f0), env(tt[i + 1], f0), env(tt[i + 1], (f0 + f1) / 2), env(tt[i + 1], f1), env((tt[i] + tt[i + 1]) / 2, f1), env(tt[i], f1), env(tt[i], (f0 + f1) / 2)]
            area = sum(q[m - 1][0] * q[m][1] - q[m][0] * q[m - 1][1] for m in range(len(q)))
            if area <= 6:
                continue
            c, c2, kind = SHEETS[(i * 3 + j * 2 + (i * j) % 2) % 7]
            d = 'M' + 'L'.join(pt(p) for p in q) + 'Z'
            s.path(d, c, stroke='#8a5a7a', stroke_width=1.1)
            if kind == 'stripe':
                s.path(''.join(f'M{pt(env(tt[i] + (tt[i + 1] - tt[i]) * .04, f0 + (f1 - f0) * w))}L{pt(env(tt[i] + (tt[i + 1] - tt[i]) * .96, f0 + (f1 - f0) * w))}' for w in (.2, .5, .8)), stroke=c2, stroke_width=3, opacity=.8)
            elif kind == 'dot':
                s.dots([env(tt[i] + (tt[i + 1] - tt[i]) * u, f0 + (f1 - f0) * w) for u, w in ((.22, .25), (.22, .75), (.5, .5), (.78, .25), (.78, .75))], 1.9, c2)
            seams += d
    s.path(seams, stroke='#fffdf4', stroke_width=1.2, stroke_dasharray='3 3.4', opacity=.75, transform='translate(-1.6 -1.4)')
    ox, oy = env(0, 0, 0)
    s.path(out, s.rad(ox - 52, oy - 44, 176, (0, '#fffdf0', .46), (.26, '#fffdf0', .04), (.5, '#5a2a7a', .1), (.78, '#4a2070', .44), (1, '#2a1050', .7)))
    s.path(out, stroke=s.lin(ox - 90, oy - 70, ox + 90, oy + 60, (0, '#ffffff', .95), (.42, '#ffffff', 0), (.8, '#ffd0c0', 0), (1, '#ffc0d0', .6)), stroke_width=8, filter=s.soft(1))
    s.path(f'M{n(ox - 86)} {n(oy + 2)}C{n(ox - 84)} {n(oy - 26)} {n(ox - 60)} {n(oy - 50)} {n(ox - 30)} {n(oy - 60)}', stroke='#fff', stroke_width=6, stroke_linecap='round', opacity=.75)
    s.end()
    s.layer('net')
    s.g(clip_path=s.clip(out))
    for t in (-.5, 0, .5):
        d = run_through([env(t, f, 1.01) for f in (math.pi * (.2 + i / 11) for i in range(12))])
        s.path(d, stroke=ROPE[0], stroke_width=3.8, stroke_linecap='round')
        s.path(d, stroke=ROPE[3], stroke_width=2, stroke_linecap='round')
    s.end()
    s.path(out, stroke='#5a2a5a', stroke_width=2.6)
    bx, by = env(-1, 0)
    s.solid(circle(8, round(bx + 2, 1), round(by, 1)), 'gold', (bx - 6, by - 8, 16, 16), drop=False, line=2, rim=2)
    s.layer('foam')
    s.path(horn, stroke=BRASS[0], stroke_width=9.4, stroke_linecap='round')
    s.path(horn, stroke=BRASS[2], stroke_width=5.6, stroke_linecap='round')
    s.path(turn('M-4 -4L15 -12C18 -4 18 4 15 12L-4 4Z', -6, fx + 42, fy - 28), s.lin(fx + 40, fy - 40, fx + 56, fy - 16, (0, BRASS[4]), (.5, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=2)
    bub = ((62, -36, 6), (64, -22, 8), (76, -30, 9), (74, -14, 5), (88, -19, 6), (91, -37, 7), (104, -28, 5), (106, -44, 4), (117, -36, 3.4))
    for x, y, q in bub:
        x, y = fx + x, fy + y
        s.ell(x, y, q, q, s.rad(x - q * .3, y - q * .3, q * 1.3, (0, '#ffffff', .95), (.5, '#e4f6ff', .8), (1, '#8fc4f4', .85)), stroke='#3c6ab0', stroke_width=1.3)
        s.ell(x - q * .35, y - q * .4, q * .24, q * .24, '#fff')
    if not flying:
        s.layer('mooring')
        for (px, py), t in zip(posts(cx, cy), (-.55, .3)):
            q = H(L * t, -wid(t), brim(t))
            cord(s, f'M{n(q[0])} {n(q[1] + 4)}Q{n((px + q[0]) / 2 + 6)} {n((py + q[1]) / 2 + 12)} {px} {py - 16}', 1.9)
            post(s, px, py)
        # steps to the deck
        a, b = (cx + 4, cy + 38), H(-8, -wid(-.1), 14)
        for o in (-8, 8):
            pole(s, f'M{a[0] + o} {n(a[1] - o * .3)}L{n(b[0] + o)} {n(b[1] - o * .5)}', 3)
        d = ''.join(f'M{n(a[0] + (b[0] - a[0]) * t - 7)} {n(a[1] + (b[1] - a[1]) * t + 2)}l15 -5' for t in (i / 7 for i in range(1, 7)))
        s.path(d, stroke=WOOD[0], stroke_width=4.6)
        s.path(d, stroke=WOOD[4], stroke_width=2.4)
        yard(s, cx, cy)
    s.save('town/flying_ship_up.svg' if flying else 'town/flying_ship.svg')


if __name__ == '__main__':
    airship()
    airship(True)
    berth()
    night_corner()
