import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { ZezOzovudBagWindow } from './bag/ZezOzovudBagWindow.ts';
import { setUpBoostButtons } from './boosts.ts';
import { CoinCounters } from './CoinCounters.ts';
import { HeldGoods } from './HeldGoods.ts';
import { OffsetJoystick } from './OffsetJoystick.ts';
import { OreGuide } from './OreGuide.ts';
import { moveAllPetsToBag } from './placedPets.ts';
import { ZezOzovudExchangeWindow } from './shops/ZezOzovudExchangeWindow.ts';
import { ZezOzovudFoodWindow } from './shops/ZezOzovudFoodWindow.ts';
import { ZezOzovudPetWindow } from './shops/ZezOzovudPetWindow.ts';
import { ZezOzovudWeaponWindow } from './shops/ZezOzovudWeaponWindow.ts';
import { GameGodWnd as GodView, Mineral, Pet, RoleComp } from './ui/ZezOzovud.gen.ts';
import { goButtonOreIndex } from './yields.ts';
import { ZezOzovudMineralScript } from './ZezOzovudMineralScript.ts';
import { ZezOzovudPauseWindow } from './ZezOzovudPauseWindow.ts';
import { ZezOzovudPetScript } from './ZezOzovudPetScript.ts';
import { ZezOzovudPlayerScript } from './ZezOzovudPlayerScript.ts';

/** Position of the first ore in the scene. */
const FIRST_ORE_X = 1450;
const ORE_SPACING_PX = 300;
/** Distance from the left edge of the walkable area to the player's first position. */
const PLAYER_START_OFFSET_PX = 100;

interface Shop {
  readonly building: DisplayObject;
  /** Opens the window of the shop. */
  readonly enter: () => void;
}

/** The main window: shops on the left, then a long row of ores. The player and their pets mine the ores for coins. */
export class GameGodWnd extends GameScreen<GodView> {
  private role!: RoleComp;
  private ores: readonly Mineral[] = [];
  private heldGoods!: HeldGoods;
  private coinCounters!: CoinCounters;
  private shops: readonly Shop[] = [];

  constructor() {
    super(GodView, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: ui } = this.view;
    this.heldGoods = ui.addScript(new HeldGoods((id) => this.placePet(id)));
    this.coinCounters = ui.m_cash.addScript(new CoinCounters(this.view));
    setUpBoostButtons(ui);
    ui.m_ctrl.addScript(new OffsetJoystick());
    this.setUpShops();
    this.setUpButtons();
    ui.m_goal.addScript(new StayBelowTips());
    ui.m_goal.addScript(new OreGuide(this.view, () => this.heldGoods.heldStack));
  }

  /** The player enters a shop by pressing its building, or with the button that appears beside it. */
  private setUpShops(): void {
    const { m_game } = this.view;
    this.shops = [
      { building: m_game.m_exBtn, enter: () => WindowMgr.Instance.openWindow(ZezOzovudExchangeWindow) },
      { building: m_game.m_foodBtn, enter: () => WindowMgr.Instance.openWindow(ZezOzovudFoodWindow) },
      { building: m_game.m_petBtn, enter: () => WindowMgr.Instance.openWindow(ZezOzovudPetWindow) },
      { building: m_game.m_wpBtn, enter: () => WindowMgr.Instance.openWindow(ZezOzovudWeaponWindow) },
    ];
    for (const { building, enter } of this.shops) this.addButton(building, enter);
  }

  private setUpButtons(): void {
    const { m_gameUI: ui } = this.view;
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZezOzovudPauseWindow));
    this.addButton(ui.m_bagList.m_bagBtn, () =>
      WindowMgr.Instance.openWindow(ZezOzovudBagWindow, this.heldGoods.heldStack),
    );
    this.addButton(ui.m_goBtn, () => this.goToSuitableOre());
    this.addButton(ui.m_goHomeBtn, () => this.goToShops());
    this.addButton(ui.m_handBtn, () => this.nearbyPet?.recall());
    this.addButton(ui.m_shopHandBtn, () => this.nearbyShop?.enter());
    ui.m_shopHandBtn.addScript(new ButtonKey('E'));
    ui.m_handBtn.addScript(new ButtonKey('F'));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('godWp/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    // Some pets may still have been in the scene when the page was closed.
    moveAllPetsToBag();
    this.createRole();
    this.createOres();
    this.heldGoods.holdFirstWeapon();
  }

  protected override onHide(): void {
    super.onHide();
    moveAllPetsToBag();
  }

  protected override update(): void {
    const { m_handBtn, m_shopHandBtn } = this.view.m_gameUI;
    m_handBtn.visible = this.nearbyPet !== undefined;
    if (!m_handBtn.visible) m_shopHandBtn.visible = this.nearbyShop !== undefined;
  }

  // ---- Objects in the scene

  private createRole(): void {
    const { m_game } = this.view;
    const { x, y, height } = m_game.m_bg;
    this.role = m_game.addChild(RoleComp.createInstance()).moveTo(x + PLAYER_START_OFFSET_PX, y + height);
    this.role.zIndex = FRONT_Z_INDEX;
    this.role.addScript(new ZezOzovudPlayerScript(m_game));
  }

  /** Places the ores in a row, in the order of the table. The scene is as long as the row. */
  private createOres(): void {
    const { m_game } = this.view;
    const rows = TableMgr.inst.sys_Mineral.getArr();
    m_game.width = FIRST_ORE_X + ORE_SPACING_PX * rows.length;
    this.ores = rows.map((row, i) => {
      const ore = m_game.addChild(Mineral.createInstance());
      ore.moveTo(FIRST_ORE_X + ORE_SPACING_PX * i, m_game.m_ground.y - ore.height);
      const showCoin = () => this.coinCounters.showEarnedCoin(ore, row.CoinType);
      ore.addScript(new ZezOzovudMineralScript(row, showCoin));
      return ore;
    });
  }

  private placePet(id: number): void {
    const row = TableMgr.inst.sys_GodPet.getData(id);
    if (!row) return;
    const pet = this.view.m_game.addChild(Pet.createInstance()).moveTo(this.role.x, this.role.y);
    pet.addScript(new ZezOzovudPetScript(row, this.view.m_game));
  }

  // ---- The player's position

  private goToShops(): void {
    this.role.x = this.view.m_game.m_bg.x + PLAYER_START_OFFSET_PX;
  }

  /** Moves the player to an ore that is right for the held weapon. */
  private goToSuitableOre(): void {
    const ore = this.ores[goButtonOreIndex(this.heldGoods.heldStack)];
    if (ore) this.role.x = ore.x;
  }

  private get nearbyShop(): Shop | undefined {
    const { x: roleX } = this.role;
    return this.shops.find(({ building: { x, width } }) => x < roleX && roleX < x + width);
  }

  /** The nearest pet whose figure, or the position where it was placed, is next to the player. */
  private get nearbyPet(): ZezOzovudPetScript | undefined {
    const distanceTo = (x: number) => Math.abs(this.role.x - x);
    const pets = this.view.m_game.childrenOf(Pet).flatMap((pet) => pet.getScript(ZezOzovudPetScript) ?? []);
    const isInReach = ({ owner, figureX }: ZezOzovudPetScript) =>
      Math.min(distanceTo(owner.x), distanceTo(figureX)) < owner.width / 2;
    return pets.filter(isInReach).sort((a, b) => distanceTo(a.figureX) - distanceTo(b.figureX))[0];
  }
}
