import { Account } from '@/cache/account/Account';
import { announce } from '@/core/common/announce';
import { Listening } from '@/core/common/Listening';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { getText } from '@/utils/getText';

/** Level at which the first people move in. */
const FIRST_RISE = 2;
const QUALITY = 4;

/** Shows those who have a roof again when the lord has built for the first time. */
export class HouseNews extends Listening {
  override onLoad(): void {
    this.on(EventEnum.BUILD_LEVEL_UP, this._onBuildLevelUp);
  }

  private _onBuildLevelUp(): void {
    const { cityLvlUpInfo: news } = Account.get().role.mainCity;
    const isHouse = news?.build_id === BuildEnum.HOUSE && news.level === FIRST_RISE;
    if (isHouse && news.result === ServerRetEnum.SUCCESS) {
      announce(ViewModule.WON_VIEW, {
        title: getText('won.house'),
        name: getText('won.house.name'),
        quality: QUALITY,
        picture: 'ui/scenes/first_minutes/home',
        shape: 'building',
        saying: getText('won.house.saying'),
      });
    }
  }
}
