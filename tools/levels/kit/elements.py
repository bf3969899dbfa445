"""The names of what can lie on a board, and how the game's files write it."""
import json

from kit.mapfile import Mistake

KINDS = ["Empty", "Color6", "Stone", "Super", "Balloon", "Weight", "Lamp", "StarBonus", "Box", "RandomColor", "Granite", "Ice", "Diamond", "Sand",
         "CrystalBall", "Gun", "PearlBank", "Bee", "Bear", "RandomColorAndBear", "ChipMoves", "MultilevelStone", "Flower", "Gift", "SandBank",
         "SecretsBox", "Crowd", "RandomElement", "Converter", "Paw", "Fox", "Chest", "Clock"]
COLORS = ["None", "Blue", "Green", "Red", "Yellow", "Black", "White"]
SUPERS = ["None", "SmallLightning_h", "SmallLightning_v", "FireSpark", "FireRing", "BigLightning_h", "BigLightning_v", "SphereOfFire"]
TARGETS = ["None", "Balloon", "Box", "Carpet", "Color6", "Stone", "Unicorn", "Weight", "LightStar", "Diamond", "Sand", "CrystalBall", "PearlBank",
           "Bear", "MultilevelStone", "Flower", "Gift", "Chest"]

# How generators call the members of what they drop.
DROP_MEMBERS = {"m_type": "m_ElementType", "m_colour": "m_ElementColor", "m_SuperType": "m_ElementSuperType", "m_BoxLevel": "m_ElementBoxLevel",
                "m_levelChipMoves": "m_chipLevel"}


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
        name, _, value = member.partition("=")
        if not value:
            raise Mistake(f'"{member}" should be a member and its value, m_colour=Red')
        result[name] = json.loads(value) if value[0] in "{[" else number(value)
    return result


def drop(text):
    """What generators drop besides chips, and its limits, which all generators share."""
    weight, *words = text.split()
    limits = dict(word.split("=") for word in words if word.startswith(("max=", "total=")))
    described = element(" ".join(word for word in words if word != "frozen" and not word.startswith(("max=", "total="))))
    colour = described.pop("m_containerColour", 0)
    result = {DROP_MEMBERS.get(name, name): value for name, value in described.items()} | {"m_Weight": int(weight)}
    if colour:
        result["ContainerDescription"] = {"ContainerType": KINDS.index("SecretsBox"), "ContainerColor": colour}
    if "frozen" in words:
        result["ContainerDescription"] = {"ContainerType": KINDS.index("Ice")}
    kept = {name: described[name] for name in ("m_type", "m_colour", "m_SuperType") if name in described}
    return result, kept | {"m_Max": int(limits.get("max", -1)), "m_GameMaxDrop": int(limits.get("total", -1))} if limits else None


# What a letter of the board means unless a level says something else with "key".
LETTERS = {".": {}, "?": {"m_type": KINDS.index("RandomColor")}}
LETTERS.update({letter: {"m_type": 1, "m_colour": i} for i, letter in enumerate("bgrykw", 1)})
LETTERS.update({str(i): element(f"Box m_BoxLevel=1 m_containerColour={color} m_storedType=RandomColor") for i, color in enumerate(COLORS[1:], 1)})
LETTERS.update({letter: element(text) for letter, text in {
    "B": "Box m_BoxLevel=1 m_storedType=RandomColor",
    "N": "Box m_BoxLevel=2 m_storedType=RandomColor",
    "S": "Stone",
    "P": "MultilevelStone m_stoneLevel=1",
    "G": "Granite",
    "D": "Diamond m_diamondLevel=3",
    "C": "CrystalBall",
    "W": "Weight",
    "O": "Balloon",
    "L": "Lamp",
    "Q": "Crowd m_CrowdLevels=2",
    "E": "PearlBank m_pearlCount=4",
    "Z": "Sand m_sandType=1 m_storedType=RandomColor",
    "A": "Bear",
    "V": "Converter",
    "F": "Fox",
    "H": "Chest",
    "X": "RandomElement",
    "M": "Box m_BoxLevel=1 m_storedType=Bear",
    "T": "SecretsBox m_containerColour=Red m_storedType=Super m_SuperType=FireRing",
    "Y": "SecretsBox m_containerColour=Yellow m_storedType=Super m_SuperType=FireSpark",
    "U": "SecretsBox m_containerColour=Blue m_storedType=Super m_SuperType=SmallLightning_h",
    "f": "Flower m_colour=Red m_flowerLevel=2",
    "j": "Flower m_colour=Yellow m_flowerLevel=2",
    "e": "Bee m_colour=Yellow",
    "h": "Bee m_colour=Red",
    "m": "ChipMoves m_colour=Red m_levelChipMoves=1",
    "n": "ChipMoves m_colour=Blue m_levelChipMoves=1",
    "c": 'Clock m_clockSetting={"Type":0}',
    "d": 'Clock m_clockSetting={"Type":1}',
    "<": 'Gun m_gunDescription={"Type":1,"Rotate":4,"TouchColor":3,"ChargeCount":2}',
    ">": 'Gun m_gunDescription={"Type":1,"Rotate":3,"TouchColor":1,"ChargeCount":2}',
    "^": 'Gun m_gunDescription={"Type":1,"Rotate":1,"TouchColor":4,"ChargeCount":2}',
    "v": 'Gun m_gunDescription={"Type":1,"Rotate":2,"TouchColor":3,"ChargeCount":2}',
    "*": "StarBonus",
    "!": "Super m_SuperType=FireRing",
}.items()})
