"""Somebody down to the chest: clothes, hair, hats, beards and glasses to put together."""
from emblems import crown
from faces import *
from iso import *
from wardrobe import *

FACE = 'M-49 -194C-51 -160 -42 -136 -20 -122C-8 -115 8 -115 20 -122C42 -136 51 -160 49 -194C48 -232 -48 -232 -49 -194Z'


# How somebody looks while he says something in a dialogue, by the emotions of its lines. Everywhere else he has the first look, his own.
LOOKS = '', 'Narrative', 'Exclamation', 'Question'
MOUTHS = dict(Narrative=dict(smile='calm'), Exclamation=dict(calm='smile', smirk='smile'), Question=dict(smile='o', calm='o', smirk='o'))


def covers_brows(hat, fringe):
    """Whether brows in their usual place would stick out below a hat or a fringe in crumbs."""
    return bool(hat) and hat[0] in ('brim', 'cap', 'pointed') or fringe == 'straight'


def brows(s, look, colour, width, covered=False):
    """Up with both for a call, with one for a question; lower, and hardly up, where the forehead is covered."""
    left, right = dict(Exclamation=(-5, -5), Question=(-7, 1)).get(look, (0, 0))
    if covered:
        left, right = 6 + max(-2, left), 6 + max(-2, right)
    s.path(f'M-36 {-189 + left}C-30 {-195 + left} -19 {-195 + left} -12 {-190 + left}M12 {-190 + right}C19 {-195 + right} 30 {-195 + right} 36 {-189 + right}', 'none', stroke=colour, stroke_width=width, stroke_linecap='round')


