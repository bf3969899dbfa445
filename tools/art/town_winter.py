"""The town in snow, in town/winter: the town's pictures as they are, with snow on roofs, trees, bushes, ground and roads. Drawn when all others are there.

A roof is known by its outline (one curve a shingle, thirteen straight pieces round the rest), a tree by its leaves;
small things get snow wherever their upper contour lies flat.
"""
import xml.etree.ElementTree as ET
from concurrent.futures import ProcessPoolExecutor
from artkit import *

DARK = '#23204a'
SNOW = dict(line='#7c8bc8', lit=('#ffffff', '#dfe9ff'), shade=('#dde5fb', '#aebbe8'), dark='#5f6db4')
BARE = ('arrow_', 'bee_', 'bookbird_', 'cell_mark', 'clock_hand_', 'cloud_', 'darkness_', 'disguise_', 'eagle_0', 'eagle_1', 'eagle_2', 'fall_', 'fish.svg', 'foam_', 'fur_tuft', 'guest_', 'lakestar', 'lighthouse_beam', 'millwheel_', 'night_', 'night_corner', 'note_', 'portrait_', 'raindrop.svg', 'ship_', 'statue_puff_', 'tree_apple', 'tree_blossom', 'tree_leaf', 'tree_pine', 'vururezo_', 'wet_star_')  # no snow on these

# ---------------------------------------------------------------- outlines as points


def arc(x0, y0, rx, ry, rot, large, sweep, x1, y1):
    if not rx or not ry or (x0, y0) == (x1, y1):
        return [(x1, y1)]
    f = math.radians(rot)
    c, s = math.cos(f), math.sin(f)
    dx, dy = (x0 - x1) / 2, (y0 - y1) / 2
    u, v = c * dx + s * dy, c * dy - s * dx
    k = max(1, math.sqrt((u / rx) ** 2 + (v / ry) ** 2))
    rx, ry = rx * k, ry * k
    q = math.sqrt(max(0, (rx * ry) ** 2 / ((rx * v) ** 2 + (ry * u) ** 2) - 1)) * (1 if large != sweep else -1)
    cu, cv = q * rx * v / ry, -q * ry * u / rx
    cx, cy = c * cu - s * cv + (x0 + x1) / 2, s * cu + c * cv + (y0 + y1) / 2
    a0, a1 = math.atan2((v - cv) / ry, (u - cu) / rx), math.atan2((-v - cv) / ry, (-u - cu) / rx)
    d = a1 - a0
    d += 2 * math.pi if sweep and d < 0 else -2 * math.pi if not sweep and d > 0 else 0
    return [(cx + rx * math.cos(a) * c - ry * math.sin(a) * s, cy + rx * math.cos(a) * s + ry * math.sin(a) * c) for a in (a0 + d * i / 12 for i in range(1, 13))]


def points(d, fine=6):
    """The outline as lists of points, one for each piece."""
    out, x, y, last = [], 0., 0., (0., 0.)
    for C, rel, v in commands(d):
        if C == 'Z':
            if out and out[-1]:
                x, y = out[-1][0]
                out[-1].append((x, y))
            continue
        if C == 'H':
            v = [v[0] + (x if rel else 0), y]
        elif C == 'V':
            v = [x, v[0] + (y if rel else 0)]
        elif rel:
            v = v[:5] + [v[5] + x, v[6] + y] if C == 'A' else [q + (y if m % 2 else x) for m, q in enumerate(v)]
        if C == 'M':
            out.append([(v[0], v[1])])
        elif C in 'LHV':
            out[-1].append((v[0], v[1]))
        elif C == 'A':
            out[-1] += arc(x, y, v[0], v[1], v[2], bool(v[3]), bool(v[4]), v[5], v[6])
        else:
            if C in 'ST':
                v = [2 * x - last[0], 2 * y - last[1]] + v
            p = [(x, y)] + [(v[m], v[m + 1]) for m in range(0, len(v), 2)]
            for i in range(1, fine + 1):
                t, q = i / fine, p
                while len(q) > 1:
                    q = [(a + (c - a) * t, b + (e - b) * t) for (a, b), (c, e) in zip(q, q[1:])]
                out[-1].append(q[0])
            last = p[-2]
        x, y = v[-2:]
        if C not in 'CQST':
            last = (x, y)
    return out


