import '../display/DrawPipe.ts';
// Many runtimes don't allow code to be created from strings.
import 'pixi.js/unsafe-eval';
import {
  extensions,
  FilterPipe,
  FilterSystem,
  Graphics,
  GraphicsContextSystem,
  GraphicsPipe,
  Matrix,
  WebGLRenderer,
} from 'pixi.js';
import type { Box } from '../Box.ts';
import { cullLayers } from '../display/culling.ts';
import { Drawable } from '../display/Drawable.ts';
import { DESIGN_HEIGHT, stage } from '../display/Stage.ts';
import { driver } from '../driver/Driver.ts';
import { hasMouse } from '../input/hasMouse.ts';
import { FixedTimestep } from '../time/FixedTimestep.ts';
import { stepDurations } from '../time/StepDurations.ts';
import { runStep } from '../time/steps.ts';
import { WakeUpDelay } from '../time/WakeUpDelay.ts';
import { listenToPage } from './listenToPage.ts';

// The renderer draws shapes and filters only with these extensions.
extensions.add(FilterSystem, FilterPipe, GraphicsContextSystem, GraphicsPipe);

/**
 * Maximum number of screen pixels per stage unit. Pictures have 1.5 pixels per unit. More would double the work of the
 * graphics card on a 4K screen without a visible difference.
 */
const MAX_PIXEL_RATIO = 2;

const BACKGROUND_COLOR = 0x0f1b2a;

/** The canvas fills the screen, as in mini-game runtimes, where this can't be changed. */
const FULL_SCREEN_STYLE = {
  position: 'absolute',
  left: '0',
  top: '0',
  width: '100%',
  height: '100%',
} as const;

/** Shows the stage on a page. Draws the stage after every step, and forwards touches, mouse and keys to `input`. */
export class Screen {
  private readonly fixedTimestep = new FixedTimestep();
  private readonly wakeUpDelay = new WakeUpDelay();
  private isRealTime = true;
  /** Whether the stage has been drawn in the current frame of the page. */
  private hasDrawnFrame = false;
  /** Whether the stage has changed since it was drawn. */
  private isPictureOutdated = false;
  /** Transform from the stage to the canvas. It centres the stage, and rotates it on an upright phone. */
  private readonly stageTransform = new Matrix();
  /** The part of the page that the stage can use, in pixels of the page. */
  private availableArea: Box = { x: 0, y: 0, width: 0, height: 0 };
  /** Covers everything outside of the stage if the screen has another aspect ratio. */
  private readonly border = new Graphics();

  private constructor(
    private readonly renderer: WebGLRenderer,
    private readonly host: HTMLElement,
    private readonly uncoveredArea: (page: Box) => Box,
  ) {}

  /**
   * Shows the stage in an element of the page. The canvas fills this element. `uncoveredArea` returns the part of it where
   * nothing covers the stage.
   */
  static async open(host: HTMLElement, uncoveredArea = (page: Box): Box => page): Promise<Screen> {
    const renderer = await createRenderer(host);
    const screen = new Screen(renderer, host, uncoveredArea);
    Object.assign(renderer.canvas.style, FULL_SCREEN_STYLE);
    host.append(renderer.canvas);
    driver.useScreen(screen);
    screen.updateLayout();
    screen.addListeners();
    requestAnimationFrame(screen.onFrame);
    return screen;
  }

  private addListeners(): void {
    const { renderer } = this;
    // The drawing library doesn't notice that the new graphics context has no textures.
    renderer.canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
    addEventListener('resize', () => this.updateAndDraw());
    listenToPage(
      renderer.canvas,
      (x, y) => this.toStage(x, y),
      (press) => this.handlePress(press),
    );
  }

  /** Runs the handler of a press or key, but not while the page is waking up. */
  private handlePress(press: () => void): void {
    // Delayed presses are handled in `runSteps()`, which is not called after `stopRealTime()`.
    if (this.isRealTime) this.wakeUpDelay.runWhenPageIsAwake(press);
    else press();
  }

  /** Returns to real time after `stopRealTime()`. */
  resumeRealTime(): void {
    this.isRealTime = true;
    this.fixedTimestep.reset();
  }

  /** Stops the automatic steps. The caller must then call `runStep` itself. */
  stopRealTime(): void {
    this.isRealTime = false;
  }

  /**
   * Draws the stage immediately, but only once per frame of the page. Later changes are drawn in the next frame. This
   * keeps `driver.advance()` fast when it is called many times.
   */
  drawOncePerFrame(): void {
    // If the stage was already drawn in this frame, its latest changes are drawn in the next one.
    this.isPictureOutdated = this.hasDrawnFrame;
    if (!this.hasDrawnFrame) this.draw();
    this.hasDrawnFrame = true;
  }

