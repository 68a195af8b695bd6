/*
 * Turns the step from `nextHomeStep` into a text and a target, which the base class `Guide` gets
 * through `nextHint`. The target is a button of the home view, or the area of the door while the
 * leave button is hidden.
 */
import type { DisplayObject, Rectangle } from '#engine';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { DestinationArrow } from '../DestinationArrow.ts';
import type { HomeXXWnd, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import type { HomeStep } from './nextHomeStep.ts';
import { nextHomeStep } from './nextHomeStep.ts';

/** Shows the player what to do next at home, and points at the right button. */
export class HomeGuide extends Guide {
  constructor(private readonly view: HomeXXWnd) {
    super(view.m_gameUI.m_hint, view.m_hand);
  }

  /** Adds an arrow that shows the way out. */
  addArrowTo(player: PlayerXX): void {
    // The arrow gets a function instead of a fixed target, so it can follow a changing
    // destination. Without destinations, the function returns null.
    DestinationArrow.addTo(player, () => this.destinations[0] ?? null);
  }

  protected override nextHint(): GuideHint {
    const { kind, text } = nextHomeStep();
    const { m_points, m_gameUI } = this.view;
    // Without the check, a new hint would restart an animation that is still running.
    if (kind === 'train' && !m_points.playing) m_points.play();
    const canLeave = kind === 'out' && m_gameUI.m_handBtn.visible;
    // The leave button is visible only while the player stands in the door, so until then the text
    // sends the player there.
    return [canLeave ? '点“下山”，出门历练' : text, this.hintTargetFor(kind)];
  }

  private hintTargetFor(kind: HomeStep['kind']): DisplayObject | Rectangle {
    const { m_abBtn: attributesBtn, m_bagBtn, m_propBtn: shopBtn, m_gameUI, m_map } = this.view;
    const { m_handBtn: leaveBtn } = m_gameUI;
    if (kind === 'out') return leaveBtn.visible ? leaveBtn : m_map.m_door.boundsInParent();
    return { train: attributesBtn, wear: m_bagBtn, sell: m_bagBtn, buy: shopBtn }[kind];
  }
}
