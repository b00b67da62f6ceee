"""The sounds of Morvane's table: chips, dice, steps and air.

Run: python3 art/morvane_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

from audio import hertz
from instruments import air, bell, block, chord, felt, glide, kalimba, marimba, mix, tune
from sounds import make


def dice(starts, strength=1.0):
    """Hard corners on wood, each a little different."""
    pitches = (780, 930, 690, 1010, 850, 740, 960, 650)
    return mix(*((start, strength * (0.55 + 0.45 * 0.8 ** i), block(pitches[i % 8], 0.9)) for i, start in enumerate(starts)))


def breath(number):
    """A few bubbles that rise; each unit of air lies higher than the last."""
    pitch = 300 * 1.12 ** number
    return mix(*((i * 0.05, 0.6 + 0.2 * i, glide([(0, pitch * (1 + 0.2 * i)), (0.05, pitch * (1.9 + 0.3 * i))], breath=0)) for i in range(3)))


def under_water(points):
    return glide(points, tones=(1, 0.3, 0.1), breath=0.12, tremble=0.02)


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
        **{f'szabo_mrv_air_spend_p{i + 1}': lambda i=i: breath(i) for i in range(6)},
        'szabo_mrv_sub_movesteps': lambda: mix((0, 0.7, block(520, 0.3)), (0.05, 0.6, marimba('F4', 0.3, 2))),
        'szabo_mrv_footstep_b': lambda: mix((0, 1, felt(1.1)), (0, 0.5, block(480, 0.3)), (0.13, 0.4, block(520, 0.3)), (0.2, 0.2, block(560, 0.3))),
        'szabo_mrv_result_chip_turn': lambda: mix((0, 0.4, air(0.16, 900, 2600, 0.6)), (0.15, 0.9, block(860)), (0.17, 0.4, kalimba('C6'))),
        'szabo_mrv_choices_pop': lambda: mix((0, 0.7, glide([(0, 420), (0.05, 800)], breath=0)), (0.07, 0.6, glide([(0, 520), (0.05, 980)], breath=0))),
        'szabo_mrv_choices_select': lambda: mix((0, 0.4, block(700)), (0.04, 0.8, kalimba('F5'))),
        **{f'szabo_mrv_footstep_{i + 1}': lambda name=name: step(name) for i, name in enumerate(('F4', 'G4', 'A4', 'C5'))},
    },
    'news': {
        'szabo_mrv_ex_dice_normal': lambda: tune('C5 G5', 0.06, lambda name: marimba(name, 0.7)),
        'szabo_mrv_ex_dice_9': lambda: mix((0, 0.8, tune('C5 E5 G5 C6', 0.06)), (0.2, 0.5, bell('C6', 1.1))),
        'szabo_mrv_return_to_submarine': lambda: tune('F4 A4 C5 F5', 0.09),
        'szabo_mrv_select_return': lambda: tune('C5 A4 F4', 0.08),
        'szabo_mrv_ranking': lambda: mix((0, 0.9, chord('F4 A4 C5')), (0.08, 0.5, kalimba('F6'))),
        'szabo_mrv_player_dead': lambda: mix((0, 0.7, under_water([(0, 330), (0.12, 300), (0.55, 110)])), (0.5, 0.9, felt(1.5))),
        'szabo_mrv_air_empty': lambda: mix((0, 0.8, under_water([(0, 520), (0.2, 470), (0.9, 130)])), (0.75, 0.8, chord('F3 Ab3 C4'))),
    },
    'moment': {
        'szabo_mrv_result_start': lambda: mix((0, 0.7, felt(1.3)), (0, 0.8, tune('C4 F4 A4 C5', 0.08)), (0.34, 0.9, chord('F4 A4 C5 F5'))),
        'szabo_com_game_turn_end_final': lambda: mix((0, 0.8, tune('F5 C5 A4', 0.1)), (0.32, 1, chord('F3 C4 F4 A4')), (0.32, 0.5, bell('F5'))),
    },
}

JINGLES = {
    'moment': {
        'szabo_mrv_game_start': lambda: mix(
            (0, 0.9, tune('A4 C5 D5 C5 A4 C5', 0.15)), (0, 0.7, felt(1.3)), (0.9, 0.8, tune('Bb4 D5 F5', 0.1)),
            (1.25, 1.1, chord('F4 A4 C5 F5')), (1.25, 0.9, felt(1.5)), (1.3, 0.4, bell('C6'))),
    },
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
    make(Path(sys.argv[-1]).parent / 'Jingle', JINGLES)
