"""Dancing shadows: eight figures of one dance, in white; the town tints them and lays them on the ground."""
from artkit import *

# Head, chest and hips, then each arm by elbow and hand, and each leg by knee and foot
POSES = dict(
    cheer=((0, -54), (0, -36), (0, -22), ((-19, -40), (-25, -60)), ((19, -40), (25, -60)), ((-12, -12), (-16, 0)), ((12, -12), (16, 0))),
    point=((5, -53), (2, -35), (-3, -21), ((-19, -34), (-13, -20)), ((20, -44), (32, -60)), ((-10, -10), (-11, 0)), ((11, -12), (19, -1))),
    kick=((-8, -52), (-5, -35), (0, -21), ((-22, -40), (-33, -48)), ((14, -38), (26, -46)), ((-3, -10), (-5, 0)), ((16, -20), (31, -27))),
    waves=((0, -51), (0, -34), (2, -20), ((-20, -32), (-24, -50)), ((20, -32), (25, -17)), ((-14, -12), (-10, 0)), ((16, -12), (15, 0))),
    twirl=((0, -55), (0, -38), (0, -24), ((-24, -52), (-7, -77)), ((24, -52), (7, -77)), ((0, -12), (0, 0)), ((19, -16), (4, -9))),
    leap=((3, -57), (1, -40), (-1, -27), ((-19, -44), (-31, -40)), ((20, -46), (32, -52)), ((-15, -20), (-27, -11)), ((15, -24), (29, -18))),
    hands=((0, -18), (0, -37), (0, -52), ((-21, -28), (-17, -1)), ((21, -28), (17, -1)), ((-10, -62), (-21, -72)), ((10, -64), (7, -79))),
    twist=((-5, -51), (-2, -34), (3, -21), ((-19, -30), (-31, -34)), ((17, -36), (14, -22)), ((-6, -10), (-15, 0)), ((15, -14), (9, 0))),
)


def limb(s, start, joint, end, width):
    s.path(f'M{start[0]} {start[1]}Q{joint[0]} {joint[1]} {end[0]} {end[1]}', stroke='#ffffff', stroke_width=width, stroke_linecap='round')


for i, (head, chest, hips, *limbs) in enumerate(POSES.values()):
    s = Svg(-42, -90, 84, 98)
    s.layer('dancer')
    s.ell(*head, 15, 14.4, '#ffffff')

    # A curl that nobody's hat can hold
    up = -1 if head[1] < chest[1] else 1
    s.path(f'M{head[0]} {head[1] + 12 * up}q{3} {7 * up} {8} {5 * up}', stroke='#ffffff', stroke_width=4, stroke_linecap='round')

    # A smock, wider at its hem
    across = (10, 14)
    s.path(f'M{chest[0] - across[0]} {chest[1]}L{hips[0] - across[1]} {hips[1]}Q{hips[0]} {hips[1] - 7 * up} {hips[0] + across[1]} {hips[1]}L{chest[0] + across[0]} {chest[1]}Z',
           '#ffffff', stroke='#ffffff', stroke_width=6)
    for joint, hand in limbs[:2]:
        limb(s, chest, joint, hand, 7)
        s.ell(*hand, 4.8, 4.8, '#ffffff')
    for knee, foot in limbs[2:]:
        limb(s, hips, knee, foot, 8.6)
        s.ell(foot[0] + (3 if foot[0] >= hips[0] else -3), foot[1], 7.4, 4.8, '#ffffff')
    s.save(f'people/shadow_{i}.svg')
