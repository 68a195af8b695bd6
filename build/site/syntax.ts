import { transform as transformWithSwc } from '@swc/core';
import { transform } from 'esbuild';

/** All engines since 2018 understand this syntax. Missing methods can be added later, missing syntax can't. */
export const SYNTAX_VERSION = 'es2018';

/** Messages about mistakes in the script name `sourcefile`. */
export async function transpile(script: string, sourcefile?: string): Promise<string> {
  const options = { target: SYNTAX_VERSION, charset: 'utf8', minify: true, sourcefile } as const;
  return (await transform(script, options)).code;
}

/** For the first script of the page, which tells players that their browser is too old. */
export async function transpileToEs5(script: string): Promise<string> {
  return (await transformWithSwc(script, { isModule: false, jsc: { target: 'es5' }, minify: true })).code;
}
