import { Account } from '@/cache/account/Account';
import type { AncientBattleType } from '@/cache/ancient_city/AncientCity';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import type { Answers } from '@/network/protocol/Protocol';

/** Opponent in an ancient city. Results of a fight are shown after its report. */
export abstract class MeetOpponent extends View {
  /** Result of the last fight. */
  private _hasWon: boolean | null = null;

  protected abstract readonly _battleType: AncientBattleType;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_ANCIENT_BATTLE_RES, this.onBattleRes);
    this.on(EventEnum.BATTLE_SINGLE_EXIT, this.onBattleExit);
  }

  onBattleRes({ battle_type, res }: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES']): void {
    if (battle_type === this._battleType) {
      this._hasWon = res !== 0;
    }
  }

  /** A fight that nobody plays to the player has been seen as well. */
  override update(seconds: number): void {
    super.update(seconds);
    if (!Account.get().role.battle.isAwaited) {
      this.onBattleExit();
    }
  }

  onBattleExit(): void {
    const hasWon = this._hasWon;
    if (hasWon !== null) {
      this._hasWon = null;
      this._afterFight(hasWon);
    }
  }

  protected abstract _afterFight(hasWon: boolean): void;
}
