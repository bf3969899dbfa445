"""Outlines of the six chips. Whatever belongs to a colour carries its outline too, so nobody needs to tell colours apart."""
from artkit import *

drop = 'M5 -34C5 -21 27 -9 27 8C27 23 15 32 0 32C-15 32 -27 23 -27 8C-27 -9 -5 -16 5 -34Z'

leaf = 'M0 2C-4 -4 -17 -7 -17 -18C-17 -28 -5 -31 0 -23C5 -31 17 -28 17 -18C17 -7 4 -4 0 2Z'
leaves = [(a, turn(leaf, a, 0, -4, 1.03)) for a in (135, 225, 45, -45)]
clover = ''.join((p for a, p in leaves))
stem = 'M0 0C2 12 5 22 13 29'

apple = 'M0 -15C-9 -23 -31 -20 -31 4C-31 21 -18 32 -9 32C-4 32 -3 30 0 30C3 30 4 32 9 32C18 32 31 21 31 4C31 -20 9 -23 0 -15Z'
blade = 'M3 -22C6 -33 17 -37 28 -33C25 -21 13 -15 3 -22Z'

crown = 'M-26 23L-32 -10C-32 -14 -28 -15 -26 -12L-15 -1C-11 -9 -7 -18 -3 -26C-2 -29 2 -29 3 -26C7 -18 11 -9 15 -1L26 -12C28 -15 32 -14 32 -10L26 23C15 32 -15 32 -26 23Z'

brim = 'M-34 19C-33 11 -18 9 0 9C18 9 33 11 34 19C35 27 18 32 0 32C-18 32 -35 27 -34 19Z'
cone = 'M-21 18C-13 6 -12 -9 -3 -24C2 -32 13 -35 22 -28C23 -26 21 -24 19 -25C14 -26 12 -23 13 -17C15 -4 17 7 21 18C12 25 -12 25 -21 18Z'

moon = 'M12 -31C-11 -37 -31 -20 -31 0C-31 19 -16 32 2 32C16 32 27 25 31 12C31 9 29 8 26 9C14 13 2 9 0 -3C-2 -13 4 -21 12 -26C15 -28 15 -30 12 -31Z'

RAMP = dict(blue='blue', green='green', red='red', yellow='gold', black='night', white='moon')
EMBLEM = dict(blue=drop, green=clover + 'M-2 0C0 12 3 22 11 31L15 28C7 22 4 12 2 0Z', red=apple + blade, yellow=crown, black=brim + cone, white=moon)


def emblem(s, colour, x, y, k, line=4):
    """The chip's outline as a small enamel sign, for things that belong to a colour."""
    L, D, B, H, G = R[RAMP[colour]]
    d = turn(EMBLEM[colour], 0, x, y, k)
    s.path(d, 'none', stroke=L, stroke_width=line)
    s.path(d, s.lin(x - 20 * k, y - 30 * k, x + 20 * k, y + 30 * k, (0, mix(H, G, .6)), (.5, H), (1, B)))


def oval(cx, cy, rx, ry, a=0):
    return turn(f'M0 {-ry}A{rx} {ry} 0 1 1 0 {ry}A{rx} {ry} 0 1 1 0 {-ry}Z', a, cx, cy)


# The signs once more, simple enough for 12 pixels.
KNOBS = ''.join(f'M{x - 5} {y}a5 5 0 1 1 10 0a5 5 0 1 1 -10 0Z' for x, y in ((-30, -14), (0, -29), (30, -14)))
STALK = 'M3 -12C2 -21 3 -26 7 -31L3 -33C-1 -28 -4 -22 -3 -12Z'
QUARTERS = ''.join(oval(x, y, 13.6, 13.6) for x, y in ((-11.6, -19), (11.6, -19), (-11.6, 4), (11.6, 4))) + oval(0, -7.5, 6, 6)
SIGN = dict(EMBLEM, yellow=crown + KNOBS, red=apple + blade + STALK, green=QUARTERS + 'M4 -8C5 8 9 19 18 27L12 33C3 22 -1 10 -4 -8Z')
INK = dict(white=('#3c447e', '#7482cc', '#4f5cae'))  # on white, the sign is the dark one


def sign(s, colour, x, y, k, line=4.4):
    """The charm's sign in pale enamel, as wide as 64 k, for things painted in the charm's colour."""
    L, D, B, H, G = R[RAMP[colour]]
    edge, top, foot = INK.get(colour, (L, mix(G, '#ffffff', .5), mix(H, G, .45)))
    d = turn(SIGN[colour], 0, x, y, k)
    s.path(d, 'none', stroke=edge, stroke_width=line)
    s.path(d, s.lin(x - 12 * k, y - 30 * k, x + 12 * k, y + 30 * k, (0, top), (1, foot)))
    if colour == 'green':  # between the leaves
        s.path(turn('M0 -26V-20M0 4V11M-19 -7.5H-13M13 -7.5H19', 0, x, y, k), 'none', stroke=edge, stroke_width=line * .5, stroke_linecap='round')


# A paw print: toes as ellipses, and the ball of the foot.
TOES = ((-24.4, -6, 7.6, 9.6, -26), (-9.6, -22, 8, 10.4, -8), (9.6, -22, 8, 10.4, 8), (24.4, -6, 7.6, 9.6, 26))
SOLE = 'M0 -8C10 -8 15 -1 21 7C29 17 25 32 12 32C6 32 4 30.6 0 30.6C-4 30.6 -6 32 -12 32C-25 32 -29 17 -21 7C-15 -1 -10 -8 0 -8Z'
