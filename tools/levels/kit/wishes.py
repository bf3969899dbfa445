"""How hard a level is meant to be, and how far it is from that."""
import re

# No level may be over before it has begun: hardly ever in fewer moves than these, nor in less than this part of the given ones.
FEWEST_MOVES, SMALLEST_PART, SELDOM = 5, 0.25, 10

# Chance alone lets many a level miss its wish by a few games in a hundred. From here on it isn't chance.
FAR_OFF = 15

# The first levels are so easy that they may also be short.
FOR_BEGINNERS = 90


class Wish:
    """What a map says: "hint: 50" wins the hint alone at least so often, and "goals: 88-100" the player who looks for the goals."""

    def __init__(self, text):
        self.hint = int(re.search(r"^hint: (\d+)$", text, re.MULTILINE)[1])
        self.least, self.most = map(int, re.search(r"^goals: (\d+)-(\d+)$", text, re.MULTILINE).groups())

    def __str__(self):
        return f"{self.hint} %, {self.least} to {self.most} %"

    def off(self, turns, hint, goals, moves=None):
        """By how many games in a hundred a level misses its wish, from the turns that each game of both players needed, and the moves of the second."""
        by_hint, for_goals = rate(hint, turns), rate(goals, turns)
        off = max(0, self.hint - by_hint) + max(0, self.least - for_goals, for_goals - self.most)
        return off if self.hint >= FOR_BEGINNERS else off + max(0, winks(turns, moves or goals) - SELDOM)


def rate(needed, turns):
    """How many of a hundred games are won with so many turns."""
    return 100 * sum(one <= turns for one in needed) // len(needed)


def winks(turns, moves):
    """How many of a hundred games are over in a wink."""
    return 100 * sum(one < max(FEWEST_MOVES, turns * SMALLEST_PART) for one in moves) / len(moves)
