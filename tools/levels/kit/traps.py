"""Places on a board in which something that the player needs is lost for good. He can't know of them, so no map may have them."""
from kit import checks
from kit.elements import KINDS, TARGETS
from kit.flow import Flow, beside, reached, sides
from kit.mapfile import Mistake, at

COLOURED = {KINDS.index(kind) for kind in ("Color6", "RandomColor", "RandomColorAndBear", "Bee", "Flower", "ChipMoves", "SecretsBox", "Paw")}

# What lets nothing past before it is broken, and which of it a match beside it breaks.
SHUT = {KINDS.index(kind) for kind in ("Box", "Crowd", "Sand", "PearlBank", "Granite", "Diamond", "Gift")}
BREAKS_BESIDE = {KINDS.index(kind) for kind in ("Box", "Crowd", "Sand", "PearlBank")}

# What may lie in ice. Only a match of its colour or a blast melts that, and of bears the player is told that they want a blast.
FROZEN = COLOURED | {KINDS.index("Bear")}


def check(level, grid):
    flow, wanted = Flow(level), {TARGETS[target["m_type"]] for target in level["m_levelSettings"]["m_targets"]}

    def refuse(cells, why):
        if cells:
            with at(grid.line("board", min(cells)[0])):
                raise Mistake(f"{why}: {' '.join(map(grid.name, sorted(cells)))}")

    refuse(dry(flow), "nothing ever falls into these cells, they need sources")
    refuse(behind_chains(level, flow), "only a blast breaks the chains that keep new chips from these cells")
    refuse(frozen_for_good(level, flow), "no match melts the ice on these cells, what lies there has no colour")
    refuse(gone_at_once(flow, wanted), "what begins in its exit is gone with the first move, and its goal reached by itself")
    if "Weight" in wanted:
        refuse(places(level, flow, "Bee"), "bees never let a weight past, and one is wanted")
        refuse(ends(level, flow), "a weight can get into these cells and never out of them, they need exits")
    if "Balloon" in wanted:
        refuse(tops(flow), "a balloon can get into these cells and rise no further, they need exits")


def places(level, flow, kind):
    """Where things of a kind lie at the start, or come in."""
    number = KINDS.index(kind)
    return {cell for cell in flow.cells if number in (flow.elements[cell].get("m_type"), flow.elements[cell].get("m_storedType"))} | (
        flow.sources if number in checks.coming(level) else set())


def gone_at_once(flow, wanted):
    """Wanted weights and balloons that begin in their exits."""
    exits = {"Weight": flow.exits["m_HasBottomCatcher"], "Balloon": flow.exits["m_HasTopCatcher"]}
    return {cell for cell in flow.cells if (kind := KINDS[flow.elements[cell].get("m_type", 0)]) in wanted and cell in exits.get(kind, ())}


def frozen_for_good(level, flow):
    """Ice on boxes, clocks and the like: it keeps every match beside it from them."""
    return {cell for ice in level.get("m_Ice", []) if flow.elements[cell := (ice["m_row"], ice["m_column"])].get("m_type") not in FROZEN}


def dry(flow):
    """Cells that stay empty from the first matches on. Water is filled by its lilies."""
    return flow.free - flow.filled - flow.round.keys()


def ends(level, flow):
    """Where weights can get, by sinking and by the player's moves to the side, and then lie for good. An exit takes only what comes to rest in it."""
    exits = flow.exits["m_HasBottomCatcher"]

    def on(cell):
        row, column = cell
        return flow.sinks(cell) + [side for side in ((row, column - 1), (row, column + 1)) if cell not in exits and flow.is_open(cell, side)]
    return reached(places(level, flow, "Weight"), on) & feet(flow)


def feet(flow):
    """Cells that a weight can't leave."""
    return {cell for cell in flow.free - flow.exits["m_HasBottomCatcher"] if not flow.sinks(cell)}


def tops(flow):
    """The topmost cells without an exit, in which balloons end."""
    return {(row, column) for row, column in flow.free - flow.exits["m_HasTopCatcher"] if not flow.is_open((row, column), (row + 1, column))}


def behind_chains(level, flow):
    """
    Cells that run dry behind chains which no match can surely break. One after another opens what lies in a line of three
    whose other cells are free by then and get new chips, or beside such a line.
    """
    chains = [sides(chain) for chain in level.get("m_Chains", [])]
    closed = {cell for cell in flow.cells if flow.elements[cell].get("m_type") in SHUT}
    while True:
        live = flow.fill(closed.union(*chains))
        opened = {chain for chain in chains if any(flow.elements[cell].get("m_type") in COLOURED and flow.line_through(cell, live) for cell in chain)}
        broken = {cell for cell in closed if flow.elements[cell]["m_type"] in BREAKS_BESIDE and any(near in live and flow.line_through(near, live) for near in beside(cell))}
        if not opened | broken:
            return flow.filled - live - closed.union(*chains) if chains else set()
        chains = [chain for chain in chains if chain not in opened]
        closed -= broken
