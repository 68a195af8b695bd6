import { clamp } from '../clamp.ts';
import { gameClock } from '../time/clocks.ts';
import { DisplayObject } from './DisplayObject.ts';

export const DESIGN_WIDTH = 1280;
export const DESIGN_HEIGHT = 720;
/** Width of the games' backgrounds. */
const MAX_STAGE_WIDTH = 1600;

/**
 * The root of all display objects. Its height is always 720. Its width follows the screen's aspect ratio, from 1280
 * (the width that games are designed for) to 1600 (the width of their backgrounds). Other screens have borders at the
 * top and bottom or at the sides. Sends 'resize' when its width changes.
 */
export class Stage extends DisplayObject {
  /** Screen pixels per stage unit. Texts are drawn at this resolution. */
  pixelRatio = 1;

  constructor() {
    super();
    this.name = 'stage';
    this.clock = gameClock;
    // Receives all presses that hit no other object.
    this.touchableEverywhere = true;
    this.setSize(DESIGN_WIDTH, DESIGN_HEIGHT);
  }

  /** Adapts the width to the aspect ratio of the screen. */
  fit(screenWidth: number, screenHeight: number): void {
    const width = Math.round((DESIGN_HEIGHT * screenWidth) / screenHeight);
    if (screenHeight > 0) this.setSize(clamp(width, DESIGN_WIDTH, MAX_STAGE_WIDTH), DESIGN_HEIGHT);
  }

  protected override onResize(): void {
    this.send('resize');
  }
}

export const stage = new Stage();
