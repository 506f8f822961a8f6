/*
 * Turns a raw skin row into a read-only record, with its numbers converted, its rewards described
 * and its link group resolved to the generals who may wear it. The constructor does all the work
 * at once, calling the two helpers below it. Resolving the group reads the shared tables through
 * handedIn, so these must be available before a skin is built.
 */
import type { KeyedRows, TextContent } from './BaseStaticDataJson';
import type { CostInfoData } from './CostInfoData';
import { getCostInfo } from './costInfo';
import { GeneralJsonData } from './GeneralJsonData';
import { handedIn } from './handedIn';
import { picturePath } from './picturePath';
import type { RewardRow } from './RewardRow';
import { toInt } from './toInt';

export interface SkinEffectRow {
  /** An `EFFECT_TYPE`. */
  ident: number;
  value: number;
}

export interface GeneralSkinRow {
  ident: number;
  name: string;
  icon: string;
  /** The link group of the person who wears the skin. */
  generalId: number;
  /** 1: the look that the generals are born with. */
  skinType: number;
  qualityType: number;
  /** The skill that the skin gives, 0 for the general's own. */
  skillID: number;
  leader: number;
  strength: number;
  intellect: number;
  leaderIncrease: number;
  strengthIncrease: number;
  intellectIncrease: number;
  Content?: TextContent[];
  Effect?: KeyedRows<SkinEffectRow>;
  Reward?: RewardRow[];
}

/** Skin of a general with its bonuses. */
export class GeneralSkinData {
  readonly ident: number;
  readonly name: string;
  readonly generalId: number;
  readonly skinType: number;
  readonly qualityType: number;
  readonly skillID: number;
  readonly leader: number;
  readonly strength: number;
  readonly intellect: number;
  readonly leaderIncrease: number;
  readonly strengthIncrease: number;
  readonly intellectIncrease: number;
  readonly content: string;
  readonly effectsObj: KeyedRows<SkinEffectRow>;
  /** Reward for wearing it for the first time. */
  readonly rewardList: CostInfoData[];
  /** The generals who may wear it. */
  readonly linkGenerals: GeneralJsonData[];
  readonly iconFile: string;

  constructor(row: GeneralSkinRow) {
    this.ident = toInt(row.ident);
    this.name = row.name;
    this.generalId = toInt(row.generalId);
    this.skinType = toInt(row.skinType);
    this.qualityType = toInt(row.qualityType);
    this.skillID = toInt(row.skillID);
    // Number keeps fractions in the attributes and their increases.
    this.leader = Number(row.leader);
    this.strength = Number(row.strength);
    this.intellect = Number(row.intellect);
    this.leaderIncrease = Number(row.leaderIncrease);
    this.strengthIncrease = Number(row.strengthIncrease);
    this.intellectIncrease = Number(row.intellectIncrease);
    // Only the first entry counts; a row without Content gives an empty text.
    this.content = row.Content?.[0].content ?? '';
    // This is the row's own object, not a copy, so changing it would change the table.
    this.effectsObj = row.Effect ?? {};
    this.rewardList = (row.Reward ?? []).map(describeReward);
    this.linkGenerals = linkGeneralsOf(this.generalId);
    this.iconFile = picturePath(row.icon);
  }
}

function describeReward(reward: RewardRow): CostInfoData {
  const info = getCostInfo(reward.costType, reward.value);
  // The row's count replaces only a described count of 1: with reward.num 5, a 1 becomes 5, while
  // a 300 stays 300. A missing or zero count leaves the 1.
  if (info.num === 1 && reward.num) {
    info.num = reward.num;
  }
  return info;
}

/**
 * Splits the group's "|" list and looks up each id, keeping the list's order. Ids without a row in
 * the general table are dropped.
 */
function linkGeneralsOf(linkId: number): GeneralJsonData[] {
  const { general, generalLinkCfg } = handedIn.tables();
  return generalLinkCfg
    .getNodeAttribute(linkId, 'general')
    .split('|')
    .map((id) => general.getItemById(toInt(id)))
    .filter((row) => row !== null)
    .map((row) => new GeneralJsonData(row));
}
