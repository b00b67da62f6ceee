"""The sounds of Tumbrix's raft: planks and ropes, a sea that is always there, a drum on a barrel, a concertina and a fiddle.

Run: python3 art/tumbrix_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, bell, block, blown, chord, felt, glide, mix, noise, ring, swell, time, tune
from sounds import make, make_loops, pop


def squeeze(name, length=0.3):
    """A concertina."""
    return blown(name, length, (1, 0.6, 0.5, 0.35, 0.2, 0.12), 0.025, 0.003)


def fiddle(name, length=0.3):
    pitch = hertz(name)
    return 0.8 * glide([(0, pitch * 0.985), (0.04, pitch), (length, pitch)], (1, 0.55, 0.4, 0.3, 0.2, 0.12), 0.05, 0.004)


def plank(pitch=240, hard=0.5):
    """A thick board meets others."""
    return mix((0, 1, block(pitch, hard)), (0, 0.6, block(pitch * 0.63, 0.3)), (0, 0.6, felt(1.2)))


def chest(pitch=330):
    """Wood with iron at its corners, and something in it."""
    return mix(
        (0, 0.9, plank(pitch, 0.7)), (0.015, 0.16, ring([(2600, 1, 0.12), (3710, 0.5, 0.08)], 0.001)),
        (0.05, 0.1, ring([(3100, 1, 0.1)], 0.001)))


def barrel(pitch=150, strength=1.0):
    """A stick on the lid of an empty barrel."""
    return strength * mix((0, 1, ring([(pitch, 1, 0.2), (pitch * 1.6, 0.5, 0.12)], 0.002)), (0, 0.4, block(pitch * 3.2, 0.5)),
                          (0, 0.25, noise(0.06, 1200, 4200) * swell(0.06, 0.001, 0.06)))


def splash(size=1.0, low=1.0):
    """Something falls into the sea: a slap, a gulp, what was thrown up comes down again, and bubbles."""
    slap = noise(0.16 * size, 500 * low, 4500 * low) * swell(0.16 * size, 0.002, 0.16 * size)
    wash = noise(0.8 * size, 600 * low, 3400 * low) * swell(0.8 * size, 0.09, 0.9 * size)
    gulp = glide([(0, 380 * low), (0.1 * size, 140 * low), (0.2 * size, 250 * low)], (1, 0.2), 0.1)
    bubbles = [(0.3 * size + 0.08 * i * size, 0.22 - 0.03 * i, pop((330 + 90 * (i * 2 % 5)) * low)) for i in range(5)]
    return mix((0, 0.9, slap), (0.02, 0.5, wash), (0.03, 0.8, gulp), (0, 0.7, felt(1.5 * size)), *bubbles)


def drip(pitch=480):
    return mix((0, 0.7, pop(pitch)), (0.08, 0.35, pop(pitch * 1.3)), (0, 0.15, noise(0.2, 900, 3000) * swell(0.2, 0.01, 0.2)))


def creak(seconds, teeth, low, high):
    """Wood turns in wood: so many teeth, evenly, without an end."""
    t = time(seconds)
    comb = sum(np.cos(2 * np.pi * n * teeth / seconds * t) for n in range(1, 13)) / 6
    return comb * noise(seconds, low, high)


def scrape():
    """A board is pushed over boards."""
    t = time(1.2)
    return noise(1.2, 260, 1300) * (0.75 + 0.25 * np.cos(2 * np.pi * 5 * t)) + 0.5 * creak(1.2, 22, 300, 1500)


def drag():
    """Something lighter slides along."""
    return noise(1.0, 500, 2000) * (0.8 + 0.2 * np.cos(2 * np.pi * 4 * time(1.0)))


def roll(seconds=0.96, beats=16):
    """The drum roll, without a beginning or an end."""
    size = int(seconds * 48000)
    loop = np.zeros(size)
    for beat in range(beats):
        tap = barrel(150 + 6 * (beat % 3), 0.6 + 0.3 * (beat % 4 == 0))
        np.add.at(loop, (beat * size // beats + np.arange(len(tap))) % size, tap)
    return loop


def shanty(names, end, low, gap=0.12):
    """Concertina and fiddle, and a foot on the deck."""
    after = gap * len(names.split())
    return mix(
        (0, 0.8, tune(names, gap, lambda name: squeeze(name, gap + 0.05))), (after, 1, chord(end, lambda name: squeeze(name, 0.6))),
        (after, 0.7, squeeze(low, 0.6)), (after, 0.8, barrel(110)))


SOUNDS = {
    'touch': {
        'figlist_cursor': lambda: mix((0, 0.6, block(620, 0.5)), (0, 0.4, squeeze('A4', 0.09))),
        'playerlist': lambda: mix((0, 0.6, air(0.4, 400, 1500, 0.6)), (0.3, 0.8, plank(300)), (0.38, 0.5, plank(340))),
        'judge_s_tbox_disp_on': lambda: mix((0, 0.6, pop(420)), (0.05, 0.7, chest(420))),
        'judge_s_tbox_disp_off': lambda: mix((0, 0.6, air(0.16, 1300, 500, 0.4)), (0.1, 0.6, block(420, 0.5))),
        'rot_cam': lambda: mix((0, 0.8, air(1.0, 260, 800, 0.4)), (0.1, 0.3, creak(0.6, 7, 300, 1100) * swell(0.6, 0.1, 0.9))),
        'edit_board_move_b_end': lambda: plank(200, 0.3),
    },
    'table': {
        'edit_back_to_prev_step': lambda: mix(
            (0, 0.5, air(0.14, 1200, 500, 0.5)), (0.06, 0.8, tune('D5 A4', 0.08, lambda name: squeeze(name, 0.11)))),
        'edit_fig_set': lambda: mix((0, 0.8, plank(430, 0.4)), (0.03, 0.7, tune('D5 E5', 0.07, lambda name: squeeze(name, 0.12)))),
        'edit_tbox_set': lambda: mix((0, 1, chest(300)), (0.03, 0.7, tune('D4 A4 D5', 0.07, lambda name: squeeze(name, 0.14)))),
        'edit_board_set': lambda: mix(
            (0, 1, plank(210, 0.7)), (0.06, 0.4, plank(250)), (0.03, 0.6, tune('A4 D5', 0.07, lambda name: squeeze(name, 0.12)))),
        'edit_ui_on': lambda: mix((0, 0.5, air(0.2, 500, 1600, 0.6)), (0.1, 0.8, tune('D4 G4 A4', 0.08, lambda name: squeeze(name, 0.14)))),
        'edit_caution': lambda: mix(
            (0, 0.9, tune('G4 G4', 0.12, lambda name: squeeze(name, 0.1))), (0, 0.6, barrel(190)), (0.12, 0.6, barrel(190))),
        'fig_disp_off': lambda: mix((0, 0.7, air(0.4, 1500, 400, 0.3)), (0.05, 0.5, glide([(0, 700), (0.35, 300)], (1, 0.2)))),
        'fig_pick': lambda: mix((0, 0.7, plank(380, 0.4)), (0.02, 0.6, glide([(0, 294), (0.1, 300), (0.42, 587)], (1, 0.3, 0.1)))),
        'fig_pick_from_sea': lambda: mix(
            (0, 0.6, splash(0.5, 1.3)), (0.05, 0.6, glide([(0, 294), (0.1, 300), (0.42, 587)], (1, 0.3, 0.1))), (0.45, 0.4, drip())),
        'figlist_decision': lambda: mix((0, 0.9, tune('A4 D5', 0.08, lambda name: squeeze(name, 0.16))), (0.08, 0.6, barrel(170))),
        'figlist_on': lambda: mix((0, 0.5, air(0.25, 500, 1500, 0.6)), *((0.07 * i, 0.5, plank(320 + 40 * i, 0.4)) for i in range(4))),
        'judge_l_tbox_list': lambda: mix((0, 0.6, pop(300)), (0.05, 0.8, chest(300)), (0.05, 0.4, squeeze('A4', 0.16))),
        'judge_l_tbox_minus_1': lambda: mix((0, 0.8, chest(360)), (0, 0.8, tune('A4 D5', 0.07, lambda name: squeeze(name, 0.14)))),
        'judge_l_tbox_plus_1': lambda: mix((0, 0.9, chest(250)), (0, 0.7, tune('E4 Eb4', 0.1, lambda name: squeeze(name, 0.13)))),
        'judge_p_tbox_plus_1': lambda: mix(
            (0, 0.9, chest(220)), (0, 0.7, tune('Eb4 D4', 0.1, lambda name: squeeze(name, 0.13))), (0, 0.5, barrel(100))),
        'judge_s_tbox_list': lambda: mix((0, 0.8, plank(230)), (0.04, 0.7, squeeze('D4', 0.2)), (0.04, 0.5, squeeze('Ab3', 0.2))),
        'judge_p_fig_float': lambda: mix(
            (0, 0.6, glide([(0, 150), (0.25, 340)], (1, 0.2), 0.15)), (0.22, 0.5, splash(0.5, 1.2)), (0.55, 0.5, drip(400)),
            (0.8, 0.3, drip(520))),
        'judge_submerged_rep_a': lambda: splash(1.5, 0.62),
        'judge_submerged_rep_b': lambda: splash(1.3, 0.7),
        'judge_submerged_rep_c': lambda: splash(1.7, 0.55),
        'judge_submerged_rep_d': lambda: splash(1.2, 0.78),
    },
    'news': {
        'game_purpose': lambda: shanty('D4 A4', 'D4 A4 D5', 'D3'),
        'judge_submerged_a': lambda: splash(1.0, 1.0),
        'judge_submerged_b': lambda: splash(0.85, 1.15),
        'judge_submerged_c': lambda: splash(1.15, 0.88),
        'judge_submerged_d': lambda: splash(0.75, 1.3),
        'judge_drum_rool_end': lambda: mix(
            (0, 1, barrel(110, 1.2)), (0, 0.7, noise(0.9, 2500, 8000) * swell(0.9, 0.003, 0.9)), (0.45, 0.6, squeeze('A4', 0.3))),
        'judge_l_tbox_last_1': lambda: mix(
            (0, 0.9, tune('A4 A4 D5', 0.11, lambda name: squeeze(name, 0.14))), (0.22, 0.8, fiddle('A5', 0.7)), (0.22, 0.7, barrel(120))),
        'judge_l_tbox_zero': lambda: mix(
            (0, 0.9, tune('D4 F#4 A4 D5', 0.09, lambda name: squeeze(name, 0.16))), (0.27, 0.8, fiddle('D6', 0.6)), (0.27, 0.8, chest(400))),
    },
    'moment': {
        'judge_failure': lambda: mix(
            (0, 1, tune('F4 E4 Eb4', 0.18, lambda name: squeeze(name, 0.2))), (0.54, 1, chord('D3 A3 D4 F4', lambda name: squeeze(name, 0.7))),
            (0.54, 0.8, barrel(90)), (0.6, 0.35, glide([(0, 587), (0.6, 294)], (1, 0.4, 0.2), 0.05, 0.02))),
        'judge_p_tbox_full': lambda: mix(
            *((0.13 * i, 0.8, chest(300 - 25 * i)) for i in range(4)), (0.55, 1, chord('D3 F3 Ab3 B3', lambda name: squeeze(name, 0.5))),
            (1.1, 1, chord('D3 A3 D4 F4', lambda name: squeeze(name, 0.8))), (0.55, 0.8, barrel(90)), (1.1, 0.9, barrel(80)),
            (1.2, 0.4, splash())),
        'judge_success': lambda: mix((0, 1, shanty('D4 F#4 A4', 'D4 F#4 A4 D5', 'D3', 0.1)), (0.3, 0.6, fiddle('D6', 0.6))),
        'result_new_record': lambda: mix(
            (0, 1, shanty('D4 F#4 A4 D5', 'D4 A4 D5 F#5', 'D3', 0.1)), (0.4, 0.7, tune('A5 D6', 0.16, fiddle)),
            (0.5, 0.4, tune('D6 F#6 A6', 0.1, bell))),
        # As the shanty begins.
        'result_end': lambda: mix(
            (0, 0.9, squeeze('A4', 0.24)), (0.24, 0.9, squeeze('D5', 0.12)), (0.36, 0.9, squeeze('C5', 0.24)), (0.6, 0.9, squeeze('D5', 0.12)),
            (0, 0.6, barrel()), (0.36, 0.6, barrel()), (0.72, 1, chord('D4 A4 E5', lambda name: squeeze(name, 0.4))),
            (1.08, 1.1, chord('D4 F#4 A4 D5', lambda name: squeeze(name, 0.8))), (0.72, 0.7, barrel(110)), (1.08, 0.9, barrel(90)),
            (1.08, 0.7, fiddle('A5', 0.8))),
    },
}
LOOPS = {
    'edit_board_move_b': (scrape, 'touch'), 'edit_pieces_move': (drag, 'touch'), 'edit_pieces_rot': (lambda: creak(1.0, 9, 350, 1600), 'touch'),
    'judge_drum_roll': (roll, 'table'),
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS, 'zabo_se_tumbrix_')
    make_loops(Path(sys.argv[-1]), LOOPS, 'zabo_se_tumbrix_')
