import { component, label, picture, shape } from '#kit';
import { gunPictures, WEAPON_SIZE } from '../goods/guns.ts';

/** A gun on the map. */
const mapGunItem = label('MapGunItem', ...WEAPON_SIZE, {
  clickThrough: true,
  parts: [shape('none', { name: 'bg', index: 0 }), picture(gunPictures['qx0-1-0']!, { name: 'icon' })],
});

const emptyAreas = (namePrefix: string, count: number, firstIndex: number) =>
  Array.from({ length: count }, (_, i) =>
    shape('none', { name: `${namePrefix}${i}`, index: firstIndex + i, width: 200, height: 200 }),
  );

/** A map that contains only empty areas. */
const boxMap = component('BoxMap', 1280, 720, {
  parts: [...emptyAreas('bx', 19, 47), ...emptyAreas('h', 18, 66)],
});

/** Components that the package has to contain. The game doesn't show them. */
export const unusedRaidComponents = [mapGunItem, boxMap];
