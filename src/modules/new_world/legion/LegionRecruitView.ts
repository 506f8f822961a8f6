/*
 * Previews the recruitment advert with its price and sends it when the player asks. The preview is
 * built from the cached detail record of the player's legion, once at the start and again when an
 * update of the legion's information is announced. An update of the player's legion status closes
 * the view instead.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { LEGION_COST } from '@/core/enum/LegionEnum';
import { Label, Picture, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { LegionBanner } from './LegionBanner';
import { legionIcon } from './legionIcon';

/** Form for an advert of the legion, which goes to the chat of the new world. */
export class LegionRecruitView extends UIView {
  private _banner = ref(LegionBanner, 'container/banner');
  private _icon = ref(Picture, 'container/banner/iconbg/sp_icon');
  private _words = ref(Label, 'container/poster/words');
  private _count = ref(Label, 'container/poster/count');
  private _price = ref(Label, 'container/price');

  override start(): void {
    super.start();
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this.disposeSelf);
    this.on(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, this._show);
    this._price.text = LEGION_COST.ADVERTISEMENT;
    this._show();
  }

  private _show(): void {
    const { legion, countryId } = Account.get().role;
    // Until the detail record has come, the preview uses an empty name, flag 1 and a count of 0.
    const { legion_name = '', flag = 1, recruit_num = 0 } = legion.legionDetailInfo ?? {};
    this._banner.show(countryId, legion_name);
    this._icon.path = legionIcon(flag);
    this._words.text = legion_name + getText('redland.legion.chat.adv');
    this._count.text = getText('legion.recruit.count', recruit_num);
  }

  /** Sends the advert; the legion's model reports the result. */
  onRecruit(): void {
    // The request carries no text, so the words built in _show serve only for display here.
    const answer = Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS;
    ask(Protocol.C_2_S_NEWWORLD_RECRUITMENT_TALENTS, {}, answer);
  }
}
