import { expect, test } from 'vitest';
import { sheet } from '../onNode';
import { tables, textsOf } from '../paint/tables';
import { pictures } from '../pictures';
import { headPicture } from '../portraits';
import { describeFrom } from '../Subject';
import figure, { lookOf } from '../scenes/figure';

pictures.describe = describeFrom(tables.values());

/** The generals of the first hours, and who stands on the maps of the first chapters. */
const FRIENDS =
  'guanping zhangfei zhangliao zhouyu yanyan zhoucang huangzhong liaohua chendao zhaoyun machao yuejin zhanghe guanxing';
const FOES = [1, 2, 3].flatMap((chapter) => textsOf(`instance/chapter_${chapter}`, 'headIcon'));
const NAMES = [...new Set(`${FRIENDS} ${FOES.join(' ')}`.replaceAll('General/', '').split(' '))];

/** Smaller than any list shows heads. */
const SIZE = 42;
/** Lowest average colour difference of two heads, of 255; brothers in the same armour have 3. */
const UNALIKE = 14;

function headOf(name: string): Uint8ClampedArray {
  const { pen } = sheet(SIZE, SIZE);
  const head = headPicture(lookOf(name));
  pen.scale(SIZE / head.width, SIZE / head.height);
  head.paint(pen);
  return pen.getImageData(0, 0, SIZE, SIZE).data;
}

const difference = (one: Uint8ClampedArray, other: Uint8ClampedArray) =>
  one.reduce((sum, value, index) => sum + Math.abs(value - other[index]!), 0) / one.length;

test('nobody whom a newcomer meets looks like another', () => {
  const heads = NAMES.map((name) => ({ name, head: headOf(name) }));
  const twins = heads.flatMap(({ name, head }, index) =>
    heads
      .slice(index + 1)
      .filter((other) => difference(head, other.head) < UNALIKE)
      .map((other) => `${name} ${other.name}`),
  );
  expect(twins).toEqual([]);
});

test('weapons and elbows stay within the picture of a figure', () => {
  const isCut = (name: string) => {
    const { width, height, paint } = figure(name);
    const { pen } = sheet(width, height);
    paint(pen);
    // Cloaks may go on beside the lower edge.
    const edges = [0, width - 1].map((x) => pen.getImageData(x, 0, 1, height - 50).data);
    return edges.some((edge) => edge.some((value, index) => index % 4 === 3 && value > 128));
  };
  expect(NAMES.filter(isCut)).toEqual([]);
});
