import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock, Tween } from '#engine';
import { setFilters } from '#toolkit';
import { UIHelper } from '../UIHelper.ts';
import { ColorFilterUtil } from './ColorFilterUtil.ts';

type Range = readonly [min: number, max: number];
/** Distance from the owner to the position where particles appear. */
type Offset = readonly [dx: number, dy: number];

/**
 * Random change of each property, between min and max: in steps of 0.01 if `fraction` is true, otherwise in whole
 * numbers.
 */
export type TweenInfo = Readonly<Record<string, readonly [min: number, max: number, fraction: boolean]>>;

/** Alpha of a colour filter that keeps the opacity. */
const OPAQUE = 1;
const BLACK = { r: 0, g: 0, b: 0 } as const;

/** Particles for reuse, by component name. */
const particlePools = new Map<string, DisplayObject[]>();

/**
 * Leaves a trail of small particles behind an object:
 *
 *     TweenEmitter.create(hero, 'tww', [0, -50], [10, 10], [20, 20], [1000, 1000], [], { alpha: [-1, -0.5, true] }).play();
 */
export class TweenEmitter {
  /** All emitters that have not been stopped, by id. */
  static readonly List = new Map<number, TweenEmitter>();
  static ListLen = 1;

  readonly ID = TweenEmitter.ListLen++;

  private constructor(
    private readonly owner: DisplayObject,
    /** Name of a component in the package "Home". */
    private readonly url: string,
    private readonly offset: Offset,
    private readonly interval: Range,
    private readonly size: Range,
    private readonly duration: Range,
    private readonly colors: readonly string[],
    private readonly info: TweenInfo,
  ) {}

  static create(
    owner: DisplayObject,
    url = '',
    offset: Offset = [0, 0],
    interval: Range = [10, 10],
    size: Range = [1, 1],
    duration: Range = [1, 10],
    colors: readonly string[] = [],
    info: TweenInfo = {},
  ): TweenEmitter {
    const emitter = new TweenEmitter(owner, url, offset, interval, size, duration, colors, info);
    TweenEmitter.List.set(emitter.ID, emitter);
    return emitter;
  }

  static RecoverAll(): void {
    for (const emitter of [...TweenEmitter.List.values()]) emitter.Recover();
  }

  play(): void {
    // `stop` may have removed the emitter from the list.
    TweenEmitter.List.set(this.ID, this);
    gameClock.loop(randomIntIn(this.interval), this, this.emit);
  }

  stop(): void {
    gameClock.clearAll(this);
    TweenEmitter.List.delete(this.ID);
  }

  /** Stops the emitter and disposes its unused particles. */
  Recover(): void {
    this.stop();
    for (const particle of particlePools.get(this.url) ?? []) particle.dispose();
    particlePools.delete(this.url);
  }

  /** Releases one particle. Stops the emitter if its owner has left the screen. */
  emit(): void {
    const { parent } = this.owner;
    if (!parent || this.owner.disposed) {
      this.stop();
      return;
    }
    const particle = this.createParticle();
    // The package with the component may not be loaded.
    if (!particle) return;
    parent.addChild(particle);
    particle.moveTo(this.owner.x + this.offset[0], this.owner.y + this.offset[1]);
    this.startFlight(particle);
  }

  /** Moves and changes a particle. At the end of its flight, it is removed. */
  private startFlight(particle: DisplayObject): void {
    const target = this.targetValuesOf(particle);
    const durationMs = randomIntIn(this.duration);
    Tween.to(particle, target, durationMs, { ease: 'linear', done: () => this.PoolRecover(particle) });
  }

  /** Returns a particle with its initial look, a used one if possible. */
  private createParticle(): DisplayObject | null {
    const particle = particlePools.get(this.url)?.pop() ?? UIHelper.getObject('Home', this.url);
    if (!particle) return null;
    // A used particle still looks as it did at the end of its flight.
    particle.setSize(randomIntIn(this.size));
    particle.setAnchor(0.5, 0.5);
    particle.scale.set(1);
    particle.alpha = 1;
    particle.touchable = false;
    this.tintAtRandom(particle);
    return particle;
  }

  /** Removes a particle from the screen and keeps it for reuse. */
  private PoolRecover(particle: DisplayObject): void {
    particle.removeFromParent();
    const pool = particlePools.get(this.url);
    if (pool) pool.push(particle);
    else particlePools.set(this.url, [particle]);
  }

  /** Tints a particle with one of the emitter's colours. Without colours, the particle keeps its own. */
  private tintAtRandom(particle: DisplayObject): void {
    if (this.colors.length === 0) {
      // Another emitter may have tinted this particle.
      removeTint(particle);
      return;
    }
    const color = this.colors[Utils.MakeRandomInt(this.colors.length)]!;
    // A text that is not a colour tints the particle black.
    const { r, g, b } = parseColor(color) ?? BLACK;
    setFilters(particle, [ColorFilterUtil.SetColorFilterByColor(OPAQUE, r, g, b)]);
  }

  private targetValuesOf(
    particle: DisplayObject,
  ): Pick<DisplayObject, 'x' | 'y' | 'alpha' | 'rotation' | 'scaleX' | 'scaleY'> {
    const randomChange = (name: string) => {
      const [min, max, isInHundredths] = this.info[name] ?? [0, 0, false];
      return isInHundredths ? GetRandNub2(min * 100, max * 100) / 100 : GetRandNub2(min, max);
    };
    const scale = randomChange('Scale');
    return {
      x: particle.x + randomChange('x'),
      y: particle.y + randomChange('y'),
      alpha: particle.alpha + randomChange('alpha'),
      rotation: particle.rotation + randomChange('rotation'),
      scaleX: particle.scaleX + scale + randomChange('scaleX'),
      scaleY: particle.scaleY + scale + randomChange('scaleY'),
    };
  }
}

function removeTint(particle: DisplayObject): void {
  if (particle.filters?.length) setFilters(particle, []);
}

function randomIntIn([min, max]: Range): number {
  return Utils.MakeRandomInt(max, min);
}

/** Returns a random integer from min to max, both included. */
export function GetRandNub2(min: number, max: number): number {
  return Math.floor(Math.random() * (max - min + 1)) + min;
}

/** Parses colours such as "#f0a" and "#ff00aa". Returns null for anything else. */
export function parseColor(text: string): { r: number; g: number; b: number } | null {
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(text)?.[1];
  if (!digits) return null;
  const sixDigits = digits.length === 3 ? [...digits].map((digit) => digit + digit).join('') : digits;
  const value = Number.parseInt(sixDigits, 16);
  return { r: value >> 16, g: (value >> 8) & 255, b: value & 255 };
}
