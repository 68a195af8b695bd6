import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Box } from '../shared/boxes.ts';
import { middleOf } from '../shared/boxes.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { treasureChest } from '../ui/ZovaraZuz.gen.ts';
import { CHEST } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';

const KILLS_PER_CHEST = 10;
const MOST_CHESTS = 10;
const NEAR_PX = 100;
/** Of a hundred chests so many ask for a video. */
const VIDEO_PERCENT = 80;

enum ChestKind {
  Free = 0,
  Video = 1,
}

/** The chests on the map: one appears at every tenth kill, and whoever comes near has it. */
export class TreasureChests {
  private killEnemyCount = 0;
  /** The oldest first. */
  private treasureChestArr: treasureChest[] = [];

  countKill(layer: DisplayObject, beast: Box): void {
    this.killEnemyCount++;
    if (this.killEnemyCount >= KILLS_PER_CHEST)
      this.addTreasureChest(layer, beast.x + beast.width / 2, beast.y - beast.height);
  }

  /** Opens the chests near the player: `onTake` runs for a free one before it is gone, the others ask for a video. */
  pickUp(player: Box, onTake: (chest: DisplayObject) => void): void {
    const { x, y } = middleOf(player);
    for (const chest of [...this.treasureChestArr]) {
      if (Utils.GetDistance(chest.x, chest.y, x, y) >= NEAR_PX) continue;
      const isFree = chest.m_kind.selectedIndex === ChestKind.Free;
      if (isFree) onTake(chest);
      this.remove(chest);
      if (isFree) take();
      // Whoever does not watch to the end has lost it.
      else watchVideo(ZovaraZuzData.inst, take);
    }
  }

  clear(): void {
    for (const chest of [...this.treasureChestArr]) this.remove(chest);
  }

  private addTreasureChest(layer: DisplayObject, x: number, y: number): void {
    this.killEnemyCount = 0;
    const oldest = this.treasureChestArr[0];
    if (oldest && this.treasureChestArr.length >= MOST_CHESTS) this.remove(oldest);
    const chest = treasureChest.createInstance();
    chest.m_kind.selectedIndex = Utils.MakeRandomInt(100) > VIDEO_PERCENT ? ChestKind.Free : ChestKind.Video;
    layer.addChild(chest.moveTo(x, y));
    chest.zIndex = y + chest.height / 2;
    this.treasureChestArr.push(chest);
  }

  private remove(chest: treasureChest): void {
    this.treasureChestArr = this.treasureChestArr.filter((other) => other !== chest);
    chest.dispose();
  }
}

const take = () => ZovaraZuzData.inst.addProp(CHEST, GoodsType.Pellet);
