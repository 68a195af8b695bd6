import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseFish, ChineseProp } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Point, Script, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { isFish, isJunk, isTagged, pictureOf, showCatch } from '../catches.ts';
import { ToolType } from '../tools.ts';
import type { Ship } from '../ui/GameChineseFishing.gen.ts';
import { Angler } from './Angler.ts';

/** Pixels a millisecond. */
const ThrowRodSpeed = 0.2;
/** The line's length, px. */
const SHORTEST = 20;
/** The hook lies on the ground then, where no fish swims. */
export const LONGEST = 600;
/** Rings spread around a fish while it has more line than this, so far from its middle. */
const RINGS_FROM = 100;
const RINGS_ASIDE = 20;
/** How far below the line's end the middle of a catch hangs. */
const CATCH_BELOW = 34;
const STRUGGLES = 5;

const REELING = 'ChineseFish/ReeelingIn';

/** The line, its hook and what hangs on it. It stays with the boat from trip to trip. */
export class FishingLine extends Script<Ship> {
  private m_throwRod = false;
  private m_getFish: ChineseFish | null = null;
  private readonly m_rodPos = new Point();
  private m_rodSpeedPro = 1;
  private readonly m_boWenSk = new Figure('ChineseFish/bowen');

  override awake(): void {
    EventBus.On(EventNames.MVC_THROW_ROD, this, this.onThrowRod);
    EventBus.On(EventNames.MVC_CFISH_CATCH, this, this.onFishCatch);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.owner.addScript(new Angler());
    this.m_boWenSk.visible = false;
    this.owner.m_fish.addChild(this.m_boWenSk);
  }

  /** Before each trip: tools are for one trip only. */
  init(): void {
    this.m_rodSpeedPro = 1;
    this.rest();
  }

  /** The end of a trip. Lets go of everything, also of a catch that is still on its way up. */
  rest(): void {
    const { m_hookState, m_t2 } = this.owner;
    SoundMgr.instance.stopSound(REELING);
    m_t2.stop();
    m_hookState.selectedPage = 'free';
    this.m_getFish = null;
    this.m_throwRod = false;
  }

  override update(ms: number): void {
    this.moveLine(ms);
    this.hangOnLine();
    if (!this.m_getFish) this.tellHook();
  }

  private onThrowRod(isHeld: boolean): void {
    this.m_throwRod = isHeld;
  }

  private moveLine(ms: number): void {
    const { m_line } = this.owner;
    const way = ThrowRodSpeed * ms * this.m_rodSpeedPro;
    if (this.m_throwRod && !this.m_getFish) m_line.height = Math.min(LONGEST, m_line.height + way);
    else if (m_line.height > SHORTEST) m_line.height = Math.max(SHORTEST, m_line.height - way);
    else if (this.m_getFish) this.land(this.m_getFish);
  }

  private hangOnLine(): void {
    const { m_line, m_hook, m_fish } = this.owner;
    const end = m_line.y + m_line.height;
    m_hook.moveTo(m_line.x, end);
    m_fish.moveTo(m_line.x, end + CATCH_BELOW);
    const isFighting = this.m_getFish !== null && isFish(this.m_getFish) && m_line.height > RINGS_FROM;
    this.m_boWenSk.visible = isFighting;
    if (isFighting) this.m_boWenSk.moveTo(aside(m_fish.width), aside(m_fish.height));
  }

  private tellHook(): void {
    this.m_rodPos.copyFrom(this.owner.m_hook.convertPointTo(stage, { x: 0, y: 0 }));
    EventBus.Send(EventNames.MVC_ROD_POS, [this.m_rodPos]);
  }

  // ---- The catch

  private onFishCatch(fish: ChineseFish): void {
    const { m_hookState, m_fish, m_t2 } = this.owner;
    SoundMgr.instance.playSound('ChineseFish/bite');
    SoundMgr.instance.playSound(REELING, 0);
    this.m_getFish = fish;
    m_hookState.selectedPage = 'taken';
    showCatch(m_fish, fish);
    if (isFish(fish)) m_t2.play({ times: STRUGGLES });
  }

  private land(fish: ChineseFish): void {
    const { m_hookState, m_t2 } = this.owner;
    SoundMgr.instance.stopSound(REELING);
    m_t2.stop();
    m_hookState.selectedPage = 'free';
    this.m_getFish = null;
    EventBus.Send(EventNames.MVC_FISH_TO_SHIP, [fish]);
    if (isFish(fish)) this.showName(fish);
    if (isJunk(fish)) SoundMgr.instance.playSound('ChineseFish/junk');
  }

  private showName(fish: ChineseFish): void {
    const { m_fishGet, m_fishName, m_t0, m_t1, m_glory } = this.owner;
    SoundMgr.instance.playSound(isTagged(fish) ? 'ChineseFish/tagged' : 'ChineseFish/land');
    if (isTagged(fish)) m_glory.play();
    m_fishGet.icon = pictureOf(fish);
    m_fishName.text = `${fish.Name}+1`;
    m_t1.stop();
    m_t0.play({ done: () => m_t1.play() });
  }

  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value } of tools) if (Type === ToolType.FastLine) this.m_rodSpeedPro += Value;
  }
}

const aside = (length: number) => length / 2 + Utils.MakeRandomInt(RINGS_ASIDE * 2) - RINGS_ASIDE;
