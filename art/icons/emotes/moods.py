"""One round fellow in every mood."""
import math

import numpy as np

from faces import INK, WHITE, both, brows, cheeks, eyes, glasses, mouth, on
from shapes import Skin, ball, paint, place, plate, ring, star_points, tube
from signs import heart, question

YELLOW, DEEP, TEAR, LIP = 'FFCB3D', 'F2A81E', '6AC8FF', '7A3A1E'


def fellow(colour=YELLOW, blush='FF9A6A'):
    """The head of all of them: a cushion, like a worn die."""
    skin = Skin(ball((0, 0, 0), (1.12, 0.92, 1.06), colour, square=2.6, detail=72))
    if blush:
        cheeks(skin, 0.76, -0.16, blush)
    return skin


def smile(skin, z=-0.34, size=1.5, kind='smile'):
    return mouth(skin, z, kind, LIP, size)


def grin(skin, z=-0.36, wide=0.52, tall=0.34, tongue=True):
    """A wide laughing mouth with its upper teeth."""
    outline = [(wide * math.cos(a), tall * (0.35 + 1.2 * math.sin(a))) for a in np.linspace(math.pi, math.tau, 24)]
    parts = [
        plate(outline, 0.16, '7A2230', edge=0.05),
        plate([(-wide * 0.8, tall * 0.33), (wide * 0.8, tall * 0.33), (wide * 0.68, 0.0), (-wide * 0.68, 0.0)], 0.2, WHITE, edge=0.03),
    ]
    if tongue:
        parts.append(ball((0, -0.07, -tall * 0.62), (wide * 0.5, 0.05, tall * 0.2), 'FF7F88'))
    return on(skin, 0, z, parts)


def drop(colour=TEAR, size=1.0):
    return place(ball((0, 0, 0), (0.17, 0.1, 0.25), colour, taper=0.45, kind='gloss'), size=size)


def hand(at, lean=0, size=1.0, thumb=1, turn=0):
    """A mitten, its thumb to the right or (-1) to the left."""
    parts = [
        ball((0, 0, 0), (0.3, 0.17, 0.33), DEEP, square=2.4),
        ball((thumb * 0.28, -0.04, -0.06), (0.12, 0.11, 0.2), DEEP, turn=(0, thumb * 40, 0)),
    ]
    return place(parts, at, (0, lean, turn), size)


def happy():
    skin = fellow()
    eyes(skin, z=0.16)
    smile(skin)


def hopeful():
    """Please, a good throw!"""
    skin = fellow()
    eyes(skin, z=0.14)
    brows(skin, LIP, z=0.5, lean=20)
    on(
        skin,
        0,
        -0.36,
        [
            ball((0, 0, 0), (0.42, 0.05, 0.17), '7A2230', square=3),
            ball((0, -0.03, 0), (0.36, 0.04, 0.12), WHITE, square=4),
            *(ball((x, -0.07, 0), (0.016, 0.02, 0.12), 'C9B8A8') for x in (-0.18, 0, 0.18)),
        ],
    )
    place(drop(size=1.2), (0.98, -0.55, 0.62), (0, -14, 0))
    hand((-0.85, -0.75, -0.85), 20)
    hand((0.85, -0.75, -0.85), -20, thumb=-1)


def laughing():
    skin = fellow()
    eyes(skin, z=0.2, kind='happy', size=1.35)
    grin(skin, -0.3, 0.6, 0.42)
    both(lambda: place(drop(size=1.5), (1.0, -0.62, 0.0), (0, 50, 0)))


def in_love():
    skin = fellow()
    for side in (-1, 1):
        on(skin, side * 0.46, 0.2, [heart(0.36)], lean=side * -8)
    grin(skin, -0.4, 0.42, 0.28)


def winking():
    skin = fellow()
    eyes(skin, z=0.16, kind='wink', size=1.15)
    smile(skin)
    on(skin, 0.16, -0.5, [ball((0, 0, 0), (0.16, 0.07, 0.2), 'FF7F88')])


def crying():
    skin = fellow()
    eyes(skin, z=0.18, kind='shut', size=1.3)
    brows(skin, LIP, z=0.5, lean=24)
    both(lambda: tube([(0.42, -1.0, 0.05), (0.52, -1.04, -0.4), (0.62, -0.92, -0.95)], (0.13, 0.15, 0.2), TEAR, kind='gloss'))
    on(skin, 0, -0.46, [ball((0, 0, 0), (0.24, 0.05, 0.2), '7A2230', taper=0.4)])


