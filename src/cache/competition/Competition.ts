import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { CompetitionStatus, FightPairType } from '@/core/enum/CompetitionEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  type CheerRecord,
  CompetitionZone,
  type HeroStoryPlayerData,
  type ItemExchangeInfo,
  type SimplePlayerData,
} from '@/network/protocol/ProtocolCompetition';
import { CompetitionClock } from './CompetitionClock';
import { CompetitionMsg } from './CompetitionMsg';
import { BTree } from './CompetitionTree';
import type { BTreeNode } from './CompetitionTreeNode';

/** Places of a bracket of 32, whose players stand on the last 32. */
const PLACES = 63;
const { COMPETITION_LOW_LEVEL, COMPETITION_MID_LEVEL, COMPETITION_HIGH_LEVEL } = CommonConfig;

/** The knock-out competition, as the server has told it last. */
export class Competition extends CompetitionClock {
  /** Model of the present player. */
  static get instance(): Competition {
    return Account.get().role.competition;
  }

  readonly msg: CompetitionMsg;

  hasSignedup = false;
  autoSign = false;
  /** The one whose bracket is looked at. */
  zone = CompetitionZone.NONE;
  fpType = FightPairType.SELF;
  fightPair: Answers['S_2_C_COMPETITION_FIGHT_PAIR'] | null = null;
  /** `integral` pays in a competition of this server, `point` in one of several. */
  points: Answers['S_2_C_COMPETITION_POINTS_INFO'] | null = null;
  cheerRecords: readonly CheerRecord[] = [];
  heros: HeroStoryPlayerData[] = [];
  challenge: Answers['S_2_C_COMPETITION_CHALLENGEID'] | null = null;
  /** Activity of the exchange that was shown last. */
  curActivityType: ACTIVITY_TYPE = ACTIVITY_TYPE.FULL_CUP_MATCHPOINT;
  /** When the stages begin, as the server writes it. */
  config = '';

  private _closeTime = 0;
  /** Where reports of a competition between servers lie. */
  masterAddress = '';
  private _hasCompetition = false;
  private _playerTree: BTree | null = null;
  private _players: SimplePlayerData[] = [];
  private readonly _exchanges = new Map<number, Answers['S_2_C_COMPETITION_EXCHANGEINFO']>();

  constructor() {
    super('Competition');
    this.hear(Protocol.S_2_C_COMPETITION_STATUS, this._onStatus);
    this.msg = new CompetitionMsg(this);
  }

  private _onStatus(record: Answers['S_2_C_COMPETITION_STATUS']): void {
    this.init(record);
    EventCenter.instance.emit(EventEnum.COMPETITION_ON_STATUS);
  }

  init(record: Answers['S_2_C_COMPETITION_STATUS']): void {
    this.isLocal = record.isLocal;
    if (record.status < CompetitionStatus.Close || record.status > CompetitionStatus.First) {
      console.log('competition: unknown status', record.status);
      return;
    }
    // Nobody can withdraw within a competition.
    const isSame = record.openTime === this._openTime;
    this.hasSignedup = record.hasSignedup !== 0 || (isSame && this.hasSignedup);
    this.status = record.status;
    this._scheduleTime = record.scheduleTime;
    this._openTime = record.openTime;
    this._closeTime = record.closeTime;
    this.masterAddress = record.master_address;
    this.zone = this.getPlayerZone();
    this.cal();
    this._hasCompetition = true;
  }

  /** When the competition ends, in server seconds. */
  get closeTime(): number {
    return this._closeTime;
  }

  /** Whether there is one for the player. */
  isOpen(): boolean {
    return this._hasCompetition && this.getPlayerZone() !== CompetitionZone.NONE;
  }

  /** Whether the player can sign up, and has not. */
  get isCalling(): boolean {
    this.cal();
    return this.isSignUpStage && !this.hasSignedup;
  }

  getPlayerZone(): CompetitionZone {
    const { level } = Account.get().role;
    if (level > COMPETITION_HIGH_LEVEL) {
      return CompetitionZone.HIGH;
    }
    if (level > COMPETITION_MID_LEVEL) {
      return CompetitionZone.MIDDLE;
    }
    return level > COMPETITION_LOW_LEVEL ? CompetitionZone.LOW : CompetitionZone.NONE;
  }

