/*
 * Shows one daily task as a row with its progress, its reward and a button that fits its state.
 * initItem fills the row from the static task, the player's records and level, and keeps the task
 * and the server's record for the buttons. A claim leaves the row as it is; showBtnGet turns it to
 * its finished look once the server has answered. The state is one of waiting, ready and got, and
 * _showState derives both buttons from it.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { warnIfRefused } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { Button, Label, Node, ref, Sprite } from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { VitalityItem as Progress } from '@/network/protocol/ProtocolVitality';
import { DOUBLE_PRICE, isClaimable, isTaken } from '@/rules/vitality';
import { getIconFile } from '@/static_data/costInfo';
import type { LivenessTaskRow } from '@/static_data/LivenessJson';
import { StaticData } from '@/static_data/StaticData';
import { type Offering, OfferState } from '@/theme/OfferState';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { forwardToUI } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { claimTask } from './claimTask';

const PICTURES = `${VexaPath.IMAGES_UI}Item/`;
/** The buttons' texts, by how far the task is. */
const TEXTS: Readonly<Record<Offering, string>> = {
  waiting: 'dailyactive.text8',
  ready: 'dailyactive.text8',
  got: 'dailyactive.text9',
};

/** Daily task for vitality. */
export class VitalityItem extends UIView {
  private _goToBtn = ref(Button, 'goto');
  private _getBtn = ref(Node, 'get');
  private _tips = ref(Label, 'tips');
  private _desc = ref(Label, 'layout/desc');
  private _icon = ref(Sprite, 'icobox/ico');
  private _prizeIcon1 = ref(Sprite, 'goods/prizeIco1');
  private _count1 = ref(Label, 'goods/prizeIco1/count');
  private _count2 = ref(Label, 'goods/prizeIco2/count');

  private _data: LivenessTaskRow | null = null;
  private _info: Answers['S_2_C_VITALITY_INFO'] | null = null;

  initItem(
    data: LivenessTaskRow,
    records: ReadonlyMap<number, Progress>,
    level: number,
    info: Answers['S_2_C_VITALITY_INFO'],
  ): void {
    // A task without a record has not been started and counts as 0.
    const count = records.get(data.ident)?.num ?? 0;
    const isOpen = level >= data.needlevel;
    this._data = data;
    // The same object that VitalityView holds, so a change of selectDouble there is seen here
    // without filling the row again.
    this._info = info;
    // VitalityView finds the row by this name when the reward of the task arrives.
    this.node.name = String(data.ident);
    this._desc.text = data.detail;
    // The num of a taken task is a mark and no longer a count, so the total stands in for it: a
    // task of 5 reads as 5 out of 5. Below the needed level the row names that level instead.
    this._tips.text = isOpen
      ? outOf(isTaken(count) ? data.total : count, data.total)
      : getText('dailyactive.text14', data.needlevel);
    this._showState(isOpen ? stateOf(data, count) : 'waiting', isOpen);
    this._showGoods(data);
  }

  /** The server has given the reward. */
  showBtnGet(): void {
    const reward = this._data && rewardOf(this._data);
    this._showState('got');
    pop(this.node);
    if (this._data && reward) {
      const { name, value } = reward;
      const credit = inShort(this._data.credit, 0);
      // Doubling applies to the reward only, not to the vitality: 500 with 10 vitality is
      // announced as 1000 with 10.
      const times = this._info?.selectDouble === 1 ? 2 : 1;
      const won = `${name}*${inShort(value * times)}`;
      const vitality = `${getText('dailyactive.text5')}*${credit}`;
      informOf(`${getText('dialog.active.text15')} ${won} ${vitality}`);
    }
  }

  // Buttons

  _getTaskReward(): void {
    // With doubling on, a claim costs gold, so too little of it stops the claim before a request
    // is made.
    if (this._info?.selectDouble && Account.get().role.gold < DOUBLE_PRICE) {
      warn('goldNotEnough');
    } else if (this._data) {
      claimTask(this._data.ident, warnIfRefused('activity.refused'));
    }
  }

  _goTo(): void {
    const { forwardId, of, at } = this._data ?? {};
    if (forwardId) {
      forwardToUI(forwardId, of, at);
    }
  }

  // Display

  private _showState(state: Offering, isOpen = true): void {
    const look = this.node.getComponent(OfferState);
    if (look) {
      look.state = state;
    }
    CCUtil.btnName(this._goToBtn, getText(TEXTS[state]));
    // A task above the player's level is also waiting, but its button must not lead anywhere.
    this._goToBtn.interactable = isOpen && state === 'waiting';
    // The two buttons exclude each other: ready shows only the claim button, while waiting and got
    // show the other one, which is disabled for got.
    this._goToBtn.node.active = state !== 'ready';
    this._getBtn.active = state === 'ready';
  }

  private _showGoods(data: LivenessTaskRow): void {
    // Only the part before the first dot is used: hall.png becomes task/hall.
    const [icon] = data.icon.split('.');
    showAsyncImage(this._icon, `${PICTURES}task/${icon}`);
    const reward = rewardOf(data);
    showAsyncImage(this._prizeIcon1, reward?.icon ?? '');
    this._count1.text = inShort(reward?.value ?? 0);
    this._count2.text = inShort(data.credit, 0);
  }
}

/**
 * Taken is tested first, so a finished task stays got whatever isClaimable says of its count.
 */
function stateOf(data: LivenessTaskRow, count: number): Offering {
  if (isTaken(count)) {
    return 'got';
  }
  return isClaimable(data, count) ? 'ready' : 'waiting';
}

/** Reward of a task besides vitality, which is always the first line. */
function rewardOf({ rewards }: LivenessTaskRow) {
  const { livenessJson, types } = StaticData.instance;
  // A missing reward row gives an empty list and so no line; the result is then null, as it is for
  // an unknown cost type, and callers must allow for that.
  const [line] = livenessJson.getItemByKey('RewardList')[0].LivenessReward[rewards]?.Reward ?? [];
  const kind = line && types.getCostTypeById(line.costType);
  return kind ? { name: kind.name, value: line.value, icon: getIconFile(line.costType, 0) } : null;
}
