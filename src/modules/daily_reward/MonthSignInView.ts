/*
 * Shows the sign-in gifts of a month and sends the requests to sign today or to make up missed
 * days. The load answer is kept in _signInInfo and drives _initData, which takes the gifts from
 * the cached activity, counts the signed days and rebuilds the cells. If the gifts are not there
 * yet, the view requests the activity, and a later ACTIVITY_DAY event fills the list. A sign-in
 * answer changes the existing cells instead: it compares the new bit mask with the stored one, so
 * the stored mask may be replaced only after that.
 */
import { Account } from '@/cache/account/Account';
import type { SignGift, SignInfo } from '@/cache/activity/ActivityInfos';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { instantiate, Label, Node, Picture, prefabRef, ref, ScrollView } from '@/engine';
import { whenRefused } from '@/modules/activity/com/whenRefused';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { isSigned, MonthSignInItem } from './MonthSignInItem';

/** A gift for every day of the month on which the player comes; he can make up for some that he has missed. */
export class MonthSignInView extends View {
  _singinItem = prefabRef();
  /** The painting of each month and who brings its gifts, from January on. */
  _months: readonly (readonly [place: string, host: string])[] = [];

  private _header = ref(Picture, 'header');
  private _host = ref(Picture, 'host/figure');
  private _title = ref(Label, 'lb_title');
  private _tips = ref(Label, 'signed/lb_tips');
  private _missing = ref(Node, 'missing');
  private _supplementNode = ref(Node, 'btn_signin_before');
  private _supplementName = ref(Label, 'btn_signin_before/name');
  private _signinNode = ref(Node, 'btn_signin');
  private _list = ref(ScrollView, 'svg_list');
  private _listNode = ref(Node, 'svg_list/view/content');

