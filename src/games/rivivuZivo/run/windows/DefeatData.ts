import type { Role } from '../Role.ts';

/** Passed to a window to say which player was defeated. */
export interface DefeatData {
  readonly role: Role;
}
