"""Things to eat and to play with."""
import math

import numpy as np

from faces import WHITE, both, cheeks, eyes, friendly, guide, mouth, on
from shapes import Skin, ball, lathe, mix, paint, place, plate, pose, ring, star_points, tube, warp


def drum():
    red = 'E8404A'
    lathe([(0.001, -0.6), (1.05, -0.6), (1.05, 0.45), (0.001, 0.45)], red, smooth=False)
    for z in (-0.6, 0.45):
        ring((0, 0, z), 1.06, 0.12, 'FFC428', turn=(0, 0, 0))
    ball((0, 0, 0.48), (1.0, 1.0, 0.08), 'FFF8EA')
    for i in range(10):
        angle = -1.3 + i * 2.6 / 9
        a, b = angle, angle + 2.6 / 9
        if i < 9 and not 2 < i < 6:
            tube(
                [
                    (1.07 * math.sin(a), -1.07 * math.cos(a), (-0.45, 0.3)[i % 2]),
                    (1.07 * math.sin(b), -1.07 * math.cos(b), (0.3, -0.45)[i % 2]),
                ],
                0.035,
                'FFF8EA',
            )
    both(lambda: [tube([(0.1, -0.4, 0.62), (1.05, -0.2, 1.4)], 0.07, 'D99A56'), ball((0.06, -0.42, 0.6), 0.16, 'FFE2B0')])
    friendly(Skin(ball((0, 0, -0.1), (1.05, 1.05, 0.6), red, square=(2, 8))), x=0.32, z=0.0, size=0.95)
    pose((8, 0, 0))


def djembe():
    wood = 'B5743A'
    lathe(
        [(0.001, 0.85), (0.95, 0.85), (1.0, 0.6), (0.92, 0.1), (0.52, -0.45), (0.44, -0.75), (0.6, -1.25), (0.62, -1.32), (0.001, -1.32)],
        wood,
    )
    ball((0, 0, 0.9), (0.96, 0.95, 0.1), 'FFF0D4')
    ring((0, 0, 0.74), 1.0, 0.1, '2FB4A8', turn=(0, 0, 0))
    for i in range(16):
        a = i * math.tau / 16
        tube(
            [(1.02 * math.sin(a), -1.02 * math.cos(a), 0.66), (0.98 * math.sin(a + 0.18), -0.98 * math.cos(a + 0.18), 0.2)], 0.035, 'FFF0D4'
        )
    ring((0, 0, -0.62), 0.48, 0.09, '2FB4A8', turn=(0, 0, 0))
    friendly(Skin(ball((0, -0.03, 0.15), (0.92, 0.92, 0.55), wood)), x=0.3, z=0.22, size=0.95)
    pose((10, 0, 0))


def cake_slice():
    """Seen from the side of the cut, its tip to the left."""
    base = [(-1.35, -0.45), (1.05, -0.45), (1.05, 0.95)]
    for low, high, colour in ((-0.95, -0.42, 'F2C272'), (-0.42, -0.24, 'FFF8F0'), (-0.24, 0.28, 'F2C272'), (0.28, 0.58, 'FF9EB4')):
        place(plate(base, high - low, colour, edge=0.06), (0, 0, (low + high) / 2), (-90, 0, 0))
    for x, z in ((-0.9, 0.2), (-0.45, 0.12), (0.05, 0.2), (0.5, 0.08), (0.85, 0.18)):
        ball((x, -0.42, z + 0.12), (0.17, 0.1, 0.2), 'FF9EB4')
    for z in (-0.75, -0.3, 0.15):
        ball((1.08, 0.1, z), (0.16, 0.5, 0.28), 'FF9EB4')
    ball((0.55, 0.2, 0.86), (0.32, 0.32, 0.36), 'EE3344', taper=-0.25)
    for lean in (-60, -20, 20, 60):
        place(ball((0, 0, 0.14), (0.09, 0.05, 0.16), '4EAE3E'), (0.55, 0.15, 1.12), (0, lean, 0))
    friendly(guide((0.15, 0, -0.3), (3, 0.47, 2), square=5), x=0.34, z=-0.42, middle=0.2, size=1.05)
    pose((14, 0, -8))


