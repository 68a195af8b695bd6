import { Chance } from '../../art/Chance.ts';
import type { Chord, Scale } from './harmony.ts';
import { chordAt, pitchClass } from './harmony.ts';
import type { Instrument } from './instruments.ts';
import type { MusicSource, Note, Part } from './Music.ts';
import { piece } from './Music.ts';
import type { DrumPattern, PartOptions } from './parts.ts';
import { bass, drums, part, playFigure } from './parts.ts';
import { answers, below, Tune } from './Tune.ts';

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
  /** Joins the drums in the last bar of each section. */
  readonly fill?: DrumPattern;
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
  /** Seconds that a loop may last; two sections are the least. Less weighs less. */
  readonly maxSeconds?: number;
}

const BARS = 8;
const LONGEST_SECONDS = 40;
const KEYS = ['C', 'D', 'Eb', 'F', 'G', 'A', 'Bb'] as const;
const LOWEST_TUNE = 62;

/** The middle section lies so many semitones higher. */
const MIDDLE_LIFT = 3;

/** Makes a kind of music: every call of what it returns is a loop of its own, about half a minute long. */
export function style(source: Style): (options?: SongOptions) => MusicSource {
  return (options = {}) => compose(source, options);
}

/** Eight bars, and who sings there. */
interface Section {
  readonly chords: readonly Chord[];
  readonly lead: readonly Note[];
  readonly second: readonly Note[];
}

function compose(source: Style, options: SongOptions): MusicSource {
  const { beatsInBar = 4 } = source;
  const chance = new Chance(options.seed ?? 1);
  const key = pitchClass(options.key ?? chance.pick(KEYS));
  const [slowest, fastest] = source.tempo;
  const tempo = options.tempo ?? Math.round(chance.between(slowest, fastest));
  const lead = options.lead ?? chance.pick(source.leads);
  const second = options.second ?? chance.pick(source.seconds.filter((instrument) => instrument !== lead));

  const sectionBeats = BARS * beatsInBar;
  const most = Math.floor(((options.maxSeconds ?? LONGEST_SECONDS) * tempo) / 60 / sectionBeats);
  const sections = writeSections(source, key, chance).slice(0, Math.max(most, 2));
  const beats = sections.length * sectionBeats;

  const through = (notesOf: (section: Section) => readonly Note[]): Note[] =>
    sections.flatMap((section, index) => later(notesOf(section), index * sectionBeats));

  const accompany = (player: Player, make: typeof playFigure): Part => {
    const chords = sections.flatMap((section) => section.chords);
    const whole = make(player.play, chords, player.figure, player);
    const inMiddle = (note: Note) => Math.floor(note.at / sectionBeats) === 1;
    const notes = whole.notes.filter((note) => !player.only || inMiddle(note) === (player.only === 'middle'));
    return { ...whole, notes };
  };

  const fill = source.fill ? later(drums(source.fill).notes, sectionBeats - beatsInBar) : [];
  return piece({
    tempo,
    beats,
    swing: source.swing,
    gain: options.gain,
    parts: [
      part(
        lead,
        beats,
        through((section) => section.lead),
        { volume: 0.85, pan: 0.05 },
      ),
      part(
        second,
        beats,
        through((section) => section.second),
        { volume: 0.75, pan: -0.2 },
      ),
      ...source.band.map((player) => accompany(player, playFigure)),
      ...(source.bass ? [accompany(source.bass, bass)] : []),
      ...(source.drums ? [drums(source.drums, { volume: 0.7 })] : []),
      part(
        'drums',
        beats,
        through(() => fill),
        { volume: 0.7, reverb: 0.15 },
      ),
    ],
  });
}

/** A verse, a middle in which the second instrument has the tune, and the verse again with both. */
function writeSections(source: Style, key: number, chance: Chance): Section[] {
  const { scale, beatsInBar = 4, lowest = LOWEST_TUNE } = source;
  const chordsOf = (rows: readonly string[]): Chord[] => {
    const row = chance.pick(rows).split(' ');
    const numerals = [...row, ...row.slice(0, 2), ...source.ending.split(' ')];
    return numerals.map((numeral) => chordAt(numeral, key, scale));
  };
  const verse = chordsOf(source.verse);
  const middle = chordsOf(source.middle);
  const { rhythms, tune = scale } = source;
  const singer = new Tune(chance, { key, scale, tune, rhythms, lowest, beatsInBar });
  const verseTune = singer.section(verse);
  const middleTune = singer.section(middle, MIDDLE_LIFT);
  return [
    { chords: verse, lead: verseTune, second: answers(verse, lowest, beatsInBar) },
    { chords: middle, lead: answers(middle, lowest, beatsInBar), second: middleTune },
    { chords: verse, lead: verseTune, second: below(verseTune, (at) => verse[Math.floor(at / beatsInBar)]!) },
  ];
}

function later(notes: readonly Note[], beats: number): Note[] {
  return notes.map((note) => ({ ...note, at: note.at + beats }));
}
