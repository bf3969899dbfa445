"""More pieces of windows: wells, bubbles, badges, switches, the star meter, tutorial arrows, the pictures of victory and defeat."""
from emblems import *

STAR = ('#7d3c0a', '#d4700c', '#ffb71f', '#ffe86b', '#fffbd2')
SKIN = ('#8c3d30', '#f0a07e', '#ffd2ae', '#ffe9d2', '#ffffff')


def circle(r, x=0, y=0):
    return f'M{x} {y - r}A{r} {r} 0 1 1 {x} {y + r}A{r} {r} 0 1 1 {x} {y - r}Z'


def panel(name, w, h, draw, anchor=(0, 0)):
    s = Svg(-anchor[0], -anchor[1], w, h)
    s.layer('panel')
    draw(s)
    s.save(f'ui/{name}.svg')


# ---- wells for boosters and prizes, 100 x 100, margins 30
def well(rim, inner, glow=None):
    def draw(s):
        if glow:
            s.path(rr(0, 0, 100, 100, 26), glow, opacity=.45)
        s.path(rr(5, 7, 90, 90, 22), SHADOW, opacity=.25)
        s.path(rr(5, 4, 90, 90, 22), rim[0])
        s.path(rr(7.5, 6.5, 85, 85, 19.5), s.lin(0, 6, 0, 92, (0, rim[3]), (.5, rim[2]), (1, rim[1])))
        s.path(rr(12, 11, 76, 76, 15), rim[0])
        s.path(rr(14, 13, 72, 72, 13), s.lin(0, 13, 0, 85, (0, inner[0]), (1, inner[1])))
        s.path('M14 26C14 19 20 13 27 13H73C80 13 86 19 86 26V30C86 23 80 17 73 17H27C20 17 14 23 14 30Z', SHADOW, opacity=.14)
    return draw


panel('ui_slot', 100, 100, well(('#8a5a2c', '#c99a5c', '#e6c48c', '#fff0cc'), ('#e9cf9f', '#f8e8c6')))
panel('ui_slot_chosen', 100, 100, well(R['green'], ('#d9f5a8', '#f4ffdc'), '#8fe05a'))
panel('ui_slot_locked', 100, 100, well(('#43466b', '#74789f', '#a9aecb', '#d9dcec'), ('#b4b8d2', '#cdd1e4')))


# ---- speech bubble 120 x 100, margins 36; its tail 40 x 34 hangs below the lower edge, another one at a side (anchor = where it meets the edge)
def speech(s):
    s.path(rr(4, 8, 112, 90, 30), SHADOW, opacity=.26)
    s.path(rr(4, 3, 112, 90, 30), '#6b3a1c')
    s.path(rr(7, 6, 106, 84, 27), s.lin(0, 6, 0, 90, (0, '#ffffff'), (.7, '#fff6e2'), (1, '#f4dcae')))
    s.path('M30 12H90', 'none', stroke='#fff', stroke_width=3, stroke_linecap='round')


panel('ui_speech', 120, 100, speech)


def tail(*colours):
    """From the root to the tip. The root has the bubble's colour where the tail joins it, so that no seam shows."""
    def draw(s):
        s.path('M-16 -8H14L-8 24C-10 27 -13 25 -13 22Z', s.lin(0, -8, 0, 26, *colours))
        s.path('M-16 -2L-13 22C-13 25 -10 27 -8 24L13 -2', 'none', stroke='#6b3a1c', stroke_width=3, stroke_linecap='round')
    return draw


panel('ui_speech_tail', 44, 38, tail((0, '#f6e1b7'), (.2, '#f4dcae')), (22, 10))
panel('ui_speech_tail_side', 44, 38, tail((.2, '#fff9ea'), (1, '#f8e6c2')), (22, 10))
panel('ui_speech_tail_up', 44, 38, tail((0, '#fff'), (1, '#fff')), (22, 10))

# ---- name plate 140 x 46, margins 40 sideways; note 200 x 70 for short messages over the board, margins 60 sideways
panel('ui_nameplate', 140, 46, lambda s: (s.path(rr(3, 6, 134, 38, 17), SHADOW, opacity=.3), s.path(rr(3, 3, 134, 38, 17), '#14306f'),
                                          s.path(rr(5.6, 5.6, 128.8, 32.8, 14.6), s.lin(0, 5, 0, 38, *GOLD)), s.path(rr(9, 9, 122, 26, 12), '#14306f'),
                                          s.path(rr(10.6, 10.6, 118.8, 22.8, 10.6), s.lin(0, 10, 0, 34, (0, '#4aa4f4'), (1, '#1c50b4')))))


