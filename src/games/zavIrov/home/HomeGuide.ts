import type { DisplayObject } from '#engine';
import type { Lead } from '#shell/effects/WayGuide';
import { WayGuide } from '#shell/effects/WayGuide';
import { Pointer } from '../Pointer.ts';
import type { HomeXXWnd, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import type { Step } from './nextStep.ts';
import { nextStep } from './nextStep.ts';

/** Says what to do at home, and points at the button for it. */
export class HomeGuide extends WayGuide {
  constructor(private readonly view: HomeXXWnd) {
    super(view.m_gameUI.m_hint, view.m_hand);
  }

  /** Shows the way out to a new figure. */
  accompany(player: PlayerXX): void {
    Pointer.beside(player, () => this.goals[0] ?? null);
  }

  protected override lead(): Lead {
    const { kind, words } = nextStep();
    const { m_points, m_map } = this.view;
    if (kind === 'train' && !m_points.playing) m_points.play();
    return {
      words,
      press: this.buttonFor(kind),
      goal: kind === 'out' ? m_map.m_door.boundsInParent() : null,
    };
  }

  private buttonFor(kind: Step['kind']): DisplayObject | null {
    const { m_abBtn, m_bagBtn, m_propBtn, m_gameUI } = this.view;
    if (kind === 'out') return m_gameUI.m_handBtn.visible ? m_gameUI.m_handBtn : null;
    return { train: m_abBtn, wear: m_bagBtn, sell: m_bagBtn, buy: m_propBtn }[kind];
  }
}
