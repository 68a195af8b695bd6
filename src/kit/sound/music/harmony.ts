/** Semitones above the first note of the scale. */
export const SCALES = {
  major: [0, 2, 4, 5, 7, 9, 11],
  minor: [0, 2, 3, 5, 7, 8, 10],
  dorian: [0, 2, 3, 5, 7, 9, 10],
  mixolydian: [0, 2, 4, 5, 7, 9, 10],
  phrygian: [0, 1, 3, 5, 7, 8, 10],
  harmonic: [0, 2, 3, 5, 7, 8, 11],
  pentatonic: [0, 2, 4, 7, 9],
} as const;

export type Scale = keyof typeof SCALES;

const SEMITONES_BY_LETTER: Readonly<Record<string, number>> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const SEMITONES_BY_ACCIDENTAL: Readonly<Record<string, number>> = { '#': 1, b: -1, '': 0 };

/** Returns the semitones above C of a note such as "f#". */
export function pitchClass(name: string): number {
  const [, letter = '', accidental = ''] = /^([a-g])([#b]?)$/i.exec(name) ?? [];
  const semitones = SEMITONES_BY_LETTER[letter.toLowerCase()];
  if (semitones === undefined) throw new Error(`no note "${name}"`);
  return intoOctave(semitones + SEMITONES_BY_ACCIDENTAL[accidental]!);
}

/** Returns the same note in the octave above C. */
const intoOctave = (semitones: number): number => (semitones + 12) % 12;

/** Semitones above C, with the root first. */
export type Chord = readonly number[];

const CHORD_INTERVALS: Readonly<Record<string, readonly number[]>> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  M7: [0, 4, 7, 11],
  '6': [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  '9': [0, 4, 7, 14],
  m9: [0, 3, 7, 14],
  sus: [0, 5, 7],
  sus2: [0, 2, 7],
  dim: [0, 3, 6],
  aug: [0, 4, 8],
  '5': [0, 7],
};

const ROMAN_NUMERALS = ['i', 'ii', 'iii', 'iv', 'v', 'vi', 'vii'];

/**
 * Returns a chord of a key by its Roman numeral. "IV" is major, "iv" minor, and "bII" is a semitone lower than "II".
 */
export function chordAt(numeral: string, key: number, scale: Scale): Chord {
  const { accidental, stepIndex, quality } = parseNumeral(numeral);
  const semitones = SCALES[scale][stepIndex];
  const intervals = CHORD_INTERVALS[quality];
  if (semitones === undefined || !intervals) throw new Error(`no chord "${numeral}" in ${scale}`);
  const root = intoOctave(key + semitones + SEMITONES_BY_ACCIDENTAL[accidental]!);
  return intervals.map((interval) => root + interval);
}

/** Splits "bvi7" into the accidental "b", the index of the sixth step of the scale, and the chord quality "m7". */
function parseNumeral(numeral: string): { accidental: string; stepIndex: number; quality: string } {
  const match = /^(?<accidental>[#b]?)(?<letters>[ivIV]+)(?<suffix>.*)$/.exec(numeral);
  const { accidental = '', letters = '', suffix = '' } = match?.groups ?? {};
  const stepIndex = ROMAN_NUMERALS.indexOf(letters.toLowerCase());
  const isLowerCase = letters === letters.toLowerCase();
  // Lower case means minor. "dim" chords are always minor, so they need no "m".
  const quality = isLowerCase && suffix !== 'dim' ? `m${suffix}` : suffix;
  return { accidental, stepIndex, quality };
}

/**
 * Returns the first `count` notes of a chord from a pitch upwards. Chords that follow each other therefore have similar
 * pitches.
 */
export function voicing(chord: Chord, lowestPitch: number, count: number): number[] {
  const pitchClasses = new Set(chord.map((tone) => tone % 12));
  const pitches: number[] = [];
  for (let pitch = lowestPitch; pitches.length < count; pitch++)
    if (pitchClasses.has(pitch % 12)) pitches.push(pitch);
  return pitches;
}
