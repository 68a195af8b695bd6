import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { CardGameUI } from '../ui/Game.gen.ts';
import type { Battle } from './Battle.ts';
import { CARD_TIERS } from './cards.ts';

/** Whoever is so many levels below the weakest enemy of a map beats nobody there. */
const TOO_STRONG_LEVEL_GAP = 3;

/**
 * Tells a newcomer, who still wears the first card, what to do next, and sends whoever is lost among enemies far above him
 * back where he can win.
 */
export class CardGuide extends Guide {
  private hasDiedHere = false;

  constructor(
    private readonly hud: CardGameUI,
    private readonly battle: () => Battle | null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_Player_Death, this, this.recordDeath, [true]);
    EventBus.On(EventNames.MVC_IN_MAP, this, this.recordDeath, [false]);
  }

  private recordDeath(hasDied: boolean): void {
    this.hasDiedHere = hasDied;
  }

  protected nextHint(): GuideHint | null {
    const exit = this.isMapTooHard ? this.battle()?.exitToFirstMap : undefined;
    this.battle()?.showArrowTo(exit);
    return exit ? ['这里的敌人太强，从光圈回去练级', exit.m_step] : this.newcomerHint();
  }

  /** A newcomer is told at once, others after their first fall. */
  private get isMapTooHard(): boolean {
    const { mapId, cardRoleLevel, handCardId } = GameData.inst;
    const canWarn = this.hasDiedHere || handCardId === 1;
    return canWarn && minEnemyLevelOn(mapId) - cardRoleLevel >= TOO_STRONG_LEVEL_GAP;
  }

  /** His better card, a card as soon as he can pay one, and before that his first enemy. */
  private newcomerHint(): GuideHint | null {
    const { m_cardList, m_shopBtn, m_ctrl, m_atkBtn } = this.hud;
    const { cards, cardCoin, handCardId, cardRoleExp, cardRoleLevel } = GameData.inst;
    if (handCardId !== 1) return null;
    if (cards.length > 1) return ['换上新卡，攻击更高', m_cardList.rowAt(cards.length - 1)];
    if (cardCoin >= CARD_TIERS[0]!.price) return ['金币够抽一张卡了', m_shopBtn];
    if (cardRoleExp > 0 || cardRoleLevel > 1) return null;
    return this.battle()?.isNearEnemy
      ? ['按住它，打倒敌人', m_atkBtn]
      : ['推动摇杆，走近敌人', m_ctrl.m_wheel];
  }
}

const minEnemyLevelOn = (mapId: number): number =>
  Math.min(...TableMgr.inst.sys_fogEnemy.getArr().flatMap(({ Map: map, lv }) => (map === mapId ? lv : [])));
