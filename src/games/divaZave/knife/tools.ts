import { GameData } from '#savedata/GameData';
import { METRES_PER_LINE_PIECE } from '../data/constants.ts';
import { DivaZaveHookLevels } from '../data/DivaZaveHookLevels.ts';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { DivaZaveRodLevels } from '../data/DivaZaveRodLevels.ts';
import { hookLevel, knifeLevel, rodLevel } from '../toolLevels.ts';

interface ToolLevel {
  /** Price of the next level. */
  readonly NextCoin: number;
  readonly picture: string;
  /** Damage of a knife or hook, or length of the line in metres. */
  readonly effect: number;
}

interface Tool {
  /** Text before the effect, for example "锋利 " (sharpness). */
  readonly caption: string;
  readonly levels: readonly ToolLevel[];
  readonly currentLevelOf: (mapId: number) => number;
  readonly levelUp: (mapId: number) => void;
}

/** The player's tools, in the order of their tabs. */
export const tools: readonly Tool[] = [
  {
    caption: '锋利 ',
    levels: DivaZaveKnifeLevels.map(({ NextCoin, img, Atk }) => ({ NextCoin, picture: img, effect: Atk })),
    currentLevelOf: knifeLevel,
    levelUp: (mapId) => GameData.inst.setKnifeLevel(mapId),
  },
  {
    caption: '线长（米） ',
    levels: DivaZaveRodLevels.map(({ NextCoin, res, Length }) => ({
      NextCoin,
      picture: res,
      effect: Length * METRES_PER_LINE_PIECE,
    })),
    currentLevelOf: rodLevel,
    levelUp: (mapId) => GameData.inst.setRodLevel(mapId),
  },
  {
    caption: '威力 ',
    levels: DivaZaveHookLevels.map(({ NextCoin, res, Attack }) => ({
      NextCoin,
      picture: res,
      effect: Attack,
    })),
    currentLevelOf: hookLevel,
    levelUp: (mapId) => GameData.inst.setHookLevel(mapId),
  },
];
