#!/usr/bin/env python3
"""Writes the game's level files from the maps in this folder.

A map is a text file named like its level. Lines "key: value" set something, a key without a value begins a map of cells,
one letter a cell, the top row first:

    idea: ...                       what is new in it, for the table in README.md
    turns: 20
    target: Color6 Red 20           kind, its colour if it has one, how many
    colors: Blue Green Red Yellow   what "?" cells and the generators draw from; "Red*3" comes three times as often
    key S: Stone                    a letter of the map: a kind of element and what it needs, "Box m_BoxLevel=2 m_storedType=Color6 m_colour=Red"
    board:
      ??S??
      ??#??
    carpets:                        a digit for each cell with a carpet; also: ice
      .11..
      .....
    chain: 0,1 0,2 2                two cells (row from the bottom, column from the left) and a level; also: fence, with 1 or 2 for one that stays
    portal: 0,0 3,2                 from a cell to another
    gift: 4,3 Red Red Blue Green Black      the lower left of its four cells, and its five colours; the map says "." there
    conveyor: 1,1 1,2 2,2 2,1       the cells of a ring of water, in the order in which lilies go round
    lilies: 1,1 2,2                 where they float at the start
    catchers:                       a map: "v" takes weights out of its cell, "^" balloons
      .^...
      v....
    white clock: 3 Stone            how many of which element full clocks make; also: black clock
    pool: 3 Stone                   elements that "RandomElement" cells draw from
    drop: 2 Stone max=3 total=9     what comes among the chips, with its weight; while 3 are on the board no more come, and never more than 9
    source: 2,4                     a cell that fills its column besides the top one, below a hole for example
    path:                           a map: "=" for a cell of the way that foxes take
    without: Hammer Star            what the player doesn't know yet; all else is there
    restores: Hammer                of what the player has some in this level, whatever they own; the only way to get a Swap
    gives: StartStar TERM           a booster for the start that is new: the player gets some, and the start window says TERM about it
    lesson 0: TERM move 3,4 3,5     a step after so many turns, see read_lesson
    star lesson: TERM               shown as soon as a bonus star lies beside a chip

"#" is a hole, "." an empty cell, "?" a random chip, and b g r y k w are chips. Every column is filled from its top cell,
unless a portal leads there.

Levels whose names begin with "test_" belong to no chapter: each shows one family of elements.

Usage: python3 tools/levels/build.py [--check]      --check only says which files aren't as their maps
"""
import csv
import json
import pathlib
import sys

HERE = pathlib.Path(__file__).parent
TARGET = HERE.parent.parent / "resources" / "SarvikMatch3Levels"
ROWS, COLUMNS = 9, 12

# Where the board's middle is, as a part of the screen's width.
BOARD_MIDDLE = 0.62

KINDS = ["Empty", "Color6", "Stone", "Super", "Balloon", "Weight", "Lamp", "StarBonus", "Box", "RandomColor", "Granite", "Ice", "Diamond", "Sand",
         "CrystalBall", "Gun", "PearlBank", "Bee", "Bear", "RandomColorAndBear", "ChipMoves", "MultilevelStone", "Flower", "Gift", "SandBank",
         "SecretsBox", "Crowd", "RandomElement", "Converter", "Paw", "Fox", "Chest", "Clock"]
COLORS = ["None", "Blue", "Green", "Red", "Yellow", "Black", "White"]
SUPERS = ["None", "SmallLightning_h", "SmallLightning_v", "FireSpark", "FireRing", "BigLightning_h", "BigLightning_v", "SphereOfFire"]
TARGETS = ["None", "Balloon", "Box", "Carpet", "Color6", "Stone", "Unicorn", "Weight", "LightStar", "Diamond", "Sand", "CrystalBall", "PearlBank",
           "Bear", "MultilevelStone", "Flower", "Gift", "Chest"]
