"""Krandel: the lowest card borrows the strength of the one in the middle."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import animals as a  # noqa: E402
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402


def medal(at, turn=(0, 0, 0), scale=1.0):
    points = [(math.cos(i * math.pi / 5 + math.pi / 2) * (1 if i % 2 == 0 else 0.5),
               math.sin(i * math.pi / 5 + math.pi / 2) * (1 if i % 2 == 0 else 0.5)) for i in range(10)]
    return s.group([
        s.disc(0.34, 0.1, (0, 0, 0.05), 'gold', 0.03),
        s.ring(0.29, 0.025, (0, 0, 0.1), 'FFE08A'),
        s.plate(points, 0.05, 'FFF0B8', (0, 0, 0.11), round_=0.01, scale=0.2)
    ], at, turn, scale)


def crown(at=(0, 0, 0), scale=1.0, turn=(0, 0, 0)):
    band = [s.disc(0.52, 0.22, (0, 0, 0), 'gold', 0.05)]
    for i in range(7):
        angle = i * math.tau / 7 - math.pi / 2
        x, y = math.cos(angle) * 0.46, math.sin(angle) * 0.46
        band += [
            s.cone(0.17, 0.02, 0.42, (x, y, 0.26), 'gold', 0.01),
            s.ball((x, y, 0.5), (0.08, 0.08, 0.08), ('E43C48', '2690E4', '3DB54A')[i % 3])
        ]
    return s.group(band, at, turn, scale)


def card(number, colour, at=(0, 0, 0), turn=(0, 0, 0), scale=1.0, ink='FFFFFF'):
    parts = [
        s.box((1.5, 2.15, 0.08), (0, 0, 0), 'paper', 0.035),
        s.box((1.3, 1.95, 0.05), (0, 0, 0.035), colour, 0.02),
        s.words(str(number), 1.05, ink, (0, 0.0, 0.08), depth=0.06, round_=0.015)
    ]
    for x, y, turned in ((-0.46, 0.78, 0), (0.46, -0.78, math.pi)):
        parts.append(s.words(str(number), 0.26, ink, (x, y, 0.07), (0, 0, turned), 0.02, 0.004))
    return s.group(parts, at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, '8B2FC9'), (0.5, '5A1C9E'), (1, '2E0F63'))
    ground = b.rays(ground, (0.32, 0.5), 24, 'FFD24A', 0.42, 0.2, 1.2)
    ground = b.glow(ground, (0.34, 0.48), 0.26, 'FFE37A', 0.7)
    ground = b.dots(ground, 50, 'FFE9A0', 4, 0.001, 0.006, 0.8)
    s.disc(5.5, 0.5, (0, 1.6, -0.2), s.look('43187F', 0.8), 0.1)
    card(24, '3A4B7A', (0.95, 0.7, 1.7), (1.46, 0.06, -0.12), 1.12)
    s.group([*a.bear(), s.ball((0, -1.12, -0.42), (0.13, 0.06, 0.16), '7A1E2A')], (0.98, -0.35, 1.75), (-0.12, 0, -0.25), 0.8)
    s.group(a.body('B5303C', 'FFD24A'), (0.98, -0.15, 1.85), (0, 0, -0.2), 0.82)
    card(18, 'FFC21F', (-0.92, -0.3, 1.15), (1.42, -0.05, 0.1), 1.02, '7A2A0A')
    s.group([*a.mouse(), crown((0, 0.0, 1.02), 1.1)], (-0.9, -0.42, 2.72), (0.04, -0.04, 0.3), 0.42)
    s.group(a.body('2A6BD8', 'E43C48'), (-0.9, -0.35, 2.82), (0, 0, 0.2), 0.36)
    for number in range(30):
        angle, far = number * 2.4, 0.25 + 0.95 * math.sqrt(number / 30)
        medal((math.cos(angle) * far * 1.75, -1.35 + math.sin(angle) * far * 0.5, 0.1 + (1.25 - far) * 0.28),
              (0.5 * math.sin(number * 3), 0.45 * math.cos(number * 5), number), 0.92)
    card(7, '2FAE4E', (-2.65, 0.7, 1.3), (1.46, -0.15, 0.2), 0.95)
    card(13, 'E43C48', (2.75, 0.7, 1.3), (1.46, 0.15, -0.2), 0.95)
    for x, z, turn in ((-1.72, 3.2, 0.4), (0.15, 3.15, -0.4), (1.78, 3.3, 0.6), (-0.15, 2.25, 0.9)):
        medal((x, -0.8, z), (1.2, turn, 0.2), 0.62)
    s.lights('FFF0D0', 'E0CCFF', 1.05, 0.65)
    return ground


def contents():
    for number, (value, colour) in enumerate(
        ((2, '2FAE4E'), (7, '2690E4'), (11, 'E43C48'), (16, 'FF8A00'), (21, '8A3FE0'), (27, '3A4B7A'))):
        card(value, colour, (-1.22 + number % 3 * 1.22, 1.5 - number // 3 * 1.7, 0.05), (0, 0, 0.05 * (number % 3 - 1)), 0.74)
    for number in range(18):
        medal((-1.55 + number % 6 * 0.62, -1.45 - number // 6 * 0.36, 0.02 + (number % 4) * 0.05), (0, 0, number), 0.85)


def king():
    s.group([*a.mouse(), crown((0, 0.0, 1.02), 1.1)], (0, 0, -0.25), scale=0.66)


def hoard():
    for x, z in ((-0.62, -0.45), (0.0, -0.5), (0.62, -0.45), (-0.32, -0.1), (0.32, -0.1)):
        medal((x, -0.3 + z * 0.4, z), (1.5708, 0, 0), 1.15)
    crown((0, -0.2, 0.42), 0.95)


def comeback():
    s.plate([(-0.3, -0.9), (0.3, -0.9), (0.3, 0.1), (0.72, 0.1), (0, 0.95), (-0.72, 0.1), (-0.3, 0.1)], 0.2, '4CCB6A', (0, 0.2, 0),
            (1.5708, 0, 0), 0.04, 1.05)
    medal((0, -0.2, -0.15), (1.5708, 0, 0), 1.3)


def feared():
    s.group(a.bear(), scale=0.78)


def supporter():
    for turn in (-0.5, 0, 0.5):
        medal((turn * 1.2, -0.2 + abs(turn), 0.25 - abs(turn) * 0.5), (1.5708, 0, 0), 1.25)
    s.words('×3', 0.7, 'FFFFFF', (0, -0.5, -0.55), (1.5708, 0, 0), 0.1, 0.012)


BOX = Box('Krandel', {'En': 'KRANDEL', 'Ja': 'クランデル'}, '3–8', 15, 8, '571C99', ('FFD21F', ), '2A0B52', cover, contents, {
    'En': ('The smallest may beat the biggest.',
           'High cards win, unless somebody has the lowest: that one adds the card in the middle. So do you raise, or do you run?',
           ('Change your card, or the Krandel card', 'Bet your coins, or fold',
            'Showdown: who has more?'), 'Contains: 27 number cards, 100 coins, 8 fold chips'),
    'Ja': ('いちばん小さい者が、いちばん強い？', '大きいカードが勝ち。でも、いちばん小さいカードには\nまんなかのクランデルカードが加勢します。勝負？ おりる？',
           ('自分のカードか\nまんなかを変える', 'コインをかける？\nおりる？', 'いっせいに勝負！'), '内容物：数字カード 27、コイン 100、おりるチップ 8'),
}, king, (0, (4, 0.07)), (('gold', hoard), ('silver', king), ('silver', comeback), ('bronze', feared), ('silver', supporter)))

if __name__ == '__main__':
    BOX.make()
