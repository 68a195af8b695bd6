import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldOre, HjmWorldTool } from '#core/rows/hjmWorld';
import { GameData } from '#savedata/GameData';
import { Digger } from '#shell/mine/Digger';
import type { Mine } from '#shell/mine/Mine';
import { HJMW_ATK_BONUS, HJMW_ROLE_SPEED } from '../constants.ts';
import { HjmwEvents } from '../HjmwEvents.ts';
import { boostFactorOf } from '../hud/Hud.ts';
import { itemById, parseItemStacks, pictureUrlOf } from '../items.ts';
import { HjmwOreKind } from '../itemTypes.ts';
import type { OreGameWnd } from '../ui/GameHjmWorld.gen.ts';

/** A player in a mine. They dig with the weapon that they hold in the world. The ore goes into a separate bag. */
export class HjmwOrePlayer extends Digger<HjmWorldOre, HjmWorldTool> {
  protected readonly walkSpeed = HJMW_ROLE_SPEED;
  protected readonly soundFolder = 'GameHjmWorld';

  constructor(
    mine: Mine<HjmWorldOre>,
    private readonly view: OreGameWnd,
  ) {
    const { m_back, m_game, m_map } = view;
    super(mine, m_map.childrenNamedLike('wall'), [m_back, m_game, m_map]);
  }

  override awake(): void {
    // `Digger` moves the player by the upper left corner. In the world, players are moved by their feet.
    this.owner.setAnchor(0, 0);
    super.awake();
    EventBus.On(HjmwEvents.MVC_HjmwORE_MINING, this, this.swingTool);
    EventBus.On(EventNames.MVC_HjmwORE_Jump, this, this.jump);
    const item = itemById(GameData.inst.HjmwHandItemId);
    this.holdTool(item, pictureUrlOf(item?.Icon));
  }

  protected damageOf({ Atk }: HjmWorldTool): number {
    return (Atk + HJMW_ATK_BONUS) * boostFactorOf(this.view.m_gameUI.m_dbBtn);
  }

  protected onOreMined({ Resource }: HjmWorldOre, blockCount: number): void {
    for (const { id, num } of parseItemStacks([Resource]))
      GameData.inst.addHjmMiningBag(HjmwOreKind.Ore, id, num * blockCount);
  }
}
