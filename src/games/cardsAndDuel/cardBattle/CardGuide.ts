import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import type { CardGameUI } from '../ui/Game.gen.ts';
import type { Battle } from './Battle.ts';
import { CARD_TIERS } from './cards.ts';

/** The player can't win on a map if its weakest enemy is this many levels above the hero. */
const TOO_STRONG_LEVEL_GAP = 3;

/**
 * Shows new players what to do until they equip a better card. Sends players back to the first map if all enemies on
 * the current map are too strong.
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
    const exit = this.shouldLeaveMap ? this.battle()?.exitToFirstMap : undefined;
    this.battle()?.showArrowTo(exit);
    return exit ? ['这里的敌人太强，从光圈回去练级', exit.m_step] : this.newcomerHint();
  }

  /** Whether all enemies here are too strong. New players are told immediately, others after dying on this map. */
  private get shouldLeaveMap(): boolean {
    const { mapId, cardRoleLevel, handCardId } = GameData.inst;
    const canWarn = this.hasDiedHere || handCardId === 1;
    return canWarn && minEnemyLevelOn(mapId) - cardRoleLevel >= TOO_STRONG_LEVEL_GAP;
  }

  /** Returns a hint to equip a better card, to buy a card, or to attack the first enemy. */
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
