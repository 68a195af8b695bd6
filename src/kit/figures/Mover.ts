import type { BoneChange } from '#animation';
import { CHANGE_INDEX, CHANGES_PER_BONE, Pose } from '../../engine/animation/Pose.ts';
import type { BodyBone, Limb, Rig } from './Body.ts';
import { valueAt } from './curve.ts';
import type { Move } from './Move.ts';

const RADIANS = Math.PI / 180;
/** How high a body has to be for the smallest shadow, and how small that is. */
const SHADOW_HEIGHT = 260;
const SMALLEST_SHADOW = 0.45;
/** Between swinging for ever (0) and creeping home (2). */
const DAMPING = 1;

/** A limb reaches what is a little too far away by growing, as in every cartoon. */
const MOST_STRETCH = 1.3;
/** How far the last bone of something loose reaches. */
const LOOSE_END = 30;

/** A loose thing: its angle against the ground and how its joint last moved. */
interface Swing {
  angle: number;
  turning: number;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
}

/** Holds the bones of a rig as a move has them, frame after frame. */
export class Mover {
  readonly pose: Pose;
  readonly rest: Pose;
  private readonly numbers: ReadonlyMap<string, number>;
  private readonly parents: readonly number[];
  private readonly swings = new Map<number, Swing>();
  private readonly hasGround: boolean;

  constructor(
    private readonly rig: Rig,
    private readonly frameMs: number,
  ) {
    this.numbers = new Map(rig.bones.map(({ name }, i) => [name, i]));
    this.hasGround = rig.bones.some(({ shadowOf }) => shadowOf);
    this.parents = rig.bones.map(({ parent }) => (parent ? this.numberOf(parent) : -1));
    const bones = rig.bones.map(({ name, x, y }, i) => ({ name, x, y, parent: this.parents[i]! }));
    this.pose = new Pose(bones);
    this.rest = new Pose(bones);
    this.rest.placeBones(0, 0);
  }

  /** The changes of all bones; valid until the next frame. */
  hold(move: Move, moment: number): Float32Array {
    const { pose, rig } = this;
    this.write(move, moment);
    rig.bones.forEach((bone, i) => {
      const limb = rig.limbs.find(({ upper }) => upper === bone.name);
      if (limb) this.reach(limb, move);
      if (bone.steady) this.turn(i, pose.changes[i * CHANGES_PER_BONE]!);
      if (bone.loose) this.swing(i, bone);
      if (bone.shadowOf) this.shade(i, this.numberOf(bone.shadowOf));
      pose.placeBone(i, 0, 0);
    });
    return pose.changes;
  }

  private write({ bones, poses = [] }: Move, moment: number): void {
    const { changes } = this.pose;
    changes.fill(0);
    for (const [name, curves] of Object.entries(bones)) {
      const at = this.numberOf(name) * CHANGES_PER_BONE;
      for (const [change, curve] of Object.entries(curves)) {
        const kind = CHANGE_INDEX[change as BoneChange];
        changes[at + kind] = valueAt(curve, moment, poses) - (kind >= CHANGE_INDEX.scaleX ? 1 : 0);
      }
    }
  }

  numberOf(name: string): number {
    const number = this.numbers.get(name);
    if (number === undefined) throw new Error(`There is no bone "${name}"`);
    return number;
  }

  /** Gives a bone its angle against the ground. */
  private turn(bone: number, angle: number): void {
    const parent = this.parents[bone]!;
    this.pose.changes[bone * CHANGES_PER_BONE] = angle - (parent < 0 ? 0 : this.pose.at(parent).angle);
  }

  /** Bends a limb so that its end comes to its goal, or as near as it can. */
  private reach({ upper, lower, end, bends, free }: Limb, { holds }: Move): void {
    const grip = holds?.[end];
    if (free && !grip) return;
    const { pose } = this;
    const [top, middle, tip] = [this.numberOf(upper), this.numberOf(lower), this.numberOf(end)];
    const goal = grip ? pose.pointOn(this.numberOf(grip[0]), grip[1], grip[2]) : this.takeGoal(tip);

    pose.placeBone(top, 0, 0);
    const from = pose.at(top);
    const [first, second] = [this.wayAtRest(top, middle), this.wayAtRest(middle, tip)];
    const [near, far] = [Math.abs(first.length - second.length), first.length + second.length];
    const wanted = Math.hypot(goal.x - from.x, goal.y - from.y);
    const distance = Math.min(Math.max(wanted, near + 0.1), far - 0.05);
    this.stretch(top, tip, Math.min(Math.max(wanted / far, 1), MOST_STRETCH));
    const straight = Math.atan2(goal.y - from.y, goal.x - from.x) / RADIANS;
    const firstAngle = straight - bends * corner(first.length, distance, second.length);
    const secondAngle = firstAngle + bends * (180 - corner(first.length, second.length, distance));
    this.turn(top, firstAngle - first.angle);
    pose.placeBone(top, 0, 0);
    this.turn(middle, secondAngle - second.angle);
  }

