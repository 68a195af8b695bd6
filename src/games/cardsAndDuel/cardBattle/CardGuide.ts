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
/** The weakest card, which every player has from the start. */
const STARTER_CARD_ID = 1;

/**
 * Shows new players what to do until they equip a better card. Sends players back to the first map if all enemies on
 * the current map are too strong.
 */
export class CardGuide extends Guide {
  private hasDiedHere = false;

  constructor(
    private readonly hud: CardGameUI,
    private readonly getBattle: () => Battle | null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_Player_Death, this, this.onHeroDeath);
    EventBus.On(EventNames.MVC_IN_MAP, this, this.onEnterMap);
  }

  private onHeroDeath(): void {
    this.hasDiedHere = true;
  }

  private onEnterMap(): void {
    this.hasDiedHere = false;
  }

  protected nextHint(): GuideHint | null {
    const battle = this.getBattle();
    const recommendedExit = this.shouldLeaveMap ? battle?.exitToFirstMap : undefined;
    battle?.showArrowTo(recommendedExit);
    if (recommendedExit) return ['这里的敌人太强，从光圈回去练级', recommendedExit.m_step];
    return this.newcomerHint();
  }

  /** Whether all enemies here are too strong. New players are told immediately, others after dying on this map. */
  private get shouldLeaveMap(): boolean {
    const { mapId, cardRoleLevel, handCardId } = GameData.inst;
    const shouldWarn = this.hasDiedHere || handCardId === STARTER_CARD_ID;
    return shouldWarn && minEnemyLevelOn(mapId) - cardRoleLevel >= TOO_STRONG_LEVEL_GAP;
  }

  /** New players first need a better card. Until they can have one, the guide explains how to attack. */
  private newcomerHint(): GuideHint | null {
    if (GameData.inst.handCardId !== STARTER_CARD_ID) return null;
    return this.betterCardHint() ?? this.firstFightHint();
  }

  private betterCardHint(): GuideHint | null {
    const { m_cardList, m_shopBtn } = this.hud;
    const { cards, cardCoin } = GameData.inst;
    const strongestCardIndex = cards.length - 1;
    if (strongestCardIndex > 0) return ['换上新卡，攻击更高', m_cardList.rowAt(strongestCardIndex)];
    return cardCoin >= CARD_TIERS[0]!.price ? ['金币够抽一张卡了', m_shopBtn] : null;
  }

  /** Explains how to attack until the player has defeated an enemy. */
  private firstFightHint(): GuideHint | null {
    const { m_ctrl: joystick, m_atkBtn: attackBtn } = this.hud;
    const { cardRoleExp, cardRoleLevel } = GameData.inst;
    const hasDefeatedEnemy = cardRoleExp > 0 || cardRoleLevel > 1;
    if (hasDefeatedEnemy) return null;
    const isNearEnemy = this.getBattle()?.isHeroNearEnemy;
    return isNearEnemy ? ['按住它，打倒敌人', attackBtn] : ['推动摇杆，走近敌人', joystick.m_wheel];
  }
}

function minEnemyLevelOn(mapId: number): number {
  const enemiesOnMap = TableMgr.inst.sys_fogEnemy.getArr().filter((row) => row.Map === mapId);
  return Math.min(...enemiesOnMap.map(({ lv }) => lv));
}
