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
import { pictureNamed } from '../shared/pictureNamed.ts';
import { showRevival } from '../shared/showRevival.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { enemy, ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { EaterFallen } from '../ui/ZovaraZuz.gen.ts';
import { EaterGuide } from './EaterGuide.ts';
import { EaterStats } from './EaterStats.ts';
import { EatingBag } from './EatingBag.ts';
import { CHEST_ID, pelletRowOf } from './goods.ts';
import { SwitchWnd } from './SwitchWnd.ts';
import { TreasureChests } from './TreasureChests.ts';
import { INITIAL_ATTACK, ZovaraZuzData } from './ZovaraZuzData.ts';
import { ZovaraZuzEnemyScript } from './ZovaraZuzEnemyScript.ts';
import { NEXT_MAP_DIRECTION, ZovaraZuzMap } from './ZovaraZuzMap.ts';
import { ZovaraZuzPlayerScript } from './ZovaraZuzPlayerScript.ts';

const FIRST_MAP = 1;
const FIRST_SWORD_ID = 1;
/**
 * Distance of the guide arrow from the player's feet. An arrow that points up must be above the crown of the figure.
 */
const GUIDE_ARROW_DISTANCE_PX = 155;

/** Controls one game of ZovaraZuz, from opening the window to closing it. The game has no end. */
export class ZovaraZuzSceneCtrl {
  readonly stats: EaterStats;
  readonly bag: EatingBag;
  readonly chests = new TreasureChests();
  map!: ZovaraZuzMap;
  /** Everything on the screen that covers the map permanently. */
  private readonly hudParts: readonly DisplayObject[];
  private readonly guide: EaterGuide;
  private readonly guideTarget: GuideTarget;
  private playerScript!: ZovaraZuzPlayerScript;
  private playerPoint = { x: 0, y: 0 };
  /** Whether the strongest beast has been beaten since the game was opened. */
  private hasBeatenStrongest = false;
  readonly beasts = new BeastGroup<ZovaraZuzEnemyScript>({
    onBite: (beast) => this.onBitten(beast),
    onDeathShown: (beast) => this.rewardKill(beast),
  });

