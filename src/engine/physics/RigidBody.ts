import type { Contact, Fixture, Body as PlanckBody, World as PlanckWorld, Shape } from 'planck';
import { BoxShape, CircleShape, Settings, Vec2, WorldManifold } from 'planck';
import type { Body } from './Body.ts';
import { PIXELS_PER_METRE } from './units.ts';

/**
 * The physics library adds a margin of this size around boxes. Our boxes are smaller by the same amount, so that they
 * match their display objects.
 */
const BOX_MARGIN_METRES = Settings.polygonRadius;

/** Bodies stand on slopes of up to 45 degrees. There, a body presses on the slope with this share of its weight. */
const MIN_GROUND_PRESSURE_SHARE = 0.7;

/** Receives the normal of each contact. The same object is used for all contacts, to save memory. */
const reusedManifold = new WorldManifold();

/** A body in the physics library, synchronised with a `Body` and its display object. */
export class RigidBody {
  readonly planckBody: PlanckBody;

  // Centre and half size of the shape in metres, relative to the object's position.
  centerX = 0;
  centerY = 0;
  halfWidth = 0;
  halfHeight = 0;

  private fixture: Fixture | null = null;
  private shape: Body['shape'] = 'none';

  // Position and rotation of the object when it was last synchronised. NaN differs from every first value.
  private lastX = Number.NaN;
  private lastY = Number.NaN;
  private lastRotation = Number.NaN;

  constructor(
    readonly body: Body,
    readonly planckWorld: PlanckWorld,
  ) {
    this.planckBody = planckWorld.createBody({ userData: this });
    this.applyGameChanges();
  }

  /** The centre of the shape in the world. */
  shapeCenterInWorld(): Vec2 {
    return this.planckBody.getWorldPoint({ x: this.centerX, y: this.centerY });
  }

  /**
   * Removes the body from the physics library. Bodies that touched it still get `contactEnd`, but its own scripts
   * don't.
   */
  remove(): void {
    this.planckWorld.destroyBody(this.planckBody);
    this.body.touching.clear();
    this.body.rigidBody = null;
  }

  /** Tells the physics library what the game has changed since the last step. */
  applyGameChanges(): void {
    this.applyMovementType();
    this.applyObjectTransform();
    this.applyShape();
    if (this.fixture) {
      this.applySurface(this.fixture);
      this.applyDensity(this.fixture);
    }
    if (this.body.type === 'static') resetVelocity(this.body);
    else this.applyVelocity();
  }

  /** Moves the display object to the position from the latest step, and updates the velocity of the `Body`. */
  applyStepResult(): void {
    const { body, planckBody } = this;
    if (body.type === 'static') return;
    const position = planckBody.getPosition();
    body.owner.moveTo(position.x * PIXELS_PER_METRE, position.y * PIXELS_PER_METRE);
    if (!body.fixedRotation) body.owner.rotation = planckBody.getAngle();
    this.rememberObjectTransform();
    const newVelocity = planckBody.getLinearVelocity();
    body.velocity.x = newVelocity.x;
    body.velocity.y = newVelocity.y;
  }

  /** Remembers where the object is, to notice later whether the game has moved it. */
  private rememberObjectTransform(): void {
    const { x, y, rotation } = this.body.owner;
    this.lastX = x;
    this.lastY = y;
    this.lastRotation = rotation;
  }

  /** Whether the body touches a surface below it that is flat enough to stand on. */
  isOnGround(): boolean {
    // The contacts of a body are a linked list.
    for (let edge = this.planckBody.getContactList(); edge; edge = edge.next) {
      const { contact } = edge;
      // A sensor touches other bodies without contact points, so it is no ground.
      const hasContact = contact.isTouching() && contact.isEnabled() && contact.getManifold().pointCount > 0;
      if (hasContact && this.isGroundContact(contact)) return true;
    }
    return false;
  }

  /** Whether gravity presses this body against the other one strongly enough to stand on it. */
  private isGroundContact(contact: Contact): boolean {
    const normal = contact.getWorldManifold(reusedManifold)?.normal;
    if (!normal) return false;
    // The normal points from the first body of the contact to the second.
    const isFirst = contact.getFixtureA() === this.fixture;
    const directionToOther = isFirst ? normal : Vec2.neg(normal);
    const gravity = this.planckWorld.getGravity();
    const pressure = Vec2.dot(gravity, directionToOther);
    return pressure > gravity.length() * MIN_GROUND_PRESSURE_SHARE;
  }

