"""Halvex: a circus of cards with a number at either end."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import animals as a  # noqa: E402
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402

NUMBERS = ('E43C48', 'FF8A00', 'E0A800', '5DAE22', '00A68A', '2690E4', '0040C6', '8A3FE0', 'D83A9C', '3A3D4C')


def card(top, low, at=(0, 0, 0), turn=(0, 0, 0), scale=1.0):
    """Two halves in the colours of their numbers, the lower one upside down."""
    one, other = NUMBERS[top - 1], NUMBERS[low - 1]
    parts = [
        s.box((1.1, 1.7, 0.05), (0, 0, 0), 'paper', 0.02),
        s.plate([(-0.48, 0.02), (0.48, 0.3), (0.48, 0.78), (-0.48, 0.78)], 0.04, one, (0, 0, 0.03), round_=0.008),
        s.plate([(-0.48, -0.78), (0.48, -0.78), (0.48, 0.24), (-0.48, -0.04)], 0.04, other, (0, 0, 0.03), round_=0.008),
        s.words(str(top), 0.5 if top > 9 else 0.6, 'FFFFFF', (0, 0.47, 0.06), depth=0.03, round_=0.006),
        s.words(str(low), 0.36, 'FFFFFF', (0, -0.5, 0.06), (0, 0, math.pi), 0.03, 0.006)
    ]
    return s.group(parts, at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, 'FFF1D0'), (1, 'FFDF9E'))
    ground = b.rays(ground, (0.5, 0.16), 26, 'E0303C', 1.0, 0.0, 40)
    ground = b.glow(ground, (0.5, 0.6), 0.42, 'FFF3B0', 0.55)
    s.disc(5.4, 0.5, (0, 1.6, -0.25), 'C22431', 0.1)
    s.ring(5.4, 0.12, (0, 1.6, 0.05), 'gold')
    pairs = ((3, 8), (4, 1), (5, 9), (6, 2), (7, 10), (8, 3), (9, 1))
    for number, (top, low) in enumerate(pairs):
        angle = (number - 3) * 0.33
        s.group([card(top, low, (0, 1.5, 0))], (0, 0.9 - number * 0.06, 1.72), (1.5708, angle, 0), 1.0)
    s.disc(0.95, 0.55, (0, -0.35, 0.38), '2A5BD8', 0.06)
    for turn in range(16):
        s.ball((math.sin(turn * math.tau / 16) * 0.95, -0.35 - math.cos(turn * math.tau / 16) * 0.95, 0.38), (0.09, 0.09, 0.09),
               s.look('FFE27A', 0.3, glow=0.8))
    s.ring(0.95, 0.07, (0, -0.35, 0.64), 'gold')
    trunk = s.rope([(0, -0.85, -0.2), (0, -1.3, -0.55), (0.5, -1.55, -0.45), (0.85, -1.5, 0.05), (0.98, -1.4, 0.42)], 0.21, '9FB4DA')
    hat = [
        s.disc(0.42, 0.08, (0, 0, 0.94), 'E43C48', 0.03),
        s.disc(0.27, 0.42, (0, 0, 1.15), 'E43C48', 0.05),
        s.disc(0.285, 0.1, (0, 0, 1.04), 'gold', 0.03)
    ]
    s.group([*a.elephant(), trunk, *hat], (0, -0.4, 1.72), (0.06, 0, 0), 0.7)
    s.group([
        s.ball((0, 0, 0), (0.85, 0.78, 0.9), '9FB4DA'), *a.pair((0.45, -0.55, -0.62), (0.3, 0.42, 0.24), '9FB4DA'),
        *[s.disc(0.2, 0.06, (side * 0.45, -0.96, -0.6), 'FFD9DF', 0.02, (1.5708, 0, 0)) for side in (-1, 1)]
    ], (0, -0.25, 1.0), (0, 0, 0), 0.62)
    card(10, 2, (0.78, -1.45, 2.36), (1.4, 0.25, 0), 0.52)
    s.group([*a.lion()], (-1.45, -0.9, 0.82), (0.03, -0.08, 0.3), 0.44)
    s.group(
        [*a.mouse(), s.cone(0.4, 0.02, 0.9, (0, 0, 1.25), 'FFD21F', 0.02),
         s.ball((0, 0, 1.72), (0.15, 0.15, 0.15), 'E43C48')], (1.48, -1.0, 0.72), (0.03, 0.08, -0.3), 0.38)
    for number, (x, z) in enumerate(((-2.65, 1.5), (2.65, 1.5))):
        card(2 + number, 7, (x, 0.2, z), (1.45, 0.2 - number * 0.4, 0), 0.95)
    for number, (x, z) in enumerate(((-1.7, 3.3), (1.75, 3.45), (-1.82, 2.2), (1.85, 2.5), (-0.95, 3.95), (1.0, 3.95))):
        s.ball((x, -1, z), (0.07, 0.07, 0.07), NUMBERS[number * 2 % 10])
    s.lights('FFF3DC', 'FFE9F0', 1.0, 0.75)
    return ground


def contents():
    for number in range(9):
        card(number + 1, (number * 3 + 4) % 10 + 1 if (number * 3 + 4) % 10 != number else 10,
             (-1.25 + number % 3 * 1.25, 1.62 - number // 3 * 1.55, 0.04), (0, 0, 0.05 * (number % 3 - 1)), 0.86)
    for number in range(5):
        s.disc(0.25, 0.1, (-1.5 + number * 0.75, -2.25, 0.05), NUMBERS[number * 2], 0.03)
        s.words(('1', '2', '5', '10', '20')[number], 0.24, 'FFFFFF', (-1.5 + number * 0.75, -2.25, 0.11), depth=0.02, round_=0.004)


def star_of_the_ring():
    trunk = s.rope([(0, -0.85, -0.2), (0, -1.2, -0.6), (0.3, -1.4, -0.75), (0.55, -1.4, -0.5)], 0.2, '9FB4DA')
    hat = [s.disc(0.46, 0.08, (0, 0, 0.94), 'E43C48', 0.03), s.disc(0.3, 0.42, (0, 0, 1.15), 'FFD21F', 0.05)]
    s.group([*a.elephant(), trunk, *hat], (0, 0, -0.12), scale=0.6)


def big_show():
    for number in range(7):
        s.group([card(number + 1, 10 - number if number != 5 else 3, (0, 0.82, 0))], (0, -0.06 * number, -0.85),
                (1.5708, (number - 3) * 0.27, 0), 0.8)


def unbeaten():
    s.group(a.lion(), scale=0.68)


BOX = Box('Halvex', {'En': 'HALVEX', 'Ja': 'ハルヴェックス'}, '3–5', 10, 9, 'C22431', ('FFE04A', 'FFFFFF'), '5A0F1E', cover, contents, {
    'En': ('Step right up, and don’t sort your hand!',
           'Every card has two numbers, and your hand stays in the order it was dealt. Find the one card that turns it into a show.',
           ('Never change the order of your cards', 'Show a set that beats the last one',
            'Or take a card and slip it in'), 'Contains: 45 cards with two numbers each, 60 chips'),
    'Ja': ('ならべかえ禁止の大サーカス！', 'カードには数字がふたつ。手札の順番は変えられません。\n1枚さしこめば、大技のできあがり！',
           ('手札の順番は\n変えられない', '前より強い組を\n出そう', '1枚もらって\n手札にさしこむ'), '内容物：数字がふたつのカード 45、チップ 60'),
}, star_of_the_ring, (0, (10, 0.05)), (('gold', star_of_the_ring), ('silver', big_show), ('bronze', unbeaten)))

if __name__ == '__main__':
    BOX.make()
