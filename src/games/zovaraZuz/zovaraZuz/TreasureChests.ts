import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { middleOf, overlap } from '#shell/map/boxes';
import { watchVideo } from '#shell/watchVideo';
import { GoodsType } from '../shared/GrowthStore.ts';
import { treasureChest } from '../ui/ZovaraZuz.gen.ts';
import { CHEST_ID } from './goods.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';
import type { ZovaraZuzMap } from './ZovaraZuzMap.ts';

const KILLS_PER_CHEST = 10;
const MAX_CHESTS = 10;
const PICK_UP_DISTANCE_PX = 100;
/** Whoever stands beside a chest so long wants its video. */
const STOP_BEFORE_VIDEO_MS = 1500;
/** From one chest to the next, so that nobody comes near two at once. */
const CHEST_SPACING_PX = 2 * PICK_UP_DISTANCE_PX + 20;
/** Where there is room is looked for on a spiral: the turn from one place to the next, and how fast it widens. */
const SPIRAL = { angleStep: 2.4, radiusFactorPx: 70, positionCount: 200 } as const;
/** Of a hundred chests so many ask for a video. */
const VIDEO_CHEST_PERCENT = 80;

/** The side of the square that a chest takes up. */
const CHEST_SIZE_PX = 90;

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
  private stoppedMs = 0;
  /** Since the last video the player has been away from all that ask for one. */
  private canOfferVideo = true;

  countKill(map: ZovaraZuzMap, beast: Box): void {
    this.killEnemyCount++;
    if (this.killEnemyCount < KILLS_PER_CHEST) return;
    const { x, y } = this.findFreePosition({ x: beast.x + beast.width / 2, y: beast.y - beast.height }, map);
    this.addTreasureChest(map.view.m_Box, x, y);
  }

  /**
   * Opens the chests near the player: `onTake` runs for a free one before it is gone. One that costs a video opens for who
   * comes to rest beside it, never in passing or in a fight. It is one at a time; the rest stay until he comes again.
   */
  pickUp(player: Box, isIdle: boolean, onPickUp: (chest: DisplayObject) => void): void {
    const { x, y } = middleOf(player);
    const nearbyChests = this.treasureChestArr.filter(
      (chest) => Utils.GetDistance(chest.x, chest.y, x, y) < PICK_UP_DISTANCE_PX,
    );
    for (const chest of nearbyChests.filter(isFreeOfCharge)) {
      onPickUp(chest);
      this.remove(chest);
      addChestToBag();
    }
    const videoChest = nearbyChests.find((chest) => !isFreeOfCharge(chest));
    this.stoppedMs = videoChest && isIdle ? this.stoppedMs + gameClock.delta : 0;
    if (videoChest && this.stoppedMs < STOP_BEFORE_VIDEO_MS) return;
    if (videoChest && this.canOfferVideo) {
      this.remove(videoChest);
      // Whoever does not watch to the end has lost it.
      watchVideo(ZovaraZuzData.inst, addChestToBag);
    }
    this.canOfferVideo = !videoChest;
  }

  /** One that costs nothing. */
  get freeChest(): DisplayObject | null {
    return this.treasureChestArr.find(isFreeOfCharge) ?? null;
  }

  clear(): void {
    for (const chest of [...this.treasureChestArr]) this.remove(chest);
  }

  /** The nearest place on the ground with room around it, and to which the player must walk. */
  private findFreePosition(start: Point, { view: map, groundObjects }: ZovaraZuzMap): Point {
    // Between two circles there is none: nobody comes to rest beside a chest that he does not want.
    const otherPoints = [...[map.m_player, ...groundObjects].map(middleOf), ...this.treasureChestArr];
    const isFree = ({ x, y }: Point, spacing: number) => {
      const [left, top] = [x - CHEST_SIZE_PX / 2, y - CHEST_SIZE_PX / 2];
      const chest = { x: left, y: top, width: CHEST_SIZE_PX, height: CHEST_SIZE_PX };
      const isInside =
        left > 0 && top > 0 && left + CHEST_SIZE_PX < map.width && top + CHEST_SIZE_PX < map.height;
      return (
        isInside &&
        !groundObjects.some((object) => overlap(object, chest)) &&
        otherPoints.every((point) => Utils.GetDistance(point.x, point.y, x, y) >= spacing)
      );
    };
    const positions = Array.from({ length: SPIRAL.positionCount }, (_, i) => {
      const [angle, radius] = [i * SPIRAL.angleStep, Math.sqrt(i) * SPIRAL.radiusFactorPx];
      return { x: start.x + Math.cos(angle) * radius, y: start.y + Math.sin(angle) * radius };
    });
    // Where all is full they lie closer, but never where nobody gets.
    const findWithSpacing = (spacing: number) => positions.find((position) => isFree(position, spacing));
    return findWithSpacing(CHEST_SPACING_PX) ?? findWithSpacing(0) ?? start;
  }

  private addTreasureChest(layer: DisplayObject, x: number, y: number): void {
    this.killEnemyCount = 0;
    const oldest = this.treasureChestArr[0];
    if (oldest && this.treasureChestArr.length >= MAX_CHESTS) this.remove(oldest);
    const chest = treasureChest.createInstance();
    chest.m_kind.selectedIndex =
      Utils.MakeRandomInt(100) > VIDEO_CHEST_PERCENT ? ChestKind.Free : ChestKind.Video;
    layer.addChild(chest.moveTo(x, y));
    chest.zIndex = y + chest.height / 2;
    this.treasureChestArr.push(chest);
  }

  private remove(chest: treasureChest): void {
    this.treasureChestArr = this.treasureChestArr.filter((other) => other !== chest);
    chest.dispose();
  }
}

const isFreeOfCharge = (chest: treasureChest) => chest.m_kind.selectedIndex === ChestKind.Free;

const addChestToBag = () => ZovaraZuzData.inst.addProp(CHEST_ID, GoodsType.Pellet);
