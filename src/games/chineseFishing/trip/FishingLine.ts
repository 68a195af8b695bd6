import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseFish, ChineseProp } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Point, Script, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { isFish, isJunk, isTagged, pictureUrlOf, showCatchPicture } from '../catches.ts';
import { ToolType } from '../tools.ts';
import type { Ship } from '../ui/GameChineseFishing.gen.ts';
import { Angler } from './Angler.ts';

/** How fast the line gets longer and shorter, in pixels per millisecond. */
const ThrowRodSpeed = 0.2;
/** Length of the line while the hook is out of the water. */
const RAISED_LINE_LENGTH_PX = 20;
/** At this length, the hook is on the lake bed, where there is only junk. */
export const MAX_LINE_LENGTH_PX = 600;
/** A caught fish makes rings in the water while the line is longer than this. */
const MIN_LINE_LENGTH_FOR_RINGS_PX = 100;
/** The rings appear at random positions, up to this distance from the middle of the fish. */
const MAX_WATER_RINGS_OFFSET_PX = 20;
/** Distance from the end of the line down to the middle of the catch. */
const CATCH_OFFSET_Y = 34;
/** How often the picture of a caught fish shakes. */
const FISH_SHAKE_COUNT = 5;

const REELING_SOUND = 'ChineseFish/ReeelingIn';
const ENDLESS_LOOPS = 0;

/** The fishing line with its hook and catch. */
export class FishingLine extends Script<Ship> {
  /** Whether the player is lowering the line. */
  private m_throwRod = false;
  /** The catch on the hook. */
  private m_getFish: ChineseFish | null = null;
  /** Position of the hook on the stage. */
  private readonly m_rodPos = new Point();
  /** Multiplier for the speed of the line. */
  private m_rodSpeedPro = 1;
  /** Rings in the water around a struggling fish. */
  private readonly m_boWenSk = new Figure('ChineseFish/bowen');

  override awake(): void {
    EventBus.On(EventNames.MVC_THROW_ROD, this, this.onThrowRod);
    EventBus.On(EventNames.MVC_CFISH_CATCH, this, this.onFishCatch);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    const { owner, m_boWenSk: waterRings } = this;
    owner.addScript(new Angler());
    waterRings.visible = false;
    owner.m_fish.addChild(waterRings);
  }

  /** Resets the line before each trip, because tools last for one trip only. */
  init(): void {
    this.m_rodSpeedPro = 1;
    this.reset();
  }

  /** Releases the line and a catch that is still on the hook. */
  reset(): void {
    this.releaseCatch();
    this.m_throwRod = false;
  }

  private releaseCatch(): void {
    const { m_hookState, m_t2: struggle } = this.owner;
    SoundMgr.instance.stopSound(REELING_SOUND);
    struggle.stop();
    m_hookState.selectedPage = 'free';
    this.m_getFish = null;
  }

  override update(ms: number): void {
    const isLineRaised = this.owner.m_line.height <= RAISED_LINE_LENGTH_PX;
    if (this.m_getFish && isLineRaised) this.landCatch(this.m_getFish);
    else this.moveLine(ms);
    this.moveHookAndCatch();
    if (!this.m_getFish) this.sendHookPosition();
  }

  /** The player has pressed or released the button that lowers the line. */
  private onThrowRod(isHeld: boolean): void {
    this.m_throwRod = isHeld;
  }

  /** Lowers the line while the player holds the button and nothing is on the hook. Otherwise raises it. */
  private moveLine(ms: number): void {
    const { m_line: line } = this.owner;
    const distance = ThrowRodSpeed * ms * this.m_rodSpeedPro;
    const isLowering = this.m_throwRod && !this.m_getFish;
    if (isLowering) line.height = Math.min(MAX_LINE_LENGTH_PX, line.height + distance);
    else if (line.height > RAISED_LINE_LENGTH_PX)
      line.height = Math.max(RAISED_LINE_LENGTH_PX, line.height - distance);
  }

  private moveHookAndCatch(): void {
    const { m_line: line, m_hook, m_fish } = this.owner;
    const lineEndY = line.y + line.height;
    m_hook.moveTo(line.x, lineEndY);
    m_fish.moveTo(line.x, lineEndY + CATCH_OFFSET_Y);
    this.updateWaterRings();
  }

  /** A fish on the hook makes rings in the water until it is almost at the surface. */
  private updateWaterRings(): void {
    const { m_getFish: caughtFish, m_boWenSk: rings } = this;
    const { m_line: line, m_fish } = this.owner;
    const isFishInWater =
      caughtFish !== null && isFish(caughtFish) && line.height > MIN_LINE_LENGTH_FOR_RINGS_PX;
    rings.visible = isFishInWater;
    if (isFishInWater) rings.moveTo(randomRingsOffset(m_fish.width), randomRingsOffset(m_fish.height));
  }

  private sendHookPosition(): void {
    this.m_rodPos.copyFrom(this.owner.m_hook.convertPointTo(stage, { x: 0, y: 0 }));
    EventBus.Send(EventNames.MVC_ROD_POS, [this.m_rodPos]);
  }

  // ---- The catch

  /** The hook has caught a fish or something else. */
  private onFishCatch(fish: ChineseFish): void {
    const { m_hookState, m_fish, m_t2: struggle } = this.owner;
    SoundMgr.instance.playSound('ChineseFish/bite');
    SoundMgr.instance.playSound(REELING_SOUND, ENDLESS_LOOPS);
    this.m_getFish = fish;
    m_hookState.selectedPage = 'taken';
    showCatchPicture(m_fish, fish);
    if (isFish(fish)) struggle.play({ times: FISH_SHAKE_COUNT });
  }

  private landCatch(fish: ChineseFish): void {
    this.releaseCatch();
    EventBus.Send(EventNames.MVC_FISH_TO_SHIP, [fish]);
    if (isFish(fish)) this.showCatchName(fish);
    if (isJunk(fish)) SoundMgr.instance.playSound('ChineseFish/junk');
  }

  private showCatchName(fish: ChineseFish): void {
    const { m_fishGet: picture, m_fishName, m_t0: appear, m_t1: disappear, m_glory } = this.owner;
    SoundMgr.instance.playSound(isTagged(fish) ? 'ChineseFish/tagged' : 'ChineseFish/land');
    if (isTagged(fish)) m_glory.play();
    picture.icon = pictureUrlOf(fish);
    m_fishName.text = `${fish.Name}+1`;
    disappear.stop();
    appear.play({ done: () => disappear.play() });
  }

  /** The player has got tools from a gourd. Some make the line faster. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value } of tools) if (Type === ToolType.FastLine) this.m_rodSpeedPro += Value;
  }
}

/** Returns a random coordinate near the middle of a fish of this width or height. */
const randomRingsOffset = (fishSize: number) =>
  fishSize / 2 + Utils.MakeRandomInt(MAX_WATER_RINGS_OFFSET_PX * 2) - MAX_WATER_RINGS_OFFSET_PX;
