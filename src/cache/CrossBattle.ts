import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { CrossBattleTeam } from '@/network/protocol/ProtocolCrossBattle';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';
import { Account } from './Account';

/** The raids that players of several servers fight together. */
export class CrossBattle {
  private static _instance?: CrossBattle;

  static get instance(): CrossBattle {
    CrossBattle._instance ??= new CrossBattle();
    return CrossBattle._instance;
  }

  /** The player's own. */
  team: CrossBattleTeam | null = null;

  hasTeam(): boolean {
    return this.team !== null;
  }

  /** Asks to be let into a team; its invitation names the raid and, behind the server, the team. */
  joinFromChat([, raid, , team]: readonly string[]): void {
    const need = StaticData.instance.raidCfgJson.getItemById(Number(raid))?.need_level ?? 0;
    if (Account.get().role.level < need) {
      warn('crossBattle.text45', need);
    } else if (this.hasTeam()) {
      warn('crossBattle.text16');
    } else {
      UIManager.instance.hide(ViewModule.CHAT_VIEW);
      const request = { battleID: Number(raid), teamId: Number(team) };
      Connection.get().send(Protocol.C_2_S_CROSSBATTLE_INVITE_REQ, request);
    }
  }
}