def note(s):
    s.path('M0 4H200V66H0Z', s.lin(0, 0, 200, 0, (0, '#2a1a4a', 0), (.25, '#2a1a4a', .92), (.75, '#2a1a4a', .92), (1, '#2a1a4a', 0)))
    for y in (7, 63):
        s.path(f'M0 {y - 1.5}H200V{y + 1.5}H0Z', s.lin(0, 0, 200, 0, (0, '#ffc93a', 0), (.3, '#ffc93a'), (.7, '#ffc93a'), (1, '#ffc93a', 0)))


panel('ui_note', 200, 70, note)


# ---- round badges for counts (stretch sideways, margins 18)
def badge(ramp):
    L, D, B, H, G = R[ramp]

    def draw(s):
        s.path(rr(2, 4, 40, 38, 19), SHADOW, opacity=.3)
        s.path(rr(2, 2, 40, 38, 19), L)
        s.path(rr(4.4, 4.4, 35.2, 33.2, 16.6), '#fff8ec')
        s.path(rr(6.8, 6.8, 30.4, 28.4, 14.2), s.lin(0, 7, 0, 36, (0, H), (.5, B), (1, D)))
    return draw


for ramp in ('red', 'blue', 'green', 'gold'):
    panel(f'ui_badge_{ramp}', 44, 44, badge(ramp))
panel('ui_check', 44, 44, lambda s: (s.ell(0, 2.4, 18, 18, SHADOW, opacity=.3), s.ell(0, 0, 18.6, 18.6, '#12502f'), s.ell(0, 0, 16.2, 16.2, s.rad(-5, -6, 25, (0, '#b8f46a'), (.5, '#46c245'), (1, '#178046'))),
                                     s.path('M-8 0L-2.4 6L8.4 -6', 'none', stroke='#12502f', stroke_width=8.4, stroke_linecap='round'),
                                     s.path('M-8 0L-2.4 6L8.4 -6', 'none', stroke='#fff', stroke_width=4.6, stroke_linecap='round')), (22, 22))


# ---- switch, slider, fields, tabs
def switch(on):
    def draw(s):
        L, D, B, H, G = R['green'] if on else ('#43466b', '#74789f', '#a9aecb', '#d9dcec', '#ffffff')
        s.path(rr(2, 5, 92, 44, 22), SHADOW, opacity=.28)
        s.path(rr(2, 2, 92, 44, 22), '#4a2012')
        s.path(rr(4.6, 4.6, 86.8, 38.8, 19.4), s.lin(0, 4, 0, 44, *GOLD))
        s.path(rr(8, 8, 80, 32, 16), L)
        s.path(rr(9.8, 9.8, 76.4, 28.4, 14.2), s.lin(0, 10, 0, 38, (0, D), (1, B)))
        x = 70 if on else 26
        s.ell(x, 26, 18, 18, SHADOW, opacity=.3)
        s.ell(x, 24, 18.4, 18.4, '#6b3a1c')
        s.ell(x, 24, 16, 16, s.rad(x - 5, 18, 26, (0, '#ffffff'), (.5, '#fff0d0'), (1, '#e0b070')))
    return draw


