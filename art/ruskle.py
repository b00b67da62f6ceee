"""Ruskle's studio: an easel on a coral floor, wax crayons for the players, and what painters leave about.

Run: blender -b --python art/ruskle.py -- OUT_FOLDER

Everything looks to -y, where the players sit. Sizes are those of the table: the paper is 1.6 wide and 1.2 high.

Crayon.glb     stands on z = 0, 0.6 high
  Colour       white, takes on the player's colour
Mask.glb       what an impostor wears; its origin is its own middle
Beret.glb      what an artist wears; its origin is where it sits
Easel.glb      with a board for the paper, whose middle is at z = PAPER
Frame.glb      of gold, around the paper; its origin is the paper's middle
Room.glb
  Floor, Wall  white, take on the colours of the room
  Skirting
  Things       paint pots, jars with brushes, a palette and little pictures
Crayon.png     the crayon as a cursor: its tip is the lower left corner
"""
import math
import os
import random
import sys
from pathlib import Path

import bpy

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT = Path(sys.argv[-1])
PAPER = 1.36
INK, CREAM, BEECH, DARK, GOLD, TIN = '262A45', 'FFFDF6', 'E0A15C', 'A9703A', 'F2BE3E', 'DDE3EC'
PAINTS = ('E5384A', 'FF8A1F', 'FFC914', '36A84A', '37B8E8', '2B62D9', '8B3FD1', 'F26BB5')


def done(name, shapes, material='Plastic', roughness=0.5, origin=(0, 0, 0), **shade):
    piece = p.surface(p.shade(p.join(name, shapes), **shade), material, roughness)
    for point in piece.data.vertices:
        point.co = [place - start for place, start in zip(point.co, origin)]
    while piece.data.uv_layers:
        piece.data.uv_layers.remove(piece.data.uv_layers[0])
    return piece


def crayon():
    wax, band = 'FFFFFF', 'B4B4B4'
    return [done('Colour', [
        p.lathe([(0, 0), (0.088, 0), (0.094, 0.008), (0.094, 0.43), (0.088, 0.445), (0.07, 0.455), (0.032, 0.565), (0.022, 0.58), (0, 0.584)], wax, 40),
        p.lathe([(0.0945, 0.05), (0.0985, 0.053), (0.0985, 0.395), (0.0945, 0.398)], 'EDEDED', 40),
        *[p.lathe([(0.0986, low), (0.1, low + 0.002), (0.1, low + 0.018), (0.0986, low + 0.02)], band, 40) for low in (0.072, 0.356)],
    ], 'Wax', 0.35, reach=0.12, depth=0.6)]


def mask():
    """Over the eyes of the portrait on the crayon's belly."""
    shapes = []
    for side in (-1, 1):
        shapes += [
            p.ball((side * 0.036, 0.004, 0), (0.052, 0.016, 0.036), '17171F', (0, side * -0.2, 0), 28, 14),
            p.ball((side * 0.034, -0.012, 0), (0.023, 0.008, 0.02), 'FFFFFF', segments=20, rings=10),
            p.ball((side * 0.034 + 0.008, -0.0185, -0.001), (0.0115, 0.004, 0.0125), INK, segments=16, rings=8),
        ]
    shapes.append(p.box((0.03, 0.02, 0.03), (0, 0.004, -0.002), '17171F', 0.008))
    return [done('Mask', shapes, reach=0.03, depth=0.3, ground=False)]


def beret():
    return [done('Beret', [
        p.lathe([(0.05, 0), (0.056, 0.004), (0.056, 0.018), (0.11, 0.034), (0.122, 0.05), (0.104, 0.072), (0.05, 0.086), (0, 0.088)], '3A3F63', 36),
        p.ball((0, 0, 0.095), (0.01, 0.01, 0.014), '3A3F63', segments=12, rings=8),
    ], 'Cloth', 0.95, reach=0.08, depth=0.5, ground=False)]


def beam(start, end, wide, deep, colour=BEECH, edge=0.012):
    """From one point to another in the plane of the easel."""
    (x0, y0, z0), (x1, y1, z1) = start, end
    long = math.dist(start, end)
    tilt = (math.asin((y0 - y1) / long), math.atan2(x1 - x0, z1 - z0), 0)
    return p.box((wide, deep, long), ((x0 + x1) / 2, (y0 + y1) / 2, (z0 + z1) / 2), colour, edge, tilt)


