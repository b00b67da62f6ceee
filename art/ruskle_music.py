"""The music of Ruskle's studio: one waltz for an accordion on a hill full of painters, hummed at work, on tiptoe, and at the gallery.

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
    'A7': 'A C# E G', 'Gm': 'G Bb D F', 'Eb': 'Eb G Bb C', 'F#o': 'F# A C Eb', 'Dm': 'D F A C',
}
# All of it is a waltz: a bar has six eighths.
OPENING = [
    ('G', 'D5:2 B4:1 D5:1 E5:2'), ('G', 'D5:4 B4:2'), ('E7', 'B4:2 G#4:1 B4:1 D5:2'), ('Am', 'C5:4 -:2'),
    ('Am', 'E5:2 C5:1 E5:1 G5:2'), ('D7', 'F#5:4 E5:2'), ('D7', 'C5:2 A4:1 C5:1 F#4:2'), ('G', 'B4:4 -:2'),
    ('G', 'D5:2 B4:1 D5:1 G5:2'), ('G', 'F#5:2 E5:4'), ('Cm', 'Eb5:2 C5:1 Eb5:1 G5:2'), ('Cm', 'Eb5:4 C5:2'),
]
THEME = [*OPENING, ('G', 'D5:2 B4:2 G4:2'), ('E7', 'B4:2 G#4:2 D5:2'), ('Am', 'C5:2 E5:1 C5:1 A4:2'), ('D7', 'F#4:4 -:2')]
HOME = [*OPENING, ('G', 'D5:2 G5:2 B5:2'), ('E7', 'B5:2 G#5:2 E5:2'), ('D7', 'F#5:2 E5:1 C5:1 A4:2'), ('G', 'G4:4 -:2')]
HUM = [
    ('C', 'E5:4 D5:2'), ('C', 'C5:4 G4:2'), ('Cm', 'Eb5:4 D5:2'), ('Cm', 'C5:4 -:2'),
    ('G', 'B4:2 D5:2 G5:2'), ('G', 'E5:4 D5:2'), ('E7', 'E5:2 D5:2 B4:2'), ('E7', 'G#4:4 -:2'),
    ('Am', 'A4:2 C5:2 E5:2'), ('Am', 'G5:4 E5:2'), ('A7', 'C#5:2 E5:2 G5:2'), ('A7', 'A5:4 G5:2'),
    ('D7', 'F#5:2 E5:2 C5:2'), ('D7', 'A4:4 F#4:2'), ('D7', 'A4:2 B4:2 C5:2'), ('D7', 'D5:4 -:2'),
]
RAIN = [
    ('Em', 'B4:4 E5:2'), ('Em', 'G5:4 -:2'), ('Am', 'E5:4 C5:2'), ('Am', 'A4:4 -:2'),
    ('D7', 'F#4:2 A4:2 C5:2'), ('D7', 'E5:4 D5:2'), ('G', 'B4:6'), ('G', '-:2 D5:2 B4:2'),
    ('Em', 'G5:4 F#5:2'), ('Em', 'E5:4 B4:2'), ('B7', 'D#5:4 F#5:2'), ('B7', 'A5:4 F#5:2'),
    ('Em', 'G5:4 E5:2'), ('A7', 'C#5:4 E5:2'), ('D7', 'D5:2 C5:2 A4:2'), ('D7', 'F#4:4 -:2'),
]
TIPTOE = [
    ('Gm', 'D5:1 -:1 Bb4:1 D5:1 Eb5:1 -:1'), ('Gm', 'D5:1 -:5'), ('Eb', 'Bb4:1 -:1 G4:1 Bb4:1 Eb5:1 -:1'), ('Eb', 'Bb4:1 -:5'),
    ('Cm', 'Eb5:1 -:1 C5:1 Eb5:1 G5:1 -:1'), ('F#o', 'F#5:1 -:1 Eb5:1 -:3'), ('D7', 'C5:1 -:1 A4:1 C5:1 F#4:1 -:1'), ('D7', 'A4:1 -:5'),
    ('Gm', 'D5:1 -:1 Bb4:1 D5:1 G5:1 -:1'), ('Gm', 'F5:1 -:1 D5:1 -:3'), ('Eb', 'Eb5:1 -:1 Bb4:1 Eb5:1 G5:1 -:1'), ('Cm', 'Eb5:1 -:1 C5:1 -:3'),
    ('F#o', 'C5:2 A4:2 F#4:2'), ('F#o', 'Eb5:4 -:2'), ('D7', 'D5:1 -:1 C5:1 D5:1 F#5:1 -:1'), ('D7', 'A4:1 -:5'),
]


def tones(chord, low=55):
    """Above the root, from a lowest key on."""
    return sorted((key(name + '1') - low) % 12 + low for name in CHORDS[chord].split()[1:])


def root(chord, low=36):
    return (key(CHORDS[chord].split()[0] + '2') - low) % 12 + low


def band(speed, bars, swing):
    song = Piece(speed=speed, bars=bars, swing=swing, quarters=3)
    song.channel(0, ACCORDION, 104, 58, 60)
    song.channel(1, CLARINET, 74, 46, 70)
    song.channel(2, GUITAR, 88, 84, 40)
    song.channel(3, BASS, 98, 62, 20)
    song.channel(4, WHISTLE, 72, 76, 90)
    song.channel(5, PLUCKED, 108, 50, 70)
    song.channel(6, MARIMBA, 116, 78, 60)
    song.channel(7, STRINGS, 62, 64, 80)
    song.channel(DRUMS, BRUSHES, 118, 60, 40)
    return song


def turn(song, bar, chord, strength=1.0):
    """Bass on one, from bar to bar the root and the fifth; the guitar answers on two and three."""
    low = root(chord)
    song.note(3, bar * 6, low if bar % 2 == 0 else low + 7 if low + 7 < 50 else low - 5, 2, 98 * strength)
    for at, loud in ((2, 70), (4, 62)):
        for tone in tones(chord):
            song.note(2, bar * 6 + at, tone, 1, loud * strength)
        song.note(DRUMS, bar * 6 + at, BRUSH, 1, loud * strength)
    if bar % 4 == 3:
        song.note(DRUMS, bar * 6 + 5, CLOSED, 1, 60 * strength)


def theme():
    """Everybody comes in and looks for a place at the easel."""
    song = band(168, 32, 0.08)
    for number, (chord, tune) in enumerate([*THEME, *HOME]):
        song.line(0 if number < 16 else 1, number, tune, 86)
        if number >= 16:
            song.line(0, number, tune, 62, up=-12)
        turn(song, number, chord)
    return song


def draw():
    """Somebody hums while all the others watch the brush."""
    song = band(112, 64, 0.06)
    for number, (chord, tune) in enumerate([*THEME, *HUM, *RAIN, *HOME]):
        part = number // 16
        song.line((4, 1, 0, 6)[part], number, tune, (78, 76, 84, 90)[part], up=12 if part == 0 else 0)
        arpeggio = [root(chord) + 12, *tones(chord, 57)]
        for at in range(6):
            song.note(2, number * 6 + at, arpeggio[(0, 1, 2, 3, 2, 1)[at]], min(2, 6 - at), 48 if at else 60)
        song.note(3, number * 6, root(chord), 5, 84)
        if part % 2:
            song.note(DRUMS, number * 6 + 4, BRUSH, 1, 46)
    return song


def result():
    """On tiptoe past each of them, and the theme in minor."""
    song = band(126, 32, 0.04)
    for number, (chord, tune) in enumerate([*TIPTOE, *TIPTOE]):
        song.line(5, number, tune, 92)
        if number >= 16:
            song.line(1, number, tune, 64, up=-12)
        song.note(3, number * 6, root(chord), 1, 88)
        song.note(3, number * 6 + 4, root(chord), 1, 64)
        song.note(DRUMS, number * 6 + 2, STICK, 1, 62)
        if number % 4 in (1, 3):
            for tone in tones(chord, 62):
                song.note(6, number * 6 + 3, tone, 1, 60)
                song.note(6, number * 6 + 5, tone, 1, 72)
        for tone in tones(chord, 57):
            song.note(7, number * 6, tone, 6, 40 + number)
    return song


def display():
    """The picture hangs, and the theme is in its Sunday clothes."""
    song = band(152, 48, 0.08)
    for number, (chord, tune) in enumerate([*HOME, *HUM, *HOME]):
        part = number // 16
        song.line((1, 0, 0)[part], number, tune, 84)
        if part == 2:
            song.line(4, number, tune, 40, up=12)
            song.line(1, number, tune, 58)
        turn(song, number, chord, 0.92)
        for tone in tones(chord, 60):
            song.note(7, number * 6, tone, 6, 42)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('theme', theme), ('draw', draw), ('result', result), ('display', display)):
        play(make(), target / f'zabo_music_ingame_rsk_{name}.ogg')
