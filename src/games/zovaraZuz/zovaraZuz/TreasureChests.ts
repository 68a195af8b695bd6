import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import { watchVideo } from '#shell/watchVideo';
import { GoodsType } from '../shared/GrowthStore.ts';
import { treasureChest } from '../ui/ZovaraZuz.gen.ts';
import { CHEST } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';
import type { ZovaraZuzMap } from './ZovaraZuzMap.ts';

const KILLS_PER_CHEST = 10;
const MOST_CHESTS = 10;
const NEAR_PX = 100;
/** Whoever stands beside a chest so long wants its video. */
const REST_MS = 1500;
/** From one chest to the next, so that nobody comes near two at once. */
const APART_PX = 2 * NEAR_PX + 20;
/** Where there is room is looked for on a spiral: the turn from one place to the next, and how fast it widens. */
const SPIRAL = { turn: 2.4, widening: 70, places: 200 } as const;
/** Of a hundred chests so many ask for a video. */
const VIDEO_PERCENT = 80;

/** The side of the square that a chest takes up. */
const CHEST_PX = 90;

type Point = Pick<Box, 'x' | 'y'>;

enum ChestKind {
  Free = 0,
  Video = 1,
}

/** The chests on the map: one appears at every tenth kill, and whoever comes near has it. */
export class TreasureChests {
  private killEnemyCount = 0;
  /** The oldest first. */
  private treasureChestArr: treasureChest[] = [];
  /** So long the player has stood beside one that asks for a video. */
  private restedMs = 0;
  /** Since the last video the player has been away from all that ask for one. */
  private mayAsk = true;

  countKill(map: ZovaraZuzMap, beast: Box): void {
    this.killEnemyCount++;
    if (this.killEnemyCount < KILLS_PER_CHEST) return;
    const { x, y } = this.freePlace({ x: beast.x + beast.width / 2, y: beast.y - beast.height }, map);
    this.addTreasureChest(map.view.m_Box, x, y);
  }

  /**
   * Opens the chests near the player: `onTake` runs for a free one before it is gone. One that costs a video opens for who
   * comes to rest beside it, never in passing or in a fight. It is one at a time; the rest stay until he comes again.
   */
  pickUp(player: Box, isResting: boolean, onTake: (chest: DisplayObject) => void): void {
    const { x, y } = middleOf(player);
    const near = this.treasureChestArr.filter((chest) => Utils.GetDistance(chest.x, chest.y, x, y) < NEAR_PX);
    for (const chest of near.filter(isFree)) {
      onTake(chest);
      this.remove(chest);
      take();
    }
    const withVideo = near.find((chest) => !isFree(chest));
    this.restedMs = withVideo && isResting ? this.restedMs + gameClock.delta : 0;
    if (withVideo && this.restedMs < REST_MS) return;
    if (withVideo && this.mayAsk) {
      this.remove(withVideo);
      // Whoever does not watch to the end has lost it.
      watchVideo(ZovaraZuzData.inst, take);
    }
    this.mayAsk = !withVideo;
  }

  /** One that costs nothing. */
  get free(): DisplayObject | null {
    return this.treasureChestArr.find(isFree) ?? null;
  }

  clear(): void {
    for (const chest of [...this.treasureChestArr]) this.remove(chest);
  }

  /** The nearest place on the ground with room around it, and to which the player must walk. */
  private freePlace(from: Point, { view: area, taken }: ZovaraZuzMap): Point {
    // Between two circles there is none: nobody comes to rest beside a chest that he does not want.
    const others = [...[area.m_player, ...taken].map(middleOf), ...this.treasureChestArr];
    const hasRoom = ({ x, y }: Point, apart: number) => {
      const [left, top] = [x - CHEST_PX / 2, y - CHEST_PX / 2];
      const chest = { x: left, y: top, width: CHEST_PX, height: CHEST_PX };
      const isInside = left > 0 && top > 0 && left + CHEST_PX < area.width && top + CHEST_PX < area.height;
      return (
        isInside &&
        !taken.some((other) => overlap(other, chest)) &&
        others.every((other) => Utils.GetDistance(other.x, other.y, x, y) >= apart)
      );
    };
    const places = Array.from({ length: SPIRAL.places }, (_, i) => {
      const [angle, way] = [i * SPIRAL.turn, Math.sqrt(i) * SPIRAL.widening];
      return { x: from.x + Math.cos(angle) * way, y: from.y + Math.sin(angle) * way };
    });
    // Where all is full they lie closer, but never where nobody gets.
    const isFound = (apart: number) => places.find((place) => hasRoom(place, apart));
    return isFound(APART_PX) ?? isFound(0) ?? from;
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

const isFree = (chest: treasureChest) => chest.m_kind.selectedIndex === ChestKind.Free;

const take = () => ZovaraZuzData.inst.addProp(CHEST, GoodsType.Pellet);
