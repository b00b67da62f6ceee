"""The name of a game in thick toy letters."""
import numpy as np
import stage as s
from paper import flat
from PIL import Image, ImageChops, ImageFilter


def letters(text, colours, tilt):
    """The name in thick toy letters that dance a little."""
    s.fresh()
    x, parts = 0.0, []
    for number, letter in enumerate(text):
        small = letter in 'ァィゥェォッャュョ'
        part = s.words(letter, 1, s.look(colours[number % len(colours)], 0.4, glow=0.3), depth=0.16, round_=0.03, fat=-0.022)
        part.scale = (1, 1.16, 1)
        s.bpy.context.view_layer.update()
        width = part.dimensions.x
        sway = 1 if number % 2 else -1
        part.location = (x + width / 2, 0, -0.06 if small else sway * tilt * 0.55)
        part.rotation_euler = (1.5708, sway * tilt, 0)
        x += width + 0.045
        parts.append(part)
    s.light((-3, -6, 7), 500, 5, 'FFF6E6', (x / 2, 0, 0))
    s.sky('DDE8FF', 0.85)
    s.camera(x + 0.35, ((x - 0.045) / 2, 0, 0), 4, distance=12)
    return s.render((900, int(900 / (x + 0.35) * 1.4)), 32)


def outlined(letters_, edge):
    """A thick edge and a soft shadow around letters."""
    room = 40
    wide = Image.new('RGBA', (letters_.width + 2 * room, letters_.height + 2 * room))
    wide.paste(letters_, (room, room))
    tone = np.asarray(wide).astype(float)
    tone[..., :3] *= np.linspace(1.12, 0.86, wide.height)[:, None, None]
    wide = Image.fromarray(np.clip(tone, 0, 255).astype(np.uint8))
    alpha = wide.getchannel('A')
    border = alpha.filter(ImageFilter.MaxFilter(17)).filter(ImageFilter.GaussianBlur(3)).point(lambda v: min(max((v - 96) * 4, 0), 255))
    shadow = ImageChops.offset(border, 0, 10).filter(ImageFilter.GaussianBlur(9)).point(lambda v: int(v * 0.55))
    result = Image.new('RGBA', wide.size)
    result.putalpha(shadow)
    result.alpha_composite(flat(edge, border))
    result.alpha_composite(wide)
    return result.crop(result.getbbox())
