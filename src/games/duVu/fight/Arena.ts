import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';

const SECONDS = 15 * 60;
const TICK_MS = 1000;
/** Waves grow by one foe each, up to so many. */
const LARGEST_WAVE = 15;
/** In seconds: the first pause, one less after each wave, and the shortest. */
const PAUSE = { first: 20, least: 5 } as const;
/** Where the foes of a wave appear: at one side or the other. */
const GATES = { left: 285, right: 1765, top: 200, height: 570 } as const;

/** The clock of the arena, and its waves. */
export class Arena {
  private m_gameTime = 0;
  private m_waveNum = 0;

  constructor(
    private readonly clockFace: DisplayObject,
    private readonly initEnemy: (x: number, y: number) => void,
  ) {}

  open(): void {
    this.m_gameTime = SECONDS;
    this.m_waveNum = 0;
    this.showTime();
    gameClock.loop(TICK_MS, this, this.onGameTime);
    this.startWave();
  }

  close(): void {
    gameClock.clearAll(this);
  }

  get isOver(): boolean {
    return this.m_gameTime <= 0;
  }

  private onGameTime(): void {
    this.m_gameTime--;
    this.showTime();
    if (!this.isOver) return;
    this.close();
    EventBus.Send(EventNames.MVC_SHOW_RESULT);
  }

  private showTime(): void {
    this.clockFace.text = Utils.formatTime(this.m_gameTime);
  }

  private startWave(): void {
    this.m_waveNum++;
    for (let i = 0; i < Math.min(LARGEST_WAVE, this.m_waveNum); i++) {
      const x = Math.random() < 0.5 ? GATES.left : GATES.right;
      this.initEnemy(x, GATES.top + Math.random() * GATES.height);
    }
    const pause = Math.max(PAUSE.first - this.m_waveNum, PAUSE.least);
    gameClock.once(pause * 1000, this, this.startWave);
  }
}
