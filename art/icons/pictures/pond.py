"""Frogs and insects."""
from faces import INK, WHITE, both, cheeks, eyes, friendly, head, mouth, on
from shapes import Skin, ball, paint, plate, spot, tube


def frog_face(green, belly, at=(0, 0, 0), size=(1.12, 0.95, 0.8), eye=0.3, **look):
    """A wide head with its eyes on top."""
    skin = head(green, size=size, at=at)
    x, z = size[0] * 0.52 + at[0] * 0, at[2] + size[2] * 0.86
    both(lambda: ball((x, at[1] - 0.25, z), eye, green))
    balls = [ball((s * x, at[1] - 0.34, z + 0.03), eye * 0.86, WHITE) for s in (-1, 1)]
    eyes(Skin(*balls), x=x, z=z + 0.02, size=eye / 0.3, **look)
    paint(skin.shape, belly, lambda px, py, pz: at[2] - 0.18 - pz + 0.16 * px * px)
    return skin


def tree_frog():
    skin = frog_face('5CC83A', 'F0FAD0')
    mouth(skin, -0.05, size=2.2, colour='2A5A1A')
    cheeks(skin, 0.8, 0.1, 'FF9A8A')


def red_eyed_frog():
    green = '2EB872'
    both(
        lambda: [
            tube([(0.7, 0.1, -0.5), (1.2, 0, -0.45), (1.15, -0.1, -0.95)], (0.3, 0.2, 0.12), '2A6AD8'),
            *[tube([(1.12, -0.15, -0.98), (1.12 + d, -0.25, -1.2)], (0.08, 0.06), 'FF8A2A') for d in (-0.2, 0.02, 0.24)],
        ]
    )
    skin = head(green, size=(0.92, 0.9, 0.85))
    ball((0, 0.1, -0.75), (0.7, 0.6, 0.45), 'F6F4E0')
    for side in (-1, 1):
        ball((side * 0.62, -0.2, 0.55), 0.4, green)
        on(
            Skin(ball((side * 0.62, -0.26, 0.57), 0.38, 'F0342E', kind='gloss')),
            side * 0.62,
            0.57,
            [ball((0, 0, 0), (0.1, 0.06, 0.24), INK, kind='gloss'), ball((-0.1, -0.03, 0.12), 0.06, WHITE, kind='glow')],
        )
    mouth(skin, -0.2, size=1.9, colour='0E5A34')


def dart_frog():
    blue = '2A5CE8'
    skin = frog_face(blue, blue, size=(1.0, 0.95, 0.85), white=None)
    for x, z, r in (
        (0.0, 0.5, 0.17),
        (0.3, 0.3, 0.1),
        (-0.38, 0.36, 0.12),
        (0.75, 0.1, 0.14),
        (-0.8, 0.0, 0.13),
        (0.55, -0.42, 0.15),
        (-0.5, -0.5, 0.17),
        (0.05, -0.62, 0.1),
    ):
        paint(skin.shape, '14143A', spot(x, z, r, r))
    both(
        lambda: [
            tube([(0.7, 0, -0.45), (1.2, -0.1, -0.15), (1.28, -0.2, -0.75)], (0.26, 0.2, 0.14), '4AC8F0'),
            ball((1.25, -0.3, -0.85), (0.24, 0.26, 0.13), '4AC8F0'),
        ]
    )
    mouth(skin, -0.12, size=1.6, colour='8AD8FF')


def bullfrog():
    olive = '8A8A3A'
    ball((0, -0.45, -0.42), (0.86, 0.75, 0.62), 'F7E27A')
    both(lambda: ball((0.95, -0.1, -0.75), (0.36, 0.4, 0.3), '6E6E2A'))
    skin = frog_face(olive, 'F7E27A', size=(1.18, 0.95, 0.62), at=(0, 0, 0.3))
    mouth(skin, 0.12, size=2.4, colour='4A4A1A')
    for x, z in ((0.0, 0.7), (0.24, 0.6), (-0.26, 0.62)):
        ball((x, -0.62, z), 0.08, 'A6A650')


