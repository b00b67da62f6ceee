"""The pieces of Tessaly: explorers and their robot, the base, the rover, supplies, generators, cards, and the planet below them.

Run: blender -b --python art/tessaly.py -- OUT_FOLDER FONT

Pieces.glb
  Suit, White                 an explorer that looks along +x, 0.2 wide; the suit takes on the player's colour, the rest has its own
  Robot, Rover                look along +x, too
  Dome, Lights                the base; its door looks to -z. What glows there is a piece of its own
  Supply3 to Supply5          by their parts of the track, 0.25 across, 0.03 thick, the middle as origin: the back above; below a tick
  Damaged3 to Damaged5        the same, with a cross below
  Gathered                    lies where a supply was
  Generator                   lights above, broken below
  Route                       a slab to walk on
  Card2, Card3, Storm         0.2 wide (x), 0.28 deep (z), what they show above, the back below
  Die                         its faces are 1, 2 and 3
Ground.glb                    the planet, flat where people play
"""
import math
import os
import sys
from pathlib import Path

import bpy
from mathutils import Vector, noise
from PIL import Image, ImageDraw, ImageFont

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402
from printed import Sheet, rgb  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]

WHITE, INK, STEEL, GLOW, GOLD = 'F7F8FC', '262A45', 'B9C2D6', 'FFE58A', 'FFC21F'
GOOD, BAD, AIR, STORM = '2FA84F', 'E0283C', '2690E4', '6A2CA0'
# The colour of a part of the track, and its sign.
AREAS = {3: ('5FD0E8', 'FFFFFF'), 4: ('FFD21F', 'F07800'), 5: ('FFF3DC', 'D8402E')}
UP, DOWN = (0, 0, 0), (math.pi, 0, 0)


def piece(name, shapes, material='Matt', roughness=0.85, **shading):
    made = p.surface(p.shade(p.join(name, shapes), **shading), material, roughness)
    while made.data.uv_layers:
        made.data.uv_layers.remove(made.data.uv_layers[0])
    return made


def explorer():
    """The helmet is a ball, so that the player's picture fits on it from all sides."""
    suit = [
        p.lathe([(0, 0.098), (0.060, 0.098), (0.066, 0.104), (0.060, 0.112), (0, 0.112)], 'FFFFFF'),
        p.ball((0, 0, 0.198), (0.1, 0.1, 0.1), 'FFFFFF', segments=40, rings=20),
        p.box((0.05, 0.092, 0.085), (-0.062, 0, 0.068), 'FFFFFF', 0.016),
        *[p.ball((0.022, side * 0.088, 0.042), (0.021, 0.021, 0.021), 'FFFFFF', segments=16, rings=8) for side in (-1, 1)],
    ]
    body = [
        p.lathe([(0, 0), (0.066, 0), (0.074, 0.008), (0.075, 0.03), (0.068, 0.07), (0.056, 0.1), (0, 0.104)], WHITE),
        p.ring((0, 0, 0.126), 0.068, 0.013, WHITE, segments=36),
        *[p.ball((0.008, side * 0.08, 0.066), (0.024, 0.022, 0.034), WHITE, (side * 0.35, 0, 0), 16, 8) for side in (-1, 1)],
    ]
    return [piece('Suit', suit, 'Enamel', 0.22, reach=0.1, depth=0.6), piece('White', body, 'Cloth', 0.7, reach=0.1, depth=0.8)]


def robot():
    return [piece('Robot', [
        p.box((0.11, 0.13, 0.075), (0, 0, 0.075), GOLD, 0.02), p.box((0.12, 0.14, 0.085), (0.005, 0, 0.165), WHITE, 0.03),
        p.box((0.02, 0.11, 0.05), (0.06, 0, 0.168), INK, 0.012),
        *[p.ball((0.071, side * 0.028, 0.17), (0.007, 0.014, 0.016), '7DF3FF', segments=16, rings=8) for side in (-1, 1)],
        *[p.box((0.13, 0.032, 0.05), (0, side * 0.062, 0.026), INK, 0.014) for side in (-1, 1)],
        p.prism(10, 0.005, 0.06, (0, 0, 0.225), STEEL), p.ball((0, 0, 0.258), (0.015, 0.015, 0.015), BAD, segments=16, rings=8),
    ], reach=0.1)]


