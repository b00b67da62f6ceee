"""The music of Ombrel's table: one theme of an elegant auction, dealt out, thinking, holding its breath, and counting its money.

Run: python3 art/ombrel_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import BASS, CELESTA, CLARINET, DRUMS, FLUTE, PLUCKED, STICK, STRINGS, Piece, play

HARP, BASSOON, TREMOLO = 46, 70, 44
HEART, BRUSH, CLOSED, TAMBOURINE = 36, 38, 42, 54

# The root, then the tones above it.
CHORDS = {
    'G': 'G B D', 'Em': 'E G B', 'C': 'C E G', 'D7': 'D F# A C', 'Bm': 'B D F#', 'Am': 'A C E', 'Am7': 'A C E G', 'B7': 'B D# F# A', 'E7': 'E G# B D',
    'Gm': 'G Bb D', 'Cm': 'C Eb G', 'Eb': 'Eb G Bb', 'F#o': 'F# A C Eb', 'A7': 'A C# E G', 'Gmaj': 'G B D F#', 'Cmaj': 'C E G B', 'Ab': 'Ab C Eb',
}
THEME = [
    ('G', 'D5:2 G5:1 B5:1 A5:2 F#5:2'), ('Em', 'G5:3 E5:1 B4:4'), ('C', 'E5:2 G5:1 C6:1 B5:2 A5:2'), ('D7', 'F#5:3 A5:1 D5:2 -:2'),
    ('G', 'D5:2 G5:1 B5:1 A5:2 F#5:2'), ('B7', 'A5:2 F#5:1 D#5:1 B4:4'), ('Em', 'E5:1 G5:1 B5:2 A5:1 G5:1 E5:2'), ('D7', 'F#5:2 C5:2 D5:2 -:2'),
]
HOME = [*THEME[:6], ('Am7', 'C5:1 E5:1 A5:2 G5:1 F#5:1 E5:2'), ('G', 'D5:2 G5:4 -:2')]
# The bassoon moves where the tune rests.
UNDER = [
    'B3:6 -:2', '-:4 G3:1 A3:1 B3:2', 'E4:6 D4:2', 'C4:4 -:1 A3:1 F#3:1 A3:1', 'B3:6 -:2', 'A3:4 B3:1 C#4:1 D#4:2', 'E4:4 C4:2 D4:2', 'B3:2 D4:2 G3:4',
]
SECOND = [
    ('Em', 'B5:3 A5:1 G5:2 E5:2'), ('Bm', 'F#5:3 D5:1 B4:4'), ('C', 'C5:1 E5:1 G5:2 E5:1 G5:1 C6:2'), ('G', 'B5:4 D5:2 -:2'),
    ('Am', 'A5:3 G5:1 E5:2 C5:2'), ('E7', 'G#5:3 B5:1 E5:4'), ('A7', 'E5:1 G5:1 C#6:2 B5:1 A5:1 G5:2'), ('D7', 'F#5:2 A5:2 C6:2 -:2'),
]
# Between two lots: only the harp, and the candles.
HUSH = [
    ('C', 'E5:3 D5:1 C5:4'), ('G', 'B4:2 D5:2 G5:2 -:2'), ('Am', 'E5:3 C5:1 A4:4'), ('Em', 'G4:2 B4:2 E5:2 -:2'),
    ('C', 'G5:3 E5:1 C5:4'), ('Bm', 'F#5:2 D5:2 B4:2 -:2'), ('Am7', 'C5:2 E5:2 G5:4'), ('D7', 'F#5:2 A5:2 D5:2 -:2'),
]
BREATH = [
    ('Gm', 'G4:4 Bb4:4'), ('Gm', 'D5:6 -:2'), ('Cm', 'C5:4 Eb5:4'), ('F#o', 'A4:6 -:2'),
    ('Eb', 'Bb4:4 G4:4'), ('Ab', 'C5:4 Eb5:4'), ('F#o', 'C5:4 A4:4'), ('D7', 'F#4:6 -:2'),
]


def tones(chord, low=55):
    """From a lowest key on."""
    return sorted((key(name + '1') - low) % 12 + low for name in CHORDS[chord].split())


def root(chord):
    deep = key(CHORDS[chord].split()[0] + '2')
    return deep - 12 if deep > 45 else deep


def room(speed, bars, swing=0.05):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(0, HARP, 120, 56, 80)
    song.channel(1, CLARINET, 80, 74, 80)
    song.channel(2, PLUCKED, 112, 44, 60)
    song.channel(3, BASS, 92, 62, 20)
    song.channel(4, CELESTA, 108, 92, 90)
    song.channel(5, BASSOON, 84, 48, 70)
    song.channel(6, TREMOLO, 64, 64, 90)
    song.channel(7, STRINGS, 62, 64, 90)
    song.channel(8, FLUTE, 76, 84, 80)
    song.channel(DRUMS, 40, 116, 60, 40)
    return song


def step(song, bar, chord, strength=80):
    """Bass and strings take turns, as feet on a parquet floor."""
    low, fifth = root(chord), root(chord) + (6 if chord == 'F#o' else 7)
    for at, tone in ((0, low), (4, fifth if fifth < 48 else fifth - 12)):
        song.note(3, bar * 8 + at, tone, 2, strength + 12)
    for at in (2, 6):
        for tone in tones(chord, 59)[:3]:
            song.note(2, bar * 8 + at, tone, 1, strength - 26)


def ripple(song, bar, chord, strength=62):
    """The harp."""
    up = tones(chord, 60)
    run = [*up, up[0] + 12, up[1] + 12]
    order = (0, 1, 2, 3, 4, 3, 2, 1)
    for at in range(8):
        song.note(0, bar * 8 + at, run[order[at] % len(run)], min(2, 8 - at), strength + 8 * (at % 4 == 0))


def soft_drums(song, bar, strength=1.0):
    for at in (1, 3, 5, 7):
        song.note(DRUMS, bar * 8 + at, CLOSED, 1, 52 * strength)
    for at in (2, 6):
        song.note(DRUMS, bar * 8 + at, BRUSH, 1, 56 * strength)


def start():
    """Stones are dealt: heard once."""
    song = room(108, 12)
    for number, (chord, tune) in enumerate([*THEME[:4], *HOME]):
        song.line(4 if number < 4 else 0, number, tune, 88)
        if number >= 4:
            song.line(4, number, tune, 60, up=12)
            step(song, number, chord)
            soft_drums(song, number, 0.8)
        else:
            ripple(song, number, chord, 56)
    song.note(3, 11 * 8 + 4, 31, 4, 92)
    return song


def auction():
    """Everybody counts, and nobody shows it."""
    song = room(100, 40)
    for part, (bars, lead, strength) in enumerate(((THEME, 2, 96), (HOME, 1, 80), (SECOND, 8, 80), (HUSH, 0, 96), (HOME, 1, 82))):
        for line, (chord, tune) in enumerate(bars):
            number = part * 8 + line
            song.line(lead, number, tune, strength)
            if bars is HUSH:
                song.note(3, number * 8, root(chord), 7, 76)
                for tone in tones(chord, 57)[:3]:
                    song.note(7, number * 8, tone, 8, 52)
                continue
            if bars is HOME:
                song.line(5, number, UNDER[line], 72)
            step(song, number, chord, 74 if part else 66)
            if part:
                ripple(song, number, chord, 44)
                soft_drums(song, number, 0.7 if part < 4 else 0.9)
            if line % 4 == 3:
                song.note(4, number * 8 + 6, tones(chord, 79)[-1], 2, 84)
                song.note(DRUMS, number * 8 + 7, STICK, 1, 66)
    return song


def auction_result():
    """One cup after the other."""
    song = room(116, 16, 0)
    for number, (chord, tune) in enumerate([*BREATH, *BREATH]):
        later = number >= 8
        song.line(5, number, tune, 78 + number)
        if later:
            song.line(1, number, tune, 70, up=12)
        for tone in tones(chord, 57):
            song.note(6, number * 8, tone, 8, 46 + 2 * number)
        for at in range(8):
            song.note(2, number * 8 + at, tones(chord, 67)[(0, 2, 1, 2, 0, 2, 1, 2)[at]], 1, 42 + 14 * (at % 4 == 0) + number)
        song.note(3, number * 8, root(chord), 3, 92)
        song.note(3, number * 8 + 4, root(chord), 3, 80)
        for at, strength in ((0, 96), (3, 60), (4, 84), (6, 58)):
            song.note(DRUMS, number * 8 + at, HEART, 1, strength)
        if later:
            for at in range(1, 8, 2):
                song.note(DRUMS, number * 8 + at, CLOSED, 1, 60)
    return song


def point_culc():
    """The theme counts its money."""
    song = room(122, 24, 0.1)
    for part, bars in enumerate((THEME, SECOND, HOME)):
        for line, (chord, tune) in enumerate(bars):
            number = part * 8 + line
            song.line((0, 8, 1)[part], number, tune, 90)
            song.line(4, number, tune, 62, up=12)
            step(song, number, chord, 82)
            soft_drums(song, number, 1)
            for at in (2, 6):
                song.note(DRUMS, number * 8 + at, TAMBOURINE, 1, 58)
            if part == 2:
                for tone in tones(chord, 57):
                    song.note(7, number * 8, tone, 8, 50)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('start', start), ('auction', auction), ('auction_result', auction_result), ('point_culc', point_culc)):
        play(make(), target / f'zabo_music_ingame_omb_{name}.ogg')
