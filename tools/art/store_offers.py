"""What the shop sells, in store/: baskets, chests and bags of the town, filled with the finished pictures of what is in them. Drawn when all others are there."""
from artkit import *

SIZE = (-120, -100, 240, 200)
WICKER = ('#5a2f12', '#a5672a', '#dc9f52', '#f8d490', '#fff2cc')
WOOD = ('#4a2414', '#7c4322', '#b06a32', '#dc9a54', '#f8cc90')
CREAM = ('#8a5a4a', '#e8b48c', '#fff0d4', '#ffffff', '#ffffff')
PINK = ('#7a1f4c', '#d04a84', '#ff8fb4', '#ffc8d8', '#fff0f2')
TEAL = ('#123f4c', '#1f7480', '#35a69c', '#74d8b4', '#dcffd8')
CRUST = ('#6b3410', '#b8661c', '#e89a3a', '#ffc870', '#fff0bc')
CHEST_GREY = ('#4d4a52', '#9a969f', '#d2ced6', '#f4f2f6', '#ffffff')
COIN, HEART, LIVES, HAMMER, DUST = ('ui/icon_' + name for name in ('coin', 'heart', 'heart_infinite', 'hammer', 'dust'))
BOLTS, STAR, BLAST = ('ui/icon_boost_' + name for name in ('lightnings', 'star', 'blast_star'))
FINDS = 'WindowsLumoGUI/Sprites/ContentItems/Collections/'


def put(s, picture, x, y, k=1., a=0, tint=None):
    """Another finished picture, its anchor at (x, y), scaled by k and turned by a degrees; tint = a ramp for parts that are grey to be coloured."""
    text = open(os.path.join(OUT, f'{picture}.svg'), encoding='utf-8').read()
    own = re.sub(r'\W', '-', picture) + (tint[2][1:] if tint else '')
    text = re.sub(r'(id="|#)([a-z][a-z0-9_]*(?:-[a-z0-9]+)*)(?=["\)])', lambda m: m.group(0) if re.fullmatch(r'([0-9a-f]{3}){1,2}', m.group(2)) else f'{m.group(1)}{own}-{m.group(2)}', text)
    if tint:
        for grey, colour in zip((*CHEST_GREY, '#7d7984'), (*tint, tint[1])):
            text = text.replace(grey, colour)
    inner = text[text.index('>') + 1:text.rindex('</svg>')]

    def draw():
        s.defs += ['    ' + d.strip() for d in re.findall(r'<defs>(.*?)</defs>', inner, re.S)]
        s.body.append(re.sub(r'\s*<defs>.*?</defs>', '', inner, flags=re.S).strip('\n'))
    s.part(own, draw)
    s.body[-1] = f'{"  " * s.ind}<use href="#{s.keys["part", own]}" transform="translate({n(x)} {n(y)}) rotate({n(a)}) scale({round(k, 2)})"/>'


def hammer(s, x, y, k, a):
    """Turns round the upper end of its handle, which is at (x, y)."""
    c, q = math.cos(math.radians(a)), math.sin(math.radians(a))
    put(s, HAMMER, x + k * (5.6 * c + 4.6 * q), y + k * (5.6 * q - 4.6 * c), k, a)


def scene(name):
    """Draw the decorated function as a picture of the shop, on a soft shadow."""
    def draw(f):
        s = Svg(*SIZE)
        s.layer('ground')
        s.ell(0, 84, 100, 11, s.rad(0, 84, 100, (.3, SHADOW, .3), (1, SHADOW, 0), sy=.11))
        s.layer('goods')
        f(s)
        s.save(f'store/{name}.svg')
    return draw


def sparks(s, *at):
    s.path(''.join(sparkle(*one) for one in at), '#fffdf0', stroke='#ffb71f', stroke_width=1)


def heap(s, coins):
    for x, y, a in coins:
        put(s, COIN, x, y, .8, a)


