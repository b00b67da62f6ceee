"""Fish and shells."""
import math

import numpy as np

from dinosaurs import spikes
from faces import WHITE, both, cheeks, eyes, friendly, head, mouth, on
from shapes import Skin, ball, paint, place, plate, ring, soften, sphere, spot, tube, warp


def clownfish():
    orange = 'FF7A1E'
    tail = ball((1.12, 0.1, 0.02), (0.36, 0.14, 0.52), orange, square=2.4)
    paint(tail, '2A2228', lambda x, y, z: x - 1.34)
    body = ball((-0.05, 0, 0), (1.08, 0.8, 0.8), orange, detail=72)
    for x, wide in ((-0.28, 0.16), (0.42, 0.13)):
        paint(body, '2A2228', lambda px, py, pz, x=x, w=wide: w + 0.055 - abs(px - x + 0.12 * pz * pz))
        paint(body, 'FFFFFF', lambda px, py, pz, x=x, w=wide: w - abs(px - x + 0.12 * pz * pz))
    tube([(-0.35, 0, 0.7), (0.1, 0, 0.98), (0.6, 0, 0.72)], (0.12, 0.22, 0.12), orange)
    tube([(0.0, 0, -0.68), (0.3, 0, -0.95)], (0.2, 0.08), orange)
    place(ball((0.14, 0, 0), (0.28, 0.1, 0.2), 'FF9A4A'), (0.02, -0.78, -0.12), (0, 20, -20))
    skin = Skin(body)
    eyes(skin, x=0.2, z=0.14, middle=-0.7, size=0.95)
    mouth(skin, -0.18, x=-0.78, size=0.9)


def pufferfish():
    yellow = 'FFD23E'
    skin = head(yellow, size=(1.05, 1, 1.0))
    paint(skin.shape, 'FFF8E4', lambda x, y, z: -0.3 - z + 0.1 * x * x)
    for x, y, z in sphere(64):
        if y < 0.3 and not (y < -0.55 and abs(z) < 0.62):
            at, normal = skin.out((x, y, z))
            tube([at - normal * 0.05, at + normal * 0.2], (0.075, 0.01), 'E8962A')
    both(lambda: ball((1.15, 0, -0.05), (0.26, 0.12, 0.34), 'FF9A3A', turn=(0, 15, 0)))
    ball((0, 0.1, 1.14), (0.3, 0.14, 0.24), 'FF9A3A')
    eyes(skin, x=0.52, z=0.2, size=1.1, white=WHITE)
    cheeks(skin, 0.76, -0.14)
    on(skin, 0, -0.16, [ring((0, -0.02, 0), 0.13, 0.06, 'F2788A')])


def shark():
    grey = '6A86A4'
    skin = head(grey, size=(1.08, 0.95, 1.0), taper=0.06)
    paint(skin.shape, 'F6FAFD', lambda x, y, z: np.minimum(-0.12 - z + 0.2 * x * x, 0.3 - y))
    tube([(0.02, 0.1, 0.8), (0.1, 0.1, 1.15), (0.36, 0.1, 1.4)], (0.48, 0.28, 0.03), grey, flat=0.5)
    both(lambda: tube([(0.85, 0, -0.4), (1.15, 0, -0.6), (1.3, 0, -0.92)], (0.36, 0.27, 0.04), grey, flat=0.6))
    eyes(skin, x=0.52, z=0.22)
    on(skin, 0, -0.42, [ball((0, 0, 0), (0.66, 0.08, 0.32), '7A1E34', taper=-0.25)])
    for x in (-0.46, -0.23, 0, 0.23, 0.46):
        on(skin, x, -0.2 - 0.1 * x * x, [ball((0, -0.07, 0), (0.12, 0.06, 0.13), WHITE, taper=-0.7)])


