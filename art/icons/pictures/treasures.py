"""Things to win and to find."""
import math

import numpy as np

from faces import WHITE, both, friendly, guide
from shapes import Skin, ball, lathe, mesh, mix, paint, place, plate, ring, rows, star_points, tube


def crown():
    gold = 'FFC428'
    sides, steps = 120, 24
    a, h = np.meshgrid(np.linspace(0, math.tau, sides, endpoint=False), np.linspace(0, 1, steps), indexing='xy')
    points = 0.5 + 0.5 * np.cos(a * 6)
    top = 0.05 + 0.95 * points**0.8
    shapes = []
    for out in (1.0, 0.88):
        radius = out * (1.0 + 0.26 * h * top)
        shapes.append(
            mesh(
                np.stack([radius * np.sin(a), -radius * np.cos(a), -0.75 + h * (0.75 + top)], -1).reshape(-1, 3),
                rows(steps, sides),
                gold,
                kind='soft',
            )
        )
    ring((0, 0, -0.72), 0.98, 0.16, 'FFD95A', turn=(0, 0, 0))
    ball((0, 0.1, -0.3), (0.86, 0.8, 0.6), 'C2364E')
    for i in range(6):
        angle = i * math.tau / 6
        ball((1.28 * math.sin(angle), -1.28 * math.cos(angle), 1.05), 0.17, ('F0425A', '3AB8F0')[i % 2], kind='gloss')
    skin = Skin(shapes[0])
    friendly(skin, z=-0.15, size=1.0)


def faceted(profile, sides, colour, turn=0.0):
    """A cut stone: flat faces between rings of points."""
    new = [
        (r * math.sin((i + turn + 0.5 * (k % 2)) * math.tau / sides), -r * math.cos((i + turn + 0.5 * (k % 2)) * math.tau / sides), z)
        for k, (r, z) in enumerate(profile)
        for i in range(sides)
    ]
    shape = mesh(np.array(new), rows(len(profile), sides), colour, 'gloss', sharp=8)
    cut = shape.data.materials[0] = shape.data.materials[0].copy()
    cut.node_tree.nodes['Principled BSDF'].inputs['Roughness'].default_value = 0.22
    return shape


def diamond():
    faceted([(0.001, 0.86), (0.76, 0.82), (1.26, 0.42), (1.26, 0.26), (0.72, -0.52), (0.001, -1.15)], 8, '5CCEFF')
    friendly(guide((0, -0.1, 0.05), (1.3, 1.12, 1.4)), z=0.1, size=1.15)
    sparkle = [(0, 1), (0.22, 0.22), (1, 0), (0.22, -0.22), (0, -1), (-0.22, -0.22), (-1, 0), (-0.22, 0.22)]
    for at, size in (((0.98, -0.6, 0.82), 0.34), ((-0.85, -0.6, -0.72), 0.26)):
        place(plate(sparkle, 0.3, WHITE, edge=0.05, kind='glow'), at, size=size)


def emerald():
    outline = [(-0.62, 1.2), (0.62, 1.2), (1.02, 0.8), (1.02, -0.8), (0.62, -1.2), (-0.62, -1.2), (-1.02, -0.8), (-1.02, 0.8)]
    for scale, depth, colour in ((1.0, 0.5, '149A5E'), (0.84, 0.72, '25C07A'), (0.66, 0.92, '4ADB98')):
        skin = Skin(plate([(x * scale, z * scale) for x, z in outline], depth, colour, edge=0.1, kind='gloss'))
        skin.shape.data.materials[0].node_tree.nodes['Principled BSDF'].inputs['Roughness'].default_value = 0.25
    friendly(skin, x=0.28, z=0.08, size=1.05)


