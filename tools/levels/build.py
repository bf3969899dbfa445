#!/usr/bin/env python3
"""Writes the game's level files from the maps in this folder. Who edits the written files loses it with the next build.

A map is a text file named like its level. Lines "key: value" set something, a key without a value begins a map of cells,
one letter a cell, the top row first:

    idea: ...                       what is new in it, for the table in README.md
    hint: 50                        how often the hint alone should win at least, in %
    goals: 88-100                   how often the player who looks for the goals should win; tune.py finds the numbers for both
    turns: 20
    target: Color6 Red 20           kind, its colour if it has one, how many
    colors: Blue Green Red Yellow   what "?" cells and the generators draw from; "Red*3" comes three times as often
    board:
      ??S??
      ??#??

"#" is a hole, "." an empty cell, "?" a random chip, and b g r y k w are chips (k is black). Every column is filled from its top
cell, unless a portal leads there. The other letters:

    B N  box of one, of two layers          1 to 6  painted box: blue green red yellow black white
    S P  stone, sack of two layers          G D  granite, diamond          Z  sand          C  crystal ball
    W O  weight, balloon                    L  lamp                        E  shell with 4 pearls
    Q  mushroom                             A  bear, for ice or a chain    V  cups          F H  fox, chest
    X  something out of the level's pool    *  bonus star                  !  ring of fire

    M  bear in a box                        T Y U  tin of red, yellow, blue with a charged charm in it
    f j  flower of red, yellow              e h  bee of yellow, red
    m n  two moves on red, on blue          c d  white, black clock
    < > ^ v  cannon that points there, for red, blue, yellow, red

    key T: Box m_BoxLevel=2 m_storedType=Bear       any other letter, or another meaning: a kind and its members

More maps, each as large as the board; they say "." where there is nothing:

    carpets:    1 or 2 layers               ice:    1 or 2 layers
    chains:     ">" binds a cell to its right neighbour, "^" to the upper one
    fences:     "|" stands on the right, "_" below, "J" both; walls: the same, but nothing breaks them
    catchers:   "v" takes weights out of its cell, "^" balloons
    portals:    what falls out of "a" comes out at "A"
    sources:    "v" fills its column too, below a hole for example
    water:      "~" water, "o" a lily on it; lilies go round by one cell a turn
    path:       "=" a cell of the way that foxes take

Single things, their cells as row from the bottom and column from the left:

    chain: 0,1 0,2 2                two cells and a level
    fence: 0,1 0,2 1                1, or 2 for one that stays
    portal: 0,0 3,2                 from a cell to another
    gift: 4,3 Red Red Blue Green Black      the lower left of its four cells, and its five colours; the map says "." there
    conveyor: 1,1 1,2 2,2 2,1       the cells of a ring of water, in the order in which lilies go round
    lilies: 1,1 2,2                 where they float at the start
    source: 2,4                     see the map; "source: holes" are all cells below a hole, except where a portal ends

What comes in the course of play:

    white clock: 3 Stone            how many of which element full clocks make; also: black clock
    pool: 3 Stone                   elements that "X" cells draw from
    drop: 2 Stone max=3 total=9     what comes among the chips, with its weight; while 3 are on the board no more come, and never more than 9
    drop: 1 Color6 m_colour=Red frozen      the same in ice

What the player knows and learns:

    without: Hammer Star            what the player doesn't know yet; all else is there
    restores: Hammer                of what the player has some in this level, whatever they own; the only way to get a Swap
    gives: StartStar TERM           a booster for the start that is new: the player gets some, and the start window says TERM about it
    lesson 0: TERM move 3,4 3,5     a step after so many turns, see kit/lessons.py; fairs show it only during the first chapter, wishes never
    star lesson: TERM               shown as soon as a bonus star lies beside a chip

What no player could know is refused: see kit/traps.py for the places in which something that he needs would be lost,
and kit/purposes.py for things that he has learnt to want and that would count for nothing.

Levels whose names begin with "test_" belong to no chapter: each shows one family of elements.

Usage: python3 tools/levels/build.py [--check]      --check only says which files, and which rows of README.md, aren't as their maps
"""
import json
import pathlib
import sys

from kit.lessons import read_words
from kit.level import Level
from kit.mapfile import Mistake
from kit.table import Table

HERE = pathlib.Path(__file__).parent
TARGET = HERE.parent.parent / "resources" / "SarvikMatch3Levels"


def main():
    TARGET.mkdir(exist_ok=True)
    words, table, mistakes = read_words(), Table(), []
    for path in sorted(HERE.glob("*.txt")):
        made = TARGET / f"{path.stem}.json"
        try:
            made_of_map = Level(path, words)
            made_of_map.check()
            level = json.dumps(made_of_map.file, separators=(",", ":")) + "\n"
        except Mistake as mistake:
            mistakes.append(f"{path.relative_to(HERE.parent.parent)}:{mistake.line or 1}: {mistake}")
            continue
        if "--check" not in sys.argv:
            made.write_text(level, encoding="utf-8")
            continue
        if not made.exists() or made.read_text(encoding="utf-8") != level:
            mistakes.append(f"{made.name} isn't what {path.name} and the lessons' texts say; run tools/levels/build.py")
        if not path.stem.startswith("test_") and not table.fits(path.stem, path.read_text(encoding="utf-8")):
            mistakes.append(f"the row of {path.stem} in tools/levels/README.md isn't what its map says; run tools/levels/measure.py {path.stem}")
    mistakes += [f"{made.name} has no map" for made in sorted(TARGET.glob("*.json")) if not (HERE / f"{made.stem}.txt").exists()]
    if mistakes:
        sys.exit("\n".join(mistakes))


if __name__ == "__main__":
    main()
