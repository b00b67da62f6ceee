"""The pieces of Oskary: person tiles, detective chips, detectives, chalk on the floor, and what lies about at night.

Run: blender -b --python art/oskary.py -- OUT_FOLDER FONT

All sizes are those below `World`, where tiles lie 0.025 apart. They are made ten times as large and shrunk at the end. Whoever sits
at +z reads all letters; a tile or chip that isn't turned shows its back or its lens, turned about z its face or its failure.

Tiles.glb      Every tile is put together from these parts, so that no back can differ. All have the middle of the tile as their origin.
  Card         0.0215 wide (x), 0.0275 deep (z), 0.0030 thick (y -0.0015 to 0.0015). The back is above.
  Face2 to Face8, FaceX              lie below the card
  Watermark2 to Watermark8, WatermarkX   `watermark`: lies on the back and takes the place of its question mark
  Selectable   `selectable`: a yellow frame around the tile
  Eye          `eye`: a crossed-out eye above the head on the back. Its origin is its own middle, so that it can grow.
DetectiveChip.glb   0.018 across, 0.0035 thick, origin in the middle
  Chip_B       the signs: a lens above, a cross below. Below it:
    Colour     white, takes on the player's colour (PLAYERS, below)
  UserIcon     where the player's picture lies, 0.0130 across; with the places Base and Icon
PlayerChip.glb      a detective, 0.019 across, 0.032 high, stands on y = 0 and looks to -z
  Colour       white, takes on the player's colour
  Cap          cap, eyes and lens
Table.glb      chalk, all lying on y = 0, each with the middle of its tile as its origin
  A, B, C      the suspects' fields, at x = 0.042, 0 and -0.042
  D            the outline of the body, at z = 0.058
  E            the shared alibi, 0.030 nearer than the body
Floor.glb
  Floor        boards, 2.4 x 1.8, just below the rug
  Rug          round, 0.324 across, its upper side at y = 0
Props.glb      all stand on y = 0, each with its own origin
  Glass        a magnifying glass, 0.11 long        Lens   its glass, to be drawn as glass
  Lamp         a shade that hangs over the table, 0.12 across        Bulb   what glows in it
  Candlestick  0.07 long, lies on its side          Steps  six footprints in chalk, 0.15 long
  Sign1, Sign2 yellow signs beside what was found, 0.02 high         Hat    0.06 across

Pictures.atlas, for windows, from oskary_pictures.py:
  Chip1 to 5, Fail1 to 5             the two sides of a detective chip, by DetectiveChip from Blue to Purple
  TileBack, Tile2 to Tile8, TileX
  Look1 to 5   an eye in a player's colour
  Seen, Unseen, Accused              an eye, a crossed-out eye, and a red ring to lie around either
"""
import math
import os
import random
import sys
from pathlib import Path

import bpy
from mathutils import Vector

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402
from pieces import arc, done, plate, rounded  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]

INK, CREAM, CHALK, GOLD, VIOLET = '1B1430', 'FFF6E2', 'FFF6E2', 'FFD21F', '6E4BC8'
WIDE, DEEP, THICK = 0.215, 0.275, 0.030
# The higher, the hotter. The 5 turns the order round; an X is never guilty.
PLAYERS = {'Blue': '2E9BE6', 'Orange': 'F2691C', 'Yellow': 'FFD21F', 'Green': '35B26F', 'Purple': 'A845E0'}
FACES = {'2': '2690C8', '3': '2E9E8F', '4': '5FA83C', '5': '8E3FC4', '6': 'F0A91F', '7': 'F0781F', '8': 'E0483E', 'X': '8B93B5'}
READ = (0, 0, math.pi)
BELOW = (math.pi, 0, 0)


def stroke(points, width, colour=CHALK, closed=False, smooth=True, at=(0, 0, 0), rotation=(0, 0, 0), flat=0.25, rough=0.0):
    """A line through these points, pressed flat; a rough one was drawn with chalk."""
    curve = bpy.data.curves.new('stroke', 'CURVE')
    curve.dimensions, curve.bevel_depth, curve.bevel_resolution, curve.resolution_u, curve.use_fill_caps = '3D', width / 2, 1, 5, True
    line = curve.splines.new('BEZIER')
    line.bezier_points.add(len(points) - 1)
    line.use_cyclic_u = closed
    draw = random.Random(4)
    for point, (x, y) in zip(line.bezier_points, points):
        point.co, point.radius = (x, y, 0), 1 + draw.uniform(-rough, rough)
        point.handle_left_type = point.handle_right_type = 'AUTO' if smooth else 'VECTOR'
    shape = bpy.data.objects.new('stroke', curve)
    bpy.context.collection.objects.link(shape)
    for other in bpy.context.selected_objects:
        other.select_set(False)
    shape.select_set(True)
    bpy.context.view_layer.objects.active = shape
    bpy.ops.object.convert(target='MESH')
    shape = bpy.context.object
    shape.scale, shape.location, shape.rotation_euler = (1, 1, flat), at, rotation
    return p.finish(shape, colour)


