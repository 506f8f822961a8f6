/** Small files that are needed together and come as one: the names of the packs, and what belongs to each. */
const PACKS: readonly (readonly [name: string, files: RegExp])[] = [
  ['tables.pack.txt', /^static_data\/\w+\/\w+\.json$/],
  ['layouts.pack.txt', /^(?:ui|images)\/.+\.atlas\.json$/],
  ['chapters.pack.txt', /^static_data\/\w+\/instance\/\w+\.json$/],
];

export const packNames: readonly string[] = PACKS.map(([name]) => name);

/** The pack that a file belongs to. */
export function packOf(file: string): string | undefined {
  return PACKS.find(([, files]) => files.test(file))?.[0];
}

/** A pack has a line for each file: its path, a space, and its content, which is JSON. */
export function writePack(contents: Iterable<readonly [file: string, json: unknown]>): string {
  return [...contents].map(([file, json]) => `${file} ${JSON.stringify(json)}`).join('\n');
}

const [LINE_END, SPACE] = [10, 32];

/** The contents of the files by their paths, still as bytes: most are needed later, or never. */
export function readPack(pack: Uint8Array): Map<string, Uint8Array> {
  const files = new Map<string, Uint8Array>();
  const decoder = new TextDecoder();
  for (let start = 0; start < pack.length; ) {
    const found = pack.indexOf(LINE_END, start);
    const end = found < 0 ? pack.length : found;
    const space = pack.indexOf(SPACE, start);
    files.set(decoder.decode(pack.subarray(start, space)), pack.subarray(space + 1, end));
    start = end + 1;
  }
  return files;
}
