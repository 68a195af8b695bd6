/*
 * Plays a short burst in which a star flashes and a slower puff of smoke outlasts it. The star
 * fades from 110 to 200 ms, the puff from 180 to 440 ms.
 */
import { component, hitStar, picture, smokePuff } from '#kit';

const EFFECT_SIZE = 160;
const center = { x: EFFECT_SIZE / 2, y: EFFECT_SIZE / 2 } as const;
/**
 * Starts at alpha 1 because the fade steps leave the part at 0, and a replay would otherwise stay
 * invisible.
 */
const growStep = (part: string, from: number, to: number, ms: number) => ({
  part,
  from: { scaleX: from, scaleY: from, alpha: 1 },
  to: { scaleX: to, scaleY: to },
  ms,
  ease: 'quadOut' as const,
});

/** A flash and a cloud of smoke when an enemy dies. */
export const deathEffect = component('EffectComp', EFFECT_SIZE, EFFECT_SIZE, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(smokePuff(110), { name: 'puff', ...center }),
    picture(hitStar(120), { name: 'star', ...center }),
  ],
  transitions: {
    t0: {
      steps: [
        growStep('star', 0.5, 1.2, 130),
        { part: 'star', at: 110, to: { alpha: 0 }, ms: 90 },
        growStep('puff', 0.5, 1.5, 420),
        { part: 'puff', at: 180, to: { alpha: 0 }, ms: 260 },
      ],
    },
  },
});
