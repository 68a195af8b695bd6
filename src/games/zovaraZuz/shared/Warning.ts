import { Script } from '#engine';
import type { TitleHpBtn, TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import type { BeastRow } from './Beast.ts';
import type { Strength } from './prospect.ts';
import { Prospect, prospectOf } from './prospect.ts';

const COLORS = { [Prospect.Lost]: 0xffa090, [Prospect.Close]: 0xffd45c, [Prospect.Won]: 0xffffff } as const;

/** Tells in red which fight would be lost as the player is now, and in amber which one would be close. */
export class Warning extends Script<TitleHpBtn | TitleHpItem> {
  private shown = Prospect.Won;

  constructor(
    private readonly beast: BeastRow,
    private readonly strength: () => Strength,
  ) {
    super();
  }

  override update(): void {
    const prospect = prospectOf(this.beast, this.strength());
    if (prospect === this.shown) return;
    this.shown = prospect;
    this.owner.m_titleHp.color = COLORS[prospect];
  }
}
