"""The great crystal statue, and the clouds that hide it."""
from town_main import *

GLASS = ('#27388c', '#6f7fe0', '#8fd0fb', '#d6f6ff', '#ffffff')
STAR = ((0, '#fffbd2'), (.45, '#ffc93c'), (1, '#e07c10'))


def shine_star(s, x, y, r, a=-90, line='#7d3c0a', glow=0, lw=2):
    if glow:
        s.ell(x, y, glow, glow, s.rad(x, y, glow, (0, '#fffbd2', .9), (.35, '#ffe27a', .55), (1, '#ffd24a', 0)))
    d = roundpoly(star(r, r * .52, a, 5, x, y), r * .28)
    s.path(d, s.rad(x - r * .3, y - r * .4, r * 1.5, *STAR), stroke=line, stroke_width=lw * 2, paint_order='stroke')


# ---- the crystal statue, 3 x 3: a father, and on his shoulders a child in a hat too large, who points up
class Crystal(Iso):
    def gem(s, d, box, cell=11, seed=1, lw=2, calm=1., pale=False):
        """A part cut from crystal: outline, light through it, facets."""
        L, D, B, H, G = GLASS
        x, y, w, h = box
        s.path(d, s.lin(x, y, x + w * .75, y + h, (0, G), *(((.5, '#e9fbff'), (1, '#a9d4ff')) if pale else ((.3, H), (.62, B), (1, D)))), stroke=L, stroke_width=lw * 2, paint_order='stroke')
        r = random.Random(seed)
        nx, ny = (1, 1) if w * h < 420 else (max(1, round(w / cell / 1.25)), max(1, round(h / cell / 1.25)))
        at = {(i, j): (x + (i + (r.uniform(-.3, .3) if 0 < i < nx else 0)) * w / nx, y + (j + (r.uniform(-.3, .3) if 0 < j < ny else 0)) * h / ny)
              for i in range(nx + 1) for j in range(ny + 1)}
        tone = {}
        for i in range(nx):
            for j in range(ny):
                a, b, c, e = at[i, j], at[i + 1, j], at[i + 1, j + 1], at[i, j + 1]
                for t in (((a, b, c), (a, c, e)) if r.random() < .5 else ((a, b, e), (b, c, e))):
                    v = (i / nx + j / ny) / 2 + r.uniform(-.45, .45)
                    k = 0 if v < .12 else 1 if v < .36 else 2 if v > .86 else 3 if v > .66 else None
                    if k is not None:
                        tone[k] = tone.get(k, '') + poly(*t)
        s.g(clip_path=s.clip(d))
        for k, q in sorted(tone.items()):
            s.path(q, ('#ffffff', '#ffffff', '#6a4ad0', '#8a6cf0')[k], opacity=round((.62, .34, .42, .26)[k] * calm, 2))
        s.end()

    def edge(s, d, w=1.4, o=.9):
        s.path(d, 'none', stroke='#ffffff', stroke_width=w, stroke_linecap='round', opacity=o)

    def ink(s, d, w=1.6):
        s.path(d, 'none', stroke=GLASS[0], stroke_width=w, stroke_linecap='round')


def foot(s, m):
    """The famous feet: the only part that his grandfather could do."""
    t = lambda d: d if m < 0 else re.sub(r'(-?\d+\.?\d*) (-?\d+\.?\d*)', lambda q: f'{n(-float(q.group(1)))} {q.group(2)}', d)
    s.gem(t('M-7 -27C-6 -18 -4 -14 -3 -8C-1 0 -3 7 -10 9C-20 14 -38 13 -43 4C-45 -3 -36 -9 -31 -13C-28 -17 -27 -21 -27 -27Z'), (-44 if m < 0 else 2, -27, 42, 38), 12, 4, calm=.7)
    for x, y, r in ((-9.4, 7.6, 7), (-20, 11.4, 5.2), (-28.4, 11.6, 4.8), (-35.4, 9.4, 4.4), (-41, 5, 3.9)):
        s.ell(-x * m, y, r, r * .94, s.rad(-x * m - r * .4, y - r * .5, r * 1.8, (0, '#ffffff'), (.5, GLASS[3]), (1, GLASS[1])), stroke=GLASS[0], stroke_width=1.8)
        s.path(f'M{n(-x * m - r * .46)} {n(y + r * .1)}q{n(r * .46)} {n(r * .5)} {n(r * .92)} 0', 'none', stroke=GLASS[0], stroke_width=1, stroke_linecap='round', opacity=.6)
    s.ink(f'M{n(24 * m)} -14q{n(4 * m)} 3 {n(8 * m)} 3', 1.3)


