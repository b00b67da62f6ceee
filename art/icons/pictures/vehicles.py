"""Everything that drives, dives or flies."""
import numpy as np

from faces import WHITE, both, eyes, friendly, on
from shapes import Skin, ball, lathe, paint, place, plate, pose, ring, soften, tube


def wheel(at, radius=0.36, colour='33363F', hub='E4E8F0', width=0.16):
    return [
        ball(at, (radius, width, radius), colour, square=(2.6, 2)),
        ball((at[0], at[1] - width * 0.75, at[2]), (radius * 0.52, width * 0.45, radius * 0.52), hub),
    ]


def wheels(xs, z=-0.72, y=0.62, **look):
    for x in xs:
        wheel((x, -y, z), **look)
        wheel((x, y, z), **look)


def rocket():
    for side in (-1, 1):
        place(
            plate([(0, 0.35), (0.52, -0.3), (0.5, -0.72), (0, -0.35)], 0.24, 'E8403A', edge=0.08),
            (side * 0.62, 0.05, -0.42),
            (0, 0, 0 if side > 0 else 180),
        )
    body = lathe([(0.001, 1.3), (0.38, 1.05), (0.78, 0.5), (0.9, -0.05), (0.76, -0.62), (0.55, -0.85), (0.001, -0.85)], 'F6F8FC')
    paint(body, 'E8403A', lambda x, y, z: z - 0.72)
    paint(body, 'E8403A', lambda x, y, z: -0.62 - z)
    for r, long, colour, y in ((0.36, 0.5, 'FF8A2A', -0.05), (0.2, 0.36, 'FFE45A', -0.25)):
        ball((0, y, -0.9 - long * 0.4), (r, r, long), colour, taper=-0.45, kind='glow')
    friendly(Skin(body), x=0.32, z=0.14, size=1.1)
    pose((0, 24, 0))


def submarine():
    yellow = 'FFC82E'
    body = ball((0, 0, -0.15), (1.35, 0.85, 0.78), yellow, square=2.3, detail=72)
    ball((0.05, 0, 0.72), (0.48, 0.42, 0.32), yellow, square=(2.4, 4))
    tube([(0.2, 0, 0.9), (0.2, 0, 1.3), (0.48, 0, 1.3)], 0.09, 'F2862A')
    ball((0.5, 0, 1.3), (0.1, 0.14, 0.14), '9ADCFA', kind='gloss')
    for lean in (0, 60, 120):
        place(ball((0, 0, 0), (0.08, 0.16, 0.46), 'F2862A'), (-1.48, 0, -0.15), (lean, 0, 0))
    place(ball((0, 0, 0), (0.3, 0.08, 0.5), 'F2862A'), (-1.12, 0.1, -0.1))
    skin = Skin(body)
    for x in (-0.82, 0.95):
        on(skin, x, 0.05, [ring((0, 0, 0), 0.19, 0.07, 'F2862A'), ball((0, 0, 0), (0.19, 0.06, 0.19), '9ADCFA', kind='gloss')])
    friendly(skin, x=0.32, z=0.02, middle=0.06, size=1.05)
    for at, r in (((-1.2, -0.2, 0.75), 0.15), ((-0.9, -0.2, 1.1), 0.1)):
        ball(at, r, 'CDEFFF', kind='gloss')


def round_balloon():
    red = 'F0485A'
    skin = Skin(ball((0, 0, 0.25), (1.0, 0.95, 1.15), red, taper=-0.12, detail=64, kind='gloss'))
    skin.shape.data.materials[0] = skin.shape.data.materials[0].copy()
    skin.shape.data.materials[0].node_tree.nodes['Principled BSDF'].inputs['Roughness'].default_value = 0.22
    ball((0, 0, -0.95), (0.19, 0.17, 0.13), 'C42C44', taper=0.5)
    tube([(0, 0, -1.0), (0.14, 0, -1.22), (-0.1, 0, -1.42), (0.06, 0, -1.62)], 0.035, 'F4F4F8')
    friendly(skin, z=0.28, size=1.15, blush='FFA0A0')


