import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';

/** Where all texts stand that the game can show of itself. */
const FOLDERS = ['src', 'assets', 'practice'];
const TEXTS = /\.(json|tsx?)$/;

/** Built fonts keep the signs that the game uses. Others, as in names of players, come from the player's system. */
export function leanFonts(): Plugin {
  let signs: Promise<string>;
  return {
    name: 'lean-fonts',
    apply: 'build',
    enforce: 'pre',
    buildStart() {
      signs = collectSigns();
    },
    load: {
      filter: { id: /\.woff2\?url$/ },
      async handler(id) {
        const file = id.replace('?url', '');
        const font = await subsetFont(await readFile(file), await signs, { targetFormat: 'woff2' });
        const place = this.emitFile({ type: 'asset', name: basename(file), source: font });
        return `export default import.meta.ROLLUP_FILE_URL_${place}`;
      },
    },
  };
}

async function collectSigns(): Promise<string> {
  const files = FOLDERS.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => TEXTS.test(file))
      .map((file) => readFile(`${folder}/${file}`, 'utf8')),
  );
  return [...new Set((await Promise.all(files)).join(''))].join('');
}
