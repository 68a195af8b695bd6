import type { ComponentOptions, ComponentSource } from '#kit';
import { component } from '#kit';

/**
 * Creates the visible object of a skill, such as a projectile or an explosion. Its size is the hit box. The drawing can
 * be larger.
 */
export const skillComponent = (
  id: number,
  width: number,
  height: number,
  parts: ComponentOptions['parts'],
  transitions?: ComponentOptions['transitions'],
): ComponentSource =>
  component(`vSkill${id}`, width, height, {
    clickThrough: true,
    anchor: [0.5, 0.5],
    parts,
    ...(transitions && { transitions }),
  });
