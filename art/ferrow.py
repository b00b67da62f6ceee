"""The nine tiles of Ferrow, what lies around them, and the same patterns and signs as the windows show them.

Run: blender -b --python art/ferrow.py -- OUT_FOLDER DRAFTS

Pieces.glb, ready for a table on which tiles lie 0.6 apart. Whoever sits at +z reads all signs.
  Tile0 to Tile8   0.56 wide, 0.13 thick, with their middle as the origin. Their fronts lie above; turned about z they show their backs.
  Selecting        a frame to lie on the edge of a tile
  Wrong            the same in red, with a cross at the upper right
  Tray             a white board for nine tiles, its upper side at y = 0
  Rim              what is seen of the board below it, white, takes on the player's colour

DRAFTS gets a picture for each pattern, and Star, Shine, Open, Grab.
"""
import importlib.util
import math
import os
import sys
from pathlib import Path

import bpy
from PIL import Image, ImageDraw, ImageFilter

HERE = os.path.dirname(__file__)
sys.path.append(HERE)
import pieces as p  # noqa: E402

OUT, DRAFTS = Path(sys.argv[-2]), Path(sys.argv[-1])

# The box has decided what the patterns look like.
spec = importlib.util.spec_from_file_location('ferrow_box', os.path.join(HERE, 'boxes/ferrow.py'))
box = importlib.util.module_from_spec(spec)
spec.loader.exec_module(box)

WIDE, THICK, CORNER, APART = 0.56, 0.13, 0.085, 0.6
READ, BELOW = (0, 0, math.pi), (math.pi, 0, 0)
MINE, WRONG, INK = 'FFEB04', 'E5263A', '262A45'


def half(pattern, side):
    """One of a tile's two sides, with its sign inlaid."""
    colour, signs, ink = box.PATTERNS[pattern]
    turn, top = (READ, THICK / 2) if side > 0 else (BELOW, -THICK / 2)
    shapes = [p.plate(p.rounded(WIDE, WIDE, CORNER, 8), THICK / 2, (0, 0, 0), colour, turn, 0.022)]
    for sign in signs:
        shapes.append(p.plate([(x * WIDE * 0.4, y * WIDE * 0.4) for x, y in sign], 0.006, (0, 0, top - side * 0.001), ink, turn, 0.0025))
    return shapes


def done(name, shapes, material, roughness, **shading):
    piece = p.surface(p.shade(p.join(name, shapes), **shading), material, roughness)
    while piece.data.uv_layers:
        piece.data.uv_layers.remove(piece.data.uv_layers[0])
    return piece


def frame(colour):
    """A ring of light around a tile."""
    outside, inside = p.rounded(WIDE + 0.08, WIDE + 0.08, CORNER + 0.04, 8), p.rounded(WIDE - 0.035, WIDE - 0.035, CORNER, 8)
    shape = bpy.data.objects.new('frame', bpy.data.meshes.new('frame'))
    bpy.context.collection.objects.link(shape)
    count = len(outside)
    points = [(x, y, height) for height in (0, 0.02) for ring in (outside, inside) for x, y in ring]
    faces = []
    for i in range(count):
        j = (i + 1) % count
        a, b, c, d = i, j, count + j, count + i
        faces += [(a + 2 * count, b + 2 * count, c + 2 * count, d + 2 * count), (a, b, b + 2 * count, a + 2 * count)]
    shape.data.from_pydata(points, [], faces)
    shape.data.update()
    return p.finish(shape, colour)


def cross():
    """A badge at the corner that the pattern leaves free."""
    at, height = (-WIDE / 2 + 0.03, WIDE / 2 - 0.03), 0.022
    at = (at[0], -at[1])
    return [
        p.prism(32, 0.098, 0.012, (*at, height), 'FFFFFF', 0.003),
        p.prism(32, 0.084, 0.014, (*at, height + 0.002), WRONG, 0.003),
        *[p.box((0.105, 0.026, 0.006), (*at, height + 0.011), 'FFFFFF', 0.002, (0, 0, turn * math.pi / 4)) for turn in (-1, 1)],
    ]


def tray():
    size = 3 * APART + 0.1
    wells = [p.plate(p.rounded(WIDE + 0.012, WIDE + 0.012, CORNER, 6), 0.002, ((x - 1) * APART, (y - 1) * APART, 0), 'D5E6F2')
             for x in range(3) for y in range(3)]
    board = p.plate(p.rounded(size, size, CORNER + 0.05, 8), 0.06, (0, 0, -0.06), 'FFFFFF', bevel=0.012)
    rim = p.plate(p.rounded(size + 0.1, size + 0.1, CORNER + 0.1, 8), 0.07, (0, 0, -0.1), 'FFFFFF', bevel=0.015)
    return [done('Tray', [board, *wells], 'Tray', 0.6, depth=0, ground=False), done('Rim', [rim], 'Rim', 0.5, depth=0, ground=False)]


