"""The sounds of Krandel's throne: thick cards on velvet, heavy gold, and a small court band of harpsichord, horn and kettledrum.

Run: python3 art/krandel_sounds.py assets/Sound/Se
(Debian: python3-numpy vorbis-tools)
"""
import sys
from pathlib import Path

from audio import hertz
from instruments import air, bell, block, blown, card, chord, clink, felt, flick, mix, riffle, ring, string, tune
from sounds import make


def quill(name, length=0.7):
    """A quill lets go of a wire, and of one an octave above it."""
    return mix((0, 1, string(name, length, 1.0)), (0, 0.25, string(name[:-1] + str(int(name[-1]) + 1), length * 0.6, 1.2)))


def horn(name, length=0.5):
    return blown(name, length, (1, 0.8, 0.45, 0.25, 0.12, 0.06), 0.05)


def kettle(name='C2', length=0.7):
    pitch = hertz(name)
    return mix(
        (0, 1, ring([(pitch, 1, length), (pitch * 1.5, 0.6, length * 0.7), (pitch * 1.99, 0.4, length * 0.5)], 0.004)), (0, 0.7, felt(1.2)))


def drumroll(seconds, name='G2'):
    """It grows."""
    steps = int(seconds / 0.055)
    return mix(*((0.055 * i, 0.15 + 0.5 * i / steps, kettle(name, 0.25)) for i in range(steps)))


def medal(pitch=1750):
    """Gold is heavy: it rings low, and the velvet stops it."""
    return mix((0, 0.5, clink(pitch, 0.28)), (0, 0.5, block(pitch * 0.42, 0.5)), (0, 0.5, felt(0.8)))


def medals(count, seconds, low=1500):
    return mix(*((seconds * (i / count) ** 0.85, 0.8 - 0.3 * i / count, medal(low * (1 + 0.07 * (i * 3 % 7)))) for i in range(count)))


def turn(after=0.16, pitch=420):
    """A card turns over."""
    return mix((0, 0.45, air(after + 0.05, 700, 2600, 0.6)), (after, 0.9, card(pitch)))


def fanfare(names, end, gap=0.13):
    """Horns call, and the whole band answers."""
    after = gap * len(names.split())
    return mix(
        (0, 0.8, tune(names, gap, lambda name: horn(name, gap + 0.08), 1.2)), (after, 1, chord(end, lambda name: horn(name, 0.8))),
        (after, 0.7, chord(end, quill)), (after, 0.8, kettle()))


def bet(names, pitch=1650):
    """Medals fly for half a second and drop into the row."""
    names = names.split()
    return mix(
        (0, 0.25, air(0.5, 500, 1500, 0.7)), *((0.54 + 0.05 * i, 0.8, medal(pitch + 130 * i)) for i in range(len(names))),
        *((0.54 + 0.05 * i, 0.6, quill(name)) for i, name in enumerate(names)))