def birthday_cake():
    for r, z, h, colour in ((1.12, -0.75, 0.42, 'FF9EC4'), (0.76, 0.0, 0.36, 'FFF4E4')):
        ball((0, 0, z), (r, r * 0.9, h), colour, square=(2, 6), detail=64)
        for i in range(15):
            a = i * math.tau / 15
            ball(
                (r * math.sin(a), -r * 0.9 * math.cos(a), z + h * 0.85),
                (0.15, 0.13, 0.15 + 0.09 * (i % 2)),
                ('FFF4E4', '8AD8F0')[colour == 'FFF4E4'],
            )
    for x, colour in ((-0.4, '58B8FF'), (0, 'FFC428'), (0.4, '7AD86A')):
        tube([(x, 0, 0.3), (x, 0, 0.82)], 0.075, colour)
        ball((x, 0, 1.05), (0.085, 0.085, 0.15), 'FFA02E', kind='glow', taper=0.4)
    friendly(Skin(ball((0, 0, -0.78), (1.12, 1.0, 0.42), 'FF9EC4', square=(2, 6))), x=0.32, z=-0.72, size=0.95)


def cupcake():
    mint, paper = '7EDFC0', 'A5623A'
    lathe([(0.001, -1.2), (0.66, -1.2), (0.7, -1.15), (0.98, -0.25), (0.001, -0.25)], paper, smooth=False, sides=96)
    for i in range(24):
        a = i * math.tau / 24
        tube(
            [(0.7 * math.sin(a), -0.7 * math.cos(a), -1.14), (0.98 * math.sin(a), -0.98 * math.cos(a), -0.3)],
            0.06,
            mix(paper, '000000', 0.12),
        )
    for i, (r, z) in enumerate(((1.08, -0.1), (0.86, 0.28), (0.6, 0.62), (0.3, 0.9))):
        ball((0.04 * (-1) ** i, 0, z), (r, r * 0.95, 0.3), mint, turn=(0, 6 * (-1) ** i, 0))
    ball((0.02, -0.1, 1.2), 0.25, 'EE3344', kind='gloss')
    for i, (x, z) in enumerate(((-0.62, 0.05), (0.68, 0.0), (-0.42, 0.48), (0.45, 0.42), (0.12, 0.78))):
        at = -0.98 + 0.5 * x * x + 0.45 * z
        ball((x, at, z), (0.1, 0.04, 0.04), ('FF6FA8', 'FFC428', '58B8FF')[i % 3], turn=(0, i * 50, 0))
    skin = Skin(ball((0, 0, -0.72), (0.9, 0.92, 0.5), paper, square=(2, 4), taper=-0.18))
    friendly(skin, x=0.3, z=-0.62, size=0.9, white=WHITE, ink='FFE9CE')


def snowman():
    ball((0, 0.1, -0.85), (0.98, 0.85, 0.75), 'F4F8FD')
    skin = Skin(ball((0, 0, 0.3), (0.82, 0.78, 0.76), 'FAFCFF'))
    ring((0, 0, -0.28), 0.62, 0.17, '2FA86A', turn=(0, 0, 0))
    tube([(0.42, -0.55, -0.3), (0.55, -0.85, -0.62), (0.52, -0.85, -0.95)], (0.15, 0.17, 0.15), '2FA86A')
    lathe([(0.001, 0.62), (0.5, 0.62), (0.52, 0.1), (0.88, 0.08), (0.9, 0.02), (0.001, 0.0)], '3A3E52', (0, 0, 0.9), smooth=False)
    ring((0, 0, 1.1), 0.52, 0.08, '2FA86A', turn=(0, 0, 0))
    eyes(skin, x=0.3, z=0.42, size=0.95)
    cheeks(skin, 0.5, 0.14)
    tube([(0, -0.72, 0.22), (0.06, -1.3, 0.18)], (0.13, 0.02), 'FF8A2A')
    mouth(skin, 0.0)
    both(
        lambda: [
            tube([(0.8, 0, -0.6), (1.25, 0, -0.2), (1.38, 0, 0.12)], 0.055, '7A5236'),
            tube([(1.22, 0, -0.25), (1.45, 0, -0.2)], 0.045, '7A5236'),
        ]
    )
    for z in (-0.7, -1.05):
        on(Skin(ball((0, 0.12, -0.85), (0.97, 0.85, 0.74), 'F4F8FD')), 0, z, [ball((0, 0, 0), 0.085, '3A3E52')])


