import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { Component } from '#toolkit';
import { bagSlotOf } from './bagList.ts';
import { COINS_ID } from './goods.ts';
import { UwBuilding } from './kinds.ts';
import { nextUpgrade, savingGoal } from './nextStep.ts';
import type { Battle } from './scene/Battle.ts';
import type { Scene } from './scene/Scene.ts';
import type { UwMonsterScript } from './scene/UwMonsterScript.ts';
import type { UwPlayerScript } from './scene/UwPlayerScript.ts';
import type { BattleUI } from './ui/GameDarevoriReziv.gen.ts';

/** Share of full health below which the guide points at the heal button. */
const LOW_HP_SHARE = 0.4;
/** The guide explains the attack button when a monster is this close. */
const ATTACK_HINT_DISTANCE_PX = 300;
const BOSS_ATTACK_RANGE_PX = 90;
/** Space that the player needs to roll away from a boss. */
const MIN_ROLL_SPACE_PX = 300;
/** New players get hints on fighting up to this wave. */
const LAST_TUTORIAL_WAVE = 1;

/** Shows the next goal, in the fort and in battle, and points at the button or building for it. */
export class GoalGuide extends Guide {
  constructor(
    private readonly ui: BattleUI,
    private readonly getScene: () => Scene | null,
  ) {
    super(ui.m_goal, ui.m_hand);
  }

  protected override nextHint(): GuideHint | null {
    const scene = this.getScene();
    if (!scene) return null;
    return scene.battle ? this.hintInBattle(scene.battle) : this.hintAtHome(scene);
  }

  private hintAtHome(scene: Scene): GuideHint {
    const upgrade = nextUpgrade();
    if (upgrade?.action === 'wear')
      return [`点一下${upgrade.goods.Name}，换上它`, bagSlotOf(this.ui.m_bagList, upgrade.goods)];
    if (upgrade) return [`去商店换${upgrade.goods.Name}`, this.hintTargetForBuilding(scene, UwBuilding.Shop)];
    return [savingGoalText(savingGoal()), this.hintTargetForBuilding(scene, UwBuilding.Level)];
  }

  /** Returns the button for entering a building if the player is in front of it, otherwise the building. */
  private hintTargetForBuilding({ m_mapComp }: Scene, building: UwBuilding): DisplayObject | null {
    const { m_handBtn } = this.ui;
    if (m_handBtn.visible && m_handBtn.data === building) return m_handBtn;
    // The hand points at the part `way` of the building. Otherwise, it would cover the building's name.
    const buildingOnMap = m_mapComp.getChild(building);
    return buildingOnMap instanceof Component ? buildingOnMap.getChild('way') : buildingOnMap;
  }

  private hintInBattle(battle: Battle): GuideHint | null {
    if (battle.isOver) return null;
    const { waves, boss } = battle;
    if (boss) return this.hintAgainstBoss(battle, boss);
    if (isTutorialWave(battle)) return this.hintForTutorialWave(battle);
    return [`第${waves.currentWaveNumber}波，共${waves.waveCount}波`, this.neededHealButton];
  }

  private hintAgainstBoss(battle: Battle, boss: UwMonsterScript): GuideHint {
    const { player } = battle;
    const isInDanger = boss.isAboutToHit && distanceBetween(player, boss) < BOSS_ATTACK_RANGE_PX;
    if (isInDanger) return [`首领抬手了，${rollHint(battle)}`, this.ui.m_rollBtn];
    const text = isBossBehind(player, boss) ? '首领在身后，转身打它' : '首领来了！它一抬手就翻滚';
    return [text, this.neededHealButton];
  }

  private hintForTutorialWave({ m_monsters, player }: Battle): GuideHint {
    const isMonsterNear = m_monsters.some(
      (monster) => distanceBetween(player, monster) < ATTACK_HINT_DISTANCE_PX,
    );
    if (!isMonsterNear) return ['怪物从右边的裂缝里掉下来，迎上去'];
    return ['怪物走近了，按住攻击', this.ui.m_atkBtn];
  }

  /** The heal button if the player should press it now. During its cooldown, it has a text. */
  private get neededHealButton(): DisplayObject | null {
    const { m_hpBar, m_hpBtn: healButton } = this.ui;
    const hasLowHp = m_hpBar.value < m_hpBar.max * LOW_HP_SHARE;
    return hasLowHp && !healButton.text ? healButton : null;
  }
}

/** Whether a new player is in the first waves of the first level. Players without coins count as new. */
function isTutorialWave({ m_levelData, waves }: Battle): boolean {
  const [firstLevel] = TableMgr.inst.sys_UiWorldLevelWnd.getArr();
  const isNewPlayer = m_levelData === firstLevel && !GameData.inst.UIWordCoin;
  return isNewPlayer && waves.currentWaveNumber <= LAST_TUTORIAL_WAVE;
}

const distanceBetween = (player: UwPlayerScript, monster: UwMonsterScript): number =>
  Math.abs(monster.owner.x - player.owner.x);

const isBossBehind = ({ owner, facing }: UwPlayerScript, boss: UwMonsterScript): boolean =>
  (boss.owner.drawnX - owner.x) * facing < 0;

/** The player rolls in the direction they face, so at the end of the map they have to turn first. */
function rollHint({ player: { owner, facing }, owner: map }: Battle): string {
  const spaceAhead = facing > 0 ? map.width - owner.x : owner.x;
  return spaceAhead < MIN_ROLL_SPACE_PX ? '转身翻滚！' : '快翻滚！';
}

/** Returns the text for the current goal. It names the next item once the player owns a part of its price. */
function savingGoalText(goal: ReturnType<typeof savingGoal>): string {
  if (!goal) return '最强的装备都齐了，城墙有你就守得住！';
  const { goods, scarcestPart } = goal;
  const { id, owned, needed } = scarcestPart;
  if (!owned) return '出城迎战怪物';
  const currencyName = id === COINS_ID ? '金锭' : TableMgr.inst.sys_UiWorldWp.getData(id)?.Name;
  return `出城攒${currencyName}换${goods.Name} ${owned}/${needed}`;
}