ACTIVITIES = {"SmallLightning": 0, "FireRing": 1, "FireSpark": 2, "BigLightning": 3, "FireSphere": 4, "Star": 5, "Swap": 21, "Hammer": 22,
              "StartLightnings": 31, "StartStar": 32, "StartBlastAndStar": 33, "Points": 41}
PANEL = ["Goal", "Swap", "Hammer", "Star", "Moves", "Points"]
CHIPS = {".": {}, "?": {"m_type": KINDS.index("RandomColor")}}
CHIPS.update({letter: {"m_type": 1, "m_colour": i + 1} for i, letter in enumerate("bgrykw")})


class Mistake(Exception):
    pass


def read_words():
    """What the lessons say in English, for a language that lacks one."""
    with open(HERE.parent.parent / "resources" / "texts" / "lessons.csv", encoding="utf-8", newline="") as file:
        return {row["term"]: row["en"] for row in csv.DictReader(file)}


def read_lesson(turn, text, place, words):
    """A step of a lesson: the term of its words, and then in any order

    at 0.6,0.3        where the words stand, as parts of the screen's width and height, if not above or below the cells; "flip" has the speaker on the right
    move 3,4 3,5      the player has to swap these two cells, and a hand shows how
    cells 3,4 3,5     cells that are shown
    use 3,4           cells that the player may use, without a hand
    shows Moves       a part of the panel: Goal, Hammer, Swap, Star, Moves, Points
    tap               ends with a tap; any other step ends when the player has done what it asks for
    """
    term, *rest = text.split()
    if term not in words:
        raise Mistake(f"the lessons have no text {term}")
    step = {"m_GameStepId": turn, "m_CreateFade": True, "m_PressToContinue": "tap" in rest, "m_HighlightedCells": [], "m_HighlightedObjects": []}
    dialog = step["m_Dialog"] = {"m_LocalizationId": term, "m_PreviewText": words[term], "m_PercentX": BOARD_MIDDLE, "m_PercentY": 0.5, "m_flip": "flip" in rest}
    key = ""
    for word in rest:
        if word in ("at", "move", "cells", "use", "shows", "tap", "flip"):
            key = word
        elif key == "at":
            dialog["m_PercentX"], dialog["m_PercentY"] = map(float, word.split(","))
        elif key == "shows":
            step["m_HighlightedObjects"].append(PANEL.index(word))
        elif key in ("move", "cells", "use"):
            row, column = place(word)
            step["m_HighlightedCells"].append({"m_CellType": int(key == "cells"), "m_CellRow": row, "m_CellColumn": column})
        else:
            raise Mistake(f'the lesson can do nothing with "{word}"')
    if step["m_HighlightedCells"] and "at" not in rest:
        shown = [cell["m_CellRow"] for cell in step["m_HighlightedCells"]]
        dialog["m_PercentY"] = 0.15 if sum(shown) / len(shown) >= ROWS // 2 else 0.85
    if "move" in rest:
        first, second = step["m_HighlightedCells"][:2]
        step["m_DoubleArrows"] = [{"m_FirstElementX": first["m_CellColumn"], "m_FirstElementY": first["m_CellRow"],
                                   "m_SecondElementX": second["m_CellColumn"], "m_SecondElementY": second["m_CellRow"]}]
    return step


def number(text):
    """A number, or the number of a name."""
    if text.lstrip("-").isdigit():
        return int(text)
    for names in (COLORS, SUPERS, KINDS):
        if text in names:
            return names.index(text)
    raise Mistake(f'"{text}" is neither a number nor a known name')


def element(text):
    kind, *members = text.split()
    if kind not in KINDS:
        raise Mistake(f"there is no kind {kind}")
    result = {"m_type": KINDS.index(kind)}
    for member in members:
        name, value = member.split("=")
        result[name] = json.loads(value) if value[0] in "{[" else number(value)
    return result


DROP_MEMBERS = {"m_type": "m_ElementType", "m_colour": "m_ElementColor", "m_SuperType": "m_ElementSuperType", "m_BoxLevel": "m_ElementBoxLevel",
                "m_levelChipMoves": "m_chipLevel"}


