import { transform as transformWithSwc } from '@swc/core';
import { transform } from 'esbuild';

/** All engines since 2018 understand this syntax. Missing methods can be added later, missing syntax can't. */
export const SYNTAX_VERSION = 'es2018';

export async function transpile(script: string): Promise<string> {
  return (await transform(script, { target: SYNTAX_VERSION, charset: 'utf8', minify: true })).code;
}

/** For the first script of the page, which tells players that their browser is too old. */
export async function transpileToEs5(script: string): Promise<string> {
  return (await transformWithSwc(script, { isModule: false, jsc: { target: 'es5' }, minify: true })).code;
}
