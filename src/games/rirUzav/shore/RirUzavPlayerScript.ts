import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavSkill } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED, sideways } from '#shell/controls/stick';
import { Figure } from '#shell/Figure';
import type { Box } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { attack, RirUzavLinearValue } from '../formulas.ts';
import { RIRUZAV_PLAYER_SPEED, RodAction } from '../kinds.ts';
import type { Player, SkillItem } from '../ui/GameRirUzav.gen.ts';
import { Angler } from './Angler.ts';

/** Between two strikes of a skill. */
const HIT_SECONDS = 0.2;

/** The player: walks, handles his rod, and strikes the fish on his line. */
export class RirUzavPlayerScript extends Script<Player> {
  private readonly speed = { x: 0, y: 0 };
  private isFree = true;
  private strength = 0;
  private isCasting = false;
  private castSeconds = 0;
  private angler!: Angler;

  constructor(private readonly walls: readonly Box[]) {
    super();
  }

  override awake(): void {
    this.angler = this.owner.addScript(new Angler());
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_ROD_ACTION, this, this.onRodAction);
    EventBus.On(EventNames.MVC_RIRUZAV_USE_SKILL, this, this.onUseSkill);
    EventBus.On(EventNames.MVC_RIRUZAV_LEVEL_UP, this, this.takeRod);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.takeRod);
    EventBus.On(EventNames.MVC_CHANGE_ROD, this, this.takeRod);
    EventBus.On(EventNames.MVC_UNLOCK_SKIN, this, this.takeRod);
    EventBus.On(EventNames.MVC_USE_SKIN, this, this.takeSkin);
    EventBus.On(EventNames.MVC_FISH_RUN, this, this.onFishRun);
    EventBus.On(EventNames.MVC_FISH_GET, this, this.onFishGet);
    this.takeSkin();
    this.takeRod();
  }

  // ---- Walking

  private onMove(angle: number): void {
    const stands = angle === RELEASED || !this.isFree;
    this.speed.x = stands ? 0 : Math.cos(angle) * RIRUZAV_PLAYER_SPEED;
    this.speed.y = stands ? 0 : Math.sin(angle) * RIRUZAV_PLAYER_SPEED;
    if (!stands && sideways(angle)) this.owner.scaleX = Math.sign(sideways(angle));
    if (this.isFree) this.angler.play(stands ? 'stand' : 'walk');
  }

  override update(): void {
    const { x, y } = this.speed;
    if (this.isFree && (x || y)) walk(this.owner, x, y, this.walls);
  }

  // ---- The rod

  private onRodAction(action: RodAction): void {
    const { owner, angler } = this;
    if (action === RodAction.ThrowRod) {
      this.isFree = false;
      // The water is to the right.
      owner.scaleX = 1;
      owner.m_pao.play();
      angler.playOnce('cast', 'wait');
    }
    if (action === RodAction.PullRod) {
      this.isFree = true;
      owner.m_sou.play();
      angler.play('stand');
    }
    if (action === RodAction.HookFish || action === RodAction.Atk) {
      this.pull();
      EventBus.Send(EventNames.MVC_FISH_BEATK, [this.strength]);
    }
  }

  private pull(): void {
    this.owner.m_la.play();
    this.angler.play('reel');
  }

  private onFishRun(): void {
    this.isFree = true;
    this.angler.play('stand');
  }

  private onFishGet(): void {
    this.isFree = true;
    this.angler.playOnce('cheer', 'stand');
  }

  // ---- What he has

  private takeRod(): void {
    const rod = TableMgr.inst.sys_RirUzavRod.getData(GameData.inst.RirUzavRodId);
    if (rod) this.angler.hold(rod.Icon);
    this.strength = attack();
    console.log('攻击力：', this.strength);
  }

  private takeSkin(): void {
    this.angler.dress(GameData.inst.RirUzavSkinNow);
  }

  // ---- Skills

  private onUseSkill(skill: RirUzavSkill, button: SkillItem): void {
    if (this.isCasting) return;
    SoundMgr.instance.playSound(`RirUzav/${skill.Sound}`);
    EventBus.Send(EventNames.MVC_SKILL_SUCCESS);
    button.m_mask.fillAmount = 1;
    this.castSeconds = 0;
    this.isCasting = true;
    const level = GameData.inst.hasRirUzavSkill(skill.ID)?.level ?? 1;
    const { m_skillSk } = this.owner;
    m_skillSk.disposeChildren();
    m_skillSk.scale.set(skill.skScale);
    m_skillSk.addChild(new Figure(`RirUzav/${skill.sk}`));
    this.hitAgain(RirUzavLinearValue(skill.ID, level) * this.strength, skill.Duration);
  }

  private hitAgain(damage: number, duration: number): void {
    this.pull();
    EventBus.Send(EventNames.MVC_FISH_BEATK, [damage]);
    this.castSeconds += HIT_SECONDS;
    if (this.castSeconds < duration) {
      gameClock.once(HIT_SECONDS * 1000, this, () => this.hitAgain(damage, duration));
      return;
    }
    this.isCasting = false;
    this.owner.m_skillSk.disposeChildren();
  }
}
