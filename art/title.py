"""The friends on the title, and the name of the game in large letters.

Run: blender -b --python art/title.py -- OUT_FOLDER FONT
(Debian: apt-get install --no-install-recommends blender python3-numpy python3-pil fonts-mplus)
"""
import math
import os
import sys
import tempfile

import bpy
import numpy as np
from mathutils import Vector
from PIL import Image

sys.path.append(os.path.dirname(__file__))
import pieces  # noqa: E402

OUT, FONT = sys.argv[-2:]

DARK, PINK, WHITE = '14141A', 'FF8A8A', 'FFFFFF'

# What they wear, their fur, their muzzle, their ears.
FRIENDS = {
    'A': ('E8354A', 'F4F0EC', 'FFFFFF', 'long'),
    'B': ('2B8FE8', 'E87722', 'FFF1E0', 'point'),
    'C': ('FFCB05', '8A5A3A', 'F2D9BC', 'round'),
    'D': ('7A3FD8', '6CBF5A', 'E9F5C9', 'horn'),
    'E': ('35A853', 'E9C48A', 'B5793F', 'flop'),
}

LETTERS = (('L', 'E8354A'), ('u', '2B8FE8'), ('d', 'FF9A1F'), ('a', '35A853'), ('r', '7A3FD8'), ('o', 'F2558E'))

HEAD = 1.95  # height of the middle of a head


def look(shapes, roughness):
    """Lets the surface show the colours of its points."""
    made = bpy.data.materials.new('look')
    made.use_nodes = True
    nodes, surface = made.node_tree.nodes, made.node_tree.nodes['Principled BSDF']
    colour = nodes.new('ShaderNodeVertexColor')
    colour.layer_name = pieces.COLOR
    made.node_tree.links.new(colour.outputs['Color'], surface.inputs['Base Color'])
    surface.inputs['Roughness'].default_value = roughness
    for shape in shapes:
        shape.data.materials.clear()
        shape.data.materials.append(made)


def body(colour):
    """A pawn: wide at the foot, round at the neck."""
    steps = [(0, 0), (0.74, 0), (0.82, 0.04), (0.84, 0.12), (0.8, 0.2), (0.7, 0.3)]
    steps += [(0.36 + 0.34 * (1 - t) ** 1.7, 0.3 + t * 1.05) for t in (0.12, 0.25, 0.4, 0.55, 0.7, 0.85, 1)]
    return [pieces.lathe([*steps, (0, 1.5)], colour, steps=64), pieces.ring((0, 0, 1.12), 0.42, 0.1, WHITE, segments=64, tube=20)]


def ears(kind, side, fur, muzzle):
    ball = pieces.ball
    if kind == 'point':
        bpy.ops.mesh.primitive_cone_add(
            vertices=48, radius1=0.3, radius2=0.06, depth=0.66, location=(side * 0.5, 0, HEAD + 0.78), rotation=(0, side * 0.35, 0))
        return [pieces.finish(bpy.context.object, fur, bevel=0.05)]
    if kind == 'round':
        return [ball((side * 0.64, 0.05, HEAD + 0.62), (0.28, 0.17, 0.28), fur), ball((side * 0.62, -0.09, HEAD + 0.6), (0.17, 0.08, 0.17), PINK)]
    if kind == 'long':
        lean = (0, side * 0.2, 0)
        return [
            ball((side * 0.34, 0.05, HEAD + 1.08), (0.18, 0.12, 0.56), fur, lean),
            ball((side * 0.345, -0.06, HEAD + 1.08), (0.09, 0.06, 0.4), PINK, lean),
        ]
    if kind == 'flop':
        return [ball((side * 0.87, 0, HEAD + 0.1), (0.16, 0.25, 0.5), muzzle, (0, -side * 0.25, 0))]
    return [ball((side * 0.45, 0, HEAD + 0.8), (0.11, 0.11, 0.3), muzzle, (0, side * 0.3, 0))]


def head(fur, muzzle, kind):
    ball = pieces.ball
    shapes = [
        ball((0, 0, HEAD), (0.92, 0.82, 0.82), fur, segments=64, rings=32),
        ball((0, -0.52, HEAD - 0.25), (0.49, 0.4, 0.34), muzzle, segments=64, rings=32),
        ball((0, -0.92, HEAD - 0.1), (0.11, 0.07, 0.075), DARK),
    ]
    for side in (-1, 1):
        shapes += [
            ball((side * 0.345, -0.72, HEAD + 0.16), (0.11, 0.07, 0.15), DARK),
            ball((side * 0.37, -0.785, HEAD + 0.22), (0.037, 0.025, 0.045), WHITE),
            ball((side * 0.62, -0.5, HEAD - 0.17), (0.14, 0.06, 0.08), PINK),
            *ears(kind, side, fur, muzzle),
        ]
    return shapes


