/*
 * Lets the player dig for one child and shows the free digs, the price, the skills and the finds.
 * Loading the view, or raising it again with a child, redraws it through `_show` and requests the
 * child's figures; after that, events refresh the counters and the marks. `_dig` sends a dig,
 * which the server answers with either a skill or a reward, each with its own handler. The child's
 * figures are read from `purpleData`, and where that is missing they count as zero or empty.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import type { ChildPurpleData } from '@/cache/child/ChildPurpleData';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { fillInTurns } from '@/core/common/fillInTurns';
import { PriceMark } from '@/core/common/PriceMark';
import { UIView } from '@/core/common/UIView';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DIGS_TO_GREAT_FIND, EACH_DIG_COST } from '@/rules/purpleChild';
import type { PurpleAchievementRow } from '@/static_data/PurpleAchievementJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { DigSite } from '../city/DigSite';
import { DugSkills } from '../city/DugSkills';
import { tellFind, tellSkill } from '../city/tellFind';
import { purpleRefusal } from '../refusals';
import { ChildPurpleDigAchievementItem } from './ChildPurpleDigAchievementItem';
import { pupilLook } from './pupilLook';

const IN_VIEW = 4;

/** Digs on the purple line for drill goods, skills and great finds. */
export class ChildPurpleDigPopView extends UIView {
  _AchievementPrefab = prefabRef();

  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _site = ref(DigSite, 'ground');
  private _skills = ref(DugSkills, 'panel/skills');
  private _achievements = ref(Node, 'panel/sv/view/content');
  private _lbTotalTime = ref(Label, 'panel/lbTotalTime');
  private _rt0 = ref(Label, 'panel/rt0');
  private _free = ref(Node, 'digBtn/times');
  private _lbFreeTime = ref(Label, 'digBtn/times/lbFreeTime');
  private _price = ref(PriceMark, 'digBtn');

  private _childData!: ChildData;

  override init(child: ChildData): void {
    this._childData = child;
  }