def chest():
    wood, gold = 'A5622E', 'FFC428'
    ball((0, 0, -0.55), (1.15, 0.75, 0.5), wood, square=7)
    ball((0, 0.32, 0.5), (1.15, 0.75, 0.62), mix(wood, 'FFFFFF', 0.08), turn=(-24, 0, 0), square=(7, 2.6))
    for x in (-0.78, 0.78):
        ball((x, 0, -0.55), (0.15, 0.79, 0.53), gold, square=7)
        ball((x, 0.32, 0.5), (0.15, 0.79, 0.66), gold, turn=(-24, 0, 0), square=(7, 2.6))
    for i in range(16):
        x = -0.85 + (i % 8) * 0.243
        ball(
            (x, -0.32 - 0.14 * (i // 8), 0.02 + 0.08 * ((i * 5) % 3) - 0.06 * (i // 8)),
            (0.17, 0.17, 0.06),
            'FFD84A',
            turn=(24 + i * 13 % 40, i * 37 % 50 - 25, 0),
        )
    skin = Skin(ball((0, -0.02, -0.55), (1.14, 0.76, 0.5), wood, square=7))
    friendly(skin, x=0.33, z=-0.48, size=0.95, white=WHITE, ink='3A1E10')


def anchor():
    blue = '3A64C8'
    ring((0, 0, 1.05), 0.24, 0.11, 'FFC428')
    tube([(0, 0, 0.85), (0, 0, -0.95)], 0.17, blue)
    tube([(-0.55, 0, 0.55), (0.55, 0, 0.55)], 0.15, 'FFC428')
    tube([(-1.1, 0, -0.15), (-0.85, 0, -0.75), (0, 0, -1.1), (0.85, 0, -0.75), (1.1, 0, -0.15)], 0.2, blue)
    both(lambda: place(ball((0, 0, 0.1), (0.34, 0.17, 0.42), blue, taper=0.75), (1.12, 0, -0.12), (0, 10, 0)))
    skin = Skin(ball((0, -0.05, -0.35), (0.62, 0.4, 0.58), blue))
    friendly(skin, x=0.25, z=-0.28, size=0.95, white=WHITE, ink='E4ECFF')


def lantern():
    red, gold = 'E8403A', 'FFC428'
    skin = Skin(ball((0, 0, 0), (1.08, 1.0, 0.86), red, square=2.3, detail=72))
    for i in range(-5, 6):
        paint(skin.shape, 'C42C2E', lambda x, y, z, i=i: 0.018 - abs(np.arctan2(x, -y) - i * 0.4))
    for z in (0.88, -0.88):
        ball((0, 0, z), (0.56, 0.52, 0.14), gold, square=(2, 4))
    ring((0, 0, 1.18), 0.2, 0.06, gold)
    for i in range(5):
        tube([((i - 2) * 0.13, 0, -0.95), ((i - 2) * 0.16, 0, -1.5)], 0.065, ('FFC428', 'FFD95A')[i % 2])
    friendly(skin, z=0.08, size=1.1, blush='FFA06A')


def lighthouse():
    lathe([(0.001, -1.3), (0.78, -1.3), (0.56, 0.45), (0.001, 0.45)], 'F8F8FA', smooth=False)
    lathe([(0.79, -1.3), (0.735, -0.88)], 'E8403A', smooth=False)
    lathe([(0.695, -0.5), (0.645, -0.1)], 'E8403A', smooth=False)
    lathe([(0.66, 0.45), (0.7, 0.5), (0.66, 0.56), (0.001, 0.56)], '4A5064', smooth=False)
    ball((0, 0, 0.8), (0.42, 0.42, 0.32), 'FFE45A', kind='glow', square=(2, 4))
    lathe([(0.56, 1.05), (0.3, 1.3), (0.001, 1.55)], 'E8403A', smooth=False)
    both(lambda: plate([(0.4, 0.72), (1.15, 0.45), (1.15, 1.25), (0.4, 0.92)], 0.1, 'FFF0A0', (0, 0.2, 0), edge=0.03, kind='glow'))
    ball((0, 0, -1.32), (1.15, 0.9, 0.24), '8A94A6', square=2.5)
    friendly(guide((0, -0.03, -0.42), (0.7, 0.68, 0.98), square=(2, 5), taper=0.13), x=0.26, z=-0.3, size=0.9)


def magnet():
    red = 'E8323E'
    shape = tube(
        [(-0.78, 0, -0.3), (-0.78, 0, 0.15), (-0.55, 0, 0.72), (0, 0, 0.95), (0.55, 0, 0.72), (0.78, 0, 0.15), (0.78, 0, -0.3)],
        0.4,
        red,
        steps=80,
        sides=32,
    )
    both(lambda: ball((0.78, 0, -0.72), (0.41, 0.41, 0.36), 'D8DEE8', square=(2, 5)))
    friendly(Skin(shape), x=0.27, z=0.92, size=0.9)
    for x, z, lean in ((-0.78, -1.35, 0), (0.78, -1.35, 0), (0, -0.75, 0)):
        place(
            plate([(0.1, 0.3), (-0.16, -0.04), (0, -0.04), (-0.1, -0.32), (0.18, 0.06), (0.02, 0.06)], 0.1, 'FFD52E', edge=0.03),
            (x, 0, z),
            size=0.95,
        )


def trophy():
    gold = 'FFC428'
    lathe([(0.001, -0.35), (0.3, -0.32), (0.75, 0.05), (0.95, 0.6), (0.98, 1.1), (0.9, 1.12), (0.001, 1.05)], gold)
    both(lambda: ring((1.08, 0, 0.55), 0.36, 0.11, gold))
    lathe([(0.001, -0.3), (0.2, -0.35), (0.16, -0.7), (0.5, -0.85), (0.001, -0.86)], gold)
    ball((0, 0, -1.08), (0.72, 0.62, 0.27), '8A4A2E', square=5)
    skin = Skin(ball((0, -0.02, 0.6), (0.95, 0.95, 0.72), gold, square=(2, 3), taper=-0.12))
    friendly(skin, z=0.68, size=1.05)
    place(plate(star_points(5, 0.2, 0.1), 0.1, WHITE, edge=0.02), (0, -0.66, -1.08))


def pawn():
    """Stands for an icon that nobody knows."""
    grey = 'AEB4C0'
    lathe([(0.001, -1.3), (0.9, -1.28), (0.98, -1.1), (0.8, -0.9), (0.45, -0.4), (0.4, 0.2)], grey)
    ring((0, 0, -0.2), 0.46, 0.12, 'C6CBD6', turn=(0, 0, 0))
    skin = Skin(ball((0, 0, 0.5), 0.88, grey))
    friendly(skin, z=0.5, size=1.1, blush='D9A6AE')
