import {
  component,
  explosionFrames,
  hitStar,
  hpBar,
  label,
  picture,
  place,
  shape,
  targetRing,
  text,
  whiteTextOn,
} from '#kit';
import { palette } from './palette.ts';
import { quakeFrames } from './quake.ts';
import { skillPictures } from './skills.ts';

/**
 * A figure with a coloured ring under its feet: gold for the player, blue for partners, red for enemies. The rings tell
 * fighters with the same role apart.
 */
const Stand = component('Stand', 10, 10, {
  clickThrough: true,
  controllers: { camp: ['my', 'enemy', 'me'] },
  parts: [
    picture(targetRing('#4fd0ff', 136), {
      name: 'ring',
      pages: {
        camp: { enemy: { art: targetRing('#ff4a3d', 136) }, me: { art: targetRing('#ffd84a', 136) } },
      },
    }),
    shape('none', { name: 'body' }),
  ],
});

/** A fighter, positioned by its feet. The code sets its size from the role's table row. */
export const Role = component('Role', 116, 158, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    place(Stand, { name: 'figure', index: 0 }),
    place(hpBar('RoleHp', palette, 130, 16, 'enemy'), {
      name: 'hpBar',
      index: 1,
      x: -7,
      y: -30,
      pin: ['middle', 'start'],
    }),
  ],
});

/** A hit or a shot. The picture fills the area that does damage. */
export const Skill = label('Skill', 100, 100, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    shape('none', { name: 'bg', index: 0, width: 100, height: 100, pin: ['stretch', 'stretch'] }),
    picture(skillPictures.blow, {
      name: 'icon',
      x: 0,
      y: 0,
      anchor: [0, 0],
      width: 100,
      height: 100,
      fit: 'stretch',
      pin: ['stretch', 'stretch'],
    }),
  ],
});

/** A flash where a hit lands. */
export const Star = component('Star', 10, 10, {
  clickThrough: true,
  parts: [picture(hitStar(150), { name: 'star' })],
  transitions: {
    burst: {
      steps: [
        {
          part: 'star',
          from: { scaleX: 0.4, scaleY: 0.4, angle: 0 },
          to: { scaleX: 1, scaleY: 1, angle: 25 },
          ms: 90,
        },
        { part: 'star', at: 90, to: { alpha: 0, scaleX: 1.2, scaleY: 1.2 }, ms: 110 },
      ],
    },
  },
});

const EXPLOSION_SIZE = 280;
export const Explosion = label('Explosion', EXPLOSION_SIZE, EXPLOSION_SIZE, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [shape('none', { name: 'bg', index: 0, width: EXPLOSION_SIZE, height: EXPLOSION_SIZE })],
});

/**
 * Never shown, because shared code draws the damage numbers. But the package must contain a component with this name.
 */
export const AtkNum = label('AtkNum', 120, 40, {
  anchor: [0.5, 1],
  parts: [text('', { name: 'title', width: 120, height: 40, ...whiteTextOn('#7a2a12', 30) })],
  transitions: { rise: { steps: [{ part: 'title', from: { y: 0 }, to: { y: -60, alpha: 0 }, ms: 600 }] } },
});

export const clips = {
  boom: { frames: explosionFrames(EXPLOSION_SIZE, '#ff8a2b'), interval: 60 },
  quake: { frames: quakeFrames(), interval: 75 },
};
