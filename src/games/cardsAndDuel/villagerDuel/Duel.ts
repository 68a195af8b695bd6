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
import type { ProgressBar } from '#toolkit';
import { Camp } from '../shared/camps.ts';
import type { Fall } from '../shared/GameResultWnd.ts';
import { Ending, GameResultWnd } from '../shared/GameResultWnd.ts';
import { stepAside } from '../shared/keepApart.ts';
import { TallThing } from '../shared/TallThing.ts';
import type { VillagerGameWnd, VillagerSkillBtn } from '../ui/Game.gen.ts';
import { PlayerF, VillagerWay } from '../ui/Game.gen.ts';
import { DuelGuide } from './DuelGuide.ts';
import type { Villager } from './fighters/Villager.ts';
import type { VillagerSetup } from './fighters/VillagerBody.ts';
import { VillagerEnemyAI } from './fighters/VillagerEnemyAI.ts';
import { VillagerPlayerScript } from './fighters/VillagerPlayerScript.ts';
import { Onlooker } from './Onlooker.ts';
import { SKILL_KEYS, SkillButton } from './SkillButton.ts';
import { slotsOf } from './skillEntry.ts';
import { strikeOf } from './strikes/strikes.ts';

const PLAYER_AT = { x: 500, y: 500 } as const;
const ENEMY_AT = { x: 2000, y: 2000 } as const;
const RINGS = { own: 0x7dff8a, other: 0xff5a4d } as const;
/** These burst out of the ground, below everybody's feet. */
const GROUND_LAYER = 1;
const FROM_GROUND: ReadonlySet<number> = new Set([4, 9]);
/** From here on a mark shows where the opponent is. */
const FAR_PX = 420;
/** How far beside the player a near opponent is drawn, as a share of both their widths: hats and blades need room. */
const ASIDE = 0.62;
/** Two giants are so much broader than their bodies. */
const GIANTS_ASIDE = 1.5;
/** How high a giant is and where his belt is, in px, and so much of the way there one looks up in each step. */
const GIANT = { height: 450, width: 260, belt: 150, pace: 0.12 } as const;
/** So long everybody sees who has fallen. */
const FALL_MS = 1200;

/** One duel, from its first step to its last: both fighters, what they throw, and the buttons of the skills. */
export class Duel extends Script<VillagerGameWnd> {
  player!: VillagerPlayerScript;
  private enemy!: VillagerEnemyAI;
  private beside!: AvoidHeroOverlap;
  private way!: VillagerWay;
  /** By the names of their figures. */
  private own!: string;
  private other!: string;
  /** What it has added to the controls and to the onlookers. */
  private readonly helpers: Script<DisplayObject>[] = [];

  /** How far over the player's body the middle of the screen lies. */
  private rise = 0;

  constructor(private readonly roleId: number) {
    super();
  }

  override awake(): void {
    const { m_map, m_gameUI: hud } = this.owner;
    // Whoever stands lower stands in front.
    m_map.sortableChildren = true;
    const { sys_roleVillager: roles } = TableMgr.inst;
    const role = roles.getData(this.roleId);
    const rival = roles.getData(Utils.MakeRandomInt(roles.length));
    if (!role || !rival) throw new Error(`There is no villager ${this.roleId}`);
    [this.own, this.other] = [`duel/${role.sk}`, `duel/${rival.sk}`];
    hud.m_eggNumTF.visible = false;
    hud.m_face.icon = UIHelper.getIconResource(`${role.icon}_face`);
    hud.m_enemyFace.icon = UIHelper.getIconResource(`${rival.icon}_face`);

    this.player = this.stand('player', PLAYER_AT, RINGS.own).addScript(
      new VillagerPlayerScript(this.setup(role, hud.m_hpBar)),
    );
    this.enemy = this.stand('enemy', ENEMY_AT, RINGS.other).addScript(
      new VillagerEnemyAI(this.setup(rival, hud.m_enemyHpBar), this.player),
    );
    this.beside = this.enemy.owner.addScript(new AvoidHeroOverlap(this.player.owner, ASIDE));
    for (const thing of m_map.childrenNamed('thing'))
      this.helpers.push(thing.addScript(new TallThing(this.player, [this.enemy])));
    for (const villager of m_map.childrenNamed('onlooker'))
      this.helpers.push(villager.addScript(new Onlooker([this.player, this.enemy])));
    this.way = m_map.addChild(VillagerWay.createInstance());
    this.way.zIndex = FRONT_Z_INDEX;
    const skills = this.initSkillBtns(role);
    this.helpers.push(hud.m_hint.addScript(new DuelGuide(hud, this.player, this.enemy, skills)));
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
    EventBus.On(EventNames.MVC_Egg_Num, this, this.onEggNum);
    EventBus.On(EventNames.MVC_Player_Death, this, this.onPlayerDeath);
  }

