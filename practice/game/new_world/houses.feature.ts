/*
 * Shows a lord's card, stores the player's public message and carries out attacks on houses. An
 * attack passes a chain of checks, each of which ends it with a refusal; payment is the last of
 * them, so a refused attack costs nothing. Only then do the armies meet and the results go to both
 * players.
 */
import { BattleFailedEnum, BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { armyOf } from '../../battle/armies';
import { clash } from '../area/raids';
import { feature } from '../feature';
import { ATTACKED, isProtected, portraitOf, protect } from '../homes';
import { realmOf, warlordOf } from './Realm';

/** Answers to an attack on a house. */
const ATTACK = { done: 0, refused: 3, protected: 4 };
/** Markup, which is removed from the players' messages. */
const MARKUP = /<[^>]*>?/g;

/** Houses of the new world: the lord's card, his public message, and attacks. */
export default feature((player, service) => {
  const { on, send, pay } = service;
  const self = () => warlordOf(player, service);
  const realm = () => realmOf(player, service);

  // Both parts must match: a lord with the same id on another server is passed over.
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
    // The closing bracket is optional in the pattern, so an unclosed opening one takes the rest of
    // the message with it.
    if (warlord) warlord.door = leave_msg.replace(MARKUP, '');
  });

  on(Protocol.C_2_S_NEWWORLD_ATTACK_PLAYER, (request) => {
    const enemy = find(request);
    const refuse = (error: number) =>
      send(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, { error, is_win: 0, report_id: '', add_ress: '' });
    /** Refuses for a reason of the player's own. */
    const fail = (failed_res: BattleFailedEnum) => {
      // The reason is sent ahead of the refusal that ends the request.
      send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
      refuse(ATTACK.refused);
    };
    // The same army is checked for units below and then led into the fight.
    const army = armyOf(player, self()?.formation);
    if (!enemy || enemy.country === self()?.country) {
      refuse(ATTACK.refused);
      return;
    }
    const { player: foe } = enemy;
    if (isProtected(foe)) {
      refuse(ATTACK.protected);
      return;
    }
    if (army.units.length === 0) {
      fail(BattleFailedEnum.NOT_ENOUGH_SOLDIER);
      return;
    }
    // Nothing after this point refuses, so an order is spent only on a fight that takes place.
    if (!pay({ costType: Kind.ORDERS, value: 1 })) {
      fail(BattleFailedEnum.NUMS_OVER);
      return;
    }
    const { PVP_PLUNDER } = ReportFieldTypeEnum;
    const { result, reportId } = clash(player, foe, PVP_PLUNDER, service, army);
    // Counted whether the attack succeeds or not, whereas protection is granted only to a beaten
    // foe.
    foe.today.add(ATTACKED);
    player.deeds.add('raid');
    const isWon = result === BattleResultEnum.WIN;
    if (isWon) {
      player.deeds.add('victory');
      protect(foe);
    }
    send(Protocol.S_2_C_NEWWORLD_ATTACK_ENEMY, {
      error: ATTACK.done,
      is_win: Number(isWon),
      report_id: reportId,
      add_ress: '',
    });
  });
});
