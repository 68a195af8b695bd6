import { EventBus } from '#core/EventBus';
import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { flyReward } from '#shell/effects/flyReward';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BeastGroup } from '../shared/BeastGroup.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { GuideTarget, guideWithArrow, guideWithHand } from '../shared/guide.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';
import { showRevival } from '../shared/showRevival.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { enemy, ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { EaterFallen } from '../ui/ZovaraZuz.gen.ts';
import { EaterGuide } from './EaterGuide.ts';
import { EaterStats } from './EaterStats.ts';
import { EatingBag } from './EatingBag.ts';
import { CHEST_ID, pelletRowOf } from './goods.ts';
import { InitialScreenState, SwitchWnd } from './SwitchWnd.ts';
import { TreasureChests } from './TreasureChests.ts';
import { INITIAL_ATTACK, ZovaraZuzData } from './ZovaraZuzData.ts';
import { ZovaraZuzEnemyScript } from './ZovaraZuzEnemyScript.ts';
import { NEXT_MAP_TELEPORT_SUFFIX, ZovaraZuzMap } from './ZovaraZuzMap.ts';
import { ZovaraZuzPlayerScript } from './ZovaraZuzPlayerScript.ts';

const FIRST_MAP_NUMBER = 1;
const FIRST_SWORD_ID = 1;
/**
 * Distance of the guide arrow from the player's feet. An arrow that points up must be above the crown of the figure.
 */
const GUIDE_ARROW_DISTANCE_PX = 155;

/** Controls one game of ZovaraZuz, from opening the window to closing it. The game has no end. */
export class ZovaraZuzSceneCtrl {
  readonly playerStats: EaterStats;
  readonly bag: EatingBag;
  readonly chests = new TreasureChests();
  map!: ZovaraZuzMap;
  /** Everything on the screen that covers the map permanently. */
  private readonly hudParts: readonly DisplayObject[];
  private readonly guide: EaterGuide;
  private readonly guideTarget: GuideTarget;
  private playerScript!: ZovaraZuzPlayerScript;
  /** Where the player of the current map starts. */
  private playerPoint = { x: 0, y: 0 };
  /** Whether the strongest beast has been beaten since the game was opened. */
  private hasBeatenStrongest = false;
  readonly beasts = new BeastGroup<ZovaraZuzEnemyScript>({
    onPlayerBitten: (beast) => this.onPlayerBitten(beast),
    onDeathAnimationEnd: (beast) => this.onBeastKilled(beast),
  });

  constructor(private readonly view: ZovaraZuzGame) {
    const { m_Scene: scene, m_hand: hand } = view;
    this.hudParts = view.children.filter((child) => child !== scene && child !== hand);
    ZovaraZuzData.inst.currentMap = FIRST_MAP_NUMBER;
    giveFirstSword();
    this.showInstructionsAndOffers();
    // The bag and the player don't exist yet, and each map has its own player. So both are passed as functions.
    const getSwordBonus = () => this.bag.chosenSword?.Attack ?? 0;
    this.playerStats = new EaterStats(view, getSwordBonus, () => this.onRevive());
    this.bag = new EatingBag(view, this.playerStats, () => this.playerScript);
    this.guide = new EaterGuide(view, this);
    this.guideTarget = view.addScript(new GuideTarget(() => this.guide.findGuideTarget()));
    this.startGame();
    guideWithHand(hand, scene, this.guideTarget);
  }

  private startGame(): void {
    this.createMap();
    this.playerStats.showStoredValues();
    this.playerStats.health.refill();
    this.showDamageOfHits();
  }

