import { CropsPositionEnum as Post, CropsStateEnum as State } from '@/core/enum/CropsEnum';
import { CORPS_LEVEL_TECH, CORPS_TECHS, priceOfCorpsTech, TOP_CORPS_TECH } from '@/rules/corps';
import { gainOfTech } from '@/rules/technology';
import type { TechRow } from '@/static_data/TechJson';
import { rowsOf } from '../../tables';
import type { Player } from '../Player';
import type { Founding } from './foundings';

/** Somebody's place in his corps. */
export interface Member {
  readonly player: Player;
  post: Post;
  /** The technology that he favours. */
  techId: number;
}

export interface Study {
  level: number;
  /** What has been given towards the next level. */
  progress: number;
}

/** Nobody is taken without a question. */
const CLOSED = '-1,-1';
/** How many can hold a post; there is room for all in the last ones. */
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
  /** From what level and contribution on applicants are taken at once; below 0 it does not matter. */
  auto = CLOSED;
  /** From what level and post on members may sign up for battles. */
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
    /** What its first members have agreed on, if they were lords whom nobody plays. */
    readonly founding?: Founding,
  ) {}

  get level(): number {
    return this.studies.get(CORPS_LEVEL_TECH)?.level ?? 1;
  }

  /** How many members it has room for. */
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

  /** The member's place by contribution, from 1; 0 for who has given nothing. */
  rankOf({ player }: Member): number {
    const { corps_contribute: own } = player.info;
    return own && 1 + this.members.filter((one) => one.player.info.corps_contribute > own).length;
  }

  // Who comes and goes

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

  /** Whoever goes leaves his contribution behind. */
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

  /** Ends an application, and says whether there was one. */
  forget(applicant: Player): boolean {
    const place = this.applicants.indexOf(applicant);
    if (place < 0) return false;
    this.applicants.splice(place, 1);
    applicant.info.corps_stat = State.NONE;
    return true;
  }

  /** Whether an applicant is taken without a question. */
  welcomes({ level, info }: Player): boolean {
    const [least, contribution] = this.auto.split(',').map(Number);
    return this.auto !== CLOSED && level >= least && info.corps_contribute >= contribution;
  }

  // Posts

  /** Gives a member the next higher post. In a post that is taken he changes places with its weakest holder. */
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

  /** Takes what a member gives; what is too much for the last level is lost. */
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
