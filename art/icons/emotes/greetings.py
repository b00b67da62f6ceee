"""What the fellow does among friends."""
import math

import numpy as np

from faces import both, brows, cheeks, eyes, mouth, on
from hands import SLEEVE, flat_hand
from moods import DEEP, LIP, YELLOW, drop, fellow, grin, hand, smile
from shapes import Skin, ball, mix, place, pose, ring, tube
from signs import heart


def hello():
    skin = fellow()
    eyes(skin, z=0.18, kind='happy', size=1.25)
    grin(skin, -0.36, 0.42, 0.3)
    waving((1.18, -0.9, -0.42), 24, 0.85)


def thankful():
    skin = fellow()
    eyes(skin, z=0.2, kind='happy', size=1.25)
    smile(skin, -0.16, 1.1)
    place(
        [ball((-0.11, 0, 0), (0.16, 0.14, 0.46), DEEP, turn=(0, 4, 0)), ball((0.11, 0, 0), (0.16, 0.14, 0.46), DEEP, turn=(0, -4, 0))],
        (0, -1.1, -0.62),
        size=1.15,
    )
    place(heart(0.24), (0.95, -0.6, 0.85), (0, 14, 0))


def sorry():
    skin = fellow()
    place([skin.shape], turn=(16, 0, 0))
    skin = Skin(skin.shape)
    eyes(skin, z=-0.12, kind='shut', size=1.25)
    brows(skin, LIP, z=0.22, lean=26)
    on(skin, 0, -0.56, [tube([(0.18 * t, 0, -0.07 * t * t) for t in (-1, 0, 1)], 0.05, LIP)])
    place(drop(size=1.5), (0.82, -0.75, 0.55), (0, -16, 0))
    hand((-0.42, -1.0, -0.95), 60)
    hand((0.42, -1.0, -0.95), -60, thumb=-1)


def my_turn():
    """An arm goes up."""
    skin = fellow()
    eyes(skin, z=0.16)
    grin(skin, -0.36, 0.4, 0.28)
    tube([(0.95, -0.2, -0.45), (1.12, -0.3, 0.0), (1.08, -0.4, 0.45)], 0.2, SLEEVE)
    waving((1.05, -0.5, 0.88), 4, 0.75)


def blessing():
    skin = fellow()
    both(
        lambda: [
            tube([(0.85, 0.25, -0.1), (1.3, 0.2, 0.3), (1.45, 0.2, 0.85)], (0.3, 0.34, 0.06), 'E4ECFC', flat=0.6),
            tube([(0.85, 0.3, -0.35), (1.35, 0.25, -0.1), (1.6, 0.25, 0.3)], (0.26, 0.28, 0.06), 'CFDCF6', flat=0.6),
        ]
    )
    place(ring((0, 0, 0), 0.6, 0.11, 'FFD23A', turn=(0, 0, 0)), (0, -0.1, 1.3), (24, 0, 0))
    eyes(skin, z=0.16, kind='shut', size=1.25)
    smile(skin)


def hurrying():
    """Quick!"""
    skin = fellow()
    eyes(skin, z=0.16)
    brows(skin, LIP, z=0.5, lean=-18)
    grin(skin, -0.4, 0.36, 0.26, False)
    for x, z in ((1.18, 0.55), (1.3, 0.15), (1.18, -0.25)):
        tube([(x, 0, z), (x + 0.42, 0, z)], (0.09, 0.05), 'DDE8F8')
    place(drop(size=1.1), (0.75, -0.5, 1.12), (0, 40, 0))
    both(lambda: ball((0.42, -0.2, -1.1), (0.3, 0.36, 0.17), 'E8484E'))
    pose((0, -14, 0))


def sick():
    skin = fellow('A6D65A', '7AB83A')
    eyes(skin, z=0.12, kind='sleepy')
    on(skin, 0, -0.42, [tube([(0.3 * t, 0, 0.05 * math.sin(t * 7)) for t in np.linspace(-1, 1, 11)], 0.05, '3E5A1A', steps=50)])


def joining():
    """Somebody comes in."""
    door('3FB86A')
    skin = Skin(ball((0.1, -0.45, -0.28), (0.86, 0.7, 0.82), YELLOW, square=2.6))
    eyes(skin, x=0.32, z=-0.14, middle=0.1, kind='happy', size=1.1)
    cheeks(skin, 0.58, -0.4, 'FF9A6A', 0.8, 0.1)
    mouth(skin, -0.52, 'open', size=1.2, x=0.1)
    waving((0.98, -1.1, -0.45), 20, 0.62)


def leaving():
    """Somebody goes."""
    door('8A94A8')
    skin = Skin(ball((0.1, -0.45, -0.28), (0.86, 0.7, 0.82), YELLOW, square=2.6))
    eyes(skin, x=0.32, z=-0.14, middle=0.1)
    for side in (-1, 1):
        on(skin, 0.1 + side * 0.32, 0.16, [tube([(-0.14, 0, 0), (0.14, 0, 0)], 0.045, LIP)], lean=side * 22)
    on(skin, 0.1, -0.56, [tube([(0.15 * t, 0, -0.06 * t * t) for t in (-1, 0, 1)], 0.045, LIP)])
    waving((0.98, -1.1, -0.45), 20, 0.62)
    ball((-0.78, -0.9, -0.92), (0.4, 0.22, 0.3), 'B5652E', square=4)
    ring((-0.78, -0.9, -0.58), 0.14, 0.045, '7A3E1A')


def door(colour):
    ball((0, 0.3, 0.08), (1.02, 0.12, 1.32), mix(colour, '000000', 0.35), square=7)
    ball((0, 0.22, 0.04), (0.84, 0.1, 1.16), 'FFF4D0', square=7, kind='glow')
    place(ball((-0.36, 0, 0), (0.4, 0.07, 1.18), colour, square=7), (-0.78, 0.1, 0.04), (0, 0, 38))


def waving(at, lean=20, size=0.8):
    place(flat_hand(DEEP, SLEEVE), at, (0, lean, 0), size)
