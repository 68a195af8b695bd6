import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';

const AFTERIMAGE_INTERVAL_MS = 60;
const ALPHA_LOSS_PER_STEP = 0.01;
/** The first images show four successive stances, one on each page. All later images repeat the last stance. */
const LAST_STANCE_PAGE = 3;

/** Leaves fading images behind a player who flies through the air. */
export class Afterimages extends Script {
  /** Images that are still visible. */
  m_backList: Component[] = [];
  /** Page of the next image. */
  m_backIndex = 0;

  constructor(private readonly packageName: string) {
    super();
  }

  start(): void {
    this.m_backIndex = 0;
    this.showBack();
    gameClock.loop(AFTERIMAGE_INTERVAL_MS, this, this.showBack);
  }

  stop(): void {
    gameClock.clear(this, this.showBack);
  }

  /** Leaves an image behind the player, in the next stance. */
  showBack(): void {
    const { owner } = this;
    const image = UIHelper.getComp(this.packageName, 'BackTrail');
    const stance = image?.getController('c1');
    if (!image || !stance) return;
    stance.selectedIndex = this.m_backIndex;
    this.m_backIndex = Math.min(this.m_backIndex + 1, LAST_STANCE_PAGE);
    insertBehind(image.moveTo(owner.x, owner.y), owner);
    this.m_backList.push(image);
  }

  override update(): void {
    for (const image of this.m_backList) image.alpha -= ALPHA_LOSS_PER_STEP;
    const fadedIndex = this.m_backList.findIndex(({ alpha }) => alpha <= 0);
    if (fadedIndex >= 0) this.m_backList.splice(fadedIndex, 1)[0]?.dispose();
  }
}

function insertBehind(object: DisplayObject, other: DisplayObject): void {
  other.parent?.addChildAt(object, other.parent.children.indexOf(other));
}
