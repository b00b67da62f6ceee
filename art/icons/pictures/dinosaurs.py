"""Dinosaurs."""
from faces import INK, WHITE, around, both, cheeks, eyes, head, mouth, on
from shapes import Skin, ball, paint, place, plate, soften, spot, tube


def spikes(colour, at, size=0.2):
    """Small plates along a line of (x, y, z, lean)."""
    for x, y, z, lean in at:
        place(ball((0, 0, size * 0.6), (size * 0.8, size * 0.45, size * 1.25), colour, taper=0.55), (x, y, z), (0, lean, 0))


def rex():
    green = '4FAE4E'
    body = soften(
        [
            ball((0.1, 0.2, -0.75), (0.7, 0.6, 0.62), green),
            tube([(0.3, 0.3, -0.8), (0.95, 0.35, -1.0), (1.5, 0.3, -0.7)], (0.5, 0.32, 0.05), green),
            ball((0, 0, 0.35), (0.95, 0.85, 0.7), green, square=2.3),
            ball((-0.1, -0.55, 0.1), (0.75, 0.6, 0.42), green, square=2.4),
        ],
        0.045,
        10,
    )
    paint(body, 'D9F2A4', spot(0, -0.9, 0.45, 0.5))
    skin = Skin(body)
    for side in (-1, 1):
        on(
            skin,
            side * 0.5 - 0.05,
            0.52,
            [
                ball((0, 0, 0), (0.14, 0.07, 0.19), INK, kind='gloss'),
                ball((-0.045, -0.065, 0.075), (0.05, 0.025, 0.058), WHITE, kind='glow'),
            ],
        )
        on(skin, side * 0.2 - 0.1, 0.3, [ball((0, 0, 0), (0.05, 0.03, 0.04), '2A6A2E')])
        tube([(side * 0.5, -0.35, -0.55), (side * 0.66, -0.62, -0.62), (side * 0.56, -0.78, -0.52)], 0.1, green)
        ball((side * 0.42 + 0.05, -0.15, -1.28), (0.27, 0.36, 0.17), '3C8E42')
    on(skin, -0.1, -0.02, [tube([(-0.6, 0.2, 0.12), (-0.3, 0.02, 0), (0, 0, -0.02), (0.3, 0.02, 0), (0.6, 0.2, 0.12)], 0.03, '1E4A22')])
    for x in (-0.42, -0.2, 0.02, 0.24):
        on(skin, x - 0.01, -0.02, [ball((0, -0.01, -0.05), (0.07, 0.05, 0.08), WHITE, taper=-0.6)])
    spikes('FF9A3A', [(0.1, 0.2, 1.0, 4), (0.52, 0.25, 0.88, 30), (0.85, 0.3, 0.55, 58), (1.0, 0.3, -0.6, 20), (1.32, 0.3, -0.66, 10)])


def triceratops():
    blue = '4AA6C8'
    for i, at in enumerate(around(9, 1.18, 0.3, -10, 190, z=0.1)):
        ball(at, (0.2, 0.14, 0.2), 'FFD06A')
    ball((0, 0.35, 0.12), (1.2, 0.25, 1.12), 'F2784A')
    skin = head(blue, size=(0.9, 0.9, 0.82), at=(0, -0.1, -0.2))
    both(lambda: tube([(0.42, -0.5, 0.4), (0.55, -0.85, 0.75), (0.62, -0.9, 1.2)], (0.17, 0.13, 0.02), 'FFF3D4'))
    tube([(0, -1.0, -0.2), (0, -1.25, 0.0), (0, -1.25, 0.28)], (0.15, 0.11, 0.02), 'FFF3D4')
    eyes(skin, x=0.45, z=-0.02)
    cheeks(skin, 0.66, -0.32)
    mouth(Skin(ball((0, -0.92, -0.5), (0.4, 0.34, 0.26), 'A6DCE8')), -0.5, size=1.1, colour='1E4E66')


def longneck():
    violet = 'A57AE0'
    body = soften(
        [
            ball((0.3, 0.2, -0.62), (0.98, 0.7, 0.66), violet),
            tube([(0.95, 0.2, -0.62), (1.3, 0.2, -0.5), (1.45, 0.2, -0.05)], (0.45, 0.24, 0.06), violet),
            tube([(-0.25, 0.1, -0.5), (-0.5, 0, 0.0), (-0.42, -0.1, 0.45)], (0.52, 0.42, 0.36), violet),
            ball((-0.42, -0.15, 0.68), (0.76, 0.7, 0.6), violet),
            *[ball((x, y, -1.2), (0.24, 0.24, 0.26), violet, square=(2, 3)) for x, y in ((-0.28, 0), (0.88, 0), (0.3, 0.1))],
        ],
        0.045,
        8,
    )
    paint(body, 'F2E2FF', spot(0.3, -0.92, 0.72, 0.26))
    for x, z, r in ((0.42, -0.2, 0.14), (0.78, -0.32, 0.16), (1.08, -0.5, 0.1)):
        paint(body, '7E4FC4', spot(x, z, r, r))
    skin = Skin(body)
    eyes(skin, x=0.33, z=0.76, middle=-0.44)
    cheeks(skin, 0.5, 0.5, 'F58AC0', 0.9, -0.44)
    mouth(skin, 0.44, size=1.1, x=-0.44)


def stegosaurus():
    yellow = 'F2B632'
    for x, z, lean, size in ((-0.5, 0.4, -32, 0.42), (-0.02, 0.56, -8, 0.54), (0.52, 0.5, 18, 0.52), (0.98, 0.22, 42, 0.4)):
        place(plate([(0, -0.6), (0.62, 0.1), (0, 0.95), (-0.62, 0.1)], 0.3, 'E0484E', edge=0.1), (x, 0.25, z), (0, lean, 0), size)
    body = soften(
        [
            ball((0.2, 0.2, -0.25), (1.02, 0.7, 0.75), yellow),
            tube([(0.9, 0.2, -0.3), (1.4, 0.2, -0.4), (1.72, 0.2, -0.1)], (0.45, 0.2, 0.05), yellow),
            ball((-0.65, -0.25, -0.35), (0.62, 0.6, 0.52), yellow),
            *[ball((x, 0, -0.98), (0.22, 0.24, 0.28), yellow, square=(2, 3)) for x in (-0.22, 0.28, 0.8)],
        ],
        0.045,
        10,
    )
    paint(body, 'FFF0C0', spot(0.25, -0.7, 0.7, 0.26))
    skin = Skin(body)
    eyes(skin, x=0.27, z=-0.26, middle=-0.68, size=0.9)
    cheeks(skin, 0.4, -0.48, size=0.8, middle=-0.68)
    mouth(skin, -0.54, size=0.9, x=-0.68)
