"""The manual of Halvex, with five friends who always play the same round: halvex_manual.py ASSETS [NAME...]"""
from manual import make, point


def play(*steps, moment=24):
    """Seen by the player of this device, whose three nines can beat two threes."""
    return [f"show Halvex 5 friends bare from {moment}", "window Moment", "window Answers/Buttons/Button", "wait 1.5", *steps], (218, 88, 1484)


def press(*keys):
    return [step for key in keys for step in (f"key {key}", "wait 0.7")]


def touch(*cards):
    return [step for card in cards for step in (f"touch Card {card}", "wait 0.7")]


def watch(moment, *steps, part=(0, 0, 1920)):
    return [f"show Halvex 5 friends watching from {moment}", "window Moment", *steps], part


PICTURES = {
    "CardsGoal": play(),
    "CardsHand": (["show Halvex 5 friends", "window Steps", "wait 1.5"], (360, 480, 1200)),
    "ShowSets": play(*touch(23, 33), moment=18),
    "ShowStrength": play(*touch(42, 44, 22)),
    "TakeCard": play(*press("Submit", "Submit", "Right", "Right", "Right")),
    "TakeBoth": play(*press("Right", "Right", "Submit", "Submit", "Right", "Right", "Right", "Submit"), *touch(9, 17)),

    # As wide as the picture: the title stands above, and a player below.
    "EndRound": watch(16, "size 2560 1226", "speed 6", "window Phase Title", "speed 1", "wait 7.5"),
    "EndGame": watch("result", "wait 11", part=(100, 172, 1820)),
}


def film(words):
    """This device's player shows three nines, and the others go on."""
    return [
        "show Halvex 5 friends from 24", "window Moment", "draw off", "window Answers/Buttons/Button", "draw on", *point(0.3, 0.7),
        "wait 1.5", "film", "wait 2.5", "picture first", f'click "{words["WordShow"]}"', "wait 2", "touch Card 42", "wait 0.7", "touch Card 44",
        "wait 0.7", "touch Card 22", "wait 1.5", f'click "{words["ButtonShowCards"]}"', "wait 20.5", "cut Film",
    ]


make("Halvex", PICTURES, film)
