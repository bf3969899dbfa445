"""The great houses of the town. Level 0 is the ruin that the story starts with; every level wins in height or outline."""
from iso import *

FLAG = ('#7d3c0a', '#d3750d', '#ffb41e')
RED_FLAG = ('#6b0f2b', '#a90f3c', '#f0304a')
MARBLE = dict(L=('#ffffff', '#ccd6f4'), R=('#aab6e4', '#7f8cc4'), line='#3c447e')
BRICK = dict(L=('#f0a27a', '#c9654e'), R=('#b4554c', '#8a3b46'), line='#5c1a26')


class House(Iso):
    """A building of k x k cells whose walls stand on x0..x1, y0..y1; ruin swaps every material."""

    def __init__(s, k, top, ruin=False, inset=.5, height=60):
        super().__init__(-36 * k - 14, -top, 72 * k + 44, top + 36)
        s.x0 = s.y0 = inset
        s.x1 = s.y1 = k - inset
        s.L, s.H, s.ruin = s.x1 - s.x0, height, ruin
        s.W = 36 * s.L
        s.pl, s.st = (OLD_PL, OLD_ST) if ruin else (PL, ST)

    def stand(s, wall=None, foot=10, tucked=0):
        wall = s.pl if s.ruin or not wall else wall
        s.layer('shadow')
        s.shadow(s.x0, s.y0, s.x1, s.y1)
        s.layer('walls')
        for side in 'LR':
            s.wall(side, s.x0, s.y0, s.x1, s.y1, 0, s.H - tucked, wall)
        s.plinth(s.x0, s.y0, s.x1, s.y1, foot, 4, s.st)

    def on(s, side, draw):
        """Draw flat on a wall: at(a) turns a distance from the near corner into x."""
        s.flat(side, s.x0, s.y0)
        draw(lambda a: -a if side == 'L' else a)
        s.end()

    def opening(s, x, y, w=12, h=19, side='L', shut=None, flowers=True):
        s.window(x, y, w, h, side, shut=None if s.ruin else shut, flowers=flowers and not s.ruin, dark=s.ruin)
        if s.ruin:
            s.boards(x, y, w, h)

    def gate(s, x, w=20, h=40, side='L', ramp=WOOD):
        s.door(x, 0, w, h, side, WOOD if s.ruin else ramp)
        if s.ruin:
            s.boards(x, 0, w, h)

    def eaves(s):
        s.eave('L', s.x0, s.y0, s.L, s.H - 4, 18)
        s.eave('R', s.x0, s.y0, s.L, s.H - 4, 18)

    def garden(s, k, bushes=True, things=(), yellow=(.12, .5)):
        """Stones and weeds round a ruin, flowers and belongings round a home; the yellow bush keeps off the way to the door."""
        s.layer('yard')
        if s.ruin:
            for x, y, r in ((k * .55, .12, 7), (k * .62, .2, 5), (.1, k * .65, 6), (k * .82, .06, 5), (.16, k * .48, 4.4)):
                s.rubble(*P(x, y), r)
            for x, y in ((k * .7, .1), (.05, k * .7), (k * .33, .1), (0, .3)):
                s.tuft(*P(x, y), 1.1)
            s.bush(*P(.1, k - .6), .8)
            return
        for kind, x, y in things:
            getattr(s, kind)(*P(x, y))
        if bushes:
            s.bush(*P(.1, k - .55), .8, '#ff7a9c')
            s.bush(*P(k - .6, .1), .8, '#ffffff')
            s.bush(*P(*yellow), .6, '#ffd84a')
        s.tuft(*P(k * .6, .08))
        s.tuft(*P(.06, k / 2 - .6))


def lamp(s, x, y):
    """A little lantern on a wall."""
    s.ell(x, y, 11, 11, s.rad(x, y, 11, (0, '#fff3a0', .8), (1, '#ffb71f', 0)))
    s.path(f'M{x - 3.4} {y - 4}H{x + 3.4}L{x + 2.6} {y + 5}H{x - 2.6}Z', '#ffe98a', stroke='#3a2740', stroke_width=1.8)


