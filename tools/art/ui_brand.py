"""The game's name in drawn letters for each language, the board that carries it, and the program's icon."""
from emblems import *
from iso import Iso
from letters import LETTERS
from town_wonders import GEM, crystal

TEAK = ('#4a2414', '#7c4322', '#b9733a', '#e0a45c', '#f9d49a')


def title(name, text, width, base=22, spark=-36):
    """The word on a gentle arch, to be set on the name board; base = where its middle stands, spark = how high its end glints."""
    gap = 6.6
    whole = sum(LETTERS[c][0] + gap for c in text) - gap
    k = width / whole
    word, x = '', -whole / 2
    for i, c in enumerate(text):
        w, d = LETTERS[c]
        at = (x + w / 2) * k / (width / 2)  # -1 left, 1 right
        sway = (1.2, -1, .6, -.8)[i % 4]
        word += turn(turn(d, 0, -w / 2, 0), at * 5 + sway, at * width / 2, base + at * at * 11 - sway * .7, k * (1.1 if i == 0 else 1))
        x += w + gap
    s = Svg(-235, -62, 470, 124)
    s.layer('depth')
    s.path(word, SHADOW, stroke=SHADOW, stroke_width=18, opacity=.4, transform='translate(1 9)')
    s.path(word, '#4a1022', stroke='#4a1022', stroke_width=15, transform='translate(0 5)')
    s.path(word, '#7a1c2a', stroke='#7a1c2a', stroke_width=15)
    s.layer('letters')
    s.path(word, s.lin(0, -44, 0, 34, (0, '#fffbe0'), (.38, '#ffe27a'), (.66, '#ffb41e'), (1, '#ee7a12')), stroke='#a3460c', stroke_width=4, paint_order='stroke')
    s.g(clip_path=s.clip(word))
    s.path(word, 'none', stroke=s.lin(0, -46, 0, 32, (0, '#ffffff'), (.45, '#fff6c0', .5), (.6, '#e0640c', 0), (1, '#c04a0a', .8)), stroke_width=4.4)
    s.path(f'M-235 -62H235V{n(6.5)}C120 -7 -120 -7 -235 {n(6.5)}Z', '#ffffff', opacity=.3)
    s.end()
    s.layer('sparkle')
    for x, y, r in ((-width / 2 + 12, -30, 10), (width / 2 - 9, spark, 8)):
        s.path(sparkle(x, y, r), '#ffffff', stroke='#ffb41e', stroke_width=1.2)
    s.save(f'ui/{name}.svg')


title('title_en', 'Quarrowfall', 424)
title('title_ru', 'Кварроуфолл', 416, 15, -15)
title('title_zh', '夸罗镇', 236, 33)


# ---- the castle over the name, the name board and the program's icon


