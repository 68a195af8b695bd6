import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RoleVillager } from '#core/rows/cardBattle';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { gameClock, Script, stage } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapToPoint } from '#shell/map/scrollMapTo';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Camp } from '../shared/camps.ts';
import { FightEnding, GameResultWnd } from '../shared/GameResultWnd.ts';
import { SeeThroughDecoration } from '../shared/SeeThroughDecoration.ts';
import { stepAside } from '../shared/separateFighters.ts';
import type { VillagerGameWnd, VillagerSkillBtn } from '../ui/Game.gen.ts';
import { PlayerF, VillagerWay } from '../ui/Game.gen.ts';
import { DuelGuide } from './DuelGuide.ts';
import type { Villager } from './fighters/Villager.ts';
import { VillagerEnemyAI } from './fighters/VillagerEnemyAI.ts';
import { VillagerPlayerScript } from './fighters/VillagerPlayerScript.ts';
import { Onlooker } from './Onlooker.ts';
import { SKILL_KEYS, SkillButton } from './SkillButton.ts';
import { SkillId } from './SkillId.ts';
import { skillSlotsOf } from './skillEntry.ts';
import { skillScriptOf } from './skillScripts/skillScriptOf.ts';

const PLAYER_START_POSITION = { x: 500, y: 500 } as const;
const ENEMY_START_POSITION = { x: 2000, y: 2000 } as const;
const RING_COLORS = { player: 0x7dff8a, enemy: 0xff5a4d } as const;
/** Skills that come out of the ground. They are drawn below the fighters. */
const GROUND_SKILLS: ReadonlySet<number> = new Set([SkillId.Rocks, SkillId.FireRing]);
const GROUND_SKILL_Z_INDEX = 1;
/** At this distance, a pointer shows the direction of the opponent. */
const ENEMY_POINTER_MIN_DISTANCE_PX = 420;
/**
 * A close opponent is drawn at this distance beside the player, as a share of their combined width. Hats and weapons
 * need the space.
 */
const OPPONENT_SPACING_WIDTH_SHARE = 0.62;
/** Distance between two giants, as a share of their combined width. Their figures are much wider than their bodies. */
const GIANT_SPACING_WIDTH_SHARE = 1.5;
const GIANT_SIZE_PX = { height: 450, width: 260 } as const;
/** The view follows the belt of a giant, which is this far above the middle of a normal body. */
const GIANT_BELT_OFFSET_PX = 150;
/** When the player grows or shrinks, the view scrolls by this share of the remaining distance per step. */
const SCROLL_LERP = 0.12;
/** The defeated fighter is visible for this time before the result window opens. */
const RESULT_WINDOW_DELAY_MS = 1200;

/** Runs one duel, with both fighters, their skills and the skill buttons. */
export class Duel extends Script<VillagerGameWnd> {
  player!: VillagerPlayerScript;
  private enemy!: VillagerEnemyAI;
  private avoidOverlap!: AvoidHeroOverlap;
  private enemyPointer!: VillagerWay;
  private playerFigureName!: string;
  private enemyFigureName!: string;
  private readonly scriptsToRemoveAtEnd: Script<DisplayObject>[] = [];
  /**
   * Vertical distance from the middle of the player's body up to the middle of the screen, px. It is 0 for a player of
   * normal size.
   */
  private scrollOffsetY = 0;

  constructor(private readonly roleId: number) {
    super();
  }

  override awake(): void {
    // Fighters that are lower on the screen are in front.
    this.owner.m_map.sortableChildren = true;
    const playerRole = villagerRole(this.roleId);
    const enemyRole = villagerRole(Utils.MakeRandomInt(TableMgr.inst.sys_roleVillager.length));
    this.playerFigureName = `duel/${playerRole.sk}`;
    this.enemyFigureName = `duel/${enemyRole.sk}`;

    this.showFaces(playerRole, enemyRole);
    this.createFighters(playerRole, enemyRole);
    this.addSceneryScripts();
    this.enemyPointer = this.createEnemyPointer();
    const skillButtons = this.initSkillBtns(playerRole);
    this.addGuide(skillButtons);

    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
    EventBus.On(EventNames.MVC_Egg_Num, this, this.onEggNum);
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
  }

