"""Draws the sixteen pictures of Glimmet and takes lines out of them: the gaps where lines look at home.

Run: python3 art/illustrations/make.py OUT_FOLDER SAMPLES_FILE

A scene is a script beside this one; pen.py tells how they are written. The samples are what somebody's stand-in draws: a picture a line,
its name, whether it stands or lies, and the places of each line's points in ten-thousandths of the longer side.
"""
import importlib
import os
import sys
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

sys.path.insert(0, os.path.dirname(__file__))
import numpy as np  # noqa: E402
from pen import record  # noqa: E402
from PIL import Image, ImageFilter  # noqa: E402

SCENES = 'attic deep dragon garden harbour hotel jungle market mice moon museum orchestra train tree winter witch'.split()
LONGER = 2048
SMALL = 3


def areas(mask):
    """A number for each connected area, 0 outside of them."""
    numbers, last = np.zeros(mask.shape, int), 0
    for start in map(tuple, np.argwhere(mask)):
        if numbers[start]:
            continue
        last += 1
        numbers[start], waiting = last, [start]
        while waiting:
            y, x = waiting.pop()
            for spot in ((y + 1, x), (y - 1, x), (y, x + 1), (y, x - 1)):
                if 0 <= spot[0] < mask.shape[0] and 0 <= spot[1] < mask.shape[1] and mask[spot] and not numbers[spot]:
                    numbers[spot] = last
                    waiting.append(spot)
    return numbers


def in_company(picture, plain, samples):
    """Without those that would be alone in a closed shape, such as a disc: there every line is found at once."""
    ink = np.asarray(picture.paint(plain, 1024 // SMALL, blots=False).convert('L').filter(ImageFilter.MinFilter(3))) < 128
    lines, grounds = areas(ink), areas(~ink)
    for stroke in samples:
        x, y = (stroke[len(stroke) // 2] / SMALL).astype(int)
        ground = Image.fromarray(((grounds == grounds[y, x]) * 255).astype('uint8')).filter(ImageFilter.MaxFilter(3))
        if grounds[y, x] == 0 or len(set(lines[np.asarray(ground) > 0]) - {0}) > 1:
            yield stroke


def draw(scene, out):
    picture = importlib.import_module(scene).p
    plain, samples = picture.take_out(picture.strokes())
    picture.paint(plain, LONGER).quantize(256, method=Image.Quantize.FASTOCTREE, dither=Image.Dither.NONE).convert('RGB').save(
        out / f'{scene.capitalize()}.webp', lossless=True, quality=100, method=6)
    strokes = [' '.join('{:.0f},{:.0f}'.format(*(10000 * v for v in point['position'])) for point in record(stroke))
               for stroke in [*in_company(picture, plain, samples), *picture.missing]]
    return f'{scene.capitalize()} {"Portrait" if picture.portrait else "Landscape"};{";".join(strokes)}\n'


if __name__ == '__main__':
    folder, samples_file = Path(sys.argv[1]), Path(sys.argv[2])
    folder.mkdir(parents=True, exist_ok=True)
    with ProcessPoolExecutor(min(4, os.cpu_count())) as workers:
        samples_file.write_text(''.join(workers.map(draw, SCENES, [folder] * len(SCENES))), 'utf-8')
