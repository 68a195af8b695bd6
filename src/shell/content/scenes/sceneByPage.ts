import type { ComponentSource } from '#kit';
import { component, place } from '#kit';

/** One of several scenes, by the pages of a controller: `place(it, { followsParent: ['result'] })`. */
export function sceneByPage(
  name: string,
  controller: string,
  scenes: Readonly<Record<string, ComponentSource>>,
): ComponentSource {
  const { width, height } = Object.values(scenes)[0]!;
  return component(name, width, height, {
    clickThrough: true,
    controllers: { [controller]: Object.keys(scenes) },
    parts: Object.entries(scenes).map(([page, scene]) =>
      place(scene, { visibleOn: { [controller]: [page] } }),
    ),
  });
}
