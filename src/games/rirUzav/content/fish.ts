/*
 * Turns a table of outlines, lengths and colors into the pictures of the fish, keyed by id. An id
 * isn't written in any row: it is the row's position plus one. The first fish of map 3 is at index
 * 10, so its key is `wp11`. Five rows for each of eight maps give the ids 1 to 40, and the last
 * row gets 41, which is `GRASS_CARP_ID`. A row inserted or moved further up would therefore give
 * other pictures to all ids after it. All drawings are made once, when the module loads, and pass
 * through `drawFish` and then `mirrored`.
 */
import type { Art, FishColors, FishOutlineName } from '#kit';
import { drawFish, fishOutlines, mirrored } from '#kit';

/**
 * One row of the table. The order of the three values matters, because the callback that builds
 * `fishPictures` takes them apart by position; the labels in the tuple only help the reader. The
 * outline must be a key of `fishOutlines`, and several fish may share one: `carp` serves four of
 * them, which differ in length and colors. Lengths here run from 92 for the puffer to 184 for the
 * longest two. In the colors, `finColor`, `marks` and `angry` can be left out, as the rows show.
 */
type FishDrawing = readonly [outline: FishOutlineName, length: number, colors: FishColors];

/** Drawings of the fish, in the order of their ids. Each map has five. */
// biome-ignore format: one fish per line
const fishDrawings: readonly FishDrawing[] = [
  // Map 1: 竹溪
  ['trout', 96, { color: '#a8966e', bellyColor: '#f6efd2', marks: ['blotches', '#6f6146'] }],
  ['needle', 104, { color: '#6fb56a', bellyColor: '#f4ffe4', finColor: '#4a8f4c' }],
  ['bream', 100, { color: '#3fa89a', bellyColor: '#e9fff4', finColor: '#2a7f8f', marks: ['scales', '#2f8578'] }],
  ['carp', 128, { color: '#3f9f74', bellyColor: '#eafce4', finColor: '#2b7a5c', marks: ['scales', '#2c7d58'] }],
  ['bass', 128, { color: '#c9a63f', bellyColor: '#fff6cf', marks: ['blotches', '#4f7f42'] }],
  // Map 2: 荷塘
  ['bream', 98, { color: '#8fa86a', bellyColor: '#fbf6dc', marks: ['scales', '#6d8450'] }],
  ['opah', 106, { color: '#5aa56a', bellyColor: '#eefadb', finColor: '#3f8752', marks: ['line', '#a7d98e'] }],
  ['bass', 116, { color: '#e88fae', bellyColor: '#fff2f4', finColor: '#d0607f', marks: ['dots', '#b8506f'] }],
  ['carp', 134, { color: '#fff4ea', bellyColor: '#ffffff', finColor: '#ffb3c4', marks: ['patches', '#f0587a'] }],
  ['mahi', 140, { color: '#ff9ab4', bellyColor: '#fff3d0', finColor: '#ffcf4a', marks: ['dots', '#ffe9a0'] }],
  // Map 3: 桃花渡
  ['trout', 106, { color: '#f2b3a4', bellyColor: '#fff6ee', marks: ['trout', '#e8607c'] }],
  ['herring', 108, { color: '#a9cfd8', bellyColor: '#ffffff', finColor: '#7fa9b8' }],
  ['tuna', 118, { color: '#d9485f', bellyColor: '#ffe3dc', finColor: '#a8324a', marks: ['line', '#ffb3a0'] }],
  ['trout', 136, { color: '#f06f5a', bellyColor: '#ffeacc', finColor: '#c9483f', marks: ['dots', '#a8352c'] }],
  ['paddlefish', 148, { color: '#c88fd0', bellyColor: '#fbeefa', finColor: '#e86f9f', marks: ['dots', '#f7c6e4'] }],
  // Map 4: 枫湖
  ['bass', 108, { color: '#d98a3a', bellyColor: '#fff0cc', marks: ['blotches', '#8f4a22'] }],
  ['catfish', 120, { color: '#9a6a52', bellyColor: '#f0d9bc', marks: ['blotches', '#6f4634'] }],
  ['carp', 124, { color: '#3f6f8f', bellyColor: '#cfe2e8', finColor: '#28506c', marks: ['scales', '#2a546f'] }],
  ['carp', 138, { color: '#e0432c', bellyColor: '#ffe3b8', finColor: '#ffb02e', marks: ['scales', '#b02c20'] }],
  ['paddlefish', 152, { color: '#b0432f', bellyColor: '#ffdfb8', finColor: '#e8862a', marks: ['stars', '#ffd27a'] }],
  // Map 5: 沙海
  ['eel', 112, { color: '#d8b060', bellyColor: '#fff3cc', marks: ['spots', '#a47c3a'] }],
  ['puffer', 92, { color: '#f0cf6a', bellyColor: '#ffffff', marks: ['dots', '#c08a34'] }],
  ['herring', 120, { color: '#f2b93a', bellyColor: '#fff8d8', finColor: '#c98a24', marks: ['scales', '#d0942a'] }],
  ['sword', 152, { color: '#4f93b8', bellyColor: '#f4f4e6', finColor: '#e8c25a', marks: ['line', '#ffe9a0'] }],
  ['ray', 138, { color: '#c98f52', bellyColor: '#fbe9c8', finColor: '#a8713a', marks: ['spots', '#f4d08a'] }],
  // Map 6: 雪岭
  ['needle', 112, { color: '#a6dcf2', bellyColor: '#ffffff', finColor: '#6fb4dc' }],
  ['trout', 120, { color: '#7fb0d8', bellyColor: '#ffffff', marks: ['trout', '#d8e9ff'] }],
  ['pike', 134, { color: '#5f7f9f', bellyColor: '#e4eef6', marks: ['blotches', '#3f5a78'], angry: true }],
  ['paddlefish', 152, { color: '#4a78c0', bellyColor: '#dcefff', finColor: '#8fdcff', marks: ['stars', '#d8f6ff'] }],
  ['oarfish', 176, { color: '#bfe6fa', bellyColor: '#ffffff', finColor: '#5a8fe0', marks: ['scales', '#7fb9e0'] }],
  // Map 7: 熔湖
  ['catfish', 124, { color: '#6a3c38', bellyColor: '#ff9a4a', marks: ['blotches', '#f2662b'] }],
  ['opah', 126, { color: '#d8342a', bellyColor: '#ffc36a', finColor: '#8c2420', marks: ['scales', '#9c241e'] }],
  ['shark', 148, { color: '#f0603a', bellyColor: '#ffe0a0', finColor: '#a8301f', angry: true }],
  ['ray', 146, { color: '#4a2f38', bellyColor: '#ff8a3c', finColor: '#e8502c', marks: ['spots', '#ffb13b'] }],
  ['giant', 166, { color: '#8f2f2a', bellyColor: '#ffb04a', finColor: '#ffca3a', marks: ['scales', '#f2662b'] }],
  // Map 8: 灵蛇岛
  ['eel', 132, { color: '#3f7f8f', bellyColor: '#b8ffe0', marks: ['dots', '#7dffd0'], angry: true }],
  ['viperfish', 134, { color: '#2f6a5c', bellyColor: '#a8f2c0', finColor: '#58e0a0', angry: true }],
  ['hammerhead', 152, { color: '#5a4f9c', bellyColor: '#dcd4ff', finColor: '#3f3678', marks: ['stars', '#f4e6ff'] }],
  ['oarfish', 184, { color: '#2fae8f', bellyColor: '#dcffe6', finColor: '#f0c23a', marks: ['scales', '#1f7f6a'] }],
  ['whale', 184, { color: '#2a3370', bellyColor: '#a8b4f0', marks: ['stars', '#c8d8ff'] }],
  // 草鱼, which players have from the start
  ['trout', 104, { color: '#93a552', bellyColor: '#f8f3cf', marks: ['scales', '#6f8038'] }],
];

/** "wp" and the id of the fish. They look to the left, towards the player. */
export const fishPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  fishDrawings.map(([outline, length, colors], i) => [
    `wp${i + 1}`,
    mirrored(drawFish(fishOutlines[outline], length, colors)),
  ]),
);
