import { launch } from './launch.ts';

/** `?launch=Gallery` in the page's address starts a game that no button leads to; `&with=1` is passed to it. */
export function launchFromAddress(): void {
  if (!('location' in globalThis)) return;
  const parameters = new URLSearchParams(location.search);
  const name = parameters.get('launch');
  if (!name) return;
  const argument = parameters.get('with');
  launch(name, ...(argument === null ? [] : [Number(argument)]));
}
