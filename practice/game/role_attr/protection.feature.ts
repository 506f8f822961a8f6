import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_BattleProtectInfo } from '@/network/protocol/ProtocolProtect';
import { feature } from '../feature';

/** Nobility and office, which the player earns by protecting his country. */
export default feature((player, { on, send }) => {
  player.officeExp = player.isVeteran ? 5000 : 0;

  on(Protocol.C_2_S_BATTLE_PROTECT_INFO, () => {
    send(Protocol.S_2_C_BATTLE_PROTECT_INFO, new Protocol_S2C_BattleProtectInfo());
    // Also without an office: the client waits for it to reckon the fight power.
    send(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, {
      exp: player.officeExp,
      point: 0,
      recruits: [],
    });
  });
});
