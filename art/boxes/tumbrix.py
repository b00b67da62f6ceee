"""Tumbrix: planks, people and treasure on a raft that should never hold."""
import math
import sys
from pathlib import Path

sys.path.append(str(Path(__file__).parent))
import backdrop as b  # noqa: E402
import stage as s  # noqa: E402
from box import Box  # noqa: E402
from paper import mixed  # noqa: E402

PEOPLE = ('E43C48', '2690E4', 'FFC914', '3DB54A', 'FF6AD7')


def person(colour, at, scale=1.0, turn=(0, 0, 0), scared=False):
    """Balances with the arms out. Nothing ever lies on a person or a chest: planks lie on planks."""
    parts = [
        s.lathe(((0, 0), (0.3, 0), (0.34, 0.05), (0.3, 0.35), (0.2, 0.62), (0, 0.66)), colour),
        s.ball((0, 0, 0.84), (0.29, 0.28, 0.27), 'FFDDB8'),
        s.disc(0.24, 0.12, (0, 0, 1.07), colour, 0.04),
        s.eyes(0.1, 0.06 if not scared else 0.075, (0, -0.26, 0.87), cheeks=0.19),
        s.ball((0, -0.27, 0.73), (0.045, 0.02, 0.055 if scared else 0.025), '9A2A3A')
    ]
    for side in (-1, 1):
        parts += [
            s.rope([(side * 0.18, 0, 0.52), (side * 0.4, -0.02, 0.52), (side * 0.56, -0.04, 0.64)], 0.065, colour),
            s.ball((side * 0.6, -0.04, 0.67), (0.085, 0.085, 0.085), 'FFDDB8')
        ]
    return s.group(parts, at, turn, scale)


def plank(at, length=2.4, turn=(0, 0, 0), tone='E0A35C'):
    dark = mixed(tone, '000000', 0.2)
    parts = [s.box((length, 0.5, 0.14), (0, 0, 0), s.look(tone, 0.6), 0.035)]
    parts += [
        s.box((length * part, 0.012, 0.012), (x * length, y, 0.068), s.look(dark, 0.7), 0)
        for part, x, y in ((0.5, -0.15, 0.12), (0.6, 0.1, -0.03), (0.4, -0.2, -0.16))
    ]
    parts += [s.disc(0.03, 0.03, (side * (length / 2 - 0.13), 0, 0.07), '6A6F80', 0.005) for side in (-1, 1)]
    return s.group(parts, at, turn)


def chest(colour, at, scale=1.0, turn=(0, 0, 0)):
    parts = [
        s.box((0.62, 0.44, 0.3), (0, 0, 0.15), colour, 0.04),
        s.disc(0.22, 0.62, (0, 0, 0.3), colour, 0.03, (0, 1.5708, 0)),
        s.box((0.14, 0.06, 0.17), (0, -0.22, 0.27), 'gold', 0.02)
    ]
    parts += [s.disc(0.235, 0.07, (x, 0, 0.3), 'gold', 0.015, (0, 1.5708, 0)) for x in (-0.24, 0.24)]
    parts += [s.box((0.07, 0.47, 0.3), (x, 0, 0.145), 'gold', 0.015) for x in (-0.24, 0.24)]
    return s.group(parts, at, turn, scale)


def raft(at, scale=1.0):
    logs = [s.disc(0.2, 3.3, (0, (i - 2.5) * 0.39, 0), ('C07A3E', 'CF8A4C')[i % 2], 0.06, (0, 1.5708, 0)) for i in range(6)]
    return s.group([*logs, *[s.box((0.22, 2.5, 0.08), (x, 0, 0.2), '9A5A2D', 0.03) for x in (-1.2, 1.2)]], at, (0, 0, 0), scale)


