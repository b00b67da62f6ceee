"""Ruskle: crayons draw one picture together, and one of them has no idea what it is."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402
from paper import mixed  # noqa: E402

COLOURS = ('FFD21F', '2690E4', '3DB54A', 'FF8A00', '9B4DFF', 'FF6AD7')


def crayon(colour, at, scale=1.0, turn=(0, 0, 0), gaze=(0, 0), mask=False, face=True):
    band = mixed(colour, '000000', 0.28)
    parts = [
        s.disc(0.34, 1.5, (0, 0, 0.75), colour, 0.05),
        s.disc(0.355, 0.12, (0, 0, 0.22), band, 0.02),
        s.disc(0.355, 0.12, (0, 0, 1.36), band, 0.02),
        s.cone(0.33, 0.09, 0.5, (0, 0, 1.74), colour, 0.05)
    ]
    if face:
        if mask:
            parts += [s.ball((side * 0.14, -0.24, 0.98), (0.21, 0.16, 0.15), '17171F', (0, side * 0.25, 0)) for side in (-1, 1)]
            parts += [s.ball((side * 0.13, -0.385, 0.98), (0.085, 0.03, 0.075), 'FFFFFF') for side in (-1, 1)]
            parts += [s.ball((side * 0.13 + 0.035, -0.41, 0.985), (0.04, 0.02, 0.045), 'ink') for side in (-1, 1)]
            parts.append(s.ball((0.36, -0.18, 1.25), (0.055, 0.05, 0.09), s.look('BDEBFF', 0.05, glow=0.3)))
            parts.append(s.rope([(-0.1, -0.35, 0.66), (-0.03, -0.37, 0.7), (0.03, -0.37, 0.65), (0.1, -0.35, 0.69)], 0.018, 'ink'))
        else:
            parts.append(s.eyes(0.12, 0.085, (0, -0.33, 0.98), gaze=gaze, cheeks=0.22))
            parts.append(s.rope([(-0.07, -0.36, 0.78), (0, -0.38, 0.74), (0.07, -0.36, 0.78)], 0.018, 'ink'))
    return s.group(parts, at, turn, scale)


def drawing(at, scale, turn=(1.5708, 0, 0)):
    """A beast that nobody can name, each stroke by another hand."""
    strokes = (
        ('2690E4', ((-1.0, -0.2), (-1.0, 0.45), (-0.3, 0.6), (0.4, 0.5), (0.75, 0.2), (0.75, -0.25), (0.1, -0.42), (-0.6, -0.4), (-1.0,
                                                                                                                                  -0.2))),
        ('3DB54A', ((0.7, 0.2), (0.95, 0.75), (1.3, 0.7), (1.35, 0.3), (1.0, 0.12), (0.74, 0.0))),
        ('FF8A00', ((-0.75, -0.35), (-0.8, -0.85), (-0.55, -0.85), (-0.5, -0.4))),
        ('FF8A00', ((0.25, -0.4), (0.3, -0.88), (0.52, -0.86), (0.5, -0.33))),
        ('E43C48', ((-1.0, 0.1), (-1.35, 0.3), (-1.25, 0.6), (-1.5, 0.75))),
        ('9B4DFF', ((-0.55, 0.57), (-0.4, 0.9), (-0.2, 0.6), (0.0, 0.92), (0.15, 0.57))),
        ('FF6AD7', ((0.98, 0.72), (0.9, 1.0), (1.05, 1.02))),
    )
    lines = [s.rope([(x, y, 0.03) for x, y in points], 0.035, colour) for colour, points in strokes]
    return s.group([*lines, s.disc(0.06, 0.03, (1.1, 0.5, 0.03), 'ink', 0.01)], at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, 'FF7A6B'), (0.55, 'F2453F'), (1, 'B3202F'))
    ground = b.rays(ground, (0.5, 0.52), 18, 'FFB199', 0.3, 0.1, 1.1)
    ground = b.dots(ground, 60, 'FFE9C9', 7, 0.003, 0.01, 0.5)
    s.box((3.5, 0.1, 2.5), (0, 1.2, 2.55), 'paper', 0.05, (-0.1, 0, 0.02))
    s.box((3.7, 0.12, 0.16), (0, 1.05, 1.3), 'C98A4B', 0.05, (-0.1, 0, 0.02))
    drawing((0.0, 1.1, 2.42), 1.12, (1.47, 0, 0.02))
    s.disc(5.2, 0.5, (0, 1.2, -0.25), 'FFD9A8', 0.1)
    for number, (x, y, lean, gaze) in enumerate(
        ((-1.62, -0.1, 0.1, (0.25, 0)), (-0.92, -0.55, 0.02, (0.2, 0)), (0.92, -0.55, -0.02, (-0.5, 0)), (1.62, -0.1, -0.1, (-0.5, 0)))):
        crayon(COLOURS[(0, 1, 2, 3)[number]], (x, y, 0.1), 1.0, (0, lean, -x * 0.25), gaze)
    crayon('FF5EC4', (0.0, -1.1, 0.05), 1.1, (0, 0.05, 0.05), mask=True)
    s.words('?', 0.62, 'E43C48', (0.0, -1.0, 2.62), (1.45, 0.15, 0), 0.12, 0.03)
    crayon(COLOURS[4], (-2.6, 0.2, 0.1), 1.0, (0, 0.1, 0.5))
    crayon('35C9C0', (2.6, 0.2, 0.1), 1.0, (0, -0.1, -0.5))
    s.lights('FFF1DC', 'FFE0E8', 1.0, 0.7)
    return ground


def contents():
    s.box((3.6, 2.7, 0.08), (0, 1.0, 0.06), 'paper', 0.02, (0, 0, 0.03))
    drawing((-0.05, 1.0, 0.1), 1.05, (0, 0, 0.03))
    for number, colour in enumerate((*COLOURS, 'E43C48', '35C9C0')):
        crayon(colour, (-1.72 + number * 0.49, -2.15, 0.35), 0.66, (-1.5708, 0.0, 0), face=False).rotation_euler = (math.radians(-90), 0, 0)


def bluffer():
    crayon('FF5EC4', (0, 0, -1.18), 1.22, mask=True)


def trio():
    for x, colour in ((-0.62, 'FFD21F'), (0.62, '2690E4')):
        crayon(colour, (x, 0.3, -0.95), 0.95, (0, x * 0.5, 0))
    crayon('3DB54A', (0, 0, -1.0), 1.05)


def witness():
    crayon('FFD21F', (-0.3, 0, -1.2), 1.2, gaze=(0.25, 0))
    s.words('!', 1.6, 'FFFFFF', (0.62, -0.2, 0.05), (1.5708, 0.12, 0), 0.15, 0.04)


BOX = Box('Ruskle', {'En': 'RUSKLE', 'Ja': 'ラスクル'}, '3–8', 5, 8, 'D9313A', ('FFE507', 'FFFFFF', '7FE3FF', 'FFB02E', 'B8F26A', 'FF9BE0'),
          '5E0F24', cover, contents, {
              'En': ('Everyone draws.\nOne of you is bluffing.',
                     'All of you know the secret title, except for one. Add your two strokes, watch the others, and find the impostor.',
                     ('Read the secret title, if you get one', 'Add two strokes to the one picture',
                      'Vote: who has no idea?'), 'Contains: 8 crayons, 1 drawing pad, more titles than you can draw in a year'),
              'Ja': ('みんなで描く。ひとりは知らない。', 'お題を知らないのは、ひとりだけ。\nひとり2本ずつ線を足して、ニセモノを見つけよう。',
                     ('ひみつのお題を\n見る', '1枚の絵に\n線を2本足す', '知らないのは\nだれ？ 投票！'), '内容物：クレヨン 8、お絵かき帳 1、\n一年では描ききれないお題'),
          }, bluffer, (5, None), (('gold', trio), ('silver', witness), ('silver', bluffer)))

if __name__ == '__main__':
    BOX.make()