def family(s):
    """Father and child; origin = the ground between his feet, 214 high."""
    s.layer('child')
    s.gem('M-13 -126C-17 -144 -14 -164 -8 -170H10C16 -163 18 -144 15 -124Z', (-17, -170, 35, 46), 10, 11)
    s.dots([(0, -156), (0, -148)], 1.7, '#ffc53a', '#7d3c0a', .8)
    s.layer('legs')
    foot(s, -1)
    foot(s, 1)
    for m in (-1, 1):
        s.gem(f'M{3 * m} -62L{4 * m} -22C{10 * m} -18 {22 * m} -18 {27 * m} -23L{27 * m} -62Z', (3 if m > 0 else -27, -62, 24, 44), 12, 6 + m)
        s.gem(f'M{2 * m} -31C{10 * m} -27 {22 * m} -27 {29 * m} -32L{29 * m} -23C{21 * m} -17 {9 * m} -17 {2 * m} -22Z', (2 if m > 0 else -29, -31, 27, 13), 14, 3, 1.8)
    s.layer('coat')
    s.gem('M-21 -108C-27 -92 -29 -70 -33 -52C-16 -44 16 -44 33 -52C29 -70 27 -92 21 -108C10 -113 -10 -113 -21 -108Z', (-33, -112, 66, 66), 13, 21)
    s.ink('M0 -66V-47M-24 -62C-26 -56 -27 -53 -28 -50', 1.4)
    s.path('M-29 -69C-14 -62 14 -62 29 -69', 'none', stroke='#7d3c0a', stroke_width=7.6)
    s.path('M-29 -69C-14 -62 14 -62 29 -69', 'none', stroke='#ffc53a', stroke_width=4.4)
    s.path('M-27 -70.4C-14 -64 4 -63.6 12 -65', 'none', stroke='#fff6c0', stroke_width=1.2)
    s.path('M-5 -69.4H5V-60.4H-5Z', s.rad(-2, -67, 9, *STAR), stroke='#7d3c0a', stroke_width=1.8)
    # the child's legs over his chest, held by his hands
    s.layer('hold')
    for m in (-1, 1):
        s.gem(f'M{8 * m} -118C{17 * m} -120 {20 * m} -112 {19 * m} -104L{18 * m} -86C{16 * m} -82 {9 * m} -82 {8 * m} -86L{7 * m} -104Z', (7 if m > 0 else -20, -118, 13, 36), 9, 31 + m, 1.8)
        s.gem(f'M{8 * m} -88H{18 * m}C{19 * m} -82 {22 * m} -79 {21 * m} -75C{16 * m} -72 {9 * m} -73 {7 * m} -76Z', (7 if m > 0 else -22, -88, 15, 15), 8, 3, 1.8)
        s.gem(f'M{20 * m} -108C{31 * m} -106 {41 * m} -92 {42 * m} -80C{42 * m} -72 {34 * m} -71 {30 * m} -76L{22 * m} -84L{26 * m} -92L{31 * m} -87C{29 * m} -92 {24 * m} -96 {20 * m} -97Z', (20 if m > 0 else -42, -108, 22, 36), 9, 41 + m, 1.9)
        s.gem(f'M{7 * m} -95C{13 * m} -99 {24 * m} -98 {26 * m} -92C{27 * m} -86 {22 * m} -83 {16 * m} -84L{8 * m} -86C{4 * m} -88 {4 * m} -93 {7 * m} -95Z', (5 if m > 0 else -27, -98, 22, 15), 12, 5, 1.8, .6)
        s.ink(f'M{9 * m} -91.4H{15 * m}M{9 * m} -88.4H{14 * m}', 1)
    # father's head, thrown back a little, his moustache up
    s.layer('father')
    s.g(transform='rotate(-7 0 -112)')
    for m in (-1, 1):
        s.gem(f'M{16 * m} -127C{22 * m} -131 {24 * m} -124 {21 * m} -119C{19 * m} -116 {16 * m} -117 {15 * m} -119Z', (15 if m > 0 else -24, -131, 9, 14), 12, 2, 1.8)
    s.gem('M-18.6 -126C-20 -112 -12 -103 0 -103C12 -103 20 -112 18.6 -126C18 -143 -18 -143 -18.6 -126Z', (-19, -140, 38, 37), 15, 8, 2, .36, True)
    s.gem('M-20 -124C-22 -140 -12 -147 1 -146C14 -146 22 -138 20 -124C17 -128 15 -133 10 -135C4 -131 -6 -131 -11 -135C-14 -132 -17 -129 -20 -124Z', (-20, -147, 41, 23), 9, 14, 1.9)
    s.ink('M-12 -124.6q3.4 -4 6.8 0M4.6 -124.6q3.4 -4 6.8 0M-13.4 -130.4q4 -3.4 8 -1.4M5 -131.8q4 -2 8 1.4', 1.9)
    s.gem('M-4.4 -118C-5 -123 4 -123 4.4 -118C4.4 -114 -4.4 -114 -4.4 -118Z', (-5, -122, 10, 8), 12, 3, 1.4, .3)
    s.ink('M-4.6 -109.6Q0 -106 4.6 -109.6', 1.8)
    s.gem('M0 -115.6C-4 -118 -9 -117 -12 -113C-14 -111 -17 -112 -18 -115C-19 -109 -13 -106.6 -8 -108C-4 -109 -1 -111 0 -113C1 -111 4 -109 8 -108C13 -106.6 19 -109 18 -115C17 -112 14 -111 12 -113C9 -117 4 -118 0 -115.6Z', (-18, -118, 36, 12), 9, 3, 1.5, .6)
    s.end()
    # the child: one hand in his hair, one finger at the sky
    s.layer('bram')
    s.gem('M9 -168C20 -166 26 -154 21 -146L12 -136L6 -141L13 -150C13 -155 10 -158 7 -159Z', (6, -168, 19, 32), 9, 5, 1.8)
    s.gem('M3 -141C4 -147 14 -146 15 -140C15 -134 6 -133 3 -136Z', (3, -146, 12, 12), 12, 5, 1.7, .5)
    s.g(transform='rotate(-9 0 -170)')
    for m in (-1, 1):
        s.gem(f'M{16 * m} -186C{22 * m} -191 {26 * m} -183 {21 * m} -178C{19 * m} -174 {15 * m} -176 {14 * m} -179Z', (14 if m > 0 else -25, -190, 11, 16), 12, 2, 1.7)
    s.gem('M-18.4 -186C-20 -171 -10 -164.6 0 -164.6C10 -164.6 20 -171 18.4 -186C16 -202 -16 -202 -18.4 -186Z', (-19, -199, 38, 35), 15, 9, 2, .26, True)
    for x in (-7, 7):
        s.ell(x, -182.4, 2.7, 3.7, GLASS[0])
        s.ell(x - .9, -184, 1.1, 1.4, '#ffffff')
        s.ell(x * 1.75, -176.6, 3.2, 2, '#b48cf4', opacity=.6)
    s.path('M-6 -174.6C-2 -173.4 2 -173.4 6 -174.6C5 -167.6 -5 -167.6 -6 -174.6Z', '#4a3aa8', stroke=GLASS[0], stroke_width=1.4)
    s.path('M-3.4 -174H3.4L2.6 -172.4H-2.6Z', '#ffffff')
    s.gem('M-4 -178.4C-4 -182.6 4 -182.6 4 -178.4C4 -175 -4 -175 -4 -178.4Z', (-4, -182, 8, 7), 12, 3, 1.1, .2, True)
    # the hat that he still wears
    s.gem('M-16 -198C-18 -212 -21 -220 -18 -227C-9 -232 -4 -225 0 -226C5 -226 10 -232 18 -226C21 -219 18 -212 16 -198Z', (-20, -230, 40, 33), 10, 23)
    s.path('M-17.4 -207C-8 -201 8 -201 17.4 -207L16 -198C7 -193 -7 -193 -16 -198Z', s.lin(-16, 0, 16, 0, *GOLD), stroke='#7d3c0a', stroke_width=1.9)
    s.gem('M-33 -198C-35 -206 -26 -204 -16 -199C-7 -195 7 -195 16 -199C26 -204 35 -206 33 -198C29 -189 14 -187.6 0 -187.6C-14 -187.6 -29 -189 -33 -198Z', (-34, -205, 68, 17), 10, 27)
    s.edge('M-28 -196.6C-22 -192 -12 -190.4 -4 -190', 1.8)
    s.end()
    # the finger: everything in the picture leads there
    s.layer('point')
    s.gem('M-10 -167C-18 -168 -24 -176 -28 -184C-32 -192 -35 -200 -38 -208L-48 -204C-46 -194 -43 -184 -38 -175C-32 -165 -24 -156 -13 -151C-8 -152 -6 -162 -10 -167Z', (-48, -208, 41, 57), 10, 17, 1.9)
    s.gem('M-49 -203C-53 -208 -52 -213 -50 -215L-57 -227C-58 -231 -53 -233 -51 -230L-43 -218C-38 -219 -35 -213 -37 -207C-39 -201 -45 -199 -49 -203Z', (-58, -232, 23, 32), 12, 5, 1.9, .5)
    s.ink('M-49.6 -213L-45 -210.6M-48.4 -209L-44.4 -207', 1)