def drop(text):
    """What generators drop besides chips, and its limits, which all generators share."""
    weight, *words = text.split()
    limits = dict(word.split("=") for word in words if word.startswith(("max=", "total=")))
    described = element(" ".join(word for word in words if not word.startswith(("max=", "total="))))
    colour = described.pop("m_containerColour", 0)
    result = {DROP_MEMBERS.get(name, name): value for name, value in described.items()} | {"m_Weight": int(weight)}
    if colour:
        result["ContainerDescription"] = {"ContainerType": KINDS.index("SecretsBox"), "ContainerColor": colour}
    kept = {name: described[name] for name in ("m_type", "m_colour", "m_SuperType") if name in described}
    return result, kept | {"m_Max": int(limits.get("max", -1)), "m_GameMaxDrop": int(limits.get("total", -1))} if limits else None


def read(path):
    """The lines "key: value" in their order, and the maps."""
    settings, maps, rows = [], {}, None
    for line in path.read_text(encoding="utf-8").splitlines():
        line = line.split("//")[0].rstrip()
        if not line:
            continue
        if line[0].isspace():
            if rows is None:
                raise Mistake(f'"{line.strip()}" belongs to no map')
            rows.append(line.strip())
            continue
        key, _, value = (part.strip() for part in line.partition(":"))
        rows = None if value else maps.setdefault(key, [])
        if value:
            settings.append((key, value))
    return settings, maps


