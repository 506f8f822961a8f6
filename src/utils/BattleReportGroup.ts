import type BattleReport from './BattleReport';
import { loadReport } from './loadReport';
import {
  char,
  continued,
  type Form,
  fixed,
  holderOf,
  int,
  readWhole,
  record,
  reportId,
  rest,
  short,
  text,
  times,
  type ValueOf,
} from './reportForms';

export enum BattleGroupTypeEnum {
  BATTLE_INSTANCE = 1,
  BATTLE_PVP = 2,
  BATTLE_NEW_INSTANCE = 3,
  BATTLE_SHIP_INSTANCE = 4,
  BATTLE_CORPS_PVP = 5,
  REMOTE_MUTI_BATTLE = 6,
}

const { BATTLE_NEW_INSTANCE, BATTLE_SHIP_INSTANCE, REMOTE_MUTI_BATTLE } = BattleGroupTypeEnum;

/** A player's name and, after a comma, his server's. */
const fullName: Form<{ playerName: string; serverName?: string }> = {
  read: (file) => {
    const [playerName = '', serverName] = text.read(file).split(',');
    return { playerName, serverName };
  },
  write: (file, { playerName, serverName }) =>
    text.write(file, serverName === undefined ? playerName : `${playerName},${serverName}`),
};

const member = continued(fullName, () =>
  record({ maxWin: char, attackEncourage: char, defenseEncourage: char }),
);

const team = continued(record({ teamName: text, teamNum: char }), ({ teamNum }) =>
  record({ teamInfoAry: times(teamNum, member) }),
);

const memberBattle = record({
  attackIdx: char, // the places of the two members in their teams
  defenseIdx: char,
  reportId,
  report: fixed<BattleReport | undefined>(undefined), // once it is loaded
});

const reward = record({ type: char, nums: int });

/** Format of a member's rewards; their number is written only in some files. */
const memberRewards = (isCounted: boolean) =>
  continued(
    record({
      atkIndex: char, // the defenders count on after the attackers
      nums: isCounted ? char : fixed(1),
    }),
    ({ nums }) =>
      record({
        rewardAry: times(nums, reward),
        equipId: short, // 0 for none, as below
        towerOrder: short,
      }),
  );

/** A group report from its first byte to its last. */
export const groupReport = continued(
  record({ reportNum: char, battleType: char, atkTeam: team, defTeam: team }),
  ({ reportNum, battleType }) => {
    const isCounted = battleType === BATTLE_NEW_INSTANCE || battleType === BATTLE_SHIP_INSTANCE;
    return record({
      battleReportAry: times(reportNum, memberBattle),
      battleResult: char, // `BattleResultEnum`, for the attackers
      battleRewardAry:
        battleType === REMOTE_MUTI_BATTLE ? rest(reward) : rest(memberRewards(isCounted)),
    });
  },
);

export type Reward = ValueOf<typeof reward>;
export type BattleRewardGroup = ValueOf<ReturnType<typeof memberRewards>>;
export type BattleReportInfo = ValueOf<typeof memberBattle>;
export type BattleTeam = ValueOf<typeof member>;
export type BattleTeamGroup = ValueOf<typeof team>;
export type GroupReport = ValueOf<typeof groupReport>;

/** A battle of two teams: the single battles between their members, and how it ended. */
export default class BattleReportGroup extends holderOf<GroupReport>() {
  static load(addr: string, cb: (report?: BattleReportGroup) => void, _is_compress = true): void {
    loadReport(addr, (bytes) => new BattleReportGroup(bytes)).then(cb);
  }

  /** Throws when the bytes are no report. */
  constructor(bytes: Uint8Array<ArrayBuffer>) {
    super(readWhole(groupReport, bytes));
    const ids = new Set(this.battleReportAry.map((battle) => battle.reportId));
    if (ids.size < this.reportNum) {
      throw new RangeError('a battle is listed twice');
    }
  }

  /** Puts a single report to the battle that it tells of. */
  pushReport(br?: BattleReport): void {
    const battle = this.battleReportAry.find(({ reportId }) => reportId === br?.reportId);
    if (battle) {
      battle.report = br;
    }
  }
}
