import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { remove } from '#savedata/lists';
import { GodGoodsType } from '#savedata/parts/ZezOzovud';
import type { TypedStack } from '#savedata/stacks';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { onPress } from '#shell/controls/onPress';
import { BelowTips } from '#shell/effects/BelowTips';
import { flyReward } from '#shell/effects/flyReward';
import { playClip } from '#shell/effects/playClip';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { showBag } from './bag/showBag.ts';
import { ZezOzovudBagWindow } from './bag/ZezOzovudBagWindow.ts';
import { coinText, goodsOf, pictureOf, weaponOf } from './goods.ts';
import { OffsetJoystick } from './OffsetJoystick.ts';
import { OreGuide } from './OreGuide.ts';
import { putPetOut, takeAllPetsBack, takePetBack } from './petsOutside.ts';
import { ZezOzovudExchangeWindow } from './shops/ZezOzovudExchangeWindow.ts';
import { ZezOzovudFoodWindow } from './shops/ZezOzovudFoodWindow.ts';
import { ZezOzovudPetWindow } from './shops/ZezOzovudPetWindow.ts';
import { ZezOzovudWeaponWindow } from './shops/ZezOzovudWeaponWindow.ts';
import { GameGodWnd as GodView, Mineral, Pet, RoleComp } from './ui/ZezOzovud.gen.ts';
import { ZezOzovudMineralScript } from './ZezOzovudMineralScript.ts';
import { ZezOzovudPauseWindow } from './ZezOzovudPauseWindow.ts';
import { ZezOzovudPetScript } from './ZezOzovudPetScript.ts';
import { ZezOzovudPlayerScript } from './ZezOzovudPlayerScript.ts';
import { ZezOzovudVideoBoostWindow } from './ZezOzovudVideoBoostWindow.ts';

/** Pixels: where the first ore stands, and how far it is to the next. */
const [FIRST_ORE, ORE_STEP] = [1450, 300];
/** So far into his home the role begins. */
const START = 100;
const IN_FRONT = 10_000;
/** From one coin that is seen and heard to the next. */
const COIN_MS = 120;

/** A building, and what opens there. */
type Shop = readonly [building: DisplayObject, open: () => void];

/** A strip of ore behind a few shops: strike, see the coins pile up, and let pets strike, too. */
export class GameGodWnd extends GameScreen<GodView> {
  private m_handData: TypedStack | null = null;
  private m_RoleComp: RoleComp | null = null;
  private m_mineralComps: Mineral[] = [];
  private m_PetComps: Pet[] = [];
  private isCoinHeard = false;

