"""The wishing tree, the rope house, the soup kitchen and what stands round them, and the music box's parts."""
from town_main import *
from town_airship import E, GLOW, ROPE, SHEETS, bulb, cord, drum, pole, smooth

IRONPOT = ('#1d1440', '#33265f', '#52429a', '#8d7fd6', '#dcd2ff')
JADE = ('#0c4452', '#12707a', '#2cab98', '#8be6b0', '#f0ffd4')
BARK = ('#42200f', '#6c3f28', '#a0673c', '#d2995c', '#f6d49a')
COPPER = ('#5c1a26', '#a8432c', '#e07a44', '#ffb478', '#ffe8c8')
NIGHT = ('#180e30', '#2f2a78', '#4a4cb4', '#8c98f0', '#e0e6ff')
NOTES = ('#fff8e6', '#ffc2d4', '#bfe6ff', '#ffe88a', '#d2f6c0')


def shade(s, rx, x=4, y=2):
    s.ell(x, y, rx, rx * .45, '#23204a', opacity=.28)


def note(s, x, y, i=0, a=0, k=1):
    """A folded wish; x, y = where its string ends."""
    c = NOTES[i % 5]

    def draw():
        L = mix(c, '#5a2a4a', .78)
        s.path('M-5.4 0H5.4V10L2 14H-5.4Z', c, stroke=L, stroke_width=1.3)
        s.path('M5.4 10L2 14V10Z', mix(c, '#8a4a6a', .3), stroke=L, stroke_width=.9)
        s.path('M-3 3.6H3M-3 6.4H2.4M-3 9.2H0', stroke=mix(c, '#5a2a6a', .5), stroke_width=1)
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({n(a)}) scale({k})')
    s.part(('note', c), draw)
    s.end()


def goldstar(s, x, y, r, a=-90, lw=4.4, face=None):
    d = roundpoly(star(r, r * .52, a, 5, x, y), r * .28)
    s.path(d, s.rad(x - r * .3, y - r * .4, r * 1.6, (0, '#fffbd2'), (.4, '#ffd84a'), (1, '#f08a14')), stroke='#7d3c0a', stroke_width=lw, paint_order='stroke')
    s.path(f'M{n(x - r * .5)} {n(y - r * .22)}L{n(x - r * .2)} {n(y - r * .28)}L{n(x - r * .06)} {n(y - r * .62)}', stroke='#fff', stroke_width=max(1.2, r * .14), stroke_linecap='round', opacity=.9)


# ---- the wishing tree, 3 x 3: two trunks grown together round a heart, notes instead of apples
def pad(x, y, r, seed, flat=.66):
    """A flat cloud of leaves."""
    k = random.Random(seed)
    N = 11
    q = [(x + r * (1 + k.uniform(-.05, .05)) * math.cos(2 * math.pi * i / N + seed), y + r * flat * (1 + k.uniform(-.05, .05)) * math.sin(2 * math.pi * i / N + seed)) for i in range(N)]
    d = 'M' + pt(q[0])
    for i in range(N):
        a, b = q[i], q[(i + 1) % N]
        mx, my = (a[0] + b[0]) / 2, (a[1] + b[1]) / 2
        ex, ey = mx - x, (my - y) / flat
        l = math.hypot(ex, ey)
        d += f'Q{n(mx + ex / l * r * .34)} {n(my + ey / l * r * .34 * flat)} {pt(b)}'
    return d + 'Z'


