/*
 * Runs the main mining screen, from building a mine to opening the windows around it. The buttons
 * are connected once, on construction, and attack and jump go out as events, so the miner can be
 * replaced with each new mine without connecting them again. Showing the screen subscribes to the
 * events and builds mine 1; a later choice in the lift arrives as an event and takes the same
 * path. The current mine is remembered as the page index of `m_mapCtrl`, which is one lower than
 * the number of the mine.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MiningOre } from '#core/rows/mining';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import type { TypedStack } from '#savedata/stacks';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { Boost } from '#shell/controls/Boost';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';
import { onPress } from '#shell/controls/onPress';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import type { BlockParts } from '#shell/mine/Block';
import { Mine } from '#shell/mine/Mine';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { equippedTool, iconUrlOf, renderBagAgain, setUpBagList, ToolType, toolOf } from './bag.ts';
import { DigGuide } from './DigGuide.ts';
import { MineDarkness } from './MineDarkness.ts';
import { MiningLevelWindow } from './MiningLevelWindow.ts';
import { MiningPauseWindow } from './MiningPauseWindow.ts';
import { Counter, MiningPlayerController } from './MiningPlayerController.ts';
import { MiningSellConfirmWindow } from './MiningSellConfirmWindow.ts';
import { MiningShopWindow } from './MiningShopWindow.ts';
import { oresOf } from './mines.ts';
import { GameWnd, MineFloor, MinerComp, OreComp } from './ui/GameMining.gen.ts';

/**
 * 1800 seconds are 30 minutes. `MiningPlayerController.damageOf` doubles the damage as long as the
 * boost button is on its page "running".
 */
const DOUBLE_DAMAGE_SECONDS = 1800;

const counterButtonTexts: Record<string, string> = { [Counter.Sell]: '卖矿', [Counter.Shop]: '买东西' };

