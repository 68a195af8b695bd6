import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { DivaZaveDirection } from '../data/constants.ts';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { isNewcomer } from '../isNewcomer.ts';
import { knifeLevel } from '../toolLevels.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';
import type { Sailor } from './Sailor.ts';
import { DeckAction } from './Sailor.ts';
import type { SeaSession } from './SeaSession.ts';

/** Who stands on deck for so long may wonder what to do. */
const HINT_DELAY_MS = 1800;

/**
 * Shows a newcomer who stands still what to press next, and how the hook is steered to the first fish of a dive; and
 * everybody how a hook that hangs at a rock gets free.
 */
export class SailorGuide extends PointingHand {
  private idleMs = 0;

  constructor(
    private readonly ui: GameUI,
    private readonly sailor: Sailor,
    private readonly session: SeaSession,
  ) {
    super(() => this.diveHint() ?? this.deckHint());
  }

  override advance(ms: number): void {
    const isBusy = this.sailor.direction !== DivaZaveDirection.None || this.session.dive.isHookOut;
    this.idleMs = isBusy ? 0 : this.idleMs + ms;
    super.advance(ms);
  }

  private diveHint(): DisplayObject | null {
    const { m_leftBtn, m_rightBtn1 } = this.ui;
    const { dive, hook, mapId, directionToFish } = this.session;
    const needsFirstFish = !hook.isRetract && dive.fishGetNum === 0 && isNewcomer(mapId);
    const direction = hook.escapeDirection || (needsFirstFish && directionToFish);
    if (!direction) return null;
    return direction === DivaZaveDirection.Left ? m_leftBtn : m_rightBtn1;
  }

  private deckHint(): DisplayObject | null {
    const { ui } = this;
    const { mapId, guests } = this.session;
    const data = GameData.inst;
    if (this.idleMs < HINT_DELAY_MS || !isNewcomer(mapId)) return null;
    const { NextCoin } = DivaZaveKnifeLevels[knifeLevel(mapId)]!;
    if (data.getCoinDivaZave(mapId) >= NextCoin) return ui.m_toolsBtn;
    if (guests.kind === 'monster') return this.hintForAction(DeckAction.Feed, ui.m_cleanBtn);
    if (data.getFishMeatNum(mapId) > 0) return this.hintForAction(DeckAction.Feed, ui.m_feedBtn);
    if (data.getFishListNum(mapId) > 0) return this.hintForAction(DeckAction.Cut, ui.m_ccBtn);
    return this.hintForAction(DeckAction.Dive, ui.m_dyBtn);
  }

  /** The button of a place on deck, or the way there. */
  private hintForAction(action: DeckAction, button: DisplayObject): DisplayObject {
    const direction = this.sailor.directionTo(action);
    if (direction === DivaZaveDirection.None) return button;
    return direction === DivaZaveDirection.Left ? this.ui.m_leftBtn : this.ui.m_rightBtn;
  }
}
