"""What all prints share: colours, letters and small pictures pasted onto larger ones."""
import numpy as np
from backdrop import srgb
from PIL import Image, ImageFont

FONTS = '/usr/share/fonts/opentype/mplus/Mplus2-{}.otf'


def save(path, picture):
    # A little grain hides the steps between the tones of a soft ground.
    grain = np.random.default_rng(1).random(picture.shape[:2])[..., None]
    Image.fromarray((np.clip(picture, 0, 1) * 254 + grain).astype(np.uint8)).save(path)


def write(picture, path):
    path.parent.mkdir(parents=True, exist_ok=True)
    picture.convert('RGB').save(f'{path}.webp', quality=90, method=6)


def flat(colour, alpha):
    picture = Image.new('RGBA', alpha.size, f'#{colour}')
    picture.putalpha(alpha)
    return picture


def put(picture, item, centre, most):
    scale = min(most[0] / item.width, most[1] / item.height)
    item = item.resize((max(int(item.width * scale), 1), max(int(item.height * scale), 1)), Image.LANCZOS)
    picture.paste(item, (int(centre[0] - item.width / 2), int(centre[1] - item.height / 2)), item)


def font(size, weight='Black'):
    return ImageFont.truetype(FONTS.format(weight), size)


def mixed(one, other, share):
    return ''.join(f'{int(round((a * (1 - share) + b * share) * 255)):02X}' for a, b in zip(srgb(one), srgb(other)))
