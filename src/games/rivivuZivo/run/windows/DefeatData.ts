import type { Role } from '../Role.ts';

/** Whom a window about a fall concerns. */
export interface DefeatData {
  readonly role: Role;
}
