"""The greater magic sphere, on cogwheels."""
from town_main import *
from town_sphere import MOON
from town_laboratory import slab
from faces import eye
from wardrobe import IRIS


def cog(r, teeth=8, cx=0, cy=0, a0=0., deep=.28):
    """Outline of a cogwheel with plump teeth."""
    q, out = r * (1 - deep), []
    for i in range(teeth):
        for o, k in ((-.3, q), (-.19, r), (.19, r), (.3, q)):
            a = 2 * math.pi * (i + o) / teeth + a0
            out.append((cx + k * math.cos(a), cy + k * math.sin(a)))
    return roundpoly(out, r * .16)


def cogwheel(s, x, y, r, ramp=BRASS, teeth=8, a0=0., lw=1.7, hole=True):
    L, D, B, H, G = ramp
    d = cog(r, teeth, x, y, a0)
    s.path(d, L, stroke=L, stroke_width=lw * 2, transform='translate(1.2 1.6)')
    s.path(d, s.rad(x - r * .4, y - r * .5, r * 2, (0, G), (.3, H), (.6, B), (1, D)), stroke=L, stroke_width=lw * 2, paint_order='stroke')
    if hole:
        s.ell(x, y, r * .46, r * .46, 'none', stroke=D, stroke_width=max(1, r * .1))
        s.ell(x, y, r * .22, r * .22, L)


# ---- the greater sphere, 3 x 3: Fizz's moon to the power of two. It has outgrown its soup pot, and wears it
def moon_face(s, x, y, r, look=0.):
    """The moon from chapter 6, larger and very pleased with itself."""
    k = r / 34
    L, D, B, H, G = MOON
    q = lambda d: turn(d, 0, x, y, k)
    s.ell(x, y, r, r, s.rad(x - r * .34, y - r * .4, r * 1.62, (0, '#ffffff'), (.28, H), (.6, B), (.86, '#f2bfd0'), (1, D)), stroke=L, stroke_width=max(4.4, 2.8 * k), paint_order='stroke')
    s.g(clip_path=s.clip(circle(round(r, 1), round(x, 1), round(y, 1))))
    for a, b, c in ((-25, -9, 4), (25, -10, 4.6), (27, 8, 3), (-24, 18, 4), (17, 25, 4.4), (-9, 28, 2.8), (0, -17, 2.6)):
        s.ell(x + a * k, y + b * k, c * k, c * .86 * k, '#dc9a6c', opacity=.3)
        s.path(q(f'M{a - c * .8} {b + c * .36}A{c} {c * .86} 0 0 0 {a + c * .8} {b + c * .36}'), stroke='#ffffff', stroke_width=1.2 * k, stroke_linecap='round', opacity=.85)
    s.path(q('M40 -20C38 10 20 34 -10 36L40 40Z'), '#8a5cc0', opacity=.13)
    for m in (-1, 1):
        s.ell(x + m * 18.4 * k, y + 10 * k, 7 * k, 4.4 * k, s.rad(x + m * 18.4 * k, y + 10 * k, 7 * k, (0, '#ff7080', .8), (1, '#ff7080', 0), sy=.63))
    s.end()
    for m in (-1, 1):
        eye(s, x + (m * 11 + look) * k, y - .4 * k, IRIS['violet'], .64 * k, -m, False)
        s.path(q(f'M{5.4 * m} {-11.4 - (m > 0) * 2}Q{11 * m} {-15.8 - (m > 0) * 3} {17.4 * m} {-11 - (m > 0) * 2}'), stroke='#a86a94', stroke_width=2 * k, stroke_linecap='round')
    s.path(q('M-1.8 7Q.4 9 2.4 6.8'), stroke='#c87a70', stroke_width=1.5 * k, stroke_linecap='round')
    mouth = q('M-9 12.4C-4 14.6 4 14.6 9 12.4C8.6 19 4.6 22.4 0 22.4C-4.6 22.4 -8.6 19 -9 12.4Z')
    s.path(mouth, '#8a1f44', stroke='#7a1c3c', stroke_width=1.5 * k)
    s.g(clip_path=s.clip(mouth))
    s.path(q('M-10 10H10V15.4C4 17 -4 17 -10 15.4Z'), '#fff')
    s.ell(x + .6 * k, y + 22.6 * k, 5.4 * k, 3.4 * k, '#ff7f86')
    s.end()
    s.path(q('M-11.4 11.4L-8.6 12.8M11.4 11.4L8.6 12.8'), stroke='#c8506c', stroke_width=1.5 * k, stroke_linecap='round')
    s.path(q('M-29.4 -4C-28.6 -14 -24 -21 -19.4 -24.6C-18 -25.6 -16.6 -24 -17.8 -22.8C-22 -18.6 -24.8 -12 -25.4 -4C-25.8 -1.4 -29.6 -1.4 -29.4 -4Z'), '#fff', opacity=.95)
    s.path(q('M12 28C21 24 27 17 29.4 9'), stroke='#ffffff', stroke_width=2 * k, stroke_linecap='round', opacity=.8)


