import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import type { PeoplePage as PeopleView } from './ui/Gallery.gen.ts';

const PEOPLE_COUNT = 5;
const ATTACK_ANIMATIONS = ['hand', 'blade', 'staff', 'gun'];
const WALK_SPEED_PX_PER_STEP = 2;
/** Figures turn round at this distance from the edge. */
const TURN_MARGIN_PX = 60;

/** Figures that walk, attack and change their clothes when the player presses the buttons. */
export class PeoplePage extends Script<PeopleView> {
  private readonly people: Figure[] = [];
  private areWalking = false;
  private clothesOffset = 0;

  override awake(): void {
    const { m_field, m_dressBtn, m_strikeBtn, m_walkBtn } = this.owner;
    for (let i = 0; i < PEOPLE_COUNT; i++) {
      const figure = new Figure('gallery/people');
      figure.skin = i;
      figure.moveTo(((i + 0.5) * m_field.width) / PEOPLE_COUNT, m_field.height);
      figure.play('stand');
      figure.listen('event', this, (name: string) => name === 'hit' && this.damageNeighbour(i));
      m_field.addChild(figure);
      this.people.push(figure);
    }
    m_dressBtn.onClick = () => this.changeClothes();
    m_strikeBtn.onClick = () => this.attack();
    m_walkBtn.onClick = () => {
      this.areWalking = !this.areWalking;
      this.playWalkOrStand();
    };
  }

  override update(): void {
    if (!this.areWalking) return;
    for (const figure of this.people) {
      figure.x += WALK_SPEED_PX_PER_STEP * figure.scaleX;
      if (figure.x < TURN_MARGIN_PX) figure.scaleX = 1;
      if (figure.x > this.owner.m_field.width - TURN_MARGIN_PX) figure.scaleX = -1;
    }
  }

  private playWalkOrStand(): void {
    for (const figure of this.people) figure.play(this.areWalking ? 'walk' : 'stand');
  }

  private changeClothes(): void {
    this.clothesOffset++;
    this.people.forEach((figure, i) => {
      figure.skin = (i + this.clothesOffset) % (figure.skeleton?.skins.length ?? 1);
    });
  }

  /**
   * Shows damage numbers above the next figure. The last figure stands for the player, so it shows lost and restored
   * hit points. The other figures show damage to enemies.
   */
  private damageNeighbour(attackerIndex: number): void {
    const neighbour = this.people[(attackerIndex + 1) % PEOPLE_COUNT]!;
    const kinds =
      attackerIndex === PEOPLE_COUNT - 2
        ? (['lost', 'healed'] as const)
        : (['dealt', 'dealt', 'critical'] as const);
    for (const [hitIndex, kind] of kinds.entries())
      showDamage(this.owner.m_field, neighbour, 128 * 2 ** hitIndex, kind);
  }

  private attack(): void {
    this.people.forEach((figure, i) => {
      figure.play(ATTACK_ANIMATIONS[i % ATTACK_ANIMATIONS.length]!, false, () =>
        figure.play(this.areWalking ? 'walk' : 'stand'),
      );
    });
  }
}
