/*
 * Lists the obstacles with their icons and explosion colours. The position is the key elsewhere:
 * entry 2 is page `2` of the obstacle and figure `bang2`, so reordering changes both together.
 */
import type { IconName } from '#kit';
import type { ExplosionColors } from './explosion.ts';

interface ObstacleLook extends ExplosionColors {
  readonly icon: IconName;
}

/** The obstacles: their pictures and the colours of their explosions. */
export const obstacleLooks: readonly ObstacleLook[] = [
  { icon: 'noto:bomb', color: '#ff8a2b', scrap: '#4b5563' },
  { icon: 'noto:oil-drum', color: '#ff5a3c', scrap: '#c9424a' },
  { icon: 'noto:satellite', color: '#4fc3ff', scrap: '#d5dde6' },
  { icon: 'noto:flying-saucer', color: '#7be36b', scrap: '#9fb2c4' },
  { icon: 'noto:television', color: '#ffd23c', scrap: '#7a4a34' },
];
