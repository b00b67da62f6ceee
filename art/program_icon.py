"""The icon of the program on Windows: the head of a friend from the title.

Run: art/program_icon.py PICTURE OUT.ico
"""
import sys

from PIL import Image

picture, out = sys.argv[1:]
Image.open(picture).crop((0, 70, 384, 454)).save(out, sizes=[(size, size) for size in (16, 24, 32, 48, 64, 128, 256)])
