"""The pieces of Tumbrix: a raft for many and one for a single player, five people, a plank, a chest, and what swims around.

Lengths are those of the pile; the middle of each piece is its origin. Run: blender -b --python art/tumbrix.py -- OUT_FOLDER
"""
import math
import os
import sys
from pathlib import Path

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT = Path(sys.argv[-1])

SKIN, INK, GOLD = 'FFDDB8', '17171F', 'F5B028'
PEOPLE = ('E43C48', '2690E4', 'FFC914', '3DB54A', 'C65BE8')
LOG, ROPE = ('8F5A30', '9A6236'), 'E8CFA0'


def face(height, scared=False):
    """Looks towards -y."""
    shapes = []
    for side in (-1, 1):
        shapes += [
            p.ball((side * 0.15, -0.375, height + 0.06), (0.062, 0.03, 0.085), INK, segments=12, rings=6),
            p.ball((side * 0.15 + 0.018, -0.402, height + 0.095), (0.022, 0.012, 0.026), 'FFFFFF', segments=8, rings=4),
            p.ball((side * 0.26, -0.315, height - 0.06), (0.065, 0.03, 0.04), 'FF9C8C', segments=8, rings=4),
        ]
    return [*shapes, p.ball((0, -0.4, height - 0.09), (0.05 if scared else 0.07, 0.02, 0.04 if scared else 0.022), '9A2A3A', segments=10, rings=5)]


def person(number):
    """Two high. The arms are held out, for balance; nothing lies on the head but a hat, each with a shape of its own."""
    coat = PEOPLE[number]
    head = 0.42
    shapes = [
        p.lathe([(0, -1), (0.54, -1), (0.6, -0.95), (0.58, -0.8), (0.44, -0.25), (0.34, 0.1), (0, 0.16)], coat, 24),
        p.ball((0, 0, head), (0.41, 0.4, 0.38), SKIN, segments=24, rings=12),
        *face(head, number % 2 == 1),
    ]
    for side in (-1, 1):
        shapes += [
            p.ball((side * 0.5, 0, -0.06), (0.27, 0.11, 0.1), coat, (0, side * 0.3, 0), 12, 6),
            p.ball((side * 0.74, 0, -0.13), (0.105, 0.105, 0.105), SKIN, segments=10, rings=5),
        ]
    white = 'FFFFFF'
    if number == 0:
        shapes += [p.prism(20, 0.42, 0.12, (0, 0, 0.68), coat, 0.03, segments=2), p.prism(20, 0.33, 0.24, (0, 0, 0.85), white, 0.06, segments=2)]
    elif number == 1:
        shapes += [p.lathe([(0, 1), (0.13, 0.93), (0.36, 0.68), (0.42, 0.6), (0.3, 0.58), (0, 0.58)], coat, 20)]
    elif number == 2:
        shapes += [p.prism(24, 0.58, 0.06, (0, 0, 0.66), coat, 0.02, segments=1), p.lathe([(0, 0.98), (0.24, 0.95), (0.36, 0.66), (0, 0.66)], coat, 20)]
    elif number == 3:
        shapes += [p.lathe([(0, 0.84), (0.2, 0.81), (0.38, 0.66), (0.42, 0.55), (0, 0.52)], coat, 20), p.ball((0, 0, 0.88), (0.13, 0.13, 0.12), white, segments=12, rings=6)]
    else:
        shapes += [p.ball((0, 0.03, 0.62), (0.43, 0.42, 0.26), coat, segments=20, rings=10)]
        shapes += [p.ball((side * 0.3, 0.02, 0.86), (0.13, 0.1, 0.14), coat, segments=10, rings=5) for side in (-1, 1)]
    return p.surface(p.shade(p.join(f'Human{number}', shapes), reach=0.7, depth=0.7, rays=64), 'Cloth', 0.75)


def lumber():
    """White where it takes its tone."""
    length, height, width = 14, 0.25, 2
    dark = 'BFB2A2'
    shapes = [p.box((length, width, height), (0, 0, 0), 'FFFFFF', 0.07, segments=2)]
    for part, x, y in ((0.5, -0.15, 0.55), (0.62, 0.1, -0.1), (0.4, -0.2, -0.62), (0.25, 0.3, 0.62)):
        for side in (-1, 1):
            shapes.append(p.box((length * part, 0.05, 0.012), (x * length, y, side * height / 2), dark))
    for side in (-1, 1):
        for y in (-0.6, 0.6):
            shapes.append(p.prism(10, 0.09, 0.02, (side * (length / 2 - 0.45), y, height / 2), '8C8C98'))
    return p.surface(p.shade(p.join('Lumber', shapes), reach=0.4, depth=0.35, rays=48, ground=False), 'Wood', 0.8)


