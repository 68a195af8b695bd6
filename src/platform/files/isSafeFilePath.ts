/** Returns false for names that would lead out of the folder in which the file is stored. */
export function isSafeFilePath(name: string): boolean {
  const isAbsolute = /^[\\/]|^[a-z][a-z\d+.-]*:/i.test(name);
  return !isAbsolute && !name.split(/[\\/]/).includes('..');
}
