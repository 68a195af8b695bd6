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
import { offerBoosts } from './boosts.ts';
import { CoinCounters } from './CoinCounters.ts';
import { weaponOf } from './goods.ts';
import { HeldGoods } from './HeldGoods.ts';
import { OffsetJoystick } from './OffsetJoystick.ts';
import { OreGuide } from './OreGuide.ts';
import { takeAllPetsBack } from './petsOutside.ts';
import { ZezOzovudExchangeWindow } from './shops/ZezOzovudExchangeWindow.ts';
import { ZezOzovudFoodWindow } from './shops/ZezOzovudFoodWindow.ts';
import { ZezOzovudPetWindow } from './shops/ZezOzovudPetWindow.ts';
import { ZezOzovudWeaponWindow } from './shops/ZezOzovudWeaponWindow.ts';
import { GameGodWnd as GodView, Mineral, Pet, RoleComp } from './ui/ZezOzovud.gen.ts';
import { ZezOzovudMineralScript } from './ZezOzovudMineralScript.ts';
import { ZezOzovudPauseWindow } from './ZezOzovudPauseWindow.ts';
import { ZezOzovudPetScript } from './ZezOzovudPetScript.ts';
import { ZezOzovudPlayerScript } from './ZezOzovudPlayerScript.ts';

/** Pixels: where the first ore stands, and how far it is to the next. */
const [FIRST_ORE, ORE_STEP] = [1450, 300];
/** So far into his home the role begins. */
const START = 100;

/** A building, and what opens there. */
type Shop = readonly [building: DisplayObject, open: () => void];

/** A strip of ore behind a few shops: strike, see the coins pile up, and let pets strike, too. */
export class GameGodWnd extends GameScreen<GodView> {
  private role!: RoleComp;
  private ores: readonly Mineral[] = [];
  private held!: HeldGoods;
  private coins!: CoinCounters;
  private shops: readonly Shop[] = [];

  constructor() {
    super(GodView, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    this.held = ui.addScript(new HeldGoods((id) => this.putPetDown(id)));
    this.coins = ui.m_cash.addScript(new CoinCounters(this.view));
    offerBoosts(ui);
    ui.m_ctrl.addScript(new OffsetJoystick());
    this.shops = [
      [m_game.m_exBtn, () => WindowMgr.Instance.openWindow(ZezOzovudExchangeWindow)],
      [m_game.m_foodBtn, () => WindowMgr.Instance.openWindow(ZezOzovudFoodWindow)],
      [m_game.m_petBtn, () => WindowMgr.Instance.openWindow(ZezOzovudPetWindow)],
      [m_game.m_wpBtn, () => WindowMgr.Instance.openWindow(ZezOzovudWeaponWindow)],
    ];
    for (const [shop, open] of this.shops) this.addButton(shop, open);
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZezOzovudPauseWindow));
    this.addButton(ui.m_bagList.m_bagBtn, () =>
      WindowMgr.Instance.openWindow(ZezOzovudBagWindow, this.held.stack),
    );
    this.addButton(ui.m_goBtn, () => this.goToOre());
    this.addButton(ui.m_goHomeBtn, () => {
      this.role.x = m_game.m_bg.x + START;
    });
    this.addButton(ui.m_handBtn, () => this.petHere?.recall());
    this.addButton(ui.m_shopHandBtn, () => {
      for (const [, open] of this.shopsHere) open();
    });
    ui.m_shopHandBtn.addScript(new ButtonKey('E'));
    ui.m_handBtn.addScript(new ButtonKey('F'));
    ui.m_goal.addScript(new StayBelowTips());
    ui.m_goal.addScript(new OreGuide(this.view, () => this.held.stack));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('godWp/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    // Those that stood outside when the page closed.
    takeAllPetsBack();
    this.createRole();
    this.createOres();
    this.held.takeFirstWeapon();
  }

  protected override onHide(): void {
    super.onHide();
    takeAllPetsBack();
  }

  protected override update(): void {
    const { m_handBtn, m_shopHandBtn } = this.view.m_gameUI;
    m_handBtn.visible = this.petHere !== undefined;
    if (!m_handBtn.visible) m_shopHandBtn.visible = this.shopsHere.length > 0;
  }

  // ---- Who and what stands in the strip

  private createRole(): void {
    const { m_game } = this.view;
    const { x, y, height } = m_game.m_bg;
    this.role = m_game.addChild(RoleComp.createInstance()).moveTo(x + START, y + height);
    this.role.zIndex = FRONT_Z_INDEX;
    this.role.addScript(new ZezOzovudPlayerScript(m_game));
  }

  private createOres(): void {
    const { m_game } = this.view;
    const rows = TableMgr.inst.sys_Mineral.getArr();
    m_game.width = FIRST_ORE + ORE_STEP * rows.length;
    this.ores = rows.map((row, i) => {
      const ore = m_game.addChild(Mineral.createInstance());
      ore.moveTo(FIRST_ORE + ORE_STEP * i, m_game.m_ground.y - ore.height);
      ore.addScript(new ZezOzovudMineralScript(row, (from) => this.coins.fly(from, row.CoinType)));
      return ore;
    });
  }

  private putPetDown(id: number): void {
    const row = TableMgr.inst.sys_GodPet.getData(id);
    if (!row) return;
    const pet = this.view.m_game.addChild(Pet.createInstance()).moveTo(this.role.x, this.role.y);
    pet.addScript(new ZezOzovudPetScript(row, this.view.m_game));
  }

  // ---- Where the role stands

  /** To the first ore that the weapon in hand doesn't break too easily. */
  private goToOre(): void {
    const atk = weaponOf(this.held.stack)?.Atk ?? 0;
    const ore = this.ores[TableMgr.inst.sys_Mineral.getArr().findIndex(({ Hp }) => Hp >= atk)];
    if (ore) this.role.x = ore.x;
  }

  private get shopsHere(): readonly Shop[] {
    const { x: at } = this.role;
    return this.shops.filter(([{ x, width }]) => x < at && at < x + width);
  }

  /** The pet that he sees nearest to him, if he stands beside it or where it was set down. */
  private get petHere(): ZezOzovudPetScript | undefined {
    const far = (x: number) => Math.abs(this.role.x - x);
    const pets = this.view.m_game.childrenOf(Pet).flatMap((pet) => pet.getScript(ZezOzovudPetScript) ?? []);
    return pets
      .filter(({ owner, standsAt }) => Math.min(far(owner.x), far(standsAt)) < owner.width / 2)
      .sort((a, b) => far(a.standsAt) - far(b.standsAt))[0];
  }
}
