/*
 * Describes the gallery's screens as data. Three pages of equal size lie on the same spot in the
 * main view, and the "page" controller decides which one is visible. Part names are the link to
 * the scripts: "goodsList" here is read as m_goodsList there, so renaming a part also means
 * changing the script that uses it. Areas without content are filled at run time by the page
 * scripts.
 */
import type { ComponentSource } from '#kit';
import {
  checkBox,
  coinCounterPill,
  component,
  cover,
  crate,
  darkText,
  dialog,
  goodsCard,
  hpBar,
  hudButton,
  icon,
  list,
  loadingBar,
  meadow,
  normalButton,
  pack,
  palettes,
  panel,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  platform,
  primaryButton,
  slideBar,
  switchButton,
  tab,
  text,
} from '#kit';

/**
 * Shared by the panels, buttons, crate, floor and pause dialog, so another palette here recolours
 * them together.
 */
const p = palettes.forest;
const WIDTH = 1280;
const HEIGHT = 720;

/**
 * One component serves all three tabs; each placement adds its own title, position and page. They
 * stand 180 apart, at x = 140, 320 and 500.
 */
const tabButton = tab('PageTab', p, 170);
/**
 * The list sets no count for these cards, because ControlsPage sets it from its own table.
 */
const plantCard = goodsCard('GoodsCard', p, icon('noto:potted-plant', 96));

/** Page with a list, bars, a slider, switches and buttons. */
const controlsPage = component('ControlsPage', 1000, 520, {
  parts: [
    cover(panel(p), 0, 0, 1000, 520),
    list(plantCard, {
      name: 'goodsList',
      x: 36,
      y: 40,
      width: 928,
      height: 310,
      layout: 'row',
      gap: 16,
      scroll: 'x',
    }),
    text('拖动', { x: 40, y: 376, width: 80, height: 44, ...darkText(p, 24) }),
    place(slideBar('Amount', p, 300), { name: 'amount', x: 130, y: 376, max: 20, value: 8 }),
    place(loadingBar('Share', p, 300), { name: 'share', x: 130, y: 442 }),
    place(hpBar('Health', p, 220, 24), { name: 'health', x: 480, y: 386, max: 100, value: 70 }),
    place(checkBox('Choice', p, 44, 200), { name: 'choice', x: 480, y: 436, title: '音效' }),
    place(switchButton('Music', p, 44), { name: 'music', x: 740, y: 380 }),
    place(primaryButton('Hit', p, 180, 62), { name: 'hitBtn', x: 740, y: 436, title: '受伤' }),
  ],
});

/** Page with figures. They stand at the bottom edge of "field". */
const peoplePage = component('PeoplePage', 1000, 520, {
  parts: [
    picture(platform(p, 'grass', 980), { x: 10, y: 380 }),
    emptyArea('field', 10, 20, 980, 360),
    place(normalButton('Dress', p, 180, 62), { name: 'dressBtn', x: 200, y: 456, title: '换装' }),
    place(primaryButton('Strike', p, 180, 62), { name: 'strikeBtn', x: 410, y: 456, title: '出招' }),
    place(normalButton('Walk', p, 180, 62), { name: 'walkBtn', x: 620, y: 456, title: '行走' }),
  ],
});

/**
 * The side of 64 must match CRATE_SIZE_PX in PhysicsPage, which uses it to centre a new crate on
 * the click. The picture's position (32, 64) is the middle of the bottom edge.
 */
const crateComponent = component('Crate', 64, 64, {
  parts: [picture(crate(p), { x: 32, y: 64, width: 64, height: 64 })],
});
/**
 * As wide as the "yard" area, so the floor reaches from one side to the other. PhysicsPage reads
 * its height to place it at the bottom.
 */
const floorComponent = component('Floor', 980, 40, { parts: [picture(platform(p, 'wood', 980), { y: 0 })] });

/** Page with physics. Crates fall into "yard", and a click there adds another one. */
const physicsPage = component('BodiesPage', 1000, 520, {
  parts: [
    emptyArea('yard', 10, 10, 980, 500),
    text('点一下，掉下一只箱子', { x: 300, y: 20, width: 400, height: 40, ...darkText(p, 24) }),
  ],
});

/**
 * The strings in selectsPage and visibleOn must repeat the controller's page names exactly. A page
 * 1000 wide in a view of 1280 leaves 140 on each side, hence x = 140 for all three. The background
 * comes first so that everything else is drawn over it.
 */
const gallery = component('GalleryView', WIDTH, HEIGHT, {
  controllers: { page: ['controls', 'people', 'bodies'] },
  parts: [
    picture(meadow(p), { x: -160, ...pinnedCenter }),
    place(tabButton, {
      name: 'controlsTab',
      x: 140,
      y: 92,
      title: '控件',
      selectsPage: ['page', 'controls'],
      ...pinnedCenter,
    }),
    place(tabButton, {
      name: 'peopleTab',
      x: 320,
      y: 92,
      title: '人物',
      selectsPage: ['page', 'people'],
      ...pinnedCenter,
    }),
    place(tabButton, {
      name: 'bodiesTab',
      x: 500,
      y: 92,
      title: '物理',
      selectsPage: ['page', 'bodies'],
      ...pinnedCenter,
    }),
    place(controlsPage, {
      name: 'controls',
      x: 140,
      y: 150,
      visibleOn: { page: ['controls'] },
      ...pinnedCenter,
    }),
    place(peoplePage, { name: 'people', x: 140, y: 150, visibleOn: { page: ['people'] }, ...pinnedCenter }),
    place(physicsPage, { name: 'bodies', x: 140, y: 150, visibleOn: { page: ['bodies'] }, ...pinnedCenter }),
    place(coinCounterPill('Coins', p), { name: 'coins', x: 32, y: 20, title: '0' }),
    place(hudButton('Home', p, 'home'), { name: 'homeBtn', x: 1130, y: 16, ...pinnedRight }),
    place(hudButton('Pause', p, 'pause'), { name: 'pauseBtn', x: 1200, y: 16, ...pinnedRight }),
  ],
});

/** An empty area for objects that are created by code. */
function emptyArea(name: string, x: number, y: number, width: number, height: number) {
  // A function declaration is hoisted, so the page constants above can call it while the module
  // loads; a const arrow function here would throw. The component's name comes from its size, for
  // example Empty980x360 for "field", so two areas of equal size would share that name and differ
  // only in the name of their placement.
  const area: ComponentSource = component(`Empty${width}x${height}`, width, height, { parts: [] });
  return place(area, { name, x, y });
}

/**
 * Crate and Floor are listed because no layout places them: PhysicsPage creates them by code. The
 * pages need no entry, as GalleryView contains them. Folder and name together give the path
 * 'subpack2/fgui/Gallery' that the launch entry loads, and "plant" is the picture ControlsPage
 * asks for by name.
 */
export default pack({
  name: 'Gallery',
  id: 'gallery1',
  folder: 'subpack2/fgui',
  components: [gallery, crateComponent, floorComponent, dialog('PauseDialog', p)],
  pictures: { plant: icon('noto:potted-plant', 96) },
});
