/*
 * Runs the attribute lessons of one child, from the offer of lessons to the result of each
 * training. onTrain leads through checkIsGod to _train, which ask about price and risk and check
 * the gold, and on to the request in Training; the result comes back as a message to
 * _projectTrainAck. The next offer is drawn once the result has been shown long enough and a fresh
 * offer has arrived, which _isTelling and _isStale track. AutoTraining is given the same Training
 * and lessons, and is paused, resumed and stopped from here. When the child leaves section two,
 * _updateChild closes the view.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { PriceMark } from '@/core/common/PriceMark';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_PANEL_TYPE as Panel, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { Animator, Label, Node, ref, refs, Toggle } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { lookOf } from '../kidLook';
import { AutoTraining } from './AutoTraining';
import { ChildProgressPanel } from './ChildProgressPanel';
import { ChildProjectItem } from './ChildProjectItem';
import { partingTalk } from './partingTalk';
import { Training } from './Training';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Seconds for which the result is shown before the next lessons. */
const OUTCOME = 0.9;
/** Seconds after which the screen closes after the last lesson. */
const CLOSE_DELAY = 1.6;

/** Lessons for a child's attributes, four at a time. */
export class ChildRebuildAttrView extends UIView {
  /**
   * Places in the order of the offer's projects: the index in this list is sent as the chosen
   * project and picks the lesson that shows the result.
   */
  _lessons = refs(ChildProjectItem);

  private _yard = ref(Node, 'yard');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _childProPanel = ref(ChildProgressPanel, 'childproNode/child_progress_panel');
  private _words = ref(Node, 'childproNode/words');
  private _said = ref(Label, 'childproNode/words/label');
  private _anim = ref(Animator, 'anim');
  private _isGod = ref(Toggle, 'god_tog');
  private _godTips = ref(Label, 'god_tog/god_tip');
  private _trianNum = ref(Label, 'train_num');
  private _btnReStudy = ref(Node, 'btnReStudy');
  private _btnRefresh = ref(Node, 'btnRefresh');
  private _refreshPrice = ref(PriceMark, 'btnRefresh');
  private _btnTrain = ref(Node, 'btnTrain');
  private _labelTrain = ref(Label, 'btnTrain/label');
  private _trainPrice = ref(PriceMark, 'btnTrain');
  private _run = ref(AutoTraining, 'run');

  private _childData!: ChildData;
  /**
   * Created in init, which has to run before onLoad, since _initUI passes it on and refresh reads
   * the prices from it.
   */
  private _training!: Training;
  /** Whether the last result is still being shown. */
  private _isTelling = false;
  /** Whether the next lessons are still missing. */
  private _isStale = false;

