/*
 * Checks how ids between two "#" become words, and when labels get an outline and the loaded font.
 * The mocked StaticData has `texts` as its instance, which each test fills with the tables it
 * needs; with none set, ids stay as they are.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Label, Node, RichText, TEXT_FONT } from '@/engine';
import { convertLanguage } from './convertLanguage';

const texts = vi.hoisted(() => ({}) as Record<string, unknown>);
vi.mock('@/static_data/StaticData', () => ({ StaticData: { instance: texts } }));

const table = (rows: Record<string, string>) => ({ getLangById: (id: string) => rows[id] ?? '' });

function label(text: string, parent?: Node): Label {
  const node = new Node('label');
  parent?.addChild(node);
  const made = node.addComponent(Label);
  made.text = text;
  return made;
}

// Emptied in place, because the mock keeps this very object as its instance.
afterEach(() => {
  for (const key of Object.keys(texts)) {
    delete texts[key];
  }
});

test('labels take the texts of their ids, an outline and the loaded font', () => {
  texts.preLoaded = table({ 8: '进入游戏' });
  texts.curUseFont = { family: 'fzysh' };
  const root = label('#8#');
  // Two signs without an id between them are too short to be replaced, and a width already set is
  // kept.
  const inner = label('##', root.node);
  inner.outlineWidth = 3;
  const unknown = label('#9#', inner.node);
  convertLanguage(root.node, true);
  expect([root.text, inner.text, unknown.text]).toEqual(['进入游戏', '##', '']);
  expect([root.outlineWidth, inner.outlineWidth]).toEqual([1, 3]);
  expect(root.fontFamily).toBe(`'fzysh', ${TEXT_FONT}`);

  // `preLoaded` is still set and has no row 9, so this shows that `localText` goes first.
  texts.localText = table({ 9: '三国' });
  const later = label('#9#');
  convertLanguage(later.node, false);
  expect([later.text, later.outlineWidth]).toEqual(['三国', 0]);
});

test('rich texts take their texts', () => {
  texts.preLoaded = table({ 8: '<color=#00dc00>胜</c>' });
  const richText = new Node('hint').addComponent(RichText);
  richText.text = '#8#';
  convertLanguage(richText.node, true);
  expect(richText.text).toBe('<color=#00dc00>胜</c>');
});

test('an id stays until there are texts', () => {
  const early = label('#8#');
  convertLanguage(early.node, true);
  expect(early.text).toBe('#8#');
});
