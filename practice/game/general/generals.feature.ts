/*
 * Keeps the two groups a player's generals fall into, those who serve and those who can be
 * recruited, and answers requests about them. Recruiting and dismissing move the same object
 * between the groups, so a general keeps his growth when he leaves and returns. Prizes from other
 * features arrive through onGain. Changes that bear on strength are followed by tellPower, and the
 * main general must remain one of those who serve.
 */
import { limits } from '@/config/settings';
import { CommonConfig } from '@/core/config/CommonConfig';
import { GeneralUpdateEnum } from '@/core/enum/GeneralEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { SOULS_FOR_KNOWN_GENERAL } from '@/rules/generalChests';
import { priceOfSlots, SLOTS_AT_ONCE } from '@/rules/generalSlots';
import { duelForceOf } from '../../battle/armies';
import { feature } from '../feature';
import { tellRecruits } from '../messages';
import { tellPower } from '../power';
import {
  chooseGenerals,
  isGeneral,
  isMet,
  isServing,
  makeGeneral,
  nameOfGeneral,
  priceOfGeneral,
  removeGeneral,
} from './generals';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Number of records in one message. */
const PAGE = 40;
const LAST_PAGE = -1;
/** Number of values behind each attribute. */
const VALUES_OF_ATTR = 8;
/** Generals whom a new role can recruit. */
const FIRST_RECRUITS = [5, 27, 65, 71];
/**
 * Recruitable generals of each quality for a veteran account, including those who already serve.
 */
const MET_BY_VETERAN = 20;

