/*
 * Lists the player's cheers. onLoad listens before start asks for the history, and each time the
 * answer is announced the scroll list is filled from Competition.cheerRecords.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref, ScrollView } from '@/engine';
import { InspireRecordItem } from './InspireRecordItem';
import { refill } from './refill';

/** The player's cheers. */
export class InspireRecordView extends UIView {
  _recordPfb = prefabRef();

  private _scroll = ref(ScrollView, 'board/scroll');
  private _nobody = ref(Node, 'board/empty');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.COMPETITION_ON_CHEER_HISTROY, this._onRecord);
  }

  override start(): void {
    super.start();
    Competition.instance.msg.cheerHistoryReq();
  }

  private _onRecord(): void {
    this.refresh();
  }

  refresh(): void {
    const { cheerRecords } = Competition.instance;
    // refill gets a builder that makes the row for a record; init fills the row before it is
    // returned.
    refill(this._scroll, cheerRecords, (record) => {
      const node = instantiate(this._recordPfb);
      node.getComponent(InspireRecordItem)?.init(record);
      return node;
    });
    // Set on each refresh, so the node goes away again once records have come.
    this._nobody.active = cheerRecords.length === 0;
  }

  onClose(): void {
    this.disposeSelf();
  }
}
