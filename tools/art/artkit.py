"""The brush kit: a few lines of Python become one plain, tidy SVG file.

    from artkit import *
    s = Svg(-38, -38, 76, 76)              # viewBox; the file's origin (0, 0) is the sprite's anchor
    s.layer('body')                        # named group; gradients below it are called body-1, body-2 ...
    s.solid('M0 -26C20 -26 ...Z', 'red', (-26, -26, 52, 52))
    s.save('board/thing.svg')              # written below resources/

Colours are ramps of five: (line, deep, base, light, glow). Paths use absolute or relative commands,
numbers are rounded to one decimal.
"""
import math
import os
import random
import re

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'resources')

R = {  # line, deep, base, light, glow
    'red':   ('#6b0f2b', '#a90f3c', '#f0304a', '#ff8a5e', '#ffdcb0'),
    'blue':  ('#14306f', '#1746ad', '#2583f0', '#5cc4ff', '#e2faff'),
    'green': ('#12502f', '#178046', '#46c245', '#a6ec58', '#f3ffc0'),
    'gold':  ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b', '#fffbd2'),
    'night': ('#180e30', '#2a1a52', '#4f3a8e', '#9479dd', '#dccbff'),
    'moon':  ('#3c447e', '#8f9ad6', '#dfe6ff', '#ffffff', '#ffffff'),
}
BRASS = ('#6b3a0c', '#b8781c', '#eab83c', '#ffe68a', '#fffbd8')
COPPER = ('#5c1f14', '#a8482a', '#e07c44', '#ffb684', '#ffe8cc')
OAK = ('#4a2414', '#8c4c26', '#c47c3c', '#f0b46c', '#ffe8bc')
SILVER = ('#3c447e', '#8290c8', '#c8d4f4', '#f4f8ff', '#ffffff')
STEEL = ('#28305a', '#56639a', '#9fadd8', '#e8eefc', '#ffffff')
THREAD = ('#6b0f2b', '#b01c40', '#ec4058', '#ff8f80', '#ffdcc8')
GOLD = ((0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08'))  # stops of a gradient
SHADOW = '#1b1136'
BOARD = (-38, -38, 76, 76)  # viewBox of everything that fills a cell
ICON = (-32, -32, 64, 64)


def n(v):
    """A number as it stands in the file: one decimal, no trailing zero."""
    t = f'{v:.1f}'.rstrip('0').rstrip('.')
    return '0' if t in ('-0', '') else t


def mix(a, b, t):
    """Colour between a (t = 0) and b (t = 1)."""
    p, q = ([int(c[i:i + 2], 16) for i in (1, 3, 5)] for c in (a, b))
    return '#' + ''.join(f'{round(x + (y - x) * t):02x}' for x, y in zip(p, q))


def star(r, q, a0=-90, N=5, cx=0, cy=0):
    """Points of a star: r = outer, q = inner radius, a0 = direction of the first tip in degrees."""
    at = [(r if i % 2 == 0 else q, math.radians(a0 + i * 180 / N)) for i in range(2 * N)]
    return [(cx + d * math.cos(a), cy + d * math.sin(a)) for d, a in at]


def roundpoly(pts, r):
    """Path through pts with rounded corners (every second corner half as round, for stars)."""
    out = ''
    for i, b in enumerate(pts):
        def to(p, k=r if i % 2 == 0 else r / 2):
            d = math.hypot(p[0] - b[0], p[1] - b[1])
            return b[0] + (p[0] - b[0]) * min(k / d, .5), b[1] + (p[1] - b[1]) * min(k / d, .5)
        p, q = to(pts[i - 1]), to(pts[(i + 1) % len(pts)])
        out += f'{"L" if i else "M"}{n(p[0])} {n(p[1])}Q{n(b[0])} {n(b[1])} {n(q[0])} {n(q[1])}'
    return out + 'Z'


def circle(r, x=0, y=0):
    return f'M{x} {y - r}A{r} {r} 0 1 1 {x} {y + r}A{r} {r} 0 1 1 {x} {y - r}Z'


def sparkle(x, y, r):
    """Path of a four-pointed spark."""
    return f'M{n(x)} {n(y - r)}L{n(x + r * 0.25)} {n(y - r * 0.25)}L{n(x + r)} {n(y)}L{n(x + r * 0.25)} {n(y + r * 0.25)}L{n(x)} {n(y + r)}L{n(x - r * 0.25)} {n(y + r * 0.25)}L{n(x - r)} {n(y)}L{n(x - r * 0.25)} {n(y - r * 0.25)}Z'


def shine(s, d):
    s.path(d, '#fff', opacity=.85)


def commands(d):
    """A path's commands, one by one: the letter in upper case, whether its numbers are relative, and the numbers."""
    size = dict(M=2, L=2, H=1, V=1, C=6, Q=4, A=7, Z=0, S=4, T=2)
    tok = re.findall(r'[A-Za-z]|-?\d*\.?\d+', d)
    i, cmd = 0, ''
    while i < len(tok):
        if tok[i].isalpha():
            cmd = tok[i]
            i += 1
        elif cmd in 'Mm':
            cmd = 'L' if cmd == 'M' else 'l'
        C = cmd.upper()
        yield C, cmd.islower(), [float(q) for q in tok[i:i + size[C]]]
        i += size[C]


def turn(d, a, dx=0, dy=0, k=1):
    """Path d turned by a degrees, scaled by k and moved."""
    c, si = math.cos(math.radians(a)) * k, math.sin(math.radians(a)) * k
    x = y = sx = sy = 0.
    out = ''

    def at(px, py):
        return f'{n(px * c - py * si + dx)} {n(px * si + py * c + dy)}'

    for C, rel, v in commands(d):
        if C == 'Z':
            out, x, y = out + 'Z', sx, sy
            continue
        if C == 'H':
            v, C = [v[0] + (x if rel else 0), y], 'L'
        elif C == 'V':
            v, C = [x, v[0] + (y if rel else 0)], 'L'
        elif rel:
            v = v[:-2] + [v[-2] + x, v[-1] + y] if C == 'A' else [q + (y if m % 2 else x) for m, q in enumerate(v)]
        if C == 'A':
            out += f'A{n(v[0] * k)} {n(v[1] * k)} {n(v[2] + a)} {v[3]:.0f} {v[4]:.0f} {at(*v[5:])}'
        else:
            out += C + ' '.join(at(*v[m:m + 2]) for m in range(0, len(v), 2))
        x, y = v[-2:]
        if C == 'M':
            sx, sy = x, y
    return out


def rr(x, y, w, h, r):
    """Rectangle with plump corners."""
    k = r * 0.45
    return f'M{n(x + r)} {n(y)}H{n(x + w - r)}C{n(x + w - k)} {n(y)} {n(x + w)} {n(y + k)} {n(x + w)} {n(y + r)}V{n(y + h - r)}C{n(x + w)} {n(y + h - k)} {n(x + w - k)} {n(y + h)} {n(x + w - r)} {n(y + h)}H{n(x + r)}C{n(x + k)} {n(y + h)} {n(x)} {n(y + h - k)} {n(x)} {n(y + h - r)}V{n(y + r)}C{n(x)} {n(y + k)} {n(x + k)} {n(y)} {n(x + r)} {n(y)}Z'


def shorten(d):
    """The same path, each command in the shorter of its absolute and relative form."""
    x = y = sx = sy = 0.
    last = out = ''

    def join(vals):
        t = ''
        for v in vals:
            v = re.sub(r'^(-?)0\.', r'\1.', n(v))
            t += v if not t or v[0] == '-' else ' ' + v
        return t

    for C, rel, v in commands(d):
        if C == 'Z':
            out, last, x, y = out + 'z', 'z', sx, sy
            continue
        if C == 'H':
            base = (x,)
        elif C == 'V':
            base = (y,)
        elif C == 'A':
            base = (0, 0, 0, 0, 0, x, y)
        else:
            base = (x, y) * (len(v) // 2)
        ab = [a + b for a, b in zip(v, base)] if rel else v
        re_ = v if rel else [a - b for a, b in zip(v, base)]
        A, B = join(ab), join(re_)
        absolute = len(A) < len(B) or not out
        pick, text = (C, A) if absolute else (C.lower(), B)
        out += text if pick == last and pick not in 'Mm' and text[0] == '-' else ' ' + text if pick == last and pick not in 'Mm' else pick + text
        last = pick
        # the pen stands where the rounded numbers lead, so errors never add up
        end = [float(n(t)) for t in (ab if absolute else re_)]
        if C in 'HV':
            end = end[0] if absolute else end[0] + (x if C == 'H' else y)
            x, y = (end, y) if C == 'H' else (x, end)
        else:
            x, y = end[-2:] if absolute else (x + end[-2], y + end[-1])
        if C == 'M':
            sx, sy = x, y
    return out


class Svg:
    def __init__(s, x, y, w, h):
        """Start a drawing with this viewBox. (0, 0) must be the anchor of the sprite."""
        s.vb = (x, y, w, h)
        s.defs, s.body = [], []
        s.keys, s.count = {}, {}
        s.cur, s.open, s.ind = 'art', False, 1

    # ---- structure
    def put(s, line):
        s.body.append('  ' * s.ind + line)

    def layer(s, name):
        """Start the named group that holds one part (roof, door, ...); ends the one before."""
        s.close()
        s.cur, s.open = name, True
        s.g(id=name)

    def close(s):
        """End the current layer (save() does it too)."""
        if s.open:
            s.end()
            s.open = False

    def g(s, **attr):
        s.put('<g' + s.attrs(attr) + '>')
        s.ind += 1

    def end(s):
        s.ind -= 1
        s.put('</g>')

    @staticmethod
    def attrs(a):
        return ''.join(f' {k.replace("_", "-")}="{n(v) if isinstance(v, (int, float)) and "opacity" not in k else v}"' for k, v in a.items())

    def define(s, key, kind, make):
        """Put make(id) into defs once per key; ids are <layer>-<kind>-<number>."""
        if key not in s.keys:
            base = s.cur + kind
            s.count[base] = s.count.get(base, 0) + 1
            s.keys[key] = f'{base}-{s.count[base]}'
            s.defs.append('    ' + make(s.keys[key]))
        return s.keys[key]

    # ---- paint
    @staticmethod
    def stops(st):
        return ''.join(f'<stop offset="{q[0]}" stop-color="{q[1]}"' + (f' stop-opacity="{q[2]:.3g}"' if len(q) > 2 else '') + '/>' for q in st)

    def lin(s, x1, y1, x2, y2, *st):
        """Linear gradient from point to point; stops are (offset, colour[, opacity])."""
        pos = f'x1="{n(x1)}" y1="{n(y1)}" x2="{n(x2)}" y2="{n(y2)}"'
        return 'url(#' + s.define(('lin', pos, st), '', lambda i: f'<linearGradient id="{i}" gradientUnits="userSpaceOnUse" {pos}>{s.stops(st)}</linearGradient>') + ')'

    def rad(s, cx, cy, r, *st, sy=1):
        """Radial gradient; sy flattens it (0.58 lies on the ground)."""
        pos = f'cx="{n(cx)}" cy="{n(cy)}" r="{n(r)}"'
        if sy != 1:
            pos += f' gradientTransform="translate(0 {n(cy * (1 - sy))}) scale(1 {sy})"'
        return 'url(#' + s.define(('rad', pos, st), '', lambda i: f'<radialGradient id="{i}" gradientUnits="userSpaceOnUse" {pos}>{s.stops(st)}</radialGradient>') + ')'

    def clip(s, d):
        return 'url(#' + s.define(('clip', d), '-clip', lambda i: f'<clipPath id="{i}"><path d="{d}"/></clipPath>') + ')'

    def soft(s, sd):
        """Blur filter. Two small ones per sprite at most: each costs about as much as all the rest."""
        return 'url(#' + s.define(('blur', sd), '-blur', lambda i: f'<filter id="{i}" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="{sd}"/></filter>') + ')'

    # ---- shapes
    def path(s, d, fill='none', **a):
        if 'opacity' in a and (fill == 'none' or 'stroke' not in a):  # a plain opacity costs a layer
            a['stroke-opacity' if fill == 'none' else 'fill-opacity'] = a.pop('opacity')
        s.put(f'<path d="{d}" fill="{fill}"{s.attrs(a)}/>')

    def ell(s, cx, cy, rx, ry, fill, **a):
        if 'opacity' in a and 'stroke' not in a:
            a['fill-opacity'] = a.pop('opacity')
        s.put(f'<ellipse cx="{n(cx)}" cy="{n(cy)}" rx="{n(rx)}" ry="{n(ry)}" fill="{fill}"{s.attrs(a)}/>')

    def dots(s, pts, r, fill, line=None, lw=.7):
        """Many round dots in one path (flowers, rivets, stars)."""
        d = ''.join(f'M{n(x)} {n(y)}h0' for x, y in pts)
        if line:
            s.path(d, stroke=line, stroke_width=2 * (r + lw), stroke_linecap='round')
        s.path(d, stroke=fill, stroke_width=2 * r, stroke_linecap='round')

    def part(s, key, draw, x=0, y=0, k=1):
        """Draw a repeated thing once at the origin (in defs), then place it with <use>."""
        if ('part', key) not in s.keys:
            name = key[0] if isinstance(key, tuple) else key
            s.count['part-' + name] = s.count.get('part-' + name, 0) + 1
            i = s.keys['part', key] = f'part-{name}-{s.count["part-" + name]}'
            keep, s.body, s.ind, ind, s.cur, cur = s.body, [], 3, s.ind, name, s.cur
            draw()
            s.defs += [f'    <g id="{i}">', *s.body, '    </g>']
            s.body, s.ind, s.cur = keep, ind, cur
        at = f' x="{n(x)}" y="{n(y)}"' if k == 1 else f' transform="translate({n(x)} {n(y)}) scale({k})"'
        s.put(f'<use href="#{s.keys["part", key]}"{at}/>')

    def solid(s, d, ramp, box, line=2.6, rim=5, drop=True, fill=None, extra=None, over=None, k=1):
        """The finish of every solid thing on the board and in the icons.

        d = closed outline, box = its x, y, width, height. In order: dropped shadow, outline, body lit from the
        upper left, extra() (painted details), soft shade at the lower right, rim light at the upper left and
        bounced light at the lower right, over() (gloss). Everything after the outline is clipped to d.
        """
        L, D, B, H, G = R[ramp] if isinstance(ramp, str) else ramp
        x, y, w, h = box
        if drop:
            s.path(d, SHADOW, stroke=SHADOW, stroke_width=line * 2, opacity=.26, transform='translate(1 3)')
        body = fill or s.rad(x + w * .34, y + h * .26, max(w, h) * .82, (0, H), (.4, B), (1, D))
        s.path(d, body, stroke=L, stroke_width=line * 2, paint_order='stroke')
        s.g(clip_path=s.clip(d))
        if extra:
            extra()
        shade = s.lin(x + w * .2, y + h * .2, x + w * .85, y + h * .95, (.45, L, 0), (1, L, .55 * k))
        light = s.lin(x, y, x + w, y + h, (0, G, .95 * k), (.4, G, 0), (.78, H, 0), (1, H, .8 * k))
        s.path(d, stroke=shade, stroke_width=rim * 3.4, filter=s.soft(2.4))
        s.path(d, stroke=light, stroke_width=rim, filter=s.soft(.7))
        if over:
            over()
        s.end()

    def gloss(s, d, op=.9):
        """White comma that fades towards the lower right."""
        s.path(d, s.lin(-24, -26, -6, 12, (0, '#fff', op), (1, '#fff', op * .45)))

    def fade(s):
        """Take the colour out of what is drawn so far, for things that can't be had yet."""
        def grey(m):
            r, g, b = (int(m.group(0)[i:i + 2], 16) for i in (1, 3, 5))
            v = (.3 * r + .55 * g + .15 * b) / 255
            return mix('#4a4a6c', '#f0f1fa', v)
        s.close()
        s.defs, s.body = ([re.sub(r'#[0-9a-f]{6}(?![0-9a-f])', grey, q) for q in part] for part in (s.defs, s.body))

    # ---- file
    def text(s):
        """The whole file."""
        s.close()
        tidy = lambda t: re.sub(r' d="([^"]+)"', lambda m: f' d="{shorten(m.group(1))}"', t).replace(' stroke-linejoin="round"', '')
        defs, body = [tidy(t) for t in s.defs], [tidy(t) for t in s.body]
        # an outline that is drawn more than once is kept once, in defs
        found = re.findall(r'<path d="([^"]{36,})"', '\n'.join(defs + body))
        order = ' paint-order="stroke"'  # works on the path itself, not on <use>
        for i, d in enumerate(dict.fromkeys(f for f in found if found.count(f) > 1), 1):
            mine = f'<path d="{d}"'
            under = any(mine in t and order in t for t in defs + body)
            swap = lambda t: t.replace(mine, f'<use href="#shape-{i}"').replace(order, '') if mine in t else t
            defs, body = [swap(t) for t in defs], [swap(t) for t in body]
            defs.insert(i - 1, f'    <path id="shape-{i}" d="{d}"{order if under else ""}/>')
        x, y, w, h = (n(v) for v in s.vb)
        text = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{x} {y} {w} {h}" width="{w}" height="{h}" stroke-linejoin="round">\n'
        if defs:
            text += '  <defs>\n' + '\n'.join(defs) + '\n  </defs>\n'
        return text + '\n'.join(body) + '\n</svg>\n'

    def save(s, *names):
        """Write the picture below resources/, under each of the names."""
        for name in names:
            write(name, s.text())


def write(name, text):
    path = os.path.join(os.environ.get('ART_TARGET', OUT), name)  # the check draws elsewhere
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with open(path, 'w') as f:
        f.write(text)
