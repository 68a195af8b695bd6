import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Belongings } from '../Belongings.ts';
import { needsOf, readinessFor, recipes, wares } from '../crafting.ts';
import { toolOf } from '../goods.ts';
import { isWeapon } from '../kinds.ts';

/** What brings somebody forward, and with which weapon. */
export interface Step {
  readonly kind: 'fell' | 'wield' | 'craft' | 'buy' | 'gather';
  readonly weapon: HjmWorldTool | null;
}

/** The best thing that somebody can do next, from what he owns alone. */
export function nextStep(own: Belongings): Step | null {
  const held = toolOf(own.hand);
  const best = strongest(own.bag.map(({ id }) => toolOf(id)));
  // Whoever is building or eating needs no weapon now.
  if (best && (!held || (isWeapon(held.Type) && best.Atk > held.Atk))) return { kind: 'wield', weapon: best };
  if (own.level === 1 && own.exp === 0) return { kind: 'fell', weapon: held };
  const isBetter = ({ Atk }: HjmWorldTool) => Atk > (best?.Atk ?? 0);
  const bought = strongest(wares().filter(({ MaterialCoin = 0 }) => MaterialCoin <= own.diamonds));
  if (bought && isBetter(bought)) return { kind: 'buy', weapon: bought };
  const aims = recipes().filter(isBetter);
  const made = aims.find((recipe) => readinessFor(recipe, own).page === 'ready');
  if (made) return { kind: 'craft', weapon: made };
  const missing = missingWeapon(own);
  return missing ? { kind: 'gather', weapon: missing } : null;
}

/** What is to be made next: each weapon goes into the next one, so the first that is missing comes first. */
export const missingWeapon = (own: Belongings): HjmWorldTool | null =>
  recipes().find(({ ID }) => !own.countOf(ID) && !isOutdone(ID, own)) ?? null;

/** Whether a later weapon of the same line has taken its place. */
const isOutdone = (id: number, own: Belongings) => recipes().some(({ ID }) => ID > id && own.countOf(ID) > 0);

function strongest(tools: readonly (HjmWorldTool | null)[]): HjmWorldTool | null {
  const weapons = tools.filter((tool): tool is HjmWorldTool => tool !== null && isWeapon(tool.Type));
  return weapons.sort((a, b) => b.Atk - a.Atk)[0] ?? null;
}

/** "石剑：铜锭 3/10　泥土 0/10　金币 40/100" */
export function describeNeeds(recipe: HjmWorldTool, own: Belongings): string {
  const price = recipe.MaterialCoin ?? 0;
  const lacks = needsOf(recipe, own)
    .filter(({ num, owned }) => owned < num)
    .map(({ material, num, owned }) => `${material.Name} ${owned}/${num}`);
  if (own.coins < price) lacks.push(`金币 ${own.coins}/${price}`);
  return `${recipe.Name}还差：${lacks.join('　')}`;
}
