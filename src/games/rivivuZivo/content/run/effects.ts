import {
  artAt,
  bullet,
  component,
  label,
  oval,
  path,
  picture,
  rimmed,
  smokePuff,
  starPath,
  text,
} from '#kit';

/** The number of a hit: red for what a player loses, gold for what he deals. */
export const hurtNumber = label('HurtNumber', 160, 48, {
  anchor: [0.5, 1],
  hollow: true,
  controllers: { whose: ['enemy', 'player'] },
  parts: [
    text('', {
      name: 'title',
      x: 80,
      y: 24,
      width: 160,
      height: 48,
      anchor: [0.5, 0.5],
      ...rimmed('#d8741a', 34),
      color: '#ffe27a',
      pages: { whose: { player: { color: '#ffffff', rim: '#d0241c' } } },
    }),
  ],
  transitions: {
    t0: {
      steps: [
        {
          part: 'title',
          from: { scaleX: 0.4, scaleY: 0.4 },
          to: { scaleX: 1.15, scaleY: 1.15 },
          ms: 110,
          ease: 'quadOut',
        },
        { part: 'title', at: 110, to: { scaleX: 1, scaleY: 1 }, ms: 90 },
        { part: 'title', to: { y: -30 }, ms: 700, ease: 'quadOut' },
        { part: 'title', at: 460, to: { alpha: 0 }, ms: 240 },
      ],
    },
  },
});

const stars = [-26, 0, 26]
  .map((x, i) => path(starPath(x, i === 1 ? -6 : 2, 8), '#ffd65c', ' opacity=".8"'))
  .join('');

/** Where somebody fell: a puff, and what it leaves on the floor. */
export const corpse = component('Corpse', 120, 60, {
  anchor: [0.5, 0.6],
  hollow: true,
  parts: [
    picture(artAt(-44, -18, 88, 36, oval(0, 2, 38, 11, '#2b2430', ' opacity=".22"') + stars), {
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

export const shot = component('Bullet', 56, 20, {
  anchor: [0.5, 0.5],
  hollow: true,
  parts: [picture(bullet(56), { x: 28, y: 10 })],
});