  constructor(private readonly view: ZovaraZuzGame) {
    const store = ZovaraZuzData.inst;
    this.hudParts = view.children.filter((child) => child !== view.m_Scene && child !== view.m_hand);
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, (beast: enemy, damage: number) =>
      showDamage(this.map.view.m_Box, beast, damage, 'dealt', this.playerScript.keepClearArea),
    );
    store.currentMap = FIRST_MAP;
    if (!store.isGetInitialEquipment) {
      store.isGetInitialEquipment = true;
      store.addProp(FIRST_SWORD_ID, GoodsType.Weapon);
    }
    // Players who have eaten pellets don't need the instructions for the start.
    if (store.attack > INITIAL_ATTACK) view.m_banner.m_title.text = '点一样东西看说明';
    view.m_attackAD.visible = !store.isOpenAttackAD;
    view.m_hpAD.visible = !store.isOpenHpAD;
    this.stats = new EaterStats(
      view,
      () => this.bag.chosenSword?.Attack ?? 0,
      () => this.onRevive(),
    );
    this.bag = new EatingBag(view, this.stats, {
      showWeapon: (sword) => this.playerScript.changeSkin(sword),
      showPellet: (picture) => {
        this.map.view.m_player.m_icon.icon = picture;
      },
    });
    this.guide = new EaterGuide(view, this);
    this.guideTarget = view.addScript(new GuideTarget(() => this.guide.findTarget()));
    this.createMap();
    this.stats.showAll();
    guideWithHand(view.m_hand, view.m_Scene, this.guideTarget);
  }

  /** Runs one step. The rules depend on the order of these calls. */
  onUpDate(ms: number): void {
    this.playerScript.onUpDate();
    this.stats.health.regenerate(ms);
    this.beasts.onUpDate(ms, this.map.view.m_player);
    this.map.scrollToPlayer();
    const isIdle = this.beasts.isEmpty && !this.playerScript.isWalking;
    this.chests.pickUp(this.map.view.m_player, isIdle, (chest) =>
      flyReward(this.view, pictureNamed(pelletRowOf(CHEST_ID)?.Res), chest, this.view.m_banner),
    );
    const direction = this.map.nearbyTeleportDirection();
    this.view.m_teleport.visible = direction !== null;
    this.view.m_teleport.data = direction;
  }

  onAttack(isPress: boolean): void {
    if (this.bag.chosenSword) this.playerScript.doAttack(this.stats.attack * this.stats.damageFactor);
    else if (isPress) this.promptForWeapon();
  }

  private promptForWeapon(): void {
    const ownsSword = ZovaraZuzData.inst.owns(GoodsType.Weapon);
    Tips.showTips(ownsSword ? '先点背包里的长剑，再攻击' : '背包里没有长剑，去神兵阁拿一把');
    this.bag.panel.scrollToStrongestWeapon();
  }

  onClickTeleportBtn(): void {
    WindowMgr.Instance.openWindow(SwitchWnd, { switch: 1 });
    ZovaraZuzData.inst.currentMap += this.view.m_teleport.data === NEXT_MAP_DIRECTION ? 1 : -1;
    this.createMap();
  }

  private createMap(): void {
    this.chests.clear();
    this.beasts.clear();
    this.map?.view.dispose();
    this.map = new ZovaraZuzMap(
      ZovaraZuzData.inst.currentMap,
      () => this.stats.strength,
      (spawner, row) => this.addEnemy(spawner, row),
    );
    const { view, walls } = this.map;
    this.view.m_Scene.addChild(view);
    this.map.fadeCaptionsBehind(this.view, this.hudParts);
    this.playerPoint = { x: view.m_player.x, y: view.m_player.y };
    this.playerScript = view.m_player.addScript(new ZovaraZuzPlayerScript(walls));
    guideWithArrow(view, this.playerScript.feetMarker, this.guideTarget, GUIDE_ARROW_DISTANCE_PX);
    this.map.scrollToPlayer();
    this.bag.clearChoice();
  }

  private addEnemy(spawner: DisplayObject, row: ZovaraZuzEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { view, walls } = this.map;
    this.guide.recordCall(row);
    this.beasts.spawn(new ZovaraZuzEnemyScript(view.m_player, row, walls), spawner, view.m_Box);
  }

  private rewardKill({ enemyData, owner }: ZovaraZuzEnemyScript): void {
    const store = ZovaraZuzData.inst;
    const { dropMultiple } = this.stats;
    flyReward(this.view, pictureNamed(pelletRowOf(enemyData.ID)?.Res), owner, this.view.m_banner);
    flyReward(this.view, this.view.m_coin.icon, owner, this.view.m_coin);
    store.addProp(enemyData.ID, GoodsType.Pellet, dropMultiple);
    store.coin += enemyData.Coin * dropMultiple;
    this.chests.countKill(this.map, owner);
    if (enemyData === TableMgr.inst.ZovaraZuzEnemy.getArr().at(-1)) this.showVictory(enemyData);
  }

  /** Congratulates the player on the first victory over the strongest beast. */
  private showVictory({ Name }: ZovaraZuzEnemy): void {
    if (!this.hasBeatenStrongest) Tips.showTips(`${Name}倒下了！最强的灵兽也不是你的对手！`);
    this.hasBeatenStrongest = true;
  }

  private onBitten(beast: ZovaraZuzEnemyScript): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.stats.health.hpCurrent -= beast.attack;
  }

  /** Restores the player's health and clears the map. */
  private onRevive(): void {
    this.stats.health.hpCurrent = this.stats.hp;
    this.chests.clear();
    this.beasts.clear();
    this.map.view.m_player.position.copyFrom(this.playerPoint);
    showRevival(this.view, EaterFallen.createInstance());
  }
}
