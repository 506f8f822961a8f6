/*
 * Links each elite force with the general who leads it, and keeps both ends of that link in step:
 * `generalId` on the force's record here, `military_id` on the general in the account's role. The
 * server's list fills the records; its messages about a new or a dismissed commander then change
 * the link. All three handlers end in the same event, sent once the data is written.
 */
import { Account } from '@/cache/account/Account';
import { showGeneral } from '@/cache/general/showGeneral';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { EventCenter } from './EventCenter';
import { Model } from './Model';

/** The elite forces of the military mansion, and the generals who command them. */
export class Command extends Model {
  /** All elite forces there are, by id; those of the player come first. */
  readonly soldiersMap = new Map<number, CommandSoldierData>();

  constructor() {
    super('Command');
    this.hear(
      Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
      this._s2cEliteForceSoldierList,
    );
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, this._s2cGeneral);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, this._s2cGeneralDown);
  }

  /** Those that fight in an arm of the ordinary soldiers. */
  getEliteForceSoldierByType(type: number): CommandSoldierData[] {
    return [...this.soldiersMap.values()].filter(({ soldierType }) => soldierType === type);
  }

  private _s2cEliteForceSoldierList({
    soldierList,
  }: Answers['S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST']): void {
    // A map keeps the order of insertion, so on a first list the server's entries go in before the
    // second loop adds the rest of the table. Later lists update the records in place.
    for (const entry of soldierList) {
      this._recordOf(entry.soldier_id)?.updateNetData(entry);
    }
    for (const id of StaticData.instance.eliteForceJson.eliteForceMap.keys()) {
      this._recordOf(id);
    }
    EventCenter.instance.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
  }

  /**
   * Makes the record on first use. An id that the static table lacks gets none, and the list
   * handler passes over it.
   */
  private _recordOf(id: number): CommandSoldierData | undefined {
    const row = StaticData.instance.eliteForceJson.eliteForceMap.get(id);
    if (row && !this.soldiersMap.has(id)) {
      this.soldiersMap.set(id, new CommandSoldierData(row));
    }
    return this.soldiersMap.get(id);
  }

  /** A force has one commander, and a general one force: both leave the one before. */
  private _s2cGeneral({
    soldier_id,
    general_id,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL']): void {
    const { general } = Account.get().role;
    inform('command.tip30');
    // Both releases must come before the new link, as a release zeroes both ends. When general 7
    // moves from force 1 to force 2, which 9 leads, the first clears 1 and 7, the second 2 and 9.
    this._release(general_id);
    const force = this.soldiersMap.get(soldier_id);
    if (force) {
      this._release(force.generalId);
      force.generalId = general_id;
    }
    general.amendGeneralData(general_id, soldier_id, 'military_id');
    this._announce(general_id);
  }

  private _s2cGeneralDown({
    general_id,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN']): void {
    inform('command.tip31');
    this._release(general_id);
    this._announce(general_id);
  }

  private _release(generalId: number): void {
    const { general } = Account.get().role;
    // The force is found through the general's own `military_id`, so this has to be read before it
    // is set to 0 below.
    const force = this.soldiersMap.get(general.getGeneralById(generalId)?.military_id ?? 0);
    if (force) {
      force.generalId = 0;
    }
    general.amendGeneralData(generalId, 0, 'military_id');
  }

  private _announce(generalId: number): void {
    EventCenter.instance.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
    showGeneral(Account.get().role.general.getGeneralById(generalId) ?? null);
  }
}
