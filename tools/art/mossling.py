"""Fizz after his greatest success, from ears to feet. A real creature. Nobody touch him."""
from artkit import *

FUR = ('#2a1050', '#5a2c9c', '#8c54d4', '#c49af8', '#f2e0ff')


def fur(cx, cy, rx, ry, N=24, amp=lambda a: 9, a0=0.):
    """A shaggy outline; amp says how long the tufts are in which direction."""
    at = lambda a, q: f'{n(cx + (rx + q) * math.cos(a))} {n(cy + (ry + q) * math.sin(a))}'
    d = ''
    for i in range(N):
        a, b = a0 + 2 * math.pi * i / N, a0 + 2 * math.pi * (i + 1) / N
        down = math.cos((a + b) / 2) > 0      # tufts hang down on both sides
        tip = a + (b - a) * (.82 if down else .18)
        q = amp((a + b) / 2)
        if not d:
            d = f'M{at(a, 0)}'
        d += f'Q{at(a + (b - a) * (.45 if down else .1), q * .55)} {at(tip, q)}Q{at(a + (b - a) * (.9 if down else .55), q * .55)} {at(b, 0)}'
    return d + 'Z'


def furry(s, d, box, lw=4.4):
    x, y, w, h = box
    s.path(d, s.rad(x + w * .3, y + h * .22, max(w, h) * .95, (0, FUR[4]), (.16, FUR[3]), (.52, FUR[2]), (1, FUR[1])), stroke=FUR[0], stroke_width=lw * 2, paint_order='stroke')


def strands(s, d, c=3, w=3.4):
    s.path(d, stroke=FUR[c], stroke_width=w, stroke_linecap='round', opacity=.85)


def limb(s, sleeve, fore):
    """A short white sleeve and a long furry arm."""
    for w, c in ((56, FUR[0]), (47, None)):
        s.path(fore, stroke=c or s.lin(-110, 90, 90, 240, (0, FUR[3]), (.45, FUR[2]), (1, FUR[1])), stroke_width=w, stroke_linecap='round')
    for w, c in ((68, '#4c4a7c'), (59, None)):
        s.path(sleeve, stroke=c or s.lin(-130, 80, 130, 220, (0, '#ffffff'), (.5, '#eeeefa'), (1, '#a8a8d4')), stroke_width=w, stroke_linecap='butt')


def paw(s, x, y, a, flip=1):
    s.g(transform=f'translate({x} {y}) scale({flip} 1) rotate({a})')
    d = 'M-28 -17C-14 -29 8 -29 17 -22C33 -26 40 -13 31 -7.6C43 -5 43 8.6 31 9.6C38 17 29 27 17 22C6 29 -18 27 -28 17Z'
    s.path(d, s.rad(-8, -12, 50, (0, FUR[3]), (.5, FUR[2]), (1, FUR[1])), stroke=FUR[0], stroke_width=4.4)
    s.path('M-30 -13C-20 -5 -20 5 -30 13', FUR[2], stroke=FUR[2], stroke_width=7)
    s.path('M31 -7.6H16M31 9.6H15', stroke=FUR[0], stroke_width=3.2, stroke_linecap='round')
    s.path('M-12 -16C-4 -20 4 -20 10 -18', stroke=FUR[4], stroke_width=3.4, stroke_linecap='round', opacity=.8)
    s.end()


