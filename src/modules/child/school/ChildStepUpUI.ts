/*
 * Offers a grown child its re-educations, awakening, practice and purple line, each behind a
 * button that checks the child's lock. Repeats run through _ask, _askAgain and _begin, which
 * confirm the price, check the gold and send the rebuild request; the screen then stays until
 * CHILD_DATA_CHANGED reports another section than the one noted in init. A first awakening, a
 * request for cities and the purple line close the screen themselves.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import type { Role } from '@/cache/role/Role';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { PriceMark } from '@/core/common/PriceMark';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type PointerInput, ref, ScrollView } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { plainText } from '@/utils/plainText';
import { warn } from '@/utils/warn';
import { endStage } from '../endStage';
import { ATTRIBUTES, AWAKENING, EDUCATION, practice, type Restudy, SKILL } from './restudies';
import { StepCard } from './StepCard';

const { CHILD_INSGHT_RED, CHILD_INSGHT_PURPLE } = SUPREMACY_FUNTION_TYPE;
const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Re-educations by button name. */
const STUDIES: Readonly<Record<string, Restudy>> = {
  btnAttrStudy: ATTRIBUTES,
  btnSkillStudy: SKILL,
  btnWorkStudy: EDUCATION,
};

/** Stages of a grown child, each of which can be started or repeated here. */
export class ChildStepUpUI extends UIView {
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _scroll = ref(ScrollView, 'ScrollviewSteps');
  private _study = ref(StepCard, 'ScrollviewSteps/view/content/studyStep');
  private _wake = ref(StepCard, 'ScrollviewSteps/view/content/wakeStep');
  private _practice = ref(StepCard, 'ScrollviewSteps/view/content/practiceStep');
  private _purple = ref(StepCard, 'ScrollviewSteps/view/content/purpleStep');

  /**
   * Set by init and read without a check from start on, so the screen cannot work without a child.
   */
  private _child!: ChildData;
  /** Stage of the child when the screen was opened. */
  private _section = Section.ZERO;
  /** Whether the player wants to open the purple line, whose data are still missing. */
  private _asksPurple = false;

  private get _role(): Role {
    return Account.get().role;
  }

