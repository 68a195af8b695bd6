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
import { BeastGroup } from '../shared/BeastGroup.ts';
import { GoodsType } from '../shared/GrowthStore.ts';
import { GuideTarget, guideWithArrow, guideWithHand } from '../shared/guide.ts';
import { dimScene, showRevival } from '../shared/showRevival.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import type { enemy, VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { ClickerFallen, ClickTriumph } from '../ui/ZovaraZuz.gen.ts';
import { Billboards } from './Billboards.ts';
import { ClickerBag } from './ClickerBag.ts';
import { ClickerStats } from './ClickerStats.ts';
import type { GainKind } from './GainNumbers.ts';
import { GainNumbers } from './GainNumbers.ts';
import { ATTACK_PER_CLICK, HP_PER_CLICK, recommendedAction } from './recommendedAction.ts';
import { SoulPellets } from './SoulPellets.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraEnemy } from './VadidUziraEnemy.ts';
import { VadidUziraPlayer } from './VadidUziraPlayer.ts';

const FIRST_MOUSE_ID = 1;
const START_POSITION = { x: 160, y: 260 } as const;
/** Keeps the whole figure visible at the ends of the street. */
const STREET_END_MARGIN_PX = 44;
/** Width of the caption with clicks and attack above the player. */
const PLAYER_CAPTION_WIDTH_PX = 280;
/** The banner is below the counters and above the buttons. The scene is dark while it is shown. */
const VICTORY_BANNER = { y: 300, sceneAlpha: 0.22, durationMs: 4200 } as const;

/** Controls one game of VadidUzira, from opening the window to closing it. */
export class VadidUziraSceneCtrl {
  private readonly stats: ClickerStats;
  readonly bag: ClickerBag;
  private readonly playerScript: VadidUziraPlayer;
  /** The floor and the walls at both ends of the street. */
  private readonly floorAndWalls: readonly Box[];
  private readonly beasts = new BeastGroup<VadidUziraEnemy>({
    onBite: (beast) => this.onBitten(beast),
    onDeathShown: (beast) => this.onKill(beast),
  });
  private readonly billboards: Billboards;
  private readonly pellets: SoulPellets;
  private readonly gainNumbers: GainNumbers;

