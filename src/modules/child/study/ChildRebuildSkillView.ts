/*
 * Runs the lessons that give a child its skill, within one series. The toggles choose the series,
 * which fills the list of lessons and sets up the Classroom; a chosen lesson is sent by
 * trainProjectReq, after a question if it costs gold. An accepted lesson is counted on the child
 * at once and played in the Classroom, and then the child's state is requested anew. Changes of
 * the child redraw the view while its section still has these lessons and close it otherwise.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { PriceMark } from '@/core/common/PriceMark';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CHILD_REBUILD_TYPE, CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, addCopy, Label, Node, prefabRef, ref, refs } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { PRICE_OF_SCHOOL, priceOfTraining } from '@/rules/childStudy';
import type { TrainSeriesRow } from '@/static_data/ChildTrainSeriesJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { warn } from '@/utils/warn';
import { endStage } from '../endStage';
import { reduced } from '../reduced';
import { ChildProgressPanel } from './ChildProgressPanel';
import { ChildSkillProjectItem } from './ChildSkillProjectItem';
import { Classroom } from './Classroom';
import { SeriesToggle } from './SeriesToggle';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
const { S_2_C_GENERAL_SCHOOL_WRONG_TIP: NO } = Protocol;
/** Seconds for which the text of the last lesson can be read. */
const LAST_TEXT_TIME = 3;

/**
 * Lessons for a child's skill. They all belong to one series, and the most frequent one decides on
 * the skill.
 */
export class ChildRebuildSkillView extends UIView {
  _projectItemPb = prefabRef();
  _series = refs(SeriesToggle);

  private _hall = ref(Node, 'hall');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _childProPanel = ref(ChildProgressPanel, 'childproNode/child_progress_panel');
  private _skill = ref(Label, 'childproNode/skill');
  private _calling = ref(Label, 'childproNode/calling');
  private _room = ref(Classroom, 'room');
  private _projectParent = ref(Node, 'projects/view/content');
  private _taught = ref(Label, 'taught');
  private _trianNum = ref(Label, 'train_num');
  private _btnReStudy = ref(Node, 'btn_2');
  private _labelTrain = ref(Label, 'btn_1/label');
  private _trainPrice = ref(PriceMark, 'btn_1');
  private _anim = ref(Animator, 'anim');

  /**
   * Set by init, which has to run before onLoad, since onLoad draws the child at once.
   */
  private _childData!: ChildData;
  /** Series whose lessons are listed. */
  private _listed = 0;
  /** Last lesson, and the number of lessons before it. */
  private _trained: { lesson: TrainSeriesRow; turn: number } | null = null;

