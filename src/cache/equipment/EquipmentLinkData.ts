/** An enemy who can be beaten for an item. */
export class EquipmentLinkData {
  campaignName = '';
  campaignId: number | string = '';
  /** A `CampaignTypeEnum`. */
  campaignType = 0;
  npcName = '';
  /** Name of his head's picture on the map. */
  npcIcon = '';
  npcId: number | string = '';
  /** A `NpcTypeEnum`. */
  linkType?: number;
  /** Fights a day. */
  totalTime?: number;
  /** Fights left today, and those bought beyond the limit: the screens ask for them. */
  leftTime?: number;
  forceTime?: number;

  // The item
  equipId?: number;
  equipName?: string;
  equipQuality?: number;
}
