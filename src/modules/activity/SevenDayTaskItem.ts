/*
 * Shows one task of the first seven days with its progress, its reward and the control that fits
 * its state. `initData` copies what the buttons need later, then derives the state from the two
 * days and the progress. `_showState` turns that state into visible nodes, the look of the offer
 * and the glow. Claiming sends the request, asks for the task info again and shows the row as
 * claimed straight away; going on checks the level, hides the window and forwards.
 */
import { Account } from '@/cache/account/Account';
import { ask, warnIfRefused } from '@/core/common/ask';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { View } from '@/core/common/View';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ref, Sprite, WrapMode } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { SevenDayTaskRow } from '@/static_data/SevenRegisterJson';
import { StaticData } from '@/static_data/StaticData';
import { type Offering, OfferState } from '@/theme/OfferState';
import { showAsyncImage } from '@/utils/asyncPictures';
import { forwardToUI, hasWay } from '@/utils/forwardToUI';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { describeWeekReward } from './describeWeekReward';

/**
 * Stands in place of a progress for a task whose reward is claimed, so it must be tested before
 * progress is compared with the total.
 */
const DRAWN = -1;
const EFFECT = 'effect/ui/vitality_get';
const EFFECT_SCALE = { x: 1.6, y: 0.65 };

/** State of a task: its day is still to come, in progress, ready to claim, or claimed. */
type State = 'not_open' | 'goto' | 'get' | 'geted';
/**
 * The keys are also the names of child nodes that `_showState` looks up, so renaming a state means
 * renaming its node. The two states without a claim share one look.
 */
const OFFERS: Readonly<Record<State, Offering>> = {
  not_open: 'waiting',
  goto: 'waiting',
  get: 'ready',
  geted: 'got',
};

/** A task of one of the first seven days. */
export class SevenDayTaskItem extends View {
  private _offer = ref(OfferState, '.');
  private _name = ref(Label, 'name');
  private _progress = ref(Label, 'progress');
  private _describe = ref(Label, 'describe');
  private _icon = ref(Sprite, 'goods/icon');
  private _rewardInfo = ref(Label, 'goods/reward_info');
  private _goto = ref(Button, 'goto');
  private _get = ref(Node, 'get');

  /**
   * This is what the claim sends as `taskId`; the field `_taskId` just selects the texts.
   */
  private _ident = 0;
  private _forwardId = 0;
  /** The day in whose list it stands, and today. */
  private _curDay = 0;
  private _day = 0;
  private _level = 0;
  private _taskId = 0;
  /**
   * Made by `_light` when the task is first ready to claim; rows that do not get there go without
   * one.
   */
  private _getEffect: SingleEffectNode | null = null;

  initData(row: SevenDayTaskRow, progress: number, curDay: number, day: number): void {
    this._ident = row.ident;
    this._forwardId = row.forwardId;
    this._level = row.level;
    this._taskId = row.taskId;
    // Both days have to be set before `_stateOf` reads them below, just as `_taskId` must be there
    // for `_showTexts`.
    this._curDay = curDay;
    this._day = day;
    this._showTexts(progress, row.taskData);
    this._showReward(row);
    // A task that leads nowhere keeps its button, but it cannot be tapped.
    this._goto.interactable = hasWay(row.forwardId);
    this._showState(this._stateOf(progress, row.taskData));
  }

  // Buttons

  onDraw(): void {
    // The lists of later days can be looked at ahead of time: with day 5 open on day 3, the tap
    // gives a warning and sends nothing.
    if (this._curDay > this._day) {
      warn('draw.seven.reward.text15');
      return;
    }
    const request = { day: this._curDay, taskId: this._ident };
    ask(Protocol.C_2_S_DRAW_SEVEN_REWARD, request, Protocol.S_2_C_DRAW_SEVEN_REWARD, {
      refusal: Protocol.S_2_C_SEVEN_TASK_INFO,
      onRefusal: warnIfRefused('activity.refused'),
    });
    Connection.get().send(Protocol.C_2_S_SEVEN_TASK_INFO);
    this._showState('geted');
  }

  onGo(): void {
    if (Account.get().role.level < this._level) {
      warn('seven.task.level', this._level);
      return;
    }
    // Places such as the campaign may already lie below this window.
    UIManager.instance.hide(ViewModule.DRAW_SEVEN_VIEW);
    forwardToUI(this._forwardId);
  }

  // Display

  private _stateOf(progress: number, total: number): State {
    // The day comes first: a task of day 5 is not open on day 3, however far it has got. After
    // that -1 means claimed, and with a total of 10, a progress of 10 is ready while 7 still leads
    // to the task.
    if (this._curDay > this._day) {
      return 'not_open';
    }
    if (progress === DRAWN) {
      return 'geted';
    }
    return progress >= total ? 'get' : 'goto';
  }

  private _showState(state: State): void {
    // Goes through all four names, so that a row filled again also hides the node of its former
    // state. Names without a node are skipped.
    for (const name of Object.keys(OFFERS)) {
      const node = this.node.find(name);
      if (node) {
        node.active = name === state;
      }
    }
    this._offer.state = OFFERS[state];
    if (state === 'get') {
      this._light().play();
    } else {
      // Stops a glow left from an earlier state; if none was made, there is nothing to stop.
      this._getEffect?.stop();
    }
  }

  private _showTexts(progress: number, total: number): void {
    const { sevenDayRegisterJson: texts } = StaticData.instance;
    const text = texts.getHyperTextByIdent(`sevenDayRegister.desc.taskId.${this._taskId}`);
    this._name.text = texts.getTextByIdent(`sevenDayRegister.label.taskId.${this._taskId}`);
    // A claimed task shows as complete: with a total of 10, the -1 is replaced by 10.
    this._progress.text = `(${outOf(progress === DRAWN ? total : progress, total)})`;
    this._describe.text = StringUtil.format(text, total);
  }

  /**
   * Just the first reward of the row is shown; with an empty list, icon and text are left as they
   * are.
   */
  private _showReward({ Reward: [reward] }: SevenDayTaskRow): void {
    if (reward) {
      const { icon, text } = describeWeekReward(reward);
      showAsyncImage(this._icon, icon);
      this._rewardInfo.text = text;
    }
  }

  /**
   * Creates and loads the glow on first use and returns the same one afterwards, so becoming ready
   * again adds no second effect to the node.
   */
  private _light(): SingleEffectNode {
    if (!this._getEffect) {
      this._getEffect = new SingleEffectNode();
      this._getEffect.scaleX = EFFECT_SCALE.x;
      this._getEffect.scaleY = EFFECT_SCALE.y;
      this._get.addChild(this._getEffect, -1);
      this._getEffect.load(EFFECT, false, WrapMode.Loop, false);
    }
    return this._getEffect;
  }
}
