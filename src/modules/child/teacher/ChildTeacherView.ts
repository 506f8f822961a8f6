/*
 * Lets the player pick a general as teacher and closes with a short scene. Taps in the list arrive
 * as events, taps on the figures through `onSuitor`, and both end in `_choose`, which updates the
 * marks, figures, values, button and speech together. `onConfirm` then takes one of two ways: a
 * change of teacher goes to the server and waits for its news in `_onProjects`, while a first
 * teacher is set on the child at once and leads on to the choice of looks. Both ways finish in
 * `_end`.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { coverWindow } from '@/core/common/coverWindow';
import { UIView } from '@/core/common/UIView';
import { CHILD_PANEL_TYPE } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, Button, Label, Node, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import { lookOf, nameOf, portraitOf } from '../kidLook';
import { SpokenWords } from '../SpokenWords';
import { ChildTeacherGeneralnfo } from './ChildTeacherGeneralnfo';
import { ChildTeacherToggle } from './ChildTeacherToggle';
import { Suitor } from './Suitor';
import { favouriteTeacher, findTeachers } from './teachers';

const RESOURCES = [REWARD_GOODS_TYPE.GOLD, REWARD_GOODS_TYPE.COIN];
/** Seconds of the closing scene with teacher and child. */
const BOW = 1.2;

/** Choice of a teacher for a small child, who has a favourite of its own. */
export class ChildTeacherView extends UIView {
  _togglePrefab = prefabRef();

  private _yard = ref(Node, 'yard');
  private _head = ref(CommonHeadView, 'headNode/common_head_ui');
  private _chosen = ref(Suitor, 'stage/chosen');
  private _before = ref(Suitor, 'stage/before');
  private _after = ref(Suitor, 'stage/after');
  private _kid = ref(KidFigure, 'stage/kid');
  private _spoken = ref(SpokenWords, 'stage/spoken');
  private _stamp = ref(Node, 'stage/stamp');
  private _scroll = ref(ScrollView, 'strip/teachers');
  private _list = ref(Node, 'strip/teachers/view/content');
  private _confirm = ref(Button, 'strip/confirm');
  private _caption = ref(Label, 'strip/confirm/label');
  private _info = ref(ChildTeacherGeneralnfo, 'info');
  private _pupilIcon = ref(Sprite, 'info/pupil/icon');
  private _pupilName = ref(Label, 'info/pupil/name');
  private _pupilLikes = ref(Label, 'info/pupil/likes');

  /**
   * Set by `init`, which has to run before `start` reads it.
   */
  private _child!: ChildData;
  /** Teacher when the screen was opened. */
  private _formerId = 0;
  private _teachers: GeneralData[] = [];
  private _general: GeneralData | null = null;
  /**
   * Once true, it blocks further choices and a second closing scene.
   */
  private _isOver = false;

  override init(child: ChildData): void {
    this._child = child;
    // Kept apart from the child, whose `teacherId` may already be the new one when the news
    // arrives. A comparison with the child could then not show a change.
    this._formerId = child.teacherId;
  }

  override onLoad(): void {
    super.onLoad();
    coverWindow(this._yard);
    this._stamp.active = false;
    this.on(EventEnum.CHILD_TEACHER_SELECT_EVENT, this._choose);
    this.on(EventEnum.CHILD_PROJECT_UPDATE, this._onProjects);
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = RESOURCES;
    this._head.closeBtn.on('click', this.disposeSelf, this);
    showAsyncImage(this._pupilIcon, portraitOf(this._child));
    this._pupilName.text = nameOf(this._child);
    this._pupilLikes.text = this._child.hobbyName;
    this._fill();
  }

  /**
   * Runs at the start and again when the chosen general turns out to be gone. It replaces the
   * entries and goes back to the present teacher.
   */
  private _fill(): void {
    this._teachers = findTeachers();
    this._list.destroyChildren();
    for (const teacher of this._teachers) {
      addCopy(this._list, this._togglePrefab, ChildTeacherToggle).init(teacher);
    }
    // Without a present teacher in the list this is -1; the lookup then finds nothing and the
    // choice is null.
    const present = this._teachers.findIndex(({ id }) => id === this._child.teacherId);
    this._choose(this._teachers[present] ?? null);
    // The last index is the full scroll width: entry 3 of 7 gives 3 / 6 = 0.5. The minimum of 1
    // avoids a division by zero in a list of one or none.
    const last = Math.max(1, this._teachers.length - 1);
    this._scroll.scrollToFraction({ x: Math.max(0, present) / last });
  }

