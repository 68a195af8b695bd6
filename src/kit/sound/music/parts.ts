import { readCells } from './cells.ts';
import type { Chord } from './harmony.ts';
import { pitchClass, voicing } from './harmony.ts';
import type { Drum, Instrument } from './instruments.ts';
import { DRUMS } from './instruments.ts';
import type { Note, Part } from './Music.ts';

export interface PartOptions {
  readonly volume?: number;
  readonly pan?: number;
  readonly reverb?: number;
  /** Beats of a cell: half a beat if left out. */
  readonly cell?: number;
  /** How much of its time a note sounds: 1 is bound, 0.5 short. */
  readonly bound?: number;
}

const STRENGTH = 0.7;
const ACCENT = 0.92;

export function part(
  instrument: Part['instrument'],
  beats: number,
  notes: readonly Note[],
  { volume = 0.7, pan = 0, reverb = 0.35 }: PartOptions = {},
): Part {
  return { instrument, beats, notes, volume, pan, reverb };
}

/** The pitch of a name in a cell. */
type Reading = (name: string) => number;

/** Plays the same cells once for each way to read them. */
function play(
  instrument: Instrument,
  text: string,
  readings: readonly Reading[],
  options: PartOptions,
): Part {
  const { cell = 0.5, bound = 0.95 } = options;
  const { sounding, count } = readCells(text);
  const notes = readings.flatMap((pitchOf, index) =>
    sounding.flatMap(({ at, cells, names, accent }) =>
      names.map((name) => ({
        at: (index * count + at) * cell,
        beats: cells * cell * bound,
        pitch: pitchOf(name),
        strength: accent ? ACCENT : STRENGTH,
      })),
    ),
  );
  return part(instrument, readings.length * count * cell, notes, options);
}

/** `melody('flute', 'g4 - a c5 | d - c a4')`: a note without a number stays in the octave of the one before. */
export function melody(instrument: Instrument, text: string, options: PartOptions = {}): Part {
  let octave = 4;
  const pitchOf = (name: string) => {
    const [, letter = name, number] = /^(\D+)(\d)$/.exec(name) ?? [];
    if (number) octave = +number;
    return (octave + 1) * 12 + pitchClass(letter);
  };
  return play(instrument, text, [pitchOf], options);
}

export interface ChordOptions extends PartOptions {
  /** The pitch from which the chords are laid. */
  readonly from?: number;
}

export function playFigure(
  instrument: Instrument,
  row: readonly Chord[],
  figure: string,
  options: ChordOptions = {},
): Part {
  const readings = row.map((chord): Reading => {
    const tones = voicing(chord, options.from ?? 55, 9);
    return (name) => tones[+name]!;
  });
  return play(instrument, figure, readings, options);
}

/** `r` is the root, `f` the fifth, `t` the third, `o` the octave, `b` the fifth below: 'r . f . r . o f'. */
export function bass(
  instrument: Instrument,
  row: readonly Chord[],
  figure: string,
  options: PartOptions = {},
): Part {
  const readings = row.map((chord): Reading => {
    const root = LOWEST_BASS + ((chord[0]! - LOWEST_BASS + 120) % 12);
    const fifth = chord.at(chord.length > 2 ? 2 : 1)! - chord[0]!;
    const steps: Readonly<Record<string, number>> = {
      r: 0,
      t: chord[1]! - chord[0]!,
      f: fifth,
      o: 12,
      b: fifth - 12,
    };
    return (name) => root + steps[name]!;
  });
  return play(instrument, figure, readings, { bound: 0.85, reverb: 0.1, ...options });
}

/** The low E of a bass. */
const LOWEST_BASS = 28;

export type DrumPattern = Readonly<Partial<Record<Drum, string>>>;

const KEYS: Readonly<Record<string, number>> = DRUMS;
const STROKES: Readonly<Record<string, number>> = { X: 0.95, x: 0.72, o: 0.42 };

/** `drums({ kick: 'x...x...', hat: '..x.' })`: quarters of a beat; `X` is strong, `o` soft, each row repeats. */
export function drums(pattern: DrumPattern, options: PartOptions = {}): Part {
  const { cell = 0.25 } = options;
  const rows = Object.entries(pattern).map(([drum, text]) => [drum, text.replace(/[\s|]/g, '')] as const);
  const longest = Math.max(...rows.map(([, text]) => text.length));
  const notes = rows.flatMap(([drum, text]) =>
    Array.from({ length: longest }, (_, index) => ({
      at: index * cell,
      beats: cell,
      pitch: KEYS[drum]!,
      strength: STROKES[text[index % text.length]!] ?? 0,
    })).filter((note) => note.strength > 0),
  );
  return part('drums', longest * cell, notes, { reverb: 0.15, ...options });
}
