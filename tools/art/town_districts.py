"""The districts that lie in the dark, seen through a gap in the clouds, in ui/. Made from the town's pictures."""
from comics_scenery import *

MIDDLE, GAP = (182, 185), 131

# Clouds around the gap, and how many
RING, COUNT = (128, 147), 19


class District(Scene):
    def __init__(s):
        super().__init__()
        s.g(clip_path=s.clip(circle(GAP, *MIDDLE)))

    def save(s, name):
        s.close()
        s.end()
        for i in sorted(range(COUNT), key=lambda i: math.sin(2 * math.pi * i / COUNT)):
            a = 2 * math.pi * i / COUNT
            s.picture(f'town/darkness_{"ab"[i % 2]}', round(MIDDLE[0] + RING[0] * math.cos(a)), round(MIDDLE[1] + RING[1] * math.sin(a)), .35 + .03 * (i * 5 % 3), mirror=i % 3 == 0)
        super().save(name)


def lie(s, d, *stops):
    s.path(d, s.lin(0, 150, 0, 370, *stops))


def wood():
    """The Whispering Wood."""
    s = District()
    s.layer('ground')
    sky(s, (0, '#5fb0c8'), (.6, '#bfe6c8'), (1, '#f2f6c0'))
    lie(s, 'M0 176C70 150 150 170 210 156C280 142 330 160 364 150V370H0Z', (0, '#6fae62'), (1, '#2f7a52'))
    lie(s, 'M0 236C90 210 250 206 364 230V370H0Z', (0, '#a6e060'), (1, '#3f9a4a'))
    for tree, x, y, k in (('pine', 70, 196, .8), ('pine', 120, 186, .72), ('leaf', 180, 184, .72), ('pine', 236, 186, .74), ('pine', 296, 198, .82), ('leaf', 44, 236, .9), ('leaf', 326, 238, .9)):
        s.picture(f'town/tree_{tree}', x, y, k)
    s.picture('town/root_house', 182, 290, .92)
    s.picture('town/tree_pine', 78, 316, .95)
    s.picture('town/tree_pine', 306, 314, .95)
    s.picture('town/bush_flower', 134, 322, .9)
    s.layer('light')
    glow(s, 182, 236, 90, k=.4)
    dusk(s, 182, 190, 200, .45)
    s.save('ui/district_90.svg')


def shore():
    """The Misty Shore."""
    s = District()
    s.layer('ground')
    sky(s, (0, '#7a9cd8'), (.6, '#c8d8f0'), (1, '#f6e8e0'))
    lie(s, 'M0 150H364V370H0Z', (0, '#a8dcec'), (.4, '#58a8cc'), (1, '#2a6c9c'))
    s.path('M40 176h50M120 168h36M210 174h60M290 186h44M60 206h34M250 210h40', stroke='#f4ffff', stroke_width=3, stroke_linecap='round', opacity=.7)
    lie(s, 'M0 262C70 236 130 262 182 258C250 252 300 232 364 256V370H0Z', (0, '#d8e08a'), (.5, '#8cbc58'), (1, '#3f8a52'))
    s.picture('town/swamp', 182, 262, 1.05)
    s.picture('town/mist_a', 110, 214, .8)
    s.picture('town/mist_b', 266, 226, .8)
    s.layer('light')
    dusk(s, 182, 190, 200, .45)
    s.save('ui/district_100.svg')


def hills():
    """The Eagle Hills."""
    s = District()
    s.layer('ground')
    sky(s, (0, '#4f9ae6'), (.6, '#bfe4fa'), (1, '#fff0cc'))
    s.path('M-10 260L60 120L96 168L150 78L206 166L244 108L330 240L374 210V370H-10Z', s.lin(0, 80, 0, 260, (0, '#d8d0f0'), (.5, '#9a94cc'), (1, '#6c8aa8')), stroke='#4a4a80', stroke_width=2.6)
    s.path('M150 78L128 118L144 112L156 126L168 110L180 124ZM60 120L46 148L60 142L72 150L80 146ZM244 108L228 134L244 128L258 138L266 140Z', '#ffffff', opacity=.95)
    lie(s, 'M0 244C90 214 250 214 364 238V370H0Z', (0, '#b4e468'), (.5, '#74c04c'), (1, '#3f8a52'))
    s.picture('town/waterfall', 190, 274, .8)
    s.picture('town/tree_pine', 70, 280, .8)
    s.picture('town/tree_pine', 306, 284, .84)
    s.picture('town/stone2', 100, 316, 1)
    s.picture('town/eagle_0', 108, 132, .62)
    s.picture('town/eagle_1', 268, 112, .5, mirror=True)
    s.layer('light')
    dusk(s, 182, 190, 200, .4)
    s.save('ui/district_110.svg')


def meadows():
    """The Far Meadows: nobody knows yet what stands in the cloud there."""
    s = District()
    s.layer('ground')
    sky(s, (0, '#7a8ce0'), (.5, '#f0b8c8'), (1, '#ffe6a8'))
    rays(s, 182, 170, 260, 18, o=.5)
    lie(s, 'M0 190C80 166 160 184 220 174C290 162 330 178 364 170V370H0Z', (0, '#d8dc7c'), (1, '#8cbc58'))
    grass(s, 'M0 236C90 212 270 208 364 230V370H0Z', ((0, '#e4ec7c'), (.5, '#a4cc50'), (1, '#4f9a4a')),
          pts=((60, 262, 1.6), (110, 300, 1.9), (150, 340, 2), (230, 316, 1.9), (290, 276, 1.7), (320, 316, 1.9), (200, 268, 1.3), (76, 330, 1.9)))
    s.picture('town/mystery_statue', 182, 282, .86)
    s.picture('town/mystery_statue_clouds', 182, 282, .86)
    s.picture('town/flowerbed_yellow', 96, 302, .8)
    s.picture('town/flowerbed_violet', 278, 306, .8)
    s.layer('light')
    dusk(s, 182, 190, 200, .4)
    s.save('ui/district_120.svg')


for draw in (wood, shore, hills, meadows):
    draw()
