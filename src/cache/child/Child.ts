import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { hasRoomForItemsOf } from '@/cache/equipment/hasRoomForItemsOf';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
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
import type { AwakeData } from '@/static_data/AwakeData';
import { ConfidantData } from '@/static_data/ConfidantData';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { ChildCities } from './ChildCities';
import { ChildData } from './ChildData';
import type { SchoolPanel } from './SchoolPanel';

type ProjectInfo = Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO'];

/** Panel for each stage that needs nothing but the child. */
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

/** The player's children, and what the school's screen shows of them. */
export class Child extends ChildCities {
  /** Whether an automatic awakening is running. */
  isAutoAwake = false;

  /** Lessons that the school offers, by child. */
  private readonly _projects = new Map<number, ProjectInfo>();
  /** Name in the last request, which the answer does not repeat. */
  private _changeName = '';
  /** Time of the next birth, in server seconds. */
  private _dueTime = 0;

  constructor() {
    super('Child');
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, this._s2cChildrenInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_RENAME, this._s2cChildReanme);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CREATE, this._s2cChildCreate);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, this._s2cSingleChildInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, this._s2cAwakeInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, this._s2cProjectInfo);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, this._s2cRebuild);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_HEAD, this._s2cChildHead);
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP, this._s2cPurpleChildErrorTip);
    // A lost link ends an automatic awakening.
    this.on(EventEnum.RELOGIN_SUCCESS, this._stopAutoAwake);
    this.on(EventEnum.ROLE_LOAD, this._lookAgain);
    // A new day counts the trainings anew: whoever looks at lessons loads them.
    this.on(EventEnum.UPDATE_GAMETIME, () => this._projects.clear());
  }

  /**
   * Loads the selected child anew after a lost link, with its lessons; the login brings the others,
   * whose lessons are loaded once somebody looks at them.
   */
  private _lookAgain(): void {
    for (const pos of this._projects.keys()) {
      if (pos !== this.curChildPos) {
        this._projects.delete(pos);
      }
    }
    if (this.curChildInfo) {
      const { pos } = this.curChildInfo;
      Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
    }
  }

  private _stopAutoAwake(): void {
    if (this.isAutoAwake) {
      this.isAutoAwake = false;
      EventCenter.instance.emit(EventEnum.CHILD_STOP_AUTO_AWAKE);
    }
  }

  /** Lessons last offered to a child. */
  getProjectByPos(pos: number): ProjectInfo | undefined {
    return this._projects.get(pos);
  }

  get isWifePregnant(): boolean {
    return this._dueTime > KeepAlive.instance.serverUTCTime;
  }

  /** Whether a newborn child has not been named yet. */
  get hasNewborn(): boolean {
    const isDue = this._dueTime > 0 && !this.isWifePregnant;
    return isDue || this.childDataArr.some(({ section }) => section <= CHILD_SECTION.ONE);
  }

  // Panels

  /** Shows the panel for a child's stage. */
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

  /** Opens the naming of a child without a name. */
  checkShowSetName(child: ChildData): void {
    if (child.section === CHILD_SECTION.ONE) {
      MessageBox.Show(getText('wifeandson.quname'), '', () =>
        UIManager.instance.open(ViewModule.CHILD_CHANGE_NAME_VIEW, child, false),
      );
    }
  }

  sendChangeName(pos: number, name: string): void {
    this._changeName = name;
    const wish = { pos, name };
    if ((this.getChildByPos(pos)?.section ?? 0) < CHILD_SECTION.TWO) {
      const { S_2_C_GENERAL_SCHOOL_CHILD_CREATE: answer } = Protocol;
      ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CREATE, wish, answer);
    } else {
      const { S_2_C_GENERAL_SCHOOL_CHILD_RENAME: answer } = Protocol;
      ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_RENAME, wish, answer);
    }
  }

  // Permissions of a child

  /** Whether a child's general can leave for a while; otherwise it shows the reason. */
  checkCanEducate({ generalId, name }: ChildData): boolean {
    const { general } = Account.get().role;
    if (general.generalList.size === 1) {
      warn('child.hint.text4');
      return false;
    }
    if (general.inheritCellGenerals.has(generalId)) {
      warn('generalAppoint.error.school');
      return false;
    }
    if (!hasRoomForItemsOf(generalId)) {
      warn('child.hint.text5', name);
      return false;
    }
    return true;
  }

  // Gains

  /** Adds the gains of an awakening event to a child. */
  updateChildAttr(event: AwakeData, child: ChildData): void {
    const share = event.awakeIncrease / CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
    child.strength += event.strengthIncrease * share;
    child.leader += event.leaderIncrease * share;
    child.intellect += event.intellectIncrease * share;
    child.strengthInc += event.strengthRateIncrease * share;
    child.leaderInc += event.leaderRateIncrease * share;
    child.intellInc += event.intellectRateIncrease * share;
  }

  /** Text for the bonus that a confidant of a friendship level gives to the general before her. */
  getFormationValueStr(dearLv: number, addRate: number): string {
    if (dearLv > StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      return getText('wifeandson.arrive100');
    }
    return `+${Number((dearLv * addRate).toFixed(2))}%`;
  }

  // Records

  /** Takes over a child's new record, and selects the child. */
  requestChildDataChanged(record: ChildData): void {
    const { pos } = record;
    if (pos !== this.curChildPos) {
      this._stopAutoAwake();
    }
    this.curChildPos = pos;
    const former = this.getChildByPos(pos)?.generalId ?? 0;
    if (former !== record.generalId) {
      replaceGeneral(former, record.generalId);
    }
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
    this.childInfoMap.set(child.pos, child);
    return child;
  }

  /** Announces a pregnancy. */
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
    EventCenter.instance.emit(EventEnum.RED_POINT_UPDATE);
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

  /** Updates the child's general after a re-education; he may be missing. */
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
      EventCenter.instance.emit(EventEnum.RED_POINT_UPDATE);
      showPanel({ type: CHILD_PANEL_TYPE.TALK_PANEL, data: makeFirstTalk() });
    }
  }

  /** Renames the child's general as well. */
  private _s2cChildReanme({ ret, pos }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_RENAME']): void {
    const child = this._nameable(ret, pos);
    if (child) {
      const name = this._changeName;
      Account.get().role.general.amendGeneralData(child.generalId, name, 'name');
      this._name(child, name);
    }
  }

  /** Child whose new name has been accepted. */
  private _nameable(ret: number, pos: number): ChildData | undefined {
    const child = this.getChildByPos(pos);
    if (child && ret !== ServerRetEnum.SUCCESS) {
      inform('child.hint.text1');
      return undefined;
    }
    return child;
  }

  private _name(child: ChildData, name: string): void {
    inform('wifeandson.qunamesuc');
    child.name = name;
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_RENAME, { pos: child.pos });
    UIManager.instance.hide(ViewModule.CHILD_CHANGE_NAME_VIEW);
  }

  /** Assigns the teacher, who is chosen before the looks but sent after them. */
  private _s2cChildHead({ pos }: Answers['S_2_C_GENERAL_SCHOOL_CHILD_HEAD']): void {
    const child = this.getChildByPos(pos);
    if (!child || child.teacherId <= 0) {
      return;
    }
    const { teacherId } = child;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId });
    if (this.isInView(child)) {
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

  /** Shows a refusal of the school. */
  private _s2cPurpleChildErrorTip(): void {
    if (UIManager.instance.getView(ViewModule.CHILD_SCHOOL_VIEW)) {
      warn('child.purple.rule22');
    }
  }
}

const showPanel = (panel: SchoolPanel): void =>
  EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, panel);

const isPlain = (section: CHILD_SECTION): section is keyof typeof PANELS => section in PANELS;

const isBorn = ({ birthTime }: ChildData): boolean => birthTime < 1;

/** Reads the server's record, whose number of trainings starts anew with each stage. */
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

/** The new general of a child takes the place of the former as soon as both are known, whichever is told first. */
function replaceGeneral(former: number, next: number): void {
  const { general } = Account.get().role;
  if (former > 0 && general.getGeneralById(next)) {
    general.changeGeneral(former, next);
  } else {
    general.switchGeneralId = former;
  }
}

/** First words of the school to a child that has just got its name. */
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