def person(size=1.0):
    """Head and shoulders, as on the box."""
    return [(x * size, y * size) for x, y in [
        *arc((0.062, -0.092), 0.014, -90, 0, 3), (0.066, -0.03), (0.046, 0.008), (0.024, 0.024),
        *arc((0, 0.061), 0.042, -55, 235, 20), (-0.024, 0.024), (-0.046, 0.008), (-0.066, -0.03),
        *arc((-0.062, -0.092), 0.014, 180, 270, 3)]]


def empty(name, height, parent=None):
    place = bpy.data.objects.new(name, None)
    bpy.context.collection.objects.link(place)
    place.location, place.parent = (0, 0, height), parent
    return place


def card():
    top = THICK / 2
    return done('Card', [
        p.box((WIDE, DEEP, THICK), (0, 0, 0), CREAM, 0.009, segments=3),
        plate(rounded(0.185, 0.245, 0.014), 0.0012, (0, 0, top - 0.0002), VIOLET),
        stroke(rounded(0.168, 0.228, 0.010, 2), 0.0028, 'A98BF0', True, False, (0, 0, top + 0.001), flat=0.1),
        plate(person(), 0.0016, (0, 0, top + 0.0006), INK, READ),
        p.text('?', 0.12, (0, 0.050, top + 0.0024), 'D9C8FF', FONT, READ, 0.0004),
    ], reach=0.03, depth=0.4, ground=False)


def face(value):
    low = -THICK / 2
    shapes = [
        plate(rounded(0.185, 0.245, 0.014), 0.0012, (0, 0, low + 0.0002), FACES[value], BELOW),
        plate(person(), 0.0016, (0, 0, low - 0.0006), INK, BELOW),
        p.text(value, 0.155, (0, 0.046, low - 0.0026), CREAM, FONT, BELOW, 0.0004),
    ]
    if value == '5':
        # The lowest is guilty.
        shapes.append(plate([(-0.022, 0.010), (0.022, 0.010), (0, -0.022)], 0.0008, (0, -0.062, low - 0.0020), GOLD, BELOW))
    if value == 'X':
        shapes += [p.ball((side * 0.015, -0.070, low - 0.002), (0.0055, 0.0065, 0.001), CREAM, segments=14, rings=6) for side in (-1, 1)]
        shapes.append(stroke(arc((0, 0.062), 0.021, 205, 335, 6), 0.006, CREAM, at=(0, 0, low - 0.0022), rotation=BELOW, flat=0.15))
    return done(f'Face{value}', shapes, reach=0.03, depth=0.3, ground=False)


def watermark(value):
    top = THICK / 2
    return done(f'Watermark{value}', [
        plate(person(1.03), 0.0016, (0, 0, top + 0.0022), '35265F', READ),
        p.text(value, 0.155, (0, 0.046, top + 0.0042), 'AE97EE', FONT, READ, 0.0004),
    ], reach=0.02, depth=0.2, ground=False)


def selectable():
    return done('Selectable', [plate(rounded(WIDE + 0.036, DEEP + 0.036, 0.02), 0.018, (0, 0, -0.012), GOLD, bevel=0.004)],
                'Glow', 0.6, depth=0, ground=False)


def eye_plate(ground, iris, crossed):
    almond = [*arc((0, -0.026), 0.062, 25, 155, 10), *arc((0, 0.026), 0.062, 205, 335, 10)]
    bars = ((0.142, 0.022, 0.0100, ground), (0.138, 0.011, 0.0118, GOLD)) if crossed else ()
    return [
        p.prism(40, 0.075, 0.010, (0, 0, 0), CREAM, 0.003),
        p.prism(40, 0.066, 0.002, (0, 0, 0.0052), ground, 0.0005),
        plate(almond, 0.0016, (0, 0, 0.006), CREAM),
        p.prism(24, 0.027, 0.002, (0, 0, 0.008), iris),
        p.prism(20, 0.014, 0.002, (0, 0, 0.0092), INK),
        *[p.box((long, wide, 0.003), (0, 0, height), colour, 0.001, (0, 0, math.radians(-45))) for long, wide, height, colour in bars],
    ]


