"""What belongs to a table among friends."""
import math

import numpy as np

from faces import INK, WHITE, both, friendly, guide
from shapes import Skin, ball, lathe, mix, place, plate, pose, ring, soften, star_points, tube
from signs import heart

PIPS = {
    1: [(0, 0)],
    2: [(-1, 1), (1, -1)],
    3: [(-1, 1), (0, 0), (1, -1)],
    5: [(-1, 1), (1, 1), (0, 0), (-1, -1), (1, -1)],
    6: [(-1, 1), (-1, 0), (-1, -1), (1, 1), (1, 0), (1, -1)],
}


def die(front, top, side, colour='FAF8F2', pip='2A2A38', size=0.8):
    """Its front towards the viewer, before it is turned."""
    parts = [ball((0, 0, 0), size, colour, square=6, detail=40)]
    for count, turn in ((front, (0, 0, 0)), (top, (-90, 0, 0)), (side, (0, 0, 90))):
        for x, z in PIPS[count]:
            r = 0.27 if count == 1 else 0.165
            parts.append(
                place(
                    ball(
                        (x * 0.45 * size, -size * 0.985, z * 0.45 * size),
                        (r * size * 1.1, 0.05, r * size * 1.1),
                        'E8384E' if count == 1 else pip,
                    ),
                    turn=turn,
                )
            )
    return parts


def dice():
    place(die(5, 3, 6), (-0.5, 0.1, -0.3), (22, -10, 28))
    place(die(2, 1, 3, 'E8484E', WHITE, 0.66), (0.72, -0.5, 0.45), (26, 14, -34))


def six_thrown():
    place(die(6, 3, 5, size=0.95), turn=(18, -6, 24))
    for x, z, lean in ((-1.2, 0.9, -50), (1.25, 0.85, 52), (-1.3, -0.3, -96)):
        place(tube([(0, 0, 0), (0, 0, 0.22)], 0.07, 'FFB01E'), (x, 0, z), (0, lean, 0))


def one_thrown():
    place(die(1, 2, 3, '8A94B0', WHITE, 0.9), (0, 0, -0.15), (18, 6, -24))
    soften([ball((x, -0.1, 1.0 + z), r, '5E6880') for x, z, r in ((0, 0.12, 0.34), (-0.4, 0, 0.27), (0.4, 0, 0.28))], 0.045, 4)


def clover():
    for i in range(4):
        place(place(heart(0.72, ('3FB850', '58CC66')[i % 2], 0.45), (0, -0.03 * i, 0.74)), (0, 0, 0.15), (0, 45 + i * 90, 0))
    tube([(0, 0.1, 0.1), (0.15, 0.1, -0.7), (0.42, 0.1, -1.35)], 0.11, '2E8A3E')
    friendly(Skin(ball((0, -0.12, 0.15), (0.56, 0.3, 0.5), '62D272')), x=0.25, z=0.24, size=0.95)


def coin():
    place([ball((0, 0, 0), (1.15, 0.2, 1.15), 'F2A81E', square=(2, 2)), ball((0, -0.06, 0), (0.95, 0.2, 0.95), 'FFD24A')], turn=(0, 0, 0))
    friendly(guide((0, -0.04, 0), (1.1, 0.25, 1.1)), z=0.08, size=1.2)


def cards():
    for i, (lean, suit) in enumerate(((-32, 'F0384E'), (-4, '2A2A38'), (24, 'F0384E'))):
        card = [
            ball((0, 0, 0.75), (0.56, 0.05, 0.8), WHITE, square=8),
            *place([heart(0.27, suit, 0.3)], (0, -0.08, 0.85), (0, 180 * (i == 1), 0)),
            *place([heart(0.13, suit, 0.3)], (-0.36, -0.08, 1.32), (0, 180 * (i == 1), 0)),
        ]
        if i == 1:
            card.append(plate([(0, 0.2), (0.12, -0.1), (-0.12, -0.1)], 0.12, suit, (0, -0.08, 0.62), edge=0.02))
        place(card, ((i - 1) * 0.45, -0.14 * i, -0.75), (0, lean, 0))


