"""Cuts the fonts down to what texts, names and chat can need, for all ten languages.

Run: python3 art/fonts.py assets/fonts
(Debian: fonts-mplus fonts-noto-cjk-extra fonts-noto-cjk python3-fonttools)
"""
import shutil
import sys
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

from fontTools import subset
from fontTools.pens.recordingPen import RecordingPen
from fontTools.pens.t2CharStringPen import T2CharStringPen
from fontTools.ttLib import TTCollection, TTFont

FONTS = Path('/usr/share/fonts/opentype')
WEIGHTS = {'heavy': ('ExtraBold', 'Black'), 'medium': ('Medium', 'Medium')}


def encodable(codec, ranges):
    """The characters of the ranges that an old national character set has room for."""
    found = set()
    for start, end in ranges:
        for code in range(start, end):
            try:
                chr(code).encode(codec)
                found.add(code)
            except UnicodeEncodeError:
                pass
    return found


HAN = [(0x4E00, 0x9FFF), (0x3400, 0x4DBF)]
MARKS = [(0x3000, 0x303F), (0xFF00, 0xFFEF), (0x2000, 0x206F)]
SIGNS = {ord(sign) for sign in '★☆♪♫♥♡○●◎△▲▽▼□■◇◆←→↑↓※'}
FACES = {
    'sc': ('Noto Sans CJK SC', lambda: encodable('gb2312', HAN + MARKS) | SIGNS),
    'tc': ('Noto Sans CJK TC', lambda: encodable('big5', HAN + MARKS)),
    'kr': ('Noto Sans CJK KR', lambda: set(range(0xAC00, 0xD7A4)) | set(range(0x3131, 0x318F))),
}


def cut(font, characters, path):
    options = subset.Options()
    options.layout_features = ['*']
    options.name_IDs = [1, 2, 4, 6, 13]
    options.notdef_outline = True
    options.hinting = False
    cutter = subset.Subsetter(options)
    cutter.populate(unicodes=characters)
    cutter.subset(font)
    font.save(path)
    return f'{path.name}: {len(characters)} characters, {path.stat().st_size // 1024} KB'


def give_foot(font, name):
    """A 1 that lies askew on a piece must not look like a 7."""
    shapes = font['CFF '].cff.topDictIndex[0].CharStrings
    glyph = font.getGlyphSet()[name]
    drawn = RecordingPen()
    glyph.draw(drawn)
    left, right = sorted({point[0] for _, points in drawn.value for point in points if point[1] == 0})
    side, height = 115, round((right - left) * 0.42 + 55)
    pen = T2CharStringPen(glyph.width, None)
    pen.moveTo((left - side, 0))
    for point in ((right + side, 0), (right + side, height), (right, height)):
        pen.lineTo(point)
    for _, points in drawn.value:
        for point in points:
            if point[1] > 0:
                pen.lineTo(point)
    for point in ((left, height), (left - side, height)):
        pen.lineTo(point)
    pen.closePath()
    shapes[name] = pen.getCharString(shapes[name].private, shapes[name].globalSubrs)


def latin(job):
    out, weight = job
    font = TTFont(FONTS / 'mplus' / f'Mplus2-{WEIGHTS[weight][0]}.otf', recalcTimestamp=False)
    for one in ('one', 'one.lf'):
        give_foot(font, one)
    return cut(font, set(font.getBestCmap()), out / f'mplus2-{weight}.otf')


def national(job):
    out, weight, face = job
    family, characters = FACES[face]
    faces = TTCollection(str(FONTS / 'noto' / f'NotoSansCJK-{WEIGHTS[weight][1]}.ttc'), lazy=True).fonts
    font = next(f for f in faces if (f['name'].getDebugName(16) or f['name'].getDebugName(1)).startswith(family))
    font.recalcTimestamp = False
    return cut(font, characters(), out / f'noto-{face}-{weight}.otf')


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    with ProcessPoolExecutor() as pool:
        done = [pool.submit(latin, (target, weight)) for weight in WEIGHTS]
        done += [pool.submit(national, (target, weight, face)) for weight in WEIGHTS for face in FACES]
        for one in done:
            print(one.result())
    shutil.copy('/usr/share/doc/fonts-mplus/copyright', target / 'LICENSE-MPLUS2.txt')
    shutil.copy('/usr/share/doc/fonts-noto-cjk/copyright', target / 'LICENSE-NOTO-SANS-CJK.txt')
