import { figures } from '#kit';
import { shellCasing } from './shellCasing.ts';

/** Figures that several games use. */
export default figures({ path: 'Dav/danke', body: shellCasing, skins: { brass: null } });
