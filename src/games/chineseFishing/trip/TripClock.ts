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

const GameTime = 120_000;
const MORE_TIME_MS = 30_000;
/** From here on the time presses, and more of it is offered. */
const HURRY_MS = 10_000;
/** For so long the sun goes down. */
const DUSK_MS = 30_000;
const [DAYLIGHT, DUSK] = [0xffffff, 0xf0ac92];
/** The clock may go slowly, but it never stands still. */
const SLOWEST_RATE = 0.2;

const CALM: LetterSet = {
  letters: '0123456789.',
  size: 34,
  color: 0xffffff,
  outlineColor: 0x1c1a18,
  outlineWidth: 3.5,
};
const HURRY: LetterSet = { ...CALM, color: 0xffd23c, outlineColor: 0xa8261c };
const DIGITS = { x: 78, y: 8 } as const;

/** The time of one trip. */
export class TripClock extends Script<GameWnd> {
  private m_gameTime = GameTime;
  private m_timerRate = 1;
  private readonly title = new LetterRow();

  constructor(private readonly end: () => void) {
    super();
  }

  get isOver(): boolean {
    return this.m_gameTime <= 0;
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_ADD_GAME_TIME, this, this.onAddGameTime);
    EventBus.On(EventNames.MVC_GET_TOOlS, this, this.onGetTools);
    this.title.name = 'title';
    this.owner.m_gameUI.m_timeLabel.addChild(this.title).moveTo(DIGITS.x, DIGITS.y);
    this.show();
  }

  override destroy(): void {
    this.title.dispose();
  }

  override update(ms: number): void {
    if (this.isOver) return;
    const before = this.m_gameTime;
    this.m_gameTime = Math.max(0, before - ms * this.m_timerRate);
    this.show();
    if (this.m_gameTime < HURRY_MS) this.hurry(before);
    if (this.isOver) this.end();
  }

  private show(): void {
    const left = this.m_gameTime;
    this.title.write(String(Utils.FomatFloat(left / 1000, 2)), left < HURRY_MS ? HURRY : CALM);
    this.owner.m_game.tint = mixColors(DAYLIGHT, DUSK, Math.max(0, 1 - left / DUSK_MS));
  }

  /** Ticks each second; the offer comes whenever the time has just become short. */
  private hurry(before: number): void {
    if (before >= HURRY_MS) WindowMgr.Instance.openWindow(ChineseFishingAddTimeWnd);
    if (Math.ceil(this.m_gameTime / 1000) < Math.ceil(before / 1000)) {
      SoundMgr.instance.playSound('ChineseFish/hurry');
      this.owner.m_gameUI.m_timeLabel.m_beat.play();
    }
  }

  private onAddGameTime(): void {
    this.m_gameTime += MORE_TIME_MS;
  }

  private onGetTools(tools: readonly ChineseProp[]): void {
    for (const { Type, Value } of tools) {
      if (Type !== ToolType.SlowClock) continue;
      // Tenths leave a rest when they are subtracted, and the time would never end.
      const rate = Utils.FomatFloat(this.m_timerRate - Value, 2);
      this.m_timerRate = rate > 0 ? rate : Math.min(SLOWEST_RATE, this.m_timerRate);
    }
  }
}
