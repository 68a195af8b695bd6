import { build } from 'esbuild';
import { expect, test } from 'vitest';
import type { PackageSource } from '#kit';
import {
  art,
  artAt,
  button,
  component,
  dyed,
  filledPath,
  group,
  list,
  pack,
  picture,
  place,
  shape,
  text,
} from '#kit';
import { componentClasses } from './componentClasses.ts';
import { PackagePlan } from './PackagePlan.ts';
import { packageFiles } from './packageFiles.ts';

const buttonArt = () => art(80, 40, '<rect width="80" height="40"/>');
const buy = button('buyBtn', 80, 40, { parts: [picture(buttonArt()), text('购买', { name: 'title' })] });
const goods = component('goodsItem', 160, 60, {
  id: 'g00ds',
  controllers: { state: ['new', 'sold', 'gone'] },
  parts: [
    picture(buttonArt(), { name: 'icon', visibleOn: { state: ['new', 'sold'] } }),
    text('价格', { color: '#5b3a1c', pages: { state: { sold: { tint: '#ff0000', text: '已售' } } } }),
    place(buy, { name: 'buy', index: 2 }),
  ],
});
const shop = component('Shop', 640, 480, {
  parts: [list(goods, { name: 'rows', layout: 'column' })],
  transitions: { open: { steps: [{ part: 'rows', to: { art: buttonArt() } }] } },
});

function source(options: Partial<PackageSource> = {}): PackageSource {
  return pack({ name: 'Trial', id: 'trial000', folder: 'res/fgui', components: [shop], ...options });
}

test('a package also contains the components inside its components', () => {
  const { components } = new PackagePlan(source());

  expect(components.map(({ source }) => source.name)).toEqual(['Shop', 'goodsItem', 'buyBtn']);
});

test('equal pictures share one drawing', () => {
  // The components contain the same picture as the coin.
  const { pictures } = new PackagePlan(source({ pictures: { coin: buttonArt(), gem: art(9, 9, '') } }));

  expect(pictures.drawings).toHaveLength(2);
});

test('a description is converted to the data that the toolkit reads', () => {
  const plan = new PackagePlan(source({ pictures: { coin: buttonArt() } }));

  const [shopComponent, , buyButton] = plan.components;
  const coinUrl = plan.url(plan.pictures.items.find(({ name }) => name === 'coin')!.id);
  expect(plan.items[shopComponent!.id]).toMatchObject({
    parts: [{ part: 'list', item: 'ui://trial000g00ds' }],
    transitions: [{ name: 'open', steps: [{ at: 0, part: 'rows', to: { url: coinUrl } }] }],
  });
  expect(plan.items.g00ds).toMatchObject({
    controllers: [{ name: 'state', pages: ['new', 'sold', 'gone'] }],
    parts: [
      { url: coinUrl, pages: { state: { gone: { visible: false } } } },
      { color: 0x5b3a1c, pages: { state: { sold: { tint: 0xff0000, text: '已售' } } } },
      { part: 'component', item: plan.url(buyButton!.id) },
    ],
  });
});

test('two pictures that differ only in their colour share one drawing', () => {
  const red = dyed('#ff0000', buttonArt());
  const blue = dyed('#0000ff', buttonArt());

  const { pictures } = new PackagePlan(source({ pictures: { red, blue } }));

  expect(pictures.drawings).toHaveLength(1);
  expect(pictures.getOrAddItem(dyed('#0000ff', buttonArt())).name).toBe('blue');
  expect(pictures.getOrAddItem(buttonArt()).art.dye).toBeUndefined();
});

test('a picture keeps its position when its empty edges are removed', async () => {
  const coin = artAt(-40, -20, 80, 40, '<rect x="-10" y="-20" width="20" height="20"/>');
  const plan = new PackagePlan(source({ components: [], pictures: { coin } }));

  const files = await packageFiles(plan, { type: 'png', resolution: 1 });

  const { items } = JSON.parse(String(files.get('Trial.json')));
  // One empty pixel is left on each side, except at the top, where the picture ends.
  const emptyWidth = 40 - 10;
  expect(Object.values(items)).toMatchObject([{ name: 'coin', offset: [emptyWidth - 1, 0] }]);
});

test('a crowd stores the position and colour of each of its objects', () => {
  const places = [
    [3.4, 5, '#ff0000'],
    [9, 5, '#0000ff'],
    [15, 5, '#ff0000'],
  ] as const;
  const fish = component('fish', 160, 60, {
    parts: [place(goods)],
    crowd: { item: buy, scale: 0.5, places },
  });

  const plan = new PackagePlan(source({ components: [fish] }));

  const [crowd, , crowdItem] = plan.components;
  expect(plan.items[crowd!.id]).toMatchObject({
    crowd: {
      item: plan.url(crowdItem!.id),
      scale: 0.5,
      tints: [0xff0000, 0x0000ff],
      // Each object has a position and the index of its colour.
      places: [...[3, 5, 0], ...[9, 5, 1], ...[15, 5, 0]],
    },
  });
});

test('item ids stay the same when other items are added', () => {
  const idsByName = (options: Partial<PackageSource>) => {
    const { components } = new PackagePlan(source(options));
    return Object.fromEntries(components.map(({ id, source }) => [source.name, id]));
  };

  const idsBefore = idsByName({ components: [shop] });
  const idsAfter = idsByName({ components: [buy, shop], pictures: { coin: buttonArt() } });

  expect(idsAfter).toEqual(idsBefore);
});

