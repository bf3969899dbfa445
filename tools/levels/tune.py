#!/usr/bin/env python3
"""Finds the numbers of a level: how many colours, how much of each goal and how many turns.

A map says how often the hint alone should win, "hint: 60". The machine players play it without an end, with four, five and six colours,
and what they had collected after each turn shows what every other number would have given. Wanted are levels that the hint wins
as often as it should and the player who looks for the goals in 75 to 95 of 100 games, with much of what the level is about.

Usage: python3 tools/levels/tune.py [--write] [--colors=5] LEVEL ...       --write puts the best numbers into the maps, --colors=45 tries only four and five
"""
import json
import pathlib
import re
import sys
import tempfile

from kit import checks
from kit.elements import KINDS, TARGETS
from kit.lessons import read_words
from kit.level import Level
from kit.players import NEVER, play, prepare

HERE = pathlib.Path(__file__).parent
GAMES, MOST_TURNS, ENDLESS = 24, 36, 200
EXTRA_COLORS = ["Blue", "Red", "Yellow", "Green", "Black", "White"]
SHOWN = 3

# Fewer chips of a colour come by themselves and are no goal.
FEW = 25

# A level that the hint should win so often is there for learning.
EASY = 75


def versions(text, counts):
    """The map with more and fewer colours, and a single goal also with a colour beside it."""
    colors = re.search(r"^colors: (.*)$", text, re.MULTILINE)[1].split()
    goals = re.findall(r"^target: .*$", text, re.MULTILINE)
    texts = [text]
    if len(goals) == 1 and "Color6" not in goals[0]:
        texts.append(text.replace(goals[0], f"{goals[0]}\ntarget: Color6 {colors[len(text) % 3].split('*')[0]} 1"))
    for one in texts:
        if any("*" in color for color in colors):
            yield one
            continue
        for count in counts:
            wanted = (colors + [color for color in EXTRA_COLORS if color not in colors])[:count]
            if all(color in wanted for color in re.findall(r"^target: Color6 (\w+)", one, re.MULTILINE)):
                yield one.replace("colors: " + " ".join(colors), "colors: " + " ".join(wanted))

                # Between two numbers of colours lies one that comes rarely.
                if count > 4:
                    yield one.replace("colors: " + " ".join(colors), "colors: " + " ".join([f"{color}*3" for color in wanted[:-1]] + wanted[-1:]))


def endless(text, folder, name, words):
    """Writes the level with goals that are never reached, and answers its file and how much of each goal there is."""
    source = folder / f"{name}.txt"
    source.write_text(re.sub(r"^(target: .*) \d+$", r"\1 1", text, flags=re.MULTILINE), encoding="utf-8")
    file = Level(source, words).file
    there = [held(target, file) for target in file["m_levelSettings"]["m_targets"]]
    for target in file["m_levelSettings"]["m_targets"]:
        target["m_quantity"] = ENDLESS
    made = folder / f"{name}.json"
    made.write_text(json.dumps(file), encoding="utf-8")
    return made, there


def held(target, file):
    """How much of a goal there is. Sand spreads and raises its own goal, so a good part of what lies there at first is plenty."""
    if TARGETS[target["m_type"]] == "Sand":
        return 2 * sum(element.get("m_type") == KINDS.index("Sand") for element in file["m_Elements"]) // 3
    return checks.held(target, file)


def quantities(target, there, played):
    """What a goal may ask for: round numbers of a colour, and of a thing from a quarter to all."""
    most = max(len(game["Collected"][target]) for games in played for game in games)
    if there is None:
        return [count for count in range(10, 121, 5) if count <= most] or [most]
    return [count for count in range(max(1, there // 4), there + 1) if count <= most] or [1]


def found(played, there, wish):
    """All numbers that fit, with how far each is from what is wanted."""
    goals = range(len(there))

    def needed(games, target, count):
        return [collected[count - 1] if len(collected := game["Collected"][target]) >= count else NEVER for game in games]

    reached = [{count: [needed(games, target, count) for games in played] for count in quantities(target, there[target], played)} for target in goals]
    for first, first_turns in reached[0].items():
        for second, second_turns in (reached[1].items() if len(goals) > 1 else [(None, ([0] * GAMES, [0] * GAMES))]):
            hint, best = ([max(pair) for pair in zip(*both)] for both in zip(first_turns, second_turns))
            person = (sorted(hint)[GAMES // 2] + sorted(best)[GAMES // 2]) / 2
            share = first / max(reached[0])
            colors = [count for count, one in zip((first, second), there) if one is None]
            long = sum(max(0, count - 45) / 3 + max(0, FEW - count) / 4 for count in colors) + (abs(first - second) / 4 if len(colors) == 2 else 0)
            for turns in range(10, MOST_TURNS + 1):
                rates = [100 * sum(one <= turns for one in needed) / len(needed) for needed in (hint, best)]
                yield miss(turns, rates, wish, person) + 12 * (1 - share) + long, turns, [first, second][:len(goals)], rates


def miss(turns, rates, wish, person):
    """How far a level is from what is wanted. One that nearly everybody should win has to last a little, and to end in time."""
    off = 4 * max(0, abs(rates[0] - wish) - 3) + max(0, turns - 30) + max(0, 14 - turns)
    if wish >= EASY:
        return off + 6 * max(0, 8 - person) + 3 * max(0, turns - person - 8, 4 - (turns - person))
    return off + 3 * max(0, 80 - rates[1]) + 3 * max(0, rates[1] - 94)


def with_numbers(text, turns, counts):
    counts = iter(counts)
    text = re.sub(r"^turns: \d+$", f"turns: {turns}", text, flags=re.MULTILINE)
    return re.sub(r"^(target: .*) \d+$", lambda match: f"{match[1]} {next(counts)}", text, flags=re.MULTILINE)


def main():
    names = [name for name in sys.argv[1:] if not name.startswith("--")]
    counts = next(([int(count) for count in name[9:]] for name in sys.argv if name.startswith("--colors=")), [4, 5, 6])
    words = read_words()
    prepare()
    with tempfile.TemporaryDirectory() as folder:
        tried, there = {}, {}
        for name in names:
            for i, text in enumerate(versions((HERE / f"{name}.txt").read_text(encoding="utf-8"), counts)):
                made, there[name, i] = endless(text, pathlib.Path(folder), f"{name}-{i}", words)
                tried[str(made)] = name, i, text
        best, left = {name: [] for name in names}, [name for name, _, _ in tried.values()]
        for made, *played in play(list(tried), GAMES, MOST_TURNS):
            name, i, text = tried[made]
            wish = int(re.search(r"^hint: (\d+)$", text, re.MULTILINE)[1])
            best[name] += [(*one, text) for one in sorted(found(played, there[name, i], wish), key=lambda one: one[0])[:SHOWN]]
            left.remove(name)
            if name not in left:
                show(name, sorted(best[name], key=lambda one: one[0])[:SHOWN])


def show(name, best):
    for off, turns, counts, rates, text in best:
        colors = re.search(r"^colors: (.*)$", text, re.MULTILINE)[1]
        print(f"{name}: {off:.0f} off: {turns} turns, goals {counts}, {colors}; hint {rates[0]:.0f} %, goals {rates[1]:.0f} %", flush=True)
    if "--write" in sys.argv:
        _, turns, counts, _, text = best[0]
        (HERE / f"{name}.txt").write_text(with_numbers(text, turns, counts), encoding="utf-8")


if __name__ == "__main__":
    main()
