"""The heads of Zentro's six companies, each with a hat of its own, and the figures that stand at the market.

Run: blender -b --python art/zentro_bosses.py -- OUT_FOLDER

Bosses.glb   Boss5 to Boss10, named like the company's number of cards; each stands on coins, 0.8 high, with its feet as the origin
"""
import math
import os
import sys
from pathlib import Path

import bpy

HERE = os.path.dirname(__file__)
sys.path += [HERE, os.path.join(HERE, 'boxes')]
import animals as a  # noqa: E402
import pieces as p  # noqa: E402
import stage as s  # noqa: E402

COLOURS = {'gold': 'FFC23A', 'ink': '17171F', 'paper': 'FFFDF6'}
SIZE = 0.2
POINTS = 1500
# We see them from high above.
LOOK_UP = -0.62


def otter():
    """Sells pots, and wears one: from far away it is the one in turquoise."""
    pot = [
        s.disc(0.86, 0.62, (0, 0.08, 1.02), '12B5B0', 0.1),
        s.disc(0.98, 0.13, (0, 0.08, 0.74), '0B8F92', 0.05),
        s.ball((0, 0.08, 1.42), (0.17, 0.17, 0.14), 'FFF3DA'),
        *a.pair((0.98, 0.08, 0.98), (0.26, 0.12, 0.1), '0B8F92'),
    ]
    return [*a.otter(), *pot]


def walrus():
    """Flies to the moon: a white helmet all around the face."""
    around = s.ring(1.12, 0.25, (0, -0.02, 0.02), 'FFFFFF', (math.pi / 2, 0, 0))
    return [
        *a.walrus(), around, s.ball((0, 0.3, 0.05), (1.2, 0.95, 1.2), 'F2F5FA'), *a.pair((1.34, 0, 0), (0.16, 0.26, 0.26), '2F7BE0'),
        s.rope([(0.55, 0.1, 1.15), (0.62, 0.1, 1.6)], 0.05, 'C9D2DF'), s.ball((0.62, 0.1, 1.68), (0.15, 0.15, 0.15), 'FFD23A')
    ]


def figure(number, make, colour):
    """One mesh of few points, with its colours in them."""
    s.fresh()
    s.group([s.group(make(), turn=(LOOK_UP, 0, 0)), *a.body(colour)], (0, 0, 2.8), (0, 0, 0), 1)
    for step in range(2):
        s.disc(1.2, 0.24, (0.05 * step, 0.03 * step, 0.12 + 0.25 * step), 'gold', 0.06)
    bpy.context.view_layer.update()
    seen = bpy.context.evaluated_depsgraph_get()
    parts = []
    for item in [item for item in bpy.context.scene.objects if item.type in ('MESH', 'CURVE')]:
        look = item.material_slots[0].material.name.split('.')[0]
        mesh = bpy.data.meshes.new_from_object(item.evaluated_get(seen))
        mesh.transform(item.matrix_world)
        mesh.materials.clear()
        part = bpy.data.objects.new('part', mesh)
        parts.append((part, COLOURS.get(look, look)))
    for item in list(bpy.context.scene.objects):
        bpy.data.objects.remove(item)
    for part, _ in parts:
        bpy.context.scene.collection.objects.link(part)
    share = POINTS / sum(len(part.data.vertices) for part, _ in parts)
    for part, shade in parts:
        fewer = part.modifiers.new('fewer', 'DECIMATE')
        fewer.ratio = max(min(share, 1), 60 / len(part.data.vertices))
        bpy.context.view_layer.objects.active = part
        bpy.ops.object.modifier_apply(modifier=fewer.name)
        p.finish(part, shade)
    made = p.surface(p.shade(p.join(f'Boss{number}', [part for part, _ in parts]), reach=0.7, depth=0.6), 'Toy', 0.5)
    while made.data.uv_layers:
        made.data.uv_layers.remove(made.data.uv_layers[0])
    for point in made.data.vertices:
        point.co *= SIZE
    return made


COMPANIES = {
    5: ('Pelican Cider', 'F1831D', a.pelican),
    6: ('Badger Toys', '0958A8', a.badger),
    7: ('Otter Ware', 'EC7085', otter),
    8: ('Squid Tea', '755842', a.squid),
    9: ('Rhino Volt Works', '5DAE22', a.rhino),
    10: ('Walrus Moon Tours', 'E11137', walrus),
}


def main():
    out = Path(sys.argv[-1])
    drafts = []
    for number, (_, colour, make) in COMPANIES.items():
        made = figure(number, make, colour)
        drafts.append(out / f'Boss{number}.blend')
        bpy.data.libraries.write(str(drafts[-1]), {made})
    p.fresh()
    for draft in drafts:
        with bpy.data.libraries.load(str(draft)) as (held, wanted):
            wanted.objects = held.objects
        for item in wanted.objects:
            bpy.context.scene.collection.objects.link(item)
        draft.unlink()
    p.export(out / 'Bosses.glb', list(bpy.context.scene.objects))


if __name__ == '__main__':
    main()
