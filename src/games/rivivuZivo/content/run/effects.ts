import { artAt, bullet, component, oval, path, picture, smokePuff, starPath } from '#kit';

const starsOnFloor = [-26, 0, 26]
  .map((x, i) => path(starPath(x, i === 1 ? -6 : 2, 8), '#ffd65c', ' opacity=".8"'))
  .join('');

/** Shown where an enemy has died: a puff of smoke, and a mark that stays on the floor. */
export const corpse = component('Corpse', 120, 60, {
  anchor: [0.5, 0.6],
  clickThrough: true,
  parts: [
    picture(artAt(-44, -18, 88, 36, oval(0, 2, 38, 11, '#2b2430', ' opacity=".22"') + starsOnFloor), {
      x: 60,
      y: 36,
    }),
    picture(smokePuff(96), { name: 'puff', x: 60, y: 16 }),
  ],
  transitions: {
    t0: {
      steps: [
        {
          part: 'puff',
          from: { scaleX: 0.4, scaleY: 0.4 },
          to: { scaleX: 1.4, scaleY: 1.4 },
          ms: 420,
          ease: 'quadOut',
        },
        { part: 'puff', at: 160, to: { alpha: 0 }, ms: 280 },
      ],
    },
  },
});

/** The position of this component is on the ground, like that of a character. */
export const flyingBullet = component('Bullet', 56, 20, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(artAt(-16, -6, 32, 12, oval(0, 0, 14, 4, '#14261c', ' opacity=".2"')), { x: 28, y: 10 }),
    // Drawn at the height of the gun.
    picture(bullet(56), { name: 'shot', x: 28, y: -32 }),
  ],
});