  override init(child: ChildData): void {
    this._childData = child;
  }

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._hall);
    this._anim.node.active = false;
    this._childProPanel.showTeacherNode();
    this._childProPanel.updateInfo(this._childData);
    // Has to come before refresh, which compares the toggles' idents with the child's series;
    // until then each ident is 0.
    this._createSeriesItem();
    this.refresh();
    this._regist();
  }

  private _regist(): void {
    this.on(EventEnum.CHILD_PROJECT_UPDATE, this._projectUpdate);
    this.on(EventEnum.CHILD_DATA_CHANGED, this._updateChild);
    this.on(EventEnum.CHILD_SKILL_TALK_CONTINUE, this._skillTalkContinue);
    this.onStale(this._childInfoReq);
    this._anim.node.on('animation-finished', () => {
      this._anim.node.active = false;
    });
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    if (!this._project) {
      this._childInfoReq();
    }
  }

  /**
   * Offer from the account's cache. This view takes the number of trainings from it, not the
   * lessons, which come from the static data.
   */
  private get _project(): Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO'] | undefined {
    return Account.get().role.child.getProjectByPos(this._childData.pos);
  }

  private readonly _childInfoReq = (): void => {
    const { pos } = this._childData;
    Connection.get().send(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
  };

  // Series and lessons

  get curProject(): ChildSkillProjectItem | undefined {
    return this._items.find(({ isChosen }) => isChosen);
  }

  /**
   * Looked up in the tree on each access, because the items are destroyed and made anew when the
   * series changes.
   */
  private get _items(): ChildSkillProjectItem[] {
    return this._projectParent.getComponentsInChildren(ChildSkillProjectItem);
  }

  private _createSeriesItem(): void {
    // Toggles and rows are paired by position, so there have to be at least as many rows as
    // toggles.
    const rows = Object.values(StaticData.instance.types.getTypesByKey('Series'));
    this._series.forEach((series, place) => {
      series.show(rows[place].ident, rows[place].name, place);
    });
  }

  refresh(): void {
    const { BASE_TRAIN_NUM } = CommonConfig;
    const free = Math.max(0, BASE_TRAIN_NUM - this._trainings);
    // Before the offer has come, _trainings is 0, so the number is shown as dashes instead of a
    // full set of free lessons.
    this._trianNum.text = this._project ? `${free}/${BASE_TRAIN_NUM}` : '--/--';
    this._labelTrain.text = getText(free > 0 ? 'wifeandson.gotrain' : 'wifeandson.train.force');
    this._trainPrice.showCost(priceOfTraining(this._trainings));
    this._skill.text = this._childData.skillName || getText('childskillitem.soldier0');
    this._calling.text = this._childData.getProfessionName();
    this._showSeries();
  }

  private get _trainings(): number {
    return this._project?.tainNum ?? 0;
  }

  /** Shows the series; after the first lesson only the child's own can be chosen. */
  private _showSeries(): void {
    // An undefined series means that nothing has been learnt yet, so all toggles stay visible.
    // Otherwise the child's own series is chosen and the others are hidden, which fixes the
    // lessons listed below.
    const { seriesType } = this._childData;
    for (const series of this._series) {
      series.node.active = seriesType === undefined || series.ident === seriesType;
      if (series.ident === seriesType) {
        series.choose();
      }
    }
    this._chooseSeriesItem();
  }

  private _chooseSeriesItem(): void {
    const [first] = this._series;
    // Without a chosen toggle the first one is taken, so a series is listed from the start.
    const chosen = this._series.find(({ isChosen }) => isChosen) ?? first;
    chosen.choose();
    this._createDetailSeriesItem(chosen.ident);
  }

  onSeries(): void {
    this._chooseSeriesItem();
  }

  private _createDetailSeriesItem(series: number): void {
    // refresh gets here at every update. Rebuilding the same list would throw away the player's
    // choice: with the third lesson ticked, an update would jump back to the first.
    if (series === this._listed) {
      return;
    }
    this._listed = series;
    this._projectParent.destroyChildren();
    for (const row of StaticData.instance.childTrainSeries.getSeriesById(series)) {
      addCopy(this._projectParent, this._projectItemPb, ChildSkillProjectItem).initData(row);
    }
    // A series without rows gives no first item; onLesson then finds no lesson and leaves the text
    // as it was.
    this._items[0]?.choose();
    this.onLesson();
    this._room.show(this._childData, series);
  }

  /** Shows the possible results of a lesson. */
  onLesson(): void {
    const lesson = this.curProject?.json;
    if (lesson) {
      const { childSkill, skill } = StaticData.instance;
      const { countryId } = Account.get().role;
      // The names depend on the player's country and the lesson's series, not on the single
      // lesson, whose own name only heads the list.
      const rows = childSkill.getSkillByCountryAndSeries(countryId, lesson.seriesType);
      const names = rows.map(({ skillId }) => skill.getSkillNameById(skillId)).join('、');
      this._taught.text = `${getText('wifeandson.trainskill.text1', lesson.name)} ${names}`;
    }
  }

  onSkillPreview(): void {
    const lesson = this.curProject;
    if (lesson) {
      UIManager.instance.open(ViewModule.CHILD_SKILL_PREVIEW, lesson.id);
    }
  }

  private _projectUpdate({ pos }: Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO']): void {
    if (pos === this._childData.pos) {
      this.refresh();
    }
  }

  private _updateChild({ pos, section }: ChildData): void {
    if (pos !== this._childData.pos) {
      return;
    }
    // Both sections keep the view open, so a change from three to four after the first lesson only
    // redraws it.
    if (isStage(section)) {
      this.refresh();
    } else {
      this.scheduleOnce(() => this.disposeSelf());
    }
  }

  // Training

  onTrain(): void {
    const { curProject: item } = this;
    const price = priceOfTraining(this._trainings);
    // The child's section can still allow lessons while the last text is being read, so the count
    // has to stop further taps.
    if (this._isDone) {
      return;
    }
    if (!item) {
      warn('wifeandson.firstchooseproject');
    } else if (price === 0) {
      this.trainProjectReq(item);
    } else {
      const question = new MessageBoxOption(markedText('wifeandson.nonoitce6', price));
      question.consumeTip = ConsumeTipEnum.STORM_GUIDE_TRAIN;
      question.cost = price;
      question.success = () => this.trainProjectReq(item);
      MessageBox.Show(question);
    }
  }

  trainProjectReq(item: ChildSkillProjectItem): void {
    const wish = { pos: this._childData.pos, ident: item.id };
    const { S_2_C_GENERAL_SCHOOL_PROJECT_INFO: answer } = Protocol;
    ask(Protocol.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, wish, answer, {
      refusal: NO,
      locks: [this._btnReStudy],
      // The answer may come after the view was closed, so isValid guards the work on its nodes. A
      // refusal instead fetches the child's state again.
      onAnswer: () => this.isValid && this._skillTrainAck(item),
      onRefusal: this._childInfoReq,
    });
  }

  private _skillTrainAck(item: ChildSkillProjectItem): void {
    const { _childData: child } = this;
    if (!isStage(child.section)) {
      return;
    }
    // Keeps the count before it is raised, so that the teacher's words and the child's reply use
    // the same index: with 7 earlier lessons and 3 lines each, both take index 1.
    this._trained = { lesson: item.json, turn: child.trainProgress };
    // Raised before the request is scheduled, because _isDone reads it there. With a limit of 10,
    // say, a count going from 9 to 10 delays the request by 3 seconds, while 8 to 9 schedules it
    // with a delay of 0.
    child.trainProgress += 1;
    this._childProPanel.refresh();
    item.praise();
    this._anim.node.active = true;
    this._anim.play('rebuild_suc');
    this._room.teach(item.json, this._trained.turn);
    // The answer does not contain the child's new state.
    this.scheduleOnce(this._childInfoReq, this._isDone ? LAST_TEXT_TIME : 0);
  }

  /** Whether the child has had its last lesson. */
  private get _isDone(): boolean {
    return this._childData.trainProgress >= CommonConfig.CHILD_TRAIN_RANK2;
  }

  private _skillTalkContinue(): void {
    // Uses the stored lesson, because another one may have been ticked before the player taps on
    // the teacher's words.
    if (this._trained) {
      this._room.reply(this._trained.lesson, this._trained.turn);
    }
  }

  // Other buttons

  onReStudy(): void {
    const { pos, name } = this._childData;
    const price = reduced(PRICE_OF_SCHOOL, DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY);
    const question = new MessageBoxOption(getText('wifeandson.refreshxunlian2', price, name));
    question.consumeTip = ConsumeTipEnum.GOD_GUIDE;
    question.cost = price;
    question.success = () => {
      const values = { pos, bAttri: CHILD_REBUILD_TYPE.EDUCATE };
      // The view closes as soon as endStage has been called, without looking at an answer here.
      endStage(this._childData, Protocol.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, values);
      this.disposeSelf();
    };
    MessageBox.Show(question);
  }

  onFinishPreview(): void {
    UIManager.instance.open(ViewModule.CHILD_FINISH_PREVIEW, this._childData);
  }
}

/** Whether a stage has these lessons. Some servers begin it only with the first one. */
const isStage = (section: Section): boolean =>
  section === Section.THREE || section === Section.FOUR;
