import '../display/DrawPipe.ts';
// Many runtimes let no code be made from texts.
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
import { cullLayers } from '../display/culling.ts';
import { Drawable } from '../display/Drawable.ts';
import { DESIGN_HEIGHT, stage } from '../display/Stage.ts';
import { driver } from '../driver/Driver.ts';
import { hasMouse } from '../input/hasMouse.ts';
import { FixedTimestep } from '../time/FixedTimestep.ts';
import { stepCosts } from '../time/StepCosts.ts';
import { runStep } from '../time/steps.ts';
import { WakeUpDelay } from '../time/WakeUpDelay.ts';
import { listenToPage } from './listenToPage.ts';

// Shapes and filters are drawn by parts of the renderer that come only when asked for.
extensions.add(FilterSystem, FilterPipe, GraphicsContextSystem, GraphicsPipe);

/**
 * Pixels for each unit of the stage at most. Pictures have one and a half; a screen of 4K would take the graphics card
 * twice the work for what nobody sees.
 */
const MAX_PIXEL_RATIO = 2;

const BACKGROUND_COLOR = 0x0f1b2a;

/** The canvas covers the whole screen, as those of mini-game runtimes do whatever one asks of them. */
const FULL_SCREEN_STYLE = {
  position: 'absolute',
  left: '0',
  top: '0',
  width: '100%',
  height: '100%',
} as const;

/** The stage on a page: draws it after every step and hands it fingers, mouse and keys. */
export class Screen {
  private readonly fixedTimestep = new FixedTimestep();
  private readonly wakeUpDelay = new WakeUpDelay();
  private isRealTime = true;
  /** Whether the latest frame of the page has its picture, and whether that is out of date. */
  private hasDrawn = false;
  private isPictureOutdated = false;
  /** From the stage to the canvas: into its middle, and on an upright phone a quarter turn. */
  private readonly stageTransform = new Matrix();
  /** Pixels at the upper edge of an upright screen that the runtime covers. */
  private topInset = 0;
  /** Covers what reaches beyond the stage where the screen has another shape. */
  private readonly border = new Graphics();

  private constructor(
    private readonly renderer: WebGLRenderer,
    private readonly host: HTMLElement,
  ) {}

  static async open(host: HTMLElement): Promise<Screen> {
    const renderer = new WebGLRenderer();
    // A mini-game runtime has its canvas from the beginning.
    const canvas = host.querySelector('canvas') ?? undefined;
    await renderer.init({
      canvas,
      backgroundColor: BACKGROUND_COLOR,
      // On finer screens nobody sees the steps of a slanted line, and smoothing them would cost most.
      antialias: devicePixelRatio < 2,
      // Without the library's own input and helpers for pages: it would follow every pointer a second time.
      skipExtensionImports: true,
      // Curves of so few points look round at twice their size as well.
      bezierSmoothness: 0,
    });
    const screen = new Screen(renderer, host);
    Object.assign(renderer.canvas.style, FULL_SCREEN_STYLE);
    host.append(renderer.canvas);
    driver.useScreen(screen);
    screen.updateLayout();
    // The library believes that its textures are still bound where the lost card had them.
    renderer.canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
    addEventListener('resize', () => {
      screen.updateLayout();
      // A canvas of a new size is empty.
      screen.draw();
    });
    const toStage = (x: number, y: number) => screen.toStage(x, y);
    listenToPage(renderer.canvas, toStage, (press) => {
      if (screen.isRealTime) screen.wakeUpDelay.whenOver(press);
      else press();
    });
    requestAnimationFrame(screen.onFrame);
    return screen;
  }

  /** Keeps the turned stage clear of what a runtime has at the top of an upright screen: its menu, a camera. */
  setTopInset(insetPixels: number): void {
    this.topInset = insetPixels;
    this.updateLayout();
    this.draw();
  }

  /** Real time again, after `stopRealTime`. */
  resumeRealTime(): void {
    this.isRealTime = true;
    this.fixedTimestep.reset();
  }

  /** Stops following the real time: steps come from the caller alone. */
  stopRealTime(): void {
    this.isRealTime = false;
  }

