"""The house of the little wood spirit: a hollow stump with a leafy roof, a door between its roots and a light in the window."""
from iso import *

BARK = ('#3c1c14', '#6c3f28', '#a0673c', '#d2995c', '#f6d49a')
LEAF = ('#17502f', '#22704f', '#43a95a', '#93d968', '#e6ffc0')
CAP = ('#5c0f2b', '#a82444', '#e8485c', '#ff8c84', '#ffe0d0')

s = Iso(-118, -204, 236, 216)
s.layer('shadow')
s.ell(14, -32, 98, 42, s.rad(14, -32, 98, (0, '#23204a', .42), (.7, '#23204a', .3), (1, '#23204a', 0), sy=.43))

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

s.layer('sign')
s.path('M-22 -55L-14 -66L-6 -55', 'none', stroke='#fff2cc', stroke_width=1.5)
s.ell(-14, -66, 1.8, 1.8, '#ffd84a', stroke='#5a2a0c', stroke_width=1.2)
s.g(transform='translate(-14 -51) rotate(-5) scale(.88)')
s.solid('M-13 -6H13V6H-13Z', ('#4a2414', '#b06a32', '#f0cc94', '#fff2cc', '#ffffff'), (-13, -6, 26, 12), rim=1.6, line=2, drop=False)
s.path('M-9 -2H-3M0 -2H8M-8 2H2M5 2H9', 'none', stroke='#4a2414', stroke_width=1.8, stroke_linecap='round')
s.end()

s.layer('window')
s.ell(34, -80, 26, 26, s.rad(34, -80, 26, (.4, '#ffe86b', .7), (1, '#ffe86b', 0)))
s.ell(34, -80, 13, 14, s.rad(30, -84, 18, (0, '#fffbd2'), (.6, '#ffd766'), (1, '#f0a02a')), stroke=BARK[0], stroke_width=5)
s.path('M34 -94V-66M21 -80H47', 'none', stroke=BARK[0], stroke_width=2.6)

s.layer('roof')
foliage(s, ((-74, -134, 24), (70, -138, 25), (-46, -122, 24), (44, -124, 24), (0, -120, 25), (-50, -158, 27), (50, -158, 27), (0, -168, 29), (-22, -142, 27), (24, -142, 27)), LEAF[1:])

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
