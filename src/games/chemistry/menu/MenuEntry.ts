import type { Lockable } from '#core/rows/chemistry';
import type { PointerEvent } from '#engine';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Button, Component, Controller } from '#toolkit';
import { areaOf } from '../table/areas.ts';
import { hand } from '../table/hand.ts';
import { MoveItem } from '../ui/GameChemistry.gen.ts';

/** Remembers what was unlocked. */
export interface UnlockStore {
  isUnlocked(id: number): boolean;
  unlock(id: number): void;
}

/** What an entry of the menu is about. */
export interface EntryContent {
  readonly row: Lockable;
  /** The address of its picture. */
  readonly pictureUrl: string;
  readonly unlockStore: UnlockStore;
  /** Puts it on the table, at a place of the stage. */
  readonly createAt: (x: number, y: number) => void;
}

export interface EntryButton extends Button {
  readonly m_lock: Controller;
}

export const isLocked = ({ row, unlockStore }: Pick<EntryContent, 'row' | 'unlockStore'>): boolean =>
  row.Lock === 1 && !unlockStore.isUnlocked(row.ID);

/** Shows what a button of the menu offers. */
export function showContent(
  button: EntryButton,
  content: Pick<EntryContent, 'row' | 'unlockStore' | 'pictureUrl'>,
): void {
  button.icon = content.pictureUrl;
  button.name = content.row.Name;
  button.text = content.row.Name;
  button.data = content.row;
  button.m_lock.selectedIndex = isLocked(content) ? 1 : 0;
}

/** A video, watched to its end, unlocks what a button offers. */
export function unlockWithVideo(
  button: EntryButton,
  { row, unlockStore }: Pick<EntryContent, 'row' | 'unlockStore'>,
): void {
  watchVideo(button, () => {
    unlockStore.unlock(row.ID);
    // The button may show something else by now.
    if (button.data === row) button.m_lock.selectedIndex = 0;
  });
}

/** A thing in the menu: the finger that leaves it for the table takes it along, and lays it on the table where it lifts. */
export class MenuEntry extends Script<EntryButton> {
  private content: EntryContent | null = null;
  private m_moveItem: MoveItem | null = null;

  constructor(private readonly dragLayer: Component) {
    super();
  }

  show(content: EntryContent): void {
    this.content = content;
    showContent(this.owner, content);
  }

  /** Up and down the finger scrolls the list; to the table's side it takes the thing along, and the list rests. */
  override pointerMove(event: PointerEvent): void {
    if (!hand.isPressedBy(event)) return;
    if (event.x < areaOf(this.owner).left) this.startDrag();
    if (!this.m_moveItem) return;
    this.m_moveItem.position.copyFrom(this.dragLayer.toLocal(event));
    event.stop();
  }

  private startDrag(): void {
    const { content } = this;
    if (!content || this.m_moveItem || isLocked(content)) return;
    const dragLabel = this.dragLayer.addChild(MoveItem.createInstance());
    dragLabel.icon = content.pictureUrl;
    dragLabel.text = content.row.Name;
    this.m_moveItem = dragLabel;
  }

  override pointerUp(event: PointerEvent): void {
    if (!this.m_moveItem || !hand.isPressedBy(event)) return;
    this.m_moveItem.dispose();
    this.m_moveItem = null;
    this.content?.createAt(event.x, event.y);
  }

  override click(): void {
    if (this.content && isLocked(this.content)) unlockWithVideo(this.owner, this.content);
  }

  override destroy(): void {
    this.m_moveItem?.dispose();
  }
}
