/** Milliseconds after which a download counts as failed. */
const DOWNLOAD_TIMEOUT = 30_000;
/** Most bytes of an unpacked report. Real ones have thousands, but a small file can unpack to more than the memory holds. */
const MOST_BYTES = 2 ** 24;
const TOO_LONG = 'the report is too long';

/** Fetches a report file, packed or not; gives nothing when there is none or it cannot be read. */
export async function loadReport<Report>(
  path: string,
  read: (bytes: Uint8Array<ArrayBuffer>) => Report,
): Promise<Report | undefined> {
  const download = new AbortController();
  const timer = setTimeout(() => download.abort(), DOWNLOAD_TIMEOUT);
  try {
    const response = await fetch(path, { signal: download.signal });
    if (response.status < 200 || response.status >= 400) {
      throw new Error(response.statusText);
    }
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
  // Browsers unpack by themselves, but not those of iOS up to 16.3.
  if (typeof DecompressionStream === 'undefined') {
    // The file ends with its size, for which the library takes memory, and which it never exceeds.
    const size = new DataView(bytes.buffer).getUint32(bytes.length - 4, true);
    if (size > MOST_BYTES) {
      throw new RangeError(TOO_LONG);
    }
    const { gunzipSync } = await import('fflate');
    return gunzipSync(bytes);
  }
  let room = MOST_BYTES;
  const limit = new TransformStream<Uint8Array, Uint8Array>({
    transform(part, unpacked) {
      room -= part.length;
      if (room < 0) {
        throw new RangeError(TOO_LONG);
      }
      unpacked.enqueue(part);
    },
  });
  const packed = new Blob([bytes]).stream();
  const stream = packed.pipeThrough(new DecompressionStream('gzip')).pipeThrough(limit);
  return new Uint8Array(await new Response(stream).arrayBuffer());
}
