import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavFish } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import { FishingState, RodAction } from '../constants.ts';
import { isFishTooStrong, ownedRodLevel, RirUzavLineStrength, rodInUse } from '../formulas.ts';
import type { GameUI, Player } from '../ui/GameRirUzav.gen.ts';
import { Fish, Line } from '../ui/GameRirUzav.gen.ts';
import type { Camera } from './Camera.ts';
import { FishingLine } from './FishingLine.ts';
import { RirUzavFishScript } from './RirUzavFishScript.ts';

/** Times from the press of the throw button until the line flies and until a fish bites. */
const CAST_DELAY_MS = 900;
const BITE_DELAY_MS = 5000;
const NEXT_THROW_DELAY_MS = 1000;
/** Where the float lands, relative to the player. */
const FLOAT_OFFSET_FROM_PLAYER = { x: 600, y: -100 } as const;

/** Fish are landed at this position. The line's tension is the distance from here to the fish. */
const FISH_LANDING_X = 1600;
const PX_PER_TENSION_UNIT = 40;
const LINE_BREAKING_TENSION_SHARE = 1.1;
const FISH_LANDING_SPEED_PX_PER_MS = 2;

/** One bite in twenty is a rare fish. After a number of catches during the same visit, only rare fish bite. */
const COMMON_FISH_CHANCE = 0.95;
const MAX_CATCHES_WITH_COMMON_FISH = 10;

/** If players hold the button this long, they don't know that each pull needs a new press. */
const MIN_BUTTON_HOLD_MS = 700;

/** The player owns a fish as soon as it is defeated. It is shown later, when it is on land. */
interface CatchCallbacks {
  readonly onFishDefeated: (fishId: number) => void;
  readonly onFishLanded: (fishId: number) => void;
}

/** Fishing during one visit to a map: throwing the line, waiting, hooking the fish and pulling it to land. */
export class Angling extends Script<Player> {
  private fishingLine!: FishingLine;
  private m_fish: Fish | null = null;
  /** Number of fish landed during this visit. */
  private m_getFishNum = 0;
  /** Time on the game clock at which the reel button was pressed, or null if it is not pressed. */
  private reelPressedAtMs: number | null = null;

  constructor(
    readonly mapId: number,
    private readonly ui: GameUI,
    private readonly camera: Camera,
    private readonly catchCallbacks: CatchCallbacks,
  ) {
    super();
  }

