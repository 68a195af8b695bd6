import type { Art } from '#kit';
import {
  art,
  beast,
  bird,
  dragon,
  figureArt,
  fittedIntoSquare,
  mirrored,
  moved,
  shadedPath,
  visibleBoundsOf,
} from '#kit';

const PET_ICON_SIZE_PX = 76;
const standingPose = { move: 'stand', hiddenSlots: ['shadow'] };
const unicornHorn = moved(14, -40, shadedPath('M-10 0 L0 -50 L10 0 Z', '#ffd03c', { line: 4 }), 24);

/** From the most common pet to the rarest. */
const petFigures: readonly Art[] = [
  figureArt(bird('chick'), {}, standingPose),
  figureArt(beast('rat'), { color: '#f3b87a', bellyColor: '#fff1dc' }, standingPose),
  figureArt(bird('duck'), { color: '#ffffff', bellyColor: '#ffffff' }, standingPose),
  figureArt(beast('rabbit'), { color: '#ffc9da', bellyColor: '#ffffff' }, standingPose),
  figureArt(beast('cat'), {}, standingPose),
  figureArt(beast('pig'), {}, standingPose),
  figureArt(beast('fox'), {}, standingPose),
  figureArt(bird('penguin'), {}, standingPose),
  figureArt(beast('sheep'), { color: '#bfe3ff' }, standingPose),
  figureArt(
    beast('horse'),
    { color: '#ffd9ee', bellyColor: '#ffffff' },
    { ...standingPose, worn: { head: unicornHorn } },
  ),
  figureArt(beast('tiger'), { color: '#f4f7ff', bellyColor: '#ffffff', markColor: '#5a6a9a' }, standingPose),
  figureArt(dragon(), { color: '#ff7ab8' }, standingPose),
];

/** Fits a pet into a square. The feet are at the lower edge, because that is where the map draws the shadow. */
function petIcon(figure: Art): Art {
  const { svg } = fittedIntoSquare(figure.svg, PET_ICON_SIZE_PX, 0);
  const { y, height } = visibleBoundsOf(svg);
  return art(PET_ICON_SIZE_PX, PET_ICON_SIZE_PX, moved(0, PET_ICON_SIZE_PX - y - height, svg));
}

/** All pets look to the left. The code that turns them relies on this. */
export const petPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  petFigures.map((figure, i) => [`pet_${i + 1}`, mirrored(petIcon(figure))]),
);
