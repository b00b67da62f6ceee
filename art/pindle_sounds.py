"""The sounds of Pindle's table: wooden chips on felt, a slide whistle that pulls faces, and a little tuba for those who were wrong.

Run: python3 art/pindle_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, block, chord, felt, glide, kalimba, marimba, mix, noise, swell, time, tune
from sounds import cork, make, make_loops, paper


def whistle(names, seconds, tremble=0.012):
    """A slide from note to note, as the music's own tune begins."""
    names = names.split()
    return glide([(seconds * i / (len(names) - 1), hertz(name)) for i, name in enumerate(names)], breath=0.04, tremble=tremble)


def tuba(name, length=0.3):
    """Blown with full cheeks."""
    pitch, t = hertz(name), time(length)
    wobble = 2 * np.pi * np.cumsum(pitch * (1 - 0.06 * np.exp(-t / 0.02))) / 48000
    sound = sum(np.sin(wobble * n) / n ** 1.3 for n in range(1, 9))
    return sound * np.sin(np.minimum(np.minimum(t / 0.03, (length - t) / 0.06), 1) * np.pi / 2) ** 2 * 0.5


def wood(pitch, hard=0.6):
    """A painted chip meets another."""
    return mix((0, 1, block(pitch, hard)), (0, 0.5, felt(0.7)))


def shutter():
    """A camera: up goes the mirror, down comes the curtain."""
    return mix((0, 0.8, block(1500, 1)), (0, 0.5, noise(0.05, 1800, 5000) * swell(0.05, 0.001, 0.05)), (0.075, 0.9, block(900, 1)),
               (0.075, 0.5, noise(0.07, 1200, 4000) * swell(0.07, 0.001, 0.06)))


