import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ChineseProp } from '#core/rows/chineseFishing';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { LetterSet } from '#toolkit';
import { LetterRow, mixColors } from '#toolkit';
import { ToolType } from '../tools.ts';
import type { GameWnd } from '../ui/GameChineseFishing.gen.ts';
import { ChineseFishingAddTimeWnd } from '../windows/ChineseFishingAddTimeWnd.ts';

/** Duration of a trip in milliseconds. */
const GameTime = 120_000;
const EXTRA_TIME_MS = 30_000;
/** When less time than this is left, the clock ticks and the player is offered more time. */
const LOW_TIME_MS = 10_000;
/** The scene gets darker during the last part of a trip. */
const DUSK_DURATION_MS = 30_000;
const [DAY_TINT, DUSK_TINT] = [0xffffff, 0xf0ac92];
/** A tool that would stop the clock slows it down to this rate instead. */
const MIN_CLOCK_RATE = 0.2;

const NORMAL_TIME_DIGITS: LetterSet = {
  letters: '0123456789.',
  size: 34,
  color: 0xffffff,
  outlineColor: 0x1c1a18,
  outlineWidth: 3.5,
};
const LOW_TIME_DIGITS: LetterSet = { ...NORMAL_TIME_DIGITS, color: 0xffd23c, outlineColor: 0xa8261c };
const DIGITS_POSITION = { x: 78, y: 8 } as const;

/** Counts down the time of a trip. */
export class TripClock extends Script<GameWnd> {
  /** Remaining time in milliseconds. */
  private m_gameTime = GameTime;
  /** Speed of the clock: 1 is normal, and tools make it slower. */
  private m_timerRate = 1;
  private readonly digits = new LetterRow();

  constructor(private readonly onTimeUp: () => void) {
    super();
  }

  get isOver(): boolean {
    return this.m_gameTime <= 0;
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_ADD_GAME_TIME, this, this.onAddGameTime);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.digits.name = 'title';
    this.owner.m_gameUI.m_timeLabel.addChild(this.digits).moveTo(DIGITS_POSITION.x, DIGITS_POSITION.y);
    this.showTime();
  }

  override destroy(): void {
    this.digits.dispose();
  }

  override update(ms: number): void {
    if (this.isOver) return;
    const previousMs = this.m_gameTime;
    this.m_gameTime = Math.max(0, previousMs - ms * this.m_timerRate);
    this.showTime();
    if (this.m_gameTime < LOW_TIME_MS) this.warnOfLowTime(previousMs);
    if (this.isOver) this.onTimeUp();
  }

  private showTime(): void {
    const remainingMs = this.m_gameTime;
    const seconds = Utils.FomatFloat(remainingMs / 1000, 2);
    this.digits.write(String(seconds), remainingMs < LOW_TIME_MS ? LOW_TIME_DIGITS : NORMAL_TIME_DIGITS);
    const duskShare = Math.max(0, 1 - remainingMs / DUSK_DURATION_MS);
    this.owner.m_game.tint = mixColors(DAY_TINT, DUSK_TINT, duskShare);
  }

  /** Ticks every second, and offers more time whenever the time falls below the limit. */
  private warnOfLowTime(previousMs: number): void {
    const hasJustBecomeLow = previousMs >= LOW_TIME_MS;
    if (hasJustBecomeLow) WindowMgr.Instance.openWindow(ChineseFishingAddTimeWnd);
    const hasSecondPassed = Math.ceil(this.m_gameTime / 1000) < Math.ceil(previousMs / 1000);
    if (hasSecondPassed) this.playTick();
  }

  private playTick(): void {
    SoundMgr.instance.playSound('ChineseFish/hurry');
    this.owner.m_gameUI.m_timeLabel.m_beat.play();
  }

  /** The player has watched a video for more time. */
  private onAddGameTime(): void {
    this.m_gameTime += EXTRA_TIME_MS;
  }

  /** The player has got tools from a gourd. Some slow down the clock, but it never stops. */
  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value: slowdown } of tools)
      if (Type === ToolType.SlowClock) this.m_timerRate = slowedRate(this.m_timerRate, slowdown);
  }
}

function slowedRate(rate: number, slowdown: number): number {
  // Rounded, because a rate that is meant to be 0 could stay slightly above it, and the trip would never end.
  const newRate = Utils.FomatFloat(rate - slowdown, 2);
  const wouldStop = newRate <= 0;
  // If the rate is already below the minimum, it stays there.
  return wouldStop ? Math.min(rate, MIN_CLOCK_RATE) : newRate;
}