SOUNDS = {
    'touch': {
        'card_deliv_to_ply': lambda: mix((0, 0.4, air(0.12, 900, 2400, 0.6)), (0.09, 0.9, card(560))),
        'card_ply_sel_drawcard': lambda: mix((0, 0.4, flick()), (0, 0.7, quill('D5', 0.25))),
        'coin_delv': lambda: mix((0, 0.4, air(0.12, 800, 2000, 0.5)), (0.04, 0.5, clink(1900, 0.18))),
        'coin_delv_done': medal,
        'info_ply_change': lambda: mix((0, 0.7, tune('D5 G5', 0.08, lambda name: quill(name, 0.4))), (0, 0.3, felt(0.8))),
        'card_unused_turn': lambda: turn(0.3, 380),
    },
    'table': {
        'card_check_mycard': lambda: mix((0, 0.4, air(0.6, 350, 1300, 0.6)), (0.1, 0.7, tune('C4 G4 D5', 0.14, quill)), (0.5, 0.25, flick())),
        'card_fall': lambda: mix(*((0.2 + 0.03 * i, 0.45, card(480 + 20 * (i % 5))) for i in range(12)), (0.58, 0.8, card(340))),
        'card_krd_pick': lambda: mix((0, 0.5, air(0.4, 500, 1800, 0.55)), (0.36, 0.9, card(460))),
        'card_ply_confirm_mycard': lambda: mix(
            (0, 0.4, air(0.5, 1500, 600, 0.4)), (0.62, 0.7, card(420)), (0.76, 0.9, card(520)), (0.76, 0.5, quill('G4', 0.4))),
        'card_ply_pick_newcard': lambda: mix((0, 0.5, flick()), (0.02, 0.5, air(0.6, 600, 2200, 0.5)), (0.15, 0.5, tune('G4 C5', 0.2, quill))),
        'card_ply_pick_take_mycard': lambda: mix((0, 0.7, flick()), (0.02, 0.5, air(0.55, 500, 1600, 0.5)), (0.1, 0.4, quill('C4'))),
        'card_ply_overwrite_krd': lambda: mix(
            (0, 0.6, air(0.11, 1500, 3200, 0.4)), (0.14, 0.6, air(0.11, 1500, 3000, 0.4)), (0.3, 0.9, card(300)), (0.3, 0.5, kettle('C2', 0.4))),
        'card_shuffle_float': lambda: mix((0, 0.7, air(0.24, 400, 1700, 0.7)), (0.16, 0.35, flick())),
        'card_shuffle_shake': lambda: riffle(22, 0.018),
        'card_shuffle_put_a': lambda: mix((0, 0.9, card(380)), (0, 0.3, block(300, 0.3))),
        'card_shuffle_put_b': lambda: mix((0, 1, card(330)), (0, 0.4, block(250, 0.3)), (0.05, 0.3, card(420))),
        'coin_fall': lambda: mix(*((0.03 * i, 0.6, medal(1500 + 60 * i)) for i in range(6))),
        'coin_getcoin_fly': lambda: mix((0, 0.45, air(0.8, 500, 2200, 0.6)), *((0.07 * i, 0.3, clink(1500 * 1.06 ** i, 0.2)) for i in range(9))),
        'coin_getcoin_fall_c': lambda: medals(9, 0.4),
        'coin_ply_bet_1': lambda: bet('C5'),
        'coin_ply_bet_2': lambda: bet('C5 D5'),
        'coin_ply_bet_surrender': lambda: mix(
            (0, 0.35, air(0.5, 1400, 450, 0.4)), (0.5, 0.7, medal(1250)), (0.1, 0.6, tune('G4 D4', 0.18, quill))),
        'coin_ply_prediction_winner': lambda: mix(
            (0, 0.5, clink(1800)), (0.2, 0.4, air(1.0, 500, 1900, 0.6)), (0.3, 0.5, tune('C5 D5 G5', 0.2, quill))),
        'info_othr_ply_done': lambda: mix((0, 0.8, block(700, 0.5)), (0.02, 0.7, tune('G4 C5', 0.07, quill))),
        'info_othr_ply_challenge': lambda: mix((0, 0.9, tune('C4 G4', 0.1, lambda name: horn(name, 0.28))), (0.1, 0.5, kettle('G2', 0.4))),
        'info_othr_ply_surrender': lambda: tune('G4 C4', 0.13, lambda name: horn(name, 0.26), 0.7),
        'coin_disp_getnum': lambda: mix((0, 0.7, medals(4, 0.16, 1800)), (0, 0.7, tune('G4 C5 E5', 0.06, quill))),
    },
    'news': {
        # The card that everybody waits for lies open: a fifth, as nobody knows yet whom it helps.
        'card_krd_turn': lambda: mix(
            (0, 0.9, turn(0.12, 460)), (0.14, 0.8, chord('C4 G4 C5 G5', quill, 0.035)), (0.14, 0.6, horn('C4', 0.7)), (0.14, 0.5, kettle())),
        'card_krd_unite': lambda: mix(
            (0, 0.4, air(0.5, 400, 2600, 0.7)), (0, 0.7, tune('G4 A4 C5 D5 E5 G5', 0.075, quill, 1.3)), (0.48, 0.9, card(520)),
            (0.48, 0.7, chord('C4 G4 E5', lambda name: horn(name, 0.7))), (0.48, 0.6, bell('C6', 1))),
        'card_matchcard_float': lambda: mix((0, 0.6, drumroll(0.65)), (0, 0.4, air(0.3, 350, 1200, 0.7))),
        'card_matchcard_turn': lambda: mix((0, 1, turn(0.1, 440)), (0.12, 0.8, kettle('G2', 0.6)), (0.12, 0.6, chord('D4 A4 D5', quill))),
        'coin_ply_bet_3': lambda: mix((0, 1, bet('C5 D5 G5')), (0.54, 0.6, kettle('G2', 0.4))),
        'coin_ply_bet_3b': lambda: mix((0, 0.4, drumroll(0.5)), (0, 1, bet('C5 G5 C6')), (0.54, 0.7, kettle()), (0.56, 0.5, horn('C4', 0.5))),
        'coin_ply_bet_all': lambda: mix(
            (0, 0.5, drumroll(0.5)), (0.52, 0.9, medals(9, 0.35, 1350)), (0.54, 0.9, kettle()),
            (0.54, 0.8, chord('C3 G3 C4 D4', lambda name: horn(name, 0.8)))),
        'info_ask_battle': lambda: fanfare('G3 C4', 'G3 D4 G4'),
        'info_max_num': lambda: mix(
            (0, 0.6, air(0.25, 500, 1700, 0.7)), (0.1, 0.9, tune('C4 D4 G4 D5', 0.1, quill, 1.3)), (0.4, 0.6, medal(1900))),
        'info_turn_num': lambda: fanfare('C4 C4', 'C4 G4 C5', 0.11),
        'info_you_draw': lambda: mix(
            (0, 0.9, chord('D4 G4', lambda name: horn(name, 0.3))), (0.34, 0.9, chord('D4 G4', lambda name: horn(name, 0.5))),
            (0.34, 0.5, kettle('G2'))),
        'info_you_hit_winner': lambda: mix(
            (0, 0.9, tune('C5 E5 G5 C6', 0.08, quill)), (0.24, 0.4, bell('C6')), (0.24, 0.4, medals(4, 0.2, 1800))),
        'info_you_lose': lambda: mix(
            (0, 0.9, tune('Eb4 D4 Db4', 0.2, lambda name: horn(name, 0.25))), (0.6, 0.9, chord('C3 G3 Eb4', lambda name: horn(name, 0.6))),
            (0.6, 0.5, kettle())),
    },
    'moment': {
        'info_battle_start': lambda: mix((0, 0.6, drumroll(0.7)), (0.7, 1, fanfare('C4 G4', 'C4 G4 D5', 0.15))),
        'info_you_win': lambda: mix((0, 1, fanfare('C4 E4 G4', 'C4 E4 G4 C5', 0.11)), (0.36, 0.4, tune('E5 G5 C6', 0.08, bell))),
        # The minuet's own beginning.
        'result_end': lambda: mix(
            (0, 0.8, tune('C5', 0.3, lambda name: horn(name, 0.32))), (0.3, 0.8, tune('E5 D5 C5', 0.12, lambda name: horn(name, 0.17))),
            (0, 0.6, quill('C5')), (0.3, 0.6, tune('E5 D5 C5', 0.12, quill)), (0.66, 1, chord('C4 E4 G4 G5', lambda name: horn(name, 1.1))),
            (0.66, 0.8, chord('C4 E4 G4 C5 G5', quill, 0.03)), (0.66, 0.9, kettle('C2', 1)), (0.9, 0.4, medals(8, 0.6, 1700))),
    },
}

if __name__ == '__main__':
    make(Path(sys.argv[-1]), SOUNDS, 'zabo_se_krandel_')
