"""Medals and emblems: a toy on enamel in a metal frame. The outline tells the game, the metal how hard it was."""
import math

import numpy as np
import stage as s
from paper import mixed

METALS = {'gold': ('FFB51F', 0.2, 0.62), 'silver': ('D5DEEA', 0.2, 0.6), 'bronze': ('D9824A', 0.25, 0.55)}


def outline(sides, bumps, radius):
    """A circle, a polygon with soft corners, or a wavy edge."""
    points = []
    for i in range(180):
        angle = i * math.tau / 180
        far = 1 + bumps[1] * math.cos(bumps[0] * angle) if bumps else 1
        if sides:
            part = math.tau / sides
            corner = math.cos(part / 2) / math.cos((angle + part / 2) % part - part / 2)
            far *= 0.3 + 0.75 * min(corner, 0.93)
        points.append((math.sin(angle) * radius * far, math.cos(angle) * radius * far))
    return points


def medal(box, metal, motif, grand):
    """The first medal of a game is the grand one: rays behind it and a ribbon below."""
    surface, dark = s.look(*METALS[metal]), mixed(box.colour, '000000', 0.37)
    upright = (math.pi / 2, 0, 0)
    size = (1.0 if grand else 1.1) * {4: 1.12, 5: 1.07}.get(box.frame[0], 1)
    if grand:
        rays = [(math.sin(i * math.pi / 16) * (1.25 if i % 2 == 0 else 1.06), math.cos(i * math.pi / 16) * (1.25 if i % 2 == 0 else 1.06))
                for i in range(32)]
        s.plate(rays, 0.1, s.look('FFE27A', 0.25, 0.5), (0, 0.28, 0.06), upright, 0.02)
        for side in (-1, 1):
            s.plate([(-0.22, 0.3), (0.22, 0.3), (0.24, -0.78), (0, -0.56), (-0.24, -0.78)], 0.07, 'E8303F', (side * 0.42, 0.36, -0.62),
                    (math.pi / 2, side * -0.36, 0), 0.015)
    frame = outline(*box.frame, size)
    s.plate(frame, 0.26, surface, (0, 0.1, 0.06), upright, 0.07)
    s.plate(outline(*box.frame, size * 0.83), 0.1, box.colour, (0, -0.02, 0.06), upright, 0.02)
    s.plate([outline(*box.frame, size * 0.86), outline(*box.frame, size * 0.79)], 0.14, dark, (0, -0.02, 0.06), upright, 0.015)
    motif_scale = size * 0.68
    before = set(s.bpy.data.objects)
    motif()
    s.group([item for item in s.bpy.data.objects if item not in before and item.parent is None], (0, -0.35, 0.06),
            scale=(motif_scale, motif_scale * 0.5, motif_scale))


def take(scene, size=256):
    """Renders what the scene builds within 1.3 around the middle."""
    s.fresh()
    scene()
    s.light((-3, -7, 6), 620, 4, 'FFF6E6', (0, 0, 0))
    s.light((5, -5, 0), 130, 4, 'DCE8FF', (0, 0, 0))
    s.sky('EAF0FF', 0.95)
    s.camera(2.6, (0, 0, 0), 3, distance=14)
    return s.render((size, size), 40)


def emblem(box):
    """A round-cornered tile in the game's colour with its hero on it."""
    def scene():
        corner = [(math.copysign(abs(math.cos(t))**0.5, math.cos(t)) * 1.12, math.copysign(abs(math.sin(t))**0.5, math.sin(t)) * 1.12)
                  for t in np.linspace(0, math.tau, 120, endpoint=False)]
        s.plate(corner, 0.2, s.look(box.colour, 0.5, glow=0.12), (0, 0.6, 0), (math.pi / 2, 0, 0), 0.06)
        box.hero()

    return take(scene)