def goggles():
    """Pushed up on the forehead: they belong to the second friend, who dives."""
    shapes = [pieces.ring((0, 0.02, HEAD + 0.5), 0.7, 0.05, DARK, (math.radians(12), 0, 0), segments=96, tube=16)]
    for side in (-1, 1):
        turn = (math.radians(90 - 34), 0, side * 0.3)
        at = Vector((side * 0.3, -0.56, HEAD + 0.56))
        shapes += [
            pieces.ring(at, 0.22, 0.075, 'FFCB05', turn, segments=64, tube=20),
            pieces.ball(at, (0.2, 0.2, 0.06), 'BFEAFF', turn),
        ]
    return shapes


def studio(width, height, scale, middle, tilt=6):
    scene = bpy.context.scene
    camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    camera.data.type, camera.data.ortho_scale = 'ORTHO', scale
    turn = math.radians(tilt)
    camera.location = (0, -12 * math.cos(turn), middle + 12 * math.sin(turn))
    camera.rotation_euler = (math.radians(90) - turn, 0, 0)
    scene.collection.objects.link(camera)
    scene.camera = camera
    for at, energy, size in (((-3.4, -4.6, 5.4), 400, 4), ((4.4, -3.4, 1.6), 120, 3), ((0, 4, 4), 160, 3)):
        light = bpy.data.objects.new('light', bpy.data.lights.new('light', 'AREA'))
        light.data.energy, light.data.size = energy, size
        light.location, light.rotation_euler = at, (Vector((0, 0, middle)) - Vector(at)).to_track_quat('-Z', 'Y').to_euler()
        scene.collection.objects.link(light)
    scene.world = bpy.data.worlds.new('sky')
    scene.world.use_nodes = True
    sky = scene.world.node_tree.nodes['Background']
    sky.inputs[0].default_value, sky.inputs[1].default_value = (0.8, 0.86, 1, 1), 0.55
    scene.render.engine = 'CYCLES'
    scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.max_bounces = 96, False, 4
    scene.cycles.sample_clamp_indirect = 2
    scene.render.film_transparent = True
    scene.render.resolution_x, scene.render.resolution_y = width, height
    scene.view_settings.view_transform = 'Standard'
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False


def render():
    with tempfile.TemporaryDirectory() as folder:
        bpy.context.scene.render.filepath = f'{folder}/picture.png'
        bpy.ops.render.render(write_still=True)
        return np.asarray(Image.open(f'{folder}/picture.png')) / 255


def save(name, picture):
    Image.fromarray((np.clip(picture, 0, 1) * 255 + 0.5).astype(np.uint8)).save(f'{OUT}/{name}.webp', quality=92, method=6)


def friend(name, colour, fur, muzzle, kind):
    pieces.fresh()
    shapes = [*body(colour), *head(fur, muzzle, kind)]
    look(shapes, 0.38)
    studio(384, 640, 3.75, 1.8)
    save(name, render())
    if name == 'B':
        worn = goggles()
        look(worn, 0.25)
        for shape in shapes:
            shape.is_holdout = True
        save('F', render())


def word():
    """Each letter in its colour, on white that holds them together."""
    pieces.fresh()
    x, shapes = 0, []
    for number, (letter, colour) in enumerate(LETTERS):
        bpy.ops.object.text_add()
        text = bpy.context.object
        text.data.body, text.data.size, text.data.resolution_u = letter, 2, 24
        text.data.font = bpy.data.fonts.load(FONT, check_existing=True)
        text.data.extrude, text.data.offset, text.data.bevel_depth, text.data.bevel_resolution = 0.16, 0, 0.04, 6
        bpy.context.view_layer.update()
        left, right = (side(corner[0] for corner in text.bound_box) for side in (min, max))
        text.location.x = x - left
        bpy.ops.object.convert(target='MESH')
        shapes.append(pieces.finish(bpy.context.object, colour))
        shapes[-1].rotation_euler = math.radians(90), math.radians((4, -3, 2, -4, 3, -5)[number]), 0
        x += right - left + 0.13
    for shape in shapes:
        shape.location.x -= x / 2
    look(shapes, 0.3)
    studio(1536, 448, x + 0.5, 0.44, tilt=4)
    save('Name', on_card(render()))


def grown(alpha, radius):
    """Covers all within a distance of what is covered."""
    wide = alpha
    for angle in np.arange(0, math.tau, 1.5 / radius):
        away = round(math.sin(angle) * radius), round(math.cos(angle) * radius)
        wide = np.maximum(wide, np.roll(alpha, away, (0, 1)))
    return wide


def on_card(picture, margin=22, closed=14, edge=9):
    """Lays a picture on white card cut out around it, without small holes, which shows its edge below."""
    card = picture[..., 3]
    for radius in (margin // 2, margin // 2, closed):
        card = grown(card, radius)
    card = 1 - grown(1 - card, closed)
    below = np.maximum.reduce([np.roll(card, step, 0) for step in range(edge + 1)])
    shade = np.array([0.78, 0.81, 0.9]) * (1 - card[..., None]) + card[..., None]
    colour = picture[..., :3] * picture[..., 3:] + shade * (1 - picture[..., 3:])
    return np.dstack([colour, below])


for row in FRIENDS.items():
    friend(row[0], *row[1])
word()
