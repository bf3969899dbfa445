"""The town map: building, taps on things that stand there, prizes."""
import numpy as np

from kit.dsp import RATE, band_pass, low_pass, mix, seconds
from kit.effect import effect
from kit.pitch import hertz
from kit.shapes import (
    chord,
    crumble,
    fading,
    leaves,
    noise,
    note,
    notes,
    path,
    phrase,
    pop,
    puff,
    rattle,
    sand,
    scatter,
    settling,
    shape,
    sparkle,
    struck,
    thump,
    times,
    voice,
    whoosh,
)


def coins(length, count, seed):
    return scatter(
        length,
        count,
        lambda random, place: struck(
            "metal",
            random.choice([2093, 2349, 2637, 3136, 3520]),
            ring=random.uniform(0.5, 1.1),
            hard=0.7,
            seed=random.integers(1e6),
        )
        * random.uniform(0.3, 1)
        * (1 - 0.4 * place),
        seed=seed,
    )


# Building


@effect("map_coins_use")
def coins_are_paid():
    return mix((coins(0.3, 9, "purse"), 0), (note("celesta", "G5", 0.4), -10, 0.2))


@effect("building_drop")
def set_down():
    return mix(
        (thump(130, 50, 0.3, 0.24), 0),
        (struck("box", 150, ring=0.9, hard=0.3), -1),
        (crumble(0.2, 8, 500, 1800, "wood", 1, "set down"), -12, 0.02),
        (whoosh(0.3, [(0, 500), (1, 250)], [(0, 1), (1, 0)], 0.9, "dust"), -10),
    )


def two_knocks():
    knock = mix((struck("wood", 330, ring=0.5, hard=0.8), 0), (struck("metal", 1900, ring=0.25, hard=0.8), -12))
    return mix(knock, (knock, -1, 0.14))


@effect("building_complete", space=-12)
def house_is_ready():
    """Two last strokes of the hammer, then the horns greet the house."""
    horns = settling(phrase("horn", [("C4", 0.3, 1.3), ("G4", 0.3, 1.3), ("E5", 0.42, 1.2)], 1.7, -0.15), 0.4)
    return mix(
        (two_knocks(), -6),
        (horns, -3),
        (
            phrase(
                "harp",
                [(n, 0.3 + 0.05 * i, 0.9) for i, n in enumerate(["C4", "G4", "C5", "E5", "G5", "C6"])],
                1.7,
                0.3,
            ),
            -3,
        ),
        (phrase("celesta", [("G5", 0.55, 0.5), ("C6", 0.65, 0.6)], 1.7, 0.2), -8),
    )


@effect("mine_bonus_level_up_2", space=-12)
def house_is_ready_by_magic():
    return mix(
        (two_knocks(), -6),
        (
            phrase(
                "celesta", [(n, 0.3 + 0.07 * i, 0.9) for i, n in enumerate(["G5", "C6", "D6", "E6", "G6"])], 1.6, 0.25
            ),
            -3,
        ),
        (
            phrase(
                "harp", [(n, 0.3 + 0.07 * i, 0.9) for i, n in enumerate(["C4", "G4", "D5", "E5", "G5"])], 1.6, -0.3
            ),
            -3,
        ),
        (sparkle(0.6, 14), -14, 0.6),
    )


@effect("map_tree_chopped")
def tree_falls():
    chop = mix((struck("wood", 260, ring=0.6, hard=0.9), 0), (struck("box", 170, ring=0.5, hard=0.6), -3))
    return mix(
        chop,
        (crumble(0.18, 9, 500, 2000, "wood", 1, "trunk"), -7, 0.16),
        (leaves(0.5, 90, 1600, 6000, "crown"), -3, 0.2),
        (thump(110, 48, 0.25, 0.2), -2, 0.56),
    )