  private setup(role: RoleVillager, hpBar: ProgressBar): VillagerSetup {
    return { role, hpBar, arena: this.owner.m_map };
  }

  private stand(name: string, { x, y }: PointData, ring: number): PlayerF {
    const comp = this.owner.m_map.addChild(PlayerF.createInstance().moveTo(x, y));
    comp.name = name;
    comp.m_bg.tint = ring;
    return comp;
  }

  private get skillBtns(): readonly VillagerSkillBtn[] {
    const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn } = this.owner.m_gameUI;
    return [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn];
  }

  private initSkillBtns(role: RoleVillager): readonly SkillButton[] {
    const entries = slotsOf(role);
    const skills = this.skillBtns.flatMap((button, slot) => {
      const entry = entries[slot];
      button.visible = !!entry;
      return entry
        ? button.addScript(new SkillButton(entry, SKILL_KEYS[slot]!, this.player, this.owner))
        : [];
    });
    this.helpers.push(...skills);
    return skills;
  }

  private get isOver(): boolean {
    return this.player.isDown || this.enemy.isDown;
  }

  override update(): void {
    const { player, enemy, way } = this;
    if (!enemy.rigidity) stepAside(enemy, player);
    this.beside.offsetShare = player.isGiant && enemy.isGiant ? GIANTS_ASIDE : ASIDE;
    bringForward(player, enemy);
    bringForward(enemy, player);
    this.look();
    way.visible = Utils.GetDistance(player.X, player.Y, enemy.X, enemy.Y) > FAR_PX;
    way.moveTo(player.X, player.Y - player.Height / 2);
    way.rotation = Utils.GetAngle(enemy.X, enemy.Y, player.X, player.Y);
  }

  /** The player stands in the middle of the screen; once he is a giant, his belt does. */
  private look(): void {
    const { player } = this;
    const { x, y } = player.owner.middleIn(stage);
    this.rise += ((player.isGiant ? GIANT.belt : 0) - this.rise) * GIANT.pace;
    scrollMapToPoint(this.owner.m_map, { x, y: y - this.rise }, stage.width, MAP_MARGINS);
  }

  private onCreateBullet(
    skillId: number,
    angle: number,
    x: number,
    y: number,
    camp: Camp,
    isBig: boolean,
  ): void {
    // Whoever has won is not hit any more.
    if (this.isOver) return;
    const skill = TableMgr.inst.sys_roleVillagerSkill.getData(skillId);
    const comp = UIHelper.getComp('Game', `vSkill${skillId}`);
    if (!skill || !comp) return;
    const target = camp === Camp.My ? this.enemy : this.player;
    this.owner.m_map.addChild(comp.moveTo(x, y)).zIndex = FROM_GROUND.has(skillId)
      ? GROUND_LAYER
      : FRONT_Z_INDEX;
    const Strike = strikeOf(skillId);
    comp.addScript(new Strike(skill, angle, target, isBig));
  }

  private onPlayerDeath({ win }: { readonly win: Ending }): void {
    const { own, other } = this;
    const fall: Fall =
      win === Ending.DuelLost ? { fallen: own, victor: other } : { fallen: other, victor: own };
    gameClock.once(FALL_MS, this, () => WindowMgr.Instance.openWindow(GameResultWnd, { win, fall }));
  }

  private onEggNum(count: number): void {
    const { m_eggNumTF } = this.owner.m_gameUI;
    m_eggNumTF.visible = true;
    m_eggNumTF.text = `${count}`;
  }

  override destroy(): void {
    for (const script of this.helpers) script.owner.removeScript(script);
    for (const thing of [this.player.owner, this.enemy.owner, this.way]) thing.dispose();
  }
}

/** Whoever stands lower stands in front, but a giant would hide the other one: that one is seen before him. */
function bringForward(one: Villager, other: Villager): void {
  const isHidden =
    other.isGiant &&
    one.Y < other.Y &&
    one.Y > other.Y - GIANT.height &&
    Math.abs(one.X - other.X) < GIANT.width;
  one.owner.zIndex = isHidden ? other.Y + 1 : one.Y;
}
