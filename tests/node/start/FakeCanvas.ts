/** A canvas that ignores everything that is drawn on it. */
export class FakeCanvas {
  readonly style = {};
  height = 0;
  private size = 0;

  /** Web pages accept any size, runtimes only numbers. */
  constructor(private readonly acceptsOnlyNumbers = false) {}

  get width(): number {
    return this.size;
  }
  set width(width: number) {
    if (this.acceptsOnlyNumbers && !Number.isFinite(width))
      throw new TypeError(`a canvas cannot be ${width} wide`);
    this.size = width;
  }

  getContext(kind: string): object | null {
    if (kind === '2d') return fakeObject({ measureText: (text: string) => ({ width: text.length * 10 }) });
    return kind === 'webgl2' ? fakeWebGl() : null;
  }
  addEventListener(): void {}
  removeEventListener(): void {}
  setPointerCapture(): void {}
}

const LINK_STATUS = 1;

function fakeWebGl(): object {
  return fakeObject({
    LINK_STATUS,
    isContextLost: () => false,
    getExtension: () => null,
    getContextAttributes: () => ({ stencil: true }),
    getShaderPrecisionFormat: () => ({ precision: 23 }),
    getParameter: () => 16,
    getShaderParameter: () => true,
    // Every program links successfully and has no attributes or uniforms.
    getProgramParameter: (_program: object, parameter: number) => (parameter === LINK_STATUS ? 1 : 0),
  });
}

/**
 * Returns an object with these properties. All others exist, too: names that start with a capital are numbers, the rest
 * are functions.
 */
function fakeObject(parts: Readonly<Record<string, unknown>>): object {
  return new Proxy<Record<string | symbol, unknown>>(
    { ...parts },
    {
      has: () => true,
      get(target, name) {
        if (!(name in target)) target[name] = /^[A-Z]/.test(String(name)) ? 2 : () => ({});
        return target[name];
      },
    },
  );
}
