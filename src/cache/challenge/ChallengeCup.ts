import {
  type ChallengeChipEnum,
  type ChallengeSignUpEnum,
  ChallengeTopTypeEnum,
} from '@/core/enum/ChallengeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { ChallengeBattleItem } from '@/network/protocol/ProtocolChallengeCup';

export type CupRecord = Answers['S_2_C_ENTER_CHALLENGE_CUP'];

/** Holder of a seat in the bracket. */
export interface CupPlayer {
  /** The seat. */
  readonly pos: number;
  /** Empty until it is known. */
  name: string;
  /** Whether he has won a fight. */
  readonly win: boolean;
  /** 0 until it is known. */
  readonly country_id: number;
  is_npc: boolean;
}

/** Data of a cup: its record, the players by level, and the fights. */
export class ChallengeCup {
  /** Record of the cup, as far as it has come. */
  record: Partial<CupRecord> = {};
  /** The player's own seat; -1 for none. */
  pos = -1;
  signUp?: ChallengeSignUpEnum;
  /** Whether the player has bet. */
  chip?: ChallengeChipEnum;
  /** Named holders of the seats. */
  readonly names = new Map<number, CupPlayer>();
  /** Fights by report id, in the order of their arrival. */
  readonly fights = new Map<string, ChallengeBattleItem>();

  private readonly _levels = new Map<number, Map<number, CupPlayer>>();

  get stage(): ChallengeTopTypeEnum {
    return this.record.cc_type ?? ChallengeTopTypeEnum.NONE;
  }

  /** A new cup begins: nobody has bet on anybody. */
  clear(): void {
    this.chip = undefined;
    this.record.chip_challenge_info = [];
    this.fights.clear();
    this._levels.clear();
    this.names.clear();
  }

  /** Players who have reached a level, by their seats. */
  playersOf(level: number): CupPlayer[] {
    const players = [...this.level(level).values()];
    for (const player of players) {
      player.name ||= this.names.get(player.pos)?.name ?? '';
    }
    return players.sort((one, other) => one.pos - other.pos);
  }

  /** Players of a level by their seats. */
  level(level: number): Map<number, CupPlayer> {
    const players = this._levels.get(level) ?? new Map<number, CupPlayer>();
    this._levels.set(level, players);
    return players;
  }

  /** The winner goes on to the next level. */
  addFight(fight: ChallengeBattleItem): void {
    const { c_type, winer_pos, loser_pos } = fight;
    const winner = {
      pos: winer_pos,
      name: fight.win_name,
      win: true,
      country_id: fight.winer_country_id,
      is_npc: fight.winer_name_len === 0,
    };
    this.level(c_type).set(winer_pos, winner);
    this.level(c_type + 1).set(winer_pos, winner);
    if (loser_pos >= 0) {
      this.level(c_type).set(loser_pos, {
        pos: loser_pos,
        name: fight.loser_name,
        win: false,
        country_id: fight.loser_country_id,
        is_npc: fight.loser_name_len === 0,
      });
    }
    this.fights.set(fight.general_report_id, fight);
  }

  hasLost(name: string): boolean {
    return [...this.fights.values()].some(({ loser_name }) => loser_name === name);
  }

  /** The fights between two players that can be watched, level by level. */
  get watchable(): ChallengeBattleItem[] {
    return [...this.fights.values()]
      .filter(({ win_name, loser_pos }) => win_name !== '' && loser_pos >= 0)
      .sort((one, other) => one.c_type - other.c_type);
  }
}
