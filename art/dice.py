"""Throws two dice in a physics simulation and records how they fall, four times, and then three.

Each recording ends with the dice lying flat and their upper face up, so that a die put below with any face up lands on that face.

Run: blender -b --python art/dice.py -- OUT_FOLDER
"""
import math
import os
import random
import sys
from pathlib import Path

import bpy
from mathutils import Euler, Matrix, Quaternion, Vector

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT = Path(sys.argv[-1])
SIZE = 0.15
# Physics works badly on small things: everything is thrown ten times as large.
LARGE = 10
RATE = 120
RELEASE = 5
LAST = 126
# From the middle when they lie still, and how far apart they are in depth.
REACH = {2: (0.21, 0.1), 3: (0.23, 0.24)}


def solid(shape, kind, bounce):
    bpy.context.view_layer.objects.active = shape
    bpy.ops.rigidbody.object_add(type=kind)
    body = shape.rigid_body
    body.collision_shape = 'BOX'
    body.friction, body.restitution = 0.55, bounce
    body.use_margin, body.collision_margin = True, 0.01
    body.linear_damping, body.angular_damping = 0.1, 0.15
    return body


def throw(seed, count):
    """The poses of all dice in every frame, or nothing when one does not lie still and flat at the end."""
    p.fresh()
    scene = bpy.context.scene
    scene.render.fps = RATE
    scene.frame_start, scene.frame_end = 1, LAST
    scene.gravity = (0, 0, -13 * LARGE)
    bpy.ops.rigidbody.world_add()
    world = scene.rigidbody_world
    world.substeps_per_frame, world.solver_iterations = 20, 30
    world.point_cache.frame_end = LAST
    bpy.ops.mesh.primitive_cube_add(size=1, location=(0, 0, -5), scale=(100, 100, 10))
    solid(bpy.context.object, 'PASSIVE', 0.35)

    draw = random.Random(seed)
    dice = []
    for side in (-1, 0, 1)[::1 if count > 2 else 2]:
        bpy.ops.mesh.primitive_cube_add(size=SIZE * LARGE)
        die = bpy.context.object
        body = solid(die, 'ACTIVE', 0.3)
        start = Vector((side * (0.11 if count == 2 else 0.19) - 0.16, side * 0.04 - 0.02, 0.52 + draw.uniform(0, 0.06))) * LARGE
        speed = Vector((draw.uniform(0.3, 0.5), draw.uniform(-0.12, 0.12), draw.uniform(0, 0.3))) * LARGE / RATE
        spin = Vector([draw.uniform(-13, 13) for _ in range(3)]) / RATE
        turn = Euler([draw.uniform(0, math.tau) for _ in range(3)]).to_quaternion()
        die.rotation_mode = 'QUATERNION'
        body.kinematic = True
        for frame in range(1, RELEASE + 1):
            die.location = start + speed * (frame - 1)
            die.rotation_quaternion = Quaternion(spin.normalized(), spin.length * (frame - 1)) @ turn
            die.keyframe_insert('location', frame=frame)
            die.keyframe_insert('rotation_quaternion', frame=frame)
        body.keyframe_insert('kinematic', frame=RELEASE)
        body.kinematic = False
        body.keyframe_insert('kinematic', frame=RELEASE + 1)
        dice.append(die)

    poses = []
    for frame in range(1, LAST + 1):
        scene.frame_set(frame)
        poses.append([die.matrix_world.copy() for die in dice])
    result = []
    for number in range(count):
        way = [pose[number] for pose in poses]
        last = way[-1].to_3x3()
        up = max(range(3), key=lambda axis: abs(last[2][axis]))
        still = (way[-1].translation - way[-12].translation).length < 0.02 * LARGE * SIZE
        if abs(last[2][up]) < 0.9995 or not still:
            return None
        # A cube looks the same from all sides: turn it before the throw so that its own upper face ends above.
        above = Vector([math.copysign(1, last[2][up]) if axis == up else 0 for axis in range(3)])
        turn = Vector((0, 0, 1)).rotation_difference(above).to_matrix()
        poses_of_die = []
        for pose in way:
            rotation = (pose.to_3x3() @ turn).to_quaternion()
            if poses_of_die and poses_of_die[-1][1].dot(rotation) < 0:
                rotation.negate()
            poses_of_die.append((pose.translation / LARGE, rotation))
        result.append(poses_of_die)
    ends = [die[-1][0] for die in result]
    apart = min((one - other).length for i, one in enumerate(ends) for other in ends[:i])
    reach, deep = max(max(abs(end.x), abs(end.y)) for end in ends), max(end.y for end in ends) - min(end.y for end in ends)
    return result if apart > SIZE * 1.15 and reach < REACH[count][0] and deep < REACH[count][1] else None


def record(name, ways):
    p.fresh()
    scene = bpy.context.scene
    scene.render.fps = RATE
    scene.frame_start, scene.frame_end = 0, LAST - 1
    anchors = []
    for number, way in enumerate(ways):
        anchor = bpy.data.objects.new(f'Anchor{number}', None)
        scene.collection.objects.link(anchor)
        anchor.rotation_mode = 'QUATERNION'
        action = bpy.data.actions.new(f'Throw{number}')
        anchor.animation_data_create().action = action
        for frame, (place, rotation) in enumerate(way):
            if frame % 2 and frame != len(way) - 1:
                continue
            anchor.location, anchor.rotation_quaternion = place, rotation
            anchor.keyframe_insert('location', frame=frame)
            anchor.keyframe_insert('rotation_quaternion', frame=frame)
        for curve in action.fcurves:
            for key in curve.keyframe_points:
                key.interpolation = 'LINEAR'
        track = anchor.animation_data.nla_tracks.new()
        track.name = 'Throw'
        track.strips.new('Throw', 0, action)
        anchor.animation_data.action = None
        anchors.append(anchor)
    for anchor in anchors:
        anchor.select_set(True)
    bpy.ops.export_scene.gltf(
        filepath=str(OUT / f'{name}.glb'), export_format='GLB', use_selection=True, export_animations=True,
        export_force_sampling=False, export_nla_strips=True, export_optimize_animation_size=False)


OUT.mkdir(parents=True, exist_ok=True)
for count in REACH:
    found = seed = 0
    while found < 4:
        seed += 1
        thrown = throw(seed, count)
        if thrown:
            lying = next(i for i in range(LAST) if all((w[i][0] - w[-1][0]).length < 0.002 for w in thrown))
            print(f'{count} dice, seed {seed}: still after {lying / RATE:.2f} s')
            record(f'Dice{count}Roll{found}', thrown)
            found += 1