def rover():
    shapes = [
        p.box((0.42, 0.2, 0.07), (0, 0, 0.1), WHITE, 0.03), p.box((0.15, 0.17, 0.05), (0.12, 0, 0.145), GOLD, 0.02),
        p.box((0.14, 0.16, 0.02), (-0.13, 0, 0.142), '3A4B7A', 0.008), p.box((0.035, 0.16, 0.08), (-0.045, 0, 0.165), '3A4B7A', 0.014),
        p.prism(10, 0.006, 0.16, (-0.19, 0.06, 0.21), STEEL), p.ball((-0.19, 0.06, 0.295), (0.016, 0.016, 0.016), BAD, segments=16, rings=8),
        *[p.ball((0.205, side * 0.06, 0.11), (0.012, 0.02, 0.02), GLOW, segments=16, rings=8) for side in (-1, 1)],
    ]
    for x in (-0.15, 0, 0.15):
        for side in (-1, 1):
            at = (x, side * 0.115, 0.062)
            shapes += [p.prism(24, 0.062, 0.05, at, INK, 0.014, (math.pi / 2, 0, 0)), p.prism(16, 0.027, 0.056, at, GOLD, 0.006, (math.pi / 2, 0, 0))]
    return [piece('Rover', shapes, reach=0.12)]


def dome():
    """People stand before the door."""
    shapes = [
        p.ball((0, 0, 0), (0.36, 0.36, 0.3), WHITE, segments=48, rings=32), p.ring((0, 0, 0.012), 0.36, 0.022, AIR, segments=64),
        p.ring((0, 0, 0.2), 0.268, 0.008, STEEL, segments=56),
        p.box((0.19, 0.16, 0.17), (0, -0.33, 0.08), AIR, 0.03),
        p.prism(12, 0.006, 0.12, (0.08, 0.02, 0.34), STEEL), p.ball((0.08, 0.02, 0.405), (0.017, 0.017, 0.017), BAD, segments=16, rings=8),
    ]
    lights = [p.box((0.125, 0.03, 0.13), (0, -0.405, 0.068), GLOW, 0.012)]
    for turn in (-62, -38, 38, 62):
        turn = math.radians(turn)
        lights.append(p.ball((math.sin(turn) * 0.3, -math.cos(turn) * 0.3, 0.155), (0.042, 0.042, 0.042), GLOW, segments=20, rings=10))
    return [piece('Dome', shapes, 'Enamel', 0.25, reach=0.2, depth=0.45), piece('Lights', lights, 'Glow', 0.9, depth=0)]


def tick(height, turn, colour=GOOD, sign='FFFFFF'):
    side = 1 if turn == UP else -1
    bars = (((0.030, 0.016), (-0.024, -0.008), -0.75), ((0.072, 0.016), (0.013, 0.008), 0.9))
    return [p.prism(32, 0.068, 0.003, (0, 0, height), colour), *[
        p.box((*size, 0.004), (x * side, y, height + side * 0.002), sign, 0.001, (0, 0, angle * side), 1) for size, (x, y), angle in bars]]


def cross(height, turn):
    side = 1 if turn == UP else -1
    return [p.prism(32, 0.068, 0.003, (0, 0, height), BAD), *[
        p.box((0.085, 0.018, 0.004), (0, 0, height + side * 0.002), 'FFFFFF', 0.001, (0, 0, angle), 1) for angle in (-math.pi / 4, math.pi / 4)]]


def supply(area, damaged):
    colour, ink = AREAS[area]
    top = 0.0155
    sign = {
        3: lambda: [p.prism(32, 0.05, 0.004, (0, 0, top), ink)],
        4: lambda: [p.prism(3, 0.066, 0.004, (0, -0.01, top), ink)],
        5: lambda: [p.box((0.078, 0.078, 0.004), (0, 0, top), ink)],
    }[area]()
    body = p.prism(6, 0.125, 0.03, (0, 0, 0), colour, 0.008, (0, 0, math.pi / 6))
    shapes = [body, *sign, *(cross if damaged else tick)(-top, DOWN)]
    return piece(f'{"Damaged" if damaged else "Supply"}{area}', shapes, 'Chip', 0.6, reach=0.04, depth=0.4, ground=False)


def gathered():
    return [piece('Gathered', [p.prism(6, 0.112, 0.012, (0, 0, 0), '9C3F3A', 0.004, (0, 0, math.pi / 6)), p.prism(6, 0.07, 0.004, (0, 0, 0.006), 'B9544A', 0.001, (0, 0, math.pi / 6))],
                  'Chip', 0.6, reach=0.04, depth=0.4, ground=False)]


def generator():
    shapes = [
        p.prism(40, 0.122, 0.034, (0, 0, 0), WHITE, 0.01), p.ring((0, 0, 0.02), 0.092, 0.011, '37E08A', segments=40),
        p.text('O2', 0.1, (0, 0, 0.0185), '12804A', FONT, depth=0.002),
        p.prism(40, 0.105, 0.003, (0, 0, -0.0172), INK), *[
            p.box((0.13, 0.026, 0.004), (0, 0, -0.0195), BAD, 0.001, (0, 0, angle), 1) for angle in (-math.pi / 4, math.pi / 4)],
    ]
    return [piece('Generator', shapes, 'Enamel', 0.3, reach=0.05, depth=0.5, ground=False)]


