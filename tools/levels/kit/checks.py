"""Mistakes of a designer that the game itself would only show in play."""
from kit.elements import KINDS, TARGETS
from kit.flow import HOLE
from kit.mapfile import Mistake, at

# What has to be carried to a way out.
CARRIED = ("Weight", "Balloon")


def check_moves(level, lines):
    """Until the player has made the move of a lesson, nothing else can be done: it has to bring a match, or two stars together."""
    chips = {(element["m_Row"], element["m_Column"]): element for element in level["m_Elements"]}

    def line(cell, color, up, right):
        row, column = cell[0] + up, cell[1] + right
        return 1 + line((row, column), color, up, right) if color and chips.get((row, column), {}).get("m_colour") == color else 0

    for step, in_line in zip(level["m_Tutorial"]["m_Steps"], lines):
        for move in step.get("m_DoubleArrows", []):
            cells = [(move[f"m_{which}ElementY"], move[f"m_{which}ElementX"]) for which in ("First", "Second")]
            chips[cells[0]], chips[cells[1]] = chips[cells[1]], chips[cells[0]]
            matches = any(1 + line(cell, color, up, right) + line(cell, color, -up, -right) >= 3
                          for cell in cells for color in [chips[cell].get("m_colour")] for up, right in ((0, 1), (1, 0)))
            with at(in_line):
                if not matches and any(chips[cell].get("m_type") != KINDS.index("StarBonus") for cell in cells):
                    raise Mistake("the move of the lesson brings no match")


def check_targets(level):
    """A level can't ask for more than there is, unless it comes in the course of play."""
    targets = level["m_levelSettings"]["m_targets"]
    if not 1 <= len(targets) <= 2:
        raise Mistake(f"a level has one or two targets, not {len(targets)}")
    for target in targets:
        there = held(target, level)
        if there is not None and there < target["m_quantity"]:
            raise Mistake(f"a target asks for {target['m_quantity']}, but there are {there}")
        if there is not None and TARGETS[target["m_type"]] in CARRIED and there > target["m_quantity"] + 1:
            raise Mistake(f"a target asks for {target['m_quantity']}, so there may be one more, but there are {there}")


def held(target, level):
    """How many of what a target counts the level holds; none when more may come."""
    name = TARGETS[target["m_type"]]
    if name == "Carpet":
        return sum("m_CarpetDescription" in cell for cell in level["m_Cells"])
    if name == "Color6":
        return None if any(color["m_color"] == target["m_color"] for color in level["m_RandomColors"]) else 0
    if name not in KINDS or name == "Sand" or KINDS.index(name) in coming(level):
        return None
    if name == "PearlBank":
        return sum(element.get("m_pearlCount", 0) for element in level["m_Elements"])
    there = sum(KINDS.index(name) in (element.get("m_type"), element.get("m_storedType")) for element in level["m_Elements"])
    return there + (level["m_levelSettings"].get("m_BearCount", 0) if name == "Bear" else 0)


def coming(level):
    """The kinds of what generators drop and clocks make, and of the pool."""
    dropped = {drop["m_ElementType"] for generator in level["m_Generators"] for step in generator["m_StepElements"] for drop in step["m_DropElements"]}
    return dropped | {entry["Description"]["m_type"] for key in ("m_RandomElements", "m_WhiteClock", "m_BlackClock") for entry in level.get(key, [])}


def check_corners(level, line_of):
    """Where three in a line have no room nothing is ever matched: no goal may lie there, and whatever gets there has to get out again."""
    cells = {(cell["m_row"], cell["m_column"]) for cell in level["m_Cells"] if cell["m_type"] != HOLE}
    matched = {(row + up * i, column + right * i) for row, column in cells for up, right in ((0, 1), (1, 0))
               if {(row + up * i, column + right * i) for i in range(3)} <= cells for i in range(3)}
    carpets = {(cell["m_row"], cell["m_column"]) for cell in level["m_Cells"] if "m_CarpetDescription" in cell}
    ice = {(cell["m_row"], cell["m_column"]) for cell in level.get("m_Ice", [])}
    for name, covered in (("carpets", carpets), ("ice", ice)):
        for row, column in sorted(covered - matched):
            with at(line_of(name, row)):
                raise Mistake(f"no match can reach the {name} in row {row}, column {column}")
    left = {(portal["m_EntryRow"], portal["m_EntryColumn"]) for portal in level.get("m_Portals", [])}
    while cells:
        group, edge = set(), [min(cells)]
        while edge:
            row, column = cell = edge.pop()
            if cell in cells:
                cells.remove(cell)
                group.add(cell)
                edge += [(row + 1, column), (row - 1, column), (row, column + 1), (row, column - 1)]
        if not group & (matched | left):
            row, column = min(group)
            with at(line_of("board", row)):
                raise Mistake(f"in row {row}, column {column} begin {len(group)} cells in which nothing can be matched and which nothing can leave")


def check_free_cells(level, grid):
    """A board begins full. Only on water may there be gaps, between the lilies."""
    free = {(cell["m_row"], cell["m_column"]) for cell in level["m_Cells"] if cell["m_type"] != HOLE}
    free -= {(water["_row"], water["_column"]) for water in level.get("m_Conveyors", [])}
    for element in level["m_Elements"]:
        cell = element["m_Row"], element["m_Column"]
        if cell in free and not element.get("m_type"):
            with at(grid.line("board", cell[0])):
                raise Mistake(f"the cell {grid.name(cell)} holds nothing at the start")
