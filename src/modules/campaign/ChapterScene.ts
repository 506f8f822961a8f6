/*
 * Fills the scene once, at its start, from the map data kept on the current chapter's row. If that
 * data has not been loaded, land and leader stay as they are.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { FieldGeneral } from './prefight/FieldGeneral';

/** The land of the current chapter, and before it the strongest of its enemies. */
export class ChapterScene extends UIItem {
  private _land = ref(Sprite, 'land');
  private _leader = ref(FieldGeneral, 'leader');

  override start(): void {
    const row = StaticData.instance.campaign.getById(Account.get().role.campaign.curCampaignId);
    const map = row?.campaign_data;
    if (!map) {
      return;
    }
    showAsyncImage(this._land, picturePath(map.background));
    // Takes the last general in the order of the object's keys; no strengths are compared. The
    // type is converted because it may be text.
    const leader = Object.values(map.Object).findLast(
      ({ type }) => Number(type) === NpcTypeEnum.GENERAL,
    );
    if (leader) {
      this._leader.show(picturePath(leader.headIcon));
    }
  }
}
