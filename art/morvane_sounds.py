"""The sounds of Morvane's table: chips, dice, steps and air.

Run: python3 art/morvane_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

from audio import hertz
from instruments import block, felt, glide, kalimba, marimba, mix, tune
from sounds import make


def dice(starts, strength=1.0):
    """Hard corners on wood, each a little different."""
    pitches = (780, 930, 690, 1010, 850, 740, 960, 650)
    return mix(*((start, strength * (0.55 + 0.45 * 0.8 ** i), block(pitches[i % 8], 0.9)) for i, start in enumerate(starts)))


def step(name):
    return mix((0, 0.8, block(hertz(name), 0.3)), (0, 0.6, felt(0.9)))


SOUNDS = {
    'table': {
        'szabo_mrv_dice_ready': lambda: dice([i * 0.075 for i in range(8)], 0.8),
        'szabo_mrv_dice_throw': lambda: dice([0, 0.045, 0.13, 0.155, 0.23, 0.26, 0.32, 0.36]),
        'szabo_mrv_chip_pick': lambda: mix((0, 0.5, block(1200)), (0.03, 0.8, kalimba('D6'))),
        'szabo_mrv_chip_throw': lambda: mix((0, 1, block(700)), (0.07, 0.3, block(930))),
        'szabo_mrv_air_spend2': lambda: mix(*(
            (i * 0.055, 0.5 + 0.1 * i, glide([(0, 320 + 80 * i), (0.05, 620 + 130 * i)], breath=0)) for i in range(4))),
        **{f'szabo_mrv_footstep_{i + 1}': lambda name=name: step(name) for i, name in enumerate(('F4', 'G4', 'A4', 'C5'))},
    },
    'news': {
        'szabo_mrv_ex_dice_normal': lambda: tune('C5 G5', 0.06, lambda name: marimba(name, 0.7)),
        'szabo_mrv_return_to_submarine': lambda: tune('F4 A4 C5 F5', 0.09),
    },
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
