/*
 * Fills a list with prize records, first from those handed over on opening, then again from each
 * record message that arrives while the view is loaded. Both paths replace the whole list, so no
 * rows are merged or kept.
 */
import { UIView } from '@/core/common/UIView';
import { cloneNode, Label, Node, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { PlayJarRecord } from '@/network/protocol/ProtocolJar';
import { getCostInfo } from '@/static_data/costInfo';
import { prizeText } from './prizeText';

const SHOWN = 10;

/** List of the latest finds in jars, with their finders. */
export class HitTankHistoryView extends UIView {
  private _list = ref(Node, 'panel/list');
  private _template = ref(Node, 'panel/reward_item');
  private _nothing = ref(Node, 'panel/nothing');

  override init(records: readonly PlayJarRecord[]): void {
    this._show(records);
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_PLAY_JAR_RECORD, this._onRecord);
  }

  private _onRecord({ playJarRecord }: Answers['S_2_C_PLAY_JAR_RECORD']): void {
    this._show(playJarRecord);
  }

  private _show(records: readonly PlayJarRecord[]): void {
    this._list.destroyChildren();
    this._nothing.active = records.length === 0;
    // A negative start counts from the end: of 13 records, those at 3 to 12 are shown, in the
    // order received. With fewer than ten, all are shown.
    for (const record of records.slice(-SHOWN)) {
      this._add(record);
    }
  }

  private _add({ name, costType, value }: PlayJarRecord): void {
    const row = cloneNode(this._template);
    const prize = row.find('reward_name')?.getComponent(Label);
    const winner = row.find('name')?.getComponent(Label);
    if (prize && winner) {
      winner.text = name;
      prize.text = prizeText(costType, value);
      prize.node.color = getCostInfo(costType, value).color;
    }
    // Set on the copy, so a row shows even if its template is inactive.
    row.active = true;
    this._list.addChild(row);
  }
}
