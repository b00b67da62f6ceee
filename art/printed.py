"""Flat pieces with pictures on both sides, such as cards: all of a game share one picture."""
import io

import bmesh
import bpy
from PIL import ImageFont

import pieces as p

CARD = 0.0026


def rgb(colour, white=0.0):
    return tuple(round((int(colour[i:i + 2], 16) / 255 * (1 - white) + white) * 255) for i in (0, 2, 4))


def number(draw, at, value, colour, font, size):
    """Left of its place begins its first digit. A bar below tells 6 from 9, whichever way round the card lies."""
    underlined = value in (6, 9)
    letters = ImageFont.truetype(font, round(size * (0.82 if underlined else 1)))
    at = (at[0], at[1] - round(size * 0.07) * underlined)
    draw.text(at, str(value), rgb(colour), letters, 'lm')
    if underlined:
        left, _, right, low = draw.textbbox(at, str(value), letters, 'lm')
        draw.rectangle((left + size * 0.02, low + size * 0.05, right - size * 0.02, low + size * 0.13), rgb(colour))


class Sheet:
    """Cuts pieces out of a picture. `close` when all are exported."""

    def __init__(self, picture, folder, quality=88):
        packed = io.BytesIO()
        picture.save(packed, 'JPEG', quality=quality)
        self.draft = folder / 'Sheet.jpg'
        self.draft.write_bytes(packed.getvalue())
        self.size = picture.size
        self.paper = bpy.data.materials.new('Paper')
        self.paper.use_nodes = True
        nodes = self.paper.node_tree
        surface, image = nodes.nodes['Principled BSDF'], nodes.nodes.new('ShaderNodeTexImage')
        surface.inputs['Roughness'].default_value = 0.97
        image.image = bpy.data.images.load(str(self.draft))
        nodes.links.new(image.outputs['Color'], surface.inputs['Base Color'])

    def close(self):
        self.draft.unlink()

    def card(self, name, face, back, size=(0.5, 0.75)):
        """Fine enough to bend."""
        return self.cut(name, p.rounded(*size, 0.04, 4), CARD, face, back, (5, 9))

    def cut(self, name, points, height, above, below, cells=(1, 1)):
        """An outline with a part of the picture on each side; parts are (left, top, width, height) in pixels.

        Cells are how finely it is divided along its width and its depth: a card that bends needs many.
        """
        width, depth = (max(point[i] for point in points) - min(point[i] for point in points) for i in (0, 1))
        build = bmesh.new()
        sides = []
        for z in (height / 2, -height / 2):
            face = build.faces.new([build.verts.new((x, y, z)) for x, y in points])
            if z > 0:
                sides = list(face.verts)
            else:
                for i, upper in enumerate(sides):
                    after = (i + 1) % len(sides)
                    build.faces.new((upper, face.verts[i], face.verts[after], sides[after]))
        for axis, count in enumerate(cells):
            for cut in range(1, count):
                at, normal = [0, 0, 0], [0, 0, 0]
                at[axis], normal[axis] = (width, depth)[axis] * (cut / count - 0.5), 1
                bmesh.ops.bisect_plane(build, geom=[*build.verts, *build.edges, *build.faces], plane_co=at, plane_no=normal)
        bmesh.ops.recalc_face_normals(build, faces=build.faces)
        layer = build.loops.layers.uv.new('UVMap')
        for face in build.faces:
            left, top, across, down = above if face.normal.z > -0.5 else below
            for corner in face.loops:
                x, y = corner.vert.co.x / width, corner.vert.co.y / depth
                x = x if face.normal.z > -0.5 else -x
                corner[layer].uv = ((left + (x + 0.5) * across) / self.size[0], 1 - (top + (0.5 - y) * down) / self.size[1])
        mesh = bpy.data.meshes.new(name)
        build.to_mesh(mesh)
        build.free()
        piece = bpy.data.objects.new(name, mesh)
        bpy.context.collection.objects.link(piece)
        for face in mesh.polygons:
            face.use_smooth = False
        mesh.materials.append(self.paper)
        return piece


def lying(piece):
    """Thicker than a card, but it lies on the table where a card would."""
    low = min(point.co.z for point in piece.data.vertices)
    for point in piece.data.vertices:
        point.co.z -= low + CARD / 2
    return piece