def tower(s, x, foot, w, h, ramp, flag=0):
    """Stands at (x, foot); its cap is a good half of it. flag = where the flag blows: 1 right, -1 left."""
    L, D, B, H, G = R[ramp]
    top, r = foot - h, w / 2
    cap = w * 1.42
    if flag:
        s.path(f'M{n(x)} {n(top - cap + 4)}V{n(top - cap - 13)}', 'none', stroke='#4a2414', stroke_width=2.6, stroke_linecap='round')
        s.path(f'M{n(x)} {n(top - cap - 13)}C{n(x + 5 * flag)} {n(top - cap - 17)} {n(x + 9 * flag)} {n(top - cap - 9)} {n(x + 15 * flag)} {n(top - cap - 12)}V{n(top - cap - 3)}C{n(x + 9 * flag)} {n(top - cap)} {n(x + 5 * flag)} {n(top - cap - 8)} {n(x)} {n(top - cap - 4)}Z',
               s.lin(x, top - cap - 14, x, top - cap, (0, '#ffe86b'), (1, '#f08a14')), stroke='#7d3c0a', stroke_width=2.4)
    s.path(f'M{n(x - r)} {n(foot)}V{n(top)}H{n(x + r)}V{n(foot)}Z', s.lin(x - r, 0, x + r, 0, (0, '#fffaf0'), (.4, '#fbe3bc'), (1, '#bd8a9c')), stroke='#4a2440', stroke_width=3.4)
    s.path(f'M{n(x - r)} {n(top + 1)}H{n(x + r)}V{n(top + w * .2)}C{n(x + r * .4)} {n(top + w * .3)} {n(x - r * .4)} {n(top + w * .3)} {n(x - r)} {n(top + w * .2)}Z', '#4a1f3a', opacity=.38)
    s.path(''.join(f'M{n(x + a * r)} {n(top + b * w)}h{n(r * .34)}' for a, b in ((-.86, .62), (.5, .5), (.3, .98), (-.8, 1.1))), 'none', stroke='#c99a90', stroke_width=1.8, stroke_linecap='round')
    y, q = top + w * .42, w * .17
    s.path(f'M{n(x - q)} {n(y + q * 2.9)}V{n(y + q)}C{n(x - q)} {n(y - q * .6)} {n(x + q)} {n(y - q * .6)} {n(x + q)} {n(y + q)}V{n(y + q * 2.9)}Z', s.lin(x, y, x, y + q * 3, (0, '#fffbd2'), (.6, '#ffd04a'), (1, '#f4903a')), stroke='#4a2440', stroke_width=3)
    e = r * 1.42  # the eaves
    d = f'M{n(x - e)} {n(top + 2)}C{n(x - r * .7)} {n(top - cap * .34)} {n(x - r * .24)} {n(top - cap * .74)} {n(x)} {n(top - cap)}C{n(x + r * .24)} {n(top - cap * .74)} {n(x + r * .7)} {n(top - cap * .34)} {n(x + e)} {n(top + 2)}C{n(x + r * .6)} {n(top + 7)} {n(x - r * .6)} {n(top + 7)} {n(x - e)} {n(top + 2)}Z'

    def shingles():
        for f, k in ((.14, .98), (.34, .72), (.55, .48)):
            yy, ww = top + 2 - cap * f, e * k
            s.path(f'M{n(x - ww)} {n(yy)}' + ''.join(f'q{n(ww / 4)} {n(w * .14)} {n(ww / 2)} 0' for _ in range(4)), 'none', stroke=L, stroke_width=1.7, opacity=.6, stroke_linecap='round')

    s.solid(d, ramp, (x - e, top - cap, 2 * e, cap + 6), drop=False, line=1.8, rim=3.4, extra=shingles,
            fill=s.lin(x - e * .8, 0, x + e * .8, 0, (0, mix(B, H, .7)), (.4, B), (1, D)))
    s.ell(x, top - cap, 3.4, 3.4, s.rad(x - 1, top - cap - 1, 4, (0, '#fffbd2'), (1, '#ffab1e')), stroke='#7d3c0a', stroke_width=2)


