"""The music of Tumbrix's raft: a shanty that rocks, looked at from the shore, out at sea, and very slowly by somebody who fell in.

Run: python3 art/tumbrix_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from chords import bass, fifth, tones
from score import BASS, DRUMS, GUITAR, PLUCKED, STRINGS, VIBRAPHONE, Piece, play

CONCERTINA, FIDDLE, WHISTLE, HARP = 23, 110, 78, 46
TOM, FRAME_DRUM, TAMBOURINE, SHAKE = 41, 45, 54, 70

# A bar has six eighths and rocks twice.
OPENING = [
    ('Dm', 'A4:2 D5:1 C5:2 D5:1'), ('C', 'E5:3 C5:2 -:1'), ('Dm', 'A4:2 D5:1 C5:2 D5:1'), ('F', 'F5:3 C5:2 -:1'),
    ('G/B', 'B4:2 D5:1 C5:2 D5:1'), ('Dm/F', 'A5:3 F5:2 -:1'),
]
THEME = [*OPENING, ('C', 'G5:2 E5:1 D5:2 C5:1'), ('Am', 'A4:5 -:1')]
HOME = [*OPENING, ('C', 'E5:2 D5:1 C5:2 E5:1'), ('Dm', 'D5:5 -:1')]
SAILS = [
    ('F', 'A5:2 F5:1 C5:2 F5:1'), ('C', 'G5:3 E5:2 -:1'), ('F', 'A5:2 G5:1 F5:2 C5:1'), ('Dm', 'D5:5 -:1'),
    ('F', 'A5:2 A5:1 C6:2 A5:1'), ('C', 'G5:3 E5:2 C5:1'), ('G', 'D5:2 G5:1 B5:2 G5:1'), ('Am', 'A5:5 -:1'),
]
CALM = [
    ('Dm', 'D5:3 A4:3'), ('Dm', 'F5:5 -:1'), ('C', 'E5:3 G4:3'), ('C', 'C5:5 -:1'),
    ('G/B', 'B4:3 D5:3'), ('F', 'A4:3 C5:3'), ('Dm', 'D5:3 F5:3'), ('Am', 'E5:5 -:1'),
]
# From below the water everything is slower, and a little out of true.
BUBBLES = [
    ('Dm', 'A4:2 D5:1 C5:2 D5:1'), ('E7', 'E5:3 G#4:2 -:1'), ('Dm', 'A4:2 D5:1 C5:2 D5:1'), ('Eb', 'Eb5:3 Bb4:2 -:1'),
    ('G/B', 'B4:2 D5:1 C5:2 D5:1'), ('Bb', 'F5:3 D5:2 -:1'), ('Em7b5', 'G5:2 E5:1 D5:2 Bb4:1'), ('A7', 'C#5:5 -:1'),
]

SQUEEZE, BOW, STRUM, LOW, PLUCK, PIPE, WIDE, GLOW, WAVE = range(9)


def crew(speed, bars, swing=0.0):
    song = Piece(speed=speed, bars=bars, swing=swing, quarters=3)
    song.channel(SQUEEZE, CONCERTINA, 102, 74, 60)
    song.channel(BOW, FIDDLE, 96, 48, 70)
    song.channel(STRUM, GUITAR, 100, 88, 50)
    song.channel(LOW, BASS, 100, 62, 30)
    song.channel(PLUCK, PLUCKED, 112, 44, 60)
    song.channel(PIPE, WHISTLE, 64, 56, 90)
    song.channel(WIDE, STRINGS, 78, 64, 90)
    song.channel(GLOW, VIBRAPHONE, 127, 80, 100)
    song.channel(WAVE, HARP, 104, 40, 90)
    song.channel(DRUMS, 0, 116, 60, 50)
    return song


def rock(song, bar, chord, still=False, strength=1.0):
    """Bass on one and four; the guitar sways after it. On a full raft the bass dares no step any more."""
    steps = ((0, bass('D')), (3, bass('D'))) if still else ((0, bass(chord)), (3, fifth(chord) if '/' not in chord else bass(chord)))
    for at, tone in steps:
        song.note(LOW, bar * 6 + at, tone, 2, (92 if at == 0 else 78) * strength)
    for at, loud in ((2, 58), (5, 64)):
        for tone in tones(chord, 55):
            song.note(STRUM, bar * 6 + at, tone, 1, loud * strength)


def wave(song, bar, chord, strength):
    """The harp goes up and comes down."""
    run = [*tones(chord, 57), tones(chord, 69)[0]]
    for at, which in enumerate((0, 1, 2, 3, 2, 1)):
        song.note(WAVE, bar * 6 + at, run[which], min(2, 6 - at), strength + 8 * (at == 0))


def drum(song, bar, strength=1.0):
    song.note(DRUMS, bar * 6, TOM, 1, 84 * strength)
    song.note(DRUMS, bar * 6 + 3, FRAME_DRUM, 1, 70 * strength)
    for at in (2, 5):
        song.note(DRUMS, bar * 6 + at, SHAKE, 1, 58 * strength)
    if bar % 8 == 7:
        for at in (3, 4, 5):
            song.note(DRUMS, bar * 6 + at, TAMBOURINE, 1, 60 + 6 * at)


def choosing():
    """Which of them won't be missed? On tiptoe over wet planks."""
    song = crew(112, 32)
    for number, (chord, tune) in enumerate([*THEME, *HOME, *CALM, *HOME]):
        part = number // 8
        song.line((PLUCK, PLUCK, SQUEEZE, PLUCK)[part], number, tune, 100 if part != 2 else 104)
        if part == 3:
            song.line(SQUEEZE, number, tune, 60)
        song.note(LOW, number * 6, bass(chord), 1, 98)
        song.note(LOW, number * 6 + 3, bass(chord), 1, 76)
        for tone in tones(chord, 55):
            song.note(STRUM, number * 6 + 5, tone, 1, 70)
        if part != 2:
            song.note(DRUMS, number * 6 + 2, SHAKE, 1, 62)
            song.note(DRUMS, number * 6 + 5, SHAKE, 1, 70)
            song.note(DRUMS, number * 6, FRAME_DRUM, 1, 60)
    return song