def route():
    return [piece('Route', [p.box((0.215, 0.19, 0.028), (0, 0, 0), 'C9A8F0', 0.01), *[
        p.box((0.018, 0.15, 0.004), (x, 0, 0.0145), 'A87FDB', 0.001, segments=1) for x in (-0.06, 0, 0.06)]],
        'Slab', 0.7, reach=0.05, depth=0.5, ground=False)]


def die():
    """2 above and below, 1 in front and behind, 3 left and right."""
    size, spread = 0.15, 0.036
    shapes = [p.box((size, size, size), (0, 0, 0), 'FFFDF6', 0.03, segments=5)]
    spots = {1: [(0, 0)], 2: [(-1, -1), (1, 1)], 3: [(-1, -1), (0, 0), (1, 1)]}
    for count, axis in ((2, 2), (1, 1), (3, 0)):
        for side in (-1, 1):
            for u, v in spots[count]:
                place, scale = [0, 0, 0], [0.017] * 3
                place[axis], scale[axis] = side * size / 2, 0.0025
                place[(axis + 1) % 3], place[(axis + 2) % 3] = u * spread, v * spread
                shapes.append(p.ball(place, scale, AIR, segments=18, rings=8))
    return [piece('Die', shapes, 'Dice', 0.2, reach=0.05, depth=0.3, ground=False)]


CARD = (320, 448)


def cards():
    """One picture: both kinds of oxygen, the storm, and the back."""
    sheet = Image.new('RGB', (CARD[0] * 4, CARD[1]), rgb(WHITE))
    draw = ImageDraw.Draw(sheet)
    width, height = CARD
    middle = (width / 2, height * 0.53)
    for place, colour in enumerate((AIR, '1554B8', STORM, 'E9EEF8')):
        left = place * width
        draw.rectangle((left, 0, left + width, height), rgb('FFFFFF'))
        draw.rounded_rectangle((left + 16, 16, left + width - 16, height - 16), 34, rgb(colour))
        if place < 2:
            for x, y, size in ((0.2, 0.14, 20), (0.78, 0.2, 30), (0.24, 0.86, 30), (0.74, 0.88, 18), (0.86, 0.7, 14), (0.14, 0.64, 14)):
                draw.ellipse((left + x * width - size, y * height - size, left + x * width + size, y * height + size), None, rgb(colour, 0.45), 7)
            draw.text((left + middle[0], middle[1]), str(place + 2), rgb('FFFFFF'), ImageFont.truetype(FONT, 300), 'mm')
        elif place == 2:
            bolt = ((0.58, 0.12), (0.24, 0.54), (0.46, 0.54), (0.36, 0.88), (0.76, 0.42), (0.53, 0.42), (0.66, 0.12))
            draw.polygon([(left + x * width, y * height) for x, y in bolt], rgb(GOLD))
        else:
            draw.ellipse((left + 60, height / 2 - 100, left + width - 60, height / 2 + 100), rgb('FFFFFF'), rgb(AIR), 14)
            draw.text((left + width / 2, height / 2 - 4), 'O2', rgb(AIR), ImageFont.truetype(FONT, 110), 'mm')
    printed = Sheet(sheet, OUT)
    part = [(place * width, 0, width, height) for place in range(4)]
    made = [printed.cut(name, p.rounded(0.2, 0.28, 0.018, 4), 0.004, part[place], part[3], (5, 9)) for place, name in enumerate(('Card2', 'Card3', 'Storm'))]
    return made, printed


def track():
    """Points along the way that people walk, as the table has it."""
    bend, points = 0.21, []
    for row, (start, end) in enumerate(((-0.5, 1.35), (1.35, -0.8), (-0.8, 1.35), (1.35, -0.8))):
        depth, side = 0.62 - row * 2 * bend, 1 if end > start else -1
        points += [(start + side * i * 0.05, depth) for i in range(round(abs(end - start) / 0.05) + 1)]
        if row < 3:
            points += [(end + side * bend * math.sin(turn), depth - bend * (1 - math.cos(turn))) for turn in (0.5, 1, 1.57, 2.1, 2.6)]
    return points


def spread(low, high, near, far, edge):
    """Coordinates close to each other where people play, and far apart outside."""
    inside = [low + i * near for i in range(round((high - low) / near) + 1)]
    before, after = [low - (i + 1) * far for i in range(round((edge + low) / far))], [high + (i + 1) * far for i in range(round((edge - high) / far))]
    return [*reversed(before), *inside, *after]


