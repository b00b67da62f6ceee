"""Marks, arrows and numbers."""
import math

import numpy as np

from faces import WHITE, friendly
from shapes import Skin, ball, place, plate, soften, tube


def bang(colour='F0384E', x=0.0, lean=0):
    return place([tube([(0, 0, 1.05), (0, 0, -0.25)], (0.34, 0.2), colour), ball((0, 0, -0.9), 0.29, colour)], (x, 0, 0), (0, lean, 0))


def exclamation():
    bang()


def double_exclamation():
    bang(x=-0.45, lean=-6)
    bang(x=0.45, lean=10)


def question(colour):
    return [
        tube(
            [(-0.5, 0, 0.55), (-0.3, 0, 0.98), (0.25, 0, 1.0), (0.52, 0, 0.6), (0.2, 0, 0.15), (0.0, 0, -0.1), (0, 0, -0.35)], 0.24, colour
        ),
        ball((0, 0, -0.95), 0.28, colour),
    ]


def question_mark():
    place(question('3A86E8'), size=1.1)


def double_question():
    place(question('3A86E8'), (-0.58, 0.1, 0), (0, -8, 0), 0.92)
    place(question('58A8FF'), (0.62, -0.1, 0), (0, 10, 0), 0.92)


def waiting():
    """Hm …"""
    ball((0, 0.1, 0.12), (1.3, 0.5, 0.85), 'F6F8FC', square=2.8)
    place(ball((0, 0, 0), (0.3, 0.3, 0.42), 'F6F8FC', taper=-0.7), (-0.6, 0.1, -0.85), (0, 24, 0))
    for x, colour in ((-0.6, '58B8FF'), (0, '3A86E8'), (0.6, '2A62C0')):
        ball((x, -0.42, 0.12), 0.22, colour)


def heart(size=1.0, colour='F0384E', depth=0.5):
    a = np.linspace(0, math.tau, 60, endpoint=False)
    outline = np.column_stack([16 * np.sin(a) ** 3, 13 * np.cos(a) - 5 * np.cos(2 * a) - 2 * np.cos(3 * a) - np.cos(4 * a)]) / 16
    return place(plate(outline, depth, colour, edge=0.12), size=size)


def red_heart():
    skin = Skin(*[soften([heart(1.25, depth=0.9)], 0.045, 12)])
    friendly(skin, z=0.2, size=1.15, blush='FF9AA0')


def yes():
    tube([(-0.95, 0, 0.0), (-0.3, 0, -0.7), (1.0, 0, 0.85)], 0.3, '3FBF5A', steps=60)


def no():
    for side in (-1, 1):
        tube([(-0.8 * side, 0, 0.8), (0.8 * side, 0, -0.8)], 0.3, 'F0384E')


def arrow(lean):
    skin = plate([(0, 1.2), (1.1, 0.08), (0.48, 0.08), (0.48, -1.1), (-0.48, -1.1), (-0.48, 0.08), (-1.1, 0.08)], 0.6, 'FF8A1E', edge=0.15)
    place(skin, turn=(0, lean, 0))


def up():
    arrow(0)


def right():
    arrow(90)


def down():
    arrow(180)


def left():
    arrow(-90)


def digit(knots, colour):
    """A number from strings of points."""
    ball((0, 0.25, 0), (1.18, 0.3, 1.18), colour, square=3.2)
    for line in knots:
        tube([(x, -0.15, z) for x, z in line], 0.16, WHITE, steps=70)


def one():
    digit([[(-0.28, 0.42), (0.08, 0.72), (0.08, 0.7), (0.08, -0.7)]], 'E8484E')


def two():
    digit(
        [[(-0.42, 0.38), (-0.15, 0.72), (0.3, 0.65), (0.4, 0.25), (0.05, -0.25), (-0.42, -0.68)], [(-0.42, -0.68), (0.45, -0.68)]], '3A86E8'
    )


def three():
    digit([[(-0.38, 0.6), (0.05, 0.74), (0.38, 0.42), (0.02, 0.06)], [(0.02, 0.06), (0.42, -0.3), (0.05, -0.72), (-0.42, -0.55)]], 'F2A21E')


def four():
    digit([[(0.15, 0.72), (-0.48, -0.22)], [(-0.48, -0.22), (0.52, -0.22)], [(0.2, 0.25), (0.2, -0.72)]], '3FAE5A')


def five_digit():
    digit(
        [[(0.4, 0.7), (-0.3, 0.7)], [(-0.3, 0.7), (-0.38, 0.08)], [(-0.38, 0.08), (0.1, 0.2), (0.42, -0.2), (0.12, -0.68), (-0.42, -0.58)]],
        '9A5AE0',
    )


def six():
    digit([[(0.25, 0.72), (-0.25, 0.3), (-0.42, -0.25), (-0.05, -0.7), (0.4, -0.42), (0.28, 0.0), (-0.1, 0.06), (-0.4, -0.2)]], '2FB4B0')


def seven():
    digit([[(-0.42, 0.68), (0.42, 0.68)], [(0.42, 0.68), (0.1, 0.05), (-0.1, -0.72)]], 'F06AA0')


def eight():
    digit([[(0, 0.04), (-0.34, 0.38), (0, 0.74), (0.34, 0.38), (0, 0.04), (-0.42, -0.34), (0, -0.74), (0.42, -0.34), (0, 0.04)]], '5A6A8A')


def good_game():
    """Two letters that players of all tongues know."""
    for x, colour in ((-0.68, '3A86E8'), (0.68, 'F0484E')):
        place(
            [
                tube(
                    [
                        (0.42, 0, 0.5),
                        (0.0, 0, 0.82),
                        (-0.5, 0, 0.45),
                        (-0.55, 0, -0.35),
                        (-0.05, 0, -0.8),
                        (0.42, 0, -0.5),
                        (0.44, 0, -0.05),
                    ],
                    0.2,
                    colour,
                    steps=80,
                ),
                tube([(0.44, 0, -0.05), (0.08, 0, -0.05)], 0.2, colour),
            ],
            (x, 0, 0),
            (0, x * 8, 0),
            1.05,
        )


def music():
    violet = '8A4FE0'
    for x, z in ((-0.62, -0.85), (0.62, -0.65)):
        ball((x, 0, z), (0.42, 0.3, 0.31), violet, turn=(0, -18, 0))
        tube([(x + 0.33, 0, z + 0.05), (x + 0.33, 0, z + 1.7)], 0.1, violet)
    plate([(-0.38, 0.72), (1.05, 0.92), (1.05, 1.28), (-0.38, 1.08)], 0.22, violet, edge=0.07)
