/*
 * Shows the player's ordinary and senior wish, lets him make a new one, and lets him call others
 * for help. S_2_C_LATERN_INFO drives the screen: each such message moves the lanterns and then
 * redraws title, counts and buttons from it. Until the first one arrives, _info is null and both
 * wish buttons stay hidden. A tap on a wish button checks price or stock and opens the selection,
 * which sends the request itself; the result comes back here as another message. The time of the
 * last call for help lies in the role's activity data and so outlasts this view.
 */
import { Account } from '@/cache/account/Account';
import type { LanternInfo } from '@/cache/activity/ActivityInfos';
import type { ActivityDay } from '@/cache/activity/ActivityRecords';
import { countTo } from '@/core/common/countTo';
import { PriceMark } from '@/core/common/PriceMark';
import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, ease, Label, Node, ProgressBar, RichText, ref, tween } from '@/engine';
import { ColorfulPanel } from '@/modules/colorful_activity/ColorfulPanel';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { FULL, HELP_CD, WISH_PRICES } from '@/rules/lanterns';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { LanternGuests } from './LanternGuests';
import { targetInfo } from './targetInfo';
import { WishLantern } from './WishLantern';

type Info = Answers['S_2_C_LATERN_INFO'];

const { NONE, ORDINARY, SENIOR } = LaternEnum;
const TIME_COLOUR = 0x00ff00;
const SECOND = 1000;
/** The button while nobody can be called. */
const RESTING = 115;

/** The night of the lanterns: wishes rise to the moon, faster when others help. */
export class LaternView extends ColorfulPanel {
  /** Number of ordinary wishes. */
  static readonly NORMAL_NUM = WISH_PRICES.length;

  /** The pictures of the lanterns, without and with a flame. */
  _normalLaternIconAry: readonly string[] = [];
  _highLaternIconAry: readonly string[] = [];

  private _title = ref(RichText, 'time/title');
  private _guests = ref(LanternGuests, '');
  private _firework = ref(Node);

  private _normalIcon = ref(WishLantern, 'normal_icon');
  private _normalFreeCount = ref(RichText, 'ordinary/normal_free_count');
  private _normalLaternCount = ref(RichText, 'ordinary/normal_latern_count');
  private _normalBar = ref(ProgressBar, 'ordinary/normal_bar');
  private _normalBarTxt = ref(Label, 'ordinary/normal_bar_txt');
  private _normalBtn = ref(Node, 'ordinary/normal_btn');
  /**
   * Sits on the same node as _normalBtn, so it appears and disappears with the button.
   */
  private _price = ref(PriceMark, 'ordinary/normal_btn');

  private _highIcon = ref(WishLantern, 'high_icon');
  private _highFreeCount = ref(RichText, 'senior/high_free_count');
  private _highLaternCount = ref(RichText, 'senior/high_latern_count');
  private _highBar = ref(ProgressBar, 'senior/high_bar');
  private _highBarTxt = ref(Label, 'senior/high_bar_txt');
  private _highBtn = ref(Node, 'senior/high_btn');

  private _helpBtn = ref(Node, 'column/help_btn');
  private _helpWait = ref(Label, 'column/help_btn/wait');

  /** Possible wishes with their duration. */
  private _config: LanternInfo = {};
  private _time?: ActivityDay;
  /**
   * State of the player's wishes; null until the server has sent it, which is needed for a wish.
   */
  private _info: Info | null = null;

