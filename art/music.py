"""The music of the menus: an afternoon with friends and a shelf full of games.

Run: python3 art/music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import (
    BASS, BLOCK_HIGH, BLOCK_LOW, CELESTA, CLARINET, DRUMS, GUITAR, KALIMBA, MARIMBA, SHAKER, STICK, STRINGS, VIBRAPHONE, Piece, play)

# The root, and the tones that colour it.
CHORDS = {
    'Fmaj9': 'F A C E G', 'F6': 'F A C D', 'Dm7': 'D F A C', 'Gm9': 'G Bb D F A', 'Gm7': 'G Bb D F', 'C7': 'C E G Bb', 'C9': 'C E G Bb D',
    'Csus': 'C F G Bb', 'Am7': 'A C E G', 'Bbmaj7': 'Bb D F A', 'Bb6': 'Bb D F G', 'Bbm6': 'Bb Db F G', 'D7': 'D F# A C', 'C': 'C E G D',
}

# A bar has one chord or two, and the tune in names and eighths.
THEME = [
    ('Fmaj9', '-:1 C5:1 F5:1 G5:1 A5:2 C5:2'), ('Dm7', '-:1 A4:1 D5:1 E5:1 F5:2 A4:2'),
    ('Gm9', '-:1 Bb4:1 D5:1 F5:1 G5:1 F5:1 D5:1 Bb4:1'), ('C9', 'A4:1 C5:2 E5:1 G5:2 -:2'),
    ('Am7', '-:1 C5:1 E5:1 G5:1 A5:2 E5:2'), ('Dm7', '-:1 D5:1 F5:1 A5:1 C6:2 A5:2'),
    ('Gm7 C7', 'Bb5:1 A5:1 G5:2 E5:1 F5:1 G5:2'), ('F6', 'F5:4 -:2 C5:1 D5:1'),
]
ANSWER = THEME[:6] + [('Gm7 C7', 'G5:1 A5:1 Bb5:1 G5:1 E5:2 C5:2'), ('F6', 'F5:5 -:3')]
MIDDLE = [
    ('Bbmaj7', 'D5:3 F5:1 A5:4'), ('Bbm6', 'Db5:3 F5:1 G5:4'), ('Am7', 'C5:3 E5:1 G5:3 E5:1'), ('D7', 'F#5:3 A5:1 C6:4'),
    ('Gm7', 'Bb5:2 A5:1 G5:3 D5:2'), ('C9', 'E5:2 G5:2 Bb5:2 G5:2'), ('Am7 D7', 'A5:3 G5:1 F#5:2 D5:2'), ('Gm7 C7', 'G5:3 F5:1 E5:2 C5:2'),
]
REST = [
    ('Dm7', 'F5:2 E5:1 D5:1 A4:4'), ('Bb6', 'D5:2 C5:1 Bb4:1 F4:4'), ('F6', 'C5:2 A4:1 C5:1 F5:4'), ('C', 'G5:2 E5:1 D5:1 C5:4'),
    ('Dm7', 'F5:2 G5:1 A5:1 D5:4'), ('Bb6', 'D5:2 F5:1 A5:1 Bb5:4'), ('Gm9', 'A5:2 G5:1 F5:1 D5:4'), ('Csus C7', 'C5:2 F5:2 E5:2 -:2'),
]

LEAD, SECOND, SPARKLE, COMP, LOW, WARM, SOLO, THUMB = range(8)


def nearest(names, middle):
    """The tones of a chord, close together around a key."""
    keys = [key(name + '4') for name in names]
    return sorted(one + 12 * round((middle - one) / 12) for one in keys)


def accompany(song, bar, chords, strength, drums):
    for half, chord in enumerate(chords):
        names = CHORDS[chord].split()
        start, length = bar * 8 + half * 4, 8 // len(chords)
        tones = nearest(names[1:], 63)
        root = key(names[0] + '2') - (12 if key(names[0] + '2') > 46 else 0)
        for at, tone, hold, loud in ((0, root, 3, 1), (3, root + 7, 1, 0.75), (4, root + 7, 3, 0.9), (7, root, 1, 0.7)):
            if at < length:
                song.note(LOW, start + at, tone, hold, 84 * loud)
        hits = ((0, 2), (3, 2), (6, 2)) if bar % 2 == 0 else ((2, 2), (5, 2))
        for at, hold in hits if length == 8 else ((0, 2), (3, 1)):
            for i, tone in enumerate(tones):
                song.note(COMP, start + at, tone, hold, strength - 4 * i)
    for step in range(8 if drums else 0):
        song.note(DRUMS, bar * 8 + step, SHAKER, 1, 60 if step % 4 == 2 else 44 if step % 2 else 52)
    for at in ((3, 6) if bar % 2 == 0 else (2, 5)) if drums > 1 else ():
        song.note(DRUMS, bar * 8 + at, STICK, 1, 52)


def menu():
    song = Piece(speed=100, bars=40, swing=0.14)
    song.channel(LEAD, MARIMBA, 108, 68)
    song.channel(SECOND, VIBRAPHONE, 120, 46, 80)
    song.channel(SPARKLE, CELESTA, 106, 80, 80)
    song.channel(COMP, GUITAR, 112, 40, 50)
    song.channel(LOW, BASS, 110, 64, 20)
    song.channel(WARM, STRINGS, 62, 64, 90)
    song.channel(SOLO, CLARINET, 64, 74, 80)
    song.channel(THUMB, KALIMBA, 127, 58, 70)
    song.channel(DRUMS, 0, 120, 60, 40)
    parts = [(THEME, LEAD, 1), (ANSWER, LEAD, 2), (MIDDLE, SOLO, 2), (ANSWER, LEAD, 2), (REST, THUMB, 0)]
    for part, (bars, lead, drums) in enumerate(parts):
        for number, (chord, tune) in enumerate(bars):
            bar, chords = part * 8 + number, chord.split()
            song.line(lead, bar, tune, 108 if lead == THUMB else 88)
            accompany(song, bar, chords, 58 if drums else 48, drums)
            if part == 3:
                song.line(SPARKLE, bar, tune, 56, up=12)
            if part in (1, 3) and number % 2 == 1:
                # The vibraphone answers where the tune rests.
                for i, tone in enumerate(nearest(CHORDS[chords[-1]].split()[1:], 72)[:3]):
                    song.note(SECOND, bar * 8 + 6 + i / 2, tone, 2 - i / 2, 84)
            if part in (2, 4):
                for half, one in enumerate(chords):
                    for tone in nearest(CHORDS[one].split()[1:4], 60):
                        song.note(WARM, bar * 8 + half * 4, tone, 8 // len(chords), 56)
            if drums > 1 and number == 7:
                for at, wood in ((5, BLOCK_LOW), (6, BLOCK_HIGH), (7, BLOCK_HIGH)):
                    song.note(DRUMS, bar * 8 + at, wood, 1, 56)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    play(menu(), target / 'zabo_music_menu.ogg')
