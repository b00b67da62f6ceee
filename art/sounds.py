"""The sounds that menus, rooms and all games share. They are heard a thousand times: soft, short, of wood.

The menus' music is in F and that of most games in G: what is often heard in both has only notes that both keys have, C D E G A.

Run: python3 art/sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

import numpy as np

import audio
from instruments import RATE, air, begin, bell, block, chord, felt, glide, in_room, kalimba, marimba, mix, noise, ring, swell, time, tune

# How loud the loudest tenth of a second is, by kind. The music lies at -19.
LOUDNESS = {'touch': -23, 'tap': -18, 'table': -18, 'news': -16, 'emote': -16, 'moment': -14}


def muted(name):
    return marimba(name, hard=0.2, damp=3)


def pop(pitch=520):
    """A drop, or a bubble that opens."""
    return glide([(0, pitch), (0.035, pitch * 1.9), (0.07, pitch * 2.1)], breath=0)


def cork(name):
    return mix((0, 0.7, pop(audio.hertz(name) * 0.57)), (0.05, 0.8, marimba(name, 0.8)))


def paper():
    """A page that turns over and lies down."""
    rustle = air(0.26, 1400, 4200, 0.6) * (0.7 + 0.3 * np.sin(2 * np.pi * 31 * time(0.26)))
    return mix((0, 0.7, rustle), (0.235, 0.45, felt(0.7)), (0.235, 0.4, noise(0.07, 900, 3000) * swell(0.07, 0.003, 0.07)))


def box(low, high):
    """A box of card that slides past and comes to rest."""
    return mix((0, 0.5, air(0.2, low, high, 0.6)), (0.17, 0.8, felt(1.1)), (0.17, 0.25, block(310, 0.2)))


def clap(hands=1.0):
    """Two hands meet: a few quick slaps that run into one, and the hollow between them."""
    parts = [(start, strength, noise(0.09, 750 * hands, 2600 * hands) * swell(0.09, 0.0015, length))
             for start, strength, length in ((0, 0.5, 0.03), (0.009, 0.75, 0.03), (0.02, 1, 0.09))]
    return mix(*parts, (0.02, 0.35, ring([(430 * hands, 1, 0.05), (980 * hands, 0.4, 0.04)], 0.002)))


def applause(beats, people=1):
    tempers = [1.0, 1.14, 0.9, 1.06]
    return np.tanh(1.6 * mix(*(
        (start + 0.017 * who * (1 + i % 2), 0.8 - 0.12 * who, clap(tempers[(who + i // 3) % 4]))
        for who in range(people) for i, start in enumerate(beats))))


def spring(pitch, seconds=0.55):
    """A ruler over the edge of a table."""
    t = time(seconds)
    phase = 2 * np.pi * np.cumsum(pitch * (1 + 0.25 * t / seconds)) / RATE
    mouth = 3 + 5 * np.abs(np.sin(2 * np.pi * (6 + 5 * t) * t))
    sound = sum(np.exp(-((n - mouth) / 2.2) ** 2) * np.sin(phase * n) / n ** 0.3 for n in range(1, 13))
    return sound / np.abs(sound).max() * swell(seconds, 0.004, seconds * 1.2)


def cheer():
    """A cork, paper that flies about, and a little tune."""
    paper_rain = noise(0.8, 2500, 7000) * (0.4 + 0.6 * np.sin(2 * np.pi * 17 * time(0.8)) ** 2) * swell(0.8, 0.02, 0.9)
    return mix((0, 0.9, pop(300)), (0, 0.9, felt(1.2)), (0.03, 0.12, paper_rain), (0.07, 0.45, tune('F5 A5 C6 F6', 0.07, kalimba)))


def bang():
    """A fuse, a cushion of a bang, and what comes down again."""
    fuse = noise(0.34, 3000, 8000) * np.linspace(0.3, 1, int(0.34 * RATE)) * (0.6 + 0.4 * np.sin(2 * np.pi * 43 * time(0.34)))
    boom = mix((0, 1, ring([(87, 1, 0.5), (131, 0.7, 0.4), (208, 0.5, 0.25)], 0.004)), (0, 0.8, noise(0.5, 130, 900) * swell(0.5, 0.004, 0.5)))
    return mix((0, 0.13, fuse), (0.34, 1.2, boom), (0.75, 0.25, block(700)), (0.86, 0.2, block(930)), (0.93, 0.14, block(620)))


def hall(names):
    """Voices that come and go like a breath, with a harp over them."""
    t = time(1.5)
    hum = sum(np.sin(2 * np.pi * audio.hertz(name) * t * (1 + detune)) * (1 + 0.1 * np.sin(2 * np.pi * 5 * t + i))
              for i, name in enumerate(names.split()) for detune in (-0.002, 0.002))
    hum *= np.sin(np.minimum(np.minimum(t / 0.25, (1.5 - t) / 0.9), 1) * np.pi / 2) ** 2
    return mix((0, 0.1, hum), (0.05, 0.5, tune('F5 A5 C6 D6 F6 A6', 0.075, bell, 0.5)))


def join():
    return tune('A4 C5', 0.11)


def leave():
    return tune('C5 G4', 0.12, muted)


SOUNDS = {
    'touch': {
        'szabo_com_cursol': lambda: marimba('A5', 0.25, 3),
        'szabo_com_game_box_turn': lambda: box(500, 1100),
        'szabo_com_manual_page': paper,
        'szabo_com_chat_send': lambda: mix((0, 0.25, air(0.13, 700, 1800, 0.7)), (0.09, 0.7, marimba('G5', 0.2, 2))),
        'szabo_com_turn_others': lambda: tune('D4 G4', 0.1, muted),
    },
    'tap': {
        'szabo_com_exe': lambda: tune('D5 G5', 0.055, lambda name: marimba(name, damp=1.4)),
        'szabo_com_select_failed': lambda: tune('D4 D4', 0.1, muted),
        'szabo_com_cansel': lambda: tune('G5 D5', 0.06, lambda name: marimba(name, 0.3, 1.5), 0.8),
        'szabo_com_game_change': lambda: mix((0, 0.8, box(700, 350)), (0.16, 0.6, marimba('F4', 0.3, 1.5))),
        'szabo_com_chat_receive': lambda: mix((0, 0.4, pop(440)), (0.06, 0.7, kalimba('A5'))),
        'szabo_com_game_count_down': lambda: mix((0, 1, block(audio.hertz('D5'), 0.3)), (0, 0.5, muted('D4'))),
        'szabo_sys_check_maypad': lambda: mix((0, 0.5, felt(0.7)), (0, 0.8, kalimba('F5'))),
    },
    'news': {
        'szabo_com_ply_you_in': lambda: tune('F4 A4 C5 F5', 0.085),
        'szabo_com_ply_in_b': lambda: mix((0, 0.35, block(420, 0.2)), (0, 1, join())),
        'szabo_com_ply_out': lambda: mix((0, 1, leave()), (0.27, 0.5, felt(1.1))),
        'szabo_com_turn_me': lambda: mix((0, 1, tune('D5 G5 A5', 0.1)), (0.2, 0.35, bell('A5', 1.1))),
        'szabo_com_game_score': lambda: mix((0, 0.4, pop(350)), (0.05, 0.8, chord('A4 C5'))),
        'szabo_sys_pad_connected': lambda: mix((0, 0.7, block(540, 0.5)), (0.09, 0.8, tune('F4 C5', 0.08))),
        'szabo_sys_pad_disconnected': lambda: mix((0, 0.8, tune('C5 F4', 0.08, muted)), (0.2, 0.7, block(360, 0.5))),
    },
    'moment': {
        'szabo_com_game_start': lambda: mix(
            (0, 0.7, felt(1.3)), (0, 0.8, tune('F4 A4 C5 F5 A5', 0.075)),
            (0.42, 1, chord('F4 C5 F5 A5')), (0.42, 0.8, felt(1.4)), (0.44, 0.35, bell('C6'))),
        'szabo_result_winner': lambda: mix(
            (0, 0.7, chord('F4 A4 C5')), (0.16, 0.6, chord('F4 A4 C5')), (0.32, 0.8, chord('G4 Bb4 D5')), (0.56, 1.1, chord('A4 C5 F5')),
            (0.56, 0.9, felt(1.4)), (0.6, 0.35, tune('F5 A5 C6 F6', 0.07, bell, 0.6))),
        'szabo_com_achieve': lambda: mix((0, 0.7, tune('F5 A5 C6', 0.07, kalimba)), (0.22, 0.5, bell('F6')), (0.22, 0.7, chord('F4 C5'))),
        'szabo_com_achieve_b': lambda: mix(
            (0, 0.5, ring([(2093, 1, 0.5), (3140, 0.6, 0.4), (4710, 0.3, 0.2)], 0.002)), (0.1, 0.8, tune('C5 F5 A5 C6', 0.08)),
            (0.42, 1, chord('F4 A4 C5 F5')), (0.42, 0.7, felt(1.3)), (0.45, 0.4, tune('A5 C6 F6', 0.09, bell, 0.7))),
    },
    'emote': {
        'szabo_com_chat_emoji_cracker': cheer,
        'szabo_com_chat_emoji_clap_00': lambda: applause([0, 0.21, 0.42, 0.63]),
        'szabo_com_chat_emoji_clap_01': lambda: applause([0, 0.17, 0.34, 0.52, 0.7], 2),
        'szabo_com_chat_emoji_clap_02': lambda: applause([0, 0.28, 0.42, 0.7]),
        'szabo_com_chat_emoji_clap_03': lambda: applause([0, 0.13, 0.25, 0.38, 0.5, 0.64, 0.8], 3),
        'szabo_com_chat_emoji_bless': lambda: hall('F4 A4 C5 F5'),
        'szabo_com_chat_emoji_excl': lambda: cork('F5'),
        'szabo_com_chat_emoji_excl_dbl': lambda: mix((0, 0.9, cork('F5')), (0.14, 1, cork('A5'))),
        'szabo_com_chat_emoji_question': lambda: glide([(0, 349), (0.1, 330), (0.22, 350), (0.42, 698)], tremble=0.006),
        'szabo_com_chat_emoji_question_b': lambda: mix(
            (0, 0.8, glide([(0, 349), (0.08, 340), (0.24, 587)])), (0.3, 0.9, glide([(0, 440), (0.08, 430), (0.2, 600), (0.4, 880)], tremble=0.01))),
        'szabo_com_chat_emoji_shock': lambda: mix(
            (0, 0.9, chord('F3 B3 E4')), (0, 0.8, felt(1.5)),
            (0.1, 0.45, glide([(0, 880), (0.15, 840), (0.65, 220)], tremble=0.03)), (0.72, 0.6, spring(98))),
        'szabo_com_chat_emoji_bomb': bang,
        'szabo_com_ply_in_b_for_emote': lambda: mix((0, 0.8, join()), (0.2, 0.25, glide([(0, 523), (0.06, 523), (0.2, 880)]))),
        'szabo_com_ply_out_for_emote': lambda: mix((0, 0.8, leave()), (0.2, 0.25, glide([(0, 523), (0.06, 523), (0.24, 262)]))),
    },
}


def make(target, sounds, game=''):
    """Sounds are by kind and name; `game` is what the names of all the files begin with."""
    target.mkdir(parents=True, exist_ok=True)
    for kind, builders in sounds.items():
        for name, build in builders.items():
            name = game + name
            begin(name)
            audio.write(target / f'{name}.ogg', in_room(build()), LOUDNESS[kind], window=0.1)


def make_loops(target, loops, game=''):
    """Heard over and over: the echo of each ends in its own beginning. Loops are (what builds one round, kind)."""
    for name, (build, kind) in loops.items():
        name = game + name
        begin(name)
        loop = build()
        audio.write(target / f'{name}.ogg', in_room(np.tile(loop, 3))[len(loop):len(loop) * 2], LOUDNESS[kind], window=0.1)


if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS)