def build(path, words):
    settings, maps = read(path)
    board = maps["board"]
    height, width = len(board), max(map(len, board))
    if height > ROWS or width > COLUMNS:
        raise Mistake(f"the board is larger than {ROWS} rows by {COLUMNS} columns")
    bottom, left = (ROWS - height) // 2, (COLUMNS - width) // 2

    def letter(rows, row, column):
        """What a map says about a cell of the whole grid."""
        row, column = height - 1 - (row - bottom), column - left
        return rows[row][column] if 0 <= row < len(rows) and 0 <= column < len(rows[row]) else "#"

    def place(text):
        row, column = map(int, text.split(","))
        return row + bottom, column + left

    def pair(value, *names):
        first, second, *rest = value.split()
        return dict(zip(names, (*place(first), *place(second), *map(int, rest))))

    level = {"m_Version": 1, "m_Cells": [], "m_Elements": [], "m_Generators": [], "m_GlobalGeneratorsSettings": []}
    rules = level["m_levelSettings"] = {"m_targets": []}
    steps, stars, unknown, restored, taught = [], [], [], [], {}
    letters, colors = dict(CHIPS), [("Blue", 1), ("Green", 1), ("Red", 1), ("Yellow", 1)]
    sides = ("m_FirstElementRow", "m_FirstElementColumn", "m_SecondElementRow", "m_SecondElementColumn")
    gifts, ring = {}, 0
    drops, limits, sources, portal_exits = [], [], [], []
    for key, value in settings:
        if key == "turns":
            rules["m_Turns"] = int(value)
        elif key == "target":
            kind, *color, count = value.split()
            rules["m_targets"].append({"m_type": TARGETS.index(kind), "m_color": number(color[0]) if color else 0, "m_quantity": int(count)})
        elif key == "colors":
            colors = [(name.split("*")[0], int((name + "*1").split("*")[1])) for name in value.split()]
        elif key.startswith("key "):
            letters[key[4:]] = element(value)
        elif key == "chain":
            level.setdefault("m_Chains", []).append(pair(value, *sides, "m_Level"))
        elif key == "fence":
            level.setdefault("m_Fences", []).append(pair(value, *sides, "m_Type"))
        elif key == "portal":
            level.setdefault("m_Portals", []).append(pair(value, "m_EntryRow", "m_EntryColumn", "m_ExitRow", "m_ExitColumn"))
            portal_exits.append(place(value.split()[1]))
        elif key == "without":
            unknown = value.split()
        elif key == "restores":
            restored = value.split()
        elif key == "gives":
            name, term = value.split()
            taught[name] = term
        elif key.startswith("lesson "):
            steps.append(read_lesson(key[7:], value, place, words))
        elif key == "star lesson":
            stars.append({"m_CreateFade": True, "m_Dialog": {"m_LocalizationId": value, "m_PreviewText": words[value]}})
        elif key == "gift":
            corner, *wanted = value.split()
            (row, column), names = place(corner), ("BottomLeftCell", "BottomRightCell", "TopLeftCell", "TopRightCell")
            cells = [(row, column), (row, column + 1), (row + 1, column), (row + 1, column + 1)]
            gift = {"Colors": list(map(number, wanted)), **{name: {"Row": r, "Column": c} for name, (r, c) in zip(names, cells)}}
            gifts.update({cell: {"m_type": KINDS.index("Gift"), "m_giftDescription": gift} for cell in cells})
        elif key == "conveyor":
            ring += 1
            level.setdefault("m_Conveyors", []).extend({"_conveyorId": ring, "_row": r, "_column": c} for r, c in map(place, value.split()))
        elif key == "lilies":
            level.setdefault("m_WaterLilies", []).extend({"_row": r, "_column": c} for r, c in map(place, value.split()))
        elif key == "pool":
            count, made = value.split(maxsplit=1)
            level.setdefault("m_RandomElements", []).append({"Quantity": int(count), "Description": element(made)})
        elif key == "drop":
            dropped, limit = drop(value)
            drops.append(dropped)
            limits += [limit] if limit else []
        elif key == "source":
            sources.append(place(value))
        elif key in ("white clock", "black clock"):
            count, made = value.split(maxsplit=1)
            level["m_WhiteClock" if key.startswith("white") else "m_BlackClock"] = [{"Quantity": int(count), "Description": element(made)}]
        elif key != "idea":
            rules[key] = number(value)

    for name in [*unknown, *restored, *taught]:
        if name not in ACTIVITIES:
            raise Mistake(f"there is no {name} that a player could know")
    level["m_Tutorial"] = {"m_Steps": steps, "m_Monitors": stars, "m_GlobalSettings": {"m_BonusesActivity": [
        {"m_BonusType": kind, "m_IsActive": name not in unknown, "m_RestoreEveryLaunch": name in restored}
        | ({"m_ShowTutorial": True, "m_TutorialLocalizationKey": taught[name]} if name in taught else {})
        for name, kind in ACTIVITIES.items() if name != "Swap" or name in restored]}}

    if limits:
        level["m_GlobalGeneratorsSettings"].append({"m_DropElements": limits})
    drops += [{"m_ElementType": 1, "m_ElementColor": number(name), "m_Weight": weight} for name, weight in colors]
    level["m_RandomColors"] = [{"m_color": number(name), "m_weight": weight} for name, weight in colors]
    for row in range(ROWS):
        for column in range(COLUMNS):
            sign = letter(board, row, column)
            cell = {"m_row": row, "m_column": column, "m_type": 1 if sign == "#" else 2}
            carpet = letter(maps.get("carpets", []), row, column)
            if carpet.isdigit():
                cell["m_CarpetDescription"] = {"m_Level": int(carpet)}
            level["m_Cells"].append(cell)
            if sign not in letters and sign != "#":
                raise Mistake(f'nothing says what "{sign}" is')
            level["m_Elements"].append({"m_Row": row, "m_Column": column, **gifts.get((row, column), letters.get(sign, {}))})
            if "catchers" in maps:
                catcher = letter(maps["catchers"], row, column)
                level.setdefault("m_Catchers", []).append(
                    {"m_Row": row, "m_Column": column, "m_HasTopCatcher": catcher == "^", "m_HasBottomCatcher": catcher == "v"})
            ice = letter(maps.get("ice", []), row, column)
            if ice.isdigit():
                level.setdefault("m_Ice", []).append({"m_row": row, "m_column": column, "m_Level": int(ice)})
            if letter(maps.get("path", []), row, column) == "=":
                level.setdefault("m_FoxCarpets", []).append({"Row": row, "Column": column})
            is_top = sign != "#" and (row, column) not in portal_exits and all(letter(board, above, column) == "#" for above in range(row + 1, ROWS))
            if is_top or (row, column) in sources:
                level["m_Generators"].append({"m_Row": row, "m_Column": column, "m_StepElements": [{"m_DropElements": drops}]})
    comes_later = {drop["m_ElementType"] for drop in drops}
    comes_later.update(entry["Description"]["m_type"] for key in ("m_RandomElements", "m_WhiteClock", "m_BlackClock") for entry in level.get(key, []))
    check_targets(level, comes_later)
    check_moves(level)
    return level


