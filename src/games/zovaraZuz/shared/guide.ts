import type { DisplayObject } from '#engine';
import { Script, stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import { ARROW_DISTANCE_PX } from '#shell/map/placeArrowAround';
import { TitleHpBtn, TitleHpItem, WayArrow } from '../ui/ZovaraZuz.gen.ts';

/** Parts of the screen in which counters and buttons cover the scene. */
const HUD_MARGINS_PX = { left: 260, top: 170, bottom: 160 } as const;

const GUIDE_UPDATE_INTERVAL_MS = 300;

/** Above the layer with the player and the beasts. */
const GUIDE_ARROW_Z_INDEX = 2;

/**
 * Finds the object to which the guide should point. Searches only now and then, because comparing all beasts is slow.
 */
export class GuideTarget extends Script {
  private latestTarget: DisplayObject | null = null;
  private msUntilUpdate = 0;

  constructor(private readonly findTarget: () => DisplayObject | null) {
    super();
  }

  get currentTarget(): DisplayObject | null {
    return this.latestTarget?.disposed ? null : this.latestTarget;
  }

  override update(ms: number): void {
    this.msUntilUpdate -= ms;
    if (this.msUntilUpdate > 0) return;
    this.msUntilUpdate = GUIDE_UPDATE_INTERVAL_MS;
    this.latestTarget = this.findTarget();
  }
}

/** Lets the hand point to the next object to press. It is hidden while the player first has to walk to the object. */
export function guideWithHand(hand: DisplayObject, scene: DisplayObject, guideTarget: GuideTarget): void {
  const findPressableTarget = () => {
    const { currentTarget: target } = guideTarget;
    const mustWalkToTarget = target && isInside(target, scene) && !canBePressedNow(target);
    return mustWalkToTarget ? null : target;
  };
  hand.addScript(new PointingHand(findPressableTarget));
}

/**
 * Adds an arrow next to the player that shows the way to the next object on the map. The arrow disappears when a
 * circle or billboard can be pressed. The maps of both games have no obstacles.
 */
export function guideWithArrow(
  map: DisplayObject,
  playerFeet: DisplayObject,
  guideTarget: GuideTarget,
  arrowDistancePx = ARROW_DISTANCE_PX,
): void {
  const arrow = map.addChild(WayArrow.createInstance());
  arrow.zIndex = GUIDE_ARROW_Z_INDEX;
  const findDistantTargets = () => {
    const { currentTarget: target } = guideTarget;
    // The target is on the map itself or in one of its layers.
    const isOnMap = target?.parent === map || target?.parent?.parent === map;
    const mustWalkToTarget = target && isOnMap && !canBePressedNow(target);
    return mustWalkToTarget ? [target.boundsInParent()] : [];
  };
  const pathFinder = new PathFinder(map, []);
  arrow.addScript(new PathPointer(playerFeet, pathFinder, findDistantTargets, arrowDistancePx));
}

function isInside(object: DisplayObject, scene: DisplayObject): boolean {
  const { parent } = object;
  if (!parent) return false;
  return parent === scene || isInside(parent, scene);
}

/** Whether an object in the scene is in view and reacts to a press. Only circles and billboards do. */
const canBePressedNow = (object: DisplayObject) =>
  (object instanceof TitleHpItem || object instanceof TitleHpBtn) && isInView(object);

/** Whether the middle of an object is on the screen, and not behind counters or buttons. */
function isInView(object: DisplayObject): boolean {
  const { x, y } = object.middleIn(stage);
  return (
    x > HUD_MARGINS_PX.left &&
    x < stage.width &&
    y > HUD_MARGINS_PX.top &&
    y < stage.height - HUD_MARGINS_PX.bottom
  );
}
