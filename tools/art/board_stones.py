"""Things of stone: the plain stone, the walled stone in three stages, granite in two, the caged diamond, closed and open crowds."""
from artkit import *

ROCK = ('#2f2a52', '#575386', '#8d8cba', '#c6c9ea', '#f4f6ff')
WARM = ('#4a2a3a', '#7d5060', '#b98a84', '#e6c2ae', '#fff0dc')
BASALT = ('#1f1a44', '#3c3474', '#6156a4', '#9a90dc', '#dcd6ff')
MOSS = ('#12502f', '#2f8a3c', '#6cc244', '#b4ea5c', '#f0ffb8')


def fissure(s, d, twigs='', dark='#241a3c', light='#ffffff', w=3):
    """A wound: dark line, side branches, a light edge on the upper left."""
    s.path(d, 'none', stroke=dark, stroke_width=w, stroke_linecap='round')
    if twigs:
        s.path(twigs, 'none', stroke=dark, stroke_width=w * .66, stroke_linecap='round')
    s.path(d, 'none', stroke=light, stroke_width=1, opacity=.7, transform='translate(-1.6 -1)')


# ---- stone: a boulder with a cap of moss
s = Svg(*BOARD)
s.layer('stone')
d = 'M-17 -22C-11 -29 2 -31 12 -26C20 -23 24 -15 28 -7C33 2 33 14 28 22C24 29 12 31 0 31C-12 31 -25 30 -30 23C-34 16 -31 6 -28 -2C-26 -10 -22 -17 -17 -22Z'


def planes():
    s.path('M-17 -24L-4 -13L-12 6L-32 10V-24ZM-4 -13L14 -12L20 -26L4 -32Z', '#fff', opacity=.2)
    s.path('M14 -12L34 -4V34H6L10 12Z', '#2f2a52', opacity=.22)
    s.path('M-4 -13L14 -12L10 12L-12 6Z', '#fff', opacity=.08)


s.solid(d, ROCK, (-32, -30, 64, 61), extra=planes,
        over=lambda: (s.path('M-23 -1C-22 -9 -18 -15 -13 -18C-10 -19 -9 -16 -12 -13C-16 -9 -18 -4 -19 1C-20 5 -24 4 -23 -1Z', '#fff', opacity=.75),
                      fissure(s, 'M33 8L23 10L19 7L13 10M-17 32L-14 23L-18 18L-16 13', 'M23 10L20 15M-14 23L-9 20', w=2.4)))
s.layer('moss')
m = 'M-19 -20C-12 -30 2 -33 13 -27C20 -24 23 -18 22 -13C20 -10 17 -11 15 -14C13 -17 10 -15 9 -11C8 -7 3 -7 2 -12C1 -16 -3 -17 -5 -13C-7 -8 -12 -9 -12 -14C-14 -12 -20 -14 -19 -20Z'
s.solid(m, MOSS, (-19, -31, 41, 24), drop=False, line=2, rim=3)
s.save('board/stone.svg')

# ---- walled stone: three blocks in an iron strap, then cracked, then a stump
WALL = 'M-29 -31H29C32 -31 33 -29 33 -26V27C33 30 32 32 29 32H-29C-32 32 -33 30 -33 27V-26C-33 -29 -32 -31 -29 -31Z'
BROKEN = 'M-29 -31H-12L-8 -22L2 -27L7 -15L18 -20L22 -8L33 -12V27C33 30 32 32 29 32H-29C-32 32 -33 30 -33 27V-26C-33 -29 -32 -31 -29 -31Z'