def name_board():
    s = Iso(-310, -150, 620, 260)
    s.layer('gems')
    for x, y, h, w, ramp, lean in ((-238, 36, 96, 32, 'amethyst', -24), (-212, 54, 66, 24, 'sapphire', -44), (238, 36, 96, 32, 'ruby', 24), (212, 54, 66, 24, 'emerald', 44)):
        crystal(s, x, y, h, w, GEM[ramp], lean)
    s.layer('castle')
    for x, foot, w, h, ramp, flag in ((-74, -28, 23, 34, 'blue', 0), (74, -28, 23, 34, 'blue', 0), (-40, -28, 27, 47, 'red', -1), (40, -28, 27, 47, 'red', 1), (0, -28, 37, 62, 'blue', 0)):
        tower(s, x, foot, w, h, ramp, flag)
    s.layer('board')
    d = 'M-226 -36C-150 -50 150 -50 226 -36C240 -32 244 -20 240 -8L232 62C230 74 222 80 210 80C140 70 -140 70 -210 80C-222 80 -230 74 -232 62L-240 -8C-244 -20 -240 -32 -226 -36Z'
    s.path(d, SHADOW, opacity=.35, transform='translate(2 9)')
    s.solid(d, TEAK, (-242, -46, 484, 126), drop=False, line=4.5, rim=6, fill=s.lin(0, -46, 0, 80, (0, '#f0b868'), (.5, '#c9803c'), (1, '#8a4a20')))
    s.g(transform='translate(0 1.6) scale(.945 .86)')
    s.path(d, 'none', stroke='#6b2f0c', stroke_width=9)
    s.path(d, s.rad(0, 0, 250, (0, '#8a46c8'), (.6, '#5a2496'), (1, '#35126e'), sy=.4), stroke=s.lin(-200, -40, 200, 80, *GOLD), stroke_width=5)
    s.end()
    s.path('M-196 -24C-120 -34 120 -34 196 -24', 'none', stroke='#d0a0ff', stroke_width=4, stroke_linecap='round', opacity=.5)
    s.path(''.join(sparkle(*q) for q in ((-150, -18, 3), (-60, -24, 2.4), (70, -22, 3), (168, -14, 2.4), (-176, 50, 2.6), (-20, 56, 2.4), (120, 54, 3))), '#e4c8ff', opacity=.7)
    for m in (-1, 1):  # leaves hold the lower corners
        for a, x, y, k in ((-10, 214, 72, 1.25), (38, 226, 66, 1.1), (-58, 200, 74, 1)):
            leaf_ = turn('M0 0C6 -12 18 -15 29 -11C26 2 13 9 0 0Z', 90 - 90 * m + a * m, x * m, y, k) if m > 0 else turn('M0 0C-6 -12 -18 -15 -29 -11C-26 2 -13 9 0 0Z', -a, x * m, y, k)
            s.path(leaf_, s.lin(x * m - 20, y - 16, x * m + 20, y + 14, (0, '#c4f76e'), (.5, '#52bc48'), (1, '#178046')), stroke=R['green'][0], stroke_width=4.4, paint_order='stroke')
        s.dots([(208 * m, 68), (217 * m, 76)], 5, '#f0304a', R['red'][0], 1.4)
        s.dots([(206.6 * m + .4, 66.4)], 1.4, '#ffd0c0')
    s.save('ui/logo_board.svg')


name_board()


QRING = 'M46.4 1Q47 -5 46.4 -11Q45.8 -17 44 -22.3Q42.3 -27.6 39.4 -32.2Q36.5 -36.9 32.7 -40.7Q28.9 -44.5 24.2 -47.4Q19.6 -50.3 14.3 -52Q8.9 -53.8 3 -54.4Q-3 -55 -9 -54.4Q-14.9 -53.8 -20.3 -52Q-25.6 -50.3 -30.2 -47.4Q-34.9 -44.5 -38.7 -40.7Q-42.5 -36.9 -45.4 -32.2Q-48.3 -27.6 -50 -22.3Q-51.8 -17 -52.4 -11Q-53 -5 -52.4 1Q-51.8 6.9 -50 12.3Q-48.3 17.6 -45.4 22.2Q-42.5 26.9 -38.7 30.7Q-34.9 34.5 -30.2 37.4Q-25.6 40.3 -20.3 42Q-14.9 43.8 -9 44.4Q-3 45 3 44.4Q8.9 43.8 14.3 42Q19.6 40.3 24.2 37.4Q25.8 36.5 27.2 35.4Q28.1 36.4 29.2 37.3Q30.6 38.4 32 39.9Q33.5 41.3 35.1 42.9Q36.8 44.5 38.9 45.8Q41 47 43.7 47.8Q46.4 48.6 49.8 50.1L53.2 51.6L56.8 38.4L55.8 37.2Q54.9 35.9 53.5 33.8Q52.1 31.7 50.4 30.1Q48.7 28.5 46.7 27.4Q44.7 26.2 42.7 25.2Q40.7 24.1 38.9 23.1Q39.2 22.6 39.4 22.2Q42.3 17.6 44 12.3Q45.8 6.9 46.4 1ZM23.8 21Q22.9 21.1 22.3 21.3L21.1 21.5L20.2 24.4Q17.4 26.7 14.2 28.3Q10.6 30.1 6.4 31.2Q2.2 32.2 -2.1 32.4Q-6.4 32.5 -10.4 31.8Q-14.4 31 -18 29.3Q-21.6 27.6 -24.7 25.2Q-27.9 22.7 -30.4 19.5Q-32.9 16.4 -34.7 12.6Q-36.5 8.8 -37.6 4.4Q-38.7 0 -38.8 -4.5Q-39 -9 -38.3 -13.1Q-37.6 -17.3 -36.1 -21Q-34.5 -24.8 -32.2 -28Q-29.9 -31.3 -26.9 -33.9Q-23.8 -36.5 -20.2 -38.3Q-16.6 -40.2 -12.4 -41.2Q-8.2 -42.2 -3.9 -42.4Q0.4 -42.5 4.4 -41.8Q8.4 -41 12 -39.3Q15.6 -37.7 18.7 -35.2Q21.9 -32.7 24.4 -29.5Q26.9 -26.4 28.7 -22.6Q30.5 -18.8 31.6 -14.4Q32.7 -10 32.8 -5.5Q33 -1 32.3 3.1Q31.6 7.3 30.1 11Q28.5 14.8 26.2 18Q25.1 19.6 23.8 21Z'  # the letter once more, thinner, with room for a view


