"""The ground of the Eagle Hills: crags of warm stone, an eyrie, and heather."""
from town_dragon import eagle, flowers, form, little_tree, nest, smooth
from town_main import *
from town_waterfall import crag

PINE, PINE_LINE = ('#1d7a45', '#4db648', '#a4e25c', '#f0ffb4'), '#17502f'
HEATH = ('#4a1c56', '#83408f', '#bd6cc0', '#eda6e2', '#ffe2f8')


def outcrop():
    s = Iso(-52, -88, 104, 112)
    s.layer('shadow')
    s.shadow(.15, .15, .95, .95, .5)
    s.layer('rock')
    crag(s, .3, .32, .95, .95, 54, 4)
    crag(s, .08, .1, .56, .5, 24, 8)
    s.layer('green')
    s.tuft(*P(.1, .9))
    s.tuft(*P(.95, .12), .9)
    s.save('town/crag.svg')


def heights(tenants):
    """The highest rocks have tenants, or at least a tree."""
    s = Iso(-88, -226, 176, 260)
    s.layer('shadow')
    s.shadow(.2, .2, 1.9, 1.9)
    s.layer('rock')
    if tenants:
        crag(s, .85, .9, 1.9, 1.9, 130, 6)
        crag(s, .25, .95, 1.0, 1.85, 74, 15)
        crag(s, .8, .2, 1.8, 1.0, 62, 21)
        crag(s, .12, .16, .8, .8, 30, 3)
        s.layer('tenants')
        x, y = P(1.4, 1.4, 130)
        nest(s, x, y + 2, .74)
        eagle(s, x + 3, y - 4, .9)
    else:
        crag(s, .9, 1.1, 1.9, 1.95, 76, 31)
        crag(s, .2, .9, 1.0, 1.8, 102, 33)
        crag(s, .7, .14, 1.85, 1.0, 44, 35)
        s.layer('tenants')
        little_tree(s, *P(1.4, 1.5, 76), .62, PINE, PINE_LINE)
    s.layer('green')
    s.bush(*P(.6, 1.4, 74 if tenants else 102), .7, '#ff9ab8')
    s.tuft(*P(1.3, .6, 62 if tenants else 44))
    s.bush(*P(1.86, .1), .7, '#ffffff')
    s.tuft(*P(.1, 1.5))
    s.save('town/crag_eyrie.svg' if tenants else 'town/crag_great.svg')


def heather():
    s = Iso(-36, -32, 72, 48)
    s.layer('heather')
    s.ell(2, 2, 27, 9, '#23204a', opacity=.24)
    for x, y, r in ((-13, -5, 13), (12, -6, 14), (-1, 1, 13)):
        d = smooth([(x + (r * 1.1 if i % 2 else r * .9) * math.cos(i * math.pi / 7), y - 4 + (r * .8 if i % 2 else r * .62) * math.sin(i * math.pi / 7)) for i in range(14)])
        form(s, d, HEATH, (x - r, y - r, 2 * r, 1.6 * r), 1.6, 2)
        flowers(s, [(x - 5, y - 9), (x + 3, y - 7), (x - 2, y - 2), (x + 6, y - 1)], '#ffd0f4', 1.5)
    s.tuft(-25, 4)
    s.tuft(24, 5, .9)
    s.save('town/heather.svg')


outcrop()
heights(True)
heights(False)
heather()
