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
/** If the player stops next to a chest for this long, its video starts. */
const STOP_BEFORE_VIDEO_MS = 1500;
/** Distance between two chests, so that the player is never close to both. */
const CHEST_SPACING_PX = 2 * PICK_UP_DISTANCE_PX + 20;
/**
 * Free positions are searched along a spiral: angle between two positions in radians, factor for the radius, and
 * number of positions.
 */
const SPIRAL = { angleStep: 2.4, radiusFactorPx: 70, positionCount: 200 } as const;
/** Approximate percentage of chests that the player can only open by watching a video. */
const VIDEO_CHEST_PERCENT = 80;

/** Side of the square that a chest covers. */
const CHEST_SIZE_PX = 90;

type Point = Pick<Box, 'x' | 'y'>;

enum ChestKind {
  Free = 0,
  Video = 1,
}

/** The chests on the map. Every tenth kill adds one, and the player opens it by coming close. */
export class TreasureChests {
  private killEnemyCount = 0;
  /** Sorted by age, the oldest first. */
  private treasureChestArr: treasureChest[] = [];
  /** How long the player has stopped next to a chest that needs a video. */
  private stoppedMs = 0;
  /** False after a video, until the player has moved away from all chests that need one. */
  private canOfferVideo = true;

  countKill(map: ZovaraZuzMap, beast: Box): void {
    this.killEnemyCount++;
    if (this.killEnemyCount < KILLS_PER_CHEST) return;
    const { x, y } = this.findFreePosition({ x: beast.x + beast.width / 2, y: beast.y - beast.height }, map);
    this.addTreasureChest(map.view.m_Box, x, y);
  }

  /**
   * Opens chests close to the player. Calls `onPickUp` for each free chest before it is removed. Other chests start a
   * video, but only if the player stops next to them and is not fighting. After that, the player has to leave and
   * come back for the next video.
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
      // The chest is lost if the player closes the video early.
      watchVideo(ZovaraZuzData.inst, addChestToBag);
    }
    this.canOfferVideo = !videoChest;
  }

  /** The oldest chest that opens without a video. */
  get freeChest(): DisplayObject | null {
    return this.treasureChestArr.find(isFreeOfCharge) ?? null;
  }

  clear(): void {
    for (const chest of [...this.treasureChestArr]) this.remove(chest);
  }

  /** Returns the position closest to `start` that has enough space and is not right next to the player. */
  private findFreePosition(start: Point, { view: map, groundObjects }: ZovaraZuzMap): Point {
    // Chests are not placed near circles either, because players stop there for other reasons.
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
    // On a crowded map, chests can be closer together, but they never overlap other objects.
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
