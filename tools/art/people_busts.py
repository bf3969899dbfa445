"""The other citizens of the story as busts, put together from clothes, hair, hats, beards and things of their trade."""
import mossling
from bust import *
from mossling import fur, furry


def citizen(name, skin='fair', hair='brown', back=None, clothes=('coat', 'blue', 'gold'), face=None, fringe=None, beard=None, hat=None, tilt=-2, glasses=None, things=None):
    """One line of the table below becomes the portraits of one person."""
    for look in LOOKS:
        if look == 'Narrative' and (face or {}).get('mouth', 'smile') != 'smile':
            continue  # that's how he always looks
        portrait(Bust(skin, hair, look), name, back, clothes, face, fringe, beard, hat, tilt, glasses, things)


def portrait(s, name, back, clothes, face, fringe, beard, hat, tilt, glasses, things):
    if back:
        s.layer('back')
        s.back(back)
    s.layer('clothes')
    s.clothes(*clothes)
    s.layer('head')
    s.head(tilt)
    s.face(**(face or {}), covered=covers_brows(hat, fringe))
    if beard:
        s.beard(beard)
    if fringe:
        s.fringe(fringe)
    if glasses:
        s.glasses(glasses == 'half')
    if hat:
        s.hat(*hat)
    s.end()
    if things:
        s.layer('trade')
        things(s)
    s.finish(name)


MAN = dict(lash=False)

citizen('Goddess', 'fair', 'blond', 'long', ('dress', 'white', 'gold'), dict(iris='violet', mouth='calm'), 'parted', hat=('crown', 'gold', 'violet'), tilt=2, things=lambda s: s.gem(0, -62, 8, 'violet'))
citizen('Councillor', 'fair', 'grey', None, ('coat', 'red', 'gold'), dict(iris='blue', mouth=None, **MAN), 'sides', 'full', ('brim', 'night', 'gold'), 2, things=lambda s: s.gem(0, -24, 9, 'red'))
SAGE = 'tan', 'grey', 'bun', ('dress', 'violet', 'white'), dict(iris='brown', mouth='calm'), 'swept'
citizen('Librarian', *SAGE, glasses='round', tilt=2)
citizen('LibrarianWithoutGlasses', *SAGE, tilt=2)  # until somebody finds them
citizen('DanyTheHelper', 'brown', 'black', None, ('apron', 'orange', 'brown'), dict(iris='brown', **MAN), 'tuft', tilt=-4)
citizen('Miller', 'tan', 'white', None, ('apron', 'white', 'brown'), dict(iris='blue', mouth=None, **MAN), 'sides', 'moustache', ('cap', 'white', 'white'), 2)
citizen('WarehouseKeeper', 'fair', 'brown', None, ('apron', 'blue', 'brown'), dict(iris='green', mouth=None, **MAN), 'tuft', 'full', ('cap', 'brown', 'red'), -2)
citizen('Scientist', 'fair', 'white', 'curls', ('coat', 'white', 'teal'), dict(iris='violet', mouth='smile', **MAN), 'sides', 'moustache', ('goggles', 'brown', 'gold'), 3)
citizen('Collector', 'dark', 'white', None, ('coat', 'violet', 'gold'), dict(iris='gold', mouth='smirk', **MAN), 'sides', 'goatee', ('brim', 'violet', 'gold'), -2, 'round')


