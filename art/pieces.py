"""What the model scripts share: coloured shapes with round edges, joined into one piece with its soft shade baked in."""
import math
import random

import bmesh
import bpy
from mathutils import Vector
from mathutils.bvhtree import BVHTree

COLOR = 'Colour'


def fresh():
    bpy.ops.wm.read_factory_settings(use_empty=True)


def srgb(hex_colour):
    return tuple(int(hex_colour[i:i + 2], 16) / 255 for i in (0, 2, 4))


def linear(channel):
    return ((channel + 0.055) / 1.055) ** 2.4 if channel > 0.04045 else channel / 12.92


def paint(shape, hex_colour):
    """Gives a shape one colour. Colours belong to points: the exporter mixes those of corners up."""
    mesh = shape.data
    if COLOR not in mesh.color_attributes:
        mesh.color_attributes.new(COLOR, 'FLOAT_COLOR', 'POINT')
    colour = (*(linear(c) for c in srgb(hex_colour)), 1)
    for point in mesh.color_attributes[COLOR].data:
        point.color = colour
    return shape


def finish(shape, hex_colour, bevel=0.0, segments=3, smooth=True):
    """Applies scale and round edges, then paints."""
    bpy.context.view_layer.objects.active = shape
    for other in bpy.context.selected_objects:
        other.select_set(False)
    shape.select_set(True)
    bpy.ops.object.transform_apply(location=False, rotation=False, scale=True)
    if bevel:
        rounding = shape.modifiers.new('round', 'BEVEL')
        rounding.width, rounding.segments, rounding.limit_method = bevel, segments, 'ANGLE'
        rounding.harden_normals = False
        bpy.ops.object.modifier_apply(modifier=rounding.name)
    if smooth:
        bpy.ops.object.shade_smooth()
        shape.data.use_auto_smooth = True
        shape.data.auto_smooth_angle = math.radians(40)
    return paint(shape, hex_colour)


def ball(at, scale, colour, rotation=(0, 0, 0), segments=32, rings=16):
    bpy.ops.mesh.primitive_uv_sphere_add(segments=segments, ring_count=rings, location=at, rotation=rotation)
    shape = bpy.context.object
    shape.scale = scale
    return finish(shape, colour)


def prism(sides, radius, depth, at, colour, bevel=0.0, rotation=(0, 0, 0), segments=3):
    bpy.ops.mesh.primitive_cylinder_add(vertices=sides, radius=radius, depth=depth, location=at, rotation=rotation)
    return finish(bpy.context.object, colour, bevel, segments)


def box(size, at, colour, bevel=0.0, rotation=(0, 0, 0), segments=3):
    bpy.ops.mesh.primitive_cube_add(size=1, location=at, rotation=rotation)
    shape = bpy.context.object
    shape.scale = size
    return finish(shape, colour, bevel, segments)


def ring(at, radius, thickness, colour, rotation=(0, 0, 0), segments=32, tube=10):
    bpy.ops.mesh.primitive_torus_add(
        location=at, rotation=rotation, major_radius=radius, minor_radius=thickness, major_segments=segments, minor_segments=tube)
    return finish(bpy.context.object, colour)


def lathe(profile, colour, steps=32):
    """Turns a line of (radius, height) points about the upright axis."""
    shape = bpy.data.objects.new('lathe', bpy.data.meshes.new('lathe'))
    bpy.context.collection.objects.link(shape)
    build = bmesh.new()
    points = [build.verts.new((radius, 0, height)) for radius, height in profile]
    edges = [build.edges.new(pair) for pair in zip(points, points[1:])]
    bmesh.ops.spin(
        build, geom=points + edges, cent=(0, 0, 0), axis=(0, 0, 1), angle=math.tau, steps=steps, use_merge=True, use_duplicate=False)
    bmesh.ops.remove_doubles(build, verts=build.verts, dist=1e-5)
    bmesh.ops.recalc_face_normals(build, faces=build.faces)
    build.to_mesh(shape.data)
    build.free()
    return finish(shape, colour)


def plate(points, depth, at, colour, rotation=(0, 0, 0), bevel=0.0):
    """A flat shape with that outline, from its own height upwards."""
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
    return finish(shape, colour, bevel, 2)


