import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import type legions from './data/legions.json';
import type { Warlord } from './Warlord';

/** What a legion whose lords nobody plays has agreed on: how it fights, and what it says. */
export type LegionRow = (typeof legions)[number];

/** A legion of the new world. */
export class Legion {
  icon = 1;
  level = 1;
  /** The id of the city in which it stands. */
  city = 0;
  /** Until then it cannot move to another one, in milliseconds since 1970, as all times here. */
  settledUntil = 0;
  declaration = '';
  notice = '';
  /** From what level on somebody can join, and whether he is taken at once. */
  levelLimit = 0;
  isOpen = false;
  readonly members: Warlord[] = [];
  /** The city to which an officer has called its troops, 0 for none. */
  muster = 0;
  /** From then on he can call them to another one. */
  musterRest = 0;
  /** The city that its lords want, and until when. */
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

  /** Whoever goes leaves his contribution behind. */
  dismiss(warlord: Warlord): void {
    this.members.splice(this.members.indexOf(warlord), 1);
    warlord.legion = null;
    warlord.player.legion = null;
    warlord.post = Post.NORMAL;
    warlord.contribute = 0;
  }
}