@effect("salute_new", level="strong", space=-10)
def firework():
    """A rocket climbs and opens; its sparks fall to both sides."""
    whistle = np.sin(2 * np.pi * np.cumsum(path(0.45, (0, 700), (1, 1900))) / RATE) * shape(
        0.45, (0, 0), (0.3, 0.5), (1, 0)
    )
    burst = mix((thump(120, 45, 0.5, 0.4), 0), (band_pass(noise(0.4, "burst"), 200, 3500, 1) * fading(0.4, 0.35), 3))

    def stars(seed):
        crackle = scatter(
            0.9,
            60,
            lambda random, place: band_pass(random.standard_normal(180) * np.hanning(180), 2200, 9000, 1)
            * random.uniform(0.2, 1)
            * (1 - 0.8 * place),
            seed=seed,
        )
        return mix((crackle / np.abs(crackle).max(), -9), (sparkle(0.9, 16, rising=False, seed=seed), -5))

    sides = [np.stack([stars("left"), np.zeros(0)][:1]), np.stack([stars("right")])]
    size = max(side.shape[1] for side in sides)
    fall = np.concatenate([np.pad(side, ((0, 0), (0, size - side.shape[1]))) for side in sides])
    return mix(
        (whistle, -13),
        (burst, -2, 0.42),
        (fall, -3, 0.5),
        (phrase("celesta", [("C6", 0, 0.7), ("G6", 0, 0.7), ("E6", 0, 0.7)], 1.0), -8, 0.46),
    )


@effect("rain", level="faint", loop=True)
def rain():
    """A loop: it patters on leaves and roofs. Two showers take turns, and one is thick while the other is thin."""
    length = 6.0

    def shower(seed):
        drops = mix(
            (sand(length, [(0, 1), (1, 1)], 1500, 7000, f"rain{seed}"), 0),
            (leaves(length, 460, 1200, 5200, f"drops{seed}"), -7),
            (scatter(length, 30, lambda random, place: pop(random.choice(["C5", "D5", "E5", "G5", "A5"]), 0.07) * random.uniform(0.1, 0.5), seed=f"puddle{seed}"), -13),
        )
        return drops[: seconds(length)] * np.sin(np.pi * times(length) / length)

    return shower("one") + np.roll(shower("other"), seconds(length / 2))


@effect("laboratory_building_tesla", level="faint", loop=True)
def laboratory_works():
    """A loop: a hum in C and G, a slow bubble, now and then a tiny spark. Every part closes after two seconds."""
    length = 2.0
    time = times(length)
    hum = sum(
        level * np.sin(2 * np.pi * round(hertz(pitch) * length) / length * time)
        for pitch, level in (("C3", 1), ("G3", 0.6), ("C4", 0.35), ("G4", 0.12))
    )
    hum *= 0.8 + 0.2 * np.sin(2 * np.pi * 4 / length * time)
    bubbles = scatter(
        length,
        9,
        lambda random, place: pop(random.choice([262, 330, 392, 523]), 0.1, 1.5) * random.uniform(0.3, 1),
        seed="retort",
    )
    sparks = scatter(
        length,
        14,
        lambda random, place: band_pass(random.standard_normal(200) * np.hanning(200), 2500, 7000, 1)
        * random.uniform(0, 1) ** 2,
        seed="arc",
    )
    total = np.zeros(seconds(length))
    for sound, level in ((hum, 0.5), (bubbles, 0.5), (sparks, 0.4)):
        for start in range(0, sound.size, total.size):
            part = sound[start : start + total.size]
            total[: part.size] += part * level / np.abs(sound).max()
    return total


# Taps on things in the town


@effect("building_select", level="soft")
def knock_at_a_door():
    knock = struck("box", 290, ring=0.6, hard=0.4)
    return mix((knock, 0), (knock, -2, 0.085), (note("marimba", "C5", 0.3), -4, 0.085))


@effect("building_road_select", level="soft")
def cobbles():
    return mix(
        (struck("stone", 820, ring=1.2, hard=0.5), 0),
        (struck("stone", 1050, ring=1.0, hard=0.5), -3, 0.07),
        (note("marimba", "G4", 0.2), -8),
    )


@effect("building_sphere_select", level="soft")
def crystal_ball():
    return mix(
        (struck("crystal", "G5", 0.8, ring=0.8, hard=0.15), 0),
        (note("vibraphone", "D6", 0.8, hold=0.6), -4, 0.03),
        (sparkle(0.4, 6), -15, 0.05),
    )


