/*
 * Offers a player the cards of his own country and of country 0, one after another in the order of
 * the table. The number recruited is also the index of the next card in offered, and both requests
 * rely on this: one reports the card before it, the other accepts only the card at it.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralCard, type GeneralCardRow } from '@/static_data/GeneralCard';
import { feature } from '../feature';
import { welcome } from '../general/welcome';
import { table } from '../table';

/** Result for a card that was taken before. */
const KNOWN = 2;
/** Number of cards that a veteran account has taken. */
const VETERAN = 6;

const cards = Object.values(table(GeneralCard).json);

/** Generals of the trials tower, recruited in their order for weapon souls. */
export default feature((player, service) => {
  const { on, send, pay, gain } = service;
  const { generals, info } = player;
  const offered = cards.filter(({ countryId }) => [0, info.country_id].includes(countryId));
  let recruited = player.isVeteran ? VETERAN : 0;

  on(Protocol.C_2_S_LOAD_TOWER_RECRUIT_INFO, () =>
    send(Protocol.S_2_C_LOAD_TOWER_RECRUIT_INFO, {
      soul: player.goods.get(Kind.SOULWILL),
      passLayerId: player.towerFloor,
      latestRecGeneralId: offered[recruited - 1]?.ident ?? 0,
    }),
  );

  on(Protocol.C_2_S_RECRUIT_TOWER_GENERAL, ({ generalId }) => {
    // An unknown id gives -1, so card is undefined and the request fails without payment.
    const place = offered.findIndex(({ ident }) => ident === generalId);
    const card: GeneralCardRow | undefined = offered[place];
    const refuse = (ret: number) =>
      send(Protocol.S_2_C_RECRUIT_TOWER_GENERAL, { ret, costType: 0, ident: 0 });
    if (place >= 0 && place < recruited) return refuse(KNOWN);
    // With 6 cards recruited only index 6 can pass, and only once the floor in preLayerId is
    // completed.
    const isNext = card && place === recruited && player.towerFloor >= card.preLayerId;
    if (!isNext) return refuse(ServerRetEnum.FAILED);
    // A general who already serves the player is free.
    const isOwned = !card.eqId && generals.some(({ id }) => id === card.generalId);
    // Payment comes after the other checks, so a refused request costs no souls.
    if (!isOwned && !pay({ costType: Kind.SOULWILL, value: card.needSoul })) {
      return refuse(ServerRetEnum.FAILED);
    }
    recruited++;
    const costType = card.eqId ? Kind.EQUIPMENT : Kind.GENERAL;
    const ident = card.eqId || card.generalId;
    send(Protocol.S_2_C_RECRUIT_TOWER_GENERAL, { ret: ServerRetEnum.SUCCESS, costType, ident });
    // For a general he already has the player gets nothing new, but the card still counts as
    // recruited.
    if (card.eqId) gain({ costType, value: ident, num: 1 });
    else if (!isOwned) welcome(player, service, ident);
  });
});