def text(words, size, at, colour, font, rotation=(0, 0, 0), depth=0.0008):
    bpy.ops.object.text_add(location=at, rotation=rotation)
    shape = bpy.context.object
    shape.data.body, shape.data.size, shape.data.extrude = words, size, depth
    shape.data.align_x, shape.data.align_y = 'CENTER', 'CENTER'
    shape.data.resolution_u = 3
    shape.data.font = bpy.data.fonts.load(font, check_existing=True)
    bpy.ops.object.convert(target='MESH')
    return finish(bpy.context.object, colour, smooth=False)


def join(name, shapes):
    for other in bpy.context.selected_objects:
        other.select_set(False)
    for shape in shapes:
        shape.select_set(True)
    bpy.context.view_layer.objects.active = shapes[0]
    if len(shapes) > 1:
        bpy.ops.object.join()
    piece = bpy.context.object
    bpy.ops.object.transform_apply(location=True, rotation=True, scale=True)
    piece.name = piece.data.name = name
    piece.data.use_auto_smooth = True
    piece.data.auto_smooth_angle = math.radians(40)
    return piece


def shade(piece, reach=0.12, depth=0.75, rays=96, ground=True):
    """Bakes how open each point is to the sky into the colours' alpha; the floor below the piece counts too."""
    mesh = piece.data
    tree = BVHTree.FromPolygons([v.co for v in mesh.vertices], [p.vertices for p in mesh.polygons])
    floor = min(v.co.z for v in mesh.vertices)
    draw = random.Random(1)
    around = []
    while len(around) < rays:
        way = Vector((draw.uniform(-1, 1), draw.uniform(-1, 1), draw.uniform(-1, 1)))
        if 0.01 < way.length <= 1:
            around.append(way.normalized())
    for vertex, colour in zip(mesh.vertices, mesh.color_attributes[COLOR].data):
        hidden = total = 0.0
        start = vertex.co + vertex.normal * 0.002
        for way in around:
            weight = way.dot(vertex.normal)
            if weight <= 0.05:
                continue
            total += weight
            far = tree.ray_cast(start, way, reach)[3]
            if ground and way.z < -1e-4:
                fall = (floor - start.z) / way.z
                far = min(far, fall) if far is not None else fall
            if far is not None and far < reach:
                hidden += weight * (1 - far / reach)
        colour.color = (*colour.color[:3], 1 - depth * hidden / max(total, 1e-6))
    return piece


def surface(piece, name, roughness):
    made = bpy.data.materials.get(name) or bpy.data.materials.new(name)
    made.use_nodes = True
    made.node_tree.nodes['Principled BSDF'].inputs['Base Color'].default_value = (1, 1, 1, 1)
    made.node_tree.nodes['Principled BSDF'].inputs['Roughness'].default_value = roughness
    piece.data.materials.clear()
    piece.data.materials.append(made)
    for face in piece.data.polygons:
        face.material_index = 0
    return piece


def done(name, shapes, material='Paper', roughness=0.9, origin=(0, 0, 0), **shading):
    """One piece in the end's own size, with its origin where it is to turn and grow."""
    piece = surface(shade(join(name, shapes), **shading), material, roughness)
    while piece.data.uv_layers:
        piece.data.uv_layers.remove(piece.data.uv_layers[0])
    for point in piece.data.vertices:
        point.co = [(place - start) / 10 for place, start in zip(point.co, origin)]
    piece.location = [start / 10 for start in origin]
    return piece


def arc(centre, radius, start, end, steps):
    turns = [math.radians(start + (end - start) * i / steps) for i in range(steps + 1)]
    return [(centre[0] + radius * math.cos(turn), centre[1] + radius * math.sin(turn)) for turn in turns]


def rounded(width, height, corner, steps=5):
    return [point for turn, (x, y) in enumerate(((1, 1), (-1, 1), (-1, -1), (1, -1)))
            for point in arc((x * (width / 2 - corner), y * (height / 2 - corner)), corner, turn * 90, turn * 90 + 90, steps)]


def export(path, pieces, animations=False):
    for item in bpy.context.scene.objects:
        item.select_set(item in pieces)
    bpy.ops.export_scene.gltf(
        filepath=str(path), export_format='GLB', use_selection=True, export_apply=True, export_colors=True,
        export_animations=animations, export_yup=True, export_texcoords=True)
