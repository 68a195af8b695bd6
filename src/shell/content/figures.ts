import { figures } from '#kit';
import { casing } from './casing.ts';

/** What several games throw about. */
export default figures({ path: 'Dav/danke', body: casing, skins: { brass: null } });
