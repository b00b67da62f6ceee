"""The pieces of Zentro: share cards, chips against monopolies, coins, and the sign that lies on the cards nobody plays.

Run: blender -b --python art/zentro.py -- OUT_FOLDER FONT

Pieces.glb, all lying flat with their middle as the origin, what they show above:
  Card5 to Card10   0.5 wide (x), 0.75 deep (z), named like the company's number of cards; below is the back, the same for all
  Chip5 to Chip10   an eight-sided stop sign with the animal, 0.35 across
  Coin              0.22 across, 0.036 thick; a 1 above and a 3 below
  Unused            a round sign, 0.34 across

Leather.webp        the grain of the table; it repeats
"""
import math
import os
import sys
from pathlib import Path

import numpy as np
from PIL import Image, ImageDraw, ImageFont

HERE = os.path.dirname(__file__)
sys.path += [HERE, os.path.join(HERE, 'boxes')]
import animals as a  # noqa: E402
import pieces as p  # noqa: E402
import stage as s  # noqa: E402
import zentro_bosses as bosses  # noqa: E402
from printed import Sheet, lying, number, rgb  # noqa: E402

OUT, FONT = Path(sys.argv[-2]), sys.argv[-1]
IVORY, LEATHER, GOLD = 'FFF9EA', '7A2A0A', 'FFC93A'
# How large each head is on its card, and how high.
HEADS = {5: (0.78, -0.1), 6: (0.95, 0), 7: (0.84, -0.14), 8: (0.72, -0.35), 9: (0.85, -0.05), 10: (0.76, 0.05)}
# In the picture that all pieces share: seven cards in two rows, room for the sign, and the chips below.
CARD, CHIP = (384, 576), 256
SHEET = (CARD[0] * 4, CARD[1] * 2 + CHIP)


def letters(size):
    return ImageFont.truetype(FONT, size)


def portrait(make, colour, size, lift):
    """The head of the company above its coat, on nothing."""
    s.fresh()
    s.group([*make(), *a.body(colour)], (0, 0, lift), (0, 0, 0), size)
    s.camera(2.7, (0, 0, -0.1), 4)
    s.lights()
    return Image.fromarray((s.render((560, 560)) * 255).astype(np.uint8), 'RGBA')


def sticker(picture, width, line=IVORY):
    """With a bright line around it, so that it stands out from any ground."""
    shape = np.asarray(picture)[..., 3]
    edge = Image.new('L', picture.size)
    for turn in range(24):
        x, y = (round(width * f(turn * math.tau / 24)) for f in (math.cos, math.sin))
        moved = np.roll(shape, (y, x), (0, 1))
        moved[:max(y, 0)] = 0
        edge = Image.fromarray(np.maximum(np.asarray(edge), moved))
    whole = Image.new('RGBA', picture.size, (*rgb(line), 0))
    whole.putalpha(edge)
    return Image.alpha_composite(whole, picture)


def sun_rays(size, colour, middle, white=(0.62, 0.74)):
    y, x = np.mgrid[:size[1], :size[0]]
    ray = (np.arctan2(y - middle[1], x - middle[0]) / math.tau * 18 % 1 > 0.5)[..., None]
    return Image.fromarray(np.where(ray, rgb(colour, white[0]), rgb(colour, white[1])).astype(np.uint8))


