import type { ComponentSource } from '#kit';
import { component, place } from '#kit';

/**
 * Shows one of several scenes, depending on the page of a controller. Place it with `followsParent: ['result']` if the
 * controller "result" belongs to the parent.
 */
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
