import { launch } from './launch.ts';

/**
 * Starts the game that is named in the page's address, for example `?launch=Gallery`. Some games have no button.
 * `&with=1` passes an argument.
 */
export function launchFromAddress(): void {
  if (!('location' in globalThis)) return;
  const parameters = new URLSearchParams(location.search);
  const name = parameters.get('launch');
  if (!name) return;
  const argument = parameters.get('with');
  if (argument === null) launch(name);
  else launch(name, Number(argument));
}
