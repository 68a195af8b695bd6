import type { PointData } from 'pixi.js';
import { RADIANS_PER_DEGREE, shortestTurn } from './angles.ts';
import type { SwingSettings } from './Body.ts';

/** 0 swings forever, 2 returns without swinging. */
const DAMPING = 1;

/** The position of a joint, and the angle that its bone has when it doesn't swing. */
type Joint = PointData & { readonly angle: number };

/** A loose bone, which lags behind its joint and then swings until it comes to rest. */
export class Swing {
  /** Relative to the ground, in degrees. */
  private angle: number;
  private angularSpeed = 0;
  private jointSpeed: PointData = { x: 0, y: 0 };

  /** `tip` is the position of the bone's end, relative to its joint. */
  constructor(
    private joint: Joint,
    private readonly tip: PointData,
    private readonly settings: SwingSettings,
  ) {
    this.angle = joint.angle;
  }

  /** Moves the joint, and returns the new angle of the bone. */
  follow(joint: Joint, seconds: number): number {
    const speed = { x: (joint.x - this.joint.x) / seconds, y: (joint.y - this.joint.y) / seconds };
    const acceleration = {
      x: (speed.x - this.jointSpeed.x) / seconds,
      y: (speed.y - this.jointSpeed.y) / seconds,
    };
    this.joint = joint;
    this.jointSpeed = speed;

    const { spring, drag } = this.settings;
    const pull = spring * shortestTurn(joint.angle - this.angle);
    const inertia = drag * this.sidewaysPartOf(acceleration);
    // With the square root, strong and weak springs swing equally often before they come to rest.
    const friction = DAMPING * Math.sqrt(spring) * this.angularSpeed;
    this.angularSpeed += (pull + inertia - friction) * seconds;
    this.angle += this.angularSpeed * seconds;
    return this.angle;
  }

  /** Returns the part of an acceleration that is at a right angle to the bone. Only this part turns the bone. */
  private sidewaysPartOf({ x, y }: PointData): number {
    const tipDirection = this.angle * RADIANS_PER_DEGREE + Math.atan2(this.tip.y, this.tip.x);
    return x * Math.sin(tipDirection) - y * Math.cos(tipDirection);
  }
}
