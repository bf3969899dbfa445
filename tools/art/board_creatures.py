"""Creatures: bear, six bees, a crowd of mushrooms asleep and awake, paw prints."""
from emblems import *


def eye(s, x, y, k=1, dark='#3a1420'):
    s.ell(x, y, 4.6 * k, 5.6 * k, dark)
    s.ell(x + .4 * k, y + 2.2 * k, 3 * k, 2.6 * k, '#8a4a34')
    s.ell(x - 1.4 * k, y - 2 * k, 1.9 * k, 2.1 * k, '#fff')
    s.ell(x + 1.7 * k, y + 1.8 * k, .9 * k, .9 * k, '#fff', opacity=.9)


# ---- bear: a cub with a blue scarf
F = ('#4a2014', '#84441f', '#c07a3c', '#eab06a', '#ffe6b8')
s = Svg(*BOARD)
s.g(transform='translate(0 .6) scale(.95)')
s.layer('body')
body = 'M-17 10C-24 20 -24 33 -14 34H14C24 33 24 20 17 10Z'
s.solid(body, F, (-23, 8, 46, 26), extra=lambda: s.ell(0, 27, 11, 11, s.lin(0, 16, 0, 36, (0, '#ffe9c4'), (1, '#e0ac74'))), rim=3)
for x in (-15, 15):
    s.path(f'M{x - 7.5} 34C{x - 8.5} 24 {x + 8.5} 24 {x + 7.5} 34Z', F[3], stroke=F[0], stroke_width=2.4)
    s.ell(x, 31, 3.4, 2.4, '#8a4c2c')
s.layer('ears')
for x in (-21, 21):
    ear = f'M{x} -34A10.5 10.5 0 1 1 {x} -13A10.5 10.5 0 1 1 {x} -34Z'
    s.solid(ear, F, (x - 10.5, -34, 21, 21), drop=False, rim=2.6)
    s.ell(x + (1 if x < 0 else -1), -22.6, 5.6, 5.4, '#f2a98c')
s.layer('head')
head = 'M0 -28C17 -28 30 -19 30 -4C30 10 17 17 0 17C-17 17 -30 10 -30 -4C-30 -19 -17 -28 0 -28Z'
s.solid(head, F, (-30, -28, 60, 45), drop=False, rim=4,
        over=lambda: s.path('M-23 -8C-22 -16 -16 -21 -9 -22.6C-6 -23 -6 -20 -10 -18.6C-15 -16.6 -18 -12 -19 -7C-20 -4 -23.6 -5 -23 -8Z', '#fff', opacity=.55))
s.layer('face')
s.ell(0, 6, 12.5, 9, s.lin(0, -3, 0, 15, (0, '#fff2d8'), (1, '#f0c490')))
for x in (-14, 14):
    eye(s, x, -4.6, 1.04)
    s.path(f'M{x - 4} -13.6C{x - 2} -15.4 {x + 2} -15.4 {x + 4} -13.6', 'none', stroke='#7a4020', stroke_width=2.2, stroke_linecap='round')
    s.ell(x * 1.55, 5, 4.4, 2.8, '#ff8a6a', opacity=.5)
s.path('M-5.6 1.6C-5.6 -1.4 5.6 -1.4 5.6 1.6C5.6 4.6 2 6.4 0 6.4C-2 6.4 -5.6 4.6 -5.6 1.6Z', '#3a1420')
s.ell(-1.8, 1.4, 1.7, .9, '#fff', opacity=.8)
s.path('M0 6.4V8.6M-5 8.4C-3.6 11.4 -.8 11.2 0 8.6C.8 11.2 3.6 11.4 5 8.4', 'none', stroke=F[0], stroke_width=1.8, stroke_linecap='round')
s.layer('scarf')
scarf = 'M-20 13C-8 20 8 20 20 13C23 15 22 20 19 22C8 27 -8 27 -19 22C-22 20 -23 15 -20 13Z'
s.solid(scarf, 'blue', (-22, 13, 44, 12), drop=False, line=2, rim=2.4)
s.solid('M9 21L20 20L22 33L13 34Z', 'blue', (9, 20, 13, 14), drop=False, line=2, rim=2.4)
s.close()
s.end()
s.save('board/bear.svg')


