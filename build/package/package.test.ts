/*
 * Checks how package descriptions become planned components, shared pictures, toolkit data, class
 * code and files, and which mistakes are refused. The tests build a small package called "Trial"
 * and pass it to `PackagePlan`, then look at the plan itself or hand it to `classFileCode` or
 * `createPackageFiles`. The button, goods and shop below are nested in each other and shared by
 * many tests, so a change to their names, ids or parts affects expectations further down. Many
 * expectations match only part of the result, so extra properties do not fail them.
 */
import { build } from 'esbuild';
import { expect, test } from 'vitest';
import type { ComponentSource, PackageSource } from '#kit';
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
import { classFileCode } from './classFileCode.ts';
import { createPackageFiles } from './createPackageFiles.ts';
import type { PlannedComponent } from './PackagePlan.ts';
import { PackagePlan } from './PackagePlan.ts';

/** Returns a new object each time, so tests can check whether equal pictures are recognised. */
const square = () => art(40, 40, '<rect width="40" height="40"/>');

/**
 * The named part matters: it gives the button a field, so other classes refer to it as `buyBtn`.
 * Without it, `nestedTypeOf` would return `ui.Button`.
 */
const buyButton = button('buyBtn', 80, 40, { parts: [text('购买', { name: 'title' })] });
/**
 * The fixed id lets the table of mistakes at the end give another component the same one.
 */
const goodsWithBuyButton = component('goodsItem', 160, 60, {
  id: 'g00ds',
  parts: [place(buyButton, { name: 'buy' })],
});
const shopWithGoods = component('Shop', 640, 480, {
  parts: [list(goodsWithBuyButton, { name: 'rows', layout: 'column' })],
});

/**
 * `content` is spread last, so a test can replace any default, even the package name.
 */
function trialPackage(content: Partial<PackageSource>): PackageSource {
  return pack({ name: 'Trial', id: 'trial000', folder: 'res/fgui', components: [], ...content });
}

/** Plans a package with these components. */
const planFor = (...components: ComponentSource[]) => new PackagePlan(trialPackage({ components }));

/** Converts the description of a component to the data that the toolkit reads. */
function dataOf(description: ComponentSource) {
  // A component is planned before the ones inside it, so the described component is at index 0.
  const { components, items } = planFor(description);
  return items[components[0]!.id];
}

const namesOf = (components: readonly PlannedComponent[]) => components.map(({ source }) => source.name);

test('a package also contains the components inside its components', () => {
  // The shop contains a list of goods, and these contain a button.
  const { components } = planFor(shopWithGoods);

  // The order is checked as well: `dataOf` relies on the outer component coming first.
  expect(namesOf(components)).toEqual(['Shop', 'goodsItem', 'buyBtn']);
});

test('equal pictures are stored only once in a package', () => {
  const sign = component('sign', 40, 40, { parts: [picture(square())] });
  const differentPicture = art(9, 9, '');

  // Three drawings go in. The two squares are separate objects with equal fields, so
  // `drawingKeyOf` gives them the same key, and two drawings remain.
  const { pictures } = new PackagePlan(
    trialPackage({ components: [sign], pictures: { coin: square(), gem: differentPicture } }),
  );

  expect(pictures.drawings).toHaveLength(2);
});

test('pictures that differ only in their colour share one stored drawing, but keep their colours', () => {
  const red = dyed('#ff0000', square());
  const blue = dyed('#0000ff', square());

  const { pictures } = new PackagePlan(trialPackage({ pictures: { red, blue } }));

  // The key of a drawing leaves out the dye, so both pictures have drawing index 0. The key of a
  // look includes it: "0 #ff0000" and "0 #0000ff".
  expect(pictures.drawings).toHaveLength(1);
  // A component gets the picture in the colour that it asks for, or uncoloured if it asks for none.
  const pictureEqualToBlue = pictures.getOrAddPicture(dyed('#0000ff', square()));
  // The argument is a new object, so the lookup by object misses and the lookup by drawing and dye
  // has to find "blue".
  expect(pictureEqualToBlue.name).toBe('blue');
  // No picture has the look "0 undefined" yet, so this adds an unnamed one instead of returning
  // the red picture, which has the same drawing.
  const undyedPicture = pictures.getOrAddPicture(square());
  expect(undyedPicture.art.dye).toBeUndefined();
});

