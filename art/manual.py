"""Takes the pictures and the film of Morvane's manual from the real table: manual.py ASSETS [NAME...]. Build tools/stage before."""
import csv
import pathlib
import subprocess
import sys
import tempfile
from concurrent.futures import ThreadPoolExecutor

from PIL import Image

ROOT = pathlib.Path(__file__).parent.parent
ASSETS = pathlib.Path(sys.argv[1])
NAMES = sys.argv[2:]
SIZE = (860, 412)

# After so many turns and seconds, the part of the screen from its upper left corner with its width, in 1920ths.
PICTURES = {
    "DiveGoal": (8, 3.2, (0, 70, 1920)),
    "DiveAir": (8, 0, (300, 0, 1120)),
    "TurnAir": (8, 0, (870, 190, 800)),
    "TurnWay": (10, 0, (720, 190, 840)),
    "TurnDice": (8, 10, (790, 555, 1087)),
    "TurnSpecialDie": (8, 10, (1330, 780, 560)),
    "TurnJump": (4, 8.6, (980, 180, 800)),
    "TurnSearch": (4, 11.7, (960, 270, 760)),
    "HomeSafe": (15, 0, (210, 0, 960)),
    "HomeLost": (19, 17, (640, 290, 1000)),
    "HomePiles": (24, 0, (1080, 460, 780)),
    "TreasurePoints": (19, 14, (1012, 500, 760)),
}


def stage(steps, out):
    """False when a step fails."""
    file = pathlib.Path(out) / "steps.txt"
    file.write_text("\n".join(steps))
    tool = ROOT / "artifacts/bin/Stage/release/Ludaro.Stage.dll"
    return subprocess.run(["dotnet", tool, file, out], stderr=subprocess.DEVNULL, timeout=300).returncode == 0


def take(name):
    turns, seconds, (left, top, width) = PICTURES[name]
    with tempfile.TemporaryDirectory() as out:
        steps = [
            "size 2560 1440", "language en", f"show Lesson {turns}{' Special' if 'Special' in name else ''}", "draw off", "window Lesson",
            f"wait {seconds}", "picture table",
        ]
        if not stage(steps, out):
            raise SystemExit(f"{name} could not be taken")
        screen = Image.open(f"{out}/table.png").convert("RGB")
    scale = screen.width / 1920
    box = [round(number * scale) for number in (left, top, left + width, top + width * SIZE[1] / SIZE[0])]
    screen.crop(box).resize(SIZE, Image.LANCZOS).save(ASSETS / f"Manual/Morvane/{name}.webp", quality=86, method=6)


def film(language, edition):
    """A turn of this device's player."""
    with open(ROOT / "texts/Morvane.tsv", encoding="utf-8") as table:
        words = {row["Key"]: row[language] for row in csv.DictReader(table, delimiter="\t", quoting=csv.QUOTE_NONE)}
    steps = [
        "size 800 450", f"language {language}", "show Lesson 6 Windows", "window Lesson", "film", "wait 4.5", "picture first",
        f'click "{words["ButtonForward"]}"', "wait 2", f'click "{words["ButtonRollDice"]}"', "wait 7.5",
        f'click "{words["ButtonPickup"]}"', "wait 2.5", f"cut Morvane{edition}",
    ]
    with tempfile.TemporaryDirectory() as out:
        if not stage(steps, out):
            raise SystemExit(f"The film in '{language}' could not be taken")
        (ASSETS / f"ManualMovie/Morvane{edition}.film").write_bytes(pathlib.Path(f"{out}/Morvane{edition}.film").read_bytes())
        Image.open(f"{out}/first.png").convert("RGB").save(ASSETS / f"Manual/Morvane/Film{edition}.webp", quality=84, method=6)


(ASSETS / "Manual/Morvane").mkdir(parents=True, exist_ok=True)
(ASSETS / "ManualMovie").mkdir(exist_ok=True)
with ThreadPoolExecutor(6) as workers:
    for picture in [workers.submit(take, name) for name in PICTURES if not NAMES or name in NAMES]:
        picture.result()

# One after the other: on a busy machine the clicks would come too early.
for language in ("en", "ja"):
    if not NAMES or language in NAMES:
        film(language, language.title())
