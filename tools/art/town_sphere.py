"""The magic sphere on its hill: a moon to practise on, in a soup pot."""
from town_main import *
from town_academy import cord
from faces import eye
from wardrobe import IRIS

MOON = ('#6a4f9c', '#cfa8e0', '#ffeaa4', '#fff9d4', '#ffffff')


# ---- the moon to practise on, 3 x 3: a glass ball in a soup pot, on a hill of its own. It looks at whoever looks at it
def moon_face(s, x, y, r):
    """Looks straight out of the picture, so it follows everybody."""
    k = r / 34
    L, D, B, H, G = MOON
    s.ell(x, y, r, r, s.rad(x - r * .34, y - r * .4, r * 1.62, (0, '#ffffff'), (.28, H), (.6, B), (.86, '#f2bfd0'), (1, D)), stroke=L, stroke_width=5 * k, paint_order='stroke')
    for a, b, q in ((-21, -12, 4.6), (15, -22, 6.4), (25, 3, 3.6), (-6, -27, 3), (-24, 12, 3), (11, 26, 4.4)):
        s.ell(x + a * k, y + b * k, q * k, q * .86 * k, '#dc9a6c', opacity=.3)
        s.path(f'M{n(x + (a - q * .8) * k)} {n(y + (b + q * .36) * k)}A{n(q * k)} {n(q * .86 * k)} 0 0 0 {n(x + (a + q * .8) * k)} {n(y + (b + q * .36) * k)}', stroke='#ffffff', stroke_width=1.3 * k, stroke_linecap='round', opacity=.85)
    for m in (-1, 1):
        s.ell(x + m * 18 * k, y + 9.6 * k, 6.4 * k, 3.8 * k, s.rad(x + m * 18 * k, y + 9.6 * k, 6.4 * k, (0, '#ff7f88', .75), (1, '#ff7f88', 0), sy=.6))
        eye(s, x + m * 11.4 * k, y - .6 * k, IRIS['violet'], .6 * k, -m, False)
        s.path(f'M{n(x + m * 6 * k)} {n(y - 12 * k)}Q{n(x + m * 12 * k)} {n(y - 16.4 * k)} {n(x + m * 17.4 * k)} {n(y - 11.6 * k)}', stroke='#a86a94', stroke_width=2 * k, stroke_linecap='round')
    s.path(f'M{n(x - 1.8 * k)} {n(y + 6.6 * k)}Q{n(x + .4 * k)} {n(y + 8.6 * k)} {n(x + 2.4 * k)} {n(y + 6.4 * k)}', stroke='#c87a70', stroke_width=1.5 * k, stroke_linecap='round')
    s.path(f'M{n(x - 6.4 * k)} {n(y + 12.6 * k)}Q{n(x)} {n(y + 18.4 * k)} {n(x + 6.4 * k)} {n(y + 12.6 * k)}', stroke='#8a2c50', stroke_width=2.2 * k, stroke_linecap='round')
    s.path(f'M{n(x - 29 * k)} {n(y - 6 * k)}C{n(x - 28 * k)} {n(y - 18 * k)} {n(x - 20 * k)} {n(y - 27 * k)} {n(x - 10 * k)} {n(y - 30 * k)}C{n(x - 17 * k)} {n(y - 24 * k)} {n(x - 24 * k)} {n(y - 17 * k)} {n(x - 25 * k)} {n(y - 6 * k)}C{n(x - 26 * k)} {n(y - 3 * k)} {n(x - 29 * k)} {n(y - 3 * k)} {n(x - 29 * k)} {n(y - 6 * k)}Z', '#fff', opacity=.95)
    s.path(f'M{n(x + 12 * k)} {n(y + 28 * k)}C{n(x + 21 * k)} {n(y + 24 * k)} {n(x + 27 * k)} {n(y + 17 * k)} {n(x + 29.4 * k)} {n(y + 9 * k)}', stroke='#ffffff', stroke_width=2.2 * k, stroke_linecap='round', opacity=.8)


