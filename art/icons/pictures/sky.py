"""Planets, stars and clouds."""
import math

import numpy as np

from faces import WHITE, brows, cheeks, eyes, friendly, mouth, on
from shapes import Skin, ball, lathe, paint, place, plate, ring, soften, spot, star_points, tube


def earth():
    body = ball((0, 0, 0), 1.12, '2E8AE8', detail=88)
    lands = (
        (-0.72, 0.55, 0.45, 0.3, 30),
        (-0.95, 0.2, 0.3, 0.34, 0),
        (0.75, 0.62, 0.42, 0.26, -35),
        (0.98, 0.1, 0.22, 0.42, 0),
        (-0.6, -0.78, 0.34, 0.24, 20),
        (0.3, 0.98, 0.4, 0.14, 0),
        (0.62, -0.75, 0.4, 0.2, -20),
    )
    for x, z, a, b, lean in lands:
        paint(body, '5CC84A', spot(x, z, a, b, lean))
    paint(body, 'FFFFFF', lambda x, y, z: z - 1.02)
    for at, size in (((-1.05, -0.5, -0.28), (0.34, 0.12, 0.12)), ((1.0, -0.5, 0.42), (0.36, 0.12, 0.13))):
        ball(at, size, WHITE)
        ball((at[0] + 0.05, at[1], at[2] + 0.1), (size[0] * 0.5, 0.12, 0.13), WHITE)
    friendly(Skin(body), z=0.05, size=1.15)


def ringed_planet():
    body = ball((0, 0, 0), 1.0, 'F2A23E', detail=72)
    for z, wide, colour in ((0.56, 0.1, 'FFD08A'), (-0.56, 0.13, 'D97F26')):
        paint(body, colour, lambda x, y, z0, z=z, w=wide: w - abs(z0 - z))
    place(
        [
            lathe([(1.14, 0.05), (1.46, 0.05), (1.5, 0), (1.46, -0.05), (1.14, -0.05), (1.1, 0), (1.14, 0.05)], 'B48AF0', smooth=False),
            ring((0, 0, 0), 1.3, 0.07, 'E2CFFF', turn=(0, 0, 0)),
        ],
        (0, 0, -0.1),
        (20, -20, 0),
    )
    friendly(Skin(body), z=0.24, size=1.05)


def crescent():
    a = np.linspace(math.radians(62), math.radians(298), 40)
    outer = [(1.2 * math.cos(t), 1.2 * math.sin(t)) for t in a]
    b = np.linspace(math.radians(276), math.radians(84), 30)
    inner = [(0.48 + 0.86 * math.cos(t), 0.92 * math.sin(t)) for t in b]
    moon = soften([plate(outer + inner, 0.8, 'FFE58A', edge=0.15)], 0.04, 12)
    skin = Skin(moon)
    for x, z, r in ((-0.72, 0.68, 0.11), (-0.55, -0.85, 0.13), (-0.2, -1.0, 0.07)):
        paint(moon, 'F2C85A', spot(x, z, r, r))
    eyes(skin, x=0.2, z=0.12, middle=-0.82, size=0.85, kind='shut')
    cheeks(skin, 0.2, -0.14, size=0.75, middle=-0.82)
    mouth(skin, -0.2, x=-0.8, size=0.8)
    place(
        plate(
            [
                (math.sin(i * math.pi / 5) * (0.34 if i % 2 == 0 else 0.16), math.cos(i * math.pi / 5) * (0.34 if i % 2 == 0 else 0.16))
                for i in range(10)
            ],
            0.18,
            WHITE,
            edge=0.05,
        ),
        (0.55, -0.1, 0.25),
    )


def red_planet():
    body = ball((0, 0, 0), 1.08, 'E0563A', detail=72)
    for x, z, r in ((-0.8, 0.42, 0.2), (0.68, 0.52, 0.15), (0.55, -0.76, 0.2), (-0.65, -0.76, 0.13), (-0.1, 0.84, 0.12)):
        paint(body, 'B83E2A', spot(x, z, r, r * 0.85))
    ring((0, 0, 0), 1.34, 0.045, 'FFE0C0', turn=(68, 24, 0))
    ball((0.85, -0.7, 0.82), 0.32, 'C9D2E0')
    friendly(Skin(body), z=0.0, size=1.15)


def puffy(outline, colour, depth=0.7, passes=16):
    return Skin(soften([plate(outline, depth, colour, edge=0.1)], 0.04, passes))


def star():
    friendly(puffy(star_points(5, 1.45, 0.84), 'FFC928', 0.85), x=0.3, z=0.05, size=1.1)


def shooting_star():
    for i, colour in enumerate(('FF6F8A', 'FFB04A', 'FFE45A', '6AD6A0', '58B8FF')):
        k = (i - 2) * 0.21
        tube(
            [(k, 0.3, -k), (-0.62 + k, 0.3, -0.5 - k), (-1.02 + k + 0.1 * (i % 2), 0.3, -0.85 - k - 0.1 * (i % 2))],
            (0.15, 0.15, 0.05),
            colour,
        )
    skin = puffy(star_points(5, 1.32, 0.74), '7CE0F5', 0.8)
    place(skin.shape, (0.3, 0, 0.25), (0, 14, 0))
    friendly(Skin(skin.shape), x=0.28, z=0.3, middle=0.3, size=1.05)


