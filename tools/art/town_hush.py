"""The town under the curse: the healthy pictures again in town/hush, without light, water, goods and colour. Drawn when all others are there."""
from town_pumpkins import *

DARK = {'#ffd76a': '#56527e', '#ffb13d': '#45406c', '#f4803a': '#342e56', '#fff8d0': '#8886b0', '#ffe28a': '#56527e', '#ffb648': '#45406c', '#ee7c3a': '#342e56', '#fff3a0': '#56527e', '#ffe98a': '#4a4672', '#ffeb9a': '#4a4672'}


def hush(name, k=.56, swap=(), drop=(), more=None):
    """The picture under the curse: colours mixed towards dust, lights out; drop = patterns of lines that vanish, more(s) draws what the year has left."""
    text = open(os.path.join(OUT, f'town/{name}.svg')).read()
    swap = {**DARK, **dict(swap)}

    def dust(m):
        c = m.group(0)
        if c in swap:
            return swap[c]
        r, g, b = (int(c[i:i + 2], 16) for i in (1, 3, 5))
        return mix(c, mix('#2a2244', '#f2ecea', (.3 * r + .55 * g + .15 * b) / 255), k)
    text = re.sub(r'(id="|#)((?:[a-z]+-)*[a-z]+-?\d*(?:-\d+)?)(?=["\)])', lambda m: m.group(0) if re.fullmatch(r'(?:[0-9a-f]{3}){1,2}', m.group(2)) else f'{m.group(1)}o-{m.group(2)}', text)
    for d in drop:
        text = re.sub(d, '', text, flags=re.S)
    text = re.sub(r'#[0-9a-f]{6}(?![0-9a-f])', dust, text)
    x, y, w, h = (float(q) for q in re.search(r'viewBox="([^"]+)"', text).group(1).split())
    inner = text[text.index('>') + 1:text.rindex('</svg>')]
    s = Iso(x, y, w, h)
    for d in re.findall(r'<defs>(.*?)</defs>', inner, re.S):
        s.defs.append('    ' + d.strip())
    s.body.append(re.sub(r'\s*<defs>.*?</defs>', '', inner, flags=re.S).strip('\n'))
    if more:
        s.layer('dust')
        i, j = len(s.defs), len(s.body)
        more(s)
        faded = lambda q: re.sub(r'#[0-9a-f]{6}(?![0-9a-f])', lambda m: mix(m.group(0), '#8c8494', .36), q)
        s.defs[i:], s.body[j:] = [faded(q) for q in s.defs[i:]], [faded(q) for q in s.body[j:]]
    s.save(f'town/hush/{name}.svg')


def web(s, x, y, r, a0=0, a1=90):
    """Cobweb in a corner, spread from a0 to a1 degrees."""
    rays = [math.radians(a0 + (a1 - a0) * i / 3) for i in range(4)]
    d = ''.join(f'M{n(x)} {n(y)}L{n(x + r * math.cos(a))} {n(y + r * math.sin(a))}' for a in rays)
    for q in (.45, .8):
        d += f'M{n(x + r * q * math.cos(rays[0]))} {n(y + r * q * math.sin(rays[0]))}' + ''.join(f'Q{n(x + r * q * .8 * math.cos((a + b) / 2))} {n(y + r * q * .8 * math.sin((a + b) / 2))} {n(x + r * q * math.cos(b))} {n(y + r * q * math.sin(b))}' for a, b in zip(rays, rays[1:]))
    s.path(d, 'none', stroke='#ffffff', stroke_width=1.1, opacity=.85)


def litter(s, pts, seed=1):
    """Dry leaves."""
    r = random.Random(seed)
    for x, y in pts:
        c = r.choice((('#5c3414', '#b8803c'), ('#5c2a1c', '#b0623c'), ('#54401c', '#a8934c')))
        s.path(turn('M-5 0Q0 -4.4 5.4 0Q0 4 -5 0Z', r.uniform(-50, 50), x, y), c[1], stroke=c[0], stroke_width=1.3)