def wall(level):
    s = Svg(*BOARD)
    s.layer('wall')

    def blocks():
        for x, y, w, h in ((-35, -33, 38, 22), (3, -33, 34, 22), (-35, -11, 22, 22), (-13, -11, 30, 22), (17, -11, 20, 22), (-35, 11, 42, 24), (7, 11, 30, 24)):
            d = f'M{x + 3} {y + 1}H{x + w - 3}C{x + w - 1} {y + 1} {x + w - 1} {y + h - 1} {x + w - 3} {y + h - 1}H{x + 3}C{x + 1} {y + h - 1} {x + 1} {y + 1} {x + 3} {y + 1}Z'
            s.path(d, s.lin(x, y, x + w, y + h, (0, '#f0d2bc'), (.45, '#c89a8c'), (1, '#946670')), stroke=WARM[0], stroke_width=2.2)
            s.path(f'M{x + 5} {y + 4}H{x + w - 8}', 'none', stroke='#fff4e4', stroke_width=1.8, stroke_linecap='round', opacity=.8)

    s.solid(WALL if level > 1 else BROKEN, WARM, (-33, -31, 66, 63), extra=blocks, rim=3.4, fill='#6a4654')
    if level == 3:
        s.layer('strap')
        band = 'M-7.5 -34H7.5V35H-7.5Z'
        s.path('M-35.5 -7H35.5V8H-35.5Z', s.lin(0, -7, 0, 8, (0, '#f4f7ff'), (.4, '#a9b6de'), (1, '#56639a')), stroke='#28305a', stroke_width=2.4)
        s.path(band, s.lin(-7, 0, 7, 0, (0, '#f4f7ff'), (.4, '#a9b6de'), (1, '#56639a')), stroke='#28305a', stroke_width=2.4)
        boss = 'M0 -13.5A14 14 0 1 1 0 14.5A14 14 0 1 1 0 -13.5Z'
        s.solid(boss, 'gold', (-14, -13.5, 28, 28), drop=False, rim=3, line=2)
        s.ell(0, .5, 6, 6, s.rad(-2, -2, 8, (0, '#d8f4ff'), (.4, '#3a9af8'), (1, '#173a9c')), stroke='#7d3c0a', stroke_width=2)
        s.dots([(-28, .5), (28, .5), (0, -27), (0, 28)], 2.3, '#fff', '#28305a', 1)
    if level == 2:
        fissure(s, 'M4 -31L-2 -19L8 -9L-3 3L5 14L-4 31', 'M8 -9L20 -13L27 -8M-3 3L-17 1L-24 7M5 14L17 20', dark='#341828', light='#fff0dc', w=3.6)
    if level == 1:
        s.path('M-24 10L-13 6L-5 12L6 8L14 15L9 25L-4 22L-15 27L-25 20Z', s.lin(0, 6, 0, 27, (0, '#1f0d12'), (1, '#4a2230')), stroke=WARM[0], stroke_width=2)
        fissure(s, 'M-8 -22L-13 -8L-5 4M7 -15L12 -2L8 7', '', dark='#341828', light='#fff0dc', w=2.8)
    s.save(f'board/multilevel_stone_{level}.svg')


for level in (3, 2, 1):
    wall(level)


# ---- granite: a dark slab that fills the cell; the first layer carries crystals
def granite(level):
    s = Svg(*BOARD)
    s.layer('slab')
    d = 'M-24 -35L23 -34L35 -23V24L24 35H-23L-35 25V-24Z'

    def planes():
        s.path('M-24 -35L-15 -17L-35 -24ZM-24 -35L23 -34L15 -18L-15 -17Z', '#fff', opacity=.3)
        s.path('M-35 -24L-15 -17L-18 16L-35 25Z', '#fff', opacity=.14)
        s.path('M35 24L17 17L-18 16L-23 35H24Z', '#120c34', opacity=.36)
        s.path('M35 -23L15 -18L17 17L35 24Z', '#120c34', opacity=.2)

    s.solid(d, BASALT, (-35, -35, 70, 70), extra=planes, rim=4)
    s.path('M-15 -17L15 -18L17 17L-18 16Z', 'none', stroke='#c4baff', stroke_width=1.4, opacity=.55)
    if level == 2:
        s.layer('crystals')
        for x, y, k, a in ((9, 9, 1.04, 28), (-11, 8, .92, -32), (0, 1, 1.35, 0)):
            s.g(transform=f'translate({x} {y}) rotate({a}) scale({k})')
            c = 'M0 -24L8 -13L6.4 10H-6.4L-8 -13Z'
            s.path(c, s.lin(-8, -20, 8, 10, (0, '#e8fffb'), (.4, '#59e0e0'), (1, '#1f7fc0')), stroke='#12365f', stroke_width=4.6, paint_order='stroke')
            s.path('M0 -24L8 -13L6.4 10H1L0 -12Z', '#0f5a9c', opacity=.4)
            s.path('M-5 -12L-3.8 6', 'none', stroke='#fff', stroke_width=2, stroke_linecap='round', opacity=.9)
            s.end()
        s.path('M-24 20C-16 10 -8 16 0 12C8 16 17 10 24 20C18 27 -18 27 -24 20Z', s.lin(0, 10, 0, 26, (0, '#7d71c4'), (1, '#372f6e')), stroke='#1f1a44', stroke_width=2.4)
    else:
        fissure(s, 'M-23 -24L-10 -11L-14 1L1 7L3 20L15 28', 'M-10 -11L7 -15L13 -25M1 7L17 2L26 8M-14 1L-27 6', dark='#100a2c', light='#dcd6ff', w=3.6)
        s.path('M-5 -4L3 -7L8 0L1 6L-6 3Z', '#4fd4e0', stroke='#12365f', stroke_width=2)
        s.path('M-3 -3L2 -4.6', 'none', stroke='#fff', stroke_width=1.6, stroke_linecap='round')
    s.save(f'board/granite_{level}.svg')


