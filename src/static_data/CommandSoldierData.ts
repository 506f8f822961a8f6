import { VexaPath } from '@/config/VexaPath';
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import type { eliteForceSoldier } from '@/network/protocol/ProtocolCommand';
import { UNLOCK_TIME } from '@/rules/eliteForces';
import { CommandSkillData } from './CommandSkillData';
import type { EliteForceRates, EliteForceRow } from './EliteForceJson';
import type { EliteForceLevelRow } from './EliteForceLvUpJson';
import { handedIn } from './handedIn';
import { StaticData } from './StaticData';

const SKILL_SLOTS = [0, 1, 2];

/** An elite force, as the server last told it or, while the player does not have it, as it would begin. */
export class CommandSoldierData {
  readonly id: number;
  readonly name: string;
  /** Motto and history of the force. */
  readonly desc: string;
  readonly story: string;
  /** A `COUNTRY_TYPE`. */
  readonly campId: number;
  /** The level at which it joins a lord of its own country. */
  readonly openLv: number;
  /** The ordinary soldiers as which it fights, and their arm. */
  readonly soliderId: number;
  readonly soldierType: number;
  readonly soliderIcon: string;
  /** Price and gains of each training level. */
  readonly lvUpMap: ReadonlyMap<number, EliteForceLevelRow>;

  /** Whether the player has it. */
  lockStatus = false;
  /** Forces of the player stand before the others: 0 before 1. */
  sortType = 1;
  /** The general who commands it, 0 for nobody. */
  generalId = 0;
  rates: EliteForceRates;
  skillsArray: CommandSkillData[];

  private _level = 1;
  private _trainStatus = TRAIN_STATUS_TYPE.NONE;
  /** When its training or the wait after it was won ends, in seconds of the server; 0 while neither goes on. */
  private _upgradeCD = 0;

  constructor(private readonly _row: EliteForceRow) {
    const soldier = StaticData.instance.soldier.getSoldierById(_row.connectSoldier);
    this.id = _row.ident;
    this.name = _row.name;
    this.desc = _row.Content[0]?.content ?? '';
    this.story = _row.Content[1]?.content ?? '';
    this.campId = _row.campId;
    this.openLv = _row.openLv;
    this.soliderId = _row.connectSoldier;
    this.soldierType = soldier?.type ?? 0;
    this.soliderIcon = `${VexaPath.IMAGES_SOLDIER_ICON}${soldier?.file.toUpperCase()}_U`;
    this.lvUpMap = StaticData.instance.eliteForceLvUp.lvMap.get(_row.ident) ?? new Map();
    this.rates = _row;
    this.skillsArray = SKILL_SLOTS.map((pos) => new CommandSkillData(_row, pos, 0));
  }

  get level(): number {
    this._settle();
    return this._level;
  }

  get trainStatus(): TRAIN_STATUS_TYPE {
    this._settle();
    return this._trainStatus;
  }

  get upgradeCD(): number {
    this._settle();
    return this._upgradeCD;
  }

  /** Whether a general can take command of it. */
  get isReady(): boolean {
    return this.lockStatus && this.trainStatus !== TRAIN_STATUS_TYPE.UNLOCK;
  }

  updateNetData(entry: eliteForceSoldier): void {
    this.lockStatus = true;
    this._level = entry.level;
    this.generalId = entry.general_id;
    this._trainStatus = entry.train_state;
    this.resetUpgradeCD(entry.add_up_time);
    // Without any rates from the server, those of the table row are used.
    this.rates = entry.attack_atk ? ratesOf(entry) : this._row;
    this.skillsArray = entry.skill_list.map(({ pos, level }) => {
      return new CommandSkillData(this._row, pos, level);
    });
  }

  upgradeSkillLevel(level: number, pos: number): void {
    this.skillsArray = this.skillsArray.map((skill) =>
      skill.pos === pos ? new CommandSkillData(this._row, pos, level) : skill,
    );
  }

  /** Takes over how long its training or its wait has gone on, in seconds. */
  resetUpgradeCD(elapsed: number): void {
    const { NONE, UNLOCK } = TRAIN_STATUS_TYPE;
    const training = 60 * (this.lvUpMap.get(this._level)?.needTime ?? 0);
    const whole = this._trainStatus === UNLOCK ? UNLOCK_TIME : training;
    this._upgradeCD = this._trainStatus === NONE ? 0 : handedIn.time() + whole - elapsed;
  }

  /** A training ends on time, also when the server has not told anything since. */
  private _settle(): void {
    if (this._trainStatus !== TRAIN_STATUS_TYPE.NONE && this._upgradeCD <= handedIn.time()) {
      this._trainStatus = TRAIN_STATUS_TYPE.NONE;
      this._upgradeCD = 0;
      this._level++;
    }
  }
}

const ratesOf = (entry: eliteForceSoldier): EliteForceRates => ({
  strengthAtkRate: entry.attack_atk,
  strengthDefRate: entry.attack_atk_def,
  leaderAtkRate: entry.leader_atk,
  leaderDefRate: entry.leader_atk_def,
  intellectAtkRate: entry.policy_atk,
  intellectDefRate: entry.policy_atk_def,
});
