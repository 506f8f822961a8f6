/*
 * Lets the player talk with ladies and give them gifts, which raises friendship and happiness. One
 * request serves talks, gifts and goodbyes, told apart by the gift id. Talks and gifts first check
 * whether they are possible, then take the payment, then change the lady and answer. On success
 * the handler updates the power shares; on failure it sends the state of the search instead.
 */
import { CONFIDANT_TALK_TYPE as Talk } from '@/core/enum/ConfidantEnum';
import { DISCOUNT_TYPE, FAMOUS_GOODS_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import {
  FAVOURS_FOR_HAPPINESS,
  gainOfTalk,
  isWonByGifts,
  joyOfGifts,
  kindOfGift,
  priceOfTalk,
} from '@/rules/confidants';
import { FamousJson } from '@/static_data/FamousJson';
import { WomenJson } from '@/static_data/WomenJson';
import { dateAfter, seasonsPassed } from '../date';
import { drawByWeight, roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { TALKS, tellConfidants, tellLady, updatePowerShares } from './circle';
import { followTalk } from './followTalk';
import type { Lady } from './Lady';

const famous = table(FamousJson);
const pavilion = table(WomenJson).getTongQueIds();

/** One in this many talks counts twice. */
const CRITICAL = 10;
/** Topics of a talk: daily life, the world, the season, and the lady's story. */
const TOPICS = [
  { weight: 4, of: () => 1 },
  { weight: 3, of: () => 2 },
  { weight: 1, of: () => 11 + dateAfter(seasonsPassed()).season },
  { weight: 2, of: (id: number) => 1000 + id },
];
/** Gift ids that mean a talk, or a goodbye. */
const [WORDS, FAREWELL] = [0, -1];

/** Talks with ladies, and gifts to them. */
export default feature((player, { on, send, pay }) => {
  const { courtship, confidants, goods, today } = player;

  // Asking about a lady counts as a first meeting and creates her record. For an id that belongs
  // to no lady there is no answer.
  on(Protocol.C_2_S_CONFIDANT_PERSONAL_INFO, ({ npcId }) => {
    const lady = courtship.meet(npcId);
    if (lady) tellLady(lady, send);
  });
  on(Protocol.C_2_S_CONFIDANT_NPC_INFO, () => {
    // The level takes the lowest eight bits and the experience those above: experience 3 at level
    // 5 gives 3 * 256 + 5 = 773. The level must therefore stay below 256. Fractions are cut off,
    // and negative experience is sent as 0.
    const entries = courtship.ladies.map(({ row, dearLv, dearExp }) => {
      return `${row.ident},${(Math.max(0, Math.floor(dearExp)) << 8) | dearLv}`;
    });
    send(Protocol.S_2_C_CONFIDANT_NPC_INFO, { npcInfo: entries.join(';') });
  });

  /**
   * Whether the player can talk to a lady: she is his wife, is at his place, or lives in the
   * pavilion.
   */
  const isNear = (id: number): boolean =>
    confidants.has(id) || courtship.isHere(id) || pavilion.includes(id);

  const talk = (lady: Lady): boolean => {
    const discount = player.discountOn(DISCOUNT_TYPE.CONFIDANT_TALK);
    const value = Math.trunc(priceOfTalk(today.get(TALKS)) * discount);
    // A lady who is won by gifts refuses talks, and this is checked before gold is taken. Her own
    // fields are spread over those of her table row, so the rules see both in one object.
    if (isWonByGifts({ ...lady.row, ...lady }) || !pay({ costType: Kind.GOLD, value }))
      return false;
    today.add(TALKS);
    player.deeds.add('confide');
    const isCritical = roll(CRITICAL) === 0;
    const gain = gainOfTalk(lady.dearLv) * (isCritical ? 2 : 1);
    lady.grow(gain);
    // Has to follow grow, because happiness is capped at the friendship level, which may just have
    // risen.
    lady.favour();
    const npcId = lady.row.ident;
    // The lowest bit of add_exp marks a critical talk and the rest holds the gain: a normal gain
    // of 15 is sent as 30, and doubled to 30 by a critical talk as 61.
    send(Protocol.S_2_C_CONFIDANT_TALK, {
      npcId,
      op: Talk.TALK,
      ident: drawByWeight(TOPICS)[0].of(npcId),
      happlyLevel: lady.happyLv,
      num: 1,
      add_exp: gain * 2 + Number(isCritical),
    });
    followTalk(player, lady, send);
    return true;
  };

  const give = (lady: Lady, ident: number, num: number): boolean => {
    const gift = famous.getItemById(ident);
    const op = gift && kindOfGift(gift, { ...lady.row, ...lady });
    // A null kind means that this lady does not take the gift. A number below 1 is refused here
    // too, before goods are removed.
    if (!gift || op === null || num < 1) return false;
    if (!pay({ costType: Kind.RARE, value: ident, num })) return false;
    const npcId = lady.row.ident;
    lady.grow(joyOfGifts(gift.effect, num, op, confidants.has(npcId)));
    // Each LOVE_FAMOUS gift is worth a full level of happiness, so three of them add three levels,
    // up to the friendship level. Other gifts add no points.
    lady.favour(op === Talk.LOVE_FAMOUS ? num * FAVOURS_FOR_HAPPINESS : 0);
    const happlyLevel = lady.happyLv;
    send(Protocol.S_2_C_CONFIDANT_TALK, { npcId, op, ident, happlyLevel, num, add_exp: 0 });
    return true;
  };

  on(Protocol.C_2_S_CONFIDANT_TALK, ({ npcId, ident, num }) => {
    // A goodbye empties the person's slot at the place and gets no answer.
    if (ident === FAREWELL) {
      courtship.leave(npcId);
      return;
    }
    // Nearness is checked first, so a request about a distant lady does not create a record for
    // her.
    const lady = isNear(npcId) ? courtship.meet(npcId) : undefined;
    const isDone = lady && (ident === WORDS ? talk(lady) : give(lady, ident, num));
    if (isDone) {
      updatePowerShares(player);
    } else {
      tellConfidants(player, send);
    }
    // Gift counts are sent after a refused gift as well, which corrects a client that has already
    // deducted it. Talks use no goods and skip this.
    if (ident !== WORDS) tellGifts();
  });

  // Gifts

  const giftsOf = (isRare: boolean) =>
    Object.values(famous.json)
      .filter(({ famousType }) => (famousType !== FAMOUS_GOODS_TYPE.NOR) === isRare)
      .map(({ ident }) => ({ ident, count: goods.get(Kind.RARE, ident) }));
  // Covers the gifts of type NOR, whether the player owns some or not; the others have their own
  // request below.
  const tellGifts = () => send(Protocol.S_2_C_CONFIDANT_FAMOUS_INFO, { famous: giftsOf(false) });
  on(Protocol.C_2_S_CONFIDANT_FAMOUS_INFO, tellGifts);
  on(Protocol.C_2_S_CONFIDANT_RED_FAMOUS_INFO, () =>
    send(Protocol.S_2_C_CONFIDANT_RED_FAMOUS_INFO, { famous: giftsOf(true) }),
  );
});
