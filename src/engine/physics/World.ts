import type { Contact } from 'planck';
import { World as PlanckWorld } from 'planck';
import { DisplayObject, Script } from '#engine';
import { Body } from './Body.ts';
import { Rigid } from './Rigid.ts';
import { isGrazing } from './seams.ts';
import { STEP_SECONDS } from './units.ts';

interface Touch {
  readonly begins: boolean;
  readonly a: Body;
  readonly b: Body;
}

/**
 * Makes a display object a layer in which bodies live: those of its own children, in its own coordinates, so
 * that scrolling the layer moves none of them. `level.addScript(new World())`, before or after the children.
 *
 * Scripts hear `contactBegin` and `contactEnd` when the step is over, so they may do anything there.
 */
export class World extends Script {
  private readonly planck: PlanckWorld;
  private readonly bodies = new Set<Body>();
  private readonly touches: Touch[] = [];

  /** Gravity in metres a second squared; y points down. */
  constructor(gravity = { x: 0, y: 10 }) {
    super();
    this.planck = new PlanckWorld({ gravity });
    this.planck.on('begin-contact', (contact) => this.note(contact, true));
    this.planck.on('end-contact', (contact) => this.note(contact, false));
    this.planck.on('pre-solve', (contact) => {
      if (isGrazing(contact)) contact.setEnabled(false);
    });
  }

  get bodyCount(): number {
    return this.planck.getBodyCount();
  }

  get jointCount(): number {
    return this.planck.getJointCount();
  }

  override awake(): void {
    this.owner.listen('body', this, this.enter);
    this.owner.on('childAdded', this.enterBodies, this);
    for (const child of this.owner.children) this.enterBodies(child);
  }

  override update(): void {
    for (const body of this.bodies) {
      if (body.rigid?.world === this.planck && body.owner.parent === this.owner) body.rigid.copyFromObject();
      else this.leave(body);
    }
    this.planck.step(STEP_SECONDS);
    for (const body of this.bodies) body.rigid?.copyToObject();
    this.tell();
  }

  override destroy(): void {
    this.owner.unlisten('body', this, this.enter);
    this.owner.off('childAdded', this.enterBodies, this);
    for (const body of this.bodies) this.leave(body);
    this.touches.length = 0;
  }

  private enterBodies(child: object): void {
    if (!(child instanceof DisplayObject)) return;
    for (const script of child.scripts) if (script instanceof Body) this.enter(script);
  }

  private enter(body: Body): void {
    if (body.rigid?.world === this.planck) return;
    body.rigid?.remove();
    body.rigid = new Rigid(body, this.planck);
    this.bodies.add(body);
  }

  private leave(body: Body): void {
    this.bodies.delete(body);
    if (body.rigid?.world === this.planck) body.rigid.remove();
  }

  private note(contact: Contact, begins: boolean): void {
    const a = contact.getFixtureA().getBody().getUserData();
    const b = contact.getFixtureB().getBody().getUserData();
    if (a instanceof Rigid && b instanceof Rigid) this.touches.push({ begins, a: a.body, b: b.body });
  }

  /** What the scripts end on the way, by taking a body out, is told in the same round. */
  private tell(): void {
    for (let touch = this.touches.shift(); touch; touch = this.touches.shift()) {
      const { begins, a, b } = touch;
      if (begins && !(canTouch(a) && canTouch(b))) continue;
      tellScripts(a, b.owner, begins);
      tellScripts(b, a.owner, begins);
    }
  }
}

/** An earlier script of the same round may have put an end to it. */
function canTouch(body: Body): boolean {
  return body.rigid !== null && body.shape !== 'none';
}

function tellScripts(body: Body, other: DisplayObject, begins: boolean): void {
  if (!body.rigid) return;
  if (begins) body.touching.add(other);
  else if (!body.touching.delete(other)) return;
  for (const script of [...body.owner.scripts]) {
    if (script.disposed) continue;
    if (begins) script.contactBegin(other);
    else script.contactEnd(other);
  }
}
