"""
Has machine players play levels: the first makes only the moves that the hint shows, the second those that help the goals most.
In a long run a third one joins them, who also carries weights and balloons about.
"""
import concurrent.futures
import itertools
import json
import os
import pathlib
import subprocess
import tempfile

ROOT = pathlib.Path(__file__).parents[3]
PROGRAM = ROOT / "tools/Play/bin/Release/net10.0/Quarrowfall.Play.dll"
AT_ONCE = int(os.environ.get("CORES", "3"))
LEVELS_AT_A_TIME = 2
NEVER = 999

# A run is too short for code that watches itself in order to become faster.
QUICK_START = {"DOTNET_TieredPGO": "0"}


def prepare():
    subprocess.run(["dotnet", "build", "--nologo", "-v", "quiet", "-c", "Release", "tools/Play"], cwd=ROOT, check=True, stdout=subprocess.DEVNULL)


def play(levels, seeds, turns, command="measure"):
    """
    For each level, by its name or its file, and each player: what came out of the games with these seeds, a range.
    With the command "endure" the turns are those after the level's own.
    """
    parts = [levels[at:at + LEVELS_AT_A_TIME] for at in range(0, len(levels), LEVELS_AT_A_TIME)]
    with concurrent.futures.ThreadPoolExecutor(AT_ONCE) as pool:
        for lines in pool.map(lambda part: _run(f"{command} {seeds[0]}-{seeds[-1]} {turns} {' '.join(map(str, part))}"), parts):
            for level, played in itertools.groupby(lines, lambda line: line["Level"]):
                yield level, *(line["Games"] for line in played)


def _run(command):
    # On Windows nobody can read a file that another program still has open, so this one is closed before the players begin.
    with tempfile.TemporaryDirectory() as folder:
        script = pathlib.Path(folder, "levels.play")
        script.write_text(f"{command}\n", encoding="utf-8")
        played = subprocess.run(["dotnet", PROGRAM, script], cwd=ROOT, capture_output=True, text=True, env=os.environ | QUICK_START)
    if played.returncode != 0:
        raise SystemExit(f"{command}: {played.stdout[-2000:]}{played.stderr[-2000:]}")
    return [json.loads(line) for line in played.stdout.splitlines() if line.startswith("{")]


def needed(played):
    """For each player how many turns each of the games needed."""
    return [[game["Won"] or NEVER for game in games] for games in played]


def made(played):
    """How many moves each won game took; with won turns these are more than it needed."""
    return [game["Moves"] if game["Won"] else NEVER for game in played]
