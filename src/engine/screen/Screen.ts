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
import { listenToPage } from './pageInput.ts';

// Shapes and filters are drawn by parts of the renderer that come only when asked for.
extensions.add(FilterSystem, FilterPipe, GraphicsContextSystem, GraphicsPipe);

/**
 * Pixels for each unit of the stage at most. Pictures have one and a half; a screen of 4K would take the graphics card
 * twice the work for what nobody sees.
 */
const FINEST = 2;

const BACKGROUND = 0x0f1b2a;

/** The canvas covers the whole screen, as those of mini-game runtimes do whatever one asks of them. */
const EVERYWHERE = { position: 'absolute', left: '0', top: '0', width: '100%', height: '100%' } as const;

/** The stage on a page: draws it after every step and hands it fingers, mouse and keys. */
export class Screen {
  private readonly fixedTimestep = new FixedTimestep();
  private readonly wakeUpDelay = new WakeUpDelay();
  private live = true;
  /** Whether the latest frame of the page has its picture, and whether that is out of date. */
  private hasDrawn = false;
  private isStale = false;
  /** From the stage to the canvas: into its middle, and on an upright phone a quarter turn. */
  private readonly way = new Matrix();
  /** Pixels at the upper edge of an upright screen that the runtime covers. */
  private coveredTop = 0;
  /** Covers what reaches beyond the stage where the screen has another shape. */
  private readonly rim = new Graphics();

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
      backgroundColor: BACKGROUND,
      // On finer screens nobody sees the steps of a slanted line, and smoothing them would cost most.
      antialias: devicePixelRatio < 2,
      // Without the library's own input and helpers for pages: it would follow every pointer a second time.
      skipExtensionImports: true,
      // Curves of so few points look round at twice their size as well.
      bezierSmoothness: 0,
    });
    const screen = new Screen(renderer, host);
    Object.assign(renderer.canvas.style, EVERYWHERE);
    host.append(renderer.canvas);
    driver.useScreen(screen);
    screen.fit();
    // The library believes that its textures are still bound where the lost card had them.
    renderer.canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
    addEventListener('resize', () => {
      screen.fit();
      // A canvas of a new size is empty.
      screen.draw();
    });
    const toStage = (x: number, y: number) => screen.toStage(x, y);
    listenToPage(renderer.canvas, toStage, (press) => {
      if (screen.live) screen.wakeUpDelay.whenOver(press);
      else press();
    });
    requestAnimationFrame(screen.frame);
    return screen;
  }

  /** Keeps the turned stage clear of what a runtime has at the top of an upright screen: its menu, a camera. */
  setTopInset(pixels: number): void {
    this.coveredTop = pixels;
    this.fit();
    this.draw();
  }

  /** Real time again, after `stopRealTime`. */
  resumeRealTime(): void {
    this.live = true;
    this.fixedTimestep.reset();
  }

  /** Stops following the real time: steps come from the caller alone. */
  stopRealTime(): void {
    this.live = false;
  }

  /**
   * Draws at once, but only once in each frame of the page: what changes later is drawn with the next one. Whoever
   * winds the game on in small steps would wait for pictures that nobody sees.
   */
  drawOncePerFrame(): void {
    this.isStale = this.hasDrawn;
    if (!this.hasDrawn) this.draw();
    this.hasDrawn = true;
  }

  draw(): void {
    cullLayers(stage);
    this.renderer.render({ container: stage, transform: this.way });
    if (this.rim.visible) this.renderer.render({ container: this.rim, clear: false });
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
    const { left, top, scale } = this.place;
    const [x, y] = [(pageX - left) / scale, (pageY - top) / scale];
    return this.isTurned ? { x: y, y: DESIGN_HEIGHT - x } : { x, y };
  }

  /** A point of the stage in pixels of the page. */
  toPage(x: number, y: number): { x: number; y: number } {
    const { left, top, scale } = this.place;
    const [across, down] = this.isTurned ? [DESIGN_HEIGHT - y, x] : [x, y];
    return { x: left + across * scale, y: top + down * scale };
  }

  private readonly frame = (now: number): void => {
    requestAnimationFrame(this.frame);
    this.hasDrawn = false;
    const start = performance.now();
    // The frame's own time may be from before the page slept.
    const isWaking = this.wakeUpDelay.isActiveInFrame(start);
    if (!this.live) {
      if (this.isStale) this.drawOncePerFrame();
      return;
    }
    if (isWaking) return;
    this.wakeUpDelay.runDelayed();
    const steps = this.fixedTimestep.stepsUntil(now);
    if (steps === 0) return;
    for (let i = 0; i < steps; i++) runStep();
    this.draw();
    stepCosts.add((performance.now() - start) / steps);
  };

  /** Where the stage lies on the page: in its middle, as large as fits. */
  private get place() {
    const { clientWidth, clientHeight } = this.host;
    const covered = this.isTurned ? this.coveredTop : 0;
    const [width, height] = this.isTurned ? [DESIGN_HEIGHT, stage.width] : [stage.width, DESIGN_HEIGHT];
    const scale = Math.min(clientWidth / width, (clientHeight - covered) / height);
    // On whole pixels, or all texts would be blurred.
    const middle = (whole: number, part: number) => Math.round((whole - part * scale) / 2);
    return {
      left: middle(clientWidth, width),
      top: covered + middle(clientHeight - covered, height),
      width,
      height,
      scale,
    };
  }

  /** Lays the stage into its place on the canvas. */
  private fit(): void {
    const { clientWidth, clientHeight } = this.host;
    if (!clientWidth || !clientHeight) return;
    if (this.isTurned) stage.fit(clientHeight - this.coveredTop, clientWidth);
    else stage.fit(clientWidth, clientHeight);
    const { left, top, width, height, scale } = this.place;
    const pixelRatio = Math.min(scale * devicePixelRatio, FINEST);
    // Texts are painted for the screen's own pixels.
    if (pixelRatio !== stage.pixelRatio) Drawable.redrawAll(stage);
    stage.pixelRatio = pixelRatio;
    const [x, y] = [left / scale, top / scale];
    const whole = [clientWidth / scale, clientHeight / scale] as const;
    this.renderer.resize(...whole, pixelRatio);
    if (this.isTurned) this.way.set(0, 1, -1, 0, DESIGN_HEIGHT + x, y);
    else this.way.set(1, 0, 0, 1, x, y);
    this.rim.visible = x > 0 || y > 0;
    this.rim.clear();
    this.rim.rect(0, 0, ...whole).fill(BACKGROUND);
    this.rim.rect(x, y, width, height).cut();
  }
}
