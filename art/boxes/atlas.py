"""Packs small pictures of one size into an atlas: a line with their size and names, then a PNG with them in rows.

Run: python3 art/boxes/atlas.py DRAFTS KIND OUT_FILE
"""
import io
import sys
from pathlib import Path

from PIL import Image

SIZE, COLUMNS = 128, 8

folder, kind, out = Path(sys.argv[1]), sys.argv[2], Path(sys.argv[3])
files = sorted(folder.glob(f'{kind}-*.png'))
sheet = Image.new('RGBA', (SIZE * COLUMNS, SIZE * -(-len(files) // COLUMNS)))
for number, file in enumerate(files):
    sheet.paste(Image.open(file).convert('RGBA').resize((SIZE, SIZE), Image.LANCZOS), (number % COLUMNS * SIZE, number // COLUMNS * SIZE))
packed = io.BytesIO()
sheet.save(packed, 'PNG', optimize=True)
names = [file.stem.split('-', 1)[1] for file in files]
out.write_bytes(' '.join([str(SIZE), *names]).encode() + b'\n' + packed.getvalue())
print(f'{out}: {len(files)} pictures')
