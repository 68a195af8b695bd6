import { EventBus } from '#core/EventBus';
import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { clamp, stage } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { showOnce } from '#shell/effects/showOnce';
import { borderWallsOf } from '#shell/map/boxes';
import { GoodsType } from '../shared/GrowthStore.ts';
import { Herd } from '../shared/Herd.ts';
import { leadTo, NextStep, pointTo } from '../shared/leadOn.ts';
import { dim, showNewLife } from '../shared/newLife.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { enemy, VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { ClickerFallen, ClickTriumph } from '../ui/ZovaraZuz.gen.ts';
import { ClickerBag } from './ClickerBag.ts';
import { ClickerStats } from './ClickerStats.ts';
import type { Gain } from './ClickGains.ts';
import { ClickGains } from './ClickGains.ts';
import { CLICK_ATTACK, CLICK_HP, nextStep } from './nextStep.ts';
import { SoulPellets } from './SoulPellets.ts';
import { Spawners } from './Spawners.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraEnemy } from './VadidUziraEnemy.ts';
import { VadidUziraPlayer } from './VadidUziraPlayer.ts';

const FIRST_MOUSE = 1;
const START = { x: 160, y: 260 } as const;
/** At either end of the street he is still seen whole. */
const STREET_END = 44;
/** So wide are the numbers over his head. */
const NUMBERS_PX = 280;
/** Between the numbers above and the thumbs below; all else steps back for as long. */
const TRIUMPH = { y: 300, dark: 0.22, ms: 4200 } as const;

/** One visit: clicks make strong, enemies are called and killed, their pellets make clicks worth more. */
export class VadidUziraSceneCtrl {
  private readonly stats: ClickerStats;
  readonly bag: ClickerBag;
  private readonly playerScript: VadidUziraPlayer;
  /** What one stands on, and the ends of the street. */
  private readonly ground: readonly Box[];
  private readonly herd = new Herd<VadidUziraEnemy>({
    onBite: (beast) => this.beBitten(beast),
    onGone: (beast) => this.onKill(beast),
  });
  private readonly spawners: Spawners;
  private readonly pellets: SoulPellets;
  private readonly gains: ClickGains;

