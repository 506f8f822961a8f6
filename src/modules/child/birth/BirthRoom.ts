/*
 * Fills the birth scene for a newborn: its figure, the title, the sentence about the birth and the
 * siblings who stand around. `show` must run first, since it gathers the children in `_home` and
 * picks the first speaker; `sayNext` then passes the speech from child to child. Without siblings
 * the speaker is -1, which no place in `GREETERS` has, so the dog's place is used instead.
 */
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import type { ChildData } from '@/cache/child/ChildData';
import { coverWindow } from '@/core/common/coverWindow';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { Component, Label, Picture, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { SpokenWords } from '../SpokenWords';
import { DOG, GREETERS } from './greeters';

const ROOM = 'ui/scenes/child_birth/room';

/** Room in which the player's other children greet a newborn one. */
export class BirthRoom extends Component {
  /**
   * Figures in the order of `GREETERS`, so that one index serves the figure, its place and the
   * child in `_home`.
   */
  _siblings = refs(KidFigure);

  private _room = ref(Picture, 'room');
  private _baby = ref(KidFigure, 'cradle/baby');
  private _spoken = ref(SpokenWords, 'spoken');
  private _title = ref(Label, 'writing/title');
  private _told = ref(Label, 'foot/told');

  /** Children at home, the eldest first. */
  private _home: ChildData[] = [];
  /**
   * Index into `_home` and `GREETERS` of the child that speaks, or -1 for the dog.
   */
  private _speaker = -1;

  get hasSiblings(): boolean {
    return this._home.length > 0;
  }

  show(child: ChildData): void {
    const isGirl = child.sex === CHILD_SEX_TYPE.FEMALE;
    this._room.path = ROOM;
    coverWindow(this._room.node);
    this._baby.show(lookOf(child), 'wish', 'laugh');
    this._title.text = getText(`child.birth.${isGirl ? 'girl' : 'boy'}`);
    this._told.text = tellOf(isGirl ? 'girl' : 'boy');
    // Must come before the speaker is chosen, because the lines below read `_home`, partly through
    // `hasSiblings`.
    this._gather(child);
    // The youngest child speaks first, as it wore the baby's cap until now.
    this._speaker = this._home.length - 1;
    this._speak(anyLine(this.hasSiblings ? 'child.birth.cap' : 'child.birth.dog'));
  }

  hide(): void {
    this._room.path = '';
  }

  /** Places the children; the outer places stay empty first. */
  private _gather(child: ChildData): void {
    const { childDataArr } = Account.get().role.child;
    // Leaves out the newborn itself and keeps the stages strictly between `ONE` and `SIX`. A later
    // stage counts as older, and training progress decides within a stage. The filters return a
    // new array, so sorting does not disturb the model's list.
    this._home = childDataArr
      .filter((one) => one !== child && one.section > CHILD_SECTION.ONE)
      .filter(({ section }) => section < CHILD_SECTION.SIX)
      .sort((one, other) => other.section - one.section || other.trainProgress - one.trainProgress)
      .slice(0, GREETERS.length);
    // Runs over the figures rather than the children, so places left over from a smaller family
    // are switched off.
    this._siblings.forEach((figure, index) => {
      const sibling = this._home[index];
      figure.node.active = sibling !== undefined;
      if (sibling) {
        const { doing, mood } = GREETERS[index];
        figure.show(lookOf(sibling), doing, mood);
      }
    });
  }

  /** Lets the next child speak, or the dog without any. */
  sayNext(words: string): void {
    // Wraps around after the last child: with three children the speaker starts at 2 and goes on
    // to 0, 1 and 2 again.
    this._speaker = this.hasSiblings ? (this._speaker + 1) % this._home.length : -1;
    this._speak(words);
  }

  private _speak(words: string): void {
    const { mouth, side, room } = GREETERS[this._speaker] ?? DOG;
    this._spoken.node.setPosition(mouth.x, mouth.y);
    this._spoken.say(words, { side, room });
  }
}

/** Text for the time of birth and the mother. */
function tellOf(kind: 'girl' | 'boy'): string {
  // Without a wife in the records there is no mother to name, so a plain sentence with the time
  // alone is used.
  const { year, season } = GameData.instance;
  const time = StaticData.instance.types.getYearSeasonName(year, season);
  const wife = Account.get().role.confidant.getWifeData();
  return wife
    ? anyLine(`child.birth.told.${kind}`, time, wife.name)
    : getText('confidant.event.bornText', time);
}
