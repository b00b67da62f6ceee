"""The picture at the head of the README: all tables in play. tables.py FILE"""
import sys
from concurrent.futures import ThreadPoolExecutor

from PIL import Image, ImageDraw

from ferrow_manual import SOLUTION, hold, lay
from manual import take

COLUMNS = 4
TILE = (472, 354)
GAP = 10
RADIUS = 20


def watch(game, moves, seconds, *part):
    return [f"show {game} friends bare watching from {moves}", "window Moment", f"wait {seconds}"], part


# Row by row, so that neighbours differ in colour. Of each the steps and the part of the screen, as for a manual.
TABLES = [
    watch("Morvane 6", 40, 13, 370, 0, 1015),
    watch("Halvex 5", 16, 21, 420, 60, 1120),
    watch("Krandel 4", 11, 7.6, 455, 50, 1090),
    watch("Tumbrix 4", 30, 1, 410, 125, 1130),
    watch("Tessaly 4", 30, 21, 405, 0, 1030),
    (["show Pindle 6 friends bare watching", "wait 64"], (335, 20, 1230)),
    watch("Ruskle 6", 17, 36, 385, 140, 1150),
    (["show Ombrel 4 friends bare watching", "window Ombrel In Game", "wait 64"], (560, 120, 1130)),
    (["show Ferrow 4 friends bare", "window Ferrow In Game", "wait 14.6", *lay(SOLUTION, 0.1), *hold(0.7), "wait 0.8"], (690, 145, 1010)),
    watch("Zentro 4 market", 84, 8.4, 450, 0, 1400),
    (["show Glimmet 4 friends watching", "wait 34"], (420, 121, 1080)),
    watch("Oskary 5", 4, 30, 395, 95, 1230),
]


def place(number):
    return tuple(step * (length + GAP) for step, length in zip((number % COLUMNS, number // COLUMNS), TILE))


# Their round corners are smooth, and show the page behind.
corners = Image.new("L", [4 * length for length in TILE])
ImageDraw.Draw(corners).rounded_rectangle((0, 0, corners.width - 1, corners.height - 1), 4 * RADIUS, fill=255)
corners = corners.resize(TILE, Image.LANCZOS)

with ThreadPoolExecutor(6) as workers:
    tiles = list(workers.map(lambda table: take(table[0][0], *table, TILE), TABLES))
picture = Image.new("RGBA", [start + length for start, length in zip(place(len(tiles) - 1), TILE)])
for number, tile in enumerate(tiles):
    picture.paste(tile, place(number), corners)
picture.save(sys.argv[1], quality=84, method=6)