  /**
   * The view may be raised for another child than the one it was opened with, so the child is
   * replaced before the redraw.
   */
  override onRaised(child: ChildData): void {
    this._childData = child;
    this._show();
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_PURPLE_CHILD_DIG_SKILL, this._digSkillNetBack);
    this.hear(Protocol.S_2_C_PURPLE_CHILD_DIG_REWARD, this._digRewardNetBack);
    this.on(EventEnum.CHILD_PURPLE_INFO, this._updateTimes);
    this.on(EventEnum.CHILD_PURPLE_DIG_ACHIEVEMENT_UPDATE, this._updateAchievementStatusEvent);
    this._show();
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = [REWARD_GOODS_TYPE.GOLD];
    this._head.closeBtn.on('click', this.disposeSelf, this);
  }

  private get _purple(): ChildPurpleData | undefined {
    return this._childData.purpleData;
  }

  /**
   * An empty map stands in while there is no purple data, so callers can use `has` without a test.
   */
  private get _found(): ReadonlyMap<number, number> {
    return this._purple?.digAchievements ?? new Map();
  }

  private _show(): void {
    const { rewardsMap } = StaticData.instance.purpleDigForTreasure;
    this._site.show(pupilLook(this._childData), [...rewardsMap.keys()], 'child.dig.grown');
    this._skills.show(this._ownSkills);
    this._updateTimes();
    // This makes the items; the call after it also settles whether the hint `_rt0` shows, which
    // the layout leaves alone.
    this._updateAchievementLayout();
    this._updateAchievementStatusEvent();
    this.watch(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: this._childData.pos });
  }

  /** Skills that the child has found; those open to everybody do not count. */
  private get _ownSkills(): number[] {
    const { purpleChildrenSkill } = StaticData.instance;
    const rows = purpleChildrenSkill.skillMap.get(Account.get().role.countryId);
    // An id without a row counts as 0 and stays: if `random` is 0 for skill 11 and 50 for skill
    // 12, and 13 has no row, [11, 12, 13] gives [11, 13].
    return (this._purple?.skillIds ?? []).filter((id) => !((rows?.get(id)?.random ?? 0) > 0));
  }

  private _updateTimes(): void {
    const { searchNum = 0, searchTotalNum = 0, achievementTotalNum = 0 } = this._purple ?? {};
    // Clamped, so a count beyond `DIGS_TO_GREAT_FIND` shows 0 and not a negative number.
    const left = Math.max(0, DIGS_TO_GREAT_FIND - achievementTotalNum);
    this._lbTotalTime.text = searchTotalNum;
    this._rt0.text = markedText('purple.child.tip.3', left);
    this._free.active = searchNum > 0;
    this._lbFreeTime.text = getText('child.dig.free', searchNum);
    this._price.showCost(searchNum > 0 ? 0 : EACH_DIG_COST);
    // A lost link may have dropped the answer to a dig.
    this._skills.add(this._ownSkills);
  }

  private _updateAchievementLayout(): void {
    const rows = Object.values(StaticData.instance.purpleAchievement.json);
    // The old items go first, since `_show` can run again and would otherwise add a second set.
    this._achievements.destroyChildren();
    fillInTurns(this, rows, IN_VIEW, (row) => {
      // `_found` is read for each item as it is made, so a later one starts with the state of that
      // moment.
      addCopy(this._achievements, this._AchievementPrefab, ChildPurpleDigAchievementItem).initItem(
        row,
        this._found,
      );
    });
  }

  private _updateAchievementStatusEvent(): void {
    const rows = Object.values(StaticData.instance.purpleAchievement.json);
    for (const item of this._achievements.getComponentsInChildren(ChildPurpleDigAchievementItem)) {
      item.updateName(this._found);
    }
    // Decided from the table and not from the items, so it does not depend on how far the list is
    // filled. The hint disappears once the child has all the finds that count for it.
    this._rt0.node.active = rows.some((row) => this._counts(row) && !this._found.has(row.ident));
  }

  /** Whether a find can count for this child; some belong to a single series. */
  private _counts({ skillId }: PurpleAchievementRow): boolean {
    // A row with `skillId` 0 counts for every child, another one only if its skill's series equals
    // the child's `seriesType`.
    const series = Account.get().role.child.getSkillSeriesBySkillid(skillId);
    return skillId === 0 || series === this._childData.seriesType;
  }

  _digClickEvent(): void {
    const { gold } = Account.get().role;
    if ((this._purple?.searchNum ?? 0) > 0) {
      if (gold < EACH_DIG_COST) {
        warn('politics.notgoal');
      } else {
        this._dig();
      }
    } else if (gold < EACH_DIG_COST) {
      warn('hint.error5');
    } else {
      // On this path the gold suffices but no free dig is left, so `_dig` runs only from the
      // callback of the question.
      const { PURPLE_CHILD_DIG } = ConsumeTipEnum;
      const question = getText('child.purple.tip.6');
      MessageBox.Show(question, '', () => this._dig(), null, '', '', PURPLE_CHILD_DIG);
    }
  }

  private _dig(): void {
    const { pos } = this._childData;
    // Either message may be the answer; the handlers registered in `onLoad` show what was found.
    ask(
      Protocol.C_2_S_PURPLE_CHILD_DIG,
      { pos },
      [Protocol.S_2_C_PURPLE_CHILD_DIG_REWARD, Protocol.S_2_C_PURPLE_CHILD_DIG_SKILL],
      purpleRefusal(pos),
    );
  }

  private _digSkillNetBack({ pos, skillId }: Answers['S_2_C_PURPLE_CHILD_DIG_SKILL']): void {
    // An answer for another place is ignored, since the view may have been raised for a different
    // child in the meantime.
    if (pos === this._childData.pos) {
      tellSkill(skillId);
      this._skills.add([skillId]);
      // A skill passes 0 here, where a reward passes the result of `tellFind`.
      this._site.dig(0);
    }
  }

  private _digRewardNetBack({ pos, ident }: Answers['S_2_C_PURPLE_CHILD_DIG_REWARD']): void {
    if (pos === this._childData.pos) {
      this._site.dig(tellFind(StaticData.instance.purpleDigForTreasure, ident));
    }
  }
}
