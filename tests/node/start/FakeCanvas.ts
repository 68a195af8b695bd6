/** Canvases that take whatever is drawn and show nothing. */
export class FakeCanvas {
  width = 0;
  height = 0;
  readonly style = {};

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
