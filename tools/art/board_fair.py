"""Pennants and lanterns over the board, in levels that are played for a feast; 1280 x 800."""
from artkit import *

CLOTHS = ('red', 'gold', 'blue', 'green', 'night')
CORD = ((-10, 28), (330, -22), (700, -16), (1010, -24), (1290, 42))  # where it hangs, in the trees and above the picture
SAG = ((160, 235), (515, 250), (855, 253), (1150, 233))  # where each string is drawn down to
FIRST = (0, 2, 1, 4)  # the cloth with which each string begins
FLAGS = (9, 9, 8, 8)
CROWDED = 20  # above it two strings meet, and their pennants would hang over each other
LANTERNS = ((330, 86, 'red'), (700, 92, 'blue'), (1010, 84, 'green'))


def on_curve(a, b, c, t):
    """Place and slope at a part of the way from a to c."""
    place = [(1 - t) ** 2 * p + 2 * t * (1 - t) * q + t * t * r for p, q, r in zip(a, b, c)]
    dx, dy = (2 * (1 - t) * (q - p) + 2 * t * (r - q) for p, q, r in zip(a, b, c))
    return *place, math.degrees(math.atan2(dy, dx))


def cloth(i, ramp):
    _, deep, base, light, _ = R[ramp]
    return f'    <linearGradient id="cloth-{i}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{light}"/><stop offset=".35" stop-color="{base}"/><stop offset="1" stop-color="{deep}"/></linearGradient>'


def pennant(x, y, turn, i):
    return (f'  <g transform="translate({n(x)} {n(y)}) rotate({n(turn)})"><path d="M-17 1q17 5 34 0Q9 26 1 41q-2 2-4-1Q-11 22-17 1z" fill="url(#cloth-{i})" '
            f'stroke="{R[CLOTHS[i]][0]}" stroke-width="5.2" paint-order="stroke"/><path d="M-11 7q8 2 13 2-9 6-7 15-5-8-6-17z" fill="#fff" opacity=".45"/></g>')


def lantern(x, y, ramp):
    line, deep, base, _, _ = R[ramp]
    brass = f'fill="{R["gold"][2]}" stroke="{R["gold"][0]}" stroke-width="5" paint-order="stroke"'
    return (f'  <g transform="translate({x} {y})"><path d="M0-120V6" stroke="#4a2414" stroke-width="4"/><path d="M-9 6h18l2 7h-22z" {brass}/>'
            f'<path d="M-13 13h26q13 21 0 42h-26q-13-21 0-42z" fill="url(#flame)" stroke="{line}" stroke-width="5.2" paint-order="stroke"/>'
            f'<path d="M-13 13q-13 21 0 42h6q-9-21 0-42zm26 0q13 21 0 42h-6q9-21 0-42zm-15 0h4v42h-4z" fill="{base}" opacity=".85"/>'
            f'<path d="M-9 55h18l-2 7H-7z" {brass}/><path d="M0 62v10" stroke="{deep}" stroke-width="4"/></g>')


body = [f'  <circle cx="{x}" cy="{y + 34}" r="70" fill="url(#glow)"/>' for x, y, _ in LANTERNS]
for a, b, c, first, flags in zip(CORD, SAG, CORD[1:], FIRST, FLAGS):
    for colour, width in (('#4a2414', 6), ('#d08f4a', 2.4)):
        body.append(f'  <path d="M{a[0]} {a[1]}Q{b[0]} {b[1]} {c[0]} {c[1]}" fill="none" stroke="{colour}" stroke-width="{width}"/>')
    places = [on_curve(a, b, c, (i + 0.5) / flags) for i in range(flags)]
    body += [pennant(*place, (first + i) % len(CLOTHS)) for i, place in enumerate(places) if place[1] > CROWDED]
body += [lantern(*hung) for hung in LANTERNS]

write('board/scene_fair.svg', '\n'.join([
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1280 800" width="1280" height="800" stroke-linejoin="round" stroke-linecap="round">',
    '  <defs>',
    *(cloth(i, ramp) for i, ramp in enumerate(CLOTHS)),
    '    <radialGradient id="glow"><stop offset="0" stop-color="#fffbd2" stop-opacity=".9"/><stop offset=".35" stop-color="#ffd76a" stop-opacity=".45"/><stop offset="1" stop-color="#f4803a" stop-opacity="0"/></radialGradient>',
    '    <radialGradient id="flame" cx=".5" cy=".6"><stop offset="0" stop-color="#fffbd2"/><stop offset=".6" stop-color="#ffd76a"/><stop offset="1" stop-color="#f4803a"/></radialGradient>',
    '  </defs>',
    *body,
    '</svg>\n']))
