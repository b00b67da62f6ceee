"""From a render to a finished picture. Pictures are arrays of height x width x 4, from 0 to 1."""
import numpy as np


def around(reach):
    return ((dy, dx) for dy in range(-reach, reach + 1) for dx in range(-reach, reach + 1))


def smoothed(picture, keen=0.05):
    """Takes the grain out: every pixel becomes the mean of those nearby that look like it."""
    colour, total = np.zeros_like(picture[..., :3]), np.full_like(picture[..., :1], 1e-6)
    for shift in around(2):
        moved = np.roll(picture, shift, (0, 1))
        unlike = ((moved[..., :3] - picture[..., :3]) ** 2).sum(-1, keepdims=True) / keen**2 + np.hypot(*shift) ** 2 / 2
        weight = np.exp(-unlike / 2) * moved[..., 3:]
        colour += moved[..., :3] * weight
        total += weight
    return np.concatenate([colour / total, picture[..., 3:]], -1)


def outlined(picture):
    """A thin line around everything, in a darker shade of what it surrounds: it parts a thing from a ground of its own colour.
    Around what is nearly black the line is lighter."""
    solid, width = picture[..., 3], len(picture) / 64
    grown, colour, weight = np.zeros_like(solid), np.zeros_like(picture[..., :3]), np.full_like(solid, 1e-6)
    for shift in around(int(width + 1)):
        part = min(1, width + 0.5 - np.hypot(*shift))
        if part > 0:
            moved = np.roll(picture, shift, (0, 1))
            grown = np.maximum(grown, moved[..., 3] * part)
            colour += moved[..., :3] * moved[..., 3:]
            weight += moved[..., 3]
    colour /= weight[..., None]
    dark = np.clip(1 - colour.max(-1, keepdims=True) * 3, 0, 1)
    line = colour * 0.28 * (1 - dark) + (colour * 0.5 + 0.36) * dark
    below = (grown * 0.95 * (1 - solid))[..., None]
    whole = solid[..., None] + below
    return np.concatenate([(picture[..., :3] * solid[..., None] + line * below) / np.maximum(whole, 1e-6), whole], -1)


def halved(picture):
    """Half the size; the colours of clear pixels don't count."""
    light = np.concatenate([picture[..., :3] * picture[..., 3:], picture[..., 3:]], -1)
    light = light.reshape(len(picture) // 2, 2, -1, 2, 4).mean((1, 3))
    return np.concatenate([light[..., :3] / np.maximum(light[..., 3:], 1e-6), light[..., 3:]], -1)


def finished(render):
    return halved(outlined(smoothed(render))).astype(np.float32)
