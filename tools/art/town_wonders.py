"""Special buildings: the masters' houses with their gems, the wonder tower in six storeys, library, crystals, sphere, bridge."""
from town_main import *

GEM = dict(emerald=('#0f5a46', '#12a078', '#3ee6a0', '#b4ffd8', '#ffffff'), gold=('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b', '#fffbd2'),
           ruby=('#6b0f2b', '#a90f3c', '#f0304a', '#ff9a8a', '#ffe0d8'), sapphire=('#14306f', '#1c50c4', '#2f9bff', '#9be6ff', '#f0fdff'),
           amethyst=('#35126e', '#6a2cc4', '#a45cf4', '#dcb0ff', '#fbe6ff'))


def crystal(s, x, y, h, w, ramp, lean=0):
    """A standing gem with three faces; x, y = its foot."""
    L, D, B, H, G = ramp
    t = lambda d: turn(d, lean, x, y)
    s.path(t(f'M{-w / 2} 0L{-w * .62} {-h * .62}L0 {-h}L{w * .62} {-h * .62}L{w / 2} 0L0 {w * .24}Z'), B, stroke=L, stroke_width=4.4, paint_order='stroke')
    s.path(t(f'M{-w / 2} 0L{-w * .62} {-h * .62}L0 {-h}L{-w * .12} {-h * .56}L{-w * .08} {w * .2}Z'), s.lin(x - w / 2, y - h, x, y, (0, G), (.5, H), (1, B)))
    s.path(t(f'M{w / 2} 0L{w * .62} {-h * .62}L0 {-h}L{w * .26} {-h * .5}L{w * .2} {w * .14}Z'), D, fill_opacity=.75)
    s.path(t(f'M{-w * .36} {-h * .16}L{-w * .44} {-h * .56}L{-w * .16} {-h * .8}'), 'none', stroke='#fff', stroke_width=2, stroke_linecap='round', opacity=.85)


# ---- a master's house, 3 x 3: the roof has the colour of the gem that grows beside it
def master_house(gem, level):
    ROOF[gem] = tuple(mix(c, '#6a4a8c', .12) if i in (1, 2) else c for i, c in enumerate(GEM[gem]))
    s = House(3, 218 if level == 1 else 250, False, .46, 54)
    s.stand()
    s.on('R', lambda at: (s.beam(f'M2 -10V-{s.H}M{n(s.W - 2)} -10V-{s.H}', 'R'), s.opening(22, -18, 12, 19, 'R'), s.opening(54, -18, 12, 19, 'R')))
    s.eaves()
    s.layer('roof')

    def front():
        s.flat('L', s.x0, s.y0)
        m = -s.W / 2
        s.beam(f'M{n(-s.W)} -{s.H}H0M{n(m)} -{s.H}V-{s.H + 58}', w=4)
        s.path(turn('M0 -13L10 0L0 13L-10 0Z', 0, m, -s.H - 22), GEM[gem][2], stroke=GEM[gem][0], stroke_width=5, paint_order='stroke')
        s.path(turn('M0 -13L-10 0H0Z', 0, m, -s.H - 22), '#fff', opacity=.6)
        s.end()
    s.gable(s.x0, s.y0, s.x1, s.y1, s.H, 70, 'x', ramp=gem, rows=7, cnt=9, deco=front)
    s.chimney(2.0, 1.2, .32, 14)
    if level > 1:
        s.dormer(1.2, .82, .9, 16, 22, gem)
    s.layer('door')
    s.on('L', lambda at: (s.beam(f'M-2 -10V-{s.H}M{n(-s.W + 2)} -10V-{s.H}'), s.gate(-s.W / 2, 20, 40, 'L', ROOF[gem]), s.opening(-12, -20, 10, 18), s.opening(12 - s.W, -20, 10, 18)))
    if level > 1:
        s.layer('tower')
        s.tower(2.46, .56, .42, 92, 70, gem, 7, PL, 6, 7, FLAG)
        x, y = P(2.46, .56)
        s.window(x - 4, y - 52, 11, 19, 'L')
    s.layer('gems')
    for a, b, h, w, lean in ((.12, 2.72, 34, 13, -8), (.04, 2.5, 22, 9, 12), (1.7, .06, 20, 9, -10), (1.95, .02, 28, 11, 8)):
        crystal(s, *P(a, b), h, w, GEM[gem], lean)
    s.garden(3, False)
    s.save(f'town/master_house_{gem}_{level}.svg')


