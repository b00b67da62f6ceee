"""The sounds of Tessaly's red planet: glass and ice, boots in sand, valves and small motors, and a pulse deep below.

Run: python3 art/tessaly_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

from audio import hertz
from instruments import air, block, card, chord, felt, flick, glide, mix, noise, riffle, ring, swell, time, tune
from sounds import make, make_loops


def glass(name, length=1.3):
    """A bell of ice."""
    pitch = hertz(name)
    length *= (660 / pitch) ** 0.4
    return ring([(pitch, 1, length), (pitch * 1.003, 0.5, length), (pitch * 2.32, 0.16, length * 0.5), (pitch * 4.25, 0.07, length * 0.2)], 0.004)


def pulse(name='E2', length=0.5):
    """Felt more than heard."""
    pitch = hertz(name)
    return mix((0, 1, ring([(pitch, 1, length), (pitch * 2, 0.5, length * 0.7), (pitch * 3, 0.2, length * 0.4)], 0.012)), (0, 0.5, felt(1.4)))


def hum(names, seconds, rise=0.4, fall=0.6):
    """Held tones that come and go like light."""
    t = time(seconds)
    sound = sum(np.sin(2 * np.pi * hertz(name) * side * t) + 0.3 * np.sin(4 * np.pi * hertz(name) * side * t)
                for name in names.split() for side in (0.998, 1.002))
    return sound / len(names.split()) ** 0.5 / 2.5 * np.sin(np.minimum(np.minimum(t / rise, (seconds - t) / fall), 1) * np.pi / 2) ** 2


def hiss(seconds, low=1500, high=5000, peak=0.2):
    """Oxygen leaves a valve."""
    return air(seconds, low, high, peak)


def beep(name, length=0.09):
    """A helmet's radio."""
    return glide([(0, hertz(name)), (length, hertz(name))], (1, 0, 0.25), 0.03)


def boot(low=420):
    """A step in dry sand."""
    crunch = noise(0.13, low, low * 6) * swell(0.13, 0.012, 0.13) * (0.7 + 0.3 * np.sin(2 * np.pi * 85 * time(0.13)))
    return mix((0, 0.7, crunch), (0, 0.7, felt(1.1)), (0.06, 0.3, noise(0.07, low * 2, low * 7) * swell(0.07, 0.01, 0.07)))


def metal(pitch=520, length=0.25):
    return mix(
        (0, 0.7, ring([(pitch, 1, length), (pitch * 1.47, 0.6, length * 0.7), (pitch * 2.56, 0.4, length * 0.5)], 0.001)),
        (0, 0.5, block(pitch * 0.7, 0.7)))


def servo(start, end, seconds=0.2):
    return glide([(0, start), (seconds * 0.7, end), (seconds, end)], (1, 0.5, 0.4, 0.2), 0.06)


def motor():
    """The rover drives: an even hum, and stones under its wheels."""
    t = time(1.0)
    turns = sum(np.sin(2 * np.pi * 82 * n * t) / n ** 1.1 for n in range(1, 9)) * (0.85 + 0.15 * np.sin(2 * np.pi * 4 * t))
    return 0.35 * turns + 0.5 * noise(1.0, 250, 1500) * (0.6 + 0.4 * np.sin(2 * np.pi * 9 * t) ** 2)


