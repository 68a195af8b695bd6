import { clamp } from '../clamp.ts';
import { gameClock } from '../time/clocks.ts';
import { DisplayObject } from './DisplayObject.ts';

export const DESIGN_WIDTH = 1280;
export const DESIGN_HEIGHT = 720;
/** So wide are the games' backdrops. */
const MAX_WIDTH = 1600;

/**
 * The root of all that is shown. Its height is always 720; its width follows the screen's aspect ratio, between the
 * 1280 that the games are made for and the 1600 of their backdrops: a squarer screen keeps a rim above and below, a
 * wider one at its sides. It sends 'resize' when that changes.
 */
export class Stage extends DisplayObject {
  /** Pixels of the screen for each unit of the stage: how sharp a text must be. */
  pixelRatio = 1;

  constructor() {
    super();
    this.name = 'stage';
    this.clock = gameClock;
    // It hears the presses that fall on nothing else.
    this.touchableEverywhere = true;
    this.setSize(DESIGN_WIDTH, DESIGN_HEIGHT);
  }

  /** Fits the stage to a screen of this size in any unit. */
  fit(screenWidth: number, screenHeight: number): void {
    const width = Math.round((DESIGN_HEIGHT * screenWidth) / screenHeight);
    if (screenHeight > 0) this.setSize(clamp(width, DESIGN_WIDTH, MAX_WIDTH), DESIGN_HEIGHT);
  }

  protected override onResize(): void {
    this.send('resize');
  }
}

export const stage = new Stage();
