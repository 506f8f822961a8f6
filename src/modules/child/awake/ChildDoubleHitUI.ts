/*
 * Builds one row for each entry of the event hit table when the view starts, with its events, its
 * reward and a mark. The chain arrives through `init` and is read while `start` builds the rows,
 * so a chain passed later would not change marks that are already set.
 */
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { instantiate, Node, prefabRef, RichText, ref } from '@/engine';
import type { EventHitRow } from '@/static_data/EventHitJson';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { StringUtil } from '@/utils/StringUtil';
import { effectOf, eventsOf, goodsOf } from './hitText';

/** List of the chains with a reward; those that the present chain can still become are marked. */
export class ChildDoubleHitUI extends UIView {
  _rowPfb = prefabRef();

  private _descLayout = ref(Node, 'container/list/view/content');

  private _hitIds: readonly number[] = [];

  override init(chain: readonly number[] = []): void {
    this._hitIds = chain;
  }

  override start(): void {
    super.start();
    for (const row of Object.values(StaticData.instance.eventHitJson.json)) {
      this._add(row);
    }
  }

  private _add(row: EventHitRow): void {
    const node = instantiate(this._rowPfb);
    writeText(node, 'events', eventsOf(row));
    const reward = node.find('reward')?.getComponent(RichText);
    if (reward) {
      const goods = goodsOf(row).map((one) => StringUtil.rich(one, INK.gain));
      reward.text = `=${[effectOf(row), ...goods].join('，')}`;
    }
    const mark = node.find('selected');
    if (mark) {
      mark.active = goesOn(row, this._hitIds);
    }
    this._descLayout.addChild(node);
  }
}

/** Whether the present chain is the beginning of a row. */
function goesOn(row: EventHitRow, chain: readonly number[]): boolean {
  const { awakeJson } = StaticData.instance;
  const kindOf = (event: number) => awakeJson.getItemById(event)?.effectType;
  const events = [row.event1, row.event2, row.event3, row.event4, row.event5];
  // At least one more event must be needed. For a chain of two, `events[2]` has to be above 0; a
  // chain of five reads past the end, which counts as 0.
  const isLonger = (events[chain.length] ?? 0) > 0;
  // `every` is true for an empty chain, so without the length check each row with a first event
  // would be marked.
  return (
    chain.length > 0 &&
    isLonger &&
    chain.every((event, place) => kindOf(event) === kindOf(events[place]))
  );
}