def basket(s, goods, ramp=WICKER, bow='red'):
    """Wicker with a handle behind the goods."""
    handle = 'M-62 14C-72 -98 72 -98 62 14'
    s.path(handle, 'none', stroke=ramp[0], stroke_width=15, stroke_linecap='round')
    s.path(handle, 'none', stroke=s.lin(-60, -60, 60, 10, (0, ramp[3]), (.5, ramp[2]), (1, ramp[1])), stroke_width=9.6, stroke_linecap='round')
    s.path(handle, 'none', stroke=ramp[1], stroke_width=9.6, stroke_dasharray='2 9')
    goods()

    def weave():
        for i, y in enumerate((26, 42, 58, 74)):
            s.path(f'M-84 {y}H84', 'none', stroke=ramp[1], stroke_width=2.4)
            s.path(''.join(f'M{x + 10 * (i % 2)} {y - 16}V{y}' for x in range(-84, 90, 20)), 'none', stroke=ramp[1], stroke_width=2.4)
    s.solid('M-78 12H78C76 40 70 66 62 78C58 85 -58 85 -62 78C-70 66 -76 40 -78 12Z', ramp, (-78, 12, 156, 72), line=3, rim=6, extra=weave)
    s.solid(rr(-86, 4, 172, 19, 9), ramp, (-86, 4, 172, 19), line=3, rim=4, drop=False, extra=lambda: s.path(''.join(f'M{x} 2L{x + 10} 25' for x in range(-92, 90, 13)), 'none', stroke=ramp[1], stroke_width=2.2))
    if bow:
        for m in (-1, 1):
            s.solid(f'M0 16C{14 * m} -4 {40 * m} -4 {36 * m} 16C{40 * m} 34 {14 * m} 34 0 16Z', bow, (-38, 0, 76, 32), line=2.4, rim=3, drop=False)
            s.path(f'M0 20L{16 * m} 48L{25 * m} 38Z', R[bow][2] if bow in R else bow[2], stroke=R[bow][0] if bow in R else bow[0], stroke_width=4.8, paint_order='stroke')
        s.solid(circle(8, 0, 16), bow, (-8, 8, 16, 16), line=2.4, rim=2.4, drop=False)


def chest(s, ramp, goods):
    """Open; the goods lie between lid and body."""
    put(s, 'ui/chest_inside', 0, -8, .8)
    goods()
    put(s, 'ui/chest_body', 0, 14, .8, tint=ramp)
    put(s, 'ui/chest_body_gold', 0, 14, .8)


def blanket(s, ramp='red'):
    """A checked cloth on the grass, seen from above."""
    s.ell(0, 62, 116, 34, s.lin(0, 30, 0, 94, (0, '#a6de63'), (1, '#6cb444')), stroke='#4a8a34', stroke_width=2.4)
    L, D, B, H, G = R[ramp]
    d = 'M-84 44L0 30L92 46L12 82Z'
    s.path(d, '#fff8ee', stroke=L, stroke_width=5, paint_order='stroke')
    s.g(clip_path=s.clip(d))
    s.path(''.join(f'M{-84 + i * 24} {44 - i * 4}l96 38' for i in range(-4, 9)) + ''.join(f'M{12 - i * 24} {82 - i * 9.5}l110 -22' for i in range(-4, 9)), 'none', stroke=B, stroke_width=8, opacity=.55)
    s.end()


def bread(s, x, y, k=1., a=0):
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k})')
    s.solid('M-40 16C-50 6 -44 -16 -22 -20C-8 -24 12 -24 26 -18C46 -12 48 8 38 16C24 24 -26 24 -40 16Z', CRUST, (-44, -22, 88, 44), line=3,
            extra=lambda: s.path('M-24 -12C-18 -4 -18 4 -22 10M-6 -16C0 -8 0 2 -4 9M13 -15C19 -8 19 2 15 9', 'none', stroke='#fff0c4', stroke_width=6, stroke_linecap='round'))
    s.end()