def moon_pot(s, x, y, k=1.):
    """The glass moon in its copper soup pot; x, y = the pot's foot."""
    t = lambda d: turn(d, 0, x, y, k)
    side = s.lin(x - 36 * k, 0, x + 36 * k, 0, (0, COPPER[2]), (.24, COPPER[3]), (.56, COPPER[2]), (1, COPPER[1]))
    for m in (-1, 1):
        d = t(f'M{34 * m} -24C{49 * m} -29 {51 * m} -10 {33 * m} -12')
        s.path(d, stroke=COPPER[0], stroke_width=8 * k, stroke_linecap='round')
        s.path(d, stroke=COPPER[3 if m < 0 else 2], stroke_width=3.8 * k, stroke_linecap='round')
    cord(s, t('M24 -30L56 -64'), SILVER, 4.4 * k)
    s.ell(x, y - 32 * k, 37 * k, 14 * k, '#5c1f14', stroke=COPPER[0], stroke_width=2.4 * k)
    moon_face(s, x, y - 62 * k, 38 * k)
    s.path(t('M-38 -32C-40 -12 -32 4 -18 8C-7 11 7 11 18 8C32 4 40 -12 38 -32A38 15 0 0 1 -38 -32Z'), side, stroke=COPPER[0], stroke_width=2.4 * k)
    s.path(t('M-30 -12C-28 -4 -24 1 -18 3'), stroke='#fff0dc', stroke_width=2.8 * k, stroke_linecap='round', opacity=.85)
    rim = t('M-38 -32A38 15 0 0 0 38 -32')
    s.path(rim, stroke=COPPER[0], stroke_width=9 * k, stroke_linecap='round')
    s.path(rim, stroke=s.lin(x - 36 * k, 0, x + 36 * k, 0, (0, COPPER[3]), (.3, COPPER[4]), (.6, COPPER[3]), (1, COPPER[1])), stroke_width=5 * k, stroke_linecap='round')
    s.path(t('M9 -19C8 -8 9 0 13 0C17 0 16 -8 17 -12C18 -4 21 -3 22 -8C23 -13 22 -17 23 -21C18 -18 14 -18 9 -19Z'), '#ffd766', stroke='#a8560c', stroke_width=1.6 * k)
    s.dots([(x + a * k, y + b * k) for a, b in ((-16, -10), (-2, -7))], 1.7 * k, '#ffe0bc', COPPER[0], .8)


