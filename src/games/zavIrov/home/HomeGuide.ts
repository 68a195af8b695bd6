import type { DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import { middleOf } from '#shell/map/boxes';
import { Pointer } from '../Pointer.ts';
import type { HomeXXWnd, PlayerXX } from '../ui/GameZavIrov.gen.ts';
import type { Step } from './nextStep.ts';
import { nextStep } from './nextStep.ts';

const LOOK_MS = 300;

/** Says what to do at home, and points at the button for it. */
export class HomeGuide extends Script<HomeXXWnd> {
  private button: DisplayObject | null = null;
  private pointer: Pointer | null = null;

  override awake(): void {
    this.owner.m_hand.addScript(new PointingHand(() => this.button));
    gameClock.loop(LOOK_MS, this, this.look);
    this.look();
  }

  /** Shows the way out to a new figure. */
  accompany(player: PlayerXX): void {
    this.pointer = Pointer.beside(player);
    this.look();
  }

  private look(): void {
    const { kind, words } = nextStep();
    const { m_gameUI, m_points, m_map } = this.owner;
    this.pointer?.lead(kind === 'out' ? middleOf(m_map.m_door) : null);
    m_gameUI.m_hint.text = words;
    this.button = this.buttonFor(kind);
    if (kind === 'train' && !m_points.playing) m_points.play();
  }

  private buttonFor(kind: Step['kind']): DisplayObject | null {
    const { m_abBtn, m_bagBtn, m_propBtn, m_gameUI } = this.owner;
    if (kind === 'out') return m_gameUI.m_handBtn.visible ? m_gameUI.m_handBtn : null;
    return { train: m_abBtn, wear: m_bagBtn, sell: m_bagBtn, buy: m_propBtn }[kind];
  }
}