@effect("building_bush_tree_1_select", "building_bush_tree_2_select", "building_bush_tree_3_select", level="soft")
def green(kind):
    """Flower bed, tree, bush: the rustle gets deeper or denser, the note moves on."""
    count, low, high = ((40, 2600, 7000), (60, 1500, 5000), (75, 2000, 6000))[kind]
    return mix((leaves(0.3, count, low, high, f"green{kind}"), -1), (note("harp", ("E5", "C5", "D5")[kind], 0.4), -4))


@effect("building_pumpkin1_select", level="soft")
def pumpkin():
    return mix(
        (struck("clay", 165, ring=0.7, hard=0.15), 0),
        (thump(160, 90, 0.15, 0.12), -2),
        (note("marimba", "G3", 0.3), -5),
    )


@effect("building_watermelon_select")
def prize_drops():
    """Something round and ripe lands and hops once."""
    return mix(
        (thump(210, 95, 0.16, 0.13), 0),
        (pop("C4", 0.1, 1.7), -3, 0.01),
        (note("marimba", "C5", 0.3), -4),
        (pop("G4", 0.08, 1.6), -8, 0.16),
        (note("marimba", "G5", 0.25), -8, 0.16),
    )


@effect("building_stone_select", level="soft")
def boulder():
    return mix(
        (struck("stone", 420, ring=1.8, hard=0.5), 0),
        (struck("stone", 640, ring=1.2, hard=0.5), -5, 0.06),
        (crumble(0.15, 5, 900, 2500, "stone", 1, "grit"), -12, 0.05),
    )


@effect("building_flowerpot_select", "building_flowerpot_select_2", "building_flowerpot_select_3", level="soft")
def flowerpot(index):
    pitch = ("G5", "A5", "C6")[index]
    return mix((struck("clay", pitch, ring=0.9, hard=0.35), 0), (leaves(0.15, 16, 2500, 6500, pitch), -10, 0.02))


@effect("building_b_townHall_select", level="soft")
def town_bell():
    return struck("bell", "C5", 0.95, ring=0.6, hard=0.55)


@effect("building_b_tavern_select", level="soft")
def mugs():
    return mix(
        (struck("clay", "G5", ring=0.8, hard=0.5), 0),
        (struck("clay", "E5", ring=0.8, hard=0.5), -2, 0.03),
        (phrase("accordion", [("C5", 0, 0.12), ("E5", 0, 0.12), ("G5", 0.14, 0.2)], 0.5)[0], -8, 0.08),
    )


@effect("building_b_storage_select", level="soft")
def barrels():
    return mix(
        (struck("box", 140, ring=1.1, hard=0.3), 0),
        (struck("box", 185, ring=1.0, hard=0.3), -3, 0.12),
        (rattle(0.1, 2, 1400, 2200, "hoop"), -16, 0.02),
    )


@effect("building_b_windPower_select", level="soft")
def sails():
    sweep = whoosh(0.34, [(0, 350), (0.5, 800), (1, 350)], [(0, 0), (0.5, 1), (1, 0)], 0.7, "sail")
    return mix(
        (sweep, 0),
        (sweep, -3, 0.3),
        (struck("wood", 240, ring=0.6, hard=0.2), -8, 0.15),
        (note("harp", "D5", 0.5), -8, 0.05),
    )


@effect("building_b_waterMill_select", level="soft")
def mill_wheel():
    splash = scatter(
        0.5,
        26,
        lambda random, place: pop(random.uniform(450, 1500), 0.05, 1.6) * random.uniform(0.2, 1),
        seed="wheel",
    )
    return mix(
        (splash / np.abs(splash).max(), 0),
        (whoosh(0.5, [(0, 900), (1, 1600)], [(0, 0.3), (0.4, 1), (1, 0)], 0.9, "water"), -7),
        (struck("wood", 210, ring=0.7, hard=0.2), -6),
    )


@effect("building_d_heartPond_select", level="soft")
def pond():
    return mix(
        (pop("C5", 0.11, 1.9), 0),
        (pop("E5", 0.09, 1.8), -4, 0.1),
        (pop("A4", 0.1, 1.7), -7, 0.19),
        (note("harp", "G5", 0.5), -7, 0.05),
    )


