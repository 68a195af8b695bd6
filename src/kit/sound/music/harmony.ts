/** Scales, as semitones above their first note. */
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

const LETTERS: Readonly<Record<string, number>> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const SIGNS: Readonly<Record<string, number>> = { '#': 1, b: -1, '': 0 };

/** "f#" in semitones above C. */
export function pitchClass(name: string): number {
  const [, letter = '', sign = ''] = /^([a-g])([#b]?)$/i.exec(name) ?? [];
  const place = LETTERS[letter.toLowerCase()];
  if (place === undefined) throw new Error(`no note "${name}"`);
  return (place + SIGNS[sign]! + 12) % 12;
}

/** Semitones above C, the root first. */
export type Chord = readonly number[];

const QUALITIES: Readonly<Record<string, readonly number[]>> = {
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

const NUMERALS = ['i', 'ii', 'iii', 'iv', 'v', 'vi', 'vii'];

/** "IV" in a key: capitals are major, small letters minor, "bII" stands a semitone lower than its place. */
export function chordAt(numeral: string, key: number, scale: Scale): Chord {
  const [, sign = '', degree = '', rest = ''] = /^([#b]?)([ivIV]+)(.*)$/.exec(numeral) ?? [];
  const place = SCALES[scale][NUMERALS.indexOf(degree.toLowerCase())];
  const minor = degree === degree.toLowerCase() && rest !== 'dim';
  const tones = QUALITIES[(minor ? 'm' : '') + rest];
  if (place === undefined || !tones) throw new Error(`no chord "${numeral}" in ${scale}`);
  const root = (key + place + SIGNS[sign]! + 12) % 12;
  return tones.map((tone) => root + tone);
}

/** The tones of a chord upwards from a pitch, octave after octave: neighbours in a row of chords stay close. */
export function voicing(chord: Chord, lowest: number, count: number): number[] {
  const classes = new Set(chord.map((tone) => tone % 12));
  const pitches: number[] = [];
  for (let pitch = lowest; pitches.length < count; pitch++) if (classes.has(pitch % 12)) pitches.push(pitch);
  return pitches;
}
