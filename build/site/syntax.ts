import { transform as transformWithSwc } from '@swc/core';
import { transform } from 'esbuild';

/** Read by all engines since 2018. Newer methods can be brought to them, newer syntax can't. */
export const SYNTAX_VERSION = 'es2018';

export async function lowerSyntax(script: string): Promise<string> {
  return (await transform(script, { target: SYNTAX_VERSION, charset: 'utf8', minify: true })).code;
}

/** For the page's first script, which tells the oldest browsers that they are too old. */
export async function lowerToEs5(script: string): Promise<string> {
  return (await transformWithSwc(script, { isModule: false, jsc: { target: 'es5' }, minify: true })).code;
}
