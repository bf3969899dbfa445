"""Where light shines from the town's pictures at night, in town/lights.txt: their lit windows and lamps. Made when all others are drawn."""
import xml.etree.ElementTree as ET
from town_winter import *

WARM = {'#ffd76a', '#ffe28a', '#fff3a0', '#ffe98a', '#ffeb9a'}  # the curse puts these out, too
SELDOM = ('arrow_', 'bookbird_', 'flying_ship_up', 'lakestar', 'lighthouse_beam', 'night_', 'note_', 'portrait_', 'wet_star_')  # not things that stand in the town
LEAST, MOST, NEAR = 5, 30, 9
WINDOW, HALO = 4, 1.3  # so many times their own size they shine


def inside(x, y, p):
    return sum((a[1] > y) != (b[1] > y) and x < a[0] + (b[0] - a[0]) * (y - a[1]) / (b[1] - a[1]) for a, b in zip(p, p[1:] + p[:1])) % 2


def box(p):
    xs, ys = [q[0] for q in p], [q[1] for q in p]
    return min(xs), min(ys), max(xs), max(ys)


def fades(g):
    """A gradient of warm light that ends in nothing."""
    return g.tag == 'radialGradient' and g[-1].get('stop-opacity') == '0' and re.match('#ff[d-f].[0-9a-e]', g[0].get('stop-color'))


def lights(text):
    """The middle and reach of all that shines and isn't covered."""
    root = ET.fromstring(re.sub(r' xmlns="[^"]+"', '', text, count=1))
    ids = {e.get('id'): e for e in root.iter() if e.get('id')}
    warm = {f'url(#{i})' for i, e in ids.items() if e.tag.endswith('Gradient') and any(q.get('stop-color') in WARM for q in e)} | WARM
    halos = {f'url(#{i})' for i, e in ids.items() if e.tag.endswith('Gradient') and fades(e)}
    found, rings = [], []

    def walk(e, m, fill, clear):
        fill = e.get('fill') or fill
        clear = clear or min(float(e.get(k, 1)) for k in ('fill-opacity', 'opacity')) < .9
        m = times(m, matrix(e.get('transform')))
        if e.tag == 'use':
            walk(ids[e.get('href')[1:]], times(m, (1, 0, 0, 1, float(e.get('x', 0)), float(e.get('y', 0)))), fill, clear)
        elif fill in halos:
            if e.tag == 'ellipse':
                x, y = float(e.get('cx')), float(e.get('cy'))
                rings.append((m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5], 2 * float(e.get('rx')) * m[0] * HALO))
        elif e.tag == 'path' and fill != 'none' and not clear:
            for p in points(e.get('d'), 3):
                p = [(m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5]) for x, y in p]
                x0, y0, x1, y1 = box(p)
                if fill in warm:
                    if min(x1 - x0, y1 - y0) >= LEAST:
                        found.append(((x0 + x1) / 2, (y0 + y1) / 2, min(max(x1 - x0, y1 - y0), MOST) * WINDOW))
                else:
                    found[:] = [q for q in found if (x1 - x0) * (y1 - y0) < (q[2] / WINDOW) ** 2 or not inside(q[0], q[1], p)]
        elif e.tag not in ('defs', 'clipPath'):
            for c in e:
                walk(c, m, fill, clear)
    walk(root, (1, 0, 0, 1, 0, 0), '', False)
    apart = []
    for q in sorted(rings + found, key=lambda q: -q[2]):
        if all(math.hypot(q[0] - a[0], q[1] - a[1]) > NEAR for a in apart):
            apart.append(q)
    return apart


def one(name):
    text = open(os.path.join(OUT, f'town/{name}.svg'), encoding='utf-8').read()
    x, y, w, h = (float(q) for q in re.search(r'viewBox="([^"]+)"', text).group(1).split())
    part = lambda q: f'{q:.3f}'.lstrip('0')
    return name, ', '.join(f'{part((a - x) / w)} {part(1 - (b - y) / h)} {part(r / w)}' for a, b, r in sorted(lights(text)))


if __name__ == '__main__':
    names = sorted(f[:-4] for f in os.listdir(os.path.join(OUT, 'town')) if f.endswith('.svg') and not f.startswith(SELDOM))
    with ProcessPoolExecutor(4) as pool:
        lit = [f'{name}: {places}' for name, places in pool.map(one, names, chunksize=8) if places]
    write('town/lights.txt', '''Where light shines from the town's pictures at night, as tools/art/town_lights.py finds it:
across and upwards in the picture, and how far; all as parts, the size of the picture's width.
''' + '\n'.join(lit) + '\n')
