import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLguai } from '#core/rows/douLuo';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { clamp, gameClock, Script, Tween } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { overlap, pointBoxAt } from '#shell/map/boxes';
import { zIndexAt } from '#shell/map/zIndexAt';
import { pictureUrl } from './goods.ts';
import type { MonsterComp } from './ui/GameDouLuo.gen.ts';

/** Speed of a monster that chases the player, in pixels per step. */
const DL_MONSTER_SPEED = 2.5;
/** How long a wandering monster takes for each pixel. */
const WANDER_MS_PER_PX = 15;
const KNOCK_BACK_DISTANCE_PX = 24;
/** Time between two attacks, in milliseconds. */
const DL_MONSTER_ATK_INTERVAL = 2000;

/** Walks around its region. It chases the player only after it was hurt, and only while the player is in the region. */
export class DouLuoMonsterScript extends Script<MonsterComp> {
  private isIdle = true;
  /** Measured by the game clock, which stops during a pause. */
  private lastAttackTime = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly row: DLguai,
    private readonly regionIndex: number,
    private readonly region: Box,
    private readonly player: DisplayObject,
  ) {
    super();
  }

  override awake(): void {
    const { m_nameTF, m_hpBar } = this.owner;
    const { Name, Hp } = this.row;
    m_nameTF.text = Name;
    this.showPicture();
    m_hpBar.max = Hp;
    m_hpBar.value = Hp;
    EventBus.On(EventNames.MVC_DL_PLAYER_ATK, this, this.onHurt);
    this.wander();
  }

  /** The monster is as large as its picture. */
  private showPicture(): void {
    const { m_icon: body } = this.owner;
    const { m_icon: picture } = body;
    picture.icon = pictureUrl(this.row.Icon);
    body.setSize(picture.width, picture.height);
    this.owner.setSize(body.width, body.height);
  }

  /** Only a hurt monster chases the player, and only while the player is in its region. */
  override update(): void {
    const { owner, region, player } = this;
    owner.zIndex = zIndexAt(owner.drawnY);
    const isPlayerInRegion = overlap(pointBoxAt(player), region);
    const isHurt = owner.m_hpBar.value < owner.m_hpBar.max;
    if (isPlayerInRegion && isHurt) {
      Tween.stop(owner);
      this.chase();
      this.checkAtk();
    } else {
      this.wander();
    }
  }

  /** Walks to a random place in the region, unless the monster is already on its way to one. */
  private wander(): void {
    if (!this.isIdle) return;
    this.isIdle = false;
    const { owner, region } = this;
    const x = region.x + Utils.MakeRandomInt(region.width);
    const y = region.y + Utils.MakeRandomInt(region.height);
    const distance = Math.hypot(x - owner.x, y - owner.y);
    const done = () => {
      this.isIdle = true;
    };
    this.faceTowards(x - owner.x);
    Tween.to(owner, { x, y }, distance * WANDER_MS_PER_PX, { ease: 'linear', done });
  }

  private faceTowards(dx: number): void {
    this.owner.m_icon.scaleX = dx > 0 ? 1 : -1;
  }

  private chase(): void {
    const { owner, player } = this;
    const dx = player.x - owner.x;
    const dy = player.y - owner.y;
    const distance = Math.hypot(dx, dy);
    const isTouchingPlayer = distance <= Math.min(owner.width, owner.height) / 2;
    if (isTouchingPlayer) return;
    owner.moveTo(owner.x + (dx / distance) * DL_MONSTER_SPEED, owner.y + (dy / distance) * DL_MONSTER_SPEED);
    // Close to the player, the monster is drawn beside its real position. It must face the player from there.
    this.faceTowards(player.x - owner.drawnX);
  }

  /** Attacks the player when touching them, but not too often. */
  private checkAtk(): void {
    const { owner, player, row } = this;
    const isCoolingDown = gameClock.now - this.lastAttackTime <= DL_MONSTER_ATK_INTERVAL;
    if (isCoolingDown || !overlap(owner.boundsInParent(), player.boundsInParent())) return;
    this.lastAttackTime = gameClock.now;
    owner.m_bite.play();
    EventBus.Send(EventNames.MVC_MONSTOR_ATK, [row.Atk, owner.x, owner.y]);
  }

  /** Called for every attack of the player. Only monsters in the attack area are hurt. */
  private onHurt(damage: number, attackArea: Box): void {
    const { m_hpBar, m_nameTF, parent: map } = this.owner;
    if (!map || !overlap(this.owner.boundsInParent(), attackArea)) return;
    m_hpBar.value -= damage;
    SoundMgr.instance.playSound('DouLuo/mingzhong');
    showDamage(map, m_nameTF, Math.round(damage), 'dealt');
    if (m_hpBar.value > 0) this.flinch();
    else this.die(map);
  }

  private flinch(): void {
    this.owner.m_hit.play();
    // The knock-back ends the current walk, so the monster needs a new destination.
    this.isIdle = true;
    this.knockBack();
  }

  private die(map: DisplayObject): void {
    const { owner } = this;
    const { x, y } = owner.middleIn(map);
    playClip(map, 'GameDouLuo', 'puff', x, y).zIndex = owner.zIndex;
    EventBus.Send(EventNames.MVC_MONSTOR_DIE, [this.regionIndex, this.row, owner.x, owner.y]);
    owner.dispose();
  }

  /** Pushes the monster away from the player, but not out of its region, because there are walls around it. */
  private knockBack(): void {
    const { owner, region, player } = this;
    Tween.stop(owner);
    const awayFromPlayer = Utils.GetAngle(owner.x, owner.y, player.x, player.y);
    const x = owner.x + Math.cos(awayFromPlayer) * KNOCK_BACK_DISTANCE_PX;
    const y = owner.y + Math.sin(awayFromPlayer) * KNOCK_BACK_DISTANCE_PX;
    owner.moveTo(clamp(x, region.x, region.x + region.width), clamp(y, region.y, region.y + region.height));
  }
}
