import type { Button, Component, Controller, Picture, TextField, Transition } from '#toolkit';

// Each game has its own package with its own generated classes. These types describe what both have in common.

type View<Parts> = Component & Readonly<Parts>;

export type ResultView = View<{
  m_result: Controller;
  /** Whether the player continues with the next level or, after the last level, with the first one. */
  m_goesOn: Controller;
  /** Text below the picture. */
  m_feat: TextField;
  m_homeBtn: Button;
  m_closeBtn: Button;
}>;
export type CheckpointOfferView = View<{ m_closeBtn: Button; m_saveBtn: Button }>;
export type GoToCheckpointView = View<{
  /** Whether the player has a checkpoint. */
  m_c1: Controller;
  /** Whether there are checkpoints in this level. */
  m_flags: Controller;
  m_closeBtn: Button;
  m_goBtn: Button;
  m_okBtn: Button;
}>;

/** The camera scrolls `m_far` and `m_near`. `m_hour` selects the time of day of a level. */
export type BackdropView = View<{ m_hour: Controller; m_far: Picture; m_near: Picture }>;
/** Shows the positions of the player and the hunter in the level. */
export type LevelProgressView = View<{ m_runner: Picture; m_hunter: Picture }>;

export type GameView = View<{
  m_backdrop: BackdropView;
  m_map: Component;
  m_gameUI: View<{
    m_pauseBtn: Button;
    m_jumpBtn: Button;
    m_leftBtn: Button;
    m_rightBtn: Button;
    /** `m_c1` shows whether the player has a checkpoint. */
    m_saveBtn: Button & { readonly m_c1: Controller };
    m_way: LevelProgressView;
    m_hand: Component;
    /** The number of the level or of rescued people. */
    m_bar: View<{ m_tf: TextField }>;
    /** The title that is shown when a level begins. */
    m_start: View<{ m_title: TextField; m_start: Transition }>;
  }>;
}>;
