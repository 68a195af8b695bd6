import { GameData } from '#savedata/GameData';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';
import { knifeLevel } from '../../toolLevels.ts';
import type { CuttableRecord } from './FishOnBoard.ts';
import { getUpLevel } from './Knife.ts';

/** Chooses the knife for a board: the player's own, or a better one from a video until the board closes. */
export class KnifeChoice {
  knifeLevel: number;

  constructor(mapId: number) {
    this.knifeLevel = knifeLevel(mapId);
  }

  knifeLevelFor(fish: CuttableRecord): number {
    return this.needsLentKnife(fish) ? getUpLevel(fish.ScaleHp) : this.knifeLevel;
  }

  /** If the player's own knife is too weak for their first fish, they get a good one for it. */
  needsLentKnife(fish: CuttableRecord): boolean {
    return this.isKnifeTooWeak(fish) && !GameData.inst.hasCutFish();
  }

  /** Whether a piece needs more than one stroke. */
  isKnifeTooWeak({ ScaleHp }: CuttableRecord): boolean {
    return DivaZaveKnifeLevels[this.knifeLevel]!.Atk < ScaleHp;
  }
}
