"""Soft, coloured shapes for small pictures. x goes right, y away from the viewer, z up; a head has about the radius 1."""
import math

import bmesh
import bpy
import numpy as np
from mathutils import Euler, Vector
from mathutils.bvhtree import BVHTree

# Roughness, metal, light of its own.
SURFACES = {'soft': (0.48, 0, 0), 'gloss': (0.1, 0, 0), 'metal': (0.3, 0.7, 0), 'glow': (0.4, 0, 0.9)}


def linear(hex_colour):
    """Scene-linear RGB of an sRGB hex colour."""
    channels = (int(hex_colour[i : i + 2], 16) / 255 for i in (0, 2, 4))
    return [((c + 0.055) / 1.055) ** 2.4 if c > 0.04045 else c / 12.92 for c in channels] + [1]


def mix(one, other, part=0.5):
    """A hex colour between two."""
    pairs = ((int(one[i : i + 2], 16), int(other[i : i + 2], 16)) for i in (0, 2, 4))
    return ''.join(f'{round(a + (b - a) * part):02X}' for a, b in pairs)


def material(colour, kind, name=None):
    name = name or f'{colour} {kind}'
    if name in bpy.data.materials:
        return bpy.data.materials[name]
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    shader = made.node_tree.nodes['Principled BSDF'].inputs
    shader['Roughness'].default_value, shader['Metallic'].default_value, shader['Emission Strength'].default_value = SURFACES[kind]
    shader['Base Color'].default_value = shader['Emission'].default_value = linear(colour)
    return made


def mesh(points, faces, colour, kind='soft', sharp=None):
    """A shape from points and faces; edges steeper than `sharp` degrees stay edges."""
    data = bpy.data.meshes.new('shape')
    if isinstance(faces, np.ndarray):
        data.vertices.add(len(points))
        data.vertices.foreach_set('co', np.asarray(points, np.float32).ravel())
        data.loops.add(faces.size)
        data.loops.foreach_set('vertex_index', faces.astype(np.int32).ravel())
        data.polygons.add(len(faces))
        data.polygons.foreach_set('loop_start', np.arange(len(faces), dtype=np.int32) * faces.shape[1])
        data.polygons.foreach_set('loop_total', np.full(len(faces), faces.shape[1], np.int32))
        data.update(calc_edges=True)
    else:
        data.from_pydata([tuple(p) for p in np.asarray(points, float).tolist()], [], faces)
    data.polygons.foreach_set('use_smooth', np.ones(len(data.polygons), bool))
    if sharp:
        data.use_auto_smooth, data.auto_smooth_angle = True, math.radians(sharp)
    data.materials.append(material(colour, kind))
    shape = bpy.data.objects.new('shape', data)
    bpy.context.scene.collection.objects.link(shape)
    return shape


def points(shape):
    flat = np.empty(len(shape.data.vertices) * 3, np.float32)
    shape.data.vertices.foreach_get('co', flat)
    return flat.reshape(-1, 3).astype(float)


def set_points(shape, new):
    shape.data.vertices.foreach_set('co', np.asarray(new, np.float32).ravel())
    shape.data.update()
    return shape


def paint(shape, colour, where):
    """Colours the part of a shape for which where(x, y, z) is above 0. It should grow evenly: the edge is found between the points."""
    layer = f'paint{len(shape.data.attributes)}'
    shape.data.attributes.new(layer, 'FLOAT', 'POINT').data.foreach_set(
        'value', np.broadcast_to(where(*points(shape).T), len(shape.data.vertices)).astype(np.float32)
    )
    own = shape.data.materials[0]
    if own.name[0] != '*':
        own = own.copy()
        own.name = '*'
        shape.data.materials[0] = own
    nodes, links = own.node_tree.nodes, own.node_tree.links
    shader = nodes['Principled BSDF'].inputs['Base Color']
    value, step, blend = (nodes.new(f'ShaderNode{n}') for n in ('Attribute', 'Math', 'MixRGB'))
    value.attribute_name, step.operation = layer, 'GREATER_THAN'
    step.inputs[1].default_value = 0
    links.new(value.outputs['Fac'], step.inputs[0])
    links.new(step.outputs[0], blend.inputs['Fac'])
    if shader.is_linked:
        links.new(shader.links[0].from_socket, blend.inputs['Color1'])
    else:
        blend.inputs['Color1'].default_value = shader.default_value
    blend.inputs['Color2'].default_value = linear(colour)
    links.new(blend.outputs[0], shader)
    return shape


