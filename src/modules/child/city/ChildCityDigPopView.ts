/*
 * Lets the player dig in the governed city in three ways and shows what each dig brings. A pressed
 * button first checks the remaining digs or the gold, then asks for confirmation, and the request
 * goes out after that; the answer is either goods or a skill, and both play a dig on the site.
 * _updateUI stores the remaining digs at the start and at each city update, and the button
 * handlers test these stored numbers. The view closes itself once the child or its city is gone.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { PriceMark } from '@/core/common/PriceMark';
import { UIView } from '@/core/common/UIView';
import { DIG_TYPE as Way } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE, REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { Label, type PointerInput, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { priceOfForcedDig } from '@/rules/childDigs';
import { StaticData } from '@/static_data/StaticData';
import { INK, KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { cityRefusal } from '../refusals';
import { DigSite } from './DigSite';
import { DugSkills } from './DugSkills';
import { governorLook } from './governorLook';
import { tellFind, tellSkill } from './tellFind';

/** Digs of a governor: free ones, those paid by the city's prosperity, and those paid with gold. */
export class ChildCityDigPopView extends UIView {
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _site = ref(DigSite, 'ground');
  private _skills = ref(DugSkills, 'panel/skills');
  private _free = ref(KitButton, 'btn0');
  private _force = ref(KitButton, 'btn1');
  private _gold = ref(KitButton, 'btn2');
  private _freeCount = ref(Label, 'btn0/left');
  private _goldCount = ref(Label, 'btn2/left');
  /**
   * Shares the node btn1 with _force: the button and its price mark are two components of one
   * node.
   */
  private _price = ref(PriceMark, 'btn1');

  /** Remaining digs as shown last. */
  private _freeLeft = 0;
  /**
   * The handlers test these copies and not the child, so a refusal agrees with the count that the
   * player sees.
   */
  private _goldLeft = 0;

  /**
   * Read anew at each use, so a change of the current child is noticed; undefined if there is
   * none.
   */
  private get _child(): ChildData | undefined {
    return Account.get().role.child.curChildInfo;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD, this._s2cCitySearchReward);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL, this._s2cCitySearchSkill);
    this.on(EventEnum.CHILD_UPDATE_CITY_INFO, this._updateUI);
    this._head.resTypeAry = [REWARD_GOODS_TYPE.GOLD];
    this._head.closeBtn.on('click', this.disposeSelf, this);
    const child = this._child;
    if (child) {
      const { rewardsMap } = StaticData.instance.digTreasure;
      this._site.show(governorLook(child), [...rewardsMap.keys()], 'child.dig.say');
      // Must come before _updateUI, which adds to this list.
      this._skills.show(child.redSkills);
    }
    this._updateUI();
  }

  private _updateUI(): void {
    const child = this._child;
    // A city id of 0 counts as no city, so the view also closes when the child has stopped
    // governing.
    if (!child?.selectedCityId) {
      this.disposeSelf();
      return;
    }
    this._freeLeft = child.getAffairVal(Value.LEFT_TREASURE_TIME);
    this._goldLeft = child.getAffairVal(Value.LEFT_GOLD_TREASURE_TIME);
    this._count(this._freeCount, this._freeLeft, child.getAffairVal(Value.TOTAL_TREASURE_TIME));
    this._count(
      this._goldCount,
      this._goldLeft,
      child.getAffairVal(Value.TOTAL_GOLD_TREASURE_TIME),
    );
    this._price.show(this._forcePrice);
    // A lost link may have dropped the answer to a dig.
    this._skills.add(child.redSkills);
    // The cheapest available button is golden.
    this._free.colour = this._freeLeft > 0 ? 'gold' : 'green';
    // With 0 free and 2 gold digs left this button turns golden; with 0 and 0 none is golden and
    // the forced dig turns red.
    this._gold.colour = this._freeLeft <= 0 && this._goldLeft > 0 ? 'gold' : 'green';
    this._force.colour = this._freeLeft <= 0 && this._goldLeft <= 0 ? 'red' : 'green';
  }

  private _count(label: Label, left: number, all: number): void {
    label.text = getText('child.city.left') + outOf(left, all);
    label.node.color = left > 0 ? INK.gold : INK.loss;
  }

  /**
   * Shared by the price mark and by _forceDig, so the price shown and the price tested come from
   * the same rule.
   */
  private get _forcePrice(): number {
    return priceOfForcedDig(this._child?.getAffairVal(Value.FORCE_GOLD_TREASURE_TIMES) ?? 0);
  }

  /** Starts the dig that the button is named after. */
  _digClickEvent({ currentTarget }: PointerInput): void {
    // The fourth character of the node's name is the way: btn0 gives 0 and btn1 gives 1. Renaming
    // a button node therefore changes or breaks its dig, and whatever is neither free nor forced
    // ends up as a gold dig.
    const way = Number(currentTarget.name[3]);
    if (way === Way.DIT_FREE) {
      this._freeDig();
    } else if (way === Way.DIT_FORCE) {
      this._forceDig();
    } else {
      this._goldDig();
    }
  }

  private _freeDig(): void {
    if (this._freeLeft <= 0) {
      warn('wifeandson.city.treature15');
    } else {
      const { EXPERIENCE_SCOOP_TIPS: tip } = ConsumeTipEnum;
      this._ask(getText('wifeandson.city.treature9'), tip, Way.DIT_FREE);
    }
  }

  private _goldDig(): void {
    if (this._goldLeft <= 0) {
      warn('wifeandson.city.treature16');
    } else {
      const { EXPERIENCE_GOLD_SCOOP_TIPS: tip } = ConsumeTipEnum;
      this._ask(getText('wifeandson.city.treature10'), tip, Way.DIT_GOLD);
    }
  }

  private _forceDig(): void {
    // Read once, so the price that is tested is also the one quoted in the question. Gold equal to
    // the price is enough.
    const price = this._forcePrice;
    if (price > Account.get().role.gold) {
      warn('politics.notgoal');
    } else {
      const { EXPERIENCE_STORM_SCOOP_TIPS: tip } = ConsumeTipEnum;
      this._ask(getText('wifeandson.city.treature11', price), tip, Way.DIT_FORCE);
    }
  }

  private _ask(question: string, tip: ConsumeTipEnum, status: Way): void {
    MessageBox.Show(question, '', () => this._dig(status), null, '', '', tip);
  }

  private _dig(status: Way): void {
    // Runs when the box is confirmed, so the child is looked up again; it may have changed while
    // the question was open.
    const child = this._child;
    if (child) {
      const { pos } = child;
      ask(
        Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
        { pos, status },
        [
          Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD,
          Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL,
        ],
        cityRefusal(pos),
      );
    }
  }

  private _s2cCitySearchReward({
    pos,
    ident,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD']): void {
    // Ignores an answer for another child; without a current child the comparison fails as well.
    if (pos === this._child?.pos) {
      // tellFind runs first, because its result is what the site is told to dig.
      this._site.dig(tellFind(StaticData.instance.digTreasure, ident));
    }
  }

  private _s2cCitySearchSkill({
    pos,
    skillId,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL']): void {
    if (pos === this._child?.pos) {
      tellSkill(skillId);
      // Adds the skill straight from the answer, without waiting for the next city update.
      this._skills.add([skillId]);
      this._site.dig(0);
    }
  }
}
