"""User icons, modelled and rendered by script.

Run: blender -b --python art/icons.py -- OUT_FOLDER
(Debian: apt-get install --no-install-recommends blender python3-numpy)
"""
import math
import sys

import bpy
from mathutils import Vector

OUT = sys.argv[-1]


def linear(hex_colour):
    """Scene-linear RGB of an sRGB hex colour."""
    channels = (int(hex_colour[i:i + 2], 16) / 255 for i in (0, 2, 4))
    return tuple(((c + 0.055) / 1.055) ** 2.4 if c > 0.04045 else c / 12.92 for c in channels)


def material(hex_colour, roughness=0.5):
    made = bpy.data.materials.new(hex_colour)
    made.use_nodes = True
    surface = made.node_tree.nodes['Principled BSDF']
    surface.inputs['Base Color'].default_value = (*linear(hex_colour), 1)
    surface.inputs['Roughness'].default_value = roughness
    return made


def ball(at, scale, look, rotation=(0, 0, 0)):
    bpy.ops.mesh.primitive_uv_sphere_add(segments=48, ring_count=24, location=at, rotation=rotation)
    shape = bpy.context.object
    shape.scale = scale
    shape.data.materials.append(look)
    bpy.ops.object.shade_smooth()
    return shape


def ears(kind, side, fur, muzzle, pink):
    if kind == 'point':
        bpy.ops.mesh.primitive_cone_add(vertices=32, radius1=0.36, radius2=0.05, depth=0.8,
                                        location=(side * 0.62, 0, 0.95), rotation=(0, side * 0.35, 0))
        ear = bpy.context.object
        ear.data.materials.append(fur)
        ear.modifiers.new('round', 'BEVEL').width = 0.08
        bpy.ops.object.shade_smooth()
    elif kind == 'round':
        ball((side * 0.78, 0.05, 0.78), (0.34, 0.2, 0.34), fur)
        ball((side * 0.76, -0.12, 0.76), (0.2, 0.08, 0.2), pink)
    elif kind == 'long':
        ball((side * 0.38, 0.05, 1.35), (0.22, 0.14, 0.68), fur, (0, side * 0.18, 0))
        ball((side * 0.385, -0.09, 1.35), (0.11, 0.06, 0.48), pink, (0, side * 0.18, 0))
    elif kind == 'flop':
        ball((side * 1.05, 0, 0.15), (0.2, 0.3, 0.6), muzzle, (0, -side * 0.25, 0))
    elif kind == 'horn':
        ball((side * 0.55, 0, 1.0), (0.12, 0.12, 0.34), muzzle, (0, side * 0.3, 0))


def icon(name, fur_colour, muzzle_colour, ear_kind):
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    fur, muzzle = material(fur_colour), material(muzzle_colour)
    dark, pink, white = material('14141A', 0.12), material('FF8A8A'), material('FFFFFF', 0.2)

    ball((0, 0, 0), (1.12, 1, 1), fur)
    ball((0, -0.62, -0.3), (0.6, 0.5, 0.42), muzzle)
    ball((0, -1.12, -0.12), (0.135, 0.09, 0.09), dark)
    for side in (-1, 1):
        ball((side * 0.42, -0.88, 0.2), (0.135, 0.08, 0.18), dark)
        ball((side * 0.455, -0.955, 0.27), (0.045, 0.03, 0.055), white)
        ball((side * 0.76, -0.6, -0.2), (0.17, 0.08, 0.1), pink)
        ears(ear_kind, side, fur, muzzle, pink)

    bpy.ops.object.camera_add(location=(0, -7.6, 0.35), rotation=(math.radians(88.5), 0, 0))
    scene.camera = bpy.context.object
    scene.camera.data.lens = 72
    for at, energy, size in (((-3, -4, 5), 520, 4), ((4, -3, 1), 130, 3)):
        bpy.ops.object.light_add(type='AREA', location=at)
        light = bpy.context.object
        light.data.energy, light.data.size = energy, size
        light.rotation_euler = (-Vector(at)).to_track_quat('-Z', 'Y').to_euler()
    scene.world = bpy.data.worlds.new('sky')
    scene.world.use_nodes = True
    sky = scene.world.node_tree.nodes['Background']
    sky.inputs[0].default_value, sky.inputs[1].default_value = (0.7, 0.8, 1, 1), 0.55

    scene.render.engine = 'CYCLES'
    scene.cycles.samples = 64
    scene.cycles.use_denoising = False
    scene.render.film_transparent = True
    scene.render.resolution_x = scene.render.resolution_y = 256
    scene.view_settings.view_transform = 'Standard'
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False
    scene.render.filepath = f'{OUT}/{name}.png'
    bpy.ops.render.render(write_still=True)


for row in (('fox', 'E87722', 'FFF1E0', 'point'), ('bear', '8A5A3A', 'F2D9BC', 'round'),
            ('bunny', 'F4F0EC', 'FFFFFF', 'long'), ('dog', 'E9C48A', 'B5793F', 'flop'),
            ('dragon', '6CBF5A', 'E9F5C9', 'horn'),
            ('polarbear', 'F1F4F8', 'FFFFFF', 'round')):
    icon(*row)
