"""The comics at the end of the second chapter."""
from comics_scenery import *

FINDS = 'WindowsLumoGUI/Sprites/ContentItems/Collections/'


def suitcase(s):
    """Open, and nothing in it but a moth."""
    L, D, B, H, G = WOOD
    s.ell(116, 352, 104, 12, '#2a1a3c', opacity=.3)
    s.path('M34 286L26 214C26 206 32 202 40 202H196C204 202 210 206 209 214L200 286Z', s.lin(40, 202, 190, 286, (0, H), (.5, B), (1, D)), stroke=L, stroke_width=3.4)
    s.path('M46 280L40 222C40 217 43 214 48 214H188C193 214 196 217 195 222L188 280Z', s.lin(60, 214, 170, 280, (0, '#f7a6b8'), (1, '#b0486e')), stroke='#6b1f44', stroke_width=2.2)
    s.path('M58 232C90 226 150 226 178 232M60 250C92 244 148 244 176 250', 'none', stroke='#ffd8e0', stroke_width=2, stroke_dasharray='5 5', opacity=.8)
    s.path('M22 288H212L204 344C203 350 198 353 192 353H42C36 353 31 350 30 344Z', s.lin(30, 288, 200, 353, (0, G), (.4, B), (1, D)), stroke=L, stroke_width=3.4)
    s.path('M30 290H204L198 304H36Z', s.lin(0, 290, 0, 304, (0, '#4a1a34'), (1, '#8a3a5c')), stroke=L, stroke_width=2)
    for x in (62, 172):
        s.path(f'M{x - 8} 286h16v66h-16Z', s.lin(x - 8, 286, x + 8, 352, (0, '#fff2a0'), (.4, '#ffb71f'), (1, '#cf6c08')), stroke='#7d3c0a', stroke_width=2.2)
    s.path('M98 322C98 336 136 336 136 322', 'none', stroke=L, stroke_width=9, stroke_linecap='round')
    s.path('M98 322C98 336 136 336 136 322', 'none', stroke=H, stroke_width=4.4, stroke_linecap='round')
    s.path('M40 298Q70 294 110 295', 'none', stroke='#ffffff', stroke_width=2, stroke_linecap='round', opacity=.5)
    # the moth and its way
    s.path('M116 278C96 262 132 246 112 228C98 214 104 196 96 186', 'none', stroke='#ffffff', stroke_width=2, stroke_dasharray='1 7', stroke_linecap='round', opacity=.9)
    for m in (-1, 1):
        s.path(turn(f'M0 0C{5 * m} -15 {20 * m} -14 {19 * m} -3C{18 * m} 5 {7 * m} 7 0 2Z', -10, 92, 176), s.lin(76, 160, 108, 184, (0, '#fff6dc'), (1, '#d8b890')), stroke='#6b4a34', stroke_width=2)
    s.path(turn('M0 -6V7M0 -6L-5 -12M0 -6L5 -12', -10, 92, 176), 'none', stroke='#6b4a34', stroke_width=2.6, stroke_linecap='round')


def home():
    s = Scene()
    s.layer('evening')
    s.path('M0 0H364V260H0Z', s.lin(0, 0, 0, 210, (0, '#4a58b0'), (.45, '#a87cc4'), (.8, '#ffac94'), (1, '#ffdca4')))
    for x, y, k, c in ((60, 44, .9, '#8a86d0'), (300, 70, 1, '#f0a8b4'), (190, 26, .6, '#a08cc8')):
        cloud(s, x, y, k, c, .7)
    s.path('M0 178C80 152 160 170 220 158C280 148 330 160 364 154V370H0Z', s.lin(0, 160, 0, 370, (0, '#a2d45c'), (.4, '#78b44c'), (1, '#4a8a50')), stroke='#3c7040', stroke_width=2)
    s.path('M60 370C80 300 150 272 186 240C200 226 196 214 188 206H222C232 220 236 236 226 254C206 290 240 320 330 370Z', s.lin(0, 206, 0, 370, (0, '#ecd2a4'), (1, '#c89c70')), stroke='#f4e4d0', stroke_width=4)
    tufts(s, ((24, 240, 1.2), (60, 262, 1.1), (330, 250, 1.2), (296, 222, .9)))
    for name, x, y, k in (('tree_leaf', 30, 206, .8), ('tree_blossom', 338, 204, .85), ('house_cottage_d_1', 190, 226, .78)):
        s.picture(f'town/{name}', x, y, k)
    s.layer('collector')
    s.figure('Collector', 276, 500, .92, legs=False, tilt=-7, eyes='open', look=(-1, .8), brow='sad', arms=((-1, (-86, -20), (-62, 12)), (1, (74, -30), (62, 20))))
    s.layer('suitcase')
    suitcase(s)
    s.save('comics/loc01_1.svg')


