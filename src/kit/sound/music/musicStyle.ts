import { Chance } from '../../art/Chance.ts';
import type { Chord, Scale } from './harmony.ts';
import { chordAt, pitchClass } from './harmony.ts';
import type { Instrument } from './instruments.ts';
import { answerNotes, MelodyWriter, secondVoice } from './MelodyWriter.ts';
import type { MusicSource, Note, Part } from './Music.ts';
import { piece } from './Music.ts';
import type { DrumPattern, PartOptions } from './parts.ts';
import { bass, drums, part, playPattern } from './parts.ts';

/** The common features of similar pieces. If there are several options, the seed decides. */
export interface MusicStyle {
  readonly chordScale: Scale;
  readonly melodyScale?: Scale;
  readonly tempoRange: readonly [slowest: number, fastest: number];
  readonly beatsInBar?: number;
  readonly swing?: number;
  /**
   * Progressions to choose from, with one chord per bar. A section plays all four chords, then the first two again,
   * then `endingChords`.
   */
  readonly verseChords: readonly string[];
  readonly middleChords: readonly string[];
  /** Chords of the last two bars of each section. */
  readonly endingChords: string;
  readonly rhythms: readonly string[];
  readonly leadInstruments: readonly Instrument[];
  /** They play the melody of the middle section, and a second voice at the end. */
  readonly secondInstruments: readonly Instrument[];
  readonly lowestPitch?: number;
  readonly accompaniment: readonly Accompanist[];
  readonly bass?: Accompanist;
  /** A pattern of one or two bars. */
  readonly drums?: DrumPattern;
  /** Played in addition to the drums in the last bar of each section. */
  readonly drumFill?: DrumPattern;
}

/** An instrument that plays the same pattern over all chords. */
export interface Accompanist extends PartOptions {
  readonly instrument: Instrument;
  readonly pattern: string;
  readonly lowestPitch?: number;
  /** Plays only in the middle section, or only in the others. */
  readonly onlyIn?: 'verse' | 'middle';
}

export interface SongOptions {
  /** Each seed gives another piece. */
  readonly seed?: number;
  /** "C", "F#", "Bb" … */
  readonly key?: string;
  readonly tempo?: number;
  readonly lead?: Instrument;
  readonly second?: Instrument;
  readonly gain?: number;
  /** Limits the length of the loop, but it has at least two sections. Short loops keep the package small. */
  readonly maxSeconds?: number;
}

const BARS_PER_SECTION = 8;
const DEFAULT_MAX_SECONDS = 40;
const KEYS = ['C', 'D', 'Eb', 'F', 'G', 'A', 'Bb'] as const;
const DEFAULT_LOWEST_PITCH = 62;

/** The melody of the middle section is higher by this interval. */
const MIDDLE_RAISE_SEMITONES = 3;

/** Returns a function that composes music in this style. Each piece is a loop of about half a minute. */
export function musicStyle(style: MusicStyle): (options?: SongOptions) => MusicSource {
  return (options = {}) => compose(style, options);
}

/** A section of a song, with eight bars. */
interface Section {
  readonly chords: readonly Chord[];
  readonly lead: readonly Note[];
  readonly second: readonly Note[];
}