def shield(s, x, y, draw, r=12):
    """A hanging sign; draw() paints round the origin."""
    s.path(f'M{n(x - 16)} {n(y - r - 4)}h28M{n(x)} {n(y - r - 4)}v5', 'none', stroke='#3a2740', stroke_width=3, stroke_linecap='round')
    s.ell(x, y, r, r, s.rad(x - 4, y - 5, 18, (0, '#fff6e0'), (1, '#f0c890')), stroke='#6b2f0c', stroke_width=2)
    s.g(transform=f'translate({n(x)} {n(y)})')
    draw()
    s.end()


# ---- town hall, 5 x 5: marble steps, a clock over the door
def clock(s, x, y, r):
    s.ell(x, y, r + 3, r + 3, s.lin(x - r, y - r, x + r, y + r, *GOLD), stroke='#6b2f0c', stroke_width=2)
    s.ell(x, y, r - 1, r - 1, s.rad(x - r * .3, y - r * .3, r * 1.6, (0, '#ffffff'), (1, '#d4ddfa')), stroke='#7d3c0a', stroke_width=1.6)
    s.dots([(x + (r - 4) * math.sin(i * math.pi / 6), y - (r - 4) * math.cos(i * math.pi / 6)) for i in range(12)], .9, '#3c447e')
    s.path(f'M{n(x)} {n(y)}v{n(-r * .6)}M{n(x)} {n(y)}l{n(r * .42)} {n(r * .22)}', 'none', stroke='#2a1a4a', stroke_width=2.4, stroke_linecap='round')


def town_hall(level):
    s = House(5, (286, 286, 312, 336)[level], level == 0, .6, 78)
    roof = ('slate', 'teal', 'blue', 'violet')[level]
    wall = MARBLE if level > 2 else None
    s.stand(wall, 13, TUCKED)
    for side in 'RL':
        def windows(at, side=side):
            xs = (24, 58, 92, 122) if side == 'R' else (64, 94, 122)
            for a in xs:
                s.opening(at(a), -24, 14, 27, side, None, level > 1)
            for a in xs:
                s.opening(at(a), -60, 9, 10, side, None, False) if level > 1 else None
            s.beam(f'M{n(at(2))} -13V{TUCKED - s.H}M{n(at(s.W - 2))} -13V{TUCKED - s.H}', side)
            if s.ruin:
                s.crack(at(75), -70, 1.1)
        s.on(side, windows)
    s.eaves()
    s.layer('roof')
    A, B = s.hip(s.x0, s.y0, s.x1, s.y1, s.H, 92, .28, (0, .7), roof, 9, 15)
    if s.ruin:
        s.hole(A, .5, .3, .74, .66, roof, 2)
        s.hole(B, .5, .2, .74, .5, roof, 5)
    s.chimney(3.5, 1.4, .4, 10 if s.ruin else 26, s.st)
    if level > 1:
        for cx, cy in ((4.3, .72), (.72, 4.3)):
            s.layer('turret' + ('' if cx > 1 else '2'))
            s.tower(cx, cy, .4, 116 if level == 2 else 128, 62, roof, 6, wall or s.pl, 6, 7, RED_FLAG if level == 3 else None)
            x, y = P(cx, cy)
            s.window(x - 3, y - 76, 9, 18, 'L', flowers=False)
    s.layer('tower')
    h = (112, 128, 146, 164)[level]
    s.tower(s.x0 + .35, s.y0 + .35, .74, h, 86 if not s.ruin else 60, roof if s.ruin else ('red', 'red', 'red', 'violet')[level], 10, wall or s.pl, 8, 11, None if s.ruin else FLAG)
    x, y = P(s.x0 + .35, s.y0 + .35)
    if s.ruin:
        s.crack(x + 20, y - 56, 1.1)
        s.ell(x, y - 92 + 8, 13, 13, '#2a2148', stroke='#6b4a3a', stroke_width=3)
    else:
        clock(s, x, y - h + 40, 15)
    s.layer('door')
    s.g(transform=f'translate({n(x)} {n(y + 18)})')
    s.gate(0, 24, 42, 'L', ROOF['red'])
    s.path('M-20 0C-8 6 8 6 20 0L24 6C10 14 -10 14 -24 6Z', s.st['L'][0], stroke=s.st['line'], stroke_width=1.5)
    s.end()
    s.garden(5, level > 0, yellow=(.12, 1.5))
    s.save(f'town/town_hall_{level}.svg')