  constructor() {
    super(GodView, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI } = this.view;
    for (const [shop, open] of this.m_shopBtns) this.addButton(shop, open);
    this.addButton(m_gameUI.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZezOzovudPauseWindow));
    this.addButton(m_gameUI.m_bagList.m_bagBtn, () => WindowMgr.Instance.openWindow(ZezOzovudBagWindow));
    for (const [type, button] of this.m_timeBtns.entries())
      this.addButton(button, () => WindowMgr.Instance.openWindow(ZezOzovudVideoBoostWindow, { type }));
    this.addButton(m_gameUI.m_goBtn, () => this.goToOre());
    this.addButton(m_gameUI.m_goHomeBtn, () => this.moveRole(m_game.m_bg.x + START));
    this.addButton(m_gameUI.m_handBtn, () => this.recallPet());
    this.addButton(m_gameUI.m_shopHandBtn, () => {
      for (const [, open] of this.shopsHere) open();
    });
    m_gameUI.m_shopHandBtn.addScript(new ButtonKey('E'));
    m_gameUI.m_handBtn.addScript(new ButtonKey('F'));
    m_gameUI.m_ctrl.addScript(new OffsetJoystick());
    onPress(
      m_gameUI.m_atkBtn,
      'J',
      () => this.touchAtkBtn(),
      () => EventBus.Send(EventNames.MVC_GOD_ATTACK_HOLD, [false]),
    );
    showBag(
      m_gameUI.m_bagList.m_bagList,
      (entry) => EventBus.Send(EventNames.MVC_USE_PROP, [entry]),
      (entry) => entry === this.m_handData,
    );
    m_gameUI.m_goal.addScript(new BelowTips());
    m_gameUI.m_goal.addScript(new OreGuide(this.view, () => this.m_handData));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('godWp/bgm');
    EventBus.On(EventNames.MVC_CASH_CHANGE, this, this.onCashChange);
    EventBus.On(EventNames.MVC_BAG_CHANGE, this, this.refreshBagList);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onHandChange);
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_Video_Reward, this, this.onVideoReward);
    this.initGame();
  }

  protected override onHide(): void {
    super.onHide();
    this.clock.clear(this, this.onVideoTimeUpdate);
    for (const comp of [this.m_RoleComp, ...this.m_mineralComps, ...this.m_PetComps]) comp?.dispose();
    takeAllPetsBack();
  }

  protected override update(): void {
    const { m_handBtn, m_shopHandBtn } = this.view.m_gameUI;
    m_handBtn.visible = this.petHere !== undefined;
    if (!m_handBtn.visible) m_shopHandBtn.visible = this.shopsHere.length > 0;
  }

  // ---- The scene

  private initGame(): void {
    GameData.inst.GodVideoTimes = [0, 0];
    // Those that stood outside when the page closed.
    takeAllPetsBack();
    this.m_PetComps = [];
    this.createRole();
    this.createMinerals();
    this.onCashChange();
    this.takeFirstWeapon();
    this.showMaxHp();
    this.clock.loop(1000, this, this.onVideoTimeUpdate);
    this.onVideoTimeUpdate();
  }

  private createRole(): void {
    const { m_game } = this.view;
    const { x, y, height } = m_game.m_bg;
    const role = m_game.addChild(RoleComp.createInstance()).moveTo(x + START, y + height);
    role.zIndex = IN_FRONT;
    role.addScript(new ZezOzovudPlayerScript(m_game));
    this.m_RoleComp = role;
  }

  private createMinerals(): void {
    const { m_game } = this.view;
    const rows = TableMgr.inst.sys_Mineral.getArr();
    m_game.width = FIRST_ORE + ORE_STEP * rows.length;
    this.m_mineralComps = rows.map((row, i) => {
      const ore = m_game.addChild(Mineral.createInstance());
      ore.moveTo(FIRST_ORE + ORE_STEP * i, m_game.m_ground.y - ore.height);
      ore.addScript(new ZezOzovudMineralScript(row, (from) => this.flyCoin(from, row.CoinType)));
      return ore;
    });
  }

  private moveRole(x: number): void {
    if (this.m_RoleComp) this.m_RoleComp.x = x;
  }

  /** To the first ore that the weapon in hand doesn't break too easily. */
  private goToOre(): void {
    const atk = weaponOf(this.m_handData)?.Atk ?? 0;
    const ore = this.m_mineralComps[TableMgr.inst.sys_Mineral.getArr().findIndex(({ Hp }) => Hp >= atk)];
    if (ore) this.moveRole(ore.x);
  }

  private get m_shopBtns(): readonly Shop[] {
    const { m_exBtn, m_foodBtn, m_petBtn, m_wpBtn } = this.view.m_game;
    const { Instance } = WindowMgr;
    return [
      [m_exBtn, () => Instance.openWindow(ZezOzovudExchangeWindow)],
      [m_foodBtn, () => Instance.openWindow(ZezOzovudFoodWindow)],
      [m_petBtn, () => Instance.openWindow(ZezOzovudPetWindow)],
      [m_wpBtn, () => Instance.openWindow(ZezOzovudWeaponWindow)],
    ];
  }

  /** Those before which the role stands. */
  private get shopsHere(): readonly Shop[] {
    const at = this.m_RoleComp?.x ?? 0;
    return this.m_shopBtns.filter(([{ x, width }]) => x < at && at < x + width);
  }

  // ---- What the player has

  private get m_cashLabels() {
    const { m_cash0, m_cash1, m_cash2, m_cash3, m_cash4 } = this.view.m_gameUI.m_cash;
    return [m_cash0, m_cash1, m_cash2, m_cash3, m_cash4];
  }

  private onCashChange(): void {
    for (const [type, label] of this.m_cashLabels.entries())
      label.text = coinText(GameData.inst.getCash(type));
  }

  /** What breaks out of sight is only counted, and so is most of what many pets break at once. */
  private flyCoin(from: Mineral, type: number): void {
    const { x } = from.middleIn(this.view);
    if (this.isCoinHeard || x < 0 || x > this.view.width) return;
    this.isCoinHeard = true;
    this.clock.once(COIN_MS, this, this.onCoinHeard);
    SoundMgr.instance.playSound('godWp/coin');
    playClip(this.view.m_game, 'ZezOzovud', 'burst', from.x, from.y + from.height * 0.7);
    flyReward(this.view, pictureOf(`coin${type}`), from, this.m_cashLabels[type]!);
  }

  private onCoinHeard(): void {
    this.isCoinHeard = false;
  }

  private refreshBagList(): void {
    const bag = GameData.inst.getBag();
    if (this.m_handData && !bag.includes(this.m_handData)) EventBus.Send(EventNames.MVC_USE_PROP, [null]);
    this.view.m_gameUI.m_bagList.m_bagList.count = bag.length;
  }

  /** Hand and button agree from the start. */
  private takeFirstWeapon(): void {
    const weapon = GameData.inst.getBag().find(({ type }) => type === GodGoodsType.WP);
    EventBus.Send(EventNames.MVC_USE_PROP, [weapon ?? null]);
  }

  private onHandChange(entry: TypedStack | null): void {
    this.m_handData = entry;
    const goods = entry && goodsOf(entry);
    this.view.m_gameUI.m_atkBtn.icon = goods ? pictureOf(goods.icon) : '';
    this.refreshBagList();
  }

  private touchAtkBtn(): void {
    const { m_handData } = this;
    if (m_handData?.type === GodGoodsType.WP) EventBus.Send(EventNames.MVC_GOD_ATTACK_HOLD, [true]);
    else if (m_handData?.type === GodGoodsType.Food) this.eat(m_handData.id);
    else if (m_handData) this.createPet(m_handData.id);
  }

  private eat(id: number): void {
    GameData.inst.maxHp += TableMgr.inst.sys_Food.getData(id)?.Hp ?? 0;
    this.showMaxHp();
    GameData.inst.delBag(GodGoodsType.Food, id, 1);
  }

  private showMaxHp(): void {
    this.view.m_gameUI.m_hpTF.text = `${GameData.inst.maxHp}`;
  }

  // ---- Pets

  private get petHere(): Pet | undefined {
    const at = this.m_RoleComp?.x ?? 0;
    return this.m_PetComps.find(({ x, width }) => Math.abs(at - x) < width / 2);
  }

  private createPet(id: number): void {
    const row = TableMgr.inst.sys_GodPet.getData(id);
    const { m_RoleComp } = this;
    if (!row || !m_RoleComp) return;
    const pet = this.view.m_game.addChild(Pet.createInstance()).moveTo(m_RoleComp.x, m_RoleComp.y);
    pet.data = id;
    pet.addScript(new ZezOzovudPetScript(row));
    this.m_PetComps.push(pet);
    putPetOut(id);
  }

  private recallPet(): void {
    const pet = this.petHere;
    if (!pet) return;
    remove(this.m_PetComps, pet);
    takePetBack(Number(pet.data));
    pet.dispose();
  }

  // ---- Boosts

  private get m_timeBtns() {
    const { m_videoAtkBtn, m_videoGetBtn } = this.view.m_gameUI;
    return [m_videoAtkBtn, m_videoGetBtn];
  }

  private onVideoReward(boost: 0 | 1, minutes: number): void {
    GameData.inst.GodVideoTimes[boost] += minutes * 60;
  }

  private onVideoTimeUpdate(): void {
    const times = GameData.inst.GodVideoTimes;
    for (const boost of [0, 1] as const) {
      if (times[boost] > 0) times[boost]--;
      const button = this.m_timeBtns[boost]!;
      button.text = Utils.formatTime(times[boost]);
      button.m_running.selectedIndex = times[boost] > 0 ? 1 : 0;
    }
  }
}
