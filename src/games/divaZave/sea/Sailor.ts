import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import { DIVAZAVE_PLAYER_STEP, DivaZaveDirection } from '../data/constants.ts';
import type { PlayerComp } from '../ui/GameDivaZave.gen.ts';

/** Left and right end of the deck, px of the scene. */
const [BOW_X, STERN_X] = [1300, 1635];

/** Parts of the deck where the player can do something, px of the scene. */
const DIVE_ZONE_MAX_X = 1345;
const [CUTTING_ZONE_MIN_X, CUTTING_ZONE_MAX_X] = [1350, 1520];
const VISITOR_ZONE_MIN_X = 1605;

/** What the player can do at their position on deck. The values are page numbers in the game's view. */
export enum DeckAction {
  None,
  Dive,
  Cut,
  Feed,
  Clean,
}

/** The player's figure on deck. */
export class Sailor extends Script<PlayerComp> {
  direction: DivaZaveDirection = DivaZaveDirection.None;
  private readonly figure = new Figure('DivaZave/sailor');

  override awake(): void {
    const { owner, figure } = this;
    owner.addChild(figure.moveTo(owner.width / 2, owner.height));
    owner.m_dir.onChange(this, ({ selectedPage }) => figure.play(selectedPage));
  }

  /** Walks one step if a direction is held. */
  movePlayer(): void {
    const { owner, direction } = this;
    owner.m_dir.selectedPage = direction === DivaZaveDirection.None ? 'stand' : 'walk';
    if (direction === DivaZaveDirection.None) return;
    const side = direction === DivaZaveDirection.Left ? -1 : 1;
    const isAtEndOfDeck = side < 0 ? owner.x <= BOW_X : owner.x >= STERN_X;
    owner.scaleX = side;
    if (!isAtEndOfDeck) owner.x += side * DIVAZAVE_PLAYER_STEP;
  }

  /** Returns the action for the current position. At the stern it depends on who is waiting there. */
  availableAction(visitorKind: 'animal' | 'monster'): DeckAction {
    const { x } = this.owner;
    if (x < DIVE_ZONE_MAX_X) return DeckAction.Dive;
    if (x > CUTTING_ZONE_MIN_X && x < CUTTING_ZONE_MAX_X) return DeckAction.Cut;
    if (x <= VISITOR_ZONE_MIN_X) return DeckAction.None;
    return visitorKind === 'animal' ? DeckAction.Feed : DeckAction.Clean;
  }

  /** Returns `None` if the player is in the right place. */
  directionTo(action: DeckAction): DivaZaveDirection {
    const currentAction = this.availableAction('animal');
    if (currentAction === action) return DivaZaveDirection.None;
    const isAtBow = currentAction === DeckAction.Dive;
    const isToTheRight = action === DeckAction.Feed || (action === DeckAction.Cut && isAtBow);
    return isToTheRight ? DivaZaveDirection.Right : DivaZaveDirection.Left;
  }
}
