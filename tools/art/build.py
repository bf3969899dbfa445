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


def draw(script):
    return script, subprocess.run([sys.executable, os.path.join(HERE, script + '.py')]).returncode


names = [a.removesuffix('.py') for a in sys.argv[1:]] or sorted(
    f[:-3] for f in os.listdir(HERE) if f.endswith('.py') and f[:-3] not in KIT)
with ThreadPoolExecutor(4) as pool:
    failed = [script for script, code in pool.map(draw, names) if code]
if failed:
    sys.exit('Not drawn: ' + ', '.join(failed))
