import { findRuntimeObject } from '#platform/runtime/findRuntimeObject';
import { definePageGlobals } from './definePageGlobals.ts';

// The first half of the connection to a mini-game runtime. Runs before the engine, whose libraries need a web page as
// soon as they are loaded.
const runtime = findRuntimeObject();
if (runtime) definePageGlobals(runtime);
