/**
 * Reads a file, by default in its newest version, as it can be edited while the game runs. A
 * request can get lost or wait in a queue, so it continues while the file is requested again, and
 * the first answer counts. The text of this function is also part of the page's start script, so it
 * must not use anything outside of itself.
 */
export function fetchFile(address: string, cache: RequestCache = 'no-cache'): Promise<Response> {
  /** Milliseconds after which a file without an answer is requested again, and the delay after a failure. */
  const ANSWER_TIMEOUT = 5000;
  const PAUSE = 1000;
  const TRIES = 3;
  return new Promise((resolve, reject) => {
    const requests = new Set<AbortController>();
    let triesLeft = TRIES;
    let timer: ReturnType<typeof setTimeout>;

    const askIn = (pause: number) => {
      clearTimeout(timer);
      if (triesLeft > 0) {
        timer = setTimeout(ask, pause);
      }
    };
    const ask = async () => {
      // A second request would wait for the first one in the browser's cache, so it bypasses that.
      const way = triesLeft-- === TRIES ? cache : 'reload';
      const request = new AbortController();
      requests.add(request);
      askIn(ANSWER_TIMEOUT);
      try {
        const response = await fetch(address, { cache: way, signal: request.signal });
        if (response.status >= 500) {
          throw new Error(response.statusText);
        }
        clearTimeout(timer);
        requests.delete(request);
        for (const other of requests) {
          other.abort();
        }
        resolve(response);
      } catch (error) {
        requests.delete(request);
        if (request.signal.aborted) {
          return;
        }
        askIn(PAUSE);
        if (triesLeft === 0 && requests.size === 0) {
          reject(error);
        }
      }
    };
    void ask();
  });
}
