/*
 * Shows one of two ladders, offices or nobility, together with the salary of the office held. The
 * first prestige record fixes the ladder in _isNoble; from then on each prestige record redraws
 * the salary and the ladder, while nobility records are drawn just on the noble one. Both ways end
 * in _show, which takes a Standing and does not ask which ladder it came from. Gifts and the
 * week's reward are requested here, and their answers change the buttons at once and then ask the
 * server for a fresh record.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { glowWhile } from '@/core/common/glowWhile';
import { triumph } from '@/core/common/triumph';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, ProgressBar, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { gradeOf, titleOf, weekLimit } from '@/rules/nobility';
import type { OfficerRow } from '@/static_data/PrestigeConfigJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { outOf } from '@/utils/outOf';
import { percentOf } from '@/utils/percentOf';
import { Hat } from './Hat';
import { NobilityStairs } from './NobilityStairs';
import { tellLevelRewards, tellWeekReward } from './rewards';
import { SalaryView } from './SalaryView';
import {
  gradeText,
  hatOf,
  type Standing,
  standingInNobility,
  standingInOffice,
  titleText,
} from './standings';

const LIGHT = `${VexaPath.EFFECT_UI}QT236`;
/** Between the letters of the title and the middle of the plate with the grade. */
const BESIDE = 56;

/**
 * The stairs on which the player rises: through the offices first, and once he holds the last one, through the titles of
 * nobility.
 */
export class ProtectView extends SalaryView {
  private _top = ref(Node, 'top');
  private _nextName = ref(Label, 'top/stage');
  private _nextHat = ref(Hat, 'top/bearer/icon');
  private _per = ref(Node, 'per');
  private _lastName = ref(Label, 'per/stage');
  private _lastHat = ref(Hat, 'per/icon');
  private _stairs = ref(NobilityStairs, 'middle/class_items');
  private _class = ref(Node, 'middle/class');
  private _grade = ref(Label, 'middle/class/text');
  private _week = ref(Button, 'middle/icon');
  private _weekDot = ref(Node, 'middle/icon/red_point');
  private _rules = ref(Node, 'middle/rule_btn');
  private _tips = ref(Node, 'bottom/tips');
  private _offices = ref(Node, 'bottom/officer_explain');
  private _title = ref(Label, 'right/title');
  private _exp = ref(Label, 'right/exp');
  private _bar = ref(ProgressBar, 'right/progress');
  private _weekExp = ref(Label, 'right/week_exp');
  private _protection = ref(Label, 'right/percent/value');
  private _defence = ref(Label, 'right/percent/att_def');
  private _spirit = ref(Label, 'right/point');
  private _addition = ref(Label, 'right/point_rate');
  private _hat = ref(Button, 'right/hat');
  private _cap = ref(Hat, 'right/hat/cap');
  private _officeName = ref(Label, 'right/office');
  private _salary = ref(Node, 'right/salary');
  private _coins = ref(Label, 'right/salary/coin');
  private _jade = ref(Node, 'right/salary/jade');
  private _jades = ref(Label, 'right/salary/jade/num');
  private _salaryBtn = ref(Button, 'right/salary_btn');

