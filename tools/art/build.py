"""Draws the game's pictures into resources/: all of them, or those of the scripts named on the command line.

    python3 tools/art/build.py
    python3 tools/art/build.py board_frame ui
"""
import os
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor

HERE = os.path.dirname(os.path.abspath(__file__))
KIT = ('artkit', 'emblems', 'faces', 'iso', 'wardrobe', 'build')  # only define things
LAST = 'town_hush'  # made from the others' pictures


def draw(script):
    return script, subprocess.run([sys.executable, os.path.join(HERE, script + '.py')]).returncode


names = [a.removesuffix('.py') for a in sys.argv[1:]] or sorted(
    f[:-3] for f in os.listdir(HERE) if f.endswith('.py') and f[:-3] not in KIT)
with ThreadPoolExecutor(4) as pool:
    failed = [script for script, code in pool.map(draw, [name for name in names if name != LAST]) if code]
if LAST in names and draw(LAST)[1]:
    failed.append(LAST)
if failed:
    sys.exit('Not drawn: ' + ', '.join(failed))
