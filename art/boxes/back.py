"""The back of a box: what the game is about, its pieces, three steps and what is in the box."""
import numpy as np
from backdrop import fade
from layout import BACK
from paper import font, mixed, put
from PIL import Image, ImageChops, ImageDraw, ImageFilter


def back(box, draft, logo, language):
    claim, story, steps, inside = box.texts[language]
    size = BACK[0] * 2, BACK[1] * 2
    ground = fade(BACK, (0, box.colour), (1, mixed(box.colour, '101024', 0.28)))
    picture = Image.fromarray((ground * 255).astype(np.uint8))
    put(picture, logo, (BACK[0] * 0.5, 92), (BACK[0] * 0.62, 140))
    draw = ImageDraw.Draw(picture)
    y = 204
    for line in wrap(claim, font(46), BACK[0] - 120):
        draw.text((BACK[0] / 2, y), line, 'white', font(46), 'mm')
        y += 56
    for line in wrap(story, font(29, 'Bold'), BACK[0] - 130):
        draw.text((BACK[0] / 2, y + 2), line, 'white', font(29, 'Bold'), 'mm')
        y += 40
    panel = (36, y + 4, BACK[0] - 36, BACK[1] - 36)
    board = Image.new('L', size)
    ImageDraw.Draw(board).rounded_rectangle([v * 2 for v in panel], 72, fill=255)
    picture.paste(Image.new('RGB', BACK, f'#{mixed(box.colour, "FFF8EA", 0.9)}'), (0, 0), board.resize(BACK, Image.LANCZOS))
    pieces = Image.open(draft / f'{box.stem}-pieces.png')
    left, top, right, low = pieces.getchannel('A').point(lambda v: 255 if v > 150 else 0).getbbox()
    pieces = pieces.crop((left - 44, top - 44, right + 44, low + 44))
    frame = Image.new('L', pieces.size)
    ImageDraw.Draw(frame).rectangle([26, 26, pieces.width - 27, pieces.height - 27], fill=255)
    pieces.putalpha(ImageChops.multiply(pieces.getchannel('A'), frame.filter(ImageFilter.GaussianBlur(11))))
    below = BACK[1] - 36 - 292
    put(picture, pieces, (BACK[0] / 2, (panel[1] + below) / 2), (BACK[0] - 90, below - panel[1] + 20))
    draw, ink = ImageDraw.Draw(picture), '#2B2A45'
    for number, step in enumerate(steps):
        middle = 36 + (BACK[0] - 72) * (number + 0.5) / 3
        draw.ellipse([middle - 25, below + 2, middle + 25, below + 52], fill=f'#{box.colour}')
        draw.text((middle, below + 26), str(number + 1), 'white', font(34), 'mm')
        for row, line in enumerate(wrap(step, font(25, 'Bold'), 262)):
            draw.text((middle, below + 76 + row * 33), line, ink, font(25, 'Bold'), 'mm')
    draw.line([66, BACK[1] - 140, BACK[0] - 66, BACK[1] - 140], fill=f'#{mixed(box.colour, "FFF8EA", 0.6)}', width=3)
    for row, line in enumerate(wrap(inside, font(21, 'Medium'), 560)):
        draw.text((66, BACK[1] - 114 + row * 29), line, ink, font(21, 'Medium'), 'lm')
    bars = np.random.default_rng(sum(map(ord, box.stem))).integers(1, 4, 44)
    x = BACK[0] - 66 - int(bars.sum()) * 2
    for number, bar in enumerate(bars):
        if number % 2 == 0:
            draw.rectangle([x, BACK[1] - 122, x + int(bar) * 2 - 1, BACK[1] - 62], fill=ink)
        x += int(bar) * 2
    return picture


def wrap(text, letter, width):
    """Lines of about the same length, none wider than this."""
    lines = []
    for line in text.split('\n'):
        wide, count = width, len(broken(line, letter, width))
        while len(broken(line, letter, wide * 0.97)) == count:
            wide *= 0.97
            if count == 1:
                break
        lines += broken(line, letter, wide)
    return lines


def broken(text, letter, width):
    """Breaks at blanks, or in Japanese anywhere but before a mark."""
    lines, line = [], ''
    for part in list(text) if max(text) > '\u3000' else [word + ' ' for word in text.split(' ')]:
        if line and letter.getlength((line + part).rstrip()) > width and part not in '、。！？ー」ッャュョァィゥェォ':
            lines.append(line.rstrip())
            line = ''
        line += part
    return [*lines, line.rstrip()]
