"""Ghosts and robots, all of them kind."""
import math

import numpy as np

from faces import INK, WHITE, both, cheeks, eyes, friendly, mouth, on
from shapes import Skin, ball, lathe, mesh, paint, ring, rows, soften, tube


def sheet(colour, wide=1.0, waves=5, deep=0.15):
    """A body that ends in a waving hem."""
    down, around_it = np.meshgrid(np.linspace(0, 1, 70), np.linspace(0, math.tau, 120, endpoint=False), indexing='ij')
    hem = -0.95 - deep * np.cos(around_it * waves)
    out = (
        wide
        * np.where(down < 0.5, np.sin(down * math.pi) ** 0.8, 1 + 0.24 * (2 * down - 1) ** 2)
        * (1 + 0.05 * np.cos(around_it * waves) * down**3)
    )
    high = np.where(down < 0.5, 0.2 + np.cos(down * math.pi), 0.2 + (hem - 0.2) * (2 * down - 1))
    inner = np.clip((down - 0.97) / 0.03, 0, 1)
    new = np.stack(
        [out * (1 - 0.8 * inner) * np.sin(around_it), -0.9 * out * (1 - 0.8 * inner) * np.cos(around_it), high + 0.25 * inner], -1
    )
    return mesh(new.reshape(-1, 3), rows(70, 120), colour)


def sheet_ghost():
    skin = Skin(sheet('F4F4FA'))
    both(lambda: tube([(0.8, -0.2, 0.0), (1.15, -0.3, -0.1), (1.35, -0.35, 0.2)], (0.24, 0.22, 0.14), 'F4F4FA'))
    eyes(skin, x=0.34, z=0.3, size=1.15)
    cheeks(skin, 0.62, -0.02, 'FFA5B5')
    mouth(skin, -0.12, 'open')


def wisp():
    colour = '9B7BEA'
    body = soften(
        [
            ball((0, 0, 0), (0.98, 0.9, 0.95), colour),
            tube([(-0.2, 0, 0.5), (0.05, 0, 1.0), (0.5, 0, 1.35), (0.72, 0, 1.2)], (0.7, 0.42, 0.16, 0.05), colour),
            tube([(0.3, 0, -0.5), (-0.1, 0, -1.0), (-0.65, 0, -1.15)], (0.65, 0.34, 0.06), colour),
        ],
        0.045,
        12,
    )
    skin = Skin(body)
    friendly(skin, z=0.12, kind='happy', blush='F79AD8', size=1.15)
    for at in ((-1.2, -0.1, 0.75), (1.25, -0.1, -0.7), (-1.1, -0.1, -0.55)):
        ball(at, (0.14, 0.14, 0.2), 'C9B4FF', taper=0.5)


def boo():
    colour = '7FE0B4'
    skin = Skin(sheet(colour, 0.92, 4, 0.2))
    both(lambda: tube([(0.7, 0, 0.1), (1.05, -0.1, 0.4), (1.1, -0.15, 0.95)], (0.28, 0.25, 0.2), colour))
    eyes(skin, x=0.3, z=0.42, size=0.95)
    on(skin, 0, -0.12, [ball((0, 0, 0), (0.32, 0.06, 0.36), '245A4A'), ball((0, -0.03, -0.2), (0.2, 0.05, 0.14), 'FF8A9A')])


def gentle_ghost():
    skin = Skin(sheet('4A4E6E', 0.98, 6, 0.14))
    eyes(skin, x=0.34, z=0.1, white='FFF3C4', size=1.1)
    mouth(skin, -0.3, colour='FFF3C4', size=1.2)
    cheeks(skin, 0.64, -0.18, 'D77AA8')
    lathe(
        [(0.001, 0.72), (0.56, 0.7), (0.62, 0.62), (0.58, 0.1), (1.0, 0.06), (1.04, 0.0), (0.98, -0.06), (0.001, -0.06)],
        'E8484E',
        (0.12, 0, 1.02),
        (6, 10, 0),
        smooth=False,
    )
    ring((0.14, 0, 1.18), 0.6, 0.07, 'FFD23A', turn=(6, 10, 0))


