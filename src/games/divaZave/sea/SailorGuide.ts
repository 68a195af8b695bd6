import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { DivaZaveDirection } from '../data/constants.ts';
import { DivaZaveKnifeLevels } from '../data/DivaZaveKnifeLevels.ts';
import { isNewcomer } from '../isNewcomer.ts';
import { knifeLevel } from '../toolLevels.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';
import type { Sailor } from './Sailor.ts';
import { Post } from './Sailor.ts';
import type { Trip } from './Trip.ts';

/** Who stands on deck for so long may wonder what to do. */
const PATIENCE_MS = 1800;

/**
 * Shows a newcomer who stands still what to press next, and how the hook is steered to the first fish of a dive; and
 * everybody how a hook that hangs at a rock gets free.
 */
export class SailorGuide extends PointingHand {
  private restMs = 0;

  constructor(
    private readonly ui: GameUI,
    private readonly sailor: Sailor,
    private readonly trip: Trip,
  ) {
    super(() => this.inDepths() ?? this.onDeck());
  }

  override advance(ms: number): void {
    const isBusy = this.sailor.direction !== DivaZaveDirection.None || this.trip.dive.isHookOut;
    this.restMs = isBusy ? 0 : this.restMs + ms;
    super.advance(ms);
  }

  private inDepths(): DisplayObject | null {
    const { m_leftBtn, m_rightBtn1 } = this.ui;
    const { dive, hook, mapId, wayToFish } = this.trip;
    const seeksFish = !hook.isRetract && dive.fishGetNum === 0 && isNewcomer(mapId);
    const way = hook.wayOut || (seeksFish && wayToFish);
    if (!way) return null;
    return way === DivaZaveDirection.Left ? m_leftBtn : m_rightBtn1;
  }

  private onDeck(): DisplayObject | null {
    const { ui } = this;
    const { mapId, visitors } = this.trip;
    const data = GameData.inst;
    if (this.restMs < PATIENCE_MS || !isNewcomer(mapId)) return null;
    const { NextCoin } = DivaZaveKnifeLevels[knifeLevel(mapId)]!;
    if (data.getCoinDivaZave(mapId) >= NextCoin) return ui.m_toolsBtn;
    if (visitors.kind === 'monster') return this.at(Post.Feed, ui.m_cleanBtn);
    if (data.getFishMeatNum(mapId) > 0) return this.at(Post.Feed, ui.m_feedBtn);
    if (data.getFishListNum(mapId) > 0) return this.at(Post.Cut, ui.m_ccBtn);
    return this.at(Post.Dive, ui.m_dyBtn);
  }

  /** The button of a place on deck, or the way there. */
  private at(post: Post, button: DisplayObject): DisplayObject {
    const way = this.sailor.wayTo(post);
    if (way === DivaZaveDirection.None) return button;
    return way === DivaZaveDirection.Left ? this.ui.m_leftBtn : this.ui.m_rightBtn;
  }
}
