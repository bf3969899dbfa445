"""Whether levels can be won by players who are let go on: what is then still missing will never come."""
import json
import pathlib

from kit import traps
from kit.elements import TARGETS
from kit.flow import Flow

LEVELS = pathlib.Path(__file__).parents[3] / "resources" / "SarvikMatch3Levels"

# How many games each player begins, and how long he plays on after the given turns.
LONG_GAMES, AFTER = 60, 100

# The second player looks for the goals and has to win in the end; the others may have had bad luck.
PLAYERS = ("hint", "goals", "carries")
MOST_LOST = {"hint": 5, "goals": 0, "carries": 5}


def outcome(level, played):
    """How many games each player has won in the end, and where wanted things were lost."""
    lost = {player: [game for game in games if not game["Won"]] for player, games in zip(PLAYERS, played)}
    trapped = [thing for games in lost.values() for game in games for thing in lost_things(level, game)]
    is_fair = not trapped and all(len(lost[player]) <= most for player, most in MOST_LOST.items())
    return ("" if is_fair else "NOT FAIR: ") + ", ".join(f"{player} {len(games) - len(lost[player])} of {len(games)}" for player, games in zip(PLAYERS, played)) + (
        f"; lost for good: {', '.join(sorted(set(trapped)))}" if trapped else "")


def lost_things(level, game):
    """Wanted weights and balloons that lay where nothing gets out."""
    file = json.loads((LEVELS / f"{level}.json").read_text(encoding="utf-8"))
    wanted = {TARGETS[target["m_type"]] for target, found in zip(file["m_levelSettings"]["m_targets"], game["Collected"]) if len(found) < target["m_quantity"]}
    flow = Flow(file)
    ends = {"Weight": traps.feet(flow), "Balloon": traps.tops(flow)}
    for kind, row, column in map(str.split, game["Left"]):
        if kind in wanted and (int(row), int(column)) in ends[kind]:
            yield f"{kind} in row {row}, column {column}"
