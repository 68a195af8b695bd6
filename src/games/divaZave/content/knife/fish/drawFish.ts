/*
 * Finds the outline for a species' form and draws the fish from it at its length in the sea.
 */
import type { Art, FishOutline } from '#kit';
import { drawFish, fishOutlines } from '#kit';
import { creatures } from './creatures.ts';
import type { Species } from './species.ts';

/**
 * Creatures are spread last, so one with the same name as a kit outline replaces it.
 */
const outlinesByForm: Readonly<Record<Species['form'], FishOutline>> = { ...fishOutlines, ...creatures };

export const outlineOf = ({ form }: Species): FishOutline => outlinesByForm[form];

export const drawSpecies = (fish: Species): Art => drawFish(outlineOf(fish), fish.length, fish);
