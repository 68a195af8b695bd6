import type { Course, EffectSource, Layer, Variation } from '../Effect.ts';
import { effect, times } from '../Effect.ts';
import { noise, row, tone } from '../layers.ts';

/** Short exclamations of cartoon people, in no language at all. */

interface Syllable {
  readonly vowels: string;
  readonly seconds: number;
  /** Against the speaker's own voice: 1 is level with it. */
  readonly melody: Course;
  /** Breath at the beginning, as in "ha". */
  readonly breath?: number;
}

const WORDS = {
  hey: [{ vowels: 'aei', seconds: 0.3, melody: [1.1, 1.45, 1.15], breath: 0.5 }],
  ha: [{ vowels: 'aa', seconds: 0.2, melody: [1.3, 1.1], breath: 0.9 }],
  /** With a blow of the fist. */
  hiya: [
    { vowels: 'ii', seconds: 0.1, melody: [1.4, 1.7], breath: 0.6 },
    { vowels: 'iaa', seconds: 0.3, melody: [1.9, 1.6, 1.1] },
  ],
  ouch: [{ vowels: 'aau', seconds: 0.32, melody: [1.7, 1.5, 0.9] }],
  uh: [{ vowels: 'ao', seconds: 0.16, melody: [1, 0.7], breath: 0.4 }],
  wow: [{ vowels: 'uaau', seconds: 0.5, melody: [0.9, 1.6, 1.5, 0.9] }],
  yay: [{ vowels: 'ieeei', seconds: 0.55, melody: [1.3, 1.9, 2, 1.8] }],
  oho: [
    { vowels: 'oo', seconds: 0.16, melody: [1.2, 1.2] },
    { vowels: 'oou', seconds: 0.34, melody: [1.6, 1.3, 1], breath: 0.6 },
  ],
  oh: [{ vowels: 'oou', seconds: 0.5, melody: [1.2, 1, 0.7] }],
  no: [{ vowels: 'moou', seconds: 0.7, melody: [1.4, 1.5, 1.1, 0.7] }],
  hmm: [{ vowels: 'mm', seconds: 0.45, melody: [0.9, 1.1, 0.95] }],
  laugh: [1.5, 1.4, 1.3, 1.2].map((height) => ({
    vowels: 'aa',
    seconds: 0.13,
    melody: [height, height * 0.85],
    breath: 0.8,
  })),
} satisfies Record<string, readonly Syllable[]>;

export type Word = keyof typeof WORDS;

/** Hertz of the voice, and the size of the mouth. */
const SPEAKERS = {
  man: [125, 1.05],
  woman: [220, 0.88],
  child: [310, 0.72],
  giant: [70, 1.4],
  imp: [420, 0.58],
} as const;

export function voice(
  word: Word,
  options: Variation & { readonly by?: keyof typeof SPEAKERS } = {},
): EffectSource {
  const [pitch, mouth] = SPEAKERS[options.by ?? 'man'];
  const syllables: readonly Syllable[] = WORDS[word];
  const speak = ({ vowels, seconds, melody, breath = 0.1 }: Syllable): Layer[] => {
    const shape = { vowels, mouth, attack: 0.025 };
    return [
      tone(seconds, times(melody, pitch), { wave: 'saw', rough: 0.35, fall: 0.5, ...shape }),
      noise(seconds * 0.5, { volume: breath * 0.4, ...shape }),
    ];
  };
  return effect([row(syllables[0]!.seconds + 0.03, syllables, speak)], { gain: -2, room: 0.06, ...options });
}
