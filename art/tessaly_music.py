"""The music of Tessaly's red planet: bells of ice over a deep pulse; when the air runs out the same piece, bar by bar, in the dark.

Run: python3 art/tessaly_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from chords import bass, tones
from score import BASS, CELESTA, DRUMS, KALIMBA, MARIMBA, PAD, VIBRAPHONE, Piece, play

VOICES, TREMOLO, HARP, OCARINA = 52, 44, 46, 79
HEART, TOM, STICK, CLOSED, SHAKE = 36, 41, 37, 42, 70

OPENING = [
    ('Em', 'B4:2 E5:2 G5:3 E5:1'), ('F', 'F5:6 -:2'), ('Em', 'B4:2 E5:2 G5:3 A5:1'), ('C', 'G5:6 -:2'),
    ('Am', 'C5:2 E5:2 A5:3 E5:1'), ('G', 'B5:6 -:2'),
]
THEME = [*OPENING, ('Dm', 'A5:2 F5:2 D5:2 F5:2'), ('F', 'C5:6 -:2')]
HOME = [*OPENING, ('F', 'A5:2 F5:2 C5:2 F5:2'), ('Em', 'E5:6 -:2')]
HORIZON = [
    ('C', 'E5:4 G5:4'), ('G', 'D5:6 -:2'), ('Am', 'C5:4 E5:4'), ('Em', 'B4:6 -:2'),
    ('C', 'E5:2 G5:2 C6:4'), ('G', 'B5:4 D5:4'), ('Am', 'C5:2 E5:2 A5:4'), ('F', 'A5:6 -:2'),
]
NIGHT = [
    ('Am', 'E5:6 C5:2'), ('F', 'C5:4 A4:4'), ('Dm', 'D5:6 F5:2'), ('Em', 'E5:6 -:2'),
    ('Am', 'A4:4 C5:4'), ('C', 'G5:6 E5:2'), ('F', 'F5:4 C5:4'), ('F', 'A4:6 -:2'),
]
# Around the table, before anybody goes out: who can do what?
MEETING = [
    ('C', 'G4:1 C5:1 -:1 D5:1 E5:2 -:2'), ('Am', 'E5:1 D5:1 -:1 C5:1 A4:2 -:2'), ('F', 'A4:1 C5:1 -:1 F5:1 E5:2 -:2'), ('G', 'D5:2 B4:2 -:4'),
    ('C', 'G4:1 C5:1 -:1 D5:1 E5:2 -:2'), ('Em', 'G5:1 E5:1 -:1 D5:1 B4:2 -:2'), ('F', 'C5:1 F5:1 -:1 G5:1 A5:2 F5:2'), ('G', 'G5:4 -:4'),
]
COUNTING = [
    ('C', 'E5:2 G5:2 C6:4'), ('G/B', 'B5:2 G5:2 D5:2 -:2'), ('Am', 'C5:2 E5:2 A5:4'), ('F', 'A5:2 F5:2 C5:2 -:2'),
    ('Dm', 'D5:2 F5:2 A5:4'), ('Em', 'G5:2 E5:2 B4:2 -:2'), ('F', 'A4:2 C5:2 F5:2 A5:2'), ('G', 'G5:6 -:2'),
]

LEAD, ICE, WIDE, LOW, VOICE, STRUM, FEAR, WOOD, THUMB, PIPE = 0, 1, 2, 3, 4, 5, 6, 7, 8, 10


def planet(speed, bars, swing=0.0):
    song = Piece(speed=speed, bars=bars, swing=swing)
    song.channel(LEAD, VIBRAPHONE, 127, 70, 100)
    song.channel(ICE, CELESTA, 116, 52, 110)
    song.channel(WIDE, PAD, 84, 64, 90)
    song.channel(LOW, BASS, 100, 62, 30)
    song.channel(VOICE, VOICES, 78, 60, 110)
    song.channel(STRUM, HARP, 100, 88, 90)
    song.channel(FEAR, TREMOLO, 84, 64, 90)
    song.channel(WOOD, MARIMBA, 112, 44, 60)
    song.channel(THUMB, KALIMBA, 120, 84, 80)
    song.channel(PIPE, OCARINA, 84, 76, 100)
    song.channel(DRUMS, 0, 127, 60, 50)
    return song


def darker(chord, tune):
    """A bar in the dark: the same root, and whatever was major is minor."""
    if not chord.endswith(('F', 'G', 'C')):
        return chord, tune
    third = {'F': ('A', 'Ab'), 'G': ('B', 'Bb'), 'C': ('E', 'Eb')}[chord]
    return chord + 'm', tune.replace(*third)


def outside(danger):
    """Both pieces have the same bars, so that one can take over from the other anywhere."""
    song = planet(320 / 3, 40)
    form = [(THEME, LEAD), (HOME, LEAD), (HORIZON, PIPE), (NIGHT, LEAD), (HOME, LEAD)]
    for part, (bars, lead) in enumerate(form):
        quiet = bars is NIGHT
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            if danger:
                chord, tune = darker(chord, tune)
            song.line(lead, bar, tune, 100 if lead == LEAD else 84)
            if part in (1, 4):
                song.line(ICE, bar, tune, 70, up=12)
            if danger:
                heartbeat(song, bar, chord, quiet)
            else:
                pulse(song, bar, chord, quiet)
    return song


def pulse(song, bar, chord, quiet):
    """Calm breath: one deep tone, and light on sand."""
    song.note(LOW, bar * 8, bass(chord), 5, 92)
    if not quiet:
        song.note(LOW, bar * 8 + 6, bass(chord), 2, 70)
        song.note(DRUMS, bar * 8, HEART, 1, 66)
        for at in (3, 7):
            song.note(DRUMS, bar * 8 + at, SHAKE, 1, 48)
    for tone in tones(chord, 52):
        song.note(WIDE, bar * 8, tone, 8, 52)
    run = [*tones(chord, 57), *tones(chord, 69)]
    for at in (1, 2, 3, 5, 6, 7) if not quiet else (2, 4, 6):
        song.note(STRUM, bar * 8 + at, run[(0, 1, 2, 3, 4, 3, 2, 1)[at]], min(2, 8 - at), 50)


def heartbeat(song, bar, chord, quiet):
    """No breath left: a heart, and a bass that can't stand still."""
    for at, loud in ((0, 100), (1, 74), (4, 92), (5, 68)):
        song.note(DRUMS, bar * 8 + at, HEART, 1, loud)
    for at in range(8):
        song.note(LOW, bar * 8 + at, bass(chord), 1, 70 if at % 4 == 0 else 52)
    for at in () if quiet else range(8):
        song.note(DRUMS, bar * 8 + at, CLOSED, 1, 54 if at % 2 else 40)
    for tone in tones(chord, 52):
        song.note(FEAR, bar * 8, tone, 8, 56)
    for at in (2, 6, 7) if not quiet else (6, ):
        song.note(WOOD, bar * 8 + at, tones(chord, 57)[at % 3], 1, 62)


