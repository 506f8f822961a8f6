/*
 * Shows a task with its progress and rewards, and the buttons its state allows: claim, finish at
 * once, go there or exchange it. init connects the buttons, and initData can then fill the row
 * repeatedly, storing what the handlers need later. _showState derives the look from three flags.
 * The handlers send requests but leave the stored task as it is; new data comes in through
 * initData or showBtnGeted.
 */
import { Account } from '@/cache/account/Account';
import { ask, warnIfRefused } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, cloneNode, Label, Node, ref, Sprite, WrapMode } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { PassPortTaskInfo } from '@/network/protocol/ProtocolEmperorEdict';
import { TAKEN } from '@/rules/emperorEdict';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import type { PassTaskRow } from '@/static_data/PassPortDataJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { KitSprite } from '@/theme';
import { INK } from '@/theme/text';
import { showAsyncImage } from '@/utils/asyncPictures';
import { forwardToUI, hasWay } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';

/** Index of the tab with the daily tasks. */
const DAY_TAB = 1;
/** Amount of gold that a refresh needs the player to exceed. */
const LEAST_GOLD = 10;
const EFFECT = 'effect/ui/vitality_get';
const EFFECT_SCALE = { x: 1.6, y: 0.65 };
const FADED = 120;

/** Row of a task with its reward. */
export class EmperorEdictTaskItem extends UIItem {
  private _board = ref(KitSprite, 'board');
  private _describe = ref(Label, 'describe');
  private _progress = ref(Label, 'label_progress');
  private _rewardList = ref(Node, 'reward_list');
  private _rewardIcon = ref(Node, 'reward_icon');
  private _btnGet = ref(Node, 'btn_get');
  private _btnOneKeyFinish = ref(Node, 'btn_one_key_finish');
  private _btnGoTo = ref(Button, 'btn_goto');
  private _btnRefresh = ref(Node, 'btn_refresh');
  private _spGeted = ref(Node, 'sp_geted');

  /**
   * Remains 0 until a task is set, and the confirmed actions send nothing for 0.
   */
  private _ident = 0;
  /**
   * Kept as 1 for daily and 0 for other tasks, because the requests carry it as a number.
   */
  private _isDay = 0;
  private _passportInfo: Answers['S_2_C_PASSPORT_INFO'] | null = null;
  private _itemData: PassTaskRow | null = null;
  private _getEffect: SingleEffectNode | null = null;

  override init(): void {
    this._btnOneKeyFinish.on('click', this._oneKeyFinish, this);
    this._btnGoTo.node.on('click', this._goTo, this);
    this._btnRefresh.on('click', this._refresh, this);
    this._btnGet.on('click', this._getRewared, this);
  }

  initData(
    { ident, progress }: Readonly<PassPortTaskInfo>,
    tab_index: number,
    passport_info: Answers['S_2_C_PASSPORT_INFO'],
    is_one_key: boolean,
  ): void {
    const isDay = tab_index === DAY_TAB;
    const row = Account.get().role.emperorEdict.getTaskRow(ident, isDay);
    this.node.name = String(ident);
    this._ident = ident;
    this._isDay = Number(isDay);
    this._passportInfo = passport_info;
    this._itemData = row;
    // A task without a row in the static data hides the whole item, and the rest is skipped.
    this.node.active = row !== null;
    if (!row) {
      return;
    }
    // The progress field also carries the mark for a taken reward, so it is not always an amount.
    const isTaken = progress === TAKEN;
    this._describe.text = row.detail;
    // A taken task shows its full target in place of the mark: with a target of 5 it reads as 5
    // out of 5, while an open one with progress 3 reads as 3 out of 5.
    this._progress.text = `(${outOf(isTaken ? row.taskData : progress, row.taskData)})`;
    this._showRewards(row.Reward);
    this._showState(isTaken, progress >= row.taskData, is_one_key);
  }

  /** Marks the reward as taken. */
  showBtnGeted(): void {
    // Sets the state before the pop, so that the mark is already visible when it moves.
    this._showState(true, true, false);
    pop(this._spGeted);
  }

  private _showState(isTaken: boolean, isReady: boolean, isOneKey: boolean): void {
    // Taken overrules ready, since the progress of a taken task is only a mark. Exactly one of
    // isTaken, canGet and isOpen is true, so their buttons and marks never show together.
    const canGet = isReady && !isTaken;
    const isOpen = !isReady && !isTaken;
    this._spGeted.active = isTaken;
    this._btnGet.active = canGet;
    // In this mode the button for finishing at once replaces both the way to the task and the
    // exchange.
    this._btnOneKeyFinish.active = isOpen && isOneKey;
    this._btnGoTo.node.active = isOpen && !isOneKey;
    // A task that leads nowhere keeps its button, but the button does not react.
    this._btnGoTo.interactable = hasWay(this._itemData?.forwardId);
    this._btnRefresh.active = isOpen && !isOneKey;
    this._board.part = canGet ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    this._describe.node.color = isTaken ? INK.dim : INK.cream;
    this._progress.node.color = isTaken ? INK.dim : canGet ? INK.gain : INK.gold;
    this._rewardList.opacity = isTaken ? FADED : 255;
    if (canGet) {
      this._light().play();
    } else {
      // Only stops an effect that exists; a row that never had a reward to claim does not create
      // one.
      this._getEffect?.stop();
    }
  }