  /** Lengthens a straight limb, but not what stands at its end. */
  private stretch(top: number, tip: number, by: number): void {
    const { changes } = this.pose;
    changes[top * CHANGES_PER_BONE + CHANGE_INDEX.scaleY] = by - 1;
    changes[tip * CHANGES_PER_BONE + CHANGE_INDEX.scaleY] = 1 / by - 1;
  }

  /** Where the end of a leg is to stand. It gets there by the leg, so its own change of place is used up. */
  private takeGoal(tip: number): { x: number; y: number } {
    const { changes } = this.pose;
    const home = this.rest.at(tip);
    const [x, y] = [tip * CHANGES_PER_BONE + CHANGE_INDEX.x, tip * CHANGES_PER_BONE + CHANGE_INDEX.y];
    const goal = { x: home.x + changes[x]!, y: home.y + changes[y]! };
    changes[x] = 0;
    changes[y] = 0;
    return goal;
  }

  private wayAtRest(from: number, to: number): { length: number; angle: number } {
    const [a, b] = [this.rest.at(from), this.rest.at(to)];
    return { length: Math.hypot(b.x - a.x, b.y - a.y), angle: Math.atan2(b.y - a.y, b.x - a.x) / RADIANS };
  }

  private shade(bone: number, owner: number): void {
    const [now, home] = [this.pose.at(owner), this.rest.at(owner)];
    const { changes } = this.pose;
    const at = bone * CHANGES_PER_BONE;
    const size = Math.min(1, Math.max(SMALLEST_SHADOW, 1 - (home.y - now.y) / SHADOW_HEIGHT)) - 1;
    changes[at + CHANGE_INDEX.x]! += now.x - home.x;
    changes[at + CHANGE_INDEX.scaleX]! += size;
    changes[at + CHANGE_INDEX.scaleY]! += size;
  }

  /** A loose thing stays behind when its joint moves, then comes after and swings out. */
  private swing(i: number, { name, loose }: BodyBone): void {
    const { pose, rig } = this;
    pose.placeBone(i, 0, 0);
    const { x, y, angle: wanted } = pose.at(i);
    const swing = this.swings.get(i) ?? { angle: wanted, turning: 0, x, y, speedX: 0, speedY: 0 };
    this.swings.set(i, swing);

    const seconds = this.frameMs / 1000;
    const [speedX, speedY] = [(x - swing.x) / seconds, (y - swing.y) / seconds];
    const [pushX, pushY] = [(speedX - swing.speedX) / seconds, (speedY - swing.speedY) / seconds];
    const tip = rig.bones.find(({ parent }) => parent === name) ?? { x: 0, y: LOOSE_END };
    const hangs = swing.angle * RADIANS + Math.atan2(tip.y, tip.x);
    const pull = (pushX * Math.sin(hangs) - pushY * Math.cos(hangs)) * loose!.drag;
    const away = wanted - swing.angle;
    swing.turning +=
      (loose!.spring * (away - 360 * Math.round(away / 360)) +
        pull -
        DAMPING * Math.sqrt(loose!.spring) * swing.turning) *
      seconds;
    swing.angle += swing.turning * seconds;
    Object.assign(swing, { x, y, speedX, speedY });
    this.turn(i, this.hasGround ? aboveGround(swing.angle, y, tip) : swing.angle);
  }
}

/** The nearest angle at which a bone that begins at a height ends above the ground. */
function aboveGround(
  angle: number,
  height: number,
  { x, y }: { readonly x: number; readonly y: number },
): number {
  const length = Math.hypot(x, y);
  const grown = Math.atan2(y, x);
  const hangs = angle * RADIANS + grown;
  const deepest = Math.min(1, Math.max(0, -height / length));
  if (Math.sin(hangs) <= deepest) return angle;
  const lying = Math.asin(deepest);
  const toTheRight = Math.cos(hangs) > 0;
  const change = (toTheRight ? lying : Math.PI - lying) - Math.atan2(Math.sin(hangs), Math.cos(hangs));
  return angle + change / RADIANS;
}

/** The angle between two sides of a triangle, across from the third. */
function corner(a: number, b: number, across: number): number {
  return Math.acos(Math.min(1, Math.max(-1, (a * a + b * b - across * across) / (2 * a * b)))) / RADIANS;
}
