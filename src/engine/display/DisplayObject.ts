import type { ContainerChild } from 'pixi.js';
import { cleanUpAfter } from '../cleanUpAfter.ts';
import { Dispatcher } from '../Dispatcher.ts';
import type { Listener } from '../Handler.ts';
import { isDisposed } from '../Handler.ts';
import type { PointerEvent, PointerEventType } from '../input/PointerEvent.ts';
import { report } from '../report.ts';
import { Script } from '../Script.ts';
import type { Clock } from '../time/Clock.ts';
import { updateLoop } from '../time/UpdateLoop.ts';
import { Clip } from './Clip.ts';
import { addCullingLayer, removeCullingLayer } from './culling.ts';
import { SizedContainer } from './SizedContainer.ts';

/** With more children than this, a layer looks which of them are on the screen. */
const MAX_UNCULLED_CHILDREN = 100;

/** What may hear an event: those of fingers and mouse bring their `PointerEvent`. */
export type ListenerOf<Name extends string> = Name extends PointerEventType
  ? (event: PointerEvent) => unknown
  : Listener;

/**
 * The one kind of thing on the stage. It has a place and a size, children, events, scripts, and a clock that follows
 * from where it stands.
 *
 * It is a container of the drawing library, so filters, masks, tint, alpha, blend modes and `zIndex` (the
 * draw order that beats the order of insertion) work as they do there.
 */
export class DisplayObject extends SizedContainer {
  declare parent: DisplayObject | null;
  declare children: DisplayObject[];

  /** Free for whoever made the object. */
  data: unknown = null;
  /** Whether presses reach the object and its children. */
  touchable = true;
  /** Whether the whole area takes presses, also where no child is. */
  touchableEverywhere = false;
  /** Whether an untouchable object still keeps presses from what lies beneath, as windows do. */
  blocksTouches = false;
  /**
   * How wide and high it is for fingers at least, in units of the stage: a smaller one answers around itself as well,
   * as far as no neighbour is nearer. 0 for what is not made for them.
   */
  minTouchSize = 0;
  disposed = false;
  /** Whether the latest drawing left it out because it lies off the screen, as large layers do. */
  offScreen = false;
  /** Only for the renderer. */
  clipEffect: Clip | null = null;

  private ownName = '';
  private ownClock: Clock | null = null;
  private events: Dispatcher | null = null;
  private attachedScripts: Script[] | null = null;
  private clickHandler: ((event: PointerEvent) => void) | null = null;

  override get name(): string {
    return this.ownName;
  }
  override set name(name: string) {
    this.ownName = name;
  }

  /** The text that the object shows, wherever in it that stands; objects without one have none. */
  get text(): string {
    return '';
  }
  set text(_text: string) {}

  /** The address of the picture that the object shows. */
  get icon(): string {
    return '';
  }
  set icon(_url: string) {}

  // ---- Children