def spot(x, z, wide, tall, lean=0, both=False):
    """Where to paint: an oval as seen from the front; `lean` in degrees; `both` mirrors it."""

    def inside(px, py, pz):
        if both:
            px = np.abs(px)
        c, s = math.cos(math.radians(lean)), math.sin(math.radians(lean))
        a, b = (px - x) * c - (pz - z) * s, (px - x) * s + (pz - z) * c
        return np.where(py < 0.3, 1 - np.sqrt((a / wide) ** 2 + (b / tall) ** 2), -1)

    return inside


def turned(new, turn):
    """Points turned by degrees about x, y and z."""
    return new @ np.array(Euler([math.radians(a) for a in turn]).to_matrix()).T


def place(shape, at=(0, 0, 0), turn=(0, 0, 0), size=1.0):
    """Scales, turns (degrees about x, y, z) and moves a shape or a list of shapes about the origin."""
    for one in shape if isinstance(shape, (list, tuple)) else [shape]:
        set_points(one, turned(points(one) * size, turn) + at)
    return shape


def pose(turn):
    """Turns everything made so far, to show a thing from another side."""
    place([o for o in bpy.context.scene.objects if o.type == 'MESH'], turn=turn)


def warp(shape, change):
    """Moves every point: change(x, y, z) gives the new x, y and z."""
    return set_points(shape, np.column_stack(np.broadcast_arrays(*change(*points(shape).T))))


_cubes = {}


def cube_sphere(detail):
    """Points on a sphere in six even grids, and their faces."""
    if detail not in _cubes:
        steps = np.tan(np.linspace(-math.pi / 4, math.pi / 4, detail + 1))
        a, b = (g.ravel() for g in np.meshgrid(steps, steps, indexing='ij'))
        grid = np.arange((detail + 1) ** 2).reshape(detail + 1, -1)
        quads = np.stack([grid[:-1, :-1], grid[1:, :-1], grid[1:, 1:], grid[:-1, 1:]], -1).reshape(-1, 4)
        at, faces = [], []
        for axis in range(3):
            for side in (-1, 1):
                new = np.empty((len(a), 3))
                new[:, axis], new[:, (axis + 1) % 3], new[:, (axis + 2) % 3] = side, a * side, b
                at.append(new)
                faces.append(quads + len(a) * len(faces))
        at, faces = np.vstack(at), np.vstack(faces)
        _, first, same = np.unique(np.round(at * 1e5).astype(int), axis=0, return_index=True, return_inverse=True)
        at, faces = at[first], same[faces]
        _cubes[detail] = at / np.linalg.norm(at, axis=1)[:, None], faces
    return _cubes[detail]


def ball(at, size, colour, turn=(0, 0, 0), square=2, taper=0.0, kind='soft', detail=None):
    """An ellipsoid. `square` above 2 makes it a cushion, a rounded box or, as (across, upright), a rounded cylinder.
    `taper` above 0 makes it narrow at the top."""
    size = (size,) * 3 if isinstance(size, (int, float)) else size
    way, faces = cube_sphere(detail or (12 if max(size) < 0.16 else 24 if max(size) < 0.5 else 48))
    flat, tall = square if isinstance(square, tuple) else (square, square)
    x, y, z = np.abs(way).T
    length = ((x**flat + y**flat) ** (tall / flat) + z**tall) ** (1 / tall)
    new = way / length[:, None]
    if taper:
        new[:, :2] *= (1 - taper * new[:, 2])[:, None]
    return mesh(turned(new * size, turn) + at, faces, colour, kind)


def curve(knots, steps):
    """Even steps along a smooth line through the knots (rows of any width)."""
    knots = np.asarray(knots, float)
    if len(knots) == 2:
        return knots[0] + np.linspace(0, 1, steps)[:, None] * (knots[1] - knots[0])
    ends = np.vstack([2 * knots[0] - knots[1], knots, 2 * knots[-1] - knots[-2]])
    t = np.linspace(0, 1, 24, endpoint=False)[:, None]
    fine = [
        0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t**2 + (3 * b - a - 3 * c + d) * t**3)
        for a, b, c, d in zip(ends, ends[1:], ends[2:], ends[3:])
    ]
    fine = np.vstack([*fine, knots[-1:]])
    along = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(fine[:, :3], axis=0), axis=1))])
    return np.column_stack([np.interp(np.linspace(0, along[-1], steps), along, column) for column in fine.T])