/** Generals of the player, and those who can be recruited. */
export default feature((player, { on, send, atLogin, pay, onGain }) => {
  const { generals, recruits, info, mailbox } = player;
  const find = (id: number) => generals.find((one) => one.id === id);
  const met = player.isVeteran ? chooseGenerals(MET_BY_VETERAN) : FIRST_RECRUITS;
  for (const id of met) {
    // Skips those who already serve, so that nobody stands in both groups.
    if (!isServing(player, id)) recruits.set(id, makeGeneral(id, 1));
  }
  // Relies on the player having at least one general, which the dismissal below preserves.
  player.mainGeneral = generals[0].id;

  atLogin(() => tellPower(player, send));

  on(Protocol.C_2_S_ALLGENERAL_INFO, () => {
    // 85 generals make three messages of 40, 40 and 5, and only the last carries LAST_PAGE.
    // Exactly 40 fit in one message, which is then also the last.
    for (let from = 0; from < generals.length; from += PAGE) {
      send(Protocol.S_2_C_ALLGENERAL_INFO, {
        is_rebuild_soldier_free: player.soldierResets.free,
        rebuild_soldier_nums: player.soldierResets.paid,
        gold_sudden_nums: player.goldLevels,
        main_general_id: player.mainGeneral,
        is_over: from + PAGE < generals.length ? 0 : LAST_PAGE,
        generals: generals.slice(from, from + PAGE),
      });
    }
  });
  on(Protocol.C_2_S_GENERAL_INFOS, ({ general_id }) => {
    // Those who serve are searched first, then the recruits. An unknown id is answered with FAILED
    // and a blank record.
    const data = find(general_id) ?? recruits.get(general_id);
    send(Protocol.S_2_C_GENERALINFOS, {
      res: data ? SUCCESS : FAILED,
      data: data ?? new GeneralInfo(),
    });
  });
  on(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, ({ id }) => {
    const general = find(id);
    if (!general) return;
    const { leader, attack, mental } = general;
    // The second attribute is split into attack and what the duel force adds to it: an attack of
    // 100 and a force of 130 give 100 and 30, so that the parts sum to the force.
    const sums = [[leader], [attack, duelForceOf(player, general) - attack], [mental]];
    // The message has a fixed shape, so places and values without a sum are filled with 0.
    const attr = Array.from({ length: limits.MAX_GENERAL_ATTRS }, (_, place) => ({
      vals: Array.from({ length: VALUES_OF_ATTR }, (_none, at) => sums[place]?.[at] ?? 0),
    }));
    send(Protocol.S_2_C_GENERAL_EXTRA_ATTR_COMPOSITIONS, { attr, general_id: id });
  });

  // Recruiting and dismissing

  on(Protocol.C_2_S_GETRECRUIT_GENERAL_IDS, () => tellRecruits(player, send));
  onGain(Kind.GENERAL, (id) => {
    if (!isGeneral(id)) return;
    // A general met already isn't added again, as a fresh one of level 1 would replace a recruit
    // who may have grown. Souls come by mail instead.
    if (isMet(player, id)) {
      mailbox.post(soulsInPlaceOf(id));
      return;
    }
    recruits.set(id, makeGeneral(id, 1));
    send(Protocol.S_2_C_ADD_GENARAL_CRUITED, { genaralId: id });
    tellPower(player, send);
  });
  on(Protocol.C_2_S_RECRUIT_GENRAL, ({ general_id }) => {
    const recruit = recruits.get(general_id);
    const price = { costType: Kind.MILITARY, value: priceOfGeneral(general_id) };
    // Merit is paid only when the recruit exists and a place is free.
    const isHired = recruit && generals.length < info.general_nums_max && pay(price);
    if (isHired) {
      recruits.delete(general_id);
      generals.push(recruit);
      player.deeds.add('recruit');
    }
    send(Protocol.S_2_C_CRUITEGENERAL_RES, { res: isHired ? SUCCESS : FAILED, general_id });
    tellPower(player, send);
  });
  on(Protocol.C_2_S_DISMISSGENERAL, ({ general_id }) => {
    const general = find(general_id);
    const isWearing = player.items.some(({ generalId }) => generalId === general_id);
    // The last general can't go, nor one who wears equipment or is seated; his items and his seat
    // would otherwise point to somebody who no longer serves.
    const isFree = general && generals.length > 1 && !isWearing && !player.seated.has(general_id);
    if (isFree) {
      removeGeneral(player, general_id);
      Object.assign(general, { train_time: 0, military_id: 0 });
      recruits.set(general_id, general);
      // Comes after the removal, so the first of the list is somebody who stays. The check for
      // more than one general guarantees there is one.
      if (player.mainGeneral === general_id) player.mainGeneral = generals[0].id;
    }
    send(Protocol.S_2_C_DISMISSGENERAL_RES, { res: isFree ? SUCCESS : FAILED, general_id });
    tellPower(player, send);
  });
  on(Protocol.C_2_S_ADD_GENERAL_NUMS, () => {
    const slots = info.general_nums_max;
    const price = { costType: Kind.GOLD, value: priceOfSlots(slots) };
    // The ceiling is checked before payment, so no gold is taken at the maximum. A refusal gets no
    // answer.
    if (slots >= CommonConfig.MAX_GENERAL_POS_COUNT || !pay(price)) return;
    info.general_nums_max += SLOTS_AT_ONCE;
    send(Protocol.S_2_C_ADD_GENERAL_NUMS, { generalNums: info.general_nums_max });
  });

  // Single generals

  on(Protocol.C_2_S_SET_MAIN_GENERAL, ({ general_id }) => {
    const isOwn = find(general_id) !== undefined;
    if (isOwn) player.mainGeneral = general_id;
    send(Protocol.S_2_C_SET_MAIN_GENERAL, { ret: isOwn ? SUCCESS : FAILED, general_id });
  });
  on(Protocol.C_2_S_GENERAL_LIMIT_SOLDIER_NUM, ({ generalId, soldierNum }) => {
    const general = find(generalId);
    // The limit may be anything from 0 to the present maximum, both included.
    if (!general || soldierNum < 0 || soldierNum > general.max_soldiers) return;
    general.limit_soldier_num = soldierNum;
    send(Protocol.S_2_C_GENERAL_LIMIT_SOLDIER_NUM, { generalId, soldierNum });
  });
  on(Protocol.C_2_S_GENARAL_SET_BATTLE_SOLDIER, ({ general_id, soldier_id }) => {
    const general = find(general_id);
    // Only one of the general's own two soldier types can be taken into battle.
    if (!general || ![general.soldier_id_1, general.soldier_id_2].includes(soldier_id)) return;
    general.battle_soldier_id = soldier_id;
    tellPower(player, send);
    const change = { general_id, type: GeneralUpdateEnum.BATTLE_SOLDIER, value: soldier_id };
    send(Protocol.S_2_C_UPDATE_GENARALINFO, { values: [change] });
  });
});

/** The letter that comes when a prize is a general whom the player has met already. */
const soulsInPlaceOf = (id: number) => ({
  type: MAIL_TYPE.MAIL_TYPE_SYS,
  title: '将魂相赠',
  content: `　　${nameOfGeneral(id)}早与主公相识，此番所赠，折作将魂奉上。`,
  goods: [{ costType: Kind.SOULWILL, value: SOULS_FOR_KNOWN_GENERAL }],
});
