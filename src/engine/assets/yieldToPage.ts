/** Milliseconds of continuous work before the page gets a frame. */
const BREATH = 8;

let lastPause = 0;

/** Called between pieces of work: waits for a moment when there have been many already. */
export async function yieldToPage(): Promise<void> {
  if (performance.now() - lastPause > BREATH) {
    await new Promise((resolve) => setTimeout(resolve));
    lastPause = performance.now();
  }
}
