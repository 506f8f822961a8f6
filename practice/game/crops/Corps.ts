import { CropsPositionEnum as Post, CropsStateEnum as State } from '@/core/enum/CropsEnum';
import { CORPS_LEVEL_TECH, CORPS_TECHS, priceOfCorpsTech, TOP_CORPS_TECH } from '@/rules/corps';
import { gainOfTech } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import type { Player } from '../Player';
import type { Founding } from './foundings';

/** A player's membership in a corps. */
export interface Member {
  readonly player: Player;
  post: Post;
  /** Id of the technology that the member gives to. */
  techId: number;
}

export interface Study {
  level: number;
  /** Contribution collected towards the next level. */
  progress: number;
}

/** Setting for automatic admission that admits nobody. */
const CLOSED = '-1,-1';
/** Number of members for each limited post; the lower posts have no limit. */
const PLACES: Partial<Record<Post, number>> = {
  [Post.LEADER]: 1,
  [Post.DEPUTY_LEADER]: 1,
  [Post.DU_JUN]: 1,
  [Post.WANG_FU_ZHANG]: 2,
  [Post.QIAN_FU_ZHANG]: 2,
  [Post.BAI_FU_ZHANG]: 2,
};

const techs = rowsOf<TechRow>('Tech', 'Tech');

export class Corps {
  declaration = '';
  board = '';
  /**
   * "level,contribution" that an applicant needs to be admitted at once; a number below 0 is no
   * condition.
   */
  auto = CLOSED;
  /** Lowest level and post with which members may sign up for battles. */
  musterLimit = { level: 0, post: Post.PU_TONG };
  readonly members: Member[] = [];
  readonly applicants: Player[] = [];
  readonly studies = new Map<number, Study>(
    CORPS_TECHS.map((id) => [id, { level: techs[id].initLevel, progress: 0 }]),
  );

  constructor(
    readonly id: number,
    public name: string,
    readonly country: number,
    /** Initial state, for corps of simulated lords. */
    readonly founding?: Founding,
  ) {}

  get level(): number {
    return this.studies.get(CORPS_LEVEL_TECH)?.level ?? 1;
  }

  /** Largest number of members at the present level. */
  get room(): number {
    return gainOfTech(techs[CORPS_LEVEL_TECH].Effect[0], this.level);
  }

  get isFull(): boolean {
    return this.members.length >= this.room;
  }

  get leader(): Player | undefined {
    return this.members.find(({ post }) => post === Post.LEADER)?.player;
  }

  find(id: number): Member | undefined {
    return this.members.find(({ player }) => player.id === id);
  }

  /** Rank of a member by contribution, from 1; 0 for a member without any. */
  rankOf({ player }: Member): number {
    const { corps_contribute: own } = player.info;
    return own && 1 + this.members.filter((one) => one.player.info.corps_contribute > own).length;
  }

  // Members and applicants

  enroll(player: Player, post = Post.PU_TONG): Member {
    const member = { player, post, techId: CORPS_LEVEL_TECH };
    this.members.push(member);
    this.forget(player);
    player.corps = this;
    player.info.corps_id = this.id;
    player.info.corps_stat = State.CROPS;
    player.deeds.review();
    return member;
  }

  /** Removes a member; his contribution is lost. */
  dismiss(member: Member): void {
    const { player } = member;
    this.members.splice(this.members.indexOf(member), 1);
    player.corps = null;
    Object.assign(player.info, {
      corps_id: 0,
      corps_stat: State.NONE,
      corps_contribute: 0,
    });
  }

  enlist(applicant: Player): void {
    this.applicants.push(applicant);
    applicant.info.corps_stat = State.APPLY;
  }

  /** Removes an application, and returns whether there was one. */
  forget(applicant: Player): boolean {
    const place = this.applicants.indexOf(applicant);
    if (place < 0) return false;
    this.applicants.splice(place, 1);
    applicant.info.corps_stat = State.NONE;
    return true;
  }

  /** Whether an applicant meets the conditions for automatic admission. */
  welcomes({ level, info }: Player): boolean {
    const [least, contribution] = this.auto.split(',').map(Number);
    return this.auto !== CLOSED && level >= least && info.corps_contribute >= contribution;
  }

  // Posts

  /** Promotes a member by one post. If that post is full, he swaps with its weakest holder. */
  promote(member: Member): Member | undefined {
    const post = member.post - 1;
    const holders = this.members.filter((one) => one.post === post);
    const isTaken = holders.length >= (PLACES[post as Post] ?? Number.POSITIVE_INFINITY);
    const other = isTaken
      ? holders.reduce((weakest, one) => (this.rankOf(one) > this.rankOf(weakest) ? one : weakest))
      : undefined;
    if (other) other.post = member.post;
    member.post = post;
    return other;
  }

  // Technologies

  /** Adds a contribution to a technology; any excess over the last level is lost. */
  give({ info }: Player, id: number, contribution: number): Study | undefined {
    const study = this.studies.get(id);
    if (!study) return undefined;
    info.corps_contribute += contribution;
    study.progress += contribution;
    const price = () => priceOfCorpsTech(techs[id].Cost[0].increase, study.level);
    while (study.level < TOP_CORPS_TECH && study.progress >= price()) {
      study.progress -= price();
      study.level++;
    }
    if (study.level === TOP_CORPS_TECH) study.progress = 0;
    return study;
  }
}
