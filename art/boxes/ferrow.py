"""Ferrow: nine tiles, two sides each, and everybody flips at once."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402


def star(points, inner, radius=1.0, turn=math.pi / 2):
    return [(math.cos(turn + i * math.pi / points) * radius * (1 if i % 2 == 0 else inner),
             math.sin(turn + i * math.pi / points) * radius * (1 if i % 2 == 0 else inner)) for i in range(points * 2)]


def curve(radius, count=48):
    """An outline whose radius follows its angle."""
    return [(math.cos(t) * radius(t), math.sin(t) * radius(t)) for t in (i * math.tau / count for i in range(count))]


# Colour, sign and its colour for each of the six patterns.
PATTERNS = {
    'Blue': ('2690E4', [curve(lambda t: 0.75)], 'BFE6FF'),
    'Camel': ('C68A4E', [[(-0.7, -0.6), (0.7, -0.6), (0, 0.72)]], 'FFE9C8'),
    'Green': ('2FAE4E', [curve(lambda t: 0.34 + 0.46 * abs(math.cos(2 * t)))], 'D2F7C0'),
    'Yellow': ('FFC914', [star(5, 0.5, 0.85)], 'FFFFFF'),
    'Orange': ('FF7A1A', [[(-0.66, -0.66), (0.66, -0.66), (0.66, 0.66), (-0.66, 0.66)]], 'FFE0B8'),
    'Pink': ('F2509E', [[(0.05 * 16 * math.sin(t)**3,
                          0.05 * (13 * math.cos(t) - 5 * math.cos(2 * t) - 2 * math.cos(3 * t) - math.cos(4 * t)) + 0.1)
                         for t in (i * math.tau / 40 for i in range(40))]], 'FFE0EF'),
}
SIDES = (('Orange', 'Camel'), ('Orange', 'Yellow'), ('Pink', 'Orange'), ('Camel', 'Blue'), ('Camel', 'Green'), ('Yellow', 'Pink'),
         ('Yellow', 'Blue'), ('Green', 'Pink'), ('Blue', 'Green'))


def tile(front, back, at, turn=(0, 0, 0), scale=1.0):
    parts = []
    for pattern, side in ((front, 1), (back, -1)):
        colour, sign, ink = PATTERNS[pattern]
        parts.append(s.box((0.98, 0.98, 0.13), (0, 0, side * 0.065), colour, 0.055))
        parts.append(s.plate(sign, 0.06, ink, (0, 0, side * 0.13), (0 if side > 0 else math.pi, 0, 0), 0.02, 0.4))
    return s.group(parts, at, turn, scale)


def watch(at, scale=1.0, turn=(0, 0, 0)):
    parts = [
        s.disc(1.0, 0.4, (0, 0, 0), 'E43C48', 0.12, (1.5708, 0, 0)),
        s.disc(0.82, 0.1, (0, -0.18, 0), 'paper', 0.03, (1.5708, 0, 0)),
        s.disc(0.16, 0.3, (0, 0, 1.12), 'silver', 0.04),
        s.disc(0.27, 0.2, (0, 0, 1.3), 'E43C48', 0.06),
        s.eyes(0.3, 0.2, (0, -0.28, 0.12), cheeks=0.52),
        s.ball((0, -0.26, -0.32), (0.17, 0.05, 0.2), 'D8283C')
    ]
    parts += [s.disc(0.12, 0.24, (side * 0.76, 0, 0.84), 'silver', 0.03, (0, side * 0.75, 0)) for side in (-1, 1)]
    parts += [s.rope([(side * 0.9, 0, -0.15), (side * 1.3, -0.1, 0.0), (side * 1.45, -0.1, 0.45)], 0.08, '2B2A45') for side in (-1, 1)]
    parts += [s.ball((side * 1.46, -0.1, 0.55), (0.2, 0.17, 0.2), 'FFFFFF') for side in (-1, 1)]
    parts += [
        s.rope([(-0.35, 0, -0.85), (-0.5, -0.1, -1.25), (-0.8, -0.05, -1.4)], 0.08, '2B2A45'),
        s.rope([(0.35, 0, -0.85), (0.65, -0.1, -1.1), (0.6, 0, -1.5)], 0.08, '2B2A45'),
        s.ball((-0.95, -0.1, -1.38), (0.28, 0.18, 0.15), 'FFC914', (0, 0.5, 0)),
        s.ball((0.72, -0.1, -1.55), (0.28, 0.18, 0.15), 'FFC914')
    ]
    return s.group(parts, at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, 'B6F0FF'), (0.5, '6FDDF5'), (1, '27B7E8'))
    ground = b.rays(ground, (0.5, 0.56), 34, 'FFFFFF', 0.75, 0.2, 3, 0.4)
    ground = b.glow(ground, (0.5, 0.58), 0.3, 'FFFFFF', 0.6)
    grid = []
    for number, (front, back_) in enumerate(SIDES):
        x, y = (number % 3 - 1) * 1.06, (1 - number // 3) * 1.06
        lift, turn = {1: (0.4, (0, 0.8, 0)), 3: (0.45, (0, math.pi + 0.35, 0)), 5: (0.5, (0.75, 0, 0.08)), 7: (0.4, (0, -0.7, 0))}.get(number, (0, (0, 0, 0)))
        grid.append(tile(front, back_, (x, y, lift), turn))
    s.group(grid, (0.0, 0, 2.28), (1.3, 0.06, 0.0), 1.0)
    watch((1.2, -1.9, 0.82), 0.4, (0, 0.12, -0.15))
    for x, z, front, back_, turn, size_ in ((-1.62, 3.42, 'Pink', 'Blue', (0.9, 0.5, 0.3),
                                             0.42), (1.68, 3.5, 'Green', 'Yellow', (1.3, -0.7, 0.2),
                                                     0.42), (-1.45, 0.78, 'Yellow', 'Pink', (1.0, 0.6, 0.1),
                                                             0.5), (-2.6, 2.0, 'Orange', 'Blue', (1.2, 0.4, 0), 0.7),
                                            (2.65, 2.2, 'Camel', 'Pink', (1.2, -0.4, 0), 0.7), (-2.6, 4.2, 'Green', 'Camel', (1.0, -0.4, 0),
                                                                                                0.5), (2.6, 0.7, 'Blue', 'Green',
                                                                                                       (1.2, 0.4, 0), 0.5)):
        tile(front, back_, (x, -0.9, z), turn, size_)
    s.lights('FFF8EA', 'E4F6FF', 1.0, 0.85)
    return ground


def contents():
    for row, (x, y) in enumerate(((-1.0, 1.45), (1.0, 1.45), (-1.0, -0.6), (1.0, -0.6))):
        for number, (front, back_) in enumerate(SIDES):
            sides = (front, back_) if (number + row) % 3 else (back_, front)
            tile(*sides, (x + (number % 3 - 1) * 0.6, y + (1 - number // 3) * 0.6, 0.1), (0, 0, 0), 0.58)
    for number in range(4):
        s.box((0.78, 0.78, 0.05), (-1.35 + number * 0.9, -2.08, 0.04), 'paper', 0.02, (0, 0, 0.05 * (number % 3 - 1)))
        for dot in range(9):
            colour = PATTERNS[list(PATTERNS)[(dot * 5 + number * 2) % 6]][0]
            s.box((0.19, 0.19, 0.03), (-1.35 + number * 0.9 + (dot % 3 - 1) * 0.22, -2.08 + (dot // 3 - 1) * 0.22, 0.08), colour, 0.01)


def nine():
    for number, (front, back_) in enumerate(SIDES):
        tile(front, back_, ((number % 3 - 1) * 0.6, 0, (1 - number // 3) * 0.6), (1.5708, 0, 0), 0.57)


def robot(strong=False):
    colour = '3A4B7A' if strong else 'B9C6D8'
    s.box((1.35, 1.0, 1.05), (0, 0, -0.1), colour, 0.2)
    s.box((1.05, 0.1, 0.62), (0, -0.5, -0.05), '17171F', 0.05)
    for side in (-1, 1):
        s.ball((side * 0.25, -0.58, 0.0), (0.13, 0.05, 0.13), s.look('FF4A4A' if strong else '7FF0FF', 0.3, glow=1.2))
        s.disc(0.16, 0.16, (side * 0.74, 0, -0.1), 'FFC914', 0.04, (0, 1.5708, 0))
        if strong:
            s.cone(0.15, 0.02, 0.5, (side * 0.45, 0, 0.6), 'FFC914', 0.02, (0, side * 0.4, 0))
    if not strong:
        s.rope([(0, 0, 0.4), (0, 0, 0.75)], 0.04, '8592A8')
        s.ball((0, 0, 0.8), (0.12, 0.12, 0.12), 'E43C48')


def quick(flash=False):
    if flash:
        s.plate([(0.1, 1.25), (-0.7, -0.1), (-0.08, -0.1), (-0.3, -1.25), (0.75, 0.25), (0.12, 0.25), (0.5, 1.25)], 0.14,
                s.look('FFD21F', 0.3, glow=0.3), (0, 0.4, 0), (1.5708, 0, 0), 0.03, 1.05)
    watch((0, -0.1, 0.0), 0.6 if flash else 0.72)


BOX = Box('Ferrow', {'En': 'FERROW', 'Ja': 'フェロー'}, '1–8', 5, 6, '1C9FD4', ('FF5FA8', 'FFC914', '4CCB6A', 'FF8A2A', '4DB4FF', 'FFE04A'),
          '0B3B73', cover, contents, {
              'En': ('Flip! Swap! Done!', 'Everyone has the same nine tiles. Everyone sees the same pattern. Who gets there first?',
                     ('Look at the pattern', 'Flip and swap your tiles',
                      'Shout when it’s right. Is it?'), 'Contains: 8 sets of 9 two-sided tiles, more patterns than you can count'),
              'Ja': ('めくって、入れかえて、完成！', 'みんな同じ9枚のタイル、みんな同じお手本。\nいちばん早くそろえるのは、だれ？',
                     ('お手本をよく見る', 'めくって\n入れかえる', 'できたら宣言！\nほんとに合ってる？'), '内容物：両面タイル 9枚×8組、数えきれないお手本'),
          }, nine, (4, None),
          (('gold', nine), ('bronze', robot), ('silver', lambda: robot(True)), ('silver', quick), ('gold', lambda: quick(True))))

if __name__ == '__main__':
    BOX.make()
