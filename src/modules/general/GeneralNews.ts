import { announce } from '@/core/common/announce';
import { Listening } from '@/core/common/Listening';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { signatureOf } from './signatureOf';
import { figurePath } from './skin/figurePath';

/** Welcomes everybody who offers the player his service, on whatever screen that happens. */
export class GeneralNews extends Listening {
  override onLoad(): void {
    this.on(EventEnum.GENERAL_GOT_NEW, this._onGotNewGeneral);
  }

  private _onGotNewGeneral(id: number): void {
    const { general, generalTalkJson } = StaticData.instance;
    const row = general.getGeneralById(id);
    if (row) {
      const { name, qualityType, icon, skillId, occupationType } = row;
      announce(ViewModule.WON_VIEW, {
        title: getText('won.general'),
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