def roll(seconds=0.72, beats=18):
    """A drum roll on a table top, without a beginning or an end."""
    size = int(seconds * 48000)
    loop = np.zeros(size)
    for beat in range(beats):
        tap = block(300 + 40 * (beat % 3), 0.4) * (0.7 + 0.3 * (beat % 2))
        places = (beat * size // beats + np.arange(len(tap))) % size
        np.add.at(loop, places, tap)
    return loop


def creak(seconds=0.4):
    """Wood that turns on felt, over and over."""
    t = time(seconds)
    teeth = sum(np.cos(2 * np.pi * n * 5 / seconds * t) for n in range(3, 40)) / 20
    return teeth * noise(seconds, 400, 1800) + 0.12 * noise(seconds, 300, 900)


SOUNDS = {
    'touch': {
        'szabo_pnd_parts_pick': lambda: mix((0, 0.7, cork('D5')), (0.02, 0.2, air(0.08, 600, 1400))),
        'szabo_pnd_spotlight_stop': lambda: marimba('G4', 0.7, 2),
        'szabo_pnd_answer_chose_others': lambda: mix((0, 0.7, paper()), (0.2, 0.3, marimba('B4', 0.3, 2))),
    },
    'table': {
        'szabo_pnd_parts_set': lambda: mix((0, 1, wood(520)), (0.05, 0.25, wood(610))),
        'szabo_pnd_parts_flip': lambda: mix((0, 0.5, air(0.16, 700, 2400, 0.6)), (0.13, 0.8, wood(640))),
        'szabo_pnd_parts_cancel': lambda: mix((0, 0.5, whistle('D5 G4', 0.14, 0)), (0.13, 0.8, wood(380, 0.3))),
        'szabo_pnd_answer_chose_me': lambda: mix((0, 0.6, paper()), (0.2, 0.9, tune('G4 D5', 0.08, marimba))),
        'szabo_pnd_card_display': lambda: mix(*((0.1 * i, 0.7, mix((0, 0.8, paper()), (0.2, 0.4, marimba(name, 0.3, 2))))
                                                for i, name in enumerate(('G4', 'A4', 'B4', 'D5', 'E5', 'G5')))),
        'szabo_pnd_phase_title': lambda: mix((0, 0.5, air(0.3, 400, 1700, 0.6)), (0.14, 0.8, tune('A4 D5', 0.07, marimba))),
        'szabo_pnd_points_noadd': lambda: mix((0, 0.8, tuba('G2', 0.3)), (0.34, 0.8, tuba('F#2', 0.5))),
    },
    'news': {
        'szabo_pnd_theme_display': lambda: mix((0, 0.6, whistle('G4 G5', 0.4)), (0.36, 0.9, chord('G4 B4 D5 G5', kalimba))),
        'szabo_pnd_round_start': lambda: mix((0, 0.9, tune('D4 D4 G4', 0.1, marimba)), (0.2, 0.7, tuba('G2'))),
        'szabo_pnd_round_start_me': lambda: mix(
            (0, 0.9, tune('D4 D4 G4 D5', 0.1, marimba)), (0.2, 0.7, tuba('G2')), (0.4, 0.5, whistle('D5 D6', 0.35))),
        'szabo_pnd_make_phase_start': lambda: mix(
            (0, 0.8, tuba('G2', 0.2)), (0.2, 0.8, tuba('D3', 0.2)), (0.4, 0.9, chord('G4 B4 D5')), (0.4, 0.4, wood(700))),
        'szabo_pnd_make_phase_end': lambda: mix((0, 0.9, tune('D5 B4 G4', 0.09, marimba)), (0.27, 0.8, wood(420)), (0.27, 0.6, tuba('G2', 0.25))),
        'szabo_pnd_points_add': lambda: mix((0, 1, tune('G4 B4 D5 G5 B5', 0.06, marimba)), (0.3, 0.5, chord('D5 G5 B5', kalimba))),
        'szabo_pnd_ss_theme_display': lambda: mix((0, 0.8, shutter()), (0.1, 0.6, chord('B4 D5 G5', kalimba))),
    },
    'moment': {
        'szabo_pnd_theme_reveal': lambda: mix(
            (0, 0.9, wood(300, 1)), (0, 0.9, tuba('G2', 0.6)), (0, 1, chord('G4 B4 D5 G5')), (0.06, 0.5, whistle('G4 D6', 0.5))),
        'szabo_pnd_answer_is_correct': lambda: mix(
            (0, 0.9, tune('G4 B4 D5 G5', 0.09, marimba)), (0.36, 1, chord('B4 D5 G5 B5')), (0.36, 0.7, tuba('G2', 0.5)),
            (0.4, 0.4, whistle('G5 D6', 0.3))),
        'szabo_pnd_answer_is_wrong': lambda: mix(
            (0, 0.9, tuba('D3', 0.24)), (0.26, 0.9, tuba('C#3', 0.24)), (0.52, 0.9, tuba('C3', 0.24)), (0.78, 1, tuba('B2', 0.8)),
            (0.78, 0.4, whistle('D5 G4', 0.6, 0.03))),
        'szabo_pnd_ss_effect_line': lambda: mix((0, 0.7, air(0.9, 300, 3200, 0.7)), (0, 0.5, whistle('G4 G5 D6', 0.9)), (0.85, 0.9, shutter())),
        'szabo_pnd_round_all_end': lambda: mix(
            (0, 0.9, tune('G4 B4 D5 E5 D5', 0.12, marimba)), (0, 0.7, tuba('G2', 0.22)), (0.24, 0.7, tuba('D3', 0.22)),
            (0.6, 1.1, chord('G4 B4 D5 G5')), (0.6, 0.8, tuba('G2', 0.7)), (0.66, 0.4, whistle('D5 G5 D6', 0.5))),
    },
}

# Heard over and over, without a seam.
LOOPS = {'szabo_pnd_parts_rotate': (creak, 'touch'), 'szabo_pnd_fake_reveal_ready': (roll, 'table')}


if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
    make_loops(Path(sys.argv[-1]), LOOPS)
