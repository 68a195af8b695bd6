/*
 * Asks the browser's debugger for the objects that inherit from `ImageBitmap.prototype` and adds
 * up their sizes inside the page.
 */
import type { GamePage } from './GamePage.ts';

/** Returns the memory used by all decoded pictures that the page still references, to find leaks. */
export async function pictureBytes({ page }: GamePage): Promise<number> {
  const session = await page.context().newCDPSession(page);
  try {
    // Otherwise bitmaps that nothing references any more could still be counted.
    await session.send('HeapProfiler.collectGarbage');
    const { result } = await session.send('Runtime.evaluate', { expression: 'ImageBitmap.prototype' });
    const { objects } = await session.send('Runtime.queryObjects', {
      prototypeObjectId: result.objectId ?? '',
    });
    // `this` is the array of found bitmaps. Each pixel counts as four bytes, so 100 x 50 pixels
    // add 20,000.
    const byteCount = await session.send('Runtime.callFunctionOn', {
      objectId: objects.objectId ?? '',
      functionDeclaration:
        'function () { return this.reduce((sum, { width, height }) => sum + width * height * 4, 0); }',
    });
    return Number(byteCount.result.value);
  } finally {
    await session.detach();
  }
}
