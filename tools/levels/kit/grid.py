"""Where a level's maps lie in the game's grid, whose rows count from the bottom."""
from kit.mapfile import Mistake, at

ROWS, COLUMNS = 9, 12
HOLE = "#"


class Grid:
    """The maps of one level. They are all as large as its board, which stands in the middle."""

    def __init__(self, maps):
        self.maps = maps
        board = maps["board"]
        self.height, width = len(board), max(map(len, board))
        if self.height > ROWS or width > COLUMNS:
            raise Mistake(f"the board is larger than {ROWS} rows by {COLUMNS} columns")
        self.bottom, self.left = (ROWS - self.height) // 2, (COLUMNS - width) // 2

    def place(self, text):
        """The cell that a level calls "row,column"."""
        row, column = map(int, text.split(","))
        return row + self.bottom, column + self.left

    def name(self, cell):
        """What a level calls a cell."""
        return f"{cell[0] - self.bottom},{cell[1] - self.left}"

    def line(self, name, row):
        """The line in which a map speaks of a row."""
        rows, at_row = self.maps[name], self.height - 1 - (row - self.bottom)
        return rows[at_row].line if 0 <= at_row < len(rows) else None

    def letter(self, name, row, column):
        """What a map says about a cell; a hole where it says nothing."""
        rows = self.maps.get(name, [])
        row, column = self.height - 1 - (row - self.bottom), column - self.left
        return rows[row][column] if 0 <= row < len(rows) and 0 <= column < len(rows[row]) else HOLE

    def marks(self, name, known):
        """The cells that a map marks, from the bottom and the left, with their signs."""
        found = [(row, column, self.letter(name, row, column)) for row in range(ROWS) for column in range(COLUMNS)]
        found = [mark for mark in found if mark[2] not in ".#"]
        for row, column, sign in found:
            with at(self.line(name, row)):
                if sign not in known:
                    raise Mistake(f'"{sign}" says nothing in the map of {name}; known are {known}')
                if self.is_hole(row, column):
                    raise Mistake(f'the map of {name} has "{sign}" where the board has a hole')
        return found

    def find(self, what):
        """The cells that have a letter on the board, or any sign on the map of a name."""
        cells = [(row, column) for row in range(ROWS) for column in range(COLUMNS)]
        if len(what) == 1:
            return [cell for cell in cells if self.letter("board", *cell) == what]
        return [cell for cell in cells if self.letter(what, *cell) not in ".#"]

    def is_hole(self, row, column):
        return self.letter("board", row, column) == HOLE

    def rings(self, cells):
        """Neighbouring cells in the order in which lilies go round; a way with two ends begins at its left one."""
        left = sorted(cells)
        while left:
            start = next((cell for cell in left if len(self._beside(cell, left)) == 1), left[0])
            ring = [start]
            left.remove(start)
            while next_cells := self._beside(ring[-1], left):
                ring.append(next_cells[0])
                left.remove(next_cells[0])
            yield ring

    @staticmethod
    def _beside(cell, cells):
        row, column = cell
        return [other for other in ((row + 1, column), (row, column + 1), (row - 1, column), (row, column - 1)) if other in cells]
