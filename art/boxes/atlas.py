"""Packs small pictures of one size into an atlas: a line with their size and names, then a PNG with them in rows.

Run: python3 art/boxes/atlas.py DRAFTS KIND OUT_FILE
Pictures that the atlas has already stay in it, unless there is a draft of the same name.
"""
import io
import sys
from pathlib import Path

from PIL import Image

SIZE, COLUMNS = 128, 8


def place(number):
    return number % COLUMNS * SIZE, number // COLUMNS * SIZE


def unpack(file):
    """The pictures of an atlas by their names."""
    if not file.exists():
        return {}
    line, packed = file.read_bytes().split(b'\n', 1)
    size, *names = line.decode().split(' ')
    if int(size) != SIZE:
        raise SystemExit(f'{file} has pictures of another size')
    sheet = Image.open(io.BytesIO(packed))
    corners = (place(number) for number in range(len(names)))
    return {name: sheet.crop((x, y, x + SIZE, y + SIZE)) for name, (x, y) in zip(names, corners)}


folder, kind, out = Path(sys.argv[1]), sys.argv[2], Path(sys.argv[3])
pictures = unpack(out)
drafts = list(folder.glob(f'{kind}-*.png'))
for file in drafts:
    pictures[file.stem.split('-', 1)[1]] = Image.open(file).convert('RGBA').resize((SIZE, SIZE), Image.LANCZOS)
names = sorted(pictures)
sheet = Image.new('RGBA', (SIZE * COLUMNS, SIZE * -(-len(names) // COLUMNS)))
for number, name in enumerate(names):
    sheet.paste(pictures[name], place(number))
packed = io.BytesIO()
sheet.save(packed, 'PNG', optimize=True)
out.write_bytes(' '.join([str(SIZE), *names]).encode() + b'\n' + packed.getvalue())
print(f'{out}: {len(names)} pictures, {len(drafts)} of them new')
