"""Animals of the woods, small and large."""
from faces import INK, WHITE, around, both, brows, cheeks, ears, eyes, head, mouth, muzzle, nose, on, wool
from shapes import ball, paint, place, plate, spot, tube


def panda():
    skin = head('FBFBFB', size=(1.18, 1, 0.98))
    both(lambda: ball((0.82, 0.05, 0.78), (0.36, 0.22, 0.36), '2A2A34'))
    paint(skin.shape, '2A2A34', spot(0.47, 0.08, 0.28, 0.36, 35, both=True))
    eyes(skin, x=0.42, z=0.14, white='FFFFFF', size=0.92)
    snout = muzzle(skin, 'FFFFFF', size=(0.42, 0.42, 0.32))
    nose(snout, -0.18)
    mouth(snout, -0.38)
    cheeks(skin, 0.84, -0.3)


def red_panda():
    rust = 'C4502A'
    skin = head(rust, size=(1.16, 1, 0.92))
    ears('point', 'FFF3E4', '7A2E1C', x=0.78, lean=32, size=0.9)
    paint(skin.shape, 'FFF3E4', spot(0.72, -0.3, 0.42, 0.4, both=True))
    paint(skin.shape, rust, spot(0.62, -0.3, 0.14, 0.5, 24, both=True))
    paint(skin.shape, 'FFF3E4', spot(0.4, 0.5, 0.18, 0.1, both=True))
    eyes(skin, x=0.4, z=0.14)
    snout = muzzle(skin, 'FFFAF2', size=(0.42, 0.44, 0.32))
    nose(snout, -0.16)
    mouth(snout, -0.38)


def koala():
    grey = '9FA8B8'
    both(
        lambda: wool(
            grey,
            [(1.0 + dx, 0.1, 0.5 + dz, 0.3) for dx, dz in ((0, 0), (0.28, 0.1), (0.2, 0.35), (-0.05, 0.38), (0.25, -0.2), (0.0, -0.25))],
        )
    )
    both(lambda: ball((1.06, -0.2, 0.5), (0.26, 0.1, 0.26), 'F8CBD4'))
    skin = head(grey, size=(1.0, 1, 0.95))
    eyes(skin, x=0.48, z=0.14)
    cheeks(skin, 0.7, -0.22)
    ball((0, -0.98, -0.06), (0.2, 0.18, 0.34), '3A3A46', kind='gloss', taper=0.1)
    mouth(skin, -0.56)


def hedgehog():
    for ring_at, count, radius, y in ((0, 15, 1.0, 0.05), (1, 13, 0.86, -0.2)):
        for i, at in enumerate(around(count, radius, y, -35 + ring_at * 8, 215 - ring_at * 8, z=-0.05)):
            angle = -35 + ring_at * 8 + i * (250 - ring_at * 16) / (count - 1)
            place(
                tube([(0, 0, -0.2), (0, 0, 0.14), (0, 0, 0.44)], (0.2, 0.15, 0.015), ('6B4630', '8C6244')[ring_at]), at, (0, 90 - angle, 0)
            )
    ball((0, 0.1, 0), (0.95, 0.8, 0.95), '6B4630')
    skin = head('F8DDB8', size=(0.84, 0.9, 0.72), at=(0, -0.25, -0.28))
    both(lambda: ball((0.62, -0.45, 0.3), (0.17, 0.1, 0.17), 'D9A878'))
    eyes(skin, x=0.36, z=-0.12)
    cheeks(skin, 0.58, -0.42)
    snout = muzzle(skin, 'FFEAD0', size=(0.3, 0.5, 0.24), z=-0.42, y=-0.92)
    nose(snout, -0.34, INK, 1.2, 'round')


def raccoon():
    skin = head('8E97A6', size=(1.16, 1, 0.94))
    ears('point', '8E97A6', 'F4F6F8', x=0.72, lean=26, size=0.82)
    paint(skin.shape, 'F7F8FA', spot(0, 0.02, 1.12, 0.56))
    paint(skin.shape, '2C2F3A', spot(0.56, 0.06, 0.52, 0.27, 20, both=True))
    paint(skin.shape, '8E97A6', spot(0, 0.55, 0.12, 0.75))
    eyes(skin, x=0.42, z=0.12, white='FFFFFF', size=0.92)
    snout = muzzle(skin, 'FFFFFF', size=(0.44, 0.5, 0.32))
    nose(snout, -0.16)
    mouth(snout, -0.4)


