import type { DisplayObject } from '#engine';
import { Script, stage } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import { ARROW_DISTANCE_PX } from '#shell/map/placeArrowAround';
import { TitleHpBtn, TitleHpItem, WayArrow } from '../ui/ZovaraZuz.gen.ts';

/** Along these edges of the screen, numbers and buttons hide what is beneath them. */
const COVERED = { left: 260, above: 170, below: 160 } as const;

const LOOK_MS = 300;

/** What is next, as it was when it was last looked at: to weigh all beasts in every step would be dear. */
export class NextStep extends Script {
  private found: DisplayObject | null = null;
  private lookIn = 0;

  constructor(private readonly find: () => DisplayObject | null) {
    super();
  }

  get thing(): DisplayObject | null {
    return this.found?.disposed ? null : this.found;
  }

  override update(ms: number): void {
    this.lookIn -= ms;
    if (this.lookIn > 0) return;
    this.lookIn = LOOK_MS;
    this.found = this.find();
  }
}

/** The hand shows what is to be pressed next; to what lies in the scene the arrow leads. */
export function pointTo(hand: DisplayObject, scene: DisplayObject, next: NextStep): void {
  const goal = () => {
    const { thing } = next;
    return thing && isWithin(thing, scene) && !canBePressed(thing) ? null : thing;
  };
  hand.addScript(new PointingHand(goal));
}

/**
 * An arrow beside the player shows the way to what is next on a map: to a beast's circle or monitor until it can be
 * pressed, and all the way to anything else. Nothing stands in the way on either game's maps.
 */
export function leadTo(
  map: DisplayObject,
  feet: DisplayObject,
  next: NextStep,
  around = ARROW_DISTANCE_PX,
): void {
  const arrow = map.addChild(WayArrow.createInstance());
  arrow.zIndex = 2;
  const goals = () => {
    const { thing } = next;
    const isOnMap = thing?.parent === map || thing?.parent?.parent === map;
    return thing && isOnMap && !canBePressed(thing) ? [thing.boundsInParent()] : [];
  };
  arrow.addScript(new PathPointer(feet, new PathFinder(map, []), goals, around));
}

function isWithin(thing: DisplayObject, scene: DisplayObject): boolean {
  for (let { parent } = thing; parent; parent = parent.parent) if (parent === scene) return true;
  return false;
}

/** A circle or a monitor in sight. */
const canBePressed = (thing: DisplayObject) =>
  (thing instanceof TitleHpItem || thing instanceof TitleHpBtn) && isInSight(thing);

function isInSight(thing: DisplayObject): boolean {
  const { x, y } = thing.middleIn(stage);
  return x > COVERED.left && x < stage.width && y > COVERED.above && y < stage.height - COVERED.below;
}
