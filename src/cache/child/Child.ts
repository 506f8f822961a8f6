import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { hasRoomForItemsOf } from '@/cache/equipment/hasRoomForItemsOf';
import { Model } from '@/cache/Model';
import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_CITY_ID,
  CHILD_CITY_QUARTER,
  CHILD_PANEL_TYPE,
  CHILD_SECTION,
  CHILD_SKILL_PANEL_TYPE,
} from '@/core/enum/ChildEnum';
import { CONFIDANT_TALK_EVENT, CONFIDANT_WOMEN_TALK_TYPE } from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';
import { gainsOf, thresholdsOf } from '@/rules/childCity';
import type { AwakeData } from '@/static_data/AwakeData';
import { ConfidantData } from '@/static_data/ConfidantData';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { ChildData } from './ChildData';
import type { SchoolPanel } from './SchoolPanel';

type ProjectInfo = Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO'];

/** Sections whose panel needs no more than the child. */
const PANELS = {
  [CHILD_SECTION.TWO]: CHILD_PANEL_TYPE.SECTION_INFO,
  [CHILD_SECTION.THREE]: CHILD_PANEL_TYPE.SECTION_INFO,
  [CHILD_SECTION.FOUR]: CHILD_PANEL_TYPE.SECTION_INFO,
  [CHILD_SECTION.FIVE]: CHILD_PANEL_TYPE.CHOOSE_SKILL,
  [CHILD_SECTION.SIX]: CHILD_PANEL_TYPE.CHILD_INFO,
  [CHILD_SECTION.SEVEN]: CHILD_PANEL_TYPE.AWAKE_PANEL,
  [CHILD_SECTION.NINE]: CHILD_PANEL_TYPE.CHILD_INFO,
  [CHILD_SECTION.TEN]: CHILD_PANEL_TYPE.CHILD_CITY,
  [CHILD_SECTION.TWELVE]: CHILD_PANEL_TYPE.CHILD_INFO,
  [CHILD_SECTION.THIRTEEN]: CHILD_PANEL_TYPE.CHILD_INFO,
  [CHILD_SECTION.FOURTEEN]: CHILD_PANEL_TYPE.CHILD_INFO,
} as const;

/** Which of `CHILD_ACHIEVE_IDS` a child earns by having governed one of the great cities. */
const CITY_ACHIEVEMENTS: Partial<Record<number, number>> = {
  [CHILD_CITY_ID.YE_CHENG]: 6,
  [CHILD_CITY_ID.CHANG_AN]: 7,
  [CHILD_CITY_ID.LUO_YANG]: 8,
};

/** The player's children, and what the school shows of them. */
export class Child extends Model {
  /** An awakening goes on by itself. */
  isAutoAwake = false;
  /** The player sees a child's city for the first time; its guide ends that. */
  showCityGuide = false;

  /** Those who are born, by their places. */
  private readonly _childInfoMap = new Map<number, ChildData>();
  private _curChildPos = 0;
  /** What the school offers each child to learn. */
  private readonly _projects = new Map<number, ProjectInfo>();
  /** The name that has been asked for last: its answer does not repeat it. */
  private _changeName = '';
  /** When the next child is due, in seconds by the server's clock. */
  private _dueTime = 0;