def angry():
    skin = fellow('F2603A', None)
    eyes(skin, z=0.08)
    for side in (-1, 1):
        on(skin, side * 0.42, 0.42, [tube([(-0.26, 0, 0), (0.26, 0, 0)], 0.085, '5A1A14')], lean=side * -24)
    on(skin, 0, -0.42, [tube([(0.3 * t, 0, -0.14 * t * t) for t in (-1, -0.5, 0, 0.5, 1)], 0.06, '5A1A14')])
    for side in (-1, 1):
        for x, z, r in ((0.95, 1.05, 0.24), (1.2, 1.22, 0.17), (0.82, 1.28, 0.17)):
            ball((side * x, 0, z), r, 'F4F4F8')


def surprised():
    skin = fellow()
    eyes(skin, z=0.2, white=WHITE, size=1.25)
    brows(skin, LIP, z=0.7)
    on(skin, 0, -0.42, [ball((0, 0, 0), (0.22, 0.05, 0.28), '7A2230')])


def sleepy():
    skin = fellow()
    eyes(skin, z=0.08, kind='shut', size=1.2)
    on(skin, 0.05, -0.36, [ball((0, 0, 0), (0.15, 0.05, 0.13), '7A2230')])
    for x, z, size in ((0.78, 0.95, 0.36), (1.2, 1.32, 0.24)):
        place(
            tube(
                [(-0.6, 0, 0.6), (0.6, 0, 0.6), (0.61, 0, 0.58), (-0.6, 0, -0.58), (-0.6, 0, -0.6), (0.6, 0, -0.6)], 0.2, '5A8AF0', steps=90
            ),
            (x, -0.6, z),
            (0, 8, 0),
            size,
        )


def cool():
    skin = fellow()
    both(
        lambda: on(
            skin,
            0.42,
            0.2,
            [
                ball((0, -0.05, 0), (0.38, 0.08, 0.27), '22222C', kind='gloss', square=3),
                ball((-0.12, -0.12, 0.1), (0.1, 0.02, 0.045), 'C8D2E8', turn=(0, 30, 0)),
            ],
        )
    )
    tube([(-0.85, -0.72, 0.38), (0, -1.02, 0.36), (0.85, -0.72, 0.38)], 0.055, '22222C')
    on(skin, 0.08, -0.4, [tube([(-0.26, 0, -0.02), (0, 0, -0.03), (0.2, 0, 0.04), (0.32, 0, 0.16)], 0.05, LIP)])


def smug():
    skin = fellow()
    eyes(skin, z=0.14)
    lids(skin)
    brows(skin, LIP, z=0.58, lean=-10)
    on(skin, 0.05, -0.38, [tube([(-0.34, 0, 0.06), (-0.1, 0, -0.06), (0.16, 0, -0.03), (0.4, 0, 0.16)], 0.05, LIP)])


def scheming():
    skin = fellow('9A62E0', 'E07AD0')
    both(lambda: tube([(0.6, 0, 0.85), (0.85, 0, 1.1), (0.8, 0, 1.38)], (0.17, 0.13, 0.03), '5A2A9A'))
    eyes(skin, z=0.12, white=WHITE)
    for side in (-1, 1):
        on(skin, side * 0.42, 0.44, [tube([(-0.22, 0, 0), (0.22, 0, 0)], 0.07, '3A1A5E')], lean=side * -20)
    grin(skin, -0.36, 0.55, 0.28, False)


def despairing():
    """All is lost: the soul leaves."""
    skin = fellow('C9D2E8', None)
    paint(skin.shape, '8A9AC8', lambda x, y, z: z - 0.45)
    for i, x in enumerate((-0.6, -0.3, 0, 0.3, 0.6)):
        tube([(x, -0.93 + 0.2 * x * x, 0.5), (x, -0.97 + 0.2 * x * x, 0.2 + 0.1 * (i % 2))], 0.045, '8A9AC8')
    for side in (-1, 1):
        on(skin, side * 0.42, 0.0, [ball((0, 0, 0), (0.2, 0.05, 0.2), WHITE), ball((0, -0.04, 0), (0.06, 0.04, 0.06), INK)])
    on(skin, 0, -0.5, [tube([(0.34 * t, 0, 0.05 * math.sin(t * 9)) for t in np.linspace(-1, 1, 13)], 0.05, '4A5478', steps=60)])
    tube([(0.55, -0.9, 0.6), (0.7, -0.9, 0.85), (0.98, -0.9, 1.1)], (0.04, 0.2, 0.36), 'F4F8FF')
    for x in (0.88, 1.1):
        ball((x, -1.26, 1.14), (0.05, 0.04, 0.08), INK)


