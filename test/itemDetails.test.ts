/*
 * Checks that a screen shows the details of an item even when they arrive only after it has
 * opened. The walks are found while the module loads, because test.each needs its list of cases
 * before any test runs. Each chosen walk is then played stop by stop with one shared visitor:
 * visit, note the texts, strip the items of their details, visit again and compare.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node, RichText } from '@/engine';
import { QuickVisitor, wayTo } from './QuickVisitor';
import { findWalks } from './tour/findWalks';
import { nameOf } from './tour/visit';

const walks = await findWalks();
const stops = walks.flatMap((walk) => walk.stops);
const SHOWING_ITEMS = /(store|equipment|etched_house|warehouse)\//;
let visitor: QuickVisitor;

beforeAll(async () => {
  // Battle reports lie on a web server.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  visitor = await QuickVisitor.arrive();
});

/** The details of items are asked for when a screen looks at them, so it has to show them when they come. */
test.each(walks.filter(({ place }) => SHOWING_ITEMS.test(place)))(
  'what $place shows of an item does not depend on whether it was known before',
  async (walk) => {
    const different: unknown[] = [];
    for (const stop of walk.stops) {
      const way = wayTo(stop, stops);
      await visitor.visit(way);
      // The texts noted are those of the second visit, so what only a first visit shows cannot
      // count as a difference later.
      await visitor.visit(way);
      const known = texts();
      for (const item of Account.get().role.equipment.allEquipList.values()) forgetDetails(item);
      await visitor.visit(way);
      const changed = texts().filter((text) => !known.includes(text));
      if (changed.length > 0) different.push([nameOf(stop), changed]);
    }
    expect(different).toEqual([]);
  },
);

function texts(): string[] {
  const open: readonly Node[] = UIManager.instance['_curUIAry'];
  return open
    .flatMap((root) => [
      ...root.getComponentsInChildren(Label),
      ...root.getComponentsInChildren(RichText),
    ])
    .filter(({ node }) => node.activeInScene)
    .map(({ node, text }) => `${node.name}: ${text}`);
}

function forgetDetails(item: EquipmentData): void {
  const { dbId, generalId, level, leftNum, expireTime, expireDate } = item;
  const listed = { dbId, generalId, level, leftNum, expireTime, expireDate };
  // Later sources win in Object.assign, so the values in listed overwrite those of the blank item.
  // The object itself stays the same, and whoever holds it sees the details gone.
  Object.assign(item, EquipmentData.ofKind(item.id), listed);
}
