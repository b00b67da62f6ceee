"""Animals of the grassland, the jungle and the mountains."""
from faces import INK, WHITE, around, both, cheeks, ears, eyes, head, mouth, muzzle, nose, nostrils, on, tuft, wool
from shapes import Skin, ball, paint, place, spot, tube


def lion():
    mane = 'B4561C'
    for i, at in enumerate(around(14, 1.02, 0.25, 5, 365)):
        place(ball((0, 0, 0.12), (0.33, 0.24, 0.42), (mane, 'C96A24')[i % 2], taper=0.35), at, (0, 90 - (5 + i * 360 / 14), 0))
    skin = head('FFC152', size=(0.92, 0.95, 0.86))
    ears('round', 'FFC152', 'E58A6A', x=0.66, z=0.74, size=0.7)
    eyes(skin, x=0.36, z=0.15)
    snout = muzzle(skin, 'FFF0D2', size=(0.46, 0.5, 0.34), z=-0.3)
    nose(snout, -0.14, '7A3420', 1.1, 'heart')
    mouth(snout, -0.36, 'cat')


def tiger():
    skin = head('FF9A2E', size=(1.2, 1, 0.98))
    ears('round', 'FF9A2E', '2A2228', x=0.84, z=0.72)
    paint(skin.shape, 'FFF6EA', spot(0.52, -0.6, 0.72, 0.46, 10, both=True))
    paint(skin.shape, 'FFF6EA', spot(0.4, 0.38, 0.26, 0.16, -12, both=True))
    for z, wide in ((0.84, 0.4), (0.64, 0.26)):
        paint(skin.shape, '2A2228', spot(0, z, wide, 0.075))
    paint(skin.shape, '2A2228', spot(0, 0.7, 0.07, 0.3))
    for z, lean in ((0.3, 24), (0.0, 6), (-0.32, -12)):
        paint(skin.shape, '2A2228', spot(1.16, z, 0.42, 0.085, lean, both=True))
    eyes(skin, z=0.12)
    snout = muzzle(skin, 'FFFFFF', size=(0.5, 0.46, 0.34))
    nose(snout, -0.15, 'F07F83', 1.1, 'heart')
    mouth(snout, -0.38, 'cat')


def leopard():
    skin = head('FFD76A', size=(1.08, 1, 0.98), taper=0.05)
    ears('round', 'FFD76A', '5A3A24', x=0.76, z=0.78, size=0.8)
    for x, z, r in (
        (0, 0.78, 0.13),
        (0.34, 0.68, 0.14),
        (0.68, 0.48, 0.14),
        (0.94, 0.12, 0.15),
        (0.92, -0.28, 0.14),
        (0.66, -0.62, 0.13),
        (0.12, 0.46, 0.07),
    ):
        paint(skin.shape, '4A2E20', spot(x, z, r, r, both=True))
        if r > 0.1:
            paint(skin.shape, 'E8963A', spot(x, z, r * 0.5, r * 0.5, both=True))
    eyes(skin, x=0.4, z=0.12)
    snout = muzzle(skin, 'FFF6E2', size=(0.48, 0.46, 0.34))
    both(lambda: on(skin, 0.3, -0.16, [tube([(0.03, 0, 0.1), (0, 0, 0), (0.05, 0, -0.12)], 0.035, '4A2E20')]))
    nose(snout, -0.16, '4A2E20', 1.1, 'heart')
    mouth(snout, -0.38, 'cat')


