import type { ComponentOptions, ComponentSource } from '#kit';
import { component } from '#kit';

/** What a skill throws or lets burst. Its size is its hit box; what is drawn may reach further. */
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
