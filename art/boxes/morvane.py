"""Morvane: divers on one air hose fetch treasure from the depths."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402

GAME = Path(__file__).parents[2] / 'assets/Game/Morvane'
COLOURS = ('E43C48', 'FFE507', 'FF8A00', '8A00FF', '418300', '2690E4')


def diver(colour, face=False, **place):
    figure = s.piece(GAME / 'Explorer.glb', {'Explorer': colour}, **place)
    if face:
        s.eyes(0.0135, 0.0105, (0, 0.0605, 0.168), (0, 0, 3.1416)).parent = figure
    return figure


def cover(size):
    ground = b.fade(size, (0, '5FE0F0'), (0.3, '1FA3DD'), (0.62, '1557B4'), (1, '141C66'))
    ground = b.glow(ground, (0.5, 0.05), 0.5, 'D8FFF6', 0.7)
    ground = b.rays(ground, (0.5, -0.25), 26, 'E8FFFF', 0.24, 0.2, 1.5, 0.42)
    ground = b.dots(ground, 130, 'CFF6FF', 4, 0.002, 0.009, 0.4)

    s.piece(GAME / 'Submarine.glb', at=(0.12, 0.9, 2.55), scale=4.2, turn=(0.1, -0.08, 0.32))
    dives = ((-1.2, -0.6, 1.28, 0.3, 'E43C48', 9), (0.1, -1.1, 0.95, -0.1, 'FF6AD7', 13), (1.28, -0.5, 1.42, -0.34, 'FF8A00', 4))
    for x, y, z, tilt, colour, chip in dives:
        diver(colour, True, at=(x, y, z), scale=6.0, turn=(0.1, tilt, 3.14 - tilt * 0.6))
        s.piece(GAME / f'Chip{chip}.glb', at=(x + 0.12, y - 0.5, z + 0.32), scale=2.3, turn=(1.25, -tilt, 0))
        top = (x - tilt * 1.05, y + 0.05, z + 1.26)
        s.rope([top, (top[0] * 1.15, y, top[2] + 0.35), (x * 0.75 + 0.2, 0.1, 2.45), (x * 0.45 + 0.1, 0.7, 2.85)], 0.04, 'FFF3D6')
    for number, (x, y, z, tilt) in enumerate(
        ((-1.72, -0.9, 0.42, 0.2), (-0.95, -1.5, 0.32, -0.1), (0.98, -1.5, 0.34, 0.12), (1.75, -0.9, 0.5, -0.2), (-2.6, 0.2, 0.7, 0.1),
         (2.6, 0.2, 0.75, -0.1), (0.1, -1.2, 0.36, 0.05))):
        s.piece(GAME / f'Chip{(12, 6, 9, 13, 6, 7, 10)[number]}.glb', at=(x, y, z), scale=3.3, turn=(0.95, tilt, 0))
    for x, y, z, size_ in ((-2.9, 1.2, -0.2, 1.1), (-1.4, 1.6, -0.5, 1.0), (0.2, 1.7, -0.65, 1.2), (1.7, 1.5, -0.45, 1.05), (3.0, 1.1, -0.2,
                                                                                                                             1.2)):
        s.ball((x, y, z), (size_ * 1.25, size_, size_ * 0.8), '23308F')
    for x, z, colour in ((-2.15, 0.5, 'FF5E8A'), (2.2, 0.55, 'FFB02E'), (-3.0, 0.8, 'FFB02E'), (3.0, 0.8, 'FF5E8A')):
        for twig in (-0.5, 0, 0.45):
            s.rope([(x, 0.7, z - 0.6), (x + twig * 0.5, 0.6, z), (x + twig, 0.6, z + 0.5 - abs(twig) * 0.4)], 0.085, colour)
    for x, y, z, size_ in ((-0.62, -1, 2.1, 0.1), (-0.45, -1, 2.42, 0.06), (0.72, -1.2, 2.05, 0.08), (0.85, -1.1, 2.32, 0.13),
                           (1.9, -0.6, 3.0, 0.1), (-1.9, -0.6, 2.9, 0.13), (-1.72, -0.6, 3.25, 0.07), (1.72, -0.6, 3.35, 0.06)):
        s.ball((x, y, z), (size_, size_, size_), s.look('E6FBFF', 0.05, glass=0.0, glow=0.12))
    s.lights('F2FFFF', '7FC8FF', 1.0, 0.8)
    s.light((0, -3.5, 0.2), 90, 3, 'FFC85A', (0, 0, 0.6))
    return ground


def contents():
    s.box((3.9, 2.5, 0.06), (0, 1.15, 0.03), '2B6AC0', 0.02)
    s.piece(GAME / 'Submarine.glb', at=(-0.7, 1.7, 0.06), scale=2.7)
    for number in range(6):
        diver(COLOURS[number], at=(-1.45 + number * 0.58, 0.42, 0.06), scale=3.4, turn=(0, 0, 3.14))
    for number in range(12):
        s.piece(GAME / f'Chip{number + 2}.glb',
                at=(-1.5 + number % 6 * 0.6, -0.75 - number // 6 * 0.62, 0.02),
                scale=2.0,
                turn=(0, 0, number * 0.7))
    for x, y, turn in ((1.2, 1.75, 0.4), (0.95, 1.2, 1.0)):
        s.piece(GAME / 'Die.glb', at=(x, y, 0.26), scale=2.6, turn=(0, 0, turn))


def submarine():
    s.piece(GAME / 'Submarine.glb', at=(0.05, 0, -0.5), scale=2.75, turn=(0.1, -0.12, 0.3))


def sunk():
    diver('E43C48', True, at=(0.12, 0, 0.95), scale=8.2, turn=(0, 3.4, 3.14))
    for x, z, size in ((-0.6, 0.1, 0.2), (-0.75, 0.55, 0.13), (-0.5, 0.85, 0.16), (0.75, 0.6, 0.14)):
        s.ball((x, -0.2, z), (size, size, size), s.look('E6FBFF', 0.05, glow=0.3))


def haul():
    for number, chip in enumerate((3, 6, 9, 12, 14)):
        s.piece(GAME / f'Chip{chip}.glb',
                at=((number - 2) * 0.36, -0.1 * number, -0.35 + 0.5 * math.cos((number - 2) * 0.6)),
                scale=3.6,
                turn=(1.45, (number - 2) * 0.3, 0))


BOX = Box('Mrv', {'En': 'MORVANE', 'Ja': 'モルヴァーン'}, '2–6', 30, 8, '1557B4', ('FFD21F', ), '0E1E5C', cover, contents, {
    'En': ('One air tank. Six greedy divers.',
           'The deeper you dive, the richer the treasure. But everyone breathes the same air, and every chip you carry slows you down.',
           ('Roll the dice and dive deeper', 'Grab a treasure, or leave it be',
            'Turn back before the air runs out'), 'Contains: 1 submarine, 6 divers, 32 treasure chips, 2 dice, 1 air marker, 1 sea mat'),
    'Ja': ('ひとつの空気、欲ばりな仲間。', '深くもぐるほど宝は豪華。でも空気はみんなでひとつ。\n宝を持つほど足どりは重くなります。',
           ('サイコロをふって\n深くもぐる', '宝をとるか、\nあきらめるか', '空気がなくなる前に\n引き返そう'), '内容物：潜水艦 1、ダイバー 6、宝チップ 32、サイコロ 2、空気マーカー 1、海のマット 1'),
}, submarine, (0, (12, 0.035)), (('gold', submarine), ('bronze', sunk), ('silver', haul)))

if __name__ == '__main__':
    BOX.make()
