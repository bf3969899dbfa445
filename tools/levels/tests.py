#!/usr/bin/env python3
"""Levels that can't be won, or not as they are meant to be, are refused with the line that is to blame."""
import pathlib
import tempfile
import unittest
import unittest.mock

from kit.endurance import outcome
from kit.lessons import read_words
from kit.level import Level
from kit.mapfile import Mistake
from kit.wishes import Wish

# Each as the rest of a map, what is said about it, and the line where it stands.
REFUSED = {
    "an island without a way out": ("target: Color6 Red 20\nboard:\n  ????\n  ????\n  ####\n  ??##", "nothing can be matched", 9),
    "a carpet at the foot of a column": ("target: Carpet 1\nboard:\n  ???#\n  ????\n  ???#\n  #?##\ncarpets:\n  ....\n  ....\n  ....\n  .1..", None, None),
    "a carpet that no match can reach": ("target: Carpet 1\nboard:\n  ???#\n  ???#\n  #?##\n  #??#\ncarpets:\n  ....\n  ....\n  ....\n  ..1.", "no match can reach the carpets", 14),
    "ice that no match can reach": ("target: Color6 Red 20\nboard:\n  ???#\n  ##?#\n  ##??\nice:\n  ....\n  ....\n  ...1", "no match can reach the ice", 12),
    "seven balloons for one": ("target: Balloon 1\nboard:\n  ???????\n  OOOOOOO", "there are 7", 4),
    "one balloon more than wanted": ("target: Balloon 1\nboard:\n  ????\n  O??O\ncatchers:\n  ^^^^", None, None),
    "ice on a painted box": ("target: Color6 Red 20\nboard:\n  ????\n  ?3??\nice:\n  ....\n  .1..", "no match melts the ice.*: 0,1$", 7),
    "ice on a jar and on a bear": ("target: Bear 1\nboard:\n  ????\n  ?TA?\nice:\n  ....\n  .11.", None, None),
    "a lesson that makes no match": ("target: Color6 Red 20\nlesson 0: match3.lesson.balloon move 0,0 1,0\nboard:\n  bgrb\n  Obgr", "brings no match", 5),
    "the lesson of the balloons": ("target: Balloon 1\nlesson 0: match3.lesson.balloon move 0,0 1,0\nboard:\n  bgrb\n  Obbr\ncatchers:\n  ^^^^", None, None),
    "a lesson about what isn't there": ("target: Color6 Red 20\nlesson 0: match3.lesson.ice all ice note\nboard:\n  ????\n  ????", 'speaks of all "ice"', 5),
    "a lesson that asks for nothing": ("target: Color6 Red 20\nlesson 0: match3.lesson.box all B\nboard:\n  ????\n  ??B?", "would never end", 5),
    "a corner that holds a weight": ("target: Weight 1\nboard:\n  ?W??\n  ????\n  #???\ncatchers:\n  ....\n  ....\n  .vvv", "never out of them, they need exits: 1,0$", 7),
    "an exit in that corner": ("target: Weight 1\nboard:\n  ?W??\n  ????\n  #???\ncatchers:\n  ....\n  v...\n  .vvv", None, None),
    "a corner that holds a weight nobody wants": ("target: Color6 Red 20\nboard:\n  ?W??\n  ????\n  #???", None, None),
    "a roof that holds a balloon": ("target: Balloon 1\nboard:\n  #???\n  ????\n  ?O??\ncatchers:\n  .^^^", "rise no further, they need exits: 1,0$", 7),
    "a balloon that begins in its exit": ("target: Balloon 1\nboard:\n  ?O??\n  ????\n  ????\ncatchers:\n  ^^^^", "reached by itself.*: 2,1$", 6),
    "exits without a balloon": ("target: Color6 Red 20\nboard:\n  ????\n  ?W??\ncatchers:\n  ^^^^", "wait for a Balloon, and there is none", 9),
    "a bee in a weight's way": ("target: Weight 1\nboard:\n  ?W??\n  ?e??\n  ????\ncatchers:\n  ....\n  ....\n  vvvv", "bees never let a weight past.*: 1,1$", 7),
    "shade below a wide hole": ("target: Color6 Red 20\nboard:\n  ???????\n  ??####?\n  ???????\n  ???????", "they need sources: 1,3 1,4$", 8),
    "sources below a wide hole": ("target: Color6 Red 20\nsource: holes\nboard:\n  ???????\n  ??####?\n  ???????\n  ???????", None, None),
    "a neck closed by chains": ("target: Color6 Red 20\nboard:\n  ????\n  ????\n  ????\nchains:\n  ....\n  >.>.\n  ....", "only a blast breaks the chains.*: 0,0 0,1 0,2 0,3$", 8),
    "a neck that a match opens": ("target: Color6 Red 20\nboard:\n  ????\n  ????\n  ????\nchains:\n  ....\n  .>..\n  ....", None, None),
    "a gift a row too high": ("target: Color6 Red 20\ngift: 2,1 Red Red Blue Green Black\nboard:\n  ????\n  ?..?\n  ?..?\n  ????", "the gift lies on 3,1,", 5),
    "a gift in its place": ("target: Color6 Red 20\ngift: 1,1 Red Red Blue Green Black\nboard:\n  ????\n  ?..?\n  ?..?\n  ????", None, None),
    "a gap among the charms": ("target: Color6 Red 20\nboard:\n  ????\n  ?.??\n  ????", "the cell 1,1 holds nothing", 7),
    "gaps between lilies": ("target: Color6 Red 20\nboard:\n  ????\n  ????\n  ????\nwater:\n  ....\n  ~o~o\n  ....", None, None),
    "shells whose pearls nobody wants": ("target: Color6 Red 20\nboard:\n  ????\n  E??E\n  ????", "PearlBank isn't a goal: 1,0 1,3$", 7),
    "cups without a fox": ("target: Color6 Red 20\nboard:\n  ????\n  ?V??\n  ????", "there is no Fox: 1,1$", 7),
    "paws that come without a fox": ("target: Color6 Red 20\ndrop: 1 Paw m_colour=Red\nboard:\n  ????\n  ????", "there is no Fox", 7),
    "a fox whose chest nobody wants": ("target: Color6 Red 20\nboard:\n  ????\n  ?V??\n  F??H\npath:\n  ....\n  ....\n  ====", "Chest isn't a goal: 0,0$", 8),
    "a fox, a cup and a chest": ("target: Chest 1\nboard:\n  ????\n  ?V??\n  F??H\npath:\n  ....\n  ....\n  ====", None, None),
    "lamps whose stars nobody wants": ("target: Color6 Red 20\nboard:\n  ????\n  ?L??\n  ????", "LightStar isn't a goal: 1,1$", 7),
}


