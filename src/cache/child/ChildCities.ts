/*
 * Keeps children who have left school up to date from the server's answers, first as governors and
 * then on the purple line. A term starts with a list of cities, goes on with the chosen city and
 * its quarters, and ends with the choice of a skill, which turns the recorded events and the city
 * into achievements. The handlers find the child by `pos` and ignore an unknown one. They write to
 * the shared `ChildData` whether or not it is in view; opening or changing the city screens is
 * left to the child in view.
 */
import { EventCenter } from '@/cache/EventCenter';
import { announce } from '@/core/common/announce';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_CITY_ID, CHILD_CITY_QUARTER, CHILD_SECTION } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CHILD_CITY_BASE_COUNTS, gainsOf, thresholdsOf } from '@/rules/childCity';
import { StaticData } from '@/static_data/StaticData';
import type { ChildData } from './ChildData';
import { Siblings } from './Siblings';

/** Index in `CHILD_ACHIEVE_IDS` of the achievement for governing a great city. */
const CITY_ACHIEVEMENTS: Partial<Record<number, number>> = {
  [CHILD_CITY_ID.YE_CHENG]: 6,
  [CHILD_CITY_ID.CHANG_AN]: 7,
  [CHILD_CITY_ID.LUO_YANG]: 8,
};

/** Children after school: as governors of cities, and on the purple line. */
export abstract class ChildCities extends Siblings {
  /** Whether the guide for governors is still to be shown. */
  showCityGuide = false;

