"""Characters from the games: who dives, draws, bids, builds and searches there."""
import math

import bpy
import numpy as np

from faces import INK, WHITE, both, eyes, glasses, guide, head, mouth, on
from hair import SHORT, beard, bow, brim, cap, curls, moustache, person
from shapes import Skin, ball, lathe, mix, paint, place, plate, ring, star_points, tube, warp


def helmet(colour, rim, opening=0.8, size=1.28, at=(0, 0.12, 0.04), kind='soft'):
    """A round helmet with a window for the face."""
    shape = ball(at, size, colour, detail=96, kind=kind)
    warp(shape, lambda x, y, z: (x, np.where((y < 0) & (np.hypot(x, z - at[2]) < opening), 0.2, y), z))
    front = at[1] - math.sqrt(size**2 - opening**2)
    ring((0, front, at[2]), opening, 0.13, rim, kind=kind)
    return shape


def diver():
    person(1, None, size=(0.86, 0.85, 0.84), ear=False, x=0.32)
    helmet('E8A03A', 'C97A22', 0.78)
    for i in range(8):
        a = i * math.tau / 8 + 0.39
        ball((0.78 * math.cos(a), -1.0, 0.04 + 0.78 * math.sin(a)), 0.07, 'FFE0A0')
    both(lambda: [ring((1.28, 0.05, 0.1), 0.26, 0.09, 'C97A22', turn=(90, 0, 80)), ball((1.22, 0.05, 0.1), (0.1, 0.24, 0.24), '9ADCFA')])
    ball((0, 0.1, -1.2), (1.05, 0.85, 0.22), 'C97A22', square=(2, 3))
    tube([(0, 0.2, 1.25), (0.1, 0.2, 1.5)], 0.14, 'C97A22')


def captain():
    skin = person(2, 'F4F4F8')
    beard('F6F6FA', size=(1.1, 1.06, 1.1), at=(0, 0, -0.1))
    moustache('F6F6FA', skin, size=1.25)
    ball((0, 0.05, 0.92), (1.22, 1.1, 0.36), 'FBFBFD', square=(2, 2.4))
    ball((0, 0.02, 0.64), (1.02, 1.0, 0.2), '26407A', square=(2, 5))
    brim('1E2A4A', (0, -0.92, 0.5), 0.72, 0.42, (18, 0, 0), thick=0.08)
    ring((0, -1.02, 0.78), 0.1, 0.045, 'FFC428')
    tube([(0, -1.05, 0.72), (0, -1.05, 0.5)], 0.045, 'FFC428')


def painter():
    skin = person(5, None, kind='wink')
    cap('3A241C', SHORT, 1.06)
    place(
        [ball((0, 0, 0), (1.22, 1.1, 0.4), '3A6FE0', square=(2, 2.4)), tube([(0, 0, 0.32), (-0.04, 0, 0.5)], 0.08, '3A6FE0')],
        (-0.12, 0.08, 0.82),
        (8, -10, 0),
    )
    on(skin, -0.62, -0.1, [ball((0, 0, 0), (0.15, 0.04, 0.09), '4AD0F0')], lean=20)
    plate(
        [(-0.75, 0.08), (-0.4, 0.42), (0.22, 0.42), (0.66, 0.12), (0.6, -0.3), (0.16, -0.26), (0.0, -0.42), (-0.52, -0.34)],
        0.14,
        'E0AE6A',
        (0.4, -1.05, -0.82),
        edge=0.05,
        smooth=True,
    )
    for x, z, colour in ((-0.48, 0.03, 'F0425A'), (-0.22, 0.22, 'FFC428'), (0.1, 0.22, '5CC84A'), (0.38, 0.07, '3A9AF0')):
        ball((0.4 + x, -1.14, -0.82 + z), (0.14, 0.07, 0.12), colour)
    tube([(-1.0, -0.8, -1.0), (-0.68, -1.0, -0.5)], 0.07, 'E0AE6A')
    ball((-0.58, -1.05, -0.34), (0.11, 0.1, 0.22), 'F0425A', turn=(0, 34, 0), taper=0.4)


