import type { DisplayObject } from '#engine';
import { gameClock, input, Script } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { recipes } from '../crafting.ts';
import type { Role } from '../Role.ts';
import type { GameUI } from '../ui/GameHjmWorld.gen.ts';
import type { Hud } from './Hud.ts';
import type { Step } from './nextStep.ts';
import { describeNeeds, nextStep } from './nextStep.ts';

const LOOK_MS = 300;

/**
 * Tells what to do next, and shows where to press for it. `alone` are the buttons of whoever plays alone: his weapon does
 * not strike by itself, and there are mines.
 */
export function startGuide(hud: Hud, role: Role, alone: ButtonsAlone | null = null): void {
  hud.addScript(new Guide(hud, role, alone));
}

type ButtonsAlone = Pick<GameUI, 'm_btnAttack' | 'm_btnOre'>;

class Guide extends Script {
  private goal: DisplayObject | null = null;

  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
    private readonly alone: ButtonsAlone | null,
  ) {
    super();
  }

  override awake(): void {
    this.hud.m_hand.addScript(new PointingHand(() => this.goal));
    gameClock.loop(LOOK_MS, this, this.look);
    this.look();
  }

  private look(): void {
    const step = nextStep(this.role.own);
    const goal = step && this.placeOf(step);
    // Beneath a window or an open panel nothing can be pressed.
    this.goal = goal && input.canPress(goal) ? goal : null;
    this.hud.m_hint.text = step ? this.wordsFor(step) : '';
  }

  private placeOf({ kind, weapon }: Step): DisplayObject | null {
    const { m_bagList, m_btnGzt, m_btnShop } = this.hud;
    if (kind === 'fell') return this.alone?.m_btnAttack ?? null;
    if (kind === 'craft') return m_btnGzt;
    if (kind === 'buy') return m_btnShop;
    if (kind === 'gather') return this.isReadyToDig(weapon) ? (this.alone?.m_btnOre ?? null) : null;
    return m_bagList.rowAt(this.role.own.bag.findIndex(({ id }) => id === weapon?.ID));
  }

  /** Whoever can pay for his first weapon needs only ore. Later he knows where that is. */
  private isReadyToDig(weapon: Step['weapon']): boolean {
    return weapon?.ID === recipes()[0]?.ID && this.role.own.coins >= (weapon?.MaterialCoin ?? 0);
  }

  private wordsFor({ kind, weapon }: Step): string {
    if (kind === 'fell') return this.alone ? '按住攻击，砍倒旁边的树' : '走到树旁，武器会自己砍';
    if (!weapon) return '';
    if (kind === 'wield') return `点背包里的${weapon.Name}，拿在手上`;
    if (kind === 'craft') return `材料够了，去工作台合成${weapon.Name}`;
    if (kind === 'buy') return `钻石够了，去商店买${weapon.Name}`;
    return describeNeeds(weapon, this.role.own);
  }
}
