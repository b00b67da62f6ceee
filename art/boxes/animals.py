"""Animal heads of about one unit's radius that look towards -y, and a small body to put them on."""
import math

import stage as s


def head(fur, muzzle='FFF1E0', nose=(0.135, 0.09, 0.09), gaze=(0, 0), cheeks=True):
    parts = [
        s.ball((0, 0, 0), (1.1, 1, 1), fur),
        s.ball((0, -1.1, -0.12), nose, 'ink'),
        s.ball((0, -0.62, -0.3), (0.6, 0.5, 0.42), muzzle),
        s.eyes(0.42, 0.18, (0, -0.88, 0.2), gaze=gaze)
    ]
    if cheeks:
        parts += [s.ball((side * 0.76, -0.6, -0.2), (0.17, 0.08, 0.1), 'FF8A8A') for side in (-1, 1)]
    return parts


def pair(at, scale, surface, turn=(0, 0, 0)):
    return [s.ball((side * at[0], at[1], at[2]), scale, surface, (turn[0], side * turn[1], side * turn[2])) for side in (-1, 1)]


def bear():
    return [
        *head('9A633D', 'F2D9BC'), *pair((0.78, 0.05, 0.78), (0.34, 0.2, 0.34), '9A633D'), *pair((0.76, -0.12, 0.76),
                                                                                                 (0.2, 0.08, 0.2), 'F2D9BC')
    ]


def mouse():
    return [
        *head('D9DCE8', 'FFFFFF', (0.12, 0.09, 0.09)), *pair((0.98, 0.1, 0.86), (0.62, 0.16, 0.62), 'D9DCE8'), *pair(
            (0.97, -0.03, 0.85), (0.44, 0.1, 0.44), 'FFA6B4')
    ]


def pelican():
    return [
        s.ball((0, 0, 0), (1, 0.95, 1), 'FFFFFF'),
        s.eyes(0.44, 0.17, (0, -0.83, 0.3)),
        s.ball((0, -1.2, -0.28), (0.42, 1.0, 0.17), 'FFB02E', (0.22, 0, 0)),
        s.ball((0, -1.05, -0.62), (0.36, 0.85, 0.36), 'FF8F1F', (0.22, 0, 0)),
        *[s.rope([(0, 0.1, 0.9), (x * 0.5, 0.1, 1.25), (x, 0.2, 1.4)], 0.07, 'FFFFFF') for x in (-0.35, 0, 0.35)]
    ]


def badger():
    return [
        *head('F6F4F0', 'FFFFFF'), *pair((0.46, -0.13, 0.28), (0.27, 0.86, 0.78), '3A3D4C', (0, 0.18, 0)),
        s.eyes(0.44, 0.18, (0, -1.0, 0.2)), *pair((0.72, 0.05, 0.82), (0.26, 0.16, 0.26), '3A3D4C')
    ]


def otter():
    return [
        *head('A5694A', 'FBE3C6', (0.17, 0.1, 0.11)),
        s.ball((0, -0.5, -0.42), (0.86, 0.5, 0.42), 'FBE3C6'), *pair((0.88, 0.1, 0.66), (0.2, 0.14, 0.2), 'A5694A')
    ]


def squid():
    body = [
        s.lathe(((0, 1.9), (0.12, 1.82), (0.45, 1.3), (0.78, 0.6), (0.92, 0), (0.8, -0.45), (0.4, -0.65), (0, -0.7)), 'FF7E6B'), *pair(
            (0.62, 0, 1.35), (0.42, 0.12, 0.28), 'FF7E6B', (0, 0.5, 0)),
        s.eyes(0.36, 0.22, (0, -0.82, 0.05), cheeks=0.66)
    ]
    return body + [
        s.rope([(math.sin(a) * 0.5, -math.cos(a) * 0.5, -0.4), (math.sin(a) * 0.8, -math.cos(a) * 0.7, -0.85),
                (math.sin(a) * 1.05, -math.cos(a) * 0.95, -0.75)], 0.14, 'FF7E6B') for a in (-1.3, -0.78, -0.26, 0.26, 0.78, 1.3)
    ]


