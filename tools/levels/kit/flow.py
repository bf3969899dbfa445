"""Where things on a board get by themselves, once nothing that can be broken stands in their way."""
from kit.elements import KINDS

# The type of a cell that isn't there.
HOLE = 1

# What never leaves its cell.
FIXED = {KINDS.index(kind) for kind in ("Gun", "Lamp", "Converter", "Clock")}

# What never breaks, among fences.
WALL = 2


class Flow:
    """The ways over a level's board. Cells are rows and columns of the game's grid."""

    def __init__(self, level):
        self.elements = {(element["m_Row"], element["m_Column"]): element for element in level["m_Elements"]}
        self.cells = {(cell["m_row"], cell["m_column"]) for cell in level["m_Cells"] if cell["m_type"] != HOLE}
        self.free = {cell for cell in self.cells if self.elements[cell].get("m_type") not in FIXED}
        self.walls = {frozenset(sides(fence)) for fence in level.get("m_Fences", []) if fence["m_Type"] == WALL}
        self.sources = {(source["m_Row"], source["m_Column"]) for source in level["m_Generators"]}
        self.portals = {(portal["m_EntryRow"], portal["m_EntryColumn"]): (portal["m_ExitRow"], portal["m_ExitColumn"]) for portal in level.get("m_Portals", [])}
        self.exits = {key: {(catcher["m_Row"], catcher["m_Column"]) for catcher in level.get("m_Catchers", []) if catcher[key]}
                      for key in ("m_HasTopCatcher", "m_HasBottomCatcher")}
        rings = {}
        for water in level.get("m_Conveyors", []):
            rings.setdefault(water["_conveyorId"], []).append((water["_row"], water["_column"]))
        self.round = {cell: ring for ring in rings.values() for cell in ring}
        self.filled = self.fill()

    def is_open(self, cell, other):
        """Whether a thing gets from a cell into its neighbour."""
        return other in self.free and frozenset((cell, other)) not in self.walls

    def fill(self, shut=frozenset()):
        """The cells into which new chips come, and go on coming, while others stay shut."""
        def on(cell):
            below, aside = self.ways_down(cell)
            return [next_cell for next_cell in (*below, *aside, *self.round.get(cell, [])) if next_cell not in shut]
        return reached((self.sources & self.free) - shut, on)

    def ways_down(self, cell):
        """Where a thing falls from a cell, and where it slides if it can't fall."""
        row, column = cell
        below, sides = (row - 1, column), [(row - 1, column - 1), (row - 1, column + 1)]
        straight = [self.portals[cell]] if cell in self.portals else []
        straight += [below] if self.is_open(cell, below) else []
        return straight, [side for side in sides if side in self.free - self.sources and any(
            not {frozenset((cell, corner)), frozenset((corner, side))} & self.walls for corner in ((row, side[1]), below))]

    def sinks(self, cell):
        """Where a thing gets from a cell when those below it are cleared. What is filled from above leaves it no time to slide there."""
        straight, aside = self.ways_down(cell)
        return [*(straight or [side for side in aside if not self.is_fed(side)]), *self.round.get(cell, [])]

    def is_fed(self, cell):
        above = (cell[0] + 1, cell[1])
        return cell in self.portals.values() or above in self.filled and self.is_open(above, cell)

    def line_through(self, cell, live):
        """Whether a cell lies in a line of three whose other cells are live."""
        row, column = cell
        return any({(row + up * i, column + right * i) for i in range(first, first + 3)} - {cell} <= live for up, right in ((0, 1), (1, 0)) for first in (-2, -1, 0))


def sides(pair):
    """The two neighbours that a fence parts or a chain binds."""
    return (pair["m_FirstElementRow"], pair["m_FirstElementColumn"]), (pair["m_SecondElementRow"], pair["m_SecondElementColumn"])


def reached(starts, ways):
    """All cells to which ways lead from some cells, step by step."""
    found, edge = set(), list(starts)
    while edge:
        cell = edge.pop()
        if cell not in found:
            found.add(cell)
            edge += ways(cell)
    return found


def beside(cell):
    row, column = cell
    return [(row + 1, column), (row - 1, column), (row, column + 1), (row, column - 1)]
