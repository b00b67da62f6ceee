"""Birds that sit for their portrait, and those that show themselves whole."""
from faces import INK, WHITE, around, beak, both, cheeks, eyes, head, on, tuft
from shapes import ball, paint, place, soften, spot, tube


def owl():
    brown = '7A5442'
    body = head(brown, size=(1.05, 0.95, 1.1), square=2.5)
    both(lambda: place(ball((0, 0, 0.2), (0.24, 0.16, 0.42), brown, taper=0.7), (0.68, -0.1, 0.82), (0, 22, 0)))
    both(lambda: ball((1.02, 0, -0.3), (0.24, 0.4, 0.62), '5C3C2E', turn=(0, -8, 0)))
    for row, count in ((-0.5, 3), (-0.72, 4), (-0.92, 3)):
        for i in range(count):
            on(body, (i - (count - 1) / 2) * 0.26, row, [ball((0, 0, 0), (0.13, 0.04, 0.11), 'E9C79A', taper=-0.3)])
    for side in (-1, 1):
        on(body, side * 0.42, 0.2, [ball((0, 0, 0), (0.46, 0.1, 0.46), 'F4DDB8')], 0.02)
        on(
            body,
            side * 0.42,
            0.2,
            [
                ball((0, -0.07, 0), (0.3, 0.08, 0.3), 'FFB52E', kind='gloss'),
                ball((0, -0.12, 0), (0.19, 0.07, 0.21), INK, kind='gloss'),
                ball((-0.07, -0.185, 0.09), (0.065, 0.02, 0.07), WHITE, kind='glow'),
            ],
        )
    ball((0, -1.05, -0.1), (0.12, 0.16, 0.2), 'FF9A2E', taper=-0.5)


def penguin():
    skin = head('2C3550', size=(1.08, 1, 1.08), taper=0.1)
    paint(skin.shape, 'FFFFFF', spot(0.32, 0.1, 0.46, 0.46, both=True))
    paint(skin.shape, 'FFFFFF', spot(0, -0.5, 0.84, 0.66))
    both(lambda: ball((1.1, 0, -0.42), (0.17, 0.3, 0.52), '2C3550', turn=(0, -28, 0)))
    eyes(skin, x=0.36, z=0.14)
    cheeks(skin, 0.62, -0.18)
    beak(skin, 'FF9A1E', size=(0.22, 0.28, 0.12), z=-0.12)
    both(lambda: ball((0.4, -0.5, -1.08), (0.34, 0.4, 0.14), 'FF9A1E'))


def parrot():
    red = 'E8323C'
    skin = head(red, size=(0.98, 0.95, 1.05), taper=0.08)
    for i, (lean, colour) in enumerate(((-28, 'FFC928'), (0, red), (28, '2E86E0'))):
        place(tube([(0, 0, -0.15), (0, 0, 0.2), (0.1, 0, 0.5)], (0.17, 0.15, 0.04), colour), (lean * 0.006, 0, 0.98), (0, lean, 0))
    both(
        lambda: [
            tube([(0.85, 0.1, -0.1), (1.2, 0.1, -0.5), (1.1, 0.1, -1.15)], (0.3, 0.28, 0.05), 'FFC928'),
            tube([(0.95, 0.2, -0.3), (1.35, 0.2, -0.75), (1.2, 0.2, -1.35)], (0.24, 0.22, 0.05), '2E86E0'),
        ]
    )
    paint(skin.shape, 'FFF8F0', spot(0.48, 0.1, 0.36, 0.42, both=True))
    eyes(skin, x=0.46, z=0.15)
    ball((0, -0.98, 0.02), (0.3, 0.34, 0.3), '3A3A46', kind='soft', taper=-0.1)
    tube([(0, -1.15, 0.1), (0, -1.38, -0.12), (0, -1.28, -0.46)], (0.27, 0.22, 0.04), 'FFF1D8')


