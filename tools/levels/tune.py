#!/usr/bin/env python3
"""Finds the numbers of a level: how many colours, how much of each goal and how many turns it takes to be as hard as its map wishes.

A map says how often the hint alone should win at least, "hint: 50", and how often the player who looks for the goals, "goals: 88-100".
First the level is played as it is; perhaps other turns suffice. If they don't, the machine players play it without an end, and what they
had collected after each turn shows what every other goal would give. The most promising goals are then played for good. As long as
nothing fits, other colours follow. No level may be over in a wink, see kit/wishes.py.

Usage: python3 tools/levels/tune.py [--write] [--colors=5] LEVEL ...       --write puts the best numbers into the maps and measures them, --colors=45 tries only four and five
"""
import itertools
import json
import pathlib
import random
import re
import subprocess
import sys
import tempfile

from kit import checks
from kit.elements import KINDS, TARGETS
from kit.lessons import read_words
from kit.level import Level
from kit.mapfile import Mistake
from kit.players import NEVER, made, needed, play, prepare
from kit.wishes import Wish, rate

HERE = pathlib.Path(__file__).parent

# Each run plays other games, and none of those of measure.py: in those that have chosen its numbers a level always looks good.
START = random.randrange(2000, 1_000_000)
FIRST_GAMES, OTHER_GAMES = range(START, START + 16), range(START + 16, START + 50)

ENDLESS = 200
FEWEST_TURNS, MOST_TURNS = 12, 36
EXTRA_COLORS = ["Blue", "Red", "Yellow", "Green", "Black", "White"]

# Of a colour's chips fewer come by themselves and are no goal, and more are a chore.
FEW, MANY = 20, 50

# How many versions of a map are tried, and how many goals of each are played for good. Who is so far off after the first games isn't played on.
MOST_VERSIONS, TRIALS, HOPELESS = 5, 2, 12


def versions(text, counts, needs_thought):
    """The map with more and fewer colours, and with colours in place of things. The more colours, the less a player's skill decides, and luck still less."""
    colors = re.search(r"^colors: (.*)$", text, re.MULTILINE)[1].split()
    goals = re.findall(r"^target: .*\n", text, re.MULTILINE)
    names = [color.split("*")[0] for color in colors]

    def with_goals(*wanted):
        return text.replace("".join(goals), "".join(wanted))

    def with_colors(count, last=""):
        wanted = (names + [color for color in EXTRA_COLORS if color not in names])[:count]
        if all(color in wanted for color in re.findall(r"^target: Color6 (\w+)", text, re.MULTILINE)):
            # Between two numbers of colours lies one that comes rarely.
            yield text.replace("colors: " + " ".join(colors), "colors: " + (" ".join([f"{color}*3" for color in wanted[:-1]] + wanted[-1:]) if last else " ".join(wanted)))

    def with_other_goals():
        of_color = [f"target: Color6 {color} 1\n" for color in names[len(text) % 3:][:2]]
        things = [goal for goal in goals if "Color6" not in goal]
        if things and not any(f" {kind} " in goal for kind in checks.CARRIED for goal in things[1:]):
            yield with_goals(things[0], of_color[0])
        if things and not any(f" {kind} " in goal for kind in checks.CARRIED for goal in things):
            yield with_goals(*of_color)

    more = [version for count in sorted(counts, reverse=True) if count > len(colors) for version in (*with_colors(count), *with_colors(count, "rare"))]
    fewer = [version for count in sorted(counts, reverse=True) if count < len(colors) for version in with_colors(count)]
    others = [version for version in with_other_goals() if version != text]
    yield from [*more[:2], text, *others, *fewer] if needs_thought else [text, *others, *more, *fewer]


def held(target, file):
    """How much of a goal there is. Sand spreads and raises its own goal, so a good part of what lies there at first is plenty."""
    if TARGETS[target["m_type"]] == "Sand":
        return 2 * sum(element.get("m_type") == KINDS.index("Sand") for element in file["m_Elements"]) // 3
    return checks.held(target, file)


def quantities(target, there, collected):
    """What a goal may ask for: round numbers of a colour, all weights and balloons or all but one, and of other things from a quarter to all."""
    most = max(map(len, collected))
    if there is None:
        return [count for count in range(10, 121, 5) if count <= most] or [max(1, most)]
    least = there - 1 if TARGETS[target["m_type"]] in checks.CARRIED else there // 4
    return [count for count in range(max(1, least), there + 1) if count <= most] or [there]


def with_numbers(text, turns, counts):
    counts = iter(counts)
    text = re.sub(r"^turns: \d+$", f"turns: {turns}", text, flags=re.MULTILINE)
    return re.sub(r"^(target: .*) \d+$", lambda match: f"{match[1]} {next(counts)}", text, flags=re.MULTILINE)


