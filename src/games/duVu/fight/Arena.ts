import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';

const ARENA_DURATION_S = 15 * 60;
const COUNTDOWN_INTERVAL_MS = 1000;
/** Each wave has one enemy more than the wave before, up to this number. */
const MAX_ENEMIES_PER_WAVE = 15;
/** Seconds until the next wave: `base` minus the number of waves so far, but at least `min`. */
const WAVE_DELAY_S = { base: 20, min: 5 } as const;
/** Enemies of a wave appear at the left or right side, at a random height. */
const ENEMY_SPAWN_AREA = { leftX: 285, rightX: 1765, top: 200, height: 570 } as const;

/** The countdown of the arena and its waves of enemies. */
export class Arena {
  /** Remaining time in seconds. */
  private m_gameTime = 0;
  /** Number of waves so far. */
  private m_waveNum = 0;

  constructor(
    private readonly timeLabel: DisplayObject,
    private readonly initEnemy: (x: number, y: number) => void,
  ) {}

  open(): void {
    this.m_gameTime = ARENA_DURATION_S;
    this.m_waveNum = 0;
    this.updateTimeLabel();
    gameClock.loop(COUNTDOWN_INTERVAL_MS, this, this.onGameTime);
    this.startWave();
  }

  close(): void {
    gameClock.clearAll(this);
  }

  get isTimeUp(): boolean {
    return this.m_gameTime <= 0;
  }

  private onGameTime(): void {
    this.m_gameTime--;
    this.updateTimeLabel();
    if (!this.isTimeUp) return;
    this.close();
    EventBus.Send(EventNames.MVC_SHOW_RESULT);
  }

  private updateTimeLabel(): void {
    this.timeLabel.text = Utils.formatTime(this.m_gameTime);
  }

  private startWave(): void {
    this.m_waveNum++;
    const enemyCount = Math.min(MAX_ENEMIES_PER_WAVE, this.m_waveNum);
    for (let i = 0; i < enemyCount; i++) {
      const x = Math.random() < 0.5 ? ENEMY_SPAWN_AREA.leftX : ENEMY_SPAWN_AREA.rightX;
      const y = ENEMY_SPAWN_AREA.top + Math.random() * ENEMY_SPAWN_AREA.height;
      this.initEnemy(x, y);
    }
    const delayS = Math.max(WAVE_DELAY_S.base - this.m_waveNum, WAVE_DELAY_S.min);
    gameClock.once(delayS * 1000, this, this.startWave);
  }
}