test('the class of a component has a field for each named part', () => {
  const code = componentClasses(new PackagePlan(source()));
  expect(code).toContain(`export class goodsItem extends ui.Component {
  static readonly URL: string = /* @__PURE__ */ ui.UiPackage.bind('Trial', 'ui://trial000g00ds', this);
  declare m_state: ui.Controller;
  declare m_icon: ui.Picture;
  declare m_buy: buyBtn;

  static createInstance(): goodsItem {
    return ui.UiPackage.create('Trial', 'goodsItem', goodsItem);
  }

  protected override onConstruct(): void {
    this.m_state = this.controllerAt(0);
    this.m_icon = this.childAt(0, ui.Picture);
    this.m_buy = this.childAt(2, buyBtn);
  }
}`);
  expect(code).toMatch(/class TrialUiBinder .*bindAll\('Trial'\)/s);
});

test.each([
  [{ name: 'GameTrial' }, 'TrialUiBinder'],
  [{ name: 'Game' }, 'GameUiBinder'],
  [{ name: 'GameTrial', binder: 'Court' }, 'CourtUiBinder'],
])(
  'for a package with the options %o, the class that registers its components is called %s',
  (options, binder) => {
    const code = componentClasses(new PackagePlan(source(options)));

    expect(code).toContain(`export class ${binder} {`);
  },
);

test('a component with a `className` has this class, also in the fields of other components', () => {
  const coinButton = button('coinBtn', 80, 40, {
    className: 'CoinButton',
    parts: [text('金币', { name: 'title' })],
  });
  const purse = component('Purse', 80, 40, { parts: [place(coinButton, { name: 'coin' })] });

  const code = componentClasses(new PackagePlan(source({ components: [purse] })));

  expect(code).toContain("ui.UiPackage.create('Trial', 'coinBtn', CoinButton)");
  const fieldOfPurse = 'declare m_coin: CoinButton;';
  expect(code).toContain(fieldOfPurse);
});

test('the field of a shape has the class that the toolkit creates for it', () => {
  const parts = [
    shape('none', { name: 'rope' }),
    shape('drawing', { name: 'hill', paths: [filledPath('#8fd3b0', 'M0 9 L9 0 V9 Z')] }),
  ];
  const land = component('Land', 80, 40, { parts });

  const code = componentClasses(new PackagePlan(source({ components: [land] })));

  expect(code).toContain('this.childAt(0, ui.Shape)');
  expect(code).toContain('this.childAt(1, ui.Drawing)');
});

test('unused component classes are removed from the package', async () => {
  const code = componentClasses(new PackagePlan(source())).replaceAll('export class', 'class');

  const { outputFiles } = await build({
    stdin: { contents: `${code}goodsItem.createInstance();`, loader: 'ts' },
    bundle: true,
    keepNames: true,
    write: false,
    external: ['#toolkit'],
    format: 'esm',
  });

  const remainingClasses = outputFiles[0]!.text.match(/class \w*/g);
  expect(remainingClasses).toEqual(['class _goodsItem', 'class _buyBtn']);
});

test('empty shapes fill the places before a part with a fixed index', () => {
  const sign = component('Sign', 9, 9, { parts: [place(buy, { name: 'buy', index: 3 }), picture(null)] });

  // A component that is listed twice is filled only once.
  const plan = new PackagePlan(source({ components: [sign, sign] }));

  expect(plan.items[plan.components[0]!.id]).toMatchObject({
    parts: [{ shape: 'none' }, { shape: 'none' }, { shape: 'none' }, { name: 'buy' }, { part: 'picture' }],
  });
  expect(componentClasses(plan)).toContain('this.m_buy = this.childAt(3, buyBtn)');
});

const packageWith = (parts: Parameters<typeof component>[3]['parts'], options = {}) =>
  source({ components: [component('C', 9, 9, { controllers: { state: ['a'] }, parts, ...options })] });

test.each<[mistake: string, source: PackageSource]>([
  [
    'Trial / C / icon: unknown group "all"; available: rest',
    packageWith([group('rest'), picture(null, { name: 'icon', group: 'all' })]),
  ],
  [
    'Trial / C / part 0: unknown controller "mood"; available: state',
    packageWith([picture(null, { visibleOn: { mood: ['a'] } })]),
  ],
  [
    'Trial / C / part 0: unknown "state" page "b"; available: a',
    packageWith([picture(null, { pages: { state: { b: {} } } })]),
  ],
  [
    'Trial / C / buy: must be child 1, but 2 parts come before it: combine those into one component',
    packageWith([picture(null), picture(null), place(buy, { name: 'buy', index: 1 })]),
  ],
  [
    'Trial / C / state: this name is used twice in the component',
    packageWith([picture(null, { name: 'state' })]),
  ],
  [
    'Trial / C / t: unknown part "x"; available: none',
    packageWith([], { transitions: { t: { steps: [{ part: 'x' }] } } }),
  ],
  ['Trial / C: unknown part "hole"; available: none', packageWith([], { mask: 'hole' })],
  [
    'Trial / C / part 0: the picture has an invalid size: NaN × 9',
    packageWith([picture(art(Number.NaN, 9, ''))]),
  ],
  [
    'Trial / buyBtn: two different components have this name',
    source({ components: [shop, component('buyBtn', 1, 1, { parts: [] })] }),
  ],
  ['Trial / Shop: this name is used twice in the package', source({ pictures: { Shop: buttonArt() } })],
  [
    'Trial / goodsItem: the id "g00ds" is already used by "Other"',
    source({ components: [shop, component('Other', 1, 1, { id: 'g00ds', parts: [] })] }),
  ],
])('a package with a mistake is refused with the message "%s"', (mistake, source) => {
  expect(() => new PackagePlan(source)).toThrow(mistake);
});
