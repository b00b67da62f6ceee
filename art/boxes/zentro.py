"""Zentro: six animal companies on their piles of coins."""
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import animals as a  # noqa: E402
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402

COMPANIES = ((a.pelican, 'F1831D'), (a.badger, '0958A8'), (a.otter, 'EC7085'), (a.squid, '755842'), (a.rhino, '5DAE22'), (a.walrus,
                                                                                                                          'E11137'))


def coins(count, at, scale=1.0):
    parts = []
    for number in range(count):
        sway = 0.045 * ((number * 7) % 5 - 2)
        parts.append(s.disc(0.56, 0.15, (sway, sway * 0.6, 0.08 + number * 0.155), 'gold', 0.035))
    top = 0.08 + count * 0.155 - 0.075
    parts.append(s.disc(0.4, 0.03, (sway, sway * 0.6, top), 'FFD766', 0.01))
    return s.group(parts, at, (0, 0, 0), scale)


def boss(number, at, scale, turn=(0, 0, 0)):
    make, colour = COMPANIES[number]
    return s.group([*make(), *a.body(colour)], at, turn, scale)


def cover(size):
    ground = b.fade(size, (0, 'FFE14A'), (0.5, 'FFC21F'), (1, 'F08A12'))
    ground = b.rays(ground, (0.5, 0.62), 22, 'FFF6B8', 0.5, 0.1, 1.3)
    ground = b.dots(ground, 40, 'FFFFFF', 3, 0.003, 0.01, 0.6)
    s.disc(6, 0.4, (0, 1.5, -0.4), 'E9791A', 0.1)
    rows = ((5, -1.28, 0.9, 12), (1, 0.0, 1.3, 15), (4, 1.28, 0.9, 11))
    for number, x, y, count in rows:
        coins(count, (x, y, -0.2), 1.05)
        boss(number, (x, y, -0.2 + count * 0.163 + 1.06), 0.48, (0, 0, -x * 0.2))
    for number, x, y, count in ((2, -0.68, -0.8, 4), (0, 0.72, -0.8, 5)):
        coins(count, (x, y, -0.3), 1.05)
        boss(number, (x, y, -0.3 + count * 0.163 + 1.15), 0.52, (0, 0, -x * 0.25))
    coins(3, (-1.95, -0.9, -0.3))
    coins(3, (1.95, -0.9, -0.3))
    coins(9, (2.65, 0.6, -0.2))
    boss(3, (2.65, 0.6, 2.2), 0.44, (0, 0, -0.5))
    coins(8, (-2.7, 0.6, -0.2))
    for x, z, turn in ((-1.75, 3.25, 0.4), (1.7, 3.35, -0.5), (0.55, 3.75, 0.9), (-0.75, 3.9, -0.2), (-2.6, 2.9, 0.5), (2.5, 4.2, 0.3)):
        s.disc(0.2, 0.07, (x, -0.2, z), 'gold', 0.02, (1.2, turn, 0.3))
    s.lights('FFF6E0', 'E6F2FF', 1.0, 0.75)
    return ground


def card(number, at, turn=0.0, scale=1.0):
    make, colour = COMPANIES[number]
    emblem = s.group(make(), (0, -0.05, 0.2), (-1.5708, 0, 0), 0.3)
    name = s.words(str(number + 5), 0.3, colour, (-0.33, 0.62, 0.05), depth=0.02, round_=0.004)
    return s.group(
        [s.box((1.05, 1.55, 0.05), (0, 0, 0.02), 'paper', 0.02),
         s.box((0.85, 0.95, 0.03), (0, -0.15, 0.045), colour, 0.01), emblem, name], at, (0, 0, turn), scale)


def contents():
    for number in range(6):
        card(number, (-1.22 + number % 3 * 1.22, 1.55 - number // 3 * 1.7, 0.02), (-0.05, 0.04, -0.02)[number % 3])
    for number, (x, y, count) in enumerate(((-1.4, -1.85, 4), (-0.35, -1.75, 6), (0.7, -1.9, 3), (1.5, -1.6, 5))):
        coins(count, (x, y, 0), 0.75)


def chairman():
    s.disc(1.05, 0.2, (0, 0.25, 0), 'gold', 0.06, (1.5708, 0, 0))
    s.group(a.badger(), (0, -0.1, 0), scale=0.74)


def fortune():
    for x, count in ((-0.55, 5), (0.55, 6), (0.0, 9)):
        coins(count, (x, -0.3 if x else 0.1, -0.85), 0.95)


def all_six():
    for number, (_, colour) in enumerate(COMPANIES):
        s.group([s.box((0.62, 0.95, 0.06), (0, 0, 0), 'paper', 0.02),
                 s.box((0.5, 0.82, 0.05), (0, 0, 0.025), colour, 0.02)],
                ((number - 2.5) * 0.25, -0.06 * number, -0.1 - abs(number - 2.5) * 0.06), (1.5, (number - 2.5) * 0.22, 0))


def unbridled():
    s.disc(0.85, 0.16, (0, 0.2, 0), 'E11137', 0.05, (1.5708, 0, 0))
    s.group(a.walrus(), (0, -0.2, 0.1), scale=0.58)


BOX = Box('Zentro', {'En': 'ZENTRO', 'Ja': 'ゼントロ'}, '3–4', 15, 10, 'E07A10', ('FFFFFF', ), '7A2A0A', cover, contents, {
    'En': ('Six start-ups. One fortune.', 'Back the right company and the others pay you. Back it with too few shares, and you pay them.',
           ('Take a card, and the coins on it', 'Play it for yourself or for the market',
            'Most shares? Then collect!'), 'Contains: 45 share cards of 6 companies, 60 coins, 6 anti-monopoly chips'),
    'Ja': ('6つの会社、勝つのはだれ？', 'いちばん多く株を集めた人が、ほかの人からお金をもらえます。\nちょっとだけ持っていると…払う側に！',
           ('カードと、その上の\nコインをとる', '自分の前か、市場に\nカードを出す', '株がいちばん多い\n人がもうかる！'), '内容物：6社の株カード 45、コイン 60、\n独占禁止チップ 6'),
}, chairman, (0, (28, 0.02)), (('gold', fortune), ('silver', all_six), ('bronze', unbridled)))

if __name__ == '__main__':
    BOX.make()
