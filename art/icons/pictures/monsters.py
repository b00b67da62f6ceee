"""Monsters, none of them bad."""
from faces import INK, WHITE, around, both, brows, cheeks, eyes, friendly, guide, head, horns, mouth, on, wool
from shapes import Skin, ball, mix, place, soften, sphere, tube


def cyclops():
    blue = '4A8AF0'
    skin = head(blue, size=(1.08, 0.98, 1.02), taper=-0.06)
    horns('FFF0C4', [(0.62, 0, 0.72), (1.0, 0, 0.95), (1.02, 0, 1.35)], 0.2)
    on(
        skin,
        0,
        0.22,
        [
            ball((0, 0, 0), (0.47, 0.14, 0.47), WHITE),
            ball((0, -0.11, 0), (0.29, 0.08, 0.29), '57D07A'),
            ball((0, -0.17, 0), (0.17, 0.07, 0.19), INK, kind='gloss'),
            ball((-0.08, -0.24, 0.1), 0.065, WHITE, kind='glow'),
        ],
    )
    mouth(skin, -0.52, 'open', size=1.5)
    both(lambda: ball((0.2, -0.96, -0.42), (0.08, 0.06, 0.1), WHITE, taper=-0.6))


def fur(colour, other, count=15, radius=0.95, low=-200, high=20, y=0.0, long=0.42, width=0.27):
    for i, at in enumerate(around(count, radius, y, low, high)):
        angle = low + i * (high - low) / (count - 1)
        place(tube([(0, 0, -0.15), (0, 0, 0.12), (0, 0, long)], (width, width * 0.8, 0.02), (colour, other)[i % 2]), at, (0, 90 - angle, 0))


def shaggy():
    violet = '8A4FD8'
    fur(violet, '9E66E8', 20, 0.9, -90, 252)
    skin = head(violet, size=(0.98, 0.95, 0.98))
    horns('FF9A3A', [(0.42, 0, 0.85), (0.52, 0, 1.15), (0.45, 0, 1.45)], 0.17)
    eyes(skin, x=0.38, z=0.18, white=WHITE, size=1.1)
    cheeks(skin, 0.68, -0.14, 'E87AD0')
    mouth(skin, -0.34, 'teeth', size=1.7)


def slime():
    green = '6FD44A'
    body = soften(
        [
            ball((0, 0, -0.2), (1.05, 0.9, 0.85), green),
            ball((0, 0, -0.82), (1.3, 0.9, 0.28), green),
            ball((0.95, -0.1, -0.85), (0.5, 0.5, 0.24), green),
            ball((-0.3, 0, 0.55), (0.34, 0.3, 0.4), green),
            ball((0.42, 0, 0.5), (0.28, 0.3, 0.46), green),
        ],
        0.05,
        14,
    )
    body.data.materials[0] = body.data.materials[0].copy()
    body.data.materials[0].node_tree.nodes['Principled BSDF'].inputs['Roughness'].default_value = 0.18
    skin = Skin(body)
    for x, z, size in ((-0.42, 0.1, 1.0), (0.02, 0.3, 1.1), (0.45, 0.1, 1.0)):
        on(
            skin,
            x,
            z,
            [
                ball((0, 0, 0), (0.2, 0.08, 0.22), WHITE),
                ball((0, -0.06, 0), (0.12, 0.06, 0.15), INK, kind='gloss'),
                ball((-0.04, -0.115, 0.06), 0.045, WHITE, kind='glow'),
            ],
            size=size,
        )
    mouth(skin, -0.32, 'smile', '1E5A1A', 2.0)


def imp():
    red = 'E0343E'
    skin = head(red, size=(1.02, 0.95, 0.95), taper=0.1)
    horns('3A2230', [(0.5, 0, 0.72), (0.9, 0, 1.0), (0.78, 0, 1.4)], 0.2)
    both(lambda: place([ball((0, 0, 0.3), (0.22, 0.12, 0.46), red, taper=0.6)], (0.86, 0, 0.05), (0, 68, 0)))
    eyes(skin, x=0.38, z=0.12, iris='FFD23A')
    brows(skin, '3A2230', x=0.38, z=0.42, lean=-20, width=0.07)
    mouth(skin, -0.34, 'smile', '3A1020', 1.9)
    both(lambda: on(skin, 0.2, -0.36, [ball((0, -0.02, 0), (0.06, 0.05, 0.12), WHITE, taper=-0.6)]))
    tube([(0, -0.8, -0.72), (0, -0.85, -0.95), (0.05, -0.8, -1.15)], (0.17, 0.12, 0.02), '3A2230')


def fluff():
    colour = 'FFD84A'
    both(lambda: [tube([(0.36, 0, -0.8), (0.42, -0.1, -1.15)], 0.14, 'F28A2E'), ball((0.48, -0.25, -1.2), (0.32, 0.36, 0.14), 'F28A2E')])
    wool(colour, [(x * 0.92, y * 0.7, z * 0.82, 0.36) for x, y, z in sphere(46)] + [(0, 0, 0, 0.8)], 0.36, 0.055)
    both(lambda: [tube([(0.3, 0, 0.95), (0.42, 0, 1.3)], 0.06, 'F28A2E'), ball((0.44, 0, 1.34), 0.16, 'F05A8A')])
    friendly(guide((0, 0, 0), (1.16, 1.05, 1.1)), z=0.1, size=1.2, white=WHITE, smile='open')