# ---- the wonder tower, 3 x 3: one storey more with every level. It hovers over its steps
def wonder_tower_steps():
    s = House(3, 116, False, .5, 40)
    s.layer('shadow')
    s.shadow(.5, .5, 2.5, 2.5)
    s.layer('base')
    s.box(.5, .5, 2.5, 2.5, 0, 16, ST)
    s.box(.7, .7, 2.3, 2.3, 16, 26, MARBLE)
    s.layer('light')
    x, y = P(1.5, 1.5, 26)
    s.ell(x, y, 50, 29, s.rad(x, y, 50, (0, '#3a3074', .5), (.5, '#8a6cf0', .4), (.8, '#7fe4ff', .35), (1, '#7fe4ff', 0)))
    s.ell(x, y, 37, 21.6, 'none', stroke='#fffbd2', stroke_width=1.6, stroke_dasharray='7 5', opacity=.9)
    s.garden(3)
    s.save('town/wonder_tower_steps.svg')


def wonder_tower_runes():
    """Signs on the two walls of the steps, seen only while light runs over them."""
    s = House(3, 60, False, .5, 40)
    s.layer('runes')
    signs = ('M-4 -2V-10L0 -5L4 -10V-2', 'M0 -1.6V-10.4M-4 -6H4', 'M-4 -2L0 -10L4 -2Z', 'M-4 -10H4L-4 -2H4', 'M0 -10A4 4 0 1 0 .1 -10M0 -2V-.6')
    for side, m in (('L', -1), ('R', 1)):
        s.flat(side, .5, .5)
        for i, d in enumerate(signs):
            for colour, width in (('#7fe4ff', 4.4), ('#ffffff', 1.8)):
                s.path(d, 'none', stroke=colour, stroke_width=width, stroke_linecap='round', stroke_linejoin='round', opacity=.5 if width > 4 else 1, transform=f'translate({n(m * (9 + i * 13.4))} -2)')
        s.end()
    s.save('town/wonder_tower_runes.svg')


SHAFT, STOREY = 130, 37  # how high the tower's slender part is, and each storey on top of it