def eye():
    """Leans towards whoever sits at +z, so that nobody takes it for print."""
    middle = (0, -0.052, THICK / 2 + 0.026)
    whole = p.join('Eye', eye_plate(INK, VIOLET, True))
    whole.rotation_euler, whole.location, whole.scale = (math.radians(24), 0, math.pi), middle, (0.88, 0.88, 0.88)
    return done('Eye', [whole], 'Plastic', 0.5, middle, reach=0.03, depth=0.3, ground=False)


def detective_chip():
    half, radius = 0.0175, 0.09
    colour = done('Colour', [p.prism(48, radius, 2 * half, (0, 0, 0), 'FFFFFF', 0.006)],
                  'Plastic', 0.4, reach=0.03, depth=0.3, ground=False)
    # Marks on the edge, by which the chips of a pile can be counted.
    inside = radius - 0.0108
    marks = [p.box((0.020, 0.024, 2 * half + 0.0012), (math.sin(turn) * inside, math.cos(turn) * inside, 0), CREAM, 0.005, (0, 0, -turn), 2)
             for turn in (i * math.tau / 6 for i in range(6))]
    cross = [p.box((0.098, 0.026, 0.004), (0, 0, -half - 0.0022 - 0.0002 * turn), CREAM, 0.0015, (0, 0, turn * math.pi / 4))
             for turn in (-1, 1)]
    signs = done('Chip_B', [
        p.prism(40, 0.068, 0.002, (0, 0, half + 0.0002), CREAM, 0.0006),
        p.ring((0.010, -0.010, half + 0.002), 0.031, 0.0072, INK, segments=28, tube=6),
        p.prism(28, 0.027, 0.001, (0.010, -0.010, half + 0.0014), 'A9E2F7'),
        p.box((0.040, 0.016, 0.006), (-0.029, 0.029, half + 0.002), INK, 0.002, (0, 0, math.radians(-45))),
        p.prism(40, 0.072, 0.002, (0, 0, -half - 0.0002), INK, 0.0006),
        *cross, *marks,
    ], 'Plastic', 0.4, reach=0.03, depth=0.3, ground=False)
    colour.parent = signs
    icon = empty('UserIcon', half / 10 + 0.0010)  # above the rim of the lens
    return [signs, colour, icon, empty('Base', 0, icon), empty('Icon', 0.0002, icon)]


def player_chip():
    figure = done('Colour', [
        p.lathe([(0, 0), (0.084, 0), (0.092, 0.007), (0.093, 0.022), (0.084, 0.040), (0.078, 0.080), (0.064, 0.122),
                 (0.050, 0.145), (0, 0.150)], 'FFFFFF'),
        p.ball((0, 0, 0.200), (0.080, 0.078, 0.074), 'FFFFFF'),
        p.ball((0.088, -0.048, 0.080), (0.026, 0.026, 0.026), 'FFFFFF', segments=16, rings=8),
    ], 'Pawn', 0.3, reach=0.15, depth=0.7)
    cloth, dark = 'B5793F', '7E4A22'
    cap = done('Cap', [
        p.lathe([(0.076, 0.224), (0.086, 0.226), (0.085, 0.252), (0.070, 0.284), (0.038, 0.302), (0, 0.307)], cloth),
        p.ball((0, -0.086, 0.240), (0.052, 0.042, 0.007), dark, (0.12, 0, 0), 24, 10),
        p.ball((0, 0.086, 0.236), (0.052, 0.040, 0.007), dark, (-0.3, 0, 0), 24, 10),
        p.ball((0, 0, 0.309), (0.015, 0.015, 0.011), dark, segments=16, rings=8),
        *[p.ball((side * 0.028, -0.072, 0.196), (0.012, 0.009, 0.018), INK, segments=14, rings=8) for side in (-1, 1)],
        *[p.ball((side * 0.028 + 0.004, -0.080, 0.203), (0.0042, 0.003, 0.0055), 'FFFFFF', segments=10, rings=6) for side in (-1, 1)],
        p.prism(10, 0.010, 0.070, (0.088, -0.062, 0.084), dark, 0.002),
        p.ring((0.088, -0.062, 0.158), 0.037, 0.009, GOLD, (math.pi / 2, 0, 0), 24, 6),
        p.prism(24, 0.034, 0.004, (0.088, -0.062, 0.158), 'D5F1FB', rotation=(math.pi / 2, 0, 0)),
    ], 'Cloth', 0.8, reach=0.1, depth=0.6, ground=False)
    return [figure, cap]