@effect("building_b_lighthouse_select", level="soft")
def lighthouse():
    """A ship's bell, and far out a horn that answers."""
    return mix(
        (struck("bell", "E5", 0.7, ring=0.5, hard=0.45), -3),
        (struck("bell", "E5", 0.6, ring=0.4, hard=0.35), -7, 0.17),
        (chord("horn", ("C4", "G4"), 0.7, hold=0.5), -5, 0.34),
    )


@effect("building_b_clockHouse_select", level="soft")
def alarm():
    """Two bells in turns, and a hand that finds the button."""
    rings = [(struck("bell", ("E6", "C6")[i % 2], 0.35, ring=0.25, hard=0.8), -2 - i * 0.4, i * 0.055) for i in range(12)]
    return mix(*rings, (struck("box", 300, ring=0.3, hard=0.5), 0, 0.7))


@effect("building_b_laboratory_select", level="soft")
def bubbling_pot():
    """Something boils, and the lid jumps on its spring."""
    return mix(
        (pop("C5", 0.09, 1.8), 0),
        (pop("E5", 0.08, 1.8), -3, 0.08),
        (pop("G5", 0.08, 1.9), -3, 0.15),
        (struck("metal", 620, 0.5, ring=0.35, hard=0.4), -7, 0.26),
        (struck("metal", 700, 0.3, ring=0.25, hard=0.3), -13, 0.38),
    )


@effect("building_d_cuckoo_select", level="soft")
def cuckoo():
    return mix((note("ocarina", "G5", 0.3, hold=0.16), 0), (note("ocarina", "E5", 0.5, hold=0.28), 0, 0.24), (sparkle(0.3, 6), -16, 0.5))


@effect("building_b_honeyHouse_select", level="soft")
def many_tenants():
    """Bees hum a third, and somebody puts a lid on."""
    wings = [(320, 140, 1), (900, 300, 0.4), (1800, 500, 0.16)]
    hums = [voice(0.7, [(0, a), (0.3, b), (1, a)], wings, 0.1, f"bees{a}") for a, b in ((196, 220), (247, 262))]
    swell = shape(0.7, (0, 0), (0.25, 1), (0.7, 0.8), (1, 0))
    return mix((hums[0] * swell, -2), (hums[1] * swell, -5, 0.05), (struck("clay", "G5", ring=0.6, hard=0.3), -5, 0.5))


@effect("building_b_greenhouse_select", level="soft")
def panes_and_leaves():
    return mix((struck("glass", "G5", ring=0.6, hard=0.3), 0), (struck("glass", "D6", ring=0.5, hard=0.3), -4, 0.08), (leaves(0.35, 40, 2600, 7000, "salad"), -3, 0.05))


@effect("building_d_weathercock_select", level="soft")
def polite_cluck():
    """He clears his throat, and leaves it at that."""
    throat = [(900, 300, 1), (1900, 500, 0.5)]
    cluck = voice(0.1, [(0, 330), (1, 440)], throat, 0.15, "cluck") * fading(0.1, 0.05)
    return mix((cluck, 0), (cluck, -2, 0.16), (struck("metal", 700, 0.5, ring=0.3, hard=0.2), -12, 0.3))


@effect("building_d_shh_select", level="soft")
def hush():
    return whoosh(0.55, [(0, 4200), (0.3, 5200), (1, 4600)], [(0, 0), (0.15, 1), (0.7, 0.8), (1, 0)], 0.7, "shh")


@effect("building_b_library_select", level="soft")
def pages():
    page = whoosh(0.13, [(0, 1500), (1, 4200)], [(0, 0.2), (0.6, 1), (1, 0)], 0.8, "page")
    return mix(
        (page, 0),
        (page, -4, 0.12),
        (struck("box", 230, ring=0.4, hard=0.2), -3, 0.27),
        (note("celesta", "D5", 0.4), -8, 0.27),
    )


@effect("building_b_wonderTower_select", level="soft")
def wonder():
    return mix((notes("celesta", ["C5", "G5", "D6"], 0.07, 0.6, accent=2), 0), (sparkle(0.4, 8), -12, 0.1))


