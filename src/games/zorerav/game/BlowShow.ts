/*
 * Shows a blow to the player on screen. The shout and the stars are created once in `awake` and
 * stay children of the owner, while each blow gets a burst of its own. `awake` therefore has to
 * run before `begin` or `end`.
 */
import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';
import type { Twin } from '../Twin.ts';
import { Afterimages } from './Afterimages.ts';

const SHOUT_MS = 1000;

/** What is seen of a blow: a burst, a shout, pictures of him in the air, and stars until he stands again. */
export class BlowShow extends Script<Component> {
  m_vertigoSk!: Figure;
  m_Aaaaa: Component | null = null;
  private trail!: Afterimages;

  constructor(private readonly twin: Twin) {
    super();
  }

  override awake(): void {
    const { owner, twin } = this;
    this.trail = owner.addScript(new Afterimages(twin.packageName));
    this.m_Aaaaa = UIHelper.getComp(twin.packageName, 'Aaaaa');
    if (this.m_Aaaaa) owner.addChild(this.m_Aaaaa.moveTo(-43, -50)).visible = false;
    this.m_vertigoSk = owner.addChild(new Figure(twin.figures.dizziness).moveTo(owner.width / 2, 0));
  }

  begin(): void {
    this.trail.begin();
    if (this.m_Aaaaa) this.m_Aaaaa.visible = true;
    // This timer alone hides the shout again. `end` leaves it as it is, so the shout can outlast a
    // short blow.
    gameClock.once(SHOUT_MS, this, this.onHideAaaa);
    this.showBz();
    this.m_vertigoSk.play('yun');
  }

  /** He flies no longer. */
  land(): void {
    this.trail.end();
  }

  end(): void {
    this.trail.end();
    this.m_vertigoSk.play('kong');
  }

  onHideAaaa(): void {
    if (this.m_Aaaaa) this.m_Aaaaa.visible = false;
  }

  /**
   * The burst goes to the owner's parent, so it stays where the blow happened while the player
   * flies off. It disposes of itself once its animation is over.
   */
  private showBz(): void {
    const { owner } = this;
    const burst = new Figure(this.twin.figures.burst);
    burst.moveTo(owner.x + owner.width / 2, owner.y + owner.height / 2);
    burst.play(0, false, () => burst.dispose());
    owner.parent?.addChild(burst);
  }
}
