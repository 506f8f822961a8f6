import { AdjustNumBase } from '@/core/common/AdjustNumBase';
import { EditBox, Label, Node, ref } from '@/engine';
import { EliteCountType, EliteMaxInfo } from './EliteMaxInfo';

/** Chooses how many elite attacks or cards it shall be. */
export class EliteMaxView extends AdjustNumBase {
  override _editNum = ref(EditBox, 'bg/count/input');
  override _tip = ref(Label, 'bg/tips');

  private _title = ref(Label, 'bg/title');
  private _well = ref(Node, 'bg/bg2');
  private _count = ref(Node, 'bg/count');

  private _info = new EliteMaxInfo();

  override init(info: EliteMaxInfo): void {
    this._info = info;
  }

  override onLoad(): void {
    super.onLoad();
    const info = this._info;
    this._title.text = info.title;
    this._setUp(
      info.max_value,
      (count) => info.ok_callback?.(String(count), info),
      (count) => {
        info.cur_value = count;
        return info.tips_callback?.(info) ?? '';
      },
    );
    this.min = 1;
    if (!info.tips_callback) {
      this._count.y = this._well.y;
    }
    // Starts with the smallest number, so that nobody spends all gold by mistake.
    if (info.type === EliteCountType.CARD) {
      this.onMin();
    }
  }
}
