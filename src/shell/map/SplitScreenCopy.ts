import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Component, Picture, ProgressBar } from '#toolkit';
import { zIndexAt } from './zIndexAt.ts';

/**
 * Shows a character of one map on the second map of a split screen. In every step, the copy takes over the position and
 * appearance of its original. It is disposed together with the original.
 */
export class SplitScreenCopy extends Script<Component> {
  constructor(private readonly original: Component) {
    super();
  }

  /** Returns the object that represents a character on a map: the original on its own map, otherwise its copy. */
  static of(original: Component, map: Component): Component {
    if (original.parent === map) return original;
    const isCopy = (child: DisplayObject) => child.getScript(SplitScreenCopy)?.original === original;
    return map.childrenOf(Component).find(isCopy) ?? original;
  }

  override awake(): void {
    // The copy only follows its original.
    for (const transition of this.owner.transitions) transition.stop();
    this.update();
  }

  override update(): void {
    if (this.original.disposed) this.owner.dispose();
    // While the copy is off the screen, its position is enough to notice when it comes into view.
    else if (this.owner.offScreen) this.owner.position.copyFrom(this.original.position);
    else copyAppearance(this.original, this.owner);
  }
}

/** Copies everything that may change during a game, also in all children. */
function copyAppearance(from: DisplayObject, to: DisplayObject): void {
  to.position.copyFrom(from.position);
  to.scale.copyFrom(from.scale);
  to.rotation = from.rotation;
  to.alpha = from.alpha;
  to.tint = from.tint;
  to.zIndex = zIndexOfCopy(from, to);
  to.text = from.text;
  if (from instanceof Picture && to instanceof Picture) {
    to.icon = from.icon;
    to.pieces = from.pieces;
  } else if (from instanceof ProgressBar && to instanceof ProgressBar) {
    to.max = from.max;
    to.value = from.value;
  } else if (from instanceof Component && to instanceof Component) copyContent(from, to);
}

/** `AvoidHeroOverlap` may draw the copy lower than its original. The copy is then also farther in front. */
function zIndexOfCopy(original: DisplayObject, copy: DisplayObject): number {
  const lowerBy = copy.drawOffsetY - original.drawOffsetY;
  return original.zIndex + zIndexAt(lowerBy);
}

function copyContent(from: Component, to: Component): void {
  from.controllers.forEach((controller, i) => {
    to.controllerAt(i).selectedIndex = controller.selectedIndex;
  });
  from.children.forEach((child, i) => {
    const childCopy = to.children[i];
    if (childCopy) copyAppearance(child, childCopy);
  });
}
