import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { gameClock, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { showPrivacy } from '#shell/start/showPrivacy';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Component, UiPackage } from '#toolkit';
import { GamePauseWnd } from '../shared/GamePauseWnd.ts';
import { FightEnding, GameResultWnd } from '../shared/GameResultWnd.ts';
import type { EnemyD } from '../ui/Game.gen.ts';
import { CardTriumph, coinMove, CardBattleWnd as View } from '../ui/Game.gen.ts';
import { addExp } from './addExp.ts';
import { Battle } from './Battle.ts';
import { CardGuide } from './CardGuide.ts';
import { CardHand } from './CardHand.ts';
import { CardShopWnd } from './CardShopWnd.ts';
import { CARD_COUNT } from './cards.ts';
import type { EnemyScript } from './EnemyScript.ts';
import { heroLevelRow, isAtLastLevel } from './heroLevelRow.ts';

/** The reward for a kill. The coin lies on the ground until `collectDelayMs` has passed, then flies to the counter. */
const COIN_REWARD = { coinsPerLevel: 10, collectDelayMs: 1000, flightMs: 200 } as const;
/** Above the hero, who is in the middle of the screen. */
const VICTORY_BANNER_Y = 140;

/** The screen of the card battle. The player moves from map to map until the hero dies or the player goes home. */
export class CardBattleWnd extends GameScreen<View> {
  private readonly joystick = new SteeringJoystick();
  private battle: Battle | null = null;

  constructor() {
    super(View, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI: hud } = this.view;
    const { m_atkBtn, m_shopBtn, m_pauseBtn, m_ysBtn: privacyBtn, m_cardList, m_hint } = hud;
    hud.m_ctrl.addScript(this.joystick);
    attackWhileHeld(m_atkBtn, 'J', () => EventBus.Send(EventNames.MVC_ATK_DOWN));
    m_shopBtn.addScript(new ButtonKey('K'));
    m_cardList.addScript(new CardHand());
    m_hint.addScript(new CardGuide(hud, () => this.battle));
    m_hint.addScript(new StayBelowTips());
    this.addButton(m_pauseBtn, () => WindowMgr.Instance.openWindow(GamePauseWnd).useCardBattlePicture());
    this.addButton(m_shopBtn, () => WindowMgr.Instance.openWindow(CardShopWnd));
    this.addButton(privacyBtn, showPrivacy);
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Game/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_Del_Enemy, this, this.onDelEnemy);
    EventBus.On(EventNames.MVC_REGAME, this, this.initGame);
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
    EventBus.On(EventNames.MVC_IN_MAP, this, this.onInMap);
    this.initGame();
  }

  /** Starts again on the current map, with full health and with all enemies. */
  private initGame(): void {
    const { m_map, m_gameUI } = this.view;
    const { mapId } = GameData.inst;
    m_map.disposeChildren();
    const map = m_map.addChild(UiPackage.create('Game', `cardMap${mapId}`, Component));
    this.battle = map.addScript(new Battle(mapId, m_gameUI.m_hpBar));
    this.showExpProgress();
  }

  /** Shows the progress towards the next level. */
  private showExpProgress(): void {
    const { m_expBar } = this.view.m_gameUI;
    const { Exp: neededExp } = heroLevelRow();
    m_expBar.max = neededExp;
    // At the last level, the bar is full. One kill can bring more experience than a level needs, so the value is
    // limited.
    m_expBar.value = isAtLastLevel() ? neededExp : Math.min(GameData.inst.cardRoleExp, neededExp);
  }

  /** The hero has gone through an exit to another map. */
  private onInMap(): void {
    SoundMgr.instance.playSound('Game/enter');
    this.initGame();
    // Otherwise, the hero would walk straight back, because the exit to the old map is close.
    this.joystick.stopSteering();
  }

  /** The hero has died. */
  private onPlayerDeath(): void {
    WindowMgr.Instance.openWindow(GameResultWnd, {
      win: FightEnding.HeroDied,
      scene: this.battle?.defeatScene,
    });
  }

  // ---- Rewards

  /** The hero has killed an enemy. */
  private onDelEnemy(enemy: EnemyScript): void {
    this.dropCoin(enemy.owner);
    // Paid before the dropped coin reaches the counter, so that a player who leaves early doesn't lose the reward.
    GameData.inst.cardCoin += enemy.Level * COIN_REWARD.coinsPerLevel;
    addExp(enemy.Exp);
    this.showExpProgress();
    const allEnemyLevels = TableMgr.inst.sys_fogEnemy.getArr().map(({ lv }) => lv);
    const isStrongestEnemy = enemy.Level === Math.max(...allEnemyLevels);
    if (isStrongestEnemy) this.showVictoryBanner();
  }

  private dropCoin(deadEnemy: EnemyD): void {
    const map = deadEnemy.parent ?? this.view;
    const { x, y } = deadEnemy.middleIn(map);
    const coin = map.addChild(coinMove.createInstance().moveTo(x, y));
    coin.zIndex = deadEnemy.zIndex;
    gameClock.once(COIN_REWARD.collectDelayMs, coin, () => this.flyCoinToCounter(coin));
  }

  /** Celebrates the death of the strongest enemy. The battle continues, because the player can still collect cards. */
  private showVictoryBanner(): void {
    const { view } = this;
    SoundMgr.instance.playSound('Game/won');
    const banner = CardTriumph.createInstance();
    // Shown after the banner, because the message would cover the trophy.
    playEffectOnce(view, banner, view.width / 2, VICTORY_BANNER_Y, banner.m_show, showMissingCardCount);
  }

  /** Moves a coin to the counter, in front of everything else. */
  private flyCoinToCounter(coin: coinMove): void {
    const { view } = this;
    const start = coin.convertPointTo(view, coin.pivot);
    const { x, y } = this.middleOfCounterIcon;
    view.addChild(coin.moveTo(start.x, start.y));
    Tween.to(coin, { x, y }, COIN_REWARD.flightMs, { ease: 'linear', done: () => collectCoin(coin) });
  }

  /** The icon is at the left end of the counter, and as wide as the counter is high. */
  private get middleOfCounterIcon(): PointData {
    const { m_cardCoin: counter } = this.view.m_gameUI;
    return counter.convertPointTo(this.view, { x: counter.height / 2, y: counter.height / 2 });
  }
}

function collectCoin(coin: coinMove): void {
  coin.dispose();
  SoundMgr.instance.playSound('Game/coin');
}

function showMissingCardCount(): void {
  const missingCount = CARD_COUNT - GameData.inst.cards.length;
  Tips.showTips(
    missingCount ? `最强的巨龙倒下了！还差 ${missingCount} 张卡就集齐了` : '最强的巨龙倒下了，卡牌也集齐了！',
  );
}
