"""Fruit, flowers, mushrooms and a cactus."""
import math

import numpy as np

from faces import WHITE, both, cheeks, eyes, friendly, mouth, on
from shapes import Skin, ball, lathe, paint, place, plate, spot, tube, warp


def leaf(colour, at, lean, size=1.0):
    return place(ball((0, 0, 0.34), (0.2, 0.07, 0.38), colour), at, (0, lean, 0), size)


def petals(count, colours, radius, size, y=0.1, start=90, at=(0, 0)):
    """Petals around a heart; size is (width, depth, length)."""
    for i in range(count):
        angle = start + i * 360 / count
        place(
            ball((0, 0, 0), size, colours[i % len(colours)], taper=-0.18),
            (at[0] + radius * math.cos(math.radians(angle)), y, at[1] + radius * math.sin(math.radians(angle))),
            (0, 90 - angle, 0),
        )


def strawberry():
    body = ball((0, 0, 0), (1.02, 0.9, 1.1), 'EE3344', taper=-0.32, square=2.2, detail=64)
    skin = Skin(body)
    for lean in (-82, -42, 0, 42, 82):
        leaf('4EAE3E', (0, -0.15, 0.95), lean, 1.25)
    tube([(0, 0, 1.0), (0.06, 0, 1.35)], 0.09, '4EAE3E')
    for x, z in ((0.3, 0.62), (0.78, 0.42), (0.95, 0.0), (0.66, -0.42), (0.3, -0.72)):
        both(lambda: on(skin, x, z, [ball((0, 0, 0), (0.045, 0.03, 0.07), 'FFD98A')]))
    on(skin, 0, -0.95, [ball((0, 0, 0), (0.045, 0.03, 0.07), 'FFD98A')])
    friendly(skin, z=0.12, size=1.05)


def watermelon():
    plate(wedge(2.1, 1.2), 0.66, '2E9A4A', edge=0.12)
    plate(wedge(1.9, 1.2), 0.74, 'E6F7C4', edge=0.08)
    skin = Skin(plate(wedge(1.76, 1.2), 0.84, 'F2435A', edge=0.1))
    for x, z, lean in ((0.22, 0.42, 10), (0.62, -0.38, 25), (0.24, -0.36, 8)):
        both(lambda: on(skin, x, z, [ball((0, 0, 0), (0.055, 0.03, 0.09), '33181E')], lean=lean))
    friendly(skin, x=0.27, z=0.08, size=1.0, blush='FFA0A8')


def pineapple():
    body = ball((0, 0, -0.3), (0.92, 0.85, 1.08), 'FFC22E', square=2.3, detail=72)
    for i in range(-5, 6):
        for s in (-1, 1):
            paint(
                body, 'DE8A1E', lambda x, y, z, i=i, s=s: 0.028 - abs((z + 0.3) * 0.72 + s * np.arcsin(np.clip(x / 0.95, -1, 1)) - i * 0.46)
            )
    for lean, long, colour in ((-58, 0.7, '3E9A3E'), (58, 0.7, '3E9A3E'), (-30, 0.95, '52B84A'), (30, 0.95, '52B84A'), (0, 1.1, '62CC56')):
        place(tube([(0, 0, 0), (0, 0, long * 0.45), (0.0, 0, long)], (0.16, 0.2, 0.02), colour), (0, -0.1, 0.62), (0, lean, 0))
    friendly(Skin(body), z=-0.15, size=1.05)


