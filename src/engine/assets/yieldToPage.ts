/** Milliseconds of continuous work before the page gets a frame. */
const LONGEST_WORK = 8;

let lastPause = 0;

/** Called between pieces of work: waits for a moment when there have been many already. */
export async function yieldToPage(): Promise<void> {
  if (performance.now() - lastPause > LONGEST_WORK) {
    await new Promise((resolve) => setTimeout(resolve));
    lastPause = performance.now();
  }
}