test('a component and its transitions refer to pictures by their URLs', () => {
  const coin = square();
  const sign = component('Sign', 40, 40, {
    parts: [picture(coin, { name: 'icon' })],
    transitions: { open: { steps: [{ part: 'icon', to: { art: coin } }] } },
  });

  const plan = new PackagePlan(trialPackage({ components: [sign], pictures: { coin } }));

  const signId = plan.components[0]!.id;
  const coinUrl = plan.url(plan.pictures.items[0]!.id);
  // The step gives no time, so `at: 0` is the default from `transitionStepData`. The art itself is
  // replaced by a URL in both places.
  expect(plan.items[signId]).toMatchObject({
    parts: [{ part: 'picture', name: 'icon', url: coinUrl }],
    transitions: [{ name: 'open', steps: [{ part: 'icon', at: 0, to: { url: coinUrl } }] }],
  });
});

test('a component refers to the components inside it by their URLs', () => {
  const coinBag = component('coinBag', 40, 40, { id: 'bag00', parts: [] });
  const shop = component('Shop', 640, 480, {
    parts: [place(buyButton, { name: 'buy' }), list(coinBag, { name: 'bags', layout: 'column' })],
  });

  const plan = planFor(shop);

  // The bag is planned too, but its id is fixed, so its URL can be written out below. The other
  // ids are generated and have to be read from the plan.
  const [shopId, buttonId] = plan.components.map(({ id }) => id);
  expect(plan.items[shopId!]).toMatchObject({
    parts: [
      { part: 'component', name: 'buy', item: plan.url(buttonId!) },
      // The URL consists of the ids of the package and of the component.
      { part: 'list', name: 'bags', item: 'ui://trial000bag00' },
    ],
  });
});

test('a part can be hidden, or have another colour and text, in some states of its component', () => {
  const goods = component('goodsItem', 160, 60, {
    controllers: { state: ['new', 'sold', 'gone'] },
    parts: [
      picture(square(), { visibleOn: { state: ['new', 'sold'] } }),
      text('价格', { color: '#5b3a1c', pages: { state: { sold: { tint: '#ff0000', text: '已售' } } } }),
    ],
  });

  // The picture lists the pages where it is visible, but the data stores the opposite: only "gone"
  // gets an entry, with `visible: false`. Colours arrive as numbers, so "#5b3a1c" becomes
  // 0x5b3a1c.
  expect(dataOf(goods)).toMatchObject({
    controllers: [{ name: 'state', pages: ['new', 'sold', 'gone'] }],
    parts: [
      { pages: { state: { gone: { visible: false } } } },
      { color: 0x5b3a1c, pages: { state: { sold: { tint: 0xff0000, text: '已售' } } } },
    ],
  });
});

test('a picture keeps its position when its empty edges are removed', async () => {
  // The picture starts at x = -40 and the rectangle at -40 + 30 = -10. With one empty pixel kept,
  // the drawn area starts at -11, so the offset is -11 - -40 = 29. At the top both start at -20,
  // which gives 0.
  const [left, top] = [-40, -20];
  const emptyWidth = 30;
  const rect = `<rect x="${left + emptyWidth}" y="${top}" width="20" height="20"/>`;
  const coin = artAt(left, top, 80, 40, rect);

  const files = await createPackageFiles(new PackagePlan(trialPackage({ pictures: { coin } })), {
    type: 'png',
    resolution: 1,
  });

  // The package has no components, so the coin is the only item in the file.
  const { items } = JSON.parse(String(files.get('Trial.json')));
  // One empty pixel is left on each side, except at the top, where the picture ends.
  expect(Object.values(items)).toMatchObject([{ name: 'coin', offset: [emptyWidth - 1, 0] }]);
});