def icon(small):
    """The golden Q with the town's castle in it, under a great moon. The small one has less in it and bolder lines."""
    s = Svg(-64, -64, 128, 128)
    s.layer('tile')
    tile = rr(-60, -60, 120, 120, 30)
    s.path(tile, '#2a0f4c', stroke='#2a0f4c', stroke_width=4)
    s.path(tile, s.lin(-20, -60, 20, 60, (0, '#7a4ae0'), (.5, '#b45cc8'), (1, '#ff9a7a')))
    s.g(clip_path=s.clip(tile))
    if not small:
        s.path(''.join(sparkle(*q) for q in ((-48, -46, 6), (47, -49, 5), (-52, 8, 3.4), (53, -8, 3.4))), '#fff3c8')
    s.path('M-64 64V36C-40 24 -20 44 6 36C30 28 44 40 64 30V64Z', s.lin(0, 30, 0, 62, (0, '#7ad85a'), (1, '#178046')), stroke='#12502f', stroke_width=4)
    s.path(tile, 'none', stroke=s.lin(-60, -60, 60, 60, (0, '#fff', .9), (.4, '#fff', 0), (.8, '#fff', 0), (1, '#ffe0a0', .6)), stroke_width=7)
    s.end()
    s.layer('view')
    hole = oval(-3, -5, 37, 39)
    s.g(clip_path=s.clip(hole))
    s.path(hole, s.lin(0, -44, 0, 34, (0, '#2f2a8c'), (.6, '#8a5cd0'), (1, '#ffb48a')))
    s.ell(-3, -6, 27, 27, s.rad(-10, -14, 36, (0, '#fffef4'), (1, '#ffdf9a')))
    if small:
        tower(s, -3, 40, 29, 33, 'red')
    else:
        tower(s, -24, 40, 18, 28, 'blue')
        tower(s, 18, 40, 18, 32, 'blue')
        tower(s, -3, 42, 25, 39, 'red')
        s.path('M-50 40V31C-30 24 -14 30 0 28C16 24 26 29 40 26V40Z', s.lin(0, 20, 0, 36, (0, '#7ad85a'), (1, '#178046')), stroke='#12502f', stroke_width=3)
    s.end()
    s.layer('letter')
    q = QRING
    s.path(q, '#4a1022', stroke='#4a1022', stroke_width=9, transform='translate(0 3)', fill_rule='evenodd')
    s.path(q, '#7a1c2a', stroke='#7a1c2a', stroke_width=9, fill_rule='evenodd')
    s.path(q, s.lin(0, -52, 0, 50, (0, '#fffbe0'), (.36, '#ffe27a'), (.66, '#ffb41e'), (1, '#ee7a12')), fill_rule='evenodd')
    s.path(q, 'none', stroke=s.lin(0, -54, 0, 48, (0, '#ffffff'), (.4, '#fff6c0', .6), (.6, '#ffd04a', 0), (1, '#ffd04a', .7)), stroke_width=1.6)
    s.path('M-43 -12C-41 -28 -32 -39 -20 -44', 'none', stroke='#fff', stroke_width=5, stroke_linecap='round', opacity=.9)
    s.save(f'ui/app_icon{"_small" if small else ""}.svg')


icon(False)
icon(True)
