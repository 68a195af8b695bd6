/** A canvas that ignores everything that is drawn on it. */
export class FakeCanvas {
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
    return kind === 'webgl' ? fakeWebGl() : null;
  }
}

const LINK_STATUS = 1;

/** Functions of WebGL 2 that the drawing library calls if they exist. */
const WEBGL_2_FUNCTIONS = [
  'bindBufferBase',
  'bindVertexArray',
  'blitFramebuffer',
  'createVertexArray',
  'drawBuffers',
  'drawElementsInstanced',
  'renderbufferStorageMultisample',
  'texStorage2D',
];

/** Returns a context of WebGL 1 with the only extension that all runtimes have. */
function fakeWebGl(): object {
  const vertexArrays = fakeObject({});
  return fakeObject(
    {
      LINK_STATUS,
      isContextLost: () => false,
      getExtension: (name: string) => (name === 'OES_vertex_array_object' ? vertexArrays : null),
      getContextAttributes: () => ({ stencil: true }),
      getShaderPrecisionFormat: () => ({ precision: 23 }),
      getParameter: () => 16,
      getShaderParameter: () => true,
      // Every program links successfully and has no attributes or uniforms.
      getProgramParameter: (_program: object, parameter: number) => (parameter === LINK_STATUS ? 1 : 0),
    },
    WEBGL_2_FUNCTIONS,
  );
}

/**
 * Returns an object with these properties. All others exist, too, except the missing ones: names that start with a
 * capital are numbers, the rest are functions.
 */
function fakeObject(parts: Readonly<Record<string, unknown>>, missingNames: readonly string[] = []): object {
  const exists = (name: string | symbol) => !missingNames.includes(String(name));
  return new Proxy<Record<string | symbol, unknown>>(
    { ...parts },
    {
      has: (target, name) => name in target || exists(name),
      get(target, name) {
        if (!(name in target) && exists(name)) target[name] = /^[A-Z]/.test(String(name)) ? 2 : () => ({});
        return target[name];
      },
    },
  );
}