class Maps(unittest.TestCase):
    def test_what_cannot_be_played_is_refused_where_it_stands(self):
        words = read_words()
        with tempfile.TemporaryDirectory() as folder:
            path = pathlib.Path(folder) / "level.txt"
            for name, (rest, said, line) in REFUSED.items():
                path.write_text(f"idea: {name}\nhint: 50\nturns: 20\n{rest}\n", encoding="utf-8")
                with self.subTest(name):
                    if said is None:
                        Level(path, words).check()
                        continue
                    with self.assertRaisesRegex(Mistake, said) as refused:
                        Level(path, words).check()
                    self.assertEqual(line, refused.exception.line)

    def test_a_source_below_a_hole_leaves_the_end_of_a_portal_to_what_falls_out_of_it(self):
        with tempfile.TemporaryDirectory() as folder:
            path = pathlib.Path(folder) / "level.txt"
            path.write_text("turns: 20\ntarget: Color6 Red 20\nsource: holes\nportal: 2,0 0,0\nboard:\n  ???\n  ###\n  ???\n", encoding="utf-8")
            level = Level(path, read_words())
        sources = {level.grid.name((source["m_Row"], source["m_Column"])) for source in level.file["m_Generators"]}
        self.assertEqual({"2,0", "2,1", "2,2", "0,1", "0,2"}, sources)


    def test_a_lesson_lights_all_that_it_speaks_of(self):
        with tempfile.TemporaryDirectory() as folder:
            path = pathlib.Path(folder) / "level.txt"
            path.write_text("turns: 20\ntarget: Color6 Red 20\nlesson 0: match3.lesson.ice all B ice note\nboard:\n  B??\n  ??B\nice:\n  .1.\n  2..\n", encoding="utf-8")
            level = Level(path, read_words())
        lit = {level.grid.name((cell["m_CellRow"], cell["m_CellColumn"])) for cell in level.steps[0]["m_HighlightedCells"]}
        self.assertEqual({"1,0", "0,2", "1,1", "0,0"}, lit)


class Wishes(unittest.TestCase):
    def test_a_level_is_off_by_the_games_that_miss_its_wish_or_end_in_a_wink(self):
        usual, wink, lost = [12] * 10, [4] * 2 + [12] * 8, [12] * 7 + [99] * 3
        for hint, goals, off in ((usual, usual, 0), (lost, usual, 0), ([99] * 6 + lost[:4], usual, 10), (usual, lost, 18), (usual, wink, 10)):
            with self.subTest(hint=hint, goals=goals):
                self.assertEqual(off, Wish("hint: 50\ngoals: 88-100\n").off(20, hint, goals))
        self.assertEqual(0, Wish("hint: 90\ngoals: 95-100\n").off(20, wink, wink), "the first levels may be short")


class Endurance(unittest.TestCase):
    def test_the_hint_may_lose_only_for_want_of_what_has_to_be_carried(self):
        with tempfile.TemporaryDirectory() as folder:
            path = pathlib.Path(folder) / "level.txt"
            path.write_text("turns: 20\ntarget: Weight 1\ntarget: Color6 Red 2\nboard:\n  ?W??\n  ????\ncatchers:\n  ....\n  vvvv\n", encoding="utf-8")
            level = Level(path, read_words()).file
        won, weightless, colourless = ({"Won": turns, "Collected": collected, "Left": []} for turns, collected in ((9, [[3], [1, 9]]), (None, [[], [1, 9]]), (None, [[3], [1]])))
        with unittest.mock.patch("kit.endurance.read", return_value=level):
            for hint, goals, is_fair in ((weightless, won, True), (colourless, won, False), (won, weightless, False)):
                with self.subTest(hint=hint, goals=goals):
                    self.assertEqual(is_fair, not outcome("level", [[hint] * 6, [goals] * 6, [won] * 6]).startswith("NOT FAIR"))


if __name__ == "__main__":
    unittest.main()
