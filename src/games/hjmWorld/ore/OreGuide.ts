import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { countOf } from '#savedata/stacks';
import { PointingHand } from '#shell/effects/PointingHand';
import { ofOne } from '../Belongings.ts';
import { HJMW_ORE_KEEP_NUM } from '../constants.ts';
import type { Need } from '../crafting.ts';
import { needsOf } from '../crafting.ts';
import { nextStep } from '../hud/nextStep.ts';
import { HjmwItemType } from '../kinds.ts';
import type { OreGameUI } from '../ui/GameHjmWorld.gen.ts';

/** Tells down in a mine which ore the next weapon needs, and when it is time to go home with it. */
export class OreGuide extends Script<OreGameUI> {
  private goal: DisplayObject | null = null;

  override awake(): void {
    this.owner.m_hand.addScript(new PointingHand(() => this.goal));
  }

  /** For what lies in the mine's bag now. */
  plan(): void {
    const { m_atkBtn, m_pauseBtn, m_hint } = this.owner;
    const mined = GameData.inst.HjmMiningBag;
    const weapon = nextStep(ofOne)?.weapon;
    const aims = weapon ? oresFor(weapon) : [];
    const isDone = aims.length > 0 && aims.every(({ material, num }) => countOf(mined, material.ID) >= num);
    const progress = aims.map(
      ({ material: { ID, Name }, num }) => `${Name} ${Math.min(num, countOf(mined, ID))}/${num}`,
    );
    if (isDone) m_hint.text = '下一把武器要的矿够了，回家结算';
    else if (mined.length === 0) m_hint.text = '按住镐头，挖开脚下的矿';
    else m_hint.text = progress.length ? `${weapon?.Name}：${progress.join('　')}` : '';
    m_hint.visible = m_hint.text !== '';
    this.goal = isDone ? m_pauseBtn : mined.length === 0 ? m_atkBtn : null;
  }
}

/** What a weapon lacks. Nobody brings home more than a little of a kind at once. */
const oresFor = (weapon: HjmWorldTool): Pick<Need, 'material' | 'num'>[] =>
  needsOf(weapon, ofOne)
    .filter(({ material, num, owned }) => material.Type === HjmwItemType.Ore && owned < num)
    .map(({ material, num, owned }) => ({ material, num: Math.min(HJMW_ORE_KEEP_NUM, num - owned) }));
