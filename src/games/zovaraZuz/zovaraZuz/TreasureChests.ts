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
const CHEST_PICK_UP_DISTANCE_PX = 100;
/** If the player stops next to a chest for this long, its video starts. */
const CHEST_VIDEO_DELAY_MS = 1500;
/** Distance between two chests, so that the player is never close to both. */
const CHEST_SPACING_PX = 2 * CHEST_PICK_UP_DISTANCE_PX + 20;
/**
 * Free positions are searched along a spiral: angle between two positions in radians, factor for the radius, and
 * number of positions.
 */
const CHEST_SEARCH_SPIRAL = { angleStep: 2.4, radiusFactorPx: 70, positionCount: 200 } as const;
/** Approximate percentage of chests that the player can only open by watching a video. */
const VIDEO_CHEST_PERCENT = 80;

/** Side of the square that a chest covers. */
const CHEST_SIZE_PX = 90;

type Point = Pick<Box, 'x' | 'y'>;

/** The chests on the map. Every tenth kill adds one, and the player opens it by coming close. */
export class TreasureChests {
  private killEnemyCount = 0;
  /** Sorted by age, the oldest first. */
  private treasureChestArr: treasureChest[] = [];
  /** How long the player has stopped next to a chest that needs a video. */
  private stoppedNearChestMs = 0;
  /** True after a video, until the player has moved away from all chests that need one. */
  private hasOfferedVideo = false;

  /** Call this after each kill. Every tenth one adds a chest near the beast. */
  addChestIfDue(map: ZovaraZuzMap, beast: Box): void {
    this.killEnemyCount++;
    if (this.killEnemyCount < KILLS_PER_CHEST) return;
    this.killEnemyCount = 0;
    const aboveBeast = { x: beast.x + beast.width / 2, y: beast.y - beast.height };
    const chestPosition = this.findFreePosition(aboveBeast, map);
    this.addTreasureChest(map.view.m_Box, chestPosition);
  }

  /** Puts free chests close to the player into the bag. A chest that costs a video is offered to an idle player. */
  pickUpNearbyChests(player: Box, isPlayerIdle: boolean, showPickUp: (chest: DisplayObject) => void): void {
    const nearbyChests = this.findChestsNear(middleOf(player));
    const videoChest = nearbyChests.find((chest) => !isFree(chest));
    for (const chest of nearbyChests.filter(isFree)) {
      showPickUp(chest);
      this.removeChest(chest);
      addChestToBag();
    }
    // After a video, the player has to move away before the next one can start.
    if (videoChest) this.offerVideo(videoChest, isPlayerIdle);
    else this.allowNextVideo();
  }

  private findChestsNear(point: Point): readonly treasureChest[] {
    return this.treasureChestArr.filter((chest) => distanceBetween(chest, point) < CHEST_PICK_UP_DISTANCE_PX);
  }

  /** Starts the video of a chest if the player has been idle next to it for a while. */
  private offerVideo(nearbyChest: treasureChest, isPlayerIdle: boolean): void {
    this.stoppedNearChestMs = isPlayerIdle ? this.stoppedNearChestMs + gameClock.delta : 0;
    const hasPlayerStopped = this.stoppedNearChestMs >= CHEST_VIDEO_DELAY_MS;
    if (!hasPlayerStopped || this.hasOfferedVideo) return;
    this.removeChest(nearbyChest);
    // The chest is lost if the player closes the video early.
    watchVideo(ZovaraZuzData.inst, addChestToBag);
    this.hasOfferedVideo = true;
  }

  private allowNextVideo(): void {
    this.stoppedNearChestMs = 0;
    this.hasOfferedVideo = false;
  }

  get oldestFreeChest(): DisplayObject | null {
    return this.treasureChestArr.find(isFree) ?? null;
  }

  removeAllChests(): void {
    for (const chest of [...this.treasureChestArr]) this.removeChest(chest);
  }

  /** Returns the position closest to `start` that has enough space and is not right next to the player. */
  private findFreePosition(start: Point, map: ZovaraZuzMap): Point {
    const freePositions = spiralAround(start).filter((position) => hasSpaceForChest(map, position));
    // Players stop at circles and teleports. A chest close to them would start its video by mistake.
    const objectMiddles = [map.view.m_player, ...map.groundObjects].map(middleOf);
    const pointsToAvoid = [...objectMiddles, ...this.treasureChestArr];
    const distantPosition = freePositions.find((position) =>
      pointsToAvoid.every((point) => distanceBetween(point, position) >= CHEST_SPACING_PX),
    );
    // On a crowded map, chests can be closer together, but they never overlap other objects.
    return distantPosition ?? freePositions[0] ?? start;
  }

  /** Adds a chest, and removes the oldest one if there are too many. */
  private addTreasureChest(layer: DisplayObject, { x, y }: Point): void {
    const oldestChest = this.treasureChestArr[0];
    if (oldestChest && this.treasureChestArr.length >= MAX_CHESTS) this.removeChest(oldestChest);
    const chest = treasureChest.createInstance();
    chest.m_kind.selectedPage = Utils.MakeRandomInt(100) > VIDEO_CHEST_PERCENT ? 'free' : 'video';
    layer.addChild(chest.moveTo(x, y));
    chest.zIndex = y + chest.height / 2;
    this.treasureChestArr.push(chest);
  }

  private removeChest(chest: treasureChest): void {
    this.treasureChestArr = this.treasureChestArr.filter((other) => other !== chest);
    chest.dispose();
  }
}

const isFree = (chest: treasureChest) => chest.m_kind.selectedPage === 'free';

const distanceBetween = (a: Point, b: Point) => Utils.GetDistance(a.x, a.y, b.x, b.y);

const spiralAround = (start: Point): readonly Point[] =>
  Array.from({ length: CHEST_SEARCH_SPIRAL.positionCount }, (_, i) => {
    const angle = i * CHEST_SEARCH_SPIRAL.angleStep;
    const radius = Math.sqrt(i) * CHEST_SEARCH_SPIRAL.radiusFactorPx;
    return { x: start.x + Math.cos(angle) * radius, y: start.y + Math.sin(angle) * radius };
  });

/** Whether a chest with this middle would be completely on the map and not cover any of its objects. */
function hasSpaceForChest({ view: map, groundObjects }: ZovaraZuzMap, { x, y }: Point): boolean {
  const left = x - CHEST_SIZE_PX / 2;
  const top = y - CHEST_SIZE_PX / 2;
  const isOnMap = left > 0 && top > 0 && left + CHEST_SIZE_PX < map.width && top + CHEST_SIZE_PX < map.height;
  const chestArea = { x: left, y: top, width: CHEST_SIZE_PX, height: CHEST_SIZE_PX };
  return isOnMap && !groundObjects.some((object) => overlap(object, chestArea));
}

const addChestToBag = () => ZovaraZuzData.inst.addProp(CHEST_ID, GoodsType.Pellet);