  isSelf(accid: number, serverID: string): boolean {
    return isPlayer(accid, serverID);
  }

  // Cheering

  /** The player's cheer of this stage. */
  roundCheerRecord(): CheerRecord | null {
    return this.cheerRecords.find(({ round }) => round === this.status) ?? null;
  }

  /** Once a round, from the last 32 on. */
  canCheer(): boolean {
    const isOpen =
      this.status !== CompetitionStatus.Close && this.status <= CompetitionStatus.Top32;
    return isOpen && !this.hasCheered(this.roundCheerRecord()?.status ?? 0);
  }

  /** Whether these bits, one for each round of the stage, tell of a cheer in this round. */
  hasCheered(bits: number): boolean {
    return (bits & (1 << (this.round - 1))) !== 0;
  }

  // The bracket

  /** Forgets the players of the bracket: others are on their way. */
  init32Player(): void {
    this._playerTree = new BTree();
    this._playerTree.create(PLACES);
    this._players = [];
  }

  addSimplePlayer(player: SimplePlayerData): void {
    this._players.push(player);
  }

  /** All players of the bracket, in the order of their arrival. */
  get players(): readonly SimplePlayerData[] {
    return this._players;
  }

  /** Seat at a place, with the player who has reached it. */
  getPlayerInTree(pos: number): BTreeNode | null {
    const node = this._playerTree?.find(pos) ?? null;
    if (node && !node.data && !this.msg.isLoading && levelOf(pos) >= this.status) {
      this._calWinner(node);
    }
    return node;
  }

  private _calWinner(node: BTreeNode | null): SimplePlayerData | null {
    if (node && !node.data) {
      const { leftNode, rightNode } = node;
      node.data = this._compareWinner(this._calWinner(leftNode), this._calWinner(rightNode));
    }
    return node?.data ?? null;
  }

  /** The one of two players who has come further, if any. Without an opponent a player passes. */
  private _compareWinner(
    left: SimplePlayerData | null,
    right: SimplePlayerData | null,
  ): SimplePlayerData | null {
    if (!left || !right) {
      return left ?? right;
    }
    if (left.round === right.round) {
      return null;
    }
    return left.round < right.round ? left : right;
  }

  /** Asks for the fight below a place. */
  fightPairReq(pos: number): void {
    const node = this.msg.isLoading ? null : this.getPlayerInTree(pos);
    const left = node?.leftNode?.data ?? null;
    const right = node?.rightNode?.data ?? null;
    const first = left ?? right;
    if (!node || !first) {
      return;
    }
    if (node.data) {
      // The last fight of the loser is this one.
      const loser = node.data === left ? (right ?? left) : first;
      this.msg.changePairReq(loser);
    } else if (first.cheerNum >= 0) {
      this.msg.cheerPairReq();
    } else if ([left, right].some((one) => one && this.isSelf(one.accid, one.serverID))) {
      this.msg.fightPairReq();
    } else {
      this.msg.changePairReq(first);
    }
  }

  /** Plays a fight; those between servers lie where the competition is held. */
  showBattle(reportId: string): void {
    const address = this.isLocal ? '' : this.masterAddress;
    Account.get().role.battle.showBattle(reportId, address);
  }

  // Exchanges

  getExchangeHistroy(
    type: ACTIVITY_TYPE = this.curActivityType,
  ): Answers['S_2_C_COMPETITION_EXCHANGEINFO'] | null {
    return this._exchanges.get(type) ?? null;
  }

  setExchangeHistroy(history: Answers['S_2_C_COMPETITION_EXCHANGEINFO']): void {
    this._exchanges.set(history.activityType, history);
  }

  updateHistroyItem(type: ACTIVITY_TYPE, info: ItemExchangeInfo): void {
    const items = this._exchanges.get(type)?.itemInfo;
    const known = items?.find(({ ident, index }) => ident === info.ident && index === info.index);
    if (known) {
      known.num = info.num;
    } else {
      items?.push(info);
    }
  }
}

/** The root is on level 1. */
const levelOf = (pos: number): number => 32 - Math.clz32(pos);
