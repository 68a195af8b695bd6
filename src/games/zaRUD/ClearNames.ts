import type { Box } from '#engine';
import { Script, within } from '#engine';
import type { GameUI, Monster } from './ui/GameZaRUD.gen.ts';

/** Captions reach so far out of their buttons. */
const CAPTION_PX = 24;
/** On so many pixels a name comes into sight. */
const FADE_PX = 30;

/** The names of beasts are read in the open: where one would come beneath a panel or a button, it fades out. */
export class ClearNames extends Script<GameUI> {
  constructor(private readonly monsters: readonly Monster[]) {
    super();
  }

  override update(): void {
    const { m_joystick, m_hand, children } = this.owner;
    const panels = [m_joystick.m_base, ...children]
      .filter((child) => child.visible && child !== m_joystick && child !== m_hand)
      .map((child) => child.boundsInParent());
    for (const monster of this.monsters) {
      const name = this.nameOf(monster);
      const gap = Math.min(...panels.map((panel) => gapBetween(name, panel)));
      monster.m_nameTF.alpha = within((gap - CAPTION_PX) / FADE_PX, 0, 1);
      monster.m_idTF.alpha = monster.m_nameTF.alpha;
    }
  }

  /** The line over its head, on the screen. */
  private nameOf(monster: Monster): Box {
    const { m_idTF, m_nameTF } = monster;
    const { x, y } = m_idTF.convertTo(this.owner, { x: 0, y: 0 });
    return { x, y, width: m_nameTF.x + m_nameTF.textWidth, height: m_nameTF.height };
  }
}

/** Below 0 where they overlap. */
const gapBetween = (a: Box, b: Box): number =>
  Math.max(b.x - a.x - a.width, a.x - b.x - b.width, b.y - a.y - a.height, a.y - b.y - b.height);
