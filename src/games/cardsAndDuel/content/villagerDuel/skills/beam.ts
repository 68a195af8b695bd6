/*
 * Draws the beam as three nested bars and plays it once: it stretches from 72 to 720 wide in 140
 * ms, holds until 340 ms and has faded at 500 ms.
 */
import { art, box, component, faded, picture, shape } from '#kit';

/**
 * The corners use this size too, so the marked area follows when it changes.
 */
const BEAM_SIZE = { width: 720, height: 96 } as const;

/** Marks a corner of the area that the beam hits. */
const corner = (name: string, x: number, y: number, index: number) => shape('none', { name, x, y, index });

/** Semi-transparent, so that the opponent stays visible. */
const beamArt = art(
  BEAM_SIZE.width,
  BEAM_SIZE.height,
  box(40, 10, 676, 76, 38, faded('#b06cff', 0.3)) +
    box(46, 26, 664, 44, 22, faded('#c98aff', 0.6)) +
    box(52, 39, 652, 18, 9, '#ffffff'),
);

/**
 * Its position is the middle of the left edge, whereas skillComponent would set the centre. The
 * corners run clockwise from the top left.
 */
export const beam = component('vSkill10', BEAM_SIZE.width, BEAM_SIZE.height, {
  clickThrough: true,
  anchor: [0, 0.5],
  parts: [
    picture(beamArt, { name: 'ray', index: 0 }),
    corner('p0', 0, 0, 7),
    corner('p1', BEAM_SIZE.width, 0, 8),
    corner('p2', BEAM_SIZE.width, BEAM_SIZE.height, 9),
    corner('p3', 0, BEAM_SIZE.height, 10),
  ],
  transitions: {
    anim: {
      steps: [
        { part: 'ray', from: { scaleX: 0.1, alpha: 1 }, to: { scaleX: 1 }, ms: 140, ease: 'quadOut' },
        { part: 'ray', at: 340, to: { alpha: 0 }, ms: 160 },
      ],
    },
  },
});
