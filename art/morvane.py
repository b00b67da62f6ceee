"""The pieces of Morvane: chips of four depths, explorers, the submarine, dice, the air marker.

Run: blender -b --python art/morvane.py -- OUT_FOLDER FONT
"""
import math
import os
import sys
from pathlib import Path

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]

CHIP_THICKNESS = 0.025
PALE, DARK = 'FBFAF4', '14304F'

# Corners, radius and colour, and the colour of what is written on it.
LEVELS = ((3, 0.15, 'A9DCE8', DARK), (4, 0.135, '5FBBDB', DARK), (5, 0.135, '3E74D6', PALE), (6, 0.138, '3A3AA6', PALE))


def dots(count, height, colour):
    spread = 0.032
    return [p.prism(14, 0.0105, 0.004, ((i - (count - 1) / 2) * spread, 0, height + 0.0005), colour, 0.0015, segments=2)
            for i in range(count)]


def chip(points):
    """Dots for the depth on top, the points below."""
    level = points // 4
    sides, radius, colour, ink = LEVELS[level]
    body = p.prism(sides, radius, CHIP_THICKNESS, (0, 0, CHIP_THICKNESS / 2), colour, 0.007, (0, 0, math.pi / sides if sides == 4 else 0))
    number = p.text(str(points), 0.12 if sides == 3 else 0.15, (0, 0, -0.0004), ink, FONT, (math.pi, 0, 0))
    piece = p.join(f'Chip{points}', [body, number, *dots(level + 1, CHIP_THICKNESS, ink)])
    return p.surface(p.shade(piece, reach=0.05, depth=0.6, ground=False), 'Plastic', 0.45)


def blank():
    return p.surface(p.shade(p.join('ChipBlank', [
        p.prism(32, 0.105, 0.014, (0, 0, 0.007), 'E8F4F7', 0.004, segments=2),
        p.prism(24, 0.07, 0.004, (0, 0, 0.0135), 'CFE6EC', 0.001, segments=1),
    ]), reach=0.04, ground=False), 'Plastic', 0.45)


def explorer():
    body = p.lathe([
        (0, 0), (0.060, 0), (0.067, 0.005), (0.068, 0.016), (0.060, 0.030), (0.050, 0.050), (0.040, 0.080), (0.033, 0.108), (0.031, 0.122),
        (0, 0.130),
    ], 'FFFFFF')
    head = p.ball((0, 0, 0.166), (0.052, 0.052, 0.052), 'FFFFFF')
    figure = p.surface(p.shade(p.join('Explorer', [body, head]), reach=0.1, depth=0.8), 'Pawn', 0.25)
    visor = p.ball((0, 0.031, 0.168), (0.036, 0.030, 0.023), 'E4F5FC')
    rim = p.ball((0, 0.023, 0.168), (0.041, 0.032, 0.028), '2B3A52')
    return figure, p.surface(p.shade(p.join('Visor', [visor, rim]), ground=False, depth=0.2), 'Glass', 0.08)


