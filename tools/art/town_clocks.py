"""The loudest clock in the valley, a polite rooster, a sign for quiet, a cuckoo, and what an alarm needs."""
from town_main import *
from town_sphere_great import cog, cogwheel
from town_laboratory import E, RED, ball, coil, rod, slab
from faces import eye
from wardrobe import CLOTH, IRIS


# ---- the loudest clock, 3 x 3: an alarm clock as large as a house
def alarm_bell_dome(s, x, y, r, lean=0):
    """A brass bell, mouth down; x, y = middle of its mouth."""
    s.g(transform=f'translate({n(x)} {n(y)}) rotate({lean})')
    d = f'M{n(-r)} 0C{n(-r * 1.02)} {n(-r * 1.22)} {n(r * 1.02)} {n(-r * 1.22)} {n(r)} 0A{n(r)} {n(r * .42)} 0 0 1 {n(-r)} 0Z'
    thing(s, d, BRASS, (-r, -r, 2 * r, r * 1.3), 2.2, 0)
    s.path(f'M{n(-r)} 0A{n(r)} {n(r * .42)} 0 0 0 {n(r)} 0', stroke=BRASS[0], stroke_width=6, stroke_linecap='round')
    s.path(f'M{n(-r)} 0A{n(r)} {n(r * .42)} 0 0 0 {n(r)} 0', stroke=BRASS[3], stroke_width=2.8, stroke_linecap='round')
    s.path(f'M{n(-r * .74)} {n(-r * .2)}C{n(-r * .72)} {n(-r * .62)} {n(-r * .44)} {n(-r * .8)} {n(-r * .16)} {n(-r * .8)}', stroke='#fff', stroke_width=r * .15, stroke_linecap='round', opacity=.9)
    ball(s, 0, -r * .95, r * .2, BRASS, 1.6)
    s.end()


