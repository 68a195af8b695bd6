import type { HjmWorldOre, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { countOf } from '#savedata/stacks';
import { PointingHand } from '#shell/effects/PointingHand';
import { ofOne } from '../Belongings.ts';
import { HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { needsOf } from '../crafting.ts';
import { toolOf } from '../goods.ts';
import { missingWeapon } from '../hud/nextStep.ts';
import { HjmwItemType } from '../kinds.ts';
import type { OreGameUI } from '../ui/GameHjmWorld.gen.ts';

const LINES_IN_SIGHT = 4;

/** Tells down in a mine what the next weapon needs, and when it is time to go home with it. */
export class OreGuide extends Script<OreGameUI> {
  private goal: DisplayObject | null = null;

  override awake(): void {
    this.owner.m_hand.addScript(new PointingHand(() => this.goal));
  }

  /** For somebody who stands in such a line of such a mine, and for what he has dug so far. */
  plan(mapId: number, line: number): void {
    const { m_atkBtn, m_pauseBtn, m_hint } = this.owner;
    const weapon = missingWeapon(ofOne);
    const aims = weapon ? aimsFor(weapon) : [];
    const isNew = GameData.inst.HjmMiningBag.length === 0;
    const open = aims.filter(({ has, num }) => has < num);
    // Nobody climbs back up: what he has dug past waits for the next trip.
    const missed = open.filter(({ ore }) => ore && line > linesOf(ore, mapId).DownLine);
    const isDone = aims.length > 0 && missed.length === open.length;
    const progress = aims.map(({ name, has, num, ore }) => {
      const below = ore ? linesOf(ore, mapId).UpLine - line : 0;
      return `${name} ${Math.min(has, num)}/${num}${below > LINES_IN_SIGHT ? `（再下${below}层）` : ''}`;
    });
    if (isNew) m_hint.text = '按住镐头，挖开脚下的矿';
    else if (isDone && missed[0]) m_hint.text = `再往下没有${missed[0].name}了，先回家结算`;
    else if (isDone) m_hint.text = '这趟挖够了，回家结算';
    else m_hint.text = `${weapon?.Name}：${progress.join('　')}`;
    m_hint.visible = isNew || aims.length > 0;
    this.goal = isNew ? m_atkBtn : isDone ? m_pauseBtn : null;
  }
}

interface Aim {
  readonly name: string;
  readonly has: number;
  readonly num: number;
  readonly ore?: number;
}

/** Ore first; nobody brings home more than a little of a kind at once. Then money, which all other ore becomes. */
function aimsFor(weapon: HjmWorldTool): readonly Aim[] {
  const mined = GameData.inst.HjmMiningBag;
  const lacks = needsOf(weapon, ofOne).filter(
    ({ material, num, owned }) => material.Type === HjmwItemType.Ore && owned < num,
  );
  if (lacks.length)
    return lacks.map(({ material: { ID, Name }, num, owned }) => ({
      name: Name,
      has: countOf(mined, ID),
      num: Math.min(HJMW_ORE_KEEP_NUM, num - owned),
      ore: ID,
    }));
  const worth = mined.reduce((sum, { id, num }) => sum + num * (toolOf(id)?.Price ?? 0), 0);
  return [{ name: '金币', has: ofOne.coins + worth, num: weapon.MaterialCoin ?? 0 }];
}

/** Between which lines of a mine an ore lies. */
function linesOf(ore: number, mapId: number): Pick<HjmWorldOre, 'UpLine' | 'DownLine'> {
  const isIt = ({ MapId, Resource }: HjmWorldOre) => MapId === mapId && Resource.startsWith(`${ore}&`);
  return TableMgr.inst.sys_HjmWorldOre.getArr().find(isIt) ?? { UpLine: 0, DownLine: Infinity };
}