def squirrel():
    coat = 'C9692C'
    tube(
        [(0.5, 0.5, -0.9), (1.4, 0.5, -0.75), (1.6, 0.5, 0.15), (1.2, 0.5, 0.95), (1.6, 0.5, 1.25)], (0.25, 0.5, 0.55, 0.5, 0.12), 'E08A44'
    )
    skin = head(coat, size=(0.98, 0.95, 0.9), taper=0.05)
    both(
        lambda: place(
            [ball((0, 0, 0.26), (0.22, 0.13, 0.38), coat, taper=0.6), ball((0, 0, 0.56), (0.09, 0.07, 0.22), '7A3A18', taper=0.6)],
            (0.52, 0, 0.68),
            (0, 14, 0),
        )
    )
    eyes(skin, x=0.4, z=0.12)
    both(lambda: ball((0.36, -0.52, -0.38), (0.46, 0.46, 0.34), 'FFE9CE'))
    nose(skin, -0.12, '7A3A18', 1, 'heart')
    ball((0, -0.96, -0.42), (0.1, 0.07, 0.12), WHITE, square=4)


def beaver():
    coat = '7A4526'
    tail = ball((1.05, 0.55, 0.35), (0.62, 0.14, 0.98), '4A3A38', turn=(0, 24, 0), square=2.3)
    for i in range(-4, 5):
        for s in (-1, 1):
            paint(tail, '6E5A56', lambda x, y, z, i=i, s=s: 0.03 - abs((z - 0.35) * 0.7 + s * (x - 1.05) * 0.7 - i * 0.24))
    skin = head(coat, size=(1.06, 1, 0.98), taper=-0.04)
    ears('round', coat, 'B5765A', x=0.74, z=0.76, size=0.7)
    eyes(skin, x=0.4, z=0.24)
    snout = muzzle(skin, 'D9A26E', size=(0.68, 0.46, 0.42), z=-0.26)
    nose(snout, -0.06, '2A1A14', 1.7)
    ball((0, -0.98, -0.74), (0.25, 0.1, 0.27), 'FFFBEA', square=5)
    tube([(0, -1.09, -0.55), (0, -1.1, -0.98)], 0.016, 'C9B98E')


def deer():
    coat = 'C6834A'
    skin = head(coat, size=(0.86, 0.9, 0.95), taper=-0.02)
    antler = '7A5236'
    both(
        lambda: [
            tube([(0.26, 0, 0.8), (0.5, 0, 1.2), (0.95, 0, 1.4), (1.0, 0, 1.75)], (0.11, 0.1, 0.09, 0.05), antler),
            tube([(0.52, 0, 1.2), (0.5, 0, 1.62)], (0.09, 0.05), antler),
            tube([(0.85, 0, 1.36), (1.28, 0, 1.42)], (0.08, 0.05), antler),
        ]
    )
    both(
        lambda: place(
            [ball((0, 0, 0.36), (0.21, 0.12, 0.42), coat, taper=0.3), ball((0, -0.08, 0.34), (0.12, 0.07, 0.3), 'FBE3D0', taper=0.3)],
            (0.72, 0, 0.45),
            (0, 72, 0),
        )
    )
    for x, z in ((0, 0.72), (0.28, 0.6), (0.5, 0.76)):
        paint(skin.shape, 'FFF0DC', spot(x, z, 0.09, 0.09, both=True))
    eyes(skin, x=0.42, z=0.12)
    cheeks(skin, 0.64, -0.2)
    snout = muzzle(skin, 'FFF0DC', size=(0.44, 0.55, 0.36), z=-0.42)
    nose(snout, -0.24, INK, 1.1)
    mouth(snout, -0.5)