def field(at, letter):
    """Four corners around a tile, and its letter. Chalk is drawn as seen from +z."""
    x, y = WIDE / 2 + 0.026, DEEP / 2 + 0.026
    corners = [stroke([(side * x, up * (y - 0.05)), (side * x, up * y), (side * (x - 0.05), up * y)], 0.016, smooth=False, rough=0.3)
               for side in (-1, 1) for up in (-1, 1)]
    sign = p.text(letter, 0.18, ((-at[0], -at[1], 0.0006)), CHALK, FONT, READ, 0.0006)
    return [*corners, sign]


def chalk():
    outline = [(-0.17, -0.155), (0, -0.160), (0.17, -0.150), (0.32, -0.135), (0.47, -0.130), (0.515, -0.100), (0.48, -0.060),
               (0.34, -0.045), (0.265, -0.010), (0.36, 0.045), (0.43, 0.120), (0.40, 0.215), (0.345, 0.235), (0.320, 0.195),
               (0.335, 0.135), (0.270, 0.110), (0.180, 0.150), (0.020, 0.162), (-0.080, 0.165), (-0.115, 0.225), (-0.185, 0.270),
               (-0.235, 0.250), (-0.215, 0.200), (-0.190, 0.150), (-0.180, 0.090), (-0.205, 0.050),
               *arc((-0.300, 0), 0.100, 32, 328, 9), (-0.205, -0.055), (-0.190, -0.100)]
    made = []
    for name, shapes, place in (
            ('A', field((0, 0.255), 'A'), (0.042, 0)), ('B', field((0, 0.255), 'B'), (0, 0)),
            ('C', field((0, 0.255), 'C'), (-0.042, 0)),
            ('D', [stroke(outline, 0.018, closed=True, rotation=READ, rough=0.35),
                   p.text('D', 0.15, (0.300, 0, 0.0006), CHALK, FONT, READ, 0.0006)], (0, 0.058)),
            ('E', field((-0.225, 0), 'E'), (0, 0.088))):
        piece = done(name, shapes, 'Chalk', 1, depth=0, ground=False)
        piece.location = (*place, 0)
        made.append(piece)
    return made


def floor():
    draw = random.Random(8)
    row, deep = 0, 0.5
    mesh_points, faces, colours = [], [], []
    left, near, edge = -12.0, -9.0, 0.012
    while near + row * deep < 9:
        at = left - draw.uniform(0, 2.5)
        while at < 12:
            long = draw.uniform(2.2, 3.6)
            x0, x1 = max(at, left), min(at + long, 12)
            y0, y1 = near + row * deep, near + (row + 1) * deep
            at += long
            if x1 - x0 < 0.05:
                continue
            start, light = len(mesh_points), draw.uniform(0.86, 1.1)
            # A groove around each board, with points of its own so that the boards stay flat.
            mesh_points += [(x0 + edge, y0 + edge, 0), (x1 - edge, y0 + edge, 0), (x1 - edge, y1 - edge, 0), (x0 + edge, y1 - edge, 0),
                            (x0, y0, -0.02), (x1, y0, -0.02), (x1, y1, -0.02), (x0, y1, -0.02)]
            sides = [(a + 4, (a + 1) % 4 + 4, (a + 1) % 4, a) for a in range(4)]
            faces += [tuple(start + corner for corner in side) for side in ((0, 1, 2, 3), *sides)]
            colours += [light] * 4 + [0.45] * 4
        row += 1
    shape = bpy.data.objects.new('Floor', bpy.data.meshes.new('Floor'))
    bpy.context.collection.objects.link(shape)
    shape.data.from_pydata(mesh_points, [], faces)
    p.paint(shape, '4A1C62')
    for point, light in zip(shape.data.color_attributes[p.COLOR].data, colours):
        point.color = (*(min(c * light, 1) for c in point.color[:3]), 1)
    for point in shape.data.vertices:
        point.co = point.co / 10 - Vector((0, 0, 0.0006))
    p.surface(shape, 'Boards', 0.75)
    rings = ((1.62, '34114E'), (1.575, '8A55B5'), (1.54, '34114E'), (1.46, '8A55B5'), (1.445, '5C2B80'))
    inner = [radius for radius, _ in rings[1:]] + [0]
    # Side by side, as what one ring hides of another would be worked out for nothing.
    rug = done('Rug', [p.lathe([(hole, 0), (radius, 0)], colour, 96) for (radius, colour), hole in zip(rings, inner)],
               'Cloth', 1, depth=0, ground=False)
    return [shape, rug]