def creature(s, x, y, k):
    """Fizz, head at the origin. Holds himself, because nobody else may."""
    s.ell(x + 30, y + 336 * k, 190 * k, 27 * k, '#163c3c', opacity=.5)
    s.g(transform=f'translate({x} {y}) scale({k})')
    # tail
    s.g(transform='translate(14 40) scale(.8 .86)')
    tail = 'M56 262C120 292 176 262 172 206C170 178 146 170 140 146C134 118 156 92 186 92C182 104 190 110 204 110C198 120 204 130 216 134C208 142 210 152 220 160C232 186 232 226 214 256C184 306 120 330 56 312Z'
    furry(s, tail, (60, 92, 170, 230), 5.2)
    strands(s, 'M160 130C158 150 176 166 186 180M190 134C188 156 204 170 206 196M120 296C150 292 176 274 188 250')
    s.end()
    # coat behind, legs, feet
    s.path('M-74 86C-112 150 -130 226 -140 292L-114 280L-104 304L-78 286L-62 306H62L78 286L104 304L114 280L140 292C130 226 112 150 74 86Z', s.lin(-120, 0, 130, 0, (0, '#d8d8f0'), (1, '#8a8abc')), stroke='#4c4a7c', stroke_width=4.4)
    for m in (-1, 1):
        furry(s, fur(52 * m, 312, 52, 24, 13, lambda a: 7 if math.sin(a) < .3 else 2), (52 * m - 54, 288, 108, 50))
        for i in (-1, 0, 1):
            s.ell(48 * m + i * 25 - 4, 326, 13.5, 11.5, s.rad(48 * m + i * 25 - 8, 320, 20, (0, FUR[4]), (.3, FUR[3]), (1, FUR[2])), stroke=FUR[0], stroke_width=3.4)
    # what is left of a shoe
    s.path('M10 300C26 286 76 284 100 300C108 312 106 326 98 332C90 322 84 316 78 318C70 308 62 314 56 306C46 314 38 304 30 312C24 306 14 308 8 316Z', s.lin(10, 286, 100, 330, (0, '#d08a52'), (.5, '#a0603a'), (1, '#6c3a20')), stroke='#3c1c10', stroke_width=3.8)
    s.path('M32 296l16 10M48 292l16 10M46 296l-12 10', stroke='#fff0cc', stroke_width=3.4, stroke_linecap='round')
    furry(s, fur(0, 196, 92, 112, 26, lambda a: 8), (-100, 84, 200, 224))
    s.path(fur(0, 226, 56, 70, 18, lambda a: 8), s.rad(-16, 196, 100, (0, '#fbeeff'), (.5, '#dcc0fa'), (1, '#b088e4')))
    strands(s, 'M-24 262q8 10 18 0M10 270q8 10 18 0M-10 288q8 9 16 0M24 246q8 9 16 0M-40 240q8 9 14 0', 2, 3.4)
    # the coat has lost the fight with the fur
    for m in (-1, 1):
        s.path(f'M{54 * m} 78C{96 * m} 100 {134 * m} 222 {140 * m} 292L{114 * m} 280L{104 * m} 304L{80 * m} 284L{66 * m} 300C{76 * m} 230 {70 * m} 150 {36 * m} 92Z', s.lin(-130, 80, 140, 300, (0, '#ffffff'), (.5, '#eeeefa'), (1, '#a4a4d0')), stroke='#4c4a7c', stroke_width=4.4)
        s.path(f'M{112 * m} 236L{84 * m} 240M{88 * m} 228L{92 * m} 252', stroke='#4c4a7c', stroke_width=2.6, stroke_linecap='round', opacity=.5)
    limb(s, 'M84 106C104 124 114 144 114 166', 'M104 150C124 214 92 218 56 202C10 184 -34 164 -76 144')
    limb(s, 'M-84 106C-104 124 -114 144 -114 166', 'M-104 150C-124 220 -90 226 -54 210C-6 190 36 170 78 150')
    strands(s, 'M-84 198C-72 200 -60 196 -46 190M-26 182C-14 178 -4 174 8 168', 4, 4)
    frays = 'M-145 160L-135 176L-127 166L-117 180L-107 168L-97 176L-85 163M145 160L135 176L127 166L117 180L107 168L97 176L85 163'
    s.path(frays, stroke='#4c4a7c', stroke_width=4, stroke_linecap='round')
    paw(s, -98, 136, 14, -1)
    paw(s, 98, 142, -16)
    # collar and what was a tie
    s.path('M-58 82C-34 104 34 104 58 82L46 112C20 124 -20 124 -46 112Z', s.lin(-50, 84, 50, 120, (0, '#ffffff'), (1, '#c4c4e4')), stroke='#4c4a7c', stroke_width=4)
    s.path('M-2 112L-34 98V130ZM2 112L34 98V130Z', s.lin(-30, 96, 30, 130, (0, '#74d8b4'), (.5, '#2a9490'), (1, '#176070')), stroke='#0f3f4c', stroke_width=4)
    s.ell(0, 113, 8.4, 8.4, '#4cc0b0', stroke='#0f3f4c', stroke_width=3.4)
    s.g(transform='rotate(-7)')
    head(s)
    s.end()
    s.end()


