"""The music of the owls' desk: a celesta thinks aloud, a bass clarinet has its doubts, and between them it is quiet enough to look closely.

Run: python3 art/glimmet_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from chords import bass, tones
from score import BLOCK_HIGH, BLOCK_LOW, CELESTA, CLARINET, DRUMS, PLUCKED, STICK, STRINGS, VIBRAPHONE, Piece, play

HARP, TREMOLO, FLUTE, DOUBLE_BASS = 46, 44, 73, 32
HEART, CLOSED, TRIANGLE = 36, 42, 81

OPENING = [
    ('Am', 'E5:1 A5:1 -:2 G5:1 F#5:1 -:2'), ('D', 'D5:2 A4:1 -:5'), ('Am/C', 'E5:1 A5:1 -:2 G5:1 F#5:1 -:2'), ('G', 'D5:2 B4:1 -:5'),
    ('D/F#', 'F#5:1 A5:1 -:2 B5:1 A5:1 -:2'), ('Em', 'G5:2 E5:1 -:2 B4:1 E5:1 -:1'),
]
THEME = [*OPENING, ('Am', 'C6:2 B5:1 A5:1 -:4'), ('Em7', 'G5:1 F#5:1 E5:1 -:5')]
HOME = [*OPENING, ('D', 'F#5:2 E5:1 D5:1 -:2 C5:1 B4:1'), ('Am', 'A4:3 -:5')]
# What the bass clarinet says to that, in the rests.
DOUBTS = [
    '-:2 A3:1 C4:1 -:4', '-:4 D4:1 -:1 F#3:1 A3:1', '-:2 C4:1 A3:1 -:4', '-:4 G3:1 -:1 B3:1 D4:1',
    '-:2 F#3:1 A3:1 -:4', '-:3 E3:1 G3:1 -:3', '-:4 A3:1 B3:1 C4:1 E4:1', '-:3 B3:1 G3:1 E3:1 -:2',
]
GLASSES = [
    ('C', 'G4:3 E4:1 C4:2 -:2'), ('G', 'B3:2 D4:2 G4:2 -:2'), ('D', 'F#4:3 E4:1 D4:2 -:2'), ('Am', 'E4:2 C4:2 A3:2 -:2'),
    ('C', 'G4:3 A4:1 C5:2 -:2'), ('G', 'B4:2 A4:1 G4:1 D4:2 -:2'), ('D', 'A4:3 F#4:1 D4:1 E4:1 F#4:2'), ('E7', 'E4:4 -:4'),
]
MOON = [
    ('Am', 'A4:4 E5:4'), ('D', 'F#5:6 -:2'), ('Am', 'C5:4 E5:4'), ('G', 'D5:6 -:2'),
    ('C', 'E5:4 G5:4'), ('D', 'F#5:4 A5:4'), ('Em', 'B5:6 -:2'), ('Em7', 'G5:2 E5:2 -:4'),
]
# Two bars of the lamp's way, and two when it comes nearer.
SEARCH = ['E5:1 A5:1 -:6', '-:4 G5:1 E5:1 -:2', 'E5:1 A5:1 -:2 B5:1 C6:1 -:2', 'B5:1 E5:1 -:6']
# The picture is done: the owls' tune by daylight.
WALL = [
    ('A', 'E5:1 A5:1 -:2 G#5:1 F#5:1 E5:2'), ('D', 'F#5:2 D5:2 A4:2 -:2'), ('A/C#', 'E5:1 A5:1 -:2 B5:1 A5:1 E5:2'), ('Bm', 'F#5:2 D5:2 B4:2 -:2'),
    ('D', 'F#5:1 A5:1 -:2 D6:1 C#6:1 A5:2'), ('A/C#', 'C#6:2 A5:2 E5:2 -:2'), ('Bm7', 'D5:2 F#5:2 A5:2 F#5:2'), ('Esus', 'E5:2 B4:2 -:4'),
]
FRAME = [*WALL[:6], ('E7', 'G#5:2 B5:2 D5:2 E5:1 D5:1'), ('A', 'C#5:2 A4:4 -:2')]

LEAD, REED, STRUM, LOW, TICK, GLOW, WARM, TREMBLE, AIR = range(9)


def desk(speed, bars, swing=0.06):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(LEAD, CELESTA, 104, 72, 90)
    song.channel(REED, CLARINET, 104, 48, 80)
    song.channel(STRUM, HARP, 116, 88, 80)
    song.channel(LOW, DOUBLE_BASS, 108, 62, 30)
    song.channel(TICK, PLUCKED, 112, 40, 60)
    song.channel(GLOW, VIBRAPHONE, 127, 84, 90)
    song.channel(WARM, STRINGS, 88, 64, 90)
    song.channel(TREMBLE, TREMOLO, 84, 64, 90)
    song.channel(AIR, FLUTE, 84, 54, 90)
    song.channel(DRUMS, 40, 127, 60, 50)
    return song


def drops(song, bar, chord, places, strength):
    """Single tones of the harp, as thoughts come."""
    run = [*tones(chord, 57), tones(chord, 69)[0]]
    for at, which in places:
        song.note(STRUM, bar * 8 + at, run[which % len(run)], min(2, 8 - at), strength)


def pad(song, bar, chord, strength, voice=WARM):
    for tone in tones(chord, 55):
        song.note(voice, bar * 8, tone, 8, strength)


def making():
    """Everybody draws, and hopes that nobody will see it."""
    song = desk(84, 32)
    for part, (bars, lead) in enumerate([(THEME, LEAD), (HOME, LEAD), (GLASSES, REED), (HOME, LEAD)]):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            song.line(lead, bar, tune, 96 if lead == LEAD else 70)
            song.note(LOW, bar * 8, bass(chord), 4, 76)
            if lead == LEAD:
                song.line(REED, bar, DOUBTS[number], 66)
                drops(song, bar, chord, ((3, 0), (7, 2)) if number % 2 == 0 else ((3, 1), (4, 2), (5, 3)), 62)
            else:
                drops(song, bar, chord, [(at, at) for at in range(8)], 50)
            if part == 3:
                pad(song, bar, chord, 44)
    return song


def searching():
    """The clock ticks softly; four eyes go from left to right and back."""
    song = desk(84, 32)
    for part, (bars, lead) in enumerate([(THEME, LEAD), (HOME, LEAD), (MOON, GLOW), (HOME, LEAD)]):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            song.line(lead, bar, tune, 96)
            if part == 3:
                song.line(AIR, bar, tune, 60)
            song.note(LOW, bar * 8, bass(chord), 2, 80)
            if lead == LEAD:
                song.line(REED, bar, DOUBTS[number], 66)
                song.note(LOW, bar * 8 + 5, bass(chord), 1, 62)
                for at, tone in zip((2, 6), (tones(chord, 57)[1], tones(chord, 57)[2])):
                    song.note(TICK, bar * 8 + at, tone, 1, 70)
                for at in (0, 4):
                    song.note(DRUMS, bar * 8 + at, BLOCK_HIGH, 1, 72)
                for at in (2, 6):
                    song.note(DRUMS, bar * 8 + at, BLOCK_LOW, 1, 64)
            else:
                drops(song, bar, chord, ((2, 0), (4, 1), (6, 2)), 50)
                pad(song, bar, chord, 40)
    return song


def hurrying():
    """Half of the time is gone: the same, with a pulse."""
    song = desk(108, 16, 0.04)
    for bar, (chord, tune) in enumerate([*THEME, *HOME]):
        song.line(LEAD, bar, tune, 98)
        song.line(AIR, bar, tune, 58)
        song.line(REED, bar, DOUBTS[bar % 8], 68)
        for at in (0, 3, 4, 7):
            song.note(LOW, bar * 8 + at, bass(chord), 1, 84 if at % 4 == 0 else 62)
        for at in (1, 2, 5, 6):
            song.note(TICK, bar * 8 + at, tones(chord, 57)[at % 3], 1, 66)
        for at in range(8):
            song.note(DRUMS, bar * 8 + at, CLOSED, 1, 50 if at % 2 == 0 else 38)
        for at in (2, 6):
            song.note(DRUMS, bar * 8 + at, STICK, 1, 56)
        song.note(DRUMS, bar * 8, HEART, 1, 70)
    return song


def waiting():
    """Who is next? Two pages are turned over."""
    song = desk(92, 12, 0.1)
    for number, (chord, tune) in enumerate([*THEME[:4], *HOME]):
        song.line(TICK, number, tune, 104)
        song.line(REED, number, DOUBTS[number % 8], 72)
        song.note(LOW, number * 8, bass(chord), 1, 82)
        song.note(LOW, number * 8 + 4, bass(chord), 1, 62)
        for at in (2, 6):
            song.note(DRUMS, number * 8 + at, STICK, 1, 50)
        if number % 4 == 3:
            drops(song, number, chord, ((4, 0), (5, 1), (6, 2), (7, 3)), 60)
    return song


def spotlight():
    """A lamp goes from one secret to the next."""
    song = desk(96, 12, 0)
    path = ['Am', 'Am', 'D/A', 'D/A', 'F/A', 'F/A', 'E7/G#', 'E7/G#', 'Am', 'Bm7b5', 'F/A', 'E7/G#']
    for bar, chord in enumerate(path):
        pad(song, bar, chord, 52 + bar, TREMBLE)
        song.line(LEAD, bar, SEARCH[bar % 2 + (2 if bar >= 4 else 0)], 100)
        for at in (0, 1, 4, 5):
            song.note(LOW, bar * 8 + at, bass(chord), 1, 88 if at % 4 == 0 else 64)
            song.note(DRUMS, bar * 8 + at, HEART, 1, 76 if at % 4 == 0 else 56)
        if bar % 2:
            song.note(DRUMS, bar * 8 + 6, TRIANGLE, 1, 60)
    return song


def gallery():
    """It hangs on the wall, and everybody steps back a little."""
    song = desk(88, 12, 0.1)
    for number, (chord, tune) in enumerate([*WALL[:4], *FRAME]):
        song.line(LEAD if number < 4 else AIR, number, tune, 96 if number < 4 else 84)
        if number >= 4:
            song.line(LEAD, number, tune, 80)
        pad(song, number, chord, 50)
        drops(song, number, chord, [(at, at) for at in range(0, 8)], 52)
        song.note(LOW, number * 8, bass(chord), 3, 82)
        song.note(LOW, number * 8 + 4, bass(chord), 3, 66)
        if number % 2:
            for at, tone in zip((6, 7), tones(chord, 57)[:2]):
                song.note(REED, number * 8 + at, tone, 1, 70)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, make in (('making_phase', making), ('answering_phase_1half', searching), ('answering_phase_2half', hurrying), ('interval', waiting),
                       ('check_answer', spotlight), ('appreciate_phase', gallery)):
        play(make(), target / f'zabo_music_glm_{name}.ogg', quality=0.5)
