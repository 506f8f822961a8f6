/*
 * Runs the real trie builder and the check together on small word lists. The rows cover separators
 * inside a match, repeats, overlaps and letter case.
 */
import { expect, test } from 'vitest';
import { buildTrie, checkWords } from './SensitiveWords';

// With "AB ab" the scan finds only "ab", as it compares case exactly, but masking ignores case and
// covers both.
test.each([
  { words: '', text: 'abc', found: [], masked: 'abc' },
  { words: 'ab', text: '., ?', found: [], masked: '., ?' },
  { words: 'ab', text: ' ,abx', found: ['ab'], masked: ' ,**x' },
  { words: 'ab', text: 'a b!', found: ['a b'], masked: '***!' },
  { words: 'ab', text: 'ab cab', found: ['ab'], masked: '** c**' },
  { words: 'ab', text: 'AB', found: [], masked: 'AB' },
  { words: 'ab', text: 'AB ab', found: ['ab'], masked: '** **' },
  { words: 'ab bc', text: 'abc', found: ['ab', 'bc'], masked: '**c' },
  { words: 'ab', text: 'a.b axb', found: ['a.b'], masked: '*** axb' },
  { words: '贼', text: '反贼贼子', found: ['贼'], masked: '反**子' },
])('The words "$words" in "$text"', ({ words, text, found, masked }) => {
  const { flag, sensitives, str } = checkWords(buildTrie(words.split(' ')), text, 0);
  expect([flag, sensitives, str]).toEqual([found.length > 0, found, masked]);
});