  /**
   * Null until the first record arrives, and that null is how _onPrestige knows the first one.
   */
  private _prestige: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO'] | null = null;
  /** Whether the stairs of nobility are shown, which stays the same while the screen is open. */
  private _isNoble = false;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.OFFICER_UPDATE, this._onPrestige);
    this.on(EventEnum.PROTECT_REWARD_UPDATE, this._showNobility);
    this.hear(Protocol.S_2_C_BATTLE_PROTECT_LEVEL_REWARD, this._onLevelReward);
    this.hear(Protocol.S_2_C_BATTLE_PROTECT_WEEK_REWARD, this._onWeekReward);
    this._showSalary();
    const { prestigeInfo } = Account.get().role;
    // A record already held by the account is shown at once, without waiting for the next event.
    if (prestigeInfo) {
      this._onPrestige(prestigeInfo);
    }
    this._askForProtection();
  }

  // Buttons

  onOffices(): void {
    UIManager.instance.open(ViewModule.OFFICER_VIEW);
  }

  onRules(): void {
    UIManager.instance.open(ViewModule.PROTECT_RULE_VIEW);
  }

  onLevelReward(): void {
    const { C_2_S_BATTLE_PROTECT_LEVEL_REWARD, S_2_C_BATTLE_PROTECT_LEVEL_REWARD } = Protocol;
    ask(C_2_S_BATTLE_PROTECT_LEVEL_REWARD, {}, S_2_C_BATTLE_PROTECT_LEVEL_REWARD, {
      refusal: Protocol.S_2_C_BATTLE_PROTECT_INFO,
      // One request takes all gifts, so their buttons are locked together.
      locks: this._stairs.touched,
    });
  }

  onWeekReward(): void {
    const { C_2_S_BATTLE_PROTECT_WEEK_REWARD, S_2_C_BATTLE_PROTECT_WEEK_REWARD } = Protocol;
    ask(C_2_S_BATTLE_PROTECT_WEEK_REWARD, {}, S_2_C_BATTLE_PROTECT_WEEK_REWARD, {
      refusal: Protocol.S_2_C_BATTLE_PROTECT_INFO,
    });
  }

  private _askForProtection(): void {
    this.watch(Protocol.C_2_S_BATTLE_PROTECT_INFO);
  }

  // The office

  protected get _office(): OfficerRow | undefined {
    // Goes by the experience in the record, where OfficerView goes by current prestige.
    return this._prestige
      ? StaticData.instance.prestigeConfig.getOfficerByExp(this._prestige.exp)
      : undefined;
  }

  protected get _salaryButtons(): Node[] {
    // Hat and button are two ways to the same request, so a tap on one must lock the other.
    return [this._hat.node, this._salaryBtn.node];
  }

  private _onPrestige(info: Answers['S_2_C_BATTLE_PROTECT_PRESTIGE_INFO']): void {
    if (!this._prestige) {
      const isMax = StaticData.instance.prestigeConfig.isMax(info.exp);
      // The last office alone is not enough: a player who holds it below PROTECT_OPEN_LEVEL keeps
      // the stairs of offices.
      this._isNoble = isMax && Account.get().role.level >= CommonConfig.PROTECT_OPEN_LEVEL;
      this._showDisplay();
    }
    // Stored before drawing, because _office and _showNobility read it.
    this._prestige = info;
    this._showSalary();
    if (this._isNoble) {
      this._showNobility();
    } else {
      this._show(standingInOffice(info));
    }
  }

  /**
   * Runs from three places: onLoad, each prestige record, and the base class when the server tells
   * whether the salary is drawn. It must therefore cope with no record and no office.
   */
  protected _showSalary(): void {
    const { _office: office } = this;
    const canDraw = office !== undefined && this._isSalaryDue;
    this._salary.active = office !== undefined;
    this._salaryBtn.interactable = canDraw;
    this._hat.enabled = canDraw;
    glowWhile(canDraw, this._hat.node, LIGHT);
    this._officeName.text = office?.name ?? getText('dialog.official.temp1');
    this._defence.text = getText('protect.info.text5', percentOf(office?.defDamageRate ?? 0));
    this._cap.show(office ? hatOf(office) : null);
    // Without an office the old numbers stay in the labels, but their parent is hidden above.
    if (office) {
      this._coins.text = office.salary;
      this._jade.active = office.jade > 0;
      this._jades.text = office.jade;
    }
  }

  // The stairs

  private _showDisplay(): void {
    for (const node of [this._week.node, this._rules, this._weekExp.node]) {
      node.active = this._isNoble;
    }
    this._tips.active = !this._isNoble;
    if (!this._isNoble) {
      // Takes over the x of the weekly reward, which is hidden on these stairs.
      this._offices.x = this._week.node.x;
    }
  }

  private _showNobility(): void {
    const { protect } = Account.get().role;
    const { protectInfo: info, seenLevel } = protect;
    // Leaving here on the stairs of offices also leaves seenLevel untouched, so a rise is not
    // counted as seen before it is shown.
    if (!this._isNoble || !info) {
      return;
    }
    const { level, week_exp, week_reward } = info;
    this._show(standingInNobility(info, this._prestige?.point ?? 0));
    const [first] = Object.values(StaticData.instance.nobilityData.json);
    const limit = weekLimit(first?.needExp ?? 0, level);
    this._weekExp.text = getText('protect.info.text3', outOf(week_exp, limit));
    // In this field 0 means still to be taken.
    this._showWeek(week_reward === 0);
    protect.seenLevel = level;
    // The old level was read above, before the new one was stored. A first record finds null and
    // is just remembered; 18 followed by 19 is celebrated once, since the same record again
    // compares 19 with 19.
    if (seenLevel !== null && seenLevel < level) {
      this._celebrate(seenLevel, level);
    }
  }

  private _show(standing: Standing): void {
    const { title, step, next, last, exp, needExp, fanaticalPoint, fanaticalAddition } = standing;
    this._stairs.show(standing);
    this._title.text = title?.name ?? getText('dialog.official.temp1');
    this._class.active = title !== null;
    // Follows the width of the title, so the text must be set first.
    this._class.x = this._title.node.x + this._title.node.width + BESIDE;
    this._grade.text = gradeText(step);
    this._top.active = next !== null;
    this._nextName.text = next?.name ?? '';
    this._nextHat.show(next?.hat ?? null);
    this._per.active = last !== null;
    this._lastName.text = last?.name ?? '';
    this._lastHat.show(last?.hat ?? null);
    this._exp.text = outOf(exp, needExp);
    // A requirement of 0 counts as full and avoids a division by zero; 20 of 50 gives 0.4, and a
    // surplus stops at 1.
    this._bar.progress = needExp > 0 ? Math.min(1, exp / needExp) : 1;
    countTo(this._spirit, fanaticalPoint, (spirit) => getText('protect.info.text1', spirit));
    this._addition.text = getText('protect.info.text2', fanaticalAddition);
    this._protection.text = `${standing.protection}%`;
  }

  /** Plays the rise since the player's last visit. */
  private _celebrate(from: number, to: number): void {
    const title = titleOf(to);
    const [name, step] = [titleText(title), gradeOf(to)];
    // A new title outranks a new grade: 19 to 20 crosses into the next title, while 18 to 19 stays
    // within one and climbs the stairs.
    if (titleOf(from) < title) {
      triumph(this._title.node, name);
      // The keys of these texts are numbered one above the title.
      inform('nobility.titled', name, getText(`nobility.level.desc${title + 1}`));
    } else {
      this._stairs.climb(gradeOf(from), step);
      inform('nobility.climbed', name, gradeText(step));
    }
  }

  // Rewards

  private _showWeek(isDue: boolean): void {
    this._week.interactable = isDue;
    this._weekDot.active = isDue;
    glowWhile(isDue, this._week.node, LIGHT);
  }

  private _onLevelReward({
    draw_level,
    cur_level,
  }: Answers['S_2_C_BATTLE_PROTECT_LEVEL_REWARD']): void {
    this._stairs.takeGifts();
    tellLevelRewards(draw_level, cur_level);
    this._askForProtection();
  }

  private _onWeekReward(reward: Answers['S_2_C_BATTLE_PROTECT_WEEK_REWARD']): void {
    // Closed at once, so the reward cannot be tapped again while the fresh record is on its way.
    this._showWeek(false);
    tellWeekReward(reward);
    this._askForProtection();
  }
}
