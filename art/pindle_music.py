"""The music of Pindle's table: a very small circus band that plays one tune in four moods.

Run: python3 art/pindle_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import BLOCK_HIGH, BLOCK_LOW, CLARINET, DRUMS, PLUCKED, STICK, Piece, play

XYLOPHONE, ACCORDION, TUBA, TRUMPET, WHISTLE, BANJO, BASSOON = 13, 21, 58, 59, 79, 105, 70
HEART, BRUSH, CLOSED, BELL = 36, 38, 42, 56

# The root, then the tones above it.
CHORDS = {
    'G': 'G B D', 'Em': 'E G B', 'C': 'C E G', 'D7': 'D F# C', 'Am': 'A C E', 'A7': 'A C# G', 'B7': 'B D# A', 'Cm': 'C Eb G', 'Eb': 'Eb G Bb',
    'Gm': 'G Bb D',
}
THEME = [
    ('G', 'G4:1 B4:1 D5:2 E5:1 D5:1 B4:2'), ('Em', 'G4:1 B4:1 E5:2 D5:2 -:2'), ('Am', 'A4:1 C5:1 E5:2 F#5:1 E5:1 C5:2'), ('D7', 'D5:1 C5:1 A4:2 -:4'),
    ('G', 'G4:1 B4:1 D5:2 E5:1 D5:1 B4:2'), ('A7', 'A4:1 C#5:1 E5:2 G5:2 E5:2'), ('D7', 'F#5:1 E5:1 D5:1 C5:1 B4:1 A4:1 F#4:2'),
    ('G', 'G4:2 D5:1 G5:1 -:4'),
]
ASKING = [*THEME[:6], ('D7', 'F#5:1 E5:1 D5:1 C5:1 A4:2 F#4:2'), ('D7', 'A4:2 D5:2 -:4')]
TRICK = [
    ('Em', 'E5:1 D#5:1 E5:1 G5:1 B4:2 -:2'), ('Em', 'E5:1 D#5:1 E5:1 G5:1 B5:2 -:2'), ('Am', 'C5:1 B4:1 C5:1 E5:1 A4:2 -:2'),
    ('B7', 'D#5:1 C#5:1 B4:1 A4:1 F#4:2 -:2'), ('C', 'E5:1 D5:1 C5:1 E5:1 G5:2 E5:2'), ('A7', 'C#5:1 B4:1 A4:1 C#5:1 E5:2 G5:2'),
    ('D7', 'F#5:1 G5:1 A5:1 F#5:1 D5:1 C5:1 A4:2'), ('D7', 'D5:2 -:2 D5:1 E5:1 F#5:2'),
]
ASIDE = [
    ('C', 'E5:3 C5:1 G4:2 C5:2'), ('Cm', 'Eb5:3 C5:1 G4:4'), ('G', 'D5:1 D5:1 B4:1 D5:1 G5:4'), ('Em', 'E5:1 D5:1 B4:2 G4:4'),
    ('A7', 'C#5:1 E5:1 G5:2 E5:2 C#5:2'), ('A7', 'E5:1 C#5:1 A4:2 -:4'), ('D7', 'D5:1 F#5:1 A5:2 F#5:1 D5:1 C5:2'), ('D7', 'A4:1 B4:1 C5:1 C#5:1 D5:2 -:2'),
]
SNEAK = [
    ('Gm', 'G4:1 -:1 Bb4:1 -:1 D5:1 -:1 Eb5:1 D5:1'), ('Gm', 'Bb4:2 G4:2 -:4'), ('Cm', 'C5:1 -:1 Eb5:1 -:1 G5:1 -:1 F#5:1 G5:1'), ('D7', 'D5:2 A4:2 -:4'),
    ('Gm', 'G4:1 -:1 Bb4:1 -:1 D5:1 -:1 Eb5:1 D5:1'), ('Eb', 'G5:2 Eb5:2 Bb4:2 -:2'), ('D7', 'F#5:1 D5:1 C5:1 A4:1 F#4:2 -:2'), ('Gm', 'G4:2 -:6'),
]


def tones(chord, low=55):
    return sorted((key(name + '1') - low) % 12 + low for name in CHORDS[chord].split())


def band(speed, bars, swing=0.1):
    song = Piece(speed=speed, bars=bars, swing=swing)
    for channel, (program, volume, pan, echo) in enumerate((
            (XYLOPHONE, 127, 76, 50), (WHISTLE, 70, 50, 80), (TUBA, 76, 64, 30), (BANJO, 84, 40, 40), (CLARINET, 78, 84, 60), (PLUCKED, 112, 44, 60),
            (ACCORDION, 58, 56, 60), (TRUMPET, 96, 74, 60))):
        song.channel(channel, program, volume, pan, echo)
    song.channel(DRUMS, 0, 112, 60, 30)
    return song


def stride(song, bar, chord, off, strength=62):
    """Left foot, right foot."""
    root = key(CHORDS[chord].split()[0] + '2')
    fifth = root - 5 if root > 40 else root + 7
    for at, tone in ((0, root), (4, fifth)):
        song.note(2, bar * 8 + at, tone, 2, 92)
    for at in (2, 6):
        for tone in tones(chord):
            song.note(off, bar * 8 + at, tone, 1, strength)


def beat(song, bar, *drums):
    """Each drum with its strength and its places."""
    for drum, strength, places in drums:
        for at in places:
            song.note(DRUMS, bar * 8 + at, drum, 1, strength)


def secret():
    """On tiptoe: one of them knows something."""
    song = band(104, 16, 0.06)
    for number, (chord, tune) in enumerate([*SNEAK, *SNEAK]):
        song.line(5, number, tune, 96)
        if number >= 8:
            song.line(4, number, tune, 70, up=-12)
        root = key(CHORDS[chord].split()[0] + '2')
        song.note(2, number * 8, root, 1, 80)
        song.note(2, number * 8 + 4, root + 7 if root < 41 else root - 5, 1, 66)
        beat(song, number, (STICK, 60, (2, 6)), (CLOSED, 50, (1, 3, 5, 7)), *([(BLOCK_HIGH, 62, (6, )), (BLOCK_LOW, 62, (7, ))] if number % 4 == 3 else []))
    return song


def making():
    """Busy hands."""
    song = band(126, 48)
    for number, (chord, tune) in enumerate([*ASKING, *THEME, *TRICK, *THEME, *ASIDE, *THEME]):
        part = number // 8
        song.line((0, 1, 5, 4, 4, 0)[part], number, tune, (116, 90, 86, 78, 78, 116)[part], up=(0, 12, 0, 0, 0, 12)[part])
        if part == 5:
            song.line(1, number, tune, 62, up=12)
        stride(song, number, chord, 3)
        beat(song, number, (HEART, 70, (0, 4)), (BRUSH, 48, (2, 6)), *([(BLOCK_HIGH, 64, (5, 6)), (BLOCK_LOW, 64, (7, ))] if number % 8 == 7 else []))
    return song


def guessing():
    """The clock ticks, and nobody is quite sure."""
    song = band(116, 16, 0)
    for number, (chord, tune) in enumerate([*ASIDE, *THEME]):
        song.line(5, number, tune, 80)
        for at in range(8):
            song.note(0, number * 8 + at, tones(chord, 67)[(0, 1, 2, 1)[at % 4]], 1, 44 + 12 * (at % 4 == 0))
        root = key(CHORDS[chord].split()[0] + '2')
        for at in (0, 3, 6):
            song.note(2, number * 8 + at, root, 1, 84)
        beat(song, number, (BLOCK_HIGH, 62, (0, 4)), (BLOCK_LOW, 54, (2, 6)), (CLOSED, 44, (1, 3, 5, 7)))
    return song


def photo():
    """All of them at once, and as loud as they can."""
    song = band(138, 16, 0.05)
    for number, (chord, tune) in enumerate([*THEME, *THEME]):
        song.line(7, number, tune, 88)
        song.line(0, number, tune, 96, up=12)
        if number >= 8:
            song.line(1, number, tune, 66, up=12)
        stride(song, number, chord, 6, 70)
        beat(song, number, (HEART, 92, (0, 4)), (BRUSH, 72, (2, 6, 7) if number % 2 else (2, 6)), (BELL, 40, (0, )))
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('theme', secret), ('make', making), ('answer', guessing), ('ss', photo)):
        play(make(), target / f'zabo_music_ingame_pnd_{name}_phase.ogg')
