"""Paints the wooden table and the mats of the games.

Run: python3 art/pictures.py assets
(Debian: python3-numpy)
"""
import os
import sys
from pathlib import Path

import numpy as np

sys.path.append(os.path.dirname(__file__))
import png  # noqa: E402


def srgb(hex_colour):
    return np.array([int(hex_colour[i:i + 2], 16) / 255 for i in (0, 2, 4)])


def step(low, high, value):
    t = np.clip((value - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def noise(shape, cells, seed):
    """Soft noise between 0 and 1 that repeats at the edges."""
    grid = np.random.default_rng(seed).random((cells[1], cells[0]))
    y = np.arange(shape[0]) / shape[0] * cells[1]
    x = np.arange(shape[1]) / shape[1] * cells[0]
    (yi, yf), (xi, xf) = ((a.astype(int), a % 1) for a in (y, x))
    yf, xf = (f * f * (3 - 2 * f) for f in (yf, xf))
    top = grid[yi % cells[1]]
    low = grid[(yi + 1) % cells[1]]
    rows = top * (1 - yf[:, None]) + low * yf[:, None]
    return rows[:, xi % cells[0]] * (1 - xf) + rows[:, (xi + 1) % cells[0]] * xf


def wood(size=1024):
    """Boards side by side, each with its own tone and grain, that repeat without a seam."""
    shape = (size, size)
    boards = 4
    y, x = np.mgrid[0:size, 0:size] / size
    row = np.floor(y * boards).astype(int)
    shift = np.array([0.0, 0.37, 0.71, 0.18])[row]
    tone = np.array([0.02, -0.035, 0.03, -0.01])[row]
    bend = (noise(shape, (3, 8), 1) - 0.5) * 0.035 + (noise(shape, (5, 24), 2) - 0.5) * 0.012
    lines = np.sin((y + bend) * 2 * np.pi * 46 + shift * 40) * 0.5 + 0.5
    fine = noise(shape, (6, 256), 3) * 0.6 + noise(shape, (12, 512), 4) * 0.4
    broad = noise(shape, (2, 16), 5)
    grain = 0.42 * lines ** 2 * broad + 0.38 * fine + 0.2 * broad
    light, dark = srgb('D9A066'), srgb('9A6233')
    colour = light + (dark - light) * np.clip(grain[..., None] * 0.95 + tone[..., None] * 2, 0, 1)
    joint = np.minimum((y * boards) % 1, 1 - (y * boards) % 1) * size / boards
    butt = np.minimum(np.abs((x - shift) % 1), 1 - np.abs((x - shift) % 1)) * size
    gap = np.minimum(step(0.5, 3.0, joint), step(0.5, 2.5, butt))
    return colour * (0.62 + 0.38 * gap[..., None])


# The mat lies on the table from -1.5 to 1.5 and from -1 to 1; the numbers are shared with the scene of the game.
MAT = (3.0, 2.0)
AIR_LEFT, AIR_STEP, AIR_HEIGHT = -0.38, 0.0665, 0.825


def waves(x, seed):
    draw = np.random.default_rng(seed)
    return sum(
        draw.uniform(0.006, 0.022) * np.sin(x * draw.uniform(1.5, 7.5) + draw.uniform(0, 6)) for _ in range(5))


def mat(width=2048):
    height = int(width * MAT[1] / MAT[0])
    pixel = MAT[0] / width
    y, x = np.mgrid[0:height, 0:width]
    x = (x + 0.5) * pixel - MAT[0] / 2
    z = MAT[1] / 2 - (y + 0.5) * pixel
    shape = (height, width)

    depths = ['46B4D6', '2F8FCB', '2B6AC0', '2A49A0', '27307E']
    edges = [0.66, 0.297, -0.048, -0.393]
    colour = np.broadcast_to(srgb(depths[0]), (*shape, 3)).copy()
    for number, (edge, deeper) in enumerate(zip(edges, depths[1:])):
        line = edge + waves(x, 11 + number)
        below = step(-pixel, pixel, line - z)[..., None]
        colour = colour * (1 - below) + srgb(deeper) * below
        # A pale crest on each wave and the shade of the water above it.
        crest = np.exp(-np.abs(z - line) / 0.006) * 0.16
        shade = np.where(z < line, np.exp(-(line - z) / 0.05) * 0.12, 0)
        colour = colour * (1 - shade[..., None]) + crest[..., None] * np.array([0.7, 0.9, 1.0])
    rays = noise(shape, (14, 2), 21) * step(-0.9, 0.95, z)
    colour += (rays * 0.05)[..., None] * np.array([0.7, 1, 1])
    colour *= (0.985 + 0.03 * noise(shape, (512, 340), 22))[..., None]

    draw = np.random.default_rng(5)
    for _ in range(70):
        at = draw.uniform((-1.45, -0.95), (1.45, 0.55))
        radius = draw.uniform(0.004, 0.013)
        far = np.hypot(x - at[0], z - at[1])
        rim = np.exp(-((far - radius) / 0.0022) ** 2) * 0.13
        colour += rim[..., None]

    for air in range(26):
        far = np.hypot(x - (AIR_LEFT + (25 - air) * AIR_STEP), z - AIR_HEIGHT)
        colour = colour * (1 - 0.35 * (1 - step(0.022, 0.036, far)))[..., None]
        inside = (1 - step(0.0225 - pixel, 0.0225 + pixel, far))[..., None]
        colour = colour * (1 - inside) + srgb('F2475C' if air < 4 else 'F4FAFD') * inside

    # A stitched hem that follows the round corners.
    corner = 0.09
    out = np.hypot(np.maximum(np.abs(x) - (MAT[0] / 2 - corner), 0), np.maximum(np.abs(z) - (MAT[1] / 2 - corner), 0)) - corner
    inner = np.maximum(np.abs(x) - MAT[0] / 2, np.abs(z) - MAT[1] / 2)
    edge = np.maximum(out, inner)
    hem = step(-0.028, -0.022, edge)[..., None]
    colour = colour * (1 - hem * 0.35)
    stitch = (np.abs(edge + 0.038) < 0.0022) & (((x + z) / 0.03) % 1 < 0.6)
    colour = np.where(stitch[..., None], colour * 0.55 + 0.38, colour)
    return colour


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    for path, picture in (('Texture/Wood.png', wood), ('Game/Morvane/Mat.png', mat)):
        (target / path).parent.mkdir(parents=True, exist_ok=True)
        png.save(target / path, picture())