@effect("building_b_playerHouse_select", level="soft")
def home():
    """The door opens and somebody puts a pan on the stove."""
    return mix(
        (struck("box", 250, ring=0.7, hard=0.35), 0),
        (struck("metal", "E5", ring=0.5, hard=0.25), -9, 0.13),
        (chord("guitar", ["C4", "G4", "E5"], 0.6, roll=0.03), -4, 0.1),
    )


@effect("building_b_scientistHouse_select", level="soft")
def retorts():
    return mix(
        (struck("glass", "D6", ring=0.4, hard=0.4), -3),
        (pop("C5", 0.09, 1.8), 0, 0.07),
        (pop("G5", 0.08, 1.7), -3, 0.16),
        (pop("E5", 0.08, 1.8), -4, 0.23),
    )


@effect("building_b_collectorHouse_select", level="soft")
def music_box():
    return notes("music_box", ["E5", "D5", "E5", "G5"], 0.085, 0.45)


@effect(
    *(f"building_b_masterHouse_{stone}_select" for stone in ("emerald", "gold", "ruby", "sapphire")), level="soft"
)
def gem_cutter(stone):
    """A chisel, and the stone of the house answers with its own note."""
    return mix(
        (struck("metal", 1500, ring=0.3, hard=0.8), -5),
        (struck("crystal", ("C6", "G5", "E6", "A5")[stone], 0.6, ring=0.6, hard=0.35), 0, 0.07),
    )


@effect("building_goddess_select", "building_goddessMain_select", level="soft")
def goddess(index):
    """The statue hums back."""
    pitches = (("G4", "D5"), ("C4", "G4", "E5"))[index]
    return mix((chord("choir", pitches, 0.95, hold=0.6), 0), (note("harp", "C6", 0.6), -8))


# Living things and prizes


@effect("star_sneeze", level="soft", space=-9)
def star_sneezes():
    """Two short breaths, each higher, and then a very small sneeze that rains glints."""
    throat = [(900, 160, 1), (1700, 220, 0.5), (3100, 300, 0.3)]

    def breath(length, low, high):
        sound = voice(length, [(0, low), (1, high)], throat, 0.25, f"breath{low}")
        return sound / np.abs(sound).max() * shape(length, (0, 0), (0.6, 1), (1, 0))

    return mix(
        (breath(0.13, 560, 700), -11),
        (breath(0.15, 680, 880), -8, 0.19),
        (puff(0.2, 2200, 9500, "tchi"), -2, 0.42),
        (pop("E6", 0.12, 0.6), -5, 0.42),
        (sparkle(0.7, 18, rising=False, seed="sneeze"), -7, 0.45),
    )


@effect("eagle_click", level="soft", space=-8)
def eagle():
    """A high call that falls at the end, heard from far up."""

    def call(length, start, top, end, seed):
        pitch = path(length, (0, start), (0.15, top), (0.7, top * 0.92), (1, end))
        phase = 2 * np.pi * np.cumsum(pitch * (1 + 0.012 * np.sin(2 * np.pi * 28 * times(length)))) / RATE
        tone = np.sin(phase) + 0.35 * np.sin(2 * phase) + 0.12 * np.sin(3 * phase)
        return tone * shape(length, (0, 0), (0.08, 1), (0.7, 0.7), (1, 0)) + 0.05 * whoosh(
            length, [(0, top), (1, end)], [(0, 0), (0.2, 1), (1, 0)], 0.3, seed
        )

    return mix(
        (low_pass(call(0.42, 1500, 2100, 1350, "first"), 5000), 0),
        (low_pass(call(0.26, 1500, 1900, 1400, "second"), 5000), -5, 0.46),
    )


@effect("magic_01")
def prestige_is_taken():
    return mix(
        (notes("celesta", ["G5", "C6", "E6"], 0.06, 0.6, accent=3), 0),
        (note("harp", "C5", 0.6), -4),
        (sparkle(0.4, 10), -13, 0.1),
    )


