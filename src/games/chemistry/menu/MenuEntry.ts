import type { PointData } from 'pixi.js';
import type { Lockable } from '#core/rows/chemistry';
import type { PointerEvent } from '#engine';
import { Script } from '#engine';
import { watchVideo } from '#shell/watchVideo';
import type { Button, Component, Controller } from '#toolkit';
import { stageAreaOf } from '../table/areas.ts';
import { hand } from '../table/hand.ts';
import { MoveItem } from '../ui/GameChemistry.gen.ts';

/** The saved list of unlocked entries of one kind. */
export interface UnlockStore {
  isUnlocked(id: number): boolean;
  unlock(id: number): void;
}

/** The data of a menu entry. */
export interface MenuEntryContent {
  readonly row: Lockable;
  readonly pictureUrl: string;
  readonly unlockStore: UnlockStore;
}

/** The data of an entry that the player can drag onto the table. */
export interface DraggableEntryContent extends MenuEntryContent {
  /** Creates the item at a position of the table. */
  readonly createItemAt: (x: number, y: number) => Component | null;
}

export interface MenuEntryButton extends Button {
  /** Whether the entry is free (0) or locked (1). */
  readonly m_lock: Controller;
}

/** Whether the player first has to watch a video to use this entry. */
export const isLocked = ({ row, unlockStore }: MenuEntryContent): boolean =>
  row.Lock === 1 && !unlockStore.isUnlocked(row.ID);

export function showMenuEntry(button: MenuEntryButton, content: MenuEntryContent): void {
  button.icon = content.pictureUrl;
  button.name = content.row.Name;
  button.text = content.row.Name;
  button.data = content.row;
  button.m_lock.selectedPage = isLocked(content) ? 'locked' : 'free';
}

/** Unlocks an entry after the player has watched a video to the end. */
export function unlockWithVideo(button: MenuEntryButton, { row, unlockStore }: MenuEntryContent): void {
  watchVideo(button, () => {
    unlockStore.unlock(row.ID);
    // The list may have reused the button for another row meanwhile.
    if (button.data === row) button.m_lock.selectedPage = 'free';
  });
}

/** An item in the menu. The player drags it to the left onto the table and releases it there. */
export class MenuEntry extends Script<MenuEntryButton> {
  private content: DraggableEntryContent | null = null;
  /** The picture that follows the finger while the player drags the item out of the menu. */
  private m_moveItem: MoveItem | null = null;

  constructor(
    private readonly dragLayer: Component,
    /** Called with the stage position at which the player has released the item. */
    private readonly onDrop: (content: DraggableEntryContent, finger: PointData) => void,
  ) {
    super();
  }

  show(content: DraggableEntryContent): void {
    this.content = content;
    showMenuEntry(this.owner, content);
  }

  /** A vertical drag scrolls the list. A drag to the left takes the item out and stops the scrolling. */
  override pointerMove(event: PointerEvent): void {
    if (!hand.isPressedBy(event)) return;
    const isLeftOfEntry = event.x < stageAreaOf(this.owner).left;
    if (isLeftOfEntry && !this.m_moveItem) this.startDrag();
    // Until the drag starts, the list handles the event.
    if (!this.m_moveItem) return;
    this.m_moveItem.position.copyFrom(this.dragLayer.toLocal(event));
    event.stop();
  }

  /** Does nothing if the entry is locked. */
  private startDrag(): void {
    const { content } = this;
    if (!content || isLocked(content)) return;
    this.m_moveItem = this.dragLayer.addChild(MoveItem.createInstance());
    this.m_moveItem.icon = content.pictureUrl;
    this.m_moveItem.text = content.row.Name;
  }

  override pointerUp(event: PointerEvent): void {
    if (!this.m_moveItem || !hand.isPressedBy(event)) return;
    this.m_moveItem.dispose();
    this.m_moveItem = null;
    if (this.content) this.onDrop(this.content, event);
  }

  override click(): void {
    if (this.content && isLocked(this.content)) unlockWithVideo(this.owner, this.content);
  }

  override destroy(): void {
    this.m_moveItem?.dispose();
  }
}