/** The game screen: the player digs for ore, sells it, buys better tools and digs deeper. */
export class MiningGameWnd extends GameScreen<GameWnd> {
  constructor() {
    super(GameWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    this.connectMinerControls();
    this.connectWindowButtons();
    const { m_bagList, m_goal } = this.view.m_gameUI;
    setUpBagList(m_bagList, (entry) => this.onBagListClick(entry));
    m_goal.addScript(new DigGuide(this.view));
  }

  private connectMinerControls(): void {
    const { m_gameUI: ui } = this.view;
    ui.m_joystick.addScript(new TouchJoystick(SIDEWAYS_KEYS));
    attackWhileHeld(ui.m_mineBtn, 'J', () => EventBus.Send(EventNames.MVC_ORE_ATTACK));
    onPress(ui.m_jumpBtn, 'K', () => EventBus.Send(EventNames.MVC_ORE_Jump));
    ui.m_dbBtn.addScript(new Boost(GameData.inst, 'm_dbAtkTime', DOUBLE_DAMAGE_SECONDS));
  }

  private connectWindowButtons(): void {
    const { m_jhBtn: counterButton, m_mapBtn: liftButton, m_bagBtn, m_pauseBtn } = this.view.m_gameUI;
    counterButton.addScript(new ButtonKey('E'));
    this.addButton(counterButton, () => this.openReachedCounter());
    this.addButton(liftButton, () => WindowMgr.Instance.openWindow(MiningLevelWindow));
    // Without a mine number, the shop window opens on the bag tab.
    this.addButton(m_bagBtn, () => WindowMgr.Instance.openWindow(MiningShopWindow));
    this.addButton(m_pauseBtn, () => WindowMgr.Instance.openWindow(MiningPauseWindow));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Mining/bgm');
    EventBus.On(EventNames.MVC_ORE_NPC_INTERACT, this, this.onNpcInteract);
    EventBus.On(EventNames.MVC_ORE_BAG_CHANGE, this, this.onOreBagChange);
    EventBus.On(EventNames.MVC_ORE_SELECT_MAP, this, this.onSelectMap);
    EventBus.On(EventNames.MVC_ORE_EQUIP_TOOL, this, this.onOreEquipTool);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    // The player starts in mine 1 each time the screen is shown, whichever mine was open before.
    this.onSelectMap(1);
  }

  protected override onHide(): void {
    super.onHide();
    // The mine, its floor and the miner are all children of `m_game`. `onShow` builds new ones.
    this.view.m_game.disposeChildren();
  }

  /** Creates a new mine, even if the player was in the same one before. */
  private onSelectMap(mapId: number): void {
    const { m_game, m_view, m_ground } = this.view;
    // Has to come first: without it, the previous mine, floor and miner would stay next to the new
    // ones.
    m_game.disposeChildren();
    const mine = m_game.addChild(new Mine(oresOf(mapId), createBlockParts));
    const floor = m_game.addChild(MineFloor.createInstance()).moveTo(mine.floor.x, mine.floor.y);
    // Each mine has its own scenery.
    for (const { m_mapCtrl } of [this.view, m_view, m_ground, floor]) m_mapCtrl.selectedIndex = mapId - 1;
    this.addMiner(mine);
    // Gives the dig button its icon and fills the bag list, which otherwise wait for an event.
    this.onOreEquipTool();
    Tips.showTips(`进入${mapId}号矿场`);
  }

  private addMiner(mine: Mine<MiningOre>): void {
    const miner = this.view.m_game.addChild(MinerComp.createInstance());
    // The controller needs the whole view: it reads the walls and counters from the map and the
    // state of the boost from its button.
    miner.addScript(new MiningPlayerController(mine, this.view));
    miner.addScript(new MineDarkness());
  }

  private onOreBagChange(): void {
    renderBagAgain(this.view.m_gameUI.m_bagList);
  }

  private onBagListClick(entry: TypedStack): void {
    const tool = toolOf(entry);
    // Ore gives no tool, and a pass has another type, so pressing either of them leaves the
    // equipped tool as it is.
    if (tool?.Type === ToolType.DiggingTool) GameData.inst.MiningTool = tool.ID;
  }

  private onOreEquipTool(): void {
    const tool = equippedTool();
    this.view.m_gameUI.m_mineBtn.icon = tool ? iconUrlOf(tool.Icon) : '';
    // The list marks the slot whose row ID equals the equipped tool, so a change of tool has to
    // draw the bag again, too.
    this.onOreBagChange();
  }

  /** Shows the button of the counter that the miner has reached; hides it if there is no counter. */
  private onNpcInteract(counter?: string): void {
    const { m_jhBtn: counterButton } = this.view.m_gameUI;
    // The controller sends this event on each update, without an argument while no counter is in
    // reach. That hides the button as soon as the miner walks away.
    counterButton.visible = counter !== undefined;
    // Kept for `openReachedCounter`, which runs later, when the button is pressed.
    counterButton.data = counter;
    if (counter) counterButton.text = counterButtonTexts[counter] ?? '';
  }

  private openReachedCounter(): void {
    const { m_gameUI, m_mapCtrl } = this.view;
    // Anything but the sell counter opens the shop. In mine 2 the page index is 1, so the shop
    // window gets 2.
    const isAtSellCounter = m_gameUI.m_jhBtn.data === Counter.Sell;
    if (isAtSellCounter) WindowMgr.Instance.openWindow(MiningSellConfirmWindow);
    else WindowMgr.Instance.openWindow(MiningShopWindow, m_mapCtrl.selectedIndex + 1);
  }
}

/** Creates the view of a block, and names the parts that the mine changes. */
function createBlockParts(): BlockParts {
  const view = OreComp.createInstance();
  // The keys are what `Mine` works with, the fields come from `OreComp`: `m_oreType`, `m_empty`
  // and `m_cracks` are controllers, `m_hit` and `m_cut` are transitions. Renaming one there means
  // changing it here.
  return {
    view,
    ore: view.m_oreType,
    brokenState: view.m_empty,
    cracks: view.m_cracks,
    hp: view.m_hpBar,
    damageText: view.m_cutHp,
    damageAnimation: view.m_cut,
    shake: view.m_hit,
  };
}
