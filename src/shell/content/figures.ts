import { figures } from '#kit';
import { shellCasing } from './shellCasing.ts';

/** What several games throw about. */
export default figures({ path: 'Dav/danke', body: shellCasing, skins: { brass: null } });
