"""Makes the game's description of a level out of its text file."""
from kit import checks, purposes, traps
from kit.elements import COLORS, KINDS, LETTERS, TARGETS, drop, element, number
from kit.grid import COLUMNS, HOLE, ROWS, Grid
from kit.lessons import read_lesson
from kit.mapfile import Mistake, at, read

ACTIVITIES = {"SmallLightning": 0, "FireRing": 1, "FireSpark": 2, "BigLightning": 3, "FireSphere": 4, "Star": 5, "Swap": 21, "Hammer": 22,
              "StartLightnings": 31, "StartStar": 32, "StartBlastAndStar": 33, "Points": 41}
RULES = ["m_LightStarsCount", "m_BearCount", "m_ConvertCount", "m_IndexOfTier", "m_MostEffectiveIntroBonus", "m_IsPlaceStarNearTarget"]
PAIR = ("m_FirstElementRow", "m_FirstElementColumn", "m_SecondElementRow", "m_SecondElementColumn")


class Level:
    """One level on its way from the text to the game. Each "set_" method takes a line of its name."""

    def __init__(self, path, words):
        self.words = words
        settings, maps = read(path)
        if "board" not in maps:
            raise Mistake("there is no board")
        self.grid = Grid(maps)
        self.rules = {"m_targets": []}
        self.file = {"m_Version": 1, "m_Cells": [], "m_Elements": [], "m_Generators": [], "m_GlobalGeneratorsSettings": [], "m_levelSettings": self.rules}
        self.letters, self.colors = dict(LETTERS), [("Blue", 1), ("Green", 1), ("Red", 1), ("Yellow", 1)]
        self.steps, self.monitors, self.unknown, self.restored, self.taught = [], [], [], [], {}
        self.gifts, self.rings = {}, 0
        self.drops, self.limits, self.sources, self.exits, self.fills_holes = [], [], [], [], False
        self.lines = {}
        for line, key, value in settings:
            self.lines.setdefault(key, []).append(line)
            with at(line):
                self.set(key, value)
        self.read_maps()
        self.build()

    def check(self):
        """Refuses what the game itself would only show in play."""
        with at(self.lines.get("target", [None])[0]):
            checks.check_targets(self.file)
        checks.check_moves(self.file, [line for key, lines in self.lines.items() if key.startswith("lesson ") for line in lines])
        checks.check_corners(self.file, self.grid.line)
        checks.check_free_cells(self.file, self.grid)
        traps.check(self.file, self.grid)
        purposes.check(self.file, self.grid)

    def add(self, part, *entries):
        if entries:
            self.file.setdefault(part, []).extend(entries)

    def set(self, key, value):
        name, _, rest = key.partition(" ")
        if key in RULES:
            self.rules[key] = number(value)
        elif name in ("key", "lesson"):
            getattr(self, f"set_{name}")(rest, value)
        elif setter := getattr(self, f"set_{key.replace(' ', '_')}", None):
            setter(value)
        else:
            raise Mistake(f'a level has no "{key}"')

    def set_idea(self, value):
        """Only for the table in README.md."""

    def set_hint(self, value):
        """Only for tune.py and measure.py, like the next: how often the hint alone should win."""
        int(value)

    def set_goals(self, value):
        """How often the player who looks for the goals should win."""
        least, most = map(int, value.split("-"))
        if not least <= most <= 100:
            raise Mistake(f"nobody wins {value} of a hundred games")

    def set_turns(self, value):
        self.rules["m_Turns"] = int(value)

    def set_target(self, value):
        kind, *color, count = value.split()
        if kind not in TARGETS:
            raise Mistake(f"there is no target {kind}")
        self.rules["m_targets"].append({"m_type": TARGETS.index(kind), "m_color": number(color[0]) if color else 0, "m_quantity": int(count)})

    def set_colors(self, value):
        self.colors = [(name.split("*")[0], int((name + "*1").split("*")[1])) for name in value.split()]
        for name, _ in self.colors:
            if name not in COLORS:
                raise Mistake(f"there is no colour {name}")

    def set_key(self, letter, value):
        self.letters[letter] = element(value)

    # What the player knows and learns

    def set_without(self, value):
        self.unknown = self.known(value.split())

    def set_restores(self, value):
        self.restored = self.known(value.split())

    def set_gives(self, value):
        name, term = value.split()
        self.taught[self.known([name])[0]] = term

    def set_lesson(self, turn, value):
        self.steps.append(read_lesson(turn, value, self.grid, self.words))

    def set_star_lesson(self, value):
        self.monitors.append({"m_CreateFade": True, "m_Dialog": {"m_LocalizationId": value, "m_PreviewText": self.words[value]}})

    @staticmethod
    def known(names):
        for name in names:
            if name not in ACTIVITIES:
                raise Mistake(f"there is no {name} that a player could know")
        return names

    # Single things on the board

    def set_chain(self, value):
        self.add("m_Chains", self.pair(value, *PAIR, "m_Level"))

    def set_fence(self, value):
        self.add("m_Fences", self.pair(value, *PAIR, "m_Type"))

    def set_portal(self, value):
        self.add_portal(*map(self.grid.place, value.split()))

    def set_gift(self, value):
        corner, *wanted = value.split()
        (row, column), names = self.grid.place(corner), ("BottomLeftCell", "BottomRightCell", "TopLeftCell", "TopRightCell")
        cells = [(row, column), (row, column + 1), (row + 1, column), (row + 1, column + 1)]
        for cell in cells:
            if self.grid.letter("board", *cell) != ".":
                raise Mistake(f'the gift lies on {self.grid.name(cell)}, where the board has to say "."')
        gift = {"Colors": list(map(number, wanted)), **{name: {"Row": r, "Column": c} for name, (r, c) in zip(names, cells)}}
        self.gifts.update({cell: {"m_type": KINDS.index("Gift"), "m_giftDescription": gift} for cell in cells})

    def set_conveyor(self, value):
        self.add_ring(map(self.grid.place, value.split()))

    def set_lilies(self, value):
        self.add("m_WaterLilies", *({"_row": row, "_column": column} for row, column in map(self.grid.place, value.split())))

    def set_source(self, value):
        if value == "holes":
            self.fills_holes = True
            return
        self.sources += map(self.grid.place, value.split())
        for cell in self.sources:
            if self.grid.is_hole(*cell):
                raise Mistake(f"the source {self.grid.name(cell)} lies in a hole")

    def pair(self, value, *names):
        first, second, *rest = value.split()
        return dict(zip(names, (*self.grid.place(first), *self.grid.place(second), *map(int, rest))))

    def add_portal(self, entry, way_out):
        self.add("m_Portals", dict(zip(("m_EntryRow", "m_EntryColumn", "m_ExitRow", "m_ExitColumn"), (*entry, *way_out))))
        self.exits.append(way_out)

    def add_ring(self, cells):
        self.rings += 1
        self.add("m_Conveyors", *({"_conveyorId": self.rings, "_row": row, "_column": column} for row, column in cells))

    # What comes in the course of play

    def set_drop(self, value):
        dropped, limit = drop(value)
        self.drops.append(dropped)
        self.limits += [limit] if limit else []

    def set_pool(self, value):
        self.add("m_RandomElements", self.quantity(value))

    def set_white_clock(self, value):
        self.file["m_WhiteClock"] = [self.quantity(value)]

    def set_black_clock(self, value):
        self.file["m_BlackClock"] = [self.quantity(value)]

    @staticmethod
    def quantity(value):
        count, made = value.split(maxsplit=1)
        return {"Quantity": int(count), "Description": element(made)}

    # The maps

    def read_maps(self):
        for row, column, sign in self.grid.marks("chains", ">^"):
            self.add("m_Chains", dict(zip(PAIR, (row, column, row + (sign == "^"), column + (sign == ">")))) | {"m_Level": 1})
        for name, kind in (("fences", 1), ("walls", 2)):
            for row, column, sign in self.grid.marks(name, "|_J"):
                if sign in "|J":
                    self.add("m_Fences", dict(zip(PAIR, (row, column, row, column + 1))) | {"m_Type": kind})
                if sign in "_J":
                    self.add("m_Fences", dict(zip(PAIR, (row, column, row - 1, column))) | {"m_Type": kind})
        ends = {sign: (row, column) for row, column, sign in self.grid.marks("portals", "abcdefghijklABCDEFGHIJKL")}
        for sign in sorted(filter(str.islower, ends)):
            with at(self.grid.line("portals", ends[sign][0])):
                if sign.upper() not in ends:
                    raise Mistake(f'what enters at "{sign}" comes out nowhere, there is no "{sign.upper()}"')
            self.add_portal(ends[sign], ends[sign.upper()])
        self.sources += [(row, column) for row, column, _ in self.grid.marks("sources", "v")]
        water = self.grid.marks("water", "~o")
        for ring in self.grid.rings([(row, column) for row, column, _ in water]):
            self.add_ring(ring)
        self.add("m_WaterLilies", *({"_row": row, "_column": column} for row, column, sign in water if sign == "o"))
        for row, column, sign in self.grid.marks("ice", "12"):
            self.add("m_Ice", {"m_row": row, "m_column": column, "m_Level": int(sign)})
        self.add("m_FoxCarpets", *({"Row": row, "Column": column} for row, column, _ in self.grid.marks("path", "=")))
        catchers = {(row, column): sign for row, column, sign in self.grid.marks("catchers", "^v")}
        if catchers:
            self.add("m_Catchers", *({"m_Row": row, "m_Column": column, "m_HasTopCatcher": catchers.get((row, column)) == "^",
                                      "m_HasBottomCatcher": catchers.get((row, column)) == "v"} for row in range(ROWS) for column in range(COLUMNS)))

    def build(self):
        # The player's boosters wait for the last move that a lesson asks for, because they could spoil it.
        if taught := [int(step["m_GameStepId"]) for step in self.steps if "m_DoubleArrows" in step]:
            self.rules["_introBonuses"] = max(taught) + 1
        self.file["m_Tutorial"] = {"m_Steps": self.steps, "m_Monitors": self.monitors, "m_GlobalSettings": {"m_BonusesActivity": [
            {"m_BonusType": kind, "m_IsActive": name not in self.unknown, "m_RestoreEveryLaunch": name in self.restored}
            | ({"m_ShowTutorial": True, "m_TutorialLocalizationKey": self.taught[name]} if name in self.taught else {})
            for name, kind in ACTIVITIES.items() if name != "Swap" or name in self.restored]}}
        if self.limits:
            self.add("m_GlobalGeneratorsSettings", {"m_DropElements": self.limits})
        self.drops += [{"m_ElementType": 1, "m_ElementColor": number(name), "m_Weight": weight} for name, weight in self.colors]
        self.file["m_RandomColors"] = [{"m_color": number(name), "m_weight": weight} for name, weight in self.colors]
        for row in range(ROWS):
            for column in range(COLUMNS):
                with at(self.grid.line("board", row)):
                    self.build_cell(row, column)

    def build_cell(self, row, column):
        sign = self.grid.letter("board", row, column)
        if sign not in self.letters and sign != HOLE:
            raise Mistake(f'nothing says what "{sign}" is')
        carpet = self.grid.letter("carpets", row, column)
        self.add("m_Cells", {"m_row": row, "m_column": column, "m_type": 1 if sign == HOLE else 2}
                 | ({"m_CarpetDescription": {"m_Level": int(carpet)}} if carpet.isdigit() else {}))
        held = {} if self.grid.letter("water", row, column) == "~" else self.gifts.get((row, column), self.letters.get(sign, {}))
        self.add("m_Elements", {"m_Row": row, "m_Column": column, **held})
        if (row, column) in self.sources or sign != HOLE and (row, column) not in self.exits and self.is_top(row, column):
            self.add("m_Generators", {"m_Row": row, "m_Column": column, "m_StepElements": [{"m_DropElements": self.drops}]})

    def is_top(self, row, column):
        """Whether what new chips fall from is above a cell: the end of the board, or any hole if the map says so."""
        return all(self.grid.is_hole(above, column) for above in range(row + 1, row + 2 if self.fills_holes else ROWS))
