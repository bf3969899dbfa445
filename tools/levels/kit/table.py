"""The table at the end of README.md, a row for each level."""
import pathlib
import re

from kit.players import NEVER
from kit.wishes import Wish, rate

FOLDER = pathlib.Path(__file__).parents[1]
README = FOLDER / "README.md"
HEAD = """| Level | What it is about | Turns | Wish | By the hint | For the goals | Fewest | Usual |
| --- | --- | --- | --- | --- | --- | --- | --- |"""
ROW = re.compile(r"^\| (\w+_\d+) \|(.*)$", re.MULTILINE)


class Table:
    def __init__(self):
        text = README.read_text(encoding="utf-8")
        self.before = text[:text.index("| Level |")]
        self.rows = {match[1]: match[0] for match in ROW.finditer(text)}

    def put(self, level, text, hint, goals, moves):
        """What a map says, how many turns the games of both players needed, and the moves of the second."""
        idea, turns = said(text)
        self.rows[level] = " | ".join(map(str, (
            f"| {level}", idea, turns, Wish(text), f"{rate(hint, int(turns))} %", f"{rate(goals, int(turns))} %", fewest(moves), f"{middle(goals)} to {middle(hint)} |")))

    def fits(self, level, text):
        """Whether a level's row says what its map says now."""
        return self.rows.get(level, "").split(" | ")[:3] == [f"| {level}", *said(text)]

    def save(self):
        there = sorted((level for level in self.rows if (FOLDER / f"{level}.txt").exists()), key=lambda level: (not level.startswith("loc"), *in_order(level)))
        README.write_text(self.before + "\n".join([HEAD, *(self.rows[level] for level in there)]) + "\n", encoding="utf-8")

    def rates(self):
        """How many of a hundred games each player wins, by the level."""
        cells = {level: row.split(" | ") for level, row in self.rows.items()}
        return {level: tuple(int(cell.removesuffix(" %")) for cell in row[-4:-2]) for level, row in cells.items()}


def said(text):
    """What a map says of itself: its idea and its turns."""
    found = (re.search(rf"^{key}: (.*)$", text, re.MULTILINE) for key in ("idea", "turns"))
    return [match[1] if match else "" for match in found]


def in_order(level):
    name, number = level.rsplit("_", 1)
    return name, int(number)


def fewest(needed):
    return min(needed) if min(needed) != NEVER else "-"


def middle(needed):
    turns = sorted(needed)[len(needed) // 2]
    return turns if turns != NEVER else "-"
