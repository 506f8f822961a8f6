import { CropsPositionEnum as Post } from '@/core/enum/CropsEnum';
import { CORPS_LEVEL_TECH } from '@/rules/corps';
import { Dice } from '../../battle/Dice';
import type { Player } from '../Player';
import { secondsSince } from '../time';
import { Corps } from './Corps';
import { NEW_BOARDS } from './corpsTexts';
import { FOUNDINGS, type Founding } from './foundings';

/** Posts of the founding members, from the leader down. */
const POSTS: readonly Post[] = [0, 1, 2, 3, 3, 4, 4, 5, 5, 6, 7];
/**
 * Initial contribution of a simulated lord for each square of his level, and its random variation.
 */
const CONTRIBUTION = 20;
const SPREAD = 0.15;
/** Level of the corps' other technologies, as a share of the corps' level. */
const OTHER_LEVELS = 0.6;
const DAY = 86_400;
/** Number of applicants in the corps that a veteran account joins. */
const APPLICANTS = 3;
/** First id for corps founded by players. */
const FIRST_ID = 10_001;

/** All corps of a server. */
export class CorpsHall {
  readonly corps: Corps[];
  private _nextId = FIRST_ID;

  constructor(private readonly _lords: readonly Player[]) {
    const dice = new Dice(_lords.length);
    this.corps = FOUNDINGS.map((founding) => found(founding, _lords, dice));
  }

  find(id: number): Corps | undefined {
    return this.corps.find((one) => one.id === id);
  }

  /** Corps to which a player has applied. */
  wishOf(player: Player): Corps | undefined {
    return this.corps.find(({ applicants }) => applicants.includes(player));
  }

  /** Rank of a corps among all others, from 1. */
  rankOf({ level, members }: Corps): number {
    const isAhead = (one: Corps) =>
      one.level > level || (one.level === level && one.members.length > members.length);
    return 1 + this.corps.filter(isAhead).length;
  }

  /** Lords of the corps' country who have no corps and no open application. */
  strangersTo({ country }: Corps): Player[] {
    const isFree = (lord: Player) => !lord.corps && !this.wishOf(lord);
    return this._lords.filter((lord) => lord.info.country_id === country && isFree(lord));
  }

  isNameFree(name: string): boolean {
    return !this.corps.some((one) => one.name === name);
  }

  /** Gives a veteran account a high post in a corps that holds many places. */
  receive(veteran: Player): void {
    const { info, level } = veteran;
    const corps = this.corps
      .filter(({ country }) => country === info.country_id)
      .filter(({ members }) => !members.some(({ player }) => player.isVeteran))
      .reduce((best, one) => (holdingsOf(one) > holdingsOf(best) ? one : best));
    const member = corps.enroll(veteran);
    info.corps_contribute = CONTRIBUTION * level ** 2;
    while (member.post > Post.DEPUTY_LEADER) corps.promote(member);
    const waiting = this.strangersTo(corps).filter((lord) => !corps.welcomes(lord));
    for (const lord of waiting.slice(-APPLICANTS)) corps.enlist(lord);
  }

  /** Changes each board that still has its original text to the text of the day. */
  turnBoards(): void {
    const day = Math.floor(secondsSince(0) / DAY);
    for (const corps of this.corps) {
      const boards = corps.founding?.boards ?? [];
      if (boards.includes(corps.board)) corps.board = boards[day % boards.length];
    }
  }

  found(leader: Player, name: string): Corps {
    const corps = new Corps(this._nextId++, name, leader.info.country_id);
    corps.board = NEW_BOARDS[corps.id % NEW_BOARDS.length];
    corps.enroll(leader, Post.LEADER);
    this.corps.push(corps);
    return corps;
  }

  /** Removes a corps and its open applications. */
  disband(corps: Corps): void {
    for (const applicant of [...corps.applicants]) corps.forget(applicant);
    this.corps.splice(this.corps.indexOf(corps), 1);
  }
}

function found(founding: Founding, lords: readonly Player[], dice: Dice): Corps {
  const { id, name, country, level, studies, declaration, boards, auto, members } = founding;
  const corps = new Corps(id, name, country, founding);
  Object.assign(corps, { declaration, board: boards[0], auto });
  for (const [tech, study] of corps.studies) {
    study.level = [CORPS_LEVEL_TECH, studies].includes(tech)
      ? level
      : Math.ceil(level * OTHER_LEVELS);
  }
  for (const [rank, place] of members.entries()) {
    const lord = lords[place];
    const spread = 1 + SPREAD * (2 * dice.next() - 1);
    corps.enroll(lord, POSTS[rank]).techId = studies;
    lord.info.corps_contribute = Math.round(CONTRIBUTION * lord.level ** 2 * spread);
  }
  return corps;
}

/** Number of places that a corps holds when the server begins. */
const holdingsOf = ({ founding }: Corps): number => founding?.holds.length ?? 0;

const halls = new WeakMap<readonly Player[], CorpsHall>();

/** Corps of a server, by its list of lords. */
export function corpsOf(lords: readonly Player[]): CorpsHall {
  const hall = halls.get(lords) ?? new CorpsHall(lords);
  halls.set(lords, hall);
  return hall;
}