def cake(s, x, y, k=1.):
    """Two layers with cream, and a cherry for each guest."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    s.ell(0, 30, 60, 11, '#dfe6ff', stroke='#3c447e', stroke_width=3)
    for w, top, h in ((46, 0, 30), (31, -26, 26)):
        s.solid(f'M{-w} {top}C{-w} {top - 9} {w} {top - 9} {w} {top}V{top + h}C{w} {top + h + 8} {-w} {top + h + 8} {-w} {top + h}Z', CRUST, (-w, top - 8, 2 * w, h + 14), line=2.6, drop=False)
        drip = ''.join(f'C{n(-w + i * w / 3)} {top + 18 + 5 * (i % 2)} {n(-w + (i + 1) * w / 3)} {top + 18 + 5 * (i % 2)} {n(-w + (i + 1) * w / 3)} {top + 6}' for i in range(6))
        s.solid(f'M{-w} {top}C{-w} {top - 9} {w} {top - 9} {w} {top}V{top + 6}' + ''.join(f'C{n(w - i * w / 3)} {top + 18 + 5 * (i % 2)} {n(w - (i + 1) * w / 3)} {top + 18 + 5 * (i % 2)} {n(w - (i + 1) * w / 3)} {top + 6}' for i in range(6)) + 'Z', PINK, (-w, top - 8, 2 * w, 26), line=2.2, rim=3, drop=False)
    for cx in (-18, 0, 18):
        s.solid(circle(6, cx, -36 if cx else -39), 'red', (cx - 6, -45, 12, 12), line=2, rim=2, drop=False)
    s.end()


def cup(s, x, y, k=1., ramp=TEAL):
    """Cocoa with cream, steaming in the shape of a heart."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    s.path('M34 -6C62 -12 62 30 28 28', 'none', stroke=ramp[0], stroke_width=15)
    s.path('M34 -6C62 -12 62 30 28 28', 'none', stroke=ramp[2], stroke_width=9)
    s.ell(0, 46, 58, 10, ramp[3], stroke=ramp[0], stroke_width=3)
    s.solid('M-40 -14H40C40 20 28 44 0 44C-28 44 -40 20 -40 -14Z', ramp, (-40, -14, 80, 58), line=3, rim=6, over=lambda: s.path('M-32 -4C-31 12 -26 24 -18 31C-14 34 -16 26 -19 20C-23 12 -24 4 -24 -3C-24 -8 -32 -9 -32 -4Z', '#fff', opacity=.8))
    s.ell(0, -14, 40, 11, '#6b3410', stroke=ramp[0], stroke_width=3)
    for cx, cy, r in ((-17, -17, 12), (6, -20, 15), (21, -14, 9)):
        s.solid(circle(r, cx, cy), CREAM, (cx - r, cy - r, 2 * r, 2 * r), line=1.8, rim=3, drop=False)
    s.end()


def rocket(s, x, y, a, ramp, k=1.):
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k})')
    s.path('M0 30V78', 'none', stroke=WOOD[0], stroke_width=8, stroke_linecap='round')
    s.path('M0 30V78', 'none', stroke=WOOD[3], stroke_width=3.6, stroke_linecap='round')
    s.solid('M-15 -26H15V36H-15Z', ramp, (-15, -26, 30, 62), line=2.6, rim=4, drop=False, extra=lambda: s.path('M-20 -6L20 -20M-20 14L20 0M-20 34L20 20', 'none', stroke='#fff8e0', stroke_width=6))
    s.solid('M0 -58L21 -24H-21Z', 'gold', (-21, -58, 42, 34), line=2.6, rim=3, drop=False)
    s.end()


def glow(s, x, y, r, colour):
    s.ell(x, y, r, r, s.rad(x, y, r, (0, colour, .75), (1, colour, 0)))


# ---- in the shop
@scene('default')
def _(s):
    put(s, 'ui/icon_bag', 0, 4, 2.7)


@scene('welcome')
def _(s):
    def goods():
        put(s, STAR, -32, -28, 1.1, -10)
        hammer(s, 38, -34, 1.25, 14)
        put(s, DUST, 2, -24, 1.15, 4)
        put(s, BOLTS, -52, -2, .85, -18)
        heap(s, ((50, -2, 10), (26, 0, -8)))
    basket(s, goods)


@scene('treat')
def _(s):
    s.solid('M-44 14H44L32 76C30 82 -30 82 -32 76Z', PINK, (-44, 14, 88, 66), line=3, rim=5, extra=lambda: s.path(''.join(f'M{x} 10L{x * .72} 86' for x in range(-40, 45, 16)), 'none', stroke='#fff4f6', stroke_width=6))
    for w, y in ((52, 8), (40, -16), (26, -38)):
        s.solid(f'M{-w} {y}C{-w - 6} {y - 18} {-w * .4} {y - 24} 0 {y - 22}C{w * .4} {y - 24} {w + 6} {y - 18} {w} {y}C{w} {y + 14} {-w} {y + 14} {-w} {y}Z', CREAM, (-w, y - 22, 2 * w, 36), line=3, rim=5, drop=False)
    put(s, COIN, 0, -66, .9, -8)
    s.dots([(-30, 2), (-8, 6), (20, 0), (38, 8), (-22, -20), (6, -18), (24, -24), (-6, -42)], 2.6, '#ff5a7a')
    s.dots([(-42, 10), (6, -6), (30, -10), (-12, -30), (12, -40)], 2.6, '#4aa8ff')


