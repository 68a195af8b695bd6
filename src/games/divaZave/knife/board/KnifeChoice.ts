import { GameData } from '#savedata/GameData';
import { DivaZaveKnifeLevels } from '../../data/DivaZaveKnifeLevels.ts';
import { knifeLevel } from '../../toolLevels.ts';
import type { OnBoard } from './FishOnBoard.ts';
import { getUpLevel } from './Knife.ts';

/** With which knife the player cuts at a board: his own, or a better one from a video until the board closes. */
export class KnifeChoice {
  level: number;

  constructor(mapId: number) {
    this.level = knifeLevel(mapId);
  }

  levelFor(fish: OnBoard): number {
    return this.isLent(fish) ? getUpLevel(fish.ScaleHp) : this.level;
  }

  /** Nobody's first fish is too hard for his knife: a good one is lent to him. */
  isLent(fish: OnBoard): boolean {
    return this.isTooWeak(fish) && !GameData.inst.hasCutFish();
  }

  /** Whether it takes more than one stroke for each piece. */
  isTooWeak({ ScaleHp }: OnBoard): boolean {
    return DivaZaveKnifeLevels[this.level]!.Atk < ScaleHp;
  }
}