def rhino():
    return [
        s.ball((0, 0, 0), (1.02, 1, 0.98), 'A9B4C6'),
        s.ball((0, -0.8, -0.32), (0.72, 0.66, 0.52), 'B9C4D4'),
        s.eyes(0.58, 0.16, (0, -0.78, 0.3)),
        s.cone(0.26, 0.03, 0.95, (0, -1.36, 0.28), 'FFF6E0', 0.02, (0.42, 0, 0)),
        s.cone(0.16, 0.02, 0.4, (0, -1.0, 0.42), 'FFF6E0', 0.02, (0.2, 0, 0)), *pair((0.2, -1.42, -0.3), (0.08, 0.05, 0.07), '4A5366'),
        *pair((0.72, 0.1, 0.92), (0.2, 0.12, 0.34), 'A9B4C6', (0, 0.4, 0))
    ]


def walrus():
    return [
        s.ball((0, 0, 0), (1.08, 1, 1), 'B07A5E'), *pair((0.3, -0.86, -0.3), (0.42, 0.36, 0.34), 'F0D2B8'),
        s.ball((0, -1.16, -0.02), (0.17, 0.1, 0.11), 'ink'),
        s.eyes(0.44, 0.16, (0, -0.88, 0.32)),
        *[s.cone(0.03, 0.13, 0.85, (side * 0.3, -1.02, -0.9), 'FFFFFF', 0.03, (0.1, side * -0.08, 0)) for side in (-1, 1)]
    ]


def elephant():
    return [
        s.ball((0, 0, 0), (1.0, 0.95, 1), '9FB4DA'),
        s.eyes(0.42, 0.17, (0, -0.83, 0.25), cheeks=0.74), *pair((1.3, 0.2, 0.12), (0.82, 0.16, 0.9), '9FB4DA', (0, 0.1, -0.3)), *pair(
            (1.3, 0.06, 0.1), (0.58, 0.1, 0.66), 'FFB3C0', (0, 0.1, -0.3))
    ]


def lion():
    mane = [
        s.ball((math.sin(i * math.tau / 14) * 1.08, 0.15, math.cos(i * math.tau / 14) * 1.08), (0.42, 0.3, 0.42), 'E8692A')
        for i in range(14)
    ]
    return [*mane, *head('FFC04A', 'FFF1D6', (0.17, 0.1, 0.12))]


def dog():
    return [*head('E9BE80', 'FFF3E0', (0.17, 0.1, 0.12)), *pair((1.02, 0, 0.05), (0.22, 0.34, 0.66), 'A5693A', (0, -0.22, 0))]


def owl():
    return [
        s.ball((0, 0, 0), (1.1, 0.9, 1.05),
               'B8683A'), *[s.disc(0.48, 0.1, (side * 0.45, -0.82, 0.16), 'FFF3DA', 0.04, (1.5, 0, side * 0.2)) for side in (-1, 1)],
        *[s.ball((side * 0.42, -0.9, 0.16), (0.3, 0.12, 0.3), 'FFB92E') for side in (-1, 1)],
        s.eyes(0.41, 0.2, (0, -1.0, 0.16)),
        s.cone(0.15, 0.01, 0.34, (0, -1.0, -0.2), 'FF9A2E', 0.02,
               (2.6, 0, 0)), *[s.cone(0.26, 0.02, 0.6, (side * 0.72, -0.1, 0.98), 'B8683A', 0.02, (0, side * 0.5, 0)) for side in (-1, 1)]
    ]


def body(colour, tie='FFFFFF'):
    """A bell of a coat with a bow, its top where the head rests."""
    return [
        s.lathe(((0, 0), (0.92, 0), (0.98, 0.1), (0.86, 0.7), (0.6, 1.25), (0.3, 1.5), (0, 1.5)), colour, (0, 0, -2.3)),
        s.ball((0.0, -0.68, -1.15), (0.1, 0.1, 0.1), tie), *pair((0.22, -0.68, -1.15), (0.17, 0.08, 0.14), tie, (0, 0.2, 0))
    ]


def put(parts, at, scale, turn=(0, 0, 0)):
    return s.group(parts, at, turn, scale)