def hot_air_balloon():
    body = ball((0, 0, 0.4), (1.1, 1.0, 1.05), '3AA8E8', taper=-0.2, detail=88)
    for i in range(-4, 5, 2):
        paint(body, 'FFF4E0' if i % 4 else 'FFC428', lambda x, y, z, i=i: 0.2 - abs(np.arctan2(x, -y) - i * 0.4))
    both(lambda: tube([(0.45, -0.2, -0.5), (0.34, -0.2, -1.0)], 0.035, '7A5236'))
    ball((0, 0, -1.15), (0.4, 0.36, 0.26), 'B5743A', square=5)
    ball((0, 0, -0.95), (0.43, 0.39, 0.07), '8A5226', square=4)
    friendly(Skin(body), z=0.4, size=1.1)


def racer():
    red = 'E8323E'
    ball((0, 0, -0.3), (1.2, 0.5, 0.36), red, square=2.6)
    ball((-0.2, 0, 0.05), (0.75, 0.48, 0.46), red, square=2.5)
    ball((1.05, 0, -0.5), (0.27, 0.85, 0.12), 'F6F8FC', square=4)
    ball((-1.05, 0, 0.62), (0.3, 0.85, 0.11), 'F6F8FC', square=4)
    for y in (-0.4, 0.4):
        tube([(-1.0, y, -0.2), (-1.05, y, 0.58)], 0.08, '33363F')
    ball((-0.12, -0.05, 0.62), (0.66, 0.6, 0.62), 'FFC428')
    wheels((-0.75, 0.72), z=-0.5, y=0.66, radius=0.48, width=0.24)
    face = Skin(ball((-0.02, -0.36, 0.62), (0.52, 0.34, 0.32), 'FFE0C0', square=2.6))
    eyes(face, x=0.22, z=0.64, middle=-0.02, size=0.95)
    pose((12, 0, 24))


def taxi():
    yellow = 'FFCB2E'
    ball((0, 0, 0.42), (0.88, 1.0, 0.5), yellow, square=4, taper=0.1)
    ball((0, -0.6, 0.45), (0.72, 0.48, 0.33), '4A5A78', kind='gloss', square=4)
    body = ball((0, -0.1, -0.3), (1.15, 1.25, 0.48), yellow, square=4.5, detail=64)
    for i in range(10):
        ball((-1.0 + i * 0.222, -1.33, -0.66), (0.1, 0.05, 0.07), ('26262E', 'FFFFFF')[i % 2], square=6)
    ball((0, -0.2, 1.0), (0.4, 0.2, 0.16), 'FFF8E0', square=4, kind='glow')
    both(lambda: ball((0.85, -0.9, -0.85), (0.24, 0.36, 0.36), '33363F', square=(4, 2)))
    both(lambda: ball((1.18, -0.55, 0.18), (0.18, 0.1, 0.13), yellow))
    friendly(Skin(body), x=0.45, z=-0.2, size=1.05)


def bus():
    blue = '3A78E0'
    both(lambda: ball((0.7, -0.5, -1.12), (0.22, 0.36, 0.28), '33363F', square=(4, 2)))
    body = ball((0, 0, 0.05), (0.98, 0.9, 1.22), blue, square=6, detail=64)
    ball((0, 0, 0.1), (1.0, 0.92, 0.1), 'F6F8FC', square=6)
    ball((0, -0.72, 0.7), (0.8, 0.24, 0.34), '9ADCFA', kind='gloss', square=5)
    tube([(0, -0.97, 0.4), (0, -0.97, 1.0)], 0.045, blue)
    ball((0, -0.9, 1.14), (0.5, 0.08, 0.1), 'FFC428', square=5)
    friendly(Skin(body), x=0.4, z=-0.3, size=1.05, white=WHITE)
    both(lambda: ball((1.1, -0.6, 0.45), (0.1, 0.1, 0.24), '33363F', square=4))


def tractor():
    green = '4CA83E'
    wheels((-0.5,), z=-0.45, y=0.6, radius=0.76, width=0.3, hub='FFC428')
    wheels((0.85,), z=-0.78, y=0.55, radius=0.43, width=0.2, hub='FFC428')
    body = ball((0.5, 0, 0.0), (0.78, 0.5, 0.52), green, square=4)
    ball((-0.4, 0, 0.5), (0.58, 0.56, 0.62), 'CFEFFF', square=4, kind='gloss')
    for x in (-0.9, 0.08):
        tube([(x, -0.5, 0.0), (x, -0.5, 1.05)], 0.08, green)
    ball((-0.4, 0, 1.1), (0.74, 0.68, 0.14), green, square=4)
    tube([(0.85, -0.15, 0.4), (0.85, -0.15, 0.95)], 0.1, '33363F')
    friendly(Skin(body), x=0.28, z=0.1, middle=0.62, size=0.95)
    pose((8, 0, 18))


