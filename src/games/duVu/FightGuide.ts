import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { storedFlag } from '#savedata/stored';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { hasLessonForPoints } from './attributes.ts';
import type { HomeWnd } from './ui/GameDuVu.gen.ts';
import { DuVuBoss, GameMap, HomeMap } from './ui/GameDuVu.gen.ts';

/** From this level on nobody has to be shown where to press, and who knows how to strike hears of the other stances. */
const VETERAN = 6;
const hasTurnedStance = storedFlag('duVu.hasTurnedStance');
/** So near a foe is a matter for the staff. */
const NEAR_PX = 260;
/** So near to the boss one should know how it strikes. */
const BOSS_PX = 620;
/** With less life than this part one should drink. */
const FAINT = 0.4;

/** Says over the scene what to do next, and points there for a newcomer. */
export class FightGuide extends Guide {
  constructor(private readonly view: HomeWnd) {
    super(view.m_gameUI.m_hint, view.m_gameUI.m_hand);
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_CHANGE_SKILL, this, () => {
      hasTurnedStance.value = true;
    });
  }

  protected override nextHint(): GuideHint | null {
    const advice = this.look();
    if (!advice) return null;
    const [words, where] = advice;
    const isNew = GameData.inst.duvuLevel < VETERAN || where === this.view.m_gameUI.m_gunBtn;
    return [words, isNew ? where : null];
  }

  private look(): GuideHint | null {
    const { m_gameMap, m_gameE } = this.view.m_game;
    const [map] = m_gameMap.children;
    if (map instanceof HomeMap) return this.atHome(map);
    if (!(map instanceof GameMap)) return this.inFight() ?? ['守到时间结束，倒下也不丢金币'];
    // With the boss everything is done.
    if (!m_gameE.children.some((foe) => foe instanceof DuVuBoss)) return null;
    return this.inFight() ?? ['沿着石路走，打倒山顶的首领'];
  }

  private atHome({ m_sx0, m_gq0 }: HomeMap): GuideHint {
    const { m_handBtn, m_gunBtn } = this.view.m_gameUI;
    const { duvuSkillPoint: points, duvuLevel } = GameData.inst;
    const learns = points > 0 && hasLessonForPoints();
    if (!learns && duvuLevel >= VETERAN && !hasTurnedStance.value)
      return ['点“劈”换棍势：立棍更重，戳棍更快', m_gunBtn];
    const [words, deed, goal] = learns
      ? [`还有${points}点没花，去练功场`, 'train', m_sx0]
      : ['走进山门，上山除妖', 'leave', m_gq0];
    return m_handBtn.data === deed ? [`点“${m_handBtn.text}”`, m_handBtn] : [words, goal];
  }

  private inFight(): GuideHint | null {
    const { m_SXComp, m_hlBtn, m_gunBtn, m_gunAtkBtn, m_atkBtn } = this.view.m_gameUI;
    if (m_SXComp.m_barH.share < FAINT && m_hlBtn.m_zz.fillAmount > 0) return ['血不多了，快喝葫芦', m_hlBtn];
    const [fighter] = this.view.m_game.m_gameR.children;
    const foes = this.view.m_game.m_gameE.children;
    const isNear = (foe: DisplayObject, px: number) =>
      fighter !== undefined && Math.hypot(foe.x - fighter.x, foe.y - fighter.y) < px;
    if (foes.some((foe) => foe instanceof DuVuBoss && isNear(foe, BOSS_PX)))
      return ['它一举刀就突进躲开，等它砍空再打'];
    if (GameData.inst.duvuLevel >= VETERAN || !foes.some((foe) => isNear(foe, NEAR_PX))) return null;
    return m_gunBtn.m_pn.selectedIndex > 0
      ? ['蓄满了！按下蓄力，一松手就砸', m_gunAtkBtn]
      : ['连打攒蓄力，或按住蓄力不放', m_atkBtn];
  }
}
