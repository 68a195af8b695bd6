import { Script } from '#engine';
import type { TitleHpBtn, TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import type { Life } from './Life.ts';

const SAFE = 0xffffff;
const DEADLY = 0xff8a78;

/** Tells in red which beast would knock the player out with its first bite: any other can be called. */
export class Warning extends Script<TitleHpBtn | TitleHpItem> {
  private isDeadly = false;

  constructor(
    private readonly attack: number,
    private readonly life: Life,
  ) {
    super();
  }

  override update(): void {
    const isDeadly = this.attack >= this.life.max;
    if (isDeadly === this.isDeadly) return;
    this.isDeadly = isDeadly;
    this.owner.m_titleHp.color = isDeadly ? DEADLY : SAFE;
  }
}
