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
  declaration = '';
  notice = '';
  /** From what level on somebody can join, and whether he is taken at once. */
  levelLimit = 0;
  isOpen = false;
  readonly members: Warlord[] = [];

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
    warlord.post = post;
  }

  /** Whoever goes leaves his contribution behind. */
  dismiss(warlord: Warlord): void {
    this.members.splice(this.members.indexOf(warlord), 1);
    warlord.legion = null;
    warlord.post = Post.NORMAL;
    warlord.contribute = 0;
  }
}
