/*
 * Keeps the player's office in step with his prestige and answers his requests for the salary and
 * for generals. Each change of prestige updates the progress shown and, if the office now gives
 * another rate, the shared bonus and the fight power of all generals. The salary is limited by a
 * counter of the day, the generals by a set kept for this player.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { capacityForSilver } from '@/rules/stores';
import { feature } from '../feature';
import { welcome } from '../general/welcome';
import { tellPower } from '../power';
import { officeExpOf, officeOf, offices } from './offices';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Counts the salaries of a day. */
const SALARY = 'office salary';
/** Offices that bring a general. */
const recruiting = offices.official.filter(({ Recruit }) => Recruit);

/** Office of a lord by his prestige, with a daily salary, bonuses for his armies, and generals. */
export default feature((player, service) => {
  const { on, send, gain } = service;
  const { goods, today, buildings, powerShares } = player;
  // Holds positions in the recruiting list, not ids of generals.
  const called = new Set<number>();
  let told = officeExpOf(player);
  powerShares.officialRate = officeOf(player)?.atkDamageRate ?? 0;

  const tell = () =>
    send(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, {
      exp: officeExpOf(player),
      point: player.spirit,
      recruits: [...called],
    });

  goods.onChange(Kind.PRESTIGE, () => {
    const exp = officeExpOf(player);
    // Progress is rounded down, so a small gain of prestige may leave it unchanged and needs no
    // update.
    if (exp !== told) send(Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_UPDATE, { exp });
    told = exp;
    tell();
    const rate = officeOf(player)?.atkDamageRate ?? 0;
    if (rate === powerShares.officialRate) return;
    // Must be set before tellPower, which reads the shares from the player.
    powerShares.officialRate = rate;
    tellPower(player, send);
  });

  // Sent even without an office, since the client waits for it to calculate the fight power.
  on(Protocol.C_2_S_BATTLE_PROTECT_INFO, tell);

  // The salary

  on(Protocol.C_2_S_LOAD_OFFICIALPOSITION, () =>
    send(Protocol.S_2_C_LOAD_OFFICIALPOSITION, {
      IsDrawSalary: today.get(SALARY) > 0 ? 1 : 0,
      curCanGetPrestige: 0,
    }),
  );

  const hasRoomFor = (silver: number) => {
    const levelOf = (id: BuildEnum) => buildings.get(id) ?? 0;
    const room = capacityForSilver(levelOf(BuildEnum.COIN_STORE), levelOf(BuildEnum.CARGO_WHARF));
    // The whole salary must fit: with room for 10,000 and 9,500 in store, a salary of 600 is
    // refused and can still be drawn later that day.
    return goods.get(Kind.COIN) + silver <= room;
  };

  on(Protocol.C_2_S_DRAW_SALARY, () => {
    const office = officeOf(player);
    const isDue = office && today.get(SALARY) === 0 && hasRoomFor(office.salary);
    if (isDue) {
      today.add(SALARY);
      gain({ costType: Kind.COIN, value: office.salary });
      if (office.jade > 0) gain({ costType: Kind.ORANGE_JADE, value: office.jade });
    }
    send(Protocol.S_2_C_DRAW_SALARY, { ret: isDue ? SUCCESS : FAILED });
  });

  // Generals

  on(Protocol.C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, ({ index }) => {
    // The index counts only the offices that bring a general. One out of range gives no office,
    // and the player just gets his present state again.
    const office = recruiting[index];
    const offer = office?.Recruit?.find(
      ({ countryType }) => countryType === player.info.country_id,
    );
    const isReached = office && office.prestige <= goods.get(Kind.PRESTIGE);
    if (!offer || !isReached || called.has(index)) return tell();
    // Marked before the general arrives, so the same office can't bring him twice.
    called.add(index);
    send(Protocol.S_2_C_BATTLE_PROTECT_RECRUIT_GENERAL, { index, general_id: offer.generalId });
    welcome(player, service, offer.generalId);
    tell();
  });
});