def banana():
    yellow = 'FFDE3E'
    body = tube(
        [(-0.9, 0, 1.0), (-0.78, 0, 0.2), (-0.2, 0, -0.42), (0.5, 0, -0.62), (1.02, 0, -0.45)],
        (0.15, 0.5, 0.66, 0.55, 0.13),
        yellow,
        sides=32,
    )
    tube([(-0.93, 0, 0.98), (-0.95, 0, 1.25)], (0.14, 0.17), '8A6A2A')
    ball((1.08, 0, -0.43), 0.13, '8A6A2A')
    tube([(0.15, 0.15, -0.1), (0.55, 0.1, 0.55), (1.05, 0.05, 0.72)], (0.36, 0.3, 0.03), 'FFEE9A')
    tube([(-0.1, 0.2, -0.1), (0.05, 0.2, 0.62), (0.3, 0.15, 1.0)], (0.32, 0.24, 0.03), 'FFF3B8')
    skin = Skin(body)
    eyes(skin, x=0.3, z=-0.12, middle=-0.3, size=1.05)
    cheeks(skin, 0.44, -0.4, size=0.85, middle=-0.2)
    mouth(skin, -0.46, x=-0.2)


def grapes():
    violet = '8A3FC0'
    rows = ((0.62, (-0.72, -0.24, 0.24, 0.72)), (0.2, (-0.5, 0, 0.5)), (-0.22, (-0.72, 0.72)), (-0.6, (-0.42, 0.42)), (-1.0, (0,)))
    for z, xs in rows:
        for x in xs:
            ball((x, 0.15, z), 0.36, (violet, '9E56D4')[int(abs(x) * 10) % 2])
    skin = Skin(ball((0, -0.12, 0.0), (0.72, 0.6, 0.68), 'A05CDA'))
    tube([(0, 0.1, 0.8), (0.05, 0.1, 1.25)], 0.08, '7A5A3A')
    leaf('5CBF4A', (0.05, 0, 0.95), 68, 1.5)
    leaf('5CBF4A', (-0.02, 0, 0.95), -62, 1.2)
    friendly(skin, x=0.3, z=0.1, size=1.0, blush='F58AD0')


def sunflower():
    petals(14, ('FFC81E', 'FFB00E'), 0.92, (0.26, 0.12, 0.46), 0.15)
    petals(14, ('FFDA4A',), 0.86, (0.24, 0.12, 0.42), 0.02, 90 + 13)
    skin = Skin(ball((0, -0.1, 0), (0.78, 0.5, 0.78), '7A4A26'))
    friendly(skin, x=0.3, z=0.08, size=1.05, white=WHITE, ink='FFE0B0')


def tulip():
    green = '4EAE4A'
    tube([(0, 0.2, -0.5), (0, 0.2, -1.45)], 0.12, green)
    both(lambda: tube([(0.05, 0.1, -1.4), (0.55, 0, -1.0), (0.82, 0, -0.35)], (0.14, 0.24, 0.02), green, flat=0.5))
    red = 'F0485E'
    for x, lean in ((-0.5, -16), (0.5, 16), (0, 0)):
        place(ball((0, 0, 0), (0.56, 0.5, 0.88), ('F8707E', red)[x == 0], taper=0.42), (x, 0.0 if x else 0.2, 0.38), (0, lean, 0))
    skin = Skin(ball((0, -0.05, 0.1), (0.88, 0.78, 0.78), red))
    friendly(skin, z=0.14, size=1.0, blush='FFB0A8')


def blossom():
    for i in range(5):
        angle = 90 + i * 72
        x, z = 0.72 * math.cos(math.radians(angle)), 0.72 * math.sin(math.radians(angle))
        ball((x, 0.1, z), (0.58, 0.22, 0.58), 'FFB3D2')
        ball((x * 1.72, -0.02, z * 1.72), (0.1, 0.1, 0.1), 'FFD6E6')
    skin = Skin(ball((0, -0.1, 0), (0.62, 0.42, 0.62), 'FFE27A'))
    friendly(skin, x=0.24, z=0.06, size=0.95)