# ---- the butterfly wings on which a freed bear flies off
s = Svg(-70, -50, 140, 100)
for side in (-1, 1):
    s.g(transform=f'scale({side} 1)')
    for d, box in (('M8 6C24 2 42 8 44 22C46 36 30 42 20 34C12 28 8 16 8 6Z', (8, 4, 38, 36)), ('M6 4C12 -22 34 -46 54 -42C70 -38 66 -8 48 4C34 12 16 12 6 4Z', (6, -44, 62, 52))):
        s.solid(d, 'blue', box, line=2.6, rim=4)
    s.dots([(50, -26), (44, -12), (34, 26)], 4.6, '#fff2b0', '#14306f', 1.2)
    s.path('M12 2C24 -8 34 -18 42 -32M14 12C20 16 26 22 30 32', 'none', stroke='#e2faff', stroke_width=2, stroke_linecap='round', opacity=.8)
    s.end()
s.save('board/bear_wings.svg')


# ---- bees: striped in their colour, the chip's sign on the belly
def bee(colour):
    L, D, B, H, G = R[RAMP[colour]]
    s = Svg(*BOARD)
    s.layer('wings')
    for x, y, a, k in ((-15, -17, -32, 1), (14, -19, 26, 1.06)):
        s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
        w = 'M0 12C-13 8 -15 -12 0 -15C15 -12 13 8 0 12Z'
        s.path(w, s.lin(-10, -14, 8, 12, (0, '#ffffff', .96), (1, '#b8e2ff', .88)), stroke='#3a4f96', stroke_width=2.4)
        s.path('M-1 8C-2 2 -3 -4 -5 -8M1 8C3 3 4 -2 6 -6', 'none', stroke='#8fb4e4', stroke_width=1.5, stroke_linecap='round')
        s.end()
    s.layer('body')
    s.path('M27 11L35 12L28 17Z', L, stroke=L, stroke_width=2)
    body = 'M-28 9C-29 -6 -14 -13 2 -12C20 -11 31 0 30 12C29 25 14 32 -1 31C-17 30 -27 22 -28 9Z'
    dark = '#3a2030' if colour != 'black' else '#ffd34a'

    def stripes():
        for x in (1, 16):
            s.path(f'M{x} -16C{x + 8} -2 {x + 8} 20 {x - 1} 34H{x + 8}C{x + 17} 20 {x + 17} -2 {x + 9} -16Z', dark, opacity=.94)

    s.solid(body, R[RAMP[colour]], (-28, -12, 58, 43), extra=stripes, rim=4,
            over=lambda: s.path('M-11 -6C-5 -9 4 -9.6 11 -7C14 -5.4 12 -3 9 -3.6C3 -5 -3 -4.6 -8 -2.4C-12 -1 -14 -4.6 -11 -6Z', '#fff', opacity=.75))
    s.layer('head')
    s.path('M-25 -2C-29 -9 -29 -15 -25 -19M-15 -5C-16 -12 -14 -18 -10 -21', 'none', stroke='#3a2030', stroke_width=2.8, stroke_linecap='round')
    for x, y in ((-25, -20), (-10, -22)):
        s.ell(x, y, 3.4, 3.4, s.rad(x - 1, y - 1, 4, (0, H), (1, D)), stroke=L, stroke_width=1.8)
    head = 'M-18 -7C-7 -7 0 1 0 11C0 21 -7 27 -18 27C-29 27 -35 20 -35 11C-35 1 -29 -7 -18 -7Z'
    s.solid(head, ('#7d3c0a', '#dc8a2a', '#ffc65c', '#ffe9a4', '#fffbe0'), (-35, -7, 35, 34), drop=False, rim=3, line=2.4)
    for x in (-25, -11):
        eye(s, x, 8, .92)
        s.ell(x - 1 + (x + 18) * .5, 17, 3.2, 2, '#ff7a5a', opacity=.5)
    s.path('M-22 17.6C-20 21.6 -16 21.6 -14 17.6', 'none', stroke='#7d3c0a', stroke_width=2, stroke_linecap='round')
    s.layer('sign')
    s.ell(17, 14, 10.4, 10.4, '#fff8e6', stroke=L, stroke_width=2.2)
    emblem(s, colour, 17, 14, .2, 1.6)
    s.save(f'board/bee_{colour}.svg')


