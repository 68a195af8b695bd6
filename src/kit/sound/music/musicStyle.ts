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
const MIN_SECTIONS = 2;
const DEFAULT_MAX_SECONDS = 40;
const DEFAULT_BEATS_IN_BAR = 4;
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

/** Composes a piece: melodies for each section, accompanied by all instruments of the style. */
function compose(style: MusicStyle, options: SongOptions): MusicSource {
  const chance = new Chance(options.seed ?? 1);
  const { key, tempo, lead, second } = chooseDetails(style, options, chance);

  const sectionBeats = BARS_PER_SECTION * (style.beatsInBar ?? DEFAULT_BEATS_IN_BAR);
  const maxBeats = ((options.maxSeconds ?? DEFAULT_MAX_SECONDS) * tempo) / 60;
  const sectionCount = Math.max(Math.floor(maxBeats / sectionBeats), MIN_SECTIONS);
  const sections = writeSections(style, key, chance).slice(0, sectionCount);
  const beats = sections.length * sectionBeats;

  const leadNotes = joinSections(sections, sectionBeats, (section) => section.lead);
  const secondNotes = joinSections(sections, sectionBeats, (section) => section.second);
  return piece({
    tempo,
    beats,
    swing: style.swing,
    gain: options.gain,
    parts: [
      part(lead, beats, leadNotes, { volume: 0.85, pan: 0.05 }),
      part(second, beats, secondNotes, { volume: 0.75, pan: -0.2 }),
      ...bandParts(style, sections, sectionBeats),
    ],
  });
}

/** Chooses at random whatever the options leave open. In another order, all seeds would give other pieces. */
function chooseDetails(style: MusicStyle, options: SongOptions, chance: Chance) {
  const key = pitchClass(options.key ?? chance.pick(KEYS));
  const tempo = options.tempo ?? Math.round(chance.between(...style.tempoRange));
  const lead = options.lead ?? chance.pick(style.leadInstruments);
  const otherInstruments = style.secondInstruments.filter((instrument) => instrument !== lead);
  const second = options.second ?? chance.pick(otherInstruments);
  return { key, tempo, lead, second };
}

/** Returns the parts of all instruments that don't play the melody. */
function bandParts(style: MusicStyle, sections: readonly Section[], sectionBeats: number): Part[] {
  const parts = style.accompaniment.map((accompanist) =>
    accompanimentPart(accompanist, playPattern, sections, sectionBeats),
  );
  if (style.bass) parts.push(accompanimentPart(style.bass, bass, sections, sectionBeats));
  if (style.drums) parts.push(drums(style.drums, { volume: 0.7 }));

  const lastBarStart = sectionBeats - (style.beatsInBar ?? DEFAULT_BEATS_IN_BAR);
  const drumFill = style.drumFill ? delayed(drums(style.drumFill).notes, lastBarStart) : [];
  const drumFills = joinSections(sections, sectionBeats, () => drumFill);
  parts.push(part('drums', sections.length * sectionBeats, drumFills, { volume: 0.7, reverb: 0.15 }));
  return parts;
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
  const {
    chordScale,
    melodyScale = chordScale,
    rhythms,
    beatsInBar = DEFAULT_BEATS_IN_BAR,
    lowestPitch = DEFAULT_LOWEST_PITCH,
  } = style;
  const verseChords = sectionChords(chance.pick(style.verseChords), style, key);
  const middleChords = sectionChords(chance.pick(style.middleChords), style, key);

  const melodyOptions = { key, chordScale, melodyScale, rhythms, lowestPitch, beatsInBar };
  const melodyWriter = new MelodyWriter(chance, melodyOptions);
  const verseMelody = melodyWriter.writeSection(verseChords);
  const middleMelody = melodyWriter.writeSection(middleChords, MIDDLE_RAISE_SEMITONES);

  const answersTo = (chords: readonly Chord[]) => answerNotes(chords, lowestPitch, beatsInBar);
  const verseChordAt = (beat: number) => verseChords[Math.floor(beat / beatsInBar)]!;
  return [
    { chords: verseChords, lead: verseMelody, second: answersTo(verseChords) },
    { chords: middleChords, lead: answersTo(middleChords), second: middleMelody },
    { chords: verseChords, lead: verseMelody, second: secondVoice(verseMelody, verseChordAt) },
  ];
}

/** Returns the chords of eight bars: a progression of four, its first two again, and two for the ending. */
function sectionChords(progression: string, { chordScale, endingChords }: MusicStyle, key: number): Chord[] {
  const numerals = progression.split(' ');
  const numeralsByBar = [...numerals, ...numerals.slice(0, 2), ...endingChords.split(' ')];
  return numeralsByBar.map((numeral) => chordAt(numeral, key, chordScale));
}

/** Plays the notes of all sections one after another. */
function joinSections(
  sections: readonly Section[],
  sectionBeats: number,
  notesOf: (section: Section) => readonly Note[],
): Note[] {
  return sections.flatMap((section, index) => delayed(notesOf(section), index * sectionBeats));
}

function delayed(notes: readonly Note[], beats: number): Note[] {
  return notes.map((note) => ({ ...note, at: note.at + beats }));
}