  constructor(private readonly view: VadidUziraGameWnd) {
    const store = VadidUziraData.inst;
    const { m_Scene, m_attackAD, m_clickAD, m_fallAD } = view;
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, (beast: enemy, damage: number) =>
      showDamage(m_Scene, beast, damage, 'dealt', this.playerScript.keepClearArea),
    );
    EventBus.On(ZovaraZuzEvents.MVC_REVIVE, view, () => this.onRevive());
    EventBus.On(ZovaraZuzEvents.MVC_ANIM_LOAD_COMPLETE, view, () => this.bag.panel.chooseFirstEntry());
    m_attackAD.visible = !store.isOpenAttackAD;
    m_clickAD.visible = !store.isOpenClickAD;
    m_fallAD.visible = !store.isOpenFallAD;
    if (!store.isGetInitialEquipment) {
      store.isGetInitialEquipment = true;
      store.addProp(FIRST_MOUSE_ID, GoodsType.Weapon);
    }
    this.stats = new ClickerStats(view, () => this.onRevive());
    this.stats.showAll();
    this.floorAndWalls = [m_Scene.m_floor, ...borderWallsOf(m_Scene, STREET_END_MARGIN_PX)];
    this.playerScript = m_Scene.m_player.addScript(new VadidUziraPlayer(this.floorAndWalls));
    this.pellets = new SoulPellets(view);
    this.gainNumbers = new GainNumbers(view);
    this.bag = new ClickerBag(view, this.stats, {
      showWeapon: (mouse) => this.playerScript.changeSkin(mouse),
      showPellet: (picture) => {
        m_Scene.m_player.m_icon.icon = picture;
      },
    });
    this.billboards = new Billboards(
      m_Scene,
      () => ({ maxHp: this.stats.hp, damagePerHit: this.stats.attack * this.damageFactor }),
      (spawner, row) => this.addEnemy(spawner, row),
    );
    this.updateRank();
    const guideTarget = view.addScript(new GuideTarget(() => this.findGuideTarget()));
    guideWithHand(view.m_hand, m_Scene, guideTarget);
    guideWithArrow(m_Scene, this.playerScript.feetMarker, guideTarget);
  }

  // ---- Buttons

  doAttack(isPress: boolean): void {
    if (this.bag.chosenMouse) this.playerScript.doAttack(this.stats.attack * this.damageFactor);
    else if (isPress) this.promptForMouse();
  }

  private promptForMouse(): void {
    Tips.showTips('先点背包里的鼠标，再攻击');
    this.bag.panel.scrollToStrongestWeapon();
  }

  /** The damage of a hit is the player's attack multiplied by this factor. */
  private get damageFactor(): number {
    return (this.bag.chosenMouse?.Attack ?? 1) * (VadidUziraData.inst.isOpenAttackAD ? 2 : 1);
  }

  onClickAttack(): void {
    const gain = this.countClick(ATTACK_PER_CLICK, this.view.m_clickAttack, 'power');
    this.stats.attack += gain;
  }

  onClickHp(): void {
    const gain = this.countClick(HP_PER_CLICK, this.view.m_clickHp, 'gain');
    this.stats.hp += gain;
  }

  onJump(): void {
    this.playerScript.onPlayerJump();
  }

  // ---- Steps

  /** Runs one step. The rules depend on the order of these calls. */
  onUpDate(ms: number): void {
    this.playerScript.onUpDate();
    const { m_Scene } = this.view;
    this.beasts.onUpDate(ms, m_Scene.m_player);
    this.pellets.pickUpTouched();
    this.view.m_damageText.text = Utils.FormatCoin(this.damageFactor);
    const { health } = this.stats;
    if (health.hpCurrent < health.max) health.regenerate(ms);
    m_Scene.x = clamp(stage.width / 2 - m_Scene.m_player.x, stage.width - m_Scene.width, 0);
    m_Scene.m_town.m_sky.x = -m_Scene.x;
    this.keepPlayerCaptionInView();
  }

  /** At the ends of the street, moves the caption to the side so that it stays on the screen. */
  private keepPlayerCaptionInView(): void {
    const { m_player, x } = this.view.m_Scene;
    const playerMiddleX = x + m_player.x + m_player.width / 2;
    const offsetX =
      clamp(playerMiddleX, PLAYER_CAPTION_WIDTH_PX / 2, stage.width - PLAYER_CAPTION_WIDTH_PX / 2) -
      playerMiddleX;
    for (const captionPart of [m_player.m_clickCount, m_player.m_attack]) captionPart.drawOffsetX = offsetX;
  }

  private onBitten(beast: VadidUziraEnemy): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.stats.health.hpCurrent -= beast.attack;
  }

  private onKill({ enemyData, owner }: VadidUziraEnemy): void {
    this.pellets.dropPellet(enemyData, owner);
    if (enemyData === TableMgr.inst.UpClickEnemy.getArr().at(-1)) this.showVictory();
  }

  /** Celebrates the first victory over the last enemy. From then on, the player wears a crown. */
  private showVictory(): void {
    const { view } = this;
    if (VadidUziraData.inst.hasBeatenAll) return;
    VadidUziraData.inst.hasBeatenAll = true;
    this.updateRank();
    SoundMgr.instance.playSound('ZovaraZuz/reward');
    const banner = ClickTriumph.createInstance();
    dimScene(view.m_Scene, VICTORY_BANNER.sceneAlpha, VICTORY_BANNER.durationMs);
    showOnce(view, banner, view.width / 2, VICTORY_BANNER.y, banner.m_show);
  }

  private updateRank(): void {
    const { hasBeatenAll } = VadidUziraData.inst;
    this.view.m_Scene.m_player.m_rank.selectedPage = hasBeatenAll ? 'king' : 'climbs';
  }

  /** Restores the player's health and removes all enemies and pellets. */
  private onRevive(): void {
    this.stats.health.hpCurrent = this.stats.hp;
    this.beasts.clear();
    this.pellets.clear();
    this.view.m_Scene.m_player.moveTo(START_POSITION.x, START_POSITION.y);
    showRevival(this.view, ClickerFallen.createInstance());
  }

  /**
   * Returns the object to which the guide should point. During a fight, this is a weapon; afterwards pellets, then
   * the most useful action.
   */
  private findGuideTarget(): DisplayObject | null {
    const { m_clickAttack, m_clickHp, m_Scene, m_attack, m_jumpBtn, m_useBtn } = this.view;
    const { attack, hp, addSpeed } = this.stats;
    const { panel } = this.bag;
    // Players who have used a pellet already know how to attack.
    if (!this.beasts.isEmpty) return panel.scrollToSuggestedWeapon(true) ?? (addSpeed > 1 ? null : m_attack);
    // Players who have beaten every enemy need no guide.
    if (VadidUziraData.inst.hasBeatenAll) return null;
    if (VadidUziraData.inst.owns(GoodsType.Pellet))
      return panel.chosenEntry?.type === GoodsType.Pellet ? m_useBtn : panel.scrollToGoods(GoodsType.Pellet);
    const droppedPellet = this.pellets.oldest;
    if (droppedPellet && isAbovePlayer(droppedPellet, m_Scene.m_player)) return m_jumpBtn;
    const target = droppedPellet ?? panel.scrollToSuggestedWeapon(true);
    if (target) return target;
    const action = recommendedAction({ attack, hp, addSpeed, damageFactor: this.damageFactor });
    if (action === 'attack') return m_clickAttack;
    if (action === 'hp') return m_clickHp;
    return this.billboards.billboardOf(action);
  }

  // ---- Growth buttons, and billboards that call enemies

  /** Counts a click, shows its gain near the button, and returns the gain. */
  private countClick(baseGain: number, button: DisplayObject, kind: GainKind): number {
    this.stats.clickNum++;
    const gain = baseGain * this.stats.addSpeed * (VadidUziraData.inst.isOpenClickAD ? 2 : 1);
    this.gainNumbers.show(button, gain, kind);
    return gain;
  }

  private addEnemy(spawner: DisplayObject, row: UpClickEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { m_enemyScene, m_player } = this.view.m_Scene;
    this.beasts.spawn(new VadidUziraEnemy(m_player, row, this.floorAndWalls), spawner, m_enemyScene);
  }
}

/** Whether the player can reach the object by jumping straight up. */
const isAbovePlayer = (object: Box, player: Box) =>
  object.y < player.y && object.x < player.x + player.width && object.x + object.width > player.x;
