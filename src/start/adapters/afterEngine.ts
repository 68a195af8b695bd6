import { findRuntimeObject } from '#platform/runtime/findRuntimeObject';
import { tieEngine } from './tieEngine.ts';

// The second half of the connection to a mini-game runtime.
const runtime = findRuntimeObject();
if (runtime) tieEngine(runtime);
