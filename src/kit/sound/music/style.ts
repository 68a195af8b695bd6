import { Chance } from '../../art/Chance.ts';
import type { Chord, Scale } from './harmony.ts';
import { chordAt, pitchClass } from './harmony.ts';
import type { Instrument } from './instruments.ts';
import type { MusicSource, Part } from './Music.ts';
import { piece } from './Music.ts';
import type { DrumPattern, PartOptions } from './parts.ts';
import { bass, drums, part, playFigure } from './parts.ts';
import { below, Tune } from './Tune.ts';

/** What pieces of one kind have in common. Where there are several things, the seed chooses. */
export interface Style {
  readonly scale: Scale;
  readonly tune?: Scale;
  readonly tempo: readonly [slowest: number, fastest: number];
  readonly beatsInBar?: number;
  readonly swing?: number;
  /** Rows of chords, one a bar, for the two kinds of sections: four, which come twice. */
  readonly verse: readonly string[];
  readonly middle: readonly string[];
  /** The last two bars of each section. */
  readonly ending: string;
  readonly rhythms: readonly string[];
  readonly leads: readonly Instrument[];
  /** Answer the lead: they have the middle, and a second voice at the end. */
  readonly seconds: readonly Instrument[];
  readonly lowest?: number;
  readonly band: readonly Player[];
  readonly bass?: Player;
  /** A bar, or two. */
  readonly drums?: DrumPattern;
}

/** Plays a figure over the chords. */
export interface Player extends PartOptions {
  readonly play: Instrument;
  readonly figure: string;
  readonly from?: number;
  /** In the middle section alone, or outside it. */
  readonly only?: 'verse' | 'middle';
}

export interface SongOptions {
  /** Another seed is another piece. */
  readonly seed?: number;
  /** "C", "F#", "Bb" */
  readonly key?: string;
  readonly tempo?: number;
  readonly lead?: Instrument;
  readonly second?: Instrument;
  readonly gain?: number;
}

const BARS = 8;
const LONGEST_SECONDS = 60;
const KEYS = ['C', 'D', 'Eb', 'F', 'G', 'A', 'Bb'] as const;
const LOWEST_TUNE = 62;

/** Makes a kind of music: every call of what it returns is a loop of its own, half a minute to a minute long. */
export function style(source: Style): (options?: SongOptions) => MusicSource {
  return (options = {}) => compose(source, options);
}

function compose(source: Style, options: SongOptions): MusicSource {
  const { scale, beatsInBar = 4 } = source;
  const chance = new Chance(options.seed ?? 1);
  const key = pitchClass(options.key ?? chance.pick(KEYS));
  const [slowest, fastest] = source.tempo;
  const tempo = options.tempo ?? Math.round(chance.between(slowest, fastest));
  const lead = options.lead ?? chance.pick(source.leads);
  const second = options.second ?? chance.pick(source.seconds.filter((instrument) => instrument !== lead));

  const sectionBeats = BARS * beatsInBar;
  const chordsOf = (rows: readonly string[]): Chord[] => {
    const row = chance.pick(rows).split(' ');
    const numerals = [...row, ...row.slice(0, 2), ...source.ending.split(' ')];
    return numerals.map((numeral) => chordAt(numeral, key, scale));
  };
  const verse = chordsOf(source.verse);
  const middle = chordsOf(source.middle);

  const tune = new Tune(chance, {
    key,
    scale,
    tune: source.tune ?? scale,
    rhythms: source.rhythms,
    lowest: source.lowest ?? LOWEST_TUNE,
    beatsInBar,
  });
  const verseTune = tune.section(verse);
  const middleTune = tune.section(middle, 3);

  const shift = (notes: Part['notes'], sections: number) =>
    notes.map((note) => ({ ...note, at: note.at + sections * sectionBeats }));
  const returns = (3 * sectionBeats * 60) / tempo <= LONGEST_SECONDS;
  const plan = returns ? [verse, middle, verse] : [verse, middle];
  const beats = plan.length * sectionBeats;
  const secondVoice = below(verseTune, (at) => verse[Math.floor(at / beatsInBar)]!);

  const accompany = (player: Player, make: typeof playFigure): Part => {
    const whole = make(player.play, plan.flat(), player.figure, player);
    const plays = (at: number) =>
      !player.only || (player.only === 'middle') === (Math.floor(at / sectionBeats) === 1);
    return { ...whole, notes: whole.notes.filter((note) => plays(note.at)) };
  };

  return piece({
    tempo,
    beats,
    swing: source.swing,
    gain: options.gain,
    parts: [
      part(lead, beats, [...verseTune, ...(returns ? shift(verseTune, 2) : [])], { volume: 0.85, pan: 0.05 }),
      part(second, beats, [...shift(middleTune, 1), ...(returns ? shift(secondVoice, 2) : [])], {
        volume: 0.75,
        pan: -0.2,
      }),
      ...source.band.map((player) => accompany(player, playFigure)),
      ...(source.bass ? [accompany(source.bass, bass)] : []),
      ...(source.drums ? [drums(source.drums, { volume: 0.7 })] : []),
    ],
  });
}
