/*
 * Shows the current offender and sends the player's requests to punish or exchange him; counts and
 * quality change only when the server answers. An answer updates `_info`, then `_bringOffender`
 * makes the figure transparent and `refresh` fills the view and fades him in. A punishment adds a
 * stage between: its animation blocks the buttons, and the next offender comes when it has
 * finished. The chosen punishment is kept in the account's patrol data, not in this view.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { groundOf } from '@/core/common/prizeQuality';
import { UIView } from '@/core/common/UIView';
import { BUILD_MOUDLE_TYPE } from '@/core/enum/BuildEnum';
import { PatrolPersonQuality } from '@/core/enum/PatrolEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Animator, Button, Label, ref, Sprite, stopTweens, tween, withCommas } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import type { PatrolOffenderRow } from '@/static_data/PatrolJson';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';

const COLORS: Record<PatrolPersonQuality, number> = {
  [PatrolPersonQuality.LOW]: 0xffffff,
  [PatrolPersonQuality.NORMAL]: 0x01c0ff,
  [PatrolPersonQuality.HIGH]: 0xce57ff,
};
/** The names of the punishments, by keys of texts. */
const OPTIONS = ['newPatrol.punish.option1', 'newPatrol.option2', 'newPatrol.option3'];
const FADE_TIME = 0.5;

/** Offender caught by the patrol, whom the player punishes or exchanges for another one. */
export class PatrolUINew extends UIView {
  /** The pictures of an offender, by his quality. */
  _offenderPictures: readonly string[] = [];

  private _refreshTimes = ref(Label);
  private _punishTimes = ref(Label);
  private _refreshPrice = ref(Label);
  private _personName = ref(Label);
  private _offender = ref(Button);
  private _offenderPicture = ref(Sprite, 'container/offender/picture');
  private _gold = ref(Label);
  private _option = ref(Label, 'container/choose/option');
  private _quality = ref(KitSprite, 'container/reward/cell/quality');
  private _icon = ref(Sprite, 'container/reward/cell/icon');
  private _itemName = ref(Label);
  private _itemLevel = ref(Label);
  private _itemEffect = ref(Label);
  private _punishment = ref(Animator);

