/*
 * Fills the board with a child's looks, values, progress and teacher, and keeps it current while
 * lessons go on. updateInfo sets the child, and two events about children lead to a refresh when
 * their position matches the one on show. Both ways end in _show, which is told whether the child
 * is a different one and passes this on to the talent values. Changing the teacher starts with a
 * question about the price and then opens another view.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import { PRICE_OF_TEACHER } from '@/rules/childStudy';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { nameOf, portraitOf, rankOf } from '../kidLook';
import { LearntBar } from '../LearntBar';
import { TalentValue } from './TalentValue';

/** Board beside the lessons with the child's values and its teacher. */
export class ChildProgressPanel extends UIView {
  private _headIcon = ref(Sprite, 'headNode/icon');
  private _headFrame = ref(KitSprite, 'headNode/quality');
  private _childName = ref(Label, 'name');
  private _sexNode = ref(Node, 'sex');
  private _sex = ref(Label, 'sex/label');
  private _hobby = ref(Label, 'hobby');
  private _character = ref(Label, 'character');
  private _leader = ref(TalentValue, 'leader');
  private _leaderInc = ref(TalentValue, 'leaderInc');
  private _strength = ref(TalentValue, 'strength');
  private _strengthInc = ref(TalentValue, 'strengthInc');
  private _intellect = ref(TalentValue, 'intellect');
  private _intellectInc = ref(TalentValue, 'intellectInc');
  private _learnt = ref(LearntBar, 'sprProBg');
  private _teacherNode = ref(Node, 'teacherNode');
  private _teacherHeadIcon = ref(Sprite, 'teacherNode/headNode/icon');
  private _teacherFrame = ref(KitSprite, 'teacherNode/headNode/quality');
  private _teacherName = ref(Label, 'teacherNode/name');

  private _data: ChildData | null = null;
  /**
   * Stays true once set, so the teacher also appears for children shown later.
   */
  private _showsTeacher = false;

  override onLoad(): void {
    super.onLoad();
    // The width of the name changes with its text, so the sign beside it has to move whenever the
    // label is resized.
    this._childName.node.on('resized', this._placeSex, this);
    // The screen may have filled the board already.
    this._placeSex();
    // The events may concern any child, so only the position is taken and compared. The values
    // themselves are read again from the child already held.
    this.on(EventEnum.CHILD_PROJECT_UPDATE, ({ pos }) => this._refreshOf(pos));
    this.on(EventEnum.CHILD_DATA_CHANGED, ({ pos }) => this._refreshOf(pos));
  }

  private _placeSex(): void {
    const { node } = this._childName;
    // Leaves a gap of 20 after the name: at x 100 with a width of 60, the sign stands at 180.
    this._sexNode.x = node.x + node.width + 20;
  }

  updateInfo(child: ChildData): void {
    // Compared by identity and before the field is overwritten; afterwards the two would always be
    // equal. The first child counts as another one, since the field starts as null.
    const isOther = child !== this._data;
    this._data = child;
    this._show(child, isOther);
  }

  refresh(): void {
    if (this._data) {
      this._show(this._data, false);
    }
  }

  /** Shows the child's teacher, as soon as it has one. */
  showTeacherNode(): void {
    // Only sets the flag. The node itself follows with the next updateInfo or refresh, so call
    // this before them.
    this._showsTeacher = true;
  }

  private _refreshOf(pos: number): void {
    // Without a child the right side is undefined, which equals no position, so early events do
    // nothing.
    if (pos === this._data?.pos) {
      this.refresh();
    }
  }

  private _show(child: ChildData, isOther: boolean): void {
    // One rank chooses both the frame and the colour of the name, which keeps them matching.
    const rank = rankOf(child);
    this._headFrame.part = `ui/kit/cells/${rank}`;
    showAsyncImage(this._headIcon, portraitOf(child));
    this._childName.text = nameOf(child);
    this._childName.node.color = QUALITY_INK[rank];
    this._sex.text = child.sexName;
    this._hobby.text = child.hobbyName;
    this._character.text = child.characterName;
    this._leader.show(child.leader, isOther);
    this._leaderInc.show(child.leaderInc, isOther);
    this._strength.show(child.strength, isOther);
    this._strengthInc.show(child.strengthInc, isOther);
    this._intellect.show(child.intellect, isOther);
    this._intellectInc.show(child.intellInc, isOther);
    this._learnt.show(child);
    this._showTeacher(child.teacherId);
  }

  private _showTeacher(id: number): void {
    const { general } = StaticData.instance;
    const teacher = general.getGeneralById(id);
    // An id that belongs to no general skips the whole block, so neither a picture nor a name is
    // looked up for it.
    if (teacher) {
      // Having a teacher is not enough; the node stays hidden until showTeacherNode has been
      // called.
      this._teacherNode.active = this._showsTeacher;
      showAsyncImage(this._teacherHeadIcon, general.getGeneralHeadIconById(id));
      this._teacherFrame.part = `ui/kit/cells/${teacher.qualityType}`;
      this._teacherName.text = teacher.name;
      this._teacherName.node.color = QUALITY_INK[teacher.qualityType];
    }
  }

  onChangeTeacher(): void {
    const child = this._data;
    if (!child) {
      return;
    }
    const question = new MessageBoxOption(
      getText('wifeandson.reteachernotice1') +
        StringUtil.rich(PRICE_OF_TEACHER, ColorConfig.DARK_GOLD) +
        getText('wifeandson.reteachernotice2'),
    );
    // The tip kind and the cost go with the question. The cost is the same constant as in the
    // text, so the player reads the amount that is set here.
    question.consumeTip = ConsumeTipEnum.CHANGE_TUTOR;
    question.cost = PRICE_OF_TEACHER;
    // Agreeing only opens the choice of teachers for this child; no request is sent from here.
    question.success = () => UIManager.instance.open(ViewModule.CHILD_TEACHER_VIEW, child);
    MessageBox.Show(question);
  }
}
