"""Vururezo from head to tail, small enough to stand before one eye of his grandmother's."""
from town_dragon import BELLY, HIDE, HORN, SAIL, form, tube
from artkit import *


def dragon(s, x, y, k=1., mood='smile', arm=0, back=False, mirror=False):
    """He stands at x, y. arm = how high he raises a hand; mood: smile, wonder or asleep."""
    s.g(transform=f'translate({n(x)} {n(y)}) scale({-k if mirror else k:g} {k:g})')
    s.ell(4, 1, 34, 9, '#23204a', opacity=.3)
    form(s, tube([(14, -14, 22), (38, -8, 16), (54, -16, 10), (58, -28, 5)]), HIDE, (10, -30, 52, 32), 2, 2.6)
    s.path('M52 -26C50 -36 58 -42 64 -44C68 -36 68 -28 60 -24Z', SAIL[2], stroke=SAIL[0], stroke_width=2)
    if not back:
        for m in (-1, 1):
            form(s, f'M{12 * m} -40C{24 * m} -60 {40 * m} -66 {50 * m} -64C{49 * m} -56 {51 * m} -50 {48 * m} -44C{43 * m} -44 {43 * m} -36 {38 * m} -32C{30 * m} -34 {22 * m} -28 {12 * m} -28Z', SAIL, (-50, -66, 100, 40), 2, 2.6)
    for m in (-1, 1):
        form(s, f'M{4 * m} -8C{4 * m} -16 {22 * m} -16 {24 * m} -6C{25 * m} 4 {6 * m} 4 {4 * m} -8Z', HIDE, (-24, -14, 48, 16), 2, 2)
    form(s, 'M0 -58C20 -58 27 -34 25 -20C23 -6 12 -3 0 -3C-12 -3 -23 -6 -25 -20C-27 -34 -20 -58 0 -58Z', HIDE, (-26, -58, 52, 56), 2.1, 3)
    if back:
        for m in (-1, 1):
            form(s, f'M{4 * m} -46C{14 * m} -60 {34 * m} -68 {46 * m} -62C{44 * m} -54 {47 * m} -48 {43 * m} -42C{38 * m} -42 {37 * m} -34 {32 * m} -31C{24 * m} -32 {16 * m} -26 {5 * m} -28Z', SAIL, (-46, -66, 92, 40), 2, 2.6,
                 lambda: s.path(f'M{8 * m} -42L{42 * m} -44M{8 * m} -38L{31 * m} -33', stroke=SAIL[1], stroke_width=2))
    else:
        form(s, 'M0 -48C12 -48 16 -32 15 -20C14 -10 8 -6 0 -6C-8 -6 -14 -10 -15 -20C-16 -32 -12 -48 0 -48Z', BELLY, (-16, -48, 32, 42), 1.6, 2, lambda: s.path('M-18 -34Q0 -28 18 -34M-18 -22Q0 -16 18 -22', stroke=BELLY[1], stroke_width=1.9))
    arms(s, arm)
    if back:
        s.path('M-4 -16L0 -25L4 -16ZM-4 -4L0 -13L4 -4Z', SAIL[2], stroke=SAIL[0], stroke_width=1.8)
    for m in (-1, 1):
        form(s, f'M{16 * m} -108C{18 * m} -124 {26 * m} -132 {36 * m} -132C{33 * m} -122 {34 * m} -112 {29 * m} -102Z', HORN, (-36, -132, 72, 30), 2, 2.4)
        form(s, f'M{32 * m} -88C{42 * m} -96 {52 * m} -94 {56 * m} -88C{51 * m} -80 {44 * m} -74 {33 * m} -74Z', HIDE, (-56, -96, 112, 22), 2, 2)
    form(s, 'M0 -120C24 -120 40 -104 40 -83C40 -61 23 -48 0 -48C-23 -48 -40 -61 -40 -83C-40 -104 -24 -120 0 -120Z', HIDE, (-40, -120, 80, 72), 2.2, 3.4)
    form(s, 'M-6 -116C-8 -128 -3 -136 0 -139C3 -136 8 -128 6 -116Z', SAIL, (-7, -139, 14, 24), 1.9, 2)
    if back:
        s.path('M-5 -94L0 -106L5 -94ZM-5 -76L0 -88L5 -76ZM-5 -58L0 -70L5 -58Z', SAIL[2], stroke=SAIL[0], stroke_width=1.9)
    else:
        face(s, mood)
    s.end()


def arms(s, up):
    for m in (-1, 1):
        raised = up and m == 1
        d = f'M{18 * m} -44Q{(28 if raised else 27) * m} {-44 if raised else -38} {(54 if raised else 26) * m} {n(-52 - 8 * up) if raised else -24}'
        s.path(d, stroke=HIDE[0], stroke_width=13, stroke_linecap='round')
        s.path(d, stroke=HIDE[2] if m < 0 else mix(HIDE[1], HIDE[2], .6), stroke_width=9, stroke_linecap='round')


def face(s, mood):
    s.ell(0, -62, 21, 12, s.rad(-6, -68, 24, (0, HIDE[4]), (1, '#8ae0c0')))
    for m in (-1, 1):
        s.ell(25 * m, -66, 7, 4.6, '#ff9c8c', opacity=.75)
        x = 16 * m
        if mood == 'asleep':
            s.path(f'M{x - 9} -80Q{x} -71 {x + 9} -80', stroke=HIDE[0], stroke_width=3, stroke_linecap='round')
            continue
        s.ell(x, -80, 10, 11.5, '#fffdf4', stroke=HIDE[0], stroke_width=2)
        s.ell(x - 1, -80, 7.4, 9, s.lin(0, -90, 0, -71, (0, '#6a360c'), (.5, '#d08a1c'), (1, '#ffe88a')))
        s.ell(x - 1, -81, 4, 5, '#2a1024')
        s.ell(x - 4, -84.5, 3, 3.4, '#fff')
        s.ell(x + 2.6, -76, 1.6, 1.6, '#fff')
    s.dots([(-6, -66), (6, -66)], 1.8, HIDE[0])
    if mood == 'wonder':
        s.path('M-4 -57a4 4.4 0 1 0 8 0a4 3 0 1 0 -8 0Z', '#8a2440', stroke=HIDE[0], stroke_width=2.2)
    else:
        s.path('M-11 -59Q0 -51 11 -59', stroke=HIDE[0], stroke_width=2.2, stroke_linecap='round')
