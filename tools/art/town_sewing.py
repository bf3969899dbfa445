"""What the academy of sewing brings along: the jeweller's house, ribbons, a school bell, a sewing box and what belongs in it."""
from town_main import *
from town_sphere import MOON
from town_academy import SLATE, button, cord, disc, needle, ring
from faces import eye
from wardrobe import CLOTH, IRIS



# ---- the academy, 3 x 3: a scholar's cap for a roof; level 2 gets a turret that is a reel of thread under a thimble


# ---- the moon to practise on, 3 x 3: a glass ball in a soup pot, on a hill of its own. It looks at whoever looks at it


# ---- Opal's house, 3 x 3: a jewel case with a rounded lid, and the largest ring in town on top


def jewel_house(level):
    grand = level == 2
    s = House(3, 292 if grand else 256, False, .46, 66)
    wall = MARBLE if grand else PL
    s.stand(wall)
    gold = dict(stroke='#ffc73a', stroke_width=3)

    def right(at):
        s.beam(f'M2 -10V-{s.H}M{n(s.W - 2)} -10V-{s.H}', 'R')
        pane = 'M15 -13V-38H61V-13Z'
        s.path(pane, stroke='#6b2f0c', stroke_width=7.4)
        s.path(pane, s.lin(15, -38, 61, -13, (0, '#ffe9a0'), (.6, '#ffb648'), (1, '#ee7c3a')), stroke='#ffc73a', stroke_width=4.2, paint_order='stroke')
        s.path('M17 -13C17 -21 59 -21 59 -13Z', '#6a2cc4', stroke='#35126e', stroke_width=1.3)
        for x, y, c, d in ((25, -21, '#f0304a', '#6b0f2b'), (38, -23, '#3ee6a0', '#0f5a46'), (51, -21, '#4aa8ff', '#14306f')):
            s.path(turn('M0 -6L5 0L0 6L-5 0Z', 0, x, y), c, stroke=d, stroke_width=1.5)
            s.path(turn('M0 -5L-4 0H0Z', 0, x, y), '#fff', opacity=.7)
    s.on('R', right)
    s.eaves()
    s.layer('lid')

    def front():
        s.flat('L', s.x0, s.y0)
        m = -s.W / 2
        s.path(f'M{n(-s.W)} -{s.H}H0', stroke='#6b2f0c', stroke_width=7)
        s.path(f'M{n(-s.W)} -{s.H}H0', **gold)
        s.ell(m, -s.H - 24, 15, 15, '#6b2f0c')
        s.ell(m, -s.H - 24, 13, 13, s.lin(m - 12, -s.H - 36, m + 12, -s.H - 12, *GOLD))
        s.ell(m, -s.H - 24, 9.4, 9.4, s.rad(m - 3, -s.H - 27, 14, (0, '#fffbd2'), (.5, '#ffd76a'), (1, '#f4803a')), stroke='#6b2f0c', stroke_width=1.4)
        s.path(f'M{n(m)} {-s.H - 33}V{-s.H - 15}M{n(m - 9)} {-s.H - 24}H{n(m + 9)}', stroke='#a8560c', stroke_width=1.5)
        s.end()
    S = s.gable(s.x0, s.y0, s.x1, s.y1, s.H, 60, 'x', over=.07, ramp='teal', rows=7, cnt=9, curve=.62, sag=0, trim=(BRASS[0], BRASS[1], '#f0a82a', '#ffd860', '#fffbd2'), deco=front, mat=wall)
    for u in (.24, .76):
        d = 'M' + 'L'.join(pt(S(u, k / 10)) for k in range(11))
        s.path(d, stroke='#6b2f0c', stroke_width=9.4, stroke_linecap='round')
        s.path(d, stroke='#f0a82a', stroke_width=6)
        s.path(d, stroke='#fff0a0', stroke_width=1.6, transform='translate(-1.6 -.4)', opacity=.9)
        s.dots([S(u, k) for k in (.06, .34, .64, .92)], 1.3, '#fffbd2', '#8a4a10', .7)
    s.layer('awning')
    s.awning('R', s.x0 + .24, s.y0, 1.6, 53, 46, .3, 9, ('#8a5cf0', '#fff6e8'))
    s.layer('door')

    def left(at):
        s.beam(f'M-2 -10V-{s.H - 4}M{n(-s.W + 2)} -10V-{s.H - 4}')
        s.gate(-s.W / 2, 22, 41, 'L', ROOF['violet'])
        s.opening(-11, -20, 10, 18)
        s.opening(11 - s.W, -20, 10, 18)
    s.on('L', left)
    m = s.y0 + s.L / 2
    s.path(poly(P(s.x0 - .05, m - .4), P(s.x0 - .05, m + .4), P(s.x0 - .32, m + .4), P(s.x0 - .32, m - .4)), s.st['L'][0], stroke=s.st['line'], stroke_width=1.4)
    s.layer('ring')
    x, y = S(.5, 1)
    s.path(f'M{n(x - 13)} {n(y + 5)}L{n(x - 9)} {n(y - 5)}H{n(x + 9)}L{n(x + 13)} {n(y + 5)}Q{n(x)} {n(y + 10)} {n(x - 13)} {n(y + 5)}Z', s.lin(x - 12, 0, x + 12, 0, *GOLD), stroke='#6b2f0c', stroke_width=2)
    ring(s, x, y - 3, 25 if grand else 20)
    if grand:
        s.layer('tower')
        x, y = P(2.5, .52)
        s.tower(2.5, .52, .4, 84, 20, 'teal', 6, wall, 3, 7)
        s.window(x - 3, y - 42, 10, 18, 'L')
        disc(s, x, y, 17, 80, 92, BRASS)
        s.ell(x, y - 106, 17, 17, s.rad(x - 6, y - 113, 27, (0, '#ffffff'), (.4, '#fff4fa'), (.7, '#e4d0f4'), (1, '#a8a0dc')), stroke='#4a4084', stroke_width=2.2)
        s.path(f'M{n(x - 11)} {n(y - 106)}C{n(x - 11)} {n(y - 112)} {n(x - 8)} {n(y - 116)} {n(x - 3)} {n(y - 117.6)}', stroke='#fff', stroke_width=3, stroke_linecap='round')
    s.layer('yard')
    s.bush(*P(.08, 2.42), .8, '#c8a0ff')
    s.bush(*P(.1, .6), .62, '#ff7a9c')
    if not grand:
        s.bush(*P(2.5, .08), .7, '#ffffff')
    s.tuft(*P(1.6, .1))
    s.tuft(*P(.04, .04), .9)
    s.path(''.join(sparkle(*p) for p in ((S(.5, 1)[0] - 32, S(.5, 1)[1] - 52, 4.6), (S(.5, 1)[0] + 30, S(.5, 1)[1] - 66, 5.4))), '#ffffff', stroke='#8a5cf0', stroke_width=.9)
    s.save(f'town/jewel_house_{level}.svg')


