/*
 * Compares the texts that the code names with the texts in the tables, and the signs in use with
 * those of the font. The source files are parsed once while the module loads, and the syntax trees
 * are searched for text names and for calls of the text functions. The tests then filter the
 * resulting list of uses for missing texts, unfilled placeholders and the wrong kind of
 * placeholder. They expect an empty list, so that a failure shows the offenders themselves.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { signsOf } from '@test/fontSigns';
import { parseAst } from 'vite';
import { expect, test } from 'vitest';
import { readAllTables, readTable } from '../../practice/tables';
import type { TextRow } from './LocalTextData';

const bootTexts = (readTable('PreLoaded').json as { Texts: [{ Text: Record<string, TextRow> }] })
  .Texts[0].Text;
/**
 * Where both tables have the same id, the row of LocalText replaces the boot row.
 */
const allTexts = {
  ...bootTexts,
  ...(readTable('LocalText').json as { Text: typeof bootTexts }).Text,
};

/** Screens that are there before the tables, and have the texts of the boot table only. Battles come later. */
const EARLY = /^(src|assets\/prefabs)\/(login|modules\/(loading|login))\/(?!loading_?report)/i;
/** Texts about purchases, which address players in the game. */
const SALES = /^(recharge|sdk\.pay)\./;

/** Syntax in which a text is shown as it is. Elsewhere values may still be filled in. */
const SHOWN = /^(AssignmentExpression|Property|TemplateLiteral)$/;
const READERS = /^(getText|markedText|getLangByKey|getLangById)$/;

interface TextUse {
  file: string;
  /** A text's key or id. */
  name: string;
  /** The number of values for its placeholders, where it can be seen. */
  values?: number;
  /** Whether they go to the places of "%s". */
  isMarked?: boolean;
}

interface SyntaxNode {
  type: string;
  value?: unknown;
  name?: string;
  callee?: SyntaxNode;
  property?: SyntaxNode;
  arguments?: SyntaxNode[];
}

const nameOf = (id: string, row: TextRow) => row.key ?? id;
/**
 * Code may name a text by its id or by its key, so both count as known.
 */
const names = (texts: typeof bootTexts) =>
  new Set(Object.entries(texts).flatMap(([id, row]) => [id, nameOf(id, row)]));

const known = names(allTexts);
const knownEarly = names(bootTexts);
/**
 * Must come before `uses`: the search takes a dotted string for a text only if its first part is
 * found here, which keeps out other dotted strings.
 */
const families = new Set([...known].filter((name) => name.includes('.')).map(familyOf));
const uses = [...readCode('src'), ...readCode('assets/prefabs')];

test('Every text that the code names exists, and early enough', () => {
  // Without any uses, the checks below would pass without testing anything.
  expect(uses.length).toBeGreaterThan(0);
  const isEarly = ({ file, name }: TextUse) => EARLY.test(file) && !SALES.test(name);
  const isMissing = (use: TextUse) => !(isEarly(use) ? knownEarly : known).has(use.name);
  expect(uses.filter(isMissing)).toEqual([]);
});

test('The font has every sign that the tables, the screens and the practice server use', () => {
  const known = signsOf(
    'node_modules/@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-700-normal.woff2',
  );
  const maps = ['instance', 'elite'].flatMap((folder) =>
    readdirSync(`assets/static_data/cn/${folder}`).map((file) =>
      readTable(`${folder}/${file.replace('.json', '')}`),
    ),
  );
  // Tables are checked with all their signs, code only with its Chinese characters.
  const tables = [...readAllTables(), ...maps].map(({ name, json }) => [
    name,
    JSON.stringify(json),
  ]);
  const code = ['src', 'assets/prefabs', 'practice'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((path) => /(?<!\.test)\.(json|tsx?)$/.test(path))
      .map((path) => [
        path,
        readFileSync(`${folder}/${path}`, 'utf8').replace(/[^\p{Script=Han}]/gu, ''),
      ]),
  );
  const missing = [...tables, ...code].flatMap(([name, text]) =>
    [...new Set(text)]
      .filter((sign) => !known.has(sign.charCodeAt(0)))
      .map((sign) => `${name}: ${sign}`),
  );
  expect(missing).toEqual([]);
});

