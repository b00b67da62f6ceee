"""People under hats, scarves and hoods."""
import math

import numpy as np

from faces import WHITE, both
from hair import LONG, SHORT, beard, brim, cap, curls, dome, earrings, moustache, person, shades
from shapes import ball, lathe, paint, place, ring, spot, tube


def turban():
    skin = person(3, '2A1E1C', ear=False)
    beard('2A1E1C')
    moustache('2A1E1C', skin)
    colour = 'FF8A1E'
    cap(colour, [(0, 0.5), (40, 0.38), (75, 0.05), (180, -0.1)], (1.22, 1.15, 1.2), at=(0, 0.05, 0.2))
    for i, z in enumerate((0.5, 0.78, 1.04)):
        both(
            lambda: tube(
                [(0, -1.12 + i * 0.17, z + 0.2), (0.5, -1.02 + i * 0.2, z - 0.04 + 0.05 * i), (1.02 - i * 0.14, -0.4, z - 0.2 + 0.08 * i)],
                (0.1, 0.15, 0.09),
                ('F27412', colour)[i % 2],
            )
        )


def hijab():
    person(3, '3A2A22', ear=False)
    colour = '1FA39A'
    cap(colour, [(0, 0.6), (30, 0.52), (50, 0.2), (60, -0.25), (52, -0.6), (60, -1.3), (180, -1.4)], 1.2, at=(0, 0.06, 0.0))
    tube([(-0.98, -0.25, -0.5), (-0.55, -0.8, -0.9), (0, -0.92, -1.02), (0.55, -0.8, -0.9), (0.98, -0.25, -0.5)], 0.22, colour)
    tube([(0.95, -0.1, -0.7), (0.4, -0.72, -1.16), (-0.4, -0.7, -1.2), (-0.9, 0, -0.95)], (0.2, 0.25, 0.25, 0.18), '178A84')


def baseball():
    person(3)
    cap('3A2418', SHORT, 1.06)
    cap('3A6FE0', [(0, 0.42), (180, 0.2)], (1.16, 1.14, 1.12), at=(0, 0.04, 0.14), edge=0.06)
    brim('FFC22E', (0.3, -1.08, 0.46), 0.78, 0.62, (14, 0, 16))
    ball((0, 0.05, 1.28), (0.12, 0.12, 0.07), 'FFC22E')


def beanie():
    person(0, '5A3A2A', ear=False)
    both(lambda: tube([(0.92, -0.2, 0.2), (1.08, -0.2, -0.3), (0.98, -0.25, -0.8)], (0.2, 0.22, 0.1), '8A4A2A'))
    cap('F2B21E', [(0, 0.4), (180, 0.1)], (1.16, 1.12, 1.2), at=(0, 0.04, 0.14))
    for i in range(15):
        angle = math.radians(-98 + i * 14)
        x, y = 1.14 * math.sin(angle), -1.1 * math.cos(angle)
        tube([(x, y, 0.24), (x * 1.02, y * 1.02, 0.56)], 0.105, ('E59A12', 'F2B21E')[i % 2])
    curls('FFF6E0', [(x * 0.2, y * 0.2, 1.5 + z * 0.2, 0.17) for x, y, z in dome(16, 1, -2, (0, 0, 0), -2)])
    tube([(-0.8, -0.2, -0.9), (-0.4, -0.75, -1.05), (0.4, -0.75, -1.05), (0.8, -0.2, -0.9)], 0.2, 'F2B21E')


def straw_hat():
    person(4)
    cap('4A2A1C', SHORT, 1.07)
    brim('F2CE72', (0, 0.0, 0.52), 1.62, 1.3, (14, 0, 0), curl=-0.05)
    cap('F5D684', [(0, 0.4), (180, 0.4)], (1.02, 1.0, 1.0), at=(0, 0.1, 0.35))
    ring((0, 0.06, 0.72), 0.96, 0.1, '4E9A4A', turn=(14, 0, 0))
    for x, colour in ((0.5, 'FFFFFF'), (0.78, 'FF8AB8')):
        for i in range(5):
            ball((x + 0.11 * math.cos(i * 1.257), -0.85 + x * 0.42, 0.66 + 0.11 * math.sin(i * 1.257)), (0.085, 0.06, 0.085), colour)
        ball((x, -0.9 + x * 0.42, 0.66), 0.06, 'FFC22E')