# ---- tavern, 4 x 4: thatch, a balcony of barrels, a foaming mug
def tavern(level):
    s = House(4, (254, 272, 290)[level], level == 0, .5, 64)
    roof = ('old', 'straw', 'red')[level]
    s.stand()

    def left(at):
        w = -s.W
        s.beam(f'M-2 -10V-{s.H}M{n(w + 2)} -10V-{s.H}M{n(w)} -36H-56M-56 -{s.H}V-10')
        s.gate(-34, 24, 44, 'L', ROOF['teal'])
        s.opening(-82, -18, 20, 24)
        if not s.ruin:
            lamp(s, -14, -36)
    s.on('L', left)
    s.eaves()
    s.layer('roof')

    def gable_wall():
        s.flat('R', s.x0, s.y0)
        m = s.W / 2 + 8  # in the middle of what the roof leaves free
        s.beam(f'M2 -10V-{s.H}M{n(s.W - 2)} -10V-{s.H}M0 -{s.H}H{n(s.W)}M{n(m)} -{s.H}V-{s.H + 70}M{n(m - 34)} -{s.H}L{n(m)} -{s.H + 42}L{n(m + 34)} -{s.H}', 'R')
        s.opening(m - 13, -s.H - 16, 12, 20, 'R')
        s.opening(m + 13, -s.H - 16, 12, 20, 'R')
        for a in (22, s.W / 2, s.W - 22):
            s.opening(a, -20, 15, 22, 'R', ROOF['red'])
        if s.ruin:
            s.crack(38, -56, 1)
        s.end()
    S = s.gable(s.x0, s.y0, s.x1, s.y1, s.H, 82, 'y', ramp=roof, rows=8, cnt=11, deco=gable_wall, mat=s.pl)
    if s.ruin:
        s.hole(S, .2, .3, .46, .7, roof, 3)
        s.hole(S, .62, .15, .8, .45, roof, 8)
    else:
        s.chimney(2.5, 1.2, .4, 24, BRICK)
        s.dormer(1.2, .9, 1, 18, 24, roof)
    if level == 2:
        s.layer('tower')
        s.tower(.66, 3.4, .46, 104, 72, 'teal', 8, s.pl, 7, 8, RED_FLAG)
        x, y = P(.66, 3.4)
        s.window(x - 2, y - 62, 11, 20, 'L')
    if not s.ruin:
        s.layer('sign')
        x, y = P(s.x0, s.y0)

        def mug():
            s.path('M5 -4C11 -4 11 5 5 5', 'none', stroke='#6b2f0c', stroke_width=4)
            s.path('M5 -4C11 -4 11 5 5 5', 'none', stroke='#ffd04a', stroke_width=1.8)
            s.path('M-6 -5H5V7H-6Z', s.lin(-6, 0, 5, 0, (0, '#ffd04a'), (1, '#d8740c')), stroke='#6b2f0c', stroke_width=1.6)
            s.path('M-7 -5C-8 -9 -4 -10 -2 -8C0 -11 5 -10 6 -5Z', '#ffffff', stroke='#6b2f0c', stroke_width=1.4)
        shield(s, x + 8, y - 40, mug, 13)
        s.layer('tables')
        for a, b in ((1.05, .02), (1.8, .02)):
            x, y = P(a, b)
            s.ell(x + 2, y, 15, 6, '#23204a', opacity=.28)
            s.path(f'M{n(x)} {n(y - 1)}V{n(y - 11)}', 'none', stroke=WOOD[0], stroke_width=5)
            s.ell(x, y - 11, 13, 6, s.lin(x - 12, 0, x + 12, 0, (0, WOOD[4]), (1, WOOD[2])), stroke=WOOD[0], stroke_width=1.6)
            s.path(f'M{n(x - 4)} {n(y - 12)}v-5h5v5z', '#ffd04a', stroke='#6b2f0c', stroke_width=1.2)
    s.garden(4, level > 0, (('barrel', .1, 3.2), ('barrel', .12, 2.9)))
    s.save(f'town/tavern_{level}.svg')


