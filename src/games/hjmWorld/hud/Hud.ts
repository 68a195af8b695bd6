import type { DisplayObject } from '#engine';
import type { Component, Label, List, ProgressBar } from '#toolkit';
import type { StateBtn } from '../ui/GameHjmWorld.gen.ts';

/** Returns 2 while the boost of this button is running, otherwise 1. */
export const boostFactorOf = (boostButton: StateBtn): number =>
  boostButton.m_c1.selectedPage === 'active' ? 2 : 1;

/** The controls of one player. They fill the screen or half of it. */
export type Hud = Component & {
  /** Its value is the player's hit points. It can be below 0. */
  readonly m_hpBar: ProgressBar;
  readonly m_levelBar: Label & { readonly m_levelBar: ProgressBar };
  readonly m_bagList: List;
  /** These buttons start boosts of attack and health. */
  readonly m_dbAtkBtn: StateBtn;
  readonly m_dbHpBtn: StateBtn;
  /** Opens the workbench. */
  readonly m_btnGzt: DisplayObject;
  readonly m_btnShop: DisplayObject;
  /** Opens the shared warehouse. Only in the two-player world. */
  readonly m_ckBtn?: DisplayObject;
  /** The text and the pointing hand that show what to do next. */
  readonly m_hint: DisplayObject;
  readonly m_hand: DisplayObject;
};