  override init(child: ChildData): void {
    this._childData = child;
    this._training = new Training(child);
  }

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._yard);
    this._words.active = false;
    this._anim.node.active = false;
    this._initUI();
    this._regist();
  }

  private _initUI(): void {
    const { _training: training } = this;
    training.buttons = [this._btnTrain, this._btnRefresh, this._btnReStudy, this._isGod.node];
    // A refusal can arrive after the view has been closed, so isValid is checked before the
    // automatic run is told to give up.
    training.onRefusal = () => this.isValid && this._run.giveUp();
    this._childProPanel.showTeacherNode();
    this._childProPanel.updateInfo(this._childData);
    this._run.begin(training, this._lessons);
    this.refresh();
  }

  private _regist(): void {
    this.on(EventEnum.CHILD_PROJECT_UPDATE, this._projectUpdate);
    this.on(EventEnum.CHILD_DATA_CHANGED, this._updateChild);
    this.onStale(() => this._training.childInfoReq());
    this.hear(Protocol.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN, this._projectTrainAck);
    this._anim.node.on('animation-finished', () => {
      this._anim.node.active = false;
    });
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    if (!this._training.project) {
      this._training.childInfoReq();
    }
  }

  // Offer

  get curProject(): ChildProjectItem | undefined {
    return this._lessons.find(({ isChosen }) => isChosen);
  }

  refresh(): void {
    const { _training: training, _childData: child } = this;
    const { projects = [], tainNum = 0 } = training.project ?? {};
    // Trainings beyond the free ones must not make the number negative: with 5 free ones and 7
    // done, say, 0/5 is shown and the button names a forced training.
    const free = Math.max(0, CommonConfig.BASE_TRAIN_NUM - tainNum);
    this._lessons.forEach((lesson, place) => {
      lesson.refresh(projects[place] ?? 0, lookOf(child));
    });
    this._godTips.text = getText('wifeandson.godgress', training.godCost);
    // The offer decides on the toggle, not the last tap, so a refused change is undone at the next
    // refresh.
    this._isGod.setSilently(training.isGod);
    this._trianNum.text = `${free}/${CommonConfig.BASE_TRAIN_NUM}`;
    this._labelTrain.text = getText(free > 0 ? 'wifeandson.gotrain' : 'wifeandson.train.force');
    this._trainPrice.showCost(training.trainCostTotal());
    this._refreshPrice.show(training.refreshCost);
  }

  private _projectUpdate({ pos }: Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO']): void {
    // Offers for other children arrive through the same event. One for this child ends the wait
    // for new lessons, but they are drawn only when the last result has been shown.
    if (pos === this._childData.pos) {
      this._isStale = false;
      this._offerNext();
    }
  }

  private readonly _endTelling = (): void => {
    this._isTelling = false;
    this._offerNext();
  };

  /**
   * Waits for whichever comes last. If the new offer comes 0.3 seconds after the result, the old
   * lessons stay until 0.9 seconds; if it comes after 1.2 seconds, _endTelling only clears its
   * flag and _projectUpdate draws the offer.
   */
  private _offerNext(): void {
    if (!this._isTelling && !this._isStale) {
      this.refresh();
      this._run.goOn();
    }
  }

  // Training

  onTrain(): void {
    const { curProject: lesson, _training: training } = this;
    if (this._isTelling) {
      return;
    }
    if (!lesson) {
      warn('wifeandson.firstchooseproject');
    } else if (training.trainCost <= 0) {
      this.checkIsGod(lesson);
    } else {
      // Only the price of the training itself leads to this question, but the sum in it includes
      // the god's help: 20 for the training and 50 for the help, say, ask for 70.
      const total = training.trainCostTotal();
      const question = new MessageBoxOption(markedText('wifeandson.nonoitce6', total));
      question.consumeTip = ConsumeTipEnum.STORM_GUIDE_TRAIN;
      question.cost = total;
      question.success = () => this.checkIsGod(lesson);
      MessageBox.Show(question);
    }
  }

  /** Asks the player before a lesson without the god's help, which may fail. */
  checkIsGod(lesson: ChildProjectItem): void {
    if (this._training.isGod) {
      this._train(lesson);
      return;
    }
    const question = new MessageBoxOption(getText('wifeandson.train.god.tip'));
    question.consumeTip = ConsumeTipEnum.NO_GOD_GUIDE;
    question.confirmLabel = getText('wifeandson.train.continue');
    question.success = () => this._train(lesson);
    MessageBox.Show(question);
  }

  private _train(lesson: ChildProjectItem): void {
    // Price and gold are read again here, because both can have changed while a question was open.
    if (Account.get().role.gold < this._training.trainCostTotal()) {
      warn('error.train.error3');
    } else {
      this._training.trainProjectReq(this._lessons.indexOf(lesson));
    }
  }

  private _projectTrainAck(answer: Answers['S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN']): void {
    const { _childData: child, _training: training } = this;
    if (answer.pos !== child.pos || child.section !== Section.TWO) {
      return;
    }
    // Comes before the count is raised, because _tell chooses the child's line by the number of
    // earlier trainings: with 4 of them and 3 lines it takes index 1.
    this._tell(answer.ret === SUCCESS);
    child.trainProgress += 1;
    this._childProPanel.refresh();
    if (answer.stage === Section.TWO) {
      // Set before the request, so that the old offer is not drawn again and the automatic run
      // does not go on until _projectUpdate clears the flag.
      this._isStale = true;
      this.scheduleOnce(this._endTelling, OUTCOME);
      // The answer does not contain the gains.
      training.childInfoReq();
    } else {
      // After the last lesson _endTelling is not scheduled, so _isTelling stays true and onTrain
      // ignores taps until the view closes.
      this._run.stopAutoTrain();
      this.scheduleOnce(this._toSectionFour, CLOSE_DELAY);
    }
  }

  /** Shows the result of a training, with a changing line of the child. */
  private _tell(isSuccess: boolean): void {
    const { trained } = this._training;
    const lesson = this._lessons[trained.place];
    const row = StaticData.instance.hobby.getItemById(trained.project);
    const lines = (isSuccess ? row?.Success : row?.Failed) ?? [];
    this._isTelling = true;
    this._run.pause();
    // Without lines the remainder is NaN, which finds no entry, so the text is empty and the
    // speech stays hidden.
    this._said.text = lines[this._childData.trainProgress % lines.length]?.content ?? '';
    this._words.active = this._said.text !== '';
    pop(this._words, '');
    lesson.react(isSuccess);
    this._anim.node.x = lesson.node.x;
    this._anim.node.active = true;
    this._anim.play(isSuccess ? 'rebuild_suc' : 'rebuild_fail');
  }

  /**
   * Only asks for the child's state; the view is closed by _updateChild when the new section
   * arrives.
   */
  private readonly _toSectionFour = (): void => this._training.childInfoReq();

  /** Closes the lessons when the child has reached another stage. */
  private _updateChild({ pos, section }: ChildData): void {
    if (pos !== this._childData.pos || section === Section.TWO) {
      return;
    }
    this._run.stopAutoTrain();
    // A general who has learnt attributes anew keeps his skill.
    if (section < Section.FIVE) {
      const data = partingTalk(this._childData);
      EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, {
        type: Panel.TALK_PANEL,
        data,
      });
    }
    // The view is disposed of through the scheduler, not inside the handler of the event that is
    // still being sent out.
    this.scheduleOnce(() => this.disposeSelf());
  }

  // Other buttons

  onGod(): void {
    this._training.godReq(this._isGod.isChecked);
  }

  onReloadProject(): void {
    const { refreshCost: price } = this._training;
    const exchange = () => this._training.refreshProjectReq();
    if (price === 0) {
      MessageBox.Show(getText('wifeandson.refreshnomoney'), '', exchange);
      return;
    }
    const question = new MessageBoxOption(
      getText('wifeandson.refreshprojectnotice1') +
        StringUtil.rich(price, ColorConfig.DARK_GOLD) +
        getText('wifeandson.refreshprojectnotice2'),
    );
    question.consumeTip = ConsumeTipEnum.REFRESH_GUIDE_PROJECT;
    question.cost = price;
    question.success = exchange;
    MessageBox.Show(question);
  }

  onReStudy(): void {
    const { restudyCost: price } = this._training;
    const question = getText('wifeandson.refreshxunlian2', price, this._childData.name);
    MessageBox.Show(question, '', () => {
      // The gold is checked when the player agrees, against the price named in the question.
      if (Account.get().role.gold < price) {
        warn('error.train.error3');
      } else {
        this._training.restudyReq();
      }
    });
  }
}

/** Result of a successful training; any other means failure. */
const SUCCESS = 1;