def screen_eyes(at, colour, x=0.34, tall=0.17, kind='open'):
    """Lit eyes behind glass."""
    for side in (-1, 1):
        if kind == 'happy':
            tube(
                [
                    (at[0] + side * x - 0.15, at[1], at[2] - 0.05),
                    (at[0] + side * x, at[1], at[2] + 0.12),
                    (at[0] + side * x + 0.15, at[1], at[2] - 0.05),
                ],
                0.055,
                colour,
                kind='glow',
            )
        else:
            ball((at[0] + side * x, at[1], at[2]), (0.12, 0.04, tall), colour, kind='glow', square=3)


def red_robot():
    ball((0, 0, 0), (1.02, 0.85, 0.88), 'E8484A', square=6, detail=64)
    face = ball((0, -0.72, 0.02), (0.82, 0.2, 0.62), 'FFEBD6', square=5)
    skin = Skin(face)
    eyes(skin, x=0.36, z=0.14)
    for x in (-0.27, -0.09, 0.09, 0.27):
        ball((x, -0.93, -0.32), (0.075, 0.05, 0.1), '4A4E5E', square=4)
    both(lambda: [ball((1.08, 0, 0), (0.16, 0.3, 0.3), 'FFC22E', square=(2, 2)), ball((1.22, 0, 0), (0.12, 0.16, 0.16), '9AA2B4')])
    tube([(0, 0, 0.8), (0, 0, 1.2)], 0.07, '9AA2B4')
    ball((0, 0, 1.32), 0.2, 'FFC22E', kind='gloss')


def round_robot():
    skin = Skin(ball((0, 0, 0), (1.05, 1.0, 1.05), '3FA4E8', detail=72))
    paint(skin.shape, 'F2F8FF', lambda x, y, z: -0.35 - z)
    at, _ = skin.front(0, 0.16)
    ring((0, -0.92, 0.16), 0.5, 0.13, 'F2F8FF')
    ball((0, -0.84, 0.16), (0.46, 0.24, 0.46), '22304A', kind='gloss')
    ball((0, -1.04, 0.16), (0.24, 0.07, 0.24), '6CF0FF', kind='glow')
    ball((-0.12, -1.1, 0.3), 0.07, WHITE, kind='glow')
    mouth(skin, -0.58, colour='22304A', size=1.2)
    both(lambda: tube([(0.5, 0, 0.85), (0.75, 0, 1.3), (1.0, 0, 1.35)], (0.07, 0.07, 0.12), '22304A'))
    both(lambda: ball((1.1, 0, -0.2), (0.16, 0.3, 0.42), 'F2F8FF'))


def tv_robot():
    ball((0, 0.05, 0), (1.12, 0.7, 0.86), 'FFC22E', square=5)
    ball((0, -0.58, 0.02), (0.92, 0.16, 0.66), '20303A', kind='gloss', square=5)
    screen_eyes((0, -0.76, 0.16), '7CFF9E', x=0.4, kind='happy')
    tube([(-0.24, -0.76, -0.18), (0, -0.77, -0.3), (0.24, -0.76, -0.18)], 0.05, '7CFF9E', kind='glow')
    both(lambda: [tube([(0.08, 0, 0.8), (0.5, 0, 1.36)], 0.055, '7A808E'), ball((0.52, 0, 1.4), 0.13, 'FF6A5A')])
    both(lambda: ball((0.55, -0.1, -0.98), (0.24, 0.34, 0.18), 'E08A1E', square=3))