def pieces():
    made = [done(f'Tile{number}', [*half(front, 1), *half(back, -1)], 'Glossy', 0.45, depth=0, ground=False)
            for number, (front, back) in enumerate(box.SIDES)]
    made.append(done('Selecting', [frame(MINE)], 'Glow', 0.6, depth=0, ground=False))
    made.append(done('Wrong', [frame(WRONG), *cross()], 'Glow', 0.6, depth=0, ground=False))
    return [*made, *tray()]


SIZE, FINE = 256, 4


def canvas():
    picture = Image.new('RGBA', (SIZE * FINE, SIZE * FINE))
    return picture, ImageDraw.Draw(picture)


def save(name, picture):
    # Clear pixels keep the colour beside them, or edges would turn dark.
    picture = picture.resize((SIZE, SIZE), Image.LANCZOS)
    ground = picture
    for blur in (2, 6, 20):
        below = picture.filter(ImageFilter.GaussianBlur(blur))
        ground = Image.alpha_composite(below, ground)
    picture = Image.merge('RGBA', (*ground.split()[:3], picture.split()[3]))
    picture.save(DRAFTS / f'piece-{name}.png')


def spot(points, scale, at=(0.5, 0.5)):
    return [((at[0] + x * scale) * SIZE * FINE, (at[1] - y * scale) * SIZE * FINE) for x, y in points]


def face(pattern):
    """Flat and clear: it is read at the size of a fingernail."""
    colour, signs, ink = box.PATTERNS[pattern]
    picture, draw = canvas()
    whole, light = SIZE * FINE, tuple(round(255 * c) for c in p.srgb(colour))
    draw.rounded_rectangle((8, 8, whole - 8, whole - 8), whole * 0.17, tuple(round(c * 0.8) for c in light))
    draw.rounded_rectangle((8, 8, whole - 8, whole - 56), whole * 0.17, light)
    for sign in signs:
        draw.polygon(spot(sign, 0.4, (0.5, 0.48)), f'#{ink}')
    save(pattern, picture)


def star():
    picture, draw = canvas()
    draw.polygon(spot(box.star(5, 0.5), 0.48), '#FFFFFF')
    save('Star', picture.filter(ImageFilter.GaussianBlur(6)))


def shine():
    """A light in a tile's outline."""
    picture, draw = canvas()
    whole = SIZE * FINE
    draw.rounded_rectangle((whole * 0.14, whole * 0.14, whole * 0.86, whole * 0.86), whole * 0.13, '#FFFFFF60', '#FFFFFF', round(whole * 0.06))
    save('Shine', picture.filter(ImageFilter.GaussianBlur(14)))


def hand(name, fingers):
    """A white glove that points up; fingers are (from the left, height of the tip, lean)."""
    picture, draw = canvas()
    parts = [((0.33, 0.62), (0.67, 0.62), 0.17), ((0.36, 0.74), (0.64, 0.74), 0.15)]
    parts += [((x, 0.6), (x + lean, tip), 0.064) for x, tip, lean in fingers]
    parts.append(((0.28, 0.72), (0.14, 0.56), 0.062))

    def glove(grow, colour):
        for start, end, radius in parts:
            line(draw, start, end, radius + grow, colour)

    glove(0.035, f'#{INK}')
    glove(0, '#FFFFFF')
    for (x, tip, lean), (other, other_tip, _) in zip(fingers, fingers[1:]):
        between = (x + other) / 2
        line(draw, (between, 0.56), (between + lean / 2, max(tip, other_tip) + 0.02), 0.009, f'#{INK}')
    save(name, picture)


def line(draw, start, end, radius, colour):
    (x0, y0), (x1, y1), r = ([c * SIZE * FINE for c in start], [c * SIZE * FINE for c in end], radius * SIZE * FINE)
    draw.line((x0, y0, x1, y1), colour, round(2 * r))
    for x, y in ((x0, y0), (x1, y1)):
        draw.ellipse((x - r, y - r, x + r, y + r), colour)


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    for pattern in box.PATTERNS:
        face(pattern)
    star()
    shine()
    hand('Open', [(0.27, 0.26, -0.05), (0.42, 0.14, -0.02), (0.57, 0.15, 0.02), (0.71, 0.28, 0.05)])
    hand('Grab', [(0.28, 0.46, 0), (0.42, 0.41, 0), (0.57, 0.41, 0), (0.71, 0.47, 0)])
    p.fresh()
    p.export(OUT / 'Pieces.glb', pieces())
