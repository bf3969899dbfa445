"""Makes the files of the game from the scores and effects and checks what came out."""
import sys
import tempfile
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import numpy as np
from scipy.io import wavfile

from effects import EFFECTS
from kit import ogg, score
from kit.check import faults
from kit.dsp import RATE
from kit.effect import finished
from kit.music import render

SOURCES = Path(__file__).parent.parent
SOUND = SOURCES.parent.parent / "resources" / "sounds"
SCORES = {path.stem: path for path in sorted((SOURCES / "scores").glob("*.score"))}


def write(sound, folder, name, compressed, loop):
    """Short sounds become WAV, which starts without decoding; music and long ones Ogg Vorbis."""
    target = SOUND / folder / (name + (".ogg" if compressed else ".wav"))
    target.parent.mkdir(exist_ok=True)
    for old in target.parent.glob(f"{name}.*"):
        old.unlink()
    samples = np.round(np.clip(sound, -1, 1).T * 32767).astype(np.int16)
    if not compressed:
        wavfile.write(target, RATE, samples)
        return target
    with tempfile.TemporaryDirectory() as folder:
        plain = Path(folder) / "sound.wav"
        wavfile.write(plain, RATE, samples)
        ogg.encode(plain, target, loop)
    return target


def make(name):
    if name in SCORES:
        piece = score.read(SCORES[name])
        sound, folder, loop = render(piece), "music", True
        for bar, *rubbing in score.clashes(piece):
            print(f"{name}: bar {bar // piece.metre + 1:g} rubs: {rubbing}")
    else:
        sound, folder, loop = finished(EFFECTS[name]), "effects", EFFECTS[name].loop
    target = write(sound, folder, name, folder == "music" or sound.shape[-1] >= RATE, loop)
    return faults(target, sound, loop)


def main():
    names = sys.argv[1:] or [*SCORES, *EFFECTS]
    unknown = set(names) - {*SCORES, *EFFECTS}
    if unknown:
        raise SystemExit(f"no score and no effect named {', '.join(sorted(unknown))}")
    with ProcessPoolExecutor() as workers:
        found = [fault for result in workers.map(make, names) for fault in result]
    print("\n".join(found + [f"{len(names)} made, {len(found)} faults"]))
    raise SystemExit(bool(found))


if __name__ == "__main__":
    main()
