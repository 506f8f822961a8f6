import { UIItem } from '@/core/common/UIItem';
import { Label, ref } from '@/engine';
import { parseColor } from '@/static_data/color';
import { StaticData } from '@/static_data/StaticData';
import { INK, KitSprite } from '@/theme';
import { getText } from '@/utils/getText';

/** Name plate of an office at court, with its holder. */
export class CourtSeat extends UIItem {
  private _frame = ref(KitSprite);
  private _office = ref(Label, 'words/office');
  private _holder = ref(Label, 'words/holder');

  /** Shows an office and its holder; an empty name means a vacant office. */
  show(office: number, holder: string, isOwn: boolean): void {
    const row = StaticData.instance.nationPosJson.getItemById(office);
    this._office.text = row?.name ?? '';
    this._office.node.color = parseColor(row?.color);
    this._holder.text = holder || getText('nation.vacant');
    this._holder.node.color = holder ? INK.cream : INK.dim;
    this._frame.part = isOwn ? 'ui/kit/listRowOwn' : 'ui/kit/plate';
  }
}
