#!/usr/bin/env python3
"""Has two machine players play levels, 50 times each, and writes into README.md how often they win.

The first makes only the moves that the hint shows, the second always the one that helps the goals most; a person lies between the two.

Usage: python3 tools/levels/measure.py [--only-show | --to-the-end] [LEVEL ...]      without a name: all levels but those that show elements
                --only-show leaves README.md alone. Either way it prints how often each player would win with other numbers of turns,
                and which levels are far from as hard as their maps wish. "Idle" are the moves of the second player that could help no goal.
                --to-the-end asks whether a level can be won at all: three players go on for 100 moves after the given ones. It takes ten times as long.
Either way it names levels whose boards die, or lie full of charged charms and stars, and then ends with an error.
"""
import pathlib
import re
import subprocess
import sys

from kit.endurance import AFTER, LONG_GAMES, outcome
from kit.players import made, needed, play, prepare
from kit.table import Table
from kit.wishes import FAR_OFF, Wish, rate

HERE = pathlib.Path(__file__).parent

# Other games than those by which tune.py has chosen a level's numbers: these would flatter it.
GAMES, MOST_TURNS = range(1001, 1051), 60

# So many charged charms and stars at once are a flood: blasts that go on by themselves, and nothing to think about.
FLOOD = 20


def ills(played):
    """What no level may do to a player, in whatever game."""
    games = [game for one in played for game in one]
    dead, flooded = sum(game["IsDead"] for game in games), sum(game["Charged"] >= FLOOD for game in games)
    if dead:
        yield f"{dead} OF {len(games)} BOARDS DIE"
    if flooded > len(games) / 4:
        yield f"{flooded} OF {len(games)} BOARDS FULL OF CHARGED CHARMS AND STARS"


def measure(level, played, table):
    text, (hint, goals) = (HERE / f"{level}.txt").read_text(encoding="utf-8"), needed(played)
    turns = int(re.search(r"^turns: (\d+)$", text, re.MULTILINE)[1])
    moves = made(played[1])
    table.put(level, text, hint, goals, moves)
    others = range(max(1, turns - 6), turns + 7, 2)
    idle = 100 * sum(game["Idle"] for game in played[1]) // sum(game["Moves"] for game in played[1])
    return (f"{'' if Wish(text).off(turns, hint, goals, moves) < FAR_OFF else 'NOT AS WISHED: '}{turns} turns, hint {rate(hint, turns)} %, goals {rate(goals, turns)} %, "
            f"idle {idle} %; " + ", ".join(f"{other}: {rate(hint, other)}/{rate(goals, other)}" for other in others))


def main():
    levels = [name for name in sys.argv[1:] if not name.startswith("--")]
    levels = levels or sorted(path.stem for path in HERE.glob("*.txt") if not path.stem.startswith("test_"))
    subprocess.run([sys.executable, HERE / "build.py"], check=True)
    prepare()
    table, refused, to_the_end = Table(), [], "--to-the-end" in sys.argv
    for level, *played in play(levels, LONG_GAMES, AFTER, command="endure") if to_the_end else play(levels, GAMES, MOST_TURNS):
        found = list(ills(played))
        refused += [level] if found else []
        print(f"{level}: {''.join(f'{ill}: ' for ill in found)}{outcome(level, played) if to_the_end else measure(level, played, table)}", flush=True)
    if not {"--only-show", "--to-the-end"} & set(sys.argv):
        table.save()
    if refused:
        sys.exit(f"Nobody should have to play {', '.join(refused)}.")


if __name__ == "__main__":
    main()