def easel():
    low, high = PAPER - 0.6, PAPER + 0.6
    return [done('Easel', [
        beam((-0.74, 0.06, 0), (-0.2, 0.1, 2.2), 0.075, 0.05), beam((0.74, 0.06, 0), (0.2, 0.1, 2.2), 0.075, 0.05),
        beam((0, 0.75, 0), (0, 0.14, 2.16), 0.075, 0.05, DARK),
        p.box((0.56, 0.07, 0.08), (0, 0.09, 2.14), BEECH, 0.014),
        p.box((1.5, 0.05, 0.07), (0, 0.1, 0.42), BEECH, 0.014),
        p.box((1.68, 0.03, 1.28), (0, 0.028, PAPER), 'C98A4B', 0.012),
        p.box((1.78, 0.13, 0.05), (0, -0.03, low - 0.045), BEECH, 0.014), p.box((1.78, 0.02, 0.035), (0, -0.09, low - 0.01), BEECH, 0.008),
        p.box((0.2, 0.08, 0.07), (0, 0, high + 0.045), DARK, 0.016),
        p.prism(20, 0.03, 0.05, (0, -0.05, high + 0.05), GOLD, 0.008, (math.pi / 2, 0, 0)),
    ], 'Beech', 0.6, reach=0.3, depth=0.6)]


def frame():
    wide, high = 1.6, 1.2
    shapes = []
    for margin, thick, out, colour in ((0.0, 0.05, 0.03, 'C98A1E'), (0.05, 0.08, 0.055, GOLD), (0.13, 0.035, 0.035, 'FFD76A')):
        w, h = wide + 2 * margin, high + 2 * margin
        for side in (-1, 1):
            shapes.append(p.box((w + 2 * thick, out, thick), (0, -out / 2, side * (h + thick) / 2), colour, 0.01))
            shapes.append(p.box((thick, out, h + thick), (side * (w + thick) / 2, -out / 2, 0), colour, 0.01))
    for x in (-1, 1):
        for z in (-1, 1):
            shapes.append(p.ball((x * 0.89, -0.05, z * 0.69), (0.062, 0.035, 0.062), 'FFD76A', segments=24, rings=12))
    shapes.append(p.box((wide + 0.04, 0.02, high + 0.04), (0, 0.012, 0), '7A4A22', 0))
    return [done('Frame', shapes, 'Gold', 0.25, reach=0.12, depth=0.6, ground=False)]


def pot(at, colour, size=1.0):
    x, y = at
    return [
        p.lathe([(0, 0), (0.088 * size, 0), (0.095 * size, 0.008), (0.095 * size, 0.17 * size), (0.1 * size, 0.178 * size),
                 (0.088 * size, 0.18 * size), (0.086 * size, 0.15 * size)], TIN, 28),
        p.prism(28, 0.087 * size, 0.01, (0, 0, 0.157 * size), colour),
        p.lathe([(0.0955 * size, 0.045 * size), (0.098 * size, 0.05 * size), (0.098 * size, 0.13 * size), (0.0955 * size, 0.135 * size)], colour, 28),
        p.ball((0.07 * size, -0.068 * size, 0.145 * size), (0.02 * size, 0.014 * size, 0.05 * size), colour, segments=14, rings=8),
    ], (x, y, 0)


def jar(at, draw):
    shapes = [p.lathe([(0, 0), (0.075, 0), (0.08, 0.01), (0.08, 0.19), (0.07, 0.195), (0.07, 0.02)], '9FD8E8', 28)]
    for number in range(5):
        turn, lean = number * math.tau / 5 + draw.uniform(-0.3, 0.3), draw.uniform(0.1, 0.22)
        x, y = math.sin(turn) * 0.035, math.cos(turn) * 0.035
        tilt = (-lean * math.cos(turn), lean * math.sin(turn), 0)
        out = lambda up: (x + math.sin(turn) * lean * up, y + math.cos(turn) * lean * up, 0.14 + up)  # noqa: E731
        shapes += [p.prism(10, 0.009, 0.36, out(0.06), BEECH, rotation=tilt), p.prism(10, 0.012, 0.05, out(0.25), TIN, rotation=tilt),
                   p.ball(out(0.31), (0.017, 0.017, 0.045), PAINTS[(number * 3 + 1) % 8], tilt, 14, 8)]
    return shapes, at


