import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameData } from '#savedata/GameData';
import { DlGoodsType } from '#savedata/parts/DouLuo';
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
import { bestWeapon } from './goods.ts';
import { HeldProp } from './HeldProp.ts';
import { HuntGuide } from './HuntGuide.ts';
import { Loot } from './Loot.ts';
import { PropUse } from './PropUse.ts';
import type { DoubleBtn } from './ui/GameDouLuo.gen.ts';
import { GameWnd } from './ui/GameDouLuo.gen.ts';
import { DlBagWnd } from './windows/DlBagWnd.ts';
import { DouLuoPauseWindow } from './windows/DouLuoPauseWindow.ts';
import { DouLuoWeaponShopWindow } from './windows/DouLuoWeaponShopWindow.ts';

const BOOST_SECONDS = 1800;

/** An arena with nine places where monsters rise, and a shop. What falls from them makes the player stronger. */
export class DouLuoGameWnd extends GameScreen<GameWnd> {
  private arena!: Arena;
  private loot!: Loot;

  constructor() {
    super(GameWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    this.arena = m_game.addScript(new Arena());
    this.loot = m_game.addScript(new Loot(this.view));
    const held = ui.addScript(new HeldProp());
    this.arena.player.addScript(new PropUse(held));
    held.take(bestWeapon());
    ui.m_ctrl.addScript(new SteeringJoystick());
    // Who keeps it down strikes on, but drinks only once.
    attackWhileHeld(ui.m_atkBtn, 'J', (isPress) => {
      if (isPress || held.prop?.type !== DlGoodsType.YS) EventBus.Send(EventNames.MVC_DL_ATK_TOUCH);
    });
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(DouLuoPauseWindow));
    this.addButton(ui.m_bagBtn, () => WindowMgr.Instance.openWindow(DlBagWnd));
    this.addButton(ui.m_handBtn, () => this.useHand());
    boost(ui.m_atkDbBtn, 'dbAtkTime');
    boost(ui.m_coinDbBtn, 'dbCoinTime');
    ui.m_bagBtn.addScript(new ButtonKey('B'));
    ui.m_handBtn.addScript(new ButtonKey('E'));
    const guide = ui.m_hint.addScript(new HuntGuide(ui, held, this.arena, this.loot));
    ui.m_hint.addScript(new StayBelowTips());
    this.arena.showWay(() => guide.destinations);
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    SoundMgr.instance.playMusic('DouLuo/bgm');
  }

  protected override update(): void {
    const { arena, loot, view } = this;
    const { m_handBtn } = view.m_gameUI;
    const { body, isInShop } = arena;
    scrollMapTo(view.m_game, arena.player, MAP_MARGINS);
    m_handBtn.visible = isInShop || loot.soulAt(body) !== undefined;
    m_handBtn.text = isInShop ? '进店' : '捡魂';
    loot.takeCoins(body);
  }

  private useHand(): void {
    if (this.arena.isInShop) WindowMgr.Instance.openWindow(DouLuoWeaponShopWindow);
    else this.loot.takeSoul(this.arena.body);
  }
}

/** Doubled for half an hour by each video. */
function boost(button: DoubleBtn, time: 'dbAtkTime' | 'dbCoinTime'): void {
  button.addScript(
    new Boost(GameData.inst, time, BOOST_SECONDS, { canExtend: true, timeLabel: button.m_timeTF }),
  );
}
