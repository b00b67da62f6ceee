"""Animals of the sea, the shore and the warm rocks."""
import math

from faces import INK, WHITE, both, cheeks, ears, eyes, head, mouth, nose, nostrils
from shapes import Skin, ball, paint, place, plate, ring, spot, tube


def seal():
    coat = 'C9D6E4'
    skin = head(coat, size=(1.15, 1, 0.98), taper=0.06)
    for x, z, r in ((-0.55, 0.66, 0.11), (-0.2, 0.8, 0.08), (0.62, 0.6, 0.13), (0.3, 0.78, 0.07), (0.95, 0.2, 0.08), (-0.96, 0.25, 0.1)):
        paint(skin.shape, '8FA5BE', spot(x, z, r, r * 0.8))
    eyes(skin, x=0.46, z=0.1, size=1.25)
    both(lambda: ball((0.22, -0.92, -0.34), (0.28, 0.24, 0.22), 'F4F8FC'))
    nose(skin, -0.18, INK, 1.15)
    both(lambda: [tube([(0.42, -1.02, -0.32 - i * 0.09), (0.72, -1.05, -0.3 - i * 0.13)], 0.018, '5A6C84', sides=8) for i in (0, 1)])


def walrus():
    coat = 'A0604A'
    skin = head(coat, size=(1.12, 1, 0.98), taper=0.06)
    both(lambda: tube([(0.34, -1.0, -0.5), (0.4, -1.02, -0.95), (0.34, -0.95, -1.4)], (0.16, 0.13, 0.05), 'FFF8E6'))
    eyes(skin, x=0.42, z=0.26)
    both(lambda: ball((0.36, -0.86, -0.32), (0.46, 0.38, 0.34), 'E0AE90'))
    nose(skin, -0.06, '4A261C', 1.5)
    for x, z in ((0.3, -0.25), (0.5, -0.32), (0.34, -0.45), (0.56, -0.18)):
        both(lambda: ball((x, -1.2 + (x - 0.36) ** 2, z), 0.03, '7A4030'))


def whale():
    blue = '3F8FE0'
    body = ball((0, 0, 0), (1.2, 0.95, 0.92), blue, square=2.3, taper=-0.08, detail=72)
    paint(body, 'EAF5FF', lambda x, y, z: -0.22 - z - 0.1 * x * x)
    skin = Skin(body)
    tube([(0.7, 0.3, 0.2), (1.25, 0.3, 0.35), (1.42, 0.3, 0.85)], (0.5, 0.28, 0.14), blue)
    for lean in (-60, 50):
        place(ball((0, 0, 0.3), (0.2, 0.11, 0.38), blue, taper=-0.2), (1.42, 0.3, 0.95), (0, lean, 0))
    for lean, long in ((-38, 0.62), (0, 0.5), (38, 0.62)):
        s = math.sin(math.radians(lean))
        tube([(-0.25, 0, 0.85), (-0.25 + s * 0.3, 0, 0.85 + long), (-0.25 + s * 0.85, 0, 0.82 + long * 0.9)], (0.08, 0.11, 0.12), 'A6E0FF')
    eyes(skin, x=0.5, z=-0.02)
    cheeks(skin, 0.84, -0.28, 'FF9AA8')
    mouth(skin, -0.26, 'smile', '1F4E84', 1.5)


def octopus():
    red = 'F0584E'
    for i, (x, z) in enumerate(((1.28, -0.45), (1.02, -0.95), (0.55, -1.2), (0.16, -1.25))):
        both(
            lambda: tube(
                [
                    (0.3 + 0.1 * (3 - i), 0.1 - 0.1 * i, -0.4),
                    (x * 0.78, -0.1 - 0.1 * i, -0.85 + 0.12 * (3 - i)),
                    (x, -0.15 - 0.1 * i, z),
                    (x + 0.22, -0.15 - 0.1 * i, z + 0.18),
                ],
                (0.3, 0.24, 0.17, 0.1),
                red,
            )
        )
    skin = head(red, size=(0.98, 0.95, 1.02), at=(0, 0, 0.25), taper=-0.05)
    for x, z, r in ((-0.5, 0.92, 0.13), (-0.2, 1.08, 0.08), (0.55, 0.95, 0.1)):
        paint(skin.shape, 'FF9C86', spot(x, z, r, r))
    eyes(skin, x=0.38, z=0.2)
    cheeks(skin, 0.66, -0.06, 'FFA79A')
    mouth(skin, -0.14, 'small', size=1.3)


