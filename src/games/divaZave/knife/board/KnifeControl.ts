import type { PointData } from 'pixi.js';
import type { PointerEvent } from '#engine';
import { input, Script } from '#engine';
import type { Component } from '#toolkit';
import { Knife } from './Knife.ts';
import { StrokeSpeed } from './StrokeSpeed.ts';

interface KnifeListeners {
  /** Called with the movement of a pressed knife in px. */
  readonly onStroke: (movement: PointData) => void;
  /** Called with every input, even if the knife isn't pressed. */
  readonly onInput: () => void;
}

/** Moves the knife with a finger or the mouse. It cuts while pressed. */
export class KnifeControl extends Script<Component> {
  m_knife: Knife | null = null;
  /** The finger or mouse that moves the knife. */
  private pointerId: number | null = null;
  private m_lastX = 0;
  private lastY = 0;
  private readonly strokeSpeed = new StrokeSpeed();

  constructor(private readonly listeners: KnifeListeners) {
    super();
  }

  /** Shows the knife of this level instead of the current one. */
  initKnife(level: number): void {
    if (this.m_knife?.record.Level === level) return;
    this.m_knife?.dispose();
    this.m_knife = new Knife(this.owner, level);
  }

  removeKnife(): void {
    this.m_knife?.dispose();
    this.m_knife = null;
    this.pointerId = null;
  }

  get isKnifePressed(): boolean {
    return this.pointerId !== null && input.isPointerDown(this.pointerId);
  }

  /** Speed of the stroke to the right, px per step. */
  get strokePxPerStep(): number {
    return this.strokeSpeed.strokePxPerStep;
  }

  override pointerDown(event: PointerEvent): void {
    this.startFollowing(event);
    this.m_knife?.moveTo(event.x, event.y);
  }

  /** The knife follows the finger that was put on the board last. When that one is lifted, another can take over. */
  override pointerMove(event: PointerEvent): void {
    const isOtherFinger = event.id !== this.pointerId;
    if (isOtherFinger && this.isKnifePressed) return;
    if (isOtherFinger) this.startFollowing(event);
    this.moveKnifeTo(event);
  }

  private moveKnifeTo({ x, y }: PointData): void {
    const movement = { x: x - this.m_lastX, y: y - this.lastY };
    this.m_lastX = x;
    this.lastY = y;
    this.m_knife?.moveTo(x, y);
    this.listeners.onInput();
    if (!this.isKnifePressed) return;
    this.strokeSpeed.addPosition(x, input.now());
    this.listeners.onStroke(movement);
  }

  /** Another finger or the mouse now moves the knife, starting from its own position. */
  private startFollowing({ id, x, y }: PointerEvent): void {
    this.pointerId = id;
    this.m_lastX = x;
    this.lastY = y;
    this.strokeSpeed.startStroke(x, input.now());
    this.listeners.onInput();
  }
}