def moose():
    coat, antler = '7A5038', 'E8C48E'
    both(
        lambda: plate(
            [
                (0, -0.12),
                (0.35, -0.2),
                (0.72, -0.1),
                (0.9, 0.28),
                (0.84, 0.78),
                (0.7, 0.42),
                (0.56, 0.92),
                (0.44, 0.44),
                (0.26, 0.82),
                (0.22, 0.3),
                (0, 0.16),
            ],
            0.24,
            antler,
            (0.42, 0.1, 0.55),
            edge=0.09,
            smooth=True,
        )
    )
    skin = head(coat, size=(0.8, 0.85, 0.9))
    both(lambda: place([ball((0, 0, 0.28), (0.19, 0.11, 0.34), coat, taper=0.3)], (0.7, 0, 0.28), (0, 95, 0)))
    eyes(skin, x=0.38, z=0.22, white='F2DFC0')
    snout = muzzle(skin, 'B58A66', size=(0.86, 0.62, 0.52), z=-0.52, y=-0.5)
    for side in (-1, 1):
        on(snout, side * 0.3, -0.34, [ball((0, 0, 0), (0.11, 0.04, 0.14), '3A241A')])
    mouth(snout, -0.68, size=1.4)


def wolf():
    grey = '4A5468'
    skin = head(grey, size=(1.05, 1, 0.98))
    ears('point', grey, '2A303E', x=0.56, z=0.66, lean=12, size=1.1)
    for side in (-1, 1):
        for z, lean, long in ((0.0, 100, 0.5), (-0.3, 118, 0.56), (-0.58, 138, 0.46)):
            place(
                tube([(0, 0, -0.2), (0, 0, 0.1), (0, 0, long)], (0.24, 0.2, 0.02), 'C3CAD8' if z < -0.2 else grey),
                (side * 0.86, -0.1, z),
                (0, side * lean, 0),
            )
    paint(skin.shape, 'C3CAD8', spot(0.42, -0.5, 0.6, 0.52, both=True))
    eyes(skin, z=0.16, iris='FFC531')
    brows(skin, '2A303E', lean=24, z=0.46, width=0.06, long=0.2)
    snout = muzzle(skin, 'E9EDF4', size=(0.44, 0.62, 0.34))
    nose(snout, -0.16, size=1.1)
    mouth(snout, -0.4)


def bat():
    violet = '6A4C9C'
    both(
        lambda: plate(
            [(0.5, 0.35), (0.95, 0.75), (1.62, 0.55), (1.72, -0.35), (1.42, -0.12), (1.25, -0.5), (1.0, -0.22), (0.72, -0.55), (0.5, -0.3)],
            0.14,
            '4A3274',
            (0, 0.3, 0.0),
            edge=0.05,
        )
    )
    skin = head(violet, size=(0.95, 0.95, 0.92))
    ears('point', violet, 'F29AC0', x=0.52, z=0.55, lean=12, size=1.1)
    eyes(skin, x=0.38, z=0.1, white='E6DCF8')
    cheeks(skin, 0.64, -0.22, 'F27AA8')
    nose(skin, -0.12, 'F29AC0', 0.9, 'heart')
    mouth(skin, -0.34, 'smile', '2A1A44')
    both(lambda: ball((0.13, -0.94, -0.4), (0.05, 0.05, 0.1), WHITE, taper=-0.6))


def skunk():
    black = '2E2C38'
    tube([(0.5, 0.6, -0.9), (1.3, 0.6, -0.4), (1.2, 0.6, 0.7), (0.5, 0.6, 1.35), (-0.1, 0.6, 1.3)], (0.2, 0.42, 0.5, 0.46, 0.2), black)
    tube([(1.0, 0.2, -0.4), (1.12, 0.1, 0.5), (0.55, 0.15, 1.2), (0.15, 0.15, 1.25)], (0.1, 0.2, 0.22, 0.1), 'FAFAFA')
    skin = head(black, size=(0.98, 0.95, 0.88))
    ears('round', black, 'F29AA8', x=0.66, z=0.64, size=0.7)
    paint(skin.shape, 'FAFAFA', spot(0, 0.4, 0.17, 0.7))
    eyes(skin, x=0.4, z=0.08, white='FAFAFA')
    cheeks(skin, 0.66, -0.24)
    snout = muzzle(skin, '4A4858', size=(0.32, 0.5, 0.26))
    nose(snout, -0.2, 'F29AA8', 1.1)