/** Writes the melodies and lets all instruments of the style play. The seed decides whatever the options leave open. */
function compose(style: MusicStyle, options: SongOptions): MusicSource {
  const { beatsInBar = 4 } = style;
  const chance = new Chance(options.seed ?? 1);
  const key = pitchClass(options.key ?? chance.pick(KEYS));
  const [slowest, fastest] = style.tempoRange;
  const tempo = options.tempo ?? Math.round(chance.between(slowest, fastest));
  const lead = options.lead ?? chance.pick(style.leadInstruments);
  const second =
    options.second ?? chance.pick(style.secondInstruments.filter((instrument) => instrument !== lead));

  const sectionBeats = BARS_PER_SECTION * beatsInBar;
  const maxSections = Math.floor(((options.maxSeconds ?? DEFAULT_MAX_SECONDS) * tempo) / 60 / sectionBeats);
  const sections = writeSections(style, key, chance).slice(0, Math.max(maxSections, 2));
  const beats = sections.length * sectionBeats;

  const joinSections = (notesOf: (section: Section) => readonly Note[]): Note[] =>
    sections.flatMap((section, index) => delayed(notesOf(section), index * sectionBeats));
  const leadNotes = joinSections((section) => section.lead);
  const secondNotes = joinSections((section) => section.second);
  const drumFill = style.drumFill ? delayed(drums(style.drumFill).notes, sectionBeats - beatsInBar) : [];
  const drumFills = joinSections(() => drumFill);

  const accompany = (accompanist: Accompanist, makePart: typeof playPattern) =>
    accompanimentPart(accompanist, makePart, sections, sectionBeats);
  return piece({
    tempo,
    beats,
    swing: style.swing,
    gain: options.gain,
    parts: [
      part(lead, beats, leadNotes, { volume: 0.85, pan: 0.05 }),
      part(second, beats, secondNotes, { volume: 0.75, pan: -0.2 }),
      ...style.accompaniment.map((accompanist) => accompany(accompanist, playPattern)),
      ...(style.bass ? [accompany(style.bass, bass)] : []),
      ...(style.drums ? [drums(style.drums, { volume: 0.7 })] : []),
      part('drums', beats, drumFills, { volume: 0.7, reverb: 0.15 }),
    ],
  });
}

/** Plays the pattern of an instrument over all chords, and removes the sections in which it is silent. */
function accompanimentPart(
  accompanist: Accompanist,
  makePart: typeof playPattern,
  sections: readonly Section[],
  sectionBeats: number,
): Part {
  const { instrument, pattern, onlyIn } = accompanist;
  const chords = sections.flatMap((section) => section.chords);
  const fullPart = makePart(instrument, chords, pattern, accompanist);
  if (!onlyIn) return fullPart;
  const isInMiddle = (note: Note) => Math.floor(note.at / sectionBeats) === 1;
  const notes = fullPart.notes.filter((note) => isInMiddle(note) === (onlyIn === 'middle'));
  return { ...fullPart, notes };
}

/**
 * Writes three sections: the verse, a middle section in which the second instrument has the melody, and the verse again
 * with both.
 */
function writeSections(style: MusicStyle, key: number, chance: Chance): Section[] {
  const { chordScale, melodyScale = chordScale, rhythms } = style;
  const { beatsInBar = 4, lowestPitch = DEFAULT_LOWEST_PITCH } = style;
  const verse = sectionChords(chance.pick(style.verseChords), style, key);
  const middle = sectionChords(chance.pick(style.middleChords), style, key);

  const melodyOptions = { key, chordScale, melodyScale, rhythms, lowestPitch, beatsInBar };
  const melodyWriter = new MelodyWriter(chance, melodyOptions);
  const verseMelody = melodyWriter.writeSection(verse);
  const middleMelody = melodyWriter.writeSection(middle, MIDDLE_RAISE_SEMITONES);

  const answersTo = (chords: readonly Chord[]) => answerNotes(chords, lowestPitch, beatsInBar);
  const lowerVoice = secondVoice(verseMelody, (at) => verse[Math.floor(at / beatsInBar)]!);
  return [
    { chords: verse, lead: verseMelody, second: answersTo(verse) },
    { chords: middle, lead: answersTo(middle), second: middleMelody },
    { chords: verse, lead: verseMelody, second: lowerVoice },
  ];
}

/** Returns the chords of eight bars: a progression of four, its first two again, and two for the ending. */
function sectionChords(progression: string, { chordScale, endingChords }: MusicStyle, key: number): Chord[] {
  const numerals = progression.split(' ');
  const numeralsByBar = [...numerals, ...numerals.slice(0, 2), ...endingChords.split(' ')];
  return numeralsByBar.map((numeral) => chordAt(numeral, key, chordScale));
}

function delayed(notes: readonly Note[], beats: number): Note[] {
  return notes.map((note) => ({ ...note, at: note.at + beats }));
}