  private _activityInfo?: SignInfo;
  /**
   * Null until the first load answer; after that, sign-in answers update its mask and last signed
   * day in place.
   */
  private _signInInfo: Answers['S_2_C_LOAD_ACTIVITY_SIGN_INFO'] | null = null;
  private _allDayInfo: readonly SignGift[] = [];
  private _mSupplementDays = 0;
  /**
   * The framed cell. A rebuild destroys it, so _initData carries over its position and not the
   * node.
   */
  private _oldNode: Node | null = null;

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_LOAD_ACTIVITY_SIGN_INFO, this._s2cLoadActivitySignInfo);
    this.hear(Protocol.S_2_C_ACTIVITY_SIGN_IN, this._s2cLoadActivitySignIn);
    this.on(EventEnum.ACTIVITY_DAY, this._onOffer);
    this.watch(Protocol.C_2_S_LOAD_ACTIVITY_SIGN_INFO);
  }

  // Buttons

  _singinClick(): void {
    // 0 signs today and 1 makes up missed days; the answer brings the same flag back.
    this._sign(0);
  }

  _supplementClick(): void {
    const { vipLv = 0, vipGold = 0 } = this._activityInfo ?? {};
    if (Account.get().role.vipLevel < vipLv) {
      warn('sign.in.activity.text10', vipLv);
      return;
    }
    // One payment covers all days that can be made up: at 20 gold a day, 3 days cost 60. The
    // callback gets this sum, so the balance is checked against the price that the question named.
    const gold = vipGold * this._mSupplementDays;
    const question = getText('sign.in.activity.text5', gold, this._mSupplementDays);
    MessageBox.Show(question, '', () => this._okCallBack(gold));
  }

  private _okCallBack(gold: number): void {
    // Checked on confirmation, so gold spent or earned while the question was open counts.
    if (Account.get().role.gold < gold) {
      warn('sign.in.activity.text9');
    } else {
      this._sign(1);
    }
  }

  private _sign(is_resign: number): void {
    ask(
      Protocol.C_2_S_ACTIVITY_SIGN_IN,
      { is_resign },
      Protocol.S_2_C_ACTIVITY_SIGN_IN,
      whenRefused(ACTIVITY_TYPE.NEW_SIGN),
    );
  }

  // The month

  private _s2cLoadActivitySignInfo(info: Answers['S_2_C_LOAD_ACTIVITY_SIGN_INFO']): void {
    // Compares with the previous answer, so it must run before that is overwritten. On the first
    // answer nothing is stored, the days differ and both buttons appear; _initData then hides
    // those that have no use.
    if (info.day !== this._signInInfo?.day) {
      // A new day can be signed, too.
      this._signinNode.active = true;
      this._supplementNode.active = true;
    }
    // Must be stored before _initData, since _getHaveSignInDays reads the field and not the
    // argument.
    this._signInInfo = info;
    this._initData(info);
    if (this._allDayInfo.length === 0) {
      // Some servers tell the gifts of a month only once it has begun.
      Connection.get().send(Protocol.C_2_S_ACTIVITY_INFO, { activityType: ACTIVITY_TYPE.NEW_SIGN });
    }
  }

  private _onOffer(): void {
    // Once the gifts are there, further events do not rebuild the list.
    if (this._signInInfo && this._allDayInfo.length === 0) {
      this._initData(this._signInInfo);
    }
  }

  private _initData(info: Answers['S_2_C_LOAD_ACTIVITY_SIGN_INFO']): void {
    const { month, day, last_sign_day } = info;
    this._activityInfo = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.NEW_SIGN);
    // Needs _activityInfo from the line above, and also fills _allDayInfo, on which the rest of
    // this method depends.
    const signed = this._getHaveSignInDays();
    // Today does not count as missed while it can still be signed. On day 5 with 2 days signed and
    // the last on day 3, 5 - 2 - 1 gives 2; once today is signed, 5 - 3 - 0 still gives 2.
    const missed = day - signed - (day === last_sign_day ? 0 : 1);
    // The activity's limit caps the missed days: a limit of 3 with 5 missed allows 3. Without
    // activity data the limit is 0.
    this._mSupplementDays = Math.min(this._activityInfo?.sginDay ?? 0, missed);
    this._title.text = getText('sign.in.activity.text1', getText(`sign.in.month${month}`));
    this._showSigned(signed);
    if (day === last_sign_day) {
      this._signinNode.active = false;
    }
    this._missing.active = this._allDayInfo.length === 0;
    this._paint(month);
    // The position has to be read while the old cells still exist. With no earlier choice it is 0,
    // and a cell that is not found gives -1, which is raised to 0 below.
    const touched = this._oldNode ? this._listNode.children.indexOf(this._oldNode) : 0;
    this._listNode.destroyChildren();
    for (const [index, gift] of this._allDayInfo.entries()) {
      this._addDay(gift, index, info);
    }
    // Without gifts there is no such child, and the selection becomes null.
    this._itemSelect(this._listNode.children[Math.max(0, touched)]);
  }

  private _addDay(
    gift: SignGift,
    index: number,
    info: Answers['S_2_C_LOAD_ACTIVITY_SIGN_INFO'],
  ): void {
    const node = instantiate(this._singinItem);
    this._listNode.addChild(node);
    node.getComponent(MonthSignInItem)?.initData(gift, index, info);
    node.on('touch-start', () => this._itemSelect(node));
  }

  /** Lets a frame stand round the day that was touched last. */
  private _itemSelect(node: Node | undefined): void {
    for (const day of this._listNode.children) {
      day.getComponent(MonthSignInItem)?.showBorder(day === node);
    }
    this._oldNode = node ?? null;
  }

  /** Number of signed days, after reading the month's gifts again. */
  private _getHaveSignInDays(): number {
    if (!this._signInInfo) {
      return 0;
    }
    const { year, month, sign_info } = this._signInInfo;
    // The gifts are keyed by year and two-digit month: 2024 and 5 give 202405. A month without an
    // entry gives an empty list.
    const key = `${year}${String(month).padStart(2, '0')}` as const;
    this._allDayInfo = this._activityInfo?.[key as `${number}`] ?? [];
    // Only days that have a gift are counted; bits beyond the end of the list are ignored.
    return this._allDayInfo.filter((_, index) => isSigned(sign_info, index)).length;
  }

  private _showSigned(signed: number): void {
    this._tips.text = getText('sign.in.activity.text2', signed);
    const days = Math.max(0, this._mSupplementDays);
    this._supplementName.text = getText('sign.in.activity.text4', days);
    // Only hides the button; it comes back when a load answer brings another day.
    if (days === 0) {
      this._supplementNode.active = false;
    }
  }

  private _paint(month: number): void {
    // Months count from 1, the list from 0. If either name is missing, both pictures stay as they
    // were.
    const [place, host] = this._months[month - 1] ?? [];
    if (place && host) {
      this._header.path = `ui/scenes/activity/place/${place}`;
      this._host.path = `ui/scenes/figure/${host}`;
    }
  }

  // Signing

  private _s2cLoadActivitySignIn({
    is_resign,
    sign_info,
  }: Answers['S_2_C_ACTIVITY_SIGN_IN']): void {
    const info = this._signInInfo;
    if (!info) {
      return;
    }
    if (is_resign === 1) {
      this._supplementNode.active = false;
      inform('sign.in.activity.text8');
    } else {
      this._signinNode.active = false;
      // Kept up to date locally, so that a later _initData with this info still treats today as
      // signed.
      info.last_sign_day = info.day;
      inform('sign.in.activity.text6');
    }
    let last = 0;
    for (const [index, gift] of this._allDayInfo.entries()) {
      // Only days whose bit has changed are celebrated: from 0b0011 to 0b0111 that is index 2
      // alone. Making up days can change several bits, and the last one is scrolled to.
      if (isSigned(sign_info, index) !== isSigned(info.sign_info, index)) {
        this._celebrate(this._listNode.children[index], gift);
        last = index;
      }
    }
    // Stored after the comparison, which needs the old mask, and before the count below, which
    // needs the new one.
    info.sign_info = sign_info;
    this._showDay(last);
    this._showSigned(this._getHaveSignInDays());
  }

  private _celebrate(day: Node, gift: SignGift): void {
    day.getComponent(MonthSignInItem)?.setSignState();
    pop(day);
    informOf(getText('sign.in.activity.text7') + describe(gift));
  }

  private _showDay(index: number): void {
    const day = this._listNode.children[index];
    if (day) {
      // Turns the cell's position into a scroll distance: y -300 and height 120 give 300 - 60 =
      // 240.
      this._list.scrollToOffset({ y: -day.y - day.height / 2 });
    }
  }
}

/** Gift of a day, which doubles from the day's VIP level on. */
function describe([kind, value, vip]: SignGift): string {
  const [, name, count] = getRewardIconPathAndNameAndCount(kind, value);
  const times = Account.get().role.vipLevel >= vip ? 2 : 1;
  // Things are given one by one, and have no count.
  return `${name}*${inShort(times * (Number(count) || 1), 0)}`;
}