def chest():
    """The body takes its owner's colour."""
    width, depth, height = 1.2, 0.9, 0.9
    low = -height / 2
    body = [
        p.box((width, depth, 0.56), (0, 0, low + 0.28), 'FFFFFF', 0.05, segments=2),
        p.prism(20, depth / 2, width, (0, 0, low + 0.46), 'FFFFFF', 0.04, (0, math.pi / 2, 0), 2),
    ]
    trim = []
    for x in (-0.5, 0.5):
        trim += [
            p.prism(20, depth / 2 + 0.018, 0.12, (x, 0, low + 0.46), GOLD, 0.015, (0, math.pi / 2, 0), 1),
            p.box((0.12, depth + 0.036, 0.47), (x, 0, low + 0.236), GOLD, 0.012, segments=1),
        ]
    trim.append(p.box((width + 0.012, depth + 0.02, 0.05), (0, 0, low + 0.5), 'C9871A', 0.01, segments=1))
    return (
        p.surface(p.shade(p.join('Chest', body), reach=0.3, depth=0.4, rays=48, ground=False), 'Paint', 0.55),
        p.surface(p.shade(p.join('Trim', trim), reach=0.2, depth=0.3, rays=48, ground=False), 'Gold', 0.3),
    )


def raft(name, width):
    """Logs side by side, tied with ropes; its top is level."""
    thickness = 1.6
    count = round(width / 1.3)
    step = width / count
    shapes = []
    for number in range(count):
        y = (number - (count - 1) / 2) * step
        long = width - 0.16 * (number % 2)
        shapes.append(p.box((long, step - 0.03, thickness), (0, y, 0), LOG[number % 2], 0.3, segments=4))
        for side in (-1, 1):
            at = side * long / 2
            shapes.append(p.prism(14, 0.42, 0.03, (at, y, 0), 'D9A56A', rotation=(0, math.pi / 2, 0)))
            shapes.append(p.prism(14, 0.2, 0.05, (at, y, 0), 'C08A50', rotation=(0, math.pi / 2, 0)))
    for side in (-1, 1):
        for twin in (0, 0.22):
            shapes.append(p.box((0.17, width + 0.12, thickness + 0.03), (side * (width / 2 - 0.9 - twin), 0, 0), ROPE, 0.06, segments=2))
    return p.surface(p.shade(p.join(name, shapes), reach=0.6, depth=0.6, rays=48, ground=False), 'Bark', 0.9)


def buoy():
    """Around somebody who swims."""
    shapes = []
    for part in range(8):
        arc = p.ring((0, 0, 0), 0.62, 0.17, 'FFFFFF' if part % 2 else 'F0503C', segments=32, tube=10)
        low, high = part * math.pi / 4, (part + 1) * math.pi / 4
        mesh = arc.data
        import bmesh
        build = bmesh.new()
        build.from_mesh(mesh)
        away = [f for f in build.faces if not low <= math.atan2(f.calc_center_median().y, f.calc_center_median().x) % math.tau < high]
        bmesh.ops.delete(build, geom=away, context='FACES')
        build.to_mesh(mesh)
        build.free()
        shapes.append(p.paint(arc, 'FFFFFF' if part % 2 else 'F0503C'))
    return p.surface(p.shade(p.join('Buoy', shapes), reach=0.3, depth=0.3, rays=32, ground=False), 'Rubber', 0.4)


def shark():
    """Only its fin is seen; the origin lies at the water."""
    fin = p.plate([(-0.95, -0.6), (1.2, -0.6), (0.98, 0.5), (0.9, 1.6), (0.15, 1.2), (-0.5, 0.35)], 0.2, (0, 0.1, 0), '4A5B86', (math.pi / 2, 0, 0), 0.07)
    return p.surface(p.shade(p.join('Shark', [fin]), reach=0.5, depth=0.2, rays=32, ground=False), 'Skin', 0.45)


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    p.fresh()
    p.export(OUT / 'Pieces.glb', [*(person(number) for number in range(5)), lumber(), *chest(), buoy(), shark()])
    p.fresh()
    p.export(OUT / 'Raft.glb', [raft('Raft', 13)])
    p.fresh()
    p.export(OUT / 'SoloRaft.glb', [raft('Raft', 16)])
