import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { handedIn } from './handedIn';
import type { RewardRow } from './RewardRow';

export interface EliteCardRewardRow extends RewardRow {
  rate: number;
  /** The range of the amount. */
  minValue: number;
  maxValue: number;
}

export interface EliteCardRow {
  /** The elite instance. */
  ident: number;
  /** The title of the instance's drop list. */
  name: string;
  /** The price of one card in gold. */
  value: number;
  Reward: EliteCardRewardRow[];
}

/** The cards that fight an elite instance for the player. */
export class EliteCardJson extends BaseStaticDataJson<EliteCardRow> {
  static readonly FILE_NAME = 'EliteCard';
  protected readonly topKey = 'EliteCard';

  getCardPriceById(cardId: number): number {
    return this.getItemById(cardId)?.value || 0;
  }

  /** Text with the rewards of a number of cards, separated by blanks. */
  getCardRewardStringByCount(id: number, buyCount: number): string {
    const rewards = this.getItemById(id)?.Reward ?? [];
    const texts = rewards.map((reward) => this.describeReward(reward, buyCount));
    return texts.map((text) => (text ? ` ${text} ` : ' ')).join('');
  }

  /** The name and what it comes to; nothing for kinds that go unnamed. */
  describeReward(reward: EliteCardRewardRow, buyCount = 1): string {
    const name = this._getRewardName(reward);
    if (name === undefined) {
      return '';
    }
    return `${name}*${this.getRewardAmount(reward) * buyCount}`;
  }

  /** Average amount of a reward. */
  getRewardAmount({ minValue, maxValue, multiplyLv }: EliteCardRewardRow): number {
    const average = Math.floor((minValue + maxValue) / 2);
    return multiplyLv === 1 ? average * handedIn.player().level : average;
  }

  private _getRewardName(reward: EliteCardRewardRow): string | undefined {
    const { types, material } = handedIn.tables();
    switch (reward.costType) {
      case REWARD_GOODS_TYPE.COIN:
      case REWARD_GOODS_TYPE.MILITARY:
        return types.getCostTypeById(reward.costType)?.name ?? '';
      case REWARD_GOODS_TYPE.REINFORCED:
        return material.getMaterialNameById(reward.value);
    }
  }
}
