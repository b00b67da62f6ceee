"""A small stage for illustrations: toy-like shapes, soft lights, a camera, and pictures without grain."""
import math
import os
import tempfile
from pathlib import Path

import bmesh
import bpy
import numpy as np
from mathutils import Euler, Vector

FONT = '/usr/share/fonts/opentype/mplus/Mplus2-Black.otf'
THREADS = int(os.environ.get('THREADS', '4'))
SAMPLES = int(os.environ.get('SAMPLES', '30'))
# Less than one gives a quick look.
SCALE = float(os.environ.get('SCALE', '1'))
looks = {}
meshes = {}
# Blender's reader of .glb files still asks for the old name.
np.bool = bool


def fresh():
    bpy.ops.wm.read_factory_settings(use_empty=True)
    looks.clear()
    meshes.clear()


def linear(hex_colour):
    channels = (int(hex_colour[i:i + 2], 16) / 255 for i in (0, 2, 4))
    return tuple(((c + 0.055) / 1.055)**2.4 if c > 0.04045 else c / 12.92 for c in channels)


def look(colour, rough=0.38, metal=0.0, glow=0.0, glass=0.0):
    """A surface by its colour; text such as 'gold' names a common one."""
    common = {'gold': ('FFC23A', 0.22, 0.75), 'silver': ('DCE3EC', 0.22, 0.8), 'ink': ('17171F', 0.15, 0), 'paper': ('FFFDF6', 0.7, 0)}
    if colour in common:
        colour, rough, metal = common[colour]
    key = (colour, rough, metal, glow, glass)
    if key not in looks:
        made = bpy.data.materials.new(colour)
        made.use_nodes = True
        inputs = made.node_tree.nodes['Principled BSDF'].inputs
        inputs['Base Color'].default_value = (*linear(colour), 1)
        inputs['Roughness'].default_value, inputs['Metallic'].default_value = rough, metal
        inputs['Transmission'].default_value = glass
        inputs['Emission'].default_value, inputs['Emission Strength'].default_value = (*linear(colour), 1), glow
        looks[key] = made
    return looks[key]


def add(data, at, turn, surface, scale=(1, 1, 1)):
    item = bpy.data.objects.new(data.name if data else 'group', data)
    bpy.context.scene.collection.objects.link(item)
    item.location, item.rotation_euler = at, turn
    item.scale = (scale, scale, scale) if isinstance(scale, (int, float)) else scale
    if surface:
        if not data.materials:
            data.materials.append(None)
        item.material_slots[0].link = 'OBJECT'
        item.material_slots[0].material = look(surface) if isinstance(surface, str) else surface
    return item


def solid(key, build, smooth=True):
    """A mesh that all equal shapes share."""
    if key not in meshes:
        mesh = bpy.data.meshes.new(str(key[0]))
        shape = bmesh.new()
        build(shape)
        shape.to_mesh(mesh)
        shape.free()
        for face in mesh.polygons:
            face.use_smooth = smooth
        mesh.use_auto_smooth, mesh.auto_smooth_angle = True, math.radians(42)
        meshes[key] = mesh
    return meshes[key]


def rounded(item, width, segments=4):
    if width:
        rounding = item.modifiers.new('round', 'BEVEL')
        rounding.width, rounding.segments, rounding.limit_method, rounding.angle_limit = width, segments, 'ANGLE', math.radians(30)
    return item


def ball(at, scale, surface, turn=(0, 0, 0)):
    mesh = solid(('ball', ), lambda shape: bmesh.ops.create_uvsphere(shape, u_segments=48, v_segments=24, radius=1))
    return add(mesh, at, turn, surface, scale)


def box(size, at, surface, round_=0.05, turn=(0, 0, 0)):
    def build(shape):
        bmesh.ops.create_cube(shape, size=1)
        bmesh.ops.scale(shape, vec=size, verts=shape.verts)

    return rounded(add(solid(('box', *size), build), at, turn, surface), min(round_, min(size) * 0.49))