def meeting():
    """Helmets on the table, and everybody talks at once."""
    song = planet(120, 24, 0.1)
    for number, (chord, tune) in enumerate([*MEETING, *COUNTING, *MEETING]):
        part = number // 8
        song.line(THUMB if part != 1 else LEAD, number, tune, 104 if part != 1 else 100)
        if part == 2:
            song.line(LEAD, number, tune, 66)
        song.note(LOW, number * 8, bass(chord), 3, 88)
        song.note(LOW, number * 8 + 3, bass(chord), 1, 66)
        song.note(LOW, number * 8 + 4, bass(chord), 3, 78)
        for at in (2, 5, 6) if number % 2 else (2, 6):
            for tone in tones(chord, 55):
                song.note(WOOD, number * 8 + at, tone, 1, 54)
        for at in range(8):
            song.note(DRUMS, number * 8 + at, SHAKE, 1, 56 if at % 2 else 42)
        song.note(DRUMS, number * 8 + 4, STICK, 1, 52)
        if part:
            for tone in tones(chord, 52):
                song.note(WIDE, number * 8, tone, 8, 46)
    return song


def results():
    """What did they bring? Half a bar for every container that is opened."""
    song = planet(60 / 0.7, 12)
    for number, (chord, tune) in enumerate([*COUNTING[:4], *COUNTING]):
        song.line(LEAD if number < 4 else PIPE, number, tune, 96 if number < 4 else 84)
        if number >= 4:
            song.line(ICE, number, tune, 66, up=12)
        for at in (0, 4):
            song.note(LOW, number * 8 + at, bass(chord), 3, 90 if at == 0 else 76)
            song.note(DRUMS, number * 8 + at, HEART, 1, 74)
        run = [*tones(chord, 57), *tones(chord, 69)]
        for at in range(8):
            song.note(STRUM, number * 8 + at, run[(0, 1, 2, 3, 4, 3, 2, 1)[at]], min(2, 8 - at), 54)
        for tone in tones(chord, 52):
            song.note(WIDE, number * 8, tone, 8, 50)
        for at in (2, 6):
            song.note(DRUMS, number * 8 + at, TOM, 1, 46)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    for name, song in (('', outside(danger=False)), ('_danger', outside(danger=True)), ('_meeting', meeting()), ('_result_loop', results())):
        play(song, target / f'zabo_music_ingame_tsy{name}.ogg', quality=0.5)
