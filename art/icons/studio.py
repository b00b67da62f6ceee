"""One light and one camera for all small pictures."""
import math

import bpy
import numpy as np
from mathutils import Vector

import shapes

DISTANCE, HEIGHT = 7.6, 0.35
LENS = 72 / 36 * 1.3  # picture widths for a thing as wide as its distance

# Where, how strong, how large, which colour: key, fill, and two from behind that draw a bright edge around dark things.
LIGHTS = (
    ((-3, -4, 5), 430, 4, (1, 0.96, 0.9)),
    ((4, -3, 1), 130, 3, (0.9, 0.95, 1)),
    ((-4.5, 3.4, 2.5), 380, 2.5, (1, 1, 1)),
    ((4.5, 3.4, 2.5), 380, 2.5, (1, 1, 1)),
)


def fresh():
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    camera = bpy.data.objects.new('camera', bpy.data.cameras.new('camera'))
    camera.location, camera.rotation_euler = (0, -DISTANCE, HEIGHT), (math.radians(90), 0, 0)
    scene.collection.objects.link(camera)
    scene.camera = camera
    for at, energy, size, colour in LIGHTS:
        light = bpy.data.objects.new('light', bpy.data.lights.new('light', 'AREA'))
        light.data.energy, light.data.size, light.data.color = energy, size, colour
        light.location, light.rotation_euler = at, (-Vector(at)).to_track_quat('-Z', 'Y').to_euler()
        scene.collection.objects.link(light)
    scene.world = bpy.data.worlds.new('sky')
    scene.world.use_nodes = True
    sky = scene.world.node_tree.nodes['Background']
    sky.inputs[0].default_value, sky.inputs[1].default_value = (0.7, 0.8, 1, 1), 0.55


def circle(flat):
    """The smallest circle around points, nearly: its centre walks towards the farthest point in ever smaller steps."""
    centre = (flat.min(0) + flat.max(0)) / 2
    away = flat - centre
    outer = np.zeros(720, int)
    order = np.argsort((away**2).sum(1))
    outer[(np.arctan2(away[:, 1], away[:, 0]) / math.tau * 720).astype(int)[order] % 720] = order
    flat = flat[np.unique(outer)]
    for step in range(1, 1500):
        away = flat - centre
        centre = centre + away[np.argmax((away**2).sum(1))] / (step + 1)
    return centre, np.sqrt(((flat - centre) ** 2).sum(1).max())


def aim(fill, least, most):
    """Moves the picture so that all shapes lie in a circle of `fill` of its width, zooming within limits. Returns the zoom."""
    at = np.vstack([shapes.points(o) for o in bpy.context.scene.objects if o.type == 'MESH'])
    depth = at[:, 1] + DISTANCE
    flat = np.column_stack([at[:, 0], at[:, 2] - HEIGHT]) / depth[:, None] * LENS
    centre, radius = circle(flat)
    wanted = fill / 2 / radius
    zoom = min(max(wanted, least), most)
    camera = bpy.context.scene.camera.data
    camera.sensor_width, camera.lens = 36, 36 * LENS * zoom
    camera.shift_x, camera.shift_y = centre * zoom
    return wanted


def render(path, pixels, samples):
    scene = bpy.context.scene
    scene.render.engine = 'CYCLES'
    scene.cycles.samples, scene.cycles.use_denoising = samples, False
    scene.cycles.use_adaptive_sampling = False
    scene.cycles.max_bounces = 4
    scene.cycles.sample_clamp_indirect = 2
    scene.render.film_transparent = True
    scene.render.resolution_x = scene.render.resolution_y = pixels
    scene.view_settings.view_transform = 'Standard'
    scene.render.use_stamp_date = scene.render.use_stamp_render_time = scene.render.use_stamp_time = False
    scene.render.filepath = str(path)
    bpy.ops.render.render(write_still=True)
