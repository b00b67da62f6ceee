"""The pieces of Ombrel: six cuts of stones, the cup, the coin, and what they lie on.

Run: blender -b --python art/ombrel.py -- OUT_FOLDER FONT

All sizes are those of the table. Every colour has its own outline, which is seen from above wherever a stone comes to rest.

Stones.glb   Gold a bar of metal, Red round, Orange square, Yellow three-cornered, Green six-cornered, Blue a drop; 0.15 across, about 0.08
             high, with the origin in the middle
Cup.glb      upside down, 0.34 high, stands on y = 0. Colour takes on the player's colour, Trim has its own
Medal.glb    0.17 across, lies flat, origin in the middle
Table.glb    Tray stands on y = 0; Hand is a pad of leather that lies there, Auction one of velvet
"""
import math
import os
import sys
from pathlib import Path

import bmesh
import bpy

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]

COLOURS = {'Gold': 'FFBE26', 'Red': 'EE2138', 'Orange': 'FF7A0C', 'Yellow': 'FFF03C', 'Green': '17B850', 'Blue': '2273FF'}
INK, CREAM, VIOLET, LEATHER = '1B1430', 'FFF6E2', '8A3FE0', '35190E'


def corners(count, turn=0.0):
    return [(math.cos(turn + i * math.tau / count), math.sin(turn + i * math.tau / count)) for i in range(count)]


def cut_off(points, share):
    """Each corner becomes a short edge."""
    made = []
    for i, (x, y) in enumerate(points):
        for nx, ny in (points[i - 1], points[(i + 1) % len(points)]):
            made.append((x + (nx - x) * share, y + (ny - y) * share))
    return made


def drop():
    """Round at one end, pointed at the other."""
    round_end = [(0.62 * math.cos(a), 0.62 * math.sin(a) - 0.28) for a in (math.radians(d) for d in range(-200, 21, 22))]
    return [*round_end, (0.36, 0.42), (0, 1.02), (-0.36, 0.42)]


# The outline, how large its flat top is, and how wide the stone is.
CUTS = {
    'Red': (corners(12), 0.60, 0.074),
    'Orange': (cut_off(corners(4, math.pi / 4), 0.14), 0.62, 0.093),
    'Yellow': (cut_off(corners(3, math.pi / 2), 0.13), 0.52, 0.100),
    'Green': (corners(6), 0.58, 0.082),
    'Blue': (drop(), 0.55, 0.088),
}


def gem(name):
    """A flat top, slanted facets, a belt, and a smaller flat side below."""
    outline, top, width = CUTS[name]
    shape = bpy.data.objects.new(name, bpy.data.meshes.new(name))
    bpy.context.collection.objects.link(shape)
    build = bmesh.new()
    middle = [((a[0] + b[0]) / 2, (a[1] + b[1]) / 2) for a, b in zip(outline, outline[1:] + outline[:1])]
    for ring, size, height in ((outline, top, 0.038), (middle, 0.90, 0.019), (outline, 1.0, 0.004), (outline, 1.0, -0.004), (outline, 0.62, -0.038)):
        for x, y in ring:
            build.verts.new((x * width * size, y * width * size, height))
    hull = bmesh.ops.convex_hull(build, input=build.verts)
    bmesh.ops.delete(build, geom=[v for v in hull['geom_interior'] if isinstance(v, bmesh.types.BMVert)], context='VERTS')
    bmesh.ops.dissolve_limit(build, angle_limit=math.radians(2), verts=build.verts, edges=build.edges)
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    build.to_mesh(shape.data)
    build.free()
    return p.surface(p.shade(p.paint(shape, COLOURS[name]), reach=0.05, depth=0.25, ground=False), 'Gem', 0.05)


def bar():
    """A small bar of gold with a stamp."""
    shape = bpy.data.objects.new('Gold', bpy.data.meshes.new('Gold'))
    bpy.context.collection.objects.link(shape)
    build = bmesh.new()
    for x, y, height in ((0.081, 0.051, -0.035), (0.058, 0.030, 0.035)):
        for side, along in ((-1, -1), (1, -1), (1, 1), (-1, 1)):
            build.verts.new((side * x, along * y, height))
    bmesh.ops.convex_hull(build, input=build.verts)
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    build.to_mesh(shape.data)
    build.free()
    body = p.finish(shape, COLOURS['Gold'], 0.007, 2)
    stamp = p.box((0.060, 0.023, 0.002), (0, 0, 0.0352), 'C98A12', 0.0009, segments=1)
    return p.surface(p.shade(p.join('Gold', [body, stamp]), reach=0.05, depth=0.3, ground=False), 'Gold', 0.2)


