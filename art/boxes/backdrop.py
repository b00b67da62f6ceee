"""Painted grounds for the pictures on the boxes: arrays of height x width x 3, from 0 to 1."""
import numpy as np


def srgb(hex_colour):
    return np.array([int(hex_colour[i:i + 2], 16) / 255 for i in (0, 2, 4)])


def places(size):
    """x and y of each pixel from 0 to 1, y downwards."""
    y, x = np.mgrid[0:size[1], 0:size[0]]
    return (x + 0.5) / size[0], (y + 0.5) / size[1]


def soft(low, high, value):
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def fade(size, *stops):
    """From top to bottom through (place, colour) stops."""
    _, y = places(size)
    at = [stop[0] for stop in stops]
    colours = np.array([srgb(stop[1]) for stop in stops])
    return np.stack([np.interp(y, at, colours[:, i]) for i in range(3)], axis=2)


def glow(picture, at, radius, colour, strength=1.0):
    size = picture.shape[1], picture.shape[0]
    x, y = places(size)
    far = np.hypot(x - at[0], (y - at[1]) * size[1] / size[0]) / radius
    shine = (np.exp(-far**2 * 2) * strength)[..., None]
    return picture + (srgb(colour) - picture) * np.clip(shine, 0, 1)


def rays(picture, at, count, colour, strength=0.25, turn=0.0, reach=2.0, width=0.5):
    """Beams that spread from a point."""
    size = picture.shape[1], picture.shape[0]
    x, y = places(size)
    dx, dy = x - at[0], (y - at[1]) * size[1] / size[0]
    wave = (np.arctan2(dy, dx) / (2 * np.pi) * count + turn) % 1
    far = np.hypot(dx, dy)
    edge = 0.006 * count / np.maximum(far * 6, 0.05)
    beam = soft(0.5 - width / 2 - edge, 0.5 - width / 2 + edge, wave) * (1 - soft(0.5 + width / 2 - edge, 0.5 + width / 2 + edge, wave))
    beam = (beam * strength * np.clip(1 - far / reach, 0, 1))[..., None]
    return picture + (srgb(colour) - picture) * beam


def dots(picture, count, colour, seed=1, small=0.002, large=0.012, strength=0.5, top=0.0, low=1.0, blur=0.35):
    """Round spots: stars, snow, confetti or light out of focus."""
    size = picture.shape[1], picture.shape[0]
    draw = np.random.default_rng(seed)
    picture = picture.copy()
    for _ in range(count):
        radius = draw.uniform(small, large) * size[0]
        cx, cy = draw.uniform(0, size[0]), draw.uniform(top, low) * size[1]
        reach = int(radius * 1.6) + 2
        x0, x1, y0, y1 = max(int(cx) - reach, 0), min(int(cx) + reach, size[0]), max(int(cy) - reach, 0), min(int(cy) + reach, size[1])
        if x0 >= x1 or y0 >= y1:
            continue
        y, x = np.mgrid[y0:y1, x0:x1]
        spot = 1 - soft(radius * (1 - blur), radius * (1 + blur) + 0.8, np.hypot(x - cx, y - cy))
        part = picture[y0:y1, x0:x1]
        part += (srgb(colour) - part) * (spot * strength * draw.uniform(0.4, 1))[..., None]
    return picture


def under(painted, rendered):
    """Lays a rendered picture with its alpha over a painted one."""
    alpha = rendered[..., 3:]
    return painted * (1 - alpha) + rendered[..., :3] * alpha