  private _showRewards(rewards: readonly RewardRow[]): void {
    // initData can run again on the same row, so the earlier rewards are removed first.
    this._rewardList.destroyChildren();
    for (const { costType, value } of rewards) {
      const node = cloneNode(this._rewardIcon);
      const icon = node.getComponent(Sprite);
      const num = node.find('reward_num')?.getComponent(Label);
      const [picture] = getRewardIconPathAndNameAndCount(costType, value);
      // The copy is switched on explicitly, whatever the state of the node it was copied from.
      node.active = true;
      this._rewardList.addChild(node);
      if (icon) {
        showAsyncImage(icon, picture);
      }
      if (num) {
        num.text = inShort(value);
      }
    }
  }

  private _light(): SingleEffectNode {
    // Created when a reward can first be claimed, then kept, so that later calls neither load it
    // again nor add a second one to the button.
    if (!this._getEffect) {
      this._getEffect = new SingleEffectNode();
      this._getEffect.scaleX = EFFECT_SCALE.x;
      this._getEffect.scaleY = EFFECT_SCALE.y;
      this._btnGet.addChild(this._getEffect, -1);
      this._getEffect.load(EFFECT, false, WrapMode.Loop, false);
    }
    return this._getEffect;
  }

  // Buttons

  private _getRewared(): void {
    // Sent without a confirmation, so the stored task is still the one that was tapped. The
    // message with the task list is named as the sign of a refusal.
    ask(
      Protocol.C_2_S_PASSPORT_GET_TASK_REWARD,
      { bDayReward: this._isDay, ident: this._ident },
      Protocol.S_2_C_PASSPORT_GET_TASK_REWARD,
      { refusal: this._news, onRefusal: warnIfRefused('passport.changed') },
    );
    // The light goes out at the tap, before any answer. It comes back if initData shows the task
    // as claimable again.
    this._getEffect?.stop();
  }

  private _oneKeyFinish(): void {
    // Uses the points from the last initData; missing information counts as none.
    if ((this._passportInfo?.taskPoint ?? 0) <= 0) {
      warn('passport.onekey.finish.lack');
      return;
    }
    // Copied before the box opens, because initData may give this row another task while the
    // player decides.
    const [taskId, bDayTask] = [this._ident, this._isDay];
    MessageBox.Show(getText('passport.onekey.finish.tip'), '', () => {
      if (taskId !== 0) {
        ask(
          Protocol.C_2_S_PASSPORT_USE_SECRETORDER,
          { taskId, bDayTask },
          Protocol.S_2_C_PASSPORT_USE_SECRETORDER,
          { refusal: this._news, onRefusal: warnIfRefused('passport.changed') },
        );
      }
    });
  }

  /** Leads to the place of the task, which may already be open below this window. */
  private _goTo(): void {
    const { forwardId = 0 } = this._itemData ?? {};
    // The window is hidden first, as it would otherwise cover a place that is already open below
    // it.
    UIManager.instance.hide(ViewModule.EMPEROR_EDICT_VIEW);
    forwardToUI(forwardId);
  }

  private _refresh(): void {
    // The gold has to exceed the limit: 10 is refused and 11 is enough.
    if (Account.get().role.gold <= LEAST_GOLD) {
      warn('train.auto.train.text4');
      return;
    }
    // Taken now for the same reason as when finishing at once: the confirmation has to concern the
    // task that was tapped.
    const [ident, isDay] = [this._ident, this._isDay === 1];
    MessageBox.Show(getText(isDay ? 'passport.text26' : 'passport.text26_1'), '', () => {
      if (ident !== 0) {
        const request = isDay
          ? Protocol.C_2_S_PASSPORT_REFRESH_DAILY_TASK
          : Protocol.C_2_S_PASSPORT_REFRESH_WEEK_TASK;
        ask(request, { ident }, this._news, {
          onAnswer: ({ PassPortTaskInfo: tasks }) => {
            // A successful exchange removes the old task from the list, so finding it there still
            // brings the warning.
            if (tasks.some((task) => task.ident === ident)) {
              warn('passport.changed');
            }
          },
        });
        // Some servers send the new list only with the state.
        Connection.get().send(Protocol.C_2_S_PASSPORT_INFO);
      }
    });
  }

  /** Message that brings the list of this task. */
  private get _news() {
    // Daily and weekly tasks arrive in separate messages, so the choice follows the tab given to
    // initData.
    return this._isDay === 1
      ? Protocol.S_2_C_PASSPORT_DAYLY_TASK_INFO
      : Protocol.S_2_C_PASSPORT_WEEK_TASK_INFO;
  }
}
