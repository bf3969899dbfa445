"""Draws the game's pictures into resources/: all of them, or those of the scripts named on the command line.

    python3 tools/art/build.py
    python3 tools/art/build.py board_frame ui
    python3 tools/art/build.py --check         only says which pictures aren't as their scripts draw them
"""
import os
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

HERE = os.path.dirname(os.path.abspath(__file__))
TARGET = os.path.join(HERE, '..', '..', 'resources')
KIT = ('artkit', 'bust', 'comics_dragon', 'comics_page', 'comics_people', 'comics_scenery', 'emblems', 'faces', 'iso', 'letters', 'mossling', 'wardrobe', 'build')  # only define things
COMICS = sorted(f[:-3] for f in os.listdir(HERE) if f.startswith('comics_loc'))
LAST = ('store_offers', 'town_districts', 'town_hush', 'town_lights', 'town_winter', *COMICS)  # made from the others' pictures, in this order


def draw(script, target):
    return subprocess.run([sys.executable, os.path.join(HERE, script + '.py')], env={**os.environ, 'ART_TARGET': target}).returncode == 0


def read(path):
    return open(path, encoding='utf-8').read() if os.path.exists(path) else None


def check(script):
    """What is wrong with the pictures of one script, which it draws anew beside the real ones."""
    with tempfile.TemporaryDirectory() as drawn:
        if not draw(script, drawn):
            return [f'tools/art/{script}.py draws nothing']
        names = [os.path.relpath(os.path.join(folder, f), drawn) for folder, _, files in os.walk(drawn) for f in files]
        return [f"resources/{name} isn't what tools/art/{script}.py draws; change the script and run tools/art/build.py {script}"
                for name in sorted(names) if read(os.path.join(drawn, name)) != read(os.path.join(TARGET, name))]


is_check = '--check' in sys.argv
names = [a.removesuffix('.py') for a in sys.argv[1:] if a != '--check'] or sorted(
    f[:-3] for f in os.listdir(HERE) if f.endswith('.py') and f[:-3] not in KIT)
with ThreadPoolExecutor(4) as pool:
    if is_check:
        mistakes = [mistake for found in pool.map(check, names) for mistake in found]
    else:
        names.sort(key=lambda name: LAST.index(name) + 1 if name in LAST else 0)
        first = [name for name in names if name not in LAST]
        done = [*pool.map(lambda name: draw(name, TARGET), first), *(draw(name, TARGET) for name in names[len(first):])]
        mistakes = [f'tools/art/{name}.py draws nothing' for name, drawn in zip(names, done) if not drawn]
if mistakes:
    sys.exit('\n'.join(mistakes))
