/*
 * Lists the rewards of one dialog type and claims them. The type has to be set through init before
 * start runs, because start picks the title and the rows by it; otherwise ONLINE applies. The rows
 * are read once, while a tick each second reads the cached record again to update the button and
 * the note. The dialog closes when the server confirms a claim of its own type, or after a new
 * login.
 */
import { Account } from '@/cache/account/Account';
import { ask, warnIfRefused } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_DIALOG_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { RewardDialogItem } from './RewardDialogItem';

const { ONCE, ONLINE, OFFLINE } = REWARD_DIALOG_TYPE;
const MINUTE = 60;

/** Rewards for the time online, or for the time away. */
export class OfflineRewardUI extends UIView {
  _itemPfb = prefabRef();

  private _lbTitle = ref(Label, 'lbTitle');
  private _lbNote = ref(Label, 'note/lbNote');
  private _scrollItems = ref(Node, 'scrollItems/view/content');
  private _btnGet = ref(Button, 'btnGet');
  private _btnText = ref(Label, 'btnGet/label');

  private _type = ONLINE;

  override init(type: REWARD_DIALOG_TYPE): void {
    this._type = type;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_ONLINE_REWARD_OK, this._onReward);
    // The answer may have been lost with the link; the city shows whether rewards are still
    // available.
    this.on(EventEnum.RELOGIN_SUCCESS, this.disposeSelf);
    this._lbTitle.text = getText(`reward.dialog.title${this._type}`);
    for (const row of rewardsOf(this._type)) {
      addCopy(this._scrollItems, this._itemPfb, RewardDialogItem).initItem(row, this._type);
    }
    // Called once directly, so that the labels are right before the first tick a second later.
    this._showTime();
    this.schedule(this._showTime, 1);
  }

  _onClickBtnGet(): void {
    ask(Protocol.C_2_S_ONLINE_REWARD, { rewardType: this._type }, Protocol.S_2_C_ONLINE_REWARD_OK, {
      refusal: Protocol.S_2_C_ONLINE_REWARD_INDEX,
      onRefusal: warnIfRefused('activity.refused'),
    });
  }

  private _onReward({ rewardType }: Answers['S_2_C_ONLINE_REWARD_OK']): void {
    // The same answer confirms claims of other types too, such as the gifts of the first seven
    // days; those must not close this dialog.
    if (rewardType === this._type) {
      this.disposeSelf();
    }
  }

  /** Shows how long the player was away, or still has to be. */
  private readonly _showTime = (): void => {
    const record = Account.get().role.activity.getOnlineRewardIndexData(this._type);
    const time = record?.leaveTime ?? 0;
    // For ONLINE the time is what is left to wait, for OFFLINE how long the player was away. So
    // only ONLINE can block the button.
    const isWaiting = this._type === ONLINE && time > 0;
    const rest = DateTimeUtil.downTime(time, undefined, false);
    // Without a record there is nothing to claim, and the button stays off even though the time
    // reads 0.
    this._btnGet.interactable = record !== undefined && !isWaiting;
    this._btnText.text = isWaiting ? rest : getText('885');
    // The time is in seconds: 3725 becomes 62 minutes and 5 seconds.
    this._lbNote.text =
      this._type === OFFLINE
        ? getText('reward.dialog.away', Math.floor(time / MINUTE), time % MINUTE)
        : getText(isWaiting ? 'reward.dialog.wait' : 'reward.dialog.ready');
  };
}

function rewardsOf(type: REWARD_DIALOG_TYPE): readonly RewardRow[] {
  const { onlineRewardJson } = StaticData.instance;
  // Without a record ident is 0; a lookup that finds no rows gives an empty list.
  const { ident = 0 } = Account.get().role.activity.getOnlineRewardIndexData(type) ?? {};
  switch (type) {
    case OFFLINE:
      return onlineRewardJson.getOfflineRewardsById(ident) ?? [];
    case ONCE:
      return onlineRewardJson.getAllSevenDayData()[ident]?.Reward ?? [];
    default:
      return onlineRewardJson.getOnlineRewardsById(ident) ?? [];
  }
}