granite(2)
granite(1)


# ---- diamond: a gem in a golden cage that loses its bars
GEM = 'M-15 -21H15L28 -6L0 28L-28 -6Z'
ICE = ('#20408c', '#3f86e0', '#8fdcff', '#e6fbff', '#ffffff')


def diamond(level):
    s = Svg(*BOARD)
    s.layer('glow')
    s.ell(0, 0, 36, 36, s.rad(0, 0, 36, (.3, '#eaffff', .9), (.65, '#8fdcff', .4), (1, '#8fdcff', 0)))
    s.layer('gem')
    k = 1 if level == 4 else .86

    def facets():
        s.path('M-15 -21L-10 -6H-28ZM15 -21L28 -6H10Z', '#fff', opacity=.5)
        s.path('M-15 -21H15L10 -6H-10Z', '#fff', opacity=.75)
        s.path('M-28 -6H-10L0 28Z', '#bff0ff', opacity=.8)
        s.path('M10 -6H28L0 28Z', '#1c5cc0', opacity=.5)
        s.path('M-28 -6H28M-10 -6L0 28L10 -6M-15 -21L-10 -6M15 -21L10 -6', 'none', stroke='#ffffff', stroke_width=1.3, opacity=.8)

    s.g(transform=f'scale({k})')
    s.solid(GEM, ICE, (-28, -21, 56, 49), extra=facets, rim=3, over=lambda: s.path('M-17 -16L-13 -18L-15 -10L-21 -9Z', '#fff', opacity=.95))
    s.end()
    if level < 4:
        s.layer('cage')
        bars = {1: (-22, -7.4, 7.4, 22), 2: (-22, 22), 3: ()}[level]
        for x in bars:
            b = x * 1.28
            d = f'M{x * .6} -27C{b} -18 {b} 16 {x} 27'
            s.path(d, 'none', stroke='#7d3c0a', stroke_width=7.4, stroke_linecap='round')
            s.path(d, 'none', stroke=s.lin(x - 4, 0, x + 4, 0, (0, '#fff2a0'), (.5, '#ffb71f'), (1, '#cf6c08')), stroke_width=3.8, stroke_linecap='round')
        if level == 2:  # two bars bent away
            for x, d in ((-7, 'M-5 -27C-9 -22 -10 -18 -15 -13M-8 27C-10 22 -9 19 -13 14'), (7, 'M5 -27C9 -22 9 -19 14 -15M8 27C9 22 10 18 15 14')):
                s.path(d, 'none', stroke='#7d3c0a', stroke_width=7.4, stroke_linecap='round')
                s.path(d, 'none', stroke='#ffb71f', stroke_width=3.8, stroke_linecap='round')
        if level < 3:
            top = 'M-16 -31C-10 -36 10 -36 16 -31C18 -29 17 -24 14 -24H-14C-17 -24 -18 -29 -16 -31Z'
            s.solid(top, 'gold', (-17, -35, 34, 11), drop=False, line=2, rim=2.4)
        base = 'M-25 24H25C28 24 30 33 26 34H-26C-30 33 -28 24 -25 24Z'
        s.solid(base, 'gold', (-28, 24, 56, 10), drop=False, line=2, rim=2.4)
        if level == 3:
            for x, t in ((-21, 15), (-7, 18), (8, 17), (21, 14)):
                d = f'M{x} 25L{x * 1.1} {t}'
                s.path(d, 'none', stroke='#7d3c0a', stroke_width=7.4, stroke_linecap='round')
                s.path(d, 'none', stroke='#ffc73a', stroke_width=3.8, stroke_linecap='round')
    s.layer('sparkle')
    s.path(sparkle(-22, -24, 4) + sparkle(27, 12, 3.4) if level > 2 else sparkle(28, -26, 3.4), '#fff', stroke='#7fd0ff', stroke_width=.8)
    s.save(f'board/diamond_{level}.svg')


for level in (1, 2, 3, 4):
    diamond(level)
