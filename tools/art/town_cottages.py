"""Three more cottages, each plain (1) and rich (2); the ruin is the same for all."""
from town_observatory import *

ROOF['shake'] = ('#40241c', '#7a4c34', '#ab7850', '#d3a476', '#f6dcb0')
ROOF['sky'] = ('#1c4377', '#3f86c4', '#74bdea', '#b8e6ff', '#f4feff')
ROOF['moss'] = ('#2c3a1a', '#5a7030', '#8c9f48', '#c0cc74', '#f4f8c0')
ROOF['plum'] = ('#3a1636', '#6e2f60', '#a0508a', '#d48ab8', '#ffdcf0')
ROOF['tile'] = ('#5a2012', '#a8481f', '#de7a35', '#ffb56a', '#ffe6bc')
BUTTER = dict(L=('#fff3b4', '#f2cd7c'), R=('#dcae7e', '#b98468'), line='#6b3a2c')
MINT = dict(L=('#effae2', '#c6dcb4'), R=('#aebfa4', '#86988e'), line='#45503c')
ROSY = dict(L=('#ffe6da', '#f2b8a0'), R=('#d79a90', '#b0747c'), line='#6b2f34')
POSY = (('#ff7ab0', '#ffffff'), ('#ffd23c', '#ffffff'), ('#b48cff', '#ffe0f0'), ('#ff5a6e', '#ffd0d8'))


def small(kind, level):
    s = Home.__new__(Home)
    Iso.__init__(s, -118, -240, 244, 276)
    s.ruin, s.level, s.st = False, level, ST
    s.kind = kind
    return s


def stand(s, x0, x1, y0, y1, H, mat, foot=9, tucked=0):
    s.x0, s.x1, s.y0, s.y1, s.H, s.paint = x0, x1, y0, y1, H, mat
    s.wl, s.wr = 36 * (y1 - y0), 36 * (x1 - x0)
    s.layer('shadow')
    s.shadow(x0, y0, x1, y1)
    s.layer('walls')
    for side in 'LR':
        s.wall(side, x0, y0, x1, y1, 0, H - tucked, mat)
    s.plinth(x0, y0, x1, y1, foot, 5)