@scene('coins_1')
def _(s):
    heap(s, ((-48, 62, -12), (46, 64, 10), (0, 66, 4), (-26, 38, 8), (26, 38, -10), (2, 14, 6)))
    sparks(s, (-58, 14, 9), (52, 2, 12), (24, -22, 7))


@scene('coins_2')
def _(s):
    put(s, 'ui/icon_bag', -8, 2, 2.5)
    heap(s, ((-68, 66, -10), (58, 46, 12), (70, 70, -6), (30, 70, 4)))
    sparks(s, (56, -30, 11), (-70, -10, 8))


@scene('coins_3')
def _(s):
    def goods():
        heap(s, ((-52, 2, -12), (52, 2, 10), (-22, -4, 6), (24, -6, -8), (0, 4, 0), (-38, -18, 14), (36, -20, -14), (0, -26, 4)))
    chest(s, ('#5c1a26', '#a53a38', '#e06a48', '#ffa470', '#ffe0b0'), goods)
    heap(s, ((-92, 74, -8), (94, 72, 12)))
    sparks(s, (-60, -50, 9), (64, -44, 12), (6, -66, 8))


@scene('picnic')
def _(s):
    blanket(s)

    def goods():
        put(s, LIVES, 26, -22, 1.5, 8)
        bread(s, -26, -14, .85, -32)
    s.g(transform='translate(-14 0) scale(.8)')
    basket(s, goods, bow=None)
    s.end()
    heap(s, ((66, 58, 8), (88, 64, -12)))
    hammer(s, -92, 56, .9, -20)


@scene('craft')
def _(s):
    hammer(s, -42, -34, 1.5, -22)
    hammer(s, 2, -48, 1.5, 4)
    hammer(s, 46, -34, 1.5, 30)
    put(s, BOLTS, 66, 2, 1., 16)
    leather = ('#4a1f14', '#8a4426', '#c4703c', '#eba46c', '#ffdcb0')
    s.solid('M-72 -4H72C84 26 86 60 74 78C70 85 -70 85 -74 78C-86 60 -84 26 -72 -4Z', leather, (-84, -4, 168, 88), line=3.4, rim=7)
    s.path('M-66 8C-30 20 30 20 66 8', 'none', stroke='#ffdcb0', stroke_width=2.4, stroke_dasharray='6 5')
    s.solid(rr(-34, 22, 68, 44, 12), leather, (-34, 22, 68, 44), line=3, rim=5, drop=False)
    put(s, COIN, 0, 40, .78)


@scene('master')
def _(s):
    def goods():
        put(s, BOLTS, -54, -14, 1.2, -12)
        put(s, BLAST, 54, -16, 1.2, 10)
        put(s, STAR, 0, -30, 1.4)
        hammer(s, -24, 0, 1., -30)
        put(s, DUST, 28, 2, 1., 8)
    chest(s, ('#331c56', '#5b3a94', '#8a62cc', '#bc94f0', '#f0d8ff'), goods)
    heap(s, ((-94, 72, -10), (92, 74, 8)))
    sparks(s, (-34, -62, 9), (44, -60, 11))


@scene('like')
def _(s):
    glow(s, 0, 0, 96, '#ffb0c4')
    put(s, HEART, 0, 2, 2.7, -6)
    s.dots([(-20, -8), (20, -12)], 6.4, '#6b0f2b')
    s.dots([(-22, -10.6), (18, -14.6)], 2, '#fff')
    s.path('M-18 14C-8 28 14 26 22 10', 'none', stroke='#6b0f2b', stroke_width=6, stroke_linecap='round')
    heap(s, ((70, 60, 12), (-72, 62, -8)))


# ---- two buttons in the town: what the bakers offer, and what comes at night
@scene('oven')
def _(s):
    stone = ('#3b3a68', '#7c7cab', '#b4b6d6', '#dfe0f2', '#ffffff')
    s.solid('M-96 80V6C-96 -60 -52 -92 0 -92C52 -92 96 -60 96 6V80Z', stone, (-96, -92, 192, 172), line=3.4, rim=7,
            extra=lambda: s.path('M-100 44H-62M62 44H100M-100 8H-60M60 8H100M-84 -32L-52 -16M84 -32L52 -16M-46 -74L-30 -44M46 -74L30 -44M0 -96V-50', 'none', stroke='#6c6e9c', stroke_width=3))
    s.path('M-58 80V10C-58 -28 -32 -46 0 -46C32 -46 58 -28 58 10V80Z', s.rad(0, 50, 100, (0, '#ffd76a'), (.5, '#f4803a'), (1, '#5c1a26')), stroke='#3b1a28', stroke_width=6, paint_order='stroke')
    for x, h in ((-30, 42), (0, 62), (30, 46)):
        s.path(f'M{x - 15} 70C{x - 20} {70 - h * .5} {x - 4} {70 - h * .6} {x} {70 - h}C{x + 6} {70 - h * .6} {x + 20} {70 - h * .5} {x + 15} 70Z', s.lin(0, 70 - h, 0, 70, (0, '#ffcf3d'), (1, '#ff7d1a')), opacity=.9)
    bread(s, 0, 56, 1.15)
    put(s, LIVES, -76, 60, 1.05, -8)
    hammer(s, 80, 54, 1.05, 14)


