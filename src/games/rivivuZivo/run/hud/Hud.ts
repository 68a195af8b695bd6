import type { Component } from '#toolkit';
import type { GameUI, GameUI2Box, GameUIBox } from '../../ui/GameRivivuZivo.gen.ts';

/** The controls and displays of one player, on the whole screen or on half of it. */
export type Hud = Component &
  Pick<
    GameUI,
    | 'm_showBox'
    | 'm_home'
    | 'm_handBtn'
    | 'm_bagList'
    | 'm_bagValue'
    | 'm_hpBar'
    | 'm_homeTime'
    | 'm_atkBtn'
    | 'm_hint'
  > & { readonly m_boxComp: GameUIBox | GameUI2Box };
