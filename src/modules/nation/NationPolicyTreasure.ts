/*
 * Shows the treasury's value as a moving bar and lets players with the matching rights add gold or
 * give a largess. Server answers and the resource event go through _setValue, which keeps the
 * value that the bar, the reward button and the check for a full treasury share. The bar follows
 * that value frame by frame in update. Adding runs from touch to _addFunds, through a price
 * confirmation the first time, and on to _inject, which sends the request.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { GOLD_PAY_TYPE, NATION_RIGHT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ProgressBar, RichText, ref, Toggle } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn, warnOf } from '@/utils/warn';

const { NATION_TREASURY_LIMIT: LIMIT, NATION_THRESHOLD_VALUE: THRESHOLD } = CommonConfig;
/** Seconds until a held button repeats, and between its repetitions. */
const REPEAT_DELAY = 1;
const REPEAT_INTERVAL = 0.5;
/** Distance of an arrow's node from its tip. */
const ARROW_OFFSET = 5;
/** Time constant of the moving bar in seconds, and the difference at which it stops. */
const BAR_TIME = 0.15;
const BAR_TOLERANCE = 0.001;
/**
 * Texts for the results 1 and 2 of adding funds, in this order.
 */
const REFUSALS = ['nation.hint.text2', 'nation.hint.text3'];

/** Treasury of the nation: officials add gold, and spend it on a largess for everybody. */
export class NationPolicyTreasure extends UIView {
  private _bar = ref(ProgressBar, 'bg/progressBar');
  private _curArrow = ref(Node, 'bg/progressBar/curArrow');
  private _thresholdArrow = ref(Node, 'bg/progressBar/thresholdArrow');
  private _threshold = ref(Label, 'bg/progressBar/thresholdArrow/value');
  private _barNum = ref(Label, 'bg/barNum');
  /**
   * The order must match the array in _onLoadTreasury, which fills these labels by index: coin
   * shows money.
   */
  private _amounts = (['coin', 'gold', 'food', 'soul'] as const).map((name) =>
    ref(Label, `bg/reward/${name}`),
  );
  private _descText = ref(RichText, 'bg/descText');
  private _btnReward = ref(KitButton, 'bg/btnReward');
  private _btnRewardText = ref(Label, 'bg/btnReward/desc');
  private _btnAdd = ref(Node, 'bg/btnAdd');
  private _price = ref(Label, 'bg/price');
  private _btnAutoReward = ref(Toggle, 'bg/btnAutoReward');