for colour in RAMP:
    bee(colour)


# ---- crowd: three mushrooms under their caps until somebody wakes them
def mushroom(s, x, y, k, ramp, awake):
    s.g(transform=f'translate({x} {y}) scale({k})')
    if awake:
        stem = 'M-15 -8C-18 8 -18 18 -14 23C-9 27 9 27 14 23C18 18 18 8 15 -8Z'
        s.solid(stem, ('#6a4030', '#d8a888', '#ffe6cc', '#fff8ea', '#ffffff'), (-17, -8, 34, 34), rim=3, drop=False)
        for e in (-7, 7):
            eye(s, e, 6, 1.1)
            s.ell(e * 1.7, 14.4, 3, 2, '#ff8a7a', opacity=.65)
        s.path('M-4.4 14C-4 19.6 4 19.6 4.4 14Z', '#7a2a34', stroke='#6a4030', stroke_width=1.6)
    cap = 'M-25 -8C-26 -26 -13 -34 0 -34C13 -34 26 -26 25 -8C21 -1 -21 -1 -25 -8Z' if awake else 'M-26 18C-30 -12 -14 -28 0 -28C14 -28 30 -12 26 18C20 25 -20 25 -26 18Z'

    def spots():
        pts = [(-13, -16), (3, -25), (15, -13)] if awake else [(-14, -2), (2, -16), (15, 2)]
        s.dots(pts, 4.4, '#fff6e4')
        if not awake:
            s.dots([(-2, 5)], 3.4, '#fff6e4')

    s.solid(cap, ramp, (-26, -34, 52, 34) if awake else (-28, -28, 56, 50), extra=spots, rim=4, drop=False)
    s.end()


for awake in (False, True):
    s = Svg(*BOARD)
    s.layer('shade')
    s.ell(1, 29, 34, 7, SHADOW, opacity=.3)
    s.layer('mushrooms')
    mushroom(s, 18 if awake else 16, -4 if awake else 2, .72, 'blue', awake)
    mushroom(s, -19 if awake else -17, -2 if awake else 4, .68, 'gold', awake)
    mushroom(s, 0, 8 if awake else 12, .76 if awake else .84, 'red', awake)
    s.save(f'board/crowd_{"open" if awake else "closed"}.svg')

# ---- paw prints
def paw(colour):
    ramp = R[RAMP[colour]]
    L, D, B, H, G = ramp
    s = Svg(*BOARD)
    s.layer('paw')
    toes = [oval(*t) for t in TOES]
    both = SOLE + ''.join(toes)
    s.path(both, SHADOW, stroke=SHADOW, stroke_width=5.2, opacity=.26, transform='translate(1 3)')
    for (x, y, rx, ry, a), d in zip(TOES, toes):
        s.solid(d, ramp, (x - 8, y - 10, 16, 20), drop=False, rim=3)
        s.ell(x - 2.6, y - 4.4, 2, 3.3, '#fff', opacity=.9, transform=f'rotate({a + 22} {n(x - 2.6)} {n(y - 4.4)})')
    s.solid(SOLE, ramp, (-26, -8, 52, 40), drop=False, rim=4,
            over=lambda: s.path('M-19.6 15C-19 9 -14 5 -10 .6C-7.6 -1.6 -5.4 .2 -7.4 2.8C-11 7 -14.4 10 -15.4 15.6C-16.2 19 -20 18.6 -19.6 15Z', '#fff', opacity=.85))
    s.layer('sign')
    sign(s, colour, 1, 13.4, .41, 4.6)
    s.save(f'board/paw_{colour}.svg')


for colour in RAMP:
    paw(colour)