  /** Copies whether the body moves, rotates and falls. */
  private applyMovementType(): void {
    const { body, planckBody } = this;
    if (planckBody.getType() !== body.type) planckBody.setType(body.type);
    if (planckBody.isFixedRotation() !== body.fixedRotation) planckBody.setFixedRotation(body.fixedRotation);
    if (planckBody.getGravityScale() !== body.gravityScale) {
      planckBody.setGravityScale(body.gravityScale);
      // A sleeping body would not notice the new gravity.
      planckBody.setAwake(true);
    }
  }

  /** Moves the body if the game has moved its display object. */
  private applyObjectTransform(): void {
    const { x, y, rotation } = this.body.owner;
    if (x === this.lastX && y === this.lastY && rotation === this.lastRotation) return;
    // Bodies at the old position may fall now, and those at the new position are pushed away.
    this.wakeNeighbours();
    this.planckBody.setTransform({ x: x / PIXELS_PER_METRE, y: y / PIXELS_PER_METRE }, rotation);
    this.wakeNeighbours();
    this.rememberObjectTransform();
  }

  /** Wakes the bodies around this one. Sleeping bodies would not notice that this body has appeared or disappeared. */
  private wakeNeighbours(): void {
    if (!this.fixture) return;
    this.planckWorld.queryAABB(this.fixture.getAABB(0), (fixture) => {
      fixture.getBody().setAwake(true);
      return true;
    });
  }

  /** Replaces the shape if its type, size or centre has changed. */
  private applyShape(): void {
    const { shape, owner } = this.body;
    const { width, height, pivot, scale } = owner;
    const halfWidth = Math.abs((width / 2) * scale.x) / PIXELS_PER_METRE;
    const halfHeight = Math.abs((height / 2) * scale.y) / PIXELS_PER_METRE;
    const centerX = ((width / 2 - pivot.x) * scale.x) / PIXELS_PER_METRE;
    const centerY = ((height / 2 - pivot.y) * scale.y) / PIXELS_PER_METRE;
    const hasSameSize = halfWidth === this.halfWidth && halfHeight === this.halfHeight;
    const hasSameCenter = centerX === this.centerX && centerY === this.centerY;
    if (shape === this.shape && hasSameSize && hasSameCenter) return;
    this.shape = shape;
    this.halfWidth = halfWidth;
    this.halfHeight = halfHeight;
    this.centerX = centerX;
    this.centerY = centerY;
    this.replaceFixture();
  }

  /** The physics library can't change the shape of a body, so its fixture is created again. */
  private replaceFixture(): void {
    if (this.fixture) this.planckBody.destroyFixture(this.fixture);
    const newShape = this.createShape();
    this.fixture = newShape && this.planckBody.createFixture(newShape, { density: this.body.density });
    this.wakeNeighbours();
  }

  /** Returns the shape for the physics library, or null if the body has no shape or size. */
  private createShape(): Shape | null {
    const { halfWidth, halfHeight } = this;
    if (this.shape === 'none' || halfWidth === 0 || halfHeight === 0) return null;
    const center = { x: this.centerX, y: this.centerY };
    if (this.shape === 'circle') return new CircleShape(center, Math.min(halfWidth, halfHeight));
    return new BoxShape(withoutBoxMargin(halfWidth), withoutBoxMargin(halfHeight), center, 0);
  }

  /** Copies whether the body stops others, and how it slides and bounces. */
  private applySurface(fixture: Fixture): void {
    const { sensor, friction, restitution } = this.body;
    if (fixture.isSensor() !== sensor) fixture.setSensor(sensor);
    if (fixture.getFriction() !== friction || fixture.getRestitution() !== restitution) {
      fixture.setFriction(friction);
      fixture.setRestitution(restitution);
      this.resetContactSurfaces();
    }
  }

  /** Contacts keep their old friction and restitution until they are reset. */
  private resetContactSurfaces(): void {
    for (let edge = this.planckBody.getContactList(); edge; edge = edge.next) {
      edge.contact.resetFriction();
      edge.contact.resetRestitution();
    }
  }

  private applyDensity(fixture: Fixture): void {
    const { density } = this.body;
    if (fixture.getDensity() === density) return;
    fixture.setDensity(density);
    this.planckBody.resetMassData();
  }

  /** Gives the physics library the velocity that the game has set. */
  private applyVelocity(): void {
    const { velocity } = this.body;
    const { x, y } = this.planckBody.getLinearVelocity();
    if (velocity.x !== x || velocity.y !== y) this.planckBody.setLinearVelocity(velocity);
  }
}

/** Removes the velocity that the game may have given to a static body. */
function resetVelocity({ velocity }: Body): void {
  velocity.x = 0;
  velocity.y = 0;
}

/** Subtracts the margin that the physics library adds to a box. A box must not be thinner than this margin. */
function withoutBoxMargin(halfSize: number): number {
  return Math.max(halfSize - BOX_MARGIN_METRES, BOX_MARGIN_METRES);
}
