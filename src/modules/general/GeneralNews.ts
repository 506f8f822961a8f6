import { Account } from '@/cache/account/Account';
import { announce, holdAnnouncements } from '@/core/common/announce';
import { Listening } from '@/core/common/Listening';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { signatureOf } from './signatureOf';
import { figurePath } from './skin/figurePath';

/** Seconds for which the texts about his additional gifts are shown. */
const READ_TIME = 1;

/** Welcomes everybody who offers the player his service, on whatever screen that happens. */
export class GeneralNews extends Listening {
  override onLoad(): void {
    this.on(EventEnum.GENERAL_GOT_NEW, this._onGotNewGeneral);
  }

  private _onGotNewGeneral(id: number): void {
    const { general, generalTalkJson } = StaticData.instance;
    const row = general.getGeneralById(id);
    if (row) {
      const { name, qualityType, icon, skillId, occupationType, cost } = row;
      // Some generals join at once, and are no longer waiting when the player sees them.
      const isWaiting = () => Account.get().role.general.recruitList.has(id);
      holdAnnouncements(READ_TIME);
      announce(ViewModule.WON_VIEW, {
        get title() {
          return getText(isWaiting() ? 'won.recruit' : 'won.general');
        },
        get saying() {
          return isWaiting() ? getText('won.recruit.price', cost) : '';
        },
        get onGo() {
          return isWaiting() ? goToRecruits : undefined;
        },
        name,
        quality: qualityType,
        picture: figurePath(picturePath(icon)),
        shape: 'person',
        words: generalTalkJson.getRandomTalkStr(name),
        skillId,
        signature: signatureOf(occupationType),
      });
    }
  }
}

const goToRecruits = () => UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT);