def headwrap():
    person(7, None, ear=True)
    gold, violet = 'FFC22E', 'A03AC8'
    cloth = cap(gold, [(0, 0.55), (40, 0.45), (75, 0.1), (180, -0.2)], (1.18, 1.12, 1.16), at=(0, 0.08, 0.15))
    paint(cloth, violet, lambda x, y, z: 0.55 - abs((z * 3.2 + x * 1.6) % 2 - 1))
    for lean, size in ((-48, 0.95), (-8, 1.15), (34, 1.0)):
        petal = place(ball((0, 0, 0.42), (0.4, 0.2, 0.52), gold, taper=-0.2), (0, -0.1, 0.95), (0, lean, 0), size)
        paint(petal, violet, lambda x, y, z: 0.5 - abs((z * 3.2 + x * 2.4) % 2 - 1))
    ball((0, -0.3, 1.1), (0.26, 0.22, 0.2), gold)
    earrings('FFC22E', hoop=0.18)


def flower(at, colour, size=1.0, heart='FFC22E', turn=(0, 0, 0)):
    """Five petals around a heart."""
    parts = [ball((0.13 * math.cos(i * math.tau / 5), 0, 0.13 * math.sin(i * math.tau / 5)), (0.11, 0.06, 0.11), colour) for i in range(5)]
    return place([*parts, ball((0, -0.05, 0), 0.08, heart)], at, turn, size)


def beret():
    person(1, '4A2A20', ear=False)
    cap('5A3424', [(0, 0.34), (44, 0.3), (54, 0.1), (60, -0.55), (180, -0.7)], (1.16, 1.08, 1.1), sharp=True)
    both(lambda: ball((0.98, -0.05, -0.42), (0.24, 0.45, 0.36), '5A3424'))
    place(
        [ball((0, 0, 0), (1.3, 1.15, 0.42), 'C2364E', square=(2, 2.4)), tube([(0, 0, 0.35), (0.04, 0, 0.62)], 0.07, 'C2364E')],
        (0.22, 0.1, 0.86),
        (8, 14, 0),
    )


def flower_crown():
    person(3, '5A3A24', ear=False, kind='happy')
    hair = '6A452A'
    cap(hair, [(0, 0.72), (25, 0.5), (50, 0.1), (62, -0.5), (75, -1.1), (180, -1.1)], 1.13)
    ball((0, 0.4, -0.5), (1.2, 0.55, 0.85), hair, square=2.6)
    for i in range(7):
        angle = math.radians(-75 + i * 25)
        flower(
            (1.12 * math.sin(angle), -1.08 * math.cos(angle), 0.66 + 0.1 * math.cos(angle)),
            ('FF7FB0', 'FFFFFF', 'FFB02E', 'B48AF2')[i % 4],
            1.45,
            turn=(0, 0, math.degrees(angle)),
        )


def sunhat():
    skin = person(1)
    both(lambda: curls('D5D8E2', [(0.98, 0, z, 0.22) for z in (0.3, 0.02, -0.25, -0.5)]))
    brim('B79AE8', (0, 0.05, 0.62), 1.5, 1.2, (12, 0, 0), curl=-0.1)
    cap('C6ACF2', [(0, 0.4), (180, 0.4)], (0.98, 0.96, 0.98), at=(0, 0.12, 0.46))
    ring((0, 0.1, 0.8), 0.95, 0.11, 'FFFFFF', turn=(12, 0, 0))
    shades(skin, '5A3A7A')


def kufi():
    skin = person(6, 'E6E6EC')
    hat = ball((0, 0.1, 0.8), (1.0, 0.97, 0.46), '7A3FB0', square=(2, 4), detail=72)
    paint(hat, 'FFC83A', lambda x, y, z: 0.07 - abs(z - 0.56))
    for i in range(-4, 5):
        a = i * 0.42
        paint(hat, 'FFC83A', lambda x, y, z, a=a: 0.13 - abs(np.arctan2(x, -y) - a) * 1.2 - abs(z - 0.88))
    beard('F0F0F4', size=(1.07, 1.04, 1.07))
    moustache('F0F0F4', skin)