def cone(low, high, height, at, surface, round_=0.03, turn=(0, 0, 0), sides=48):
    def build(shape):
        bmesh.ops.create_cone(shape, cap_ends=True, segments=sides, radius1=low, radius2=high, depth=height)

    return rounded(add(solid(('cone', low, high, height, sides), build), at, turn, surface), round_)


def disc(radius, height, at, surface, round_=0.03, turn=(0, 0, 0), sides=64):
    return cone(radius, radius, height, at, surface, min(round_, height * 0.45), turn, sides)


def ring(radius, tube, at, surface, turn=(0, 0, 0), scale=1):
    return rope([(radius * math.cos(i * math.tau / 48), radius * math.sin(i * math.tau / 48), 0) for i in range(48)],
                tube,
                surface,
                closed=True,
                at=at,
                turn=turn,
                scale=scale)


def lathe(profile, surface, at=(0, 0, 0), turn=(0, 0, 0), scale=1):
    """Turns a line of (radius, height) points about the upright axis."""
    def build(shape):
        points = [shape.verts.new((radius, 0, height)) for radius, height in profile]
        edges = [shape.edges.new(pair) for pair in zip(points, points[1:])]
        bmesh.ops.spin(shape, geom=points + edges, cent=(0, 0, 0), axis=(0, 0, 1), angle=math.tau, steps=48, use_merge=True)
        bmesh.ops.remove_doubles(shape, verts=shape.verts, dist=1e-5)
        bmesh.ops.recalc_face_normals(shape, faces=shape.faces)

    return add(solid(('lathe', *profile), build), at, turn, surface, scale)


def rope(points, radius, surface, closed=False, at=(0, 0, 0), turn=(0, 0, 0), scale=1, smooth=True):
    line = bpy.data.curves.new('rope', 'CURVE')
    line.dimensions, line.bevel_depth, line.bevel_resolution, line.use_fill_caps = '3D', radius, 5, True
    spline = line.splines.new('NURBS' if smooth else 'POLY')
    spline.points.add(len(points) - 1)
    for point, place in zip(spline.points, points):
        point.co = (*place, 1)
    spline.use_cyclic_u = closed
    if smooth:
        spline.order_u, spline.use_endpoint_u, spline.resolution_u = 3, not closed, 8
    return add(line, at, turn, surface, scale)


def plate(outlines, depth, surface, at=(0, 0, 0), turn=(0, 0, 0), round_=0.02, scale=1):
    """A flat shape from its outline, or from several when it has holes; it lies in x and y."""
    if isinstance(outlines[0][0], (int, float)):
        outlines = [outlines]
    flat = bpy.data.curves.new('plate', 'CURVE')
    flat.dimensions, flat.fill_mode, flat.extrude = '2D', 'BOTH', max(depth / 2 - round_, 0.001)
    flat.bevel_depth, flat.bevel_resolution, flat.offset = round_, 3, -round_
    for outline in outlines:
        spline = flat.splines.new('POLY')
        spline.points.add(len(outline) - 1)
        for point, (x, y) in zip(spline.points, outline):
            point.co = (x, y, 0, 1)
        spline.use_cyclic_u = True
    return add(flat, at, turn, surface, scale)


def words(text, size, surface, at=(0, 0, 0), turn=(0, 0, 0), depth=0.04, round_=0.012, fat=0.0, font=FONT):
    line = bpy.data.curves.new('words', 'FONT')
    line.body, line.size, line.extrude, line.bevel_depth, line.bevel_resolution = text, size, depth / 2, round_, 3
    line.offset, line.align_x, line.align_y = fat, 'CENTER', 'CENTER'
    line.font = bpy.data.fonts.load(font, check_existing=True)
    return add(line, at, turn, surface)


def group(parts, at=(0, 0, 0), turn=(0, 0, 0), scale=1):
    """Moves, turns and sizes shapes as one."""
    holder = add(None, at, turn, None, scale)
    for part in parts:
        if part.parent is None:
            part.parent = holder
    return holder


