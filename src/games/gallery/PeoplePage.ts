import { Script } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import type { PeoplePage as PeopleView } from './ui/Gallery.gen.ts';

const PEOPLE_COUNT = 5;
const ATTACK_ANIMATIONS = ['punch', 'blade', 'staff', 'gun'];
const WALK_SPEED_PX_PER_STEP = 2;
const TURN_DISTANCE_FROM_EDGE_PX = 60;
/** Horizontal scale of a figure. */
const FACING = { right: 1, left: -1 } as const;
/** Amounts in the damage numbers of one attack. */
const EXAMPLE_AMOUNTS = [128, 256, 512] as const;

/** Figures that walk, attack and change their clothes when the player presses the buttons. */
export class PeoplePage extends Script<PeopleView> {
  private readonly people: Figure[] = [];
  private arePeopleWalking = false;
  private clothesOffset = 0;

  override awake(): void {
    const { m_dressBtn, m_strikeBtn, m_walkBtn } = this.owner;
    for (let i = 0; i < PEOPLE_COUNT; i++) this.addFigure(i);
    m_dressBtn.onClick = () => this.changeClothes();
    m_strikeBtn.onClick = () => this.attack();
    m_walkBtn.onClick = () => this.startOrStopWalking();
  }

  /** The figures stand side by side. When one of them strikes, damage numbers appear above the next one. */
  private addFigure(index: number): void {
    const { m_field: field } = this.owner;
    const x = ((index + 0.5) * field.width) / PEOPLE_COUNT;
    const figure = new Figure('gallery/people').moveTo(x, field.height);
    figure.skin = index;
    figure.play('stand');
    figure.listen('event', this, (name: string) => {
      if (name === 'hit') this.showExampleNumbersAbove(this.people[(index + 1) % PEOPLE_COUNT]!);
    });
    this.people.push(field.addChild(figure));
  }

  override update(): void {
    if (!this.arePeopleWalking) return;
    for (const figure of this.people) {
      figure.x += WALK_SPEED_PX_PER_STEP * figure.scaleX;
      if (figure.x < TURN_DISTANCE_FROM_EDGE_PX) figure.scaleX = FACING.right;
      if (figure.x > this.owner.m_field.width - TURN_DISTANCE_FROM_EDGE_PX) figure.scaleX = FACING.left;
    }
  }

  private startOrStopWalking(): void {
    this.arePeopleWalking = !this.arePeopleWalking;
    for (const figure of this.people) this.playWalkOrStand(figure);
  }

  private playWalkOrStand(figure: Figure): void {
    figure.play(this.arePeopleWalking ? 'walk' : 'stand');
  }

  private changeClothes(): void {
    this.clothesOffset++;
    this.people.forEach((figure, i) => {
      const skinCount = figure.skeleton?.skins.length ?? 1;
      figure.skin = (i + this.clothesOffset) % skinCount;
    });
  }

  /** Shows each kind of damage number. The last figure stands for a player, the others for enemies. */
  private showExampleNumbersAbove(figure: Figure): void {
    const isPlayer = figure === this.people.at(-1);
    const kinds: readonly DamageKind[] = isPlayer ? ['lost', 'healed'] : ['dealt', 'dealt', 'critical'];
    for (const [i, kind] of kinds.entries())
      showDamage(this.owner.m_field, figure, EXAMPLE_AMOUNTS[i]!, kind);
  }

  private attack(): void {
    this.people.forEach((figure, i) => {
      const animation = ATTACK_ANIMATIONS[i % ATTACK_ANIMATIONS.length]!;
      figure.play(animation, false, () => this.playWalkOrStand(figure));
    });
  }
}
