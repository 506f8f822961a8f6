import { Account } from '@/cache/account/Account';
import type { Answers } from '@/network/protocol/Protocol';
import type { Investment } from '@/rules/generalReturns';

/** Collects what the server tells of one general, in whatever order it comes. Each share counts once. */
export class InvestmentLoad {
  private _soldiers?: Answers['S_2_C_GENERAL_REINFORCED_SOLDIER'];
  private _insight?: Answers['S_2_C_GENERAL_EPIPHANY_INFO'];
  private _feast?: Answers['S_2_C_LOAD_REWARD_GENERAL_INFO'];
  private _hasWeapons = false;

  /** @param _awaitsWeapons Whether the general can have a weapon, whose data then have to come as well. */
  constructor(
    private readonly _generalId: number,
    private readonly _awaitsWeapons: boolean,
  ) {}

  takeSoldiers(answer: Answers['S_2_C_GENERAL_REINFORCED_SOLDIER']): void {
    if (answer.general_id === this._generalId) {
      this._soldiers ??= answer;
    }
  }

  takeInsight(answer: Answers['S_2_C_GENERAL_EPIPHANY_INFO']): void {
    if (answer.general_id === this._generalId) {
      this._insight ??= answer;
    }
  }

  takeFeast(answer: Answers['S_2_C_LOAD_REWARD_GENERAL_INFO']): void {
    if (answer.general_id === this._generalId) {
      this._feast ??= answer;
    }
  }

  takeWeapons(): void {
    this._hasWeapons = true;
  }

  /** Total costs of the general; null until all parts have arrived. */
  get investment(): Investment | null {
    const { _soldiers: soldiers, _insight: insight, _feast: feast } = this;
    const { general: roster, exclusiveWeapon } = Account.get().role;
    const general = roster.getGeneralById(this._generalId);
    const isWaiting = this._awaitsWeapons && !this._hasWeapons;
    if (!general || !soldiers || !insight || !feast || isWaiting) {
      return null;
    }
    const weapon = this._awaitsWeapons
      ? exclusiveWeapon.exclusiveWeaponMap.get(this._generalId)
      : undefined;
    return { general, soldiers, insight, feast, weapon };
  }
}
