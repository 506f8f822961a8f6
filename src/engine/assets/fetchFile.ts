/**
 * Reads a file; unless told otherwise its newest state, since whoever runs the game may edit it. A request may get lost
 * without a word, or only wait for its turn: so it goes on while the file is asked for again, and the first answer counts.
 *
 * The page begins with the text of this function, which therefore needs nothing from outside.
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
      if (triesLeft > 0) timer = setTimeout(ask, pause);
    };
    const ask = async () => {
      // A second request would wait for the first one in the browser's cache, so it bypasses that.
      const way = triesLeft-- === TRIES ? cache : 'reload';
      const request = new AbortController();
      requests.add(request);
      askIn(ANSWER_TIMEOUT);
      try {
        const response = await fetch(address, { cache: way, signal: request.signal });
        if (response.status >= 500) throw new Error(response.statusText);
        clearTimeout(timer);
        requests.delete(request);
        for (const other of requests) other.abort();
        resolve(response);
      } catch (error) {
        requests.delete(request);
        if (request.signal.aborted) return;
        askIn(PAUSE);
        if (triesLeft === 0 && requests.size === 0) reject(error);
      }
    };
    void ask();
  });
}
