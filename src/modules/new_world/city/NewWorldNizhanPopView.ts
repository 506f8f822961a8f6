import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, RichText, ref } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

/** What the victories of the player's country are worth to all its men. */
export class NewWorldNizhanPopView extends UIView {
  private _lbName = ref(Label, 'root/lbName');
  private _lbEff = ref(RichText, 'root/lbEff');

  override start(): void {
    super.start();
    this.on(EventEnum.NEW_WORLD_UPDATE_COUNTRY_SCORE_ICON, this._fill);
  }

  override onEnable(): void {
    super.onEnable();
    this._fill();
  }

  private _fill(): void {
    const buff = StaticData.instance.redlandCityBuff.getBuffById(
      Account.get().role.newWorld.ownBuff,
    );
    if (buff) {
      this._lbName.text = buff.name;
      this._lbEff.text = getText('newWorld.pop.nizhan.label0', buff.value);
    }
  }
}
