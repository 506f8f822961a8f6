/*
 * Plays the spoken part of a skill lesson with a teacher, a child and one shared speech panel.
 * show sets the scene for a child and its series; teach then puts the teacher's words in the
 * panel, and reply replaces them with the child's answer. Both pick their line by the turn they
 * are given and change the child's expression.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { CONFIDANT_TALK_EVENT } from '@/core/enum/ConfidantEnum';
import { Component, Node, ref } from '@/engine';
import { ConfidantTalkPanel } from '@/modules/confidant/talk/ConfidantTalkPanel';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import type { TrainSeriesRow } from '@/static_data/ChildTrainSeriesJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KidFigure } from '../KidFigure';
import { type Doing, lookOf, portraitOf } from '../kidLook';

/** Upper left corners of the two speeches, from the middle between the speakers. */
const WORDS = { teacher: { x: -110, y: 236 }, child: { x: 246, y: 226 } } as const;
/** Activity of the child for each series. */
const DOINGS: readonly Doing[] = ['read', 'sand', 'sword', 'go', 'read'];

/** Scene with teacher and child. A tap on the teacher's words shows the child's answer. */
export class Classroom extends Component {
  private _teacher = ref(FeastGuest, 'teacher');
  private _teacherNode = ref(Node, 'teacher');
  private _kid = ref(KidFigure, 'kid');
  private _talk = ref(ConfidantTalkPanel, 'confidant_talk_view');

  /**
   * Set by show, which has to run before teach and reply, as both read the child from here.
   */
  private _child!: ChildData;

  override onLoad(): void {
    this._talk.node.active = false;
  }

  show(child: ChildData, series: number): void {
    this._child = child;
    const { general } = StaticData.instance;
    const teacher = general.getGeneralById(child.teacherId);
    // Without a row for the teacher the scene still works, but the teacher's figure is hidden.
    this._teacherNode.active = teacher !== null;
    if (teacher) {
      this._teacher.show(general.getGeneralHeadIconById(child.teacherId));
    }
    // The series is the index: 2 gives 'sword', and a series outside the list falls back to
    // 'read'.
    this._kid.show(lookOf(child), DOINGS[series] ?? 'read');
  }

  /** @param turn Number of the lesson, which selects question and answer. */
  teach({ Before: lines }: TrainSeriesRow, turn: number): void {
    const teacher = StaticData.instance.general.getGeneralById(this._child.teacherId);
    this._say(
      {
        filePath: picturePath(teacher?.icon),
        talkDesc: lines[turn % lines.length]?.content ?? '',
        talkEvent: CONFIDANT_TALK_EVENT.CHILD_SKILL_TALK_CONTINUE,
      },
      WORDS.teacher,
    );
    this._kid.feel('smile');
  }

  reply({ After: lines }: TrainSeriesRow, turn: number): void {
    // The turn wraps round: turn 5 with 3 lines takes index 2. An empty list gives NaN as index
    // and so an empty text.
    const talkDesc = lines[turn % lines.length]?.content ?? '';
    this._say({ filePath: portraitOf(this._child), talkDesc }, WORDS.child);
    this._kid.feel('laugh');
  }

  private _say(...words: Parameters<ConfidantTalkPanel['showTalk']>): void {
    this._talk.node.active = true;
    this._talk.showTalk(...words);
  }
}
