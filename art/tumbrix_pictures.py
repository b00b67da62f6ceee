"""The five people of Tumbrix as its windows show them.

Run: blender -b --python art/tumbrix_pictures.py -- OUT_FOLDER
"""
import math
import os
import sys

import bpy

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402
import tumbrix as t  # noqa: E402

PIXELS, WIDTH = 256, 1.32


def photograph(name, piece):
    """Head and shoulders, lit from the upper left."""
    made = bpy.data.materials.new(name)
    made.use_nodes = True
    paint, surface = made.node_tree.nodes.new('ShaderNodeVertexColor'), made.node_tree.nodes['Principled BSDF']
    paint.layer_name = p.COLOR
    made.node_tree.links.new(paint.outputs[0], surface.inputs['Base Color'])
    surface.inputs['Roughness'].default_value = 0.6
    piece.data.materials.clear()
    piece.data.materials.append(made)
    scene = bpy.context.scene
    camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    camera.data.type, camera.data.ortho_scale = 'ORTHO', WIDTH
    camera.location, camera.rotation_euler = (0, -9.8, 1.88), (math.radians(82), 0, 0)
    scene.collection.objects.link(camera)
    sun = bpy.data.objects.new('sun', bpy.data.lights.new('sun', 'SUN'))
    sun.data.energy, sun.data.angle, sun.rotation_euler = 3, 0.3, (math.radians(48), 0, math.radians(-32))
    scene.collection.objects.link(sun)
    world = bpy.data.worlds.new('sky')
    world.use_nodes = True
    world.node_tree.nodes['Background'].inputs[0].default_value = (0.85, 0.93, 1, 1)
    world.node_tree.nodes['Background'].inputs[1].default_value = 0.75
    scene.camera, scene.world = camera, world
    scene.render.engine, scene.cycles.samples, scene.cycles.use_denoising = 'CYCLES', 64, False
    scene.render.film_transparent, scene.view_settings.view_transform = True, 'Standard'
    scene.render.resolution_x = scene.render.resolution_y = PIXELS
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False
    scene.render.filepath = str(t.OUT / f'piece-{name}.png')
    bpy.ops.render.render(write_still=True)


for number in range(len(t.PEOPLE)):
    p.fresh()
    photograph(f'Human{number}', t.person(number))
