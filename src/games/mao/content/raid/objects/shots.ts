import { art, box, component, faded, hitStar, horizontalGradient, muzzleFlash, picture, place } from '#kit';
import { figureHolder } from '../people/figureHolders.ts';

/** Initial size of a beam. The code stretches it to the target. The beam turns around its left end, at the muzzle. */
const [WIDTH, HEIGHT] = [20, 4];

/** A bright line inside a wider, softer one. It must look good at ten times its height. */
const beamArt = (color: `#${string}`) =>
  art(
    200,
    40,
    box(0, 0, 200, 40, 20, horizontalGradient(faded(color, 0), faded(color, 0.5))) +
      box(0, 8, 200, 24, 12, horizontalGradient(faded(color, 0.1), color)) +
      box(40, 14, 160, 12, 6, horizontalGradient(faded('#ffffff', 0.2), '#ffffff')),
  );

export const bulletBeam = component('BulletShoot', WIDTH, HEIGHT, {
  id: 'm5tlzv',
  anchor: [0, 0.5],
  clickThrough: true,
  controllers: { type: ['bullet', 'shot'] },
  parts: [
    picture(muzzleFlash(60), { name: 'bt0', index: 0, y: HEIGHT / 2, pin: ['start', 'middle'] }),
    picture(beamArt('#ffb52e'), {
      name: 'bt1',
      index: 1,
      x: WIDTH,
      y: HEIGHT / 2,
      width: WIDTH,
      height: HEIGHT,
      anchor: [1, 0.5],
      pin: ['stretch', 'stretch'],
      fit: 'stretch',
      pages: { type: { shot: { art: beamArt('#ff7a3d') } } },
    }),
    picture(hitStar(46), { name: 'bt2', index: 2, x: WIDTH, y: HEIGHT / 2, pin: ['end', 'middle'] }),
  ],
});

/** The trail of the mecha's shell. The code adds the figure of the shell. */
export const shellBeam = component('BulletJJ', WIDTH, HEIGHT, {
  anchor: [0, 0.5],
  clickThrough: true,
  parts: [
    place(figureHolder, { name: 'bt0', index: 0, y: HEIGHT / 2 }),
    picture(beamArt('#4fd8ff'), {
      width: WIDTH,
      height: HEIGHT,
      x: WIDTH,
      y: HEIGHT / 2,
      anchor: [1, 0.5],
      pin: ['stretch', 'stretch'],
      fit: 'stretch',
    }),
  ],
});