  override awake(): void {
    this.listenToEvents();
    const lineView = this.owner.parent!.addChild(Line.createInstance());
    this.fishingLine = lineView.addScript(new FishingLine(this.owner));
    this.onChangeRod();
    this.fishingState = FishingState.AwayFromWater;
    // The throw button is still hidden if the player left the last map while the line was being pulled in.
    this.ui.m_paoBtn.visible = true;
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_FISH_GET, this, this.onGetFish);
    EventBus.On(EventNames.MVC_FISH_RUN, this, this.onFishRun);
    EventBus.On(EventNames.MVC_CHANGE_ROD, this, this.onChangeRod);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.onChangeRod);
    EventBus.On(EventNames.MVC_SKILL_SUCCESS, this, this.moveCameraToPlayer);
  }

  /** Whether only rare fish still bite. */
  get hasOnlyRareFish(): boolean {
    return this.m_getFishNum >= MAX_CATCHES_WITH_COMMON_FISH;
  }

  /** Whether the player holds the reel button down. Holding it pulls only once. */
  get isHoldingReelButton(): boolean {
    return this.reelPressedAtMs !== null && gameClock.now - this.reelPressedAtMs > MIN_BUTTON_HOLD_MS;
  }

  private moveCameraToPlayer(): void {
    this.camera.glideTo(this.owner);
  }

  private get fishingState(): FishingState {
    return this.ui.m_btnType.selectedIndex;
  }
  private set fishingState(state: FishingState) {
    this.ui.m_btnType.selectedIndex = state;
  }

  // ---- Throwing and waiting

  /** The player can throw the line only near the water. */
  setAtWater(isAtWater: boolean): void {
    if (isAtWater && this.fishingState === FishingState.AwayFromWater) this.fishingState = FishingState.Ready;
    if (!isAtWater && this.fishingState === FishingState.Ready)
      this.fishingState = FishingState.AwayFromWater;
  }

  /** The line flies a moment after the press. Some seconds later, a fish bites. */
  throwLine(): void {
    if (this.fishingState !== FishingState.Ready) return;
    this.fishingState = FishingState.Waiting;
    this.ui.m_shouBtn.visible = false;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.ThrowRod]);
    SoundMgr.instance.playSound('RirUzav/throw');
    gameClock.once(CAST_DELAY_MS, this, this.castLine);
    gameClock.once(BITE_DELAY_MS, this, this.hasFish);
  }

  /** As soon as the float is in the water, the player can pull it in again. */
  private castLine(): void {
    const { x, y } = this.floatPosition;
    this.fishingLine.castTo(x, y, () => {
      this.ui.m_shouBtn.visible = true;
    });
  }

  /** Where the float lands, and where the hooked fish appears. */
  private get floatPosition(): { x: number; y: number } {
    const { x, y } = this.owner;
    return { x: x + FLOAT_OFFSET_FROM_PLAYER.x, y: y + FLOAT_OFFSET_FROM_PLAYER.y };
  }

  /** A fish has bitten. */
  private hasFish(): void {
    this.fishingState = FishingState.Bite;
    this.fishingLine.startBobbing();
    SoundMgr.instance.playSound('RirUzav/bite');
  }

  pullInLine(): void {
    gameClock.clear(this, this.hasFish);
    this.fishingState = FishingState.Ready;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.PullRod]);
    SoundMgr.instance.playSound('RirUzav/pull');
    this.shouLine();
  }

  /** Pulls the line in. Meanwhile, the throw button is hidden. */
  private shouLine(): void {
    const { m_paoBtn: throwButton } = this.ui;
    throwButton.visible = false;
    this.fishingLine.pullInLine(() => {
      throwButton.visible = true;
    });
  }

  // ---- The fight

  hookFish(): void {
    if (this.fishingState !== FishingState.Bite) return;
    this.spawnFish();
    this.fishingState = FishingState.Fight;
    EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.HookFish]);
  }

  /** Chooses the fish at random, now that the player has hooked it. */
  private spawnFish(): void {
    const fishId = this.chooseRandomFish();
    const fishRow = TableMgr.inst.sys_RirUzav.getData(fishId);
    if (!fishRow) return;
    console.log('上鱼了:', fishId);
    const { x, y } = this.floatPosition;
    this.m_fish = this.owner.parent!.addChild(Fish.createInstance().moveTo(x, y));
    this.m_fish.addScript(new RirUzavFishScript(fishRow, this.ui.m_fishHpBar));
    this.fishingLine.attachToFish(this.m_fish);
    this.ui.m_fishNameTF.text = fishRow.Name;
  }

  /** Returns the id of a fish that lives on this map. */
  private chooseRandomFish(): number {
    const { Fish1, Fish2: rareFish } = TableMgr.inst.sys_RirUzavMap.getData(this.mapId)!;
    const [firstCommonFish, lastCommonFish] = Fish1;
    const isRare = this.hasOnlyRareFish || Math.random() > COMMON_FISH_CHANCE;
    if (isRare) return rareFish[Utils.MakeRandomInt(rareFish.length)]!;
    return Utils.MakeRandomInt(lastCommonFish + 1, firstCommonFish);
  }

  /** The key may still be down from hooking the fish. */
  holdReelButton(): void {
    this.reelPressedAtMs = gameClock.now;
  }

  /** Pulls the line and moves the camera to the fish. Automatic pulls don't move the camera. */
  pullFishByHand(): void {
    if (this.m_fish && this.fishingState === FishingState.Fight) this.camera.glideTo(this.m_fish);
    this.pullFish();
  }

  releaseReelButton(): void {
    this.reelPressedAtMs = null;
  }

  pullFish(): void {
    if (this.fishingState === FishingState.Fight) EventBus.Send(EventNames.MVC_ROD_ACTION, [RodAction.Atk]);
  }

  /** Updates the tension. The line breaks if the fish gets too far away. */
  override update(): void {
    if (!this.m_fish || this.fishingState !== FishingState.Fight) return;
    const { m_lineBar: tensionBar } = this.ui;
    tensionBar.value = Math.floor((this.m_fish.x - FISH_LANDING_X) / PX_PER_TENSION_UNIT);
    this.fishingLine.tensionShare = tensionBar.value / tensionBar.max;
    const isLineBroken = this.fishingLine.tensionShare > LINE_BREAKING_TENSION_SHARE;
    if (!isLineBroken) return;
    console.log('鱼跑了');
    EventBus.Send(EventNames.MVC_FISH_RUN);
  }

  /** The player has changed or upgraded the rod, so the line may be stronger. */
  private onChangeRod(): void {
    const rod = rodInUse();
    this.ui.m_lineBar.max = RirUzavLineStrength(rod.ID, ownedRodLevel(rod));
  }

  /** The line has broken, and the fish has escaped. */
  private onFishRun(): void {
    this.fishingState = FishingState.Ready;
    this.moveCameraToPlayer();
    this.removeFish();
    this.shouLine();
    SoundMgr.instance.playSound('RirUzav/lost');
    Tips.showTips(`线断了，鱼跑了！${this.lostFishAdvice()}`);
  }

  private lostFishAdvice(): string {
    if (isFishTooStrong(this.ui.m_fishHpBar.value)) return '换片水域吧';
    return this.isHoldingReelButton ? '要连点收线，不是按住' : '收线别停手';
  }

  private removeFish(): void {
    this.m_fish?.dispose();
    this.m_fish = null;
  }

  // ---- Catching fish

  /** The fish has no hit points left. Pulls it to land. */
  private onGetFish({ ID }: RirUzavFish): void {
    const fish = this.m_fish;
    if (!fish) return;
    this.fishingState = FishingState.Landing;
    this.catchCallbacks.onFishDefeated(ID);
    const durationMs = Math.max(0, fish.x - FISH_LANDING_X) / FISH_LANDING_SPEED_PX_PER_MS;
    // If the player changes the map, the fish is removed, and its tween and its transition end.
    Tween.to(fish, { x: FISH_LANDING_X }, durationMs, { done: () => this.landFish(fish, ID) });
  }

  private landFish(fish: Fish, fishId: number): void {
    this.fishingLine.hideLine();
    SoundMgr.instance.playSound('RirUzav/splash');
    fish.m_land.play({ done: () => this.finishCatch(fishId) });
  }

  private finishCatch(fishId: number): void {
    this.removeFish();
    this.m_getFishNum++;
    this.catchCallbacks.onFishLanded(fishId);
    this.moveCameraToPlayer();
    gameClock.once(NEXT_THROW_DELAY_MS, this, this.allowNextThrow);
  }

  private allowNextThrow(): void {
    this.fishingState = FishingState.Ready;
  }
}