  constructor(private readonly view: VadidUziraGameWnd) {
    const store = VadidUziraData.inst;
    const { m_Scene, m_attackAD, m_clickAD, m_fallAD } = view;
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, (beast: enemy, damage: number) =>
      showDamage(m_Scene, beast, damage, 'dealt', this.playerScript.area),
    );
    EventBus.On(ZovaraZuzEvents.MVC_REVIVE, view, () => this.onRevive());
    EventBus.On(ZovaraZuzEvents.MVC_ANIM_LOAD_COMPLETE, view, () => this.bag.panel.chooseFirst());
    m_attackAD.visible = !store.isOpenAttackAD;
    m_clickAD.visible = !store.isOpenClickAD;
    m_fallAD.visible = !store.isOpenFallAD;
    if (!store.isGetInitialEquipment) {
      store.isGetInitialEquipment = true;
      store.addProp(FIRST_MOUSE, GoodsType.Weapon);
    }
    this.stats = new ClickerStats(view, () => this.onRevive());
    this.stats.show();
    this.ground = [m_Scene.m_floor, ...borderWallsOf(m_Scene, STREET_END)];
    this.playerScript = m_Scene.m_player.addScript(new VadidUziraPlayer(this.ground));
    this.pellets = new SoulPellets(view);
    this.gains = new ClickGains(view);
    this.bag = new ClickerBag(view, this.stats, {
      hold: (mouse) => this.playerScript.changeSkin(mouse),
      lift: (picture) => {
        m_Scene.m_player.m_icon.icon = picture;
      },
    });
    this.spawners = new Spawners(
      m_Scene,
      () => ({ life: this.stats.hp, blow: this.stats.attack * this.factor }),
      (spawner, row) => this.addEnemy(spawner, row),
    );
    this.showRank();
    const next = view.addScript(new NextStep(() => this.nextStep()));
    pointTo(view.m_hand, m_Scene, next);
    leadTo(m_Scene, this.playerScript.feet, next);
  }

  // ---- What the buttons do

  doAttack(isPress: boolean): void {
    if (this.bag.mouse) this.playerScript.doAttack(this.stats.attack * this.factor);
    else if (isPress) this.askForMouse();
  }

  private askForMouse(): void {
    Tips.showTips('先点背包里的鼠标，再攻击');
    this.bag.panel.showStrongest();
  }

  /** What a blow makes of the player's strength. */
  private get factor(): number {
    return (this.bag.mouse?.Attack ?? 1) * (VadidUziraData.inst.isOpenAttackAD ? 2 : 1);
  }

  onClickAttack(): void {
    const gain = this.click(CLICK_ATTACK, this.view.m_clickAttack, 'power');
    this.stats.attack += gain;
  }

  onClickHp(): void {
    const gain = this.click(CLICK_HP, this.view.m_clickHp, 'gain');
    this.stats.hp += gain;
  }

  onJump(): void {
    this.playerScript.onPlayerJump();
  }

  // ---- What goes on by itself

  /** One step; the order is part of the rules. */
  onUpDate(ms: number): void {
    this.playerScript.onUpDate();
    const { m_Scene } = this.view;
    this.herd.onUpDate(ms, m_Scene.m_player);
    this.pellets.pickUp();
    this.view.m_damageText.text = Utils.FormatCoin(this.factor);
    const { life } = this.stats;
    if (life.hpCurrent < life.max) life.heal(ms);
    m_Scene.x = clamp(stage.width / 2 - m_Scene.m_player.x, stage.width - m_Scene.width, 0);
    m_Scene.m_town.m_sky.x = -m_Scene.x;
    this.keepNumbersInView();
  }

  /** At an end of the street they are seen beside his head. */
  private keepNumbersInView(): void {
    const { m_player, x } = this.view.m_Scene;
    const middle = x + m_player.x + m_player.width / 2;
    const aside = clamp(middle, NUMBERS_PX / 2, stage.width - NUMBERS_PX / 2) - middle;
    for (const number of [m_player.m_clickCount, m_player.m_attack]) number.drawOffsetX = aside;
  }

  private beBitten(beast: VadidUziraEnemy): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.stats.life.hpCurrent -= beast.attack;
  }

  private onKill({ enemyData, owner }: VadidUziraEnemy): void {
    this.pellets.leave(enemyData, owner);
    if (enemyData === TableMgr.inst.UpClickEnemy.getArr().at(-1)) this.celebrate();
  }

  /** Nobody stronger is left: he is told once, and wears his crown from now on. */
  private celebrate(): void {
    const { view } = this;
    if (VadidUziraData.inst.hasBeatenAll) return;
    VadidUziraData.inst.hasBeatenAll = true;
    this.showRank();
    SoundMgr.instance.playSound('ZovaraZuz/reward');
    const triumph = ClickTriumph.createInstance();
    dim(view.m_Scene, TRIUMPH.dark, TRIUMPH.ms);
    showOnce(view, triumph, view.width / 2, TRIUMPH.y, triumph.m_show);
  }

  private showRank(): void {
    const { hasBeatenAll } = VadidUziraData.inst;
    this.view.m_Scene.m_player.m_rank.selectedPage = hasBeatenAll ? 'king' : 'climbs';
  }

  /** All life is back, and everything that was called is gone. */
  private onRevive(): void {
    this.stats.life.hpCurrent = this.stats.hp;
    this.herd.clear();
    this.pellets.clear();
    this.view.m_Scene.m_player.moveTo(START.x, START.y);
    showNewLife(this.view, ClickerFallen.createInstance());
  }

  /** What brings the player on: a mouse in hand while he fights, then the pellets that he has won, then what pays best. */
  private nextStep(): DisplayObject | null {
    const { m_clickAttack, m_clickHp, m_Scene, m_attack, m_jumpBtn, m_useBtn } = this.view;
    const { attack, hp, addSpeed } = this.stats;
    const { panel } = this.bag;
    // Who has used a pellet knows how to strike.
    if (!this.herd.isEmpty) return panel.weaponToTake(true) ?? (addSpeed > 1 ? null : m_attack);
    // A king needs no advice.
    if (VadidUziraData.inst.hasBeatenAll) return null;
    if (VadidUziraData.inst.owns(GoodsType.Pellet))
      return panel.chosen?.type === GoodsType.Pellet ? m_useBtn : panel.find(GoodsType.Pellet);
    const pellet = this.pellets.first;
    if (pellet && isOverhead(pellet, m_Scene.m_player)) return m_jumpBtn;
    const thing = pellet ?? panel.weaponToTake(true);
    if (thing) return thing;
    const step = nextStep({ attack, hp, addSpeed, factor: this.factor });
    if (step === 'attack') return m_clickAttack;
    if (step === 'hp') return m_clickHp;
    return this.spawners.for(step);
  }

  // ---- Steps

  /** Counts a click and returns what it is worth, which floats up near its button. */
  private click(worth: number, button: DisplayObject, kind: Gain): number {
    this.stats.clickNum++;
    const gain = worth * this.stats.addSpeed * (VadidUziraData.inst.isOpenClickAD ? 2 : 1);
    this.gains.show(button, gain, kind);
    return gain;
  }

  private addEnemy(spawner: DisplayObject, row: UpClickEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { m_enemyScene, m_player } = this.view.m_Scene;
    this.herd.call(new VadidUziraEnemy(m_player, row, this.ground), spawner, m_enemyScene);
  }
}

/** Within reach of a jump straight up. */
const isOverhead = (thing: Box, player: Box) =>
  thing.y < player.y && thing.x < player.x + player.width && thing.x + thing.width > player.x;