def sun():
    for i in range(12):
        angle = i * 30
        place(
            ball((0, 0, 0), (0.2, 0.16, 0.34), ('FF8A1E', 'FFB52E')[i % 2], taper=0.7),
            (1.2 * math.cos(math.radians(angle)), 0.15, 1.2 * math.sin(math.radians(angle))),
            (0, 90 - angle, 0),
        )
    friendly(Skin(ball((0, 0, 0), (0.95, 0.8, 0.95), 'FFA22E')), z=0.08, size=1.15, smile='open')


def twinkle():
    outline = []
    for i in range(4):
        a = i * math.pi / 2
        for t in np.linspace(0, 1, 12, endpoint=False):
            u = a + t * math.pi / 2
            r = 1.5 / (abs(math.cos(u)) ** 0.72 + abs(math.sin(u)) ** 0.72) ** (1 / 0.72)
            outline.append((r * math.cos(u), r * math.sin(u)))
    skin = puffy(outline, 'C48AFF', 0.75, 10)
    for at, r in (((0.95, -0.1, 0.9), 0.16), ((-0.95, -0.1, -0.85), 0.2), ((-0.88, -0.1, 0.85), 0.1)):
        ball(at, r, 'FFE27A', kind='glow')
    friendly(skin, x=0.25, z=0.06, size=0.95, blush='FF8AC0')


def starfish():
    skin = Skin(
        soften(
            [
                tube(
                    [(0, 0, 0), (0.75 * math.sin(a), 0, 0.75 * math.cos(a)), (1.38 * math.sin(a + 0.12), 0, 1.38 * math.cos(a + 0.12))],
                    (0.62, 0.42, 0.22),
                    'FF7A6E',
                )
                for a in (i * math.tau / 5 for i in range(5))
            ],
            0.045,
            10,
        )
    )
    for i in range(5):
        for r, size in ((0.72, 0.09), (0.98, 0.075), (1.2, 0.055)):
            a = i * math.tau / 5 + 0.05 + r * 0.05
            on(skin, r * math.sin(a), r * math.cos(a), [ball((0, 0, 0), (size, 0.05, size), 'FFD0B8')])
    friendly(skin, x=0.27, z=0.06, size=0.95, white=None)


def cloud(
    colour, spots=((0, 0.25, 0.7), (-0.62, 0.02, 0.52), (0.66, 0.05, 0.56), (-1.05, -0.28, 0.36), (1.1, -0.25, 0.38), (0, -0.25, 0.6))
):
    return Skin(
        soften([*(ball((x, 0, z), (r, r * 0.85, r), colour) for x, z, r in spots), ball((0, 0, -0.38), (1.2, 0.5, 0.28), colour)], 0.045, 8)
    )


def rainbow_cloud():
    for i, c in enumerate(('F2525E', 'FF9A3A', 'FFDE4A', '5CC86A', '4A9AF0', '9A6AE8')):
        ring((0, 0.4, -0.3), 1.42 - i * 0.14, 0.085, c, part=200)
    skin = cloud(
        'F8FAFF', ((0, -0.25, 0.58), (-0.6, -0.4, 0.46), (0.62, -0.38, 0.48), (-1.02, -0.6, 0.33), (1.04, -0.6, 0.34), (0, -0.6, 0.5))
    )
    friendly(skin, z=-0.28, size=1.05)


def thundercloud():
    skin = cloud(
        '5E6C8E',
        tuple(
            (x, z + 0.35, r)
            for x, z, r in (
                (0, 0.25, 0.74),
                (-0.66, 0.02, 0.55),
                (0.7, 0.05, 0.58),
                (-1.1, -0.25, 0.38),
                (1.12, -0.22, 0.38),
                (0, -0.25, 0.6),
            )
        ),
    )
    for x, size in ((0.15, 1.0), (-0.62, 0.62)):
        place(
            plate(
                [(0.12, 0.55), (-0.3, -0.12), (-0.02, -0.12), (-0.2, -0.8), (0.38, 0.08), (0.08, 0.08), (0.34, 0.55)],
                0.2,
                'FFD52E',
                edge=0.05,
            ),
            (x, -0.15, -0.72),
            size=size,
        )
    eyes(skin, x=0.36, z=0.42, white=WHITE, size=1.05)
    brows(skin, '2E3850', x=0.36, z=0.76, lean=-18, width=0.06)
    cheeks(skin, 0.68, 0.14)
    mouth(skin, 0.08, 'small')


def tornado():
    for i, (r, z, x) in enumerate(
        (
            (1.18, 0.88, 0.0),
            (1.0, 0.5, 0.08),
            (0.8, 0.12, 0.0),
            (0.58, -0.24, -0.1),
            (0.4, -0.56, 0.02),
            (0.26, -0.84, 0.14),
            (0.13, -1.1, 0.1),
        )
    ):
        ball((x, 0, z), (r, r * 0.8, 0.25), ('7FC4C0', 'A6E0DA')[i % 2], square=(2, 2.6), turn=(0, 5, 0))
    skin = Skin(ball((0.02, 0, 0.4), (0.95, 0.85, 0.6), '7FC4C0'))
    friendly(skin, z=0.46, size=1.05, smile='open')
    for at in ((-1.1, -0.2, -0.4), (0.95, -0.2, -0.62), (-0.7, -0.2, -1.0)):
        ball(at, (0.13, 0.1, 0.09), '8A6A4A')
