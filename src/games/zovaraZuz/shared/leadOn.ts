import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { WayFinder } from '#shell/map/WayFinder';
import { WayPointer } from '#shell/map/WayPointer';
import { TitleHpBtn, TitleHpItem, WayArrow } from '../ui/ZovaraZuz.gen.ts';

/** Along these edges of the screen, numbers and buttons hide what is beneath them. */
const COVERED = { left: 260, above: 170, below: 160 } as const;

type Next = () => DisplayObject | null;

/** The hand shows what is next, unless that lies in the scene where it is out of sight. */
export function pointTo(hand: DisplayObject, scene: DisplayObject, next: Next): void {
  const goal = () => {
    const thing = next();
    return thing && isWithin(thing, scene) && !isInSight(thing) ? null : thing;
  };
  hand.addScript(new PointingHand(goal));
}

/**
 * An arrow beside the player shows the way to what is next on a map: to a beast's circle or monitor until it can be
 * pressed, and all the way to anything else. Nothing stands in the way on either game's maps.
 */
export function leadTo(map: DisplayObject, feet: DisplayObject, next: Next): void {
  const arrow = map.addChild(WayArrow.createInstance());
  arrow.zIndex = 2;
  const goals = () => {
    const goal = next();
    const isOnMap = goal?.parent === map || goal?.parent?.parent === map;
    return goal && isOnMap && !(isCaller(goal) && isInSight(goal)) ? [goal.boundsInParent()] : [];
  };
  arrow.addScript(new WayPointer(feet, new WayFinder(map, []), goals));
}

function isWithin(thing: DisplayObject, scene: DisplayObject): boolean {
  for (let { parent } = thing; parent; parent = parent.parent) if (parent === scene) return true;
  return false;
}

const isCaller = (thing: DisplayObject) => thing instanceof TitleHpItem || thing instanceof TitleHpBtn;

function isInSight(thing: DisplayObject): boolean {
  const { x, y } = thing.middleIn(stage);
  return x > COVERED.left && x < stage.width && y > COVERED.above && y < stage.height - COVERED.below;
}
