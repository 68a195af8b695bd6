import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import type { Stack } from '#savedata/stacks';
import { overlap } from '#shell/map/boxes';
import type { Component } from '#toolkit';
import { addReward, COINS_ID } from '../goods.ts';
import { DropLabel } from '../ui/GameDarevoriReziv.gen.ts';
import type { UwPlayerScript } from './UwPlayerScript.ts';

/** Minimum distance between drops on the screen, so that their numbers don't overlap. */
const DROP_SPACING_PX = 64;

/** A reward on the map. */
interface Drop extends Stack {
  readonly label: DropLabel;
}

/** Items and coins that dead monsters have left on the map. */
export class Drops extends Script<Component> {
  private drops: readonly Drop[] = [];

  constructor(
    private readonly player: UwPlayerScript,
    private readonly groundY: number,
    private readonly onPickUp: (id: number, drop: DisplayObject) => void,
  ) {
    super();
  }

  get dropLabels(): readonly DropLabel[] {
    return this.drops.map(({ label }) => label);
  }

  /** Picks up one drop per step. */
  override update(): void {
    const touchedDrop = this.drops.find(({ label }) => this.isTouchedByPlayer(label));
    if (touchedDrop) this.pickUp(touchedDrop);
  }

  /** Drops are drawn side by side, so a drop can be visible next to its real position. The player may touch either. */
  private isTouchedByPlayer(label: DropLabel): boolean {
    const { hitRect: playerArea } = this.player;
    const realArea = label.boundsInParent();
    const drawnArea = { ...realArea, x: realArea.x + label.drawOffsetX };
    return overlap(realArea, playerArea) || overlap(drawnArea, playerArea);
  }

  /**
   * Leaves a reward at `x`. If a drop of the same item is nearby, its number is increased. Otherwise, a new drop is
   * drawn beside the existing ones.
   */
  dropReward(x: number, { id, num }: Stack): void {
    const nearbyDrop = this.drops.find(
      (drop) => drop.id === id && Math.abs(drop.label.x - x) < DROP_SPACING_PX,
    );
    if (nearbyDrop) {
      nearbyDrop.num += num;
      nearbyDrop.label.text = `${nearbyDrop.num}`;
      nearbyDrop.label.m_t0.play();
    } else this.addDrop(x, { id, num });
  }

  private addDrop(x: number, { id, num }: Stack): void {
    const label = this.owner.addChild(DropLabel.createInstance().moveTo(x, this.groundY));
    label.drawOffsetX = this.findFreeDropX(x) - x;
    label.m_c1.selectedPage = `${id}`;
    label.text = `${num}`;
    this.drops = [...this.drops, { label, id, num }];
  }

  /** Returns the first position from `x` to the right where a new drop covers no existing one. */
  private findFreeDropX(x: number): number {
    const overlappingLabel = this.dropLabels.find(({ drawnX }) => Math.abs(drawnX - x) < DROP_SPACING_PX);
    return overlappingLabel ? this.findFreeDropX(overlappingLabel.drawnX + DROP_SPACING_PX) : x;
  }

  pickUpAll(): void {
    for (const drop of this.drops) this.pickUp(drop);
  }

  private pickUp(drop: Drop): void {
    const { label, id, num } = drop;
    addReward({ id, num });
    this.onPickUp(id, label);
    SoundMgr.instance.playSound(id === COINS_ID ? 'DarevoriReziv/coin' : 'DarevoriReziv/pickup');
    this.drops = this.drops.filter((other) => other !== drop);
    label.dispose();
  }
}