def flamingo():
    pink = 'FF7FA4'
    soften([ball((0.25, 0.2, -0.75), (0.85, 0.55, 0.55), pink), ball((0.95, 0.2, -0.55), (0.35, 0.3, 0.28), pink)], 0.05, 5)
    place(ball((0, 0, 0), (0.55, 0.2, 0.34), 'F25C88', turn=(0, 12, 0)), (0.5, -0.3, -0.7))
    tube([(-0.3, 0.1, -0.8), (-0.85, 0.05, -0.5), (-0.55, 0, 0.1), (-0.05, 0, 0.5), (-0.3, 0, 0.95)], (0.28, 0.23, 0.2, 0.2, 0.22), pink)
    skin = head(pink, size=(0.58, 0.55, 0.52), at=(-0.42, -0.1, 1.0))
    for x in (-0.62, -0.2):
        on(
            skin,
            x,
            1.1,
            [ball((0, 0, 0), (0.13, 0.07, 0.17), INK, kind='gloss'), ball((-0.04, -0.06, 0.07), (0.045, 0.02, 0.05), WHITE, kind='glow')],
        )
    tube([(-0.42, -0.6, 0.9), (-0.46, -0.9, 0.8), (-0.5, -0.95, 0.55)], (0.2, 0.17, 0.1), 'FFF3E6')
    ball((-0.51, -0.96, 0.5), (0.12, 0.12, 0.13), INK)


def toucan():
    black = '26262F'
    skin = head(black, size=(0.95, 0.9, 1.0), at=(0.3, 0, 0))
    paint(skin.shape, 'FFF6E0', spot(0.12, -0.4, 0.72, 0.75))
    for x in (-0.02, 0.62):
        on(
            skin,
            x,
            0.28,
            [
                ball((0, 0, 0), (0.25, 0.07, 0.25), '38A8F0'),
                ball((0, -0.05, 0), (0.14, 0.07, 0.18), INK, kind='gloss'),
                ball((-0.045, -0.11, 0.07), (0.045, 0.02, 0.05), WHITE, kind='glow'),
            ],
        )
    whole = tube([(0.2, -0.85, -0.1), (-0.35, -1.1, 0.02), (-0.95, -1.1, -0.08), (-1.3, -1.05, -0.42)], (0.36, 0.36, 0.3, 0.06), 'FF9A1E')
    paint(whole, 'FFD53A', lambda x, y, z: z - 0.12 + 0.25 * (x + 0.4) ** 2)
    paint(whole, 'E33A2E', lambda x, y, z: -0.98 - x)
    tube([(0.1, -0.98, -0.28), (-0.4, -1.1, -0.26), (-0.85, -1.06, -0.34)], (0.16, 0.15, 0.04), 'E0701A')
    tuft(black, (0.3, 0, 0.98), 3)


def peacock():
    for i, at in enumerate(around(11, 1.22, 0.5, -14, 194, z=-0.1)):
        angle = -14 + i * 208 / 10
        place(
            [
                ball((0, 0, 0), (0.28, 0.1, 0.52), ('1FA67A', '27B98A')[i % 2]),
                ball((0, -0.1, 0.2), (0.2, 0.05, 0.22), 'FFC22E'),
                ball((0, -0.14, 0.18), (0.13, 0.05, 0.15), '2456C8'),
            ],
            at,
            (0, 90 - angle, 0),
        )
    ball((0, 0.3, -0.1), (1.0, 0.3, 0.95), '168A66')
    skin = head('2C6FE0', size=(0.74, 0.75, 0.8), at=(0, -0.1, -0.25), taper=0.1)
    for lean in (-26, 0, 26):
        place([tube([(0, 0, 0), (0, 0, 0.34)], 0.03, '2C6FE0'), ball((0, 0, 0.4), 0.085, '27D0B0')], (0, -0.3, 0.48), (0, lean, 0))
    eyes(skin, x=0.32, z=-0.12, white=WHITE)
    beak(skin, 'FFC22E', size=(0.17, 0.24, 0.11), z=-0.38)


def bluebird():
    blue = '4FAEF7'
    skin = head(blue, size=(1.08, 1, 1.0), taper=0.05)
    paint(skin.shape, 'FF9A5A', spot(0, -0.62, 0.8, 0.6))
    paint(skin.shape, 'FFFFFF', spot(0, -1.0, 0.6, 0.3))
    both(lambda: tube([(0.75, 0.1, 0.1), (1.15, 0.1, 0.5), (1.3, 0.1, 1.08)], (0.36, 0.32, 0.07), '1F62B8', flat=0.5))
    both(lambda: tube([(0.8, 0.15, -0.15), (1.2, 0.15, 0.1), (1.5, 0.15, 0.55)], (0.32, 0.27, 0.06), '1F62B8', flat=0.5))
    tuft('1F62B8', (0, -0.1, 0.98), 3, 1.1)
    eyes(skin, x=0.4, z=0.14)
    cheeks(skin, 0.7, -0.14)
    beak(skin, 'FFC22E', size=(0.17, 0.26, 0.12), z=-0.1, gape=0.2)
