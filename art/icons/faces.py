"""Faces: the parts that heads of all kinds share. Every part finds its place on the skin by itself."""
import math

import bpy
import numpy as np

from shapes import Skin, ball, facing, mix, place, points, ring, set_points, soften, tube

INK, WHITE, BLUSH, PINK = '1B1B22', 'FFFFFF', 'FF8A8A', 'F7A1AE'


def head(colour, size=(1.14, 1, 0.98), square=2.3, taper=0.0, at=(0, 0, 0)):
    return Skin(ball(at, size, colour, square=square, taper=taper, detail=64))


def guide(at, size, colour='FFFFFF', **form):
    """A surface to set a face on that isn't seen itself."""
    skin = Skin(ball(at, size, colour, **form))
    bpy.data.objects.remove(skin.shape)
    return skin


def mirror(shape):
    flat = points(shape)
    flat[:, 0] *= -1
    set_points(shape, flat)
    shape.data.flip_normals()
    return shape


def both(make):
    """Makes a part for the right side and its mirror image."""
    made = []
    for side in (1, -1):
        parts = make()
        for part in parts if isinstance(parts, (list, tuple)) else [parts]:
            made.append(part if side == 1 else mirror(part))
    return made


def on(skin, x, z, parts, sink=0.0, lean=0, size=1.0):
    """Sets parts made at the origin, seen from the front, onto the skin."""
    at, normal = skin.front(x, z)
    place(parts, (0, 0, 0), (0, lean, 0), size)
    return place(parts, at - normal * sink, facing(normal))


def eyes(skin, x=0.42, z=0.16, size=1.0, kind='open', colour=INK, white=None, iris=None, lean=0, middle=0):
    """`kind`: open, happy, shut, wink or sleepy. `white` lays a white (or other) ground below, `iris` colours the eye around the pupil."""
    for side in (-1, 1):
        this = ('happy' if side > 0 else 'open') if kind == 'wink' else kind
        if this in ('happy', 'shut'):
            bow = 0.09 if this == 'happy' else -0.08
            parts = [
                tube([(-0.15, 0, -bow / 2), (-0.08, 0, bow * 0.65), (0, 0, bow), (0.08, 0, bow * 0.65), (0.15, 0, -bow / 2)], 0.042, colour)
            ]
        else:
            wide, tall = (0.14, 0.19) if not iris else (0.2, 0.21)
            parts = [ball((0, 0, 0), (wide, 0.07, tall), iris or colour, kind='gloss')]
            if iris:
                parts.append(ball((0, -0.035, 0), (0.1, 0.05, 0.145), colour, kind='gloss'))
            parts += [
                ball((-0.045, -0.065, 0.075), (0.05, 0.025, 0.058), WHITE, kind='glow'),
                ball((0.05, -0.055, -0.08), (0.026, 0.02, 0.028), WHITE, kind='glow'),
            ]
            if white:
                parts.append(ball((0, 0.02, 0), (wide + 0.05, 0.05, tall + 0.045), white))
        if this == 'sleepy':
            parts.append(ball((0, -0.03, 0.13), (0.2, 0.09, 0.13), skin.colour))
        on(skin, middle + side * x, z, parts, 0.01, -side * lean, size)


def cheeks(skin, x=0.76, z=-0.2, colour=BLUSH, size=1.0, middle=0):
    for side in (-1, 1):
        on(skin, middle + side * x, z, [ball((0, 0, 0), (0.16, 0.03, 0.1), colour)], size=size)


def brows(skin, colour, x=0.42, z=0.48, lean=0, width=0.05, long=0.15):
    for side in (-1, 1):
        on(skin, side * x, z, [tube([(-long, 0, -0.02), (0, 0, 0.03), (long, 0, -0.02)], width, colour)], lean=side * lean)


def muzzle(skin, colour, size=(0.58, 0.48, 0.42), z=-0.32, y=-0.62, square=2.2):
    return Skin(ball((0, y, z), size, colour, square=square))


def nose(skin, z=-0.14, colour=INK, size=1.0, kind='oval', x=0):
    shape = {
        'oval': lambda: ball((0, 0, 0), (0.15, 0.09, 0.1), colour, kind='gloss'),
        'heart': lambda: ball((0, 0, 0), (0.13, 0.08, 0.09), colour, taper=-0.45, kind='gloss'),
        'round': lambda: ball((0, 0, 0), (0.13, 0.11, 0.13), colour),
    }[kind]
    return on(skin, x, z, [shape()], 0.02, size=size)


def mouth(skin, z=-0.42, kind='smile', colour='5A2A2A', size=1.0, x=0):
    """smile, cat, open, flat, small or teeth."""
    if kind == 'cat':
        parts = [tube([(s * 0.2, 0, 0.03), (s * 0.13, 0, -0.05), (s * 0.05, 0, -0.04), (0, 0, 0.04)], 0.024, colour) for s in (-1, 1)]
    elif kind in ('open', 'teeth'):
        parts = [ball((0, 0, 0), (0.22, 0.05, 0.15), '7A2230', taper=-0.35)]
        parts.append(
            ball((0, -0.02, -0.075), (0.13, 0.05, 0.06), 'FF7F88')
            if kind == 'open'
            else ball((0, -0.02, 0.075), (0.17, 0.05, 0.045), WHITE, square=4)
        )
    elif kind == 'small':
        parts = [ball((0, 0, 0), (0.06, 0.03, 0.07), '7A2230')]
    else:
        drop = 0.0 if kind == 'flat' else 0.1
        parts = [tube([(0.2 * t, 0, drop * t * t) for t in (-1, -0.6, -0.2, 0.2, 0.6, 1)], 0.03 / max(1, size**0.5), colour, steps=24)]
    return on(skin, x, z, parts, size=size)