  /**
   * Draws at once, but only once in each frame of the page: what changes later is drawn with the next one. Whoever
   * winds the game on in small steps would wait for pictures that nobody sees.
   */
  drawOncePerFrame(): void {
    this.isPictureOutdated = this.hasDrawn;
    if (!this.hasDrawn) this.draw();
    this.hasDrawn = true;
  }

  draw(): void {
    cullLayers(stage);
    this.renderer.render({ container: stage, transform: this.stageTransform });
    if (this.border.visible) this.renderer.render({ container: this.border, clear: false });
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas;
  }

  /** Whether the stage lies on its side: an upright phone is turned by whoever plays, a window on a desk is not. */
  get isTurned(): boolean {
    return this.host.clientHeight > this.host.clientWidth && !hasMouse();
  }

  /** A point of the page in stage units. */
  toStage(pageX: number, pageY: number): { x: number; y: number } {
    const { left, top, scale } = this.stageArea;
    const [x, y] = [(pageX - left) / scale, (pageY - top) / scale];
    return this.isTurned ? { x: y, y: DESIGN_HEIGHT - x } : { x, y };
  }

  /** A point of the stage in pixels of the page. */
  toPage(x: number, y: number): { x: number; y: number } {
    const { left, top, scale } = this.stageArea;
    const [screenX, screenY] = this.isTurned ? [DESIGN_HEIGHT - y, x] : [x, y];
    return { x: left + screenX * scale, y: top + screenY * scale };
  }

  private readonly onFrame = (now: number): void => {
    requestAnimationFrame(this.onFrame);
    this.hasDrawn = false;
    const start = performance.now();
    // The frame's own time may be from before the page slept.
    const isWakingUp = this.wakeUpDelay.isActiveInFrame(start);
    if (!this.isRealTime) {
      if (this.isPictureOutdated) this.drawOncePerFrame();
      return;
    }
    if (isWakingUp) return;
    this.wakeUpDelay.runDelayed();
    const steps = this.fixedTimestep.stepsUntil(now);
    if (steps === 0) return;
    for (let i = 0; i < steps; i++) runStep();
    this.draw();
    stepCosts.add((performance.now() - start) / steps);
  };

  /** Where the stage lies on the page: in its middle, as large as fits. */
  private get stageArea() {
    const { clientWidth, clientHeight } = this.host;
    const topInset = this.isTurned ? this.topInset : 0;
    const [width, height] = this.isTurned ? [DESIGN_HEIGHT, stage.width] : [stage.width, DESIGN_HEIGHT];
    const scale = Math.min(clientWidth / width, (clientHeight - topInset) / height);
    // On whole pixels, or all texts would be blurred.
    const centeredStart = (available: number, stageLength: number) =>
      Math.round((available - stageLength * scale) / 2);
    return {
      left: centeredStart(clientWidth, width),
      top: topInset + centeredStart(clientHeight - topInset, height),
      width,
      height,
      scale,
    };
  }

  /** Lays the stage into its place on the canvas. */
  private updateLayout(): void {
    const { clientWidth, clientHeight } = this.host;
    if (!clientWidth || !clientHeight) return;
    if (this.isTurned) stage.fit(clientHeight - this.topInset, clientWidth);
    else stage.fit(clientWidth, clientHeight);
    const { left, top, width, height, scale } = this.stageArea;
    const pixelRatio = Math.min(scale * devicePixelRatio, MAX_PIXEL_RATIO);
    // Texts are painted for the screen's own pixels.
    if (pixelRatio !== stage.pixelRatio) Drawable.redrawAll(stage);
    stage.pixelRatio = pixelRatio;
    const [x, y] = [left / scale, top / scale];
    const canvasSize = [clientWidth / scale, clientHeight / scale] as const;
    this.renderer.resize(...canvasSize, pixelRatio);
    if (this.isTurned) this.stageTransform.set(0, 1, -1, 0, DESIGN_HEIGHT + x, y);
    else this.stageTransform.set(1, 0, 0, 1, x, y);
    this.border.visible = x > 0 || y > 0;
    this.border.clear();
    this.border.rect(0, 0, ...canvasSize).fill(BACKGROUND_COLOR);
    this.border.rect(x, y, width, height).cut();
  }
}
