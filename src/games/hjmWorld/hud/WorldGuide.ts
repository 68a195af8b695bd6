import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { TableMgr } from '#core/TableMgr';
import { DisplayObject, input } from '#engine';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { recipes } from '../crafting.ts';
import { HjmwItemType, HjmwMapItemType } from '../kinds.ts';
import type { Role } from '../Role.ts';
import type { GameUI } from '../ui/GameHjmWorld.gen.ts';
import { Monster } from '../ui/GameHjmWorld.gen.ts';
import { foeOfRing, RINGS } from '../world/foes.ts';
import type { World } from '../world/World.ts';
import type { HeapPointer } from './HeapPointer.ts';
import type { Hud } from './Hud.ts';
import { leavesFirstLoot } from './leavesFirstLoot.ts';
import type { Step } from './nextStep.ts';
import { describeNeeds, nextStep } from './nextStep.ts';

/** So far reaches a blow. */
const BLOW_PX = 150;
/** The `ID` of the hardest one. */
const LAST_TREE = 6;
/** Two players find a new world whenever they return to it. */
const RENEW_WORLD = '去一趟试炼，回来就有新的';

/** Tells what to do next, and shows where to press for it. */
export class WorldGuide extends Guide {
  constructor(
    private readonly hud: Hud,
    private readonly role: Role,
    private readonly world: World,
    private readonly heaps: HeapPointer,
    /** The buttons of whoever plays alone: his weapon does not strike by itself, and there are mines and the trial. */
    private readonly alone: Pick<GameUI, 'm_btnAttack' | 'm_btnOre' | 'm_btnFb'> | null = null,
  ) {
    super(hud.m_hint, hud.m_hand);
  }

  protected override nextHint(): GuideHint {
    const { role, world } = this;
    const player = world.players[role.index];
    if (player && leavesFirstLoot(world, role.own, player)) return ['走过去捡起来'];
    const step = nextStep(role.own);
    const [words, where] = this.wayTo(step);
    // Beneath a window or an open panel nothing can be pressed. A row may only be out of view.
    const top = step.kind === 'wield' ? this.hud.m_bagList : where;
    const isCovered = top instanceof DisplayObject && !input.canPress(top);
    return [words, isCovered ? null : where];
  }

  /** Whether a blow to one of his sides would hit a tree, or what falls as soon. */
  private get isAtTree(): boolean {
    const { x, y } = this.world.players[this.role.index]!;
    const reach = { x: x - BLOW_PX, y: y - BLOW_PX, width: 2 * BLOW_PX, height: BLOW_PX };
    const { Hp: most = 0 } = TableMgr.inst.sys_HjmWorldMapItem.getData(LAST_TREE) ?? {};
    return this.world.blocks.wallsIn(reach).some(({ row: { Hp = 0 } }) => Hp <= most);
  }

  private get isLastBossThere(): boolean {
    const { name } = foeOfRing(HjmwMapItemType.Boss, RINGS);
    return this.world.map.childrenOf(Monster).some(({ m_nameTF }) => m_nameTF.text === name);
  }

  private wayTo(step: Step): GuideHint {
    const { hud, alone, role } = this;
    switch (step.kind) {
      case 'fell':
        if (!alone) return ['走到树旁，武器会自己砍'];
        return this.isAtTree ? ['按住攻击键，砍倒旁边的树', alone.m_btnAttack] : ['走到树旁，按住攻击键'];
      case 'wield': {
        const place = role.own.bag.findIndex(({ id }) => id === step.item.ID);
        return [`点背包里的${step.item.Name}，拿在手上`, hud.m_bagList.rowAt(place)];
      }
      case 'use':
        return [this.wayToUse(step.item)];
      case 'gather':
        return this.wayToGather(step.item);
      case 'craft':
        return [`材料够了，去工作台合成${step.item.Name}`, hud.m_btnGzt];
      case 'buy':
        return [`钻石够了，去商店买${step.item.Name}`, hud.m_btnShop];
      case 'fetch':
        return [`手上没有武器，去仓库取${step.item.Name}`, hud.m_ckBtn];
      case 'borrow':
        return ['没有武器了，让同伴放一把到仓库里'];
      case 'prove':
        if (alone) return ['武器都齐了，去试炼看看能撑几波', alone.m_btnFb];
        return [this.isLastBossThere ? '武器都齐了，去最外圈打BOSS吧' : `最外圈的BOSS打倒了，${RENEW_WORLD}`];
    }
  }

  private wayToGather(item: HjmWorldTool): GuideHint {
    const { alone, heaps, role } = this;
    if (!alone && heaps.isInVain) return [`矿石挖光了，${RENEW_WORLD}`];
    const words = describeNeeds(item, role.own);
    // What the first weapon needs lies in the mine. Later he knows that.
    return alone && item === recipes()[0] ? [words, alone.m_btnOre] : [words];
  }

  private wayToUse({ Type }: HjmWorldTool): string {
    const press = this.alone ? '按攻击键' : '按手掌';
    const uses = new Map<number, string>([
      [HjmwItemType.MapItem, `${press}放下它，`],
      [HjmwItemType.Meat, `${press}吃掉它，`],
    ]);
    return `${uses.get(Type) ?? ''}点背包里的武器换回来`;
  }
}
