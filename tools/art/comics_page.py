"""A picture of the comics: 364 x 370, put together from the game's pictures and from what is painted for it."""
from town_home import *

W, H = 364, 370


class Page:
    def __init__(s):
        s.defs, s.body, s.names = [], [], {}

    def own(s, text):
        """A drawing with ids of its own: its new name, its definitions and what it shows."""
        name = f'p{len(s.names)}'
        text = re.sub(r'\bid="([^"]+)"', rf'id="{name}-\1"', text)
        text = re.sub(r'(url\(|href=")#', rf'\1#{name}-', text)
        text = text[text.index('>') + 1:text.rindex('</svg>')]
        return name, ''.join(re.findall(r'<defs>(.*?)</defs>', text, re.S)), re.sub(r'<defs>.*?</defs>', '', text, flags=re.S).strip()

    def put(s, picture, x, y, k=1., mirror=False):
        """One of the game's pictures, with its anchor at x, y."""
        if picture not in s.names:
            with open(os.path.join(OUT, f'{picture}.svg')) as f:
                s.names[picture], defs, body = s.own(f.read())
            s.defs.append(f'{defs}<g id="{s.names[picture]}">{body}</g>')
        s.body.append(f'<use href="#{s.names[picture]}" transform="translate({x:g} {y:g}) scale({-k if mirror else k:g} {k:g})"/>')

    def canvas(s):
        return Iso(0, 0, W, H)

    def paint(s, layer, draw):
        """Something new; draw gets a canvas."""
        canvas = s.canvas()
        canvas.layer(layer)
        draw(canvas)
        s.names[layer], defs, body = s.own(canvas.text())
        s.defs.append(defs)
        s.body.append(body)

    def save(s, name):
        defs = '\n'.join(part.strip() for part in s.defs if part.strip())
        write(name, f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {W} {H}" width="{W}" height="{H}" stroke-linejoin="round">\n<defs>\n{defs}\n</defs>\n'
              + '\n'.join(s.body) + '\n</svg>\n')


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
