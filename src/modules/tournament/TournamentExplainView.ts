/*
 * Writes two lines of the rules with the player's own integral and rank, each with the goods it is
 * worth. The rewards come from the static tables and are turned into text by describe. Closing
 * merely deactivates the node.
 */
import { UIView } from '@/core/common/UIView';
import { Node, RichText, ref } from '@/engine';
import { getCostInfoNew } from '@/static_data/costInfo';
import type { QxRewardItem } from '@/static_data/QxRewardItem';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';

const BODY = 'container/body/view/content';

/** The rules of the tournament, with what the player's integral and rank are worth. */
export class TournamentExplainView extends UIView {
  private _close = ref(Node, 'container/close');
  private _integralTips = ref(RichText, `${BODY}/integral_tips`);
  private _rankTips = ref(RichText, `${BODY}/rank_tips`);

  override onLoad(): void {
    super.onLoad();
    this._close.on('click', () => {
      this.node.active = false;
    });
  }

  override init(integral: number, rank: number): void {
    const { qxIntegralReward, qxRankReward } = StaticData.instance;
    const ofGrade = describe(qxIntegralReward.getReward(integral));
    const ofRank = describe(qxRankReward.getReward(rank));
    this._integralTips.text = getText('new.city.battle.help.text02', integral, ofGrade);
    // Only a rank above 0 is written with its goods; 0 takes the unranked text and leaves ofRank
    // unused.
    this._rankTips.text =
      rank > 0
        ? getText('new.city.battle.help.text04', rank, ofRank)
        : getText('tournament.help.unranked');
  }
}

/**
 * An empty list joins to an empty string, which is falsy, so the fallback text takes its place.
 */
const describe = (rewards: readonly QxRewardItem[]): string =>
  rewards.map(({ costType, ident, num }) => getCostInfoNew(costType, ident, num).desc).join('，') ||
  getText('athletics.choose.text5');
