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

/** The texts of the files by their paths. */
export function readPack(pack: string): Map<string, string> {
  return new Map(
    pack.split('\n').map((line) => {
      const space = line.indexOf(' ');
      return [line.slice(0, space), line.slice(space + 1)];
    }),
  );
}