def along(line):
    """The line as a function of 0 to 1."""
    at = [0.]
    for a, b in zip(line, line[1:]):
        at.append(at[-1] + math.hypot(a[0] - b[0], a[1] - b[1]))

    def f(u):
        g = max(0, min(1, u)) * at[-1]
        i = next((k for k in range(1, len(at)) if at[k] >= g), len(at) - 1)
        k = (g - at[i - 1]) / ((at[i] - at[i - 1]) or 1)
        return line[i - 1][0] + (line[i][0] - line[i - 1][0]) * k, line[i - 1][1] + (line[i][1] - line[i - 1][1]) * k
    f.length = at[-1]
    return f


# ---------------------------------------------------------------- roofs

def roof(d):
    """The four sides of a roof patch, or nothing when the outline is none."""
    kinds = ''.join(q[0] for q in commands(d))
    if re.fullmatch(r'ML{39}Z', kinds):  # the cover of a book that lies face down
        p = points(d, 1)[0]
        return p[:9], p[9:20], p[20:29][::-1], p[29:40][::-1]
    if not re.fullmatch(r'MQ{2,}L{13}Z', kinds):
        return None
    p = points(d, 1)[0]
    k = kinds.count('Q')
    eave, rest = p[:k + 1], p[k + 1:k + 14]
    right, ridge, left = [eave[-1]] + rest[:5], rest[4:9], [eave[0]] + rest[9:][::-1] + [rest[8]]
    return eave, right, ridge[::-1], left