  /** A disposed child stays off the stage. */
  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    for (const child of children) {
      if (isDisposed(child)) continue;
      this.showUntilCulled(child);
      super.addChild(child);
    }
    if (this.children.length > MAX_UNCULLED_CHILDREN) addCullingLayer(this);
    return children[0]!;
  }

  /** An index beyond the end is the end. */
  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    if (isDisposed(child)) return child;
    this.showUntilCulled(child);
    const endIndex = this.children.length - (child.parent === this ? 1 : 0);
    return super.addChildAt(child, Math.min(index, endIndex));
  }

  /** A child from elsewhere is drawn until this layer has looked where it lies. */
  private showUntilCulled(child: ContainerChild): void {
    if (child.parent === this || !(child instanceof DisplayObject) || !child.offScreen) return;
    child.offScreen = false;
    child.includeInBuild = true;
  }

  /** Whether what the children draw beyond the object's edges is cut off. */
  get clipsContent(): boolean {
    return this.clipEffect !== null;
  }
  set clipsContent(isClipped: boolean) {
    if (isClipped === this.clipsContent) return;
    if (this.clipEffect) this.removeEffect(this.clipEffect);
    this.clipEffect = isClipped ? new Clip(this) : null;
    if (this.clipEffect) this.addEffect(this.clipEffect);
    // An object without a face is told of its moves only if it has a pipe.
    this.renderPipeId ||= 'clip';
  }

  // ---- Time

  /** The clock by which this object moves: set here or on a parent; null while it is not on the stage. */
  get clock(): Clock | null {
    for (let ancestor: DisplayObject | null = this; ancestor; ancestor = ancestor.parent)
      if (ancestor.ownClock) return ancestor.ownClock;
    return null;
  }
  set clock(clock: Clock | null) {
    this.ownClock = clock;
  }

  // ---- Events

  /** Hears an event of this object. The same caller and listener count once. */
  listen<Name extends string>(event: Name, caller: object | null, listener: ListenerOf<Name>): void {
    this.events ??= new Dispatcher();
    this.events.on(event, caller, listener);
  }

  unlisten(event: string, caller: object | null, listener: Listener): void {
    this.events?.off(event, caller, listener);
  }

  /** The number of its own listeners, its click handler among them. */
  get ownListenerCount(): number {
    return (this.events?.size ?? 0) + (this.clickHandler ? 1 : 0);
  }

  /** Tells the listeners of this object; a list becomes their arguments. */
  send(event: string, payload?: unknown): void {
    this.events?.send(event, payload);
  }

  /** The object's one click handler: setting it again replaces it, null takes it away. */
  get onClick(): ((event: PointerEvent) => void) | null {
    return this.clickHandler;
  }
  set onClick(handler: ((event: PointerEvent) => void) | null) {
    this.clickHandler = handler;
  }

  /** Delivers a pointer event here: the object's handlers first, then its scripts. */
  receive(event: PointerEvent): void {
    if (event.type === 'click') this.clickHandler?.(event);
    this.events?.send(event.type, event);
    for (const script of [...(this.attachedScripts ?? [])]) {
      if (!script.disposed) script[event.type](event);
    }
  }

  // ---- Scripts

  get scripts(): readonly Script[] {
    return this.attachedScripts ?? [];
  }

  /** Attaches a script; its `awake` has run when this returns. One for a disposed object never lives. */
  addScript<S extends Script<this> | Script>(script: S): S {
    script.owner = this;
    if (this.disposed) {
      script.disposed = true;
      return script;
    }
    this.attachedScripts ??= [];
    this.attachedScripts.push(script);
    script.awake();
    if (script.update !== Script.prototype.update && !script.disposed) updateLoop.add(script);
    return script;
  }

  /** The first script of a class. */
  getScript<S extends Script>(type: abstract new (...args: never[]) => S): S | null {
    return this.attachedScripts?.find((script): script is S => script instanceof type) ?? null;
  }

  removeScript(script: Script): void {
    const index = this.attachedScripts?.indexOf(script) ?? -1;
    if (index < 0) return;
    this.attachedScripts?.splice(index, 1);
    updateLoop.remove(script);
    try {
      script.destroy();
    } catch (error) {
      // The rest of its owner must go all the same.
      report(error);
    }
    script.disposed = true;
    cleanUpAfter(script);
  }

  // ---- The end

  /**
   * Takes the object away for good, with its children, scripts, timers, tweens and listeners. Safe from
   * inside its own callbacks; a second call does nothing.
   */
  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    for (const script of [...(this.attachedScripts ?? [])]) this.removeScript(script);
    this.parent?.removeChild(this);
    this.disposeChildren();
    cleanUpAfter(this);
    this.events = null;
    this.clickHandler = null;
    this.onDispose();
    removeCullingLayer(this);
    this.disableRenderGroup();
    this.unload();
  }

  /** Empties a layer: for the next map, or when its window hides. */
  disposeChildren(): void {
    for (const child of [...this.children]) child.dispose();
  }

  /** Runs inside the disposal, after the children have gone. */
  protected onDispose(): void {}

  override destroy(): void {
    this.dispose();
  }
}
