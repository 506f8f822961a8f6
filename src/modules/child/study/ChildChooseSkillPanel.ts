/*
 * Shows what a child has become at the end of school and sends the player's decision to the
 * server. updateInfo keeps the child and fills the labels, and a former occupation decides whether
 * the buttons to compare and to remain appear. With a former state both choices ask first; without
 * one, confirming goes straight on. Either way _leave hands the request to endStage, together with
 * the buttons to lock.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { CHILD_PANEL_TYPE, CHILD_STUDY_CHOICE } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { announceChild } from '../announceChild';
import { endStage } from '../endStage';
import { nameOf, portraitOf } from '../kidLook';
import { SchoolStage } from '../SchoolStage';
import { growthText } from '../school/ChildFacts';

/** Position of the button when there are two. */
const BESIDE = 86;

/** Result of school. A child that was a general before can keep its former state. */
export class ChildChooseSkillPanel extends SchoolStage {
  override readonly needsBoard = true;

  private _sprHead = ref(Sprite, 'sprHead/icon');
  private _labelName = ref(Label, 'labelName');
  private _labelLeadVal = ref(Label, 'labelLeadVal');
  private _labelLeadIncVal = ref(Label, 'labelLeadIncVal');
  private _labelStrengthVal = ref(Label, 'labelStrengthVal');
  private _labelStrengthIncVal = ref(Label, 'labelStrengthIncVal');
  private _labelIntellectVal = ref(Label, 'labelIntellectVal');
  private _labelIntellectIncVal = ref(Label, 'labelIntellectIncVal');
  private _labelSexVal = ref(Label, 'labelSexVal');
  private _labelHobbyVal = ref(Label, 'labelHobbyVal');
  private _labelCharacterVal = ref(Label, 'labelCharacterVal');
  private _labelSkillVal = ref(Label, 'labelSkillVal');
  private _labelOccVal = ref(Label, 'labelOccVal');
  private _compare = ref(Node, 'compare');
  private _confirm = ref(Node, 'confirm');
  private _remain = ref(Node, 'remain');

  private _child: ChildData | null = null;

  updateInfo(child: ChildData): void {
    this._child = child;
    showAsyncImage(this._sprHead, portraitOf(child));
    this._labelName.text = nameOf(child);
    // Values are cut to whole numbers, so 87.9 is shown as 87. The growth below keeps a decimal
    // place through growthText.
    this._labelLeadVal.text = Math.floor(child.leader);
    this._labelStrengthVal.text = Math.floor(child.strength);
    this._labelIntellectVal.text = Math.floor(child.intellect);
    this._labelLeadIncVal.text = growthText(child.leaderInc);
    this._labelStrengthIncVal.text = growthText(child.strengthInc);
    this._labelIntellectIncVal.text = growthText(child.intellInc);
    this._labelSexVal.text = child.sexName;
    this._labelHobbyVal.text = child.hobbyName;
    this._labelCharacterVal.text = child.characterName;
    // A child without a skill has an empty name here and gets a general text instead.
    this._labelSkillVal.text = child.skillName || getText('childskillitem.soldier0');
    this._labelOccVal.text = child.getProfessionName(true);
    // An oldOccId above 0 marks a former state. It shows both extra buttons and moves the
    // confirming one aside; otherwise that one sits at 0.
    const wasGeneral = child.oldOccId > 0;
    this._compare.active = wasGeneral;
    this._remain.active = wasGeneral;
    this._confirm.x = wasGeneral ? BESIDE : 0;
  }

  onConfirm(): void {
    // The visible button stands for the former state, so updateInfo must have run before this is
    // asked.
    if (this._remain.active) {
      this._question('child.study.new.ask', CHILD_STUDY_CHOICE.NEW);
    } else {
      this._leave(CHILD_STUDY_CHOICE.NEW);
    }
  }

  onRemain(): void {
    this._question('child.study.remain.ask', CHILD_STUDY_CHOICE.FORMER);
  }

  /** Either choice between two states gives up the other one for good. */
  private _question(text: string, choice: CHILD_STUDY_CHOICE): void {
    const question = getText(text, this._child?.name ?? '');
    // The child is read again when the player agrees, so the request concerns the one the panel
    // holds at that moment.
    MessageBox.Show(question, '', () => this._leave(choice));
  }

  onCompare(): void {
    if (this._child) {
      const { COMPARE_OLD: type } = CHILD_PANEL_TYPE;
      EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, { type, data: this._child });
    }
  }

  private _leave(choose: CHILD_STUDY_CHOICE): void {
    // Held in a constant, so the announcement at the end is about the child the request was sent
    // for, even if the panel has been given another by then.
    const child = this._child;
    if (child) {
      const { pos } = child;
      endStage(
        child,
        Protocol.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL,
        { pos, choose },
        {
          locks: [this._confirm, this._remain],
          // Only a new state is announced; a child that keeps its former one ends the stage
          // without it.
          onEnd: () => choose === CHILD_STUDY_CHOICE.NEW && announceChild(child, 'school'),
        },
      );
    }
  }
}
