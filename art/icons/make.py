"""Renders small pictures and packs them into one file.

Run: python3 art/icons/make.py icons assets/UserIcon.atlas [NAME...]
With names, only these are rendered again; the others are taken from the last run.
"""
import math
import subprocess
import sys
import tempfile
from pathlib import Path

import numpy as np

HERE = Path(__file__).parent
sys.path.append(str(HERE.parent))
import png  # noqa: E402
from table import TABLES  # noqa: E402

PROCESSES, SAMPLES = 4, 64


def render(table, names, folder):
    """Several processes at once, each with every so-manieth picture."""
    running = [
        subprocess.Popen(
            [
                'blender',
                '-b',
                '-t',
                '2',
                '--python-exit-code',
                '1',
                '--python',
                HERE / 'render.py',
                '--',
                table,
                str(SAMPLES),
                folder,
                *names[i::PROCESSES],
            ],
            stdout=open(folder / f'{i}.log', 'w'),
            stderr=subprocess.STDOUT,
        )
        for i in range(min(PROCESSES, len(names)))
    ]
    for i, process in enumerate(running):
        if process.wait():
            sys.exit((folder / f'{i}.log').read_text()[-3000:])


def pack(names, size, folder, target):
    columns = math.ceil(math.sqrt(len(names)))
    whole = np.zeros((math.ceil(len(names) / columns) * size, columns * size, 4), np.float32)
    for i, name in enumerate(names):
        y, x = i // columns * size, i % columns * size
        whole[y : y + size, x : x + size] = np.load(folder / f'{name}.npy')
    whole[whole[..., 3] < 1 / 512] = 0
    Path(target).write_bytes(' '.join([str(size), *names]).encode() + b'\n' + png.encode(whole))


def main(table, target, *chosen):
    functions, size = TABLES[table]
    folder = Path(tempfile.gettempdir()) / 'icons' / table
    folder.mkdir(parents=True, exist_ok=True)
    render(table, chosen or list(functions), folder)
    pack(list(functions), size, folder, target)


if __name__ == '__main__':
    main(*sys.argv[1:])