def cottage_b(level):
    """Mirrored: the eaves look to the lane, a porch shelters the door, logs under the far gable."""
    s = small('b', level)
    roof = ('shake', 'sky')[level - 1]
    stand(s, .62, 2.6, .42, 2.58, 50, BUTTER if level == 1 else WHITE)
    x0, y0, H = s.x0, s.y0, s.H
    s.flat('L', x0, y0)
    s.beam(f'M-2 -9V-{H}M{n(2 - s.wl)} -9V-{H}')
    for a in (13, s.wl - 13):
        s.window(-a, -17, 11, 19, 'L', flowers=level > 1)
    s.end()
    s.flat('R', x0, y0)
    s.beam(f'M2 -9V-{H}M{n(s.wr - 2)} -9V-{H}', 'R')
    for a in (18, s.wr - 18):
        s.window(a, -17, 12, 18, 'R', shut=ROOF['red'] if level > 1 else None, flowers=level > 1)
    s.end()
    s.eave('L', x0, y0, s.y1 - y0, H - 4, 16)
    s.layer('roof')

    def gable_wall():
        s.flat('R', x0, y0)
        m = s.wr / 2 + 9  # in the middle of what the roof leaves free
        s.beam(f'M0 -{H}H{n(s.wr)}M{n(m - 22)} -{H}L{n(m)} -{H + 24}L{n(m + 22)} -{H}', 'R', 3.6)
        s.ell(m, -H - 20, 8, 8, s.lin(m - 6, -H - 28, m + 6, -H - 10, (0, '#ffe28a'), (1, '#ee7c3a')), stroke=WOOD[0], stroke_width=3.4)
        s.path(f'M{n(m)} {-H - 28}v16M{n(m - 8)} {-H - 20}h16', 'none', stroke='#e0b690', stroke_width=2)
        s.end()
    s.gable(x0, y0, s.x1, s.y1, H, 62, 'y', ramp=roof, rows=7, cnt=9, deco=gable_wall, mat=s.paint, seed=4, sag=5)
    s.chimney(2.1, 1.12, .32, 16, BRICK)
    if level > 1:
        for a in (.86, 2.2):
            s.dormer(a, .94, .56, 12, 15, roof, mat=s.paint)
    s.layer('porch')
    W = s.wing(1.5, .3, .96, 46, 26, roof, .15, 3, 3)
    s.flat('L', .3, 1.02)
    s.door(-17.3, 0, 19, 37, 'L', (ROOF['moss'], ROOF['red'])[level - 1])
    s.end()
    s.wing_roof(W)
    doorstep(s, .3, 1.5)
    s.layer('garden')
    if level == 1:
        for i in range(7):  # firewood
            x, y = P(1.5 + (i % 4) * .17 + (i // 4) * .08, .22, 5 + 7 * (i // 4))
            s.ell(x, y, 4.6, 4.6, '#f3c582', stroke=WOOD[0], stroke_width=1.5)
            s.ell(x, y, 1.8, 1.8, 'none', stroke='#b8743a', stroke_width=1.1)
        s.bush(*P(.2, 2.5), .7)
    else:
        for i, (x, y) in enumerate(((.28, 2.5), (.3, .5), (1.0, .2), (2.4, .16))):
            posy(s, *P(x, y), POSY[i], .95, i)
    s.tuft(*P(.05, .2), .9)
    s.save(f'town/house_cottage_b_{level}.svg')


def cottage_c(level):
    """Low and round under a roof of four slopes, with one sleepy eye in it."""
    s = small('c', level)
    stand(s, .44, 2.56, .44, 2.56, 58, MINT if level == 1 else ROSY, tucked=TUCKED)
    x0, y0, H = s.x0, s.y0, s.H
    s.flat('L', x0, y0)
    s.door(-s.wl / 2, 0, 21, 37, 'L', (ROOF['red'], ROOF['lagoon'])[level - 1])
    for a in (13, s.wl - 13):
        s.window(-a, -15, 11, 17, 'L', flowers=level > 1)
    s.end()
    s.flat('R', x0, y0)
    for a in (19, s.wr - 19):
        s.window(a, -15, 15, 18, 'R', shut=(ROOF['shake'], ROOF['lagoon'])[level - 1], flowers=level > 1)
    s.end()
    for side in 'LR':
        s.eave(side, x0, y0, 2.12, H - 2, 16, TUCKED - 2)
    s.layer('roof')
    if level == 1:
        keep, s.shingles = s.shingles, lambda S, ramp, rows, cnt, seed, lit, tri=False: s.thatch(S, ramp, 3, 13, seed, lit)
        A, B = s.hip(x0, y0, 2.56, 2.56, H, 72, .24, (0, .5), 'straw', 6, 9, 1.3, 3, False)
        s.shingles = keep
        for S, pts in ((A, ((.2, .08, 9), (.3, .16, 7), (.72, .62, 6))), (B, ((.6, .1, 8), (.7, .2, 6)))):  # moss
            for u, t, r in pts:
                x, y = S(u, t)
                s.path(f'M{n(x - r)} {n(y)}Q{n(x - r * .6)} {n(y - r)} {n(x)} {n(y - r * .6)}Q{n(x + r * .8)} {n(y - r * .9)} {n(x + r)} {n(y + 1)}Q{n(x)} {n(y + r * .7)} {n(x - r)} {n(y)}Z', '#8cbf48', stroke='#4a6a20', stroke_width=1.3)
        a, b = A(0, 1), A(1, 1)
        for w, c in ((12, ROOF['straw'][0]), (8.4, ROOF['straw'][2]), (3, ROOF['straw'][3])):
            s.path(f'M{pt(a)}Q{n((a[0] + b[0]) / 2)} {n((a[1] + b[1]) / 2 - 3)} {pt(b)}', 'none', stroke=c, stroke_width=w, stroke_linecap='round')
    else:
        A, B = s.hip(x0, y0, 2.56, 2.56, H, 72, .22, (0, .5), 'moss', 7, 10, 1.4, 3)
    s.chimney(2.05, 1.0, .32, 22, ST if level == 1 else BRICK)
    x, y = A(.5, .46)  # the eye
    c = ROOF[('straw', 'moss')[level - 1]]
    s.path(f'M{n(x - 23)} {n(y - 9)}C{n(x - 13)} {n(y - 12)} {n(x - 11)} {n(y - 21)} {n(x)} {n(y - 17)}C{n(x + 12)} {n(y - 12)} {n(x + 13)} {n(y + 8)} {n(x + 25)} {n(y + 15)}L{n(x - 2)} {n(y + 8)}Z', c[0])
    s.g(transform=f'matrix(1 .583 0 1 {n(x)} {n(y + 6)})')
    s.path('M-13 0C-12 -17 12 -17 13 0Z', s.lin(-8, -14, 8, 0, (0, '#ffe28a'), (.6, '#ffb13d'), (1, '#f4803a')), stroke=WOOD[0], stroke_width=2.4)
    s.path('M0 0V-12M-12 -5H12', 'none', stroke='#fff0c8', stroke_width=1.7)
    s.path('M-21 2C-14 0 -15 -20 0 -20C15 -20 14 0 21 2', 'none', stroke=c[0], stroke_width=8.4, stroke_linecap='round')
    s.path('M-21 2C-14 0 -15 -20 0 -20C15 -20 14 0 21 2', 'none', stroke=c[3], stroke_width=5, stroke_linecap='round')
    s.end()
    doorstep(s, x0, 1.5)
    s.layer('garden')
    for i, (x, y) in enumerate(((.1, 2.5), (.1, .5), (.7, .14), (1.5, .12), (2.4, .12))[::3 - level]):
        posy(s, *P(x, y), POSY[(i + level) % 4], .95, i)
    s.basket(*P(1.1, .08), .9) if level == 1 else None
    s.tuft(*P(.04, .04), .8)
    s.save(f'town/house_cottage_c_{level}.svg')


def cottage_d(level):
    """Narrow and two storeys high; the upper one leans out over the lower."""
    s = small('d', level)
    roof = ('tile', 'plum')[level - 1]
    lo = dict(L=('#dcdcea', '#b2b4cc'), R=('#9c9dbd', '#7a7b9f'), line='#3b3a68')
    up = (ROSY, MINT)[level - 1] if level > 1 else dict(L=('#fff8ec', '#f0d8bc'), R=('#d8b0a0', '#b48a8c'), line='#6b3a2c')
    stand(s, .62, 2.4, .62, 2.4, 46, lo)
    x0, y0 = s.x0, s.y0
    s.flat('L', x0, y0)
    s.door(-s.wl / 2, 0, 20, 38, 'L', (ROOF['sky'], ROOF['straw'])[level - 1])
    s.window(-10, -17, 8, 15, 'L', flowers=False)
    s.window(10 - s.wl, -17, 8, 15, 'L', flowers=False)
    s.end()
    s.flat('R', x0, y0)
    for a in (17, s.wr - 17):
        s.window(a, -16, 13, 18, 'R', flowers=level > 1)
    s.end()
    s.layer('upper')
    o, H, h0 = .14, 88, 46
    X0, Y0, X1, Y1 = x0 - o, y0 - o, 2.4 + o, 2.4 + o
    for side in 'LR':
        s.eave(side, x0, y0, 1.78, 45, 12)
    for side in 'LR':
        s.wall(side, X0, Y0, X1, Y1, h0, H, up)
    w = 36 * (X1 - X0)
    s.flat('L', X0, Y0)
    s.beam(f'M0 -{h0 + 2}H{n(-w)}M-2 -{h0}V-{H}M{n(2 - w)} -{h0}V-{H}M-2 -{h0}L-22 -{H}M{n(2 - w)} -{h0}L{n(22 - w)} -{H}', w=4)
    s.window(-w / 2, -h0 - 13, 15, 21, 'L', shut=None if level == 1 else ROOF['plum'], flowers=True)
    s.end()
    s.flat('R', X0, Y0)
    s.beam(f'M0 -{h0 + 2}H{n(w)}M2 -{h0}V-{H}M{n(w - 2)} -{h0}V-{H}M{n(w / 2)} -{h0}V-{H}', 'R', 4)
    for a in (19, w - 19):
        s.window(a, -h0 - 13, 12, 20, 'R', flowers=level > 1)
    s.end()
    s.eave('R', X0, Y0, X1 - X0, H - 4, 16)
    s.layer('roof')

    def gable_wall():
        s.flat('L', X0, Y0)
        m = -w / 2 - 9
        s.beam(f'M{n(m)} -{H}V-{H + 44}M{n(-w)} -{H}H0', w=4)
        s.ell(m, -H - 20, 7, 7, s.lin(m - 5, -H - 26, m + 5, -H - 14, (0, '#ffe28a'), (1, '#ee7c3a')), stroke=WOOD[0], stroke_width=3)
        s.end()
    s.gable(X0, Y0, X1, Y1, H, 62, 'x', .2, roof, 6, 8, seed=6, deco=gable_wall, mat=up)
    s.chimney(1.9, 1.22, .3, 5, BRICK if level > 1 else ST)
    if level > 1:
        s.dormer(1.3, .8, .8, 14, 19, roof, mat=up)
        s.finial(*P(X0 - .15, (Y0 + Y1) / 2, H + 62))
    doorstep(s, x0, 1.5)
    s.layer('garden')
    if level == 1:
        s.barrel(*P(2.2, .3), .9)
        s.sack(*P(.3, 2.2), .9)
    for i, (x, y) in enumerate(((.3, 2.5), (.3, .5), (1.1, .3), (1.8, .28))[::3 - level]):
        posy(s, *P(x, y), POSY[(i + 2 * level) % 4], .95, i)
    s.tuft(*P(.14, .14), .9)
    s.save(f'town/house_cottage_d_{level}.svg')


if __name__ == '__main__':
    for level in (1, 2):
        cottage_b(level)
        cottage_c(level)
        cottage_d(level)