def wonder_tower(level):
    """A slender shaft that rises above all roofs, and on it as many storeys as the player has built."""
    s = House(3, 371 + (level - 1) * STOREY, False, .5, 40)
    e = .583
    x, y = P(1.5, 1.5, 8)
    marble = lambda r: s.lin(x - r, 0, x + r, 0, (0, mix(MARBLE['L'][1], '#ffffff', .4)), (.28, '#ffffff'), (.62, MARBLE['L'][1]), (1, MARBLE['R'][1]))
    at = lambda r, a, z: (x + r * math.sin(a), y - z + r * e * math.cos(a))  # on the side that is seen, from -90 to 90 degrees

    def ring(r, z, w=0.):
        for colour, width, up in (('#7d3c0a', 5.4 + w, 0), ('#ffc73a', 2.6 + w, .4)):
            s.path(f'M{n(x - r)} {n(y - z - up)}A{n(r)} {n(r * e)} 0 0 0 {n(x + r)} {n(y - z - up)}', stroke=colour, stroke_width=width, stroke_linecap='round')

    def wall(r, z, h):
        s.path(f'M{n(x - r)} {n(y - z)}V{n(y - z - h)}H{n(x + r)}V{n(y - z)}A{n(r)} {n(r * e)} 0 0 1 {n(x - r)} {n(y - z)}Z', marble(r), stroke=MARBLE['line'], stroke_width=1.8)

    s.layer('foot')
    s.path(f'M{n(x - 37)} {n(y - 26)}C{n(x - 34)} {n(y - 6)} {n(x - 14)} {n(y + 4)} {n(x)} {n(y + 12)}C{n(x + 14)} {n(y + 4)} {n(x + 34)} {n(y - 6)} {n(x + 37)} {n(y - 26)}Z', s.lin(x - 37, 0, x + 37, 0, (0, ST['L'][0]), (.45, ST['L'][1]), (1, ST['R'][1])), stroke=ST['line'], stroke_width=1.8)
    s.ell(x, y - 26, 37, 21.5, MARBLE['L'][0], stroke=MARBLE['line'], stroke_width=1.8)
    s.path(f'M{n(x - 22)} {n(y - 4)}L{n(x - 17)} {n(y)}M{n(x + 6)} {n(y + 4)}L{n(x + 14)} {n(y)}', stroke=ST['line'], stroke_width=1.4, opacity=.6, stroke_linecap='round')

    s.layer('shaft')
    z = 26
    wide = lambda t: 20 + 10 * (1 - t) ** 2.2
    sides = [(m * wide(t), y - z - t * SHAFT) for m, way in ((-1, 1), (1, -1)) for t in [i / 6 for i in range(7)][::way]]
    body = 'M' + 'L'.join(f'{n(x + a)} {n(b)}' for a, b in sides) + f'A30 {n(30 * e)} 0 0 1 {n(x - 30)} {n(y - z)}Z'
    s.path(body, marble(26), stroke=MARBLE['line'], stroke_width=3.6, paint_order='stroke')
    s.g(clip_path=s.clip(body))
    teal = ROOF['teal']
    for low in range(-14, 140, 44):  # a band winds up to the top
        ups = [low + i * 4.6 for i in range(9)]
        edge = [at(wide(min(max(up / SHAFT, 0), 1)) + 1, math.radians(i * 22.5 - 90), z + up) for i, up in enumerate(ups)]
        line = 'M' + 'L'.join(f'{n(a)} {n(b)}' for a, b in edge)
        for colour, width in ((teal[0], 13), ('#ffc73a', 10.6), (teal[0], 7.4), (s.lin(x - 24, 0, x + 24, 0, (0, teal[3]), (.4, teal[2]), (1, teal[1])), 5.8)):
            s.path(line, stroke=colour, stroke_width=width)
    s.path(f'M{n(x - 32)} {n(y - z - SHAFT + 14)}H{n(x + 32)}V{n(y - z - SHAFT - 4)}H{n(x - 32)}Z', s.lin(0, y - z - SHAFT + 14, 0, y - z - SHAFT, (0, '#4a3a8c', 0), (1, '#4a3a8c', .5)))
    s.end()
    for a, up in ((.42, 56), (-.36, 82), (.3, 106)):
        wx, wy = at(wide(up / SHAFT), a, z + up)
        s.window(wx, wy, 8, 17, 'L' if a < .4 else 'R', flowers=False)
    z += SHAFT

    s.layer('gallery')
    r = 31
    cup = [(m * (20 + (r - 17) * u ** 2), y - z - 27 * u) for m, way in ((-1, 1), (1, -1)) for u in [i / 5 for i in range(6)][::way]]
    s.path('M' + 'L'.join(f'{n(x + a)} {n(b)}' for a, b in cup) + f'A20 {n(20 * e)} 0 0 1 {n(x - 20)} {n(y - z)}Z', s.lin(x - r, 0, x + r, 0, (0, teal[3]), (.35, teal[2]), (1, teal[1])), stroke=teal[0], stroke_width=1.8)
    ring(20, z + 1, -1)
    z += 27
    s.path(f'M{n(x - r - 3)} {n(y - z)}A{r + 3} {n((r + 3) * e)} 0 0 0 {n(x + r + 3)} {n(y - z)}Z', marble(r), stroke=MARBLE['line'], stroke_width=1.8)
    ring(r + 3, z, .6)

    hues = ('teal', 'blue', 'violet', 'red', 'teal', 'blue')
    for i in range(level):
        s.layer(f'storey{i + 1}')
        wall(r, z, STOREY)
        for a, w in ((-.62, 7), (0, 10), (.62, 7)):
            wx, wy = at(r, a, z + 9)
            s.window(wx, wy, w, 20, 'L' if a < .3 else 'R', flowers=False)
        z += STOREY
        q = r + 6
        c = ROOF[hues[i]]
        s.path(f'M{n(x - q)} {n(y - z)}A{n(q)} {n(q * e)} 0 0 0 {n(x + q)} {n(y - z)}L{n(x + r - 3)} {n(y - z - 8)}H{n(x - r + 3)}Z', s.lin(x - q, 0, x + q, 0, (0, c[3]), (.4, c[2]), (1, c[1])), stroke=c[0], stroke_width=2)
        ring(q, z - 2.6)
        r -= 1.9
    s.layer('top')
    c = ROOF[hues[level - 1]]
    high = 74

    def S(u, t):
        a, w = math.pi * (1 - u), (r + 5) * (1 - max(0, t)) ** 1.2 if t >= 0 else (r + 5) * (1 - t * .12)
        return x + w * math.cos(a), y - z + 4 - t * high + e * w * math.sin(a)
    s.shingles(S, c, 6, 8, 5, 1, .8)
    if level == 6:
        s.ell(x, y - z - high - 2, 30, 30, s.rad(x, y - z - high - 2, 30, (.2, '#fff6b0', .95), (1, '#ffb71f', 0)))
        s.path(turn(roundpoly(star(13, 6.4, -90), 3), 0, x, y - z - high - 4), '#ffd04a', stroke='#7d3c0a', stroke_width=4.4, paint_order='stroke')
    else:
        s.finial(x, y - z - high + 8, FLAG)
    s.layer('door')
    s.g(transform=f'translate({n(x - 7)} {n(y - 11)})')
    s.door(0, 0, 17, 32, 'L', ROOF['red'])
    s.end()
    s.save(f'town/wonder_tower_{level}.svg')