def rows(count, sides):
    """The faces between rows of points around an axis."""
    grid = np.arange(count * sides).reshape(count, sides)
    after = np.roll(grid, -1, axis=1)
    return np.stack([grid[:-1], after[:-1], after[1:], grid[1:]], -1).reshape(-1, 4)


def tube(knots, width, colour, flat=1.0, kind='soft', steps=None, sides=20):
    """A rounded string through the knots. `width`: its radius, or one for each knot; `flat` presses it."""
    knots = np.asarray(knots, float)
    width = np.broadcast_to(np.asarray(width, float), len(knots))
    line = curve(np.column_stack([knots, width]), steps or max(10, 8 * len(knots)))
    centre, radius = line[:, :3], np.maximum(line[:, 3], 1e-3)
    way = np.gradient(centre, axis=0)
    way /= np.linalg.norm(way, axis=1)[:, None]
    caps = np.linspace(math.pi / 2, 0, 6, endpoint=False)
    centre = np.vstack(
        [centre[0] - way[0] * radius[0] * np.sin(caps)[:, None], centre, centre[-1] + way[-1] * radius[-1] * np.sin(caps[::-1])[:, None]]
    )
    radius = np.concatenate([radius[0] * np.cos(caps), radius, radius[-1] * np.cos(caps[::-1])])
    way = np.vstack([np.repeat(way[:1], 6, 0), way, np.repeat(way[-1:], 6, 0)])
    side = np.cross(way[0], (0, 1, 0) if abs(way[0][1]) < 0.9 else (1, 0, 0))
    around = np.linspace(0, math.tau, sides, endpoint=False)
    new = []
    for at, r, w in zip(centre, radius, way):
        side = side - w * side.dot(w)
        side /= np.linalg.norm(side)
        new.append(at + r * (np.cos(around)[:, None] * side + np.sin(around)[:, None] * np.cross(w, side) * flat))
    return mesh(np.vstack(new), rows(len(new), sides), colour, kind)


def lathe(profile, colour, at=(0, 0, 0), turn=(0, 0, 0), kind='soft', smooth=True, sides=64):
    """Turns a line of (radius, height) about the upright axis; a smooth line or one with edges."""
    line = curve(np.column_stack([profile, np.zeros(len(profile))]), 12 * len(profile)) if smooth else np.asarray(profile, float)
    around = np.linspace(0, math.tau, sides, endpoint=False)
    new = [np.column_stack([max(r, 1e-4) * np.cos(around), max(r, 1e-4) * np.sin(around), np.full(sides, h)]) for r, h in line[:, :2]]
    return mesh(turned(np.vstack(new), turn) + at, rows(len(new), sides), colour, kind, None if smooth else 35)


def ring(at, radius, width, colour, turn=(90, 0, 0), part=360, kind='soft', flat=1.0):
    """A ring, seen from the front unless turned; `part` degrees of it, open at the bottom."""
    if part < 360:
        angles = np.radians(np.linspace(90 - part / 2, 90 + part / 2, 17))
        arc = tube([(radius * math.cos(a), radius * math.sin(a), 0) for a in angles], width, colour, kind=kind, steps=48)
        return place(arc, at, turn)
    a, b = np.meshgrid(np.linspace(0, math.tau, 65), np.linspace(0, math.tau, 16, endpoint=False), indexing='ij')
    away = radius + width * np.cos(b)
    new = np.column_stack([(away * np.cos(a)).ravel(), (away * np.sin(a)).ravel(), (width * flat * np.sin(b)).ravel()])
    return mesh(turned(new, turn) + at, rows(65, 16), colour, kind)


def closed_curve(path, steps=16):
    """A closed smooth line through points on a plane."""
    path = np.asarray(path, float)
    count = len(path)
    around = np.vstack([path[-1:], path, path[:2]])
    t = np.linspace(0, 1, steps, endpoint=False)[:, None]
    return np.vstack(
        [
            0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t**2 + (3 * b - a - 3 * c + d) * t**3)
            for a, b, c, d in (around[i : i + 4] for i in range(count))
        ]
    )