def masked():
    """The one who doesn't know the word."""
    cloth, gold = '2E4A5E', 'FFC428'
    ball((0, 0.3, -0.1), (1.1, 0.85, 1.1), cloth)
    mask = Skin(ball((0, -0.12, -0.12), (0.96, 0.86, 0.96), 'FFF6E8', taper=0.06))
    eyes(mask, x=0.36, z=-0.05, size=1.1)
    for side, colour in ((-1, 'F0425A'), (1, '3AA8F0')):
        on(mask, side * 0.6, -0.38, [ball((0, 0, 0), (0.15, 0.03, 0.15), colour)])
    mouth(mask, -0.52, size=1.3, colour='5A2A7A')
    for width, thick, forward, colour in ((1.4, 0.32, 0, cloth), (1.42, 0.09, 0.12, gold)):
        rim = [(-width, 0.86), (-0.75, 0.66), (0, 0.52), (0.75, 0.66), (width, 0.86)]
        tube([(x, -0.9 - forward + 0.4 * x * x, z + forward * 2.4) for x, z in rim], (0.05, thick, thick * 1.1, thick, 0.05), colour)
    ball((0, 0.1, 0.9), (0.95, 0.9, 0.5), cloth)
    on(
        guide((0, 0, 0.5), (1.4, 1.38, 1.4)),
        0,
        0.6,
        [
            tube([(-0.13, 0, 0.12), (0, 0, 0.2), (0.13, 0, 0.11), (0.02, 0, -0.03), (0, 0, -0.1)], 0.05, 'FFF6E8'),
            ball((0, 0, -0.24), 0.06, 'FFF6E8'),
        ],
    )


def merchant():
    skin = person(3, '4A2A1C', size=(1.06, 0.95, 0.98))
    cap('4A2A1C', SHORT, 1.12)
    moustache('4A2A1C', skin, size=1.25, droop=-0.12)
    green = '2E9A5E'
    place(ball((0, 0, 0), (1.22, 1.15, 0.42), green, square=(2, 2.4)), (0.06, 0.05, 0.82), (6, 8, 0))
    ring((0, 0.04, 0.64), 1.03, 0.13, 'FFC428', turn=(6, 4, 0))
    tube([(0.45, -0.8, 0.78), (0.78, -0.75, 1.05), (0.95, -0.6, 1.32)], (0.09, 0.2, 0.04), 'FF6A5A', flat=0.4)
    coin = [
        ball((0, 0, 0), (0.42, 0.1, 0.42), 'FFC428', square=(2, 2)),
        ring((0, -0.08, 0), 0.3, 0.045, 'E09A12'),
        tube([(0, -0.11, 0.14), (0, -0.11, -0.14)], 0.05, 'E09A12'),
    ]
    place(coin, (-0.72, -1.0, -0.68), (0, -10, 0))


def clown():
    skin = head('FFF1E4', size=(1.0, 0.95, 1.0))
    for x, c in ((1, 'FF5A4E'), (-1, '3AA8F0')):
        curls(c, [(x * (1.02 + 0.18 * math.sin(k)), 0.05 * k, 0.5 - 0.18 * k, 0.33) for k in range(5)])
    lathe([(0.42, 0), (0.001, 0.85)], 'FFC428', (0, -0.05, 0.88), (4, 0, 0), smooth=False)
    ball((0, -0.02, 1.72), 0.15, 'F0425A')
    for z, r in ((0.98, 0.38), (1.25, 0.24)):
        ring((0, -0.05, z), r, 0.05, '8A4FE0', turn=(4, 0, 0))
    for side in (-1, 1):
        on(skin, side * 0.38, 0.12, [ball((0, 0, 0), (0.22, 0.03, 0.42), '7AC8F5')])
    eyes(skin, x=0.38, z=0.08)
    ball((0, -1.02, -0.18), 0.2, 'F0342E', kind='gloss')
    on(
        skin,
        0,
        -0.55,
        [tube([(0.42 * t, 0.1 * t * t, 0.24 * t * t) for t in (-1, -0.5, 0, 0.5, 1)], (0.06, 0.1, 0.12, 0.1, 0.06), 'F0342E')],
    )


def jester():
    person(0, None, ear=False, kind='happy', smile='open')
    one, two = 'F2B81E', 'B02A7A'
    hat = cap(one, [(0, 0.48), (50, 0.32), (75, 0.0), (68, -0.6), (80, -0.9), (180, -0.9)], 1.16)
    paint(hat, two, lambda x, y, z: x)
    for knots, colour in (
        ([(0.45, 0, 0.85), (0.95, 0, 1.12), (1.32, 0, 0.66)], two),
        ([(-0.45, 0, 0.85), (-0.95, 0, 1.12), (-1.32, 0, 0.66)], one),
        ([(0, 0.1, 0.95), (0.02, 0.05, 1.22), (0.0, 0, 1.36)], '2FA8A0'),
    ):
        tube(knots, (0.48, 0.32, 0.1), colour)
        ball(knots[-1], 0.17, 'FFE27A')
    for i in range(7):
        a = -0.9 + i * 0.3
        place(
            ball((0, 0, -0.1), (0.22, 0.1, 0.26), (one, two)[i % 2], taper=-0.4),
            (0.9 * math.sin(a), -0.75 * math.cos(a), -0.92),
            (0, -math.degrees(a) * 0.6, 0),
        )


