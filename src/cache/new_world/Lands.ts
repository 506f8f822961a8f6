import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { inform } from '@/utils/inform';
import { NewWorldUtils } from '@/utils/NewWorldUtils';
import { warn } from '@/utils/warn';

type OwnRecord = Answers['S_2_C_NEWWORLD_PERSONAL_RESOURCE'];

const { NEW_WORLD_RES_LAND_OCCUPY_UPDATE, NEW_WORLD_RES_LAND_PLUNDER_UPDATE } = EventEnum;

/** Results of the player's actions on the lands of the new world, which he learns on any screen. */
export class Lands extends Model {
  /**
   * End of the player's work on a small land in server seconds, until his record names the land. Not
   * every server lists the small ones.
   */
  smallLandEnd = 0;

  /** Harvest since the player has last seen the lands. */
  private _harvest = { food: 0, silver: 0 };

  constructor() {
    super('Lands');
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, this._onOccupied);
    this.hear(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, ({ index, ident }) => {
      if (index > 0 && ident > 0) {
        this.smallLandEnd = 0;
      }
    });
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, ({ end_time, occupy_num }) => {
      this.smallLandEnd = end_time;
      this._update({ occupy_num }, NEW_WORLD_RES_LAND_OCCUPY_UPDATE);
    });
    this.hear(Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, this._onForced);
    this.hear(Protocol.S_2_C_NEWWORLD_PLUNDER_MINE, this._onPlundered);
    this.hear(Protocol.S_2_C_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD, ({ res_attack_time }) => {
      Account.get().role.newWorld.resAttackTime = res_attack_time;
      EventCenter.instance.emit(NEW_WORLD_RES_LAND_OCCUPY_UPDATE);
    });
    this.hear(Protocol.S_2_C_NEWWORLD_MINE_EARNING, ({ food, money }) => {
      this._harvest.food += food;
      this._harvest.silver += money;
    });
  }

  /** Whether the player works on a land. */
  get hasLand(): boolean {
    const { index = 0, ident = 0 } = Account.get().role.newWorld.personalRes ?? {};
    return index > 0 && ident > 0;
  }

  /** Whether the player works on a particular land. */
  isOwn(page: number, land: number): boolean {
    const own = Account.get().role.newWorld.personalRes;
    return own?.index === page && own.ident === land;
  }

  /** Reports the collected harvest, once. */
  tellHarvest(): void {
    const { food, silver } = this._harvest;
    if (food + silver > 0) {
      inform('newWorld.land.earning', food, silver);
    }
    this._harvest = { food: 0, silver: 0 };
  }

  /** Handles the answer to taking a land; the server sends the land itself separately. */
  private _onOccupied(answer: Answers['S_2_C_NEWWORLD_OCCUPY_MINE']): void {
    const { result, ident, index, res_pos, occupy_num } = answer;
    if (result === 0) {
      this._update({ ident, index, res_pos, occupy_num });
    }
  }

  private _onForced(answer: Answers['S_2_C_NEWWORLD_FORCE_OCCUPY_MINE']): void {
    const { result, attack_time, occupy_num, report_id, add_ress } = answer;
    Account.get().role.newWorld.resAttackTime = attack_time;
    this._update({ occupy_num }, NEW_WORLD_RES_LAND_OCCUPY_UPDATE);
    const isFought = showFight(report_id, add_ress);
    Account.get().role.battle.tellAfter(() => {
      if (result === 0) {
        inform('newWorld.redland.occupySuccess');
      } else {
        warn(isFought ? 'newWorld.land.force.fail' : 'newWorld.redland.error.occupy');
      }
    });
  }

  private _onPlundered(answer: Answers['S_2_C_NEWWORLD_PLUNDER_MINE']): void {
    const { plunder_num, report_id, add_ress } = answer;
    this._update({ plunder_num }, NEW_WORLD_RES_LAND_PLUNDER_UPDATE);
    showFight(report_id, add_ress);
    Account.get().role.battle.tellAfter(() => tellLoot(answer));
  }

  private _update(changes: Partial<OwnRecord>, event?: EventEnum): void {
    Object.assign(Account.get().role.newWorld.personalRes ?? {}, changes);
    if (event) {
      EventCenter.instance.emit(event);
    }
  }
}

/** Opens the report of a fight, and returns whether there was one. */
function showFight(reportId: string, address: string): boolean {
  const isFought = NewWorldUtils.hasReport(reportId);
  if (isFought) {
    Account.get().role.battle.showBattle(reportId, address);
  }
  return isFought;
}

function tellLoot({ result, food, money, golden }: Answers['S_2_C_NEWWORLD_PLUNDER_MINE']): void {
  if (result !== 0) {
    warn('newWorld.land.plunder.fail');
  } else if (golden > 0) {
    inform('newWorld.land.plundered.gold', food, money, golden);
  } else {
    inform('newWorld.land.plundered', food, money);
  }
}