# ---- what lies before the storehouse, the fuller the more
def storage_stock(stage):
    s = House(3, 100)
    s.layer('stock')

    def box(x, y, ramps, z=0):
        s.box(x, y, x + .34, y + .34, z, z + 14, BOX, '#5a3320')
        a, b = P(x + .17, y + .17, z + 12)
        for (dx, dy), gem in zip(((-7, -1), (6, 0), (0, 4)), ramps):
            crystal(s, a + dx, b + dy, 15, 8, GEM[gem], dx)
        for side in 'LR':
            s.wall(side, x, y, x + .34, y + .34, z, z + 9, BOX, 1.4)
    if stage == 1:
        box(.02, 2.44, ('emerald', 'sapphire', 'gold'))
    elif stage == 2:
        s.sack(*P(-.1, 1.02), .9)
        box(-.06, .62, ('ruby', 'gold', 'ruby'))
    else:
        box(.62, -.06, ('sapphire', 'emerald', 'sapphire'))
        s.barrel(*P(.2, .06), .9)
        s.sack(*P(-.08, .2), .86)
    s.save(f'town/storage_stock_{stage}.svg')


BOX = dict(L=('#f0bc78', '#c9874a'), R=('#a8683a', '#7c4a2a'), line='#4a2414')


# ---- crystal ruins, 3 x 3; magic sphere, 1 x 1; the square with its well, 3 x 3
def crystal_ruins(clean):
    s = House(3, 196, True)
    s.layer('ground')
    s.path(poly(P(.3, .3), P(2.7, .3), P(2.7, 2.7), P(.3, 2.7)), '#7c6a9c' if not clean else '#c4b6e4', fill_opacity=.5, stroke='#5a4a7c', stroke_width=2)
    s.layer('crystals')
    g = GEM['amethyst']
    for a, b, h, w, lean in ((2.3, 2.2, 60, 20, 14), (2.2, 1.2, 84, 26, 6), (1.2, 2.3, 74, 24, -10), (1.6, 1.6, 116, 36, 0), (.8, 1.5, 58, 20, -14), (1.5, .7, 52, 20, 12), (.7, .7, 36, 15, 4)):
        crystal(s, *P(a, b), h if clean else h * .62, w, g if clean else ('#3a2e5c', '#57497c', '#7c6ea4', '#a79acc', '#d4ccec'), lean if clean else lean * 2.2)
    if clean:
        s.path(''.join(sparkle(*p) for p in ((-40, -84, 6), (36, -110, 7), (60, -50, 5), (-66, -40, 5))), '#fff', stroke='#a45cf4', stroke_width=1)
    else:
        for a, b, r in ((.5, 1.2, 7), (1.1, .4, 6), (2.4, .5, 7), (.5, 2.3, 6)):
            s.rubble(*P(a, b), r)
        for a, b in ((.3, .3), (2.6, .4), (.4, 2.6)):
            s.tuft(*P(a, b), 1.2)
    s.save(f'town/crystal_ruins_{int(clean)}.svg')


