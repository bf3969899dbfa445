#!/usr/bin/env python3
"""Has two machine players play levels, 50 times each, and writes into README.md how often they win.

The first makes only the moves that the hint shows, the second always the one that helps the goals most; a person lies between the two.

Usage: python3 tools/levels/measure.py [--only-show] [LEVEL ...]      without a name: all levels but those that show elements
                --only-show leaves README.md alone. Either way it prints how often each player would win with other numbers of turns.
"""
import pathlib
import re
import subprocess
import sys

from kit.players import NEVER, play, prepare, rate

HERE = pathlib.Path(__file__).parent
README = HERE / "README.md"
GAMES, MOST_TURNS = 50, 100
ROW = re.compile(r"^\| (\w+_\d) \|.*$", re.MULTILINE)


def middle(needed):
    turns = sorted(needed)[len(needed) // 2]
    return turns if turns != NEVER else "-"


def setting(level, key):
    return re.search(rf"^{key}: (.*)$", (HERE / f"{level}.txt").read_text(encoding="utf-8"), re.MULTILINE)[1]


def main():
    levels = [name for name in sys.argv[1:] if not name.startswith("--")]
    levels = levels or sorted(path.stem for path in HERE.glob("*.txt") if not path.stem.startswith("test_"))
    subprocess.run([sys.executable, HERE / "build.py"], check=True)
    prepare()
    text = README.read_text(encoding="utf-8")
    rows = {match[1]: match[0] for match in ROW.finditer(text)}
    for level, *played in play(levels, GAMES, MOST_TURNS):
        hint, goals = ([game["Won"] or NEVER for game in games] for games in played)
        turns = int(setting(level, "turns"))
        rows[level] = f"| {level} | {setting(level, 'idea')} | {turns} | {rate(hint, turns)} % | {rate(goals, turns)} % | {middle(goals)} to {middle(hint)} |"
        others = range(max(1, turns - 6), turns + 7, 2)
        print(f"{level}: {turns} turns, hint {rate(hint, turns)} %, goals {rate(goals, turns)} %;",
              ", ".join(f"{other}: {rate(hint, other)}/{rate(goals, other)}" for other in others), flush=True)
    if "--only-show" in sys.argv:
        return
    head = ROW.split(text, maxsplit=1)[0].rstrip()
    there = [level for level in rows if (HERE / f"{level}.txt").exists()]
    README.write_text("\n".join([head, *(rows[level] for level in sorted(there, key=lambda level: (not level.startswith("loc"), level)))]) + "\n", encoding="utf-8")


if __name__ == "__main__":
    main()
