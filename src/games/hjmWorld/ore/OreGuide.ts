import type { HjmWorldOre, HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { countOf } from '#savedata/stacks';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { ofOne } from '../Belongings.ts';
import { HJMW_ORE_KEEP_KINDS, HJMW_ORE_KEEP_NUM } from '../constants.ts';
import { lackingOres } from '../crafting.ts';
import { itemOf } from '../goods.ts';
import { missingWeapon } from '../hud/nextStep.ts';
import type { OreGameUI } from '../ui/GameHjmWorld.gen.ts';

const LINES_IN_SIGHT = 4;

/** Where somebody digs: in which mine, and how many lines down. */
export interface Depth {
  readonly mapId: number;
  readonly line: number;
  /** Whether nothing lies deeper. */
  readonly isLast: boolean;
}

/** Tells down in a mine what the next weapon needs, and when it is time to go home with it. */
export class OreGuide extends Guide {
  constructor(
    private readonly ui: OreGameUI,
    private readonly depth: () => Depth,
  ) {
    super(ui.m_hint, ui.m_hand);
  }

  protected override nextHint(): GuideHint | null {
    const { m_atkBtn, m_pauseBtn } = this.ui;
    if (GameData.inst.HjmMiningBag.length === 0) return ['按住镐头，挖开脚下的矿', m_atkBtn];
    const { mapId, line, isLast } = this.depth();
    if (isLast) return ['挖到矿底了！带着矿石回家结算', m_pauseBtn];
    const weapon = missingWeapon(ofOne);
    if (!weapon) return null;
    const aims = aimsFor(weapon);
    const open = aims.filter(({ has, num }) => has < num);
    // Nobody climbs back up: what he has dug past waits for the next trip.
    const missed = open.filter(({ ore }) => ore && line > linesOf(ore, mapId).DownLine);
    if (missed.length === open.length) {
      const words = missed[0] ? `再往下没有${missed[0].name}了，先回家结算` : '这趟挖够了，回家结算';
      return [words, m_pauseBtn];
    }
    const progress = aims.map(({ name, has, num, ore }) => {
      if (!ore) return `${name} ${Math.min(has, num)}/${num}`;
      const below = linesOf(ore, mapId).UpLine - line;
      return `${name} ${has}${below > LINES_IN_SIGHT ? `（再下${below}层）` : ''}`;
    });
    if (!aims.some(({ ore }) => ore)) return [`${weapon.Name}：${progress.join('　')}`];
    // Chance decides which kinds come home: more cannot be promised.
    return [`挖到：${progress.join('　')}　随机带回${HJMW_ORE_KEEP_KINDS[mapId - 1]}种`];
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
  const lacks = lackingOres(weapon, ofOne);
  if (lacks.length)
    return lacks.map(({ material: { ID, Name }, num, owned }) => ({
      name: Name,
      has: countOf(mined, ID),
      num: Math.min(HJMW_ORE_KEEP_NUM, num - owned),
      ore: ID,
    }));
  // Of each kind a little may be kept, and is not paid for.
  const paid = (num: number) => Math.max(0, num - HJMW_ORE_KEEP_NUM);
  const worth = mined.reduce((sum, { id, num }) => sum + paid(num) * (itemOf(id)?.Price ?? 0), 0);
  return [{ name: '金币', has: ofOne.coins + worth, num: weapon.MaterialCoin ?? 0 }];
}

/** Between which lines of a mine an ore lies. */
function linesOf(ore: number, mapId: number): Pick<HjmWorldOre, 'UpLine' | 'DownLine'> {
  const isIt = ({ MapId, Resource }: HjmWorldOre) => MapId === mapId && Resource.startsWith(`${ore}&`);
  return TableMgr.inst.sys_HjmWorldOre.getArr().find(isIt) ?? { UpLine: 0, DownLine: Infinity };
}
