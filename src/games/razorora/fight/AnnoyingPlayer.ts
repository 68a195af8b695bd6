import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import { UIHelper } from '#shell/UIHelper';
import { AnnoyingAction, AnnoyingCamp, AnnoyingSkillType } from '../kinds.ts';
import type { HpBar } from '../ui/GameAnnoying.gen.ts';
import { AnnoyingActor, ROLL_SPEED } from './AnnoyingActor.ts';

const ROLL_MS = 400;
/** The blows that follow a dash, and when they come. */
const FLURRY = { id: 13, times: [80, 160, 240, 320, 400] } as const;

/** The fighter who does what stick, keys and buttons say. */
export class AnnoyingPlayer extends AnnoyingActor {
  constructor(
    walls: readonly Box[],
    role: AnnoRole,
    private readonly hud: HpBar,
  ) {
    super(walls, role, AnnoyingCamp.My);
  }

  override awake(): void {
    super.awake();
    const { Hp, Head } = this.m_roleData;
    this.owner.m_hpBar.visible = false;
    this.owner.zIndex = FRONT_Z_INDEX;
    this.owner.m_figure.m_camp.selectedPage = 'me';
    this.m_hpBar = this.hud;
    this.hud.max = Hp;
    this.hud.value = Hp;
    this.hud.m_head.icon = UIHelper.getItemURL('GameAnnoying', Head);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_JOYSTICK_JUMP, this, this.onPlayerJump);
    EventBus.On(EventNames.MVC_PLAYER_JUMP, this, this.onPlayerJump);
    EventBus.On(EventNames.MVC_PLAYER_ROLL, this, this.onPlayerRoll);
    EventBus.On(EventNames.MVC_PLAYER_SKILL, this, this.onPlayerSkill);
    EventBus.On(EventNames.MVC_TJ_HK, this, this.onTjHk);
  }

  /** Told in every step while the stick is held: what was held through a roll or a cast counts again after it. */
  private onMove(angle: number): void {
    if (!this.doing) this.go(Math.sign(horizontalPartOf(angle)));
  }

  override onPlayerJump(): void {
    if (this.doing !== 'over') super.onPlayerJump();
  }

  override onPlayerSkill(skill: AnnoSkill): void {
    if (this.doing !== 'over') super.onPlayerSkill(skill);
  }

  private onPlayerRoll(): void {
    if (this.doing === 'roll' || this.doing === 'over' || this.isBarred(ROLL_SPEED)) return;
    this.m_skillNow = null;
    this.engage('roll', ROLL_MS);
    this.playAct(AnnoyingAction.Roll);
    this.m_speed.x = ROLL_SPEED * this.facing;
    SoundMgr.instance.playSound('Razorora/roll');
  }

  /** His own dash has met somebody: a flurry of blows on the spot. */
  private onTjHk(): void {
    if (this.m_skillNow?.Type !== AnnoyingSkillType.SkillType8) return;
    this.m_speed.x = 0;
    const blow = TableMgr.inst.sys_AnnoSkill.getData(FLURRY.id);
    if (!blow) return;
    this.playAct(AnnoyingAction.Atk);
    const strike = () => this.create(blow, { x: this.X, y: this.Y });
    strike();
    for (const ms of FLURRY.times) this.later(ms, () => strike());
  }

  // ---- The end, and up again

  endFight(isWon: boolean): void {
    this.engage('over', Number.POSITIVE_INFINITY);
    this.m_speed.x = 0;
    this.playAct(isWon ? AnnoyingAction.Won : AnnoyingAction.Fallen);
  }

  standUp(): void {
    this.atEase();
    this.m_hpBar.value = this.m_hpBar.max;
  }
}
