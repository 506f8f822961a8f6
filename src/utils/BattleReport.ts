import {
  BattleActionType,
  BattleReportVersionEnum,
  ReportFieldTypeEnum,
} from '@/core/enum/BattleEnum';
import { loadReport } from './loadReport';
import {
  char,
  continued,
  type Form,
  fixed,
  holderOf,
  int,
  known,
  list,
  readWhole,
  record,
  reportId,
  short,
  text,
  times,
  type ValueOf,
} from './reportForms';

export { BattleActionType, BattleReportVersionEnum, ReportFieldTypeEnum };

const { V_107, V_110 } = BattleReportVersionEnum;

const unit = (version: number) =>
  record({
    pos: char, // 1 to 9 on the side's board of three by three
    generalId: short, // 0 or less: none, as with the two after it
    skillId: short,
    flag: short, // the item of his battle flag
    level: short,
    collectionId: version >= V_107 ? short : fixed(undefined),
    name: text,
    soldierId: short,
    skillLevel: short,
    maxSoldierNum: int,
    curSoldierNum: int, // at the start
  });

const side = (version: number) =>
  record({
    name: text,
    level: short,
    decHurt: short, // hundredths of the damage that it is spared
    masterSkill: short,
    bookId: version >= V_110 ? char : fixed(0),
    bookRank: version >= V_110 ? char : fixed(0),
    bookLevel: version >= V_110 ? char : fixed(0),
    formationId: char,
    units: list(unit(version)),
  });

const alive = record({ pos: char, leftSoldierNum: int });

const attack = record({
  pos: char,
  skillId: int,
  effect: char, // `BattleAtkEffectEnum`
});
const loss = record({ pos: char, hurt: int }); // below 0: a gain
const buff = record({
  type: short,
  state: char, // the number on its icon; 0 takes it away
  poses: list(char),
});
const stackedBuff = record({ type: short, state: char, extra: char, poses: list(char) });
const morale = record({ pos: char, change: char });
const revival = record({ pos: char, soldiers: int });
const animation = record({ type: char, param: char, poses: list(char) });

/** Format of an action with its effects on units of one side. */
const step = <Action extends number, Target>(action: Action, targets: Form<Target[]>) => {
  return { action, ...record({ side: char, action: known(action), targets }) };
};

const steps = [
  step(BattleActionType.ACTION_TYPE_ATK, times(1, attack)),
  step(BattleActionType.ACTION_TYPE_HURT, list(loss)),
  step(BattleActionType.ACTION_TYPE_BUFF, times(1, buff)),
  step(BattleActionType.ACTION_TYPE_MORALE, list(morale)),
  step(BattleActionType.ACTION_TYPE_RELIVE, times(1, revival)),
  step(BattleActionType.ACTION_TYPE_ANIMATION, times(1, animation)),
  step(BattleActionType.ACTION_TYPE_BUFF2, times(1, stackedBuff)),
];

/** Form of a step, whose second byte is its kind; unknown kinds have no targets. */
const anyStep: Form<BattleAction> = {
  read: (file) => stepOf(file.unread[1]).read(file),
  write: (file, value) => stepOf(value.action).write(file, value),
};

const otherStep = record({ side: char, action: known(0), targets: times(0, char) });

function stepOf(kind?: number): Form<BattleAction> {
  return steps.find(({ action }) => action === kind) ?? otherStep;
}

/** A single report from its first byte to its last. */
export const singleReport = continued(record({ version: short }), ({ version }) =>
  record({
    kind: char, // `ReportFieldTypeEnum`
    reportId,
    atker: side(version),
    defenser: side(version),
    rounds: list(record({ objects: list(list(anyStep)) })),
    atkerLeft: list(alive),
    defenserLeft: list(alive),
    result: char, // `BattleResultEnum`, for the attacker
    rewards: list(record({ type: short, id: int, num: int })),
  }),
);

