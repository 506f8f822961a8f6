import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import { comeHome } from '../afterBattle';
import { feature } from '../feature';
import { ATTACKED, portraitOf } from '../homes';
import { endOf, secondsUntil } from '../time';
import { realmOf, warlordOf } from './Realm';

/** Answers to an attack on a house. */
const ATTACK = { done: 0, notReady: 1, protected: 4 };
/** Merit of a victory for each of the enemy's levels, and the seconds of his protection. */
const MERIT = 5;
const PROTECTION_TIME = 3600;
/** Markup, which is removed from the players' messages. */
const MARKUP = /<[^>]*>?/g;

/** Houses of the new world: the lord's card, his public message, and attacks. */
export default feature((player, service) => {
  const { on, send, pay, gain, battlefield } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);

  const find = ({ acc_id, server_id }: { acc_id: number; server_id: string }) =>
    realm().warlords.find(({ id, server }) => id === acc_id && server.id === server_id);

  on(Protocol.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, (request) => {
    const warlord = find(request);
    if (!warlord) return;
    send(Protocol.S_2_C_NEWWORLD_PLAYER_INFO, {
      name: warlord.name,
      server_name: warlord.server.name,
      legion_name: warlord.legion?.name ?? '',
      leave_msg: warlord.door,
      level: warlord.level,
      country_id: warlord.country,
      ...portraitOf(warlord.player),
    });
  });

  on(Protocol.C_2_S_CHANGE_LEAVE_MSG, ({ leave_msg }) => {
    const warlord = self();
    if (warlord) warlord.door = leave_msg.replace(MARKUP, '');
  });

  on(Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER, (request) => {
    const enemy = find(request);
    const refuse = (error: number) =>
      send(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, { error, is_win: 0, report_id: '', add_ress: '' });
    const army = armyOf(player, self()?.formation);
    if (!enemy || enemy.country === self()?.country || army.units.length === 0) {
      refuse(ATTACK.notReady);
      return;
    }
    if (secondsUntil(enemy.player.countdowns.get(CDTimeEnum.PROTECTED)) > 0) {
      refuse(ATTACK.protected);
      return;
    }
    if (!pay({ costType: Kind.ORDERS, value: 1 })) {
      refuse(ATTACK.notReady);
      return;
    }
    const foe = enemy.player;
    const { result, reportId, attacker, defender } = battlefield.fight(army, armyOf(foe), {
      kind: ReportFieldTypeEnum.PVP_PLUNDER,
    });
    comeHome(player, send, attacker, foe.level);
    comeHome(foe, enemy.send ?? (() => {}), defender, player.level);
    foe.today.add(ATTACKED);
    foe.countdowns.set(CDTimeEnum.PROTECTED, endOf(PROTECTION_TIME));
    player.deeds.add('raid');
    const isWon = result === BattleResultEnum.WIN;
    if (isWon) {
      player.deeds.add('victory');
      gain({ costType: Kind.MILITARY, value: MERIT * foe.level });
    }
    send(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, {
      error: ATTACK.done,
      is_win: Number(isWon),
      report_id: reportId,
      add_ress: '',
    });
  });
});
