import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { storedFlag } from '#savedata/stored';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { hasUpgradeForPoints } from './attributes.ts';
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
    EventBus.On(EventNames.MVC_CHANGE_SKILL, this, () => {
      hasChangedStance.value = true;
    });
  }

  protected override nextHint(): GuideHint | null {
    const hint = this.findHint();
    if (!hint) return null;
    const [text, target] = hint;
    const needsPointer =
      GameData.inst.duvuLevel < EXPERIENCED_LEVEL || target === this.view.m_gameUI.m_gunBtn;
    return [text, needsPointer ? target : null];
  }

  private findHint(): GuideHint | null {
    const { m_gameMap, m_gameE } = this.view.m_game;
    const [map] = m_gameMap.children;
    if (map instanceof HomeMap) return this.homeHint(map);
    if (!(map instanceof GameMap)) return this.fightHint() ?? ['守到时间结束，倒下也不丢金币'];
    // The boss is dead, so the run is over.
    if (!m_gameE.children.some((enemy) => enemy instanceof DuVuBoss)) return null;
    return this.fightHint() ?? ['沿着石路走，打倒山顶的首领'];
  }

  private homeHint({ m_sx0, m_gq0 }: HomeMap): GuideHint {
    const { m_handBtn, m_gunBtn } = this.view.m_gameUI;
    const { duvuSkillPoint: points, duvuLevel } = GameData.inst;
    const canTrain = points > 0 && hasUpgradeForPoints();
    if (!canTrain && duvuLevel >= EXPERIENCED_LEVEL && !hasChangedStance.value)
      return ['点“劈”换棍势：立棍更重，戳棍更快', m_gunBtn];
    const [text, action, area] = canTrain
      ? [`还有${points}点没花，去练功场`, 'train', m_sx0]
      : ['走进山门，上山除妖', 'leave', m_gq0];
    return m_handBtn.data === action ? [`点“${m_handBtn.text}”`, m_handBtn] : [text, area];
  }

  private fightHint(): GuideHint | null {
    const { m_SXComp, m_hlBtn, m_gunBtn, m_gunAtkBtn, m_atkBtn } = this.view.m_gameUI;
    if (m_SXComp.m_barH.share < LOW_HP_SHARE && m_hlBtn.m_zz.fillAmount > 0)
      return ['血不多了，快喝葫芦', m_hlBtn];
    const [player] = this.view.m_game.m_gameR.children;
    const enemies = this.view.m_game.m_gameE.children;
    const isWithin = (enemy: DisplayObject, distance: number) =>
      player !== undefined && Math.hypot(enemy.x - player.x, enemy.y - player.y) < distance;
    if (enemies.some((enemy) => enemy instanceof DuVuBoss && isWithin(enemy, BOSS_HINT_DISTANCE_PX)))
      return ['它一举刀就突进躲开，等它砍空再打'];
    if (
      GameData.inst.duvuLevel >= EXPERIENCED_LEVEL ||
      !enemies.some((enemy) => isWithin(enemy, ATTACK_HINT_DISTANCE_PX))
    )
      return null;
    return m_gunBtn.m_pn.selectedIndex > 0
      ? ['蓄满了！按下蓄力，一松手就砸', m_gunAtkBtn]
      : ['连打攒蓄力，或按住蓄力不放', m_atkBtn];
  }
}
