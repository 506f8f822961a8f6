/*
 * Follows a rich text from its markup to the finger. Parsing, the choice of a legible colour and
 * line breaking are checked as plain functions, without a node. The last test then puts a
 * `RichText` on the screen, where the size, the line breaks and the place of each link have to
 * agree for a tap to find its method.
 */
import { tap } from '@test/scene';
import { expect, test } from 'vitest';
import { Component } from './Component';
import { instantiate } from './instantiate';
import { legibleColor } from './legibleColor';
import { escapeAllButColors, escapeMarkup, parseMarkup } from './markup';
import type { PointerInput } from './PointerInput';
import { RichText } from './RichText';
import { screen } from './Screen';
import { breakLines } from './textLines';

const RED = 0xff0000;

// A closing tag ends its own kind even if others opened later are still open, and a stray one
// vanishes. `FF999` has five digits and is no colour, so b keeps the green around it, yet its
// `</c>` still pairs with it. Unknown tags such as `<Lv.5>` stay as text.
test.each([
  ['plain', [{ text: 'plain' }]],
  ['<color=#ff0000>a</c>b', [{ text: 'a', color: RED }, { text: 'b' }]],
  ["<color = '#FF0000'>a</color>", [{ text: 'a', color: RED }]],
  ['<color=ff0000>a</>', [{ text: 'a', color: RED }]],
  ["<font color='#ff0000'>a</font>b", [{ text: 'a', color: RED }, { text: 'b' }]],
  [
    '<color=#00ff00>a<color=FF999>b</c>c</c>',
    ['a', 'b', 'c'].map((text) => ({ text, color: 0xff00 })),
  ],
  [
    '<outline color=#ff0000 width=2>a<underline><color=#ff0000>b</outline>c',
    [
      { text: 'a', outlineColor: RED, outlineWidth: 2 },
      { text: 'b', outlineColor: RED, outlineWidth: 2, underline: true, color: RED },
      { text: 'c', underline: true, color: RED },
    ],
  ],
  ['a<br/>b<br>\n', ['a', '\n', 'b', '\n', '\n'].map((text) => ({ text }))],
  ["<img src='104'/> x", [{ text: '', picture: '104' }, { text: ' x' }]],
  [
    '<on click="onName" param="7,a b">x</on><on click=go>y</on>',
    [
      { text: 'x', click: 'onName', param: '7,a b' },
      { text: 'y', click: 'go' },
    ],
  ],
  ["<a href='event:3,path'>x</a></c>y", [{ text: 'x' }, { text: 'y' }]],
  ['<Lv.5> 1 < 2 > 0 <3', [{ text: '<Lv.5> 1 < 2 > 0 <3' }]],
])('markup %j', (markup, stretches) => {
  expect(parseMarkup(markup)).toEqual(stretches);
});

// The columns are the wanted colour, the node's own colour, the contour and the result. A contour
// counts in place of the node's colour: with a black one, yellow stays as it is beside the same
// dark ink that otherwise turns it to 0x666600.
test.each([
  ['purple on wood', 0x9900ff, 0xf7e9c6, undefined, 0xb84dff],
  ['red on wood', RED, 0xf7e9c6, undefined, RED],
  ['yellow on paper', 0xffff00, 0x3a2114, undefined, 0x666600],
  ['dark red on paper', 0xa33020, 0x3a2114, undefined, 0xa33020],
  ['yellow with a contour as bright as paper', 0xffff00, 0xffffff, 0xefdfb8, 0x666600],
  ['yellow with a black contour', 0xffff00, 0x3a2114, 0, 0xffff00],
])('%s is drawn in a colour that can be read', (_, color, ink, contour, drawn) => {
  expect(legibleColor(color, ink, contour)).toBe(drawn);
});

test('what players write cannot become markup, and reads as they wrote it', () => {
  // Holds a tag, both quotes and a ready-made `&lt;`, which must come back as these four signs and
  // not as `<`.
  const name = `<on click="destroy">&lt;"'</on>`;
  expect(parseMarkup(escapeMarkup(name))).toEqual([{ text: name }]);
  expect(parseMarkup(`<on click="a" param="${escapeMarkup(name)}">x`)[0].param).toBe(name);
  // The colour tag survives but loses its `click`.
  expect(parseMarkup(escapeAllButColors(`<color=#ff0000 click="a">x</c>${name}`))).toEqual([
    { text: 'x', color: RED },
    { text: name },
  ]);
});

/** Each line as one text; a font in which every sign is one wide. */
function lines(markup: string, maxWidth: number, isCentred = false): string[] {
  const measure = { text: (text: string) => Array.from(text).length, picture: () => 2 };
  return breakLines(parseMarkup(markup), maxWidth, measure, isCentred).map(({ pieces }) =>
    pieces.map(({ text }) => text).join(''),
  );
}

