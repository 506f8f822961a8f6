/*
 * Shares out a fixed set of figures among the children that seatChildren gives a seat, and sets
 * the selected child's teacher on the dais. A figure keeps its child as long as that child has a
 * seat, so it walks to a new place instead of fading in.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { shine } from '@/core/common/shine';
import { Component, Label, Node, ref, refs } from '@/engine';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { Pupil } from './Pupil';
import { seatChildren } from './seats';

/** Figures of the player's children in the courtyard, the selected one in front of its teacher. */
export class Courtyard extends Component {
  _pupils = refs(Pupil);

  private _dais = ref(Node, 'dais');
  private _teacher = ref(FeastGuest, 'dais/teacher');
  private _name = ref(Label, 'dais/board/name');

  show(children: readonly ChildData[], chosen: ChildData): void {
    const seats = seatChildren(children, chosen);
    // These leave first, which clears their child, and are then handed out from the end. If the
    // figures run out, pop gives undefined and the child is not drawn.
    const free = this._pupils.filter(({ child }) => !child || !seats.has(child));
    for (const pupil of free) {
      pupil.leave();
    }
    for (const [child, seat] of seats) {
      const pupil = this._pupils.find((one) => one.child === child) ?? free.pop();
      pupil?.take(child, seat);
    }
    this._showTeacher(chosen.teacherId);
  }

  /** Lets all children celebrate the selected one. */
  cheer(chosen: ChildData): void {
    for (const pupil of this._pupils) {
      pupil.cheer();
      if (pupil.child === chosen) {
        shine(pupil.node);
      }
    }
  }

  private _showTeacher(id: number): void {
    const { general } = StaticData.instance;
    const teacher = general.getGeneralById(id);
    // Without a general for this id the whole dais is hidden, so the old picture and name need no
    // reset.
    this._dais.active = teacher !== null;
    if (teacher) {
      this._teacher.show(general.getGeneralHeadIconById(id));
      this._name.text = teacher.name;
      this._name.node.color = QUALITY_INK[teacher.qualityType];
    }
  }
}