class Bust(Svg):
    look = ''

    def __init__(s, skin='fair', hair='brown', look=''):
        super().__init__(-112, -312, 224, 312)
        s.skin, s.hair, s.look = SKIN[skin], HAIR[hair], look

    def fill(s, d, ramp, x, y, w, h, lw=3, **a):
        """A shape in a ramp, lit from the upper left."""
        s.path(d, s.lin(x, y, x + w * .7, y + h, (0, ramp[3]), (.45, ramp[2]), (1, ramp[1])), stroke=ramp[0], stroke_width=lw, **a)

    def strands(s, d, w=2.6):
        s.path(d, 'none', stroke=s.hair[4], stroke_width=w, stroke_linecap='round', opacity=.75)

    # ---- behind the head
    def back(s, style):
        h = s.hair
        if style == 'long':
            s.fill('M-42 -212C-80 -206 -78 -110 -66 -62C-56 -46 -36 -50 -30 -60H30C36 -50 56 -46 66 -62C78 -110 80 -206 42 -212Z', h, -70, -220, 140, 160)
            s.strands('M-66 -150C-68 -120 -64 -94 -58 -74M66 -150C68 -120 64 -94 58 -74')
        elif style == 'bob':
            s.fill('M-42 -214C-70 -208 -76 -148 -62 -122C-44 -108 44 -108 62 -122C76 -148 70 -208 42 -214Z', h, -70, -224, 140, 110)
        elif style == 'bun':
            s.fill('M0 -282C22 -282 34 -268 32 -252C30 -232 -30 -232 -32 -252C-34 -268 -22 -282 0 -282Z', h, -32, -282, 64, 46)
            s.strands('M-18 -266C-10 -274 6 -276 16 -270')
        elif style == 'ponytail':
            s.fill('M30 -240C70 -252 98 -216 88 -170C84 -146 96 -134 92 -116C72 -120 56 -140 60 -170C62 -196 50 -210 34 -214Z', h, 30, -246, 66, 130)
            s.strands('M60 -222C76 -208 76 -186 72 -164')
        elif style == 'low':       # a ponytail below the brim of a hat
            s.g(transform='translate(-6 40)')
            s.back('ponytail')
            s.end()
        elif style == 'curls':
            for x, y, r in ((-52, -222, 24), (52, -222, 24), (-66, -190, 22), (66, -190, 22), (-64, -156, 20), (64, -156, 20), (-26, -250, 26), (26, -250, 26), (0, -256, 24)):
                s.ell(x, y, r, r, s.rad(x - r * .4, y - r * .5, r * 1.7, (0, h[3]), (.5, h[2]), (1, h[1])), stroke=h[0], stroke_width=3)

    # ---- clothes
    def clothes(s, kind, cloth, second='white'):
        c, d = CLOTH[cloth], CLOTH[second]
        s.fill('M-16 -130V-94C-20 -86 20 -86 16 -94V-130Z', (s.skin[0], s.skin[1], s.skin[1], s.skin[2]), -16, -128, 32, 40)
        broad = 'M-30 -98C-64 -92 -88 -74 -95 -42C-99 -22 -101 -8 -101 4H101C101 -8 99 -22 95 -42C88 -74 64 -92 30 -98C18 -84 -18 -84 -30 -98Z'
        s.fill(broad, c, -90, -98, 180, 100)
        s.path('M-80 -48C-82 -32 -80 -14 -76 2M80 -48C82 -32 80 -14 76 2', 'none', stroke=c[0], stroke_width=2.4, stroke_linecap='round', opacity=.7)
        if kind == 'coat':
            s.fill('M-32 -92C-28 -50 -20 -20 -15 4H15C20 -20 28 -50 32 -92C18 -80 -18 -80 -32 -92Z', d, -30, -90, 60, 90, 2.8)
            s.path('M0 -62V4', 'none', stroke=d[0], stroke_width=2)
            s.dots([(6, -38), (6, -18)], 2.8, '#ffd04a', '#6b2f0c', 1)
            for m in (-1, 1):
                s.fill(f'M{32 * m} -96C{30 * m} -60 {24 * m} -24 {16 * m} 4H{34 * m}C{40 * m} -16 {50 * m} -34 {60 * m} -46L{46 * m} -52L{56 * m} -70C{50 * m} -82 {42 * m} -90 {32 * m} -96Z', c, -56, -94, 112, 96, 2.8)
        elif kind == 'robe':
            s.fill('M-34 -96C-30 -56 -12 -30 0 -18C12 -30 30 -56 34 -96L52 -86C46 -48 22 -10 8 4H-8C-22 -10 -46 -48 -52 -86Z', d, -50, -96, 100, 100, 2.8)
            s.path(''.join(turn(roundpoly(star(7, 3.4, -90), 2), 0, x, y) for x, y in ((-66, -34), (68, -46), (-84, -8), (50, -10))), '#ffd04a', stroke='#7d3c0a', stroke_width=1.6)
        elif kind == 'apron':
            s.fill('M-44 4C-44 -24 -38 -46 -32 -54C-12 -44 12 -44 32 -54C38 -46 44 -24 44 4Z', d, -40, -54, 80, 58, 2.8)
            s.path('M-32 -54L-36 -94M32 -54L36 -94', 'none', stroke=d[0], stroke_width=9)
            s.path('M-32 -54L-36 -94M32 -54L36 -94', 'none', stroke=d[2], stroke_width=4.6)
        elif kind == 'dress':
            s.fill('M-52 -92C-54 -58 -36 -40 0 -40C36 -40 54 -58 52 -92L32 -98C28 -68 -28 -68 -32 -98Z', d, -50, -98, 100, 58, 2.8)
            s.dots([(-30, -52), (-15, -46), (0, -44), (15, -46), (30, -52)], 2.6, c[3], c[0], .9)
        if kind != 'robe':
            s.fill('M-32 -99C-22 -76 22 -76 32 -99L24 -106C16 -91 -16 -91 -24 -106Z', CLOTH['white'], -30, -104, 60, 26, 2.6)

    # ---- head
    def head(s, tilt=0):
        s.g(transform=f'translate(0 14) rotate({tilt} 0 -120) translate(0 -120) scale(1.08) translate(0 120)')

    def face(s, iris='blue', mouth='smile', brow=None, lash=True, ears='round', cheeks='#ff7f78', wink=False, covered=False):
        L, D, B, H = s.skin
        for m in (-1, 1):
            e = f'M{46 * m} -186L{82 * m} -204C{80 * m} -184 {66 * m} -160 {46 * m} -158Z' if ears == 'elf' else f'M{48 * m} -182C{60 * m} -190 {64 * m} -172 {58 * m} -162C{55 * m} -156 {49 * m} -156 {46 * m} -160Z'
            s.path(e, D, stroke=L, stroke_width=2.8)
        s.path(FACE, s.rad(-14, -186, 76, (0, H), (.55, B), (1, D)), stroke=L, stroke_width=3)
        s.g(clip_path=s.clip(FACE))
        s.path('M-60 -240H60V-196C30 -212 -24 -210 -52 -184L-60 -180Z', L, opacity=.26)
        for m in (-1, 1):
            s.ell(m * 31, -148, 14, 9.5, s.rad(m * 31, -148, 14, (0, cheeks, .75), (1, cheeks, 0), sy=.7))
        s.end()
        for x, m in ((-22, 1), (22, -1)):
            if wink and m == -1:
                s.path(f'M{x - 13} -164C{x - 6} -172 {x + 6} -172 {x + 13} -164', 'none', stroke='#4a1a1c', stroke_width=4.4, stroke_linecap='round')
            else:
                eye(s, x, -166, IRIS[iris], 1.14 if lash else 1.02, m, lash)
        b = brow or s.hair[1]
        w = 4 if lash else 6.4
        brows(s, s.look, b, w, covered)
        nose = mix(D, L, .35)
        if lash:
            s.path('M-4 -148.4C-2 -144.6 3 -144.6 4.6 -148.4', 'none', stroke=nose, stroke_width=3, stroke_linecap='round')
            s.ell(-1, -153, 2.8, 2, '#fff', opacity=.6)
        else:
            s.path('M-10 -148C-12 -158 -6 -163 0 -163C6 -163 12 -158 10 -148C8 -142 -8 -142 -10 -148Z', s.rad(-3, -156, 17, (0, H), (.5, mix(B, cheeks, .2)), (1, D)), stroke=L, stroke_width=2.4)
            s.ell(-3, -156, 3, 2.2, '#fff', opacity=.7)
        mouth = MOUTHS.get(s.look, {}).get(mouth, mouth)
        if mouth == 'smile':
            mo = 'M-14 -138C-6 -135 6 -135 14 -138C13.4 -128 7 -123 0 -123C-7 -123 -13.4 -128 -14 -138Z'
            s.path(mo, '#7d1c34', stroke='#7a2430', stroke_width=2.4)
            s.g(clip_path=s.clip(mo))
            s.path('M-16 -141H16V-133C6 -130.6 -6 -130.6 -16 -133Z', '#fff')
            s.ell(1, -122, 8, 5, '#ff7f86')
            s.end()
        elif mouth == 'calm':
            s.path('M-11 -135C-5 -130 5 -130 11 -135', 'none', stroke='#9c3040', stroke_width=3.4, stroke_linecap='round')
        elif mouth == 'smirk':
            s.path('M-9 -132C-2 -129 8 -131 14 -138', 'none', stroke='#9c3040', stroke_width=3.4, stroke_linecap='round')
        elif mouth == 'o':
            s.ell(1, -131, 6, 6.6, '#7d1c34', stroke='#7a2430', stroke_width=2.4)
            s.ell(1, -127.6, 3.6, 2.4, '#ff7f86')
        elif mouth == 'worry':
            s.path('M-9 -130C-4 -135 4 -135 9 -130', 'none', stroke='#9c3040', stroke_width=3.4, stroke_linecap='round')

    # ---- hair over the forehead
    def fringe(s, style):
        h = s.hair
        if style == 'parted':
            s.fill('M16 -222C-2 -206 -30 -200 -44 -166C-48 -158 -56 -158 -56 -170C-62 -212 -40 -246 -2 -246Z', h, -56, -240, 60, 80)
            s.fill('M12 -228C28 -212 40 -200 46 -168C50 -158 57 -160 57 -172C62 -210 44 -244 -2 -246Z', h, 10, -240, 44, 80)
            s.strands('M-46 -186C-40 -204 -24 -216 -6 -224M-50 -198C-46 -214 -34 -226 -20 -232M48 -188C46 -204 38 -214 28 -222')
        elif style == 'straight':
            s.fill('M-55 -170C-64 -214 -40 -248 0 -248C40 -248 64 -214 55 -170C50 -182 46 -192 42 -198C36 -190 28 -190 22 -200C14 -190 6 -190 0 -200C-8 -190 -16 -190 -22 -200C-30 -190 -36 -190 -42 -198C-46 -192 -50 -182 -55 -170Z', h, -56, -246, 110, 80)
            s.strands('M-44 -212C-40 -226 -26 -236 -12 -238M-22 -208C-20 -218 -14 -226 -6 -230')
        elif style == 'tuft':
            s.fill('M-54 -176C-64 -214 -46 -244 -22 -242C-18 -262 8 -264 10 -250C30 -260 54 -238 54 -212C60 -202 56 -184 52 -176C50 -192 42 -204 32 -210C14 -202 -8 -204 -24 -214C-40 -206 -48 -194 -54 -176Z', h, -56, -256, 110, 80)
            s.strands('M-44 -206C-42 -222 -32 -232 -20 -232M-8 -244C0 -250 6 -250 10 -246M24 -240C36 -238 44 -228 46 -216')
        elif style == 'swept':
            s.fill('M-54 -172C-66 -216 -44 -250 -4 -250C40 -250 62 -216 54 -172C52 -190 46 -204 34 -214C20 -196 -14 -190 -44 -198C-50 -190 -52 -182 -54 -172Z', h, -56, -248, 110, 80)
            s.strands('M-48 -204C-20 -198 12 -206 30 -222M-44 -218C-22 -212 4 -218 20 -232')
        elif style == 'sides':
            for m in (-1, 1):
                s.fill(f'M{46 * m} -204C{66 * m} -212 {76 * m} -196 {70 * m} -186C{80 * m} -180 {76 * m} -164 {66 * m} -162C{68 * m} -150 {58 * m} -144 {47 * m} -152Z', h, 46 * m - 12, -206, 34, 60, 2.8)

    def beard(s, style):
        h = s.hair
        if style in ('full', 'long'):
            low = -46 if style == 'full' else -22
            s.fill(f'M-53 -172C-62 -150 -62 -128 -54 -114C-56 -100 -44 -86 -36 -82C-28 {low - 14} -10 {low - 4} 0 {low}C10 {low - 4} 28 {low - 14} 36 -82C44 -86 56 -100 54 -114C62 -128 62 -150 53 -172C48 -156 38 -148 26 -146H-26C-38 -148 -48 -156 -53 -172Z', h, -50, -170, 100, 110)
            s.path('M-38 -122C-38 -108 -32 -96 -24 -88M38 -122C38 -108 32 -96 24 -88M0 -108V-78M-18 -112C-18 -98 -14 -86 -8 -78M18 -112C18 -98 14 -86 8 -78', 'none', stroke=h[1], stroke_width=2.4, stroke_linecap='round')
            open_mouth = dict(Exclamation='M-14 -134C-6 -130 6 -130 14 -134C13 -112 -13 -112 -14 -134Z', Question='M-7 -132C-3 -130 3 -130 7 -132C9 -118 -9 -118 -7 -132Z')
            s.path(open_mouth.get(s.look, 'M-12 -134C-6 -130 6 -130 12 -134C10 -122 -10 -122 -12 -134Z'), '#7d1c34', stroke='#5a1a34', stroke_width=2)
        if style == 'goatee':
            s.fill('M-13 -122C-10 -128 10 -128 13 -122C14 -108 6 -96 0 -90C-6 -96 -14 -108 -13 -122Z', h, -12, -124, 24, 34, 2.6)
        if style in ('full', 'long', 'moustache', 'goatee'):
            for m in (-1, 1):
                s.fill(f'M0 -148C{10 * m} -155 {24 * m} -153 {32 * m} -144C{38 * m} -137 {46 * m} -137 {54 * m} -145C{52 * m} -128 {36 * m} -121 {22 * m} -125C{11 * m} -127 {4 * m} -132 0 -137Z', h, 28 * m - 26, -156, 54, 34, 2.6)

    # ---- hats
    def hat(s, style, cloth, band='red'):
        c, b = CLOTH[cloth], CLOTH[band]
        if style == 'brim':        # wide felt or straw hat
            s.fill('M-42 -216C-46 -244 -40 -274 -22 -282C-8 -276 8 -276 22 -282C40 -274 46 -244 42 -216Z', c, -44, -282, 88, 66)
            s.fill('M-44 -232C-18 -222 18 -222 44 -232L43 -216C20 -206 -20 -206 -43 -216Z', b, -44, -232, 88, 24, 2.6)
            s.fill('M-82 -212C-86 -226 -58 -226 -42 -220C-16 -210 16 -210 42 -220C58 -226 86 -226 82 -212C74 -196 38 -192 0 -192C-38 -192 -74 -196 -82 -212Z', c, -80, -224, 160, 32)
            s.path('M-70 -213C-58 -204 -32 -199 -8 -198', 'none', stroke=c[4], stroke_width=3.2, stroke_linecap='round', opacity=.85)
        elif style == 'cap':       # flat cap
            s.fill('M-60 -206C-68 -244 -34 -268 6 -266C48 -264 68 -236 60 -208C40 -222 -36 -226 -60 -206Z', c, -62, -266, 124, 60)
            s.fill('M-58 -206C-40 -226 30 -226 52 -210C40 -196 -30 -192 -66 -196C-72 -200 -66 -206 -58 -206Z', c, -66, -222, 118, 28)
            s.path('M-42 -238C-30 -252 -12 -258 4 -258', 'none', stroke=c[4], stroke_width=3.2, stroke_linecap='round', opacity=.8)
        elif style == 'pointed':   # magician
            s.fill('M-46 -214C-38 -250 -28 -284 -4 -304C8 -312 30 -310 40 -296C32 -300 22 -296 24 -282C30 -256 40 -236 46 -214Z', c, -46, -306, 92, 92)
            s.fill('M-45 -232C-18 -222 18 -222 43 -232L46 -214C20 -204 -20 -204 -46 -214Z', b, -46, -232, 92, 26, 2.6)
            s.fill('M-82 -210C-86 -224 -58 -224 -42 -218C-16 -208 16 -208 42 -218C58 -224 86 -224 82 -210C74 -194 38 -190 0 -190C-38 -190 -74 -194 -82 -210Z', c, -80, -222, 160, 32)
            s.path(turn(roundpoly(star(9, 4.4, -90), 2), 0, -6, -256), '#ffd04a', stroke='#7d3c0a', stroke_width=1.8)
        elif style in ('scarf', 'bandana'):  # over hair, or on a bald head
            low = -234 if style == 'scarf' else -212
            d = f'M-58 -202C-62 -244 -34 -270 0 -270C36 -270 62 -244 58 -202C44 {low + 8} 22 {low} 0 {low}C-22 {low} -44 {low + 8} -58 -202Z'
            s.fill(d, c, -58, -270, 116, 70)
            s.g(clip_path=s.clip(d))
            s.dots([(-43, -226), (-25, -243), (-2, -257), (3, -242), (24, -249), (40, -231), (-30, -258), (22, -263), (50, -214)], 3.6, b[3])
            s.end()
        elif style == 'square':    # professor
            s.fill('M-46 -208C-48 -228 -46 -240 -42 -244H42C46 -240 48 -228 46 -208C20 -222 -20 -222 -46 -208Z', c, -46, -244, 92, 36)
            s.fill('M0 -290L78 -258L0 -228L-78 -258Z', c, -78, -290, 156, 62)
            s.path('M0 -258C30 -256 56 -250 62 -240V-214', 'none', stroke='#7d3c0a', stroke_width=5.4, stroke_linecap='round')
            s.path('M0 -258C30 -256 56 -250 62 -240V-214', 'none', stroke='#ffd04a', stroke_width=2.6, stroke_linecap='round')
            s.path('M56 -214H68L70 -192H54Z', '#ffc93a', stroke='#7d3c0a', stroke_width=2)
        elif style == 'hood':
            s.fill('M-64 -150C-84 -210 -62 -280 6 -284C66 -280 84 -210 64 -150C58 -196 42 -226 0 -230C-42 -226 -58 -196 -64 -150Z', c, -70, -284, 140, 134)
            s.path('M-54 -226C-44 -252 -22 -270 4 -272', 'none', stroke=c[4], stroke_width=3.4, stroke_linecap='round', opacity=.8)
        elif style == 'wreath':
            for i in range(9):
                a = math.radians(198 + i * 18)
                x, y = 54 * math.cos(a), -196 + 48 * math.sin(a)
                s.path(turn('M0 8C-10 2 -9 -10 0 -14C9 -10 10 2 0 8Z', i * 22 - 88, x, y), '#6cc244', stroke='#12502f', stroke_width=2)
                petals = ''.join(f'M{n(x + 5 * math.cos(q))} {n(y + 5 * math.sin(q))}h0' for q in (0, 1.26, 2.51, 3.77, 5.03))
                s.path(petals, 'none', stroke='#6a1a4c', stroke_width=11, stroke_linecap='round')
                s.path(petals, 'none', stroke=(b[3], '#ffffff', '#ffd766')[i % 3], stroke_width=7.6, stroke_linecap='round')
                s.ell(x, y, 3, 3, '#ffb71f')
        elif style == 'top':
            s.g(transform='translate(0 -4)')
            top_hat(s)
            s.end()
        elif style == 'night':     # with stripes and a bobble
            d = 'M-54 -206C-60 -262 -16 -294 34 -284C74 -276 96 -246 96 -206C84 -226 70 -238 54 -240C58 -228 58 -216 55 -206C20 -224 -20 -224 -54 -206Z'
            s.fill(d, c, -54, -290, 150, 84)
            s.g(clip_path=s.clip(d))
            s.path('M-30 -300C-34 -260 -34 -230 -30 -200M2 -300C-2 -260 -2 -230 2 -200M36 -300C34 -270 34 -240 36 -200M62 -290C70 -270 76 -250 78 -210', 'none', stroke=b[2], stroke_width=9, opacity=.85)
            s.end()
            s.path(d, 'none', stroke=c[0], stroke_width=3)
            s.path('M-54 -204C-24 -220 24 -220 54 -204', 'none', stroke=b[0], stroke_width=24, stroke_linecap='round')
            s.path('M-54 -204C-24 -220 24 -220 54 -204', 'none', stroke=b[3], stroke_width=18, stroke_linecap='round')
            s.ell(96, -198, 14, 14, s.rad(91, -203, 20, (0, '#ffffff'), (1, b[2])), stroke=b[0], stroke_width=3)
        elif style == 'crown':
            s.g(transform='translate(0 -240) scale(1.05)')
            s.solid(crown, ('#7d3c0a', '#cf6c08', '#ffb71f', '#ffe86b', '#fffbd2'), (-32, -29, 64, 58), rim=4, drop=False)
            s.dots([(-30, -14), (0, -29), (30, -14)], 4.6, '#ffe86b', '#7d3c0a', 2.4)
            s.ell(0, 4, 7, 8, s.rad(-2, 0, 11, (0, b[4]), (.4, b[2]), (1, b[1])), stroke='#7d3c0a', stroke_width=2.4)
            s.end()
        elif style == 'goggles':
            s.path('M-54 -214C-30 -232 30 -232 54 -214', 'none', stroke=c[0], stroke_width=15)
            s.path('M-54 -214C-30 -232 30 -232 54 -214', 'none', stroke=c[2], stroke_width=9)
            for x in (-21, 21):
                s.ell(x, -226, 19, 17, s.lin(x - 16, -240, x + 16, -210, *GOLD), stroke='#6b2f0c', stroke_width=3)
                s.ell(x, -226, 12.6, 11, s.lin(x, -238, x, -214, (0, '#e2faff'), (.5, '#4aa4f4'), (1, '#14306f')), stroke='#6b2f0c', stroke_width=2.4)
                s.path(f'M{x - 8} -229C{x - 6} -234 {x - 2} -235 {x + 1} -235', 'none', stroke='#fff', stroke_width=2.8, stroke_linecap='round')

    # ---- things of the trade
    def glasses(s, half=False):
        for x in (-23, 23):
            d = f'M{x - 18} -166H{x + 18}C{x + 16} -146 {x - 16} -146 {x - 18} -166Z' if half else f'M{x - 19} -165A19 19 0 1 1 {x + 19} -165A19 19 0 1 1 {x - 19} -165Z'
            s.path(d, '#dff4ff', fill_opacity=.16, stroke='#6b2f0c', stroke_width=5)
            s.path(d, 'none', stroke='#ffc53a', stroke_width=2.6)
        s.path('M-5 -168C-2 -172 2 -172 5 -168', 'none', stroke='#6b2f0c', stroke_width=5)
        s.path('M-5 -168C-2 -172 2 -172 5 -168', 'none', stroke='#ffc53a', stroke_width=2.4)

    def gem(s, x, y, r, ramp):
        c = CLOTH[ramp]
        s.ell(x, y, r + 3, r + 3, s.lin(x - r, y - r, x + r, y + r, *GOLD), stroke='#6b2f0c', stroke_width=2)
        s.ell(x, y, r, r, s.rad(x - r * .3, y - r * .4, r * 1.6, (0, c[4]), (.4, c[2]), (1, c[1])), stroke='#6b2f0c', stroke_width=1.6)

    def finish(s, name):
        s.close()
        s.save(f'Characters/{name}{s.look and "_"}{s.look}.svg')
