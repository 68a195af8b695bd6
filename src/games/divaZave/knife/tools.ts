import { GameData } from '#savedata/GameData';
import { DivaZaveHookLevels } from '../data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { DivaZaveRodLevels } from '../data/DivaZaveRodLevels.ts';
import { hookLevel, knifeLevel, rodLevel } from '../toolLevels.ts';

interface ToolLevel {
  /** The price of the next level. */
  readonly NextCoin: number;
  readonly picture: string;
  readonly effect: number;
}

interface Tool {
  /** What the number of its effect means. */
  readonly caption: string;
  readonly levels: readonly ToolLevel[];
  readonly levelOn: (mapId: number) => number;
  readonly raise: (mapId: number) => void;
}

const METRES_A_PIECE = 5;

/** Knife, rod and hook, in the order of their tabs. */
export const tools: readonly Tool[] = [
  {
    caption: '锋利 ',
    levels: DivaZaveKnifeLevels.map(({ NextCoin, img, Atk }) => ({ NextCoin, picture: img, effect: Atk })),
    levelOn: knifeLevel,
    raise: (mapId) => GameData.inst.setKnifeLevel(mapId),
  },
  {
    caption: '线长（米） ',
    levels: DivaZaveRodLevels.map(({ NextCoin, res, Length }) => ({
      NextCoin,
      picture: res,
      effect: Length * METRES_A_PIECE,
    })),
    levelOn: rodLevel,
    raise: (mapId) => GameData.inst.setRodLevel(mapId),
  },
  {
    caption: '威力 ',
    levels: DivaZaveHookLevels.map(({ NextCoin, res, Attack }) => ({
      NextCoin,
      picture: res,
      effect: Attack,
    })),
    levelOn: hookLevel,
    raise: (mapId) => GameData.inst.setHookLevel(mapId),
  },
];
