"""What all portraits share."""
from artkit import *


def eye(s, x, y, iris, k=1, m=1, lash=True):
    """m = 1 for the eye on the viewer's left."""
    L, D, B = iris
    d = f'M{n(x - 12.5 * k)} {n(y + 1 * k)}C{n(x - 10 * k)} {n(y - 13 * k)} {n(x + 10 * k)} {n(y - 14 * k)} {n(x + 12 * k)} {n(y + 1 * k)}C{n(x + 9 * k)} {n(y + 13 * k)} {n(x - 9 * k)} {n(y + 13 * k)} {n(x - 12.5 * k)} {n(y + 1 * k)}Z'
    s.path(d, '#fffdf8')
    s.g(clip_path=s.clip(d))
    s.ell(x + 0.6 * m, y - 0.2 * k, 9.2 * k, 10.6 * k, s.lin(x, y - 11 * k, x, y + 10 * k, (0, L), (0.55, D), (1, B)))
    s.ell(x + 0.6 * m, y - 0.6 * k, 4.7 * k, 5.6 * k, '#1d1024')
    s.ell(x + 1, y + 6 * k, 5.4 * k, 3 * k, B, opacity=0.75)
    s.path(f'M{n(x - 14 * k)} {n(y - 14 * k)}H{n(x + 14 * k)}V{n(y - 6 * k)}C{n(x + 6 * k)} {n(y - 11 * k)} {n(x - 6 * k)} {n(y - 11 * k)} {n(x - 14 * k)} {n(y - 4 * k)}Z',
        '#5a2a4a', opacity=0.3)
    s.end()
    s.ell(x - 3.2 * k, y - 4.4 * k, 3.3 * k, 3.8 * k, '#fff')
    s.ell(x + 4 * k, y + 3.4 * k, 1.7 * k, 1.7 * k, '#fff', opacity=0.9)
    # upper lid: thin at the nose, thick outside
    q = -1 if m == 1 else 1
    X = lambda v: n(x + q * v * k)
    Y = lambda v: n(y + v * k)
    tip = f'C{X(14.4)} {Y(-1)} {X(16.4)} {Y(-3.4)} {X(18)} {Y(-7)}C{X(15.6)} {Y(-5.8)} {X(13.8)} {Y(-6)} {X(12)} {Y(-7.4)}' if lash else f'L{X(12)} {Y(-5)}'
    s.path(f'M{X(-12.6)} {Y(0)}C{X(-9)} {Y(-12)} {X(9)} {Y(-13)} {X(12.6)} {Y(2)}{tip}C{X(5)} {Y(-15.2)} {X(-8)} {Y(-14.6)} {X(-12.6)} {Y(0)}Z',
        '#4a1a1c', stroke='#4a1a1c', stroke_width=1)


def top_hat(s):
    """Tick's, with a gear on its band."""
    crown = 'M-42 -216C-44 -240 -52 -268 -48 -284C-30 -296 30 -296 48 -284C52 -268 44 -240 42 -216Z'
    s.path(crown, s.lin(-48, 0, 48, 0, (0, '#5b74c8'), (0.35, '#34479a'), (1, '#1b2358')), stroke='#12163c', stroke_width=3)
    s.path('M-47 -244C-20 -234 20 -234 47 -244L43 -218C20 -208 -20 -208 -43 -218Z',
        s.lin(-44, 0, 44, 0, (0, '#ff8a7a'), (0.4, '#d8305a'), (1, '#7d0f3c')), stroke='#4a0a2c', stroke_width=2.4)
    s.path('M-70 -214C-74 -228 -52 -226 -40 -220C-16 -210 16 -210 40 -220C52 -226 74 -228 70 -214C64 -200 34 -196 0 -196C-34 -196 -64 -200 -70 -214Z',
        s.lin(-60, -224, 50, -196, (0, '#6f88dc'), (0.4, '#34479a'), (1, '#1b2358')), stroke='#12163c', stroke_width=3)
    s.path('M-60 -215C-52 -206 -30 -202 -8 -201M-40 -280C-38 -264 -36 -254 -36 -248', 'none', stroke='#b9ccff', stroke_width=3,
        stroke_linecap='round', opacity=0.85)
    gx, gy = (24, -236)
    g = ''.join((('M' if i == 0 else 'L') + f'{n(gx + r * math.cos(a))} {n(gy + r * math.sin(a))}' for i,
        (a, r) in enumerate(((2 * math.pi * (k + o) / 8, r) for k in range(8) for o,
        r in ((-0.28, 11), (-0.16, 15), (0.16, 15), (0.28, 11)))))) + 'Z'
    s.path(g, s.rad(gx - 4, gy - 5, 20, (0, '#fffbd2'), (0.45, '#ffc22e'), (1, '#c8620a')), stroke='#6b2f0c', stroke_width=2.4)
    s.ell(gx, gy, 4.6, 4.6, '#8a3a14', stroke='#6b2f0c', stroke_width=1.6)
