import type { DisplayObject } from '#engine';
import { input } from '#engine';
import type { Advice } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { recipes } from '../crafting.ts';
import { HjmwItemType } from '../kinds.ts';
import type { Role } from '../Role.ts';
import type { GameUI } from '../ui/GameHjmWorld.gen.ts';
import type { Hud } from './Hud.ts';
import type { Step } from './nextStep.ts';
import { describeNeeds, nextStep } from './nextStep.ts';

/** Tells what to do next, and shows where to press for it. */
export class WorldGuide extends Guide {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
    /** The buttons of whoever plays alone: his weapon does not strike by itself, and there are mines. */
    private readonly alone: Pick<GameUI, 'm_btnAttack' | 'm_btnOre'> | null = null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  protected override advise(): Advice | null {
    const step = nextStep(this.role.own);
    const place = step && this.placeOf(step);
    // Beneath a window or an open panel nothing can be pressed.
    return step && [this.wordsFor(step), place && input.canPress(place) ? place : null];
  }

  private placeOf({ kind, tool }: Step): DisplayObject | null {
    const { hud, role, alone } = this;
    if (kind === 'fell') return alone?.m_btnAttack ?? null;
    if (kind === 'craft') return hud.m_btnGzt;
    if (kind === 'buy') return hud.m_btnShop;
    if (kind === 'wield') return hud.m_bagList.rowAt(role.own.bag.findIndex(({ id }) => id === tool.ID));
    // What the first weapon needs lies in the mine. Later he knows that.
    return kind === 'gather' && tool === recipes()[0] ? (alone?.m_btnOre ?? null) : null;
  }

  private wordsFor({ kind, tool }: Step): string {
    if (kind === 'fell') return this.alone ? '按住攻击，砍倒旁边的树' : '走到树旁，武器会自己砍';
    if (kind === 'wield') return `点背包里的${tool.Name}，拿在手上`;
    if (kind === 'craft') return `材料够了，去工作台合成${tool.Name}`;
    if (kind === 'buy') return `钻石够了，去商店买${tool.Name}`;
    if (kind === 'gather') return describeNeeds(tool, this.role.own);
    const press = this.alone ? '按攻击' : '按手掌';
    const uses = new Map<number, string>([
      [HjmwItemType.MapItem, `${press}放下它，`],
      [HjmwItemType.Meat, `${press}吃掉它，`],
    ]);
    return `${uses.get(tool.Type) ?? ''}点背包里的武器换回来`;
  }
}
