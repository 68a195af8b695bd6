import { DisplayObject } from '#engine';
import { Controller } from './Controller.ts';
import { followParentResize } from './look.ts';
import type { ComponentData, Pin } from './PackageData.ts';
import { Transition } from './Transition.ts';

/** How far a pinned part moves and grows when its parent grows by 1 pixel. */
const PIN_RESIZE_FACTORS: Readonly<Record<Pin, { readonly move: number; readonly grow: number }>> = {
  start: { move: 0, grow: 0 },
  middle: { move: 0.5, grow: 0 },
  end: { move: 1, grow: 0 },
  stretch: { move: 0, grow: 1 },
};

/** Any class that `instanceof` can check, even an abstract one. */
export type ClassOf<T> = abstract new (...args: never[]) => T;

/**
 * A screen, or a part of a screen, built from the description in a package. Classes registered for its URL store their
 * parts in fields in `onConstruct`, which runs when all parts exist. It runs for children before their parents.
 */
export class Component extends DisplayObject {
  readonly controllers: Controller[] = [];
  readonly transitions: Transition[] = [];
  private readonly pins = new WeakMap<DisplayObject, { readonly x: Pin; readonly y: Pin }>();

  constructor() {
    super();
    this.touchableEverywhere = true;
  }

  /** Runs once, when all parts exist. */
  protected onConstruct(): void {}

  /** Prepares the component for its parts, which refer to its controllers. Only for `UiPackage`. */
  beginBuild(data: ComponentData): void {
    this.setSize(data.width, data.height);
    if (data.anchor) this.setAnchor(...data.anchor);
    this.clipsContent = data.clipsContent ?? false;
    this.touchableEverywhere = !data.clickThrough;
    for (const { name, pages } of data.controllers ?? []) this.controllers.push(new Controller(name, pages));
  }

  /** Completes the component when all parts exist. Only for `UiPackage`. */
  finishBuild(data: ComponentData): void {
    if (data.mask) this.mask = this.getChild(data.mask);
    this.setUpControl(data);
    for (const transition of data.transitions ?? []) this.transitions.push(new Transition(this, transition));
    // `onConstruct` can already use the transitions, and prepares the parts for them.
    this.onConstruct();
    for (const transition of this.transitions) transition.autoplay();
  }

  /** Prepares a button, bar or slider, whose parts exist now. Runs before `onConstruct`. */
  protected setUpControl(_data: ComponentData): void {}

  // ---- Parts by name and index

  getChild(name: string): DisplayObject | null {
    return this.children.find((child) => child.name === name) ?? null;
  }

  getController(name: string): Controller | null {
    return this.controllers.find((controller) => controller.name === name) ?? null;
  }

  getTransition(name: string): Transition | null {
    return this.transitions.find((transition) => transition.name === name) ?? null;
  }

  /** Returns the child at an index. Throws an error if it is not of that class. */
  childAt<T extends DisplayObject>(index: number, type: ClassOf<T>): T {
    const child = this.children[index];
    if (child instanceof type) return child;
    throw new Error(`child ${index} of ${this.name} is ${child?.constructor.name}, not ${type.name}`);
  }

  /** Returns all children of a class, for example the walls of a level. */
  childrenOf<T extends DisplayObject>(type: ClassOf<T>): T[] {
    return this.children.filter((child): child is DisplayObject & T => child instanceof type);
  }

  /** Returns all children whose name contains a word: "wall" finds "wall1" and "wall2". */
  childrenNamedLike(word: string): DisplayObject[] {
    return this.children.filter(({ name }) => name.includes(word));
  }

  controllerAt(index: number): Controller {
    const controller = this.controllers[index];
    if (!controller) throw new Error(`${this.name} has no controller ${index}`);
    return controller;
  }

  transitionAt(index: number): Transition {
    const transition = this.transitions[index];
    if (!transition) throw new Error(`${this.name} has no transition ${index}`);
    return transition;
  }

  /** Plays a transition of a child. */
  playTransitionOf(partName: string, transition: string): void {
    const part = this.getChild(partName);
    if (part instanceof Component) part.getTransition(transition)?.play();
  }

  // ---- Resizing

  /** Keeps a child at an edge, in the middle, or stretched over this component when its size changes. */
  pin(child: DisplayObject, x: Pin, y: Pin): void {
    this.pins.set(child, { x, y });
  }

  /** Moves and stretches the children that are pinned. */
  protected override onResize(widthChange: number, heightChange: number): void {
    for (const child of this.children) {
      const pins = this.pins.get(child);
      if (!pins) continue;
      followParentResize(child, {
        x: moveOfPinnedPart(pins.x, widthChange, child.anchorX),
        y: moveOfPinnedPart(pins.y, heightChange, child.anchorY),
        width: growthOfPinnedPart(pins.x, widthChange),
        height: growthOfPinnedPart(pins.y, heightChange),
      });
    }
  }

  protected override onDispose(): void {
    for (const transition of this.transitions) transition.stop();
  }
}

/**
 * Returns how far a pinned part moves along one axis when its parent grows. `anchor` is the point of the part that moves,
 * from 0 for the left or top edge to 1 for the opposite one.
 */
function moveOfPinnedPart(pin: Pin, parentGrowth: number, anchor: number): number {
  const firstEdgeMove = parentGrowth * PIN_RESIZE_FACTORS[pin].move;
  return firstEdgeMove + growthOfPinnedPart(pin, parentGrowth) * anchor;
}

/** Returns how much a pinned part grows along one axis when its parent grows. */
function growthOfPinnedPart(pin: Pin, parentGrowth: number): number {
  return parentGrowth * PIN_RESIZE_FACTORS[pin].grow;
}
