import { describe, expect, it } from 'vitest';
import { chordAt } from './harmony.ts';
import { piece } from './Music.ts';
import { drums, melody } from './parts.ts';
import { readPattern } from './readPattern.ts';
import * as styles from './styles.ts';

describe('written notes', () => {
  const notesOf = (text: string) =>
    melody('flute', text, { lengthShare: 1 }).notes.map(({ at, beats, pitch }) => [at, beats, pitch]);

  it.each([
    [
      'c4 - e .',
      [
        [0, 1, 60],
        [1, 0.5, 64],
      ],
    ],
    [
      'b4 c5 d',
      [
        [0, 0.5, 71],
        [0.5, 0.5, 72],
        [1, 0.5, 74],
      ],
    ],
    [
      'c4+g f#,bb',
      [
        [0, 0.5, 60],
        [0, 0.5, 67],
        [0.5, 0.25, 66],
        [0.75, 0.25, 70],
      ],
    ],
    [
      '(c4 d)*2',
      [
        [0, 0.5, 60],
        [0.5, 0.5, 62],
        [1, 0.5, 60],
        [1.5, 0.5, 62],
      ],
    ],
  ])('`%s` is read correctly', (text, notes) => {
    expect(notesOf(text)).toEqual(notes);
  });

  it('a bar that is too short and an unknown note cause errors', () => {
    expect(() => readPattern('c4 d e f | g a b')).toThrow('bar 2 has 3 cells');
    expect(() => melody('flute', 'c4 h')).toThrow('"h"');
  });

  it('a Roman numeral and a key give the notes of a chord', () => {
    expect(chordAt('V7', 9, 'minor')).toEqual([4, 8, 11, 14]);
    expect(chordAt('bII', 0, 'minor')).toEqual([1, 5, 8]);
  });

  it('short parts are repeated with swing until the longest one ends', () => {
    const { beats, parts } = piece({
      tempo: 100,
      swing: 0.6,
      parts: [melody('piano', '(c4 d e f g f e d)*2'), drums({ kick: 'x...', hat: '..x.' })],
    });
    expect(beats).toBe(8);
    expect(parts[1]!.notes).toHaveLength(16);
    expect(parts[1]!.notes.map((note) => note.at)).toContain(7.6);
  });
});

describe.each(Object.entries(styles))('music style `%s`', (_, compose) => {
  const songs = Array.from({ length: 12 }, (_, seed) => compose({ seed }));

  it('a piece lasts between 24 and 52 seconds', () => {
    for (const { beats, tempo } of songs) {
      expect((beats * 60) / tempo).toBeGreaterThan(24);
      expect((beats * 60) / tempo).toBeLessThanOrEqual(52);
    }
  });

  it('different seeds give different pieces, and the same seed always gives the same piece', () => {
    expect(compose({ seed: 3 })).toEqual(songs[3]);
    expect(new Set(songs.map((song) => JSON.stringify(song.parts[0]!.notes))).size).toBe(songs.length);
  });

  it('long notes of the melody fit the chords', () => {
    for (const { parts } of songs) {
      const [lead, , ...band] = parts.filter((part) => part.instrument !== 'drums');
      const longNotes = lead!.notes.filter((note) => note.beats > 0.8);
      const clashes = longNotes.filter(({ at, pitch }) => {
        const bar = Math.floor(at / 4 + 0.01);
        const accompanyingNotes = band.flatMap((part) =>
          part.notes.filter((note) => Math.floor(note.at / 4 + 0.01) === bar),
        );
        return !accompanyingNotes.some((note) => note.pitch % 12 === pitch % 12);
      });
      expect(clashes).toEqual([]);
    }
  });
});
