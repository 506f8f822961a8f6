import { VexaPath } from '@/config/VexaPath';
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { ELITE_FORCE_SOLDIER_STATUS } from '@/core/enum/TypeEnum';
import type { eliteForceSoldier } from '@/network/protocol/ProtocolCommand';
import { UNLOCK_TIME } from '@/rules/eliteForces';
import { CommandSkillData } from './CommandSkillData';
import type { EliteForceRates, EliteForceRow } from './EliteForceJson';
import type { EliteForceLevelRow } from './EliteForceLvUpJson';
import { handedIn } from './handedIn';
import { StaticData } from './StaticData';

const SKILL_SLOTS = [0, 1, 2];

/** The rates of a force by their names here, in the tables and in messages. */
export const FORCE_RATES = [
  ['leaderAtk', 'leaderAtkRate', 'leader_atk'],
  ['leaderAtkDef', 'leaderDefRate', 'leader_atk_def'],
  ['attackAtk', 'strengthAtkRate', 'attack_atk'],
  ['attackAtkDef', 'strengthDefRate', 'attack_atk_def'],
  ['policyAtk', 'intellectAtkRate', 'policy_atk'],
  ['policyAtkDef', 'intellectDefRate', 'policy_atk_def'],
] as const;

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
  skillsArray: CommandSkillData[];

  // Rates of attack and defence by leadership, strength and intellect
  leaderAtk = 0;
  leaderAtkDef = 0;
  attackAtk = 0;
  attackAtkDef = 0;
  policyAtk = 0;
  policyAtkDef = 0;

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
    this.skillsArray = SKILL_SLOTS.map((pos) => new CommandSkillData(_row, pos, 0));
    this._updateRates();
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

  get commandStatus(): ELITE_FORCE_SOLDIER_STATUS {
    const { NOT_GET, LOCKED, COMMAND } = ELITE_FORCE_SOLDIER_STATUS;
    if (!this.lockStatus) {
      return NOT_GET;
    }
    return this.generalId > 0 ? COMMAND : LOCKED;
  }

  /** All rates, named as those of ordinary soldiers. */
  get rates(): EliteForceRates {
    return {
      leaderAtkRate: this.leaderAtk,
      leaderDefRate: this.leaderAtkDef,
      strengthAtkRate: this.attackAtk,
      strengthDefRate: this.attackAtkDef,
      intellectAtkRate: this.policyAtk,
      intellectDefRate: this.policyAtkDef,
    };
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
    this._updateRates(entry);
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

  /** Without any rates from the server, those of the table row are used. */
  private _updateRates(entry?: eliteForceSoldier): void {
    for (const [name, column, sent] of FORCE_RATES) {
      this[name] = entry?.attack_atk ? entry[sent] : this._row[column];
    }
  }

  /** A training ends on time, also when the server has not told anything since. */
  private _settle(): void {
    const { NONE, UNLOCK } = TRAIN_STATUS_TYPE;
    if (this._trainStatus !== NONE && this._upgradeCD <= handedIn.time()) {
      // While a new force settles in, it has level 0 on some servers, on others already 1.
      this._level = this._trainStatus === UNLOCK ? 1 : this._level + 1;
      this._trainStatus = NONE;
      this._upgradeCD = 0;
    }
  }
}
