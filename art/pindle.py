"""The chips of Pindle, the face that they are laid on, and the felt below.

Run: blender -b --python art/pindle.py -- OUT_FOLDER

All sizes are those below `World`, made ten times as large and shrunk at the end. Far is +y here. Every chip is 0.004 thick, with its origin
in the middle, and is flat on both sides, so that it can lie on any other; `A` turned over about x shows its second side.

Chips.glb      A to L: each with two sides                  Face    0.112 across, 0.0045 high, stands on y = 0
Felt.glb       Mat, with a hem                         Trays   one at each side of the face
"""
import math
import os
import sys
from pathlib import Path

import bpy

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402
from pieces import done, plate, rounded  # noqa: E402

OUT = Path(sys.argv[-1])

HALF = 0.02
# Everything below is drawn that much smaller.
SIZE = 1.12
# From one colour to the one that lies on it. All of them together are lower than the next chip.
STEP = 0.0007
RED, INK, WHITE, BLUE, PINK, BROWN = 'D8283C', '2B2A45', 'FFFFFF', '2FA8F0', 'FF8FA0', '7A3E1D'
BELOW = (math.pi, 0, 0)


def oval(width, height, start=0.0, end=360.0, at=(0, 0), count=36):
    turns = [math.radians(start + (end - start) * i / count) for i in range(count + (end - start < 359))]
    return [(at[0] + width / 2 * math.cos(turn), at[1] + height / 2 * math.sin(turn)) for turn in turns]


def mirror(points):
    """As it is seen from the other side."""
    return [(x, -y) for x, y in reversed(points)]


def inset(points, width):
    """The same outline, that much nearer to the middle, whichever way it runs."""
    width *= math.copysign(1, sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(points, [*points[1:], points[0]])))
    inner = []
    for before, point, after in zip([points[-1], *points], points, [*points[1:], points[0]]):
        along = (after[0] - before[0], after[1] - before[1])
        length = math.hypot(*along) or 1
        inner.append((point[0] - along[1] / length * width, point[1] + along[0] / length * width))
    return inner


def band(points, width, ends=5):
    """A line of that width with round ends."""
    left, right = [], []
    for i, point in enumerate(points):
        before, after = points[max(i - 1, 0)], points[min(i + 1, len(points) - 1)]
        along = math.atan2(after[1] - before[1], after[0] - before[0])
        side = (-math.sin(along) * width / 2, math.cos(along) * width / 2)
        left.append((point[0] + side[0], point[1] + side[1]))
        right.append((point[0] - side[0], point[1] - side[1]))

    def cap(point, turn):
        return [(point[0] + width / 2 * math.cos(turn + math.pi * i / ends), point[1] + width / 2 * math.sin(turn + math.pi * i / ends))
                for i in range(1, ends)]

    def heading(a, b):
        return math.atan2(b[1] - a[1], b[0] - a[0])

    return [*right, *cap(points[-1], heading(points[-2], points[-1]) - math.pi / 2), *reversed(left),
            *cap(points[0], heading(points[0], points[1]) + math.pi / 2)]


def curve(width, height, count=16):
    """From left to right, highest in the middle."""
    return [(width * (i / count - 0.5), height * (1 - (2 * i / count - 1) ** 2) - height / 2) for i in range(count + 1)]


def wave(width, height, bows, count=32):
    return [(width * (i / count - 0.5), height / 2 * math.sin(math.tau * bows * i / count)) for i in range(count + 1)]


def dark(colour, part=0.28):
    return ''.join(f'{int(int(colour[i:i + 2], 16) * (1 - part)):02X}' for i in (0, 2, 4))


def chip(name, outline, front, back, rims):
    """Each side is a ground colour and what is painted on it, as it is seen from above."""
    def sized(points):
        return [(x * SIZE, y * SIZE) for x, y in points]

    outline = sized(outline)
    shapes = [plate(outline, 2 * HALF, (0, 0, -HALF), rims[0], bevel=0.005)]
    for side, layers in enumerate((front, back)):
        ground = inset(mirror(outline) if side else outline, 0.0065)
        for number, (colour, shape) in enumerate(((layers[0], ground), *((colour, sized(shape)) for colour, shape in layers[1:]))):
            height = HALF - 0.0004 + number * STEP
            shapes.append(plate(shape, STEP, (0, 0, -height if side else height), colour, BELOW if side else (0, 0, 0)))
    return done(name, shapes, 'Paint', 0.62, depth=0.25, reach=0.03, ground=False)


def teeth(width, low, high, count):
    """Gaps between teeth, none longer than the round mouth is high there."""
    gaps = []
    for x in (width * (i / count - 0.5) for i in range(1, count)):
        top = min(high, math.sqrt(0.135 ** 2 - x * x) - 0.06)
        gaps.append((INK, [(x - 0.0025, low), (x + 0.0025, low), (x + 0.0025, top), (x - 0.0025, top)]))
    return gaps


