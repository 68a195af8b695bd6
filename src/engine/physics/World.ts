import type { Contact } from 'planck';
import { World as PlanckWorld } from 'planck';
import { DisplayObject, Script } from '#engine';
import { Body } from './Body.ts';
import { isGrazing } from './isGrazing.ts';
import { RigidBody } from './RigidBody.ts';
import { STEP_SECONDS } from './units.ts';

interface ContactEvent {
  readonly isBegin: boolean;
  readonly bodyA: Body;
  readonly bodyB: Body;
}

/**
 * Makes a display object a layer in which bodies live: those of its own children, in its own coordinates, so
 * that scrolling the layer moves none of them. `level.addScript(new World())`, before or after the children.
 *
 * Scripts hear `contactBegin` and `contactEnd` when the step is over, so they may do anything there.
 */
export class World extends Script {
  private readonly planckWorld: PlanckWorld;
  private readonly bodies = new Set<Body>();
  private readonly contactEvents: ContactEvent[] = [];

  /** Gravity in metres a second squared; y points down. */
  constructor(gravity = { x: 0, y: 10 }) {
    super();
    this.planckWorld = new PlanckWorld({ gravity });
    this.planckWorld.on('begin-contact', (contact) => this.recordContact(contact, true));
    this.planckWorld.on('end-contact', (contact) => this.recordContact(contact, false));
    this.planckWorld.on('pre-solve', (contact) => {
      if (isGrazing(contact)) contact.setEnabled(false);
    });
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

  override update(): void {
    for (const body of this.bodies) {
      if (body.rigidBody?.planckWorld === this.planckWorld && body.owner.parent === this.owner)
        body.rigidBody.copyFromObject();
      else this.removeBody(body);
    }
    this.planckWorld.step(STEP_SECONDS);
    for (const body of this.bodies) body.rigidBody?.copyToObject();
    this.deliverContacts();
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
    if (body.rigidBody?.planckWorld === this.planckWorld) return;
    body.rigidBody?.remove();
    body.rigidBody = new RigidBody(body, this.planckWorld);
    this.bodies.add(body);
  }

  private removeBody(body: Body): void {
    this.bodies.delete(body);
    if (body.rigidBody?.planckWorld === this.planckWorld) body.rigidBody.remove();
  }

  private recordContact(contact: Contact, isBegin: boolean): void {
    const a = contact.getFixtureA().getBody().getUserData();
    const b = contact.getFixtureB().getBody().getUserData();
    if (a instanceof RigidBody && b instanceof RigidBody)
      this.contactEvents.push({ isBegin, bodyA: a.body, bodyB: b.body });
  }

  /** What the scripts end on the way, by taking a body out, is told in the same round. */
  private deliverContacts(): void {
    for (let event = this.contactEvents.shift(); event; event = this.contactEvents.shift()) {
      const { isBegin, bodyA, bodyB } = event;
      if (isBegin && !(canTouch(bodyA) && canTouch(bodyB))) continue;
      notifyScripts(bodyA, bodyB.owner, isBegin);
      notifyScripts(bodyB, bodyA.owner, isBegin);
    }
  }
}

/** An earlier script of the same round may have put an end to it. */
function canTouch(body: Body): boolean {
  return body.rigidBody !== null && body.shape !== 'none';
}

function notifyScripts(body: Body, other: DisplayObject, isBegin: boolean): void {
  if (!body.rigidBody) return;
  if (isBegin) body.touching.add(other);
  else if (!body.touching.delete(other)) return;
  for (const script of [...body.owner.scripts]) {
    if (script.disposed) continue;
    if (isBegin) script.contactBegin(other);
    else script.contactEnd(other);
  }
}
