"""Glimmet's desk: clipboards whose clips are owls with glasses, and frames that owls hold up.

Run: blender -b --python art/glimmet.py -- OUT_FOLDER

Everything is seen from straight above; +y is the upper edge of the screen. A picture is 1 on its longer side and SHORT on the other, with its
middle in the origin, PAPER above the desk.

ClipboardH.glb, ClipboardV.glb   for pictures that lie and that stand, with a clip
FrameH.glb, FrameV.glb           the same in gold, with wings around their sides
Owl.glb                          looks up; its origin is the middle of a clip
  Head, Glasses
  Pupil                          of one eye; its origin is the middle of the eye, EYE to both sides
  Lid                            covers a shut eye
"""
import math
import os
import sys
from pathlib import Path

import bpy  # noqa: F401

sys.path.append(os.path.dirname(__file__))
import pieces as p  # noqa: E402

OUT = Path(sys.argv[-1])
SHORT, PAPER, EDGE = 0.833984375, 0.03, 0.034
EYE, EYES_UP = 0.0275, 0.006
WOOD, GRAIN, STEEL, GOLD, DARK_GOLD = 'D08E4C', 'BC7A3B', 'C9D2E0', 'F7B92E', 'D98F12'
FEATHER, DOWN, DARK, BEAK, INK, GLASS = '9A5B33', 'E9C79A', '6E3D22', 'FFA21F', '1B1B28', 'FFD54A'


def done(name, shapes, material, roughness, **shade):
    piece = p.surface(p.shade(p.join(name, shapes), **shade), material, roughness)
    while piece.data.uv_layers:
        piece.data.uv_layers.remove(piece.data.uv_layers[0])
    return piece


def board(wide, high):
    """Wood with a little grain along its longer side."""
    size = (wide + 2 * EDGE, high + 2 * EDGE)
    shapes = [p.plate(p.rounded(*size, 0.03), PAPER - 0.004, (0, 0, 0), WOOD, bevel=0.006)]
    for side in (-1, 1):
        for at, long in ((0.012, 0.55), (0.022, 0.8)):
            shapes.append(p.box((size[0] * long, 0.0022, 0.001), (side * 0.03, side * (high / 2 + at), PAPER - 0.0036), GRAIN))
    return shapes


def clip(high):
    top = high / 2 + EDGE * 0.62
    return [
        p.plate(p.rounded(0.3, 0.034, 0.014), 0.012, (0, top, PAPER - 0.004), STEEL, bevel=0.004),
    ]


def feather(long, wide, at, turn, colour):
    """Hangs down from there, with a shaft and a light rim at its round tip."""
    root, tip = wide * 0.28, wide / 2 - long
    outline = [(-root, 0), (-wide / 2, -long * 0.5), *p.arc((0, tip), wide / 2, 180, 360, 12), (wide / 2, -long * 0.5), (root, 0)]
    along = (math.sin(turn), -math.cos(turn))
    return [
        p.plate(outline, 0.005, (at[0] + along[0] * 0.009, at[1] + along[1] * 0.009, at[2]), DOWN, (0, 0, turn), bevel=0.0015),
        p.plate(outline, 0.0075, at, colour, (0, 0, turn), bevel=0.0025),
        p.box((0.0032, long * 0.84, 0.0016), (at[0] + along[0] * long * 0.46, at[1] + along[1] * long * 0.46, at[2] + 0.0076), DARK, 0.0006,
              (0, 0, turn)),
    ]


def wing(side, x, y):
    """Three long feathers around a frame's side: the longest lies outside and below the others."""
    shapes = [p.ball((x, y, 0.07), (0.018, 0.02, 0.012), 'C4824C', segments=20, rings=10)]
    for n, (long, turn, colour) in enumerate(((0.37, 0.13, '8A4E2A'), (0.285, 0.065, 'A86638'), (0.19, 0, 'C4824C'))):
        shapes += feather(long, 0.052, (x, y, 0.05 + 0.009 * n), side * turn, colour)
    return shapes


def frame(wide, high):
    inner, outer = 0.008, 0.046
    shapes = []
    for side in (-1, 1):
        shapes += [
            p.box((wide + 2 * outer, outer - inner, 0.05), (0, side * (high + outer + inner) / 2, 0.025), GOLD, 0.012),
            p.box((outer - inner, high + 2 * inner, 0.046), (side * (wide + outer + inner) / 2, 0, 0.023), GOLD, 0.01),
            p.box((wide + 0.048, 0.006, 0.006), (0, side * (high / 2 + 0.027), 0.05), DARK_GOLD, 0.002),
            p.box((0.006, high + 0.01, 0.006), (side * (wide / 2 + 0.027), 0, 0.046), DARK_GOLD, 0.002),
        ]
        shapes += wing(side, side * (wide / 2 + 0.027), high * 0.2)
    shapes.append(p.box((wide + 0.03, high + 0.03, 0.02), (0, 0, 0.012), WOOD))
    return shapes


def head():
    shapes = [
        p.ball((0, 0, 0.03), (0.068, 0.058, 0.036), FEATHER),
        p.ball((0, -0.036, 0.036), (0.03, 0.016, 0.024), DOWN),
    ]
    for side in (-1, 1):
        shapes += [
            p.ball((side * 0.044, 0.043, 0.036), (0.018, 0.028, 0.016), DARK, (0, 0, side * -0.55), 20, 10),
            p.ball((side * EYE, EYES_UP, 0.05), (0.034, 0.034, 0.02), DOWN, segments=28),
            p.ball((side * EYE, EYES_UP, 0.063), (0.0235, 0.0235, 0.01), 'FFFFFF', segments=28),
        ]
    shapes.append(p.ball((0, -0.02, 0.066), (0.0085, 0.014, 0.011), BEAK, segments=16, rings=10))
    return done('Head', shapes, 'Feather', 0.9, reach=0.03, depth=0.45, ground=False)


def glasses():
    shapes = [p.ring((side * EYE, EYES_UP, 0.071), 0.0262, 0.0034, GLASS, segments=40) for side in (-1, 1)]
    shapes.append(p.ball((0, EYES_UP + 0.004, 0.071), (0.006, 0.003, 0.003), GLASS, segments=12, rings=8))
    return done('Glasses', shapes, 'Metal', 0.08, reach=0.02, depth=0.2, ground=False)


def pupil():
    return done('Pupil', [
        p.ball((0, 0, 0), (0.0135, 0.0135, 0.003), INK, segments=24),
        p.ball((-0.0045, 0.005, 0.0022), (0.004, 0.004, 0.0014), 'FFFFFF', segments=12, rings=8),
    ], 'Ink', 0.6, reach=0.01, depth=0, ground=False)


def lid():
    return done('Lid', [
        p.ball((0, 0, 0), (0.025, 0.025, 0.004), FEATHER, segments=28),
        p.box((0.036, 0.0034, 0.002), (0, -0.005, 0.004), DARK, 0.001),
    ], 'Feather', 0.9, reach=0.01, depth=0, ground=False)


if __name__ == '__main__':
    OUT.mkdir(parents=True, exist_ok=True)
    for letter, size in (('H', (1, SHORT)), ('V', (SHORT, 1))):
        p.fresh()
        p.export(OUT / f'Clipboard{letter}.glb', [done('Board', board(*size) + clip(size[1]), 'Wood', 0.8, reach=0.05, depth=0.4)])
        p.fresh()
        p.export(OUT / f'Frame{letter}.glb', [done('Frame', frame(*size), 'Gold', 0.35, reach=0.05, depth=0.4)])
    p.fresh()
    p.export(OUT / 'Owl.glb', [head(), glasses(), pupil(), lid()])
