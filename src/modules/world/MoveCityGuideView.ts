import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, setGrey } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

const MILESTONES = [10, 20, 40, 60, 80];
const FIRST_CHAPTER = 1;

/** Shows a lord who may not move yet the way from city to city, and leads him to the campaign. */
export class MoveCityGuideView extends UIView {
  private _panel = ref(Node, 'panel');
  private _cityName1 = ref(Label, 'panel/city_name_1');
  private _cityName2 = ref(Label, 'panel/city_name_2');

  override start(): void {
    super.start();
    const { worldMap } = StaticData.instance;
    const home = worldMap.getItemById(Account.get().role.worldAreaId);
    const band = home?.maxLevel ?? MILESTONES[0];
    this._cityName1.text = home?.name ?? '';
    this._cityName2.text = worldMap.getNextCityInfosByMaxLevel(band)[0]?.name ?? '';
    for (const level of MILESTONES) {
      const milestone = this._panel.find(`level_${level}`);
      if (milestone) {
        setGrey(milestone, level > band);
      }
    }
  }

  onGotoCopy(): void {
    const { campaign, currentInstanceId } = Account.get().role;
    const row = StaticData.instance.campaign.getById(currentInstanceId);
    campaign.enterInstance(row?.ident ?? FIRST_CHAPTER, row?.type ?? CampaignTypeEnum.NORMAL);
  }

  /** The higher his own hall, the sooner he passes the next chapter. */
  onGotoCity(): void {
    UIManager.instance.show(ViewModule.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
  }
}
