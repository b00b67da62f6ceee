"""How many play, how long and from what age, as a pill on the front."""
from paper import flat, font
from PIL import Image, ImageDraw, ImageFilter


def sign(kind, size, colour):
    """Small pictures for the number of players, the time and the age."""
    big = size * 4
    picture = Image.new('L', (big, big))
    draw = ImageDraw.Draw(picture)

    def round_(x, y, r, ink=255):
        draw.ellipse([(x - r) * big, (y - r) * big, (x + r) * big, (y + r) * big], fill=ink)

    if kind == 'players':
        for x, scale in ((0.7, 0.8), (0.36, 1)):
            round_(x, 0.5 - 0.2 * scale, 0.19 * scale + 0.04, 0)
            draw.pieslice([(x - 0.36 * scale) * big, 0.46 * big, (x + 0.36 * scale) * big, 1.3 * big], 180, 360, fill=0)
            round_(x, 0.5 - 0.2 * scale, 0.19 * scale)
            draw.pieslice([(x - 0.31 * scale) * big, 0.54 * big, (x + 0.31 * scale) * big, 1.24 * big], 180, 360, fill=255)
    elif kind == 'minutes':
        round_(0.5, 0.5, 0.44)
        draw.line([0.5 * big, 0.24 * big, 0.5 * big, 0.53 * big, 0.68 * big, 0.64 * big], fill=0, width=int(big * 0.09), joint='curve')
    else:
        round_(0.5, 0.56, 0.36)
        draw.polygon([(0.5 * big, 0.02 * big), (0.36 * big, 0.24 * big), (0.64 * big, 0.24 * big)], fill=255)
        for x in (0.38, 0.62):
            round_(x, 0.52, 0.055, 0)
        draw.arc([0.33 * big, 0.48 * big, 0.67 * big, 0.78 * big], 20, 160, fill=0, width=int(big * 0.06))
    return flat(colour, picture.resize((size, size), Image.LANCZOS))


def facts(picture, box, language, height=58, margin=26):
    """Players, minutes and age on a white pill in the lower left corner."""
    ink = '2B2A45'
    entries = (('players', box.players), ('minutes', f'{box.minutes}{"min" if language == "En" else "分"}'),
               ('age', f'{box.age}+' if language == 'En' else f'{box.age}歳〜'))
    letter = font(int(height * 0.5))
    width = int(height * 0.35)
    for _, text in entries:
        width += int(height * 0.6 + 8 + letter.getlength(text) + height * 0.36)
    plate = Image.new('RGBA', (width * 2, height * 2))
    ImageDraw.Draw(plate).rounded_rectangle([0, 0, width * 2 - 1, height * 2 - 1], height, fill='white')
    plate = plate.resize((width, height), Image.LANCZOS)
    draw, x = ImageDraw.Draw(plate), int(height * 0.35)
    for kind, text in entries:
        mark = sign(kind, int(height * 0.56), ink)
        plate.alpha_composite(mark, (x, int(height * 0.21)))
        x += int(height * 0.6) + 6
        draw.text((x, height * 0.49), text, f'#{ink}', letter, 'lm')
        x += int(letter.getlength(text) + height * 0.36)
    at = margin, picture.height - margin - height
    shadow = Image.new('L', picture.size)
    shadow.paste(plate.getchannel('A').point(lambda v: int(v * 0.4)), (at[0], at[1] + 5))
    picture.paste(Image.new('RGB', picture.size, '#14142A'), (0, 0), shadow.filter(ImageFilter.GaussianBlur(6)))
    picture.paste(plate, at, plate)
    draw = ImageDraw.Draw(picture)
    draw.text((picture.width - margin, picture.height - margin - height / 2),
              'LUDARO',
              'white',
              font(26),
              'rm',
              stroke_width=3,
              stroke_fill=f'#{box.edge}')