def camper():
    mint, cream = '4CCBBE', 'FFF6E6'
    both(lambda: ball((0.82, -0.7, -0.95), (0.24, 0.34, 0.34), '33363F', square=(4, 2)))
    body = ball((0, 0, 0), (1.1, 0.95, 1.0), cream, square=3.4, detail=80)
    paint(body, mint, lambda x, y, z: 0.08 - z)
    ball((0, -0.78, 0.46), (0.8, 0.2, 0.27), '4A6A88', kind='gloss', square=4)
    ball((0, -0.98, -0.78), (1.02, 0.14, 0.1), 'E4E8F0', square=4)
    both(lambda: tube([(0.6, 0, 0.98), (0.6, 0, 1.12)], 0.04, '7A5236'))
    ball((0, 0, 1.2), (0.9, 0.4, 0.1), 'FF7A5A', square=(2, 2))
    friendly(Skin(body), x=0.5, z=-0.22, size=1.0)


def fire_engine():
    red = 'D92E36'
    wheels((-0.9, 0.8), z=-0.78, y=0.55, radius=0.38)
    ball((-0.35, 0, -0.2), (1.1, 0.58, 0.5), red, square=6)
    ball((0.92, 0, 0.0), (0.5, 0.6, 0.7), red, square=4)
    ball((0.95, -0.1, 0.28), (0.4, 0.53, 0.26), 'BFE8FA', square=4, kind='gloss')
    ball((-0.2, 0, -0.35), (1.28, 0.6, 0.09), WHITE, square=6)
    for dz in (0.0, 0.26):
        tube([(-1.35, -0.15, 0.9 + dz), (0.75, -0.15, 0.42 + dz)], 0.065, 'E4E8F0')
    for i in range(6):
        x = -1.2 + i * 0.36
        tube([(x, -0.15, 0.87 - 0.229 * (x + 1.35)), (x, -0.15, 1.13 - 0.229 * (x + 1.35))], 0.05, 'E4E8F0')
    ball((0.92, 0, 0.8), (0.2, 0.2, 0.15), '58B8FF', kind='glow')
    friendly(Skin(ball((-0.35, -0.02, -0.2), (1.1, 0.58, 0.5), red, square=6)), x=0.28, z=0.02, middle=-0.3, size=0.92)
    pose((6, 0, -14))


def digger():
    orange = 'FF9A1E'
    for y in (-0.5, 0.5):
        ball((0.15, y, -0.95), (1.05, 0.22, 0.32), '33363F', square=(4, 2.4))
        for x in (-0.55, 0.15, 0.85):
            ball((x, y - 0.2, -0.95), (0.17, 0.06, 0.17), '8A92A4')
    body = ball((0.35, 0, -0.25), (0.85, 0.62, 0.45), orange, square=5)
    ball((0.55, 0, 0.5), (0.5, 0.52, 0.5), orange, square=5)
    ball((0.5, -0.12, 0.52), (0.38, 0.46, 0.34), 'BFE8FA', square=5, kind='gloss')
    tube([(-0.3, -0.1, 0.0), (-0.65, -0.1, 0.95), (-0.72, -0.1, 1.05)], 0.16, orange)
    tube([(-0.7, -0.1, 1.05), (-1.3, -0.1, 0.25)], 0.14, orange)
    ball((-0.7, -0.1, 1.05), 0.2, '33363F')
    soften(
        [plate([(-0.32, 0.3), (0.32, 0.3), (0.26, -0.22), (-0.1, -0.34), (-0.42, -0.1)], 0.6, '7A8294', (-1.28, -0.1, -0.08), edge=0.06)],
        0.04,
        3,
    )
    friendly(Skin(body), x=0.28, z=-0.18, middle=0.38, size=0.92)
    pose((6, 0, 12))
