"""The music of Ruskle's studio: one theme for an accordion on a hill full of painters, hummed at work, on tiptoe, and at the gallery.

Run: python3 art/ruskle_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import BASS, CLARINET, DRUMS, GUITAR, MARIMBA, PLUCKED, STICK, STRINGS, Piece, play

ACCORDION, WHISTLE, BRUSHES = 21, 78, 40
BRUSH, CLOSED = 38, 42

# The root, then the tones above it.
CHORDS = {
    'G': 'G B D E', 'Em': 'E G B D', 'Am': 'A C E G', 'D7': 'D F# A C', 'B7': 'B D# F# A', 'C': 'C E G A', 'Cm': 'C Eb G A', 'E7': 'E G# B D',
    'A7': 'A C# E G', 'Gm': 'G Bb D E', 'Eb': 'Eb G Bb C', 'F#o': 'F# A C Eb', 'Dm': 'D F A C',
}
THEME = [
    ('G', '-:1 D5:1 B4:1 D5:1 E5:2 D5:2'), ('E7', 'B4:2 G#4:1 B4:3 -:2'), ('Am', '-:1 E5:1 C5:1 E5:1 G5:2 E5:2'), ('D7', 'C5:2 A4:1 F#4:3 -:2'),
    ('G', '-:1 D5:1 B4:1 D5:1 G5:2 F#5:1 E5:1'), ('Cm', 'Eb5:2 C5:1 Eb5:3 -:2'), ('G', 'D5:1 B4:1 G4:2 B4:2 D5:2'), ('D7', 'A4:2 C5:1 F#4:1 A4:2 -:2'),
]
HOME = [*THEME[:6], ('D7', 'C5:1 A4:1 F#4:1 A4:1 C5:2 F#5:2'), ('G', 'G5:3 D5:1 G4:2 -:2')]
HUM = [
    ('C', 'E5:3 D5:1 C5:4'), ('Cm', 'Eb5:3 D5:1 C5:4'), ('G', 'B4:2 D5:2 G5:4'), ('E7', 'G#5:3 E5:1 D5:2 B4:2'),
    ('A7', 'C#5:3 E5:1 G5:4'), ('A7', 'E5:2 C#5:2 A4:4'), ('D7', 'A4:1 C5:1 F#5:2 E5:2 C5:2'), ('D7', 'A4:4 -:4'),
]
TIPTOE = [
    ('Gm', 'G4:1 -:1 Bb4:1 -:1 D5:2 -:2'), ('Gm', 'C#5:1 -:1 D5:1 -:5'), ('Eb', 'G4:1 -:1 Bb4:1 -:1 Eb5:2 -:2'), ('D7', 'D5:1 C5:1 A4:1 F#4:1 -:4'),
    ('Gm', 'G4:1 -:1 Bb4:1 -:1 D5:1 -:1 G5:2'), ('F#o', 'F#5:1 -:1 Eb5:1 -:1 C5:2 -:2'), ('Eb', 'Bb4:2 G4:2 Eb5:4'), ('D7', 'D5:1 -:1 F#4:1 -:1 A4:1 -:3'),
]


def clean(tune):
    return ' '.join(one for one in tune.split() if not one.endswith(':0'))


def tones(chord, low=55):
    """Above the root, from a lowest key on."""
    return sorted((key(name + '1') - low) % 12 + low for name in CHORDS[chord].split()[1:])


def root(chord, low=36):
    return (key(CHORDS[chord].split()[0] + '2') - low) % 12 + low


def band(speed, bars, swing):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(0, ACCORDION, 78, 58, 60)
    song.channel(1, CLARINET, 84, 46, 70)
    song.channel(2, GUITAR, 104, 84, 40)
    song.channel(3, BASS, 98, 62, 20)
    song.channel(4, WHISTLE, 56, 76, 90)
    song.channel(5, PLUCKED, 108, 50, 70)
    song.channel(6, MARIMBA, 96, 78, 60)
    song.channel(7, STRINGS, 62, 64, 80)
    song.channel(DRUMS, BRUSHES, 118, 60, 40)
    return song


def stroll(song, bar, chord, strength=1.0):
    """Bass on one and three, guitar between."""
    low = root(chord)
    for at, tone, loud in ((0, low, 98), (4, low + 7 if low + 7 < 50 else low - 5, 86)):
        song.note(3, bar * 8 + at, tone, 3, loud * strength)
    for at in (2, 6):
        for tone in tones(chord):
            song.note(2, bar * 8 + at, tone, 1, 72 * strength)
        song.note(DRUMS, bar * 8 + at, BRUSH, 1, 74 * strength)
    for at in (0, 3, 4, 7):
        song.note(DRUMS, bar * 8 + at, CLOSED, 1, 44 * strength)


def theme():
    """Everybody comes in and looks for a place at the easel."""
    song = band(126, 16, 0.24)
    for number, (chord, tune) in enumerate([*THEME, *HOME]):
        song.line(0 if number < 8 else 1, number, clean(tune), 86)
        if number >= 8:
            song.line(0, number, clean(tune), 62, up=-12)
        stroll(song, number, chord)
    return song


def draw():
    """Somebody hums while all the others watch the brush."""
    song = band(92, 24, 0.16)
    for number, (chord, tune) in enumerate([*THEME, *HUM, *HOME]):
        part = number // 8
        song.line((4, 1, 6)[part], number, clean(tune), (60, 70, 78)[part], up=12 if part == 0 else 0)
        arpeggio = [root(chord) + 12, *tones(chord, 57)]
        for at in range(8):
            song.note(2, number * 8 + at, arpeggio[(0, 1, 2, 3, 0, 2, 1, 3)[at]], 2, 64 if at % 4 else 76)
        song.note(3, number * 8, root(chord), 6, 84)
        if part == 1:
            song.note(DRUMS, number * 8 + 4, BRUSH, 1, 46)
    return song


def result():
    """On tiptoe past each of them."""
    song = band(104, 16, 0.1)
    for number, (chord, tune) in enumerate([*TIPTOE, *TIPTOE]):
        song.line(5, number, clean(tune), 92)
        if number >= 8:
            song.line(1, number, clean(tune), 64, up=-12)
        for at, tone in ((0, 0), (2, 0), (4, 7), (6, 0)):
            song.note(3, number * 8 + at, root(chord) + tone, 1, 86 if at % 4 == 0 else 66)
        for at in (2, 6):
            song.note(DRUMS, number * 8 + at, STICK, 1, 62)
        if number % 2:
            for tone in tones(chord, 62):
                song.note(6, number * 8 + 5, tone, 1, 60)
                song.note(6, number * 8 + 7, tone, 1, 72)
        for tone in tones(chord, 57):
            song.note(7, number * 8, tone, 8, 40 + 2 * number)
    return song


def display():
    """The picture hangs, and the theme is in its Sunday clothes."""
    song = band(112, 24, 0.26)
    for number, (chord, tune) in enumerate([*HOME, *HUM, *HOME]):
        part = number // 8
        song.line((1, 0, 0)[part], number, clean(tune), 84)
        if part == 2:
            song.line(4, number, clean(tune), 50, up=12)
            song.line(1, number, clean(tune), 58)
        stroll(song, number, chord, 0.92)
        for tone in tones(chord, 60):
            song.note(7, number * 8, tone, 8, 42)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('theme', theme), ('draw', draw), ('result', result), ('display', display)):
        play(make(), target / f'zabo_music_ingame_rsk_{name}.ogg')
