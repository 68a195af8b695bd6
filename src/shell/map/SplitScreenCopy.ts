import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { Component, Picture, ProgressBar } from '#toolkit';
import { zIndexAt } from './zIndexAt.ts';

/**
 * Shows on another map what somebody does on the first one: in every step a copy takes over all that can be seen of
 * him, and it ends with him. It decides nothing.
 */
export class SplitScreenCopy extends Script<Component> {
  constructor(private readonly original: Component) {
    super();
  }

  /** Who stands for somebody on a map: himself on his own one. */
  static of(original: Component, map: Component): Component {
    if (original.parent === map) return original;
    const isCopy = (child: DisplayObject) => child.getScript(SplitScreenCopy)?.original === original;
    return map.childrenOf(Component).find(isCopy) ?? original;
  }

  override awake(): void {
    // From now on he moves by his original alone.
    for (const transition of this.owner.transitions) transition.stop();
    this.update();
  }

  override update(): void {
    if (this.original.disposed) this.owner.dispose();
    // What is off the screen needs no more than its place, so that it is found when it comes into view.
    else if (this.owner.offScreen) this.owner.position.copyFrom(this.original.position);
    else copyAppearance(this.original, this.owner);
  }
}

function copyAppearance(from: DisplayObject, to: DisplayObject): void {
  to.position.copyFrom(from.position);
  to.scale.copyFrom(from.scale);
  to.rotation = from.rotation;
  to.alpha = from.alpha;
  to.tint = from.tint;
  // On each map others come forward of each other by themselves.
  to.zIndex = from.zIndex + zIndexAt(to.drawOffsetY - from.drawOffsetY);
  if (to.text !== from.text) to.text = from.text;
  if (from instanceof Picture && to instanceof Picture) {
    to.icon = from.icon;
    to.pieces = from.pieces;
  }
  if (!(from instanceof Component) || !(to instanceof Component)) return;
  if (from instanceof ProgressBar && to instanceof ProgressBar) {
    to.max = from.max;
    to.value = from.value;
    return;
  }
  from.controllers.forEach((controller, i) => {
    to.controllerAt(i).selectedIndex = controller.selectedIndex;
  });
  from.children.forEach((child, i) => {
    const childCopy = to.children[i];
    if (childCopy) copyAppearance(child, childCopy);
  });
}