def lamps(pts, r=2.1):
    """A string of coloured lamps."""
    out = ['<path d="M' + 'L'.join(f'{n(x)} {n(y - r)}' for x, y in pts) + '" fill="none" stroke="#2a2450" stroke-width="1"/>']
    for i, c in enumerate(BULBS):
        d = ''.join(f'M{n(x)} {n(y)}h0' for x, y in pts[i::5])
        if d:
            out += [f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{n(w)}" stroke-linecap="round" stroke-opacity="{o}"/>' for w, o in ((r * 4.6, .28), (r * 2, 1))]
    return out + ['<path d="' + ''.join(f'M{n(x - .6)} {n(y - .7)}h0' for x, y in pts) + '" fill="none" stroke="#fffef0" stroke-width="1.4" stroke-linecap="round"/>']


def wreath(x, y):
    ring = f'<circle cx="{n(x)}" cy="{n(y)}" r="5" fill="none" stroke='
    return [ring + '"#12502f" stroke-width="5.2"/>', ring + '"#46a34a" stroke-width="3.4"/>', ring + '"#a6ec58" stroke-width="1.2" stroke-dasharray="1.6 2.8"/>',
            f'<path d="M{n(x)} {n(y + 5)}l-4.6-2.6v5.4zl4.6-2.6v5.4z" fill="#f0304a" stroke="#6b0f2b" stroke-width=".9"/>']


def blanket(sides, seed, defs, lights=True, base=None):
    eave, right, ridge, left = (along(q) for q in sides)
    r = random.Random(seed)

    def S(u, t):
        t_ = max(0, t)
        A, B, C, D = eave(u), ridge(u), left(t_), right(t_)
        c = eave(0), eave(1), ridge(0), ridge(1)
        return tuple((1 - t_) * A[i] + t_ * B[i] + (1 - u) * C[i] + u * D[i] - (1 - u) * (1 - t_) * c[0][i] - u * (1 - t_) * c[1][i] - (1 - u) * t_ * c[2][i] - u * t_ * c[3][i] for i in (0, 1))
    mid, top = S(.5, 0), S(.5, 1)
    tip = ridge.length < 6  # the cap of a tower, or the side of a hip
    dx = mid[0] - top[0]
    deep = math.hypot(dx, mid[1] - top[1])
    lit = dx < 4
    P = lambda q, o=0: f'{n(q[0])} {n(q[1] + o)}'
    a, b = SNOW['lit'] if lit else SNOW['shade']
    g = f'snow-{len(defs)}'
    if tip and abs(dx) < 8:
        e0, e1 = eave(0)[0], eave(1)[0]
        defs.append(f'<linearGradient id="{g}" gradientUnits="userSpaceOnUse" x1="{n(min(e0, e1))}" y1="0" x2="{n(max(e0, e1))}" y2="0"><stop offset=".1" stop-color="#eef3ff"/><stop offset=".35" stop-color="#ffffff"/><stop offset=".95" stop-color="#aebbe8"/></linearGradient>')
    else:
        defs.append(f'<linearGradient id="{g}" gradientUnits="userSpaceOnUse" x1="{n(top[0])}" y1="{n(top[1])}" x2="{n(mid[0])}" y2="{n(mid[1])}"><stop offset="0" stop-color="{a}"/><stop offset=".75" stop-color="{b}"/></linearGradient>')
    # the great blanket: from the ridge down, with a lobed lower rim
    N = max(3, round(eave.length * (.8 if tip else 1) / 19))
    us = [0] + sorted(min(.97, max(.03, (i + r.uniform(-.22, .22)) / N)) for i in range(1, N)) + [1]
    base = base or (.46 if deep > 45 else .4)
    low = [base + r.uniform(-.05, .09) for _ in us]
    low[0] -= .06
    low[-1] -= .06
    edge = 'M' + P(S(0, low[0]))
    for i in range(N):
        h = min(low[i], low[i + 1]) - r.uniform(.1, .2)
        w = us[i + 1] - us[i]
        edge += f'C{P(S(us[i] + w * .06, h))} {P(S(us[i] + w * .94, h))} {P(S(us[i + 1], low[i + 1]))}'
    side = lambda u: [S(u, low[-1 if u else 0] + (1 - low[-1 if u else 0]) * k / 4) for k in range(1, 5)]
    body = edge + ''.join('L' + P(q, -1) for q in side(1)) + ''.join('L' + P(S(1 - k / 4, 1), -2.4) for k in range(1, 4)) + ''.join('L' + P(q, -1) for q in side(0)[::-1]) + 'Z'
    line = SNOW['line'] if lit else SNOW['dark']
    out = [f'<path d="{edge}" fill="none" stroke="#2a1f5c" stroke-width="4.5" stroke-opacity=".3" stroke-linecap="round" transform="translate(.6 2.6)"/>',
           f'<path d="{body}" fill="url(#{g})" stroke="{line}" stroke-width="1.5"/>',
           f'<path d="{edge}" fill="none" stroke="{"#b9c9f6" if lit else "#8f9dd8"}" stroke-width="2.4" stroke-opacity=".75" transform="translate(-.5 -2)"/>']
    # soft hollows in it
    hol = ''
    for _ in range(max(2, int(eave.length * deep / 2600))):
        u, t = r.uniform(.14, .8), r.uniform(.56, .86)
        hol += f'M{P(S(u, t))}Q{P(S(u + .05, t - .07))} {P(S(u + .11, t - .01))}'
    out.append(f'<path d="{hol}" fill="none" stroke="{"#b9c8f2" if lit else "#8c9ad4"}" stroke-width="1.8" stroke-linecap="round"/>')
    # what lies on the eave, with a few icicles
    if deep > 40 and eave.length > 45:
        M = max(3, round(eave.length / 15))
        ice = up = ''
        for i in range(M):
            u0, u1 = i / M, (i + 1) / M
            q = S((u0 + u1) / 2, .06 + r.uniform(.02, .07))
            up += f'Q{P(q, -3)} {P(S(u1, .035))}'
            if r.random() < .42:
                x, y = eave((u0 + u1) / 2 + r.uniform(-.02, .02))
                k = r.uniform(6, 13)
                ice += f'M{n(x - 2.2)} {n(y + 1)}Q{n(x - .8)} {n(y + k * .5)} {n(x)} {n(y + k)}Q{n(x + .8)} {n(y + k * .5)} {n(x + 2.2)} {n(y + 1)}Z'
        rim = 'M' + P(S(0, .035)) + up + ''.join('L' + P(eave(1 - k / 10), 3.2 + (1.4 if k % 2 else 0)) for k in range(11)) + 'Z'
        if ice:
            out.append(f'<path d="{ice}" fill="#dff2ff" stroke="#7c9cd8" stroke-width=".9"/>')
        out.append(f'<path d="{rim}" fill="{a if lit else "#cdd7f6"}" stroke="{line}" stroke-width="1.3"/>')
        if lights:
            K = max(4, round(eave.length / 11.5))
            out += lamps([(eave((k + .5) / K)[0], eave((k + .5) / K)[1] + 6 + (1.6 if k % 2 else 0)) for k in range(K)])
    return out


# ---------------------------------------------------------------- caps on round and flat things

def heights(polys, x0, x1, step):
    """The upper contour: for every column the highest point of all outlines."""
    top = {}
    for p in polys:
        for (ax, ay), (bx, by) in zip(p, p[1:]):
            if ax > bx:
                ax, ay, bx, by = bx, by, ax, ay
            for i in range(math.ceil((ax - x0) / step), math.floor((bx - x0) / step) + 1):
                x = x0 + i * step
                y = ay + (by - ay) * ((x - ax) / (bx - ax) if bx > ax else 0)
                top[i] = min(top.get(i, 1e9), y)
    return top


def cap(p, deep, seed, lift=1.6, cut=.13, line=None, tone='#ffffff'):
    """Snow on the top of one closed outline."""
    r = random.Random(seed)
    xs = [q[0] for q in p]
    x0, w = min(xs), max(xs) - min(xs)
    step = max(1.5, w / 18)
    t = heights([p], x0, x0 + w, step)
    use = [i for i in sorted(t) if cut * w <= i * step <= (1 - cut) * w]
    if len(use) < 3:
        return []
    up = [(x0 + i * step, t[i] - lift) for i in use]
    d = 'M' + 'L'.join(f'{n(x)} {n(y)}' for x, y in up)
    N = max(2, round(w / (15 + w * .07)))
    back = up[::-1]
    f = lambda u: back[min(len(back) - 1, max(0, round(u * (len(back) - 1))))]
    low = [0] + [deep * math.sin(math.pi * i / N) ** .8 * r.uniform(.5, .72) for i in range(1, N)] + [0]
    rim = ''
    for i in range(N):
        k = deep * math.sin(math.pi * (i + .5) / N) ** .6 * r.uniform(1.15, 1.5) + lift
        a, b, c = f((i + .12) / N), f((i + .88) / N), f((i + 1) / N)
        rim += f'C{n(a[0])} {n(a[1] + k)} {n(b[0])} {n(b[1] + k)} {n(c[0])} {n(c[1] + low[i + 1] + (lift if i == N - 1 else 0))}'
    start = f'M{n(back[0][0])} {n(back[0][1] + lift)}'
    return [f'<path d="{start}{rim}" fill="none" stroke="#123a5c" stroke-width="3.4" stroke-opacity=".28" transform="translate(.4 1.8)"/>',
            f'<path d="{d}{rim}Z" fill="{tone}" stroke="{line or SNOW["line"]}" stroke-width="1.2"/>',
            f'<path d="{start}{rim}" fill="none" stroke="#c6d4f8" stroke-width="2" stroke-opacity=".8" transform="translate(-.4 -1.7)"/>']


def tip(p, seed, part=.6):
    """Snow on a narrow top: the outline itself, down to a lobed rim."""
    y0, y1 = min(q[1] for q in p), max(q[1] for q in p)
    y = y0 + (y1 - y0) * part
    q = [a for a in p if a[1] <= y]
    a, b = min(q, key=lambda a: a[0]), max(q, key=lambda a: a[0])
    m = (a[0] + b[0]) / 2
    top = min(q, key=lambda a: a[1])
    d = f'M{n(a[0] - 1)} {n(a[1])}C{n(a[0] + 2)} {n(a[1] - (y - y0) * .3)} {n(top[0] - 3)} {n(top[1] + 8)} {n(top[0])} {n(top[1] - 3)}C{n(top[0] + 3)} {n(top[1] + 8)} {n(b[0] - 2)} {n(b[1] - (y - y0) * .3)} {n(b[0] + 1)} {n(b[1])}Q{n((m + b[0]) / 2)} {n(y + 7)} {n(m + 1)} {n(y - 1)}Q{n((m + a[0]) / 2)} {n(y + 8)} {n(a[0] - 1)} {n(a[1])}Z'
    return [f'<path d="{d}" fill="#ffffff" stroke="{SNOW["line"]}" stroke-width="1.3"/>']


def matrix(t):
    m = (1, 0, 0, 1, 0, 0)
    for k, v in re.findall(r'(\w+)\(([^)]*)\)', t or ''):
        v = [float(q) for q in re.findall(r'-?\d*\.?\d+', v)]
        if k == 'translate':
            q = (1, 0, 0, 1, v[0], v[1] if len(v) > 1 else 0)
        elif k == 'scale':
            q = (v[0], 0, 0, v[-1], 0, 0)
        elif k == 'rotate':
            c, s = math.cos(math.radians(v[0])), math.sin(math.radians(v[0]))
            x, y = v[1:] if len(v) > 1 else (0, 0)
            q = (c, s, -s, c, x - c * x + s * y, y - s * x - c * y)
        elif k == 'skewY':
            q = (1, math.tan(math.radians(v[0])), 0, 1, 0, 0)
        else:
            q = v
        m = times(m, q)
    return m


def times(a, b):
    return (a[0] * b[0] + a[2] * b[1], a[1] * b[0] + a[3] * b[1], a[0] * b[2] + a[2] * b[3], a[1] * b[2] + a[3] * b[3], a[0] * b[4] + a[2] * b[5] + a[4], a[1] * b[4] + a[3] * b[5] + a[5])


SPARKS = re.compile('(ML{7}Z)+')


def outlines(text):
    """Every solid shape of a picture as points, uses and transforms resolved."""
    root = ET.fromstring(re.sub(r' xmlns="[^"]+"', '', text, count=1))
    ids = {e.get('id'): e for e in root.iter() if e.get('id')}
    out = []

    def walk(e, m, style):
        st = {**style, **{k: e.get(k) for k in ('fill', 'stroke', 'stroke-width', 'fill-opacity', 'opacity', 'stroke-opacity') if e.get(k)}}
        m = times(m, matrix(e.get('transform')))
        if e.tag == 'use':
            walk(ids[e.get('href')[1:]], times(m, (1, 0, 0, 1, float(e.get('x', 0)), float(e.get('y', 0)))), st)
            return
        if e.get('clip-path'):  # inside something that has an outline of its own
            return
        if e.tag in ('path', 'ellipse'):
            if min(float(st.get(k, 1)) for k in ('fill-opacity', 'opacity', 'stroke-opacity')) < .8:
                return
            fill = st.get('fill')
            if fill in ('#23204a', '#1b1136') or st.get('stroke') in ('#5cc4ff', '#7ad0ff'):
                return
            if fill and fill.startswith('url') and 'stroke' not in st or fill == 'none' and st.get('stroke') in ('#fff', '#ffffff'):  # shadows, glints, water
                return
            d = e.get('d') if e.tag == 'path' else 'M{0} {2}A{3} {4} 0 1 1 {1} {2}A{3} {4} 0 1 1 {0} {2}Z'.format(*[n(q) for q in (float(e.get('cx')) - float(e.get('rx')), float(e.get('cx')) + float(e.get('rx')), float(e.get('cy')), float(e.get('rx')), float(e.get('ry')))])
            if SPARKS.fullmatch(''.join(c[0] for c in commands(d))):
                return
            half = float(st.get('stroke-width', 1)) / 2 if st.get('stroke', 'none') != 'none' else 0
            for p in points(d, 4):
                q = [(m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5] - half) for x, y in p]
                out.append(q)
                if half > 1.4:  # a thick line is as wide as it is high
                    out.extend([[(x - half * .8, y), (x + half * .8, y)] for x, y in q[:1] + q[-1:]])
            return
        for c in e:
            if c.tag != 'defs':
                walk(c, m, st)
    walk(root, (1, 0, 0, 1, 0, 0), {})
    return out


