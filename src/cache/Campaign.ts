import { CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { BattleDropedInfo } from '@/network/protocol/ProtocolBattle';
import type { Protocol_S2C_InstanceInfo } from '@/network/protocol/ProtocolCampaign';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { StaticData } from '@/static_data/StaticData';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { Account } from './Account';
import { Model } from './Model';

/** The chapters of the campaign and how far the player has come. */
export class Campaign extends Model {
  /** The enemies beaten in the instance asked for last. */
  private _passedNpcs: readonly number[] = [];

  constructor() {
    super('Campaign');
    this.hear(Protocol.S_2_C_INSTANCE_INFO, this._onInstanceInfo);
  }

  requestInstancePassedNpc(instance_id: number): void {
    Connection.get().send(Protocol.C_2_S_LOAD_INSTANCE_PASSED_NPC, { instance_id });
  }

  isNpcPass(id: number): boolean {
    return this._passedNpcs.includes(id);
  }

  /** Tells the player what a fight has brought. */
  parseReward(drops: BattleDropedInfo): void {
    const { MILITARY, EQUIPMENT, MATERIAL, SKILL_CARD } = REWARD_GOODS_TYPE;
    for (const [kind, id, count] of [
      [MILITARY, drops.geste, drops.geste],
      [EQUIPMENT, drops.item_id, 1],
      [drops.jade_type, drops.jade_num, drops.jade_num],
      [MATERIAL, drops.material_id, drops.material_num],
      [SKILL_CARD, drops.skill_card_id, drops.skill_card_num],
    ]) {
      if (id > 0 && count > 0) {
        NoticeUtil.showReward(kind, id, count);
      }
    }
  }

  /** The chapter that the player is at. */
  enterCurCampagin(): void {
    UIManager.instance.show(ViewModule.CAMPAIGN_VIEW, ViewShowType.REPLACE_ALL);
  }

  /** A chapter counts as passed once one that follows it is open. */
  isPassInstance(id: number): boolean {
    const row = StaticData.instance.campaign.getById(id);
    const opened = Account.get().role.campaignProgressAry;
    if (!row || !opened.includes(id)) {
      return false;
    }
    return (
      row.parentId === 0 ||
      row.type === CampaignTypeEnum.HARD ||
      this._openedRows().some(
        (next) => next.parentId === id && !next.bindObjectId && next.type === row.type,
      )
    );
  }

  /** The chapter of a type that was opened last; the first one while there is none. */
  getLastCampaignIdByType(type: CampaignTypeEnum): number {
    const hidesSideWays = type === CampaignTypeEnum.NORMAL || type === CampaignTypeEnum.HARD;
    const last = this._openedRows().findLast(
      (row) => row.type === type && !(hidesSideWays && row.bindObjectId),
    );
    return last?.ident ?? 1;
  }

  private _openedRows(): CampaignRow[] {
    const { campaign } = StaticData.instance;
    return Account.get()
      .role.campaignProgressAry.map((id) => campaign.getById(id))
      .filter((row) => row !== null);
  }

  private _onInstanceInfo({ npc_id_ary }: Protocol_S2C_InstanceInfo): void {
    this._passedNpcs = npc_id_ary;
  }
}
