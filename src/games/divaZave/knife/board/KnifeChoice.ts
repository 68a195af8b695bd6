import { GameData } from '#savedata/GameData';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';
import { knifeLevel } from '../../toolLevels.ts';
import type { CuttableRecord } from './FishOnBoard.ts';
import { getUpLevel } from './Knife.ts';

/** With which knife the player cuts at a board: his own, or a better one from a video until the board closes. */
export class KnifeChoice {
  knifeLevel: number;

  constructor(mapId: number) {
    this.knifeLevel = knifeLevel(mapId);
  }

  knifeLevelFor(fish: CuttableRecord): number {
    return this.needsLentKnife(fish) ? getUpLevel(fish.ScaleHp) : this.knifeLevel;
  }

  /** Nobody's first fish is too hard for his knife: a good one is lent to him. */
  needsLentKnife(fish: CuttableRecord): boolean {
    return this.isKnifeTooWeak(fish) && !GameData.inst.hasCutFish();
  }

  /** Whether it takes more than one stroke for each piece. */
  isKnifeTooWeak({ ScaleHp }: CuttableRecord): boolean {
    return DivaZaveKnifeLevels[this.knifeLevel]!.Atk < ScaleHp;
  }
}