def tumble():
    """Dice spin in weightless air and touch now and then."""
    size = 48000
    loop = np.zeros(size)
    for i in range(11):
        tap = block(900 + 130 * (i * 4 % 7), 0.8) * (0.5 + 0.1 * (i % 5))
        np.add.at(loop, (i * size // 11 + i * 331 % 1500 + np.arange(len(tap))) % size, tap)
    return loop


def dice():
    """Two dice fall, hop, and lie."""
    hops = ((0, 1, 760), (0.05, 0.9, 880), (0.17, 0.6, 800), (0.23, 0.5, 930), (0.32, 0.35, 820), (0.37, 0.3, 900), (0.42, 0.2, 860))
    return mix((0, 0.7, felt(1.2)), *((start, strength, block(pitch, 0.9)) for start, strength, pitch in hops))


def breath(names):
    """So many gulps of air, each with its note."""
    return mix(*((0.14 * i, 0.5, hiss(0.2, 900, 3200, 0.5)) for i in range(len(names.split()))), (0.04, 0.9, tune(names, 0.14, glass)))


def storm():
    """Everything magnetic trembles."""
    t = time(0.9)
    crackle = noise(0.9, 1200, 6000) * (np.sin(2 * np.pi * (13 + 9 * t) * t) > 0.3) * swell(0.9, 0.02, 1.1)
    return mix((0, 0.4, crackle), (0, 0.7, glide([(0, 700), (0.1, 330), (0.9, 70)], (1, 0.6, 0.4, 0.3), 0.1, 0.04)), (0, 0.9, pulse('E2', 0.8)))


RISING = ('E4', 'G4', 'A4', 'B4', 'D5', 'E5', 'G5', 'A5', 'B5', 'E6')
SOUNDS = {
    'touch': {
        **{f'szabo_tsy_footstep_{i + 1}': lambda low=low: boot(low) for i, low in enumerate((400, 460, 370, 510))},
        'szabo_tsy_robo_move': lambda: mix((0, 0.5, servo(300, 420, 0.13)), (0.1, 0.7, metal(640, 0.1)), (0.1, 0.5, felt(1))),
        'szabo_tsy_ap_charge': lambda: mix((0, 0.6, beep('E5', 0.06)), (0.02, 0.6, glass('E5', 0.3))),
        'szabo_tsy_choices_pop': lambda: mix(
            (0, 0.5, air(0.14, 700, 2200, 0.6)), (0.06, 0.7, tune('A4 E5', 0.06, lambda name: glass(name, 0.4)))),
        'szabo_tsy_skill_activate_other_p': lambda: tune('E5 D5', 0.07, beep),
        'szabo_tsy_chip_turn': lambda: mix((0, 0.5, air(0.13, 900, 2800, 0.6)), (0.1, 0.8, metal(900, 0.08))),
    },
    'table': {
        'szabo_tsy_buggy_startup': lambda: mix(
            (0, 0.7, metal(380, 0.2)), (0.1, 0.8, glide([(0, 60), (0.5, 165), (0.7, 150)], (1, 0.7, 0.5, 0.4, 0.3), 0.1)),
            (0.62, 0.4, hiss(0.2))),
        'szabo_tsy_dice_throw': dice,
        'szabo_tsy_undo': lambda: mix((0, 0.4, air(0.2, 2200, 700, 0.4)), (0, 0.8, tune('E5 A4', 0.09, lambda name: glass(name, 0.5)))),
        'szabo_tsy_root_set': lambda: mix(
            (0.14, 1, metal(300, 0.2)), (0.14, 0.7, felt(1.4)), (0.29, 0.4, metal(320, 0.12)), (0.37, 0.2, metal(330, 0.1)),
            (0.14, 0.4, glass('E5', 0.6))),
        'szabo_tsy_oxygen_share': lambda: mix(
            (0, 0.5, hiss(0.3, 900, 3000, 0.6)), (0.25, 0.5, hiss(0.3, 3000, 900, 0.4)), (0.05, 0.7, tune('E5 A5', 0.24, glass))),
        'szabo_tsy_res_gather': lambda: mix(
            (0, 0.5, boot()), (0.08, 0.8, metal(560, 0.12)), (0.1, 0.7, tune('G4 A4 D5', 0.08, lambda name: glass(name, 0.7)))),
        'szabo_tsy_res_waste': lambda: mix(
            (0, 0.5, air(0.25, 1600, 500, 0.4)), (0.22, 0.8, metal(260, 0.2)), (0.24, 0.6, boot()),
            (0.05, 0.5, tune('D5 G4', 0.12, lambda name: glass(name, 0.5)))),
        'szabo_tsy_oxygen_card_pick': lambda: mix((0, 0.5, flick()), (0.01, 0.5, air(0.22, 800, 2600, 0.5)), (0.2, 0.5, card(600))),
        'szabo_tsy_cards_shake': lambda: mix((0, 1, riffle(24)), (0.36, 0.3, hiss(0.25))),
        'szabo_tsy_choices_select': lambda: mix((0, 0.6, block(700, 0.6)), (0, 0.9, tune('A4 D5', 0.07, lambda name: glass(name, 0.6)))),
        'szabo_tsy_player_turn_end': lambda: mix((0, 0.8, tune('D5 A4', 0.12, lambda name: glass(name, 0.7))), (0.12, 0.7, pulse('E2', 0.3))),
        'szabo_tsy_job_set': lambda: mix((0, 0.7, metal(480, 0.12)), (0.04, 0.8, tune('E4 A4 E5', 0.07, lambda name: glass(name, 0.7)))),
    },
    'news': {
        'szabo_tsy_ogs_startup': lambda: mix(
            (0, 0.7, metal(340, 0.2)), (0.05, 0.8, hum('E3 B3', 1.1, 0.5, 0.4)), (0.1, 0.4, hiss(0.9, 900, 4200, 0.7)),
            (0.5, 0.8, chord('E5 G#5 B5', glass, 0.06))),
        'szabo_tsy_skill_activate': lambda: mix(
            (0, 0.8, tune('E5 A5 B5 E6', 0.06, glass)), (0, 0.7, pulse('A2', 0.4)), (0, 0.3, hiss(0.4, 2500, 6000, 0.6))),
        'szabo_tsy_oxygen_get_2': lambda: breath('A4 E5'),
        'szabo_tsy_oxygen_get_3': lambda: breath('A4 E5 A5'),
        'szabo_tsy_oxygen_magnetic': lambda: mix((0, 1, storm()), (0.6, 0.7, metal(200, 0.4))),
        'szabo_tsy_oxygen_card_mag': lambda: mix(
            (0, 0.9, storm()), (0.1, 0.7, tune('F5 E5 F5 E5', 0.13, lambda name: glass(name, 0.4))),
            (0.75, 0.9, chord('E3 F3 C4', lambda name: glass(name, 0.45)))),
        'szabo_tsy_mission_display': lambda: mix(
            (0, 0.6, tune('E5 E5', 0.13, beep)), (0.3, 0.9, chord('E4 B4 E5', glass, 0.05)), (0.3, 0.8, pulse('E2', 0.7))),
        'szabo_tsy_player_dead': lambda: mix(
            (0, 0.6, hiss(0.5, 3000, 600, 0.15)), (0.22, 1, felt(1.8)), (0.22, 0.7, boot(300)), (0.42, 0.5, felt(1.4)),
            (0, 0.7, tune('F4 E4', 0.3, glass))),
        'zabo_se_ingame_tsy_res_bad': lambda: mix(
            (0, 0.8, metal(230, 0.3)), (0, 0.9, tune('Bb3 A3', 0.14, lambda name: glass(name, 0.5))),
            (0.14, 0.6, storm()[:24000] * np.linspace(1, 0, 24000)), (0, 0.6, pulse('Bb1', 0.5))),
        'zabo_se_ingame_tsy_res_good': lambda: mix(
            (0, 0.5, metal(800, 0.1)), (0, 0.9, tune('E5 G#5 B5 E6', 0.07, glass)), (0.2, 0.6, pulse('E2'))),
        # One supply after the other is whole, and each is higher.
        **{f'zabo_se_ingame_tsy_res_good_p{i + 1}': lambda i=i, name=name: mix(
            (0, 0.5, metal(700 + 40 * i, 0.1)), (0, 1, glass(name)), (0.09, 0.5 + 0.03 * i, glass(name[0] + str(int(name[1]) + 1))),
            (0, 0.6, pulse('E2', 0.4)), *(((0.18, 0.6, chord('G#5 B5 E6', glass, 0.05)), ) if i == 9 else ())) for i, name in enumerate(RISING)},
    },
}
JINGLES = {'moment': {
    # The door opens, and everybody walks out into the dusk.
    'zabo_jingle_ingame_tsy_start': lambda: mix(
        (0, 0.5, hiss(1.2, 700, 4000, 0.5)), (0, 0.9, pulse('E2', 0.9)), (0.3, 0.7, hum('E3 B3 E4', 2.7, 1.0, 1.2)),
        (0.6, 0.8, tune('E4 B4', 0.4, glass)), (1.4, 0.9, tune('E5 B5', 0.4, glass)), (1.4, 0.9, pulse('E2', 0.8)),
        (2.2, 0.7, chord('E4 B4 E5 B5', glass, 0.06))),
    'zabo_jingle_ingame_tsy_player_dead': lambda: mix(
        (0, 0.9, tune('E5 D#5 D5 C#5', 0.34, glass)), (0, 0.8, pulse('E2')), (0.68, 0.7, pulse('E2')),
        (1.36, 0.9, chord('C4 E4 A4 C5', glass, 0.08)), (1.36, 0.6, hum('A2 C3 E3', 2.0, 0.2, 1.6)), (1.4, 0.4, hiss(1.4, 2600, 500, 0.1)),
        (2.5, 0.5, pulse('A1', 0.7))),
    'zabo_jingle_ingame_tsy_open_res_phase_start': lambda: mix(
        (0, 0.6, hiss(0.5, 900, 3600, 0.5)), (0.1, 0.9, tune('A4 E5 A5', 0.2, glass)), (0.1, 0.9, pulse('A1', 0.7)),
        (0.7, 1, chord('A4 E5 B5', glass, 0.05)), (0.5, 0.6, hum('A2 E3 A3', 1.9, 0.5, 1.1)), (0.7, 0.8, pulse('A1', 0.9))),
    # The planet's tune, which has found its way into the light.
    'zabo_jingle_ingame_tsy_result_success': lambda: mix(
        (0, 0.9, tune('B4 E5', 0.24, glass)), (0.48, 1, glass('G#5')), (0.84, 0.8, glass('E5')), (0.96, 1, glass('F#5')), (0, 0.8, pulse('E2')),
        (0.48, 0.8, pulse('E2')), (0.96, 0.8, pulse('B1')), (1.44, 1.1, chord('E4 G#4 B4 E5 G#5 B5', glass, 0.05)),
        (1.3, 0.7, hum('E3 B3 E4 G#4', 2.0, 0.3, 1.4)), (1.44, 1, pulse('E2', 1)), (1.8, 0.4, tune('E6 G#6 B6', 0.11, glass))),
    'zabo_jingle_ingame_tsy_result_failure': lambda: mix(
        (0, 0.9, tune('B4 E5', 0.28, glass)), (0.56, 0.9, glass('G5')), (0.98, 0.8, tune('F5 E5', 0.34, glass)), (0, 0.8, pulse('E2')),
        (0.56, 0.7, pulse('E2')), (1.66, 1, chord('E3 G3 B3 E4', glass, 0.08)), (1.5, 0.6, hum('E2 B2 G3', 2.1, 0.3, 1.7)),
        (1.66, 0.8, pulse('E2', 1))),
    'szabo_tsy_arrival': lambda: mix(
        (0, 0.7, metal(300, 0.3)), (0, 0.5, hiss(0.8, 3500, 900, 0.2)), (0.3, 0.9, tune('E5 G#5 B5 E6', 0.12, glass)),
        (0.66, 0.9, chord('E4 B4 G#5', glass, 0.04)), (0.66, 0.8, pulse('E2', 0.8)), (0.6, 0.5, hum('E3 B3', 1.3, 0.2, 0.9))),
}}
LOOPS = {'szabo_tsy_buggy_move': (motor, 'touch'), 'szabo_tsy_dice_ready': (tumble, 'touch')}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
    make(Path(sys.argv[-1]).parent / 'Jingle', JINGLES)
    make_loops(Path(sys.argv[-1]), LOOPS)