  override onLoad(): void {
    super.onLoad();
    this._normalIcon.dress(this._normalLaternIconAry);
    this._highIcon.dress(this._highLaternIconAry);
    // Hides buttons and bars until the state of the wishes is known.
    this._showButtons(null);
    // Five looks a second keep the countdown on the help button close to the clock.
    this.schedule(this._showHelpWait, 0.2);
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_LATERN_INFO, this._onLaternInfo);
    this.watch(Protocol.C_2_S_LATERN_INFO);
  }

  protected override _show(): void {
    const { activity } = Account.get().role;
    // If there are no details, the configuration from before stays in use.
    this._config = activity.getActivityDetailData(ACTIVITY_TYPE.LATERN) ?? this._config;
    this._time = activity.getLatern();
    this._showTitle();
  }

  // State of the wishes

  private _onLaternInfo(info: Info): void {
    // Must run before _info is replaced: _raise tells by the old value whether this is the first
    // message. The buttons come after it, because the price is read from the new _info.
    this._moveLanterns(info);
    this._info = info;
    this._showTitle();
    this._showCounts(info);
    this._showButtons(info);
  }

  private _showTitle(): void {
    // The end is given in seconds, while Date takes milliseconds.
    const end = new Date((this._time?.endTime ?? 0) * SECOND);
    // getMonth counts from 0, hence the added 1.
    const [year, month, day] = [end.getFullYear(), end.getMonth() + 1, end.getDate()].map(String);
    // Minutes get two digits and hours do not, as in 9:05.
    const minutes = String(end.getMinutes()).padStart(2, '0');
    const time = `${getText('latern.info17', year, month, day)}${end.getHours()}:${minutes}`;
    this._title.text = getText('latern.info12') + StringUtil.rich(time, TIME_COLOUR);
  }

  private _showCounts({ wish_num, class_num }: Info): void {
    const count = (key: string, value: string | number) =>
      getText(key) + StringUtil.rich(value, INK.gold);
    // With four ordinary lanterns and one wish made, 3 are left; a wish_num above four still gives
    // 0.
    const left = Math.max(0, LaternView.NORMAL_NUM - wish_num);
    // The first ordinary wish is the free one, so this is 1 until a wish has been made.
    this._normalFreeCount.text = count('latern.info10', wish_num === 0 ? 1 : 0);
    this._normalLaternCount.text = count('latern.info11', left);
    this._highLaternCount.text = count('latern.info11', class_num ? 0 : 1);
    this._highFreeCount.text = count('latern.info13', `${class_num}/1`);
  }

  private _showButtons(info: Info | null): void {
    // Without info this is null, which equals none of the kinds, so everything below is hidden.
    const rising = info && risingKind(info);
    this._normalBar.node.active = rising === ORDINARY;
    this._normalBarTxt.node.active = rising === ORDINARY;
    this._highBar.node.active = rising === SENIOR;
    this._highBarTxt.node.active = rising === SENIOR;
    // A new wish can be made while none is rising, and an ordinary one just as long as lanterns
    // are left.
    this._normalBtn.active = rising === NONE && (info?.wish_num ?? 0) < LaternView.NORMAL_NUM;
    this._highBtn.active = rising === NONE && (info?.use_class ?? 0) <= 0;
    this._price.show(this._wishPrice);
  }

  private get _wishPrice(): number {
    // The number of wishes already made is the index of the next price. Past the end of the list
    // the price is 0, but then the button is hidden.
    return WISH_PRICES[this._info?.wish_num ?? 0] ?? 0;
  }

  /** A new wish takes off, one that others have helped rises, and one that is fulfilled flies to the moon. */
  private _moveLanterns(info: Info): void {
    const rising = risingKind(info);
    for (const [kind, lantern] of [
      [ORDINARY, this._normalIcon],
      [SENIOR, this._highIcon],
    ] as const) {
      // A lit lantern whose kind is no longer rising has been fulfilled. Its flight clears isLit
      // at once, so the same message arriving again does not start a second flight.
      if (kind === rising) {
        this._raise(lantern, info);
      } else if (lantern.isLit) {
        lantern.fly(() => this._celebrate());
      }
    }
    // If nothing is rising, the ordinary bar is filled, which is hidden then.
    const [bar, text] =
      rising === SENIOR ? [this._highBar, this._highBarTxt] : [this._normalBar, this._normalBarTxt];
    // The bar stops at full, whereas the text shows the real number: 130 points of 100 give a
    // progress of 1 and the text 130/100.
    bar.progress = Math.max(0, Math.min(1, info.wish_point / FULL));
    countTo(text, info.wish_point, (points) => `${points}/${FULL}`);
  }

  private _raise(lantern: WishLantern, info: Info): void {
    const { wish_point } = info;
    // A lit lantern just rises to its new height. An unlit one takes off if an earlier message was
    // seen, since the wish is new then. With the first message the wish was under way before the
    // view opened, so it is shown in the air without the start.
    if (lantern.isLit) {
      lantern.rise(wish_point);
    } else if (this._info) {
      lantern.takeOff(wish_point, this._wishOf(info));
      this._guests.jump();
    } else {
      lantern.float(wish_point, this._wishOf(info));
    }
  }

  /** Text on the lantern. */
  private _wishOf({ wish_type, reward_index }: Info): string {
    const { ordinary = [], senior = [] } = this._config;
    // The index counts within the list of its own kind. If the configuration lacks the entry, the
    // lantern stays without text.
    const target = (wish_type === SENIOR ? senior : ordinary)[reward_index];
    return target ? targetInfo(target).name : '';
  }

  private _celebrate(): void {
    const { _firework: firework } = this;
    void AudioMgr.instance.playSfx('44-Triumph');
    this._guests.cheer();
    // The last firework ended invisible, so size and opacity are set back before the next.
    Object.assign(firework, { scale: 0.2, opacity: 255 });
    // It sinks by 24 while it fades, and the final step without duration lifts it back to its
    // place for the next time.
    tween(firework)
      .to(0.6, { scale: 1 }, ease.quintOut)
      .to(0.9, { opacity: 0, y: firework.y - 24 })
      .by(0, { y: 24 })
      .start();
  }

  // Wishing

  onNormal(): void {
    const price = this._wishPrice;
    // Runs at once if the wish is free, otherwise after the player has agreed to the price.
    const choose = () => this._choose(ORDINARY, this._config.ordinary);
    if (price === 0) {
      choose();
    } else if (Account.get().role.gold < price) {
      inform('goldNotEnough');
    } else {
      MessageBox.Show(getText('latern.info15', price), '', choose);
    }
  }

  onHigh(): void {
    // Also holds while the state is unknown, which counts as no senior lantern.
    if ((this._info?.class_num ?? 0) < 1) {
      inform('latern.info14');
    } else {
      this._choose(SENIOR, this._config.senior);
    }
  }

  private _choose(kind: LaternEnum, targets: readonly (readonly number[])[] = []): void {
    // A list that is missing from the configuration arrives here as an empty one.
    if (targets.length > 0) {
      UIManager.instance.open(ViewModule.LATERN_SELECT_VIEW, targets, kind, this._config);
    } else {
      warn('activity.over');
    }
  }

  onDesc(): void {
    UIManager.instance.open(ViewModule.LATERN_DESC_VIEW);
  }

  // Help

  onHelp(): void {
    const left = this._helpSeconds;
    if (left > 0) {
      warn('bug.other41', left);
      return;
    }
    // Set before _showHelpWait, which reads it to dim the button without waiting for the next
    // scheduled look.
    Account.get().role.activity.helpTime = clock.now;
    Connection.get().send(Protocol.C_2_S_LATERN_ASSIST_REQ);
    this._showHelpWait();
    // The call goes out even if no wish is rising; the player is merely told that there is nothing
    // to help with yet.
    if (this._info && risingKind(this._info) === NONE) {
      warn('latern.unlit');
    }
  }

  /** Whole seconds until the player can call again; he can do so also after he has closed the window. */
  private get _helpSeconds(): number {
    const { helpTime } = Account.get().role.activity;
    const passed = clock.now - helpTime;
    // A helpTime of 0 means that he has not called so far.
    const isWaiting = helpTime > 0 && passed < HELP_CD;
    // Passed seconds are rounded down, so the rest is rounded up: 3.2 of 10 seconds leave 7, and
    // 9.9 leave 1. It reaches 0 when the wait is over.
    return isWaiting ? HELP_CD / SECOND - Math.floor(passed / SECOND) : 0;
  }

  /**
   * An arrow function, so that it keeps its this when the scheduler calls it.
   */
  private readonly _showHelpWait = (): void => {
    const left = this._helpSeconds;
    this._helpBtn.opacity = left > 0 ? RESTING : 255;
    this._helpWait.text = left > 0 ? left : '';
  };
}

/** The kind of the wish that is on its way, if there is one. */
const risingKind = ({ wish_type, cd_time }: Info): LaternEnum => (cd_time ? wish_type : NONE);