def cover(size):
    ground = b.fade(size, (0, '47B8F5'), (0.35, '9FE3FF'), (0.6, 'FFF1C4'), (0.72, 'FFD08A'))
    ground = b.rays(ground, (0.5, 0.72), 22, 'FFFFFF', 0.35, 0.2, 1.4)
    for x, y, wide in ((0.3, 0.38, 0.05), (0.34, 0.4, 0.06), (0.27, 0.41, 0.05), (0.72, 0.47, 0.05), (0.76, 0.455, 0.06),
                       (0.8, 0.475, 0.045), (0.08, 0.5, 0.06), (0.13, 0.49, 0.05)):
        ground = b.glow(ground, (x, y), wide, 'FFFFFF', 0.9)
    water = s.look('16B5C4', 0.12)
    s.ball((0, 3.0, -4.15), (14, 9, 4.6), water)
    for number in range(16):
        x, y = -3.1 + number % 6 * 1.25 + (number // 6) * 0.5, -1.6 + number // 6 * 0.75
        s.rope([(x - 0.35, y, 0.33 + y * 0.08), (x - 0.12, y, 0.42 + y * 0.08), (x + 0.12, y, 0.42 + y * 0.08),
                (x + 0.35, y, 0.33 + y * 0.08)], 0.035, 'D8FBFF')
    raft((0, 0, 0.62), 0.92)
    person(PEOPLE[1], (-1.05, -0.75, 0.82), 0.72, (0, 0, -0.2))
    chest('8A3FE0', (0.12, -0.8, 0.82), 0.8, (0, 0, 0.25))
    for number, (turn, lean, tone) in enumerate((
            (0.5, 0, 'E0A35C'), (-0.45, 0.03, 'EBB26B'), (0.3, -0.05, 'D0914C'), (-0.05, -0.04, 'E0A35C'), (0.75, 0.02, 'EBB26B'),
            (-0.15, 0.1, 'E0A35C'))):
        plank((-0.55 if number == 3 else 0.05, 0.1, 0.96 + number * 0.24), 3.1, (0, lean, turn), tone)
    person(PEOPLE[0], (-1.82, 0.05, 1.68), 0.7, (0, -0.04, 0))
    chest('2690E4', (1.05, -0.45, 1.28), 0.85, (0, 0, 0.3))
    chest('FF8A00', (-0.95, 0.2, 2.3), 0.85, (0, 0.1, 0.15))
    person(PEOPLE[2], (-0.1, 0.05, 2.27), 0.78, (0, 0.08, 0), scared=True)
    chest('E43C48', (0.75, 0, 2.13), 0.85, (0, 0.1, -0.2))
    plank((-1.3, -0.7, 3.4), 1.7, (0.3, 0.6, 0.3), 'EBB26B')
    person(PEOPLE[3], (1.0, -0.6, 3.1), 0.62, (0.2, 0.6, 0.1), scared=True)
    chest('3DB54A', (1.55, -0.9, 2.6), 0.8, (0.4, 0.75, 0.3))
    person(PEOPLE[4], (-1.55, -1.2, 0.28), 0.72, (-0.1, -0.25, 0.1), scared=True)
    s.ring(0.36, 0.11, (-1.58, -1.25, 0.5), 'FFFFFF', (0.1, -0.2, 0))
    for number in range(9):
        angle = number * math.pi / 8
        s.ball((1.45 + math.cos(angle) * 0.42, -1.2, 0.42 + math.sin(angle) * 0.42), (0.07, 0.06, 0.1), 'D8FBFF', (0, 1.57 - angle, 0))
    fin = [(-0.36, 0), (0.42, 0), (0.34, 0.2), (0.3, 0.62), (-0.02, 0.42)]
    for x, y, z in ((1.45, -1.35, 0.28), (-2.6, 0.2, 0.42), (2.6, 0.4, 0.45)):
        s.plate(fin, 0.12, '5A6F9A', (x, y, z), (1.5708, 0, 0), 0.04, 0.85)
    s.lights('FFF0D6', 'D8F4FF', 1.05, 0.8)
    return ground


def contents():
    raft((-0.0, 1.45, 0.2), 0.98)
    for number, colour in enumerate(PEOPLE):
        person(colour, (-1.45 + number * 0.72, 1.3, 0.42), 0.72)
    for number in range(3):
        plank((0, -0.2 - number * 0.55, 0.08), 3.2, tone=('E0A35C', 'EBB26B', 'D0914C')[number])
    for number, colour in enumerate(('E43C48', '2690E4', 'FF8A00', '8A3FE0', '3DB54A')):
        chest(colour, (-1.45 + number * 0.73, -2.1, 0), 0.98)


def acrobat():
    plank((0, 0, -0.95), 2.3, (0, 0.1, 0))
    person(PEOPLE[0], (-0.45, 0, -0.85), 1.3, (0, 0.1, 0))
    chest('FFB02E', (0.62, 0, -0.95), 1.1, (0, 0.1, 0))


def overboard():
    chest('2690E4', (0, 0, -0.35), 1.35, (0.2, 0.45, 0.1))
    for number in range(7):
        s.ball(((number - 3) * 0.28, -0.4, -0.62 + 0.08 * (number % 2)), (0.24, 0.2, 0.18), 'BFF4FF')


def lucky():
    plank((0.1, 0, -0.35), 2.1, (0, 0.5, 0))
    person(PEOPLE[3], (-0.3, -0.1, -0.1), 0.95, (0, 0.35, 0), scared=True)


def solo(count, colour):
    chest(colour, (0, 0, -0.95), 1.7)
    s.words(str(count), 0.8, 'FFFFFF', (0, -0.75, 0.55), (1.5708, 0, 0), 0.1, 0.012)


BOX = Box('Tumbrix', {'En': 'TUMBRIX', 'Ja': 'タンブリックス'}, '1–8', 20, 7, '128FA6', ('FFFFFF', 'FFD75A'), '0A3A5E', cover, contents, {
    'En': ('It holds. It holds. It… splash!',
           'Lift one of the crew, lay a plank, and put your treasure on top. Whatever falls into the water is your problem.',
           ('Take someone away. Carefully!', 'Place a plank, the crewman and a chest',
            'Be rid of your chests before it tips'), 'Contains: 1 raft, 5 crew, 20 planks, 50 treasure chests, 1 sea (with shark)'),
    'Ja': ('まだいける、まだいける… ドボン！', '仲間をひとり持ち上げて、板をのせ、宝箱をつみあげよう。\n海に落ちたものは、あなたのせい！',
           ('だれかをそっと\nもち上げる', '板と仲間と宝箱を\nのせる', 'くずれる前に\n宝箱をおききろう'), '内容物：いかだ 1、仲間 5、\n板 20、宝箱 50、海（サメつき）'),
}, acrobat, (0, (16, 0.025)), (('gold', acrobat), ('bronze', overboard), ('bronze', lucky), ('silver', lambda: solo(10, '2690E4')),
                               ('gold', lambda: solo(30, 'E43C48'))))

if __name__ == '__main__':
    BOX.make()
