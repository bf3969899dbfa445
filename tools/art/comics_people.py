"""People of the comics: the busts from head to foot, with arms, hands, looks and moods."""
from bust import *

M = dict(lash=False)
WHO = dict(
    Poppy=dict(skin='fair', hair='ginger', kind='dress', cloth='teal', second='white', sleeves='white', apron=True, iris='green', fringe='parted', hat=('scarf', 'teal', 'white'), braids=True),
    Bram=dict(skin='fair', hair='grey', kind='coat', cloth='red', second='gold', iris='blue', fringe='sides', beard='full', hat=('brim', 'night', 'gold'), **M),
    Sage=dict(skin='tan', hair='grey', back='bun', kind='dress', cloth='violet', second='white', iris='brown', fringe='swept', glasses='round'),
    Dany=dict(skin='brown', hair='black', kind='apron', cloth='orange', second='brown', iris='brown', fringe='tuft', **M),
    Rosa=dict(skin='brown', hair='black', back='bun', kind='dress', cloth='rose', second='white', apron=True, iris='brown', fringe='parted', hat=('scarf', 'orange', 'gold')),
    Otto=dict(skin='fair', hair='brown', kind='apron', cloth='blue', second='brown', iris='green', fringe='tuft', beard='full', hat=('cap', 'brown', 'red'), **M),
    Fizz=dict(skin='fair', hair='white', back='curls', kind='coat', cloth='white', second='teal', iris='violet', fringe='sides', beard='moustache', hat=('goggles', 'brown', 'gold'), **M),
    Warlock=dict(skin='fair', hair='black', back='long', kind='robe', cloth='night', second='violet', iris='violet', ears='elf', cheeks='#c08ad0', fringe='parted', beard='goatee', hat=('hood', 'night', 'violet'), **M),
    Finn=dict(skin='tan', hair='white', kind='coat', cloth='gold', second='blue', iris='blue', fringe='sides', beard='full', hat=('brim', 'gold', 'blue'), **M),
    Cog=dict(skin='fair', hair='ginger', kind='apron', cloth='teal', second='brown', iris='green', fringe='tuft', beard='moustache', hat=('goggles', 'brown', 'gold'), **M),
    Thorne=dict(skin='dark', hair='grey', kind='robe', cloth='night', second='red', iris='gold', fringe='sides', beard='moustache', hat=('square', 'night', 'gold'), **M),
    Opal=dict(skin='fair', hair='blond', back='bob', kind='dress', cloth='rose', second='white', iris='violet', fringe='straight', glasses='half'),
    Plum=dict(skin='tan', hair='grey', kind='coat', cloth='blue', second='white', iris='blue', fringe='swept', glasses='round', **M),
    Kit=dict(skin='tan', hair='brown', back='low', kind='coat', cloth='brown', second='white', iris='green', fringe='parted', hat=('brim', 'brown', 'red')),
    Hops=dict(skin='tan', hair='white', kind='apron', cloth='white', second='brown', iris='blue', fringe='sides', beard='moustache', hat=('cap', 'white', 'white'), **M),
    Tick=dict(skin='fair', hair='white', kind='coat', cloth='violet', second='gold', iris='blue', fringe='sides', beard='full', hat=('top', 'blue', 'red'), glasses='round', **M),
    Fern=dict(skin='brown', hair='black', back='long', kind='dress', cloth='green', second='brown', apron=True, iris='green', fringe='parted', hat=('wreath', 'green', 'rose')),
    Lyra=dict(skin='dark', hair='white', back='long', kind='robe', cloth='blue', second='violet', iris='gold', fringe='sides', beard='long', hat=('pointed', 'blue', 'gold'), **M),
    Ash=dict(skin='green', hair='teal', back='long', kind='dress', cloth='green', second='gold', iris='gold', ears='elf', cheeks='#f0a060', fringe='parted', hat=('wreath', 'green', 'violet')),
    Oak=dict(skin='green', hair='brown', kind='robe', cloth='brown', second='green', iris='brown', ears='elf', cheeks='#f0a060', fringe='tuft', beard='long', **M),
    Elm=dict(skin='green', hair='blond', back='ponytail', kind='dress', cloth='teal', second='green', apron=True, iris='blue', ears='elf', cheeks='#f0a060', fringe='straight'),
    Pim=dict(skin='fair', hair='blond', back='long', kind='robe', cloth='rose', second='white', iris='blue', fringe='straight', hat=('night', 'rose', 'white')),
    Tolle=dict(skin='brown', hair='black', kind='robe', cloth='white', second='blue', iris='brown', fringe='tuft', beard='moustache', hat=('night', 'blue', 'white'), **M),
    Mara=dict(skin='tan', hair='brown', back='bob', kind='robe', cloth='gold', second='white', iris='green', fringe='swept', hat=('night', 'gold', 'white')),
    Grum=dict(skin='fair', hair='grey', kind='robe', cloth='white', second='red', iris='blue', fringe='sides', beard='full', hat=('night', 'red', 'white'), **M),
    Collector=dict(skin='dark', hair='white', kind='coat', cloth='violet', second='gold', iris='gold', fringe='sides', beard='goatee', hat=('brim', 'violet', 'gold'), glasses='round', **M),
    Girl=dict(skin='dark', hair='black', back='curls', kind='dress', cloth='gold', second='red', iris='brown', fringe='straight'),
    Boy=dict(skin='fair', hair='blond', kind='apron', cloth='green', second='brown', iris='blue', fringe='tuft', **M))