def tin_robot():
    metal = 'C9D0DC'
    body = lathe(
        [
            (0.001, -0.95),
            (0.82, -0.95),
            (0.88, -0.88),
            (0.88, -0.72),
            (0.84, -0.68),
            (0.84, 0.55),
            (0.88, 0.6),
            (0.88, 0.76),
            (0.8, 0.84),
            (0.001, 0.84),
        ],
        metal,
        kind='metal',
        smooth=False,
    )
    skin = Skin(body)
    lathe([(0.62, 0), (0.5, 0.16), (0.16, 0.42), (0.12, 0.46), (0.11, 0.85), (0.001, 0.87)], 'FF8A3A', (0, 0, 0.82), smooth=False)
    both(
        lambda: [
            ball((0.94, 0, 0.1), (0.16, 0.2, 0.2), 'FF8A3A'),
            tube([(0.95, 0, -0.25), (1.25, 0, -0.4), (1.3, 0, -0.05), (1.22, 0, 0.3)], 0.1, '8A92A4'),
            ring((1.2, 0, 0.5), 0.17, 0.08, '8A92A4', part=270),
        ]
    )
    eyes(skin, x=0.34, z=0.2, white=WHITE)
    cheeks(skin, 0.58, -0.08)
    on(skin, 0, -0.35, [ball((0, 0, 0), (0.36, 0.05, 0.15), '4A4E5E', square=4)])
    for x in (-0.2, 0, 0.2):
        on(skin, x, -0.35, [ball((0, -0.04, 0), (0.07, 0.03, 0.09), WHITE, square=4)])


def wheel_robot():
    violet = 'B07AF0'
    ring((0, 0, -0.85), 0.36, 0.22, '3A3E4C', turn=(90, 0, 90))
    ball((0, 0, -0.85), (0.27, 0.22, 0.22), 'FFC22E')
    both(lambda: tube([(0.34, 0, -0.85), (0.46, 0, -0.4)], 0.11, '8A92A4'))
    ball((0, 0, 0.2), (1.12, 0.8, 0.8), violet, square=(3, 3.4), taper=-0.1)
    ball((0, -0.5, 0.28), (0.92, 0.42, 0.46), '1E2236', kind='gloss', square=3)
    screen_eyes((0, -0.94, 0.3), '7CF0FF', x=0.37, tall=0.2)
    both(lambda: [tube([(1.0, 0, 0.1), (1.25, 0, 0.0), (1.3, -0.1, 0.42)], 0.12, '8A92A4'), ball((1.3, -0.1, 0.55), 0.22, 'FFC22E')])
    for x in (-0.5, 0, 0.5):
        tube([(x, 0, 0.85), (x * 1.15, 0, 1.12 - 0.2 * x * x)], 0.12, 'FFC22E')


def flying_robot():
    green = '58B04A'
    both(lambda: ball((0.55, 0, 1.22), (0.55, 0.22, 0.1), 'F4F8EC', turn=(0, -4, 0)))
    tube([(0, 0, 0.8), (0, 0, 1.2)], 0.1, '7A808E')
    ball((0, 0, 1.24), 0.17, 'FF6A5A')
    skin = Skin(ball((0, 0, 0), (1.0, 0.85, 0.95), green, square=(2, 3.2), detail=64))
    paint(skin.shape, 'F4F8EC', lambda x, y, z: -0.35 - z)
    for side in (-1, 1):
        on(skin, side * 0.42, 0.22, [ball((0, 0, 0), (0.42, 0.12, 0.42), 'FFC22E'), ball((0, -0.08, 0), (0.32, 0.1, 0.32), WHITE)])
        on(
            skin,
            side * 0.4,
            0.22,
            [ball((0, -0.17, 0), (0.15, 0.06, 0.19), INK, kind='gloss'), ball((-0.045, -0.225, 0.07), 0.05, WHITE, kind='glow')],
        )
    mouth(skin, -0.52, size=1.3, colour='1E3A1A')
    both(lambda: [ball((1.05, 0, -0.2), (0.14, 0.22, 0.24), '7A808E'), ball((0.5, 0, -1.0), (0.24, 0.26, 0.17), 'FFC22E')])