def cornflower():
    for ring_at, count, radius, colour, y in ((0, 12, 0.92, '2E5CE0', 0.2), (1, 10, 0.7, '4A86FF', 0.0)):
        for i in range(count):
            angle = i * 360 / count + ring_at * 18
            place(
                plate(
                    [(-0.07, -0.4), (0.07, -0.4), (0.3, 0.35), (0.14, 0.2), (0, 0.42), (-0.14, 0.2), (-0.3, 0.35)], 0.14, colour, edge=0.04
                ),
                (radius * math.cos(math.radians(angle)), y, radius * math.sin(math.radians(angle))),
                (0, 90 - angle, 0),
            )
    skin = Skin(ball((0, -0.12, 0), (0.6, 0.45, 0.6), '8A4FD0'))
    friendly(skin, x=0.24, z=0.06, size=0.95, white=WHITE, ink='F0D0FF', blush='F58AD0')


def boletus():
    ball((0, 0, -0.62), (0.68, 0.62, 0.72), 'FFF0D8', square=2.4, taper=0.12)
    skin = Skin(ball((0, 0, 0.3), (1.22, 1.05, 0.8), 'B5652E', square=(2, 2.3), taper=0.12))
    ball((0, 0.05, -0.2), (1.05, 0.9, 0.2), 'F0CE96')
    friendly(skin, z=0.28, size=1.1, white='FFE9CE', ink='FFE9CE')
    leaf('5CB84A', (0.62, -0.3, -1.2), 30)
    leaf('5CB84A', (0.6, -0.3, -1.2), -20, 0.8)


def blue_mushrooms():
    for x, z, size, y in ((0.78, -0.35, 0.62, 0.1), (-0.85, -0.55, 0.5, 0.15)):
        tube([(x * 0.8, y, -1.15), (x, y, z)], (0.2 * size + 0.08, 0.17 * size), 'E4F0FF')
        cap = ball((x, y, z + 0.08), (size, size * 0.9, size * 0.75), '3AB8E0', taper=0.3)
        paint(cap, 'D6F6FF', spot(x - 0.1, z + 0.28 * size + 0.1, 0.13 * size + 0.03, 0.11 * size + 0.03))
    ball((0, 0, -0.55), (0.42, 0.4, 0.72), 'F2F8FF', taper=0.1)
    body = ball((0, -0.05, 0.5), (0.95, 0.85, 0.88), '2E8AD8', taper=0.35)
    for x, z, r in ((-0.42, 0.85, 0.14), (0.15, 1.1, 0.12), (0.5, 0.72, 0.1)):
        paint(body, 'D6F6FF', spot(x, z, r, r))
    friendly(Skin(body), x=0.32, z=0.35, size=1.0)


def cactus():
    green = '3FAE6A'
    skin = Skin(ball((0, 0, 0.05), (0.72, 0.68, 1.08), green, square=(2, 2.6), detail=64))
    warp(skin.shape, lambda x, y, z: (x * (1 + 0.05 * np.cos(np.arctan2(x, -y) * 12)), y * (1 + 0.05 * np.cos(np.arctan2(x, -y) * 12)), z))
    for side, low, high in ((1, 0.0, 0.62), (-1, -0.28, 0.3)):
        tube([(side * 0.55, 0, low), (side * 1.08, 0, low + 0.05), (side * 1.14, 0, high)], 0.24, green)
    lathe([(0.001, -0.62), (0.62, -0.6), (0.8, 0.0), (0.92, 0.02), (0.92, 0.24), (0.001, 0.24)], 'D9703A', (0, 0, -0.85), smooth=False)
    for i in range(5):
        ball((0.13 * math.cos(i * 1.257) + 0.2, -0.25, 1.18 + 0.13 * math.sin(i * 1.257)), (0.13, 0.1, 0.13), 'FF6FA8')
    ball((0.2, -0.36, 1.18), 0.08, 'FFE27A')
    friendly(Skin(ball((0, -0.03, 0.05), (0.72, 0.68, 1.05), green, square=(2, 2.6))), x=0.29, z=0.3, size=0.95)


def wedge(radius, tip=1.05):
    """A slice of a disc, its tip up."""
    arc = np.radians(np.linspace(232, 308, 30))
    return [(0, tip), *((radius * math.cos(a), tip + radius * math.sin(a)) for a in arc)]