def pedestal(s, cx, cy):
    """Three old steps of stone, a gold band, moss; returns the height on which one stands."""
    e = .583
    s.ell(cx + 8, cy + 3, 88, 48, s.rad(cx + 8, cy + 3, 88, (0, '#23204a', .42), (.75, '#23204a', .32), (1, '#23204a', 0), sy=.55))
    for R, z0, z1 in ((75, 0, 8), (62, 8, 17), (51, 17, 38)):
        s.path(f'M{n(cx - R)} {n(cy - z1)}V{n(cy - z0)}A{R} {n(R * e)} 0 0 0 {n(cx + R)} {n(cy - z0)}V{n(cy - z1)}Z',
               s.lin(cx - R, 0, cx + R, 0, (0, '#d4d6ea'), (.3, '#e6e8f6'), (.62, ST['L'][1]), (1, ST['R'][1])), stroke=ST['line'], stroke_width=2)
        s.ell(cx, cy - z1, R, R * e, s.lin(cx - R * .6, cy - z1 - R * .4, cx + R * .6, cy - z1 + R * .4, (0, '#f6f7ff'), (1, '#b9bcd8')), stroke=ST['line'], stroke_width=2)
    joints = ''
    for R, z0, z1, angles in ((75, 0, 8, (24, 52, 80, 108, 136, 160)), (62, 8, 17, (38, 66, 94, 122, 148))):
        for a in angles:
            x, y = cx + R * math.cos(math.radians(a)), cy + R * e * math.sin(math.radians(a))
            joints += f'M{n(x)} {n(y - z0 - 1)}V{n(y - z1 + 1)}'
    s.path(joints, 'none', stroke=ST['line'], stroke_width=1.3, opacity=.55)
    for w, c in ((7, '#7d3c0a'), (4, '#ffc53a'), (1.2, '#fff3b0')):
        dy = -1 if w < 2 else 0
        s.path(f'M{cx - 50.4} {n(cy - 30 + dy)}A51 {n(51 * e)} 0 0 0 {cx + 50.4} {n(cy - 30 + dy)}', 'none', stroke=c, stroke_width=w)
    shine_star(s, cx - 4, cy + 6, 8.6, lw=1.8)
    return cy - 38


