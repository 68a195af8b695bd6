import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { CardGameUI } from '../ui/Game.gen.ts';
import type { Battle } from './Battle.ts';
import { TIERS } from './cards.ts';

/** Whoever is so many levels below the weakest enemy of a map beats nobody there. */
const TOO_FAR_ABOVE = 3;

/**
 * Tells a newcomer, who still wears the first card, what to do next, and sends whoever is lost among enemies far above him
 * back where he can win.
 */
export class CardGuide extends Guide {
  private hasFallenHere = false;

  constructor(
    private readonly hud: CardGameUI,
    private readonly battle: () => Battle | null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_Player_Death, this, this.noteFall, [true]);
    EventBus.On(EventNames.MVC_IN_MAP, this, this.noteFall, [false]);
  }

  private noteFall(isHere: boolean): void {
    this.hasFallenHere = isHere;
  }

  protected nextHint(): GuideHint | null {
    const ring = this.isLost ? this.battle()?.wayBack : undefined;
    this.battle()?.leadTo(ring);
    return ring ? ['这里的敌人太强，从光圈回去练级', ring.m_step] : this.firstSteps();
  }

  /** A newcomer is told at once, others after their first fall. */
  private get isLost(): boolean {
    const { mapId, cardRoleLevel, handCardId } = GameData.inst;
    const isWarned = this.hasFallenHere || handCardId === 1;
    return isWarned && weakestOn(mapId) - cardRoleLevel >= TOO_FAR_ABOVE;
  }

  /** His better card, a card as soon as he can pay one, and before that his first enemy. */
  private firstSteps(): GuideHint | null {
    const { m_cardList, m_shopBtn, m_ctrl, m_atkBtn } = this.hud;
    const { cards, cardCoin, handCardId, cardRoleExp, cardRoleLevel } = GameData.inst;
    if (handCardId !== 1) return null;
    if (cards.length > 1) return ['换上新卡，攻击更高', m_cardList.rowAt(cards.length - 1)];
    if (cardCoin >= TIERS[0]!.price) return ['金币够抽一张卡了', m_shopBtn];
    if (cardRoleExp > 0 || cardRoleLevel > 1) return null;
    return this.battle()?.isNearEnemy
      ? ['按住它，打倒敌人', m_atkBtn]
      : ['推动摇杆，走近敌人', m_ctrl.m_wheel];
  }
}

const weakestOn = (mapId: number): number =>
  Math.min(...TableMgr.inst.sys_fogEnemy.getArr().flatMap(({ Map: map, lv }) => (map === mapId ? lv : [])));
