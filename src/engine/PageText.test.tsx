/*
 * Checks how the pictures of short texts are packed into shared texture pages, and which parts of
 * a page are sent on. Each text is written through a real node, and its texture's source stands
 * for the page. Sending is observed after `clock.tick()`.
 */
import type { Sprite, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { freshRows } from './assets/uploadInStrips';
import { clock } from './clock';
import { instantiate } from './instantiate';
import type { Node } from './Node';
import { PageText } from './PageText';

function write(text: string): Node {
  const node = instantiate(
    <node>
      <PageText fontSize={30} outlineWidth={6} />
    </node>,
  );
  node.getComponent(PageText)!.text = text;
  return node;
}
const pictureOf = (node: Node) => (node.view.children[0] as Sprite).texture;

test('short texts share a page, and a full one gives way to the next', () => {
  const [one, other] = [write('襄阳'), write('襄阳')];
  expect(pictureOf(other)).toBe(pictureOf(one));
  // Two characters of 30 and the outline width of 6 make 66.
  expect(one.width).toBe(66);

  const numbers = Array.from({ length: 300 }, (_, index) => write(`${index}人`));
  const pages = new Set(numbers.map((node) => pictureOf(node).source));
  expect(pages.size).toBeGreaterThan(1);
  expect(pictureOf(one).source).toBe(pictureOf(numbers[0]).source);
  for (const node of numbers) {
    const { frame, source } = pictureOf(node);
    expect(frame.bottom).toBeLessThanOrEqual(source.height);
    expect(frame.right).toBeLessThanOrEqual(source.width);
  }
});

test('what is written on a page is sent, also when the page is full before the frame ends', () => {
  // Maps each page to the last text written on it since its latest update, so a failure names the
  // text left behind.
  const unsent = new Map<TextureSource, string>();
  for (let index = 0; index < 300; index++) {
    const { source } = pictureOf(write(`第${index}军`));
    if (!unsent.has(source)) {
      source.on('update', () => unsent.delete(source));
    }
    unsent.set(source, `第${index}军`);
  }
  clock.tick();
  expect([...unsent.values()]).toEqual([]);
});

// The first tick comes before the writing, so that earlier writes do not widen the range of rows.
// The frame is multiplied by the resolution because the rows are counted in pixels.
test('of a page only the lines are sent that have been written on', () => {
  clock.tick();
  const { frame, source } = pictureOf(write('新来的'));
  clock.tick();
  const [first, end] = freshRows.get(source)!;
  expect(first).toBeLessThanOrEqual(frame.top * source.resolution);
  expect(end).toBeGreaterThanOrEqual(frame.bottom * source.resolution);
  expect(end - first).toBeLessThan(source.pixelHeight / 2);
});