test('the copies of a component in a `crowd` are stored as one list of rounded positions and colours', () => {
  const fish = component('fish', 16, 6, { id: 'f1sh0', parts: [] });
  const shoal = component('shoal', 160, 60, {
    parts: [],
    crowd: {
      item: fish,
      scale: 0.5,
      places: [
        [3.4, 5, '#ff0000'],
        [9, 5, '#0000ff'],
        [15, 5, '#ff0000'],
      ],
    },
  });

  // The list has three numbers for each copy: x, y and the index of its colour in `tints`.
  const [red, blue] = [0, 1];
  // Red occurs twice but is stored once, at index 0, because tints are collected in order of first
  // use. The first x is rounded from 3.4 to 3, which makes the flat list 3, 5, 0, 9, 5, 1, 15, 5,
  // 0.
  expect(dataOf(shoal)).toMatchObject({
    crowd: {
      item: 'ui://trial000f1sh0',
      scale: 0.5,
      tints: [0xff0000, 0x0000ff],
      places: [...[3, 5, red], ...[9, 5, blue], ...[15, 5, red]],
    },
  });
});

test('the ids of components do not depend on their order or on the pictures in the package', () => {
  const idsByName = (content: Partial<PackageSource>) => {
    const { components } = new PackagePlan(trialPackage(content));
    return Object.fromEntries(components.map(({ source, id }) => [source.name, id]));
  };

  // The shop contains the button, so both packages have the same components.
  const idsWithShopFirst = idsByName({ components: [shopWithGoods] });
  const idsWithButtonFirst = idsByName({
    components: [buyButton, shopWithGoods],
    pictures: { coin: square() },
  });

  // `toEqual` ignores the order of the keys, so only the id under each name counts. The shop and
  // the button have no fixed id, so their generated ones are compared here.
  expect(idsWithButtonFirst).toEqual(idsWithShopFirst);
});

