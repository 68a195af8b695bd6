import type { Fixture, Body as PlanckBody, World as PlanckWorld, Shape, Vec2 } from 'planck';
import { BoxShape, CircleShape, Settings } from 'planck';
import type { Body } from './Body.ts';
import { PIXELS_PER_METRE } from './units.ts';

/** Boxes carry a skin of this many metres, which must not make them larger than their objects. */
const SKIN = Settings.polygonRadius;

/** How much a surface may slope, as the cosine of its angle, and still be ground. */
const STEEPEST_GROUND = 0.7;

/** A body in the physics library, kept equal to a `Body` and its display object. */
export class Rigid {
  readonly planck: PlanckBody;

  // The shape, in metres, from the object's position.
  centerX = 0;
  centerY = 0;
  halfWidth = 0;
  halfHeight = 0;

  private fixture: Fixture | null = null;
  private shape: Body['shape'] = 'none';

  // Where the object was when the two last agreed.
  private x = Number.NaN;
  private y = Number.NaN;
  private rotation = Number.NaN;

  constructor(
    readonly body: Body,
    readonly world: PlanckWorld,
  ) {
    this.planck = world.createBody({ userData: this });
    this.copyFromObject();
  }

  /** The middle of the shape in the world. */
  middle(): Vec2 {
    return this.planck.getWorldPoint({ x: this.centerX, y: this.centerY });
  }

  /** The others still hear that it has gone; the body itself hears nothing more. */
  remove(): void {
    this.world.destroyBody(this.planck);
    this.body.touching.clear();
    this.body.rigid = null;
  }

  /** Takes over what the game has changed since the last step. */
  copyFromObject(): void {
    const { body, planck } = this;
    if (planck.getType() !== body.type) planck.setType(body.type);
    if (planck.isFixedRotation() !== body.fixedRotation) planck.setFixedRotation(body.fixedRotation);
    if (planck.getGravityScale() !== body.gravityScale) {
      planck.setGravityScale(body.gravityScale);
      planck.setAwake(true);
    }
    this.takePlace();
    this.takeShape();
    if (this.fixture) this.takeSurface(this.fixture);
    this.takeVelocity();
  }

  /** Gives the object the place that the step has led to. */
  copyToObject(): void {
    const { body, planck } = this;
    if (body.type === 'static') return;
    const { owner, velocity } = body;
    const place = planck.getPosition();
    const speed = planck.getLinearVelocity();
    owner.moveTo(place.x * PIXELS_PER_METRE, place.y * PIXELS_PER_METRE);
    if (!body.fixedRotation) owner.rotation = planck.getAngle();
    this.x = owner.x;
    this.y = owner.y;
    this.rotation = owner.rotation;
    velocity.x = speed.x;
    velocity.y = speed.y;
  }

  /** Whether a surface that is level enough lies against it from below. */
  isHeldUp(): boolean {
    const down = this.world.getGravity();
    const enough = down.length() * STEEPEST_GROUND;
    for (let edge = this.planck.getContactList(); edge; edge = edge.next) {
      const { contact } = edge;
      if (!contact.isTouching() || !contact.isEnabled() || contact.getManifold().pointCount === 0) continue;
      const normal = contact.getWorldManifold(null)?.normal;
      if (!normal) continue;
      // It points from the contact's first body to its second.
      const toOther = contact.getFixtureA() === this.fixture ? 1 : -1;
      if ((normal.x * down.x + normal.y * down.y) * toOther > enough) return true;
    }
    return false;
  }

  private takePlace(): void {
    const { x, y, rotation } = this.body.owner;
    if (x === this.x && y === this.y && rotation === this.rotation) return;
    this.wakeNeighbours();
    this.planck.setTransform({ x: x / PIXELS_PER_METRE, y: y / PIXELS_PER_METRE }, rotation);
    this.wakeNeighbours();
    this.x = x;
    this.y = y;
    this.rotation = rotation;
  }

  /** What sleeps would not notice that this body has come or gone. */
  private wakeNeighbours(): void {
    if (!this.fixture) return;
    this.world.queryAABB(this.fixture.getAABB(0), (fixture) => {
      fixture.getBody().setAwake(true);
      return true;
    });
  }

  private takeShape(): void {
    const { owner, shape } = this.body;
    const { width, height, pivot, scale } = owner;
    const centerX = ((width / 2 - pivot.x) * scale.x) / PIXELS_PER_METRE;
    const centerY = ((height / 2 - pivot.y) * scale.y) / PIXELS_PER_METRE;
    const halfWidth = Math.abs((width / 2) * scale.x) / PIXELS_PER_METRE;
    const halfHeight = Math.abs((height / 2) * scale.y) / PIXELS_PER_METRE;
    if (
      shape === this.shape &&
      centerX === this.centerX &&
      centerY === this.centerY &&
      halfWidth === this.halfWidth &&
      halfHeight === this.halfHeight
    )
      return;
    this.shape = shape;
    this.centerX = centerX;
    this.centerY = centerY;
    this.halfWidth = halfWidth;
    this.halfHeight = halfHeight;
    if (this.fixture) this.planck.destroyFixture(this.fixture);
    const made = this.makeShape();
    this.fixture = made && this.planck.createFixture(made, { density: this.body.density });
    this.wakeNeighbours();
  }

  private makeShape(): Shape | null {
    const { halfWidth, halfHeight } = this;
    const center = { x: this.centerX, y: this.centerY };
    if (this.shape === 'none' || halfWidth === 0 || halfHeight === 0) return null;
    if (this.shape === 'circle') return new CircleShape(center, Math.min(halfWidth, halfHeight));
    return new BoxShape(Math.max(halfWidth - SKIN, SKIN), Math.max(halfHeight - SKIN, SKIN), center, 0);
  }

  private takeSurface(fixture: Fixture): void {
    const { friction, restitution, density, sensor } = this.body;
    if (fixture.isSensor() !== sensor) fixture.setSensor(sensor);
    if (fixture.getDensity() !== density) {
      fixture.setDensity(density);
      this.planck.resetMassData();
    }
    if (fixture.getFriction() === friction && fixture.getRestitution() === restitution) return;
    fixture.setFriction(friction);
    fixture.setRestitution(restitution);
    for (let edge = this.planck.getContactList(); edge; edge = edge.next) {
      edge.contact.resetFriction();
      edge.contact.resetRestitution();
    }
  }

  private takeVelocity(): void {
    const { type, velocity } = this.body;
    if (type === 'static') {
      velocity.x = 0;
      velocity.y = 0;
      return;
    }
    const { x, y } = this.planck.getLinearVelocity();
    if (velocity.x !== x || velocity.y !== y) this.planck.setLinearVelocity(velocity);
  }
}
