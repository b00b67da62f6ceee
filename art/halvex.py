"""The pieces of Halvex: cards with a number at either end, in two designs, and chips.

Run: blender -b --python art/halvex.py -- OUT_FOLDER FONT

Cards.webp, CardsOrigin.webp   half a card for each number from 1 to 10, then half a back; a card shows two of them, one upside down
Help1Circus.webp and so on     for each rule of the help sheet a stronger set and a weaker one
Chips.webp, ChipsOrigin.webp   the Halvex chip, both sides of the one for taking and showing, and points: 1, 2, 5, 10 and 20, then the same below zero
Pieces.glb                     Card, 0.5 wide (x) and 0.75 deep (z), and Chip, 0.34 across; both lie flat with their middle as the origin

The first whole number in a point's place in the picture, halved, says which part of the piece it belongs to.
"""
import math
import os
import sys
from pathlib import Path

import bmesh
import bpy
import numpy as np
from PIL import Image, ImageDraw, ImageFont

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402
from printed import CARD, rgb  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]
NUMBERS = ('E43C48', 'F07800', 'D99A00', '5DAE22', '00A68A', '2690E4', '0040C6', '8A3FE0', 'D83A9C', '3A3D4C')
PAPER, RED, GOLD, INK = 'FFFDF6', 'C22431', 'FFC93A', '262A45'
WIDTH, DEPTH, SLOPE = 0.5, 0.75, 0.2
# Half a card, down to where the other half begins at its lowest.
HALF = (480, round(960 * (DEPTH / 2 + SLOPE * WIDTH / 2)))
CHIP = 256
COLUMNS = 4


def letters(size):
    return ImageFont.truetype(FONT, size)