# ---- masters and townsfolk
citizen('EmeraldMaster', 'tan', 'black', None, ('coat', 'green', 'gold'), dict(iris='green', mouth='smirk', **MAN), 'swept', 'goatee', tilt=-3, things=lambda s: s.gem(0, -57, 9, 'green'))
citizen('GoldMaster', 'brown', 'white', None, ('coat', 'gold', 'brown'), dict(iris='gold', mouth=None, **MAN), 'sides', 'full', ('bandana', 'red', 'gold'), 2, things=lambda s: s.gem(0, -14, 10, 'gold'))
citizen('RubyMaster', 'fair', 'ginger', 'curls', ('dress', 'red', 'gold'), dict(iris='green', mouth='smile'), 'parted', tilt=3, things=lambda s: s.gem(0, -62, 9, 'red'))
citizen('SapphireMaster', 'dark', 'blue', 'long', ('dress', 'blue', 'white'), dict(iris='blue', mouth='calm'), 'swept', tilt=-3, things=lambda s: s.gem(0, -62, 9, 'blue'))
citizen('WaterMaster', 'tan', 'teal', 'ponytail', ('robe', 'teal', 'white'), dict(iris='blue', mouth='calm'), 'parted', tilt=2, things=lambda s: s.gem(0, -46, 9, 'blue'))
citizen('Sculptor', 'fair', 'brown', None, ('apron', 'white', 'gold'), dict(iris='brown', mouth='smirk', **MAN), 'swept', 'moustache', ('cap', 'red', 'red'), -5)
citizen('MarketManager', 'brown', 'black', 'bun', ('apron', 'rose', 'white'), dict(iris='brown'), 'parted', hat=('scarf', 'orange', 'gold'), tilt=3)
citizen('Jeweler', 'fair', 'blond', 'bob', ('coat', 'rose', 'white'), dict(iris='violet', mouth='smirk'), 'straight', tilt=-3, glasses='half', things=lambda s: s.gem(0, -74, 7, 'rose'))
citizen('Architect', 'tan', 'grey', None, ('coat', 'blue', 'white'), dict(iris='blue', mouth='calm', **MAN), 'swept', None, None, 2, 'round')
citizen('Fisher', 'tan', 'white', None, ('coat', 'gold', 'blue'), dict(iris='blue', mouth=None, **MAN), 'sides', 'full', ('brim', 'gold', 'blue'), -3)
citizen('Inventor', 'fair', 'ginger', None, ('apron', 'teal', 'brown'), dict(iris='green', **MAN), 'tuft', 'moustache', ('goggles', 'brown', 'gold'), -5)
citizen('Rector', 'dark', 'grey', None, ('robe', 'night', 'red'), dict(iris='gold', mouth='calm', **MAN), 'sides', 'moustache', ('square', 'night', 'gold'), 2)
citizen('Professor', 'fair', 'pink', 'bun', ('robe', 'violet', 'white'), dict(iris='violet'), 'swept', hat=None, tilt=-3, glasses='round')
citizen('Beekeeper', 'tan', 'blond', 'bob', ('apron', 'gold', 'white'), dict(iris='brown'), 'parted', hat=('brim', 'gold', 'orange'), tilt=-3)
citizen('Gardener', 'brown', 'black', 'long', ('apron', 'green', 'brown'), dict(iris='green'), 'parted', hat=('wreath', 'green', 'rose'), tilt=3)
citizen('GreenWalker1', 'green', 'teal', 'long', ('dress', 'green', 'gold'), dict(iris='gold', mouth='calm', ears='elf', cheeks='#f0a060'), 'parted', hat=('wreath', 'green', 'violet'), tilt=2)
citizen('GreenWalker2', 'green', 'brown', None, ('robe', 'brown', 'green'), dict(iris='brown', mouth=None, ears='elf', cheeks='#f0a060', **MAN), 'tuft', 'long', None, -2)
citizen('GreenWalker3', 'green', 'blond', 'ponytail', ('apron', 'teal', 'green'), dict(iris='blue', ears='elf', cheeks='#f0a060'), 'straight', tilt=-4)
citizen('SantaCouncillor', 'fair', 'white', None, ('coat', 'red', 'white'), dict(iris='blue', mouth=None, **MAN), 'sides', 'full', ('pointed', 'red', 'white'), 2)
citizen('TreasureHunter', 'tan', 'brown', 'low', ('coat', 'brown', 'white'), dict(iris='green', mouth='smirk', wink=True), 'parted', None, ('brim', 'brown', 'red'), -4)
citizen('Astrologer', 'dark', 'white', 'long', ('robe', 'blue', 'violet'), dict(iris='gold', mouth=None, **MAN), 'sides', 'long', ('pointed', 'blue', 'gold'), 2)
citizen('Warlock', 'fair', 'black', 'long', ('robe', 'night', 'violet'), dict(iris='violet', mouth='smirk', ears='elf', cheeks='#c08ad0', **MAN), 'parted', 'goatee', ('hood', 'night', 'violet'), -2)


