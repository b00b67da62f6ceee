"""The music of Morvane's table.

Run: python3 art/morvane_music.py assets/Sound/Bgm
"""
import sys
from pathlib import Path

from audio import key
from score import BASS, BLOCK_HIGH, BLOCK_LOW, DRUMS, MARIMBA, PAD, PLUCKED, SHAKER, STICK, VIBRAPHONE, Piece, play

HEART = 36  # The large drum.
CHORDS = {
    'F': 'F A C', 'Dm': 'D F A', 'Bb': 'Bb D F', 'C': 'C E G', 'C7': 'C E Bb', 'Gm': 'G Bb D', 'Am': 'A C E', 'Bbm': 'Bb Db F',
    'A7': 'A C# G',
}
THEME = [
    ('F', 'A4:2 C5:1 D5:1 C5:2 A4:2'), ('Dm', 'G4:1 A4:1 F4:2 -:2 D4:1 F4:1'),
    ('Bb', 'G4:2 Bb4:1 D5:1 C5:2 Bb4:2'), ('C', 'A4:1 G4:1 E4:2 -:4'),
    ('F', 'A4:2 C5:1 D5:1 F5:2 E5:1 D5:1'), ('Dm', 'C5:2 A4:2 D5:2 -:2'),
    ('Gm', 'Bb4:1 D5:1 C5:1 Bb4:1 A4:2 G4:2'), ('C7', 'G4:2 E4:1 F4:1 G4:3 -:1'),
]
HOME = [*THEME[:6], ('C7', 'Bb4:1 D5:1 C5:1 Bb4:1 G4:2 E4:2'), ('F', 'F4:4 -:4')]
MIDDLE = [
    ('Bb', 'D5:3 F5:1 D5:2 Bb4:2'), ('C', 'E5:3 G5:1 E5:2 C5:2'), ('Am', 'C5:2 E5:2 A5:2 G5:2'), ('Dm', 'F5:4 -:2 D5:1 E5:1'),
    ('Bb', 'F5:2 D5:1 Bb4:1 D5:2 F5:2'), ('Bbm', 'F5:2 Db5:1 Bb4:1 Db5:2 F5:2'), ('F', 'E5:2 C5:2 A4:2 C5:2'), ('C7', 'Bb4:2 C5:1 D5:1 E5:2 G5:2'),
]
# The theme from above, as a diver sees it who looks up.
ANSWER = [
    ('F', 'C5:1 A4:1 C5:1 D5:1 F5:2 C5:2'), ('Dm', 'D5:1 C5:1 A4:2 -:2 F4:1 A4:1'), ('Bb', 'Bb4:1 D5:1 F5:2 D5:2 Bb4:2'), ('C7', 'C5:1 Bb4:1 G4:2 -:4'),
    ('F', 'C5:1 A4:1 C5:1 D5:1 F5:2 A5:2'), ('Dm', 'F5:2 D5:2 A4:2 -:2'), ('C7', 'Bb4:1 D5:1 C5:1 Bb4:1 G4:2 E4:2'), ('F', 'F4:4 -:4'),
]
DEEP = [
    ('Dm', 'A4:4 D5:4'), ('Dm', 'F5:3 E5:1 D5:4'), ('Gm', 'D5:4 Bb4:4'), ('Gm', 'G4:6 -:2'),
    ('Bb', 'F4:4 Bb4:4'), ('Bbm', 'Db5:3 C5:1 Bb4:4'), ('F', 'C5:4 A4:4'), ('C7', 'G4:4 -:4'),
]
# The same tunes in the dark: in D minor.
CHASED = [(chord, tune) for chord, (_, tune) in zip(('Dm', 'Bb', 'Gm', 'A7', 'Dm', 'F', 'Gm', 'A7'), THEME)]
CAUGHT = [*CHASED[:6], ('A7', 'C#5:2 E5:1 C#5:1 A4:2 G4:2'), ('Dm', 'F4:2 A4:2 D5:2 -:2')]
STORM = [
    ('Bb', 'D5:3 F5:1 D5:2 Bb4:2'), ('C', 'E5:3 G5:1 E5:2 C5:2'), ('Dm', 'F5:3 A5:1 F5:2 D5:2'), ('Dm', 'A5:4 -:2 D5:1 E5:1'),
    ('Gm', 'F5:2 D5:1 Bb4:1 D5:2 G5:2'), ('Bb', 'F5:2 D5:1 Bb4:1 D5:2 F5:2'), ('A7', 'E5:2 C#5:1 A4:1 C#5:2 E5:2'), ('A7', 'G5:2 F5:1 E5:1 C#5:2 A4:2'),
]


def diving():
    """Unhurried, a little curious."""
    return dive(106, [(THEME, 0, 0), (HOME, 0, 1), (MIDDLE, 1, 1), (ANSWER, 0, 1), (DEEP, 1, 0), (HOME, 0, 1)])


def danger():
    """The air runs out: faster, in minor, and with a heart that beats."""
    return dive(138, [(CHASED, 0, 1), (CAUGHT, 0, 1), (STORM, 1, 1), (CAUGHT, 0, 1)], heart=True)


def dive(speed, parts, heart=False):
    song = Piece(speed=speed, bars=8 * len(parts))
    song.channel(0, MARIMBA, 104, 70)
    song.channel(1, VIBRAPHONE, 118, 50, 80)
    song.channel(2, PLUCKED, 112, 44)
    song.channel(3, BASS, 88, 64, 20)
    song.channel(4, PAD, 72, 64, 90)
    song.channel(DRUMS, 0, 118, 60, 30)
    for part, (bars, lead, full) in enumerate(parts):
        for number, (chord, tune) in enumerate(bars):
            bar = part * 8 + number
            names = CHORDS[chord].split()
            keys = [key(name + '3') + (12 if key(name + '3') < 53 else 0) for name in names]
            song.line(lead, bar, tune, 92)
            if full and lead == 0:
                song.line(1, bar, tune, 64, up=12)
            root = key(names[0] + '2')
            root -= 12 if root > 45 else 0
            for at, tone, length, strength in ((0, root, 3, 98), (3, root + 12, 1, 70), (4, root + 7, 2, 88), (6, root, 1, 72), (7, root + 7, 1, 66)):
                song.note(3, bar * 8 + at, tone, length, strength)
            for step, which in enumerate((0, 1, 2, 1, 0, 2, 1, 2)):
                if step or full:
                    song.note(2, bar * 8 + step, keys[which] + 12, 1, 50 + (10 if step % 4 == 2 else 0))
            if full or lead:
                for tone in keys:
                    song.note(4, bar * 8, tone, 8, 50)
            for step in range(8) if full or not lead else ():
                song.note(DRUMS, bar * 8 + step, SHAKER, 1, 62 if step % 2 else 40)
            song.note(DRUMS, bar * 8 + 4, STICK, 1, 58)
            for at in (0, 1, 4, 5) if heart else ():
                song.note(DRUMS, bar * 8 + at, HEART, 1, 96 if at % 4 == 0 else 70)
            if number == 7:
                song.note(DRUMS, bar * 8 + 6, BLOCK_HIGH, 1, 60)
                song.note(DRUMS, bar * 8 + 7, BLOCK_LOW, 1, 66)
    return song


if __name__ == '__main__':
    target = Path(sys.argv[-1])
    target.mkdir(parents=True, exist_ok=True)
    play(diving(), target / 'zabo_music_ingame_mrv.ogg')
    play(danger(), target / 'zabo_music_ingame_mrv_danger.ogg')