class Search:
    """The way from a map to one that is as hard as it should be."""

    def __init__(self, name, counts, folder, words):
        self.name, self.folder, self.words = name, folder, words
        text = (HERE / f"{name}.txt").read_text(encoding="utf-8")
        self.wish = Wish(text)
        self.versions = itertools.islice(filter(self.is_allowed, versions(text, counts, self.wish.most < 90)), MOST_VERSIONS)
        self.best, self.trials, self.made = None, [(0, text)], 0

    @property
    def is_over(self):
        return self.best is not None and self.best[0] < 1

    def read(self, text):
        self.made += 1
        source = self.folder / f"{self.name}-{self.made}.txt"
        source.write_text(text, encoding="utf-8")
        return Level(source, self.words)

    def is_allowed(self, text):
        """With other goals something on the board may lead nowhere."""
        try:
            self.read(text).check()
            return True
        except Mistake:
            return False

    def write(self, text, is_endless):
        """Writes the level for the machine players; without an end its goals are never reached."""
        file = self.read(text).file
        targets = file["m_levelSettings"]["m_targets"]
        there = [held(target, file) for target in targets]
        if is_endless:
            for target in targets:
                target["m_quantity"] = ENDLESS
        made = self.folder / f"{self.name}-{self.made}.json"
        made.write_text(json.dumps(file), encoding="utf-8")
        return str(made), targets, there

    def is_promising(self, played):
        (hint, goals), moves = needed(played), made(played[1])
        return min(self.wish.off(turns, hint, goals, moves) for turns in range(FEWEST_TURNS, MOST_TURNS + 1)) < HOPELESS

    def keep_best(self, text, played):
        """Keeps the turns that fit best."""
        (hint, goals), moves = needed(played), made(played[1])
        for turns in range(FEWEST_TURNS, MOST_TURNS + 1):
            off = self.wish.off(turns, hint, goals, moves) + min(0.9, self.risk(turns, hint, goals))
            if self.best is None or off < self.best[0]:
                self.best = off, re.sub(r"^turns: \d+$", f"turns: {turns}", text, flags=re.MULTILINE), hint, goals

    def explore(self, text, targets, there, played):
        """Finds the goals that promise most."""
        goals = range(len(targets))

        def turns_for(games, goal, count):
            return [collected[count - 1] if len(collected := game["Collected"][goal]) >= count else NEVER for game in games]

        reached = [{count: [turns_for(games, goal, count) for games in played]
                    for count in quantities(targets[goal], there[goal], [game["Collected"][goal] for games in played for game in games])} for goal in goals]
        found = []
        for first, first_turns in reached[0].items():
            for second, second_turns in (reached[1].items() if len(goals) > 1 else [(None, ([0] * len(FIRST_GAMES), [0] * len(FIRST_GAMES)))]):
                hint, best = ([max(pair) for pair in zip(*both)] for both in zip(first_turns, second_turns))
                counts = [first, second][:len(goals)]
                colors = [count for count, one in zip(counts, there) if one is None]
                dull = 8 * (1 - first / max(reached[0])) + sum(max(0, count - MANY) / 3 + max(0, FEW - count) / 3 for count in colors)
                off, turns = min((self.wish.off(turns, hint, best) + 10 * self.risk(turns, hint, best), turns) for turns in range(FEWEST_TURNS, MOST_TURNS + 1))
                found.append((off + dull, with_numbers(text, turns, counts)))
        self.trials = sorted(found)[:TRIALS]

    def risk(self, turns, hint, goals):
        """Of two levels that fit, the one is better that is well within its wish, and neither very short nor long."""
        middle = min(95, (self.wish.least + self.wish.most) / 2)
        return (abs(rate(goals, turns) - middle) + max(0, self.wish.hint + 6 - rate(hint, turns)) + max(0, 16 - turns, turns - 30)) / 30

    def show(self):
        off, text, hint, goals = self.best
        turns, colors = (re.search(rf"^{key}: (.*)$", text, re.MULTILINE)[1] for key in ("turns", "colors"))
        wanted = ", ".join(re.findall(r"^target: (.*)$", text, re.MULTILINE))
        print(f"{self.name}: {'fits' if off < 1 else f'{off:.0f} OFF'}: {turns} turns, {wanted}; {colors}; hint {rate(hint, int(turns))} %, goals {rate(goals, int(turns))} %", flush=True)
        if "--write" in sys.argv:
            (HERE / f"{self.name}.txt").write_text(text, encoding="utf-8")


def play_for_good(searches):
    """Each search plays its next trial; the promising ones to the end."""
    made = {search.write(text, False)[0]: (search, text) for search in searches for _, text in [search.trials.pop(0)]}
    begun = {file: played for file, *played in play(list(made), FIRST_GAMES, MOST_TURNS)}
    for file in [file for file, played in begun.items() if not made[file][0].is_promising(played)]:
        search, text = made[file]
        search.keep_best(text, begun.pop(file))
    for file, *played in play(list(begun), OTHER_GAMES, MOST_TURNS):
        search, text = made[file]
        search.keep_best(text, [first + rest for first, rest in zip(begun[file], played)])
        if search.is_over:
            search.trials = []
            search.show()


def main():
    names = [name for name in sys.argv[1:] if not name.startswith("--")]
    counts = next(([int(count) for count in name[9:]] for name in sys.argv if name.startswith("--colors=")), [4, 5, 6])
    words = read_words()
    prepare()
    with tempfile.TemporaryDirectory() as folder:
        open_ones = [Search(name, counts, pathlib.Path(folder), words) for name in names]
        while open_ones:
            while searches := [search for search in open_ones if search.trials]:
                play_for_good(searches)
                open_ones = [search for search in open_ones if not search.is_over]
            made = {}
            for search in list(open_ones):
                if text := next(search.versions, None):
                    file, targets, there = search.write(text, True)
                    made[file] = search, text, targets, there
                else:
                    search.show()
                    open_ones.remove(search)
            for file, *played in play(list(made), FIRST_GAMES, MOST_TURNS):
                search, *explored = made[file]
                search.explore(*explored, played)
    if "--write" in sys.argv:
        subprocess.run([sys.executable, HERE / "measure.py", *names], check=True)


if __name__ == "__main__":
    main()
