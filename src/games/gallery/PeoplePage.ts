import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { Figure } from '#shell/Figure';
import type { PeoplePage as PeopleView } from './ui/Gallery.gen.ts';

const PEOPLE = 5;
const STRIKES = ['hand', 'blade', 'staff', 'gun'];
const PX_PER_STEP = 2;
/** How close to the edge a figure turns round. */
const MARGIN = 60;

/** People who stand, walk to and fro, strike and change their clothes. */
export class PeoplePage extends Script<PeopleView> {
  private readonly people: Figure[] = [];
  private walks = false;
  private dress = 0;

  override awake(): void {
    const { m_field, m_dressBtn, m_strikeBtn, m_walkBtn } = this.owner;
    for (let i = 0; i < PEOPLE; i++) {
      const figure = new Figure('gallery/people');
      figure.skin = i;
      figure.moveTo(((i + 0.5) * m_field.width) / PEOPLE, m_field.height);
      figure.play('stand');
      figure.listen('event', this, (name: string) => name === 'hit' && this.hurtNeighbour(i));
      m_field.addChild(figure);
      this.people.push(figure);
    }
    m_dressBtn.onClick = () => this.changeClothes();
    m_strikeBtn.onClick = () => this.strike();
    m_walkBtn.onClick = () => {
      this.walks = !this.walks;
      this.rest();
    };
  }

  override update(): void {
    if (!this.walks) return;
    for (const figure of this.people) {
      figure.x += PX_PER_STEP * figure.scaleX;
      if (figure.x < MARGIN) figure.scaleX = 1;
      if (figure.x > this.owner.m_field.width - MARGIN) figure.scaleX = -1;
    }
  }

  private rest(): void {
    for (const figure of this.people) figure.play(this.walks ? 'walk' : 'stand');
  }

  private changeClothes(): void {
    this.dress++;
    this.people.forEach((figure, i) => {
      figure.skin = (i + this.dress) % (figure.skeleton?.skins.length ?? 1);
    });
  }

  /** Whoever strikes deals three blows at once to the next one; the last one is the player. */
  private hurtNeighbour(i: number): void {
    const victim = this.people[(i + 1) % PEOPLE]!;
    const kinds =
      i === PEOPLE - 2 ? (['lost', 'healed'] as const) : (['dealt', 'dealt', 'critical'] as const);
    for (const [blow, kind] of kinds.entries()) showDamage(this.owner.m_field, victim, 128 * 2 ** blow, kind);
  }

  private strike(): void {
    this.people.forEach((figure, i) => {
      figure.play(STRIKES[i % STRIKES.length]!, false, () => figure.play(this.walks ? 'walk' : 'stand'));
    });
  }
}
