export * from './Body.ts';
export * from './PhysicsWorld.ts';
export * from './Rope.ts';
export * from './units.ts';