def frog_prince():
    skin = frog_face('8FD63A', 'F6FBD6', size=(1.05, 0.92, 0.78), at=(0, 0, -0.25))
    plate(
        [(-0.42, 0), (-0.5, 0.52), (-0.24, 0.26), (0, 0.62), (0.24, 0.26), (0.5, 0.52), (0.42, 0)],
        0.5,
        'FFC82E',
        (0, -0.1, 0.62),
        edge=0.06,
    )
    for x, z in ((-0.5, 1.2), (0, 1.32), (0.5, 1.2)):
        ball((x, -0.1, z), 0.1, 'F0425A')
    mouth(skin, -0.3, size=1.6, colour='2A5A1A')
    cheeks(skin, 0.74, -0.18)
    ball((0, -0.1, -1.12), (0.95, 0.6, 0.3), 'C2364E')


def tomato_frog():
    red = 'F0602E'
    body = ball((0, 0.1, -0.1), (1.2, 0.95, 1.0), red, square=2.2, taper=-0.16, detail=64)
    paint(body, 'FFD9A8', spot(0, -0.72, 0.7, 0.5))
    skin = Skin(body)
    both(lambda: ball((0.5, -0.3, 0.78), (0.24, 0.24, 0.2), red))
    eyes(Skin(*[ball((s * 0.5, -0.36, 0.8), (0.22, 0.22, 0.18), 'FFE9A0') for s in (-1, 1)]), x=0.5, z=0.8, size=0.8)
    both(lambda: [ball((0.82, -0.6, -0.95), (0.36, 0.42, 0.14), 'D0461E'), ball((0.35, -0.85, -0.92), (0.16, 0.2, 0.1), 'D0461E')])
    mouth(skin, 0.18, size=2.3, colour='7A1E10')
    cheeks(skin, 0.85, 0.3, 'FF9A6A')


def feelers(colour, tip=None, x=0.3, z=0.85, long=0.5, wide=0.35, radius=0.055):
    return both(
        lambda: [
            tube([(x, -0.2, z), (x + wide * 0.35, -0.25, z + long * 0.7), (x + wide, -0.3, z + long)], radius, colour),
            ball((x + wide, -0.3, z + long), radius * 2.2, tip or colour),
        ]
    )


def ladybird():
    for wing in both(lambda: ball((0.62, 0.1, 0.0), (0.82, 0.7, 1.05), 'E8323A', turn=(0, -14, 0))):
        for x, z, r in ((0.72, 0.55, 0.24), (1.08, 0.0, 0.2), (0.85, -0.55, 0.2), (0.28, 0.78, 0.15)):
            paint(wing, '26222C', spot(x, z, r, r, both=True))
    skin = head('26222C', size=(0.72, 0.7, 0.66), at=(0, -0.35, -0.45))
    feelers('26222C', x=0.2, z=0.1, long=0.32, wide=0.26)
    friendly(skin, x=0.3, z=-0.36, size=0.9, white=WHITE, ink='FF9AA0')


def bee():
    both(
        lambda: [
            ball((0.95, 0.3, 0.62), (0.6, 0.1, 0.4), 'DDF2FF', turn=(0, -28, 0)),
            ball((0.95, 0.32, 0.1), (0.4, 0.08, 0.26), 'C4E6FA', turn=(0, 12, 0)),
        ]
    )
    skin = head('FFC82A', size=(0.98, 0.95, 1.0), taper=0.05)
    paint(skin.shape, '33261E', lambda x, y, z: 0.13 - abs(z - 0.62 + 0.12 * x * x))
    paint(skin.shape, '33261E', lambda x, y, z: 0.13 - abs(z + 0.62))
    feelers('33261E', x=0.26, long=0.42)
    tube([(0, 0, -0.95), (0, 0, -1.25)], (0.14, 0.01), '33261E')
    friendly(skin, z=0.08, size=1.1)


