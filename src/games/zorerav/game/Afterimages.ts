import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';

const EVERY_MS = 60;
const FADES_PER_STEP = 0.01;
/** The last way in which an image tumbles; later ones repeat it. */
const LAST_PAGE = 3;

/** What somebody leaves in the air while he flies: pictures of himself that fade. */
export class Afterimages extends Script {
  m_backList: Component[] = [];
  m_backIndex = 0;

  constructor(private readonly packageName: string) {
    super();
  }

  begin(): void {
    this.m_backIndex = 0;
    this.showBack();
    gameClock.loop(EVERY_MS, this, this.showBack);
  }

  end(): void {
    gameClock.clear(this, this.showBack);
  }

  showBack(): void {
    const { owner } = this;
    const image = UIHelper.getComp(this.packageName, 'BackTrail');
    const page = image?.getController('c1');
    if (!image || !page) return;
    page.selectedIndex = this.m_backIndex;
    this.m_backIndex = Math.min(this.m_backIndex + 1, LAST_PAGE);
    addBehind(image.moveTo(owner.x, owner.y), owner);
    this.m_backList.push(image);
  }

  override update(): void {
    for (const image of this.m_backList) image.alpha -= FADES_PER_STEP;
    const faded = this.m_backList.findIndex(({ alpha }) => alpha <= 0);
    if (faded >= 0) this.m_backList.splice(faded, 1)[0]?.dispose();
  }
}

function addBehind(object: DisplayObject, other: DisplayObject): void {
  other.parent?.addChildAt(object, other.parent.children.indexOf(other));
}