def moved(group):
    shapes, (x, y, z) = group
    for shape in shapes:
        shape.location = (shape.location[0] + x, shape.location[1] + y, shape.location[2] + z)
    return shapes


def little_picture(at, size, ground, motif):
    x, z = at
    wall = 1.93
    w, h = size
    shapes = [p.box((w + 0.09, 0.05, h + 0.09), (x, wall, z), BEECH, 0.012), p.box((w, 0.02, h), (x, wall - 0.03, z), ground)]
    for dx, dz, rx, rz, colour in motif:
        shapes.append(p.ball((x + dx, wall - 0.042, z + dz), (rx, 0.006, rz), colour, segments=28, rings=8))
    return shapes


def stool(at):
    x, y = at
    legs = [beam((x + sx * 0.2, y + sy * 0.2, 0), (x + sx * 0.12, y + sy * 0.12, 0.5), 0.045, 0.045) for sx in (-1, 1) for sy in (-1, 1)]
    return [*legs, p.prism(36, 0.24, 0.05, (x, y, 0.52), BEECH, 0.015), p.ring((x, y, 0.22), 0.2, 0.013, DARK, segments=28, tube=8)]


def palette(at):
    x, y, z = at
    shapes = [p.ball((x, y, z), (0.2, 0.15, 0.012), 'C98A4B', segments=36, rings=8), p.ball((x + 0.1, y - 0.07, z + 0.008), (0.03, 0.025, 0.008), DARK)]
    for number in range(7):
        turn = 0.6 + number * 0.72
        shapes.append(p.ball((x + 0.14 * math.cos(turn), y + 0.1 * math.sin(turn), z + 0.012), (0.028, 0.024, 0.014), PAINTS[number], segments=16, rings=8))
    return shapes


def rug(at):
    """Oval, with two borders."""
    x, y = at
    return [p.ball((x, y, 0), (wide, wide * 0.5, up), colour, segments=64, rings=4)
            for wide, up, colour in ((2.12, 0.008, 'FFF1DF'), (2.04, 0.011, 'F9B24E'), (1.9, 0.014, 'FFF1DF'), (1.84, 0.017, 'FFD9B8'))]


def bunting(left, right, height, sag):
    """Pennants on a string along the wall."""
    shapes, count = [], 17
    hang = lambda way: (left + (right - left) * way, 1.9, height - sag * (1 - (2 * way - 1) ** 2))  # noqa: E731
    for number in range(count):
        (x0, y, z0), (x1, _, z1) = hang(number / count), hang((number + 1) / count)
        shapes.append(beam((x0, y, z0), (x1, y, z1), 0.014, 0.014, CREAM, 0))
        pennant = p.prism(3, 0.15, 0.012, ((x0 + x1) / 2, y, (z0 + z1) / 2 - 0.085), PAINTS[(number * 3) % 8], 0, (-math.pi / 2, 0, 0))
        pennant.scale = (0.85, 1.15, 1)
        shapes.append(pennant)
    return shapes


def plant(at, draw):
    x, y = at
    shapes = [p.lathe([(0, 0), (0.13, 0), (0.17, 0.26), (0.185, 0.27), (0.185, 0.32), (0.15, 0.32), (0.14, 0.26)], 'F4F0E6', 32),
              p.prism(28, 0.145, 0.02, (0, 0, 0.27), '5B3A24')]
    for number in range(11):
        turn, lean, long = number * 2.4, 0.25 + 0.07 * number, draw.uniform(0.26, 0.36)
        out = math.sin(lean) * long
        shapes.append(p.ball((math.sin(turn) * out, math.cos(turn) * out * 0.6, 0.34 + math.cos(lean) * long), (0.07, 0.02, long),
                             draw.choice(('2F9E5B', '3DB56C', '257F4B')), (-lean * math.cos(turn), lean * math.sin(turn), 0), 10, 7))
    return shapes, (x, y, 0)


