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
import { ClipMask } from './ClipMask.ts';
import { addCullingLayer, removeCullingLayer } from './culling.ts';
import { SizedContainer } from './SizedContainer.ts';

/** An object with more children than this stops drawing those outside of the screen. */
const MAX_UNCULLED_CHILDREN = 100;

/** Type of the listener for an event. Pointer events pass a `PointerEvent`. */
export type ListenerOf<Name extends string> = Name extends PointerEventType
  ? (event: PointerEvent) => unknown
  : Listener;

/**
 * Everything on the stage is a display object. It has a position, a size, children, events, scripts and a clock.
 *
 * The class extends the container of the drawing library, so filters, masks, tint, alpha, blend modes and `zIndex` work
 * as documented there.
 */
export class DisplayObject extends SizedContainer {
  declare parent: DisplayObject | null;
  declare children: DisplayObject[];

  /** For any data that the creator of the object wants to attach. */
  data: unknown = null;
  /** Whether the object and its children can be pressed. */
  touchable = true;
  /** Whether the whole area can be pressed, not only its children. */
  touchableEverywhere = false;
  /** Whether the object blocks presses on everything behind it although `touchable` is false. Windows do this. */
  blocksTouches = false;
  /**
   * Minimum width and height of the touch area, in stage units. A smaller object also reacts to touches next to it,
   * unless another object is closer. 0 for objects that are not buttons.
   */
  minTouchSize = 0;
  disposed = false;
  /** Whether the object is currently not drawn because it is outside of the screen. */
  offScreen = false;
  /** Hides what the children draw outside of the object, if `clipsContent` is true. Only for the renderer. */
  clipEffect: ClipMask | null = null;

  private ownName = '';
  private ownClock: Clock | null = null;
  private ownDispatcher: Dispatcher | null = null;
  private attachedScripts: Script[] | null = null;
  private clickHandler: ((event: PointerEvent) => void) | null = null;

  override get name(): string {
    return this.ownName;
  }
  override set name(name: string) {
    this.ownName = name;
  }

  /** The text that the object or one of its parts shows. Empty for objects without text. */
  get text(): string {
    return '';
  }
  set text(_text: string) {}

  /** The url of the picture that the object shows. */
  get icon(): string {
    return '';
  }
  set icon(_url: string) {}

  // ---- Children

  /** Adds children, except disposed ones. Always returns the first one, even if it was not added. */
  override addChild<U extends ContainerChild[]>(...children: U): U[0] {
    for (const child of children) {
      if (isDisposed(child)) continue;
      this.showIfHiddenByOldParent(child);
      super.addChild(child);
    }
    // From now on, only the children on the screen are drawn.
    if (this.children.length > MAX_UNCULLED_CHILDREN) addCullingLayer(this);
    return children[0]!;
  }

  /** Adds a child at an index, or at the end if the index is too high. */
  override addChildAt<U extends ContainerChild>(child: U, index: number): U {
    if (isDisposed(child)) return child;
    this.showIfHiddenByOldParent(child);
    // A child that only changes its index is taken out of the list first, which makes the list shorter.
    const isMoving = child.parent === this;
    const endIndex = isMoving ? this.children.length - 1 : this.children.length;
    return super.addChildAt(child, Math.min(index, endIndex));
  }

  /**
   * Shows a new child that was hidden because it was outside of the screen in its previous parent. It may be on the
   * screen now.
   */
  private showIfHiddenByOldParent(child: ContainerChild): void {
    if (child.parent === this || !(child instanceof DisplayObject) || !child.offScreen) return;
    child.offScreen = false;
    child.includeInBuild = true;
  }

  /** Whether everything that the children draw outside of the object's edges is hidden. */
  get clipsContent(): boolean {
    return this.clipEffect !== null;
  }
  set clipsContent(isClipped: boolean) {
    if (isClipped && !this.clipEffect) {
      this.clipEffect = new ClipMask(this);
      this.addEffect(this.clipEffect);
    } else if (!isClipped && this.clipEffect) {
      this.removeEffect(this.clipEffect);
      this.clipEffect = null;
    }
  }

  // ---- Time