def medal(colour, light, number):
    both(lambda: plate([(0.05, 1.35), (0.62, 1.35), (0.32, 0.1), (-0.05, 0.1)], 0.14, '3A86E8', edge=0.04))
    place([ball((0, 0, 0), (0.92, 0.2, 0.92), colour), ball((0, -0.08, 0), (0.74, 0.2, 0.74), light)], (0, -0.25, -0.4))
    lines = {
        1: [[(-0.14, 0.2), (0.05, 0.34), (0.05, -0.34)]],
        2: [[(-0.22, 0.18), (0, 0.36), (0.22, 0.16), (-0.2, -0.34)], [(-0.2, -0.34), (0.24, -0.34)]],
        3: [[(-0.2, 0.3), (0.2, 0.2), (0, 0.02)], [(0, 0.02), (0.24, -0.2), (-0.2, -0.32)]],
    }[number]
    for line in lines:
        tube([(x, -0.55, z - 0.4) for x, z in line], 0.09, mix(colour, '5A2A00', 0.45), steps=40)


def first():
    medal('F2A81E', 'FFD95A', 1)


def second():
    medal('A6B0C4', 'DDE4F0', 2)


def third():
    medal('B5703A', 'E0A06A', 3)


def idea():
    ball((0, 0, 0.35), (0.92, 0.88, 0.95), 'FFE25A', taper=-0.14, kind='glow')
    for i in range(3):
        ball((0, 0, -0.72 - i * 0.2), (0.42 - i * 0.05, 0.4 - i * 0.05, 0.12), ('9AA4B8', 'C9D0DE')[i % 2], square=(2, 3))
    friendly(guide((0, -0.02, 0.35), (0.92, 0.88, 0.95)), z=0.4, size=1.15)
    for lean in (-78, -42, 42, 78):
        place(tube([(0, 0, 1.22), (0, 0, 1.42)], 0.075, 'FFB01E'), (0, 0, 0.3), (0, lean, 0))


def puzzle():
    def side(way, out):
        """An edge of the square with its round knob or gap, turned by quarters."""
        knob = [(0.22 * math.cos(a), 0.72 + out * (0.2 + 0.22 * math.sin(a))) for a in np.radians(np.linspace(215, -35, 14))]
        c, s = round(math.cos(way * math.pi / 2)), round(math.sin(way * math.pi / 2))
        return [(x * c + z * s, z * c - x * s) for x, z in [(-0.72, 0.72), *knob]]

    outline = [p for way, out in enumerate((1, 1, -1, -1)) for p in side(way, out)]
    skin = Skin(plate(outline, 0.5, '3FB8A8', edge=0.08))
    friendly(skin, x=0.28, z=0.2, size=0.95)


def bomb():
    ink = '3A3C4E'
    skin = Skin(ball((0, 0, -0.2), 1.05, ink))
    place(ball((0, 0, 0), (0.32, 0.32, 0.2), '5E627A', square=(2, 4)), (0.5, 0, 0.75), (0, 34, 0))
    tube([(0.6, 0, 0.9), (0.85, 0, 1.2), (1.15, 0, 1.1)], 0.06, 'D9B98A')
    place(plate(star_points(8, 0.4, 0.2), 0.2, 'FF8A1E', edge=0.05, kind='glow'), (1.2, -0.1, 1.08))
    ball((1.2, -0.25, 1.08), 0.14, 'FFF0A0', kind='glow')
    friendly(skin, z=-0.08, size=1.15, white=WHITE, ink='FFD0D8')


def fire():
    flames = [
        (0, 1.4),
        (0.25, 0.85),
        (0.55, 0.95),
        (0.95, 0.1),
        (0.85, -0.7),
        (0.35, -1.15),
        (-0.35, -1.15),
        (-0.88, -0.65),
        (-0.92, 0.0),
        (-0.6, 0.55),
        (-0.38, 0.35),
    ]
    soften([plate(flames, 0.7, 'FF5A2A', edge=0.15, smooth=True)], 0.045, 6)
    soften([plate([(x * 0.66, z * 0.62 - 0.35) for x, z in flames], 0.95, 'FFB52E', edge=0.15, smooth=True)], 0.045, 6)
    friendly(guide((0, 0, -0.5), (0.9, 0.56, 0.9)), x=0.27, z=-0.42, size=1.05)


