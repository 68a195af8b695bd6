import { Script } from '#engine';
import type { TitleHpBtn, TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import type { BeastRow } from './Beast.ts';
import type { PlayerStrength } from './fightOutcome.ts';
import { FightOutcome, fightOutcomeOf } from './fightOutcome.ts';

export const CAPTION_COLORS = {
  [FightOutcome.Lost]: 0xffa090,
  [FightOutcome.Close]: 0xffd45c,
  [FightOutcome.Won]: 0xffffff,
} as const;

/** Colours the caption of a beast: red if the player would lose the fight, amber if it would be close. */
export class FightWarning extends Script<TitleHpBtn | TitleHpItem> {
  private shownOutcome = FightOutcome.Won;

  constructor(
    private readonly beast: BeastRow,
    private readonly playerStrength: () => PlayerStrength,
  ) {
    super();
  }

  override update(): void {
    const outcome = fightOutcomeOf(this.beast, this.playerStrength());
    if (outcome === this.shownOutcome) return;
    this.shownOutcome = outcome;
    this.owner.m_titleHp.color = CAPTION_COLORS[outcome];
  }
}
