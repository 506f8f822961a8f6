/*
 * Runs the board: the server's info message sets the button's state and which cells, trigrams and
 * great reward are lit, and a draw message starts a running light that ends in opening the drawn
 * cell. The view keeps no list of open cells; the active flag of each cell node is the record,
 * read again when a draw looks for the closed ones. The listeners are set up before the first
 * request, and an update of the account asks for the info again.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { MATRIX_STATE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE, HYPER_TEXT_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import {
  AnimationClip,
  Animator,
  Button,
  Label,
  Node,
  ref,
  stopTweens,
  tween,
  withCommas,
} from '@/engine';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getActivityCostData } from '@/static_data/costInfo';
import { playAsyncAni } from '@/utils/asyncPictures';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { wayOfLight } from './wayOfLight';

const { EIGHT_MATRIX } = ACTIVITY_TYPE;
const GREAT_CLIP = `${VexaPath.EFFECT_UI}eightMatrix/zdj`;
/** Seconds for which the running light stays on a cell. */
const LIT_SECONDS = 0.1;
/** The nodes of the cells that each trigram has. */
const HALVES = ['left', 'right'];

/** Text of the main button in each state, and the text above it. */
const WORDS: Readonly<Record<MATRIX_STATE, readonly [button: string, note: string]>> = {
  [MATRIX_STATE.TO_CHARGE]: ['eightMatrix.text1', 'eightMatrix.text3'],
  [MATRIX_STATE.TO_GET]: ['eightMatrix.text1', 'eightMatrix.text4'],
  [MATRIX_STATE.HAS_GET]: ['eightMatrix.text15', 'eightMatrix.text4'],
};

/**
 * One inner list is one reward: kind, id and amount.
 */
type Triples = readonly (readonly number[])[];

/** The board of eight trigrams: a day's recharge opens one of its sixteen cells. */
export class EightMatrixUI extends UIView {
  private _matrix = ref(Node, 'disc/matrixSpr');
  private _bigReward = ref(Node, 'disc/bigReward');
  private _greatRewardEff = ref(Animator, 'disc/greatRewardEff');
  private _btnOpen = ref(Button, 'btnOpen');
  private _btnLabel = ref(Label, 'btnOpen/label');
  private _descLb = ref(Label, 'descLb');
  private _leftTimeLb = ref(Label, 'time/leftTimeLb');

