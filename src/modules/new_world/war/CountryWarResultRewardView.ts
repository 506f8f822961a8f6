/*
 * Shows what a player earns from a country war and lets him claim it. The report stored by init
 * must be there before start fills the page. The first four cells come from the static table row
 * for the player's own rank, the rest from rewardOfCountry with his country's rank and score. The
 * button follows has_reward in the report, and a successful answer to a claim changes that same
 * report object, which the return button hands back to the result page.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { PopView } from '@/core/common/PopView';
import { pop } from '@/core/common/pop';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, ref, refs } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CHEST, FREE_REWARD, PRICE_OF_REWARD, rangeOf, rewardOfCountry } from '@/rules/countryWar';
import type { RedLandRankRow } from '@/static_data/RedLandBattleRewards';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { RewardCell } from './RewardCell';
import { WarLords, type WarReport } from './WarLords';

/**
 * The report's has_reward is compared with these numbers directly, so the order of the members
 * matters: 0 is none, 1 is due and 2 is claimed.
 */
enum RewardState {
  NONE,
  DUE,
  CLAIMED,
}

/** Number of cells for the player's own rank; the others are for his country's rank. */
const OWN = 4;
/** Offset that centres three cells in the room for four. */
const SHIFT = 70;

/** Rewards of a war for the player. */
export class CountryWarResultRewardView extends PopView {
  /**
   * Eight cells are needed in scene order: 0 to 3 for the player's own rank, 4 to 7 for his
   * country's.
   */
  _itemCells = refs(RewardCell);

  private _lords = ref(WarLords, 'scene');
  private _rewardDesc0 = ref(Label, 'panel/reward_desc_0');
  private _rewardDesc1 = ref(Label, 'panel/reward_desc_1');
  private _getBtn = ref(Button, 'panel/get_btn');

  private _report!: WarReport;

  override init(report: WarReport): void {
    this._report = report;
  }

  override start(): void {
    super.start();
    const { countryId } = Account.get().role;
    // If a country has several entries the last one counts. With no entry, rank and score fall
    // back to 0 below.
    const own = this._report.battle_report_ary.findLast(
      ({ country_id }) => country_id === countryId,
    );
    this._lords.show(this._report, false);
    this._showOwnReward();
    this._showRankReward(own?.rank ?? 0, own?.battle_integral ?? 0);
    this._showState();
    this.hear(Protocol.S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD, this._onAnswer);
  }

  private _showOwnReward(): void {
    const { rank, player_rank_max, integral } = this._report;
    const { type, value } = rangeOf(rank, player_rank_max);
    // A rank without a row in the table leaves the text of places empty and gives the own cells
    // zeros.
    const row = StaticData.instance.redLandBattleRewards.getRankRewardObject(type, value);
    const places = row ? rangeText(row) : '';
    this._rewardDesc0.text = getText('newworld.countrywar.enemyinfo20', integral, places);
    this._itemCells.slice(0, OWN).forEach((cell, index) => {
      const reward = row?.Reward[index];
      const isItem = reward?.costType === Kind.EQUIPMENT;
      // Only equipment has a separate count in num, its value being the thing itself. For other
      // kinds the value is the amount, so a value of 500 is passed as both.
      cell.show(reward?.costType ?? 0, reward?.value ?? 0, isItem ? reward.num : reward?.value);
    });
  }

  /** Shows the reward for the player's rank, by the server's own rule. */
  private _showRankReward(rank: number, score: number): void {
    const { exploit, armySoul, gold, chests } = rewardOfCountry(rank, score);
    const cells = this._itemCells.slice(OWN);
    this._rewardDesc1.text = getText('newworld.countrywar.enemyinfo21', rank);
    cells[0].show(Kind.EXPLOIT, exploit, exploit);
    cells[1].show(Kind.ARMYSOUL, armySoul, armySoul);
    cells[2].show(Kind.GOLD, gold, gold);
    // A count of 0 is passed as undefined, while 3 stays 3.
    cells[3].show(Kind.EQUIPMENT, CHEST, chests || undefined);
    if (!chests) {
      for (const { node } of cells) {
        // The shift is added to the current position, so a second call would move the cells by
        // another 70. This holds because start calls the method just once.
        node.x += SHIFT;
      }
    }
  }

  // Claiming

  private _showState(): void {
    const { has_reward, integral } = this._report;
    // An unknown higher state leaves the button as the scene has it.
    if (has_reward > RewardState.CLAIMED) {
      return;
    }
    const isDue = has_reward === RewardState.DUE;
    // The special label appears only when a reward is due and the score is below FREE_REWARD, the
    // same case in which onGet asks for payment. A claimed reward overrides both labels, and with
    // none due the usual label stays on a disabled button.
    const due = integral < FREE_REWARD && isDue ? 'bug.other23' : 'dialog.achievement.get';
    const isClaimed = has_reward === RewardState.CLAIMED;
    CCUtil.btnName(this._getBtn, getText(isClaimed ? 'dialog.active.text2' : due));
    this._getBtn.interactable = isDue;
  }

  onGet(): void {
    const { has_reward, integral } = this._report;
    // The state is checked again here because _onAnswer sets it to claimed, after which a call
    // must not send another request.
    if (has_reward !== RewardState.DUE) {
      return;
    }
    if (integral >= FREE_REWARD) {
      this._claim(0);
    } else {
      const option = new MessageBoxOption(getText('bug.other24', PRICE_OF_REWARD));
      option.cost = PRICE_OF_REWARD;
      // The paid claim is sent only from the success callback of the box, so opening the box alone
      // requests nothing.
      option.success = () => this._claim(1);
      MessageBox.Show(option);
    }
  }

  /**
   * The flag is 0 for a free claim and 1 for one paid with gold. The result arrives separately in
   * _onAnswer.
   */
  private _claim(use_gold: number): void {
    const { C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD, S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD } =
      Protocol;
    ask(C_2_S_NEWWORLD_GET_COUNTRY_WAR_REWARD, { use_gold }, S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD);
  }

  /** Marks the reward as claimed, here and on the page before. */
  private _onAnswer({ result }: Answers['S_2_C_NEWWORLD_GET_COUNTRY_WAR_REWARD']): void {
    if (result === 0) {
      inform('token.text9');
      // This writes into the shared report, so the result page opened from here finds 2 instead of
      // 1 and hides its red point.
      this._report.has_reward = RewardState.CLAIMED;
      this._getBtn.interactable = false;
      for (const { node } of this._itemCells.filter((cell) => cell.node.active)) {
        pop(node);
      }
    } else {
      warn('token.text10');
    }
  }

  _onReturnBtn(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW, this._report);
    this.disposeSelf();
  }
}

/** Text for a range of ranks: "4", "4~10", "11%~20%". */
function rangeText({ type, min, value }: RedLandRankRow): string {
  const unit = type ? '%' : '';
  // A row for a single rank has min equal to value and prints the value alone.
  return min < value ? `${min}${unit}~${value}${unit}` : `${value}${unit}`;
}
