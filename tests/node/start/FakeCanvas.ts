/** Canvases that take whatever is drawn and show nothing. */
export class FakeCanvas {
  readonly style = {};
  height = 0;
  private size = 0;

  /** A page takes anything for a size, a runtime only numbers. */
  constructor(private readonly strict = false) {}

  get width(): number {
    return this.size;
  }
  set width(width: number) {
    if (this.strict && !Number.isFinite(width)) throw new TypeError(`a canvas cannot be ${width} wide`);
    this.size = width;
  }

  getContext(kind: string): object | null {
    if (kind === '2d') return pretend({ measureText: (text: string) => ({ width: text.length * 10 }) });
    return kind === 'webgl2' ? graphicsCard() : null;
  }
  addEventListener(): void {}
  removeEventListener(): void {}
  setPointerCapture(): void {}
}

const LINKED = 1;

function graphicsCard(): object {
  return pretend({
    LINK_STATUS: LINKED,
    isContextLost: () => false,
    getExtension: () => null,
    getContextAttributes: () => ({ stencil: true }),
    getShaderPrecisionFormat: () => ({ precision: 23 }),
    getParameter: () => 16,
    getShaderParameter: () => true,
    // Every program is linked, and has neither attributes nor uniforms.
    getProgramParameter: (_program: object, what: number) => (what === LINKED ? 1 : 0),
  });
}

/** An object with these parts; every other name is a number if it is in capitals, and else a call that gives an object. */
function pretend(parts: Readonly<Record<string, unknown>>): object {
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
