"""Hands that say something."""
from faces import WHITE
from moods import DEEP, YELLOW
from shapes import ball, mix, place, pose, soften, tube

SLEEVE = '3A86E8'


def cuff(at, turn=0, size=1.0):
    return place(
        [ball((0, 0, 0), (0.52, 0.42, 0.24), SLEEVE, square=(2, 4)), ball((0, 0, 0.2), (0.5, 0.4, 0.1), WHITE, square=(2, 3))],
        at,
        (0, turn, 0),
        size,
    )


def palm(up=(1, 1, 1, 1), thumb='out'):
    """An upright hand from its inner side; `up` tells which fingers are stretched."""
    ball((0, 0, -0.15), (0.68, 0.3, 0.62), YELLOW, square=2.8)
    for i, stretched in enumerate(up):
        x = -0.48 + i * 0.32
        long = (0.95, 1.15, 1.2, 1.0)[i]
        if stretched:
            tube([(x, 0, 0.2), (x * 1.35, 0, 0.2 + long)], (0.19, 0.17), YELLOW)
        else:
            ball((x, -0.24, 0.22), (0.17, 0.2, 0.27), mix(YELLOW, DEEP, 0.5))
    if thumb == 'out':
        tube([(0.4, -0.05, -0.35), (0.85, -0.1, 0.0), (1.05, -0.1, 0.4)], (0.24, 0.2, 0.17), YELLOW)
    else:
        tube([(0.6, -0.15, -0.3), (0.35, -0.4, -0.02), (-0.12, -0.42, 0.02)], (0.22, 0.19, 0.17), YELLOW)
    cuff((0, 0, -0.95))


def stop():
    palm()


def victory():
    palm((0, 1, 1, 0), 'in')


def crossed():
    """Good luck!"""
    ball((0, 0, -0.15), (0.66, 0.3, 0.62), YELLOW, square=2.8)
    tube([(-0.3, 0.05, 0.2), (-0.02, 0.08, 0.8), (0.3, 0.08, 1.35)], (0.2, 0.18, 0.17), DEEP)
    tube([(0.12, -0.1, 0.2), (0.05, -0.18, 0.8), (-0.22, -0.1, 1.35)], (0.2, 0.18, 0.17), YELLOW)
    for x in (0.45,):
        ball((x, -0.24, 0.22), (0.17, 0.2, 0.27), mix(YELLOW, DEEP, 0.5))
    tube([(0.6, -0.15, -0.3), (0.35, -0.4, -0.02), (0.1, -0.42, 0.02)], (0.22, 0.19, 0.17), YELLOW)
    cuff((0, 0, -0.95))


def okay():
    ball((0, 0, -0.15), (0.66, 0.3, 0.6), YELLOW, square=2.8)
    for x, long, lean in ((0.42, 0.9, 0.3), (0.14, 1.1, 0.12), (-0.14, 1.12, -0.05)):
        tube([(x, 0, 0.2), (x + lean, 0, 0.2 + long)], (0.19, 0.17), YELLOW)
    tube(
        [(-0.42, -0.05, 0.2), (-0.95, -0.12, 0.55), (-1.1, -0.15, 0.12), (-0.92, -0.15, -0.22), (-0.45, -0.05, -0.35)],
        (0.19, 0.18, 0.17, 0.18, 0.22),
        YELLOW,
        steps=50,
    )
    cuff((0, 0, -0.95))


def fist():
    """A fist seen from the side, its thumb on top."""
    ball((0.1, 0, -0.2), (0.68, 0.42, 0.66), YELLOW, square=3)
    for i in range(4):
        tube(
            [(0.1, -0.36, 0.26 - i * 0.31), (0.58, -0.42, 0.26 - i * 0.31), (0.78, -0.2, 0.26 - i * 0.31)],
            0.165,
            (YELLOW, mix(YELLOW, DEEP, 0.35))[i % 2],
        )
    place([ball((0, 0, 0), (0.42, 0.52, 0.24), SLEEVE, square=(2, 4))], (-0.85, 0, -0.25), (0, 90, 0))
    place([ball((0, 0, 0), (0.4, 0.5, 0.1), WHITE, square=(2, 3))], (-0.62, 0, -0.25), (0, 90, 0))