def magic_sphere():
    s = Iso(-40, -92, 84, 122)
    s.layer('sphere')
    s.ell(4, 4, 26, 12, '#23204a', opacity=.3)
    s.path('M-18 2C-14 -6 -10 -14 -12 -24H12C10 -14 14 -6 18 2C12 10 -12 10 -18 2Z', s.lin(-16, 0, 16, 0, *GOLD), stroke='#6b2f0c', stroke_width=2.4)
    s.ell(0, -48, 38, 38, s.rad(0, -48, 38, (.5, '#d0a0ff', .7), (1, '#a45cf4', 0)))
    s.solid('M0 -74A26 26 0 1 1 0 -22A26 26 0 1 1 0 -74Z', GEM['amethyst'], (-26, -74, 52, 52), drop=False, rim=4)
    s.path('M-18 -52C-8 -62 4 -44 14 -54M-14 -38C-4 -46 8 -32 18 -42', 'none', stroke='#fbe6ff', stroke_width=3, stroke_linecap='round', opacity=.7)
    s.path('M-20 -52C-19 -62 -12 -68 -4 -69C0 -69 -1 -65 -4 -64C-11 -62 -15 -58 -16 -51C-17 -47 -20.6 -48 -20 -52Z', '#fff', opacity=.9)
    s.save('town/magic_sphere.svg')


def well():
    s = Iso(-44, -104, 92, 132)
    s.layer('well')
    s.ell(6, 4, 32, 15, '#23204a', opacity=.3)
    s.path('M-27 -18V0A27 15 0 0 0 27 0V-18Z', s.lin(-27, 0, 27, 0, (0, ST['L'][0]), (.5, ST['L'][1]), (1, ST['R'][1])), stroke=ST['line'], stroke_width=2)
    s.path('M-26 -8A27 15 0 0 0 26 -8M-14 -5V9M6 -3V13M18 -8V6', 'none', stroke=ST['line'], stroke_width=1.4, opacity=.6)
    s.ell(0, -18, 27, 14, '#e4e6f6', stroke=ST['line'], stroke_width=2)
    s.ell(0, -18, 20, 9.6, s.lin(0, -28, 0, -8, (0, '#173a7c'), (1, '#4aa6ec')), stroke=ST['line'], stroke_width=1.6)
    for x in (-23, 23):
        s.path(f'M{x} -18V-64', 'none', stroke=WOOD[0], stroke_width=7.4, stroke_linecap='round')
        s.path(f'M{x} -18V-64', 'none', stroke=WOOD[3] if x < 0 else WOOD[2], stroke_width=4, stroke_linecap='round')
    s.path('M-23 -52H23', 'none', stroke=WOOD[0], stroke_width=6)
    s.path('M-23 -52H23', 'none', stroke=WOOD[3], stroke_width=3)
    s.path('M4 -50V-32', 'none', stroke='#e8d8a8', stroke_width=2)
    s.path('M-2 -32H10L8 -22H0Z', WOOD[2], stroke=WOOD[0], stroke_width=2)
    s.path('M-36 -60C-20 -70 -8 -84 0 -96C8 -84 20 -70 36 -60C24 -52 -24 -52 -36 -60Z', s.lin(-30, -80, 30, -56, (0, ROOF['red'][3]), (.5, ROOF['red'][2]), (1, ROOF['red'][1])), stroke=ROOF['red'][0], stroke_width=2.6)
    s.path('M-24 -66Q-16 -62 -10 -68Q-4 -62 2 -68Q8 -62 14 -68Q20 -62 26 -66M-12 -78Q-6 -74 0 -80Q6 -74 12 -78', 'none', stroke=ROOF['red'][0], stroke_width=1.6)
    s.save('town/deco_well.svg')


if __name__ == '__main__':
    for gem in GEM:
        for level in (1, 2)[:1 if gem == 'amethyst' else 2]:  # the Collector's, who doesn't build on
            master_house(gem, level)
    wonder_tower_steps()
    wonder_tower_runes()
    for level in range(1, 7):
        wonder_tower(level)
    for stage in (1, 2, 3):
        storage_stock(stage)
    crystal_ruins(False)
    crystal_ruins(True)
    magic_sphere()
    well()
