import { parseColor } from '@/static_data/color';
import type { TavernEffectData } from './TavernEffectData';
import type { TavernNpcData } from './TavernNpcData';
import type { TavernRewardData } from './TavernRewardData';

/** A talk with a guest of the tavern, as the player sees it. */
export class TavernTalkData {
  name: string;
  icon: string;
  talkDesc: string;
  rewards: readonly TavernRewardData[];
  nameColor = parseColor('#FFFFB0');
  /** Runs when the player has read it. */
  okFunc: (() => void) | null = null;
  /** Text of the button, if it is not the usual one. */
  okText = '';

  constructor(
    readonly npcData: TavernNpcData,
    public autoHide = true,
  ) {
    this.name = npcData.name;
    this.icon = npcData.icon;
    this.talkDesc = npcData.talkDesc;
    this.rewards = npcData.rewardList;
  }

  get effectList(): readonly TavernEffectData[] {
    return this.npcData.effectList;
  }
}
