"""People's heads, and what they wear on them."""
import math

import numpy as np

from faces import both, brows, cheeks, eyes, head, mouth, on
from shapes import ball, curve, mix, place, points, ring, set_points, soften, tube

# From light to dark.
TONES = ('FFD8BF', 'FACBA6', 'F0BC8E', 'DDA06C', 'BF8350', 'A0683E', '85502F', '6A4029')

# Hairlines for `cap`.
SHORT = [(0, 0.5), (35, 0.5), (62, 0.25), (78, -0.2), (100, -0.15), (180, -0.45)]
LONG = [(0, 0.45), (30, 0.42), (52, 0.1), (66, -0.5), (80, -1.3), (180, -1.3)]


def person(tone, hair=None, smile='smile', size=(1.0, 0.95, 1.0), square=2.25, taper=0.03, ear=True, **eye):
    """A face without hair; `hair` colours the brows."""
    colour = TONES[tone]
    skin = head(colour, size=size, square=square, taper=taper)
    eyes(skin, **{'x': 0.38, 'z': 0.0, 'white': mix(colour, 'FFF4E8', 0.4) if tone > 4 else None, **eye})
    cheeks(skin, 0.66, -0.3, mix(colour, 'FF5F5F', 0.42))
    on(skin, 0, -0.2, [ball((0, 0, 0), (0.085, 0.07, 0.065), mix(colour, 'C8501E', 0.28))])
    mouth(skin, -0.48, smile, '8A3430' if tone < 5 else 'E08070')
    if hair:
        brows(skin, mix(hair, '2A1A14', 0.25), x=0.38, z=0.32)
    if ear:
        both(lambda: ball((size[0] * 0.99, 0.05, -0.12), (0.15, 0.1, 0.2), colour))
    return skin


def cap(colour, line, size=1.1, at=(0, 0.05, 0.07), edge=0.12, sharp=False, kind='soft'):
    """Hair, a scarf or a hood over a head, as far down as `line` tells: (degrees from the front, height).
    It is mirrored unless it begins below 0."""
    line = np.asarray(line, float)
    if line[0, 0] >= 0:
        line = np.vstack([line[::-1] * (-1, 1), line[line[:, 0] > 0]])
    around = np.linspace(-180, 180, 721)
    fine = line if sharp else curve(np.column_stack([line, np.zeros(len(line))]), 600)
    low = np.interp(around, fine[:, 0], fine[:, 1])
    slope = np.gradient(low, np.radians(around))
    size = (size, size * 0.98, size) if isinstance(size, (int, float)) else size
    shape = ball((0, 0, 0), size, colour, square=2.25, taper=0.03, detail=88, kind=kind)
    own = points(shape) + at
    angle = np.degrees(np.arctan2(own[:, 0], -own[:, 1]))
    above = (own[:, 2] - np.interp(angle, around, low)) / np.sqrt(1 + np.interp(angle, around, slope) ** 2)
    bead = np.clip(above / edge, 0, 1)
    set_points(shape, own * (0.84 + 0.16 * np.sqrt(1 - (1 - bead) ** 2))[:, None])
    return shape


def curls(colour, spots, radius=0.26, grain=0.045):
    """A mass of curls at (x, y, z) or (x, y, z, radius)."""
    return soften([ball(s[:3], s[3] if len(s) > 3 else radius, colour) for s in spots], grain, 2)


def dome(count, radius=1.0, low=-0.1, at=(0, 0.08, 0.1), front=0.45):
    """Points spread evenly over the part of a head that hair covers: above `low`, and at the front only above `front`."""
    made = []
    for i in range(count):
        z = 1 - 2 * (i + 0.5) / count
        angle = i * math.pi * (3 - math.sqrt(5))
        x, y = math.sqrt(1 - z * z) * math.sin(angle), math.sqrt(1 - z * z) * math.cos(angle)
        if z > low and (y > 0.05 or z > front):
            made.append((at[0] + radius * x, at[1] + radius * y, at[2] + radius * z))
    return made


def braid(colour, knots, width=0.2, count=5, tie='FF5FA0'):
    """A plait of balls along a line, with a ribbon near its end."""
    line = curve(np.asarray(knots, float), count)
    end, step = line[-1], line[-1] - line[-2]
    return [
        *(ball(at, (width, width * 0.8, width * 0.82), colour) for at in line),
        ball(end + step * 0.75, (width * 0.5, width * 0.45, width * 0.3), tie),
        ball(end + step * 1.4, (width * 0.62, width * 0.5, width * 0.7), colour, taper=0.3),
    ]


def bow(colour, at, size=1.0, turn=(0, 0, 0)):
    parts = [ball((s * 0.26, 0, 0), (0.26, 0.12, 0.2), colour, turn=(0, s * 8, 0), taper=0, square=2.4) for s in (-1, 1)]
    return place([*parts, ball((0, -0.06, 0), (0.1, 0.1, 0.11), mix(colour, '000000', 0.15))], at, turn, size)


def beard(colour, low=-0.12, size=(1.06, 1.04, 1.06), at=(0, 0.0, -0.06), lips=True, edge=0.1):
    """A full beard from ear to ear; the mouth stays free."""
    shape = ball((0, 0, 0), size, colour, square=2.25, detail=88)
    own = points(shape) + at
    x, y, z = own.T
    line = low - 0.36 + 0.62 * np.abs(x) ** 1.6
    gap = np.hypot(x / 0.27, (z + 0.47) / 0.12) - 1 if lips else 9
    inside = np.minimum(np.where(y < 0.25, line - z, -1), gap * 0.15)
    bead = np.clip(inside / edge, 0, 1)
    return set_points(shape, own * (0.84 + 0.16 * np.sqrt(1 - (1 - bead) ** 2))[:, None])


def moustache(colour, skin, z=-0.35, size=1.0, droop=0.08):
    for side in (-1, 1):
        on(
            skin,
            0,
            z,
            [tube([(side * 0.04, 0, 0.02), (side * 0.2, -0.02, 0), (side * 0.42, 0.06, -droop)], (0.1, 0.11, 0.03), colour)],
            size=size,
        )


def brim(colour, at, wide, deep, turn=(0, 0, 0), thick=0.07, curl=0.0):
    """The rim of a hat, `curl` bends its sides up."""
    shape = ball((0, 0, 0), (wide, deep, thick), colour, square=(2, 2.6))
    flat = points(shape)
    flat[:, 2] += curl * np.abs(flat[:, 0]) ** 2
    set_points(shape, flat)
    return place(shape, at, turn)


def earrings(colour, z=-0.42, x=1.0, hoop=0.14):
    return both(lambda: ring((x, -0.08, z - hoop), hoop, 0.035, colour, kind='metal'))


def shades(skin, colour, x=0.37, z=0.02, square=2.5):
    for side in (-1, 1):
        on(skin, side * x, z, [ball((0, -0.07, 0), (0.32, 0.06, 0.25), colour, kind='gloss', square=square)])
    at = skin.front(0, z)[0]
    tube([(-0.12, at[1] - 0.1, z + 0.07), (0.12, at[1] - 0.1, z + 0.07)], 0.04, colour)