def wood():
    s = Scene()
    s.layer('night')
    s.path(f'M0 0H{W}V{H}H0Z', s.lin(0, 0, 0, H, (0, '#181042'), (.5, '#352a78'), (1, '#3a3f80')))
    sparks(s, (40, 60, 3), (320, 46, 3.4), (216, 30, 2.6))
    for x, y, k in ((26, 236, 1.2), (92, 214, 1), (150, 206, .86), (226, 206, .9), (284, 216, 1.04), (344, 238, 1.25)):
        s.picture('town/hush/tree_pine', x, y, k)
    s.layer('dusk')
    s.path(f'M0 0H{W}V{H}H0Z', '#241a60', opacity=.5)
    s.path('M0 236C90 208 270 208 364 236V370H0Z', s.lin(0, 210, 0, 370, (0, '#4c5a8c'), (1, '#2a2a62')), stroke='#1c1648', stroke_width=2.4)
    glow(s, 182, 250, 190, .8)
    for x, y, k, m in ((40, 30, .6, False), (190, 6, .7, True), (336, 34, .62, False)):
        s.picture('town/darkness_a', x, y, k, m)
    s.picture('Characters/Vururezo', 182, 342, 1.0)
    s.layer('moss')
    s.path('M-6 330C40 312 110 318 182 316C254 318 324 312 370 330V380H-6Z', s.lin(0, 314, 0, 370, (0, '#8fbe6a'), (1, '#3f7a54')), stroke='#1f4a3c', stroke_width=3)
    tufts(s, ((22, 326, 1.4), (140, 326, 1.1), (226, 324, 1.2), (346, 328, 1.4)), '#5fa04c')
    # polished until they shine
    for name, x, y, k in (('round_key', 40, 318, 1.1), ('round_horse', 102, 316, 1.25), ('star_lens', 262, 320, 1.1), ('moon_shell', 326, 318, 1.05)):
        s.picture(FINDS + name, x, y, k)
    s.layer('shine')
    sparks(s, (64, 290, 7), (128, 282, 6), (282, 296, 7), (346, 290, 6), (22, 300, 4), (238, 304, 4))
    s.save('comics/loc01_2.svg')


def lights():
    s = Scene()
    s.layer('evening')
    s.path('M0 0H364V260H0Z', s.lin(0, 0, 0, 220, (0, '#2f2a8c'), (.5, '#8a5cc0'), (.85, '#ff9c94'), (1, '#ffd49c')))
    for x, y, k, c in ((52, 52, .9, '#6a58b8'), (316, 40, .9, '#7a5cb8')):
        cloud(s, x, y, k, c, .7)
    for x, y, k in ((14, 216, 1.15), (66, 204, 1), (300, 204, 1), (350, 218, 1.2)):
        s.picture('town/tree_pine', x, y, k)
    s.layer('clearing')
    s.path('M-6 208C90 186 274 186 370 208V380H-6Z', s.lin(0, 190, 0, 370, (0, '#b0dc68'), (.5, '#7cc04a'), (1, '#3f8a50')), stroke='#2c6a40', stroke_width=2.4)
    s.ell(182, 240, 170, 60, s.rad(182, 240, 170, (0, '#fff6c0', .85), (.6, '#ffe08a', .3), (1, '#ffd76a', 0), sy=.35))
    tufts(s, ((30, 262, 1.3), (334, 260, 1.3), (70, 236, 1)))
    string_of_lights(s, ((-6, 72), (182, 118), (370, 72)), 14)
    s.picture('town/carousel', 182, 340, 1.05)
    for x in (58, 306):
        s.picture('town/deco_lantern', x, 244, 1.1)
    s.layer('friends')
    s.figure('Collector', 78, 488, .74, legs=False, tilt=6, eyes='happy', brow='up', mouth='smile', arms=((-1, (-76, -30), (-64, 20)),), over=((1, (98, -40), (86, -92), 'open', 14),))
    s.picture('Characters/Vururezo', 292, 392, .74)
    s.picture(FINDS + 'suitcase', 183, 336, 1.2)
    s.layer('shine')
    sparks(s, (182, 292, 7), (150, 308, 5), (216, 306, 5))
    s.save('comics/loc01_3.svg')


home()
wood()
lights()
