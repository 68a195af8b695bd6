import { dummy, picture } from '#kit';
import { openAir } from '#shell/content/scenes/openAir';
import { PAUSE } from '#shell/content/scenes/Scene';
import { crowd } from './villagerDuel/crowd.ts';
import { village } from './villagerDuel/palette.ts';

const green = openAir(PAUSE, { sky: '#bfe6fb', hills: '#8fc97a', soil: '#e8cc98' });
const size = { scaleX: 0.6, scaleY: 0.6 } as const;

/** Villagers beside a dummy that nobody strikes. */
export const rest = green.scene(
  'VillageRest',
  picture(crowd[3]!, { x: 110, y: 146, ...size }),
  picture(crowd[2]!, { x: 176, y: 150, ...size }),
  picture(dummy(village), { x: 270, y: 150, scaleX: 0.8, scaleY: 0.8 }),
  picture(crowd[1]!, { x: 372, y: 148, scaleX: -0.6, scaleY: 0.6 }),
);
