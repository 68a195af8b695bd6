import { directionArrow } from '#kit';
import { boostWnd } from './boosts.ts';
import { catchBanner } from './catchBanner.ts';
import { catchListWnd } from './catchList.ts';
import { gameWnd } from './gameWnd.ts';
import { baitLabel, fishLabel, meatLabel } from './hud.ts';
import { mapWnd } from './mapWnd.ts';
import { pauseWnd } from './pause.ts';
import { fishItem, linePiece } from './scene.ts';
import { skies } from './skies.ts';
import { animalComps } from './visitors/animals.ts';
import { monsterComps } from './visitors/monsters.ts';

/** Everything on deck and under water: the boat, the fish, the animals that visit the boat, and their windows. */
export const seaComponents = [
  gameWnd,
  fishItem,
  linePiece,
  directionArrow('WayArrow'),
  ...animalComps,
  ...monsterComps,
  ...skies,
  baitLabel,
  fishLabel,
  meatLabel,
  catchBanner,
  catchListWnd,
  boostWnd,
  mapWnd,
  pauseWnd,
];
