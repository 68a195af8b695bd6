import { EventBus } from '#core/EventBus';
import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { clamp, stage } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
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
import { GainNumbers } from './GainNumbers.ts';
import { ATTACK_PER_CLICK, HP_PER_CLICK, recommendedAction } from './recommendedAction.ts';
import { SoulPellets } from './SoulPellets.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraEnemy } from './VadidUziraEnemy.ts';
import { VadidUziraPlayer } from './VadidUziraPlayer.ts';

const FIRST_WEAPON_ID = 1;
const PLAYER_START_POSITION = { x: 160, y: 260 } as const;
/** Keeps the whole figure visible at the ends of the street. */
const STREET_END_MARGIN_PX = 44;
/** Width of the caption with clicks and attack above the player. */
const PLAYER_CAPTION_WIDTH_PX = 280;
/** The banner is below the counters and above the buttons. The scene is dark while it is shown. */
const VICTORY_BANNER = { y: 300, sceneAlpha: 0.22, durationMs: 4200 } as const;

/** Controls one game of VadidUzira, from opening the window to closing it. */
export class VadidUziraSceneCtrl {
  private readonly playerStats: ClickerStats;
  readonly bag: ClickerBag;
  private readonly playerScript: VadidUziraPlayer;
  /** The floor and the walls at both ends of the street. */
  private readonly floorAndWalls: readonly Box[];
  private readonly beasts = new BeastGroup<VadidUziraEnemy>({
    onPlayerBitten: (beast) => this.onPlayerBitten(beast),
    onDeathAnimationEnd: (beast) => this.onEnemyKilled(beast),
  });
  private readonly billboards: Billboards;
  private readonly pellets: SoulPellets;
  private readonly gainNumbers: GainNumbers;

  constructor(private readonly view: VadidUziraGameWnd) {
    const { m_Scene: street } = view;
    this.listenToEvents();
    giveFirstWeapon();
    this.showBonusOffers();
    this.updateCrown();

    this.playerStats = new ClickerStats(view, () => this.onRevive());
    this.playerStats.showStoredValues();
    this.playerStats.health.refill();
    this.floorAndWalls = [street.m_floor, ...borderWallsOf(street, STREET_END_MARGIN_PX)];
    this.playerScript = street.m_player.addScript(new VadidUziraPlayer(this.floorAndWalls));
    this.bag = new ClickerBag(view, this.playerStats, () => this.playerScript);

    const getPlayerStrength = () => ({ maxHp: this.playerStats.hp, damagePerHit: this.damagePerHit });
    const callEnemy = (billboard: DisplayObject, enemyRow: UpClickEnemy) =>
      this.addEnemy(billboard, enemyRow);
    this.billboards = new Billboards(street, getPlayerStrength, callEnemy);
    this.pellets = new SoulPellets(view);
    this.gainNumbers = new GainNumbers(view);
    this.addGuide();
  }

