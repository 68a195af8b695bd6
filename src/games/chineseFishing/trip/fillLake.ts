import type { ChineseFish, ChineseLevel } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { Tween } from '#engine';
import { GOURD_ID, isTagged, showCatchPicture } from '../catches.ts';
import type { Game } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { FishScript } from './FishScript.ts';

/** How long new fish take to fade in. */
const FISH_FADE_IN_MS = 900;

const fishRowOf = (id: number): ChineseFish | undefined => TableMgr.inst.sys_ChineseFish.getData(id);

/** Puts the fish and junk of a level into its lake. */
export function fillLake(game: Game, { FishIds }: ChineseLevel): void {
  for (const id of FishIds) {
    const fishRow = fishRowOf(id);
    if (!fishRow) continue;
    for (let i = 0; i < fishRow.Num; i++) addToLake(game, fishRow);
  }
}

/**
 * When no fish with a price is left, all those that were caught appear again. They have kept swimming while they were
 * invisible.
 */
export function refillEmptyLake({ m_fishView }: Game): void {
  const hasPrice = (fish: Fish) => (fish.getScript(FishScript)?.m_fish.Price ?? 0) > 0;
  const sellableFish = m_fishView.childrenOf(Fish).filter(hasPrice);
  if (sellableFish.some(({ visible }) => visible)) return;
  for (const fish of sellableFish) {
    fish.visible = true;
    fish.alpha = 0;
    Tween.to(fish, { alpha: 1 }, FISH_FADE_IN_MS);
  }
}

/** Adds a gourd with tools at a random position. */
export function addGourd(game: Game): void {
  const gourd = fishRowOf(GOURD_ID);
  if (gourd) addToLake(game, gourd);
}

function addToLake({ m_fishView, m_ship }: Game, fishRow: ChineseFish): void {
  const fish = Fish.createInstance();
  showCatchPicture(fish, fishRow);
  const isRare = isTagged(fishRow) || fishRow.ID === GOURD_ID;
  if (isRare) fish.m_worth.selectedPage = 'rare';
  m_fishView.addChild(fish);
  fish.addScript(new FishScript(fishRow, m_fishView, m_ship));
}
