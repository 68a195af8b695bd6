import type { DisplayObject } from '#engine';
import { input } from '#engine';
import type { Advice } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { recipes } from '../crafting.ts';
import { HjmwItemType } from '../kinds.ts';
import type { Role } from '../Role.ts';
import type { GameUI } from '../ui/GameHjmWorld.gen.ts';
import type { Ground } from '../world/Ground.ts';
import type { HeapPointer } from './HeapPointer.ts';
import type { Hud } from './Hud.ts';
import { leavesFirstLoot } from './leavesFirstLoot.ts';
import type { Step } from './nextStep.ts';
import { describeNeeds, nextStep } from './nextStep.ts';

/** Tells what to do next, and shows where to press for it. */
export class WorldGuide extends Guide {
  /** The place in the bag that was brought into view, once. */
  private shownRow = -1;

  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
    private readonly ground: Ground,
    private readonly heaps: HeapPointer,
    /** The buttons of whoever plays alone: his weapon does not strike by itself, and there are mines and the trial. */
    private readonly alone: Pick<GameUI, 'm_btnAttack' | 'm_btnOre' | 'm_btnFb'> | null = null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  protected override advise(): Advice {
    const { role, ground } = this;
    const player = ground.players[role.index];
    if (player && leavesFirstLoot(ground, role.own, player)) return ['走过去捡起来'];
    const step = nextStep(role.own);
    this.showInBag(step);
    const place = this.placeOf(step);
    // Beneath a window or an open panel nothing can be pressed.
    return [this.wordsFor(step), place && input.canPress(place) ? place : null];
  }

  private rowOf(step: Step): number {
    return step.kind === 'wield' ? this.role.own.bag.findIndex(({ id }) => id === step.tool.ID) : -1;
  }

  private showInBag(step: Step): void {
    const row = this.rowOf(step);
    if (row >= 0 && row !== this.shownRow) this.hud.m_bagList.scrollTo(row, true);
    this.shownRow = row;
  }

  private placeOf(step: Step): DisplayObject | null {
    const { hud, alone } = this;
    if (step.kind === 'fell') return alone?.m_btnAttack ?? null;
    if (step.kind === 'craft') return hud.m_btnGzt;
    if (step.kind === 'buy') return hud.m_btnShop;
    if (step.kind === 'wield') return hud.m_bagList.rowAt(this.rowOf(step));
    if (step.kind === 'fetch') return hud.m_ckBtn ?? null;
    if (step.kind === 'prove') return alone?.m_btnFb ?? null;
    // What the first weapon needs lies in the mine. Later he knows that.
    return step.kind === 'gather' && step.tool === recipes()[0] ? (alone?.m_btnOre ?? null) : null;
  }

  private wordsFor(step: Step): string {
    if (step.kind === 'prove')
      return this.alone ? '武器都齐了，去试炼看看能撑几波' : '武器都齐了，去最外圈打BOSS吧';
    if (step.kind === 'borrow') return '没有武器了，让同伴放一把到仓库里';
    const { kind, tool } = step;
    if (kind === 'fetch') return `手上没有武器，去仓库取${tool.Name}`;
    if (kind === 'fell') return this.alone ? '按住攻击，砍倒旁边的树' : '走到树旁，武器会自己砍';
    if (kind === 'wield') return `点背包里的${tool.Name}，拿在手上`;
    if (kind === 'craft') return `材料够了，去工作台合成${tool.Name}`;
    if (kind === 'buy') return `钻石够了，去商店买${tool.Name}`;
    if (kind === 'gather' && !this.alone && this.heaps.isInVain)
      return '矿石挖光了，去一趟试炼，回来就有新的';
    if (kind === 'gather') return describeNeeds(tool, this.role.own);
    const press = this.alone ? '按攻击' : '按手掌';
    const uses = new Map<number, string>([
      [HjmwItemType.MapItem, `${press}放下它，`],
      [HjmwItemType.Meat, `${press}吃掉它，`],
    ]);
    return `${uses.get(tool.Type) ?? ''}点背包里的武器换回来`;
  }
}
