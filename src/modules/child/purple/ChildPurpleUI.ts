/*
 * Shows one child's progress on the purple line and leads on to the drills, the digging and the
 * choice of a skill and weapon. One refresh redraws the screen: it runs on load, on two child
 * events and when onRaised hands over a child, and it looks the child up by its position in the
 * account. The leaving button takes both its caption and its action from outStateOf, so the two
 * follow the same set of states. When the server answers with skills, the choice opens; when it
 * answers without any, a message leads to the digging.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { VexaPath } from '@/config/VexaPath';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PURPLE_TRAIN_TYPE as Drill, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE as Country, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  instantiate,
  Label,
  Node,
  Picture,
  type PointerInput,
  ProgressBar,
  prefabRef,
  ref,
  Sprite,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { outOf } from '@/utils/outOf';
import { medalOf } from '../achievement/ChildAchievementListItem';
import { anyLine } from '../anyLine';
import { SpokenWords } from '../SpokenWords';
import { askForSkills, OUT_BTN_STATE, outStateOf, reset, stop } from './leaving';
import { PurpleFacts } from './PurpleFacts';
import { PurplePupil } from './PurplePupil';
import { PurpleWeapon } from './PurpleWeapon';

const { MAX_PURPLE_TRAIN_TIMES: ALL_DRILLS } = CommonConfig;
const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];

/** Kinds of drills by button name. */
const DRILLS: Readonly<Record<string, Drill>> = {
  btnLeader: Drill.LEADER,
  btnStrength: Drill.STRENGTH,
  btnIntell: Drill.INTELLECT,
};
/** Teacher for each country: numbers of his picture and of his lines. */
const TEACHERS: Partial<Record<number, { picture: number; words: number }>> = {
  [Country.WU]: { picture: 3, words: 2 },
  [Country.WEI]: { picture: 2, words: 3 },
};
/**
 * Serves every country that has no entry in TEACHERS.
 */
const USUAL_TEACHER = { picture: 1, words: 1 };

/**
 * A state without an entry here has no caption, and the refresh then hides the leaving button. A
 * new state therefore needs both a caption here and a case in onOut.
 */
const CAPTIONS: Partial<Record<OUT_BTN_STATE, string>> = {
  [OUT_BTN_STATE.OUT]: 'child.purple.text15',
  [OUT_BTN_STATE.RESET]: 'child.purple.text3',
  [OUT_BTN_STATE.STOP]: 'child.purple.text17',
};

/** Screen of the purple line, which a child leaves with a skill and a weapon of its own. */
export class ChildPurpleUI extends UIView {
  _achieveIconPfb = prefabRef();

  private _garden = ref(Node, 'garden');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _pupil = ref(PurplePupil, 'garden/pupil');
  private _homePost = ref(Node, 'garden/home');
  private _greatPost = ref(Node, 'garden/great');
  private _tea = ref(Node, 'garden/dog/tea');
  private _teacherIcon = ref(Sprite, 'garden/teacherIcon');
  private _talkLb = ref(SpokenWords, 'garden/spoken');
  private _drills = ref(Node, 'garden/drills');
  private _weapon = ref(PurpleWeapon, 'garden/weaponNode');
  private _facts = ref(PurpleFacts, 'leftBar');
  private _achieveNode = ref(Node, 'leftBar/achieveNode/view/content');
  private _trainBar = ref(ProgressBar, 'leftBar/trainBar');
  private _trainLb = ref(Label, 'leftBar/trainBar/label');
  private _btnOutTeacher = ref(Node, 'leftBar/btnOutTeacher');
  private _outLabel = ref(Label, 'leftBar/btnOutTeacher/label');

  /**
   * Must be set by init before onLoad runs, because the first refresh already reads its position.
   */
  private _childData!: ChildData;

  override init(child: ChildData): void {
    this._childData = child;
  }

