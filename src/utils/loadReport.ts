/** Milliseconds after which a download counts as failed. */
const DOWNLOAD_TIMEOUT = 30_000;

/** Fetches a report file, packed or not; gives nothing when there is none or it cannot be read. */
export async function loadReport<Report>(
  path: string,
  read: (bytes: Uint8Array<ArrayBuffer>) => Report,
): Promise<Report | undefined> {
  const download = new AbortController();
  const timer = setTimeout(() => download.abort(), DOWNLOAD_TIMEOUT);
  try {
    const response = await fetch(path, { signal: download.signal });
    if (response.status < 200 || response.status >= 400) throw new Error(response.statusText);
    const bytes = new Uint8Array(await response.arrayBuffer());
    const isPacked = bytes[0] === 0x1f && bytes[1] === 0x8b;
    return read(isPacked ? await unpack(bytes) : bytes);
  } catch (error) {
    console.error('battle report', path, error);
  } finally {
    clearTimeout(timer);
  }
}

async function unpack(bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array<ArrayBuffer>> {
  if (typeof DecompressionStream === 'undefined') {
    const { gunzip } = await import('./gunzip');
    return gunzip(bytes);
  }
  const stream = new Blob([bytes]).stream().pipeThrough(new DecompressionStream('gzip'));
  return new Uint8Array(await new Response(stream).arrayBuffer());
}