def sparkle(at, size):
    return (WHITE, oval(size, size * 1.15, at=at, count=16))


def star(points, outer, inner, turn=90):
    return [(r * math.cos(math.radians(turn + i * 180 / points)), r * math.sin(math.radians(turn + i * 180 / points)))
            for i in range(points * 2) for r in ((outer if i % 2 == 0 else inner), )]


def smooth(points, rounds=2):
    for _ in range(rounds):
        points = [cut for a, b in zip(points, [*points[1:], points[0]])
                  for cut in ((a[0] * 0.75 + b[0] * 0.25, a[1] * 0.75 + b[1] * 0.25), (a[0] * 0.25 + b[0] * 0.75, a[1] * 0.25 + b[1] * 0.75))]
    return points


def chips():
    laugh = smooth([(-0.15, 0.075), (0.15, 0.075), *oval(0.3, 0.3, 0, -180, (0, 0.06), 18)[1:-1]], 1)
    grim = mirror(laugh)
    drop = smooth([(0, 0.098), *oval(0.108, 0.108, 20, -200, (0, -0.022), 16)], 2)
    eye = oval(0.19, 0.2)
    brow = band(curve(0.19, 0.022), 0.052)
    lid = band(curve(0.17, 0.06), 0.036)
    smile = mirror(band(curve(0.27, 0.085), 0.044))
    wobble = band(wave(0.25, 0.034, 1.5), 0.046)
    nose = smooth([(-0.07, -0.055), (0.07, -0.055), (0.035, 0.075), (-0.035, 0.075)], 3)
    burst = smooth(star(4, 0.105, 0.036), 1)
    half = oval(0.176, 0.186, 4, 176)
    shut = band([(-0.042, 0.045), (0.038, 0.0), (-0.042, -0.045)], 0.024)
    return [
        # Mouths, wide open: a laugh, and gritted teeth.
        chip('A', laugh, ['8E1426', (WHITE, [(-0.128, 0.064), (-0.11, 0.025), (0.11, 0.025), (0.128, 0.064)]),
                          ('FF7C8C', oval(0.13, 0.07, at=(0.01, -0.042)))],
             [INK, (WHITE, inset(grim, 0.015)), (INK, [(-0.13, -0.012), (-0.13, -0.006), (0.13, -0.006), (0.13, -0.012)]),
              *teeth(0.28, -0.06, 0.0565, 7)], (RED, INK)),
        # A line of a mouth: a smile, and turned over a grumpy one.
        chip('B', smile, [RED], [INK], (dark(RED), INK)),
        # Eyes, wide open: they look aside, or are afraid.
        chip('C', eye, [WHITE, (INK, oval(0.098, 0.11, at=(0.016, -0.012))), sparkle((0.036, 0.016), 0.032), sparkle((0.0, -0.034), 0.015)],
             [WHITE, (INK, oval(0.03, 0.034))], (INK, INK)),
        # Eyes with heavy lids, and eyes squeezed shut.
        chip('D', eye, [WHITE, (INK, oval(0.084, 0.09, at=(0, -0.026))), sparkle((0.018, -0.03), 0.02), ('F2A65A', half),
                        (dark('F2A65A', 0.45), [(-0.088, 0.002), (-0.088, 0.014), (0.088, 0.014), (0.088, 0.002)])],
             ['F2A65A', (INK, shut)], (dark('F2A65A'), INK)),
        # Brows, and plasters.
        chip('E', brow, [BROWN], ['FFC9A6', ('E8936A', rounded(0.05, 0.03, 0.006)), *[
            ('E8936A', oval(0.009, 0.009, at=(x, 0), count=10)) for x in (-0.07, -0.055, 0.055, 0.07)]], (dark(BROWN), BROWN)),
        # Eyes that are closed because all is well, and thin brows.
        chip('F', lid, [INK], [BROWN], (dark(INK), BROWN)),
        # Small mouths: an oh, and a kiss.
        chip('G', oval(0.128, 0.166), [RED, ('7A1020', oval(0.072, 0.104)), ('FF7C8C', oval(0.05, 0.036, at=(0, -0.03), count=20))],
             [PINK, (RED, smooth([(-0.046, 0.01), (-0.02, 0.034), (0, 0.018), (0.02, 0.034), (0.046, 0.01), (0, -0.034)], 2)),
              ('7A1020', oval(0.012, 0.014, count=12))], (dark(RED), PINK)),
        # Mouths that don't feel well: queasy, and chattering with fear.
        chip('H', wobble, ['8CC63F'], [WHITE, (INK, band(mirror(wave(0.235, 0.034, 1.5)), 0.009))], (dark('8CC63F'), INK)),
        # Noses: of a clown, and of a pig.
        chip('I', nose, ['FF8A00', ('FFB85C', oval(0.03, 0.02, at=(-0.018, 0.025), count=14))],
             [PINK, *[('B8485C', oval(0.02, 0.034, at=(x, -0.012), count=14)) for x in (-0.024, 0.024)]], (dark('FF8A00'), PINK)),
        # A spark of an idea, and of rage.
        chip('J', burst, ['FFD21F', ('FFF3B0', smooth(star(4, 0.05, 0.018), 1))], [RED, ('FF8A6A', smooth(star(4, 0.05, 0.018), 1))],
             (dark('FFD21F'), RED)),
        # Tears, and flames.
        chip('K', drop, [BLUE, ('BFE8FF', oval(0.026, 0.036, at=(-0.018, -0.03), count=14))],
             ['F2541B', ('FFD21F', mirror([(x * 0.52, y * 0.55 - 0.014) for x, y in drop]))], (dark(BLUE), RED)),
        # Cheeks, and small black eyes.
        chip('L', oval(0.108, 0.1), [PINK], [INK, sparkle((0.015, 0.016), 0.026)], (dark(PINK, 0.16), INK)),
    ]


