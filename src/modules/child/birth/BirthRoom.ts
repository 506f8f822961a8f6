import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_SECTION, CHILD_SEX_TYPE } from '@/core/enum/ChildEnum';
import { UIManager } from '@/core/manager/UIManager';
import { Component, Label, Picture, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { anyLine } from '../anyLine';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { SpokenWords } from '../SpokenWords';
import { DOG, GREETERS } from './greeters';

const ROOM = 'ui/scenes/child_birth/room';

/** A newborn in its cradle, whom the children at home greet. */
export class BirthRoom extends Component {
  _siblings = refs(KidFigure);

  private _room = ref(Picture, 'room');
  private _baby = ref(KidFigure, 'cradle/baby');
  private _spoken = ref(SpokenWords, 'spoken');
  private _title = ref(Label, 'writing/title');
  private _told = ref(Label, 'foot/told');

  /** Who is at home, the eldest first. */
  private _home: ChildData[] = [];
  private _speaker = -1;

  get hasSiblings(): boolean {
    return this._home.length > 0;
  }

  show(child: ChildData): void {
    const isGirl = child.sex === CHILD_SEX_TYPE.FEMALE;
    this._room.path = ROOM;
    this._room.node.scale = Math.max(1, UIManager.instance.getMaxScaleByNode(this._room.node));
    this._baby.show(lookOf(child), 'wish', 'laugh');
    this._title.text = getText(`child.birth.${isGirl ? 'girl' : 'boy'}`);
    this._told.text = tellOf(isGirl ? 'girl' : 'boy');
    this._gather(child);
    // The cap was its own until now.
    this._speaker = this._home.length - 1;
    this._speak(anyLine(this.hasSiblings ? 'child.birth.cap' : 'child.birth.dog'));
  }

  hide(): void {
    this._room.path = '';
  }

  /** The places at the sides stay empty first. */
  private _gather(child: ChildData): void {
    const { childDataArr } = Account.get().role.child;
    this._home = childDataArr
      .filter((one) => one !== child && one.section > CHILD_SECTION.ONE)
      .filter(({ section }) => section < CHILD_SECTION.SIX)
      .sort((one, other) => other.section - one.section || other.trainProgress - one.trainProgress)
      .slice(0, GREETERS.length);
    this._siblings.forEach((figure, index) => {
      const sibling = this._home[index];
      figure.node.active = sibling !== undefined;
      if (sibling) {
        const { doing, mood } = GREETERS[index];
        figure.show(lookOf(sibling), doing, mood);
      }
    });
  }

  /** Another of the siblings says something; without any it is the dog. */
  sayNext(words: string): void {
    this._speaker = this.hasSiblings ? (this._speaker + 1) % this._home.length : -1;
    this._speak(words);
  }

  private _speak(words: string): void {
    const { mouth, side, room } = GREETERS[this._speaker] ?? DOG;
    this._spoken.node.setPosition(mouth.x, mouth.y);
    this._spoken.say(words, { side, room });
  }
}

/** When it was born, and to whom. */
function tellOf(kind: 'girl' | 'boy'): string {
  const { year, season } = GameData.instance;
  const time = StaticData.instance.types.getYearSeasonName(year, season);
  const wife = Account.get().role.confidant.getWifeData();
  return wife
    ? anyLine(`child.birth.told.${kind}`, time, wife.name)
    : getText('confidant.event.bornText', time);
}