def card(company, boss):
    """What still shows of a covered card is its upper edge: the company's colour and its number of cards."""
    name, colour, _ = bosses.COMPANIES[company]
    width, height = CARD
    face = Image.new('RGB', CARD, rgb(IVORY))
    draw = ImageDraw.Draw(face)
    draw.rounded_rectangle((12, 12, width - 12, height - 12), 26, rgb(colour))
    ground = sun_rays((width - 44, 396), colour, ((width - 44) / 2, 250))
    hole = Image.new('L', ground.size)
    ImageDraw.Draw(hole).rounded_rectangle((0, 0, ground.size[0] - 1, ground.size[1] - 1), 18, 255)
    face.paste(ground, (22, 104), hole)
    boss = sticker(boss, 9).resize((450, 450), Image.LANCZOS)
    window = Image.new('RGBA', ground.size)
    window.paste(boss, ((ground.size[0] - 450) // 2, -12))
    face.paste(window, (22, 104), Image.fromarray(np.minimum(np.asarray(hole), np.asarray(window)[..., 3])))
    number(draw, (32, 54), company, IVORY, FONT, 100)
    for share in range(company):
        x, y = width - 44 - share % 5 * 31, 40 + share // 5 * 33 if company > 5 else 56
        draw.ellipse((x - 12, y - 12, x + 12, y + 12), rgb(GOLD))
    size = 46
    while letters(size).getlength(name) > width - 60:
        size -= 1
    draw.text((width / 2, 530), name, rgb(IVORY), letters(size), 'mm')
    return face


def back():
    face = Image.new('RGB', CARD, rgb(IVORY))
    draw = ImageDraw.Draw(face)
    draw.rounded_rectangle((14, 14, CARD[0] - 14, CARD[1] - 14), 26, rgb('E07A10'))
    for row in range(-1, 13):
        for column in range(-1, 9):
            x, y = 24 + column * 48 + row % 2 * 24, 24 + row * 48
            if 30 < x < CARD[0] - 30 and 30 < y < CARD[1] - 30:
                draw.ellipse((x - 8, y - 8, x + 8, y + 8), rgb('F29A2E'))
    middle = CARD[0] / 2, CARD[1] / 2
    for radius, colour in ((118, LEATHER), (104, GOLD), (86, 'FFE38A')):
        draw.ellipse((middle[0] - radius, middle[1] - radius, middle[0] + radius, middle[1] + radius), rgb(colour))
    draw.text(middle, 'Z', rgb('E07A10'), letters(150), 'mm')
    return face


def chip(number, boss):
    """A stop sign: whoever has it can't take cards of this company."""
    colour = bosses.COMPANIES[number][1]
    face = Image.new('RGB', (CHIP, CHIP), rgb(IVORY))
    draw = ImageDraw.Draw(face)
    for radius, shade in ((120, 'E8281E'), (104, IVORY), (96, colour)):
        draw.polygon([(CHIP / 2 + radius * math.cos((i + 0.5) * math.tau / 8), CHIP / 2 + radius * math.sin((i + 0.5) * math.tau / 8))
                      for i in range(8)], rgb(shade))
    boss = sticker(boss, 12).resize((190, 190), Image.LANCZOS).crop((0, 0, 190, 158))
    face.paste(boss, (33, 46), boss)
    return face


def unused():
    """A card that is crossed out."""
    face = Image.new('RGB', (CHIP, CHIP), rgb(IVORY))
    draw = ImageDraw.Draw(face)
    draw.ellipse((12, 12, CHIP - 12, CHIP - 12), rgb('4A1C0A'))
    draw.rounded_rectangle((88, 64, 168, 192), 14, rgb(IVORY))
    draw.rounded_rectangle((98, 74, 158, 182), 8, rgb('E07A10'))
    for colour, width in (('4A1C0A', 44), ('E8483C', 24)):
        draw.line((62, 190, 194, 66), rgb(colour), width)
    return face


def sheet():
    picture = Image.new('RGB', SHEET, rgb(IVORY))
    for place, (number, (_, colour, make)) in enumerate(bosses.COMPANIES.items()):
        boss = portrait(make, colour, *HEADS[number])
        picture.paste(card(number, boss), (place % 4 * CARD[0], place // 4 * CARD[1]))
        picture.paste(chip(number, boss), (place * CHIP, CARD[1] * 2))
    picture.paste(back(), (2 * CARD[0], CARD[1]))
    picture.paste(unused(), (3 * CARD[0], CARD[1]))
    return picture


def coin():
    half, radius = 0.018, 0.11
    profile = [(0, half - 0.005), (radius * 0.74, half - 0.005), (radius * 0.8, half), (radius * 0.95, half), (radius, half - 0.005)]
    profile += [(r, -h) for r, h in reversed(profile)]
    body = p.lathe(profile, GOLD, steps=28)
    inlay = p.prism(28, radius * 0.73, 0.002, (0, 0, -half + 0.0052), 'E8601C')
    digits = [p.text('1', 0.15, (0, 0, half - 0.004), 'C97A08', FONT, depth=0.003),
              p.text('3', 0.145, (0, 0, -half + 0.003), 'FFF3C4', FONT, (math.pi, 0, 0), 0.002)]
    made = p.surface(p.shade(p.join('Coin', [body, inlay, *digits]), reach=0.03, depth=0.4, ground=False), 'Gold', 0.18)
    while made.data.uv_layers:
        made.data.uv_layers.remove(made.data.uv_layers[0])
    return made


def leather(size=256):
    """Grain without a seam: small cells between fine creases, nearly white."""
    draw = np.random.default_rng(5)
    points = draw.random((420, 2)) * size
    y, x = np.mgrid[:size, :size]
    near = np.full((2, size, size), 1e9)
    for px, py in points:
        dx, dy = (np.abs(axis - at) for axis, at in ((x, px), (y, py)))
        far = np.hypot(np.minimum(dx, size - dx), np.minimum(dy, size - dy))
        near = np.sort(np.stack([*near, far]), axis=0)[:2]
    crease = np.clip((near[1] - near[0]) / 3.2, 0, 1)
    light = 0.87 + 0.13 * crease - 0.04 * draw.random((size, size))
    return Image.fromarray((np.clip(light, 0, 1) * 255).astype(np.uint8)).convert('RGB')


def main():
    leather().save(OUT / 'Leather.webp', quality=80)
    p.fresh()
    printed = Sheet(sheet(), OUT)
    made = []
    back_side = (2 * CARD[0], CARD[1], *CARD)
    turn = [(0.175 * math.cos((i + 0.5) * math.tau / 8), 0.175 * math.sin((i + 0.5) * math.tau / 8)) for i in range(8)]
    ring = [(0.17 * math.cos(i * math.tau / 28), 0.17 * math.sin(i * math.tau / 28)) for i in range(28)]
    for place, company in enumerate(bosses.COMPANIES):
        made.append(printed.card(f'Card{company}', (place % 4 * CARD[0], place // 4 * CARD[1], *CARD), back_side))
        face = (place * CHIP, CARD[1] * 2, CHIP, CHIP)
        made.append(lying(printed.cut(f'Chip{company}', turn, 0.03, face, face)))
    face = (3 * CARD[0], CARD[1], CHIP, CHIP)
    made.append(lying(printed.cut('Unused', ring, 0.02, face, face)))
    made.append(coin())
    p.export(OUT / 'Pieces.glb', made)
    printed.close()


if __name__ == '__main__':
    main()