def detective():
    person(1, '7A4A2A')
    cap('7A4A2A', SHORT, 1.05)
    tweed = 'B08A56'
    hat = cap(tweed, [(0, 0.45), (180, 0.3)], (1.14, 1.14, 1.1), at=(0, 0.04, 0.18), edge=0.07)
    for i in range(-4, 5):
        paint(hat, '8A6638', lambda x, y, z, i=i: 0.025 - abs(x - i * 0.26))
    for z in (0.7, 0.95, 1.18):
        paint(hat, '8A6638', lambda x, y, z0, z=z: 0.025 - abs(z0 - z))
    brim(tweed, (0, -1.02, 0.48), 0.66, 0.5, (20, 0, 0))
    both(lambda: ball((1.1, 0, 0.55), (0.14, 0.42, 0.34), mix(tweed, '000000', 0.1)))
    bow(tweed, (0, 0, 1.36), 0.75)
    ring((0.42, -1.3, -0.05), 0.46, 0.09, 'FFC428')
    tube([(0.72, -1.3, -0.42), (1.12, -1.25, -0.95)], 0.1, '7A3A2A')
    ball((0.42, -1.2, -0.05), (0.42, 0.05, 0.42), 'D8F2FF')
    place(
        [
            ball((0, 0, 0), (0.22, 0.06, 0.28), INK, kind='gloss'),
            ball((-0.07, -0.06, 0.11), (0.075, 0.02, 0.085), WHITE, kind='glow'),
            ball((0.08, -0.05, -0.12), 0.04, WHITE, kind='glow'),
        ],
        (0.42, -1.26, -0.05),
    )


def burglar():
    person(2, None, kind='open', ear=True, smile='teeth')
    band = cap('26262E', [(0, -0.22), (180, -0.2)], (1.03, 1.0, 1.03), at=(0, 0, 0.0), edge=0.05)
    warp(band, lambda x, y, z: (np.where(z > 0.3, x * 0.9, x), np.where(z > 0.3, y * 0.9, y), z))
    eyes(Skin(band), x=0.38, z=0.03, white=WHITE, size=1.05)
    cap('3A3E4C', [(0, 0.38), (180, 0.2)], (1.15, 1.12, 1.2), at=(0, 0.04, 0.12), edge=0.12)
    ring((0, 0.03, 0.45), 1.1, 0.14, '4E5468', turn=(4, 0, 0))
    shirt = ball((0, 0.1, -1.15), (1.0, 0.75, 0.42), 'F4F4F8', square=(2, 3))
    for z in (-0.92, -1.2, -1.48):
        paint(shirt, '26262E', lambda x, y, z0, z=z: 0.075 - abs(z0 - z))


def auctioneer():
    skin = person(0, 'A8321E', smile='open')
    red = 'C8402A'
    cap(red, [(0, 0.8), (25, 0.55), (60, 0.2), (78, -0.2), (180, -0.4)], 1.1)
    curls(red, [(-0.3, 0, 1.15, 0.38), (0.3, 0, 1.15, 0.38), (0, -0.1, 1.38, 0.36)])
    glasses(skin, '2A6A5E', x=0.38, z=0.0, radius=0.3, width=0.05)
    wood = 'A5622E'
    place(
        [
            ball((0, 0, 0), (0.3, 0.3, 0.46), wood, square=(2, 5), turn=(0, 90, 0)),
            *(ball((x, 0, 0), (0.07, 0.34, 0.34), 'FFC428', square=(2.4, 2)) for x in (-0.3, 0.3)),
            tube([(0, 0, -0.2), (0, 0, -1.1)], 0.09, wood),
        ],
        (0.95, -0.85, -0.32),
        (0, 24, 0),
    )


