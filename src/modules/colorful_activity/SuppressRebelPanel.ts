/*
 * Draws the land from the activity's bit word: won rewards are ticked, and as many camps carry the
 * player's flag as rewards have been won. An attack is confirmed, checked and sent, but the
 * picture changes only when the server's answer comes in as an event. That starts the fight, and
 * its end marks the reward. Until then the reward is remembered in a field, so that a refresh in
 * between does not show the outcome early.
 */
import { Account } from '@/cache/account/Account';
import type { ActivityInfos } from '@/cache/activity/ActivityInfos';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  SpriteAtlas,
  stopTweens,
  tween,
} from '@/engine';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { ColorfulPanel } from './ColorfulPanel';
import { ARMY_POS_X, ARMY_POS_Y } from './rebelField';
import { SuppressRebelArmyItem } from './SuppressRebelArmyItem';
import { SuppressRebelItem } from './SuppressRebelItem';
import { readReward, type SuppressRewardItemData } from './SuppressRewardItemData';

const CLIPS = ['QT094', 'QT150', 'slt_zd'];
/** Seconds that the name of a reward can be read. */
const NAME_TIME = 4;

/** The land that rebels hold: each attack takes one of their camps, and something that they have robbed. */
export class SuppressRebelPanel extends ColorfulPanel {
  _rebelItem = prefabRef();
  _armyPfb = prefabRef();

  private _items = ref(Node, 'leftPanel/items/view/content');
  private _armysNode = ref(Node, 'armysNode');
  private _leftTimeLb = ref(Label, 'rightPanel/time/leftTimeLb');
  private _priceLb = ref(RichText, 'rightPanel/priceLb');
  private _killBtn = ref(Button, 'rightPanel/killBtn');
  private _itemInfoPanel = ref(Node, 'itemInfoPanel');
  private _itemInfo = ref(Label, 'itemInfoPanel/label');

