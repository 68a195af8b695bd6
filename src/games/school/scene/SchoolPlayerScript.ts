/*
 * Turns game events into what the player's character does. `awake` subscribes to the event bus;
 * from then on the joystick handler only stores a signed speed, and `update` applies it against
 * the walls of the current map. Hit points have no field of their own: the value of the progress
 * bar is the health, which attacks lower, consumed goods raise, and a revival or a new night
 * refills. Equipping writes to the save data and swaps items with the bag through events.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Box } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { flash } from '#shell/effects/flash';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { walk } from '#shell/map/walk';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { ProgressBar } from '#toolkit';
import { GROUND_Y, HP_MAX, MOVE_SPEED } from '../constants.ts';
import { equippedOfType, isEquipment } from '../goods.ts';
import { HeroFigure } from '../HeroFigure.ts';
import { SchoolGoodsType, SchoolPlayerAct } from '../kinds.ts';
import type { Player } from '../ui/GameSchool.gen.ts';
import { Shot } from '../ui/GameSchool.gen.ts';

const FOOTSTEP_SOUND = 'School/step';

/** The player's character: it walks, changes its equipment, and loses and regains hit points. */
export class SchoolPlayerScript extends Script<Player> {
  private readonly m_sk = new HeroFigure();
  /**
   * Empty until the scene passes the walls of its first map to `setMap`.
   */
  private m_walls: readonly Box[] = [];
  private m_speed = 0;
  private m_isMoveSound = false;

  constructor(private readonly m_hpBar: ProgressBar) {
    super();
  }

  override awake(): void {
    const { owner, m_hpBar } = this;
    owner.y = GROUND_Y;
    owner.zIndex = FRONT_Z_INDEX;
    owner.m_sk.addChild(this.m_sk);
    m_hpBar.max = HP_MAX;
    this.revive();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_EQUIP, this, this.onEquip);
    EventBus.On(EventNames.MVC_MONSTER_ATK, this, this.onMonsterAtk);
    EventBus.On(EventNames.MVC_RE_LIFE, this, this.onReviveChoice);
    EventBus.On(EventNames.MVC_USE_GOODS, this, this.onUseGoods);
    EventBus.On(EventNames.MVC_SHOOT, this, this.onShoot);
    // Each night starts with full health.
    EventBus.On(EventNames.MVC_GAME_MODE, this, this.revive);
  }

  override update(): void {
    if (this.m_speed) walk(this.owner, this.m_speed, 0, this.m_walls);
  }

  override destroy(): void {
    this.stopMoveSound();
  }

  /** Call this after each change of the map. */
  setMap(walls: readonly Box[]): void {
    this.m_walls = walls;
  }

  // ---- Walking

  private onJoystickMove(angle: number): void {
    // Only the sign counts, so a slight tilt walks as fast as a full one: a horizontal part of
    // -0.2 gives -1, and the character walks left at full speed.
    const direction = Math.sign(horizontalPartOf(angle));
    this.m_speed = direction * MOVE_SPEED;
    if (direction) {
      this.m_sk.play(SchoolPlayerAct.Walk);
      this.owner.scaleX = direction;
      this.playMoveSound();
    } else {
      this.m_sk.play(SchoolPlayerAct.Idle);
      this.stopMoveSound();
    }
  }

  private playMoveSound(): void {
    // Joystick events can repeat during a walk, so the flag keeps the sound from being started
    // again by each of them.
    if (!this.m_isMoveSound) SoundMgr.instance.playSound(FOOTSTEP_SOUND, 0);
    this.m_isMoveSound = true;
  }

  private stopMoveSound(): void {
    if (this.m_isMoveSound) SoundMgr.instance.stopSound(FOOTSTEP_SOUND);
    this.m_isMoveSound = false;
  }

  // ---- Equipment

  /** Equips an item from the bag and puts the previous one back. */
  private onEquip(id: number): void {
    const { inst } = GameData;
    const row = TableMgr.inst.sys_ShoolGoods.getData(id);
    if (!row || !isEquipment(row)) return;
    const slot = row.Type === SchoolGoodsType.Goods_Gun ? 'SchoolGun' : 'SchoolDress';
    const previousId = inst[slot];
    // The slot changes before the events are sent, because the bag window redraws the equipment
    // while it handles them. With gun 3 equipped and gun 5 chosen, the slot becomes 5, one gun 5
    // leaves the bag and gun 3 goes in.
    inst[slot] = id;
    // The bag window takes the new item out of the bag first, to make room for the previous one.
    EventBus.Send(EventNames.MVC_DROP_GOODS, [id, 1]);
    if (previousId) EventBus.Send(EventNames.MVC_PICK_GOODS, [{ id: previousId, num: 1 }]);
    this.m_sk.showEquipment();
  }

  private onShoot(): void {
    const { owner } = this;
    SoundMgr.instance.playSound('School/shoot');
    owner.m_shoot.play();
    const shot = Shot.createInstance();
    playEffectOnce(owner, shot, owner.width / 2, owner.height, shot.m_flies);
  }

  // ---- Hit points

  private onReviveChoice(revived: boolean): void {
    // If the player declines, the scene takes them home, and the health is refilled when the next
    // night starts.
    if (revived) this.revive();
  }

  private revive(): void {
    this.m_hpBar.value = HP_MAX;
  }

  private onMonsterAtk(attack: number): void {
    const defence = equippedOfType(SchoolGoodsType.Goods_Dress)?.Def ?? 0;
    flash(this.m_sk);
    this.m_hpBar.value -= attack - defence;
    if (this.m_hpBar.value <= 0) EventBus.Send(EventNames.MVC_PLAYER_DEAD);
  }

  private onUseGoods(id: number): void {
    // `Hp` is a share of the maximum: 0.25 restores a quarter of `HP_MAX`. Unknown goods heal
    // nothing. The goods window sends one event per piece, and healing beyond the maximum is lost.
    const healedHp = (TableMgr.inst.sys_ShoolGoods.getData(id)?.Hp ?? 0) * HP_MAX;
    this.m_hpBar.value = Math.min(HP_MAX, this.m_hpBar.value + healedHp);
  }
}
