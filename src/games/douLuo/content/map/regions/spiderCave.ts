/*
 * Describes a violet cave with webs, cocoons, crystals and a pool. It has no tracks, a case for
 * which sceneryParts falls back to an empty list. Webs are ground drawings and cocoons are single
 * decorations, so only their matching positions make the cocoons appear to hang in the webs.
 */
import { artAt, crystals, groundShadow, groundTile, line, outlined, path, strokedPath } from '#kit';
import { valleyWith } from '../../palette.ts';
import { iceCrystals, rocksIn, scaledArt } from '../decorations.ts';
import { spiderWeb } from '../groundDrawings.ts';
import { regionArea } from '../plan.ts';
import type { Region } from '../Region.ts';

const [STONE_COLOR, THREAD_COLOR] = ['#9a8fc0', '#d9d2f0'] as const;
/**
 * A little lighter than the floor's stone colour, so that the rocks stand out from it.
 */
const rock = rocksIn('#a79dcb');
/**
 * Used at full size on the wall and at 0.5 to 0.8 on the ground.
 */
const violetCrystals = crystals('#c08bff');

/** An empty cocoon. */
const cocoon = artAt(
  -40,
  -40,
  80,
  52,
  groundShadow(34, 8) +
    path('M-34 -8 Q-30 -34 2 -34 Q32 -32 34 -12 Q30 4 0 5 Q-30 4 -34 -8z', '#eeeaf8', outlined) +
    line('M-24 -24 Q-8 -12 -14 3 M-4 -32 Q10 -14 4 4 M16 -29 Q26 -12 20 0', '#b9b0d6', 3.5) +
    line('M-22 -12 Q0 -20 26 -8', '#ffffff', 3.5),
);

/**
 * The cocoons belong to webs by position: two near 180, 190, two near 700, 470 and one near 660,
 * 130, while the web at 400, 640 stays empty. Move a web and its cocoons together. The pool spells
 * out its five colours, because none of them is taken from clearWater.
 */
export const spiderCave: Region = {
  name: '蛛网洞窟',
  area: regionArea(1, 2),
  floor: groundTile(valleyWith({ stone: STONE_COLOR }), 'stone'),
  edgeColor: '#6f6596',
  groupGroundColor: '#8479ae',
  styledPaths: [
    strokedPath('#6f6596', 5, 'M300 420l44 22l-14 34l50 30 M344 442l40 -18 M600 330l-40 26l18 30l-34 22'),
    spiderWeb(THREAD_COLOR, 180, 190, 150),
    spiderWeb(THREAD_COLOR, 700, 470, 170),
    spiderWeb(THREAD_COLOR, 660, 130, 84),
    spiderWeb(THREAD_COLOR, 400, 640, 70),
  ],
  ponds: [
    {
      x: 190,
      y: 540,
      rx: 120,
      ry: 54,
      water: { shallow: '#6fd0d8', deep: '#4a9fc4', bank: '#7a6fa6', rim: '#5d5388', light: '#d8fbff' },
      bankPlants: [scaledArt(0.5, iceCrystals), rock(0.5, 2), rock(0.4, 1)],
    },
  ],
  decorationGroups: [
    [460, 250, 5, 34, [scaledArt(0.7, violetCrystals), rock(0.4, 2), scaledArt(0.5, violetCrystals)]],
    [840, 240, 4, 34, [scaledArt(0.7, iceCrystals), rock(0.5, 1)]],
    [560, 620, 5, 34, [scaledArt(0.6, violetCrystals), rock(0.5, 3), scaledArt(0.8, violetCrystals)]],
    [60, 370, 4, 30, [scaledArt(0.6, violetCrystals), rock(0.4, 2)]],
  ],
  singleDecorations: [
    [cocoon, 150, 206],
    [scaledArt(0.7, cocoon), 236, 166],
    [cocoon, 730, 470],
    [scaledArt(0.8, cocoon), 640, 516],
    [scaledArt(0.6, cocoon), 668, 140],
  ],
  wallDecorations: [violetCrystals, rock(1, 1)],
};