def crab():
    red = 'E8402E'
    both(
        lambda: [
            tube([(0.8, 0, -0.2), (1.25, 0, -0.05), (1.3, 0, 0.35)], 0.14, red),
            ball((1.22, 0, 0.72), (0.38, 0.2, 0.36), red),
            tube([(1.45, 0, 0.8), (1.5, 0, 1.12), (1.28, 0, 1.32)], (0.2, 0.15, 0.04), red),
            tube([(1.0, 0, 0.85), (0.95, 0, 1.08), (1.08, 0, 1.24)], (0.16, 0.12, 0.04), red),
        ]
    )
    for i in range(3):
        both(
            lambda: tube(
                [(0.7, 0.1, -0.35 - i * 0.1), (1.2 - i * 0.16, 0.05, -0.42 - i * 0.16), (1.3 - i * 0.22, 0, -0.8 - i * 0.1)],
                (0.13, 0.12, 0.04),
                red,
            )
        )
    skin = head(red, size=(1.02, 0.85, 0.66), square=2.4, at=(0, 0, -0.1), taper=-0.08)
    both(lambda: tube([(0.36, -0.2, 0.3), (0.38, -0.3, 0.62)], 0.09, red))
    both(lambda: ball((0.38, -0.35, 0.82), 0.25, red))
    eyes(Skin(ball((0.38, -0.42, 0.82), 0.22, 'FFFFFF'), ball((-0.38, -0.42, 0.82), 0.22, 'FFFFFF')), x=0.38, z=0.82, size=0.9)
    cheeks(skin, 0.64, -0.12, 'FF9A7A')
    mouth(skin, -0.22, 'open')


def turtle():
    green, shell = '7CC858', '9A6A3A'
    dome = ball((0, 0.4, 0.12), (1.28, 0.7, 1.16), shell, square=2.2, detail=72)
    for x, z, r in ((0, 1.0, 0.26), (0.66, 0.85, 0.25), (1.02, 0.35, 0.24), (1.05, -0.3, 0.2)):
        paint(dome, 'C79A58', spot(x, z, r, r * 0.9, both=True))
        paint(dome, 'C79A58', lambda px, py, pz, x=x, z=z, r=r: 1 - ((abs(px) - x) / r) ** 2 - ((pz - z) / r) ** 2)
    both(lambda: ball((0.98, 0, -0.85), (0.4, 0.26, 0.24), green, turn=(0, 30, 0)))
    skin = head(green, size=(0.84, 0.9, 0.76), at=(0, -0.35, -0.25))
    eyes(skin, x=0.38, z=-0.1)
    cheeks(skin, 0.62, -0.42)
    nostrils(skin, '3E7A2A', 0.07, -0.24, 0.5)
    mouth(skin, -0.46, size=1.3, colour='2E5E20')


def crocodile():
    green = '4E9A4A'
    head(green, size=(0.86, 0.8, 0.62), at=(0, 0.1, 0.35))
    both(lambda: ball((0.44, -0.2, 0.86), 0.3, green))
    eyes(Skin(ball((0.44, -0.28, 0.88), 0.27, 'F9E86A'), ball((-0.44, -0.28, 0.88), 0.27, 'F9E86A')), x=0.44, z=0.88, size=0.95)
    snout = Skin(ball((0, -0.7, -0.28), (0.84, 0.95, 0.42), green, square=2.6))
    ball((0, -0.62, -0.72), (0.76, 0.85, 0.26), 'D9E8A0', square=2.6)
    nostrils(snout, '2A5A2A', 0.26, 0.02, 1.0)
    for x in (-0.6, -0.36, -0.12, 0.12, 0.36, 0.6):
        ball((x, -1.56 + 0.7 * x * x, -0.56), (0.1, 0.07, 0.13), WHITE, taper=-0.6)
    for x, z in ((-0.2, 0.95), (0.2, 0.95)):
        ball((x * 0.5, 0.3, z + 0.05), (0.13, 0.2, 0.16), '3A7A3A', taper=0.5)


