"""Fizz after his greatest success: the small figure of the Creature, in the frames of all other people, and at work."""
from mossling import FUR
from people_story import *


class Furry(Walker):
    """In Fizz's coat, which is too small now; with large ears, his glasses and a tail."""
    shoes = FUR

    def __init__(s):
        super().__init__('fair', 'white', 'white', 'teal', 'apron', 'short', None, None)
        s.skin, s.hair, s.second = FUR[:4], FUR, FUR[:4]

    def trunk(s, step, back):
        m = 1 if not back else -1
        tail = f'M{7 * m} -12C{17 * m} -8 {21 * m} {n(-16 + step)} {19 * m} {n(-24 + step * 2)}C{18 * m} -29 {24 * m} -31 {26 * m} {n(-26 + step * 2)}C{28 * m} -14 {20 * m} -3 {7 * m} -7Z'
        s.fill(tail, FUR, 6 * m - 4, -28, 20, 24, 1.7)
        s.fill('M-9 -32C-13 -26 -15 -17 -14 -11C-10 -6 10 -6 14 -11C15 -17 12 -26 9 -32Z', FUR, -14, -32, 28, 26)
        s.fill('M-8.6 -32C-12 -25 -14 -18 -13.6 -12.6C-11 -11 -9 -10.4 -7 -10.4C-8 -18 -7 -26 -4 -32ZM1 -32C4 -25 4.6 -17 4 -10C8 -10 11 -11 13.6 -12.8C14 -18 12 -25 8.6 -32Z' if not back else
               'M-8.6 -32C-12 -25 -14 -18 -13.6 -12.6C-7 -9 7 -9 13.6 -12.8C14 -18 12 -25 8.6 -32Z', s.cloth, -14, -32, 28, 22, 1.5)

    def head(s, back, straight, talk):
        x0 = 2 if straight else 0 if not back else 1
        for m in (-1, 1):
            s.fill(f'M{n(x0 + 3 * m)} -53C{n(x0 + 3 * m)} -62 {n(x0 + 9 * m)} -69 {n(x0 + 13 * m)} -70C{n(x0 + 16 * m)} -62 {n(x0 + 16 * m)} -54 {n(x0 + 12 * m)} -46Z', FUR, x0 + 8 * m - 6, -70, 13, 24)
            if not back:
                s.path(f'M{n(x0 + 6.6 * m)} -53C{n(x0 + 7 * m)} -59 {n(x0 + 10 * m)} -63 {n(x0 + 12 * m)} -65C{n(x0 + 13.4 * m)} -60 {n(x0 + 13 * m)} -55 {n(x0 + 11 * m)} -50Z', '#ff9cc8', opacity=.85)
        pts = [((15.4, 13.2)[i % 2] * math.cos(i * math.pi / 9) + x0, -42 + (13.6, 11.8)[i % 2] * math.sin(i * math.pi / 9)) for i in range(18)]
        s.path(roundpoly(pts, 2), s.rad(-6, -48, 24, (0, FUR[3]), (.5, FUR[2]), (1, FUR[1])), stroke=FUR[0], stroke_width=1.8)
        if back:
            return
        c = x0 - 3 if not straight else x0
        s.ell(c, -36.4, 6, 4.2, '#e2c8ff')
        for x in (-5.6, 5.6):
            s.ell(c + x, -42, 5, 5.2, '#fffdf0', stroke='#6b2f0c', stroke_width=2.8)
            s.ell(c + x, -42, 5, 5.2, 'none', stroke='#ffc53a', stroke_width=1.4)
            s.ell(c + x - .6, -41.6, 2.3, 3, '#2a1420')
            s.ell(c + x - 1.3, -42.8, .9, 1, '#fff')
        s.ell(c, -38, 1.8, 1.3, FUR[0])
        if talk:
            s.ell(c, -34.6, 2.6, 1 + 1.3 * talk, '#7d1c34', stroke=FUR[0], stroke_width=1.1)
        else:
            s.path(f'M{n(c - 3.6)} -35.8Q{n(c)} -32.8 {n(c + 3.6)} -35.8', stroke=FUR[0], stroke_width=1.5, stroke_linecap='round')


class Mossling(Furry, Figure):
    """The same with something in his hands."""


def save(frame, **how):
    s = Furry()
    x, y, w, h = s.vb
    s.vb = (x - 4, y - 2, w + 8, h + 2)
    s.figure(**how)
    s.save(f'people/Creature_{frame}.svg')


if __name__ == '__main__':
    for i in range(WALK):
        at = (i / WALK + .04) * 2 * math.pi
        save(f'walk_front_{i}', step=math.sin(at), lift=math.cos(at))
        save(f'walk_back_{i}', step=math.sin(at), lift=math.cos(at), back=True)
    for i in range(TALK):
        save(f'tap_{i}', talk=(.35, .8, 1, .7)[i])
    save('idle_0', straight=True)
    work_frames('Creature', Mossling, brew)