def dizzy():
    skin = fellow()
    for side in (-1, 1):
        knots = [(0.27 * t * math.cos(t * 13 + side), 0, 0.27 * t * math.sin(t * 13 + side)) for t in np.linspace(0.08, 1, 40)]
        on(
            skin,
            side * 0.43,
            0.16,
            [ball((0, 0.02, 0), (0.33, 0.05, 0.33), WHITE), *place([tube(knots, 0.035, INK, steps=120)], (0, -0.05, 0))],
        )
    on(skin, 0, -0.45, [tube([(0.3 * t, 0, 0.06 * math.sin(t * 7)) for t in np.linspace(-1, 1, 11)], 0.05, LIP, steps=50)])
    for i in range(3):
        a = i * 2.1 + 0.5
        place(
            plate(star_points(5, 0.22, 0.11), 0.12, '58B8FF', edge=0.03), (1.0 * math.cos(a), -0.2 * math.sin(a), 1.18 + 0.12 * math.sin(a))
        )


def facepalm():
    skin = fellow()
    eyes(skin, z=0.14, kind='shut', size=1.2)
    smile(skin, -0.5, 1.1, 'flat')
    parts = [
        ball((0, 0, 0), (0.5, 0.17, 0.42), DEEP, square=2.6),
        *(tube([(-0.36 + i * 0.24, 0, 0.25), (-0.4 + i * 0.27, 0.02, 0.85 - 0.08 * abs(i - 1.3))], 0.125, DEEP) for i in range(4)),
        tube([(0.4, 0, -0.1), (0.72, 0, 0.22)], 0.13, DEEP),
    ]
    place(parts, (0.24, -1.1, 0.02), (0, 14, 0))


def poker():
    skin = fellow()
    for side in (-1, 1):
        on(skin, side * 0.42, 0.14, [tube([(-0.18, 0, 0), (0.18, 0, 0)], 0.065, INK)])
    on(skin, 0, -0.38, [tube([(-0.32, 0, 0), (0.32, 0, 0)], 0.055, LIP)])


def secret():
    """Not a word."""
    skin = fellow()
    eyes(skin, z=0.18)
    on(skin, 0, -0.38, [ball((0, 0, 0), (0.13, 0.05, 0.1), '7A2230')])
    place(
        [
            ball((0, 0, -0.35), (0.32, 0.2, 0.3), DEEP, square=2.4),
            tube([(-0.04, 0, -0.2), (-0.04, 0, 0.42)], 0.13, DEEP),
            *(ball((0.12, -0.14, -0.28 - i * 0.16), (0.2, 0.1, 0.09), DEEP) for i in range(2)),
        ],
        (0.05, -1.12, -0.62),
    )


def teasing():
    skin = fellow()
    eyes(skin, z=0.2, kind='happy', size=1.3)
    smile(skin, -0.3, 1.7)
    on(
        skin,
        0,
        -0.55,
        [ball((0, -0.02, 0), (0.24, 0.09, 0.32), 'FF6F80', taper=-0.1), tube([(0, -0.11, 0.12), (0, -0.11, -0.1)], 0.022, 'D94A60')],
    )


def shocked():
    """Struck by lightning."""
    skin = fellow('AEE0FF', None)
    for side in (-1, 1):
        on(skin, side * 0.42, 0.16, [ball((0, 0, 0), (0.27, 0.05, 0.3), WHITE), ball((0, -0.04, 0), (0.08, 0.04, 0.09), INK)])
    on(skin, 0, -0.48, [ball((0, 0, 0), (0.34, 0.05, 0.24), '2E4A7A', taper=0.3)])
    for x, z, lean, size in ((-0.95, 0.92, 30, 0.62), (0.98, 0.9, -24, 0.62), (0.0, 1.28, 4, 0.5)):
        place(
            plate(
                [(0.12, 0.7), (-0.34, -0.12), (-0.02, -0.12), (-0.22, -0.85), (0.42, 0.1), (0.08, 0.1), (0.34, 0.7)],
                0.24,
                'FFD52E',
                edge=0.06,
            ),
            (x, -0.5, z),
            (0, lean, 0),
            size,
        )


def screaming():
    skin = fellow('F6E3A0', None)
    paint(skin.shape, '9AB0E0', lambda x, y, z: z - 0.35)
    eyes(skin, z=0.16, white=WHITE, size=1.05)
    brows(skin, LIP, z=0.52, lean=26)
    on(skin, 0, -0.48, [ball((0, 0, 0), (0.25, 0.06, 0.4), '5A1A28')])
    hand((-0.86, -0.85, -0.35), 12, 1.15)
    hand((0.86, -0.85, -0.35), -12, 1.15, thumb=-1)


