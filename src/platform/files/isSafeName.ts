/** Whether a name from outside stays within the folder that it is put into. */
export function isSafeName(name: string): boolean {
  const isAbsolute = /^[\\/]|^[a-z][a-z\d+.-]*:/i.test(name);
  return !isAbsolute && !name.split(/[\\/]/).includes('..');
}
