import type { HjmWorldTool } from '#core/rows/hjmWorld';
import type { Stack } from '#savedata/stacks';
import type { Belongings } from '../Belongings.ts';
import { needsOf, readinessFor, recipes, wares } from '../crafting.ts';
import { itemOf } from '../goods.ts';
import { isWeapon } from '../kinds.ts';

/** What brings somebody forward, and which goods it is about. Who lacks nothing can still prove himself. */
export type Step =
  | { readonly kind: 'borrow' }
  | { readonly kind: 'prove' }
  | {
      readonly kind: 'fetch' | 'wield' | 'use' | 'fell' | 'buy' | 'craft' | 'gather';
      readonly item: HjmWorldTool;
    };

/** The best thing that somebody can do next, from what he owns alone. */
export function nextStep(own: Belongings): Step {
  const held = itemOf(own.hand);
  const best = strongestOf(own.bag);
  if (!best && own.stored && !(held && isWeapon(held.Type))) {
    const stored = strongestOf(own.stored);
    return stored ? { kind: 'fetch', item: stored } : { kind: 'borrow' };
  }
  // Whoever is building or eating needs no weapon now.
  if (held && !isWeapon(held.Type)) return { kind: 'use', item: held };
  if (best && best.Atk > (held?.Atk ?? 0)) return { kind: 'wield', item: best };
  if (held && own.level === 1 && own.exp === 0) return { kind: 'fell', item: held };
  const bought = strongest(wares().filter(({ MaterialCoin = 0 }) => MaterialCoin <= own.diamonds));
  if (bought && bought.Atk > (best?.Atk ?? 0)) return { kind: 'buy', item: bought };
  const missing = missingWeapon(own);
  if (!missing) return { kind: 'prove' };
  return { kind: readinessFor(missing, own).page === 'ready' ? 'craft' : 'gather', item: missing };
}

/** What is to be made next: each weapon goes into the next one, so it is the one after the best that he has. */
export function missingWeapon(own: Belongings): HjmWorldTool | null {
  const line = recipes();
  return line[line.findLastIndex(({ ID }) => own.countOf(ID) > 0) + 1] ?? null;
}

export const strongestOf = (stacks: readonly Stack[]): HjmWorldTool | null =>
  strongest(stacks.map(({ id }) => itemOf(id)));

function strongest(items: readonly (HjmWorldTool | null)[]): HjmWorldTool | null {
  const weapons = items.filter((item): item is HjmWorldTool => item !== null && isWeapon(item.Type));
  return weapons.sort((a, b) => b.Atk - a.Atk)[0] ?? null;
}

/**
 * "石剑还差：铜锭 3/10　泥土 0/10　金币 40/100"; and to whoever has bought a better one, what it is good for:
 * "想要铁剑，先做石剑：…"
 */
export function describeNeeds(recipe: HjmWorldTool, own: Belongings): string {
  const power = strongestOf(own.bag)?.Atk ?? 0;
  const goal = recipes().find(({ Atk }) => Atk > power) ?? recipe;
  const price = recipe.MaterialCoin ?? 0;
  const lacks = needsOf(recipe, own)
    .filter(({ num, owned }) => owned < num)
    .map(({ material, num, owned }) => `${material.Name} ${owned}/${num}`);
  if (own.coins < price) {
    const howTo = lacks.length ? '' : '，打怪、挖矿都能挣';
    lacks.push(`金币 ${own.coins}/${price}${howTo}`);
  }
  const words = goal === recipe ? `${recipe.Name}还差` : `想要${goal.Name}，先做${recipe.Name}`;
  return `${words}：${lacks.join('　')}`;
}