def freezing():
    skin = fellow('8ACBF5', 'B49AF0')
    eyes(skin, z=0.12, kind='shut', size=1.15)
    brows(skin, '2E5A8A', z=0.44, lean=22)
    on(
        skin,
        0,
        -0.42,
        [
            ball((0, 0, 0), (0.42, 0.05, 0.17), '2E5A8A', square=3),
            *(ball((-0.27 + i * 0.18, -0.04, 0), (0.075, 0.03, 0.12), WHITE, square=4) for i in range(4)),
        ],
    )
    for x, long in ((-0.8, 0.3), (-0.5, 0.42), (-0.15, 0.3), (0.2, 0.45), (0.55, 0.3), (0.85, 0.38)):
        tube(
            [(x, -0.55 + 0.25 * x * x, 0.98 - 0.25 * x * x), (x, -0.85 + 0.4 * x * x, 0.8 - long * 0.8 - 0.2 * x * x)],
            (0.17, 0.02),
            'EAF8FF',
        )
    ball((0, 0, 1.02), (0.92, 0.75, 0.2), 'F6FBFF')


def mind_blown():
    skin = Skin(ball((0, 0, -0.35), (1.08, 0.92, 0.82), YELLOW, square=2.6, detail=64))
    eyes(skin, z=-0.2, white=WHITE, size=1.05)
    cheeks(skin, 0.78, -0.48, 'FF9A6A')
    on(skin, 0, -0.7, [ball((0, 0, 0), (0.2, 0.05, 0.19), '7A2230')])
    for i, (size, colour) in enumerate(((1.0, 'F0502E'), (0.74, 'FF9A2E'), (0.46, 'FFE27A'))):
        place(plate([(x, max(z, -0.3)) for x, z in star_points(9, 1, 0.62)], 0.25, colour, edge=0.05), (0, 0.25 - 0.1 * i, 0.66), size=size)
    for x, z, r in ((-0.95, 0.92, 0.2), (0.95, 0.92, 0.2), (-0.62, 1.5, 0.16), (0.62, 1.5, 0.16)):
        ball((x, 0, z), r, 'C9CEDA')


def relieved():
    skin = fellow()
    eyes(skin, z=0.14, kind='shut', size=1.2)
    smile(skin, size=1.2)
    place(drop(size=1.5), (-0.66, -0.86, 0.62), (0, 10, 0))
    for at, r in (((1.05, -0.7, -0.62), 0.2), ((1.32, -0.7, -0.5), 0.14), ((1.25, -0.7, -0.78), 0.12)):
        ball(at, r, 'F2F6FF')


def thinking():
    skin = fellow()
    eyes(skin, z=0.22)
    for side, lean, z in ((-1, 0, 0.56), (1, -16, 0.64)):
        on(skin, side * 0.42, z, [tube([(-0.2, 0, 0), (0, 0, 0.04), (0.2, 0, 0)], 0.055, LIP)], lean=lean)
    on(skin, 0.06, -0.26, [tube([(-0.22, 0, 0.0), (0, 0, 0.02), (0.22, 0, 0.07)], 0.05, LIP)])
    place(
        [
            ball((0, 0, 0), (0.42, 0.22, 0.26), DEEP, square=2.4),
            tube([(0.1, 0, 0.05), (0.42, -0.02, 0.42)], 0.13, DEEP),
            tube([(-0.25, 0, 0.1), (-0.5, -0.02, 0.32)], 0.125, DEEP),
        ],
        (-0.18, -1.02, -0.82),
    )


def confused():
    skin = fellow()
    eyes(skin, x=0.42, z=0.14)
    for side, lean, z in ((-1, -20, 0.46), (1, -14, 0.62)):
        on(skin, side * 0.42, z, [tube([(-0.18, 0, 0), (0.18, 0, 0)], 0.055, LIP)], lean=lean)
    on(skin, 0, -0.42, [tube([(-0.28, 0, -0.06), (-0.1, 0, 0.05), (0.1, 0, -0.04), (0.28, 0, 0.06)], 0.05, LIP)])
    place(question('58B8FF'), (0.98, -0.5, 0.95), (0, 16, 0), 0.42)