def sphere_hill():
    s = Iso(-122, -236, 248, 272)
    x, y = P(1.5, 1.5)
    s.layer('chalk')
    s.ell(x + 12, y + 8, 92, 46, s.rad(x + 12, y + 8, 92, (0, '#23204a', .42), (.74, '#23204a', .3), (1, '#23204a', 0), sy=.5))
    rock = [(-80, 2), (-70, 16), (-54, 20), (-44, 33), (-22, 35), (-4, 42), (18, 37), (36, 36), (50, 24), (70, 20), (80, 4), (60, -14), (0, -40), (-62, -14)]
    d = roundpoly([(x + a, y + b) for a, b in rock], 9)
    s.path(d, s.lin(x - 70, 0, x + 76, 0, (0, '#e6e2f4'), (.3, '#ffffff'), (.56, '#d4d4ee'), (1, '#8f8fbc')), stroke='#3b3a68', stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path(''.join(f'M{x + a} {y + b}l{c} {e}' for a, b, c, e in ((-54, 2, 2, 20), (-44, 12, 3, 22), (-22, 16, 0, 20), (-4, 20, -2, 22), (18, 16, 2, 22), (36, 12, -1, 24), (50, 6, 2, 20), (66, 2, 0, 20))), stroke='#7a7aac', stroke_width=1.8, stroke_linecap='round')
    s.path(f'M{x - 76} {y + 12}L{x - 56} {y + 22}L{x - 44} {y + 35}L{x - 4} {y + 44}L{x + 36} {y + 38}L{x + 52} {y + 26}L{x + 82} {y + 14}', stroke='#6c6e9c', stroke_width=9, opacity=.45)
    s.end()
    s.layer('grass')
    g = f'M{x - 80} {y - 2}C{x - 78} {y - 20} {x - 58} {y - 26} {x - 46} {y - 38}C{x - 34} {y - 52} {x - 20} {y - 56} {x} {y - 56}C{x + 22} {y - 56} {x + 36} {y - 50} {x + 48} {y - 36}C{x + 58} {y - 24} {x + 78} {y - 20} {x + 80} {y}'
    low = [(80, 0), (67, 8), (53, 3), (41, 15), (26, 8), (12, 20), (-4, 13), (-20, 20), (-34, 9), (-48, 12), (-60, 1), (-72, 5), (-80, -2)]
    for (a, b), (c, e) in zip(low, low[1:]):
        g += f'Q{x + (a + c) / 2 + 1:.1f} {y + max(b, e) + 5} {x + c} {y + e}'
    g += 'Z'
    s.path(g, '#3b3a68', opacity=.3, transform='translate(0 4)')
    s.path(g, s.rad(x - 26, y - 44, 122, (0, '#e2fb8c'), (.26, '#a8e25c'), (.62, '#62b84a'), (1, '#2a8450')), stroke='#1d5a30', stroke_width=2.4)
    s.g(clip_path=s.clip(g))
    s.path(f'M{x + 12} {y - 60}C{x + 36} {y - 40} {x + 50} {y} {x + 34} {y + 44}L{x + 100} {y + 40}V{y - 60}Z', '#1f6a4a', opacity=.2)
    s.ell(x, y - 42, 62, 32, s.rad(x, y - 42, 62, (0, '#fff8b8', .95), (.5, '#fff0a0', .45), (1, '#fff0a0', 0), sy=.51))
    s.path(''.join(f'M{x + a} {y + b}q4 4 9 0' for a, b in ((-62, -4), (-36, 6), (44, 6), (30, -20), (-50, -16), (58, -6), (18, 12))), stroke='#2f8a44', stroke_width=1.7, stroke_linecap='round')
    s.path(f'M{x - 72} {y - 9}C{x - 60} {y - 20} {x - 48} {y - 24} {x - 40} {y - 37}', stroke='#f8ffd0', stroke_width=2.8, stroke_linecap='round', opacity=.75)
    s.end()
    s.layer('steps')
    for a, b, w in ((-22, 37, 14.5), (-8, 27, 13), (2, 15, 12), (0, 3, 11), (-8, -7, 10), (-15, -16, 9), (-14, -25, 8)):
        s.path(f'M{x + a - w} {y + b}V{y + b + 3.4}A{w} {n(w * .46)} 0 0 0 {x + a + w} {y + b + 3.4}V{y + b}Z', '#8c8fb6', stroke='#3b3a68', stroke_width=1.6)
        s.ell(x + a, y + b, w, w * .46, s.lin(x + a - w, y + b - 4, x + a + w, y + b + 4, (0, '#ffffff'), (1, '#c4c6e2')), stroke='#3b3a68', stroke_width=1.3)
    s.layer('glow')
    cy = y - 108
    s.ell(x, cy, 82, 82, s.rad(x, cy, 82, (.42, '#fff6b4', .95), (.64, '#ffe892', .4), (1, '#ffe0c8', 0)))
    s.layer('moon')
    s.ell(x + 4, y - 40, 34, 11, '#1f4a3a', opacity=.45)
    moon_pot(s, x, y - 47)
    s.layer('sparks')
    s.path(''.join(sparkle(x + a, cy + b, q) for a, b, q in ((-54, -28, 6), (52, -34, 5), (-60, 16, 4), (68, -4, 4.4), (20, -58, 4))), '#ffffff', stroke='#d89a3c', stroke_width=.9)
    s.layer('flowers')
    for a, b, c in ((-58, 2, '#ff7a9c'), (-50, 8, '#ffffff'), (56, 4, '#ffd84a'), (64, -4, '#ffffff'), (-66, -6, '#ffffff'), (38, 12, '#ff7a9c'), (46, -16, '#ffffff'), (-42, -20, '#ffd84a'), (22, 2, '#ffffff')):
        s.dots([(x + a, y + b)], 2.6, c, '#7a2450', .9)
        s.dots([(x + a - .3, y + b - .3)], .9, '#ffb71f')
    s.bush(x - 72, y + 25, .62, '#ff7a9c')
    s.bush(x + 70, y + 28, .6, '#ffffff')
    s.tuft(x + 42, y + 44)
    s.tuft(x - 46, y + 42, .9)
    s.save('town/magic_sphere_hill.svg')


if __name__ == '__main__':
    sphere_hill()