def building():
    """Out at sea, one plank on the other."""
    song = crew(108, 56)
    form = [(THEME, SQUEEZE), (HOME, SQUEEZE), (SAILS, BOW), (HOME, BOW), (CALM, PIPE), (THEME, SQUEEZE), (HOME, BOW)]
    for part, (bars, lead) in enumerate(form):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            song.line(lead, bar, tune, 90)
            if part in (3, 6):
                song.line(SQUEEZE, bar, tune, 70)
            if bars is CALM:
                wave(song, bar, chord, 56)
                song.note(LOW, bar * 6, bass(chord), 5, 70)
                continue
            rock(song, bar, chord, still=part >= 5)
            drum(song, bar, 0.8 if part == 0 else 1)
            if part in (2, 3, 5, 6):
                for tone in tones(chord, 55):
                    song.note(WIDE, bar * 6, tone, 6, 46)
    return song


def sinking():
    """The same again, for everybody who has missed it: under water, where nobody is in a hurry."""
    song = crew(84, 16)
    for number, (chord, tune) in enumerate([*BUBBLES, *BUBBLES[:6], ('A7', 'E5:2 C#5:1 A4:2 G4:1'), ('Dm', 'D5:5 -:1')]):
        song.line(GLOW, number, tune, 100)
        if number >= 8:
            song.line(PIPE, number, tune, 60)
        wave(song, number, chord, 52)
        song.note(LOW, number * 6, bass(chord), 4, 84)
        for tone in tones(chord, 52):
            song.note(WIDE, number * 6, tone, 6, 46)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('choose_figure', choosing), ('set_board', building), ('replay', sinking)):
        play(make(), target / f'zabo_music_ingame_tumbrix_{name}.ogg')
