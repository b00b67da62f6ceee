"""Cats, dogs and other pets, and the first six of all."""
import math

from faces import INK, PINK, WHITE, both, cheeks, ears, eyes, face, head, horns, mouth, muzzle, nose, on
from shapes import Skin, ball, paint, place, plate, ring, soften, spot, tube


def fox():
    skin = head('EF7A1E')
    ears('point', 'EF7A1E', '5A3424')
    both(
        lambda: [
            ball((1.0, -0.1, z), (0.36, 0.24, 0.15), 'EF7A1E', turn=(0, 25 + lean, 0), taper=0) for z, lean in ((-0.18, -20), (-0.42, 5))
        ]
    )
    paint(skin.shape, 'FFF1E0', spot(0.6, -0.62, 0.72, 0.5, 12, both=True))
    face(skin, 'FFF1E0', blush=None)


def bear():
    skin = head('8A5A3A')
    ears('round', '8A5A3A', 'F2B6A0')
    mouth(face(skin, 'F2D9BC'), -0.42)


def bunny():
    skin = head('F7F3F0')
    ears('long', 'F7F3F0', 'FF9CA8')
    face(skin, 'FFFFFF', nose_colour='FF7F92')


def dog():
    skin = head('EBC78E')
    ears('flop', 'A9672F')
    mouth(face(skin, 'FFF4E2'), -0.45, 'open')


def dragon():
    skin = head('58B947')
    horns('FFE9A8', [(0.45, 0, 0.8), (0.62, 0, 1.1), (0.55, 0, 1.4)], 0.15)
    for i, z in enumerate((1.08, 1.02)):
        ball((0, -0.1 - i * 0.35, z - i * 0.12), (0.09, 0.2, 0.2), 'FF8A3D', taper=0.6)
    both(lambda: plate([(0, -0.15), (0.45, 0.35), (0.42, 0), (0.52, -0.12), (0.3, -0.25), (0.25, -0.45)], 0.12, 'FF8A3D', (1.0, 0.1, 0.1)))
    eyes(skin)
    cheeks(skin)
    snout = muzzle(skin, 'E3F3B5')
    for side in (-1, 1):
        on(snout, side * 0.2, -0.15, [ball((0, 0, 0), (0.06, 0.03, 0.045), '2E6B2A')])
    mouth(snout, -0.42)


def polarbear():
    skin = head('E9F0F7', size=(1.2, 1, 0.95))
    ears('round', 'E9F0F7', '8FAAC4', size=0.85)
    mouth(face(skin, 'FFFFFF'), -0.42)


def calico():
    """White, black and orange, as luck would have it."""
    skin = head('FBF7F0')
    for side, colour in ((-1, 'F08A30'), (1, '3A3440')):
        shape = [
            ball((0, 0, 0.3), (0.37, 0.2, 0.54), colour, taper=0.75, square=(2.4, 2)),
            ball((0, -0.11, 0.23), (0.21, 0.12, 0.36), PINK, taper=0.75),
        ]
        place(shape, (side * 0.64, 0, 0.6), (0, side * 20, 0))
    paint(skin.shape, 'F08A30', spot(-0.62, 0.5, 0.62, 0.66, -20))
    paint(skin.shape, '3A3440', spot(0.85, 0.62, 0.5, 0.42, 20))
    paint(skin.shape, 'F08A30', spot(0.95, -0.5, 0.4, 0.3))
    eyes(skin, iris='5CC85A', size=1.05)
    snout = muzzle(skin, 'FFFFFF', size=(0.42, 0.4, 0.3))
    nose(snout, -0.16, 'F07F93', 0.8, 'heart')
    mouth(snout, -0.32, 'cat')


def black_cat():
    skin = head('2B2B36')
    ears('point', '2B2B36', 'E884A0')
    eyes(skin, iris='FFD93D', size=1.15)
    nose(skin, -0.14, 'F08FA0', 0.8, 'heart')
    mouth(skin, -0.3, 'cat', 'F08FA0')
    ring((0, 0, -0.78), 0.72, 0.09, 'E43C48', turn=(0, 0, 0))
    ball((0, -0.82, -0.86), 0.14, 'FFC928', kind='metal')