def piece(path, colours=None, **place):
    """A piece of a game as it ships, with its own colours or with one in place of white."""
    before = set(bpy.data.objects)
    bpy.ops.import_scene.gltf(filepath=str(path))
    parts = [item for item in bpy.data.objects if item not in before]
    for item in parts:
        for slot in item.material_slots:
            nodes = slot.material.node_tree
            surface = nodes.nodes['Principled BSDF']
            surface.inputs['Specular'].default_value = 0.5
            paint = nodes.nodes.new('ShaderNodeVertexColor')
            paint.layer_name = item.data.color_attributes[0].name
            if colours and item.name.split('.')[0] in colours:
                surface.inputs['Base Color'].default_value = (*linear(colours[item.name.split('.')[0]]), 1)
                for link in list(surface.inputs['Base Color'].links):
                    nodes.links.remove(link)
            else:
                nodes.links.new(paint.outputs['Color'], surface.inputs['Base Color'])
    return group([item for item in parts if item.parent is None], **place)


def eyes(apart, size, at=(0, 0, 0), turn=(0, 0, 0), gaze=(0, 0), cheeks=None):
    """Two bright eyes that look towards -y; cheeks are the distance of a pair of rosy ones."""
    parts = []
    for side in (-1, 1):
        x = side * apart
        parts.append(ball((x, 0, 0), (size * 0.75, size * 0.35, size), 'ink'))
        parts.append(
            ball((x + size * (0.22 + gaze[0]), -size * 0.33, size * (0.36 + gaze[1])), (size * 0.24, size * 0.1, size * 0.28),
                 look('FFFFFF', 0.2, glow=0.6)))
        if cheeks:
            parts.append(ball((side * cheeks, size * 0.25, -size * 1.3), (size * 0.7, size * 0.3, size * 0.42), 'FF8A8A'))
    return group(parts, at, turn)


def light(at, power, size, colour='FFFFFF', towards=(0, 0, 2)):
    lamp = bpy.data.lights.new('light', 'AREA')
    lamp.energy, lamp.size, lamp.color = power, size, linear(colour)
    item = add(lamp, at, (0, 0, 0), None)
    item.rotation_euler = (Vector(towards) - Vector(at)).to_track_quat('-Z', 'Y').to_euler()
    return item


def sky(colour, strength):
    world = bpy.context.scene.world = bpy.data.worlds.new('sky')
    world.use_nodes = True
    world.node_tree.nodes['Background'].inputs[0].default_value = (*linear(colour), 1)
    world.node_tree.nodes['Background'].inputs[1].default_value = strength


def lights(key='FFF4E0', fill='CFE4FF', strength=1.0, ambient=0.75):
    """Warm from the upper left, cool from the right, and a bright edge from behind."""
    light((-6, -8, 9), 1500 * strength, 5, key)
    light((7, -7, 3), 300 * strength, 6, fill)
    light((3, 7, 8), 900 * strength, 4, 'FFFFFF')
    sky(fill, ambient)


def camera(width, target=(0, 0, 0), pitch=0.0, turn=0.0, distance=16, flat=False):
    """Sees a picture as wide as this at the target; pitch looks down and turn goes round it, in degrees."""
    eye = bpy.data.cameras.new('camera')
    item = add(eye, (0, 0, 0), (0, 0, 0), None)
    rotation = Euler((math.radians(90 - pitch), 0, math.radians(turn)))
    item.rotation_euler = rotation
    item.location = Vector(target) + rotation.to_matrix() @ Vector((0, 0, distance))
    eye.sensor_fit = 'HORIZONTAL'
    if flat:
        eye.type, eye.ortho_scale = 'ORTHO', width
    else:
        eye.lens = eye.sensor_width * distance / width
    bpy.context.scene.camera = item
    return item


