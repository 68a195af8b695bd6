import type { Lockable } from '#core/rows/chemistry';
import type { PointerEvent } from '#engine';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Button, Component, Controller } from '#toolkit';
import { areaOf } from '../table/areas.ts';
import { hand } from '../table/hand.ts';
import { MoveItem } from '../ui/GameChemistry.gen.ts';

/** Remembers what was unlocked. */
export interface Lock {
  isOpen(id: number): boolean;
  open(id: number): void;
}

/** What an entry of the menu is about. */
export interface Offer {
  readonly row: Lockable;
  /** The address of its picture. */
  readonly picture: string;
  readonly lock: Lock;
  /** Puts it on the table, at a place of the stage. */
  readonly put: (x: number, y: number) => void;
}

export interface EntryButton extends Button {
  readonly m_lock: Controller;
}

export const isLocked = ({ row, lock }: Pick<Offer, 'row' | 'lock'>): boolean =>
  row.Lock === 1 && !lock.isOpen(row.ID);

/** Shows what a button of the menu offers. */
export function showOffer(button: EntryButton, offer: Pick<Offer, 'row' | 'lock' | 'picture'>): void {
  button.icon = offer.picture;
  button.name = offer.row.Name;
  button.text = offer.row.Name;
  button.data = offer.row;
  button.m_lock.selectedIndex = isLocked(offer) ? 1 : 0;
}

/** A video, watched to its end, unlocks what a button offers. */
export function unlock(button: EntryButton, { row, lock }: Pick<Offer, 'row' | 'lock'>): void {
  watchVideo(button, () => {
    lock.open(row.ID);
    // The button may show something else by now.
    if (button.data === row) button.m_lock.selectedIndex = 0;
  });
}

/** A thing in the menu: the finger that leaves it for the table takes it along, and lays it on the table where it lifts. */
export class MenuEntry extends Script<EntryButton> {
  private offer: Offer | null = null;
  private m_moveItem: MoveItem | null = null;

  constructor(private readonly dragLayer: Component) {
    super();
  }

  show(offer: Offer): void {
    this.offer = offer;
    showOffer(this.owner, offer);
  }

  /** Up and down the finger scrolls the list; to the table's side it takes the thing along, and the list rests. */
  override pointerMove(event: PointerEvent): void {
    if (!hand.holds(event)) return;
    if (event.x < areaOf(this.owner).left) this.takeOut();
    if (!this.m_moveItem) return;
    this.m_moveItem.position.copyFrom(this.dragLayer.toLocal(event));
    event.stop();
  }

  private takeOut(): void {
    const { offer } = this;
    if (!offer || this.m_moveItem || isLocked(offer)) return;
    const item = this.dragLayer.addChild(MoveItem.createInstance());
    item.icon = offer.picture;
    item.text = offer.row.Name;
    this.m_moveItem = item;
  }

  override pointerUp(event: PointerEvent): void {
    if (!this.m_moveItem || !hand.holds(event)) return;
    this.m_moveItem.dispose();
    this.m_moveItem = null;
    this.offer?.put(event.x, event.y);
  }

  override click(): void {
    if (this.offer && isLocked(this.offer)) unlock(this.owner, this.offer);
  }

  override destroy(): void {
    this.m_moveItem?.dispose();
  }
}