def butterfly():
    for x, z, a, b, lean, colour, inner in (
        (0.92, 0.55, 0.72, 0.58, -34, 'B060F0', 'FFD0F4'),
        (0.78, -0.55, 0.52, 0.46, 30, 'FF7AB8', 'FFE27A'),
    ):
        both(
            lambda: [
                ball((x, 0.15, z), (a, 0.12, b), colour, turn=(0, lean, 0)),
                ball((x + 0.08, 0.04, z + 0.03), (a * 0.5, 0.07, b * 0.5), inner, turn=(0, lean, 0)),
            ]
        )
    tube([(0, 0, 0.2), (0, 0, -0.9)], (0.26, 0.12), '4A3A7A')
    skin = head('5A4890', size=(0.5, 0.5, 0.48), at=(0, -0.15, 0.4))
    feelers('4A3A7A', 'FFD23A', x=0.12, z=0.82, long=0.45, wide=0.32)
    friendly(skin, x=0.21, z=0.45, size=0.78, white=WHITE, ink='FFC0E0')


def caterpillar():
    for i, (x, z, r) in enumerate(((0.5, -0.72, 0.48), (1.05, -0.42, 0.45), (1.22, 0.12, 0.4), (1.0, 0.58, 0.33))):
        ball((x, 0.15 + i * 0.08, z), r, ('A6E04A', '6CC23A')[i % 2])
        if i < 3:
            tube([(x + 0.1, 0, z - r * 0.8), (x + 0.14, -0.05, z - r * 1.15)], (0.1, 0.08), 'FF9A3A')
    skin = head('8AD63E', size=(0.82, 0.8, 0.78), at=(-0.3, -0.2, -0.05))
    for side in (-1, 1):
        tube([(-0.3 + side * 0.25, -0.2, 0.6), (-0.3 + side * 0.4, -0.2, 1.1)], 0.06, '4E8A2A')
        ball((-0.3 + side * 0.42, -0.2, 1.15), 0.15, 'FF5A6E')
    friendly(skin, z=0.02, middle=-0.3, size=1.05)


def beetle():
    shell = '1F9A96'
    body = ball((0, 0.15, -0.1), (1.1, 0.85, 1.0), shell, detail=64)
    paint(body, '0E4E56', lambda x, y, z: 0.035 - abs(x))
    for z, dz in ((0.2, 0.15), (-0.25, -0.05), (-0.68, -0.3)):
        both(lambda: tube([(0.85, 0, z), (1.16, -0.05, z + dz * 0.4), (1.22, -0.1, z + dz - 0.2)], (0.14, 0.13, 0.06), '123C44'))
    skin = head('14505A', size=(0.86, 0.7, 0.6), at=(0, -0.4, 0.4))
    tube([(0, -0.7, 0.8), (0, -0.85, 0.98), (0, -0.8, 1.1)], (0.24, 0.18, 0.14), '123C44')
    both(lambda: tube([(0.0, -0.8, 1.05), (0.24, -0.8, 1.16), (0.34, -0.8, 1.36)], (0.14, 0.12, 0.05), '123C44'))
    friendly(skin, x=0.35, z=0.45, size=1.0, white='E8FFF8', ink='A6F0E0')


def dragonfly():
    for z, lean, long, colour in ((0.42, -12, 0.95, 'BCEBFF'), (-0.05, 16, 0.85, '9ADCFA')):
        both(lambda: ball((0.78, 0.15, z), (long * 0.78, 0.08, 0.32), colour, turn=(0, lean, 0)))
    for i in range(5):
        ball((0.02 * i * i, 0, 0.05 - i * 0.28), (0.33 - i * 0.025, 0.3 - i * 0.02, 0.2), ('E8502E', 'FF8A3A')[i % 2])
    skin = head('E8502E', size=(0.52, 0.5, 0.48), at=(0, -0.2, 0.68))
    eyes(Skin(*[ball((s * 0.42, -0.38, 0.86), (0.46, 0.42, 0.46), '3FBF8A') for s in (-1, 1)]), x=0.4, z=0.86, size=1.15)
    mouth(skin, 0.44, size=1.1)
