/*
 * Shows the details of one stage and lets the player take its two kinds of reward. The stage is
 * not stored here: _stage reads it from the account, so the choice has to be there before the
 * event that runs updateConfig. updateConfig draws the fixed content and resets what belongs to
 * the first players, which onFirstInfoEvent fills in when the answer comes. _showState draws what
 * changes, such as progress, buttons, opponent and time, and runs again after a list update or a
 * taken reward. Taking a reward only sends a request; the redrawing waits for the event.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { SupremacyRewardState, SupremacyRewardType } from '@/core/enum/SupremacyEnum';
import {
  Button,
  cloneNode,
  instantiate,
  Label,
  Layout,
  Node,
  ProgressBar,
  prefabRef,
  RichText,
  ref,
  refs,
  ScrollView,
  Sprite,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { RewardRow } from '@/static_data/RewardRow';
import { StaticData } from '@/static_data/StaticData';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { describeFunctions } from './describeFunctions';
import { leftTime } from './leftTime';
import { SupremacyRewardItem } from './SupremacyRewardItem';

const { REACH, FINISH } = SupremacyRewardState;
const FOES = 'ui/scenes/supremacy/foe/';

/** Stage with its functions, its rewards and the first players who have completed it. */
export class SupremacyTaskItem extends UIItem {
  _title = ref(Sprite);
  _background = ref(Sprite);
  _leftTime = ref(Label);
  _serverTake = ref(Button);
  _serverFinish = ref(Node);
  _firstTake = ref(Button);
  _firstFinish = ref(Node);
  _target = ref(Label);
  _newFunction = ref(RichText);
  _firstRewards = ref(Node);
  _serverRewards = ref(Node);
  _condition = ref(Label);
  _firstPlayers = refs(Label);
  _fullList = ref(ScrollView);
  _nameTemplate = ref(Node);
  _firstBlock = ref(Node);
  _promptDown = ref(Node);
  _promptUp = ref(Node);
  _detail = ref(ScrollView);
  _rewardPrefab = prefabRef();

  private _foe = ref(Sprite);
  private _stageName = ref(Label);
  private _running = ref(Node);
  private _over = ref(Node);
  private _goal = ref(ProgressBar);
  private _share = ref(Label);
  private _nobody = ref(Node);
  private _more = ref(Node);
  private _conditionRow = ref(Node);
  private _playersArea = ref(Node);

  /**
   * Last accepted answer for the shown stage. It is null from updateConfig until onFirstInfoEvent,
   * so the names of the former stage are gone by then.
   */
  private _firstInfo: Answers['S_2_C_SUPREMACY_FIRST_INFO'] | null = null;

  override start(): void {
    this.on(EventEnum.SUPREMACY_ON_TASK_CHOOSE, this.updateConfig);
    this.on(EventEnum.SUPREMACY_ON_FIRST_INFO, this.onFirstInfoEvent);
    this.on(EventEnum.SUPREMACY_ON_TAKE_REWAD, this._onTaken);
    this.on(EventEnum.SUPREMACY_ON_LIST_INFO, this._showState);
    this._detail.node.on('scrolling', this._showPrompts, this);
    // Serves only as the pattern for _fillFullList, which switches its copies on.
    this._nameTemplate.active = false;
    this.updateConfig();
    // The time left changes without an event, so it is drawn again on a timer.
    this.schedule(() => this._showTime(), 1);
  }

  // The stage

  updateConfig(): void {
    const stage = this._stage;
    const row = StaticData.instance.supremacy.getItemById(stage);
    // An unknown stage leaves the former content as it is.
    if (!row) {
      return;
    }
    const folder = `${VexaPath.MODULES_UI}Supremacy/`;
    showAsyncImage(this._background, `${folder}ui_a_3043_${stage}`);
    showAsyncImage(this._title, `${folder}ui_d_3008_${stage}`);
    this._newFunction.text = describeFunctions(row);
    this._stageName.text = `${getText('supremacy.state.number', stage)}  ${row.name}`;

    const [{ Reward: rewards, conditionType, conditionDesc }] = row.GlobalRewards;
    // Without FirstRewards the block is hidden and its container emptied, so no rewards of the
    // former stage stay behind.
    this._firstBlock.active = row.FirstRewards !== undefined;
    this._fillRewards(this._firstRewards, row.FirstRewards?.[0].Reward ?? []);
    this._fillRewards(this._serverRewards, rewards);
    this._conditionRow.active = conditionType !== 0;
    this._condition.text = conditionDesc ?? getText('world.nocityfeature');

    this._firstInfo = null;
    // Both the names and the note that there are none stay hidden until the answer has come, since
    // neither is known to be right yet.
    this._playersArea.active = false;
    this._nobody.active = false;
    this._showFullList(false);
    this._showState();
    this._detail.scrollToTop();
  }

  private get _stage(): number {
    const { curChooseState, curState } = Account.get().role.supremacy;
    // A choice of 0 counts as none: with curChooseState 0 and curState 3 the stage is 3.
    return curChooseState || curState;
  }

  private _fillRewards(container: Node, rewards: readonly RewardRow[]): void {
    container.destroyChildren();
    for (const { costType, value, num } of rewards) {
      const node = instantiate(this._rewardPrefab);
      // init comes before addChild, so the values are there when the item enters the tree. A num
      // of 0, or none at all, falls back to value: a value of 500 without num gives a count of
      // 500.
      node.getComponent(SupremacyRewardItem)?.init(costType, value, num || value);
      container.addChild(node);
    }
  }

