/*
 * Describes three animated figures as data: bones to move, slots that tie a picture to a bone, and
 * moves that give bone values over time. The functions in the moves take a moment that runs from 0
 * to 1 over the length of the move. Each draw function returns its pictures under the names of the
 * slots, so a renamed slot has to be renamed there too. The pictures use the coordinates of their
 * own bone, which is why turning or scaling a bone works around its origin.
 */
import type { Color, FigureBody } from '#kit';
import { box, darker, disc, fineline, lighter, line, outlined, oval, path, shadedPath, wave } from '#kit';

/** A transport plane with two rotors. The origin is in its centre, and it looks to the right. */
export const transportPlane: FigureBody<Color> = {
  box: [-190, -110, 380, 240],
  bones: [
    { name: 'hull', x: 0, y: 0 },
    { name: 'ramp', x: -70, y: 34, parent: 'hull' },
    { name: 'front', x: 74, y: -74, parent: 'hull' },
    { name: 'rear', x: -96, y: -74, parent: 'hull' },
    { name: 'ground', x: 0, y: 118 },
  ],
  limbs: [],
  slots: [
    { name: 'shadow', bone: 'ground' },
    { name: 'ramp', bone: 'ramp' },
    { name: 'hull', bone: 'hull' },
    { name: 'rear', bone: 'rear' },
    { name: 'front', bone: 'front' },
  ],
  moves: {
    fly: {
      ms: 600,
      loops: true,
      bones: {
        hull: { y: wave(5), rotation: wave(1, { middle: 3 }) },
        front: { scaleX: wave(0.4, { middle: 0.6, cycles: 4 }) },
        rear: { scaleX: wave(0.4, { middle: 0.6, cycles: 4, delay: 0.5 }) },
      },
    },
    /** Opens the ramp, which then stays open. */
    open: {
      ms: 900,
      bones: {
        hull: { y: (moment) => Math.sin(moment * Math.PI) * 10 },
        ramp: { rotation: (moment) => -42 * Math.min(1, moment * 1.6) },
        front: { scaleX: wave(0.4, { middle: 0.6, cycles: 6 }) },
        rear: { scaleX: wave(0.4, { middle: 0.6, cycles: 6, delay: 0.5 }) },
      },
    },
    rise: {
      ms: 1000,
      bones: {
        hull: {
          // The sine is 0 at both ends of the move and 1 in the middle, so the plane climbs 26
          // units by moment 0.5 and is back at its old height at the end. Meanwhile the ramp
          // closes from -42 to 0. That start matches the end of the open move, so playing this one
          // without it makes the ramp jump.
          y: (moment) => -26 * Math.sin(moment * Math.PI),
          // Follows the same curve as the height, so the nose is raised most, by 9 degrees, at the
          // highest point and is level again at the end.
          rotation: (moment) => -9 * Math.sin(moment * Math.PI),
        },
        ramp: { rotation: (moment) => -42 * (1 - moment) },
        front: { scaleX: wave(0.4, { middle: 0.6, cycles: 7 }) },
        rear: { scaleX: wave(0.4, { middle: 0.6, cycles: 7, delay: 0.5 }) },
      },
    },
  },
  draw: (color) => {
    // One drawing serves both rotors, since each bone puts it in its own place. The mast reaches
    // down to y 26, which for the front bone at y -74 is -48, just inside the top of the hull at
    // -50. The moves change scaleX, which squeezes the blades sideways and leaves the mast's
    // height alone.
    const rotor =
      line('M0 26 V0', '#3a2a28', 11) +
      oval(0, 0, 88, 8, '#39424e', ' opacity=".55"') +
      disc(0, 0, 8, '#c8d3dc', fineline);
    // The shadow hangs on the ground bone, which has no parent, so it stays put while the hull
    // bobs and tilts.
    return {
      shadow: oval(0, 0, 130, 20, '#14261c', ' opacity=".2"'),
      ramp: path('M0 0 L-66 -26 L-72 -14 L-6 14z', darker(color, 0.3), outlined),
      hull:
        path('M-160 -58 L-132 -64 L-104 -30 L-140 -22z', darker(color, 0.12), outlined) +
        shadedPath(
          'M-146 -18 Q-130 -50 -60 -50 H92 Q152 -46 164 -4 Q166 32 110 42 H-64 Q-120 34 -146 -18 Z',
          color,
          {
            depth: 8,
            inside:
              line('M-110 -34 H70', lighter(color, 0.4), 7) +
              box(-40, -14, 30, 24, 8, '#aee2f7', fineline) +
              box(4, -14, 30, 24, 8, '#aee2f7', fineline) +
              line('M-120 22 H120', darker(color, 0.25), 5),
          },
        ) +
        path('M96 -40 Q142 -34 154 -6 H104z', '#aee2f7', outlined) +
        disc(-74, -2, 15, '#ffffff', fineline) +
        path('M-74 -13 l3 7 h8 l-6 5 2 8 -7 -5 -7 5 2 -8 -6 -5 h8z', '#ff8a3d'),
      front: rotor,
      rear: rotor,
    };
  },
};
/** A melee weapon in the cat's hand, held at the origin and pointing to the right. */
export const meleeWeaponBody: FigureBody<string> = {
  box: [-40, -50, 180, 100],
  bones: [{ name: 'held', x: 0, y: 0 }],
  limbs: [],
  slots: [{ name: 'held', bone: 'held' }],
  moves: {
    draw: {
      ms: 420,
      bones: {
        held: {
          // The square makes the swing fast at first and slow at the end: the angle is -70 at the
          // start, -17.5 halfway and 0 when the move is over.
          rotation: (moment) => -70 * (1 - moment) ** 2,
          // Grows from 0.6 to full length in the first half of the move, after 210 of the 420 ms;
          // the cap of 1 then holds it there.
          scaleX: (moment) => 0.6 + 0.4 * Math.min(1, moment * 2),
        },
      },
    },
  },
  draw: (svg) => ({ held: svg }),
};

/** The flickering ball of energy that the mecha fires. */
export const shellBody: FigureBody<Color> = {
  box: [-60, -40, 100, 80],
  bones: [
    { name: 'tail', x: 0, y: 0 },
    { name: 'ball', x: 0, y: 0 },
  ],
  limbs: [],
  slots: [
    { name: 'tail', bone: 'tail' },
    { name: 'ball', bone: 'ball' },
  ],
  moves: {
    fly: {
      ms: 240,
      loops: true,
      bones: {
        tail: { scaleX: wave(0.2, { middle: 1, cycles: 2 }) },
        ball: {
          scaleX: wave(0.08, { middle: 1, cycles: 2 }),
          scaleY: wave(0.08, { middle: 1, cycles: 2, delay: 0.5 }),
        },
      },
    },
  },
  // The tail's wide end lies at x 0 behind the ball, 16 up and down against a radius of 24, so
  // only its tip is seen to stretch. The lighter discs sit a little up and to the left, which
  // makes the ball look round.
  draw: (color) => ({
    tail: path('M0 -16 L-52 0 L0 16z', lighter(color, 0.3), ' opacity=".7"'),
    ball:
      disc(0, 0, 24, color, outlined) + disc(-2, -3, 15, lighter(color, 0.5)) + disc(-5, -7, 7, '#ffffff'),
  }),
};