def elephant():
    grey = '8FA6C4'
    both(
        lambda: [
            ball((1.12, 0.2, 0.12), (0.62, 0.12, 0.78), grey, turn=(0, -10, 0), taper=-0.12),
            ball((1.14, 0.08, 0.1), (0.44, 0.08, 0.58), 'F4B4C4', turn=(0, -10, 0), taper=-0.12),
        ]
    )
    skin = head(grey, size=(0.88, 0.95, 0.95))
    tube(
        [(0, -0.75, 0.0), (0, -1.15, -0.35), (0, -1.25, -0.8), (0.12, -1.35, -1.1), (0.42, -1.45, -1.12)],
        (0.3, 0.27, 0.22, 0.19, 0.18),
        grey,
    )
    for z in (-0.3, -0.52, -0.74):
        tube(
            [
                (-0.17, -1.42 - (z + 0.3) * -0.15, z - 0.03),
                (0, -1.46 - (z + 0.3) * -0.15, z - 0.06),
                (0.17, -1.42 - (z + 0.3) * -0.15, z - 0.03),
            ],
            0.02,
            '6C83A2',
        )
    both(lambda: tube([(0.36, -0.8, -0.45), (0.42, -1.1, -0.75), (0.4, -1.35, -0.78)], (0.12, 0.1, 0.04), 'FFF6E4'))
    eyes(skin, x=0.46, z=0.15)
    cheeks(skin, 0.66, -0.18)
    tuft('6C83A2', (0, -0.2, 0.92), size=0.7)


def giraffe():
    coat, patch = 'FFCF5A', 'B5682A'
    both(lambda: [tube([(0.3, 0, 0.8), (0.36, 0, 1.15)], 0.11, coat), ball((0.36, 0, 1.22), 0.19, '7A4220')])
    both(
        lambda: place(
            [ball((0, 0, 0.34), (0.23, 0.12, 0.42), coat, taper=0.2), ball((0, -0.08, 0.32), (0.12, 0.07, 0.28), 'F7A98E', taper=0.2)],
            (0.74, 0, 0.45),
            (0, 76, 0),
        )
    )
    neck = ball((0, 0.45, -0.98), (0.62, 0.42, 0.55), coat, square=(2, 4))
    skin = head(coat, size=(0.94, 0.9, 0.95), taper=-0.02)
    for x, z, a, b in ((0, 0.72, 0.25, 0.2), (0.58, 0.62, 0.22, 0.18), (0.88, 0.18, 0.2, 0.22), (0.84, -0.26, 0.17, 0.15)):
        paint(skin.shape, patch, spot(x, z, a, b, both=True))
    for x, z in ((0.32, -1.0), (-0.3, -1.12), (0.3, -1.4), (-0.28, -1.45)):
        paint(neck, patch, spot(x, z, 0.2, 0.15))
    eyes(skin, x=0.42, z=0.15)
    snout = muzzle(skin, 'FFEFC4', size=(0.62, 0.6, 0.42), z=-0.45)
    nostrils(snout, patch, 0.2, -0.32)
    mouth(snout, -0.56)


def monkey():
    brown, skin_colour = '7B4A2C', 'FFD3A4'
    both(lambda: [ball((1.1, 0.1, 0.02), (0.38, 0.16, 0.4), brown), ball((1.1, -0.03, 0.0), (0.25, 0.09, 0.27), skin_colour)])
    skin = head(brown, size=(1.0, 1, 1.0))
    paint(skin.shape, skin_colour, spot(0.34, 0.12, 0.46, 0.5, both=True))
    paint(skin.shape, skin_colour, spot(0, -0.45, 0.75, 0.5))
    eyes(skin, x=0.34, z=0.15)
    snout = muzzle(skin, 'FFDFB8', size=(0.62, 0.44, 0.38), z=-0.42)
    nostrils(snout, '8A5030', 0.07, -0.22, 0.6)
    mouth(snout, -0.48, 'open')
    tuft(brown, (0, -0.1, 0.98), 3)


def gorilla():
    fur, bare = '34343E', '8E8AA2'
    skin = head(fur, size=(1.08, 1, 1.08), taper=0.2, square=2.5)
    both(lambda: ball((1.02, 0.1, -0.05), (0.18, 0.12, 0.24), bare))
    front = Skin(ball((0, -0.4, 0.02), (0.78, 0.64, 0.5), bare))
    ball((0, -0.62, 0.5), (0.78, 0.44, 0.2), fur, square=2.4)
    eyes(front, x=0.32, z=0.08)
    snout = muzzle(skin, 'A9A4BC', size=(0.72, 0.52, 0.42), z=-0.48, y=-0.68)
    nostrils(snout, INK, 0.14, -0.26, 1.1)
    mouth(snout, -0.58, 'smile', INK, 1.3)


