"""The box itself, a lid over a tray, and what stands on Morvane's.

Run: blender -b --python art/boxes/model.py -- OUT_FOLDER

The middle of the box is its origin; its front looks along the engine's +z. "Outer" is the lid with the picture all around, "Inner" the tray
with the back of the box and the look inside. Both take their textures from box.py. Four empty objects mark the corners of the front.
"""
import math
import sys
from pathlib import Path

sys.path[:0] = [str(Path(__file__).parent), str(Path(__file__).parents[1])]
import bmesh  # noqa: E402
import bpy  # noqa: E402
import pieces as p  # noqa: E402
from layout import BACK, DEPTH, FRONT, HEIGHT, INNER, INSIDE, OUTER, SIDE, WIDTH  # noqa: E402
from stage import FONT  # noqa: E402

OUT = Path(sys.argv[-1])
# The tray is a little smaller than the lid and shows a rim behind it.
RIM, PLAY, WALL, ROUND = 0.002, 0.0012, 0.001, 0.0015


def shell(width, height, front, back, opening):
    """A round-edged box with walls, open towards +y or -y."""
    mesh = bpy.data.meshes.new('shell')
    item = bpy.data.objects.new('shell', mesh)
    bpy.context.scene.collection.objects.link(item)
    shape = bmesh.new()
    bmesh.ops.create_cube(shape, size=1)
    bmesh.ops.scale(shape, vec=(width, front - back, height), verts=shape.verts)
    bmesh.ops.translate(shape, vec=(0, (front + back) / 2, 0), verts=shape.verts)
    bmesh.ops.delete(shape, geom=[face for face in shape.faces if face.normal.y * opening > 0.9], context='FACES')
    edges = [edge for edge in shape.edges if len(edge.link_faces) == 2]
    bmesh.ops.bevel(shape, geom=edges, offset=ROUND, segments=4, profile=0.5, affect='EDGES')
    shape.to_mesh(mesh)
    shape.free()
    for _ in range(2):
        mesh.materials.append(bpy.data.materials.new('side'))
    bpy.context.view_layer.objects.active = item
    item.select_set(True)
    walls = item.modifiers.new('walls', 'SOLIDIFY')
    walls.thickness, walls.offset, walls.material_offset, walls.material_offset_rim = WALL, -1, 1, 1
    bpy.ops.object.modifier_apply(modifier=walls.name)
    for face in mesh.polygons:
        face.use_smooth = True
    mesh.use_auto_smooth, mesh.auto_smooth_angle = True, 0.6
    normals = item.modifiers.new('normals', 'WEIGHTED_NORMAL')
    normals.keep_sharp = True
    bpy.ops.object.modifier_apply(modifier=normals.name)
    return item


def wrap(item, name, size, place):
    """Tells each corner of each face its pixel in the texture."""
    mesh = item.data
    layer = mesh.uv_layers.new(name='UVMap')
    for face in mesh.polygons:
        for corner in face.loop_indices:
            x, y = place(mesh.vertices[mesh.loops[corner].vertex_index].co, face.normal, face.material_index == 1)
            layer.data[corner].uv = (x / size[0], 1 - y / size[1])
    item.name = mesh.name = name
    return p.surface(item, name, 0.45)


def outside(point, normal, inner):
    """The front is seen from +y, so its left edge lies at +x."""
    across, down = (0.5 - point.x / WIDTH) * FRONT[0] + SIDE, (0.5 - point.z / HEIGHT) * FRONT[1] + SIDE
    deep = (HALF - point.y) / DEPTH * SIDE
    if inner or normal.z < -0.7:
        return SIDE * 0.5, SIDE * 0.5
    if normal.y > 0.7:
        return across, down
    if abs(normal.x) > normal.z:
        return (SIDE - deep if normal.x > 0 else SIDE + FRONT[0] + deep), down
    return across, SIDE - deep


def inside(point, normal, inner):
    if normal.y < -0.7 and not inner:
        return (0.5 + point.x / WIDTH) * BACK[0], (0.5 - point.z / HEIGHT) * BACK[1]
    if normal.y > 0.7 and inner and point.y < 0:
        return BACK[0] + (0.5 - point.x / WIDTH) * INSIDE[0], (0.5 - point.z / HEIGHT) * INSIDE[1]
    return BACK[0] + INSIDE[0] * 0.5, INSIDE[1] + (INNER[1] - INSIDE[1]) * 0.5


HALF = (DEPTH + RIM) / 2

p.fresh()
lid = wrap(shell(WIDTH, HEIGHT, HALF, HALF - DEPTH, -1), 'Outer', OUTER, outside)
tray = wrap(shell(WIDTH - 2 * PLAY, HEIGHT - 2 * PLAY, HALF - 2 * WALL, -HALF, 1), 'Inner', INNER, inside)
body = bpy.data.objects.new('Body', None)
bpy.context.scene.collection.objects.link(body)
marks = []
for name, x, z in (('Left Top', 1, 1), ('Right Top', -1, 1), ('Left Down', 1, -1), ('Right Down', -1, -1)):
    mark = bpy.data.objects.new(name, None)
    bpy.context.scene.collection.objects.link(mark)
    mark.location = x * WIDTH / 2, HALF, z * HEIGHT / 2
    marks.append(mark)
for item in (lid, tray, *marks):
    item.parent = body
(OUT / 'GameBox').mkdir(parents=True, exist_ok=True)
p.export(OUT / 'GameBox/Box.glb', [body, lid, tray, *marks])


def expansion_die():
    """Lies on the upper side of the box: a dark die with gold signs, twice the other die in front and the divers ahead on top."""
    size, gold = 0.022, 'FFD21F'
    half = size / 2
    shapes = [
        p.box((size, size, size), (0, 0, 0), '2A2F8F', 0.0032, segments=5),
        p.text('×2', 0.0145, (0, half, 0), gold, FONT, (math.pi / 2, 0, math.pi), 0.0003),
        p.prism(24, 0.003, 0.0006, (0, 0.0035, half), gold),
        p.prism(3, 0.0058, 0.0006, (0, -0.0022, half), gold, rotation=(0, 0, 0))
    ]
    for spots, axis, side in (([(0, 0)], 1, -1), ([(-1, -1), (0, 0), (1, 1)], 0, 1), ([(-1, -1), (1, 1)], 0, -1), ([(-1, -1),
                                                                                                                    (1, 1)], 2, -1)):
        for u, v in spots:
            place, scale = [0, 0, 0], [0.0026] * 3
            place[axis], scale[axis] = side * half, 0.00035
            place[(axis + 1) % 3], place[(axis + 2) % 3] = u * 0.0055, v * 0.0055
            shapes.append(p.ball(place, scale, gold, segments=14, rings=6))
    die = p.surface(p.shade(p.join('ExDice', shapes), reach=0.008, depth=0.3, ground=False), 'Dice', 0.15)
    die.location, die.rotation_euler = (0.03, 0, HEIGHT / 2 + half), (0, 0, 0.4)
    return die


p.fresh()
(OUT / 'GameBoxDecoration').mkdir(parents=True, exist_ok=True)
p.export(OUT / 'GameBoxDecoration/Mrv.glb', [expansion_die()])
