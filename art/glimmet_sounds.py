"""The sounds of the owls' desk: pencil and paper, a clip of steel, a celesta, a bass clarinet, and two owls who have seen it first.

Run: python3 art/glimmet_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, bell, block, blown, chord, felt, glide, mix, noise, ring, swell, time, tune
from sounds import make, make_loops, paper


def celesta(name, length=0.9):
    return mix((0, 1, bell(name, length)), (0, 0.12, felt(0.6)))


def reed(name, length=0.3):
    """A bass clarinet: only its odd partials speak."""
    return blown(name, length, (1, 0, 0.7, 0, 0.4, 0, 0.2, 0, 0.1), 0.03)


def hoot(name, length=0.24, to=0.93):
    """An owl says something short."""
    pitch = hertz(name)
    return glide([(0, pitch * 0.92), (0.05, pitch), (length * 0.6, pitch), (length, pitch * to)], (1, 0.18, 0.05), 0.1)


def hoots(names, gap=0.2):
    return tune(names, gap, hoot)


def clip(strength=1.0):
    """The clipboard's clip snaps shut."""
    return mix(
        (0, 0.7 * strength, ring([(1240, 1, 0.07), (2710, 0.6, 0.05), (3900, 0.3, 0.03)], 0.001)), (0, 0.7, block(420, 0.7)),
        (0, 0.5, felt(0.9)))


def sheet(seconds, low=900, high=3000):
    """A sheet slides over wood and lies down."""
    return mix(
        (0, 0.6, air(seconds, low, high, 0.5)), (seconds * 0.85, 0.5, felt(0.8)),
        (seconds * 0.85, 0.3, noise(0.06, 900, 2800) * swell(0.06, 0.003, 0.05)))


def stroke(seconds=0.12, low=1600, high=4200):
    return air(seconds, low, high, 0.4)


def pencil():
    """It draws on and on: grains of paper under the lead, faster and slower."""
    t = time(1.2)
    speed = 0.62 + 0.38 * np.sin(2 * np.pi * t / 1.2 * 3) * np.sin(2 * np.pi * t / 1.2)
    grain = noise(1.2, 1500, 5200)
    return grain * speed * (0.75 + 0.25 * np.sin(2 * np.pi * 35 * t)) + 0.25 * noise(1.2, 350, 900) * speed


def lens():
    """A magnifying glass glides over the picture."""
    t = time(1.5)
    return noise(1.5, 420, 1100) * (0.8 + 0.2 * np.cos(2 * np.pi * t / 0.75)) + 0.12 * np.sin(2 * np.pi * 294 * t)


def bounce(seconds=2.0):
    """A page unrolls and springs back, each time less."""
    lands = ((0.364, 1), (0.727, 0.5), (0.909, 0.28), (0.985, 0.15))
    return mix(
        (0, 0.5, air(0.73, 500, 2600, 0.7)), *((seconds * at, strength, sheet(0.06)) for at, strength in lands),
        *((seconds * at, strength * 0.5, felt(1)) for at, strength in lands))


def points(names, low):
    """A coin of points pops out, and so many notes."""
    return mix((0, 0.9, tune(names, 0.08, celesta)), (0, 0.5, reed(low, 0.35)))


def title(names, low, call):
    """A banner comes in: the owls call, the reed nods."""
    return mix((0, 0.4, air(0.3, 450, 1500, 0.6)), (0.05, 0.8, tune(names, 0.11, celesta)), (0.05, 0.7, reed(low, 0.4)), (0.36, 0.6, hoots(call)))