panel('ui_switch_on', 96, 50, switch(True))
panel('ui_switch_off', 96, 50, switch(False))
panel('ui_knob', 48, 50, lambda s: (s.ell(0, 3, 20, 20, SHADOW, opacity=.3), s.ell(0, 0, 20.6, 20.6, '#6b2f0c'), s.ell(0, 0, 18.2, 18.2, s.rad(-6, -7, 30, *GOLD)), s.ell(0, 0, 8, 8, s.rad(-2, -3, 12, (0, '#d8f4ff'), (.4, '#3a9af8'), (1, '#173a9c')), stroke='#7d3c0a', stroke_width=2)), (24, 24))
panel('ui_field', 80, 56, lambda s: (s.path(rr(2, 2, 76, 52, 15), '#8a5a2c'), s.path(rr(4, 4, 72, 48, 13), '#e2bf86'), s.path(rr(5.6, 7.4, 68.8, 43.6, 11.4), '#fffaf0')))
panel('ui_tab', 110, 60, lambda s: (s.path('M4 60V22C4 8 12 3 24 3H86C98 3 106 8 106 22V60Z', '#6b3a1c'), s.path('M7 60V22C7 11 14 6 24 6H86C96 6 103 11 103 22V60Z', s.lin(0, 6, 0, 60, (0, '#dca05a'), (1, '#b4743a')))))
panel('ui_tab_active', 110, 60, lambda s: (s.path('M4 60V22C4 8 12 3 24 3H86C98 3 106 8 106 22V60Z', '#6b3a1c'), s.path('M7 60V22C7 11 14 6 24 6H86C96 6 103 11 103 22V60Z', s.lin(0, 6, 0, 60, (0, '#fffdf4'), (1, '#fdf1d6'))), s.path('M20 10H90', 'none', stroke='#f0a52a', stroke_width=3, stroke_linecap='round')))
panel('ui_line', 120, 10, lambda s: (s.path('M0 4H120V6.4H0Z', s.lin(0, 0, 120, 0, (0, '#c79a5e', 0), (.3, '#c79a5e'), (.7, '#c79a5e'), (1, '#c79a5e', 0))), s.path('M60 .6L64.4 5L60 9.4L55.6 5Z', '#f0a52a', stroke='#8a5a2c', stroke_width=1.2)))
panel('ui_bar_fill_gold', 40, 16, lambda s: (s.path(rr(0, 0, 40, 16, 8), s.lin(0, 0, 0, 16, *((0, '#fff6a8'), (.5, '#ffb71f'), (1, '#d8740c')))), s.path('M8 4H32', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.7)))


# ---- a photograph's white edge, 80 x 80, margins 24; its shadow lies only around it
def photo(s):
    hole = 'M18 18V62H62V18Z'
    for grown in (4, 2, 0):
        s.path(rr(9 - grown, 11 - grown, 62 + 2 * grown, 62 + 2 * grown, 3 + grown) + hole, SHADOW, opacity=.12, fill_rule='evenodd')
    s.path(rr(8, 8, 64, 64, 2) + hole, '#fffdf8', fill_rule='evenodd')


panel('ui_photo', 80, 80, photo)


# ---- the star meter: a round trough, the ring that fills it, the star in its middle is board/bonus_star
def meter(s):
    s.ell(1, 4, 56, 56, SHADOW, opacity=.3)
    s.ell(0, 0, 56, 56, '#4a2012')
    s.ell(0, 0, 53, 53, s.lin(-20, -50, 20, 50, *GOLD))
    s.ell(0, 0, 48, 48, '#1b1136')
    s.ell(0, 0, 46.6, 46.6, '#43307a')
    s.ell(0, 0, 34, 34, '#4a2012')
    s.ell(0, 0, 32, 32, s.lin(-10, -30, 10, 30, *GOLD))
    s.ell(0, 0, 28.6, 28.6, '#1b1136')
    s.ell(0, 0, 27.4, 27.4, s.rad(-7, -9, 42, (0, '#8a6cd8'), (1, '#35216e')))


panel('ui_meter', 120, 122, meter, (60, 60))
panel('ui_meter_fill', 120, 120, lambda s: (s.path(circle(40.4), 'none', stroke=s.lin(-30, -40, 30, 40, (0, '#ffd0ff'), (.5, '#d86cff'), (1, '#8a3ae4')), stroke_width=11),
                                            s.path('M-39 -18A43 43 0 0 1 -10 -41.6', 'none', stroke='#fff', stroke_width=2.6, stroke_linecap='round', opacity=.8)), (60, 60))


# ---- great stars of a finished level, and the place where one is missing
def great_star(full):
    def draw(s):
        rim = roundpoly(star(53, 29, -90, 5, 0, 4), 15)
        s.path(rim, SHADOW, opacity=.3, transform='translate(1 5)')
        s.path(rim, '#7d3c0a' if full else '#6b4a3a')
        d = roundpoly(star(47, 25.6, -90, 5, 0, 4), 13)
        if full:
            s.solid(d, STAR, (-45, -43, 90, 88), drop=False, rim=7, line=0,
                    over=lambda: (s.path('M-30 -6C-20 -9 -13 -10 -10 -17L-2 -33C-6 -13 -14 -3 -28 0Z', '#fff', opacity=.85), s.ell(-20, 15, 4, 4.4, '#fff', opacity=.7)))
        else:
            s.path(d, s.lin(0, -40, 0, 45, (0, '#b8926a'), (1, '#dcbc92')))
            s.path(d, 'none', stroke='#8a6248', stroke_width=3)
    return draw