# ---- those who aren't people: a little dragon, the scientist's unlucky form, a wise fish
def big_eyes(s, iris, y=-158, gap=30, k=1.7):
    for x, m in ((-gap, 1), (gap, -1)):
        eye(s, x, y, IRIS[iris], k, m, False)


def solid(s, d, ramp, x, y, w, h, rim=7):
    s.solid(d, ramp, (x, y, w, h), rim=rim, line=3, drop=False)


DRAGON = ('#123f4c', '#1a7a80', '#35b4a0', '#8eecc8', '#e4fff0')
SAIL, HORN = ('#331c56', '#5b3a94', '#8f62cc', '#c49cf0', '#f4e2ff'), ('#6b3a0c', '#c07818', '#f2b634', '#ffe27a', '#fffbd2')

def little_dragon(look):
    s = Bust(look=look)
    s.layer('wings')
    for m in (-1, 1):
        s.fill(f'M{40 * m} -62C{60 * m} -112 {92 * m} -146 {108 * m} -146C{104 * m} -126 {110 * m} -112 {104 * m} -96C{98 * m} -94 {102 * m} -72 {92 * m} -62C{82 * m} -64 {72 * m} -46 {44 * m} -36Z', SAIL, -108, -146, 216, 110)
        s.path(f'M{46 * m} -52L{102 * m} -138M{48 * m} -48L{98 * m} -94M{50 * m} -44L{84 * m} -62', 'none', stroke=SAIL[1], stroke_width=3, stroke_linecap='round')
    s.layer('body')
    solid(s, 'M-52 4C-64 -40 -54 -84 -28 -100H28C54 -84 64 -40 52 4V40H-52Z', DRAGON, -58, -100, 116, 104)
    s.fill('M-29 4C-38 -34 -30 -66 0 -80C30 -66 38 -34 29 4Z', ('#7a4410', '#d08a2c', '#ffcb62', '#ffe9a4'), -30, -78, 60, 82, 2.6)
    s.path('M-31 -12C-12 -5 12 -5 31 -12M-33 -34C-12 -27 12 -27 33 -34M-26 -56C-10 -50 10 -50 26 -56', 'none', stroke='#d08a2c', stroke_width=2.6)
    for m in (-1, 1):     # hands on his belly, as one stands when one is polite
        d = f'M{50 * m} -72C{66 * m} -50 {56 * m} -26 {24 * m} -22'
        s.path(d, 'none', stroke=DRAGON[0], stroke_width=25, stroke_linecap='round')
        s.path(d, 'none', stroke=DRAGON[2] if m < 0 else mix(DRAGON[1], DRAGON[2], .5), stroke_width=19, stroke_linecap='round')
        s.dots([(16 * m, -29), (12 * m, -21), (17 * m, -13)], 3.4, HORN[4], DRAGON[0], 1.3)
    s.layer('head')
    s.g(transform='rotate(-3 0 -120)')
    for m in (-1, 1):
        horn = f'M{33 * m} -212C{38 * m} -246 {54 * m} -266 {76 * m} -270C{69 * m} -244 {70 * m} -220 {60 * m} -198Z'
        s.fill(horn, HORN, -66, -270, 132, 74)
        s.g(clip_path=s.clip(horn))
        s.path(f'M{30 * m} -228Q{50 * m} -224 {72 * m} -208M{38 * m} -244Q{56 * m} -242 {74 * m} -230M{48 * m} -258Q{62 * m} -256 {76 * m} -248', 'none', stroke=HORN[1], stroke_width=3)
        s.end()
        s.path(horn, 'none', stroke=HORN[0], stroke_width=3)
        s.fill(f'M{62 * m} -178C{82 * m} -194 {100 * m} -190 {104 * m} -180C{99 * m} -164 {86 * m} -150 {64 * m} -148Z', DRAGON, -100, -190, 200, 42)
        s.path(f'M{70 * m} -167C{82 * m} -176 {92 * m} -178 {99 * m} -177C{92 * m} -168 {84 * m} -160 {70 * m} -158Z', '#ff9c9c', opacity=.8)
    solid(s, 'M0 -234C46 -234 76 -204 76 -164C76 -120 44 -94 0 -94C-44 -94 -76 -120 -76 -164C-76 -204 -46 -234 0 -234Z', DRAGON, -76, -234, 152, 140)
    s.path(''.join(f'M{x} {y}q6 7 12 0' for x, y in ((-30, -214), (-10, -208), (12, -214), (-68, -146), (-62, -134), (56, -146), (50, -134))), 'none', stroke=DRAGON[1], stroke_width=2.4, stroke_linecap='round')
    s.path('M-58 -190C-52 -208 -38 -220 -20 -225', 'none', stroke='#ffffff', stroke_width=5, stroke_linecap='round', opacity=.7)
    s.fill('M-11 -229C-16 -252 -5 -266 0 -271C5 -266 16 -252 11 -229Z', SAIL, -10, -268, 20, 40, 2.6)
    s.ell(0, -122, 46, 27, s.rad(-14, -138, 60, (0, '#f0fff4'), (.6, '#b8f4d4'), (1, '#74d4b4')))
    for m in (-1, 1):
        s.ell(56 * m, -128, 16, 11, s.rad(56 * m, -128, 16, (0, '#ff8a7a', .9), (1, '#ff8a7a', 0), sy=.7))
    big_eyes(s, 'gold', -164, 30, 1.95)
    up = -8 if look == 'Question' else -4 if look == 'Exclamation' else 0
    s.path(f'M-47 {-196 + up}C-40 {-205 + up} -27 {-206 + up} -18 {-200 + up}M18 -201C27 -208 40 -207 47 -198', 'none', stroke=DRAGON[0], stroke_width=4.6, stroke_linecap='round')
    s.dots([(-12, -136), (12, -136)], 3.4, DRAGON[0])
    if look == 'Narrative':
        s.path('M-14 -119L-11 -110L-7 -117ZM14 -119L11 -110L7 -117Z', '#ffffff', stroke=DRAGON[0], stroke_width=1.5)
        s.path('M-23 -122C-12 -113 12 -113 23 -122', stroke=DRAGON[0], stroke_width=3.6, stroke_linecap='round')
    elif look == 'Question':
        s.ell(0, -111, 8, 8.6, '#7d1c34', stroke=DRAGON[0], stroke_width=3.2)
        s.ell(0, -106.6, 4.6, 3, '#ff7f86')
    else:
        mouth = 'M-25 -123C-9 -117 9 -117 25 -123C24 -105 12 -98 0 -98C-12 -98 -24 -105 -25 -123Z'
        s.path(mouth, '#7d1c34', stroke=DRAGON[0], stroke_width=3.4)
        s.g(clip_path=s.clip(mouth))
        s.ell(1, -98, 13, 8, '#ff7f86')
        s.path('M-18 -124L-14 -111L-8 -121ZM18 -124L14 -111L8 -121Z', '#ffffff', stroke=DRAGON[0], stroke_width=1.5)
        s.end()
    s.end()
    s.finish('Vururezo')