def thumb_up():
    fist()
    tube([(-0.2, -0.12, 0.2), (0.0, -0.15, 0.7), (0.12, -0.15, 1.2)], (0.26, 0.24, 0.2), YELLOW)


def thumb_down():
    thumb_up()
    pose((180, 0, 0))


def your_turn():
    """A finger that points at somebody."""
    fist()
    tube([(0.3, -0.1, 0.3), (1.3, -0.2, 0.32)], (0.2, 0.18), YELLOW)
    tube([(-0.2, -0.12, 0.3), (0.05, -0.2, 0.62), (0.35, -0.2, 0.68)], (0.24, 0.2, 0.17), YELLOW)


def strong():
    soften(
        [
            tube([(1.15, 0, -0.75), (0.3, 0, -0.85), (-0.55, 0, -0.7)], (0.42, 0.45, 0.42), YELLOW),
            tube([(-0.62, 0, -0.7), (-0.75, 0, 0.0), (-0.5, 0, 0.62)], (0.4, 0.34, 0.28), YELLOW),
            ball((0.2, 0, -0.45), (0.55, 0.42, 0.46), YELLOW),
        ],
        0.05,
        8,
    )
    ball((-0.36, -0.05, 0.85), (0.4, 0.36, 0.36), YELLOW, square=2.6)
    for i in range(3):
        ball((-0.02, -0.22, 1.03 - i * 0.2), (0.2, 0.2, 0.11), mix(YELLOW, DEEP, 0.5))
    place(ball((0, 0, 0), (0.46, 0.46, 0.16), SLEEVE, square=(2, 4)), (1.2, 0, -0.75), (0, 90, 0))
    for x, z, lean in ((0.55, 0.35, 30), (0.85, 0.12, 50), (0.2, 0.42, 5)):
        place(tube([(0, 0, 0), (0, 0, 0.26)], 0.065, 'FF8A2A'), (x, 0, z), (0, lean, 0))


def handshake():
    """Good game!"""
    for side, skin_colour, sleeve in ((-1, YELLOW, SLEEVE), (1, 'C98A4E', 'E8484E')):
        tube([(side * 1.05, 0, -0.35), (side * 0.5, -0.05 * side, -0.05), (0, -0.1 * side, 0.08)], (0.3, 0.34, 0.34), skin_colour)
        place(ball((0, 0, 0), (0.44, 0.42, 0.26), sleeve, square=(2, 4)), (side * 1.12, 0, -0.38), (0, side * 62, 0))
    for i in range(4):
        tube([(0.3 - i * 0.02, -0.42, 0.28 - i * 0.19), (-0.1, -0.5, 0.2 - i * 0.2), (-0.42, -0.38, 0.1 - i * 0.19)], 0.115, 'C98A4E')
    tube([(-0.42, -0.3, 0.28), (-0.05, -0.48, 0.48), (0.32, -0.42, 0.42)], (0.17, 0.15, 0.12), YELLOW)
    for lean in (-34, 0, 34):
        place(tube([(0, 0, 0.85), (0, 0, 1.15)], 0.08, 'FFB01E'), (0, 0, 0), (0, lean, 0))


def flat_hand(colour, cuff):
    """An open hand as seen from its back, the thumb to the left."""
    return [
        ball((0, 0, 0), (0.45, 0.16, 0.42), colour, square=2.8),
        *(tube([(-0.33 + i * 0.22, 0, 0.25), (-0.38 + i * 0.25, 0, 0.85 + 0.1 * (i in (1, 2)))], 0.125, colour) for i in range(4)),
        tube([(-0.35, -0.03, -0.15), (-0.68, -0.05, 0.15)], 0.135, colour),
        ball((0, 0, -0.5), (0.4, 0.26, 0.17), cuff, square=(2, 4)),
    ]


def applauding():
    place(flat_hand(DEEP, 'E8484E'), (0.3, 0.2, -0.3), (0, 30, 0), 1.25)
    place(flat_hand(YELLOW, '3A86E8'), (-0.12, -0.25, -0.42), (0, 8, 0), 1.3)
    for lean in (-58, -34, -10):
        place(tube([(0, 0, 1.5), (0, 0, 1.78)], 0.09, 'FF8A2A'), (0.0, 0, -0.42), (0, lean, 0))