def racing_driver():
    person(4, None, ear=False, size=(0.98, 0.92, 0.95), z=-0.02)
    blue = '18A0B8'
    hull = ball((0, 0.08, 0.05), (1.24, 1.2, 1.2), blue, detail=96, square=2.2)
    warp(hull, lambda x, y, z: (x, np.where((y < 0) & ((np.abs(x) / 0.98) ** 3 + (np.abs(z + 0.02) / 0.46) ** 3 < 1), 0.1, y), z))
    paint(hull, 'FFFFFF', lambda x, y, z: np.where(z > 0.42, 0.2 - np.abs(x), -1))
    paint(hull, 'FF6A2E', lambda x, y, z: np.where(z > 0.42, 0.1 - np.abs(x), -1))
    tube([(1.0 * math.sin(a), 0.08 - 1.08 * math.cos(a), 0.52) for a in np.linspace(-1.3, 1.3, 9)], 0.1, 'FFFFFF')
    ball((0, -1.0, -0.75), (0.42, 0.2, 0.14), 'FFFFFF', square=3)
    for x in (-0.2, 0, 0.2):
        ball((x, -1.18, -0.75), (0.05, 0.04, 0.08), '2A2E3C')
    both(lambda: ball((1.2, 0.05, 0.2), (0.1, 0.22, 0.22), 'FF6A2E'))


def medalist():
    person(6, None, smile='open')
    cap('241816', SHORT, 1.04)
    for i in range(7):
        a = 0.2 + i * 0.2
        both(
            lambda: place(
                ball((0, 0, 0.1), (0.13, 0.08, 0.24), ('5CC84A', '3EA63A')[i % 2]),
                (1.06 * math.sin(a), -1.0 * math.cos(a), 0.58 + 0.14 * math.cos(a * 1.5)),
                (0, 28 + i * 9, 0),
            )
        )
    both(lambda: tube([(0.78, -0.35, -0.7), (0.5, -0.85, -0.88), (0.12, -1.0, -0.98)], 0.15, '2E7AE0'))
    ball((0, -1.02, -1.02), (0.46, 0.1, 0.46), 'FFC428', square=(2, 2))
    ring((0, -1.1, -1.02), 0.36, 0.05, 'E09A12')
    place(plate(star_points(5, 0.24, 0.11), 0.1, 'FFF4C0', edge=0.02), (0, -1.14, -1.02))


def twins():
    """Find what differs."""
    for side, hair, tie, kind in ((-1, 'E8A23A', '3AA8F0', 'open'), (1, 'E8A23A', 'F0425A', 'wink')):
        before = set(bpy.data.objects)
        person(1, None, kind=kind)
        cap(hair, [(0, 0.72), (28, 0.48), (60, 0.2), (78, -0.2), (180, -0.4)], 1.1)
        place(
            [ball((0, 0, 0), (0.36, 0.32, 0.36), hair), ring((0, 0, -0.26), 0.18, 0.09, tie, turn=(0, 0, 0))],
            (side * 0.5, 0, 1.28),
            (0, side * 24, 0),
        )
        place([o for o in bpy.data.objects if o not in before], (side * 0.72, 0.25 * side, -0.1 * side), (0, side * 8, 0), 0.74)


def builder():
    person(4, None, smile='open', z=-0.08)
    cap('2A1A16', SHORT, 1.05)
    yellow = 'FFC81E'
    cap(yellow, [(0, 0.5), (180, 0.4)], (1.16, 1.14, 1.02), at=(0, 0.06, 0.28), edge=0.06)
    brim(yellow, (0, -0.16, 0.58), 1.28, 1.18, (4, 0, 0))
    tube([(0, -1.02, 0.78), (0, -0.7, 1.16), (0, 0, 1.32)], 0.17, 'FFDD5A')
    for x, z, colour, lean in ((0.72, -0.98, 'F0425A', 4), (0.02, -1.0, '3AA8F0', -3), (0.44, -0.6, '5CC84A', 8)):
        ball((x, -0.98, z), (0.34, 0.26, 0.19), colour, turn=(0, lean, 0), square=6)


def astronaut():
    person(3, None, size=(0.88, 0.85, 0.86), ear=False, x=0.34)
    shell = ball((0, 0.12, 0.04), 1.28, 'F2F5FA', detail=96, square=2.1)
    warp(shell, lambda x, y, z: (x, np.where((y < 0) & ((np.abs(x) / 0.92) ** 2.6 + (np.abs(z - 0.02) / 0.76) ** 2.6 < 1), 0.3, y), z))
    outline = [
        (0.94 * np.sign(math.cos(a)) * abs(math.cos(a)) ** 0.77, 0.78 * np.sign(math.sin(a)) * abs(math.sin(a)) ** 0.77)
        for a in np.linspace(0, math.tau, 40)
    ]
    tube([(x, -0.82 + 0.1 * x * x, 0.02 + z) for x, z in outline], 0.11, '3A6FE0', steps=90)
    both(lambda: [ball((1.24, 0.05, 0.02), (0.16, 0.32, 0.36), 'FF7A3A'), ball((1.34, 0.05, 0.02), (0.1, 0.18, 0.2), 'F2F5FA')])
    ball((0, -0.1, -1.18), (1.0, 0.85, 0.22), '8A92A4', square=(2, 3))
    ball((0, -0.96, -1.16), (0.24, 0.06, 0.1), 'F0425A', square=4)