def siamese():
    skin = head('F3E3C9')
    ears('point', '5B4032', '8C6450')
    paint(skin.shape, '5B4032', spot(0, -0.12, 0.84, 0.56))
    eyes(skin, iris='6CC8FF', size=1.05)
    nose(skin, -0.16, INK, 0.8, 'heart')
    mouth(skin, -0.32, 'cat', 'E9CFAF')


def husky():
    skin = head('5F6C80')
    ears('point', '5F6C80', 'E9EDF3', x=0.58, lean=8)
    paint(skin.shape, 'F6F8FB', spot(0.46, -0.15, 0.56, 0.62, -18, both=True))
    paint(skin.shape, 'F6F8FB', spot(0, -0.6, 0.95, 0.45))
    paint(skin.shape, '5F6C80', spot(0, 0.35, 0.14, 0.5))
    eyes(skin, iris='56C2F2')
    snout = muzzle(skin, 'FFFFFF')
    nose(snout)
    mouth(snout, -0.45, 'open')


def dalmatian():
    black = '24242C'
    skin = head('FAFAFA', size=(1.05, 1, 0.98))
    both(lambda: tube([(0.5, 0, 0.72), (0.85, -0.02, 1.12), (1.2, -0.2, 0.72)], (0.2, 0.27, 0.1), black, flat=0.5))
    spots = (
        (0.42, 0.16, 0.36),
        (-0.25, 0.72, 0.15),
        (0.2, 0.85, 0.1),
        (-0.85, 0.2, 0.16),
        (-0.72, -0.48, 0.14),
        (0.78, -0.42, 0.18),
        (-0.5, 0.5, 0.08),
    )
    for x, z, r in spots:
        paint(skin.shape, black, spot(x, z, r, r * 0.9))
    eyes(skin, white=WHITE, size=0.95)
    snout = muzzle(skin, WHITE)
    nose(snout)
    mouth(snout, -0.42)
    ring((0, 0, -0.8), 0.74, 0.12, 'E8343E', turn=(0, 0, 0))
    ball((0, -0.86, -0.9), 0.16, 'FFC928')


def poodle():
    skin = head('F6B8C6', size=(0.9, 0.9, 0.95))
    wool = 'F08FA8'
    soften(
        [
            ball((math.cos(a) * r, 0, 0.95 + math.sin(a) * r * 0.75), 0.3, wool)
            for r, n in ((0.42, 7), (0, 1))
            for a in [i * math.tau / n for i in range(n)]
        ],
        0.04,
        3,
    )
    for side in (-1, 1):
        soften(
            [
                ball((side * (0.98 + dx), 0, z), r, wool)
                for dx, z, r in ((0, 0.3, 0.26), (0.1, 0, 0.32), (-0.08, -0.3, 0.3), (0.18, -0.35, 0.28), (0.05, -0.6, 0.26))
            ],
            0.04,
            3,
        )
    eyes(skin, x=0.36)
    snout = muzzle(skin, 'FFE3E8', size=(0.42, 0.5, 0.34))
    nose(snout)
    mouth(snout, -0.42)


def pug():
    skin = head('E8C08A', size=(1.2, 1, 0.95))
    both(lambda: tube([(0.62, -0.2, 0.82), (0.98, -0.3, 0.78), (1.1, -0.42, 0.42)], (0.16, 0.24, 0.1), '3A2C2A', flat=0.5))
    eyes(skin, x=0.5, z=0.14, size=1.15)
    snout = muzzle(skin, '3A2C2A', size=(0.62, 0.4, 0.42), z=-0.34)
    nose(snout, -0.12, '14141A')
    on(snout, 0, -0.55, [ball((0, 0, 0), (0.16, 0.05, 0.2), 'FF7F92')])
    for z in (0.62, 0.78):
        on(skin, 0, z, [tube([(-0.3, 0, -0.05), (0, 0, 0.04), (0.3, 0, -0.05)], 0.035, 'C79A62')])