def pot_hat(s, x, y, r, lean=-12):
    """The soup pot upside down; x, y = middle of its mouth, r = half its width."""
    L, D, B, H, G = COPPER
    k = r / 38
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({lean}) scale({k:.3g})')
    for m in (-1, 1):
        d = f'M{34 * m} -10C{50 * m} -8 {50 * m} -28 {33 * m} -24'
        s.path(d, stroke=L, stroke_width=9, stroke_linecap='round')
        s.path(d, stroke=H if m < 0 else B, stroke_width=4.4, stroke_linecap='round')
    d = 'M-38 0C-41 -22 -34 -37 -19 -41C-7 -44 7 -44 19 -41C34 -37 41 -22 38 0A38 12 0 0 1 -38 0Z'
    s.path(d, s.lin(-37, -20, 37, -4, (0, B), (.22, H), (.36, G), (.5, H), (.7, B), (1, D)), stroke=L, stroke_width=5, paint_order='stroke')
    s.ell(0, -40.4, 17, 3.4, D, opacity=.5)
    s.path('M-31 -10C-32 -22 -28 -30 -21 -34', stroke='#fff', stroke_width=3.4, stroke_linecap='round', opacity=.9)
    s.dots([(-13, -9), (3, -8), (19, -11)], 1.9, G, L, 1)
    rim = 'M-39 0A39 12.4 0 0 0 39 0'
    s.path(rim, stroke=L, stroke_width=10, stroke_linecap='round')
    s.path(rim, stroke=s.lin(-37, 0, 37, 0, (0, H), (.3, G), (.6, H), (1, D)), stroke_width=5.6, stroke_linecap='round')
    # the rest of the soup
    soup = 'M-22 9C-23 17 -21 23 -18 23C-14.6 23 -16 15 -14 12C-13 18 -11 20 -9 17C-7.4 14 -9 12 -7 11.6Z'
    s.path(soup, '#ffd766', stroke='#a8560c', stroke_width=1.8)
    s.path('M-19.6 13V18', stroke='#fff', stroke_width=1.6, stroke_linecap='round')
    s.end()