def anglerfish():
    dark = '3E3A6E'
    skin = head(dark, size=(1.12, 1, 0.95), taper=-0.1)
    tube([(0, -0.2, 0.85), (0.05, -0.5, 1.4), (0.5, -0.8, 1.45), (0.62, -0.9, 1.12)], (0.1, 0.07, 0.05, 0.05), '5E58A0')
    ball((0.62, -0.95, 0.98), 0.22, 'B8FF6A', kind='glow')
    both(lambda: ball((1.2, 0, -0.1), (0.3, 0.12, 0.36), '5E58A0', turn=(0, 20, 0)))
    on(skin, 0, -0.35, [ball((0, 0, 0), (0.86, 0.14, 0.42), '140F2C')])
    for i, x in enumerate((-0.62, -0.38, -0.13, 0.13, 0.38, 0.62)):
        on(skin, x, -0.02 - 0.22 * x * x, [ball((0, -0.08, -0.03), (0.085, 0.06, 0.17), 'F4F8E0', taper=-0.7)])
        on(skin, x * 0.9, -0.68 + 0.25 * x * x, [ball((0, -0.08, 0.03), (0.08, 0.06, 0.14), 'F4F8E0', taper=0.7)])
    eyes(skin, x=0.48, z=0.42, iris='8AF0E0', size=1.0)


def seahorse():
    pink = 'F26AA0'
    tube(
        [(0.1, 0, 0.25), (0.32, 0, -0.35), (0.1, 0, -0.95), (-0.3, 0, -1.25), (-0.62, 0, -1.0), (-0.42, 0, -0.78), (-0.25, 0, -0.95)],
        (0.42, 0.48, 0.3, 0.2, 0.15, 0.11, 0.06),
        pink,
    )
    for z in (0.05, -0.2, -0.45, -0.7):
        tube([(-0.12 + 0.06 * abs(z + 0.3), -0.36, z), (0.2, -0.5 + 0.1 * abs(z + 0.3), z - 0.04), (0.52, -0.36, z)], 0.06, 'FFC0D6')
    place(plate([(0, -0.35), (0.4, -0.25), (0.5, 0.05), (0.38, 0.35), (0, 0.35)], 0.14, 'FFB04A', edge=0.06), (0.6, 0.1, -0.2))
    skin = head(pink, size=(0.72, 0.68, 0.62), at=(0, -0.1, 0.75))
    spikes('FFB04A', [(-0.3, 0, 1.22, -24), (0.02, 0, 1.3, 0), (0.34, 0, 1.22, 26), (0.6, 0, 0.98, 52)], 0.18)
    tube([(0, -0.6, 0.55), (0, -1.1, 0.48)], (0.22, 0.2), 'FFC0D6')
    ball((0, -1.28, 0.48), (0.1, 0.05, 0.1), 'A83468')
    eyes(skin, x=0.36, z=0.82, size=0.95)
    cheeks(skin, 0.5, 0.58, 'FF8FB0', 0.8)


def ray():
    blue = '2E9AB8'
    wings = plate(
        [
            (0, 1.0),
            (0.55, 0.75),
            (1.22, 0.12),
            (1.42, -0.38),
            (0.85, -0.5),
            (0.35, -0.85),
            (-0.35, -0.85),
            (-0.85, -0.5),
            (-1.42, -0.38),
            (-1.22, 0.12),
            (-0.55, 0.75),
        ],
        0.55,
        blue,
        edge=0.22,
        smooth=True,
    )
    body = soften([wings, ball((0, 0, 0.05), (0.88, 0.58, 0.9), blue)], 0.045, 8)
    skin = Skin(body)
    tube([(0, 0.1, -0.7), (0.1, 0.1, -1.05), (0.42, 0.1, -1.28)], (0.17, 0.1, 0.03), blue)
    both(lambda: tube([(0.32, -0.1, 0.82), (0.42, -0.15, 1.15)], (0.17, 0.12), blue))
    for x, z, r in ((0.85, 0.05, 0.14), (1.12, -0.2, 0.1), (0.66, 0.42, 0.09)):
        paint(body, 'A6E8F0', spot(x, z, r, r, both=True))
    friendly(skin, z=0.25, size=1.15)


