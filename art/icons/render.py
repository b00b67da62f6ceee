"""Renders some of a table's pictures: blender -b --python render.py -- TABLE SAMPLES FOLDER NAME..."""
import importlib
import sys
from pathlib import Path

import bpy
import numpy as np

HERE = Path(__file__).parent
sys.path += [str(HERE), str(HERE / 'pictures'), str(HERE / 'emotes')]
import finish  # noqa: E402
import studio  # noqa: E402
from table import TABLES  # noqa: E402


def load(path):
    image = bpy.data.images.load(path)
    flat = np.empty(image.size[0] * image.size[1] * 4, np.float32)
    image.pixels.foreach_get(flat)
    return flat.reshape(image.size[1], image.size[0], 4)[::-1]


def makers():
    """All functions of the picture files by their names."""
    found = {}
    for file in sorted([*HERE.glob('pictures/*.py'), *HERE.glob('emotes/*.py')]):
        module = importlib.import_module(file.stem)
        for name, function in vars(module).items():
            if getattr(function, '__module__', None) == file.stem and found.setdefault(name, function) is not function:
                raise NameError(f'Two pictures are called {name}.')
    return found


def main(table, samples, folder, *names):
    functions, size = TABLES[table]
    make = makers()
    for name in names:
        studio.fresh()
        make[functions[name]]()
        zoom = studio.aim(0.955, 0.7, 1.16)
        path = f'{folder}/{name}.png'
        studio.render(path, 2 * size, int(samples))
        np.save(f'{folder}/{name}.npy', finish.finished(load(path)))
        print(f'{name}: {functions[name]}, zoom {zoom:.2f}', flush=True)


main(*sys.argv[sys.argv.index('--') + 1 :])