  constructor(name: string) {
    super(name);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO, this._s2cChildCityInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT, this._s2cChildCityAchievement);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, this._s2cCityAffairInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, this._s2cCityStatus);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, this._s2cCityChoose);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, this._s2cCityEvent);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, this._s2cCityNextQuarter);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL, this._s2cCitySkill);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, this._s2cCitySelectSkill);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL, this._s2cCitySearchSkill);
    this.hear(Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO, this._s2cPurpleChildInfo);
    this.hear(Protocol.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO, this._s2cPurpleChildAchievementInfo);
    this.hear(Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD, this._s2cPurpleChildReduceCd);
  }

  /** Gains of an affair at each of its steps. */
  getChildAddValues(affair: number, quality: number): readonly number[] {
    return gainsOf(affair, quality);
  }

  /** Values of an affair at which its steps lie. */
  getCityMaxGrowths(quality: number): readonly number[] {
    return thresholdsOf(quality);
  }

  // City

  private _s2cChildCityInfo(info: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO']): void {
    const child = this.getChildByPos(info.pos);
    if (child) {
      // Clears what an earlier term has left, such as its quarter and events, so it must run
      // before the new values are set.
      child.resetRedChildData();
      child.section = CHILD_SECTION.TEN;
      child.refreshCityNum = info.refreshCityNum;
      child.cityList = info.cityIds;
    }
  }

  private _s2cCityChoose({ pos, cityId }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE']): void {
    const child = this.getChildByPos(pos);
    if (!child) {
      return;
    }
    // Asks for the guide as long as no child has an achievement. `||=` keeps a guide that is
    // already waiting, even if a child has gained one since.
    this.showCityGuide ||= !this.childDataArr.some(({ accomplishMap }) => accomplishMap.size);
    child.section = CHILD_SECTION.ELEVEN;
    govern(child, cityId);
    child.cityList = [cityId];
    // The child is updated above in either case; a child out of view just opens no screen.
    if (this.isInView(child)) {
      UIManager.instance.open(ViewModule.CHILD_CITY_VIEW);
    }
  }

  private _s2cCityStatus(status: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS']): void {
    const child = this.getChildByPos(status.pos);
    if (child) {
      // The status names only the city, so `govern` has to supply the base count again. The stage
      // is left as it is.
      govern(child, status.cityId);
      child.quarter = status.quarter;
    }
  }

  private _s2cCityAffairInfo({
    pos,
    affairInfo,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO']): void {
    const child = this.getChildByPos(pos);
    // An empty list changes nothing, so the screens are not told either.
    if (!child || !affairInfo.length) {
      return;
    }
    for (const { valueType, value } of affairInfo) {
      // The values are totals that replace the old ones; affairs that the answer does not name
      // keep theirs.
      child.affairMap.set(valueType, value);
    }
    EventCenter.instance.emit(EventEnum.CHILD_UPDATE_CITY_INFO, { showAni: false });
  }

  private _s2cCityEvent({ pos, events }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT']): void {
    for (const { id } of events) {
      // The map serves as a set, with the id as key and value, so an event told twice counts once.
      // `getNewAchievements` later looks for achievements among these ids.
      this.getChildByPos(pos)?.eventMap.set(id, id);
    }
  }

  /** Handles a new quarter. After the last one the child chooses a skill. */
  private _s2cCityNextQuarter({
    pos,
    quarter,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER']): void {
    const child = this.getChildByPos(pos);
    if (!child) {
      return;
    }
    // Quarter 7 is still played; from 8 on the term is over.
    const isOver = quarter > CHILD_CITY_QUARTER.SEVEN;
    child.quarter = quarter;
    if (isOver) {
      // `governedCityId` is kept on purpose: the achievement for a great city is worked out from
      // it later, when the skill has been chosen.
      child.selectedCityId = 0;
    }
    if (!this.isInView(child)) {
      return;
    }
    UIManager.instance.hide(ViewModule.CHILD_CITY_AFFAIRS_VIEW);
    if (isOver) {
      UIManager.instance.hide(ViewModule.CHILD_CITY_VIEW);
      // The child is still at stage `ELEVEN`, and with its quarter at 8 the panel for that stage
      // is the choice of a skill.
      UIManager.instance.open(ViewModule.CHILD_SCHOOL_VIEW, child);
    } else {
      EventCenter.instance.emit(EventEnum.CHILD_NEXT_QUARTER);
    }
  }

  private _s2cCitySkill({ pos, skillIds }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL']): void {
    const child = this.getChildByPos(pos);
    if (child) {
      // Copied because skills found later are pushed onto this list, which would otherwise change
      // the answer's own array.
      child.redSkills = [...skillIds];
    }
  }

  private _s2cCitySearchSkill({
    pos,
    skillId,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL']): void {
    const child = this.getChildByPos(pos);
    // A skill that is already on the list is not added again.
    if (child && !child.redSkills.includes(skillId)) {
      child.redSkills.push(skillId);
    }
  }

  private _s2cChildCityAchievement({
    pos,
    eventIds,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT']): void {
    for (const id of eventIds) {
      // Achievements stored here no longer count as new at the end of a term.
      this.getChildByPos(pos)?.accomplishMap.set(id, id);
    }
  }

  /** Ends a child's time as governor, and adds its achievements. */
  private _s2cCitySelectSkill({
    pos,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL']): void {
    const child = this.getChildByPos(pos);
    if (!child) {
      return;
    }
    // Must be worked out before the loop marks them as achieved and before the reset empties the
    // events.
    const achieved = this.getNewAchievements(child);
    for (const id of achieved) {
      child.accomplishMap.set(id, id);
    }
    child.resetRedChildData();
    if (achieved.length) {
      announce(ViewModule.CHILD_ACHIEVE_GET_VIEW, achieved);
    }
  }

  /** New achievements of a child in its present city. */
  getNewAchievements({ accomplishMap, eventMap, governedCityId }: ChildData): number[] {
    // Undefined for a city without such an achievement, and then no index equals it. For
    // `LUO_YANG` it is 8, so the id at index 8 is gained without any event.
    const place = CITY_ACHIEVEMENTS[governedCityId];
    // The result follows the order of the configured ids, and leaves out what the child already
    // has.
    return CommonConfig.CHILD_ACHIEVE_IDS.filter(
      (id, index) => !accomplishMap.has(id) && (eventMap.has(id) || index === place),
    );
  }

  // The purple line

  private _s2cPurpleChildInfo(info: Answers['S_2_C_PURPLE_CHILD_POLITICS_INFO']): void {
    const child = this.getChildByPos(info.pos);
    if (child) {
      child.loadPurpleData(info);
      EventCenter.instance.emit(EventEnum.CHILD_PURPLE_INFO);
    }
  }

  private _s2cPurpleChildAchievementInfo({
    pos,
    id: ids,
  }: Answers['S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO']): void {
    const achievements = this.getChildByPos(pos)?.purpleData?.digAchievements;
    // The purple data exists only after `_s2cPurpleChildInfo` has loaded it; achievements told
    // before that are dropped.
    if (!achievements || !ids.length) {
      return;
    }
    for (const id of ids) {
      achievements.set(id, 1);
    }
    EventCenter.instance.emit(EventEnum.CHILD_PURPLE_DIG_ACHIEVEMENT_UPDATE);
  }

  private _s2cPurpleChildReduceCd({ pos }: Answers['S_2_C_PURPLE_CHILDREN_REDUCE_CD']): void {
    const purple = this.getChildByPos(pos)?.purpleData;
    // Without purple data there is no waiting time to end, and no event is sent.
    if (purple) {
      purple.weaponCd = 0;
      EventCenter.instance.emit(EventEnum.CHILD_PURPLE_WEAPON_CD);
    }
  }
}

function govern(child: ChildData, cityId: number): void {
  // A city that the table does not know counts as quality 0 instead of failing.
  const quality = StaticData.instance.childCity.getItemById(cityId)?.quality ?? 0;
  // Both ids start out equal and part at the end of the term, when only `selectedCityId` goes back
  // to 0.
  child.governedCityId = child.selectedCityId = cityId;
  child.baseCount = CHILD_CITY_BASE_COUNTS[quality] ?? 0;
}
