"""The music of Oskary's table: one theme for a quartet in a cellar, on tiptoe, on the trail, holding its breath, and at ease.

Run: python3 art/oskary_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import BASS, CELESTA, CLARINET, DRUMS, PLUCKED, STICK, VIBRAPHONE, Piece, play

BRUSHES, TREMOLO, PIANO = 40, 44, 0
HEART, BRUSH, RIDE, CLOSED = 36, 38, 51, 42

# The root, then the tones above it.
CHORDS = {
    'Dm': 'D F A C', 'Dm6': 'D F A B', 'Gm': 'G Bb D F', 'Gm6': 'G Bb D E', 'A7': 'A C# G Bb', 'Bb7': 'Bb D F Ab', 'Eo': 'E G Bb D', 'C7': 'C E Bb D',
    'F': 'F A C D', 'Am': 'A C E G', 'Eb': 'Eb G Bb D', 'C#o': 'C# E G Bb', 'Bb': 'Bb D F A', 'D7': 'D F# C E',
}
THEME = [
    ('Dm', '-:1 D4:1 F4:1 A4:1 C5:2 B4:2'), ('Dm6', 'A4:2 F4:1 D4:3 -:2'), ('Gm', '-:1 G4:1 Bb4:1 D5:1 F5:2 E5:2'), ('A7', 'C#5:3 A4:1 -:4'),
    ('Dm', '-:1 D4:1 F4:1 A4:1 C5:2 B4:2'), ('Bb7', 'Bb4:1 D5:1 F5:2 D5:2 Bb4:2'), ('Eo', 'G4:1 Bb4:1 D5:2 E5:4'), ('A7', 'C#5:2 Bb4:1 A4:1 -:4'),
]
HOME = [*THEME[:6], ('A7', 'G4:1 Bb4:1 C#5:2 E5:4'), ('Dm6', 'D5:3 A4:1 D4:1 -:3')]
TRAIL = [
    ('Gm', 'Bb4:3 D5:1 E5:4'), ('C7', 'E5:2 D5:1 C5:1 Bb4:4'), ('F', 'A4:3 C5:1 D5:4'), ('F', 'C5:2 A4:2 F4:2 -:2'),
    ('Gm', 'G4:1 A4:1 Bb4:2 D5:4'), ('Eo', 'D5:2 Bb4:2 G4:4'), ('A7', 'C#5:2 E5:2 G5:4'), ('A7', 'G5:1 F5:1 E5:2 C#5:2 -:2'),
]
# Somebody stands at the window and thinks.
SMOKE = [
    ('Bb', 'D5:3 C5:1 A4:4'), ('Am', 'C5:2 A4:1 G4:1 E4:4'), ('Gm', 'Bb4:3 A4:1 F4:4'), ('F', 'A4:2 F4:1 C4:3 -:2'),
    ('Eb', 'G4:3 Bb4:1 D5:4'), ('Dm', 'F5:2 D5:1 A4:3 -:2'), ('Eo', 'G4:2 Bb4:2 D5:2 E5:2'), ('A7', 'C#5:4 -:4'),
]
BREATH = [
    ('Dm6', 'D4:8'), ('Dm6', 'F4:4 A4:4'), ('Eb', 'Bb4:8'), ('Dm6', 'A4:6 -:2'),
    ('Gm6', 'G4:4 Bb4:4'), ('C#o', 'C#5:8'), ('Eo', 'D5:4 Bb4:4'), ('A7', 'A4:6 -:2'),
]
EASE = [
    ('F', '-:1 F4:1 A4:1 C5:1 E5:2 D5:2'), ('Dm', 'C5:2 A4:1 F4:3 -:2'), ('Gm', '-:1 G4:1 Bb4:1 D5:1 F5:2 E5:2'), ('C7', 'D5:3 C5:1 -:4'),
    ('Am', '-:1 C5:1 E5:1 G5:1 A5:2 G5:2'), ('D7', 'F#5:2 E5:1 C5:3 -:2'), ('Gm', 'Bb4:1 D5:1 F5:2 A5:2 G5:2'), ('C7', 'E5:2 D5:1 C5:1 -:4'),
]
REST = [*EASE[:6], ('Gm', 'Bb4:1 D5:1 F5:1 D5:1 E5:2 G5:2'), ('F', 'F5:4 -:4')]


def tones(chord, low=53):
    """Above the root, from a lowest key on."""
    return sorted((key(name + '1') - low) % 12 + low for name in CHORDS[chord].split()[1:])


def root(chord):
    deep = key(CHORDS[chord].split()[0] + '2')
    return deep - 12 if deep > 45 else deep


def band(speed, bars, swing):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(0, VIBRAPHONE, 122, 74, 70)
    song.channel(1, CLARINET, 78, 48, 80)
    song.channel(2, PLUCKED, 112, 84, 60)
    song.channel(3, BASS, 80, 60, 20)
    song.channel(4, PIANO, 104, 44, 60)
    song.channel(5, CELESTA, 112, 90, 90)
    song.channel(6, TREMOLO, 66, 64, 90)
    song.channel(DRUMS, BRUSHES, 127, 60, 40)
    return song


def walk(song, bar, chord, following):
    """Four steps from one root to the next."""
    start, goal = root(chord), root(following)
    third, fifth = ((key(name + '1') - start) % 12 for name in CHORDS[chord].split()[1:3])
    chord_tones = [key(name + '1') for name in CHORDS[chord].split()]
    last = next(near for near in (goal - 1, goal + 1, goal + 2, goal - 2) if all((tone - near) % 12 != 1 for tone in chord_tones))
    for at, tone, strength in ((0, start, 96), (2, start + third, 80), (4, start + fifth, 88), (6, last, 78)):
        song.note(3, bar * 8 + at, tone, 2, strength)


def swinging(song, bar, strength=1.0):
    for at, loud in ((0, 70), (2, 84), (3, 54), (4, 70), (6, 84), (7, 54)):
        song.note(DRUMS, bar * 8 + at, RIDE, 1, loud * strength)
    for at in (2, 6):
        song.note(DRUMS, bar * 8 + at, BRUSH, 1, 70 * strength)


def comp(song, channel, bar, chord, strength):
    for at, hold in ((3, 1), (6, 2)) if bar % 2 else ((1, 1), (4, 2)):
        for tone in tones(chord):
            song.note(channel, bar * 8 + at, tone, hold, strength)


def alibi():
    """On tiptoe: everybody looks at what only they may see."""
    song = band(92, 16, 0.18)
    for number, (chord, tune) in enumerate([*THEME, *HOME]):
        song.line(2, number, tune, 92)
        if number >= 8:
            song.line(5, number, tune, 72, up=12)
        for at, tone, strength in ((0, root(chord), 90), (4, root(chord) + 7 if chord not in ('Eo',) else root(chord) + 6, 70)):
            song.note(3, number * 8 + at, tone, 2, strength)
        for at, tone in zip((5, 6, 7) if number % 2 else (6, 7), tones(chord, 65)):
            song.note(0, number * 8 + at, tone, 8 - at, 78)
        for at in (2, 6):
            song.note(DRUMS, number * 8 + at, CLOSED, 1, 84)
        song.note(DRUMS, number * 8 + 6, STICK, 1, 74)
    return song


def detective():
    """On the trail, with a walking bass."""
    bars = [*THEME, *HOME, *TRAIL, *HOME, *SMOKE, *HOME]
    song = band(112, 48, 0.3)
    for number, (chord, tune) in enumerate(bars):
        part = number // 8
        song.line((0, 0, 1, 0, 4, 0)[part], number, tune, 108 if part == 4 else 88)
        if part == 4:
            song.note(3, number * 8, root(chord), 7, 84)
            for tone in tones(chord):
                song.note(0, number * 8, tone, 8, 46)
            continue
        if part in (3, 5):
            song.line(2, number, tune, 66, up=-12)
        walk(song, number, chord, bars[(number + 1) % len(bars)][0])
        swinging(song, number, 0.7 if part == 0 else 0.95)
        comp(song, 4, number, chord, 62 if part else 52)
    return song


def truth():
    """Nobody breathes while the tiles are turned over."""
    song = band(84, 16, 0)
    for number, (chord, tune) in enumerate([*BREATH, *BREATH]):
        song.line(1, number, tune, 78, up=-12 if number < 8 else 0)
        for at in range(8):
            song.note(2, number * 8 + at, 50 + (0, 0, 3, 0, 7, 0, 3, 1)[at], 1, 42 + 12 * (at % 4 == 0) + number)
        for tone in tones(chord, 57):
            song.note(6, number * 8, tone, 8, 44 + 2 * number)
        song.note(3, number * 8, 38, 7, 92)
        for at, strength in ((0, 92), (1, 66), (4, 84), (5, 60)):
            song.note(DRUMS, number * 8 + at, HEART, 1, strength)
        if number >= 8:
            song.note(0, number * 8 + 6, tones(chord, 69)[-1], 3, 92)
    return song


def result():
    """The case is closed, and the theme has found its major key."""
    bars = [*EASE, *REST]
    song = band(104, 16, 0.3)
    for number, (chord, tune) in enumerate(bars):
        song.line(0, number, tune, 88)
        if number >= 8:
            song.line(1, number, tune, 58)
        walk(song, number, chord, bars[(number + 1) % len(bars)][0])
        swinging(song, number, 0.85)
        comp(song, 4, number, chord, 62)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('alibi', alibi), ('det', detective), ('truth', truth), ('result', result)):
        play(make(), target / f'zabo_music_ingame_osk_{name}.ogg')
