"""What lives in the lake: a fish as it is seen from above, and the mist that drifts over water and darkness."""
from artkit import *

# ---- the fish looks up, as it swims
s = Svg(-26, -36, 52, 76)
s.layer('fish')
s.path('M0 12C-4 20 -13 25 -15 34C-8 33 -3 30 0 25C3 30 8 33 15 34C13 25 4 20 0 12Z', s.lin(0, 12, 0, 34, (0, '#ffb03a'), (1, '#ffe0a0')), stroke='#b8500e', stroke_width=2.4, paint_order='stroke', opacity=.9)
s.path('M-9 -6C-17 -5 -21 1 -21 7C-15 7 -10 5 -7 2ZM9 -6C17 -5 21 1 21 7C15 7 10 5 7 2Z', '#ffca6a', stroke='#b8500e', stroke_width=2, paint_order='stroke')
s.path('M0 -31C9 -25 12 -12 9 0C7 9 3 15 0 18C-3 15 -7 9 -9 0C-12 -12 -9 -25 0 -31Z', s.lin(-9, 0, 10, 4, (0, '#ffc84e'), (.45, '#ff9a2a'), (1, '#e8641a')), stroke='#a8420c', stroke_width=3, paint_order='stroke')
s.path('M0 -14C2 -6 2 4 0 12C-2 4 -2 -6 0 -14Z', '#ffe9b0', opacity=.85)
s.path('M-6 -20C-7 -14 -7 -8 -6 -3', 'none', stroke='#fff6d8', stroke_width=2.2, stroke_linecap='round', opacity=.9)
s.dots([(-6.5, -21), (6.5, -21)], 2.3, '#3a1a30')
s.close()
s.save('town/fish.svg')

# ---- the mist goes on where it ends, on each side
SIDE = 256
s = Svg(0, 0, SIDE, SIDE)
s.layer('mist')
for x, y, r, k in ((40, 60, 64, .55), (130, 30, 50, .45), (210, 90, 70, .6), (90, 140, 58, .5), (180, 190, 66, .55), (30, 210, 52, .5), (120, 235, 44, .4)):
    for dx in (-SIDE, 0, SIDE):
        for dy in (-SIDE, 0, SIDE):
            if -r < x + dx < SIDE + r and -r < y + dy < SIDE + r:
                s.ell(x + dx, y + dy, r, r * .62, s.rad(x + dx, y + dy, r, (0, '#ffffff', k), (.55, '#ffffff', k * .45), (1, '#ffffff', 0), sy=.62))
s.close()
s.save('effects/mist.svg')