def cracker():
    """A party cracker that has just gone off."""
    place(
        [
            lathe([(0.001, -1.0), (0.1, -0.95), (0.62, 0.55), (0.001, 0.5)], 'E8484E', smooth=False),
            ring((0, 0, 0.5), 0.6, 0.08, 'FFD24A', turn=(0, 0, 0)),
            *(ring((0, 0, z), 0.1 + 0.35 * (z + 0.95), 0.05, 'FFD24A', turn=(0, 0, 0)) for z in (-0.5, -0.05)),
        ],
        (-0.5, 0, -0.5),
        (0, 42, 0),
    )
    colours = ('3A86E8', 'FFB01E', '3FBF5A', 'F06AA0', '9A5AE0')
    for i in range(14):
        a, r = math.radians(-12 + i * 8.5), 0.75 + 0.5 * ((i * 7) % 5) / 4
        at = (0.1 + r * math.sin(a), -0.1, 0.05 + r * math.cos(a))
        if i % 3:
            ball(at, (0.13, 0.05, 0.1), colours[i % 5], turn=(0, i * 40, 0), square=4)
        else:
            place(plate(star_points(5, 0.2, 0.1), 0.1, colours[i % 5], edge=0.03), at)
    for end, colour in (((1.25, 0, 0.2), '3FBF5A'), ((0.2, 0, 1.3), 'F06AA0')):
        tube([(0.0, 0, 0.0), (end[0] * 0.45 + 0.15, 0, end[2] * 0.45), (end[0] * 0.7, 0, end[2] * 0.7 + 0.12), end], 0.055, colour)


def hourglass():
    for z in (1.05, -1.05):
        ball((0, 0, z), (0.85, 0.7, 0.16), 'B5652E', square=(2, 4))
    lathe([(0.68, 0.95), (0.66, 0.55), (0.14, 0.0), (0.66, -0.55), (0.68, -0.95)], 'DDF2FF')
    lathe([(0.001, 0.42), (0.5, 0.42), (0.1, 0.02), (0.001, 0.0)], 'F2A81E', (0, -0.14, 0))
    ball((0, -0.16, -0.72), (0.58, 0.58, 0.26), 'F2A81E', taper=0.35)
    both(lambda: tube([(0.76, 0, 0.95), (0.76, 0, -0.95)], 0.07, 'D98A4A'))


def clock():
    """Back in a minute."""
    ball((0, 0, -0.05), (1.05, 0.42, 1.05), 'E8484E', square=(2, 2.4))
    ball((0, -0.3, -0.05), (0.84, 0.2, 0.84), 'FFFDF6')
    both(
        lambda: [
            ball((0.62, 0, 0.98), (0.34, 0.3, 0.26), 'F2A81E', turn=(0, 34, 0)),
            tube([(0.5, 0, -0.95), (0.68, 0, -1.25)], 0.12, 'B8303A'),
        ]
    )
    tube([(0, -0.52, -0.05), (0, -0.52, 0.5)], 0.075, INK)
    tube([(0, -0.52, -0.05), (0.36, -0.52, -0.22)], 0.075, INK)
    ball((0, -0.55, -0.05), 0.11, 'E8484E')


def tea():
    lathe([(0.001, -0.85), (0.45, -0.85), (0.82, -0.5), (0.92, 0.35), (0.84, 0.38), (0.001, 0.2)], '5AC8B8')
    ring((0.98, 0, -0.2), 0.34, 0.11, '5AC8B8')
    ball((0, 0, 0.28), (0.8, 0.78, 0.08), 'A5622E')
    ball((0, 0, -0.95), (1.2, 1.0, 0.1), 'F4F8F6', square=(2, 3))
    for x, lean in ((-0.32, 0), (0.22, 1)):
        tube([(x, 0, 0.55), (x + 0.14, 0, 0.8), (x - 0.06, 0, 1.05), (x + 0.08, 0, 1.32)], (0.07, 0.08, 0.07, 0.02), 'E8F0F8')
    friendly(guide((0, 0, -0.25), (0.9, 0.9, 0.8)), z=-0.18, size=1.0)
    pose((8, 0, 0))


