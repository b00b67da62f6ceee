"""Pindle: a blank face and a handful of parts that say more than words."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402
from paper import mixed  # noqa: E402


def oval(width, height, start=0.0, end=math.tau, count=40):
    return [(math.cos(start + (end - start) * i / count) * width, math.sin(start + (end - start) * i / count) * height)
            for i in range(count + (end - start < 6.28))]


def smile(width, height, thick):
    """A bow that opens upwards."""
    return [*oval(width, height, math.pi, math.tau, 24), *reversed(oval(width - thick, max(height - thick, 0.02), math.pi, math.tau, 24))]


def part(kind, at, turn=0.0, scale=1.0, colour=None):
    """Face chips of twelve shapes, lying in x and y."""
    make = {
        'eye': lambda: [
            s.plate(oval(0.3, 0.36), 0.12, 'FFFFFF'),
            s.plate(oval(0.15, 0.19), 0.06, '17171F', (0.05, -0.03, 0.07)),
            s.plate(oval(0.05, 0.06), 0.03, 'FFFFFF', (0.1, 0.05, 0.11), round_=0.008)
        ],
        'wink': lambda: [s.plate([(x, -y) for x, y in smile(0.34, 0.26, 0.13)], 0.12, colour or '2B2A45')],
        'brow': lambda: [s.plate([(x, -y) for x, y in smile(0.42, 0.24, 0.16)], 0.12, colour or '7A3E1D')],
        'bar': lambda: [s.plate([(x + (0.3 if x > 0 else -0.3), y) for x, y in oval(0.1, 0.1)], 0.12, colour or '2B2A45')],
        'nose': lambda: [s.plate(oval(0.2, 0.17), 0.16, colour or 'FF8A00', round_=0.06)],
        'grin': lambda: [
            s.plate(oval(0.62, 0.55, math.pi, math.tau), 0.12, 'D8283C'),
            s.plate([(-0.5, -0.03), (0.5, -0.03), (0.46, -0.15), (-0.46, -0.15)], 0.05, 'FFFFFF', (0, 0, 0.06), round_=0.015),
            s.plate(oval(0.28, 0.16), 0.05, 'FF8A9A', (0.05, -0.38, 0.06), round_=0.015)
        ],
        'oh': lambda: [s.plate(oval(0.24, 0.32), 0.12, 'D8283C')],
        'frown': lambda: [s.plate([(x, -y) for x, y in smile(0.42, 0.3, 0.14)], 0.12, 'D8283C')],
        'cheek': lambda: [s.plate(oval(0.2, 0.13), 0.08, 'FF8FA0')],
        'tear': lambda: [s.plate([(0, 0.32), (0.1, 0.08), *oval(0.15, 0.15, 0.2, -math.pi - 0.2, 16), (-0.1, 0.08)], 0.12, '2FA8F0')],
    }[kind]()
    return s.group(make, at, (0, 0, turn), scale)


def face(colour, parts, at, scale=1.0, turn=(1.5708, 0, 0)):
    rim = mixed(colour, '000000', 0.14)
    blank = [s.disc(1.3, 0.22, (0, 0, 0), colour, 0.08), s.ring(1.24, 0.06, (0, 0, 0.1), rim)]
    return s.group([*blank, *(part(kind, (x, y, 0.17), *more) for kind, x, y, *more in parts)], at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, '4FE3D0'), (0.5, '1FBFB8'), (1, '0B8C98'))
    ground = b.rays(ground, (0.5, 0.55), 20, 'A9FFF0', 0.32, 0.2, 1.2)
    ground = b.dots(ground, 36, 'FFFFFF', 12, 0.004, 0.014, 0.4)
    laugh = (('eye', -0.46, 0.22, 0.1, 1.25), ('wink', 0.5, 0.2, 0.0, 1.1), ('brow', -0.5, 0.82, 0.25), ('brow', 0.52, 0.62, -0.2),
             ('nose', 0.0, -0.05, 0.0, 1.1), ('grin', 0.05, -0.26, 0.06, 1.05), ('cheek', -0.94, -0.25), ('cheek', 0.95, -0.25))
    face('FFE3B8', laugh, (0.05, 0, 2.08), 1.22, (1.45, 0.06, 0))
    angry = (('eye', -0.42, 0.1), ('eye', 0.42, 0.1), ('bar', -0.45, 0.6, -0.45, 1.2), ('bar', 0.45, 0.6, 0.45, 1.2),
             ('frown', 0, -0.62, 0, 1.2), ('nose', 0, -0.22))
    face('FF7A66', angry, (-1.3, -1.0, 0.72), 0.6, (1.4, -0.15, 0.15))
    sad = (('wink', -0.45, 0.12), ('wink', 0.45, 0.12), ('bar', -0.48, 0.55, 0.4), ('bar', 0.48, 0.55, -0.4), ('oh', 0, -0.6),
           ('tear', 0.85, -0.25, 0, 1.2))
    face('8FC7FF', sad, (1.32, -1.0, 0.82), 0.62, (1.4, 0.15, -0.15))
    for number, (kind, x, z, turn) in enumerate(
        (('eye', -1.6, 3.25, 0.4), ('grin', 1.62, 3.2, -0.4), ('nose', -1.78, 2.1, 0), ('brow', 1.8, 2.3, 0.8), ('tear', -0.05, 0.55, 0.3),
         ('oh', -2.6, 2.6, 0.3), ('cheek', 2.6, 3.2, 0), ('frown', 2.6, 1.6, 0.6), ('eye', -2.6, 1.2, -0.3), ('bar', 2.5, 4.2, 0.6))):
        s.group([part(kind, (0, 0, 0), turn, 0.8)], (x, -0.6, z), (1.35, 0.2 * (number % 3 - 1), 0.25 * (number % 2 * 2 - 1)))
    s.lights('FFF6E6', 'D8F6FF', 1.0, 0.8)
    return ground


def contents():
    face('FFE3B8', (('eye', -0.42, 0.15), ('eye', 0.42, 0.15), ('brow', -0.45, 0.7), ('brow', 0.45, 0.7), ('grin', 0, -0.3, 0, 0.9)),
         (-0.55, 1.1, 0.12), 0.98, (0, 0, 0))
    for number, kind in enumerate(
        ('eye', 'eye', 'wink', 'wink', 'brow', 'bar', 'nose', 'oh', 'frown', 'tear', 'cheek', 'cheek', 'grin', 'nose')):
        x, y = (-1.5 + number % 5 * 0.75, -0.75 - number // 5 * 0.72)
        part(kind, (x, y, 0.08), 0.3 * (number % 3 - 1), 0.72)
    for number, colour in enumerate(('FF7A66', '8FC7FF', 'FFC93C')):
        s.box((0.85, 1.2, 0.06), (1.3, 1.75 - number * 0.32, 0.05 + number * 0.06), 'paper', 0.02, (0, 0, 0.12 * number - 0.1))
        s.box((0.65, 0.75, 0.03), (1.3, 1.75 - number * 0.32, 0.1 + number * 0.06), colour, 0.01, (0, 0, 0.12 * number - 0.1))


SMILE = (('eye', -0.42, 0.15, 0, 1.1), ('eye', 0.42, 0.15, 0, 1.1), ('brow', -0.45, 0.72), ('brow', 0.45, 0.72), ('grin', 0, -0.28, 0,
                                                                                                                  1.05))


def laughing():
    face('FFE3B8', SMILE, (0, 0, 0), 0.82)


def understood():
    for x, z, colour in ((-0.62, 0.3, 'FF7A66'), (0.62, 0.3, '8FC7FF'), (-0.45, -0.55, 'FFD21F'), (0.45, -0.55, '9BE07A')):
        face(colour, SMILE, (x, 0.2, z), 0.36)
    face('FFE3B8', SMILE, (0, -0.3, 0.1), 0.5)


def knowing():
    face('FFC93C', (('wink', -0.45, 0.15, 0, 1.2), ('eye', 0.42, 0.18, 0, 1.3), ('brow', 0.45, 0.75, 0.2), ('bar', 0.05, -0.5, 0.2, 1.2)),
         (0, 0, 0), 0.8)


BOX = Box('Pindle', {'En': 'PINDLE', 'Ja': 'ピンドル'}, '3–8', 10, 9, '0E9AA0', ('FFF04F', 'FFFFFF'), '07485A', cover, contents, {
    'En': ('Say it with a face!',
           'How does someone look who has just found a spider in their soup? Build the face, and see who understands you.',
           ('Look at your secret card', 'Build the face from chips',
            'The others guess which card it is'), 'Contains: 80 picture cards, 1 blank face, 28 face chips'),
    'Ja': ('顔だけで、伝えよう！', 'スープにクモを見つけた人は、どんな顔？\nチップで顔をつくって、わかってもらおう。',
           ('ひみつのカードを\n見る', 'チップをならべて\n顔をつくる', 'どのカードの顔か\nみんなで当てる'), '内容物：絵カード 80、顔の台 1、顔チップ 28'),
}, laughing, (0, None), (('gold', laughing), ('silver', understood), ('bronze', knowing)))

if __name__ == '__main__':
    BOX.make()