def suspicious():
    """I see what you are doing."""
    skin = fellow()
    eyes(skin, x=0.44, z=0.14)
    on(skin, -0.44, 0.3, [ball((0, -0.04, 0), (0.24, 0.09, 0.13), 'F7BC30')])
    on(skin, -0.44, 0.5, [tube([(-0.2, 0, 0), (0.2, 0, 0)], 0.055, LIP)], lean=18)
    smile(skin, -0.45, 1.1, 'flat')
    ring((0.46, -1.25, 0.14), 0.43, 0.09, '5A6A8A')
    tube([(0.76, -1.25, -0.2), (1.02, -1.2, -0.65)], 0.11, 'B5652E')
    ball((0.46, -1.12, 0.14), (0.4, 0.05, 0.4), 'E0F4FF')
    place(
        [ball((0, 0, 0), (0.22, 0.05, 0.28), INK, kind='gloss'), ball((-0.07, -0.05, 0.11), 0.07, WHITE, kind='glow')], (0.46, -1.2, 0.14)
    )


def shy():
    skin = fellow(blush=None)
    eyes(skin, z=0.16, size=1.05)
    cheeks(skin, 0.72, -0.14, 'FF6A5A', 1.5)
    smile(skin, -0.28, 0.8)
    both(
        lambda: [
            ball((0.6, -1.0, -0.78), (0.26, 0.2, 0.22), DEEP, square=2.4),
            tube([(0.45, -1.08, -0.7), (0.08, -1.12, -0.66)], 0.09, DEEP),
        ]
    )


def hungry():
    skin = fellow()
    eyes(skin, z=0.2, kind='happy', size=1.25)
    smile(skin, -0.28, 1.7)
    on(skin, 0.32, -0.36, [ball((0, -0.02, 0), (0.17, 0.08, 0.15), 'FF7F88')])
    place(drop(size=0.9), (-0.42, -0.98, -0.5))


def starry():
    skin = fellow()
    for side in (-1, 1):
        on(skin, side * 0.46, 0.2, [plate(star_points(5, 0.42, 0.21), 0.3, 'FF8A1E', edge=0.08)], lean=side * 6)
    grin(skin, -0.4, 0.46, 0.32)


def clever():
    skin = fellow()
    eyes(skin, z=0.14, size=0.95)
    glasses(skin, '2A2A38', x=0.44, z=0.14, radius=0.35, width=0.065)
    on(skin, 0, -0.42, [ball((0, 0, 0), (0.3, 0.05, 0.13), '7A2230', square=2.6), *both_teeth()])


def both_teeth():
    return [ball((x, -0.04, 0.03), (0.085, 0.03, 0.1), WHITE, square=4) for x in (-0.09, 0.09)]


def rich():
    skin = fellow()
    for side in (-1, 1):
        on(
            skin,
            side * 0.45,
            0.2,
            [
                ball((0, -0.03, 0), (0.34, 0.08, 0.34), 'F2A21E', square=(2, 2)),
                ball((0, -0.07, 0), (0.26, 0.07, 0.26), 'FFE27A'),
                tube([(0, -0.15, 0.12), (0, -0.15, -0.12)], 0.045, 'C97A12'),
            ],
        )
    grin(skin, -0.42, 0.44, 0.28)


def sad():
    skin = fellow()
    eyes(skin, z=0.08)
    brows(skin, LIP, z=0.46, lean=26)
    on(skin, 0, -0.46, [tube([(0.24 * t, 0, -0.12 * t * t) for t in (-1, -0.5, 0, 0.5, 1)], 0.05, LIP)])


def pleading():
    skin = fellow()
    for side in (-1, 1):
        on(
            skin,
            side * 0.43,
            0.08,
            [
                ball((0, 0, 0), (0.3, 0.08, 0.34), '3A2018', kind='gloss'),
                ball((-0.09, -0.07, 0.14), (0.1, 0.03, 0.11), WHITE, kind='glow'),
                ball((0.09, -0.07, -0.13), (0.06, 0.03, 0.06), WHITE, kind='glow'),
                ball((0.0, -0.065, -0.22), (0.17, 0.03, 0.07), '9AD8FF', kind='glow'),
            ],
        )
    brows(skin, LIP, z=0.6, lean=24)
    on(skin, 0, -0.48, [tube([(0.14 * t, 0, -0.05 * t * t) for t in (-1, 0, 1)], 0.045, LIP)])


def lids(skin, x=0.42, z=0.3, lean=0):
    """Half closed eyes."""
    for side in (-1, 1):
        on(skin, side * x, z, [ball((0, -0.04, 0), (0.22, 0.09, 0.13), 'F7BC30')], lean=side * lean)
