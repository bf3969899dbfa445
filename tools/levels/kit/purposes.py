"""What the player has learnt to want has to lead somewhere."""
from kit.elements import TARGETS
from kit.flow import Flow
from kit.mapfile import Mistake, at
from kit.traps import places

# What is only good for something else on the board: cups make paws, and those give a fox its steps.
FOR_THING = {"Converter": "Fox", "Paw": "Fox"}

# What is only good for a goal.
FOR_GOAL = {"Fox": "Chest", "Lamp": "LightStar", "PearlBank": "PearlBank"}

# What leaves by an exit.
LEAVES = {"m_HasTopCatcher": "Balloon", "m_HasBottomCatcher": "Weight"}


def check(level, grid):
    flow, wanted = Flow(level), {TARGETS[target["m_type"]] for target in level["m_levelSettings"]["m_targets"]}

    def refuse(kind, why):
        if cells := places(level, flow, kind):
            with at(grid.line("board", min(cells)[0])):
                raise Mistake(f"{kind} leads nowhere, because {why}: {' '.join(map(grid.name, sorted(cells)))}")

    for kind, thing in FOR_THING.items():
        if not places(level, flow, thing):
            refuse(kind, f"there is no {thing}")
    for kind, goal in FOR_GOAL.items():
        if goal not in wanted:
            refuse(kind, f"{goal} isn't a goal")
    for way_out, thing in LEAVES.items():
        if (cells := flow.exits[way_out]) and not places(level, flow, thing):
            with at(grid.line("catchers", max(cells)[0])):
                raise Mistake(f"these exits wait for a {thing}, and there is none")