  /**
   * The clock that drives this object: its own clock, or that of its nearest ancestor with a clock. Null while the
   * object is not on the stage.
   */
  get clock(): Clock | null {
    for (let ancestor: DisplayObject | null = this; ancestor; ancestor = ancestor.parent)
      if (ancestor.ownClock) return ancestor.ownClock;
    return null;
  }
  set clock(clock: Clock | null) {
    this.ownClock = clock;
  }

  // ---- Events

  /** Listens to an event of this object. Registering the same caller and listener again does nothing. */
  listen<Name extends string>(event: Name, caller: object | null, listener: ListenerOf<Name>): void {
    this.ownDispatcher ??= new Dispatcher();
    this.ownDispatcher.on(event, caller, listener);
  }

  unlisten(event: string, caller: object | null, listener: Listener): void {
    this.ownDispatcher?.off(event, caller, listener);
  }

  /** Number of listeners of this object, including its click handler. */
  get ownListenerCount(): number {
    return (this.ownDispatcher?.size ?? 0) + (this.clickHandler ? 1 : 0);
  }

  /** Sends an event to the listeners of this object. An array is spread into their arguments. */
  send(event: string, payload?: unknown): void {
    this.ownDispatcher?.send(event, payload);
  }

  /** The only click handler of the object. Setting it replaces the previous one, null removes it. */
  get onClick(): ((event: PointerEvent) => void) | null {
    return this.clickHandler;
  }
  set onClick(handler: ((event: PointerEvent) => void) | null) {
    this.clickHandler = handler;
  }

  /** Passes a pointer event to the click handler, the listeners and the scripts of this object. */
  receive(event: PointerEvent): void {
    if (event.type === 'click') this.clickHandler?.(event);
    this.ownDispatcher?.send(event.type, event);
    for (const script of [...this.scripts]) {
      if (!script.disposed) script[event.type](event);
    }
  }

  // ---- Scripts

  get scripts(): readonly Script[] {
    return this.attachedScripts ?? [];
  }

  /** Attaches a script and calls its `awake`. If the object has been disposed, the script is disposed, too. */
  addScript<S extends Script<this> | Script>(script: S): S {
    script.owner = this;
    if (this.disposed) {
      script.disposed = true;
      return script;
    }
    this.attachedScripts ??= [];
    this.attachedScripts.push(script);
    script.awake();
    const hasUpdate = script.update !== Script.prototype.update;
    // A script may have removed itself in `awake`.
    if (hasUpdate && !script.disposed) updateLoop.add(script);
    return script;
  }

  /** Returns the first script of a class, or null. */
  getScript<S extends Script>(type: abstract new (...args: never[]) => S): S | null {
    return this.attachedScripts?.find((script): script is S => script instanceof type) ?? null;
  }

  /** Ends a script of this object, with its timers, tweens and listeners. */
  removeScript(script: Script): void {
    const scripts = this.attachedScripts ?? [];
    const index = scripts.indexOf(script);
    if (index < 0) return;
    scripts.splice(index, 1);
    updateLoop.remove(script);
    try {
      script.destroy();
    } catch (error) {
      // The other scripts of the owner must still be removed.
      report(error);
    }
    script.disposed = true;
    cleanUpAfter(script);
  }

  // ---- Disposal

  /**
   * Removes the object for good, with its children, scripts, timers, tweens and listeners. Safe to call from its own
   * callbacks, and more than once.
   */
  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    for (const script of [...this.scripts]) this.removeScript(script);
    this.parent?.removeChild(this);
    this.disposeChildren();
    // The timers and tweens of this object, and its listeners on the bus.
    cleanUpAfter(this);
    // The listeners to events of this object.
    this.ownDispatcher = null;
    this.clickHandler = null;
    this.onDispose();
    this.freeRendererData();
  }

  /** Frees everything that the renderer keeps for this object. */
  private freeRendererData(): void {
    removeCullingLayer(this);
    this.disableRenderGroup();
    this.unload();
  }

  /** Disposes all children, for example before the next map is built. */
  disposeChildren(): void {
    for (const child of [...this.children]) child.dispose();
  }

  /** Called during disposal, after the children have been disposed. */
  protected onDispose(): void {}

  override destroy(): void {
    this.dispose();
  }
}
