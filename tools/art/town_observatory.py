"""The scientist's observatory, 3 x 3: a round tower under a great dome; closed, open, grand."""
from town_pumpkins import *


def observatory(level):
    s = House(3, 214, level == 0, .5, 48)
    old = s.ruin
    cx, cy = 1.56, 1.56
    x, y = P(cx, cy)
    R, e = 55, .583
    h = (46, 46, 52)[level]
    m = dict(L=('#cfc9cf', '#a09aac'), R=('#8d869e', '#6a6484'), line='#3b3456') if old else MARBLE
    c = dict(zip((0, 1, 2), (('#26344a', '#48627a', '#6f93a0', '#a3c0bc', '#d8ecdc'), ROOF['violet'], ('#16286e', '#2745a8', '#3f70e0', '#86b8ff', '#e0f2ff'))))[level]
    gold = ((0, '#c8bcae'), (.5, '#8f8288'), (1, '#5c5068')) if old else GOLD
    gl = '#3c3048' if old else '#6b2f0c'
    s.layer('shadow')
    s.ell(x + 8, y + 5, R + 14, (R + 12) * e, s.rad(x + 8, y + 5, R + 14, (0, '#23204a', .42), (.8, '#23204a', .34), (1, '#23204a', 0), sy=e))
    s.path(f'M{x} {n(y + R * e)}L{n(x + R + 46)} {n(y - 8)}L{n(x + R + 26)} {n(y - 26)}L{x} {n(y - R * e)}Z', s.lin(x + R, 0, x + R + 46, 0, (0, '#23204a', .3), (1, '#23204a', 0)))

    def ring(z0, z1, q, fill, line, w=1.8, lid=None):
        s.path(f'M{n(x - q)} {n(y - z1)}V{n(y - z0)}A{n(q)} {n(q * e)} 0 0 0 {n(x + q)} {n(y - z0)}V{n(y - z1)}A{n(q)} {n(q * e)} 0 0 1 {n(x - q)} {n(y - z1)}Z', fill, stroke=line, stroke_width=w)
        if lid:
            s.ell(x, y - z1, q, q * e, lid, stroke=line, stroke_width=w)
    side = lambda a, q=R: s.lin(x - q, 0, x + q, 0, (0, mix(a['L'][1], a['L'][0], .4)), (.28, a['L'][0]), (.62, a['L'][1]), (1, a['R'][1]))
    s.layer('wall')
    ring(0, 9, R + 5, side(s.st), s.st['line'], lid=mix(s.st['L'][0], '#ffffff', .3))
    ring(7, h, R, side(m), m['line'])
    s.path(''.join(f'M{n(x + a)} {n(y + R * e * math.sqrt(1 - (a / R) ** 2) - z)}h{w}' for a, z, w in ((-44, 26, 9), (-20, 39, 10), (16, 14, 12), (38, 34, 9), (34, 15, 8), (-50, 16, 6), (10, 36, 8))), 'none', stroke='#6a6484' if old else '#b4c2ee', stroke_width=3, stroke_linecap='round', opacity=.55)
    s.path(f'M{n(x - R)} {n(y - h + 14)}A{R} {n(R * e)} 0 0 0 {n(x + R)} {n(y - h + 14)}V{n(y - h)}H{n(x - R)}Z', '#4a1f3a', fill_opacity=.26)
    # windows follow the round wall
    for a, k in ((-46, .5), (18, .95), (43, .6)):
        wx, wy = x + a, y + R * e * math.sqrt(1 - (a / R) ** 2)
        s.g(transform=f'matrix({k} {n(-.3 * k * a / R * 1.6)} 0 1 {n(wx)} {n(wy - 17)})')
        s.opening(0, 0, 13, 20, 'L' if a < 0 else 'R', flowers=level > 1)
        s.end()
    if old:
        s.crack(x + 28, y - 4, .9)
    s.layer('gallery')
    ring(h - 3, h + 4, R + 7, s.lin(x - R, 0, x + R, 0, *((k, q) for k, q in gold)), gl, lid=mix(m['L'][0], '#ffffff', .2))
    s.layer('dome')
    z, r = h + 4, R - 3
    top = 54
    ring(z - 1, z + 7, r, side(m, r), m['line'], 1.6)
    b = y - z - 7
    dome = f'M{n(x - r - 2)} {n(b)}C{n(x - r - 3)} {n(b - top * .86)} {n(x - r * .55)} {n(b - top * 1.2)} {x} {n(b - top * 1.2)}C{n(x + r * .55)} {n(b - top * 1.2)} {n(x + r + 3)} {n(b - top * .86)} {n(x + r + 2)} {n(b)}A{n(r + 2)} {n(r * e + 1)} 0 0 1 {n(x - r - 2)} {n(b)}Z'
    s.path(dome, s.rad(x - 20, b - 38, 92, (0, c[4]), (.2, c[3]), (.56, c[2]), (1, c[1])), stroke=c[0], stroke_width=2.8)
    s.g(clip_path=s.clip(dome))
    ty = b - top * 1.2
    for k in (-.78, -.42, .62, .9):
        d = f'M{n(x + k * r)} {n(b + r * e * math.sqrt(1 - k * k))}C{n(x + k * r * 1.05)} {n(b - top * .5)} {n(x + k * r * .7)} {n(b - top * 1.02)} {n(x + k * 5)} {n(ty)}'
        s.path(d, 'none', stroke=c[0], stroke_width=1.7, opacity=.7)
        s.path(d, 'none', stroke=c[3], stroke_width=1.2, opacity=.6, transform='translate(-1.8 0)')
    if old:  # rust, a patch, dust on the shoulder
        s.path(f'M{n(x - 47)} {n(b - 22)}q8 -7 15 0q7 9 -3 12q-10 3 -12 -12ZM{n(x + 30)} {n(b - 44)}q7 -3 10 4q0 9 -7 7q-7 -3 -3 -11Z', '#a8785e', opacity=.5)
        s.path(f'M{n(x - 32)} {n(b - 50)}C{n(x - 18)} {n(b - 66)} {n(x + 10)} {n(b - 66)} {n(x + 20)} {n(b - 60)}C{n(x + 8)} {n(b - 54)} {n(x - 16)} {n(b - 48)} {n(x - 32)} {n(b - 50)}Z', '#e6e2ec', opacity=.55)
    elif level == 2:
        for a, q, w in ((-36, -28, 5), (-26, -8, 3.6), (-22, -44, 4), (-46, -6, 3), (34, -30, 4.4), (41, -8, 3.4)):
            s.path(sparkle(x + a, b + q, w), '#ffe27a')
    s.end()
    s.path(f'M{n(x - r + 5)} {n(b - 20)}C{n(x - r + 9)} {n(b - 42)} {n(x - 26)} {n(b - 54)} {n(x - 17)} {n(b - 57)}', 'none', stroke='#ffffff', stroke_width=3, stroke_linecap='round', opacity=.4 if old else .85)
    # the slit looks to the lower right
    slit = f'M{n(x - 3)} {n(ty + 1)}C{n(x + 6)} {n(b - 50)} {n(x + 7)} {n(b - 6)} {n(x + 6)} {n(b + r * e * .985)}L{n(x + 27)} {n(b + r * e * .87)}C{n(x + 29)} {n(b - 12)} {n(x + 22)} {n(b - 52)} {n(x + 9)} {n(ty + 1.6)}Z'
    if old:  # shut, chained, a padlock; nobody has looked through it for a year
        s.path(slit, s.lin(x, ty, x + 26, b + 20, (0, '#8296a0'), (1, '#4c5c74')), stroke=c[0], stroke_width=2.2)
        s.path(f'M{n(x + 5)} {n(ty + 6)}C{n(x + 16)} {n(b - 40)} {n(x + 18)} {n(b - 4)} {n(x + 17)} {n(b + r * e * .93)}', 'none', stroke=c[0], stroke_width=2)
        d = f'M{n(x + 1)} {n(b - 34)}L{n(x + 28)} {n(b - 16)}M{n(x + 3)} {n(b - 12)}L{n(x + 26)} {n(b - 36)}'
        s.path(d, 'none', stroke='#28243e', stroke_width=5.4, stroke_linecap='round')
        s.path(d, 'none', stroke='#b4b8cc', stroke_width=2.6, stroke_dasharray='4 2.4')
        s.path(f'M{n(x + 10)} {n(b - 21)}v-5a5 5 0 0 1 10 0v5', 'none', stroke='#28243e', stroke_width=4)
        s.path(f'M{n(x + 7)} {n(b - 22)}h16v13h-16Z', s.lin(x + 7, b - 22, x + 23, b - 9, (0, '#f0c878'), (1, '#a2601c')), stroke='#5a2a0c', stroke_width=1.8)
        s.ell(x + 15, b - 16, 2, 2.4, '#3a2010')
        s.layer('nest')
        nx, ny = x - 5, ty + 3
        s.path(f'M{n(nx - 12)} {n(ny - 4)}Q{n(nx)} {n(ny + 7)} {n(nx + 12)} {n(ny - 4)}Q{n(nx)} {n(ny - 9)} {n(nx - 12)} {n(ny - 4)}Z', '#b8824a', stroke='#4a2414', stroke_width=1.8)
        s.path(f'M{n(nx - 14)} {n(ny - 6)}l8 5M{n(nx + 14)} {n(ny - 7)}l-9 6M{n(nx - 5)} {n(ny + 1)}l10 -3', 'none', stroke='#4a2414', stroke_width=1.6, stroke_linecap='round')
        s.path(f'M{n(nx - 8)} {n(ny - 6)}C{n(nx - 9)} {n(ny - 16)} {n(nx + 1)} {n(ny - 18)} {n(nx + 3)} {n(ny - 12)}L{n(nx + 12)} {n(ny - 14)}L{n(nx + 6)} {n(ny - 6)}Z', s.lin(nx - 8, ny - 18, nx + 4, ny - 6, (0, '#b8d0f4'), (1, '#6c7fb8')), stroke='#28305a', stroke_width=1.7)
        s.ell(nx - 4.6, ny - 12, 1.2, 1.4, '#1d1738')
        s.path(f'M{n(nx - 8)} {n(ny - 12)}l-4 1.6l4 1.2Z', '#ffb71f', stroke='#7d3c0a', stroke_width=1)
    else:
        s.path(slit, s.lin(x, ty, x + 20, b + 20, (0, '#3a2f86'), (1, '#150e34')), stroke=gl, stroke_width=4.6, paint_order='stroke')
        s.path(sparkle(x + 12, b - 34, 2.6) + sparkle(x + 20, b - 4, 2) + sparkle(x + 12, b + 12, 2), '#fff')
        s.layer('telescope')
        k = (1, 1.22)[level - 1]
        tx, tz = x + 13, b - 18
        for d, q in (('M-14 -6.4H14V6.4H-14Z', GOLD), ('M12 -8.4H40V8.4H12Z', GOLD)):
            s.path(turn(d, -40, tx, tz, k), s.lin(tx - 4, tz - 14, tx + 12, tz + 8, *q), stroke='#6b2f0c', stroke_width=4, paint_order='stroke')
        s.path(turn('M13 -8V8M37 -9V9', -40, tx, tz, k), 'none', stroke='#fff2a0', stroke_width=2.6)
        lx, ly = tx + 41 * k * .766, tz - 41 * k * .643
        s.ell(lx, ly, 5.4 * k, 10 * k, s.rad(lx - 2, ly - 4, 12 * k, (0, '#ffffff'), (.4, '#9fe6ff'), (1, '#2f86e0')), stroke='#14306f', stroke_width=2.2, transform=f'rotate(-40 {n(lx)} {n(ly)})')
        s.finial(x - 4, ty - 1, FLAG if level == 2 else None)
    # porch with the door
    s.layer('porch')
    a, w, wall = .3, .78, 40
    f = lambda dx, z: P(a, 1.5 + dx, z)
    s.path(poly(f(-w / 2, 0), f(-w / 2, wall), P(.72, 1.5 - w / 2, wall), P(.72, 1.5 - w / 2, 0)), s.lin(0, -60, 0, 0, (0, m['R'][0]), (1, m['R'][1])), stroke=m['line'], stroke_width=1.6)
    s.path(poly(f(-w / 2, 0), f(-w / 2, wall), f(0, wall + 18), f(w / 2, wall), f(w / 2, 0)), s.lin(0, -70, 0, -10, (0, m['L'][0]), (1, m['L'][1])), stroke=m['line'], stroke_width=1.7)
    s.path(poly(f(-w / 2 - .1, wall - 3), f(0, wall + 21), P(.86, 1.5, wall + 21), P(.86, 1.5 - w / 2 - .1, wall - 3)), s.lin(0, -80, 0, -40, (0, c[2]), (1, c[1])), stroke=c[0], stroke_width=2)
    for q, l in ((6, gl), (3.2, '#9a8c94' if old else '#ffc83a')):
        s.path(f'M{pt(f(-w / 2 - .1, wall - 3))}L{pt(f(0, wall + 21))}L{pt(f(w / 2 + .1, wall - 3))}', 'none', stroke=l, stroke_width=q, stroke_linecap='round')
    s.flat('L', a, 1.5)
    s.gate(0, 18, 35, 'L', (WOOD, ROOF['violet'], ROOF['red'])[level])
    s.end()
    if old:
        p = f(-.06, 26)  # the doctor's notice
        s.path(f'M{n(p[0] - 7)} {n(p[1] - 9)}l13 6l-1 12l-13 -6Z', '#fff6dc', stroke='#5a3a2a', stroke_width=1.4)
        s.path(f'M{n(p[0] - 4.6)} {n(p[1] - 4)}l8 4M{n(p[0] - 5)} {n(p[1])}l6 3', 'none', stroke='#8a5a4a', stroke_width=1.3)
        s.layer('ivy')
        for i, (u, v) in enumerate(((50, 6), (54, -4), (48, -9), (53, -17), (46, -24), (52, -31), (44, -36), (50, -44), (41, -48), (47, -55), (38, -58))):
            leaf(s, x + u, y + v, (.62, .5, .56)[i % 3], (-1, 1)[i % 2])
    doorstep(s, a, 1.5)
    s.garden(3, level > 0)
    s.save(f'town/observatory_{level}.svg')


if __name__ == '__main__':
    for level in range(3):
        observatory(level)
