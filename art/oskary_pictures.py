"""The pieces of Oskary as its windows show them: photographed from straight above.

Run: blender -b --python art/oskary_pictures.py -- OUT_FOLDER FONT
"""
import math
import os
import sys
from pathlib import Path

import bpy

sys.path.append(os.path.dirname(__file__))
import oskary as o  # noqa: E402
import pieces as p  # noqa: E402

PIXELS = 256
TURNED = (0, math.pi, 0)


def tint(piece, colour):
    """The window knows no light: what is painted shines by itself, and the lamps only add the round edges."""
    made = bpy.data.materials.new(piece.name)
    made.use_nodes = True
    nodes, links = made.node_tree.nodes, made.node_tree.links
    paint, mix, surface = nodes.new('ShaderNodeVertexColor'), nodes.new('ShaderNodeMixRGB'), nodes['Principled BSDF']
    paint.layer_name = p.COLOR
    mix.blend_type, mix.inputs[0].default_value = 'MULTIPLY', 1
    mix.inputs[2].default_value = (*(p.linear(c) for c in p.srgb(colour)), 1)
    links.new(paint.outputs[0], mix.inputs[1])
    links.new(mix.outputs[0], surface.inputs['Base Color'])
    surface.inputs['Roughness'].default_value = 0.8
    piece.data.materials.clear()
    piece.data.materials.append(made)


def photograph(name, pieces, width, turn=(0, 0, 0), colour='FFFFFF'):
    for piece in pieces:
        tint(piece, colour if piece.name == 'Colour' else 'FFFFFF')
    if turn != (0, 0, 0):
        table = bpy.data.objects.new('turned', None)
        bpy.context.collection.objects.link(table)
        for piece in pieces:
            if not piece.parent:
                piece.parent = table
        table.rotation_euler = turn
    scene = bpy.context.scene
    camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    camera.data.type, camera.data.ortho_scale = 'ORTHO', width / 10
    camera.data.clip_start = 0.001
    camera.location, camera.rotation_euler = (0, 0, 1), (0, 0, math.pi)
    sun = bpy.data.objects.new('sun', bpy.data.lights.new('sun', 'SUN'))
    sun.data.energy, sun.data.angle, sun.rotation_euler = 1.5, 0.5, (math.radians(-25), math.radians(-20), 0)
    for item in (camera, sun):
        scene.collection.objects.link(item)
    scene.camera, scene.world = camera, bpy.data.worlds.new('sky')
    scene.world.use_nodes = True
    scene.world.node_tree.nodes['Background'].inputs[0].default_value = (1, 1, 1, 1)
    scene.world.node_tree.nodes['Background'].inputs[1].default_value = 0.62
    scene.render.engine, scene.cycles.samples, scene.cycles.use_denoising = 'CYCLES', 48, False
    scene.render.film_transparent, scene.view_settings.view_transform = True, 'Standard'
    scene.render.resolution_x = scene.render.resolution_y = PIXELS
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False
    scene.render.filepath = str(o.OUT / f'piece-{name}.png')
    bpy.ops.render.render(write_still=True)


def sign(shapes):
    return [o.done('Sign', shapes, depth=0, ground=False)]


def ring():
    return sign([p.ring((0, 0, 0), 0.082, 0.013, 'FFFFFF', segments=48), p.ring((0, 0, 0.006), 0.082, 0.0095, 'E0483E', segments=48)])


pictures = [('TileBack', lambda: [o.card()], 0.285, (0, 0, 0), 'FFFFFF')]
pictures += [(f'Tile{value}', lambda value=value: [o.card(), o.face(value)], 0.285, TURNED, 'FFFFFF') for value in o.FACES]
for number, colour in enumerate(o.PLAYERS.values(), 1):
    pictures += [
        (f'Chip{number}', lambda: o.detective_chip()[:2], 0.19, (0, 0, 0), colour),
        (f'Fail{number}', lambda: o.detective_chip()[:2], 0.19, TURNED, colour),
        (f'Look{number}', lambda colour=colour: sign(o.eye_plate(colour, o.INK, False)), 0.16, (0, 0, 0), 'FFFFFF'),
    ]
pictures += [
    ('Seen', lambda: sign(o.eye_plate(o.INK, o.VIOLET, False)), 0.16, (0, 0, 0), 'FFFFFF'),
    ('Unseen', lambda: sign(o.eye_plate('8B93B5', '8B93B5', True)), 0.16, (0, 0, 0), 'FFFFFF'),
    ('Accused', ring, 0.2, (0, 0, 0), 'FFFFFF'),
]
for name, make, width, turn, colour in pictures:
    p.fresh()
    photograph(name, make(), width, turn, colour)
