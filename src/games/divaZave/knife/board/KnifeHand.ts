import type { PointData } from 'pixi.js';
import type { PointerEvent } from '#engine';
import { input, Script } from '#engine';
import type { Component } from '#toolkit';
import { Knife } from './Knife.ts';
import { StrokeSpeed } from './StrokeSpeed.ts';

/** The player's hand: the knife follows finger or mouse, and cuts while that is pressed. */
export class KnifeHand extends Script<Component> {
  m_knife: Knife | null = null;
  /** Whose moves the knife follows. */
  private finger: number | null = null;
  private m_lastX = 0;
  private lastY = 0;
  private readonly stroke = new StrokeSpeed();

  /** `onMove` hears how far a pressed knife has come, px. `onTouch` hears that the player does something. */
  constructor(
    private readonly onMove: (by: PointData) => void,
    private readonly onTouch: () => void,
  ) {
    super();
  }

  initKnife(level: number): void {
    if (this.m_knife?.record.Level === level) return;
    this.m_knife?.dispose();
    this.m_knife = new Knife(this.owner, level);
  }

  putDown(): void {
    this.m_knife?.dispose();
    this.m_knife = null;
    this.finger = null;
  }

  get isHolding(): boolean {
    return this.finger !== null && input.isPointerDown(this.finger);
  }

  /** Of the stroke to the right, px a step. */
  get speed(): number {
    return this.stroke.pxPerStep;
  }

  override pointerDown(event: PointerEvent): void {
    this.take(event);
    this.m_knife?.moveTo(event.x, event.y);
  }

  override pointerMove(event: PointerEvent): void {
    const { id, x, y } = event;
    if (id !== this.finger) {
      if (this.isHolding) return;
      // Another one goes on from where it is.
      this.take(event);
    }
    const by = { x: x - this.m_lastX, y: y - this.lastY };
    this.m_lastX = x;
    this.lastY = y;
    this.m_knife?.moveTo(x, y);
    this.onTouch();
    if (!this.isHolding) return;
    this.stroke.move(x, input.now());
    this.onMove(by);
  }

  private take({ id, x, y }: PointerEvent): void {
    this.finger = id;
    this.m_lastX = x;
    this.lastY = y;
    this.stroke.begin(x, input.now());
    this.onTouch();
  }
}