def sunfish():
    green = '7ACB3A'
    body = ball((0, 0, 0), (0.98, 0.75, 0.98), green, detail=72)
    paint(body, 'E2F79A', spot(-0.2, -0.55, 0.8, 0.45))
    for x in (0.15, 0.5):
        paint(body, '3E9A3E', lambda px, py, pz, x=x: 0.08 - abs(px - x + 0.25 * pz * pz))
    tube([(-0.2, 0.05, 0.8), (0.35, 0.05, 1.35), (0.75, 0.05, 1.45)], (0.34, 0.22, 0.04), '3E9A3E', flat=0.5)
    tube([(-0.1, 0.05, -0.8), (0.35, 0.05, -1.3), (0.72, 0.05, -1.4)], (0.3, 0.2, 0.04), '3E9A3E', flat=0.5)
    for lean in (50, 130):
        place(ball((0, 0, 0.3), (0.26, 0.12, 0.42), '3E9A3E', taper=-0.2), (0.95, 0.05, 0), (0, lean, 0))
    place(ball((0.16, 0, 0), (0.28, 0.1, 0.2), '3E9A3E'), (0.12, -0.76, -0.18), (0, 20, -10))
    skin = Skin(body)
    eyes(skin, x=0.24, z=0.2, middle=-0.5, size=1.0)
    cheeks(skin, 0.36, -0.06, size=0.8, middle=-0.5)
    on(skin, -0.52, -0.2, [ring((0, -0.02, 0), 0.1, 0.05, 'F2788A')])


def spiral_shell():
    colours = ('F2A65A', 'E08A3E')
    ball((-0.1, 0.1, -0.95), (1.25, 0.5, 0.24), 'F7DDB0')
    turns = np.linspace(0, 1, 90)
    knots = [
        (
            0.15 + (1.02 - 0.98 * t) * 0.72 * math.cos(t * 5.2 * math.pi - 1.2),
            -0.45 * t,
            0.2 + (1.02 - 0.98 * t) * 0.72 * math.sin(t * 5.2 * math.pi - 1.2),
        )
        for t in turns
    ]
    tube(knots, [0.46 * (1 - 0.86 * t) for t in turns], colours[0], steps=160)
    tube(
        [(x * 1.0, y - 0.38 * (1 - 0.8 * t), z) for (x, y, z), t in zip(knots, turns)],
        [0.1 * (1 - 0.7 * t) for t in turns],
        'FFE2B0',
        steps=160,
    )
    skin = Skin(ball((-1.0, -0.1, -0.45), (0.5, 0.48, 0.55), 'F7DDB0'))
    for side in (-1, 1):
        tube([(-1.0 + side * 0.22, -0.1, 0.0), (-1.02 + side * 0.32, -0.15, 0.42)], 0.07, 'F7DDB0')
        ball((-1.02 + side * 0.32, -0.15, 0.48), 0.13, 'E08A3E')
    friendly(skin, x=0.2, z=-0.4, middle=-1.0, size=0.8)


def scallop():
    pink = 'FF9EB8'
    ribs = []
    for i in range(9):
        angle = math.radians(-68 + i * 17)
        top = (1.25 * math.sin(angle), -0.05, -0.78 + 1.85 * math.cos(angle * 0.85))
        ribs.append(
            tube(
                [(0.1 * math.sin(angle), 0, -0.85), (top[0] * 0.6, -0.25, (top[2] - 0.85) * 0.5 + 0.1), top],
                (0.1, 0.2, 0.2),
                (pink, 'FFC2D2')[i % 2],
            )
        )
    ball((0, 0.05, -0.9), (0.5, 0.2, 0.22), 'F07F9E', square=3)
    skin = Skin(*ribs)
    friendly(skin, z=0.22, size=1.1)


def clam():
    """An open shell with its pearl."""

    def half(colour, at, turn, high):
        shape = ball((0, 0, 0), (1.25, 0.95, high), colour, detail=88)
        warp(
            shape,
            lambda x, y, z: ((1 + 0.05 * np.cos(np.arctan2(x, 0.8 - y) * 16)) * x, y, z * (1 + 0.07 * np.cos(np.arctan2(x, 0.8 - y) * 16))),
        )
        return place(shape, at, turn)

    skin = Skin(half('2FA8B4', (0, 0.25, 0.42), (-20, 0, 0), 0.72))
    half('1F8A9A', (0, 0, -0.62), (12, 0, 0), 0.48)
    ball((0, -0.1, -0.3), (1.08, 0.85, 0.2), 'FFB9C6')
    ball((0, -0.72, -0.2), 0.27, 'FFF8F4', kind='gloss')
    friendly(skin, z=0.5, size=1.15, white=WHITE, ink='D8FBFF')
