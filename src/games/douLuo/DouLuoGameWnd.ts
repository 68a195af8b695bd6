/*
 * Assembles the hunting screen and runs its frame-by-frame work. `onConstruct` adds the scripts
 * for the map, loot, hand and guide and passes them to each other, so the order in which they are
 * created matters. After that, `update` scrolls to the player, refreshes the hand button and
 * collects coins, while button presses go out as events, open windows or pick up a soul.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { Boost } from '#shell/controls/Boost';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Arena } from './Arena.ts';
import { bestWeapon, GoodsType } from './goods.ts';
import { HuntGuide } from './HuntGuide.ts';
import { Loot } from './Loot.ts';
import { PlayerHand } from './PlayerHand.ts';
import { PropUse } from './PropUse.ts';
import type { DoubleBtn } from './ui/GameDouLuo.gen.ts';
import { GameWnd } from './ui/GameDouLuo.gen.ts';
import { DlBagWnd } from './windows/DlBagWnd.ts';
import { DouLuoPauseWindow } from './windows/DouLuoPauseWindow.ts';
import { DouLuoWeaponShopWindow } from './windows/DouLuoWeaponShopWindow.ts';

/**
 * In seconds: 1800 / 60 gives the 30 minutes of one video.
 */
const BOOST_DURATION_S = 1800;

/**
 * The player hunts monsters in nine regions and gets stronger by the souls that they leave. Coins buy weapons in the
 * shop.
 */
export class DouLuoGameWnd extends GameScreen<GameWnd> {
  /**
   * Set in `onConstruct` rather than in the constructor, hence the `!`. Code that runs before that
   * must not use `arena` or `loot`.
   */
  private arena!: Arena;
  private loot!: Loot;

  constructor() {
    super(GameWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    // The arena comes first because `PropUse` is attached to its player, and the guide below needs
    // both arena and loot.
    this.arena = m_game.addScript(new Arena());
    this.loot = m_game.addScript(new Loot(this.view));
    const playerHand = ui.addScript(new PlayerHand());
    this.arena.player.addScript(new PropUse(playerHand));
    playerHand.selectProp(bestWeapon());
    this.setUpControls(playerHand);
    const guide = ui.m_hint.addScript(new HuntGuide(ui, playerHand, this.arena, this.loot));
    ui.m_hint.addScript(new StayBelowTips());
    // Passed as a function, so the arrow can ask for the guide's current destinations instead of
    // keeping those from the start.
    this.arena.showArrowTo(() => guide.destinations);
  }

  private setUpControls(playerHand: PlayerHand): void {
    const { m_gameUI: ui } = this.view;
    ui.m_ctrl.addScript(new SteeringJoystick());
    // The held item is used again and again while the button is held, except for potions.
    attackWhileHeld(ui.m_atkBtn, 'J', (isFirstUse) => {
      // The held item is looked up on every repeat, so switching items while holding the button
      // takes effect at once. With a potion, only the first call sends the event, and one press
      // doesn't use up several.
      const isPotion = playerHand.heldProp?.type === GoodsType.Potion;
      if (isFirstUse || !isPotion) EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
    });
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(DouLuoPauseWindow));
    this.addButton(ui.m_bagBtn, () => WindowMgr.Instance.openWindow(DlBagWnd));
    this.addButton(ui.m_handBtn, () => this.onHandButton());
    setUpBoostButton(ui.m_atkDbBtn, 'dbAtkTime');
    setUpBoostButton(ui.m_coinDbBtn, 'dbCoinTime');
    ui.m_bagBtn.addScript(new ButtonKey('B'));
    ui.m_handBtn.addScript(new ButtonKey('E'));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    SoundMgr.instance.playMusic('DouLuo/bgm');
  }

  protected override update(): void {
    const { arena, loot, view } = this;
    scrollMapTo(view.m_game, arena.player, MAP_MARGINS);
    this.updateHandButton();
    // Coins need only the player's touch, whereas souls wait for the hand button.
    loot.pickUpCoins(arena.playerBounds);
  }

  /** The button appears at the shop and at souls on the ground. */
  private updateHandButton(): void {
    // The shop wins if the player touches both the shop and a soul: the label names the shop, and
    // `onHandButton` tests it first too. Keep both in the same order, or the label would promise a
    // different action.
    const { m_handBtn } = this.view.m_gameUI;
    const { playerBounds, isPlayerAtShop } = this.arena;
    const isPlayerAtSoul = this.loot.soulAt(playerBounds) !== undefined;
    m_handBtn.visible = isPlayerAtShop || isPlayerAtSoul;
    m_handBtn.text = isPlayerAtShop ? '进店' : '捡魂';
  }

  private onHandButton(): void {
    // The position is checked again at the press, and the soul is found from the player's current
    // bounds.
    if (this.arena.isPlayerAtShop) WindowMgr.Instance.openWindow(DouLuoWeaponShopWindow);
    else this.loot.pickUpSoul(this.arena.playerBounds);
  }
}

/** Each video adds half an hour in which attack or coins are doubled. */
function setUpBoostButton(button: DoubleBtn, timeField: 'dbAtkTime' | 'dbCoinTime'): void {
  // The save object and a field name are passed together, so one function serves both boosts and
  // each keeps its own time.
  button.addScript(
    new Boost(GameData.inst, timeField, BOOST_DURATION_S, { canExtend: true, timeLabel: button.m_timeTF }),
  );
}