def mystery_statue():
    s = Crystal(-118, -334, 244, 370)
    cx, cy = P(1.5, 1.5)
    s.layer('pedestal')
    top = pedestal(s, cx, cy)
    s.ell(cx + 4, top + 2, 44, 20, s.rad(cx + 4, top + 2, 44, (0, '#3a4ab8', .5), (.6, '#6f7fe0', .3), (1, '#6f7fe0', 0), sy=.5))
    s.close()
    s.g(transform=f'translate({cx} {n(top + 4)})')
    family(s)
    s.close()
    s.end()
    s.layer('light')
    x, y = cx - 56, top - 229
    s.ell(x, y, 17, 17, s.rad(x, y, 17, (0, '#fffbd2', .95), (.4, '#ffe27a', .45), (1, '#ffd24a', 0)))
    s.path(sparkle(x, y, 10) + ''.join(sparkle(cx + a, top + b, r) for a, b, r in ((32, -222, 5), (40, -98, 5), (-36, -52, 4.4), (20, -34, 4))), '#ffffff')
    s.layer('flowers')
    for a, b, k, c in ((.1, 2.5, .66, '#ffffff'), (2.5, .12, .7, '#b98cff')):
        s.bush(*P(a, b), k, c)
    s.tuft(-58, -3)
    s.tuft(48, 2)
    s.save('town/mystery_statue.svg')