def chameleon():
    green = 'A4D63C'
    tube(
        [(0.5, 0.4, -0.9), (1.25, 0.4, -0.9), (1.45, 0.4, -0.2), (1.0, 0.4, 0.05), (0.85, 0.4, -0.35), (1.1, 0.4, -0.42)],
        (0.3, 0.24, 0.18, 0.14, 0.1, 0.07),
        '6FB83A',
    )
    skin = head(green, size=(0.95, 0.9, 0.78))
    plate([(-0.7, 0.3), (-0.45, 0.95), (0.05, 1.42), (0.5, 0.95), (0.7, 0.3)], 0.3, '59B04A', (0, 0.15, 0.05), edge=0.12, smooth=True)
    for side, look in ((-1, -0.09), (1, 0.08)):
        at, normal = skin.front(side * 0.6, 0.16)
        place(
            [
                ball((0, 0, 0), (0.36, 0.26, 0.36), 'F7A63A'),
                ball((0, -0.16, 0), (0.2, 0.16, 0.2), 'FFE27A'),
                ball((look, -0.3, look * 0.5), (0.1, 0.06, 0.1), INK, kind='gloss'),
                ball((look - 0.03, -0.35, look * 0.5 + 0.04), 0.03, WHITE, kind='glow'),
            ],
            at,
            (0, 0, side * 18),
        )
    mouth(skin, -0.34, size=2.2, colour='3E6A1A')
    for x, z in ((0, 0.5), (0.2, 0.66), (-0.2, 0.66)):
        paint(skin.shape, '59B04A', spot(x, z, 0.08, 0.08))


def snake():
    colour, band = 'B455D8', 'FFD84A'
    coils = [(0.0, 1.0, 0.32, -1.05), (0.1, 0.78, 0.3, -0.55)]
    for y, radius, width, z in coils:
        whole = ring((0, y, z), radius, width, colour, turn=(0, 0, 0))
        paint(whole, band, lambda px, py, pz: 0.28 - abs(((abs(px) * 2.6 + 0.3) % 1.3) - 0.65))
    skin = head(colour, size=(0.82, 0.85, 0.66), at=(0, -0.3, 0.35), taper=0.1)
    tube([(0, 0.2, -0.3), (0, 0, 0.2)], 0.36, colour)
    paint(skin.shape, band, spot(0, 0.95, 0.24, 0.3))
    eyes(skin, x=0.4, z=0.45, white='FFF3C0')
    mouth(skin, 0.12, size=1.3, colour='5A1F74')
    both(lambda: tube([(0, -1.12, 0.1), (0.02, -1.25, -0.08), (0.09, -1.28, -0.24)], (0.045, 0.04, 0.025), 'F0424E'))


def axolotl():
    pink = 'FFB7CF'
    for z, lean in ((0.42, 55), (0.05, 84), (-0.32, 112)):
        both(
            lambda: place(
                [
                    tube([(0, 0, 0), (0.02, 0, 0.4), (0.1, 0, 0.82)], (0.13, 0.13, 0.05), 'F0608E'),
                    *[
                        ball((s * 0.13, 0, h), (0.12, 0.07, 0.07), 'F0608E', turn=(0, -s * 35, 0))
                        for s in (-1, 1)
                        for h in (0.3, 0.5, 0.68)
                    ],
                ],
                (0.85, 0.1, z),
                (0, lean, 0),
            )
        )
    skin = head(pink, size=(1.1, 0.95, 0.84), taper=-0.05)
    eyes(skin, x=0.62, z=0.1, size=0.9)
    cheeks(skin, 0.78, -0.22, 'FF7FA6')
    mouth(skin, -0.2, size=1.9, colour='B04468')


def otter():
    coat = '7A5238'
    skin = head(coat, size=(1.14, 0.95, 0.86))
    ears('round', coat, 'B98A68', x=0.92, z=0.5, size=0.5)
    paint(skin.shape, 'F0DCBC', spot(0, -0.48, 1.05, 0.62))
    eyes(skin, x=0.48, z=0.18, size=0.95)
    both(lambda: ball((0.19, -0.92, -0.28), (0.26, 0.22, 0.2), 'FFF1DA'))
    nose(skin, -0.06, INK, 1.4)
    both(lambda: [tube([(0.4, -1.04, -0.25 - i * 0.09), (0.85, -1.0, -0.2 - i * 0.16)], 0.018, 'FFFFFF', sides=8) for i in (0, 1)])
    plate(
        [
            (math.sin(i * math.pi / 5) * (0.42 if i % 2 == 0 else 0.22), math.cos(i * math.pi / 5) * (0.42 if i % 2 == 0 else 0.22))
            for i in range(10)
        ],
        0.16,
        'FF7A4A',
        (0, -0.95, -0.92),
        edge=0.05,
    )
    both(lambda: ball((0.42, -1.0, -0.95), (0.2, 0.18, 0.2), coat))