  override init(child: ChildData): void {
    this._child = child;
    this._section = child.section;
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHILD_PURPLE_INFO, this._onPurpleInfo);
    this.on(EventEnum.CHILD_DATA_CHANGED, this._onChild);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    this._scroll.scrollToLeft();
    const { section } = this._child;
    const { level } = this._role;
    const { PARCTICE_LIMIT, PURPLE_CHILD_OPEN_LV } = CommonConfig;
    for (const step of [this._study, this._wake, this._practice, this._purple]) {
      step.show(this._child);
    }
    for (const mark of this.node.getComponentsInChildren(PriceMark)) {
      // The name of the mark's node decides its price, so each PriceMark below this view needs a
      // case in _priceAt or an entry in STUDIES; an unknown name would fail on undefined.
      mark.showCost(this._priceAt(mark.node.name));
    }
    this._wake.name(getText(`child.step.wake${section < Section.NINE ? '' : '.again'}`));
    this._practice.name(getText(`wifeandson.advance.text${section === Section.TWELVE ? 17 : 8}`));
    this._practice.open(
      section >= Section.NINE && level >= PARCTICE_LIMIT,
      getText('wifeandson.awake.need', PARCTICE_LIMIT),
    );
    this._purple.open(
      section >= Section.TWELVE && level >= PURPLE_CHILD_OPEN_LV,
      getText('wifeandson.purple.need', PURPLE_CHILD_OPEN_LV),
    );
  }

  /** Price of a button; the first time is free. */
  private _priceAt(button: string): number {
    // Awakening turns from free to paid at NINE, practice only at TWELVE. A child at NINE
    // therefore sees the price of a repeated awakening, but still 0 for its practice.
    const { section, reAwake } = this._child;
    switch (button) {
      case 'btnWakeStudy':
        return section < Section.NINE ? 0 : AWAKENING.price();
      case 'btnPracticeStudy':
        return section < Section.TWELVE ? 0 : practice(reAwake).price();
      default:
        return STUDIES[button].price();
    }
  }

  /** Whether the child is unlocked; otherwise the player reads so. */
  private get _isFree(): boolean {
    // Reading this getter also shows the warning, so read it only in answer to a tap.
    if (this._child.lockTime !== 0) {
      warn('wifeandson.advance.text26');
      return false;
    }
    return true;
  }

  // Re-education

  onStudy({ currentTarget: { name } }: PointerInput): void {
    if (this._isFree) {
      this._ask(STUDIES[name]);
    }
  }

  onWake(): void {
    if (!this._isFree) {
      return;
    }
    if (this._child.section >= Section.NINE) {
      this._ask(AWAKENING);
      return;
    }
    const { pos } = this._child;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos, refresh: 0 });
    // Set without waiting for the answer, and before _leave, because the model gets this same
    // child there and shows the panel of its section.
    this._child.section = Section.SEVEN;
    this._leave();
  }

  private _ask(way: Restudy): void {
    const price = way.price();
    const name = plainText(this._child.name);
    const question = markedText(way.question, price, name);
    MessageBox.Show(question, '', () => {
      // The price is taken once, so the question and this check use the same amount, while the
      // gold is read on confirmation, as it may have changed with the box open. Ways marked
      // isAtSchool must also pass checkCanEducate.
      if (this._role.gold < price) {
        warn('cities.battle.text120');
      } else if (!way.isAtSchool || this._role.child.checkCanEducate(this._child)) {
        this._askAgain(way);
      }
    });
  }

  /** Asks a second time for a purple child, who loses more. */
  private _askAgain(way: Restudy): void {
    if (way.lastQuestion && this._child.section === Section.FOURTEEN) {
      MessageBox.Show(getText(way.lastQuestion), '', () => this._begin(way));
    } else {
      this._begin(way);
    }
  }

  private _begin({ kind }: Restudy): void {
    // Awakening and practice use this request as well as the re-educations, so kind alone tells
    // them apart.
    const values = { pos: this._child.pos, bAttri: kind };
    endStage(this._child, Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, values);
  }

  /** Closes the screen when the child has started something. After a refusal its buttons return. */
  private _onChild(child: ChildData): void {
    // The event also comes for other children and for progress within a section; only a new
    // section of this very child closes the screen. At SEVEN an awakening has begun, and its panel
    // follows.
    if (child !== this._child || child.section === this._section) {
      return;
    }
    this.disposeSelf();
    if (child.section === Section.SEVEN) {
      if (!child.redOut) {
        inform('child.hint.text6');
      }
      UIManager.instance.open(ViewModule.CHILD_AWAKE_PANEL, child);
    }
  }

  /** Closes the screen, and lets the school show the child's stage. */
  private _leave(): void {
    this.disposeSelf();
    this._role.child.showChildPanelBySection(this._child);
  }

  // City

  onPractice(): void {
    const { section, reAwake } = this._child;
    if (!this._isFree) {
      return;
    }
    // Below NINE the awakening is still missing. From NINE up to but not including TWELVE the
    // cities are requested without a price, and from TWELVE on the practice is a paid repeat.
    if (section < Section.NINE) {
      warn('child.hint.text3');
    } else if (section >= Section.TWELVE) {
      this._ask(practice(reAwake));
    } else if (this._role.supremacy.isFunctionOpen(CHILD_INSGHT_RED)) {
      MessageBox.Show(getText('child.hint.text2'), '', () => this._goToCity());
    }
  }

  /** Requests the offered cities, which start this stage. */
  private _goToCity(): void {
    const { pos, section } = this._child;
    const { S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO: cities } = Protocol;
    // A child at NINE sends the refresh request, one at TEN or ELEVEN the info request. Both go
    // with the same answer, which ChildSchoolView hears in _onCities.
    const request =
      section === Section.NINE
        ? Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH
        : Protocol.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO;
    ask(request, { pos }, cities);
    this.disposeSelf();
  }

  // The purple line

  onPurple(): void {
    if (!this._isFree) {
      return;
    }
    if (this._role.purpleGeneralStatus) {
      inform('button.unstart');
    } else if (this._role.supremacy.isFunctionOpen(CHILD_INSGHT_PURPLE)) {
      if (this._child.purpleData) {
        this._showPurple();
      } else {
        // Set before the request so that the answer finds it. Without this flag, purple data
        // loaded for another reason would open the view unasked.
        this._asksPurple = true;
        this.watch(Protocol.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: this._child.pos });
      }
    }
  }

  /**
   * Opens the purple line if the player has asked for it; after a lost link the model loads the
   * data of all children.
   */
  private _onPurpleInfo(): void {
    if (this._asksPurple && this._child.purpleData) {
      this._showPurple();
    }
  }

  private _showPurple(): void {
    if (!UIManager.instance.getView(ViewModule.CHILD_PURPLE_VIEW)) {
      UIManager.instance.open(ViewModule.CHILD_PURPLE_VIEW, this._child);
    }
    this._leave();
  }
}