  private showDamageOfHits(): void {
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, this.view, (beast: enemy, damage: number) =>
      showDamage(this.map.view.m_Box, beast, damage, 'dealt', this.playerScript.keepClearArea),
    );
  }

  private showInstructionsAndOffers(): void {
    const { m_banner, m_attackAD: damageBonusButton, m_hpAD: hpBonusButton } = this.view;
    const { attack, isOpenAttackAD, isOpenHpAD } = ZovaraZuzData.inst;
    // Players who have eaten pellets don't need the instructions for the start.
    if (attack > INITIAL_ATTACK) m_banner.m_title.text = '点一样东西看说明';
    damageBonusButton.visible = !isOpenAttackAD;
    hpBonusButton.visible = !isOpenHpAD;
  }

  /** Runs one step. The map scrolls after the beasts, because their bites push the player. */
  onUpDate(ms: number): void {
    this.playerScript.onUpDate();
    this.playerStats.health.regenerate(ms);
    this.beasts.onUpDate(ms, this.map.view.m_player);
    this.map.scrollToPlayer();
    this.pickUpChests();
    this.updateTeleportButton();
  }

  private pickUpChests(): void {
    const isPlayerIdle = this.beasts.isEmpty && !this.playerScript.isWalking;
    this.chests.pickUpNearbyChests(this.map.view.m_player, isPlayerIdle, (chest) =>
      flyReward(this.view, pictureUrl(pelletRowOf(CHEST_ID)?.Res), chest, this.view.m_banner),
    );
  }

  /** Shows the button while the player is close to a teleport. The button remembers where the teleport leads. */
  private updateTeleportButton(): void {
    const { m_teleport: teleportButton } = this.view;
    const direction = this.map.nearbyTeleportDirection();
    teleportButton.visible = direction !== null;
    teleportButton.data = direction;
  }

  /** Attacks with the chosen sword. `isPress` is false in the following steps while the button is held. */
  onAttack(isPress: boolean): void {
    if (this.bag.chosenSword) this.playerScript.doAttack(this.playerStats.strength.damagePerHit);
    else if (isPress) this.promptForWeapon();
  }

  private promptForWeapon(): void {
    const ownsSword = ZovaraZuzData.inst.owns(GoodsType.Weapon);
    Tips.showTips(ownsSword ? '先点背包里的长剑，再攻击' : '背包里没有长剑，去神兵阁拿一把');
    this.bag.bagPanel.scrollToStrongestWeapon();
  }

  onClickTeleportBtn(): void {
    WindowMgr.Instance.openWindow(SwitchWnd, { switch: InitialScreenState.Covered });
    const leadsToNextMap = this.view.m_teleport.data === NEXT_MAP_TELEPORT_SUFFIX;
    ZovaraZuzData.inst.currentMap += leadsToNextMap ? 1 : -1;
    this.createMap();
  }

  /** Replaces the map and its player. */
  private createMap(): void {
    this.chests.removeAllChests();
    this.beasts.removeAllBeasts();
    this.map?.view.dispose();
    const getPlayerStrength = () => this.playerStats.strength;
    const callBeast = (circle: DisplayObject, beastRow: ZovaraZuzEnemy) => this.addEnemy(circle, beastRow);
    this.map = new ZovaraZuzMap(ZovaraZuzData.inst.currentMap, getPlayerStrength, callBeast);
    this.view.m_Scene.addChild(this.map.view);
    this.map.fadeCaptionsCoveredBy(this.hudParts, this.view);
    this.setUpPlayer();
    this.map.scrollToPlayer();
    // The new player's hands are empty.
    this.bag.bagPanel.clearChosenEntry();
  }

  /** Gives the player of a new map their behaviour and the guide's arrow. */
  private setUpPlayer(): void {
    const { view: mapView, walls } = this.map;
    const { m_player: player } = mapView;
    this.playerPoint = { x: player.x, y: player.y };
    this.playerScript = player.addScript(new ZovaraZuzPlayerScript(walls));
    guideWithArrow(mapView, this.playerScript.feetMarker, this.guideTarget, GUIDE_ARROW_DISTANCE_PX);
  }

  private addEnemy(circle: DisplayObject, beastRow: ZovaraZuzEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { view: mapView, walls } = this.map;
    this.guide.recordCalledBeast(beastRow);
    const beast = new ZovaraZuzEnemyScript(mapView.m_player, beastRow, walls);
    this.beasts.addBeast(beast, circle, mapView.m_Box);
  }

  private onBeastKilled({ enemyData, owner }: ZovaraZuzEnemyScript): void {
    this.showRewards(enemyData, owner);
    this.payRewards(enemyData);
    this.chests.addChestIfDue(this.map, owner);
    const isStrongestBeast = enemyData === TableMgr.inst.ZovaraZuzEnemy.getArr().at(-1);
    if (isStrongestBeast) this.showVictory(enemyData);
  }

  /** A pellet flies from the beast to the bag, and a coin to the counter. */
  private showRewards({ ID }: ZovaraZuzEnemy, beast: enemy): void {
    const { m_banner: bag, m_coin: coinLabel } = this.view;
    flyReward(this.view, pictureUrl(pelletRowOf(ID)?.Res), beast, bag);
    flyReward(this.view, coinLabel.icon, beast, coinLabel);
  }

  /** Gives the player the beast's pellets and coins. Pills can multiply both. */
  private payRewards({ ID, Coin }: ZovaraZuzEnemy): void {
    const { dropMultiple } = this.playerStats;
    ZovaraZuzData.inst.addProp(ID, GoodsType.Pellet, dropMultiple);
    ZovaraZuzData.inst.coin += Coin * dropMultiple;
  }

  /** Congratulates the player on the first victory over the strongest beast. */
  private showVictory({ Name }: ZovaraZuzEnemy): void {
    if (!this.hasBeatenStrongest) Tips.showTips(`${Name}倒下了！最强的灵兽也不是你的对手！`);
    this.hasBeatenStrongest = true;
  }

  private onPlayerBitten(beast: ZovaraZuzEnemyScript): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.playerStats.health.hpCurrent -= beast.attack;
  }

  /** Restores the player's health and clears the map. */
  private onRevive(): void {
    this.playerStats.health.hpCurrent = this.playerStats.hp;
    this.chests.removeAllChests();
    this.beasts.removeAllBeasts();
    this.map.view.m_player.position.copyFrom(this.playerPoint);
    showRevival(this.view, EaterFallen.createInstance());
  }
}

function giveFirstSword(): void {
  const store = ZovaraZuzData.inst;
  if (store.isGetInitialEquipment) return;
  store.isGetInitialEquipment = true;
  store.addProp(FIRST_SWORD_ID, GoodsType.Weapon);
}