# ---- storage, 3 x 3: a barn that grows a loft and a silo
def storage(level):
    s = House(3, (206, 206, 206, 240)[level], level == 0, .42, 52)
    roof = ('old', 'straw', 'red', 'teal')[level]
    s.stand(BRICK if level > 1 else None)

    def right(at):
        s.beam(f'M2 -10V-{s.H}M{n(s.W - 2)} -10V-{s.H}M2 -12L{n(s.W / 2)} -{s.H - 2}L{n(s.W - 2)} -12', 'R')
        if s.ruin:
            s.crack(34, -46, .8)
    s.on('R', right)
    s.eaves()
    s.layer('roof')

    def front():
        s.flat('L', s.x0, s.y0)
        w = -s.W
        s.beam(f'M{n(w)} -{s.H}H0', w=5)
        s.path(f'M{n(w / 2 - 11)} -{s.H + 6}H{n(w / 2 + 11)}V-{s.H + 30}H{n(w / 2 - 11)}Z', '#2a1a38', stroke=WOOD[0], stroke_width=5)
        if not s.ruin:
            s.path(f'M{n(w / 2 - 10)} -{s.H + 7}C{n(w / 2 - 6)} -{s.H + 20} {n(w / 2 + 6)} -{s.H + 20} {n(w / 2 + 10)} -{s.H + 7}Z', '#ffd04a', stroke='#a2520a', stroke_width=1.4)
        s.end()
    S = s.gable(s.x0, s.y0, s.x1, s.y1, s.H, 72, 'x', ramp=roof, rows=7, cnt=9, deco=front, mat=s.pl)
    if s.ruin:
        s.hole(S, .4, .3, .7, .7, roof, 3)
    elif level > 1:
        s.dormer(1.5, .8, 1, 17, 22, roof)
    s.layer('door')

    def left(at):
        m = -s.W / 2
        s.beam(f'M-2 -10V-{s.H}M{n(-s.W + 2)} -10V-{s.H}')
        d = f'M{n(m - 21)} 0V-38H{n(m + 21)}V0Z'
        s.path(d, s.lin(m - 20, -38, m + 20, 0, *(((0, '#9a8478'), (1, '#6a5450')) if s.ruin else ((0, '#f08a6a'), (.5, '#d04c40'), (1, '#9c2838')))), stroke=WOOD[0], stroke_width=2.4)
        s.path(f'M{n(m)} 0V-38M{n(m - 20)} -1L{n(m - 1)} -37M{n(m - 20)} -37L{n(m - 1)} -1M{n(m + 20)} -1L{n(m + 1)} -37M{n(m + 20)} -37L{n(m + 1)} -1', 'none', stroke='#fff0d8' if not s.ruin else '#c4b0a0', stroke_width=3)
        s.path(d, 'none', stroke='#fff0d8' if not s.ruin else '#c4b0a0', stroke_width=3)
        if s.ruin:
            s.boards(m, 0, 40, 36)
    s.on('L', left)
    if level == 3:
        s.layer('silo')
        s.tower(2.5, .5, .48, 108, 52, 'teal', 6, BRICK, 6, 8, FLAG)
    s.garden(3, False, (('sack', .08, .5), ('sack', .14, .28), ('barrel', 1.2, .1), ('barrel', 1.45, .06), ('basket', 1.9, .08)))
    s.save(f'town/storage_{level}.svg')


