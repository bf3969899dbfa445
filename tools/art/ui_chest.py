"""The great reward chest: body and lid to be tinted by the window, gold fittings over them, the open lid behind, and the earth that it is dug out of."""
from artkit import *

WOOD = ('#4d4a52', '#9a969f', '#d2ced6', '#f4f2f6', '#ffffff')  # grey, because the window gives it its colour
GOLD = lambda s, y0, y1: s.lin(0, y0, 0, y1, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08'))
EDGE = '#7d3c0a'


def sheet():
    return Svg(-130, -100, 260, 200)


BODY = rr(-104, 0, 208, 84, 16)
LID = 'M-110 4C-112 -46 -92 -78 -58 -78H58C92 -78 112 -46 110 4Z'
BANDS = (-72, 72)

s = sheet()
s.layer('body')
s.solid(BODY, WOOD, (-104, 0, 208, 84), line=4, rim=7, extra=lambda: s.path('M-110 30H110M-110 57H110', stroke='#7d7984', stroke_width=3.4))
s.save('ui/chest_body.svg')

s = sheet()
s.layer('bands')
for x in BANDS:
    s.path(rr(x - 13, -1, 26, 88, 5), GOLD(s, 0, 86), stroke=EDGE, stroke_width=3.2)
    s.dots([(x, 18), (x, 70)], 3.6, '#fff6c0', EDGE, 1.4)
s.path('M-107 -4H107V11H-107Z', GOLD(s, -4, 11), stroke=EDGE, stroke_width=3.2)
s.save('ui/chest_body_gold.svg')

s = sheet()
s.layer('lid')
s.solid(LID, WOOD, (-112, -78, 224, 82), line=4, rim=8, drop=False, extra=lambda: s.path('M-114 -30C-60 -40 60 -40 114 -30', stroke='#7d7984', stroke_width=3.4),
        over=lambda: s.path('M-92 -26C-90 -46 -78 -62 -62 -66C-54 -67 -54 -60 -62 -56C-74 -50 -80 -40 -82 -24C-84 -16 -93 -18 -92 -26Z', '#fff', opacity=.7))
s.save('ui/chest_lid.svg')

s = sheet()
s.layer('bands')
for x in BANDS:
    k = x / abs(x)
    band = f'M{x - 13} 4C{x - 14 * k - 13} -40 {x * .86 - 12} -68 {x * .72 - 10} -80H{x * .72 + 13}C{x * .86 + 14} -68 {x - 14 * k + 22} -40 {x + 13} 4Z' if k > 0 else \
        f'M{x + 13} 4C{x + 27} -40 {-(72 * .86) + 12} -68 {-(72 * .72) + 10} -80H{-(72 * .72) - 13}C{-(72 * .86) - 14} -68 {x - 8} -40 {x - 13} 4Z'
    s.path(band, GOLD(s, -80, 4), stroke=EDGE, stroke_width=3.2)
s.path('M-113 -8H113V8H-113Z', GOLD(s, -8, 8), stroke=EDGE, stroke_width=3.2)
s.layer('lock')
s.solid('M-20 -18H20C25 -18 26 -15 26 -10V16C26 30 14 38 0 41C-14 38 -26 30 -26 16V-10C-26 -15 -25 -18 -20 -18Z', 'gold', (-26, -18, 52, 59), line=3, rim=5)
s.path('M0 -4A8 8 0 0 1 5 9L8 25H-8L-5 9A8 8 0 0 1 0 -4Z', '#5c2a08')
s.save('ui/chest_lid_gold.svg')

s = sheet()
s.layer('inside')
s.path('M-106 12C-110 -44 -90 -84 -56 -84H56C90 -84 110 -44 106 12Z', '#3a1c10', stroke='#2a1230', stroke_width=8, paint_order='stroke')
s.path('M-92 12C-95 -38 -80 -72 -50 -72H50C80 -72 95 -38 92 12Z', s.lin(0, -72, 0, 12, (0, '#6a2a52'), (1, '#b3437a')))
s.path('M-104 -2H104V16H-104Z', s.lin(0, -2, 0, 16, (0, '#ffe98a'), (1, '#ffb71f')), opacity=.8)
s.save('ui/chest_inside.svg')

EARTH = ('#3d1d1c', '#66382a', '#8f5836', '#bd8550', '#ecc58c')
chance = random.Random(12)


def height(x):
    """Of the heap's surface: flat where the chest comes out, and steep at its ends."""
    return 12 + 176 * (max(abs(x) - 120, 0) / 200) ** 1.7


edge, x = f'M-412 340V{n(height(-412))}', -412
while x < 412:  # clod beside clod
    step = min(chance.uniform(26, 50), 412 - x + .1)
    r, x = step * .62, x + step
    edge += f'A{n(r)} {n(r)} 0 0 1 {n(x)} {n(height(x) + chance.uniform(-5, 5))}'
edge += 'V340Z'


def clods():
    for _ in range(52):
        cx, cy, r = chance.uniform(-300, 300), chance.uniform(26, 230), chance.uniform(10, 23)
        if cy > height(cx) + 20:
            s.path(f'M{n(cx - r)} {n(cy + r * .5)}A{n(r)} {n(r)} 0 0 1 {n(cx + r)} {n(cy + r * .5)}', stroke='#5a3024', stroke_width=3.4, stroke_linecap='round')
            s.path(f'M{n(cx - r * .6)} {n(cy - r * .1)}A{n(r * .8)} {n(r * .8)} 0 0 1 {n(cx + r * .1)} {n(cy - r * .36)}', stroke='#dba86c', stroke_width=3, stroke_linecap='round')
    for cx, cy, r in ((-196, 92, 9), (-64, 60, 7), (96, 84, 8), (214, 128, 9)):
        s.ell(cx, cy, r * 1.3, r, '#cfc3d6', stroke='#5a4a68', stroke_width=3)
        s.ell(cx - r * .3, cy - r * .3, r * .6, r * .35, '#ffffff')


s = Svg(-410, -150, 820, 480)
s.layer('spade')
s.g(transform='translate(226 44) rotate(15)')
s.path('M-7 20V-132H7V20Z', s.lin(-7, 0, 7, 0, (0, '#f0b46c'), (1, '#a8602e')), stroke='#4a2414', stroke_width=4)
s.path('M-24 -150H24C32 -150 32 -130 24 -130H-24C-32 -130 -32 -150 -24 -150Z', s.lin(0, -150, 0, -130, (0, '#f0b46c'), (1, '#a8602e')), stroke='#4a2414', stroke_width=4)
s.path('M-36 6C-20 0 -12 -8 -11 -26H11C12 -8 20 0 36 6V60H-36Z', s.lin(-36, 0, 36, 0, (0, '#f4f8ff'), (.5, '#9fadd8'), (1, '#56639a')), stroke='#28305a', stroke_width=4)
s.end()
s.layer('earth')
s.solid(edge, EARTH, (-410, 0, 820, 260), line=4, rim=7, drop=False, extra=clods)
s.save('ui/dug_earth.svg')
