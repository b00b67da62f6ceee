"""The manual of Halvex, with five friends who always play the same round: halvex_manual.py ASSETS [NAME...]"""
from manual import make


def play(*keys):
    """Seen by the player of this device, whose three nines can beat two threes."""
    return ["show Halvex 5 friends bare from 24", "window Moment", "window Answers/Buttons/Button", "wait 1.5", *keys], (203, 85, 1513)


def press(*keys):
    return [step for key in keys for step in (f"key {key}", "wait 0.7")]


def watch(moment, *steps, part=(0, 80, 1920)):
    return [f"show Halvex 5 friends watching from {moment}", "window Moment", *steps], part


PICTURES = {
    "CardsGoal": play(),
    "CardsHand": (["show Halvex 5 friends", "window Steps", "wait 1.5"], (360, 480, 1200)),
    "ShowSets": play(*press("Submit", "Submit", "Right", "Submit")),
    "ShowStrength": play(*press("Submit", "Right", "Right", "Right", "Right", "Submit", "Right", "Submit", "Right", "Submit")),
    "TakeCard": play(*press("Right", "Submit", "Submit", "Right", "Right", "Right")),
    "TakeBoth": play(*press("Right", "Right", "Submit", "Submit", "Right", "Right", "Right", "Submit", "Submit", "Right", "Submit")),
    "EndRound": watch(16, "speed 6", "window Phase Title", "speed 1", "wait 3.5", part=(0, 60, 1920)),
    "EndGame": watch("result", "wait 6", part=(100, 160, 1820)),
}


def film(words):
    """This device's player shows three nines, and the others go on."""
    return [
        "show Halvex 5 friends from 24", "draw off", "window Moment", "window Answers/Buttons/Button", "draw on", "wait 1.5",
        "film", "wait 2.5", "picture first", f'click "{words["WordShow"]}"', "wait 2", "touch Card 42", "wait 0.7", "touch Card 44",
        "wait 0.7", "touch Card 22", "wait 1.5", f'click "{words["ButtonShowCards"]}"', "wait 8.5", "cut Film",
    ]


make("Halvex", PICTURES, film)
