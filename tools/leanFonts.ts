import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename } from 'node:path';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';

/** Folders with all texts of the game. */
const FOLDERS = ['src', 'assets', 'practice'];
const TEXTS = /\.(json|tsx?)$/;

/** Brush font, used for titles, names and single lines only. */
const BRUSH = /ma-shan-zheng/;
const LONGEST_LINE = 16;

/**
 * Removes unused signs from the built fonts. Others, as in names of players, come from the player's
 * system.
 */
export function leanFonts(): Plugin {
  let texts: Promise<string>;
  return {
    name: 'lean-fonts',
    apply: 'build',
    enforce: 'pre',
    buildStart() {
      texts = readTexts();
    },
    load: {
      filter: { id: /\.woff2\?url$/ },
      async handler(id) {
        const file = id.replace('?url', '');
        const signs = signsOf(BRUSH.test(file) ? linesOf(await texts) : await texts);
        const font = await subsetFont(await readFile(file), signs, { targetFormat: 'woff2' });
        const place = this.emitFile({ type: 'asset', name: basename(file), source: font });
        return `export default import.meta.ROLLUP_FILE_URL_${place}`;
      },
    },
  };
}

async function readTexts(): Promise<string> {
  const files = FOLDERS.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => TEXTS.test(file))
      .map((file) => readFile(`${folder}/${file}`, 'utf8')),
  );
  return (await Promise.all(files)).join('\n');
}

const linesOf = (texts: string) =>
  [...texts.matchAll(/(["'`>])([^"'`<>\n]+)(?=["'`<])/g)]
    .map(([, , text = '']) => text)
    .filter((text) => text.length <= LONGEST_LINE)
    .join('');

const signsOf = (text: string) => [...new Set(text)].join('');