def pizza():
    crust = plate([(-1.05, 0.75), (0, 1.02), (1.05, 0.75), (0.08, -1.3), (-0.08, -1.3)], 0.3, 'FFC94A', edge=0.1)
    tube([(-1.05, 0, 0.78), (-0.5, 0, 1.0), (0, 0, 1.05), (0.5, 0, 1.0), (1.05, 0, 0.78)], 0.22, 'D98A3E')
    for x, z in ((-0.55, 0.5), (0.58, 0.52), (0.0, -0.72)):
        ball((x, -0.15, z), (0.21, 0.08, 0.21), 'E0442E')
    for x, z, lean in ((0.05, 0.68, 20), (-0.25, -0.45, 60)):
        ball((x, -0.16, z), (0.13, 0.05, 0.05), '3E9A3E', turn=(0, lean, 0))
    friendly(Skin(crust), x=0.26, z=0.14, size=0.95)


def popcorn():
    """This is worth watching."""
    lathe([(0.001, -1.15), (0.62, -1.15), (0.88, 0.3), (0.001, 0.3)], 'FFFDF6', smooth=False)
    for i in range(-4, 5, 1):
        a = i * 0.42
        if i % 2 == 0:
            tube(
                [(0.63 * math.sin(a), -0.63 * math.cos(a), -1.1), (0.885 * math.sin(a), -0.885 * math.cos(a), 0.26)],
                (0.1, 0.14),
                'E8404A',
                flat=0.35,
            )
    for i in range(20):
        a, r = i * 2.4, 0.78 * math.sqrt((i + 0.5) / 20)
        at = (r * math.cos(a), r * math.sin(a) * 0.8, 0.95 - 0.62 * r * r)
        ball(at, 0.24, ('FFF3C4', 'FFE08A')[i % 2])
    friendly(guide((0, 0, -0.4), (0.84, 0.84, 0.75), square=(2, 4), taper=-0.14), x=0.28, z=-0.35, size=0.95)


def cheers():
    for side, colour in ((-1, 'FF8A2A'), (1, 'F0486A')):
        glass = [
            lathe([(0.001, -0.85), (0.4, -0.85), (0.5, 0.5), (0.001, 0.5)], colour, smooth=False),
            ring((0, 0, 0.55), 0.5, 0.07, 'EAF6FF', turn=(0, 0, 0)),
            ball((0, 0, -0.9), (0.43, 0.43, 0.1), 'EAF6FF', square=(2, 4)),
            tube([(-0.2 * side, -0.1, 0.4), (-0.3 * side, -0.1, 1.1)], 0.06, '3FB8A8'),
            *(
                ball((x, -0.44, z), r, mix(colour, 'FFFFFF', 0.5))
                for x, z, r in ((-0.15, -0.4, 0.07), (0.12, -0.15, 0.09), (-0.08, 0.15, 0.06))
            ),
        ]
        place(glass, (side * 0.62, 0, -0.15), (0, side * -14, 0), 1.15)
    for x, z, lean in ((0, 1.05, 0), (-0.28, 1.0, -30), (0.28, 1.0, 30)):
        place(tube([(0, 0, 0), (0, 0, 0.22)], 0.07, 'FFB01E'), (x, -0.1, z), (0, lean, 0))


def gift():
    ball((0, 0, -0.35), (0.95, 0.85, 0.72), '58B8F0', square=6)
    ball((0, 0, 0.32), (1.05, 0.95, 0.2), '3A9AE0', square=6)
    ball((0, -0.02, -0.1), (0.2, 0.96, 0.66), 'F0486A', square=6)
    for side in (-1, 1):
        place(ring((0, 0, 0), 0.27, 0.12, 'F0486A'), (side * 0.36, -0.1, 0.78), (0, side * 24, 0))
    ball((0, -0.15, 0.62), 0.17, 'D92E52')
    pose((10, 0, 22))


def snowflake():
    ice = '7CC8F5'
    for i in range(6):
        branch = [
            tube([(0, 0, 0), (0, 0, 1.25)], 0.11, ice),
            *(tube([(0, 0, h), (s * w, 0, h + w)], 0.085, ice) for s in (-1, 1) for h, w in ((0.55, 0.38), (0.88, 0.26))),
        ]
        place(branch, turn=(0, i * 60, 0))
    ball((0, -0.1, 0), (0.42, 0.25, 0.42), 'D6F0FF')