def terrier():
    grey, light = '6E737F', 'D9DDE4'
    skin = head(grey, size=(0.98, 0.95, 0.95), square=2.8)
    both(lambda: tube([(0.5, 0, 0.8), (0.8, 0, 1.15), (1.02, -0.2, 0.85)], (0.2, 0.22, 0.08), '4C505A', flat=0.5))
    soften(
        [
            ball((x, -0.75, z), r, light)
            for x, z, r in (
                (0, -0.35, 0.4),
                (0.38, -0.5, 0.32),
                (-0.38, -0.5, 0.32),
                (0.22, -0.85, 0.3),
                (-0.22, -0.85, 0.3),
                (0, -1.0, 0.28),
            )
        ],
        0.04,
        3,
    )
    ball((0, -1.16, -0.18), (0.17, 0.1, 0.12), INK, kind='gloss')
    eyes(skin, x=0.38, z=0.14)
    both(lambda: tube([(0.16, -0.98, 0.42), (0.42, -1.05, 0.5), (0.72, -0.85, 0.36)], (0.08, 0.14, 0.06), light))


def hamster():
    skin = head('F4A650', size=(1.2, 1, 0.98), taper=0.12)
    ears('round', 'F4A650', PINK, x=0.72, z=0.82, size=0.75)
    both(lambda: ball((0.55, -0.48, -0.35), (0.58, 0.5, 0.44), 'FFF6E6'))
    paint(skin.shape, 'FFF6E6', spot(0, 0.4, 0.13, 0.75))
    eyes(skin, z=0.22)
    ball((0, -1.0, -0.08), (0.1, 0.08, 0.08), 'F07F93')
    ball((0, -0.95, -0.36), (0.13, 0.06, 0.12), WHITE, square=4)
    cheeks(Skin(skin.shape), 0.9, -0.1)


def mouse():
    """With its cheese."""
    fur = 'B9C0D0'
    skin = head(fur, size=(0.95, 0.95, 0.9), taper=0.08)
    both(lambda: [ball((0.86, 0.1, 0.7), (0.56, 0.16, 0.56), fur), ball((0.86, -0.03, 0.7), (0.4, 0.08, 0.4), 'FF9FB2')])
    eyes(skin, x=0.36, z=0.14)
    cheeks(skin, 0.62, -0.16)
    snout = muzzle(skin, 'E6EAF2', size=(0.32, 0.5, 0.26), z=-0.2)
    nose(snout, -0.08, 'F06F88', 1.1, 'round')
    cheese = plate([(-0.85, -0.28), (0.85, -0.28), (0.85, 0.2), (-0.85, -0.05)], 0.6, 'FFCF3A', (0, -0.95, -0.82), edge=0.08)
    for x, z, r in ((0.45, -0.02, 0.13), (0.05, -0.14, 0.09), (0.62, -0.18, 0.06)):
        on(Skin(cheese), x, -0.82 + z, [ball((0, 0, 0), (r, 0.03, r), 'E8A51E')])
    both(lambda: ball((0.5, -1.28, -0.62), (0.15, 0.12, 0.12), 'FF9FB2'))


def lop():
    """One ear up, one down."""
    fur, dark = 'A9795A', '8A5C40'
    skin = head(fur, size=(1.05, 0.98, 0.95))
    tube([(-0.35, 0, 0.75), (-0.42, 0, 1.15), (-0.45, 0, 1.65)], (0.2, 0.27, 0.2), dark, flat=0.5)
    tube([(-0.36, -0.1, 0.85), (-0.42, -0.13, 1.2), (-0.45, -0.1, 1.58)], (0.1, 0.14, 0.1), 'FFB9B0', flat=0.4)
    tube([(0.35, 0, 0.75), (0.62, -0.02, 1.22), (1.1, -0.1, 1.12), (1.38, -0.15, 0.42)], (0.2, 0.26, 0.28, 0.18), dark, flat=0.5)
    paint(skin.shape, 'FFF3E2', spot(0, -0.2, 0.3, 1.2))
    eyes(skin, x=0.46)
    cheeks(skin, 0.74)
    snout = muzzle(skin, 'FFF9F0', size=(0.38, 0.4, 0.28), z=-0.3)
    nose(snout, -0.18, 'E8788C', 0.9, 'heart')
    ball((0, -0.92, -0.6), (0.12, 0.06, 0.13), WHITE, square=4)