for look in LOOKS:
    little_dragon(look)

s = Bust()
s.layer('body')
s.fill('M-92 4C-100 -40 -74 -84 -34 -92H34C74 -84 100 -40 92 4Z', CLOTH['white'], -92, -92, 184, 96)
furry(s, fur(0, -26, 42, 56, 18, lambda a: 6), (-46, -86, 92, 110), 2)
for m in (-1, 1):
    s.fill(f'M{34 * m} -94C{26 * m} -60 {30 * m} -24 {20 * m} 4H{48 * m}C{52 * m} -20 {58 * m} -36 {70 * m} -46L{54 * m} -54L{66 * m} -70C{58 * m} -84 {46 * m} -92 {34 * m} -94Z', CLOTH['white'], -66, -92, 132, 96, 2.8)
s.layer('head')
s.g(transform='translate(0 -144) rotate(-4) scale(.76)')
mossling.head(s)
s.end()
s.finish('Creature')

CARP = ('#7a2408', '#d8501a', '#ff8f2a', '#ffd05c', '#fffbd2')
s = Bust()
s.layer('fins')
for m in (-1, 1):
    s.fill(f'M{56 * m} -122C{92 * m} -146 {108 * m} -128 {106 * m} -112C{98 * m} -106 {102 * m} -94 {92 * m} -88C{82 * m} -84 {66 * m} -90 {54 * m} -96Z', CARP, -104, -140, 208, 56)
