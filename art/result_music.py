"""The music of every game's result: the table is cleared, somebody has won, and everybody is still laughing.

Run: python3 art/result_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from music import COMP, LEAD, LOW, SECOND, SPARKLE, WARM, CHORDS, accompany, nearest
from score import BASS, BLOCK_HIGH, BLOCK_LOW, CELESTA, DRUMS, GUITAR, MARIMBA, STRINGS, VIBRAPHONE, Piece, play

THEME = [
    ('F6', 'C5:1 F5:1 A5:1 C6:3 A5:2'), ('C9', 'Bb5:1 A5:1 G5:2 E5:2 -:2'),
    ('Dm7', 'F5:1 A5:1 C6:1 D6:3 C6:2'), ('Am7', 'C6:1 G5:1 A5:2 E5:2 -:2'),
    ('Bb6', 'D5:1 F5:1 A5:1 Bb5:3 A5:2'), ('F6', 'A5:1 G5:1 F5:2 C5:2 -:2'),
    ('Gm7', 'Bb5:2 A5:1 G5:1 F5:2 D5:2'), ('Csus C7', 'F5:2 G5:2 E5:2 -:2'),
]
LAST = THEME[:6] + [('Gm7 C7', 'Bb5:2 D6:2 C6:2 Bb5:2'), ('F6', 'A5:3 F5:3 -:2')]
MIDDLE = [
    ('Bb6', 'D6:3 C6:1 Bb5:4'), ('C', 'E6:3 D6:1 C6:4'), ('Am7', 'C6:2 A5:2 E5:2 G5:2'), ('Dm7', 'A5:4 F5:2 -:2'),
    ('Gm7', 'Bb5:3 A5:1 G5:4'), ('Bbm6', 'Db6:3 Bb5:1 G5:4'), ('F6', 'C6:2 A5:2 F5:2 A5:2'), ('Csus C7', 'G5:2 C6:2 Bb5:2 G5:2'),
]


def result():
    song = Piece(speed=118, bars=32, swing=0.12)
    song.channel(LEAD, MARIMBA, 108, 66)
    song.channel(SECOND, VIBRAPHONE, 116, 48, 80)
    song.channel(SPARKLE, CELESTA, 108, 80, 80)
    song.channel(COMP, GUITAR, 110, 40, 50)
    song.channel(LOW, BASS, 110, 64, 20)
    song.channel(WARM, STRINGS, 72, 64, 90)
    song.channel(DRUMS, 0, 120, 60, 40)
    for part, (bars, lead) in enumerate([(THEME, LEAD), (LAST, LEAD), (MIDDLE, SECOND), (LAST, LEAD)]):
        for number, (chord, tune) in enumerate(bars):
            bar, chords = part * 8 + number, chord.split()
            song.line(lead, bar, tune, 90 if lead == LEAD else 116)
            accompany(song, bar, chords, 58, 2)
            if part in (1, 3):
                song.line(SPARKLE, bar, tune, 54)
            for half, one in enumerate(chords if part else ()):
                for tone in nearest(CHORDS[one].split()[1:4], 62):
                    song.note(WARM, bar * 8 + half * 4, tone, 8 // len(chords), 54)
            if number % 4 == 3:
                for at, wood in ((6, BLOCK_LOW), (7, BLOCK_HIGH)):
                    song.note(DRUMS, bar * 8 + at, wood, 1, 58)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    play(result(), target / 'zabo_music_result_final.ogg')
