/*
 * Runs one mining trip from an empty bag to the return to the solo world. Button and key presses
 * become events for the script that moves the player, and each change of the bag leads back here,
 * where the list and the saved reward are updated. The number of the current mine ties the parts
 * together: it selects the ores, the page of the view and the reward. Choosing another mine
 * replaces everything inside `m_game` but leaves the bag alone.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { Boost } from '#shell/controls/Boost';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';
import { onPress } from '#shell/controls/onPress';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import type { BlockParts } from '#shell/mine/Block';
import { lineAt, Mine } from '#shell/mine/Mine';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HJMW_BOOST_TIME } from '../constants.ts';
import { HjmwEvents } from '../HjmwEvents.ts';
import type { MineScreenData } from '../screens.ts';
import { switchScreen } from '../screens.ts';
import { showItemStack } from '../showItem.ts';
import { OreComp, OreGameWnd, Player, ShaftFloor, ToolBtn } from '../ui/GameHjmWorld.gen.ts';
import { HjmwOreMapWindow } from './HjmwOreMapWindow.ts';
import { HjmwOrePlayer } from './HjmwOrePlayer.ts';
import { HjmwOreResultWindow } from './HjmwOreResultWindow.ts';
import { calculateReward, saveReward } from './miningReward.ts';
import type { Depth } from './OreGuide.ts';
import { OreGuide } from './OreGuide.ts';

/** A mine. The player digs for ore, can take the lift to another mine, and brings a random part of the ore home. */
export class HjmwOreWindow extends GameScreen<OreGameWnd, MineScreenData> {
  private m_mapId = 1;

  constructor() {
    super(OreGameWnd, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui } = this.view;
    const { m_dbBtn: boostButton, m_levelBtn: liftButton, m_pauseBtn: homeButton } = ui;
    // The guide gets a function instead of a value, because the depth changes with each step of
    // the player and each new mine.
    ui.m_hint.addScript(new OreGuide(ui, () => this.depth));
    ui.m_hint.addScript(new StayBelowTips());
    ui.m_ctrl.addScript(new TouchJoystick(SIDEWAYS_KEYS));
    attackWhileHeld(ui.m_atkBtn, 'J', () => EventBus.Send(HjmwEvents.MVC_HjmwORE_MINING));
    onPress(ui.m_jumpBtn, 'K', () => EventBus.Send(EventNames.MVC_HjmwORE_Jump));
    boostButton.addScript(new Boost(GameData.inst, 'hjmOreDbAtkTime', HJMW_BOOST_TIME));
    // Looks up the bag for each row it draws. `onShow` assigns a new array, so a reference stored
    // here would go stale.
    ui.m_bagList.setRenderer(ToolBtn, (row, i) => showItemStack(row, GameData.inst.HjmMiningBag[i]));
    const windows = WindowMgr.Instance;
    this.addButton(liftButton, () => windows.openWindow(HjmwOreMapWindow));
    // The window with the reward leads home.
    this.addButton(homeButton, () => windows.openWindow(HjmwOreResultWindow, { mapId: this.m_mapId }));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_HjmwORE_BAG_CHANGE, this, this.onOreBagChange);
    EventBus.On(EventNames.MVC_HjmwORE_SELECT_MAP, this, this.selectMap);
    EventBus.On(EventNames.MVC_HjmwORE_END_MINING, this, this.endMining);
    // Each trip begins with an empty bag.
    GameData.inst.HjmMiningBag = [];
    // The bag has to be empty by now, because `selectMap` fills the list and saves a reward from
    // it.
    this.selectMap(this.uiOpenData?.mapId ?? 1);
  }

  protected override onHide(): void {
    super.onHide();
    this.view.m_game.disposeChildren();
  }

  /** Saves the reward for the ore so far, in case the page is closed. Scrolls to new kinds of ore. */
  private onOreBagChange(): void {
    saveReward(calculateReward(GameData.inst.HjmMiningBag, this.m_mapId));
    const { m_bagList } = this.view.m_gameUI;
    const kindCount = GameData.inst.HjmMiningBag.length;
    // Compare before the next line overwrites the old count. Going from 2 kinds to 3 scrolls to
    // row 2, while more ore of a known kind doesn't move the list.
    const hasNewKind = kindCount > m_bagList.count;
    m_bagList.count = kindCount;
    if (hasNewKind) m_bagList.scrollTo(kindCount - 1, true);
  }

  private get depth(): Depth {
    const { m_game } = this.view;
    const [player] = m_game.childrenOf(Player);
    const [mine] = m_game.childrenOf(Mine);
    const feetY = player ? player.y + player.height : 0;
    return { mapId: this.m_mapId, line: lineAt(feetY), isAtShaftBottom: mine?.isAtBottom(feetY) ?? false };
  }

  /** Creates a new mine, even if the player has been there before. The collected ore is kept. */
  private selectMap(mapId: number): void {
    // The old mine and player go first, so that `depth` finds only the new ones. `m_mapId` must
    // change before the mine is built and the reward is saved, since both read it.
    this.view.m_game.disposeChildren();
    this.m_mapId = mapId;
    this.view.m_level.selectedIndex = mapId - 1;
    this.addMineAndPlayer();
    this.onOreBagChange();
    Tips.showTips(`进入${mapId}号矿洞`);
  }

  /**
   * The mine comes first, because the floor takes its position from it and the player's script
   * digs in it.
   */
  private addMineAndPlayer(): void {
    const { m_game } = this.view;
    const ores = TableMgr.inst.sys_HjmWorldOre.getArr().filter(({ MapId }) => MapId === this.m_mapId);
    const mine = m_game.addChild(new Mine(ores, createBlock));
    m_game.addChild(ShaftFloor.createInstance()).moveTo(mine.floor.x, mine.floor.y);
    m_game.addChild(Player.createInstance()).addScript(new HjmwOrePlayer(mine, this.view));
  }

  /**
   * Runs when the result window reports that the reward has been collected, so nothing is saved
   * here.
   */
  private endMining(): void {
    switchScreen(this, 'solo');
  }
}

/** Creates the view of a block, and names the parts that the mine changes. */
function createBlock(): BlockParts {
  const view = OreComp.createInstance();
  return {
    view,
    ore: view.m_ore,
    brokenState: view.m_empty,
    cracks: view.m_cracks,
    hp: view.m_hp,
    damageText: view.m_cutHp,
    damageAnimation: view.m_cutHpShow,
    shake: view.m_hurtShow,
  };
}