@effect("magic_02")
def coins_or_dust_are_taken():
    return mix(
        (coins(0.16, 5, "taken"), -7),
        (notes("celesta", ["D6", "A6"], 0.05, 0.45, accent=2), 0),
        (sparkle(0.3, 8), -14, 0.05),
    )


@effect("magic_07")
def prize_is_taken():
    return mix(
        (notes("harp", ["C5", "G5", "C6"], 0.05, 0.6, accent=2), 0),
        (note("celesta", "G6", 0.5), -9, 0.12),
        (sparkle(0.35, 9), -13, 0.08),
    )


@effect("mossling")
def fur_all_at_once():
    """A run up the harp, a puff, and then a very pleased little tune."""
    return mix(
        (notes("harp", ["C5", "D5", "E5", "G5", "A5", "C6"], 0.05, 0.5, accent=1), -4),
        (whoosh(0.5, [(0, 400), (0.6, 2600), (1, 900)], [(0, 0), (0.55, 1), (1, 0)], 0.7), -3, 0.1),
        (pop("C5", 0.14, 1.9), 0, 0.36),
        (pop("G4", 0.12, 1.8), -4, 0.44),
        (notes("celesta", ["E6", "D6", "E6", "G6"], 0.09, 0.6, accent=2), -5, 0.62),
        (sparkle(0.6, 12), -13, 0.4),
    )


@effect("FlyToIntefaceButton", level="soft")
def prize_sets_off():
    return mix(
        (whoosh(0.45, [(0, 500), (1, 3400)], [(0, 0), (0.45, 1), (1, 0)], 0.55), 0),
        (sparkle(0.35, 7, decay=0.25), -10, 0.05),
    )


@effect("FlyEnd", level="soft")
def prize_arrives():
    return mix((note("kalimba", "C6", 0.4), 0), (note("celesta", "G6", 0.4), -7, 0.02), (pop("C5", 0.05, 1.7), -7))


# The hill that snores


@effect("snore", level="soft", space=-12)
def snore():
    """Somebody very large, very old and quite content: a purr in the nose, then all the air of a valley."""
    length = 1.9
    purr = voice(length, [(0, 44), (0.35, 58), (1, 38)], [(150, 110, 1), (340, 140, 0.5), (700, 260, 0.16)], 0.7, "snore")
    flutter = 0.62 + 0.38 * np.sin(2 * np.pi * np.cumsum(path(length, (0, 15), (1, 9))) / RATE)
    return mix(
        (low_pass(purr * flutter, 1200) * shape(length, (0, 0), (0.12, 0.8), (0.45, 1), (0.62, 0.25), (1, 0)), 0),
        (whoosh(length, [(0, 260), (0.5, 420), (1, 180)], [(0, 0), (0.4, 0.1), (0.62, 1), (1, 0)], 0.7, "sigh"), -9),
    )


@effect("building_b_dragonHill_select", level="soft", space=-12)
def sleeper():
    """Mm?"""
    length = 0.75
    hum = voice(length, [(0, 82), (0.4, 98), (0.7, 123), (1, 131)], [(240, 120, 1), (520, 200, 0.35)], 0.12, "mm")
    return mix((low_pass(hum, 1500) * shape(length, (0, 0), (0.1, 1), (0.7, 0.8), (1, 0)), 0), (leaves(0.35, 40, 1800, 5000, "meadow"), -14))


@effect("hill_turns", level="strong", space=-10)
def hill_turns():
    """A hill rolls from one side to the other; stones and bushes come down, and there is a yawn in it."""
    length = 2
    yawn = voice(length, [(0, 65), (0.4, 98), (0.65, 87), (1, 49)], [(300, 160, 1), (640, 240, 0.5)], 0.25, "yawn")
    return mix(
        (thump(90, 34, 0.7, 0.6), 0),
        (crumble(1.5, 46, 160, 900, "stone", 0.5, "turning"), -4),
        (thump(80, 36, 0.5, 0.5), -4, 0.7),
        (leaves(1.5, 130, 1500, 6000, "bushes"), -9, 0.1),
        (low_pass(yawn, 1400) * shape(length, (0, 0), (0.3, 0.2), (0.55, 1), (0.85, 0.5), (1, 0)), -5),
    )
