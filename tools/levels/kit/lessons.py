"""The steps of a level's lesson."""
import csv
import pathlib

from kit.grid import ROWS
from kit.mapfile import Mistake

TEXTS = pathlib.Path(__file__).parents[3] / "resources" / "texts" / "lessons.csv"
PANEL = ["Goal", "Swap", "Hammer", "Star", "Moves", "Points"]

# Where the board's middle is, as a part of the screen's width.
BOARD_MIDDLE = 0.62


def read_words():
    """What the lessons say in English, for a language that lacks one."""
    with open(TEXTS, encoding="utf-8", newline="") as file:
        return {row["term"]: row["en"] for row in csv.DictReader(file)}


def read_lesson(turn, text, grid, words):
    """A step of a lesson: the term of its words, and then in any order

    at 0.6,0.3        where the words stand, as parts of the screen's width and height, if not above or below the cells; "flip" has the speaker on the right
    move 3,4 3,5      the player has to swap these two cells, and a hand shows how
    cells 3,4 3,5     cells that are shown
    all B ice         all cells that have this letter on the board, or any sign on this other map; carpets only as long as they lie there
    charged 3,4       the charged charm that lies there, or nearest to it; without "tap" the player has to fire it
    use 3,4           cells that the player may use, without a hand
    shows Moves       a part of the panel: Goal, Hammer, Swap, Star, Moves, Points
    tap               ends with a tap; any other step ends when the player has done what it asks for
    note              doesn't stop play: one line below the board, for what the player can see for himself
    """
    term, *rest = text.split()
    if term not in words:
        raise Mistake(f"the lessons have no text {term}")
    step = {"m_GameStepId": turn, "m_CreateFade": "note" not in rest, "m_PressToContinue": "tap" in rest, "m_HighlightedCells": [], "m_HighlightedObjects": []}
    dialog = step["m_Dialog"] = {"m_LocalizationId": term, "m_PreviewText": words[term], "m_PercentX": BOARD_MIDDLE, "m_PercentY": 0.5, "m_flip": "flip" in rest}
    key = ""
    for word in rest:
        if word in ("at", "move", "cells", "all", "charged", "use", "shows", "tap", "note", "flip"):
            key = word
        elif key == "at":
            dialog["m_PercentX"], dialog["m_PercentY"] = map(float, word.split(","))
        elif key == "shows":
            step["m_HighlightedObjects"].append(PANEL.index(word))
        elif key == "all":
            cells = grid.find(word)
            if not cells:
                raise Mistake(f'the lesson speaks of all "{word}", and there is none')
            step["m_HighlightedCells"] += [{"m_CellType": 3 if word == "carpets" else 1, "m_CellRow": row, "m_CellColumn": column} for row, column in cells]
        elif key in ("move", "cells", "charged", "use"):
            row, column = grid.place(word)
            if grid.is_hole(row, column):
                raise Mistake(f"the lesson speaks of {word}, and there the board has a hole")
            step["m_HighlightedCells"].append({"m_CellType": {"cells": 1, "charged": 2}.get(key, 0), "m_CellRow": row, "m_CellColumn": column})
        else:
            raise Mistake(f'the lesson can do nothing with "{word}"')
    if not {"tap", "note", "move", "charged", "use", "Hammer"} & set(rest):
        raise Mistake('the lesson asks for nothing, so it would never end: it needs "tap" or "note"')
    if step["m_HighlightedCells"] and "at" not in rest:
        shown = [cell["m_CellRow"] for cell in step["m_HighlightedCells"]]
        dialog["m_PercentY"] = 0.15 if sum(shown) / len(shown) >= ROWS // 2 else 0.85
    if "move" in rest:
        first, second = step["m_HighlightedCells"][:2]
        step["m_DoubleArrows"] = [{"m_FirstElementX": first["m_CellColumn"], "m_FirstElementY": first["m_CellRow"],
                                   "m_SecondElementX": second["m_CellColumn"], "m_SecondElementY": second["m_CellRow"]}]
    return step