def scientist():
    skin = person(2, None, smile='teeth')
    for i, lean in enumerate((-96, -68, -42, -16, 12, 40, 66, 94)):
        x, z = 0.85 * math.sin(math.radians(lean)), 0.1 + 0.85 * math.cos(math.radians(lean))
        place(
            tube([(0, 0, -0.2), (0.05, 0, 0.12), (0.14 * (-1) ** i, 0, 0.44)], (0.36, 0.3, 0.05), ('C8F27A', 'A6DE4A')[i % 2]),
            (x, 0.05, z),
            (0, lean, 0),
        )
    for side in (-1, 1):
        on(skin, side * 0.39, 0.02, [ring((0, -0.08, 0), 0.31, 0.1, '7A4A2A')])
        tube([(side * 1.02, -0.1, 0.08), (side * 0.78, -0.72, 0.06)], 0.08, '7A4A2A')
    lathe(
        [(0.001, -0.4), (0.4, -0.38), (0.42, -0.25), (0.13, 0.2), (0.13, 0.5), (0.18, 0.52)],
        'D8F2FF',
        (0.62, -1.05, -0.72),
        (0, 12, 0),
        smooth=False,
    )
    lathe(
        [(0.001, -0.4), (0.42, -0.39), (0.44, -0.25), (0.3, -0.02), (0.001, -0.02)],
        'E04AD0',
        (0.62, -1.06, -0.72),
        (0, 12, 0),
        smooth=False,
    )


def director():
    skin = person(1, '2A1E22')
    cap('2A1E22', SHORT, 1.06)
    for side in (-1, 1):
        on(
            skin,
            0,
            -0.34,
            [
                tube(
                    [
                        (side * 0.02, 0, 0),
                        (side * 0.25, -0.03, -0.06),
                        (side * 0.52, -0.02, 0.04),
                        (side * 0.56, -0.02, 0.22),
                        (side * 0.44, -0.03, 0.2),
                    ],
                    (0.07, 0.09, 0.06, 0.04, 0.02),
                    '2A1E22',
                )
            ],
        )
    red = 'D92E3E'
    brim(red, (0, 0.0, 0.56), 1.34, 1.15, (10, 0, 0), curl=0.1)
    ball((0, 0.12, 1.15), (0.82, 0.78, 0.58), red, square=(2, 6), turn=(8, 0, 0), taper=-0.08)
    ball((0, 0.06, 0.78), (0.83, 0.8, 0.14), 'FFC428', square=(2, 6), turn=(8, 0, 0))
    bow('FFC428', (0, -0.85, -1.0), 1.3)


def magician():
    person(3, '1E1A2A', kind='wink')
    black = '2A2440'
    cap(black, [(0, 0.6), (12, 0.85), (38, 0.6), (62, 0.25), (76, -0.3), (92, -0.1), (180, -0.4)], 1.08)
    collar = '4A2FB0'
    both(lambda: plate([(0.3, -1.35), (0.75, -1.15), (1.35, 0.1), (1.3, 0.35), (0.6, -0.4)], 0.16, collar, (0, 0.25, 0), edge=0.06))
    ball((0, 0.2, -1.1), (0.95, 0.6, 0.36), collar)
    both(lambda: tube([(0.45, -0.96, -0.62), (0.46, -0.98, -0.62)], 0.01, collar))
    for i, (lean, x, colour) in enumerate(((-24, -0.32, 'F0425A'), (0, 0, '2A2440'), (24, 0.32, 'F0425A'))):
        place(
            [ball((0, 0, 0.2), (0.3, 0.04, 0.42), WHITE, square=7), ball((0, -0.05, 0.22), (0.13, 0.03, 0.16), colour, taper=0.3)],
            (0.72 + x * 0.6, -1.05 - i * 0.05, -1.0),
            (0, lean, 0),
        )
