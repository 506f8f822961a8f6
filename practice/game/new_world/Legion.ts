import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import type legions from './data/legions.json';
import type { Warlord } from './Warlord';

/** Table row of a legion of simulated lords: its strategy and its texts. */
export type LegionRow = (typeof legions)[number];

/** A legion of the new world. */
export class Legion {
  icon = 1;
  level = 1;
  /** Id of its home city. */
  city = 0;
  /** Earliest time for another move, in milliseconds since 1970 like all times here. */
  settledUntil = 0;
  declaration = '';
  notice = '';
  /** Lowest level of new members, and whether they are admitted at once. */
  levelLimit = 0;
  isOpen = false;
  readonly members: Warlord[] = [];
  /** City at which an officer gathers the troops; 0 for none. */
  muster = 0;
  /** Earliest time for another gathering. */
  musterRest = 0;
  /** City that its lords try to conquer, and until when. */
  goal = 0;
  goalEnd = 0;

  constructor(
    readonly id: number,
    readonly name: string,
    readonly country: number,
    readonly row?: LegionRow,
  ) {}

  get leader(): Warlord | undefined {
    return this.members.find(({ post }) => post === Post.COMMANDER);
  }

  enroll(warlord: Warlord, post = Post.NORMAL): void {
    this.members.push(warlord);
    warlord.legion = this;
    warlord.player.legion = this;
    warlord.post = post;
  }

  /** Removes a member; his contribution is lost. */
  dismiss(warlord: Warlord): void {
    this.members.splice(this.members.indexOf(warlord), 1);
    warlord.legion = null;
    warlord.player.legion = null;
    warlord.post = Post.NORMAL;
    warlord.contribute = 0;
  }
}
