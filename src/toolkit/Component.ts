import { DESIGN_WIDTH, DisplayObject } from '#engine';
import { Controller } from './Controller.ts';
import { followParentResize } from './look.ts';
import type { ComponentData, Pin } from './PackageData.ts';
import { uiSettings } from './settings.ts';
import { Transition } from './Transition.ts';

type Pins = readonly [x: Pin, y: Pin];

/** How far a held edge moves, and how much the part grows, when its parent grows by 1. */
const PIN_SHARES: Readonly<Record<Pin, readonly [move: number, grow: number]>> = {
  start: [0, 0],
  middle: [0.5, 0],
  end: [1, 0],
  stretch: [0, 1],
};

/** Any class that can be asked for by `instanceof`. */
export type ClassOf<T> = abstract new (...args: never[]) => T;

/**
 * A screen or a part of one, made of parts from a package. Its class, registered for its address, gets the
 * parts as fields in `onConstruct`, which runs when all of them exist, the children's first.
 */
export class Component extends DisplayObject {
  readonly controllers: Controller[] = [];
  readonly transitions: Transition[] = [];
  private readonly pins = new WeakMap<DisplayObject, Pins>();

  constructor() {
    super();
    this.touchableEverywhere = true;
  }

  /** Runs once, when the parts exist. */
  protected onConstruct(): void {}

  /** Makes the component what its description says; `addParts` gives it its children. Only for `UiPackage`. */
  build(data: ComponentData, addParts: () => void): void {
    this.setSize(data.width, data.height);
    if (data.anchor) this.setAnchor(...data.anchor);
    this.clipsContent = data.clipsContent ?? false;
    this.touchableEverywhere = !data.clickThrough;
    for (const { name, pages } of data.controllers ?? []) this.controllers.push(new Controller(name, pages));
    addParts();
    if (data.mask) this.mask = this.getChild(data.mask);
    for (const transition of data.transitions ?? []) this.transitions.push(new Transition(this, transition));
    this.setUp(data);
    this.onConstruct();
    for (const transition of this.transitions) transition.playByItself();
  }

  /** For the kinds of components that do something with their parts: buttons, bars, lists. */
  protected setUp(_data: ComponentData): void {}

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

  /** The child at an index, which must be of that class: for code that relies on a component's make. */
  childAt<T extends DisplayObject>(index: number, type: ClassOf<T>): T {
    const child = this.children[index];
    if (child instanceof type) return child;
    throw new Error(`child ${index} of ${this.name} is ${child?.constructor.name}, not ${type.name}`);
  }

  /** All children of a class: the walls of a level, the beasts of a map. */
  childrenOf<T extends DisplayObject>(type: ClassOf<T>): T[] {
    return this.children.filter((child): child is DisplayObject & T => child instanceof type);
  }

  /** All children whose names contain a word: "wall1" and "wall2" of a map. */
  childrenNamed(word: string): DisplayObject[] {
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

  /** Starts a transition of a part. */
  playIn(partName: string, transition: string): void {
    const part = this.getChild(partName);
    if (part instanceof Component) part.getTransition(transition)?.play();
  }

  // ---- Following the size

  /** Keeps a child at an edge or in the middle of this component, or stretched over it, at every size. */
  pin(child: DisplayObject, x: Pin, y: Pin): void {
    this.pins.set(child, [x, y]);
    const { width, height } = uiSettings.coveredCorner;
    if (x !== 'end' || this.width < DESIGN_WIDTH || child.boundsInParent().y >= height) return;
    // Beside what the platform has put there, and a panel along the whole edge beneath it.
    if (y === 'start') followParentResize(child, { x: -width, y: 0, width: 0, height: 0 });
    if (y === 'stretch') followParentResize(child, { x: 0, y: height, width: 0, height: -height });
  }

  protected override onResize(byWidth: number, byHeight: number): void {
    for (const child of this.children) {
      const pin = this.pins.get(child);
      if (!pin) continue;
      const [[moveX, growX], [moveY, growY]] = [PIN_SHARES[pin[0]], PIN_SHARES[pin[1]]];
      // What grows must do so from its left and upper edge, wherever its anchor is.
      followParentResize(child, {
        x: byWidth * (moveX + growX * child.anchorX),
        y: byHeight * (moveY + growY * child.anchorY),
        width: byWidth * growX,
        height: byHeight * growY,
      });
    }
  }

  protected override onDispose(): void {
    for (const transition of this.transitions) transition.stop();
  }
}
