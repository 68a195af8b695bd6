import { clamp } from '#engine';
import type { FishingGameWnd as View } from '../ui/VaviVivo.gen.ts';

/** How far a hooked fish swims away in a step, px. */
const DRIFT = { x: 0.5, y: 0.08 } as const;
/** It is gone when it comes so near to the right edge of the screen. */
const OPEN_WATER = 390;
const PULL = { x: 20, y: 5 } as const;
/** A pull takes so many steps to come through the line. */
const PULL_STEPS = 5;
const NEAREST = { x: 180, y: 100 } as const;

/** From this part of the way to open water on, the light turns red. */
const DANGER = 0.7;
/** Colours of the line. */
const [SLACK, TAUT] = [0xffffff, 0xff7a5c];

/** The hooked fish between the angler and open water. */
export class Tug {
  /** Steps that the last pulls still draw the fish. */
  private drawing = 0;

  constructor(private readonly view: View) {}

  begin(): void {
    this.drawing = 0;
  }

  pull(): void {
    this.drawing += PULL_STEPS;
  }

  /** One step of the fish; pulls draw it back meanwhile. */
  drift(): void {
    const { m_yuer: float } = this.view.m_player;
    if (this.drawing > 0) {
      this.drawing--;
      if (float.x > NEAREST.x) float.x -= PULL.x / PULL_STEPS;
      if (float.y > NEAREST.y) float.y -= PULL.y / PULL_STEPS;
    }
    float.x += DRIFT.x;
    float.y += DRIFT.y;
  }

  get isLost(): boolean {
    return this.view.m_player.m_yuer.x >= this.openWater;
  }

  private get openWater(): number {
    return this.view.width - OPEN_WATER;
  }

  /** Who is winning, and a red light when the fish is nearly there. */
  show(isFighting: boolean): void {
    const { m_gameUI, m_player } = this.view;
    const { m_tug, m_danger } = m_gameUI;
    const way = (m_player.m_yuer.x - NEAREST.x) / (this.openWater - NEAREST.x);
    m_tug.m_mark.x = clamp(way, 0, 1) * m_tug.width;
    const danger = isFighting ? Math.max(0, (way - DANGER) / (1 - DANGER)) : 0;
    m_danger.alpha = danger;
    m_player.m_yxian.tint = danger > 0 ? TAUT : SLACK;
  }
}
