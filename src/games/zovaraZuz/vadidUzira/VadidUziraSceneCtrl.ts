import { EventBus } from '#core/EventBus';
import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { stage } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { PointingHand } from '#shell/effects/PointingHand';
import type { Box } from '#shell/map/boxes';
import { edgesOf } from '#shell/map/boxes';
import { within } from '#shell/map/follow';
import { GoodsType } from '../shared/GrowthStore.ts';
import { Herd } from '../shared/Herd.ts';
import { showNewLife } from '../shared/newLife.ts';
import { Warning } from '../shared/Warning.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { enemy, VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { TitleHpBtn } from '../ui/ZovaraZuz.gen.ts';
import { ClickerBag } from './ClickerBag.ts';
import { ClickerStats } from './ClickerStats.ts';
import type { Gain } from './ClickGains.ts';
import { ClickGains } from './ClickGains.ts';
import { SoulPellets } from './SoulPellets.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraEnemy } from './VadidUziraEnemy.ts';
import { VadidUziraPlayer } from './VadidUziraPlayer.ts';

const FIRST_MOUSE = 1;
const START = { x: 160, y: 260 } as const;
const SPAWNER = 'addEnemy';
/**
 * A newcomer is shown the first button up to so many clicks, the second up to so many, and then the enemies: he is
 * strong enough for the first one, and outlives three of its bites.
 */
const FIRST_CLICKS = { attack: 70, all: 120 } as const;
/** What the first click adds. */
const CLICK_ATTACK = 0.2;
const CLICK_HP = 1;

/** One visit: clicks make strong, enemies are called and killed, their pellets make clicks worth more. */
export class VadidUziraSceneCtrl {
  private readonly stats: ClickerStats;
  readonly bag: ClickerBag;
  private readonly playerScript: VadidUziraPlayer;
  /** What one stands on, and the ends of the street. */
  private readonly ground: readonly Box[];
  private readonly herd = new Herd<VadidUziraEnemy>({
    onBite: (beast) => this.beBitten(beast),
    onGone: ({ enemyData, owner }) => this.pellets.leave(enemyData, owner),
  });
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
    this.ground = [m_Scene.m_floor, ...edgesOf(m_Scene)];
    this.playerScript = m_Scene.m_player.addScript(new VadidUziraPlayer(this.ground));
    this.pellets = new SoulPellets(view);
    this.gains = new ClickGains(view);
    this.bag = new ClickerBag(view, this.stats, {
      hold: (mouse) => this.playerScript.changeSkin(mouse),
      lift: (picture) => {
        m_Scene.m_player.m_icon.icon = picture;
      },
    });
    this.dressSpawners();
    view.m_hand.addScript(new PointingHand(() => this.nextStep()));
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
    m_Scene.x = within(stage.width / 2 - m_Scene.m_player.x, stage.width - m_Scene.width);
    m_Scene.m_town.m_sky.x = -m_Scene.x;
  }

  private beBitten(beast: VadidUziraEnemy): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.stats.life.hpCurrent -= beast.attack;
  }

  /** All life is back, and everything that was called is gone. */
  private onRevive(): void {
    this.stats.life.hpCurrent = this.stats.hp;
    this.herd.clear();
    this.pellets.clear();
    this.view.m_Scene.m_player.moveTo(START.x, START.y);
    showNewLife(this.view.m_Scene, this.playerScript, this.stats.hp);
  }

  /** Who has no mouse in hand is shown the best one, newcomers all else too, until the first pellet is used. */
  private nextStep(): DisplayObject | null {
    const { m_clickAttack, m_clickHp, m_Scene, m_attack, m_useBtn } = this.view;
    const { clickNum, addSpeed } = this.stats;
    const { panel, mouse } = this.bag;
    const best = panel.weaponToTake(!this.herd.isEmpty);
    if (best || addSpeed > 1) return best;
    if (!this.herd.isEmpty) return m_attack;
    if (panel.pellet) return mouse ? panel.pellet : m_useBtn;
    if (this.pellets.first) return this.pellets.first;
    if (clickNum < FIRST_CLICKS.all) return clickNum < FIRST_CLICKS.attack ? m_clickAttack : m_clickHp;
    return m_Scene.m_addEnemy1;
  }

  // ---- Steps

  /** Counts a click and returns what it is worth, which floats up near its button. */
  private click(worth: number, button: DisplayObject, kind: Gain): number {
    this.stats.clickNum++;
    const gain = worth * this.stats.addSpeed * (VadidUziraData.inst.isOpenClickAD ? 2 : 1);
    this.gains.show(button, gain, kind);
    return gain;
  }

  private dressSpawners(): void {
    for (const spawner of this.view.m_Scene.children) {
      if (!(spawner instanceof TitleHpBtn)) continue;
      const row = TableMgr.inst.UpClickEnemy.getData(spawner.name.replace(SPAWNER, ''));
      if (!row) continue;
      spawner.text = `召唤${row.ID}级怪`;
      spawner.m_titleHp.text = `${Utils.FormatCoin(row.Hp)}血`;
      spawner.addScript(new Warning(row.Attack, this.stats.life));
      spawner.onClick = () => this.addEnemy(spawner, row);
    }
  }

  private addEnemy(spawner: DisplayObject, row: UpClickEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { m_enemyScene, m_player } = this.view.m_Scene;
    this.herd.call(new VadidUziraEnemy(m_player, row, this.ground), spawner, m_enemyScene);
  }
}