def winding_key(s, x, y):
    """Sticks out of the side to the lower right."""
    slab_ = f'M{n(x - 2)} {n(y)}L{n(x + 17)} {n(y + 9)}'
    rod(s, slab_, BRASS, 6)
    s.g(transform=f'translate({n(x + 19)} {n(y + 10)}) rotate(16)')
    for m in (-1, 1):
        s.path(f'M-2 0C{-9} {9 * m} -12 {22 * m} 1 {26 * m}C14 {27 * m} 13 {10 * m} 4 0Z', s.lin(-8, -24, 12, 24, (0, BRASS[4]), (.4, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=4, paint_order='stroke')
        s.ell(1.6, 16.4 * m, 3, 5, '#a8243c', stroke=BRASS[0], stroke_width=1.5)
    ball(s, 1, 0, 5, BRASS, 1.6)
    s.end()


def horn(s, x, y):
    """A horn, for those who still sleep: a tube that bends up and opens like a flower."""
    rod(s, f'M{n(x - 4)} {n(y)}C{n(x + 12)} {n(y + 10)} {n(x + 22)} {n(y + 4)} {n(x + 22)} {n(y - 12)}', BRASS, 7)
    s.g(transform=f'translate({n(x + 22)} {n(y - 12)}) rotate(20)')
    d = 'M-5 4C-6 -14 -12 -24 -27 -34C-20 -46 20 -46 27 -34C12 -24 6 -14 5 4Z'
    s.path(d, s.lin(-24, 0, 24, 0, (0, '#ffb4d0'), (.3, '#f47cac'), (.65, '#c0407c'), (1, '#7c2460')), stroke='#5a1440', stroke_width=4.4, paint_order='stroke')
    s.path('M-2 0C-3 -14 -8 -26 -16 -36M3 0C4 -14 9 -26 15 -36', stroke='#7c2460', stroke_width=1.4, stroke_linecap='round', opacity=.7)
    s.ell(0, -36, 27, 11.4, s.rad(0, -30, 30, (0, '#3c0a34'), (.6, '#8a2c6c'), (1, '#e070a4'), sy=.5), stroke='#5a1440', stroke_width=2)
    s.ell(0, -36, 27, 11.4, 'none', stroke=BRASS[0], stroke_width=5.4)
    s.ell(0, -36, 27, 11.4, 'none', stroke=BRASS[3], stroke_width=2.8)
    s.end()
    ball(s, x + 22, y - 10, 5.4, BRASS, 1.6)


HANDS = dict(hour=(19, 6.6), minute=(27.5, 5.4))
DIAL = {1: 112, 2: 128}  # how high its middle is


def hand(s, name, turned=0):
    length, w = HANDS[name]
    s.path(turn(f'M{-w * .5} 4L{-w * .5} {n(-length * .7)}L{-w} {n(-length * .72)}L0 {n(-length - 4)}L{w} {n(-length * .72)}L{w * .5} {n(-length * .7)}L{w * .5} 4Z', turned), '#33246e', stroke='#1a1040', stroke_width=1.4)
    ball(s, 0, 0, 4.2, BRASS, 1.5)


def clock_hand(name):
    """The game turns it. It points to twelve, and its pin is in the middle of the dial."""
    s = Svg(-8, -42, 16, 50)
    s.layer('hand')
    hand(s, name)
    s.save(f'town/clock_hand_{name}.svg')


def ten_past_ten(s, x, y, k, level):
    """The hands for a picture in which no game turns them; x, y and k are those of the house."""
    px, py = P(.86, 1.5, DIAL[level])
    s.g(transform=f'translate({x} {y}) scale({k}) matrix(1 {E} 0 1 {n(px)} {n(py)})')
    hand(s, 'hour', -52)
    hand(s, 'minute', 48)
    s.end()


def clock_house(level):
    grand = level == 2
    s = House(3, 306 if grand else 272, False, .46, 66 if grand else 54)
    wall = MARBLE if grand else PL
    roof = 'violet' if grand else 'blue'
    s.stand(wall)

    def right(at):
        s.beam(f'M2 -10V-{s.H}M{n(s.W - 2)} -10V-{s.H}', 'R')
        if grand:
            s.opening(17, -19, 12, 20, 'R')
            # the pendulum behind glass
            pane = 'M32 -13V-42H58V-13Z'
            s.path(pane, stroke=BRASS[0], stroke_width=7)
            s.path(pane, s.lin(32, -42, 58, -13, (0, '#fff0b0'), (.6, '#ffbe54'), (1, '#ee7c3a')), stroke=BRASS[2], stroke_width=3.8, paint_order='stroke')
            s.path('M45 -44L39 -24', stroke=BRASS[0], stroke_width=3.4)
            s.ell(39, -23, 7, 7, s.rad(37, -26, 10, (0, BRASS[4]), (.4, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=1.8)
            s.path('M35 -15V-26M55 -15V-38', stroke='#fff', stroke_width=2, stroke_linecap='round', opacity=.6)
        else:
            for a in (20, 56):
                s.opening(a, -17, 11, 18, 'R', ROOF['red'])
    s.on('R', right)
    s.eaves()
    s.layer('roof')
    s.hip(s.x0, s.y0, s.x1, s.y1, s.H, 40, .26, (0, 0), roof, 5, 10)

    # the clock lies along x, its face looks to the lower left
    r, d = (52, 1.16) if grand else (48, 1.1)
    fx, fz = .86, DIAL[level]
    L, D, B, H, G = RED
    ux, uy, c, q = 36 * d, -42 * d, r * .759, r * .651
    s.layer('clock')
    s.flat('L', fx, 1.5, fz)
    arc = lambda k, e=0: f'M{n(-c + ux * k)} {n(-q + uy * k)}A{r + e} {r + e} 0 0 1 {n(c + ux * k)} {n(q + uy * k)}'
    s.path(f'M{n(-c)} {n(-q)}L{n(ux - c)} {n(uy - q)}A{r} {r} 0 0 1 {n(ux + c)} {n(uy + q)}L{n(c)} {n(q)}A{r} {r} 0 0 1 {n(-c)} {n(-q)}Z',
           s.lin(-c, -q, c, q, (0, H), (.2, mix(H, B, .6)), (.46, B), (.8, D), (1, L)), stroke=L, stroke_width=5, paint_order='stroke')
    # a long gloss on the drum, bands and rivets
    a = math.radians(262)
    gx, gy = r * math.cos(a), r * math.sin(a)
    s.path(f'M{n(gx + ux * .2)} {n(gy + uy * .2)}L{n(gx + ux * .86)} {n(gy + uy * .86)}', stroke='#fff', stroke_width=4.4, stroke_linecap='round', opacity=.75)
    for k in (1, .56):
        s.path(arc(k), stroke=BRASS[0], stroke_width=7.4, stroke_linecap='round')
        s.path(arc(k), stroke=s.lin(-c + ux * k, -q + uy * k, c + ux * k, q + uy * k, (0, BRASS[4]), (.4, BRASS[2]), (1, BRASS[1])), stroke_width=4.2, stroke_linecap='round')
    # a round window in the side
    a = math.radians(-4)
    for k in (.3, .8):
        wx, wy = r * math.cos(a) + ux * k, r * math.sin(a) + uy * k
        s.g(transform=f'translate({n(wx - 5)} {n(wy)}) matrix(.62 -.72 .1 1 0 0)')
        s.ell(0, 0, 9.4, 9.4, s.rad(-3, -4, 13, (0, '#fffbd2'), (.5, '#ffd76a'), (1, '#f4803a')), stroke=BRASS[0], stroke_width=2)
        s.ell(0, 0, 9.4, 9.4, 'none', stroke=BRASS[3], stroke_width=1.6)
        s.path('M0 -9V9M-9 0H9', stroke=BRASS[1], stroke_width=1.5)
        s.end()
    for a in (64, 118):
        ball(s, (r + 5) * math.cos(math.radians(a)), (r + 5) * math.sin(math.radians(a)), 7, BRASS, 2)
    # its face
    s.ell(0, 0, r, r, s.lin(-r, -r, r, r, (0, BRASS[4]), (.35, BRASS[2]), (.7, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=2)
    s.ell(0, 0, r - 6, r - 6, s.lin(-r, -r, r, r, (0, H), (.4, B), (1, D)), stroke=L, stroke_width=1.8)
    f = r - 13
    s.ell(0, 0, f, f, s.rad(-f * .3, -f * .34, f * 1.7, (0, '#ffffff'), (.55, '#fff4d4'), (1, '#f0c890')), stroke='#7d3c0a', stroke_width=2)
    s.path(f'M{n(-f * .9)} {n(-f * .2)}A{n(f * .93)} {n(f * .93)} 0 0 1 {n(f * .5)} {n(-f * .78)}', stroke='#c98a5a', stroke_width=3.6, stroke_linecap='round', opacity=.35)
    for i in range(12):
        a = i * math.pi / 6
        k = .7 if i % 3 else .62
        s.path(f'M{n(f * .84 * math.sin(a))} {n(-f * .84 * math.cos(a))}L{n(f * k * math.sin(a))} {n(-f * k * math.cos(a))}', stroke='#3c2a6c' if i % 3 else '#d83450', stroke_width=2.4 if i % 3 else 4.4, stroke_linecap='round')
    s.path(turn(f'M0 0V{n(f * .6)}', -14), stroke='#d83450', stroke_width=2.4, stroke_linecap='round')
    s.path(f'M{n(-r * .9)} {n(-r * .22)}C{n(-r * .82)} {n(-r * .6)} {n(-r * .56)} {n(-r * .84)} {n(-r * .2)} {n(-r * .91)}', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.9)
    s.end()

    # bells, hammer and handle stand on top of the drum
    ox, oy = P(fx, 1.5, fz)
    top = lambda a, k, up=0: (ox + r * math.cos(math.radians(a)) + ux * k, oy + E * (r * math.cos(math.radians(a)) + ux * k) + r * math.sin(math.radians(a)) + uy * k - up)
    s.layer('bells')
    br = 25 if grand else 22
    m0, m1 = top(270, .5), top(270, .5, 30)
    (ax, ay), (bx, by) = top(236, .5, 15), top(304, .5, 15)
    for x, y, a in ((ax, ay, 236), (bx, by, 304)):
        fx0, fy0 = top(a, .5, -3)
        rod(s, f'M{n(fx0)} {n(fy0)}L{n(x)} {n(y - 8)}', STEEL, 5)
    hy = m1[1] - br * .9
    arch = f'M{n(ax)} {n(ay - br * .9)}C{n(ax + 4)} {n(hy - 24)} {n(bx - 2)} {n(hy - 20)} {n(bx)} {n(by - br * .9)}'
    rod(s, arch, BRASS, 4.4)
    alarm_bell_dome(s, ax, ay, br, -12)
    rod(s, f'M{n(m0[0])} {n(m0[1] + 1)}L{n(m1[0] - 1)} {n(m1[1] - 3)}', STEEL, 4)
    s.g(transform=f'translate({n(m1[0] - 1)} {n(m1[1] - 5)}) rotate(24)')
    thing(s, rr(-10, -6, 20, 12, 5), RED, (-10, -6, 20, 12), 1.8)
    s.end()
    alarm_bell_dome(s, bx, by, br, 12)
    s.path(''.join(f'M{n(x)} {n(y)}q{a} {b} {c_} {d_}' for x, y, a, b, c_, d_ in ((ax - br - 8, ay - 20, -6, 8, -2, 17), (ax - br - 15, ay - 25, -8, 12, -2, 25), (bx + br + 9, by - 20, 6, 8, 2, 17), (bx + br + 16, by - 25, 8, 12, 2, 25))), stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.9)

    if grand:
        s.layer('horn')
        horn(s, *top(8, .62))
    else:
        s.layer('key')
        winding_key(s, *top(2, .55))
    s.layer('door')

    def left(at):
        m = -s.W / 2
        s.beam(f'M-2 -10V-{s.H - 2}M{n(-s.W + 2)} -10V-{s.H - 2}')
        s.gate(m, 21, 39, 'L', ROOF['teal'])
        for a in (12.4, s.W - 12.4):
            s.opening(-a, -18, 10, 17)
            if grand:
                s.window(-a, -45, 9, 11, 'L', flowers=False)
    s.on('L', left)
    m = s.y0 + s.L / 2
    s.path(poly(P(s.x0 - .05, m - .4), P(s.x0 - .05, m + .4), P(s.x0 - .33, m + .4), P(s.x0 - .33, m - .4)), s.st['L'][0], stroke=s.st['line'], stroke_width=1.4)
    s.layer('yard')
    s.bush(*P(.08, 2.46), .8, '#ff7a9c')
    s.bush(*P(.1, .56), .62, '#ffffff')
    if not grand:
        x, y = P(2.3, .06)
        s.ell(x + 2, y, 14, 5, '#23204a', opacity=.28)
        cogwheel(s, x, y - 10, 12, COPPER, 8, .2, 1.8)
        s.bush(*P(1.3, .06), .56, '#ffd84a')
    s.tuft(*P(1.7, .06))
    s.tuft(*P(.04, .04), .9)
    s.save(f'town/clock_house_{level}.svg')


# ---- the laboratory, 3 x 3: a soup pot of a house, with a lid on a spring, because it may go off


# ---- the greater sphere, 3 x 3: Fizz's moon to the power of two. It has outgrown its soup pot, and wears it


# ---- what stands on one cell


PLUME = [('#123f4c', '#1f7480', '#35a69c', '#74d8b4'), ('#14306f', '#2458b8', '#3c8cf0', '#8fd0ff'), ('#331c56', '#5b3a94', '#8a5cd8', '#c8a0ff'), ('#6b0f2b', '#b01c40', '#f0485c', '#ff9c84')]


def rooster(s, x, y, k=1.):
    """Too polite to crow: a wing before the beak, a bow tie, and a look past whoever is there."""
    F = ('#7a3410', '#e8962c', '#ffcf6a', '#fff0b4', '#ffffff')
    C = ('#7a2408', '#c8501a', '#f58a2c', '#ffc060', '#fff0c0')
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    for i, (a, q) in enumerate(((58, .92), (36, 1.06), (14, 1.12), (-8, 1.0))):
        c = PLUME[i]
        d = turn('M-5 3C-8 -12 -6 -32 10 -40C24 -46 35 -34 31 -22C28 -29 20 -29 14 -20C9 -12 7 -4 6 3Z', a, 12, -17, q)
        s.path(d, s.lin(6, -50, 50, -6, (0, c[3]), (.4, c[2]), (1, c[1])), stroke=c[0], stroke_width=3.6, paint_order='stroke')
        s.path(turn('M0 -2C-1 -14 3 -28 14 -34', a, 12, -17, q), stroke=c[3], stroke_width=1.5, stroke_linecap='round', opacity=.85)
    for u in (-5, 5):
        s.path(f'M{u} -3V5M{u} 5l-5 1.6M{u} 5l4.4 1.4', stroke='#7d3c0a', stroke_width=4.6, stroke_linecap='round')
        s.path(f'M{u} -3V5M{u} 5l-5 1.6M{u} 5l4.4 1.4', stroke='#ffb71f', stroke_width=2.2, stroke_linecap='round')
    thing(s, 'M-6 0C-18 -1 -24 -11 -22 -22C-21 -32 -20 -38 -20 -44C-20 -56 4 -56 5 -43C6 -34 12 -31 21 -28C27 -18 19 -1 4 0Z', F, (-24, -54, 48, 54), 1.8)
    s.path('M-18 -8q3 3 6 0M-9 -5q3 3 6 0M-13 -14q3 3 6 0M-1 -10q3 3 6 0', stroke='#d8862c', stroke_width=1.3, stroke_linecap='round')
    # collar of long feathers, wing, tie
    s.path('M-20.6 -36C-22 -31 -23 -27 -22.6 -22L-17 -26L-13 -18.6L-7.6 -25L-1.4 -18.6L2 -26L9.4 -24.6L7.6 -31C5.6 -33 5 -35 4.6 -37C-3 -32 -14 -32 -20.6 -36Z', s.lin(-20, -36, 8, -18, (0, C[3]), (.5, C[2]), (1, C[1])), stroke=C[0], stroke_width=1.6)
    s.path('M3 -20C14 -26 24 -20 25 -9C21 -10 20 -9 19 -6C16 -8 14 -7 13 -4C8 -5 2 -11 3 -20Z', s.lin(4, -22, 24, -4, (0, C[3]), (.45, C[2]), (1, C[1])), stroke=C[0], stroke_width=1.7)
    s.path('M8 -17C13 -18 17 -15 19 -11M8 -13C11 -13 13 -11 14 -8', stroke=C[0], stroke_width=1.2, stroke_linecap='round', opacity=.7)
    # comb, face
    s.path('M-17 -50C-22 -58 -15 -63 -11.6 -57.6C-12 -67 -2.4 -67 -2.6 -58.4C1.6 -63 7.4 -57 1.4 -50C-4 -54 -12 -54 -17 -50Z', s.lin(-16, -64, 4, -50, (0, '#ff8a7a'), (.4, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=1.9)
    for u in (-15.6, -.6):
        s.ell(u, -38.6, 4, 2.6, '#ff6a78', opacity=.6)
    for u, m in ((-13.4, 1), (-2.2, -1)):
        eye(s, u, -44, IRIS['brown'], .36, m, False)
    s.path('M-18 -50.6Q-15 -53 -11.4 -50.8M-4.4 -51.4Q-1 -53.4 2 -50.2', stroke='#b5601a', stroke_width=1.6, stroke_linecap='round')
    s.path('M-9.6 -34C-12 -30 -9.4 -27 -7.6 -29.6C-5.6 -27 -3.4 -30.4 -6 -34Z', '#f0304a', stroke='#6b0f2b', stroke_width=1.4)
    s.path('M-12.6 -39.4C-10 -42.4 -5.6 -42.4 -3.4 -39.4L-8 -33.4Z', s.lin(-12, -42, -4, -34, (0, '#ffe86b'), (1, '#f08a1a')), stroke='#7d3c0a', stroke_width=1.5)
    s.path('M-9 -25L-17 -29.6V-20.4ZM-7 -25L1 -29.6V-20.4Z', '#4a94f0', stroke='#14306f', stroke_width=1.7)
    ball(s, -8, -25, 2.6, PLUME[1] + ('#fff',), 1.4)
    # the wing before the beak
    s.path('M-23 -15C-29 -22 -27 -31 -20.6 -36.6C-18 -39.4 -13.6 -41 -11.6 -39C-10.4 -37.6 -12 -36 -13.6 -35.4C-11 -36 -8.4 -35.4 -9 -33.4C-9.4 -32 -11.4 -31.6 -13 -31.6C-11 -31 -10 -29.6 -11 -28.4C-13.4 -26.4 -16 -26.4 -17 -24C-18 -20 -19 -16.6 -23 -15Z', s.lin(-27, -38, -12, -16, (0, C[3]), (.5, C[2]), (1, C[1])), stroke=C[0], stroke_width=1.8)
    s.end()


@standing('weathercock', 128, 156, 22)
def weathercock(s):
    """A rooster on loan: the receipt hangs from his perch."""
    s.ell(5, 3, 24, 10, '#23204a', opacity=.3)
    slab(s, 0, 2, 19, 0, 9, (ST['line'], ST['R'][1], ST['L'][1], ST['L'][0], '#ffffff'), 2)
    rod(s, 'M0 -7V-76', OAK, 6.4)
    slab(s, 0, -9, 9, 0, 5, BRASS, 1.7)
    # the four winds
    for a, b in (((-27, -46), (27, -62)), ((-25, -62), (25, -46))):
        rod(s, f'M{a[0]} {a[1]}L{b[0]} {b[1]}', BRASS, 3)
    ball(s, 0, -54, 6, BRASS, 1.8)
    ball(s, -27, -46, 5.6, PLUME[3] + ('#fff',), 1.7)
    ball(s, 27, -62, 5.6, PLUME[1] + ('#fff',), 1.7)
    ball(s, -25, -62, 5.6, PLUME[0] + ('#fff',), 1.7)
    ball(s, 25, -46, 5.6, BRASS, 1.7)
    # the arrow he stands on
    rod(s, 'M-34 -78H34', BRASS, 4)
    s.path('M-47 -78L-30 -88V-68Z', s.lin(-46, -86, -30, -70, (0, '#ff9c84'), (.5, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=4, paint_order='stroke')
    s.path('M30 -78L36 -88H48L42 -78L48 -68H36Z', s.lin(30, -88, 46, -68, (0, '#ff9c84'), (.5, '#f0304a'), (1, '#a90f3c')), stroke='#6b0f2b', stroke_width=4, paint_order='stroke')
    s.path('M18 -76C19 -70 16 -68 17 -64', stroke='#6b3a1c', stroke_width=1.5)
    s.path('M10 -64H24V-43L21.6 -45.4L19.4 -43L17 -45.4L14.6 -43L12.4 -45.4L10 -43Z', s.lin(10, -64, 24, -43, (0, '#ffffff'), (1, '#f3d3a0')), stroke='#6b3a1c', stroke_width=1.8)
    s.path('M13 -59.6H21M13 -55.6H21M13 -51.6H17', stroke='#a87a58', stroke_width=1.4, stroke_linecap='round')
    s.dots([(20.6, -51)], 1.9, '#f0304a', '#6b0f2b', .8)
    rooster(s, -2, -83.6, .98)
    s.tuft(-18, 8, .9)


@standing('sign_shh', 92, 128, 22)
def sign_shh(s):
    """Quiet, please: a sleeper's face with a finger on its lips, a muffled bell, and slippers for the visitors."""
    s.ell(6, 3, 30, 11, '#23204a', opacity=.3)
    rod(s, 'M0 3V-60', OAK, 7)
    rod(s, 'M0 -36L-25 -40', OAK, 4.4)
    # the bell wears a scarf
    s.path('M-25 -40V-34', stroke=STEEL[0], stroke_width=2.4)
    thing(s, 'M-25 -36C-18 -36 -16 -30 -16 -24C-16 -20 -14 -17 -12 -16C-14 -13 -36 -13 -38 -16C-36 -17 -34 -20 -34 -24C-34 -30 -32 -36 -25 -36Z', BRASS, (-38, -36, 26, 22), 1.8)
    s.path('M-36 -23C-30 -19 -20 -19 -14 -23L-14.6 -16.6C-20 -12.6 -30 -12.6 -35.6 -16.6Z', CLOTH['rose'][2], stroke=CLOTH['rose'][0], stroke_width=1.6)
    s.path('M-20 -19L-11 -21L-9 -15L-13 -13L-12 -7L-18 -6L-19.6 -13Z', s.lin(-20, -20, -9, -6, (0, CLOTH['rose'][3]), (1, CLOTH['rose'][1])), stroke=CLOTH['rose'][0], stroke_width=1.6)
    s.path('M-31 -19.6v4M-26 -18.6v4M-17 -10h5', stroke='#fff', stroke_width=1.7, stroke_linecap='round', opacity=.85)
    # the board
    s.g(transform='translate(2 -74) rotate(-4)')
    slabs = ('#180e30', '#2a1a52', '#4f3a8e', '#9479dd', '#dccbff')
    s.path(circle(32), BRASS[0], transform='translate(2 3)')
    s.ell(0, 0, 32, 32, s.lin(-30, -30, 30, 30, (0, BRASS[4]), (.4, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=2.2)
    s.ell(0, 0, 27, 27, s.rad(-9, -10, 44, (0, slabs[3]), (.4, slabs[2]), (1, slabs[1])), stroke=slabs[0], stroke_width=1.8)
    s.path(sparkle(-18, -12, 3.6) + sparkle(18, 13, 3.4) + sparkle(-17, 15, 2.6), '#ffe86b')
    s.ell(0, 2, 20, 19.6, s.rad(-6, -5, 32, (0, '#fffdf0'), (.5, '#ffe8a8'), (1, '#f0b478')), stroke='#7d3c0a', stroke_width=2)
    for m in (-1, 1):
        s.path(f'M{13 * m} -1.4Q{8.6 * m} 3.6 {3.8 * m} -1.4M{12 * m} .6l{2.6 * m} 2.4M{8.4 * m} 1.6l{.6 * m} 3', stroke='#4a1a1c', stroke_width=1.9, stroke_linecap='round')
        s.ell(12 * m, 6.6, 4, 2.6, '#ff6a78', opacity=.6)
    s.ell(-.6, 11, 6.4, 4.4, '#e8506a', stroke='#7a1c3c', stroke_width=1.5)
    s.path('M-5 11H4', stroke='#7a1c3c', stroke_width=1.4, stroke_linecap='round')
    # its own hand, out of a striped sleeve
    s.g(transform='translate(-1.4 4.6) rotate(-24)')
    skin = s.lin(-8, 2, 9, 28, (0, '#fffdf0'), (.45, '#ffe8a8'), (1, '#f0b478'))
    sl = CLOTH['blue']
    s.path('M-7 24H8L12 40H-10Z', s.lin(-8, 24, 12, 40, (0, sl[3]), (.5, sl[2]), (1, sl[1])), stroke=sl[0], stroke_width=3.4, paint_order='stroke')
    s.path('M-8.6 33H10', stroke='#fff', stroke_width=3.4, opacity=.85)
    s.path('M-2.9 3.4C-2.9 -.8 2.9 -.8 2.9 3.4V11C5 9.4 8.4 10.4 8.4 13.4C9.6 18 8.6 24 6 26H-5C-7 25.4 -8 23.6 -7.4 21.8C-9.4 20.6 -9.4 17.6 -7.6 16.6C-8.8 14.4 -7 11.6 -4.6 12L-2.9 12Z', skin, stroke='#7d3c0a', stroke_width=3.2, paint_order='stroke')
    s.path('M-7.4 16.8H-2M-7 21.8H-2M-2.9 12C-1.6 12.4 -1 13.4 -1.2 14.6M2.9 11C2.6 14 3.4 16 5.4 17', stroke='#7d3c0a', stroke_width=1.3, stroke_linecap='round')
    s.path('M-8 26H9', stroke='#3c447e', stroke_width=6.6, stroke_linecap='round')
    s.path('M-8 26H9', stroke='#ffffff', stroke_width=3.8, stroke_linecap='round')
    s.end()
    # the nightcap
    c = CLOTH['blue']
    cap = 'M-23 -13C-23 -27 -10 -35 4 -33C20 -31 34 -24 37 -6C38 0 32 1 31 -4C29 -11 25 -14 20 -15C16 -20 -10 -24 -23 -13Z'
    s.path(cap, s.lin(-20, -32, 30, -4, (0, c[3]), (.5, c[2]), (1, c[1])), stroke=c[0], stroke_width=4.4, paint_order='stroke')
    s.g(clip_path=s.clip(cap))
    s.path('M-12 -34L-8 -14M4 -36L6 -14M20 -34L16 -12M36 -22L22 -12', stroke='#ffffff', stroke_width=4, opacity=.85)
    s.end()
    s.path('M-23 -12C-10 -21 12 -20 21 -13', stroke='#3c447e', stroke_width=9, stroke_linecap='round')
    s.path('M-23 -12C-10 -21 12 -20 21 -13', stroke='#ffffff', stroke_width=5.6, stroke_linecap='round')
    ball(s, 34, 2, 5.6, ('#3c447e', '#b4bce4', '#eef0ff', '#ffffff', '#ffffff'), 1.9)
    s.end()
    # felt slippers
    for x, y, a in ((14, 6, -6), (27, 2, 4)):
        s.g(transform=f'translate({x} {y}) rotate({a})')
        s.path('M-9 3C-11 -3 -8 -6 -3 -6C2 -6 9 -4 10 1C10 5 -6 7 -9 3Z', s.lin(-9, -6, 9, 5, (0, '#ff9c84'), (.5, '#f0485c'), (1, '#b01c40')), stroke='#6b0f2b', stroke_width=1.7)
        s.ell(4, -1.6, 5, 2.6, '#5a1030', stroke='#fff6e0', stroke_width=1.6)
        ball(s, -5.4, -5, 2.8, ('#6b3a1c', '#f3d3a0', '#fff6e0', '#fff', '#fff'), 1.3)
        s.end()
    s.tuft(-12, 6, .9)


# ---- the cuckoo, 2 x 2, for whoever has found bell, feather and spring
def plume(s, k=1., lw=3.4):
    """A tickling feather that stands on its quill at the origin and bends to the left."""
    q = lambda d: turn(d, 0, 0, 0, k)
    d = q('M0 0C6 -8 12 -16 11 -26C12 -36 4 -47 -9 -50C-17 -52 -21 -47 -18 -43C-22 -42 -23 -37 -19 -35C-22 -32 -21 -27 -16 -26C-18 -22 -15 -18 -10 -18C-11 -13 -7 -9 -3 -9C-3 -5 -2 -2 0 0Z')
    s.path(d, s.lin(-18 * k, -44 * k, 12 * k, -8 * k, (0, '#fff0f6'), (.35, '#ffb4d0'), (.7, '#f472b0'), (1, '#b03c7c')), stroke='#6a1a4c', stroke_width=lw, paint_order='stroke')
    s.path(q('M0 0C4 -12 4 -28 -9 -42M-18 -43L-7.4 -40M-19 -35L-3.4 -34M-16 -26L1 -26M-10 -18L3 -19M3.6 -26L9 -32M3.6 -18L9.6 -22M1 -33L5 -39'), stroke='#8a2c6c', stroke_width=1.5 * k, stroke_linecap='round', opacity=.75)
    s.path(q('M0 12C1 8 1 4 0 0'), stroke='#7d3c0a', stroke_width=5 * k, stroke_linecap='round')
    s.path(q('M0 12C1 8 1 4 0 0'), stroke='#fff0b4', stroke_width=2.4 * k, stroke_linecap='round')


def cuckoo_bird(s, x, y, k=1.):
    """Comes out whether it is five or not; a feather in one wing."""
    B_ = ('#14306f', '#2468c0', '#48a8f4', '#a4e0ff', '#f0fcff')
    s.g(transform=f'translate({n(x)} {n(y)}) scale({k})')
    s.path('M14 4L34 -4L31 3L37 6L31 10L33 16L14 12Z', s.lin(14, 0, 34, 14, (0, B_[2]), (1, B_[1])), stroke=B_[0], stroke_width=3.6, paint_order='stroke')
    s.g(transform='translate(-24 5) rotate(-44)')
    plume(s, .98)
    s.end()
    s.path('M-6 -20C-12 -30 -6 -37 -2 -33C-2 -40 6 -41 6 -34C10 -38 15 -32 8 -20Z', s.lin(-8, -38, 10, -20, (0, B_[3]), (1, B_[1])), stroke=B_[0], stroke_width=3.6, paint_order='stroke')
    thing(s, 'M0 -24C14 -24 23 -14 23 -1C23 13 13 22 0 22C-13 22 -23 13 -23 -1C-23 -14 -14 -24 0 -24Z', B_, (-23, -24, 46, 46), 1.9)
    s.path('M-3 1C8 -1 15 4 14 11C12 18 6 21 -2 21C-10 21 -16 17 -17 11C-17 4 -11 0 -3 1Z', s.rad(-5, 6, 20, (0, '#ffffff'), (1, '#ffe2b4')))
    s.path('M-8 12q2.4 2.4 5 0M0 13q2.4 2.4 5 0M-4 17q2.4 2.4 5 0', stroke='#e0a868', stroke_width=1.3, stroke_linecap='round')
    for u in (-17, 11):
        s.ell(u, 1.4, 4.6, 3, '#ff7a8a', opacity=.65)
    for u, m in ((-12.4, 1), (5, -1)):
        eye(s, u, -6.4, IRIS['green'], .54, m, False)
    s.path('M-10 -1.6C-6 -4.6 0 -4.6 3 -1.6C2 1 -1 2.4 -3.6 2.6C-6.4 2.4 -9 1 -10 -1.6Z', '#ffce3a', stroke='#7d3c0a', stroke_width=1.6)
    s.path('M-8.6 .8C-6 2.6 -1 2.6 1.8 .8C1.6 6 -.6 9.4 -3.4 9.4C-6.4 9.4 -8.4 6 -8.6 .8Z', '#8a1f44', stroke='#7d3c0a', stroke_width=1.6)
    s.ell(-3.4, 7, 2.6, 1.9, '#ff7f86')
    for d in ('M-16 3C-24 -2 -32 0 -33 6C-29 6 -29 9 -31 11C-26 14 -18 12 -14 8Z', 'M17 2C26 -6 33 -15 36 -14C37 -9 35 -7 33 -5C36 -4 36 -1 32 2C33 4 28 9 20 10Z'):
        s.path(d, s.lin(-30, -10, 34, 14, (0, B_[3]), (.5, B_[2]), (1, B_[1])), stroke=B_[0], stroke_width=1.9)
    s.end()


def cuckoo():
    s = Iso(-124, -206, 214, 240)
    s.layer('post')
    s.ell(8, 8, 52, 23, s.rad(8, 8, 52, (0, '#23204a', .4), (.7, '#23204a', .28), (1, '#23204a', 0), sy=.44))
    slab(s, 4, 10, 34, 0, 10, (ST['line'], ST['R'][1], ST['L'][1], ST['L'][0], '#ffffff'), 2.2)
    s.path('M-7 4C-4 -16 -6 -40 -5 -70H13C12 -40 13 -16 17 4C10 9 0 9 -7 4Z', s.lin(-7, 0, 17, 0, (0, OAK[3]), (.4, OAK[2]), (1, OAK[1])), stroke=OAK[0], stroke_width=2.6)
    s.path('M0 -6C1 -22 0 -40 1 -60M8 -2C7 -20 8 -30 7 -50', stroke=OAK[1], stroke_width=1.8, stroke_linecap='round')
    s.layer('weights')
    for u, v in ((-24, -34), (32, -22)):
        s.path(f'M{u} -70V{v - 12}', stroke=BRASS[0], stroke_width=3.4)
        s.path(f'M{u} -70V{v - 12}', stroke=BRASS[3], stroke_width=1.8, stroke_dasharray='2.4 1.6')
        thing(s, f'M{u} {v - 14}C{u + 8} {v - 13} {u + 9} {v - 2} {u + 6} {v + 5}C{u + 4} {v + 10} {u} {v + 13} {u} {v + 13}C{u} {v + 13} {u - 4} {v + 10} {u - 6} {v + 5}C{u - 9} {v - 2} {u - 8} {v - 13} {u} {v - 14}Z', ('#3c1c10', '#6c3a20', '#a8683a', '#dc9c64', '#fff0cc'), (u - 8, v - 14, 16, 27), 1.8)
        s.path(''.join(f'M{u - w} {v + z}Q{u - w / 2} {v + z + 5} {u} {v + z}Q{u + w / 2} {v + z + 5} {u + w} {v + z}' for z, w in ((-9, 5), (-3, 7), (3, 6))), stroke='#3c1c10', stroke_width=1.4, stroke_linecap='round')
    s.path('M4 -72V-46', stroke=BRASS[0], stroke_width=4.4)
    s.path('M4 -72V-46', stroke=BRASS[3], stroke_width=1.8)
    ball(s, 4, -42, 8, BRASS, 2)
    s.layer('house')
    # the side, then the front
    s.path('M40 -74L54 -82V-132L40 -126Z', s.lin(40, 0, 54, 0, (0, OAK[1]), (1, '#5c2c1c')), stroke=OAK[0], stroke_width=2.2)
    s.path('M-33 -72H41V-126L4 -160L-33 -126Z', s.lin(-33, -150, 41, -72, (0, OAK[4]), (.4, OAK[3]), (1, OAK[2])), stroke=OAK[0], stroke_width=2.6)
    s.path(''.join(f'M-32 {z}H40' for z in (-84, -96, -108)), stroke=OAK[2], stroke_width=1.6, opacity=.8)
    s.path('M-38 -72H46', stroke=OAK[0], stroke_width=10, stroke_linecap='round')
    s.path('M-38 -72.4H46', stroke=OAK[3], stroke_width=5.8, stroke_linecap='round')
    # dial
    s.ell(4, -92, 17.4, 17.4, s.lin(-12, -108, 20, -76, (0, BRASS[4]), (.4, BRASS[2]), (1, BRASS[1])), stroke=BRASS[0], stroke_width=2)
    s.ell(4, -92, 13.4, 13.4, s.rad(0, -96, 22, (0, '#ffffff'), (1, '#ffe2b0')), stroke=BRASS[0], stroke_width=1.6)
    s.dots([(4 + 10.4 * math.sin(i * math.pi / 6), -92 - 10.4 * math.cos(i * math.pi / 6)) for i in range(12)], 1, '#5b3a94')
    s.path('M4 -92L-2.4 -96.4M4 -92L9.4 -99.4', stroke='#33246e', stroke_width=2.6, stroke_linecap='round')
    s.dots([(4, -92)], 1.9, '#f0304a', '#6b0f2b', .8)
    # the little door stands open
    s.path('M-7 -113V-128C-7 -139 15 -139 15 -128V-113Z', '#3c1030', stroke=OAK[0], stroke_width=5.4, paint_order='stroke')
    s.path('M15 -113L26 -108V-125C26 -133 20 -137 15 -133Z', s.lin(14, 0, 27, 0, (0, '#74d8b4'), (1, '#1f7480')), stroke='#123f4c', stroke_width=2)
    s.path('M-7 -113L-18 -108V-125C-18 -133 -12 -137 -7 -133Z', s.lin(-18, 0, -7, 0, (0, '#c0ffe4'), (1, '#35a69c')), stroke='#123f4c', stroke_width=2)
    s.layer('roof')
    c = ROOF['red']
    for d, lit in (('M4 -176L-48 -130L-43 -115L4 -157Z', 1), ('M4 -176L52 -132L64 -138L17 -181Z', 0), ('M4 -176L52 -132L47 -116L4 -157Z', 2)):
        s.path(d, s.lin(-48, -170, 50, -120, (0, c[4] if lit == 1 else c[3]), (.4, c[3] if lit else c[2]), (1, c[2] if lit == 1 else c[1])), stroke=c[0], stroke_width=2.6)
    s.path('M-8 -165L-6 -149M-20 -154L-18 -138M-32 -144L-30 -127M16 -165L14 -149M28 -154L26 -138M40 -143L37 -127M24 -174L12 -168M36 -163L24 -157M48 -152L36 -146', stroke=c[0], stroke_width=1.6, stroke_linecap='round', opacity=.8)
    s.path('M-42 -134L0 -171', stroke='#fff6d8', stroke_width=2, stroke_linecap='round', opacity=.85)
    for u, v, a in ((-45, -121, -30), (49, -121, 30), (-6, -176, -40), (15, -176, 40)):   # carved leaves
        s.path(turn('M0 6C-9 2 -9 -8 0 -14C9 -8 9 2 0 6Z', a, u, v), s.lin(u - 8, v - 10, u + 8, v + 6, (0, '#c6f07a'), (.5, '#5cbb45'), (1, '#1f7a46')), stroke='#12502f', stroke_width=2)
        s.path(turn('M0 3V-9', a, u, v), stroke='#12502f', stroke_width=1.1, stroke_linecap='round')
    s.layer('bell')
    rod(s, 'M4 -178V-186', BRASS, 3.4)
    thing(s, 'M4 -201C12 -201 14 -195 14.4 -189C15 -184 18 -181 20 -180C20 -176 -12 -176 -12 -180C-10 -181 -7 -184 -6.4 -189C-6 -195 -4 -201 4 -201Z', BRASS, (-12, -201, 32, 25), 2)
    s.path('M-8.4 -181.4C-2 -179.6 10 -179.6 16.4 -181.4', stroke='#8a5210', stroke_width=1.4, stroke_linecap='round')
    s.path('M-2 -195C-3 -191 -3 -189 -4 -186', stroke='#fff', stroke_width=2.2, stroke_linecap='round', opacity=.9)
    # out it comes
    s.layer('spring')
    N = 9
    pts = [(4 - 46 * i / N, -121 + 22 * (i / N) ** 2) for i in range(N + 1)]
    for i, (u, v) in enumerate(pts):
        a = 12 + 24 * i / N
        q = turn(f'M0 -9.4A4 9.4 0 0 0 0 9.4', -a, u, v)
        w = turn(f'M0 9.4A4 9.4 0 0 0 0 -9.4', -a, u, v)
        s.path(w, stroke=STEEL[0], stroke_width=4.6, stroke_linecap='round')
        s.path(w, stroke=STEEL[1], stroke_width=2, stroke_linecap='round')
        s.path(q, stroke=STEEL[0], stroke_width=5.4, stroke_linecap='round')
        s.path(q, stroke=STEEL[3], stroke_width=2.8, stroke_linecap='round')
    s.layer('bird')
    cuckoo_bird(s, -51, -92, .98)
    s.layer('grass')
    s.bush(-26, 12, .62, '#ff7a9c')
    s.tuft(34, 16)
    s.save('town/cuckoo.svg')


@standing('stone_awake', 102, 74, 22)
def stone_awake(s):
    """It has had a cup of Rosa's coffee, and won't close its eyes before Thursday."""
    rock = ('#3a2c5e', '#75699c', '#a9a2cc', '#dcd8f0', '#ffffff')
    s.ell(6, 3, 36, 13, '#23204a', opacity=.3)
    body = 'M-31 2C-37 -8 -33 -28 -22 -38C-12 -49 10 -50 20 -40C31 -31 35 -10 29 1C20 12 -22 12 -31 2Z'
    thing(s, body, rock, (-34, -48, 66, 58), 2.4, 4)
    s.path('M-24 -3C-14 4 12 5 23 -3M16 -40L20 -33L17 -28M-25 -26L-21 -22', stroke=rock[1], stroke_width=2, stroke_linecap='round')
    s.path('M-27 -34C-22 -45 -8 -50 2 -48C8 -47 6 -42 0 -41C-10 -41 -18 -37 -22 -30C-25 -26 -30 -29 -27 -34Z', '#6cc04a', stroke='#1d5a30', stroke_width=1.5)
    for m in (1, -1):
        eye(s, -10.6 * m, -21, IRIS['gold'], .78, m, False)
        s.path(f'M{-16 * m} -36Q{-11 * m} -40 {-6 * m} -36.6', stroke=rock[0], stroke_width=2.6, stroke_linecap='round')
        s.ell(-19 * m, -11, 4.4, 2.8, '#ff8aa0', opacity=.7)
    s.path('M-7 -9C-4 -2 4 -2 7 -9Z', '#7a1c3c', stroke=rock[0], stroke_width=1.7)
    # the cup, still hot
    s.path('M30 -20q-5 -5 0 -9t0 -9M37 -21q-5 -5 0 -8t0 -8', stroke='#ffffff', stroke_width=2.4, stroke_linecap='round', opacity=.85)
    s.path('M41 -10C48 -12 48 0 40 -1', stroke='#5a1440', stroke_width=5.6, stroke_linecap='round')
    s.path('M41 -10C48 -12 48 0 40 -1', stroke='#ff8aa0', stroke_width=2.6, stroke_linecap='round')
    s.path('M24 -15H43L41 3C38 7 29 7 26 3Z', s.lin(24, 0, 43, 0, (0, '#ffd0d8'), (.4, '#f4607c'), (1, '#b02858')), stroke='#5a1440', stroke_width=2)
    s.ell(33.5, -15, 9.5, 3.6, '#5c2c14', stroke='#5a1440', stroke_width=2)
    s.tuft(-30, 9)
    s.tuft(14, 13, .9)


@standing('oilcan', 94, 112, 22)
def oilcan(s):
    """One can for two machines: it has two straws."""
    s.ell(6, 3, 30, 11, '#23204a', opacity=.3)
    for a, b, c in ((-13, -31, '#f0304a'), (9, 27, '#2f8fe0')):
        d = f'M{a} -50L{(a + b) / 2} -88L{b} -97'
        s.path(d, stroke='#3c2a6c', stroke_width=7.4, stroke_linecap='round', stroke_linejoin='round')
        s.path(d, stroke='#ffffff', stroke_width=4.4, stroke_linecap='round', stroke_linejoin='round')
        s.path(d, stroke=c, stroke_width=4.4, stroke_dasharray='5 5', stroke_linejoin='round')
    rod(s, 'M25 -12C42 -18 42 -40 22 -42', BRASS, 5)
    thing(s, 'M-28 0C-30 -12 -25 -32 -15 -42H15C25 -32 30 -12 28 0C20 11 -20 11 -28 0Z', COPPER, (-29, -42, 58, 50), 2.4, 4)
    s.path('M-28 -5C-18 4 18 4 28 -5', stroke=BRASS[0], stroke_width=6.4, stroke_linecap='round')
    s.path('M-28 -5C-18 4 18 4 28 -5', stroke=BRASS[3], stroke_width=3.2, stroke_linecap='round')
    s.ell(0, -43, 16, 6.4, BRASS[1], stroke=BRASS[0], stroke_width=2.2)
    s.ell(0, -44, 12, 4.4, '#2a1a48')
    s.path('M0 -30C8 -20 7 -13 0 -13C-7 -13 -8 -20 0 -30Z', s.lin(-6, -28, 6, -12, (0, '#fff3a0'), (.5, '#ffc22e'), (1, '#d4700c')), stroke=BRASS[0], stroke_width=3.4, paint_order='stroke')
    s.path('M-22 -14C-22 -24 -18 -32 -13 -37', stroke='#fff', stroke_width=3, stroke_linecap='round', opacity=.85)
    cogwheel(s, 27, 6, 9, BRASS, 8, .2, 1.6)
    s.tuft(-28, 9)


@standing('starhorn', 116, 134, 22)
def starhorn(s):
    """An ear trumpet for the sky. Most of what it hears is "stop pushing"."""
    s.ell(6, 3, 26, 10, '#23204a', opacity=.3)
    slab(s, 0, 2, 20, 0, 8, (ST['line'], ST['R'][1], ST['L'][1], ST['L'][0], '#ffffff'))
    rod(s, 'M0 -4V-52', OAK, 7)
    rod(s, 'M0 -48C0 -64 -20 -62 -23 -48', BRASS, 6)
    s.ell(-23, -44, 7, 5, BRASS[2], stroke=BRASS[0], stroke_width=2)
    s.g(transform='translate(-14 -38) scale(1.12)')
    horn(s, -4, -12)
    s.end()
    s.path(sparkle(20, -113, 6) + sparkle(38, -98, 4) + sparkle(2, -104, 4), '#ffe86b', stroke='#7d3c0a', stroke_width=1.2)
    s.tuft(-20, 9)


def fur_tuft():
    """What flies about when somebody gets his fur all at once."""
    s = Svg(-14, -10, 28, 20)
    s.layer('tuft')
    s.path('M-11 4C-9 -6 2 -9 11 -5L6 -2L9 2L2 2L3 6C-2 3 -7 2 -11 4Z', s.lin(-10, -6, 10, 6, (0, '#f2e0ff'), (.5, '#b98af0'), (1, '#7a44c4')), stroke='#2a1050', stroke_width=1.8)
    s.save('town/fur_tuft.svg')


# ---- the three finds


@found('alarm_bell')
def alarm_bell(s):
    """It has woken three valleys."""
    s.path('M-25 -12C-29 -6 -29 2 -26 8M25 -12C29 -6 29 2 26 8', stroke=BRASS[0], stroke_width=5, stroke_linecap='round')
    s.path('M-25 -12C-29 -6 -29 2 -26 8M25 -12C29 -6 29 2 26 8', stroke='#fff3a0', stroke_width=2.2, stroke_linecap='round')
    s.g(transform='rotate(-10)')
    s.solid(rr(-5, 8, 10, 17, 4), STEEL, (-5, 8, 10, 17), rim=2, line=2.2)
    s.solid('M-22 10C-22 -27 22 -27 22 10C14 18 -14 18 -22 10Z', BRASS, (-22, -18, 44, 34), rim=4, over=lambda: shine(s, 'M-16 2C-16 -8 -11 -14 -4 -15.4C-2 -15.4 -2.4 -12.6 -4.4 -12C-9 -10 -12 -5 -12 2C-12.6 5 -16 5 -16 2Z'))
    rim = 'M-22 9.6C-14 17.6 14 17.6 22 9.6'
    s.path(rim, stroke=BRASS[0], stroke_width=8, stroke_linecap='round')
    s.path(rim, stroke=BRASS[3], stroke_width=4, stroke_linecap='round')
    s.solid(circle(5, 0, -21), RED, (-5, -26, 10, 10), rim=1.6, line=2.2, drop=False)
    s.end()


@found('alarm_feather')
def alarm_feather(s):
    """From the tickling engine, with a crank's pinion on the quill."""
    s.g(transform='translate(2 13) rotate(20) scale(.84)')
    s.path('M0 0C6 -8 12 -16 11 -26C12 -36 4 -47 -9 -50C-17 -52 -21 -47 -18 -43L-10 -18L0 12Z', SHADOW, stroke=SHADOW, stroke_width=5, opacity=.24, transform='translate(1 3)')
    plume(s, .92, 5)
    s.path('M7 -26C7.6 -33 2 -40 -6 -43', stroke='#fff', stroke_width=2.4, stroke_linecap='round', opacity=.8)
    s.end()
    s.solid(cog(10, 8, 0, 17, .2), BRASS, (-10, 7, 20, 20), rim=2.4, line=2.2)
    s.ell(0, 17, 3, 3, '#fff0b4', stroke=BRASS[0], stroke_width=2)


@found('alarm_spring')
def alarm_spring(s):
    """It has jumped so often that it can't lie still."""
    s.g(transform='rotate(20)')
    s.ell(1, 25, 20, 6, SHADOW, opacity=.24)
    coil(s, 0, 19, 16, 36, 3, 5, STEEL)
    s.solid('M-12 -20C-12 -28 12 -28 12 -20C12 -14 -12 -14 -12 -20Z', RED, (-12, -26, 24, 10), rim=2, line=2.4, drop=False)
    s.end()
    s.path('M-24 -18L-28 -22M-17 -25L-19 -30M25 -2L30 -3', stroke=BRASS[0], stroke_width=5, stroke_linecap='round')
    s.path('M-24 -18L-28 -22M-17 -25L-19 -30M25 -2L30 -3', stroke='#fff3a0', stroke_width=2.2, stroke_linecap='round')


if __name__ == '__main__':
    for level in (1, 2):
        clock_house(level)
    for name in HANDS:
        clock_hand(name)
    fur_tuft()
    for draw in (weathercock, sign_shh, cuckoo, stone_awake, oilcan, starhorn, alarm_bell, alarm_feather, alarm_spring):
        draw()
