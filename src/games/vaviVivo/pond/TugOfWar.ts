import { clamp } from '#engine';
import type { FishingGameWnd as View } from '../ui/VaviVivo.gen.ts';

/** Pixels that a hooked fish swims away per step. */
const HOOKED_FISH_PX_PER_STEP = { x: 0.5, y: 0.08 } as const;
/** The fish escapes when it is this close to the right edge of the screen. */
const ESCAPE_DISTANCE_FROM_EDGE_PX = 390;
const PULL_DISTANCE_PX = { x: 20, y: 5 } as const;
/** Number of steps in which a pull moves the fish. */
const STEPS_PER_PULL = 5;
const NEAREST_FISH_POSITION = { x: 180, y: 100 } as const;

/** The screen turns red when the fish has covered this share of the way to the open water. */
const DANGEROUS_ESCAPE_PROGRESS = 0.7;
const [NORMAL_LINE_COLOR, DANGER_LINE_COLOR] = [0xffffff, 0xff7a5c];

/** Moves the hooked fish between the player and the open water. */
export class TugOfWar {
  /** Steps in which the last pulls still move the fish. */
  private pullStepsLeft = 0;

  constructor(private readonly view: View) {}

  /** The hooked fish hangs on the float, so the position of the float is also that of the fish. */
  private get fish() {
    return this.view.m_player.m_yuer;
  }

  reset(): void {
    this.pullStepsLeft = 0;
  }

  pullFish(): void {
    this.pullStepsLeft += STEPS_PER_PULL;
  }

  /** Moves the fish by one step: towards the player after pulls, and always a little away. */
  moveFish(): void {
    const { fish } = this;
    if (this.pullStepsLeft > 0) {
      this.pullStepsLeft--;
      if (fish.x > NEAREST_FISH_POSITION.x) fish.x -= PULL_DISTANCE_PX.x / STEPS_PER_PULL;
      if (fish.y > NEAREST_FISH_POSITION.y) fish.y -= PULL_DISTANCE_PX.y / STEPS_PER_PULL;
    }
    fish.x += HOOKED_FISH_PX_PER_STEP.x;
    fish.y += HOOKED_FISH_PX_PER_STEP.y;
  }

  get hasFishEscaped(): boolean {
    return this.fish.x >= this.escapeX;
  }

  private get escapeX(): number {
    return this.view.width - ESCAPE_DISTANCE_FROM_EDGE_PX;
  }

  /** Share of the way to the open water that the fish has covered. */
  private get escapeProgress(): number {
    return (this.fish.x - NEAREST_FISH_POSITION.x) / (this.escapeX - NEAREST_FISH_POSITION.x);
  }

  /** Grows from 0 to 1 on the last part of the way to the open water. */
  private get escapeDanger(): number {
    const progressInDanger = this.escapeProgress - DANGEROUS_ESCAPE_PROGRESS;
    return Math.max(0, progressInDanger / (1 - DANGEROUS_ESCAPE_PROGRESS));
  }

  /** Shows who is winning, and a red light when the fish has nearly escaped. */
  showProgress(isFighting: boolean): void {
    const { m_tug, m_danger: redLight } = this.view.m_gameUI;
    const { m_yxian: line } = this.view.m_player;
    const danger = isFighting ? this.escapeDanger : 0;
    m_tug.m_mark.x = clamp(this.escapeProgress, 0, 1) * m_tug.width;
    redLight.alpha = danger;
    line.tint = danger > 0 ? DANGER_LINE_COLOR : NORMAL_LINE_COLOR;
  }
}