def hushed():
    def fountain(s):
        x, y = P(1.5, 1.5)
        s.crack(x - 50, y - 2, .8)
        s.crack(x + 38, y + 14, .6)
        litter(s, ((x - 34, y - 6), (x - 12, y + 8), (x + 22, y + 4), (x + 42, y - 14), (x - 46, y - 18), (x + 6, y - 26), (x + 74, y + 20), (x - 70, y + 24)))
        s.path(f'M{n(x + 8)} {n(y + 4)}q8 -5 15 -1q-5 7 -15 1M{n(x - 30)} {n(y - 20)}q6 -4 12 -1q-4 5 -12 1', '#7d9a68', stroke='#3c5038', stroke_width=1.2)

    def statue(s):
        fountain(s)
        x, y = P(1.5, 1.5)
        web(s, x - 12, y - 140, 15, 60, 160)
        s.path(f'M{n(x + 8)} {n(y - 72)}l-4 8l5 6l-4 7', 'none', stroke='#4c4a72', stroke_width=1.7)
        for i, (u, v) in enumerate(((-27, -10), (-22, -20), (-25, -30), (-18, -38), (-20, -50), (-13, -58))):
            leaf(s, x + u, y + v, (.6, .5)[i % 2], (-1, 1)[i % 2])
    water = {'#c8fbff': '#a49cb4', '#4cc4f0': '#7f7696', '#2377c8': '#5c5478', '#8fe6ff': '#a49cb4', '#2f86e0': '#665e80', '#e0faff': '#8a82a0', '#5cc4ff': '#6a6284', '#fff7c0': '#8a82a0', '#ffd24a': '#8a82a0', '#ffc22e': '#a59ba6', '#fffbd2': '#d2cad0', '#d4700c': '#6c6480'}
    hush('deco_statue', .5, water, (r'<ellipse[^>]*rx="30" ry="30"[^>]*/>', r'<path[^>]*stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-opacity="0.85"/>'), statue)
    hush('deco_fountain', .5, water, (r'<g id="o-water">.*?</g>',), fountain)

    def lantern(s):
        web(s, -3, -83, 15, 20, 110)
        s.path('M6 -64L3 -71L7 -76L4 -82', 'none', stroke='#e4e2f4', stroke_width=1.4)
        leaf(s, -4, -3, .6)
        leaf(s, 4, -14, .46, -1)
        leaf(s, -3, -24, .42)
        litter(s, ((13, 5), (-14, 3)), 4)
    unlit, glow = {'#fffef0': '#6c688e', '#ffe27a': '#4c476e', '#f4962c': '#332d50'}, r'<ellipse[^>]*rx="24" ry="24"[^>]*/>'
    hush('deco_lantern', .45, unlit, (glow, r'<path[^>]*stroke="#fff"[^>]*/>'), lantern)
    hush('jetty', .5, unlit, (glow,))
    hush('pond_bridge', .6, unlit, (r'<ellipse[^>]*rx="15" ry="15"[^>]*/>',))

    def stall(s):
        a, b = P(1.2, 1.1, 24), P(.75, .95, 24)
        s.path(f'M{n(a[0] - 9)} {n(a[1] - 4)}l9 -5l10 5l-9 6Z', '#5a4450', stroke='#3a2030', stroke_width=1.5)
        s.path(f'M{n(a[0] - 9)} {n(a[1] - 4)}v7l10 6v-7Z', '#a88a78', stroke='#3a2030', stroke_width=1.5)
        s.path(f'M{n(a[0] + 1)} {n(a[1] + 2)}v7l9 -6v-7Z', '#86685e', stroke='#3a2030', stroke_width=1.5)
        litter(s, (b, P(.6, 1.4, 24), P(1.3, .7, 24), P(.2, 1.0), P(1.1, .2)), 5)
        web(s, *P(.4, 1.5, 62), 20, 10, 85)
        web(s, *P(1.5, .4, 62), 18, 95, 170)
        # the cloth has a hole and a patch, one corner hangs
        h = P(.55, 1.0, 90)
        s.path(f'M{n(h[0] - 7)} {n(h[1] - 6)}l9 -4l6 9l-5 9l-9 -4Z', '#3a3050', stroke='#5a3a4c', stroke_width=1.6)
        q = P(1.0, .45, 88)
        s.path(f'M{n(q[0] - 8)} {n(q[1] - 5)}l14 -3l2 13l-13 3Z', '#b8a47c', stroke='#4a3440', stroke_width=1.4)
        s.path(f'M{n(q[0] - 6)} {n(q[1] - 3)}l10 -2l1.6 9l-9.4 2Z', 'none', stroke='#f0e4c4', stroke_width=1.1, stroke_dasharray='2.4 2')
    for k in ('fruit', 'cloth'):
        hush(f'stall_{k}', .56, (), (r'<ellipse[^>]*rx="7" ry="6.4"[^>]*/>', ), stall)
    for name in ('red', 'yellow', 'blue', 'violet'):
        hush(f'flowerbed_{name}', .68, {'#46a344': '#8a8a58'}, (), lambda s: litter(s, ((-14, 0), (12, 6), (2, -8), (20, -4)), 3))
    for name in ('flowerpot', 'bush_flower', 'beehive', 'mailbox', 'signpost', 'bench', 'bench_turned', 'bench_broken', 'lantern_broken', 'flowervase_broken', 'well_broken', 'statue_stone_broken', 'wonder_tower_ruins', 'stone1', 'stone2', 'stone3', 'deco_well', 'pumpkin1', 'pumpkin2', 'pumpkin_bed'):
        hush(name, .6 if 'flower' in name else .5)
    for name in ('heather', 'reeds_wild', 'tall_grass_1', 'tall_grass_2', 'tall_grass_3', 'crag', 'crag_eyrie', 'crag_great', 'dragon_hill_0', 'waterfall'):
        hush(name, .6)
    for name in sorted(f[:-4] for f in os.listdir(os.path.join(OUT, 'town')) if f.startswith('tree_')):
        hush(name, .46 if 'pine' in name else .6)
    for g in 'abc':
        hush(f'ground_grass_{g}', .66, {'#ffffff': '#d8d4c8'})
    for g in ('light', 'dark', 'sunny', 'misty', 'stony', 'mossy'):
        hush(f'ground_patch_{g}', .62)
    for name in sorted(f[:-4] for f in os.listdir(os.path.join(OUT, 'town/ground'))):
        hush(f'ground/{name}', .6)
    for name in sorted(f[:-4] for f in os.listdir(os.path.join(OUT, 'town')) if re.match(r'r_\d', f)):
        hush(name, .6)
    # still water, in which nothing is mirrored
    for name in sorted(f[:-4] for f in os.listdir(os.path.join(OUT, 'town')) if re.match(r'water_\d', f)):
        hush(name, .6, {'#3fa9dc': '#76809c', '#2f8ac6': '#656e8c', '#b6f0ff': '#98a2ba'})
    hush('swamp', .55)
    for name in ['windmill_0', 'tavern_0', 'storage_0', 'observatory_0', 'house_bakery_ruin', 'house_workshop', 'town_hall_0'] + [f'house_cottage_{k}' for k in ('0', '1', '2', '3', 'b_1', 'b_2', 'c_1', 'c_2', 'd_1', 'd_2')]:
        hush(name, .46)


if __name__ == '__main__':
    hushed()
