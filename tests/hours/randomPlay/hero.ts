import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { visibleInFrontWindow } from '#tests/harness/visibleInFrontWindow';
import { Component } from '#toolkit';

/** Classes of the heroes that the player moves. */
const HERO_CLASSES =
  /^(EatingPlayer|DuVuPlayer|HeroView|CardHero|Player(XX|F)?|player|PlayerComp|Role(Comp)?|MinerComp|Ship)$/;
/** While a fishing hook is in the water, the player moves the hook instead of the hero. */
const HOOK_CLASS = /^HookComp$/;
/** Rivals have the same classes as heroes, but one of these scripts. */
const RIVAL_SCRIPTS = /AnglerScript$/;
/** In games for two, the second player's hero is ignored: the first player's map doesn't follow it. */
const isSecondPlayer = (object: DisplayObject) =>
  object instanceof Component && object.getController('roleIndex')?.selectedPage === 'second';
/** In games for two, a shop or the defeat panel may cover the first player's half of the window. */
const isFirstHalfCovered = (view: Component) => {
  const firstHalf = view.getChild('gameUI1');
  return firstHalf instanceof Component && Boolean(firstHalf.getController('winType')?.selectedIndex);
};
/** The hero of this window can't move. */
const WINDOW_WITH_SEATED_HERO = 'FishingGameWnd';
const SCREEN_MARGIN_PX = 150;

/** Returns the object that the player moves in the front window. Of several, returns the first. */
export function findHero(): DisplayObject | null {
  const front = WindowMgr.Instance.stack.at(-1);
  if (!front || front.constructor.name === WINDOW_WITH_SEATED_HERO || isFirstHalfCovered(front.view))
    return null;
  return findMovable(HOOK_CLASS) ?? findMovable(HERO_CLASSES);
}

function findMovable(classNames: RegExp): DisplayObject | null {
  const isRival = ({ scripts }: DisplayObject) =>
    scripts.some((script) => RIVAL_SCRIPTS.test(script.constructor.name));
  for (const object of visibleInFrontWindow())
    if (classNames.test(object.constructor.name) && !isRival(object) && !isSecondPlayer(object))
      return object;
  return null;
}

/** Returns whether the hero is on the screen or close to it. The top margin is larger, because some heroes jump high. */
export function isOnScreen(hero: DisplayObject): boolean {
  const { x, y }: PointData = hero.middleIn(stage);
  return (
    x > -SCREEN_MARGIN_PX &&
    y > -2 * SCREEN_MARGIN_PX &&
    x < stage.width + SCREEN_MARGIN_PX &&
    y < stage.height + SCREEN_MARGIN_PX
  );
}
