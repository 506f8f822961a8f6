/** Result of the check of a typed text. */
export class SensitiveVo {
  constructor(
    /** Whether any listed word was found. */
    readonly flag: boolean,
    /** The stretches of the text that matched, each once, in the order found. */
    readonly sensitives: string[],
    /** The text with every listed word masked by asterisks. */
    readonly str: string,
  ) {}
}

/** A step of the word trie: the next characters, and whether a word ends here. */
export interface WordNode {
  readonly next: Map<string, WordNode>;
  laster?: true;
}

/** Marks that players put between the letters of a word to slip it past the filter. */
const IGNORED = new Set("`~!@#$^&*()=|{}':;,[].<>/? 《》！￥…（）—【】‘；：”“。，、？");

function emptyTrie(): WordNode {
  return { next: new Map() };
}

/** Builds the trie of a word list, one word a line. */
export function buildTrie(lines: readonly string[]): WordNode {
  const root = emptyTrie();
  for (const line of lines) {
    let node = root;
    // Split by code units, like the checked text: a surrogate pair counts as two characters.
    for (const char of line.replace(/[\r\n ]/g, '').split('')) {
      let next = node.next.get(char);
      if (!next) {
        next = emptyTrie();
        node.next.set(char, next);
      }
      node = next;
    }
    if (node !== root) {
      node.laster = true;
    }
  }
  return root;
}

/** Finds the listed words in a text, from `start` on, and masks them in all of it. */
export function checkWords(root: WordNode, text: string, start: number): SensitiveVo {
  const found = scan(root, text, start);
  const masked = found.reduce(maskWord, text);
  return new SensitiveVo(found.length > 0, found, masked);
}

function scan(root: WordNode, text: string, start: number): string[] {
  const found: string[] = [];
  let node = root;
  let match = '';
  let matchStart: number | undefined;

  for (let i = start; i < text.length; i++) {
    const char = text[i];
    const isWord = node.laster;
    const isIgnored = IGNORED.has(char);
    if (isIgnored && !match) {
      continue;
    }

    const next = isIgnored ? node : node.next.get(char);
    if (!next) {
      if (isWord && !found.includes(match)) {
        found.push(match);
      }
      match = '';
      node = root;
      // Go back behind the start of the match: another word may begin inside it.
      if (matchStart !== undefined && matchStart < text.length - 1) {
        i = matchStart;
        matchStart = undefined;
      }
      continue;
    }

    node = next;
    match += char;
    matchStart ??= i;
    if (node.laster && !found.includes(match)) {
      found.push(match);
      match = '';
      node = root;
    }
  }
  return found;
}

function maskWord(text: string, word: string): string {
  const pattern = word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return text.replace(new RegExp(pattern, 'gi'), '*'.repeat(word.length));
}
