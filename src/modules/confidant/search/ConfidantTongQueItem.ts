/*
 * Shows one lady of the terrace on a scroll with her picture, name, sign and level. The owner
 * hands over her record through initData, which may be called again whenever the record changes;
 * before that, ident is 0 and a click does nothing. A click passes her id to getPersonalInfo and
 * then asks by event for the beauty panel, with the record given last.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CONFIDANT_PANEL_KEY, CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { levelText } from '@/utils/levelText';
import { attributeSign, scrollOf } from '../ladyPictures';

/** Famous lady of the terrace, on her scroll. */
export class ConfidantTongQueItem extends UIView {
  private _picture = ref(Sprite, 'hung/picture');
  private _stateSpr = ref(Sprite, 'hung/stateSpr');
  private _nameSpr = ref(Sprite, 'hung/nameSpr');
  private _lvLabel = ref(Label, 'hung/heart/lvLabel');
  private _wifeIcon = ref(Node, 'hung/wifeIcon');
  private _confidantIcon = ref(Node, 'hung/confidantIcon');

  private _data: ConfidantData | null = null;

  get ident(): number {
    return this._data?.id ?? 0;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onClick, this);
  }

  initData(record: ConfidantData): void {
    this._data = record;
    const { confidant } = Account.get().role;
    const isWife = confidant.getIsWife(record.id);
    this._wifeIcon.active = isWife;
    // The wife's mark takes precedence, so the two marks are never shown together, even if she
    // counts as both.
    this._confidantIcon.active = !isWife && confidant.getIsConfidant(record.id);
    this._lvLabel.text = levelText(record.dearLv);
    // Pictures of names are numbered from the base, not by id: an id 3 above the base loads the
    // one ending in _3.
    const number = record.id - CommonConfig.TONG_QUE_ID_BASE;
    showAsyncImage(this._stateSpr, attributeSign(record.attrType));
    showAsyncImage(this._picture, scrollOf(record.id));
    showAsyncImage(this._nameSpr, `${VexaPath.CONFIDANT_TONGQUE_UI}ui_d_1008_${number}`);
  }

  private _onClick(): void {
    if (this._data) {
      Account.get().role.confidant.getPersonalInfo(this._data.id);
      EventCenter.instance.emit(EventEnum.CONFIDANT_SHOW_PANEL, {
        key: CONFIDANT_PANEL_KEY.BEAUTY_INFO,
        params: { data: this._data, type: CONFIDANT_SHOW_TYPE.TONG_QUE },
      });
    }
  }
}
