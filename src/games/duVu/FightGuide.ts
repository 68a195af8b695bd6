import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { storedFlag } from '#savedata/stored';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { hasUpgradeForPoints } from './attributes.ts';
import type { HandButtonAction } from './Scene.ts';
import type { HomeWnd } from './ui/GameDuVu.gen.ts';
import { DuVuBoss, GameMap, HomeMap } from './ui/GameDuVu.gen.ts';

/** Level from which the hand no longer points at the usual buttons. The guide then recommends trying another stance. */
const EXPERIENCED_LEVEL = 6;
const hasChangedStance = storedFlag('duVu.hasTurnedStance');
/** Distance to an enemy at which the guide explains how to attack. */
const ATTACK_HINT_DISTANCE_PX = 260;
/** Distance to the boss at which the guide explains how to dodge it. */
const BOSS_HINT_DISTANCE_PX = 620;
/** Share of full health below which the guide suggests drinking from the gourd. */
const LOW_HP_SHARE = 0.4;

/** Shows at the top what to do next. For new players, a hand also points at the target. */
export class FightGuide extends Guide {
  constructor(private readonly view: HomeWnd) {
    super(view.m_gameUI.m_hint, view.m_gameUI.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_CHANGE_SKILL, this, this.rememberStanceChange);
  }

  private rememberStanceChange(): void {
    hasChangedStance.value = true;
  }

  /** For experienced players, the hand points only at the button that changes the stance. */
  protected override nextHint(): GuideHint | null {
    const hint = this.findHint();
    if (!hint) return null;
    const [text, target] = hint;
    const isExperienced = GameData.inst.duvuLevel >= EXPERIENCED_LEVEL;
    const isStanceButton = target === this.view.m_gameUI.m_gunBtn;
    return isExperienced && !isStanceButton ? [text] : hint;
  }

  private findHint(): GuideHint | null {
    const [map] = this.view.m_game.m_gameMap.children;
    if (map instanceof HomeMap) return this.homeHint(map);
    if (map instanceof GameMap) return this.mountainHint();
    return this.fightHint() ?? ['守到时间结束，倒下也不丢金币'];
  }

  private mountainHint(): GuideHint | null {
    const isBossAlive = this.view.m_game.m_gameE.childrenOf(DuVuBoss).length > 0;
    return isBossAlive ? (this.fightHint() ?? ['沿着石路走，打倒山顶的首领']) : null;
  }

  /** Suggests to spend skill points first, then to try another stance, and finally to leave for a fight. */
  private homeHint({ m_sx0: trainingArea, m_gate: gate }: HomeMap): GuideHint {
    const { duvuSkillPoint: points, duvuLevel } = GameData.inst;
    if (points > 0 && hasUpgradeForPoints())
      return this.hintToGoTo(trainingArea, 'train', `还有${points}点没花，去练功场`);
    if (duvuLevel >= EXPERIENCED_LEVEL && !hasChangedStance.value)
      return ['点“劈”换棍势：立棍更重，戳棍更快', this.view.m_gameUI.m_gunBtn];
    return this.hintToGoTo(gate, 'leave', '走进山门，上山除妖');
  }

  /** Once the player is there, the hint points at the hand button, which then offers this action. */
  private hintToGoTo(place: DisplayObject, action: HandButtonAction, text: string): GuideHint {
    const { m_handBtn } = this.view.m_gameUI;
    const isInArea = m_handBtn.data === action;
    return isInArea ? [`点“${m_handBtn.text}”`, m_handBtn] : [text, place];
  }

  /** The most urgent hint comes first. Experienced players don't need to be told how to attack. */
  private fightHint(): GuideHint | null {
    const { m_SXComp: vitals, m_hlBtn: gourdButton } = this.view.m_gameUI;
    const isHpLow = vitals.m_barH.filledShare < LOW_HP_SHARE;
    const canDrink = gourdButton.m_zz.fillAmount > 0;
    if (isHpLow && canDrink) return ['血不多了，快喝葫芦', gourdButton];
    const isBossNear = this.enemiesWithin(BOSS_HINT_DISTANCE_PX).some((enemy) => enemy instanceof DuVuBoss);
    if (isBossNear) return ['它一举刀就突进躲开，等它砍空再打'];
    const isExperienced = GameData.inst.duvuLevel >= EXPERIENCED_LEVEL;
    const isEnemyNear = this.enemiesWithin(ATTACK_HINT_DISTANCE_PX).length > 0;
    return isEnemyNear && !isExperienced ? this.attackHint() : null;
  }

  private attackHint(): GuideHint {
    const { m_gunBtn: stanceButton, m_gunAtkBtn: chargeButton, m_atkBtn: attackButton } = this.view.m_gameUI;
    const isCharged = stanceButton.m_pn.selectedIndex > 0;
    return isCharged
      ? ['蓄满了！按下蓄力，一松手就砸', chargeButton]
      : ['连打攒蓄力，或按住蓄力不放', attackButton];
  }

  private enemiesWithin(distancePx: number): readonly DisplayObject[] {
    const { m_gameR: playerLayer, m_gameE: enemyLayer } = this.view.m_game;
    const [player] = playerLayer.children;
    if (!player) return [];
    return enemyLayer.children.filter(({ x, y }) => Math.hypot(x - player.x, y - player.y) < distancePx);
  }
}