@scene('market')
def _(s):
    put(s, 'town/stall_fruit', -34, 68, 1.02)
    put(s, 'ui/icon_bag', 62, 44, 1.35, 4)
    put(s, BOLTS, 84, -14, 1., 10)
    put(s, STAR, 46, -38, .95, -10)
    heap(s, ((36, 76, -8), (94, 76, 10)))


@scene('feast')
def _(s):
    for x, c in ((-96, 'red'), (-64, 'gold'), (-32, 'blue'), (0, 'green'), (32, 'red'), (64, 'gold'), (96, 'blue')):
        y = -84 + 20 * (1 - (x / 96) ** 2)
        s.solid(f'M{x - 14} {n(y)}H{x + 14}L{x} {n(y + 28)}Z', c, (x - 14, y, 28, 28), line=2, rim=2.4, drop=False)
    s.path('M-114 -88C-60 -58 60 -58 114 -88', 'none', stroke='#4a2414', stroke_width=3)
    s.solid('M-108 34H108L100 84H-100Z', CREAM, (-108, 34, 216, 50), line=3, rim=5, extra=lambda: s.path(''.join(f'M{x} 30V90' for x in range(-100, 110, 25)), 'none', stroke='#f0304a', stroke_width=8, opacity=.75))
    cake(s, -4, 4, 1.05)
    put(s, 'board/chip_red_0', -78, 14, .7)
    hammer(s, 76, 4, 1.1, 12)
    put(s, BLAST, 56, -36, .85, 10)
    put(s, LIVES, -62, -30, .95, -8)
    heap(s, ((-50, 30, -6), (94, 32, 8)))


@scene('stargazer')
def _(s):
    s.ell(0, -6, 112, 90, s.lin(0, -92, 0, 80, (0, '#1c1244'), (1, '#6a4cb8')), stroke='#180e30', stroke_width=4)
    s.dots([(-74, -58), (-52, -74), (-20, -72), (30, -80), (94, -28), (-98, -12), (92, 14), (-40, -40), (36, -58)], 1.8, '#fff7c8')
    glow(s, 66, -46, 40, '#fffbd2')
    put(s, 'board/chip_white_0', 66, -46, .8)
    put(s, FINDS + 'star_chart', -52, 34, 1.5, -8)
    put(s, FINDS + 'star_tube', 26, 28, 1.75, -8)
    for x, y, k in ((-64, -38, 1.), (-22, -54, .8), (14, -28, 1.05)):
        put(s, STAR, x, y, k, x * .2)
    heap(s, ((88, 62, 8),))


@scene('lantern')
def _(s):
    glow(s, -18, -38, 61, '#ffd76a')
    put(s, 'town/deco_lantern', -18, 80, 1.6)
    hammer(s, -76, 44, 1.4, -16)
    put(s, BOLTS, 42, 6, 1.45, 8)
    put(s, BOLTS, 78, 36, 1.1, -4)
    heap(s, ((24, 70, -6), (58, 74, 10)))


@scene('moon')
def _(s):
    glow(s, 0, -14, 84, '#9cb4ff')

    def goods():
        put(s, 'board/chip_white_0', 0, -36, 1.25, -10)
        put(s, BOLTS, -54, -8, 1.1, -14)
        put(s, BLAST, 54, -8, 1.1, 12)
        put(s, STAR, 20, 6, .95, 8)
        put(s, DUST, -18, 6, .9, -6)
    chest(s, ('#14306f', '#1f4fa8', '#3f86dc', '#8cc4fa', '#e2faff'), goods)
    heap(s, ((-94, 74, -10), (94, 72, 10)))
    sparks(s, (-62, -62, 8), (60, -64, 10), (90, -20, 7))


