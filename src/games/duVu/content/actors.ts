import type { ComponentSource, PartSource } from '#kit';
import {
  artAt,
  component,
  disc,
  faded,
  hitStar,
  hpBar,
  line,
  picture,
  place,
  radialGradient,
  shape,
  stroke,
  targetRing,
} from '#kit';
import { temple } from './palette.ts';

/** Size of the area that walls stop and attacks hit. The position of the component is the point between the feet. */
interface BodySize {
  readonly width: number;
  readonly height: number;
  /** The figure is taller than this area, so the HP bar is above it by `hpBarDistance`. */
  readonly hpBarSize: { readonly width: number; readonly height: number };
  readonly hpBarDistance: number;
}

const figureLayer = (
  name: string,
  { width, height }: Pick<BodySize, 'width' | 'height'>,
  index: number,
): PartSource =>
  place(component(`${name}Layer`, 1, 1, { clickThrough: true, parts: [] }), {
    name: 'sk',
    index,
    x: width / 2,
    y: height,
  });

/** A flash at the spot that was hit. */
const hitFlash = {
  part: 'star',
  from: { scaleX: 0.4, scaleY: 0.4, alpha: 1 },
  to: { scaleX: 1.1, scaleY: 1.1 },
};

/** The HP bar of a boss is always visible, that of other enemies only after the first hit. */
function enemyComponent(name: string, size: BodySize, isBoss: boolean, id?: string): ComponentSource {
  const { width, height, hpBarSize, hpBarDistance } = size;
  return component(name, width, height, {
    id,
    anchor: [0.5, 1],
    clickThrough: true,
    parts: [
      shape('none', { name: 'bg', index: 0, width, height }),
      figureLayer(name, size, 1),
      place(hpBar(`${name}Hp`, temple, hpBarSize.width, hpBarSize.height, 'enemy'), {
        name: 'hpBar',
        index: 2,
        x: (width - hpBarSize.width) / 2,
        y: -hpBarDistance - hpBarSize.height,
        visible: isBoss,
      }),
      picture(hitStar(width * 1.25, '#ffd65c'), { name: 'star', x: width / 2, y: height * 0.55, alpha: 0 }),
    ],
    transitions: {
      t0: {
        steps: [
          { ...hitFlash, ms: 110, ease: 'quadOut' },
          { part: 'star', at: 110, to: { alpha: 0 }, ms: 90 },
        ],
      },
    },
  });
}

const MINION_SIZE = {
  width: 80,
  height: 104,
  hpBarSize: { width: 86, height: 12 },
  hpBarDistance: 34,
} as const;
const BOSS_SIZE = {
  width: 116,
  height: 186,
  hpBarSize: { width: 210, height: 26 },
  hpBarDistance: 58,
} as const;
export const minion = enemyComponent('DuVuEnemy', MINION_SIZE, false);
export const boss = enemyComponent('DuVuBoss', BOSS_SIZE, true, '929gqa');

const protectionAura = artAt(
  -74,
  -146,
  148,
  160,
  disc(0, -62, 72, radialGradient(faded('#ffe27a', 0), faded('#ffe27a', 0.16), faded('#ffc83d', 0.62))) +
    disc(0, -62, 70, 'none', stroke('#fff3b8', 4, 0.9)) +
    line('M-44 -96 Q-30 -118 -6 -122', '#ffffff', 6, 0.85),
);

const PLAYER_SIZE = { width: 54, height: 108 } as const;
export const player = component('DuVuPlayer', PLAYER_SIZE.width, PLAYER_SIZE.height, {
  anchor: [0.5, 1],
  clickThrough: true,
  parts: [
    // The ring makes the player easy to find among many enemies.
    picture(targetRing('#ffd84a', 112), {
      name: 'bg',
      index: 0,
      x: PLAYER_SIZE.width / 2,
      y: PLAYER_SIZE.height,
    }),
    figureLayer('DuVuPlayer', PLAYER_SIZE, 1),
    picture(protectionAura, {
      name: 'gzsk',
      index: 2,
      x: PLAYER_SIZE.width / 2,
      y: PLAYER_SIZE.height,
      visible: false,
    }),
  ],
});
