import { EventBus } from '#core/EventBus';
import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { BagPanel } from '../shared/BagPanel.ts';
import { overlap } from '../shared/boxes.ts';
import { FloatKind, flyReward, showFloatText } from '../shared/floating.ts';
import type { BagEntry } from '../shared/GrowthStore.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { ZovaraZuzAct } from '../shared/ZovaraZuzAct.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { enemy, soulPellet, TitleHpBtn } from '../ui/ZovaraZuz.gen.ts';
import { ClickerStats } from './ClickerStats.ts';
import type { Ground } from './fall.ts';
import { mouseOf, pelletOf, pictureNamed, pictureOf, rowOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraEnemy } from './VadidUziraEnemy.ts';
import { VadidUziraPlayer } from './VadidUziraPlayer.ts';

const FIRST_MOUSE = 1;
const START = { x: 160, y: 260 } as const;
const SPAWNER = 'addEnemy';
/** What the first click adds. */
const CLICK_ATTACK = 0.2;
const CLICK_HP = 1;
/** A click's number appears so far to the upper left of its button, or on it. */
const CLICK_SPREAD_PX = 150;
/** Kills in a hundred that leave a pellet while not all do. */
const DROP_PERCENT = 50;
/** So much of all life comes back in each of these spans. */
const HEAL_MS = 3000;
const HEAL_SHARE = 0.1;

/** One visit: clicks make strong, enemies are called and killed, their pellets make clicks worth more. */
export class VadidUziraSceneCtrl {
  private readonly stats: ClickerStats;
  private readonly bag: BagPanel;
  private readonly playerScript: VadidUziraPlayer;
  private readonly ground: Ground;
  /** In the order in which they were called. */
  private EnemyArr: VadidUziraEnemy[] = [];
  private SoulPelletArr: soulPellet[] = [];
  private timerHp = 0;