# ---- beside a lost level
@scene('wind')
def _(s):
    for d in ('M-108 30C-60 6 -10 44 40 20C76 2 84 -34 56 -40C38 -42 34 -20 50 -18', 'M-100 -14C-56 -36 -22 -8 4 -24C28 -40 20 -70 -2 -68C-18 -64 -14 -48 -2 -50', 'M-84 62C-34 42 24 78 92 50'):
        s.path(d, 'none', stroke='#2583f0', stroke_width=13, stroke_linecap='round')
        s.path(d, 'none', stroke='#c8f2ff', stroke_width=7, stroke_linecap='round')
    hammer(s, -42, 14, 1.6, -14)
    hammer(s, 40, 26, 1.6, 18)
    for x, y, a in ((-88, -44, 20), (88, -6, -30), (-8, 76, 60)):
        s.solid(turn('M-16 0C-6 -14 10 -14 18 0C10 12 -6 12 -16 0Z', a, x, y), 'green', (x - 16, y - 12, 34, 24), line=2, rim=2.4, drop=False)
    heap(s, ((78, 66, 10), (50, 74, -8)))


@scene('toolbox')
def _(s):
    for x, y, a in ((-50, -36, -24), (-16, -46, -6), (20, -46, 12), (54, -34, 34)):
        hammer(s, x, y, 1.35, a)
    put(s, BOLTS, 0, -18, 1.1)
    s.path('M-30 8V-14C-30 -22 30 -22 30 -14V8', 'none', stroke='#28305a', stroke_width=13)
    s.path('M-30 8V-14C-30 -22 30 -22 30 -14V8', 'none', stroke='#c9d4f6', stroke_width=7)
    s.solid(rr(-92, 4, 184, 76, 12), 'red', (-92, 4, 184, 76), line=3.4, rim=7)
    s.path('M-92 26H92', 'none', stroke='#6b0f2b', stroke_width=4)
    for x in (-54, 54):
        s.solid(rr(x - 12, 16, 24, 26, 6), 'gold', (x - 12, 16, 24, 26), line=2.4, rim=3, drop=False)


@scene('fireworks')
def _(s):
    for x, y, r, c in ((-66, -54, 34, '#ff8fb4'), (64, -58, 38, '#7fd4ff'), (0, -71, 26, '#ffe86b')):
        s.path(''.join(f'M{n(x + r * .35 * math.cos(i * math.pi / 6))} {n(y + r * .35 * math.sin(i * math.pi / 6))}L{n(x + r * math.cos(i * math.pi / 6))} {n(y + r * math.sin(i * math.pi / 6))}' for i in range(12)), 'none', stroke=c, stroke_width=5, stroke_linecap='round')
    rocket(s, -40, -4, -16, R['red'])
    rocket(s, 2, -14, 0, R['blue'])
    rocket(s, 44, -4, 16, R['green'])
    s.solid(rr(-80, 26, 160, 56, 8), WOOD, (-80, 26, 160, 56), line=3.4, rim=6, extra=lambda: s.path('M-84 45H84M-84 64H84', 'none', stroke='#6a3618', stroke_width=3))
    put(s, BLAST, 0, 54, .95)
    hammer(s, -92, 58, 1.05, -16)
    heap(s, ((94, 64, 10),))


# ---- beside the lives
@scene('cocoa')
def _(s):
    glow(s, 0, -14, 84, '#ffd8b0')
    cup(s, -8, 28, 1.25)
    put(s, LIVES, -6, -54, 1.5, 4)


@scene('cake')
def _(s):
    cake(s, -30, 36, 1.18)
    cup(s, 66, 48, .72, PINK)
    put(s, LIVES, 58, -32, 1.35, 10)
    heap(s, ((-92, 70, -8),))


@scene('meadow')
def _(s):
    glow(s, 46, -58, 41, '#fff0a0')
    s.solid(roundpoly(star(30, 21, -90, 10, 46, -58), 5), 'gold', (16, -88, 60, 60), line=2.6, rim=4, drop=False)
    put(s, 'town/tree_apple', -62, 48, .98)
    blanket(s, 'blue')
    s.g(transform='translate(-8 22) scale(.56)')
    basket(s, lambda: (bread(s, -24, -14, .9, -30), put(s, DUST, 26, -20, 1.3, 8)), bow='blue')
    s.end()
    put(s, LIVES, 58, 36, 1.5, 6)
    hammer(s, -70, 62, .95, -14)
    hammer(s, -50, 74, .95, 12)
    heap(s, ((92, 70, 8),))
