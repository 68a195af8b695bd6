/*
 * Checks the path from written text to finished loops. Notation, chords, repetition and swing are
 * tested on tiny inputs with exact results, then each exported style is composed with twelve
 * seeds. For the styles, the tests check rules instead of exact notes: length, repeatability,
 * variety and harmony. They rely on the order of the parts in a piece: the lead comes first, then
 * the second voice, then the accompaniment.
 */
import { describe, expect, it } from 'vitest';
import { chordAt } from './harmony.ts';
import type { Note } from './Music.ts';
import { piece } from './Music.ts';
import { drums, melody } from './parts.ts';
import { readPattern } from './readPattern.ts';
import * as styles from './styles.ts';

/** Semitones above the lowest C. */
const [C4, D4, E4, F_SHARP_4, G4, B_FLAT_4, B4, C5, D5] = [60, 62, 64, 66, 67, 70, 71, 72, 74];

describe('written notes', () => {
  const examplesByRule = {
    'a dash extends a note, and a dot is silent': {
      text: 'c4 - e .',
      notes: [
        { startBeat: 0, beats: 1, pitch: C4 },
        { startBeat: 1, beats: 0.5, pitch: E4 },
      ],
    },
    'a note without a number has the octave of the note before': {
      text: 'b4 c5 d',
      notes: [
        { startBeat: 0, beats: 0.5, pitch: B4 },
        { startBeat: 0.5, beats: 0.5, pitch: C5 },
        { startBeat: 1, beats: 0.5, pitch: D5 },
      ],
    },
    'a plus joins notes, and a comma separates shorter ones': {
      text: 'c4+g f#,bb',
      notes: [
        { startBeat: 0, beats: 0.5, pitch: C4 },
        { startBeat: 0, beats: 0.5, pitch: G4 },
        { startBeat: 0.5, beats: 0.25, pitch: F_SHARP_4 },
        { startBeat: 0.75, beats: 0.25, pitch: B_FLAT_4 },
      ],
    },
    'a number after brackets repeats the notes inside': {
      text: '(c4 d)*2',
      notes: [
        { startBeat: 0, beats: 0.5, pitch: C4 },
        { startBeat: 0.5, beats: 0.5, pitch: D4 },
        { startBeat: 1, beats: 0.5, pitch: C4 },
        { startBeat: 1.5, beats: 0.5, pitch: D4 },
      ],
    },
  };

  it.each(Object.entries(examplesByRule))('%s', (_, { text, notes }) => {
    // A share of 1 keeps the written lengths. The default of 0.95 would turn 0.5 beats into 0.475.
    const flute = melody('flute', text, { noteLengthShare: 1 });

    expect(flute.notes.map(({ startBeat, beats, pitch }) => ({ startBeat, beats, pitch }))).toEqual(notes);
  });

  it('errors name the bar that is too short and the unknown note', () => {
    expect(() => readPattern('c4 d e f | g a b')).toThrow('bar 2 has 3 cells');
    expect(() => melody('flute', 'c4 h')).toThrow('"h"');
  });

  it('a Roman numeral and a key give the notes of a chord', () => {
    // Semitones above C.
    const [c, dFlat, d, e, f, gSharp, aFlat, a, b] = [0, 1, 2, 4, 5, 8, 8, 9, 11];
    const octave = 12;

    // The fifth degree gets a major third, G sharp, although the key is minor. The root is within
    // the first octave, and later notes rise from it, so D is 2 + 12 = 14.
    expect(chordAt('V7', a, 'minor')).toEqual([e, gSharp, b, d + octave]);
    expect(chordAt('bII', c, 'minor')).toEqual([dFlat, f, aFlat]);
  });

  it('a short part is repeated until the longest part of the piece ends', () => {
    // Each note with a dash lasts one beat.
    const fourBeats = melody('piano', 'c4 - d - e - f -');
    const oneBeat = drums({ kick: 'x...' });

    const { beats, parts } = piece({ tempo: 100, parts: [fourBeats, oneBeat] });

    expect(beats).toBe(4);
    const [, repeatedDrums] = parts;
    expect(repeatedDrums!.notes.map((note) => note.startBeat)).toEqual([0, 1, 2, 3]);
  });

  it('swing delays the notes in the middle of each beat', () => {
    // Each character lasts a quarter of a beat, so the hat plays in the middle of the beat.
    const oneBeat = drums({ kick: 'x...', hat: '..x.' });

    // The part lasts one beat, so two beats play it twice. The hat at 2 * 0.25 = 0.5 moves to 0.6,
    // and its repetition to 1.6, while the kicks stay on the beat.
    const { parts } = piece({ tempo: 100, swing: 0.6, beats: 2, parts: [oneBeat] });

    expect(parts[0]!.notes.map((note) => note.startBeat)).toEqual([0, 0.6, 1, 1.6]);
  });
});

/** Returns the number of the bar in which a note starts. Some notes start slightly early. */
const barOf = ({ startBeat }: Note) => Math.floor(startBeat / 4 + 0.01);

const isSameNoteInAnyOctave = (a: Note, b: Note) => a.pitch % 12 === b.pitch % 12;

describe.each(Object.entries(styles))('music style `%s`', (_, compose) => {
  const songs = Array.from({ length: 12 }, (_, seed) => compose({ seed }));

  it('a piece of music lasts between 24 and 52 seconds before it repeats', () => {
    for (const { beats, tempo } of songs) {
      const seconds = (beats * 60) / tempo;
      // A section has 32 beats. At 143 beats per minute, only two fit into the default 40 seconds,
      // and they last 26.9 seconds. At 76, the slowest tempo of the styles, the minimum of two
      // sections lasts 50.5 seconds.
      expect(seconds).toBeGreaterThan(24);
      expect(seconds).toBeLessThanOrEqual(52);
    }
  });

  it('the same seed always gives the same piece, and different seeds give different melodies', () => {
    expect(compose({ seed: 3 })).toEqual(compose({ seed: 3 }));

    // A set compares arrays by identity, so the notes become text to make equal melodies count
    // once.
    const melodies = songs.map((song) => JSON.stringify(song.parts[0]!.notes));
    expect(new Set(melodies).size).toBe(songs.length);
  });

  it('long notes of the melody fit the chords', () => {
    for (const { parts } of songs) {
      const [leadPart, _secondPart, ...band] = parts.filter((part) => part.instrument !== 'drums');
      const bandNotes = band.flatMap((part) => part.notes);
      // The limit lies between one cell, 0.5 beats, and two cells, 1 beat, so slightly shortened
      // notes of two cells still count.
      const longNotes = leadPart!.notes.filter((note) => note.beats > 0.8);

      const clashes = longNotes.filter((longNote) => {
        // The accompaniment patterns fill one bar per chord, so notes starting in the same bar
        // belong to the same chord.
        const chordNotes = bandNotes.filter((note) => barOf(note) === barOf(longNote));
        return !chordNotes.some((note) => isSameNoteInAnyOctave(note, longNote));
      });
      // Comparing with an empty list makes a failure show the clashing notes.
      expect(clashes).toEqual([]);
    }
  });
});
