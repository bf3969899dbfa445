"""Finn at his bucket, and the three wanderers of the wood: Ash, Oak and Elm, with the ears of their portraits, who season what they find."""
from people_story import *

WANDERERS = dict(
    GreenWalker1=('green', 'teal', 'green', 'gold', 'robe', 'long', ('wreath', 'rose', 'gold'), None),
    GreenWalker2=('green', 'brown', 'brown', 'green', 'robe', 'short', None, 'full'),
    GreenWalker3=('green', 'blond', 'teal', 'green', 'apron', 'pony', None, None),
)


def fish(s, part, t, back):
    """In a bucket. Nobody has told him."""
    a = sin(t)
    if part == 'hands':
        return (-15, -20), (-6, -19)
    if part == 'held':
        foot_shade(s, -33, 8)
        i = round(t / (2 * pi) * 6) % 6
        s.ell(-33, -11, 7, 2.6, '#5cc4ff', stroke=IRON[0], stroke_width=1.4)
        if i in (3, 4):  # something looks out, when he looks away
            s.fill('M-36.6 -10C-38 -15 -36 -18.4 -33 -18.4C-30 -18.4 -28 -15 -29.6 -10Z', CLOTH['orange'], -37, -18, 8, 9, 1.3)
            s.dots([(-34.8, -14.6), (-31.4, -14.6)], .9, '#2a1420')
        s.fill('M-40 -11C-36 -8.4 -30 -8.4 -26 -11L-27.6 1C-31 2.4 -35 2.4 -38.4 1Z', IRON, -40, -11, 14, 13, 1.5)
        s.path('M-39 -4C-35 -2 -31 -2 -27 -4', stroke=IRON[0], stroke_width=1.1)
        s.path(f'M-33 {n(-46 + a)}Q-31 -28 -33 {n(-15 + a)}', stroke='#fffaf0', stroke_width=.9)
        if i not in (3, 4):
            spot(s, -33, -13 + a, 2.2, R['red'], 1)
        d = f'M-3 -15Q-20 -34 -33 {n(-46 + a)}'
        s.path(d, stroke=WOOD[0], stroke_width=3.6, stroke_linecap='round')
        s.path(d, stroke=WOOD[3], stroke_width=1.7, stroke_linecap='round')
        fist(s, -14, -21, back)


def season(s, part, t, back):
    """Thank you for the lettuce. It could do with salt."""
    a = sin(2 * t)
    if part == 'mouth':
        return .5 + .5 * sin(t * 3)
    if part == 'hands':
        return (-19, -34 + a), (-10, -18)
    if part == 'held':
        for x, y, r, c in ((-21, -19, 6.4, 1), (-10, -19, 6.4, 1), (-15.6, -23, 7, 2), (-15.6, -18, 6.4, 3)):
            s.path(roundpoly([(x + (r, r - 1.4)[i % 2] * cos(i * pi / 6), y + (r, r - 1.4)[i % 2] * .86 * sin(i * pi / 6)) for i in range(12)], 1.4), R['green'][c], stroke=R['green'][0], stroke_width=1.4)
        s.path('M-15.6 -14V-21M-15.6 -17l-3 -2M-15.6 -18l3 -2', stroke='#f3ffc0', stroke_width=1.3, stroke_linecap='round')
        s.dots([(-22 + 2.4 * i, -33 + ((t / 6.28 * 2 + i * .37) % 1) * 8) for i in range(3)], .9, '#ffffff', '#8f9ad6', .4)
        s.g(transform=f'translate(-21 {n(-39 + a)}) rotate({n(-150 + 8 * a)})')
        s.fill('M-4 7L-3.2 -3H3.2L4 7Z', R['moon'], -4, -3, 8, 10, 1.4)
        s.fill('M-3.4 -3C-3.4 -8 3.4 -8 3.4 -3Z', IRON, -3, -7, 6, 4, 1.3)
        s.end()
        fist(s, -19, -35 + a, back)


class Wanderer(Figure):
    def behind_head(s, back):
        super().behind_head(back)
        L, D, B, H = s.skin
        for d, c in (('M-9 -45L-24 -51C-23 -43 -18 -36 -9 -37Z', B), ('M9 -45L24 -52C23 -44 18 -37 9 -37Z', D)):
            s.path(d, c, stroke=L, stroke_width=1.6)


if __name__ == '__main__':
    work_frames('Fisher', lambda: Figure(*PEOPLE['Fisher'], plain=True), fish)
    for name, looks in WANDERERS.items():
        frames(name, lambda: Wanderer(*looks, plain=True))
        work_frames(name, lambda: Wanderer(*looks, plain=True), season)
