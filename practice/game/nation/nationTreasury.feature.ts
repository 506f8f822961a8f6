/*
 * Lets players fill a nation's treasury with gold, and lets those with the right spend it on
 * largesses that others then collect. The court counts the largesses of the nation, while each
 * player's feature counts those he has taken; the difference is what he can still collect. Gifts,
 * a manual order and the automatic switch can each lead to a largess, which the chancery carries
 * out.
 */
import {
  GOLD_PAY_TYPE,
  REWARD_GOODS_TYPE as Kind,
  NATION_RIGHT_TYPE as Right,
} from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { dateAfter, seasonsPassed } from '../date';
import { feature } from '../feature';
import { typeValue } from '../table';
import { Chancery } from './Chancery';

/** Reasons for refusing a gift of gold or a largess. */
const ADDING = { POOR: 1, FULL: 2, NO_RIGHT: 3 } as const;
const GIVING = { EMPTY: 1, DONE: 2, NO_RIGHT: 3 } as const;

/** Goods of a largess, by the level of the player who takes them. */
const shareOf = (level: number) => ({
  money: 400 * level,
  gold: Math.max(5, Math.floor(0.05 * level)),
  food: 270 * level,
  soul: 2 * level,
});

/** Treasury of the player's nation: gifts of gold, and largesses of the king. */
export default feature((player, service) => {
  const { on, send, atLogin, pay, gain } = service;
  const chancery = new Chancery(player, service);
  /**
   * Number of largesses that the player has taken. For a veteran account the latest one still
   * waits.
   */
  let takenCount = chancery.court.largesses - Number(player.isVeteran);

  const offerLargess = () => {
    if (chancery.court.largesses > takenCount) {
      send(Protocol.S_2_C_KING_LARGESS, dateAfter(seasonsPassed()));
    }
  };
  atLogin(offerLargess);

  on(Protocol.C_2_S_DRAW_LARGESS_REWARD, () => {
    const { largesses } = chancery.court;
    if (largesses <= takenCount) return;
    // Moves on by one and not to the court's count, so that each largess missed can still be
    // taken.
    takenCount++;
    // Goes by the level at the time of taking. Level 20 yields 8,000 money, 5,400 food, 40 soul
    // and 5 gold, the least amount, as 5% would be only 1.
    const share = shareOf(player.level);
    gain(
      { costType: Kind.COIN, value: share.money },
      { costType: Kind.GOLD, value: share.gold },
      { costType: Kind.FOOD, value: share.food },
      { costType: Kind.SOULWILL, value: share.soul },
    );
    send(Protocol.S_2_C_LARGESS_BENIFIT, share);
    // A later one may have come meanwhile.
    offerLargess();
  });

  on(Protocol.C_2_S_LOAD_TREASURY, () => {
    const { court } = chancery;
    send(Protocol.S_2_C_LOAD_TREASURY, {
      isCanLargess: Number(court.isLargessGiven),
      autoLargess: Number(court.isAutomatic),
      resourceVal: court.treasury,
      ...shareOf(player.level),
    });
  });

  on(Protocol.C_2_S_INJECT_FUNDS, () => {
    const { court } = chancery;
    const value = typeValue('GoldPay', GOLD_PAY_TYPE.NATION_POLICY_RES);
    const fault = () => {
      if (!court.mayDo(player, Right.INJECT)) return ADDING.NO_RIGHT;
      if (court.isFull) return ADDING.FULL;
      // Payment is the last test, so a player without the right, or before a full treasury, keeps
      // his gold.
      return pay({ costType: Kind.GOLD, value }) ? 0 : ADDING.POOR;
    };
    const ret = fault();
    if (ret === 0) court.fill();
    send(Protocol.S_2_C_INJECT_FUNDS, { ret, resourceVal: court.treasury });
    // This gift may have been the one that makes a largess affordable.
    if (ret === 0 && court.isAutomatic) chancery.giveDueLargess();
  });

  on(Protocol.C_2_S_LARGESS_PLAYERS, () => {
    const { court } = chancery;
    const fault = () => {
      // The first failing test names the reason: right, then day, then treasury.
      if (!court.mayDo(player, Right.REWARD)) return GIVING.NO_RIGHT;
      if (court.isLargessGiven) return GIVING.DONE;
      return court.canAfford ? 0 : GIVING.EMPTY;
    };
    const ret = fault();
    if (ret === 0) chancery.giveLargess();
    send(Protocol.S_2_C_LARGESS_PLAYERS, { ret, resourceVal: court.treasury });
  });

  on(Protocol.C_2_S_AUTO_LARGESS, () => {
    const { court } = chancery;
    // Without the right the switch stays as it is, and the answer reports its present state.
    if (court.mayDo(player, Right.REWARD)) court.isAutomatic = true;
    send(Protocol.S_2_C_AUTO_LARGESS, { autoLargess: Number(court.isAutomatic) });
    if (court.isAutomatic) chancery.giveDueLargess();
  });
});
