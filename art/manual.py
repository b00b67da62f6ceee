"""
Takes the pictures and the films of a game's manual from its real table. A script for each game, like morvane_manual.py, says which;
with names behind the folder it takes only those, or the film in "en" or "ja". Build tools/stage before. What a
script takes twice is the same, however busy the machine is; only the dice in Morvane's film are others.
"""
import csv
import pathlib
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from PIL import Image

ROOT = pathlib.Path(__file__).parent.parent
SIZE = (860, 412)


def make(game, pictures, film):
    """
    pictures: by the names of their pages; the steps of tools/stage from "show" on, and the part of the screen from its upper left corner
    with its width, in 1920ths.
    film: gets the game's texts in the language of the film by their keys and returns its steps, with "film", "picture first" and a last
    "cut Film" among them.
    """
    assets, names = pathlib.Path(sys.argv[1]), sys.argv[2:]
    (assets / f"Manual/{game}").mkdir(parents=True, exist_ok=True)
    (assets / "ManualMovie").mkdir(exist_ok=True)
    with ThreadPoolExecutor(6) as workers:
        taken = [workers.submit(_take, assets, game, name, *picture) for name, picture in pictures.items() if not names or name in names]
        for picture in taken:
            picture.result()

    # One after the other: on a busy machine the clicks would come too early.
    for language in ("en", "ja"):
        if not names or language in names:
            _film(assets, game, language, film(_texts(game, language)))


def point(x, y):
    """A press of the mouse. With one before a film, no keys stand beside the buttons."""
    return [f"press mouse {x},{y}", "wait 0.1", "release mouse"]


def _stage(name, steps, out):
    file = pathlib.Path(out) / "steps.txt"
    file.write_text("\n".join(steps))
    tool = ROOT / "artifacts/bin/Stage/release/Ludaro.Stage.dll"
    run = subprocess.run(["dotnet", tool, file, out], capture_output=True, text=True, timeout=300)
    if run.returncode != 0:
        raise SystemExit(f"{name} could not be taken: {run.stderr[-400:]}")


def take(name, steps, part, size):
    """A part of the screen after these steps, in this size."""
    left, top, width = part
    with tempfile.TemporaryDirectory() as out:
        _stage(name, ["draw off", "size 2560 1440", "language en", *steps, "picture table"], out)
        screen = Image.open(f"{out}/table.png").convert("RGB")
    scale = screen.width / 1920
    box = [round(number * scale) for number in (left, top, left + width, top + width * size[1] / size[0])]
    return screen.crop(box).resize(size, Image.LANCZOS)


def _take(assets, game, name, steps, part):
    take(name, steps, part, SIZE).save(assets / f"Manual/{game}/{name}.webp", quality=86, method=6)


def _film(assets, game, language, steps):
    edition = language.title()
    with tempfile.TemporaryDirectory() as out:
        _stage(f"The film in '{language}'", ["size 800 450", f"language {language}", *steps], out)
        (assets / f"ManualMovie/{game}{edition}.film").write_bytes(pathlib.Path(f"{out}/Film.film").read_bytes())
        Image.open(f"{out}/first.png").convert("RGB").save(assets / f"Manual/{game}/Film{edition}.webp", quality=84, method=6)


def _texts(game, language):
    with open(ROOT / f"texts/{game}.tsv", encoding="utf-8") as table:
        return {row["Key"]: row[language] for row in csv.DictReader(table, delimiter="\t", quoting=csv.QUOTE_NONE)}