def ground():
    """Flat in the middle, with a trodden way; craters and hills lie around it, and far away it sinks into dusk."""
    craters = [(-2.1, 1.55, 0.42), (2.75, 1.7, 0.5), (-1.75, -1.25, 0.34), (3.05, -0.95, 0.42), (0.5, 2.35, 0.6), (-3.6, 0.2, 0.7), (4.6, 0.6, 0.8),
               (1.0, -2.5, 0.55), (-2.6, -3.1, 0.8), (3.7, -3.2, 0.7), (-4.4, 3.2, 0.9), (2.4, 3.9, 0.8), (-1.4, 3.6, 0.5), (5.6, 3.2, 0.6),
               (0.05, 1.12, 0.13), (1.32, 1.2, 0.2), (0.62, 1.42, 0.09), (-0.75, -1.02, 0.15), (1.55, -0.98, 0.11)]
    columns, rows = spread(-2.6, 3.0, 0.06, 0.22, 7.4), spread(-1.8, 2.1, 0.06, 0.22, 7.4)
    way = track()
    mesh = bpy.data.meshes.new('Ground')
    points, colours = [], []
    near, rust, dusk, trodden = (Vector([p.linear(c) for c in p.srgb(x)]) for x in ('E86A38', 'C8482C', '5A1B48', 'F7AC74'))
    for y in rows:
        for x in columns:
            away = max(abs(x - 0.45) - 1.95, 0) + max(abs(y - 0.15) - 1.1, 0)
            hills = min(away / 1.5, 1) * (noise.noise(Vector((x * 0.7, y * 0.7, 3))) * 0.22 + noise.noise(Vector((x * 2.3, y * 2.3, 7))) * 0.05)
            height, tone = hills - 0.004, noise.noise(Vector((x * 1.3, y * 1.3, 1))) * 0.13 + noise.noise(Vector((x * 6, y * 6, 1))) * 0.05
            for cx, cy, radius in craters:
                far = math.hypot(x - cx, y - cy) / radius
                if far < 1.6:
                    height += radius * (0.13 * math.exp(-((far - 1) / 0.3) ** 2) - 0.18 * max(0, 1 - far ** 2))
                    tone -= 0.22 * max(0, 1 - far ** 2)
            points.append((x, y, height))
            fade = min(max((math.hypot((x - 0.2) / 1.55, y - 0.1) - 0.72) / 1.25, 0), 1) ** 0.8
            colour = near.lerp(rust, min(away + 0.35, 1)).lerp(dusk, fade)
            if away < 0.5:
                beside = min(min(math.hypot(x - wx, y - wy) for wx, wy in way), max(math.hypot(x + 0.93, y - 0.6) - 0.2, 0))
                colour = colour.lerp(trodden, 0.62 * min(max((0.24 + noise.noise(Vector((x * 4, y * 4, 5))) * 0.05 - beside) / 0.09, 0), 1))
            colours.append((*(colour * (1 + tone)), 1))
    wide = len(columns)
    faces = [(r * wide + c, r * wide + c + 1, (r + 1) * wide + c + 1, (r + 1) * wide + c) for r in range(len(rows) - 1) for c in range(wide - 1)]
    mesh.from_pydata(points, [], faces)
    mesh.update()
    shape = bpy.data.objects.new('Ground', mesh)
    bpy.context.collection.objects.link(shape)
    p.finish(shape, 'FFFFFF')
    for point, colour in zip(mesh.color_attributes[p.COLOR].data, colours):
        point.color = colour
    stones = []
    for x, y, size in ((-1.55, 0.35, 0.05), (2.35, -1.3, 0.08), (-1.7, -0.5, 0.06), (2.6, 0.75, 0.05), (0.1, -1.6, 0.09), (-0.9, 1.75, 0.07), (1.7, 1.75, 0.06),
                       (3.4, 0.2, 0.1), (-2.7, -1.9, 0.12), (1.9, -2.2, 0.07), (0.9, 1.05, 0.025), (0.97, 1.12, 0.016), (-0.3, 1.35, 0.03), (0.35, -1.02, 0.022)):
        stones.append(p.ball((x, y, size * 0.25), (size * 1.3, size, size * 0.75), '8E3038', (0, 0, x * 7), 9, 6))
    return [p.surface(shape, 'Sand', 0.95), piece('Stones', stones, 'Sand', 0.95, depth=0.5)]


OUT.mkdir(parents=True, exist_ok=True)
p.fresh()
printed_cards, printed = cards()
p.export(OUT / 'Pieces.glb', [
    *explorer(), *robot(), *rover(), *dome(), *[supply(area, damaged) for area in AREAS for damaged in (False, True)], *gathered(),
    *generator(), *route(), *die(), *printed_cards])
printed.close()
p.fresh()
p.export(OUT / 'Ground.glb', ground())
