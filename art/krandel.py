"""The pieces of Krandel: number cards, medals, chips, and the cushion on which the Krandel card is enthroned.

Run: blender -b --python art/krandel.py -- OUT_FOLDER FONT

Pieces.glb, all lying flat with their middle as the origin, what they show above:
  Card1 to Card27   0.5 wide (x), 0.75 deep (z); below is the back, the same for all
  Cross             0.3 across: lies on a card that is out of play
  Medal             0.15 across, 0.02 thick
  Pass              a white flag on a chip, 0.3 across: its owner has passed
  First             a chip with a 1, 0.26 across: its owner acts first and wins ties

Throne.glb:
  Cushion           1.5 wide, 1.3 deep, stands on y = 0; a card lies on it at a height of 0.25
  Crown             0.3 across, stands on y = 0
  Frame             for the portrait of a player, 0.62 high; stands upright on y = 0 and looks towards -z
"""
import math
import os
import sys
from pathlib import Path

import bmesh
import bpy
from PIL import Image, ImageDraw, ImageFont

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402
from printed import Sheet, lying, rgb  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]
PAPER, GOLD, CORD, CRIMSON, INK = 'FFFDF6', 'FFC23A', 'FFD25E', 'C22A48', '43148A'

# The highest card of each colour.
COLOURS = {5: '2AA34A', 10: '1F86DC', 15: 'E23A46', 20: 'F27A00', 27: '33406E'}
COLUMNS, CARD = 7, (256, 384)


def star(middle, radius, inner=0.5, turn=0.0):
    return [(middle[0] + math.sin(i * math.pi / 5 + turn) * radius * (inner if i % 2 else 1),
             middle[1] - math.cos(i * math.pi / 5 + turn) * radius * (inner if i % 2 else 1)) for i in range(10)]


def digits(value, height, most):
    """White on nothing, as high as it says and no wider than there is room. A bar below tells 6 from 9."""
    letters = ImageFont.truetype(FONT, 300)
    left, top, right, low = letters.getbbox(str(value))
    mask = Image.new('L', (right - left, low - top + 74 * (value in (6, 9))))
    draw = ImageDraw.Draw(mask)
    draw.text((-left, -top), str(value), 255, letters)
    if value in (6, 9):
        draw.rounded_rectangle((8, low - top + 26, mask.width - 8, mask.height), 16, 255)
    width = min(mask.width * height / (low - top), most)
    return mask.resize((round(width), round(mask.height * height / (low - top))), Image.LANCZOS)


def face(value):
    """The number stands at the upper left, where it can be read when other cards lie on this one."""
    colour = next(colour for highest, colour in COLOURS.items() if value <= highest)
    width, height = CARD
    picture = Image.new('RGB', CARD, rgb(PAPER))
    draw = ImageDraw.Draw(picture)
    draw.rounded_rectangle((13, 13, width - 13, height - 13), 22, rgb(colour))
    draw.polygon(star((width * 0.56, height * 0.63), 98), rgb(colour, 0.24))
    large = digits(value, 124, 158)
    picture.paste(rgb(PAPER), (30, 34), large)
    small = digits(value, 46, 62).rotate(180, expand=True)
    picture.paste(rgb(PAPER), (width - 30 - small.width, height - 32 - small.height), small)
    return picture


def back():
    width, height = CARD
    picture = Image.new('RGB', CARD, rgb(PAPER))
    draw = ImageDraw.Draw(picture)
    draw.rounded_rectangle((15, 15, width - 15, height - 15), 20, rgb('F1DDF8'))
    draw.rounded_rectangle((23, 23, width - 23, height - 23), 14, rgb(PAPER))
    for row in range(9):
        for column in range(5 + row % 2):
            x, y = 47 + column * 40.5 - row % 2 * 20.25, 44 + row * 37
            if 34 < x < width - 34:
                draw.polygon(star((x, y), 6), rgb('EBD3F5'))
    draw.ellipse((width / 2 - 86, height / 2 - 86, width / 2 + 86, height / 2 + 86), rgb(INK))
    draw.ellipse((width / 2 - 76, height / 2 - 76, width / 2 + 76, height / 2 + 76), rgb('7A35D6'))
    draw.polygon(star((width / 2, height / 2 + 2), 64), rgb(GOLD))
    return picture


