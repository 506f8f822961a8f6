import { VexaPath } from '@/config/VexaPath';
import type { eliteForceSoldier } from '@/network/protocol/ProtocolCommand';
import { CommandSkillData } from './CommandSkillData';
import type { EliteForceRates, EliteForceRow } from './EliteForceJson';
import { handedIn } from './handedIn';
import { StaticData } from './StaticData';

const SKILL_SLOTS = [0, 1, 2];
/** The `train_state` of a force that has just been won, and the seconds until somebody can lead it. */
const UNLOCK = -1;
const UNLOCK_TIME = 86_400;

/** An elite force, as the server last told it or, while the player does not have it, as it would begin. */
export class CommandSoldierData {
  readonly id: number;
  readonly name: string;
  readonly desc: string;
  /** The ordinary soldiers as which it fights, and their arm. */
  readonly soliderId: number;
  readonly soldierType: number;
  readonly soliderIcon: string;

  /** Whether the player has it. */
  lockStatus = false;
  level = 1;
  /** The general who commands it, 0 for nobody. */
  generalId = 0;
  rates: EliteForceRates;
  skillsArray: readonly CommandSkillData[];

  /** In seconds of the server. */
  private _readyAt = 0;

  constructor(private readonly _row: EliteForceRow) {
    const soldier = StaticData.instance.soldier.getSoldierById(_row.connectSoldier);
    this.id = _row.ident;
    this.name = _row.name;
    this.desc = _row.Content[0]?.content ?? '';
    this.soliderId = _row.connectSoldier;
    this.soldierType = soldier?.type ?? 0;
    this.soliderIcon = `${VexaPath.IMAGES_SOLDIER_ICON}${soldier?.file.toUpperCase()}_U`;
    this.rates = _row;
    this.skillsArray = SKILL_SLOTS.map((pos) => new CommandSkillData(_row, pos, 0));
  }

  /** Whether a general can take command of it. */
  get isReady(): boolean {
    return this.lockStatus && this._readyAt <= handedIn.time();
  }

  updateNetData(entry: eliteForceSoldier): void {
    const { train_state, add_up_time, skill_list } = entry;
    const wait = train_state === UNLOCK ? UNLOCK_TIME - add_up_time : 0;
    this.lockStatus = true;
    this.level = entry.level;
    this.generalId = entry.general_id;
    this._readyAt = handedIn.time() + wait;
    // Without any rates the force is as strong as in its row.
    this.rates = entry.attack_atk ? ratesOf(entry) : this._row;
    this.skillsArray = skill_list.map(({ pos, level }) => {
      return new CommandSkillData(this._row, pos, level);
    });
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