SOUNDS = {
    'touch': {
        'answr_choose_answ_player': lambda: celesta('A5', 0.3),
        'choose_pict_cursor': lambda: mix((0, 0.4, stroke(0.07)), (0, 0.7, celesta('E5', 0.3))),
        'playerlist': lambda: mix((0, 0.5, sheet(0.16)), (0.1, 0.5, celesta('D5', 0.35))),
        'draw_area_select': lambda: mix((0, 0.5, block(900, 0.5)), (0, 0.7, tune('D5 A5', 0.06, lambda name: celesta(name, 0.35)))),
        'draw_area_cansel': lambda: tune('A5 D5', 0.07, lambda name: celesta(name, 0.35), 0.7),
        'pen_end': lambda: mix((0, 0.8, stroke(0.07, 2600, 1400)), (0.05, 0.5, block(1150, 0.4))),
        'submit_pict_others': lambda: mix((0, 0.7, paper()), (0.24, 0.5, clip(0.6))),
    },
    'table': {
        'answr_choose_diff_point': lambda: mix((0, 0.8, stroke(0.1)), (0.07, 0.7, block(760, 0.6)), (0.07, 0.6, celesta('E5', 0.5))),
        'answr_choose_penalty_player': lambda: mix((0, 0.9, tune('Eb3 D3', 0.14, lambda name: reed(name, 0.16))), (0, 0.4, felt(1))),
        'answr_countdown': lambda: mix((0, 0.9, block(hertz('D5'), 0.5)), (0, 0.6, celesta('D5', 0.4)), (0, 0.5, reed('D3', 0.12))),
        'answr_score_move': lambda: mix(
            (0, 0.6, air(0.7, 500, 2000, 0.5)), (0.05, 0.5, tune('A4 C5 D5 E5 G5', 0.12, lambda name: celesta(name, 0.4)))),
        'answr_score_add': lambda: mix((0, 0.8, chord('D5 A5', celesta)), (0, 0.6, block(980, 0.5))),
        'choose_pict': lambda: mix((0, 0.7, tune('A4 E5', 0.08, celesta)), (0, 0.7, clip(0.7))),
        'choose_pict_appear': lambda: mix(*((0.11 * i, 0.8, sheet(0.2, 700 + 150 * i, 2600 + 200 * i)) for i in range(3))),
        'choose_pict_expand': lambda: mix((0, 0.7, air(0.5, 450, 2200, 0.6)), (0.42, 0.7, clip())),
        'line_bold_p2': lambda: mix((0, 0.8, tune('D5 A5', 0.08, celesta)), (0, 0.4, reed('D3', 0.2))),
        'line_bold_p3': lambda: mix((0, 0.8, tune('D5 A5 D6', 0.08, celesta)), (0, 0.5, reed('A2', 0.3))),
        'line_confirm': lambda: mix((0, 0.6, stroke()), (0.09, 0.8, tune('E5 A5', 0.07, celesta))),
        'line_retry': lambda: mix((0, 0.7, air(0.1, 900, 2000)), (0.11, 0.7, air(0.1, 2000, 900)), (0.2, 0.5, celesta('D5', 0.4))),
        'line_too_short': lambda: mix((0, 0.6, stroke(0.06)), (0.06, 0.9, tune('D3 D3', 0.13, lambda name: reed(name, 0.1)))),
        'picture_spread': bounce,
        'result_spotlight_stop': lambda: mix((0, 0.7, block(620, 0.7)), (0.02, 0.7, celesta('E5')), (0.02, 0.4, reed('A2', 0.2))),
        'result_stamp': lambda: mix((0, 1, felt(1.6)), (0, 0.7, block(260, 0.5)), (0, 0.4, noise(0.06, 700, 2500) * swell(0.06, 0.002, 0.06))),
        'submit_pict_me': lambda: mix((0, 0.8, paper()), (0.25, 0.8, clip()), (0.25, 0.7, tune('D5 G5 A5', 0.09, celesta))),
    },
    'news': {
        # Somebody has seen something, and everybody stops.
        'answr_start': lambda: mix((0, 0.9, hoots('A4 E5', 0.13)), (0, 0.8, block(480, 0.9)), (0.13, 0.6, celesta('E6', 0.6))),
        'answr_incorrect': lambda: mix((0, 1, tune('F#3 F3 E3', 0.17, lambda name: reed(name, 0.2))), (0.5, 0.7, hoot('D#4', 0.4, 0.75))),
        'answr_penalty': lambda: mix(
            (0, 0.7, air(0.1, 2600, 1200)), (0.12, 0.7, air(0.1, 2600, 1200)), (0.24, 0.9, felt(1.3)), (0.24, 0.8, reed('Bb2', 0.35))),
        'answr_score_1half': lambda: points('A5 E6', 'A2'),
        'answr_score_2half': lambda: points('A5 C6 E6', 'A2'),
        'answr_bold_2p': lambda: points('D5 A5 D6', 'D3'),
        'answr_bold_3p': lambda: mix((0, 1, points('D5 F#5 A5 D6', 'D3')), (0.32, 0.5, hoot('A4'))),
        'result_score_add2p': lambda: points('G5 D6', 'G2'),
        'result_score_add3p': lambda: mix((0, 1, points('G5 B5 D6', 'G2')), (0.24, 0.5, hoot('G4'))),
        'answr_timeover': lambda: mix(*((0.16 * i, 0.8, celesta('E6', 0.3)) for i in range(3)), (0.5, 0.8, reed('E3', 0.5)), (0.5, 0.5, clip())),
        'answr_phase_end': lambda: mix((0, 0.9, tune('A5 E5 D5 A4', 0.12, celesta)), (0.36, 0.8, reed('A2', 0.6)), (0.4, 0.7, clip())),
        'expl_choose_pict': lambda: title('A4 E5', 'A2', 'E4'),
        'expl_find_diff': lambda: title('D5 A5', 'D3', 'A4 A4'),
        'expl_gameplay1': lambda: title('E5 A5', 'A2', 'A4'),
        'expl_gameplay2a': lambda: title('G4 D5', 'G2', 'D5'),
        'expl_gameplay2b': lambda: mix((0, 1, title('A4 E5 A5', 'A2', 'E5 E5')), (0, 0.4, tune('A2 A2 A2', 0.11, lambda name: reed(name, 0.08)))),
        'open_your_eyes': lambda: mix(
            (0, 0.8, glide([(0, 290), (0.1, 300), (0.4, 590)], (1, 0.15), 0.1)), (0.4, 0.7, chord('A5 E6', celesta, 0.05))),
        'result_phase_end': lambda: mix(
            (0, 0.8, tune('A4 D5 E5 A5', 0.13, celesta)), (0.39, 0.8, reed('D3', 0.7)), (0.39, 0.8, chord('F#5 A5 D6', celesta))),
        'result_spotlight_start': lambda: mix(
            (0, 0.8, block(300, 0.9)), (0, 0.7, felt(1.4)), (0.05, 0.7, reed('A2', 0.9)), (0.05, 0.3, air(1.0, 2400, 400, 0.3)),
            (0.3, 0.5, tune('E5 D#5 E5', 0.2, celesta))),
    },
    'moment': {
        'answr_correct': lambda: mix(
            (0, 1, tune('A4 C#5 E5 A5', 0.08, celesta)), (0.24, 0.8, chord('C#5 E5 A5', celesta)), (0.24, 0.8, reed('A2', 0.5)),
            (0.3, 0.6, hoots('A4 E5', 0.16))),
        'jgl_answ_phase_start': lambda: mix(
            (0, 0.8, hoots('A4 E5', 0.2)), (0.4, 1, chord('A4 E5 A5', celesta)), (0.4, 0.8, reed('A2', 0.6)), (0.4, 0.6, clip())),
        # The owls' own tune.
        'jgl_all_round_end': lambda: mix(
            (0, 0.9, tune('E5 A5', 0.17, celesta)), (0.51, 0.9, tune('G5 F#5 D5', 0.17, celesta)), (0, 0.6, reed('A2', 0.4)),
            (0.51, 0.6, reed('D3', 0.4)), (1.05, 1.1, chord('A4 C#5 E5 A5', celesta, 0.03)), (1.05, 0.9, reed('A2', 0.9)),
            (1.2, 0.6, hoots('A4 E5 A5', 0.17))),
    },
}
LOOPS = {'pen_start_b': (pencil, 'touch'), 'draw_area_move': (lens, 'touch')}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS, 'szabo_glm_')
    make_loops(Path(sys.argv[-1]), LOOPS, 'szabo_glm_')
