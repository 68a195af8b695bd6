import type { DisplayObject } from '#engine';
import { Script, stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import { ARROW_DISTANCE_PX } from '#shell/map/placeArrowAround';
import { TitleHpBtn, TitleHpItem, WayArrow } from '../ui/ZovaraZuz.gen.ts';

/** Along these edges of the screen, numbers and buttons hide what is beneath them. */
const HUD_MARGINS_PX = { left: 260, top: 170, bottom: 160 } as const;

const TARGET_UPDATE_INTERVAL_MS = 300;

/** What is next, as it was when it was last looked at: to weigh all beasts in every step would be dear. */
export class GuideTarget extends Script {
  private latestTarget: DisplayObject | null = null;
  private msUntilUpdate = 0;

  constructor(private readonly findTarget: () => DisplayObject | null) {
    super();
  }

  get current(): DisplayObject | null {
    return this.latestTarget?.disposed ? null : this.latestTarget;
  }

  override update(ms: number): void {
    this.msUntilUpdate -= ms;
    if (this.msUntilUpdate > 0) return;
    this.msUntilUpdate = TARGET_UPDATE_INTERVAL_MS;
    this.latestTarget = this.findTarget();
  }
}

/** The hand shows what is to be pressed next; to what lies in the scene the arrow leads. */
export function guideWithHand(hand: DisplayObject, scene: DisplayObject, guideTarget: GuideTarget): void {
  const visibleTarget = () => {
    const { current: target } = guideTarget;
    return target && isInside(target, scene) && !isSpawnerInView(target) ? null : target;
  };
  hand.addScript(new PointingHand(visibleTarget));
}

/**
 * An arrow beside the player shows the way to what is next on a map: to a beast's circle or monitor until it can be
 * pressed, and all the way to anything else. Nothing stands in the way on either game's maps.
 */
export function guideWithArrow(
  map: DisplayObject,
  playerFeet: DisplayObject,
  guideTarget: GuideTarget,
  arrowDistancePx = ARROW_DISTANCE_PX,
): void {
  const arrow = map.addChild(WayArrow.createInstance());
  arrow.zIndex = 2;
  const targetsOnMap = () => {
    const { current: target } = guideTarget;
    const isOnMap = target?.parent === map || target?.parent?.parent === map;
    return target && isOnMap && !isSpawnerInView(target) ? [target.boundsInParent()] : [];
  };
  arrow.addScript(new PathPointer(playerFeet, new PathFinder(map, []), targetsOnMap, arrowDistancePx));
}

function isInside(object: DisplayObject, scene: DisplayObject): boolean {
  for (let { parent } = object; parent; parent = parent.parent) if (parent === scene) return true;
  return false;
}

/** A circle or a monitor in sight. */
const isSpawnerInView = (object: DisplayObject) =>
  (object instanceof TitleHpItem || object instanceof TitleHpBtn) && isInView(object);

function isInView(object: DisplayObject): boolean {
  const { x, y } = object.middleIn(stage);
  return (
    x > HUD_MARGINS_PX.left &&
    x < stage.width &&
    y > HUD_MARGINS_PX.top &&
    y < stage.height - HUD_MARGINS_PX.bottom
  );
}