def sloth():
    fur = 'A88A68'
    head(fur, size=(1.14, 0.85, 0.98))
    front = Skin(ball((0, -0.3, -0.08), (0.95, 0.72, 0.72), 'F7E8CA', detail=64))
    paint(front.shape, '5E4432', spot(0.56, 0.0, 0.42, 0.19, 24, both=True))
    eyes(front, x=0.38, z=0.06, white='F7E8CA', size=0.95)
    nose(front, -0.2, '4A342A', 1.4)
    mouth(front, -0.46, size=1.7)
    for x, lean, long in ((-0.62, -40, 0.2), (-0.22, -14, 0.26), (0.2, 12, 0.26), (0.6, 40, 0.2)):
        place(
            tube([(0, 0, 0.2), (0, -0.1, 0), (0.06, -0.12, -long)], (0.24, 0.22, 0.04), '8E7254'),
            (x, -0.6 + 0.3 * x * x, 0.72 - 0.2 * x * x),
            (0, lean * 0.4, 0),
        )


def hippo():
    skin = head('9A86B8', size=(0.88, 0.9, 0.95))
    both(lambda: [ball((0.62, 0, 0.92), (0.2, 0.14, 0.22), '9A86B8'), ball((0.62, -0.1, 0.92), (0.11, 0.08, 0.13), 'F2A8BC')])
    eyes(skin, x=0.42, z=0.4)
    snout = Skin(ball((0, -0.62, -0.42), (1.08, 0.62, 0.55), 'B4A0CE', square=2.5))
    nostrils(snout, '5E4C7C', 0.34, -0.14, 1.1)
    mouth(snout, -0.52, 'flat', '5E4C7C', 2.0)
    both(lambda: ball((0.32, -1.2, -0.66), (0.1, 0.08, 0.12), WHITE, square=4))
    cheeks(snout, 0.82, -0.3)


def rhino():
    grey = '8C929C'
    skin = head(grey, size=(0.95, 0.95, 1.0), taper=0.05)
    both(
        lambda: place(
            [ball((0, 0, 0.26), (0.21, 0.14, 0.34), grey), ball((0, -0.1, 0.25), (0.12, 0.08, 0.22), 'D9A8A4')], (0.62, 0, 0.78), (0, 28, 0)
        )
    )
    eyes(skin, x=0.52, z=0.2)
    snout = muzzle(skin, 'A6ACB6', size=(0.68, 0.62, 0.46), z=-0.5)
    tube([(0, -1.08, -0.25), (0, -1.42, 0.05), (0, -1.42, 0.62)], (0.25, 0.18, 0.03), 'F3E6C8')
    tube([(0, -0.95, 0.3), (0, -1.08, 0.5), (0, -1.05, 0.78)], (0.17, 0.12, 0.03), 'F3E6C8')
    nostrils(snout, '4E545E', 0.4, -0.42)
    mouth(snout, -0.72, 'flat', size=1.3)


def alpaca():
    coat = 'F6E6CE'
    wool(coat, [*around(8, 0.5, 0.0, z=0.98, wide=1.2), (0, 0, 1.0, 0.5)], 0.32)
    wool(
        coat,
        [(x, 0.35, z, 0.45) for x in (-0.62, 0, 0.62) for z in (-0.6, -0.95)]
        + [(s * 0.85, 0.15, z, 0.36) for s in (-1, 1) for z in (0.25, -0.15, -0.55)],
    )
    both(lambda: place([ball((0, 0, 0.3), (0.2, 0.12, 0.42), 'D9B98E', taper=0.3)], (0.72, 0, 0.82), (0, 34, 0)))
    skin = head('FFF8EC', size=(0.82, 0.85, 0.84))
    eyes(skin, x=0.36, z=0.12)
    cheeks(skin, 0.56, -0.16)
    snout = muzzle(skin, 'E9CFA8', size=(0.4, 0.5, 0.32), z=-0.35)
    nose(snout, -0.22, '7A5040', 1, 'heart')
    mouth(snout, -0.42, 'cat')
