import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HOOK_SPEED, METRES_PER_LINE_PIECE } from '../data/constants.ts';
import { DivaZaveFishList, isTreasure } from '../data/DivaZaveFishList.ts';
import { DivaZaveRodLevels } from '../data/DivaZaveRodLevels.ts';
import { rodLevel } from '../toolLevels.ts';
import type { GameScene } from '../ui/GameDivaZave.gen.ts';
import { LinePiece } from '../ui/GameDivaZave.gen.ts';
import { payUnpaidCoins, unpaidCoins } from '../unpaidCoins.ts';
import { DivaZaveCatchListWindow } from './DivaZaveCatchListWindow.ts';
import { totalTreasureCoins } from './treasureCoins.ts';

/** At this distance from the last piece of line, the next one is added. The sinking hook covers it in two steps. */
const MIN_LINE_PIECE_DISTANCE_PX = HOOK_SPEED * 1.5;
/** A piece of line is as long as two steps of the hook. */
const METRES_PER_PX = METRES_PER_LINE_PIECE / (2 * HOOK_SPEED);
/** If the fish storage gets full above this depth, a tip mentions the larger fish below, px of the scene. */
const DEEP_WATER_Y = 4000;

/** How many fish of a kind were caught. */
export type Catch = readonly [fishId: number, count: number];

/** Handles dives: the fishing line, the catch, and when the hook returns. */
export class Dive extends Script<GameScene> {
  isHookSinking = false;
  /** Whether the hook is in the water, sinking or returning. */
  isHookOut = false;
  /** The catch of this dive: the number of fish by their id, in the order in which each kind was first caught. */
  private readonly fishCounts = new Map<number, number>();
  caughtFishCount = 0;
  /** The lowest position of the hook in this dive, px of the scene. */
  private maxDepth = 0;
  private linePieces: DisplayObject[] = [];
  /** Extra levels of the rod for this dive. */
  private bonusRodLevels = 0;

  constructor(private readonly mapId: number) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_FISH_VIDEO_PROPERTY, this, this.onFishVideoProperty);
    EventBus.On(EventNames.MVC_FISH_CATCH, this, this.onFishCatch);
    EventBus.On(EventNames.MVC_HOOK_RETRACT_END, this, this.onHookRetractEnd);
  }

  override destroy(): void {
    payUnpaidCoins(this.mapId);
    SoundMgr.instance.stopSound('DivaZave/ReeelingIn');
    this.owner.m_lineComp.disposeChildren();
  }

  override update(): void {
    if (this.isHookSinking) this.updateLine();
  }

  get usedLineMetres(): number {
    return this.linePieces.length * METRES_PER_LINE_PIECE;
  }

  get wholeLineMetres(): number {
    return this.maxLinePieces * METRES_PER_LINE_PIECE;
  }

  /** How deep the hook has been below its start. */
  private get maxDepthMetres(): number {
    return Math.round((this.maxDepth - this.owner.m_hookPoint.y) * METRES_PER_PX);
  }

  get isFishStorageFull(): boolean {
    return GameData.inst.getFishListNum(this.mapId) >= GameData.inst.getFishMaxNum(this.mapId);
  }

  /** Starts a dive, which uses one bait. */
  startGame(): void {
    this.linePieces = [];
    this.fishCounts.clear();
    this.caughtFishCount = 0;
    this.maxDepth = 0;
    GameData.inst.setBaitNum(this.mapId, GameData.inst.getBaitNum(this.mapId) - 1);
    this.isHookSinking = true;
    this.isHookOut = true;
    SoundMgr.instance.playSound('DivaZave/dive');
    EventBus.Send(EventNames.MVC_FISHING);
  }

  // ---- The line

  private get maxLinePieces(): number {
    return DivaZaveRodLevels[rodLevel(this.mapId) + this.bonusRodLevels]!.Length;
  }

  /** Draws the line behind the sinking hook. The hook returns when the whole line is used. */
  private updateLine(): void {
    if (this.needsNewLinePiece) this.addLinePiece();
    this.maxDepth = Math.max(this.maxDepth, this.owner.m_hook.y);
    if (this.linePieces.length >= this.maxLinePieces) this.hookRetract();
  }

  private get needsNewLinePiece(): boolean {
    const { m_hook: hook } = this.owner;
    const lastPiece = this.linePieces.at(-1);
    if (!lastPiece) return true;
    return Utils.GetDistance(hook.x, hook.y, lastPiece.x, lastPiece.y) > MIN_LINE_PIECE_DISTANCE_PX;
  }

  private addLinePiece(): void {
    const { m_hook: hook, m_lineComp: line } = this.owner;
    const newPiece = LinePiece.createInstance().moveTo(hook.x, hook.y);
    newPiece.angle = hook.angle;
    this.linePieces.push(line.addChild(newPiece));
  }

  /** Ends the fishing and lets the hook return. */
  private hookRetract(): void {
    this.isHookSinking = false;
    this.owner.m_lineComp.disposeChildren();
    SoundMgr.instance.playSound('DivaZave/ReeelingIn', 0);
    EventBus.Send(EventNames.MVC_HOOK_RETRACT, [this.owner.m_hookPoint]);
  }

  /** The hook is back on board: shows the catch. */
  private onHookRetractEnd(): void {
    const { mapId, maxDepth: depth, maxDepthMetres: depthMetres, fishCounts } = this;
    this.isHookOut = false;
    SoundMgr.instance.stopSound('DivaZave/ReeelingIn');
    SoundMgr.instance.playSound('DivaZave/hookBack');
    // The catch list window pays for treasures. These coins were stored only in case the dive was interrupted.
    unpaidCoins[mapId]!.clear();
    const fish = [...fishCounts];
    if (fish.length > 0)
      WindowMgr.Instance.openWindow(DivaZaveCatchListWindow, { mapId, depth, depthMetres, fish });
    else Tips.showTips('空钩回来了！按左右转钩子，撞上鱼就能钓到！');
  }

  // ---- The catch

  /**
   * The player has closed the window that offers boosts for videos. Extra rod levels make the line longer for the next
   * dive.
   */
  private onFishVideoProperty(bonusRodLevels: number): void {
    this.bonusRodLevels = bonusRodLevels;
  }

  /** The hook has caught a fish or a treasure. Both count for this dive and the collection, but only fish are stored. */
  private onFishCatch(fishId: number): void {
    this.addFishGetList(fishId);
    // If the page is closed during the dive, the player gets these coins at the next start.
    unpaidCoins[this.mapId]!.value = totalTreasureCoins([...this.fishCounts]);
    GameData.inst.addFishCollection(this.mapId, fishId);
    if (!isTreasure(DivaZaveFishList[fishId]!)) GameData.inst.addFishList(this.mapId, fishId);
    if (this.isFishStorageFull && this.isHookSinking) this.endDiveWithFullStorage();
  }

  /** The hook returns at once, because it can't take more fish. */
  private endDiveWithFullStorage(): void {
    const wasInDeepWater = this.maxDepth >= DEEP_WATER_Y;
    Tips.showTips(wasInDeepWater ? '鱼舱满了！' : '鱼舱满了！下次绕开小鱼，深处的鱼更大！');
    this.hookRetract();
  }

  /** Adds a fish or treasure to the catch of this dive. */
  private addFishGetList(fishId: number): void {
    this.caughtFishCount++;
    this.fishCounts.set(fishId, (this.fishCounts.get(fishId) ?? 0) + 1);
  }
}
