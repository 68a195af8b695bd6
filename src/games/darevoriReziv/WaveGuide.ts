import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { Component } from '#toolkit';
import { slotOf } from './bagList.ts';
import { COINS } from './goods.ts';
import { UwBuilding } from './kinds.ts';
import { nextStep, savings } from './nextStep.ts';
import type { Battle } from './scene/Battle.ts';
import type { Scene } from './scene/Scene.ts';
import type { UwMonsterScript } from './scene/UwMonsterScript.ts';
import type { UwPlayerScript } from './scene/UwPlayerScript.ts';
import type { BattleUI } from './ui/GameDarevoriReziv.gen.ts';

/** Whoever has less of his life than this should look after himself. */
const WEAK = 0.4;
const NEAR_PX = 300;
/** A boss's blow reaches so far. */
const REACH_PX = 90;
/** To get out of its way takes so much room. */
const ROOM_PX = 300;
/** Nobody who has dealt so many blows has to be told how. */
const FIRST_WAVE = 1;

/** Tells over the scene what to do next, and points there. */
export class WaveGuide extends Guide {
  constructor(
    private readonly ui: BattleUI,
    private readonly scene: () => Scene | null,
  ) {
    super(ui.m_goal, ui.m_hand);
  }

  protected override nextHint(): GuideHint | null {
    const scene = this.scene();
    if (!scene) return null;
    return scene.battle ? this.inBattle(scene.battle) : this.atHome(scene);
  }

  private atHome(scene: Scene): GuideHint {
    const step = nextStep();
    if (step?.act === 'wear')
      return [`点一下${step.goods.Name}，换上它`, slotOf(this.ui.m_bagList, step.goods)];
    if (step) return [`去商店换${step.goods.Name}`, this.wayTo(scene, UwBuilding.Shop)];
    return [aimOf(savings()), this.wayTo(scene, UwBuilding.Level)];
  }

  /** The building, or the button that leads in for whoever stands there. */
  private wayTo({ m_mapComp }: Scene, building: UwBuilding): DisplayObject | null {
    const { m_handBtn } = this.ui;
    if (m_handBtn.visible && m_handBtn.data === building) return m_handBtn;
    // Beneath its sign, which the hand would cover.
    const house = m_mapComp.getChild(building);
    return house instanceof Component ? house.getChild('way') : house;
  }

  private inBattle(battle: Battle): GuideHint | null {
    if (battle.isOver) return null;
    const { waves, boss, m_monsters, m_levelData, player } = battle;
    const { m_hpBar, m_hpBtn, m_atkBtn, m_rollBtn } = this.ui;
    const wayTo = ({ owner }: UwMonsterScript) => Math.abs(owner.x - player.owner.x);
    const isWeak = m_hpBar.value < m_hpBar.max * WEAK;
    const where = isWeak && !m_hpBtn.text ? m_hpBtn : null;
    if (boss?.strikesSoon && wayTo(boss) < REACH_PX) return [`首领抬手了，${wayOut(battle)}`, m_rollBtn];
    if (boss) return [isBehind(player, boss) ? '首领在身后，转身打它' : '首领来了！它一抬手就翻滚', where];
    const wave = `第${waves.number}波，共${waves.count}波`;
    const isNew = m_levelData === TableMgr.inst.sys_UiWorldLevelWnd.getArr()[0] && !GameData.inst.UIWordCoin;
    if (!isNew || waves.number > FIRST_WAVE) return [wave, where];
    const isNear = m_monsters.some((monster) => wayTo(monster) < NEAR_PX);
    return isNear ? ['怪物走近了，按住攻击', m_atkBtn] : ['怪物从右边的裂缝里掉下来，迎上去'];
  }
}

const isBehind = ({ owner, facing }: UwPlayerScript, boss: UwMonsterScript): boolean =>
  (boss.owner.drawnX - owner.x) * facing < 0;

/** He rolls to where he looks: at an end of the map that leads nowhere. */
function wayOut({ player: { owner, facing }, owner: map }: Battle): string {
  const room = facing > 0 ? map.width - owner.x : owner.x;
  return room < ROOM_PX ? '转身翻滚！' : '快翻滚！';
}

/** Why to go out: once there is something to count. */
function aimOf(aim: ReturnType<typeof savings>): string {
  if (!aim) return '最强的装备都齐了，城墙有你就守得住！';
  if (!aim.has) return '走到城门，出去迎战';
  const { id, has, needs, goods } = aim;
  const what = id === COINS ? '金锭' : TableMgr.inst.sys_UiWorldWp.getData(id)?.Name;
  return `出城攒${what}换${goods.Name} ${has}/${needs}`;
}
