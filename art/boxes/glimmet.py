"""Glimmet: two pictures, almost the same, and an owl who sees it."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import animals as a  # noqa: E402
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402


def picture(at, turn=(0, 0, 0), scale=1.0, changed=False):
    """A clipboard with a drawing: a house, a tree, a cat. The changed one has differences in it."""
    def line(points, width=0.022, colour='ink'):
        return s.rope([(x, y, 0.08) for x, y in points], width, colour, smooth=len(points) > 5)

    def flat(points, colour, high=0.06):
        return s.plate(points, 0.03, colour, (0, 0, high), round_=0.006)

    circle = [(math.cos(i * math.tau / 24), math.sin(i * math.tau / 24)) for i in range(24)]
    parts = [
        s.box((1.9, 2.35, 0.1), (0, 0, 0), 'C98A4B', 0.05),
        s.box((1.7, 2.1, 0.04), (0, -0.05, 0.05), 'paper', 0.015),
        s.box((0.6, 0.2, 0.12), (0, 1.1, 0.1), 'silver', 0.04),
        flat([(-0.8, -1.05), (0.8, -1.05), (0.8, -0.45), (0.3, -0.34), (-0.3, -0.42), (-0.8, -0.36)], '8FDB6A'),
        flat([(x * 0.2 - 0.52, y * 0.2 + 0.66) for x, y in circle], 'FFC914'),
        flat([(-0.62, -0.5), (0.12, -0.5), (0.12, 0.08), (-0.62, 0.08)], 'FFB27A', 0.075),
        flat([(-0.74, 0.06), (0.24, 0.06), (-0.25, 0.46)], 'E43C48', 0.085),
        flat([(-0.36, -0.5), (-0.14, -0.5), (-0.14, -0.2), (-0.36, -0.2)], '7A3E1D', 0.09),
        flat([(0.46, -0.6), (0.56, -0.6), (0.56, 0.0), (0.46, 0.0)], '9A5A2D', 0.075),
        flat([(x * 0.27 + 0.51, y * 0.32 + 0.2) for x, y in circle], '35A853', 0.085),
        flat([(x * 0.2 + 0.16, y * 0.16 - 0.78) for x, y in circle], 'FF9A3C', 0.09),
        flat([(0.0, -0.72), (0.03, -0.5), (0.14, -0.63)], 'FF9A3C', 0.088),
        flat([(0.32, -0.72), (0.29, -0.5), (0.18, -0.63)], 'FF9A3C', 0.088)
    ]
    parts += [s.ball((0.16 + side * 0.075, -0.76, 0.12), (0.022, 0.03, 0.01), 'ink') for side in (-1, 1)]
    if changed:
        new = 'F0189A'
        parts += [
            line([(0.0, 0.28), (0.0, 0.55), (0.12, 0.55), (0.12, 0.18)], 0.03, new),
            line([(0.34, -0.8), (0.5, -0.9), (0.62, -0.75), (0.55, -0.55), (0.68, -0.5)], 0.03, new),
            line([(math.cos(t) * 0.1 + 0.44, math.sin(t) * 0.1 + 0.22) for t in (i * math.tau / 12 for i in range(13))], 0.026, new)
        ]
    return s.group(parts, at, turn, scale)


def pencil(at, turn=(0, 0, 0), scale=1.0):
    return s.group([
        s.disc(0.13, 1.3, (0, 0, 0.85), 'FFC914', 0.02, sides=6),
        s.disc(0.135, 0.12, (0, 0, 1.55), 'silver', 0.02),
        s.disc(0.13, 0.18, (0, 0, 1.7), 'FF8FB0', 0.05),
        s.cone(0.03, 0.13, 0.3, (0, 0, 0.06), 'FFE3B8', 0.0),
        s.cone(0.002, 0.045, 0.1, (0, 0, -0.04), 'F0189A', 0.0)
    ], at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, 'FFD9F2'), (0.5, 'D6B4FF'), (1, '9A7BF0'))
    ground = b.rays(ground, (0.5, 0.72), 20, 'FFFFFF', 0.4, 0.1, 1.3)
    ground = b.dots(ground, 44, 'FFFFFF', 6, 0.002, 0.009, 0.8)
    picture((-1.0, 0.4, 2.42), (1.48, -0.07, 0.08), 0.98)
    picture((1.0, 0.4, 2.42), (1.48, 0.07, -0.08), 0.98, changed=True)
    body = [
        s.ball((0, 0.15, -1.5), (1.05, 0.85, 1.15), 'B8683A'),
        s.ball((0, -0.3, -1.55), (0.75, 0.6, 0.95), 'FFE3C0'), *a.pair((1.08, 0, -1.25), (0.3, 0.5, 0.85), '8F4C28', (0, 0.35, 0))
    ]
    body += [s.ring(0.52, 0.055, (side * 0.45, -1.0, 0.16), '2B2A45', (1.5, 0, side * 0.2)) for side in (-1, 1)]
    s.group([*a.owl(), *body], (0, -1.5, 1.1), (0.02, 0, 0), 0.74)
    pencil((1.28, -2.0, 0.95), (0.2, -0.65, 0.0), 0.82)
    for x, z, size_ in ((1.58, 2.95, 0.17), (0.46, 2.85, 0.13), (-1.75, 3.5, 0.12), (1.8, 1.4, 0.12), (-1.62, 1.05, 0.15)):
        s.plate([(math.cos(i * math.tau / 8) * (1 if i % 2 == 0 else 0.25), math.sin(i * math.tau / 8) * (1 if i % 2 == 0 else 0.25))
                 for i in range(8)], 0.08, s.look('FFD21F', 0.3, glow=0.35), (x, -0.8, z), (1.5708, 0, 0), 0.02, size_ * 1.3)
    pencil((-2.6, 0, 1.6), (0.1, 0.4, 0), 1.2)
    pencil((2.6, 0, 1.6), (0.1, -0.4, 0), 1.2)
    s.lights('FFF6EC', 'F0E6FF', 1.0, 0.85)
    return ground


def contents():
    picture((-1.0, 1.25, 0.06), (0, 0, 0.03), 0.95)
    picture((1.0, 1.25, 0.06), (0, 0, -0.03), 0.95, changed=True)
    for number in range(4):
        pencil((-1.2, -0.45 - number * 0.42, 0.15), (0, 1.5708, 0.04 * (number % 3 - 1)), 1.2)
    for number, colour in enumerate(('0073FF', 'FF8000', '8D00FF', 'FF00B1')):
        s.disc(0.3, 0.1, (1.35, -0.42 - number * 0.5, 0.06), colour, 0.03)
        s.words(str((1, 1, 2, 3)[number]), 0.34, 'FFFFFF', (1.35, -0.42 - number * 0.5, 0.12), depth=0.02, round_=0.004)


def wise():
    s.group([*a.owl(), *[s.ring(0.52, 0.07, (side * 0.45, -1.0, 0.16), '2B2A45', (1.5, 0, side * 0.2)) for side in (-1, 1)]], (0, 0, -0.12),
            scale=0.78)


def sly():
    pencil((-0.62, 0, -0.72), (0, 0.75, 0), 1.15)
    s.rope([(-0.85, -0.1, -0.62), (-0.4, -0.1, -0.85), (0.0, -0.1, -0.6), (0.4, -0.1, -0.85), (0.8, -0.1, -0.62)], 0.06, 'FF9BE0')


def sharp():
    s.ball((0, 0, 0), (0.95, 0.3, 0.62), 'FFFFFF')
    s.ball((0, -0.22, 0), (0.45, 0.16, 0.45), '2FA8F0')
    s.ball((0, -0.34, 0), (0.22, 0.1, 0.22), 'ink')
    s.ball((0.12, -0.44, 0.14), (0.09, 0.04, 0.09), s.look('FFFFFF', 0.2, glow=1))


def late():
    picture((0, 0, -0.02), (1.5708, 0.05, 0), 0.78, changed=True)


def glimpse():
    sharp()
    s.plate([(0.1, 0.8), (-0.42, -0.05), (-0.05, -0.05), (-0.2, -0.8), (0.48, 0.18), (0.08, 0.18), (0.35, 0.8)], 0.1,
            s.look('FFD21F', 0.3, glow=0.4), (0.5, -0.7, 0.1), (1.5708, 0, 0), 0.02, 0.95)


BOX = Box('Glimmet', {'En': 'GLIMMET', 'Ja': 'グリメット'}, '1–8', 15, 7, '7B57D1', ('FFE84A', 'FFFFFF'), '35197A', cover, contents, {
    'En': ('Draw what nobody will notice.',
           'Three small strokes, and the picture is no longer the same. Hide them well, and be quick to spot what the others have changed.',
           ('Pick one of three pictures', 'Draw your differences into it',
            'Spot those of the others first'), 'Contains: 16 pictures, 8 pencils, 1 pair of owl’s eyes'),
    'Ja': ('だれも気づかない線をひこう。', '小さな線をたった3本。それだけで、もうちがう絵。\nうまくかくして、ほかの人のまちがいはすばやく見つけよう。',
           ('3枚から1枚\n絵をえらぶ', 'まちがいを\nかきこむ', 'ほかの人のまちがいを\n先に見つける'), '内容物：絵 16、えんぴつ 8、フクロウの目'),
}, wise, (0, (8, 0.045)), (('gold', wise), ('silver', sly), ('silver', sharp), ('bronze', late), ('gold', glimpse)))

if __name__ == '__main__':
    BOX.make()
