"""The stones of Ombrel as its windows show them, and a ring of light in the outline of each for the one that has the focus.

Run: blender -b --python art/ombrel_pictures.py -- OUT_FOLDER FONT
"""
import math
import os
import sys
from pathlib import Path

import bpy

sys.path.append(os.path.dirname(__file__))
import ombrel as o  # noqa: E402
import pieces as p  # noqa: E402

PIXELS, WIDTH, FOCUS, POLISHED = 256, 0.2, 'FFEB04', 0.2


def shine(piece, roughness, metal):
    made = bpy.data.materials.new(piece.name)
    made.use_nodes = True
    nodes, links = made.node_tree.nodes, made.node_tree.links
    paint, surface = nodes.new('ShaderNodeVertexColor'), nodes['Principled BSDF']
    paint.layer_name = p.COLOR
    colour = cut(nodes, links, paint.outputs[0]) if roughness < POLISHED else paint.outputs[0]
    links.new(colour, surface.inputs['Base Color'])
    surface.inputs['Roughness'].default_value, surface.inputs['Metallic'].default_value = roughness, metal
    if not metal:
        # A part of a gem's colour comes from within, so that it is seen on any ground.
        links.new(colour, surface.inputs['Emission'])
        surface.inputs['Emission Strength'].default_value = 0.3
    piece.data.materials.clear()
    piece.data.materials.append(made)


def cut(nodes, links, colour):
    """The facets of the other side are seen through a gem: a star of bright and dark wedges."""
    def math_node(operation, *inputs):
        made = nodes.new('ShaderNodeMath')
        made.operation = operation
        for i, given in enumerate(inputs):
            if isinstance(given, (int, float)):
                made.inputs[i].default_value = given
            else:
                links.new(given, made.inputs[i])
        return made.outputs[0]

    place, split, mixed = (nodes.new(f'ShaderNode{kind}') for kind in ('TexCoord', 'SeparateXYZ', 'VectorMath'))
    links.new(place.outputs['Object'], split.inputs[0])
    x, y = split.outputs[0], split.outputs[1]
    turn = math_node('MULTIPLY', math_node('ARCTAN2', y, x), 8 / math.tau)
    far = math_node('MULTIPLY', math_node('SQRT', math_node('ADD', math_node('MULTIPLY', x, x), math_node('MULTIPLY', y, y))), 18)
    ray = math_node('PINGPONG', math_node('ADD', turn, 20), 0.5)
    star = math_node('GREATER_THAN', math_node('ADD', math_node('MULTIPLY', ray, 1.5), 0.25), far)
    side = math_node('GREATER_THAN', math_node('FRACT', math_node('ADD', turn, 20)), 0.5)
    level = math_node('ADD', math_node('ADD', math_node('MULTIPLY', star, 0.5), math_node('MULTIPLY', side, 0.28)), 0.62)
    mixed.operation = 'MULTIPLY'
    links.new(colour, mixed.inputs[0])
    links.new(level, mixed.inputs[1])
    return mixed.outputs[0]


def sky():
    """Bright above and behind, dark towards the beholder: each facet throws back another part of it."""
    world = bpy.data.worlds.new('sky')
    world.use_nodes = True
    nodes, links = world.node_tree.nodes, world.node_tree.links
    place, split, ramp = nodes.new('ShaderNodeTexCoord'), nodes.new('ShaderNodeVectorMath'), nodes.new('ShaderNodeValToRGB')
    split.operation, split.inputs[1].default_value = 'DOT_PRODUCT', (-0.35, 0.55, 0.76)
    links.new(place.outputs['Generated'], split.inputs[0])
    links.new(split.outputs['Value'], ramp.inputs[0])
    ramp.color_ramp.elements[0].position, ramp.color_ramp.elements[0].color = 0.1, (0.2, 0.16, 0.18, 1)
    ramp.color_ramp.elements[1].position, ramp.color_ramp.elements[1].color = 0.95, (1, 1, 1, 1)
    links.new(ramp.outputs[0], nodes['Background'].inputs[0])
    nodes['Background'].inputs[1].default_value = 0.75
    return world


def light(piece, colour):
    made = bpy.data.materials.new('light')
    made.use_nodes = True
    source = made.node_tree.nodes.new('ShaderNodeEmission')
    source.inputs[0].default_value = (*(p.linear(c) for c in p.srgb(colour)), 1)
    made.node_tree.links.new(source.outputs[0], made.node_tree.nodes['Material Output'].inputs['Surface'])
    piece.data.materials.clear()
    piece.data.materials.append(made)


def glow(piece):
    """The same outline, a little larger."""
    light(piece, FOCUS)
    middle = sum((point.co for point in piece.data.vertices), start=piece.data.vertices[0].co * 0) / len(piece.data.vertices)
    for point in piece.data.vertices:
        away = point.co - middle
        away.z = 0
        if away.length > 0.001:
            point.co += away.normalized() * 0.016


def glint(piece, size):
    """Light on the flat top, at its upper left."""
    made = o.plate([(-0.9, 0.1), (0.1, 0.9), (-0.2, 0.15)], 0.0005, (-0.30 * size, 0.34 * size, 0.0385), 'FFFFFF')
    for point in made.data.vertices:
        point.co.x, point.co.y = point.co.x * 0.5 * size, point.co.y * 0.5 * size
    light(made, 'FFFFFF')
    made.parent = piece


def photograph(name, piece):
    piece.rotation_euler = (math.radians(-14), math.radians(7), 0)
    scene = bpy.context.scene
    camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    camera.data.type, camera.data.ortho_scale, camera.data.clip_start = 'ORTHO', WIDTH, 0.001
    camera.location = (0, 0, 1)
    scene.collection.objects.link(camera)
    sun = bpy.data.objects.new('sun', bpy.data.lights.new('sun', 'SUN'))
    sun.data.energy, sun.data.angle, sun.rotation_euler = 2.6, 0.2, (math.radians(-42), math.radians(-34), 0)
    scene.collection.objects.link(sun)
    scene.camera, scene.world = camera, sky()
    scene.render.engine, scene.cycles.samples, scene.cycles.use_denoising = 'CYCLES', 64, False
    scene.render.film_transparent, scene.view_settings.view_transform = True, 'Standard'
    scene.render.resolution_x = scene.render.resolution_y = PIXELS
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False
    scene.render.filepath = str(o.OUT / f'piece-{name}.png')
    bpy.ops.render.render(write_still=True)


def stone(name):
    return o.bar() if name == 'Gold' else o.gem(name)


if __name__ == '__main__':
    for name in o.COLOURS:
        p.fresh()
        piece = stone(name)
        shine(piece, 0.32 if name == 'Gold' else 0.1, 0.3 if name == 'Gold' else 0)
        if name != 'Gold':
            glint(piece, o.CUTS[name][1] * o.CUTS[name][2])
        photograph(name, piece)
        p.fresh()
        piece = stone(name)
        glow(piece)
        photograph(f'{name}Focus', piece)
    p.fresh()
    any_stone = p.paint(o.gem('Green'), 'B9C2DA')
    shine(any_stone, 0.1, 0)
    glint(any_stone, o.CUTS['Green'][1] * o.CUTS['Green'][2])
    photograph('Stones', any_stone)
    p.fresh()
    coin = o.medal()
    shine(coin, 0.4, 0)
    photograph('Medal', coin)
