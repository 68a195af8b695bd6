import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { visibleInFrontWindow } from '#tests/harness/visibleInFrontWindow';
import { Component } from '#toolkit';

/** The classes of those who walk, run or sail. */
const HEROES =
  /^(EatingPlayer|DuVuPlayer|HeroView|CardHero|Player(XX|F)?|player|PlayerComp|Role(Comp)?|MinerComp|Ship)$/;
/** Whoever has let it down steers it, and stands still meanwhile. */
const HOOK = /^HookComp$/;
/** Others of these classes are moved by such a script. */
const RIVAL = /AnglerScript$/;
/** Of two who have a map each, the first one's picture follows only him. */
const isSecond = (object: DisplayObject) =>
  object instanceof Component && object.getController('roleIndex')?.selectedPage === 'second';
/** Goods or a fall may cover his half of the window, while the other one plays on. */
const isCovered = (view: Component) => {
  const half = view.getChild('gameUI1');
  return half instanceof Component && Boolean(half.getController('winType')?.selectedIndex);
};
/** A scene whose angler only sits there. */
const SEATED = 'FishingGameWnd';
/** Some jump higher than the screen. */
const OUT_PX = 150;

/** Whom the player steers in the window in front: the first one, as others may be rivals. */
export function findHero(): DisplayObject | null {
  const front = WindowMgr.Instance.stack.at(-1);
  if (!front || front.constructor.name === SEATED || isCovered(front.view)) return null;
  return firstOf(HOOK) ?? firstOf(HEROES);
}

function firstOf(classes: RegExp): DisplayObject | null {
  const isRival = ({ scripts }: DisplayObject) =>
    scripts.some((script) => RIVAL.test(script.constructor.name));
  for (const object of visibleInFrontWindow())
    if (classes.test(object.constructor.name) && !isRival(object) && !isSecond(object)) return object;
  return null;
}

/** The picture follows a hero as far as his map goes: whoever has left it is not seen. */
export function isOnScreen(hero: DisplayObject): boolean {
  const { x, y }: PointData = hero.middleIn(stage);
  return x > -OUT_PX && y > -2 * OUT_PX && x < stage.width + OUT_PX && y < stage.height + OUT_PX;
}
