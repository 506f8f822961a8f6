import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { parseColor } from '@/static_data/color';
import { StaticData } from '@/static_data/StaticData';
import { INK, KitSprite } from '@/theme';
import { getText } from '@/utils/getText';

/** The plate at a seat of the court: an office, and who holds it. */
export class CourtSeat extends UIItem {
  private _frame = ref(KitSprite);
  private _office = ref(Label, 'words/office');
  private _holder = ref(Label, 'words/holder');

  /** Without a holder the office waits for one. */
  show(office: number, holder: string, isOwn: boolean): void {
    const row = StaticData.instance.nationPosJson.getItemById(office);
    this._office.text = row?.name ?? '';
    this._office.node.color = parseColor(row?.color);
    this._holder.text = holder || getText('nation.vacant');
    this._holder.node.color = holder ? INK.cream : INK.dim;
    this._frame.part = isOwn ? 'ui/kit/listRowOwn' : 'ui/kit/plate';
  }
}