  /**
   * Null until the first patrol answer; before that, punishing, exchanging and `refresh` do
   * nothing.
   */
  private _info: Answers['S_2_C_PATROL_INFO'] | null = null;
  /** The highest layer of the trials tower that the player has reached: stronger lords meet others. */
  private _maxLayer = 0;
  /** The offender in view. */
  private _shown: PatrolOffenderRow | undefined;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_PATROL_INFO, this.patrolInfoAck);
    this.hear(Protocol.S_2_C_PATROL_REFRESH, this.refreshAck);
    this.hear(Protocol.S_2_C_PATROL_ACK, this.patrolAck);
    this.hear(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, this.towerInfoAck);
    this._punishment.node.on('animation-finished', this._onPunished, this);
    this._refreshPrice.text = StaticData.instance.patrol.refreshMoney();
  }

  override start(): void {
    super.start();
    const tower = StaticData.instance.mainCityDialogConfig.getDialogById(
      BUILD_MOUDLE_TYPE.MOUDLE_TOWER,
    );
    const entry = tower?.Item[0];
    const isTowerOpen = entry !== undefined && Account.get().role.level >= entry.lvlLimit;
    // With the tower open its layer is needed first, so `towerInfoAck` asks for the patrol
    // afterwards. Otherwise `_maxLayer` stays 0 and the patrol is asked for directly.
    this.watch(isTowerOpen ? Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO : Protocol.C_2_S_PATROL_INFO);
  }

  // Buttons

  leftAction(): void {
    this._step(-1);
  }

  rightAction(): void {
    this._step(1);
  }

  onPunish(): void {
    if (!this._info || this._isPunishing) {
      return;
    }
    // `atkCount` counts the punishments already used: with a maximum of 5, a count of 4 still
    // passes and 5 does not.
    if (this._info.atkCount >= StaticData.instance.patrol.maxAtkCount()) {
      warn('skill.upgrade.text22');
      return;
    }
    const { chooseIndex: index } = Account.get().role.patrol;
    ask(Protocol.C_2_S_PATROL_OK, { index }, Protocol.S_2_C_PATROL_ACK);
  }

  onRefresh(): void {
    if (!this._info || this._isPunishing) {
      return;
    }
    // Tested before the count, so a player who already has the highest quality is told so and
    // spends no refresh.
    if (this._info.quality === PatrolPersonQuality.HIGH) {
      inform('newPatrol.highest.tips');
    } else if (this._info.refreshCount >= StaticData.instance.patrol.maxRefreshCount()) {
      warn('skill.upgrade.text22');
    } else {
      ask(Protocol.C_2_S_PATROL_REFRESH, {}, Protocol.S_2_C_PATROL_REFRESH);
    }
  }

  /** Whether a punishment runs; the buttons wait until the next offender is in view. */
  private get _isPunishing(): boolean {
    // The offender's button itself serves as the flag: `patrolAck` turns it off and `_onPunished`
    // turns it on again.
    return !this._offender.interactable;
  }

  private _step(change: number): void {
    if (this._isPunishing) {
      return;
    }
    const { patrol } = Account.get().role;
    // The length is added because `%` keeps a negative sign. From 0 to the left, (0 - 1 + 3) % 3
    // gives 2; from 2 to the right, (2 + 1 + 3) % 3 gives 0.
    patrol.chooseIndex = (patrol.chooseIndex + change + OPTIONS.length) % OPTIONS.length;
    this.refresh();
  }

  // Display

  refresh(): void {
    const { patrol } = StaticData.instance;
    if (!this._info) {
      return;
    }
    const { quality, refreshCount, atkCount } = this._info;
    const { chooseIndex } = Account.get().role.patrol;
    this._refreshTimes.text = leftTimes(patrol.maxRefreshCount() - refreshCount);
    this._punishTimes.text = leftTimes(patrol.maxAtkCount() - atkCount);
    this._option.text = getText(OPTIONS[chooseIndex]);

    const offender = patrol.getPersonByIndex(quality, this._maxLayer);
    const reward = offender?.Reward[chooseIndex];
    // The counts and the option are already up to date here. Without a matching offender or
    // reward, the texts below and `_shown` keep their old values.
    if (!offender || !reward) {
      return;
    }
    this._personName.text = offender.name;
    // A quality without a colour of its own takes the one under key 0.
    this._personName.node.color = COLORS[quality as PatrolPersonQuality] ?? COLORS[0];
    this._gold.text = getText('newPatrol.num', offender.rewardGold);
    showAsyncImage(this._offenderPicture, this._offenderPictures[quality] ?? '');
    // Stops an unfinished fade, so that two tweens do not set the same opacity. The new one starts
    // from the present value: 0 after `_bringOffender`, but 255 when only the option changes after
    // a finished fade, so nothing flickers.
    stopTweens(this._offender.node);
    tween(this._offender.node).to(FADE_TIME, { opacity: 255 }).start();
    this._showReward(reward);
    // Kept for `patrolAck`, whose answer already carries the quality of the next offender.
    this._shown = offender;
  }

  private _showReward({ costType, value }: RewardRow): void {
    const goods = getCostInfo(costType, value);
    const { name, color, icon } = goods;
    const { equipment, types } = StaticData.instance;
    // Without an equipment row, level and effect are emptied, so nothing remains of the reward
    // shown before.
    const row = equipment.getItemById(value);
    this._quality.part = groundOf(goods);
    showAsyncImage(this._icon, icon);
    this._itemName.text = name;
    this._itemName.node.color = color;
    this._itemLevel.text = row ? row.level + getText('horse.zhuanji.text10') : '';
    this._itemEffect.text = row
      ? `${types.getEffectTypeName(row.effectType)}  +${withCommas(row.effectValue)}`
      : '';
  }

  // Answers

  towerInfoAck({ curMaxLayerNo }: Answers['S_2_C_LOAD_TRIALS_TOWER_INFO']): void {
    this._maxLayer = curMaxLayerNo;
    // Sent only now, so that `_maxLayer` is set before an offender is picked by it.
    Connection.get().send(Protocol.C_2_S_PATROL_INFO);
  }

  patrolInfoAck(info: Answers['S_2_C_PATROL_INFO']): void {
    this._info = info;
    this._bringOffender();
  }

  /** A refusal counts no refresh: the player lacks the silver. */
  refreshAck({ quality, refresCount }: Answers['S_2_C_PATROL_REFRESH']): void {
    if (!this._info) {
      return;
    }
    // Compared before the old count is overwritten below: 2 after 2 is a refusal, 3 after 2 a
    // success.
    if (refresCount === this._info.refreshCount) {
      warn('maincity.dialog.error2');
      return;
    }
    this._info.quality = quality;
    this._info.refreshCount = refresCount;
    this._bringOffender();
  }

  /** The rewards are those of the offender who has been punished; the next one is shown after him. */
  patrolAck({ quality, atkCount, index }: Answers['S_2_C_PATROL_ACK']): void {
    if (this._info) {
      // `_info` moves on at once, but the view is not refreshed here, so the punished offender
      // stays in view during the animation.
      this._info.quality = quality;
      this._info.atkCount = atkCount;
    }
    this._punishment.node.active = true;
    this._offender.interactable = false;
    this._punishment.play();
    if (this._shown) {
      NoticeUtil.showReward(REWARD_GOODS_TYPE.GOLD, 0, this._shown.rewardGold);
      // Uses the index from the answer, not the option now chosen. If there is no reward at it,
      // only the gold is shown.
      const reward = this._shown.Reward.at(index);
      if (reward) {
        NoticeUtil.showReward(reward.costType, reward.value, reward.num);
      }
    }
  }

  private _onPunished(): void {
    this._punishment.node.active = false;
    this._offender.interactable = true;
    this._bringOffender();
  }

  private _bringOffender(): void {
    // Made transparent first, so the change of picture is not seen; `refresh` then fades the new
    // offender in.
    this._offender.node.opacity = 0;
    this.refresh();
  }
}

function leftTimes(times: number): string {
  return getText('newPatrol.leftTimes', times);
}