def great_sphere():
    s = Iso(-128, -296, 258, 332)
    x, y = P(1.5, 1.5)
    s.layer('chalk')
    s.ell(x + 12, y + 8, 96, 47, s.rad(x + 12, y + 8, 96, (0, '#23204a', .42), (.74, '#23204a', .3), (1, '#23204a', 0), sy=.49))
    rock = [(-80, 4), (-70, 18), (-54, 21), (-44, 33), (-22, 36), (-4, 42), (18, 38), (36, 36), (50, 25), (70, 21), (80, 6), (60, -12), (0, -34), (-62, -12)]
    d = roundpoly([(x + a, y + b) for a, b in rock], 9)
    s.path(d, s.lin(x - 70, 0, x + 76, 0, (0, '#e6e2f4'), (.3, '#ffffff'), (.56, '#d4d4ee'), (1, '#8f8fbc')), stroke='#3b3a68', stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path(''.join(f'M{x + a} {y + b}l{c} {e}' for a, b, c, e in ((-54, 2, 2, 20), (-44, 12, 3, 22), (-22, 16, 0, 20), (-4, 20, -2, 22), (18, 16, 2, 22), (36, 12, -1, 24), (50, 6, 2, 20), (66, 2, 0, 20))), stroke='#7a7aac', stroke_width=1.8, stroke_linecap='round')
    s.path(f'M{x - 76} {y + 14}L{x - 56} {y + 23}L{x - 44} {y + 35}L{x - 4} {y + 44}L{x + 36} {y + 38}L{x + 52} {y + 27}L{x + 82} {y + 15}', stroke='#6c6e9c', stroke_width=9, opacity=.45)
    s.end()
    s.layer('grass')
    # the hill has sunk under the weight, with a dent in the middle
    g = f'M{x - 81} {y}C{x - 80} {y - 20} {x - 66} {y - 30} {x - 50} {y - 33}C{x - 30} {y - 36} {x - 20} {y - 28} {x} {y - 28}C{x + 20} {y - 28} {x + 32} {y - 36} {x + 52} {y - 32}C{x + 68} {y - 28} {x + 80} {y - 18} {x + 81} {y + 1}'
    low = [(81, 1), (67, 9), (53, 4), (41, 15), (26, 9), (12, 20), (-4, 14), (-20, 20), (-34, 10), (-48, 13), (-60, 2), (-72, 7), (-81, 0)]
    for (a, b), (c, e) in zip(low, low[1:]):
        g += f'Q{x + (a + c) / 2 + 1:.1f} {y + max(b, e) + 5} {x + c} {y + e}'
    g += 'Z'
    s.path(g, '#3b3a68', opacity=.3, transform='translate(0 4)')
    s.path(g, s.rad(x - 30, y - 30, 116, (0, '#e2fb8c'), (.26, '#a8e25c'), (.62, '#62b84a'), (1, '#2a8450')), stroke='#1d5a30', stroke_width=2.4)
    s.g(clip_path=s.clip(g))
    s.path(f'M{x + 20} {y - 40}C{x + 46} {y - 30} {x + 54} {y} {x + 38} {y + 44}L{x + 100} {y + 40}V{y - 60}Z', '#1f6a4a', opacity=.2)
    s.ell(x, y - 16, 74, 32, s.rad(x, y - 16, 74, (0, '#fff8b8', .95), (.5, '#fff0a0', .45), (1, '#fff0a0', 0), sy=.43))
    s.path(''.join(f'M{x + a} {y + b}q4 4 9 0' for a, b in ((-66, -6), (-40, 6), (46, 6), (-58, -20), (60, -8), (22, 12))), stroke='#2f8a44', stroke_width=1.7, stroke_linecap='round')
    s.path(f'M{x - 74} {y - 8}C{x - 70} {y - 20} {x - 60} {y - 27} {x - 48} {y - 29}', stroke='#f8ffd0', stroke_width=2.8, stroke_linecap='round', opacity=.75)
    s.end()
    s.layer('steps')
    for a, b, w in ((-22, 37, 14.5), (-6, 27, 13), (6, 16, 12)):
        s.path(f'M{x + a - w} {y + b}V{y + b + 3.4}A{w} {n(w * .46)} 0 0 0 {x + a + w} {y + b + 3.4}V{y + b}Z', '#8c8fb6', stroke='#3b3a68', stroke_width=1.6)
        s.ell(x + a, y + b, w, w * .46, s.lin(x + a - w, y + b - 4, x + a + w, y + b + 4, (0, '#ffffff'), (1, '#c4c6e2')), stroke='#3b3a68', stroke_width=1.3)
    r = 63
    cy = y - 32 - r
    s.layer('glow')
    s.ell(x, cy, 112, 112, s.rad(x, cy, 112, (.5, '#fff6b4', .95), (.68, '#ffe892', .42), (1, '#ffe0c8', 0)))
    s.layer('stand')
    s.ell(x + 5, y - 12, 50, 16, '#1f4a3a', opacity=.45)
    slab(s, x, y - 12, 37, 0, 8, BRASS, 2.2)
    slab(s, x, y - 12, 22, 8, 18, COPPER, 2.2)
    # the fork that holds it on both sides, like a globe
    d = f'M{x - r - 8} {cy + 4}C{x - 72} {cy + 44} {x - 44} {y - 20} {x} {y - 20}C{x + 44} {y - 20} {x + 72} {cy + 44} {x + r + 8} {cy + 4}'
    s.path(d, stroke=BRASS[0], stroke_width=12, stroke_linecap='round')
    s.path(d, stroke=s.lin(x - 70, 0, x + 70, 0, (0, BRASS[4]), (.3, BRASS[3]), (.6, BRASS[2]), (1, BRASS[1])), stroke_width=7.4, stroke_linecap='round')
    s.layer('moon')
    moon_face(s, x, cy, r, -.6)
    s.layer('gears')
    cogwheel(s, x - r - 9, cy + 2, 12, COPPER, 8, .2, 2)
    cogwheel(s, x + r + 9, cy + 2, 15, BRASS, 9, .1, 2)
    cogwheel(s, x + r + 25, cy + 20, 9.6, COPPER, 7, .3, 1.8)
    s.layer('pot')
    pot_hat(s, x + 12, cy - r * .78, 36, 11)
    s.layer('sparks')
    s.path(''.join(sparkle(x + a, cy + b, q) for a, b, q in ((-76, -46, 7), (80, -54, 6), (-92, 26, 4.6), (96, -8, 4.4), (-52, -78, 4.4), (74, 62, 4.4))), '#ffffff', stroke='#d89a3c', stroke_width=.9)
    s.layer('flowers')
    for a, b, c in ((-62, 0, '#ff7a9c'), (-52, 8, '#ffffff'), (56, 4, '#ffd84a'), (66, -4, '#ffffff'), (-70, -10, '#ffffff'), (40, 12, '#ff7a9c')):
        s.dots([(x + a, y + b)], 2.6, c, '#7a2450', .9)
        s.dots([(x + a - .3, y + b - .3)], .9, '#ffb71f')
    s.bush(x - 72, y + 26, .62, '#ff7a9c')
    s.bush(x + 70, y + 29, .6, '#ffffff')
    s.tuft(x + 42, y + 44)
    s.tuft(x - 46, y + 43, .9)
    s.save('town/magic_sphere_great.svg')


if __name__ == '__main__':
    great_sphere()
