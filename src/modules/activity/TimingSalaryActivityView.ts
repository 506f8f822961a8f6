/*
 * Shows for each meal whether it is still closed, ready or eaten, and sends the claim for it. The
 * offer and the eaten meals are read from the account, the hour from the server's clock, and a
 * refresh each second brings them together. The answer to a claim is heard like an unasked
 * message: what it adds to the last state shown is celebrated.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { View } from '@/core/common/View';
import { type SalaryState, SalaryType } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, Node, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { hasHad, isServed } from '@/rules/salary';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { warn } from '@/utils/warn';
import { RewardIcon, rewardIcon } from './com/RewardIcon';
import { parseDayRewards } from './com/rewardTexts';
import { whenRefused } from './com/whenRefused';

const MEALS = [
  { meal: SalaryType.LUNCH, name: 'lunch' },
  { meal: SalaryType.DINNER, name: 'dinner' },
] as const;

/** Two meals a day, each with a part of the salary. */
export class TimingSalaryActivityView extends View {
  private _title = ref(Label, 'title');
  /**
   * These three arrays follow the order of `MEALS`, so one index leads to the box, button and mark
   * of the same meal.
   */
  private _boxes = MEALS.map(({ name }) => ref(Node, name));
  private _buttons = MEALS.map(({ name }) => ref(Button, `confirm_${name}`));
  private _marks = MEALS.map(({ name }) => ref(Node, `drawed_${name}`));
  /** The meals of which the player knows that he has had them. */
  private _had!: SalaryState;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_TIMEING_SALARY, this._onSalary);
    this.on(EventEnum.ACTIVITY_DAY, this._show);
  }

  override onEnable(): void {
    super.onEnable();
    this._title.text = this._day?.activityName ?? '';
    this._show();
    // Nothing announces that a meal's hour has come, so the state is worked out anew each second
    // while the view is enabled.
    this.schedule(this._showMeals, 1);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  onLunchClick(): void {
    this._draw(SalaryType.LUNCH);
  }

  onDinnerClick(): void {
    this._draw(SalaryType.DINNER);
  }

  private get _day() {
    return Account.get().role.activity.getActivityDayInfo(ACTIVITY_TYPE.TIMING_SALARY);
  }

  private _rewardsOf(meal: SalaryType) {
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.TIMING_SALARY) ?? {};
    // The keys of the offer are text, hence the conversion. Without an offer, or without this meal
    // in it, the list is empty.
    return parseDayRewards(info).find(({ key }) => Number(key) === meal)?.reward_list ?? [];
  }

  private _show(): void {
    for (const [index, { meal }] of MEALS.entries()) {
      const goods = this._boxes[index].find('goods');
      // This runs again whenever the day record changes, and the icons would pile up if the old
      // ones stayed.
      goods?.destroyChildren();
      for (const reward of this._rewardsOf(meal)) {
        addCopy(goods, rewardIcon, RewardIcon).show(reward);
      }
    }
    this._showMeals();
  }

  /** A box is closed until its hour, and empty once the player has eaten. */
  private readonly _showMeals = (): void => {
    const { salary } = Account.get().role.activity;
    // Taken at each refresh, so when the account's state is cleared for a new day, the same meal
    // counts as news again.
    this._had = salary;
    for (const [index, { meal }] of MEALS.entries()) {
      const isEmpty = hasHad(salary, meal);
      const isFull = !isEmpty && isServed(meal, KeepAlive.instance.serverUTCTime);
      // Exactly one of the three is true: an eaten meal is empty even during its hour.
      const looks = { empty: isEmpty, full: isFull, closed: !isEmpty && !isFull };
      for (const [name, isSeen] of Object.entries(looks)) {
        this._boxes[index].find(name)!.active = isSeen;
      }
      this._marks[index].active = isEmpty;
      this._buttons[index].node.active = !isEmpty;
      // Before its hour the button is visible but cannot be pressed; after the meal it is gone.
      this._buttons[index].interactable = isFull;
    }
  };

  private _draw(dailyGift: SalaryType): void {
    // A missing day record counts like a negative value, as over; a value of 0 is still on.
    if ((this._day?.value ?? -1) < 0) {
      warn('activity.over');
      return;
    }
    ask(Protocol.C_2_S_TIMEING_SALARY, { dailyGift }, Protocol.S_2_C_TIMEING_SALARY, {
      ...whenRefused(ACTIVITY_TYPE.TIMING_SALARY),
      onAnswer: (answer) => {
        // The server also answers when it gives nothing. The sign of that is a state without the
        // meal asked for; the rewards of a success are shown by `_onSalary`.
        if (!hasHad(answer.dailyGift, dailyGift)) {
          warn('activity.salary.early');
        }
      },
    });
  }

  /** Also comes unasked, as with each login. */
  private _onSalary({ dailyGift }: Answers['S_2_C_TIMEING_SALARY']): void {
    // Must come before `_showMeals`, which overwrites `_had`. With `_had` 0 and `dailyGift` 1 the
    // result is 1, so lunch is news; when the same message comes again, 1 & ~1 is 0 and nothing is
    // celebrated.
    const drawn = MEALS.filter(({ meal }) => hasHad(dailyGift & ~this._had, meal));
    this._showMeals();
    for (const { meal, name } of drawn) {
      pop(this.node.find(`drawed_${name}`)!);
      const rewards = this._rewardsOf(meal).map(
        ({ type, ident, num }) => [type, ident, num] as const,
      );
      NoticeUtil.showRewards(rewards);
    }
  }
}
