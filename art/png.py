"""Writes arrays as PNG files."""
import struct
import zlib

import numpy


def encode(pixels):
    """pixels: height x width x 3 or 4, from 0 to 1."""
    data = (numpy.clip(pixels, 0, 1) * 255 + 0.5).astype(numpy.uint8)
    height, width, channels = data.shape

    def chunk(kind, content):
        return struct.pack('>I', len(content)) + kind + content + struct.pack('>I', zlib.crc32(kind + content))

    # Each row as the difference to the one above packs far smaller.
    rows = data.reshape(height, -1)
    above = numpy.vstack([numpy.zeros_like(rows[:1]), rows[:-1]])
    packed = numpy.hstack([numpy.full((height, 1), 2, numpy.uint8), rows - above])
    return (b'\x89PNG\r\n\x1a\n' + chunk(b'IHDR', struct.pack('>IIBBBBB', width, height, 8, 6 if channels == 4 else 2, 0, 0, 0))
            + chunk(b'IDAT', zlib.compress(packed.tobytes(), 9)) + chunk(b'IEND', b''))


def save(path, pixels):
    with open(path, 'wb') as file:
        file.write(encode(pixels))
