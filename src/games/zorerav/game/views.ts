import type { Button, Component, Controller, Picture, TextField, Transition } from '#toolkit';

// What the screens of both games have in common. Each has its own package, and so its own classes.

type View<Parts> = Component & Readonly<Parts>;

export type ResultView = View<{
  m_result: Controller;
  m_goesOn: Controller;
  m_feat: TextField;
  m_homeBtn: Button;
  m_closeBtn: Button;
}>;
export type CheckpointOfferView = View<{ m_closeBtn: Button; m_saveBtn: Button }>;
export type GoToCheckpointView = View<{
  m_c1: Controller;
  m_closeBtn: Button;
  m_goBtn: Button;
  m_okBtn: Button;
}>;

/** Its hills and woods are moved by the camera. Each level has its own hour of the day. */
export type BackdropView = View<{ m_hour: Controller; m_far: Picture; m_near: Picture }>;
/** How far the player has come, and how near the hunter is. */
export type LevelProgressView = View<{ m_runner: Picture; m_hunter: Picture }>;

export type GameView = View<{
  m_backdrop: BackdropView;
  m_map: Component;
  m_gameUI: View<{
    m_pauseBtn: Button;
    m_jumpBtn: Button;
    m_leftBtn: Button;
    m_rightBtn: Button;
    m_saveBtn: Button & { readonly m_c1: Controller };
    m_way: LevelProgressView;
    m_hand: Component;
    m_bar: View<{ m_tf: TextField }>;
    m_start: View<{ m_title: TextField; m_start: Transition }>;
  }>;
}>;