s.fill('M-30 -216C-36 -250 -14 -274 6 -276C20 -262 34 -244 30 -216Z', CARP, -34, -276, 68, 60)
s.path('M-12 -222C-12 -242 -6 -256 4 -264M8 -222C10 -240 12 -250 14 -256', 'none', stroke='#d8501a', stroke_width=2.6, stroke_linecap='round')
s.layer('body')
solid(s, 'M0 -226C46 -226 72 -190 70 -140C68 -90 52 -52 34 -34C12 -42 -12 -24 -34 -34C-52 -52 -68 -90 -70 -140C-72 -190 -46 -226 0 -226Z', CARP, -70, -226, 140, 194)
s.path(''.join(f'M{x} {y}q9 10 18 0' for y, xs in ((-96, (-45, -27, -9, 9, 27)), (-82, (-36, -18, 0, 18)), (-68, (-45, -27, -9, 9, 27)), (-54, (-36, -18, 0, 18))) for x in xs), 'none', stroke='#c8501a', stroke_width=2.4, stroke_linecap='round', opacity=.75)
big_eyes(s, 'blue', -158, 31, 1.75)
for m in (-1, 1):     # he has seen so many wishes
    s.path(f'M{n(31 * m - 25)} -166C{n(31 * m - 22)} -190 {n(31 * m + 22)} -190 {n(31 * m + 25)} -166Z', s.lin(0, -186, 0, -166, (0, CARP[3]), (1, CARP[2])), stroke=CARP[0], stroke_width=3.2)
    s.path(f'M{14 * m} -196C{24 * m} -202 {40 * m} -200 {50 * m} -190', 'none', stroke=CARP[0], stroke_width=4.4, stroke_linecap='round')
s.path('M-15 -122C-10 -132 10 -132 15 -122C10 -110 -10 -110 -15 -122Z', '#ff7a5a', stroke='#7a2408', stroke_width=3)
s.path('M-9 -123C-4 -118 4 -118 9 -123', 'none', stroke='#7a2408', stroke_width=3, stroke_linecap='round')
for m in (-1, 1):
    s.path(f'M{20 * m} -122C{34 * m} -126 {46 * m} -118 {50 * m} -104', 'none', stroke='#7a2408', stroke_width=3.4, stroke_linecap='round')
s.layer('wave')
s.path('M-98 4C-106 -32 -98 -58 -76 -64C-60 -68 -52 -52 -36 -56C-18 -60 -14 -74 4 -72C22 -70 26 -54 42 -56C56 -58 62 -70 78 -64C98 -56 106 -32 98 4Z', s.lin(0, -74, 0, 4, (0, '#8fe6ff'), (1, '#1f78d0')), stroke='#14306f', stroke_width=3)
s.layer('crown')
s.g(transform='translate(0 -226) scale(.72)')
s.solid(crown, ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b', '#fffbd2'), (-32, -29, 64, 58), rim=4, drop=False)
s.dots([(-30, -14), (0, -29), (30, -14)], 4.6, '#ffe86b', '#7d3c0a', 2.4)
s.end()
s.layer('bubbles')
for x, y, r in ((78, -190, 10), (90, -220, 6), (-84, -180, 7)):
    s.ell(x, y, r, r, s.rad(x, y, r, (0, '#ffffff', .2), (1, '#8fdcff', .8)), stroke='#ffffff', stroke_width=1.8)
s.finish('Fish')