panel('ui_star_great', 112, 112, great_star(True), (56, 56))
panel('ui_star_missing', 112, 112, great_star(False), (56, 56))

# ---- pointing hand (anchor = fingertip) and arrows of the lessons
s = Svg(-22, -26, 116, 118)
s.g(transform='rotate(-24)')
s.layer('cuff')
s.solid('M-2 66H34C37 66 38 68 38 70V84C38 87 36 88 34 88H-2C-5 88 -6 86 -6 84V70C-6 68 -5 66 -2 66Z', 'blue', (-6, 66, 44, 22), rim=4)
s.layer('hand')
hand = 'M0 2C6 -3 13 1 13 8V33C17 30 22 31 23 35C27 32 33 34 33 39C37 37 41 40 41 45V55C41 65 36 71 29 72H8C0 72 -5 66 -9 60L-19 44C-22 38 -15 32 -10 36L-3 43V8C-3 5 -2 3 0 2Z'
s.solid(hand, SKIN, (-19, 0, 60, 72), rim=5, line=2.8)
s.path('M13 33V44M23 36V46M33 40V48', 'none', stroke=SKIN[0], stroke_width=2.4, stroke_linecap='round')
s.path('M2 9V30', 'none', stroke='#fff', stroke_width=3.4, stroke_linecap='round', opacity=.85)
s.close()
s.end()
s.save('ui/ui_hand.svg')


def arrow(s):
    d = 'M-44 -11H8V-27L44 0L8 27V11H-44Z'
    s.path(d, SHADOW, stroke=SHADOW, stroke_width=7, opacity=.3, transform='translate(1 4)')
    s.path(d, s.lin(0, -26, 0, 26, *GOLD), stroke='#7d3c0a', stroke_width=7, paint_order='stroke')
    s.path('M-38 -6.4H10', 'none', stroke='#fffbe0', stroke_width=3.4, stroke_linecap='round')


panel('ui_arrow', 104, 70, arrow, (52, 33))


# ---- a signpost's arrow with room for a sign (anchor = the sign's middle, round which it turns)
def way(s):
    def arm(r, tip):
        """Around the sign, and away from it to a point."""
        x, y = r * .42, r * .9075
        return f'M{x} {-y}A{r} {r} 0 1 0 {x} {y}L{tip - 3} 3Q{tip} 0 {tip - 3} -3Z'
    s.path(arm(35, 64), SHADOW, stroke=SHADOW, stroke_width=3, opacity=.3, transform='translate(1 3)')
    s.path(arm(34, 63), '#7d3c0a', stroke='#7d3c0a', stroke_width=3)
    s.path(arm(32.4, 59), s.lin(0, -36, 0, 36, *GOLD))
    s.path(circle(27), '#9c4a0c')
    s.path(circle(25.6), s.lin(0, -25, 0, 25, (0, '#ffffff'), (.7, '#fff6e2'), (1, '#f4dcae')))


panel('ui_way', 108, 84, way, (40, 40))


# ---- victory: laurels, a crown and a star; defeat: a cloud over a dropped hat; the board without a move left
def laurel(s, m):
    s.path(f'M{8 * m} 62C{64 * m} 56 {82 * m} 10 {62 * m} -36', 'none', stroke='#12502f', stroke_width=5, stroke_linecap='round')
    for i in range(8):
        t = i / 7
        x = (1 - t) ** 3 * 14 + 3 * (1 - t) ** 2 * t * 64 + 3 * (1 - t) * t * t * 82 + t ** 3 * 62
        y = (1 - t) ** 3 * 62 + 3 * (1 - t) ** 2 * t * 56 + 3 * (1 - t) * t * t * 10 + t ** 3 * -36
        for side in (-1, 1):
            a = (66 - t * 84 + side * 42) * m
            d = turn('M0 0C-9 -7 -9 -20 0 -28C9 -20 9 -7 0 0Z', a, x * m, y, .95)
            s.path(d, s.lin(x * m - 12, y - 20, x * m + 12, y + 8, (0, '#c4f76e'), (.5, '#4fc04a'), (1, '#167a44')), stroke='#12502f', stroke_width=4, paint_order='stroke')


