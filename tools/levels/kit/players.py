"""Has the two machine players play levels: the first makes only the moves that the hint shows, the second those that help the goals most."""
import concurrent.futures
import json
import os
import pathlib
import subprocess
import tempfile

ROOT = pathlib.Path(__file__).parents[3]
PROGRAM = ROOT / "tools/Play/bin/Release/net10.0/Quarrowfall.Play.dll"
AT_ONCE = int(os.environ.get("CORES", "3"))
LEVELS_AT_A_TIME = 3
PLAYERS = ("hint", "goals")
NEVER = 999


def prepare():
    subprocess.run(["dotnet", "build", "--nologo", "-v", "quiet", "-c", "Release", "tools/Play"], cwd=ROOT, check=True, stdout=subprocess.DEVNULL)


def play(levels, games, turns):
    """For each level, by its name or its file, and each player: what came out of every game."""
    parts = [levels[at:at + LEVELS_AT_A_TIME] for at in range(0, len(levels), LEVELS_AT_A_TIME)]
    with concurrent.futures.ThreadPoolExecutor(AT_ONCE) as pool:
        for lines in pool.map(lambda part: _run(part, games, turns), parts):
            found = {(line["Level"], line["Player"]): line["Games"] for line in lines}
            yield from ((level, *(found[level, player] for player in PLAYERS)) for level in dict.fromkeys(level for level, _ in found))


def _run(levels, games, turns):
    with tempfile.NamedTemporaryFile("w", suffix=".play") as script:
        script.write(f"measure {games} {turns} {' '.join(map(str, levels))}\n")
        script.flush()
        played = subprocess.run(["dotnet", PROGRAM, script.name], cwd=ROOT, capture_output=True, text=True)
    if played.returncode != 0:
        raise SystemExit(f"{' '.join(map(str, levels))}: {played.stdout[-2000:]}{played.stderr[-2000:]}")
    return [json.loads(line) for line in played.stdout.splitlines() if line.startswith("{")]


def rate(needed, turns):
    """How many of a hundred games are won with so many turns."""
    return 100 * sum(one <= turns for one in needed) // len(needed)
