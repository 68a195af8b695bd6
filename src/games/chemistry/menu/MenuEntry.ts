import type { Lockable } from '#core/rows/chemistry';
import type { PointerEvent } from '#engine';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Button, Component, Controller } from '#toolkit';
import { areaOf } from '../table/areas.ts';
import { hand } from '../table/hand.ts';
import { MoveItem } from '../ui/GameChemistry.gen.ts';

/** The saved list of unlocked entries of one kind. */
export interface UnlockStore {
  isUnlocked(id: number): boolean;
  unlock(id: number): void;
}

/** The data of a menu entry. */
export interface EntryContent {
  readonly row: Lockable;
  readonly pictureUrl: string;
  readonly unlockStore: UnlockStore;
  /** Creates the item on the table. The position is on the stage. */
  readonly createAt: (x: number, y: number) => void;
}

/** The button of a menu entry. */
export interface EntryButton extends Button {
  /** Whether the entry is free (0) or locked (1). */
  readonly m_lock: Controller;
}

/** Whether the player first has to watch a video to use this entry. */
export const isLocked = ({ row, unlockStore }: Pick<EntryContent, 'row' | 'unlockStore'>): boolean =>
  row.Lock === 1 && !unlockStore.isUnlocked(row.ID);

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

/** Unlocks an entry after the player has watched a video to the end. */
export function unlockWithVideo(
  button: EntryButton,
  { row, unlockStore }: Pick<EntryContent, 'row' | 'unlockStore'>,
): void {
  watchVideo(button, () => {
    unlockStore.unlock(row.ID);
    // The list may have reused the button for another row meanwhile.
    if (button.data === row) button.m_lock.selectedIndex = 0;
  });
}

/** An item in the menu. The player drags it to the left onto the table and releases it there. */
export class MenuEntry extends Script<EntryButton> {
  private content: EntryContent | null = null;
  /** The picture that follows the finger while the player drags the item out of the menu. */
  private m_moveItem: MoveItem | null = null;

  constructor(private readonly dragLayer: Component) {
    super();
  }

  show(content: EntryContent): void {
    this.content = content;
    showContent(this.owner, content);
  }

  /** A vertical drag scrolls the list. A drag to the left takes the item out and stops the scrolling. */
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