test('Every placeholder gets a value', () => {
  // The highest index decides, not the number of placeholders: "{1}败{0}" needs 2 values, and a
  // lone "{2}" would need 3.
  const counts = new Map(
    Object.entries(allTexts).map(([id, row]) => [
      nameOf(id, row),
      Math.max(0, ...[...row.value.matchAll(/\{(\d+)\}/g)].map(([, index]) => Number(index) + 1)),
    ]),
  );
  // An unknown number of values counts as enough, so only calls that can be judged are reported.
  const isLeftOpen = ({ name, values = Infinity }: TextUse) => values < (counts.get(name) ?? 0);
  expect(uses.filter(isLeftOpen)).toEqual([]);
});

test('Values go to "%s" by markedText, and to "{0}" by getText', () => {
  const marked = new Set(
    Object.entries(allTexts).flatMap(([id, row]) =>
      /%[sd]/.test(row.value) ? nameOf(id, row) : [],
    ),
  );
  // Calls without values are left out, as they do not show which kind of placeholder is meant.
  const isMixedUp = ({ name, values = 0, isMarked }: TextUse) =>
    values > 0 && isMarked !== marked.has(name);
  expect(uses.filter(isMixedUp)).toEqual([]);
});

function familyOf(name: string): string {
  return name.split('.')[0];
}

function readCode(folder: string): TextUse[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((path) => /(?<!\.test)\.tsx?$/.test(path))
    .map((path) => `${folder}/${path}`)
    .flatMap((file) => {
      const program = parseAst(readFileSync(file, 'utf8'), {
        lang: file.endsWith('x') ? 'tsx' : 'ts',
      });
      return [...usesIn(program as unknown as SyntaxNode)].map((use) => ({ file, ...use }));
    });
}

/** Uses of texts in the code: "#8#", "lk.campass.text8", and all arguments of text functions. */
function* usesIn(node: SyntaxNode, parent?: SyntaxNode): Generator<Omit<TextUse, 'file'>> {
  if (typeof node.value === 'string') {
    for (const [, id] of node.value.matchAll(/#(\d+)#/g)) {
      yield { name: id };
    }
    if (/^\w+(\.[\w-]+)+$/.test(node.value) && families.has(familyOf(node.value))) {
      yield { name: node.value };
    }
  }
  const { callee } = node;
  if (callee && READERS.test(nameOfNode(callee))) {
    const [first, ...values] = node.arguments ?? [];
    // A call without values counts as having 0 only if its result is shown directly, as in an
    // assignment; otherwise the number stays open.
    const isComplete = values.length > 0 || SHOWN.test(parent?.type ?? '');
    // A spread argument hides how many values it brings.
    const isSpread = values.some(({ type }) => type === 'SpreadElement');
    // Names that are computed at run time cannot be checked here. Numeric ids become strings, as
    // the tables' keys are.
    if (first.type === 'Literal') {
      const name = String(first.value);
      const isMarked = nameOfNode(callee) === 'markedText';
      yield { name, values: isComplete && !isSpread ? values.length : undefined, isMarked };
    }
  }
  // Goes through every field, whatever the kind of node; `flat` opens lists of children, and
  // positions and other plain values are skipped.
  for (const part of Object.values(node).flat()) {
    if (typeof part === 'object' && part !== null) {
      yield* usesIn(part as SyntaxNode, node);
    }
  }
}

function nameOfNode(node?: SyntaxNode): string {
  // A method call such as `localText.getLangByKey` goes by its last part, a plain call by its own
  // name; other callees give an empty name, which is no text function.
  return node?.property?.name ?? node?.name ?? '';
}