def face(skin, muzzle_colour=None, blush=BLUSH, nose_colour=INK, **eye):
    """What most animals have: eyes, cheeks, a muzzle with a nose."""
    eyes(skin, **eye)
    if blush:
        cheeks(skin, colour=blush)
    snout = muzzle(skin, muzzle_colour) if muzzle_colour else skin
    nose(snout, colour=nose_colour)
    return snout


def friendly(skin, x=0.34, z=0.0, smile='smile', size=0.95, blush=BLUSH, middle=0, ink='3A2028', **eye):
    """The small face of things that usually have none."""
    eyes(skin, x, z, size, middle=middle, **eye)
    if blush:
        cheeks(skin, x + 0.25 * size, z - 0.27 * size, blush, size * 0.9, middle)
    mouth(skin, z - 0.3 * size, smile, ink, size * 0.9, middle)


def whiskers(skin, colour=WHITE, x=0.72, z=-0.25):
    for side in (-1, 1):
        for step in (-1, 0, 1):
            at, _ = skin.front(side * x, z + step * 0.1)
            tube([at, at + (side * 0.3, -0.08, step * 0.08), at + (side * 0.55, -0.02, step * 0.16)], (0.02, 0.018, 0.01), colour, sides=8)


def ears(kind, colour, inside=None, x=None, z=None, lean=None, size=1.0):
    """point, round, long, flop, leaf or tuft."""
    inside = inside or mix(colour, 'FFFFFF', 0.35)
    x0, z0, lean0, parts = {
        'point': (
            0.64,
            0.6,
            20,
            lambda: [
                ball((0, 0, 0.3), (0.37, 0.2, 0.54), colour, taper=0.75, square=(2.4, 2)),
                ball((0, -0.11, 0.23), (0.21, 0.12, 0.36), inside, taper=0.75),
            ],
        ),
        'round': (0.8, 0.74, 0, lambda: [ball((0, 0.05, 0), (0.34, 0.2, 0.34), colour), ball((0, -0.1, 0), (0.2, 0.1, 0.2), inside)]),
        'long': (
            0.36,
            0.72,
            12,
            lambda: [
                ball((0, 0, 0.62), (0.25, 0.15, 0.72), colour, taper=-0.12),
                ball((0, -0.11, 0.6), (0.14, 0.07, 0.54), inside, taper=-0.12),
            ],
        ),
        'flop': (
            0.66,
            0.72,
            0,
            lambda: [
                tube([(0, 0, 0), (0.42, -0.02, -0.05), (0.6, -0.06, -0.45), (0.56, -0.08, -0.95)], (0.16, 0.25, 0.3, 0.2), colour, flat=0.5)
            ],
        ),
        'leaf': (
            0.95,
            0.42,
            70,
            lambda: [ball((0, 0, 0.3), (0.24, 0.13, 0.42), colour, taper=0.3), ball((0, -0.08, 0.3), (0.14, 0.08, 0.3), inside, taper=0.3)],
        ),
    }[kind]
    at = (x if x is not None else x0, 0, z if z is not None else z0)
    return both(lambda: place(parts(), at, (0, lean if lean is not None else lean0, 0), size))


def horns(colour, knots, width=0.13):
    """Two horns through the knots of the right one, ever thinner."""
    return both(lambda: tube(knots, np.linspace(width, 0.03, len(knots)), colour))


def tuft(colour, at=(0, -0.2, 0.95), count=3, size=1.0, spread=30):
    """A few locks that stand up."""
    for i in range(count):
        lean = (i - (count - 1) / 2) * spread
        place(tube([(0, 0, -0.12), (0, 0, 0.14), (0.05, 0, 0.36)], (0.12, 0.1, 0.03), colour), at, (0, lean, 0), size)


def glasses(skin, colour, x=0.42, z=0.1, radius=0.29, width=0.045):
    for side in (-1, 1):
        at, _ = skin.front(side * x, z)
        ring((side * x, at[1] - 0.1, z), radius, width, colour, turn=(90, 0, side * 14))
    at, _ = skin.front(0, z)
    tube([(-0.14, at[1] - 0.13, z + 0.05), (0, at[1] - 0.16, z + 0.08), (0.14, at[1] - 0.13, z + 0.05)], width, colour)


def nostrils(skin, colour, x=0.2, z=-0.34, size=1.0):
    for side in (-1, 1):
        on(skin, side * x, z, [ball((0, 0, 0), (0.07, 0.03, 0.1), colour)], size=size)


def wool(colour, spots, radius=0.3, grain=0.045):
    """A soft mass of balls: (x, y, z) or (x, y, z, radius)."""
    return soften([ball(s[:3], s[3] if len(s) > 3 else radius, colour) for s in spots], grain, 3)


def around(count, radius, y=0.1, start=0, end=360, wide=1.0, z=0.0):
    """Points on a ring seen from the front, in degrees from the right, upwards."""
    step = (end - start) / (count if end - start == 360 else count - 1)
    return [
        (wide * radius * math.cos(math.radians(start + i * step)), y, z + radius * math.sin(math.radians(start + i * step)))
        for i in range(count)
    ]


def beak(skin, colour, size=(0.24, 0.3, 0.14), z=-0.15, gape=0.0):
    """An upper and a lower half."""
    at, _ = skin.front(0, z)
    ball(at + (0, -size[1] * 0.2, size[2] * (0.35 + gape)), size, colour, square=(1.7, 2))
    ball(
        at + (0, -size[1] * 0.1, -size[2] * (0.5 + gape)),
        (size[0] * 0.8, size[1] * 0.85, size[2] * 0.8),
        mix(colour, '7A2A00', 0.25),
        square=(1.7, 2),
    )
