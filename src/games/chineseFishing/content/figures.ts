/*
 * Defines the animated figures of a trip: foam around the boat, rings around a struggling fish,
 * and the angler. Foam and rings are drawn here, and the keys that draw returns have to match the
 * slot names. The angler is the kit's person with two changed moves.
 */
import type { FigureBody, MarkupBySlot, Move } from '#kit';
import { figures, line, oval, person, stroke, wave } from '#kit';
import { cast } from '#shell/content/cast/cast';

const bone = (name: string, x = 0, y = 0) => ({ name, x, y });
/**
 * One full sine wave per cycle, so a loop ends where it began. The phase is a fraction of a cycle:
 * 0.5 turns the wave upside down.
 */
const waveAt = (moment: number, phase = 0) => Math.sin((moment + phase) * Math.PI * 2);

/** Foam at the bow and stern of a boat that sails to the right. */
const boatFoam: FigureBody<object> = {
  box: [-170, -34, 340, 50],
  bones: [bone('bow', 122), bone('stern', -128), bone('wake', -140)],
  limbs: [],
  slots: ['wake', 'stern', 'bow'].map((name) => ({ name, bone: name })),
  moves: {
    flow: {
      ms: 520,
      loops: true,
      bones: {
        bow: { scaleY: (m) => 1 + waveAt(m) * 0.22, rotation: (m) => waveAt(m, 0.3) * 4 },
        stern: { scaleY: (m) => 0.8 + waveAt(m, 0.5) * 0.2 },
        wake: { x: (m) => -m * 26, scaleX: (m) => 0.7 + m * 0.5 },
      },
    },
  },
  draw: (): MarkupBySlot => ({
    bow: line('M-14 4 Q6 2 16 -22 M-6 6 Q22 4 34 -12 M2 8 Q30 8 44 2', '#ffffff', 6, 0.95),
    stern: line('M12 4 Q-6 2 -14 -12 M6 7 Q-18 6 -30 -2', '#ffffff', 5, 0.85),
    wake: oval(-8, 8, 30, 4, 'none', stroke('#ffffff', 3.5, 0.7)),
  }),
};

const RING_INDEXES = [0, 1, 2];

/** Rings in the water around a fish that struggles on the line. */
const waterRings: FigureBody<object> = {
  box: [-70, -40, 140, 80],
  bones: RING_INDEXES.map((i) => bone(`ring${i}`)),
  limbs: [],
  slots: RING_INDEXES.map((i) => ({ name: `ring${i}`, bone: `ring${i}` })),
  moves: {
    spread: {
      ms: 900,
      loops: true,
      bones: Object.fromEntries(
        RING_INDEXES.map((i) => {
          // Each ring grows from 0.25 to full size, a third of a cycle after another. At moment
          // 0.8, ring 1 has (0.8 + 0.333) % 1 = 0.133, so its scale is 0.35.
          const ringScale = (moment: number) => 0.25 + ((moment + i / RING_INDEXES.length) % 1) * 0.75;
          return [`ring${i}`, { scaleX: ringScale, scaleY: ringScale }];
        }),
      ),
    },
  },
  draw: (): MarkupBySlot =>
    Object.fromEntries(
      RING_INDEXES.map((i) => [`ring${i}`, oval(0, 0, 62, 30, 'none', stroke('#ffffff', 4, 0.6))]),
    ),
};

const anglerBody = person({ carries: 'tool' });

/** The rod points up steeply, so that the line can reach the lake bed before it leaves the screen. */
const withRaisedRod = (moveName: string, degrees: number): Move => {
  const move = anglerBody.moves[moveName]!;
  // Copies the move and replaces only the bone "held", so the body's own move stays unchanged for
  // other uses.
  return { ...move, bones: { ...move.bones, held: { rotation: wave(2, { middle: -degrees, delay: 0.2 }) } } };
};

export default [
  figures({ path: 'ChineseFish/shuihua', body: boatFoam, skins: { foam: {} } }),
  figures({ path: 'ChineseFish/bowen', body: waterRings, skins: { rings: {} } }),
  figures({
    path: 'ChineseFish/angler',
    body: anglerBody,
    skins: { angler: cast.fisherman },
    actions: { wait: withRaisedRod('wait', 58), reel: withRaisedRod('reel', 66) },
    scale: 0.62,
  }),
];
