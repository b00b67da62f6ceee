"""The manual of Zentro, with four friends who always play the same round: zentro_manual.py ASSETS [NAME...]"""
from manual import make


def watch(moves, seconds, *part, keys=(), seat="watching", look="bare"):
    return [f"show Zentro 4 friends {look} market {seat} from {moves}", "window Moment", f"wait {seconds}", *keys], part


def play(moves, seconds, *part, keys=()):
    """Seen by the player of this device."""
    return watch(moves, seconds, *part, keys=keys, seat="")


PICTURES = {
    "SharesGoal": watch(84, 0.5, 60, 95, 1800),
    "SharesCompanies": watch(84, 0.5, 420, 300, 800),
    "TurnTake": play(64, 7, 380, 300, 1180),
    "TurnPile": watch(60, 3.4, 380, 290, 1180),
    "TurnPlay": play(64, 7, 560, 560, 1080, keys=["key Right", "wait 0.3", "key Submit", "wait 4", "key Right", "wait 0.6"]),
    "ChipGet": watch(49, 4.2, 300, 200, 1300),
    "ChipEffect": play(64, 7, 640, 300, 900),
    "ScoreMajority": watch(111, 20, 60, 95, 1800, look=""),
    "ScoreTie": watch(111, 10, 60, 95, 1800, look=""),
    "ScorePoints": watch("result", 6, 960, 200, 940, look=""),
}


def film(words):
    """A turn of this device's player."""
    return [
        "show Zentro 4 friends market from 64", "window Moment", "wait 4", "film", "wait 3", "picture first", "touch 27", "wait 5",
        "cut Film",
    ]


make("Zentro", PICTURES, film)
