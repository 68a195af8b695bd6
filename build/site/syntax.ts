import { transform as transformOld } from '@swc/core';
import { transform } from 'esbuild';

/** Read by all engines since 2018. Newer methods can be brought to them, newer syntax can't. */
export const SYNTAX = 'es2018';

export async function lower(script: string): Promise<string> {
  return (await transform(script, { target: SYNTAX, charset: 'utf8', minify: true })).code;
}

/** For the page's first script, which tells the oldest browsers that they are too old. */
export async function lowerToOldest(script: string): Promise<string> {
  return (await transformOld(script, { isModule: false, jsc: { target: 'es5' }, minify: true })).code;
}