  constructor() {
    super('Child');
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, this._s2cChildrenInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO, this._s2cChildCityInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT, this._s2cChildCityAchievement);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, this._s2cChildReanme);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, this._s2cChildCreate);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, this._s2cSingleChildInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, this._s2cAwakeInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, this._s2cCityAffairInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, this._s2cCityStatus);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, this._s2cCityChoose);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, this._s2cCityEvent);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, this._s2cCityNextQuarter);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL, this._s2cCitySkill);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, this._s2cCitySelectSkill);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, this._s2cProjectInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, this._s2cRebuild);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD, this._s2cChildHead);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL, this._s2cCitySearchSkill);
    this.hear(Protocol.S_2_C_PURPLE_CHILD_POLITICS_INFO, this._s2cPurpleChildInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP, this._s2cPurpleChildErrorTip);
    this.hear(Protocol.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO, this._s2cPurpleChildAchievementInfo);
    this.hear(Protocol.S_2_C_PURPLE_CHILDREN_REDUCE_CD, this._s2cPurpleChildReduceCd);
  }

  // Who is there

  /** The child that the player looks at. */
  get curChildInfo(): ChildData | undefined {
    return this.getChildByPos(this._curChildPos);
  }

  get childDataArr(): ChildData[] {
    return [...this._childInfoMap.values()];
  }

  getChildByPos(pos: number): ChildData | undefined {
    return this._childInfoMap.get(pos);
  }

  /** The child who has become that general. */
  getChildDataByGeneralId(generalId: number): ChildData | undefined {
    return this.childDataArr.find((child) => child.generalId === generalId);
  }

  /** What the school has offered a child to learn last. */
  getProjectByPos(pos: number): ProjectInfo | undefined {
    return this._projects.get(pos);
  }

  get isWifePregnant(): boolean {
    return this._dueTime > KeepAlive.instance.serverUTCTime;
  }

  /** Whether a child bears that general's head already. */
  checkHeadFileExit(generalId: number): boolean {
    const { general } = StaticData.instance;
    const name = general.getGeneralById(generalId)?.name;
    return this.childDataArr.some(
      (child) => name !== undefined && general.getGeneralById(child.generalId)?.name === name,
    );
  }

  // Showing it

  /** Shows what a child does at its stage of life. */
  showChildPanelBySection(child: ChildData): void {
    switch (child.section) {
      case CHILD_SECTION.ZERO:
        showPanel({ type: CHILD_PANEL_TYPE.CHILD_BORN });
        child.section = CHILD_SECTION.ONE;
        break;
      case CHILD_SECTION.ONE:
        showPanel({ type: CHILD_PANEL_TYPE.SECTION_INFO, data: child });
        this.checkShowSetName(child);
        break;
      case CHILD_SECTION.EIGHT: {
        const panelType = CHILD_SKILL_PANEL_TYPE.AWAKE;
        showPanel({ type: CHILD_PANEL_TYPE.AWAKE_FINISH, data: child, panelType });
        break;
      }
      case CHILD_SECTION.ELEVEN: {
        const isOver = child.quarter >= CHILD_CITY_QUARTER.EIGHT;
        const panelType = CHILD_SKILL_PANEL_TYPE.CITY;
        showPanel(
          isOver
            ? { type: CHILD_PANEL_TYPE.RED_CHILD_SELECT_SKILL, data: child, panelType }
            : { type: CHILD_PANEL_TYPE.CHILD_CITY, data: child },
        );
        break;
      }
      default:
        if (isPlain(child.section)) {
          showPanel({ type: PANELS[child.section], data: child });
        }
    }
  }

  // Names

  /** Offers to name a child who has no name yet. */
  checkShowSetName(child: ChildData): void {
    if (child.section === CHILD_SECTION.ONE) {
      MessageBox.Show(getText('wifeandson.quname'), '', () =>
        UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, child, false),
      );
    }
  }

  sendChangeName(pos: number, name: string): void {
    this._changeName = name;
    const isFirst = this.getChildByPos(pos)?.section === CHILD_SECTION.ONE;
    Connection.get().send(
      isFirst
        ? Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CREATE
        : Protocol.C_2_S_GENERAL_SCHOOL_CHILD_RENAME,
      { pos, nameLen: 0, name },
    );
  }

  // What a child may do

  /** Whether a child's general can be given up for a while. It says why not. */
  checkCanEducate({ generalId, name }: ChildData): boolean {
    if (Account.get().role.general.generalList.size === 1) {
      warn('child.hint.text4');
      return false;
    }
    if (!hasRoomForItemsOf(generalId)) {
      warn('child.hint.text5', name);
      return false;
    }
    return true;
  }

  /** Whether it is one of the skills that only one child can have, and another one has it. */
  getHaveCoexistSkill(skillId: number): boolean {
    const isRare = StaticData.instance.coexistJson.getAllSkillIds().includes(skillId);
    return isRare && this.getOtherHasSkill(skillId);
  }

  getOtherHasSkill(skillId: number): boolean {
    return this.childDataArr.some(
      ({ pos, section, skillId: own, oldSkill }) =>
        pos !== this._curChildPos &&
        (own === skillId || (section < CHILD_SECTION.SIX && oldSkill === skillId)),
    );
  }

  /** The same, but a child can always keep what it knows. */
  getSameSkillExist(skillId: number): boolean {
    return this.curChildInfo?.skillId !== skillId && this.getOtherHasSkill(skillId);
  }

  /** The series to which a child's skill belongs. */
  getSkillSeriesBySkillid(skillId: number): number | undefined {
    if (!skillId) {
      return undefined;
    }
    const { countryId } = Account.get().role;
    const {
      purpleChildrenSkill,
      redChildSkill,
      childAwakeSkillJson,
      childSkill,
      childTrainSeries,
    } = StaticData.instance;
    const [lesson] = childSkill.getSeriesByCountryAndSkill(countryId, skillId);
    return (
      purpleChildrenSkill.getSeriesByCountryAndSkill(countryId, skillId) ??
      redChildSkill.getSeriesByCountryAndSkill(countryId, skillId) ??
      childAwakeSkillJson.getSkillById(skillId)?.seriesId ??
      (lesson && childTrainSeries.getSeriesBySeriesType(lesson.seriesId)?.serid)
    );
  }

  // What it gains

  /** Adds what one event of the awakening gives. */
  updateChildAttr(event: AwakeData, child: ChildData): void {
    const share = event.awakeIncrease / CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
    child.strength += event.strengthIncrease * share;
    child.leader += event.leaderIncrease * share;
    child.intellect += event.intellectIncrease * share;
    child.strengthInc += event.strengthRateIncrease * share;
    child.leaderInc += event.leaderRateIncrease * share;
    child.intellInc += event.intellectRateIncrease * share;
  }

  /** What an affair of a city gives at each of its steps ... */
  getChildAddValues(affair: number, quality: number): readonly number[] {
    return gainsOf(affair, quality);
  }

  /** ... and where these lie. */
  getCityMaxGrowths(quality: number): readonly number[] {
    return thresholdsOf(quality);
  }

  /** What a confidant of that dear level adds to the general before her. */
  getFormationValueStr(dearLv: number, addRate: number): string {
    if (dearLv > StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      return getText('wifeandson.arrive100');
    }
    return `+${Number((dearLv * addRate).toFixed(2))}%`;
  }

  // Records

  /** Takes over a child's new record, and turns to this child. */
  requestChildDataChanged(record: ChildData): void {
    const { pos } = record;
    if (pos !== this._curChildPos && this.isAutoAwake) {
      EventCenter.instance.emit(EventEnum.CHILD_STOP_AUTO_AWAKE);
    }
    this._curChildPos = pos;
    Account.get().role.general.switchGeneralId = this.getChildByPos(pos)?.generalId ?? 0;
    const child = this._updateChildData(record);
    EventCenter.instance.emit(EventEnum.CHILD_DATA_CHANGED, child);
    const isAwakening = child.section >= CHILD_SECTION.SEVEN && child.section < CHILD_SECTION.NINE;
    if (isAwakening && !this.isAutoAwake) {
      Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos, refresh: 0 });
    }
  }

  private _updateChildData(record: ChildData): ChildData {
    const child = this.getChildByPos(record.pos) ?? record;
    if (child !== record) {
      child.takeOver(record);
    }
    this._childInfoMap.set(child.pos, child);
    return child;
  }

  /** A child who is still to be born is only announced. */
  private _announce({ birthTime }: ChildData): void {
    this._dueTime = KeepAlive.instance.serverUTCTime + birthTime;
    const days = Math.ceil(birthTime / CommonConfig.DAY);
    EventCenter.instance.emit(EventEnum.CONFIDANT_HINT_PREGANT, days);
  }

  private _s2cChildrenInfo({ childs }: Answers['S_2_C_GENERAL_SCHOOL_CHILDREN_INFO']): void {
    this._dueTime = 0;
    for (const record of childs.map(readChild)) {
      if (!isBorn(record)) {
        this._announce(record);
        continue;
      }
      const { pos, section } = this._updateChildData(record);
      if (section > CHILD_SECTION.NINE) {
        Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO, { pos });
      }
      if (section > CHILD_SECTION.TWELVE) {
        Connection.get().send(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
      }
    }
  }

  private _s2cSingleChildInfo({ child }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_INFO']): void {
    const record = readChild(child);
    if (!isBorn(record)) {
      this._announce(record);
      return;
    }
    this.requestChildDataChanged(record);
    if (this.curChildInfo && record.section >= CHILD_SECTION.SIX) {
      this.showChildPanelBySection(this.curChildInfo);
    }
  }

  /** The child is another general from now on, or none. */
  private _s2cRebuild({ pos, generalId }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_REBUILD']): void {
    const child = this.getChildByPos(pos);
    if (child && child.generalId !== generalId) {
      Account.get().role.general.changeGeneral(child.generalId, generalId);
      child.generalId = generalId;
    }
  }

  // School

  private _s2cChildCreate({ ret, pos, name }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CREATE']): void {
    const child = this._nameable(ret, pos);
    if (child) {
      child.section = CHILD_SECTION.TWO;
      this._name(child, name);
      showPanel({ type: CHILD_PANEL_TYPE.TALK_PANEL, data: makeFirstTalk() });
    }
  }

  /** A grown child's general goes by the same name. */
  private _s2cChildReanme({ ret, pos }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_RENAME']): void {
    const child = this._nameable(ret, pos);
    if (child) {
      const name = this._changeName;
      Account.get().role.general.amendGeneralData(child.generalId, name, 'name');
      this._name(child, name);
    }
  }

  /** The child whose new name has been accepted. */
  private _nameable(ret: number, pos: number): ChildData | undefined {
    const child = this.getChildByPos(pos);
    if (child && ret !== ServerRetEnum.SUCCESS) {
      UIManager.instance.showHyperText(getText('child.hint.text1'));
      return undefined;
    }
    return child;
  }

  private _name(child: ChildData, name: string): void {
    UIManager.instance.showHyperText(getText('wifeandson.qunamesuc'));
    child.name = name;
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_RENAME, { pos: child.pos });
    UIManager.instance.hide(ViewModule.CHILD_CHANGE_NAME_VIEW);
  }

  /** Who has a head goes to the teacher that has been chosen before. */
  private _s2cChildHead({ pos }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_HEAD']): void {
    const child = this.getChildByPos(pos);
    if (!child || child.teacherId <= 0) {
      return;
    }
    const { teacherId } = child;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
    if (this._isInView(child)) {
      Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
      showPanel({ type: CHILD_PANEL_TYPE.SECTION_INFO, data: child });
    }
  }

  private _s2cProjectInfo(info: ProjectInfo): void {
    const child = this.getChildByPos(info.pos);
    if (child) {
      child.teacherId = info.teacherId;
      this._projects.set(info.pos, info);
      EventCenter.instance.emit(EventEnum.CHILD_PROJECT_UPDATE, info);
    }
  }

  private _s2cAwakeInfo(info: Answers['S_2_C_GENERAL_SCHOOL_AWAKE_INFO']): void {
    const child = this.getChildByPos(info.pos);
    if (child) {
      child.hasSkillIds = info.hadSkill;
      EventCenter.instance.emit(EventEnum.CHILD_AWAKE_INFO, info);
    }
  }

  /** What the server refuses at school. */
  private _s2cPurpleChildErrorTip(): void {
    if (UIManager.instance.getView(ViewModule.CHILD_SCHOOL_VIEW)) {
      warn('child.purple.rule22');
    }
  }

  // City

  private _s2cChildCityInfo(info: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO']): void {
    const child = this.getChildByPos(info.pos);
    if (child) {
      child.section = CHILD_SECTION.TEN;
      child.refreshCityNum = info.refreshCityNum;
      child.cityList = info.cityIds;
      child.redSkills = [];
    }
  }

  private _s2cCityChoose({ pos, cityId }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE']): void {
    const child = this.getChildByPos(pos);
    if (!child) {
      return;
    }
    this.showCityGuide ||= !this.childDataArr.some(({ accomplishMap }) => accomplishMap.size);
    child.section = CHILD_SECTION.ELEVEN;
    child.governedCityId = child.selectedCityId = cityId;
    child.cityList = [cityId];
    if (this._isInView(child)) {
      UIManager.instance.open(ViewModule.CHILD_CITY_VIEW);
    }
  }

  private _s2cCityStatus(status: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS']): void {
    const child = this.getChildByPos(status.pos);
    if (child) {
      child.governedCityId = child.selectedCityId = status.cityId;
      child.quarter = status.quarter;
    }
  }

  private _s2cCityAffairInfo({
    pos,
    affairInfo,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO']): void {
    const child = this.getChildByPos(pos);
    if (!child || !affairInfo.length) {
      return;
    }
    for (const { valueType, value } of affairInfo) {
      child.affairMap.set(valueType, value);
    }
    EventCenter.instance.emit(EventEnum.CHILD_UPDATE_CITY_INFO, { showAni: false });
  }

  private _s2cCityEvent({ pos, events }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT']): void {
    for (const { id } of events) {
      this.getChildByPos(pos)?.eventMap.set(id, id);
    }
  }

  /** After the last quarter the child comes home and chooses what it keeps. */
  private _s2cCityNextQuarter({
    pos,
    quarter,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER']): void {
    const child = this.getChildByPos(pos);
    if (!child) {
      return;
    }
    const isOver = quarter > CHILD_CITY_QUARTER.SEVEN;
    child.quarter = quarter;
    if (isOver) {
      child.selectedCityId = 0;
    }
    if (!this._isInView(child)) {
      return;
    }
    UIManager.instance.hide(ViewModule.CHILD_CITY_AFFAIRS_VIEW);
    if (isOver) {
      UIManager.instance.hide(ViewModule.CHILD_CITY_VIEW);
      UIManager.instance.open(ViewModule.CHILD_SCHOOL_VIEW, child);
    } else {
      EventCenter.instance.emit(EventEnum.CHILD_NEXT_QUARTER);
    }
  }

  private _s2cCitySkill({ pos, skillIds }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL']): void {
    const child = this.getChildByPos(pos);
    if (child) {
      child.redSkills = [...skillIds];
    }
  }

  private _s2cCitySearchSkill({
    pos,
    skillId,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL']): void {
    const child = this.getChildByPos(pos);
    if (child && !child.redSkills.includes(skillId)) {
      child.redSkills.push(skillId);
    }
  }

  private _s2cChildCityAchievement({
    pos,
    eventIds,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_ACHIEVEMENT']): void {
    for (const id of eventIds) {
      this.getChildByPos(pos)?.accomplishMap.set(id, id);
    }
  }

  /** With its skill chosen a child has left its city for good, and keeps what it has achieved there. */
  private _s2cCitySelectSkill({
    pos,
  }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL']): void {
    const child = this.getChildByPos(pos);
    if (!child) {
      return;
    }
    const achieved = this.getNewAchievements(child);
    for (const id of achieved) {
      child.accomplishMap.set(id, id);
    }
    child.resetRedChildData();
    if (achieved.length) {
      UIManager.instance.open(ViewModule.CHILD_ACHIEVE_GET_VIEW, achieved);
    }
  }

  /** What a child has achieved in its city, as far as it had not before. */
  getNewAchievements({ accomplishMap, eventMap, governedCityId }: ChildData): number[] {
    const place = CITY_ACHIEVEMENTS[governedCityId];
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
    if (purple) {
      purple.weaponCd = 0;
      EventCenter.instance.emit(EventEnum.CHILD_PURPLE_WEAPON_CD);
    }
  }

  /** Answers about another child than the one in view change no screen. */
  private _isInView({ pos }: ChildData): boolean {
    return pos === this._curChildPos;
  }
}

const showPanel = (panel: SchoolPanel): void =>
  EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, panel);

const isPlain = (section: CHILD_SECTION): section is keyof typeof PANELS => section in PANELS;

const isBorn = ({ birthTime }: ChildData): boolean => birthTime < 1;

/** The server counts the trainings of each stage anew. */
function readChild(child: GeneralSchoolChild): ChildData {
  const { CHILD_TRAIN_RANK1, CHILD_TRAIN_RANK2 } = CommonConfig;
  const record = new ChildData();
  record.parseByMsg(child);
  if (record.section > CHILD_SECTION.FOUR) {
    record.trainProgress = CHILD_TRAIN_RANK2;
  } else if (record.section > CHILD_SECTION.THREE) {
    record.trainProgress += CHILD_TRAIN_RANK1;
  }
  return record;
}

/** What the school says to a child who has just got its name. */
function makeFirstTalk(): ConfidantData {
  const [line] = StaticData.instance.womenTalkJson.getTalkListByType(
    CONFIDANT_WOMEN_TALK_TYPE.TYPE_4,
  );
  return Object.assign(new ConfidantData(), {
    name: getText('wifeandson.city.teacher1'),
    filePath: VexaPath.GENERAL_IMG + withoutExtension(line.gicon),
    talkDesc: line.Content[0].content,
    talkEvent: CONFIDANT_TALK_EVENT.CHILD_FIRST_STUDY,
  });
}