  constructor(private readonly view: VadidUziraGameWnd) {
    const store = VadidUziraData.inst;
    const { m_Scene, m_banner, m_attackAD, m_clickAD, m_fallAD } = view;
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, (...number: NumberOver) =>
      showFloatText(view, ...number),
    );
    EventBus.On(ZovaraZuzEvents.MVC_REVIVE, view, () => this.onRevive());
    EventBus.On(ZovaraZuzEvents.MVC_ANIM_LOAD_COMPLETE, view, () => this.bag.onClickItem(0));
    m_attackAD.visible = !store.isOpenAttackAD;
    m_clickAD.visible = !store.isOpenClickAD;
    m_fallAD.visible = !store.isOpenFallAD;
    if (!store.isGetInitialEquipment) {
      store.isGetInitialEquipment = true;
      store.addProp(FIRST_MOUSE, GoodsType.Weapon);
    }
    this.stats = new ClickerStats(view, () => this.onRevive());
    this.stats.show();
    this.ground = { area: m_Scene, floors: [m_Scene.m_floor] };
    this.playerScript = m_Scene.m_player.addScript(new VadidUziraPlayer(this.ground));
    this.bag = new BagPanel(
      m_banner.m_list,
      store,
      pictureOf,
      (entry) => this.onChoose(entry),
      () => this.lift(''),
    );
    this.dressSpawners();
  }

  // ---- What the buttons do

  doAttack(): void {
    const { chosen } = this.bag;
    const mouse = chosen?.type === GoodsType.Weapon ? mouseOf(chosen.id) : undefined;
    const factor = (mouse?.Attack ?? 0) * (VadidUziraData.inst.isOpenAttackAD ? 2 : 1);
    if (mouse) this.playerScript.doAttack(this.stats.attack * factor);
  }

  /** Uses one of the chosen pellets. */
  onClickEquipment(): void {
    const { chosen } = this.bag;
    const pellet = chosen?.type === GoodsType.Pellet ? pelletOf(chosen.id) : undefined;
    if (!pellet) return;
    SoundMgr.instance.playSound('ZovaraZuz/eat');
    this.stats.addSpeed += pellet.Effect;
    VadidUziraData.inst.useProp(pellet.ID, GoodsType.Pellet);
  }

  onClickAttack(): void {
    const gain = this.click(CLICK_ATTACK, this.view.m_clickAttack, FloatKind.Power);
    this.stats.attack += gain;
  }

  onClickHp(): void {
    const gain = this.click(CLICK_HP, this.view.m_clickHp, FloatKind.Gain);
    this.stats.hp += gain;
  }

  onJump(): void {
    this.playerScript.onPlayerJump();
  }

  // ---- What goes on by itself

  /** One step; the order is part of the rules. */
  onUpDate(ms: number): void {
    this.playerScript.onUpDate();
    this.onUpdateEnemy(ms);
    this.pickUpPellets();
    this.heal(ms);
    const { m_Scene } = this.view;
    m_Scene.x = Math.min(0, Math.max(stage.width / 2 - m_Scene.m_player.x, stage.width - m_Scene.width));
  }

  private onUpdateEnemy(ms: number): void {
    const { x, y, width, height } = this.view.m_Scene.m_player;
    const player = { x, y, width, height };
    for (const beast of [...this.EnemyArr]) {
      // A bite before it may have ended the round.
      if (beast.disposed) continue;
      if (beast.canRemove) this.leavePellet(beast);
      if (beast.isDead) continue;
      beast.onUpDate(ms);
      if (beast.isCanAttack() && overlap(player, beast.owner)) this.beBitten(beast);
    }
    this.EnemyArr = this.EnemyArr.filter((beast) => !beast.disposed);
  }

  private leavePellet({ enemyData, owner }: VadidUziraEnemy): void {
    const falls = VadidUziraData.inst.isOpenFallAD || Utils.MakeRandomInt(100) < DROP_PERCENT;
    if (falls) this.soulPellet(enemyData, owner.x + owner.width / 2, owner.y);
    owner.dispose();
  }

  private soulPellet({ PropID }: UpClickEnemy, x: number, y: number): void {
    const pellet = soulPellet.createInstance();
    pellet.data = PropID;
    pellet.m_icon.icon = pictureNamed(pelletOf(PropID)?.Res);
    this.view.m_Scene.m_enemyScene.addChild(pellet.moveTo(x - pellet.width / 2, y - pellet.height / 2));
    this.SoulPelletArr.push(pellet);
  }

  private pickUpPellets(): void {
    for (const pellet of this.SoulPelletArr) {
      if (!overlap(pellet, this.view.m_Scene.m_player)) continue;
      flyReward(this.view, pellet.m_icon.icon, pellet, this.view.m_banner);
      SoundMgr.instance.playSound('ZovaraZuz/reward');
      VadidUziraData.inst.addProp(Number(pellet.data), GoodsType.Pellet);
      pellet.dispose();
    }
    this.SoulPelletArr = this.SoulPelletArr.filter((pellet) => !pellet.disposed);
  }

  private heal(ms: number): void {
    const { stats } = this;
    if (stats.hpCurrent >= stats.hp) return;
    this.timerHp += ms;
    if (this.timerHp < HEAL_MS) return;
    this.timerHp = 0;
    stats.hpCurrent += stats.hp * HEAL_SHARE;
  }

  private beBitten(beast: VadidUziraEnemy): void {
    beast.onAnimUpdate(ZovaraZuzAct.Attack);
    beast.lastAttackTime = 0;
    this.playerScript.onBeHit(beast.owner);
    this.stats.hpCurrent -= beast.attack;
  }

  /** All life is back, and everything that was called is gone. */
  private onRevive(): void {
    this.stats.hpCurrent = this.stats.hp;
    for (const { owner } of this.EnemyArr) owner.dispose();
    for (const pellet of this.SoulPelletArr) pellet.dispose();
    this.view.m_Scene.m_player.moveTo(START.x, START.y);
  }

  // ---- Steps

  /** Counts a click and returns what it is worth, which floats up near its button. */
  private click(worth: number, button: DisplayObject, kind: FloatKind): number {
    this.stats.clickNum++;
    const gain = worth * this.stats.addSpeed * (VadidUziraData.inst.isOpenClickAD ? 2 : 1);
    const { x, y, width, height } = button;
    const at = (from: number, size: number) => Utils.MakeRandomInt(from + size, from - CLICK_SPREAD_PX);
    showFloatText(this.view, at(x, width), at(y, height), gain, kind);
    return gain;
  }

  private dressSpawners(): void {
    for (const spawner of this.view.m_Scene.children) {
      if (!(spawner instanceof TitleHpBtn)) continue;
      const row = TableMgr.inst.UpClickEnemy.getData(spawner.name.replace(SPAWNER, ''));
      if (!row) continue;
      spawner.text = `召唤${row.ID}级怪`;
      spawner.m_titleHp.text = `${Utils.FormatCoin(row.Hp)}血`;
      spawner.onClick = () => this.addEnemy(spawner, row);
    }
  }

  private addEnemy(spawner: DisplayObject, row: UpClickEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { m_enemyScene, m_player } = this.view.m_Scene;
    const beast = enemy.createInstance();
    const middleY = spawner.y + spawner.height / 2;
    m_enemyScene.addChild(beast.moveTo(spawner.x + spawner.width / 2, middleY - beast.height / 2));
    this.EnemyArr.push(beast.addScript(new VadidUziraEnemy(m_player, row, this.ground)));
  }

  private onChoose(entry: BagEntry): void {
    const { m_attack, m_useBtn, m_banner } = this.view;
    const picture = pictureOf(entry);
    const row = rowOf(entry);
    const isMouse = entry.type === GoodsType.Weapon;
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    (isMouse ? m_attack : m_useBtn).icon = picture;
    this.lift(isMouse ? '' : picture);
    this.playerScript.changeSkin(isMouse ? entry.id : 0);
    m_banner.m_title.text = `${row?.Name}\n${row?.Info}`;
    m_banner.m_text.play();
  }

  /** Shows a pellet over the player's head. */
  private lift(picture: string): void {
    this.view.m_Scene.m_player.m_icon.icon = picture;
  }
}

type NumberOver = [x: number, y: number, value: number, kind: number];