  /** Draws the stage immediately. */
  draw(): void {
    cullLayers(stage);
    this.renderer.render({ container: stage, transform: this.stageTransform });
    if (this.border.visible) this.renderer.render({ container: this.border, clear: false });
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  /**
   * Whether the stage is rotated by a quarter turn. This is for upright phones, which players can turn, but not for
   * upright windows on a computer.
   */
  get isTurned(): boolean {
    return this.host.clientHeight > this.host.clientWidth && !hasMouse();
  }

  /** Converts a point of the page to stage units. */
  toStage(pageX: number, pageY: number): { x: number; y: number } {
    const { left, top, scale } = this.stagePlacement;
    const [x, y] = [(pageX - left) / scale, (pageY - top) / scale];
    return this.isTurned ? { x: y, y: DESIGN_HEIGHT - x } : { x, y };
  }

  /** Converts a point of the stage to pixels of the page. */
  toPage(x: number, y: number): { x: number; y: number } {
    const { left, top, scale } = this.stagePlacement;
    const [screenX, screenY] = this.isTurned ? [DESIGN_HEIGHT - y, x] : [x, y];
    return { x: left + screenX * scale, y: top + screenY * scale };
  }

  private readonly onFrame = (now: number): void => {
    requestAnimationFrame(this.onFrame);
    this.hasDrawnFrame = false;
    // Checked in every frame, because missing frames show that the page has slept. `now` can be older than the sleep.
    const isWakingUp = this.wakeUpDelay.isActiveInFrame(performance.now());
    if (!this.isRealTime) {
      if (this.isPictureOutdated) this.drawOncePerFrame();
      return;
    }
    if (!isWakingUp) this.runSteps(now);
  };

  /** Runs delayed presses and the steps that are due at this time, then draws the stage. */
  private runSteps(now: number): void {
    const start = performance.now();
    this.wakeUpDelay.runDelayedPresses();
    const steps = this.fixedTimestep.stepsUntil(now);
    if (steps === 0) return;
    for (let i = 0; i < steps; i++) runStep();
    this.draw();
    stepDurations.addDurationMs((performance.now() - start) / steps);
  }

  /** The size of the stage as it appears on the page, in stage units. A rotated stage is higher than wide. */
  private get orientedStageSize() {
    return this.isTurned
      ? { width: DESIGN_HEIGHT, height: stage.width }
      : { width: stage.width, height: DESIGN_HEIGHT };
  }

  /** The position of the stage in pixels of the page, and its scale. It is centred and as large as possible. */
  private get stagePlacement() {
    const { width, height } = this.orientedStageSize;
    const area = this.availableArea;
    const scale = Math.min(area.width / width, area.height / height);
    // The position is rounded to whole pixels, because texts would be blurred otherwise.
    const left = Math.round(area.x + (area.width - width * scale) / 2);
    const top = Math.round(area.y + (area.height - height * scale) / 2);
    return { left, top, scale };
  }

  /** The size of the canvas in stage units. It fills the page. */
  private get canvasSize() {
    const { scale } = this.stagePlacement;
    return { width: this.host.clientWidth / scale, height: this.host.clientHeight / scale };
  }

  /** The area of the canvas that the stage covers, in stage units. */
  private get stageArea(): Box {
    const { left, top, scale } = this.stagePlacement;
    return { x: left / scale, y: top / scale, ...this.orientedStageSize };
  }

  /** Call this when the uncovered area of the page has changed. */
  updateAndDraw(): void {
    this.updateLayout();
    // Changing the size of a canvas clears its content.
    this.draw();
  }

  /** Adjusts the stage, the canvas and the border to the size of the page. */
  private updateLayout(): void {
    const { clientWidth, clientHeight } = this.host;
    const isHidden = !clientWidth || !clientHeight;
    if (isHidden) return;
    this.availableArea = this.uncoveredArea({ x: 0, y: 0, width: clientWidth, height: clientHeight });
    this.fitStage(this.availableArea);
    this.resizeCanvas();
    this.updateStageTransform();
    this.updateBorder();
  }

  /** Adapts the width of the stage to the available area. */
  private fitStage({ width, height }: Box): void {
    // A turned stage extends from top to bottom.
    if (this.isTurned) stage.fit(height, width);
    else stage.fit(width, height);
  }

  /** Makes the canvas fill the page at the resolution of the screen. */
  private resizeCanvas(): void {
    const pagePixelsPerUnit = this.stagePlacement.scale;
    setPixelRatio(Math.min(pagePixelsPerUnit * devicePixelRatio, MAX_PIXEL_RATIO));
    const { width, height } = this.canvasSize;
    this.renderer.resize(width, height, stage.pixelRatio);
  }

  /** Moves the stage to its area on the canvas, and rotates it if necessary. */
  private updateStageTransform(): void {
    const { x, y } = this.stageArea;
    // A quarter turn clockwise puts the stage to the left of the canvas, so it is moved back by its height.
    if (this.isTurned) this.stageTransform.set(0, 1, -1, 0, DESIGN_HEIGHT + x, y);
    else this.stageTransform.set(1, 0, 0, 1, x, y);
  }

  /** Draws the border: a rectangle as large as the canvas, with a hole for the stage. */
  private updateBorder(): void {
    const canvas = this.canvasSize;
    const { x, y, width, height } = this.stageArea;
    // Differences below one unit are rounding errors.
    this.border.visible = canvas.width - width >= 1 || canvas.height - height >= 1;
    this.border.clear();
    this.border.rect(0, 0, canvas.width, canvas.height).fill(BACKGROUND_COLOR);
    this.border.rect(x, y, width, height).cut();
  }
}

async function createRenderer(host: HTMLElement): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer();
  // Mini-game runtimes provide a canvas.
  const canvas = host.querySelector('canvas') ?? undefined;
  await renderer.init({
    canvas,
    backgroundColor: BACKGROUND_COLOR,
    // On screens with more pixels, jagged lines are not visible and antialiasing is most expensive.
    antialias: devicePixelRatio < 2,
    // Disables the input handling of the drawing library, because the engine has its own.
    skipExtensionImports: true,
    // Few points per curve are enough, even at twice the size.
    bezierSmoothness: 0,
  });
  return renderer;
}

function setPixelRatio(pixelRatio: number): void {
  // Texts are drawn at the resolution of the screen. This only marks them; they are drawn again with the new ratio.
  if (pixelRatio !== stage.pixelRatio) Drawable.redrawAll(stage);
  stage.pixelRatio = pixelRatio;
}
