"""Tessaly: a crew on a red planet between the base and the rover, with storms coming up."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402

SUITS = ('2690E4', 'E43C48', '3DB54A', 'FFB400', '9B4DFF')


def explorer(colour, at, scale=1.0, turn=(0, 0, 0), wave=False):
    parts = [
        s.lathe(((0, 0), (0.42, 0), (0.47, 0.08), (0.46, 0.5), (0.34, 0.9), (0, 1.0)), 'F7F8FC'),
        s.disc(0.475, 0.12, (0, 0, 0.34), colour, 0.03),
        s.ball((0, 0, 1.22), (0.5, 0.48, 0.48), 'F7F8FC'),
        s.ball((0, -0.2, 1.24), (0.4, 0.33, 0.34), s.look('FF9F1C', 0.08, 0.3)),
        s.ball((0.14, -0.49, 1.36), (0.08, 0.03, 0.05), s.look('FFFFFF', 0.2, glow=1)),
        s.box((0.5, 0.24, 0.62), (0, 0.42, 0.72), colour, 0.08),
        s.rope([(0.3, 0.4, 0.9), (0.52, 0.1, 1.0), (0.4, -0.2, 0.95)], 0.045, colour)
    ]
    for side in (-1, 1):
        up = wave and side > 0
        parts.append(
            s.rope([(side * 0.36, 0, 0.72), (side * 0.62, -0.08, 0.78 if up else 0.6), (side * 0.72, -0.15, 1.2 if up else 0.42)], 0.12,
                   'F7F8FC'))
        parts.append(s.ball((side * 0.72, -0.15, 1.24 if up else 0.38), (0.14, 0.14, 0.14), colour))
    return s.group(parts, at, turn, scale)


def rover(at, scale=1.0, turn=(0, 0, 0)):
    parts = [
        s.box((1.9, 0.95, 0.34), (0, 0, 0.55), 'F7F8FC', 0.12),
        s.box((0.8, 0.8, 0.4), (-0.45, 0, 0.85), 'FFC21F', 0.12),
        s.box((0.7, 0.72, 0.1), (0.55, 0, 0.78), '3A4B7A', 0.03),
        s.rope([(-0.1, 0.3, 0.9), (-0.1, 0.3, 1.7)], 0.035, 'DCE3EC'),
        s.ball((-0.1, 0.3, 1.72), (0.1, 0.1, 0.1), s.look('FF5050', 0.3, glow=1.5)),
        s.disc(0.28, 0.06, (0.55, 0.1, 1.15), 'silver', 0.02, (0.7, 0, 0.6))
    ]
    for x in (-0.7, 0.0, 0.7):
        for side in (-1, 1):
            parts += [
                s.disc(0.33, 0.26, (x, side * 0.55, 0.33), '2B2A45', 0.08, (1.5708, 0, 0)),
                s.disc(0.15, 0.29, (x, side * 0.55, 0.33), 'FFC21F', 0.03, (1.5708, 0, 0))
            ]
    return s.group(parts, at, turn, scale)


def base(at, scale=1.0):
    parts = [
        s.ball((0, 0, 0), (1.2, 1.2, 1.0), 'F7F8FC'),
        s.ring(1.2, 0.07, (0, 0, 0.04), '2690E4'),
        s.box((0.6, 0.5, 0.7), (0, -1.05, 0.3), '2690E4', 0.1),
        s.box((0.4, 0.1, 0.5), (0, -1.3, 0.28), s.look('FFE58A', 0.4, glow=1.2), 0.04)
    ]
    parts += [
        s.ball((math.sin(t) * 0.93, -math.cos(t) * 0.93, 0.52), (0.16, 0.16, 0.16), s.look('FFE58A', 0.3, glow=1))
        for t in (-0.95, -0.55, 0.55, 0.95)
    ]
    return s.group(parts, at, (0, 0, 0), scale)


def chip(at, colour, mark, scale=1.0, turn=(0, 0, 0)):
    return s.group([s.disc(0.42, 0.13, (0, 0, 0.07), colour, 0.03, sides=6),
                    s.disc(0.24, 0.04, (0, 0, 0.14), mark, 0.012)], at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, '2A1352'), (0.35, '7A2C7E'), (0.6, 'F0704A'), (0.75, 'FFB25E'))
    ground = b.dots(ground, 150, 'FFF6E0', 9, 0.0008, 0.0032, 0.9, 0, 0.5)
    for at, turn in ((0.2, 0.0), (0.8, 0.4)):
        ground = b.rays(ground, (at, -0.1), 14, '8FF0FF', 0.16, turn, 0.7, 0.4)
    s.group([s.ball((0, 0, 0), (0.75, 0.75, 0.75), 'FFB98A'), s.ring(1.15, 0.07, (0, 0, 0), 'FFE2C2', (0.25, 0.35, 0))], (-1.25, 9, 4.3))
    for x, y, z, wide, deep, high, colour in ((0.9, 5.5, 0.4, 2.9, 3, 2.3, 'D8552E'), (-2.4, 7.5, 0.2, 2.6, 3, 1.9, 'B03E38'),
                                              (3.4, 7.5, 0.0, 2.2, 3, 2.3, 'B03E38'), (0, 0, -1.35, 7, 3.2, 1.75, 'E86A35')):
        s.ball((x, y, z), (wide, deep, high), s.look(colour, 0.85))
    base((1.0, 4.6, 2.62), 0.85)
    for number, (x, y, z) in enumerate(((0.55, 2.55, 2.2), (-0.15, 2.2, 1.98), (-0.75, 1.8, 1.7), (-0.45, 1.2, 1.35), (0.3, 1.0, 1.15),
                                        (1.0, 0.8, 1.0), (1.7, 0.9, 1.05))):
        chip((x, y, z), ('5FD0E8', 'FFD21F')[number % 2], ('FFFFFF', 'FF8A00')[number % 2], 0.86, (0.62, 0, 0))
    explorer(SUITS[2], (-0.2, 1.9, 2.12), 0.62, (0, 0, 0.3))
    explorer(SUITS[3], (0.62, 2.4, 2.34), 0.52, (0, 0, 0.1), wave=True)
    rover((0.98, -0.7, 0.36), 0.92, (0.06, 0, -0.35))
    explorer(SUITS[1], (0.7, -0.72, 1.15), 0.74, (0, 0, -0.2))
    explorer(SUITS[0], (-1.02, -0.9, 0.3), 1.02, (0, 0.04, 0.2), wave=True)
    explorer(SUITS[4], (-2.6, 0.0, 0.4), 0.85, (0, 0, 0.5))
    for x, y, z, size_ in ((-1.85, -1.3, 0.1, 0.25), (1.9, -1.5, 0.15, 0.3), (0.0, -1.9, 0.0, 0.2), (2.7, 0.1, 0.5, 0.4)):
        s.ball((x, y, z), (size_ * 1.2, size_, size_ * 0.8), s.look('9C3430', 0.9))
    s.lights('FFE2B8', 'C9A0FF', 1.0, 0.6)
    return ground


def contents():
    base((-1.05, 1.6, 0.05), 0.66)
    rover((1.0, 1.75, 0.05), 0.82, (0, 0, 0.2))
    for number, colour in enumerate(SUITS):
        explorer(colour, (-1.5 + number * 0.75, 0.35, 0), 0.56)
    for number in range(12):
        chip((-1.5 + number % 6 * 0.6, -0.55 - number // 6 * 0.7, 0), ('5FD0E8', 'FFD21F', 'E86A35')[number % 3], 'FFFFFF', 0.62,
             (0, 0, 0.3))
    for number in range(3):
        s.box((0.72, 0.72, 0.05), (-1.3 + number * 0.85, -2.0, 0.03), ('2690E4', '2690E4', '7A2C7E')[number], 0.02, (0, 0, 0.05 * number))
        s.words(('2', '3', '!')[number], 0.5, 'FFFFFF', (-1.3 + number * 0.85, -2.0, 0.07), (0, 0, 0.05 * number), 0.02, 0.004)
    for x, turn in ((1.2, 0.3), (1.65, 1.0)):
        s.box((0.38, 0.38, 0.38), (x, -1.95, 0.2), 'FFFFFF', 0.07, (0, 0, turn))
        s.words('3', 0.3, 'E43C48', (x, -1.95, 0.4), (0, 0, turn), 0.01, 0.002)


def helmet():
    explorer(SUITS[0], (0, 0, -1.18), 1.3)


def homecoming():
    explorer(SUITS[0], (0, 0, -0.98), 1.18, wave=True)


def driver():
    rover((0, 0, -0.9), 0.95, (0, 0, -0.4))
    explorer(SUITS[3], (-0.35, -0.2, -0.15), 0.62)


def supplies():
    for x, z in ((0, 0), (0.62, 0), (-0.62, 0), (0.31, 0.54), (-0.31, 0.54), (0.31, -0.54), (-0.31, -0.54)):
        chip((x, 0, z), 'FFD21F', 'FFFFFF', 0.78, (1.5708, 0.52, 0))


BOX = Box('Tessaly', {'En': 'TESSALY', 'Ja': 'テサリー'}, '2–5', 40, 10, 'C2452F', ('FFF3DC', 'FFC46B'), '2A1352', cover, contents, {
    'En': ('Come home together, or not at all.',
           'Storms cut off your crew from its supplies. Share oxygen, build a route to the rover and bring back enough to live on.',
           ('Spend oxygen to roll for actions', 'Build, share, gather and move on', 'Everyone back at the base? Mission complete!'),
           'Contains: 5 explorers, 1 rover, 1 base, 1 robot, 21 supply chips, 19 cards, 3 dice'),
    'Ja': ('全員で、生きて帰ろう。', '磁気嵐で補給が断たれた！\n酸素をわけあい、ローバーへの道をつくり、\nじゅうぶんな物資を持ち帰ろう。',
           ('酸素を使って\nサイコロをふる', '道をつくり、わけあい、\n物資を集める', '全員が基地に\nもどれば成功！'), '内容物：隊員 5、ローバー 1、基地 1、\nロボット 1、物資チップ 21、カード 19、サイコロ 3'),
}, helmet, (6, None), (('gold', homecoming), ('bronze', driver), ('silver', supplies)))

if __name__ == '__main__':
    BOX.make()