def cup():
    colour = p.lathe([
        (0, 0.340), (0.100, 0.340), (0.120, 0.334), (0.131, 0.318), (0.136, 0.290), (0.170, 0.030), (0.172, 0.018), (0.168, 0.006), (0.158, 0.006),
        (0.150, 0.030), (0.118, 0.300), (0, 0.304),
    ], 'FFFFFF')
    colour = p.surface(p.shade(p.join('Colour', [colour]), reach=0.15, depth=0.7), 'Lacquer', 0.2)
    trim = p.surface(p.shade(p.join('Trim', [
        p.ring((0, 0, 0.018), 0.168, 0.0135, 'FFFFFF', segments=48), p.ring((0, 0, 0.292), 0.1335, 0.008, 'FFFFFF', segments=48),
    ]), reach=0.1, depth=0.5), 'Lacquer', 0.2)
    return [colour, trim]


def plate(points, depth, at, colour, rotation=(0, 0, 0)):
    shape = bpy.data.objects.new('plate', bpy.data.meshes.new('plate'))
    bpy.context.collection.objects.link(shape)
    build = bmesh.new()
    face = build.faces.new([build.verts.new((x, y, 0)) for x, y in points])
    raised = bmesh.ops.extrude_face_region(build, geom=[face])
    bmesh.ops.translate(build, vec=(0, 0, depth), verts=[v for v in raised['geom'] if isinstance(v, bmesh.types.BMVert)])
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    build.to_mesh(shape.data)
    build.free()
    shape.location, shape.rotation_euler = at, rotation
    return p.finish(shape, colour, smooth=False)


def medal():
    """Porcelain, worth a point: gold belongs to the stones."""
    sides = []
    for turn, side in (((0, 0, 0), 1), ((math.pi, 0, 0), -1)):
        sides += [p.prism(40, 0.066, 0.002, (0, 0, side * 0.0128), VIOLET), p.text('1', 0.115, (0, 0, side * 0.0146), CREAM, FONT, turn, 0.001)]
    body = p.prism(48, 0.085, 0.026, (0, 0, 0), CREAM, 0.007)
    return p.surface(p.shade(p.join('Medal', [body, *sides]), reach=0.04, depth=0.4, ground=False), 'Porcelain', 0.25)


def rounded(width, height, corner, steps=6):
    return [(x * (width / 2 - corner) + corner * math.cos(a), y * (height / 2 - corner) + corner * math.sin(a))
            for turn, (x, y) in enumerate(((1, 1), (-1, 1), (-1, -1), (1, -1)))
            for a in (math.radians(turn * 90 + 90 * i / steps) for i in range(steps + 1))]


def pad(name, width, deep, edge, middle, thread):
    """With a seam."""
    shapes = [plate(rounded(width, deep, 0.07), 0.008, (0, 0, 0), edge), plate(rounded(width - 0.03, deep - 0.03, 0.058), 0.002, (0, 0, 0.008), middle)]
    seam = rounded(width - 0.075, deep - 0.075, 0.045, 4)
    for i, (x, y) in enumerate(seam):
        nx, ny = seam[(i + 1) % len(seam)]
        far = math.hypot(nx - x, ny - y)
        count = max(1, round(far / 0.032))
        for stitch in range(count):
            way = (stitch + 0.5) / count
            shapes.append(p.box((min(0.019, far * 0.6), 0.0045, 0.002), (x + (nx - x) * way, y + (ny - y) * way, 0.0105), thread,
                                rotation=(0, 0, math.atan2(ny - y, nx - x)), segments=1))
    return p.surface(p.shade(p.join(name, shapes), depth=0, ground=False), 'Leather', 0.7)


def tray():
    """Walnut, lined with velvet, with knobs of brass. Stones fill it towards its red end."""
    wide, deep, high, wall = 1.30, 1.14, 0.07, 0.045
    wood, light = '7A4522', '935730'
    shapes = [p.box((wide, deep, 0.012), (0, 0, 0.006), wood), plate(rounded(wide - 0.05, deep - 0.05, 0.02), 0.002, (0, 0, 0.0125), '2A1236')]
    for side in (-1, 1):
        shapes.append(p.box((wide, wall, high), (0, side * (deep - wall) / 2, high / 2), light, 0.011))
        shapes.append(p.box((wall, deep - 2 * wall, high), (side * (wide - wall) / 2, 0, high / 2), 'E0263A' if side > 0 else wood, 0.011))
        for end in (-1, 1):
            shapes.append(p.ball((side * (wide - wall) / 2, end * (deep - wall) / 2, high), (0.021, 0.021, 0.016), 'F2C14E', segments=16, rings=8))
    return p.surface(p.shade(p.join('Tray', shapes), reach=0.12, depth=0.7), 'Wood', 0.35)


def export(name, make):
    p.fresh()
    p.export(OUT / f'{name}.glb', make())


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    export('Stones', lambda: [bar(), *[gem(name) for name in CUTS]])
    export('Cup', cup)
    export('Medal', lambda: [medal()])
    export('Table', lambda: [
        tray(), pad('Hand', 0.70, 0.56, LEATHER, '4A2616', 'D9A35E'), pad('Auction', 1.16, 1.34, 'E0AE45', '47217E', 'F2C14E')])
