import type { Role } from '../Role.ts';

/** Tells a window which player was defeated. */
export interface DefeatData {
  readonly role: Role;
}