def room():
    draw = random.Random(5)
    floor = done('Floor', [p.box((30, 14, 0.1), (0, -4.95, -0.05), 'FFFFFF')], 'Floor', 0.7, depth=0, ground=False)
    wall = done('Wall', [p.box((30, 0.1, 9), (0, 2.02, 4.4), 'FFFFFF')], 'Wall', 0.95, depth=0, ground=False)
    skirting = done('Skirting', [p.box((30, 0.05, 0.2), (0, 1.95, 0.1), CREAM, 0.012)], 'Wall', 0.7, depth=0, ground=False)
    things = [
        *moved(pot((-1.52, -0.1), PAINTS[5])), *moved(pot((-1.28, 0.12), PAINTS[2], 0.85)), *moved(pot((-1.78, 0.2), PAINTS[0], 1.1)),
        *moved(pot((1.25, 0.15), PAINTS[3], 0.9)),
        *rug((0, -0.75)), *bunting(-4.4, 4.4, 3.05, 0.42), *moved(plant((-2.35, 0.95), draw)), *moved(plant((2.75, 1.2), draw)),
        *stool((1.66, 0.32)), *moved(jar((1.75, 0.42, 0.545), draw)), *palette((1.57, 0.22, 0.56)),
        *little_picture((-1.75, 1.75), (0.5, 0.62), 'BFE6F5', ((0, -0.06, 0.15, 0.12, 'FFC914'), (0.03, 0.13, 0.1, 0.09, 'FFC914'), (0.12, 0.12, 0.05, 0.025, 'FF8A1F'))),
        *little_picture((-2.5, 1.35), (0.46, 0.46), 'FFE3A0', ((0, 0, 0.15, 0.15, 'E5384A'), (0.02, 0.16, 0.03, 0.05, '36A84A'))),
        *little_picture((1.8, 1.72), (0.6, 0.46), 'C9EFC4', ((-0.05, -0.03, 0.17, 0.09, '8B3FD1'), (0.16, -0.03, 0.06, 0.08, '8B3FD1'), (-0.13, 0, 0.014, 0.018, 'FFFFFF'))),
        *little_picture((2.55, 1.95), (0.4, 0.5), 'F7C9DE', ((0, -0.05, 0.12, 0.14, '2B62D9'), (-0.04, 0.0, 0.02, 0.03, 'FFFFFF'), (0.04, 0.0, 0.02, 0.03, 'FFFFFF'))),
    ]
    for number in range(9):
        x, y = draw.choice((-1, 1)) * draw.uniform(0.9, 2.3), draw.uniform(-1.1, -0.35)
        size = draw.uniform(0.02, 0.06)
        things.append(p.ball((x, y, 0.001), (size, size * 0.8, 0.004), draw.choice(PAINTS), segments=20, rings=6))
    return [floor, wall, skirting, done('Things', things, 'Things', 0.45, reach=0.2, depth=0.6)]


def photograph():
    """The cursor: leaning to the upper right, its tip in the lower left corner. White wax, so that it can take on any colour."""
    piece = crayon()[0]
    made = piece.data.materials[0]
    nodes, links = made.node_tree.nodes, made.node_tree.links
    paint = nodes.new('ShaderNodeVertexColor')
    paint.layer_name = p.COLOR
    links.new(paint.outputs[0], nodes['Principled BSDF'].inputs['Base Color'])
    piece.rotation_euler = (0, math.radians(-135), 0)
    scene = bpy.context.scene
    camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    camera.data.type, camera.data.ortho_scale = 'ORTHO', 0.5
    reach = 0.584 * math.sin(math.radians(45))
    camera.location, camera.rotation_euler = (0.245 - reach, -2, 0.245 - reach), (math.pi / 2, 0, 0)
    sun = bpy.data.objects.new('sun', bpy.data.lights.new('sun', 'SUN'))
    sun.data.energy, sun.data.angle, sun.rotation_euler = 1.6, 0.5, (math.radians(50), math.radians(-30), 0)
    for item in (camera, sun):
        scene.collection.objects.link(item)
    scene.camera, scene.world = camera, bpy.data.worlds.new('sky')
    scene.world.use_nodes = True
    scene.world.node_tree.nodes['Background'].inputs[0].default_value = (1, 1, 1, 1)
    scene.world.node_tree.nodes['Background'].inputs[1].default_value = 0.75
    scene.render.engine, scene.cycles.samples, scene.cycles.use_denoising = 'CYCLES', 64, False
    scene.render.film_transparent, scene.view_settings.view_transform = True, 'Standard'
    scene.render.resolution_x = scene.render.resolution_y = 320
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False
    scene.render.filepath = str(OUT / 'Crayon.png')
    bpy.ops.render.render(write_still=True)


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    for name, make in (('Crayon', crayon), ('Mask', mask), ('Beret', beret), ('Easel', easel), ('Frame', frame), ('Room', room)):
        p.fresh()
        p.export(OUT / f'{name}.glb', make())
    p.fresh()
    photograph()
