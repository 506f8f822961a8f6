/*
 * Shows one reward of a journey as a coloured line beside its picture, until `clearData` empties
 * both.
 */
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { Label, ref, Sprite } from '@/engine';
import type { EtchedInfo } from '@/network/protocol/ProtocolEtchedHouse';
import { getIconFile } from '@/static_data/costInfo';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** Rewards of a journey of the caravan. */
export class CompanyDispatchItem extends UIItem {
  private _label = ref(Label, 'lbInfo');
  private _icon = ref(Sprite, 'icon');

  /**
   * A reward of level 3 and number 5 reads as 3, the name of its type, then X 5.
   */
  initItem({ type, level, num }: EtchedInfo): void {
    const name = getText(String(CommonConfig.STAMP_TEXT_COST_OFFSET + type));
    this._label.text = `${level} ${name} X ${num}`;
    // The colours start at type `ETCHED_29`, which has index 0; the type after it has index 1.
    this._label.node.color = ColorConfig.STAMPS_TYPE_COLOR[type - VexaCostEnum.ETCHED_29];
    showAsyncImage(this._icon, getIconFile(type, level));
  }

  clearData(): void {
    this._label.text = '';
    clearAsyncImage(this._icon);
  }
}
