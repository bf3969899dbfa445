"""Whether levels can be won by players who are let go on: what is then still missing will never come."""
import json
import pathlib

from kit import traps
from kit.checks import CARRIED
from kit.elements import TARGETS
from kit.flow import Flow

LEVELS = pathlib.Path(__file__).parents[3] / "resources" / "SarvikMatch3Levels"

# The games that each player begins, and how long he plays on after the given turns.
LONG_GAMES, AFTER = range(1001, 1061), 100

# The second player looks for the goals and has to win in the end; the others may have had bad luck. The hint never thinks of what
# has to be carried, so a game that it loses for want of such a thing says nothing.
PLAYERS = ("hint", "goals", "carries")
MOST_LOST = {"hint": 5, "goals": 0, "carries": 5}


def outcome(level, played):
    """How many games each player has won in the end, and where wanted things were lost."""
    lost = {player: [game for game in games if not game["Won"]] for player, games in zip(PLAYERS, played)}
    trapped = [thing for games in lost.values() for game in games for thing in lost_things(level, game)]
    telling = lost | {"hint": [game for game in lost["hint"] if not missing(level, game) <= set(CARRIED)]}
    is_fair = not trapped and all(len(telling[player]) <= most for player, most in MOST_LOST.items())
    return ("" if is_fair else "NOT FAIR: ") + ", ".join(f"{player} {len(games) - len(lost[player])} of {len(games)}" for player, games in zip(PLAYERS, played)) + (
        f"; lost for good: {', '.join(sorted(set(trapped)))}" if trapped else "")


def read(level):
    return json.loads((LEVELS / f"{level}.json").read_text(encoding="utf-8"))


def missing(level, game):
    """The kinds of goals that weren't reached."""
    return {TARGETS[target["m_type"]] for target, found in zip(read(level)["m_levelSettings"]["m_targets"], game["Collected"]) if len(found) < target["m_quantity"]}


def lost_things(level, game):
    """Wanted weights and balloons that lay where nothing gets out."""
    wanted, flow = missing(level, game), Flow(read(level))
    ends = {"Weight": traps.feet(flow), "Balloon": traps.tops(flow)}
    for kind, row, column in map(str.split, game["Left"]):
        if kind in wanted and (int(row), int(column)) in ends[kind]:
            yield f"{kind} in row {row}, column {column}"