def plate(outline, depth, colour, at=(0, 0, 0), turn=(0, 0, 0), edge=0.05, kind='soft', smooth=False, holes=()):
    """A flat piece with round edges: (x, z) points as seen from the front, `smooth` for a curved outline."""
    line = bpy.data.curves.new('plate', 'CURVE')
    line.dimensions, line.fill_mode = '2D', 'BOTH'
    line.extrude, line.bevel_depth, line.bevel_resolution, line.offset = max(depth / 2 - edge, 0.001), edge, 4, -edge
    for path in (outline, *holes):
        path = closed_curve(path) if smooth else np.asarray(path, float)
        spline = line.splines.new('POLY')
        spline.points.add(len(path) - 1)
        spline.points.foreach_set('co', np.column_stack([path, np.zeros(len(path)), np.ones(len(path))]).ravel())
        spline.use_cyclic_u = True
    source = bpy.data.objects.new('plate', line)
    bpy.context.scene.collection.objects.link(source)
    made = bpy.data.meshes.new_from_object(source.evaluated_get(bpy.context.evaluated_depsgraph_get()))
    new = turned(turned(np.array([v.co for v in made.vertices]), (90, 0, 0)), turn) + at
    bpy.data.objects.remove(source)
    return mesh(new, [list(f.vertices) for f in made.polygons], colour, kind, 50)


def soften(shapes, grain=0.03, passes=6):
    """Melts shapes into one, as from one lump of clay, in the colour of the first."""
    build = bmesh.new()
    for one in shapes:
        build.from_mesh(one.data)
    data = bpy.data.meshes.new('lump')
    build.to_mesh(data)
    build.free()
    lump = bpy.data.objects.new('lump', data)
    bpy.context.scene.collection.objects.link(lump)
    remesh = lump.modifiers.new('melt', 'REMESH')
    remesh.mode, remesh.voxel_size = 'VOXEL', grain
    relax = lump.modifiers.new('relax', 'SMOOTH')
    relax.factor, relax.iterations = 0.5, passes
    made = bpy.data.meshes.new_from_object(lump.evaluated_get(bpy.context.evaluated_depsgraph_get()))
    made.polygons.foreach_set('use_smooth', np.ones(len(made.polygons), bool))
    made.materials.clear()
    made.materials.append(shapes[0].data.materials[0])
    for one in (*shapes, lump):
        bpy.data.objects.remove(one)
    result = bpy.data.objects.new('shape', made)
    bpy.context.scene.collection.objects.link(result)
    return result


class Skin:
    """The surface of some shapes, to set things on."""

    def __init__(self, *shapes):
        self.shape, self.colour, self.trees = shapes[0], shapes[0].data.materials[0].name[:6], []
        for one in shapes:
            build = bmesh.new()
            build.from_mesh(one.data)
            self.trees.append(BVHTree.FromBMesh(build))
            build.free()

    def hit(self, start, way):
        start, way = Vector(start), Vector(way).normalized()
        hits = [h for h in (tree.ray_cast(start, way) for tree in self.trees) if h[0] is not None]
        if not hits:
            hits = [min((tree.find_nearest(start + way * 9) for tree in self.trees), key=lambda h: h[3])]
        at, normal = min(hits, key=lambda h: h[3])[:2]
        return np.array(at), np.array(normal if normal.dot(way) < 0 else -normal)

    def front(self, x, z):
        """The point that the viewer sees at x, z, and the way out of the surface there."""
        return self.hit((x, -9, z), (0, 1, 0))

    def out(self, way, centre=(0, 0, 0)):
        """The outermost point in a direction from the centre, and the way out of the surface there."""
        way = Vector(way).normalized()
        return self.hit(Vector(centre) + way * 9, -way)


def facing(normal):
    """The turn in degrees that makes a thing made for the front look along a normal."""
    x, y, z = normal
    return (-math.degrees(math.asin(max(-1, min(1, z)))), 0, math.degrees(math.atan2(x, -y)))


def sphere(count):
    """Points spread evenly on a sphere."""
    made = []
    for i in range(count):
        z = 1 - 2 * (i + 0.5) / count
        angle = i * math.pi * (3 - math.sqrt(5))
        made.append((math.sqrt(1 - z * z) * math.cos(angle), math.sqrt(1 - z * z) * math.sin(angle), z))
    return made


def star_points(points, outer, inner):
    return [
        (
            (outer if i % 2 == 0 else inner) * math.sin(i * math.pi / points),
            (outer if i % 2 == 0 else inner) * math.cos(i * math.pi / points),
        )
        for i in range(2 * points)
    ]
