/*
 * Assembles the map from its ground, empty monster placeholders, the starting position and the
 * event points. Monsters are sorted by their stored index, not their name: `monster_1_3` is listed
 * fourth but has index 23, so it comes last.
 */
import type { PartSource } from '#kit';
import { art, component, picture, place, shape } from '#kit';
import { MONSTER_SIZE } from '../actors.ts';
import { EventPoint } from './EventPoint.ts';
import { MapGround } from './MapGround.ts';
import { eventPointPositions, MAP_SIZE, monsterPlacements } from './mapPlan.ts';

/**
 * The tag gives both position and name: `Atk` becomes `event_Atk` at 1270, 876. `kind` must be a
 * page of that controller in EventPoint.
 */
const eventPoint = (
  tag: keyof typeof eventPointPositions,
  index: number,
  kind: string,
  title: string,
): PartSource => {
  const [x, y] = eventPointPositions[tag];
  return place(EventPoint, { name: `event_${tag}`, index, x, y, initialPages: { kind }, title });
};

/** The order of the children must not change, because the generated class finds them by index. */
export const SweetLand = component('Map', MAP_SIZE.width, MAP_SIZE.height, {
  clickThrough: true,
  parts: [
    place(MapGround, { name: 'ground', index: 0 }),
    ...Object.entries(monsterPlacements)
      .sort(([, [a]], [, [b]]) => a - b)
      .map(([name, [index, x, y]]) => shape('none', { name, index, x, y, ...MONSTER_SIZE })),
    // Marks the player's starting position.
    picture(art(170, 60, ''), { name: 'm', index: 24, x: 855, y: 1190 }),
    eventPoint('KnockEgg', 25, 'egg', '免费'),
    eventPoint('Atk', 26, 'attack', '攻击翻倍'),
    eventPoint('Hp', 27, 'life', '生命翻倍'),
  ],
});
