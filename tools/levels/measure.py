#!/usr/bin/env python3
"""Plays levels by the hint alone, 50 times each, and writes into README.md how often they are won.

Usage: python3 tools/levels/measure.py [LEVEL ...]      without a name: all levels but those that show elements
"""
import concurrent.futures
import json
import pathlib
import re
import subprocess
import sys
import tempfile

HERE = pathlib.Path(__file__).parent
ROOT = HERE.parent.parent
README = HERE / "README.md"
GAMES, AT_ONCE = 50, 4


def play(level):
    """Its row in the table."""
    with tempfile.NamedTemporaryFile("w", suffix=".play") as script:
        script.write(f"measure {level} {GAMES}\n")
        script.flush()
        played = subprocess.run(["dotnet", "run", "-c", "Release", "--no-build", "--project", "tools/Play", "--", script.name],
                                cwd=ROOT, capture_output=True, text=True)
    result = re.search(r"won (\d+) of \d+, ([\d.]+) turns left", played.stdout)
    if played.returncode != 0 or not result:
        sys.exit(f"{level}: {played.stdout}{played.stderr}")
    turns = json.loads((ROOT / "resources" / "SarvikMatch3Levels" / f"{level}.json").read_text())["m_levelSettings"]["m_Turns"]
    idea = re.search(r"^idea: (.*)$", (HERE / f"{level}.txt").read_text(encoding="utf-8"), re.MULTILINE)[1]
    return f"| {level} | {idea} | {turns} | {int(result[1]) * 100 // GAMES} % | {result[2]} |"


def main():
    levels = sys.argv[1:] or sorted(path.stem for path in HERE.glob("*.txt") if not path.stem.startswith("test_"))
    subprocess.run(["dotnet", "build", "--nologo", "-v", "quiet", "-c", "Release", "tools/Play"], cwd=ROOT, check=True)
    text = README.read_text(encoding="utf-8")
    rows = {row.split()[1]: row for row in re.findall(r"^\| \w+_\d .*$", text, re.MULTILINE)}
    with concurrent.futures.ThreadPoolExecutor(AT_ONCE) as pool:
        rows.update(zip(levels, pool.map(play, levels)))
    head = re.split(r"^\| \w+_\d ", text, maxsplit=1, flags=re.MULTILINE)[0].rstrip()
    README.write_text("\n".join([head, *(rows[level] for level in sorted(rows, key=lambda level: (not level.startswith("loc"), level)))]) + "\n", encoding="utf-8")


if __name__ == "__main__":
    main()
