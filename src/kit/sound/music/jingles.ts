/*
 * Builds three ready-made jingles out of patterns written in C. Each function turns its patterns
 * into parts and hands them to `piece`, which loops by default and therefore gets `loop: false`.
 * No `beats` are passed, so the longest part sets the length, and `piece` starts a shorter part
 * again until that end. Rests that close a pattern therefore count.
 */
import type { Instrument } from './instruments.ts';
import type { MusicSource } from './Music.ts';
import { piece } from './Music.ts';
import { drums, melody } from './parts.ts';

/** Short pieces for the end of a game or a level. They don't loop. `NotePattern` explains how notes are written. */

export interface JingleOptions {
  /**
   * Replaces only the main melody's instrument; the accompaniment keeps its own.
   */
  readonly leadInstrument?: Instrument;
  readonly tempo?: number;
  readonly gain?: number;
}

/** A fanfare for a victory. */
export function win({ leadInstrument = 'trumpet', tempo = 132, gain = 3 }: JingleOptions = {}): MusicSource {
  const fanfare = melody(leadInstrument, 'g4,g g,g c5! - e - d,e g! - - - - . .', { volume: 0.9 });
  // Rests for two cells while the lead plays its pickup, then reaches the accented final chord in
  // the eighth cell together with lead and strings.
  const horns = melody('horn', '. . e4+g - g+c5 - f4+b c5+e! - - - - . .', { volume: 0.6, pan: -0.3 });
  const strings = melody('strings', '. . c4+g - c+g - g3+d4 c4+e+g+c5! - - - - . .', {
    volume: 0.5,
    pan: 0.3,
  });
  const timpani = melody('timpani', '. . c3! - c - g2 c3!,c c - - - . . .', { volume: 0.7 });
  const bells = melody('glockenspiel', '. . . . . . . c6,e g,c7 - - - . . .', { volume: 0.5, pan: 0.4 });
  const percussion = drums(
    { crash: '....x.........X.................', snare: 'oxox..........X.................' },
    { volume: 0.5 },
  );
  const parts = [fanfare, horns, strings, timpani, bells, percussion];
  return piece({ tempo, gain, loop: false, parts });
}

/** A funny falling melody for a defeat. */
export function lose({
  leadInstrument = 'muted trumpet',
  tempo = 104,
  gain = 3,
}: JingleOptions = {}): MusicSource {
  const fallingMelody = melody(leadInstrument, 'g4 - f# - f - e! - - - . .', { volume: 0.9 });
  // Always two notes four semitones apart. With the lead they form major chords that slide down by
  // semitones: c-e-g, b-d#-f#, a#-d-f, a-c#-e.
  const bassoons = melody('bassoon', 'c3+e - b2+d# - a#+d - a+c#3! - - - . .', { volume: 0.7, pan: -0.2 });
  const pluckedBass = melody('pizzicato', 'c3 . b2 . a# . a . . e2! . .', { volume: 0.7, pan: 0.2 });
  return piece({ tempo, gain, loop: false, parts: [fallingMelody, bassoons, pluckedBass] });
}

/** For the start of the next level. */
export function nextLevel({
  leadInstrument = 'glockenspiel',
  tempo = 144,
  gain = 2,
}: JingleOptions = {}): MusicSource {
  const risingMelody = melody(leadInstrument, 'c5 e g c6! - - . .', { volume: 0.9 });
  const pluckedChords = melody('pizzicato', 'c4+e . e+g c4+g+c5! . . . .', { volume: 0.8 });
  // Enters with the lead's top note in the fourth cell and adds the e that the plucked chord lacks
  // there.
  const flutes = melody('flute', '. . . e5+g - - . .', { volume: 0.5 });
  return piece({ tempo, gain, loop: false, parts: [risingMelody, pluckedChords, flutes] });
}