def check_moves(level):
    """Until the player has made the move of a lesson, nothing else can be done: it has to bring a match, or two stars together."""
    chips = {(element["m_Row"], element["m_Column"]): element for element in level["m_Elements"]}

    def line(cell, color, up, right):
        row, column = cell[0] + up, cell[1] + right
        return 1 + line((row, column), color, up, right) if color and chips.get((row, column), {}).get("m_colour") == color else 0

    for step in level["m_Tutorial"]["m_Steps"]:
        for move in step.get("m_DoubleArrows", []):
            cells = [(move[f"m_{which}ElementY"], move[f"m_{which}ElementX"]) for which in ("First", "Second")]
            chips[cells[0]], chips[cells[1]] = chips[cells[1]], chips[cells[0]]
            matches = any(1 + line(cell, color, up, right) + line(cell, color, -up, -right) >= 3
                          for cell in cells for color in [chips[cell].get("m_colour")] for up, right in ((0, 1), (1, 0)))
            if not matches and any(chips[cell].get("m_type") != KINDS.index("StarBonus") for cell in cells):
                raise Mistake(f'the move of the lesson {step["m_Dialog"]["m_LocalizationId"]} brings no match')


def check_targets(level, comes_later):
    """A level can't ask for more than there is, unless it comes in the course of play."""
    targets = level["m_levelSettings"]["m_targets"]
    if not 1 <= len(targets) <= 2:
        raise Mistake(f"a level has one or two targets, not {len(targets)}")
    there = {kind: sum(kind in (element.get("m_type"), element.get("m_storedType")) for element in level["m_Elements"]) for kind in range(len(KINDS))}
    there[KINDS.index("PearlBank")] = sum(element.get("m_pearlCount", 0) for element in level["m_Elements"])
    for target in targets:
        name, wanted = TARGETS[target["m_type"]], target["m_quantity"]
        if name == "Carpet":
            held = sum("m_CarpetDescription" in cell for cell in level["m_Cells"])
        elif name in KINDS and name not in ("Color6", "Sand") and KINDS.index(name) not in comes_later:
            held = there[KINDS.index(name)] + (level["m_levelSettings"].get("m_BearCount", 0) if name == "Bear" else 0)
        elif name == "Color6" and target["m_color"] not in (color["m_color"] for color in level["m_RandomColors"]):
            held = 0
        else:
            continue
        if held < wanted:
            raise Mistake(f"the target asks for {wanted} of {name}, but there are {held}")


def main():
    TARGET.mkdir(exist_ok=True)
    words = read_words()
    for path in sorted(HERE.glob("*.txt")):
        try:
            level = json.dumps(build(path, words), separators=(",", ":")) + "\n"
        except (Mistake, KeyError, ValueError) as error:
            sys.exit(f"{path.name}: {error}")
        made = TARGET / f"{path.stem}.json"
        if "--check" not in sys.argv:
            made.write_text(level, encoding="utf-8")
        elif not made.exists() or made.read_text(encoding="utf-8") != level:
            sys.exit(f"{made.name} isn't what {path.name} says; run tools/levels/build.py")


if __name__ == "__main__":
    main()
