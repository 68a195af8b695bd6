/*
 * Defines two figures: a sailor at scale 0.8 who can stand and walk, and a ball of lightning.
 */
import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { lightningBall } from './sea/ball.ts';

export default [
  figures({
    path: 'DivaZave/sailor',
    body: person(),
    skins: { sailor: cast.angler },
    actions: { stand: 'stand', walk: 'walk' },
    scale: 0.8,
  }),
  figures({ path: 'DivaZave/ball', body: lightningBall, skins: { ball: {} } }),
];
