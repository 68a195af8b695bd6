// Every game adds its launch operation from its own folder: one import a game.
export {};
