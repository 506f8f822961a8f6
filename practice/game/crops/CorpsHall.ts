import { CropsPositionEnum as Post } from '@/core/enum/CropsEnum';
import { CORPS_LEVEL_TECH } from '@/rules/corps';
import { Dice } from '../../battle/Dice';
import type { Player } from '../Player';
import { secondsSince } from '../time';
import { Corps } from './Corps';
import { NEW_BOARDS } from './corpsTexts';
import { FOUNDINGS, type Founding } from './foundings';

/** The posts of a corps' first members, from the leader down. */
const POSTS: readonly Post[] = [0, 1, 2, 3, 3, 4, 4, 5, 5, 6, 7];
/** What a lord has given to his corps, by the square of his level, and by how much this varies. */
const GIVEN = 20;
const SPREAD = 0.15;
/** How far the corps' other technologies are, by its level. */
const OTHERS = 0.6;
const DAY = 86_400;
/** So many wait at the door of a corps that somebody begins to play in. */
const WAITING = 3;
/** The ids of new corps begin here. */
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

  /** The corps to which somebody has applied. */
  wishOf(player: Player): Corps | undefined {
    return this.corps.find(({ applicants }) => applicants.includes(player));
  }

  /** The corps' place among all others, from 1. */
  rankOf({ level, members }: Corps): number {
    const isAhead = (one: Corps) =>
      one.level > level || (one.level === level && one.members.length > members.length);
    return 1 + this.corps.filter(isAhead).length;
  }

  /** Countrymen of a corps who belong to none and have not applied to any. */
  strangersTo({ country }: Corps): Player[] {
    const isFree = (lord: Player) => !lord.corps && !this.wishOf(lord);
    return this._lords.filter((lord) => lord.info.country_id === country && isFree(lord));
  }

  isNameFree(name: string): boolean {
    return !this.corps.some((one) => one.name === name);
  }

  /** Somebody who has played for long is the right hand of a leader, in a corps that holds much. */
  receive(veteran: Player): void {
    const { info, level } = veteran;
    const corps = this.corps
      .filter(({ country }) => country === info.country_id)
      .filter(({ members }) => !members.some(({ player }) => player.isVeteran))
      .reduce((best, one) => (holdingsOf(one) > holdingsOf(best) ? one : best));
    const member = corps.enroll(veteran);
    info.corps_contribute = GIVEN * level ** 2;
    while (member.post > Post.DEPUTY_LEADER) corps.promote(member);
    const waiting = this.strangersTo(corps).filter((lord) => !corps.welcomes(lord));
    for (const lord of waiting.slice(-WAITING)) corps.enlist(lord);
  }

  /** Each day has a text of its own on the boards that nobody has written anew. */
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

  /** Those who have applied are free again. */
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
    study.level = [CORPS_LEVEL_TECH, studies].includes(tech) ? level : Math.ceil(level * OTHERS);
  }
  for (const [rank, place] of members.entries()) {
    const lord = lords[place];
    const spread = 1 + SPREAD * (2 * dice.next() - 1);
    corps.enroll(lord, POSTS[rank]).techId = studies;
    lord.info.corps_contribute = Math.round(GIVEN * lord.level ** 2 * spread);
  }
  return corps;
}

/** How much a corps held on the map when its server began. */
const holdingsOf = ({ founding }: Corps): number => founding?.holds.length ?? 0;

const halls = new WeakMap<readonly Player[], CorpsHall>();

/** The corps of a server, by its lords, who belong to them. */
export function corpsOf(lords: readonly Player[]): CorpsHall {
  const hall = halls.get(lords) ?? new CorpsHall(lords);
  halls.set(lords, hall);
  return hall;
}