  private _value = 0;
  /** Whether the player has confirmed the price of adding. */
  private _isPriceConfirmed = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_TREASURY, this._onLoadTreasury);
    this.hear(Protocol.S_2_C_INJECT_FUNDS, this._onInject);
    this.hear(Protocol.S_2_C_AUTO_LARGESS, ({ autoLargess }) => this._showAuto(autoLargess === 1));
    this.hear(Protocol.S_2_C_LOAD_MAIN_INFO, this._showRights);
    // A largess of another official uses up the one that this player could give.
    this.hear(Protocol.S_2_C_KING_LARGESS, this._request);
    this.hear(Protocol.S_2_C_LARGESS_PLAYERS, this._request);
    this.on(EventEnum.UNION_UPDATE_RESOURCE, this._setValue);
    // Both touch-end and touch-cancel stop the repetition, but just touch-end adds funds, so a
    // finger that slides away adds nothing more.
    this._btnAdd.on('touch-start', this._onAddStart, this);
    this._btnAdd.on('touch-end', this._onAddEnd, this);
    this._btnAdd.on('touch-cancel', this._endHold, this);
    // Example for placeOn: on a bar 400 wide with anchor 0.5, a share of 0.5 gives (0.5 - 0.5) *
    // 400 - 5 = -5.
    this._thresholdArrow.x = placeOn(this._bar, THRESHOLD / LIMIT);
    this._threshold.text = THRESHOLD;
    this._price.text = priceOfFunds();
    this._showAuto(false);
    this._showRights();
    this._request();
  }

  override onDisable(): void {
    // Without this, a button held while the view is disabled would leave its repetition scheduled.
    this._endHold();
  }

  private _request(): void {
    this.watch(Protocol.C_2_S_LOAD_TREASURY);
  }

  // Contents

  private _onLoadTreasury(answer: Answers['S_2_C_LOAD_TREASURY']): void {
    // Here 0 means that the largess can still be given.
    const isDue = answer.isCanLargess === 0;
    this._btnReward.interactable = isDue;
    this._btnRewardText.text = getText(
      isDue ? 'politics.largrasspeople' : 'politics.havegivenlargerss',
    );
    this._setValue(answer.resourceVal);
    const { money, gold, food, soul } = answer;
    for (const [index, amount] of [money, gold, food, soul].entries()) {
      this._amounts[index].text = inShort(amount, 1);
    }
    this._showAuto(answer.autoLargess === 1);
  }

  private _setValue(value: number): void {
    this._value = value;
    countTo(this._barNum, value);
    this._showRights();
  }

  private _showRights(): void {
    // The reward button needs the right and a value of at least the threshold, the automatic
    // switch just the right. It therefore has to run after changes of office and of value alike.
    const mayGive = Account.get().role.nation.hasRight(NATION_RIGHT_TYPE.REWARD);
    this._btnReward.node.active = mayGive && this._value >= THRESHOLD;
    this._btnAutoReward.node.active = mayGive;
  }

  /** Moves the bar towards the value. */
  override update(seconds: number): void {
    super.update(seconds);
    // Capped at 1, so a value above the limit fills the bar and no more.
    const share = Math.min(1, this._value / LIMIT);
    const missing = share - this._bar.progress;
    if (missing !== 0) {
      // Each frame covers a part of the remaining way. From 0.5 to 0.6 in a frame of 0.03 seconds,
      // the part is 0.03 / 0.15 = 0.2, so the bar reaches 0.52. The steps keep shrinking, hence
      // the jump to the exact share within the tolerance, after which missing is 0 and the work
      // stops. Capping the part at 1 keeps a long frame from overshooting.
      const isThere = Math.abs(missing) < BAR_TOLERANCE;
      this._bar.progress = isThere
        ? share
        : this._bar.progress + missing * Math.min(1, seconds / BAR_TIME);
      this._curArrow.x = placeOn(this._bar, this._bar.progress);
    }
  }

  // Adding gold

  private _onAddStart(): void {
    this.schedule(this._addFunds, REPEAT_INTERVAL, Infinity, REPEAT_DELAY);
  }

  private _onAddEnd(): void {
    this._endHold();
    // A short tap is over before the repetition starts, so this call is what makes it add once.
    this._addFunds();
  }

  private _endHold(): void {
    this.unschedule(this._addFunds);
  }

  /**
   * Kept as one function per view, because unschedule has to receive the same reference that
   * schedule got.
   */
  private readonly _addFunds = (): void => {
    // Also covers the release of the finger after the question has appeared: it neither adds funds
    // nor asks twice.
    if (UIManager.instance.isOpenOrDue(ViewModule.MESSAGE_BOX_VIEW)) {
      return;
    }
    if (!Account.get().role.nation.hasRight(NATION_RIGHT_TYPE.INJECT)) {
      warn('nation.hint.text8');
      return;
    }
    const price = priceOfFunds();
    if (this._isPriceConfirmed) {
      this._inject(price);
      return;
    }
    // Stops the repetition before the question opens; after confirming, a new hold is needed to
    // repeat.
    this._endHold();
    MessageBox.Show(markedText('politics.notice', price), '', () => {
      this._isPriceConfirmed = true;
      this._inject(price);
    });
  };

  private _inject(price: number): void {
    // Gold is checked before the limit, so a player short of gold hears of that even when the
    // treasury is full.
    if (Account.get().role.gold < price) {
      warnOf(markedText('nation.hint.text9', price));
    } else if (this._value >= LIMIT) {
      warn('nation.hint.text10');
    } else {
      ask(Protocol.C_2_S_INJECT_FUNDS, {}, Protocol.S_2_C_INJECT_FUNDS);
    }
  }

  private _onInject({ ret, resourceVal }: Answers['S_2_C_INJECT_FUNDS']): void {
    // Result 0 looks up index -1 and finds nothing, result 1 finds the first text, and results
    // above 2 stay without a message.
    const refusal = REFUSALS[ret - 1];
    if (ret === 0) {
      this._setValue(resourceVal);
      inform('nation.hint.text1');
    } else if (refusal) {
      warn(refusal);
    }
  }

  // Largess

  onReward(): void {
    // The answer makes onLoad's handler load the treasury again, and that load sets the button's
    // state.
    ask(Protocol.C_2_S_LARGESS_PLAYERS, {}, Protocol.S_2_C_LARGESS_PLAYERS);
  }

  /**
   * Switches the automatic largess on. Only the server can end it, so switching off sends nothing.
   */
  onAuto({ isChecked }: Toggle): void {
    this._showAuto(isChecked);
    if (isChecked) {
      ask(Protocol.C_2_S_AUTO_LARGESS, {}, Protocol.S_2_C_AUTO_LARGESS);
    }
  }

  private _showAuto(isOn: boolean): void {
    // Set silently, so that showing the server's state does not run onAuto and send a request.
    this._btnAutoReward.setSilently(isOn);
    this._descText.text = getText(isOn ? 'politics.text02' : 'politics.text07');
  }
}

/**
 * Read anew for each use; the price shown in a question is the one handed to _inject when it is
 * confirmed.
 */
const priceOfFunds = () =>
  StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.NATION_POLICY_RES);

/** Position of an arrow that points to a share of the bar. */
const placeOn = ({ node }: ProgressBar, share: number): number =>
  (Math.min(1, share) - node.anchorX) * node.width - ARROW_OFFSET;