class Cast(Bust):
    # ---- face
    def look_eye(s, x, y, iris, k, m, lash, look, lid):
        L, D, B = iris
        dx, dy = look
        d = f'M{n(x - 12.5 * k)} {n(y + 1 * k)}C{n(x - 10 * k)} {n(y - 13 * k)} {n(x + 10 * k)} {n(y - 14 * k)} {n(x + 12 * k)} {n(y + 1 * k)}C{n(x + 9 * k)} {n(y + 13 * k)} {n(x - 9 * k)} {n(y + 13 * k)} {n(x - 12.5 * k)} {n(y + 1 * k)}Z'
        s.path(d, '#fffdf8')
        s.g(clip_path=s.clip(d))
        X, Y = x + dx * 5 * k, y + dy * 4.4 * k
        s.ell(X + .6 * m, Y - .2 * k, 8.6 * k, 10 * k, s.lin(X, Y - 11 * k, X, Y + 10 * k, (0, L), (.55, D), (1, B)))
        s.ell(X + .6 * m, Y - .6 * k, 4.7 * k, 5.6 * k, '#1d1024')
        s.ell(X + 1, Y + 6 * k, 5 * k, 2.8 * k, B, opacity=.75)
        s.path(f'M{n(x - 14 * k)} {n(y - 14 * k)}H{n(x + 14 * k)}V{n(y - 6 * k)}C{n(x + 6 * k)} {n(y - 11 * k)} {n(x - 6 * k)} {n(y - 11 * k)} {n(x - 14 * k)} {n(y - 4 * k)}Z', '#5a2a4a', opacity=.3)
        s.ell(X - 3.2 * k, Y - 4.4 * k, 3.3 * k, 3.8 * k, '#fff')
        s.ell(X + 4 * k, Y + 3.4 * k, 1.7 * k, 1.7 * k, '#fff', opacity=.9)
        if lid:
            t = y - 13 * k + 22 * k * lid
            s.path(f'M{n(x - 15 * k)} {n(y - 16 * k)}H{n(x + 15 * k)}V{n(t)}Q{n(x)} {n(t + 3 * k)} {n(x - 15 * k)} {n(t)}Z', s.skin[2], stroke='#4a1a1c', stroke_width=3.4 * k)
        s.end()
        q = -1 if m == 1 else 1
        X, Y = lambda v: n(x + q * v * k), lambda v: n(y + v * k)
        tip = f'C{X(14.4)} {Y(-1)} {X(16.4)} {Y(-3.4)} {X(18)} {Y(-7)}C{X(15.6)} {Y(-5.8)} {X(13.8)} {Y(-6)} {X(12)} {Y(-7.4)}' if lash else f'L{X(12)} {Y(-5)}'
        s.path(f'M{X(-12.6)} {Y(0)}C{X(-9)} {Y(-12)} {X(9)} {Y(-13)} {X(12.6)} {Y(2)}{tip}C{X(5)} {Y(-15.2)} {X(-8)} {Y(-14.6)} {X(-12.6)} {Y(0)}Z', '#4a1a1c', stroke='#4a1a1c', stroke_width=1)

    def visage(s, w, eyes='open', look=(0, 0), brow='', mouth='calm', bald=False, covered=False):
        L, D, B, H = s.skin
        lash, cheeks = w.get('lash', True), w.get('cheeks', '#ff7f78')
        for m in (-1, 1):
            e = f'M{46 * m} -186L{82 * m} -204C{80 * m} -184 {66 * m} -160 {46 * m} -158Z' if w.get('ears') == 'elf' else f'M{48 * m} -182C{60 * m} -190 {64 * m} -172 {58 * m} -162C{55 * m} -156 {49 * m} -156 {46 * m} -160Z'
            s.path(e, D, stroke=L, stroke_width=2.8)
        if bald:
            s.path('M-49 -190C-56 -262 56 -262 49 -190Z', s.rad(-14, -226, 70, (0, H), (.55, B), (1, D)), stroke=L, stroke_width=3)
            s.path('M-49 -190C-52 -240 52 -240 49 -190Z', B)
            s.path('M-32 -222C-24 -236 -10 -242 4 -242', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.7)
        s.path(FACE, s.rad(-14, -186, 76, (0, H), (.55, B), (1, D)), stroke='none' if bald else L, stroke_width=3)
        if bald:
            s.path('M-49 -194C-51 -160 -42 -136 -20 -122C-8 -115 8 -115 20 -122C42 -136 51 -160 49 -194', stroke=L, stroke_width=3)
        s.g(clip_path=s.clip(FACE))
        if not bald:
            s.path('M-60 -240H60V-196C30 -212 -24 -210 -52 -184L-60 -180Z', L, opacity=.26)
        s.g(transform=towards(look))
        for m in (-1, 1):
            s.ell(m * 31, -148, 14, 9.5, s.rad(m * 31, -148, 14, (0, cheeks, .75), (1, cheeks, 0), sy=.7))
        s.end()
        s.end()
        s.g(transform=towards(look))
        k = (1.14 if lash else 1.02) * (1.2 if eyes == 'wide' else 1)
        for x, m in ((-22, 1), (22, -1)):
            kind = eyes[0 if m == 1 else 1] if isinstance(eyes, tuple) else eyes
            if kind == 'happy':
                s.path(f'M{x - 13} -162C{x - 7} -174 {x + 7} -174 {x + 13} -162', stroke='#4a1a1c', stroke_width=4.8, stroke_linecap='round')
            elif kind == 'shut':
                s.path(f'M{x - 13} -168C{x - 7} -158 {x + 7} -158 {x + 13} -168', stroke='#4a1a1c', stroke_width=4.8, stroke_linecap='round')
                if lash:
                    s.path(f'M{x - 13 * m} -167l{-5 * m} 4M{x - 8 * m} -162l{-4 * m} 5', stroke='#4a1a1c', stroke_width=2.8, stroke_linecap='round')
            elif kind == 'tight':
                s.path(f'M{x - 11 * m} -175L{x + 9 * m} -166L{x - 11 * m} -157', stroke='#4a1a1c', stroke_width=4.8, stroke_linecap='round')
            else:
                s.look_eye(x, -166, IRIS[w['iris']], k, m, lash, look, .44 if kind == 'half' else 0)
        b = s.hair[1]
        y = -189 if k < 1.2 else -192
        if covered:
            y += 6
        d = {'up': f'M-37 {y - 4}C-31 {y - 14} -19 {y - 14} -12 {y - 7}M12 {y - 7}C19 {y - 14} 31 {y - 14} 37 {y - 4}', 'sad': f'M-38 {y + 4}C-31 {y - 3} -20 {y - 9} -12 {y - 10}M12 {y - 10}C20 {y - 9} 31 {y - 3} 38 {y + 4}',
             'cross': f'M-38 {y - 7}C-30 {y - 8} -19 {y - 3} -11 {y + 5}M11 {y + 5}C19 {y - 3} 30 {y - 8} 38 {y - 7}', 'one': f'M-36 {y + 2}C-30 {y - 3} -19 {y - 3} -12 {y + 2}M12 {y - 6}C19 {y - 15} 31 {y - 15} 37 {y - 5}',
             }.get(brow, f'M-36 {y}C-30 {y - 6} -19 {y - 6} -12 {y - 1}M12 {y - 1}C19 {y - 6} 30 {y - 6} 36 {y}')
        if covered and brow == 'one':
            d = d[:d.rindex('M')]
        if not (covered and brow == 'up'):  # what is raised lies under the hat
            s.path(d, stroke=b, stroke_width=4.4 if lash else 6.6, stroke_linecap='round')
        nose = mix(D, L, .35)
        if lash:
            s.path('M-4 -148.4C-2 -144.6 3 -144.6 4.6 -148.4', stroke=nose, stroke_width=3, stroke_linecap='round')
            s.ell(-1, -153, 2.8, 2, '#fff', opacity=.6)
        else:
            s.path('M-10 -148C-12 -158 -6 -163 0 -163C6 -163 12 -158 10 -148C8 -142 -8 -142 -10 -148Z', s.rad(-3, -156, 17, (0, H), (.5, mix(B, cheeks, .2)), (1, D)), stroke=L, stroke_width=2.4)
            s.ell(-3, -156, 3, 2.2, '#fff', opacity=.7)
        if w.get('beard') not in ('full', 'long'):
            s.mouth(mouth)
        s.end()

    def mouth(s, kind, y=0):
        s.g(transform=f'translate(0 {y})')
        if kind in ('smile', 'grin', 'yell', 'cry'):
            mo = {'smile': 'M-14 -138C-6 -135 6 -135 14 -138C13.4 -128 7 -123 0 -123C-7 -123 -13.4 -128 -14 -138Z', 'grin': 'M-20 -140C-8 -136 8 -136 20 -140C19 -126 9 -120 0 -120C-9 -120 -19 -126 -20 -140Z',
                  'yell': 'M-19 -139C-10 -145 10 -145 19 -139C20 -124 10 -115 0 -115C-10 -115 -20 -124 -19 -139Z',
                  'cry': 'M-15 -125C-14 -137 -6 -139 0 -139C6 -139 14 -137 15 -125C8 -129 -8 -129 -15 -125Z'}[kind]
            s.path(mo, '#7d1c34', stroke='#7a2430', stroke_width=2.6)
            if kind != 'cry':
                s.g(clip_path=s.clip(mo))
                s.path('M-22 -146H22V-133C6 -130.6 -6 -130.6 -22 -133Z', '#fff')
                s.ell(1, -121, 9, 5, '#ff7f86')
                s.end()
        elif kind in ('o', 'O'):
            a, b = (7, 8.4) if kind == 'o' else (10, 12)
            s.ell(0, -131, a, b, '#7d1c34', stroke='#7a2430', stroke_width=2.6)
            s.ell(0, -131 + b * .55, a * .62, b * .34, '#ff7f86')
        else:
            d = {'calm': 'M-11 -135C-5 -130 5 -130 11 -135', 'smirk': 'M-9 -132C-2 -129 8 -131 14 -138', 'worry': 'M-9 -130C-4 -135 4 -135 9 -130', 'flat': 'M-9 -133H9', 'bliss': 'M-15 -137C-8 -127 8 -127 15 -137', 'whistle': 'M-3 -133a5 5 0 1 0 6 0a3 3 0 1 0 -6 0Z'}[kind]
            s.path(d, stroke='#9c3040', stroke_width=3.8, stroke_linecap='round')
        s.end()

    def braid(s):
        H = s.hair
        for m in (-1, 1):
            s.g(transform=f'translate(0 10) scale({m} 1)')
            for i in reversed(range(6)):
                q = 1 if i % 2 else -1
                x, y, r = -52 - 4 * math.sin(i / 6 * 2.6), -142 + i * 13, 15.5 - i * .7
                s.path(f'M{n(x - q * 4)} {n(y - 12)}C{n(x + q * r * .9)} {n(y - 17)} {n(x + q * r * 1.25)} {n(y + 2)} {n(x - q * 3)} {n(y + 15)}C{n(x - q * 9)} {n(y + 7)} {n(x - q * 10)} {n(y - 4)} {n(x - q * 4)} {n(y - 12)}Z', s.lin(-68, y - 12, -38, y + 14, (0, H[3]), (.45, H[2]), (1, H[1])), stroke=H[0], stroke_width=2.6)
            s.path('M-53 -63C-66 -75 -73 -62 -69 -54C-64 -50 -58 -55 -53 -59C-48 -55 -42 -50 -37 -54C-33 -62 -40 -75 -53 -63Z', s.lin(-66, -70, -44, -52, (0, '#ff7f86'), (1, '#d42a4f')), stroke='#7a1a38', stroke_width=2.6)
            s.end()

    # ---- hands and arms
    def hand(s, x, y, kind='fist', a=0, m=1, k=1.):
        """fist, point (a finger up), open (a flat palm) or pinch (thumb and finger); a turns it, m = -1 mirrors it."""
        c = s.skin
        paint = s.rad(-5, -7, 30, (0, c[3]), (.55, c[2]), (1, c[1]))
        s.g(transform=f'translate({n(x)} {n(y)}) rotate({a}) scale({k * m} {k})')
        if kind == 'point':
            s.path('M-6 -8C-7 -22 -6 -32 -1 -33C4 -33 5 -24 4 -8Z', c[2], stroke=c[0], stroke_width=3)
        if kind == 'open':
            for fx, fy, q in ((-11, -16, -22), (-4, -20, -8), (4, -20, 7), (11, -15, 22)):
                d = turn('M0 14V-4', q, fx, fy)
                s.path(d, stroke=c[0], stroke_width=12.4, stroke_linecap='round')
                s.path(d, stroke=c[2], stroke_width=7, stroke_linecap='round')
            s.path('M-12 2L-21 -5', stroke=c[0], stroke_width=12, stroke_linecap='round')
            s.path('M-13 -8C-10 -13 10 -13 13 -8C16 2 12 14 0 14C-12 14 -16 2 -13 -8Z', paint, stroke=c[0], stroke_width=3)
            s.path('M-8 4L-21 -5M-11 -16L-8 -4M-4 -18L-3 -4M4 -18L3 -4M11 -15L8 -4', stroke=c[2], stroke_width=6.6, stroke_linecap='round')
        elif kind == 'pinch':
            s.path('M-13 4C-16 -6 -10 -12 -2 -12L10 -20C16 -22 18 -15 13 -11L6 -5C14 -5 17 -1 13 4C13 12 4 15 -3 14C-9 13 -12 10 -13 4Z', paint, stroke=c[0], stroke_width=3)
            s.path('M6 -5L-1 -1M12 5L3 6', stroke=c[0], stroke_width=2, stroke_linecap='round', opacity=.8)
        else:
            s.path('M-14 6C-18 -4 -14 -14 -4 -15C6 -17 15 -12 15 -2C16 8 8 15 -2 14C-8 14 -12 11 -14 6Z', paint, stroke=c[0], stroke_width=3)
            s.path('M1 -14C3 -9 3 -5 1 -1M8 -12C10 -7 10 -4 8 0', stroke=c[0], stroke_width=2, stroke_linecap='round', opacity=.8)
            s.path('M-13 1C-8 -4 0 -3 3 2C4 7 -4 9 -10 8', c[2], stroke=c[0], stroke_width=2.4, stroke_linecap='round')
        s.end()

    def arm(s, m, elbow, hand, cloth, kind='fist', a=0, hm=None, w=27, hk=1.12):
        """From the shoulder (m = -1 on the viewer's left) round the elbow to the hand; gives the hand's place and turn."""
        c = CLOTH[cloth]
        d = f'M{46 * m} -78Q{elbow[0]} {elbow[1]} {hand[0]} {hand[1]}'
        s.path(d, stroke=c[0], stroke_width=w + 6, stroke_linecap='round')
        s.path(d, stroke=c[2], stroke_width=w, stroke_linecap='round')
        s.path(d, stroke=c[3], stroke_width=w * .3, stroke_linecap='round', transform='translate(-5 -3)', opacity=.7)
        q = math.degrees(math.atan2(hand[1] - elbow[1], hand[0] - elbow[0]))
        x, y = hand[0] + 9 * math.cos(math.radians(q)), hand[1] + 9 * math.sin(math.radians(q))
        s.path(turn('M0 -13C4 -13 4 13 0 13C-5 13 -5 -13 0 -13Z', q, hand[0] + 5 * math.cos(math.radians(q)), hand[1] + 5 * math.sin(math.radians(q)), 1.1), '#fffaf4', stroke=c[0], stroke_width=2.6)
        x, y = x + 8 * math.cos(math.radians(q)), y + 8 * math.sin(math.radians(q))
        s.hand(x, y, kind, a, hm or m, hk)
        return x, y, hk, a, hm or m

    # ---- the whole figure; x, y = between the feet, 400 units high at k = 1
    def figure(s, who, x, y, k=.6, arms=None, over=None, tilt=0, lean=0, legs=True, step=0, hat=True, behind=(), things=None, front=None, body=None, **mood):
        """arms lie behind the head, over before it; things are held in those hands, front lies on them. Both are measured from the hem up."""
        w = {**WHO[who], **(body or {})}
        grips = []
        s.skin, s.hair = SKIN[w['skin']], HAIR[w['hair']]
        c, d, kind = CLOTH[w['cloth']], CLOTH[w['second']], w['kind']
        s.g(transform=f'translate({n(x)} {n(y)}) rotate({lean}) scale({k:g}) translate(0 -132)')
        if legs:
            s.ell(0, 134, 62, 9, '#1c1440', opacity=.3)
        if w.get('back'):
            s.head(tilt)
            s.back(w['back'])
            s.end()
        if legs:
            leg = s.skin if kind == 'dress' else (d[0], d[1], d[1], d[2])
            if kind != 'robe':
                for m in (-1, 1):
                    s.path(f'M{20 * m} 50L{n((20 + 14 * step) * m)} 118', stroke=leg[0], stroke_width=28)
                    s.path(f'M{20 * m} 50L{n((20 + 14 * step) * m)} 118', stroke=leg[2], stroke_width=21)
            for m in (-1, 1):
                s.path(turn(f'M{8 * m} 130C{6 * m} 112 {16 * m} 108 {26 * m} 110C{40 * m} 114 {46 * m} 122 {44 * m} 131Z', 0, 14 * step * m), s.lin(-40, 108, 40, 132, (0, '#a8603a'), (1, '#5c2c1c')), stroke='#2c140c', stroke_width=3.4)
        for q in behind:
            s.arm(*q[:3], w.get('sleeves', w['cloth']), *q[3:])
        low = dict(coat='M-34 -100C-58 -92 -62 -60 -60 -30C-60 10 -58 40 -54 66C-20 76 20 76 54 66C58 40 60 10 60 -30C62 -60 58 -92 34 -100C20 -88 -20 -88 -34 -100Z',
                   robe='M-34 -100C-58 -92 -60 -60 -62 -20C-66 40 -72 86 -78 118C-30 132 30 132 78 118C72 86 66 40 62 -20C60 -60 58 -92 34 -100C20 -88 -20 -88 -34 -100Z',
                   dress='M-34 -100C-56 -92 -56 -64 -46 -28C-60 10 -74 46 -80 76C-30 92 30 92 80 76C74 46 60 10 46 -28C56 -64 56 -92 34 -100C20 -88 -20 -88 -34 -100Z')
        low['apron'] = low['coat']
        s.fill(low[kind], c, -64, -98, 128, 190, 3.4)
        if kind == 'coat':
            s.fill('M-20 -96C-18 -40 -14 20 -12 70H12C14 20 18 -40 20 -96C8 -86 -8 -86 -20 -96Z', d, -18, -94, 36, 160, 2.6)
            s.dots([(0, -56), (0, -24), (0, 8), (0, 40)], 4, '#ffd04a', '#6b2f0c', 1.4)
        elif kind == 'robe':
            s.fill('M-22 -98C-18 -50 -14 40 -18 124H18C14 40 18 -50 22 -98C8 -86 -8 -86 -22 -98Z', d, -18, -94, 36, 200, 2.6)
        elif kind == 'apron':
            s.path('M-28 -48L-34 -96M28 -48L34 -96', stroke=d[0], stroke_width=10)
            s.path('M-28 -48L-34 -96M28 -48L34 -96', stroke=d[2], stroke_width=5)
            s.fill('M-34 -52C-12 -44 12 -44 34 -52C40 -20 44 20 42 62C20 68 -20 68 -42 62C-44 20 -40 -20 -34 -52Z', d, -40, -52, 80, 116, 2.8)
            s.path('M-20 6C-10 10 10 10 20 6V30C10 36 -10 36 -20 30Z', stroke=d[0], stroke_width=2.4, opacity=.7)
        else:
            s.path('M-46 -28C-20 -18 20 -18 46 -28', stroke=d[0], stroke_width=13)
            s.path('M-46 -28C-20 -18 20 -18 46 -28', stroke=d[2], stroke_width=8)
            s.path('M-30 0C-36 28 -42 52 -46 74M0 -4V84M30 0C36 28 42 52 46 74', stroke=c[1], stroke_width=3, stroke_linecap='round')
            if w.get('apron'):
                s.fill('M-32 -22C-12 -14 12 -14 32 -22C40 6 46 40 48 62C20 74 -20 74 -48 62C-46 40 -40 6 -32 -22Z', d, -40, -22, 80, 90, 2.6)
                if w.get('braids'):     # Poppy's heart
                    s.path('M0 22C-17 11 -14 -3 -6 -2C-2 -2 0 1 0 4C0 1 2 -2 6 -2C14 -3 17 11 0 22Z', '#f25a78', stroke='#8a1a3c', stroke_width=2.2)
        s.path('M-19 -122V-92H19V-122Z', s.skin[1], stroke=s.skin[0], stroke_width=3)
        s.fill('M-34 -101C-24 -78 24 -78 34 -101L26 -108C16 -93 -16 -93 -26 -108Z', CLOTH['white'], -30, -104, 60, 26, 2.6)
        for q in arms if arms is not None else ((-1, (-68, -40), (-66, 2)), (1, (68, -40), (66, 2))):
            grips.append(s.arm(*q[:3], w.get('sleeves', w['cloth']), *q[3:]))
        s.head(tilt)
        s.visage(w, bald=not hat and w.get('fringe') == 'sides', covered=covers_brows(hat and w.get('hat'), w.get('fringe')), **mood)
        look = mood.get('look', (0, 0))
        if w.get('beard'):
            s.g(transform=towards(look, .7))
            s.beard(w['beard'])
            if mood.get('mouth') in ('o', 'O', 'smile', 'grin', 'yell', 'cry'):
                s.mouth(mood['mouth'], 13 if w['beard'] != 'goatee' else 8)
            s.end()
        if w.get('braids'):
            s.path('M48 -206C70 -206 82 -192 98 -196C96 -182 86 -176 76 -176C88 -170 92 -158 90 -146C74 -150 58 -168 48 -186Z', s.lin(44, -214, 84, -160, (0, '#35a69c'), (1, '#1a646c')), stroke='#0f3f4c', stroke_width=3)
        if w.get('fringe'):
            s.fringe(w['fringe'])
        if w.get('glasses'):
            s.g(transform=towards(look))
            s.glasses(w['glasses'] == 'half')
            s.end()
        if hat and w.get('hat'):
            s.hat(*w['hat'])
        s.end()
        if w.get('braids'):
            s.braid()
        s.held(things)
        for q in over or ():
            grips.append(s.arm(*q[:3], w.get('sleeves', w['cloth']), *q[3:]))
        s.held(front)
        s.end()
        # where the hands are in the picture, to be drawn once more over what they hold
        c, q = math.cos(math.radians(lean)), math.sin(math.radians(lean))
        return [(x + u * k * c - (v - 132) * k * q, y + u * k * q + (v - 132) * k * c, h * k, a + lean, m) for u, v, h, a, m in grips]

    def held(s, draw):
        if draw:
            s.g(transform='translate(0 112)')
            draw(s)
            s.end()


def towards(look, k=1.):
    """Where a face lies on the head, by where it looks."""
    return f'translate({n(look[0] * 6 * k)} {n(look[1] * 4 * k)})'
