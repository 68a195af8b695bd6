import { gameClock, Script } from '#engine';
import { Figure } from '#shell/Figure';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';
import type { PlatformerConfig } from '../PlatformerConfig.ts';
import { Afterimages } from './Afterimages.ts';

const SCREAM_DURATION_MS = 1000;
/** Relative to the player. */
const SCREAM_POSITION = { x: -43, y: -50 } as const;

/** Shows a flash, a scream, afterimages, and stars above the player's head. */
export class KnockBackEffects extends Script<Component> {
  /** Stars above the player's head. The animation `yun` shows them, `kong` hides them. */
  m_vertigoSk!: Figure;
  /** Speech bubble with the player's scream. */
  m_Aaaaa: Component | null = null;
  private afterimages!: Afterimages;

  constructor(private readonly config: PlatformerConfig) {
    super();
  }

  /** Creates the effects that stay with the player. The scream is hidden until the first knockback. */
  override awake(): void {
    const { owner, config } = this;
    this.afterimages = owner.addScript(new Afterimages(config.packageName));
    const scream = UIHelper.getComp(config.packageName, 'Aaaaa');
    if (scream) owner.addChild(scream.moveTo(SCREAM_POSITION.x, SCREAM_POSITION.y));
    this.m_Aaaaa = scream;
    this.onHideAaaa();
    this.m_vertigoSk = owner.addChild(new Figure(config.figures.dizziness).moveTo(owner.width / 2, 0));
  }

  start(): void {
    this.afterimages.start();
    if (this.m_Aaaaa) this.m_Aaaaa.visible = true;
    gameClock.once(SCREAM_DURATION_MS, this, this.onHideAaaa);
    this.showBz();
    this.m_vertigoSk.play('yun');
  }

  stopAfterimages(): void {
    this.afterimages.stop();
  }

  stop(): void {
    this.afterimages.stop();
    this.m_vertigoSk.play('kong');
  }

  onHideAaaa(): void {
    if (this.m_Aaaaa) this.m_Aaaaa.visible = false;
  }

  /** Shows a flash at the player's position. */
  private showBz(): void {
    const { owner } = this;
    const burst = new Figure(this.config.figures.burst);
    burst.moveTo(owner.x + owner.width / 2, owner.y + owner.height / 2);
    burst.play(0, false, () => burst.dispose());
    owner.parent?.addChild(burst);
  }
}
