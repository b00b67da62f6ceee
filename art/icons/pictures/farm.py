"""Animals of the farm and the stable."""
import math

from faces import WHITE, around, beak, both, cheeks, eyes, head, horns, mouth, muzzle, nose, nostrils, tuft, wool
from shapes import Skin, ball, mix, paint, place, ring, soften, spot, tube


def pig():
    skin = head('FFA9BC', size=(1.18, 1, 0.98))
    both(lambda: [tube([(0.55, 0, 0.7), (0.85, -0.1, 1.05), (1.05, -0.35, 0.75)], (0.3, 0.26, 0.05), 'F48AA4', flat=0.45)])
    eyes(skin, x=0.48, z=0.22)
    cheeks(skin, 0.85, -0.2, 'FF7F98')
    snout = Skin(ball((0, -0.92, -0.2), (0.44, 0.3, 0.32), 'F48AA4', square=(2.2, 2.6)))
    nostrils(snout, 'A8405C', 0.16, -0.2)
    mouth(skin, -0.64)


def cow():
    skin = head('FAF7F2', size=(1.0, 0.95, 1.0))
    paint(skin.shape, '35302F', spot(0.62, 0.45, 0.56, 0.6))
    paint(skin.shape, '35302F', spot(-0.95, 0.5, 0.35, 0.45))
    both(
        lambda: place(
            [ball((0, 0, 0.32), (0.24, 0.13, 0.42), '35302F', taper=0.3), ball((0, -0.09, 0.3), (0.13, 0.08, 0.28), 'F7A1AE', taper=0.3)],
            (0.86, 0.05, 0.35),
            (0, 82, 0),
        )
    )
    horns('E8D7B5', [(0.5, 0, 0.8), (0.75, 0, 1.0), (0.72, 0, 1.28)], 0.13)
    eyes(skin, x=0.42, z=0.18, white=WHITE)
    snout = muzzle(skin, 'FFB3B8', size=(0.74, 0.5, 0.4), z=-0.5)
    nostrils(snout, 'B25A68', 0.26, -0.4)
    mouth(snout, -0.66)


def highland():
    coat = 'C8692B'
    skin = head(coat, size=(1.0, 0.95, 0.95))
    horns('F2E4C4', [(0.6, 0, 0.55), (1.1, 0, 0.55), (1.36, 0, 0.85), (1.28, 0, 1.2)], 0.2)
    both(lambda: ball((1.05, 0, 0.1), (0.36, 0.14, 0.2), coat, turn=(0, 20, 0)))
    for i, x in enumerate((-0.7, -0.42, -0.14, 0.16, 0.44, 0.7)):
        low = (0.2, 0.3, 0.18, 0.34, 0.24, 0.3)[i]
        tube(
            [(x * 0.5, -0.25, 1.05), (x * 0.9, -0.78, 0.86), (x * 1.12, -0.96, low + 0.08)], (0.18, 0.22, 0.05), ('E88C46', 'D2732F')[i % 2]
        )
    eyes(skin, x=0.42, z=0.02)
    snout = muzzle(skin, 'F7CDB0', size=(0.66, 0.5, 0.38), z=-0.52)
    nostrils(snout, '9A5A40', 0.2, -0.42)
    mouth(snout, -0.66)


def sheep():
    skin = head('4A4048', size=(0.76, 0.9, 0.86), taper=0.08)
    wool(
        'FBF6EC',
        around(11, 0.82, 0.25, z=0.1) + [(0, 0.5, 0, 0.8), (-0.3, -0.35, 0.85, 0.3), (0.3, -0.35, 0.85, 0.3), (0, -0.5, 0.78, 0.3)],
        0.36,
    )
    both(lambda: place([ball((0, 0, 0.28), (0.2, 0.11, 0.38), '4A4048', taper=0.2)], (0.72, -0.35, 0.12), (0, 105, 0)))
    eyes(skin, x=0.32, z=0.05, white=WHITE)
    nose(skin, -0.32, 'FF9CA8', 0.9, 'heart')
    mouth(skin, -0.5, 'cat', 'FF9CA8')


def goat():
    skin = head('E2DACE', size=(0.94, 0.9, 0.98), taper=-0.02)
    horns('7A6450', [(0.32, 0, 0.8), (0.6, 0.05, 1.2), (0.98, 0.1, 1.2), (1.15, 0.1, 0.9)], 0.22)
    both(lambda: place([ball((0, 0, 0.34), (0.23, 0.11, 0.42), 'B8A590', taper=0.2)], (0.82, 0, 0.22), (0, 108, 0)))
    paint(skin.shape, '8A7460', spot(0, 0.3, 0.2, 0.9))
    eyes(skin, x=0.44, z=0.15, iris='F2B632')
    snout = muzzle(skin, 'F7F2EA', size=(0.54, 0.5, 0.38), z=-0.42)
    nose(snout, -0.28, 'D88A8E', 1, 'heart')
    mouth(snout, -0.48)
    tube([(0, -0.7, -0.8), (0, -0.78, -1.05), (0.05, -0.7, -1.3)], (0.26, 0.2, 0.03), '8A7460')


def steed(coat, snout_colour, size=(0.84, 0.9, 1.05)):
    """The head of a horse: long, with a heavy muzzle."""
    skin = head(coat, size=size)
    both(
        lambda: place(
            [ball((0, 0, 0.24), (0.2, 0.14, 0.38), coat, taper=0.45), ball((0, -0.08, 0.2), (0.11, 0.08, 0.26), snout_colour, taper=0.45)],
            (0.5, 0, 0.86),
            (0, 14, 0),
        )
    )
    eyes(skin, x=0.44, z=0.2)
    snout = muzzle(skin, snout_colour, size=(0.6, 0.55, 0.46), z=-0.62, y=-0.45)
    nostrils(snout, mix(snout_colour, '000000', 0.55), 0.22, -0.5)
    mouth(snout, -0.76)
    return skin


