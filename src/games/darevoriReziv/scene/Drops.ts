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

/** Items and coins that dead monsters have left on the map. */
export class Drops extends Script<Component> {
  dropLabels: DropLabel[] = [];

  constructor(
    private readonly player: UwPlayerScript,
    private readonly groundY: number,
    private readonly onPickUp: (id: number, drop: DisplayObject) => void,
  ) {
    super();
  }

  /** Picks up one drop per step. */
  override update(): void {
    const touchedDrop = this.dropLabels.find((drop) => this.isTouchedByPlayer(drop));
    if (touchedDrop) this.pickUp(touchedDrop);
  }

  /** Drops are drawn side by side, so a drop can be visible next to its real position. The player may touch either. */
  private isTouchedByPlayer(drop: DropLabel): boolean {
    const { hitRect: playerArea } = this.player;
    const realArea = drop.boundsInParent();
    const drawnArea = { ...realArea, x: realArea.x + drop.drawOffsetX };
    return overlap(realArea, playerArea) || overlap(drawnArea, playerArea);
  }

  /**
   * Leaves a reward at `x`. If a drop of the same item is nearby, its number is increased. Otherwise, a new drop is
   * drawn beside the existing ones.
   */
  dropReward(x: number, { id, num }: Stack): void {
    const nearbyDrop = this.dropLabels.find(
      (drop) => drop.m_c1.selectedPage === `${id}` && Math.abs(drop.x - x) < DROP_SPACING_PX,
    );
    if (nearbyDrop) {
      nearbyDrop.text = `${Number(nearbyDrop.text) + num}`;
      nearbyDrop.m_t0.play();
    } else this.addDrop(x, { id, num });
  }

  private addDrop(x: number, { id, num }: Stack): void {
    const drop = this.owner.addChild(DropLabel.createInstance().moveTo(x, this.groundY));
    drop.drawOffsetX = this.findFreeDropX(x) - x;
    drop.m_c1.selectedPage = `${id}`;
    drop.text = `${num}`;
    this.dropLabels.push(drop);
  }

  /** Returns the first position from `x` to the right where a new drop covers no existing one. */
  private findFreeDropX(x: number): number {
    const overlappingDrop = this.dropLabels.find((drop) => Math.abs(drop.drawnX - x) < DROP_SPACING_PX);
    return overlappingDrop ? this.findFreeDropX(overlappingDrop.drawnX + DROP_SPACING_PX) : x;
  }

  pickUpAll(): void {
    for (const drop of this.dropLabels) this.pickUp(drop);
  }

  private pickUp(drop: DropLabel): void {
    // Only the label knows the reward: its page is called like the item's id, and its text is the number.
    const id = Number(drop.m_c1.selectedPage);
    const num = Number(drop.text);
    addReward({ id, num });
    this.onPickUp(id, drop);
    SoundMgr.instance.playSound(id === COINS_ID ? 'DarevoriReziv/coin' : 'DarevoriReziv/pickup');
    this.dropLabels = this.dropLabels.filter((other) => other !== drop);
    drop.dispose();
  }
}