test('the generated class of a component has a field for each controller and named part', () => {
  const goods = component('goodsItem', 160, 60, {
    id: 'g00ds',
    controllers: { state: ['new', 'sold'] },
    parts: [picture(square(), { name: 'icon' }), text('价格', {}), place(buyButton, { name: 'buy' })],
  });

  // The text has no name and gets no field, but it still takes up child index 1, so the button is
  // fetched with `childAt(2, ...)`. Controllers are counted separately from 0. The whole text must
  // match, including spaces and blank lines.
  expect(classFileCode(planFor(goods))).toContain(`export class goodsItem extends ui.Component {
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
});

// "Game" is only removed when something follows it, so a package called just "Game" keeps its
// name. A given `binderPrefix` is used instead of the shortened name.
test.each([
  [{ name: 'Trial' }, 'TrialUiBinder'],
  [{ name: 'GameTrial' }, 'TrialUiBinder'],
  [{ name: 'Game' }, 'GameUiBinder'],
  [{ name: 'GameTrial', binderPrefix: 'Court' }, 'CourtUiBinder'],
])(
  'for a package with the options %o, the class that registers its components is called %s',
  (options, binder) => {
    const code = classFileCode(new PackagePlan(trialPackage(options)));

    // Only the class name is shortened. The call still passes the full package name, such as
    // "GameTrial".
    expect(code).toContain(`export class ${binder} {
  static bindAll(): void {
    ui.UiPackage.bindAll('${options.name}');`);
  },
);

test('`className` names the generated class of a component, also where other classes use it', () => {
  // A component needs a named part to have a class of its own.
  const parts = [text('金币', { name: 'title' })];
  const coinButton = button('coinBtn', 80, 40, { className: 'CoinButton', parts });
  const purse = component('Purse', 80, 40, { parts: [place(coinButton, { name: 'coin' })] });

  const code = classFileCode(planFor(purse));

  // The quoted argument stays the component's own name. `className` changes only the identifier of
  // the class.
  expect(code).toContain("ui.UiPackage.create('Trial', 'coinBtn', CoinButton)");
  const fieldOfPurse = 'declare m_coin: CoinButton;';
  expect(code).toContain(fieldOfPurse);
});

test('in generated classes, a shape with paths has the type `Drawing`, and one without paths `Shape`', () => {
  const rope = shape('none', { name: 'rope' });
  // Both parts are shapes, and `typeOfPart` decides by the presence of `paths`, not by the kind of
  // shape given as the first argument.
  const hill = shape('drawing', { name: 'hill', paths: [filledPath('#8fd3b0', 'M0 9 L9 0 V9 Z')] });
  const land = component('Land', 80, 40, { parts: [rope, hill] });

  const code = classFileCode(planFor(land));

  expect(code).toContain('this.m_rope = this.childAt(0, ui.Shape)');
  expect(code).toContain('this.m_hill = this.childAt(1, ui.Drawing)');
});

/** Bundles a script and returns the names of the classes that the bundler has kept. */
async function classesInBundle(script: string): Promise<string[]> {
  // The toolkit stays an external import, so its own classes are not in the output and the search
  // below finds only generated ones. With `write: false` the result is returned in memory.
  const { outputFiles } = await build({
    stdin: { contents: script, loader: 'ts' },
    bundle: true,
    keepNames: true,
    write: false,
    external: ['#toolkit'],
    format: 'esm',
  });
  // The bundler puts an underscore before some of the names.
  return [...outputFiles[0]!.text.matchAll(/class _?(\w+)/g)].map(([, name]) => name!);
}

test('a bundler can remove the generated classes that a game does not use', async () => {
  // A bundler keeps whatever its entry script exports. Without `export`, the classes stay only if
  // something uses them.
  const classes = classFileCode(planFor(shopWithGoods)).replaceAll('export class', 'class');

  // The script names only `goodsItem`, whose `onConstruct` refers to `buyBtn`, so both stay.
  // Nothing names `Shop`, and the "PURE" mark on its `bind` call allows the bundler to drop that
  // call with the class.
  const remainingClasses = await classesInBundle(`${classes} goodsItem.createInstance();`);

  // The class `Shop` is unused.
  expect(remainingClasses).toEqual(['goodsItem', 'buyBtn']);
});

/**
 * The button is first but asks for index 3, so three shapes go before it and the icon ends up at
 * index 4.
 */
const signWithGap = component('Sign', 9, 9, {
  parts: [place(buyButton, { name: 'buy', index: 3 }), picture(null, { name: 'icon' })],
});

test('empty shapes fill the unused indexes before a part with a fixed index', () => {
  const emptyShape = { shape: 'none' };
  expect(dataOf(signWithGap)).toMatchObject({
    parts: [emptyShape, emptyShape, emptyShape, { name: 'buy' }, { part: 'picture', name: 'icon' }],
  });

  // The generated class finds the button at its fixed index.
  expect(classFileCode(planFor(signWithGap))).toContain('this.m_buy = this.childAt(3, buyBtn)');
});

test('a component whose part has a fixed index is added only once, even if it is listed twice', () => {
  // `fillIndexGaps` returns a new object whenever it inserts parts, so two filled copies of one
  // description are not identical. The plan must still recognise them as the same component.
  const { components } = planFor(signWithGap, signWithGap);

  expect(namesOf(components)).toEqual(['Sign', 'buyBtn']);
});

/**
 * The component has one controller, "state", with the single page "a", so any other controller or
 * page name is a mistake. `options` can add properties such as `transitions` or `mask`.
 */
const packageWith = (parts: Parameters<typeof component>[3]['parts'], options = {}) =>
  trialPackage({ components: [component('C', 9, 9, { controllers: { state: ['a'] }, parts, ...options })] });

// Messages start with the path to the mistake. Parts without a name appear by position, as in
// "part 0", and "none" stands for an empty list of available names. A part called "state" clashes
// with the controller because both would become the field `m_state`.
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
    'Trial / C / part 0: a page cannot change the color of a shape',
    packageWith([shape('rect', { colors: ['#000000'], pages: { state: { a: { color: '#ffffff' } } } })]),
  ],
  [
    'Trial / C / buy: must be child 1, but 2 parts come before it: combine those into one component',
    packageWith([picture(null), picture(null), place(buyButton, { name: 'buy', index: 1 })]),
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
    trialPackage({ components: [shopWithGoods, component('buyBtn', 1, 1, { parts: [] })] }),
  ],
  [
    'Trial / Shop: this name is used twice in the package',
    trialPackage({ components: [shopWithGoods], pictures: { Shop: square() } }),
  ],
  [
    'Trial / goodsItem: the id "g00ds" is already used by "Other"',
    trialPackage({ components: [shopWithGoods, component('Other', 1, 1, { id: 'g00ds', parts: [] })] }),
  ],
])('a package with a mistake is refused with the message "%s"', (mistake, source) => {
  // The constructor itself must throw, before any file is made. A string given to `toThrow` only
  // has to occur in the message, so a row may leave out its end.
  expect(() => new PackagePlan(source)).toThrow(mistake);
});
