import { EventBus } from '#core/EventBus';
import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { flyReward } from '#shell/effects/flyReward';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GoodsType } from '../shared/GrowthStore.ts';
import { Herd } from '../shared/Herd.ts';
import { leadTo, NextStep, pointTo } from '../shared/leadOn.ts';
import { showNewLife } from '../shared/newLife.ts';
import { pictureNamed } from '../shared/pictureNamed.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { enemy, ZovaraZuzGame } from '../ui/ZovaraZuz.gen.ts';
import { EaterFallen } from '../ui/ZovaraZuz.gen.ts';
import { EaterAdvice } from './EaterAdvice.ts';
import { EaterStats } from './EaterStats.ts';
import { EatingBag } from './EatingBag.ts';
import { CHEST, pelletOf } from './goods.ts';
import { SwitchWnd } from './SwitchWnd.ts';
import { TreasureChests } from './TreasureChests.ts';
import { FIRST_ATTACK, ZovaraZuzData } from './ZovaraZuzData.ts';
import { ZovaraZuzEnemyScript } from './ZovaraZuzEnemyScript.ts';
import { NEXT_MAP, ZovaraZuzMap } from './ZovaraZuzMap.ts';
import { ZovaraZuzPlayerScript } from './ZovaraZuzPlayerScript.ts';

const FIRST_MAP = 1;
const FIRST_SWORD = 1;
/** An arrow that points up stands over her crown, not on it. */
const ABOVE_CROWN_PX = 155;

/** One visit: beasts are called and killed, pellets eaten, maps changed. It has no end but the player's leaving. */
export class ZovaraZuzSceneCtrl {
  readonly stats: EaterStats;
  readonly bag: EatingBag;
  readonly chests = new TreasureChests();
  map!: ZovaraZuzMap;
  /** All that lies over the map for good. */
  private readonly panels: readonly DisplayObject[];
  private readonly advice: EaterAdvice;
  private readonly next: NextStep;
  private playerScript!: ZovaraZuzPlayerScript;
  private playerPoint = { x: 0, y: 0 };
  /** The last of all beasts has fallen in this visit. */
  private isKing = false;
  readonly herd = new Herd<ZovaraZuzEnemyScript>({
    onBite: (beast) => this.beBitten(beast),
    onGone: (beast) => this.payFor(beast),
  });

  constructor(private readonly view: ZovaraZuzGame) {
    const store = ZovaraZuzData.inst;
    this.panels = view.children.filter((child) => child !== view.m_Scene && child !== view.m_hand);
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, (beast: enemy, damage: number) =>
      showDamage(this.map.view.m_Box, beast, damage, 'dealt', this.playerScript.area),
    );
    store.currentMap = FIRST_MAP;
    if (!store.isGetInitialEquipment) {
      store.isGetInitialEquipment = true;
      store.addProp(FIRST_SWORD, GoodsType.Weapon);
    }
    // Who has eaten before knows how it begins.
    if (store.attack > FIRST_ATTACK) view.m_banner.m_title.text = '点一样东西看说明';
    view.m_attackAD.visible = !store.isOpenAttackAD;
    view.m_hpAD.visible = !store.isOpenHpAD;
    this.stats = new EaterStats(
      view,
      () => this.bag.weapon?.Attack ?? 0,
      () => this.onRevive(),
    );
    this.bag = new EatingBag(view, this.stats, {
      hold: (sword) => this.playerScript.changeSkin(sword),
      lift: (picture) => {
        this.map.view.m_player.m_icon.icon = picture;
      },
    });
    this.advice = new EaterAdvice(view, this);
    this.next = view.addScript(new NextStep(() => this.advice.next()));
    this.createMap();
    this.stats.show();
    pointTo(view.m_hand, view.m_Scene, this.next);
  }

  /** One step; the order is part of the rules. */
  onUpDate(ms: number): void {
    this.playerScript.onUpDate();
    this.stats.life.heal(ms);
    this.herd.onUpDate(ms, this.map.view.m_player);
    this.map.follow();
    const isResting = this.herd.isEmpty && !this.playerScript.isWalking;
    this.chests.pickUp(this.map.view.m_player, isResting, (chest) =>
      flyReward(this.view, pictureNamed(pelletOf(CHEST)?.Res), chest, this.view.m_banner),
    );
    const direction = this.map.teleportNear();
    this.view.m_teleport.visible = direction !== null;
    this.view.m_teleport.data = direction;
  }

  onAttack(isPress: boolean): void {
    if (this.bag.weapon) this.playerScript.doAttack(this.stats.attack * this.stats.multiple);
    else if (isPress) this.askForWeapon();
  }

  private askForWeapon(): void {
    const hasOne = ZovaraZuzData.inst.owns(GoodsType.Weapon);
    Tips.showTips(hasOne ? '先点背包里的长剑，再攻击' : '背包里没有长剑，去神兵阁拿一把');
    this.bag.panel.showStrongest();
  }

  onClickTeleportBtn(): void {
    WindowMgr.Instance.openWindow(SwitchWnd, { switch: 1 });
    ZovaraZuzData.inst.currentMap += this.view.m_teleport.data === NEXT_MAP ? 1 : -1;
    this.createMap();
  }

  private createMap(): void {
    this.chests.clear();
    this.herd.clear();
    this.map?.view.dispose();
    this.map = new ZovaraZuzMap(
      ZovaraZuzData.inst.currentMap,
      () => this.stats.strength,
      (spawner, row) => this.addEnemy(spawner, row),
    );
    const { view, walls } = this.map;
    this.view.m_Scene.addChild(view);
    this.map.keepClearOf(this.view, this.panels);
    this.playerPoint = { x: view.m_player.x, y: view.m_player.y };
    this.playerScript = view.m_player.addScript(new ZovaraZuzPlayerScript(walls));
    leadTo(view, this.playerScript.feet, this.next, ABOVE_CROWN_PX);
    this.map.follow();
    this.bag.drop();
  }

  private addEnemy(spawner: DisplayObject, row: ZovaraZuzEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { view, walls } = this.map;
    this.advice.meet(row);
    this.herd.call(new ZovaraZuzEnemyScript(view.m_player, row, walls), spawner, view.m_Box);
  }

  private payFor({ enemyData, owner }: ZovaraZuzEnemyScript): void {
    const store = ZovaraZuzData.inst;
    const { dropMultiple } = this.stats;
    flyReward(this.view, pictureNamed(pelletOf(enemyData.ID)?.Res), owner, this.view.m_banner);
    flyReward(this.view, this.view.m_coin.icon, owner, this.view.m_coin);
    store.addProp(enemyData.ID, GoodsType.Pellet, dropMultiple);
    store.coin += enemyData.Coin * dropMultiple;
    this.chests.countKill(this.map, owner);
    if (enemyData === TableMgr.inst.ZovaraZuzEnemy.getArr().at(-1)) this.crown(enemyData);
  }

  /** There is nobody left to beat, only to beat again. */
  private crown({ Name }: ZovaraZuzEnemy): void {
    if (!this.isKing) Tips.showTips(`${Name}倒下了！最强的灵兽也不是你的对手！`);
    this.isKing = true;
  }

  private beBitten(beast: ZovaraZuzEnemyScript): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.stats.life.hpCurrent -= beast.attack;
  }

  /** All life is back, and everything on the map is gone. */
  private onRevive(): void {
    this.stats.life.hpCurrent = this.stats.hp;
    this.chests.clear();
    this.herd.clear();
    this.map.view.m_player.position.copyFrom(this.playerPoint);
    showNewLife(this.view, EaterFallen.createInstance());
  }
}