  private showFaces(playerRole: RoleVillager, enemyRole: RoleVillager): void {
    const { m_eggNumTF, m_face, m_enemyFace } = this.owner.m_gameUI;
    // The number of eggs appears when it changes for the first time. Only one villager has eggs.
    m_eggNumTF.visible = false;
    m_face.icon = UIHelper.getIconResource(`${playerRole.icon}_face`);
    m_enemyFace.icon = UIHelper.getIconResource(`${enemyRole.icon}_face`);
  }

  private createFighters(playerRole: RoleVillager, enemyRole: RoleVillager): void {
    const { m_map: arena, m_gameUI: hud } = this.owner;
    const playerView = this.addFighterView('player', PLAYER_START_POSITION, RING_COLORS.player);
    const playerSetup = { role: playerRole, hpBar: hud.m_hpBar, arena };
    this.player = playerView.addScript(new VillagerPlayerScript(playerSetup));

    const enemyView = this.addFighterView('enemy', ENEMY_START_POSITION, RING_COLORS.enemy);
    const enemySetup = { role: enemyRole, hpBar: hud.m_enemyHpBar, arena };
    this.enemy = enemyView.addScript(new VillagerEnemyAI(enemySetup, this.player));
    this.avoidOverlap = enemyView.addScript(new AvoidHeroOverlap(playerView, OPPONENT_SPACING_WIDTH_SHARE));
  }

  private addFighterView(name: string, { x, y }: PointData, ringColor: number): PlayerF {
    const fighterView = this.owner.m_map.addChild(PlayerF.createInstance().moveTo(x, y));
    fighterView.name = name;
    fighterView.m_bg.tint = ringColor;
    return fighterView;
  }

  /** Decorations become transparent in front of a fighter, and onlookers step aside. */
  private addSceneryScripts(): void {
    const { player, enemy } = this;
    const { m_map } = this.owner;
    for (const decoration of m_map.childrenNamedLike('thing'))
      this.addUntilEnd(decoration, new SeeThroughDecoration(player, [enemy]));
    for (const onlooker of m_map.childrenNamedLike('onlooker'))
      this.addUntilEnd(onlooker, new Onlooker([player, enemy]));
  }

  /** Adds a script to an object that stays after the duel. The script is removed when the duel ends. */
  private addUntilEnd<S extends Script>(object: S['owner'], script: S): S {
    this.scriptsToRemoveAtEnd.push(object.addScript(script));
    return script;
  }

  private createEnemyPointer(): VillagerWay {
    const pointer = this.owner.m_map.addChild(VillagerWay.createInstance());
    pointer.zIndex = FRONT_Z_INDEX;
    return pointer;
  }

