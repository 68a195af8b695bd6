import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HOOK_SPEED } from '../data/constants.ts';
import { DivaZaveFishList } from '../data/DivaZaveFishList.ts';
import { DivaZaveRodLevels } from '../data/DivaZaveRodLevels.ts';
import { dueCoins, payDue } from '../dueCoins.ts';
import { rodLevel } from '../toolLevels.ts';
import type { GameScene } from '../ui/GameDivaZave.gen.ts';
import { LinePiece } from '../ui/GameDivaZave.gen.ts';
import { DivaZaveCatchListWindow } from './DivaZaveCatchListWindow.ts';
import { coinsOf } from './treasures.ts';

/** A piece of line is laid when the hook is farther than one step away: two steps are, one is not, however it turns. */
const PIECE_PX = HOOK_SPEED * 1.5;
const METRES_A_PIECE = 5;
/** Whoever fills his hold above does not know yet what lives below, px of the scene. */
const DEEP = 4000;

/** A kind of fish and how many of it were caught. */
export type Catch = [fish: number, count: number];

/** One trip of the hook after another: the line that it pulls, what it catches, and when it must come back. */
export class Dive extends Script<GameScene> {
  /** From the start of a dive until the hook is called back. */
  isHookMove = false;
  /** Also while it comes back. */
  isHookOut = false;
  /** What this dive has caught, in the order of each kind's first one. */
  fishGetList: Catch[] = [];
  fishGetNum = 0;
  private fishMaxDepth = 0;
  private lines: DisplayObject[] = [];
  /** Levels that the rod has more for this dive. */
  private videoLine = 0;

  constructor(private readonly mapId: number) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_FISH_VIDEO_PROPERTY, this, this.onFishVideoProperty);
    EventBus.On(EventNames.MVC_FISH_CATCH, this, this.onFishCatch);
    EventBus.On(EventNames.MVC_HOOK_RETRACT_END, this, this.onHookRetractEnd);
  }

  override destroy(): void {
    payDue(this.mapId);
    SoundMgr.instance.stopSound('DivaZave/ReeelingIn');
    this.owner.m_lineComp.disposeChildren();
  }

  override update(): void {
    if (this.isHookMove) this.updateLine();
  }

  /** The line that this dive has pulled out and the whole of it, in metres. */
  get line(): readonly [out: number, whole: number] {
    return [this.lines.length * METRES_A_PIECE, this.length * METRES_A_PIECE];
  }

  get isHoldFull(): boolean {
    return GameData.inst.getFishListNum(this.mapId) >= GameData.inst.getFishMaxNum(this.mapId);
  }

  startGame(): void {
    this.lines = [];
    this.fishGetList = [];
    this.fishGetNum = 0;
    this.fishMaxDepth = 0;
    GameData.inst.setBaitNum(this.mapId, GameData.inst.getBaitNum(this.mapId) - 1);
    this.isHookMove = true;
    this.isHookOut = true;
    SoundMgr.instance.playSound('DivaZave/dive');
    EventBus.Send(EventNames.MVC_FISHING);
  }

  // ---- The line

  private get length(): number {
    return DivaZaveRodLevels[rodLevel(this.mapId) + this.videoLine]!.Length;
  }

  private updateLine(): void {
    const { m_hook, m_lineComp } = this.owner;
    const last = this.lines.at(-1);
    if (!last || Utils.GetDistance(m_hook.x, m_hook.y, last.x, last.y) > PIECE_PX) {
      const piece = LinePiece.createInstance().moveTo(m_hook.x, m_hook.y);
      piece.angle = m_hook.angle;
      this.lines.push(m_lineComp.addChild(piece));
    }
    this.fishMaxDepth = Math.max(this.fishMaxDepth, m_hook.y);
    if (this.lines.length >= this.length) this.hookRetract();
  }

  private hookRetract(): void {
    this.isHookMove = false;
    this.owner.m_lineComp.disposeChildren();
    SoundMgr.instance.playSound('DivaZave/ReeelingIn', 0);
    EventBus.Send(EventNames.MVC_HOOK_RETRACT, [this.owner.m_hookPoint]);
  }

  private onHookRetractEnd(): void {
    this.isHookOut = false;
    SoundMgr.instance.stopSound('DivaZave/ReeelingIn');
    SoundMgr.instance.playSound('DivaZave/hookBack');
    const { fishMaxDepth: depth, fishGetList: fish, mapId } = this;
    // The list pays them.
    dueCoins[mapId]!.clear();
    if (fish.length > 0) WindowMgr.Instance.openWindow(DivaZaveCatchListWindow, { depth, fish, mapId });
    else Tips.showTips('空钩回来了！按左右转钩子，撞上鱼就能钓到！');
  }

  // ---- The catch

  private onFishVideoProperty(rod: number): void {
    this.videoLine = rod;
  }

  private onFishCatch(fish: number): void {
    this.fishGetNum++;
    this.addFishGetList(fish);
    dueCoins[this.mapId]!.value = coinsOf(this.fishGetList);
    GameData.inst.addFishCollection(this.mapId, fish);
    if (DivaZaveFishList[fish]!.KillComp) GameData.inst.addFishList(this.mapId, fish);
    if (!this.isHoldFull || !this.isHookMove) return;
    Tips.showTips(this.fishMaxDepth < DEEP ? '鱼舱满了！下次绕开小鱼，深处的鱼更大！' : '鱼舱满了！');
    this.hookRetract();
  }

  private addFishGetList(fish: number): void {
    const known = this.fishGetList.find(([kind]) => kind === fish);
    if (known) known[1]++;
    else this.fishGetList.push([fish, 1]);
  }
}