  private _leftTimeVal = 0;
  private _armies: SuppressRebelArmyItem[] = [];
  /** The reward of the camp that is being stormed. */
  private _fought = -1;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ACTIVIT_DRAW_REWARD, this._activityDrawReward);
    // The two lists of positions run in parallel, one place to an index. A node without the
    // component adds an empty list, which flatMap drops, so _armies holds no gaps.
    this._armies = ARMY_POS_X.flatMap((x, index) => {
      const node = instantiate(this._armyPfb);
      node.setPosition(x, ARMY_POS_Y[index]);
      // Nearer armies are drawn in front.
      this._armysNode.addChild(node, -ARMY_POS_Y[index]);
      return node.getComponent(SuppressRebelArmyItem) ?? [];
    });
    // These are the same paths that the cells and camps build for their animations, so loading
    // begins before the first attack needs them.
    const paths = CLIPS.map((clip) => VexaPath.EFFECT_SUPPRESS_REBEL + clip);
    ResManager.instance.preLoadAsset(paths, SpriteAtlas);
  }

  override initData(activityType: ACTIVITY_TYPE): void {
    this._itemInfoPanel.active = false;
    super.initData(activityType);
  }

  override doSchedule(): void {
    // 0 means that no time has been read yet or that it has run out; the pass that reaches 0 still
    // writes the label.
    if (this._leftTimeVal !== 0 && this.node.active) {
      this._showLeftTime();
    }
  }

  _onClickBtn(_event: unknown, name: string): void {
    if (name === 'killBtn') {
      this._askToAttack();
    } else {
      UIManager.instance.show(ViewModule.SUPPRESS_REBEL_DESC_VIEW);
    }
  }

  protected override _show(): void {
    const { reward = [], cost_golden = 0 } = this._info;
    // A reward that is being fought for counts as not won, even if the server has already set its
    // bit: value 2 gives reward 1, but nothing while _fought is 1.
    const isWon = (index: number) => ((this._value >> index) & 1) === 1 && index !== this._fought;
    const won = reward.map((_, index) => isWon(index));
    this._priceLb.text = getText('suppress.hint.price', cost_golden);
    this._showLeftTime();
    for (const [index, one] of reward.entries()) {
      this._cellAt(index)?.initData(readReward(one, won[index]), this._onClickRewardItem);
    }
    // Camps follow the number of wins, not their indexes: value 5 has bits 0 and 2 set, so camps 0
    // and 1 get flags.
    const fallen = won.filter(Boolean).length;
    for (const [index, army] of this._armies.entries()) {
      army.initData(index < fallen);
    }
    this._killBtn.interactable = this._fought < 0;
  }

  private get _info(): ActivityInfos[ACTIVITY_TYPE.SUPPRESS] {
    return Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.SUPPRESS) ?? {};
  }

  /** Bit n is set once reward n is won; below 0 the activity is over. */
  private get _value(): number {
    return this._day?.value ?? -1;
  }

  private _cellAt(index: number): SuppressRebelItem | null | undefined {
    // Cells are kept over refreshes. A new one goes to the end, so indexes must be asked for in
    // rising order from 0, as _show does.
    if (!this._items.children[index]) {
      this._items.addChild(instantiate(this._rebelItem));
    }
    return this._items.children[index].getComponent(SuppressRebelItem);
  }

  private _showLeftTime(): void {
    this._leftTimeVal = this._secondsLeft;
    this._leftTimeLb.text = this._timeLeft;
  }

  private _askToAttack(): void {
    const { vip_limit = 0, cost_golden = 0 } = this._info;
    if (Account.get().role.vipLevel < vip_limit) {
      warn('dialog.newEveryStep.text10', vip_limit);
      return;
    }
    const option = new MessageBoxOption(getText('dialog.newEveryStep.text9', cost_golden));
    option.consumeTip = ConsumeTipEnum.STEP_STEP_CHALLENGE;
    option.success = () => this._attack();
    MessageBox.Show(option);
  }

  private _attack(): void {
    const { activity, gold } = Account.get().role;
    if (this._value < 0) {
      warn('suppress.hint.desc1');
    } else if (activity.isSuppressFinish) {
      inform('dialog.newEveryStep.text5');
    } else if ((this._info.cost_golden ?? 0) > gold) {
      warn('train.auto.train.text4');
    } else {
      // Nothing is paid or won here; the answer's event does the rest. Gold equal to the price is
      // enough to get this far.
      ask(
        Protocol.C_2_S_ACTIVITY_DRAW_REWARD,
        {},
        Protocol.S_2_C_ACTIVITY_DRAW_REWARD,
        whenRefused(this._activityType),
      );
    }
  }

  /** Shows the next reward; those without a camp need no fight. */
  private _activityDrawReward({ index }: { index: number }): void {
    // Flags are set from the front, so the first camp without one is next. After the fight a
    // refresh counts one win more and gives the same picture.
    const army = this._armies.find(({ hasToken }) => !hasToken);
    if (!army) {
      this._win(index);
      return;
    }
    this._fought = index;
    this._killBtn.interactable = false;
    army.showFightAni(() => this._win(index));
  }

  private _win(index: number): void {
    this._fought = -1;
    this._killBtn.interactable = true;
    for (const node of this._items.children) {
      node.getComponent(SuppressRebelItem)?.rest();
    }
    const cell = this._items.children[index]?.getComponent(SuppressRebelItem);
    if (cell) {
      cell.showGetAni();
      const { colorName, num } = cell.data;
      informOf(`${getText('suppress.hint.desc2')}${colorName}*${num}`);
    }
  }

  /** Tells what a reward is, above its cell. */
  private readonly _onClickRewardItem = (
    { name, num }: SuppressRewardItemData,
    cell: Node,
  ): void => {
    const bubble = this._itemInfoPanel;
    // The cell lies in a scrolled list and the bubble under the panel itself, so the point is
    // carried over through world coordinates.
    const { x, y } = this.node.toLocal(cell.toWorld({ x: 0, y: cell.height / 2 }));
    bubble.setPosition(x, y);
    bubble.active = true;
    this._itemInfo.text = `${name}*${num}`;
    // Without this an earlier tap would close the new bubble: after taps at 0 and 3 seconds, the
    // first delay would end at 4 and leave the second name just one second.
    stopTweens(bubble);
    tween(bubble)
      .delay(NAME_TIME)
      .call(() => {
        bubble.active = false;
      })
      .start();
  };
}
