/*
 * Runs a fight, stores its report and returns the report id with the result. Single battles and
 * team fights also return losses, found by comparing the armies before and after. The pairs of a
 * team fight are stored first, since the group report refers to them by id. The report store is
 * the only thing kept between calls.
 */
import {
  BattleReportVersionEnum,
  type BattleResultEnum,
  BattleSideEnum,
  ReportFieldTypeEnum,
} from '@/core/enum/BattleEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import { singleReport } from '@/utils/BattleReport';
import { BattleGroupTypeEnum, type GroupReport, groupReport } from '@/utils/BattleReportGroup';
import { duelReport } from '@/utils/ChallengeBattleReport';
import { writeWhole } from '@/utils/reportForms';
import type { Reports } from '../Reports';
import { type Army, type Losses, lossesOf } from './Army';
import { Battle } from './Battle';
import { type Duelist, duel } from './duel';
import { type Member, TeamBattle } from './TeamBattle';

const { LEFT, RIGHT } = BattleSideEnum;

/** Result of a fight. */
export interface Outcome {
  readonly reportId: string;
  /** Result for the attacker. */
  readonly result: BattleResultEnum;
}

export interface DuelOutcome extends Outcome {
  /** Number of attacks until the end. */
  readonly blows: number;
}

/**
 * Losses are net: soldiers healed during the battle are not counted, so a unit going from 1000 to
 * 700 has lost 300, and a fallen one all it had.
 */
export interface BattleOutcome extends Outcome {
  readonly attacker: Losses;
  readonly defender: Losses;
}

export interface TeamOutcome extends Outcome {
  /** Losses by member index. */
  readonly attackers: readonly Losses[];
  readonly defenders: readonly Losses[];
}

/**
 * `Kind` is the report's own enum of fights, and `Rewards` the form in which the report takes
 * them.
 */
interface Terms<Kind, Rewards> {
  readonly kind?: Kind;
  /** Seed of the dice; equal seeds give equal fights. */
  readonly seed?: number;
  /** Rewards that the report shows. The feature itself pays them. */
  readonly rewards?: (result: BattleResultEnum) => Rewards;
}

interface BattleTerms extends Terms<ReportFieldTypeEnum, readonly RewardRow[]> {
  /** Largest number of rounds. */
  readonly rounds?: number;
  /** Decides the result, if it does not go by the last survivors. */
  readonly judge?: (battle: Battle) => BattleResultEnum;
}
type TeamTerms = Terms<BattleGroupTypeEnum, GroupReport['battleRewardAry']>;

export interface Team {
  readonly name: string;
  readonly armies: readonly Army[];
}

/**
 * Whole number from 0 to 2^31 - 1, which fits the signed 32 bits that `Dice` keeps of a seed.
 */
const anySeed = () => Math.floor(Math.random() * 2 ** 31);

/** Runs fights of armies, teams and generals, and stores their reports. */
export class Battlefield {
  constructor(private readonly _reports: Pick<Reports, 'save'>) {}

  fight(attacker: Army, defender: Army, terms: BattleTerms = {}): BattleOutcome {
    // The battle is over when the constructor returns. A seed of 0 is kept, and missing `rounds`
    // leave the default limit of `Battle` in force.
    const battle = new Battle(attacker, defender, terms.seed ?? anySeed(), terms.rounds);
    // `judge` runs twice, here and in `_keep`, so it must answer the same for the same battle and
    // change nothing, or report and outcome would differ.
    return {
      reportId: this._keep(battle, terms),
      result: terms.judge?.(battle) ?? battle.result,
      attacker: lossesOf(attacker, battle.armyAfter(LEFT)),
      defender: lossesOf(defender, battle.armyAfter(RIGHT)),
    };
  }

  /** Runs a team fight, with a separate report for each pair of members. */
  fightTeams(attackers: Team, defenders: Team, terms: TeamTerms = {}): TeamOutcome {
    const { seed = anySeed(), kind = BattleGroupTypeEnum.BATTLE_PVP, rewards } = terms;
    const fight = new TeamBattle(attackers.armies, defenders.armies, seed);
    const battleReportAry = fight.pairings.map(({ attackIdx, defenseIdx, battle }) => {
      // Stored without terms, so a pair's report has the default kind and no rewards; both belong
      // to the group report.
      return { attackIdx, defenseIdx, reportId: this._keep(battle), report: undefined };
    });
    const reportId = this._reports.save(() =>
      writeWhole(groupReport, {
        reportNum: battleReportAry.length,
        battleType: kind,
        atkTeam: teamOf(attackers.name, fight.attackers),
        defTeam: teamOf(defenders.name, fight.defenders),
        battleReportAry,
        battleResult: fight.result,
        battleRewardAry: rewards?.(fight.result) ?? [],
      }),
    );
    // Relies on the members of the fight having the same order as the armies passed in.
    return {
      reportId,
      result: fight.result,
      attackers: attackers.armies.map((army, i) => lossesOf(army, fight.attackers[i].army)),
      defenders: defenders.armies.map((army, i) => lossesOf(army, fight.defenders[i].army)),
    };
  }

  duel(offense: Duelist, defence: Duelist, seed = anySeed()): DuelOutcome {
    // Calls the imported function, not this method.
    const report = duel(offense, defence, seed);
    return {
      reportId: this._reports.save(() => writeWhole(duelReport, report)),
      result: report.result,
      blows: report.rounds.length,
    };
  }

  private _keep(battle: Battle, { kind, rewards, judge }: BattleTerms = {}): string {
    const { attacker, defender, rounds } = battle;
    // Settled before writing, because the rewards depend on the result, including one given by
    // `judge`.
    const result = judge?.(battle) ?? battle.result;
    // The id comes from the store and is written into the report itself. A reward row without
    // `num` carries its amount in `value`: value 500 becomes id 0 and num 500, while value 12 with
    // num 2 becomes id 12 and num 2.
    return this._reports.save((reportId) =>
      writeWhole(singleReport, {
        version: BattleReportVersionEnum.V_110,
        kind: kind ?? ReportFieldTypeEnum.PVE,
        reportId,
        atker: attacker,
        defenser: defender,
        rounds,
        atkerLeft: battle.leftOf(LEFT),
        defenserLeft: battle.leftOf(RIGHT),
        result,
        rewards: (rewards?.(result) ?? []).map(({ costType, value, num }) =>
          num ? { type: costType, id: value, num } : { type: costType, id: 0, num: value },
        ),
      }),
    );
  }
}

/**
 * Keeps the order of the members, because `attackIdx` and `defenseIdx` of the pairs point into
 * `teamInfoAry`.
 */
function teamOf(teamName: string, members: readonly Member[]) {
  const teamInfoAry = members.map(({ army, wins }) => {
    return { playerName: army.name, maxWin: wins, attackEncourage: 0, defenseEncourage: 0 };
  });
  return { teamName, teamNum: members.length, teamInfoAry };
}
