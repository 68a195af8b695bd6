import type { DisplayObject } from '#engine';
import type { Component, Label, List, ProgressBar } from '#toolkit';
import type { StateBtn } from '../ui/GameHjmWorld.gen.ts';

/** What a player has before him: the whole screen, or half of it. */
export type Hud = Component & {
  /** Hit points live here, below 0 too. */
  readonly m_hpBar: ProgressBar;
  readonly m_levelBar: Label & { readonly m_levelBar: ProgressBar };
  readonly m_bagList: List;
  /** On page 1 while their boost lasts. */
  readonly m_dbAtkBtn: StateBtn;
  readonly m_dbHpBtn: StateBtn;
  readonly m_btnGzt: DisplayObject;
  readonly m_btnShop: DisplayObject;
  /** Opens the warehouse that two share. */
  readonly m_ckBtn?: DisplayObject;
  /** What to do next, in words and by a hand that points there. */
  readonly m_hint: DisplayObject;
  readonly m_hand: DisplayObject;
};