# ---- what stands on one cell


RIBBONS = [CLOTH[c] for c in ('rose', 'gold', 'teal', 'white', 'red', 'blue', 'violet', 'gold')]


@standing('ribbonpole', 92, 132, 28)
def ribbonpole(s):
    """A maypole: eight ribbons from a wreath to their pegs, two more in the wind."""
    s.ell(4, 3, 34, 17, s.rad(4, 3, 34, (0, '#23204a', .36), (.7, '#23204a', .26), (1, '#23204a', 0), sy=.5))
    at = [(34 * math.cos(a), 17 * math.sin(a), i) for i, a in enumerate((j * math.pi / 4 + math.pi / 8 for j in range(8)))]

    def ribbon(x, y, i):
        c = RIBBONS[i]
        d = f'M{n(x * .3)} {n(-92 + y * .3)}C{n(x * .36)} -56 {n(x * .5)} {n(y - 22)} {n(x)} {n(y)}'
        s.path(d, stroke=c[0], stroke_width=8, stroke_linecap='round')
        s.path(d, stroke=s.lin(0, -92, 0, 8, (0, c[2]), (.5, c[3] if x < 6 else c[2]), (1, c[2] if x < 6 else c[1])), stroke_width=5.2, stroke_linecap='round')
        s.path(d, stroke=c[4], stroke_width=1.1, stroke_linecap='round', opacity=.8, transform='translate(-1.1 0)')
        s.dots([(x, y + .6)], 2.9, '#ffd04a', '#6b2f0c', 1.4)
    for p in sorted(at, key=lambda p: p[1]):
        if p[1] < 0:
            ribbon(*p)
    s.path('M0 6V-112', stroke=SILVER[0], stroke_width=10, stroke_linecap='round')
    s.path('M0 6V-112', stroke=s.lin(-4, 0, 4, 0, (0, '#ffffff'), (.5, '#eef0fc'), (1, '#a9b2dc')), stroke_width=6.2, stroke_linecap='butt')
    s.path(''.join(f'M-3.1 {y}L3.1 {y - 6}' for y in range(4, -106, -12)), stroke='#f0304a', stroke_width=4)
    for p in sorted(at, key=lambda p: p[1]):
        if p[1] >= 0:
            ribbon(*p)
    for d, c, g in (('M2 -100C14 -112 20 -96 36 -106L31 -98L38 -92C22 -84 14 -98 2 -91Z', RIBBONS[0], 1), ('M-2 -100C-12 -110 -18 -96 -32 -103L-28 -96L-34 -90C-20 -84 -12 -96 -2 -91Z', RIBBONS[2], -1)):
        s.path(d, s.lin(0, -108, 0, -86, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=2)
    ring = [(13 * math.cos(a), -94 + 6.4 * math.sin(a)) for a in (i * math.pi / 5 for i in range(10))]
    s.ell(0, -94, 13, 6.4, 'none', stroke='#12502f', stroke_width=8)
    s.ell(0, -94, 13, 6.4, 'none', stroke='#5cbb45', stroke_width=4.6)
    for j, (x, y) in enumerate(ring):
        if y > -97:
            s.dots([(x, y)], 3.1, ('#ff7a9c', '#ffffff', '#ffd84a')[j % 3], '#6a1a4c', 1)
            s.dots([(x - .3, y - .3)], 1, '#ffb71f')
    button(s, 0, -118, 9, BRASS, '#6b2f0c', 2)


def owl(s, x, y, k=1.):
    """Sits and looks out from under a scholar's cap."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    F = ('#3c1c10', '#7a4526', '#b5763f', '#e2ac6c', '#ffe4b4')
    s.path('M8 -4C13 0 14 6 11 9L5 2Z', F[1], stroke=F[0], stroke_width=2)
    thing(s, 'M0 -30C12 -30 17 -20 16 -10C15 0 9 5 0 5C-9 5 -15 0 -16 -10C-17 -20 -12 -30 0 -30Z', F, (-16, -30, 32, 35), 1.5)
    s.path('M0 -9C7 -9 10 -5 9 -1C7 3 3 4 0 4C-3 4 -7 3 -9 -1C-10 -5 -7 -9 0 -9Z', '#ffecc8')
    s.path('M-6 -5q2 2 4 0M2 -5q2 2 4 0M-4 -1q2 2 4 0M1 -1q2 2 4 0', stroke='#b5763f', stroke_width=1.2, stroke_linecap='round')
    for m in (-1, 1):
        s.path(f'M{15 * m} -16C{19 * m} -8 {17 * m} 0 {10 * m} 3C{12 * m} -4 {12 * m} -10 {15 * m} -16Z', F[2 if m < 0 else 1], stroke=F[0], stroke_width=1.5)
        s.path(f'M{6 * m} -28L{15 * m} -34L{14 * m} -23Z', F[2], stroke=F[0], stroke_width=1.7)
        s.ell(6.4 * m, -18, 7.4, 7.6, s.rad(6.4 * m - 2, -20, 9, (0, '#ffffff'), (1, '#ffe6bc')), stroke=F[0], stroke_width=1.5)
        s.ell(5.6 * m, -18, 4.6, 4.9, s.lin(0, -23, 0, -13, (0, '#c8741c'), (1, '#ffe07a')), stroke='#6b3a0c', stroke_width=.9)
        s.ell(5.4 * m, -18, 2.7, 3, '#1d1024')
        s.ell(5.4 * m - 1.2, -19.4, 1.3, 1.4, '#fff')
        s.path(f'M{n(3.4 * m)} 4.6v2.4M{n(6 * m)} 4v2.4', stroke='#d8781c', stroke_width=2.4, stroke_linecap='round')
    s.path('M-2.6 -14.6Q0 -17 2.6 -14.6L0 -9.4Z', '#ffb71f', stroke='#7d3c0a', stroke_width=1.3)
    s.path('M-9 -28.6C-9 -33 9 -33 9 -28.6V-34H-9Z', '#33246e', stroke='#1a1040', stroke_width=1.6)
    s.path('M0 -42L18 -35.6L0 -29.4L-18 -35.6Z', s.lin(-14, -40, 14, -32, (0, '#8f78dc'), (.5, '#5a46a8'), (1, '#33246e')), stroke='#1a1040', stroke_width=2)
    cord(s, 'M0 -36L-12 -34V-27', BRASS, 1.6)
    s.dots([(-12, -25.6)], 2, '#ffc22e', '#6b2f0c', 1)
    s.end()


@standing('schoolbell', 84, 134, 24)
def schoolbell(s):
    """A bell under a little roof, with an owl on it that has seen every kind of lateness."""
    s.ell(5, 3, 34, 13, '#23204a', opacity=.3)
    for x in (-24, 24):
        s.path(f'M{x - 7} 5H{x + 7}L{x + 5} -3H{x - 5}Z', '#b4b6d8', stroke='#3b3a68', stroke_width=2)
        s.path(f'M{x} -2V-66', stroke=WOOD[0], stroke_width=9, stroke_linecap='round')
        s.path(f'M{x} -2V-66', stroke=WOOD[3] if x < 0 else WOOD[2], stroke_width=5.2, stroke_linecap='round')
        s.path(f'M{x * .98} -44L{x * .46} -62', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
        s.path(f'M{x * .98} -44L{x * .46} -62', stroke=WOOD[3], stroke_width=3, stroke_linecap='round')
    s.path('M-28 -62H28', stroke=WOOD[0], stroke_width=8.4, stroke_linecap='round')
    s.path('M-28 -62.6H28', stroke=WOOD[3], stroke_width=4.6, stroke_linecap='round')
    s.path('M0 -60V-54', stroke='#28305a', stroke_width=6)
    s.ell(2, -23, 4.6, 4.6, s.rad(0, -25, 6, (0, BRASS[3]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=1.8)
    thing(s, 'M0 -56C9 -56 12 -48 12 -40C12 -33 15 -29 19 -27C18 -23 9 -22 0 -22C-9 -22 -18 -23 -19 -27C-15 -29 -12 -33 -12 -40C-12 -48 -9 -56 0 -56Z', BRASS, (-19, -56, 38, 34), 2.2)
    s.path('M-15 -29.6C-8 -27.4 8 -27.4 15 -29.6M-11.6 -42C-6 -40.6 6 -40.6 11.6 -42', stroke='#8a5210', stroke_width=1.6, stroke_linecap='round')
    s.path('M-8 -47C-8.6 -42 -8.6 -37 -11 -33', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.9)
    cord(s, 'M2 -19C0 -12 4 -8 2 -1', THREAD, 2.6)
    s.path('M-.6 -2H4.6L5.6 7C3 9 0 9 -2 7Z', THREAD[2], stroke=THREAD[0], stroke_width=1.6)
    roof = ROOF['ribbon']
    s.path('M-40 -62C-30 -66 -24 -74 -19 -83H19C24 -74 30 -66 40 -62C38 -55 -38 -55 -40 -62Z', s.lin(-20, -84, 24, -56, (0, roof[3]), (.45, roof[2]), (1, roof[1])), stroke=roof[0], stroke_width=4.6, paint_order='stroke')
    rows = 'M-29 -70Q-24 -65 -18 -70Q-12 -65 -6 -70Q0 -65 6 -70Q12 -65 18 -70Q24 -65 29 -70M-21 -77Q-15 -73 -9 -77Q-3 -73 3 -77Q9 -73 15 -77L21 -77'
    s.path(rows, stroke=roof[0], stroke_width=1.4, stroke_linecap='round')
    s.path(rows, stroke=roof[4], stroke_width=1, opacity=.6, transform='translate(0 -1.4)')
    s.path('M-20 -83.5H20', stroke=roof[0], stroke_width=7.4, stroke_linecap='round')
    s.path('M-20 -84H20', stroke=roof[3], stroke_width=4, stroke_linecap='round')
    owl(s, 0, -92, .88)
    # a slate with today's lesson
    s.path('M-39 7L-33 -17L-14 -14L-18 9Z', s.lin(-36, -16, -16, 8, (0, SLATE[2]), (1, SLATE[0])), stroke=WOOD[0], stroke_width=5.6, paint_order='stroke')
    s.path('M-39 7L-33 -17L-14 -14L-18 9Z', stroke=WOOD[3], stroke_width=2.6)
    s.path('M-32 -2L-29 -8L-26 -2L-23 -8L-20 -2', stroke='#f4f8ff', stroke_width=1.6, stroke_linecap='round')
    s.tuft(30, 7, .9)


# ---- the sewing box, 2 x 2, for whoever has found needle, thimble and button
def kitten(s, x, y, k=1.):
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    F = ('#6a2c10', '#dc7420', '#ffa63c', '#ffd27c', '#fff4cc')
    for m in (-1, 1):
        s.path(f'M{7 * m} -23C{9 * m} -31 {13 * m} -35 {17 * m} -36C{20 * m} -30 {20 * m} -22 {18 * m} -15Z', F[2], stroke=F[0], stroke_width=2.2)
        s.path(f'M{11 * m} -24C{12 * m} -28 {14 * m} -30 {16 * m} -31C{17 * m} -27 {17 * m} -23 {16 * m} -19Z', '#ff9cae')
    thing(s, 'M0 -27C12 -27 20 -20 20 -11C20 -9 22 -7 23 -5C20 -4 19 -2 17 0C12 5 6 6 0 6C-6 6 -12 5 -17 0C-19 -2 -20 -4 -23 -5C-22 -7 -20 -9 -20 -11C-20 -20 -12 -27 0 -27Z', F, (-22, -27, 44, 33), 1.6)
    s.path('M0 -26V-18M-6 -25L-5 -19M6 -25L5 -19M-20 -9L-15 -8M20 -9L15 -8', stroke='#c05a14', stroke_width=2.4, stroke_linecap='round')
    s.path('M0 -6C8 -7 11 -2 9 2C6 6 -6 6 -9 2C-11 -2 -8 -7 0 -6Z', '#fff6e4')
    for m in (-1, 1):
        eye(s, 9 * m, -9.4, IRIS['green'], .46, -m, False)
        s.path(f'M{11 * m} -1L{22 * m} -2.6M{11 * m} 1.4L{21 * m} 3', stroke='#fffaf0', stroke_width=1.1, stroke_linecap='round')
    s.path('M-2.6 -4.4H2.6L0 -1.6Z', '#f0607c', stroke='#8a2440', stroke_width=1)
    s.path('M-4.4 .6Q-2 2.8 0 -.6Q2 2.8 4.4 .6', stroke='#8a3a20', stroke_width=1.4, stroke_linecap='round')
    s.end()


def paw(s, x, y):
    s.path(f'M{n(x - 6)} {n(y - 4)}C{n(x - 7)} {n(y + 7)} {n(x + 7)} {n(y + 7)} {n(x + 6)} {n(y - 4)}C{n(x + 4)} {n(y - 8)} {n(x - 4)} {n(y - 8)} {n(x - 6)} {n(y - 4)}Z', s.lin(x - 6, y - 6, x + 6, y + 6, (0, '#fff8e8'), (1, '#ffdca0')), stroke='#6a2c10', stroke_width=1.9)
    s.path(f'M{n(x - 2)} {n(y + 3.6)}v-3M{n(x + 2)} {n(y + 3.6)}v-3', stroke='#a8561c', stroke_width=1.2, stroke_linecap='round')


def small_reel(s, x, y, ramp, k=1.):
    """A reel of thread standing up."""
    t = lambda d: turn(d, 0, x, y, k)
    s.path(t('M-8 -22H8V-3H-8Z'), s.lin(x - 8 * k, 0, x + 8 * k, 0, (0, ramp[2]), (.3, ramp[3]), (1, ramp[1])), stroke=ramp[0], stroke_width=1.6)
    s.path(t('M-8 -18L8 -20M-8 -14L8 -16M-8 -10L8 -12M-8 -6L8 -8'), stroke=ramp[0], stroke_width=1, opacity=.6)
    s.path(t('M-11 -22V-26A11 4.6 0 0 1 11 -26V-22A11 4.6 0 0 1 -11 -22Z'), s.lin(x - 10 * k, 0, x + 10 * k, 0, (0, OAK[3]), (1, OAK[1])), stroke=OAK[0], stroke_width=1.6)
    s.ell(x, y - 26 * k, 11 * k, 4.6 * k, OAK[4], stroke=OAK[0], stroke_width=1.5)
    s.ell(x, y - 26 * k, 3 * k, 1.4 * k, OAK[0])


def sewingbox():
    s = Iso(-88, -164, 180, 196)
    a, b, H = .32, 1.72, 42
    OAKW = dict(L=('#f8c884', '#d08a48'), R=('#b06c38', '#834a2a'), line=OAK[0])
    s.layer('box')
    s.shadow(a, a, b, b, .4)
    for u, v in ((a + .08, b - .1), (b - .1, a + .08), (a + .08, a + .08)):
        x, y = P(u, v, 3)
        s.ell(x, y, 6.4, 6, s.rad(x - 2, y - 2, 8, (0, BRASS[3]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=1.8)
    s.layer('lid')
    top = 58
    for d, f in ((.16, OAK[1]), (0, None)):
        q = poly(P(b + d, a, H), P(b + d, b, H), P(b + d + .1, b, H + top), P(b + d + .1, a, H + top))
        s.path(q, f or s.lin(P(b, b)[0], 0, P(b, a)[0], 0, (0, OAK[3]), (1, OAK[2])), stroke=OAK[0], stroke_width=2.2)
    inner = [P(b + .01, a + .12, H + 3), P(b + .01, b - .12, H + 3), P(b + .09, b - .12, H + top - 7), P(b + .09, a + .12, H + top - 7)]
    c = CLOTH['rose']
    d = poly(*inner)
    s.path(d, s.lin(inner[1][0], inner[2][1], inner[0][0], inner[0][1], (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=1.8)
    s.g(clip_path=s.clip(d))
    x0, y0 = inner[1]
    s.path(''.join(f'M{n(x0 + i * 11 - 40)} {n(y0 + 60)}L{n(x0 + i * 11 + 40)} {n(y0 - 60)}M{n(x0 + i * 11 - 30)} {n(y0 - 60)}L{n(x0 + i * 11 + 10)} {n(y0 + 60)}' for i in range(-3, 9)), stroke=c[1], stroke_width=1.4)
    s.end()
    px, py = P(b + .05, 1.36, H + 36)
    ex, ey = needle(s, px - 8, py + 16, 32, 30, 6)
    cord(s, f'M{n(ex)} {n(ey)}C{n(ex + 14)} {n(ey - 4)} {n(ex + 18)} {n(ey + 12)} {n(ex + 8)} {n(ey + 16)}C{n(ex + 2)} {n(ey + 20)} {n(ex + 8)} {n(ey + 28)} {n(ex + 14)} {n(ey + 26)}', THREAD, 2)
    s.layer('inside')
    s.path(poly(P(a, a, H), P(b, a, H), P(b, b, H), P(a, b, H)), '#4a1c2c', stroke=OAK[0], stroke_width=2)
    for u, v, r, k in ((1.56, 1.5, CLOTH['blue'], 1.1), (1.0, 1.56, CLOTH['violet'], 1.06), (.58, 1.5, CLOTH['gold'], 1)):
        small_reel(s, *P(u, v, H - 12), r, k)
    x, y = P(1.42, .6, H + 1)   # pincushion
    thing(s, f'M{n(x)} {n(y - 15)}C{n(x + 13)} {n(y - 17)} {n(x + 17)} {n(y - 6)} {n(x + 14)} {n(y + 4)}H{n(x - 14)}C{n(x - 17)} {n(y - 6)} {n(x - 13)} {n(y - 17)} {n(x)} {n(y - 15)}Z', R['red'], (x - 15, y - 16, 30, 20), 1.6)
    for i, (u, v, q) in enumerate(((-7, -12, '#ffffff'), (0, -15, '#ffd84a'), (7, -12, '#7cd0ff'), (3, -8, '#ffffff'))):
        s.path(f'M{n(x + u)} {n(y + v + 2)}l{n(u * .4)} -9', stroke='#3c447e', stroke_width=1.6)
        s.dots([(x + u * 1.4, y + v - 7)], 2.3, q, '#3c447e', .9)
    s.layer('kitten')
    x, y = P(.62, .62, H)
    kitten(s, x, y - 8, 1.04)
    s.layer('front')
    for side in 'LR':
        s.wall(side, a, a, b, b, 5, H, OAKW, 2)
        s.flat(side, a, a)
        g = -1 if side == 'L' else 1
        w = 36 * (b - a)
        x0 = min(g * 7, g * (w - 5))
        for z in (25, 9):
            s.path(rr(x0, -z - 12, w - 12, 13, 3), s.lin(x0, -z - 12, x0 + w, -z, (0, OAK[4] if side == 'L' else OAK[2]), (1, OAK[2] if side == 'L' else OAK[1])), stroke=OAK[0], stroke_width=1.5)
            button(s, g * (w / 2 + 1), -z - 5.4, 4.2, SILVER if z > 20 else BRASS, '#3a2040', 1.2)
        s.end()
    edge = f'M{pt(P(a, b, H))}L{pt(P(a, a, H))}L{pt(P(b, a, H))}'
    s.path(edge, stroke=OAK[0], stroke_width=7, stroke_linecap='round')
    s.path(edge, stroke=OAK[4], stroke_width=3.8, stroke_linecap='round')
    # a tape measure out of a drawer, and two paws
    x, y = P(1.36, a, 26)
    s.path(f'M{n(x - 5)} {n(y)}C{n(x - 4)} {n(y + 12)} {n(x - 10)} {n(y + 18)} {n(x - 2)} {n(y + 25)}C{n(x + 6)} {n(y + 31)} {n(x + 12)} {n(y + 24)} {n(x + 18)} {n(y + 27)}', stroke='#7d3c0a', stroke_width=8.6, stroke_linecap='round')
    s.path(f'M{n(x - 5)} {n(y)}C{n(x - 4)} {n(y + 12)} {n(x - 10)} {n(y + 18)} {n(x - 2)} {n(y + 25)}C{n(x + 6)} {n(y + 31)} {n(x + 12)} {n(y + 24)} {n(x + 18)} {n(y + 27)}', stroke='#ffe27a', stroke_width=5.6, stroke_linecap='round')
    s.path(f'M{n(x - 5)} {n(y)}C{n(x - 4)} {n(y + 12)} {n(x - 10)} {n(y + 18)} {n(x - 2)} {n(y + 25)}C{n(x + 6)} {n(y + 31)} {n(x + 12)} {n(y + 24)} {n(x + 18)} {n(y + 27)}', stroke='#7d3c0a', stroke_width=3, stroke_dasharray='1 3.4')
    for u, v in ((a, .72), (.72, a)):
        paw(s, *P(u, v, H - 1))
    s.layer('ball')
    x, y = P(.02, 1.3, 0)       # a ball of wool that got away
    c = CLOTH['teal']
    cord(s, f'M{n(x + 6)} {n(y + 1)}C{n(x + 18)} {n(y + 12)} {n(x + 24)} {n(y + 2)} {n(x + 34)} {n(y + 12)}', c, 2.2)
    s.ell(x + 2, y + 2, 12, 5, '#23204a', opacity=.3)
    thing(s, circle(10.5, round(x, 1), round(y - 7, 1)), c, (x - 10, y - 17, 21, 21), 1.6)
    s.path(f'M{n(x - 8)} {n(y - 10)}C{n(x - 2)} {n(y - 6)} {n(x + 4)} {n(y - 6)} {n(x + 9)} {n(y - 9)}M{n(x - 9)} {n(y - 5)}C{n(x - 3)} {n(y - 1)} {n(x + 4)} {n(y - 1)} {n(x + 9)} {n(y - 4)}M{n(x - 3)} {n(y - 16)}C{n(x + 2)} {n(y - 12)} {n(x + 5)} {n(y - 6)} {n(x + 5)} {n(y + 1)}', stroke=c[0], stroke_width=1.3, stroke_linecap='round', opacity=.7)
    s.save('town/sewingbox.svg')


# ---- the three finds


@found('sew_needle')
def sew_needle(s):
    thread = 'M13 -16C2 -30 -20 -24 -20 -10C-20 3 -2 2 -6 -8C-10 -17 -28 -8 -26 6C-25 14 -20 17 -16 17'
    s.path(thread, stroke=SHADOW, stroke_width=7, stroke_linecap='round', opacity=.24, transform='translate(1 3)')
    s.path(thread, stroke=THREAD[0], stroke_width=7.4, stroke_linecap='round')
    s.path(thread, stroke=THREAD[2], stroke_width=3.8, stroke_linecap='round')
    s.path(thread, stroke=THREAD[4], stroke_width=1.2, stroke_linecap='round', opacity=.8, transform='translate(-.6 -.8)')
    s.g(transform='rotate(40)')
    s.solid('M0 33C-2 22 -5 4 -6 -18C-6 -32 6 -32 6 -18C5 4 2 22 0 33Z', SILVER, (-6, -29, 12, 62), rim=3, line=2.4)
    s.path('M0 -22V-13', stroke='#28305a', stroke_width=5, stroke_linecap='round')
    s.path('M-2.6 -6C-2.4 4 -1.4 14 -.6 20', stroke='#fff', stroke_width=1.8, stroke_linecap='round', opacity=.9)
    s.end()
    s.path('M13.4 -16.4L17 -12', stroke=THREAD[0], stroke_width=6, stroke_linecap='round')
    s.path('M13.4 -16.4L17 -12', stroke=THREAD[2], stroke_width=3, stroke_linecap='round')
    s.path(sparkle(21, 4, 5), '#fff', stroke='#3c447e', stroke_width=.8)


@found('sew_thimble')
def sew_thimble(s):
    s.g(transform='rotate(-8) scale(.86)')
    d = 'M-22 17C-21 0 -18 -26 0 -27C18 -26 21 0 22 17C14 25 -14 25 -22 17Z'
    pits = [(m * 7.4 + (i % 2) * 3.7, -16 + i * 6.6) for i in range(4) for m in range(-3, 4)]
    s.solid(d, SILVER, (-22, -27, 44, 50), rim=4, extra=lambda: (s.dots(pits, 1.9, '#6a78b8'), s.dots([(x + .7, y + .9) for x, y in pits], .8, '#ffffff')),
            over=lambda: shine(s, 'M-16 2C-16 -12 -11 -20 -4 -22C-2 -22 -3 -19 -5 -18C-10 -14 -12 -6 -12 2C-13 6 -16 6 -16 2Z'))
    band = 'M-24 13C-12 21 12 21 24 13L25 20C12 29 -12 29 -25 20Z'
    s.solid(band, BRASS, (-25, 13, 50, 14), rim=2.4, line=2.2, drop=False)
    # still warm
    s.path('M-5 18.6C-9 15 -5 10.6 -2 13.6C1 11 5 15.4 1 19L-2 21.6Z', '#ff5a78', stroke='#6b0f2b', stroke_width=1.8)
    s.end()


@found('sew_button')
def sew_button(s):
    """The moon's spare one."""
    s.ell(0, 0, 31, 31, s.rad(0, 0, 31, (.55, '#fff0a8', .85), (1, '#ffd8f0', 0)))
    s.solid(circle(25), MOON, (-25, -25, 50, 50), rim=4)
    s.path(circle(18.4), s.rad(4, 6, 24, (0, '#fffce8'), (.55, '#ffe89c'), (1, '#e2b4d0')), stroke='#a57cc0', stroke_width=2)
    s.path('M-18 -5C-17 -13 -11 -18 -3 -18.4', stroke='#b98cc8', stroke_width=2.6, stroke_linecap='round', opacity=.7)
    for x, y in ((-6, -6), (6, -6), (-6, 6), (6, 6)):
        s.ell(x, y, 3.5, 3.5, '#4a2c7c', stroke='#ffffff', stroke_width=1.2)
    s.path('M-6 -6L6 6M6 -6L-6 6', stroke=SILVER[0], stroke_width=4.4, stroke_linecap='round')
    s.path('M-6 -6L6 6M6 -6L-6 6', stroke='#c8dcff', stroke_width=2.2, stroke_linecap='round')
    s.path('M-21 -6C-20 -14 -14 -20 -6 -21.4', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.95)
    s.path(sparkle(19, -19, 6) + sparkle(-20, 19, 4.4), '#fffbd2', stroke='#a8702c', stroke_width=.9)


if __name__ == '__main__':
    for level in (1, 2):
        jewel_house(level)
    for draw in (ribbonpole, schoolbell, sewingbox, sew_needle, sew_thimble, sew_button):
        draw()