export type BattleUnit = ValueOf<ReturnType<typeof unit>> & { idx: number };
export type GeneralAlive = ValueOf<typeof alive>;
export type BattleTargetAtk = ValueOf<typeof attack>;
export type BattleTargetHurt = ValueOf<typeof loss>;
export type BattleTargetBuff = ValueOf<typeof buff>;
export type BattleTargetBuff2 = ValueOf<typeof stackedBuff>;
export type BattleTargetMorale = ValueOf<typeof morale>;
export type BattleTargetRelive = ValueOf<typeof revival>;
export type BattleTargetAnimation = ValueOf<typeof animation>;
export type BattleAction = ValueOf<(typeof steps)[number] | typeof otherStep>;
export type BattleRound = SingleReport['rounds'][number];
export type BattleReward = SingleReport['rewards'][number];
export type SingleReport = ValueOf<typeof singleReport>;

const MIN_VERSION = 100;

/** The player is told that such a report is too old, even if its values stood elsewhere. */
const isOutdated = ({ version }: SingleReport) => version > 0 && version < MIN_VERSION;

/** Side of a battle with up to nine units. */
export class BattleSide extends holderOf<SingleReport['atker']>() {
  /** Units by place. */
  readonly battleUnits = new Map<number, BattleUnit>();
  leftGenerals: GeneralAlive[] = [];

  constructor(values: SingleReport['atker']) {
    super(values);
    for (const [idx, unit] of this.units.entries()) {
      this.battleUnits.set(unit.pos, { ...unit, idx });
    }
  }

  /** Takes over the soldiers that its units have left. */
  readLeftGenerals(left: GeneralAlive[]): void {
    if (!left.every(({ pos }) => this.battleUnits.has(pos))) {
      throw new RangeError('soldiers are left where no unit was');
    }
    this.leftGenerals = left;
  }

  getBattleLosses(): number {
    const before = this.leftGenerals.reduce(
      (sum, { pos }) => sum + (this.battleUnits.get(pos)?.curSoldierNum ?? 0),
      0,
    );
    return Math.max(0, before - this.soldiersLeft);
  }

  isDead(): boolean {
    return this.soldiersLeft === 0;
  }

  /** Number of soldiers at the start of the battle. */
  get soldiers(): number {
    return this.units.reduce((sum, { curSoldierNum }) => sum + curSoldierNum, 0);
  }

  get soldiersLeft(): number {
    return this.leftGenerals.reduce((sum, { leftSoldierNum }) => sum + leftSoldierNum, 0);
  }
}

/** A battle as the server fought it: two sides, what happened in each round, and how it ended. */
export default class BattleReport {
  /** Reports of versions below this one are too old to be played. */
  static readonly MIN_VERSION = MIN_VERSION;
  /** The version of the report read last. */
  static VERSION: number = V_110;

  static load(path: string, callback: (report?: BattleReport) => void, is_compress = false): void {
    loadReport(path, (bytes) => new BattleReport(bytes, is_compress)).then(callback);
  }

  readonly version: number;
  /** Kind of battle, a `ReportFieldTypeEnum`. */
  readonly kind: number;
  readonly reportId: string;
  readonly atker: BattleSide;
  readonly defenser: BattleSide;
  readonly rounds: BattleRound[];
  readonly result: number;
  readonly rewards: BattleReward[];
  /** The report service that has it; "" for that of the player's own server. */
  address = '';

  /** Throws when the bytes are no report. */
  constructor(
    bytes: Uint8Array<ArrayBuffer>,
    readonly isCompress = false,
  ) {
    const report = readWhole(singleReport, bytes, isOutdated);
    BattleReport.VERSION = report.version;
    this.version = report.version;
    this.kind = report.kind;
    this.reportId = report.reportId;
    this.atker = new BattleSide(report.atker);
    this.defenser = new BattleSide(report.defenser);
    this.rounds = report.rounds;
    this.result = report.result;
    this.rewards = report.rewards;
    if (isOutdated(report)) {
      return;
    }
    this.atker.readLeftGenerals(report.atkerLeft);
    this.defenser.readLeftGenerals(report.defenserLeft);
  }

  getRewardTypeAry(type: number): BattleReward[] {
    return this.rewards.filter((reward) => reward.type === type);
  }
}
