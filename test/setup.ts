// What pixi.js needs of a browser, so that screens run in plain Node tests.
import { createCanvas, Image } from '@napi-rs/canvas';

if (typeof document === 'undefined') {
  const navigator = { userAgent: 'node' };
  Object.defineProperty(globalThis, 'navigator', { value: navigator, configurable: true });
  const { DOMAdapter } = await import('pixi.js');
  const context = createCanvas(1, 1).getContext('2d').constructor;
  DOMAdapter.set({
    ...DOMAdapter.get(),
    createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
    createImage: () => new Image() as never,
    getCanvasRenderingContext2D: () => context as never,
    getNavigator: () => ({ ...navigator, gpu: null }),
    getBaseUrl: () => 'http://localhost/',
  });

  // Pictures are blank, yet as large as their files.
  const { assets } = await import('../src/engine/assets/Assets');
  const { DiskFolder } = await import('../src/engine/assets/DiskFolder');
  assets.folder = new DiskFolder();
}