  override onRaised(child: ChildData): void {
    this._childData = child;
    this._updatePurpleInfo();
  }

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._garden);
    this.on(EventEnum.CHILD_PURPLE_INFO, this._updatePurpleInfo);
    this.on(EventEnum.CHILD_DATA_CHANGED, this._updatePurpleInfo);
    this.hear(Protocol.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS, this._netCanSelectSkillsBack);
    // The picture is chosen once, on load; for Country.WEI the path ends in d1473_2, while the
    // lines of that teacher use number 3.
    showAsyncImage(this._teacherIcon, `${VexaPath.CHILD_UI}d1473_${this._teacher.picture}`);
    this._updatePurpleInfo();
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this._onClose, this);
  }

  /** Lets the school show the child's new state when this screen closes. */
  private _onClose(): void {
    const { pos } = this._childData;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
    this.disposeSelf();
  }

  /**
   * Looks up the player's country at each access, for the picture as well as for the spoken lines.
   */
  private get _teacher() {
    return TEACHERS[Account.get().role.countryId] ?? USUAL_TEACHER;
  }

  private get _curOutState(): OUT_BTN_STATE {
    return outStateOf(this._childData);
  }

  private _updatePurpleInfo(): void {
    // The account may meanwhile hold another object for this position, so the child is looked up
    // again; if the position is no longer filled, the object held so far stays in use.
    const child = Account.get().role.child.getChildByPos(this._childData.pos) ?? this._childData;
    // A child without purple data counts as one with no drills, which gives an empty bar instead
    // of a failure.
    const drills = child.purpleData?.trainTotalNum ?? 0;
    const isOut = child.section === Section.FOURTEEN;
    // In section FOURTEEN the child counts as done whatever its number of drills; before that,
    // only the full number does.
    const isDone = isOut || drills === ALL_DRILLS;
    const caption = CAPTIONS[this._curOutState];
    this._childData = child;
    this._facts.updateInfo(child);
    // The bar takes a fraction from 0 to 1, so half of ALL_DRILLS gives 0.5, while the label
    // beside it shows the plain numbers.
    this._trainBar.progress = drills / ALL_DRILLS;
    this._trainLb.text = outOf(drills, ALL_DRILLS);
    this._btnOutTeacher.active = caption !== undefined;
    this._outLabel.text = caption ? getText(caption) : '';
    this._drills.active = !isOut && drills < ALL_DRILLS;
    this._talkLb.say(
      isDone ? getText('child.purple.text2') : anyLine(`child.purple.say${this._teacher.words}`),
    );
    // This step and _loadAchieveInfo read _childData instead of taking the child as an argument,
    // so both must come after its assignment above.
    this._showPupil(isOut);
    // The weapon node decides for itself whether it is visible, and stays hidden before section
    // FOURTEEN.
    this._weapon.show(child);
    this._loadAchieveInfo();
  }

  /** Shows the child on the post, or the dog after the child has finished. */
  private _showPupil(isOut: boolean): void {
    this._pupil.show(this._childData, isOut);
    this._homePost.active = !isOut;
    this._greatPost.active = isOut;
    this._tea.active = isOut;
  }

  private _loadAchieveInfo(): void {
    const ids = [...this._childData.accomplishMap.keys()];
    const { children } = this._achieveNode;
    // Nodes are added when there are too few and are never removed. The loop ends only because
    // children is the live list that addChild extends; a copy of it would never grow.
    while (children.length < ids.length) {
      this._achieveNode.addChild(instantiate(this._achieveIconPfb));
    }
    children.forEach((node, index) => {
      const medal = node.getComponent(Picture);
      // Surplus nodes from an earlier, longer list are hidden: with 3 medals and 5 nodes, indexes
      // 3 and 4 become inactive and keep their old picture unseen.
      node.active = index < ids.length;
      if (medal && node.active) {
        medal.path = medalOf(ids[index]);
      }
    });
  }

  // Actions of the player

  onDrill({ currentTarget: { name } }: PointerInput): void {
    // The kind of drill depends on the name of the pressed node, so the names in the prefab must
    // match the keys of DRILLS; another name would pass undefined to the view.
    UIManager.instance.open(ViewModule.CHILD_PURPLE_TRAIN_VIEW, this._childData, DRILLS[name]);
  }

  onTreasure(): void {
    UIManager.instance.open(ViewModule.CHILD_PURPLE_DIG_VIEW, this._childData);
  }

  onDesc(): void {
    UIManager.instance.open(ViewModule.CHILD_PURPLE_DESC_VIEW);
  }

  onOut(): void {
    // The state is worked out again at the click rather than remembered from the last refresh, so
    // the action suits the child as it is now. States without a case do nothing.
    switch (this._curOutState) {
      case OUT_BTN_STATE.OUT:
        askForSkills(this._childData);
        break;
      case OUT_BTN_STATE.RESET:
        reset(this._childData);
        break;
      case OUT_BTN_STATE.STOP:
        stop(this._childData);
        break;
    }
  }

  /** Opens the choice of a skill; without any the child has to dig first. */
  private _netCanSelectSkillsBack({
    pos,
    skillId: skills,
  }: Answers['S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS']): void {
    // The answer names its child by position, and one for a child other than the shown one is
    // ignored.
    if (pos !== this._childData.pos) {
      return;
    }
    // A missing list and an empty one are treated alike.
    if (skills?.length) {
      UIManager.instance.open(ViewModule.CHILD_PURPLE_WEAPON_SELECT_VIEW, this._childData, skills);
    } else {
      MessageBox.Show(getText('purple.child.tip.4'), '', () => this.onTreasure());
    }
  }
}
