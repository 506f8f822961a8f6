import { CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { MapObjectRow } from '@/static_data/InstanceMap';

const { NORMAL, ACTIVITY, HARD, SKILL_ACTIVITY, ELITE } = CampaignTypeEnum;
const { CROPS, TEAM } = NpcTypeEnum;
const SWEPT: readonly CampaignTypeEnum[] = [NORMAL, HARD, ACTIVITY, SKILL_ACTIVITY];

export const isOnMainLine = (type: CampaignTypeEnum): boolean => type === NORMAL || type === HARD;

/** Whether beaten enemies of such chapters can be swept. */
export const isSwept = (type: CampaignTypeEnum): boolean => SWEPT.includes(type);

type FoeInfo = Answers['S_2_C_INSTANCE_NPCINFO'];

/** Whether he cannot be fought any more today, or only for gold. */
export const isUsedUp = ({ qtyLimit }: MapObjectRow, info: FoeInfo | null): boolean =>
  Boolean(info?.is_can_atk && info.counts === 0 && Number(qtyLimit));

interface Meeting {
  type: CampaignTypeEnum;
  npc: MapObjectRow;
  /** Server data of the enemy; null before it arrives, and for elite chapters. */
  data: FoeInfo | null;
  isPassed: boolean;
}

/** The buttons for what can be done about an enemy now. More attacks are sold once those of the day are used up. */
export function waysToFight({ type, npc, data, isPassed }: Meeting): string[] {
  const isElite = type === ELITE;
  const isAlone = ![CROPS, TEAM].includes(Number(npc.type));
  const isLeft = data !== null && data.counts > 0;
  // Without a daily limit the number of fights left means nothing.
  const isOver = data !== null && !isLeft && Number(npc.qtyLimit) > 0;
  const ways: Record<string, boolean> = {
    attack_btn: true,
    formation_btn: isAlone && (isElite ? !isPassed : data !== null),
    mop_up_btn: isAlone && isPassed && isLeft && isSwept(type),
    reset_btn: isAlone && isOver && type === HARD,
    force_attack_btn: isAlone && isOver && type === NORMAL,
    repeat_attack_btn: isAlone && !isOver && isOnMainLine(type),
    guide_btn: !isElite,
  };
  return Object.keys(ways).filter((button) => ways[button]);
}
