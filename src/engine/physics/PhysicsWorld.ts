import type { Contact } from 'planck';
import { World as PlanckWorld } from 'planck';
import { DisplayObject, Script } from '#engine';
import { Body } from './Body.ts';
import { isGrazing } from './isGrazing.ts';
import { RigidBody } from './RigidBody.ts';
import { STEP_SECONDS } from './units.ts';

interface BodyContactEvent {
  readonly hasBegun: boolean;
  readonly bodyA: Body;
  readonly bodyB: Body;
}

/**
 * Adds physics to a display object, for all of its children that have a `Body`. Scrolling the object doesn't affect the
 * physics. Use `level.addScript(new PhysicsWorld())`, before or after adding children.
 *
 * `contactBegin` and `contactEnd` of scripts are called after the step, so they can change anything.
 */
export class PhysicsWorld extends Script {
  private readonly planckWorld: PlanckWorld;
  private readonly bodies = new Set<Body>();
  private readonly contactEvents: BodyContactEvent[] = [];

  /** Gravity in metres per second squared; y points down. */
  constructor(gravity = { x: 0, y: 10 }) {
    super();
    this.planckWorld = new PlanckWorld({ gravity });
    this.planckWorld.on('begin-contact', (contact) => this.recordContact(contact, true));
    this.planckWorld.on('end-contact', (contact) => this.recordContact(contact, false));
    this.planckWorld.on('pre-solve', (contact) => contact.setEnabled(!isGrazing(contact)));
  }

  get bodyCount(): number {
    return this.planckWorld.getBodyCount();
  }

  get jointCount(): number {
    return this.planckWorld.getJointCount();
  }

  override awake(): void {
    this.owner.listen('body', this, this.addBody);
    this.owner.on('childAdded', this.addBodiesOf, this);
    for (const child of this.owner.children) this.addBodiesOf(child);
  }

  /** Runs one step of the physics library with the changes of the game, and applies the result. */
  override update(): void {
    for (const body of this.bodies) this.updateBody(body);
    this.planckWorld.step(STEP_SECONDS);
    for (const body of this.bodies) body.rigidBody?.applyStepResult();
    this.deliverContacts();
  }

  /** Passes the game's changes of a body to the physics library, or removes the body if it has left this world. */
  private updateBody(body: Body): void {
    const isStillChild = body.owner.parent === this.owner;
    if (isStillChild && this.hasRigidBodyOf(body)) body.rigidBody?.applyGameChanges();
    else this.removeBody(body);
  }

  override destroy(): void {
    this.owner.unlisten('body', this, this.addBody);
    this.owner.off('childAdded', this.addBodiesOf, this);
    for (const body of this.bodies) this.removeBody(body);
    this.contactEvents.length = 0;
  }

  private addBodiesOf(child: object): void {
    if (!(child instanceof DisplayObject)) return;
    for (const script of child.scripts) if (script instanceof Body) this.addBody(script);
  }

  private addBody(body: Body): void {
    if (this.hasRigidBodyOf(body)) return;
    // The object may come from another world.
    body.rigidBody?.remove();
    body.rigidBody = new RigidBody(body, this.planckWorld);
    this.bodies.add(body);
  }

  private removeBody(body: Body): void {
    this.bodies.delete(body);
    if (this.hasRigidBodyOf(body)) body.rigidBody?.remove();
  }

  /** False if the body has been moved to another world. */
  private hasRigidBodyOf({ rigidBody }: Body): boolean {
    return rigidBody?.planckWorld === this.planckWorld;
  }

  private recordContact(contact: Contact, hasBegun: boolean): void {
    const a = contact.getFixtureA().getBody().getUserData();
    const b = contact.getFixtureB().getBody().getUserData();
    if (a instanceof RigidBody && b instanceof RigidBody)
      this.contactEvents.push({ hasBegun, bodyA: a.body, bodyB: b.body });
  }

  /** Tells the scripts about all recorded contacts, also about those that the scripts cause meanwhile. */
  private deliverContacts(): void {
    while (this.contactEvents.length > 0) deliverContact(this.contactEvents.shift()!);
  }
}

/** Tells the scripts of two bodies that their contact has begun or ended. */
function deliverContact({ hasBegun, bodyA, bodyB }: BodyContactEvent): void {
  // A contact can no longer begin if a script has just removed one of the bodies.
  const isObsolete = hasBegun && (!canHaveContacts(bodyA) || !canHaveContacts(bodyB));
  if (isObsolete) return;
  const notify = hasBegun ? notifyContactBegin : notifyContactEnd;
  notify(bodyA, bodyB.owner);
  notify(bodyB, bodyA.owner);
}

/** Whether a body still exists and has a shape. */
function canHaveContacts(body: Body): boolean {
  return body.rigidBody !== null && body.shape !== 'none';
}

/** Tells the scripts of one of the two bodies that it touches the other object. */
function notifyContactBegin(body: Body, other: DisplayObject): void {
  // The scripts of the other body may just have removed this one.
  if (!body.rigidBody) return;
  body.touching.add(other);
  for (const script of [...body.owner.scripts]) if (!script.disposed) script.contactBegin(other);
}

/** Tells the scripts of one of the two bodies that it no longer touches the other object. */
function notifyContactEnd(body: Body, other: DisplayObject): void {
  if (!body.rigidBody) return;
  // The scripts don't know about contacts that have ended before they were notified.
  const isKnown = body.touching.delete(other);
  if (!isKnown) return;
  for (const script of [...body.owner.scripts]) if (!script.disposed) script.contactEnd(other);
}