def render(size, samples=None, shadows_on=None):
    """The picture with its alpha, height x width x 4, colours as on the screen and not multiplied."""
    scene, wanted = bpy.context.scene, size
    size = tuple(int(length * SCALE) for length in size)
    scene.render.engine = 'CYCLES'
    scene.render.threads_mode, scene.render.threads = 'FIXED', THREADS
    scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.use_adaptive_sampling = samples or SAMPLES, False, True
    scene.cycles.adaptive_threshold = 0.02
    scene.cycles.max_bounces, scene.cycles.transparent_max_bounces = 4, 4
    scene.cycles.sample_clamp_indirect = 2
    scene.cycles.caustics_reflective = scene.cycles.caustics_refractive = False
    scene.render.film_transparent = True
    scene.render.resolution_x, scene.render.resolution_y = size
    scene.view_settings.view_transform = 'Standard'
    if shadows_on:
        shadows_on.is_shadow_catcher = True
    layer = scene.view_layers[0]
    layer.use_pass_normal = layer.use_pass_diffuse_color = layer.use_pass_glossy_color = layer.use_pass_z = True
    scene.use_nodes = True
    nodes = scene.node_tree
    nodes.nodes.clear()
    source = nodes.nodes.new('CompositorNodeRLayers')
    target = nodes.nodes.new('CompositorNodeOutputFile')
    with tempfile.TemporaryDirectory() as folder:
        target.base_path = folder
        target.format.file_format, target.format.color_depth, target.format.color_mode = 'OPEN_EXR', '32', 'RGBA'
        target.file_slots.clear()
        passes = ('Image', 'Normal', 'DiffCol', 'GlossCol', 'Depth')
        for name in passes:
            target.file_slots.new(name)
            nodes.links.new(source.outputs[name], target.inputs[name])
        bpy.ops.render.render()
        read = {}
        for name in passes:
            image = bpy.data.images.load(str(next(Path(folder).glob(f'{name}*.exr'))))
            image.colorspace_settings.name = 'Non-Color'
            pixels = np.empty(size[0] * size[1] * 4, np.float32)
            image.pixels.foreach_get(pixels)
            read[name] = pixels.reshape(size[1], size[0], 4)[::-1]
            bpy.data.images.remove(image)
    clean = calm(read['Image'], read['Normal'][..., :3], read['DiffCol'][..., :3] + read['GlossCol'][..., :3], read['Depth'][..., 0])
    alpha = np.clip(clean[..., 3:], 0, 1)
    colour = np.clip(clean[..., :3] / np.maximum(alpha, 1e-4), 0, 1)
    colour = np.where(colour > 0.0031308, 1.055 * np.maximum(colour, 1e-6)**(1 / 2.4) - 0.055, colour * 12.92)
    picture = np.concatenate([colour, alpha], axis=2)
    if SCALE != 1:
        rows, columns = ((np.arange(length) * SCALE).astype(int) for length in wanted[::-1])
        picture = picture[np.minimum(rows, size[1] - 1)][:, np.minimum(columns, size[0] - 1)]
    return picture


def calm(picture, normal, tone, depth):
    """Takes the grain out: blends each point with those around it that belong to the same surface."""
    value = picture.astype(np.float32)
    bright = value[..., :3].max(axis=2, keepdims=True)
    value *= np.minimum(1, 4 / np.maximum(bright, 1e-4))
    surface = np.dstack([normal * 4.9, tone * 20]).astype(np.float32)
    depth = np.minimum(depth, 60).astype(np.float32)
    rows, columns = depth.shape
    for level, step in enumerate((1, 2, 4, 8)):
        marks = np.dstack([surface, np.sqrt(np.maximum(value, 0)) * 4 * 2**level])
        total, weights = value * 0.25, np.full((rows, columns), 0.25, np.float32)
        for y, x, kernel in ((0, 1, 0.125), (1, 0, 0.125), (1, 1, 0.0625), (1, -1, 0.0625)):
            # Each pair of points is compared once and counts for both.
            y, x = y * step, x * step
            here = slice(0, rows - y), slice(max(-x, 0), columns - max(x, 0))
            there = slice(y, rows), slice(max(x, 0), columns - max(-x, 0))
            apart = marks[here] - marks[there]
            unlike = np.einsum('ijk,ijk->ij', apart, apart) + np.abs(depth[here] - depth[there]) * (2 / step)
            weight = kernel * np.exp(-unlike)
            total[here] += value[there] * weight[..., None]
            total[there] += value[here] * weight[..., None]
            weights[here] += weight
            weights[there] += weight
        value = total / weights[..., None]
    return value