def victory(s):
    s.ell(0, 0, 120, 86, s.rad(0, 0, 120, (0, '#fff6b0', .9), (.5, '#ffd76a', .4), (1, '#ffb71f', 0), sy=.72))
    for m in (-1, 1):
        laurel(s, m)
    rim = roundpoly(star(50, 28, -90, 5, 0, 6), 14)
    s.path(rim, SHADOW, opacity=.3, transform='translate(1 5)')
    s.solid(rim, STAR, (-48, -44, 96, 92), drop=False, rim=7, line=3.2,
            over=lambda: (s.path('M-32 -4C-22 -7 -14 -8 -11 -15L-3 -33C-7 -12 -15 -1 -30 3Z', '#fff', opacity=.85), s.ell(-22, 18, 4, 4.4, '#fff', opacity=.7)))
    s.g(transform='translate(0 -52) scale(.95)')
    s.solid(crown, ('#6b0f2b', '#a90f3c', '#f0304a', '#ff8a5e', '#ffdcb0'), (-32, -29, 64, 58), rim=4)
    s.dots([(-30, -14), (0, -29), (30, -14)], 5, '#ffd04a', '#7d3c0a', 2.2)
    s.path('M-25 15C-12 22 12 22 25 15', 'none', stroke='#ffd04a', stroke_width=5, stroke_linecap='round')
    s.end()
    s.path(sparkle(-88, -40, 9) + sparkle(92, -34, 8) + sparkle(-100, 20, 6) + sparkle(98, 30, 7), '#fff', stroke='#ffb71f', stroke_width=1.4)


def defeat(s):
    s.ell(0, 62, 84, 12, SHADOW, opacity=.22)
    s.g(transform='translate(6 26) rotate(14) scale(1.25)')
    s.solid(brim, 'night', (-34, 9, 68, 23), rim=4)
    s.solid(cone, 'night', (-21, -33, 43, 56), drop=False,
            extra=lambda: s.path('M-26 4C-10 14 12 14 26 4V14C12 23 -12 23 -26 14Z', s.lin(-18, 0, 20, 0, (0, '#ffe878'), (.5, '#ffa727'), (1, '#b5501c'))),
            over=lambda: s.path('M-9.6 -2C-7 -9 -3 -17 2 -22.4C4 -24.4 5.6 -22.6 4.4 -20C1 -13 -1.4 -6 -2.8 0C-4 3 -11 2 -9.6 -2Z', '#fff', opacity=.5))
    s.end()
    cloud = 'M-62 -22C-78 -24 -80 -48 -60 -50C-58 -70 -32 -76 -20 -62C-8 -80 24 -78 30 -58C46 -66 66 -54 60 -38C74 -34 72 -18 56 -18C40 -8 -46 -8 -62 -22Z'
    s.solid(cloud, ('#3c447e', '#6a74b4', '#a3aede', '#e0e6ff', '#ffffff'), (-76, -76, 148, 62), rim=7, line=3)
    s.path('M-44 -4L-49 10M-20 0L-25 14M32 -2L27 12M54 -6L49 8', 'none', stroke='#1c50b4', stroke_width=7, stroke_linecap='round')
    s.path('M-44 -4L-49 10M-20 0L-25 14M32 -2L27 12M54 -6L49 8', 'none', stroke='#7accff', stroke_width=3.6, stroke_linecap='round')


panel('picture_victory', 260, 180, victory, (130, 96))
panel('picture_defeat', 180, 170, defeat, (90, 88))


def waiting(s):
    """A ring of stars, each larger than the one before it; the game turns it."""
    for i in range(8):
        a, k = math.radians(i * 45), 5 + i
        s.solid(turn(roundpoly(star(k, k * .52), k * .28), i * 45, 36 * math.sin(a), -36 * math.cos(a)), STAR, (36 * math.sin(a) - k, -36 * math.cos(a) - k, 2 * k, 2 * k), rim=k * .16, line=1.8, drop=False)


panel('ui_waiting', 104, 104, waiting, (52, 52))

# Under a dialogue: darkest where people speak; what happens in the town stays visible above them.
s = Svg(0, 0, 8, 256)
s.layer('shade')
s.path('M-1 -1H9V257H-1Z', s.lin(0, 0, 0, 256, *((at, '#ffffff', alpha) for at, alpha in ((0, .45), (.2, .22), (.45, .25), (.8, .95), (1, 1)))))
s.save('dialogues/shade.svg')