def submarine():
    yellow, dark, steel = 'FFC914', '3A4150', 'C9D4DF'
    shapes = [
        p.ball((0, 0, 0.115), (0.36, 0.135, 0.125), yellow, segments=48, rings=24),
        p.prism(32, 0.08, 0.13, (0.02, 0, 0.26), yellow, 0.02, segments=4),
        p.prism(32, 0.088, 0.018, (0.02, 0, 0.322), 'F2A900', 0.006),
        p.prism(16, 0.012, 0.11, (0.045, 0, 0.365), dark, 0.003),
        p.prism(16, 0.013, 0.045, (0.058, 0, 0.415), dark, 0.004, (0, math.pi / 2, 0)),
        p.prism(24, 0.030, 0.03, (-0.365, 0, 0.115), dark, 0.006, (0, math.pi / 2, 0)),
        p.box((0.09, 0.014, 0.11), (-0.30, 0, 0.2), 'F2A900', 0.006, (0, 0.35, 0)),
    ]
    for turn in range(3):
        angle = turn * math.tau / 3 + 0.4
        shapes.append(p.ball(
            (-0.385, 0.05 * math.cos(angle), 0.115 + 0.05 * math.sin(angle)), (0.009, 0.05, 0.022), dark, (angle, 0.35, 0), 16, 8))
    for side in (-1, 1):
        for x in (-0.14, 0.03, 0.20):
            depth = 0.135 * math.sqrt(max(1 - (x / 0.36) ** 2 - 0.02, 0))
            shapes.append(p.ring((x, side * (depth - 0.002), 0.125), 0.033, 0.010, dark, (math.pi / 2, 0, 0), 28, 8))
            shapes.append(p.ball((x, side * (depth - 0.004), 0.125), (0.03, 0.009, 0.03), 'BFE9FA', segments=20, rings=10))
    shapes.append(p.ring((0.02, 0, 0.255), 0.081, 0.006, steel, (0, 0, 0)))
    return p.surface(p.shade(p.join('Submarine', shapes), reach=0.2, depth=0.85), 'Enamel', 0.2)


DIE = 0.15


def spots(count, axis, side, colour):
    """On the face of a die that looks along an axis."""
    for u, v in {1: [(0, 0)], 2: [(-1, -1), (1, 1)], 3: [(-1, -1), (0, 0), (1, 1)]}[count]:
        place, scale = [0, 0, 0], [0.0165] * 3
        place[axis], scale[axis] = side * DIE / 2, 0.0022
        place[(axis + 1) % 3], place[(axis + 2) % 3] = u * 0.036, v * 0.036
        yield p.ball(place, scale, colour, segments=18, rings=8)


def die():
    """The same number on opposite faces: 2 above and below, 1 in front and behind, 3 left and right."""
    shapes = [p.box((DIE, DIE, DIE), (0, 0, 0), 'FDFCF8', 0.022, segments=5)]
    for count, axis in ((2, 2), (1, 1), (3, 0)):
        for side in (-1, 1):
            shapes += spots(count, axis, side, 'E0283C')
    return p.surface(p.shade(p.join('Die', shapes), reach=0.05, depth=0.3, ground=False), 'Dice', 0.15)


def expansion_die():
    """2 above and below, 3 and 1 at the sides, in front twice the other die, behind a diver: as many as are ahead."""
    gold, half = 'FFD21F', DIE / 2
    shapes = [
        p.box((DIE, DIE, DIE), (0, 0, 0), '2A2F8F', 0.022, segments=5),
        p.text('×2', 0.1, (0, -half, 0), gold, FONT, (math.pi / 2, 0, 0), 0.002),
        p.prism(24, 0.02, 0.004, (0, half, 0.024), gold, rotation=(math.pi / 2, 0, 0)),
        p.prism(3, 0.04, 0.004, (0, half, -0.016), gold, rotation=(-math.pi / 2, 0, 0)),
    ]
    for count, axis, side in ((2, 2, 1), (2, 2, -1), (3, 0, 1), (1, 0, -1)):
        shapes += spots(count, axis, side, gold)
    return p.surface(p.shade(p.join('ExpansionDie', shapes), reach=0.05, depth=0.3, ground=False), 'Dice', 0.15)


def marker():
    return p.surface(p.shade(p.join('Air', [
        p.prism(32, 0.036, 0.05, (0, 0, 0.025), 'E8324A', 0.01, segments=4),
        p.prism(32, 0.025, 0.006, (0, 0, 0.05), 'FF7183', 0.002),
    ]), reach=0.05), 'Enamel', 0.2)


OUT.mkdir(parents=True, exist_ok=True)
for points in range(16):
    p.fresh()
    p.export(OUT / f'Chip{points}.glb', [chip(points)])
for name, make in (
        ('ChipBlank', blank), ('Explorer', explorer), ('Submarine', submarine), ('Die', die), ('ExpansionDie', expansion_die), ('Air', marker)):
    p.fresh()
    made = make()
    p.export(OUT / f'{name}.glb', made if isinstance(made, tuple) else [made])
