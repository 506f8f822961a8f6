/*
 * Adds a grid of graded victories to `AchievementPage` for the normal chapters. The rows are made
 * once and hidden; each record then fills as many as the chapter has appraisals and hides the
 * rest. The choice of chapter is remembered apart from that of the hard chapters.
 */
import { VexaConfig } from '@/config/VexaConfig';
import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { InstanceMap } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { AchievementPage, deedsAgainst } from './AchievementPage';
import { AppraiseListItem } from './AppraiseListItem';

const MOST_APPRAISALS = 10;
const ROWS = 5;

/** Achievements of the normal chapters, with their grades. */
export class AchievementView extends AchievementPage {
  _appraiseItemPrefab = prefabRef();

  protected override readonly _type = CampaignTypeEnum.NORMAL;

  private _appraisals = ref(Node, 'fight_appraise_ui');

  protected override get _picked(): number {
    return VexaConfig.ACHIEVEMENT_SELECT_ID;
  }
  protected override set _picked(id: number) {
    VexaConfig.ACHIEVEMENT_SELECT_ID = id;
  }

  protected override _makeItems(): boolean {
    for (let index = 0; index < MOST_APPRAISALS; index++) {
      const row = instantiate(this._appraiseItemPrefab);
      // Fills downwards, five to a column: index 7 is row 2 of column 1, so x is -247 + 250 = 3
      // and y is 69 - 100 = -31.
      row.setPosition(-247 + 250 * Math.floor(index / ROWS), 69 - 50 * (index % ROWS));
      row.active = false;
      this._appraisals.addChild(row);
    }
    return true;
  }

  protected override _showDetails(
    record: Answers['S_2_C_LOAD_ACHIEVEMENT'],
    map: InstanceMap,
  ): void {
    const appraisals = StaticData.instance.campaign.getCampaignRecordById(this._chapter);
    const items = this._appraisals.getComponentsInChildren(AppraiseListItem);
    for (const [index, item] of items.entries()) {
      const appraisal = appraisals[index];
      item.node.active = appraisal !== undefined;
      if (appraisal) {
        item.campaignId = this._chapter;
        // Must come before `evaluate`, which compares the player's grade with the one required
        // here.
        item.info = appraisal;
        // An enemy without a record gives 0, which counts as no grade.
        item.evaluate = deedsAgainst(record, appraisal.objectId)?.rank ?? 0;
        item.npcName = map.getObjectById(appraisal.objectId)?.name ?? '';
      }
    }
    super._showDetails(record, map);
  }
}