def face():
    cream = 'FFE3B8'
    return done('Face', [p.prism(96, 0.56, 0.045, (0, 0, 0.0225), cream, 0.010), *[
        plate(oval(size, size, count=96), 0.0008, (0, 0, height), colour)
        for size, height, colour in ((1.088, 0.0443, dark(cream, 0.1)), (1.052, 0.0446, cream))
    ]], 'Wood', 0.75, depth=0.3, reach=0.08)


def print_on(points, height, colour):
    """Only the upper side: nothing else of it is ever seen."""
    return flat([(x, y, height) for x, y in points], [tuple(range(len(points)))], colour)


def flat(points, faces, colour):
    shape = bpy.data.objects.new('flat', bpy.data.meshes.new('flat'))
    bpy.context.collection.objects.link(shape)
    shape.data.from_pydata(points, [], faces)
    return p.paint(shape, colour)


def frame(outer, inner, low, high, colour, bevel=0.0):
    """A rim between two outlines with as many points; without a height, only the upper side."""
    count = len(outer)
    loops = [(outer, high), (inner, high)] + ([(inner, low), (outer, low)] if high > low else [])
    points = [(x, y, height) for outline, height in loops for x, y in outline]
    rows = range(len(loops) if high > low else 1)
    faces = [(row * count + i, row * count + (i + 1) % count, (row + 1) % len(loops) * count + (i + 1) % count,
              (row + 1) % len(loops) * count + i) for row in rows for i in range(count)]
    return p.finish(flat(points, faces, colour), colour, bevel, 2)


def moved(points, x, y):
    return [(a + x, b + y) for a, b in points]


def stitches(outline, length, gap, width, height, colour):
    """Short seams along a closed line, all of the same length."""
    ends = [*outline, outline[0]]
    steps = [math.dist(a, b) for a, b in zip(ends, ends[1:])]
    count = round(sum(steps) / (length + gap))
    shapes, before, corner = [], 0.0, 0
    for number in range(count):
        way = sum(steps) * number / count
        while before + steps[corner] < way:
            before, corner = before + steps[corner], corner + 1
        (ax, ay), (bx, by), part = ends[corner], ends[corner + 1], (way - before) / steps[corner]
        turn = math.atan2(by - ay, bx - ax)
        shapes.append(p.box((length, width, width * 0.6), (ax + (bx - ax) * part, ay + (by - ay) * part, height), colour, rotation=(0, 0, turn)))
    return shapes


def mat():
    """What the chips and the face lie on, with a hem."""
    def outline(less):
        return moved(rounded(3.96 - 2 * less, 2.3 - 2 * less, 0.34 - less, 12), 0, 0.01)

    felt, hem = '17B3AE', '0F9793'
    return done('Mat', [
        plate(outline(0), 0.03, (0, 0, -0.03), felt, bevel=0.012), frame(outline(0.014), outline(0.075), 0, 0.0006, hem),
        *stitches(outline(0.045), 0.05, 0.035, 0.011, 0.002, 'FFE3B8')], 'Felt', 1, depth=0.35, reach=0.05)


def trays():
    """A wooden one at each side of the face, as high as the chips in it."""
    shapes = []
    for side in (-1, 1):
        def outline(width, height, corner):
            return moved(rounded(width, height, corner, 8), side * 0.952, 0.115)

        shapes += [frame(outline(0.75, 1.26, 0.13), outline(0.68, 1.19, 0.095), 0, 0.036, 'E9AE68', 0.009),
                   print_on(outline(0.7, 1.21, 0.1), 0.0005, '0E8582')]
    return done('Trays', shapes, 'Tray', 1, depth=0.55, reach=0.09)


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    for name, make in (('Chips', lambda: [*chips(), face()]), ('Felt', lambda: [mat(), trays()])):
        p.fresh()
        p.export(OUT / f'{name}.glb', make())