def wish_tree(level):
    big = level == 2
    s = Iso(-124, -308 if big else -246, 252, (308 if big else 246) + 36)
    s.layer('shadow')
    s.ell(14, -36, 104, 46, s.rad(14, -36, 104, (0, '#23204a', .42), (.7, '#23204a', .3), (1, '#23204a', 0), sy=.45))
    lift = -24 if big else 0
    Y = lambda v: v + lift

    if big:  # a ring of stones with flowers, open in front
        s.layer('ring')
        s.ell(0, -40, 74, 42, '#a2733f', stroke='#6a4526', stroke_width=2)
        for i in range(26):
            a = 2 * math.pi * i / 26
            x, y = 76 * math.cos(a), -40 + 43 * math.sin(a)
            if 60 < math.degrees(a) < 122 or 240 < math.degrees(a) < 300:
                continue
            s.path(f'M{n(x - 9)} {n(y + 4)}Q{n(x - 10)} {n(y - 7)} {n(x)} {n(y - 7)}Q{n(x + 10)} {n(y - 7)} {n(x + 9)} {n(y + 4)}Q{n(x)} {n(y + 8)} {n(x - 9)} {n(y + 4)}Z',
                   s.lin(x - 9, y - 7, x + 9, y + 6, (0, '#f4f5ff'), (.5, ST['L'][0]), (1, ST['R'][0])), stroke=ST['line'], stroke_width=1.6)

    s.layer('strings')  # those that hang behind the trunk
    back = ((-58, 50, 0), (-40, 34, 2), (44, 36, 1), (62, 50, 3))
    for x, l, i in back:
        s.path(f'M{x} {Y(-130)}v{l}', stroke='#a8865c', stroke_width=1.2)
        note(s, x, Y(-130) + l, i, (-1) ** i * 7, .95)

    s.layer('trunk')
    top = Y(-150)
    trunk = (f'M-62 -22C-42 -28 -34 -42 -36 -62C-39 -86 -44 -98 -37 -118C-34 -132 -50 {top + 8} -74 {top}L-50 {top - 26}H50L76 {top}C50 {top + 8} 34 -132 37 -116C44 -97 40 -84 38 -64'
             'C35 -44 46 -30 66 -24C52 -12 38 -16 28 -20C22 -4 6 -2 -2 -12C-12 0 -26 -2 -32 -16C-42 -10 -54 -12 -62 -22Z'
             'M0 -54C20 -68 27 -84 22 -97C17 -108 4 -108 0 -96C-4 -108 -17 -108 -22 -97C-27 -84 -20 -68 0 -54Z')
    s.solid(trunk, BARK, (-60, -150, 120, 140), rim=5, line=2.4, drop=False, extra=lambda: (
        s.path('M-30 -28C-24 -44 -27 -58 -30 -72C-33 -92 -36 -104 -28 -118C-22 -130 -8 -128 4 -140M-14 -18C-12 -36 -4 -44 8 -46C26 -50 32 -66 33 -82M16 -20C20 -32 26 -36 30 -50M-20 -116C-4 -112 14 -118 22 -134M30 -104C32 -112 30 -122 44 -136M-46 -22C-38 -26 -36 -34 -34 -42',
               stroke=BARK[1], stroke_width=3, stroke_linecap='round'),
        s.path('M-33 -66C-36 -88 -39 -100 -33 -114M-8 -44C0 -42 10 -44 16 -48M-24 -30C-20 -40 -20 -48 -22 -56', stroke=BARK[4], stroke_width=2, stroke_linecap='round', opacity=.75),
        s.path(f'M-90 {top - 30}H90V{top + 20}C40 {top + 36} -40 {top + 36} -90 {top + 20}Z', '#1c1038', opacity=.42)))

    s.layer('heart')
    s.path('M0 -106V-92', stroke='#6b2f0c', stroke_width=1.8)
    s.ell(0, -80, 30, 30, s.rad(0, -80, 30, *GLOW))
    goldstar(s, 0, -80, 12.5)

    s.layer('leaves')
    pads = [(-66, -146, 36, 1), (68, -148, 36, 2), (-26, -140, 34, 3), (30, -140, 36, 4), (-84, -134, 24, 12), (88, -136, 24, 13), (-42, -172, 42, 5), (44, -174, 42, 6), (0, -160, 40, 7), (2, -198, 40, 8)]
    if big:
        pads = [(x * 1.05, y, r, i) for x, y, r, i in pads] + [(-24, -214, 30, 9), (28, -216, 30, 10), (2, -234, 28, 11)]
    pads = [(x, Y(y), r, i) for x, y, r, i in pads]
    for x, y, r, i in pads:
        s.path(pad(x, y, r, i), stroke=JADE[0], stroke_width=5)
    for x, y, r, i in pads:
        s.path(pad(x, y, r, i), s.rad(x - r * .4, y - r * .5, r * 1.7, (0, JADE[3]), (.42, JADE[2]), (1, JADE[1])), stroke=mix(JADE[1], JADE[0], .45), stroke_width=1.2)
    k = random.Random(5)
    lt = dk = ''
    for x, y, r, i in pads:
        for _ in range(int(r / 9)):
            a, q = k.uniform(math.pi * .95, math.pi * 1.6), k.uniform(.35, .86)
            lt += f'M{n(x + r * q * math.cos(a) - 3)} {n(y + r * .66 * q * math.sin(a) + 2)}q3 -5 8 -3.4'
            a = k.uniform(.05, math.pi * .75)
            dk += f'M{n(x + r * q * math.cos(a) - 5)} {n(y + r * .66 * q * math.sin(a))}q5 4 10 -1'
    s.path(dk, stroke=mix(JADE[1], JADE[0], .5), stroke_width=1.8, stroke_linecap='round')
    s.path(lt, stroke=JADE[4], stroke_width=1.8, stroke_linecap='round', opacity=.85)
    s.layer('blossoms')
    bl = []
    for x, y, r, i in pads[3:]:
        for _ in range(2 + big):
            a, q = k.uniform(0, 6.3), k.uniform(.3, .85)
            bl.append((x + r * q * math.cos(a), y + r * .6 * q * math.sin(a)))
    s.dots(bl, 3.1, '#ffe0ee', '#8a2f68', .9)
    s.dots([(x - .3, y - .3) for x, y in bl], 1.1, '#ffc83c')

    s.layer('notes')
    low = ((-106, -128, 26, 1, -8), (-92, -122, 40, 3, 5), (-76, -120, 20, 2, -4), (-52, -118, 20, 4, 8), (52, -118, 18, 2, -7), (72, -122, 30, 0, 6), (88, -120, 16, 1, -6), (104, -126, 34, 4, 7))
    for x, y, l, i, a in low:
        x *= 1.04 if big else 1
        s.path(f'M{n(x)} {n(Y(y))}v{l}', stroke='#7a5636', stroke_width=1.5)
        note(s, x, Y(y) + l - .5, i, a, 1.08)
    for x, y, i, a in ((-62, -168, 3, -9), (-24, -152, 1, 7), (20, -176, 0, -6), (58, -162, 2, 9), (-20, -196, 2, -5), (28, -204, 4, 6), (2, -134, 3, -3), (-86, -146, 0, 8), (86, -150, 3, -8)):
        s.path(f'M{x} {Y(y) - 8}v8', stroke='#5a3a2a', stroke_width=1.4)
        note(s, x, Y(y), i, a, 1.05)
    if big:
        s.layer('lights')
        for (x0, y0), (x1, y1), sag in (((-112, -160), (-36, -176), 26), ((-36, -176), (42, -178), 24), ((42, -178), (116, -162), 26), ((-40, -226), (2, -222), 15), ((2, -222), (46, -228), 16)):
            d = f'M{x0} {y0}Q{(x0 + x1) / 2} {(y0 + y1) / 2 + sag * 2} {x1} {y1}'
            s.path(d, stroke='#4a2a3a', stroke_width=1.7)
            N = 3 if abs(x1 - x0) < 60 else 4
            for i in range(N):
                t = (i + .5) / N
                x = x0 * (1 - t) ** 2 + (x0 + x1) * t * (1 - t) + x1 * t * t
                y = y0 * (1 - t) ** 2 + (y0 + y1 + sag * 4) * t * (1 - t) + y1 * t * t
                bulb(s, x, y + 5, 4.4, (('#fffbd2', '#ffb71f', '#7d3c0a'), ('#ffe0ea', '#ff6a94', '#7a1a48'), ('#e0f8ff', '#4ab4f4', '#14407c'))[i % 3])
        s.ell(2, -271, 34, 34, s.rad(2, -271, 34, *GLOW))
        goldstar(s, 2, -268, 14)
    s.layer('ladder')
    a, b = (-78, -20), (-58, Y(-126))
    for o in (-7, 7):
        pole(s, f'M{a[0] + o} {a[1]}L{b[0] + o} {n(b[1])}', 2.8)
    d = ''.join(f'M{n(a[0] + (b[0] - a[0]) * t - 6)} {n(a[1] + (b[1] - a[1]) * t)}h13' for t in (i / 10 for i in range(1, 10)))
    s.path(d, stroke=WOOD[0], stroke_width=4.4)
    s.path(d, stroke=WOOD[4], stroke_width=2.2)
    s.layer('desk')  # paper and ink for whoever comes
    x, y = 66, -13
    shade(s, 24, x + 4, y)
    for o in (-15, 15):
        pole(s, f'M{x + o} {y}V{y - 16}', 3)
    s.path(f'M{x - 23} {y - 17}L{x - 16} {y - 27}H{x + 22}L{x + 24} {y - 17}Z', s.lin(x - 20, 0, x + 20, 0, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=2)
    s.path(f'M{x - 23} {y - 17}H{x + 24}V{y - 12}H{x - 23}Z', WOOD[2], stroke=WOOD[0], stroke_width=1.8)
    s.path(f'M{x - 14} {y - 20}l4 -5h11l-3 5Z', '#fff8e6', stroke='#8a5a4a', stroke_width=1.2)
    s.path(f'M{x + 7} {y - 20}v-6h8v6Z', '#4a4cb4', stroke='#180e30', stroke_width=1.6)
    s.path(f'M{x + 11} {y - 26}C{x + 11} {y - 38} {x + 18} {y - 44} {x + 24} {y - 46}C{x + 24} {y - 38} {x + 20} {y - 30} {x + 12} {y - 26}Z', '#ffffff', stroke='#5d5a86', stroke_width=1.4)
    s.bush(-24, 6, .7, '#ff7a9c')
    s.bush(24, 7, .56, '#ffd84a')
    s.tuft(-46, -5)
    s.tuft(2, 14, .9)
    s.save(f'town/wish_tree_{level}.svg')


# ---- the rope house, 3 x 3: a spool as large as a house, with a crane that reaches for the sky
def rope_house():
    s = Iso(-126, -292, 258, 328)
    x, y = P(1.5, 1.5)
    s.layer('shadow')
    s.ell(x + 16, y + 4, 88, 46, s.rad(x + 16, y + 4, 88, (0, '#23204a', .42), (.75, '#23204a', .3), (1, '#23204a', 0), sy=.52))
    s.layer('foot')
    drum(s, x, y, 72, 0, 8, (ST['line'], ST['R'][1], ST['L'][1], '#e4e6f6', '#fff'), 1.8, '#d4d6ea')
    s.path(''.join(f'M{n(x + 72 * math.cos(a))} {n(y - 8 + 72 * E * math.sin(a))}v8' for a in (math.pi * (i + .5) / 11 for i in range(11))), stroke=ST['line'], stroke_width=1.3, opacity=.5)
    W5 = (WOOD[0], WOOD[1], WOOD[2], WOOD[3], WOOD[4])

    def flange(z, r, h, deck=True):
        drum(s, x, y, r, z, z + h, ROOF['red'], 2.2, s.lin(x - r, y - z, x + r, y - z, (0, WOOD[4]), (1, WOOD[2])))
        s.path(''.join(f'M{n(x + r * math.cos(a))} {n(y - z - h + r * E * math.sin(a))}L{n(x + r * .5 * math.cos(a))} {n(y - z - h + r * .5 * E * math.sin(a))}' for a in (math.pi * i / 8 for i in range(16))), stroke=WOOD[1], stroke_width=1.3, opacity=.75)
        s.path(f'M{n(x - r + 1)} {n(y - z - h + 2)}A{r - 1} {n((r - 1) * E)} 0 0 0 {n(x + r - 1)} {n(y - z - h + 2)}', stroke='#ffdca0', stroke_width=1.4, opacity=.9)
        s.dots([(x + r * .99 * math.cos(a), y - z - h / 2 + r * E * math.sin(a)) for a in (math.pi * (i + .5) / 9 for i in range(9))], 1.5, '#ffd84a', WOOD[0], .8)
    s.layer('spool')
    flange(8, 66, 9)
    r, H, N = 50, 88, 8
    h = H / N
    for i in range(N):  # the windings, the highest first: each covers the lower edge of the one above
        z1, z0 = 17 + H - i * h, 17 + H - (i + 1) * h
        q = r + (1.6 if i % 2 else 0)
        e = q * E
        s.path(f'M{n(x - q + 1)} {n(y - z1)}C{n(x - q - 3.6)} {n(y - z1 + 1)} {n(x - q - 3.6)} {n(y - z0 - 1)} {n(x - q + 1)} {n(y - z0)}A{n(q)} {n(e)} 0 0 0 {n(x + q - 1)} {n(y - z0)}C{n(x + q + 3.6)} {n(y - z0 - 1)} {n(x + q + 3.6)} {n(y - z1 + 1)} {n(x + q - 1)} {n(y - z1)}A{n(q)} {n(e)} 0 0 1 {n(x - q + 1)} {n(y - z1)}Z',
               s.lin(x - q, 0, x + q, 0, (0, ROPE[3]), (.28, ROPE[4]), (.6, ROPE[3]), (1, ROPE[1])), stroke=ROPE[0], stroke_width=1.7)
        tw = hl = ''
        for j in range(22):
            a = math.pi * (j + .5 + (i % 3) * .33) / 22
            px, py, w = x + q * math.cos(a), y - z0 + e * (math.sin(a) - .2), 2.8 * math.sin(a) + .5
            tw += f'M{n(px - w)} {n(py - 1.6)}Q{n(px)} {n(py - h * .5)} {n(px + w)} {n(py - h + 1.4)}'
        s.path(tw, stroke=ROPE[1], stroke_width=1.6, stroke_linecap='round', opacity=.85)
        s.path(f'M{n(x - q * .94)} {n(y - z1 + 2.6 + e * .34)}A{n(q)} {n(e)} 0 0 0 {n(x + q * .2)} {n(y - z1 + 2.8 + e * .98)}', stroke=ROPE[4], stroke_width=1.4, stroke_linecap='round', opacity=.75)
    s.path(f'M{x - r - 2} {n(y - 105)}A{r + 2} {n((r + 2) * E)} 0 0 0 {x + r + 2} {n(y - 105)}V{n(y - 90)}A{r + 2} {n((r + 2) * E)} 0 0 1 {x - r - 2} {n(y - 90)}Z', s.lin(0, y - 84, 0, y - 58, (0, '#4a1f3a', .5), (1, '#4a1f3a', 0)))
    flange(105, 62, 9)
    s.layer('roof')
    q, b = 52, 116

    def S(u, t):
        a, w = math.pi * (1 - u), q * (1 - max(0, t)) ** 1.16 if t >= 0 else q * (1 - t * .1)
        return x + w * math.cos(a), y - b - t * 66 + E * w * math.sin(a)
    s.shingles(S, ROOF['blue'], 7, 11, 4, 1, .8)
    s.path('M' + 'L'.join(pt(S(.5 + k / 8, 0)) for k in range(5)) + ''.join('L' + pt(S(1, k / 6)) for k in range(1, 7)) + 'L' + pt(S(.62, .4)) + 'Z', ROOF['blue'][0], fill_opacity=.28)
    s.layer('crane')  # mast and beam above the roof, two blocks, a rope that goes up and one that comes down
    px, py = x, y - b - 62
    pole(s, f'M{px} {py + 12}V{py - 34}', 5.4)
    pole(s, f'M{px + 34} {py - 6}L{px - 66} {py - 38}', 5.4)
    pole(s, f'M{px} {py + 2}L{px - 34} {py - 27}', 3.2)
    cord(s, f'M{px} {py - 36}L{px - 64} {py - 38}M{px} {py - 36}L{px + 34} {py - 7}', 1.8)
    s.finial(px, py - 40, FLAG)

    def block(bx, by, k=1):
        s.g(transform=f'translate({n(bx)} {n(by)}) scale({k})')
        s.solid('M-8 -8C-8 -13 8 -13 8 -8V8C8 13 -8 13 -8 8Z', W5, (-8, -12, 16, 24), rim=2, line=2, drop=False)
        s.ell(0, 0, 5, 5, s.rad(-1, -1, 7, (0, BRASS[4]), (.5, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=1.6)
        s.end()
    hx, hy = px - 62, py - 37
    cord(s, f'M{hx} {hy}V{y - 84}', 2.4)
    block(hx, hy + 16, 1.05)
    # what hangs in the hook: a bundle of rope with a bow
    ty = y - 74
    s.path(f'M{hx} {ty - 12}v6c0 6 8 6 8 0', stroke='#28305a', stroke_width=5, stroke_linecap='round')
    s.path(f'M{hx} {ty - 12}v6c0 6 8 6 8 0', stroke='#9fadd8', stroke_width=2.4, stroke_linecap='round')
    for o, w in ((0, 15), (1.6, 10.4), (3, 5.6)):
        s.ell(hx + 4, ty + 15 + o, w, w * 1.15, 'none', stroke=ROPE[0], stroke_width=6.6)
        s.ell(hx + 4, ty + 15 + o, w, w * 1.15, 'none', stroke=ROPE[2], stroke_width=4)
        s.ell(hx + 4, ty + 15 + o, w, w * 1.15, 'none', stroke=ROPE[4], stroke_width=1.2, stroke_dasharray='2 3')
    s.path(f'M{hx - 2} {ty - 1}h12v8h-12Z', '#f0304a', stroke='#6b0f2b', stroke_width=1.6)
    s.layer('door')
    s.g(transform=f'translate({n(x - 18)} {n(y + 11)}) skewY(9)')
    s.path('M-17 2V-34A17 17 0 0 1 17 -34V2Z', ROPE[2], stroke=ROPE[0], stroke_width=2)
    s.door(0, 0, 21, 41, 'L', ROOF['red'])
    s.end()
    s.path(f'M{n(x - 36)} {n(y + 9)}L{n(x + 2)} {n(y + 18)}L{n(x - 3)} {n(y + 27)}L{n(x - 42)} {n(y + 17)}Z', ST['L'][0], stroke=ST['line'], stroke_width=1.5)
    s.layer('windows')
    for wx, wy, wr in ((x + 20, y - 30, 10.5), (x - 39, y - 44, 7.6)):
        s.ell(wx, wy, wr + 3.4, wr + 4, WOOD[3], stroke=WOOD[0], stroke_width=1.8)
        s.ell(wx, wy, wr, wr + .6, s.rad(wx - 3, wy - 4, wr * 1.7, (0, '#fffbd2'), (.5, '#ffd05a'), (1, '#f4803a')), stroke=WOOD[0], stroke_width=1.4)
        s.path(f'M{wx} {n(wy - wr)}V{n(wy + wr)}M{n(wx - wr)} {wy}H{n(wx + wr)}', stroke='#fff0c8', stroke_width=1.8)
    s.layer('sign')
    sx, sy = x + 46, y - 66
    s.path(f'M{sx + 2} {sy - 22}l-2 9', stroke='#3a2740', stroke_width=2.8, stroke_linecap='round')
    s.ell(sx, sy, 13, 13, s.rad(sx - 4, sy - 5, 18, (0, '#fff6e0'), (1, '#f0c890')), stroke='#6b2f0c', stroke_width=2)
    knot = f'M{sx - 9} {sy - 2}C{sx - 4} {sy - 9} {sx + 6} {sy - 6} {sx + 3} {sy}C{sx} {sy + 6} {sx - 7} {sy + 5} {sx - 5} {sy}C{sx - 3} {sy - 5} {sx + 5} {sy + 1} {sx + 9} {sy + 4}'
    s.path(knot, stroke=ROPE[0], stroke_width=4.6, stroke_linecap='round')
    s.path(knot, stroke=ROPE[2], stroke_width=2.4, stroke_linecap='round')
    s.layer('yard')

    def coil(cx, cy, k=1):
        shade(s, 21 * k, cx + 3, cy + 2)
        for i, w in enumerate((18, 17, 14)):
            s.ell(cx, cy - 5.4 * i * k, w * k, w * .52 * k, ROPE[2], stroke=ROPE[0], stroke_width=6.4 * k)
            s.ell(cx, cy - 5.4 * i * k, w * k, w * .52 * k, 'none', stroke=s.lin(cx - w * k, 0, cx + w * k, 0, (0, ROPE[3]), (1, ROPE[1])), stroke_width=4 * k)
            s.ell(cx, cy - 5.4 * i * k, w * k, w * .52 * k, 'none', stroke=ROPE[4], stroke_width=1.1 * k, stroke_dasharray='2 3.4')
        s.ell(cx, cy - 11 * k, 8 * k, 4 * k, '#4a2414')
    coil(x + 52, y + 25)
    coil(x - 74, y + 13, .74)
    cord(s, f'M{x + 36} {y + 29}C{x + 24} {y + 40} {x + 18} {y + 36} {x + 10} {y + 43}C{x + 5} {y + 49} {x - 3} {y + 51} {x - 8} {y + 47}', 2.8)
    s.barrel(x + 84, y + 8, .92)
    s.bush(x - 46, y + 31, .72, '#ff7a9c')
    s.bush(x + 98, y - 4, .6, '#ffffff')
    s.tuft(x + 16, y + 53)
    s.tuft(x - 97, y + 2, .9)
    s.save('town/rope_house.svg')


# ---- the soup kitchen, 3 x 3: the Warlock's retired cauldron with a lid for a roof
def steam(s, x, y, k=1):
    for d in ('M0 0C-10 -8 -8 -18 0 -24C8 -30 8 -38 1 -46', 'M14 4C8 -4 10 -12 16 -17C22 -22 21 -29 16 -34'):
        s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
        s.path(d, stroke='#b9a6e0', stroke_width=9, stroke_linecap='round', opacity=.55)
        s.path(d, stroke='#ffffff', stroke_width=5.4, stroke_linecap='round', opacity=.95)
        s.end()


def bowl(s, x, y, k=1, c='#ff9a4a', i=0):
    def draw():
        s.path('M-8 -5C-8 4 8 4 8 -5Z', s.lin(-8, 0, 8, 0, (0, '#ffffff'), (1, '#b4c0e8')), stroke='#3c447e', stroke_width=1.5)
        s.ell(0, -5, 8, 3, '#ffffff', stroke='#3c447e', stroke_width=1.4)
        s.ell(0, -4.7, 5.8, 1.9, c)
    s.part(('bowl', c), draw, x, y, k)


def soup_kitchen(level):
    big = level == 2
    s = Iso(-128, -322 if big else -284, 262, (322 if big else 284) + 36)
    x, y = P(1.5, 1.5)
    x -= 4
    s.layer('shadow')
    s.ell(x + 16, y + 6, 90, 47, s.rad(x + 16, y + 6, 90, (0, '#23204a', .42), (.75, '#23204a', .3), (1, '#23204a', 0), sy=.52))
    s.layer('hearth')
    drum(s, x, y, 71, 0, 10, (ST['line'], ST['R'][1], ST['L'][1], '#e4e6f6', '#fff'), 1.8, '#cfd2e8')
    s.path(''.join(f'M{n(x + 71 * math.cos(a))} {n(y - 10 + 71 * E * math.sin(a))}v10' for a in (math.pi * (i + .5) / 11 for i in range(11))), stroke=ST['line'], stroke_width=1.3, opacity=.5)
    s.layer('pot')
    for fx, fy in ((-46, 0), (46, 0), (4, 24)):
        s.solid(f'M{x + fx - 10} {n(y + fy - 26)}H{x + fx + 10}C{x + fx + 9} {n(y + fy - 14)} {x + fx + 12} {n(y + fy - 10)} {x + fx + 11} {n(y + fy - 7)}C{x + fx + 6} {n(y + fy - 2)} {x + fx - 6} {n(y + fy - 2)} {x + fx - 11} {n(y + fy - 7)}C{x + fx - 12} {n(y + fy - 10)} {x + fx - 9} {n(y + fy - 14)} {x + fx - 10} {n(y + fy - 26)}Z',
                IRONPOT, (x + fx - 12, y + fy - 26, 24, 22), drop=False, line=2, rim=2)
    top = y - 84
    body = f'M{x - 58} {top}C{x - 78} {top + 14} {x - 82} {y - 34} {x - 62} {y - 8}C{x - 44} {y + 16} {x + 44} {y + 16} {x + 62} {y - 8}C{x + 82} {y - 34} {x + 78} {top + 14} {x + 58} {top}Z'
    s.solid(body, IRONPOT, (x - 78, top - 4, 156, 100), drop=False, line=2.6, rim=5, extra=lambda: (
        s.path(f'M{x - 76} {y - 42}C{x - 60} {y - 4} {x + 60} {y - 4} {x + 76} {y - 42}', stroke=IRONPOT[0], stroke_width=9, opacity=.5),
        s.path(f'M{x - 76} {y - 43}C{x - 60} {y - 5} {x + 60} {y - 5} {x + 76} {y - 43}', stroke='#cf8a1c', stroke_width=5.6),
        s.path(f'M{x - 76} {y - 44.4}C{x - 60} {y - 6.4} {x + 60} {y - 6.4} {x + 76} {y - 44.4}', stroke='#ffe07a', stroke_width=2),
        s.dots([(x + 73 * math.cos(a), y - 43 + 28 * math.sin(a)) for a in (math.pi * (i + .5) / 12 for i in range(12))], 1.8, '#fff3b0', '#7d3c0a', .9)))
    s.path(f'M{x - 62} {top + 30}C{x - 66} {top + 14} {x - 54} {top + 8} {x - 46} {top + 12}C{x - 52} {top + 18} {x - 54} {top + 24} {x - 55} {top + 34}C{x - 56} {top + 40} {x - 61} {top + 38} {x - 62} {top + 30}Z', '#fff', opacity=.5)
    s.path(sparkle(x - 58, y - 14, 6) + sparkle(x - 4, y - 42, 5) + sparkle(x + 4, y + 2, 5), '#ffd84a', stroke=IRONPOT[0], stroke_width=1)
    for m in (-1, 1):  # handles
        d = f'M{x + 66 * m} {top + 14}C{x + 88 * m} {top + 6} {x + 92 * m} {top + 34} {x + 75 * m} {top + 36}'
        s.path(d, stroke=IRONPOT[0], stroke_width=10, stroke_linecap='round')
        s.path(d, stroke='#f0a42a' if m < 0 else '#c87a18', stroke_width=5.8, stroke_linecap='round')
        s.path(d, stroke='#fff0a0', stroke_width=1.6, stroke_linecap='round', transform='translate(-.8 -1)', opacity=.8)
    s.layer('rim')
    r = 62
    GR = ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b')
    drum(s, x, top, r, -5, 5, GR, 2.2, '#ffe07a')
    s.ell(x, top - 5, r - 6, (r - 6) * E, '#3a1c4a', stroke='#7d3c0a', stroke_width=1.8)
    z = 5
    if big:  # a ring of windows between the pot and its lid
        s.layer('lantern')
        q = 50
        drum(s, x, top, q, 2, 38, (PL['line'], PL['R'][0], PL['L'][1], PL['L'][0], '#fff'), 1.8)
        for a in (-.82, -.44, 0, .44, .82):
            wx, wy = x + q * a, top - 9 + q * E * math.sqrt(1 - a * a)
            s.window(wx, wy, 12 if abs(a) < .6 else 8, 22, 'L' if a < .3 else 'R', flowers=abs(a) < .6)
        z = 40
        s.path(f'M{x - q} {n(top - 38)}A{q} {n(q * E)} 0 0 0 {x + q} {n(top - 38)}V{n(top - 24)}A{q} {n(q * E)} 0 0 1 {x - q} {n(top - 24)}Z', '#4a1f3a', fill_opacity=.26)
    s.layer('lid')
    q = 62
    lean = .06

    def S(u, t):
        a = math.pi * (1 - u)
        w = q * math.sqrt(max(0, 1 - max(0, t) ** 1.75)) if t >= 0 else q * (1 - t * .08)
        px, py = w * math.cos(a), -t * 54 + E * w * math.sin(a)
        return x + px - lean * py * 0, top - z - 1 + py + px * lean
    c = ROOF['teal'] if not big else ROOF['red']
    ly = top - z - 1
    s.ell(x, ly, q + 1.6, q * E + 1.6, '#ffb71f', stroke='#7d3c0a', stroke_width=3)
    dome = smooth([S(u / 12, 0) for u in range(13)] + [S(1, k / 8) for k in range(1, 8)] + [S(0, 1 - k / 8) for k in range(0, 8)])
    s.path(dome, c[2], stroke=c[0], stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(dome))
    s.shingles(S, c, 8, 12, 4, 1, .6)
    s.path(dome, s.rad(x - 22, ly - 34, 100, (0, c[4], .5), (.3, c[4], .06), (.5, c[0], .04), (1, c[0], .66)))
    s.end()
    rim = f'M{n(x - q)} {n(ly)}A{q} {n(q * E)} 0 0 0 {n(x + q)} {n(ly)}'
    s.path(rim, stroke='#7d3c0a', stroke_width=8.6, stroke_linecap='round')
    s.path(rim, stroke=s.lin(x - q, 0, x + q, 0, (0, '#ffd84a'), (.4, '#ffc02e'), (1, '#d8780e')), stroke_width=5.2, stroke_linecap='round')
    s.path(f'M{n(x - q * .97)} {n(ly + q * .14)}A{q} {n(q * E)} 0 0 0 {n(x + q * .5)} {n(ly + q * .5)}', stroke='#fff6c0', stroke_width=1.6, stroke_linecap='round', transform='translate(0 -1)', opacity=.9)
    kx, ky = S(.5, 1)
    s.path(f'M{n(kx - 9)} {n(ky + 3)}C{n(kx - 5)} {n(ky - 2)} {n(kx - 6)} {n(ky - 6)} {n(kx - 6)} {n(ky - 9)}H{n(kx + 6)}C{n(kx + 6)} {n(ky - 6)} {n(kx + 5)} {n(ky - 2)} {n(kx + 9)} {n(ky + 3)}Z', '#f0a42a', stroke='#7d3c0a', stroke_width=2)
    s.solid(circle(10, round(kx, 1), round(ky - 17, 1)), 'gold', (kx - 10, ky - 27, 20, 20), drop=False, line=2.2, rim=2.6)
    s.layer('pipe')  # a ladle for a chimney: the steam comes out of its bowl
    px, py = x + 34, top - z - 22
    ph = 46 if not big else 52
    s.path(f'M{px} {py + 16}V{py - ph}', stroke=COPPER[0], stroke_width=15)
    s.path(f'M{px} {py + 16}V{py - ph}', stroke=s.lin(px - 6, 0, px + 6, 0, (0, COPPER[3]), (.5, COPPER[2]), (1, COPPER[1])), stroke_width=10.4)
    s.path(f'M{px - 7.5} {py - 8}q7.5 5 15 0M{px - 7.5} {py - 26}q7.5 5 15 0', stroke=COPPER[0], stroke_width=1.8)
    s.solid(f'M{px - 15} {py - ph - 8}C{px - 13} {py - ph + 8} {px + 13} {py - ph + 8} {px + 15} {py - ph - 8}Z', COPPER, (px - 15, py - ph - 8, 30, 14), drop=False, line=2, rim=2)
    s.ell(px, py - ph - 8, 15, 6, '#4a1f3a', stroke=COPPER[0], stroke_width=2)
    steam(s, px - 4, py - ph - 12, .92)
    s.layer('door')
    dx, dy = x - 30, y + 11
    s.g(transform=f'translate({dx} {dy}) skewY(13)')
    s.door(0, 0, 22, 42, 'L', ROOF['violet'])
    s.path(turn(roundpoly(star(4.6, 2.3), 1), 0, 0, -29), '#ffd84a', stroke='#5a2a0c', stroke_width=1)
    s.end()
    s.path(f'M{dx - 18} {dy - 3}L{dx + 18} {dy + 6}L{dx + 12} {dy + 15}L{dx - 25} {dy + 6}Z', ST['L'][0], stroke=ST['line'], stroke_width=1.5)
    lamp(s, dx - 21, dy - 38)
    s.layer('hatch')  # bowls over the counter, under an awning
    s.g(transform=f'translate({x + 32} {y - 6}) skewY(-15)')
    s.path('M-21 -10V-38H23V-10Z', s.lin(-20, -38, 20, -10, (0, '#ffe28a'), (.6, '#ffb648'), (1, '#ee7c3a')), stroke=WOOD[0], stroke_width=6, paint_order='stroke')
    s.path('M-21 -10V-38H23V-10Z', stroke='#e0a878', stroke_width=2.6)
    s.path('M-10 -12C-16 -24 -2 -26 -2 -26H4C4 -26 18 -24 12 -12Z', IRONPOT[2], stroke=IRONPOT[0], stroke_width=1.6)
    s.path('M-8 -25H10', stroke='#ffd84a', stroke_width=2.4, stroke_linecap='round')
    s.path('M-27 -9H29V-3H-27Z', WOOD[3], stroke=WOOD[0], stroke_width=1.9)
    for i in range(6):
        a, b = -28 + i * 9.8, -28 + (i + 1) * 9.8
        s.path(f'M{n(a * .92 + .6)} -48L{n(a)} -34Q{n((a + b) / 2)} -25 {n(b)} -34L{n(b * .92 + .6)} -48Z', ('#a868e0', '#fff6e8')[i % 2], stroke='#3c1a5c', stroke_width=1.3)
    s.path('M-25 -48H29', stroke=WOOD[0], stroke_width=4.4, stroke_linecap='round')
    s.path('M-25 -48.4H29', stroke=WOOD[3], stroke_width=2.2, stroke_linecap='round')
    bowl(s, -17, -9, .95)
    bowl(s, 19, -9, .95, '#8ad04a')
    s.end()
    s.layer('yard')
    tables = ((x + 82, y + 13), (x + 43, y + 36)) if big else ((x + 72, y + 19),)
    for tx, ty in tables:
        shade(s, 20, tx + 3, ty)
        for o in (-20, 19):
            s.path(f'M{tx + o} {ty + 3}v-7', stroke=WOOD[0], stroke_width=4)
            s.ell(tx + o, ty - 4, 6, 3, WOOD[4], stroke=WOOD[0], stroke_width=1.5)
        pole(s, f'M{tx} {ty}V{ty - 12}', 3.4)
        s.ell(tx, ty - 13, 16, 7.4, s.lin(tx - 15, 0, tx + 15, 0, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=1.8)
        bowl(s, tx - 5, ty - 12, .78)
        bowl(s, tx + 6, ty - 14, .78, '#ff6a5a')
    if big:
        pole(s, f'M{x - 92} {y + 5}V{y - 66}', 3.4)
        d = f'M{x - 92} {y - 64}Q{x - 74} {top + 24} {x - 58} {top - 6}'
        s.path(d, stroke='#4a2a3a', stroke_width=1.6)
        for t in (.14, .46, .8):
            bx = (x - 92) * (1 - t) ** 2 + 2 * (x - 74) * t * (1 - t) + (x - 58) * t * t
            by = (y - 64) * (1 - t) ** 2 + 2 * (top + 24) * t * (1 - t) + (top - 6) * t * t
            bulb(s, bx, by + 6, 4.6)
    s.bush(x - 80, y + 11, .74, '#ff7a9c')
    s.bush(x + 6, y + 46, .6, '#ffd84a')
    s.barrel(x - 56, y + 25, .9)
    s.basket(x + 98, y - 2, .9) if not big else s.bush(x + 108, y + 2, .66, '#ffffff')
    s.tuft(x - 16, y + 50)
    s.save(f'town/soup_kitchen_{level}.svg')


# ---- the airship, 4 x 4: forty bed sheets, a boat, barrels in case it is a boat after all, and the foam machine


# ---- decorations
def sleeper(s, x, y, r, a=-90, cap='blue', awake=False):
    """A little star with a face: closed eyes, warm cheeks, a night-cap."""
    s.ell(x, y, r * 2.4, r * 2.4, s.rad(x, y, r * 2.4, *GLOW))
    d = roundpoly(star(r * 1.14, r * .62, a, 5, x, y), r * .34)
    s.path(d, s.rad(x - r * .3, y - r * .4, r * 1.7, (0, '#fffdde'), (.4, '#ffe064'), (1, '#ff9e24')), stroke='#7d3c0a', stroke_width=4.4, paint_order='stroke')
    k = r / 16
    if awake:
        for m in (-1, 1):
            s.ell(x + m * 4.6 * k, y + .6 * k, 1.9 * k, 2.6 * k, '#4a1f2a')
            s.ell(x + m * 4.6 * k - .6 * k, y - .4 * k, .8 * k, .9 * k, '#fff')
    else:
        s.path(''.join(f'M{n(x + m * 4.8 * k - 2.6 * k)} {n(y + .4 * k)}q{n(2.6 * k)} {n(2.8 * k)} {n(5.2 * k)} 0' for m in (-1, 1)), stroke='#6b2f0c', stroke_width=1.5 * k, stroke_linecap='round')
    for m in (-1, 1):
        s.ell(x + m * 7.4 * k, y + 4.2 * k, 2.4 * k, 1.6 * k, '#ff7f5a', opacity=.7)
    s.path(f'M{n(x - 1.8 * k)} {n(y + 4.4 * k)}q{n(1.8 * k)} {n(2 * k)} {n(3.6 * k)} 0', stroke='#8f2436', stroke_width=1.3 * k, stroke_linecap='round')
    if cap:
        c = ROOF[cap]
        s.g(transform=f'translate({n(x + 1.2 * k)} {n(y - r * .66)}) rotate(14) scale({k * .78:.2f})')
        s.path('M-9 1C-8 -8 -2 -14 6 -15C14 -15 19 -10 20 -3C15 -7 12 -7 10 -5C10 -2 9 0 8 2C3 -1 -4 -1 -9 1Z', s.lin(-8, -14, 14, 2, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=1.9)
        s.path('M-10 1.6C-4 -1.4 4 -1.4 9 2.4', stroke=c[0], stroke_width=6, stroke_linecap='round')
        s.path('M-10 1.6C-4 -1.4 4 -1.4 9 2.4', stroke='#fffaf0', stroke_width=3.4, stroke_linecap='round')
        s.ell(20, -1, 3.4, 3.4, '#fffaf0', stroke=c[0], stroke_width=1.5)
        s.end()


@standing('wishlantern', 104, 106, 17, 0.84)
def wishlantern(s):
    shade(s, 18)
    d = 'M-14 0C-10 -30 -22 -56 -16 -84C-11 -106 12 -112 20 -98'
    for w, c in ((9.6, BARK[0]), (5.8, BARK[2]), (1.7, BARK[4])):
        s.path(d, stroke=c, stroke_width=w, stroke_linecap='round', **({'transform': 'translate(-1.4 0)', 'opacity': .8} if w < 2 else {}))
    s.path('M-17 -62C-26 -66 -30 -74 -28 -80C-20 -78 -16 -72 -17 -62Z', JADE[2], stroke=JADE[0], stroke_width=1.7)
    s.path('M-12 -100C-18 -108 -16 -116 -12 -118C-6 -114 -6 -106 -12 -100Z', JADE[3], stroke=JADE[0], stroke_width=1.7)
    s.path('M20 -98V-88', stroke=BARK[0], stroke_width=2)
    s.ell(20, -68, 40, 40, s.rad(20, -68, 40, *GLOW))
    s.solid('M20 -89C36 -89 41 -78 41 -68C41 -57 34 -49 20 -48C6 -49 -1 -57 -1 -68C-1 -78 4 -89 20 -89Z', ('#7d3c0a', '#f4862a', '#ffd052', '#fff2a8', '#fffff0'), (-1, -89, 42, 41), drop=False, line=2.2, rim=3,
            extra=lambda: s.path('M8 -90C0 -76 0 -60 8 -47M20 -90V-47M32 -90C40 -76 40 -60 32 -47', stroke='#d8740c', stroke_width=1.5, opacity=.7))
    s.path(turn(roundpoly(star(8.6, 4.4), 1.6), 0, 20, -68), '#fffdf0', stroke='#c8620a', stroke_width=1.6)
    for y, w in ((-90, 7), (-47, 8)):
        s.path(f'M{20 - w} {y}h{2 * w}', stroke='#6b2f0c', stroke_width=6, stroke_linecap='round')
        s.path(f'M{20 - w} {y - .6}h{2 * w}', stroke='#ffc84e', stroke_width=3, stroke_linecap='round')
    for x, l, i, a in ((11, 8, 1, -6), (21, 16, 2, 3), (31, 6, 0, 8)):
        s.path(f'M{x} -45v{l}', stroke='#7a5636', stroke_width=1.4)
        note(s, x, -45 + l, i, a, .92)
    s.solid('M-30 3C-30 -8 -22 -10 -14 -9C-4 -10 4 -7 4 3C0 9 -26 9 -30 3Z', (ST['line'], ST['R'][1], ST['L'][1], '#e4e6f6', '#fff'), (-30, -10, 34, 18), drop=False, line=2, rim=2)
    s.bush(10, 5, .5, '#ff7a9c')
    s.tuft(-30, 6, .8)


@standing('breadcart', 110, 96, 21, 0.86)
def breadcart(s):
    shade(s, 48)
    pole(s, 'M38 -16L58 -26', 4)
    for x in (-34, 34):
        pole(s, f'M{x} -26V-76', 3.6)
    s.path('M-38 -28H38V-52H-38Z', '#7c4322', opacity=.0)
    s.path('M-36 -50H36', stroke=WOOD[0], stroke_width=5)
    s.path('M-36 -50.6H36', stroke=WOOD[3], stroke_width=2.6)
    # what the town has baked: loaves, a plait, a cake that leans
    LOAF = ('#6b2f0c', '#b8641c', '#e8a048', '#ffd890', '#fff4d0')

    def loaf(x, y, w, h, a=0, cuts=3):
        s.g(transform=f'translate({x} {y}) rotate({a})')
        s.solid(f'M{-w} 0C{-w - 2} {-h} {-w * .5:.1f} {-h * 1.5:.1f} 0 {-h * 1.5:.1f}C{w * .5:.1f} {-h * 1.5:.1f} {w + 2} {-h} {w} 0C{w * .5:.1f} 3 {-w * .5:.1f} 3 {-w} 0Z', LOAF, (-w, -h * 1.5, 2 * w, h * 1.5), drop=False, line=1.8, rim=2,
                extra=lambda: s.path(''.join(f'M{n(-w * .6 + i * w * 1.2 / max(1, cuts - 1) - 2)} {n(-h * .5)}l5 {n(-h * .6)}' for i in range(cuts)), stroke='#fff0c0', stroke_width=2.2, stroke_linecap='round'))
        s.end()
    loaf(-24, -52, 11, 8)
    loaf(-2, -52, 9, 7, 0, 2)
    s.path('M10 -52V-60C14 -66 30 -66 34 -59V-52Z', '#ffb8d0', stroke='#7a1a48', stroke_width=1.8)
    s.path('M10 -60C14 -69 31 -68 34 -59C30 -54 28 -60 24 -56C20 -53 18 -60 14 -56C12 -55 10 -57 10 -60Z', '#fffaf6', stroke='#7a1a48', stroke_width=1.6)
    s.ell(22, -67, 3.2, 3.2, '#f0304a', stroke='#6b0f2b', stroke_width=1.3)
    loaf(-26, -27, 12, 9, -4)
    loaf(27, -27, 12, 9, 5)
    loaf(-2, -28, 13, 10, 0, 4)
    loaf(13, -25, 7, 7, 12, 2)
    loaf(-14, -25, 7, 7, -12, 2)
    s.path('M-44 -28H44L37 -6H-37Z', s.lin(0, -28, 0, -6, (0, '#ff8a7a'), (.5, '#e0425a'), (1, '#a8203e')), stroke='#5c0f2b', stroke_width=2.6)
    s.path('M-41 -20H41M-39 -13H39', stroke='#7a1232', stroke_width=1.5)
    s.path('M-43 -27H43', stroke='#ffe8c4', stroke_width=1.8, opacity=.9)
    s.path('M0 -11C-5 -14 -8 -17 -7 -20C-6 -23 -2 -23 0 -20C2 -23 6 -23 7 -20C8 -17 5 -14 0 -11Z', '#fff4e0', stroke='#5c0f2b', stroke_width=1.4)
    for x in (-22, 22):
        s.ell(x, 1, 14, 14, WOOD[1], stroke=WOOD[0], stroke_width=2.4)
        s.ell(x, 1, 9.6, 9.6, WOOD[4], stroke=WOOD[0], stroke_width=1.4)
        s.path(f'M{x - 9} 1h18M{x} -8v18M{x - 6.4} -5.4l12.8 12.8M{x + 6.4} -5.4l-12.8 12.8', stroke=WOOD[1], stroke_width=2.2)
        s.ell(x, 1, 3.4, 3.4, '#ffb71f', stroke=WOOD[0], stroke_width=1.4)
    # roof of two table-cloths
    N = 7
    for i in range(N):
        a, b = -46 + i * 92 / N, -46 + (i + 1) * 92 / N
        s.path(f'M{n(a * .72)} -100L{n(a)} -76Q{n((a + b) / 2)} -64 {n(b)} -76L{n(b * .72)} -100Z', ('#58b4ff', '#fff8ec')[i % 2], stroke='#14306f', stroke_width=1.8)
    s.path('M-33 -100H33', stroke='#14306f', stroke_width=7, stroke_linecap='round')
    s.path('M-33 -100.6H33', stroke='#a8dcff', stroke_width=3.4, stroke_linecap='round')
    for x in (-18, 4):  # pretzels on a string
        s.path(f'M{x} -72v6', stroke='#6b2f0c', stroke_width=1.3)
        d = turn('M-4 4C-9 1 -7 -6 -2.4 -4C1 -2.6 2 1.6 4 4M4 4C9 1 7 -6 2.4 -4C-1 -2.6 -2 1.6 -4 4', 0, x, -60)
        s.path(d, stroke='#6b2f0c', stroke_width=4.4, stroke_linecap='round')
        s.path(d, stroke='#e89a40', stroke_width=2.4, stroke_linecap='round')


@standing('balloons', 94, 128, 17, 0.84)
def balloons(s):
    shade(s, 18, 6)
    tie = (2, -22)
    B = ((-30, -84, 19, 1), (30, -88, 20, 5), (0, -72, 18, 3), (-14, -116, 21, 2), (20, -122, 19, 4), (2, -96, 21, 0))
    for x, y, r, i in B:
        s.path(f'M{x} {y + r + 5}Q{n((x + tie[0]) / 2 + 4)} {n((y + tie[1]) / 2 + 16)} {tie[0]} {tie[1]}', stroke='#6a4a5a', stroke_width=1.5)
    for x, y, r, i in B:
        c, c2, kind = SHEETS[i]
        L = mix(c, '#3a1040', .68)
        d = f'M{x} {y - r}C{n(x + r * 1.24)} {y - r} {n(x + r * 1.1)} {n(y + r * .56)} {x} {y + r + 2}C{n(x - r * 1.1)} {n(y + r * .56)} {n(x - r * 1.24)} {y - r} {x} {y - r}Z'

        def pattern(x=x, y=y, r=r, c2=c2, kind=kind):
            if kind == 'dot':
                s.dots([(x + a * r, y + b * r) for a in (-.75, -.25, .25, .75) for b in (-.7, 0, .7)] + [(x + a * r, y + b * r) for a in (-.5, 0, .5) for b in (-.35, .35)], 2, c2)
            elif kind == 'stripe':
                s.path(''.join(f'M{x} {y - r}Q{n(x + w * r * 2.1)} {y} {x} {y + r + 2}' for w in (-.9, -.45, 0, .45, .9)), stroke=c2, stroke_width=3.4, opacity=.85)
            s.path(f'M{x} {y - r}Q{n(x - r * .7)} {y} {x} {y + r}M{x} {y - r}Q{n(x + r * .9)} {y} {x} {y + r}', stroke=mix(c, '#5a2a5a', .5), stroke_width=1.1, stroke_dasharray='3 3', opacity=.8)
        s.solid(d, (L, mix(c, '#6a2a7a', .42), c, mix(c, '#ffffff', .5), '#ffffff'), (x - r, y - r, 2 * r, 2 * r), drop=False, line=2, rim=3, extra=pattern)
        s.path(f'M{x - 4} {y + r + 6}L{x} {y + r + 1}L{x + 4} {y + r + 6}Z', c, stroke=L, stroke_width=1.7)
        s.path(f'M{n(x - r * .62)} {n(y - r * .1)}C{n(x - r * .62)} {n(y - r * .5)} {n(x - r * .3)} {n(y - r * .74)} {n(x - r * .06)} {n(y - r * .74)}C{n(x - r * .34)} {n(y - r * .5)} {n(x - r * .42)} {n(y - r * .3)} {n(x - r * .42)} {n(y - r * .04)}Z', '#fff', opacity=.85)
    # held down by a soup pot
    s.solid('M-16 -20H20C23 -6 18 4 13 4H-9C-14 4 -19 -6 -16 -20Z', IRONPOT, (-17, -20, 38, 24), drop=False, line=2.2, rim=3)
    s.ell(2, -20, 18, 6.4, '#8d7fd6', stroke=IRONPOT[0], stroke_width=2.2)
    s.ell(2, -20, 12.4, 3.8, '#33265f')
    s.path('M2 -22V-30', stroke='#6a4a5a', stroke_width=2)
    s.path('M2 -25C-6 -33 -12 -27 -9 -23C-7 -20 -2 -22 2 -25C6 -33 14 -31 13 -26C12 -21 6 -22 2 -25Z', '#f0304a', stroke='#6b0f2b', stroke_width=1.6)
    s.tuft(20, 5, .8)


@standing('lullabybox', 114, 114, 22, 0.86)
def lullabybox(s):
    """The third wonder of the album: bell, comb and drum in one box."""
    s.ell(6, 4, 46, 19, '#23204a', opacity=.28)
    V = ROOF['violet']
    # lid, open: inside it is evening
    lid = 'M-40 -46L-34 -104C-32 -114 32 -114 34 -104L40 -46Z'
    s.solid(lid, V, (-40, -112, 80, 66), drop=False, line=2.6, rim=4)
    inner = 'M-31 -50L-27 -98C-26 -105 26 -105 27 -98L31 -50Z'
    s.path(inner, s.lin(0, -106, 0, -50, (0, '#241a5c'), (.6, '#4a4cb4'), (1, '#e88ab0')), stroke='#7d3c0a', stroke_width=5, paint_order='stroke')
    s.path(inner, stroke='#ffc84e', stroke_width=2)
    s.path(''.join(sparkle(*p) for p in ((-18, -92, 4), (18, -84, 5), (-21, -70, 3.4), (12, -98, 3), (22, -66, 3))), '#fff3a0')
    # box
    s.solid('M-46 -46H46L42 0C30 10 -30 10 -42 0Z', V, (-46, -46, 92, 54), drop=False, line=2.6, rim=4)
    s.ell(0, -46, 46, 12, s.lin(-40, 0, 40, 0, (0, BRASS[3]), (.5, BRASS[2]), (1, BRASS[1])), stroke='#331c56', stroke_width=2.6)
    s.ell(0, -46, 39, 9, '#5c2450', stroke=BRASS[0], stroke_width=1.4)
    # the drum with its pins, the comb in front of it
    s.solid(rr(-26, -58, 46, 14, 6), BRASS, (-26, -58, 46, 14), drop=False, line=1.9, rim=2)
    s.dots([(-20 + i * 6.4, -54 + (i * 5) % 8) for i in range(7)] + [(-17 + i * 6.4, -49 - (i * 3) % 5) for i in range(6)], 1.1, BRASS[0])
    s.path('M-24 -42H22L18 -48H-20Z', '#e8eefc', stroke='#28305a', stroke_width=1.6)
    s.path(''.join(f'M{x} -42.6v-5' for x in range(-18, 20, 5)), stroke='#28305a', stroke_width=1.1)
    # a crank, and the bell on a spring
    s.path('M44 -30H54V-42', stroke=BRASS[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M44 -30H54V-42', stroke=BRASS[2], stroke_width=3, stroke_linecap='round')
    s.solid(circle(5, 54, -45), 'red', (49, -50, 10, 10), drop=False, line=1.8, rim=1.6)
    s.path('M0 -58V-66', stroke=BRASS[0], stroke_width=4)
    sleeper(s, 0, -78, 15, cap='blue')
    # gold corners, a keyhole, a stave
    s.path('M-43 -12C-30 -4 30 -4 43 -12', stroke='#331c56', stroke_width=7)
    s.path('M-43 -12.6C-30 -4.6 30 -4.6 43 -12.6', stroke='#ffc84e', stroke_width=3.6)
    s.solid('M-8 -30C-8 -36 8 -36 8 -30V-22C8 -16 0 -12 0 -12C0 -12 -8 -16 -8 -22Z', 'gold', (-8, -35, 16, 23), drop=False, line=1.8, rim=2)
    s.path('M0 -29a2.6 2.6 0 0 1 1.4 4.8L2.4 -19H-2.4L-1.4 -24.2A2.6 2.6 0 0 1 0 -29Z', '#5c2450')
    for x, y, k in ((-46, -80, 1), (48, -98, 1.15), (42, -74, .85)):
        s.g(transform=f'translate({x} {y}) scale({k})')
        s.path('M-4 3V-9L6 -11V1', stroke='#5c1a5a', stroke_width=4.6, stroke_linecap='round')
        s.dots([(-6, 3.4), (4, 1.4)], 3.2, '#ff8ac0', '#5c1a5a', 1.4)
        s.path('M-4 3V-9L6 -11V1', stroke='#ff8ac0', stroke_width=2, stroke_linecap='round')
        s.end()


PEG = ('#0c4a3c', '#129070', '#38dca0', '#b0ffd8', '#ffffff')


def peg(s, x, y, k=1, a=0, ramp=PEG):
    """A clothes-peg cut from one crystal; x, y = the tip where it bites."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({n(a)}) scale({k})')
    for m in (-1, 1):
        d = f'M{1 * m} 2L{3 * m} -18L{2 * m} -30L{6 * m} -54L{13 * m} -58L{17 * m} -52L{13 * m} -26L{11 * m} -8L{6 * m} 3Z'
        s.path(d, s.lin(m * 2 - 6, -58, m * 10 + 6, 4, (0, ramp[3]), (.45, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=4.4, paint_order='stroke')
        s.path(f'M{13 * m} -58L{9 * m} -30L{7 * m} -6L{6 * m} 3L{11 * m} -8L{13 * m} -26L{17 * m} -52Z', ramp[1] if m > 0 else ramp[4], opacity=.55)
        s.path(f'M{6 * m} -54L{9 * m} -30L{3 * m} -18', stroke='#fff', stroke_width=1.4, opacity=.8)
    s.path('M-13 -29C-6 -23 6 -23 13 -29', stroke='#7d3c0a', stroke_width=7.4, stroke_linecap='round')
    s.path('M-13 -29C-6 -23 6 -23 13 -29', stroke='#ffc84e', stroke_width=4, stroke_linecap='round')
    s.path('M-11 -30C-5 -25.6 3 -25 8 -27', stroke='#fffbd2', stroke_width=1.3, stroke_linecap='round')
    s.ell(0, -24.6, 4.6, 4.6, '#8a4a10', stroke='#7d3c0a', stroke_width=5)
    s.ell(0, -24.6, 4.6, 4.6, '#0c4a3c', stroke='#ffd25c', stroke_width=2.6)
    s.path(f'M-11 -50L-8 -36', stroke='#fff', stroke_width=2.4, stroke_linecap='round')
    s.end()


@standing('crystalpeg', 74, 98, 19, 0.78)
def crystalpeg(s):
    """One of the forty: it holds a corner of the night."""
    shade(s, 32)
    s.solid('M-32 4C-34 -6 -24 -12 -12 -11C-4 -16 14 -15 20 -10C32 -11 36 -2 30 5C18 13 -22 13 -32 4Z', (ST['line'], ST['R'][1], ST['L'][1], '#e4e6f6', '#fff'), (-32, -14, 66, 26), drop=False, line=2.2, rim=3)
    pole(s, 'M-26 -6V-88', 5)
    pole(s, 'M28 -8V-84', 5)
    cord(s, 'M-26 -84Q0 -72 28 -80', 2.8)
    cloth = 'M-14 -74C-4 -70 10 -70 20 -75C24 -56 20 -36 25 -14C18 -8 14 -15 8 -10C2 -5 -2 -13 -8 -9C-12 -6 -17 -9 -19 -13C-13 -34 -17 -54 -14 -74Z'
    s.solid(cloth, NIGHT, (-18, -75, 42, 66), drop=False, line=2.4, rim=3, extra=lambda: (
        s.path('M-6 -72C-4 -50 -9 -30 -7 -10M8 -71C10 -50 5 -30 9 -10', stroke=NIGHT[0], stroke_width=3, opacity=.4),
        s.path('M-17 -18C-8 -12 14 -12 24 -20', stroke='#c8b4ff', stroke_width=1.4, stroke_dasharray='3 3')))
    s.path(''.join(sparkle(*p) for p in ((-8, -52, 4), (10, -44, 5.4), (-6, -30, 4.6), (15, -62, 3.4), (13, -26, 3.2), (1, -60, 2.8))), '#fff3a0')
    s.ell(2, -92, 40, 40, s.rad(2, -92, 40, (0, '#a8ffd8', .75), (.5, '#5cf0b8', .3), (1, '#5cf0b8', 0)))
    peg(s, 2, -66, .98, 4)
    s.finial(-26, -92)
    s.finial(28, -88)
    s.tuft(30, 8, .8)


@standing('vase_windmill', 68, 87, 15, 0.74)
def vase_windmill(s):
    """A vase full of paper windmills."""
    shade(s, 20)
    hubs = ((-26, -76, 15, ('#ff6a84', '#ffd0d8'), 10), (26, -74, 15, ('#58b4ff', '#e0f4ff'), 30), (0, -92, 18, ('#ffd03c', '#fff6c0'), 0), (-10, -60, 12, ('#6fd8a8', '#f0fff0'), 40), (14, -56, 12, ('#b48af4', '#f4ecff'), 18))
    for x, y, r, c, a in hubs:
        s.path(f'M{n(x * .24)} -30L{x} {y}', stroke=WOOD[0], stroke_width=4.4, stroke_linecap='round')
        s.path(f'M{n(x * .24)} -30L{x} {y}', stroke=WOOD[4], stroke_width=2, stroke_linecap='round')
    for x, y, r, c, a in hubs:
        L = mix(c[0], '#2a1040', .66)
        for i in range(4):
            s.path(turn(f'M0 0L{n(r * .2)} {n(-r * .98)}Q{n(r * .98)} {n(-r * .9)} {n(r * .86)} {n(-r * .2)}Z', a + i * 90, x, y), c[0], stroke=L, stroke_width=1.8)
            s.path(turn(f'M0 0L{n(r * .2)} {n(-r * .98)}L{n(r * .5)} {n(-r * .4)}Z', a + i * 90, x, y), c[1], stroke=L, stroke_width=1.1)
        s.ell(x, y, 2.8, 2.8, '#ffd84a', stroke='#7d3c0a', stroke_width=1.4)
    s.path('M-13 5H13L9 -3H-9Z', s.lin(-10, 0, 10, 0, (0, '#ffffff'), (1, '#8f9ad6')), stroke='#3c447e', stroke_width=2)
    s.solid('M-9 -3C-24 -12 -22 -28 -14 -38H14C22 -28 24 -12 9 -3Z', ('#123f6c', '#2f6fc0', '#6fbcf4', '#d4f2ff', '#ffffff'), (-21, -38, 42, 36), drop=False, line=2.2, rim=4,
            extra=lambda: (s.path('M-24 -20Q-18 -26 -12 -20T0 -20T12 -20T24 -20', stroke='#fffdf0', stroke_width=3), s.path('M-24 -13Q-18 -19 -12 -13T0 -13T12 -13T24 -13', stroke='#fffdf0', stroke_width=1.8, opacity=.8)))
    s.path('M-15 -38C-8 -34 8 -34 15 -38', stroke='#123f6c', stroke_width=6, stroke_linecap='round')
    s.path('M-15 -38.6C-8 -34.6 8 -34.6 15 -38.6', stroke='#ffc84e', stroke_width=3, stroke_linecap='round')


@standing('starseat', 90, 83, 21, 0.8)
def starseat(s):
    """For whoever wants to look up: a star to lean against, a blanket, Lyra's cup."""
    shade(s, 40)
    for x, y in ((-26, -2), (8, 8), (26, -2), (-8, -12)):
        pole(s, f'M{x} {y}V{y - 10}', 5)
    d = roundpoly(star(40, 23, -98, 5, 8, -50), 14)
    s.solid(d, ('#7d3c0a', '#ee8a1c', '#ffc93c', '#fff09a', '#fffde0'), (-32, -90, 80, 76), drop=False, line=2.6, rim=5,
            extra=lambda: s.path(roundpoly(star(30, 17, -98, 5, 8, -50), 10), stroke='#c8700c', stroke_width=1.6, stroke_dasharray='4 4', opacity=.7))
    s.dots([(8, -50), (-4, -44), (20, -45), (4, -63)], 2.2, '#fff6c8', '#b8640c', 1)
    seat = 'M-36 -12C-38 -18 -32 -21 -26 -23L4 -32C16 -34 38 -26 42 -19C45 -14 40 -10 34 -7L8 4C2 6 -4 6 -10 2Z'
    s.solid(seat, ROOF['blue'], (-36, -34, 80, 40), drop=False, line=2.4, rim=4)
    s.path('M-36 -12L-10 2C-4 6 2 6 8 4L34 -7C39 -9 43 -12 42.6 -15V-9C42 -4 38 -2 34 0L8 11C2 13 -4 13 -10 10L-34 -3C-36 -5 -36 -8 -36 -12Z', s.lin(-36, 0, 42, 0, (0, '#5b8ae0'), (.5, '#34509e'), (1, '#243a7c')), stroke=ROOF['blue'][0], stroke_width=2.2)
    s.path(''.join(sparkle(*p) for p in ((-14, -12, 4), (6, -18, 3.4), (22, -12, 4.4), (2, -4, 3))), '#fff3a0')
    # blanket over the arm, in squares
    bl = 'M22 -26C30 -30 42 -26 46 -20L44 2C42 8 34 6 30 10C26 12 22 8 20 4L24 -12Z'
    s.solid(bl, ('#6b0f2b', '#c03450', '#ff7a84', '#ffc0b4', '#fff0e8'), (20, -28, 27, 38), drop=False, line=2, rim=2.6,
            extra=lambda: s.path('M18 -14C28 -18 38 -14 50 -12M18 -2C28 -6 38 -2 50 0M32 -32L28 14M41 -30L38 12', stroke='#fff0dc', stroke_width=2.2, opacity=.85))
    # the cup, on a stump
    s.path('M-50 8C-52 -4 -50 -8 -49 -10H-31C-30 -8 -28 -4 -30 8C-36 12 -44 12 -50 8Z', s.lin(-50, 0, -30, 0, (0, '#c98a52'), (1, '#6c3f28')), stroke=WOOD[0], stroke_width=2)
    s.ell(-40, -10, 9.6, 4, '#f3c582', stroke=WOOD[0], stroke_width=1.7)
    s.path('M-35 -19C-29 -20 -29 -13 -35 -13', stroke='#3c447e', stroke_width=3.6)
    s.path('M-35 -19C-29 -20 -29 -13 -35 -13', stroke='#fff', stroke_width=1.5)
    s.path('M-46 -21H-34L-35 -12C-38 -10 -42 -10 -45 -12Z', s.lin(-46, 0, -34, 0, (0, '#fff'), (1, '#b4c0e8')), stroke='#3c447e', stroke_width=1.7)
    s.ell(-40, -21, 6, 2.1, '#7c4322', stroke='#3c447e', stroke_width=1.4)
    s.path('M-42 -26C-45 -30 -39 -33 -42 -37M-38 -26C-41 -29 -35 -32 -38 -35', stroke='#fff', stroke_width=1.9, stroke_linecap='round', opacity=.9)


@standing('nightlight', 52, 63, 13, 0.72)
def nightlight(s):
    """A small star asleep under glass."""
    shade(s, 20)
    s.ell(0, -38, 36, 40, s.rad(0, -38, 40, *GLOW))
    s.solid('M-21 2C-21 -6 -15 -9 -14 -14H14C15 -9 21 -6 21 2C16 9 -16 9 -21 2Z', ROOF['violet'], (-21, -14, 42, 22), drop=False, line=2.2, rim=3)
    s.path('M-18 -2C-8 3 8 3 18 -2', stroke='#ffc84e', stroke_width=2.4, stroke_linecap='round')
    s.ell(0, -15, 21, 7, '#d4b0f4', stroke='#331c56', stroke_width=2)
    s.path('M-17 -17C-20 -24 -8 -26 -4 -22C2 -27 18 -25 17 -17C10 -11 -10 -11 -17 -17Z', '#fff6f0', stroke='#5a3a7a', stroke_width=1.6)
    sleeper(s, 0, -35, 15.5, -84, 'blue')
    glass = 'M-20 -16V-44C-20 -72 20 -72 20 -44V-16C14 -10 -14 -10 -20 -16Z'
    s.path(glass, s.lin(-20, -60, 20, -16, (0, '#ffffff', .42), (.35, '#e8f8ff', .06), (.8, '#a8d8ff', .1), (1, '#8fc4ff', .4)), stroke='#3c5a9c', stroke_width=2.2)
    s.path('M-14 -26V-44C-14 -54 -9 -59 -3 -61', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.9)
    s.path('M14 -22V-34', stroke='#fff', stroke_width=1.8, stroke_linecap='round', opacity=.7)
    s.solid(circle(4.6, 0, -68), 'gold', (-5, -73, 10, 10), drop=False, line=1.8, rim=1.6)


# ---- finds for the album: together they are the music box
@found('lull_bell')
def lull_bell(s):
    s.solid(circle(5.5, 0, 20), BRASS, (-6, 14, 12, 12), rim=1.6, line=2.4)
    s.solid('M-22 17C-17 12 -16 4 -15 -5C-14 -16 -7 -21 0 -21C7 -21 14 -16 15 -5C16 4 17 12 22 17C14 21 -14 21 -22 17Z', 'gold', (-22, -21, 44, 40), rim=4, line=2.6, drop=False,
            extra=lambda: s.path('M-20 9C-8 14 8 14 20 9M-16 0C-8 4 8 4 16 0', stroke='#c8700c', stroke_width=1.8, opacity=.8),
            over=lambda: s.path('M-10 -3C-10 -11 -6 -15 -2 -16C0 -16 0 -13 -2 -12C-5 -10 -6 -6 -6.4 -1C-7 3 -10 2 -10 -3Z', '#fff', opacity=.9))
    s.path('M0 -20C-14 -32 -20 -22 -14 -18C-9 -15 -4 -17 0 -20C4 -32 20 -30 17 -21C14 -14 5 -17 0 -20Z', ROOF['blue'][2], stroke=ROOF['blue'][0], stroke_width=2.4)
    s.solid(circle(3.6, 0, -20), ROOF['blue'], (-4, -24, 8, 8), rim=1, line=1.8, drop=False)


@found('lull_comb')
def lull_comb(s):
    s.g(transform='rotate(-14)')
    teeth = ''.join(f'M{x} -6V{n(y)}' for x, y in ((-20 + i * 5, 20 - i * 1.5) for i in range(9)))
    s.path(teeth, SHADOW, stroke=SHADOW, stroke_width=6.4, stroke_linecap='round', opacity=.26, transform='translate(1 3)')
    s.path(teeth, stroke='#28305a', stroke_width=6, stroke_linecap='round')
    s.path(teeth, stroke=s.lin(-20, 0, 20, 0, (0, '#ffffff'), (1, '#9fadd8')), stroke_width=2.8, stroke_linecap='round')
    s.solid(rr(-26, -20, 52, 18, 6), BRASS, (-26, -20, 52, 18), rim=3, line=2.6)
    for x in (-18, 18):
        s.ell(x, -11, 4.4, 4.4, '#fff3b0', stroke=BRASS[0], stroke_width=1.8)
        s.path(f'M{x - 2.6} -12.6l5.2 3.2', stroke=BRASS[0], stroke_width=1.8)
    s.path(sparkle(0, -11, 5), '#fffbe0', stroke=BRASS[0], stroke_width=1)
    s.end()


@found('lull_drum')
def lull_drum(s):
    s.g(transform='rotate(-24)')
    s.path('M-28 0H28V-12', stroke='#3a2740', stroke_width=7, stroke_linecap='round')
    s.path('M-28 0H28V-12', stroke='#9fadd8', stroke_width=3.6, stroke_linecap='round')
    s.solid(circle(4.6, 28, -14), 'red', (23, -19, 10, 10), rim=1.4, line=2, drop=False)
    s.solid('M-18 -14H15C20 -8 20 8 15 14H-18C-23 8 -23 -8 -18 -14Z', BRASS, (-21, -14, 40, 28), rim=4, line=2.6)
    s.dots([(-9 + i * 6, -9 + (i * 7) % 17) for i in range(5)] + [(-6 + i * 6, -7 + (i * 11 + 5) % 16) for i in range(4)], 1.6, '#fffbe0', '#6b3a0c', .9)
    s.ell(-18, 0, 5, 14, s.lin(-22, -12, -14, 12, (0, BRASS[4]), (1, BRASS[2])), stroke=BRASS[0], stroke_width=2)
    s.ell(-18, 0, 2, 5, '#3a2740')
    s.end()


def raindrop():
    """Falls past the player so quickly that it is a line."""
    s = Svg(-8, -44, 16, 56)
    s.layer('drop')
    s.path('M0-42C.8-22 4.4-6 4.4 2A4.4 4.4 0 0 1-4.4 2C-4.4-6-.8-22 0-42Z', s.lin(0, -42, 0, 7, (0, '#cfeaff', 0), (.45, '#cfeaff', .75), (1, '#ffffff')))
    s.path('M-3.6 3.4A4.2 4.2 0 0 0 3.6 3.4', stroke='#4f9be0', stroke_width=1.6, stroke_linecap='round')
    s.save('town/raindrop.svg')


if __name__ == '__main__':
    raindrop()
    wish_tree(1)
    wish_tree(2)
    rope_house()
    for level in (1, 2):
        soup_kitchen(level)
    for draw in (wishlantern, breadcart, balloons, lullabybox, crystalpeg, vase_windmill, starseat, nightlight, lull_bell, lull_comb, lull_drum):
        draw()