test.each([
  ['关羽张飞赵云', 0, ['关羽张飞赵云']],
  ['关羽张飞赵云', 4, ['关羽张飞', '赵云']],
  ['关羽张飞，赵云', 4, ['关羽张', '飞，赵云']],
  ['关羽张<color=#ff0000>飞</c>，赵云', 4, ['关羽张', '飞，赵云']],
  ['关羽张《三国》', 4, ['关羽张', '《三国》']],
  ['得金币1000枚', 5, ['得金币', '1000枚']],
  ['two words here', 9, ['two words', 'here']],
  ['longestword', 5, ['longe', 'stwor', 'd']],
  ['关<br/>羽\n\n张飞', 3, ['关', '羽', '', '张飞']],
  ['关羽<img src=1>张', 4, ['关羽\ufffc', '张']],
  ['糖不分给它。它又没有牙。', 11, ['糖不分给它。', '它又没有牙。']],
  ['还有一天便要临盆', 7, ['还有一天便要临', '盆']],
  ['夫人有喜还有一天临盆', 9, ['夫人有喜还有一天', '临盆']],
  [
    '公子要走，我不留。往后煮茶，我还照旧煮两盏。',
    10,
    ['公子要走，我不留。', '往后煮茶，', '我还照旧煮两盏。'],
  ],
  ['主公又得一员大将赵云', 8, ['主公又得一员大将', '赵云']],
])('%j in a width of %i', (markup, maxWidth, expected) => {
  expect(lines(markup, maxWidth).map((line) => line.trimEnd())).toEqual(expected);
});

// A break after punctuation is preferred only while it costs no extra line. The third text has
// parts of 5, 6, 4 and 5 signs, no two neighbours of which fit into 8, so that would take four
// lines; three filled ones are expected.
test.each([
  ['关羽在此，谁敢上前一步？', 10, ['关羽在此，', '谁敢上前一步？']],
  ['花费<color=#ff0000>20</c>黄金，让他回到学堂？', 12, ['花费20黄金，', '让他回到学堂？']],
  [
    '是好东西，只是没猜中。再想想，我不提示。',
    8,
    ['是好东西，只是没', '猜中。再想想，我', '不提示。'],
  ],
  ['诺，末将这便去城外打猎', 10, ['诺，末将这便去城外', '打猎']],
  ['丞相昨日也问起你，朕说不熟。', 8, ['丞相昨日也问起', '你，朕说不熟。']],
  ['今日所得共计1000两，好', 8, ['今日所得共计', '1000两，好']],
  ['一声断喝桥断水倒流', 6, ['一声断喝桥断', '水倒流']],
])('%j, centred, in a width of %i', (markup, maxWidth, expected) => {
  expect(lines(markup, maxWidth, true)).toEqual(expected);
});

test('the size is known at once, and a tap calls the method of the link under the finger', () => {
  const calls: unknown[] = [];
  class Line extends Component {
    onName(event: PointerInput, param?: string) {
      calls.push([event.type, param]);
    }
  }
  const node = instantiate(
    <node x={100} y={100} anchor={[0, 1]}>
      <Line />
      <RichText fontSize={20} lineHeight={30} maxWidth={100} />
    </node>,
  );
  screen.root.addChild(node);
  const text = node.getComponent(RichText)!;
  // Signs are 20 wide, so five fill a line: 赵 ends the first and 云 begins the second, which splits
  // the first link over both.
  text.text = '关羽张飞<on click="onName" param="7">赵云</on><on click="destroy">黄忠</on>';
  expect([node.size, text.lineCount]).toEqual([{ width: 100, height: 60 }, 2]);

  tap({ x: 110, y: 90 });
  expect(calls).toEqual([]);
  tap({ x: 190, y: 90 });
  tap({ x: 110, y: 55 });
  // This hits 黄忠, whose `destroy` exists on every component and is therefore not called.
  tap({ x: 130, y: 55 });
  expect([calls, node.isValid]).toEqual([
    [
      ['touch-end', '7'],
      ['touch-end', '7'],
    ],
    true,
  ]);
  // The point lies 65 across, 15 short of 赵 at 80, and a finger of 44 reaches 22. 黄忠 is within
  // reach too, at about 20.6, but the nearest link wins.
  const besideLink = { x: 165, y: 90 };
  screen.input.touchStart(0, besideLink, 44);
  screen.input.touchEnd(0, besideLink);
  expect(calls.length).toBe(3);
  // Works without setting the text again, as the flag is read at each tap.
  text.hasLinks = false;
  tap({ x: 190, y: 90 });
  expect(calls.length).toBe(3);
  text.text = '';
  expect([node.size, text.lineCount]).toEqual([{ width: 0, height: 0 }, 0]);
  node.destroy();
});