def sheet():
    picture = Image.new('RGB', (COLUMNS * CARD[0], 4 * CARD[1]), rgb(PAPER))
    for place in range(28):
        picture.paste(face(place + 1) if place < 27 else back(), (place % COLUMNS * CARD[0], place // COLUMNS * CARD[1]))
    return picture


def place(number):
    return (number % COLUMNS * CARD[0], number // COLUMNS * CARD[1], *CARD)


def ready(name, shapes, material, roughness, reach=0.05, depth=0.55, ground=True):
    """One piece, in the sizes of the table."""
    piece = p.surface(p.shade(p.join(name, shapes), reach, depth, ground=ground), material, roughness)
    while piece.data.uv_layers:
        piece.data.uv_layers.remove(piece.data.uv_layers[0])
    return piece


def flat(points):
    return [(x, -y) for x, y in points]


def medal():
    half, radius = 0.01, 0.075
    profile = [(0, half - 0.004), (radius * 0.76, half - 0.004), (radius * 0.82, half), (radius * 0.95, half), (radius, half - 0.004)]
    profile += [(r, -h) for r, h in reversed(profile)]
    stars = [p.plate(flat(star((0, 0), 0.044)), 0.0036, (0, 0, 0.0058), 'FFF0B0', bevel=0.001),
             p.plate(flat(star((0, 0), 0.044)), 0.0036, (0, 0, -0.0058), 'FFF0B0', (math.pi, 0, 0), 0.001)]
    return ready('Medal', [p.lathe(profile, GOLD, steps=24), *stars], 'Gold', 0.16, 0.02, 0.35, ground=False)


def chip(name, radius, colour, shapes):
    profile = [(0, 0.012), (radius * 0.78, 0.012), (radius * 0.82, 0.016), (radius * 0.96, 0.016), (radius, 0.011), (radius, -0.016), (0, -0.016)]
    rim = p.ring((0, 0, 0.014), radius * 0.89, 0.005, GOLD, segments=36, tube=6)
    return lying(ready(name, [p.lathe(profile, colour, steps=36), rim, *shapes], 'Paper', 0.7, 0.03, 0.4))


def flag():
    pole = p.box((0.014, 0.19, 0.008), (-0.052, 0, 0.016), GOLD, 0.003)
    wave = [(-0.045, 0.088), (-0.005, 0.074), (0.035, 0.088), (0.078, 0.078), (0.078, -0.008), (0.035, 0.002), (-0.005, -0.012), (-0.045, 0.002)]
    return [pole, p.plate(wave[::-1], 0.008, (0, 0, 0.012), 'FFFFFF', bevel=0.002)]


def cross():
    bars = [p.box((0.34, 0.062, 0.006), (0, 0, 0), 'FFFFFF', 0.002, (0, 0, turn), 1) for turn in (0.95, -0.95)]
    bars += [p.box((0.31, 0.036, 0.0085), (0, 0, 0), 'E0203A', 0.002, (0, 0, turn), 1) for turn in (0.95, -0.95)]
    return ready('Cross', bars, 'Paper', 0.7, 0.02, 0.1, ground=False)


def pillow(across, deep, high, colour, steps=36):
    """Full in the middle, with corners that stick out."""
    build = bmesh.new()

    def at(i, k, side):
        u, v = i / steps * 2 - 1, k / steps * 2 - 1
        x, y = across / 2 * u * (1 - 0.09 * (1 - v * v)), deep / 2 * v * (1 - 0.09 * (1 - u * u))
        full = ((1 - abs(u) ** 5) * (1 - abs(v) ** 5)) ** 0.42
        return x, y, high / 2 + side * high / 2 * full

    for side in (1, -1):
        grid = [[build.verts.new(at(i, k, side)) for k in range(steps + 1)] for i in range(steps + 1)]
        for i in range(steps):
            for k in range(steps):
                build.faces.new((grid[i][k], grid[i + 1][k], grid[i + 1][k + 1], grid[i][k + 1]))
    bmesh.ops.remove_doubles(build, verts=build.verts, dist=1e-5)
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    shape = bpy.data.objects.new('pillow', bpy.data.meshes.new('pillow'))
    bpy.context.collection.objects.link(shape)
    build.to_mesh(shape.data)
    build.free()
    rim = [at(i, k, 0)[:2] for i, k in [*((i, 0) for i in range(steps)), *((steps, k) for k in range(steps)),
                                        *((steps - i, steps) for i in range(steps)), *((0, steps - k) for k in range(steps))]]
    return p.finish(shape, colour), rim


def cord(points, height, thickness, colour):
    """A tube along a closed line."""
    curve = bpy.data.curves.new('cord', 'CURVE')
    curve.dimensions, curve.bevel_depth, curve.bevel_resolution = '3D', thickness, 2
    line = curve.splines.new('POLY')
    line.points.add(len(points) - 1)
    for point, (x, y) in zip(line.points, points):
        point.co = (x, y, height, 1)
    line.use_cyclic_u = True
    shape = bpy.data.objects.new('cord', curve)
    bpy.context.collection.objects.link(shape)
    bpy.context.view_layer.objects.active = shape
    for other in bpy.context.selected_objects:
        other.select_set(False)
    shape.select_set(True)
    bpy.ops.object.convert(target='MESH')
    return p.finish(bpy.context.object, colour)


def cushion():
    across, deep, high = 1.5, 1.3, 0.25
    body, rim = pillow(across, deep, high, CRIMSON)
    shapes = [body, cord(rim, high / 2, 0.021, CORD)]
    for x, y in ((1, 1), (-1, 1), (-1, -1), (1, -1)):
        turn = math.atan2(y, x)
        way = (math.cos(turn), math.sin(turn))
        corner = (x * across / 2, y * deep / 2)
        shapes.append(p.ball((corner[0] + way[0] * 0.03, corner[1] + way[1] * 0.03, high / 2 - 0.01), (0.047, 0.047, 0.047), CORD, segments=14, rings=8))
        brush = p.lathe([(0, 0.02), (0.03, 0.015), (0.036, -0.02), (0.052, -0.15), (0.045, -0.16), (0, -0.16)], GOLD, steps=14)
        brush.rotation_euler = (0.95 * way[1], -0.95 * way[0], 0)
        brush.location = (corner[0] + way[0] * 0.06, corner[1] + way[1] * 0.06, high / 2 - 0.02)
        shapes.append(brush)
    return ready('Cushion', shapes, 'Velvet', 0.72, 0.3, 0.6)


def crown():
    band = p.lathe([(0.115, 0), (0.128, 0.006), (0.132, 0.05), (0.122, 0.056), (0.112, 0.05), (0.115, 0)], GOLD, steps=30)
    shapes = [band]
    for i in range(7):
        x, y = math.cos(i * math.tau / 7 - math.pi / 2) * 0.121, math.sin(i * math.tau / 7 - math.pi / 2) * 0.121
        spike = p.lathe([(0.04, 0.03), (0.034, 0.06), (0.008, 0.14), (0, 0.142)], GOLD, steps=10)
        spike.location = (x, y, 0)
        shapes += [spike, p.ball((x, y, 0.15), (0.02, 0.02, 0.02), ('E43C48', '2690E4', '3DB54A')[i % 3], segments=10, rings=6)]
    return ready('Crown', shapes, 'Gold', 0.16, 0.08, 0.45)


def frame():
    """A round plate that leans on nothing: only its foot keeps it upright."""
    middle, radius = 0.33, 0.27
    plate = p.prism(44, radius, 0.05, (0, 0, middle), 'FFF6DC', 0.008, (math.pi / 2, 0, 0))
    rim = p.ring((0, 0, middle), radius, 0.033, GOLD, (math.pi / 2, 0, 0), 44, 10)
    foot = p.lathe([(0, 0.07), (0.05, 0.06), (0.07, 0.03), (0.17, 0.02), (0.18, 0), (0, 0)], GOLD, steps=28)
    return ready('Frame', [plate, rim, foot], 'Gold', 0.2, 0.1, 0.4)


def main():
    p.fresh()
    printed = Sheet(sheet(), OUT)
    made = [printed.card(f'Card{value}', place(value - 1), place(27)) for value in range(1, 28)]
    made += [
        cross(), medal(), chip('Pass', 0.15, INK, flag()),
        chip('First', 0.13, 'E8601C', [p.text('1', 0.19, (0, 0, 0.014), 'FFFFFF', FONT, depth=0.004)])]
    p.export(OUT / 'Pieces.glb', made)
    printed.close()
    p.fresh()
    p.export(OUT / 'Throne.glb', [cushion(), crown(), frame()])


if __name__ == '__main__':
    main()
