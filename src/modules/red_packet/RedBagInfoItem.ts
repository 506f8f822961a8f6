import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { inShort } from '@/utils/inShort';
import type { RedBagInfo } from './RedBagInfo';

/** A packet in the list of the day. */
export class RedBagInfoItem extends UIItem {
  private _time = ref(Label, 'time');
  private _kind = ref(Label, 'kind');
  private _total = ref(Label, 'total');
  private _left = ref(Label, 'left');
  private _mine = ref(Label, 'mine');
  /** Seen while it can still be grabbed, and once it is over. */
  private _states = [ref(Node, 'sp0'), ref(Node, 'sp1')];

  override init(packet: RedBagInfo, isOver: boolean): void {
    this._time.text = DateTimeUtil.dateHourMin(packet.startTime * 1000);
    this._kind.text = packet.name;
    this._total.text = inShort(packet.totalVal, 1);
    this._left.text = `${packet.leftNum}/${packet.num}`;
    this._mine.text = packet.myNum || '-';
    this._states[0].active = !isOver;
    this._states[1].active = isOver;
  }
}
