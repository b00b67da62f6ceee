"""The circus of Halvex: a ring of sawdust before a striped canvas, and the elephant's pedestal.

Run: blender -b --python art/halvex_ring.py -- OUT_FOLDER

Ring.glb   Ring, whose sawdust is at y = 0, and Canvas behind it; Pedestal, 0.6 high; the bulbs of both, RingBulbs and PedestalBulbs
"""
import math
import os
import sys
from pathlib import Path

import bpy

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT = Path(sys.argv[-1])
RED, CREAM, SAWDUST, EARTH, BLUE, GOLD, BULB = 'C22431', 'FFF1D6', 'FFE7B4', 'D9A063', '2A5BD8', 'FFC93A', 'FFE27A'
RADIUS, KERB = 4.5, 0.5
STRIPES = 36


def at(radius, turn, height=0.0):
    return radius * math.sin(turn), radius * math.cos(turn), height


def wedge(inner, outer, low, high, start, end, colour, steps=3):
    """A piece of a ring with round upper edges."""
    arc = [start + (end - start) * i / steps for i in range(steps + 1)]
    points = [at(outer, turn)[:2] for turn in arc] + [at(inner, turn)[:2] for turn in reversed(arc)]
    return p.plate(points, high - low, (0, 0, low), colour, bevel=0.05)


def ring():
    floor = p.prism(96, RADIUS + 0.1, 0.02, (0, 0, -0.01), SAWDUST)
    earth = p.prism(64, 14, 0.02, (0, 0, -0.035), EARTH)
    step = math.tau / STRIPES
    kerb = [wedge(RADIUS, RADIUS + KERB, -0.02, 0.34, i * step, (i + 1) * step, RED if i % 2 else CREAM) for i in range(STRIPES)]
    return p.surface(p.shade(p.join('Ring', [earth, floor, *kerb]), reach=0.5, depth=0.6, ground=False), 'Sawdust', 0.95)


def canvas():
    """Folds that fall to the ground."""
    count, radius = 30, 7.4
    folds = []
    for i in range(count):
        turn = (i + 0.5) / count * math.pi * 0.88 - math.pi * 0.44
        folds.append(p.prism(10, 0.42, 4, (*at(radius, turn)[:2], 2), RED if i % 2 else CREAM))
    return p.surface(p.shade(p.join('Canvas', folds), reach=0.5, depth=0.45, ground=False), 'Canvas', 1)


def bulbs(name, radius, height, count, size):
    return p.surface(p.join(name, [p.ball(at(radius, (i + 0.5) * math.tau / count, height), (size, size, size), BULB, segments=10, rings=6)
                                   for i in range(count)]), 'Bulb', 0.2)


def pedestal():
    drum = p.lathe([(0, 0.56), (1.12, 0.56), (1.16, 0.5), (1.3, 0.1), (1.32, 0), (0, 0)], BLUE, 64)
    top = p.prism(64, 1.02, 0.02, (0, 0, 0.565), 'F7E3B8')
    rims = [p.ring((0, 0, 0.55), 1.13, 0.05, GOLD, segments=64), p.ring((0, 0, 0.05), 1.32, 0.055, GOLD, segments=64)]
    return p.surface(p.shade(p.join('Pedestal', [drum, top, *rims]), reach=0.4, depth=0.5), 'Lacquer', 0.3)


def main():
    OUT.mkdir(parents=True, exist_ok=True)
    p.fresh()
    made = [ring(), canvas(), pedestal(), bulbs('RingBulbs', RADIUS + KERB / 2, 0.36, STRIPES // 2, 0.075), bulbs('PedestalBulbs', 1.25, 0.3, 18, 0.06)]
    for piece in made:
        while piece.data.uv_layers:
            piece.data.uv_layers.remove(piece.data.uv_layers[0])
    p.export(OUT / 'Ring.glb', made)


if __name__ == '__main__':
    main()
