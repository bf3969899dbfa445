"""A picture of the comics: 364 x 370, put together from the game's pictures and from what is painted for it."""
from town_home import *

W, H = 364, 370


class Page(Iso):
    def __init__(s):
        Svg.__init__(s, 0, 0, W, H)
        s.borrowed, s.layers = {}, []

    def layer(s, name):
        s.layers.append(name)
        times = s.layers.count(name)
        super().layer(name if times == 1 else f'{name}-{chr(96 + times)}')

    def picture(s, name, x, y, k=1., mirror=False, a=0, tone=None, only=()):
        """One of the game's pictures, with its anchor at x, y; tone = (colour, strength) lies over it, only names the parts to be seen."""
        key = name, tone, only
        if key not in s.borrowed:
            s.borrowed[key] = f'p{len(s.borrowed)}', s.borrow(f'p{len(s.borrowed)}', name, tone, only)
        s.put(f'<use href="#{s.borrowed[key][0]}" transform="translate({n(x)} {n(y)}){f" rotate({a})" if a else ""} scale({-k if mirror else k:g} {k:g})"/>')

    @staticmethod
    def borrow(i, name, tone, only):
        with open(os.path.join(OUT, f'{name}.svg')) as f:
            text = f.read()
        text = text[text.index('>') + 1:text.rindex('</svg>')]
        if only:
            text = re.sub(r'^  <g id="([^"]+)".*?^  </g>\n', lambda m: m.group(0) if m.group(1) in only else '', text, flags=re.S | re.M)
        if tone:
            text = re.sub(r'#[0-9a-f]{6}\b', lambda m: shaded(m.group(0), *tone), text)
        text = re.sub(r'\bid="([^"]+)"', rf'id="{i}-\1"', text)  # ids of its own
        text = re.sub(r'(url\(|href=")#', rf'\1#{i}-', text)
        return f'''{''.join(re.findall(r'<defs>(.*?)</defs>', text, re.S)).strip()}
    <g id="{i}">{re.sub(r'<defs>.*?</defs>', '', text, flags=re.S).strip()}</g>
'''

    def text(s):
        """A little larger than its frame, so that no outline shows at the edge."""
        defs, body = super().text().split('  </defs>\n')
        return defs + ''.join(text for _, text in s.borrowed.values()) + '  </defs>\n<g transform="translate(-2.6 -2.6) scale(1.0142)">\n' + body.replace('</svg>', '</g>\n</svg>')


def shaded(colour, light, strength):
    """What a colour becomes in this light."""
    return '#' + ''.join(f'{round(int(colour[i:i + 2], 16) * (1 - strength + strength * int(light[i:i + 2], 16) / 255)):02x}' for i in (1, 3, 5))


def cloud(s, x, y, k, c='#ffffff', o=.8):
    s.path(turn('M-60 0C-62 -14 -44 -18 -38 -14C-34 -30 -8 -34 2 -20C14 -30 34 -24 36 -12C52 -16 62 -6 58 0Z', 0, x, y, k), c, opacity=o)


def tufts(s, pts, c='#4fa03c', line='#1d5a30'):
    s.path(''.join(turn('M-5 0Q-5 -4 -7 -6Q-3 -5 -2 -2Q-1 -7 .5 -9Q1.5 -5 1.6 -2Q3 -5 7 -6Q4.6 -4 5 0Z', 0, *p) for p in pts), c, stroke=line, stroke_width=1)


def string_of_lights(s, pts, sag=16):
    colours = ('#ffd24a', '#ff7a9c', '#7ad8f4', '#a6ec58')
    for (a, b), (c, d) in zip(pts, pts[1:]):
        s.path(f'M{a} {b}Q{(a + c) / 2} {(b + d) / 2 + sag * 2} {c} {d}', 'none', stroke='#3a2740', stroke_width=2)
        for i in range(1, 6):
            t = i / 6
            x, y = a + (c - a) * t, b + (d - b) * t + sag * 4 * t * (1 - t)
            glow(s, x, y + 5, 11, .7)
            s.ell(x, y + 5, 3.4, 4.2, colours[i % 4], stroke='#3a2740', stroke_width=1.5)