def lie(text, seed, least=5):
    """Snow on everything that is flat on top, for small things."""
    x0, _, w, _ = (float(q) for q in re.search(r'viewBox="([^"]+)"', text).group(1).split())
    step = 1.5
    t = heights(outlines(text), x0, x0 + w, step)
    runs, run = [], []
    for i in sorted(t):
        if run and (i - run[-1] > 1 or abs(t[i] - t[run[-1]]) > 2.1 * step):
            runs.append(run)
            run = []
        run.append(i)
    runs.append(run)
    r, out = random.Random(seed), []
    for q in runs:
        if len(q) * step < least:
            continue
        up = [(x0 + i * step, t[i]) for i in q]
        wide = up[-1][0] - up[0][0]
        deep = min(5.5 + max(0, wide - 40) * .07, 11, 1.6 + wide * .12)
        top = [(x, y - deep * .55 * math.sin(math.pi * min(1, max(0, (x - up[0][0]) / wide))) ** .5 - .4) for x, y in up]
        every = max(1, len(top) // 14)
        pick = top[::every] + ([top[-1]] if (len(top) - 1) % every else [])
        d = f'M{n(up[0][0] - .8)} {n(up[0][1] + 1)}L' + 'L'.join(f'{n(x)} {n(y)}' for x, y in pick) + f'L{n(up[-1][0] + .8)} {n(up[-1][1] + 1)}'
        N = max(1, round(wide / (9 + min(9, wide * .05))))
        at = lambda u: up[round((1 - u) * (len(up) - 1))]
        for i in range(N):  # lobes that hang from a band
            k = deep * r.uniform(1.1, 1.6)
            a, b, c = at((i + .15) / N), at((i + .85) / N), at((i + 1) / N)
            low = 1.2 if i == N - 1 else deep * r.uniform(.45, .7)
            d += f'C{n(a[0])} {n(a[1] + k)} {n(b[0])} {n(b[1] + k)} {n(c[0] - (.8 if i == N - 1 else 0))} {n(c[1] + low)}'
        out.append(f'<path d="{d}Z" fill="#ffffff" stroke="{SNOW["line"]}" stroke-width="1.2"/>')
    return out


# ---------------------------------------------------------------- colours

GROUND = {'#8fce52': '#e9effc', '#a6de63': '#ffffff', '#7cc04a': '#d3def6', '#6cb444': '#bccbee', '#4d8f34': '#9fb2e4',
          '#4f8a36': '#a9b8e4', '#7c5a48': '#8f9bcc', '#dcb478': '#d3bfae', '#e9cb98': '#e2d3c4', '#f4dfb4': '#f3eadf', '#b98850': '#ab957f',
          '#b4ec72': '#ffffff', '#63b548': '#b4c4f0', '#ecf068': '#ffffff', '#74c88c': '#a8d4f0', '#d4c090': '#c4c4dc', '#3f9450': '#a4b4e4', '#3fa9dc': '#a5dcf6', '#2f8ac6': '#7fbfe6', '#7fd6f0': '#cdeefc', '#8a6238': '#8f9bcc', '#ecd296': '#ffffff', '#fff3c8': '#ffffff'}
LEAVES = {'#b5ea62': '#a8dcb4', '#5cbb45': '#58a884', '#1f7a46': '#2a6f6c', '#17502f': '#1d4a58', '#efffb0': '#e8fbff', '#4fa03c': '#8fb4b8', '#1d5a30': '#4f7590',
          '#46a344': '#4f9a7c', '#1d5330': '#1d4a58', '#4da53e': '#4f9a72', '#357f41': '#35705e', '#ff5c7a': '#f0304a',
          '#1d7a45': '#27706a', '#4db648': '#4fa58a', '#a4e25c': '#9ad8b8', '#f0ffb4': '#eafcff', '#22704f': '#2a6a78', '#43a95a': '#4f9ca0', '#93d968': '#a4dcd4', '#e6ffc0': '#eafcff',
          '#b8457f': '#8f86c8', '#f283b0': '#d2c8f0', '#ffc4d8': '#f6f0ff', '#fff2f6': '#ffffff', '#6b1f4f': '#4a3f7e',
          '#7fd48a': '#8fd4b4', '#2f9a6c': '#2c8a7c', '#165a58': '#164f62',
          '#2a5434': '#2a5068', '#346b3c': '#3a6a7e', '#3f8244': '#4a8494', '#7cb848': '#84bcc0', '#c8ea74': '#c8ecec', '#fbffcc': '#ffffff',
          '#e2fb8c': '#ffffff', '#a8e25c': '#ffffff', '#62b84a': '#ccd9f6', '#2a8450': '#8ea2d8', '#1f6a4a': '#5f6db4', '#2f8a44': '#a4b4e4',
          '#2c8446': '#8ea2d8', '#58b045': '#ccd9f6', '#9fdc5c': '#ffffff', '#ecffb4': '#ffffff', '#d6f580': '#ffffff'}
for D, L_ in (('#1d7a45', '#17502f'), ('#22704f', '#17502f'), ('#b8457f', '#6b1f4f')):  # the lines between the leaves
    for k in (.35, .5):
        LEAVES[mix(D, L_, k)] = mix(LEAVES[D], LEAVES[L_], k)
BULBS = ('#ff5a6a', '#ffd24a', '#5ff09a', '#62d0ff', '#ff9af0')
colours = lambda t, f: re.sub(r'#[0-9a-f]{6}(?![0-9a-f])', lambda m: f(m.group(0)), t)


def recolour(text, name):
    if name.startswith(('ground_', 'r_', 'water_')):
        text = colours(text, lambda c: GROUND.get(c, c))
        if name.startswith('r_'):  # the kerb lies under a bank of snow
            text = text.replace('stroke="#d6cfd8" stroke-width="3" stroke-dasharray="6.4 .9"', 'stroke="#ffffff" stroke-width="4.2"').replace('stroke="#8f9bcc" stroke-width="4.8"', 'stroke="#98a6da" stroke-width="6.4"')
        return text
    if name.startswith('tall_grass_'):
        return colours(text, lambda c: TUFT.get(c, c))
    if not name.startswith('flowerbed_'):  # yellow flowers are dots; bees, stars and pennants are filled
        text = text.replace('stroke="#ffd23c"', 'stroke="#f0304a"')
    return colours(text, lambda c: LEAVES.get(c, c))


# what stands in the meadows, frozen and without its flowers
TUFT = {'#4ea446': '#a4b2dc', '#2a7a3a': '#6374b4', '#78c64c': '#c6d2f0', '#2f863c': '#7c8cc8', '#b6e86a': '#f2f6ff', '#4a9c40': '#8f9fd4', '#ffffff': '#c89a6a', '#b98cff': '#b58458', '#fff3b0': '#ecc898', '#5a1a4a': '#5c2c14'}

# ---------------------------------------------------------------- one picture

RIDGE = {'7.6': 1.8, '4.8': 2, '7': 1.6, '4': 1.8, '5': 1.2, '2.6': 1.4, '6': .8, '3.6': 1}
thin = re.compile(r'stroke-width="(1\.5|1\.3|4\.6|1\.2)"')


def again(l, **a):
    """The same outline with other attributes."""
    for k, v in a.items():
        k = k.replace('_', '-')
        l = re.sub(rf' {k}="[^"]*"', '', l).replace('/>', f' {k}="{v}"/>')
    return l


def level(d):
    """The corners of a surface that lies flat: four sides that run along the cells."""
    if not re.fullmatch(r'MLLLZ?', ''.join(c[0] for c in commands(d))):
        return None
    p = points(d, 1)[0][:4]
    flat = all(abs(a[0] - b[0]) > 4 and .54 < abs((a[1] - b[1]) / (a[0] - b[0])) < .63 for a, b in zip(p, p[1:] + p[:1]))
    return p if flat and max(q[0] for q in p) - min(q[0] for q in p) > 30 else None


def dress(text, name):
    """The picture with snow on it."""
    if name.startswith(BARE):
        return text
    text = recolour(text, name)
    if name.startswith(('ground_', 'r_', 'water_')):
        return text
    lines = text.split('\n')
    shape = dict(re.findall(r'<path id="(shape-\d+)" d="([^"]+)"', text))
    grads = dict(re.findall(r'<(radialGradient|linearGradient) id="([^"]+)"', text)[i][::-1] for i in range(len(re.findall(r'<(?:radialGradient|linearGradient) id="', text))))
    out, defs, seed, i, roofs, door, tiles, great = [], [], len(name), 0, 0, None, set(), False
    cover = glass = None
    clear = []  # what lies on glass
    ruin = any(q in text for q in ('"#3c2030"', '"#222848"')) or name.startswith('site')
    while i < len(lines):
        l = lines[i]
        out.append(l)
        i += 1
        m = re.search(r'<(?:path d="([^"]+)"|use href="#(shape-\d+)") fill="([^"]+)"(.*)/>', l)
        if door and '<ellipse' in l and 'rx="1.7" ry="1.7" fill="#ffd84a"' in l:
            out += wreath(*door)
            door = None
        if not m:
            continue
        d, fill, rest = m.group(1) or shape[m.group(2)], m.group(3), m.group(4)
        seed += 1
        if 'stroke-width="6.4" stroke-dasharray="5.2 1"' in l and not ruin:
            q = [a for p in points(d, 2) for a in p]
            xs = [a[0] for a in q]
            door = (min(xs) + max(xs)) / 2, min(a[1] for a in q) + 12.5
        if 'stroke-width="2.8"' in rest and roof(d):
            roofs, cover = roofs + 1, roof(d)
        elif cover and 'stroke-width="14"' in rest:  # the back of the book is its ridge: snow over both, and over the straps
            while 'stroke-linecap="round"' in lines[i]:
                out.append(lines[i])
                i += 1
            out += blanket(cover, seed, defs, base=.74)
            out += [again(l, stroke=c, stroke_width=w, transform='translate(-.4 -3)') for w, c in ((13, SNOW['line']), (10.6, '#ffffff'))]
            cover = None
        elif cover and 'stroke-width="3.4" stroke-linecap="round"' in rest:  # its edge over the gable
            out += [again(l, stroke=c, stroke_width=w, transform='translate(0 -2.6)') for w, c in ((4.8, SNOW['line']), (3, '#ffffff'))]
        elif 'stroke="#1d5a60"' in rest and '<use' in l:
            glass = points(d, 3)[0]
        elif glass and fill == 'none' and re.search(r'stroke="#(fff|ffffff|fff0a0)" stroke-width="(2|1.4)" stroke-linecap="round"', rest):  # the bars before the panes
            w = max(q[0] for q in glass) - min(q[0] for q in glass)
            clear += cap(glass, w * .2, seed, cut=.1)
            out += clear[-3:]
            glass = None
        if 'stroke-width="2.6"' in rest or 'stroke-width="3"' in rest:
            sides = roof(d)
            if sides:
                roofs += 1
                tiles.add(re.search(r'stroke="([^"]+)"', rest).group(1))
                while re.search(r'fill-opacity="0?\.34"|-rows-', lines[i]) or 'fill="none"' in lines[i] and thin.search(lines[i]):
                    out.append(lines[i])
                    i += 1
                out += blanket(sides, seed, defs, not ruin)
                # the ridge and the hips under snow
                while 'fill="none"' in lines[i] and 'stroke-linecap="round"' in lines[i]:
                    w = re.search(r'stroke-width="([\d.]+)"', lines[i]).group(1)
                    if w in RIDGE:
                        q = re.sub(r'stroke="[^"]+"', 'stroke="%s"' % (SNOW['line'] if w in ('7.6', '7', '6', '5') else '#ffffff'), lines[i])
                        out.append(q.replace(f'stroke-width="{w}"', f'stroke-width="{n(float(w) + RIDGE[w])}"'))
                    elif w not in ('1.5', '1.1'):
                        break
                    i += 1
                continue
        if 'stroke="#f3c582" stroke-width="1.1"' in l and fill == 'none':  # verge boards
            for w, c in ((5, SNOW['line']), (3, '#ffffff')):
                out.append(again(l, stroke=c, stroke_width=w, stroke_opacity=1, stroke_linecap='round', transform='translate(0 -2.1)'))
            f = along(points(d)[0])
            if f.length > 110 and not ruin:
                K = round(f.length / 12)
                out += lamps([(f((k + .5) / K)[0], f((k + .5) / K)[1] + 9.4) for k in range(K)], 1.9)
        elif fill == 'none' and 'stroke-linecap="round"' in l and 'h0' not in d and any(f'stroke="{c}"' in l for c in tiles) and re.search(r'stroke-width="([567](\.\d)?)"', l) and l.split(' fill=')[0] == lines[i].split(' fill=')[0]:  # the ridge of a dormer
            w = [float(re.search(r'stroke-width="([\d.]+)"', q).group(1)) + 1.6 for q in (l, lines[i])]
            out += [again(l, stroke=SNOW['line'], stroke_width=n(w[0])), again(l, stroke='#ffffff', stroke_width=n(w[1]))]
            i += 1
        elif 'stroke="#8a1f4a"' in l and 'h0' in d:  # flowers become berries
            lines[i] = re.sub(r'stroke="[^"]+"', 'stroke="#f0304a"', lines[i])
            lines[i + 1] = lines[i + 1].replace('#fff3b0', '#ffd0d8')
        elif fill == '#2a2148' and 'stroke' not in rest:  # the mouth of a chimney
            out[-1:] = [again(l, fill='#ffffff', stroke=SNOW['line'], stroke_width=8), again(l, stroke='#ffffff', stroke_width=6, paint_order='stroke')]
        elif fill[0] == '#' and fill not in (DARK, '#1b1136') and 'fill-opacity' not in rest and not name.startswith('stall') and level(d):  # decks, steps, beds
            q = level(d)
            great = great or name.startswith('site')
            x, y = sum(a[0] for a in q) / 4, sum(a[1] for a in q) / 4
            out.append(f'<path d="{roundpoly([(x + (a[0] - x) * .93, y + (a[1] - y) * .93 - 1.4) for a in q], 7)}" fill="#f1f5ff" stroke="{SNOW["line"]}" stroke-width="1.2"/>')
        elif re.match(r'url\(#(bush|leaves)', fill) or fill.startswith('url') and f'stroke="{LEAVES["#17502f"]}"' in rest:
            p = points(d, 3)[0]
            w = max(q[0] for q in p) - min(q[0] for q in p)
            if w > 14:
                great = great or w > 90
                h = max(q[1] for q in p) - min(q[1] for q in p)
                out += tip(p, seed) if h > w else cap(p, w * (.2 if 'pine' in name else .27), seed, cut=.05 if 'pine' in name else .1)
    text = '\n'.join(out)
    if not roofs and not great and not name.startswith('tree_'):
        text = text.replace('\n</svg>', '\n  <g id="snow">\n' + '\n'.join(lie('\n'.join(q for q in out if q not in clear), len(name))) + '\n  </g>\n</svg>')
    if defs:
        text = text.replace('  </defs>', '\n'.join(defs) + '\n  </defs>', 1)
    return text


def one(name):
    write(f'town/winter/{name}.svg', dress(open(os.path.join(OUT, f'town/{name}.svg'), encoding='utf-8').read(), name))


if __name__ == '__main__':
    with ProcessPoolExecutor(4) as pool:
        list(pool.map(one, sorted(f[:-4] for f in os.listdir(os.path.join(OUT, 'town')) if f.endswith('.svg') and not f.startswith(BARE)), chunksize=8))
