// What the pages on the stage for single screens share: they run as on a machine that does nothing else.
import { assets, clock, screen } from '@/engine';

// All frames have the same length.
const tick = clock.tick.bind(clock);
clock.tick = () => tick();

export async function frames(count = 1): Promise<void> {
  for (let passed = 0; passed < count; passed++) {
    await new Promise(requestAnimationFrame);
  }
}

/** Waits until all has been loaded and drawn. */
export async function settle(): Promise<void> {
  do {
    await frames(10);
  } while (assets.isLoading || !screen.isComplete);
}

/** Only script is measured from here on: without a graphics card drawing would take nearly all of the time. */
export function stopDrawing(): void {
  for (const name of ['clear', 'drawElements', 'drawArrays', 'drawElementsInstanced'] as const) {
    WebGL2RenderingContext.prototype[name] = () => {};
  }
}