  private listenToEvents(): void {
    const { view } = this;
    EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, (beast: enemy, damage: number) =>
      showDamage(view.m_Scene, beast, damage, 'dealt', this.playerScript.keepClearArea),
    );
    EventBus.On(ZovaraZuzEvents.MVC_REVIVE, view, () => this.onRevive());
    // The player can fight as soon as the figure has loaded, and then holds the first goods of the bag.
    EventBus.On(ZovaraZuzEvents.MVC_ANIM_LOAD_COMPLETE, view, () => this.bag.bagPanel.chooseFirstEntry());
  }

  /** Shows a video button for each bonus that the player doesn't have yet. */
  private showBonusOffers(): void {
    const { m_attackAD, m_clickAD, m_fallAD } = this.view;
    const { isOpenAttackAD, isOpenClickAD, isOpenFallAD } = VadidUziraData.inst;
    m_attackAD.visible = !isOpenAttackAD;
    m_clickAD.visible = !isOpenClickAD;
    m_fallAD.visible = !isOpenFallAD;
  }

  private addGuide(): void {
    const { m_Scene: street, m_hand: hand } = this.view;
    const guideTarget = this.view.addScript(new GuideTarget(() => this.findGuideTarget()));
    guideWithHand(hand, street, guideTarget);
    guideWithArrow(street, this.playerScript.feetMarker, guideTarget);
  }

  // ---- Buttons

  /** Attacks with the chosen mouse. `isPress` is false in the following steps while the button is held. */
  doAttack(isPress: boolean): void {
    if (this.bag.chosenMouseWeapon) this.playerScript.doAttack(this.damagePerHit);
    else if (isPress) this.promptForWeapon();
  }

  private promptForWeapon(): void {
    Tips.showTips('先点背包里的鼠标，再攻击');
    this.bag.bagPanel.scrollToStrongestWeapon();
  }

  private get damagePerHit(): number {
    return this.playerStats.attack * this.damageFactor;
  }

  /** The damage of a hit is the player's attack multiplied by this factor. */
  private get damageFactor(): number {
    const mouseFactor = this.bag.chosenMouseWeapon?.Attack ?? 1;
    const bonusFactor = VadidUziraData.inst.isOpenAttackAD ? 2 : 1;
    return mouseFactor * bonusFactor;
  }

  onClickAttack(): void {
    this.playerStats.clickNum++;
    const gain = ATTACK_PER_CLICK * this.gainFactor;
    this.gainNumbers.show(this.view.m_clickAttack, gain, 'power');
    this.playerStats.attack += gain;
  }

  onClickHp(): void {
    this.playerStats.clickNum++;
    const gain = HP_PER_CLICK * this.gainFactor;
    this.gainNumbers.show(this.view.m_clickHp, gain, 'gain');
    this.playerStats.hp += gain;
  }

  /** The gain of a click is its basic amount multiplied by this factor. */
  private get gainFactor(): number {
    const bonusFactor = VadidUziraData.inst.isOpenClickAD ? 2 : 1;
    return this.playerStats.addSpeed * bonusFactor;
  }

  onJump(): void {
    this.playerScript.onPlayerJump();
  }

  // ---- Steps

  /** Runs one step. The street scrolls after the beasts, because their bites push the player. */
  onUpDate(ms: number): void {
    const { health } = this.playerStats;
    this.playerScript.onUpDate();
    this.beasts.onUpDate(ms, this.view.m_Scene.m_player);
    this.pellets.pickUpTouchedPellets();
    this.view.m_damageText.text = Utils.FormatCoin(this.damageFactor);
    if (health.hpCurrent < health.maxHp) health.regenerate(ms);
    this.scrollToPlayer();
    this.keepPlayerCaptionInView();
  }

  /** Moves the street so that the player is in the middle of the screen. The sky stays where it is. */
  private scrollToPlayer(): void {
    const { m_Scene: street } = this.view;
    const centeredX = stage.width / 2 - street.m_player.x;
    street.x = clamp(centeredX, stage.width - street.width, 0);
    street.m_town.m_sky.x = -street.x;
  }

  /** At the ends of the street, moves the caption to the side so that it stays on the screen. */
  private keepPlayerCaptionInView(): void {
    const { m_player: player, x: streetX } = this.view.m_Scene;
    const playerMiddleX = streetX + player.x + player.width / 2;
    const minMiddleX = PLAYER_CAPTION_WIDTH_PX / 2;
    const captionMiddleX = clamp(playerMiddleX, minMiddleX, stage.width - minMiddleX);
    for (const captionPart of [player.m_clickCount, player.m_attack])
      captionPart.drawOffsetX = captionMiddleX - playerMiddleX;
  }

  private onPlayerBitten(beast: VadidUziraEnemy): void {
    this.playerScript.onBeHit(beast.owner, beast.attack);
    this.playerStats.health.hpCurrent -= beast.attack;
  }

  private onEnemyKilled({ enemyData, owner }: VadidUziraEnemy): void {
    this.pellets.dropPellet(enemyData, owner);
    const isLastEnemy = enemyData === TableMgr.inst.UpClickEnemy.getArr().at(-1);
    if (isLastEnemy && !VadidUziraData.inst.hasBeatenAll) this.celebrateVictory();
  }

  /** Celebrates the first victory over the last enemy. From then on, the player wears a crown. */
  private celebrateVictory(): void {
    const { view } = this;
    VadidUziraData.inst.hasBeatenAll = true;
    this.updateCrown();
    SoundMgr.instance.playSound('ZovaraZuz/reward');
    const banner = ClickTriumph.createInstance();
    dimScene(view.m_Scene, VICTORY_BANNER.sceneAlpha, VICTORY_BANNER.durationMs);
    playEffectOnce(view, banner, view.width / 2, VICTORY_BANNER.y, banner.m_show);
  }

  private updateCrown(): void {
    const { hasBeatenAll } = VadidUziraData.inst;
    this.view.m_Scene.m_player.m_rank.selectedPage = hasBeatenAll ? 'king' : 'climbs';
  }

  /** Restores the player's health and removes all enemies and pellets. */
  private onRevive(): void {
    this.playerStats.health.hpCurrent = this.playerStats.hp;
    this.beasts.removeAllBeasts();
    this.pellets.removeAllPellets();
    this.view.m_Scene.m_player.moveTo(PLAYER_START_POSITION.x, PLAYER_START_POSITION.y);
    showRevival(this.view, ClickerFallen.createInstance());
  }

  private addEnemy(billboard: DisplayObject, enemyRow: UpClickEnemy): void {
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    const { m_enemyScene: enemyLayer, m_player: player } = this.view.m_Scene;
    this.beasts.addBeast(new VadidUziraEnemy(player, enemyRow, this.floorAndWalls), billboard, enemyLayer);
  }

  // ---- Guide

  /** Returns the object to which the guide should point. If it is in the bag, the bag scrolls to it. */
  private findGuideTarget(): DisplayObject | null {
    if (!this.beasts.isEmpty) return this.findFightTarget();
    // Players who have beaten every enemy need no guide.
    if (VadidUziraData.inst.hasBeatenAll) return null;
    if (VadidUziraData.inst.owns(GoodsType.Pellet)) return this.findOwnedPelletTarget();
    return (
      this.findDroppedPelletTarget() ??
      this.bag.bagPanel.suggestWeaponForFight() ??
      this.findRecommendedTarget()
    );
  }

  private findFightTarget(): DisplayObject | null {
    const weaponRow = this.bag.bagPanel.suggestWeaponForFight();
    if (weaponRow) return weaponRow;
    // Players who have used a pellet already know how to attack.
    const hasUsedPellet = this.playerStats.addSpeed > 1;
    return hasUsedPellet ? null : this.view.m_attack;
  }

  private findOwnedPelletTarget(): DisplayObject | null {
    const { bagPanel } = this.bag;
    const isPelletChosen = bagPanel.chosenEntryOfType(GoodsType.Pellet) !== undefined;
    return isPelletChosen ? this.view.m_useBtn : bagPanel.scrollToGoods(GoodsType.Pellet);
  }

  private findDroppedPelletTarget(): DisplayObject | null {
    const { oldestPellet: droppedPellet } = this.pellets;
    const { m_Scene: street, m_jumpBtn: jumpButton } = this.view;
    if (droppedPellet && isAbovePlayer(droppedPellet, street.m_player)) return jumpButton;
    return droppedPellet;
  }

  /** Returns the button or billboard for the most useful action. */
  private findRecommendedTarget(): DisplayObject | null {
    const { attack, hp, addSpeed } = this.playerStats;
    const action = recommendedAction({ attack, hp, damageFactor: this.damageFactor, gainFactor: addSpeed });
    if (action === 'attack') return this.view.m_clickAttack;
    if (action === 'hp') return this.view.m_clickHp;
    return this.billboards.billboardOf(action);
  }
}

function giveFirstWeapon(): void {
  const store = VadidUziraData.inst;
  if (store.isGetInitialEquipment) return;
  store.isGetInitialEquipment = true;
  store.addProp(FIRST_WEAPON_ID, GoodsType.Weapon);
}

/** Whether the player can reach the object by jumping straight up. */
const isAbovePlayer = (object: Box, player: Box) =>
  object.y < player.y && object.x < player.x + player.width && object.x + object.width > player.x;
