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

/** What came of a fight. */
export interface Outcome {
  readonly reportId: string;
  /** For the attacker. */
  readonly result: BattleResultEnum;
}

export interface DuelOutcome extends Outcome {
  /** How many there were until its end. */
  readonly blows: number;
}

export interface BattleOutcome extends Outcome {
  readonly attacker: Losses;
  readonly defender: Losses;
}

export interface TeamOutcome extends Outcome {
  /** By the places of the members. */
  readonly attackers: readonly Losses[];
  readonly defenders: readonly Losses[];
}

interface Terms<Kind, Rewards> {
  readonly kind?: Kind;
  /** The same seed gives the same fight. */
  readonly seed?: number;
  /** What the report shows as won. The feature itself gives it to the players. */
  readonly rewards?: (result: BattleResultEnum) => Rewards;
}

interface BattleTerms extends Terms<ReportFieldTypeEnum, readonly RewardRow[]> {
  /** When it is broken off, unless it has come to an end before. */
  readonly rounds?: number;
  /** Who has won, where that is not whoever is left. */
  readonly judge?: (battle: Battle) => BattleResultEnum;
}
type TeamTerms = Terms<BattleGroupTypeEnum, GroupReport['battleRewardAry']>;

export interface Team {
  readonly name: string;
  readonly armies: readonly Army[];
}

const anySeed = () => Math.floor(Math.random() * 2 ** 31);

/** Lets armies, teams and generals fight, and keeps the reports. */
export class Battlefield {
  constructor(private readonly _reports: Pick<Reports, 'save'>) {}

  fight(attacker: Army, defender: Army, terms: BattleTerms = {}): BattleOutcome {
    const battle = new Battle(attacker, defender, terms.seed ?? anySeed(), terms.rounds);
    return {
      reportId: this._keep(battle, terms),
      result: terms.judge?.(battle) ?? battle.result,
      attacker: lossesOf(attacker, battle.armyAfter(LEFT)),
      defender: lossesOf(defender, battle.armyAfter(RIGHT)),
    };
  }

  /** Each battle between two members has a report of its own. */
  fightTeams(attackers: Team, defenders: Team, terms: TeamTerms = {}): TeamOutcome {
    const { seed = anySeed(), kind = BattleGroupTypeEnum.BATTLE_PVP, rewards } = terms;
    const fight = new TeamBattle(attackers.armies, defenders.armies, seed);
    const battleReportAry = fight.pairings.map(({ attackIdx, defenseIdx, battle }) => {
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
    return {
      reportId,
      result: fight.result,
      attackers: attackers.armies.map((army, i) => lossesOf(army, fight.attackers[i].army)),
      defenders: defenders.armies.map((army, i) => lossesOf(army, fight.defenders[i].army)),
    };
  }

  duel(offense: Duelist, defence: Duelist, seed = anySeed()): DuelOutcome {
    const report = duel(offense, defence, seed);
    return {
      reportId: this._reports.save(() => writeWhole(duelReport, report)),
      result: report.result,
      blows: report.rounds.length,
    };
  }

  private _keep(battle: Battle, { kind, rewards, judge }: BattleTerms = {}): string {
    const { attacker, defender, rounds } = battle;
    const result = judge?.(battle) ?? battle.result;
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

function teamOf(teamName: string, members: readonly Member[]) {
  const teamInfoAry = members.map(({ army, wins }) => {
    return { playerName: army.name, maxWin: wins, attackEncourage: 0, defenseEncourage: 0 };
  });
  return { teamName, teamNum: members.length, teamInfoAry };
}