def ushanka():
    person(0, '6A4A3A', ear=False, size=(1.0, 0.95, 0.96))
    fur, cloth = '7A5640', 'C8343E'
    cap(cloth, [(0, 0.42), (180, 0.2)], (1.16, 1.12, 1.22), at=(0, 0.05, 0.22))
    curls(fur, [(x, -0.84 + 0.14 * x * x, z, 0.25) for x in (-0.84, -0.56, -0.28, 0, 0.28, 0.56, 0.84) for z in (0.46, 0.7)], grain=0.06)
    both(lambda: curls(fur, [(1.06 + 0.08 * (i % 2), -0.15 + 0.25 * (i % 2), 0.55 - i * 0.17, 0.28) for i in range(7)], grain=0.06))


def hood():
    person(4, '2A1A14', ear=False)
    cap('2A1A14', [(0, 0.48), (40, 0.4), (70, 0.1), (180, 0)], 1.03)
    cap('FF7A2E', [(0, 0.74), (35, 0.6), (55, 0.2), (64, -0.3), (55, -0.75), (70, -1.3), (180, -1.4)], 1.24, at=(0, 0.08, 0.06), edge=0.2)
    ball((0, 0.1, -1.12), (0.95, 0.7, 0.34), 'FF7A2E')
    both(lambda: tube([(0.28, -0.78, -0.98), (0.3, -0.86, -1.25)], 0.05, WHITE))


def bucket_hat():
    person(2)
    cap('8A5A3A', [*LONG[:3], (70, -0.3), (180, -0.5)], 1.08)
    lathe(
        [(0.001, 1.32), (0.85, 1.3), (0.98, 1.22), (1.12, 0.72), (1.46, 0.34), (1.5, 0.38), (1.46, 0.46), (1.14, 0.8)],
        'B6E04A',
        (0, 0.05, 0.14),
        (8, 0, 0),
        smooth=False,
    )
    ring((0, 0.03, 0.88), 1.12, 0.05, 'FFFFFF', turn=(8, 0, 0))


def bandana():
    person(3, '1E1A20', smile='open')
    cap('26202A', [(0, 0.72), (35, 0.55), (62, 0.2), (78, -0.3), (180, -0.4)], 1.08)
    cloth = cap('E8343E', [(0, 0.5), (60, 0.3), (95, 0.0), (180, -0.3)], (1.16, 1.12, 1.12), edge=0.07)
    paint(cloth, '26202A', lambda x, y, z: z - 0.98 + 0.15 * x * x)
    for x, z in ((-0.7, 0.52), (-0.42, 0.72), (-0.18, 0.62), (0.24, 0.66), (0.5, 0.74), (0.74, 0.5), (0.0, 0.84)):
        paint(cloth, 'FFFFFF', spot(x, z, 0.065, 0.065))
    curls('26202A', [(0, 0, 1.15, 0.38), (0.25, -0.1, 1.25, 0.25), (-0.25, -0.1, 1.25, 0.25), (0, -0.1, 1.42, 0.24)])
    both(lambda: place(ball((0, 0, 0.2), (0.14, 0.09, 0.28), 'E8343E', taper=-0.3), (0.05, -1.02, 0.9), (0, 42, 0)))


def flat_cap():
    skin = person(0)
    cap('B8BBC4', [(0, 0.6), (60, 0.35), (78, -0.25), (180, -0.3)], 1.05)
    place(ball((0, 0, 0), (1.22, 1.12, 0.42), '7A6A52', square=(2.2, 2.2)), (0, -0.02, 0.82), (10, 0, 0))
    brim('5E5039', (0, -0.98, 0.54), 0.8, 0.42, (18, 0, 0), thick=0.09)
    moustache('C9CCD4', skin, size=1.5, droop=0.02)


def toddler():
    person(4, None, size=(1.06, 0.95, 0.92), smile='open', ear=False)
    cream = '8ED0F2'
    cap(
        cream,
        [(0, 0.55), (40, 0.42), (58, 0.05), (62, -0.35), (52, -0.72), (70, -1.2), (180, -1.2)],
        (1.24, 1.16, 1.16),
        at=(0, 0.06, 0.04),
        edge=0.2,
    )
    both(lambda: [ball((0.78, 0.0, 1.0), (0.34, 0.2, 0.34), cream), ball((0.77, -0.14, 0.99), (0.2, 0.1, 0.2), 'FFFFFF')])