  private _choose(general: GeneralData | null): void {
    if (this._isOver) {
      return;
    }
    this._general = general;
    const { teacherId } = this._child;
    for (const toggle of this._list.getComponentsInChildren(ChildTeacherToggle)) {
      toggle.mark(toggle.general === general, toggle.general?.id === teacherId);
    }
    // Neighbours are found by index. Place 4 shows 3 and 5, and place 0 has none before it. With
    // no choice, place is -1 and the sides show entries 0 and 1, so the stage is not empty.
    const place = general ? this._teachers.indexOf(general) : -1;
    this._chosen.show(general);
    this._before.show(this._teachers[place < 0 ? 0 : place - 1] ?? null);
    this._after.show(this._teachers[place + (place < 0 ? 2 : 1)] ?? null);
    this._info.show(general);
    // The present teacher can be looked at but not confirmed; the button then only carries another
    // caption.
    const isPresent = general !== null && general.id === teacherId;
    this._confirm.interactable = general !== null && !isPresent;
    this._caption.text = getText(isPresent ? 'child.teacher.present' : 'child.way.teacher');
    this._speak();
  }

  private _speak(): void {
    // The case without a choice is tested first below, so this result matters only when a general
    // is chosen.
    const isLiked = this._general === favouriteTeacher(this._child, this._teachers);
    const key = !this._general ? 'ask' : isLiked ? 'like' : 'no';
    const mood = { ask: 'smile', like: 'laugh', no: 'firm' } as const;
    this._kid.show(lookOf(this._child), this._general ? 'point' : 'stand', mood[key]);
    this._spoken.say(anyLine(`child.teacher.${key}`));
  }

  /**
   * A figure without a general keeps the current choice.
   */
  onSuitor({ currentTarget }: { currentTarget: Node }): void {
    this._choose(currentTarget.getComponent(Suitor)?.general ?? this._general);
  }

  // Decision

  onConfirm(): void {
    const general = this._general;
    if (!general) {
      return;
    }
    // A general can leave while the screen is open and the list still shows him, so his id is
    // looked up once more in the account.
    if (!Account.get().role.general.generalList.has(general.id)) {
      warn('child.teacher.gone', general.name);
      this._fill();
    } else if (this._child.teacherId > 0) {
      const { pos } = this._child;
      const { S_2_C_GENERAL_SCHOOL_PROJECT_INFO: done, S_2_C_GENERAL_SCHOOL_WRONG_TIP: no } =
        Protocol;
      // Both the news and the refusal are named as replies. The screen does not close here but in
      // `_onProjects`, so after a refusal it stays open for another choice.
      ask(Protocol.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, { pos, teacherId: general.id }, [done, no]);
    } else {
      // The first teacher is sent only after the choice of the looks.
      this._child.teacherId = general.id;
      // The id is set before the scene starts because `ChildChooseHeadPanel` copies it from the
      // child when it is filled.
      this._end(() => this._chooseHead());
    }
  }

  private _onProjects({ pos, teacherId }: Answers['S_2_C_GENERAL_SCHOOL_PROJECT_INFO']): void {
    // With a former teacher 12 and a chosen one 15, news of 12 is ignored and news of 15 ends the
    // screen. News of another child never does.
    const isNew = pos === this._child.pos && teacherId !== this._formerId;
    if (isNew && teacherId === this._general?.id) {
      this._end();
    }
  }

  /** Plays the closing scene, in which the teacher hands over his toy. */
  private _end(goOn = () => {}): void {
    // Repeated news would otherwise schedule the closing twice.
    if (this._isOver) {
      return;
    }
    this._isOver = true;
    this._confirm.interactable = false;
    this._chosen.kneel();
    this._kid.show(lookOf(this._child), 'rattle', 'glad');
    this._spoken.say('');
    this._stamp.active = true;
    // The screen is disposed of first and `goOn` runs afterwards, so the next panel is requested
    // when this view has already been told to close.
    this.scheduleOnce(() => {
      this.disposeSelf();
      goOn();
    }, BOW);
  }

  private _chooseHead(): void {
    EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, {
      type: CHILD_PANEL_TYPE.CHOOSE_HEAD,
      data: this._child,
    });
  }
}
