"""Ombrel: bright stones under cups, and nobody shows what is bid."""
import math
import random
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402
from paper import mixed  # noqa: E402

STONES = ('FFC21F', 'F0303F', 'FF8A1E', 'FFE83A', '1FBF5A', '2A7BFF')
CUPS = ('E43C48', '2690E4', 'FF8A00', '8A3FE0')


def stone(kind, at, scale=1.0, turn=(0, 0, 0)):
    """A cut stone: a table on top, a belt, a point below."""
    def build(shape):
        rings = ((0.5, 0.34, 0.0), (0.84, 0.16, 0.5), (1.0, -0.05, 0.0), (0.5, -0.5, 0.5), (0.0, -0.9, 0.0))
        corners = [[
            shape.verts.new((math.cos((i + half) * math.tau / 8) * r, math.sin((i + half) * math.tau / 8) * r, z))
            for i in range(8 if r else 1)
        ] for r, z, half in rings]
        s.bmesh.ops.convex_hull(shape, input=[corner for row in corners for corner in row])

    mesh = s.solid(('stone', ), build, smooth=False)
    surface = s.look(STONES[kind], 0.16, 0.72) if kind == 0 else s.look(STONES[kind], 0.06, 0.15, glow=0.16)
    return s.rounded(s.add(mesh, at, turn, surface, scale), 0.03, 2)


def cup(colour, at, scale=1.0, turn=(0, 0, 0), gaze=None):
    """A cup upside down; eyes look out of the dark below its rim when it is lifted."""
    shade = mixed(colour, '000000', 0.3)
    parts = [
        s.lathe(((0, 1.5), (0.42, 1.5), (0.5, 1.44), (0.56, 1.2), (0.74, 0.1), (0.72, 0.0), (0.64, 0.02), (0.48, 1.1), (0, 1.15)), colour),
        s.ring(0.73, 0.075, (0, 0, 0.06), 'gold'),
        s.ring(0.58, 0.04, (0, 0, 1.08), shade)
    ]
    if gaze is not None:
        parts.append(s.eyes(0.2, 0.13, (0, -0.68, 0.62), (-0.15, 0, 0), (gaze, 0), 0.4))
    return s.group(parts, at, turn, scale)


def heap(centre, spread, count, scale, seed=3, high=0.5):
    draw = random.Random(seed)
    for number in range(count):
        angle, far = draw.uniform(0, math.tau), draw.random()**0.6
        x, y = math.cos(angle) * far * spread, math.sin(angle) * far * spread * 0.7
        stone(number % 6, (centre[0] + x, centre[1] + y, centre[2] + (1 - far) * high + 0.1), scale * draw.uniform(0.85, 1.15),
              (draw.uniform(-0.9, 0.9), draw.uniform(-0.9, 0.9), draw.uniform(0, 3)))


def cover(size):
    ground = b.fade(size, (0, '13A66B'), (0.5, '0A7A52'), (1, '04402F'))
    ground = b.rays(ground, (0.5, 0.6), 24, 'FFF0A0', 0.34, 0.15, 0.9)
    ground = b.glow(ground, (0.5, 0.6), 0.32, 'FFE97A', 0.75)
    ground = b.dots(ground, 70, 'FFF6C0', 8, 0.001, 0.006, 0.8)
    s.disc(5.5, 0.5, (0, 1.6, -0.2), s.look('0C6A47', 0.85), 0.1)
    cup('B044F0', (0.1, 0.3, 2.1), 1.22, (0.35, 0.42, 0), 0.1)
    heap((0, 0.0, 0.35), 1.2, 44, 0.36, 5, 1.15)
    cup(CUPS[0], (-1.35, -0.75, 0.32), 0.72, (0.0, -0.1, 0.2), 0.25)
    cup(CUPS[1], (1.38, -0.75, 0.32), 0.72, (0.0, 0.1, -0.2), -0.6)
    cup('FFB62E', (-2.65, 0.3, 0.3), 0.72, (0, 0, 0.4), 0.2)
    cup(CUPS[2], (2.65, 0.3, 0.3), 0.72, (0, 0, -0.4), -0.5)
    for kind, x, z, turn in ((1, -1.35, 2.5, 0.4), (5, 1.62, 2.35, -0.5), (4, -1.62, 3.35, 0.9), (2, 1.55, 3.4, 0.3), (3, -0.9, 2.95, -0.3),
                             (0, -2.6, 2.6, 0.3), (1, 2.6, 3.2, 0.4)):
        stone(kind, (x, -0.5, z), 0.25, (1.1, turn, 0.4))
    for x, z, size_ in ((-1.05, 1.9, 0.16), (0.95, 1.45, 0.2), (0.1, 1.75, 0.14), (-0.45, 0.95, 0.13)):
        s.plate([(math.cos(i * math.tau / 8) * (1 if i % 2 == 0 else 0.22), math.sin(i * math.tau / 8) * (1 if i % 2 == 0 else 0.22))
                 for i in range(8)], 0.03, s.look('FFFFFF', 0.4, glow=1.5), (x, -1.5, z), (1.5708, 0, 0), 0.005, size_)
    s.lights('FFF3D0', 'D0FFE8', 1.1, 0.7)
    return ground


def contents():
    for number, colour in enumerate(CUPS):
        cup(colour, (-1.4 + number * 0.93, 1.75, 0), 0.58)
    for number in range(36):
        stone(number // 6, (-1.5 + number % 6 * 0.6, 0.55 - number // 6 * 0.5, 0.17), 0.23, (0, 0, number * 0.8))


def ruby():
    stone(1, (0, 0, 0.2), 1.0, (0.42, 0, 0.2))


def riches():
    for kind, x, z, size in ((5, -0.55, -0.35, 0.5), (4, 0.55, -0.35, 0.5), (2, -0.28, 0.3, 0.42), (3, 0.34, 0.32, 0.42), (1, 0, -0.22,
                                                                                                                           0.56)):
        stone(kind, (x, -size, z), size, (0.42, 0, x))


def nugget():
    stone(0, (0, 0, 0.15), 0.9, (0.42, 0, 0.2))


def winner():
    cup(CUPS[1], (0, 0, -0.85), 1.12, gaze=0)


BOX = Box('Ombrel', {'En': 'OMBREL', 'Ja': 'オンブレル'}, '2–4', 15, 8, '08694A', ('FFD21F', ), '03352A', cover, contents, {
    'En': ('What’s under your cup?', 'Everyone bids in secret. The biggest bid wins the prize, and loses every stone it was made of.',
           ('Hide your bid under the cup', 'All cups up! The most stones win',
            'Collect the colours that count'), 'Contains: 80 stones in 6 colours, 4 cups, point medals'),
    'Ja': ('カップの下は、いくつ？', '全員こっそり石をにぎって、いっせいに勝負！\nいちばん多い人が賞品をもらい、出した石を失います。',
           ('カップの下に\n石をかくす', 'いっせいに\nカップを上げる', '点になる色の石を\n集めよう'), '内容物：6色の石 80、カップ 4、得点メダル'),
}, ruby, (8, None), (('gold', riches), ('silver', nugget), ('silver', winner)))

if __name__ == '__main__':
    BOX.make()