# ---- the cloud that it wore: a coat of puffs, each lit by itself; it hangs in front of the statue, at the same anchor
PUFF = dict(line='#7f95dc', deep='#a8bbf0', base='#e4edff', light='#ffffff', dark='#8ea4e4')


def puff(x, y, w, h, seed, N=9):
    """Outline of one round cloud."""
    k = random.Random(seed)
    Q = [(x + w * (1 + k.uniform(-.06, .06)) * math.cos(a), y + h * (1 + k.uniform(-.06, .06)) * math.sin(a)) for a in (2 * math.pi * (i + .3 * (seed % 3)) / N for i in range(N))]
    d = 'M' + pt(Q[0])
    for p, q in zip(Q, Q[1:] + Q[:1]):
        mx, my = (p[0] + q[0]) / 2 - x, (p[1] + q[1]) / 2 - y
        l, c = math.hypot(mx, my), math.hypot(q[0] - p[0], q[1] - p[1]) * .5
        ux, uy = mx / l * c, my / l * c
        d += f'C{n(p[0] + ux)} {n(p[1] + uy)} {n(q[0] + ux)} {n(q[1] + uy)} {pt(q)}'
    return d + 'Z'


def cloud(s, balls, curls=()):
    c = PUFF
    shapes = [(puff(x, y, w, h, i), x, y, w, h) for i, (x, y, w, h) in enumerate(balls)]
    for d, *_ in shapes:
        s.path(d, 'none', stroke=c['line'], stroke_width=5.4)
    for d, x, y, w, h in shapes:
        s.path(d, s.rad(x - w * .35, y - h * .6, max(w, h) * 1.75, (0, c['light']), (.42, c['base']), (1, c['deep'])), stroke=c['dark'], stroke_width=1.1, stroke_opacity=.7)
    s.path(''.join(f'M{n(x)} {n(y)}c{n(9 * k)} {n(-9 * k)} {n(22 * k)} {n(-2 * k)} {n(17 * k)} {n(7 * k)}c{n(-4 * k)} {n(6 * k)} {n(-13 * k)} {n(2 * k)} {n(-9 * k)} {n(-4 * k)}' for x, y, k in curls),
           'none', stroke=c['dark'], stroke_width=2.4, stroke_linecap='round', opacity=.8)
    s.path(''.join(f'M{n(x - w * .62)} {n(y - h * .3)}q{n(w * .16)} {n(-h * .42)} {n(w * .52)} {n(-h * .44)}' for _, x, y, w, h in shapes), 'none', stroke='#ffffff', stroke_width=2.6, stroke_linecap='round', opacity=.9)


def statue_clouds():
    s = Iso(-122, -356, 244, 392)
    y = -80
    s.layer('cloud')
    cloud(s, [(34, y - 196, 26, 24), (-46, y - 214, 30, 27), (4, y - 232, 36, 24), (52, y - 152, 30, 26), (-54, y - 158, 32, 27), (4, y - 184, 42, 30), (62, y - 102, 34, 28), (-62, y - 106, 35, 29),
              (2, y - 132, 48, 32), (66, y - 54, 34, 25), (-66, y - 56, 36, 26), (-24, y - 82, 42, 30), (28, y - 76, 42, 30), (-36, y - 42, 34, 20), (36, y - 42, 34, 20), (0, y - 46, 32, 22)],
          ((-16, y - 128, 1), (34, y - 96, .9), (-62, y - 92, .9), (-52, y - 150, .8), (12, y - 184, .9), (36, y - 46, .8), (-34, y - 48, .8)))
    s.path(''.join(sparkle(a, y + b, r) for a, b, r in ((-84, -140, 5), (84, -176, 5), (-30, -246, 4), (92, -78, 4))), '#ffffff')
    s.save('town/mystery_statue_clouds.svg')
    for i, balls in enumerate(([(-16, 3, 24, 17), (18, 4, 22, 15), (0, -6, 25, 19)], [(16, 2, 18, 13), (-12, 0, 23, 17)], [(0, 0, 19, 15)])):
        s = Iso(-50, -36, 100, 66)
        s.layer('puff')
        cloud(s, balls, ((-6, 1, .8),))
        s.save(f'town/statue_puff_{i}.svg')


if __name__ == '__main__':
    mystery_statue()
    statue_clouds()