def props():
    brass, dark = 'E9B23A', '7A3E1D'
    glass = done('Glass', [
        p.ring((0, 0, 0.035), 0.30, 0.034, brass, segments=48, tube=10),
        p.prism(20, 0.032, 0.12, (0, 0.385, 0.036), brass, 0.006, (math.pi / 2, 0, 0)),
        p.prism(20, 0.046, 0.42, (0, 0.62, 0.046), dark, 0.014, (math.pi / 2, 0, 0)),
        p.ball((0, 0.835, 0.046), (0.046, 0.02, 0.046), brass, segments=20, rings=10),
    ], 'Brass', 0.12, reach=0.15, depth=0.5)
    lens = done('Lens', [p.ball((0, 0, 0.035), (0.285, 0.285, 0.022), 'DDF4FF', segments=40, rings=10)], 'Glass', 0.05, depth=0)
    lamp = done('Lamp', [
        p.lathe([(0.585, 0.0), (0.60, 0.006), (0.585, 0.06), (0.42, 0.24), (0.16, 0.34), (0.10, 0.36), (0.09, 0.44), (0, 0.45)], '3B1D5C'),
        p.lathe([(0.575, 0.006), (0.57, 0.055), (0.41, 0.225), (0.15, 0.325), (0, 0.33)], 'FFE7A6'),
        p.prism(10, 0.016, 3.0, (0, 0, 1.9), INK),
    ], 'Enamel', 0.25, reach=0.2, depth=0.4, ground=False)
    bulb = done('Bulb', [p.ball((0, 0, 0.16), (0.12, 0.12, 0.14), 'FFF3C8', segments=24, rings=12)], 'Glow', 0.6, depth=0, ground=False)
    candle = p.join('Candlestick', [
        p.lathe([(0, 0), (0.15, 0), (0.155, 0.02), (0.10, 0.05), (0.035, 0.09), (0.030, 0.16), (0.055, 0.20), (0.030, 0.24), (0.026, 0.38),
                 (0.06, 0.42), (0.075, 0.46), (0.05, 0.48), (0, 0.48)], brass),
        p.prism(20, 0.036, 0.16, (0, 0, 0.55), CREAM, 0.008),
        p.prism(8, 0.005, 0.03, (0, 0, 0.64), INK),
    ])
    candle.rotation_euler, candle.location = (math.radians(-100), 0, 0), (0, -0.3, 0.155)
    candle = done('Candlestick', [candle], 'Brass', 0.15, reach=0.2, depth=0.6)
    sole = [*arc((0, 0.045), 0.048, 0, 180, 8), *arc((0, 0.004), 0.038, 180, 360, 6)]
    heel = [(x, y - 0.080) for x, y in arc((0, 0), 0.036, 0, 330, 11)]
    steps = done('Steps', [
        plate([(x + side, y + along) for x, y in part], 0.0015, (0, 0, 0), '8F69B8')
        for number in range(6) for part in (sole, heel) for side, along in (((-1) ** number * 0.06, number * 0.26 - 0.65), )
    ], 'Chalk', 1, depth=0, ground=False)
    signs = []
    for number in ('1', '2'):
        lean = math.radians(22)
        signs.append(done(f'Sign{number}', [
            p.box((0.15, 0.012, 0.21), (0, side * 0.040, 0.098), 'FFC914', 0.004, (side * lean, 0, 0)) for side in (-1, 1)
        ] + [p.text(number, 0.17, (0, 0.0485, 0.098), INK, FONT, (math.pi / 2 - lean, 0, math.pi), 0.0012)],
                          'Plastic', 0.5, reach=0.1, depth=0.5))
    hat = done('Hat', [
        p.lathe([(0, 0.01), (0.20, 0.008), (0.29, 0.022), (0.30, 0.034), (0.285, 0.038), (0.19, 0.024), (0.175, 0.05), (0.165, 0.17),
                 (0.12, 0.205), (0, 0.190)], '5B3A8C'),
        p.lathe([(0.182, 0.030), (0.186, 0.034), (0.176, 0.072), (0.170, 0.074)], INK),
    ], 'Cloth', 0.9, reach=0.2, depth=0.7)
    return [glass, lens, lamp, bulb, candle, steps, *signs, hat]


def tiles():
    return [card(), selectable(), eye(), *[face(value) for value in FACES], *[watermark(value) for value in FACES]]


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    for name, make in (('Tiles', tiles), ('DetectiveChip', detective_chip), ('PlayerChip', player_chip), ('Table', chalk), ('Floor', floor),
                       ('Props', props)):
        p.fresh()
        p.export(OUT / f'{name}.glb', make())
