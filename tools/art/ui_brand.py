"""The game's own signs: the icon of the program, and the board that carries its name on the first screen (text is drawn by the game)."""
from emblems import *
from town_wonders import GEM, crystal
from iso import Iso

GOLD = ((0, '#fff2a0'), (.45, '#ffb71f'), (1, '#cf6c08'))


def castle(s, k=1):
    """Three towers in front of a great moon."""
    for x, w, h, c, ramp in ((-34, 24, 46, 34, 'blue'), (34, 24, 52, 34, 'blue'), (0, 32, 70, 44, 'red')):
        s.path(f'M{x - w / 2} 40V{40 - h}H{x + w / 2}V40Z', s.lin(x - w / 2, 0, x + w / 2, 0, (0, '#fff8e6'), (.5, '#f6dcb4'), (1, '#c89a9c')), stroke='#4a2440', stroke_width=4)
        L, D, B, H, G = R[ramp]
        s.path(f'M{x - w / 2 - 7} {42 - h}C{x - w / 2 + 4} {30 - h} {x - 5} {12 - h} {x} {-2 - h}C{x + 5} {12 - h} {x + w / 2 - 4} {30 - h} {x + w / 2 + 7} {42 - h}Z', s.lin(x - w / 2, 0, x + w / 2, 0, (0, H), (.45, B), (1, D)), stroke=L, stroke_width=4)
        s.path(f'M{x} {56 - h}v9', 'none', stroke='#4a2440', stroke_width=11, stroke_linecap='round')
        s.path(f'M{x} {56 - h}v9', 'none', stroke='#ffc93a', stroke_width=6.4, stroke_linecap='round')


# ---- the program's icon
s = Svg(-64, -64, 128, 128)
s.layer('tile')
tile = rr(-58, -58, 116, 116, 30)
s.path(tile, '#4a2012', stroke='#4a2012', stroke_width=6)
s.path(tile, s.lin(-20, -58, 20, 58, *GOLD))
inner = rr(-50, -50, 100, 100, 24)
s.path(inner, s.lin(0, -50, 0, 50, (0, '#2c2f7c'), (.5, '#8a5cc0'), (1, '#ffb48a')), stroke='#4a2012', stroke_width=3)
s.g(clip_path=s.clip(inner))
s.ell(4, -8, 36, 36, s.rad(-6, -18, 48, (0, '#fffef4'), (1, '#ffe0a0')))
s.g(transform='translate(0 12) scale(.8)')
castle(s)
s.end()
s.path('M-60 60V42C-40 28 -20 40 0 36C24 30 40 40 60 32V60Z', s.lin(0, 34, 0, 58, (0, '#6cd058'), (1, '#1f7a46')), stroke='#12502f', stroke_width=3.4)
s.path(sparkle(-36, -34, 6) + sparkle(38, -38, 5), '#fff')
s.end()
s.save('ui/app_icon.svg')

# ---- the name board, 620 x 260; the name goes on its middle, 400 x 90
s = Iso(-310, -150, 620, 260)
s.layer('gems')
for x, y, h, w, ramp, lean in ((-236, 40, 92, 30, 'amethyst', -24), (-208, 54, 66, 24, 'sapphire', -42), (236, 40, 92, 30, 'ruby', 24), (208, 54, 66, 24, 'emerald', 42)):
    crystal(s, x, y, h, w, GEM[ramp], lean)
s.layer('castle')
s.g(transform='translate(0 -62) scale(1.05)')
castle(s)
s.end()
s.layer('board')
d = 'M-226 -36C-150 -50 150 -50 226 -36C240 -32 244 -20 240 -8L232 62C230 74 222 80 210 80C140 70 -140 70 -210 80C-222 80 -230 74 -232 62L-240 -8C-244 -20 -240 -32 -226 -36Z'
s.path(d, SHADOW, opacity=.35, transform='translate(2 9)')
s.path(d, '#4a2012', stroke='#4a2012', stroke_width=9)
s.path(d, s.lin(0, -46, 0, 80, (0, '#e8ab5e'), (.5, '#c9803c'), (1, '#8a4a20')))
s.g(transform='translate(0 1.6) scale(.945 .86)')
s.path(d, 'none', stroke='#6b2f0c', stroke_width=9)
s.path(d, s.lin(0, -46, 0, 80, (0, '#7a3ab0'), (1, '#35126e')), stroke=s.lin(-200, -40, 200, 80, *GOLD), stroke_width=5)
s.end()
s.path('M-196 -24C-120 -34 120 -34 196 -24', 'none', stroke='#d0a0ff', stroke_width=4, stroke_linecap='round', opacity=.5)
for m in (-1, 1):
    s.solid(roundpoly(star(20, 10.4, -90, 5, 226 * m, 22), 6), ('#7d3c0a', '#d4700c', '#ffb71f', '#ffe86b', '#fffbd2'), (226 * m - 20, 2, 40, 40), rim=4, line=2.6)
s.save('ui/logo_board.svg')
