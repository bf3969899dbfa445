#!/usr/bin/env python3
"""Has two machine players play levels, 50 times each, and writes into README.md how often they win.

The first makes only the moves that the hint shows, the second always the one that helps the goals most; a person lies between the two.

Usage: python3 tools/levels/measure.py [--only-show] [LEVEL ...]      without a name: all levels but those that show elements
                --only-show leaves README.md alone. Either way it prints how often each player would win with other numbers of turns,
                and which levels aren't as hard as their maps wish.
"""
import pathlib
import re
import subprocess
import sys

from kit.players import made, needed, play, prepare
from kit.table import Table
from kit.wishes import Wish, rate

HERE = pathlib.Path(__file__).parent
GAMES, MOST_TURNS = 50, 60


def main():
    levels = [name for name in sys.argv[1:] if not name.startswith("--")]
    levels = levels or sorted(path.stem for path in HERE.glob("*.txt") if not path.stem.startswith("test_"))
    subprocess.run([sys.executable, HERE / "build.py"], check=True)
    prepare()
    table = Table()
    for level, *played in play(levels, GAMES, MOST_TURNS):
        text, (hint, goals) = (HERE / f"{level}.txt").read_text(encoding="utf-8"), needed(played)
        turns = int(re.search(r"^turns: (\d+)$", text, re.MULTILINE)[1])
        moves = made(played[1])
        table.put(level, text, hint, goals, moves)
        others = range(max(1, turns - 6), turns + 7, 2)
        print(f"{level}: {'' if Wish(text).off(turns, hint, goals, moves) == 0 else 'NOT AS WISHED: '}{turns} turns, hint {rate(hint, turns)} %, goals {rate(goals, turns)} %;",
              ", ".join(f"{other}: {rate(hint, other)}/{rate(goals, other)}" for other in others), flush=True)
    if "--only-show" not in sys.argv:
        table.save()


if __name__ == "__main__":
    main()