def teapot():
    white, blue = 'FBF7F0', '3A78D8'
    tube([(0.75, 0, -0.4), (1.1, 0, -0.1), (1.28, 0, 0.5)], (0.34, 0.24, 0.16), white)
    ring((-0.95, 0, 0.0), 0.4, 0.13, blue)
    body = ball((0, 0, -0.1), (1.05, 0.98, 0.95), white, square=2.2, detail=72)
    paint(body, blue, lambda x, y, z: 0.09 - abs(z + 0.74))
    ball((0, 0, 0.76), (0.64, 0.6, 0.24), blue)
    ball((0, 0, 1.1), 0.19, 'FFC428')
    for i in range(5):
        a = i * math.tau / 5
        both(lambda: on(Skin(body), 0.7 + 0.12 * math.cos(a), 0.38 + 0.12 * math.sin(a), [ball((0, 0, 0), (0.085, 0.025, 0.085), blue)]))
    friendly(Skin(body), z=0.02, size=1.15)


def kite():
    plate([(0, 1.3), (1.12, 0.3), (0, -1.15), (-1.12, 0.3)], 0.1, WHITE, (0, 0.08, 0), edge=0.04)
    for outline, colour in (
        ([(0, 1.2), (1.03, 0.3), (0, 0.3)], 'FF5A6E'),
        ([(0, 1.2), (0, 0.3), (-1.03, 0.3)], 'FFC428'),
        ([(1.03, 0.3), (0, -1.05), (0, 0.3)], '4AB8F0'),
        ([(0, 0.3), (0, -1.05), (-1.03, 0.3)], '5CC86A'),
    ):
        plate(outline, 0.12, colour, edge=0.03)
    friendly(guide((0, 0.05, 0.3), (1.6, 0.14, 1.6)), x=0.32, z=0.3, size=1.2)
    tube([(0, 0, -1.05), (0.35, 0, -1.28), (0.72, 0, -1.1), (1.05, 0, -1.3)], 0.05, 'F4F4F8')
    for x, z, colour, lean in ((0.42, -1.25, 'FF5A6E', -10), (0.86, -1.17, 'FFC428', 20)):
        for side in (-1, 1):
            place(ball((side * 0.17, 0, 0), (0.18, 0.07, 0.13), colour), (x, -0.05, z), (0, lean, 0))
    pose((0, 18, 0))


def top_hat():
    ink = '3A3450'
    ball((0, 0, -0.82), (1.42, 1.2, 0.13), ink, square=(2, 3))
    ball((0, 0, 0.05), (0.88, 0.82, 0.98), ink, square=(2, 7), taper=-0.06, detail=64)
    ball((0, 0, -0.56), (0.89, 0.84, 0.2), 'E8403A', square=(2, 7))
    friendly(Skin(ball((0, -0.01, 0.1), (0.88, 0.82, 0.96), ink, square=(2, 7))), x=0.3, z=0.22, size=1.05, white=WHITE, ink='FFE2F0')
    both(
        lambda: place(
            [ball((0, 0, 0.26), (0.17, 0.12, 0.4), WHITE), ball((0, -0.07, 0.26), (0.09, 0.08, 0.28), 'FFAEBB')],
            (0.24, 0, 0.95),
            (0, 12, 0),
        )
    )
    pose((8, 0, 0))


def wizard_hat():
    violet = '5A4AD0'
    ball((0, 0, -0.85), (1.4, 1.2, 0.17), violet, square=(2, 2.6))
    shape = tube(
        [(0, 0, -0.8), (0.02, 0, -0.1), (0.1, 0, 0.55), (0.42, 0, 1.05), (0.85, 0, 1.1)],
        (0.98, 0.78, 0.5, 0.27, 0.06),
        violet,
        sides=40,
        steps=60,
    )
    warp(shape, lambda x, y, z: (x, y, np.maximum(z, -0.85)))
    ring((0, 0, -0.62), 0.94, 0.13, 'FFC428', turn=(0, 0, 0))
    for x, z, size, lean in ((0.38, 0.5, 0.2, 10), (-0.62, -0.25, 0.17, -15), (0.66, -0.22, 0.15, 20)):
        on(Skin(shape), x, z, [plate(star_points(5, 1, 0.5), 0.3, 'FFE27A', edge=0.05)], lean=lean, size=size)
    friendly(Skin(shape), x=0.28, z=-0.02, size=1.0, white=WHITE, ink='E4DCFF')
