"""The house of the little wood spirit: a hollow stump with a leafy roof, a door between its roots and a light in the window."""
from iso import *

BARK = ('#3c1c14', '#6c3f28', '#a0673c', '#d2995c', '#f6d49a')
LEAF = ('#17502f', '#22704f', '#43a95a', '#93d968', '#e6ffc0')
CAP = ('#5c0f2b', '#a82444', '#e8485c', '#ff8c84', '#ffe0d0')

s = Iso(-118, -204, 236, 216)
s.layer('shadow')
s.ell(12, -34, 88, 36, '#23204a', opacity=.3)

s.layer('stump')
s.solid('M-84 -28C-66 -34 -56 -46 -54 -66C-52 -92 -50 -110 -54 -130H52C50 -110 52 -90 56 -68C60 -48 70 -38 88 -32C78 -20 62 -20 50 -24C46 -12 30 -6 20 -16C8 -4 -12 -4 -22 -14C-34 -6 -48 -10 -52 -22C-62 -16 -78 -18 -84 -28Z',
        BARK, (-84, -130, 172, 124), rim=5, drop=False, extra=lambda: s.path(
            'M-40 -126C-38 -90 -44 -60 -60 -36M-26 -128C-24 -110 -28 -96 -26 -84M34 -126C32 -96 36 -60 58 -38M44 -126C44 -100 46 -80 52 -62M18 -126C20 -114 16 -104 20 -96',
            'none', stroke=BARK[1], stroke_width=3.4, stroke_linecap='round'))

s.layer('door')
s.solid('M-34 -20V-54A20 20 0 0 1 6 -54V-18C-6 -12 -24 -12 -34 -20Z', ('#331c56', '#5b3a94', '#8159c0', '#b48ae8', '#f0d8ff'), (-34, -74, 40, 60), rim=3, drop=False,
        extra=lambda: s.path('M-21 -74V-12M-7 -74V-12', 'none', stroke='#331c56', stroke_width=1.8))
s.ell(-1, -40, 2.6, 2.6, '#ffd84a', stroke='#5a2a0c', stroke_width=1.2)
s.solid('M-42 -12C-36 -20 8 -20 14 -12C10 0 -36 0 -42 -12Z', ('#3b3a68', '#8c8fb6', '#c9cbe0', '#eef0fc', '#ffffff'), (-42, -18, 56, 16), rim=2.4, line=2)

s.layer('window')
s.ell(34, -80, 26, 26, s.rad(34, -80, 26, (.4, '#ffe86b', .7), (1, '#ffe86b', 0)))
s.ell(34, -80, 13, 14, s.rad(30, -84, 18, (0, '#fffbd2'), (.6, '#ffd766'), (1, '#f0a02a')), stroke=BARK[0], stroke_width=5)
s.path('M34 -94V-66M21 -80H47', 'none', stroke=BARK[0], stroke_width=2.6)

s.layer('roof')
crown = 'M-86 -122C-104 -128 -102 -150 -84 -152C-88 -172 -62 -184 -48 -172C-40 -196 2 -200 14 -180C32 -194 62 -184 62 -164C84 -168 100 -148 88 -134C98 -118 76 -106 62 -114C50 -100 26 -102 16 -112C2 -98 -24 -100 -32 -112C-46 -102 -76 -104 -86 -122Z'
s.solid(crown, LEAF, (-100, -196, 196, 96), rim=6, drop=False, extra=lambda: s.path(
    'M-70 -138q10 10 20 0M-34 -156q10 10 20 0M8 -150q10 10 20 0M44 -138q10 10 20 0M-14 -126q9 9 18 0M-52 -122q8 8 16 0M32 -122q8 8 16 0M-4 -176q8 8 16 0', 'none', stroke=LEAF[1], stroke_width=3.4, stroke_linecap='round'))

s.layer('mushrooms')
for x, y, k in ((-70, -22, 1), (-56, -14, .7), (70, -22, .9)):
    s.g(transform=f'translate({x} {y}) scale({k})')
    s.solid('M-5 0C-4 -8 -4 -12 -3 -16H4C4 -12 5 -8 6 0C3 3 -3 3 -5 0Z', ('#6b3a1c', '#dba868', '#f8e3b6', '#fffaf0', '#ffffff'), (-5, -16, 11, 18), rim=2, line=1.8, drop=False)
    s.solid('M-15 -12C-15 -26 15 -26 16 -12C8 -8 -8 -8 -15 -12Z', CAP, (-15, -24, 31, 16), rim=2.4, line=2, drop=False)
    s.dots([(-6, -17), (2, -20), (9, -15)], 2, '#fff6e4')
    s.end()

s.layer('lantern')
s.path('M-58 -104C-74 -104 -80 -98 -80 -90', 'none', stroke=BARK[0], stroke_width=4, stroke_linecap='round')
s.ell(-80, -78, 22, 22, s.rad(-80, -78, 22, (.3, '#ffe86b', .75), (1, '#ffe86b', 0)))
s.solid('M-88 -86H-72L-75 -68H-85Z', ('#6b2f0c', '#f0a02a', '#ffd766', '#fffbd2', '#ffffff'), (-88, -86, 16, 18), rim=2, line=2, drop=False)
s.path('M-90 -86L-80 -94L-70 -86Z', '#3a3474', stroke='#140b30', stroke_width=1.8, stroke_linejoin='round')
s.tuft(78, -6, 1.2)
s.tuft(-92, -14)
s.save('town/root_house.svg')