def head(s):
    """180 wide without its ears, round the origin."""
    for m in (-1, 1):
        ear = f'M{24 * m} -62C{20 * m} -120 {42 * m} -172 {72 * m} -192C{76 * m} -184 {82 * m} -182 {88 * m} -184C{88 * m} -174 {92 * m} -168 {98 * m} -166C{104 * m} -122 {100 * m} -78 {80 * m} -40Z'
        furry(s, ear, (60 * m - 42, -192, 84, 150))
        s.path(f'M{42 * m} -70C{42 * m} -112 {54 * m} -146 {72 * m} -164C{84 * m} -130 {84 * m} -90 {72 * m} -56Z', s.lin(0, -164, 0, -60, (0, '#ffc4e0'), (1, '#e070b0')))
        s.path(f'M{46 * m} -66C{50 * m} -84 {56 * m} -92 {64 * m} -100C{62 * m} -88 {66 * m} -80 {72 * m} -76C{66 * m} -70 {66 * m} -62 {68 * m} -52Z', FUR[3])
    skull = fur(0, 0, 98, 84, 30, lambda a: 9 + 15 * max(0, 1 - abs(abs(math.atan2(math.sin(a), abs(math.cos(a)))) - .45) * 2.4) * (math.sin(a) > 0), .05)
    furry(s, skull, (-100, -90, 200, 180), 4.8)
    strands(s, 'M-74 -34C-66 -52 -52 -64 -36 -70M-86 -6C-86 -18 -82 -28 -78 -34M66 44C56 58 42 66 28 70M-70 42C-62 54 -50 62 -40 66', 3, 4)
    # a tuft that will never lie flat again
    tuft = 'M-26 -74C-40 -104 -24 -122 -12 -124C-14 -112 -6 -106 0 -108C-2 -128 16 -142 32 -138C22 -128 24 -116 34 -112C42 -122 56 -120 62 -112C48 -110 40 -96 34 -74Z'
    s.path(tuft, s.lin(-30, -130, 40, -70, (0, FUR[4]), (.4, FUR[3]), (1, FUR[2])), stroke=FUR[0], stroke_width=4.4)
    s.path('M-28 -72C-10 -60 20 -60 38 -72L30 -56H-22Z', FUR[2])
    strands(s, 'M-16 -82C-20 -96 -18 -106 -14 -112M6 -84C4 -100 10 -118 20 -128M26 -84C28 -94 34 -104 44 -110', 4, 3.4)
    # muzzle, cheeks
    s.path(fur(0, 42, 54, 32, 16, lambda a: 6), s.rad(-14, 28, 74, (0, '#fffaff'), (.5, '#ecd8ff'), (1, '#c4a0f0')))
    for m in (-1, 1):
        s.ell(67 * m, 33, 21, 13, s.rad(67 * m, 33, 21, (0, '#ff6a9c', .9), (1, '#ff6a9c', 0), sy=.62))
    mouth = 'M-38 37C-20 47 20 47 38 37C38 62 22 80 0 80C-22 80 -38 62 -38 37Z'
    s.path(mouth, '#7d1c44', stroke=FUR[0], stroke_width=4.4)
    s.g(clip_path=s.clip(mouth))
    s.ell(3, 80, 23, 15, '#ff7f96')
    s.path('M3 68V80', stroke='#d8506c', stroke_width=3, stroke_linecap='round')
    s.end()
    for m in (-1, 1):
        s.path(f'M{29 * m} 41L{22 * m} 57L{13 * m} 44.4Z', '#fff', stroke=FUR[0], stroke_width=2.8)
        s.path(f'M{44 * m} 33C{42 * m} 37 {40 * m} 39 {36 * m} 39', stroke=FUR[0], stroke_width=4.4, stroke_linecap='round')
    s.path('M-13 17C-13 11 13 11 13 17C13 25 5 30 0 30C-5 30 -13 25 -13 17Z', s.rad(-4, 15, 18, (0, '#7a4aa0'), (1, '#2a1050')), stroke=FUR[0], stroke_width=2.4)
    s.ell(-4, 17, 3.8, 2.2, '#fff', opacity=.85)
    s.path('M0 30V42', stroke=FUR[0], stroke_width=3.4)
    # eyes full of stars, glasses that saw it all
    for m in (-1, 1):
        X = 39 * m
        s.ell(X, -12, 38, 38, '#e8f8ff', opacity=.3)
        s.ell(X, -11, 29, 31, '#fffdf8', stroke='#3a1030', stroke_width=3.4)
        ix, iy = X - 3, -13
        s.ell(ix, iy, 22.4, 25, s.lin(0, iy - 25, 0, iy + 25, (0, '#5c340c'), (.5, '#d8901c'), (1, '#ffe88a')))
        s.ell(ix, iy - 1, 13.4, 15.4, '#1d1024')
        s.path(turn(roundpoly(star(11.4, 5, -90), 2), -8, ix - 6, iy - 9), '#ffffff')
        s.ell(ix + 9, iy + 9.6, 5, 5, '#fff', opacity=.95)
        s.ell(ix - 5, iy + 14, 3, 3, '#fff', opacity=.8)
        s.path(f'M{X - 30} -16C{X - 25} -42 {X + 25} -42 {X + 30} -16', stroke='#3a1030', stroke_width=6.4, stroke_linecap='round')
        s.path(f'M{X - 21} 19C{X - 12} 24 {X + 12} 24 {X + 21} 19', stroke='#9fdcff', stroke_width=6.4, stroke_linecap='round')
        s.path(f'M{X - 18} 18C{X - 10} 21.4 {X + 4} 22 {X + 10} 21', stroke='#fff', stroke_width=2.6, stroke_linecap='round')
        s.ell(X, -12, 38, 38, 'none', stroke='#6b2f0c', stroke_width=11)
        s.ell(X, -12, 38, 38, 'none', stroke=s.lin(X - 34, -46, X + 34, 24, (0, '#fff6b8'), (.4, '#ffc53a'), (1, '#d8800c')), stroke_width=6)
        s.path(f'M{X - 27} -28C{X - 22} -37 {X - 14} -42 {X - 5} -43', stroke='#fff', stroke_width=4, stroke_linecap='round', opacity=.9)
        s.path(f'M{X - 22 * m} -62C{X - 8 * m} -72 {X + 12 * m} -71 {X + 26 * m} -59', stroke=FUR[0], stroke_width=9, stroke_linecap='round')
        s.path(f'M{X - 22 * m} -62C{X - 8 * m} -72 {X + 12 * m} -71 {X + 26 * m} -59', stroke=FUR[4], stroke_width=4, stroke_linecap='round')
    s.path('M-4 -18C-2 -22 2 -22 4 -18', stroke='#6b2f0c', stroke_width=11)
    s.path('M-5 -18C-2 -22 2 -22 5 -18', stroke='#ffc53a', stroke_width=5.4)
    s.path('M70 -28L60 -20L64 -13L54 -6', stroke='#ffffff', stroke_width=2.6)
    # a tear of joy
    s.path('M-78 22C-70 34 -70 44 -78 46C-86 46 -88 36 -78 22Z', s.lin(-84, 24, -72, 46, (0, '#ffffff'), (1, '#5cc4ff')), stroke='#14306f', stroke_width=2.6)
