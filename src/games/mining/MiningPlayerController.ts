import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MiningOre, MiningTool } from '#core/rows/mining';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { MiningItemType } from '#savedata/parts/Mining';
import { overlap } from '#shell/map/boxes';
import { Digger } from '#shell/mine/Digger';
import type { Mine } from '#shell/mine/Mine';
import { equippedTool, iconUrlOf } from './bag.ts';
import type { GameWnd } from './ui/GameMining.gen.ts';

/** The counters at the surface. The values are the names of their areas on the map, which all begin with "jh". */
export enum Counter {
  Sell = 'jh_sell',
  Shop = 'jh_shop',
}

/** Controls the miner, puts mined ore into the bag, and reports which counter the miner has reached. */
export class MiningPlayerController extends Digger<MiningOre, MiningTool> {
  protected readonly walkSpeed = 4;
  protected readonly soundFolder = 'Mining';
  /** The areas of the map in which the miner can use a counter. */
  private readonly m_jhList: readonly DisplayObject[];

  constructor(
    mine: Mine<MiningOre>,
    private readonly view: GameWnd,
  ) {
    const { m_ground, m_game, m_map } = view;
    super(mine, m_map.childrenNamedLike('wall'), [m_ground, m_game, m_map]);
    this.m_jhList = m_map.childrenNamedLike('jh');
  }

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_ORE_EQUIP_TOOL, this, this.onOreEquipTool);
    EventBus.On(EventNames.MVC_ORE_ATTACK, this, this.swingTool);
    EventBus.On(EventNames.MVC_ORE_Jump, this, this.jump);
    this.onOreEquipTool();
  }

  override update(): void {
    super.update();
    const reachedCounter = this.m_jhList.find((counter) => overlap(counter, this.owner));
    EventBus.Send(EventNames.MVC_ORE_NPC_INTERACT, reachedCounter ? [reachedCounter.name] : []);
  }

  /** A tool has two pictures: "t101" is the one for the bag, "g101" the one for the miner's hand. */
  private onOreEquipTool(): void {
    const tool = equippedTool();
    if (tool) this.holdTool(tool, iconUrlOf(`g${tool.Icon.slice(1)}`), tool.Scale);
    else this.holdTool(null);
  }

  protected damageOf({ Atk = 0 }: MiningTool): number {
    const isDamageDoubled = this.view.m_gameUI.m_dbBtn.m_active.selectedPage === 'running';
    return isDamageDoubled ? Atk * 2 : Atk;
  }

  protected onOreMined({ ID }: MiningOre, blocks: number): void {
    GameData.inst.addMiningBag(MiningItemType.Ore, ID, blocks);
    // Plays the sound only once if the hit breaks several kinds of ore.
    this.clock?.frameOnce(1, this, this.playBreakSound);
  }

  private playBreakSound(): void {
    SoundMgr.instance.playSound('Mining/broken');
  }
}
