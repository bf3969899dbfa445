#!/usr/bin/env python3
"""Has two machine players play levels, 50 times each, and writes into README.md how often they win.

The first makes only the moves that the hint shows, the second always the one that helps the goals most; a person lies between the two.

Usage: python3 tools/levels/measure.py [--only-show] [LEVEL ...]      without a name: all levels but those that show elements
                --only-show leaves README.md alone. Either way it prints how often each player would win with other numbers of turns.
"""
import concurrent.futures
import os
import pathlib
import re
import subprocess
import sys
import tempfile

HERE = pathlib.Path(__file__).parent
ROOT = HERE.parent.parent
README = HERE / "README.md"
GAMES, AT_ONCE = 50, int(os.environ.get("CORES", "3"))
LEVELS_AT_A_TIME = 3
NEVER = 999
ROW = re.compile(r"^\| (\w+_\d) \|.*$", re.MULTILINE)


def play(levels, games=GAMES):
    """For each level and player the turns that its games need, the quickest first."""
    with tempfile.NamedTemporaryFile("w", suffix=".play") as script:
        script.write(f"measure {games} {' '.join(levels)}\n")
        script.flush()
        played = subprocess.run(["dotnet", ROOT / "tools/Play/bin/Release/net10.0/Quarrowfall.Play.dll", script.name], cwd=ROOT, capture_output=True, text=True)
    if played.returncode != 0:
        sys.exit(f"{' '.join(levels)}: {played.stdout}{played.stderr}")
    found = re.findall(r"^(\w+) (hint|goals): (.*)$", played.stdout, re.MULTILINE)
    return {(level, player): [int(turns) if turns != "-" else NEVER for turns in needed.split()] for level, player, needed in found}


def play_all(levels, games=GAMES):
    parts = [levels[at:at + LEVELS_AT_A_TIME] for at in range(0, len(levels), LEVELS_AT_A_TIME)]
    with concurrent.futures.ThreadPoolExecutor(AT_ONCE) as pool:
        for needed in pool.map(lambda part: play(part, games), parts):
            yield from {level: (needed[level, "hint"], needed[level, "goals"]) for level, _ in needed}.items()


def rate(needed, turns):
    return 100 * sum(one <= turns for one in needed) // len(needed)


def middle(needed):
    turns = needed[len(needed) // 2]
    return turns if turns != NEVER else "-"


def setting(level, key):
    return re.search(rf"^{key}: (.*)$", (HERE / f"{level}.txt").read_text(encoding="utf-8"), re.MULTILINE)[1]


def main():
    levels = [name for name in sys.argv[1:] if not name.startswith("--")]
    levels = levels or sorted(path.stem for path in HERE.glob("*.txt") if not path.stem.startswith("test_"))
    subprocess.run([sys.executable, HERE / "build.py"], check=True)
    subprocess.run(["dotnet", "build", "--nologo", "-v", "quiet", "-c", "Release", "tools/Play"], cwd=ROOT, check=True, stdout=subprocess.DEVNULL)
    text = README.read_text(encoding="utf-8")
    rows = {match[1]: match[0] for match in ROW.finditer(text)}
    for level, (hint, goals) in play_all(levels):
        turns = int(setting(level, "turns"))
        rows[level] = f"| {level} | {setting(level, 'idea')} | {turns} | {rate(hint, turns)} % | {rate(goals, turns)} % | {middle(goals)} to {middle(hint)} |"
        others = range(max(1, turns - 6), turns + 7, 2)
        print(f"{level}: {turns} turns, hint {rate(hint, turns)} %, goals {rate(goals, turns)} %;",
              ", ".join(f"{other}: {rate(hint, other)}/{rate(goals, other)}" for other in others), flush=True)
    if "--only-show" in sys.argv:
        return
    head = ROW.split(text, maxsplit=1)[0].rstrip()
    there = [level for level in rows if (HERE / f"{level}.txt").exists()]
    README.write_text("\n".join([head, *(rows[level] for level in sorted(there, key=lambda level: (not level.startswith("loc"), level)))]) + "\n", encoding="utf-8")


if __name__ == "__main__":
    main()
