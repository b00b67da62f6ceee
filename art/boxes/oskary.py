"""Oskary: three suspects in the lamplight and a hound with a magnifying glass."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import animals as a  # noqa: E402
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402

PERSON = [(-0.5, -0.75), (0.5, -0.75), (0.42, -0.1), (0.2, 0.14),
          *[(math.sin(t) * 0.32, 0.42 - math.cos(t) * 0.32) for t in [0.7 + i * 4.88 / 20 for i in range(21)]], (-0.2, 0.14), (-0.42, -0.1)]


def tile(value, colour, at, turn=(0, 0, 0), scale=1.0, grin=False, hidden=False):
    """A person tile: who it is stands on the other side."""
    parts = [
        s.box((1.5, 2.0, 0.16), (0, 0, 0), 'FFF6E2', 0.07),
        s.box((1.3, 1.8, 0.06), (0, 0, 0.07), colour, 0.03),
        s.plate(PERSON, 0.08, '1B1430', (0, -0.12, 0.13))
    ]
    if grin:
        parts += [s.ball((side * 0.12, 0.33, 0.19), (0.05, 0.06, 0.02), s.look('FFE98A', 0.3, glow=2)) for side in (-1, 1)]
        parts.append(s.rope([(-0.13, 0.2, 0.19), (0, 0.13, 0.19), (0.13, 0.2, 0.19)], 0.022, s.look('FFE98A', 0.3, glow=2)))
    else:
        parts.append(s.words('?' if hidden else str(value), 0.62, 'FFF6E2', (0, -0.38, 0.19), depth=0.04, round_=0.01))
    return s.group(parts, at, turn, scale)


def glass(at, turn, scale=1.0):
    parts = [
        s.ring(0.62, 0.09, (0, 0, 0), 'gold'),
        s.disc(0.6, 0.03, (0, 0, 0), s.look('E2F6FF', 0.03, glass=0.9), 0.01),
        s.rope([(0, -0.7, 0), (0, -1.55, 0)], 0.11, '7A3E1D'),
        s.ball((0, -0.74, 0), (0.14, 0.1, 0.14), 'gold'),
        s.rope([(-0.4, 0.1, 0.04), (-0.3, 0.33, 0.04), (-0.1, 0.43, 0.04)], 0.035, s.look('FFFFFF', 0.3, glow=0.9))
    ]
    return s.group(parts, at, turn, scale)


def cap(scale=1.0):
    """A hunting cap on the head below it."""
    cloth, dark = 'B5793F', '8A5426'
    return s.group([
        s.ball((0, 0.02, 0.52), (1.02, 0.98, 0.78), cloth),
        s.ball((0, -0.86, 0.66), (0.62, 0.5, 0.09), dark, (0.3, 0, 0)),
        s.ball((0, 0.9, 0.62), (0.6, 0.45, 0.09), dark, (-0.3, 0, 0)),
        s.ball((0, 0, 1.3), (0.14, 0.14, 0.1), dark),
        *[s.rope([(side * 0.02, -0.02, 1.3), (side * 0.75, -0.02, 1.0), (side * 1.03, -0.02, 0.5)], 0.05, dark) for side in (-1, 1)]
    ],
                   scale=scale)


def cover(size):
    ground = b.fade(size, (0, '4B2190'), (0.45, '8E2F86'), (0.8, '4A1C62'), (1, '2A1044'))
    ground = b.rays(ground, (0.5, -0.35), 26, 'FFE7A6', 0.2, 0.5, 1.5, 0.45)
    for x in (0.27, 0.5, 0.73):
        ground = b.glow(ground, (x, 0.46), 0.16, 'FFDD7A', 0.85)
    ground = b.dots(ground, 60, 'FFE9B0', 5, 0.001, 0.004, 0.5)
    s.box((9, 6, 0.3), (0, 1, -0.2), s.look('6A3488', 0.6), 0.05)
    for x, y, z, colour, tilt, grin in ((-1.33, 0.9, 2.42, 'E0483E', -0.09, False), (0.0, 1.3, 2.72, '2E9E8F', 0.03, True),
                                        (1.33, 0.9, 2.42, 'F09A1F', 0.09, False)):
        tile(0, colour, (x, y, z), (1.48, tilt, -x * 0.12), 0.8, grin, hidden=True)
        s.light((x, -0.6, 5.2), 45, 0.4, 'FFE2A0', (x, y, 2.0))
    s.group([*a.dog(), cap()], (-0.22, -1.2, 1.22), (0.04, 0.05, 0.12), 0.72)
    s.group(a.body('2A6BD8', 'FFD21F'), (-0.22, -1.05, 1.2), (0, 0, 0.1), 0.76)
    glass((0.22, -2.25, 1.33), (1.5, -0.62, 0.0), 0.66)
    s.disc(0.39, 0.03, (0.22, -2.27, 1.33), 'F6D9A8', 0.01, (1.5, 0, 0))
    s.ball((0.2, -2.3, 1.33), (0.2, 0.05, 0.28), 'ink')
    s.ball((0.27, -2.35, 1.43), (0.075, 0.03, 0.09), s.look('FFFFFF', 0.2, glow=0.8))
    s.ball((0.8, -2.3, 0.52), (0.17, 0.15, 0.17), 'E9BE80')
    s.rope([(0.3, -1.5, 0.35), (0.6, -1.9, 0.25), (0.8, -2.2, 0.45)], 0.13, '2A6BD8')
    for number, (x, y, colour) in enumerate(((1.35, -1.3, '2690E4'), (1.72, -0.75, 'FFE507'), (-1.75, -0.75, '3DB54A'))):
        s.group([s.disc(0.24, 0.1, (0, 0, 0.05), colour, 0.03),
                 s.disc(0.13, 0.03, (0, 0, 0.11), 'FFFFFF', 0.01)], (x, y, 0.0), (0.15, 0, 0))
    for x in (-2.65, 2.65):
        tile(0, '6E4BC8', (x, 1.0, 2.1), (1.5, 0, -x * 0.1), 0.98, hidden=True)
    s.lights('FFEED6', 'D0BCFF', 0.95, 0.65)
    return ground


def contents():
    for number in range(6):
        tile(number + 2, ('E0483E', '2E9E8F', 'F09A1F', '6E4BC8', '2690E4', 'D8468F')[number],
             (-1.22 + number % 3 * 1.22, 1.5 - number // 3 * 1.55, 0.08), (0, 0, 0.04 * (number % 3 - 1)), 0.72)
    for row, colour in enumerate(('2690E4', 'FF8A00', 'FFE507', '3DB54A', '9B4DFF')):
        for number in range(3):
            s.disc(0.27, 0.1, (-1.45 + row * 0.72, -1.72 + number * 0.06, 0.05 + number * 0.11), colour, 0.03)
        s.disc(0.14, 0.03, (-1.45 + row * 0.72, -1.6, 0.335), 'FFFFFF', 0.01)


def hound():
    s.group([*a.dog(), cap()], (0, 0, -0.22), scale=0.82)


def seven():
    glass((-0.05, 0, 0.25), (1.5708, -0.55, 0), 1.0)
    s.words('7', 0.85, 'E0483E', (-0.05, -0.2, 0.25), (1.5708, 0, 0), 0.08, 0.02)


def lucky():
    tile(0, '2E9E8F', (0, 0, 0), (1.5708, 0.1, 0), 0.85, grin=True)


BOX = Box('Oskary', {'En': 'OSKARY', 'Ja': 'オスカリー'}, '2–5', 15, 9, '4A2166', ('FFD21F', ), '1C0F38', cover, contents, {
    'En': ('Three suspects. Two you know.',
           'You have seen two of them, and you hold two alibis. Name the culprit before the next detective does, but don’t be too sure.',
           ('Look at two of the three suspects', 'Remember who has an alibi',
            'Put your chip on the culprit'), 'Contains: 9 person tiles, 35 detective chips, 1 very good nose'),
    'Ja': ('犯人は、この中にいる。', '3人の容疑者のうち、見られるのは2人だけ。\nアリバイを手がかりに、犯人をあてよう。',
           ('容疑者を\n2人だけ見る', 'アリバイを\nおぼえておく', '犯人にチップを\n置こう'), '内容物：人物タイル 9、探偵チップ 35、するどい鼻 1'),
}, hound, (0, (6, 0.07)), (('gold', hound), ('silver', seven), ('bronze', lucky)))

if __name__ == '__main__':
    BOX.make()