  private get skillBtns(): readonly VillagerSkillBtn[] {
    const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn } = this.owner.m_gameUI;
    return [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn];
  }

  /** Shows a button for each skill of the player's villager, and returns the scripts of these buttons. */
  private initSkillBtns(playerRole: RoleVillager): readonly SkillButton[] {
    return skillSlotsOf(playerRole).flatMap((skill, slot) => {
      const button = this.skillBtns[slot]!;
      button.visible = skill !== null;
      if (!skill) return [];
      const script = new SkillButton(skill, SKILL_KEYS[slot]!, this.player, this.owner);
      return this.addUntilEnd(button, script);
    });
  }

  private addGuide(skillButtons: readonly SkillButton[]): void {
    const { m_gameUI: hud } = this.owner;
    this.addUntilEnd(hud.m_hint, new DuelGuide(hud, this.player, this.enemy, skillButtons));
  }

  private get isOver(): boolean {
    return this.player.isDead || this.enemy.isDead;
  }

  override update(): void {
    const { player, enemy } = this;
    this.keepFightersApart();
    updateZIndex(player, enemy);
    updateZIndex(enemy, player);
    this.scrollToPlayer();
    this.updateEnemyPointer();
  }

  /** The opponent steps aside unless it is stunned. If it is still too close, it is drawn beside the player. */
  private keepFightersApart(): void {
    const { player, enemy } = this;
    if (!enemy.isStunned) stepAside(enemy, player);
    const areBothGiants = player.isGiant && enemy.isGiant;
    this.avoidOverlap.offsetShare = areBothGiants ? GIANT_SPACING_WIDTH_SHARE : OPPONENT_SPACING_WIDTH_SHARE;
  }

  /** Keeps the player in the middle of the screen. For a giant, this is the belt. */
  private scrollToPlayer(): void {
    const { player } = this;
    const { x, y } = player.owner.middleIn(stage);
    const targetOffsetY = player.isGiant ? GIANT_BELT_OFFSET_PX : 0;
    this.scrollOffsetY += (targetOffsetY - this.scrollOffsetY) * SCROLL_LERP;
    scrollMapToPoint(this.owner.m_map, { x, y: y - this.scrollOffsetY }, stage.width, MAP_MARGINS);
  }

  private updateEnemyPointer(): void {
    const { player, enemy, enemyPointer } = this;
    const enemyDistance = Utils.GetDistance(player.X, player.Y, enemy.X, enemy.Y);
    enemyPointer.visible = enemyDistance > ENEMY_POINTER_MIN_DISTANCE_PX;
    enemyPointer.moveTo(player.X, player.Y - player.Height / 2);
    enemyPointer.rotation = Utils.GetAngle(enemy.X, enemy.Y, player.X, player.Y);
  }

  /** A fighter has used a skill: creates its visible object, which also causes the damage. */
  private onCreateBullet(
    skillId: number,
    angle: number,
    x: number,
    y: number,
    attackerCamp: Camp,
    isAttackerGiant: boolean,
  ): void {
    // The winner can't be hit after the duel.
    if (this.isOver) return;
    const skillRow = TableMgr.inst.sys_roleVillagerSkill.getData(skillId);
    const skillView = UIHelper.getComp('Game', `vSkill${skillId}`);
    if (!skillRow || !skillView) return;
    this.owner.m_map.addChild(skillView.moveTo(x, y));
    skillView.zIndex = GROUND_SKILLS.has(skillId) ? GROUND_SKILL_Z_INDEX : FRONT_Z_INDEX;
    const target = attackerCamp === Camp.My ? this.enemy : this.player;
    const SkillScript = skillScriptOf(skillId);
    skillView.addScript(new SkillScript(skillRow, angle, target, isAttackerGiant));
  }

  /** One of the fighters has died. The result window shows both figures. */
  private onPlayerDeath({ win: ending }: { readonly win: FightEnding }): void {
    const { playerFigureName, enemyFigureName } = this;
    const hasPlayerLost = ending === FightEnding.DuelLost;
    const loser = hasPlayerLost ? playerFigureName : enemyFigureName;
    const winner = hasPlayerLost ? enemyFigureName : playerFigureName;
    gameClock.once(RESULT_WINDOW_DELAY_MS, this, () =>
      WindowMgr.Instance.openWindow(GameResultWnd, { win: ending, scene: { loser, winner } }),
    );
  }

  /** The number of the player's eggs has changed. */
  private onEggNum(count: number): void {
    const { m_eggNumTF } = this.owner.m_gameUI;
    m_eggNumTF.visible = true;
    m_eggNumTF.text = `${count}`;
  }

  override destroy(): void {
    for (const script of this.scriptsToRemoveAtEnd) script.owner.removeScript(script);
    for (const object of [this.player.owner, this.enemy.owner, this.enemyPointer]) object.dispose();
  }
}

function villagerRole(id: number): RoleVillager {
  const role = TableMgr.inst.sys_roleVillager.getData(id);
  if (!role) throw new Error(`There is no villager ${id}`);
  return role;
}

/**
 * Fighters that are lower on the screen are drawn in front. But a giant opponent would hide a fighter behind it, so this
 * fighter is drawn in front of the giant.
 */
function updateZIndex(fighter: Villager, opponent: Villager): void {
  const isBehindOpponent =
    fighter.Y < opponent.Y &&
    fighter.Y > opponent.Y - GIANT_SIZE_PX.height &&
    Math.abs(fighter.X - opponent.X) < GIANT_SIZE_PX.width;
  const wouldBeHidden = opponent.isGiant && isBehindOpponent;
  fighter.owner.zIndex = wouldBeHidden ? opponent.Y + 1 : fighter.Y;
}