  /**
   * The last state told by the server or set by a draw; _onOpen decides by it what a tap does.
   */
  private _curState = MATRIX_STATE.TO_CHARGE;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO, this._s2cEightMatrixInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW, this._s2cEightMatrixDraw);
    this._showLeftTime();
    this.schedule(this._showLeftTime, 1);
    this.on(EventEnum.ACCOUNT_INFO_UPDATE, this._ask);
    this._ask();
    ResManager.instance.preLoadAsset(GREAT_CLIP, AnimationClip);
  }

  /** Some servers do not tell by themselves that a payment has earned the draw. */
  private _ask(): void {
    this.watch(Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO);
  }

  // The cells are counted from 1 on, as the server does.

  private _cell(index: number): Node | null | undefined {
    // Two cells to a trigram: cell 5 gives ceil(2.5) - 1 = 2, the third trigram, and (5 - 1) % 2 =
    // 0, its left half; cell 6 is the right half of the same. An index of 0 finds no trigram and
    // gives undefined.
    const trigram = this._matrix.children[Math.ceil(index / 2) - 1];
    return trigram?.find(HALVES[(index - 1) % 2]);
  }

  private get _cells(): number[] {
    return Array.from({ length: this._matrix.children.length * 2 }, (_, index) => index + 1);
  }

  private _showCell(index: number, isOpen: boolean): void {
    const cell = this._cell(index);
    if (cell) {
      cell.active = isOpen;
    }
  }

  get rewardData() {
    return Account.get().role.activity.getActivityInfo(EIGHT_MATRIX);
  }

  /**
   * An arrow function, so that it keeps its view when the scheduler calls it every second.
   */
  private readonly _showLeftTime = (): void => {
    const day = Account.get().role.activity.getActivityDayInfo(EIGHT_MATRIX);
    const left = (day?.endTime ?? 0) - KeepAlive.instance.serverUTCTime;
    const time = DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
    this._leftTimeLb.text = getText('lucydial.newseven.text2') + time;
  };

  private _setState(state: MATRIX_STATE): void {
    // A state without words of its own is shown with those of HAS_GET.
    const [button, note] = WORDS[state] ?? WORDS[MATRIX_STATE.HAS_GET];
    this._curState = state;
    this._btnLabel.text = getText(button);
    this._descLb.text = getText(note);
    this._btnOpen.interactable = state !== MATRIX_STATE.HAS_GET;
  }

  // Buttons

  _onOpen(): void {
    // In HAS_GET neither branch applies and a tap does nothing.
    if (this._curState === MATRIX_STATE.TO_CHARGE) {
      const recharge = () => Account.get().role.pay.goToPay();
      MessageBox.Show(getText('eightMatrix.text12'), '', recharge);
    } else if (this._curState === MATRIX_STATE.TO_GET) {
      ask(
        Protocol.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW,
        {},
        Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW,
        whenRefused(EIGHT_MATRIX, Protocol.S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO),
      );
    }
  }

  _onReward(): void {
    UIManager.instance.open(ViewModule.EIGHT_MATRIX_REWARD_VIEW);
  }

  _onDesc(): void {
    UIManager.instance.open(ViewModule.EIGHT_MATRIX_DESC_VIEW);
  }

  // Messages of the server

  private _s2cEightMatrixInfo(info: Answers['S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_INFO']): void {
    this._setState(info.drawState);
    this._bigReward.active = info.greatReward === 1;
    // The light of a whole board goes with it.
    this._greatRewardEff.node.active &&= this._bigReward.active;
    // Goes over all cells, not just the told ones, so that cells left open from before close
    // again. Zeros in the list match nothing, since cells count from 1.
    for (const index of this._cells) {
      this._showCell(index, info.cell.includes(index));
    }
    this._matrix.children.forEach((trigram, index) => {
      this._wake(trigram, info.bigCell.includes(index + 1));
    });
  }

  private _s2cEightMatrixDraw(
    drawn: Answers['S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW'],
  ): void {
    // Set before the light runs, so that the button is already dead while the animation is on.
    this._setState(MATRIX_STATE.HAS_GET);
    this._runDrawAni(drawn.index, () => this._openCell(drawn));
  }

  /** Lets a light run over the closed cells, until it comes to rest. */
  private _runDrawAni(drawn: number, onRest: () => void): void {
    // Taken before the run, as the light itself changes the active flags that tell open from
    // closed.
    const closed = this._cells.filter((index) => !this._cell(index)?.active);
    // Ends a run still going on this node, so that two lights do not overlap.
    stopTweens(this._matrix);
    const run = tween(this._matrix);
    // With 2, 5 and 9 closed and 5 drawn, the light visits 2, 5, 9, 2 for 0.1 seconds each and
    // goes out; then onRest opens 5 for good.
    for (const index of wayOfLight(closed, drawn)) {
      run
        .call(() => this._showCell(index, true))
        .delay(LIT_SECONDS)
        .call(() => this._showCell(index, false));
    }
    run.call(onRest).start();
  }

  private _openCell({
    index,
    bigIndex,
    greatReward,
  }: Answers['S_2_C_ACTIVITY_NEW_EIGHT_MATRIX_DIAGRAM_DRAW']): void {
    // Without activity info the cell still opens, but no rewards are named.
    const { common = [], extraRewards = [], greatRewards = [] } = this.rewardData ?? {};
    // The server's index counts from 1, the list from 0.
    this._showRewardHint(common[index - 1]?.rewards);
    this._showCell(index, true);
    const cell = this._cell(index);
    if (cell) {
      pop(cell);
    }
    if (greatReward === 1) {
      this._bigReward.active = true;
      playAsyncAni(this._greatRewardEff, GREAT_CLIP);
      // Only the first reward of each entry is named: an entry of 1,000 and 2,000 silver tells of
      // 1,000.
      this._showRewardHint(greatRewards.flatMap((rewards) => rewards.slice(0, 1)));
    }
    // A bigIndex of 0 finds no child, and the block below is skipped.
    const trigram = this._matrix.children[bigIndex - 1];
    if (trigram) {
      const effect = trigram.find('rewardEff');
      if (effect) {
        effect.active = true;
        effect.getComponent(Animator)?.play('zxj');
      }
      this._wake(trigram, true);
      this._showRewardHint(extraRewards[bigIndex - 1]);
    }
  }

  private _wake(trigram: Node, isAwake: boolean): void {
    const mark = trigram.find('reward');
    if (mark) {
      mark.active = isAwake;
    }
  }

  /**
   * The default catches rewards missing for an index, so that nothing is shown instead of the loop
   * failing.
   */
  private _showRewardHint(rewards: Triples = []): void {
    for (const reward of rewards) {
      const { originColor, name, num } = getActivityCostData(reward);
      const text = `${getText('chargereward.get')}<color=${originColor}>${name}</c>*<color=#FFFF00>${withCommas(num)}</c>`;
      UIManager.instance.showHyperText(text, HYPER_TEXT_TYPE.DIY);
    }
  }
}
