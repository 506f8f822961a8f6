/*
 * Offers a choice between repairing the door and taking the final reward. A repair is only
 * requested at first, and the view waits for the event that confirms it before it asks for the
 * next floor and closes. Declining opens the reward and closes at once.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, prefabRef, RichText, ref } from '@/engine';
import { PRICE_OF_REPAIR } from '@/rules/ancientCity';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

const SIZE = { width: 670, height: 440 };

/** Secret room behind the last floor: the player repairs its door, or takes the final reward. */
export class MeetSecretRoom extends View {
  _commonFirstUI = prefabRef();

  private _bg = ref(Node, 'bg');
  private _words = ref(RichText, 'mid_parent/words');

  override onLoad(): void {
    super.onLoad();
    const frame = addFrame(this._bg, this._commonFirstUI, SIZE);
    // Without a close button the player has to pick one of the two choices.
    frame.hideClose();
    frame.title = getText('dialog.ancientCity.text21');
    // The price is coloured first and then set into the sentence as rich text.
    this._words.text = StringUtil.format(
      getText('dialog.ancientCity.text24'),
      StringUtil.rich(PRICE_OF_REPAIR, ColorConfig.COLOR_FEFFAA),
    );
    this.on(EventEnum.ON_ANCIENT_REPAIR, this.onRepair);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  repair(): void {
    AncientCity.instance.msg.repairReq();
  }

  notRepair(): void {
    UIManager.instance.open(ViewModule.ANCIENT_CITY_FINAL_REWARD);
    this.disposeSelf();
  }

  /**
   * Runs when the repair is confirmed. The cached floor is still the present one, so 1 is added:
   * from floor 10 the request is for 11.
   */
  onRepair(): void {
    const { curCityId, sceneData, msg } = AncientCity.instance;
    msg.enterSceneReq(curCityId, (sceneData?.cur_layer ?? 0) + 1);
    this.disposeSelf();
  }
}