def horse():
    skin = steed('9C5A2E', '6E3B1E')
    paint(skin.shape, 'FFF3E2', spot(0, 0.2, 0.15, 0.8))
    mane = '3B2218'
    for side, knots in (
        (1, [(0, 0.1, 1.05), (0.7, 0.15, 1.0), (1.05, 0.1, 0.45), (0.95, 0.05, -0.2), (1.12, 0, -0.8)]),
        (1, [(0, 0.0, 1.0), (0.75, 0.2, 0.75), (0.85, 0.2, 0.1), (0.9, 0.15, -0.6)]),
    ):
        tube(knots, (0.2, 0.3, 0.3, 0.24, 0.04)[: len(knots)], mane)
    tube([(0.05, -0.1, 1.12), (-0.05, -0.75, 0.9), (-0.25, -0.92, 0.5)], (0.2, 0.2, 0.04), mane)


def zebra():
    skin = steed('FAFAF8', '3A3A44')
    for z in (0.62, 0.3, -0.02, -0.3):
        paint(skin.shape, '24242C', spot(0.95, z, 0.42, 0.085, -18, both=True))
    for z in (0.5, 0.74):
        paint(skin.shape, '24242C', spot(0, z, 0.26, 0.07))
    paint(skin.shape, '24242C', spot(0, 0.25, 0.13, 0.12))
    for i in range(7):
        ball((0, -0.35 + i * 0.1, 1.12 + 0.16 * math.sin(i / 6 * math.pi)), (0.15, 0.12, 0.34), ('24242C', 'FAFAF8')[i % 2])


def unicorn():
    steed('FFF7FB', 'FFD3E4')
    for i in range(7):
        ball((0, -0.5 - i * 0.03, 0.84 + i * 0.105), (0.17 - i * 0.021, 0.17 - i * 0.021, 0.085), 'FFC020', turn=(0, 16, 0))
    for i, colour in enumerate(('FF6FA8', 'FFA84A', 'FFE25A', '63D38C', '58B8FF', 'A878F0')):
        x = 0.5 + 0.11 * i
        tube(
            [
                (0.1 + 0.08 * i, 0.2 + 0.05 * i, 1.06 - 0.02 * i),
                (x + 0.08, 0.2, 0.72),
                (x + 0.05, 0.15, 0.0),
                (x + 0.16, 0.1, -0.75 + i * 0.06),
            ],
            (0.15, 0.17, 0.16, 0.05),
            colour,
        )
        if i < 4:
            tube(
                [
                    (-0.02 - 0.07 * i, -0.1, 1.1 - 0.03 * i),
                    (-0.28 - 0.11 * i, -0.55, 0.95 - 0.06 * i),
                    (-0.5 - 0.1 * i, -0.6, 0.56 - 0.03 * i),
                ],
                (0.1, 0.12, 0.03),
                colour,
            )


def donkey():
    steed('8C8A94', 'E9E2DA', size=(0.9, 0.9, 0.98))
    both(
        lambda: place(
            [ball((0, 0, 0.44), (0.27, 0.14, 0.56), '8C8A94', taper=0.1), ball((0, -0.1, 0.42), (0.16, 0.08, 0.42), 'F3C8BC', taper=0.1)],
            (0.52, 0, 0.75),
            (0, 28, 0),
        )
    )
    tuft('4A4852', (0, -0.2, 0.98), size=1.3)


def chick():
    skin = head('FFD93A', size=(1.08, 1, 1.0))
    tuft('FFC21F', (0, -0.1, 0.98), size=0.9)
    both(lambda: ball((1.08, 0, -0.3), (0.24, 0.3, 0.36), 'FFC21F', turn=(0, -30, 0)))
    eyes(skin, x=0.42, z=0.12)
    cheeks(skin, 0.72, -0.16, 'FF9E4A')
    beak(skin, 'FF7A1A', size=(0.2, 0.26, 0.13), z=-0.12)


def rooster():
    skin = head('FFF8EE', size=(0.95, 0.95, 1.0), taper=0.1)
    soften([ball((x, 0, z), r, 'E5303C') for x, z, r in ((-0.36, 1.08, 0.25), (0, 1.2, 0.32), (0.36, 1.08, 0.25), (0, 0.98, 0.3))], 0.04, 3)
    eyes(skin, x=0.4, z=0.2)
    beak(skin, 'FFB020', size=(0.24, 0.4, 0.17), z=-0.08)
    both(lambda: ball((0.16, -1.0, -0.5), (0.15, 0.12, 0.26), 'E5303C', taper=-0.3))
    both(lambda: [tube([(0.6, 0.1, -0.5), (1.0, 0.1, -0.65), (1.2, 0.1, -0.9)], (0.3, 0.22, 0.04), c) for c in ('E08A2A',)])


def duck():
    skin = head('178A54', size=(0.98, 0.95, 0.98), square=2.1)
    eyes(skin, x=0.46, z=0.26, white='D8F5E2')
    at = skin.front(0, -0.12)[0]
    ball(at + (0, -0.2, 0.02), (0.5, 0.42, 0.13), 'FFC02E', turn=(12, 0, 0))
    ball(at + (0, -0.12, -0.13), (0.4, 0.34, 0.1), 'E89A14', turn=(12, 0, 0))
    ring((0, 0, -0.82), 0.62, 0.12, WHITE, turn=(0, 0, 0))
    ball((0, 0.1, -1.22), (0.85, 0.7, 0.4), '8A5236')