# ---- windmill, 3 x 3
def windmill(level):
    s = House(3, 262, level == 0, .5, 50)
    x, y = P(1.5, 1.5)
    R = 43
    s.layer('shadow')
    round_shadow(s, x, y, R)
    s.layer('base')
    mat = s.pl if level < 2 else MARBLE
    h = (104, 118, 132)[level]
    side = s.lin(x - R, 0, x + R, 0, (0, mix(mat['L'][1], mat['L'][0], .5)), (.28, mat['L'][0]), (.6, mat['L'][1]), (1, mat['R'][1]))
    s.path(f'M{n(x - R)} {n(y)}L{n(x - 27)} {n(y - h)}H{n(x + 27)}L{n(x + R)} {n(y)}A{R} {R * .583:.1f} 0 0 1 {n(x - R)} {n(y)}Z', side, stroke=mat['line'], stroke_width=2)
    s.path(f'M{n(x - R - 1.5)} {n(y)}L{n(x - R + .5)} {n(y - 12)}A{R} {R * .583:.1f} 0 0 0 {n(x + R - .5)} {n(y - 12)}L{n(x + R + 1.5)} {n(y)}A{R + 1.5} {R * .59:.1f} 0 0 1 {n(x - R - 1.5)} {n(y)}Z',
           s.lin(x - R, 0, x + R, 0, (0, s.st['L'][0]), (.5, s.st['L'][1]), (1, s.st['R'][1])), stroke=s.st['line'], stroke_width=1.6)
    s.path(f'M{n(x - 29)} {n(y - h + 18)}A29 16 0 0 0 {n(x + 29)} {n(y - h + 18)}V{n(y - h)}H{n(x - 29)}Z', '#4a1f3a', opacity=.3)
    s.layer('cap')
    cap = 'old' if s.ruin else ('red', 'blue')[level - 1]
    q = 37

    def S(u, t):
        a, w = math.pi * (1 - u), q * (1 - max(0, t)) ** .8 if t >= 0 else q * (1 - t * .12)
        return x + w * math.cos(a), y - h + 6 - t * 48 + .583 * w * math.sin(a)
    s.shingles(S, ROOF[cap], 5, 8, 5, 1, .7)
    if s.ruin:
        s.hole(S, .5, .2, .76, .6, cap, 3)
    s.finial(x, y - h - 40, None if s.ruin else FLAG)
    s.layer('door')
    s.g(transform=f'translate({n(x - 8)} {n(y + 21)})')
    s.gate(0, 20, 36, 'L', ROOF['blue'])
    s.end()
    s.opening(x + 14, y - 44, 11, 17, 'R')
    if level > 1:
        s.path(f'M{n(x - 39)} {n(y - 42)}A39 22 0 0 0 {n(x + 39)} {n(y - 42)}', 'none', stroke=WOOD[0], stroke_width=9)
        s.path(f'M{n(x - 39)} {n(y - 43)}A39 22 0 0 0 {n(x + 39)} {n(y - 43)}', 'none', stroke=WOOD[3], stroke_width=5.4)
    s.layer('sails')
    cx, cy = x - 6, y - h + 26
    for i in range(4):
        if s.ruin and i == 1:
            continue
        a = 24 + i * 90
        L = 34 if s.ruin and i == 2 else 68
        cloth = f'M4 -12L16 -14L18 {-L}L2 {-L + 2}Z'
        if not (s.ruin and i == 2):
            s.path(turn(cloth, a, cx, cy), '#d8ccc0' if s.ruin else ('#fff8e6', '#ff8a7a')[i % 2 if level > 1 else 0], stroke='#6b3a2c', stroke_width=1.6)
            s.path(turn(''.join(f'M3 {-k}H17' for k in range(22, L, 12)), a, cx, cy), 'none', stroke='#8a5a3c', stroke_width=1.6)
        s.path(turn(f'M0 0V{-L - 2}', a, cx, cy), 'none', stroke=WOOD[0], stroke_width=6.4, stroke_linecap='round')
        s.path(turn(f'M0 0V{-L - 2}', a, cx, cy), 'none', stroke=WOOD[3], stroke_width=3, stroke_linecap='round')
    s.ell(cx, cy, 7, 7, s.rad(cx - 2, cy - 2, 9, *GOLD), stroke='#6b2f0c', stroke_width=2)
    s.garden(3, level > 0, (('sack', .2, 2.2), ('sack', .16, 1.95), ('sack', 1.9, .2)), (1.1, .12))
    s.save(f'town/windmill_{level}.svg')


if __name__ == '__main__':
    for level in range(4):
        town_hall(level)
        storage(level)
    for level in range(3):
        tavern(level)
        windmill(level)