def tentacle():
    pink = 'FF6FB4'
    for i, (x, long) in enumerate(((-0.75, 0.5), (-0.3, 0.72), (0.2, 0.78), (0.68, 0.55))):
        tube([(x * 0.7, 0, 0.6), (x, 0, 0.9 + long * 0.3), (x * 1.3, 0, 1.0 + long * 0.7)], (0.2, 0.11, 0.09), pink)
        ball((x * 1.3, -0.05, 1.08 + long * 0.7), 0.23, WHITE)
        ball((x * 1.3, -0.24, 1.08 + long * 0.7), (0.13, 0.06, 0.14), INK, kind='gloss')
    skin = Skin(ball((0, 0, 0), (1.1, 0.95, 0.85), pink, square=2.2, taper=-0.1))
    on(skin, 0, -0.1, [ball((0, 0, 0), (0.66, 0.1, 0.4), '7A1E4E', taper=-0.2), ball((0, -0.04, -0.26), (0.36, 0.08, 0.17), 'FFA0B8')])
    for x in (-0.4, -0.13, 0.13, 0.4):
        on(skin, x, 0.18 - 0.2 * x * x, [ball((0, -0.05, 0), (0.11, 0.06, 0.12), WHITE, taper=-0.5)])


def golem():
    stone = '9A948C'
    skin = Skin(ball((0, 0, 0), (0.95, 0.85, 0.9), stone, square=4.5))
    for at, size, turn in (
        ((-0.82, 0, 0.62), 0.36, 20),
        ((0.85, 0, 0.55), 0.32, -15),
        ((1.0, 0, -0.45), 0.38, 10),
        ((-1.02, 0, -0.38), 0.36, -25),
        ((0.1, 0, 0.95), 0.34, 8),
    ):
        ball(at, (size, size, size * 0.9), mix(stone, '5E5850', 0.25), turn=(0, turn, turn), square=4)
    wool('6FB84A', [(-0.3, -0.1, 1.02, 0.3), (0.05, -0.15, 1.28, 0.3), (0.42, -0.1, 1.05, 0.28), (-0.75, -0.1, 0.92, 0.2)], 0.3)
    ball((0, -0.72, 0.42), (0.72, 0.24, 0.14), '7E786E', square=4)
    for side in (-1, 1):
        on(skin, side * 0.36, 0.14, [ball((0, 0, 0), (0.17, 0.06, 0.14), 'FFD84A', kind='glow', square=3)])
    mouth(skin, -0.34, 'flat', '4A443C', 1.7)
    for at in ((0.5, -0.35), (-0.62, -0.15)):
        on(skin, *at, [tube([(0, 0, 0.12), (0.07, 0, 0.02), (-0.02, 0, -0.06), (0.05, 0, -0.16)], 0.022, '6A645A')])


def yeti():
    fur('DCEBFA', 'C2DAF2', 22, 0.92, -90, 254, long=0.46)
    ball((0, 0.1, 0), (0.98, 0.85, 1.0), 'DCEBFA')
    skin = Skin(ball((0, -0.28, -0.05), (0.72, 0.72, 0.66), '6FA8DC'))
    for x, lean in ((-0.42, -40), (-0.14, -14), (0.16, 14), (0.42, 40)):
        place(
            tube([(0, 0, 0.2), (0, -0.2, -0.1), (0, -0.3, -0.42)], (0.22, 0.18, 0.02), 'EEF6FF'),
            (x, -0.62 + 0.3 * x * x, 0.68),
            (0, -lean * 0.5, 0),
        )
    eyes(skin, x=0.3, z=0.05, white=WHITE)
    mouth(skin, -0.32, 'open', size=1.1)
    both(lambda: on(skin, 0.1, -0.24, [ball((0, -0.03, 0), (0.045, 0.04, 0.08), WHITE, taper=-0.5)]))


def gobbler():
    orange = 'FF8A2A'
    skin = Skin(ball((0, 0, 0), (1.12, 0.98, 1.05), orange, square=2.3))
    both(lambda: place(ball((0, 0, 0.2), (0.24, 0.18, 0.34), 'FFC22E', taper=0.6), (0.62, 0, 0.82), (0, 24, 0)))
    ball((0, 0, 1.1), (0.2, 0.18, 0.3), 'FFC22E', taper=0.6)
    on(skin, 0, -0.32, [ball((0, 0, 0), (0.82, 0.2, 0.5), '6A1430', taper=-0.12), ball((0, -0.1, -0.3), (0.44, 0.14, 0.2), 'FF7088')])
    for x in (-0.54, -0.27, 0, 0.27, 0.54):
        on(skin, x, 0.08 - 0.16 * x * x, [ball((0, -0.12, 0), (0.13, 0.07, 0.13), WHITE, taper=-0.5)])
    eyes(skin, x=0.36, z=0.5, white=WHITE, size=1.0)