def digit(value, colour, edge, height=150, widest=150):
    """A bar below tells 6 from 9, whichever way up the card is held."""
    picture = Image.new('RGBA', (400, 300), (*rgb(edge), 0))
    draw = ImageDraw.Draw(picture)
    font = letters(height * 4 // 3)
    draw.text((200, 130), str(value), (*rgb(colour), 255), font, 'mm', stroke_width=9, stroke_fill=(*rgb(edge), 255))
    left, top, right, low = draw.textbbox((200, 130), str(value), font, 'mm')
    if value in (6, 9):
        bar = (left + 4, low + 14, right - 4, low + 32)
        draw.rounded_rectangle((bar[0] - 8, bar[1] - 8, bar[2] + 8, bar[3] + 8), 10, (*rgb(edge), 255))
        draw.rounded_rectangle(bar, 6, (*rgb(colour), 255))
    cut = picture.crop(picture.getbbox())
    return cut if cut.width <= widest else cut.resize((widest, cut.height), Image.LANCZOS)


def dark(colour, share=0.62):
    return ''.join(f'{round(channel * share):02X}' for channel in rgb(colour))


def star(draw, at, radius, colour, points=5, inner=0.45, turn=-math.pi / 2):
    draw.polygon([(at[0] + radius * (inner if i % 2 else 1) * math.cos(turn + i * math.pi / points),
                   at[1] + radius * (inner if i % 2 else 1) * math.sin(turn + i * math.pi / points)) for i in range(points * 2)], rgb(colour))


def field(colour, margin):
    """The coloured half inside the card's paper; it goes on below, where the other half lies over it."""
    half = Image.new('RGB', HALF, rgb(PAPER))
    ImageDraw.Draw(half).rounded_rectangle((margin, margin, HALF[0] - margin - 1, HALF[1] + 80), 30, rgb(colour))
    return half


def circus(value):
    colour = NUMBERS[value - 1]
    half = field(colour, 16)
    y, x = np.mgrid[:HALF[1], :HALF[0]]
    rays = (np.arctan2(y - 360, x - 240) / math.tau * 22 % 1 > 0.5) & (np.asarray(half) == rgb(colour)).all(axis=2)
    half = Image.fromarray(np.where(rays[..., None], rgb(colour, 0.1), np.asarray(half)).astype(np.uint8))
    star(ImageDraw.Draw(half), (240, 96), 46, GOLD)
    return put_corners(half, digit(value, 'FFFFFF', dark(colour)))


def origin(value):
    colour = NUMBERS[value - 1]
    half = Image.new('RGB', HALF, rgb(PAPER))
    draw = ImageDraw.Draw(half)
    draw.rounded_rectangle((16, 16, HALF[0] - 17, HALF[1] + 80), 30, rgb(PAPER), rgb(colour), 9)
    for dot in range(value):
        row = min(value - dot // 5 * 5, 5)
        draw.ellipse([c + d for c, d in zip((240 + (dot % 5 - (row - 1) / 2) * 42, 250 + dot // 5 * 42) * 2, (-14, -14, 14, 14))], rgb(colour))
    return put_corners(half, digit(value, colour, PAPER))


def put_corners(half, number):
    for x in (34, HALF[0] - 34 - number.width):
        half.paste(number, (x, 38), number)
    return half


def back(colour, spot):
    half = field(colour, 16)
    draw = ImageDraw.Draw(half)
    for row in range(9):
        for column in range(9):
            x, y = 36 + column * 51, 36 + row * 51
            star(draw, (x, y), 13, spot, 4, 0.4)
    middle = (HALF[0] / 2, 960 * DEPTH / 2)
    for radius, shade in ((124, PAPER), (110, colour)):
        draw.ellipse([c + d * radius for c, d in zip(middle * 2, (-1, -1, 1, 1))], rgb(shade))
    star(draw, middle, 96, GOLD, 8, 0.6)
    return half


def flat(half, upper, lower):
    """A whole card as windows show it."""
    height = round(960 * DEPTH)
    card = half(upper).crop((0, 0, HALF[0], height))
    other = half(lower).crop((0, 0, HALF[0], height)).rotate(180)
    mask = Image.new('L', (HALF[0], height))
    rise = SLOPE * HALF[0] / 2
    draw = ImageDraw.Draw(mask)
    draw.polygon([(0, height / 2 + rise), (HALF[0], height / 2 - rise), (HALF[0], height), (0, height)], 255)
    card.paste(other, (0, 0), mask)
    whole = Image.new('RGBA', card.size)
    ImageDraw.Draw(mask).rectangle((0, 0, *card.size), 0)
    ImageDraw.Draw(mask).rounded_rectangle((0, 0, card.width - 1, card.height - 1), 38, 255)
    whole.paste(card, (0, 0), mask)
    return whole


def compare(half, strong, weak):
    """Two sets, each card over its left neighbour."""
    width, height, pitch = 210, 315, 92
    picture = Image.new('RGBA', (2 * 420 + 60, height))
    for side, cards in enumerate((strong, weak)):
        left = side * 480 + (420 - width - pitch * (len(cards) - 1)) // 2
        for place, (upper, lower) in enumerate(cards):
            card = flat(half, upper, lower).resize((width, height), Image.LANCZOS)
            picture.alpha_composite(card, (left + place * pitch, 0))
    return picture


RULES = [([(2, 7), (3, 5), (4, 9)], [(9, 1), (9, 6)]), ([(3, 8), (3, 1)], [(9, 4), (10, 2)]), ([(7, 2), (7, 5)], [(4, 8), (4, 6)])]


def atlas(cells, size):
    rows = -(-len(cells) // COLUMNS)
    picture = Image.new('RGB', (size[0] * COLUMNS, size[1] * rows), rgb(PAPER))
    for place, cell in enumerate(cells):
        picture.paste(cell, (place % COLUMNS * size[0], place // COLUMNS * size[1]))
    return picture


def chip(rim, colour, ink, words, size=150):
    """The rim reaches into the corners: it also covers the chip's side."""
    face = Image.new('RGB', (CHIP, CHIP), rgb(rim))
    draw = ImageDraw.Draw(face)
    for i in range(12):
        draw.pieslice((-20, -20, CHIP + 20, CHIP + 20), i * 30 - 7, i * 30 + 7, rgb(PAPER))
    for radius, shade in ((100, PAPER), (92, colour)):
        draw.ellipse((CHIP / 2 - radius, CHIP / 2 - radius, CHIP / 2 + radius, CHIP / 2 + radius), rgb(shade))
    if words == '*':
        star(draw, (CHIP / 2, CHIP / 2), 74, ink)
    else:
        draw.text((CHIP / 2, CHIP / 2), words, rgb(ink), letters(size if len(words) < 2 else 104), 'mm')
    return face


def chips(gold, red):
    points = [('E8A200', '5DAE22'), ('E8A200', '2690E4'), ('E8A200', '8A3FE0'), ('E8A200', 'E43C48'), ('E8A200', '262A45')]
    return [
        chip('E8A200', gold, 'FFFFFF', '*'), chip('2A5BD8', '3B8FEA', GOLD, '*'), chip('8A8FA6', 'B9BDCC', 'E9EDF6', '*'),
        *[chip(rim, shade, 'FFFFFF', number) for (rim, shade), number in zip(points, ('1', '2', '5', '10', '20'))],
        *[chip(red, 'FFFFFF', red, f'-{number}') for number in ('1', '2', '5', '10', '20')],
    ]


def cut(name, points, height, cells, place):
    """An outline whose faces know their place in the picture: `place` gives it for a point and a normal."""
    build = bmesh.new()
    upper, lower = ([build.verts.new((x, y, z)) for x, y in points] for z in (height / 2, -height / 2))
    build.faces.new(upper)
    build.faces.new(lower)
    for i, vertex in enumerate(upper):
        after = (i + 1) % len(upper)
        build.faces.new((vertex, lower[i], lower[after], upper[after]))
    for normal, at in cells:
        bmesh.ops.bisect_plane(build, geom=[*build.verts, *build.edges, *build.faces], plane_co=at, plane_no=normal)
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    layer = build.loops.layers.uv.new('UVMap')
    for face in build.faces:
        for corner in face.loops:
            part, x, y = place(corner.vert.co, face.calc_center_median(), face.normal)
            corner[layer].uv = (part * 2 + min(max(x, 0), 1), 1 - min(max(y, 0), 1))
    mesh = bpy.data.meshes.new(name)
    build.to_mesh(mesh)
    build.free()
    piece = bpy.data.objects.new(name, mesh)
    bpy.context.collection.objects.link(piece)
    return piece


def card():
    """Fine enough to bend, and cut where the halves meet. Parts: upper and lower half of the face, and the back."""
    def place(point, middle, normal):
        is_face = normal.z > -0.5
        x, across = (point.x, middle.x) if is_face else (-point.x, -middle.x)
        side = 1 if middle.y > SLOPE * across else -1
        return (2 if not is_face else 0 if side > 0 else 1), x * side / WIDTH + 0.5, (DEPTH / 2 - point.y * side) * 960 / HALF[1]

    lines = [((1, 0, 0), ((i / 5 - 0.5) * WIDTH, 0, 0)) for i in range(1, 5)]
    lines += [((0, 1, 0), (0, (i / 9 - 0.5) * DEPTH, 0)) for i in range(1, 9)]
    lines += [((side * SLOPE, 1, 0), (0, 0, 0)) for side in (-1, 1)]
    return cut('Card', p.rounded(WIDTH, DEPTH, 0.04, 4), CARD, lines, place)


def disc():
    """Parts: above, and below."""
    def place(point, _, normal):
        return (1 if normal.z < -0.5 else 0), (-point.x if normal.z < -0.5 else point.x) / 0.34 + 0.5, 0.5 - point.y / 0.34

    ring = [(0.17 * math.cos(i * math.tau / 32), 0.17 * math.sin(i * math.tau / 32)) for i in range(32)]
    return cut('Chip', ring, 0.036, [], place)


def main():
    OUT.mkdir(parents=True, exist_ok=True)
    atlas([*[circus(value) for value in range(1, 11)], back(RED, 'D23A46')], HALF).save(OUT / 'Cards.webp', quality=88)
    atlas([*[origin(value) for value in range(1, 11)], back('2A4C8F', '35589D')], HALF).save(OUT / 'CardsOrigin.webp', quality=88)
    atlas(chips('F5B400', RED), (CHIP, CHIP)).save(OUT / 'Chips.webp', quality=88)
    atlas(chips('2A4C8F', 'A33A2A'), (CHIP, CHIP)).save(OUT / 'ChipsOrigin.webp', quality=88)
    for number, (strong, weak) in enumerate(RULES):
        for name, half in (('Circus', circus), ('Origin', origin)):
            compare(half, strong, weak).save(OUT / f'Help{number + 1}{name}.webp', quality=85)
    p.fresh()
    p.export(OUT / 'Pieces.glb', [card(), disc()])


if __name__ == '__main__':
    main()
