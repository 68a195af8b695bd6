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

/** The player gets a hint after standing still for this time. */
const IDLE_MS_BEFORE_HINT = 1800;
/** Where the hand touches the buttons in the column at the right edge, as shares of their width and height. */
const LEFT_EDGE_SPOT = { x: 0.12, y: 0.4 } as const;

/**
 * Shows beginners which button to press next on deck, and how to steer the hook to their first fish. All players get
 * a hint when the hook is stuck.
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

  /** Points at buttons in a column from the left. Above them, the hand would cover the name of the next button. */
  protected override pointAt(target: DisplayObject, parent: DisplayObject): void {
    const { owner } = this;
    const isInColumn = target === this.ui.m_toolsBtn;
    owner.angle = isInColumn ? -90 : 0;
    if (!isInColumn) {
      super.pointAt(target, parent);
      return;
    }
    owner.scaleY = 1;
    const spot = { x: target.width * LEFT_EDGE_SPOT.x, y: target.height * LEFT_EDGE_SPOT.y };
    owner.position.copyFrom(target.convertPointTo(parent, spot));
  }

  /** The arrow button that frees a stuck hook or leads to the first fish. */
  private diveHint(): DisplayObject | null {
    const { m_leftBtn, m_rightBtn1 } = this.ui;
    const direction = this.session.hook.escapeDirection || this.directionToFirstFish;
    if (direction === DivaZaveDirection.None) return null;
    return direction === DivaZaveDirection.Left ? m_leftBtn : m_rightBtn1;
  }

  /** Direction to the nearest fish, or `None` for players who need no help with their first fish. */
  private get directionToFirstFish(): DivaZaveDirection {
    const { dive, hook, mapId, directionToFish } = this.session;
    const needsFirstFish = !hook.isRetract && dive.caughtFishCount === 0 && isNewcomer(mapId);
    return needsFirstFish ? directionToFish : DivaZaveDirection.None;
  }

  /** The next thing to do for a beginner who stands still: buy a knife, serve the visitor, cut fish, or else dive. */
  private deckHint(): DisplayObject | null {
    const { ui } = this;
    const { mapId, visitors } = this.session;
    if (this.idleMs < IDLE_MS_BEFORE_HINT || !isNewcomer(mapId)) return null;
    const save = GameData.inst;
    const nextKnifePrice = DivaZaveKnifeLevels[knifeLevel(mapId)]!.NextCoin;
    if (save.getCoinDivaZave(mapId) >= nextKnifePrice) return ui.m_toolsBtn;
    // Monsters are cleaned in the same place where animals are fed.
    if (visitors.visitorKind === 'monster') return this.hintAtPlaceOf(DeckAction.Feed, ui.m_cleanBtn);
    if (save.getFishMeatNum(mapId) > 0) return this.hintAtPlaceOf(DeckAction.Feed, ui.m_feedBtn);
    if (save.getFishListNum(mapId) > 0) return this.hintAtPlaceOf(DeckAction.Cut, ui.m_ccBtn);
    return this.hintAtPlaceOf(DeckAction.Dive, ui.m_dyBtn);
  }

  /** Returns the button if the player stands in the right place for an action, or else the arrow that leads there. */
  private hintAtPlaceOf(action: DeckAction, button: DisplayObject): DisplayObject {
    const direction = this.sailor.directionTo(action);
    if (direction === DivaZaveDirection.None) return button;
    return direction === DivaZaveDirection.Left ? this.ui.m_leftBtn : this.ui.m_rightBtn;
  }
}