  private _showState(): void {
    const { supremacy } = Account.get().role;
    // Without information on the stage the progress counts as 0 and firstReward is undefined.
    const { firstReward, progress = 0 } = supremacy.stateInfo(this._stage) ?? {};
    showReward(this._serverTake, this._serverFinish, supremacy.globalRewardState(this._stage));
    showReward(this._firstTake, this._firstFinish, firstReward);
    const { conditionDesc } =
      StaticData.instance.supremacy.getItemById(this._stage)?.GlobalRewards[0] ?? {};
    this._target.text = conditionDesc ?? getText('world.nocityfeature');
    // The bar takes a share of 1, so a progress of 45 gives 0.45 here and 45% in the label.
    this._goal.progress = progress / 100;
    this._share.text = `${progress}%`;
    this._showLand();
    this._showTime();
    this._showPrompts();
  }

  /**
   * Shows the land with the opponent, who waves a white flag after a defeat; later stages are bare
   * silk.
   */
  private _showLand(): void {
    const { supremacy } = Account.get().role;
    const isReached = this._stage <= supremacy.curState;
    this._background.node.active = isReached;
    this._foe.node.active = isReached;
    const state = supremacy.isStateFinish(this._stage) ? 'beaten' : 'armed';
    clearAsyncImage(this._foe);
    // Stage 3 asks for ui/scenes/supremacy/foe/3/armed, and for 3/beaten once it is finished.
    showAsyncImage(this._foe, `${FOES}${this._stage}/${state}`);
  }

  private _showTime(): void {
    const isOver = Account.get().role.supremacy.isStateFinish(this._stage);
    this._over.active = isOver;
    this._running.active = !isOver;
    this._leftTime.text = leftTime(this._stage);
  }

  /** Arrows say where there is more to read. */
  private _showPrompts(): void {
    // The margin of 1 swallows small remainders: with a maxOffset.y of 300, an offset of 0 shows
    // only the lower arrow, 150 shows both, and 299.5 only the upper one. With 0 for both values
    // neither arrow shows.
    const { offset, maxOffset } = this._detail;
    this._promptUp.active = offset.y > 1;
    this._promptDown.active = offset.y < maxOffset.y - 1;
  }

  // Rewards

  onTakeServer(): void {
    this._take(SupremacyRewardType.SERVER);
  }

  onTakeFirst(): void {
    this._take(SupremacyRewardType.FIRST);
  }

  private _take(rewardType: SupremacyRewardType): void {
    ask(
      Protocol.C_2_S_SUPREMACY_DRAW_REWARD,
      {
        stateId: this._stage,
        rewardType,
      },
      Protocol.S_2_C_SUPREMACY_DRAW_REWARD,
    );
  }

  private _onTaken({ rewards }: Answers['S_2_C_SUPREMACY_DRAW_REWARD']): void {
    for (const { costType, value, num } of rewards) {
      NoticeUtil.showReward(costType, value, num);
    }
    this._showState();
  }

  // First players

  onFirstInfoEvent(info: Answers['S_2_C_SUPREMACY_FIRST_INFO']): void {
    // An answer can arrive after the player has chosen another stage, and its names must not
    // appear there.
    if (info.stateId !== this._stage) {
      return;
    }
    this._firstInfo = info;
    this._playersArea.active = info.count > 0;
    this._nobody.active = info.count === 0;
    this._more.active = info.count > this._firstPlayers.length;
    this._firstPlayers.forEach((label, index) => {
      // Labels beyond the number of players are emptied, so old names do not stay.
      label.text = info.players[index]?.name ?? '';
    });
    // The button is also visible while it is grey, so the detail goes to its end until the server
    // reward has been taken.
    if (this._serverTake.node.active) {
      this._detail.scrollToBottom();
    } else {
      this._detail.scrollToTop();
    }
    this._showPrompts();
  }

  /** Opens the full list of names, and closes it again; three names need none. */
  onFirstPlayers(): void {
    if (this._firstInfo && this._firstInfo.count > this._firstPlayers.length) {
      this._showFullList(!this._fullList.node.active);
    }
  }

  /** The open list lies over what follows, so the detail must not be laid out anew. */
  private _showFullList(isOpen: boolean): void {
    const { node } = this._fullList;
    const layout = this._detail.content?.getComponent(Layout);
    node.active = isOpen;
    if (isOpen) {
      this._fillFullList();
    }
    if (layout && isOpen) {
      layout.enabled = false;
    }
    this._firstBlock.zIndex = isOpen ? 2 : 0;
    if (layout && !isOpen) {
      layout.enabled = true;
    }
  }

  private _fillFullList(): void {
    const { content } = this._fullList;
    content?.destroyChildren();
    for (const { name } of this._firstInfo?.players ?? []) {
      const entry = cloneNode(this._nameTemplate);
      const label = entry.getComponentInChildren(Label);
      if (label) {
        label.text = name;
      }
      entry.active = true;
      content?.addChild(entry);
    }
  }
}

/** Shows the state of a reward: grey before it can be taken, with a stamp afterwards. */
function showReward(take: Button, finish: Node, state?: number): void {
  // An undefined state matches neither value, so the button shows but cannot be tapped, and there
  // is no stamp.
  take.node.active = state !== FINISH;
  take.interactable = state === REACH;
  finish.active = state === FINISH;
}
